"""Each girl as the loading screen introduces her: a large picture and her name."""
import csv
import os
from pathlib import Path

from groups import draw

import cover
import people
from drawing.palette import HONEY, LILAC, LINE, MINT, PINK, SKY, mix
from drawing.shapes import HEART, group, pen

path, oval = pen(4, LINE)
STAFF = Path(__file__).resolve().parents[1] / "tables" / "Staff.tsv"


def write_all(content):
    lines = [line for line in STAFF.read_text().splitlines() if line and line[0] not in "#*"]
    for number, girl in enumerate(csv.DictReader(lines, delimiter="\t")):
        look = people.SKINS[int(girl["AnimaID"])]
        width = 76 * len(girl["Name"]) + 24
        pictures = {
            girl["LoadingPIC"]: draw(greeting(look, number), -340, -720, 680, 760),
            girl["NamePIC"]: draw(name(girl["Name"]), -12, -76, width, 104),
        }
        for file, picture in pictures.items():
            picture.save(os.path.join(content, "roledraw", file + ".png"))


def greeting(look, number):
    """She waves before a doily; (0,0) is between her feet."""
    cloth = (MINT, HONEY, SKY, LILAC, PINK)[number % 5]
    lace = "".join(group(oval(0, -292, 34, 34, "#fff", None), f"rotate({turn})") for turn in range(0, 360, 12))
    holes = "".join(group(oval(0, -302, 7, 7, mix(cloth.light, "#FFFFFF", 0.2), None), f"rotate({turn})") for turn in range(0, 360, 12))
    doily = lace + oval(0, 0, 296, 296, "#fff", None) + holes + oval(0, 0, 272, 272, mix(cloth.light, "#FFFFFF", 0.35), None)
    hearts = "".join(
        group(path(HEART, tones.mid, "#fff", 5), f"translate({x},{y}) rotate({turn}) scale({size})")
        for x, y, turn, size, tones in ((-232, -470, -18, 1, PINK), (238, -230, 16, 0.8, HONEY), (-214, -200, -8, 0.6, PINK))
    )
    pose = (cover.WAVE, cover.WAVE_LEFT)[number % 2]
    girl = cover.shadow(52) + people.girl(look, "open", people.laughing() if number % 3 == 2 else "", pose)
    return group(doily, "translate(0,-335)") + hearts + group(girl, "scale(2.1)")


def name(words):
    text = '<text font-family="LXGW WenKai" font-weight="bold" font-size="76" stroke-linejoin="round" {}>' + words + "</text>"
    layers = ((LINE, 17), ("#fff", 11), (PINK.shade, 2))
    return "".join(text.format(f'fill="{colour}" stroke="{colour}" stroke-width="{thick}"') for colour, thick in layers)
