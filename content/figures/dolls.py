"""Paper dolls: "models0.tim" and its picture, from the parts and poses of the people seen from the front.

Scheme groups as the layers of a girl: 0 whole girls, 2 clothes and 3 hats to lay over them. Action 8 is the loading run.
"""
import math
import struct

import actions
import things
from looks import CLOTHES, HATS, SKINS
from model import CLOTHING, FRONT_ORDER, Model
from sheet import Sheet

GIRLS, DRESSES, HEADWEAR = (list(looks.values())[:count] for looks, count in ((SKINS, 4), (CLOTHES, 2), (HATS, 2)))
ACTIONS = [actions.ACTIONS[number] for number in (0, 1, 91, 40, 39, 89, 14, 69, 85)]
MARK = 46  # slot that the game hides by itself; the slots between those of the figures and this one are free
STEPS, STEP = 2, 1 / 31  # a frame stays for two steps of the game


def ints(*values):
    return struct.pack(f'>{len(values)}i', *values)


def floats(*values):
    return struct.pack(f'>{len(values)}f', *values)


def text(words):
    return struct.pack('>H', len(words.encode())) + words.encode()


def counted(records):
    records = list(records)
    return ints(len(records)) + b''.join(records)


def at(keys, time):
    """Returns the value at this time, on a straight line between two keys."""
    for a, b in zip(keys, keys[1:]):
        if time < b[0]:
            share = (time - a[0]) / (b[0] - a[0])
            return [x + (y - x) * share for x, y in zip(a[1:], b[1:])]
    return keys[-1][1:]


class Cast:
    def __init__(self):
        self.sheet = Sheet(1024)
        self.model = Model(self.sheet, behind=False)
        # No doll sits, so none needs a lap.
        self.slots = [slot for slot in FRONT_ORDER if self.model.is_worn(slot) and slot != 'Lap']
        self.numbers = {slot: number for number, slot in enumerate(self.slots)} | {'Sign': MARK}
        self.variants = {number: [] for number in range(MARK + 1)}  # the regions of each slot
        mark = self.fill('Sign', self.sheet.add('heart', things.TOOLS['heart']))
        self.groups = {
            'girls': [self.scheme(look, self.slots) | mark for look in GIRLS],
            'free': [],
            'clothes': [self.scheme(look, [slot for slot in self.slots if slot in CLOTHING]) for look in DRESSES],
            'hats': [self.scheme(look, ['Hat']) for look in HEADWEAR],
        }

    def fill(self, slot, region):
        """Returns the entry of a scheme that shows this region in the slot."""
        variants = self.variants[self.numbers[slot]]
        if region and region not in variants:
            variants.append(region)
        return {self.numbers[slot]: variants.index(region)} if region else {}

    def scheme(self, look, slots):
        drawn = self.model.dressed(look, str(len(self.sheet.names)), slots)
        return {number: variant for slot in drawn for number, variant in self.fill(slot, drawn[slot][slot][0]).items()}

    def joints(self, keys, time):
        """Returns x, y and turn of every bone; y up."""
        joints = {}
        for bone in self.model.bones():
            name, parent, x, y = bone + ['', '', 0, 0][len(bone) :]
            own = keys.get(name, {})
            (dx, dy), (turn,) = at(own.get('move', [[0, 0, 0]]), time), at(own.get('turn', [[0, 0]]), time)
            px, py, turned = joints.get(parent, (0, 0, 0))
            place = complex(x + dx, y + dy) * complex(math.cos(math.radians(turned)), math.sin(math.radians(turned)))
            joints[name] = (px + place.real, py + place.imag, turned + turn)
        return joints

    # ---- records of the file

    def slot(self, number, corners):
        def variant(region):
            place = self.sheet.places[region]
            crown = 90 if number == self.numbers['Hair'] else 0  # hair hangs from the crown
            size = place.right - place.left, place.bottom - place.top
            return ints(*corners[region], *size, -place.left, -place.top - crown, 0, -1)

        return ints(0, 0, 0, 0, 0, 0, 0, -1) + counted(map(variant, self.variants[number]))

    def frame(self, keys, time):
        joints = self.joints(keys, time)

        def placed(slot):
            x, y, turn = joints[self.model.bone_of(slot)]
            return ints(self.numbers[slot]) + floats(x, -y) + ints(0) + floats(-turn, 1, 1, 1)

        return text('') + floats(0, 1, 1, 1) + counted(map(placed, self.numbers)) + counted([])

    def motions(self):
        frames, actions = [], []
        for action in ACTIONS:
            keys, count = self.model.action(0, action)['bones'], round(action.time / (STEPS * STEP))
            entries = b''.join(struct.pack('>hh', len(frames) + i, STEPS) for i in range(count))
            actions.append(text(action.name) + struct.pack('>h', count) + entries)
            frames += [self.frame(keys, action.time * i / count) for i in range(count)]
        return counted(frames) + counted(actions)

    def wardrobe(self):
        schemes, groups = [], []
        for name, group in self.groups.items():
            groups.append(text(name) + counted(ints(len(schemes) + i) for i in range(len(group))))
            for scheme in group:
                entries = (struct.pack('>i?', scheme.get(slot, 0), slot in scheme) for slot in self.variants)
                schemes.append(text(name) + b''.join(entries))
        return counted(schemes) + counted(groups)

    def write(self, folder):
        corners, _ = self.sheet.layout()
        head = text('models0') + counted([]) + counted([text('models0_0')])
        slots = counted(self.slot(number, corners) for number in self.variants)
        (folder / 'models0.tim').write_bytes(head + slots + self.motions() + self.wardrobe())
        self.sheet.write(folder, 'models0_0')
        (folder / 'models0_0.atlas').unlink()  # not needed: the .tim file has the places, too
