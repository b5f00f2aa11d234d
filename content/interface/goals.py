"""What the screens of tasks show: chests, crowns, the visitor's window, and their sprites."""
from groups import Group, draw

import people
import pieces as p
from celebrations import PICTURES, SPARK, put
from drawing.palette import HONEY, LEAF, LILAC, LINE, MINT, PINK, RED, SKY, WHITE, WOOD
from drawing.shapes import SMALL_HEART, SMALL_STAR, group, pen, text

path, oval = pen(3, LINE)
VISITOR = 501


def chest(tones, bands, opened=False):
    """Draws a chest, 70 wide round its middle."""
    box = path("M-31,0 H31 V24 Q31,30 25,30 H-25 Q-31,30 -31,24Z", tones.mid)
    box += path("M20,2 H29.5 V24 Q29.5,28.5 25,28.5 H20Z", tones.shade, None)
    straps = lambda top, bottom: "".join(path(f"M{x},{top} h8 V{bottom} h-8Z", bands.mid, width=2.2) for x in (-23, 15))
    if opened:
        lid = path("M-29,-6 L-33,-24 Q-33,-31 -26,-31 H26 Q33,-31 33,-24 L29,-6Z", tones.shade)
        inside = path("M-31,1 L-28,-9 H28 L31,1Z", tones.deep)
        return lid + inside + box + straps(1, 30) + put(path(SMALL_HEART, bands.light, width=2.4), 0, 13, 0.8)
    lid = path("M-33,2 V-10 Q-33,-28 -14,-28 H14 Q33,-28 33,-10 V2Z", tones.light)
    shine = path("M-10,-21 H4", "none", WHITE.light, 3.4)
    lock = put(path(SMALL_STAR, bands.light, width=2.2), 0, 3, 1.1)
    return box + lid + straps(-26, 30) + path("M-33,2 H33") + shine + lock


def chests():
    """Writes the chests. The game uses the first frame of this file to show nothing, so it stays empty."""
    icons = Group("Null")
    icons.action(0, [None])
    for action, kinds in ((1, (WOOD, MINT, PINK)), (2, (SKY, LILAC, RED))):
        icons.action(action, [chest(tones, HONEY) for tones in kinds] + [chest(WOOD, HONEY, opened=True)])
    return icons


def crown(metal, picture):
    points = ((-40, -22), (0, -38), (40, -22))
    body = path("M-34,30 L-40,-22 L-19,-2 L0,-38 L19,-2 L40,-22 L34,30Z", metal.mid)
    pearls = "".join(oval(x, y, 6, 6, metal.light) for x, y in points)
    rim = path("M-35,26 H35 Q40,32 35,38 H-35 Q-40,32 -35,26Z", metal.shade)
    return body + pearls + rim + oval(0, 10, 17, 17, WHITE.mid, metal.deep, 2) + put(PICTURES[picture](), 0, 10, 0.42)


def crowns():
    """Writes the crowns: an action for each group of achievements, a frame for each crown."""
    icons = Group("Icon_Crown")
    for number, picture in enumerate("coin cake heart scooter market friend fight camera".split()):
        icons.action(number, [crown(metal, picture) for metal in (WOOD, SKY, HONEY)])
    return icons


def stamp(words, tones):
    ring = lambda radius, width: oval(0, 0, radius, radius, "none", tones.shade, width)
    face = oval(0, 0, 44, 44, WHITE.light, None, opacity=0.85) + ring(43, 4) + ring(37, 1.6)
    stars = "".join(put(path(SMALL_STAR, tones.shade, None), 0, y, 0.6) for y in (-24, 24))
    return put(face + stars + text(words, 0, 8, 22, tones.deep), turn=-14)


def add_sprites(atlas):
    for guests, tones in (("", PINK), ("2", MINT)):
        atlas.add("task_selected" + guests, 56, 56, p.card(56, 56, tones.light, tones.deep, thick=3.4), (24,) * 4)
        atlas.centred("task_selectedArrow" + guests, 20, 32, path("M-7,-13 L7,0 L-7,13Z", tones.shade, tones.deep, 2.6))
    atlas.rename(task_unselected="row_warm", task_unselected2="row")
    atlas.centred("stamp_done", 96, 96, stamp("已完成", LEAF))


def visitor():
    """Draws the nameless visitor in a window at night, 330 x 470."""
    arch = "M-160,228 V-70 A160,160 0 0 1 160,-70 V228Z"
    sparks = ((-112, -110, 0.7), (96, -150, 0.5), (122, -40, 0.8), (-128, 10, 0.5), (-40, -190, 0.45), (126, 70, 0.45))
    sky = path(arch, LILAC.deep, None) + oval(0, 0, 138, 138, LILAC.shade, None) + oval(0, 0, 104, 104, LILAC.mid, None)
    sky += "".join(put(path(SPARK, HONEY.light, None), x, y, size) for x, y, size in sparks)
    ground = oval(0, 250, 230, 80, LILAC.light, None) + oval(6, 204, 62, 14, LILAC.mid, None)
    scene = sky + put(PICTURES["moon"](), -100, -146, 0.8) + ground + put(people.girl(people.SKINS[VISITOR]), 0, 204, 1.1)
    window = f'<clipPath id="arch"><path d="{arch}"/></clipPath>' + group(scene, extra='clip-path="url(#arch)"')
    return draw(window + path(arch, width=4), -165, -235, 330, 470)
