"""What the figures do. The game asks for actions by number; the names say what is seen.

An action that the game doesn't repeat lasts as long as its `time`, and the restaurant waits for it.
"""
from dataclasses import dataclass, field
from typing import Callable, Dict, Optional

import poses as p
from poses import change, during, sequel, sit, stand
from vehicles import KINDS


@dataclass
class Action:
    name: str
    time: float
    motion: Callable
    tools: Dict[str, str] = field(default_factory=dict)  # what is seen in hand L or R, or as "sign" or "prop"
    mouth: str = ''
    eyes: str = ''
    vehicle: Optional[int] = None  # kind of the vehicle; None for none


def action(name, time, motion, mouth='', eyes='', **tools):
    return Action(name, time, motion, tools, mouth, eyes)


def pastime(numbers, main, end=None, base=stand):
    """Returns three actions: the girl begins, goes on for as long as it takes, and ends."""
    tools = {place: tool for place, tool in main.tools.items() if place != 'sign'}
    begin = action(f'before {main.name}', 0.8, change(base, main.motion), **tools)
    end = end or action(f'after {main.name}', 0.8, change(main.motion, base), **tools)
    return dict(zip(numbers, (begin, main, end)))


def with_arms(actions):
    """Adds a copy of each action, three numbers higher, that shows only the girl's arms. The arms lie on a thing that
    hides the rest of her."""
    return actions | {n + 3: Action(**vars(a) | {'name': a.name + ', arms'}) for n, a in actions.items()}


def once(motion):
    return during(motion, stand)


STAND = action('stand', 3.2, stand)
COUNT = 152

AT_WORK = {
    0: STAND,
    1: action('walk', 0.96, p.walk),
    2: action('leaflets', 2.6, p.leaflets, L='leaflets'),
    3: action('leaflets walk', 0.96, p.leaflet_walk, L='leaflets'),
    4: action('carry walk', 0.96, p.carry_walk),
    5: action('take dish', 0.8, lambda t: p.between(p.take(t), p.carry(0), p.ease((t - 0.6) / 0.4))),
    6: action('startled', 0.9, p.startled, 'o', sign='alarm'),
    7: action('put dish', 0.8, p.put_down, 'open', 'happy'),
    8: action('note', 1.6, p.note, L='notebook', R='pencil'),
    9: action('wipe table', 1.4, p.wipe, L='cloth'),
    10: action('answer', 1.1, p.answer, 'open'),
    11: action('hand out', 1.4, p.hand_out, 'open', 'happy', L='leaflets'),
    12: action('cook', 1.3, p.cook),
    13: action('whisk', 1.4, p.stir, 'cat', L='bowl', R='beater'),
    14: action('patted', 1.4, p.patted, 'cat', 'happy'),
    26: action('jump', 0.8, p.jump, 'open', 'happy'),
    28: action('open door', 0.9, p.push_door),
    85: action('run', 0.62, p.run, 'open'),
    86: action('carry run', 0.66, lambda t: p.carry_walk(t, 30), 'open'),
    88: action('potion', 1.8, p.gulp, L='bottle'),
    89: action('stretch', 2.4, p.stretch, 'o', 'blink'),
    90: action('wave leaflets', 2, during(p.wave_leaflets, p.leaflets), 'open', 'happy', L='leaflets'),
    91: action('greet', 1.3, p.greet, 'open'),
    92: action('bow', 1.4, p.bow_low, '', 'happy'),
    93: action('carry', 2.8, p.carry),
    120: action('doze', 3, p.drowsy, 'small', 'blink', sign='letter_z'),
    121: action('leaflets doze', 3, p.drowsy, 'small', 'blink', L='leaflets', sign='letter_z'),
    122: action('caught', 2, p.caught, 'wave'),
    123: action('lifted', 1, p.lifted, 'o', 'squeezed'),
    124: action('landed', 0.7, p.landed, 'wave', 'swirls', sign='star'),
    **{73 + n: Action(f'ride {n}', 1.2, p.ride(kind), mouth='open', vehicle=n) for n, kind in enumerate(KINDS)},
    **{78 + n: Action(f'parked {n}', 1, p.parked, vehicle=n) for n, kind in enumerate(KINDS)},
}

OF_GUESTS = {
    15: action('accept', 1.4, p.accept, L='leaflets'),
    16: action('charmed', 1.4, p.charmed, 'open', 'happy', L='leaflets', sign='heart'),
    17: action('sit', 3, sit),
    18: action('look for a waitress', 1.2, p.sit_look),
    19: action('call', 1.2, p.sit_call, 'open'),
    20: action('stop calling', 0.5, change(p.sit_call, sit)),
    21: action('order', 1.6, p.sit_order, 'open', L='notebook'),
    22: action('glad of the dish', 1.2, during(p.sit_happy, sit), 'open', 'hearts'),
    23: action('eat', 1.8, p.sit_eat, L='fork'),
    24: action('drink', 2.4, p.sit_drink, L='cup'),
    25: action('wipe mouth', 1.2, p.sit_wipe, '', 'happy', L='cloth'),
    83: action('eat greedily', 0.6, p.sit_eat, '', 'squeezed', L='fork'),
    84: action('drink greedily', 0.9, p.sit_drink, '', 'squeezed', L='cup'),
    87: action('would have more', 1.4, p.sit_beg, 'open', L='fork'),
    125: action('umbrella walk', 0.96, p.umbrella_walk),
    126: action('rain run', 0.6, p.rain_run, 'wave', 'squeezed'),
}

CHEER = action('cheer', 1.2, once(p.cheer), 'open', 'happy')
UPSTAIRS = {
    **pastime((29, 30, 31), action('massage', 1.6, p.sit_shake, 'cat', 'happy'), base=sit),
    32: action('treadmill begins', 1, p.walk),
    33: action('treadmill', 0.7, p.run, 'open', sign='drop'),
    34: action('treadmill ends', 1, p.walk, 'o', 'tired', sign='drop'),
    **pastime((35, 36, 37), action('practise', 1.4, p.whisk, 'cat')),
    **pastime((38, 39, 40), action('dance', 1.2, p.dance, 'open', 'happy', sign='music'), CHEER),
    **with_arms(pastime((41, 42, 43), action('coffee', 2.8, p.sip, L='cup'))),
    **pastime((47, 48, 49), action('desk', 2.4, p.sit_study), base=sit),
    **pastime((50, 51, 52), action('sofa', 3, p.sit_back, 'cat', 'happy'), base=sit),
    **pastime((108, 109, 110), action('sofa book', 2.8, p.sit_read, L='book'), base=sit),
    **pastime((114, 115, 116), action('sofa nap', 3.2, p.sit_sleep, 'small', 'blink', sign='letter_z'), base=sit),
    53: action('choose a drink', 1.6, p.rummage, R='bottle'),
    54: action('drinks cabinet', 3.6, sequel(p.rummage, p.gulp), L='bottle'),
    55: action('television on', 3.1, p.sit_zap),
    56: action('television', 3, p.sit_watch, 'open', sign='music'),
    57: action('television off', 2.95, p.sit_zap),
    **with_arms(pastime((58, 59, 60), action('computer', 1.6, p.sit_hands), base=sit)),
    64: action('go to bed', 2.4, sequel(p.sit_up, change(p.sit_up, p.sleep, 0, 0.6))),
    65: action('sleep', 3.2, p.sleep, 'small'),
    66: action('get up', 2.4, sequel(change(p.sleep, p.sit_up, 0.4, 1), p.sit_up)),
    **pastime((67, 68, 69), action('guitar', 1.6, p.strum, 'open', 'happy', prop='guitar', sign='music'), AT_WORK[92]),
    **pastime((70, 71, 72), action('arcade', 1.4, p.play_arcade, 'open'), CHEER),
    **pastime((94, 95, 96), action('view', 3.2, p.gaze, 'open')),
    97: action('snack cabinet', 2, p.rummage, R='crisps'),
    98: action('crisps', 2.8, lambda t: stand(t, R_arm=(-20, 66)), 'cat', R='crisps'),
    99: action('eat crisps', 1.6, p.nibble, R='crisps'),
    100: action('crisps walk', 1.04, p.crisps_walk, R='crisps'),
    101: action('crisps all gone', 1.8, p.shake_out, 'sad', 'dots', R='crisps'),
    102: action('hum', 3, once(p.hum), 'cat', 'happy', sign='music'),
    103: action('look round', 3, once(p.look_round)),
    **pastime((104, 105, 107), action('game', 1.6, p.low_play, 'tongue', L='controller')),
    106: action('game won', 1.6, during(p.low_win, p.low_play), 'open', 'squeezed', L='controller', sign='star'),
    **pastime((111, 112, 113), action('phone', 2.4, p.tap_phone, 'cat', L='phone')),
    **pastime((117, 118, 119), action('lunch', 1.8, p.low_eat, L='fork', R='lunch_box')),
}

MAGIC = action('magic', 1.8, once(p.conjure), 'open', 'wink', L='magic_wand', sign='twinkles')
CALL_OUT = action('call out', 1.8, once(p.shout), 'open', 'squeezed', L='megaphone')
PHONE_CALL = action('phone call', 2, once(p.telephone), R='phone')
PRESENT = action('present', 1.8, once(p.offer), 'open', 'happy', L='present', sign='twinkles')
POMPOMS = action('pompoms', 1.8, once(p.cheer), 'open', 'happy', L='pompom', R='pompom')
CAST = action('cast', 1.6, p.cast, 'open', sign='twinkles')
SKILLS = {
    27: action('ring for guests', 1.6, once(p.ring), 'open', L='bell', sign='music'),
    127: PHONE_CALL,
    128: MAGIC,
    129: POMPOMS,
    130: action('hurry them', 1.2, p.ring, 'open', L='bell', sign='music'),  # the game repeats 130, 134 and 148
    131: PRESENT,
    132: CALL_OUT,
    133: MAGIC,
    134: action('draw a crowd', 1.2, p.dance, 'open', 'happy', L='pompom', R='pompom'),
    135: action('lucky cat', 2, once(p.beckon), 'cat', 'happy', R='coin', sign='twinkles'),
    136: action('with love', 1.8, once(p.in_love), 'cat', 'wink', sign='heart'),
    137: action('scout', 2, once(p.gaze), 'o', sign='twinkles'),
    138: CALL_OUT,
    139: action('blow a kiss', 1.8, once(p.blow_kiss), 'small', 'wink'),
    140: CAST,
    141: PHONE_CALL,
    142: action('look it up', 2, once(p.note), L='book', sign='twinkles'),
    143: CAST,
    144: MAGIC,
    145: PHONE_CALL,
    146: action('jump for joy', 1.6, sequel(p.jump, p.jump), 'open', 'happy'),
    147: POMPOMS,
    148: action('sing', 1.6, p.sing, 'open', 'happy', L='microphone', sign='music'),
    149: PRESENT,
    150: PRESENT,
    151: action('all clean', 1.8, once(p.polish), 'open', 'squeezed', L='cloth', R='cloth', sign='twinkles'),
}

ACTIONS = AT_WORK | OF_GUESTS | UPSTAIRS | SKILLS
