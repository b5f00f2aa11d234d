"""Emblems are 170 x 170. The frames of the five leagues, and the pictures of the town's families."""
from drawing.iso import oval, path
from drawing.palette import HONEY, LEAF, LILAC, LINE, MINT, PINK, SKY, WHITE, WOOD
from drawing.shapes import SMALL_STAR, group
from village.buildings import put, sign


def frame(league):
    tones = (WOOD, MINT, SKY, LILAC, HONEY)[league]
    rim = "M-68,-88 H68 Q88,-88 88,-68 V68 Q88,88 68,88 H-68 Q-88,88 -88,68 V-68 Q-88,-88 -68,-88Z"
    art = path(rim, "none", LINE, 22) + path(rim, "none", tones.mid, 14) + path("M-88,-30 V-68 Q-88,-88 -68,-88 H-30", "none", tones.light, 5)
    art += "".join(put(path(SMALL_STAR, HONEY.light, LINE, 2), 34 * i - 17 * (league - 1), 88, 1.6) for i in range(league))
    return art + (sign("crown", 0, -96, 56) if league == 4 else "")


def field(tones):
    dots = "".join(oval(x + y % 68 / 2, y, 5, 5, WHITE.light, opacity=0.6) for x in range(-102, 90, 34) for y in range(-68, 90, 34))
    return path("M-85,-85 H85 V85 H-85Z", tones.light, None) + dots


def tea():
    return field(PINK) + oval(0, 0, 62, 62, WHITE.light, PINK.mid, 4) + sign("tea", 0, -2, 104)


def harbour():
    boat = path("M0,-62 V20", "none", LINE, 4) + path("M6,-58 Q52,-24 46,10 H6Z", WHITE.light, LINE, 4) + path("M-6,-44 Q-36,-16 -40,10 H-6Z", PINK.mid, LINE, 4)
    boat += path("M-54,20 H56 Q46,52 24,52 H-26 Q-48,52 -54,20Z", WOOD.mid, LINE, 4)
    return field(SKY) + boat + path("M-90,48 " + "q15,14 30,0 " * 6 + "V90 H-90Z", SKY.shade, SKY.deep, 3)


def wheat():
    grain = lambda y, side: group(oval(0, -11, 7, 13, HONEY.mid, LINE, 3), f"translate(0,{y}) rotate({side * 38})")
    ear = path("M0,0 V-96", "none", HONEY.deep, 4) + grain(-104, 0) + "".join(grain(y, side) for y in (-92, -74, -56) for side in (-1, 1))
    return field(LEAF) + "".join(group(ear, f"translate(0,64) rotate({turn})") for turn in (-26, 26, 0)) + sign("heart", 0, 42, 36)


OF_THE_TOWN = {"tea": tea, "harbour": harbour, "wheat": wheat}
