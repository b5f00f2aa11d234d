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
PALE = (WHITE, CREAM, STONE)  # materials of floors and walls: they need darker outlines
DEEP |= {tone: mix(tones.deep, COCOA.light, 0.5) for tones in PALE for tone in tones}
PAINT = re.compile(r'fill="([^"]+)"(?: stroke="([^"]+)" stroke-width="([\d.]+)")?')


class Rank(NamedTuple):
    cocoa: float  # share of cocoa in the outlines; the rest is the deep tone of the colour that they surround
    width: float  # width of the outlines, compared with the drawn ones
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
    """Yields for each shape the colour that its outline surrounds: its own, or that of the shape with a thinner outline
    over it, or of the last shape."""
    tone = WOOD.mid
    for (fill, _, _), (next_fill, next_line, _) in zip(paints, paints[1:] + [("", "", "")]):
        tone = fill if fill in DEEP else tone
        yield next_line if fill == next_fill == "none" and next_line in DEEP else tone


GROUND = Rank(0, 0.75, 0.25)  # floors, carpets, walls
FURNITURE = Rank(0.3, 0.8, 0.2)  # also things that hang on walls or stand in the street
WORKPLACE = Rank(0.4, 0.9, 0.1)  # things that open something when they are tapped
