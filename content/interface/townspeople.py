"""Who keeps a restaurant in town besides the players: their portraits, by account."""
import people
from drawing.palette import COCOA, CREAM, HONEY, LEAF, LILAC, MINT, PINK, RED, SKY, WHITE, WOOD
from face import own_face
from guests import dress
from looks import SKINS, Look, boy
from palette import HAIR, INK
from shapes import put, shape, stroke


def moustache(hair):
    tone = HAIR[hair]
    half = shape('M0,-3 C8,-11 20,-8 30,2 C22,7 8,8 0,3Z', tone.mid, 3) + stroke('M8,-2 Q15,-4 21,0', tone.light, 2.4)
    return put(half, -4, -22) + put(half, -4, -22, sx=-1, sy=1)


def beard(hair):
    tone = HAIR[hair]
    return (
        shape(
            'M-50,-44 C-44,-28 -28,-27 -4,-27 C20,-27 36,-28 47,-44 C54,-14 44,6 32,10 C26,20 14,18 10,18 '
            'C4,26 -12,26 -16,18 C-24,20 -32,16 -36,9 C-48,4 -56,-16 -50,-44Z',
            tone.mid,
        )
        + stroke('M-24,4 Q-20,10 -14,10 M8,10 Q16,10 20,3', tone.shade)
        + moustache(hair)
    )


AWAKE, LAUGHING = own_face(boy()), people.laughing()


def elder(**more):
    return boy(hair='silver', outfit='shirt', sleeves='long', **more)


TOWNSPEOPLE = {  # look, eyes other than the look's own, colour of the ground
    3: (SKINS[401], '', HONEY),  # the guide
    11: (dress(hair='silver', eyes='blue', cut='short', top=SKY, main=SKY, hat='post cap', hat_band=SKY), '', HONEY),
    12: (Look(hair='cherry', eyes='green', fringe='parted', main=LEAF, bow=PINK, hat='flower', hat_band=PINK), '', MINT),
    13: (boy(hair='caramel', outfit='shirt', bow=WOOD, hat='flat cap', hat_band=CREAM, sticker='cream'), AWAKE + moustache('caramel'), SKY),
    14: (elder(eyes='green', top=COCOA, bow=RED, glasses=True, hat='cat ears', hat_band=HAIR['silver'], sticker='whiskers'), '', LILAC),
    15: (Look(hair='honey', fringe='straight', cut='tails', main=SKY, ribbon=SKY, hat='straw hat', hat_cloth=CREAM, hat_band=SKY), '', LEAF),
    16: (elder(top=INK, hat='sailor cap', hat_band=INK), AWAKE + beard('silver'), SKY),
    17: (elder(top=LEAF, bow=HONEY, glasses=True, hat='flat cap', hat_band=COCOA), LAUGHING + moustache('silver'), HONEY),
    18: (dress(hair='ink', eyes='teal', fringe='parted', cut='buns', top=MINT, main=LEAF, ribbon=LEAF, trim=CREAM), '', PINK),
    19: (dress(hair='lilac', eyes='violet', fringe='straight', cut='long', top=INK, main=INK, bow=RED, hat='hair band', hat_band=INK), '', LILAC),
    20: (boy(hair='cocoa', outfit='shirt', top=HONEY, hat='straw hat', hat_cloth=HONEY, hat_band=COCOA), LAUGHING + beard('cocoa'), MINT),
    21: (boy(hair='honey', eyes='blue', outfit='hoodie', top=RED, hat='kerchief', hat_band=SKY), '', SKY),
    22: (dress(hair='silver', fringe='parted', cut='buns', top=LILAC, main=LILAC, ribbon=PINK, bow=HONEY, glasses=True), LAUGHING, PINK),
}  # fmt: skip


def portraits():
    """Returns the portraits of the twelve neighbours."""
    return [people.portrait(look, eyes=face) for account, (look, face, _) in TOWNSPEOPLE.items() if account > 10]
