"""The face in its layers. Eyes, brows and mouths lie round their own origins; the head's is under the chin. What comes
in pairs is drawn for the left of the picture."""
from drawing.palette import HONEY, LINE, PINK, RED, SKIN, SKY, LILAC, mix
from palette import BLUSH, EYES, HAIR, MOUTH, TONGUE
from pen import FINE, dot, ellipse, oval, pair, patch, put, shape, stroke, symmetric, wisp, within
from trinkets import SPARKLE, heart, small, gleam

FACE = symmetric('M0,-225 C-70,-225 -115,-180 -115,-112 C-115,-86 -116,-64 -106,-45 C-92,-16 -46,2 0,3')
EYE = 'M-31,-2 C-30,-24 -15,-33 1,-33 C17,-33 28,-23 29,-6 C30,14 22,30 0,30 C-21,30 -31,17 -31,-2Z'
COMPLEXION = mix(SKIN.light, SKIN.mid, 0.35)
LASH = '#4E3028'


def face(girl):
    return shape(FACE, COMPLEXION)


def cheeks(girl):
    cheek = ''.join(oval(-70, -36, 27 - 4 * i, 16 - 2.6 * i, BLUSH, opacity=0.17) for i in range(4))
    freckles = ''.join(dot(x, y, 1.6, SKIN.deep) for x, y in ((-58, -36), (-67, -32), (-72, -39))) if girl.freckles else ''
    shine = dot(-80, -41, 2.8, '#fff', opacity=0.85) + dot(62, -41, 2.8, '#fff', opacity=0.85)
    return pair(cheek + freckles) + shine + oval(0, -49, 2.4, 1.8, SKIN.deep)


def flush(girl):
    hatching = ''.join(stroke(f'M{x},-42 L{x - 5},-31', RED.mid, 2.2) for x in (-78, -68, -58, 63, 73, 83))
    return pair(oval(-68, -37, 29, 16, RED.light, opacity=0.45)) + oval(0, -44, 40, 8, RED.light, opacity=0.16) + hatching


# ---- an open eye, from the back: white, iris, the skin round it, the skin above the lid, the lid


def slanted(girl, svg):
    width, height = girl.eye
    return f'<g transform="rotate({girl.slant}) scale({width},{height})">{svg}</g>'


def eye_white(girl):
    return oval(0, -1, 35, 36, '#fff') + patch('M-34,-4 C-32,-46 32,-46 34,-6 C20,-24 -18,-26 -34,-4Z', '#E6DCE4')


def iris(girl):
    tone = EYES[girl.look.eyes]
    disc = ellipse(0, 0, 25.5, 31)
    depth = (
        oval(0, 25, 19, 16, tone.glow)
        + oval(0, 30, 12, 11, mix(tone.glow, '#FFFFFF', 0.55))
        + oval(0, -22, 32, 22, mix(tone.dark, tone.colour, 0.3))
        + oval(0, -2, 11, 15, tone.dark)
        + oval(0, -30, 30, 16, tone.dark)
        + dot(-14, 12, 2.2, '#fff', opacity=0.6)
    )
    lights = put(oval(0, 0, 8, 9, '#fff'), -9, -9, 20) + dot(12, 11, 4, '#fff') + dot(9, -15, 2.2, '#fff', opacity=0.8)
    return patch(disc, tone.colour) + within(disc, depth) + stroke(disc, tone.dark, 2.4) + lights


def eye_stars(girl):
    return put(patch(SPARKLE, HONEY.light), 5, 6, size=0.9) + put(patch(SPARKLE, '#fff'), 5, 6, size=0.5)


def eye_socket(girl):
    """Draws skin with a hole, so that the iris can move without leaving the eye."""
    skin = f'<path fill-rule="evenodd" fill="{COMPLEXION}" d="{ellipse(0, -2, 41, 45)} {EYE}"/>'
    return slanted(girl, skin + wisp(-22, 25, -6, 35, 12, 29.5, mix(LASH, SKIN.deep, 0.45), 2.4))


def lid_skin(girl):
    """Draws the skin above the lid. It comes down with the lid, and covers what the flattened lid leaves uncovered."""
    return slanted(girl, patch('M-35,-2 L-36,-72 L34,-72 L33,-8 C26,-38 -28,-42 -35,-2Z', COMPLEXION))


def eyelid(girl):
    """Draws the lid that comes down over the eye, with the skin at its edge."""
    skin = patch('M-35,-2 L-36,-64 L34,-64 L33,-8 C26,-38 -28,-42 -35,-2Z', COMPLEXION)
    lash = 'M-31,9 C-35,4 -36,-2 -36,-6 Q-42,-8 -45,-13 Q-39,-12 -34,-15 L-32,-19 Q-37,-22 -38,-27 Q-32,-24 -26,-26 C-10,-41 24,-40 32,-6 C25,-22 14,-27 1,-27 C-16,-27 -28,-17 -31,9Z'
    return slanted(girl, skin + shape(lash, LASH, 1.6, LASH) + wisp(-14, -44, 4, -50, 20, -40, SKIN.deep, 1.8))


def eye_shut(girl):
    lash = wisp(-35, 2, -4, 30, 30, 4, LASH, 7) + stroke('M-29,8 L-38,12 M-21,13 L-27,20', LASH, 3)
    return slanted(girl, lash)


def eye_laughing(girl):
    return slanted(girl, wisp(-34, 14, -4, -30, 30, 12, LASH, 8) + stroke('M-27,4 L-38,1 M-21,-3 L-29,-10', LASH, 3))


def tear(girl):
    return shape('M-14,0 C-8,-7 6,-6 10,-2 C8,4 2,5 -2,7 C-2,18 -18,18 -16,7Z', SKY.light, 2, SKY.deep) + dot(-10, 7, 2.2, '#fff')


BROWS = {  # curve and width of each pair of brows
    'soft': (-22, 5, -2, -8, 20, 2, 5.4),
    'thick': (-17, 4, -2, -9, 16, 3, 8.5),
    'straight': (-23, 1, 0, -3, 22, -1, 5),
    'arched': (-22, 7, 4, -12, 22, 5, 4.4),
    'short': (-11, 3, 0, -5, 11, 1, 6.5),
}


def brow(girl):
    *curve, width = BROWS[girl.brow]
    return wisp(*curve, mix(HAIR[girl.look.hair].deep, LASH, 0.6), width)


# ---- mouths


def lips(path):
    return lambda girl: stroke(path, mix(LINE, MOUTH, 0.35), 3.2)


mouth_smile = lips('M-13,-2 Q0,10 13,-2')
mouth_calm = lips('M-8,1 Q0,5 8,1')
mouth_pout = lips('M-10,5 Q0,-5 10,5')
mouth_cat = lips('M-17,-2 C-14,8 -3,7 0,-1 C3,7 14,8 17,-2')


def open_mouth(path, inside):
    return patch(path, MOUTH) + within(path, inside) + stroke(path, mix(LINE, MOUTH, 0.25), 2.8)


def mouth_laughing(girl):
    fang = patch('M7,-4 L11,5 L15,-4Z', '#fff') if girl.slant > 5 else ''
    return open_mouth(symmetric('M0,-2 C-8,-2 -15,-6 -19,-3 C-21,9 -11,24 0,24'), oval(0, 21, 15, 12, TONGUE) + fang)


def mouth_round(girl):
    return open_mouth(ellipse(0, 7, 10, 12), oval(0, 17, 9, 8, TONGUE))


# ---- signs of what she feels, beside her head


def sign_hearts(girl):
    return put(heart(), 8, -10, 14) + put(heart(RED), -22, 24, -16, 0.55)


def sign_notes(girl):
    note = small('M-6,12 L-6,-22 L22,-29 L22,6 C22,18 4,18 5,8 C6,2 13,0 17,2 L17,-17 L-1,-12 L-1,16 C-1,28 -20,28 -19,18 C-18,12 -10,10 -6,12Z', PINK)
    return put(note, turn=8, size=1.15)


def sign_sparkles(girl):
    return ''.join(put(shape(SPARKLE, HONEY.light, FINE / size, HONEY.deep), x, y, size=size) for x, y, size in ((6, -10, 1.3), (-24, 20, 0.7), (26, 26, 0.5)))


def sign_drop(girl):
    return small('M0,-24 C6,-10 15,0 15,10 C15,28 -15,28 -15,10 C-15,0 -6,-10 0,-24Z', SKY, gleam(-6, 8))


def sign_anger(girl):
    vein = stroke('M-20,-6 Q-7,-7 -6,-20', '#fff', 11) + stroke('M-20,-6 Q-7,-7 -6,-20', RED.shade, 6)
    return ''.join(put(vein, turn=12 + 90 * i) for i in range(4))


def lettering(path, tones):
    return stroke(path, '#fff', 12) + stroke(path, tones.shade, 6)


def sign_sleep(girl):
    z = lettering('M-11,-11 L11,-11 L-11,11 L11,11', LILAC)
    return put(z, -20, 22, -10, 0.7) + put(z, 14, -12, 10, 1.15)


def sign_question(girl):
    return put(lettering('M-13,-14 C-12,-34 18,-32 14,-12 C12,-3 0,-3 0,9 M0,24 L0,24.5', SKY), turn=14)


def sign_surprise(girl):
    return lettering('M-22,-4 L-20,-28 M-2,4 L16,-22 M8,22 L32,12', HONEY)
