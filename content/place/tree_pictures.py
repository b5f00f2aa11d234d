"""The two trees and the feeding box, seen large in their dialogs."""
import os

from drawing.iso import oval, path
from drawing.palette import HONEY, LEAF, LILAC, LINE, PINK, SKY, WOOD
from drawing.shapes import SMALL_STAR, group
from groups import draw

from .fittings import feeding_box, gift_tree, wish_tree

SIDE = 420
CLOUD = "M-46,12 a16,16 0 0 1 8,-28 a24,24 0 0 1 44,-8 a20,20 0 0 1 32,14 a13,13 0 0 1 4,22Z"
DROP = "M0,-40 C12,-18 28,-4 28,14 A28,26 0 0 1 -28,14 C-28,-4 -12,-18 0,-40Z"


def flower(x, y, tones):
    petals = "".join(oval(x + dx, y + dy, 5.5, 5.5, tones.light, None) for dx, dy in ((0, -6), (6, -1), (4, 6), (-4, 6), (-6, -1)))
    return petals + oval(x, y + 1, 3.6, 3.6, HONEY.mid, None)


def meadow(thing, sky, in_the_sky, height=SIDE):
    """A framed view with `thing` standing in the grass."""
    half, top = SIDE / 2 - 3, -height / 2 + 3
    frame = f'x="{-half}" y="{top}" width="{2 * half}" height="{-2 * top}" rx="26"'
    ground = -top - 130
    view = (
        f'<rect {frame} fill="url(#sky)"/>{in_the_sky}'
        + oval(-130, ground + 120, 260, 130, LEAF.mid, None)
        + oval(110, ground + 150, 330, 150, LEAF.light, None)
        + "".join(flower(x, ground + y, tones) for x, y, tones in ((-168, 70, PINK), (-124, 104, LILAC), (132, 62, PINK), (170, 100, SKY)))
        + group(thing, f"translate(0,{ground + 70})")
    )
    return (
        f'<linearGradient id="sky" x2="0" y2="1"><stop stop-color="{sky[0]}"/><stop offset=".8" stop-color="{sky[1]}"/></linearGradient>'
        f'<clipPath id="frame"><rect {frame}/></clipPath><g clip-path="url(#frame)">{view}</g>'
        f'<rect {frame} fill="none" stroke="{WOOD.shade}" stroke-width="5"/>'
    )


def scattered(shape, places):
    return "".join(group(shape, f"translate({x},{y}) scale({size})") for x, y, size in places)


def write_all(content):
    stars = scattered(path(SMALL_STAR, HONEY.light, None), ((-160, -70, 1.3), (-96, -176, 0.9), (150, -160, 1.6), (176, -60, 0.9), (84, -186, 0.7), (-176, 20, 0.8)))
    clouds = scattered(path(CLOUD, "#fff", None), ((-136, -120, 1), (150, -70, 0.75)))
    pictures = {
        "wish_tree": (meadow(group(wish_tree(0), "scale(2.15)"), (LILAC.mid, PINK.light), stars), SIDE),
        "diamond_tree": (meadow(group(gift_tree(0), "scale(2.2)"), (SKY.mid, "#fff"), clouds), SIDE),
        "fish_box": (meadow(group(feeding_box(0, PINK), "translate(40,-40) scale(3.6)"), (SKY.mid, "#fff"), clouds, 350), 350),
    }
    for name, (picture, height) in pictures.items():
        draw(picture, -SIDE // 2, -height // 2, SIDE, height).save(os.path.join(content, "tex", name + ".png"))
    dew = path(DROP, SKY.mid, LINE, 4) + path("M-16,12 Q-15,24 -5,28", "none", "#fff", 5)
    draw(dew, -48, -48, 96, 96).save(os.path.join(content, "tex", "dew.png"))
