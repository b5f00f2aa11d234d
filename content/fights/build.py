#!/usr/bin/python3
"""Draws what is seen in a fight, but for the girls themselves: build.py CONTENT"""
import sys
from pathlib import Path

HERE = Path(__file__).resolve().parent
sys.path += [str(HERE.parent / folder) for folder in ("", "figures", "interface", "story", "../tools")]
sys.dont_write_bytecode = True

from groups import Group, draw  # noqa: E402
from model import one_row_a_line  # noqa: E402
from sheet import Sheet  # noqa: E402
from weapons import OF_GIRLS  # noqa: E402

from drawing.shapes import group  # noqa: E402
from effects import flourishes  # noqa: E402
from fights import arenas, buffs, icons, shots, sweets  # noqa: E402
from fights.bosses import EVERYBODY  # noqa: E402
from fights.rig import Rig  # noqa: E402


def write_foes(folder):
    """Writes one picture for all foes, and a skeleton for each: a wave reads only the skeletons of its own foes."""
    sheet = Sheet(2048)
    (folder / "Foes").mkdir(parents=True, exist_ok=True)
    for foe in EVERYBODY:
        (folder / "Foes" / f"{foe.name}.json").write_text(one_row_a_line(Rig(sheet, foe).text()))
    sheet.write(folder, "Animal")


def write_weapons(content):
    weapons = Group("FightWeapon")
    for girl in range(len(OF_GIRLS)):
        weapons.action(girl, [icons.arms(girl, 170)])
    weapons.write(content)


def write_arenas(content):
    """Writes the arenas, 2400 x 1200: wider than any screen, and as high as a nearly square one needs."""
    for name, drawing in arenas.all_arenas():
        draw(group(drawing, "scale(1.5)"), -1200, 54, 2400, 1200).save(f"{content}/bg/{name}.jpg")


def main(content):
    folder = Path(content, "Expro")
    write_foes(folder)
    flourishes.write_named(folder, "fly", "Fly", shots.ACTIONS, sweets.PICTURES)
    flourishes.write_named(folder, "buff", "Buff", buffs.ACTIONS, sweets.PICTURES)
    write_weapons(content)
    write_arenas(content)


if __name__ == "__main__":
    main(*sys.argv[1:])
