"""The runaway sweets. A foe stands on (0,0) and looks to the left, in the units of a girl, who is 300 high. Each comes in
two flavours: its drawings are functions of the flavour's tones."""
from dataclasses import dataclass
from typing import Callable

from drawing.palette import Tones
from drawing.shapes import SMALL_HEART, SMALL_STAR
from palette import BLUSH, COCOA, CREAM, HONEY, LEAF, LILAC, MINT, MOUTH, PINK, RED, SKY, TONGUE, WHITE, WOOD
from shapes import box_path, oval, patch, put, rod, round_path, shape, solid, stroke

WALKS, HOPS, FLOATS = 'walks', 'hops', 'floats'
MILK_CHOCOLATE = Tones('#C4906E', '#A9765A', '#8C5A44', '#6F4535')


def nothing(tones):
    return ''


@dataclass
class Foe:
    name: str
    flavours: tuple
    gait: str
    body: Callable
    face: tuple  # x, y and size of the face
    shoulder: tuple  # the right shoulder; the left one is its mirror image
    arm: Callable  # draws an arm that hangs from its joint
    weapon: Callable = nothing  # draws the weapon, held upright in the left hand
    hat: Callable = nothing  # draws the hat, which wobbles on the point `top`
    top: int = -180
    foot: Callable = nothing
    stance: int = 30  # distance of a foot from the middle
    reach: int = 34  # length from shoulder to hand
    wings: bool = False  # the arms are wings, which never rest
    boss: bool = False


# ---- faces: 90 wide round the point between the eyes


def eyes(drawing):
    return put(drawing, -25) + put(drawing, 25, sx=-1, sy=1)


OPEN_EYES = ''.join(
    oval(x, 0, 9.5, 12.5, COCOA.deep) + oval(x - 3, -5, 4, 4.4, WHITE.light) + oval(x + 3, 5, 1.8, 1.8, WHITE.light)
    for x in (-25, 25)
)
FROWN = eyes(stroke('M-11,-23 L10,-15', width=5))
CHEEKS = eyes(oval(-13, 17, 10, 6, BLUSH, opacity=0.75))
WIDE_MOUTH = shape('M-13,12 Q0,8 13,12 Q13,31 0,31 Q-13,31 -13,12Z', MOUTH, 3.4) + oval(0, 26, 6.5, 3.4, TONGUE)
FANG = shape('M3,18 L7,25 L10,16Z', WHITE.light, 2.2)
FACES = {
    'cheeky': OPEN_EYES + FROWN + FANG + stroke('M-11,15 Q0,22 12,14', width=4),
    'fierce': OPEN_EYES + put(FROWN, 0, 3) + WIDE_MOUTH,
    'struck': eyes(stroke('M-10,-10 L8,0 L-10,9', width=5))
    + stroke('M-13,21 Q-9,14 -4,20 Q0,26 4,20 Q9,14 13,21', width=4),
    'dizzy': eyes(stroke('M0,0 C5,-4 6,6 -1,6 C-10,6 -9,-9 1,-10 C14,-10 15,8 4,12', width=3.6))
    + oval(0, 22, 6, 7, MOUTH, 3),
    'glad': eyes(stroke('M-10,4 Q0,-12 10,4', width=5)) + WIDE_MOUTH,
    'tame': eyes(stroke('M-10,0 Q0,11 10,0', width=5)) + stroke('M-10,16 Q-5,23 0,17 Q5,23 10,16', width=4),
}


def face(foe, mood):
    x, y, size = foe.face
    return put(CHEEKS + FACES[mood], x, y, sx=size)


# ---- what several have


def limb(tones, length=34, thick=13):
    return rod(f'M0,0 L0,{length}', tones.mid, thick)


def gloved(tones):
    return limb(tones, 30, 7) + oval(0, 36, 12, 12, WHITE.light, 4)


def boot(tones):
    sole = solid('M-22,0 C-26,-16 -12,-22 0,-20 C14,-22 17,-10 15,0Z', tones, shade=4)
    return rod('M2,-40 L2,-16', COCOA.mid, 7) + sole


def shine(path, width=7):
    return stroke(path, WHITE.light, width)


def cherry(tones=RED):
    return rod('M0,-28 Q2,-48 18,-54', LEAF.shade, 2) + solid(
        round_path(0, -15, 17, 16), tones, shine('M-9,-17 Q-8,-23 -3,-24', 4), shade=5
    )


def dollop(tones=WHITE):
    swirl = 'M-34,4 C-46,-8 -34,-22 -22,-22 C-26,-36 -6,-38 2,-54 C16,-44 26,-34 22,-22 C38,-20 44,-6 34,4 Q0,14 -34,4Z'
    return solid(swirl, tones, stroke('M-22,-22 Q0,-12 22,-22', tones.deep), shade=6)


def sprinkles(*places):
    colours = (HONEY.mid, SKY.mid, WHITE.light, MINT.mid)
    return ''.join(put(stroke('M-6,0 L6,0', colours[i % 4], 6), x, y, i * 53 + 20) for i, (x, y) in enumerate(places))


def drips(left, right, y, depths):
    """Returns the lower edge of a glaze as a path from right to left."""
    wide = (right - left) / len(depths)
    starts = [right - i * wide for i in range(len(depths))]
    return ' '.join(
        f'Q{x - wide * .2:.0f},{y - 6} {x - wide * .25:.0f},{y + depth * .4:.0f} '
        f'C{x - wide * .25:.0f},{y + depth * 1.2:.0f} {x - wide * .8:.0f},{y + depth * 1.2:.0f} {x - wide * .8:.0f},{y + depth * .4:.0f} '
        f'Q{x - wide * .82:.0f},{y} {x - wide:.0f},{y}'
        for x, depth in zip(starts, depths)
    )


def glaze(left, right, y, depths, tones):
    """Draws a glaze over everything above y. It is passed to solid() as a mark."""
    return shape(f'M{left},-600 L{right},-600 L{right},{y} {drips(left, right, y, depths)}Z', tones.mid, 3.4)


def pale_patch(x, y, rx=56, ry=38):
    """Draws a light patch for a face, because a face wouldn't show on dark chocolate."""
    return oval(x, y, rx, ry, CREAM.mid, 3.4)


def lollipop(tones):
    swirl = stroke('M0,-84 C8,-90 12,-76 0,-74 C-16,-74 -16,-98 2,-100 C24,-100 26,-66 0,-62', WHITE.light, 6)
    return rod('M0,18 L0,-60', WHITE.light, 5) + solid(round_path(0, -82, 30, 30), tones, swirl, shade=5)


# ---- the biscuit cloister


def cookie(tones):
    bitten = (
        'M0,-26 C-48,-26 -82,-62 -82,-108 C-82,-156 -46,-190 0,-190 C12,-190 24,-188 34,-183 C28,-168 38,-158 50,-160 '
        'C48,-144 62,-136 76,-141 C80,-130 82,-120 82,-108 C82,-62 48,-26 0,-26Z'
    )
    chip = COCOA.shade if tones is WOOD else CREAM.light
    places = ((-48, -156), (4, -164), (54, -104), (40, -58), (-8, -44), (-52, -62))
    chips = ''.join(put(patch(box_path(-9, -7, 9, 7, 5), chip), x, y, x * 3) for x, y in places)
    return solid(bitten, tones, chips, stroke('M-70,-122 Q-68,-136 -62,-144', tones.light, 7), shade=12)


def paper_cup(tones):
    pleats = stroke('M-18,0 L-13,-38 M0,0 L0,-38 M18,0 L13,-38', WHITE.light, 5)
    return put(solid('M-38,2 L-26,-36 L26,-36 L38,2 Q0,12 -38,2Z', RED, pleats, shade=6), -18, 4, -14)


def macaron(tones):
    frill = lambda y: shape(box_path(-88, y - 9, 88, y + 9, 9), tones.shade)
    lower = solid('M-84,-58 L84,-58 C84,-30 50,-24 0,-24 C-50,-24 -84,-30 -84,-58Z', tones)
    upper = solid(
        'M-86,-92 C-90,-160 -46,-180 0,-180 C46,-180 90,-160 86,-92Z',
        tones,
        shine('M-66,-136 Q-58,-156 -40,-163'),
        shade=12,
    )
    return lower + shape(box_path(-80, -90, 80, -60, 14), CREAM.light) + frill(-58) + upper + frill(-92)


def feathered_cap(tones):
    feather = shape('M10,-18 C14,-50 36,-62 52,-64 C52,-42 38,-22 10,-18Z', HONEY.mid, 3.4)
    return feather + solid('M-52,6 Q-20,-10 -2,-40 Q28,-26 38,8 Q0,16 -52,6Z', LEAF, shade=6)


def sling(tones):
    fork = rod('M0,14 L0,-28 M-20,-68 Q-20,-32 0,-28 Q20,-32 20,-68', WOOD.mid, 7)
    return fork + stroke('M-20,-64 Q0,-48 20,-64', RED.mid, 5) + oval(0, -58, 9, 9, HONEY.mid, 3)


def donut(tones):
    icing = (
        'M-80,-124 C-78,-180 -40,-204 0,-204 C44,-204 80,-176 80,-124 C82,-104 66,-104 64,-88 C60,-68 42,-80 32,-66 '
        'C20,-50 4,-66 -8,-58 C-26,-48 -32,-72 -46,-72 C-64,-72 -60,-94 -70,-100 C-80,-106 -80,-114 -80,-124Z'
    )
    scattered = sprinkles((-44, -178), (52, -160), (62, -122), (32, -186), (-66, -146), (44, -88))
    hole = oval(-2, -172, 21, 15, WOOD.shade, 4) + oval(-2, -168, 13, 8, COCOA.shade)
    return solid(round_path(0, -118, 94, 94), WOOD, shade=12) + solid(icing, tones, scattered, width=3.4) + hole


def wafer_shield(tones):
    grid = stroke('M-40,-26 L40,-26 M-40,-4 L40,-4 M-40,18 L40,18 M-12,-50 L-12,50 M12,-50 L12,50', WOOD.shade, 4)
    plate = solid('M-34,-44 Q0,-54 34,-44 C38,6 22,32 0,46 C-22,32 -38,6 -34,-44Z', HONEY, grid, shade=6)
    return plate + put(shape(SMALL_HEART, RED.mid, 2.4), 0, -6, sx=1.4)


# ---- the jelly canal


def jelly(tones):
    mould = (
        'M-90,-14 C-84,-60 -76,-110 -60,-146 Q-48,-170 -28,-158 Q0,-178 28,-158 Q48,-170 60,-146 C76,-110 84,-60 90,-14 '
        'Q76,8 48,-4 Q24,10 0,-1 Q-24,10 -48,-4 Q-76,8 -90,-14Z'
    )
    layer = patch('M-100,-34 Q0,-14 100,-34 L100,20 L-100,20Z', tones.light, 0.7)
    ribs = stroke('M-28,-158 L-32,-132 M28,-158 L32,-132 M-48,-4 L-46,-34 M0,-1 L0,-28 M48,-4 L46,-34', tones.deep)
    fizz = oval(56, -66, 7, 7, tones.light) + oval(46, -118, 5, 5, tones.light)
    return solid(mould, tones, layer, ribs, fizz, shine('M-66,-96 Q-62,-124 -50,-144'), shade=13)


def pudding(tones):
    sauce = glaze(-76, 76, -136, (16, 10, 20, 12), MILK_CHOCOLATE if tones is HONEY else RED)
    flan = solid(
        'M-84,-18 L-62,-150 Q-58,-170 0,-170 Q58,-170 62,-150 L84,-18 Q0,6 -84,-18Z',
        tones,
        sauce,
        shine('M-44,-154 L-20,-159', 5),
        shade=13,
    )
    return shape('M-102,-22 Q0,-40 102,-22 Q84,2 0,2 Q-84,2 -102,-22Z', WHITE.light) + flan


def nurses_cap(tones):
    return solid(
        'M-36,6 L-44,-30 Q0,-52 44,-30 L36,6 Q0,-2 -36,6Z',
        WHITE,
        put(patch(SMALL_HEART, RED.mid), -2, -20, sx=1.4),
        shade=6,
    )


def teaspoon(tones):
    return rod('M0,16 L0,-52', SKY.light, 6) + solid(
        round_path(0, -74, 19, 26), SKY, oval(-2, -75, 10, 16, SKY.light), shade=4
    )


def popsicle(tones):
    layers = patch('M-70,-96 Q0,-80 70,-96 L70,0 L-70,0Z', WHITE.light) + patch(
        'M-70,-78 Q0,-62 70,-78 L70,0 L-70,0Z', (LEAF if tones is RED else MINT).mid
    )
    ice = solid(
        'M-60,-60 L-60,-160 C-60,-224 60,-224 60,-160 L60,-60 Q60,-46 46,-46 L-46,-46 Q-60,-46 -60,-60Z',
        tones,
        layers,
        shine('M-46,-168 Q-42,-184 -32,-191'),
        shade=12,
    )
    return solid(box_path(-13, -60, 13, 0, 13), WOOD, shade=5) + ice


def cone_hat(tones):
    waffle = stroke('M-40,-4 L14,-56 M-12,4 L28,-34 M16,4 L36,-14 M40,-4 L-12,-48 M12,4 L-26,-28', WOOD.shade)
    return solid('M-36,0 L8,-74 L36,0Z', WOOD, waffle, shade=6) + shape(box_path(-50, -6, 50, 12, 9), LILAC.mid)


def icicle(tones):
    gem = shape('M0,-112 L17,-82 L0,-56 L-17,-82Z', SKY.light) + patch('M0,-108 L14,-82 L0,-60Z', SKY.mid)
    return rod('M0,18 L0,-58', LILAC.mid, 5) + gem


# ---- the chocolate throne


def chocolate(tones):
    squares = ''.join(
        patch(box_path(x, y, x + 48, y + 40, 7), tones.light)
        + patch(box_path(x + 5, y + 5, x + 48, y + 40, 7), tones.shade)
        for x in (-55, 5)
        for y in (-208, -160)
    )
    foil = shape('M-70,-96 L-46,-84 L-24,-98 L0,-84 L24,-98 L46,-84 L70,-96 L68,-70 L-68,-70Z', HONEY.light)
    wrapper = solid(box_path(-69, -78, 69, -26, 8), RED, put(patch(SMALL_STAR, HONEY.mid), -6, -51, sx=1.6))
    return solid(box_path(-64, -218, 64, -40, 12), tones, squares) + pale_patch(-6, -136, 52, 36) + foil + wrapper


def plume(tones):
    return solid('M-6,0 C-26,-26 -4,-52 34,-42 C22,-34 28,-22 10,0Z', RED, shade=5) + shape(
        box_path(-20, -8, 22, 6, 6), HONEY.mid
    )


def dipped_stick(tones):
    return (
        rod('M0,44 L0,-30', WOOD.light, 8)
        + rod('M0,-26 L0,-140', PINK.mid, 11)
        + sprinkles((0, -54), (0, -80), (0, -106), (0, -128))
    )


def truffle(tones):
    ear = solid(
        'M-58,-116 C-68,-140 -64,-160 -56,-172 C-38,-164 -24,-152 -18,-140Z',
        tones,
        patch('M-52,-130 L-53,-156 L-32,-140Z', PINK.mid),
        shade=3,
    )
    drizzle = stroke('M-48,-124 L-30,-146 L-22,-124 L-2,-150 L6,-126 L26,-146 L32,-122', PINK.light, 5)
    pleats = stroke('M-36,-40 L-28,0 M-12,-40 L-9,0 M12,-40 L9,0 M36,-40 L28,0', HONEY.deep)
    cup = solid('M-60,-44 Q0,-22 60,-44 L42,-6 Q0,6 -42,-6Z', HONEY, pleats)
    return (
        ear
        + put(ear, sx=-1, sy=1)
        + solid(round_path(0, -84, 70, 68), tones, drizzle, shade=11)
        + pale_patch(-6, -78, 52, 35)
        + cup
    )


def wrapper_wing(tones):
    folds = stroke('M0,6 L-22,58 M0,6 L14,56', LILAC.deep)
    return solid(
        'M-6,-4 C-34,14 -50,48 -48,84 Q-32,66 -20,76 Q-4,58 12,68 Q20,50 36,50 Q28,14 6,-4Z', LILAC, folds, shade=5
    )


# ---- on our side: a girl calls it


def bun(tones):
    dough = 'M0,-140 C10,-150 20,-140 18,-128 C60,-118 84,-84 84,-48 C84,-10 50,0 0,0 C-50,0 -84,-10 -84,-48 C-84,-84 -60,-118 -18,-128 C-20,-140 -10,-150 0,-140Z'
    pleats = stroke('M-14,-126 Q-30,-116 -36,-106 M0,-128 L-2,-108 M14,-126 Q28,-116 32,-104', tones.deep, 3.4)
    band = patch('M-90,-96 Q0,-112 90,-96 L90,-82 Q0,-98 -90,-82Z', RED.mid)
    knot = shape('M68,-92 L98,-116 L100,-96Z M68,-90 L104,-84 L92,-68Z', RED.mid, 3.4)
    return knot + solid(dough, tones, pleats, band, shade=12)


def stub(tones):
    return limb(tones, 26, 17)


FOES = [
    Foe(
        'cookie',
        (WOOD, MILK_CHOCOLATE),
        WALKS,
        cookie,
        (-10, -108, 1),
        (72, -88),
        lambda t: gloved(COCOA),
        lambda t: lollipop(PINK),
        paper_cup,
        -184,
        lambda t: boot(RED),
    ),
    Foe(
        'macaron',
        (PINK, MINT),
        WALKS,
        macaron,
        (-10, -130, 0.86),
        (80, -76),
        lambda t: gloved(COCOA),
        sling,
        feathered_cap,
        -178,
        lambda t: boot(LEAF),
    ),
    Foe(
        'donut',
        (PINK, MILK_CHOCOLATE),
        WALKS,
        donut,
        (-8, -114, 1),
        (84, -92),
        lambda t: gloved(WOOD),
        wafer_shield,
        nothing,
        -212,
        lambda t: boot(SKY),
        36,
    ),
    Foe('jelly', (LEAF, LILAC), HOPS, jelly, (-10, -84, 1), (72, -66), stub, hat=lambda t: cherry(), top=-164),
    Foe('pudding', (HONEY, PINK), HOPS, pudding, (-10, -78, 1), (70, -66), stub, teaspoon, nurses_cap, -168, reach=28),
    Foe(
        'popsicle',
        (SKY, RED),
        HOPS,
        popsicle,
        (-6, -140, 0.9),
        (56, -108),
        lambda t: gloved(WOOD),
        icicle,
        cone_hat,
        -200,
    ),
    Foe(
        'chocolate',
        (COCOA, CREAM),
        WALKS,
        chocolate,
        (-6, -138, 0.86),
        (64, -92),
        lambda t: gloved(COCOA),
        dipped_stick,
        plume,
        -218,
        lambda t: boot(HONEY),
    ),
    Foe('truffle', (COCOA, LEAF), FLOATS, truffle, (-6, -80, 0.86), (58, -88), wrapper_wing, top=-160, wings=True),
]
BUN = Foe('bun', (WHITE, PINK), HOPS, bun, (-10, -52, 0.9), (74, -48), stub, top=-140)
