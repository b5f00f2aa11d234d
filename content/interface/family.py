"""Sprites of the family's dialogs."""
from drawing.palette import CREAM, HONEY, LEAF, LINE, MINT, PINK, RED, SKY, WOOD
from drawing.shapes import group, pen, text
from goals import chest
from symbols import SIGNS
import pieces as p

path, oval = pen(3, LINE)


def post_plate(tones):
    return p.box(2, 2, 56, 32, 16, tones.light, tones.deep, 2.4)


def gender(tones, sign):
    return oval(0, 0, 15, 15, tones.mid, tones.deep, 2) + path(sign, "none", "#fff", 2.6)


def notice(paper, pin):
    """Draws a notice of 200 x 220 with a folded corner."""
    sheet = "M-86,-100 H86 Q94,-100 94,-92 V74 L68,102 H-86 Q-94,102 -94,94 V-92 Q-94,-100 -86,-100Z"
    ear = path("M94,74 H76 Q68,74 68,82 V102Z", paper.shade, paper.deep, 2.4)
    return path(sheet, paper.light, paper.deep, 2.6) + ear + oval(0, -97, 10, 10, pin.mid, LINE, 2.4) + oval(-3, -100, 3, 3, pin.light, None)


def league_sign(words, tones):
    return p.box(-46, -20, 92, 40, 19, tones.light, tones.deep, 2.6) + text(words, 0, 9, 25, tones.deep)


def add_contest_sprites(atlas):
    for name, paper, pin in (("tiaowen_di1", CREAM, RED), ("tiaowen_di2", SKY, HONEY), ("mission_covered", WOOD, MINT)):
        atlas.centred(name, 200, 220, notice(paper, pin))
    atlas.centred("new_chengjiuxiangbindi", 150, 150, p.box(-72, -72, 144, 144, 26, CREAM.light, CREAM.deep, 3))
    for number, sign in enumerate((("降级", SKY), ("保级", LEAF), ("晋级", PINK))):
        atlas.centred(f"fm_bs_ji{number}", 98, 46, league_sign(*sign))
    atlas.centred("family_box", 84, 76, group(chest(PINK, HONEY), "scale(1.15)"))


def add_sprites(atlas):
    add_contest_sprites(atlas)
    for number, tones in enumerate((PINK, HONEY, MINT)):  # for the deputy, the leader and members
        atlas.add(f"new_family_di{number}", 60, 36, post_plate(tones), (22, 0, 22, 0))
    atlas.add("family_selfDi", 56, 56, p.box(2, 2, 52, 52, 18, "#FFF3C9", HONEY.shade, 3), (22, 22, 22, 22))
    atlas.add("family_chosen", 60, 60, p.box(3, 3, 54, 54, 19, "none", PINK.shade, 5), (24, 24, 24, 24))
    atlas.centred("family_hole_set", 34, 34, group(SIGNS["pencil"](), "scale(.5)"))
    atlas.centred("family_hole_join", 34, 34, group(SIGNS["door"](), "scale(.5)"))
    ring = "m-5,0 a5,5 0 1 0 10,0 a5,5 0 1 0 -10,0"
    atlas.centred("family_boy", 34, 34, gender(SKY, f"M-2,2 {ring} M2,-2 L7,-7 M2,-7 H7 V-2"))
    atlas.centred("family_girl", 34, 34, gender(PINK, f"M0,-4 {ring} M0,1 V10 M-4,6 H4"))
