"""The stage of celebrations: light and lace behind whoever is celebrated, flags and confetti for a new level.

And what stands on it: a cake to stand on, heaps of sweets, poppers, ribbons for names."""
import math
import os
import random

from groups import draw

from celebrations import PICTURES, SPARK, mirrored, put, round_about, with_even_lines
from drawing.palette import HONEY, LILAC, LINE, MINT, PINK, SHADOW, SKY, WHITE
from drawing.shapes import STAR, pen

path, oval = pen(4, LINE)
FLAGS = (PINK, HONEY, MINT, LILAC, SKY)


def write_all(content):
    os.makedirs(os.path.join(content, "NUI/moment"), exist_ok=True)
    pictures = {
        "light": draw(beams(24, 640, "#fff", 0.9), -640, -640, 1280, 1280),
        "lace": draw(lace(), -520, -520, 1040, 1040),
        "middle": draw(middle(), -364, -364, 728, 728),
        "flags": draw(flags(), 0, 0, 600, 170),
        "confetti": draw(confetti(), 0, 0, 340, 900),
        "cake": draw(cake(), -300, -60, 600, 210),
        "sweets": draw(heap_in_the_corner(), 0, -220, 330, 220),
    }
    for name, picture in pictures.items():
        picture.save(os.path.join(content, "NUI/moment", name + ".png"))


def beams(count, reach, colour, opacity, first=0):
    """Draws every second slice of a circle."""
    half = math.pi / count / 2
    edges = zip(round_about(count, reach, first - half), round_about(count, reach, first + half))
    return path("".join(f"M0,0 L{a[0]:.1f},{a[1]:.1f} L{b[0]:.1f},{b[1]:.1f}Z " for a, b in edges), colour, None, opacity=opacity)


def lace():
    """Draws a doily in a pool of light."""
    pool = oval(0, 0, 518, 518, "#fff", None, opacity=0.45) + beams(24, 518, "#fff", 0.5)
    rim = "".join(oval(x, y, 36, 36, "#fff", None) for x, y in round_about(34, 372))
    return pool + rim + oval(0, 0, 372, 372, "#fff", None)


def middle():
    """Draws the middle of the doily, with the holes in its rim. It is white, because the game tints it."""
    holes = "".join(oval(x, y, 4.8, 4.8, "#fff", None) for x, y in round_about(66, 357))
    return oval(0, 0, 342, 342, "#fff", None, opacity=0.55) + beams(20, 342, "#fff", 1) + holes


def flags():
    """Draws a string of flags, from the left edge up to the right."""
    ends, count = ((-20, 54), (300, 150), (600, -24)), 10
    along = lambda t: [(1 - t) ** 2 * a + 2 * t * (1 - t) * b + t * t * c for a, b, c in zip(*ends)]
    art = path("M{},{} Q{},{} {},{}".format(*sum(ends, ())), "none", LINE, 4)
    for number in range(count):
        (x, y), (right, low) = along((number + 0.2) / count), along((number + 0.85) / count)
        slope = math.degrees(math.atan2(low - y, right - x))
        art += put(path(f"M0,0 H{math.hypot(right - x, low - y):.0f} L20,50Z", FLAGS[number % 5].mid, width=3), x, y, turn=slope)
    return art


def confetti():
    """Draws confetti beside the left edge, with less and less towards the middle."""
    chance, art = random.Random(9), ""
    for number in range(46):
        x, y = 330 * chance.random() ** 1.6, 20 + 860 * chance.random()
        tones, turn, size = FLAGS[number % 5], chance.randint(0, 180), chance.uniform(0.7, 1.3)
        piece = (
            path("M-9,-9 L6,-9 L10,9 L-5,9Z", tones.mid, tones.shade, 1.8),
            path(STAR, tones.mid, LINE, 4.6),
            path(SPARK, "#fff", tones.mid, 2.4),
        )[(0, 0, 1, 2)[number % 4]]
        art += put(piece, x, y, size * (0.5 if number % 4 == 2 else 1), turn)
    return art


def cake():
    """Draws a round cake for somebody to stand on. The middle of its top is the origin."""
    wide, deep, high = 235, 49, 74
    icing, drops = f"M{-wide},0", (16, 30, 20, 38, 14, 26, 34, 18, 30, 16, 36, 22, 28)
    edge = [(-wide * math.cos(math.pi * i / 13), 8 + deep * math.sin(math.pi * i / 13)) for i in range(14)]
    for (x0, y0), (x1, y1), drop in zip(edge, edge[1:], drops):
        icing += f" L{x0:.1f},{y0:.1f} C{x0 + 2:.1f},{y0 + drop:.1f} {x1 - 2:.1f},{y1 + drop:.1f} {x1:.1f},{y1:.1f}"
    side = lambda inset, top, low: f"M{inset - wide},{top} V{low} A{wide - inset},{deep} 0 0 0 {wide - inset},{low} V{top}"
    stitches = f'<ellipse rx="{wide - 20}" ry="{deep - 8}" fill="none" stroke="#fff" stroke-width="4" stroke-dasharray="4 13" stroke-linecap="round"/>'
    return (
        oval(10, high + 14, 288, 62, SHADOW, None, opacity=0.12)
        + oval(0, high + 4, 282, 60, WHITE.mid)
        + path(side(0, 0, high - 6) + "Z", "#FBE3B4")
        + path(f"M{7 - wide},43 A{wide - 7},{deep} 0 0 0 {wide - 7},43", "none", "#fff", 9)
        + path(f"{icing} L{wide},0 A{wide},{deep} 0 0 0 {-wide},0Z", PINK.mid)
        + oval(0, 0, wide, deep, PINK.light)
        + stitches
    )


def heap_in_the_corner():
    """Draws a heap of sweets, cut off by the lower edge of the screen. Its left end is the origin."""
    sweets = (("macaron", 62, -42, 2.2, -14), ("cupcake", 164, -54, 2.6, 8), ("strawberry", 262, -28, 1.9, 20), ("donut", 88, -110, 1.7, -20))
    return "".join(put(with_even_lines(PICTURES[name](), size, 1.5), x, y, size, turn) for name, x, y, size, turn in sweets)


def popper():
    """Draws a party popper for the lower left corner. Its mouth is 30 left of its middle and 40 below."""
    cone = path("M-26,0 L26,0 L10,92 Q0,100 -10,92Z", PINK.mid) + path("M-22,22 L20,40 M-17,50 L14,64", "none", "#fff", 9)
    return put(cone + oval(0, 0, 27, 10, HONEY.light), -30, 40, 1.3, 28)


def streamers():
    one = lambda way, tones: path(f"M0,-14 q{way}", "none", tones.mid, 9)
    return put(one("-10,-90 20,-170", HONEY) + one("10,-90 90,-120", PINK) + one("60,-60 120,-40", MINT), -30, 40, 1.3)


def ribbon(tones):
    """Draws a ribbon of 440 x 116 for a name, which stands 4 above the middle."""
    tail = path("M130,-38 L206,-52 L184,-20 L210,12 L130,20Z", tones.shade)
    band = path("M-168,-46 Q0,-20 168,-46 L168,22 Q0,48 -168,22Z", tones.mid)
    shine = path("M-152,-33 Q0,-10 152,-33", "none", tones.light, 5)
    shadow = oval(0, 42, 180, 10, SHADOW, None, opacity=0.12)
    return shadow + mirrored(tail) + band + shine


def add_sprites(atlas):
    for name, tones in (("honey", HONEY), ("pink", PINK), ("mint", MINT)):
        atlas.centred(f"ribbon_{name}", 440, 116, ribbon(tones))
    atlas.centred("gain_ground", 80, 80, path("M-37,0 A37,37 0 1 1 37,0 A37,37 0 1 1 -37,0Z", HONEY.light, HONEY.shade, 2.6))
    chevrons = "M-15,-11 L-3,0 L-15,11 M4,-11 L16,0 L4,11"
    atlas.centred("gain_arrow", 44, 34, path(chevrons, "none", HONEY.shade, 6.4))
    atlas.centred("popper", 240, 380, popper())
    atlas.centred("streamers", 240, 380, streamers())
    atlas.centred("standing_shadow", 304, 46, oval(0, 0, 150, 21, SHADOW, None, opacity=0.16))
