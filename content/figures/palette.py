"""Every colour of the figures. A material has four tones."""
from typing import NamedTuple


class Tone(NamedTuple):
    light: str
    mid: str
    shade: str  # the side away from the light
    deep: str  # folds and seams


LINE = '#6B4637'  # the outline of everything
BLUSH = '#FF9D8E'
MOUTH = '#C9524E'
TONGUE = '#FF9D94'

CREAM = Tone('#FFF8EA', '#FDEBD0', '#F3D6B2', '#DDB68E')
WHITE = Tone('#FFFFFF', '#FFF8EF', '#EBDDD0', '#CDB9A8')
WOOD = Tone('#F3CB93', '#E3AC70', '#C98D55', '#A56E42')
COCOA = Tone('#A9765A', '#8C5A44', '#6F4535', '#553328')
PINK = Tone('#FFC2C4', '#FF9FA8', '#EC7788', '#CB5670')
MINT = Tone('#CDEFDD', '#A0DBC2', '#72BFA5', '#4F9C86')
HONEY = Tone('#FFE69A', '#FFCF5C', '#F0AA38', '#CC8227')
LILAC = Tone('#E4D6F7', '#C5ADE8', '#A187CF', '#7C64AC')
SKY = Tone('#D3EDF7', '#A5D7EC', '#75B7D8', '#4E90B8')
LEAF = Tone('#CBE59A', '#9FCB70', '#75AB54', '#54873F')
RED = Tone('#FF9A94', '#F26D6D', '#D14B56', '#A93645')
STONE = Tone('#F1E7DC', '#E2D3C4', '#C9B6A5', '#A8937F')
SKIN = Tone('#FFEBDB', '#FFE0CA', '#F7C4A6', '#E39E80')
INK = Tone('#7E86A8', '#565D82', '#3E4365', '#2D314C')

HAIR = {
    'caramel': Tone('#F0B878', '#D9935A', '#B87043', '#8F5233'),
    'lilac': Tone('#E9DDF6', '#CDB8E6', '#A98FCB', '#8068A8'),
    'ink': INK,
    'cherry': Tone('#F5A28F', '#DE7467', '#B95252', '#8F3B42'),
    'honey': Tone('#FFE7A6', '#F8CD74', '#DDA24C', '#B37A35'),
    'cocoa': Tone('#A97C62', '#80553F', '#62402F', '#4A2F23'),
    'mint': Tone('#D6F3E4', '#A5DCC6', '#76BBA4', '#4E8F7E'),
    'rose': Tone('#FFD9DF', '#F6AEBB', '#DD8497', '#A95B70'),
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
