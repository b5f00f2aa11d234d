"""The girls as they are seen large. Hair, colours and clothes are those of their small figures; a row here adds what
only shows from near."""
from dataclasses import dataclass, field, replace

import looks
import trinkets
from drawing.palette import HONEY, LILAC, PINK, SKY, MINT, LEAF, Tones
from looks import SKINS, Look


@dataclass(frozen=True)
class Girl:
    look: Look
    dessert: str
    backdrop: Tones
    pose: str  # the motion in which her pictures catch her
    slant: float = 0  # of her eyes; more than 0: the outer corners are higher, and from 6 on she has a little fang
    freckles: bool = False
    ears: bool = False  # the cat shows
    pattern: str = 'tokens'  # of her skirt
    temper: dict = field(default_factory=dict)  # her face at rest

    def token(self):
        """What she is named after: on her hair, along her hem, round her pictures."""
        return getattr(trinkets, self.look.pin)()


GIRLS = {  # by skin
    skin: Girl(SKINS[skin], *row, **more)
    for skin, row, more in (
        (1, ('cake', MINT, 'wave'), dict(pattern='checks')),
        (2, ('pudding', HONEY, 'yum'), dict(slant=-7, temper={'EYE_DROOP': 0.8, 'MOUTH_CAT': 1})),
        (3, ('macaron', SKY, 'explain'), dict(slant=4, pattern='stripes', temper={'EYE_DROOP': 0.3, 'BROW_ANGLE': 0.25})),
        (4, ('cake', PINK, 'proud'), dict(slant=6, temper={'BROW_ANGLE': 0.45})),
        (5, ('icecream', MINT, 'cheer'), dict(pattern='dots')),
        (6, ('cupcake', PINK, 'paws'), dict(slant=7, temper={'CHEEK': 0.3, 'BROW_ANGLE': 0.3})),
        (7, ('roll', HONEY, 'think'), dict(slant=-2, pattern='stripes', temper={'EYE_DROOP': 0.55, 'MOUTH_FORM': 0.3})),
        (8, ('donut', HONEY, 'happy'), dict(slant=-4, freckles=True, pattern='dots', temper={'MOUTH_CAT': 1})),
        (9, ('pudding', LEAF, 'love'), dict(slant=-7, temper={'BROW_ANGLE': -0.3})),
        (10, ('cookie', LILAC, 'shy'), dict(slant=8, temper={'EYE_DROOP': 0.5, 'MOUTH_FORM': 0.3})),
        (11, ('donut', PINK, 'wink'), dict(freckles=True, pattern='checks')),
        (12, ('roll', SKY, 'talk'), dict(slant=-3, temper={'EYE_DROOP': 0.25})),
        (13, ('cupcake', LILAC, 'welcome'), dict(slant=2, temper={'EYE_DROOP': 0.2})),
    )
}  # fmt: skip

ALCHEMIST = Girl(
    replace(SKINS[42], hat='wizard hat', hat_cloth=LILAC, hat_band=PINK), 'macaron', LILAC, 'explain', pattern='stars'
)


def awakened(girl):
    return replace(girl, look=looks.awakened(girl.look), ears=True, pattern='stars', pose='cheer' if girl.pose == 'paws' else 'paws')
