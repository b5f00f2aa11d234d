#!/usr/bin/python3
"""Draws the town from above, its spots' areas and frames, and the picture on each spot's card: town_map.py CONTENT"""
import re
import sys
from pathlib import Path

HERE = Path(__file__).resolve().parent
sys.path += [str(HERE.parent / folder) for folder in ("", "story", "interface", "portraits", "figures", "../tools")]
sys.dont_write_bytecode = True

from groups import Frame, Group, draw  # noqa: E402

import moments  # noqa: E402
import people  # noqa: E402
import sights  # noqa: E402
from country import HEIGHT, HOMES, OWN_RESTAURANT, SPOTS, WIDTH, Country  # noqa: E402
from cover import at, rect  # noqa: E402
from drawing.iso import oval  # noqa: E402
from drawing.palette import CREAM, HONEY, LILAC, MINT, PINK, SHADOW, SKY, WHITE, pale  # noqa: E402
from drawing.tables import by_row, named  # noqa: E402
from place import town  # noqa: E402
from village.buildings import crate  # noqa: E402
from village.ground import windmill  # noqa: E402

SIZE = 0.46  # scale of everything that stands on the land; a door is then 42 high, and a person 37
TALL = 4 / 3  # how much the game stretches the map on a screen of 4:3


def standing(x, y, drawing, size=1.0):
    """Places a drawing on the land. Its outlines are finer than those of larger drawings that are made smaller."""
    finer = re.sub('stroke-width="([0-9.]+)"', lambda line: f'stroke-width="{float(line[1]) * 1.3:.2f}"', drawing)
    return x, y, at(finer, 0, 0, SIZE * size)


# ---- what stands on the land: x, y of its foot, drawing
def spots():
    yield standing(678, 526, sights.shop(HONEY, PINK, "donut", ("donut", "cake")))
    yield standing(788, 510, sights.shop(PINK, MINT, "gift", ("gift", "star")))
    yield standing(902, 526, sights.shop(MINT, LILAC, "flower", ("flower", "gift"), "L"))
    for x, y, tones, ware in ((942, 750, SKY, "egg"), (1028, 734, HONEY, "strawberry"), (1114, 750, PINK, "cookie")):
        yield standing(x, y, sights.stall(tones, ware))
    yield standing(1440, 564, sights.lighthouse())
    yield standing(196, 594, sights.pond())
    yield standing(330, 600, town.pavilion(PINK))
    yield standing(474, 324, sights.clock_tower())
    yield standing(566, 334, town.fountain())
    yield standing(1110, 302, sights.theatre())


def home(roof, number):
    walls, side, door = (CREAM, WHITE)[number % 2], "LR"[number % 2], (PINK, MINT, HONEY)[number % 3]
    return pale(town.House(-1, -1.2, 1, 1.2, walls, roof, side, door, height=132).draw())


def passer_by(number):
    return oval(18, 0, 46, 14, SHADOW, opacity=0.16) + people.girl(people.GUESTS[300 + number])


def people_about():
    for number, x, y in (
        (5, 668, 578), (1, 688, 580), (9, 640, 586), (17, 900, 574), (3, 922, 782), (13, 1190, 822), (19, 1208, 828),
        (11, 610, 354), (4, 1206, 354), (18, 1224, 357), (14, 376, 652), (12, 1250, 584),
    ):  # fmt: skip
        yield standing(x, y, passer_by(number), 0.27)


def scenery():
    yield standing(*OWN_RESTAURANT, sights.own_restaurant())
    yield from (standing(x, y, home(roof, i), 0.86) for i, (x, y, roof) in enumerate(HOMES))
    yield standing(1206, 148, pale(windmill(), 0.12), 1.05)
    for x, y in ((610, 548), (972, 548), (1200, 556), (430, 604), (812, 690), (640, 336), (960, 350)):
        yield standing(x, y, town.lamp())
    # the wood round the pond, and single trees and bushes
    for x, y, tree in (
        (118, 540, town.tree(1.2)), (168, 520, town.conifer(1.2)), (216, 512, town.tree(1, PINK)), (262, 530, town.conifer()),
        (300, 490, town.conifer(1.2)), (352, 498, town.tree(1.1)), (404, 520, town.conifer(1.1)), (390, 560, town.tree()),
        (84, 580, town.conifer()), (270, 634, town.flower_bed(0.5, 2)), (1010, 356, town.flower_bed(0.5, 4)),
        (884, 762, sights.barrel()), (898, 773, sights.barrel()), (1166, 760, sights.barrel()), (1148, 768, crate(0, 0)),
    ):  # fmt: skip
        yield standing(x, y, tree)
    yield standing(130, 640, town.bench(HONEY, True), 0.8)
    yield standing(424, 340, town.bench(MINT, True), 0.8)
    yield standing(1140, 800, sights.pier(5))
    yield standing(1330, 800, sights.boat(HONEY))
    yield standing(1480, 744, sights.boat(PINK), 0.8)


def whole(filled, taller=1.0):
    country = Country(taller)
    things = country.placed([*filled, *scenery()]) + [standing(*tree) for tree in country.trees()]
    return country.ground() + "".join(at(drawing, x, y) for x, y, drawing in sorted(things, key=lambda thing: thing[1]))


def frame_round(spot):
    box = spot.x - 6, spot.y - 6, spot.width + 12, spot.height + 12
    return rect(*box, "none", "#fff", 14, 30) + rect(*box, "none", PINK.shade, 6, 30)


def main(content):
    for name, taller in (("Map_Shopping", 1), ("Map_Shopping_tall", TALL)):
        picture = whole([*spots(), *people_about()], taller)
        draw(picture, 0, 0, WIDTH, round(HEIGHT * taller)).save(f"{content}/bg/{name}.jpg")
    frames = Group("Map_Shopping")
    places = named(*moments.PLACES)
    rows = by_row("Staff_Shopping2", {name: (spot, places[name]) for name, spot in SPOTS.items()})
    frames.action(0, [Frame([], [spot for spot, _ in rows])])
    for number, (spot, place) in enumerate(rows, 1):
        frames.action(number, [frame_round(spot)])
        card = at(place(), 0, 0, 0.3)
        draw(card, -240, 0, 480, 270).save(f"{content}/bg/Shopping_{number}.png")
    frames.write(content)


if __name__ == "__main__":
    main(*sys.argv[1:])
