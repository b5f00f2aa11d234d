"""The skeleton: bones, slots, what each skin puts on them, and the actions as keys. Pixels, y up."""
import json
import math

import body
import face
import hair
import hats
import things
import vehicles
from guests import GUESTS, OTHERS
from looks import CLOTHES, FACES, HATS, NAMESAKES, SKINS
from actions import ACTIONS, COUNT
from contact import PLATE, settled
from keys import thinned
from poses import BED, FEET, SEATED, blend
from shapes import put, within

KEYS = 24  # keys in one play of an action, before straight runs are thinned out
STRAIGHT = 0.3  # how far a key may be from a straight line to be left out, in degrees or pixels

# The drawing for each slot. Left and right are those of the picture, and the limbs of both sides are alike.
LIMBS = {'thigh': body.thigh, 'shin': body.shin, 'arm': body.upper_arm, 'bracer': body.forearm}
FRONT_PARTS = {
    'Tail': lambda look: body.cat_tail(look.tail) if look.tail else '',
    'Hair': hair.hair_behind,
    'Body': body.body,
    'Skirt': body.skirt,
    'Lap': body.lap,
    'Collar': body.collar,
    'Head': lambda look: face.head(),
    'Face': face.own_face,
    'Mouth': lambda look: face.mouth('smile'),
    'Fringe': hair.fringe,
    'Glass': face.worn,
    'Hat': hats.hat,
}
BACK_PARTS = {
    'Body': lambda look: body.body(look, behind=True),
    'Skirt': lambda look: body.skirt(look, behind=True),
    'Lap': lambda look: body.lap(look, behind=True),
    'Tail': FRONT_PARTS['Tail'],
    'Hair': hair.head_from_behind,
    'Hat': lambda look: hats.hat(look, behind=True),
    'Glass': lambda look: '',
}
CLOTHING = (
    'Body',
    'Skirt',
    'Lap',
    'Tail',
    'Collar',
    'L_arm',
    'L_bracer',
    'L_shin',
    'L_thigh',
    'R_arm',
    'R_bracer',
    'R_shin',
    'R_thigh',
)

FRONT_ORDER = (
    'Vehicle',
    'Tail',
    'Hair',
    'L_thigh',
    'L_shin',
    'R_thigh',
    'R_shin',
    'Body',
    'Skirt',
    'Lap',
    'Prop',
    'L_arm',
    'R_arm',
    'Collar',
    'Head',
    'Face',
    'Mouth',
    'Blink',
    'Expression',
    'Fringe',
    'Glass',
    'Hat',
    'Bonnet',
    'L_bracer',
    'R_bracer',
    'Dish',
    'L_tool',
    'R_tool',
    'Sign',
)
BACK_ORDER = (
    'Prop',
    'L_tool',
    'R_tool',
    'R_thigh',
    'R_shin',
    'L_thigh',
    'L_shin',
    'Body',
    'Skirt',
    'Lap',
    'Tail',
    'L_arm',
    'L_bracer',
    'R_arm',
    'R_bracer',
    'Hair',
    'Glass',
    'Hat',
    'Dish',
    'Sign',
)
LEGS = ('L_thigh', 'L_shin', 'R_thigh', 'R_shin')
UNDER_QUILT = ('Skirt', 'Lap', *LEGS, 'L_bracer', 'R_bracer')


class Model:
    """One view of the figures: seen from the front or from behind."""

    def __init__(self, sheet, behind):
        self.sheet, self.behind = sheet, behind
        self.parts = BACK_PARTS if behind else FRONT_PARTS
        self.order = BACK_ORDER if behind else FRONT_ORDER

    # ---- bones and slots

    def bones(self):
        plate = PLATE[self.behind]
        return [
            ['root'],
            ['hip', 'root', 0, 96],
            ['chest', 'hip'],
            ['neck', 'chest', 0, 84],
            ['face', 'neck'],
            ['hair', 'neck', 0, 90],
            ['skirt', 'chest', 0, 30],
            ['dish', 'chest', plate.real, plate.imag],
            ['sign', 'neck', 66, 128],
            ['L_arm', 'chest', -21, 69],
            ['L_bracer', 'L_arm', 0, -28],
            ['L_tool', 'L_bracer', 0, -29],
            ['R_arm', 'chest', 21, 69],
            ['R_bracer', 'R_arm', 0, -28],
            ['R_tool', 'R_bracer', 0, -29],
            ['L_thigh', 'hip', -11, -2],
            ['L_shin', 'L_thigh', 0, -42],
            ['R_thigh', 'hip', 11, -2],
            ['R_shin', 'R_thigh', 0, -42],
            ['vehicle', 'root'],
        ]

    def bone_of(self, slot):
        if slot == 'Hair':
            return 'neck' if self.behind else 'hair'
        return {
            'Skirt': 'skirt',
            'Lap': 'skirt',
            'Dish': 'dish',
            'Sign': 'sign',
            'Body': 'chest',
            'Collar': 'chest',
            'Prop': 'chest',
            'Tail': 'hip',
            'Vehicle': 'vehicle',
            'Bonnet': 'vehicle',
            **dict.fromkeys(('Face', 'Mouth', 'Blink', 'Expression', 'Glass'), 'face'),
        }.get(slot, slot if slot[:2] in ('L_', 'R_') else 'neck')

    def is_worn(self, slot):
        return slot in self.parts or slot[2:] in LIMBS

    def slots(self):
        return [[slot, self.bone_of(slot), slot if self.is_worn(slot) else ''] for slot in self.order]

    # ---- skins

    def attachment(self, name, svg, bone=''):
        region = self.sheet.add(name, svg)
        x, y = self.sheet.centre(region)
        if bone == 'hair':
            y -= 90  # hair hangs from the crown, so that it can swing
        return [region, x, y] if region else ['']

    def dressed(self, look, name, slots):
        """Returns the drawings of a look in these slots, by slot and attachment."""
        drawn = {}
        for slot in slots:
            part = self.parts.get(slot) or LIMBS.get(slot[2:])
            if not part:
                continue
            view = 'back' if self.behind else 'front'
            drawn[slot] = {slot: self.attachment(f'{name}_{view}_{slot}', part(look), self.bone_of(slot))}
        return drawn

    def skins(self):
        skins = {'default': self.shared(), 'Skin_00': {}}  # the skin of a parked vehicle shows no rider
        for number, look in (SKINS | NAMESAKES | GUESTS | OTHERS).items():
            skins[f'Skin_{number:02}'] = self.dressed(look, f's{number:02}', self.order)
        for number, look in CLOTHES.items():
            skins[f'Clo_{number:02}'] = self.dressed(look, f'c{number:02}', [s for s in self.order if s in CLOTHING])
        for number, look in HATS.items():
            skins[f'Hat_{number:02}'] = self.dressed(look, f'h{number:02}', ['Hat'])
        for number, kind in FACES.items():
            skins[f'Face_{number:02}'] = {
                'Glass': {'Glass': self.attachment(f'f{number:02}', '' if self.behind else face.FACE_WEAR[kind])}
            }
        return skins

    def shared(self):
        """Returns the drawings that every girl can show. Expressions and dishes are known by their index here."""
        numbered = lambda prefix, drawings: {
            f'{prefix}{i:02}': self.attachment(f'{prefix}{i:02}', svg) for i, svg in enumerate(drawings)
        }
        shared = {'Dish': numbered('Menu', [things.plate(sweet) for sweet in things.sweets_of_the_menu()])}
        tools = {name: self.attachment(name, svg) for name, svg in things.TOOLS.items()}
        shared.update(L_tool=tools, R_tool=tools, Sign=tools)
        shared['Prop'] = {name: self.attachment(name, svg) for name, svg in things.PROPS.items()}
        if self.behind:
            return shared
        shared['Expression'] = numbered('A_Expression', [face.expression(*row) for row in face.EXPRESSIONS])
        shared['Blink'] = {
            kind: self.attachment(f'eyes_{kind}', face.blink(kind)) for kind in ('blink', *face.EYE_PICTURES)
        }
        shared['Mouth'] = {kind: self.attachment(f'mouth_{kind}', face.mouth(kind)) for kind in face.MOUTHS}
        for slot, layer in (('Vehicle', 'behind'), ('Bonnet', 'before')):
            drawings = [put(within(getattr(kind, layer), *kind.room), sx=2) for kind in vehicles.KINDS]
            shared[slot] = numbered(slot, drawings)
        shared['Bonnet']['quilt'] = self.attachment('quilt', things.quilt())
        return shared

    # ---- actions

    def actions(self):
        return [self.action(f'{number} {ACTIONS[number].name}', ACTIONS[number]) for number in range(COUNT)]

    def action(self, name, action):
        pose = lambda phase: settled(self.turned(action.motion(phase)), self.behind)
        poses = [(round(action.time * i / KEYS, 3), pose(i / KEYS)) for i in range(KEYS + 1)]
        bones = bone_keys([time for time, _ in poses], self.channels(poses))
        return {'name': name, 'time': action.time, 'bones': bones, 'slots': self.shown(action, poses)}

    def turned(self, pose):
        """Returns the pose as it is seen in this view. From behind, the girl still reaches to the left, but a plate
        stays in the same hand, which is on the other side."""
        if not self.behind:
            return pose
        mirrored = {'_arm': lambda upper, lower: (-upper, -lower), '_hand': lambda ahead, aside, *rest: (ahead, -aside, *rest)}
        changed = {'served': mirrored['_hand'](*pose['served'])}
        for limb, mirror in mirrored.items():
            for side, other in ('LR', 'RL'):
                changed[side + limb] = blend(pose[side + limb], mirror(*pose[other + limb]), pose['plate'])
        return pose | changed

    def channels(self, poses):
        """Yields bone, channel, and one value for each pose. Turns count against the clock here."""

        def values(get):
            return [get(pose) for _, pose in poses]

        yield 'hip', 'move', values(lambda p: p['hip'])
        yield 'vehicle', 'move', values(lambda p: (0, p['jolt']))
        yield 'hip', 'turn', values(lambda p: (-p['tilt'],))
        yield 'chest', 'move', values(lambda p: (0, p['rise']))
        yield 'chest', 'turn', values(lambda p: (-p['lean'],))
        yield 'neck', 'turn', values(lambda p: (-p['head'],))
        yield 'face', 'move', values(lambda p: (-p['turn'], -p['turn'] / 3))
        yield 'hair', 'turn', values(lambda p: (-p['hair'],))
        yield 'skirt', 'turn', values(lambda p: (-p['skirt'],))
        yield 'dish', 'turn', values(lambda p: (p['lean'],))
        yield 'sign', 'turn', values(lambda p: (p['tilt'],))
        yield 'sign', 'move', values(lambda p: p['sign'])
        yield 'dish', 'move', values(lambda p: p['served'])
        for side in 'LR':
            arm, leg = side + '_arm', side + '_leg'
            yield arm, 'turn', values(lambda p: (-p[arm][0],))
            yield side + '_bracer', 'turn', values(lambda p: (-p[arm][1],))
            # a tool stays upright at any angle of the arm
            yield side + '_tool', 'turn', values(lambda p: (sum(p[arm]) + p['lean'] - p['tip'] - p['R_tip'] * (side == 'R'),))
            yield side + '_thigh', 'turn', values(lambda p: (-p[leg][0],))
            inwards = 1 if side == 'L' else -1
            yield side + '_thigh', 'move', values(lambda p: (p['narrow'] * inwards, 5 * inwards * (p['on'] == SEATED)))
            yield side + '_thigh', 'size', values(lambda p: (1, p['legs']))
            yield side + '_shin', 'turn', values(lambda p: (-p[leg][1],))

    def shown(self, action, poses):
        """Returns the keys of the slots that show something else than at rest."""
        keys = {}
        for time, pose in poses:
            for slot, name in self.shown_in(action, pose).items():
                if not keys.setdefault(slot, []) or keys[slot][-1][1] != name:
                    keys[slot].append([time, name])
        if keys.get('Blink') == [[0, '']] and action.time > 2:
            blink = round(action.time * 0.7, 2)
            keys['Blink'] += [[blink, 'blink'], [round(blink + 0.13, 2), '']]
        at_rest = lambda slot: [[0, slot if self.is_worn(slot) else '']]
        return {slot: {'show': changes} for slot, changes in keys.items() if changes != at_rest(slot)}

    def shown_in(self, action, pose):
        hidden = {FEET: ('Lap',), SEATED: ('Skirt',), BED: UNDER_QUILT}[pose['on']]
        if self.behind and pose['on'] == SEATED:
            hidden += LEGS
        arms_alone = action.name.endswith('arms')
        if arms_alone:
            hidden = [slot for slot in self.order if slot[2:] not in ('arm', 'bracer')]
        show = {slot: '' if slot in hidden else slot for slot in self.order if self.is_worn(slot)}

        held = {**action.tools, **pose['held']}
        for slot, place in (('L_tool', 'L'), ('R_tool', 'R'), ('Sign', 'sign'), ('Prop', 'prop')):
            show[slot] = held.get(place, '')
        if self.behind:
            return {**show, **self.forearms_from_behind(pose)}
        if arms_alone:
            return show
        show['Bonnet'] = held.get('over', '')
        if action.vehicle is not None:
            show |= {slot: f'{slot}{action.vehicle:02}' for slot in ('Vehicle', 'Bonnet')}
        return {**show, 'Mouth': pose['mouth'] or action.mouth or 'Mouth', 'Blink': pose['eyes'] or action.eyes}

    def forearms_from_behind(self, pose):
        """Hides a forearm that is held in front of the body."""
        show = {}
        for side, shoulder in (('L', -21), ('R', 21)):
            upper, lower = pose[side + '_arm']
            hand = shoulder - 28 * math.sin(math.radians(upper)) - 29 * math.sin(math.radians(upper + lower))
            show[side + '_bracer'] = '' if hand * shoulder < 17 * 21 else side + '_bracer'
        return show

    def text(self):
        return {
            'figure': 1,
            'bones': self.bones(),
            'slots': self.slots(),
            'skins': self.skins(),
            'actions': self.actions(),
        }


def bone_keys(times, channels):
    """Returns the keys of the bones that move. `channels` has bone, channel and one value for each time."""
    bones = {}
    for bone, channel, values in channels:
        rest, digits = (1, 2) if channel == 'size' else (0, 1)
        keys = [[time, *(round(v, digits) + 0.0 for v in value)] for time, value in zip(times, values)]
        keys = thinned(keys, STRAIGHT / 50 if channel == 'size' else STRAIGHT)
        if len(keys) > 1 or any(value != rest for value in keys[0][1:]):
            bones.setdefault(bone, {})[channel] = keys
    return bones


def one_row_a_line(model):
    """Returns JSON that a person can read and compare."""
    flat = lambda value: json.dumps(value, ensure_ascii=False, separators=(',', ':'))
    rows = lambda name: f'"{name}":[\n' + ',\n'.join(map(flat, model[name])) + '\n]'
    skins = ',\n'.join(f'{flat(name)}:{flat(skin)}' for name, skin in model['skins'].items())
    return f'{{"figure":1,\n{rows("bones")},\n{rows("slots")},\n"skins":{{\n{skins}\n}},\n{rows("actions")}}}\n'
