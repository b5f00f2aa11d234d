"""The summoning, a skeleton: action 2 for coins, 3 for crystals.

A cake dome lands on its stand. The town's bell rings three times, sweets fly in, and somebody peeps out. Then the dome
flies off, a cat leaps out from behind, and on the stand is the rarest girl of the draw, still in the dark. She stands in
the template, like the ground, the ring of lace and the light into which all turns at the end: in that light comes the
event "Transition", without which the results would be late. "roll_open_box" in ../sound keeps the same times.

Every actor is a function from the time to its pose, in the screen's units with y up.
"""
import json
import math
from typing import NamedTuple

from groups import Canvas, draw, ink

from drawing.dishes import DISHES
from drawing.palette import COCOA, HONEY, LILAC, LINE, MINT, PINK, RED, SKY, WHITE, WOOD, Tones
from drawing.shapes import SMALL_HEART, STAR
from keys import thinned
from pen import dot, ellipse, enlarged, oval, pair, patch, put, shape, solid, stroke, tubes, wisp
from trinkets import SPARKLE, bell, bow, heart

SHOWN_AT = 0.65  # scale at which the game shows it
LANDS, RINGS, BURSTS, TRANSITION, ENDS = 0.5, (0.75, 1.25, 1.75), 2.5, 3.5, 4.0
RATE = 40  # poses a second
PLATE = -266  # the height of the stand's top
LARGE = 1.2  # scale of stand and dome
SWEETS = ('cake', 'macaron', 'donut', 'pudding', 'cupcake', 'cookie', 'icecream', 'roll')
CONFETTI = (PINK.mid, HONEY.mid, MINT.mid, SKY.mid, LILAC.light)
SHEET = 1536


class Mood(NamedTuple):
    dome: str
    light: str
    stars: int


PLAIN = Mood('dome_mint', HONEY.light, 22)
GRAND = Mood('dome_gold', '#FFF1C4', 44)


# ---- the parts; their origin is their joint


def dome(tones, trim):
    hearts = ''.join(put(patch(SMALL_HEART, '#fff'), x, -62 + abs(x) / -14, size=1.3) for x in range(-150, 151, 60))
    inside = patch('M-200,-104 Q0,-66 200,-104 V-44 Q0,-10 -200,-44Z', trim.mid) + hearts + wisp(-150, -130, -126, -200, -56, -226, '#fff', 16)
    shell = solid('M-190,0 C-196,-170 -100,-252 0,-252 C100,-252 196,-170 190,0 Q0,30 -190,0Z', tones, inside, 30, 4)
    rim = shape('M-204,-6 Q0,26 204,-6 Q214,6 202,14 Q0,46 -202,14 Q-214,6 -204,-6Z', '#fff', 4)
    return put(heart(trim), 0, -274, size=1.4) + shell + rim


def stand():
    foot = solid('M-30,20 Q-14,80 -96,116 Q0,146 96,116 Q14,80 30,20Z', WHITE, width=4)
    frills = ''.join(dot(236 * math.cos(a), 12 + 40 * math.sin(a), 17, PINK.light, 3) for a in (math.pi * i / 18 for i in range(19)))
    return foot + frills + oval(0, 6, 246, 42, '#fff', 4) + oval(0, 6, 208, 30, HONEY.light, opacity=0.75) + oval(0, 6, 140, 19, '#FFF8E0')


def darkness():
    """Draws the dark gap between the stand and the lifted dome."""
    return patch('M-184,-100 V0 A184,34 0 0 0 184,0 V-100Z', COCOA.deep)


def eyes_in_the_dark():
    return pair(oval(46, -10, 18, 21, HONEY.mid) + oval(46, -10, 7, 17, COCOA.deep) + dot(40, -19, 5, '#fff'))


def cat():
    fur = Tones('#FFFFFF', '#FFF8EF', '#F3D6B2', '#DDB68E')
    tail = tubes([('M40,120 C130,140 150,70 118,40', 24)], HONEY.mid, 4)
    legs = tubes([('M-34,120 L-52,168', 32), ('M34,120 L52,168', 32), ('M-44,60 L-108,22', 28), ('M44,60 L108,22', 28)], fur.mid, 4)
    ear = shape('M30,-84 Q62,-132 90,-134 Q104,-96 92,-48Z', HONEY.mid, 4) + patch('M52,-84 Q68,-110 82,-114 Q88,-94 84,-68Z', PINK.light)
    stripes = ''.join(wisp(x, -100, x, -84, x * 0.8, -60, HONEY.mid, 12) for x in (-22, 0, 22))
    head = solid('M0,-96 C70,-96 104,-56 104,-12 C104,36 56,52 0,52 C-56,52 -104,36 -104,-12 C-104,-56 -70,-96 0,-96Z', fur, stripes, 12, 4)
    side = stroke('M26,-18 Q42,-40 58,-18', LINE, 5.5) + oval(64, 6, 16, 10, '#FF9D8E', opacity=0.6) + stroke('M92,-6 L124,-12 M92,8 L122,12', LINE, 3)
    mouth = shape('M-11,8 Q0,40 11,8 L0,2Z', RED.mid, 3) + stroke('M-20,2 Q-10,16 0,2 Q10,16 20,2', LINE, 3.6) + patch('M-7,-8 H7 L0,1Z', PINK.shade)
    collar = tubes([('M-46,48 Q0,70 46,48', 12)], RED.mid, 3) + put(enlarged(bell(), 1.5), 0, 74)
    return tail + legs + solid(ellipse(0, 92, 60, 58), fur, width=4) + collar + pair(ear) + head + pair(side) + mouth


def wand():
    return stroke('M0,20 L0,-92', LINE, 15) + stroke('M0,20 L0,-92', WOOD.mid, 7) + put(shape(STAR, HONEY.mid, 3), 0, -112, size=1.9)


def town_bell():
    cup = solid('M0,26 C48,26 52,70 56,104 Q60,122 76,132 Q0,152 -76,132 Q-60,122 -56,104 C-52,70 -48,26 0,26Z', HONEY, wisp(-36, 96, -38, 56, -16, 42, '#fff', 8), 16, 4)
    return stroke('M0,-150 V24', PINK.shade, 9) + dot(0, 146, 16, HONEY.shade, 4) + cup + put(bow(PINK), 0, 26, size=1.1)


def fading(shapes, radius):
    stops = '<stop stop-color="#fff"/><stop offset=".4" stop-color="#fff" stop-opacity=".6"/><stop offset="1" stop-color="#fff" stop-opacity="0"/>'
    return f'<radialGradient id="out" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="{radius}">{stops}</radialGradient><g fill="url(#out)">{shapes}</g>'


def parts():
    return {
        'cat': put(wand(), -112, 10, -20) + cat(),
        'dome_mint': dome(MINT, PINK),
        'dome_gold': dome(HONEY, LILAC),
        'bell': town_bell(),
        'ripple': '<circle r="120" fill="none" stroke="#fff" stroke-width="4"/>',
        'stand': stand(),
        'darkness': darkness(),
        'eyes': eyes_in_the_dark(),
        'glow': fading('<circle r="64"/>', 64),
        'star': shape(STAR, '#fff', 3, '#D9CFCB'),
        'sparkle': put(patch(SPARKLE, '#fff'), size=1.4),
    } | {name: enlarged(DISHES[name](), 1.6) for name in SWEETS}


# ---- the play


class Pose(NamedTuple):
    x: float = 0
    y: float = 0
    turn: float = 0
    wide: float = 1
    high: float = 1
    alpha: float = 1


def sized(size, **pose):
    return Pose(wide=size, high=size, **pose)


def between(t, begin, end):
    return min(max((t - begin) / (end - begin), 0), 1)


def slowing(share):
    return 1 - (1 - share) ** 3


def swing(t, begin, period, dying):
    return math.sin((t - begin) * 2 * math.pi / period) * math.exp((begin - t) * dying) if t > begin else 0


def scattered(number, salt):
    """Returns a number from 0 to 1 that looks random, but is the same in every build."""
    return (math.sin(number * 12.9898 + salt * 78.233) * 43758.5453) % 1


def on_stage(t):
    """Returns an actor's opacity. All actors disappear behind the flash."""
    return between(t, 0, 0.25) * (t < TRANSITION)


def peeping(t):
    """Returns how far the dome is lifted while somebody looks out."""
    return slowing(between(t, 1.3, 1.5)) * (1 - between(t, 1.95, 2.05))


def lid(t):
    """Returns the pose of the dome. In the end it hangs in the air at the upper right."""
    falls, flies, floats = between(t, 0.2, LANDS), slowing(between(t, BURSTS, BURSTS + 0.4)), between(t, BURSTS, TRANSITION)
    strain = between(t, 2.05, BURSTS) * (t < BURSTS)
    squash = 0.2 * swing(t, LANDS, 0.3, 7) + 0.06 * swing(t, RINGS[0], 0.25, 7) + 0.16 * strain**2
    turn = 5 * strain * math.sin(t * 62) - 36 * flies - 8 * floats
    y = PLATE + 900 * (1 - falls**2) + 84 * peeping(t) + 510 * flies + 24 * floats
    size = LARGE - 0.3 * flies
    return Pose(400 * flies + 30 * floats, y, turn, size * (1 + squash), size * (1 - squash), on_stage(t))


def under_the_lid(t):
    return sized(LARGE, y=PLATE, alpha=float(peeping(t) > 0.02))


def eyes(t):
    blink = 1 - 0.9 * math.sin(math.pi * between(t, 1.66, 1.8))
    lid_is_above = float(peeping(t) > 0.87)
    return Pose(16 * math.sin(t * 7), PLATE, 0, LARGE, LARGE * blink, lid_is_above)


def ringing(t):
    turn = sum(24 * swing(t, ring_time - 0.1, 0.5, 3.2) for ring_time in RINGS)
    y = 420 + 320 * (1 - slowing(between(t, 0.3, 0.65))) + 420 * between(t, 2.1, 2.45) ** 2
    return Pose(0, y, turn, alpha=on_stage(t) * (t < BURSTS))


def leaping(t):
    """Returns the pose of the cat that leaps out from behind the stand, to the left."""
    jumps = slowing(between(t, BURSTS, BURSTS + 0.45))
    hop = 120 * math.sin(math.pi * between(t, BURSTS, BURSTS + 0.6)) + 10 * math.sin(5 * (t - BURSTS))
    return sized(0.3 + 0.78 * jumps, x=-430 * jumps, y=PLATE + 40 + 130 * jumps + hop, turn=9 + 10 * swing(t, BURSTS, 0.7, 1.2), alpha=on_stage(t) * (t > BURSTS))


def ripple(begin, y, reach):
    def pose(t):
        share = between(t, begin, begin + 0.8)
        return sized(0.3 + reach * slowing(share), y=y, alpha=(t > begin) * (1 - share) * on_stage(t))

    return pose


def twinkle(number):
    x, y = 1900 * scattered(number, 1) - 950, 900 * scattered(number, 2) - 400
    return lambda t: sized(0.5 + 0.35 * math.sin(t * 5 + number), x=x, y=y + 14 * t, alpha=0.8 * on_stage(t))


def drawn_in(number):
    """Returns the way of a sweet that circles into the dark under the dome."""
    begin = 0.5 + 0.05 * number

    def pose(t):
        share = between(t, begin, begin + 1.05)
        angle, far = number * 2 * math.pi / len(SWEETS) + 3.6 * share, 720 * (1 - share**2)
        x, y = far * math.cos(angle), PLATE + 20 + 0.5 * far * math.sin(angle)
        return sized(1.35 - 1.1 * share**3, x=x, y=y, turn=20 * math.sin(6 * share + number), alpha=between(share, 0, 0.15) * (share < 1))

    return pose


def thrown(number, count, size):
    angle, far = 2 * math.pi * (number + scattered(number, 3)) / count, 380 + 520 * scattered(number, 4 + count)

    def pose(t):
        share = between(t, BURSTS, TRANSITION)
        way = far * slowing(share)
        y = PLATE + 140 + 0.62 * way * math.sin(angle) + 110 * share - 130 * share**2
        return sized(size * (0.3 + 0.7 * slowing(share)), x=way * math.cos(angle), y=y, turn=(number % 5 - 2) * 70 * share, alpha=(t > BURSTS) * on_stage(t))

    return pose


def cast_of(mood):
    """Returns the actors from the back to the front, each with name, part, colour and play."""
    shakes = lambda t: PLATE - 400 * (1 - slowing(between(t, 0, 0.35))) - 14 * swing(t, LANDS, 0.3, 8)
    actors = [(f'twinkle{i}', 'sparkle', '#FFFFFF', twinkle(i)) for i in range(18)]
    actors += [(f'ripple{i}', 'ripple', mood.light, ripple(begin, 300, 3.4)) for i, begin in enumerate(RINGS)]
    actors += [(f'star{i}', 'star', CONFETTI[i % 5], thrown(i, mood.stars, 0.7 + i % 3 * 0.3)) for i in range(mood.stars)]
    actors += [(f'out{i}', name, '#FFFFFF', thrown(i, len(SWEETS), 1.5)) for i, name in enumerate(SWEETS)]
    actors += [('cat', 'cat', '#FFFFFF', leaping)]
    actors += [('stand', 'stand', '#FFFFFF', lambda t: sized(LARGE, y=shakes(t), alpha=on_stage(t)))]
    actors += [
        ('charge', 'glow', mood.light, lambda t: sized(3 + 6 * between(t, 2, BURSTS), y=PLATE + 110, alpha=between(t, 2, BURSTS) * (t < BURSTS))),
        ('shock', 'ripple', '#FFFFFF', ripple(BURSTS, -40, 8)),
        ('darkness', 'darkness', '#FFFFFF', under_the_lid),
        ('dome', mood.dome, '#FFFFFF', lid),
    ]
    actors += [(f'in{i}', name, '#FFFFFF', drawn_in(i)) for i, name in enumerate(SWEETS)]
    return actors + [('eyes', 'eyes', '#FFFFFF', eyes), ('bell', 'bell', '#FFFFFF', ringing)]


# ---- the files


def action(name, mood):
    bones, slots = {}, {}
    for actor, part, colour, play in cast_of(mood):
        poses = [(i / RATE, play(i / RATE)) for i in range(round(ENDS * RATE) + 1)]
        keys = lambda fields, tolerance: thinned([[t] + [round(float(getattr(pose, f)), 3) for f in fields] for t, pose in poses], tolerance)
        bones[actor] = {'move': keys(('x', 'y'), 1.5), 'turn': keys(('turn',), 0.5), 'size': keys(('wide', 'high'), 0.012)}
        slots[actor] = {'show': [[0, part]], 'colour': [[t, f'{colour[1:]}{round(255 * a):02X}'] for t, a in keys(('alpha',), 0.02)]}
    return {'name': name, 'time': ENDS, 'bones': bones, 'slots': slots, 'events': [[TRANSITION, 'Transition']]}


def packed(drawings):
    """Returns the sheet, and for each part its region there and its middle, seen from its joint."""
    sheet, regions, middles = Canvas(SHEET, SHEET), {}, {}
    x = y = row = 0
    for name, art in drawings.items():
        left, top, width, height = ink(art)
        if x + width > SHEET:
            x, y, row = 0, y + row + 4, 0
        assert y + height <= SHEET, f'no room for {name} on the sheet'
        sheet.paste(draw(art, left, top, width, height), x, y)
        regions[name], middles[name] = (x, y, width, height), (left + width / 2, -top - height / 2)
        x, row = x + width + 4, max(row, height)
    return sheet, regions, middles


def write(path):
    sheet, regions, middles = packed(parts())
    skin = {}
    for actor, part, _, _ in cast_of(GRAND) + cast_of(PLAIN):
        skin.setdefault(actor, {})[part] = [part, *middles[part]]
    model = {
        'figure': 1,
        'bones': [['root'], ['stage', 'root', 0, 0, 0, 1 / SHOWN_AT, 1 / SHOWN_AT]] + [[actor, 'stage'] for actor in skin],
        'slots': [[actor, actor] for actor in skin],
        'skins': {'default': skin},
        'actions': [{'name': '0 rest'}, {'name': '1 rest'}, action('2 coins', PLAIN), action('3 crystals', GRAND)],
    }
    sheet.save(f'{path}.png')
    lines = [f'page {SHEET} {SHEET}'] + [' '.join(map(str, (name, *region))) for name, region in regions.items()]
    path.with_suffix('.atlas').write_text('\n'.join(lines) + '\n')
    path.with_suffix('.json').write_text(json.dumps(model, separators=(',', ':')))
