"""The guests. To be recognised at a glance, no two have the same cut and colour of hair or the same colours of clothes,
and each has one thing that nobody else has. Guest n wears skin 300 + n."""
from dataclasses import replace

from looks import ANOTHER, Look, boy
from palette import COCOA, CREAM, HONEY, INK, LEAF, LILAC, MINT, PINK, RED, SKY, WHITE, WOOD


def dress(**more):
    return Look(outfit='dress', **more)


GUESTS = {
    # the painter, the paper boy, the fortune teller, the sailor
    300: dress(hair='honey', eyes='blue', fringe='straight', top=SKY, main=WHITE, sleeves='short', hat='beret', hat_band=SKY),
    301: boy(hair='caramel', outfit='hoodie', top=HONEY, sleeves='long', trousers=COCOA, shoes=WHITE, hat='flat cap', hat_band=LEAF, sticker='plaster'),
    302: dress(hair='ink', eyes='violet', fringe='parted', cut='long', top=LILAC, main=LILAC, sleeves='long', bow=HONEY, hat='circlet', hat_band=HONEY),
    303: boy(hair='cocoa', eyes='blue', outfit='shirt', sleeves='short', trim=SKY, bow=RED, trousers=SKY, shoes=INK, hat='sailor cap', hat_band=INK),
    # the singer, the schoolgirl, the clockmaker, the gardener
    304: dress(hair='cherry', eyes='honey', fringe='parted', cut='long', top=RED, main=INK, bow=HONEY, socks=INK, shoes=RED, hat='headphones', hat_band=RED),
    305: dress(hair='cocoa', eyes='teal', fringe='straight', cut='tails', main=INK, trim=SKY, bow=RED, ribbon=SKY, sleeves='short', sock_length=34),
    306: boy(hair='silver', eyes='green', outfit='shirt', top=COCOA, sleeves='long', bow=LEAF, trousers=INK, glasses=True, hat='top hat', hat_cloth=INK, hat_band=LEAF),
    307: dress(hair='mint', eyes='green', top=CREAM, main=LEAF, bow=LEAF, sleeves='short', hat='straw hat', hat_cloth=HONEY, hat_band=RED),
    # the librarian, the skater, the baker, the dancer
    308: dress(hair='caramel', eyes='honey', cut='buns', top=MINT, main=COCOA, trim=CREAM, bow=COCOA, sleeves='long', glasses=True),
    309: Look(hair='rose', eyes='teal', fringe='tousled', cut='short', outfit='hoodie', top=MINT, trousers=WHITE, sleeves='long', shoes=RED, hat='flower', hat_band=HONEY),
    310: boy(hair='honey', outfit='shirt', sleeves='short', trousers=WOOD, bow=RED, hat='flat cap', hat_band=WOOD, sticker='cream'),
    311: dress(hair='silver', eyes='violet', fringe='parted', cut='buns', top=PINK, main=WHITE, sleeves='short', bow=PINK, socks=PINK, shoes=PINK, hat='hair band', hat_band=PINK),
    # the postman, a friend of cats, a student before an exam, the grandmother
    312: boy(hair='cherry', eyes='green', outfit='shirt', top=LEAF, sleeves='long', trim=HONEY, trousers=LEAF, hat='post cap', hat_band=LEAF),
    313: Look(hair='lilac', eyes='honey', cut='tails', outfit='hoodie', top=LILAC, main=CREAM, sleeves='long', ribbon=LILAC, hat='cat ears', hat_band=LILAC, sticker='whiskers'),
    314: boy(hair='ink', eyes='teal', outfit='hoodie', top=SKY, sleeves='long', trousers=INK, shoes=WHITE, glasses=True, hat='headband', hat_band=RED),
    315: dress(hair='silver', top=CREAM, main=LILAC, trim=LILAC, sleeves='long', glasses=True, hat='straw hat', hat_cloth=LILAC, hat_band=WHITE),
    # the little pirate, the star's greatest fan, the apprentice mage, a girl who eats nothing but strawberries
    316: boy(hair='mint', eyes='red', outfit='shirt', top=RED, sleeves='short', trousers=COCOA, shoes=INK, hat='kerchief', hat_band=RED, sticker='plaster'),
    317: dress(hair='ink', eyes='red', fringe='straight', top=HONEY, main=HONEY, bow=INK, shoes=INK, hat='stars', hat_band=HONEY, sticker='star'),
    318: boy(hair='lilac', eyes='violet', outfit='shirt', top=SKY, sleeves='long', trousers=COCOA, bow=LILAC, hat='wizard hat', hat_cloth=SKY, hat_band=HONEY),
    319: dress(hair='rose', eyes='green', fringe='straight', cut='long', main=RED, bow=LEAF, shoes=LEAF, hat='beret', hat_band=RED, sticker='hearts'),
}  # fmt: skip

# For a full house each kind of guest has variants: cut, hat and thing are the same, hair and cloth have other colours.
HAIR_IN_TURN = ('honey', 'ink', 'cherry', 'lilac', 'caramel', 'mint', 'cocoa', 'rose', 'silver')
CLOTH_IN_TURN = (SKY, RED, LEAF, LILAC, HONEY, PINK, MINT, INK, COCOA, WOOD)


def another(look, number):
    def next_of(turn, value, step):
        return turn[(turn.index(value) + number * step) % len(turn)] if value in turn else value

    cloth = {part: next_of(CLOTH_IN_TURN, getattr(look, part), 2) for part in ('top', 'main', 'trousers', 'bow', 'hat_band')}
    return replace(look, hair=next_of(HAIR_IN_TURN, look.hair, 4), **cloth)


OTHERS = {skin + number * ANOTHER: another(look, number) for number in (1, 2) for skin, look in GUESTS.items()}
