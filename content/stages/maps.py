"""The three chapters from above: x from -800 to 800, y from 0 to 1200. A wide screen shows y 150 to 1050."""
import math
import random

from cover import at, rect, shadow, tree
from drawing.dishes import DISHES, berry
from drawing.palette import COCOA, CREAM, HONEY, LILAC, LINE, MINT, PINK, RED, SHADOW, SKY, WHITE, WOOD, mix
from drawing.shapes import group
from outdoors import portal, sugar_crystals, wafer_column
from props import bush, clouds, flower, glow, hill, moon, mushroom, oval, path, put, rod, scatter, sky, twinkles
from symbols import SIGNS

HORIZON = 390


# ---- the way


def way_through(stages, step):
    """Returns evenly spaced points (x, y, turn) on a curve from the left edge through all stages to the right edge."""
    knots = [(-1100, stages[0][1] + 60), (-860, stages[0][1] + 90), *stages, (860, stages[-1][1] + 150), (1100, stages[-1][1] + 200)]
    fine = []
    for a, b, c, d in zip(knots, knots[1:], knots[2:], knots[3:]):
        for t in (i / 200 for i in range(200)):
            spline = lambda p, q, r, s: q + 0.5 * t * (r - p + t * (2 * p - 5 * q + 4 * r - s + t * (3 * (q - r) + s - p)))
            fine.append(tuple(map(spline, a, b, c, d)))
    places, walked = [], step
    for (x, y), (nx, ny) in zip(fine, fine[1:]):
        walked += math.hypot(nx - x, ny - y)
        if walked >= step:
            places.append((round(x, 1), round(y + 12, 1), round(math.degrees(math.atan2(ny - y, nx - x)))))
            walked = 0
    return places


def road(stages, *layers):
    """Draws the way. Each layer is (colour, width)."""
    line = "M" + " L".join(f"{x},{y}" for x, y, _ in way_through(stages, 12))
    return "".join(path(line, "none", colour, width) for colour, width in layers)


def along(stages, step, thing):
    return "".join(thing(i, x, y, turn) for i, (x, y, turn) in enumerate(way_through(stages, step)))


def beside_the_way(stages, things, count, seed, taken=()):
    """Places things where they hide neither the way nor a stage. Each is (drawing, its height)."""
    chance, placed = random.Random(seed), []
    keep_free = [(x, y, 66) for x, y, _ in way_through(stages, 30)] + [(x, y - 50, 135) for x, y in stages] + list(taken)
    for _ in range(4000):
        drawing, high = things[len(placed) % len(things)]
        x, y = chance.randrange(-790, 790), chance.randrange(HORIZON + 50, 1200)
        if len(placed) < count and all(math.hypot(x - a, y - up - b) > free + 14 for a, b, free in keep_free for up in (0, high)):
            placed.append((y, at(drawing, x, y)))
            keep_free.append((x, y - high / 2, 56 + high / 4))
    return "".join(drawing for _, drawing in sorted(placed))


def land(fill, patch, seed):
    edge = f"M-810,{HORIZON + 14} " + "q100,-40 210,-8 t200,4 " * 4
    patches = (oval(x, y, 70 + i % 4 * 26, 20 + i % 4 * 7, patch, None) for i, x, y in scatter(34, -800, HORIZON + 70, 1600, 740, seed))
    return path(edge + "V1210 H-810Z", fill, None) + "".join(patches)


def standing(art, size, lift=26):
    """Returns a picture that is drawn round its middle as a standing thing with a shadow, and its height."""
    return shadow(26 * size) + put(art, 0, -lift * size, size), 56 * size


# ---- biscuits


def biscuit(tones):
    holes = "".join(oval(x, y, 2.6, 2.6, tones.deep, None) for x in (-9, 9) for y in (-14, 0, 14))
    return rect(-21, -29, 42, 58, tones.light, tones.deep, 2.6, 10) + holes


def cloister(colour, low):
    arch = lambda x, top: f"M{x},{low} V{top} h130 V{low} h-24 V{low - 84} a41,41 0 0 0 -82,0 V{low}Z"
    standing_still = (i for i in range(13) if i not in (3, 8))
    return "".join(path(arch(-830 + i * 130, low - 150 - i % 3 * 14), colour, None) for i in standing_still)


def biscuit_halls(stages):
    art = sky(("#BFE3F4", "#D3ECF6", "#EAF4EE", "#FFF3D9"), 380) + clouds((-560, 110, 1.2), (-80, 70, 0.8), (420, 130, 1.1))
    art += hill(330, "#F7E3C0") + cloister("#EFCF9F", HORIZON + 20) + land("#D5EAB4", "#C9E2A4", 1)
    art += road(stages, ("#B9D493", 104), ("#FFF1D2", 88))
    art += along(stages, 52, lambda i, x, y, turn: put(biscuit(WOOD), x, y, 1, turn + i % 3 * 4 - 4))
    art += "".join(oval(x, y + 16, 112, 54, "#FFF1D2", "#B9D493", 8) for x, y in stages)
    gate = (-660, 560)
    art += at(shadow(170) + portal(), *gate, 0.52)
    things = (
        (shadow(36) + put(wafer_column(300), 0, 0, 0.42), 140),
        (put(bush(), 0, 0, 0.6), 40),
        standing(DISHES["cookie"](), 1.3),
        (put(tree(PINK), 0, 0, 0.62), 130),
        (put(flower(HONEY), 0, 0, 0.8) + put(flower(PINK), 26, 8, 0.7), 30),
        (shadow(36) + put(wafer_column(170, True), 0, 0, 0.46), 90),
        standing(DISHES["macaron"](), 1.3, 18),
        (put(tree(), 0, 0, 0.7), 140),
        (put(mushroom(), 0, 0, 0.6), 40),
        standing(DISHES["donut"](), 1.5, 20),
    )
    return art + beside_the_way(stages, things, 46, 4, [(gate[0], gate[1] - 70, 130)])


# ---- jelly


def jelly_island(tones, reach):
    low = reach * 0.44
    ripple = oval(0, 34, reach + 30, low + 14, "none", "#E8F6FA", 5) + oval(0, 32, reach + 10, low + 3, "#86C6DA", None)
    side = path(f"M{-reach},0 l-4,28 a{reach + 4},{low} 0 0 0 {2 * reach + 8},0 l-4,-28Z", tones.mid)
    ribs = "".join(path(f"M{x * reach:.0f},{low * math.sqrt(1 - x * x) + 8:.0f} v12", "none", tones.light, 6) for x in (-0.8, -0.45, 0, 0.45, 0.8))
    return ripple + side + ribs + oval(0, 0, reach, low, tones.light)


def lemon_raft():
    cuts = "".join(f"M0,0 L{34 * math.cos(i * math.pi / 4):.0f},{14 * math.sin(i * math.pi / 4):.0f} " for i in range(8))
    return oval(0, 4, 56, 25, "none", "#E8F6FA", 4) + oval(0, 0, 44, 20, HONEY.mid, LINE, 2.6) + oval(0, 0, 36, 15, HONEY.light, None) + path(cuts, "none", "#fff", 2.4)


def soda_fall(x, wide):
    stream = rect(x - wide / 2, 268, wide, 160, "#D8F1F4", None) + path(f"M{x - wide / 4},290 v70 M{x + wide / 5},320 v70", "none", "#fff", 6)
    return stream + "".join(oval(x + share * wide, 424 - i % 2 * 8, 22, 16, "#fff", None) for i, share in enumerate((-0.6, -0.3, 0, 0.3, 0.6)))


def jelly_canals(stages):
    art = sky(("#D9D4F4", "#E6DCF5", "#F6E3F0", "#FFEFE6"), 360) + clouds((-420, 90, 1), (200, 120, 1.3), (660, 60, 0.8))
    for i, x in enumerate(range(-760, 900, 190)):
        tones, top = (PINK, MINT, LILAC, HONEY)[i % 4], 250 + i % 3 * 9
        art += path(f"M{x - 124},430 L{x - 96},{top + 30} Q{x - 92},{top} {x - 60},{top} H{x + 60} Q{x + 92},{top} {x + 96},{top + 30} L{x + 124},430Z", tones.light, None)
        art += path(f"M{x - 64},{top + 30} l-10,70", "none", "#fff", 9, opacity=0.7)
    art += land("#A9DCE6", "#B8E4EA", 2) + soda_fall(-380, 70) + soda_fall(190, 84) + soda_fall(570, 60)
    art += "".join(path(f"M{x:.0f},{y:.0f} q12,-9 24,0 t24,0", "none", "#E8F6FA", 4) for _, x, y in scatter(46, -800, 460, 1600, 720, 5))
    art += at(road(stages, ("#86C6DA", 74)), 6, 14) + road(stages, (LINE, 66), (WOOD.shade, 60))
    art += along(stages, 27, lambda i, x, y, turn: put(rect(-12, -36, 24, 72, (WOOD.light, CREAM.mid)[i % 2], LINE, 2.4, 6), x, y, 1, turn))
    art += "".join(at(jelly_island((LILAC, MINT, HONEY)[i % 3], 112), x, y + 12) for i, (x, y) in enumerate(stages))
    on_island = lambda tones, thing: (put(jelly_island(tones, 70), 0, 0, 0.66) + thing, 70)
    bubbles = "".join(oval(x, y, r, r, "#fff", "#fff", 3, 'fill-opacity=".35"') for x, y, r in ((0, -14, 15), (22, -42, 9), (-8, -58, 6)))
    things = (
        on_island(PINK, put(DISHES["pudding"](), 0, -24, 1.2)),
        (lemon_raft(), 10),
        on_island(MINT, put(sugar_crystals(SKY), 0, 0, 0.55)),
        (bubbles, 50),
        on_island(HONEY, put(DISHES["jelly"](), 0, -24, 1.2)),
        (lemon_raft() + put(berry(1.5), 0, -14), 24),
        on_island(LILAC, put(DISHES["soda"](), 0, -34, 1.3)),
    )
    return art + beside_the_way(stages, things, 30, 2, [(x, y + 20, 160) for x, y in stages])


# ---- chocolate


def cake_castle():
    def storey(reach, low, high):
        drips = "".join(f" a{reach / 6:.1f},{14 + i % 2 * 9} 0 0 1 {-reach / 3:.1f},0" for i in range(6))
        lit = "".join(path(f"M{x - 11},{low - 12} v-22 a11,11 0 0 1 22,0 v22Z", HONEY.light, LINE, 2.6) for x in range(44 - reach, reach - 30, 52))
        return rect(-reach, low - high, 2 * reach, high, COCOA.mid, radius=8) + lit + path(f"M{-reach},{low - high + 14} v-20 H{reach} v20{drips}Z", WHITE.mid)

    cone = path("M-42,-190 L0,-280 L42,-190Z", PINK.mid) + put(berry(1.2), 0, -284)
    tower = rect(-32, -190, 64, 190, COCOA.light) + path("M-10,-120 v-22 a10,10 0 0 1 20,0 v22Z", HONEY.light, LINE, 2.6) + cone
    crown = put(SIGNS["crown"](), 0, -286, 1.3)
    return glow(0, -140, 300, HONEY.light, 0.12) + at(tower, -196, 0) + at(tower, 196, 0) + storey(70, -170, 80) + storey(122, -88, 84) + storey(174, 0, 90) + crown


def lollipop_lamp(tones):
    swirl = path("M0,-96 q9,-3 7,-12 q-8,-13 -21,0 q-9,21 11,29 q22,2 22,-20", "none", "#fff", 4)
    return shadow(18) + glow(0, -98, 66, tones.light, 0.14) + rod("M0,0 V-80", WHITE.mid, 4) + oval(0, -98, 27, 27, tones.mid) + swirl


def chocolate_slab():
    squares = "".join(rect(x, y, 20, 20, COCOA.light, COCOA.deep, 2, 4) for x in (-23, 3) for y in (-76, -51))
    return shadow(36) + group(rect(-29, -82, 58, 82, COCOA.shade, radius=6) + squares + path("M-32,-30 l16,7 l16,-8 l16,8 l16,-7 V2 H-32Z", RED.mid), "rotate(-7)")


def chocolate_throne(stages):
    art = sky(("#6F62A6", "#8272B6", "#9A85C6", "#B79BD2", "#D5B3DA"), 400) + twinkles(46, -790, 10, 1580, 290, "#FFF3C9")
    art += glow(-560, 270, 110, "#FFF3C9", 0.12) + at(moon(), -560, 270, 0.8)
    for i, x in enumerate(range(-720, 900, 230)):
        top = 286 + i % 3 * 24
        art += path(f"M{x - 190},430 L{x - 22},{top} Q{x},{top - 16} {x + 22},{top} L{x + 190},430Z", "#9C82BE", None)
        art += path(f"M{x - 62},{top + 34} L{x - 22},{top} Q{x},{top - 16} {x + 22},{top} L{x + 62},{top + 34} q-20,18 -40,0 q-22,24 -44,0 q-20,18 -40,0Z", "#E9DDF6", None)
    # The castle is no higher, because a wide phone shows only what is below y = 367.
    art += land("#C9A392", "#BF9786", 3) + at(cake_castle(), stages[-1][0], stages[-1][1] - 64, 0.78)
    art += road(stages, (mix("#C9A392", SHADOW, 0.2), 100), (HONEY.mid, 82), (RED.mid, 68))
    art += along(stages, 48, lambda i, x, y, turn: put(path("M-9,0 L0,-9 L9,0 L0,9Z", RED.light, None), x, y, 1, turn))
    art += "".join(oval(x, y + 16, 112, 54, CREAM.mid, HONEY.shade, 7) for x, y in stages)
    things = (
        (lollipop_lamp(HONEY), 120),
        (put(sugar_crystals(LILAC), 0, 0, 0.7), 70),
        (chocolate_slab(), 80),
        standing(DISHES["black_forest"](), 1.4),
        (lollipop_lamp(PINK), 120),
        (put(mushroom(LILAC), 0, 0, 0.6), 40),
        (put(sugar_crystals(PINK), 0, 0, 0.55), 60),
        (put(tree(LILAC), 0, 0, 0.62), 130),
    )
    castle = [(stages[-1][0] + side, stages[-1][1] - up, 140) for side in (-130, 130) for up in (130, 250)]
    return art + beside_the_way(stages, things, 40, 6, castle) + twinkles(24, -780, 440, 1560, 720, "#FFF3C9")


CHAPTERS = (biscuit_halls, jelly_canals, chocolate_throne)
