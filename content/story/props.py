"""What the places are built from. A thing stands on (0,0) unless it says otherwise. A whole picture runs from x -800
to 800 and from y 0, its upper edge, to 900."""
import math
import random

from cover import PALE, at, cloud, flower_box, rect, scallops, shadow, window
from drawing.dishes import DISHES
from drawing.palette import COCOA, CREAM, HONEY, LEAF, LILAC, LINE, MINT, PINK, RED, SHADOW, SKY, STONE, WHITE, WOOD, mix
from drawing.shapes import STAR, group, pen

path, oval = pen(3.4, LINE)
SWEETS = (PINK, HONEY, MINT, LILAC, SKY)


def put(drawing, x, y, scale=1, turn=0):
    """Moves, turns and scales a drawing. If it is enlarged, its outlines grow less than the thing itself."""
    return group(thinned(drawing, scale), f"translate({x:.1f},{y:.1f}) rotate({turn}) scale({scale})")


def thinned(drawing, scale):
    if scale < 1.7:
        return drawing
    for width in ("2.4", "2.6", "3", "3.4"):
        drawing = drawing.replace(f'stroke-width="{width}"', f'stroke-width="{float(width) * 1.5 / scale:.2f}"')
    return drawing


def mirrored(drawing):
    return group(drawing, "scale(-1,1)")


def scatter(count, left, top, width, height, seed=0):
    """Yields evenly spread places as (number, x, y). They are the same in every build."""
    chance = random.Random(seed)
    return [(i, left + (i + chance.random()) / count * width, top + chance.random() * height) for i in range(count)]


def rod(d, colour, thick):
    return path(d, "none", LINE, thick + 6.5) + path(d, "none", colour, thick)


def veil(colour, strength):
    """Draws a colour over everything that is drawn so far, for distance or the time of day."""
    return path("M-800,0 H800 V900 H-800Z", colour, None, opacity=strength)


def glow(x, y, radius, colour=HONEY.light, strength=0.2):
    return "".join(
        oval(x, y, radius * share, radius * share, colour, None, opacity=strength) for share in (1, 0.7, 0.42)
    )


def twinkle(colour="#fff"):
    return path("M0,-14 Q2,-2 14,0 Q2,2 0,14 Q-2,2 -14,0 Q-2,-2 0,-14Z", colour, None)


def twinkles(count, left, top, width, height, colour="#fff"):
    return "".join(
        put(twinkle(colour), x, y, 0.4 + i % 4 * 0.22) for i, x, y in scatter(count, left, top, width, height, 3)
    )


def star(tones=HONEY):
    return path(STAR, tones.mid) + path("M-4,-7 L0,-15", "none", tones.light, 4)


def moon():
    return path("M14,-48 A50,50 0 1 0 48,16 A40,40 0 0 1 14,-48Z", HONEY.light)


# ---- sky, water, ground
def sky(colours=("#BFE3F4", "#CBE8F5", "#D8EEF6", "#E6F4F2", "#F3F8EC"), low=620):
    bands = [rect(-800, 0, 1600, 900, colours[0], None)]
    for i, colour in enumerate(colours[1:], 1):
        y = low * i / len(colours)
        bands.append(path(f"M-800,{y + 40} Q0,{y - 50} 800,{y + 40} V900 H-800Z", colour, None))
    return "".join(bands)


def clouds(*places):
    return "".join(at(cloud(), x, y, size) for x, y, size in places)


def gull(x, y, size=1):
    return put(path("M-24,0 Q-12,-14 0,2 Q12,-14 24,0", "none", "#fff", 6), x, y, size)


def sea(top, colours=("#8CC8E4", "#9CD2EA", "#B0DDEE"), crest="#E8F6FA"):
    art = rect(-800, top, 1600, 900 - top, colours[0], None)
    for i, colour in enumerate(colours[1:], 1):
        art += path(f"M{-800 - 30 * i},{top + 62 * i} " + f"q40,{10 + 4 * i} 80,0 " * 22 + "V900 H-900Z", colour, None)
    for _, x, y in scatter(44, -800, top + 12, 1600, 260):
        wide = 8 + (y - top) / 14
        art += path(f"M{x:.0f},{y:.0f} q{wide / 2:.0f},6 {wide:.0f},0 q{wide / 2:.0f},6 {wide:.0f},0", "none", crest, 3)
    return art


def floor(top, fills, joint, wide=130, eye=330, staggered=False, rows=6):
    """Draws slabs that run towards one far point, `eye` above the floor's far edge."""
    edges = [top + (900 - top) * (i / rows) ** 1.45 for i in range(rows + 1)]
    spread = lambda x, y: x * (y - top + eye) / eye
    art = ""
    for row, (far, near) in enumerate(zip(edges, edges[1:])):
        for i in range(-int(800 / wide) - 2, int(800 / wide) + 2):
            a = (i + 0.5 * (staggered and row % 2)) * wide
            corners = ((a, far), (a + wide, far), (a + wide, near), (a, near))
            outline = " L".join(f"{spread(x, y):.0f},{y:.0f}" for x, y in corners)
            art += path(f"M{outline}Z", fills[(i + row) % len(fills)], joint, 2.6)
    return art


def hill(y, colour, shift=0):
    return path(f"M{-1000 + shift},{y} " + "q160,-110 340,-20 q130,-70 300,20 " * 4 + "V900 H-1100Z", colour, None)


# ---- what grows
def bush(tones=LEAF, blossom=PINK):
    d = "M-78,0 C-104,-24 -84,-62 -54,-56 C-50,-96 6,-104 20,-70 C52,-90 88,-62 76,-34 C98,-24 92,0 76,0Z"
    art = path(d, tones.mid) + path("M76,-34 C98,-24 92,0 76,0 H-20 C30,-6 60,-16 76,-34Z", tones.shade, None) + path(d)
    art += path("M-40,-62 Q-32,-80 -14,-80", "none", tones.light, 6)
    return art + "".join(put(flower(blossom), x, y, 0.7) for x, y in ((-56, -26), (-12, -50), (34, -40), (4, -18)))


def flower(tones):
    petals = "".join(
        group(oval(0, -9, 7, 8, tones.light, tones.deep, 2), f"rotate({turn})") for turn in range(0, 360, 72)
    )
    return petals + oval(0, 0, 4.6, 4.6, HONEY.mid, None)


def meadow(count, left, top, width, height):
    art = ""
    for i, x, y in sorted(scatter(count, left, top, width, height, 7), key=lambda spot: spot[2]):
        tuft = path("M-12,0 L-16,-14 M0,0 V-20 M12,0 L16,-14", "none", LEAF.shade, 3.4)
        stem = path("M0,0 V-22", "none", LEAF.deep, 3) + put(flower((PINK, WHITE, LILAC, HONEY)[i % 4]), 0, -26)
        art += put(stem if i % 3 else tuft, x, y, 0.55 + (y - top) / height * 0.7)
    return art


def pot_plant(tones=PINK):
    leaves = "".join(
        group(
            path("M0,0 C-26,-40 -20,-92 0,-124 C20,-92 26,-40 0,0Z", (LEAF.mid, LEAF.shade)[i % 2]), f"rotate({turn})"
        )
        for i, turn in enumerate((-44, 44, -22, 22, 0))
    )
    pot = path("M-32,-54 H32 L24,0 H-24Z", tones.mid) + rect(-38, -66, 76, 16, tones.light, radius=6)
    return shadow(40) + at(leaves, 0, -56) + pot


def mushroom(tones=RED):
    cap = path("M-44,-34 C-42,-80 42,-80 44,-34 Q0,-22 -44,-34Z", tones.mid)
    dots = "".join(oval(x, y, r, r * 0.8, "#fff", None) for x, y, r in ((-22, -46, 7), (2, -58, 6), (22, -42, 8)))
    return path("M-13,-32 L-17,0 Q0,6 17,0 L13,-32Z", CREAM.light) + cap + dots


# ---- in the town
def bunting(left, right, y, sag, count):
    art = path(f"M{left},{y} Q{(left + right) / 2},{y + 2 * sag} {right},{y}", "none", LINE, 3)
    for i in range(count):
        share = (i + 0.5) / count
        slope = math.degrees(math.atan(4 * sag * (1 - 2 * share) / (right - left)))
        flag = path("M-20,0 H20 L0,44Z", SWEETS[i % 5].mid, LINE, 3)
        art += put(flag, left + (right - left) * share, y + 4 * sag * share * (1 - share), 1, round(slope))
    return art


def fairy_lights(left, right, y, sag, count):
    art = path(f"M{left},{y} Q{(left + right) / 2},{y + 2 * sag} {right},{y}", "none", LINE, 3)
    for i in range(count):
        share = (i + 0.5) / count
        x, low = left + (right - left) * share, y + 4 * sag * share * (1 - share) + 11
        art += glow(x, low, 28) + oval(x, low, 8, 11, SWEETS[i % 3].light, LINE, 2.6)
    return art


def awning(width, tones, deep=52):
    """Draws an awning that hangs from (0,0)."""
    count, w = round(width / 40), width / 2
    edge = lambda i, out: (-w + width * i / count) * out
    stripes = "".join(
        path(
            f"M{edge(i, 0.92):.0f},0 H{edge(i + 1, 0.92):.0f} L{edge(i + 1, 1):.0f},{deep} H{edge(i, 1):.0f}Z",
            (tones.mid, WHITE.light)[i % 2],
            None,
        )
        for i in range(count)
    )
    outline = path(f"M{-w * 0.92},0 H{w * 0.92} L{w},{deep} H{-w}Z")
    return stripes + outline + scallops(-w, w, deep, 28, count, [tones.mid, WHITE.light])


def shop(tones, wall, sign, wares):
    """Draws a house of two floors, 300 wide and 500 high."""
    art = rect(-150, -400, 300, 400, wall) + path("M116,-398 H148 V-2 H116Z", SHADOW, None, opacity=0.07)
    art += rect(70, -520, 38, 70, CREAM.shade) + rect(63, -532, 52, 16, CREAM.light, radius=5)
    art += path("M-170,-394 L-116,-496 H116 L170,-394Z", tones.mid)
    art += path("M-134,-428 " + "q13,12 27,0 " * 10 + "M-116,-462 " + "q13,12 26,0 " * 9, "none", tones.shade, 3)
    art += scallops(-170, 170, -396, 22, 12, [WHITE.light])
    for x in (-72, 72):
        art += at(window(64, 100, curtain=tones), x, -262) + at(flower_box(88), x, -252)
    art += rect(-132, -150, 160, 112, "#FFF6DF", radius=10) + rect(-138, -44, 172, 13, WOOD.light, radius=5)
    art += "".join(put(ware, -104 + 52 * i, -68, 0.8) for i, ware in enumerate(wares))
    art += path("M-100,-56 L-64,-140 M-80,-56 L-46,-140", "none", "#fff", 7, opacity=0.4)
    art += path("M54,0 V-118 A36,36 0 0 1 126,-118 V0Z", tones.shade) + oval(90, -108, 20, 24, "#FFF3C9", LINE, 3)
    art += oval(114, -58, 4.5, 4.5, HONEY.mid, LINE, 2.4) + rect(-158, -6, 316, 12, STONE.light, radius=5)
    return art + at(awning(324, tones, 40), 0, -214) + oval(0, -232, 33, 33, CREAM.light) + put(sign, 0, -232, 0.72)


def bench(tones=MINT):
    legs = rod("M-86,0 V-112 M86,0 V-112", COCOA.mid, 7)
    boards = "".join(rect(-112, y, 224, 20, tones.mid, radius=8) for y in (-122, -96))
    seat = rect(-122, -60, 244, 22, tones.light, radius=9)
    return oval(10, 0, 130, 14, SHADOW, None, opacity=0.12) + legs + boards + seat


def fence(left, right, step=46):
    rails = rod(f"M{left},-22 H{right} M{left},-56 H{right}", WHITE.shade, 7)
    return (
        rails
        + "".join(
            path(f"M{x - 10},0 V-72 L{x},-88 L{x + 10},-72 V0Z", WHITE.light) for x in range(left, right + 1, step)
        )
    )


def crate(ware):
    heap = "".join(put(ware, x, y, 0.72) for x, y in ((-18, -66), (18, -68), (-34, -50), (0, -50), (34, -50)))
    return (
        heap
        + rect(-56, -44, 112, 44, WOOD.mid, radius=5)
        + path("M-54,-22 H54 M-42,-42 V-2 M42,-42 V-2", "none", WOOD.deep, 2.6)
    )


def barrel():
    d = "M-40,0 Q-56,-56 -40,-112 H40 Q56,-56 40,0Z"
    staves = path("M-16,-110 Q-22,-56 -16,-2 M16,-110 Q22,-56 16,-2", "none", WOOD.deep, 2.6)
    return shadow(52) + path(d, WOOD.mid) + staves + rod("M-45,-28 H45 M-45,-84 H45", COCOA.light, 6)


def balloons():
    art = ""
    for i, (x, y) in enumerate(((-50, -210), (46, -222), (-4, -268), (-18, -178), (34, -166))):
        tones = SWEETS[i]
        art += path(f"M0,0 Q{x * 0.2},{y * 0.5} {x},{y + 34}", "none", LINE, 2) + oval(x, y, 30, 36, tones.mid)
        art += path(f"M{x - 17},{y - 8} Q{x - 15},{y - 20} {x - 5},{y - 23}", "none", "#fff", 5)
    return art


def great_bell():
    """Draws a bell that hangs from (0,0), 100 high."""
    d = "M-46,84 C-26,68 -40,8 0,8 C40,8 26,68 46,84Z"
    art = oval(0, 90, 11, 11, HONEY.shade) + oval(0, 4, 9, 9, "none") + path(d, HONEY.mid)
    art += path("M12,10 C38,20 26,68 46,84 H20 C22,56 24,28 12,10Z", HONEY.shade, None) + path(d)
    return art + rect(-50, 78, 100, 12, HONEY.light, radius=6) + path("M-14,28 Q-19,44 -21,60", "none", "#fff", 5)


def clock_face(radius):
    marks = "".join(
        group(path(f"M0,{-radius * 0.66} V{-radius * 0.76}"), f"rotate({turn})") for turn in range(0, 360, 30)
    )
    hands = path(f"M0,{-radius * 0.54} V0 H{radius * 0.4}", "none", LINE, radius / 11)
    return oval(0, 0, radius, radius, HONEY.mid) + oval(0, 0, radius * 0.86, radius * 0.86, WHITE.light) + marks + hands


def clock_tower():
    """Draws a tower, 610 high. Its clock always shows that it is time for tea."""
    art = rect(-92, -380, 184, 380, CREAM.light) + path("M58,-378 H90 V-2 H58Z", CREAM.shade, None)
    for _, x, y in scatter(16, -82, -220, 124, 190):
        art += rect(round(x), round(y), 30, 12, CREAM.mid, CREAM.deep, 2, 4)
    art += path("M-38,0 V-82 A38,38 0 0 1 38,-82 V0Z", WOOD.shade) + path("M0,-118 V0", "none", LINE, 3)
    art += rect(-104, -232, 208, 16, WHITE.light, radius=6) + at(clock_face(62), 0, -304)
    art += rect(-76, -500, 152, 116, "#FFF1E4") + path("M-50,-388 V-440 A50,50 0 0 1 50,-440 V-388Z", LILAC.shade)
    art += at(great_bell(), 0, -482, 0.84) + rect(-108, -392, 216, 18, WHITE.light, radius=6)
    art += path("M-104,-496 Q-40,-520 0,-590 Q40,-520 104,-496Z", MINT.mid)
    art += path("M0,-590 Q40,-520 104,-496 H40 Q14,-540 0,-590Z", MINT.shade, None, opacity=0.8)
    return art + scallops(-104, 104, -498, 18, 8, [WHITE.light]) + at(star(), 0, -598, 0.8)


def lighthouse():
    """Draws a lighthouse, 520 high, with stripes like a stick of rock."""
    half = lambda y: 76 + y * 0.085
    art = ""
    for i, y in enumerate(range(0, -380, -76)):
        d = f"M{-half(y):.0f},{y} Q0,{y + 16} {half(y):.0f},{y} L{half(y - 76):.0f},{y - 76} H{-half(y - 76):.0f}Z"
        art = path(d, (RED.mid, WHITE.light)[i % 2 == 0]) + art
    art += path("M26,-378 H43 L74,-2 L44,5Z", SHADOW, None, opacity=0.1)
    art += (
        path("M-22,7 V-40 A22,22 0 0 1 22,-40 V7Z", SKY.shade)
        + "".join(oval(0, y, 13, 16, HONEY.light) for y in (-182, -334))
    )
    art += rect(-36, -462, 72, 76, HONEY.light, radius=6) + oval(0, -428, 17, 21, "#fff", None)
    art += rod("M-62,-412 H62 " + "".join(f"M{x},-412 V-388 " for x in range(-60, 61, 24)), WHITE.light, 3)
    art += rect(-70, -392, 140, 16, WHITE.light, radius=7) + path("M-50,-460 Q0,-540 50,-460Z", RED.mid)
    return art + oval(0, -508, 8, 8, HONEY.mid)


def boat(tones):
    sails = path("M6,-196 Q84,-120 92,-44 H6Z", WHITE.light) + path("M-6,-170 Q-60,-100 -76,-44 H-6Z", tones.light)
    hull = (
        path("M-104,-32 H112 Q96,10 60,12 H-62 Q-92,6 -104,-32Z", tones.mid) + path("M-90,-16 H98", "none", "#fff", 5)
    )
    pennant = path("M0,-220 L38,-208 L0,-196Z", RED.mid, LINE, 3)
    wake = path("M-120,14 " + "q15,10 30,0 " * 8, "none", "#fff", 5)
    return rod("M0,-30 V-218", WOOD.mid, 4) + sails + pennant + hull + wake


# ---- indoors
def wall(low, fill, stripe, panel=CREAM):
    """Draws striped wallpaper above panels. `low` is where the wall meets the floor."""
    art = (
        rect(-800, 0, 1600, low, fill, None) + "".join(rect(x, 0, 40, low, stripe, None) for x in range(-780, 800, 80))
    )
    art += rect(-810, low - 150, 1620, 150, panel.light) + rect(-810, low - 162, 1620, 18, WOOD.light)
    art += "".join(rect(x, low - 124, 92, 88, panel.mid, panel.deep, 2.6, 8) for x in range(-786, 800, 114))
    return art + rect(-810, low - 18, 1620, 18, WOOD.mid)


def shelf(width, things, scale=1):
    """Draws a shelf with these things. (0,0) is the middle of its board."""
    step = (width - 20) / len(things)
    brackets = "".join(
        path(f"M{x - 8},12 h16 v30 q-16,-6 -16,-30Z", WOOD.shade) for x in (-width / 2 + 34, width / 2 - 34)
    )
    wares = "".join(
        put(thing, -width / 2 + 10 + step * (i + 0.5), -25 * scale, scale) for i, thing in enumerate(things)
    )
    return brackets + wares + rect(-width / 2, 0, width, 15, WOOD.light, radius=6)


def jar(tones):
    """Draws a jar of sweets round its middle, like an icon."""
    sweets = "".join(
        oval(x, y, 6, 6, tones.mid, tones.deep, 1.6) for x, y in ((-9, 16), (3, 17), (11, 9), (-2, 6), (-11, 2))
    )
    return rect(-20, -16, 40, 42, "#F4FAFB", LINE, 3, 10) + sweets + rect(-16, -26, 32, 11, tones.mid, LINE, 3, 4)


def pendant(drop, tones=MINT):
    """Draws a lamp that hangs from (0,0)."""
    shade = path(f"M-52,{drop + 44} Q-48,{drop} 0,{drop} Q48,{drop} 52,{drop + 44}Z", tones.mid)
    light = glow(0, drop + 56, 96) + oval(0, drop + 48, 18, 18, HONEY.light)
    return light + path(f"M0,0 V{drop}") + shade + scallops(-52, 52, drop + 42, 12, 5, [tones.light])


def framed(picture, width, height, ground):
    """Draws a picture in a frame, round its middle."""
    frame = rect(-width / 2, -height / 2, width, height, WOOD.mid, radius=10)
    return frame + rect(-width / 2 + 11, -height / 2 + 11, width - 22, height - 22, ground, WOOD.deep, 2.6, 5) + picture


def served(name):
    """Draws a dish on its plate."""
    return oval(0, -3, 34, 8, WHITE.light, LINE, 2.6) + put(DISHES[name](), 0, -27)


def table(tones, *dishes):
    foot = (
        oval(12, 0, 150, 20, SHADOW, None, opacity=0.1)
        + rod("M0,-90 V-8", WOOD.shade, 16)
        + oval(0, -4, 52, 12, WOOD.mid)
    )
    cloth = path(
        "M-140,-150 V-104 " + "a20,20 0 0 0 40,6 " * 3 + "a20,20 0 0 0 40,0 " + "a20,20 0 0 0 40,-6 " * 3 + "V-150Z",
        tones.mid
    )
    top = oval(0, -150, 140, 34, tones.light) + oval(0, -150, 100, 22, WHITE.light, None)
    return (
        foot
        + cloth
        + top
        + "".join(put(served(name), (i - (len(dishes) - 1) / 2) * 96, -144, 1.2) for i, name in enumerate(dishes))
    )


def chair(tones):
    back = (
        path("M-42,-96 V-170 A42,42 0 0 1 42,-170 V-96Z", WOOD.mid)
        + path("M-27,-104 V-168 A27,27 0 0 1 27,-168 V-104Z", tones.light, WOOD.deep, 2.6)
    )
    return rod("M-36,-80 L-42,0 M36,-80 L42,0", WOOD.shade, 9) + back + rect(-52, -100, 104, 28, tones.mid, radius=14)


def books(count, seed=0):
    """Draws a row of books, from x = 0 to the right."""
    art, x = "", 0
    for i in range(seed, seed + count):
        wide, high, tones = 17 + i * 7 % 10, 54 + i * 13 % 22, SWEETS[i * 2 % 5]
        art += (
            rect(x, -high, wide, high, tones.mid, LINE, 3, 3)
            + path(f"M{x + 5},{-high + 14} h{wide - 10}", "none", "#fff", 3)
        )
        x += wide
    return art


def far(drawing):
    """Makes the outlines of a distant thing paler."""
    return drawing.replace(LINE, mix(LINE, PALE, 0.45))
