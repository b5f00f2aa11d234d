"""The paintings of the collection; and the paper of birthday letters."""
import goods
from cats import still
from cover import at, cat, rect, scallops
from drawing.dishes import DISHES, bell_cake
from drawing.icons import ICONS
from drawing.palette import CREAM, HONEY, LILAC, LINE, MINT, PINK, SKY, WHITE, WOOD
from drawing.shapes import HEART, group
from indoors import dining_room, kitchen, served, theatre
from large_people import moving
from moments import girl, holding, ringing, seen
from outdoors import forest_park, harbour_market, high_street, lighthouse_cape, tower_square
from props import bunting, glow, oval, path, put, veil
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


def cats(y, size, *places):
    """Draws cats side by side. Each place has x, whose cat it is, what the cat does, and further arguments for
    `still`."""
    return "".join(at(still(number, action, size, **more), x, y) for x, number, action, more in places)


def all_paintings():
    """Returns all paintings, each with its scene and the colours of its frame."""
    behind, right = dict(behind=True), dict(to_the_right=True)
    return {
        "cake": (still_life(PINK, "cake"), WOOD),
        "drinks": (still_life(MINT, "tea", "latte", "juice"), WOOD),
        "donuts": (still_life(SKY, "cookie", "donut", "macaron"), WOOD),
        "pudding": (still_life(HONEY, "pudding"), WOOD),
        "high_street": (
            high_street()
            + put(holding(7, ICONS["basket"](), "happy", size=1.6), -330, 860, 2.3)
            + cats(850, 2.3, *((x, number, "walk", dict(moment=x / 350)) for x, number in ((0, 4), (250, 9), (500, 2)))),
            MINT,
        ),
        "harbour_market": (
            harbour_market()
            + put(holding(4, SIGNS["fish"](), "surprised", size=2), 320, 850, 2.3)
            + cats(860, 2.5, (-480, 3, "sit", right), (-200, 13, "sit", behind), (70, 7, "greet", right)),
            SKY,
        ),
        "forest_park": (
            forest_park()
            + put(holding(8, ICONS["basket"](), "puzzled", 4, 1.6), 330, 850, 2.3)
            + put(served("pancake"), 50, 850, 2.4)
            + cats(850, 2.5, (-450, 1, "nap", {}), (-180, 7, "wash", {})),
            MINT,
        ),
        "kitchen": (
            kitchen()
            + cats(520, 2.6, (290, 11, "play", {}))
            + put(goods.spoon(PINK), 40, 600, 2.4)
            + put(girl(3, "angry", moving("angry")), -190, 880, 2.4),
            LILAC,
        ),
        "tower_square": (
            tower_square()
            + ringing(0, 190, 1.4)
            + put(holding(11, DISHES["tea"](), "content", 4), 360, 860, 2.3)
            + cats(850, 2.4, (-480, 5, "run", {}), (-170, 8, "dropped", {}), (80, 12, "nap", {})),
            LILAC,
        ),
        "lighthouse_cape": (
            lighthouse_cape()
            + "".join(cats(860, size, (x, number, "sit", behind)) for x, number, size in ((-420, 10, 3.4), (-90, 6, 2.8), (160, 5, 2))),
            HONEY,
        ),
        "theatre": (
            theatre()
            + glow(0, 560, 260)
            + cats(690, 2.2, (330, 10, "stretch", {}), (-330, 2, "stretch", right))
            + cats(730, 3.4, (0, 6, "greet", {})),
            HONEY,
        ),
        "dining_room": (dining_room() + veil("#2B2A66", 0.34) + glow(0, 660, 520, strength=0.28) + round_the_cake(), PINK),
    }


def round_the_cake():
    """Draws all thirteen cats round a cake."""
    farther = ((190 * i - 570, number, "sit", {}) for i, number in enumerate((2, 3, 4, 7, 5, 8, 11)))
    nearer = ((-640, 9, "nap"), (-430, 1, "patted"), (-230, 6, "wash"), (230, 10, "sit"), (430, 12, "greet"), (640, 13, "nap"))
    return cats(640, 1.7, *farther) + put(bell_cake(), 0, 790, 3.4) + cats(870, 1.8, *((*place, {}) for place in nearer))


def framed_scene(scene, tones, width, height, rim):
    """Draws a scene in its frame. The scene is a pattern and not clipped, because clipped parts would count for the
    size of an icon."""
    w, h = width / 2 - rim, height / 2 - rim
    window = f'x="{-w}" y="{-h}" width="{2 * w}" height="{2 * h}"'
    canvas = group(seen(scene, 0, 450, 2 * h / 900), f"translate({w},{h})")
    return (
        rect(-width / 2, -height / 2, width, height, tones.mid, radius=rim * 0.7)
        + f'<pattern id="canvas" patternUnits="userSpaceOnUse" {window}>{canvas}</pattern>'
        + f'<rect {window} rx="{rim / 4}" fill="url(#canvas)" stroke="{tones.deep}" stroke-width="2.6"/>'
    )


def in_frame(scene, tones):
    """Draws a painting, 480 x 300."""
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
    """Draws letter paper, 722 x 704, with seven lines to write on."""
    art = rect(-353, -340, 712, 688, "#5A3A2E30", None, radius=26) + rect(-357, -348, 712, 688, PINK.light, radius=26)
    art += rect(-335, -326, 668, 644, CREAM.light, PINK.shade, 2.4, 16)
    art += "".join(rect(-266, y, 532, 2.4, CREAM.shade, None) for y in range(-134, 180, 52))
    art += bunting(-331, 0, -324, 14, 6) + bunting(0, 331, -324, 14, 6)
    return art + put(served("party_cake"), 256, 304, 1.4) + put(ICONS["gift"](), 174, 278, 0.9, 8) + put(cat(), -264, 308, 1.1)
