"""Body, limbs and clothes. Each part is drawn round its joint; the toes point to the left.

The lower half of a limb lies over the closed end of the upper one and has no outline at the joint, so no seam
shows at any angle.
"""
import re

from hair import from_large  # imported first, because it makes the modules for large drawings importable
import cuts
from drawing.shapes import SMALL_HEART
from palette import COCOA, LINE, PINK, SKIN, WHITE
from shapes import oval, patch, put, shape, solid, stroke

UPPER_ARM, FOREARM, THIGH, SHIN = 28, 25, 42, 42


def limb(length, top, end, fill, jointed=False):
    """Draws a limb from its joint down. `top` and `end` are half widths. `jointed`: whether it hangs on another
    limb."""
    sides = (
        f'M{-top},0 C{-top},{length * .4:g} {-end},{length * .6:g} {-end},{length} A{end},{end} 0 0 0 {end},{length} '
        f'C{end},{length * .6:g} {top},{length * .4:g} {top},0'
    )
    if not jointed:
        return shape(f'{sides} A{top},{top} 0 0 0 {-top},0Z', fill)
    inner = top - 2
    return patch(f'{sides} L{inner},0 A{inner},{inner} 0 0 0 {-inner},0Z', fill) + stroke(sides, width=4, cap='butt')


def upper_arm(look):
    cloth = look.top
    if look.sleeves not in ('puff', 'short'):
        return limb(UPPER_ARM, 8.5, 8, cloth.mid)
    arm = limb(UPPER_ARM, 6.5, 6.5, SKIN.mid)
    if look.sleeves == 'short':
        return arm + shape('M-9,-7 C-13,2 -12,12 -11,18 L11,18 C12,10 12,0 8,-7 C3,-10 -4,-10 -9,-7Z', cloth.mid)
    return (
        arm
        + shape('M-8,-7 C-15,-2 -14,12 -8,17 L8,17 C14,12 14,-2 7,-7 C3,-10 -4,-10 -8,-7Z', cloth.mid)
        + patch('M8,15 C12,10 12,0 7,-5 C7,4 5,11 0,15Z', cloth.shade)
        + shape('M-9,14.5 L9,14.5 L8.5,20 L-8.5,20Z', look.trim.light, 3)
    )


def forearm(look):
    if look.sleeves in ('long', 'wide', 'balloon'):
        flare = 0 if look.sleeves == 'long' else 4
        return (
            oval(0, FOREARM + 3, 7.6, 8, SKIN.mid, 4)
            + limb(FOREARM - 4 - flare, 8, 8.5 + flare, look.top.mid, jointed=True)
            + shape(f'M-9,{FOREARM - 3} L9,{FOREARM - 3} L8.5,{FOREARM + 3} L-8.5,{FOREARM + 3}Z', look.trim.light, 3)
        )
    sides = (
        'M-6.5,0 C-6.5,12 -5.5,15 -6,21 C-9,25 -8,35 0,35 C8,35 9,25 6,21 C5.5,15 6.5,12 6.5,0'  # with a mitten hand
    )
    return patch(sides + ' L4.5,0 A4.5,4.5 0 0 0 -4.5,0Z', SKIN.mid) + stroke(sides, width=4, cap='butt')


def thigh(look):
    shorts = look.main if cuts.SKIRTS[look.skirt].fork else None
    return limb(THIGH, 10.5, 9, (look.trousers or shorts or SKIN).mid)


def shin(look):
    if look.trousers:
        leg = limb(SHIN - 4, 9, 9, look.trousers.mid, jointed=True)
    else:
        sock, top = look.shoes.mid if look.boots else look.socks.light, SHIN - look.sock_length
        leg = (
            limb(SHIN - 4, 9, 8, SKIN.mid, jointed=True)
            + shape(f'M-8.6,{top} L8.6,{top} L8,{SHIN - 2} L-8,{SHIN - 2}Z', sock)
            + shape(f'M-10,{top - 3} Q0,{top} 10,{top - 3} L9.6,{top + 4} Q0,{top + 7} -9.6,{top + 4}Z', sock, 3)
        )
    return leg + put(shoe(look.shoes), 0, SHIN)


def shoe(leather):
    return (
        shape('M9,-6 C11,2 12,8 10,11 L-15,11 C-20,8 -17,-1 -9,-5 C-3,-1 3,-1 9,-6Z', leather.mid)
        + patch('M10,7 L-16,7 L-15,11 L10,11Z', leather.deep)
        + stroke('M-14,2 Q-12,-1 -9,-1', leather.light)
    )


# ---- upper body. Origin: the hip

TORSO = (
    'M-9,-80 C-16,-79 -21,-77 -23,-72 C-24,-58 -19,-46 -18,-34 C-18,-20 -22,-8 -23,4 L23,4 '
    'C22,-8 18,-20 18,-34 C19,-46 24,-58 23,-72 C21,-77 16,-79 9,-80Z'
)


def neck_and_torso(look):
    return shape('M-8,-92 L8,-92 L8,-76 L-8,-76Z', SKIN.shade) + shape(TORSO, look.top.mid)


def body(look, behind=False):
    cloth = look.top
    if look.outfit == 'apron':
        return neck_and_torso(look) + ('' if look.bodice == 'jacket' else pinafore(look.main, behind))
    if look.outfit == 'hoodie':
        pocket = '' if behind else shape('M-12,-24 L12,-24 L16,-6 L-16,-6Z', cloth.light, 3)
        return neck_and_torso(look) + patch('M14,-74 C20,-60 14,-40 20,2 L6,2 C12,-20 12,-50 14,-74Z', cloth.shade) + pocket
    buttons = (
        ''
        if behind
        else stroke('M0,-66 L0,-8', cloth.deep)
        + oval(0, -50, 2.4, 2.4, cloth.deep)
        + oval(0, -34, 2.4, 2.4, cloth.deep)
    )
    return neck_and_torso(look) + patch('M14,-74 C20,-60 14,-40 20,2 L8,2 C13,-20 12,-50 14,-74Z', cloth.shade) + buttons


def pinafore(cloth, behind):
    edge = 'M-17,-52 L17,-52' if behind else 'M-13,-54 C-6,-50 6,-50 13,-54'
    straps = 'M-17,-52 L-20,-76 M17,-52 L20,-76' if behind else 'M-14,-54 L-19,-76 M14,-54 L19,-76'
    return (
        shape(
            f'{edge} C17,-46 18,-40 18,-34 C18,-28 20,-20 21,-14 L-21,-14 C-20,-20 -18,-28 -18,-34 '
            f'C-18,-40 -17,-46 {edge[1:].split(" ")[0]}Z',
            cloth.mid,
            3.4,
        )
        + stroke(straps, LINE, 11)
        + stroke(straps, cloth.mid, 5)
        + patch('M12,-48 C17,-40 15,-26 19,-14 L8,-14 C12,-24 13,-36 12,-48Z', cloth.shade)
    )


def collar(look):
    """Draws the collar. It lies over the arms."""
    if look.outfit == 'hoodie':
        return shape(
            'M-17,-79 C-14,-66 14,-66 17,-79 C20,-70 10,-59 0,-59 C-10,-59 -20,-70 -17,-79Z', look.top.light, 3
        ) + stroke('M-6,-60 L-7,-47 M6,-60 L7,-47', look.trim.light)
    if look.wrap:
        return put(from_large(cuts.WRAPS[look.wrap](look), size=0.85), 0, -33) + put(bow(look.bow), -1, -66, sx=0.86)
    flaps = shape(
        'M0,-71 C-6,-81 -18,-81 -20,-73 C-18,-62 -8,-60 0,-69 C8,-60 18,-62 20,-73 C18,-81 6,-81 0,-71Z',
        look.trim.light,
        3,
    )
    return flaps + (put(bow(look.bow), -1, -61, sx=0.86) if look.bow else '')


def bow(cloth):
    return (
        shape('M-3,0 C-8,-9 -19,-10 -18,-1 C-19,9 -8,8 -3,0Z', cloth.mid, 3.4)
        + shape('M3,0 C8,-9 19,-10 18,-1 C19,9 8,8 3,0Z', cloth.mid, 3.4)
        + oval(0, 0, 4.6, 4.8, cloth.light, 3.4)
    )


# ---- skirt. Origin: the waist

BAND = 'M-20,-5 C-8,-1 8,-1 20,-5 L21,3 C8,7 -8,7 -21,3Z'


NARROWER, SHORTER = 0.33, 0.36  # scale of skirts, compared with the clothes of the large figures


def cut_like(large):
    smaller = lambda point: f'{float(point[1]) * NARROWER:.1f},{float(point[2]) * SHORTER:.1f}'
    return re.sub(r'(-?[\d.]+),(-?[\d.]+)', smaller, large.outline())


def skirt(look, behind=False):
    if look.trousers:
        return ''
    cloth = look.main
    drawn = solid(cut_like(cuts.SKIRTS[look.skirt]), cloth, stroke('M-24,70 C-24,46 -20,24 -13,10 M16,72 C17,46 14,24 9,10', cloth.deep))
    if look.outfit != 'apron':
        return drawn
    if not behind:
        return drawn + apron(look) + shape(BAND, look.apron.light, 3.4)
    return (
        drawn
        + shape(BAND, cloth.light, 3.4)
        + shape('M-3,4 L-12,28 L-2,24 L0,6 M3,4 L12,28 L3,24Z', look.apron.light, 3.2)
        + put(bow(look.apron), 0, 1, sx=1.1)
    )


def apron(look):
    cut, white = cuts.APRONS[look.apron_cut], look.apron
    heart = put(patch(SMALL_HEART, (look.heart or look.main).mid), 0, cut.heart[0] * SHORTER)
    return solid(cut_like(cut), white._replace(mid=white.light), heart, shade=5, width=3.4)


def lap(look, behind=False):
    """Draws what a seated girl wears below the waist."""
    if behind:
        return lap_from_behind(look)
    drawn = '' if has_two_legs(look) else skirt_in_lap(look.main)
    if look.outfit != 'apron':
        return drawn
    return (drawn or hips(look.main)) + apron_in_lap(look.apron)


def has_two_legs(look):
    return bool(look.trousers or cuts.SKIRTS[look.skirt].fork)


def hips(cloth):
    return shape('M-20,-2 C-22,10 -25,24 -24,36 C-10,43 12,43 23,36 C24,24 22,10 19,-2Z', cloth.mid)


def skirt_in_lap(cloth):
    """Draws the skirt of a seated girl. It lies along her thighs, and hangs over her knees."""
    return (
        shape(
            'M-19,-2 C-26,10 -44,20 -58,30 C-66,36 -68,46 -66,56 C-60,62 -54,62 -50,60 C-44,69 -36,71 -32,68 '
            'C-26,77 -18,79 -12,74 C-4,77 4,73 8,66 C16,68 24,62 28,54 C34,52 36,46 35,40 C32,24 26,8 19,-2Z',
            cloth.mid,
        )
        + patch(
            'M19,-2 C26,8 32,24 35,40 C36,46 34,52 28,54 C24,62 16,68 8,66 C4,73 -4,77 -12,74 C-12,64 -10,58 -4,52 '
            'C8,40 14,18 12,-2Z',
            cloth.shade,
        )
        + stroke('M-50,60 C-51,52 -50,46 -46,41 M-32,68 C-33,60 -32,54 -28,49', cloth.deep)
    )


def apron_in_lap(white):
    return (
        shape(
            'M-15,-2 C-20,10 -36,20 -50,30 C-56,35 -57,42 -55,48 C-50,53 -46,52 -43,50 C-39,58 -33,59 -30,56 '
            'C-26,64 -20,64 -17,60 C-12,54 -2,46 8,34 C14,24 15,10 14,-2Z',
            white.light,
            3.4,
        )
        + patch('M14,-2 C15,10 14,24 8,34 C-2,46 -12,54 -17,60 C-16,50 4,34 8,-2Z', white.shade)
        + shape(BAND, white.light, 3.4)
    )


def lap_from_behind(look):
    cloth = look.trousers or look.main
    if has_two_legs(look):
        top = 2 if look.outfit == 'apron' else 24  # without an apron, a shirt hangs over the top
        seat = f'M-20,{top} C-26,{top + 8} -35,32 -35,44 C-35,56 -26,61 -16,60 C-8,60 -3,58 0,54 C3,58 8,60 16,60 C26,61 35,56 35,44 '
        return shape(f'{seat}C35,32 26,{top + 8} 20,{top}Z', cloth.mid) + stroke('M0,54 L0,38', cloth.deep)
    return shape(
        'M-19,-2 C-28,8 -42,26 -45,44 C-46,56 -40,62 -34,60 C-28,66 -20,66 -14,61 C-6,66 2,66 8,61 '
        'C14,66 22,65 28,60 C36,62 42,54 41,44 C38,26 28,8 19,-2Z',
        cloth.mid,
    ) + patch('M19,-2 C28,8 38,26 41,44 C42,54 36,62 28,60 C22,65 14,66 8,61 C20,48 20,16 12,-2Z', cloth.shade)


def cat_tail(cloth):
    """Draws a cat's tail. Origin: the hip."""
    curve = 'M10,6 C40,14 58,-6 48,-30 C44,-42 54,-50 60,-44'
    return stroke(curve, LINE, 17) + stroke(curve, cloth.mid, 9.5)
