"""The colours that only figures have, beside those of all drawings."""
from typing import NamedTuple

from drawing.palette import COCOA, CREAM, HONEY, LEAF, LILAC, LINE, MINT, PINK, RED, SKIN, SKY, STONE, WHITE, WOOD  # noqa: F401
from drawing.palette import Tones

BLUSH = '#FF9D8E'
MOUTH = '#C9524E'
TONGUE = '#FF9D94'
INK = Tones('#7E86A8', '#565D82', '#3E4365', '#2D314C')

HAIR = {
    'caramel': Tones('#F0B878', '#D9935A', '#B87043', '#8F5233'),
    'lilac': Tones('#E9DDF6', '#CDB8E6', '#A98FCB', '#8068A8'),
    'ink': INK,
    'cherry': Tones('#F5A28F', '#DE7467', '#B95252', '#8F3B42'),
    'honey': Tones('#FFE7A6', '#F8CD74', '#DDA24C', '#B37A35'),
    'cocoa': Tones('#A97C62', '#80553F', '#62402F', '#4A2F23'),
    'silver': Tones('#F4F1EE', '#D9D3D0', '#B5ACAB', '#877C7E'),
    'mint': Tones('#D6F3E4', '#A5DCC6', '#76BBA4', '#4E8F7E'),
    'rose': Tones('#FFD9DF', '#F6AEBB', '#DD8497', '#A95B70'),
}


class Iris(NamedTuple):
    dark: str
    colour: str
    glow: str


EYES = {
    'brown': Iris('#5A3326', '#A8643F', '#E0A070'),
    'violet': Iris('#4A3468', '#8A68B8', '#C9AEEA'),
    'teal': Iris('#244A52', '#3F8C8C', '#93D6C6'),
    'blue': Iris('#2C4468', '#4F82B8', '#A6D2F0'),
    'red': Iris('#5A2430', '#B84E58', '#F2A098'),
    'green': Iris('#34502C', '#6A9A4E', '#BCDD8E'),
    'honey': Iris('#6A4218', '#C98A2E', '#FFDB82'),
}
