"""The head, her own face, and the expressions that lie over it. Origin: the neck.

Eyes differ from girl to girl, expressions are shared by all: an expression with open eyes leaves a hole where hers
show through, one with closed eyes covers them with skin.
"""
from palette import BLUSH, COCOA, CREAM, EYES, HAIR, HONEY, LINE, MOUTH, RED, SKIN, SKY, TONGUE
from shapes import oval, patch, put, shape, stroke

LEFT, RIGHT, EYE_LINE = -28, 20, -40


def head():
    outline = (
        'M-50,-60 C-55,-42 -51,-24 -36,-12 C-26,-4 -14,1 -5,1 C8,1 23,-4 35,-13 C49,-24 55,-42 51,-62 '
        'C48,-96 28,-112 0,-112 C-28,-112 -47,-94 -50,-60Z'
    )
    return oval(49, -42, 8, 11, SKIN.mid, 4) + shape(outline, SKIN.mid)


def blush():
    return oval(-33, -20, 8, 5, BLUSH, opacity=0.55) + oval(28, -20, 8, 5, BLUSH, opacity=0.55)


def eye(iris, lashes=True):
    lash = 'M-13,-4 C-11,-19.5 11,-20.5 13.5,-5' + (' L17,-8' if lashes else '')
    return (
        oval(0, 0, 11, 15, iris.colour)
        + patch('M-11,-1 C-11,-19 11,-19 11,-1 C7,-5 -7,-5 -11,-1Z', iris.dark)
        + oval(0, 1, 5, 6.8, iris.dark)
        + patch('M-7.5,8 C-4,15 4,15 7.5,8 C4,10.5 -4,10.5 -7.5,8Z', iris.glow)
        + stroke(lash, width=4)
    )


def glint():
    return oval(-4, -5.5, 4, 4.8, '#fff') + oval(4.6, 5, 2.1, 2.4, '#fff')


def own_face(look):
    """Draws the eyes, brows and blush of one girl. Her mouth is a separate part."""
    one, brow = eye(EYES[look.eyes], look.lashes), HAIR[look.hair].deep
    return (
        blush()
        + put(one, LEFT, EYE_LINE, sx=-1, sy=1)
        + put(one, RIGHT, EYE_LINE)
        + put(glint(), LEFT, EYE_LINE)
        + put(glint(), RIGHT, EYE_LINE)
        + stroke('M-38,-67 Q-29,-72 -20,-68', brow)
        + stroke('M13,-68 Q21,-72 30,-67', brow)
    )


# ---- mouths, 4 lower than the lines say

MOUTHS = {
    'smile': stroke('M-12,-19 Q-5,-12 3,-19', width=3.4),
    'line': stroke('M-9,-16 L2,-16', width=3.2),
    'shy': stroke('M-10,-18 Q-7,-15 -4,-18 Q-1,-15 2,-18', width=3.2),
    'cat': stroke('M-14,-19 Q-9,-12 -4,-18 Q1,-12 6,-19', width=3.4),
    'small': stroke('M-8,-17 Q-4,-14 0,-17', width=3.2),
    'sad': stroke('M-10,-14 Q-4,-20 2,-14', width=3.4),
    'pout': stroke('M-9,-15 L-4,-18 L1,-15', width=3.4),
    'wave': stroke('M-14,-15 Q-11,-19 -8,-15 Q-5,-11 -2,-15 Q1,-19 4,-15', width=3.2),
    'o': oval(-4, -16, 4.6, 5.6, MOUTH, 3),
    'bite': shape('M-12,-20 Q-4,-23 4,-20 Q4,-9 -4,-9 Q-12,-9 -12,-20Z', MOUTH, 3) + oval(-4, -11.5, 4, 2.4, TONGUE),
    'open': shape('M-15,-22 Q-4,-18 7,-22 Q6,-7 -4,-7 Q-14,-7 -15,-22Z', MOUTH, 3)
    + patch('M-10,-11 Q-4,-15 2,-11 Q-1,-8.6 -4,-8.6 Q-7,-8.6 -10,-11Z', TONGUE),
    'cry': shape('M-14,-12 Q-4,-28 6,-12 Q-4,-9 -14,-12Z', MOUTH, 3),
    'tongue': stroke('M-12,-19 Q-4,-12 4,-20', width=3.4) + shape('M-3,-15.5 Q0,-8 3.5,-12 Q5,-15 3,-18Z', TONGUE, 2.6),
}


def mouth(kind):
    return put(MOUTHS[kind], 0, 4)


# ---- eyes that are not her own, as pairs of lines or as pictures


def arcs(y, bend):
    return (f'M-39,{y} Q-28,{y + bend} -17,{y}', f'M9,{y} Q20,{y + bend} 31,{y}')


def lines(*paths):
    return ''.join(stroke(path, width=4.2) for path in paths)


def both(svg):
    return put(svg, LEFT, EYE_LINE) + put(svg, RIGHT, EYE_LINE)


HEART = 'M0,14 C-12,7 -18,-2 -15,-10 C-12,-16 -4,-15 0,-8 C4,-15 12,-16 15,-10 C18,-2 12,7 0,14Z'
SWIRL = 'M0,0 C4,-4 8,2 3,6 C-4,10 -11,3 -8,-5 C-4,-13 9,-13 12,-3 C14,5 10,11 5,13'
EYE_PICTURES = {
    'happy': lines(*arcs(-36, -14)),
    'shut': lines(*arcs(-40, 10)),
    'squeezed': lines('M-38,-48 L-20,-40 L-38,-32', 'M30,-48 L12,-40 L30,-32'),
    'wink': lines(arcs(-36, -14)[1]),
    'dots': both(oval(0, 0, 5, 7, LINE)),
    'tired': both(
        patch('M-11,-2 L11,-2 C11,14 -11,14 -11,-2Z', COCOA.light)
        + oval(0, 4, 4.6, 5.4, LINE)
        + oval(-3, 2, 2, 2, '#fff')
        + stroke('M-14,-3 L14,-3', width=4.4)
    ),
    'hearts': both(shape(HEART, RED.mid, 3) + stroke('M-9,-8 Q-8,-11 -5,-11', '#fff', 3)),
    'swirls': both(stroke(SWIRL, width=3.4)),
}

# skin that covers her own eyes and mouth; it ends inside the outline of the head
COVERS = {
    'all': 'M-46,-60 C-50,-42 -46,-26 -34,-16 C-24,-8 -14,-3 -5,-3 C8,-3 21,-8 32,-17 C44,-26 49,-42 46,-62 '
    'L40,-80 L-40,-80Z',
    'mouth': 'M-20,-20 C-20,-26 12,-26 12,-20 C12,-4 4,-3 -4,-3 C-14,-3 -20,-6 -20,-20Z',
    'right': 'M4,-60 L44,-60 C44,-44 42,-28 34,-22 L12,-20 C12,-4 4,-3 -4,-3 C-14,-3 -20,-6 -20,-20 L4,-24Z',
}

BROWS = {
    'calm': ('M-38,-64 Q-29,-69 -20,-66', 'M13,-66 Q21,-69 30,-64'),
    'raised': ('M-38,-62 Q-29,-67 -20,-63', 'M13,-63 Q21,-67 30,-62'),
    'worried': ('M-39,-58 Q-30,-64 -21,-65', 'M13,-65 Q22,-64 31,-58'),
    'cross': ('M-39,-64 Q-30,-62 -19,-56', 'M12,-56 Q23,-62 32,-64'),
}

TEARS = patch(
    'M-36,-32 C-42,-22 -42,-14 -38,-12 C-33,-14 -32,-24 -34,-32Z M28,-32 C34,-24 34,-16 31,-13 C26,-14 25,-24 26,-32Z',
    SKY.mid,
)
DROP = shape('M41,-52 C35,-44 35,-36 41,-35 C47,-36 47,-44 41,-52Z', SKY.light, 2.6)
PUFF = oval(-34, -18, 10, 7, BLUSH, opacity=0.8) + oval(28, -18, 10, 7, BLUSH, opacity=0.8)
GLARE = patch('M-46,-64 L-10,-64 L-10,-44 L-44,-56Z M38,-64 L2,-64 L2,-44 L36,-56Z', SKIN.mid) + stroke(
    'M-42,-55 L-14,-45 M34,-55 L6,-45', width=4.6
)
STAR = patch('M0,-9 L2.4,-2.4 L9,0 L2.4,2.4 L0,9 L-2.4,2.4 L-9,0 L-2.4,-2.4Z', '#fff')
DROOL = patch('M4,-12 C0,-4 2,2 5,2 C9,2 9,-5 4,-12Z', SKY.mid)

# eyes ('' = her own), mouth, brows, something more. Rules and tables know them by their number.
EXPRESSIONS = (
    ('dots', 'line', 'raised', ''),  # 0 blank
    ('', 'pout', '', GLARE + PUFF),  # 1 cross
    ('squeezed', 'open', 'calm', ''),  # 2 laughing out loud
    ('happy', 'open', 'calm', PUFF),  # 3 overjoyed
    ('shut', 'small', 'calm', PUFF),  # 4 savouring
    ('squeezed', 'cry', 'worried', TEARS),  # 5 crying
    ('happy', 'smile', 'calm', ''),  # 6 friendly
    ('', 'o', '', DROP),  # 7 startled
    ('', 'open', '', put(STAR, -42, -66) + put(STAR, 40, -62, sx=0.8)),  # 8 starry-eyed
    ('happy', 'open', 'calm', ''),  # 9 glad
    ('happy', 'cat', 'calm', PUFF),  # 10 delighted
    ('happy', 'small', 'calm', PUFF),  # 11 her head is patted
    ('tired', 'pout', 'cross', ''),  # 12 impatient
    ('', 'cat', '', ''),  # 13 pleased with herself
    ('wink', 'tongue', '', ''),  # 14 cheeky
    ('shut', 'smile', 'calm', ''),  # 15 serene
    ('shut', 'sad', 'worried', ''),  # 16 low
    ('tired', 'wave', 'worried', DROP),  # 17 tired
    ('shut', 'o', 'worried', DROOL),  # 18 nodding off
    ('hearts', 'open', '', ''),  # 19 smitten
    ('swirls', 'wave', 'worried', ''),  # 20 dizzy
    ('tired', 'small', 'raised', ''),  # 21 miles away
    ('wink', 'smile', '', PUFF),  # 22 winking
    ('happy', 'bite', 'calm', PUFF),  # 23 eating
    ('', 'shy', '', PUFF),  # 24 shy
    ('squeezed', 'wave', 'cross', TEARS),  # 25 hurt
    ('dots', 'o', 'worried', DROP),  # 26 at a loss
)


def expression(eyes, mouth_kind, brows, more):
    cover = {'': 'mouth', 'wink': 'right'}.get(eyes, 'all')
    own_blush = blush() if cover == 'all' else oval(28, -20, 8, 5, BLUSH, opacity=0.55) if cover == 'right' else ''
    return (
        patch(COVERS[cover], SKIN.mid)
        + own_blush
        + more
        + EYE_PICTURES.get(eyes, '')
        + mouth(mouth_kind)
        + ''.join(stroke(path, COCOA.shade) for path in BROWS.get(brows, ()))
    )


def blink(eyes=''):
    """Draws lids over the girl's own eyes: simply closed, or with one of the pictures."""
    lids = ''.join(
        patch(f'M{x - 20},-62 L{x + 20},-62 L{x + 20},-44 L{x + 15},-26 Q{x},-21 {x - 15},-26 L{x - 20},-44Z', SKIN.mid)
        for x in ((RIGHT,) if eyes == 'wink' else (LEFT, RIGHT))
    )
    return lids + EYE_PICTURES.get(eyes, lines(*arcs(-38, 9)))


def glasses():
    rims = ''.join(
        f'<ellipse cx="{x}" cy="-38" rx="17" ry="17" fill="#fff" fill-opacity=".12" stroke="{LINE}" '
        'stroke-width="3.6"/>'
        for x in (-29, 20)
    )
    return rims + stroke('M-12,-40 Q-4,-45 3,-40', width=3.6)


def star_sticker():
    return patch(
        'M31,-31 L33.6,-24.4 L40,-23 L35,-18.4 L36.4,-12 L31,-15.4 L25.6,-12 L27,-18.4 L22,-23 L28.4,-24.4Z', HONEY.mid
    )


def plaster():
    return put(shape('M-9,-4 L9,-4 L9,4 L-9,4Z', CREAM.shade, 2.6) + oval(0, 0, 2.4, 2.4, CREAM.deep), -4, -32, -14)


def whiskers():
    return stroke('M-36,-23 L-52,-27 M-36,-17 L-51,-14 M28,-23 L44,-27 M28,-17 L43,-14', COCOA.mid, 3)


def heart_stickers():
    heart = patch('M0,7 C-12,-1 -6,-10 0,-4 C6,-10 12,-1 0,7Z', RED.mid)
    return put(heart, -35, -19, -14) + put(heart, 29, -19, 14)


def dab_of_cream():
    return put(shape('M-8,5 C-12,-1 -5,-4 -3,-4 Q-2,-9 2,-10 Q2,-5 6,-3 C12,0 10,5 6,6Z', '#fff', 2.4), 26, -17)


FACE_WEAR = {
    'glasses': glasses(),
    'star': star_sticker(),
    'plaster': plaster(),
    'whiskers': whiskers(),
    'hearts': heart_stickers(),
    'cream': dab_of_cream(),
}


def worn(look):
    return (glasses() if look.glasses else '') + FACE_WEAR.get(look.sticker, '')
