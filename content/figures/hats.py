"""What is worn on the head. Origin: the neck."""
from palette import HONEY, LEAF, PINK, RED, WHITE
from body import bow
from shapes import oval, patch, put, shape, stroke


def strawberry():
    return (
        shape('M0,12 C-9,6 -11,-4 -6,-7 C-2,-9 2,-9 6,-7 C11,-4 9,6 0,12Z', RED.mid, 3)
        + shape('M-7,-6 L-3,-10 L0,-7 L3,-10 L7,-6 Q0,-2 -7,-6Z', LEAF.mid, 2.4)
        + oval(-3, 1, 1.1, 1.5, HONEY.light)
        + oval(3, 2, 1.1, 1.5, HONEY.light)
    )


def cream_cap(cloth, band, behind):
    """A cap of whipped cream with a strawberry pin."""
    return (
        shape(
            'M-34,-104 C-50,-112 -50,-134 -32,-138 C-28,-156 0,-160 10,-150 C28,-158 48,-146 46,-130 '
            'C58,-122 54,-104 38,-100 C16,-112 -14,-114 -34,-104Z',
            cloth.light,
        )
        + patch('M46,-130 C58,-122 54,-104 38,-100 C32,-103 26,-105.5 20,-107 C34,-112 42,-120 46,-130Z', cloth.shade)
        + stroke('M-32,-138 C-30,-132 -26,-128 -20,-127 M10,-150 C6,-144 6,-138 9,-133', cloth.deep)
        + shape('M-38,-101 C-14,-113 18,-112 42,-97 L39,-87 C16,-101 -12,-102 -35,-91Z', band.mid)
        + ('' if behind else put(strawberry(), -24, -99, 14))
    )


def hair_band(cloth, band, behind):
    return shape(
        'M-64,-74 C-62,-106 -34,-126 2,-126 C36,-126 62,-106 66,-74 L58,-70 C54,-98 30,-114 2,-114 '
        'C-28,-114 -52,-98 -56,-70Z',
        band.mid,
    ) + put(bow(band), 40, -116, 24, 1.5)


def beret(cloth, band, behind):
    return (
        shape(
            'M-56,-92 C-66,-120 -34,-146 6,-144 C44,-142 72,-118 60,-92 C46,-104 22,-111 0,-111 '
            'C-22,-111 -44,-104 -56,-92Z',
            band.mid,
        )
        + patch('M60,-92 C72,-118 50,-138 24,-143 C44,-130 50,-114 42,-102 C50,-99 56,-96 60,-92Z', band.shade)
        + stroke('M4,-144 L7,-153', width=6)
        + stroke('M-44,-112 C-36,-124 -24,-130 -10,-132', band.light, 6)
    )


def cook_hat(cloth, band, behind):
    return (
        shape(
            'M-36,-108 C-60,-116 -60,-146 -36,-150 C-30,-170 2,-174 12,-162 C34,-172 58,-156 52,-138 '
            'C62,-126 54,-108 38,-106Z',
            cloth.light,
        )
        + patch('M52,-138 C62,-126 54,-108 38,-106 L16,-107 C36,-114 46,-124 52,-138Z', cloth.shade)
        + stroke('M-16,-116 L-20,-136 M16,-116 L18,-138', cloth.deep)
        + shape('M-40,-112 C-14,-120 18,-120 42,-110 L40,-92 C16,-104 -12,-104 -37,-94Z', band.light)
    )


def cat_ears(cloth, band, behind):
    ear = shape('M-20,6 C-20,-14 -12,-30 -6,-34 C6,-28 18,-12 20,2Z', band.mid)
    if not behind:
        ear += patch('M-11,2 C-11,-10 -8,-18 -5,-22 C2,-16 8,-8 10,0Z', PINK.light)
    return put(ear, -38, -112, -18) + put(ear, 40, -112, 18, -1, 1)


def wizard_hat(cloth, band, behind):
    return (
        shape('M-44,-104 C-30,-140 -14,-172 18,-190 C24,-192 28,-186 24,-180 C20,-164 34,-130 46,-102Z', cloth.mid)
        + patch(
            'M14,-184 C18,-190 26,-190 24,-180 C20,-164 34,-130 46,-102 L22,-104 C20,-136 10,-160 14,-184Z', cloth.shade
        )
        + shape(
            'M-82,-88 C-70,-108 -40,-112 0,-112 C42,-112 74,-108 84,-86 C60,-78 40,-94 0,-94 C-40,-94 -60,-78 -82,-88Z',
            cloth.mid,
        )
        + shape('M-44,-108 C-16,-116 18,-116 45,-106 L43,-96 C20,-104 -16,-104 -42,-97Z', band.mid, 3.4)
    )


def flower(cloth, band, behind):
    petals = ''.join(put(oval(0, -10, 7, 8, band.light, 3), 0, 0, turn) for turn in range(0, 360, 72))
    return put(petals + oval(0, 0, 5.5, 5.5, HONEY.mid, 3), -42, -92, -16, 1.15)


HATS = {
    'cream cap': cream_cap,
    'hair band': hair_band,
    'beret': beret,
    'cook hat': cook_hat,
    'cat ears': cat_ears,
    'wizard hat': wizard_hat,
    'flower': flower,
}


def hat(look, behind=False):
    return HATS[look.hat](look.hat_cloth or WHITE, look.hat_band or look.main, behind) if look.hat else ''
