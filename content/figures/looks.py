"""Who works here, who else there is, and what all of them can wear: one row a skin. The guests are in guests.py."""
from dataclasses import dataclass, replace
from typing import Optional

from palette import COCOA, CREAM, HAIR, HONEY, INK, LEAF, LILAC, MINT, PINK, RED, SKY, Tones, WHITE


@dataclass(frozen=True)
class Look:
    hair: str = 'caramel'
    eyes: str = 'brown'
    fringe: str = 'sweep'
    cut: str = 'bob'
    hairdo: str = ''  # variant of the cut
    cowlick: str = ''
    pin: str = ''  # what the girl is named after, worn on her hair
    outfit: str = 'apron'  # apron, dress, hoodie, shirt
    skirt: str = 'bell'  # names from ../portraits/cuts.py, also for the next three fields and some sleeves
    apron_cut: str = 'round'
    bodice: str = 'pinafore'
    wrap: str = ''
    top: Tones = WHITE  # colours of the blouse
    main: Tones = PINK  # colours of skirt and pinafore
    apron: Tones = WHITE
    heart: Optional[Tones] = None  # colours of the heart on the apron; None for those of the skirt
    trim: Tones = WHITE  # colours of collar and cuffs
    sleeves: str = 'puff'  # puff, short, long, rolled, wide, balloon
    trousers: Optional[Tones] = None
    socks: Tones = WHITE
    sock_length: int = 26
    shoes: Tones = COCOA
    boots: bool = False
    bow: Optional[Tones] = None
    ribbon: Optional[Tones] = None  # colours of the ribbon in the hair
    hat: str = ''
    hat_cloth: Optional[Tones] = None
    hat_band: Optional[Tones] = None
    glasses: bool = False
    sticker: str = ''  # sticker on the cheeks, one of FACE_WEAR
    tail: Optional[Tones] = None
    lashes: bool = True


def boy(**more):
    return Look(fringe='tousled', cut='short', lashes=False, **more)


GIRLS = range(1, 14)  # the skins of the staff

SKINS = {
    1: Look(pin='chestnut', bow=RED, hat='cream cap'),
    2: Look(
        pin='taro_balls',
        hairdo='waves',
        hair='lilac',
        eyes='violet',
        fringe='straight',
        cut='long',
        main=LILAC,
        bow=HONEY,
        hat='hair band',
    ),
    3: Look(
        pin='mint_leaves',
        hair='ink',
        eyes='teal',
        fringe='parted',
        cut='buns',
        main=MINT,
        bow=MINT,
        glasses=True,
        shoes=INK,
    ),
    4: Look(pin='cherries', hair='cherry', eyes='green', cut='tails', main=HONEY, bow=RED, hat='cook hat', ribbon=HONEY),
    5: Look(
        pin='bubbles',
        hairdo='bunches',
        cowlick='spring',
        hair='honey',
        eyes='blue',
        fringe='straight',
        cut='tails',
        main=SKY,
        bow=SKY,
        ribbon=SKY,
        hat='flower',
        hat_band=SKY,
    ),
    6: Look(
        pin='strawberry',
        hairdo='ringlets',
        hair='rose',
        eyes='red',
        fringe='parted',
        cut='long',
        main=RED,
        bow=RED,
        hat='cat ears',
        hat_band=WHITE,
        tail=WHITE,
    ),
    7: Look(pin='dango', hair='mint', eyes='honey', cut='bob', main=LEAF, bow=HONEY, hat='beret', hat_band=LEAF),
    8: Look(
        pin='bean_bun',
        hair='cocoa',
        eyes='violet',
        fringe='straight',
        cut='buns',
        main=PINK,
        bow=PINK,
        shoes=RED,
    ),
    9: Look(
        pin='bee',
        hairdo='braids',
        hair='honey',
        eyes='green',
        fringe='parted',
        cut='long',
        main=MINT,
        bow=HONEY,
        hat='flower',
        hat_band=PINK,
    ),
    10: Look(
        pin='moon',
        hairdo='curtain',
        hair='ink',
        eyes='red',
        fringe='straight',
        cut='long',
        main=COCOA,
        heart=RED,
        bow=RED,
        hat='hair band',
        hat_band=RED,
    ),
    11: Look(
        pin='toffee',
        hairdo='curls',
        cowlick='sprout',
        hair='caramel',
        eyes='blue',
        fringe='parted',
        cut='tails',
        main=SKY,
        bow=RED,
        ribbon=RED,
    ),
    12: Look(pin='osmanthus', cowlick='sprout', hair='lilac', eyes='honey', cut='buns', main=HONEY, bow=LILAC, glasses=True),
    13: Look(
        pin='crown',
        hairdo='flicks',
        cowlick='spring',
        hair='cocoa',
        eyes='brown',
        fringe='parted',
        cut='bob',
        main=COCOA,
        heart=PINK,
        bow=PINK,
        hat='hair band',
        hat_band=WHITE,
    ),
    # the mage in the street, who wears hat 24
    42: Look(
        hair='honey',
        eyes='violet',
        fringe='straight',
        cut='long',
        pin='star',
        outfit='dress',
        top=LILAC,
        main=LILAC,
        sleeves='long',
        bow=HONEY,
        shoes=INK,
    ),
    # the guide, and the nameless visitor
    401: Look(
        hair='rose',
        eyes='violet',
        fringe='straight',
        cut='tails',
        main=LILAC,
        bow=HONEY,
        hat='cream cap',
        hat_band=LILAC,
        ribbon=LILAC,
    ),
    501: Look(
        hair='lilac',
        eyes='red',
        fringe='parted',
        cut='long',
        outfit='dress',
        top=INK,
        main=INK,
        sleeves='long',
        bow=RED,
        hat='wizard hat',
        hat_cloth=INK,
        hat_band=RED,
    ),
}

UNIFORMS = {  # cuts of the staff's uniforms, by skin; the first girl wears the plain one
    2: dict(skirt='long', sleeves='balloon'),
    3: dict(skirt='narrow', apron_cut='long', bodice='waistcoat', sleeves='rolled'),
    4: dict(skirt='pleated', apron_cut='small', bodice='jacket', sleeves='rolled', boots=True),
    5: dict(skirt='shorts', apron_cut='small'),
    6: dict(skirt='tiered', apron_cut='small'),
    7: dict(skirt='narrow', apron_cut='small', bodice='robe', sleeves='wide'),
    8: dict(skirt='breeches', apron_cut='small', bodice='dungarees', sleeves='rolled', boots=True),
    9: dict(skirt='long', wrap='shawl'),
    10: dict(skirt='narrow', bodice='waistcoat', wrap='cape', boots=True),
    11: dict(skirt='balloon', bodice='waistcoat'),
    12: dict(skirt='long', apron_cut='long', bodice='robe', sleeves='long'),
    13: dict(skirt='pleated', apron_cut='small', bodice='tailcoat', sleeves='long', boots=True),
}
SKINS |= {skin: replace(SKINS[skin], **cut) for skin, cut in UNIFORMS.items()}


def awakened(girl):
    """Returns the look of an awakened girl. She no longer hides her cat's ears and tail, and wears her festive
    dress."""
    fur = girl.tail or HAIR[girl.hair]
    lace = HONEY._replace(light=CREAM.light, mid=HONEY.light)
    gold = dict(trim=lace, heart=HONEY, shoes=HONEY)
    sleeves = 'long' if girl.sleeves == 'puff' else girl.sleeves
    return replace(girl, hat='tiara', hat_band=fur, tail=fur, sleeves=sleeves, top=WHITE, **gold)


AWAKENED = 600  # added to the number of a girl's skin once she is awakened
SKINS |= {AWAKENED + skin: awakened(SKINS[skin]) for skin in (6, 10, 13)}

# Several girls with the same name in one restaurant have uniforms of different colours.
ANOTHER = 1000  # added to the skin's number for each further colour; guests have such variants, too
CLOTHS = (PINK, RED), (HONEY,), (MINT, LEAF), (LILAC, SKY)  # colours in the same group look alike from afar


def namesakes(girl):
    others = [cloth for cloth, *alike in CLOTHS if girl.main not in (cloth, *alike)]
    return [replace(girl, main=cloth) for cloth in others[:3]]


NAMESAKES = {
    skin + number * ANOTHER: look
    for skin in SKINS
    if skin % AWAKENED in GIRLS
    for number, look in enumerate(namesakes(SKINS[skin]), 1)
}

# clothes that can be put over any girl's
CLOTHES = {
    1: Look(outfit='dress', skirt='pleated', top=SKY, main=SKY, trim=WHITE, bow=HONEY, socks=WHITE, shoes=INK),  # sailor
    2: Look(skirt='tiered', apron_cut='small', top=RED, main=RED, apron=CREAM, bow=HONEY, sleeves='long', shoes=RED),  # festive
    3: Look(top=WHITE, main=INK, bow=RED, tail=INK, shoes=INK),  # kitten
    4: Look(outfit='hoodie', skirt='shorts', top=LEAF, main=HONEY, sleeves='long', shoes=WHITE),  # day off
    5: Look(main=MINT, apron=WHITE, heart=HONEY, bow=HONEY, shoes=MINT),  # tea party
    6: Look(outfit='dress', top=PINK, main=RED, trim=WHITE, bow=LEAF, shoes=RED),  # strawberry
    7: Look(outfit='dress', skirt='long', top=LILAC, main=INK, trim=CREAM, bow=HONEY, sleeves='long', socks=LILAC, shoes=INK),  # starry night
    8: Look(skirt='long', main=COCOA, apron=PINK, heart=RED, bow=PINK, sleeves='long', socks=CREAM),  # chocolate
}
HATS = {
    1: Look(hat='beret', main=RED),
    2: Look(hat='cat ears', main=INK),
    3: Look(hat='wizard hat', hat_cloth=LILAC, hat_band=HONEY),
    4: Look(hat='cream cap', main=MINT),
    5: Look(hat='flower', hat_band=HONEY),
    6: Look(hat='hair band', hat_band=SKY),
    24: Look(hat='wizard hat', hat_cloth=LILAC, hat_band=PINK),
}
FACES = {1: 'glasses', 2: 'star', 3: 'plaster', 4: 'whiskers', 5: 'hearts', 6: 'cream'}
