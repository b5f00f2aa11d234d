"""The files of the moving figures: sheets, the rig, motions, and each girl's settings, which name the rest."""
import json
import math
from functools import lru_cache
from pathlib import Path

from groups import draw
from groups.canvas import Canvas

import acting
import rig
import stills

SHARPNESS = 1.2  # pixels for each unit of the drawing; the game enlarges it by up to 1.12
GAP = 2
ROWS_OF_A_BENDING_PART = 6


class Sheet:
    """A picture with all parts. Each part has the same place for all girls and costumes."""

    def __init__(self, names, width):
        self.width, self.places = width, {}
        x, y, row = GAP, GAP, 0
        for name in sorted(names, key=lambda name: -size_of(name)[1]):
            width, height = size_of(name)
            if x + width + GAP > self.width:
                x, y, row = GAP, y + row + GAP, 0
            self.places[name] = (x, y)
            x, row = x + width + GAP, max(row, height)
        self.height = y + row + GAP

    def save(self, path, wearers, tucked=False):
        canvas = Canvas(self.width, self.height)
        for name, place in self.places.items():
            picture = rig.PICTURES[name]
            svg = '' if tucked and picture.tucked_away else picture.draw(wearers[picture.sheet])
            if svg:
                canvas.paste(rendered(name, svg), *place)
        canvas.save(str(path))

    def fraction(self, name, x, y):
        left, top, _, _ = rig.PICTURES[name].box
        place = self.places[name]
        return round((place[0] + (x - left) * SHARPNESS) / self.width, 5), round((place[1] + (y - top) * SHARPNESS) / self.height, 5)


def size_of(name):
    left, top, right, bottom = rig.PICTURES[name].box
    return math.ceil((right - left) * SHARPNESS), math.ceil((bottom - top) * SHARPNESS)


@lru_cache(maxsize=None)
def rendered(name, svg):
    left, top, _, _ = rig.PICTURES[name].box
    canvas = draw(f'<g transform="scale({SHARPNESS}) translate({-left},{-top})">{svg}</g>', 0, 0, *size_of(name))
    x, y, width, height = canvas.filled()
    if x == 0 or y == 0 or x + width == canvas.width or y + height == canvas.height:
        raise ValueError(f'a drawing of "{name}" is cut off by its box in rig.py: it fills {canvas.filled()} of {size_of(name)}')
    return canvas


WIDTHS = {rig.FACE_WEAR: 304, rig.BODY: 700, rig.HEAD: 1120, rig.LIMBS: 512, rig.HEAD_WEAR: 496}
SHEETS = [Sheet([name for name, picture in rig.PICTURES.items() if picture.sheet == i], WIDTHS[i]) for i in range(5)]


# ---- what all girls share


def write_json(path, value):
    path.parent.mkdir(parents=True, exist_ok=True)
    path.write_text(json.dumps(rounded(value), separators=(',', ':')))


def rounded(value):
    if isinstance(value, dict):
        return {key: rounded(item) for key, item in value.items()}
    if isinstance(value, (list, tuple)):
        return [rounded(item) for item in value]
    return round(value, 5) if isinstance(value, float) else value


def by_param(table):
    return {'PARAM_' + name: value for name, value in table.items()}


def strip(box, rows):
    """Returns points down both sides of a box, and the quads between them."""
    left, top, right, bottom = box
    points = [(x, top + (bottom - top) * row / rows) for row in range(rows + 1) for x in (left, right)]
    return points, [index for row in range(rows) for index in (2 * row, 2 * row + 1, 2 * row + 3, 2 * row + 2)]


def part_entry(part, sheets):
    picture = rig.PICTURES[part.picture]
    number = next(i for i, sheet in enumerate(sheets) if part.picture in sheet.places)
    points, quads = strip(picture.box, ROWS_OF_A_BENDING_PART if part.sway else 1)
    mesh = [n for x, y in points for n in (x + part.at[0], y + part.at[1], *sheets[number].fraction(part.picture, x, y))]
    entry = dict(id=part.name, joint=part.joint, sheet=number, opacity=part.opacity, mesh=mesh, quads=quads, fades=by_param(part.fades))
    if part.sway:
        param, start, reach = part.sway
        shift = lambda y: reach * max(0, (y - start) / (picture.box[3] - start)) ** 2
        entry['bends'] = by_param({param: [[value] + [n for _, y in points for n in (value * shift(y), 0)] for value in (-1, 1)]})
    return entry


def touched_entry(name, joint, box):
    return dict(id='touch_' + name, joint=joint, mesh=[n for point in strip(box, 1)[0] for n in (*point, 0, 0)])


def rig_file(sheets):
    joints = [dict(id=j.name, parent=j.parent, at=(j.x, j.y), mirrored=j.mirrored, moves=by_param(j.keys)) for j in rig.JOINTS]
    parts = [part_entry(part, sheets) for part in rig.PARTS] + [touched_entry(name, *area) for name, area in rig.TOUCHED.items()]
    return dict(canvas=(rig.CANVAS, rig.CANVAS), params=by_param(rig.PARAMS), joints=joints, parts=parts)


def motion_file(motion):
    return dict(time=acting.length(motion), curves=by_param(acting.curves(motion)), parts=acting.hands(motion))


def file_of(motion):
    return 'motions/' + motion.name.replace(' ', '_') + '.json'


def write_shared(folder):
    write_json(folder / 'rig.json', rig_file(SHEETS))
    write_json(folder / 'pose.json', rig.ONE_OF)
    springs = [{'from': 'PARAM_' + a, 'to': 'PARAM_' + b, 'stiff': stiff, 'damp': damp, 'scale': scale} for a, b, stiff, damp, scale in rig.SPRINGS]
    write_json(folder / 'physics.json', springs)
    for motion in acting.MOTIONS:
        write_json(folder / file_of(motion), motion_file(motion))
    for name, values in acting.EXPRESSIONS.items():
        write_json(folder / f'expressions/{name}.json', {'set': by_param(values)})


# ---- one girl

OWN_SHEETS = ('face', 'body', 'head_01', 'limbs', 'hat')


def write_girl(settings, girl):
    wearers = stills.wearers(girl)
    files = [f'{settings.stem}_{name}.png' for name in OWN_SHEETS]
    for sheet, file in zip(SHEETS, files):
        sheet.save(settings.parent / file, wearers)
    SHEETS[rig.HEAD].save(settings.parent / f'{settings.stem}_head_02.png', wearers, tucked=True)
    write_json(
        settings,
        {
            'model': 'rig.json',
            'textures': files,
            'motions': {'tap_body': [{'file': file_of(motion)} for motion in acting.MOTIONS]},
            'expressions': [{'name': name, 'file': f'expressions/{name}.json'} for name in acting.EXPRESSIONS],
            'physics': 'physics.json',
            'pose': 'pose.json',
            'hit_areas': [{'name': name, 'id': 'touch_' + name} for name in rig.TOUCHED],
            'init_param': [{'id': name, 'val': value} for name, value in by_param(girl.at_rest()).items()],
        },
    )


def write_waiter(folder: Path, girl):
    """Writes a figure for the developers' scenes: one girl on one sheet, with five motions."""
    sheet = Sheet(rig.PICTURES, 1536)
    sheet.save(folder / 'fuwusheng.1024/texture_00.png', stills.wearers(girl))
    write_json(folder / 'fuwusheng.model.bytes', rig_file([sheet]))
    for number, name in enumerate(('look round', 'bow', 'hum', 'nod', 'talk'), 1):
        write_json(folder / f'motions/idle/idle{number}.mtn.bytes', motion_file(acting.named(name)))
