"""The restaurant's three rooms, and the theatre."""
import goods
import themes
from cover import at, cat, flower_box, front_door, neighbour, rect, scallops, shadow, tree, window
from drawing.dishes import DISHES, berry
from drawing.icons import ICONS
from drawing.palette import COCOA, CREAM, HONEY, LEAF, LILAC, LINE, MINT, PINK, RED, SHADOW, SKY, STONE, WHITE, WOOD
from drawing.shapes import HEART, group, text
from props import *  # noqa: F403
from symbols import SIGNS


def curtain(width, height, tones):
    """Draws a curtain that hangs from (0,0) to the right, gathered at the left."""
    tie = height * 0.64
    d = f"M0,0 H{width} Q{width * 0.9},{tie * 0.7} {width * 0.36},{tie} Q{width * 0.56},{height * 0.85} {width * 0.54},{height} H0Z"
    folds = "".join(
        f"M{width * share:.0f},8 Q{width * share * 0.9:.0f},{tie * 0.7:.0f} {width * share * 0.36:.0f},{tie:.0f} L{width * share * 0.54:.0f},{height - 8} "
        for share in (0.25, 0.5, 0.75)
    )
    return (
        path(d, tones.mid)
        + path(folds, "none", tones.shade, width / 26)
        + rod(f"M2,{tie} H{width * 0.36}", HONEY.mid, 9)
    )


def view(name, width, height, outside, tones):
    """Draws a window with curtains, hanging from (0,0). `outside` is drawn in the same units."""
    w = width / 2
    pane = f"M{-w},0 H{w} V{height} H{-w}Z"
    art = f'<clipPath id="{name}"><path d="{pane}"/></clipPath><g clip-path="url(#{name})">{outside}</g>'
    art += rod(f"M0,0 V{height} M{-w},{height * 0.42} H{w}", WHITE.light, 6) + rod(pane, WHITE.light, 12)
    drape = at(curtain(width * 0.3, height + 6, tones), -w - 26, -18)
    art += rect(-w - 22, height, width + 44, 18, WOOD.light, radius=7) + drape + mirrored(drape)
    return (
        art
        + rod(f"M{-w - 40},-20 H{w + 40}", WOOD.shade, 8)
        + scallops(-w - 28, w + 28, -18, 32, round(width / 46), [tones.light])
    )


def daylight():
    street = at(neighbour(170, 150, LILAC, CREAM.mid), -50, 300, 0.7) + at(far(tree(PINK)), 70, 300, 0.8)
    return (
        rect(-200, 0, 400, 400, SKY.light, None)
        + clouds((-30, 50, 0.6), (110, 90, 0.4))
        + oval(0, 320, 260, 90, "#CDE5A9", None)
        + street
    )


def showcase():
    art = (
        oval(16, 2, 250, 20, SHADOW, None, opacity=0.1)
        + path("M-220,-90 V-220 Q-220,-262 -178,-262 H178 Q220,-262 220,-220 V-90Z", "#FFF9E8")
    )
    for y, names in ((-184, "cake tart cheesecake black_forest roll"), (-98, "pudding macaron donut cupcake puff")):
        art += (
            "".join(put(served(name), -164 + 82 * i, y) for i, name in enumerate(names.split()))
            + rect(-216, y, 432, 8, WOOD.light, LINE, 2.6)
        )
    art += path("M-170,-104 L-110,-250 M-140,-104 L-84,-240 M120,-104 L176,-240", "none", "#fff", 10, opacity=0.45)
    art += rect(-230, -92, 460, 92, PINK.mid, radius=10) + scallops(-230, 230, -92, 26, 12, [WHITE.light])
    art += "".join(at(path(HEART, PINK.light, None), x, -32, 0.7) for x in range(-180, 181, 72))
    return (
        art
        + rect(-196, -274, 392, 16, WOOD.light, radius=7)
        + put(DISHES["party_cake"](), -100, -314, 1.5)
        + put(goods.lucky_cat(), 120, -308, 1.2)
    )


def dining_room():
    art = wall(640, "#FFF1E4", "#FFE1DC") + floor(640, ("#FFEFD6", "#FADDBB"), None, wide=120, eye=260, rows=5)
    art += (
        scallops(-810, 810, 0, 54, 27, [PINK.light], PINK.shade)
        + at(view("street", 300, 290, daylight(), MINT), -560, 150)
    )
    art += (
        put(front_door(), -60, 640, 2.1)
        + rod("M-60,236 V206 q0,-18 22,-18", COCOA.mid, 4)
        + put(goods.bell(), -60, 226, 1.25)
    )
    art += (
        path("M-180,650 H60 L96,716 H-216Z", PINK.mid)
        + path("M-168,660 H48 L74,706 H-194Z", "none", "#fff", 3, 'stroke-dasharray="4 11"')
    )
    chalk = text("今日甜品", 0, -56, 30, HONEY.light) + "".join(
        put(DISHES[name](), -44, y, 0.62) + path(f"M-12,{y} h{long}", "none", "#fff", 4, 'stroke-dasharray="14 9"')
        for name, y, long in (("cake", -20, 76), ("pudding", 24, 60), ("latte", 68, 72))
    )
    art += (
        at(framed(chalk, 190, 220, "#5E7D6C"), 220, 290)
        + at(framed(put(berry(2.6), 0, 0), 96, 116, MINT.light), -272, 300)
    )
    art += at(shelf(360, [jar(PINK), DISHES["tea"](), jar(HONEY), goods.honey_jar(), jar(MINT)], 1.1), 570, 220)
    art += at(shelf(360, [DISHES[name]() for name in ("latte", "juice", "soda", "parfait")], 1.1), 570, 340)
    art += (
        bunting(-800, 0, 44, 26, 14)
        + bunting(0, 800, 44, 26, 14)
        + at(pendant(110, HONEY), -272, 0)
        + at(pendant(70, HONEY), 220, 0)
    )
    art += put(pot_plant(), 180, 664, 1.05) + at(showcase(), 540, 740, 1.08)
    return (
        art
        + at(chair(PINK), -730, 790, 1.15)
        + at(chair(PINK), -390, 790, 1.15)
        + at(table(MINT, "cake", "tea"), -560, 840, 1.2)
        + at(cat(), 230, 800, 0.95)
    )


def brick_oven():
    hood = "M-90,-640 H90 V-470 Q190,-440 190,-300 V0 H-190 V-300 Q-190,-440 -90,-470Z"
    art = path(hood, "#F2B49C")
    for row, y in enumerate(range(-630, -20, 36)):
        half = 84 if y < -440 else 150 if y < -390 else 184
        art += "".join(
            rect(x, y, 54, 26, ("#F7C6AE", "#EDA68E")[(x // 62 + row) % 3 == 0], None, radius=6)
            for x in range(-half + row % 2 * 28, half - 54, 62)
        )
    mouth = "M-116,-190 V-260 A116,104 0 0 1 116,-260 V-190Z"
    art += (
        rod(mouth, CREAM.light, 22)
        + path(mouth, COCOA.shade)
        + oval(0, -232, 100, 42, "#E9803F", None)
        + oval(0, -222, 74, 30, HONEY.mid, None)
    )
    art += (
        put(DISHES["castella"](), -36, -222, 1.1)
        + put(DISHES["puff"](), 40, -220)
        + rect(-206, -192, 412, 26, STONE.light, radius=9)
    )
    logs = "".join(
        oval(x, y, 22, 22, WOOD.light) + oval(x, y, 10, 10, "none", WOOD.deep, 2.4)
        for x, y in ((-46, -24), (0, -24), (46, -24), (-23, -62), (23, -62))
    )
    return art + path("M-90,0 V-60 A90,66 0 0 1 90,-60 V0Z", COCOA.mid) + logs + at(clock_face(46), 0, -530)


def hanging_pan(tones, radius):
    return (
        rod("M0,0 V56", COCOA.mid, 8)
        + oval(0, 52 + radius, radius, radius, tones.shade)
        + oval(0, 52 + radius, radius - 9, radius - 9, tones.mid, None)
    )


def cupboards(left, right):
    art = rect(left, -170, right - left, 170, MINT.mid) + rect(left, -18, right - left, 18, MINT.deep)
    for x in range(left + 14, right - 100, 132):
        art += (
            rect(x, -154, 118, 36, MINT.light, MINT.deep, 2.6, 8)
            + rect(x, -108, 118, 80, MINT.light, MINT.deep, 2.6, 8)
        )
        art += oval(x + 59, -136, 6, 6, HONEY.mid, LINE, 2.4) + at(path(HEART, MINT.mid, None), x + 59, -68, 0.7)
    return art + rect(left - 12, -194, right - left + 24, 26, WOOD.light, radius=9)


def mixing_bowl():
    whisk = (
        rod("M16,-56 L52,-128", WOOD.mid, 7)
        + path("M-50,-52 Q-40,-84 -14,-76 Q0,-104 14,-76 Q44,-82 50,-52Z", WHITE.light)
    )
    return (
        whisk
        + path("M-62,-54 H62 Q58,0 0,0 Q-58,0 -62,-54Z", PINK.mid)
        + path("M-46,-34 H46", "none", "#fff", 5, 'stroke-dasharray="1 14"')
    )


def kitchen():
    art = rect(-800, 0, 1600, 660, "#FFF4DE", None)
    for row, y in enumerate(range(300, 660, 50)):
        art += "".join(
            rect(x, y, 50, 50, (WHITE.light, "#E3F4EA")[(x // 50 + row) % 2], "#D5E3D6", 2)
            for x in range(-800, 800, 50)
        )
    art += (
        rect(-810, 288, 1620, 14, MINT.mid)
        + floor(660, ("#F6D9BC", "#EFC9A6", "#F9E2C8"), "#DDB68E", wide=130, eye=260, staggered=True, rows=4)
    )
    art += (
        rect(-810, -10, 1620, 46, WOOD.mid)
        + "".join(rect(x, 20, 44, 40, WOOD.shade, radius=8) for x in range(-300, 800, 250))
    )
    art += (
        at(view("garden", 290, 250, daylight(), HONEY), 20, 140)
        + at(flower_box(150), 20, 380)
        + at(brick_oven(), -570, 690, 1.08)
    )
    art += at(
        shelf(
            460, [ICONS["flour"](), goods.sugar(), goods.honey_jar(), goods.matcha(), goods.chocolate(), jar(RED)], 1.1
        ),
        540,
        170
    )
    tools = (
        hanging_pan(PINK, 40),
        hanging_pan(HONEY, 30),
        put(goods.spoon(STONE), 0, 44, 1.4, -40),
        hanging_pan(SKY, 36),
        hanging_pan(LILAC, 26)
    )
    art += "".join(at(tool, 370 + i * 88, 250) for i, tool in enumerate(tools)) + rod("M320,250 H770", COCOA.light, 6)
    art += at(framed(put(SIGNS["book"](), 0, 0), 100, 120, PINK.light), -268, 190) + at(cupboards(-330, 880), 0, 690)
    art += (
        at(mixing_bowl(), -210, 498)
        + put(ICONS["egg"](), -104, 474, 0.8)
        + put(ICONS["milk"](), 190, 460, 1.3)
        + put(goods.butter(), 90, 476)
    )
    steam = path("M-16,-56 q-14,-18 0,-34 q12,-16 0,-30 M18,-56 q-14,-18 0,-34", "none", "#fff", 7)
    art += put(served("rainbow_cake"), 380, 498, 1.9) + at(steam, 640, 460) + put(SIGNS["pot"](), 640, 452, 1.9)
    return (
        art
        + put(ICONS["flour"](), 700, 790, 3.2)
        + put(crate(berry(2.2)), 520, 860, 1.5)
        + put(ICONS["basket"](), -700, 810, 2.6)
    )


def sofa():
    art = oval(14, 0, 270, 20, SHADOW, None, opacity=0.12) + rod("M-190,-20 V0 M190,-20 V0", WOOD.shade, 14)
    art += path("M-210,-90 V-190 Q-210,-240 -110,-232 Q0,-268 110,-232 Q210,-240 210,-190 V-90Z", PINK.mid)
    art += (
        "".join(oval(x, -190, 5, 5, PINK.deep, None) for x in range(-140, 141, 70))
        + rect(-220, -70, 440, 52, PINK.shade, radius=16)
    )
    art += rect(-186, -112, 186, 52, PINK.light, radius=22) + rect(0, -112, 186, 52, PINK.light, radius=22)
    art += put(star(), -130, -148, 2.1, -12) + put(path(HEART, MINT.mid), 126, -144, 2.1, 10)
    return art + rect(-254, -150, 72, 130, PINK.mid, radius=32) + rect(182, -150, 72, 130, PINK.mid, radius=32)


def bookcase():
    art = rect(-140, -480, 280, 480, WOOD.mid, radius=14)
    rows = (
        at(books(6), -116, 0) + put(themes.teddy(), 70, -34, 1.15),
        put(ICONS["trophy"](), -80, -32, 1.1) + at(books(7, 3), -34, 0),
        at(books(10, 5), -112, 0),
        put(themes.sweets_box(), -60, -30, 1.2) + at(books(4, 2), 20, 0),
    )
    for i, row in enumerate(rows):
        art += rect(-122, -462 + i * 114, 244, 98, WOOD.deep, radius=6) + at(row, 0, -364 + i * 114)
    return art + put(pot_plant(SKY), -60, -480, 0.6) + put(ICONS["clock"](), 60, -510)


def lounge():
    night = (
        rect(-300, 0, 600, 400, "#5F5FA0", None)
        + oval(0, 400, 420, 220, "#7472B2", None)
        + twinkles(22, -210, 10, 420, 200, "#FFF3C9")
    )
    night += glow(90, 70, 80, "#FFF3C9", 0.12) + at(moon(), 90, 70, 0.7)
    for i, x in enumerate(range(-220, 220, 74)):
        top = 250 - i * 31 % 44
        night += (
            path(f"M{x},340 V{top} l34,-30 l34,30 V340Z", "#4B4A86", None)
            + rect(x + 24, top + 10, 18, 22, HONEY.light, None, radius=4)
        )
    art = wall(650, "#EFE4F6", "#E6D8F2") + floor(650, ("#F5D6AC", "#F1CE9F"), "#E3B98A", wide=70, eye=280, rows=1)
    art += (
        at(view("night", 420, 300, night, SKY), 0, 130)
        + fairy_lights(-800, -270, 50, 40, 8)
        + fairy_lights(270, 800, 50, 40, 8)
    )
    for x, y, picture, ground in (
        (400, 230, SIGNS["cat"](), HONEY.light),
        (530, 280, DISHES["parfait"](), MINT.light),
        (660, 216, SIGNS["fish"](), PINK.light)
    ):
        art += at(framed(picture, 104, 120, ground), x, y)
    art += (
        oval(0, 800, 470, 86, MINT.mid)
        + oval(0, 800, 420, 68, MINT.light, None)
        + oval(0, 800, 446, 77, "none", "#fff", 4, 'stroke-dasharray="5 14"')
    )
    lamp = (
        glow(0, -330, 170)
        + rod("M0,-8 V-310", WOOD.shade, 7)
        + oval(0, -4, 44, 11, WOOD.mid)
        + path("M-40,-390 H40 L68,-304 H-68Z", HONEY.light)
        + scallops(-68, 68, -306, 16, 6, [HONEY.mid])
    )
    art += at(bookcase(), -620, 690, 1.04) + at(lamp, -390, 690) + at(sofa(), 520, 730, 1.06) + at(cat(), 520, 620, 0.8)
    low_table = (
        rod("M-90,-60 L-104,0 M90,-60 L104,0", WOOD.shade, 11)
        + oval(0, -62, 150, 30, WOOD.mid)
        + oval(0, -72, 150, 30, WOOD.light)
    )
    art += at(
        low_table
        + put(served("cookie"), -60, -64)
        + put(DISHES["tea"](), 30, -98, 1.1)
        + put(DISHES["latte"](), 92, -92, 0.9),
        -20,
        810,
        1.1
    )
    yarn = (
        path("M20,20 q60,24 110,-4 q30,-12 60,8", "none", RED.mid, 4)
        + oval(0, 0, 30, 30, RED.mid)
        + path("M-24,-14 Q4,-8 18,22 M-10,-27 Q18,-16 28,6 M-28,6 Q-10,8 0,28", "none", RED.deep, 2.6)
    )
    return art + at(yarn, -600, 820) + put(pot_plant(HONEY), 750, 900, 1.6)


def theatre():
    art = sky(("#5C5898", "#6B64A8", "#7F73B8", "#9885C6"), 600) + twinkles(30, -560, 120, 1120, 340, "#FFF3C9")
    tower = lambda high, tones: rect(-34, -high, 68, high, CREAM.light) + path(
        f"M-46,{-high} L0,{-high - 84} L46,{-high}Z", tones.mid
    ) + rect(-10, -high + 26, 20, 34, HONEY.light, LINE, 3, 10)
    castle = (
        at(tower(230, PINK), 0, 0)
        + rect(-110, -120, 220, 120, CREAM.mid)
        + scallops(-110, 110, -120, 22, 7, [PINK.light])
    )
    castle += (
        at(tower(150, MINT), -124, 0)
        + at(tower(150, SKY), 124, 0)
        + path("M-30,0 V-44 A30,30 0 0 1 30,-44 V0Z", COCOA.light)
    )
    art += (
        hill(580, "#7FA9A8")
        + at(castle, 0, 606, 0.95)
        + put(bush(MINT, WHITE), -270, 616, 1.1)
        + put(bush(MINT), 280, 616, 1.1)
    )
    for x, y, thing in (
        (-330, 270, at(moon(), 0, 0, 1.1)),
        (-170, 210, star()),
        (190, 250, at(star(PINK), 0, 0, 1.3)),
        (340, 330, clouds((0, 0, 0.8))),
        (410, 200, star())
    ):
        art += path(f"M{x},0 V{y}", "none", "#D9CFEF", 2) + at(thing, x, y)
    art += floor(610, ("#E9BC84", "#E3AC70"), WOOD.shade, wide=64, eye=240, rows=1)
    for side in (-1, 1):
        art += (
            path(f"M{side * 520},60 L{side * 150 - 210},690 H{side * 150 + 210}Z", "#FFF6D6", None, opacity=0.17)
            + oval(side * 150, 690, 210, 40, "#FFF6D6", None, opacity=0.4)
        )
    wing = (
        at(curtain(330, 750, RED), -730, 0)
        + rect(-810, 0, 100, 770, CREAM.mid)
        + path("M-780,130 V720 M-746,130 V720", "none", CREAM.deep, 5)
    )
    wing += (
        rect(-816, 720, 120, 44, HONEY.mid, radius=10)
        + glow(-756, 340, 80)
        + rod("M-756,400 V360", HONEY.mid, 6)
        + oval(-756, 338, 20, 26, "#FFF6D6")
    )
    art += (
        wing
        + mirrored(wing)
        + scallops(-810, 810, 40, 110, 9, [RED.shade])
        + scallops(-810, 810, 30, 84, 9, [RED.mid], RED.deep)
    )
    art += (
        rect(-810, -10, 1620, 56, HONEY.mid)
        + path("M-800,24 H800", "none", HONEY.light, 8, 'stroke-dasharray="1 26"')
        + oval(0, 52, 62, 50, HONEY.light)
        + put(SIGNS["music"](), 0, 52, 1.1)
    )
    art += rect(-810, 756, 1620, 150, COCOA.mid) + rect(-810, 748, 1620, 20, HONEY.mid)
    art += "".join(
        glow(x, 738, 44) + path(f"M{x - 22},748 a22,22 0 0 1 44,0Z", HONEY.light) for x in range(-600, 601, 150)
    )
    return (
        art
        + "".join(
            rect(x - 76, 816, 152, 130, RED.shade, radius=46) + rect(x - 56, 834, 112, 100, RED.mid, None, radius=34)
            for x in range(-765, 800, 170)
        )
    )
