"""The paintings of the collection; and the paper of birthday letters."""
from cover import cat, rect, scallops
from drawing.dishes import bell_cake
from drawing.icons import ICONS
from drawing.palette import CREAM, HONEY, LILAC, LINE, MINT, PINK, SKY, WHITE, WOOD
from drawing.shapes import HEART, group
from indoors import dining_room, kitchen, served, theatre
from moments import seen
from outdoors import forest_park, harbour_market, high_street, lighthouse_cape, tower_square
from props import balloons, bunting, glow, oval, path, put, twinkles, veil
from symbols import SIGNS


def still_life(tones, *dishes):
    wall = rect(-800, 0, 1600, 900, tones.light, None) + "".join(
        rect(x, 0, 100, 900, "#ffffff55", None) for x in range(-750, 800, 200)
    )
    cloth = rect(-820, 600, 1640, 200, WHITE.light, LINE, 8) + scallops(-800, 800, 800, 70, 10, (tones.mid, WHITE.light))
    size, step = (7.5, 0) if len(dishes) == 1 else (5, 450)
    return wall + cloth + "".join(
        put(served(name), (i - (len(dishes) - 1) / 2) * step, 720, size) for i, name in enumerate(dishes)
    )


def with_cats(place, *things):
    """Each is (drawing, x, y, size), and stands on that point."""
    return place + "".join(put(drawing, x, y, size) for drawing, x, y, size in things)


def all_paintings():
    """Each a scene and the tones of its frame."""
    still_lives = {
        "cake": still_life(PINK, "cake"),
        "drinks": still_life(MINT, "tea", "latte", "juice"),
        "donuts": still_life(SKY, "cookie", "donut", "macaron"),
        "pudding": still_life(HONEY, "pudding"),
    }

    puss = cat()
    with_the_cats = {
        "high_street": (MINT, high_street(), (puss, -240, 820, 2.4), (puss, 20, 780, 1.9), (puss, 240, 750, 1.5)),
        "harbour_market": (SKY, harbour_market(), (puss, -150, 840, 2.5), (SIGNS["fish"](), 60, 800, 2), (puss, 260, 840, 2.1)),
        "forest_park": (MINT, forest_park(), (puss, -260, 830, 2.4), (served("pancake"), 0, 830, 2.6), (puss, 260, 830, 2.4)),
        "kitchen": (LILAC, kitchen(), (puss, -120, 850, 3), (served("cupcake"), 170, 850, 2.4)),
        "tower_square": (LILAC, tower_square(), (puss, -330, 840, 2.4), (served("tea"), -120, 840, 1.8), (balloons(), 420, 820, 1.5)),
        "lighthouse_cape": (HONEY, lighthouse_cape(), (puss, -200, 850, 2.4), (puss, 10, 850, 1.8)),
        "theatre": (HONEY, theatre() + glow(0, 620, 200), (puss, 0, 760, 3), (ICONS["flower"](), 200, 740, 1.6)),
        "dining_room": (
            PINK,
            dining_room() + veil("#12132E", 0.3) + glow(0, 680, 220) + twinkles(14, -700, 60, 1400, 500, HONEY.light),
            (puss, -250, 850, 2.6),
            (bell_cake(), 0, 740, 3.4),
            (puss, 250, 850, 2.6),
        ),
    }
    return {name: (scene, WOOD) for name, scene in still_lives.items()} | {
        name: (with_cats(place, *things), frame) for name, (frame, place, *things) in with_the_cats.items()
    }


def framed_scene(scene, tones, width, height, rim):
    """The scene is a pattern, not clipped: what a clip hides would still count for the size of an icon."""
    w, h = width / 2 - rim, height / 2 - rim
    window = f'x="{-w}" y="{-h}" width="{2 * w}" height="{2 * h}"'
    canvas = group(seen(scene, 0, 450, 2 * h / 900), f"translate({w},{h})")
    return (
        rect(-width / 2, -height / 2, width, height, tones.mid, radius=rim * 0.7)
        + f'<pattern id="canvas" patternUnits="userSpaceOnUse" {window}>{canvas}</pattern>'
        + f'<rect {window} rx="{rim / 4}" fill="url(#canvas)" stroke="{tones.deep}" stroke-width="2.6"/>'
    )


def in_frame(scene, tones):
    """480 x 300"""
    studs = "".join(oval(x, y, 4, 4, tones.light, None) for x in range(-200, 201, 40) for y in (-136, 136))
    corners = "".join(
        group(path(HEART, WHITE.light, tones.deep, 5), f"translate({x},{y}) scale(.42)")
        for x in (-226, 226)
        for y in (-135, 137)
    )
    return framed_scene(scene, tones, 478, 298, 24) + studs + corners


def miniature(scene, tones):
    return framed_scene(scene, tones, 96, 80, 6)


def letter_paper():
    """900 x 600, with five lines to write on."""
    art = rect(-442, -288, 890, 584, "#5A3A2E30", None, radius=26) + rect(-446, -296, 890, 584, PINK.light, radius=26)
    art += rect(-424, -274, 846, 540, CREAM.light, PINK.shade, 2.4, 16)
    art += "".join(rect(-340, y, 680, 2.4, CREAM.shade, None) for y in range(-82, 140, 52))
    art += bunting(-420, 0, -272, 14, 7) + bunting(0, 420, -272, 14, 7)
    return art + put(served("party_cake"), 340, 252, 1.5) + put(ICONS["gift"](), 250, 226, 0.9, 8) + put(cat(), -350, 256, 1.1)
