"""Everything that girls can wear, as a shop shows it: dresses on a hanger, hats alone, things for the face on a card.
The functions that dress the large girls draw it, so the player sees what the girl will wear."""
import re

import people  # noqa: F401  since it finds the drawings of the girls
import headwear
import trinkets
import wardrobe
from faces import COMPLEXION
from looks import CLOTHES, FACES, HATS
from pen import OUTLINE, dot, pair, patch, put, scallops, shape, stroke, tubes, within
from shapes import bounds

from drawing.palette import COCOA, CREAM, HONEY, LINE, PINK, RED, SKY, WHITE


def clothes():
    return {number: as_icon(on_hanger(wardrobe.costume(number))) for number in CLOTHES}


def hats():
    return {number: as_icon(headwear.hat(look)) for number, look in HATS.items()}


def facewear():
    return {number: as_icon(for_her_face(kind)) for number, kind in FACES.items()}


def as_icon(drawing):
    """Centres a garment, no larger than 124 x 120, and gives it outlines as thick as an icon's."""
    if COMPLEXION in drawing:
        raise ValueError("what is for sale still has a part of a girl in it")
    left, top, right, bottom = bounds(drawing)
    size = min(1, 124 / (right - left), 120 / (bottom - top))
    thicker = max(1, 0.8 / size)

    def line(found):
        width = float(found[2])
        # A tube is drawn as a line, and its outline as a wider one below.
        wider = width * thicker if width < 8 else width + 2 * OUTLINE * (thicker - 1)
        return f'stroke="{found[1]}" stroke-width="{wider:.2f}"'

    outlined = re.sub(rf'stroke="({LINE}|{COCOA.shade})" stroke-width="([\d.]+)"', line, drawing)
    return put(put(outlined, -(left + right) / 2, -(top + bottom) / 2), size=size)


# ---- dresses; origin: the waist
def on_hanger(outfit):
    hook = tubes([("M0,-112 L0,-132 C0,-140 14,-138 14,-148 C14,-160 -6,-160 -7,-148", 7)], HONEY.mid)
    inside = shape("M-19,-112 Q0,-130 19,-112 Q0,-104 -19,-112Z", outfit.look.top.deep, 3)
    return (
        put(wardrobe.cat_tail(outfit), 66, 90, size=0.72)
        + wardrobe.sash(outfit)
        + inside
        + hook
        + wardrobe.skirt(outfit)
        + wardrobe.bodice(outfit)
        + pair(put(empty_sleeve(outfit), -53, -88, 12))
        + wardrobe.collar(outfit)
    )


def empty_sleeve(outfit):
    is_long = outfit.look.sleeves in ("long", "wide", "balloon")
    return wardrobe.sleeve(outfit) + (put(wardrobe.forearm(outfit), 0, wardrobe.UPPER_ARM) if is_long else "")


# ---- things for the face
def for_her_face(kind):
    star, heart, strip = trinkets.star, trinkets.heart, headwear.plaster_strip()
    return {
        "glasses": lambda: pair(dot(-53, -73, 42, SKY.light)) + headwear.glasses(),
        "star": lambda: on_card((star(), -8, 2, -10, 1.2), (star(PINK), 25, 30, 16, 0.75), (star(SKY), -27, 36, 8, 0.6)),
        "plaster": lambda: on_card((strip, 0, -2, -20, 1.7), (strip, 0, 31, -20, 1.7)),
        "whiskers": lambda: on_card((pair(put(headwear.three_whiskers(), -26)) + muzzle(), 0, 10, 0, 0.95)),
        "hearts": lambda: on_card((heart(RED), -8, 4, -10, 1.25), (heart(), 25, 33, 16, 0.75)),
        "cream": lambda: on_card((headwear.cream(), 0, 15, 0, 1.9)),
    }[kind]()


def on_card(*things):
    """Puts things on a card, as stickers are sold. Each comes with its place, turn and size."""
    card = "M-40,-58 L40,-58 Q50,-58 50,-48 L50,48 Q50,58 40,58 L-40,58 Q-50,58 -50,48 L-50,-48 Q-50,-58 -40,-58Z"
    edge = "M50,-32 " + scallops([(x, -32) for x in range(50, -51, -20)], -5)
    header = patch(f"{edge} L-50,-58 L50,-58Z", PINK.mid) + stroke(edge, PINK.shade, 2)
    hole = dot(0, -45, 5, WHITE.light, 2.4)
    empty = within(card, patch(card, CREAM.mid) + header) + hole + stroke(card, width=3)
    return empty + "".join(put(*thing) for thing in things)


def muzzle():
    nose = patch("M-7,-4 L7,-4 Q4,4 0,5 Q-4,4 -7,-4Z", PINK.shade)
    return nose + stroke("M0,5 Q-2,12 -10,11 M0,5 Q2,12 10,11", PINK.shade, 2.4)
