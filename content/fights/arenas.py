"""Where the three chapters are fought, and where their bosses wait. Drawn like the stories' places, from x -800 to 800
and from y 0 down; a fight shows two thirds of that width. The floor is calm and pale: it is there for the fighters, and its front for the buttons."""
import re

from cover import at, rect
from drawing.dishes import DISHES
from drawing.palette import COCOA, CREAM, HONEY, LEAF, LILAC, LINE, MINT, PINK, RED, SHADOW, SKY, WHITE, WOOD, mix
from drawing.shapes import HEART, STAR, group, pen
from outdoors import sugar_crystals, wafer_column
from props import bush, clouds, floor, glow, hill, mirrored, moon, mushroom, put, rod, scatter, sky, twinkles, veil

path, oval = pen(3.4, LINE)
HORIZON = 384
BAYS = range(-800, 801, 200)


def arch(half, height):
    return f"M{-half},0 V{half - height} a{half},{half} 0 0 1 {2 * half},0 V0Z"


def pair(drawing, x, y, scale=1):
    both = at(drawing, -x, y, scale)
    return both + mirrored(both)


def icing(left, right, y, tones, deep=22):
    drips = "".join(
        f"q-4,{deep + i * 7 % 19} -15,{deep * 0.8 + i * 7 % 19} q-9,0 -11,-{deep * 0.8 + i * 7 % 19} q-6,-8 -14,0 "
        for i in range((right - left) // 40)
    )
    return path(f"M{left},{y - 8} q0,-8 8,-8 H{right - 8} q8,0 8,8 V{y} {drips}Z", tones.light)


def arcade(top, fill, half=66, height=190):
    """Draws a wall with a row of arched openings."""
    holes = "".join(
        f"M{x - half},{HORIZON} v{half - height} a{half},{half} 0 0 1 {2 * half},0 V{HORIZON}Z" for x in BAYS
    )
    return path(f"M-900,{top} H900 V{HORIZON} H-900Z {holes}", fill, extra='fill-rule="evenodd"')


def ground(fills, joint):
    shade = path(f"M-800,{HORIZON} H800 v16 H-800Z", SHADOW, None, opacity=0.1)
    return floor(HORIZON, fills, joint, wide=74, eye=420, rows=9) + shade + path(f"M-800,{HORIZON} H800")


def runner(cloth, trim, motif, tone):
    """Draws a carpet along the floor, where the fighters stand."""
    sewn_on = "".join(group(path(motif, tone, None), f"translate({x},508) scale(1.6,.8)") for x in range(-750, 800, 150))
    return rect(-810, 440, 1620, 136, cloth) + path("M-800,450 H800 M-800,566 H800", "none", trim, 4) + sewn_on


def strewn(things, y, seed, count=9):
    return "".join(at(things[i % len(things)], x, low) for i, x, low in scatter(count, -800, y, 1600, 14, seed))


def in_the_distance(drawing):
    return drawing + veil("#FFF6E8", 0.24)


def finished(drawing):
    """Makes the outlines finer and paler than those of the fighters."""
    finer = (
        lambda found: f'stroke="{mix(LINE, "#FFF4E2", 0.22)}" stroke-width="{max(float(found[1]) - 1.6, float(found[1]) * 0.55):.1f}"'
    )
    return re.sub(f'stroke="{LINE}" stroke-width="([\\d.]+)"', finer, drawing)


# ---- the biscuit cloister


def biscuit(width, height, tones=WOOD):
    holes = "".join(oval(x * width / 5, y * height / 5, 1.8, 1.8, tones.deep, None) for x in (-1, 1) for y in (-1, 1))
    return rect(-width / 2, -height / 2, width, height, tones.mid, radius=6) + holes


def biscuit_arch(half, height):
    ring = "".join(
        put(at(biscuit(30, 26), 0, -half - 8), 0, half - height, 1, turn)
        for turn in (-90, 90, -67, 67, -45, 45, -22, 22)
    )
    return ring + at(path(HEART, PINK.mid), 0, -height - 8, 0.8)


def candy_cane():
    crook = "M0,0 V-120 a24,24 0 0 0 -48,0"
    return rod(crook, WHITE.light, 12) + path(crook, "none", RED.mid, 12, 'stroke-dasharray="11 13"').replace(
        "round", "butt"
    )


def gumdrop(tones):
    return path("M-16,0 C-16,-34 16,-34 16,0 Q0,5 -16,0Z", tones.mid) + path(
        "M-8,-10 Q-7,-18 -2,-20", "none", "#fff", 3
    )


def tower(height):
    roof = (
        path("M-58,0 L0,-92 L58,0Z", PINK.mid)
        + path("M0,-90 L56,-1 H18Z", PINK.shade, None)
        + icing(-60, 60, 6, WHITE, 10)
    )
    flag = path("M0,-92 v-34") + path("M0,-126 l34,9 l-34,10Z", HONEY.mid)
    body = rect(-46, -height, 92, height, WOOD.shade) + at(path(arch(17, 54), HONEY.light), 0, 92 - height)
    return body + at(path(arch(17, 54), "none", "#fff", 4), 0, 92 - height) + at(flag + roof, 0, -height)


def fort():
    battlements = "".join(at(biscuit(40, 44), x, -212) for x in range(-140, 141, 56))
    bars = path("M-34,-132 V0 M0,-142 V0 M34,-132 V0 M-62,-90 H62 M-62,-46 H62", "none", WOOD.deep, 5)
    gate = path(arch(64, 146), COCOA.mid) + bars + biscuit_arch(64, 146)
    return (
        battlements
        + rect(-180, -196, 360, 196, WOOD.light)
        + icing(-180, 180, -190, WHITE, 14)
        + gate
        + pair(tower(196), 206, 0)
        + pair(candy_cane(), 104, 4, 0.9)
    )


def cloister(boss):
    art = sky(low=330) + clouds(
        (-610, 250, 0.3), (-190, 236, 0.26), (220, 256, 0.3), (590, 234, 0.24), (-420, 70, 0.6), (380, 84, 0.7)
    )
    art += hill(350, "#D5EAB4") + hill(378, "#C2DE9C", 130) + strewn([put(bush(), 0, 0, 0.4)], 376, 4, 11)
    joints = "M-800,176 H800 " + "".join(f"M{x},176 v-24 " for x in range(-800, 800, 64))
    art += arcade(132, WOOD.light, 66, 176) + path(joints, "none", WOOD.mid, 2.4) + icing(-840, 840, 142, PINK)
    art += "".join(
        at(biscuit_arch(66, 176), x, HORIZON) + at(wafer_column(400, x % 600 == 0), x + 100, HORIZON + 4, 0.5)
        for x in BAYS
    )
    art += at(fort(), 0, HORIZON + 2) if boss else ""
    art += ground(("#FFF1DC", "#FBE3CB"), "#EDCFB0") + runner("#D3EBD6", MINT.shade, HEART, "#BFE0C8")
    sweets = [
        gumdrop(MINT),
        put(DISHES["cookie"](), 0, -12, 0.8),
        gumdrop(PINK),
        at(mushroom(PINK), 0, 0, 0.4),
        gumdrop(LILAC),
    ]
    return in_the_distance(art + strewn(sweets, HORIZON + 8, 1, 13))


# ---- the jelly canal


def jelly_dome(tones, size=1):
    body = path("M-62,0 L-46,-70 Q-38,-92 -20,-82 Q0,-98 20,-82 Q38,-92 46,-70 L62,0 Q0,12 -62,0Z", tones.mid)
    return at(
        body
        + path("M-20,-80 L-26,0 M20,-80 L26,0", "none", tones.light, 5)
        + path("M-42,-36 L-36,-64", "none", "#fff", 5),
        0,
        0,
        size,
    )


def waterfall(tones, top):
    stream = path(f"M-20,{top} H20 L28,0 H-28Z", tones.mid, tones.shade, 2) + path(
        f"M-9,{top + 14} v46 M8,{top + 50} v60 M-12,-44 v26", "none", "#fff", 3.4
    )
    spout = oval(0, top, 30, 26, CREAM.mid) + oval(0, top + 2, 20, 17, tones.shade)
    return (
        spout
        + stream
        + "".join(
            oval(x, y, r, r * 0.7, "#fff", tones.shade, 1.6)
            for x, y, r in ((-28, 0, 14), (28, 0, 14), (-10, -3, 16), (12, 1, 14))
        )
    )


def bubble(radius):
    return (
        oval(0, 0, radius, radius, "#fff", None, opacity=0.3)
        + oval(0, 0, radius, radius, "none", "#fff", 1.6)
        + oval(-radius / 3, -radius / 3, radius / 5, radius / 5, "#fff", None)
    )


def shell_throne():
    rib = lambda tones: path("M0,0 L-34,-176 Q0,-218 34,-176Z", tones.light) + path("M0,-30 V-180", "none", "#fff", 4)
    fan = "".join(
        put(rib(LILAC if turn % 48 else PINK), 0, -16, 1 - abs(turn) / 420, turn)
        for turn in (-72, 72, -48, 48, -24, 24, 0)
    )
    pearls = "".join(oval(x, -10, 11, 11, WHITE.light) for x in range(-126, 127, 21))
    return (
        glow(0, -110, 250, "#fff", 0.14)
        + fan
        + rect(-110, -46, 220, 40, PINK.mid, radius=20)
        + pearls
        + oval(0, -76, 30, 30, WHITE.light)
        + oval(-9, -86, 8, 6, SKY.light, None)
    )


def canal(boss):
    art = sky(("#9FD3DC", "#ABDBDE", "#B9E3E0", "#C9EBE2", "#DAF2E6"), 330)
    art += "".join(
        at(jelly_dome((PINK, HONEY, LILAC, LEAF)[i % 4], 0.7 + i % 3 * 0.2), x + 24 - i % 2 * 44, 336)
        for i, x in enumerate(BAYS)
    ) + veil("#DAF2E6", 0.3)
    art += arcade(116, MINT.mid, 72, 214) + "".join(
        at(path(arch(80, 222), "none", MINT.light, 9), x, HORIZON) for x in BAYS
    )
    art += icing(-840, 840, 126, WHITE, 16)
    art += rect(-810, 332, 1620, 60, SKY.mid) + path(
        "".join(f"M{x:.0f},{y:.0f} q8,5 16,0 q8,5 16,0" for _, x, y in scatter(30, -800, 342, 1600, 24)),
        "none",
        SKY.light,
        2.6,
    )
    art += "".join(at(waterfall((PINK, SKY, HONEY)[i % 3], -150), x + 100, 346) for i, x in enumerate(BAYS))
    art += "".join(
        at(oval(0, 0, 20, 7, HONEY.light) + oval(0, 0, 13, 4, HONEY.mid, None), x, y)
        for _, x, y in scatter(8, -800, 346, 1600, 12, 5)
    )
    art += at(shell_throne(), 0, HORIZON - 8) if boss else ""
    art += ground(("#F6FAF0", "#E3F1EC"), "#C6DFDA") + runner("#F8D3DA", PINK.mid, STAR, "#FBE6E8") + "".join(
        rect(x, HORIZON - 12, 64, 16, CREAM.light, radius=6) for x in range(-800, 800, 64)
    )
    art += "".join(at(bubble(5 + i % 4 * 4), x, y) for i, x, y in scatter(26, -800, 130, 1600, 200, 2))
    art = in_the_distance(
        art
        + strewn(
            [at(sugar_crystals(SKY), 0, 0, 0.36), jelly_dome(PINK, 0.3), at(sugar_crystals(LILAC), 0, 0, 0.3)],
            HORIZON + 10,
            3,
        )
    )
    return art


# ---- the chocolate throne


def chocolate_square(width, height):
    return rect(3, 3, width - 6, height - 6, COCOA.light, None, radius=5) + rect(
        7, 7, width - 10, height - 10, COCOA.mid, None, radius=4
    )


def banner():
    return (
        path("M-25,0 H25 V116 L0,98 L-25,116Z", RED.shade)
        + at(path(STAR, HONEY.mid), 0, 50, 0.66)
        + rod("M-32,0 H32", HONEY.mid, 3)
    )


def candles():
    one = (
        glow(0, -34, 26)
        + rect(-5, -24, 10, 24, CREAM.light, radius=3)
        + path("M0,-44 C9,-32 6,-26 0,-26 C-6,-26 -9,-32 0,-44Z", HONEY.mid, None)
    )
    return rod("M-20,0 H20 M0,0 V-76 M-24,-66 Q0,-40 24,-66", HONEY.shade, 3) + at(one, 0, -78) + pair(one, 24, -68)


def chocolate_fountain():
    tier = lambda half, y: path(f"M{-half},{y} Q0,{y - 22} {half},{y} l3,46 H{-half - 3}Z", COCOA.light) + path(
        f"M{8 - half},{y + 6} v24", "none", WOOD.light, 3.4
    )
    return (
        tier(20, -138)
        + tier(36, -100)
        + tier(52, -62)
        + path("M-72,-24 H72 Q62,4 0,4 Q-62,4 -72,-24Z", HONEY.mid)
        + put(DISHES["cupcake"](), 0, -162, 0.7)
    )


def throne():
    drape = (
        path("M0,-110 H176 L170,0 Q150,110 44,170 Q66,230 56,290 H0Z", RED.shade)
        + path("M40,-100 V0 Q40,100 22,160 M100,-100 V0 Q90,100 34,164", "none", RED.deep, 3)
        + rod("M2,176 L46,168", HONEY.mid, 4)
    )
    back = (
        path(arch(70, 190), HONEY.mid)
        + at(path(arch(56, 168), RED.mid), 0, -8)
        + at(path(HEART, HONEY.light), 0, -124, 1.1)
    )
    crown = path("M-30,0 L-36,-32 L-15,-18 L0,-42 L15,-18 L36,-32 L30,0Z", HONEY.mid)
    seat = (
        rect(-78, -58, 156, 26, RED.mid, radius=13)
        + rect(-84, -36, 168, 36, HONEY.shade, radius=6)
        + pair(rect(-12, -84, 24, 84, HONEY.mid, radius=12), 82, 0)
    )
    steps = "".join(
        rect(-190 + i * 34, -14 - i * 14, 380 - i * 68, 16, (CREAM.mid, CREAM.light)[i], radius=5) for i in range(2)
    )
    return (
        rect(-210, -400, 420, 400, LILAC.deep)
        + glow(0, -150, 136)
        + pair(drape, 216, -292)
        + steps
        + at(at(crown, 0, -184) + back + seat, 0, -26)
        + pair(chocolate_fountain(), 300, 4)
    )


def throne_room(boss):
    art = rect(-800, 0, 1600, 400, COCOA.shade, None) + "".join(
        at(chocolate_square(50, 44), x, y) for x in range(-800, 800, 50) for y in range(-12, HORIZON, 44)
    )
    pane = (
        path(arch(52, 186), "#8272B6")
        + path("M-50,-2 V-50 Q0,-80 50,-50 V-2Z", "#B79BD2", None)
        + twinkles(5, -44, -160, 88, 110, "#FFF3C9")
    )
    frame = (
        path("M0,0 V-186 M-52,-76 H52", "none", HONEY.shade, 3.4)
        + rod(arch(52, 186), HONEY.mid, 3)
        + rect(-64, -2, 128, 12, CREAM.mid, radius=5)
    )
    art += "".join(at(pane + (at(moon(), 8, -126, 0.5) if x % 800 == 400 else "") + frame, x, 324) for x in BAYS)
    art += (
        "".join(at(banner(), x + 100, 140) for x in BAYS)
        + icing(-840, 840, 108, CREAM, 14)
        + rect(-810, HORIZON - 22, 1620, 24, COCOA.light)
    )
    art += ground(("#EBDCEB", "#DCC8E2"), "#C4ABD0")
    art += runner("#F2B3B6", HONEY.mid, HEART, "#F7C6C6")
    art += "".join(at(candles(), x + 100, HORIZON + 12) for x in BAYS if not boss or abs(x + 100) > 300)
    art = in_the_distance(art + (at(throne(), 0, HORIZON + 10) if boss else "") + veil(LILAC.light, 0.14))
    return art


def all_arenas():
    for chapter, place in enumerate((cloister, canal, throne_room)):
        yield f"fight{chapter}", finished(place(boss=False))
        yield f"fight{chapter}_boss", finished(place(boss=True))
