"""How a girl is put together: parameters move joints, joints carry parts, parts show pictures of five sheets.

All girls and all clothes share it, which is why any sheet fits any girl. src/engine/layered/layered_data.h has the form
in which it is written.
"""
from typing import Callable, NamedTuple

import faces
import hairdos
import headwear
import wardrobe

CANVAS = 1000
FEET = (500, 756)  # place of her feet on the canvas, so low that she stands on the floor of her room
FACE_WEAR, BODY, HEAD, LIMBS, HEAD_WEAR = range(5)  # the sheets; the game knows them by these numbers
SIDES = (('L', 1), ('R', -1))  # sides of the picture; the right one is the left one mirrored
SIGNS = ('hearts', 'notes', 'sparkles', 'drop', 'anger', 'sleep', 'question', 'surprise')

HEIGHT = 161  # centimetres; the height of a girl as she is drawn

PARAMS = {  # lowest and highest value, and the value at rest
    **{f'ANGLE_{axis}': (-30, 30, 0) for axis in 'XYZ'},
    **{f'BODY_ANGLE_{axis}': (-10, 10, 0) for axis in 'XZ'},
    'HEIGHT': (148, 165, HEIGHT),
    **{name: (0, 1, 0) for name in 'BREATH BOW EYE_SMILE EYE_DROOP EYE_WIDE EYE_STARS MOUTH_OPEN_Y MOUTH_CAT CHEEK TEAR'.split()},
    **{name: (-1, 1, 0) for name in 'HOP EYE_BALL_X EYE_BALL_Y BROW_Y BROW_ANGLE HAIR_FRONT HAIR_BACK HAIR_LIFT SKIRT'.split()},
    'MOUTH_FORM': (-1, 1, 1),
    **{f'EYE_{side}_OPEN': (0, 1, 1) for side in 'LR'},
    **{f'ARM_{side}': (-40, 150, 24) for side in 'LR'},  # degrees, away from the body
    **{f'ELBOW_{side}': (-170, 170, 6) for side in 'LR'},
    **{f'WRIST_{side}': (-80, 80, 22) for side in 'LR'},
    **{f'LEG_{side}': (-20, 30, 0) for side in 'LR'},
    **{f'SIGN_{sign.upper()}': (0, 1, 0) for sign in SIGNS},
}  # fmt: skip


# ---- joints


class Joint(NamedTuple):
    name: str
    parent: str
    x: float
    y: float
    keys: dict  # by parameter: rows of value, turn, dx, dy, width, height
    mirrored: bool = False


def by(param, turn=0, dx=0, dy=0, wider=0, taller=0):
    """Returns a joint's keys: this much at the parameter's highest value, and in proportion at the others."""
    least, most, _ = PARAMS[param]
    return {param: [(v, turn * v / most, dx * v / most, dy * v / most, 1 + wider * v / most, 1 + taller * v / most) for v in (least, most)]}


def turning(param):
    return by(param, turn=PARAMS[param][1])


def nearness(across, up):
    """Returns keys for turning the head. What is nearer to the viewer moves farther."""
    return by('ANGLE_X', dx=across) | by('ANGLE_Y', dy=-up) | by('BOW', dy=up * 1.2)


def joints_of_side(side, sign):
    x = lambda left: left * sign
    mirrored = sign < 0
    lowered = {f'EYE_{side}_OPEN': [(0.2, 0, 0, 24, 1, 1), (1, 0, 0, 0, 1, 1)]} | by('EYE_DROOP', dy=7) | by('EYE_WIDE', dy=-2)
    flattened = {f'EYE_{side}_OPEN': [(0.2, 0, 0, 0, 1, 0.6), (1, 0, 0, 0, 1, 1)]} | by('EYE_DROOP', taller=-0.16)
    gaze = by('EYE_BALL_X', dx=6) | by('EYE_BALL_Y', dy=-4) | by('EYE_WIDE', wider=-0.2, taller=-0.2)
    hanging = by('ANGLE_Z', turn=x(-8)) | by('HAIR_LIFT', turn=9)
    return [
        Joint(f'leg_{side}', 'feet', x(-27), -170, by(f'LEG_{side}', turn=x(30)), mirrored),
        Joint(f'shoulder_{side}', 'chest', x(-53), -88, by('BREATH', dy=-1.5), mirrored),
        Joint(f'arm_{side}', f'shoulder_{side}', 0, 0, turning(f'ARM_{side}') | by('BREATH', turn=1.5)),
        Joint(f'elbow_{side}', f'arm_{side}', 0, wardrobe.UPPER_ARM, turning(f'ELBOW_{side}')),
        Joint(f'wrist_{side}', f'elbow_{side}', 0, wardrobe.FOREARM, turning(f'WRIST_{side}')),
        Joint(f'eye_{side}', 'features', x(-53), -74, by('ANGLE_X', wider=x(0.05)), mirrored),
        Joint(f'iris_{side}', 'features', x(-51), -74, gaze),
        Joint(f'lid_skin_{side}', f'eye_{side}', 0, 0, lowered),
        Joint(f'lid_{side}', f'lid_skin_{side}', 0, 0, flattened),
        Joint(f'brow_{side}', 'features', x(-53), -131, by('BROW_Y', dy=-9) | by('BROW_ANGLE', turn=x(17), dy=3), mirrored),
        Joint(f'lock_{side}', 'fringe', 0, 0, {}, mirrored),
        Joint(f'tie_{side}', 'head', x(-126), -204, {}, mirrored),
        Joint(f'pigtail_{side}', f'tie_{side}', 0, 0, hanging),
        Joint(f'ear_{side}', 'fringe', x(-84), -238, {'BROW_ANGLE': [(-1, x(-44), 0, 4, 1, 1), (0, x(-26), 0, 0, 1, 1)]}, mirrored),
    ]


JOINTS = [
    Joint('feet', '', *FEET, by('HOP', dy=-26) | {'HEIGHT': [(148, 0, 0, 0, 0.93, 0.93), (HEIGHT, 0, 0, 0, 1, 1), (165, 0, 0, 0, 1.02, 1.02)]}),
    Joint('waist', 'feet', 0, -318, by('BODY_ANGLE_X', dx=5) | by('BODY_ANGLE_Z', turn=2, dx=4) | by('BOW', dy=8)),
    Joint('tail', 'waist', 60, 110, by('SKIRT', turn=7) | by('BREATH', turn=-6)),
    Joint('chest', 'waist', 0, 0, by('BODY_ANGLE_Z', turn=5) | by('BREATH', taller=0.012) | by('BOW', taller=-0.07)),
    Joint('collar', 'chest', 0, 0, by('BODY_ANGLE_X', dx=3)),
    Joint('head', 'chest', 0, -118, by('ANGLE_Z', turn=12) | by('ANGLE_X', dx=4) | by('ANGLE_Y', dy=-2) | by('BOW', dy=14, taller=0.06)),
    Joint('crown', 'head', 0, -140, nearness(-3, -2) | by('ANGLE_Z', turn=-7)),
    Joint('back', 'crown', 0, 140, {}),
    Joint('features', 'head', 0, 0, nearness(11, 8)),
    Joint('mouth', 'features', 0, -30, {}),
    Joint('jaw', 'mouth', 0, 0, {'MOUTH_OPEN_Y': [(0, 0, 0, 0, 0.7, 0.3), (1, 0, 0, 0, 1.08, 1.05)]}),
    Joint('fringe', 'head', 0, 0, nearness(5, 4)),
    Joint('cowlick', 'fringe', 0, -264, by('HAIR_FRONT', turn=16) | by('HAIR_LIFT', taller=0.2)),
    Joint('pin', 'fringe', 92, -156, by('HAIR_FRONT', turn=6)),
    *(joint for side in SIDES for joint in joints_of_side(*side)),
    *(Joint(sign, 'head', 174, -268,
            {f'SIGN_{sign.upper()}': [(0, -20, -14, 20, 0.4, 0.4), (1, 0, 0, 0, 1, 1)]} | by('BREATH', turn=8, dy=-5)) for sign in SIGNS),
]  # fmt: skip


# ---- pictures


class Picture(NamedTuple):
    sheet: int
    box: tuple  # left, top, right and bottom round the joint, with room for what any girl or costume has here
    # Draws it for a girl on the sheet HEAD, for an outfit on BODY and LIMBS, for a look on HEAD_WEAR, for a name on
    # FACE_WEAR.
    draw: Callable
    tucked_away: bool = False  # whether a large hat hides it


def of_look(draw):
    return lambda girl: draw(girl.look)


EYE_BOX, MOUTH_BOX = (-50, -52, 46, 48), (-26, -12, 26, 30)
PICTURES = {
    'face_thing': Picture(FACE_WEAR, (-124, -140, 124, 10), headwear.face_thing),
    'hat': Picture(HEAD_WEAR, (-204, -394, 204, -130), headwear.hat),
    'skirt': Picture(BODY, (-184, -40, 184, 296), wardrobe.skirt),
    'torso': Picture(BODY, (-66, -146, 66, 22), wardrobe.torso),
    'collar': Picture(BODY, (-110, -136, 110, 4), wardrobe.collar),
    'sash': Picture(BODY, (-112, -50, 112, 40), wardrobe.sash),
    'cat_tail': Picture(BODY, (-22, -174, 176, 34), wardrobe.cat_tail),
    'upper_arm': Picture(LIMBS, (-38, -26, 36, 90), wardrobe.upper_arm),
    'forearm': Picture(LIMBS, (-48, -22, 48, 84), wardrobe.forearm),
    'leg': Picture(LIMBS, (-36, -16, 30, 176), wardrobe.leg),
    **{name: Picture(LIMBS, (-32, -20, 34, 58), draw) for name, draw in wardrobe.HANDS.items()},
    'back': Picture(HEAD, (-202, -268, 202, 262), of_look(hairdos.back)),
    'pigtail': Picture(HEAD, (-132, -48, 62, 408), of_look(hairdos.pigtail)),
    'knot': Picture(HEAD, (-48, -102, 72, 14), of_look(hairdos.knot), True),
    'tie': Picture(HEAD, (-52, -46, 46, 50), of_look(hairdos.tie), True),
    'lock': Picture(HEAD, (-148, -166, -80, 14), of_look(hairdos.lock)),
    'fringe': Picture(HEAD, (-148, -274, 148, -50), of_look(hairdos.fringe)),
    'fringe_shadow': Picture(HEAD, (-120, -230, 120, -40), of_look(hairdos.fringe_shadow)),
    'cowlick': Picture(HEAD, (-46, -60, 68, 14), of_look(hairdos.cowlick), True),
    'pin': Picture(HEAD, (-40, -38, 40, 38), of_look(hairdos.pin)),
    'ear': Picture(HEAD, (-48, -84, 48, 20), hairdos.ear, True),
    'face': Picture(HEAD, (-120, -230, 120, 9), faces.face),
    'cheeks': Picture(HEAD, (-102, -58, 102, -14), faces.cheeks),
    'flush': Picture(HEAD, (-102, -58, 102, -14), faces.flush),
    'lid_skin': Picture(HEAD, (-52, -84, 48, 10), faces.lid_skin),
    'eyelid': Picture(HEAD, (-52, -74, 48, 18), faces.eyelid),
    'brow': Picture(HEAD, (-26, -10, 26, 10), faces.brow),
    'tear': Picture(HEAD, (-22, -10, 16, 22), faces.tear),
    **{name: Picture(HEAD, EYE_BOX, getattr(faces, name)) for name in 'eye_white iris eye_stars eye_socket eye_shut eye_laughing'.split()},
    **{f'mouth_{name}': Picture(HEAD, MOUTH_BOX, getattr(faces, f'mouth_{name}')) for name in 'smile calm pout cat laughing round'.split()},
    **{sign: Picture(HEAD, (-44, -44, 44, 44), getattr(faces, f'sign_{sign}')) for sign in SIGNS},
}  # fmt: skip


# ---- parts, from the back to the front


class Part(NamedTuple):
    name: str
    picture: str
    joint: str
    fades: dict = {}  # by parameter: rows of value and opacity
    sway: tuple = ()  # parameter, the height below which the part bends, and how far its end moves
    opacity: float = 1
    at: tuple = (0, 0)


def above(param, value):
    """Returns the keys of a drawing that replaces another one. They change at once, because two half transparent
    drawings would look like ghosts."""
    return {param: [(value, 0), (value + 0.001, 1)]}


def below(param, value):
    return {param: [(value, 1), (value + 0.001, 0)]}


def growing(param):
    return {param: [(0, 0), (1, 1)]}


def both(picture, joint, sway=(), **more):
    swayed = lambda sign: (*sway[:2], sway[2] * sign) if sway else ()
    return [Part(f'{picture}_{side}', picture, f'{joint}_{side}', sway=swayed(sign), **more) for side, sign in SIDES]


def eye(side):
    opened, shut = above(f'EYE_{side}_OPEN', 0.25), below(f'EYE_{side}_OPEN', 0.25)
    layers = (
        ('eye_white', 'eye', opened),
        ('iris', 'iris', opened),
        ('eye_stars', 'iris', opened | growing('EYE_STARS')),
        ('eye_socket', 'eye', opened),
        ('lid_skin', 'lid_skin', opened),
        ('eyelid', 'lid', opened),
        ('eye_shut', 'eye', shut | below('EYE_SMILE', 0.5)),
        ('eye_laughing', 'eye', shut | above('EYE_SMILE', 0.5)),
    )
    return [Part(f'{picture}_{side}', picture, f'{joint}_{side}', fades) for picture, joint, fades in layers]


def mouths():
    shut, opened = below('MOUTH_OPEN_Y', 0.12), above('MOUTH_OPEN_Y', 0.12)
    glad = shut | above('MOUTH_FORM', 0.5)
    calm = {'MOUTH_FORM': above('MOUTH_FORM', -0.3)['MOUTH_FORM'] + below('MOUTH_FORM', 0.5)['MOUTH_FORM']}
    shapes = (
        ('smile', 'mouth', glad | below('MOUTH_CAT', 0.5)),
        ('cat', 'mouth', glad | above('MOUTH_CAT', 0.5)),
        ('calm', 'mouth', shut | calm),
        ('pout', 'mouth', shut | below('MOUTH_FORM', -0.3)),
        ('laughing', 'jaw', opened | above('MOUTH_FORM', 0.5)),
        ('round', 'jaw', opened | below('MOUTH_FORM', 0.5)),
    )
    return [Part(f'mouth_{name}', f'mouth_{name}', joint, fades) for name, joint, fades in shapes]


def single(picture, joint, **more):
    return Part(picture, picture, joint, **more)


PARTS = [
    single('back', 'back', sway=('HAIR_BACK', -80, 22)),
    *both('pigtail', 'pigtail', sway=('HAIR_BACK', 0, 44)),
    *both('knot', 'tie'),
    single('cat_tail', 'tail'),
    single('sash', 'waist'),
    *both('leg', 'leg'),
    single('skirt', 'waist', sway=('SKIRT', 10, 16)),
    single('torso', 'chest'),
    *both('upper_arm', 'arm'),
    single('collar', 'collar'),
    single('face', 'head'),
    *eye('L'),
    *eye('R'),
    single('cheeks', 'features'),
    single('flush', 'features', fades=growing('CHEEK')),
    *both('tear', 'eye', fades=growing('TEAR'), at=(-12, 27)),
    *mouths(),
    single('fringe_shadow', 'head'),
    single('face_thing', 'features'),
    *both('lock', 'lock', sway=('HAIR_FRONT', -90, 9)),
    *both('ear', 'ear'),
    single('cowlick', 'cowlick'),
    single('fringe', 'fringe'),
    *both('brow', 'brow', opacity=0.85),
    *both('tie', 'tie'),
    single('pin', 'pin'),
    single('hat', 'fringe'),
    *(part for hand in wardrobe.HANDS for part in both(hand, 'wrist', opacity=int(hand == 'loose'))),
    *both('forearm', 'elbow'),
    *(single(sign, sign, fades={f'SIGN_{sign.upper()}': [(0, 0), (0.5, 1)]}) for sign in SIGNS),
]

ONE_OF = [[f'{hand}_{side}' for hand in wardrobe.HANDS] for side in 'LR']

TOUCHED = {  # by the game's name for the place: joint and box
    'head0': ('head', (-145, -300, 145, -125)),
    'head1': ('head', (-125, -125, 125, 5)),
    'body': ('waist', (-125, -115, 125, 200)),
}

SPRINGS = [  # parts that follow others with a delay: from, to, stiffness, damping, scale
    ('ANGLE_X', 'HAIR_FRONT', 70, 6, 0.05),
    ('ANGLE_Z', 'HAIR_FRONT', 60, 5, 0.07),
    ('ANGLE_Z', 'HAIR_BACK', 26, 3.5, 0.05),
    ('ANGLE_X', 'HAIR_BACK', 22, 3.5, 0.03),
    ('BODY_ANGLE_Z', 'HAIR_BACK', 24, 3.5, 0.08),
    ('BODY_ANGLE_X', 'SKIRT', 40, 4.5, 0.1),
    ('BODY_ANGLE_Z', 'SKIRT', 36, 4.5, 0.12),
    ('HOP', 'HAIR_LIFT', 90, 7, 1.2),
]
