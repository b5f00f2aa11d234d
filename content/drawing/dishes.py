"""The game's desserts and drinks: 64 x 64 with (0,0) in the middle."""
import sys

from .palette import COCOA, CREAM, HONEY, LEAF, LILAC, LINE, MINT, PINK, RED, SKY, WHITE, WOOD
from .shapes import HEART, group, pen
from .tables import by_row, named, rows

path, oval = pen(3, LINE)


def shine(d, width=3.6):
    """Draws a white highlight."""
    return path(d, "none", "#fff", width, opacity=0.85)


def berry(scale=1):
    return group(
        path("M0,12 C-9,6 -11,-4 -6,-7 C-2,-9 2,-9 6,-7 C11,-4 9,6 0,12Z", RED.mid, LINE, 3)
        + path("M-7,-6 L-3,-11 L0,-7 L3,-11 L7,-6 Q0,-2 -7,-6Z", LEAF.mid, LINE, 2.4)
        + oval(-3, 1, 1.1, 1.5, HONEY.light, None)
        + oval(3, 2, 1.1, 1.5, HONEY.light, None),
        f"scale({scale})",
    )


def cherry(x, y):
    fruit = oval(0, 0, 5.6, 5.6, RED.shade, LINE, 2.6) + oval(-1.8, -1.8, 1.4, 1.4, RED.light, None)
    return group(fruit + path("M0,-5 Q2,-10 6,-11", "none", LEAF.deep, 2.4), f"translate({x},{y})")


def cake():
    art = path("M-26,8 L10,22 L28,2 L28,-16 L-26,-10Z", HONEY.light)
    art += path("M10,2 L28,-16 L28,2 L10,22Z", HONEY.mid, None) + path("M-26,-2 L10,11 L28,-8", "none", PINK.mid, 4.5)
    art += path(
        "M-28,-12 C-20,-22 14,-30 28,-20 C32,-16 30,-12 26,-8 C22,-2 16,-4 12,2 C8,6 2,4 -2,-1 C-8,1 -12,-2 -14,-5 C-20,-2 -28,-6 -28,-12Z",
        WHITE.light,
    )
    return art + group(berry(1.05), "translate(3,-20)")


def pudding():
    return (
        oval(0, 17, 27, 7, WHITE.light)
        + path("M-14,-14 L-21,13 C-14,19 14,19 21,13 L14,-14Z", HONEY.mid)
        + path("M6,-14 L14,-14 L21,13 C18,16 12,17 8,17.5Z", HONEY.shade, None)
        + path(
            "M-14,-15 C-8,-20 8,-20 14,-15 L16,-7 C13,-2 10,-4 8,-7 C5,2 -1,1 -3,-6 C-7,-2 -12,-1 -16,-7Z", COCOA.mid
        )
        + shine("M-15,4 L-13,-3", 3)
        + group(
            oval(0, 0, 5, 5, RED.mid, LINE, 2.6) + path("M0,-5 Q3,-10 7,-11", "none", LEAF.deep, 2.6),
            "translate(0,-21)",
        )
    )


def parfait():
    return (
        path("M-3,10 L-3,20 L3,20 L3,10Z", SKY.light)
        + oval(0, 21, 12, 4, SKY.light)
        + path("M-17,-10 L-8,10 C-4,14 4,14 8,10 L17,-10Z", PINK.light)
        + path("M-14,-4 L14,-4 L11,2 L-11,2Z", WHITE.light, None)
        + path("M-11,2 L11,2 L8,10 C4,14 -4,14 -8,10Z", PINK.shade, None)
        + path("M-17,-10 L-8,10 C-4,14 4,14 8,10 L17,-10Z")
        + path(
            "M-19,-9 C-24,-15 -16,-21 -12,-18 C-10,-26 6,-27 8,-19 C16,-23 24,-14 19,-9 C10,-5 -10,-5 -19,-9Z",
            WHITE.light,
        )
        + path("M10,-18 L19,-29 L23,-27 L15,-15Z", HONEY.shade, LINE, 2.6)
        + group(berry(0.8), "translate(-3,-23)")
    )


def macaron():
    def m(y, c):
        return path(f"M-21,{y} C-21,{y - 15} 21,{y - 15} 21,{y}Z", c[1]) + path(
            f"M-22,{y} C-18,{y + 4} 18,{y + 4} 22,{y} C22,{y + 5} -22,{y + 5} -22,{y}Z", c[2], None
        )

    return (
        oval(0, 15, 22, 7, PINK.mid)
        + path("M-21,4 L21,4 L21,15 L-21,15Z", WHITE.mid)
        + path("M-23,9 C-18,13 18,13 23,9", "none", PINK.shade, 3)
        + path("M-22,5 C-22,-19 22,-19 22,5 C16,9 -16,9 -22,5Z", PINK.mid)
        + path("M12,-11 C20,-8 22,-2 22,5 C18,7 12,8 6,8 C14,4 16,-4 12,-11Z", PINK.shade, None)
        + path("M-22,5 C-22,-19 22,-19 22,5 C16,9 -16,9 -22,5Z")
        + shine("M-15,-4 Q-12,-9 -6,-11")
    )


def donut():
    art = (
        oval(0, 3, 25, 19, HONEY.shade)
        + path(
            "M-25,0 C-25,-24 25,-24 25,0 C25,5 21,4 19,8 C15,12 12,7 8,10 C3,15 -2,9 -6,11 C-12,15 -14,8 -18,8 C-22,8 -25,5 -25,0Z",
            PINK.mid,
        )
        + oval(0, -3, 8, 5, WOOD.shade)
        + oval(0, -4.5, 6, 2.6, CREAM.shade, None)
    )
    for x, y, a, c in (
        (-16, -6, 30, HONEY.light),
        (-8, -13, -30, MINT.mid),
        (6, -14, 20, WHITE.light),
        (16, -7, -40, HONEY.light),
        (12, 3, 30, MINT.mid),
        (-11, 4, -20, WHITE.light),
    ):
        art += group(path("M-2.4,0 L2.4,0", "none", c, 3), f"translate({x},{y}) rotate({a})")
    return art


def pancake():
    art = oval(0, 19, 27, 7, WHITE.light)
    for y in (12, 4, -4):
        art += oval(0, y + 3, 20, 8, HONEY.deep) + oval(0, y, 20, 8, HONEY.mid)
    return (
        art
        + path(
            "M-15,-5 C-12,-12 12,-12 16,-4 C17,4 12,8 10,2 C6,0 2,0 0,6 C-2,10 -7,9 -7,2 C-10,1 -15,0 -15,-5Z",
            HONEY.deep,
            None,
        )
        + path("M-7,-9 L2,-13 L8,-8 L-1,-4Z", HONEY.light)
    )


def cupcake():
    return (
        path("M-17,4 L-12,22 L12,22 L17,4Z", PINK.shade)
        + path("M-9,6 L-6,21 M0,6 L0,21 M9,6 L6,21", "none", PINK.light, 2.6)
        + path(
            "M-20,4 C-26,-4 -18,-11 -14,-10 C-16,-18 -6,-20 -3,-18 C0,-26 9,-22 8,-16 C16,-18 19,-10 15,-8 C22,-8 25,0 20,4 C10,8 -10,8 -20,4Z",
            WHITE.light,
        )
        + path("M15,-8 C22,-8 25,0 20,4 C14,6.5 6,7 0,7 C10,4 14,-2 15,-8Z", WHITE.shade, None)
        + group(oval(0, 0, 5, 5, RED.mid, LINE, 2.6), "translate(2,-22)")
    )


def icecream():
    return (
        path("M-14,0 L0,27 L14,0Z", WOOD.mid)
        + path("M-8,2 L6,16 M8,2 L-6,16", "none", WOOD.deep, 2)
        + oval(-8, -5, 12, 11, PINK.light)
        + oval(9, -5, 12, 11, MINT.mid)
        + oval(1, -15, 12, 11, HONEY.light)
        + path("M-18,0 Q-9,7 0,2 Q9,7 19,0", "none", LINE, 3)
        + shine("M-6,-18 Q-4,-22 0,-23")
    )


def roll():
    return (
        path("M-22,8 C-24,-16 -2,-20 8,-18 L22,-10 C30,0 26,12 18,18 L-2,20Z", LEAF.light)
        + oval(-6, 3, 17, 17, LEAF.mid)
        + oval(-6, 3, 12, 12, WHITE.light, None)
        + path("M-6,3 C-10,0 -7,-5 -2,-3 C4,0 2,9 -5,10 C-13,11 -15,2 -12,-3", "none", LEAF.shade, 3.6)
        + group(berry(0.7), "translate(12,-18)")
    )


def tea():
    return (
        path("M-15,-10 L-11,22 L11,22 L15,-10Z", WOOD.light)
        + path("M-14,-4 L14,-4 L12,8 L-12,8Z", CREAM.mid, None)
        + "".join(oval(x, y, 2.6, 2.6, COCOA.deep, None) for x, y in ((-7, 17), (0, 18), (7, 17), (-4, 12), (4, 12)))
        + path("M-15,-10 L-11,22 L11,22 L15,-10Z")
        + path("M-18,-10 C-16,-20 16,-20 18,-10Z", SKY.light)
        + path("M2,-17 L8,-31", "none", LINE, 7.5)
        + path("M2,-17 L8,-31", "none", PINK.mid, 3)
    )


def tart():
    cream = path("M-20,4 C-22,-8 22,-8 20,4 C12,9 -12,9 -20,4Z", WHITE.light)
    fruit = cherry(-1, -9) + cherry(-11, -3) + cherry(10, -3)
    case = path("M-25,2 L-18,20 L18,20 L25,2 C14,10 -14,10 -25,2Z", WOOD.light)
    ribs = path("M-15,8 L-11,19 M-5,10 L-4,19 M5,10 L4,19 M15,8 L11,19", "none", WOOD.shade, 2.4)
    return case + ribs + cream + fruit


def wedge(sponge, filling, top):
    """Draws a slice of cake that points to the lower left."""
    side, end = "M-27,-2 L17,4 L17,22 L-27,15Z", "M17,4 L28,-12 L28,6 L17,22Z"
    art = path(side, sponge.light, None) + path(end, sponge.mid, None)
    art += path("M-26,7 L17,13 L27,-2", "none", filling, 4.4) + path(side) + path(end)
    return art + path("M-27,-2 L10,-19 Q24,-20 28,-12 L17,4Z", top)


def round_cake(sponge, top, half=23, high=-8, foot=15):
    """Draws a whole cake on a plate."""
    body = f"M{-half},{high} L{-half},{foot} A{half},7 0 0 0 {half},{foot} L{half},{high}Z"
    shade = f"M{half - 8},{high} L{half - 8},{foot + 5} Q{half - 1},{foot + 3} {half},{foot} L{half},{high}Z"
    art = oval(0, foot + 3, half + 6, 8, WHITE.light) + path(body, sponge.light, None) + path(shade, sponge.mid, None)
    return art + path(body) + oval(0, high, half, 8, top)


def band(y, colour, half=23, width=3.4):
    return path(f"M{1.8 - half},{y} A{half - 1.8},6 0 0 0 {half - 1.8},{y}", "none", colour, width)


def dollop(x, y):
    cream = path("M-6,2 C-8,-3 -2,-4 0,-9 C2,-4 8,-3 6,2 C3,5 -3,5 -6,2Z", WHITE.light, LINE, 2.4)
    return group(cream, f"translate({x},{y})")


def cheesecake():
    art = wedge(HONEY, CREAM.light, LILAC.shade) + shine("M-12,-5 L0,-10", 2.6)
    return art + "".join(oval(x, y, 4.6, 4.6, SKY.deep, LINE, 2.4) for x, y in ((13, -17), (8, -10), (17, -9)))


def black_forest():
    art = round_cake(COCOA, COCOA.shade) + band(6, WHITE.light)
    return art + dollop(-13, -9) + dollop(13, -9) + dollop(0, -5) + cherry(0, -17)


def castella():
    art = oval(0, 17, 29, 8, WHITE.light) + path("M-22,-6 L8,-1 L8,20 L-22,14Z", HONEY.light)
    art += path("M8,-1 L23,-12 L23,9 L8,20Z", HONEY.mid) + path("M-22,-6 L-6,-17 L23,-12 L8,-1Z", WOOD.shade)
    art += "".join(oval(x, y, 1.3, 1.3, HONEY.shade, None) for x, y in ((-15, 3), (-9, 10), (-3, 4), (2, 12)))
    return art + group(path(HEART, CREAM.light, None), "translate(0,-9) scale(.3,.2)")


def lemon_mousse():
    art = round_cake(CREAM, HONEY.mid, 20, -4) + band(9, HONEY.light, 20)
    lemon = oval(0, 0, 10, 10, HONEY.mid, LINE, 2.6) + oval(0, 0, 6.6, 6.6, HONEY.light, None)
    lemon += path("M-6,0 L6,0 M-3,-5.5 L3,5.5 M3,-5.5 L-3,5.5", "none", WHITE.light, 1.6)
    leaf = path("M-4,-6 Q-16,-6 -16,-17 Q-5,-17 -4,-6Z", MINT.mid, LINE, 2.4)
    return art + leaf + group(lemon, "translate(5,-14)")


def tiramisu():
    glass = "M-20,-10 L-16,18 A16,5 0 0 0 16,18 L20,-10Z"
    art = path(glass, CREAM.light, None) + band(0, WOOD.shade, 19, 4.4) + band(11, WOOD.shade, 17.5, 4.4) + path(glass)
    art += oval(0, -10, 20, 7, COCOA.mid) + path("M4,-11 L13,-28 Q18,-30 19,-25 L11,-9Z", WOOD.light, LINE, 2.6)
    return art + dollop(-6, -12)


def rainbow_cake():
    art = round_cake(WHITE, WHITE.light, 21, -12)
    art += "".join(band(y, tones.mid, 21, 4.4) for y, tones in ((-6, PINK), (0, HONEY), (6, MINT), (12, LILAC)))
    art += path("M-21,-12 L-21,15 M21,-12 L21,15") + oval(0, -12, 21, 8, WHITE.light)
    return art + group(path(HEART, PINK.mid, LINE, 6), "translate(0,-19) scale(.4)")


def red_velvet():
    art = wedge(RED._replace(light=RED.shade, mid=RED.deep), WHITE.light, WHITE.light)
    return art + group(path(HEART, RED.mid, LINE, 6), "translate(11,-15) scale(.38)")


def cat_cake():
    ears = "".join(path(f"M{side * 21},-8 L{side * 19},-25 L{side * 6},-14Z", PINK.light) for side in (-1, 1))
    face = oval(-9, 7, 2.2, 2.6, LINE, None) + oval(9, 7, 2.2, 2.6, LINE, None)
    face += oval(-15, 12, 3.4, 2, PINK.light, None) + oval(15, 12, 3.4, 2, PINK.light, None)
    return ears + round_cake(WHITE, PINK.light) + face + path("M-5,12 Q-2,16 0,11 Q2,16 5,12", "none", LINE, 2)


def cookie():
    art = (
        oval(6, 7, 19, 18, HONEY.deep) + oval(-3, -2, 21, 20, WOOD.light) + oval(-3, -2, 15, 14, "none", WOOD.mid, 2.4)
    )
    for x, y, size in ((-11, -9, 4), (2, -12, 3.4), (8, -1, 4), (-6, 2, 3.6), (-14, 3, 2.8), (3, 10, 3.4)):
        art += oval(x, y, size, size * 0.9, COCOA.mid, None)
    return art + shine("M-17,-10 Q-14,-15 -9,-17", 3)


def puff():
    art = oval(0, 18, 26, 6, WHITE.light) + path("M-20,4 C-24,18 24,18 20,4Z", WOOD.mid)
    art += path(
        "M-22,2 C-24,-4 -14,-8 0,-7 C14,-8 24,-4 22,2 C18,9 12,5 8,8 C2,12 -4,6 -9,9 C-14,11 -20,7 -22,2Z", CREAM.light
    )
    art += path(
        "M-18,-3 C-26,-16 -12,-25 -4,-22 C4,-29 18,-22 17,-15 C25,-10 20,-3 16,-2 C6,-6 -8,-6 -18,-3Z", WOOD.light
    )
    return art + "".join(
        oval(x, y, 1.5, 1.5, "#fff", None) for x, y in ((-10, -14), (-2, -18), (7, -17), (12, -10), (1, -11))
    )


def jelly():
    art = oval(0, 18, 27, 7, WHITE.light) + path(
        "M-12,-16 C-17,-4 -20,6 -21,15 C-12,21 12,21 21,15 C20,6 17,-4 12,-16 C6,-20 -6,-20 -12,-16Z", SKY.mid
    )
    art += path("M7,-17 C13,-6 12,8 9,18 C14,17 18,17 21,15 C20,6 17,-4 12,-16Z", SKY.shade, None)
    art += (
        group(berry(0.75), "translate(-2,3)")
        + oval(8, 9, 3.4, 3.4, HONEY.mid, None)
        + oval(-12, 10, 3, 3, LEAF.mid, None)
    )
    return art + path("M-9,-15 C-4,-24 6,-24 9,-15 C4,-11 -4,-11 -9,-15Z", WHITE.light) + shine("M-14,0 L-11,-9", 3)


def latte():
    handle = "M18,-4 C30,-8 30,12 15,10"
    cup = "M-20,-10 L-15,12 C-10,18 10,18 15,12 L20,-10Z"
    art = oval(0, 17, 26, 6, PINK.light) + path(handle, "none", LINE, 8) + path(handle, "none", WHITE.light, 2.6)
    art += (
        path(cup, WHITE.light)
        + path("M9,-8 L20,-10 L15,12 C11,16 5,16.5 1,16.5 C8,10 10,0 9,-8Z", WHITE.shade, None)
        + path(cup)
    )
    return (
        art + oval(0, -10, 20, 7.5, WOOD.mid) + group(path(HEART, WHITE.light, None), "translate(0,-10) scale(.36,.2)")
    )


def juice():
    glass = "M-15,-12 L-11,20 L11,20 L15,-12Z"
    art = (
        path(glass, HONEY.light)
        + path("M-14,-4 L14,-4 L11,20 L-11,20Z", HONEY.mid, None)
        + path("M5,-4 L14,-4 L11,20 L3,20Z", HONEY.shade, None)
    )
    art += (
        path(glass)
        + path("M4,-10 L-5,-28 L-12,-28", "none", LINE, 7)
        + path("M4,-10 L-5,-28 L-12,-28", "none", MINT.mid, 2.8)
    )
    slice_ = (
        oval(0, 0, 11, 11, HONEY.shade)
        + oval(0, 0, 7.5, 7.5, HONEY.light, None)
        + path("M-7,0 L7,0 M-3.5,-6 L3.5,6 M3.5,-6 L-3.5,6", "none", HONEY.shade, 1.8)
    )
    return art + group(slice_, "translate(14,-14)") + shine("M-9,2 L-7,13", 3)


def soda():
    glass = "M-14,-8 L-10,20 L10,20 L14,-8Z"
    art = (
        path(glass, MINT.light)
        + path("M-13,0 L13,0 L10,20 L-10,20Z", MINT.mid, None)
        + path("M4,0 L13,0 L10,20 L2,20Z", MINT.shade, None)
        + path(glass)
    )
    art += "".join(oval(x, y, 2, 2, "#fff", None) for x, y in ((-6, 6), (0, 13), (5, 5), (-3, 16)))
    art += path("M10,-12 L17,-29", "none", LINE, 7) + path("M10,-12 L17,-29", "none", PINK.mid, 2.8)
    art += path("M-16,-8 C-20,-17 -10,-24 -2,-21 C6,-26 18,-18 15,-8 C6,-4 -8,-4 -16,-8Z", WHITE.light)
    return art + oval(-3, -23, 5, 5, RED.mid, LINE, 2.6) + path("M-3,-28 Q0,-32 4,-32", "none", LEAF.deep, 2.6)


def party_cake():
    art = (
        oval(0, 20, 29, 7, WHITE.light)
        + path("M-24,2 L-24,17 C-16,23 16,23 24,17 L24,2Z", PINK.light)
        + path("M-24,2 C-16,9 16,9 24,2 L24,8 C20,14 16,8 12,12 C6,16 0,10 -5,13 C-12,17 -18,8 -24,9Z", WHITE.light)
    )
    art += path("M-14,-14 L-14,1 C-8,6 8,6 14,1 L14,-14Z", CREAM.mid) + path(
        "M-14,-14 C-8,-19 8,-19 14,-14 L14,-8 C10,-3 6,-9 2,-5 C-3,-1 -8,-8 -14,-7Z", PINK.mid
    )
    return (
        art
        + "".join(oval(x, y, 3.2, 3.2, RED.mid, LINE, 2) for x, y in ((-19, 3), (19, 3)))
        + group(berry(0.85), "translate(0,-20)")
    )


def macaron_tower():
    art = oval(0, 20, 28, 7, WHITE.light)
    for y, row in ((13, (PINK, MINT, HONEY)), (2, (LILAC, PINK)), (-9, (MINT,))):
        for i, tones in enumerate(row):
            x = (i - (len(row) - 1) / 2) * 17
            art += (
                oval(x, y + 3, 9, 5, tones.shade, LINE, 2.4)
                + path(f"M{x - 9},{y} L{x + 9},{y}", "none", WHITE.light, 3)
                + oval(x, y - 2.5, 9, 5, tones.mid, LINE, 2.4)
            )
    return art + group(path(HEART, RED.mid, LINE, 6), "translate(0,-20) scale(.36)")


# What the kitchen makes: the kinds of food (1 cakes, 2 biscuits and dough, 3 cold things, 4 drinks, 5 for parties) and
# their dishes. The place in the list is the frame of a dish in every group that shows dishes.
def mont_blanc():
    art = oval(0, 19, 28, 7, WHITE.light) + path("M-21,8 L-18,19 C-8,23 8,23 18,19 L21,8Z", WOOD.shade)
    art += path("M-22,9 C-22,-6 -10,-16 0,-16 C10,-16 22,-6 22,9 C12,15 -12,15 -22,9Z", WOOD.light)
    art += path("M-19,3 Q0,11 19,3 M-16,-3 Q0,4 16,-3 M-11,-9 Q0,-3 11,-9", "none", WOOD.shade, 2.4)
    art += path("M0,-29 C5,-25 10,-22 9,-16 C6,-11 -6,-11 -9,-16 C-10,-22 -5,-25 0,-29Z", COCOA.mid, LINE, 2.6)
    return art + path("M-7,-16 Q0,-12 7,-16", "none", CREAM.mid, 2.6) + shine("M-4,-21 L-2,-24", 2)


def star_biscuit():
    star = "M0,-22 L7,-9 L22,-7 L12,4 L14,19 L0,12 L-14,19 L-12,4 L-22,-7 L-7,-9Z"
    art = group(path(star, WOOD.shade), "translate(3,5) scale(1.15)") + group(path(star, WOOD.light), "scale(1.15)")
    art += group(path(star, LILAC.light, None), "scale(.8)")
    for x, y, tones in ((0, -9, PINK), (-9, -3, HONEY), (9, -3, MINT), (-5, 7, SKY), (5, 7, PINK)):
        art += oval(x, y, 2.3, 2.3, tones.shade, None)
    return art


def daifuku():
    art = oval(0, 18, 28, 7, LEAF.light) + path("M-23,8 C-25,-14 25,-14 23,8 C20,21 -20,21 -23,8Z", WHITE.light)
    art += path("M-11,-6 Q0,10 11,-6 Q0,-11 -11,-6Z", COCOA.mid, LINE, 2.4)
    art += oval(-14, 9, 4, 2.6, PINK.light, None) + oval(14, 9, 4, 2.6, PINK.light, None)
    return art + group(berry(1.05), "translate(0,-12)")


def bell_cake():
    """Draws a sponge cake in the shape of a bell, with a chestnut on top. The town remembers the recipe."""
    d = "M-27,20 C-17,10 -22,-18 0,-18 C22,-18 17,10 27,20 Q0,30 -27,20Z"
    icing = path("M-16,-7 C-12,-22 12,-22 16,-7 q-3,9 -8,2 q-4,12 -9,1 q-7,8 -15,-3Z", WHITE.light, LINE, 2.4)
    chestnut = path("M0,-33 C10,-27 11,-17 0,-17 C-11,-17 -10,-27 0,-33Z", COCOA.light, LINE, 2.4)
    return path(d, HONEY.mid, LINE, 3) + path("M-20,13 Q0,21 20,13", "none", HONEY.deep, 2.4) + icing + chestnut


DISHES = named(
    cake, cupcake, roll, tart, cheesecake, black_forest, castella, lemon_mousse, tiramisu, rainbow_cake,
    red_velvet, cat_cake, mont_blanc, bell_cake, donut, macaron, pancake, cookie, puff, star_biscuit, pudding,
    parfait, icecream, jelly, daifuku, tea, latte, juice, soda, party_cake, macaron_tower,
)


def by_kind_of_food():
    """Returns the menu's dishes by kind of food, in the order in which the game numbers their pictures."""
    kinds = {}
    for row, dish in zip(rows("Menu"), by_row("Menu", DISHES)):
        if kinds.setdefault(int(row["FoodType"]), {}).setdefault(int(row["MonitorID"]), dish) != dish:
            sys.exit(f"content/tables/Menu.tsv: {row['Name']} has the MonitorID of another dish of its FoodType")
    return dict(sorted(kinds.items()))
