#!/usr/bin/python3
"""Draws the family's village: build.py CONTENT

Fm_Map          sky, places of the clouds, ground, foreground
Fm_MapBuilding  action = slot, frame = level; frame 13 tells where the builders work
Fm_IconBuild    the same for lists, round their middle
Fm_Farme        the frames of emblems, action = league
Fm_Container    the kitchen's workbenches; Icon_FmMission: the pictures of missions
"""
import sys
from pathlib import Path

ROOT = Path(__file__).resolve().parents[2]
sys.path[:0] = [str(ROOT / "content"), str(ROOT / "content/interface"), str(ROOT / "tools")]
sys.dont_write_bytecode = True

from drawing.shapes import group  # noqa: E402
from groups import Columns, Frame, Group, Part, draw, ink  # noqa: E402
from village import buildings, contest, doors, emblems, ground, kitchen, life  # noqa: E402

LEVELS = range(13)
LEVELS_A_STAGE = 3
SPECK = '<rect width="1" height="1" fill="#fff" fill-opacity=".01"/>'  # an almost invisible point, which marks a place
SITE = '<rect x="-187" y="-120" width="374" height="240" fill="#CDE5A9"/>'  # never shown, but the game uses its size


def stage_of(level):
    return (level - 1) // LEVELS_A_STAGE


def layers():
    group_ = Group("Fm_Map")
    group_.action(0, [Frame([Part(ground.sky(), scale=(30, 30)), ground.rainbow()])])
    group_.action(1, [Frame([Part(SPECK, x, -y, scale=(size, size)) for x, y, size in ground.CLOUDS])])
    group_.action(2, [Frame([Columns(ground.ground(), 680)])])
    group_.action(3, [Frame([Part(drawing, x, -y) for drawing, x, y in ground.foreground()])])
    return group_


def extras_of(plot, level):
    """Returns what is added to a building between two rebuildings. Every third level rebuilds it; the next two add
    flowers, then a banner. Each has its place from the foot."""
    return [(buildings.flower_tub(), -92, 50), (buildings.banner(plot.colour), 104, 44)][: (level - 1) % LEVELS_A_STAGE]


def standing(plot, level):
    x, y = plot.foot[0], -plot.foot[1]
    top = Part(SPECK, x, y - plot.top)
    if not plot.grows:
        return Frame([Part(plot.draw(0), x, y), top])
    if level == 0:
        return Frame([Part(buildings.empty_plot(plot.sign), x, y), top])
    extras = [Part(drawing, x + across, y + down) for drawing, across, down in extras_of(plot, level)]
    return Frame([Part(plot.draw(stage_of(level)), x, y), top] + extras)


def on_the_map():
    group_ = Group("Fm_MapBuilding")
    for slot, plot in enumerate(buildings.PLOTS):
        site = Part(SITE, plot.foot[0], -plot.foot[1] - 50, scale=(plot.site, plot.site))
        group_.action(slot, [standing(plot, level) for level in LEVELS] + [Frame([site])])
    return group_


def icon_of(drawing, size=170):
    left, top, width, height = ink(drawing)
    return group(drawing, f"scale({size / max(width, height):.3f}) translate({-left - width / 2},{-top - height / 2})")


def in_lists():
    """Writes the buildings for lists. One that isn't built yet is shown as it will look."""

    def at_level(plot, level):
        if not plot.grows:
            return plot.draw(0)
        return plot.draw(stage_of(level)) + "".join(group(drawing, f"translate({x},{y})") for drawing, x, y in extras_of(plot, level))

    group_ = Group("Fm_IconBuild")
    for slot, plot in enumerate(buildings.PLOTS):
        group_.action(slot, [icon_of(at_level(plot, min(max(level, 1), 12))) for level in range(14)])
    return group_


def frames_of_emblems():
    group_ = Group("Fm_Farme")
    for league in range(5):
        group_.action(league, [emblems.frame(league)])
    return group_


def main(content):
    for make in (layers, on_the_map, in_lists, frames_of_emblems, kitchen.benches, contest.mission_icons):
        make().write(content)
    for name, drawing in emblems.OF_THE_TOWN.items():
        draw(drawing(), -85, -85, 170, 170).save(f"{content}/bg/emblem_{name}.png")
    draw(ground.sunlight(), 0, 0, 450, 350).save(f"{content}/bg/village_light.png")
    for name, drawing in (("hall", buildings.hall(2)), ("houses", buildings.houses(3))):
        draw(icon_of(drawing, 226 if name == "houses" else 196), -120, -100, 240, 200).save(f"{content}/bg/village_{name}.png")
    for level in range(13):
        pool = icon_of(buildings.wish_pool(stage_of(max(level, 1))), 400)
        draw(pool, -210, -190, 420, 380).save(f"{content}/bg/hopebg{level}.png")
    draw(icon_of(buildings.builders(0), 150), -100, -80, 200, 160).save(f"{content}/NUI/family_buildTop.png")
    draw(kitchen.room(), 0, 0, kitchen.WIDTH, kitchen.HEIGHT).save(f"{content}/bg/family_kitchen.png")
    contest.league_change().write(content)
    life.model().write(content)
    doors.write_all(content)


if __name__ == "__main__":
    main(*sys.argv[1:])
