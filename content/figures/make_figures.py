#!/usr/bin/python3
"""Draws the people and cats of the restaurant: make_figures.py CONTENT writes their skeletons ("Expro/") and the paper dolls."""
import sys
from pathlib import Path

HERE = Path(__file__).resolve().parent
sys.path += [str(HERE.parent / folder) for folder in ('', '../tools')]

from cats import Cat  # noqa: E402
from dolls import Cast  # noqa: E402
from fighting import Fighter  # noqa: E402
from model import Model, one_row_a_line  # noqa: E402
from sheet import Sheet  # noqa: E402


def main(content):
    folder = content / 'Expro'
    folder.mkdir(parents=True, exist_ok=True)
    people, cats = Sheet(4096), Sheet(1024)
    models = {
        'model_A': Model(people, behind=False),
        'model_B': Model(people, behind=True),
        'Vezerid': Fighter(people),
        'A_ModelCat': Cat(cats, behind=False),
        'B_ModelCat': Cat(cats, behind=True),
    }
    for name, model in models.items():
        (folder / f'{name}.json').write_text(one_row_a_line(model.text()), encoding='utf-8')
    people.write(folder, 'Vezerid')
    cats.write(folder, 'Export')
    Cast().write(content)


if __name__ == '__main__':
    if len(sys.argv) != 2:
        sys.exit(__doc__)
    main(Path(sys.argv[1]))
