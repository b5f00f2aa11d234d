"""The skeleton "Fly": bullets, what they do on arrival, and the effects that a blow calls for by name. Pixels, y up;
a bullet flies to the right. A fighter is 150 high, and nothing that bursts on one is larger, so that the fighter can be
seen. Kinds are FightBullet's `Trajectory`."""
import math

from drawing.palette import COCOA, CREAM, HONEY, LEAF, LILAC, MINT, PINK, SKY, WHITE, WOOD
from effects.flourishes import (
    Bit,
    Pose,
    at,
    burst,
    circle,
    drift,
    during,
    eased,
    gather,
    glow,
    scattered,
    seen,
    several,
    waves,
)
from fights.sweets import FLAVOURS

THRICE = (0.3, 0.55, 0.8)
CHEST = 100  # height above the feet at which bullets fly and burst


def pop(picture, size, colour='#FFFFFF', turn=0, y=0, flat=1):
    """Shows a picture that is there at once, and fades a little later."""
    way = lambda t: Pose(0, y, size * (0.55 + 0.45 * eased(min(1, t * 2.5))), seen(t, 0.02, 0.5), turn, flat)
    return [Bit(picture, way, colour)]


def bullet(picture, tones, size=50, spin=-360):
    def spark(t, i):
        own = (t + i / 3) % 1
        return Pose(-size * (0.5 + 1.6 * own), 14 * scattered(i), 22 * (1 - own), seen(own))

    tail = Bit('tail', lambda t: Pose(-size * 1.05, 0, size * 2.4, 1, 0, 0.9), tones.mid)
    return [tail, *several('glint', 3, spark), Bit(picture, lambda t: Pose(0, 0, size, 1, spin * t))]


def splash(picture, tones, size=84, count=5):
    blot = pop('splash', size, tones.light if tones is COCOA else tones.mid) + pop('glint', size / 2)
    return blot + burst(picture, count, size * 0.8, 0, 16 + size / 8)


def falling(picture, size, lands, x=0, y=0, start=620):
    """Lets a picture fall from the sky until the phase `lands`. There it is squashed and fades."""

    def way(t):
        if t <= lands:
            left = 1 - (t / lands) ** 2
            return Pose(x - 0.2 * start * left, y + size * 0.4 + start * left, size, min(1, 6 * t / lands))
        after = (t - lands) / (1 - lands)
        squash = 0.3 * math.sin(math.pi * min(1, after * 2))
        return Pose(
            x, y + size * 0.4 * (1 - squash), size * (1 + squash), min(1, 2 - 2 * after), 0, (1 - squash) / (1 + squash)
        )

    return [Bit(picture, way)]


def drop(picture, tones):
    """Describes bullets of kind 0, which fall on the target. The game books the damage after half a second."""
    lands = 13 / 24
    shade = Bit('shade', lambda t: Pose(0, 0, 150 * min(1, t / lands), seen(t), 0, 0.3))
    return 0.92, [
        shade,
        *during(lands, 1, waves(tones, 330, flat=0.3) + burst('puff', 6, 130, 20, 56, 0.25)),
        *falling(picture, 136, lands, y=30),
    ]


def wave_of(picture, tones):
    """Describes bullets of kind 6, which are a wave."""

    def crest(t, i):
        size = (230 - 50 * i) * (0.5 + 0.5 * eased(min(1, 3 * t))) * (1 + 0.05 * math.sin(18 * t + i))
        return Pose(-75 * i, size * 0.44 - CHEST, size, 0.9 * seen(t, 0.08, 0.2))

    foam = at((-30, 0), drift(picture, 8, 100, -90, 110, 38))
    return 1.1, several('crest', 3, crest, tones.mid)[::-1] + foam


def burst_of(picture, tones):
    """Describes bullets of kind 8, which burst at once."""
    return 0.7, waves(tones, 480, -CHEST, 0.3) + splash(picture, tones, 150, 8), [(0.12, 'Hit')]


def cling(picture, tones):
    """Describes bullets of kind 10, which cling to the target and hurt it three times."""
    pulses = [bit for phase in THRICE for bit in during(phase - 0.04, phase + 0.2, pop('splash', 96, tones.light))]
    rings = circle(picture, 5, 84, 34, 36) + circle(picture, 5, 72, -44, 30)
    return 1.5, glow(tones, 240) + pulses + rings, [(phase, 'Hit') for phase in THRICE]


def rain(picture, tones):
    """Describes bullets of kind 14: three showers of five."""
    bits = glow(tones, 600, 0, 0.28) + [Bit('ring', lambda t: Pose(0, 0, 570, seen(t), 0, 0.28), tones.mid)]
    for shower, phase in enumerate(THRICE):
        for i in range(5):
            x, y = (i - 2) * 96 + 34 * scattered(shower + i), 44 * scattered(shower * 5 + i * 2)
            late = (i * 2 % 3 - 1) / 24
            bits += during(
                phase - 0.25 + late, phase + 0.15 + late, falling(picture, 86 + 14 * scattered(i), 0.62, x, y, 520)
            )
    return 1.6, bits, [(phase, 'Hit') for phase in THRICE]


def slash(turn, begin):
    return during(begin, 1, pop('slash', 112, turn=turn))


def pictured(make, prefix, **tones):
    """Describes the bullets of each flavour. Soda is shown by bubbles, and cookies by large crumbs."""
    picture = lambda name: {'Soda': 'Bubble', 'Cookie': 'Crumb', 'Pudding': 'pudding'}.get(name, name)
    return [(f'{prefix}_{name}', *make(picture(name), tone)) for name, tone in tones.items()]


# name, seconds, pictures, events. A skill asks for the first three by their number.
ACTIONS = [
    *pictured(drop, 'Drop', Pudding=HONEY, Star=HONEY, Cookie=WOOD),
    *((f'Bullet_{name}', 0.5, bullet(name, tones)) for name, (_, tones) in FLAVOURS.items()),
    ('Bullet_Cake', 0.8, bullet('cake', PINK, 92)),
    *((f'Hit_{name}', 0.36, splash(name, tones)) for name, (_, tones) in FLAVOURS.items()),
    ('Hit_Bonk', 0.36, pop('bang', 112) + burst('star', 4, 72, 0, 24)),
    ('Hit_Slash', 0.32, slash(0, 0) + slash(80, 0.2) + burst('glint', 4, 62, 0, 24)),
    *pictured(wave_of, 'Wave', Soda=SKY, Cream=CREAM, Petal=HONEY),
    *pictured(burst_of, 'Burst', Cream=CREAM, Jelly=MINT, Choco=COCOA, Pearl=LILAC),
    *pictured(cling, 'Cling', Honey=HONEY, Petal=HONEY),
    *pictured(rain, 'Rain', Berry=PINK, Frost=SKY, Star=HONEY, Cookie=HONEY, Choco=LILAC),
    # effects at a fighter's feet; the fighter is 150 high here
    ('Skill2', 0.4, waves(LILAC, 170, count=1) + burst('puff', 6, 40, 70, 60, 1.4) + burst('glint', 5, 80, 70, 24)),
    ('Heal', 0.9, glow(LEAF, 130, 70, 1.4) + waves(LEAF, 160, flat=0.35) + drift('plus', 6, 46, 20, 170, 26)),
    ('Guard', 0.8, pop('dome', 190, SKY.mid, y=76) + pop('shield', 70, y=84) + burst('glint', 6, 96, 76, 22)),
    ('Hex', 0.8, glow(LILAC, 170, 70) + gather('swirl', 6, 96, 70, 34) + waves(LILAC, 170, flat=0.35)),
    ('Quake', 0.6, waves(WHITE, 340, flat=0.3) + burst('puff', 8, 120, 10, 50, 0.25) + burst('star', 5, 100, 60, 26)),
]
