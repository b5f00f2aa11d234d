"""The title picture: the restaurant in its street, seen from the front. x = 0 is its middle, y = 0 the upper edge of
the screen and 900 the lower one; the picture goes on beyond both sides, above and below."""
from drawing.dishes import DISHES
from drawing.icons import STAR, berry
from drawing.palette import (
    COCOA,
    CREAM,
    HONEY,
    LEAF,
    LILAC,
    LINE,
    MINT,
    PINK,
    RED,
    SHADOW,
    SKY,
    STONE,
    WHITE,
    WOOD,
    mix,
)
from drawing.shapes import HEART, group, pen

path, oval = pen(3.4, LINE)
GROUND = 716  # y of the ground on which the house stands
PALE = "#FFF4E2"


def at(drawing, x, y, scale=1):
    return group(drawing, f"translate({x},{y}) scale({scale})")


def rect(x, y, width, height, fill, line=LINE, thick=3.4, radius=0):
    stroke = f' stroke="{line}" stroke-width="{thick}" stroke-linejoin="round"' if line else ""
    return f'<rect x="{x}" y="{y}" width="{width}" height="{height}" rx="{radius}" fill="{fill}"{stroke}/>'


def scallops(left, right, y, depth, count, fills, line=LINE):
    """Draws a row of hanging half circles, as on awnings and table cloths."""
    wide = (right - left) / count
    return "".join(
        path(
            f"M{left + i * wide:.1f},{y} v{depth * 0.4:.1f} a{wide / 2:.1f},{depth * 0.6:.1f} 0 0 0 {wide:.1f},0 v{-depth * 0.4:.1f}Z",
            fills[i % len(fills)],
            line,
        )
        for i in range(count)
    )


# ---- behind the house
def sky():
    art = rect(-1100, -300, 2200, 1100, "#CBE8F5", None)
    for radius, colour in (
        (900, "#D3ECF6"),
        (720, "#DCF0F5"),
        (550, "#E6F4F2"),
        (390, "#F0F7EC"),
    ):  # light behind the roof
        art += oval(0, 400, radius, radius * 0.78, colour, None)
    clouds = (
        (-640, 150, 1.15),
        (-350, 60, 0.7),
        (440, 76, 0.85),
        (690, 180, 1.3),
        (-940, 60, 1),
        (960, 50, 0.9),
        (-80, -110, 1),
        (560, -120, 1.1),
        (-620, -130, 0.9),
    )
    return art + "".join(at(cloud(), x, y, size) for x, y, size in clouds)


def cloud():
    d = "M-84,24 C-112,22 -108,-14 -78,-12 C-74,-42 -30,-48 -18,-24 C0,-50 48,-42 46,-12 C78,-22 104,14 78,24Z"
    return path(d, "#FFFFFF", None) + path("M-84,24 C-60,10 40,18 78,24Z", "#E8F3F6", None)


def hills():
    far = "M-1100,560 C-900,470 -760,500 -640,540 C-500,450 -340,470 -200,540 C0,470 240,470 380,540 C520,450 700,470 800,540 C900,490 1000,500 1100,540 L1100,760 L-1100,760Z"
    near = "M-1100,640 C-900,580 -700,600 -540,640 C-300,600 300,600 540,640 C720,590 900,590 1100,640 L1100,760 L-1100,760Z"
    return path(far, "#CFE8CB", None) + path(near, "#C3E0AE", None)


def neighbour(width, height, roof, wall):
    """Draws a neighbour's house, paler than the restaurant."""
    tint = lambda colour: mix(colour, PALE, 0.4)
    line, w = tint(LINE), width / 2
    art = rect(-w, -height, width, height, tint(wall), line, 3)
    art += path(
        f"M{-w - 16},{-height + 8} L{-w + 34},{-height - 96} L{w - 34},{-height - 96} L{w + 16},{-height + 8}Z",
        tint(roof.mid),
        line,
        3,
    )
    art += path(
        f"M{-w + 22},{-height - 44} L{w - 22},{-height - 44} M{-w + 34},{-height - 70} L{w - 34},{-height - 70}",
        "none",
        tint(roof.shade),
        3,
    )
    art += scallops(-w - 16, w + 16, -height + 6, 16, round(width / 26), [tint(WHITE.light)], line)
    for y in range(-height + 42, -110, 86):
        for x in (-w * 0.5, w * 0.5):
            art += rect(x - 19, y, 38, 50, tint(SKY.light), line, 3, 8) + path(
                f"M{x},{y} v50 M{x - 19},{y + 25} h38", "none", line, 2.4
            )
            art += rect(x - 24, y + 50, 48, 9, tint(roof.light), line, 2.6, 4)
    return art + rect(-20, -72, 40, 72, tint(WOOD.mid), line, 3, 14) + oval(10, -34, 3, 3, tint(HONEY.mid), None)


def tree(tones=LEAF):
    crown = "M-66,-118 C-92,-150 -70,-196 -36,-192 C-28,-232 32,-236 42,-196 C78,-200 96,-152 68,-120 C60,-88 14,-82 0,-96 C-18,-80 -58,-88 -66,-118Z"
    return (
        path("M-9,0 L-7,-100 L7,-100 L10,0Z", WOOD.shade)
        + path(crown, tones.mid)
        + path("M42,-196 C78,-200 96,-152 68,-120 C60,-88 14,-82 0,-96 C40,-104 62,-150 42,-196Z", tones.shade, None)
        + path(crown)
        + path("M-50,-152 C-48,-168 -38,-176 -26,-176 M-14,-196 C-10,-206 -2,-210 6,-210", "none", tones.light, 7)
    )


# ---- the house
def window(width, height, frame=WHITE, curtain=PINK, arched=True):
    w = width / 2
    top = (
        f"M{-w},0 L{-w},{-height + w} A{w},{w} 0 0 1 {w},{-height + w} L{w},0Z"
        if arched
        else f"M{-w},0 V{-height} H{w} V0Z"
    )
    glass = path(top, SKY.light) + path(
        f"M{-w * 0.5:.0f},-14 L{w * 0.3:.0f},{-height * 0.62:.0f} M{-w * 0.1:.0f},-12 L{w * 0.55:.0f},{-height * 0.52:.0f}",
        "none",
        "#fff",
        5,
        'opacity=".7"',
    )
    low, high = -6, (-height + w * 0.42 if arched else -height + 5)
    drape = lambda side: path(
        f"M0,{high} L{side * w * 0.92:.0f},{high + w * 0.4:.0f} L{side * w:.0f},{low} L{side * w * 0.6:.0f},{low} C{side * w * 0.66:.0f},{-height * 0.4:.0f} {side * w * 0.4:.0f},{-height * 0.58:.0f} 0,{high}Z",
        curtain.mid,
        width=2.6,
    )
    frame_ = (
        path(top, "none", LINE, 13)
        + path(top, "none", frame.light, 6)
        + path(f"M0,-3 V{-height + 4} M{-w + 3},{-height * 0.46:.0f} H{w - 3}", "none", LINE, 8)
        + path(f"M0,-3 V{-height + 4} M{-w + 3},{-height * 0.46:.0f} H{w - 3}", "none", frame.light, 3.4)
    )
    return glass + drape(-1) + drape(1) + frame_


def flower_box(width):
    w = width / 2
    leaves = "".join(
        oval(x, -16 + 4 * (i % 2), 13, 12, LEAF.mid) for i, x in enumerate(range(int(-w) + 10, int(w), 17))
    )
    flowers = "".join(
        oval(x, -22 + 8 * (i % 2), 6, 6, tones.mid, LINE, 2.4) + oval(x, -22 + 8 * (i % 2), 2, 2, HONEY.light, None)
        for i, (x, tones) in enumerate(zip(range(int(-w) + 12, int(w), 20), (PINK, WHITE, LILAC, RED) * 9))
    )
    return (
        leaves
        + flowers
        + rect(-w, -8, width, 20, WOOD.mid, radius=6)
        + path(f"M{-w + 8},-3 H{w - 8}", "none", WOOD.light, 3)
    )


def shop_window(sweets, tones):
    """Draws a window of 216 x 168, with sweets on two boards."""
    art = rect(-108, -168, 216, 168, "#FFF6DF", LINE, 3.4, 10) + rect(-108, -168, 216, 60, "#FFEFC4", None, radius=10)
    for row, y in enumerate((-92, -16)):
        art += rect(-100, y, 200, 9, WOOD.light, LINE, 2.6, 3)
        for i in range(3):
            name = sweets[(row * 3 + i) % len(sweets)]
            art += oval(-64 + i * 64, y - 4, 27, 6, WHITE.light, LINE, 2.4) + at(
                DISHES[name](), -64 + i * 64, y - 26, 0.94
            )
    art += path("M-86,-20 L-30,-150 M-66,-14 L-6,-152", "none", "#fff", 9, 'opacity=".35"')
    rim = "M-98,-168 H98 Q108,-168 108,-158 V-10 Q108,0 98,0 H-98 Q-108,0 -108,-10 V-158 Q-108,-168 -98,-168Z"
    return art + path(rim, "none", LINE, 15) + path(rim, "none", tones.mid, 8)


def front_door():
    d = "M-52,0 V-134 A52,52 0 0 1 52,-134 V0Z"
    pane = "M-30,-78 V-132 A30,30 0 0 1 30,-132 V-78Z"
    art = (
        path(d, MINT.mid)
        + path("M30,-177 A52,52 0 0 1 52,-134 V0 H36 V-134 Q36,-160 30,-177Z", MINT.shade, None)
        + path(pane, "#FFF3C9")
        + path("M0,-162 V-78 M-30,-120 H30", "none", LINE, 3)
    )
    art += at(path(HEART, PINK.mid, LINE, 5), 0, -40, 0.74) + oval(38, -72, 5, 5, HONEY.mid, LINE, 2.6)
    return art + path(d, "none", LINE, 15) + path(d, "none", WHITE.light, 8)


def sign():
    """Draws the sign over the awning: a cupcake between hearts, so that nobody has to read."""
    board = "M-132,0 Q-146,-36 -132,-72 Q0,-104 132,-72 Q146,-36 132,0 Q0,-18 -132,0Z"
    art = path(board, WOOD.mid, LINE, 4) + path(
        "M-122,-9 Q-133,-36 -122,-63 Q0,-92 122,-63 Q133,-36 122,-9 Q0,-27 -122,-9Z", CREAM.light, WOOD.deep, 2.6
    )
    art += at(DISHES["cupcake"](), 0, -52, 1.06)
    for side in (-1, 1):
        art += at(path(HEART, PINK.mid, LINE, 5), side * 50, -46, 0.5) + at(
            path(STAR, HONEY.mid, LINE, 5), side * 88, -41, 0.46
        )
    return art


def roof():
    """Draws a roof of strawberry sponge under icing, with a strawberry on top."""
    body = "M-330,0 C-318,-60 -268,-150 -212,-164 L212,-164 C268,-150 318,-60 330,0Z"
    tiles = "".join(
        f"M{-w},{y} " + "".join(f"q{2 * w / n / 2:.1f},12 {2 * w / n:.1f},0 " for _ in range(n))
        for y, w, n in ((-44, 306, 20), (-82, 284, 18), (-118, 258, 16))
    )
    shade = path(
        "M212,-164 C268,-150 318,-60 330,0 L250,0 C246,-70 232,-130 212,-164Z", PINK.shade, None, extra='opacity=".75"'
    )
    cream = "M-236,-150 C-240,-186 -180,-196 -150,-186 C-110,-212 -50,-206 -30,-196 C20,-214 80,-208 110,-192 C160,-204 236,-190 236,-152 "
    drops, x = "", 236.0
    for i, (wide, deep) in enumerate(
        (
            (40, 34),
            (36, 16),
            (44, 46),
            (38, 20),
            (42, 36),
            (34, 14),
            (46, 48),
            (38, 22),
            (40, 36),
            (36, 14),
            (42, 40),
            (36, 20),
        )
    ):
        drops += f"C{x:.0f},{-146 + deep} {x - wide * 0.62:.0f},{-146 + deep} {x - wide * 0.62:.0f},-148 C{x - wide * 0.62:.0f},-156 {x - wide:.0f},-156 {x - wide:.0f},-148 "
        x -= wide
    cream_ = path(cream + drops + "Z", WHITE.light) + path(
        "M110,-192 C160,-204 236,-190 236,-152 L196,-152 C190,-176 160,-188 110,-192Z", WHITE.shade, None
    )
    dormer = at(
        oval(0, 0, 50, 50, WHITE.light, LINE, 3.4)
        + oval(0, 0, 38, 38, SKY.light, LINE, 3)
        + path("M0,-38 V38 M-38,0 H38", "none", LINE, 7)
        + path("M0,-36 V36 M-36,0 H36", "none", WHITE.light, 3)
        + path("M-22,-10 Q-18,-22 -8,-26", "none", "#fff", 5),
        0,
        -66,
    )
    wafers = at(
        path("M-17,0 L-17,-92 L17,-92 L17,0Z", WOOD.light)
        + path("M-16,-22 L16,-40 M-16,-46 L16,-64 M-16,-70 L10,-86 M16,-18 L-10,0", "none", WOOD.shade, 3)
        + path("M7,-92 L17,-92 L17,0 L7,0Z", WOOD.mid, None, extra='opacity=".7"')
        + path("M-17,0 L-17,-92 L17,-92 L17,0Z")
        + rect(-23, -104, 46, 16, CREAM.light, LINE, 3.4, 6),
        172,
        -150,
    )
    eaves = scallops(-346, 346, -4, 30, 22, [WHITE.light, PINK.light])
    return (
        wafers
        + path(body, PINK.mid, LINE, 4)
        + path(tiles, "none", PINK.shade, 3.4)
        + shade
        + path(body, "none", LINE, 4)
        + cream_
        + at(
            berry(4.2)
            .replace('stroke-width="3"', 'stroke-width="1"')
            .replace('stroke-width="2.4"', 'stroke-width="0.9"'),
            -6,
            -226,
        )
        + dormer
        + eaves
    )


def house():
    """Draws the restaurant, 700 wide and 560 high, standing on y = 0."""
    # upper floor
    art = rect(-292, -452, 584, 200, "#FFF1E4", LINE, 4) + "".join(
        rect(x, -450, 20, 196, "#FFE1DC", None) for x in range(-280, 280, 40)
    )
    art += rect(232, -450, 58, 196, SHADOW, None).replace("/>", ' opacity=".06"/>')
    for x in (-196, 0, 196):
        art += at(window(84, 132, curtain=MINT if x else PINK), x, -284) + at(flower_box(116), x, -272)
    # ground floor
    art += (
        rect(-330, -252, 660, 252, CREAM.light, LINE, 4)
        + rect(-328, -64, 656, 62, "#FBE3D6", None)
        + path("M-328,-64 H328", "none", CREAM.deep, 3)
    )
    art += "".join(path(f"M{x},-54 h46 v42 h-46Z", "#FFF1E4", CREAM.deep, 2.4) for x in range(-318, 318, 58))
    art += rect(-350, -6, 700, 14, STONE.light, LINE, 3.4, 5)
    art += at(shop_window(("cake", "pudding", "macaron", "cupcake", "donut", "roll"), PINK), -192, -40)
    art += at(shop_window(("parfait", "tart", "cookie", "party_cake", "tea", "icecream"), PINK), 192, -40) + at(
        front_door(), 0, 0
    )
    # awning
    stripes = "".join(
        path(
            f"M{-356 + i * 44.5 + 14:.0f},-262 L{-356 + i * 44.5 + 58.5 - 14 * (i + 1) / 8:.0f},-262 L{-356 + (i + 1) * 44.5:.0f},-214 L{-356 + i * 44.5:.0f},-214Z",
            (PINK.mid, WHITE.light)[i % 2],
            None,
        )
        for i in range(16)
    )
    awning = (
        path("M-342,-262 H342 L356,-214 H-356Z", WHITE.light)
        + stripes
        + path("M-342,-262 H342 L356,-214 H-356Z", "none", LINE, 4)
    )
    art += (
        group(rect(-340, -210, 680, 40, SHADOW, None), extra='opacity=".1"')
        + awning
        + scallops(-356, 356, -214, 32, 16, [PINK.mid, WHITE.light])
    )
    art += at(sign(), 0, -238, 0.94) + at(roof(), 0, -448)
    return art


# ---- the street
def lamp():
    post = (
        path("M0,0 V-214", "none", LINE, 14)
        + path("M0,0 V-214", "none", COCOA.mid, 7)
        + path("M-15,2 Q0,-20 15,2Z", COCOA.mid)
    )
    light = oval(0, -246, 54, 54, HONEY.light, None, extra='opacity=".28"')
    return (
        light
        + post
        + path("M-20,-262 L20,-262 L13,-216 L-13,-216Z", HONEY.light)
        + path("M4,-262 L20,-262 L13,-216 L4,-216Z", HONEY.mid, None)
        + path("M-20,-262 L20,-262 L13,-216 L-13,-216Z")
        + path("M-28,-262 Q0,-302 28,-262Z", COCOA.mid)
        + oval(0, -290, 6, 6, HONEY.mid)
    )


def hedge(left, right):
    art = ""
    for i, x in enumerate(range(left, right, 30)):
        art += oval(x, 0, 24, 20 + 3 * (i % 3), LEAF.mid)
    for i, x in enumerate(range(left, right, 30)):
        art += oval(x - 8, -7, 5, 4, LEAF.light, None) + (
            at(
                oval(0, 0, 6, 6, (PINK, WHITE, HONEY, LILAC)[i // 2 % 4].mid, LINE, 2.4)
                + oval(0, 0, 2, 2, HONEY.light, None),
                x + 6,
                -4 + i % 3 * 4,
            )
            if i % 2
            else ""
        )
    return art


def street():
    art = rect(-1100, GROUND - 18, 2200, 60, "#CDE5A9", None) + rect(-1100, GROUND + 12, 2200, 520, "#F4E7D8", None)
    rows = [GROUND + 12, GROUND + 40, GROUND + 80, GROUND + 132, GROUND + 200, GROUND + 290, GROUND + 410]
    art += path("".join(f"M-1100,{y} H1100 " for y in rows), "none", "#E6D5C3", 3)
    for top, low in zip(rows, rows[1:]):  # joints that run towards one far point
        shift = 0.5 * (rows.index(top) % 2)
        for i in range(-14, 15):
            x = (i + shift) * 110
            art += path(f"M{x * (top - 380) / 330:.0f},{top} L{x * (low - 380) / 330:.0f},{low}", "none", "#E6D5C3", 3)
    carpet = path(f"M-58,{GROUND + 6} L58,{GROUND + 6} L118,{GROUND + 132} L-118,{GROUND + 132}Z", PINK.mid, LINE, 3.4)
    return (
        art
        + carpet
        + path(
            f"M-50,{GROUND + 14} L50,{GROUND + 14} L104,{GROUND + 124} L-104,{GROUND + 124}Z",
            "none",
            "#fff",
            3.4,
            'stroke-dasharray="4 11"',
        )
    )


def board():
    """Draws a board with the cake of the day in chalk."""
    return (
        path("M-40,4 L-30,-96 L30,-96 L40,4 L30,4 L24,-16 L-24,-16 L-30,4Z", WOOD.mid)
        + path("M-26,-88 L26,-88 L30,-24 L-30,-24Z", "#5E7D6C")
        + at(DISHES["cake"](), 0, -58, 0.72)
        + path("M-18,-33 H18", "none", "#fff", 3)
    )


def cat():
    d = "M-24,-4 C-32,-24 -22,-50 0,-52 C22,-50 34,-24 28,-4 C14,2 -12,2 -24,-4Z"
    head = "M-42,-18 C-44,-44 -22,-54 0,-54 C22,-54 44,-44 42,-18 C40,2 20,8 0,8 C-20,8 -40,2 -42,-18Z"
    pen4 = lambda shape, fill="none", line=LINE: path(shape, fill, line, 4)
    ears = pen4("M-38,-34 C-40,-56 -36,-68 -32,-70 C-24,-68 -14,-58 -8,-50Z", WHITE.light) + pen4(
        "M38,-34 C40,-56 36,-68 32,-70 C24,-68 14,-58 8,-50Z", HONEY.shade
    )
    face = (
        pen4(head, WHITE.light, None)
        + pen4("M4,-54 C22,-54 42,-46 42,-22 C30,-24 14,-34 4,-54Z", HONEY.shade, None)
        + pen4(head)
    )
    eyes = (
        path("M-29,-17 Q-21,-27 -13,-17 M6,-17 Q14,-27 22,-17", "none", LINE, 4)
        + oval(-28, -7, 6, 3.6, "#FFB9AE", None)
        + oval(22, -7, 6, 3.6, "#FFB9AE", None)
    )
    mouth = path("M-7,-12 L0,-12 L-3.5,-8Z", PINK.shade, LINE, 2) + path(
        "M-11,-5 Q-7,-1 -3.5,-6 Q0,-1 4,-5", "none", LINE, 3
    )
    tail = pen4("M22,-8 C44,-4 54,-20 46,-34 C44,-40 36,-38 38,-31 C42,-22 34,-16 22,-20Z", HONEY.shade)
    paws = (
        pen4("M-10,0 V-18 M8,0 V-18", "none", WHITE.deep)
        + oval(-11, -2, 9, 6, WHITE.light)
        + oval(9, -2, 9, 6, WHITE.light)
    )
    collar = path("M-20,-52 C-8,-44 10,-44 22,-52 L23,-45 C10,-36 -10,-36 -21,-45Z", RED.mid) + oval(
        0, -39, 6, 6.4, HONEY.mid
    )
    return shadow(42) + tail + pen4(d, WHITE.light) + paws + collar + at(ears + face + eyes + mouth, 0, -58)


def shadow(width):
    return oval(8, -2, width, width * 0.3, SHADOW, None, extra='opacity=".14"')


def petals():
    art = ""
    for i in range(34):
        x, y = -1040 + i * 397 % 2080, -150 + i * 211 % 900
        art += group(
            path("M0,-9 C7,-7 7,5 0,9 C-7,5 -7,-7 0,-9Z", (PINK.light, "#FFD9DC", WHITE.light)[i % 3], PINK.shade, 1.4),
            f"translate({x},{y}) rotate({i * 53 % 180}) scale({0.8 + i % 3 * 0.2:.1f})",
        )
    return art


def scene():
    """Draws everything but the girls who welcome the player, from back to front."""
    art = sky() + hills()
    for x, width, height, roof_, wall in (
        (-960, 230, 300, LILAC, CREAM.mid),
        (-720, 250, 236, MINT, "#FFF1E4"),
        (-478, 210, 290, HONEY, "#F3EEF8"),
        (478, 210, 270, SKY, "#FFEFE6"),
        (716, 250, 320, LILAC, CREAM.light),
        (962, 240, 240, PINK, "#EEF6EE"),
    ):
        art += at(neighbour(width, height, roof_, wall), x, GROUND)
    for x, tones, size in (
        (-850, LEAF, 1),
        (-596, PINK, 1.02),
        (-398, LEAF, 1.12),
        (398, PINK, 1.12),
        (604, LEAF, 1.05),
        (842, LEAF, 1),
        (1060, PINK, 1),
        (-1060, PINK, 1),
    ):
        art += at(tree(tones), x, GROUND + 4, size)
    art += (
        street()
        + at(hedge(-1090, -364), 0, GROUND + 10)
        + at(hedge(378, 1100), 0, GROUND + 10)
        + at(house(), 0, GROUND, 0.93)
    )
    art += at(lamp(), -702, GROUND + 52, 1.1) + at(lamp(), 702, GROUND + 52, 1.1) + at(board(), 196, GROUND + 70, 1.1)
    return art + petals() + at(cat(), 318, 862, 1.05)
