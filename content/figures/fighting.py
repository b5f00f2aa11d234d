"""The girls in a fight: the skeleton "Vezerid". It has all actions of the restaurant, and after them those that a
fight asks for by name."""
import moves
from actions import Action
from model import Model
from poses import bump, crouched, hold, pirouette, pose, sit_low, step, through, wave
from weapons import WEAPONS

MUZZLE = (90, 104)
APART = dict(L_leg=(16, -12), R_leg=(-14, 4))
LUNGE = dict(L_leg=(40, -34), R_leg=(-34, -6))
TUCKED = dict(L_leg=(30, -70), R_leg=(-8, -60))

# StaffFight's `ActionID`: how she holds a heavy weapon, two light ones, a wand, or something that shoots
GUARDS = {
    1: dict(L_arm=(46, 30), R_arm=(-16, 70), tip=-26, R_tip=26, lean=-3),
    2: dict(L_arm=(50, 22), R_arm=(-52, -10), tip=-48, R_tip=100, lean=-6),
    3: dict(L_arm=(50, 34), R_arm=(-38, 72), tip=-20),
    4: dict(L_arm=(42, 34), R_arm=(4, 78), tip=-52, lean=-2),
}


def ready(style, **parts):
    return pose(parts, **APART, **crouched(3), **GUARDS[style])


# ---- between blows


def standby(style):
    def motion(t):
        guard, dip = GUARDS[style], 4 + wave(t, 3)
        arm = (guard['L_arm'][0] + wave(t, 3, shift=0.15), guard['L_arm'][1])
        sway = dict(head=wave(t, 1.5, shift=0.2), hair=wave(t, 1.5, shift=0.1), skirt=wave(t, 1.5))
        return ready(style, **crouched(dip), **sway, L_arm=arm, tip=guard['tip'] + wave(t, 4, shift=0.3))

    return motion


def advance(style):
    guard = GUARDS[style]
    return lambda t: step(t, 34, **guard | dict(lean=-7, tip=guard['tip'] + wave(t, 5, 2)))


def flinch(style):
    struck = ready(
        style, hip=(18, 0), lean=13, head=9, hair=-8, skirt=6, L_arm=(84, 20), R_arm=(-70, -20), L_leg=(30, -8)
    )
    return through((0, ready(style)), (0.2, struck), (0.45, struck), (1, ready(style)))


def faint(style):
    """Returns the motion of a defeated girl. Nobody is hurt: she sits down dizzy."""
    reeling = ready(style, hip=(22, 22), lean=16, head=12, hair=-10, L_arm=(100, 20), R_arm=(-96, -20), **TUCKED)
    seated = lambda head: sit_low(
        0,
        hip=(24, -80),
        head=head,
        lean=head / 2,
        L_arm=(34, 0),
        R_arm=(-34, 0),
        tip=-96,
        R_tip=192,
        held={'sign': 'star'},
    )
    return through((0, ready(style)), (0.22, reeling), (0.42, seated(-9)), (0.7, seated(8)), (1, seated(-7)))


def rejoice(style):
    def motion(t):
        air = bump(t, 0.05, 0.6)
        other = (-38, 72) if style == 3 else (-108 - 14 * air, -20)
        legs = dict(L_leg=(4 + 10 * air, -50 * air), R_leg=(-4 - 6 * air, -44 * air), skirt=wave(t, 4), hair=wave(t, 3))
        arms = dict(L_arm=(106 + 14 * air, 18), R_arm=other, tip=-24 + wave(t, 8, 2), R_tip=48)
        return pose(hip=(0, 34 * air), head=4, **legs, **arms)

    return motion


# ---- the stations of a blow

WIND_UP = pose(
    hip=(12, -4), legs=0.96, lean=9, head=3, hair=-4, L_arm=(132, 26), R_arm=(-50, 30), tip=6, mouth='pout', **APART
)
SWUNG = pose(
    hip=(-40, -14),
    lean=-19,
    head=5,
    hair=8,
    skirt=-6,
    L_arm=(84, 4),
    R_arm=(-62, -10),
    tip=-108,
    R_tip=130,
    mouth='open',
    **LUNGE,
)
DRAWN_BACK = pose(
    hip=(10, -6), legs=0.94, lean=4, L_arm=(4, 84), R_arm=(-60, -20), tip=-84, R_tip=120, mouth='pout', **APART
)
THRUST = SWUNG | dict(L_arm=(104, 2), tip=-90, R_tip=150)
CROSS = SWUNG | dict(hip=(-48, -14), L_arm=(40, 70), R_arm=(92, 6), tip=-30, R_tip=-66)
AIMING = pose(
    hip=(-6, -5), legs=0.95, lean=-5, L_arm=(70, 14), R_arm=(30, 58), tip=-88, eyes='wink', mouth='pout', **APART
)
RECOIL = AIMING | dict(hip=(16, -2), lean=9, hair=-7, skirt=5, L_arm=(84, 24), tip=-58, eyes='squeezed', mouth='open')
POINTING = pose(
    hip=(-14, 0), lean=-9, hair=5, L_arm=(96, 4), R_arm=(-64, -16), tip=-76, R_tip=110, R_leg=(-22, -40), mouth='open'
)
RAISED = pose(hip=(0, 6), head=5, L_arm=(122, 18), R_arm=(-70, -30), tip=-16, R_tip=50, eyes='blink', mouth='small')
CROUCHING = pose(**crouched(18), **APART, lean=-10, L_arm=(30, 10), R_arm=(-40, 0), tip=-70, R_tip=130, mouth='pout')
LEAPING = WIND_UP | dict(hip=(-14, 96), legs=1, skirt=7, mouth='open', **TUCKED)
HURRAH = RAISED | dict(hip=(0, 44), R_arm=(-122, -18), eyes='happy', mouth='open', **TUCKED)


def out_of(style, *stations):
    """Returns a motion that begins and ends in the girl's guard."""
    return through((0, ready(style)), *stations, (1, ready(style)))


def swing(style):
    return out_of(style, (0.33, WIND_UP), (0.5, SWUNG), (0.66, SWUNG))


def whirl(t):
    arms_out = pose(
        hip=(-24, 14), L_arm=(86, 4), R_arm=(-86, -4), tip=-86, R_tip=172, R_leg=(-16, -60), eyes='happy', mouth='open'
    )
    return out_of(2, (0.1, CROUCHING), (0.2, arms_out), (0.82, arms_out))(t) | dict(facing=pirouette(t))


def storm(t):
    afloat = RAISED | dict(hip=(0, 50), L_leg=(8, -20), R_leg=(-6, -44))
    wind = hold(t, 0.1, 0.2, 0.7)
    posed = out_of(3, (0.12, CROUCHING), (0.34, afloat), (0.56, afloat), (0.66, POINTING), (0.82, POINTING))(t)
    return posed | dict(hair=wave(t, 6, 4) * wind, skirt=wave(t, 7, 4, 0.2) * wind)


def circling(t):
    posed = out_of(3, (0.2, RAISED), (0.5, RAISED), (0.62, POINTING | dict(eyes='wink')), (0.8, POINTING))(t)
    return posed | dict(tip=posed['tip'] + wave(t, 22, 5) * hold(t, 0.1, 0.1, 0.45))


def blessing(t):
    tiptoe = RAISED | dict(hip=(0, 16), R_leg=(-10, -56), eyes='happy', mouth='open')
    praying = ready(3, R_arm=(-20, 92), head=-6, eyes='blink', mouth='small')
    return out_of(3, (0.15, praying), (0.3, praying), (0.5, tiptoe), (0.8, tiptoe))(t)


BRACED = CROUCHING | dict(
    hip=(-12, -14), L_arm=(64, 60), R_arm=(54, 40), tip=-8, R_tip=8, mouth='open', eyes='squeezed'
)
MOTIONS = {
    'Attack_Swing': swing(1),
    'Attack_Jab': out_of(2, (0.13, DRAWN_BACK), (0.27, THRUST), (0.5, CROSS), (0.66, CROSS)),
    'Attack_Wand': out_of(3, (0.3, RAISED | dict(eyes='', lean=5)), (0.5, POINTING), (0.7, POINTING)),
    'Attack_Shot': out_of(4, (0.25, AIMING), (0.48, AIMING), (0.6, RECOIL)),
    'Attack_Throw': swing(4),
    'Skill_Smash': out_of(1, (0.18, CROUCHING), (0.4, LEAPING), (0.5, LEAPING), (0.62, SWUNG), (0.82, SWUNG)),
    'Skill_Spin': whirl,
    'Skill_Flurry': out_of(
        2,
        (0.16, DRAWN_BACK),
        (0.3, THRUST),
        (0.5, CROSS),
        (0.64, LEAPING | dict(hip=(-24, 40))),
        (0.75, SWUNG),
        (0.85, SWUNG),
    ),
    'Skill_Blink': out_of(
        2, (0.16, CROUCHING), (0.28, DRAWN_BACK), (0.4, THRUST), (0.54, WIND_UP), (0.65, SWUNG), (0.86, CROUCHING)
    ),
    'Skill_Throw': out_of(4, (0.14, CROUCHING), (0.36, LEAPING | dict(hip=(6, 36))), (0.5, SWUNG), (0.7, SWUNG)),
    'Skill_Volley': out_of(
        4, (0.16, AIMING), *(station for t in moves.THRICE for station in ((t - 0.01, AIMING), (t + 0.08, RECOIL)))
    ),
    'Skill_Storm': storm,
    'Skill_Heal': blessing,
    'Skill_Guard': out_of(1, (0.22, HURRAH | dict(hip=(0, 20), eyes='')), (0.42, BRACED), (0.8, BRACED)),
    'Skill_Cheer': out_of(3, (0.16, CROUCHING), (0.35, HURRAH), (0.52, CROUCHING), (0.7, HURRAH | dict(head=-5))),
    'Skill_Hex': circling,
    'Skill_Summon': out_of(3, (0.25, RAISED), (0.42, HURRAH), (0.6, SWUNG | dict(eyes='happy')), (0.8, SWUNG)),
}


def states(style):
    yield Action(f'1001_Standby{style}', 1.1, standby(style))
    yield Action(f'1002_Walk{style}', 0.8, advance(style))
    yield Action(f'1003_Hit{style}', 0.36, flinch(style), mouth='wave', eyes='squeezed')
    yield Action(f'1004_Death{style}', 1.1, faint(style), mouth='wave', eyes='swirls')
    yield Action(f'1005_Win{style}', 0.9, rejoice(style), mouth='open', eyes='happy')


class Fighter(Model):
    """The girls in a fight, with a shadow, and with what their blows leave in the air."""

    ON_THE_GROUND = ('Shadow', 'Aura', 'Trail')

    def __init__(self, sheet):
        super().__init__(sheet, behind=False)
        hands = self.order.index('L_bracer')
        self.order = ('Shadow', 'Aura', *self.order[:hands], 'Trail', *self.order[hands:])

    def bones(self):
        return super().bones() + [['ground', 'root']]

    def bone_of(self, slot):
        return 'ground' if slot in self.ON_THE_GROUND else super().bone_of(slot)

    def shared(self):
        drawn = lambda drawings, prefix='': {
            prefix + name: self.attachment(prefix + name, svg) for name, svg in drawings.items()
        }
        shared = super().shared()
        shared['R_tool'] = shared['R_tool'] | drawn(WEAPONS, 'A_Arms_')
        ground = ({'shadow': moves.FLOOR_SHADOW}, moves.AURAS, moves.TRAILS)
        return shared | dict(zip(self.ON_THE_GROUND, map(drawn, ground)))

    def channels(self, poses):
        yield from super().channels(poses)
        yield 'hip', 'size', [(pose['facing'], 1) for _, pose in poses]

    def actions(self):
        named = [self.fighting(state, moves.Move(state.time)) for style in GUARDS for state in states(style)]
        named += [self.fighting(Action(name, move.time, MOTIONS[name]), move) for name, move in moves.MOVES.items()]
        return super().actions() + named

    def fighting(self, action, move):
        keyed = self.action(action.name, action)
        followed = keyed['bones'].get('hip', {}).get('move', [[0, 0, 0]])
        keyed['bones']['ground'] = {'move': [[time, x, 0] for time, x, _ in followed]}
        keyed['slots'] |= {'Shadow': {'show': [[0, 'shadow']]}} | moves.slots_of(move)
        return keyed | {'events': moves.events_of(move, MUZZLE)}
