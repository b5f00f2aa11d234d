"""Signs on buttons and rows: 64 x 64 with (0,0) in the middle."""
import math

from drawing.icons import STAR, shine
from drawing.palette import COCOA, CREAM, HONEY, LEAF, LINE, MINT, PINK, RED, SKIN, SKY, STONE, WHITE, WOOD
from drawing.shapes import HEART, group, pen

path, oval = pen(3, LINE)


def sign(d, colour="#fff", width=8):
    """Draws a thick stroke with a dark rim, which can be read on any colour."""
    return path(d, "none", LINE, width + 6) + path(d, "none", colour, width)


def plus():
    return sign("M-13,0 L13,0 M0,-13 L0,13")


def minus():
    return sign("M-13,0 L13,0")


def arrow():
    return sign("M-7,-15 L8,0 L-7,15", width=9)


def arrow_down():
    return sign("M-13,-6 L0,7 L13,-6")


def back():
    return sign("M-2,-16 L-17,-2 L-2,12 M-15,-2 L7,-2 Q19,-2 19,9 Q19,17 10,17", width=7)


def turn():
    """Draws the sign for turning something round."""
    return sign("M15,-8 A17,17 0 1 0 17,5 M17,-19 L16,-7 L4,-8", width=6.5)


def up():
    return path("M0,-23 L20,0 L9,0 L9,21 L-9,21 L-9,0 L-20,0Z", LEAF.mid) + path(
        "M0,-16 L-10,-4", "none", LEAF.light, 4
    )


def search():
    glass = path("M9,9 L22,22", "none", LINE, 12) + path("M9,9 L22,22", "none", WOOD.mid, 6)
    return (
        glass + oval(-4, -4, 17, 17, WOOD.mid) + oval(-4, -4, 11, 11, SKY.light) + shine("M-11,-6 Q-10,-11 -5,-12", 3)
    )


def pencil():
    body = path("M-20,20 L-17,7 L9,-19 L20,-8 L-7,17Z", HONEY.mid) + path("M-20,20 L-17,7 L-7,17Z", SKIN.mid)
    return body + path("M3,-13 L9,-19 L20,-8 L14,-2Z", PINK.mid) + path("M-20,20 L-16,19 L-19,16Z", LINE, LINE, 2)


def crown():
    d = "M-22,16 L-25,-12 L-11,0 L0,-20 L11,0 L25,-12 L22,16Z"
    gems = (
        oval(0, 8, 4, 4.6, RED.mid, LINE, 2)
        + oval(-12, 8, 3, 3.4, SKY.mid, LINE, 2)
        + oval(12, 8, 3, 3.4, SKY.mid, LINE, 2)
    )
    return path(d, HONEY.mid) + path("M-20,2 L-11,8 M4,-12 L11,4", "none", HONEY.light, 3) + gems


def question():
    return oval(0, 0, 23, 23, MINT.mid) + sign("M-7,-7 Q-6,-14 1,-14 Q9,-13 8,-6 Q7,-1 0,2 L0,5 M0,13 L0,13.2", width=5)


def warning():
    return oval(0, 0, 23, 23, RED.mid) + sign("M0,-13 L0,3 M0,12 L0,12.2", width=6)


def music():
    notes = oval(-11, 15, 8, 6.5, PINK.shade) + oval(13, 10, 8, 6.5, PINK.shade)
    return (
        path("M-4,15 L-4,-17 L20,-22 L20,10", "none", LINE, 5)
        + path("M-4,-17 L20,-22 L20,-13 L-4,-8Z", PINK.shade)
        + notes
    )


def speaker():
    waves = path("M11,-9 Q17,0 11,9 M17,-16 Q28,0 17,16", "none", LINE, 4)
    return path("M-22,-8 L-12,-8 L2,-20 L2,20 L-12,8 L-22,8Z", SKY.mid) + waves


def door():
    frame = path("M-16,-24 L16,-24 L16,22 L-16,22Z", WOOD.light) + path("M-10,-18 L10,-13 L10,24 L-10,22Z", WOOD.shade)
    return frame + oval(5, 5, 2.4, 2.4, HONEY.mid, LINE, 2)


def flag():
    return (
        path("M-16,-24 L-16,24", "none", LINE, 7)
        + path("M-16,-24 L-16,24", "none", WOOD.light, 2.4)
        + path("M-14,-22 C-4,-28 6,-15 22,-21 L20,2 C6,8 -4,-5 -14,1Z", PINK.mid)
    )


def medal():
    ribbon = path("M-14,-25 L-2,-25 L8,0 L-4,4Z", RED.mid) + path("M14,-25 L2,-25 L-8,0 L4,4Z", PINK.mid)
    return (
        ribbon
        + oval(0, 9, 15, 15, HONEY.mid)
        + group(path(STAR, HONEY.light, HONEY.shade, 4), "translate(0,9) scale(.42)")
    )


def bank():
    """Draws a chest full of coins, for the family's money."""
    coins = "".join(
        oval(x, y, 7, 6, HONEY.mid, LINE, 2.6) for x, y in ((-12, -9), (0, -13), (12, -9), (-5, -6), (7, -6))
    )
    box = path("M-24,-4 L24,-4 L20,21 L-20,21Z", WOOD.mid) + path("M-22,5 L22,5", "none", WOOD.deep, 3)
    return coins + box + path("M-5,1 L5,1 L5,11 L-5,11Z", HONEY.light, LINE, 2.6)


def speedup():
    """Draws an hourglass with wings, for finishing something at once."""
    glass = path(
        "M-13,-18 L13,-18 C13,-4 3,-3 3,0 C3,3 13,4 13,18 L-13,18 C-13,4 -3,3 -3,0 C-3,-3 -13,-4 -13,-18Z", SKY.light
    )
    sand = path("M-8,-11 L8,-11 C6,-6 1,-4 0,-2 C-1,-4 -6,-6 -8,-11Z M-10,16 C-8,8 8,8 10,16Z", HONEY.mid, None)
    caps = path("M-17,-23 L17,-23 L17,-17 L-17,-17Z", WOOD.mid) + path("M-17,17 L17,17 L17,23 L-17,23Z", WOOD.mid)
    return glass + sand + caps


def date_book():
    """Draws a book with a heart, for hints on how to please a girl."""
    book = path("M-19,-21 L14,-21 Q19,-21 19,-16 L19,21 L-14,21 Q-19,21 -19,16Z", PINK.mid)
    pages = path("M-13,15 L19,15 L19,21 L-14,21 Q-19,20 -17,16Z", CREAM.light, LINE, 2.6)
    return book + pages + group(path(HEART, WHITE.light, LINE, 5), "translate(1,-4) scale(.46)")


def fish():
    body = path("M-24,0 C-14,-16 8,-16 16,-2 L26,-11 L24,0 L26,12 L16,3 C8,16 -14,15 -24,0Z", SKY.mid)
    return (
        body
        + path("M-12,-7 Q-8,0 -12,8", "none", SKY.deep, 2.6)
        + oval(-16, -2, 2.2, 2.6, LINE, None)
        + shine("M-6,-8 Q0,-10 6,-7", 3)
    )


def thumb():
    d = "M-8,-2 L0,-21 Q9,-22 7,-12 L5,-5 L18,-5 Q24,-4 22,3 L18,17 Q16,21 11,21 L-8,21Z"
    return path(d, SKIN.mid) + path("M-22,-3 L-9,-3 L-9,22 L-22,22Z", SKY.mid)


TUBE = "M-7,6 L-7,-17 Q-7,-25 0,-25 Q7,-25 7,-17 L7,6 A13,13 0 1 1 -7,6Z"


def thermometer():
    return (
        path(TUBE, WHITE.light)
        + oval(0, 14, 8, 8, RED.mid, None)
        + path("M0,12 L0,-8", "none", RED.mid, 5)
        + path("M14,-18 l7,0 M14,-9 l5,0 M14,0 l7,0", "none", LINE, 3)
    )


def cold_thermometer():
    """Draws an empty thermometer, for a stove whose heat can't be set yet."""
    return path(TUBE, STONE.light, STONE.deep)


def pot():
    """Draws a pot, for cooking."""
    lid = path("M-17,-7 C-16,-18 16,-18 17,-7Z", PINK.light) + oval(0, -17, 4, 4, HONEY.mid)
    body = path("M-19,-7 L19,-7 L16,17 Q0,23 -16,17Z", PINK.mid) + path("M10,-5 L19,-7 L16,17 L8,19Z", PINK.shade, None)
    return (
        path("M-19,0 L-27,-3 M19,0 L27,-3", "none", LINE, 7) + body + lid + path("M-19,-7 L19,-7 L16,17 Q0,23 -16,17Z")
    )


def broom():
    stick = path("M18,-24 L-2,4", "none", LINE, 8) + path("M18,-24 L-2,4", "none", WOOD.mid, 3.4)
    return (
        stick
        + path("M-8,-2 L5,7 C4,16 -2,24 -10,24 L-22,14 C-20,6 -14,0 -8,-2Z", HONEY.mid)
        + path("M-3,10 L-10,20 M-9,5 L-17,14", "none", HONEY.deep, 2.6)
        + path("M-8,-2 L5,7", "none", RED.mid, 5)
    )


def tired():
    """Draws the letters Z, for a girl who falls asleep at work."""
    z = lambda x, y, s: group(
        path("M-6,-6 L6,-6 L-6,6 L6,6", "none", LINE, 9) + path("M-6,-6 L6,-6 L-6,6 L6,6", "none", SKY.mid, 4.4),
        f"translate({x},{y}) scale({s})",
    )
    return z(-11, 10, 1.35) + z(8, -4, 1) + z(19, -18, 0.7)


def energy():
    return path("M4,-25 L-17,4 L-3,4 L-6,25 L17,-6 L3,-6Z", HONEY.mid) + path("M1,-15 L-8,-1", "none", HONEY.light, 3.4)


def sparkle():
    d = "M0,-22 C2,-6 6,-2 22,0 C6,2 2,6 0,22 C-2,6 -6,2 -22,0 C-6,-2 -2,-6 0,-22Z"
    return path(d, HONEY.light, HONEY.shade, 2.6)


def cat():
    ears = path("M-19,-6 L-20,-24 L-6,-15Z", WHITE.light) + path("M19,-6 L20,-24 L6,-15Z", WOOD.mid)
    head = (
        oval(0, 3, 23, 18, WHITE.light)
        + path("M6,-14 C16,-12 24,-4 22,6 C14,2 6,-4 6,-14Z", WOOD.mid, None)
        + oval(0, 3, 23, 18, "none")
    )
    eyes = path("M-14,2 Q-9,-5 -4,2 M4,2 Q9,-5 14,2", "none", LINE, 3.2)
    return (
        ears
        + head
        + eyes
        + path("M-3,7 L3,7 L0,10Z", PINK.shade, LINE, 2)
        + path("M-6,13 Q-3,16 0,12 Q3,16 6,13", "none", LINE, 2.6)
    )


def strawberry():
    d = "M0,24 C-15,17 -24,3 -19,-9 C-15,-15 -6,-14 0,-11 C6,-14 15,-15 19,-9 C24,3 15,17 0,24Z"
    seeds = "".join(
        oval(x, y, 1.7, 2.4, HONEY.light, None) for x, y in ((-9, 0), (0, -3), (9, 0), (-5, 9), (5, 9), (0, 17))
    )
    leaves = path(
        "M-16,-11 L-9,-20 L-3,-15 L1,-24 L5,-15 L11,-19 L16,-11 C10,-5 4,-9 0,-4 C-4,-9 -10,-5 -16,-11Z", LEAF.mid
    )
    side = path("M14,-13 C24,-8 24,3 15,14 C11,19 5,22 0,24 C10,12 16,0 14,-13Z", RED.shade, None)
    return path(d, RED.mid) + side + path(d) + seeds + leaves


def umbrella():
    return (
        path("M0,-6 L0,17 Q0,23 -6,22", "none", LINE, 6)
        + path("M0,-6 L0,17 Q0,23 -6,22", "none", WOOD.light, 2)
        + path("M-25,0 C-24,-28 24,-28 25,0 Q18,-6 12,0 Q6,-6 0,0 Q-6,-6 -12,0 Q-18,-6 -25,0Z", SKY.mid)
        + path("M-12,0 Q-12,-16 0,-21 Q12,-16 12,0", "none", SKY.deep, 2.4)
    )


def present_hand():
    """Draws a hand with a present, for giving something to a friend."""
    return path("M-24,10 C-14,4 -4,8 4,12 L16,8 Q24,8 20,14 L2,23 L-24,20Z", SKIN.mid) + group(
        path("M-13,-10 L13,-10 L13,12 L-13,12Z", PINK.mid)
        + path("M0,-10 L0,12", "none", HONEY.light, 6)
        + path("M0,-10 C-12,-10 -10,-22 -4,-19 L0,-11 L4,-19 C10,-22 12,-10 0,-10Z", HONEY.mid),
        "translate(0,-4)",
    )


def sun():
    rays = "".join(
        f"M{20 * math.cos(a):.1f},{20 * math.sin(a):.1f} L{27 * math.cos(a):.1f},{27 * math.sin(a):.1f} "
        for a in [i * math.pi / 4 for i in range(8)]
    )
    return (
        path(rays, "none", LINE, 7)
        + path(rays, "none", HONEY.shade, 3)
        + oval(0, 0, 14, 14, HONEY.mid)
        + shine("M-8,-3 Q-6,-8 -1,-9", 3)
    )


def moon():
    return path("M6,-23 A23,23 0 1 0 21,12 A18,18 0 0 1 6,-23Z", HONEY.light) + group(
        path(STAR, HONEY.mid, LINE, 6), "translate(13,-8) scale(.32)"
    )


def trash():
    return (
        path("M-16,-10 L16,-10 L13,22 L-13,22Z", STONE.mid)
        + path("M-6,-3 L-5,15 M6,-3 L5,15", "none", STONE.deep, 3.4)
        + path("M-20,-17 L20,-17 L20,-10 L-20,-10Z", STONE.light)
        + path("M-6,-18 L-6,-23 L6,-23 L6,-18", "none", LINE, 3.4)
    )


def book():
    return path(
        "M0,-14 C-8,-20 -18,-20 -26,-17 L-26,16 C-18,13 -8,13 0,19 C8,13 18,13 26,16 L26,-17 C18,-20 8,-20 0,-14Z",
        CREAM.light,
    ) + path(
        "M0,-14 L0,19 M-20,-9 Q-12,-11 -6,-7 M-20,-1 Q-12,-3 -6,1 M6,-7 Q12,-11 20,-9 M6,1 Q12,-3 20,-1",
        "none",
        WOOD.shade,
        2.6,
    )


def cart():
    return (
        path("M-25,-18 L-17,-18 L-11,8 L17,8 L23,-11 L-15,-11", "none", LINE, 8)
        + path("M-14,-10 L22,-10 L17,7 L-11,7Z", PINK.mid)
        + path("M-25,-18 L-17,-18 L-11,8", "none", WOOD.light, 3)
        + oval(-7, 18, 5, 5, COCOA.mid)
        + oval(13, 18, 5, 5, COCOA.mid)
    )


def shoe():
    wing = path("M-8,-8 C-14,-24 -24,-24 -29,-20 C-25,-17 -24,-15 -22,-13 C-24,-8 -18,-2 -10,0Z", WHITE.light)
    boot = path("M-14,-16 L4,-16 C4,-4 10,0 19,3 C26,6 27,12 26,16 L-16,16 C-18,6 -14,-4 -14,-16Z", SKY.mid)
    sole = path("M-17,14 L27,14 Q28,21 22,21 L-13,21 Q-18,21 -17,14Z", WHITE.light)
    return boot + path("M1,-6 L7,-8 M6,0 L12,-3", "none", "#fff", 2.6) + sole + group(wing, "translate(2,4)")


def tiles():
    quarter = "M0,0 L14,-9 L0,-18 L-14,-9Z"
    places = ((0, 0, PINK.mid), (-14, 9, CREAM.light), (14, 9, CREAM.light), (0, 18, PINK.mid))
    edge = path("M-28,0 L0,18 L28,0 V6 L0,24 L-28,6Z", WOOD.mid)
    return edge + "".join(group(path(quarter, tone, LINE, 2.6), f"translate({x},{y})") for x, y, tone in places)


def chair():
    legs = sign("M-13,10 V23 M13,10 V23", WOOD.shade, 3)
    rest = path("M-15,4 V-14 Q-15,-25 0,-25 Q15,-25 15,-14 V4Z", WOOD.mid)
    rest += group(path(HEART, PINK.light, None), "translate(0,-11) scale(.32)")
    return legs + rest + path("M-16,1 H16 Q22,7 18,13 H-18 Q-22,7 -16,1Z", PINK.mid)


def wall():
    sheet = "M-23,-22 H23 V23 H-23Z"
    stripes = path("M-14,-21 V10 M0,-21 V10 M14,-21 V10", "none", PINK.light, 6)
    papered = path(sheet, WHITE.light) + stripes + path("M-23,10 H23 V23 H-23Z", WOOD.light)
    return papered + path(sheet) + path("M-9,-14 H9 V2 H-9Z", SKY.mid, LINE, 2.6)


def carpet():
    rug = oval(0, 2, 27, 19, MINT.mid) + oval(0, 2, 19, 12, MINT.light, "#fff", 2.4)
    return rug + group(path(HEART, PINK.mid, None), "translate(0,2) scale(.36,.28)")


def pat():
    hand = path("M-22,-14 Q-10,-25 6,-22 L24,-17 Q28,-11 21,-10 L4,-11 Q6,-4 -2,-4 L-20,-5Z", SKIN.mid)
    return group(cat(), "translate(0,9) scale(.78)") + hand


def desk_bell():
    knob = sign("M0,-12 V-18 M-5,-19 H5", HONEY.light, 3)
    dome = path("M-21,12 A21,23 0 0 1 21,12Z", HONEY.mid) + shine("M-13,4 Q-11,-3 -5,-5", 3)
    return knob + dome + path("M-25,12 H25 V20 H-25Z", WOOD.shade)


def pointer():
    arrow = path("M-26,0 L-2,-22 V-10 H24 V10 H-2 V22Z", HONEY.mid)
    return arrow + shine("M-16,-1 L-7,-10 M3,-4 H17", 3)


SIGNS = {
    name: globals()[name]
    for name in (
        "shoe plus minus arrow arrow_down back turn up search pencil crown question warning music speaker door flag medal bank speedup "
        "date_book fish thumb thermometer pot broom tired energy sparkle cat strawberry umbrella present_hand sun moon trash book cart "
        "tiles chair wall carpet pat desk_bell pointer cold_thermometer"
    ).split()
}
