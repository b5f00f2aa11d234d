"""Sprites of the screens round a battle: stages on the map, signs of attributes, grounds of weapons, bars of deeds."""
from drawing.icons import ICONS
from drawing.palette import COCOA, CREAM, HONEY, LEAF, LILAC, LINE, MINT, PINK, RED, SHADOW, SKY, STONE, WOOD
from drawing.shapes import HEART, STAR, group, pen
from celebrations import put, round_about
from goals import chest
from goods import shards
from symbols import SIGNS
import pieces as p

path, oval = pen(3, LINE)


# ---- the map


def cake(tones, reach):
    """Draws the cake on which a stage stands. The middle of its top is the origin."""
    low = reach * 0.4
    side = path(f"M{-reach},0 v22 a{reach},{low} 0 0 0 {2 * reach},0 v-22Z", CREAM.shade if tones is not STONE else STONE.shade)
    jam = path(f"M{2 - reach},13 a{reach},{low} 0 0 0 {2 * reach - 4},0", "none", tones.shade, 5)
    top = oval(0, 0, reach, low, tones.mid) + oval(0, -1, reach * 0.76, low * 0.7, tones.light, None)
    return oval(6, 27, reach + 4, low, SHADOW, None, opacity=0.16) + side + jam + top


def flag(tones, sign):
    pole = path("M-14,0 V-78", "none", LINE, 10) + path("M-14,0 V-78", "none", "#fff", 4)
    cloth = path("M-12,-76 Q12,-84 44,-72 L32,-56 L44,-38 Q12,-48 -12,-40Z", tones.mid)
    return cake(tones, 56) + pole + cloth + put(sign, 11, -59) + oval(-14, -82, 7, 7, HONEY.mid)


def ring():
    """Draws a round biscuit as a frame for a foe's head."""
    rim = lambda colour, size: "".join(oval(x, y, size, size, colour, None) for x, y in round_about(16, 60))
    holes = "".join(oval(x, y, 2, 2, WOOD.deep, None) for x, y in round_about(16, 62))
    return rim(LINE, 15) + rim(WOOD.light, 12) + holes + oval(0, 0, 55, 55, CREAM.light)


def star(tones):
    return path(STAR, "#fff", "#fff", 9) + path(STAR, tones.mid, LINE, 3.4) + path("M-14,-4 L-6,-6 L-1,-16", "none", tones.light, 3.4)


def add_stages(atlas):
    signs = (
        (STONE, put(ICONS["lock"](), scale=0.4)),
        (PINK, put(path(STAR, "#fff", None), scale=0.5)),
        (MINT, path("M-9,0 L-2,7 L10,-8", "none", "#fff", 5)),
    )
    for number, (tones, sign) in enumerate(signs):
        atlas.centred(f"fight_stage_flag{number}", 136, 156, put(flag(tones, sign), 0, 18))
    for number, tones in enumerate((STONE, PINK)):
        atlas.centred(f"fight_stage_cake{number}", 180, 108, put(cake(tones, 76), 0, -12))
    atlas.centred("fight_stage_quan0", 156, 156, ring())
    atlas.centred("fight_stage_veil", 152, 152, oval(0, 0, 56, 56, COCOA.deep, None, opacity=0.55))
    atlas.centred("fight_stage_xing0", 60, 58, star(HONEY))
    atlas.centred("fight_stage_xingdi0", 60, 58, star(STONE))
    atlas.centred("fight_chest", 120, 112, put(chest(PINK, HONEY), scale=1.6))


# ---- a girl's strength


def shield(tones):
    return path("M0,-24 Q10,-17 21,-17 Q23,12 0,25 Q-23,12 -21,-17 Q-10,-17 0,-24Z", tones.mid) + path(
        "M0,-17 Q-7,-12 -15,-11 Q-15,8 0,18Z", tones.light, None
    )


def attribute_signs():
    """Strength, agility, intelligence; life; the two attacks; the two defences."""
    disc = lambda y: path(f"M{y - 5},-15 h10 v30 h-10Z", RED.mid)
    weight = group(path("M-24,-4 H24 V4 H-24Z", STONE.mid) + disc(-15) + disc(15), "rotate(-25)")
    blade = path("M-5,8 V-19 L0,-28 L5,-19 V8Z", "#fff") + path("M-3,10 h6 v14 h-6Z", COCOA.light) + path("M-13,6 h26 v7 h-26Z", HONEY.mid)
    wand = path("M-3,-6 h6 v32 h-6Z", "#fff") + put(path(STAR, LILAC.mid, LINE, 4.4), 0, -11, 0.68)
    small = lambda name: put((ICONS.get(name) or SIGNS[name])(), scale=0.78)
    life = put(path(HEART, PINK.mid, LINE, 3) + path("M-15,-8 Q-13,-15 -7,-13", "none", "#fff", 3), 0, 1)
    return weight, small("shoe"), small("book"), life, group(blade, "rotate(40)"), group(wand, "rotate(35)"), shield(SKY), shield(LILAC)


def weapon_ground(tones):
    edge = p.box(-80, -80, 160, 160, 28, tones.mid, LINE, 3) + p.box(-71, -71, 142, 142, 21, tones.light)
    doily = "".join(oval(x, y, 11, 11, "#fff", None) for x, y in round_about(18, 52)) + oval(0, 0, 54, 54, "#fff", None)
    return edge + group(doily, "", 'opacity=".7"')


def add_sprites(atlas):
    add_stages(atlas)
    for number, sign in enumerate(attribute_signs()):
        atlas.centred(f"fight_icon_{number}", 56, 56, sign)
    for number, tones in enumerate((STONE, LEAF, SKY, LILAC, HONEY)):
        atlas.centred(f"fight_wpdi_{number}", 166, 166, weapon_ground(tones))
    atlas.centred("fight_crystal", 68, 68, shards(PINK))
    for number, tones in enumerate((PINK, LEAF, SKY)):  # for damage dealt, healing and damage taken
        bar = p.box(0, 0, 220, 19, 9.5, tones.mid) + p.box(7, 3, 206, 4, 2, tones.light)
        atlas.add(f"fight_xxtiao{number}", 220, 19, bar)
