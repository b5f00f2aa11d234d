"""Clothes, with the limbs that are in them. All girls are of one size, so whatever is drawn here fits each of them.

Origins: the waist for the body, the joint for a limb, which hangs straight down. Limbs are those of the picture's left.
"""
from dataclasses import dataclass
from typing import Callable

import cuts
import trinkets
from drawing.palette import HONEY, LINE, PINK, SKIN, mix
from drawing.shapes import STAR
from faces import COMPLEXION
from looks import CLOTHES, Look
from pen import FINE, OUTLINE, along, bright, dot, faint, frill, oval, pair, patch, put, scallops, shape, solid, stroke, symmetric, tubes, wisp, within
from trinkets import bell, bow, gleam

FLESH = SKIN._replace(mid=COMPLEXION, shade=mix(SKIN.mid, SKIN.shade, 0.6))


@dataclass(frozen=True)
class Outfit:
    look: Look
    pattern: str
    token: Callable = trinkets.heart


# Patterns of the costumes' skirts; the others have hearts along the hem.
SKIRT_PATTERNS = {1: 'pleats', 2: 'stars', 4: 'checks', 5: 'stripes', 6: 'dots', 7: 'stars', 8: 'checks'}


def costume(number):
    return Outfit(CLOTHES[number], SKIRT_PATTERNS.get(number, 'tokens'))


# ---- the skirt


def above(hem, rise, count):
    narrower = 1 - rise / 420
    return [(x * narrower, y - rise) for x, y in along(hem, count)]


def band(hem, rise, colour, width):
    points = above(hem, rise, 16)
    return stroke(f'M-190,{points[0][1] - 22} L' + ' L'.join(f'{x:.1f},{y:.1f}' for x, y in points) + f' L190,{points[0][1] - 22}', colour, width)


def meridians(hem, colour, width, count):
    return ''.join(stroke(f'M{x * 0.28:.1f},0 Q{x * 0.72:.1f},60 {x * 1.03:.1f},{y + 14:.1f}', colour, width) for x, y in along(hem, count))


def strewn(hem, motif, rises, count, size):
    return ''.join(put(motif, x, y, -x / 8, size) for row, rise in enumerate(rises) for x, y in above(hem, rise, count * 2 + 1)[row % 2 :: 2])


def pattern(outfit, hem):
    cloth = outfit.look.main
    return {
        'tokens': lambda: band(hem, 2, '#fff', 4) + strewn(hem, outfit.token(), (24,), 7, 0.46),
        'checks': lambda: faint(meridians(hem, '#fff', 13, 11), 0.3) + faint(''.join(band(hem, r, '#fff', 13) for r in range(10, 170, 30)), 0.3),
        'stripes': lambda: band(hem, 8, '#fff', 7) + band(hem, 22, '#fff', 3),
        'dots': lambda: strewn(hem, dot(0, 0, 6, '#fff', opacity=0.85), range(10, 150, 26), 8, 1),
        'stars': lambda: band(hem, 6, HONEY.mid, 9) + band(hem, 18, HONEY.light, 2.5) + strewn(hem, patch(STAR, HONEY.light), (38, 68, 98, 128), 6, 0.34),
        'pleats': lambda: meridians(hem, cloth.deep, 2, 8) + band(hem, 12, '#fff', 5),
    }[outfit.pattern]()  # fmt: skip


def trousers(look):
    """Draws trousers down to the knees, where those of the legs begin."""
    halves = symmetric('M0,-4 L-46,-4 C-60,40 -62,120 -56,170 Q-30,178 -5,170 L-2,84 L0,80')
    seams = pair(wisp(-30, 10, -44, 60, -46, 150, look.trousers.shade, 4)) + stroke('M0,4 L0,80', look.trousers.deep)
    return solid(halves, look.trousers, seams, 12)


def lace(hem, tones):
    """Draws the lace of the petticoat, which shows below the skirt."""
    edge = [(x * 1.03, y + 15) for x, y in along(hem, 17)]
    left, top = hem[0][0] * 0.89, hem[0][1] - 30
    eyelets = ''.join(dot((a[0] + b[0]) / 2, (a[1] + b[1]) / 2 + 1, 1.8, tones.deep) for a, b in zip(edge, edge[1:]))
    return shape(f'M{left},{top} L{edge[0][0]},{edge[0][1]}' + scallops(edge, 12) + f' L{-left},{top}Z', tones.light, 3) + eyelets


def skirt(outfit):
    look = outfit.look
    over = cuts.apron(look) if look.outfit == 'apron' else jumper_hem(look) if look.outfit == 'hoodie' else ''
    if look.trousers:
        return trousers(look) + over
    cut = cuts.SKIRTS[look.skirt]
    folds = ''.join(wisp(round(x * 0.4), 30, x * 0.78, 90, round(x), round(y + 6), look.main.deep, 5, 0.4) for x, y in along(cut.hem, 8)[1:-1])
    light = wisp(-56, 22, -96, 66, -118, 128, look.main.light, 8, 0.8)
    tiers = ''.join(frill(along(((-x, y), (-x * 0.6, y + 28), (x * 0.6, y + 28), (x, y)), 19), 8, look.trim) for x, y in cut.tiers)
    cloth = solid(cut.outline(), look.main, light + folds + pattern(outfit, cut.hem) + tiers, 20)
    tails = cuts.coat_tails(look) if look.bodice == 'tailcoat' else ''
    return tails + (lace(cut.hem, look.trim) if cut.lace else '') + cloth + over


def sash(outfit):
    """Draws the large bow at the back of the apron, whose loops can be seen from the front. A long apron has none."""
    if outfit.look.outfit != 'apron' or outfit.look.apron_cut == 'long':
        return ''
    cloth = bright(outfit.look.apron)
    # Darker than the white sleeves in front of it.
    cloth = cloth._replace(mid=mix(cloth.mid, cloth.shade, 0.6), shade=mix(cloth.shade, cloth.deep, 0.3))
    loop = 'M0,0 C-30,-30 -78,-52 -98,-34 C-110,-16 -104,18 -90,28 C-60,34 -26,16 0,6Z'
    return pair(solid(loop, cloth, wisp(-40, -2, -66, -14, -86, -10, cloth.shade, 9), 5, 3))


def cat_tail(outfit):
    """Draws a cat's tail. Origin: its root."""
    if not outfit.look.tail:
        return ''
    fur, way = bright(outfit.look.tail), 'M0,0 C60,24 128,6 128,-52 C128,-92 104,-108 122,-140 C130,-152 144,-154 152,-146'
    return tubes([(way, 27)], fur.shade) + put(stroke(way, fur.mid, 19), -3, -2) + put(bow(outfit.look.bow or PINK, False) + put(bell(), 0, 12), 124, -78, -14, 0.7)


# ---- above the waist

TORSO = symmetric('M0,-112 L-18,-112 C-34,-108 -50,-104 -55,-90 C-55,-60 -47,-30 -44,6 Q-22,10 0,10')


def jumper_hem(look):
    hem = symmetric('M0,-30 L-52,-30 C-62,-10 -74,14 -76,34 C-76,42 -72,48 -68,52 Q-36,66 0,66')
    ribs = stroke('M-78,36 Q0,66 78,36', look.top.deep, 2.2)
    pocket = shape(symmetric('M0,4 L-24,4 C-26,16 -32,24 -40,28 L-36,38 Q-18,43 0,43'), look.top.light, FINE)
    paw = oval(0, 29, 8, 6, '#fff') + ''.join(dot(x, y, 3, '#fff') for x, y in ((-10, 20), (-4, 15), (4, 15), (10, 20)))
    return solid(hem, look.top, ribs + pocket + paw, 10)


def torso(outfit):
    return shape('M-16,-140 L-16,-104 Q0,-90 16,-104 L16,-140Z', SKIN.shade) + bodice(outfit)


def bodice(outfit):
    look = outfit.look
    if look.outfit == 'hoodie':
        jumper = 'M-57,-18 C-54,-40 -58,-70 -55,-90 C-50,-104 -34,-108 -18,-112 L18,-112 C34,-108 50,-104 55,-90 C58,-70 54,-40 57,-18'
        return patch(jumper, look.top.shade) + within(jumper, put(patch(jumper + 'L57,0 L-57,0', look.top.mid), -10, -3)) + stroke(jumper, LINE, OUTLINE)
    front = cuts.BODICES[look.bodice](look) if look.outfit == 'apron' else pair(cuts.buttons(((-13, -42), (-12, -24))))
    belt = bright(look.apron if look.outfit == 'apron' else look.trim)
    waistband = solid(symmetric('M0,-4 Q-24,-4 -46,-9 L-47,7 Q-24,13 0,13'), belt, '', 6, FINE)
    return solid(TORSO, bright(look.top), front, 9) + waistband


def collar(outfit):
    look = outfit.look
    if look.outfit == 'hoodie':
        cords = pair(tubes([('M-13,-92 Q-17,-72 -14,-56', 3)], '#fff', 2) + dot(-14, -52, 5, HONEY.mid, 2))
        return cords + pair(solid('M2,-92 C-20,-78 -58,-88 -66,-108 C-68,-126 -40,-130 -20,-122 C-16,-108 -8,-98 2,-92Z', look.top._replace(mid=look.top.light, shade=look.top.mid), '', 5, 3))
    if look.outfit in ('dress', 'shirt'):
        wing = shape('M0,-70 C-20,-78 -46,-88 -60,-100 C-48,-108 -32,-114 -17,-115 C-14,-100 -8,-88 0,-82Z', look.trim.light, FINE)
        return pair(wing + stroke('M-8,-79 C-22,-85 -38,-92 -49,-100', look.main.shade, 2.6)) + (put(bow(look.bow or PINK), 0, -74, size=0.72) if look.bow or look.outfit == 'dress' else '')
    wing = frill(along(((-42, -103), (-40, -84), (-20, -80), (-8, -90)), 5), 5, look.trim)
    wing += shape('M0,-102 C-6,-84 -38,-80 -43,-106 C-34,-112 -26,-114 -17,-115 Q-10,-106 0,-102Z', look.trim.light, FINE)
    round_her = cuts.WRAPS[look.wrap](look) if look.wrap else pair(wing)
    return round_her + put(bow(look.bow or PINK), 0, -90, size=0.74) + put(bell(), 0, -86, size=0.92)


# ---- arms. The forearm lies over the upper arm and its outline is open at the elbow, so there is no seam at any angle.

UPPER_ARM, FOREARM = 66, cuts.FOREARM


def upper_arm(outfit):
    bare = tubes([(f'M0,4 L0,{UPPER_ARM}', 23)], COMPLEXION, OUTLINE - 0.4) + oval(0, 44, 11.5, 7, FLESH.shade)
    return (bare if ends_above_elbow(outfit.look) else '') + sleeve(outfit)


def ends_above_elbow(look):
    return look.sleeves in ('puff', 'short')


def sleeve(outfit):
    """Draws a sleeve down to the elbow."""
    look, arm = outfit.look, ''
    cloth = bright(look.top)
    if not ends_above_elbow(look):
        arm = tubes([(f'M0,4 L0,{UPPER_ARM}', 30)], cloth.mid, OUTLINE - 0.4)
        if look.outfit == 'hoodie':
            return arm
        # A darker side, against which a bent forearm can be seen.
        arm += stroke(f'M0,40 L0,{UPPER_ARM}', mix(cloth.mid, cloth.shade, 0.8), 30)
    if look.sleeves in cuts.SLEEVES:
        return arm
    folds = wisp(-12, 32, -18, 20, -16, 6, cloth.shade, 3) + wisp(4, 34, 5, 22, 3, 12, cloth.shade, 3)
    puff = solid('M-19,34 C-34,22 -32,-16 -2,-18 C26,-18 30,20 19,34Z', cloth, folds, 6)
    return arm + frill(along(((-15, 40), (0, 46), (15, 40)), 4), 5, look.trim) + puff + shape('M-20,30 Q0,37 20,30 L19,38 Q0,45 -19,38Z', look.main.mid, FINE)


def forearm(outfit):
    look = outfit.look
    if look.sleeves in cuts.SLEEVES:
        return cuts.SLEEVES[look.sleeves](look)
    long = look.sleeves == 'long'
    fill, elbow, wrist = (bright(look.top).mid, 16.6, 19) if long else (COMPLEXION, 13.1, 11.5)
    arm = cuts.bare(fill, elbow, wrist)
    edge = wrist + 2
    cuff = shape(f'M{-edge},{FOREARM - 15} Q0,{FOREARM - 11} {edge},{FOREARM - 15} L{edge},{FOREARM - 4} Q0,{FOREARM} {-edge},{FOREARM - 4}Z', look.top.shade if look.outfit == 'hoodie' else look.main.mid, FINE)
    lace = '' if look.outfit == 'hoodie' else frill(along(((3 - edge, FOREARM - 2), (0, FOREARM + 3), (edge - 3, FOREARM - 2)), 4), 4.6, look.trim)
    return arm + lace + cuff


def hand(fingers, creases):
    """Returns a hand. Origin: the wrist. The thumb is on the side of the body."""
    limbs = [('M0,-4 L0,8', 17), ('M0,14 L0,17', 25)] + [(finger, 7.6) for finger in fingers]
    return lambda outfit: tubes(limbs, COMPLEXION, 3) + stroke(creases, SKIN.deep, 1.8)


CURLED = ('M-9,20 L-9,26', 'M-3,22 L-3,29', 'M3,22 L3,29')
HANDS = {
    'loose': hand(('M-9,20 L-10,33', 'M-3,22 L-4,38', 'M2,22 L2,39', 'M8,20 L8,36', 'M9,11 L17,22'), 'M-7,28 L-7.5,36 M-1,30 L-1,40 M5,29 L5,38'),
    'open': hand(('M-9,18 L-20,32', 'M-4,22 L-9,41', 'M2,22 L3,43', 'M8,20 L14,39', 'M9,11 L23,17'), 'M-4,13 Q1,19 6,13'),
    'fist': hand(CURLED + ('M9,20 L9,27', 'M10,12 L14,19'), 'M-6,24 L-6,31 M0,25 L0,32 M6,24 L6,31'),
    'point': hand(CURLED + ('M8,20 L9,45', 'M10,12 L13,19'), 'M-6,23 L-6,30 M0,24 L0,31 M2,17 Q6,23 12,22'),
    'peace': hand(CURLED[:2] + ('M1,22 L-2,46', 'M8,20 L16,43', 'M10,12 L12,18'), 'M-6,23 L-6,30 M0,17 Q5,23 11,21'),
}  # fmt: skip


# ---- legs; origin: under the skirt, 170 above the floor


def leg(outfit):
    look = outfit.look
    stocking = look.trousers or bright(look.socks)
    limb = 'M-21,-10 C-21,30 -20,50 -20,70 C-20,100 -14,120 -13,146 L14,146 C15,120 20,100 20,70 C20,50 21,30 21,-10Z'
    shadow = patch('M-24,-12 L24,-12 L24,62 Q0,68 -24,56Z', stocking.deep, 0.4)
    garter = '' if look.trousers else stroke('M-22,84 Q0,91 22,84', look.main.mid, 5) + stroke('M-22,94 Q0,101 22,94', look.main.mid, 2.4)
    shoe = 'M-15,132 C-22,142 -28,152 -26,161 C-22,171 14,171 19,162 C21,152 18,142 15,132 C12,150 -12,150 -15,132Z'
    sole = stroke('M-28,160 C-18,168 12,168 22,160', look.shoes.deep, 5) + gleam(-15, 153)
    strap = tubes([('M-14,133 Q0,138 14,133', 4)], look.shoes.mid, 2.2) + dot(-12, 134, 3.4, HONEY.mid, 1.8)
    boot = cuts.boot(look.shoes) if look.boots else ''
    return solid(limb, stocking, shadow + garter, 7) + solid(shoe, look.shoes, sole, 5) + (boot or strap)
