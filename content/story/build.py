#!/usr/bin/python3
"""Paints the pictures of the stories and of the collection: build.py CONTENT"""
import os
import sys
from pathlib import Path

HERE = Path(__file__).resolve().parent
sys.path += [str(HERE.parent / folder) for folder in ("", "interface", "portraits", "figures", "../tools")]
sys.dont_write_bytecode = True

from groups import Group, draw  # noqa: E402

import birthdays  # noqa: E402
import moments  # noqa: E402
import paintings  # noqa: E402
import props  # noqa: E402
import speakers  # noqa: E402
from drawing.dishes import bell_cake  # noqa: E402
from drawing.icons import ICONS  # noqa: E402
from drawing.shapes import group  # noqa: E402
from drawing.tables import by_row, rows  # noqa: E402
from goods import bell  # noqa: E402

STORY_PLACES = ((7, 6), (0, 3), (6, 8), (7, 7), (0, 2), (6, 5), (7, 3), (1, 7), (6, 3), (8, 2), (0, 4), (7, 8), (7, 6))


def whole(drawing, scale=1):
    return draw(group(drawing, f"scale({scale})"), -800 * scale, 0, round(1600 * scale), round(900 * scale))


def middle(drawing, width, height):
    return draw(drawing, -width / 2, -height / 2, width, height)


def in_both_sizes(drawing, name):
    whole(drawing).save(name + ".jpg")
    whole(drawing, 0.5).save(name + "_s.jpg")


def event_picture(drawing, name):
    """Writes a picture with a small copy for the album, and the one that the album shows until the player has seen
    it."""
    in_both_sizes(drawing, name)
    locked = drawing + props.veil("#E9DCCB", 0.9) + props.put(ICONS["lock"](), 0, 450, 6)
    for ending, art in (("_icon", drawing), ("_icon2", locked)):
        small = whole(art, 0.2)
        small.save(name + ending + ".jpg")
        small.save(name + ending + ".png")


def banner(number, place, mood):
    figure = props.put(moments.girl(number, *mood), 170, 270, 1.15)
    return middle(moments.seen(moments.PLACES[place]() + props.veil("#FFF6E8", 0.2), 0, 420, 0.4) + figure, 600, 200)


def comics(folder):
    for i, panel in enumerate(moments.arrival()):
        middle(*panel).save(f"{folder}/arrival_{i}.png")
    panels, outline = moments.sneeze()
    for i, (drawing, width, height) in enumerate(panels):
        middle(drawing, width, height).save(f"{folder}/cauldron_{i}.jpg")
        # A mask cuts by its transparency. The game asks for ".jpg", but looks at the bytes.
        middle(outline, width, height).save(f"{folder}/mask.png")
        os.replace(f"{folder}/mask.png", f"{folder}/cauldron_{i}m.jpg")


def collection(content):
    icons = Group("Icon_Collection")
    for row, (scene, frame) in zip(rows("P_Collection"), by_row("P_Collection", paintings.all_paintings())):
        middle(paintings.in_frame(scene, frame), 484, 304).save(f"{content}/sprite/{row['PicName']}")
        icons.action(int(row["Icon"]), [paintings.miniature(scene, frame)])
        if row["CG"] != "-1":
            in_both_sizes(scene, f"{content}/sprite/{row['CG']}")
    icons.write(content)


def main(content):
    folder = content + "/luares"
    for number, place in enumerate(moments.PLACES):
        in_both_sizes(place(), f"{folder}/bg{number}")
    for number in range(len(moments.GUESTS_PLACES)):
        in_both_sizes(moments.guest(number), f"{folder}/guest_{number}")
    for number, picture in enumerate(moments.own_pictures()):
        event_picture(picture, f"{folder}/cg/story_{number}")
    for number, picture in enumerate(birthdays.all_birthdays()):
        event_picture(picture, f"{folder}/cg/birthday_{number}")
        banner(number, 8, ("laugh", moments.CHEER)).save(f"{folder}/banner/story_{number}_3.png")
    event_picture(moments.finale(), f"{folder}/cg/drama_6")
    for number, places in enumerate(STORY_PLACES):
        for story, (place, mood) in enumerate(zip(places, (("smile",), ("happy", moments.WAVE))), 1):
            banner(number, place, mood).save(f"{folder}/banner/story_{number}_{story}.png")
    comics(folder + "/comic")
    for number, figure in speakers.SPEAKERS.items():
        draw(figure(), -320, 0, 640, 840).save(f"{folder}/speakers/{number}.png")
    whole(moments.old_menu()).save(folder + "/things/old_menu.jpg")
    whole(moments.half_recipe()).save(folder + "/things/half_recipe.jpg")
    whole(props.veil("#553328", 1), 0.01).save(folder + "/board.png")  # shown under comics and lines of narration
    whole(moments.memory(), 0.5).save(folder + "/memory.png")
    middle(moments.day_in_four_steps(), 1000, 440).save(content + "/bg/tip_day.png")
    middle(paintings.letter_paper(), 722, 704).save(content + "/bg/shengrixinshoubg.png")
    collection(content)

    chapters = Group("Icon_Story")
    chapters.action(0, [group(drawing, "scale(1.2)") for drawing in (bell(), bell_cake())])
    chapters.write(content)


if __name__ == "__main__":
    main(*sys.argv[1:])
