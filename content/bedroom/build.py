#!/usr/bin/python3
"""Draws the furnishings of a girl's bedroom ("room/"), their icons, and the corridor's door ("Expro/Door"): build.py CONTENT"""
import sys
from pathlib import Path

ROOT = Path(__file__).resolve().parents[2]
sys.path += [str(ROOT / folder) for folder in ('content', 'content/portraits', 'tools')]
sys.dont_write_bytecode = True

from groups import Group, draw  # noqa: E402

import door  # noqa: E402
from drawing.tables import rows  # noqa: E402
from furnishings import KINDS, STYLES, icon  # noqa: E402


def named_by(file):
    _, style, kind = Path(file).stem.split('_')
    return kind, STYLES[style]


def main(content):
    things = rows('C_Room')
    for file in [f'fj_pt_{kind}.png' for kind in KINDS] + [row['texfilename'] for row in things]:
        kind, style = named_by(file)
        drawing, box = KINDS[kind]
        draw(drawing(style), *box).save(str(content / 'room' / file))
    icons = Group('Icon_Room')
    icons.action(0, {int(row['AnimID']): icon(*named_by(row['texfilename'])) for row in things})
    icons.write(str(content))
    door.write(content / 'Expro')


if __name__ == '__main__':
    main(Path(sys.argv[1]))
