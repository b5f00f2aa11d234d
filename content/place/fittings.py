"""Counters, machines, screens and trees: what stands in and before the restaurant besides its furniture."""
from drawing.icons import icon
from drawing.iso import at, ball, box, cylinder, on_left, on_right, oval, path, pole, round_shadow, shadow, spot
from drawing.palette import COCOA, HONEY, INDIGO, LEAF, LILAC, LINE, MINT, PINK, SKY, WHITE, WOOD
from drawing.shapes import SMALL_HEART, SMALL_STAR, group
from drawing.tables import named

from .furniture import Long
from .town import tree


def take_out_counter(facing, colour=PINK):
    """Draws a counter two cells long, with an awning over the girl who stands behind it. All of it is drawn over her,
    so it must leave her face free."""
    piece = Long(facing, 0.4)
    x0, y0, x1, y1 = piece.sides
    roof = 222
    art = shadow(*piece.sides, 0.1, 11, 4) + piece.body(-0.03, 0, 52, WOOD, 0.06)
    panels = "".join(
        path(f"M{x},-44 h17 v36 h-17Z", (colour.light, WHITE.light)[i % 2], WOOD.deep, 1.6)
        for i, x in enumerate(range(4, 104, 20))
    )
    art += piece.broad(panels, 0.03, 0, 0.03) + piece.body(0.04, 52, 59, WHITE, 0.08)
    for along, thing in ((0.95, "tea"), (0.05, "cupcake")):
        art += at(icon(thing, 0, -10, 28), *((along, -0.1) if piece.along_x else (0.1, along)), 59)
    behind_her = ((x0, y0), (x1, y0)) if piece.along_x else ((x0, y0), (x0, y1))
    art += "".join(pole(spot(x, y, 59), spot(x, y, roof), WHITE.light, 7.4, 3.8) for x, y in behind_her)
    art += piece.body(0.08, roof, roof + 6, colour, 0.06)
    stripes = "".join(
        path(f"M{x},0 h12 v12 a6,6 0 0 1 -12,0Z", (WHITE.light, colour.mid)[x // 12 % 2], LINE, 1.6)
        for x in range(0, 120, 12)
    )
    ends = "".join(
        path(f"M{x},0 h12 v12 a6,6 0 0 1 -12,0Z", (WHITE.light, colour.mid)[x // 12 % 2], LINE, 1.6)
        for x in range(0, 48, 12)
    )
    return art + piece.end(ends, 0, roof, -0.08) + piece.broad(stripes, -0.04, roof, -0.08)


def feeding_box(_facing, colour=WOOD):
    """Draws a box with fish for the neighbourhood's cats. It stands in the lower left half of its cell, because the
    capsule machine takes the other half."""
    art = shadow(-0.3, -0.45, 0.3, 0.0, 0.06) + box(-0.3, -0.45, 0.3, 0.0, 0, 22, colour, 0.06, top=COCOA.shade)
    art += on_left(path(SMALL_HEART, WHITE.light, colour.deep, 1.6), 0, -0.45, 11)
    fish = "M-14,0 C-8,-9 6,-9 11,0 L19,-6 L18,6 L11,0 C6,9 -8,9 -14,0Z"
    for x, y, turn, tones in ((-22, -20, -50, SKY), (-6, -24, -80, MINT), (8, -20, -115, SKY)):
        art += group(
            path(fish, tones.mid) + oval(-7, -1.5, 1.6, 1.6, LINE), f"translate({x},{y}) rotate({turn + 180}) scale(.8)"
        )
    return art


def capsule_machine(_facing, colour=PINK):
    glass = "M-24,-52 C-34,-70 -28,-104 0,-104 C28,-104 34,-70 24,-52Z"
    art = shadow(-0.28, 0.24, 0.28, 0.8, 0.08)
    body = box(-0.28, -0.28, 0.28, 0.28, 0, 46, colour, 0.1)
    body += on_right(
        path("M-11,-16 h22 v12 h-22Z", COCOA.shade, LINE, 1.8)
        + oval(0, -28, 7, 7, WHITE.light, LINE, 1.8)
        + path("M-4,-28 h8", "none", LINE, 2.4),
        0.28,
        0,
    )
    body += on_left(path(SMALL_STAR, HONEY.mid, colour.deep, 1.8), 0, -0.28, 22) + path(glass, "#E9F6FA")
    for x, y, tones in (
        (-14, -58, MINT),
        (2, -56, HONEY),
        (16, -60, LILAC),
        (-18, -72, HONEY),
        (-3, -71, PINK),
        (12, -74, MINT),
        (-8, -85, LILAC),
        (7, -88, PINK),
    ):
        body += oval(x, y, 7.4, 7.4, tones.mid, LINE, 1.6) + path(
            f"M{x - 7},{y} a7.4,7.4 0 0 1 14.6,0Z", WHITE.light, None
        )
    body += (
        path(glass)
        + path("M-22,-74 Q-20,-90 -9,-96", "none", "#fff", 4, opacity=0.9)
        + path("M-16,-102 H16 L11,-112 H-11Z", colour.mid)
    )
    return art + at(body, 0, 0.52)


def screen_body(facing, height, tones, drawing):
    """Draws a thin screen on the cell's edge: on the upper left one for the facings 0 and 2, on the upper right one for
    1 and 3."""
    if facing in (0, 2):
        return (
            shadow(-0.54, -0.46, -0.46, 0.46, 0.02)
            + box(-0.54, -0.46, -0.46, 0.46, 0, height, tones, 0.03)
            + on_right(drawing, -0.46, 0)
        )
    return (
        shadow(-0.46, 0.46, 0.46, 0.54, 0.02)
        + box(-0.46, 0.46, 0.46, 0.54, 0, height, tones, 0.03)
        + on_left(drawing, 0, 0.46)
    )


def screen(facing, frame=WOOD, cloth=PINK, motif=SMALL_HEART):
    panel = path("M-22,-54 h44 v44 h-44Z", cloth.light, frame.deep, 1.8) + path("M0,-54 v44", "none", frame.deep, 1.8)
    panel += "".join(group(path(motif, cloth.mid, None), f"translate({x},-32) scale(.8)") for x in (-11, 11))
    return screen_body(facing, 62, frame, panel)


def flower_screen(facing):
    low = screen_body(
        facing,
        26,
        WHITE,
        "".join(
            path(SMALL_HEART, PINK.light, None, extra=f'transform="translate({x},-13) scale(.6)"') for x in (-16, 0, 16)
        ),
    )
    places = (
        [(-0.5, y) for y in (0.34, 0.11, -0.11, -0.34)]
        if facing in (0, 2)
        else [(x, 0.5) for x in (-0.34, -0.11, 0.11, 0.34)]
    )
    leaves = "".join(ball(*spot(x, y, 34), 13, LEAF) for x, y in places)
    return (
        low
        + leaves
        + "".join(
            oval(spot(x, y)[0] + 3, spot(x, y)[1] - 38, 4, 3.6, tones.mid, LINE, 1.4)
            for (x, y), tones in zip(places, (PINK, HONEY, LILAC, PINK))
        )
    )


def _planted(top):
    return (
        round_shadow(0, 0, 0.5, 12, 4)
        + cylinder(0, 0, 0.4, 0, 18, WHITE, top=COCOA.shade)
        + group(top, "translate(0,-16)")
    )


def gift_tree(_facing):
    """Draws the tree that brings a present every day."""
    return _planted(
        tree(1, PINK)
        + "".join(
            icon(name, x, y, 22)
            for name, x, y in (("gift", -24, -70), ("coin", 20, -98), ("crystal", 24, -62), ("coin", -8, -102))
        )
    )


def wish_tree(_facing):
    notes = "".join(
        pole((x, y - 14), (x, y), tones.deep, 2, 1.4) + path(f"M{x - 5},{y} h10 v16 h-10Z", tones.light, LINE, 1.6)
        for x, y, tones in ((-28, -62, PINK), (-10, -54, HONEY), (12, -58, LILAC), (30, -68, SKY))
    )
    stars = "".join(
        group(path(SMALL_STAR, HONEY.mid, LINE, 2), f"translate({x},{y}) scale(.8)")
        for x, y in ((-22, -96), (6, -108), (28, -92), (0, -84))
    )
    return _planted(tree(1.05) + notes + stars)


COUNTERS = {
    "pink": take_out_counter,
    "mint": lambda f: take_out_counter(f, MINT),
    "honey": lambda f: take_out_counter(f, HONEY),
    "lilac": lambda f: take_out_counter(f, LILAC),
    "sky": lambda f: take_out_counter(f, SKY),
    "indigo": lambda f: take_out_counter(f, INDIGO),
}
FEEDING_BOXES = {"wood": feeding_box, "pink": lambda f: feeding_box(f, PINK), "mint": lambda f: feeding_box(f, MINT)}
SCREENS = {
    "pink": screen,
    "mint": lambda f: screen(f, WHITE, MINT),
    "lilac": lambda f: screen(f, WHITE, LILAC, SMALL_STAR),
    "sky": lambda f: screen(f, WOOD, SKY),
    "indigo": lambda f: screen(f, WHITE, INDIGO, SMALL_STAR),
} | named(flower_screen)
CAPSULE_MACHINES = named(capsule_machine)
GIFT_TREES = named(gift_tree)
WISH_TREES = named(wish_tree)
