"""How the figures move; actions.py gives the motions their numbers.

A motion is a function from the phase of the play, 0 to 1, to a pose. Angles are degrees clockwise: positive swings a
hanging limb to the left, where she looks. Arms and legs have two, the lower one counts from the upper one. In the
picture L is the left side.
"""
import math

from contact import ALONG, NOWHERE, at

FEET, SEATED, BED = 'feet', 'seated', 'bed'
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
    tilt=0,  # turn of the whole girl round her hip
    legs=1,  # length of the legs; less than 1 if the knees bend towards the viewer
    tip=0,  # turn of the tool in her hand
    R_tip=0,  # additional turn of the tool in her other hand
    facing=1,  # 1: towards the viewer's left; -1: turned round
    jolt=0,  # height by which her vehicle jumps
    plate=0,  # 1: one arm carries a plate
    back=0,  # cells by which she is farther back
    bow=0,  # cells by which her shoulders are ahead of her hip
    turn=0,  # turn of her face towards what she looks at
    L_hand=NOWHERE,  # places that hands and feet keep to, whatever the limbs' angles: see contact.py
    R_hand=NOWHERE,
    L_foot=NOWHERE,
    R_foot=NOWHERE,
    served=NOWHERE,  # place to which the plate moves
    # Between two poses these change at once. The last three override those of the action.
    on=FEET,
    mouth='',
    eyes='',
    held={},
)
AT_MOUTH = (-45, -138)  # angles of the left arm with the hand at the mouth
FROM_TABLE = (-45, 222)  # the same, but the elbow stays down on the way there
ELBOW_DOWN = (30, 30)
SEAT = 30  # how much lower a seated girl's hip is than a standing one's


def wave(phase, size, times=1, shift=0):
    return size * math.sin(2 * math.pi * (times * phase + shift))


def bump(phase, start, end):
    """Rises from 0 to 1 in the middle of the interval, and falls back to 0."""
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
    """Returns the pose at rest with these parts changed. `changes` override `parts`."""
    return {**REST, **parts, **(changes or {})}


def between(first, second, share):
    def mixed(a, b):
        if isinstance(a, tuple):
            return blend(a, b, share)
        return a + (b - a) * share if isinstance(a, (int, float)) else b if share > 0.5 else a

    return {part: mixed(first[part], second[part]) for part in first}


def change(first, second, start=0.1, end=0.8):
    """Returns the motion from the beginning of one motion to that of another."""
    return lambda t: between(first(0), second(0), ease((t - start) / (end - start)))


def during(motion, base, rise=0.18):
    """Returns a motion that comes out of `base` and goes back to it."""
    return lambda t: between(base(t), motion(t), hold(t, 0, rise, 1 - rise))


def sequel(*motions):
    """Returns these motions one after the other, each with the same share of the time."""

    def motion(t):
        index = min(int(t * len(motions)), len(motions) - 1)
        return motions[index](t * len(motions) - index)

    return motion


def through(*stations):
    """Returns the motion through these poses, each given with its phase."""

    def motion(t):
        for (begin, first), (end, second) in zip(stations, stations[1:]):
            if t <= end:
                return between(first, second, ease((t - begin) / (end - begin)))
        return stations[-1][1]

    return motion


def pirouette(t):
    """Returns `facing` for a girl who turns round twice. She is seen edge on only for a moment."""
    facing = math.cos(4 * math.pi * min(1, max(0, (t - 1 / 6) * 1.5)))
    return math.copysign(abs(facing) ** 0.4, facing)


def crouched(depth):
    """Returns the parts of a pose in which the hip is this much lower, with the feet on the ground."""
    return dict(hip=(0, -depth), legs=1 - depth / 94)


# ---- standing


def stand(t, **parts):
    return pose(
        parts,
        rise=wave(t, 2),
        head=wave(t, 1.4, shift=0.2),
        hair=wave(t, 0.9, shift=0.05),
        skirt=wave(t, 0.7),
        L_arm=(14 + wave(t, 1.6), -6),
        R_arm=(-14 - wave(t, 1.6), 6),
    )


PLATE_ARM = (-52, -122)


def carry(t):
    return stand(
        t, R_arm=(PLATE_ARM[0] + wave(t, 1), PLATE_ARM[1]), L_arm=(12 + wave(t, 1.5), -8), head=-2 + wave(t, 1), plate=1
    )


def leaflets(t):
    return stand(t, L_arm=(34 + wave(t, 2), 52))


MEETING = (0.42, 0, 72)  # place where two hands meet: whoever gets something stands on the next cell


def hand_out(t):
    give = hold(t, 0.15, 0.25, 0.65, 0.3)
    return stand(t, L_arm=(34, 52), L_hand=at(*MEETING, give), lean=-4 * give, head=-3 * give)


def cook(t):
    """Stirs with the spoon that stands in the pot."""
    return stand(
        t,
        L_arm=ELBOW_DOWN,
        L_hand=at(0.27 + wave(t, 0.04, 2), wave(t, 0.04, 2, 0.25) - 0.27, 75),
        R_arm=(-34, 62),
        lean=-6 + wave(t, 1.5, 2),
        head=-5 + wave(t, 1.5),
        turn=6,
    )


def greet(t):
    return stand(t, R_arm=(-104, -30 + wave(t, 24, 3)), head=-5 + wave(t, 2), rise=wave(t, 1.5, 2))


def answer(t):
    up = hold(t, 0.05, 0.2, 0.75)
    return stand(t, R_arm=blend((-14, 6), (-118, -34), up), head=-4 * up, hip=(0, 5 * bump(t, 0.1, 0.4)))


def note(t):
    return stand(t, L_arm=(24, -84), R_arm=(-20, 92 + wave(t, 8, 4)), head=-4 - 3 * bump(t, 0.6, 1), tip=wave(t, 3, 4))


def stooped(t, down, **parts):
    """Bends over a table, which is too low for somebody upright."""
    bent = dict(bow=0.2 * down, back=-0.1 * down, rise=-8 * down, lean=-16 * down, turn=6 * down)
    return stand(t, **{'head': 10 * down, **bent, **parts})


def wipe(t):
    """Wipes a table, along its rim."""
    return stooped(t, 1, L_arm=ELBOW_DOWN, L_hand=at(0.62, wave(t, 0.14, 2), 52), R_arm=(-34, 62), head=10 + wave(t, 2, 2))


def take(t):
    reach = hold(t, 0, 0.35, 0.6, 0.4)
    return stand(t, L_hand=at(0.46, -0.06, 72, reach), lean=-6 * reach)


def put_down(t):
    """Puts a plate on a table with both hands. The plate passes in front of the apron, not of the face."""
    reach = ease((t - 0.1) / 0.6)
    ahead, aside, height = blend((0, 0.4, 100), (0.58, 0, 54), reach)
    height -= 24 * bump(t, 0.1, 0.7)
    hands = dict(R_hand=at(ahead - 0.06, aside + 0.08, height), L_hand=at(ahead, aside - 0.08, height, reach))
    return stooped(t, reach, R_arm=PLATE_ARM, L_arm=(12, -8), **hands, plate=1, served=at(ahead, aside, height))


def accept(t):
    """Takes a leaflet, or the bag at the take-out counter."""
    reach, look = hold(t, 0.1, 0.25, 0.5, 0.25), ease((t - 0.5) / 0.25)
    arm = dict(L_arm=blend((14, -6), (30, 62), look), L_hand=at(*MEETING, reach))
    return stand(t, **arm, lean=-4 * reach, head=-5 * look, held={} if t > 0.45 else {'L': ''})


def charmed(t):
    return {**in_love(t), 'L_arm': (30, 62)}


def startled(t):
    jump = bump(t, 0, 0.35)
    return stand(
        t, hip=(0, 12 * jump), L_arm=(52 + 20 * jump, 74), R_arm=(-52 - 20 * jump, -74), head=-3, hair=4 * jump
    )


def patted(t):
    return stand(t, head=wave(t, 5), L_arm=(18, -40), R_arm=(-18, 40), rise=-1 + wave(t, 1.5, 2))


def floating(t):
    return wave(t, 4), 14 * t  # a sign that swings over her head


def in_love(t):
    return stand(
        t, L_arm=(20, -92), R_arm=(-20, 92), head=wave(t, 5), lean=wave(t, 3), rise=wave(t, 2, 2), sign=floating(t)
    )


def cheer(t):
    return stand(
        t,
        L_arm=(112 + wave(t, 14, 2), 20),
        R_arm=(-112 - wave(t, 14, 2), -20),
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


def jump(t):
    air, dip = bump(t, 0.2, 0.9), bump(t, 0, 0.25) + bump(t, 0.82, 1)
    return stand(
        t,
        hip=(0, 44 * air - 12 * dip),
        legs=1 - 0.13 * dip,
        L_arm=(24 + 112 * air, 12),
        R_arm=(-24 - 112 * air, -12),
        L_leg=(2 + 12 * air, -52 * air),
        R_leg=(-2 - 6 * air, -44 * air),
        hair=wave(t, 3),
        skirt=wave(t, 5),
    )


def push_door(t):
    reach = hold(t, 0, 0.3, 0.6, 0.4)
    return stand(t, L_arm=blend((14, -6), (74, 18), reach), lean=-6 * reach, R_leg=(-2 - 12 * reach, 0))


def stir(t):
    """Stirs in a bowl that the girl holds."""
    return stand(
        t, L_arm=(26, 10), R_arm=(18 + wave(t, 7, 3), 66 + wave(t, 9, 3, 0.25)), tip=16, head=-4, rise=wave(t, 1, 3)
    )


def whisk(t):
    """Whisks in a bowl that stands on the table."""
    turning = dict(L_hand=at(0.27 + wave(t, 0.03, 4), wave(t, 0.03, 4, 0.25) - 0.16, 76))
    return {**cook(t), **turning, 'rise': wave(t, 1, 4), 'turn': 4}


def play_arcade(t):
    hands = dict(L_hand=at(0.5 + wave(t, 0.04, 3), -0.14, 50), R_hand=at(0.46, 0.14 + wave(t, 0.04, 4), 50))
    return stand(t, L_arm=ELBOW_DOWN, **hands, lean=wave(t, 4), head=wave(t, 3, 2))


def rummage(t):
    """Searches a cabinet, and then finds something."""
    reach = hold(t, 0.05, 0.2, 0.55, 0.25)
    return stand(
        t,
        L_hand=at(0.5, wave(t, 0.08, 3), 82 + wave(t, 8, 4), reach),
        R_arm=blend((-14, 6), (-20, 66), ease((t - 0.5) / 0.2)),
        rise=4 * reach,
        held={} if t > 0.55 else {'R': ''},
    )


def shake_out(t):
    up = hold(t, 0, 0.25, 0.75, 0.25)
    return stand(t, R_arm=blend((-20, 66), (-96 + wave(t, 10, 4), -44), up), tip=170 * up, head=7 * up)


def gulp(t):
    up, after = hold(t, 0.1, 0.15, 0.55, 0.15), bump(t, 0.68, 1)
    return stand(
        t,
        L_arm=blend((24, -70), AT_MOUTH, up),
        R_arm=(-38, 72),
        tip=30 * up,
        head=8 * up,
        hip=(0, 8 * after),
        eyes='blink' if up > 0.5 else 'happy' if t > 0.6 else '',
        mouth='open' if t > 0.7 else '',
    )


def gaze(t):
    """Looks into the distance, with wind in the hair."""
    return stand(
        t, L_arm=(132, 62), R_arm=(-6, 26), head=4 + wave(t, 3), hair=3 + wave(t, 2, 3), skirt=3 + wave(t, 2, 3)
    )


def hum(t):
    return stand(
        t,
        L_arm=(4, -22),
        R_arm=(-4, 22),
        lean=wave(t, 3, 2),
        head=wave(t, 6, 2),
        skirt=wave(t, 4, 2, 0.15),
        sign=floating(t),
    )


def wave_leaflets(t):
    return stand(
        t,
        L_arm=(124 + wave(t, 14, 3), 22),
        R_arm=(-38, 72),
        head=4,
        hip=(0, 6 * abs(wave(t, 1, 2))),
        tip=wave(t, 14, 3),
    )


def caught(t):
    return sequel(startled, bow_low)(t) | dict(
        held={'sign': 'alarm' if t < 0.4 else 'drop'}, eyes='' if t < 0.5 else 'squeezed'
    )


# ---- skills


def conjure(t):
    swing = wave(t, 26, 2)
    return stand(
        t,
        L_arm=(104 + swing, 24),
        R_arm=(-52, -40),
        tip=-24 - swing,
        lean=wave(t, 3, 2),
        hip=(0, 6 * bump(t, 0.5, 0.85)),
        skirt=wave(t, 4, 2),
        sign=floating(t),
    )


def ring(t):
    swing = wave(t, 1, 4)
    return stand(t, L_arm=(76, 48 + 16 * swing), R_arm=(-38, 72), tip=-22 * swing, head=wave(t, 3, 2), sign=floating(t))


def shout(t):
    loud = abs(wave(t, 1, 1.5))
    return stand(t, L_arm=(62, 104), R_arm=(-38, 72), lean=-3 - 4 * loud, rise=2 * loud, tip=10)


def beckon(t):
    """Waves like the lucky cat."""
    return stand(t, L_arm=(104, 52 + wave(t, 26, 3)), R_arm=(-18, 92), head=wave(t, 4, 3), sign=floating(t))


def blow_kiss(t):
    out = ease((t - 0.4) / 0.2)
    return stand(
        t,
        L_arm=blend(AT_MOUTH, (84, 22), out),
        R_leg=(-2 - 8 * out, -46 * out),
        lean=-5 * out,
        sign=(-110 - 70 * out * t, -130 + 70 * out * t),
        held={'sign': 'heart' if t > 0.42 else ''},
    )


def sing(t):
    return {**dance(t), 'L_arm': AT_MOUTH, 'R_arm': (-84 + wave(t, 22), -24), 'sign': floating(t)}


def offer(t):
    return stand(t, L_arm=(58, 34), R_arm=(24, 56), lean=-4, head=5, rise=wave(t, 2, 2), sign=floating(t))


def telephone(t):
    return stand(
        t,
        R_arm=(-78, -112),
        L_arm=(38, -72),
        head=7 + wave(t, 2, 3),
        tip=-14,
        mouth='open' if wave(t, 1, 4) > 0 else '',
    )


def polish(t):
    return stand(
        t,
        L_arm=(78 + wave(t, 34, 3), 14),
        R_arm=(-78 + wave(t, 34, 3), -14),
        lean=wave(t, 6, 3),
        skirt=wave(t, 7, 3, 0.2),
        hip=(wave(t, 6, 3), 0),
        sign=floating(t),
    )


# ---- at leisure, on her feet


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


def chewing(t, raised):
    """Returns the face for a hand that is this far on its way to the mouth."""
    if raised > 0.6:
        return dict(mouth='bite')
    return dict(mouth='cat' if wave(t, 1, 6, 0.1) > 0 else 'small', eyes='happy' if t > 0.6 else '')


def sip(t):
    """Keeps both hands on the bar, until one lifts the cup."""
    up = hold(t, 0.15, 0.2, 0.6)
    hands = dict(L_hand=at(0.52, -0.14, 69, 1 - up), R_hand=at(0.46, 0.1, 67))
    return stand(t, L_arm=FROM_TABLE, R_arm=(30, 30), **hands, back=-0.22, rise=-6, lean=-6, head=9 * up - 2, turn=4)


def nibble(t):
    up = hold(t, 0.2, 0.2, 0.6)
    return stand(t, R_arm=(-20, 66), L_arm=blend((26, -60), AT_MOUTH, up), head=wave(t, 2), **chewing(t, up))


def strum(t):
    return stand(
        t,
        L_arm=(40 + wave(t, 4), 22),
        R_arm=(-22, 56 + wave(t, 16, 4)),
        head=wave(t, 5, 2),
        lean=wave(t, 2),
        sign=floating(t),
    )


def stretch(t):
    up = hold(t, 0.05, 0.3, 0.65)
    return stand(
        t,
        L_arm=blend((14, -6), (128, 20), up),
        R_arm=blend((-14, 6), (-128, -20), up),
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
    """Walks. The legs swing close to each other, and the knee bends while the leg comes forward. Hip, skirt and hair
    follow."""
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
    return step(t, stride, R_arm=(PLATE_ARM[0] + wave(t, 1.5, 2), PLATE_ARM[1]), lean=-1, plate=1)


def leaflet_walk(t):
    return step(t, 19, L_arm=(34 + wave(t, 3, 2), 52))


def crisps_walk(t):
    return step(t, 18, R_arm=(-20, 66), L_arm=blend((26, -60), AT_MOUTH, hold(t, 0.2, 0.2, 0.6)))


def umbrella_walk(t):
    """Walks with a hand that keeps still, because the umbrella is drawn separately."""
    return step(t, 19, L_arm=(55, 45), lean=0, hip=(0, 0))


def rain_run(t):
    return {**run(t), 'L_arm': (136, 40), 'R_arm': (-136, -40)}


# ---- seated


def sit(t, **parts):
    return pose(
        parts,
        on=SEATED,
        hip=(0, -SEAT),
        L_leg=(ALONG, 2 + wave(t, 3) - ALONG),
        R_leg=(ALONG, 2 - wave(t, 3) - ALONG),
        L_arm=(-8, -24),
        R_arm=(8, 24),
        rise=wave(t, 1.8),
        head=wave(t, 2, shift=0.2),
        hair=wave(t, 0.7),
        turn=4,
    )


def at_table(t, **parts):
    """Sits with both hands on the table's edge."""
    arms = dict(L_arm=ELBOW_DOWN, L_hand=at(0.44, -0.1, 50), R_hand=at(0.3, 0.12, 50))
    return sit(t, **{**arms, 'back': -0.08, 'lean': -5, **parts})


def sit_call(t):
    return sit(t, R_arm=(-112, -28 + wave(t, 22, 2)), head=-4)


def sit_look(t):
    return sit(t, head=wave(t, 8), lean=wave(t, 3), rise=3 * bump(t, 0, 1))


def sit_beg(t):
    """Sits with the fork in the fist, and asks for more."""
    return sit(
        t,
        L_arm=(34, 84 + wave(t, 14, 2)),
        R_arm=(-34, -84 + wave(t, 14, 2)),
        rise=2 * abs(wave(t, 1, 2)),
        head=wave(t, 4),
    )


def sit_order(t):
    return sit(t, L_arm=(40 + wave(t, 4, 2), 52), head=4)


def sit_happy(t):
    return sit(
        t, L_arm=(24, -118 + wave(t, 8, 2)), R_arm=(-24, 118 - wave(t, 8, 2)), rise=2 * abs(wave(t, 1)), head=wave(t, 5)
    )


def sit_eat(t):
    up = bump(t, 0.1, 0.75)
    fork = at(0.42, -0.1, 54, 1 - up)
    return at_table(t, L_arm=FROM_TABLE, L_hand=fork, head=-4 * (1 - up), tip=16 * up, **chewing(t, up))


def sit_drink(t):
    up = hold(t, 0.1, 0.25, 0.6)
    cup = at(0.42, -0.1, 54, 1 - up)
    return at_table(t, L_arm=FROM_TABLE, L_hand=cup, head=6 * up, tip=24 * up, eyes='blink' if up > 0.8 else '')


def sit_wipe(t):
    return sit(t, L_arm=(AT_MOUTH[0] - 14, AT_MOUTH[1] + 14 + wave(t, 12, 3)), head=wave(t, 2, 3))


def sit_lean(t):
    """Sits deep in the cushions, with the feet off the floor."""
    return sit(
        t,
        hip=(0, -SEAT - 12),
        back=0.1,
        lean=8,
        head=wave(t, 1.5) - 3,
        L_arm=(26, -24),
        R_arm=(-26, 18),
        L_leg=(ALONG + 8, -42 + wave(t, 7)),
        R_leg=(ALONG + 8, -42 - wave(t, 7)),
        rise=wave(t, 1.6),
    )


def sit_back(t):
    """Sits with one hand on the far armrest."""
    return {**sit_lean(t), 'L_arm': ELBOW_DOWN, 'L_hand': at(0.06, -0.37, 48)}


def sit_shake(t):
    return {**sit_back(t), 'lean': 8 + wave(t, 0.8, 8), 'head': wave(t, 1.5, 4) - 3, 'rise': wave(t, 1, 8)}


def sit_hands(t):
    """Sits with both hands on a keyboard, which lies farther away than a book."""
    hands = dict(L_hand=at(0.62, -0.1, 51 + wave(t, 2, 4)), R_hand=at(0.56, 0.1, 51 - wave(t, 2, 4)))
    return at_table(t, **hands, back=-0.2, lean=-9, head=-2 + wave(t, 1.5))


def ride(vehicle):
    ahead, half, height = vehicle.bar

    def motion(t):
        jolt = 2 + wave(t, 2, 3)  # jolts of the road
        return sit(
            t,
            hip=(0, 2 * vehicle.seat - 92 + jolt),
            back=0.06,
            jolt=jolt,
            lean=-7,
            hair=-5 + wave(t, 2, 3),
            head=3 + wave(t, 2),
            turn=7,
            L_arm=ELBOW_DOWN,
            L_hand=at(ahead, -half, height + jolt / 2),
            R_hand=at(ahead, half, height + jolt / 2),
            L_foot=pedal(t, -0.08) if vehicle.pedals else NOWHERE,
            R_foot=pedal(t + 0.5, 0.08) if vehicle.pedals else NOWHERE,
        )

    return motion


def pedal(turns, aside):
    ahead, up = math.sin(2 * math.pi * turns), math.cos(2 * math.pi * turns)
    return at(0.03 + 0.12 * ahead, aside, 15 + 7 * up)


def parked(t):
    return sit(0)  # and nobody is seen


def sit_read(t):
    return {**sit_lean(t), 'L_arm': (18, -46), 'R_arm': (-26, 46), 'lean': 7}


def sit_study(t):
    """Sits over a book that lies on the desk."""
    return at_table(t, head=-6 + wave(t, 1.5), R_hand=at(0.3 + 0.12 * bump(t, 0.6, 0.9), 0.12, 50))


def sit_sleep(t):
    return {**sit_back(t), 'head': 8 + wave(t, 2), 'lean': 8 + wave(t, 0.8), 'rise': wave(t, 2), 'sign': floating(t)}


def sit_zap(t):
    """Points the remote control. The television obeys just before the end."""
    up = hold(t, 0.35, 0.25, 0.88, 0.12)
    return between(sit_lean(0), sit(t, R_arm=(-84, -30)), up) | dict(held={'R': 'remote' if up > 0.1 else ''})


def sit_watch(t):
    laugh = bump(t, 0.55, 0.95)
    return {**sit_lean(t), 'rise': wave(t, 2.4, 6) * laugh, 'head': wave(t, 5), 'sign': floating(t)}


# ---- on the floor, and in bed


def sit_low(t, **parts):
    """Sits on the floor with stretched legs."""
    return pose(
        parts,
        on=SEATED,
        hip=(0, -80),
        L_foot=at(0.62, -0.1, 5),
        R_foot=at(0.62, 0.1, 5),
        L_arm=(-4, -28),
        R_arm=(4, 28),
        rise=wave(t, 1.2),
        head=wave(t, 2, shift=0.2),
        hair=wave(t, 0.7),
    )


def low_play(t):
    return sit_low(
        t, L_arm=(24, -92 + wave(t, 5, 4)), R_arm=(-24, 92 - wave(t, 5, 4, 0.25)), lean=wave(t, 4), head=wave(t, 4)
    )


def low_win(t):
    return sit_low(
        t,
        L_arm=(112 + wave(t, 12, 3), 20),
        R_arm=(-112 - wave(t, 12, 3), -20),
        rise=4 * abs(wave(t, 1, 3)),
        sign=floating(t),
    )


def low_eat(t):
    up = bump(t, 0.1, 0.75)
    return sit_low(t, L_arm=blend((26, -62), AT_MOUTH, up), R_arm=(-14, 62), head=4 - 4 * up, **chewing(t, up))


def tap_phone(t):
    return stand(t, L_arm=(22, -98), R_arm=(-18, 96 + wave(t, 7, 4)), head=-6 + wave(t, 2))


def sleep(t):
    """Lies along the bed, from its foot to the pillow, which is at the upper right."""
    return pose(
        on=BED,
        hip=(32, -20),
        tilt=ALONG,
        head=-14 + wave(t, 1.5),
        hair=-8,  # under the quilt
        eyes='blink',
        sign=(-130 - 14 * t, -30 + wave(t, 4)),
        held={'over': 'quilt', 'sign': 'letter_z'},
    )


def sit_up(t):
    """Sits at the bed's foot and yawns."""
    yawn = stretch(t)
    return sit(t, hip=(-6, -43), **{part: yawn[part] for part in ('L_arm', 'R_arm', 'head')}, eyes='blink', mouth='o')
