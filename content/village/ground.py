"""The land of the village, round its middle. Places are given with y up, as the game has them.

The game shows 2048 x 1152 of it, and more on wider or taller screens.
"""
import math
import random

from drawing.iso import oval, path, pole
from drawing.palette import CREAM, HONEY, LEAF, LILAC, LINE, MINT, PINK, SKY, STONE, WHITE, WOOD, pale
from drawing.shapes import SMALL_HEART, group
from place import land, town
from place.land import DARK_LAWN, FAR_HILLS, NEAR_HILLS, smooth
from village.buildings import PLOTS, bunting, cone, put, round_door, round_window

SIDE, BOTTOM, HORIZON = 1358, -780, 372
SQUARE, POND, PASTURE, MILL = (-15, -365), (740, -413), (-268, 246), (-930, 250)
CLOUDS = [(-860, 470, 1), (-480, 440, 0.7), (-150, 510, 1.1), (210, 452, 0.6), (560, 500, 0.9), (880, 440, 0.75)]
WAYS = [
    [(-30, -820), (-45, -600), (-10, -480), SQUARE],
    [SQUARE, (-180, -420), (-340, -425), (-520, -350), (-640, -260), (-820, -280), (-1050, -220), (-1400, -260)],
    [SQUARE, (140, -410), (290, -395), (480, -330), (590, -255), (640, -230)],
    [SQUARE, (140, -270), (175, -130), (250, -30), (430, 5), (570, 70), (690, 150)],
    [SQUARE, (-165, -275), (-195, -130), (-190, 20), (-90, 110), (70, 80), (250, -30)],
    [(-195, -130), (-330, -125), (-480, -100), (-540, -10), (-620, 60)],
]


def stand(drawing, x, y, size=1):
    return put(drawing, x, -y, size)


def line(points):
    return land.line(flipped(points))


def flipped(points):
    return [(x, -y, *more) for x, y, *more in points]


# ---- behind the land
def sky():
    return f'<rect x="-50" y="-30" width="100" height="60" fill="{SKY.light}"/>'


def rainbow():
    bands = (PINK, HONEY, MINT, SKY, LILAC)
    return "".join(path(f"M{170 - r},-270 a{r},{r * 0.62} 0 0 1 {2 * r},0", "none", tones.mid, 12, opacity=0.8) for tones, r in zip(bands, range(270, 0, -16)))


def sunlight():
    """Draws beams of light. The game adds their colours to the picture, so black changes nothing."""
    beam = lambda a, b: path(f"M0,0 L{520 * math.cos(a):.0f},{520 * math.sin(a):.0f} L{520 * math.cos(b):.0f},{520 * math.sin(b):.0f}Z", "url(#beam)", None)
    fade = '<radialGradient id="beam" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="350"><stop offset="0" stop-color="#FFE69A" stop-opacity=".15"/><stop offset="1" stop-color="#FFE69A" stop-opacity="0"/></radialGradient>'
    return fade + beam(0.25, 0.42) + beam(0.58, 0.82) + beam(1.0, 1.14)


# ---- the land
def hills(height, wave, phase, fill, edge):
    crest = [(x, height + wave * math.sin(x / 170 + phase) + wave / 2 * math.sin(x / 390)) for x in range(-SIDE - 60, SIDE + 120, 90)]
    return path(f"{line(crest)} V{-BOTTOM} H{-SIDE - 60}Z", fill, edge, 2.4)


def ways():
    yards = [(*plot.foot, 195 if plot is PLOTS[0] else 142) for plot in PLOTS] + [(*SQUARE, 135)]
    art = land.footpaths([flipped(way) for way in WAYS], flipped(yards), 46)
    mosaic = oval(0, 0, 104, 52, CREAM.light, PINK.light, 5) + oval(0, 0, 84, 41, "none", MINT.light, 5, 'stroke-dasharray="2 13" stroke-linecap="round"')
    return art + stand(mosaic + group(path(SMALL_HEART, PINK.light, None), "scale(4.4,2.6)"), *SQUARE)


BROOK = [(860, -400), (960, -330), (985, -160), (1060, 0), (1020, 170), (1100, 345)]


def water():
    art = path(line(BROOK), "none", town.JOINT, 58) + stand(town.pond(), *POND, 1.12)
    art += path(line(BROOK), "none", SKY.shade, 44) + path(line(BROOK), "none", SKY.light, 39) + stand(oval(0, 0, 40, 32, SKY.light), 856, -404)
    return art + "".join(path(f"M{x - 9:.0f},{-y:.0f} q9,-5 18,0", "none", "#fff", 3) for x, y in smooth(BROOK, 3)[2:-1:2])


def windmill():
    sail = path("M-3,0 V-96 H24 V-26 H3Z", WHITE.light, LINE, 2) + path("M3,-48 h21 M3,-72 h21 M13,-96 v70", "none", WOOD.shade, 1.6)
    art = path("M-46,0 L-32,-120 H32 L46,0 Q0,22 -46,0Z", CREAM.mid) + round_door(MINT, -6, 10, 28, 46) + round_window(14, -66, 8)
    art += cone(42, -120, 60, PINK) + "".join(group(sail, f"translate(-6,-126) rotate({20 + turn})") for turn in range(0, 360, 90))
    return art + oval(-6, -126, 7, 7, WOOD.mid, LINE)


def pasture():
    return oval(0, 0, 104, 52, LEAF.light) + town.fence(-0.9, -0.7, -0.9, 0.9) + town.fence(-0.9, 0.9, 0.7, 0.9)


def is_free(x, y, margin):
    """Returns whether a thing of this height may stand here without hiding anything."""
    taken = [(plot.foot[0], plot.foot[1] + 25, 235 if plot is PLOTS[0] else 175, 135) for plot in PLOTS]
    taken += [(*SQUARE, 160, 95), (*POND, 205, 105), (*PASTURE, 130, 75), (*MILL, 90, 60), (820, 20, 60, 60), (476, -448, 80, 50), (-30, -520, 270, 110)]
    taken += [(px, py, 52, 42) for way in WAYS + [BROOK] for px, py in smooth(way, 5)]
    return land.lies_clear(x, y, margin, taken)


def scattered(dice, count, margin, apart):
    ends = (-SIDE + 60, SIDE - 60), (BOTTOM + 20, HORIZON - 30)
    return land.scattered(dice, count, *ends, apart, lambda x, y: is_free(x, y, margin))


def meadow(dice):
    art = "".join(oval(x, -y, dice.uniform(70, 150), dice.uniform(26, 46), DARK_LAWN) for x, y in scattered(dice, 160, 50, 230) if y < 280)
    for x, y in scattered(dice, 1500, 0, 46):
        art += stand(land.grass_or_blossom(dice), x, y)
    return art


def things(dice):
    """Returns everything that stands upright, the farthest first."""
    plants = [town.tree(0.85), town.tree(1), town.tree(0.9, PINK), town.conifer(0.9), town.conifer(1.05), town.bush(0.9), town.tree(0.75, HONEY)]
    standing = [(x, y, pale(dice.choice(plants), 0.1 + 0.25 * (y > 290))) for x, y in scattered(dice, 1300, 70, 92)]
    standing += [(x, y, put(town.lamp(), size=0.72)) for x, y in ((-150, -352), (122, -352), (-232, 62), (128, 28), (548, -10))]
    standing += [(*MILL, pale(windmill(), 0.12)), (*PASTURE, pasture()), (476, -452, town.flower_bed(0.75, 1)), (20, 22, town.flower_bed(0.8, 2))]
    standing += [(-215, -478, put(town.bench(MINT, True), size=0.7)), (150, -492, put(town.bench(PINK), size=0.7))]
    return "".join(stand(drawing, x, y) for x, y, drawing in sorted(standing, key=lambda thing: -thing[1]))


def ground():
    dice = random.Random(12)
    distance = hills(HORIZON + 36, 22, 2, *FAR_HILLS) + hills(HORIZON, 13, 0, *NEAR_HILLS)
    art = distance + meadow(dice) + water() + ways() + things(dice)
    window = f'<clipPath id="land"><rect x="{-SIDE}" y="-520" width="{2 * SIDE}" height="{520 - BOTTOM}"/></clipPath>'
    return window + group(art, extra='clip-path="url(#land)"')


def foreground():
    """Returns the gate and the bushes at the near edge, each as drawing, x and y."""
    post = lambda x: pole((x, 0), (x, -112), WHITE.light, 13, 8.6) + oval(x, -118, 9, 9, PINK.mid, LINE) + oval(x, 0, 11, 5, STONE.light, LINE, 1.8)
    gate = post(-58) + post(58) + bunting((-58, -106), (58, -106), 6, 10)
    return [(gate, -32, -560)] + [(town.bush(1.15), x, y) for x, y in ((-140, -566), (76, -568))]
