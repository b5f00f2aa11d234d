"""The village's buildings, each round the middle of its ground. Those that grow do so in four stages, 0 to 3."""
import math
from dataclasses import dataclass
from typing import Callable

from drawing.icons import ICONS
from drawing.iso import at, ball, box, cylinder, on_left, on_right, oval, patch, path, pole, round_shadow
from drawing.palette import COCOA, CREAM, HONEY, LEAF, LILAC, LINE, MINT, PINK, RED, SKY, STONE, WHITE, WOOD, Tones
from drawing.shapes import SMALL_HEART, SMALL_STAR, STAR, group
from place import town
from symbols import SIGNS

EARTH = "#E9CFA6"


def put(drawing, x=0, y=0, size=1):
    return group(drawing, f"translate({x:.1f},{y:.1f}) scale({size})")


def sign(name, x=0, y=0, size=64):
    return put((ICONS | SIGNS)[name](), x, y, size / 64)


def medallion(name, tones, x=0, y=0, size=1):
    return put(oval(0, 0, 33, 33, WOOD.mid, LINE) + oval(0, 0, 27, 27, tones.light, WOOD.deep, 2) + sign(name, size=44), x, y, size)


# ---- what several have
def pennant(tones, x=0, y=0, height=44):
    cloth = path(f"M0,{-height} q12,-4 18,2 t16,4 q-8,10 -16,8 t-18,6Z", tones.mid, LINE, 1.8)
    return put(pole((0, 0), (0, -height - 3), WOOD.light, 6, 2.6) + cloth + oval(0, -height - 5, 3.4, 3.4, HONEY.mid, LINE, 1.6), x, y)


def bunting(a, b, count, sag=16):
    point = lambda t: (a[0] + (b[0] - a[0]) * t, a[1] + (b[1] - a[1]) * t + 4 * sag * t * (1 - t))
    art = path(f"M{a[0]},{a[1]} Q{(a[0] + b[0]) / 2},{(a[1] + b[1]) / 2 + 2 * sag} {b[0]},{b[1]}", "none", LINE, 1.6)
    for i in range(count):
        (x0, y0), (x1, y1) = point((i + 0.15) / count), point((i + 0.85) / count)
        cloth = (PINK, HONEY, MINT, SKY, LILAC)[i % 5].mid
        art += path(f"M{x0:.1f},{y0:.1f} L{x1:.1f},{y1:.1f} L{(x0 + x1) / 2:.1f},{(y0 + y1) / 2 + 17:.1f}Z", cloth, LINE, 1.4)
    return art


def arch(width, height, fill, x=0, y=0):
    r = width / 2
    return path(f"M{x - r},{y} v{r - height} a{r},{r} 0 0 1 {width},0 v{height - r}Z", fill, LINE, 2)


def round_window(x, y, r=11):
    return oval(x, y, r, r, SKY.light, LINE, 2) + path(f"M{x - r + 2},{y} h{2 * r - 4} M{x},{y - r + 2} v{2 * r - 4}", "none", "#fff", 2.2)


def round_door(tones, x, y, width=38, height=62):
    return arch(width, height, tones.mid, x, y) + put(path(SMALL_HEART, WHITE.light, tones.deep, 1.6), x, y - height * 0.62, 0.8)


def drips(r, y, count, depth=13, fill=WHITE.light):
    """Draws icing along the front half of a round eave."""
    rim = [(-r * math.cos(math.pi * i / count), y + r / 2 * math.sin(math.pi * i / count)) for i in range(count + 1)]
    waves = "".join(f" Q{(a[0] + b[0]) / 2:.1f},{(a[1] + b[1]) / 2 + depth:.1f} {b[0]:.1f},{b[1]:.1f}" for a, b in zip(rim, rim[1:]))
    return path(f"M{-r},{y}{waves} v-5 A{r},{r / 2} 0 0 1 {-r},{y - 5}Z", fill)


def cone(r, y, height, tones):
    body = f"M{-r},{y} Q{-r * 0.35},{y - height * 0.45} 0,{y - height} Q{r * 0.35},{y - height * 0.45} {r},{y} A{r},{r / 2} 0 0 1 {-r},{y}Z"
    dark = f"M0,{y - height} Q{r * 0.35},{y - height * 0.45} {r},{y} A{r},{r / 2} 0 0 1 {r * 0.35},{y + r * 0.47}Z"
    return path(body, tones.mid) + path(dark, tones.shade, None) + path(body) + drips(r, y, max(4, round(r / 9)))


def dome(r, y, height, tones):
    body = f"M{-r},{y} C{-r},{y - height * 1.33} {r},{y - height * 1.33} {r},{y} A{r},{r / 2} 0 0 1 {-r},{y}Z"
    dark = f"M{r * 0.25},{y - height * 0.97} Q{r},{y - height * 0.75} {r},{y} A{r},{r / 2} 0 0 1 {r * 0.45},{y + r * 0.44} Q{r * 0.75},{y - height * 0.4} {r * 0.25},{y - height * 0.97}Z"
    light = path(f"M{-r * 0.72},{y - height * 0.25} Q{-r * 0.6},{y - height * 0.7} {-r * 0.25},{y - height * 0.82}", "none", tones.light, 5)
    return path(body, tones.mid) + path(dark, tones.shade, None) + light + path(body) + drips(r, y, round(r / 9))


def tower(height, roof, flag=None):
    art = round_shadow(0, 0, 0.5) + cylinder(0, 0, 0.5, 0, height, WHITE)
    art += "".join(arch(16, 30, SKY.light, -8, y) for y in range(-44, -height + 40, -66))
    return art + (pennant(flag, 0, -height - 92, 34) if flag else "") + cone(54, -height, 100, roof)


def crate(x, y, z=0, size=0.26):
    cross = path(f"M3,-3 L{120 * size - 3},-25 M3,-25 L{120 * size - 3},-3", "none", WOOD.deep, 1.8)
    return box(x - size, y - size, x + size, y + size, z, z + 28, WOOD, 0.03) + on_left(cross, x - size, y - size, z)


def sack(x, y):
    cloth = "M-16,0 C-24,-16 -12,-28 -6,-32 L-10,-40 Q0,-36 10,-40 L6,-32 C12,-28 24,-16 16,0 Q0,6 -16,0Z"
    return put(path(cloth, CREAM.mid) + path("M-7,-31 h14", "none", RED.mid, 3) + put(path(SMALL_HEART, CREAM.deep, None), 0, -14, 0.6), x, y)


def coins(x, y, count):
    return put("".join(cylinder(0, 0, 0.17, 7 * i, 7 * i + 7, HONEY) for i in range(count)), x, y)


def planks(x, y):
    return at("".join(box(-0.6, -0.3 + 0.06 * i, 0.6, 0.3 - 0.06 * i, 9 * i, 9 * i + 9, WOOD, 0.02) for i in range(3)), x, y)


def flower_tub():
    blossoms = "".join(oval(x, y, 5, 4.6, tones.mid, LINE, 1.3) for x, y, tones in ((-9, -29, PINK), (7, -33, HONEY), (10, -22, WHITE), (-2, -21, PINK)))
    return round_shadow(0, 0, 0.18) + cylinder(0, 0, 0.15, 0, 15, WOOD, 0.19) + ball(0, -26, 17, LEAF) + blossoms


def banner(tones):
    cloth = path("M-13,-76 h26 v40 l-13,-9 l-13,9Z", tones.mid, LINE, 1.8) + put(path(SMALL_STAR, WHITE.light, None), 0, -61, 0.75)
    return round_shadow(0, 0, 0.1) + pole((0, 0), (0, -80), WOOD.mid, 7, 3.4) + cloth + pole((-16, -77), (16, -77), HONEY.mid, 6.5, 3)


def empty_plot(name):
    art = patch(-1, -1, 1, 1, EARTH, CREAM.deep, 2) + "".join(oval(x, y, 7, 4, STONE.mid, STONE.deep, 1.4) for x, y in ((-60, 4), (44, 18), (58, -8)))
    art += town.fence(-1, 1, 1, 1) + town.fence(-1, -1, -1, 1)
    return art + round_shadow(0, 0, 0.14) + pole((0, 4), (0, -70), WOOD.mid, 11, 7) + medallion(name, STONE, 0, -84, 1.05)


# ---- the buildings
def hall(stage):
    roof = HONEY if stage == 3 else PINK
    house = town.House(-1.3, -1.7, 1.3, 1.7, CREAM, roof, "R", MINT, height=140 + 8 * stage)
    art = at(tower(250, roof, PINK), -1.1, 1.6) if stage == 3 else ""
    art += house.draw()
    art += patch(1.32, 0.5, 2.3, 1.2, RED.mid, RED.deep, 2)
    shield = "M0,-30 C10,-24 22,-23 28,-25 L28,4 C26,22 12,32 0,38 C-12,32 -26,22 -28,4 L-28,-25 C-22,-23 -10,-24 0,-30Z"
    crest = path(shield, HONEY.mid) + put(path(shield, CREAM.light, HONEY.deep, 2.2), size=0.72) + path(SMALL_HEART, PINK.mid, LINE, 1.8)
    art += on_right(put(crest, size=0.8), 1.32, 0, 82) + pennant(MINT, -34, -house.height - 88, 52)
    if stage >= 2:
        art += at(tower(170, MINT, HONEY), 1.4, 1.95)
    if stage >= 1:
        art += at(tower(170, MINT, HONEY), -1.3, -1.85)
    return put(art, size=0.78)


def bank(stage):
    """Draws the bank, a honey pot."""
    r, height = 0.84 + 0.04 * stage, 84 + 4 * stage
    wide = r * 84.85
    art = round_shadow(0, 0, r + 0.25, 12, 4) + cylinder(0, 0, r + 0.25, 0, 10, STONE) + cylinder(0, 0, r, 10, height, CREAM)
    art += round_door(PINK, -12, wide / 2 - 11, 36, 54) + round_window(-wide + 20, -34, 9) + round_window(wide - 32, -26, 10)
    art += dome(wide + 9, -height, 58, HONEY) + sign("crown" if stage == 3 else "coin", 0, -height - 66, 50 + 4 * stage)
    art += coins(68, 40, 2) + "".join(coins(x, y, count) for x, y, count in ((92, 22, 4), (-86, 22, 3), (46, 52, 1))[:stage])
    return art + (bunting((-wide - 6, -height + 10), (wide + 6, -height + 10), 8, 36) if stage >= 2 else "")


def parasol(tones):
    return round_shadow(0, 0, 0.4) + cylinder(0, 0, 0.3, 26, 32, WHITE) + pole((0, 0), (0, -96), WHITE.light, 8, 4) + cone(52, -96, 40, tones)


def shop(stage):
    goods = ("cupcake", "gift", "donut", "macaron")
    store = town.Shop(-1.1, -1.5, 1.1, 1.5, WHITE, LILAC, windows="L", height=150 + 10 * stage, colour=PINK, goods=goods, door_at=1.5)
    art = store.draw() + medallion("cart", LILAC, 78, -store.height - 6, 1.15)
    if stage >= 3:
        art += pennant(HONEY, -30, -store.height - 88, 50)
    if stage >= 2:
        art += at(parasol(HONEY), -0.5, -2.1)
    if stage >= 1:
        art += crate(1.6, 1.2) + sign("strawberry", 168, -26, 34) + sign("gift", 40, 72, 44)
    return put(art, size=0.7)


def store(stage):
    barn = town.House(-1.6, -1.1, 1.6, 1.1, WOOD, MINT, windows="R", height=112 + 8 * stage)
    silo = lambda height: round_shadow(0, 0, 0.6) + cylinder(0, 0, 0.58, 0, height, CREAM) + round_window(-10, -height + 56) + dome(56, -height, 42, PINK)
    gate = path("M-46,0 V-82 H46 V0Z", RED.mid) + path("M0,0 V-82 M-46,0 L0,-82 L46,0 M-46,-82 L0,0 L46,-82 M-43,-3 V-79 H43 V-3Z", "none", WHITE.light, 4)
    art = at(silo(190), -1.3, 1.5) if stage >= 3 else ""
    art += at(silo(130 + 14 * stage), 1.0, 1.75) if stage >= 1 else ""
    art += barn.draw() + on_left(gate, 0, -1.1) + crate(-1.3, -1.55) + sack(48, 100)
    art += crate(-1.3, -1.55, 28, 0.2) + crate(2.0, 0.2) + sack(96, 80) if stage >= 2 else ""
    return put(art, size=0.66)


def kitchen(stage):
    """Draws the kitchen, a cupcake."""
    paper = (MINT, MINT, SKY, LILAC)[stage]
    art = round_shadow(0, 0, 1.15, 12, 4) + cylinder(0, 0, 1.15, 0, 7, WHITE) + cylinder(0, 0, 0.8, 7, 84, paper, 0.98)
    art += "".join(path(f"M{68 * s:.0f},{34 * c - 9:.0f} L{83 * s:.0f},{41 * c - 84:.0f}", "none", paper.deep, 1.8) for s, c in ((math.sin(t), math.cos(t)) for t in (-1.1, -0.75, 0.35, 0.7, 1.05)))
    art += round_door(HONEY, -14, 26, 36, 54) + round_window(42, -14)
    swirls = [(94, -88, 46, PINK), (70, -120, 40, WHITE), (48, -148, 32, PINK)][: 2 + (stage >= 1)]
    art += put(cylinder(0, 0, 0.13, 0, 64, COCOA) + path("M-10,-14 l20,-10 M-10,-32 l20,-10", "none", CREAM.mid, 4), 72, -98)
    art += "".join(dome(*swirl) for swirl in swirls)
    sprinkles = ((-62, -84, 30), (-30, -66, -20), (18, -62, 40), (56, -76, -30), (-78, -100, 70))
    art += "".join(group(path("M-4,0 h8", "none", (HONEY, SKY, WHITE)[i % 3].light, 4), f"translate({x},{y}) rotate({turn})") for i, (x, y, turn) in enumerate(sprinkles))
    top = swirls[-1][1] - swirls[-1][2]
    art += sign("strawberry", 0, top - 10, 50) if stage >= 2 else path(f"M0,{top - 16} q2,-16 14,-20", "none", LEAF.deep, 3) + ball(0, top - 6, 14, RED)
    return art + (sign("macaron", -62, -128, 44) + sign("cookie", 54, -134, 36) if stage == 3 else "") + sack(84, 24)


def cat_statue(tones):
    art = path("M14,-6 q22,2 16,-22", "none", LINE, 10) + path("M14,-6 q22,2 16,-22", "none", tones.mid, 6)
    art += path("M-18,0 C-22,-20 -12,-34 0,-34 C12,-34 22,-20 18,0 Q0,6 -18,0Z", tones.mid)
    art += path("M-22,-46 L-21,-72 L-7,-62 Q0,-64 7,-62 L21,-72 L22,-46 C22,-26 -22,-26 -22,-46Z", tones.light)
    art += path("M-14,-46 q4,-5 8,0 M6,-46 q4,-5 8,0 M-4,-40 q2,3 4,0 q2,3 4,0", "none", LINE, 1.8)
    return art + path("M-12,-30 Q0,-24 12,-30", "none", RED.mid, 4) + oval(0, -24, 4, 4, HONEY.mid, LINE, 1.4)


def wish_pool(stage):
    art = round_shadow(0, 0, 1.25, 10, 4) + cylinder(0, 0, 1.25, 0, 18, WHITE) + oval(0, -18, 92, 45, SKY.mid, SKY.shade, 2) + oval(-4, -15, 80, 37, SKY.light)
    art += path("M-66,-18 q10,-5 20,0 M36,-2 q12,-5 24,0", "none", "#fff", 3.6)
    art += "".join(oval(x, y, 6, 3, HONEY.mid, HONEY.deep, 1.2) for x, y in ((-36, 2), (12, 10), (60, -22), (-14, 14), (-58, -30))[: 2 + stage])
    if stage >= 2:
        bow = "M-88,-34 C-92,-170 92,-170 88,-34"
        art += path(bow, "none", LINE, 10) + path(bow, "none", WHITE.light, 6)
        art += "".join(put(path(SMALL_STAR, HONEY.mid, LINE, 1.6), x, y, 1.1) for x, y in ((-82, -78), (-52, -122), (52, -122), (82, -78)))
    art += cylinder(0, 0, 0.3, 16, 36, LILAC)
    jets = "".join(f"M{side * 24},-34 Q{side * 48},-78 {side * 64},-22 " for side in (-1, 1))
    art += path(jets, "none", SKY.shade, 5.5) + path(jets, "none", "#fff", 2.6) if stage >= 1 else ""
    return art + put(cat_statue(HONEY if stage == 3 else WHITE), 0, -36, 0.9)


def crane():
    lattice = "".join(f"M-9,{-y} l18,-20 M9,{-y} l-18,-20 " for y in range(0, 200, 20))
    art = round_shadow(0, 0, 0.25) + path("M-10,0 V-204 H10 V0Z", HONEY.mid) + path(lattice, "none", HONEY.deep, 1.8)
    art += path("M0,-236 L-104,-208 M0,-236 L40,-208 M-92,-196 v34", "none", LINE, 2) + path("M-8,-208 L0,-238 L8,-208Z", HONEY.shade)
    return art + path("M-112,-208 H44 v13 H-112Z", HONEY.mid) + path("M22,-195 h24 v20 h-24Z", STONE.shade) + sign("cake", -92, -148, 44)


def builders(_stage):
    hut = town.House(-1, -1.2, 1, 1.2, CREAM, SKY, "L", HONEY, height=120)
    pylon = path("M-11,0 L-3,-28 h6 L11,0Z", RED.mid, LINE, 1.8) + path("M-6,-13 h12", "none", "#fff", 4)
    art = put(hut.draw() + medallion("brush", HONEY, -62, -128), -16, 0, 0.68) + put(crane(), 92, 2, 0.92)
    return art + put(planks(0, 0), 56, 44, 0.8) + put(pylon, -96, 34) + put(pylon, -8, 62)


def contest(_stage):
    art = round_shadow(0, 0, 1.35, 10, 4) + cylinder(0, 0, 1.35, 0, 16, WOOD) + oval(0, -16, 98, 48, PINK.light, WHITE.light, 3)
    art += pennant(PINK, -96, -24, 104) + pennant(SKY, 96, -24, 104) + bunting((-96, -108), (96, -108), 8, 12)
    for x, y, height, tones in ((0, 0, 62, HONEY), (-50, 12, 44, SKY), (50, 12, 34, MINT)):
        art += put(cylinder(0, 0, 0.33, 16, height, tones, top=WHITE.light), x, y)
    return art + sign("trophy", 0, -88, 70) + sign("cupcake", -50, -46, 34) + sign("pudding", 50, -34, 34)


def portal(_stage):
    """Draws the portal while it is closed."""
    art = put(town.portal_place(), size=0.8) + oval(0, -78, 44, 62, LILAC.light, LILAC.mid, 3)
    art += path("M0,-78 q10,-8 12,4 q0,16 -18,12 q-20,-10 -10,-32 q16,-20 38,2", "none", "#fff", 4)
    for i in range(11):
        turn = math.radians(-130 + 26 * i)
        stone = path("M-14,-11 h28 l-3,22 h-22Z", (STONE.light, STONE.mid)[i % 2]) + (oval(0, 0, 3, 3, SKY.mid, SKY.deep, 1.2) if i % 2 else "")
        art += group(stone, f"translate({52 * math.sin(turn):.1f},{-76 - 68 * math.cos(turn):.1f}) rotate({math.degrees(turn):.0f})")
    return art + put(path(STAR, HONEY.mid, LINE, 3), 0, -158, 0.6) + put(town.bush(0.7), -56, -10) + put(town.bush(0.55), 60, -12)


def houses(stage):
    cottage = lambda roof, side: town.House(-0.85, -0.85, 0.85, 0.85, (CREAM, WHITE)[side == "L"], roof, side, height=118).draw()
    places = ((0, -44, LILAC, "L", 1), (-66, -8, HONEY, "R", 0), (68, -8, SKY, "L", 0), (0, 30, PINK, "R", 2))
    art = put(town.tree(0.8, PINK), 0, -40) if stage == 0 else ""
    art += "".join(put(cottage(roof, side), x, y, 0.47) for x, y, roof, side, since in places if stage >= since)
    art += put(town.flower_bed(0.4, 3), 0, 34) if stage < 2 else ""
    return art + (put(town.lamp(), -122, 22, 0.7) + put(town.lamp(), 124, 22, 0.7) + bunting((-122, -48), (124, -48), 11, 22) if stage == 3 else "")


@dataclass
class Plot:
    draw: Callable
    foot: tuple  # place in the map, y up. The family's lesson relies on the places of bank, store, builders and houses
    sign: str = ""  # sign on the empty plot; without one, nothing is built there
    colour: Tones = PINK
    site: float = 0.8  # scale of the builders on this plot
    # Least height of the building's picture: the game hangs the building's title at the middle of the picture.
    top: int = 0

    @property
    def grows(self):
        return bool(self.sign)


PLOTS = [
    Plot(hall, (335, 95), "flag", PINK, 1.1, 310),
    Plot(bank, (299, -312), "coin", HONEY),
    Plot(shop, (-385, -40), "cart", LILAC),
    Plot(store, (-43, 208), "bag", MINT),
    Plot(kitchen, (-335, -345), "pot", PINK),
    Plot(wish_pool, (-660, -170), "star", SKY, top=190),
    Plot(builders, (677, -185)),
    Plot(contest, (-640, 110), top=210),
    Plot(portal, (690, 185)),
    Plot(houses, (-13, -150), "house", HONEY),
]
