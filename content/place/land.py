"""Land with footpaths and flowers, as the family's village and the town's map have it. Places are pixels, y down."""
import math
import random

from drawing.iso import oval, path
from drawing.palette import HONEY, LILAC, PINK, WHITE

from .town import JOINT, PAVING

LAWN, DARK_LAWN = "#CDE5A9", "#C3DF9C"
NEAR_HILLS, FAR_HILLS = (LAWN, "#B2D18B"), ("#CBE8D6", "#B4D9C4")  # colours of the hills and of their edges


def smooth(points, steps=10):
    """Returns more points, on a curve through these."""
    ends = [points[0], *points, points[-1]]
    curve = lambda a, b, c, d, t: b + t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a))) / 2
    return [
        tuple(curve(*(point[axis] for point in ends[i : i + 4]), step / steps) for axis in (0, 1))
        for i in range(len(points) - 1)
        for step in range(steps + 1)
    ]


def line(points):
    return "M" + " L".join(f"{x:.0f},{y:.0f}" for x, y in smooth(points))


def footpaths(ways, yards, width, size=1):
    """Draws ways and yards. A way is a list of points; a yard has x, y and half width of the paved ground round a
    thing."""
    art = ""
    for fill, more in ((JOINT, 5 * size), (PAVING, 0)):
        art += "".join(path(line(way), "none", fill, width + 2 * more) for way in ways)
        art += "".join(oval(x, y, r + more, r * 0.52 + more, fill) for x, y, r in yards)
    dice = random.Random(4)
    for x, y in (point for way in ways for point in smooth(way, 4)):
        x, y = x + dice.uniform(-12, 12) * size, y + dice.uniform(-10, 10) * size
        art += oval(x, y, dice.uniform(6, 10) * size, 4 * size, JOINT)
    return art


def grass_or_blossom(dice):
    tuft = path("M-6,0 l-2,-7 M0,0 v-10 M6,0 l2,-7", "none", "#A9C97C", 2)
    petals = dice.choice((PINK, HONEY, LILAC, WHITE, WHITE)).light
    return dice.choice((tuft, oval(0, 0, 5, 4.4, petals, "#B9A47C", 1.2) + oval(0, 0, 1.6, 1.4, HONEY.shade)))


def lies_clear(x, y, rise, taken):
    """Returns whether a thing of the height `rise` at this place hides none of these areas, each given as x, y and both
    radii."""
    return all(math.hypot((x - cx) / rx, (y + up - cy) / ry) > 1 for cx, cy, rx, ry in taken for up in (0, rise))


def scattered(dice, count, across, down, apart, fits):
    """Returns places for which `fits` is true, after `count` tries. `across` and `down` are the ends of the land."""
    places = []
    for _ in range(count):
        x, y = dice.uniform(*across), dice.uniform(*down)
        if fits(x, y) and all(math.hypot(x - px, 1.5 * (y - py)) > apart for px, py in places):
            places.append((x, y))
    return places
