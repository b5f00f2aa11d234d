"""The girls as cats: "A_ModelCat" from the front, "B_ModelCat" from behind, both looking left. A cat has the colour
of her girl's hair, her eyes, and a collar like her bow."""
import math
import re

from drawing.palette import mix
from keys import thinned
from looks import GIRLS, SKINS
from model import STRAIGHT
from palette import BLUSH, EYES, HAIR, HONEY, LINE, PINK, SKY, TONGUE, Tones, WHITE
from shapes import oval, patch, put, shape, stroke

PATCHED = (1, 4, 8, 11, 13)  # white cats, with patches in the colour of the girl's hair
KEYS = 16
TAIL, TAIL_AND_RIM = 8.4, 16  # width of the tail's lines, without and with its outline

# ---- drawings, each round its joint


def coat(number):
    """Returns the colours of a cat's fur, and the colour of its markings."""
    hair = HAIR[SKINS[number].hair]
    if number in PATCHED:
        return WHITE, hair.mid
    return Tones(mix(hair.light, '#FFFFFF', 0.6), mix(hair.light, '#FFFFFF', 0.15), hair.mid, hair.shade), hair.mid


def furry(outline, fur, *markings):
    return patch(outline, fur.mid) + ''.join(markings) + shape(outline, 'none')


def head(number, behind):
    fur, marks = coat(number)
    ear = lambda colour: shape('M-34,-30 C-40,-50 -38,-62 -32,-66 C-20,-62 -10,-54 -6,-46Z', colour) + (
        '' if behind else patch('M-29,-40 C-31,-50 -31,-54 -29,-57 C-22,-54 -17,-50 -15,-46Z', PINK.light)
    )
    patched = number in PATCHED
    spot = patch('M-2,-54 C-22,-54 -40,-46 -42,-24 C-28,-22 -10,-32 -2,-54Z', marks)
    stripes = 'M-12,-52 L-13,-32 M0,-53 L0,-28 M12,-52 L13,-32' if behind else 'M-13,-51 L-12,-42 M-3,-53 L-3,-41 M7,-52 L6,-43'
    skull = furry(
        'M-42,-18 C-44,-44 -22,-54 0,-54 C22,-54 44,-44 42,-18 C40,2 20,8 0,8 C-20,8 -40,2 -42,-18Z',
        fur,
        patch('M26,-47 C40,-40 44,-30 42,-18 C40,2 20,8 0,8 C22,2 34,-14 26,-47Z', fur.shade),
        spot if patched else stroke(stripes, fur.deep, 3.6),
        '' if behind else oval(-4, -5, 15, 9, fur.light),
    )
    whiskers = stroke('M-44,-12 L-56,-15 M-44,-5 L-56,-3 M42,-12 L53,-15 M42,-5 L53,-3', LINE, 2.2)
    drawn = ear(marks if patched else fur.mid) + put(ear(fur.mid), sx=-1, sy=1) + skull + whiskers
    if behind:
        return drawn
    cheeks = oval(-29, -7, 6, 3.6, BLUSH, opacity=0.6) + oval(23, -7, 6, 3.6, BLUSH, opacity=0.6)
    return drawn + cheeks + shape('M-7,-13 L0,-13 L-3.5,-9Z', PINK.shade, 2) + stroke('M-11,-5 Q-7,-1 -3.5,-7 Q0,-1 4,-5')


def eyes(number):
    iris = EYES[SKINS[number].eyes]
    one = lambda x: oval(x, -21, 6.6, 8.4, iris.dark) + oval(x, -18, 4.4, 4.4, iris.colour) + oval(x - 2, -24, 2.6, 3, '#fff')
    return one(-21) + one(14)


def collar(number, behind):
    band = shape('M-20,2 C-8,10 10,10 22,2 L23,9 C10,18 -10,18 -21,9Z', SKINS[number].bow.mid, 3.2)
    return band if behind else band + oval(-2, 17, 6, 6.4, HONEY.mid, 3) + oval(-2, 19, 1.6, 1.6, LINE)


def seated(number, behind):
    fur, marks = coat(number)
    pattern = stroke('M-12,-34 Q2,-30 16,-34 M-15,-21 Q2,-16 19,-21', marks, 4) if behind else oval(-3, -28, 12, 17, fur.light)
    outline = 'M-26,-4 C-34,-24 -22,-52 0,-54 C22,-52 36,-24 30,-4 C14,2 -12,2 -26,-4Z'
    return furry(outline, fur, patch('M12,-50 C30,-38 35,-20 30,-4 C20,0 10,1 2,1 C20,-10 22,-30 12,-50Z', fur.shade), pattern)


def on_all_fours(number, behind):
    fur, marks = coat(number)
    outline = 'M-36,0 C-36,-22 20,-26 34,-12 C42,0 36,18 24,20 L-24,20 C-34,18 -36,10 -36,0Z'
    belly = patch('M30,-15 C42,-2 36,18 24,20 L-24,20 C10,16 28,6 30,-15Z', fur.shade)
    return furry(outline, fur, belly, stroke('M0,-18 L1,-7 M11,-18 L12,-6 M22,-16 L22,-7', marks, 4))


def curled_up(number, behind):
    fur, marks = coat(number)
    outline = 'M-44,-10 C-46,-38 -14,-48 12,-46 C42,-44 56,-26 50,-10 C44,2 -36,2 -44,-10Z'
    shade = patch('M36,-39 C54,-30 56,-18 50,-10 C44,2 -10,2 -30,-2 C16,-2 42,-14 36,-39Z', fur.shade)
    tail = 'M47,-10 C34,4 12,7 0,1'
    stripes = stroke('M14,-43 L12,-31 M27,-40 L24,-29', marks, 4)
    return furry(outline, fur, shade, stripes) + stroke(tail, LINE, TAIL_AND_RIM) + stroke(tail, marks, TAIL)


def tail(number, behind):
    way = 'M0,0 C18,2 26,-10 20,-26 Q17,-33 21,-38'
    return stroke(way, LINE, TAIL_AND_RIM) + stroke(way, coat(number)[1], TAIL)


def leg(near):
    def drawn(number, behind):
        fur = coat(number)[0]
        sides = 'M-7.5,5 L-7,23 Q0,31 7,23 L7.5,5'
        limb = patch('M-8,-5 L-7,23 Q0,31 7,23 L8,-5Z', fur.mid if near else fur.shade)
        return limb + oval(0, 21, 6, 5, fur.light) + stroke(sides, LINE, 4)

    return drawn


PARTS = {
    'Tail': tail,
    'FarHind': leg(False),
    'FarFore': leg(False),
    'Seated': seated,
    'Long': on_all_fours,
    'Curled': curled_up,
    'Hind': leg(True),
    'Fore': leg(True),
    'Paw': leg(True),  # the paw that waves, in front of the face
    'Collar': collar,
    'Head': head,
    'Eyes': lambda number, behind: '' if behind else eyes(number),
}
SIGNS = {
    'Lids': {
        'shut': stroke('M-29,-21 Q-21,-14 -13,-21 M6,-21 Q14,-14 22,-21', LINE, 3.8),
        'happy': stroke('M-29,-17 Q-21,-28 -13,-17 M6,-17 Q14,-28 22,-17', LINE, 3.8),
        'squeezed': stroke('M-28,-27 L-16,-20 L-28,-14 M21,-27 L9,-20 L21,-14', LINE, 3.8),
    },
    'Mouth': {'tongue': shape('M-9,-3 Q-3.5,-6 2,-3 Q2,8 -3.5,8 Q-9,8 -9,-3Z', TONGUE, 2.6)},
    'Thing': {
        'bowl': shape('M-22,-12 L22,-12 L17,2 Q0,8 -17,2Z', SKY.mid) + oval(0, -12, 22, 7, '#fff', 4),
        'yarn': oval(0, -13, 13, 13, PINK.mid, 3.6) + stroke('M-9,-20 Q2,-18 8,-5 M-11,-11 Q-3,-10 1,-2 M0,-24 Q8,-21 11,-14', PINK.deep, 2.4),
        'sleep': stroke('M-8,-8 L6,-8 L-8,8 L6,8 M14,-26 L24,-26 L14,-15 L24,-15', SKY.deep, 4),
    },
}
FRONT_ORDER = 'Tail FarHind FarFore Seated Long Curled Hind Fore Collar Head Eyes Lids Mouth Paw Thing'.split()
BACK_ORDER = 'Thing FarHind FarFore Paw Fore Head Collar Seated Long Curled Hind Tail'.split()
BONE_OF = {**dict.fromkeys(('Seated', 'Long', 'Curled'), 'Body'), **dict.fromkeys(('Collar', 'Eyes', 'Lids', 'Mouth'), 'Head')}
BONES = 'Body Head Tail FarHind FarFore Hind Fore Paw Thing'.split()

# ---- poses: for each bone that is seen x, y (up), turn (against the clock) and, if need be, width and height


def wave(t, times=1, later=0):
    return math.sin(2 * math.pi * (t * times - later))


def swell(t):
    """Returns 0 at both ends, and 1 for most of the time between."""
    return min(1, 1.6 * math.sin(math.pi * t)) ** 2


def sitting(t, **changed):
    breath = wave(t)
    pose = {'Body': (0, 0, 0, 1, 1 + 0.02 * breath), 'Head': (0, 57 + breath, 0), 'Tail': (22, 10, 12 * wave(t, 2))}
    return {**pose, 'Fore': (8, 26, 0), 'Paw': (-11, 26, 0), **changed}


def walking(t, stride=24, bounce=2, gallop=0):
    rise, swing = bounce * (1 + wave(t, 1 if gallop else 2)), lambda later: stride * wave(t, 1, later)
    return {
        'Body': (10, 40 + rise, gallop * wave(t, 1, 0.25)),
        'Head': (-28, 53 + rise, 3 * wave(t, 1, 0.1), 0.95, 0.95),
        'Tail': (38, 47 + rise, 10 * wave(t) - 5 * gallop),
        'Fore': (-18, 27 + rise, swing(0)),
        'FarFore': (-6, 29 + rise, swing(0.1 if gallop else 0.5)),
        'Hind': (26, 27 + rise, swing(0.5)),
        'FarHind': (36, 29 + rise, swing(0.6 if gallop else 0)),
    }


def washing(t):
    return sitting(t, Head=(-3, 54, 12 + 5 * wave(t, 2)), Paw=(-20, 34, -165 + 14 * wave(t, 2, 0.2)))


def napping(t):
    return {
        'Body': (0, 0, 0, 1, 1 + 0.05 * wave(t)),
        'Head': (-22, 12 + wave(t), 6, 0.84, 0.84),
        'Thing': (26, 70 + 6 * wave(t), 6 * wave(t, 1, 0.25)),
    }


def stretching(t):
    s = swell(t)
    return {
        **walking(0, 0, 0),
        'Body': (10, 40 - 6 * s, 24 * s),
        'Head': (-28 - 6 * s, 53 - 26 * s, -8 * s, 0.95, 0.95),
        'Tail': (38 - 6 * s, 47 + 8 * s, 34 * s + 6 * wave(t, 4)),
        'Fore': (-18 - 6 * s, 27 - 18 * s, -72 * s),
        'FarFore': (-6 - 22 * s, 29 - 16 * s, -74 * s),
    }


def playing(t):
    s, pat = swell(t), wave(t, 3)
    return sitting(
        t,
        Head=(-6 * s, 57 - 5 * s, 14 * s + 4 * pat),
        Paw=(-11 - 6 * s, 26 + 6 * s, -s * (70 + 30 * pat)),
        Tail=(22, 10, 22 * pat),
        Thing=(-54 - 8 * wave(t, 3, 0.2), 0, 14 * pat, s, s),
    )


def greeting(t):
    s = swell(t)
    return sitting(t, Head=(2 * s, 57, -10 * s), Paw=(-11 - 15 * s, 26 + 12 * s, -s * (128 + 22 * wave(t, 3))))


def patted(t):
    s = swell(t)
    return sitting(t, Head=(3 * wave(t, 2), 57 - 6 * s, 12 * wave(t, 2), 1 + 0.04 * s, 1 - 0.06 * s), Tail=(22, 10, 24 * wave(t, 3)))


def lapping(t):
    s = swell(t)
    return {**walking(0, 0, 0), 'Head': (-28 - 10 * s, 53 - s * (27 + 3 * wave(t, 5)), 14 * s, 0.95, 0.95), 'Thing': (-44, 0, 0, s, s)}


def dangling(t):
    sway, kick = 5 * wave(t), 16 * wave(t, 2)
    return {
        'Body': (sway, 42, sway, 0.8, 1.1),
        'Head': (0, 100, -sway),
        'Tail': (12 + sway, 48, -110 + kick),
        'Hind': (12 + sway, 50, kick),
        'FarHind': (-10 + sway, 50, -kick),
        'Fore': (12, 82, 14 - kick),
        'Paw': (-12, 82, kick - 14),
    }


def landing(t):
    fall, squash = 44 * max(0, 1 - (t / 0.3) ** 2), 0.22 * max(0, 1 - abs(t - 0.44) / 0.2)
    pose = sitting(0, Body=(0, 0, 0, 1 + squash, 1 - squash), Head=(0, 57 - 60 * squash, 0))
    return {bone: (x, y + fall, *more) for bone, (x, y, *more) in pose.items()}


# name, seconds, pose, body, what else shows
ACTIONS = [
    ('sit', 3.2, sitting, 'Seated', {}),
    ('walk', 0.9, walking, 'Long', {}),
    ('run', 0.42, lambda t: walking(t, 48, 5, 7), 'Long', {}),
    ('wash', 1.4, washing, 'Seated', {'Lids': 'shut', 'Mouth': 'tongue'}),
    ('nap', 2.6, napping, 'Curled', {'Lids': 'shut', 'Thing': 'sleep', 'Collar': ''}),
    ('stretch', 2.2, stretching, 'Long', {'Lids': 'squeezed'}),
    ('play', 2.4, playing, 'Seated', {'Thing': 'yarn'}),
    ('greet', 1.5, greeting, 'Seated', {'Lids': 'happy', 'Mouth': 'tongue'}),
    ('patted', 1.6, patted, 'Seated', {'Lids': 'happy'}),
    ('drink', 2.0, lapping, 'Long', {'Lids': 'shut', 'Mouth': 'tongue', 'Thing': 'bowl', 'Collar': ''}),
    ('lifted', 1.2, dangling, 'Seated', {}),
    ('dropped', 0.6, landing, 'Seated', {'Lids': 'squeezed'}),
]



def shown_in(slot, pose, body, special):
    """Returns what a slot shows: its own drawing, a special one, or nothing."""
    seen = {body, 'Collar', *pose} | (set() if 'Lids' in special else {'Eyes'})
    return special.get(slot, slot if slot in seen and slot in PARTS else '')


# ---- in pictures


def still(number, name, size=1, moment=0.5, behind=False, to_the_right=False):
    """Draws a girl's cat at one moment of an action. The cat stands on (0,0)."""
    _, _, motion, body, special = next(action for action in ACTIONS if action[0] == name)
    pose, art = motion(moment), ''
    for slot in BACK_ORDER if behind else FRONT_ORDER:
        what = shown_in(slot, pose, body, special)
        drawing = PARTS[slot](number, behind) if what == slot else SIGNS[slot][what] if what and not behind else ''
        x, y, turn, width, height = (*pose.get(BONE_OF.get(slot, slot), (0, 0, 0)), 1, 1)[:5]
        art += put(drawing, x, -y, -turn, width, height)
    return put(outlined(art, size**-0.85), sx=-size if to_the_right else size, sy=size)


def outlined(drawing, share):
    """Makes the outlines finer by this share. The tail keeps its width."""
    widths = {TAIL: TAIL, TAIL_AND_RIM: TAIL + (TAIL_AND_RIM - TAIL) * share}
    finer = lambda width: widths.get(width, width * share)
    return re.sub(r'stroke-width="([\d.]+)"', lambda found: f'stroke-width="{finer(float(found[1])):.2f}"', drawing)


# ---- the skeleton


class Cat:
    """One view of the cats: from the front or from behind."""

    def __init__(self, sheet, behind):
        self.sheet, self.behind = sheet, behind
        self.order = BACK_ORDER if behind else FRONT_ORDER

    def attachment(self, name, svg):
        region = self.sheet.add(name + ('_back' if self.behind else ''), svg)
        return [region, *self.sheet.centre(region)]

    def skins(self):
        shared = {slot: {name: self.attachment(name, svg) for name, svg in SIGNS[slot].items()} for slot in self.order if slot in SIGNS}
        own = lambda number, slot: {slot: self.attachment(f'{number}_{slot}', PARTS[slot](number, self.behind))}
        coats = {f'Skin_{n:02}': {slot: own(n, slot) for slot in self.order if slot in PARTS} for n in GIRLS}
        return {'default': shared, **coats}

    def action(self, number, name, seconds, pose, body, shown):
        poses = [pose(i / KEYS) for i in range(KEYS + 1)]

        def keys(bone, first, last):
            whole = lambda values: (*values, 1, 1)[first:last]
            rows = [[round(seconds * i / KEYS, 3), *(round(v, 2) for v in whole(p[bone]))] for i, p in enumerate(poses)]
            # Scales need a finer tolerance than angles and places.
            return thinned(rows, STRAIGHT / 50 if first == 3 else STRAIGHT)

        bones = {bone: {'move': keys(bone, 0, 2), 'turn': keys(bone, 2, 3), 'size': keys(bone, 3, 5)} for bone in poses[0]}
        show = {slot: [[0, shown_in(slot, poses[0], body, shown)]] for slot in self.order}
        if name == 'sit' and not self.behind:
            show['Eyes'] += [[2.2, ''], [2.35, 'Eyes']]
            show['Lids'] += [[2.2, 'shut'], [2.35, '']]
        return {'name': f'{number} {name}', 'time': seconds, 'bones': bones, 'slots': {s: {'show': k} for s, k in show.items()}}

    def text(self):
        return {
            'bones': [['root']] + [[bone, 'root'] for bone in BONES],
            'slots': [[slot, BONE_OF.get(slot, slot), slot if slot in PARTS else ''] for slot in self.order],
            'skins': self.skins(),
            'actions': [self.action(number, *row) for number, row in enumerate(ACTIONS)],
        }
