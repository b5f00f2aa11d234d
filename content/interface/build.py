#!/usr/bin/python3
"""Draws the whole interface: build.py CONTENT [sprites ...]"""
import sys
from pathlib import Path

ROOT = Path(__file__).resolve().parents[2]
sys.path[:0] = [str(ROOT / "content"), str(ROOT / "tools")]
sys.dont_write_bytecode = True

import groups_of_icons  # noqa: E402
import main_screen  # noqa: E402
import moments  # noqa: E402
import pictures  # noqa: E402
import profile_pictures  # noqa: E402
import shops  # noqa: E402
import sprites  # noqa: E402
import staff_cards  # noqa: E402
import staff_room  # noqa: E402
import workshop  # noqa: E402


def main(content):
    sprites.interface().write(content)
    sprites.emoji().write(content)
    pictures.write_all(content)
    main_screen.write_all(content)
    moments.write_all(content)
    profile_pictures.write_all(content)
    shops.write_all(content)
    staff_cards.write_pictures(content)
    staff_room.write_pictures(content)
    workshop.write_pictures(content)
    for group in groups_of_icons.all_groups():
        group.write(content)


if __name__ == "__main__":
    main(*sys.argv[1:])
