"""What wind and rain bring: petals, leaves, and the umbrellas of the guests."""
import math

from drawing.iso import path
from drawing.palette import HONEY, LILAC, LINE, MINT, PINK, RED, SKY, WHITE, WOOD
from drawing.shapes import SMALL_HEART, group, short
from groups import Frame, Part

PETAL = "M0,12 C-13,5 -13,-9 -4,-12 L0,-8 L4,-12 C13,-9 13,5 0,12Z"
LEAF = "M0,16 C-14,6 -11,-9 0,-16 C11,-9 14,6 0,16Z"


def tumbling(shape, tones, turns=1):
    """Returns the frames for one round of falling. The thing turns, and shows its thin side twice."""
    drawing = path(shape, tones.mid, tones.deep, 1.6) + path("M0,9 Q-2,0 0,-7", "none", tones.light, 1.8)
    steps = 12
    return [
        Frame(
            [Part(drawing, angle=360 * turns * i // steps, scale=(0.3 + 0.7 * abs(math.cos(math.pi * i / steps)), 1))],
            time=90,
        )
        for i in range(steps)
    ]


PETALS = [tumbling(PETAL, PINK), tumbling(PETAL, PINK._replace(mid=PINK.light), -1), tumbling(PETAL, LILAC)]
LEAVES = [tumbling(LEAF, HONEY), tumbling(LEAF, RED, -1), tumbling(LEAF, WOOD)]


def umbrella(tones, behind):
    """Draws an umbrella. (0,0) is at the girl's hip, 15 left of her middle. She holds the umbrella beside her head;
    from behind, her hair hides the pole."""
    stick = "M-21,-12 L-20,-34" if behind else "M-21,-12 L-16,-104"
    pole = path(stick, "none", LINE, 5) + path(stick, "none", WOOD.mid, 2)
    pole += path("M-21,-12 q-1,7 -6,4", "none", LINE, 3.4)
    return pole + group(canopy_of(tones), "translate(2,-92) rotate(-7) scale(1.12) translate(-15,80)")


def canopy_of(tones):
    rim = [(-38 + 21 * i, -78 + 1.5 * (i - 2.5)) for i in range(6)]
    scallops = "".join(
        f" Q{short((a[0] + b[0]) / 2)},{short((a[1] + b[1]) / 2 - 7)} {short(b[0])},{short(b[1])}"
        for a, b in zip(rim, rim[1:])
    )
    left, right = rim[0], rim[-1]
    dome = f"C{short(right[0] - 4)},-118 {short(left[0] + 6)},-124 {short(left[0])},{short(left[1])}Z"
    canopy = f"M{short(left[0])},{short(left[1])}{scallops} {dome}"
    shade = f"M{short(rim[3][0])},{short(rim[3][1])}" + "".join(
        f" Q{short((a[0] + b[0]) / 2)},{short((a[1] + b[1]) / 2 - 7)} {short(b[0])},{short(b[1])}"
        for a, b in zip(rim[3:], rim[4:])
    )
    art = path(canopy, tones.mid, None) + path(
        f"{shade} C{short(right[0] - 6)},-108 34,-112 16,-110Z", tones.shade, None
    )
    ribs = "".join(
        f"M15,-110 Q{short((15 + x) / 2 + (x - 15) * 0.2)},{short((y - 110) / 2 - 6)} {short(x)},{short(y)} "
        for x, y in rim[1:-1]
    )
    art += path(ribs, "none", tones.deep, 1.4) + path(canopy) + path("M15,-109 L16,-117", "none", LINE, 4.6)
    return art + group(path(SMALL_HEART, WHITE.light, None), "translate(-8,-92) scale(.7)")


UMBRELLAS = [umbrella(tones, behind) for behind in (False, True) for tones in (PINK, MINT, HONEY, LILAC, SKY)]
