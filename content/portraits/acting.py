"""What a girl can show: expressions, gestures, and the motions made of them."""
from typing import NamedTuple

from rig import PARAMS

SHUT = dict(EYE_L_OPEN=0, EYE_R_OPEN=0)
BEAMING = dict(SHUT, EYE_SMILE=1, MOUTH_FORM=1)

EXPRESSIONS = {
    'smile': {},  # each girl's own smile
    'happy': dict(MOUTH_FORM=1, MOUTH_OPEN_Y=0.8, BROW_Y=0.5, EYE_DROOP=0, SIGN_NOTES=1),
    'laugh': dict(BEAMING, MOUTH_OPEN_Y=1, BROW_Y=0.6, BROW_ANGLE=-0.2, CHEEK=0.4),
    'wink': dict(EYE_R_OPEN=0, EYE_SMILE=1, MOUTH_FORM=1, MOUTH_OPEN_Y=0.6, SIGN_SPARKLES=1),
    'shy': dict(CHEEK=1, BROW_ANGLE=-0.7, EYE_BALL_X=-0.8, EYE_BALL_Y=-0.4, EYE_DROOP=0.5, MOUTH_FORM=0.2),
    'love': dict(EYE_STARS=1, EYE_DROOP=0, CHEEK=0.7, MOUTH_FORM=1, MOUTH_OPEN_Y=0.7, BROW_Y=0.6, BROW_ANGLE=-0.3, SIGN_HEARTS=1),
    'surprised': dict(EYE_WIDE=1, EYE_DROOP=0, BROW_Y=1, BROW_ANGLE=-0.2, MOUTH_FORM=0, MOUTH_OPEN_Y=0.9, SIGN_SURPRISE=1),
    'sad': dict(BROW_ANGLE=-1, EYE_DROOP=0.6, EYE_BALL_Y=-0.5, MOUTH_FORM=-1, TEAR=1),
    'angry': dict(BROW_ANGLE=1, BROW_Y=-0.6, EYE_DROOP=0.7, MOUTH_FORM=-1, CHEEK=0.6, SIGN_ANGER=1),
    'sleepy': dict(SHUT, BROW_ANGLE=-0.4, MOUTH_FORM=0, MOUTH_OPEN_Y=0.35, SIGN_SLEEP=1),
    'worried': dict(BROW_ANGLE=-0.9, BROW_Y=0.3, MOUTH_FORM=-1, SIGN_DROP=1),
    'puzzled': dict(EYE_BALL_X=0.7, EYE_BALL_Y=0.8, BROW_Y=0.5, MOUTH_FORM=0, SIGN_QUESTION=1),
    'proud': dict(BROW_ANGLE=0.7, EYE_DROOP=0.3, MOUTH_FORM=1, MOUTH_OPEN_Y=0.6, SIGN_SPARKLES=1),
    'content': dict(BEAMING, MOUTH_CAT=1, CHEEK=0.6, BROW_ANGLE=-0.3),
}  # fmt: skip


def arm(sides, shoulder, elbow, wrist=0, hand='loose'):
    values = dict(ARM=shoulder, ELBOW=elbow, WRIST=wrist, HAND=hand)
    return {f'{name}_{side}': value for side in sides for name, value in values.items()}


def head(turn=0, lift=0, tilt=0):
    return dict(ANGLE_X=turn, ANGLE_Y=lift, ANGLE_Z=tilt)


def on_hip(sides):
    return arm(sides, 44, -92, -10, 'fist')


FOLDED = arm('LR', 4, -48, -6)
CLASPED = arm('LR', 12, -136, -24, 'fist')
AT_CHEEKS = arm('LR', 62, 128, 14, 'fist')
SPREAD = arm('LR', 44, 26, 24, 'open')


STANCES = {  # how girls stand when they do nothing
    'ready': FOLDED,
    'drowsy': arm('L', 20, -10) | arm('R', 12, -84) | head(lift=-6, tilt=20) | dict(BODY_ANGLE_Z=8),
    'waiter': arm('L', 8, -4, 0) | arm('R', 8, -84, 0) | head(lift=4),
    'champion': on_hip('LR') | head(lift=8, tilt=-4) | dict(LEG_L=9, LEG_R=9),
    'runner': arm('L', 34, 104) | arm('R', 44, -70) | head(tilt=6) | dict(LEG_R=16, BODY_ANGLE_Z=4),
    'princess': arm('L', 54, 4, 50) | on_hip('R') | head(-10, 10, -6),
    'quiet': arm('LR', 22, 0, 0) | head(lift=-8),
    'sturdy': arm('LR', 34, -58, -20) | dict(LEG_L=8, LEG_R=8),
    'asking': arm('LR', 10, -112, -20) | head(tilt=10) | dict(LEG_R=-5),
    'crossed': arm('L', 6, -102, 0) | arm('R', 6, -80, 0) | head(12, -4),
    'gossip': arm('L', 34, 146, 0) | on_hip('R') | head(tilt=-8) | dict(BODY_ANGLE_Z=-4),
    'teacher': arm('L', 16, 150, 10) | arm('R', 8, -84, 0),
    'oops': arm('L', 74, 140, 0) | arm('R', 20, 0) | head(tilt=8) | dict(LEG_R=-7),
}  # fmt: skip


class Motion(NamedTuple):
    name: str
    expression: str
    pose: dict  # taken within the first half second, and held
    beat: dict = {}  # by parameter: how far it swings to and fro round the pose
    pace: float = 0.6  # seconds for one swing to and fro
    hold: float = 2.6
    rest: float = 0.6  # seconds of standing calmly afterwards: her room starts the next line when a motion ends
    talks: bool = True


MOTIONS = [  # tables and stories name them by their index
    Motion('talk', 'smile', FOLDED | head(tilt=6), dict(ANGLE_Y=5), 1.1, rest=3.5),
    Motion('happy', 'happy', CLASPED | head(tilt=12) | dict(LEG_R=10), dict(BODY_ANGLE_Z=5), 1.1),
    Motion('laugh', 'laugh', arm('R', 8, -160, -20, 'fist') | head(lift=8, tilt=-10), dict(ANGLE_Y=7, HOP=0.08), 0.36),
    Motion('shy', 'shy', FOLDED | head(-12, -12, -10) | dict(LEG_R=-6), dict(BODY_ANGLE_X=7), 1.3),
    Motion('surprised', 'surprised', arm('LR', 34, 118, 10, 'open') | head(lift=12), talks=False, hold=1.9),
    Motion('sad', 'sad', CLASPED | head(lift=-22, tilt=-6) | dict(BOW=0.25), dict(ANGLE_X=5), 1.4, talks=False),
    Motion('angry', 'angry', on_hip('LR') | head(14, 4, -6), dict(BODY_ANGLE_Z=2), 0.5),
    Motion('sleepy', 'sleepy', arm('L', 26, 164, 20, 'fist') | head(lift=-10, tilt=-16), dict(ANGLE_Y=9, WRIST_L=14), 1.5, 3.2, 3, False),
    Motion('wink', 'wink', arm('R', 62, 104, 6, 'peace') | on_hip('L') | head(tilt=14) | dict(BODY_ANGLE_Z=5, LEG_L=12)),
    Motion('think', 'puzzled', arm('R', 2, -150, -20, 'point') | arm('L', 10, -92) | head(8, 8, 16), dict(WRIST_R=8), 0.9, rest=3),
    Motion('nod', 'content', FOLDED, dict(ANGLE_Y=18), 0.6, 1.9),
    Motion('shake', 'worried', arm('LR', 16, 140, 0, 'open'), dict(ANGLE_X=22), 0.55, 1.9),
    Motion('wave', 'happy', arm('L', 76, 66, 8, 'open') | head(tilt=10) | dict(BODY_ANGLE_Z=4, LEG_R=9), dict(ELBOW_L=18, WRIST_L=14), 0.55),
    Motion('bow', 'content', FOLDED | dict(BOW=1, ANGLE_Y=-20), hold=1.7, talks=False),
    Motion('cheer', 'happy', arm('L', 98, 46, 0, 'fist') | arm('R', 22, 138, 0, 'fist') | head(lift=8, tilt=10) | dict(HOP=0.4, LEG_R=20, BODY_ANGLE_Z=4), dict(HOP=0.4, ARM_L=8), 0.55),
    Motion('proud', 'proud', on_hip('LR') | head(-6, 12, -8) | dict(LEG_L=5, LEG_R=5), dict(BODY_ANGLE_X=3), 1.3),
    Motion('worry', 'worried', CLASPED | head(tilt=-8), dict(ANGLE_X=12, EYE_BALL_X=0.7), 1.3, rest=2),
    Motion('yum', 'content', AT_CHEEKS | head(tilt=10) | dict(SIGN_HEARTS=1), dict(ANGLE_Z=9, BODY_ANGLE_Z=3), 1, talks=False),
    Motion('paws', 'wink', arm('L', 72, 84, 50, 'fist') | arm('R', 34, 132, 50, 'fist') | head(tilt=-12) | dict(BODY_ANGLE_Z=-4, LEG_L=12), dict(WRIST_L=14, WRIST_R=-14), 0.6),
    Motion('hum', 'content', arm('LR', 32, 12, 40) | dict(SIGN_NOTES=1), dict(ANGLE_Z=14, BODY_ANGLE_Z=6), 1.6, 3.8, 3, False),
    Motion('look round', 'smile', FOLDED, dict(ANGLE_X=24, EYE_BALL_X=1), 3.2, 3.8, 3),
    Motion('welcome', 'happy', arm('L', 44, 60, 24, 'open') | arm('R', 12, -128, -10) | head(tilt=-10) | dict(BODY_ANGLE_Z=-3, LEG_R=-7), dict(ANGLE_Y=5), 1),
    Motion('show dress', 'laugh', SPREAD | dict(SIGN_SPARKLES=1), dict(BODY_ANGLE_X=10, BODY_ANGLE_Z=6, ANGLE_Z=-10), 1.1),
    Motion('explain', 'smile', arm('L', 36, 122, 14, 'point') | on_hip('R') | head(tilt=-8) | dict(MOUTH_OPEN_Y=0.5), dict(WRIST_L=14), 0.7, rest=2.5),
    Motion('love', 'love', CLASPED | head(lift=6, tilt=-12) | dict(LEG_L=9), dict(BODY_ANGLE_Z=4), 1.2),
    Motion('stretch', 'sleepy', arm('LR', 98, 34, 0, 'fist') | head(lift=18) | dict(MOUTH_OPEN_Y=1, HOP=0.12), dict(BODY_ANGLE_Z=5), 2.2, 2.8, 3, False),
]  # fmt: skip


def peak(motion):
    """Returns all parameters that a motion sets, at its height."""
    return EXPRESSIONS[motion.expression] | motion.pose


def named(name):
    return next(motion for motion in MOTIONS if motion.name == name)


# ---- a motion as curves; the game fades it in and out, and rounds the way from key to key

TAKING, LEAVING = 0.45, 0.55  # seconds
SYLLABLES = (0.9, 0.25, 0.7, 0.05, 1, 0.35, 0.8, 0.05, 0.6, 0.2)
SYLLABLE = 0.13


def swinging(motion, middle, reach):
    turns = int((motion.hold - TAKING) / motion.pace * 2)
    return [(TAKING + (i + 0.5) * motion.pace / 2, middle + reach * (-1) ** i) for i in range(turns)]


def speech(motion, after):
    most = max(after, 0.55)
    return [(0.3 + i * SYLLABLE, most * share) for i, share in enumerate(SYLLABLES)] + [(0.4 + len(SYLLABLES) * SYLLABLE, after)]


def blinks(since, until):
    """Returns the keys for blinking. While a motion runs, the eyes don't blink by themselves."""
    times = [since + 2.3 * i for i in range(4) if since + 2.3 * i < until - 0.6]
    return [key for t in times for key in ((t, 1), (t + 0.08, 0), (t + 0.13, 0), (t + 0.26, 1))]


def curves(motion):
    """Returns the curves of a motion. Keys without a value stand for the girl's own value at rest, which differs from
    girl to girl."""
    pose = {name: value for name, value in peak(motion).items() if name in PARAMS}
    moving = {name: swinging(motion, pose.get(name, PARAMS[name][2]), reach) for name, reach in motion.beat.items()}
    if motion.talks:
        moving['MOUTH_OPEN_Y'] = speech(motion, pose.get('MOUTH_OPEN_Y', 0))
    result = {}
    for name in pose | moving:
        value = pose.get(name, PARAMS[name][2])
        middle = moving.get(name) or [(0.2 if name.startswith(('EYE', 'MOUTH')) else TAKING, value)]
        if name in motion.beat:
            middle = [(TAKING, value)] + middle
        result[name] = [(0,), *middle, (motion.hold, value), (motion.hold + LEAVING,)]
    if 'EYE_SMILE' in result:  # the eyes must stay glad until they are open again
        result['EYE_SMILE'] = [(0, 1), (motion.hold + LEAVING, 1), (motion.hold + LEAVING + 0.1,)]
    for name in ('EYE_L_OPEN', 'EYE_R_OPEN'):
        posed = 'EYE_L_OPEN' in pose or 'EYE_R_OPEN' in pose
        result[name] = result.get(name, [(0,)]) + blinks(motion.hold + LEAVING + 0.7 if posed else 1.7, length(motion))
    return result


def hands(motion):
    """Returns the keys for the shapes of both hands. They change while the arm is moving."""
    shapes = {side: motion.pose.get(f'HAND_{side}', 'loose') for side in 'LR'}
    taken, left = TAKING / 2, motion.hold + LEAVING / 2
    held = lambda on: [(taken, 1 - on), (taken + 0.01, on), (left, on), (left + 0.01, 1 - on)]
    return {f'{name}_{side}': held(on) for side, shape in shapes.items() if shape != 'loose' for name, on in ((shape, 1), ('loose', 0))}


def length(motion):
    return motion.hold + LEAVING + motion.rest
