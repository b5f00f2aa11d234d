"""The skeleton "Buff": what shows on a fighter for as long as a buff lasts. Pixels, y up, from the feet of somebody
150 high. Each kind has a place of its own, so that several can be told apart."""
import math

from drawing.palette import HONEY, MINT, SKY
from effects.flourishes import Bit, Pose, at, circle, drift, glow, sign, twinkle

CROWN = 140
ATTACK, DEFENCE, SPEED, BAN = (-56, 104), (56, 104), (-56, 56), (56, 56)


def still(picture, y, size, flat=1, colour='#FFFFFF', breath=0):
    return [Bit(picture, lambda t: Pose(0, y, size * (1 + breath * math.sin(2 * math.pi * t)), 1, 0, flat), colour)]


def changed(place, picture, way):
    def arrow(t):
        return Pose(14, (t - 0.5) * (14 if way == 'up' else -14) - 4, 21, min(1, 4 * math.sin(math.pi * t)))

    return at(place, still(picture, 0, 30) + [Bit(way, arrow)])


def banned(picture):
    return at(BAN, still(picture, 0, 26) + still('ban', 0, 36, breath=0.06))


def frozen(picture):
    return still(picture, 78, 172) + twinkle(3, 62, 86, 22)


def hopping(picture, y):
    def way(t):
        air = abs(math.sin(math.pi * t))
        return Pose(0, y + 26 * air, 130, 1, 0, 0.92 + 0.12 * air)

    return [Bit(picture, way)]


# name, seconds, pictures. Every fighter starts with the fifth, unseen.
ACTIONS = [
    ('Buff_20', 1.6, frozen('ice')),
    ('Buff_21', 0.6, still('shade', 0, 100, 0.3) + hopping('cupcake', 52) + hopping('sulk', 60)),
    ('Buff_22', 1.6, frozen('deep_ice') + circle('Frost', 3, 80, 24, 28, endless=True)),
    ('Buff_Stun', 0.9, circle('star', 4, 42, CROWN, 24, endless=True)),
    ('Buff_Confused', 1.3, circle('question', 3, 40, CROWN, 28, endless=True)),
    ('Buff_Sleep', 1.8, at((34, 0), drift('zed', 3, 14, 110, 176, 28, True))),
    ('Buff_Charmed', 1.3, circle('love', 4, 42, CROWN, 24, endless=True)),
    ('Buff_Immune', 1.2, still('dome', 74, 186, colour=HONEY.mid, breath=0.02) + twinkle(4, 80, 74, 22)),
    (
        'Buff_Shield',
        1.6,
        still('dome', 74, 176, colour=SKY.mid, breath=0.02) + circle('shield', 2, 80, 56, 26, endless=True),
    ),
    ('Buff_Taunted', 0.5, at((-36, 0), still('temper', CROWN - 8, 32, breath=0.16))),
    ('Buff_Held', 1.2, still('syrup', 24, 112, 0.8, breath=0.03)),
    ('Buff_Cracked', 1.0, at(DEFENCE, sign('shield', 0, 32, 8, True) + sign('crack', 0, 30, 8, True))),
    ('Buff_Burn', 0.7, drift('flame', 6, 40, 10, 96, 30, True)),
    ('Buff_Sour', 1.4, drift('sour', 6, 44, 40, 150, 17, True)),
    ('Buff_Regen', 1.5, glow(MINT, 120, 0, 0.35, endless=True) + drift('plus', 4, 46, 10, 120, 18, True)),
    ('Buff_Energy', 1.3, glow(SKY, 120, 0, 0.35, endless=True) + drift('energy', 3, 46, 10, 120, 24, True)),
    ('Buff_AttackUp', 0.9, changed(ATTACK, 'blades', 'up')),
    ('Buff_AttackDown', 0.9, changed(ATTACK, 'blades', 'down')),
    ('Buff_DefenceUp', 0.9, changed(DEFENCE, 'shield', 'up')),
    ('Buff_DefenceDown', 0.9, changed(DEFENCE, 'shield', 'down')),
    ('Buff_Haste', 0.6, changed(SPEED, 'shoe', 'up')),
    ('Buff_Slow', 1.5, changed(SPEED, 'shoe', 'down')),
    ('Buff_Silence', 1.0, banned('note')),
    ('Buff_Disarmed', 1.0, banned('blades')),
    ('Buff_Thorns', 2.0, circle('thorn', 6, 62, 36, 30, endless=True)),
]
