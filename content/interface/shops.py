"""The shops: awning and stage of the furniture shop, heaps of coins, the capsule machine, the mystic shop's keeper."""
import os

from groups import Group, draw

import goods
import pieces as p
from drawing import iso
from drawing.icons import ICONS
from drawing.palette import CREAM, HONEY, LEAF, LILAC, LINE, MINT, PINK, RED, SHADOW, SKY, WHITE, WOOD
from drawing.shapes import HEART, SMALL_HEART, SMALL_STAR, STAR, group, pen
from drawing.tables import by_row
from staff_cards import at
from symbols import SIGNS

path, oval = pen(3, LINE)


# ---- sprites
def awning(width, stripes=26, tones=PINK):
    step = (width - 6) / stripes
    cloth = lambda i, fill, line: path(f"M{3 + i * step:.1f},3 h{step:.1f} v30 a{step / 2:.1f},24 0 0 1 {-step:.1f},0Z", fill, line, 2.6)
    shadow = p.shade(at("".join(cloth(i, SHADOW, None) for i in range(stripes)), 1, 6), 0.14)
    return shadow + "".join(cloth(i, WHITE.light if i % 2 else tones.mid, LINE) for i in range(stripes)) + p.box(2, 2, width - 4, 12, 6, tones.shade, LINE, 2.6)


def stage(width, height, floor_height):
    """Draws a part of a room on which one thing is shown. It is blue, because wallpapers and floors stand out against
    that."""
    edge = height - floor_height
    stripes = "".join(f'<rect x="{x}" width="19" height="{height}" fill="#DDEFF7"/>' for x in range(14, width, 38))
    floor = path(f"M0,{edge} H{width} V{height} H0Z", "#C4E1EE", None) + path(f"M0,{edge} H{width}", "none", SKY.mid, 2.4)
    frame = f'<rect x="1.5" y="1.5" width="{width - 3}" height="{height - 3}" rx="16"'
    return f'<clipPath id="stage">{frame}/></clipPath><g clip-path="url(#stage)">{frame} fill="#E8F5FA"/>{stripes}{floor}</g>{frame} fill="none" stroke="{SKY.mid}" stroke-width="2.6"/>'


def growing_room():
    """Draws four tiles between two walls, and the outlines of five more."""
    walls = iso.box(0, 0.9, 0.06, 3, 0, 76, PINK, 0.02) + iso.box(0, 3, 2.1, 3.06, 0, 76, PINK, 0.02, left=PINK.light)
    is_new = lambda x, y: x == 2 or y == 0
    tiles = "".join(
        iso.patch(x + 0.05, y + 0.05, x + 0.95, y + 0.95, MINT.light, MINT.deep, 3.4, extra='stroke-dasharray="9 8"')
        if is_new(x, y)
        else iso.patch(x, y, x + 1, y + 1, (CREAM.light, WOOD.light)[(x + y) % 2], LINE, 3.4)
        for x in range(3)
        for y in range(3)
    )
    return at(at(walls + tiles, -180, 0), 0, 30, 0.58) + at(SIGNS["up"](), 0, -8, 0.95)


def gender_sign(tones, strokes, middle):
    return p.disc(0, 0, 15, tones.mid, tones.deep, 2) + p.disc(*middle, 5, "none", "#fff", 3) + path(strokes, "none", "#fff", 3)


def add_sprites(atlas):
    atlas.add("shop_awning", 1580, 66, awning(1580))
    for name, floor_height in (("stage", 96), ("wall", 0), ("floor", 240)):
        atlas.add(f"shop_{name}", 274, 240, stage(274, 240, floor_height))
    atlas.centred("shop_growing", 220, 190, growing_room())
    atlas.centred("sign_girl", 34, 34, gender_sign(PINK, "M0,2 V10 M-4,6 H4", (0, -4)))
    atlas.centred("sign_boy", 34, 34, gender_sign(SKY, "M2,-2 L7,-7 M2,-8 H8 V-2", (-2, 3)))


# ---- packs of coins
def coins(*places):
    return "".join(at(ICONS["coin"](), x, y, 0.8) for x, y in places)


def pile(x, y, count):
    one = lambda up: path(f"M{x - 24},{y - up} v9 a24,10 0 0 0 48,0 v-9Z", HONEY.shade, LINE, 2.6) + oval(x, y - up, 24, 10, HONEY.light, LINE, 2.6)
    return "".join(one(10 * i) for i in range(count))


def sack():
    return (
        path("M-16,-28 Q-52,2 -44,34 Q-40,50 0,50 Q40,50 44,34 Q52,2 16,-28 L26,-48 Q0,-40 -26,-48Z", PINK.mid)
        + path("M24,-14 Q46,14 36,40 Q30,46 16,47 Q36,22 24,-14Z", PINK.shade, None)
        + p.box(-21, -33, 42, 10, 5, HONEY.mid, LINE, 2.6)
        + at(path(HEART, "#fff", None), -2, 14, 0.8)
    )


def jar():
    glass = "M-26,-38 H26 V-30 Q44,-22 44,0 V34 Q44,50 28,50 H-28 Q-44,50 -44,34 V0 Q-44,-22 -26,-30Z"
    inside = coins((-20, 28), (20, 28), (0, 20), (-18, 0), (18, -2))
    return path(glass, SKY.light) + inside + path("M-34,24 V0 Q-34,-14 -24,-20", "none", "#fff", 5) + path(glass) + p.box(-31, -52, 62, 16, 7, RED.mid, LINE, 3)


def heap(width):
    return coins(*((x, -22) for x in range(-width + 40, width - 20, 30)), *((x, -4) for x in range(-width + 22, width - 10, 28)))


def chest():
    lid = p.box(-54, -52, 108, 56, 16, WOOD.shade, LINE, 3)
    body = p.box(-58, 2, 116, 48, 8, WOOD.mid, LINE, 3) + "".join(p.box(x, 2, 12, 48, 2, HONEY.mid, LINE, 2.6) for x in (-44, 32))
    return lid + heap(58) + body + at(path(HEART, RED.mid, LINE, 5), 0, 22, 0.5)


def barrow():
    wheels = "".join(oval(x, 42, 14, 14, WOOD.mid) + oval(x, 42, 4, 4, HONEY.mid, LINE, 2) for x in (-44, 44))
    body = path("M-82,-2 H82 L70,38 H-70Z", MINT.mid) + path("M-72,9 H72", "none", MINT.light, 4)
    return path("M78,4 L104,-20", "none", LINE, 7) + coins((-16, -36), (16, -38)) + heap(80) + body + wheels


def coin_packs():
    """Writes the packs of coins: action 1, with a frame for each row."""
    icons = Group("Icon_Currency")
    beside = lambda drawing: drawing + pile(-70, 34, 2) + coins((64, 32))
    packs = {
        "handful": at(coins((-26, 12), (26, 14), (0, -12)), 0, 0, 1.25),
        "piles": pile(-46, 28, 4) + pile(46, 28, 5) + pile(0, 34, 8),
        "sack": beside(sack()),
        "jar": beside(jar()),
        "chest": pile(-90, 34, 3) + pile(90, 34, 4) + chest(),
        "barrow": barrow(),
    }
    icons.action(1, by_row("P_Currency", packs))
    return icons


# ---- large pictures
def capsule(x, y, tones, turn):
    halves = oval(0, 0, 25, 25, WHITE.light) + path("M-25,0 A25,25 0 0 1 25,0Z", tones.mid) + path("M-15,-10 Q-11,-17 -4,-18", "none", "#fff", 3.4)
    return group(halves, f"translate({x},{y}) rotate({turn})")


def capsule_machine():
    places = ((-58, -22), (-6, -10), (48, -20), (-76, -68), (-28, -58), (24, -60), (74, -68), (-46, -104), (4, -108), (50, -112))
    colours = (PINK, MINT, HONEY, LILAC, SKY)
    capsules = "".join(capsule(x, y, colours[i * 2 % 5], i * 67 % 120 - 60) for i, (x, y) in enumerate(places))
    globe = oval(0, -76, 112, 104, SKY.light, LINE, 4) + capsules + path("M-88,-104 Q-76,-146 -34,-160", "none", "#fff", 9)
    ears = "".join(path(f"M{18 * side},-180 L{52 * side},-204 L{56 * side},-166Z", PINK.mid, LINE, 4) for side in (-1, 1))
    lid = ears + path("M-62,-160 Q0,-214 62,-160 Q0,-148 -62,-160Z", PINK.mid, LINE, 4)
    body = path("M-88,8 H88 L104,176 H-104Z", PINK.mid, LINE, 4) + path("M58,10 H86 L102,174 H70Z", PINK.shade, None)
    rims = p.box(-100, -2, 200, 26, 13, WHITE.light, LINE, 4) + p.box(-116, 170, 232, 28, 13, WOOD.mid, LINE, 4)
    knob = oval(0, 66, 30, 30, HONEY.light, LINE, 4) + group(p.box(-34, -8, 68, 16, 8, HONEY.mid, LINE, 3.4), "translate(0,66) rotate(-24)")
    chute = path("M-34,168 V138 Q-34,110 0,110 Q34,110 34,138 V168Z", PINK.deep, LINE, 4) + capsule(0, 144, MINT, 20)
    hearts = "".join(at(path(SMALL_HEART, "#fff", None), x, 68, 1.3) for x in (-62, 62))
    return oval(8, 198, 126, 10, SHADOW, None, opacity=0.14) + globe + lid + body + chute + rims + knob + hearts


def mystic_keeper():
    """Draws a cat in a starry cloak behind her crystal ball. (0,0) is the middle of the table's foot."""
    line = pen(5, LINE)
    thick, round_ = line
    star = lambda x, y, size: at(path(SMALL_STAR, HONEY.light, None), x, y, size)
    tail = thick("M130,-210 Q226,-230 200,-336", "none", LINE, 40) + thick("M130,-210 Q226,-230 200,-336", "none", WOOD.mid, 30)
    cloak = thick("M-70,-340 Q-150,-280 -158,-170 H158 Q150,-280 70,-340Z", LILAC.shade) + star(-108, -226, 1.5) + star(112, -236, 1.2)
    head = at(SIGNS["cat"]().replace('stroke-width="3"', 'stroke-width="1.2"').replace('width="3.2"', 'width="1.5"').replace('width="2.6"', 'width="1.1"').replace('width="2"', 'width="1"'), 0, -384, 4.4)
    cheeks = "".join(oval(x, -352, 15, 9, PINK.mid, None, opacity=0.6) for x in (-66, 66))
    hat = (
        round_(0, -446, 78, 17, LILAC.shade)
        + thick("M-50,-452 Q-30,-540 10,-590 Q50,-606 76,-566 Q44,-572 36,-548 Q44,-500 50,-452 Q0,-436 -50,-452Z", LILAC.mid)
        + thick("M-45,-472 Q0,-458 47,-472 L50,-452 Q0,-436 -50,-452Z", HONEY.mid, LINE, 4)
        + star(0, -512, 1.6)
        + at(goods.bell(), 80, -548, 0.7)
    )
    scallops = "".join("a26,20 0 0 1 -52,0 " for _ in range(8))
    table = (
        p.box(-192, -120, 384, 116, 12, WOOD.mid, LINE, 5)
        + thick(f"M-208,-170 H208 V-84 {scallops}Z", LILAC.mid)
        + "".join(star(x, -104, 1.3) for x in range(-182, 183, 52))
        + round_(0, -170, 208, 30, LILAC.light)
    )
    ball = (
        thick("M-44,-164 Q-36,-190 -28,-196 H28 Q36,-190 44,-164 Q0,-150 -44,-164Z", HONEY.mid)
        + round_(0, -244, 60, 60, SKY.light)
        + at(path(STAR, "#fff", None), 4, -240, 1.3)
        + path("M-42,-256 Q-36,-282 -12,-290", "none", "#fff", 7)
    )
    paws = "".join(round_(x, -236, 22, 18, WHITE.light) for x in (-68, 68))
    wares = at(ICONS["potion"](), -150, -196, 1.3) + at(goods.feather(LEAF), 150, -194, 1.3)
    sparkles = "".join(at(SIGNS["sparkle"](), x, y, size) for x, y, size in ((-176, -420, 0.9), (170, -456, 0.7), (-196, -310, 0.5)))
    return tail + cloak + head + cheeks + hat + table + ball + paws + wares + sparkles


def write_all(content):
    coin_packs().write(content)
    draw(capsule_machine(), -140, -210, 280, 420).save(os.path.join(content, "tex/capsule_machine.png"))
    draw(mystic_keeper(), -240, -616, 480, 620).save(os.path.join(content, "tex/mystic_keeper.png"))
