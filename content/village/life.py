"""What moves in the village ("Expro/Map"). The game knows the actions by their numbers, and the sheep's by name."""
import math

from drawing.iso import ball, box, on_left, on_right, oval, patch, path, pole, spot, strokes
from drawing.palette import COCOA, CREAM, HONEY, LILAC, LINE, MINT, PINK, SHADOW, SKIN, SKY, WHITE, WOOD
from drawing.shapes import group
from village.buildings import EARTH, bunting, cat_statue, crate, planks, put, sack
from village.model import Model


def pinwheel(model):
    model.action("1.Pinwheel", 2.4)
    blade = lambda tones: path("M0,0 V-24 Q16,-20 13,-7Z", tones.mid, LINE, 1.6)
    wheel = "".join(group(blade(tones), f"rotate({90 * i})") for i, tones in enumerate((PINK, HONEY, SKY, MINT)))
    model.part(pole((0, 0), (0, -58), WHITE.light, 6, 3))
    model.part(wheel + oval(0, 0, 3.4, 3.4, WHITE.light, LINE, 1.4), 0, 58, turn=[[0.3 * i, -45 * i] for i in range(9)])


def sheep(model, name, hops):
    model.action(name, 1.6 if hops else 3.2)
    curls = [(20 * math.cos(i * math.pi / 4), -22 + 12 * math.sin(i * math.pi / 4)) for i in range(8)]
    wool = pole((-12, -8), (-12, 0), COCOA.mid, 7, 3.4) + pole((12, -8), (12, 0), COCOA.mid, 7, 3.4)
    wool += "".join(oval(x, y, 9, 8, WHITE.light, LINE, 1.8) for x, y in curls) + oval(0, -22, 23, 15, WHITE.light)
    head = oval(4, -2, 7, 3.6, SKIN.shade, LINE, 1.6) + oval(-7, 0, 11, 10, SKIN.mid, LINE, 1.8) + oval(-6, -10, 9, 5, WHITE.light, LINE, 1.6)
    head += oval(-12, 0, 1.5, 2, LINE) + oval(-4, 0, 1.5, 2, LINE)
    model.part(oval(2, 0, 27, 7, SHADOW, opacity=0.14), -24)
    leaps = [[0.1 * i, 0, 20 * abs(math.sin(math.pi * i / 8))] for i in range(17)]
    body = model.part(wool, -24, **({"move": leaps} if hops else {"size": model.wave(2, (1, 0.02), (1, -0.02))}))
    model.part(head, -20, 25, body, **({} if hops else {"turn": model.wave(2, (22, 22), phase=-0.25)}))


def cloud(model):
    model.action("3.Cloud", 8)
    puffs = "M-70,16 C-100,16 -98,-18 -68,-16 C-66,-44 -28,-48 -18,-28 C-2,-58 48,-46 46,-16 C84,-26 96,16 62,16Z"
    model.part(path(puffs, "#fff", SKY.mid, 2), move=model.wave(1, (0, 0), (0, 6)))


def ducks(model):
    model.action("4.Ducks", 12)
    duck = oval(0, 1, 22, 6, "none", "#fff", 2.4) + path("M-14,-6 C-16,6 14,6 18,-12 Q10,-8 4,-12Z", HONEY.light, LINE, 1.8)
    duck += path("M-16,-19 l-8,2 l8,4Z", HONEY.shade, LINE, 1.4) + oval(-9, -17, 8, 8, HONEY.light, LINE, 1.8) + oval(-11, -18, 1.4, 1.6, LINE)
    for size, x, y in ((0.65, 44, 10), (0.65, 22, 2), (1, -14, -6)):
        facing = [[0, -1, 1], [2.9, -1, 1], [3.1, 1, 1], [8.9, 1, 1], [9.1, -1, 1]]
        model.part(put(duck, size=size), x, y, move=model.wave(1, (0, 52), (0, 6)), size=facing)


def butterflies(model):
    model.action("5.Butterflies", 6)
    for tones, x, y, phase in ((LILAC, -20, 30, 0), (HONEY, 22, 52, 0.375)):
        wing = path("M0,0 C6,-16 18,-10 10,-1 C16,6 6,12 0,2Z", tones.mid, LINE, 1.4)
        flight = [[0.25 * i, 34 * math.sin(math.pi * (i / 12 + 2 * phase)), 12 * math.sin(math.pi * i / 4)] for i in range(25)]
        model.part(wing + group(wing, "scale(-1,1)"), x, y, move=flight, size=model.wave(14, (0.65, 0.35), (1, 0), phase=phase))


def scaffolding(cells, height):
    """Draws scaffolding round half-built walls, this many cells from the middle."""
    inner = cells - 0.25
    bricks = "".join(f"M0,{-y} H{120 * inner} " + "".join(f"M{x + y % 32},{-y} v16 " for x in range(8, int(120 * inner) - 20, 32)) for y in range(16, height // 2 + 1, 16))
    art = patch(-cells - 0.2, -cells - 0.2, cells + 0.2, cells + 0.2, EARTH, CREAM.deep, 2)
    corners = [(-cells, cells), (-cells, -cells), (cells, cells), (cells, -cells)]
    post = lambda corner: pole(spot(*corner), spot(*corner, height), WOOD.mid, 9, 5)
    art += post(corners[0]) + box(-inner, -inner, inner, inner, 0, height // 2, CREAM, 0.02)
    art += on_left(path(bricks, "none", CREAM.deep, 1.6), -inner, -inner) + on_right(path(bricks, "none", CREAM.deep, 1.6), inner, -inner)
    rails = strokes(*((spot(*corners[3], z), spot(*corners[i], z)) for i in (1, 2) for z in (height * 0.3, height * 0.8)))
    art += "".join(map(post, corners[1:])) + path(rails, "none", LINE, 8) + path(rails, "none", WOOD.light, 4.4)
    return art + "".join(bunting(spot(*corners[0], height), spot(*corners[i], height), 7, 8) for i in (1, 2))


def builders_at_work(model, name, site, worker_height):
    """Adds the action of the builders at work. Its middle lies 50 over the ground."""
    model.action(name, 1.6)
    model.part(site + put(planks(0, 0), -104, 44, 0.8) + put(crate(0, 0), 112, 40) + sack(74, 62), 0, -50)
    helmet = path("M-20,-60 C-20,-84 20,-84 20,-60 h5 v5 h-50 v-5Z", HONEY.mid)
    cat = model.part(cat_statue(WHITE) + helmet, 10, worker_height - 50, size=model.wave(2, (1, 0.03), (1, -0.03)))
    hammer = pole((0, 0), (0, -36), WOOD.mid, 8, 4) + path("M-13,-48 h26 v15 h-26Z", PINK.mid) + oval(0, 0, 6, 6, WHITE.light, LINE, 1.8)
    model.part(hammer, -20, 20, cat, turn=model.wave(2, (45, 42)))
    for x, begins in ((-62, 0.2), (-52, 1.0)):
        puff = [[0, "ffffff00"], [begins, "ffffff00"], [begins + 0.05, "ffffffff"], [begins + 0.55, "ffffff00"]]
        model.part(ball(0, 0, 11, WHITE), x, worker_height - 46, colour=puff, move=[[begins, 0, 0], [begins + 0.55, -18, 30]])


def model():
    life = Model("Map", 1024)
    pinwheel(life)
    sheep(life, "2.Sheep1", False)
    sheep(life, "2.Sheep2", True)
    cloud(life)
    ducks(life)
    butterflies(life)
    for number in (6, 7, 8):
        life.action(f"{number}.Spare")
    builders_at_work(life, "9.Hall", scaffolding(1.15, 150), 75)
    pit = oval(0, 0, 132, 66, EARTH, CREAM.deep, 2) + oval(0, 0, 96, 46, WOOD.shade, LINE) + oval(0, 8, 80, 34, SKY.light)
    builders_at_work(life, "10.Pool", pit, 6)
    builders_at_work(life, "11.House", scaffolding(1.05, 120), 60)
    return life
