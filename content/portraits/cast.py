"""The girls as they are seen large. Hair, colours and clothes are those of their small figures; a row here adds what
only shows from near."""
from dataclasses import dataclass, field, replace

import acting
import looks
import trinkets
from drawing.palette import HONEY, LILAC, PINK, SKY, MINT, LEAF, Tones
from looks import SKINS, Look
from rig import HEIGHT, PARAMS


@dataclass(frozen=True)
class Girl:
    look: Look
    dessert: str
    backdrop: Tones
    pose: str  # the motion in which pictures show her
    stance: str = 'ready'
    height: int = HEIGHT  # height in centimetres, as in Staff.tsv
    # Slant of the eyes. Above 0 the outer corners are higher; from 6 on the girl also has a little fang.
    slant: float = 0
    eye: tuple = (1, 1)  # width and height of the part of the eyes that the lids leave open
    brow: str = 'soft'
    freckles: bool = False
    ears: bool = False  # whether her cat's ears are seen
    pattern: str = 'tokens'  # pattern of the skirt
    temper: dict = field(default_factory=dict)  # parameters of her face at rest

    def at_rest(self):
        """Returns the girl's parameters at rest. Her hands aren't parameters: they stay loose."""
        values = acting.STANCES[self.stance] | self.temper | {'HEIGHT': self.height}
        return {name: value for name, value in values.items() if name in PARAMS}

    def token(self):
        """Draws what the girl is named after. It is shown on her hair, along her hem and round her pictures."""
        return getattr(trinkets, self.look.pin)()


GIRLS = {  # by skin
    skin: Girl(SKINS[skin], *row, **more)
    for skin, row, more in (
        (1, ('cake', MINT, 'wave', 'ready', 152), dict(pattern='checks', eye=(1, 1.05), brow='short', temper={'BROW_ANGLE': -0.4})),
        (2, ('pudding', HONEY, 'yum', 'drowsy', 158), dict(slant=-7, eye=(1.04, 0.9), temper={'EYE_DROOP': 0.9, 'MOUTH_CAT': 1})),
        (3, ('macaron', SKY, 'explain', 'waiter', 156), dict(slant=4, pattern='stripes', eye=(1, 0.9), brow='straight', temper={'EYE_DROOP': 0.3, 'BROW_ANGLE': 0.25, 'MOUTH_FORM': 0.3})),
        (4, ('cake', PINK, 'proud', 'champion', 154), dict(slant=7, brow='thick', temper={'BROW_ANGLE': 0.6})),
        (5, ('icecream', MINT, 'cheer', 'runner', 150), dict(pattern='dots', eye=(0.96, 1.08), brow='short', temper={'BROW_Y': 0.6})),
        (6, ('cupcake', PINK, 'paws', 'princess', 157), dict(slant=9, brow='arched', temper={'CHEEK': 0.3, 'BROW_ANGLE': 0.3})),
        (7, ('roll', HONEY, 'think', 'quiet', 159), dict(slant=-2, pattern='stripes', eye=(1, 0.88), brow='straight', temper={'EYE_DROOP': 0.55, 'MOUTH_FORM': 0.3})),
        (8, ('donut', HONEY, 'show dress', 'sturdy', 149), dict(slant=-4, freckles=True, pattern='dots', eye=(0.9, 0.94), brow='thick', temper={'MOUTH_CAT': 1})),
        (9, ('pudding', LEAF, 'hum', 'asking', 160), dict(slant=-8, brow='arched', temper={'BROW_ANGLE': -0.4})),
        (10, ('cookie', LILAC, 'shy', 'crossed', 161), dict(slant=10, eye=(1.04, 0.86), brow='straight', temper={'EYE_DROOP': 0.5, 'MOUTH_FORM': 0.3, 'BROW_ANGLE': 0.4})),
        (11, ('donut', PINK, 'wink', 'gossip', 148), dict(freckles=True, pattern='checks', eye=(1, 1.06), temper={'BROW_Y': 0.5})),
        (12, ('roll', SKY, 'talk', 'teacher', 155), dict(slant=-3, eye=(0.96, 0.88), brow='thick', temper={'EYE_DROOP': 0.25, 'BROW_ANGLE': 0.2})),
        (13, ('cupcake', LILAC, 'welcome', 'oops', 165), dict(slant=2, brow='arched', eye=(1, 0.95), temper={'EYE_DROOP': 0.2})),
    )
}  # fmt: skip

ALCHEMIST = Girl(
    replace(SKINS[42], hat='wizard hat', hat_cloth=LILAC, hat_band=PINK), 'macaron', LILAC, 'explain', pattern='stars'
)


def awakened(girl):
    return replace(girl, look=looks.awakened(girl.look), ears=True, pattern='stars', pose='cheer' if girl.pose == 'paws' else 'paws')
