"""A girl in one pose as a drawing: the same parts on the same joints as in the game, but at any size."""
import acting
import rig
from pen import faint, put
from wardrobe import Outfit


def wearers(girl):
    """Returns for each sheet what its pictures are drawn from."""
    outfit = Outfit(girl.look, girl.pattern, girl.token)
    on_her_face = 'glasses' if girl.look.glasses else girl.look.sticker
    return {rig.FACE_WEAR: on_her_face, rig.BODY: outfit, rig.HEAD: girl, rig.LIMBS: outfit, rig.HEAD_WEAR: girl.look}


def between(keys, value):
    value = min(max(value, keys[0][0]), keys[-1][0])
    low, high = next((a, b) for a, b in zip(keys, keys[1:]) if value <= b[0])
    share = (value - low[0]) / (high[0] - low[0])
    return [a + (b - a) * share for a, b in zip(low[1:], high[1:])]


def transforms(values):
    placed = {'': f'translate({-rig.FEET[0]},{-rig.FEET[1]})'}
    for joint in rig.JOINTS:
        turn, x, y, width, height = 0, joint.x, joint.y, -1 if joint.mirrored else 1, 1
        for param, keys in joint.keys.items():
            more, dx, dy, wider, taller = between(keys, values[param])
            turn, x, y, width, height = turn + more, x + dx, y + dy, width * wider, height * taller
        placed[joint.name] = f'{placed[joint.parent]} translate({x:.2f},{y:.2f}) rotate({turn:.2f}) scale({width:.3f},{height:.3f})'
    return placed


def opacity(part, values):
    shown = part.opacity
    if any(part.name in group for group in rig.ONE_OF):
        shown = part.picture == values.get('HAND_' + part.name[-1], 'loose')
    for param, keys in part.fades.items():
        shown *= between(keys, values[param])[0]
    return shown


def figure(girl, pose, held=''):
    """Draws a girl. Origin: between her feet. `held`: a drawing in front of her and behind her hands."""
    values = {name: rest for name, (_, _, rest) in rig.PARAMS.items()} | girl.at_rest() | pose
    placed, sources, art = transforms(values), wearers(girl), ''
    for part in rig.PARTS:
        picture, shown = rig.PICTURES[part.picture], opacity(part, values)
        if part.joint.startswith('wrist'):
            art, held = art + held, ''
        if shown > 0:
            drawn = f'<g transform="{placed[part.joint]}">{put(picture.draw(sources[picture.sheet]), *part.at)}</g>'
            art += drawn if shown == 1 else faint(drawn, shown)
    return art


def posed(girl):
    return figure(girl, acting.peak(acting.named(girl.pose)))
