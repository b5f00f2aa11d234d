"""How the foes move, and their skeletons. All have the same bones and actions; the gait makes the difference."""
import re

import moves
from fights import foes
from fights.foes import FLOATS, HOPS
from model import KEYS, bone_keys
from palette import LINE, SKY, WHITE
from poses import bump, hold, pirouette, through, wave
from shapes import oval, put

STYLE = 3  # the foes' `ActionID` in FightEnemy
MUZZLE = (60, 84)
# Bosses are enlarged, so their pictures need more pixels and finer outlines to look like the girls.
BOSS_SHARPNESS, BOSS_LINE = 1.4, 0.68
# How far a foe stands behind its place, so that it doesn't hide who stands within reach; by `boss`.
SET_BACK = {False: 18, True: 50}
HOVER = {False: 64, True: 22}  # height of floating foes over the ground; by `boss`

# Angles are degrees clockwise; that of an arm counts outwards from hanging down.
REST = dict(
    place=(0, 0), lean=0, squash=0, size=1, facing=1, arms=(48, 36), tip=-16, hat=0, stride=0, limbs=1, face='cheeky'
)
PLATE = oval(0, -4, 84, 21, WHITE.light, 4) + oval(0, -5, 62, 13, SKY.light)


def pose(**parts):
    return REST | parts


# ---- between blows


def standby(foe):
    def motion(t):
        soft = 0.055 if foe.gait == HOPS else 0.025
        bob = wave(t, 8) if foe.gait == FLOATS else 0
        arms = (48 + wave(t, 5, shift=0.2), 36 + wave(t, 7, shift=0.2))
        return pose(place=(0, bob), squash=wave(t, soft), hat=wave(t, 4, shift=0.3), arms=arms, tip=-16 + wave(t, 4))

    return motion


def advance(foe):
    def hop(t):
        air = bump(t, 0.1, 0.95) ** 0.6
        arms = (48 + 34 * air, 36 + 44 * air)
        return pose(
            place=(0, (20 if foe.boss else 44) * air),
            squash=0.14 - 0.22 * air,
            lean=-5 * air,
            hat=wave(t, 9),
            arms=arms,
        )

    def waddle(t):
        arms = (48 + wave(t, 14), 36 + wave(t, 22))
        return pose(
            place=(0, abs(wave(t, 8))), lean=-4 + wave(t, 5), stride=wave(t, 1), hat=wave(t, 6, shift=0.2), arms=arms
        )

    def drift(t):
        return standby(foe)(t) | dict(lean=-9)

    return {HOPS: hop, FLOATS: drift}.get(foe.gait, waddle)


STRUCK = pose(place=(16, 0), lean=11, squash=0.14, hat=16, arms=(100, 96), tip=12, face='struck')
flinch = through((0, REST | dict(face='struck')), (0.2, STRUCK), (0.6, STRUCK | dict(squash=-0.05, hat=-8)), (1, REST))

# A defeated foe turns into a sweet again and lands on a plate.
SERVED = pose(place=(36, 4), size=0.55, limbs=0, face='tame')
give_up = through(
    (0, STRUCK),
    (0.28, STRUCK | dict(place=(30, 90), lean=32, squash=-0.1, face='dizzy')),
    (0.5, SERVED | dict(place=(36, 60), lean=-14, size=0.7, face='dizzy')),
    (0.66, SERVED | dict(squash=0.26, face='dizzy')),
    (0.82, SERVED | dict(squash=-0.08)),
    (1, SERVED),
)


def gloat(t):
    air = bump(t, 0, 0.7)
    return pose(place=(0, 36 * air), squash=0.08 - 0.14 * air, arms=(110 + 20 * air,) * 2, hat=wave(t, 8), face='glad')


# ---- the stations of a blow

WIND_UP = pose(place=(14, 0), lean=13, squash=0.1, arms=(140, 20), tip=18, hat=8, face='fierce')
SWUNG = pose(place=(-52, 8), lean=-20, squash=-0.08, arms=(84, 80), tip=-84, hat=-14, stride=1, face='fierce')
SWOLLEN = pose(place=(8, 0), lean=8, squash=0.14, size=1.06, arms=(76, 60), tip=-10, face='struck')
SPAT = pose(place=(-14, 6), lean=-11, squash=-0.12, arms=(96, 20), tip=-62, hat=-12, face='fierce')
DUCKED = pose(squash=0.24, arms=(24, 24), tip=-40, face='fierce')
LEAPING = WIND_UP | dict(place=(-20, 110), squash=-0.14, arms=(140, 130))
LANDED = SWUNG | dict(place=(-56, 0), lean=-6, squash=0.3)
RAISED = pose(place=(0, 30), squash=-0.1, arms=(134, 130), tip=-6, face='glad')


def out_of(*stations):
    return through((0, REST), *stations, (1, REST))


def whirl(t):
    arms_out = pose(place=(-30, 14), arms=(90, 90), tip=-86, face='glad')
    return out_of((0.1, DUCKED), (0.2, arms_out), (0.82, arms_out))(t) | dict(facing=pirouette(t))


def shaking(motion):
    return lambda t: motion(t) | dict(lean=motion(t)['lean'] + wave(t, 7, 6) * hold(t, 0.15, 0.1, 0.5))


MOTIONS = {
    'Attack_Swing': out_of((0.33, WIND_UP), (0.5, SWUNG), (0.64, SWUNG)),
    'Attack_Shot': out_of((0.36, SWOLLEN), (0.5, SPAT), (0.66, SPAT)),
    'Skill_Smash': out_of((0.18, DUCKED), (0.4, LEAPING), (0.5, LEAPING), (0.62, LANDED), (0.78, SWUNG)),
    'Skill_Spin': whirl,
    'Skill_Throw': out_of((0.14, DUCKED), (0.36, LEAPING | dict(place=(8, 40))), (0.5, SWUNG), (0.7, SPAT)),
    'Skill_Volley': out_of(*(station for t in moves.THRICE for station in ((t - 0.09, SWOLLEN), (t, SPAT)))),
    'Skill_Storm': shaking(
        out_of(
            (0.12, DUCKED),
            (0.3, RAISED | dict(face='fierce')),
            (0.56, LEAPING | dict(place=(0, 44))),
            (0.66, SPAT),
            (0.82, SPAT),
        )
    ),
    'Skill_Heal': out_of((0.25, DUCKED | dict(face='tame')), (0.5, RAISED), (0.8, RAISED | dict(lean=6))),
    'Skill_Guard': out_of(
        (0.22, RAISED), (0.42, SWOLLEN | dict(size=1.14, face='fierce')), (0.8, SWOLLEN | dict(face='fierce'))
    ),
    'Skill_Hex': shaking(out_of((0.2, RAISED), (0.5, RAISED), (0.62, SPAT), (0.8, SPAT))),
    'Skill_Summon': out_of((0.18, DUCKED), (0.4, RAISED), (0.6, LANDED | dict(place=(0, 0), face='glad')), (0.8, SPAT)),
}


class Rig:
    def __init__(self, sheet, foe):
        self.sheet, self.foe = sheet, foe

    def bones(self):
        foe = self.foe
        x, y = foe.shoulder
        return [
            ['root'],
            ['ground', 'root', SET_BACK[foe.boss], 0],
            ['all', 'root', SET_BACK[foe.boss], 0],
            ['Body', 'all'],
            ['Hat', 'Body', 0, -foe.top],
            ['L_arm', 'Body', -x, -y],
            ['R_arm', 'Body', x, -y, 0, -1, 1],
            ['Weapon', 'L_arm', 0, -foe.reach],
            ['L_foot', 'Body', -foe.stance, 0],
            ['R_foot', 'Body', foe.stance, 0],
        ]

    def slots(self):
        own = lambda *names: [[name, name, name] for name in names]
        ground = lambda *names: [[name, 'ground', ''] for name in names]
        arms = own('R_arm', 'Weapon', 'L_arm')
        trunk = own('R_foot', 'L_foot', 'Body') + [['Face', 'Body', '']] + own('Hat') + ground('Trail')
        return ground('Shadow', 'Aura', 'Plate') + (arms + trunk if self.foe.wings else trunk + arms)

    def attachment(self, name, svg, size=1):
        sharpness = 1
        if self.foe.boss and size == 1:
            thinner = lambda found: f'{found[1]}"{float(found[2]) - min(float(found[2]), 8) * (1 - BOSS_LINE):.1f}"'
            svg, sharpness = re.sub(rf'(stroke="{LINE}" stroke-width=)"([\d.]+)"', thinner, svg), BOSS_SHARPNESS
        region = self.sheet.add(f'{self.foe.name}_{name}', put(svg, sx=sharpness))
        scale = round(size / sharpness, 4)
        return [region, *(round(v * scale, 1) for v in self.sheet.centre(region)), 0, scale, scale]

    def skins(self):
        foe = self.foe
        drawn = lambda drawings, size=1: {name: self.attachment(name, svg, size) for name, svg in drawings.items()}
        skins = {
            'default': {
                'Face': drawn({mood: foes.face(foe, mood) for mood in foes.FACES}),
                'Shadow': drawn({'shadow': moves.FLOOR_SHADOW}, 1.4),
                'Plate': drawn({'plate': PLATE}),
                'Aura': drawn(moves.AURAS, 1.1),
                'Trail': drawn(moves.TRAILS, 0.9),
            }
        }
        parts = dict(
            Body=foe.body,
            Hat=foe.hat,
            Weapon=foe.weapon,
            L_arm=foe.arm,
            R_arm=foe.arm,
            L_foot=foe.foot,
            R_foot=foe.foot,
        )
        for number, tones in enumerate(foe.flavours, 1):
            skins[f'Skin_{number:02}'] = {
                slot: {slot: self.attachment(f'{slot}{number}', part(tones))} for slot, part in parts.items()
            }
        return skins

    def placed(self, pose, phase, seconds):
        """Returns the pose for this foe. A boss is too heavy to leap as far as others. Floating foes stay in the air
        until they are served, and wings beat."""
        foe = self.foe
        x, y = (v * (0.55 if foe.boss else 1) for v in pose['place'])
        pose = pose | dict(place=(x, y + HOVER[foe.boss] * pose['limbs'] * (foe.gait == FLOATS)))
        if foe.boss:
            pose['lean'] *= 0.6
        if foe.wings:
            pose['arms'] = (98 + wave(phase, 26, max(1, round(seconds * 2.6))),) * 2
        return pose

    @staticmethod
    def channels(poses):
        values = lambda get: [get(pose) for pose in poses]
        yield 'ground', 'move', values(lambda p: (p['place'][0], 0))
        yield 'all', 'move', values(lambda p: p['place'])
        yield 'all', 'size', values(lambda p: (p['size'] * p['facing'], p['size']))
        yield 'Body', 'turn', values(lambda p: (-p['lean'],))
        yield 'Body', 'size', values(lambda p: (1 + p['squash'] * 0.8, 1 - p['squash']))
        yield 'Hat', 'turn', values(lambda p: (-p['hat'],))
        yield 'L_arm', 'turn', values(lambda p: (-p['arms'][0],))
        yield 'R_arm', 'turn', values(lambda p: (p['arms'][1],))
        yield 'Weapon', 'turn', values(lambda p: (p['arms'][0] - p['tip'],))
        for foot, way in (('L_foot', -1), ('R_foot', 1)):
            yield foot, 'move', values(lambda p: (14 * way * p['stride'], 12 * max(0, -way * p['stride'])))
        for limb in ('L_arm', 'R_arm', 'L_foot', 'R_foot'):
            yield limb, 'size', values(lambda p: (p['limbs'],) * 2)

    def action(self, name, move, motion):
        times = [round(move.time * i / KEYS, 3) for i in range(KEYS + 1)]
        poses = [self.placed(motion(i / KEYS), i / KEYS, move.time) for i in range(KEYS + 1)]
        faces = [
            [time, now['face']]
            for time, now, before in zip(times, poses, [{}] + poses)
            if now['face'] != before.get('face')
        ]
        slots = {'Face': {'show': faces}, 'Shadow': {'show': [[0, 'shadow']]}} | moves.slots_of(move)
        if motion is give_up:
            slots['Plate'] = {'show': [[move.time * 0.4, 'plate']]}
        bones = bone_keys(times, self.channels(poses))
        return {
            'name': name,
            'time': move.time,
            'bones': bones,
            'slots': slots,
            'events': moves.events_of(move, MUZZLE),
        }

    def actions(self):
        states = (
            ('1001_Standby', 1.2, standby(self.foe)),
            ('1002_Walk', 0.75, advance(self.foe)),
            ('1003_Hit', 0.36, flinch),
            ('1004_Death', 1.1, give_up),
            ('1005_Win', 0.8, gloat),
        )
        return [self.action(f'{name}{STYLE}', moves.Move(time), motion) for name, time, motion in states] + [
            self.action(name, moves.MOVES[name], motion) for name, motion in MOTIONS.items()
        ]

    def text(self):
        return {'bones': self.bones(), 'slots': self.slots(), 'skins': self.skins(), 'actions': self.actions()}
