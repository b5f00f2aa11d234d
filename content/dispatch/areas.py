#!/usr/bin/python3
"""Draws the town in which the girls advertise: areas.py CONTENT

It is the town of the dates, with five of its spots lifted out, so that each can light up or turn grey.
"""
import sys
from pathlib import Path

HERE = Path(__file__).resolve().parent
sys.path += [str(HERE.parent / folder) for folder in ("", "dates", "story", "interface", "portraits", "figures", "../tools")]
sys.dont_write_bytecode = True

from groups import draw  # noqa: E402

import moments  # noqa: E402
import props  # noqa: E402
import town_map  # noqa: E402
from cover import at, rect  # noqa: E402
from drawing.palette import HONEY, LINE, PINK, WHITE  # noqa: E402
from drawing.tables import by_row, named  # noqa: E402
from props import oval  # noqa: E402

AREAS = {  # spots of the dates, each with the middle of its name plate and the plate's half width
    "high_street": (790, 540, 190),
    "tower_square": (500, 330, 146),
    "forest_park": (250, 594, 158),
    "harbour_market": (1025, 762, 160),
    "lighthouse_cape": (1440, 572, 100),
}
SIZE, FOOT = (420, 340), 256  # size of an area's picture, and how far below its top the plate's middle lies


def lies_in(spot, x, y):
    return spot.x <= x <= spot.x + spot.width and spot.y <= y <= spot.y + spot.height


def area(spot, x, y, half, rim):
    """Draws the houses of one area on a cake plate."""
    plate = oval(6, 16, half + 6, 54, LINE, None, opacity=0.14) + oval(0, 8, half, 52, rim.shade, LINE, 3)
    plate += oval(0, 0, half, 52, rim.mid, LINE, 3) + oval(0, -2, half - 12, 43, WHITE.mid, "#fff", 3)
    things = sorted((thing for thing in town_map.spots() if lies_in(spot, *thing[:2])), key=lambda thing: thing[1])
    return plate + "".join(at(drawing, left - x, foot - y + 4) for left, foot, drawing in things)


def town_around():
    lifted = [town_map.SPOTS[name] for name in AREAS]
    return town_map.whole([thing for thing in town_map.spots() if not any(lies_in(spot, *thing[:2]) for spot in lifted)])


def postcard(place):
    frame = 6, 6, 488, 268
    window = f'<clipPath id="card">{rect(*frame, "#000", None, radius=22)}</clipPath>'
    view = f'<g clip-path="url(#card)">{at(place(), 250, 0, 0.312)}</g>'
    return window + view + rect(*frame, "none", LINE, 11, 22) + rect(*frame, "none", "#fff", 5.5, 22)


def main(content):
    file, places = content + "/bg/publicity_", named(*moments.PLACES)
    draw(town_around() + at(props.veil("#FFF4E2", 0.22), 800, 0), 0, 0, 1600, 900).save(file + "bg.jpg")
    rows = by_row("Explore", {name: (name, plate) for name, plate in AREAS.items()})
    for number, (name, plate) in enumerate(rows):
        for ending, glow, rim in (("", "", PINK), ("_lit", props.glow(0, -70, 150, "#FFF9D0", 0.35), HONEY)):
            picture = glow + area(town_map.SPOTS[name], *plate, rim)
            draw(picture, -SIZE[0] / 2, -FOOT, *SIZE).save(f"{file}area{number}{ending}.png")
        draw(postcard(places[name]), 0, 0, 500, 280).save(f"{file}card{number}.png")
    draw(at(props.balloons(), 0, 130, 0.7), -100, -150, 200, 300).save(file + "sky.png")


if __name__ == "__main__":
    main(*sys.argv[1:])
