"""How uniforms are cut. All of them have the house's blouse, its bell at the collar and its heart on the apron; the rest is
combined by name in `../figures/looks.py`. Origin: the waist, 318 above the floor."""
from typing import NamedTuple

from drawing.palette import HONEY, LINE
from drawing.shapes import HEART
from faces import COMPLEXION
from pen import FINE, OUTLINE, along, bright, dot, frill, oval, pair, patch, put, scallops, shape, solid, stroke, symmetric, wisp


# ---- below the waist


class Skirt(NamedTuple):
    side: str  # path from the middle of the waist to the left end of the hem
    hem: tuple  # curve along the hem
    arcs: int = 8
    bulge: float = 11
    lace: bool = True
    fork: str = ''  # path up to the middle, in place of the hem's arcs, for a garment with two legs
    tiers: tuple = ()  # heights at which the upper tiers end

    def outline(self):
        return symmetric(self.side + (self.fork or scallops(along(self.hem, self.arcs + 1)[: self.arcs // 2 + 1], self.bulge)))


SKIRTS = {
    'bell': Skirt('M0,-4 L-42,-4 C-84,20 -126,90 -146,160', ((-146, 160), (-90, 200), (90, 200), (146, 160))),
    'long': Skirt('M0,-4 L-42,-4 C-78,30 -112,150 -128,238', ((-128, 238), (-70, 272), (70, 272), (128, 238))),
    'narrow': Skirt('M0,-4 L-44,-4 C-72,30 -84,130 -78,226', ((-78, 226), (-40, 240), (40, 240), (78, 226)), 2, 0, False),
    'pleated': Skirt('M0,-4 L-44,-4 L-126,156', ((-126, 156), (-60, 192), (60, 192), (126, 156)), 10, 5, False),
    'balloon': Skirt('M0,-4 L-42,-4 C-128,-2 -166,92 -118,146 C-110,156 -100,164 -88,166', ((-88, 166), (-40, 182), (40, 182), (88, 166)), 6, 6),
    'tiered': Skirt(
        'M0,-4 L-42,-4 C-78,0 -104,22 -108,56 L-98,62 C-132,70 -146,92 -148,116 L-138,122 C-160,134 -170,154 -172,176',
        ((-172, 176), (-100, 222), (100, 222), (172, 176)),
        10,
        tiers=((104, 58), (144, 118)),
    ),
    'shorts': Skirt('M0,-4 L-46,-4 C-94,28 -120,106 -110,178', ((-110, 178), (-60, 204), (60, 204), (110, 178)), lace=False, fork=' Q-62,206 -10,192 L0,104'),
    'breeches': Skirt('M0,-4 L-46,-4 C-90,34 -122,130 -98,204', ((-98, 204), (-50, 216), (50, 216), (98, 204)), lace=False, fork=' Q-56,220 -14,206 L0,110'),
}


class Apron(NamedTuple):
    side: tuple  # curve down the left side
    foot: tuple  # curve along the foot, to the right
    heart: tuple  # height and size of the heart
    ruffles: float = 11

    def outline(self):
        points = along(self.side, 12) + along(self.foot, 17)[1:9]
        return symmetric('M0,0 L' + ' L'.join(f'{x:.1f},{y:.1f}' for x, y in points))


APRONS = {
    'round': Apron(((-32, 4), (-58, 44), (-82, 92), (-66, 118)), ((-66, 118), (-50, 146), (50, 146), (66, 118)), (88, 1.15)),
    'small': Apron(((-32, 4), (-66, 14), (-84, 40), (-70, 62)), ((-70, 62), (-50, 96), (50, 96), (70, 62)), (50, 0.85), 9),
    'long': Apron(((-42, 4), (-62, 40), (-70, 120), (-64, 200)), ((-64, 200), (-40, 210), (40, 210), (64, 200)), (84, 1.15), 0),
}


def apron(look):
    cut, cloth = APRONS[look.apron_cut], bright(look.apron)
    left = along(cut.side, 8)[1:]
    ruffles = frill(left + along(cut.foot, 9) + [(-x, y) for x, y in left], cut.ruffles, cloth) if cut.ruffles else ''
    outline, end = cut.outline(), cut.side[-1][1]
    folds = pair(wisp(-20, 10, -34, end * 0.34, -42, end * 0.6, cloth.shade, 4)) + oval(0, 4, 50, 16, cloth.shade)
    stitches = f'<path d="{HEART}" fill="none" stroke="#fff" stroke-width="1.5" stroke-dasharray="3 3" transform="scale(.74)"/>'
    height, size = cut.heart
    pocket = put(solid(HEART, look.heart or look.main, stitches, 3, 2.2), 0, height, size=size)
    return put(patch(outline, look.main.deep, 0.3), 5, 12, size=1.04) + ruffles + solid(outline, cloth, folds, 7, FINE) + pocket


def coat_tails(look):
    """Draws the tails of a coat, which hang down behind the girl on both sides."""
    tail = 'M-20,0 L-46,-2 C-96,40 -130,140 -142,262 C-108,258 -78,232 -60,196 C-48,150 -34,100 -20,60Z'
    return pair(solid(tail, look.main, wisp(-60, 30, -100, 120, -112, 250, look.main.deep, 3), 14))


# ---- over the blouse


def buttons(places):
    return ''.join(dot(x, y, 3.6, HONEY.mid, 1.8) for x, y in places)


def pinafore(look):
    bodice = symmetric('M0,-58 Q-14,-58 -22,-64 L-26,-112 L-40,-108 L-41,-62 L-56,-52 L-50,12 L0,12')
    lacing = stroke('M-9,-48 L9,-36 L-9,-24 L9,-12 M9,-48 L-9,-36 L9,-24 L-9,-12', look.trim.light, 2.4)
    return solid(bodice, look.main, lacing + buttons(((-30, -56), (30, -56))), 9, FINE)


def waistcoat(look):
    front = symmetric('M0,-34 L-24,-112 L-42,-108 C-42,-84 -46,-70 -58,-60 L-50,12 L0,12')
    return solid(front, look.main, stroke('M0,-34 L0,12', look.main.deep) + buttons(((7, -24), (7, -8))), 9, FINE)


def jacket(look):
    """Draws a cook's jacket with two rows of buttons."""
    seam = stroke('M-26,-106 Q-30,-50 -26,12', look.main.mid, 4)
    return seam + buttons((x, y) for y in (-66, -46, -26) for x in (-15, 15))


def dungarees(look):
    straps = pair(stroke('M-26,-50 L-36,-106', LINE, 15) + stroke('M-26,-50 L-36,-106', look.main.mid, 10))
    bib = solid(symmetric('M0,-62 L-32,-62 L-36,-20 L-52,-8 L-50,12 L0,12'), look.main, '', 9, FINE)
    return straps + bib + buttons(((-25, -52), (25, -52))) + stroke('M-16,-40 L-16,-24 Q0,-16 16,-24 L16,-40Z', look.main.deep, 2.2)


def robe(look):
    """Draws a robe whose left side is laid over the right."""
    cloth = symmetric('M0,-40 L-24,-112 L-44,-107 C-58,-96 -56,-60 -50,12 L0,12')
    edge = 'M26,-112 Q24,-44 -47,-14'
    return solid(cloth, look.main, stroke(edge, LINE, 14) + stroke(edge, look.trim.light, 9), 9, FINE) + buttons(((-28, -21),))


BODICES = {'pinafore': pinafore, 'waistcoat': waistcoat, 'tailcoat': waistcoat, 'jacket': jacket, 'dungarees': dungarees, 'robe': robe}


# ---- round the shoulders


def shawl(look):
    edge = ((-94, -58), (-66, -40), (-30, -36), (-2, -26))
    half = 'M0,-94 L-18,-117 C-52,-116 -84,-98 -94,-58' + scallops(along(edge, 6), 5) + 'Z'
    knitted = stroke('M-78,-66 Q-40,-50 -2,-46 M-66,-84 Q-36,-68 -2,-64', look.main.light, 3)
    return pair(solid(half, look.main, knitted, 7))


def cape(look):
    half = 'M2,-100 L-18,-118 C-58,-116 -90,-84 -102,-22 Q-56,0 -10,-8Z'
    return pair(solid(half, look.main, wisp(-30, -106, -62, -60, -64, -10, look.main.deep, 3), 10) + stroke('M-99,-32 Q-56,-11 -12,-18', HONEY.mid, 3))


WRAPS = {'shawl': shawl, 'cape': cape}


# ---- forearms that are more than a tube; origin: the elbow

FOREARM = 58


def bare(fill, elbow, wrist):
    sides = f'M{-elbow},0 Q{-elbow - 1.5},24 {-wrist},{FOREARM - 8} L{wrist},{FOREARM - 8} Q{elbow + 1.5},24 {elbow},0'
    return dot(0, 0, elbow - 1.6, fill) + shape(sides, fill, OUTLINE - 0.4)


def rolled(look):
    cloth = bright(look.top)
    return bare(COMPLEXION, 13.1, 11.5) + solid('M-18,-7 Q0,-12 18,-7 Q23,4 19,15 Q0,21 -19,15 Q-23,4 -18,-7Z', cloth, stroke('M-19,4 Q0,10 19,4', look.main.mid, 3), 5, FINE)


def wide(look):
    """Draws a sleeve that is open at the wrist and hangs down."""
    cloth = bright(look.top)
    sides = f'M-16.6,0 C-20,20 -34,44 -40,{FOREARM + 8} Q0,{FOREARM + 24} 40,{FOREARM + 8} C34,44 20,20 16.6,0'
    trim = stroke(f'M-38,{FOREARM - 1} Q0,{FOREARM + 14} 38,{FOREARM - 1}', look.main.mid, 6)
    return dot(0, 0, 15, cloth.mid) + patch(sides, cloth.mid) + trim + stroke(sides, LINE, OUTLINE - 0.4) + wisp(-4, 10, -12, 30, -16, 56, cloth.shade, 4)


def balloon(look):
    cloth = bright(look.top)
    sides = f'M-16.6,0 C-38,14 -38,44 -15,{FOREARM - 8} L15,{FOREARM - 8} C38,44 38,14 16.6,0'
    folds = wisp(-6, 48, -18, 34, -16, 16, cloth.shade, 3) + wisp(6, 48, 14, 34, 10, 18, cloth.shade, 3)
    cuff = shape(f'M-16,{FOREARM - 12} Q0,{FOREARM - 8} 16,{FOREARM - 12} L17,{FOREARM - 2} Q0,{FOREARM + 3} -17,{FOREARM - 2}Z', look.main.mid, FINE)
    return dot(0, 0, 15, cloth.mid) + shape(sides, cloth.mid, OUTLINE - 0.4) + folds + cuff


SLEEVES = {'rolled': rolled, 'wide': wide, 'balloon': balloon}


def boot(leather):
    """Draws the shaft of a boot over the leg. Its foot is that of the shoe."""
    shaft = 'M-24,60 Q0,68 24,60 C22,94 18,122 16,146 Q0,154 -17,146 C-18,122 -24,94 -24,60Z'
    return solid(shaft, leather, stroke('M-24,72 Q0,80 24,72', leather.light, 3), 7)
