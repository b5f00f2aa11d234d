"""The masters of the three chapters. They are shown twice as large as other foes."""
from drawing.shapes import SMALL_HEART, SMALL_STAR
from fights.foes import BUN, FLOATS, FOES, HOPS, WALKS, Foe, cherry, dollop, glaze, limb, pale_patch, shine
from palette import COCOA, CREAM, HONEY, LILAC, MINT, PINK, RED, SKY, WHITE, WOOD
from shapes import box_path, oval, patch, put, rod, round_path, shape, solid, stroke

PIPING = 'M-13,0 Q-9,-6 -4,0 Q0,6 4,0 Q9,-6 13,0'


def piped(x, y, tones):
    return put(stroke(PIPING, WHITE.light if tones is WOOD else PINK.mid, 4), x, y)


def cape(tones, half, top):
    hem = f'Q{half * .7:.0f},-4 {half * .4:.0f},-16 Q0,-2 {-half * .4:.0f},-16 Q{-half * .7:.0f},-4 {-half},-22'
    return solid(
        f'M{-half * .5:.0f},{top} L{half * .5:.0f},{top} Q{half},-90 {half + 10},-22 {hem} Q{-half * .9:.0f},-90 {-half * .5:.0f},{top}Z',
        tones,
    )


def crown(tones, jewel):
    points = ''.join(oval(x, y, 6, 6, jewel.mid, 3.4) for x, y in ((-42, -44), (0, -58), (42, -44)))
    band = stroke('M-40,-8 Q0,0 40,-8', tones.deep) + put(patch(SMALL_HEART, jewel.mid), -1, -20)
    return solid('M-34,4 L-42,-42 L-18,-24 L0,-54 L18,-24 L42,-42 L34,4 Q0,12 -34,4Z', tones, band, shade=6) + points


# ---- the gingerbread general


def general(tones):
    sash = stroke('M36,-140 L-44,-56', SKY.shade, 15) + stroke('M-60,-54 L60,-54', COCOA.mid, 13)
    buttons = ''.join(oval(x, y, 7, 7, sweet.mid, 3) for x, y, sweet in ((20, -96, MINT), (20, -75, PINK)))
    trunk = solid(box_path(-46, -140, 46, -34, 26), tones, sash, shade=9) + buttons
    medal = put(shape(SMALL_STAR, HONEY.mid, 2.4), -22, -102, sx=1.3) + shape(
        box_path(-13, -63, 7, -45, 4), HONEY.mid, 3
    )
    epaulette = shape('M-66,-112 Q-66,-134 -40,-132 Q-32,-126 -36,-114Z', HONEY.mid, 3.4)
    head = solid(round_path(0, -178, 64, 56), tones, stroke('M-52,-190 Q-50,-202 -44,-208', tones.light, 6), shade=10)
    whisker = shape(
        'M-2,-150 C-12,-162 -26,-146 -38,-152 C-46,-156 -44,-164 -44,-164 C-60,-150 -40,-128 -20,-136Z',
        WHITE.light,
        3.4,
    )
    moustache = put(put(whisker, -10) + put(whisker, 10, sx=-1, sy=1), -8, -2)
    return put(cape(RED, 78, -104), 0, -26) + trunk + medal + epaulette + put(epaulette, sx=-1, sy=1) + head + moustache


def bicorne(tones):
    braid = stroke('M-74,0 Q-40,-12 -28,-34 Q0,-56 28,-34 Q40,-12 74,0', HONEY.mid, 5)
    felt = solid('M-86,6 Q-48,-12 -36,-40 Q0,-70 36,-40 Q48,-12 86,6 Q40,20 0,8 Q-40,20 -86,6Z', COCOA, braid)
    return (
        put(dollop(), 14, -46, 16, 0.6) + felt + oval(-2, -18, 13, 13, WHITE.light, 3.4) + oval(-2, -18, 7, 7, RED.mid)
    )


def candy_cane(tones):
    crook = 'M0,26 L0,-112 C0,-150 -46,-150 -46,-114'
    bands = 'M-6,12 L6,4 M-6,-20 L6,-28 M-6,-48 L6,-56 M-6,-76 L6,-84 M-6,-104 L6,-112 M-14,-131 L-8,-142 M-34,-130 L-42,-138'
    return rod(crook, WHITE.light, 14) + stroke(bands, RED.mid, 8)


def biscuit_leg(tones):
    return solid(
        'M-18,-52 L18,-52 L18,-10 Q18,0 6,0 L-18,0 C-34,0 -32,-20 -18,-22Z', tones, piped(0, -24, tones), shade=6
    )


# ---- the jelly queen


def queen(tones):
    other = PINK if tones is SKY else LILAC
    ribbons = ''.join(
        rod(f'M{x},-104 C{x - 20},-76 {x + 22},-56 {x + bend},-30 Q{x + bend - 10},-12 {x + bend + 6},-4', colour, 11)
        for x, bend, colour in (
            (-54, -12, tones.light),
            (54, 12, tones.light),
            (-27, -4, other.mid),
            (27, 6, other.mid),
            (0, 0, tones.mid),
        )
    )
    frill = ''.join(oval(x, -100 - abs(x) // 14, 20, 15, other.light, 4) for x in (-80, 80, -49, 49, -16, 16))
    fruit = (
        put(patch(SMALL_STAR, HONEY.light), 58, -176, 14, 1.3)
        + oval(66, -140, 8, 8, tones.light)
        + oval(34, -206, 6, 6, tones.light)
    )
    bell = solid(
        'M-94,-112 C-102,-196 -52,-232 0,-232 C52,-232 102,-196 94,-112 Q0,-92 -94,-112Z',
        tones,
        fruit,
        shine('M-74,-168 Q-64,-200 -38,-212'),
        shade=13,
    )
    pearls = ''.join(oval(x, -106 - x * x // 900, 6, 6, WHITE.light, 2.4) for x in range(-78, 79, 13))
    return ribbons + frill + bell + pearls


def tendril(tones):
    return rod('M0,0 C-12,18 12,30 0,50', tones.light, 11)


def parasol(tones):
    ribs = stroke('M0,-128 L-20,-88 M0,-128 L20,-88', WHITE.light, 5)
    paper = solid(
        'M-52,-90 Q-36,-122 0,-130 Q36,-122 52,-90 Q36,-98 26,-86 Q12,-96 0,-85 Q-12,-96 -26,-86 Q-36,-98 -52,-90Z',
        PINK,
        ribs,
        shade=5,
    )
    return rod('M0,20 L0,-136', HONEY.mid, 3) + paper


# ---- the king of dark chocolate


def king(tones):
    filling = stroke('M-100,-36 Q0,-22 100,-36', CREAM.light, 11)
    lower = solid(
        box_path(-96, -96, 96, 0, 16), tones, filling, glaze(-100, 100, -76, (12, 20, 10, 18, 12), PINK), shade=12
    )
    upper = solid(box_path(-72, -208, 72, -90, 18), tones, glaze(-76, 76, -190, (10, 6, 8, 16), WHITE), shade=11)
    ermine = ''.join(oval(x, -92 - abs(x) // 12, 20, 15, WHITE.light, 4) for x in (-72, 72, -44, 44, -15, 15))
    spots = ''.join(oval(x, -92 - abs(x) // 12, 2.6, 4.4, COCOA.deep) for x in (-72, 72, -44, 44))
    clasp = put(shape(SMALL_STAR, HONEY.mid, 2.2), -2, -84, sx=1.7)
    cherries = ''.join(put(cherry(), x, -204, x / 4, 0.7) for x in (-56, 56))
    return cape(LILAC, 116, -150) + lower + cherries + upper + pale_patch(-6, -144, 54, 35) + ermine + spots + clasp


def candle(tones):
    wax = solid(
        box_path(-9, -100, 9, 24, 6),
        WHITE,
        stroke('M-12,0 L12,-14 M-12,-30 L12,-44 M-12,-60 L12,-74', RED.mid, 8),
        shade=3,
    )
    flame = shape(
        'M0,-152 C8,-136 17,-130 17,-119 C17,-98 -17,-98 -17,-119 C-17,-130 -6,-136 0,-152Z', HONEY.shade, 3.4
    )
    return wax + flame + oval(0, -117, 8, 10, HONEY.light) + shape(box_path(-20, -100, 20, -88, 6), HONEY.mid, 3.4)


def royal_arm(tones):
    return limb(LILAC, 34, 20) + oval(0, 46, 14, 14, WHITE.light, 4)


BOSSES = [
    Foe(
        'gingerbread',
        (WOOD, CREAM),
        WALKS,
        general,
        (-8, -180, 0.8),
        (48, -114),
        lambda t: limb(t, 44, 24) + piped(0, 30, t),
        candy_cane,
        bicorne,
        -224,
        biscuit_leg,
        26,
        46,
        boss=True,
    ),
    Foe(
        'jellyfish',
        (SKY, PINK),
        FLOATS,
        queen,
        (-10, -156, 0.95),
        (88, -118),
        tendril,
        parasol,
        lambda t: put(crown(HONEY, RED), sx=0.8),
        -228,
        reach=50,
        boss=True,
    ),
    Foe(
        'cake_king',
        (COCOA, RED),
        HOPS,
        king,
        (-6, -146, 0.86),
        (80, -96),
        royal_arm,
        candle,
        lambda t: crown(HONEY, MINT),
        -208,
        reach=46,
        boss=True,
    ),
]
EVERYBODY = [*FOES, *BOSSES, BUN]  # a foe's index is the frame of its head in "Icon_Staff"
