"""Every colour of the game's drawings."""
import re
from typing import NamedTuple


class Tones(NamedTuple):
    """The colours of a material. Light falls from the upper left: tops are light, faces to the left mid, faces to the
    right shade."""

    light: str
    mid: str
    shade: str
    deep: str  # seams and inner lines


CREAM = Tones("#FFF8EA", "#FDEBD0", "#F3D6B2", "#DDB68E")
WHITE = Tones("#FFFFFF", "#FFF8EF", "#EBDDD0", "#CDB9A8")
WOOD = Tones("#F3CB93", "#E3AC70", "#C98D55", "#A56E42")
COCOA = Tones("#A9765A", "#8C5A44", "#6F4535", "#553328")
PINK = Tones("#FFC2C4", "#FF9FA8", "#EC7788", "#CB5670")  # strawberry, the leading colour
MINT = Tones("#CDEFDD", "#A0DBC2", "#72BFA5", "#4F9C86")
HONEY = Tones("#FFE69A", "#FFCF5C", "#F0AA38", "#CC8227")
LILAC = Tones("#E4D6F7", "#C5ADE8", "#A187CF", "#7C64AC")
SKY = Tones("#D3EDF7", "#A5D7EC", "#75B7D8", "#4E90B8")
LEAF = Tones("#CBE59A", "#9FCB70", "#75AB54", "#54873F")
RED = Tones("#FF9A94", "#F26D6D", "#D14B56", "#A93645")
STONE = Tones("#F1E7DC", "#E2D3C4", "#C9B6A5", "#A8937F")
SKIN = Tones("#FFEBDB", "#FFE0CA", "#F7C4A6", "#E39E80")
GINGER = Tones("#FFD9A8", "#FFB873", "#EE9448", "#C56F2C")
INDIGO = Tones("#A9AEE6", "#8388CF", "#666BB3", "#4C5092")

LINE = "#6B4637"  # outline of everything
INK = "#5B3B2E"  # text
SHADOW = "#5A3A2E"  # always drawn half transparent
NIGHT = "#12132E"  # colour towards which the map darkens at night


def mix(a, b, share):
    """Returns the colour `a` with this share (0 to 1) of `b` in it."""
    pairs = [(int(a[i : i + 2], 16), int(b[i : i + 2], 16)) for i in (1, 3, 5)]
    return "#" + "".join(f"{round(p * (1 - share) + q * share):02X}" for p, q in pairs)


def pale(drawing, share=0.27):
    """Moves all colours of a drawing towards cream. Things that don't belong to the player look like this."""
    return re.sub(
        r"#[0-9A-Fa-f]{6}", lambda colour: mix(colour.group(), "#FFF4E2", share), drawing.replace('"#fff"', '"#FFFFFF"')
    )
