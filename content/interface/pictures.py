"""Large pictures: the title in three shapes, the loading screen, the game's name, a guest without a picture."""
import math
import os

from groups import draw

import cover
import goals
from celebrations import rays
from drawing.dishes import DISHES
from drawing.palette import HONEY, LILAC, LINE, MINT, PINK, RED, SKY, WHITE
from drawing.shapes import HEART, group, pen
from goods import bell, bow
from large_people import GIRLS, HELD_AT, HOLD, WAVE, WAVE_BACK, person
from symbols import SIGNS

path, oval = pen(4, LINE)


def write_all(content):
    """Writes all pictures. The game asks for some of them as ".jpg", but recognises the format by the content, and flat
    colours are smaller and cleaner as PNG."""
    scene = cover.scene() + welcome()
    pictures = {
        "bg/bg_cover0.jpg": draw(scene, -800, 0, 1600, 900),
        "bg/bg_cover1.jpg": draw(scene, -800, -200, 1600, 1200),
        "bg/bg_cover2.jpg": draw(scene, -1000, 0, 2000, 900),
        "bg/bg_loading.jpg": draw(pattern(), -1000, -600, 2000, 1200),
        "luares/cg/shop.jpg": draw(group(scene, "scale(.25)"), -200, 5, 400, 216),
        "NUI/default.png": draw(stranger(), -64, -64, 128, 128),
        "NUI/secret.png": goals.visitor(),
        "NUI/logo.png": draw(logo(), -370, -150, 740, 300),
        "tex/blueprint_paper.png": draw(drawing_paper(), -340, -225, 680, 450),
        "tex/gk_list_bbt.png": draw(guests_alcove(), -204, -175, 408, 350),
        "tex/gk_list_guang.png": draw(rays(170), -170, -170, 340, 340),
        "Material/roll.png": draw(wheel(), -128, -128, 256, 256),
    }
    for name, picture in pictures.items():
        picture.save(os.path.join(content, name))


def welcome():
    """Draws three of the girls in front of the house."""
    cake = cover.at(DISHES["cake"](), 0, HELD_AT, 2.4)
    three = (
        (2, "smile", WAVE, "", -620, 846, 1.34),
        (1, "happy", HOLD, cake, -390, 872, 1.5),
        (3, "laugh", WAVE_BACK, "", 480, 862, 1.42),
    )
    return "".join(
        cover.at(cover.shadow(52) + person(GIRLS[skin], expression, pose, held), x, y, size)
        for skin, expression, pose, held, x, y, size in three
    )


def pattern():
    """Draws sweets on a table cloth, pale enough for words."""
    art = '<rect x="-1000" y="-600" width="2000" height="1200" fill="#FFE3DC"/>'
    names = ["cupcake", "macaron", "donut", "icecream", "cake", "cookie", "pudding", "roll"]
    for row in range(-6, 7):
        for column in range(-9, 10):
            x, y = column * 124 + (62 if row % 2 else 0), row * 104
            if (row + column) % 2:
                art += oval(x, y, 8, 8, "#FFD2CC", None)
            else:
                art += group(
                    DISHES[names[(row * 3 + column // 2) % 8]](),
                    f"translate({x},{y}) rotate({(row * 31 + column * 17) % 30 - 15})",
                    'opacity=".34"',
                )
    return art


def guests_alcove():
    """Draws the ground for a guest in the book of guests: striped paper, a floor and a round rug."""
    frame = '<rect x="-202" y="-173" width="404" height="346" rx="20"'
    stripes = "".join(f'<rect x="{x}" y="-175" width="26" height="290" fill="#FFD5D2"/>' for x in range(-195, 204, 52))
    floor = path("M-210,104 L210,104 L210,180 L-210,180Z", "#F5D6AC", "#E3B98A", 3)
    rug = oval(0, 140, 118, 24, MINT.mid, LINE, 3) + oval(0, 140, 98, 16, MINT.light, None)
    room = f'{frame} fill="#FFE6E0"/>{stripes}{floor}{rug}'
    return (
        f'<clipPath id="alcove">{frame}/></clipPath><g clip-path="url(#alcove)">{room}</g>'
        f'{frame} fill="none" stroke="{LINE}" stroke-width="3"/>'
    )


def drawing_paper():
    """Draws the ground for a blueprint's room: blue paper, ruled like the floor, with sweets in the corners."""
    rule = lambda slope: "".join(f"M-340,{y - 170 * slope} L340,{y + 170 * slope} " for y in range(-420, 421, 30))
    sweets = [("cupcake", -288, -174, -12), ("macaron", 288, -174, 14), ("donut", -288, 174, 0), ("pudding", 288, 174, 10)]
    return (
        f'<rect x="-340" y="-225" width="680" height="450" fill="{SKY.light}"/>'
        + path(rule(1) + rule(-1), "none", "#E6F6FC", 1.6)
        + '<rect x="-328" y="-213" width="656" height="426" rx="16" fill="none" stroke="#fff" stroke-width="3" stroke-dasharray="12 8"/>'
        + "".join(group(DISHES[name](), f"translate({x},{y}) rotate({turn}) scale(.8)", 'opacity=".4"') for name, x, y, turn in sweets)
    )


def stranger():
    """Draws the restaurant's cat, for players without a picture."""
    collar = (
        path("M-30,44 Q0,58 30,44 L34,70 L-34,70Z", WHITE.light)
        + path("M-30,45 Q0,60 30,45", "none", LINE, 12)
        + path("M-30,45 Q0,60 30,45", "none", RED.mid, 6)
    )
    ground = f'<rect x="-64" y="-64" width="128" height="128" fill="{MINT.light}"/>'
    cat = collar + oval(0, 55, 7, 7, HONEY.mid, LINE, 3) + group(SIGNS["cat"](), "translate(0,2) scale(1.75)")
    return f'<clipPath id="disc"><circle r="64"/></clipPath><g clip-path="url(#disc)">{ground}{cat}</g>'  # frames are round


def logo():
    """Draws the game's name, 绒铃纪事, with a little bell."""
    font = 'font-family="LXGW WenKai" font-weight="bold" font-size="164" text-anchor="middle" stroke-linejoin="round"'
    letters = [(-246, 52, -5), (-82, 34, -2), (82, 34, 2), (246, 52, 5)]

    def layer(look):
        return "".join(
            f'<text {font} {look} transform="translate({x},{y}) rotate({turn})">{word}</text>'
            for word, (x, y, turn) in zip("绒铃纪事", letters)
        )

    ribbon = path("M-304,92 Q0,52 304,92 L294,136 Q0,96 -294,136Z", HONEY.mid) + path(
        "M-288,99 Q0,60 288,99", "none", HONEY.light, 5
    )
    dots = "".join(
        group(path(HEART, "#fff", None), f"translate({x},{102 + 18 * (x / 300) ** 2:.0f}) scale(.28)")
        for x in range(-240, 241, 60)
    )
    words = layer(f'fill="{LINE}" stroke="{LINE}" stroke-width="34"') + layer(
        'fill="#fff" stroke="#fff" stroke-width="23"'
    )
    colours = "".join(
        f'<text {font} fill="{tones.shade if tones is not HONEY else "#F5A540"}" stroke="{tones.shade if tones is not HONEY else "#F5A540"}" stroke-width="5" transform="translate({x},{y}) rotate({turn})">{word}</text>'
        for word, tones, (x, y, turn) in zip("绒铃纪事", (PINK, HONEY, PINK, PINK), letters)
    )
    return (
        ribbon
        + dots
        + words
        + colours
        + group(bell(), "translate(-4,-112) scale(1.05) rotate(-10)")
        + group(SIGNS["strawberry"](), "translate(330,-66) scale(.8) rotate(18)")
        + group(bow(), "translate(-334,-52) scale(.9) rotate(-16)")
    )


def wheel():
    """Draws the wheel that turns while something is loaded."""
    art = ""
    for i in range(8):
        turn = i * math.pi / 4
        tones = (PINK, HONEY, MINT, LILAC)[i % 4]
        art += oval(84 * math.sin(turn), -84 * math.cos(turn), 26 - i * 2, 26 - i * 2, tones.mid, LINE, 4)
    return art
