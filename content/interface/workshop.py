"""The alchemist's workshop: the room with her cauldron, and the cloth with her magic circle."""
import os

from groups import draw

from drawing.dishes import DISHES
from drawing.icons import icon
from drawing.palette import COCOA, CREAM, HONEY, LEAF, LILAC, LINE, MINT, PINK, SHADOW, SKY, WOOD, mix
from drawing.shapes import HEART, STAR, group, pen
from staff_cards import around
from symbols import SIGNS

path, oval = pen(4, LINE)

HIGH = 480
WALL = mix(LILAC.light, "#FFFFFF", 0.25)


def put(art, x, y, size=1, turn=0):
    return group(art, f"translate({x},{y}) rotate({turn}) scale({size})")


def framed(art, wide):
    frame = f'<rect x="{2 - wide / 2}" y="{2 - HIGH / 2}" width="{wide - 4}" height="{HIGH - 4}" rx="22"'
    inside = f'<clipPath id="frame">{frame}/></clipPath><g clip-path="url(#frame)">{frame} fill="{WALL}"/>{art}</g>'
    return draw(f'{inside}{frame} fill="none" stroke="{LINE}" stroke-width="3"/>', -wide // 2, -HIGH // 2, wide, HIGH)


def starry_paper():
    star = path(STAR, "#fff", None, opacity=0.6)
    return "".join(put(star, x * 88 + y % 2 * 44, y * 62, 0.3, x * 20) for x in range(-5, 6) for y in range(-4, 5))


# ---- the cauldron


def flask(tones, round_=True):
    """Draws a flask that stands on its origin."""
    glass = "M-8,-54 L-8,-40 C-32,-30 -28,0 -10,0 L10,0 C28,0 32,-30 8,-40 L8,-54Z"
    brew = "M-22,-24 L22,-24 C26,-10 20,-2 10,-2 L-10,-2 C-20,-2 -26,-10 -22,-24Z"
    if not round_:
        glass, brew = "M-8,-54 L-8,-38 L-23,-7 Q-25,0 -17,0 L17,0 Q25,0 23,-7 L8,-38 L8,-54Z", "M-14,-24 L14,-24 L22,-3 L-22,-3Z"
    cork = path("M-7,-52 L-9,-65 L9,-65 L7,-52Z", WOOD.mid, LINE, 3)
    return cork + path(glass, "#fff", None) + path(brew, tones.mid, None) + path(glass, "none", LINE, 3) + oval(-8, -14, 3, 3, "#fff", None)


def shelf(x, y, things):
    board = path("M-112,0 L112,0 Q118,8 112,15 L-112,15 Q-118,8 -112,0Z", WOOD.mid, LINE, 3)
    brackets = "".join(path(f"M{at - 7},15 L{at + 7},15 L{at},38Z", WOOD.shade, LINE, 3) for at in (-76, 76))
    return put("".join(put(thing, 70 * (i - 1), -1) for i, thing in enumerate(things)) + brackets + board, x, y)


def window():
    pane = "M-70,70 L-70,-10 C-70,-100 70,-100 70,-10 L70,70Z"
    stars = "".join(put(path(STAR, HONEY.light, None), x, y, 0.3) for x, y in ((36, -30), (28, 36), (-40, 44), (48, 6)))
    night = path(pane, LILAC.deep, None) + put(SIGNS["moon"](), -18, -18, 1.1) + stars
    sill = path("M-86,68 L86,68 Q92,76 86,84 L-86,84 Q-92,76 -86,68Z", WOOD.mid, LINE, 3)
    return night + path(pane, "none", LINE, 15) + path(pane, "none", WOOD.light, 9) + sill


def cauldron():
    """Draws the cauldron. Its origin is the middle of the brew."""
    belly = "M-138,14 C-196,84 -150,170 0,170 C150,170 196,84 138,14Z"
    feet = "".join(oval(x, 166, 24, 22, HONEY.shade) for x in (-96, 96))
    handles = "".join(oval(x, 58, 22, 26, "none", LINE, 15) + oval(x, 58, 22, 26, "none", HONEY.mid, 8) for x in (-170, 170))
    shade = path("M104,20 C150,90 90,156 -30,168 C140,178 196,90 138,14Z", LILAC.deep, None)
    body = path(belly, LILAC.shade, None) + shade + path(belly) + path("M-128,62 Q-136,96 -112,120", "none", LILAC.light, 9)
    badge = oval(0, 104, 36, 36, HONEY.mid) + put(path(HEART, PINK.mid, LINE, 3), 0, 105, 0.95)
    badge += "".join(put(path(STAR, HONEY.light, LINE, 5), x, 98, 0.5, x / 4) for x in (-72, 72))
    rim = oval(0, 10, 156, 42, LILAC.shade) + oval(0, 0, 156, 40, LILAC.mid) + oval(0, 0, 130, 27, MINT.mid)
    drip = path("M-104,15 C-106,34 -100,38 -99,54 C-97,72 -76,70 -76,54 C-75,42 -64,60 -56,46 C-52,38 -54,32 -52,24", MINT.mid)
    brew = oval(-10, 3, 92, 15, MINT.light, None) + "".join(oval(x, y, r, r * 0.8, MINT.light, MINT.deep, 2.6) for x, y, r in ((-60, -4, 12), (38, 6, 9), (70, -8, 14)))
    spoon = path("M84,0 L146,-112", "none", LINE, 19) + path("M84,0 L146,-112", "none", WOOD.light, 11)
    flame = "M0,-34 C8,-16 24,-8 24,8 C24,32 -24,32 -24,8 C-24,-4 -9,-12 0,-34Z"
    fire = "".join(put(path(flame, HONEY.shade, LINE, 3) + put(path(flame, HONEY.light, None), 0, 9, 0.5), x, 172, size) for x, size in ((-42, 0.7), (42, 0.7), (0, 0.95)))
    return oval(8, 184, 190, 22, SHADOW, None, opacity=0.14) + feet + handles + body + badge + rim + drip + brew + spoon + fire


def room():
    floor = path("M-450,140 L450,140 L450,250 L-450,250Z", "#F5D6AC", "#E3B98A", 4)
    floor += "".join(path(f"M{x},142 L{x * 1.3},250", "none", "#E3B98A", 2) for x in range(-400, 401, 100))
    standing = lambda art: put(art, 0, -26)  # noqa: E731
    shelves = shelf(-300, -120, [flask(PINK), flask(SKY, False), standing(SIGNS["book"]())])
    shelves += shelf(-300, 10, [standing(DISHES["macaron"]()), flask(HONEY), flask(LEAF, False)])
    stores = put(SIGNS["broom"](), 372, 116, 2.2) + icon("flour", 284, 166, 96) + icon("basket", -330, 172, 96)
    return starry_paper() + floor + shelves + put(window(), 296, -112) + stores + put(cauldron(), 0, 32)


# ---- the circle


def circle():
    ring = lambda radius, fill, line, width: oval(0, 0, radius, radius, fill, line, width)  # noqa: E731
    art = ring(206, LILAC.mid, LINE, 3) + ring(196, "none", HONEY.light, 3) + ring(166, CREAM.light, LILAC.deep, 3)
    for i, (x, y) in enumerate(around(24, 182)):
        art += put(path(STAR if i % 2 else HEART, HONEY.light if i % 2 else "#fff", None), x, y, 0.36, i * 15)
    for turn, colour in ((180, LILAC.light), (0, LILAC.shade)):
        art += put(path("M0,-160 L139,80 L-139,80Z", "none", colour, 5), 0, 0, 1, turn)
    return art + ring(76, LILAC.light, LILAC.shade, 3) + put(SIGNS["moon"](), 0, 0, 1.4)


def cloth():
    candle = path("M-11,0 L-11,-46 L11,-46 L11,0Z", CREAM.light, LINE, 3) + oval(0, 2, 24, 7, COCOA.light, LINE, 3)
    candle += path("M0,-74 C10,-60 10,-50 0,-50 C-10,-50 -10,-60 0,-74Z", HONEY.mid, HONEY.deep, 2)
    return starry_paper() + put(circle(), 0, -22) + put(candle, -238, 210) + put(flask(PINK), 238, 214, 1.2)


def write_pictures(content):
    framed(room(), 880).save(os.path.join(content, "bg/magicguo.png"))
    framed(cloth(), 580).save(os.path.join(content, "bg/magiczhen.png"))
