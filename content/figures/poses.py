"""What the figures do. The game asks for actions by number; the names say what is seen.

A motion is a function from the phase of the play, 0 to 1, to a pose. Angles are degrees clockwise: positive swings a
hanging limb to the left, where she looks. Arms and legs have two, the lower one counts from the upper one. In the
picture L is the left side. The figure seen from behind does the same with her arms changed over.
"""
import math
from dataclasses import dataclass, field
from typing import Callable, Dict

REST = dict(
    L_arm=(14, -6),
    R_arm=(-14, 6),
    L_leg=(2, 0),
    R_leg=(-2, 0),
    hip=(0, 0),
    rise=0,
    lean=0,
    head=0,
    skirt=0,
    hair=0,
    narrow=0,
    sign=(0, 0),
)
SEAT = 30  # a seat is this much lower than the hip of someone who stands


def wave(phase, size, times=1, shift=0):
    return size * math.sin(2 * math.pi * (times * phase + shift))


def bump(phase, start, end):
    """0, up to 1 in the middle, and back."""
    return math.sin(math.pi * (phase - start) / (end - start)) ** 2 if start < phase < end else 0


def ease(x):
    x = min(1, max(0, x))
    return x * x * (3 - 2 * x)


def hold(phase, start, rise, end, fall=None):
    """Rises from 0 to 1, stays, and falls again."""
    return ease((phase - start) / rise) * (1 - ease((phase - end) / (fall or rise)))


def blend(a, b, share):
    return tuple(x + (y - x) * share for x, y in zip(a, b))


def pose(changes=None, **parts):
    """Rest, with these parts; `changes` win over them."""
    return {**REST, **parts, **(changes or {})}


# ---- standing


def stand(t, **parts):
    return pose(
        parts,
        rise=wave(t, 1.3),
        head=wave(t, 1.2, shift=0.2),
        hair=wave(t, 0.9, shift=0.05),
        skirt=wave(t, 0.7),
        L_arm=(14 + wave(t, 1.6), -6),
        R_arm=(-14 - wave(t, 1.6), 6),
    )


PLATE_ARM = (-52, -122)


def carry(t):
    return stand(
        t, R_arm=(PLATE_ARM[0] + wave(t, 1), PLATE_ARM[1]), L_arm=(12 + wave(t, 1.5), -8), head=-2 + wave(t, 1)
    )


def leaflets(t):
    return stand(t, L_arm=(34 + wave(t, 2), 52))


def hand_out(t):
    give = hold(t, 0.15, 0.25, 0.65, 0.3)
    return stand(t, L_arm=blend((34, 52), (62, 24), give), lean=-4 * give, head=-3 * give)


def cook(t):
    flick, flight = bump(t, 0.05, 0.4), bump(t, 0.15, 0.8)
    return stand(
        t,
        L_arm=(38 + 10 * flick, 22 + 8 * flick),
        R_arm=(-34, 62 + wave(t, 5)),
        rise=wave(t, 1.5, 2),
        head=4 - 4 * flight,
        sign=(-150, -186 + 52 * flight),
    )


def greet(t):
    return stand(t, R_arm=(-112, -34 + wave(t, 20, 2)), head=-5 + wave(t, 2), rise=wave(t, 1.5, 2))


def answer(t):
    up = hold(t, 0.05, 0.2, 0.75)
    return stand(t, R_arm=blend((-14, 6), (-148, -18), up), head=-4 * up, hip=(0, 5 * bump(t, 0.1, 0.4)))


def note(t):
    return stand(t, L_arm=(28, 64), R_arm=(-22, 88 + wave(t, 6, 4)), head=6)


def wipe(t):
    return stand(t, L_arm=(46 + wave(t, 16, 2), 14), R_arm=(-16, 34), lean=-8, head=4 + wave(t, 2, 2))


def take(t):
    reach = hold(t, 0, 0.35, 0.6, 0.4)
    return stand(t, L_arm=blend((14, -6), (58, 22), reach), R_arm=blend((-14, 6), (22, 60), reach), lean=-6 * reach)


def put_down(t):
    reach = hold(t, 0.1, 0.35, 0.6, 0.35)
    return stand(t, R_arm=blend(PLATE_ARM, (20, 62), reach), L_arm=blend((12, -8), (48, 20), reach), lean=-7 * reach)


def startled(t):
    jump = bump(t, 0, 0.35)
    return stand(
        t, hip=(0, 12 * jump), L_arm=(52 + 20 * jump, 74), R_arm=(-52 - 20 * jump, -74), head=-3, hair=4 * jump
    )


def patted(t):
    return stand(t, head=wave(t, 5), L_arm=(18, -40), R_arm=(-18, 40), rise=-1 + wave(t, 1.5, 2))


def floating(t):
    return wave(t, 4), 14 * t  # a sign over her head


def in_love(t):
    return stand(
        t, L_arm=(20, -92), R_arm=(-20, 92), head=wave(t, 5), lean=wave(t, 3), rise=wave(t, 2, 2), sign=floating(t)
    )


def cheer(t):
    return stand(
        t,
        L_arm=(142 + wave(t, 10, 2), 14),
        R_arm=(-142 - wave(t, 10, 2), -14),
        hip=(0, 7 * abs(wave(t, 1))),
        skirt=wave(t, 3, 2),
    )


def cast(t):
    up = hold(t, 0.05, 0.25, 0.75)
    return stand(
        t,
        L_arm=blend((14, -6), (124, 24), up),
        R_arm=blend((-14, 6), (-60, -60), up),
        hip=(0, 5 * bump(t, 0.2, 0.5)),
        hair=3 * up,
        skirt=3 * up,
    )


def pull(t):
    return stand(
        t, L_arm=(62 + wave(t, 7), 14), R_arm=(44 + wave(t, 7), 22), lean=9 + wave(t, 3), L_leg=(12, -6), R_leg=(-14, 0)
    )


def dance(t):
    return stand(
        t,
        L_arm=(80 + wave(t, 44), 40),
        R_arm=(-80 + wave(t, 44), -40),
        lean=wave(t, 5),
        hip=(wave(t, 5), 0),
        head=wave(t, -5),
        L_leg=(6 + wave(t, 9), -5),
        R_leg=(-6 + wave(t, 9), 0),
        skirt=wave(t, 7, 1, 0.2),
        rise=wave(t, 2, 2),
    )


def sip(t, out=16):
    up = hold(t, 0.15, 0.2, 0.6)
    return stand(t, L_arm=blend((out + 8, -70), (38, -138), up), head=5 * up)


def nibble(t):
    return stand(t, R_arm=(-20, 66), L_arm=blend((26, -60), (36, -136), hold(t, 0.2, 0.2, 0.6)), head=wave(t, 2))


def strum(t):
    return stand(t, L_arm=(44, -88), R_arm=(-32, 70 + wave(t, 14, 4)), head=wave(t, 5, 2), lean=wave(t, 2))


def stretch(t):
    up = hold(t, 0.05, 0.3, 0.65)
    return stand(
        t,
        L_arm=blend((14, -6), (160, 16), up),
        R_arm=blend((-14, 6), (-160, -16), up),
        rise=3 * up,
        head=-4 * up,
        lean=3 * up,
    )


def look_round(t):
    return stand(t, head=wave(t, 7), lean=wave(t, 2), L_arm=(24, -100), R_arm=(-14, 6))


def drowsy(t):
    return stand(
        t,
        head=8 + 5 * bump(t, 0.2, 0.8),
        lean=-2 - 2 * bump(t, 0.2, 0.8),
        L_arm=(6, -4),
        R_arm=(-6, 4),
        rise=-3,
        sign=floating(t),
    )


def bow_low(t):
    down = hold(t, 0.1, 0.25, 0.65)
    return stand(
        t,
        rise=-12 * down,
        lean=-6 * down,
        head=-9 * down,
        L_arm=blend((14, -6), (6, -34), down),
        R_arm=blend((-14, 6), (8, 34), down),
    )


def lifted(t):
    return pose(
        hip=(0, 18),
        L_arm=(118, 40 + wave(t, 10, 2)),
        R_arm=(-118, -40 - wave(t, 10, 2)),
        L_leg=(8 + wave(t, 14), -14),
        R_leg=(-8 + wave(t, -14), -14),
        skirt=wave(t, 4),
        hair=wave(t, 2, 1, 0.2),
        head=wave(t, 3),
    )


def landed(t):
    crouch = 1 - hold(t, 0.1, 0.5, 2)
    return pose(
        hip=(0, -8 * crouch),
        L_arm=(14 + 50 * crouch, -6),
        R_arm=(-14 - 50 * crouch, 6),
        L_leg=(2 + 10 * crouch, -16 * crouch),
        R_leg=(-2 - 8 * crouch, 14 * crouch),
        head=-4 * crouch,
        skirt=0,
    )


# ---- on her way


def step(t, stride, **parts):
    """Legs swing close to each other, the knee bends while the leg comes forward; hip, skirt and hair follow."""
    left, right = wave(t, stride), wave(t, -stride)
    bend = lambda shift: -stride * 1.5 * max(0, wave(t, 1, 1, shift))
    spread = abs(wave(t, 1))
    arm = wave(t, -stride * 0.75)
    return pose(
        parts,
        L_leg=(left + 2, bend(0.25)),
        R_leg=(right + 2, bend(0.75)),
        L_arm=(stride * 0.85 + arm, -4),
        R_arm=(-stride * 0.85 - arm, 4),
        hip=(0, stride * (0.1 - 0.2 * spread**2)),
        lean=-stride * 0.09,
        head=wave(t, 1.4, 2),
        skirt=wave(t, stride * 0.16, 1, 0.1),
        hair=wave(t, stride * 0.07, 2, 0.3),
        narrow=6,
    )


def walk(t):
    return step(t, 21)


def run(t):
    return step(t, 36, lean=-8, L_arm=(wave(t, -44), 62), R_arm=(wave(t, 44), 62))


def carry_walk(t, stride=19):
    return step(t, stride, R_arm=(PLATE_ARM[0] + wave(t, 1.5, 2), PLATE_ARM[1]), lean=-1)


def leaflet_walk(t):
    return step(t, 19, L_arm=(34 + wave(t, 3, 2), 52))


def crisps_walk(t):
    return step(t, 18, R_arm=(-20, 66), L_arm=blend((26, -60), (36, -136), hold(t, 0.2, 0.2, 0.6)))


def umbrella_walk(t):
    return step(t, 19, R_arm=(-24 + wave(t, 1.5, 2), 128))


# ---- seated


def sit(t, **parts):
    return pose(
        parts,
        hip=(0, -SEAT),
        L_leg=(6 + wave(t, 2), 0),
        R_leg=(2 - wave(t, 2), 0),
        L_arm=(-8, -24),
        R_arm=(8, 24),
        rise=wave(t, 1.2),
        head=wave(t, 2, shift=0.2),
        hair=wave(t, 0.7),
    )


def sit_call(t):
    return sit(t, R_arm=(-140, -20 + wave(t, 18, 2)), head=-4)


def sit_order(t):
    return sit(t, L_arm=(40 + wave(t, 4, 2), 52), head=4)


def sit_happy(t):
    return sit(
        t, L_arm=(24, -118 + wave(t, 8, 2)), R_arm=(-24, 118 - wave(t, 8, 2)), rise=2 * abs(wave(t, 1)), head=wave(t, 5)
    )


def sit_eat(t):
    up = bump(t, 0.1, 0.75)
    return sit(t, L_arm=blend((34, -40), (40, -132), up), R_arm=(4, 30), head=4 - 4 * up)


def sit_drink(t):
    return sit(t, L_arm=blend((26, -60), (36, -136), hold(t, 0.1, 0.25, 0.6)), head=6 * hold(t, 0.1, 0.25, 0.6))


def sit_wipe(t):
    return sit(t, L_arm=(36, -136 + wave(t, 7, 3)), head=wave(t, 2, 3))


def sit_lean(t):
    return sit(t, lean=5, head=4 + wave(t, 1.5), L_arm=(22, -18), R_arm=(-22, 18), rise=wave(t, 1.6))


def sit_shake(t):
    return sit(
        t, lean=5 + wave(t, 0.8, 8), head=3 + wave(t, 1.5, 4), L_arm=(22, -18), R_arm=(-22, 18), rise=wave(t, 1, 8)
    )


def sit_hands(t):
    return sit(t, L_arm=(26, 34 + wave(t, 7, 4)), R_arm=(4, 62 - wave(t, 7, 4)), head=3 + wave(t, 1.5))


def sit_read(t):
    return sit(t, L_arm=(22, -46), R_arm=(-22, 46), head=6 + wave(t, 1.5))


def sit_sleep(t):
    return sit(t, head=13 + wave(t, 2), lean=-2 + wave(t, 0.8), rise=wave(t, 2), sign=floating(t))


# ---- the numbers


@dataclass
class Action:
    name: str
    time: float
    motion: Callable
    tools: Dict[str, str] = field(default_factory=dict)  # hand (or "sign", over her head): what is seen there
    mouth: str = ''
    asleep: bool = False

    @property
    def seated(self):
        return self.motion.__name__.startswith('sit')


def action(name, time, motion, mouth='', asleep=False, **tools):
    return Action(name, time, motion, tools, mouth, asleep)


STAND = action('stand', 3.2, stand)
COUNT = 152
ACTIONS = {
    0: STAND,
    1: action('walk', 0.96, walk),
    2: action('leaflets', 2.6, leaflets, L='leaflets'),
    3: action('leaflets walk', 0.96, leaflet_walk, L='leaflets'),
    4: action('carry walk', 0.96, carry_walk),
    5: action('take dish', 0.8, take),
    6: action('startled', 0.9, startled, 'o'),
    7: action('put dish', 0.8, put_down),
    8: action('note', 1.6, note, L='notebook'),
    9: action('wipe table', 1.4, wipe, L='cloth'),
    10: action('answer', 1.1, answer, 'open'),
    11: action('hand out', 1.4, hand_out, 'open', L='leaflets'),
    12: action('cook', 1.3, cook, L='pan', sign='pancake'),
    14: action('patted', 1.4, patted, 'cat'),
    15: action('take order', 1.6, note, L='notebook'),
    16: action('in love', 1.6, in_love, 'open', sign='heart'),
    17: action('sit', 3, sit),
    18: action('sit look round', 1.2, sit_order),
    19: action('sit call', 1.2, sit_call, 'open'),
    21: action('sit order', 1.6, sit_order, 'open', L='notebook'),
    22: action('sit happy', 1.2, sit_happy, 'open'),
    23: action('eat', 1.4, sit_eat, 'bite', L='fork'),
    24: action('drink', 2, sit_drink, L='cup'),
    25: action('wipe mouth', 1.2, sit_wipe, L='cloth'),
    27: action('skill', 1.4, cast, 'open'),
    28: action('pull', 1.2, pull, 'open'),
    29: action('massage begins', 1, sit_lean),
    30: action('massage', 1.6, sit_shake, 'cat', asleep=True),
    31: action('massage ends', 1, sit_lean),
    32: action('treadmill begins', 1, walk),
    33: action('treadmill', 0.7, run, 'open'),
    34: action('treadmill ends', 1, walk),
    35: action('counter begins', 1, take),
    36: action('counter', 1.4, wipe, L='cloth'),
    37: action('counter ends', 1, take),
    38: action('dance begins', 1, stretch),
    39: action('dance', 1.2, dance, 'open'),
    40: action('dance ends', 1.2, cheer, 'open'),
    41: action('coffee begins', 1, sit),
    42: action('coffee', 2.4, sit_drink, L='cup'),
    43: action('coffee ends', 1, sit),
    44: action('coffee begins, half', 1, sit),
    45: action('coffee, half', 2.4, sit_drink, L='cup'),
    46: action('coffee ends, half', 1, sit),
    47: action('desk begins', 1, sit),
    48: action('desk', 2.4, sit_read, L='book'),
    49: action('desk ends', 1, sit),
    50: action('sofa begins', 1, sit_lean),
    51: action('sofa', 3, sit_lean),
    52: action('sofa ends', 1, sit_lean),
    54: action('drinks cabinet', 2.4, sip, L='cup'),
    55: action('television begins', 3.2, sit_lean),
    56: action('television', 2.4, sit_happy, 'open'),
    57: action('television ends', 3, sit_lean),
    58: action('computer begins', 1, sit),
    59: action('computer', 1.6, sit_hands),
    60: action('computer ends', 1, sit),
    61: action('computer begins, half', 1, sit),
    62: action('computer, half', 1.6, sit_hands),
    63: action('computer ends, half', 1, sit),
    64: action('bed begins', 1, sit_lean),
    65: action('sleep', 3.2, sit_sleep, 'small', asleep=True, sign='z'),
    66: action('bed ends', 1, sit_lean),
    67: action('guitar begins', 1, stand),
    68: action('guitar', 1.6, strum, 'open'),
    69: action('guitar ends', 1.2, bow_low),
    70: action('arcade begins', 1, stand),
    71: action('arcade', 1.4, note, 'open'),
    72: action('arcade ends', 1.2, cheer, 'open'),
    73: action('ride', 2, sit_hands),
    83: action('eat greedily', 0.7, sit_eat, 'open', L='fork'),
    84: action('drink greedily', 0.9, sit_drink, L='cup'),
    85: action('run', 0.62, run, 'open'),
    86: action('carry run', 0.66, lambda t: carry_walk(t, 30), 'open'),
    87: action('sit and wait', 2.4, sit_order),
    88: action('potion', 1.8, sip, L='cup'),
    89: action('stretch', 2.4, stretch, 'open'),
    90: action('leaflets cheer', 1.6, cheer, 'open'),
    91: action('greet', 1.3, greet, 'open'),
    93: action('carry', 2.8, carry),
    94: action('view begins', 1.2, look_round),
    95: action('view', 3.2, look_round),
    96: action('view ends', 1.2, look_round),
    97: action('snack cabinet', 2.4, nibble, R='crisps'),
    98: action('crisps', 2.4, nibble, R='crisps'),
    99: action('eat crisps', 1.6, nibble, 'bite', R='crisps'),
    100: action('crisps walk', 1.04, crisps_walk, R='crisps'),
    101: action('crisps all gone', 1.4, answer, 'open'),
    102: action('stretch upstairs', 2.4, stretch, 'open'),
    103: action('look round upstairs', 3, look_round),
    104: action('game begins, seated', 1, sit),
    105: action('game, seated', 1.4, sit_hands, 'open', L='controller'),
    107: action('game ends, seated', 1, sit_happy, 'open'),
    108: action('sofa book begins', 1, sit),
    109: action('sofa book', 2.8, sit_read, L='book'),
    110: action('sofa book ends', 1, sit),
    111: action('game begins', 1, sit),
    112: action('game', 1.4, sit_hands, 'open', L='controller'),
    113: action('game ends', 1.2, sit_happy, 'open'),
    114: action('sofa nap begins', 1, sit_lean),
    115: action('sofa nap', 3.2, sit_sleep, asleep=True, sign='z'),
    116: action('sofa nap ends', 1, sit_lean),
    117: action('lunch begins', 1, sit),
    118: action('lunch', 1.5, sit_eat, 'bite', L='fork'),
    119: action('lunch ends', 1.2, sit_happy, 'open'),
    120: action('slack', 3, drowsy, 'small', asleep=True, sign='z'),
    121: action('leaflets slack', 3, drowsy, 'small', asleep=True, sign='z'),
    122: action('caught', 1.6, bow_low, 'o'),
    123: action('lifted', 1, lifted, 'o'),
    124: action('landed', 0.7, landed),
    125: action('umbrella walk', 0.96, umbrella_walk),
    126: action('rain run', 0.6, run, 'o'),
}
ACTIONS.update({number: action(f'ride {number - 72}', 2, sit_hands) for number in range(74, 83)})
SKILLS = (cast, cheer, dance, answer, greet)
ACTIONS.update(
    {number: action(f'skill {number - 126}', 1.6, SKILLS[number % len(SKILLS)], 'open') for number in range(127, COUNT)}
)
