"""The vehicles of take-out, on the map's grid and heading to the lower left. Their rider sits over the origin.

Each is drawn in two layers, behind her and before her, in the map's pixels.
"""
from typing import NamedTuple

from drawing.dishes import DISHES, berry
from drawing.iso import ball, box, on_left, on_right, outline, oval, path, pole, spot
from drawing.palette import COCOA, HONEY, LILAC, LINE, MINT, PINK, SKY, STONE, WHITE, WOOD
from drawing.shapes import SMALL_HEART, SMALL_STAR, group


class Vehicle(NamedTuple):
    behind: str
    before: str
    room: tuple  # left, top, right and bottom of the drawing
    seat: int  # height of the seat
    bar: tuple  # handlebar: cells ahead of the rider, half its breadth, height
    pedals: bool = False

    def whole(self):
        return self.behind + self.before


def tube(d, colour, thick=3.4):
    return path(d, "none", LINE, thick + 3.6) + path(d, "none", colour, thick)


def sticker(drawing, x, y, scale):
    return group(drawing, f"translate({x},{y}) scale({scale})")


def tyre(x, y, radius):
    """Draws a wheel. Its far rim shows how broad it is."""
    disc = lambda size, fill: oval(0, 0, size, size, fill, LINE)
    face = disc(radius, COCOA.mid) + disc(radius * 0.55, WHITE.light) + oval(0, 0, 2.4, 2.4, HONEY.shade)
    return on_right(disc(radius, COCOA.shade), x - 0.09, y, radius) + on_right(face, x, y, radius)


def handlebar(y, z, foot):
    top = spot(0, y, z)
    return pole(foot, top, STONE.light, 6.4, 3) + pole(spot(-0.24, y, z), spot(0.24, y, z), COCOA.light, 7, 3.6)


def parcel(y0, y1, half, z0, z1, tones):
    """Draws the box for the sweets."""
    heart = sticker(path(SMALL_HEART, tones.shade, None), 0, 0, min((z1 - z0) / 36, 1.1))
    return (
        box(-half, y0, half, y1, z0, z1, WHITE)
        + on_right(heart, half, (y0 + y1) / 2, (z0 + z1) / 2 - 3)
        + box(-half - 0.02, y0 - 0.02, half + 0.02, y1 + 0.02, z1 - 6, z1 + 1, tones)
    )


def bicycle():
    def wheel(x):
        spokes = "".join(f"M{x - dx},{-17 - dy} l{2 * dx},{2 * dy} " for dx, dy in ((15, 0), (0, 15), (11, 11), (11, -11)))
        rim = oval(x, -17, 16, 16, "none", LINE, 6) + oval(x, -17, 16, 16, "none", WHITE.light, 2.2)
        return path(spokes, "none", STONE.deep, 1.4) + rim

    frame = tube("M28,-17 L5,-33 L-2,-15Z M-2,-15 Q-18,-20 -24,-40 M-32,-17 L-23,-46", PINK.mid)
    behind = on_right(wheel(28) + tube("M28,-17 L26,-37", STONE.light, 2), 0, 0) + parcel(0.26, 0.64, 0.17, 37, 59, PINK)
    behind += on_right(wheel(-32) + frame, 0, 0) + box(-0.1, -0.08, 0.1, 0.2, 33, 38, COCOA)
    basket = box(-0.15, -0.72, 0.15, -0.46, 38, 54, WOOD, top=WOOD.deep) + sticker(berry(), *spot(0, -0.59, 60), 1)
    before = handlebar(-0.24, 63, spot(0, -0.38, 44)) + basket
    return Vehicle(behind, before, (-62, -96, 68, 26), 38, (0.24, 0.2, 65), pedals=True)


def scooter():
    behind = tyre(0.08, 0.45, 12) + box(-0.19, -0.45, 0.19, 0.1, 8, 13, STONE)
    behind += box(-0.2, -0.08, 0.2, 0.66, 13, 32, HONEY, corner=0.18) + parcel(0.32, 0.74, 0.21, 33, 62, PINK)
    behind += box(-0.16, -0.08, 0.16, 0.3, 32, 38, COCOA, corner=0.13)
    before = handlebar(-0.28, 63, spot(0, -0.48, 40)) + tyre(0.05, -0.6, 12)
    before += box(-0.2, -0.56, 0.2, -0.43, 12, 46, HONEY, corner=0.06)
    before += box(-0.1, -0.8, 0.1, -0.54, 19, 27, HONEY, corner=0.1) + ball(*spot(0, -0.54, 53), 7, WHITE)
    return Vehicle(behind, before, (-62, -104, 74, 30), 38, (0.28, 0.2, 65))


def van(tones, load, emblem):
    half, nose, tail = 0.4, -0.92, 1.0
    behind = box(-half, -0.42, half, 0.34, 12, 36, tones, top=tones.deep, edge=False)
    behind += parcel(0.3, tail, half, 12, 76, tones) + group(load, "translate({},{})".format(*spot(0, 0.65, 77)))
    behind += box(-0.3, 0.12, 0.3, 0.28, 30, 58, COCOA)

    glass = outline(spot(-0.36, -0.46, 40), spot(0.36, -0.46, 40), spot(0.34, -0.4, 60), spot(-0.34, -0.4, 60))
    before = on_left(oval(0, 0, 11, 9, "none", COCOA.shade, 3.4), 0, -0.24, 48)
    before += box(half - 0.08, -0.44, half, 0.32, 12, 38, tones, corner=0.03)
    before += on_right(sticker(path(emblem, WHITE.light, None), 0, 0, 0.75), half, -0.04, 25)
    before += box(-half, nose, half, -0.42, 12, 40, tones, corner=0.16)
    before += path(glass, SKY.light, None, opacity=0.6) + path(glass)
    face = "".join(oval(x, -5, 5.4, 5.4, HONEY.light, LINE, 1.8) for x in (-14, 14))
    before += on_left(face + path("M-6,2 Q0,7 6,2", width=1.8), 0, nose, 25)
    before += box(-half + 0.04, nose - 0.05, half - 0.04, nose + 0.03, 9, 15, WHITE, corner=0.03)
    for y in (-0.6, 0.66):
        before += tyre(half + 0.05, y, 13)
    return Vehicle(behind, before, (-84, -146, 90, 42), 27, (0.24, 0.12, 50))


def on_the_roof(name):
    return sticker(DISHES[name](), 0, -17, 0.72)


# By the game's kinds; `Che::cheduiying` tells the kind of each row of the table.
KINDS = (
    scooter(),
    van(MINT, on_the_roof("cake"), SMALL_HEART),
    van(LILAC, on_the_roof("cupcake"), SMALL_STAR),
    bicycle(),
    van(HONEY, on_the_roof("pudding"), SMALL_STAR),
)
BY_ROW = [KINDS[kind] for kind in (3, 0, 1, 2, 4)]
