"""The girls as they are seen large. Hair, colours and clothes are those of their small figures; a row here adds what
only shows from near."""
from dataclasses import dataclass, field, replace
from typing import Callable

import trinkets
from drawing.palette import CREAM, HONEY, LILAC, PINK, SKY, WHITE, MINT, LEAF, Tones
from looks import SKINS, Look
from palette import HAIR


@dataclass(frozen=True)
class Girl:
    look: Look
    token: Callable  # what she is named after: on her hair, along her hem, round her pictures
    dessert: str
    backdrop: Tones
    pose: str  # the motion in which her pictures catch her
    hairdo: str = ''  # a variety of her cut
    cowlick: str = ''
    slant: float = 0  # of her eyes; more than 0: the outer corners are higher, and from 6 on she has a little fang
    freckles: bool = False
    ears: bool = False  # the cat shows
    pattern: str = 'tokens'  # of her skirt
    temper: dict = field(default_factory=dict)  # her face at rest


GIRLS = {  # by skin
    skin: Girl(SKINS[skin], *row, **more)
    for skin, row, more in (
        (1, (trinkets.chestnut, 'cake', MINT, 'wave'), dict(pattern='checks')),
        (2, (trinkets.taro_balls, 'pudding', HONEY, 'yum'), dict(hairdo='waves', slant=-7, temper={'EYE_DROOP': 0.8, 'MOUTH_CAT': 1})),
        (3, (trinkets.mint_leaves, 'macaron', SKY, 'explain'), dict(slant=4, pattern='stripes', temper={'EYE_DROOP': 0.3, 'BROW_ANGLE': 0.25})),
        (4, (trinkets.cherries, 'cake', PINK, 'proud'), dict(slant=6, temper={'BROW_ANGLE': 0.45})),
        (5, (trinkets.bubbles, 'icecream', MINT, 'cheer'), dict(hairdo='bunches', cowlick='spring', pattern='dots')),
        (6, (trinkets.strawberry, 'cupcake', PINK, 'paws'), dict(hairdo='ringlets', slant=7, temper={'CHEEK': 0.3, 'BROW_ANGLE': 0.3})),
        (7, (trinkets.dango, 'roll', HONEY, 'think'), dict(slant=-2, pattern='stripes', temper={'EYE_DROOP': 0.55, 'MOUTH_FORM': 0.3})),
        (8, (trinkets.bean_bun, 'donut', HONEY, 'happy'), dict(slant=-4, freckles=True, pattern='dots', temper={'MOUTH_CAT': 1})),
        (9, (trinkets.bee, 'pudding', LEAF, 'love'), dict(hairdo='braids', slant=-7, temper={'BROW_ANGLE': -0.3})),
        (10, (trinkets.moon, 'cookie', LILAC, 'shy'), dict(hairdo='curtain', slant=8, temper={'EYE_DROOP': 0.5, 'MOUTH_FORM': 0.3})),
        (11, (trinkets.toffee, 'donut', PINK, 'wink'), dict(hairdo='curls', cowlick='sprout', freckles=True, pattern='checks')),
        (12, (trinkets.osmanthus, 'roll', SKY, 'talk'), dict(cowlick='sprout', slant=-3, temper={'EYE_DROOP': 0.25})),
        (13, (trinkets.crown, 'cupcake', LILAC, 'welcome'), dict(hairdo='flicks', cowlick='spring', slant=2, temper={'EYE_DROOP': 0.2})),
    )
}  # fmt: skip

ALCHEMIST = Girl(
    replace(SKINS[42], hat='wizard hat', hat_cloth=LILAC, hat_band=PINK), trinkets.star, 'macaron', LILAC, 'explain', pattern='stars'
)


def awakened(girl):
    """She no longer hides the cat, and wears her feast-day dress."""
    fur = girl.look.tail or hair_tones(girl)
    look = replace(girl.look, hat='tiara', tail=fur, trim=HONEY._replace(light=CREAM.light, mid=HONEY.light), sleeves='long', top=WHITE)
    return replace(girl, look=look, ears=True, pattern='stars', pose='cheer' if girl.pose == 'paws' else 'paws')


def hair_tones(girl):
    return HAIR[girl.look.hair]
