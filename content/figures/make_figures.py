#!/usr/bin/python3
"""Draws the people of the restaurant: make_figures.py CONTENT writes their skeletons ("Expro/") and the paper dolls."""
import json
import sys
from pathlib import Path

sys.path.append(str(Path(__file__).resolve().parents[1]))

import things  # noqa: E402
from dolls import Cast  # noqa: E402
from model import Model  # noqa: E402
from sheet import Sheet  # noqa: E402


def main(content):
    folder = content / 'Expro'
    folder.mkdir(parents=True, exist_ok=True)
    sheet = Sheet(2048)
    models = {
        'model_A': Model(sheet, behind=False),
        'model_B': Model(sheet, behind=True),
        'Vezerid': Model(sheet, behind=False, weapons=things.WEAPONS),
    }
    for name, model in models.items():
        (folder / f'{name}.json').write_text(one_row_a_line(model.text()), encoding='utf-8')
    sheet.write(folder, 'Vezerid')
    Cast().write(content)


def one_row_a_line(model):
    """JSON that a person can read and compare."""
    flat = lambda value: json.dumps(value, ensure_ascii=False, separators=(',', ':'))
    rows = lambda name: f'"{name}":[\n' + ',\n'.join(map(flat, model[name])) + '\n]'
    skins = ',\n'.join(f'{flat(name)}:{flat(skin)}' for name, skin in model['skins'].items())
    return f'{{"figure":1,\n{rows("bones")},\n{rows("slots")},\n"skins":{{\n{skins}\n}},\n{rows("actions")}}}\n'


if __name__ == '__main__':
    if len(sys.argv) != 2:
        sys.exit(__doc__)
    main(Path(sys.argv[1]))
