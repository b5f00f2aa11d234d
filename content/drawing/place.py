"""The place in numbers: cells, the map picture, the rooms and what stands where. Nothing is drawn here."""
MAP_WIDTH, MAP_HEIGHT = 4570, 2590
ORIGIN = -714, 1857  # centre of cell (0,0) in the map picture, y down
WALL = 240  # height of a wall; the upper floor lies exactly above it
LIFT = 18  # thickness of the upper floor: its pictures lie this much higher again

COUNTERS = [(3, 24), (3, 26), (3, 28), (3, 30)]  # take-out counters, each 1 x 2 cells

# Touch spots of the scenery in the map picture: left, bottom (y up), width, height
SPOTS = {
    "limited-time shop": (1625, 1732, 126, 155),
    "ingredient shop": (2070, 1939, 126, 155),
    "take-out office": (3150, 1870, 126, 155),
    "potion shop": (3731, 1596, 126, 155),
    "mage": (3527, 1403, 150, 230),
    "family club": (1726, 552, 244, 298),
    "mystery visitor": (2858, 714, 150, 230),
    "portal": (237, 1105, 150, 230),
}


def spot_box(name):
    """Returns left, top, width and height of a touch spot in the map picture, y down."""
    left, bottom, width, height = SPOTS[name]
    return left, MAP_HEIGHT - bottom - height, width, height


def spot_foot(name):
    """Returns the point on the ground, in cells, on which the thing in this touch spot stands."""
    left, top, width, height = spot_box(name)
    raised = 30 if name in ("mage", "mystery visitor", "portal") else 0
    return cell_at(left + width / 2, top + height - raised)


def pixel_at(x, y):
    """Returns the centre of a cell in the map picture, y down."""
    return 60 * (x + y) + ORIGIN[0], 30 * (x - y) + ORIGIN[1]


def cell_at(x, y):
    u, v = (x - ORIGIN[0]) / 60, (y - ORIGIN[1]) / 30
    return (u + v) / 2, (u - v) / 2
