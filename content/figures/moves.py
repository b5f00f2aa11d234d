"""The attacks and skills of a fight, alike for girls and foes: how long each lasts, when it takes effect, and what is
seen in the air. FightSkill's `Action` names them. Phases run from 0 to 1; everybody looks to the left."""
from typing import NamedTuple

from drawing.palette import SHADOW
from drawing.shapes import SMALL_STAR
from palette import HONEY, LILAC, MINT, WHITE
from shapes import oval, patch, put, round_path, stroke


class Move(NamedTuple):
    time: float
    # Phase, name, and the number of the skill's step; an effect has its own name in place of the number.
    events: tuple = ()
    trails: tuple = ()  # phase, picture
    aura: str = ''


def at(name, *phases, step=0):
    return tuple((phase, name, step) for phase in phases)


def seen(picture, *phases):
    return tuple((phase, picture) for phase in phases)


THRICE = (0.3, 0.5, 0.7)
MOVES = {
    'Attack_Swing': Move(0.7, at('Hit', 0.5), seen('arc', 0.44)),
    'Attack_Jab': Move(0.6, at('Hit', 0.5), seen('thrust', 0.24, 0.48)),
    'Attack_Wand': Move(0.7, at('Fly', 0.5), seen('spark', 0.46)),
    'Attack_Shot': Move(0.7, at('Fly', 0.5), seen('spark', 0.46)),
    'Attack_Throw': Move(0.7, at('Fly', 0.5), seen('arc', 0.44)),
    'Skill_Smash': Move(1.2, ((0.62, 'Eff', 'Quake'), *at('Hit', 0.62)), seen('arc', 0.56), 'gold'),
    'Skill_Spin': Move(1.3, at('Hit', *THRICE), seen('whirl', 0.24, 0.44, 0.64), 'gold'),
    'Skill_Flurry': Move(
        1.2, at('Hit', 0.3, 0.5) + at('Hit', 0.75, step=1), seen('thrust', 0.28, 0.48) + seen('arc', 0.7)
    ),
    'Skill_Blink': Move(
        1.3,
        at('Flash', 0.2) + at('Hit', 0.4, 0.65) + at('Flash', 0.88, step=1),
        seen('thrust', 0.38) + seen('arc', 0.6),
    ),
    'Skill_Throw': Move(0.9, at('Fly', 0.5), seen('arc', 0.44), 'gold'),
    'Skill_Volley': Move(1.3, at('Fly', *THRICE), seen('spark', 0.27, 0.47, 0.67), 'gold'),
    'Skill_Storm': Move(1.3, at('Fly', 0.66), seen('spark', 0.62), 'lilac'),
    'Skill_Heal': Move(1.1, ((0.5, 'Eff', 'Heal'), *at('Cast', 0.55)), aura='mint'),
    'Skill_Guard': Move(1.0, ((0.4, 'Eff', 'Guard'), *at('Cast', 0.5)), aura='gold'),
    'Skill_Cheer': Move(1.2, at('Cast', 0.35) + at('Cast', 0.7, step=1), aura='gold'),
    'Skill_Hex': Move(1.1, ((0.55, 'Eff', 'Hex'), *at('Cast', 0.66)), seen('spark', 0.58), 'lilac'),
    'Skill_Summon': Move(1.1, at('Cast', 0.6), aura='mint'),
}
TRAIL_TIME = 0.2  # seconds in which a trail fades


def crescent(path, core):
    return patch(path, HONEY.light, 0.85) + patch(core, WHITE.light)


def magic_circle(tones):
    rings = patch(round_path(0, 0, 104, 104), tones.light, 0.55) + stroke(round_path(0, 0, 104, 104), tones.shade, 9)
    stars = ''.join(put(put(patch(SMALL_STAR, WHITE.light), 0, -84, sx=1.4), turn=turn) for turn in range(0, 360, 45))
    return put(rings + stroke(round_path(0, 0, 64, 64), tones.mid, 7) + stars, sx=1.1, sy=0.36)


GLINT = 'M0,-44 Q6,-6 44,0 Q6,6 0,44 Q-6,6 -44,0 Q-6,-6 0,-44Z'
TRAILS = {
    'arc': crescent(
        'M-30,-310 C-210,-290 -240,-130 -170,-50 C-170,-150 -140,-250 -30,-310Z',
        'M-30,-310 C-210,-290 -240,-130 -170,-50 C-200,-150 -170,-270 -30,-310Z',
    ),
    'thrust': ''.join(
        put(crescent('M-130,0 L-90,-13 L0,0 L-90,13Z', 'M-130,0 L-90,-6 L0,0 L-90,6Z'), x, y, sx=size)
        for x, y, size in ((-110, -160, 1), (-100, -194, 0.7), (-100, -126, 0.7))
    ),
    'whirl': crescent(
        'M-150,-190 C-290,-90 60,-50 190,-170 C40,-110 -200,-120 -150,-190Z',
        'M-150,-190 C-290,-90 60,-50 190,-170 C50,-80 -240,-110 -150,-190Z',
    ),
    'spark': put(oval(0, 0, 34, 34, HONEY.light, opacity=0.6) + patch(GLINT, WHITE.light), -160, -160),
}
AURAS = {'gold': magic_circle(HONEY), 'lilac': magic_circle(LILAC), 'mint': magic_circle(MINT)}
FLOOR_SHADOW = oval(0, 0, 58, 17, SHADOW, opacity=0.18)


def events_of(move, muzzle):
    """Returns the events of a move. `muzzle`: where a shot starts, in the battle's pixels ahead of the feet and above
    them."""
    rows = []
    for phase, name, detail in move.events:
        step, text = (0, detail) if name == 'Eff' else (detail, '{},{}'.format(*muzzle) if name == 'Fly' else '')
        rows.append([round(phase * move.time, 3), name, step, text])
    return rows


def slots_of(move):
    """Returns the keys of the slots "Trail" and "Aura"."""
    white = lambda time, alpha: [round(time, 3), f'FFFFFF{alpha:02X}']
    slots = {}
    if move.trails:
        starts = [(round(phase * move.time, 3), picture) for phase, picture in move.trails]
        ends = [min(start + TRAIL_TIME, later - 0.02) for (start, _), (later, _) in zip(starts, starts[1:] + [(9, '')])]
        fades = [(white(start - 0.01, 0), white(start, 255), white(end, 0)) for (start, _), end in zip(starts, ends)]
        slots['Trail'] = {'show': [list(start) for start in starts], 'colour': [key for fade in fades for key in fade]}
    if move.aura:
        fade = [white(share * move.time, alpha) for share, alpha in ((0, 0), (0.15, 255), (0.75, 255), (1, 0))]
        slots['Aura'] = {'show': [[0, move.aura]], 'colour': fade}
    return slots
