"""The stage of the great moments: light, lace, flags and confetti behind whoever is celebrated; "Effect/Moment" puts it up."""
import math
import os
import random

from groups import draw

from celebrations import SPARK, mirrored, put, round_about
from drawing.palette import HONEY, LILAC, LINE, MINT, PINK, SHADOW, SKY
from drawing.shapes import STAR, pen

path, oval = pen(4, LINE)
FLAGS = (PINK, HONEY, MINT, LILAC, SKY)


def write_all(content):
    os.makedirs(os.path.join(content, "NUI/moment"), exist_ok=True)
    pictures = {
        "light": draw(beams(24, 640, "#fff", 0.36), -640, -640, 1280, 1280),
        "lace": draw(lace(), -520, -520, 1040, 1040),
        "flags": draw(flags(), 0, 0, 600, 170),
        "confetti": draw(confetti(), 0, 0, 340, 900),
    }
    for name, picture in pictures.items():
        picture.save(os.path.join(content, "NUI/moment", name + ".png"))


def beams(count, reach, colour, opacity, first=0):
    """Every second slice of a circle."""
    half = math.pi / count / 2
    edges = zip(round_about(count, reach, first - half), round_about(count, reach, first + half))
    return path("".join(f"M0,0 L{a[0]:.1f},{a[1]:.1f} L{b[0]:.1f},{b[1]:.1f}Z " for a, b in edges), colour, None, opacity=opacity)


def lace():
    """A doily in a pool of light, with honey in its middle."""
    pool = oval(0, 0, 518, 518, "#fff", None, opacity=0.45) + beams(24, 518, "#fff", 0.5)
    rim = "".join(oval(x, y, 36, 36, "#fff", None) for x, y in round_about(34, 372))
    middle = oval(0, 0, 372, 372, "#fff", None) + oval(0, 0, 342, 342, HONEY.light, None) + beams(20, 342, "#FFF8E0", 0.75)
    return pool + rim + middle


def flags():
    """A string of them, from the left edge up to the right."""
    ends, count = ((-20, 54), (300, 150), (600, -24)), 10
    along = lambda t: [(1 - t) ** 2 * a + 2 * t * (1 - t) * b + t * t * c for a, b, c in zip(*ends)]
    art = path("M{},{} Q{},{} {},{}".format(*sum(ends, ())), "none", LINE, 4)
    for number in range(count):
        (x, y), (right, low) = along((number + 0.2) / count), along((number + 0.85) / count)
        slope = math.degrees(math.atan2(low - y, right - x))
        art += put(path(f"M0,0 H{math.hypot(right - x, low - y):.0f} L20,50Z", FLAGS[number % 5].mid, width=3), x, y, turn=slope)
    return art


def confetti():
    """Strewn beside the left edge, ever fewer towards the middle."""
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


def ribbon(tones):
    """For a name, which stands 4 above the middle: 440 x 116."""
    tail = path("M130,-38 L206,-52 L184,-20 L210,12 L130,20Z", tones.shade)
    band = path("M-168,-46 Q0,-20 168,-46 L168,22 Q0,48 -168,22Z", tones.mid)
    shine = path("M-152,-33 Q0,-10 152,-33", "none", tones.light, 5)
    shadow = oval(0, 42, 180, 10, SHADOW, None, opacity=0.12)
    return shadow + mirrored(tail) + band + shine


def add_sprites(atlas):
    for name, tones in (("honey", HONEY), ("pink", PINK), ("mint", MINT)):
        atlas.centred(f"ribbon_{name}", 440, 116, ribbon(tones))
