"""The quilt of the girls' bed, on the map's grid. The bed shows it, and whoever sleeps there is drawn over the bed and
brings it along."""
from .iso import on_top, patch, path, spot, strokes
from .palette import MINT, WHITE
from .shapes import SMALL_HEART, group

TOP = 32  # height of the quilt's upper side
FOOT, HEM = -0.43, 0.65  # where the quilt begins and ends along the bed, whose foot is at the lower left
SIDES = -0.43, 1.43
HEARTS = ((-0.1, 0.42), (0.3, 0.12), (0.7, 0.42), (1.1, 0.12), (-0.1, -0.18), (0.7, -0.18))


def _heart(x, y, z=TOP, turn=0):
    return on_top(group(path(SMALL_HEART, WHITE.light, None), f"rotate({turn}) scale(.9)"), x, y, z)


def area(lower_right):
    """Returns x0, y0, x1 and y1 of the quilt. `lower_right`: whether the bed's foot is at the lower right."""
    return (1 - HEM, SIDES[0], 1 - FOOT, SIDES[1]) if lower_right else (SIDES[0], FOOT, SIDES[1], HEM)


def hearts(lower_right):
    return "".join(_heart(1 - y, 1 - x, turn=-90) if lower_right else _heart(x, y) for x, y in HEARTS)


def over_sleeper():
    """Draws the quilt with the hump of a girl who sleeps on the first of the two places. The game mirrors it for the
    other place."""
    rim = 0.04
    flat = patch(SIDES[0] + rim, FOOT + rim, SIDES[1] - 0.1, HEM, MINT.light, z=TOP)
    flat += path(strokes((spot(SIDES[0] + 0.1, HEM, TOP), spot(SIDES[1] - 0.1, HEM, TOP))), "none")
    flat += "".join(_heart(x, y) for x, y in HEARTS if x > 0)
    far, hem = "M3,-50 L-24,-36 C-36,-29 -35,-19 -22,-15", "C48,-39 41,-50 29,-57 C19,-62 5,-61 3,-50"
    # The upper edge, turned down.
    hump = path("M14,-55 C16,-66 30,-68 40,-62 C52,-55 59,-45 59,-34 L48,-28 L3,-50Z", WHITE.light)
    hump += path(f"{far} C-12,-12 -4,-9 6,-10 L48,-28 {hem}Z", MINT.light, None)
    hump += path("M48,-28 L6,-10 C-2,-9 -9,-11 -14,-13 C-4,-15 2,-18 9,-21 L45,-39Z", MINT.mid, None)
    hump += _heart(0.1, -0.1, TOP + 12) + _heart(0.02, 0.22, TOP + 12)
    return flat + hump + path(far, "none", MINT.shade, 2) + path(f"M48,-28 {hem}", "none")
