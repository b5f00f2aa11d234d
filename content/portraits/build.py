#!/usr/bin/python3
"""Draws the large girls, moving and still, and all that they can wear: build.py CONTENT"""
import sys
from pathlib import Path

ROOT = Path(__file__).resolve().parents[2]
sys.path += [str(ROOT / folder) for folder in ('content', 'content/figures', 'tools')]
sys.dont_write_bytecode = True

import cast  # noqa: E402
import looks  # noqa: E402
import models  # noqa: E402
import posters  # noqa: E402
import rig  # noqa: E402
import wardrobe  # noqa: E402
from drawing.tables import rows  # noqa: E402


def write_girl(content, row, girl):
    models.write_girl(content / 'layer2d' / row['layer2djsonfilename'], girl)
    for column, poster in (('FullbodyP', posters.full), ('SummonPIC', posters.alone), ('RoomPIC', posters.card)):
        poster(girl).save(str(content / 'roledraw' / row[column]))
    posters.alone(girl, 0.5).save(str(content / 'roledraw' / row['SummonPIC'].replace('.png', '_s.png')))


def write_costumes(folder):
    def save(sheet, name, wearer):
        models.SHEETS[sheet].save(folder / f'{name}.png', {sheet: wearer})

    for row in rows('C_Dress'):
        outfit = wardrobe.costume(int(row['MonitorID']))
        save(rig.BODY, row['Shape'] + '_01', outfit)
        save(rig.LIMBS, row['Shape'] + '_02', outfit)
    for row in rows('C_Head'):
        save(rig.HEAD_WEAR, row['Shape'], looks.HATS[int(row['MonitorID'])])
    for row in rows('C_Face'):
        save(rig.FACE_WEAR, row['Shape'], looks.FACES[int(row['MonitorID'])])


def main(content):
    models.write_shared(content / 'layer2d/model')
    for row in rows('Staff'):
        write_girl(content, row, cast.GIRLS[int(row['AnimaID'])])
        posters.name(row['Name']).save(str(content / 'roledraw' / row['NamePIC']))
    for row in rows('StaffAwakening'):
        write_girl(content, row, cast.awakened(cast.GIRLS[int(row['AwakeningID']) - looks.AWAKENED]))
    posters.narrow(cast.ALCHEMIST).save(str(content / 'roledraw/magicrole.png'))
    write_costumes(content / 'layer2d/clothes')
    models.write_waiter(content / 'layer2d/fuwusheng', cast.GIRLS[1])


if __name__ == '__main__':
    main(Path(sys.argv[1]))
