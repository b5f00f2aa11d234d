"""What is worn on the head. Origin: the neck."""
from palette import HONEY, INK, LEAF, PINK, RED, WHITE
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
    """Draws a cap of whipped cream with a strawberry pin."""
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


def tiara(cloth, band, behind):
    """Draws a tiara that fits between a cat's ears."""
    points = 'M-24,-112 L-29,-136 L-17,-127 L0,-146 L17,-127 L29,-136 L24,-112 Q0,-119 -24,-112Z'
    pearls = ''.join(oval(x, y, 3.4, 3.4, WHITE.light, 2.4) for x, y in ((-29, -137), (0, -147), (29, -137)))
    return cat_ears(cloth, band, behind) + shape(points, HONEY.mid, 3.4) + pearls + oval(0, -124, 3.6, 4.4, RED.mid, 2.4)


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


def flat_cap(cloth, band, behind):
    peak = shape('M-52,-98 C-74,-96 -84,-84 -78,-78 C-54,-82 -24,-90 4,-102Z', band.shade)
    crown = (
        shape('M-58,-92 C-66,-124 -30,-142 6,-140 C46,-138 76,-116 63,-86 C36,-104 -24,-106 -58,-92Z', band.mid)
        + patch('M61,-89 C72,-114 50,-134 24,-137 C42,-126 48,-112 42,-98Z', band.shade)
        + stroke('M2,-138 C-12,-128 -22,-116 -24,-103 M2,-138 C12,-126 18,-114 18,-103', band.deep)
        + oval(2, -141, 6, 4, band.light, 3)
    )
    return peak + crown


def sailor_cap(cloth, band, behind):
    tails = shape('M34,-100 L62,-62 L66,-76 L78,-74 L46,-106Z', band.mid, 3.4)
    return (
        ('' if behind else tails)
        + shape('M-42,-112 C-68,-122 -54,-146 0,-146 C56,-146 70,-120 46,-110Z', cloth.light)
        + patch('M46,-112 C66,-120 56,-140 26,-143 C42,-134 42,-122 28,-115Z', cloth.shade)
        + shape('M-44,-116 C-16,-124 20,-124 47,-114 L45,-98 C18,-108 -14,-108 -42,-100Z', band.mid)
        + (tails if behind else oval(-6, -114, 5, 5, HONEY.mid, 2.6))
    )


def brimmed(cloth, band, width, crown):
    """Draws a hat: a crown with this outline, on a brim with this half width."""
    return (
        oval(0, -102, width, width * 0.21, cloth.mid, 4)
        + shape(crown, cloth.mid)
        + patch('M42,-104 C44,-128 36,-140 18,-144 C30,-132 30,-116 26,-100Z', cloth.shade)
        + shape('M-44,-116 C-16,-109 18,-109 44,-116 L45,-105 C18,-96 -18,-96 -45,-105Z', band.mid, 3.4)
    )


def straw_hat(cloth, band, behind):
    sprout = shape('M0,0 C-4,-16 -18,-20 -24,-14 C-20,-2 -8,-2 0,0 C4,-20 20,-24 26,-18 C22,-4 8,-2 0,0Z', LEAF.mid, 3)
    crown = 'M-45,-105 C-48,-138 -26,-148 0,-148 C26,-148 48,-138 45,-105Z'
    return put(sprout, 0, -147) + brimmed(cloth, band, 88, crown)


def top_hat(cloth, band, behind):
    dial = oval(-20, -126, 11, 11, WHITE.light, 3) + stroke('M-20,-133 L-20,-126 L-15,-124', width=2.4)
    crown = 'M-45,-105 L-47,-152 C-30,-163 30,-163 47,-152 L45,-105Z'
    return brimmed(cloth, band, 70, crown) + ('' if behind else dial)


def circlet(cloth, band, behind):
    """Draws a chain of beads with the moon on it."""
    beads = ''.join(oval(x, -104 + x * x / 150, 4.4, 4.4, band.mid, 2.6) for x in range(-56, 57, 14))
    moon = shape('M4,-14 C-14,-16 -20,10 -2,14 C6,15 12,10 14,4 C0,10 -8,-6 4,-14Z', band.mid, 3)
    return beads + ('' if behind else put(moon, -3, -104))


def headphones(cloth, band, behind):
    arch = 'M-65,-64 C-66,-110 -36,-130 0,-130 C36,-130 66,-110 66,-64'
    cups = ''.join(oval(x, -52, 11, 19, band.mid, 4) + oval(x, -52, 4.4, 10, cloth.light) for x in (-66, 67))
    return stroke(arch, width=14) + stroke(arch, cloth.light, 6.5) + cups


def post_cap(cloth, band, behind):
    """Draws a postman's cap, with a letter as its badge."""
    letter = shape('M-13,-9 L13,-9 L13,8 L-13,8Z', WHITE.light, 3) + stroke('M-12,-8 L0,1 L12,-8', RED.mid)
    peak = shape('M-50,-100 C-30,-110 22,-110 44,-99 C36,-84 -44,-82 -58,-88 C-62,-92 -58,-97 -50,-100Z', INK.mid)
    return (
        shape('M-46,-106 C-74,-122 -58,-148 0,-148 C58,-148 74,-120 48,-104 C20,-114 -18,-114 -46,-106Z', band.mid)
        + patch('M48,-105 C70,-120 56,-141 26,-145 C44,-134 44,-120 28,-110Z', band.shade)
        + shape('M-47,-112 C-18,-122 20,-122 49,-111 L46,-95 C18,-107 -16,-107 -46,-96Z', HONEY.mid, 3.4)
        + ('' if behind else peak + put(letter, -8, -126))
    )


def headband(cloth, band, behind):
    """Draws a band that is tied behind the head."""
    ends = shape('M0,0 C-6,14 -16,22 -14,40 L-2,34 C0,22 4,12 6,4 C10,14 12,22 20,32 L28,24 C20,12 14,4 8,-2Z', cloth.light, 3.4)
    tied = shape('M-67,-84 C-30,-100 34,-100 68,-82 L67,-68 C34,-84 -30,-84 -67,-70Z', cloth.light)
    return tied + (put(ends, 0, -84) if behind else put(star(band), -4, -89, sx=1.1))


def kerchief(cloth, band, behind):
    """Draws a kerchief with white dots, knotted on one side."""
    knot = shape('M0,0 C10,-10 24,-8 28,2 C20,4 14,8 10,10 C18,16 22,26 18,34 C8,30 0,18 -2,6Z', band.shade, 3.4)
    dots = ((-38, -104), (-14, -118), (14, -108), (38, -118), (-18, -94), (44, -94))
    return (
        put(knot, 60, -86)
        + shape('M-67,-80 C-70,-116 -38,-132 0,-132 C40,-132 70,-114 67,-78 C36,-94 -34,-96 -67,-80Z', band.mid)
        + patch('M65,-81 C68,-108 48,-126 24,-129 C44,-116 52,-104 46,-89Z', band.shade)
        + ''.join(oval(x, y, 4.6, 4.6, WHITE.light) for x, y in dots)
    )


def stars(cloth, band, behind):
    """Draws a band with two stars that nod on springs."""
    arch = 'M-62,-84 C-58,-112 -32,-124 0,-124 C34,-124 60,-112 64,-82'
    springs = 'M-26,-122 L-34,-140 M28,-122 L36,-140'
    nodding = put(star(HONEY), -37, -152, -12, 1.9) + put(star(HONEY), 39, -152, 12, 1.9)
    return stroke(springs, width=6) + nodding + stroke(arch, width=13) + stroke(arch, band.shade, 6)


def star(tone):
    return shape('M0,-9 L3,-3 L9,-2 L4.6,2.4 L6,9 L0,5.6 L-6,9 L-4.6,2.4 L-9,-2 L-3,-3Z', tone.mid, 2.6)


HATS = {
    'post cap': post_cap,
    'headband': headband,
    'kerchief': kerchief,
    'stars': stars,
    'flat cap': flat_cap,
    'sailor cap': sailor_cap,
    'straw hat': straw_hat,
    'top hat': top_hat,
    'circlet': circlet,
    'headphones': headphones,
    'cream cap': cream_cap,
    'hair band': hair_band,
    'beret': beret,
    'cook hat': cook_hat,
    'cat ears': cat_ears,
    'tiara': tiara,
    'wizard hat': wizard_hat,
    'flower': flower,
}


def hat(look, behind=False):
    return HATS[look.hat](look.hat_cloth or WHITE, look.hat_band or look.main, behind) if look.hat else ''
