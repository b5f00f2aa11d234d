"""The furniture of the four themes. Each is a `Collection` of the same pieces; tables name them by their theme."""
import math
from typing import Callable, NamedTuple

from drawing.iso import at, ball, box, cylinder, on_left, on_right, on_top, oval, path, pole, round_shadow, shadow, spot
from drawing.palette import COCOA, CREAM, GINGER, HONEY, INDIGO, LEAF, LILAC, LINE, MINT, PINK, RED, SKY, WHITE, WOOD, Tones
from drawing.shapes import SMALL_STAR, group, short
from drawing.tables import named

from . import fittings, furniture, room
from .theme import House

# Motifs, about 20 wide.
BERRY = "M0,11 C-7,8 -11,0 -9,-5 C-7,-10 -2,-8 0,-8 C2,-8 7,-10 9,-5 C11,0 7,8 0,11Z"
SPRIG = "M-8,9 C-12,-2 -3,-10 9,-10 C11,1 4,11 -8,9Z"
CRESCENT = "M3,-10 A10.4,10.4 0 1 0 10,4 A8.4,8.4 0 0 1 3,-10Z"
FISH = "M-14,0 C-8,-9 6,-9 11,0 L19,-6 L18,6 L11,0 C6,9 -8,9 -14,0Z"
CAT_HEAD = "M-10,-2 L-10,-11 L-3,-7 Q0,-7.6 3,-7 L10,-11 L10,-2 C13,6 6,9 0,9 C-6,9 -13,6 -10,-2Z"
PAW = "M0,0 C5,0 10,9 4,9 Q0,8 -4,9 C-10,9 -5,0 0,0Z" + "".join(
    f"M{x - 2.6},{y} a2.6,3.2 0 1 0 5.2,0 a2.6,3.2 0 1 0 -5.2,0Z" for x, y in ((-8.6, -1), (-3.2, -6), (3.2, -6), (8.6, -1))
)
TOP = 46  # height of a table


class Collection(NamedTuple):
    table: Callable
    chair: Callable
    stove: Callable
    cabinet: Callable
    decorations: dict  # two decorations, by their own names
    wall_things: dict  # two things for walls: one cell wide, and two
    carpet: Callable  # covers 2 x 2 cells
    screen: Callable
    floor: str
    wallpaper: room.Wallpaper
    house: House


# ---- what all of them are made of
def put(drawing, x, y, size=1, turn=0):
    return group(drawing, f"translate({short(x)},{short(y)}) rotate({turn}) scale({size})")


def motif(shape, x, y, size, fill, line=LINE, turn=0):
    """Draws a shape whose outline keeps the usual width at any size."""
    return put(path(shape, fill, line, 1.8 / size), x, y, size, turn)


def ring(count, rx, ry, start=0.5):
    """Returns places round an ellipse, the far ones first."""
    turns = [2 * math.pi * (i + start) / count for i in range(count)]
    return sorted(((rx * math.cos(turn), ry * math.sin(turn)) for turn in turns), key=lambda place: place[1])


def pedestal(tones):
    return round_shadow(0, 0, 0.43) + cylinder(0, 0, 0.22, 0, 5, tones) + cylinder(0, 0, 0.07, 5, 40, tones)


def chair_of(frame, cushion, back, picture):
    return lambda facing, layer: furniture.chair(facing, layer, frame, cushion, back, picture=picture)


def stove_of(body, top, pot, shape, lid):
    """Returns a stove of a theme. `lid` sits on the rim of its pot."""
    return lambda facing, layer: furniture.stove(facing, layer, top, pot, shape, body) + (put(lid, 0, -72) if layer else "")


def cabinet_of(tones, base, goods, shape, *ornaments):
    """Returns a cabinet of a theme. Three ornaments stand on its roof, the last one in front."""

    def draw(facing):
        places = [(u, 0) for u in (-0.1, 0.5, 1.1)] if facing in (1, 3) else [(0, u) for u in (1.1, 0.5, -0.1)]
        roof = "".join(at(one, x, y, 124) for one, (x, y) in zip(ornaments, places))
        return furniture.cabinet(facing, tones, goods, shape, base) + roof

    return draw


def garland(*pendants):
    """Draws a garland two cells wide."""
    sag = lambda x: 18 * (1 - (x / 60) ** 2) - 38
    places = [-60 + 120 * (i + 0.5) / len(pendants) for i in range(len(pendants))]
    return path("M-60,-38 Q0,-2 60,-38", "none", LINE, 2) + "".join(put(one, x, sag(x)) for one, x in zip(pendants, places))


def carpet_of(drawing):
    """Returns a carpet whose drawing is upright on the screen in facing 0."""
    return lambda facing: on_top(group(drawing, f"rotate({(-45, 45, 135, -135)[facing]})"), 0.5, 0.5)


def tile_of(fill, line, print_):
    return room.spotted_tile(fill, fill, line) + on_top(print_, 0, 0)


def facing_sideways(drawing, facing):
    """Mirrors a drawing for the facings 2 and 3. It suits thin things with little shade, which look to the left in 0
    and 1."""
    return group(drawing, f"scale({1 if facing < 2 else -1},1)")


# ---- strawberries
def seeds(size):
    return "".join(oval(x * size, y * size, 0.55 * size, 0.85 * size, HONEY.light) for x, y in ((-5, -2), (0, -1), (5, -2), (-3, 3), (3, 3), (0, 7)))


def calyx(size):
    return motif("M0,-10 L2,-13 L3,-10 L8,-10 L5,-7 L6,-4 L1,-6 L-1,-3 L-3,-6 L-8,-5 L-5,-8 L-7,-11Z", 0, 0, size, LEAF.mid)


def berry(x=0, y=0, size=1):
    shade = put(path("M7,-6 C11,0 7,8 0,11 C5,5 7,0 7,-6Z", RED.shade, None), 0, 0, size)
    return put(motif(BERRY, 0, 0, size, RED.mid) + shade + motif(BERRY, 0, 0, size, "none") + seeds(size) + calyx(size), x, y)


def shortcake_table(facing):
    """Draws a table like a layer cake on its stand."""
    cake = cylinder(0, 0, 0.5, 24, 31, Tones(CREAM.light, HONEY.light, HONEY.mid, HONEY.deep))
    cake += cylinder(0, 0, 0.5, 31, 38, RED) + cylinder(0, 0, 0.52, 38, TOP, WHITE)
    cream = "".join(oval(x, y - TOP + 5, 6.4, 5, WHITE.light, LINE, 1.5) for x, y in ring(18, 42, 21) if y > 0)
    berries = "".join(berry(x, y - TOP - 5, 0.62) for x, y in ring(4, 38, 19, 0) if y < 1)
    return pedestal(WHITE) + cake + cream + berries + furniture.place_setting(facing, TOP, RED)


def giant_berry(_facing):
    """Draws a strawberry on a dollop of cream."""
    cream = "".join(oval(x, y - 8, 15, 11, WHITE.light, LINE) for x, y in ring(8, 25, 11))
    return round_shadow(0, 0, 0.45) + cylinder(0, 0, 0.46, 0, 4, WHITE) + cream + berry(0, -50, 3.7)


def milk_carton(facing):
    half, high = 0.26, 62
    label = path("M-12,-48 h24 v34 h-24Z", WHITE.light, None) + berry(0, -31, 0.95)
    stripes = path("M-12,-46 h24 M-12,-36 h24 M-12,-26 h16", "none", WHITE.light, 3.4)
    left, right = (label, stripes) if facing in (0, 2) else (stripes, label)
    corners = lambda *points: "M" + " L".join(f"{short(x)},{short(y)}" for x, y in (spot(*p) for p in points)) + "Z"
    roof = path(corners((half, -half, high), (half, half, high), (half, 0, high + 18)), WHITE.shade)
    roof += path(corners((-half, -half, high), (half, -half, high), (half, 0, high + 18), (-half, 0, high + 18)), WHITE.light)
    roof += path(corners((-half, 0, high + 18), (half, 0, high + 18), (half, 0, high + 26), (-half, 0, high + 26)), RED.mid)
    straw = path("M6,-78 L12,-104 L26,-110", "none", LINE, 8) + path("M6,-78 L12,-104 L26,-110", "none", LEAF.light, 4.4)
    body = box(-half, -half, half, half, 0, high, PINK, 0.02) + on_left(left, 0, -half) + on_right(right, half, 0)
    return shadow(-half, -half, half, half, 0.05) + straw + body + roof


def berry_window():
    bars = "M0,-58 V-8 M-19,-38 H19"
    pane = motif(BERRY, 0, -35, 2.15, room.PANE, RED.deep) + path(bars, "none", WHITE.light, 3)
    return motif(BERRY, 0, -34, 2.9, RED.mid) + pane + put(calyx(2.6), 0, -38)


def berry_carpet():
    rug = motif(BERRY, 0, -4, 5.4, RED.light, RED.shade) + put(path(BERRY, "none", "#fff", 0.5, 'stroke-dasharray=".6 1.2"'), 0, -4, 4.7)
    return rug + put(seeds(4.6), 0, 0) + put(calyx(3.8), 0, -8)


STRAWBERRY = Collection(
    shortcake_table,
    chair_of(
        RED,
        WHITE,
        "M-9,0 C-19,-10 -23,-30 -17,-39 C-12,-46 -4,-43 0,-43 C4,-43 12,-46 17,-39 C23,-30 19,-10 9,0Z",
        put(seeds(2.1), 0, -24) + put(calyx(1.7), 0, -28),
    ),
    stove_of(PINK, RED, WHITE, BERRY, berry(-3, 0, 0.66)),
    cabinet_of(RED, PINK, (("cake", "daifuku", "parfait"), ("tart", "strawberry", "roll")), BERRY, *(berry(0, -12, size) for size in (1.2, 1.7, 1.2))),
    named(giant_berry, milk_carton),
    {"berry_window": (1, 108, berry_window()), "berry_garland": (2, 168, garland(*(berry(0, 11, 0.95) for _ in range(5))))},
    carpet_of(berry_carpet()),
    lambda facing: fittings.screen_body(facing, 62, PINK, path("M-22,-54 h44 v44 h-44Z", WHITE.light, PINK.deep, 1.8) + berry(0, -31, 1.5)),
    room.checked_tile("#FFF7F0", "#FFD9D6", "#F7C4C0"),
    room.Wallpaper("#FFF4EE", "#FFB9B6", RED, BERRY),
    House(RED, PINK, "#FFF3DC", RED, BERRY, berry(0, -2, 0.95)),
)


# ---- the garden
def blossom(x, y, size, tones=WHITE, heart=HONEY):
    petals = "".join(oval(x + dx, y + dy, 4.6 * size, 4.6 * size, tones.mid, LINE, 1.5) for dx, dy in ring(6, 6.4 * size, 6.4 * size))
    return petals + oval(x, y, 4.2 * size, 4.2 * size, heart.mid, LINE, 1.5)


def daisy_table(facing):
    leaves = "".join(put(path("M0,0 C6,-16 22,-18 30,-14 C26,-2 12,4 0,0Z", LEAF.mid), 0, -8, 1, turn) for turn in (14, 196))
    petals = lambda down, fill: "".join(oval(x, y - TOP + down, 15, 9, fill, LINE) for x, y in ring(10, 34, 17))
    middle = oval(0, -TOP, 32, 16, HONEY.light, LINE) + oval(0, -TOP, 26, 12.6, "none", HONEY.mid, 2.4)
    return pedestal(LEAF) + leaves + petals(5, WHITE.shade) + petals(0, WHITE.light) + middle + furniture.place_setting(facing, TOP, LEAF)


def toadstool(x, y, size, cap):
    stem = path("M-9,0 Q-11,-16 -7,-30 H7 Q11,-16 9,0 Q0,5 -9,0Z", CREAM.light, LINE, 2.2 / size)
    hat = path("M-27,-28 C-28,-58 28,-58 27,-28 Q0,-18 -27,-28Z", cap.mid, LINE, 2.2 / size)
    dots = "".join(oval(dx, dy, r, r * 0.8, WHITE.light) for dx, dy, r in ((-13, -36, 5), (3, -43, 4), (15, -32, 4.4)))
    return put(stem + hat + dots, x, y, size)


def toadstools(_facing):
    grass = round_shadow(0, 0, 0.45) + cylinder(0, 0, 0.44, 0, 5, LEAF)
    return grass + toadstool(4, -8, 1.5, RED) + toadstool(-22, 0, 0.72, HONEY) + toadstool(22, 4, 0.56, RED)


def sunflowers(facing):
    """Draws sunflowers in a watering can."""
    stalks = ((-20, -74, 1.5), (18, -82, 1.6), (-2, -104, 1.8))
    flowers = "".join(pole((0, -34), (x, y), LEAF.shade, 6.4, 3) for x, y, _ in stalks)
    flowers += motif(SPRIG, 14, -52, 0.9, LEAF.mid) + "".join(blossom(x, y, size, HONEY, COCOA) for x, y, size in stalks)
    spout = pole((-16, -8), (-40, -34), SKY.mid, 10, 6) + put(oval(0, 0, 9, 4.4, SKY.light, LINE), -42, -37, 1, -42)
    handle = "".join(path("M18,-30 C42,-36 40,-6 19,-6", "none", colour, width) for colour, width in ((LINE, 7.6), (SKY.mid, 3.6)))
    can = cylinder(0, 0, 0.27, 0, 34, SKY, 0.23, SKY.deep)
    return round_shadow(0, 0, 0.33) + facing_sideways(spout + handle, facing) + can + flowers


def bush(*blossoms):
    return ball(0, -11, 17, LEAF) + "".join(blossom(x, y, 0.62, tones) for (x, y), tones in zip(((-7, -16), (8, -9)), blossoms))


def wreath():
    places = ring(12, 19, 19)
    leaves = "".join(oval(x, y - 26, 8, 8, LEAF.mid, LINE, 4) for x, y in places) + "".join(oval(x, y - 26, 8, 8, LEAF.mid) for x, y in places)
    return leaves + "".join(blossom(x, y - 26, 0.62, tones) for (x, y), tones in zip(ring(5, 19, 19, 0.25), (WHITE, PINK, LILAC, PINK, WHITE)))


def flower_window():
    """Draws a window two cells wide, with a box of flowers."""
    art = path("M-44,0 V-60 Q0,-104 44,-60 V0Z", WHITE.light) + path("M-38,-4 V-57 Q0,-95 38,-57 V-4Z", room.PANE, WOOD.shade, 1.6)
    art += oval(18, -56, 8, 8, HONEY.light) + path("M-13,-72 V-4 M13,-72 V-4 M-38,-42 H38", "none", WHITE.light, 3.4)
    art += "".join(put(bush(*tones), x, 0, 0.8) for x, tones in zip(range(-36, 37, 24), ((PINK, WHITE), (HONEY, LILAC)) * 2))
    return art + path("M-52,-4 H52 L48,14 H-48Z", WOOD.mid) + path("M-46,5 H46", "none", WOOD.deep, 1.6)


def lawn_carpet():
    edge = "".join(oval(x, y, 13, 13, LEAF.mid, LEAF.shade, 2) for x, y in ring(14, 44, 44))
    flowers = "".join(blossom(x, y, 0.8, tones) for (x, y), tones in zip(ring(5, 30, 30, 0.25), (WHITE, PINK, WHITE, LILAC, PINK)))
    return edge + oval(0, 0, 47, 47, LEAF.light) + flowers + blossom(0, 0, 1.2)


def picket_fence(facing):
    pickets = path("M-29,-36 h58 v7 h-58Z M-29,-16 h58 v7 h-58Z", WHITE.shade, LINE, 1.8)
    pickets += "".join(path(f"M{x - 6},0 V-46 L{x},-55 L{x + 6},-46 V0Z", WHITE.light, LINE, 1.8) for x in (-19, 0, 19))
    pickets += path("M-24,-4 C-20,-34 0,-10 6,-30 S20,-40 22,-38", "none", LEAF.shade, 3) + blossom(-12, -21, 0.62, PINK) + blossom(14, -37, 0.62, LILAC)
    return on_right(pickets, -0.48, 0) if facing in (0, 2) else on_left(pickets, 0, 0.48)


GARDEN = Collection(
    daisy_table,
    chair_of(
        LEAF,
        HONEY,
        "M-10,0 C-22,-8 -21,-30 -18,-45 L-8,-36 L0,-48 L8,-36 L18,-45 C21,-30 22,-8 10,0Z",
        path("M0,-2 V-18", "none", LEAF.deep, 2) + blossom(0, -23, 1.05),
    ),
    stove_of(WOOD, LEAF, SKY, SPRIG, blossom(-3, 0, 0.62)),
    cabinet_of(LEAF, WHITE, (("tea", "lemon_mousse", "jelly"), ("castella", "cookie", "puff")), SPRIG, bush(PINK, WHITE), bush(HONEY, LILAC), bush(WHITE, PINK)),
    named(toadstools, sunflowers),
    {"flower_window": (2, 104, flower_window()), "wreath": (1, 122, wreath())},
    carpet_of(lawn_carpet()),
    picket_fence,
    tile_of("#E6F2CB", "#D3E5B0", "".join(oval(x, y, 3.4, 3.4, "#fff") + oval(x, y, 1.3, 1.3, HONEY.mid) for x, y in ((-14, -12), (13, 9))) + motif(SPRIG, -9, 15, 0.45, "#CBE2A0", None)),
    room.Wallpaper("#F8FBEA", "#CFE6A8", LEAF, SPRIG),
    House(LEAF, WOOD, "#C99A72", HONEY, SPRIG, blossom(0, -2, 0.85)),
)


# ---- cats
def cat_face(size=1, asleep=False):
    eyes = path("M-7,0 q2.4,2.6 4.8,0 M2.2,0 q2.4,2.6 4.8,0", "none", LINE, 1.5 / size) if asleep else oval(-4.6, 0, 1.3, 1.7, LINE) + oval(4.6, 0, 1.3, 1.7, LINE)
    mouth = path("M-2.6,4 q1.3,2 2.6,0 q1.3,2 2.6,0", "none", LINE, 1.4 / size)
    stripes = path("M0,-6.4 v2.6 M-2.8,-6.2 v2 M2.8,-6.2 v2", "none", GINGER.deep, 1.6 / size)
    return put(oval(-7, 3.4, 1.8, 1.2, PINK.mid) + oval(7, 3.4, 1.8, 1.2, PINK.mid) + eyes + mouth + stripes, 0, 0, size)


def cat_head(x, y, size, fur=GINGER, asleep=False):
    return put(motif(CAT_HEAD, 0, 0, size, fur.mid) + cat_face(size, asleep), x, y)


def tail(curve, fur=GINGER):
    return path(curve, "none", LINE, 10) + path(curve, "none", fur.mid, 6)


def sleeping_cat(fur=GINGER):
    body = oval(6, -11, 24, 14, fur.mid, LINE) + path("M8,-24 v7 M16,-23 v7 M23,-19 v5", "none", fur.deep, 2.4)
    return body + tail("M28,-6 Q26,6 4,4", fur) + cat_head(-14, -12, 1.35, fur, True)


def yarn(x, y, radius, tones):
    threads = path("M-8,-5 Q0,-2 6,7 M-4,-8 Q5,-5 9,3 M-9,1 Q-3,3 0,9", "none", tones.deep, 1.5 * 10 / radius)
    return oval(x, y, radius, radius, tones.mid, LINE) + put(threads, x, y, radius / 10)


def paw_table(facing):
    """Draws a table like a paw, with four toes that point away from the guest."""
    toes = [(0.4 * math.sin(turn), 0.4 * math.cos(turn)) for turn in (math.radians(90 * facing + more) for more in (-66, -23, 23, 66))]
    toes.sort(key=lambda place: place[0] - place[1])
    toe = lambda x, y: cylinder(x, y, 0.15, TOP - 8, TOP, GINGER) + oval(*spot(x, y, TOP), 7.4, 3.7, PINK.mid)
    pad = cylinder(0, 0, 0.41, TOP - 9, TOP, GINGER) + oval(0, -TOP, 26, 13, CREAM.light)
    behind = [toe(x, y) for x, y in toes if x - y <= 0]
    before = [toe(x, y) for x, y in toes if x - y > 0]
    return pedestal(COCOA) + "".join(behind) + pad + "".join(before) + furniture.place_setting(facing, TOP, PINK)


def cat_tree(facing):
    post = lambda x, y, low, high: cylinder(x, y, 0.08, low, high, WOOD)
    door = path("M-10,0 V-14 L-10,-26 L-4,-21 H4 L10,-26 V0Z", COCOA.shade, LINE, 1.8)
    house = box(-0.36, -0.36, 0.36, 0.36, 0, 36, CREAM, 0.1) + {0: on_left(door, 0, -0.36), 3: on_right(door, 0.36, 0)}.get(facing, "")
    toy = path("M28,-76 V-58", "none", LINE, 1.6) + yarn(28, -54, 6, PINK)
    return shadow(-0.36, -0.36, 0.36, 0.36) + house + post(0, 0, 36, 74) + toy + cylinder(0, 0, 0.37, 74, 82, GINGER, top=CREAM.light) + put(facing_sideways(sleeping_cat(WHITE), facing), 0, -82, 0.9)


def yarn_basket(facing):
    weave = path("M-27,-12 Q0,4 27,-12 M-14,-12 V8 M0,-10 V11 M14,-12 V8", "none", WOOD.deep, 1.6)
    kitten = oval(0, -30, 14, 14, GINGER.mid, LINE) + cat_head(0, -50, 1.7)
    inside = facing_sideways(put(kitten, 4, 0) + yarn(-17, -28, 12, MINT) + yarn(18, -24, 10, LILAC), facing)
    thread = path("M-26,12 Q-4,26 16,16", "none", PINK.deep, 1.6)
    return round_shadow(0, 0, 0.4) + cylinder(0, 0, 0.3, 0, 24, WOOD, 0.37, WOOD.deep) + weave + inside + thread + yarn(-30, 6, 10, PINK)


def cat_clock():
    hands = oval(0, -27, 15, 15, WHITE.light, LINE, 1.8) + path("M0,-37 V-27 L7,-23", "none", LINE, 2.4)
    return tail("M0,-8 V14 Q0,24 11,20") + motif(CAT_HEAD, 0, -28, 2.4, GINGER.mid) + hands + path("M-28,-27 h9 M-27,-20 l9,-2 M28,-27 h-9 M27,-20 l-9,-2", "none", LINE, 1.6)


def fish(tones, size=0.8, turn=90):
    return put(path(FISH, tones.mid, LINE, 1.8 / size) + oval(-7, -1.5, 1.5, 1.5, LINE), 0, 0, size, turn)


CATS = Collection(
    paw_table,
    chair_of(GINGER, CREAM, "M-15,0 C-22,-8 -22,-22 -18,-30 L-19,-48 L-6,-39 Q0,-40 6,-39 L19,-48 L18,-30 C22,-22 22,-8 15,0Z", put(cat_face(1.9), 0, -23)),
    stove_of(CREAM, GINGER, COCOA, PAW, motif(PAW, -3, 0, 0.66, CREAM.light, None)),
    cabinet_of(GINGER, COCOA, (("cat_cake", "milk", "pancake"), ("cookie", "pudding", "latte")), PAW, yarn(0, -8, 10, PINK), sleeping_cat(WHITE), yarn(0, -7, 9, MINT)),
    named(cat_tree, yarn_basket),
    {"cat_clock": (1, 130, cat_clock()), "fish_garland": (2, 168, garland(*(put(fish(tones), 0, 11) for tones in (SKY, GINGER, MINT, GINGER, SKY))))},
    carpet_of(motif(CAT_HEAD, 0, 6, 4.8, GINGER.mid, GINGER.deep) + put(cat_face(4.4, True), 0, 6)),
    lambda facing: fittings.screen_body(facing, 62, GINGER, path("M-22,-54 h44 v44 h-44Z", CREAM.light, GINGER.deep, 1.8) + motif(PAW, -9, -23, 0.85, COCOA.light, None) + motif(PAW, 9, -41, 0.85, PINK.mid, None)),
    tile_of("#FFEFD8", "#F1D3AC", motif(PAW, -11, 9, 0.85, "#F8D9B2", None, 40) + motif(PAW, 12, -10, 0.85, "#F8D9B2", None, 40)),
    room.Wallpaper("#FFF7E8", "#FAD9B0", GINGER, PAW),
    House(GINGER, CREAM, "#A9765A", GINGER, PAW, cat_head(0, -2, 0.95, WHITE)),
)


# ---- the night
def star(x, y, size, line=LINE):
    return motif(SMALL_STAR, x, y, size, HONEY.mid if line else HONEY.light, line)


def moon(x, y, size):
    return motif(CRESCENT, x, y, size, HONEY.light)


def cloud(x, y, size=1):
    return motif("M-24,6 C-36,4 -32,-12 -20,-9 C-18,-22 0,-22 3,-13 C10,-20 24,-15 22,-6 C34,-6 33,8 22,7 Q0,12 -24,6Z", x, y, size, WHITE.light)


def starry_table(facing):
    hem = "".join(star(x, y - TOP + 11, 0.36, None) for x, y in ring(12, 42, 22) if y > 0)
    sky = oval(0, -TOP, 44, 22, INDIGO.light, LINE) + oval(0, -TOP, 38, 18.6, "none", HONEY.light, 2)
    sky += on_top(motif(CRESCENT, 0, 0, 0.9, HONEY.light, None) + star(-15, 9, 0.36, None) + star(12, -14, 0.36, None), 0, 0, TOP)
    return furniture.round_table(facing, INDIGO) + hem + sky + furniture.place_setting(facing, TOP, HONEY)


def moon_lamp(facing):
    glow = oval(0, -70, 46, 44, HONEY.light, opacity=0.28)
    face = path("M-24,-70 q4,4 8,0", "none", LINE, 2) + oval(-18, -60, 4, 2.6, PINK.mid, opacity=0.7)
    crescent = moon(0, -70, 3.4) + face + path("M9,-102 V-84", "none", LINE, 1.6) + star(9, -77, 0.8)
    stand = round_shadow(0, 0, 0.36) + cylinder(0, 0, 0.26, 0, 8, INDIGO) + pole((0, -8), (0, -38), HONEY.mid, 7.4, 3.4)
    return glow + stand + facing_sideways(crescent, facing) + cloud(0, -32, 1.05)


def telescope(facing):
    legs = "".join(pole((0, -50), foot, WOOD.mid, 7.4, 3.4) for foot in ((4, -10), (-24, 6), (22, 9)))
    tube = path("M26,-5 H42 V5 H26Z", HONEY.mid) + path("M-26,-11 L28,-8 V8 L-26,11Z", INDIGO.mid) + path("M-22,-6 L22,-4", "none", INDIGO.light, 2.6)
    tube += path("M-38,-14 H-24 V14 H-38Z", HONEY.mid) + oval(-38, 0, 4.4, 14, SKY.light, LINE) + star(2, 2, 0.5, None)
    return round_shadow(0, 0, 0.34) + legs + oval(0, -54, 7, 7, HONEY.shade, LINE) + facing_sideways(put(tube, 0, -70, 1, 28), facing)


def night_window():
    sky = oval(0, -34, 27, 34, HONEY.mid, LINE) + oval(0, -34, 21.6, 28.6, INDIGO.shade, LINE, 1.6)
    return sky + motif(CRESCENT, -3, -42, 1.05, HONEY.light, None) + star(11, -26, 0.4, None) + star(-11, -22, 0.3, None) + star(11, -51, 0.28, None) + cloud(0, -3, 0.85)


def night_carpet():
    rug = oval(0, 0, 56, 56, INDIGO.light, INDIGO.shade, 2) + oval(0, 0, 49, 49, INDIGO.mid, HONEY.light, 2, 'stroke-dasharray="2 6"')
    return rug + motif(CRESCENT, 0, 0, 2.1, HONEY.light, None) + "".join(star(x, y, 0.5, None) for x, y in ring(7, 37, 37))


def hanging(drawing, drop):
    return path(f"M0,0 V{drop}", "none", LINE, 1.4) + put(drawing, 0, drop + 6)


NIGHT = Collection(
    starry_table,
    chair_of(INDIGO, HONEY, "M-12,0 C-27,-12 -24,-47 0,-47 C24,-47 27,-12 12,0Z", moon(-1, -25, 1.25) + star(9, -31, 0.42, None)),
    stove_of(LILAC, INDIGO, HONEY, CRESCENT, star(-3, 0, 0.66, None)),
    cabinet_of(INDIGO, LILAC, (("star_biscuit", "black_forest", "soda"), ("macaron", "tiramisu", "jelly")), SMALL_STAR, star(0, -10, 1), moon(0, -21, 1.9) + cloud(0, -2, 0.7), star(0, -10, 1)),
    named(moon_lamp, telescope),
    {"night_window": (1, 112, night_window()), "star_garland": (2, 172, garland(*(hanging(*one) for one in ((star(0, 0, 0.8), 6), (moon(0, 2, 1), 18), (star(0, 0, 0.8), 8), (cloud(0, 2, 0.42), 22), (star(0, 0, 0.8), 8)))))},
    carpet_of(night_carpet()),
    lambda facing: fittings.screen_body(facing, 62, LILAC, path("M-22,-54 h44 v44 h-44Z", INDIGO.mid, INDIGO.deep, 1.8) + motif(CRESCENT, -4, -35, 1.1, HONEY.light, None) + star(12, -44, 0.36, None) + star(10, -20, 0.45, None)),
    tile_of("#E4E1F6", "#CFCBEB", motif(SMALL_STAR, 0, 0, 0.9, "#FFF6D6", None)),
    room.Wallpaper("#B9BCEB", "#FFF0BE", INDIGO, SMALL_STAR),
    House(INDIGO, LILAC, "#FFE69A", INDIGO, CRESCENT, star(0, -3, 0.95)),
)

COLLECTIONS = {"strawberry": STRAWBERRY, "garden": GARDEN, "cats": CATS, "night": NIGHT}


def card_picture(pieces):
    """Draws the corner of a room with everything of a theme, for its card: 328 x 372 round (0,0)."""
    size = 4
    tiles = "".join(at(pieces.floor, x, y) for x in range(size + 3) for y in range(-3, size))
    walls = "".join(at(room.wall(1, pieces.wallpaper), -1, y) for y in range(size - 1, -3, -1))
    walls += "".join(at(room.wall(2, pieces.wallpaper), x, size) for x in range(size + 2))
    narrow, wide = sorted(pieces.wall_things.values(), key=lambda thing: thing[0])
    first, second = pieces.decorations.values()
    walls += at(room.wall_thing(1, *narrow), -1, 1) + at(room.wall_thing(2, *wide), 1, size)
    both_layers = lambda design, facing: design(facing, 0) + design(facing, 1)
    things = (
        (pieces.carpet(0), 2, 0),
        (pieces.cabinet(0), 0, 2),
        (both_layers(pieces.stove, 0), 2, 3),
        (first(0), 0, 0.4),
        (second(0), 3.3, 3),
        (both_layers(pieces.chair, 0), 2.5, 1),
        (pieces.table(2), 2.5, 0),
    )
    scene = tiles + walls + "".join(at(*thing) for thing in things)
    frame = '<rect x="-162" y="-184" width="324" height="368" rx="16"'
    clipped = f'<clipPath id="card">{frame}/></clipPath><g clip-path="url(#card)">{frame} fill="{pieces.house.icing.light}"/>{put(scene, -143, 62, 0.75)}</g>'
    return f'<rect x="-164" y="-186" width="328" height="372" fill="#fff"/>{clipped}{frame} fill="none" stroke="{WOOD.shade}" stroke-width="2.6"/>'
