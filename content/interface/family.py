"""Sprites of the family's dialogs."""
from drawing.palette import HONEY, LINE, MINT, PINK, SKY
from drawing.shapes import group, pen
from symbols import SIGNS
import pieces as p

path, oval = pen(3, LINE)


def post_plate(tones):
    return p.box(2, 2, 56, 32, 16, tones.light, tones.deep, 2.4)


def gender(tones, sign):
    return oval(0, 0, 15, 15, tones.mid, tones.deep, 2) + path(sign, "none", "#fff", 2.6)


def add_sprites(atlas):
    for number, tones in enumerate((PINK, HONEY, MINT)):  # deputy, leader, member
        atlas.add(f"new_family_di{number}", 60, 36, post_plate(tones), (22, 0, 22, 0))
    atlas.add("family_selfDi", 56, 56, p.box(2, 2, 52, 52, 18, "#FFF3C9", HONEY.shade, 3), (22, 22, 22, 22))
    atlas.add("family_chosen", 60, 60, p.box(3, 3, 54, 54, 19, "none", PINK.shade, 5), (24, 24, 24, 24))
    atlas.centred("family_hole_set", 34, 34, group(SIGNS["pencil"](), "scale(.5)"))
    atlas.centred("family_hole_join", 34, 34, group(SIGNS["door"](), "scale(.5)"))
    ring = "m-5,0 a5,5 0 1 0 10,0 a5,5 0 1 0 -10,0"
    atlas.centred("family_boy", 34, 34, gender(SKY, f"M-2,2 {ring} M2,-2 L7,-7 M2,-7 H7 V-2"))
    atlas.centred("family_girl", 34, 34, gender(PINK, f"M0,-4 {ring} M0,1 V10 M-4,6 H4"))
