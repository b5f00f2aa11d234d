"""Ingredients and everything else that lies in the warehouse: 64 x 64 with (0,0) in the middle."""
import math
import re
from functools import partial

from drawing.icons import ICONS, STAR, shine
from drawing.palette import COCOA, CREAM, HONEY, LEAF, LILAC, LINE, MINT, PINK, RED, SKY, STONE, WHITE, WOOD, Tones
from drawing.shapes import HEART, group, pen, text
from drawing.tables import named
from symbols import SIGNS

path, oval = pen(3, LINE)


def recoloured(drawing, materials):
    """Returns the same drawing in the colours of other materials."""
    colours = {old: new for was, now in materials.items() for old, new in zip(was, now)}
    return re.sub("#[0-9A-F]{6}", lambda found: colours.get(found[0], found[0]), drawing)


def emblem(shape, colour, x=0, y=0, scale=0.4, line=WHITE.light):
    return group(path(shape, colour, line, 6), f"translate({x},{y}) scale({scale})")


# ---- ingredients
def sugar():
    cube = lambda x, y: group(
        path("M-13,-6 L0,-12 L13,-6 L13,8 L0,14 L-13,8Z", WHITE.light)
        + path("M0,0 L13,-6 L13,8 L0,14Z", WHITE.shade, None)
        + path("M-13,-6 L0,0 L13,-6 M0,0 L0,14", "none", WHITE.deep, 2.4),
        f"translate({x},{y})",
    )
    return cube(2, -11) + cube(-12, 9) + cube(13, 10)


def butter():
    block = path("M-24,-2 L8,-14 L25,-6 L25,8 L-7,20 L-24,12Z", HONEY.light)
    side = path("M-7,6 L25,-6 L25,8 L-7,20Z", HONEY.mid, None) + path(
        "M-24,-2 L-7,6 L25,-6 M-7,6 L-7,20", "none", HONEY.shade, 2.4
    )
    slice_ = path("M-20,-8 L10,-19 L17,-16 L-12,-4Z", HONEY.light)
    return oval(0, 14, 27, 9, WHITE.light) + block + side + path("M-24,-2 L8,-14 L25,-6 L25,8 L-7,20 L-24,12Z") + slice_


def cream():
    swirl = (
        "M-19,6 C-27,-2 -18,-11 -13,-9 C-15,-18 -5,-20 -2,-18 C0,-27 9,-25 7,-17 C16,-18 19,-10 14,-7 C23,-6 25,3 18,7Z"
    )
    bowl = path("M-24,4 L24,4 C23,16 14,23 0,23 C-14,23 -23,16 -24,4Z", SKY.mid)
    light = path("M10,5 L24,4 C23,16 14,23 2,23 C10,18 12,12 10,5Z", SKY.shade, None)
    return (
        path(swirl, WHITE.light)
        + path("M-8,0 C-2,4 8,2 11,-3 M-8,-9 C-3,-6 4,-8 6,-12", "none", WHITE.deep, 2.6)
        + bowl
        + light
        + path("M-24,4 L24,4 C23,16 14,23 0,23 C-14,23 -23,16 -24,4Z")
    )


def chocolate():
    bar = path("M-17,-23 L17,-23 L17,10 L-17,10Z", COCOA.mid)
    squares = path("M-17,-12 L17,-12 M-17,-1 L17,-1 M-6,-23 L-6,10 M6,-23 L6,10", "none", COCOA.deep, 2.6)
    light = path("M-14,-20 L-9,-20 M-3,-20 L2,-20 M9,-20 L14,-20", "none", COCOA.light, 2.6)
    wrap = path("M-20,2 L-13,6 L-6,1 L1,6 L8,1 L14,6 L20,2 L20,24 L-20,24Z", PINK.mid)
    return group(bar + squares + light + wrap + emblem(HEART, WHITE.light, 0, 14, 0.3, PINK.shade), "rotate(8)")


def honey_jar():
    jar = "M-17,-10 C-24,0 -24,16 -17,22 L17,22 C24,16 24,0 17,-10Z"
    drip = path("M-18,-12 L18,-12 L18,-4 C14,2 11,-4 7,-2 C3,6 -1,-2 -6,-1 C-10,4 -16,0 -18,-5Z", HONEY.light)
    lid = path("M-15,-22 L15,-22 L15,-12 L-15,-12Z", WOOD.mid)
    return (
        path(jar, HONEY.mid)
        + path("M10,-8 L17,-10 C24,0 24,16 17,22 L6,22 C14,12 14,2 10,-8Z", HONEY.shade, None)
        + path(jar)
        + drip
        + lid
        + emblem(HEART, CREAM.light, 0, 10, 0.34, HONEY.deep)
    )


def lemon():
    whole = path("M-26,-4 C-20,-20 4,-22 12,-10 L19,-9 L16,-2 C16,14 -8,22 -18,10 L-25,9Z", HONEY.light)
    half = oval(10, 9, 15, 14, HONEY.mid) + oval(10, 9, 11, 10, "#FFF3B8", HONEY.shade, 2)
    lines = "".join(
        f"M10,9 L{10 + 10 * math.cos(a):.1f},{9 + 9 * math.sin(a):.1f} "
        for a in [i * math.pi / 3 + 0.3 for i in range(6)]
    )
    return whole + shine("M-17,-6 Q-12,-13 -4,-13", 3) + half + path(lines, "none", HONEY.shade, 2)


def matcha():
    bowl = path("M-23,-4 L23,-4 C22,14 12,21 0,21 C-12,21 -22,14 -23,-4Z", COCOA.mid)
    heap = path("M-19,-4 C-14,-20 -4,-24 1,-22 C10,-20 16,-14 19,-4Z", LEAF.mid)
    return (
        heap
        + path("M4,-21 C11,-18 16,-12 19,-4 L8,-4 C10,-10 8,-16 4,-21Z", LEAF.shade, None)
        + path("M-19,-4 C-14,-20 -4,-24 1,-22 C10,-20 16,-14 19,-4")
        + bowl
        + shine("M-16,5 Q-14,11 -9,14", 3)
    )


def tea_leaves():
    leaf = lambda angle, tones: group(
        path("M0,16 C-13,6 -12,-12 0,-24 C12,-12 13,6 0,16Z", tones.mid)
        + path("M0,22 L0,-14 M0,4 L-6,-2 M0,-2 L6,-8", "none", tones.deep, 2.6),
        f"rotate({angle}) translate(0,-2)",
    )
    return leaf(-42, LEAF) + leaf(42, LEAF) + leaf(0, Tones(LEAF.light, "#B4DA82", LEAF.shade, LEAF.deep))


def cheese():
    wedge = path("M-25,4 L10,-18 Q24,-12 25,2 L25,16 L-25,18Z", HONEY.mid) + path(
        "M-25,4 L10,-18 Q24,-12 25,2Z", HONEY.light
    )
    holes = "".join(
        oval(x, y, rx, ry, HONEY.shade, None)
        for x, y, rx, ry in ((-10, 11, 5, 3.6), (8, 9, 4, 3), (17, 12, 3, 2.4), (5, -7, 4, 2.4))
    )
    return wedge + holes + path("M-25,4 L25,2", "none", HONEY.deep, 2.4)


def blueberries():
    one = (
        lambda x, y, r: oval(x, y, r, r, "#7F8FD0")
        + path(f"M{x - 4},{y - r * 0.45} l2.4,3.4 l3,-2.4 l3,2.4 l1.6,-3.6", "none", "#4B5A9C", 2.6)
        + shine(f"M{x - r * 0.6:.1f},{y} Q{x - r * 0.6:.1f},{y - 4} {x - 3},{y - r * 0.7:.1f}", 2.6)
    )
    leaf = path("M2,-14 C6,-26 18,-27 24,-24 C22,-14 12,-10 2,-14Z", LEAF.mid)
    return leaf + one(-11, 8, 13) + one(12, 10, 12) + one(1, -8, 12)


def cherries():
    stems = path("M-11,6 C-9,-8 -2,-17 9,-23 M12,9 C14,-4 13,-14 9,-23", "none", LEAF.deep, 3.6)
    leaf = path("M9,-23 C16,-30 25,-26 27,-18 C20,-13 12,-15 9,-23Z", LEAF.mid)
    one = lambda x, y: oval(x, y, 11.5, 11, RED.mid) + shine(f"M{x - 6},{y - 2} Q{x - 5},{y - 6} {x - 1},{y - 7}", 3)
    return stems + leaf + one(-11, 11) + one(12, 14)


def pearls():
    """Draws pearls of tapioca, for milk tea."""
    spots = ((-13, 2), (0, 5), (13, 2), (-7, -7), (7, -7), (0, -14))
    balls = "".join(oval(x, y, 7, 7, COCOA.shade) + oval(x - 2, y - 2.4, 2, 2, COCOA.light, None) for x, y in spots)
    return (
        balls
        + path("M-24,6 L24,6 C22,18 12,23 0,23 C-12,23 -22,18 -24,6Z", MINT.mid)
        + path("M-18,12 Q-14,18 -8,19", "none", MINT.light, 3)
    )


# As the table names them.
INGREDIENTS = {name: (ICONS | SIGNS)[name] for name in ("flour", "egg", "milk", "strawberry")} | named(
    *(sugar, butter, cream, chocolate, honey_jar, lemon, matcha, tea_leaves, cheese, blueberries, cherries, pearls)
)


# ---- articles
def lesson(tones, stars=0):
    """Draws a book of experience."""
    cover = path("M-19,-22 L14,-22 Q20,-22 20,-16 L20,22 L-14,22 Q-19,22 -19,17Z", tones.mid)
    pages = path("M-14,15 L20,15 L20,22 L-14,22 Q-19,21 -14,15Z", CREAM.light, LINE, 2.6) + path(
        "M-12,-21 L-12,14", "none", tones.deep, 3
    )
    marks = "".join(
        emblem(STAR, HONEY.light, x, -4, 0.3, HONEY.deep) for x in {1: (4,), 2: (-2, 11), 3: (-5, 4, 13)}.get(stars, ())
    )
    return cover + pages + (marks or emblem(HEART, WHITE.light, 4, -4, 0.36, tones.deep))


def can(tones, sign):
    """Draws a drink that raises an ability for a while."""
    body = path("M-14,-17 L14,-17 L16,-12 L16,17 L13,23 L-13,23 L-16,17 L-16,-12Z", tones.mid)
    side = path("M7,-17 L14,-17 L16,-12 L16,17 L13,23 L5,23Z", tones.shade, None)
    lid = path("M-14,-17 L14,-17 L11,-23 L-11,-23Z", STONE.mid) + path(
        "M-16,-11 L16,-11 M-16,16 L16,16", "none", tones.deep, 2.4
    )
    return (
        body
        + side
        + path("M-14,-17 L14,-17 L16,-12 L16,17 L13,23 L-13,23 L-16,17 L-16,-12Z")
        + lid
        + oval(0, 2.5, 10, 10, WHITE.light, tones.deep, 2.4)
        + sign
    )


def ticket(tones, sign):
    paper = "M-27,-15 L27,-15 L27,-5 a5,5 0 0 0 0,10 L27,15 L-27,15 L-27,5 a5,5 0 0 0 0,-10Z"
    return group(
        path(paper, tones.mid) + path("M-21,-9.5 L21,-9.5 L21,9.5 L-21,9.5Z", tones.light, tones.deep, 2) + sign,
        "rotate(-10)",
    )


def letter_card():
    """Draws the card that pays for a new name."""
    card = path("M-25,-17 L25,-17 L25,17 L-25,17Z", CREAM.light) + path("M-25,-17 L25,-17 L25,-9 L-25,-9Z", PINK.mid)
    return group(card + path("M-17,0 L10,0 M-17,9 L2,9", "none", CREAM.deep, 3.4), "rotate(-6)") + group(
        SIGNS["pencil"](), "translate(13,9) scale(.62)"
    )


def calendar_card():
    """Draws the card that makes up for a missed check-in."""
    page = path("M-21,-17 L21,-17 L21,22 L-21,22Z", WHITE.light) + path("M-21,-17 L21,-17 L21,-7 L-21,-7Z", RED.mid)
    rings = path("M-11,-23 L-11,-13 M11,-23 L11,-13", "none", LINE, 5)
    return page + rings + path("M-9,7 L-2,14 L11,0", "none", LEAF.shade, 6)


def bell():
    bowl = "M-20,12 C-13,6 -17,-18 0,-18 C17,-18 13,6 20,12Z"
    return (
        oval(0, 16, 6, 6, HONEY.shade)
        + path(bowl, HONEY.mid)
        + path("M6,-17 C16,-14 13,6 20,12 L8,12 C10,0 10,-10 6,-17Z", HONEY.shade, None)
        + path(bowl)
        + path("M-2,-19 C-14,-20 -16,-29 -8,-28 C-3,-27 0,-23 0,-19 C0,-23 3,-27 8,-28 C16,-29 14,-20 2,-19Z", RED.mid)
        + shine("M-8,-8 Q-9,0 -10,4", 3)
    )


def bow():
    wing = lambda side: group(
        path("M3,0 C8,-16 22,-20 26,-14 C29,-6 29,8 25,13 C20,17 8,12 3,0Z", PINK.mid)
        + path("M9,0 L20,-6 M9,2 L20,8", "none", PINK.deep, 2.6),
        f"scale({side},1)",
    )
    tails = path("M-4,4 L-14,24 L-5,20 L2,6 M4,4 L14,24 L5,20 L-2,6", PINK.shade)
    return tails + wing(-1) + wing(1) + path("M-6,-7 L6,-7 L7,7 L-7,7Z", PINK.light)


def stone():
    """Draws the stone that trains a cook."""
    gem = "M-8,-23 L10,-21 L22,-4 L14,19 L-12,21 L-23,1Z"
    cuts = path(
        "M-8,-23 L-4,-4 L-23,1 M-4,-4 L-12,21 M-4,-4 L11,-2 L14,19 M11,-2 L22,-4 M11,-2 L10,-21",
        "none",
        LILAC.deep,
        2.2,
    )
    return (
        path(gem, LILAC.mid)
        + path("M-4,-4 L-8,-23 L-23,1Z", LILAC.light, None)
        + path("M11,-2 L22,-4 L14,19Z", LILAC.shade, None)
        + cuts
        + path(gem)
    )


def dried_fish():
    return group(recoloured(SIGNS["fish"](), {SKY: HONEY}), "rotate(-24)")


def microphone():
    rod = path("M-4,6 L-18,22", "none", LINE, 12) + path("M-4,6 L-18,22", "none", PINK.mid, 6)
    return (
        rod
        + oval(7, -7, 15, 15, STONE.mid)
        + path("M-4,-16 L18,3 M-7,-8 L12,8 M3,-21 L21,-4", "none", STONE.deep, 2.2)
        + path("M-6,2 L2,10", "none", HONEY.mid, 5)
    )


def firework():
    sparks = "".join(
        path(
            f"M{11 * math.cos(a):.1f},{-9 + 11 * math.sin(a):.1f} L{19 * math.cos(a):.1f},{-9 + 19 * math.sin(a):.1f}",
            "none",
            tones.mid,
            4.6,
        )
        for a, tones in zip([i * math.pi / 4 for i in range(8)], (PINK, HONEY, MINT, LILAC) * 2)
    )
    return (
        sparks
        + oval(0, -9, 4, 4, HONEY.light, None)
        + path("M-9,24 L-6,9 L6,9 L9,24Z", RED.mid)
        + path("M-7,16 L7,16", "none", HONEY.mid, 3)
    )


def red_packet(flap=RED, sign=None):
    """Draws a red packet. Larger ones have another flap and another sign."""
    paper = path("M-17,-23 L17,-23 L17,23 L-17,23Z", RED.mid) + path("M-17,-23 L17,-23 L17,-10 Q0,2 -17,-10Z", flap.light)
    if sign:
        return paper + group(sign(), "translate(0,6) scale(.44)")
    return paper + oval(0, -4, 7.5, 7.5, HONEY.mid) + shine("M-12,14 L-12,5", 3)


def missing_packet():
    pale = f'<g opacity=".55">{recoloured(red_packet(), {RED: STONE, HONEY: STONE})}</g>'
    return path("M-17,-23 L17,-23 L17,23 L-17,23Z", WHITE.light, None) + pale


def sunflower():
    petals = "".join(group(oval(0, -14, 4.6, 7.5, HONEY.mid, LINE, 1.8), f"rotate({30 * i})") for i in range(12))
    seeds = "".join(oval(x, y, 1.1, 1.1, HONEY.light, None) for x, y in ((-3, -3), (3, -2), (0, 3)))
    stem = path("M0,8 L0,28", "none", LEAF.deep, 4) + path("M0,25 Q6,14 17,17 Q12,28 0,25Z", LEAF.mid, LINE, 2)
    return stem + group(petals + oval(0, 0, 9, 9, WOOD.deep, LINE, 2) + seeds, "translate(0,-6)")


def dew():
    drop = "M0,-25 C10,-10 18,-2 18,7 C18,17 10,23 0,23 C-10,23 -18,17 -18,7 C-18,-2 -10,-10 0,-25Z"
    return (
        path(drop, SKY.mid)
        + path("M6,-16 C14,-4 18,2 18,7 C18,17 10,23 0,23 C10,16 12,-2 6,-16Z", SKY.shade, None)
        + path(drop)
        + shine("M-11,8 Q-10,0 -5,-6")
    )


def rose():
    stem = path("M2,4 Q4,16 0,26", "none", LINE, 8) + path("M2,4 Q4,16 0,26", "none", LEAF.shade, 4)
    leaves = path("M2,14 Q-14,4 -18,14 Q-10,22 2,16Z M3,18 Q14,8 20,15 Q14,24 2,21Z", LEAF.mid)
    petals = path("M-18,-10 Q-20,8 0,9 Q20,8 18,-10 Q12,-26 0,-25 Q-12,-26 -18,-10Z", RED.mid)
    petals += path("M-18,-10 Q-12,2 0,1 Q12,2 18,-10 M-11,-14 Q-9,-4 0,-5 Q10,-5 10,-13 Q8,-20 0,-19 Q-6,-18 -5,-13 Q-2,-9 3,-12", "none", RED.deep, 2.6)
    return stem + leaves + petals + shine("M-13,1 Q-10,5 -6,6", 2.6)


def bouquet():
    flower = lambda x, y, tones: "".join(
        oval(x + 5.4 * math.cos(a), y + 5.4 * math.sin(a), 4.8, 4.8, tones.mid, LINE, 2)
        for a in [i * 1.257 for i in range(5)]
    ) + oval(x, y, 4, 4, HONEY.light, None)
    paper = path("M-20,-4 L20,-4 L5,24 L-5,24Z", CREAM.light) + path("M-9,8 L9,8 L6,14 L-6,14Z", PINK.mid, LINE, 2.6)
    return (
        path("M-22,-8 L-25,2 M22,-8 L25,2", "none", LEAF.shade, 6)
        + flower(-12, -9, PINK)
        + flower(12, -9, LILAC)
        + paper
        + flower(0, -15, RED)
    )


def lucky_cat():
    paw = path("M17,-2 C26,-8 24,-24 17,-24 C10,-24 11,-14 12,-8Z", WHITE.light)
    return (
        paw
        + group(SIGNS["cat"](), "translate(-3,-6) scale(.8)")
        + path("M-17,10 C-19,26 15,26 13,10 C6,14 -10,14 -17,10Z", WHITE.light)
        + path("M-15,10 C-8,14 4,14 11,10", "none", RED.mid, 4.4)
        + oval(-2, 15, 4, 4, HONEY.mid, LINE, 2.4)
    )


def capsule_machine():
    balls = "".join(
        oval(x, y, 5, 5, tones.mid, LINE, 2)
        for x, y, tones in ((-8, -6, PINK), (3, -4, MINT), (10, -11, HONEY), (-3, -14, LILAC))
    )
    return (
        oval(0, -9, 19, 17, SKY.light)
        + balls
        + path("M-19,4 L19,4 L22,24 L-22,24Z", RED.mid)
        + oval(0, 13, 5.4, 5.4, HONEY.light)
        + path("M-12,-19 Q-16,-15 -16,-9", "none", "#fff", 3.4)
    )


def bricks():
    row = lambda x, y: path(f"M{x},{y} h20 v11 h-20Z", RED.light) + path(f"M{x + 3},{y + 3} h8", "none", "#FFC6BC", 2.4)
    return row(-21, 8) + row(1, 8) + row(-10, -4) + row(-21, -16) + row(1, -16)


def sugar_glass():
    pane = path("M-19,-21 h38 v42 h-38Z", SKY.light) + path("M-11,3 L5,-14 M-5,12 L11,-5", "none", "#fff", 4)
    return group(path("M-19,-21 h38 v42 h-38Z", SKY.mid), "rotate(12)") + group(pane, "rotate(-6)")


def biscuit_tiles():
    tile = lambda x, y: path(f"M{x - 12},{y - 13} h24 v14 a12,12 0 0 1 -24,0Z", HONEY.mid) + "".join(
        oval(x + dx, y + dy, 1.7, 1.7, HONEY.deep, None) for dx, dy in ((-4, -1), (4, -1), (0, 6))
    )
    return tile(-12, 9) + tile(12, 9) + tile(0, -9)


def planks():
    plank = lambda y, tilt: group(
        path("M-26,-5 L26,-5 L26,5 L-26,5Z", WOOD.light) + path("M-19,0 L4,0 M10,1 L18,1", "none", WOOD.shade, 2.4),
        f"translate(0,{y}) rotate({tilt})",
    )
    return plank(14, 0) + plank(2, -7) + plank(-11, 6)


def screws():
    one = lambda x, y, turn: group(
        path("M-5,-8 H5 V13 L0,21 L-5,13Z", STONE.mid)
        + path("M-5,-1 L5,3 M-5,6 L5,10", "none", STONE.deep, 2.2)
        + path("M-11,-9 C-11,-21 11,-21 11,-9Z", STONE.light)
        + path("M0,-17 V-12", "none", LINE, 2.6),
        f"translate({x},{y}) rotate({turn})",
    )
    return one(12, -2, 24) + one(-12, 0, -20)


def paint():
    return (
        path("M-17,-10 C-17,-30 17,-30 17,-10", "none", LINE, 3)
        + path("M-19,-10 L19,-10 L16,22 L-16,22Z", STONE.light)
        + oval(0, -10, 19, 6.5, MINT.mid)
        + path("M-19,-9 C-15,2 -12,8 -9,2 C-6,-3 -4,13 0,9 C3,4 3,-3 6,-4 L19,-9 C10,-2 -8,-3 -19,-9Z", MINT.mid)
    )


def scroll():
    """Draws a dish's recipe."""
    return (
        path("M-17,-18 L17,-18 L17,18 L-17,18Z", CREAM.light)
        + path("M-21,-23 L21,-23 Q25,-18 21,-14 L-21,-14 Q-25,-18 -21,-23Z", WOOD.light)
        + path("M-21,14 L21,14 Q25,18 21,23 L-21,23 Q-25,18 -21,14Z", WOOD.light)
        + group(ICONS["cupcake"](), "scale(.42)")
    )


def key():
    return (
        oval(-11, -9, 13, 13, HONEY.mid)
        + oval(-11, -9, 5, 5, WHITE.mid)
        + path("M-2,0 L19,21 M10,12 L16,6 M17,19 L22,13", "none", LINE, 9)
        + path("M-2,0 L19,21 M10,12 L16,6 M17,19 L22,13", "none", HONEY.mid, 3.6)
    )


def treasure_map():
    return (
        path("M-25,-16 L-9,-21 L8,-15 L25,-20 L25,15 L8,21 L-9,15 L-25,20Z", CREAM.mid)
        + path("M-9,-21 L-9,15 M8,-15 L8,21", "none", CREAM.deep, 2.6)
        + path("M-18,9 C-10,0 -2,8 4,-2", "none", RED.shade, 3.4, 'stroke-dasharray="1 7"')
        + path("M11,-10 l8,8 m0,-8 l-8,8", "none", RED.shade, 4)
    )


def puzzle_piece(tones=LILAC):
    d = "M-20,-16 L-7,-16 C-12,-27 10,-27 5,-16 L18,-16 L18,-4 C29,-9 29,13 18,8 L18,21 L-20,21 L-20,8 C-10,13 -10,-9 -20,-4Z"
    return (
        path(d, tones.mid)
        + path("M-14,-10 L-4,-10", "none", tones.light, 4)
        + emblem(STAR, WHITE.light, 2, 4, 0.36, tones.deep)
    )


def eraser(tones):
    """Draws the eraser that removes a skill."""
    rubber = path("M-20,-12 L20,-12 L20,12 L-20,12 Q-25,12 -25,7 L-25,-7 Q-25,-12 -20,-12Z", WHITE.mid)
    sleeve = path("M-8,-13 L25,-13 L25,13 L-8,13Z", tones.mid)
    sleeve += path("M-6.5,7 L23.5,7 L23.5,11.5 L-6.5,11.5Z", tones.shade, None)
    return group(rubber + sleeve + emblem(HEART, WHITE.light, 9, -2, 0.3, tones.deep), "rotate(-28)")


def spoon(tones):
    """Draws the spoon that teaches a skill for work."""
    handle = path("M-3,-2 L-5.5,25 Q0,32 5.5,25 L3,-2Z", tones.shade)
    bowl = oval(0, -14, 12, 15, tones.mid) + oval(1, -13, 7, 9.5, tones.shade, None)
    bowl += shine("M-7,-19 Q-6,-23 -3,-24", 2.6)
    return group(handle + bowl + group(bow(), "translate(0,9) scale(.42)"), "rotate(35)")


def feather(tones):
    """Draws the feather that awakens a girl."""
    vane = "M0,-30 C14,-20 16,-6 12,4 L6,5 L10,10 Q6,18 0,19 Q-10,16 -13,2 L-7,0 L-13,-5 C-13,-16 -8,-25 0,-30Z"
    shade = path("M0,-30 C14,-20 16,-6 12,4 L6,5 L10,10 Q6,18 0,19Z", tones.shade, None)
    quill = path("M0,-18 L0,19", "none", tones.light, 2.6) + path("M0,19 L0,30", "none", LINE, 4)
    return group(path(vane, tones.mid) + shade + path(vane) + quill, "rotate(35)")


def star_sweet(tones, stars):
    """Draws the sweet that replaces a girl with this many stars."""
    # At the upper right, because the amount stands below.
    badge = oval(17, -17, 11, 11, WHITE.light) + text(stars, 16.5, -10.5, 18, LINE)
    return recoloured(ICONS["star"](), {HONEY: tones}) + badge


def headband(tones):
    """Draws the band that teaches a skill for fights."""
    ends = path("M17,2 C22,10 20,18 14,25 L22,24 C26,16 25,8 21,0Z", tones.shade)
    ends += path("M19,0 C27,2 29,10 29,17 L24,12 C24,8 22,5 18,4Z", tones.shade)
    back = path("M-26,-8 C-24,-22 18,-22 21,-8 C10,0 -14,0 -26,-8Z", tones.deep)
    front = path("M-26,-8 C-14,0 10,0 21,-8 L21,6 C10,15 -14,15 -26,6Z", tones.mid)
    return ends + back + front + emblem(STAR, WHITE.light, -3, 5, 0.28, tones.deep)


def ingot(tones):
    return (
        path("M-18,-3 L8,-3 L14,17 L-26,17Z", tones.mid)
        + path("M8,-3 L20,-16 L27,2 L14,17Z", tones.shade)
        + path("M-18,-3 L-4,-16 L20,-16 L8,-3Z", tones.light)
        + shine("M-15,3 L-18,11", 2.6)
    )


def spool(tones):
    rim = lambda y: path(f"M-19,{y} L19,{y} Q22,{y + 4} 19,{y + 8} L-19,{y + 8} Q-22,{y + 4} -19,{y}Z", WOOD.light)
    thread = path("M-14,-16 L14,-16 L14,16 L-14,16Z", tones.mid)
    turns = path("M-12,-6 L12,-10 M-12,2 L12,-2 M-12,10 L12,6", "none", tones.deep, 2.2)
    return thread + turns + path("M14,4 C26,2 20,14 28,14", "none", tones.deep, 3) + rim(-24) + rim(16)


def cog(tones):
    corners = [(23 if i % 4 < 2 else 17, i * math.tau / 32) for i in range(32)]
    teeth = "M" + " L".join(f"{r * 1.1 * math.cos(a):.1f},{r * 1.1 * math.sin(a):.1f}" for r, a in corners) + "Z"
    return path(teeth, WOOD.light) + oval(0, 0, 13, 13, tones.mid, tones.deep, 2.4) + oval(0, 0, 4.5, 4.5, WHITE.light)


def shards(tones):
    shard = path("M0,-27 L9,-16 L7,18 L-7,18 L-9,-16Z", tones.mid)
    shard += path("M0,-24 L7,-15.5 L5.5,16.5 L0,16.5Z", tones.shade, None)
    beside = lambda side: group(shard, f"translate({13 * side},9) rotate({28 * side}) scale(.72)")
    return beside(-1) + beside(1) + group(shard + shine("M-4,-14 L-4,-4", 2.4), "translate(0,4)")


def contract():
    paper = path("M-19,-25 L19,-25 L19,23 L-19,23Z", CREAM.light)
    lines = path("M-11,-15 L11,-15 M-11,-7 L11,-7 M-11,1 L0,1", "none", CREAM.deep, 3)
    seal = oval(10, 15, 10, 10, RED.mid) + emblem(HEART, PINK.light, 10, 15, 0.24, RED.deep)
    return group(paper + lines + seal, "rotate(-6)")


# What an article's `MonitorID` means.
ARTICLES = [
    ICONS["coin"],
    ICONS["crystal"],
    ICONS["heart"],
    ICONS["flower"],
    ICONS["star"],
    lambda: lesson(LEAF),
    lambda: lesson(SKY, 1),
    lambda: lesson(LILAC, 2),
    lambda: lesson(HONEY, 3),
    lambda: can(RED, group(SIGNS["pot"](), "translate(0,3) scale(.26)")),
    lambda: can(SKY, group(SIGNS["shoe"](), "translate(0,3) scale(.3)")),
    lambda: can(PINK, group(bow(), "translate(0,3) scale(.3)")),
    lambda: can(LEAF, group(SIGNS["energy"](), "translate(0,3) scale(.3)")),
    ICONS["potion"],
    lambda: ticket(PINK, emblem(HEART, PINK.shade, 0, 0, 0.34)),
    lambda: ticket(HONEY, emblem(STAR, HONEY.shade, 0, 0, 0.34)),
    SIGNS["date_book"],
    bell,
    bow,
    SIGNS["speedup"],
    stone,
    letter_card,
    calendar_card,
    dried_fish,
    lambda: ticket(RED, group(ICONS["fight"](), "scale(.3)")),
    lambda: ticket(SKY, group(SIGNS["broom"](), "scale(.3)")),
    microphone,
    firework,
    red_packet,
    dew,
    bouquet,
    lucky_cat,
    capsule_machine,
    ICONS["gift"],
    bricks,
    planks,
    screws,
    paint,
    SIGNS["bank"],
    SIGNS["medal"],
    lambda: lesson(RED, 1),
    SIGNS["crown"],
    scroll,
    key,
    treasure_map,
    puzzle_piece,
    *(partial(recoloured, stone(), {LILAC: tones}) for tones in (RED, SKY, PINK)),
    *(partial(eraser, tones) for tones in (HONEY, MINT)),
    *(partial(spoon, tones) for tones in (WOOD, LEAF, SKY, LILAC, HONEY)),
    *(partial(feather, tones) for tones in (PINK, SKY, LEAF, LILAC, HONEY)),
    *(partial(star_sweet, (MINT, SKY, LILAC, PINK, HONEY)[i // 2], str(i + 1)) for i in range(9)),
    *(partial(headband, tones) for tones in (STONE, LEAF, SKY, LILAC)),
    missing_packet,
    partial(headband, RED),
    *(partial(part, tones) for part in (ingot, spool, cog, shards) for tones in (LEAF, SKY, LILAC, HONEY)),
    lambda: shards(PINK) + group(SIGNS["sparkle"](), "translate(17,-16) scale(.45)"),
    contract,
    sugar_glass,
    biscuit_tiles,
    sunflower,
    partial(headband, HONEY),
    rose,
    partial(red_packet, CREAM, SIGNS["moon"]),
    partial(red_packet, LEAF, ICONS["star"]),
    partial(red_packet, PINK, ICONS["heart"]),
    partial(red_packet, MINT, ICONS["flower"]),
    partial(red_packet, SKY, SIGNS["fish"]),
    partial(red_packet, HONEY, ICONS["coin"]),
    partial(red_packet, LILAC, SIGNS["crown"]),
]
