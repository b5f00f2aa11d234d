"""The fights' small pictures: heads of foes, weapons, and the girls' skills."""
from groups import Columns, Frame

from drawing.shapes import group
from fights import foes
from fights.bosses import EVERYBODY
from fights.sweets import PICTURES
from palette import HONEY, LEAF, LILAC, LINE, MINT, PINK, RED, SKY, WHITE, WOOD
from shapes import bounds, box_path, oval, patch, put, solid
from weapons import OF_GIRLS

# First action for skills and for ultimate skills in "Skill_work"; the girl's id is added to it.
FIRST_SKILL, FIRST_ULTIMATE = 40, 60
FLAVOURS = (  # colours of each girl's skills, by her id
    (SKY, 'shield'),
    (LILAC, 'Pearl'),
    (MINT, 'Frost'),
    (RED, 'cherries'),
    (SKY, 'Bubble'),
    (PINK, 'Berry'),
    (LEAF, 'Leaf'),
    (WOOD, 'daifuku'),
    (HONEY, 'Honey'),
    (LILAC, 'moon'),
    (PINK, 'Cream'),
    (MINT, 'Petal'),
    (RED, 'Star'),
)


def head(foe, tones):
    """Draws a foe's head like that of a girl: 140 x 140, before a disc."""
    x, y, _ = foe.face
    whole = foe.body(tones) + foes.face(foe, 'cheeky') + put(foe.hat(tones), 0, foe.top)
    size = 0.62 if foe.boss else 0.56
    return (
        '<clipPath id="foe"><path d="M-70,-14 L-70,-72 L70,-72 L70,-14 L55.8,-14 A60,60 0 1 1 -55.8,-14Z"/></clipPath>'
        + oval(0, 8, 60, 60, (HONEY if foe.boss else LILAC).light, 4)
        + f'<g clip-path="url(#foe)">{put(whole, -x * size / 2, 20 - y * size, sx=size)}</g>'
        + f'<path d="M-60,8 A60,60 0 0 0 60,8" fill="none" stroke="{LINE}" stroke-width="4"/>'
    )


def heads(flavour):
    """Returns a frame for each head. Cutting a head into strips leaves only its visible part; a whole picture would
    include the clipped body, and be shown too small."""
    return [Frame([Columns(head(foe, foe.flavours[flavour]), 128)]) for foe in EVERYBODY]


def arms(girl, size):
    """Draws a girl's weapon aslant, or her two weapons crossed, in a square of this size."""

    def centred(weapon, turn):
        _, top, _, bottom = bounds(weapon())
        return put(put(weapon(), 0, -(top + bottom) / 2), turn=turn)

    first, *others = OF_GIRLS[girl]
    drawing = ''.join(centred(other, -36) for other in others if other.__name__ != 'lid') + centred(first, 36)
    return put(drawing, sx=size / 140)


def tile(tones, *marks):
    """Draws the ground of a skill's icon, 104 x 104."""
    return solid(box_path(-46, -46, 46, 46, 14), tones, *marks, shade=0)


def skills():
    """Returns the icons of skills, by their action in "Skill_work"."""
    rays = ''.join(put(patch('M0,0 L-8,-43 L8,-43Z', WHITE.light, 0.55), turn=turn) for turn in range(0, 360, 45))
    for girl, (tones, picture) in enumerate(FLAVOURS):
        yield FIRST_SKILL + girl, tile(tones, oval(0, 0, 36, 36, tones.light)) + arms(girl, 78)
        yield FIRST_ULTIMATE + girl, tile(tones, rays, oval(0, 0, 28, 28, WHITE.light, opacity=0.7)) + group(
            PICTURES[picture], 'scale(1.1)'
        )
