"""The girls' cells and cards: grounds in the ten colours of their quality, badges, ornaments of rarity."""
import math
import os

from groups import Frame, Part, draw

import goods
import pieces as p
from drawing.icons import ICONS
from drawing.palette import CREAM, HONEY, LEAF, LILAC, LINE, MINT, PINK, RED, SHADOW, SKY, STONE, Tones, mix
from drawing.shapes import HEART, SMALL_HEART, SMALL_STAR, group, pen
from symbols import SIGNS

path, oval = pen(3)
PICTURES = ICONS | SIGNS

APRICOT = Tones("#FFD3A0", "#FFB36B", "#EE8A3E", "#C0662A")
RAINBOW = Tones("#F6DDF3", "#E9B3E4", "#C983C6", "#9E5CA0")  # colours for the rainbow ring of the highest quality
VANILLA = Tones("#FDE6CC", "#F6D9B4", "#E3BA8C", "#B98E66")
QUALITIES = (VANILLA, LEAF, SKY, LILAC, HONEY, APRICOT, PINK, RED, MINT, RAINBOW)
# The game's names for the first five colours; the others have numbers.
COLOUR_NAMES = ("bai", "lv", "lan", "zi", "huang")
SPARKLE = "M0,-10 C1,-3 3,-1 10,0 C3,1 1,3 0,10 C-1,3 -3,1 -10,0 C-3,-1 -1,-3 0,-10Z"


def at(drawing, x, y, scale=1, turn=0):
    return group(drawing, f"translate({x:.1f},{y:.1f}) rotate({turn}) scale({scale})")


def pale(tones, share):
    return mix(tones.light, "#FFFFFF", share)


def around(count, radius):
    return [(radius * math.sin(i * math.tau / count), -radius * math.cos(i * math.tau / count)) for i in range(count)]


def ground(width, height, radius, ring, tones, inside):
    """Draws a raised card with striped paper. `inside` is clipped to the paper."""
    fill = "url(#rainbow)" if tones is RAINBOW else tones.mid
    back, (x, y, w, h) = p.raised(width, height, radius, fill)
    paper = (x + ring, y + ring, w - 2 * ring, h - 2 * ring, radius - ring + 1)
    step = w / 11
    stripes = "".join(p.box(x + i * step, y, step, h, 0, pale(tones, 0.3)) for i in range(1, 11, 2))
    return (
        p.RAINBOW
        + back
        + f'<clipPath id="paper">{p.box(*paper, "#fff")}</clipPath>'
        + group(p.box(*paper, pale(tones, 0.62)) + stripes + inside, extra='clip-path="url(#paper)"')
        + p.box(*paper, "none", tones.deep, 2)
    )


def scallops(width, y, count, fill, line, below):
    """Draws a band with a wavy upper edge, down to `below`."""
    wide = width / count
    waves = "".join(f"a{wide / 2:.1f},{wide / 3:.1f} 0 0 1 {wide:.1f},0 " for _ in range(count))
    return path(f"M0,{y} {waves} L{width},{below} L0,{below}Z", fill, line, 2)


# ---- the cell
def cell(quality):
    """Draws a girl's cell, 178 x 205, with a paper doily for her face."""
    tones = QUALITIES[quality]
    doily = "".join(p.disc(x, y, 10, "#fff") for x, y in around(22, 62)) + p.disc(0, 0, 63, "#fff")
    honours = "".join(at(path(SPARKLE, HONEY.light, HONEY.deep, 2), x, 112, 0.8) for x in (21, 155)) * (quality >= 5)
    inside = at(doily, 88, 88) + scallops(176, 150, 9, pale(tones, 0.8), tones.mid, 205) + honours
    return ground(178, 205, 24, 7, tones, inside)


def strip(tones):
    """Draws the ground for the words at a cell's foot."""
    return p.box(1, 1, 50, 30, 15, tones.light, tones.shade, 2)


def button(picture, tones, size=46):
    """Draws a round button with a picture. Its middle is (0,0)."""
    radius = size / 2 - 2
    return p.disc(0, 0, radius, tones.light, LINE, 2.6) + at(picture, 0, 0, size / 78)


def shield(tones):
    """Draws the shield on which the girl's level in fights stands."""
    outline = "M-19,-16 Q0,-22 19,-16 L19,4 Q17,16 0,22 Q-17,16 -19,4Z"
    return path(outline, tones.shade, LINE, 2.6) + path("M-13,-12 Q-6,-14 0,-14", "none", tones.light, 2.6)


def pennant(number):
    tones = (PINK, SKY, LEAF)[number - 1]
    digit = '<text y="5" font-family="Noto Sans CJK SC" font-weight="bold" font-size="22" text-anchor="middle" '
    return (
        path("M-15,-18 L15,-18 L15,20 L0,12 L-15,20Z", tones.shade, LINE, 2.6)
        + f'{digit}fill="none" stroke="{tones.deep}" stroke-width="4" stroke-linejoin="round">{number}</text>'
        + f'{digit}fill="#fff">{number}</text>'
    )


def open_lock():
    bow = "M-1,-2 L-1,-14 A11,11 0 0 1 21,-14 L21,-10"
    return (
        path(bow, "none", LINE, 10)
        + path(bow, "none", STONE.light, 4)
        + p.box(-23, -4, 36, 28, 7, STONE.mid, LINE)
        + path("M-5,7 L-5,14", "none", LINE, 5)
    )


# By the game's letters for a kind of work: the picture, and the colour of the place where the girl works.
WORK = {
    "C": ("manage", HONEY),
    "F": ("cupcake", HONEY),
    "Z": ("horn", HONEY),
    "N": ("smile", LEAF),
    "R": ("moon", LEAF),
    "D": ("up", LILAC),
    "W": ("search", SKY),
    "DD": ("scooter", SKY),
    "YF": ("book", LILAC),
    "Borrow": ("friend", PINK),
    "ReWork": ("mail", PINK),
    "ReWorking": ("market", PINK),
    "Cat": ("cat", STONE),
    "CF": ("pot", SKY),
}
FIGHT_JOBS = (("pot", SKY), ("fight", RED), ("sparkle", LILAC), ("heart", LEAF))  # counted from 1


def add_sprites(atlas):
    for quality, tones in enumerate(QUALITIES):
        plain = quality < len(COLOUR_NAMES)
        name = f"dianyuan_{COLOUR_NAMES[quality]}" if plain else f"dianyuan_color{quality + 1}"
        atlas.add(name if plain else name + "_0", 178, 205, cell(quality))
        atlas.add(name + "_2", 52, 32, strip(tones), (18, 0, 18, 0))
        if not plain:
            atlas.rename(**{name + "_1": name + "_2"})
        atlas.centred(f"new_dengjidi{quality + 1}", 44, 48, shield(tones))
    for letters, (picture, tones) in WORK.items():
        atlas.centred(f"worktype_{letters}", 50, 50, button(PICTURES[picture](), tones, 50))
        # For a job that the girl doesn't have.
        atlas.centred(f"worktype_{letters}_off", 50, 50, button(PICTURES[picture](), STONE, 50))
    for number, (picture, tones) in enumerate(FIGHT_JOBS, 1):
        atlas.centred(f"fight_job_icon{number}", 50, 50, button(PICTURES[picture](), tones, 50))
    atlas.add("fight_team0", 4, 4, "")
    for number in (1, 2, 3):
        atlas.centred(f"fight_team{number}", 36, 44, pennant(number))
    # small signs (xiaoicon) of energy, cooking, speed and charm
    for number, drawing in enumerate((SIGNS["energy"](), SIGNS["pot"](), SIGNS["shoe"](), goods.bow()), 1):
        atlas.centred(f"dianyuan_xiaoicon_{number}", 56, 56, at(drawing, 0, 0, 0.88))
    # fillings of bars, at the length they are shown in: a bar cuts its filling, it can't stretch the middle alone
    fillings = (("energy", 117, HONEY), ("energy_long", 237, HONEY), ("exp", 197, SKY), ("gain", 197, LEAF))
    for name, width, tones in fillings:
        atlas.add(f"fill_{name}", width, 19, p.filling(width, 19, tones))
    atlas.centred("staff_piece", 68, 68, goods.puzzle_piece(HONEY))
    atlas.centred("lock_open", 68, 68, open_lock())
    atlas.add("name_ribbon", 260, 62, ribbon())
    atlas.add("heart_filling", 56, 50, p.box(0, 0, 56, 50, 0, PINK.mid) + p.box(0, 0, 56, 4, 0, PINK.light))
    atlas.centred("heart_window", 60, 54, heart_window())


# ---- the card
def ribbon():
    tail = path("M30,18 L4,20 L14,37 L4,56 L42,54Z", PINK.shade)
    band = "M26,10 Q130,-2 234,10 L232,50 Q130,40 28,50Z"
    return (
        tail
        + group(tail, "translate(260,0) scale(-1,1)")
        + path(band, PINK.mid)
        + path("M38,16 Q70,12 92,11", "none", PINK.light, 4)
    )


def heart_window():
    """Draws paper with a hole like a heart. The filling rises behind it."""
    paper = f'<path fill-rule="evenodd" fill="{p.PAPER}" d="M-28,-26 h56 v52 h-56Z {HEART}"/>'
    shine = path("M-16,-11 Q-14,-16 -9,-16", "none", "#fff", 3)
    return at(paper + path(HEART, "none", LINE, 2.8) + shine, 0, 0, 1.1)


def card(quality):
    """Draws a girl's card, 346 x 509. She stands on a cake stand in an arch."""
    tones = QUALITIES[quality]
    arch = "M42,400 L42,210 A130,130 0 0 1 302,210 L302,400Z"
    pearls = "".join(
        p.disc(172 - 130 * math.cos(a), 210 - 130 * math.sin(a), 5, "#fff", tones.shade, 1.8)
        for a in [i * math.pi / 14 for i in range(15)]
    )
    garland = "".join(
        at(path(SMALL_STAR if quality >= 5 else SMALL_HEART, tones.mid, tones.shade, 1.8), x, y, 0.8)
        for x in (26, 318)
        for y in (250, 290, 330)
    )
    floor = p.box(0, 358, 346, 70, 0, tones.light) + path("M0,358 L346,358", "none", tones.shade, 2)
    rim = [i * math.pi / 15 for i in range(16)]
    lace = "".join(p.disc(172 + 98 * math.cos(a), 389 + 17 * math.sin(a), 8, "#fff", tones.shade, 1.8) for a in rim)
    plate = lace + oval(172, 384, 104, 21, "#fff", LINE, 2.6) + oval(172, 384, 84, 15, "none", tones.light, 3)
    inside = (
        path(arch, pale(tones, 0.85), tones.mid, 7)
        + pearls
        + garland
        + floor
        + scallops(346, 420, 13, p.PAPER, tones.shade, 509)
        + at(plate, 0, -2)
        + oval(176, 385, 40, 9, SHADOW, opacity=0.14)
    )
    return ground(346, 509, 32, 9, tones, inside)


def glow(quality):
    """Draws the light that turns behind a girl, 256 x 256 round (0,0). It has more rays for a higher quality."""
    tones, count = QUALITIES[quality], 8 + quality // 2 * 2
    colours = (PINK, HONEY, MINT, LILAC) if tones is RAINBOW else (tones,)
    half = 124 * math.pi / count / 2
    ray = f"M0,0 L{-half:.1f},-112 A{half:.1f},{half:.1f} 0 0 1 {half:.1f},-112Z"
    return "".join(
        at(path(ray, colours[i % len(colours)].light, None, opacity=0.75), 0, 0, 0.92, i * 360 / count)
        for i in range(count)
    )


def write_pictures(content):
    for quality in range(len(QUALITIES)):
        name = os.path.join(content, f"bg/dianyuan_{quality + 1}")
        draw(card(quality), 0, 0, 346, 509).save(name + "_di.png")
        draw(glow(quality), -128, -128, 256, 256).save(name + "_guang.png")


# ---- actions of "Anim_UI"
def rosette(tones):
    """Draws the rosette to which the letters of a girl's rarity are pinned."""
    tail = path("M-4,14 L-24,50 L-12,47 L-6,58 L10,22Z", tones.shade, LINE, 2.6)
    frill = lambda fill, grow: "".join(p.disc(x, y, 9 + grow, fill) for x, y in around(12, 27))
    return (
        tail
        + group(tail, "scale(-1,1)")
        + frill(LINE, 2.6)
        + frill(tones.mid, 0)
        + p.disc(0, 0, 27, CREAM.light, tones.deep, 2)
    )


def add_ornaments(art):
    sparkle = path(SPARKLE, "#fff", HONEY.shade, 1.6)
    sizes = (0.3, 0.7, 1, 0.7, 0.3, 0.05, 0.05, 0.05, 0.05)
    places = ((26, -26), (-30, 14), (24, 24))
    lit = lambda step: [Part(sparkle, *place, scale=(sizes[(step + 3 * i) % 9],) * 2) for i, place in enumerate(places)]
    art.action(8, [Frame(lit(step), time=130) for step in range(9)])
    art.action(9, [rosette(tones) for tones in (STONE, SKY, LILAC, HONEY, PINK)])
