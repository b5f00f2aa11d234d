"""Hair in its layers, for the small figures as well (`../figures/hair.py`). Origin: under the chin. What comes in pairs is
drawn for the left of the picture."""
import math

import trinkets
from drawing.palette import PINK, SKIN, WHITE, LINE, mix
from faces import FACE
from palette import HAIR
from pen import OUTLINE, dot, ellipse, oval, pair, patch, put, shape, solid, stroke, symmetric, tubes, wisp, within
from trinkets import bow


def tones(look):
    return HAIR[look.hair]


def style(look):
    return look.hairdo or look.cut


def strands(colour, lines, width=2.6):
    return ''.join(wisp(*line, colour, width) for line in lines)


# ---- before the face

CROWN = ' C128,-76 143,-112 142,-152 C140,-222 84,-268 0,-268 C-84,-268 -140,-222 -142,-152 C-143,-112 -128,-76 -108,-56Z'
FRINGES = {  # edge from the left temple to the right one; where strands begin; where they meet
    'sweep': (
        'M-108,-56 C-111,-84 -108,-110 -99,-134 C-96,-124 -90,-114 -82,-108 C-82,-128 -76,-146 -66,-161 '
        'C-63,-142 -54,-124 -38,-113 C-40,-128 -37,-144 -31,-157 C-26,-130 -12,-108 10,-98 C4,-112 3,-124 5,-136 '
        'C10,-126 18,-118 28,-114 C26,-136 34,-160 44,-180 C52,-152 66,-124 88,-108 C88,-120 90,-130 93,-138 '
        'C106,-114 111,-84 108,-56',
        ((-99, -134), (-66, -161), (-31, -157), (44, -180), (93, -138)),
        30,
    ),
    'straight': (
        'M-108,-56 C-108,-84 -106,-110 -100,-136 C-99,-128 -97,-120 -94,-114 Q-80,-113 -66,-116 C-66,-128 -65,-138 -62,-150 '
        'C-60,-138 -58,-126 -55,-117 Q-38,-114 -22,-115 C-22,-124 -21,-134 -19,-142 C-18,-132 -16,-122 -14,-114 '
        'Q6,-112 26,-115 C29,-128 31,-142 31,-156 C35,-142 37,-128 37,-116 Q52,-114 66,-116 C68,-124 69,-132 69,-140 '
        'C72,-132 73,-122 73,-115 Q84,-113 94,-114 C97,-120 99,-128 100,-136 C106,-110 108,-84 108,-56',
        ((-100, -136), (-62, -150), (-19, -142), (31, -156), (69, -140), (100, -136)),
        0,
    ),
    'parted': (
        'M-108,-56 C-111,-78 -109,-98 -103,-116 C-100,-110 -97,-104 -92,-100 C-90,-118 -84,-134 -75,-147 '
        'C-74,-138 -72,-128 -67,-121 C-44,-136 -24,-164 -14,-196 C-16,-166 -10,-136 8,-116 C4,-142 6,-172 14,-196 '
        'C24,-164 44,-136 67,-121 C72,-128 74,-138 75,-147 C84,-134 90,-118 92,-100 C97,-104 100,-110 103,-116 '
        'C109,-98 111,-78 108,-56',
        ((-103, -116), (-75, -147), (-14, -196), (14, -196), (75, -147), (103, -116)),
        0,
    ),
}
FRINGES['tousled'] = FRINGES['sweep']


def halo(tone):
    """Draws the ring of light on shining hair."""
    ring = lambda x: -200 + (x / 130) ** 2 * -4 - 16 * math.cos(x / 130 * math.pi / 2) + 14 * (abs(x) / 130) ** 3
    band = wisp(-126, -178, -10, -250, 120, -182, tone.light, 13, 0.55)
    flecks = ((-104, 11, 5), (-88, 15, 8), (-68, 17, 10), (-46, 12, 6), (-10, 14, 9), (8, 10, 5), (62, 14, 8), (82, 11, 6))
    for x, reach, width in flecks:
        y, lean = ring(x), x / 130 * reach * 0.7
        band += wisp(round(x - lean), round(y - reach), x, y, round(x + lean), round(y + reach), tone.light, width)
    return band + put(oval(0, 0, 7, 4, '#fff', opacity=0.75), -70, -212, -30) + dot(-85, -203, 2.6, '#fff', opacity=0.75)


def fringe(look):
    tone = tones(look)
    edge, partings, whorl = FRINGES[look.fringe]
    lines = [(x, y + 6, x * 0.92, (y - 250) / 2, round(x * 0.45 + whorl * 0.55), -246) for x, y in partings]
    glow = oval(0, -96, 104, 46, tone.light, opacity=0.3)
    inside = glow + strands(tone.shade, lines, 4.5) + halo(tone)
    return solid(edge + CROWN, tone, inside, 9)


def fringe_shadow(look):
    return within(FACE, put(patch(FRINGES[look.fringe][0] + CROWN, SKIN.shade, 0.7), 2, 9, size=0.99))


LOCKS = {  # outline and strands of the hair beside the face, which must not touch a raised arm
    'short': (
        'M-132,-160 C-146,-100 -138,-30 -88,6 C-96,-8 -101,-20 -103,-34 C-100,-28 -96,-24 -91,-21 C-104,-60 -106,-110 -98,-160Z',
        ((-122, -110, -126, -56, -103, -26),),
    ),
    'blunt': (
        'M-132,-160 C-142,-110 -140,-56 -134,-12 Q-116,-4 -98,-9 C-104,-56 -106,-110 -98,-160Z',
        ((-122, -100, -124, -50, -117, -6),),
    ),
    'wavy': (
        'M-132,-160 C-146,-116 -134,-96 -137,-64 C-140,-30 -124,2 -90,2 C-98,-4 -102,-12 -102,-22 '
        'C-98,-20 -94,-19 -89,-21 C-108,-40 -106,-110 -98,-160Z',
        ((-120, -110, -128, -50, -103, -18),),
    ),
}
LOCK_OF = {'waves': 'wavy', 'ringlets': 'wavy', 'flicks': 'wavy', 'curtain': 'blunt'}


def lock(look):
    tone = tones(look)
    outline, lines = LOCKS[LOCK_OF.get(style(look), 'short')]
    return solid(outline, tone, strands(tone.shade, lines, 4), 6)


COWLICKS = {
    'spring': 'M-6,8 C-14,-24 4,-58 44,-52 C56,-50 62,-42 62,-34 C44,-48 8,-40 8,8Z',
    'sprout': 'M-5,8 C-8,-12 -20,-24 -40,-24 C-22,-38 -4,-28 2,-10 C6,-30 20,-44 40,-44 C22,-32 10,-14 7,8Z',
}


def cowlick(look):
    return solid(COWLICKS[look.cowlick], tones(look), '', 3) if look.cowlick else ''


def pin(look):
    return getattr(trinkets, look.pin)() if look.pin else ''


# ---- behind the head

NAPE = 'M0,-260 C-84,-260 -138,-214 -138,-146 C-138,-90 -128,-30 -92,-6 Q-70,6 -50,0 L0,0'
BACKS = {  # left half of the outline, and strands
    'bob': (
        'M0,-262 C-86,-262 -142,-214 -146,-146 C-150,-100 -166,-56 -156,-16 C-150,10 -130,28 -104,32 C-110,26 -114,20 -116,12 '
        'C-104,28 -84,36 -62,32 C-50,30 -30,26 0,26',
        ((-142, -100, -152, -30, -117, 14),),
    ),
    'flicks': (
        'M0,-262 C-86,-262 -142,-214 -146,-146 C-149,-104 -150,-70 -176,-50 C-168,-44 -160,-43 -153,-45 '
        'C-154,-20 -160,2 -182,14 C-168,26 -150,24 -138,16 C-138,30 -142,40 -150,48 C-126,56 -104,46 -94,34 C-70,46 -30,30 0,30',
        ((-140, -110, -142, -70, -153, -44), (-136, -50, -130, -10, -138, 18)),
    ),
    'long': (
        'M0,-262 C-86,-262 -142,-214 -146,-146 C-150,-60 -160,40 -172,120 C-178,170 -170,210 -146,240 C-148,224 -146,210 -142,198 '
        'C-134,226 -118,246 -96,256 C-100,240 -100,226 -98,214 C-80,240 -40,250 0,250',
        ((-142, -60, -150, 90, -142, 200), (-120, 40, -116, 140, -98, 216)),
    ),
    'curtain': (
        'M0,-262 C-86,-262 -142,-214 -146,-146 C-150,-40 -162,110 -172,232 Q-158,240 -142,243 L-138,206 L-132,245 '
        'Q-116,249 -100,250 L-97,222 L-92,251 Q-46,256 0,256',
        ((-140, -60, -142, 90, -138, 210), (-112, 50, -104, 140, -97, 226)),
    ),
    'waves': (
        'M0,-262 C-86,-262 -142,-214 -146,-146 C-148,-104 -168,-76 -166,-36 C-165,-12 -158,4 -166,28 C-176,54 -192,76 -186,112 '
        'C-183,132 -174,144 -180,164 C-184,176 -190,182 -196,186 C-180,196 -162,190 -152,178 C-156,206 -142,232 -112,238 '
        'C-120,228 -120,216 -116,206 C-96,238 -40,246 0,244',
        ((-146, -80, -156, -30, -142, 14), (-144, 20, -176, 84, -156, 130), (-154, 124, -144, 150, -152, 180), (-124, 80, -136, 150, -116, 208)),
    ),
}
BACKS['ringlets'] = BACKS['long']
BACKS['short'] = ('M0,-262 C-86,-262 -138,-206 -138,-134 C-138,-80 -124,-34 -92,-16 Q-70,-8 -50,-14 Q-24,-4 0,-6', ())


def back(look):
    tone = tones(look)
    half, lines = BACKS.get(style(look), (NAPE, ()))
    outline = symmetric(half)
    hollow = patch(symmetric('M0,-120 L-104,-120 C-112,-20 -104,120 -84,270 L0,270'), mix(tone.shade, tone.deep, 0.55))
    dim = tone._replace(mid=mix(tone.mid, tone.shade, 0.4))
    gleams = wisp(-152, 20, -160, 70, -160, 120, tone.light, 4, 0.6) if style(look) in ('long', 'curtain') else ''
    return solid(outline, dim, hollow + pair(strands(tone.deep, lines)) + gleams, 10)


def from_behind(look):
    tone = tones(look)
    half, lines = BACKS.get(style(look), (NAPE, ()))
    nape = float(half.rsplit(',', 1)[1])
    locks = ''.join(
        stroke(f'M{x},{nape - 4} Q{x * 1.2:.0f},{nape - rise / 2:.0f} {x * 0.9:.0f},{nape - rise:.0f}', tone.deep)
        for x, rise in ((-66, 60 + nape * 0.3), (-8, 80 + nape * 0.5), (54, 50 + nape * 0.4))
    )
    parting = stroke('M0,-258 Q6,-236 0,-212', tone.deep)
    shine = stroke('M-108,-178 C-96,-212 -70,-232 -38,-242', tone.light, 6)
    return solid(symmetric(half), tone, pair(strands(tone.deep, lines, 5)) + locks + parting + shine, 26)


# ---- what hangs from the side of her head and swings; origin: where it is tied


def twin_tail(tone):
    outline = (
        'M8,-8 C-22,-40 -76,-26 -90,36 C-102,96 -78,150 -90,206 C-94,226 -102,240 -112,250 C-88,250 -68,236 -58,216 '
        'C-56,240 -60,262 -70,282 C-30,262 -8,212 -8,160 C-8,100 10,50 8,-8Z'
    )
    lines = ((-20, 4, -62, 60, -56, 140), (-56, 130, -50, 180, -58, 218), (-8, 20, -30, 110, -28, 200))
    return solid(outline, tone, strands(tone.shade, lines, 4.5) + wisp(-76, 56, -76, 4, -42, -10, tone.light, 8), 12)


def bunch(tone):
    outline = (
        'M8,-8 C-14,-48 -72,-50 -98,-4 C-110,20 -110,44 -126,60 C-114,66 -102,64 -94,58 C-94,82 -98,100 -110,116 '
        'C-92,118 -76,108 -68,96 C-64,114 -62,128 -66,146 C-24,124 6,60 8,-8Z'
    )
    lines = ((-16, -6, -80, -4, -94, 60), (-10, 4, -54, 30, -68, 98))
    return solid(outline, tone, strands(tone.shade, lines, 4.5) + wisp(-88, 6, -70, -34, -34, -26, tone.light, 8), 10)


def coils(tone, rounds):
    """Draws a corkscrew curl. `rounds` has x, y and half the width of each round, from the top."""
    x, y, _ = rounds[-1]
    art = put(solid('M-10,0 C-14,24 -4,42 16,44 C6,34 8,18 14,0Z', tone, '', 4), x, y + 8)
    for x, y, r in reversed(rounds):
        coil = f'M{-r},-16 C{-r},-36 {r},-44 {r},-14 C{r + 4},14 {r / 2},24 {-r / 3},28 C{-r},30 {-r - 6},8 {-r},-16Z'
        shine = wisp(-r + 8, 8, -r / 3, 10, r / 2, -6, tone.light, 5) + wisp(-r / 2, 22, r / 2, 16, r, -6, tone.shade, 3)
        art += put(solid(coil, tone, shine, 8), x, y)
    return art


def curls(tone):
    return coils(tone, ((-36, 14, 42), (-46, 58, 44), (-50, 102, 38), (-50, 142, 30), (-48, 176, 21)))


def ringlet(tone):
    return coils(tone, ((-14, 190, 27), (-22, 230, 31), (-28, 270, 29), (-32, 308, 22)))


def braid(tone):
    art = put(solid('M-8,0 C-30,20 -28,52 -8,70 C-8,62 -6,56 -3,52 C0,60 6,66 14,68 C26,44 24,18 8,0Z', tone, wisp(0, 8, -6, 30, -3, 54, tone.shade), 6), -18, 330)
    for i in reversed(range(8)):
        side, size = (1 if i % 2 else -1), 1.25 - i * 0.05
        plait = solid('M0,-30 C22,-22 22,12 0,28 C-22,12 -22,-22 0,-30Z', tone, wisp(-7, -14, -10, -2, -5, 10, tone.light), 5, OUTLINE / size)
        art += put(plait, 14 - i * 4.4 + side * 10 * size, 140 + i * 24, side * 28, size)
    return art + put(bow(PINK, False), -17, 332, 8, 0.7)


def bun(tone):
    lines = ((-36, 14, -36, -34, 14, -38), (-16, 26, -22, -16, 26, -18))
    return put(solid(ellipse(0, 0, 53, 51), tone, strands(tone.shade, lines, 5) + wisp(-42, -8, -34, -40, -6, -43, tone.light, 6)), 12, -44)


BUNCHES = {'tails': twin_tail, 'bunches': bunch, 'curls': curls, 'ringlets': ringlet, 'braids': braid}


def pigtail(look):
    return BUNCHES[style(look)](tones(look)) if style(look) in BUNCHES else ''


def knot(look):
    return bun(tones(look)) if look.cut == 'buns' else ''


def tie(look):
    if look.cut == 'buns':
        return put(bow(look.bow or PINK), -12, 4, 30, 0.62)
    return put(bow(look.ribbon or PINK), -2, -4, -32, 0.85) if look.cut == 'tails' else ''


# ---- the cat in her


def cat_ear(fur):
    """Draws a cat's ear. Origin: the middle of its root."""
    inner = patch('M-24,4 C-26,-20 -20,-42 -11,-56 C6,-44 20,-22 24,0Z', PINK.light)
    tuft = patch('M-22,8 L-20,-16 L-11,-8 L-7,-26 L2,-10 L12,-18 L13,-4 L24,-4 L20,10Z', WHITE.light)
    return solid('M-40,14 C-44,-20 -34,-58 -16,-78 C12,-64 38,-28 42,8 Q0,0 -40,14Z', fur, inner + tuft, 6)


def ear(girl):
    return cat_ear(girl.look.tail) if girl.ears else ''
