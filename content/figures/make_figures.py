#!/usr/bin/python3
"""Draws the people and cats of the restaurant: make_figures.py CONTENT writes their skeletons ("Expro/") and the paper dolls."""
import json
import sys
from pathlib import Path

sys.path.append(str(Path(__file__).resolve().parents[1]))

import things  # noqa: E402
from cats import Cat  # noqa: E402
from dolls import Cast  # noqa: E402
from model import Model  # noqa: E402
from sheet import Sheet  # noqa: E402


def main(content):
    folder = content / 'Expro'
    folder.mkdir(parents=True, exist_ok=True)
    people, cats = Sheet(2048), Sheet(1024)
    models = {
        'model_A': Model(people, behind=False),
        'model_B': Model(people, behind=True),
        'Vezerid': Model(people, behind=False, weapons=things.WEAPONS),
        'A_ModelCat': Cat(cats, behind=False),
        'B_ModelCat': Cat(cats, behind=True),
    }
    for name, model in models.items():
        (folder / f'{name}.json').write_text(one_row_a_line(model.text()), encoding='utf-8')
    people.write(folder, 'Vezerid')
    cats.write(folder, 'Export')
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
