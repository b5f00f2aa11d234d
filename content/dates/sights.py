"""What the town's map shows, each round the middle of its ground. Doors, people and trees share one scale."""
import math

from drawing.iso import (
    between,
    box,
    cylinder,
    on_left,
    on_right,
    outline,
    oval,
    pair,
    patch,
    path,
    pole,
    round_shadow,
    shadow,
    spot,
    strokes,
)
from drawing.palette import CREAM, HONEY, LILAC, LINE, MINT, PINK, RED, SHADOW, SKY, STONE, WHITE, WOOD
from drawing.shapes import SMALL_HEART, STAR, group
from place import town
from props import great_bell
from village.buildings import arch, cone, flower_tub, medallion, pennant, put, round_door, round_window, sign


# ---- the high street
def shop(roof, colour, name, goods, front="R"):
    walls, windows, wide, deep = (WHITE, "L", 0.9, 1.1) if front == "R" else (CREAM, "R", 1, 1)
    look = {"walls": walls, "roof": roof, "colour": colour, "goods": goods, "height": 138}
    door = 2 * max(wide, deep) - 0.55
    store = town.Shop(-wide, -deep, wide, deep, windows=windows, front=front, door_at=door, **look)
    return store.draw() + medallion(name, colour, 60 if front == "R" else -60, -144)


class OwnRestaurant(town.Shop):
    """The player's restaurant, with a strawberry in place of the chimney."""

    def on_ridge(self, ridge, top):
        return sign("strawberry", *spot(*between(*ridge), top + 20), 72)


def own_restaurant():
    look = {"walls": CREAM, "roof": PINK, "colour": PINK, "goods": ("cake", "cupcake"), "height": 146}
    house = OwnRestaurant(-1.3, -1.5, 1.3, 1.5, windows="L", front="R", door_at=1.5, **look)
    mat = patch(1.32, -0.35, 2.1, 0.35, RED.mid, RED.deep, 2)
    return house.draw() + medallion("cupcake", PINK, 84, -150, 1.15) + put(flower_tub(), -96, 44) + mat


# ---- the square
class Belfry(town.House):
    """A narrow, high house with a star in place of the chimney."""

    ROOF_RISE = 128

    def on_ridge(self, ridge, top):
        return put(path(STAR, HONEY.mid, LINE, 3), *spot(*between(*ridge), top + 14), 0.9)


def clock_face():
    marks = "".join(group(path("M0,-22 V-25"), f"rotate({turn})") for turn in range(0, 360, 30))
    art = oval(0, 0, 35, 35, HONEY.mid, LINE) + oval(0, 0, 29, 29, WHITE.light, HONEY.deep, 2)
    return art + marks + path("M0,-19 V0 H14", "none", LINE, 4)


def clock_tower():
    tower = Belfry(-0.8, -0.8, 0.8, 0.8, CREAM, MINT, "L", WOOD, windows="", height=270)
    art = shadow(-1, -1, 1, 1, 0.2, 16, 6) + box(-1, -1, 1, 1, 0, 12, STONE) + put(tower.draw(), 0, -12)
    belt, bell = path("M-48,0 H48", "none", WHITE.light, 8), arch(40, 62, LILAC.deep) + put(great_bell(), 0, -52, 0.42)
    for lay, x, y in ((on_left, 0, -0.8), (on_right, 0.8, 0)):
        art += lay(belt, x, y, 104) + lay(clock_face(), x, y, 150) + lay(bell, x, y, 193)
    return art


# ---- the theatre
class Playhouse(town.House):
    """A house with flags in place of the chimney."""

    def on_ridge(self, ridge, top):
        near, far = ridge
        return put(pennant(HONEY, height=56), *spot(*far, top)) + put(pennant(PINK, height=56), *spot(*near, top))


def column(x):
    ends = f"M{x - 4},-122 h24 v-8 h-24Z M{x - 4},0 h24 v-7 h-24Z"
    return path(f"M{x},0 V-122 h16 V0Z", WHITE.light, LINE, 2) + path(ends, WHITE.mid, LINE, 1.8)


def poster(x, tones, shape, size):
    return path(f"M{x},-28 v-56 h24 v56Z", tones.light, WOOD.deep, 2) + put(path(shape, tones.shade, None), x + 12, -56, size)


def theatre():
    hall = Playhouse(-2, -1.7, 2, 1.7, CREAM, LILAC, windows="R", height=156)
    front = poster(31, SKY, SMALL_HEART, 0.9) + poster(185, HONEY, STAR, 0.42) + path("M82,0 V-118 H158 V0Z", RED.shade)
    front += path("M82,-118 H120 Q114,-46 82,-34Z M158,-118 H120 Q126,-46 158,-34Z", RED.mid)  # the curtain
    front += "".join(column(x) for x in (12, 58, 166, 212))
    for i in range(12):
        front += path(f"M{20 * i},-138 h20 v14 a10,7 0 0 1 -20,0Z", (RED.mid, WHITE.light)[i % 2], LINE, 1.8)
    carpet = patch(-0.62, -2.7, 0.62, -1.72, RED.mid, RED.deep, 2)
    return hall.draw() + on_left(front, -2, -1.7) + carpet + medallion("star", LILAC, -44, -148, 1.3)


# ---- the harbour
def awning(tones, back, front):
    """Draws a striped awning. `back` and `front` say how far to the right each edge is, and how high."""
    ends, art = [-1.12 + 0.28 * i for i in range(9)], ""
    point = lambda edge, y: spot(edge[0], y, edge[1])
    for i, (a, b) in enumerate(zip(ends, ends[1:])):
        stripe, (x, y), (right, up) = (tones.mid, WHITE.light)[i % 2], point(front, a), point(front, b)
        art += path(outline(point(back, a), (x, y), (right, up), point(back, b)), stripe, None)
        drop = f"M{x:.1f},{y:.1f} v9 q{(right - x) / 2:.1f},8 {right - x:.1f},{up - y:.1f} v-9Z"
        art += path(drop, stripe, LINE, 1.8)
    return art + path(outline(point(back, ends[0]), point(front, ends[0]), point(front, ends[-1]), point(back, ends[-1])))


def stall(tones, ware):
    post = lambda x, y, low, high: pole(spot(x, y, low), spot(x, y, high), WOOD.mid, 9, 5)
    art = shadow(-0.5, -1, 0.5, 1, 0.1, 14, 5) + post(-0.45, 0.95, 0, 140) + post(-0.45, -0.95, 0, 140)
    art += box(-0.1, -1, 0.5, 1, 0, 46, WOOD, 0.04)
    art += on_right(path("M4,-12 H116 M4,-28 H116", "none", WOOD.deep, 1.8), 0.5, -1)
    for height, places in ((60, (0.7, 0.25, -0.2, -0.65)), (76, (0.45, 0, -0.45))):
        art += "".join(sign(ware, *spot(0.2, y, height), 34) for y in places)
    return art + post(0.4, 0.95, 46, 112) + post(0.4, -0.95, 46, 112) + awning(tones, (-0.6, 150), (0.42, 116))


def barrel():
    art = round_shadow(0, 0, 0.24) + cylinder(0, 0, 0.2, 0, 20, WOOD, 0.24) + cylinder(0, 0, 0.24, 20, 40, WOOD, 0.2)
    return art + oval(0, -40, 13, 6, SKY.light, WOOD.deep, 1.6)


def pier(cells):
    """Draws a pier that runs out to the lower right."""
    art = group(patch(0, -0.55, cells, 0.55, SHADOW, None, extra='fill-opacity=".12"'), "translate(16,26)")
    for x in range(0, cells + 1, 2):
        art += "".join(pole(spot(x, y, -14), spot(x, y, 14), WOOD.shade, 11, 7) for y in (0.55, -0.55))
    joints = strokes(*((spot(i / 3, -0.55, 8), spot(i / 3, 0.55, 8)) for i in range(1, 3 * cells)))
    return art + box(0, -0.55, cells, 0.55, 0, 8, WOOD, 0.03) + path(joints, "none", WOOD.deep, 1.6)


def boat(tones):
    hull = "M-74,-20 Q0,-2 78,-22 Q66,14 40,18 H-40 Q-64,12 -74,-20Z"
    art = oval(14, 18, 84, 15, SKY.deep, opacity=0.35) + pole((0, -12), (0, -150), WOOD.mid, 8, 4)
    art += path("M5,-146 Q62,-88 68,-34 L5,-26Z", WHITE.light) + path("M-5,-132 Q-42,-78 -54,-34 L-5,-26Z", tones.light)
    art += path(hull, tones.mid) + path("M40,18 Q66,14 78,-22 Q52,-14 30,-11 Q40,4 40,18Z", tones.shade, None) + path(hull)
    art += path("M-66,-8 Q0,9 68,-9", "none", "#fff", 4) + path("M0,-152 L22,-144 L0,-136Z", RED.mid, LINE, 1.8)
    return art + path("M-92,20 q10,-6 20,0 M60,26 q12,-6 24,0", "none", "#fff", 3.4)


# ---- the cape
def lighthouse():
    """Draws a lighthouse with stripes like a stick of rock, standing on its rock."""
    art = round_shadow(0, 0, 1.12, 22, 8, 0.12) + cylinder(0, 0, 1.1, 0, 20, STONE, 1.0)
    art += "".join(oval(x, y, 15, 9, STONE.mid, STONE.deep, 1.8) for x, y in ((-74, 22), (-30, 44), (66, 30)))
    radius = lambda stripe: 0.66 - 0.055 * stripe
    for i in range(6):
        art += cylinder(0, 0, radius(i), 20 + 62 * i, 82 + 62 * i, (WHITE, RED)[i % 2], radius(i + 1))
    art += round_door(SKY, -16, 0, 40, 64) + round_window(-6, -176, 10) + round_window(-6, -300, 10)
    art += cylinder(0, 0, 0.5, 392, 402, WHITE) + cylinder(0, 0, 0.26, 402, 446, HONEY) + oval(-4, -422, 9, 13, "#fff")
    feet = ((42 * math.cos(turn), 21 * math.sin(turn) - 402) for turn in (0.1, 0.6, 1.1, 1.6, 2.1, 2.6, 3.05))
    railing = "".join(f"M{pair(foot)} v-20 " for foot in feet) + "M-42,-422 A42,21 0 0 0 42,-422"
    art += path(railing, "none", LINE, 5) + path(railing, "none", WHITE.light, 2.2)
    return art + cone(34, -446, 44, RED) + oval(0, -494, 6, 6, HONEY.mid, LINE)


# ---- the park
def duck():
    art = oval(0, 2, 26, 7, "none", "#fff", 2.6) + path("M-16,-7 C-18,7 16,7 21,-14 Q11,-9 4,-14Z", HONEY.light)
    art += path("M-18,-22 l-9,2 l9,5Z", HONEY.shade, LINE, 1.6)
    return art + oval(-10, -20, 9, 9, HONEY.light, LINE) + oval(-13, -21, 1.7, 2, LINE)


def pond():
    return town.pond() + put(duck(), -24, 6) + put(duck(), 26, 26, 0.7) + put(duck(), 52, 14, 0.7)
