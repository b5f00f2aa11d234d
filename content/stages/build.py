#!/usr/bin/python3
"""Paints the maps of the ruins and the headlines of the fights: build.py CONTENT"""
import sys
from pathlib import Path

HERE = Path(__file__).resolve().parent
sys.path += [str(HERE.parent / folder) for folder in ("", "story", "interface", "figures", "../tools")]
sys.dont_write_bytecode = True

from groups import draw  # noqa: E402

import headlines  # noqa: E402
import maps  # noqa: E402
from drawing.shapes import group  # noqa: E402
from drawing.tables import rows  # noqa: E402


def places_of_stages(chapter):
    """Returns the places of a chapter's stages. The way is painted through them, so it follows a stage that is moved in
    the table."""
    own = (row["Coordinate"].split("|") for row in rows("FightPoint") if int(row["Chapter"]) == chapter)
    return [(int(x) - 800, int(y)) for x, y in own]


def main(content):
    for number, paint in enumerate(maps.CHAPTERS):
        art = paint(places_of_stages(number + 1))
        draw(art, -800, 0, 1600, 1200).save(f"{content}/bg/stagebg{number}.jpg")
        draw(group(art, "scale(.5)"), -400, 0, 800, 600).save(f"{content}/bg/stagebg{number}_s.jpg")
        draw(headlines.chapter(number), -260, -60, 520, 120).save(f"{content}/bg/stage{number}tt.png")
    for number in range(len(headlines.ENDINGS)):
        draw(headlines.ending(number), -360, -130, 720, 230).save(f"{content}/bg/fight_result_tt{number}.png")


if __name__ == "__main__":
    main(*sys.argv[1:])
