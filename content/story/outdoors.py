"""The five places in the open where the girls like to go, and the ruins."""
import goods
import themes
from cover import at, board, cat, hedge, lamp, neighbour, rect, scallops, shadow, tree
from drawing.dishes import DISHES, berry
from drawing.icons import ICONS
from drawing.palette import COCOA, CREAM, HONEY, LEAF, LILAC, LINE, MINT, PINK, RED, SHADOW, SKY, STONE, WHITE, WOOD, Tones
from drawing.shapes import group
from props import *  # noqa: F403
from symbols import SIGNS

PAVING = ("#F4E7D8", "#F7ECDF", "#F1E1D0"), "#E2CFBB"


def far_houses(y, scale, *places):
    walls = (CREAM.mid, "#FFF1E4", "#F3EEF8", "#EEF6EE")
    return "".join(
        at(neighbour(190, 220 + i * 37 % 90, SWEETS[i * 2 % 5], walls[i % 4]), x, y, scale)
        for i, x in enumerate(places)
    )


def high_street():
    art = sky() + clouds((-230, 120, 1), (210, 200, 0.7), (40, 60, 0.6), (620, 50, 1)) + hill(500, "#CFE8CB")
    art += (
        at(far(clock_tower()), 30, 540, 0.5) + far_houses(566, 0.52, -250, -146, -52, 122, 226) + veil("#FFF4E2", 0.16)
    )
    art += floor(562, *PAVING, wide=64, eye=110, staggered=True, rows=9)
    bakery = shop(HONEY, "#FFF6E4", DISHES["donut"](), [DISHES[name]() for name in ("puff", "cookie", "castella")])
    florist = shop(MINT, "#FFF1E4", ICONS["flower"](), [goods.bouquet(), ICONS["flower"](), goods.bouquet()])
    toys = shop(PINK, "#FFF8EA", themes.teddy(), [themes.teddy(), ICONS["gift"](), goods.bow()])
    bookshop = shop(LILAC, "#F6F0FA", SIGNS["book"](), [SIGNS["book"](), goods.scroll(), SIGNS["date_book"]()])
    art += at(tree(PINK), -196, 600, 0.74) + at(tree(), 206, 600, 0.74)
    art += (
        at(bakery, -352, 640, 0.8)
        + at(bookshop, 356, 640, 0.8)
        + at(florist, -654, 716, 1.16)
        + at(toys, 656, 716, 1.16)
    )
    art += bunting(-480, 482, 140, 40, 17)
    art += at(lamp(), -446, 770, 1.3) + at(lamp(), 448, 770, 1.3) + at(board(), -290, 700, 0.9)
    art += put(themes.bicycle(SKY), 300, 660, 2.3) + at(cat(), 560, 790, 0.9)
    return art + put(bush(), -740, 880, 1.5) + put(bush(LEAF, WHITE), 750, 890, 1.5)


def stall(tones, *wares):
    posts = rod("M-168,-110 V-330 M168,-110 V-330", WOOD.mid, 10)
    counter = (
        rect(-186, -124, 372, 124, WOOD.light, radius=6) + path("M-184,-42 H184 M-184,-80 H184", "none", WOOD.shade, 3)
    )
    cloth = (
        rect(-196, -134, 392, 18, tones.light, radius=7) + scallops(-196, 196, -118, 30, 10, [tones.light, WHITE.light])
    )
    crates = "".join(at(crate(ware), -118 + 118 * i, -134) for i, ware in enumerate(wares))
    strung = "".join(
        path(f"M{x},-300 V-272", width=2.4) + put(goods.dried_fish(), x, -254, 0.7, 70) for x in (-130, -92, 130)
    )
    ground = oval(14, 2, 220, 18, SHADOW, None, opacity=0.12)
    return ground + posts + strung + counter + crates + cloth + at(awning(420, tones, 78), 0, -410)


def harbour_market():
    art = sky(low=430) + clouds((-420, 90, 1.1), (60, 190, 0.8), (430, 70, 1.2), (-110, 60, 0.6))
    art += (
        path("M-800,420 Q-640,300 -420,380 Q-330,384 -250,420Z", "#CFE8CB", None)
        + path("M90,420 Q190,372 330,420Z", "#C3E0AE", None)
    )
    art += at(far(lighthouse()), 204, 400, 0.27) + sea(418)
    art += (
        at(far(boat(HONEY)), -190, 462, 0.44)
        + at(boat(PINK), 70, 560, 1.04)
        + gull(-160, 220)
        + gull(-90, 260, 0.7)
        + gull(250, 170, 0.9)
    )
    ropes = "".join(f"M{x},556 q80,46 160,0 " for x in range(-880, 800, 160))
    art += (
        rod(ropes, CREAM.mid, 5)
        + "".join(rect(x - 15, 532, 30, 100, WOOD.shade, radius=10) for x in range(-720, 800, 160))
    )
    art += (
        floor(622, ("#F3D3A6", "#EFC995", "#F6DBB4"), WOOD.shade, wide=58, eye=260, rows=2)
        + rect(-810, 612, 1620, 18, WOOD.mid)
    )
    ring = (
        oval(0, 0, 30, 30, "none", LINE, 24)
        + oval(0, 0, 30, 30, "none", "#fff", 17)
        + oval(0, 0, 30, 30, "none", RED.mid, 17, 'stroke-dasharray="23.5"')
    )
    art += at(ring, -240, 584) + bunting(-400, 400, 268, 36, 15)
    art += at(stall(SKY, goods.lemon(), berry(2.2), goods.blueberries()), -574, 740, 1.16)
    art += at(stall(PINK, goods.cherries(), goods.cheese(), goods.honey_jar()), 574, 740, 1.16)
    art += at(barrel(), 290, 760) + at(cat(), 290, 650, 0.72) + put(crate(goods.lemon()), -290, 780, 1.15)
    return art + put(barrel(), -740, 900, 1.4) + put(crate(berry(2.2)), 720, 890, 1.6)


def lighthouse_cape():
    art = sky(("#C9B4E6", "#E2BFE0", "#F9C9D0", "#FFD7BE", "#FFE7B4"), 500) + twinkles(14, -780, 10, 1500, 130)
    art += glow(-330, 470, 260, "#FFF3C9", 0.3) + oval(-330, 470, 88, 88, "#FFF6D6", None)
    art += clouds(
        (-620, 250, 1.2), (-60, 330, 0.8), (130, 120, 0.9), (720, 340, 1)
    ).replace("#FFFFFF", "#FFEDE6").replace("#E8F3F6", "#FBD5D2")
    art += sea(490, ("#A9B4E0", "#9FBCE4", "#9CC8E8"), "#E9E6F8")
    for i in range(9):
        art += path(f"M{-330 - 90 + i * 6 + i % 2 * 24},{502 + i * 20} h{150 - i * 12}", "none", "#FFEFC4", 8 - i * 0.4)
    art += at(far(boat(LILAC)), -620, 548, 0.42) + gull(-480, 330) + gull(-410, 290, 0.7) + gull(-160, 220, 0.8)
    art += (
        path("M470,158 L-800,-10 V270Z", "#FFF6D6", None, opacity=0.3)
        + path("M470,158 L800,110 V206Z", "#FFF6D6", None, opacity=0.3)
    )
    art += path(
        "M230,600 Q420,530 810,556 V910 H-810 V750 Q-400,700 -60,724 Q110,724 150,660 Q180,618 230,600Z", "#BBD98E"
    )
    art += path(
        "M440,600 Q400,700 160,770 Q-40,820 -120,910 H330 Q330,820 440,760 Q530,690 500,600Z", "#F7E4CC", "#E2C8AA"
    )
    art += (
        at(neighbour(170, 130, SKY, CREAM.light), 660, 590, 0.95)
        + glow(470, 160, 110, "#FFF6D6", 0.3)
        + at(lighthouse(), 470, 600, 1.03)
    )
    art += (
        put(bush(LEAF, HONEY), 350, 618, 0.7)
        + put(bush(), 770, 640, 0.9)
        + group(fence(-790, -170), "translate(0,748) skewY(-1.2)")
    )
    return art + meadow(22, -790, 790, 600, 100) + put(bench(SKY), 30, 770, 0.95) + meadow(22, 500, 680, 290, 220)


def forest_tree(tones, trunk=WOOD):
    """Draws a tree 760 high. Its crown fills the top of the picture."""
    art = path(
        "M-70,0 Q-34,-40 -36,-330 L-130,-470 L-100,-490 L-6,-390 L70,-510 L102,-490 L36,-330 Q36,-40 78,0 Q0,18 -70,0Z",
        trunk.shade
    )
    art += (
        path("M-14,-60 V-160 M10,-200 V-290 M16,-30 V-90", "none", trunk.deep, 3.4)
        + oval(-4, -236, 13, 19, COCOA.shade)
    )
    puffs = (
        (-210, -540, 110),
        (200, -560, 120),
        (-90, -520, 90),
        (80, -540, 96),
        (-140, -660, 130),
        (110, -680, 140),
        (0, -620, 110)
    )
    art += "".join(oval(x, y, r, r * 0.82, tones.shade, LINE, 7) for x, y, r in puffs)
    art += "".join(oval(x, y, r, r * 0.82, tones.shade, None) for x, y, r in puffs)
    art += "".join(oval(x - 8, y - 14, r * 0.86, r * 0.68, tones.mid, None) for x, y, r in puffs)
    return art + "".join(path(f"M{x - r * 0.6},{y - 14} q8,-30 38,-36", "none", tones.light, 8) for x, y, r in puffs)


def pavilion():
    posts = rod("".join(f"M{x},-16 V-190 " for x in (-112, -40, 40, 112)), WHITE.light, 9)
    rails = rod("M-112,-70 H-40 M40,-70 H112 " + "".join(f"M{x},-70 V-18 " for x in (-88, -64, 64, 88)), WHITE.light, 4)
    dome = (
        path("M-146,-186 Q-110,-268 0,-296 Q110,-268 146,-186Z", PINK.mid)
        + path("M0,-296 Q-50,-250 -54,-186 M0,-296 Q50,-250 54,-186", "none", PINK.shade)
    )
    return (
        rails
        + posts
        + rect(-136, -20, 272, 22, STONE.light, radius=7)
        + dome
        + scallops(-146, 146, -188, 24, 10, [WHITE.light])
        + oval(0, -304, 11, 11, HONEY.mid)
    )


def duck():
    body = path("M-30,-14 Q-20,8 8,6 Q34,2 36,-24 Q20,-14 4,-20Z", HONEY.light, LINE, 3)
    return (
        body
        + path("M-30,-34 L-46,-29 L-30,-24Z", "#FFB36B", LINE, 3)
        + oval(-18, -30, 15, 14, HONEY.light, LINE, 3)
        + oval(-22, -33, 2.4, 2.4, LINE, None)
    )


def forest_park():
    art = sky(("#D5EEE6", "#E0F2E4", "#EBF6E0", "#F6F9DE"), 500)
    for tint, low, size, shift in (("#CFE7C8", 500, 1, 0), ("#B9DBAE", 550, 1.15, 80)):
        for i, x in enumerate(range(-860 + shift, 900, 165)):
            high = (190 + i * 47 % 90) * size
            art += (
                rect(x - 9, low - high, 18, high + 60, tint, None)
                + oval(x, low - high, 96 * size, 104 * size, tint, None)
            )
        art += hill(low + 20, tint, shift)
    art += (
        path("M-800,570 Q0,520 800,570 V900 H-800Z", "#CDE5A9", None)
        + at(tree(), -380, 580, 1.1)
        + at(tree(PINK), 60, 566, 0.9)
        + at(tree(), 450, 580, 1.15)
    )
    art += path(
        "M-190,590 Q-120,660 -220,730 Q-330,810 -300,910 H230 Q40,820 40,740 Q30,650 -110,590Z", "#F7E9D2", "#E6D2B4"
    )
    art += "".join(
        oval(x, y, r, r * 0.3, "#EBD9BC", None)
        for x, y, r in ((-110, 640, 26), (-70, 690, 34), (-120, 750, 44), (-70, 830, 58))
    )
    art += at(pavilion(), -160, 596, 0.92) + put(bush(), -340, 620, 0.7) + put(bush(LEAF, LILAC), 10, 606, 0.6)
    pond = "M140,690 C130,620 330,604 470,620 C640,630 700,700 600,750 C470,800 160,780 140,690Z"
    art += (
        path(pond, "none", STONE.mid, 26)
        + path(pond, SKY.mid)
        + path("M220,660 h70 M420,740 h90 M470,660 h60", "none", SKY.light, 5)
    )
    art += "".join(
        oval(x, y, 28, 10, LEAF.mid, LEAF.deep, 2.6) + put(flower(PINK), x + 4, y - 8, 0.8)
        for x, y in ((230, 720), (540, 700))
    )
    art += at(duck(), 350, 700) + at(duck(), 412, 706, 0.6) + at(duck(), 452, 698, 0.6)
    art += "".join(
        path(f"M{x},0 h{wide} l420,760 h{-wide * 1.8}Z", "#FFFBE0", None, opacity=0.2)
        for x, wide in ((-460, 70), (-300, 40), (-160, 90))
    )
    art += (
        at(forest_tree(LEAF), -690, 760, 1.08)
        + at(mirrored(forest_tree(Tones("#BFE3B0", "#8FC785", "#69AA72", "#4C8A5A"))), 720, 780, 1.1)
    )
    art += put(bench(WOOD), -470, 750, 1) + meadow(26, -790, 770, 460, 130) + meadow(20, 280, 810, 500, 90)
    art += at(mushroom(), -720, 830, 1.2) + at(mushroom(HONEY), -650, 846, 0.7) + at(mushroom(), 660, 850)
    return art + twinkles(16, -500, 200, 1000, 330, "#FFF9D0")


def fountain():
    basin = (
        path("M-170,-52 V-8 Q0,40 170,-8 V-52Z", STONE.light)
        + oval(0, -52, 170, 34, WHITE.light)
        + oval(0, -52, 148, 24, SKY.mid)
    )
    bowl = (
        rod("M0,-56 V-200", STONE.light, 20)
        + path("M-84,-150 Q0,-84 84,-150Z", WHITE.light)
        + oval(0, -150, 84, 14, SKY.light)
    )
    jets = "".join(
        f"M0,-226 q{side * 44},-70 {side * 62},72 M{side * 80},-150 q{side * 34},0 {side * 42},92 " for side in (-1, 1)
    )
    water = path(jets, "none", SKY.shade, 11) + path(jets, "none", SKY.light, 6)
    return oval(14, 4, 190, 28, SHADOW, None, opacity=0.1) + basin + bowl + water + put(berry(2.4), 0, -222)


def dove():
    body = (
        path("M-22,-26 Q-26,-4 0,-4 Q22,-4 36,-22 Q14,-18 -4,-28Z", WHITE.light, LINE, 3)
        + path("M-4,-4 V4 M6,-4 V4", width=2.6)
    )
    return (
        body
        + path("M-26,-36 L-36,-32 L-26,-29Z", HONEY.mid, LINE, 2.4)
        + oval(-16, -33, 11, 11, WHITE.light, LINE, 3)
        + oval(-19, -35, 2, 2, LINE, None)
    )


def ice_cart():
    wheel = oval(0, 0, 30, 30, WHITE.light) + path("M-30,0 H30 M0,-30 V30", width=2.6) + oval(0, 0, 7, 7, HONEY.mid)
    parasol = (
        path("M-130,-250 Q0,-370 130,-250Z", WHITE.light)
        + path("M-44,-250 Q-30,-296 0,-310 Q30,-296 44,-250Z", HONEY.mid)
    )
    body = (
        rect(-100, -136, 200, 108, MINT.mid, radius=16)
        + rect(-110, -146, 220, 18, WHITE.light, radius=8)
        + oval(0, -84, 36, 36, CREAM.light)
    )
    ices = (
        put(DISHES["icecream"](), 0, -84, 0.85) + put(DISHES["parfait"](), -56, -174) + put(DISHES["soda"](), 56, -174)
    )
    rim = scallops(-130, 130, -252, 22, 6, [WHITE.light, HONEY.mid])
    return (
        shadow(110)
        + rod("M0,-140 V-260", WOOD.mid, 5)
        + parasol
        + rim
        + body
        + ices
        + at(wheel, -66, -28)
        + at(wheel, 66, -28)
    )


def tower_square():
    art = sky() + clouds((-520, 110, 1.2), (-230, 220, 0.7), (330, 110, 1), (660, 200, 0.9)) + hill(500, "#CFE8CB", 120)
    art += (
        far_houses(620, 0.98, -730, -530, -330, 330, 530, 730)
        + at(tree(PINK), -190, 622, 1.05)
        + at(tree(PINK), 192, 622, 1.05)
    )
    art += rect(-800, 616, 1600, 290, "#F4E7D8", None)
    for i, radius in enumerate(range(1100, 100, -150)):
        art += path(
            f"M{-radius},616 A{radius},{radius * 0.3} 0 0 0 {radius},616Z", ("#F7ECDF", "#F6DDD2")[i % 2], "#E2CFBB", 3
        )
    art += path("".join(f"M{i * 34},650 L{i * 290},920 " for i in range(-9, 10)), "none", "#E2CFBB", 2.6)
    art += (
        at(hedge(-800, -120), 0, 618)
        + at(hedge(130, 820), 0, 618)
        + bunting(-800, -90, 236, 44, 13)
        + bunting(90, 800, 236, 44, 13)
    )
    art += (
        rect(-140, 640, 280, 18, STONE.mid, radius=6)
        + rect(-116, 626, 232, 18, STONE.light, radius=6)
        + at(clock_tower(), 0, 630, 1)
    )
    art += (
        at(lamp(), -290, 680, 0.95)
        + at(lamp(), 290, 680, 0.95)
        + at(fountain(), -560, 770, 1.2)
        + at(balloons(), 716, 660, 1.05)
        + at(ice_cart(), 560, 780, 1.15)
    )
    return (
        art
        + at(dove(), -250, 790, 1.1)
        + at(mirrored(dove()), -330, 836, 1.2)
        + at(dove(), 290, 820, 1.2)
        + gull(180, 150)
        + gull(-170, 90, 0.7)
    )


def wafer_column(height, broken=False):
    art = rect(-46, -height, 92, height, WOOD.light)
    art += path("".join(f"M-44,{y} l88,-36 " for y in range(-30, -height + 40, -52)), "none", COCOA.light, 13)
    art += path(f"M22,{-height} H45 V0 H22Z", SHADOW, None, opacity=0.12) + rect(-46, -height, 92, height, "none")
    art += (
        rect(-66, -30, 132, 32, WOOD.mid, radius=10)
        + "".join(oval(x, -14, 3.4, 3.4, WOOD.deep, None) for x in (-40, -14, 14, 40))
    )
    icing = path(
        "M-52,6 Q-54,-22 -20,-18 Q4,-36 26,-16 Q56,-20 52,8 q0,34 -16,30 q-8,-26 -20,-8 q-4,40 -20,26 q-2,-36 -18,-26 q-22,22 -30,-24Z",
        PINK.light
    )
    return art + at(icing if broken else rect(-68, -30, 136, 34, WOOD.mid, radius=10), 0, -height)


def sugar_crystals(tones):
    one = (
        path("M-17,0 L-22,-70 L0,-102 L22,-70 L17,0Z", tones.mid)
        + path("M0,-98 L-18,-69 L-14,-3 H-2Z", tones.light, None)
    )
    return glow(0, -50, 110, tones.light, 0.14) + put(one, -30, 4, 0.7, -26) + put(one, 32, 4, 0.8, 22) + put(one, 0, 6)


def portal():
    art = glow(0, -190, 330, "#E9DDFB", 0.13) + path("M-130,0 V-210 A130,130 0 0 1 130,-210 V0Z", LILAC.mid)
    for i, colour in enumerate(("#D5C2F0", "#E4D6F7", "#F3E6F6", "#FFF6E4")):
        art += oval(0, -168, 116 - i * 27, 152 - i * 35, colour, None)
    art += path(
        "M0,-168 q26,-8 20,-36 q-20,-42 -62,0 q-32,60 22,96 q76,24 100,-56 q10,-96 -76,-122",
        "none",
        "#fff",
        6,
        opacity=0.8
    )
    biscuit = (
        rect(-34, -30, 68, 60, WOOD.mid, radius=12)
        + "".join(oval(x, y, 3.4, 3.4, WOOD.deep, None) for x in (-13, 13) for y in (-11, 11))
    )
    art += "".join(at(biscuit, x, y) for x in (-160, 160) for y in (-30, -90, -150))
    art += "".join(
        group(at(biscuit, 0, -162), f"translate(0,-210) rotate({turn})")
        for turn in (-90, 90, -67, 67, -45, 45, -22, 22, 0)
    )
    return art + put(berry(3), 0, -384)


def ruins():
    art = (
        sky(("#6F62A6", "#8272B6", "#9A85C6", "#B79BD2", "#D5B3DA"), 560) + twinkles(40, -790, 10, 1580, 380, "#FFF3C9")
    )
    art += glow(-400, 130, 120, "#FFF3C9", 0.12) + at(moon(), -400, 130)
    for i, x in enumerate(range(-800, 800, 200)):  # the remains of a cloister
        arch = f"M{x},600 V{340 + i % 3 * 30} h200 V600 h-36 V470 a64,64 0 0 0 -128,0 V600Z"
        art += path(arch, "#9C82BE", None) if i not in (2, 6) else rect(x, 450, 40, 150, "#9C82BE", None)
    art += hill(610, "#A98CBE") + floor(600, ("#B98F7E", "#C49B86"), "#94695C", wide=110, eye=220, rows=5)
    canal = "M-810,700 Q-500,660 -330,720 Q-220,780 -420,830 Q-560,870 -540,910 H-810Z"
    art += path(canal, MINT.mid) + path("M-760,730 Q-600,706 -480,722 M-700,800 h120", "none", MINT.light, 8)
    art += "".join(
        oval(x, y, r, r * 0.7, MINT.light, MINT.deep, 2.4)
        for x, y, r in ((-420, 760, 14), (-620, 764, 10), (-690, 850, 18))
    )
    for i in range(3):
        art += rect(-300 + i * 36, 650 - i * 24, 600 - i * 72, 28, (COCOA.mid, COCOA.light, WOOD.shade)[i], radius=9)
    art += (
        at(portal(), 0, 604, 1.04) + at(wafer_column(230, True), -350, 640, 0.9) + at(wafer_column(380), 370, 640, 0.9)
    )
    art += at(wafer_column(520), -660, 700, 1.15) + at(wafer_column(330, True), 650, 730, 1.2)
    vine = (
        path("M0,0 q40,70 4,140 q-30,70 10,140", "none", LEAF.deep, 5)
        + "".join(put(goods.tea_leaves(), x, y, 0.7, y) for x, y in ((18, 40), (16, 110), (-8, 180), (8, 260)))
    )
    art += (
        at(vine, -640, 90)
        + at(vine, 362, 290, 0.7)
        + put(DISHES["donut"](), 500, 730, 2.4, 14)
        + put(DISHES["cookie"](), -500, 630, 1.8, -12)
    )
    art += (
        at(sugar_crystals(PINK), -250, 690, 0.8)
        + at(sugar_crystals(SKY), 270, 700, 0.9)
        + at(sugar_crystals(LILAC), 740, 890, 1.7)
    )
    return (
        art
        + put(DISHES["jelly"](), -730, 820, 2.2)
        + at(mushroom(PINK), 570, 850, 1.1)
        + twinkles(14, -330, 230, 660, 420)
    )
