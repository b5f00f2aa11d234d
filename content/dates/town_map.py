#!/usr/bin/env python3
"""Draws the town from above, its spots' areas and frames, and the picture on each spot's card: town_map.py CONTENT"""
import re
import sys
from pathlib import Path

HERE = Path(__file__).resolve().parent
sys.path += [str(HERE.parent / folder) for folder in ("", "story", "interface", "portraits", "figures", "../tools")]
sys.dont_write_bytecode = True

from groups import Area, Frame, Group, draw  # noqa: E402

import goods  # noqa: E402
import moments  # noqa: E402
import props  # noqa: E402
from cover import at, house, lamp, neighbour, rect, scallops, tree  # noqa: E402
from drawing.dishes import DISHES  # noqa: E402
from drawing.icons import ICONS  # noqa: E402
from drawing.palette import CREAM, HONEY, LEAF, LILAC, LINE, MINT, PINK, RED, SKY, STONE, WHITE, WOOD  # noqa: E402
from drawing.tables import by_row, named  # noqa: E402
from outdoors import duck, fountain, pavilion, stall  # noqa: E402
from props import oval, path, put  # noqa: E402

# From the map's upper left corner, under the names of their places. A name plate hangs below each.
SPOTS = {
    "high_street": Area(620, 390, 340, 160),
    "harbour_market": Area(880, 630, 290, 140),
    "lighthouse_cape": Area(1360, 330, 160, 250),
    "forest_park": Area(90, 440, 320, 200),
    "tower_square": Area(390, 130, 220, 230),
    "theatre": Area(980, 160, 260, 190),
}
COAST = "M1620,250 C1480,250 1560,470 1540,560 C1520,660 1400,650 1310,600 C1220,560 1240,760 1120,810 C960,870 760,800 640,920"
ROADS = (
    "M250,650 C380,720 470,570 600,562 H980 C1120,562 1220,500 1320,540 L1430,580",
    "M500,360 C500,470 540,556 620,562 M500,360 C680,400 900,300 1110,356 C1140,440 1090,540 1000,562",
    "M790,562 C790,700 800,770 900,776 H1090 M500,690 C500,640 480,610 470,606",
)


def land():
    art = rect(0, 0, 1600, 900, "#CFE7AE", None)
    for _, x, y in props.scatter(16, 0, 100, 1500, 760, 3):
        art += oval(x, y, 130, 46, "#D9EDBB", None)
    art += at(props.hill(120, "#B9DCA6").replace("V900", "V0"), 800, 0)
    art += path(COAST, "none", "#FBEBC8", 64) + path(COAST + " H1620Z", "#9CD2EA", "#E8F6FA", 12)
    for x, y in ((1270, 720), (1500, 690), (1190, 860), (1560, 850), (1390, 868), (900, 884), (1570, 330)):
        art += path(f"M{x},{y} q10,8 20,0 q10,8 20,0", "none", "#E8F6FA", 4)
    for colour, width in ((STONE.shade, 46), ("#F7ECDF", 38)):
        art += "".join(path(road, "none", colour, width) for road in ROADS)
    return art + "".join(path(road, "none", "#E8D5BF", 4, 'stroke-dasharray="2 18"') for road in ROADS)


def finer(drawing):
    """With the lines that larger drawings have once they are made smaller"""
    return re.sub('stroke-width="([0-9.]+)"', lambda line: f'stroke-width="{float(line[1]) * 0.5:.2f}"', drawing)


def theatre():
    art = rect(-108, -112, 216, 104, "#FFF1E4") + rect(-40, -84, 80, 76, RED.shade)
    art += path("M-40,-84 H0 Q-6,-30 -40,-20Z M40,-84 H0 Q6,-30 40,-20Z", RED.mid, LINE, 2.6)
    art += "".join(rect(x, -108, 18, 100, WHITE.light, LINE, 2.6, 4) for x in (-98, -68, 50, 80))
    art += path("M-122,-112 L0,-176 L122,-112Z", LILAC.mid) + scallops(-122, 122, -114, 14, 10, [RED.mid, WHITE.light])
    return finer(art + put(props.star(), 0, -140, 0.8) + rect(-120, -12, 240, 14, STONE.mid, radius=5))


def spots():
    """(x, y of its foot, drawing)"""
    shop = lambda tones, sign: at(props.shop(tones, "#FFF6E4", sign, [sign] * 3), 0, 0, 0.33)
    yield from ((682, 540, shop(HONEY, DISHES["donut"]())), (790, 536, shop(PINK, ICONS["gift"]())))
    yield 898, 540, shop(MINT, ICONS["flower"]())
    for x, tones, ware in ((955, SKY, goods.dried_fish()), (1095, PINK, DISHES["cookie"]())):
        yield x, 764, at(stall(tones, ware, ware, ware), 0, 0, 0.3)
    yield 1440, 572, oval(0, 0, 64, 18, STONE.mid, LINE, 2.4) + at(props.lighthouse(), 0, 0, 0.45)
    yield 205, 596, oval(0, 0, 92, 36, SKY.mid, "#E8F6FA", 6) + at(duck(), -24, 6, 0.5) + at(duck(), 30, 12, 0.32)
    yield 330, 590, at(pavilion(), 0, 0, 0.36)
    yield 500, 318, oval(0, 12, 122, 44, "#F7ECDF", STONE.shade, 4) + at(props.clock_tower(), -24, 14, 0.33)
    yield 560, 352, at(fountain(), 0, 0, 0.24)
    yield 1110, 342, theatre()


def pier():
    posts = "".join(rect(x, 2, 9, 24, WOOD.shade, LINE, 2, 3) for x in (30, 66, 102))
    planks = "".join(rect(x, -12, 18, 22, WOOD.light, LINE, 2, 3) for x in range(0, 108, 18))
    return posts + planks


def scenery():
    yield 500, 812, at(house(), 0, 0, 0.24)  # the player's own
    homes = ((700, 300), (770, 280), (850, 290), (290, 300), (210, 270), (1290, 400), (1220, 470), (680, 740))
    for i, (x, y) in enumerate(homes):
        yield x, y, at(neighbour(190, 170 + i * 37 % 70, props.SWEETS[i % 5], CREAM.light), 0, 0, 0.36)
    woods = ((130, 540), (190, 520), (255, 510), (70, 600), (60, 470), (120, 420), (410, 520), (50, 730), (130, 790))
    alone = ((250, 840), (70, 300), (120, 240), (650, 200), (920, 200), (1310, 240), (1390, 200), (1030, 490), (330, 200))
    for i, (x, y) in enumerate(woods + alone):
        yield x, y, at(tree((LEAF, MINT, LEAF, PINK)[i % 4]), 0, 0, 0.3 + i % 3 * 0.03)
    yield from ((x, y, at(lamp(), 0, 0, 0.24)) for x, y in ((606, 540), (976, 540), (836, 740)))
    yield 1330, 790, at(props.boat(HONEY), 0, 0, 0.42)
    yield 1480, 770, at(props.boat(PINK), 0, 0, 0.3)
    yield 1124, 784, pier()


def town(its_spots):
    things = sorted([*its_spots, *scenery()], key=lambda thing: thing[1])
    art = land() + props.meadow(26, 20, 660, 700, 220) + props.meadow(14, 620, 150, 800, 60)
    return art + "".join(at(drawing, x, y) for x, y, drawing in things) + props.gull(1330, 670) + props.gull(1390, 700, 0.7)


def frame_round(spot):
    box = spot.x - 6, spot.y - 6, spot.width + 12, spot.height + 12
    return rect(*box, "none", "#fff", 14, 30) + rect(*box, "none", PINK.shade, 6, 30)


def main(content):
    draw(town(spots()), 0, 0, 1600, 900).save(content + "/bg/Map_Shopping.jpg")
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
