"""Ribbons with words, round their middle."""
from drawing.dishes import DISHES
from drawing.icons import ICONS
from drawing.palette import HONEY, LILAC, MINT, PINK, SKY
from drawing.shapes import text
from props import mirrored, path, put, star, twinkle
from symbols import SIGNS

CHAPTERS = (("第一章 饼干回廊", HONEY, "cookie"), ("第二章 果冻水道", MINT, "jelly"), ("第三章 黑巧王座", LILAC, "black_forest"))
ENDINGS = (("挑战成功", PINK, "crown"), ("挑战失败", SKY, "tired"), ("时间到啦", LILAC, "clock"))


def ribbon(words, tones, reach, size):
    high = size * 0.86
    tail = path(f"M{reach - 30},{14 - high} h74 l-22,{high} l22,{high} h-74Z", tones.shade)
    band = path(f"M{-reach},{-high} Q0,{-high - 14} {reach},{-high} V{high} Q0,{high - 14} {-reach},{high}Z", tones.mid)
    seam = path(f"M{14 - reach},{10 - high} Q0,{-high - 4} {reach - 14},{10 - high}", "none", tones.light, 5)
    outline = f'stroke="{tones.deep}" stroke-width="{size / 4.5:.0f}" stroke-linejoin="round"'
    low = size * 0.26
    return tail + mirrored(tail) + band + seam + text(words, 0, low, size, "#fff", outline) + text(words, 0, low, size, "#fff")


def chapter(number):
    words, tones, sweet = CHAPTERS[number]
    return ribbon(words, tones, 204, 40) + "".join(put(DISHES[sweet](), side * 198, -4, 1.05, side * 12) for side in (-1, 1))


def ending(number):
    words, tones, sign = ENDINGS[number]
    wing = put(twinkle(tones.light), 296, -62, 1.5) + put(twinkle("#fff"), 170, -92, 1.1)
    if number == 0:
        wing += put(star(), 104, -58, 1.3, 16) + put(DISHES["cupcake"](), 196, -54, 1.1, 12)
    on_top = put((ICONS.get(sign) or SIGNS[sign])(), 0, -70, 1.66)
    return wing + mirrored(wing) + on_top + put(ribbon(words, tones, 280, 64), 0, 26)
