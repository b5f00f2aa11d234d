"""The painted map: lawn, streets, the plot on which the restaurant grows, and the neighbours.

All is drawn in cells, (0,0) being the centre of cell (0,0); whole() moves it to its place in the picture.
"""
import math
import random

from drawing.dishes import DISHES
from drawing.iso import at, ball, on_top, oval, patch, path, spot, strokes
from drawing.palette import CREAM, HONEY, LEAF, LILAC, MINT, NIGHT, PINK, SKY, WHITE, mix, pale
from drawing.place import COUNTERS, MAP_HEIGHT, MAP_WIDTH, ORIGIN, spot_box, spot_foot
from drawing.ranks import FURNITURE, GROUND
from drawing.shapes import HEART, group, short

from .land import LAWN
from .theme import hedge
from .town import (
    JOINT,
    PAVING,
    House,
    Shop,
    bench,
    bush,
    conifer,
    family_pavilion,
    fence,
    flower_bed,
    fountain,
    mage_place,
    planted_tree,
    pond,
    portal_place,
    shop_sign,
    tree,
    visitor_place,
)

LAWN_STRIPE = "#C7E1A1"
PLOT, PLOT_STRIPE = "#D5EAB4", "#CFE7AC"  # colours of the plot, a little lighter than the lawn
KERB = "#FBF3E8"
ROAD, ROAD_LINE = "#D3CAD3", "#F6F0F2"
LANE, LANE_LINE = "#E7DCD9", "#FFFAF4"  # colours of the lane for delivery vehicles

HOUSES = [
    House(-1, 48.6, 3, 53.4, WHITE, PINK, "R", MINT),
    House(-1.2, 55.2, 2.9, 59.6, CREAM, SKY, "R", HONEY),
    House(-1, 61.4, 3, 66.4, WHITE, HONEY, "R", PINK),
    House(-8.6, 38.4, -4.4, 43.2, CREAM, PINK, "R", SKY),
    House(-9, 46.4, -4.8, 50.6, WHITE, MINT, "R", PINK),
    House(-9.4, 28.8, -5.2, 33.4, WHITE, HONEY, "R", LILAC),
    House(-7.8, 18.6, -3.6, 23, CREAM, MINT, "R", PINK),
    House(10.2, 59.8, 14.6, 64, WHITE, LILAC, "L", PINK),
    House(18.6, 60.4, 23.2, 64.6, CREAM, PINK, "L", MINT),
    House(37.8, 44.4, 42, 49, WHITE, PINK, "L", SKY),
    House(38, 34.6, 42.4, 38.8, CREAM, MINT, "L", PINK),
    House(38.4, 24.8, 42.6, 29.6, WHITE, LILAC, "L", HONEY),
    House(46.6, 31, 51, 35.4, CREAM, HONEY, "L", MINT),
    House(37.8, 53.6, 42, 58, CREAM, SKY, "L", PINK),
]


def _shop(place, front, x0, y0, x1, y1, walls, roof, sign, colour, goods):
    """Draws a shop whose door is at the place that players tap."""
    x, y = spot_foot(place)
    return Shop(
        x0,
        y0,
        x1,
        y1,
        walls,
        roof,
        windows="L" if front == "R" else "R",
        height=172,
        sign=sign,
        colour=colour,
        goods=goods,
        front=front,
        door_at=y - y0 if front == "R" else x - x0,
    )


SHOPS = {
    "limited-time shop": _shop(
        "limited-time shop", "R", -1.4, 34.1, 3.37, 39.2, CREAM, LILAC, "clock", LILAC, ("star", "gift", "crystal")
    ),
    "ingredient shop": _shop(
        "ingredient shop",
        "R",
        -1.2,
        41.2,
        3.62,
        46.6,
        WHITE,
        LEAF,
        "basket",
        MINT,
        ("egg", "milk", "strawberry", "flour"),
    ),
    "take-out office": _shop(
        "take-out office",
        "L",
        11,
        51.67,
        16.4,
        56.2,
        CREAM,
        HONEY,
        "scooter",
        HONEY,
        ("cake", "donut", "tea", "cupcake"),
    ),
    "potion shop": _shop(
        "potion shop", "L", 20.6, 51.95, 25.2, 56.4, WHITE, SKY, "potion", SKY, ("potion", "tea", "milk")
    ),
}
LAMPS = [(30.7, y) for y in (56, 49, 42, 35.6, 23.6, 16)] + [(x, 20.75) for x in (10, 15, 20)]
PAVILION = (23.5, 19.2)
# Round places that trees keep away from: x, y, radius in cells
ROUND_PLACES = [(1.4, 15.7, 1.8), (17.2, 10.2, 2.9), (*PAVILION, 2.2), (10.4, 17.9, 2), (2.2, 27.5, 3.4)]
GARDEN_BENCHES = [(15.2, 17.4), (20.4, 6.2)]
# Garden paths: each a start and curves of two control points and an end, in cells
WAYS = [
    [(12.5, 20.4), (12.6, 17), (15, 15.6), (18, 14.6), (21.5, 13.4), (23, 11), (25.4, 10.4)],
    [(18, 14.6), (21, 15.4), (22.4, 16.6), (23, 18)],
    [(14.1, 16.5), (11.4, 14.4), (11.6, 7), (18, 4), (21, 2.6), (23, 4), (25.4, 4)],
    [(35.8, 41.4), (39, 41.4), (41, 41), (46, 41.6)],
    [(35.8, 31.6), (39, 32), (42, 30.4), (45, 30), (48, 29.4), (50, 30), (56, 29)],
    [(3.3, 46.8), (0, 47.4), (-3, 45), (-6, 45), (-10, 45), (-12, 41), (-20, 41)],
    [(3.3, 33), (0, 33), (-2, 30), (-5, 26), (-7, 23.6), (-9, 25), (-16, 25.6)],
    [(3.3, 15.7), (2.6, 15.7), (2, 15.7), (1.4, 15.7)],
    [(17.6, 51.7), (17.6, 55), (17, 57), (16.6, 59), (16.2, 62), (17, 64), (17, 70)],
]


# ---- the ground
def _lines(colour, width, *lines):
    return path(strokes(*((spot(*a), spot(*b)) for a, b in lines)), "none", colour, width)


def _stripes(x0, y0, x1, y1, colour):
    return "".join(patch(x0, y, x1, min(y + 2, y1), colour) for y in range(int(y0), int(y1), 4))


def _paving(x0, y0, x1, y1, kerb=None):
    """Draws slabs of one cell, with their joints on the cells' edges. `kerb`: the edge with a light kerb stone."""
    cell_edges = lambda a, b: [i + 0.5 for i in range(int(a) - 1, int(b) + 1) if a <= i + 0.5 < b]
    art = patch(x0, y0, x1, y1, PAVING, PAVING, 1.5)
    art += _lines(
        JOINT, 1.5, *(((x, y0), (x, y1)) for x in cell_edges(x0, x1)), *(((x0, y), (x1, y)) for y in cell_edges(y0, y1))
    )
    return art + (patch(*kerb, KERB) if kerb else "")


def _dashes(x, y0, y1, count, width, colour, share=0.5):
    step = (y1 - y0) / count
    return "".join(
        patch(x - width / 2, y0 + i * step, x + width / 2, y0 + (i + share) * step, colour) for i in range(count)
    )


def _streets():
    art = patch(31, -40, 35.5, 90, ROAD) + patch(35.5, -40, 35.7, 90, KERB)
    art += _dashes(33.25, -38.2, 24.8, 21, 0.2, ROAD_LINE) + _dashes(33.25, 30.4, 90.4, 20, 0.2, ROAD_LINE)
    art += "".join(
        patch(31.5 + i * 0.65, 26.5, 31.85 + i * 0.65, 28.5, "#FBF6F6") for i in range(6)
    )  # the crossing at the door
    art += _paving(25.5, -40, 31, 90, (31, -40, 31.14, 90)) + _paving(7.5, 20.5, 25.5, 24.5, (7.5, 20.36, 25.5, 20.5))
    art += _paving(3.5, -40, 7.5, 90, (3.36, -40, 3.5, 90)) + _paving(7.5, 42.5, 25.5, 52.2)
    # The lane of the delivery vehicles, and the row where they park.
    art += patch(4.45, -40, 5.55, 90, LANE) + _lines(JOINT, 1.5, ((4.45, -40), (4.45, 90)), ((5.55, -40), (5.55, 90)))
    art += _dashes(5, -40, 90, 65, 0.08, LANE_LINE, 0.4) + patch(5.55, 47.5, 16.5, 49.5, LANE)
    art += _lines(JOINT, 1.5, ((5.55, 47.5), (16.5, 47.5)), ((5.55, 49.5), (16.5, 49.5)), ((16.5, 47.5), (16.5, 49.5)))
    for x in (8.5, 10.5, 12.5, 14.5):
        arrow = path("M-5,-9 L-15,0 L-5,9 M15,0 L-14,0", "none", LANE_LINE, 4)
        art += _lines(LANE_LINE, 4, ((x, 47.6), (x, 49.4))) + on_top(arrow, x + 1, 48.5)
    return art


def _garden_paths():
    flat = lambda x, y: f"{short(60 * x)},{short(-60 * y)}"
    ways = " ".join(f"M{flat(*start)} C" + " ".join(flat(*p) for p in curves) for start, *curves in WAYS)
    return on_top(path(ways, "none", JOINT, 51) + path(ways, "none", PAVING, 44), 0, 0)


def _picnic():
    """Draws a cloth on the grass with two plates."""
    rim, check = 78, "#FFFFFF70"
    cloth = path(f"M{-rim},{-rim} h{2 * rim} v{2 * rim} h{-2 * rim}Z", mix(PINK.light, "#FFFFFF", 0.25), PINK.mid, 3)
    for place in range(-rim + 13, rim, 52):
        cloth += path(f"M{place},{-rim} h26 v{2 * rim} h-26Z M{-rim},{place} v26 h{2 * rim} v-26Z", check, None)
    art = on_top(cloth, 0, 0)
    for x, y, dish in ((-0.3, 0.5, "cake"), (0.5, -0.4, "macaron")):
        art += at(oval(0, 0, 30, 15, WHITE.light, "#C9A98F", 1.8) + group(DISHES[dish](), "translate(0,-9) scale(.62)"), x, y)
    return art


def _flower_drift(length, petals, seed):
    """Draws long grass, with many flowers of one kind and a few daisies."""
    dice, art = random.Random(seed), ""
    humps = [(length * (i / 3 - 0.5) + dice.uniform(-9, 9), dice.uniform(-9, 9)) for i in range(4)]
    for x, y in humps:
        art += oval(x, y, length * 0.3, length * 0.15, "#C3DE99")
    for i in range(int(length / 7)):
        x, y = dice.choice(humps)
        turn, out = dice.uniform(0, 6.28), dice.random() ** 0.5 * length * 0.27
        x, y = x + out * math.cos(turn), y + out * math.sin(turn) / 2
        tone = WHITE.light if i % 4 == 0 else petals
        art += path(f"M{short(x)},{short(y)} v-7", "none", "#8FBE68", 2.2)
        art += oval(x, y - 9, 6.4, 5.4, tone, mix(petals, "#8C5A44", 0.3), 1.2) + oval(x, y - 9, 2.2, 1.9, HONEY.mid)
    return art


def _meadow():
    """Draws flowers and a picnic. They lie on the plot until the house grows over them."""
    drifts = (
        (13.6, 26.4, 150), (10.4, 28.8, 190), (13, 32.4, 120), (9.4, 34, 150), (12, 37.2, 170), (9.6, 40.2, 130),
        (15.4, 40.6, 180), (19.6, 39.4, 120), (21.4, 41.2, 150), (24.2, 39.4, 140),
    )  # fmt: skip
    tones = [tone.light for tone in (PINK, HONEY, LILAC)]
    art = "".join(at(_flower_drift(length, tones[i % 3], i), x, y) for i, (x, y, length) in enumerate(drifts))
    return art + at(_picnic(), 22.9, 36.2)


def _plot():
    """Draws the ground on which the restaurant grows: nothing tall, a mat at the door, and a heart in the pavement in
    front of it."""
    art = patch(7.5, 24.5, 25.5, 42.5, PLOT) + _stripes(7.5, 24.5, 25.5, 42.5, PLOT_STRIPE)
    dice = random.Random(5)
    for _ in range(46):
        x, y = spot(dice.uniform(8.2, 25), dice.uniform(25, 42))
        petals = mix(dice.choice((WHITE, PINK, HONEY, LILAC)).mid, "#FFFFFF", 0.25)
        if dice.random() < 0.6:
            art += oval(x, y, 4.2, 3.4, petals) + oval(x, y, 1.5, 1.2, HONEY.mid)
        else:
            art += path(f"M{short(x - 5)},{short(y)} l-2,-6 m7,6 l0,-8 m5,8 l2,-6", "none", "#B4D488", 2.4)
    art += _meadow()
    art += _lines(KERB, 5, ((7.5, 24.46), (25.54, 24.46)), ((25.54, 24.46), (25.54, 42.5)))
    art += _lines(CREAM.deep, 2, ((7.5, 24.42), (25.58, 24.42)), ((25.58, 24.42), (25.58, 42.5)))
    mat = path("M-22,-56 h44 v112 h-44Z", PINK.mid, PINK.deep, 2) + path(
        "M-17,-51 h34 v102 h-34Z", "none", "#fff", 2.4, 'stroke-dasharray="2 6"'
    )
    heart = on_top(group(path(HEART, "#F6C9C4", None), "rotate(-45) scale(1.25)"), 28.3, 27.5)
    return (
        art
        + GROUND(on_top(mat, 26.1, 27.5))
        + oval(*spot(28.3, 27.5), 85, 42, "#FBE3DD")
        + heart
        + at(visitor_place(), *spot_foot("mystery visitor"))
    )


def _counter_places():
    """Draws four places for take-out counters, each two cells long, with a hedge behind them."""
    art = patch(2.3, 23.3, 3.5, 31.7, PAVING)
    art += "".join(patch(2.55, y - 0.45, 3.45, y + 1.45, "#F9EBDA", "#DCC6AD", 1.6) for _, y in COUNTERS)
    return art + "".join(at(ball(0, -10, 17, LEAF), 1.95, 32 - 0.45 * i) for i in range(20))


# ---- what stands on it
def _free_for_trees(x, y):
    """Returns whether a tree may stand here: outside of the streets, the plot, the houses with their doors, the paths
    and the round places."""
    crown = 0.8
    if 2.1 < x < 10 or 22.2 < x < 36.8 or 7 < x < 26 and 17.2 < y < 52.8:
        return False
    if any((x - a) ** 2 + (y - b) ** 2 < 1.7 for a, b in PATH_POINTS):
        return False
    if any(
        h.x0 - crown - 0.2 < x < h.x1 + crown + 1.2 and h.y0 - crown - 1.2 < y < h.y1 + crown + 0.2
        for h in [*HOUSES, *SHOPS.values()]
    ):
        return False
    return all((x - a) ** 2 + (y - b) ** 2 > (r + crown) ** 2 for a, b, r in ROUND_PLACES)


def _points_on(start, *curves):
    """Yields points along a garden path, about a cell apart."""
    for i in range(0, len(curves), 3):
        a, b, end = curves[i : i + 3]
        for k in range(9):
            t, u = k / 8, 1 - k / 8
            yield tuple(
                u**3 * p + 3 * u * u * t * q + 3 * u * t * t * r + t**3 * s for p, q, r, s in zip(start, a, b, end)
            )
        start = end


PATH_POINTS = GARDEN_BENCHES + [point for way in WAYS for point in _points_on(*way)]


def _plants():
    """Returns the plants of the wood as (x, y, drawing). More tries make it denser."""
    dice, sown = random.Random(11), []
    for _ in range(5200):
        u, v = dice.uniform(8, 92), dice.uniform(-66, 30)
        x, y = (u + v) / 2, (u - v) / 2
        apart = 2.1 if len(sown) < 150 else 1.5
        # Whether one of two things hides the other.
        hides = lambda a, b: abs(x + y - a - b) < 1.1 and abs(x - y - a + b) < 3.6
        if not _free_for_trees(x, y) or any(
            (x - a) ** 2 + (y - b) ** 2 < apart**2 or hides(a, b) for a, b, _ in sown
        ):
            continue
        kind, size = dice.random(), dice.uniform(0.95, 1.3)
        plant = (
            tree(size)
            if kind < 0.42
            else tree(size, PINK)
            if kind < 0.56
            else conifer(size)
            if kind < 0.76
            else bush(size)
            if kind < 0.92
            else flower_bed(0.55, len(sown))
        )
        sown.append((x, y, plant))
        if len(sown) > 230:
            break
    return sown


def _standing():
    """Draws everything that stands on the ground behind or beside the streets, from back to front."""
    things = _plants() + [
        (17.2, 10.2, pond()),
        (1.4, 15.7, portal_place()),
        (10.4, 17.9, flower_bed(1.05, 3)),
        (20.6, 46.6, fountain()),
        *((x, 45, planted_tree()) for x in (9, 13, 17)),
        *((x, 44.6, bench(along_x=True)) for x in (10.4, 14.4)),
        *((30.4, y, bench()) for y in (18.6, 32.6, 38.4)),
        (*GARDEN_BENCHES[0], bench(HONEY)),
        (*GARDEN_BENCHES[1], bench()),
    ]
    sorted_ = [(x - y, at(FURNITURE(drawing), x, y)) for x, y, drawing in things]
    sorted_ += [(house.nearness, pale(house.draw())) for house in HOUSES]
    sorted_ += [(shop.nearness, shop.draw()) for shop in SHOPS.values()]
    return "".join(drawing for _, drawing in sorted(sorted_, key=lambda thing: thing[0]))


def _borders():
    """Draws the hedge towards the streets, with an opening at the door. It stays below the edge of any floor that is
    drawn behind it."""
    return FURNITURE(at(hedge("y", 4, 17) + hedge("y", 0, 1) + hedge("x", 0, 17), 25, 25))


def _shop_signs():
    art = ""
    for place, shop in SHOPS.items():
        left, top, width, _ = spot_box(place)
        art += group(
            shop_sign(shop.sign, shop.colour), f"translate({left + width / 2 - ORIGIN[0]},{top + 34 - ORIGIN[1]})"
        )
    return art


def day():
    lawn = patch(-40, -40, 80, 90, LAWN) + _stripes(-40, -40, 60, 90, LAWN_STRIPE)
    fences = fence(7.74, 24.7, 7.74, 42.3) + fence(7.74, 42.3, 25.3, 42.3)
    ground = lawn + _garden_paths() + _streets() + _plot() + _counter_places() + at(mage_place(), *spot_foot("mage"))
    return _whole(ground + fences + _standing() + _borders() + _shop_signs())


def night():
    """Draws one dark colour over the map, with holes where light falls. The game lays it over the day with at most half
    its strength."""
    pools = [(x, y, 170) for x, y in LAMPS] + [(26.5, 27.5, 260)]
    holes = ""
    for wider, darkness in ((20, "#B0B0B0"), (8, "#666666"), (-6, "#222222")):
        holes += "".join(
            oval(*spot(x, y), (width + wider * 2) / 2, (width + wider * 2) / 4, darkness) for x, y, width in pools
        )
    holes += "".join(house.window_holes() for house in [*HOUSES[::2], *SHOPS.values()])
    everywhere = f'width="{MAP_WIDTH}" height="{MAP_HEIGHT}"'
    mask = f'<mask id="light" maskUnits="userSpaceOnUse" x="0" y="0" {everywhere}><rect {everywhere} fill="#fff"/>{_whole(holes)}</mask>'
    return mask + f'<rect {everywhere} fill="{NIGHT}" mask="url(#light)"/>'


def pavilion():
    """Draws the pavilion in front of the streets. People walk behind it."""
    return pale(group(family_pavilion(), "scale(.9)"), 0.12)


def _whole(drawing):
    return group(drawing, f"translate({ORIGIN[0]},{ORIGIN[1]})")
