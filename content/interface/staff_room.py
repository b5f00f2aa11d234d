"""The interface of a girl's room: the words of her menu, the heart, her card in the chooser, her pages' signs, the viewer's ornaments."""
import os

from groups import draw

import pieces as p
from drawing.palette import CREAM, HONEY, LILAC, LINE, MINT, PINK, RED, SKY, STONE, WOOD
from drawing.shapes import HEART, SMALL_HEART, group, pen
from pictures import logo
from staff_cards import around, at

path, oval = pen(3)

RARITIES = (("N", STONE), ("R", SKY), ("SR", LILAC), ("SSR", HONEY), ("UR", PINK))
# The game's names for the words of the girl's menu ("dianyuanfangjian"); those with a 4 are shown when there is news.
WORDS = {"shoucang1": "信息", "xinxi4": "信息", "yangcheng1": "养成", "yangcheng4": "养成", "fuzhuang1": "服装", "zhuangshi1": "装饰"}


def lettering(words, size, layers, font="LXGW WenKai"):
    text = f'<text y="{size * 0.36}" font-family="{font}" font-weight="bold" font-size="{size}" text-anchor="middle" '
    return "".join(
        f'{text}fill="{colour}" stroke="{colour}" stroke-width="{thick}" stroke-linejoin="round">{words}</text>'
        for colour, thick in layers
    )


def frilled(radius, count, tones):
    """Draws a round doily with a coloured rim."""
    frill = lambda fill, grow: "".join(p.disc(x, y, radius * 3.5 / count + grow, fill) for x, y in around(count, radius))
    return p.shade(at(frill(LINE, 3), 2, 5), 0.16) + frill(LINE, 3) + frill(tones.mid, 0) + p.disc(0, 0, radius - 2, p.PAPER, tones.deep, 2)


def heart_glass():
    """Draws paper with a hole like a heart. The filling rises behind it."""
    hole = f'<path fill-rule="evenodd" fill="{p.PAPER}" d="M-27,-27 h54 v54 h-54Z {HEART}"/>'
    return at(hole + path(HEART, "none", LINE, 1.8) + path("M-17,-10 Q-15,-16 -9,-16", "none", "#fff", 2.4), 0, 0, 1.72)


def card_frame():
    """Draws a frame of 260 x 364 round a portrait of 240 x 340. A plate for the girl's name covers the portrait's
    foot."""
    rounded = lambda x, y, w, h, r: f"M{x + r},{y} h{w - 2 * r} q{r},0 {r},{r} v{h - 2 * r} q0,{r} {-r},{r} h{2 * r - w} q{-r},0 {-r},{-r} v{2 * r - h} q0,{-r} {r},{-r}Z"
    outer, inner = rounded(2, 2, 254, 354, 22), rounded(12, 12, 234, 334, 14)
    lace = "".join(f"a{234 / 20},9 0 0 1 {234 / 10},0 " for _ in range(10))
    return (
        path(f"M12,262 {lace} V348 H12Z", p.PAPER, WOOD.shade, 2)
        + f'<path fill-rule="evenodd" fill="{WOOD.mid}" d="{outer} {inner}"/>'
        + path(inner, "none", WOOD.deep, 2)
        + path(outer)
        + path("M8,40 Q7,8 40,7", "none", WOOD.light, 3)
    )


def dress():
    return (
        path("M-9,-26 L-22,-20 Q-29,-12 -24,-5 L-12,-9 L-11,-2 Q-25,10 -28,23 Q0,33 28,23 Q25,10 11,-2 L12,-9 L24,-5 Q29,-12 22,-20 L9,-26 Q0,-18 -9,-26Z", PINK.mid)
        + path("M-9,0 Q-16,10 -14,18 Q0,24 14,18 Q16,10 9,0Z", "#fff", LINE, 2.2)
        + at(path(SMALL_HEART, RED.mid, None), 0, 12, 0.55)
    )


def bed():
    return (
        path("M-28,22 V-12 Q-28,-22 -20,-22 Q-12,-22 -12,-12 V22Z", WOOD.mid)
        + p.box(-18, -9, 20, 13, 6, "#fff", LINE, 2.6)
        + path("M-20,2 H-4 Q-2,-6 8,-6 H20 Q28,-6 28,4 V16 H-20Z", MINT.mid)
        + path("M22,17 V22", "none", LINE, 6)
    )


def hat():
    return (
        path("M-17,6 C-20,-26 20,-26 17,6Z", HONEY.light)
        + path("M-17,0 Q-30,4 -29,11 Q0,28 29,11 Q30,4 17,0 Q0,8 -17,0Z", HONEY.light)
        + path("M-17,-7 Q0,1 17,-7 L17,1 Q0,10 -17,1Z", PINK.mid, LINE, 2.4)
    )


def glasses():
    lenses = "".join(p.disc(x, 2, 12, SKY.light, LINE, 3.4) + path(f"M{x - 6},0 Q{x - 5},-4 {x - 1},-5", "none", "#fff", 2.4) for x in (-15, 15))
    return path("M-4,-2 Q0,-6 4,-2 M-27,-1 L-31,-8 M27,-1 L31,-8") + lenses


def doily():
    scallops = "".join(p.disc(x, y, 12, "#FFE4E2") for x, y in around(18, 60))
    return scallops + p.disc(0, 0, 62, "#FFE4E2") + "".join(p.disc(x, y, 2, "#fff") for x, y in around(18, 63)) + p.disc(0, 0, 54, "#FFF1EC")


def offer():
    burst = lambda fill, grow: "".join(p.disc(x, y, 7 + grow, fill) for x, y in around(10, 21)) + p.disc(0, 0, 22 + grow, fill)
    return burst(LINE, 2.4) + burst(RED.mid, 0) + lettering("特惠", 21, (("#fff", 0.8),))


def tape():
    return path("M-44,-13 H44 L40,-6 L44,0 L40,7 L44,13 H-44 L-40,7 L-44,0 L-40,-6Z", MINT.mid, None) + "".join(p.disc(x, 0, 3.4, "#fff") for x in range(-28, 29, 14))


def story_ground():
    """Draws the ground under a story's banner, 480 x 168. As long as the story is locked, only this is shown."""
    hearts = "".join(at(path(SMALL_HEART, CREAM.shade, None), x + row % 2 * 26, 30 + row * 36, 0.7) for row in range(4) for x in range(300, 450, 52))
    return p.box(1.5, 1.5, 477, 165, 9, WOOD.mid, LINE, 2.4) + p.box(6, 6, 468, 156, 3, CREAM.mid, WOOD.deep, 1) + group(hearts, extra='opacity=".6"')


def add_sprites(atlas):
    for name, words in WORDS.items():
        fill = HONEY.light if name.endswith("4") else "#fff"
        atlas.centred("dianyuanfangjian_" + name, 76, 42, lettering(words, 28, ((PINK.deep, 7), (fill, 0.6))))
    atlas.centred("room_button", 112, 116, at(frilled(42, 14, PINK), -1, -2))
    atlas.centred("room_heart_plate", 168, 172, at(frilled(68, 20, PINK), -1, -2))
    atlas.centred("room_heart_glass", 88, 88, heart_glass())
    atlas.add("room_card", 260, 364, card_frame())
    atlas.centred("room_doily", 148, 148, doily())
    atlas.centred("room_offer", 64, 64, offer())
    atlas.centred("room_tape", 96, 34, tape())
    for sign in (dress, bed, hat, glasses):
        atlas.centred("icon_" + sign.__name__, 68, 68, sign())
    atlas.centred("icon_play", 68, 68, path("M-14,-20 L21,0 L-14,20Z", "#fff", LINE, 5))
    atlas.rename(**{letters: "rare_" + letters.lower() for letters, _ in RARITIES[1:]})


def corner():
    """Draws lace over the bottom left corner of a square of 520. It is white, because the game tints it."""
    arc = lambda radius, count, drawing: "".join(group(drawing, f"rotate({90 * i / count}) translate(0,{-radius})") for i in range(count + 1))
    heart = path(SMALL_HEART, "#fff", None)
    outer = group(arc(440, 10, p.disc(0, 0, 40, "#fff")) + p.disc(0, 0, 440, "#fff"), extra='opacity=".45"')
    inner = arc(320, 10, p.disc(0, 0, 28, "#fff")) + p.disc(0, 0, 320, "#fff")
    stitches = arc(290, 22, p.disc(0, 0, 4, "#E6E6E6"))
    return outer + inner + stitches + arc(410, 10, at(heart, 0, 0, 1.5))


def medal(letters, tones):
    """Draws a medal at twice the size in which it is shown."""
    ribbon = path("M-20,60 L-84,150 L-44,146 L-26,182 L26,84Z", tones.shade, LINE, 6)
    words = lettering(letters, (124, 98, 76)[len(letters) - 1], ((tones.deep, 16), ("#fff", 1)), "Noto Sans CJK SC")
    return ribbon + group(ribbon, "scale(-1,1)") + at(frilled(54, 16, tones), 0, 0, 2) + p.disc(0, 0, 92, tones.mid) + words


def write_pictures(content):
    pictures = {"bg/cgjiao.png": draw(corner(), 0, -520, 520, 520), "bg/logo2.png": draw(at(logo(), 0, 0, 0.4), -150, -62, 300, 124)}
    pictures["luares/d0.png"] = draw(story_ground(), 0, 0, 480, 168)
    for number, rarity in enumerate(RARITIES, 1):
        pictures[f"NUI/StaffRecurit/R{number}.png"] = draw(medal(*rarity), -150, -150, 300, 340)
        pictures[f"NUI/StaffRecurit/PSR{number}.png"] = draw(medal("普稀精珍极"[number - 1], rarity[1]), -150, -150, 300, 340)
    for name, picture in pictures.items():
        picture.save(os.path.join(content, name))
