"""Sprites of a running battle: bars, the girls' cards, the three buttons."""
from drawing.icons import ICONS
from drawing.palette import HONEY, LEAF, LILAC, LINE, MINT, PINK, RED, SKY, WOOD
from drawing.shapes import group, pen
from staff_room import lettering
import pieces as p

path, oval = pen(3, LINE)
GROOVE = "#6B4637"


def groove(width, height):
    return p.box(1.5, 1.5, width - 3, height - 3, height / 2 - 1.5, GROOVE, p.PAPER, 2.4)


def medallion(radius, ring, fill=p.PAPER):
    return p.disc(0, 0, radius, ring.mid, LINE) + p.disc(0, 0, radius - 7, fill, ring.shade, 2)


def card():
    icing = "".join(group(p.disc(0, -61, 3, "#fff"), f"rotate({turn})") for turn in range(0, 360, 20))
    return group(p.shade(p.disc(0, 0, 66, LINE), 0.25) + medallion(66, PINK) + icing, "translate(-1,-2)")


def button(ring, sign, words):
    face = group(group(p.round_button(ring), "translate(-39,-39)"), "scale(1.3)")
    return group(face + group(sign, "translate(0,-6)") + group(lettering(words, 27, ((GROOVE, 8), ("#fff", 1))), "translate(0,46)"), "translate(0,-7)")


def arrows(count, tones):
    return "".join(
        group(path("M-13,-19 L17,0 L-13,19 Z", tones.mid), f"translate({3 + 22 * i - 11 * (count - 1)},0)")
        for i in reversed(range(count))
    )


def add_sprites(atlas):
    atlas.add("fight_tiaodi", 92, 20, groove(92, 20))
    for name, tones in (("wotiao", LEAF), ("ditiao", RED)):
        atlas.add(f"fight_{name}", 84, 12, p.filling(84, 12, tones))
    atlas.add("fight_boss_groove", 676, 48, p.groove(676, 48))
    atlas.add("fight_boss_fill", 620, 30, p.filling(620, 30, RED))
    atlas.centred("fight_boss_head", 128, 128, medallion(61, LILAC))

    atlas.centred("fight_card", 140, 146, card())
    atlas.centred("fight_card_head", 68, 68, medallion(32, WOOD))
    atlas.centred("fight_card_cover", 114, 114, p.disc(0, 0, 57, p.PAPER, extra='opacity=".62"'))
    atlas.centred("fight_card_ring", 146, 146, p.disc(0, 0, 63, "none", LINE, 13) + p.disc(0, 0, 63, "none", SKY.mid, 8))
    atlas.centred("fight_card_ready", 156, 156, p.disc(0, 0, 68, "none", HONEY.mid, 14) + p.disc(0, 0, 68, "none", "#fff", 4))

    swords = group(ICONS["fight"](), "scale(.9)")
    atlas.centred("fight_auto", 116, 124, button(HONEY, swords, "自动"))
    atlas.centred("fight_autono", 116, 124, button(WOOD, group(swords, "", 'opacity=".55"'), "手动"))
    atlas.centred("fight_jiasu1", 116, 124, button(WOOD, arrows(1, MINT), "一倍速"))
    atlas.centred("fight_jiasu2", 116, 124, button(HONEY, arrows(2, PINK), "二倍速"))
    atlas.add("fight_zanting", 82, 86, p.round_button(MINT) + "".join(p.box(x, 21, 10, 31, 4, PINK.mid, LINE, 2.6) for x in (25, 43)))
