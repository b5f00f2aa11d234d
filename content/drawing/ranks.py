"""What the eye finds first on the map.

People, cats, dishes and bubbles have the cocoa outline and full colours. Everything else steps back behind them by its
rank: its outlines are thinner and in a tone of their own. Lists and cards show a piece as it is drawn, so its drawing is
repainted here, where it goes to the map.
"""
import re
from typing import NamedTuple

from . import palette
from .palette import COCOA, CREAM, LINE, STONE, WHITE, WOOD, Tones, mix, pale

DEEP = {tone: tones.deep for tones in vars(palette).values() if isinstance(tones, Tones) for tone in tones}
PALE = (WHITE, CREAM, STONE)  # as the floor: they need a darker one
DEEP |= {tone: mix(tones.deep, COCOA.light, 0.5) for tones in PALE for tone in tones}
PAINT = re.compile(r'fill="([^"]+)"(?: stroke="([^"]+)" stroke-width="([\d.]+)")?')


class Rank(NamedTuple):
    cocoa: float  # in the outlines; the rest is the deep tone of what they surround
    width: float  # of the outlines, compared with the drawn ones
    paler: float  # how far all colours move towards cream

    def __call__(self, drawing):
        surrounded = iter(_surrounded(PAINT.findall(drawing)))

        def repaint(found):
            (fill, line, width), tone = found.groups(), next(surrounded)
            if line != LINE:
                return found.group()
            line = mix(DEEP[tone], LINE, self.cocoa)
            return f'fill="{fill}" stroke="{line}" stroke-width="{float(width) * self.width:.2f}"'

        return pale(PAINT.sub(repaint, drawing), self.paler)


def _surrounded(paints):
    """What the outline of each shape is round: its own colour, or that of the thinner line over it, or of the last shape."""
    tone = WOOD.mid
    for (fill, _, _), (next_fill, next_line, _) in zip(paints, paints[1:] + [("", "", "")]):
        tone = fill if fill in DEEP else tone
        yield next_line if fill == next_fill == "none" and next_line in DEEP else tone


GROUND = Rank(0, 0.75, 0.25)  # floors, carpets, walls
FURNITURE = Rank(0.3, 0.8, 0.2)  # and what hangs on walls or stands in the street
WORKPLACE = Rank(0.4, 0.9, 0.1)  # what a tap opens
