"""Pictures round the main screen: the reception, the party's lights, the viewfinder and its card, rain and snow."""
import os

from groups import Frame, Part, draw

import cover
from celebrations import SPARK, put, round_about
from cover import rect, scallops
from drawing.dishes import DISHES
from drawing.palette import CREAM, HONEY, LILAC, LINE, MINT, PINK, SKY, WHITE, WOOD
from drawing.shapes import HEART, STAR, pen
from pictures import logo, pattern
from symbols import SIGNS

path, oval = pen(3.4, LINE)


def write_all(content):
    pictures = {
        "tex/computer": draw(reception(), -582, -334, 1164, 668),
        "tex/party_light": draw(put(party_lights(), scale=0.5), -400, -225, 800, 450),
        "tex/party_title": draw(party_title(), -420, -130, 840, 260),
        "tex/viewfinder": draw(viewfinder(), -640, -410, 1280, 820),
        "tex/night_sky": draw(rect(-8, -8, 16, 16, "#221C4A", None).replace("/>", ' opacity=".92"/>'), -4, -4, 8, 8),
        "tex/flash": draw(rect(-8, -8, 16, 16, "#fff", None), -4, -4, 8, 8),
        "bg/logo": draw(put(logo(), scale=0.5), -185, -75, 370, 150),
        "bg/fxbg": draw(card(), -600, -350, 1200, 700),
        "bg/fxma": draw(stamp(), -64, -64, 128, 128),
        "Textures/snow": draw(oval(0, 0, 13, 13, "#fff", SKY.mid, 2.4), -16, -16, 32, 32),
        "Textures/rain": draw(oval(0, 0, 5, 15, "#EAF6FC", SKY.shade, 3), -8, -18, 16, 36),
        "Textures/ripple": draw(oval(0, 0, 13, 13, "none", "#fff", 4.5), -16, -16, 32, 32),
    }
    for name, picture in pictures.items():
        picture.save(os.path.join(content, name + ".png"))


# ---- the reception
def reception():
    """Draws the reception's wall. The girl stands on the left, and the dialog writes on the screen."""
    wall = rect(-582, -334, 1164, 668, "#FFF1E4", None)
    wall += "".join(rect(x, -334, 44, 668, "#FFE1DC", None) for x in range(-582, 582, 88))
    panelling = rect(-590, 170, 1180, 170, CREAM.light) + "".join(
        rect(x, 196, 110, 150, CREAM.mid, CREAM.deep, 2.4, 10) for x in range(-566, -100, 134)
    )
    counter = rect(-112, 216, 720, 130, PINK.mid) + scallops(-112, 608, 222, 20, 16, [WHITE.light])
    counter += rect(-132, 196, 740, 28, WOOD.light, radius=10)
    sweets = put(DISHES["cupcake"](), -56, 168, 1.1) + put(DISHES["macaron"](), 528, 172, 1.0)
    room = wall + put(cover.window(190, 270), -450, 90) + panelling + monitor() + counter + sweets
    frame = rect(-582, -334, 1164, 668, "#fff", None, radius=18)
    return f'<clipPath id="room">{frame}</clipPath><g clip-path="url(#room)">{room}</g>'


def monitor():
    foot = path("M186,150 L176,196 L276,196 L266,150Z", MINT.shade)
    case = rect(-72, -178, 596, 344, MINT.mid, radius=30) + rect(-54, -160, 560, 300, "#F3FBF6", MINT.deep, 2.6, 18)
    return foot + case + put(path(HEART, PINK.mid, MINT.deep, 5), 226, 153, 0.42)


# ---- the party
def party_lights():
    """Draws beams of light from the top edge. They leave the buttons at both sides free, and end above most faces."""
    art = ""
    for i, tones in enumerate((PINK, HONEY, SKY, LILAC, MINT)):
        x, lean = 190 * (i - 2), (i - 2) * 30
        stops = f'<stop stop-color="{tones.mid}" stop-opacity=".45"/>'
        stops += f'<stop offset="1" stop-color="{tones.mid}" stop-opacity="0"/>'
        art += f'<linearGradient id="beam{i}" x2="0" y2="1">{stops}</linearGradient>'
        art += path(f"M{x - 14},-450 h28 L{x + lean + 120},-70 h-240Z", f"url(#beam{i})", None)
    return art


def lettered(words, size, tones):
    font = f'y="{size * 0.35:.0f}" font-family="LXGW WenKai" font-weight="bold" font-size="{size}" text-anchor="middle"'
    font += ' stroke-linejoin="round"'
    layers = ((LINE, size / 4), ("#fff", size / 7.4), (tones.shade, size / 40))
    return "".join(
        f'<text {font} fill="{colour}" stroke="{colour}" stroke-width="{thick:.0f}">{words}</text>'
        for colour, thick in layers
    )


def party_title():
    flags = path("M-400,-112 Q0,-52 400,-112")
    for i, x in enumerate(range(-360, 361, 72)):
        flag = path("M-24,0 L24,0 L0,46Z", (PINK, HONEY, MINT, LILAC)[i % 4].mid)
        flags += put(flag, x, -82 - 30 * (x / 400) ** 2, turn=round(-x / 46))
    sparks = "".join(put(path(SPARK, HONEY.light, width=2), x, 70, 1.5) for x in (-384, 384))
    return flags + put(lettered("Party Time", 128, PINK), 0, 40) + sparks


def party_opening():
    """Returns the pictures that open the party: two words, a heart and a star. Each bounces when it lands."""
    pictures = (
        lettered("派对", 96, PINK),
        lettered("时间", 96, SKY),
        put(path(HEART, PINK.mid, width=3), scale=2.1, turn=-12),
        put(path(STAR, HONEY.mid, width=3), scale=2.1, turn=12),
    )
    bounce = ((1, 1), (1.2, 0.8), (0.9, 1.15), (1.06, 0.95), (1, 1))
    return [[Frame([Part(picture, scale=size)], time=64) for size in bounce] for picture in pictures]


# ---- photos
def viewfinder():
    """Draws the camera's viewfinder. All of it lies outside of the 1200 x 740 pixels that are photographed."""
    corner = "M-620,-280 V-366 Q-620,-390 -596,-390 H-500"
    edges = "M-70,-390 H70 M-620,-50 V50"
    lines = "".join(f'<g transform="scale({x},{y})">{{0}}</g>' for x in (1, -1) for y in (1, -1))
    return "".join(
        lines.format(path(f"{corner} {edges}", "none", colour, width)) for colour, width in ((LINE, 17), ("#fff", 10))
    )


def card():
    cloth = rect(-610, 176, 1220, 190, CREAM.light, None)
    cloth += scallops(-600, 600, 168, 22, 30, [WHITE.light, PINK.light], PINK.mid)
    return pattern() + cloth + rect(-594, -344, 1188, 688, "none", PINK.mid, 12, 4)


def stamp():
    """Draws the stamp on a photo. A host can replace it by a QR code for the server's own address."""
    teeth = "".join(oval(x, y, 5, 5, PINK.mid, None) for x, y in round_about(20, 58))
    return teeth + oval(0, 0, 56, 56, WHITE.light, PINK.mid, 4) + put(SIGNS["cat"](), 0, 0, 1.3)
