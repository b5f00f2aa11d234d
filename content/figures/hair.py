"""Hair: the fringe before the face, the hair behind the head, the head seen from behind. Origin: the neck.

The fringe lies closer round these small faces than round the large ones. All else is the hair of the large drawings, so
that she is the same girl in both.
"""
import re
import sys
from pathlib import Path

sys.path.append(str(Path(__file__).resolve().parents[1] / 'portraits'))

import hairdos  # noqa: E402
from palette import HAIR, SKIN  # noqa: E402
from shapes import patch, put, shape, stroke  # noqa: E402

SMALLER = 0.47


def from_large(drawing, x=0, y=0, size=1.0):
    """Places a large drawing on the small head, with outlines as thick as the others here."""
    scale = SMALLER * size
    thicker = lambda found: f'stroke-width="{float(found[1]) * 1.12 / scale:.2f}"'
    return put(re.sub(r'stroke-width="([\d.]+)"', thicker, drawing), x * SMALLER, y * SMALLER, sx=scale)


def on_both_sides(drawing):
    return drawing + put(drawing, sx=-1, sy=1)


def strands(tone, *paths):
    return ''.join(stroke(path, tone.deep) for path in paths)


def shine(tone, *paths, width=7):
    return ''.join(stroke(path, tone.light, width) for path in paths)


# ---- before the face: shadow on the forehead, outline, shaded side, strands, shine

FRINGES = {
    'sweep': dict(
        forehead='M-46,-66 C-40,-52 -26,-52 -16,-60 C-4,-50 10,-52 18,-62 C26,-54 38,-54 46,-66 L40,-90 L-40,-90Z',
        outline='M-44,-6 C-62,-18 -72,-46 -66,-78 C-58,-112 -32,-127 2,-127 C38,-127 62,-108 67,-76 C71,-46 64,-18 '
        '46,-4 C50,-20 50,-38 46,-56 C40,-58 34,-64 30,-76 C28,-66 20,-58 8,-56 C8,-64 6,-72 2,-80 '
        'C-4,-66 -16,-56 -30,-56 C-28,-62 -27,-68 -28,-74 C-34,-66 -40,-60 -47,-56 C-50,-38 -49,-20 -44,-6Z',
        shade='M46,-4 C50,-20 50,-38 46,-56 C52,-62 56,-74 54,-86 C62,-60 62,-30 46,-4Z',
        strands=(
            'M2,-80 C6,-92 14,-102 26,-108',
            'M30,-76 C32,-86 36,-94 42,-99',
            'M-28,-74 C-28,-84 -24,-94 -16,-102',
        ),
        shine=('M-50,-84 C-44,-100 -32,-110 -18,-114', 'M-4,-116.5 L2,-117'),
    ),
    'straight': dict(
        forehead='M-46,-74 L-46,-60 C-20,-53 20,-53 46,-60 L46,-80Z',
        outline='M-45,8 C-60,2 -72,-46 -66,-78 C-58,-112 -32,-127 2,-127 C38,-127 62,-108 67,-76 C71,-46 64,2 48,10 '
        'C52,-14 51,-40 46,-62 C40,-60 35,-60 30,-64 C24,-59 14,-59 8,-63 C2,-59 -8,-59 -13,-63 '
        'C-19,-59 -28,-59 -33,-63 C-37,-60 -42,-60 -46,-62 C-51,-40 -50,-14 -45,8Z',
        shade='M48,10 C52,-14 51,-40 46,-62 C54,-68 58,-78 56,-92 C66,-60 64,-14 48,10Z',
        strands=(
            'M30,-64 C32,-74 32,-82 29,-90',
            'M8,-63 C10,-75 10,-84 8,-94',
            'M-13,-63 C-15,-75 -13,-84 -9,-94',
            'M-33,-63 C-35,-74 -33,-82 -29,-89',
        ),
        shine=('M-50,-86 C-42,-104 -26,-113 -8,-115', 'M6,-116 L14,-115'),
    ),
    'parted': dict(
        forehead='M-46,-62 C-30,-60 -10,-74 0,-96 C10,-74 30,-60 46,-62 L40,-96 L-40,-96Z',
        outline='M-46,-14 C-62,-24 -72,-46 -66,-78 C-58,-112 -32,-127 2,-127 C38,-127 62,-108 67,-76 C71,-46 64,-24 '
        '48,-14 C51,-28 50,-44 47,-58 C28,-64 10,-82 4,-104 C-2,-82 -24,-64 -47,-58 C-50,-44 -50,-28 -46,-14Z',
        shade='M48,-14 C51,-28 50,-44 47,-58 C40,-60 34,-63 28,-68 C44,-70 54,-78 58,-92 C64,-66 62,-34 48,-14Z',
        strands=('M4,-104 C4,-112 3,-118 2,-122', 'M-47,-58 C-40,-62 -36,-70 -34,-78'),
        shine=('M-52,-82 C-46,-98 -34,-108 -20,-113', 'M20,-113 C30,-110 38,-105 44,-97'),
    ),
    'tousled': dict(
        forehead='M-46,-66 C-40,-54 -26,-54 -16,-60 C-4,-52 10,-54 18,-62 C26,-56 38,-56 46,-66 L40,-90 L-40,-90Z',
        outline='M-48,-38 C-60,-46 -68,-62 -64,-84 C-56,-112 -32,-125 -2,-126 C2,-133 10,-136 18,-134 C16,-130 16,-128 '
        '18,-125 C46,-120 62,-104 65,-78 C66,-62 62,-48 50,-38 C51,-46 50,-54 46,-62 C38,-62 32,-68 30,-78 '
        'C22,-66 10,-60 -4,-60 C0,-66 2,-72 2,-78 C-10,-66 -26,-60 -44,-62 C-48,-54 -50,-46 -48,-38Z',
        shade='M50,-38 C51,-46 50,-54 46,-62 C54,-70 58,-80 56,-94 C64,-76 64,-52 50,-38Z',
        strands=('M2,-78 C8,-86 12,-94 14,-102', 'M30,-78 C34,-84 36,-90 36,-96'),
        shine=('M-50,-84 C-44,-100 -32,-110 -18,-114',),
    ),
}


def fringe(look):
    """Draws the fringe, with whatever is pinned and tied to it."""
    tone, cut = HAIR[look.hair], FRINGES[look.fringe]
    return (
        from_large(hairdos.cowlick(look), 0, -260)
        + patch(cut['forehead'], SKIN.shade)
        + shape(cut['outline'], tone.mid)
        + patch(cut['shade'], tone.shade)
        + strands(tone, *cut['strands'])
        + shine(tone, *cut['shine'])
        + ties(look)
        + from_large(hairdos.pin(look), 88, -150, 1.3)
    )


def ties(look):
    return on_both_sides(from_large(hairdos.tie(look), *TIE, 1.15))


# ---- behind the head

TIE = (-126, -204)


def extras(look):
    return on_both_sides(from_large(hairdos.pigtail(look) + hairdos.knot(look), *TIE))


def back(look):
    return from_large(hairdos.back(look))


def hair_behind(look):
    return back(look) + extras(look)


def head_from_behind(look):
    crown = from_large(hairdos.cowlick(look), 0, -260)
    return crown + extras(look) + from_large(hairdos.from_behind(look)) + ties(look)
