"""Walls, floors and what hangs or lies on them.

Pieces of wall and floor are one cell large and join without a seam: each reaches a little over the neighbour that was
drawn before it, and only a free end has an outline. side 1 is the upper left wall of a room, side 2 the upper right.
"""
from typing import NamedTuple

from drawing.icons import icon
from drawing.iso import RADIUS, on_left, on_right, on_top, outline, oval, pair, patch, path, spot, strokes
from drawing.palette import COCOA, CREAM, HONEY, INDIGO, LEAF, LILAC, LINE, MINT, PINK, RED, SHADOW, SKY, STONE, WHITE, WOOD, Tones, mix
from drawing.place import WALL
from drawing.shapes import HEART, SMALL_HEART, SMALL_STAR, group, short, text

OVERLAP = 2  # in whole pixels, so that nothing of the outline below shines through
SLATE = "#5E7A6C"


def on_wall(drawing, side, along=0, height=0):
    """Places a flat drawing on the wall of this cell, `along` cells from the wall's left end."""
    return on_left(drawing, along - 0.5, -0.5, height) if side == 2 else on_right(drawing, 0.5, along - 0.5, height)


# ---- walls
class Wallpaper(NamedTuple):
    ground: str
    figure: str
    trim: Tones
    motif: str = ""  # motif of the wallpaper; without one it has stripes

    def shaded(self):
        """Returns the same wallpaper in the colours of the wall that lies in the shade."""
        shade = lambda colour: mix(colour, "#DE956F", 0.12)
        return self._replace(ground=shade(self.ground), figure=shade(self.figure), trim=Tones(*map(shade, self.trim)))


WALLPAPERS = {
    "pink_stripes": Wallpaper("#FFF1E4", "#FFE1DC", PINK),
    "mint_hearts": Wallpaper("#F4FAEE", "#D3EFDF", MINT, SMALL_HEART),
    "honey_stripes": Wallpaper("#FFF8E4", "#FFEEC2", HONEY),
    "lilac_stars": Wallpaper("#F9F2FB", "#E6D9F6", LILAC, SMALL_STAR),
    "red_hearts": Wallpaper("#FFF3EC", "#F7D5CF", RED, SMALL_HEART),
    "cocoa_stars": Wallpaper("#F1DDC6", "#E3C3A0", COCOA, SMALL_STAR),
    "indigo_stars": Wallpaper("#EEEFFA", "#CDD0F0", INDIGO, SMALL_STAR),
}


def wall(side, paper):
    lit = side == 2
    flat = _wall_face(paper if lit else paper.shaded(), lit)
    # stretched towards the neighbour in the corner's direction
    flat = group(flat, f"translate({-OVERLAP if lit else 0},0) scale({(60 + OVERLAP) / 60:.4f},1)")
    if lit:
        a, b = spot(-0.5, -0.5, WALL), spot(0.5, -0.5, WALL)
        return on_wall(flat, side) + wall_top((a[0] - OVERLAP, a[1] - OVERLAP / 2), b, b)
    a, b = spot(0.5, -0.5, WALL), spot(0.5, 0.5, WALL)
    return on_wall(flat, side) + wall_top(a, (b[0] + OVERLAP, b[1] - OVERLAP / 2), a)


PANELLING = 66


def wallpaper_sample(paper):
    """Draws a roll of the wallpaper, for shops and lists."""
    top = 20 - WALL
    sheet = "".join(group(_papered(paper, True), f"translate({x},0)") for x in (0, 60, 120))
    sheet += path(f"M0,{top} h180 v10 h-180Z", SHADOW, None, opacity=0.16) + path(f"M0,{-PANELLING} h180 V{top} h-180Z", width=3)
    roll = path(f"M-6,{top} a20,20 0 0 1 0,-40 h192 a20,20 0 0 1 0,40Z", paper.trim.light, width=3)
    roll += path(f"M-6,{top - 31} h176", "none", "#fff", 5, opacity=0.8)
    return sheet + roll + oval(186, top - 20, 10, 20, paper.ground, width=3) + oval(186, top - 20, 3.5, 8, WHITE.shade, width=2)


def _papered(paper, lit):
    art = path(f"M0,{-PANELLING} h60 V{-WALL} h-60Z", paper.ground, None)
    if paper.motif:
        art += "".join(
            group(path(paper.motif, paper.figure, None), f"translate({15 + 30 * (row % 2)},{-86 - 26 * row}) scale(.8)")
            for row in range(5)
        )
    else:
        art += "".join(path(f"M{x},{-PANELLING} h14 V{-WALL} h-14Z", paper.figure, None) for x in (8, 38))
    art += path(f"M0,{-WALL} h60 v14 h-60Z", WHITE.light if lit else WHITE.shade, None)
    art += "".join(path(f"M{x},{14 - WALL} a10,9 0 0 0 20,0Z", paper.trim.light, None) for x in (0, 20, 40))
    return art + path(f"M0,{14 - WALL} h60", "none", paper.trim.shade, 2)


def _wall_face(paper, lit):
    art = _papered(paper, lit)
    panel, inset, line = ("#FFFBF3", "#FFF3E3", "#E9CDB2") if lit else ("#F8ECDD", "#F2DFCB", "#DDBD9F")
    art += path(f"M0,0 h60 v{-PANELLING} h-60Z", panel, None) + path("M8,-54 h44 v38 h-44Z", inset, line, 2)
    for y, tone in ((-62, 0), (0, 1)):  # rail and skirting board
        art += path(f"M0,{y} h60 v-9 h-60Z", WOOD[tone if lit else tone + 1], None)
        art += path(f"M0,{y} h60 M0,{y - 9} h60", "none", WOOD.deep, 1.6)
    return art


def wall_top(a, b, free_end):
    """Draws the white top of a wall from a to b, which are points of its upper edge, and the outline where the wall
    ends."""
    rise = 8
    up = lambda point: (point[0], point[1] - rise)
    return (
        path(outline(a, b, up(b), up(a)), WHITE.light, None)
        + path(strokes((a, b)), "none", WHITE.deep, 1.4)
        + path(strokes((up(a), up(b)), (up(free_end), (free_end[0], free_end[1] + WALL))), "none")
    )


# ---- floors
def _tile(fill):
    return patch(-0.5, -0.5, 0.5, 0.5, fill, fill, 1.2)  # the rim covers the joint with the next tile


def _joints(line, *lines):
    return path(strokes(*((spot(*a), spot(*b)) for a, b in lines)), "none", line, 1.3)


def spotted_tile(fill, centre, line):
    return _tile(fill) + patch(-0.13, -0.13, 0.13, 0.13, centre) + patch(-0.5, -0.5, 0.5, 0.5, "none", line, 1.3)


def planks(fill, line, stripe=None):
    rows = (-0.5, -0.25, 0, 0.25, 0.5)
    ends = (0, -0.25, 0.25, 0) if stripe else (-0.2, 0.3, -0.35, 0.1)
    art = _tile(fill)
    if stripe:
        art += patch(-0.5, -0.25, 0.5, 0, stripe) + patch(-0.5, 0.25, 0.5, 0.5, stripe)
    return art + _joints(
        line, *(((-0.5, y), (0.5, y)) for y in rows), *(((x, y), (x, y + 0.25)) for x, y in zip(ends, rows))
    )


def checked_tile(fill, dark, line):
    return (
        _tile(fill)
        + patch(-0.5, 0, 0, 0.5, dark)
        + patch(0, -0.5, 0.5, 0, dark)
        + _joints(line, ((-0.5, 0), (0.5, 0)), ((0, -0.5), (0, 0.5)))
        + patch(-0.5, -0.5, 0.5, 0.5, "none", line, 1.3)
    )


def plan_ground():
    """Draws the ground under the coloured cells. It hides what lies below when the room is seen from above."""
    return _tile("#EFDFCB")


FLOORS = {
    "cream_spots": spotted_tile("#FFEFD6", "#F6DDBB", "#EFCDA4"),  # chequered with the next one
    "caramel_spots": spotted_tile("#FADDBB", "#F3CFA6", "#EFCDA4"),
    "pink_spots": spotted_tile("#FFE9E6", "#FFD3D1", "#F3C2BE"),
    "mint_checks": checked_tile("#F7FCF6", "#D9F0E4", "#C4E2D3"),
    "red_checks": checked_tile("#FFF6EE", "#F6D9D3", "#E8BFB8"),
    "indigo_checks": checked_tile("#F5F5FC", "#D6D9F2", "#BDC1E4"),
    "wood_planks": planks("#F5D6AC", "#E3B98A"),
    "cocoa_planks": planks("#C99A78", "#A9765A", "#BF8C69"),
}


# Only windows have these colours, which is how the night finds its way into them.
PANE, GARDEN = "#D2EDF7", "#CAE59A"
AT_NIGHT = {PANE: "#8794CE", GARDEN: "#6A8290"}


def at_night(picture):
    for day, night in AT_NIGHT.items():
        picture = picture.replace(day, night)
    return picture


def bulb(side, tones):
    """Draws a bulb in the middle of a wall's upper edge, with its piece of the string."""
    a, b = (spot(-0.5, -0.5, WALL), spot(0.5, -0.5, WALL)) if side == 2 else (spot(0.5, -0.5, WALL), spot(0.5, 0.5, WALL))
    x, y = (a[0] + b[0]) / 2, (a[1] + b[1]) / 2
    string = path(f"M{a[0]},{a[1] - 4} Q{x},{y + 8} {b[0]},{b[1] - 4}", "none", LINE, 1.4)
    glow = oval(x, y + 4, 21, 21, HONEY.light, None, opacity=0.22) + oval(x, y + 4, 13, 13, HONEY.light, None, opacity=0.35)
    return string + glow + oval(x, y + 4, 6.4, 7.6, tones.light, LINE, 1.8)


# ---- on the walls: how many cells wide, how high it hangs, and the picture around the middle of its lower edge
def window(curtain=PINK):
    art = path("M-20,0 L-20,-62 Q-20,-84 0,-85 Q20,-84 20,-62 L20,0Z", WHITE.light)
    art += path("M-14,-4 L-14,-62 Q-14,-78 0,-79 Q14,-78 14,-62 L14,-4Z", PANE, WOOD.shade, 1.6)
    art += path("M-14,-16 Q-7,-26 0,-17 Q8,-27 14,-15 L14,-4 L-14,-4Z", GARDEN, None)
    bars = "M0,-79 L0,-4 M-14,-42 L14,-42"
    art += path(bars, "none", LINE, 5) + path(bars, "none", WHITE.light, 2.4)
    for k in (-1, 1):
        art += path(
            f"M{k * 25},-86 L{k * 3},-86 C{k * 6},-66 {k * 12},-50 {k * 19},-44 L{k * 20},0 L{k * 26},0Z",
            curtain.mid,
            LINE,
            1.8,
        )
        art += path(f"M{k * 20},-84 C{k * 20},-66 {k * 22},-54 {k * 23},-44", "none", curtain.shade, 2)
    return art + path("M-28,-92 h56 v7 h-56Z", WOOD.mid, LINE, 1.8) + path("M-25,0 h50 v7 h-50Z", WOOD.mid, LINE, 1.8)


def menu_board():
    art = path("M-42,-92 h84 v92 h-84Z", WOOD.mid) + path("M-36,-86 h72 v80 h-72Z", SLATE, WOOD.deep, 1.8)
    art += text("今日甜品", 0, -69, 15, HONEY.light) + path("M-26,-62 h52", "none", "#fff", 1.4, opacity=0.6)
    art += text("草莓蛋糕", 0, -45, 13, "#fff") + text("焦糖布丁", 0, -27, 13, "#fff")
    return art + group(path(HEART, PINK.mid, None), "translate(0,-15) scale(.24)")


def framed_picture(dish="cupcake", ground=MINT):
    return (
        path("M-25,-54 h50 v54 h-50Z", WOOD.light)
        + path("M-18,-47 h36 v40 h-36Z", ground.light, WOOD.deep, 1.8)
        + icon(dish, 0, -27, 33)
    )


def shelf():
    """Draws a shelf with jars of jam."""
    art = ""
    for x, jam in zip((-36, -12, 12, 36), (PINK, HONEY, MINT, LILAC)):
        art += path(f"M{x - 8},-29 h16 v22 h-16Z", jam.light, LINE, 2) + path(
            f"M{x - 9},-35 h18 v7 h-18Z", WOOD.shade, LINE, 2
        )
        art += path(f"M{x - 4},-21 h8 v8 h-8Z", WHITE.light, None)
    return art + path("M-52,-7 h104 v7 h-104Z", WOOD.mid) + path("M-40,0 v9 l8,-9 M40,0 v9 l-8,-9", "none", LINE, 3)


def clock():
    return (
        oval(0, -22, 22, 22, PINK.mid, LINE)
        + oval(0, -22, 16, 16, WHITE.light, LINE, 1.8)
        + path("M0,-32 L0,-22 L7,-18", "none", LINE, 2.6)
        + oval(0, -22, 2, 2, LINE)
    )


def kitchen_tools():
    art = path("M-44,-56 h88", "none", LINE, 6) + path("M-44,-56 h88", "none", HONEY.mid, 2.4)
    art += (
        path("M-28,-56 v18", "none", LINE, 3)
        + oval(-28, -28, 12, 12, COCOA.shade, LINE, 2)
        + oval(-28, -28, 7.6, 7.6, COCOA.mid)
    )
    art += path("M0,-56 v24", "none", LINE, 5) + path("M0,-56 v24", "none", WOOD.mid, 2)
    art += path("M-7,-18 C-9,-30 -5,-36 0,-36 C5,-36 9,-30 7,-18 Q0,-13 -7,-18Z", WOOD.mid, LINE, 2)
    art += path("M28,-56 v20", "none", LINE, 5) + path("M28,-56 v20", "none", PINK.mid, 2)
    return (
        art
        + path("M20,-36 h16 l-1,20 h-14Z", STONE.light, LINE, 2)
        + path("M26,-31 v10 M30,-31 v10", "none", LINE, 1.6)
    )


def bunting():
    """Draws little flags. Several of these pieces side by side look like one string."""
    sag = lambda x: 18 * 4 * (x / 120 + 0.5) * (0.5 - x / 120) - 38
    flags = "".join(
        path(
            f"M{x + 2},{short(sag(x))} L{x + 18},{short(sag(x + 20))} L{x + 10},{short(sag(x + 10) + 20)}Z",
            tones.mid,
            LINE,
            1.8,
        )
        for x, tones in zip(range(-60, 60, 20), (PINK, MINT, HONEY, LILAC, PINK, MINT))
    )
    return path("M-60,-38 Q0,-2 60,-38", "none", LINE, 2) + flags


WALL_THINGS = {
    "pink_window": (1, 100, window()),
    "mint_window": (1, 100, window(MINT)),
    "menu_board": (2, 96, menu_board()),
    "framed_picture": (1, 116, framed_picture()),
    "shelf": (2, 128, shelf()),
    "clock": (1, 132, clock()),
    "kitchen_tools": (2, 108, kitchen_tools()),
    "bunting": (2, 168, bunting()),
}


def wall_thing(side, cells, height, picture):
    return on_wall(group(picture, f"translate({30 * cells},0)"), side, 0, height)


# ---- carpets: cells along x and y, and the drawing by facing
def round_carpet(_facing, colour=PINK):
    r = 1.38 * RADIUS
    return group(
        oval(0, 3, r, r / 2, colour.shade, opacity=0.45)
        + oval(0, 0, r, r / 2, colour.light, colour.shade, 2)
        + oval(0, 0, r - 10, r / 2 - 5, "none", "#fff", 3, 'stroke-dasharray="3 7" stroke-linecap="round"')
        + oval(0, 0, r * 0.62, r * 0.31, CREAM.light, colour.mid, 2),
        f"translate({pair(spot(1, 1))})",
    )


def heart_carpet(facing, colour=PINK):
    turn = (135, 45, -45, -135)[facing]  # the tip points to the user
    big = path(HEART, colour.light, colour.shade, 1.4) + group(
        path(HEART, "none", "#fff", 1.6, 'stroke-dasharray="2 4"'), "translate(0,0) scale(.82)"
    )
    small = group(path(HEART, CREAM.light, colour.mid, 2), "scale(.45)")
    return on_top(group(big + small, f"rotate({turn}) scale(2.1)"), 0.5, 0.5)


def runner(facing, colour=MINT):
    """Draws a carpet three cells long."""
    art = path("M-24,-86 h48 v172 h-48Z", colour.light, colour.shade, 2)
    art += "".join(
        path(f"M-24,{y} h48", "none", tone, 7)
        for y, tone in ((-66, "#fff"), (-54, PINK.light), (54, PINK.light), (66, "#fff"))
    )
    art += "".join(path(SMALL_HEART, PINK.mid, None, extra=f'transform="translate(0,{y})"') for y in (-26, 0, 26))
    fringe = "".join(f"M{x},-86 v-4 M{x},86 v4" for x in range(-22, 24, 4))
    art += path(fringe, "none", colour.shade, 1.6)
    return on_top(art, 0, 1) if facing in (0, 2) else on_top(group(art, "rotate(90)"), 1, 0)


CARPETS = {
    "round_pink": round_carpet,  # 3 x 3
    "round_mint": lambda f: round_carpet(f, MINT),
    "round_lilac": lambda f: round_carpet(f, LILAC),
    "round_red": lambda f: round_carpet(f, RED),
    "round_indigo": lambda f: round_carpet(f, INDIGO),
    "heart_pink": heart_carpet,  # 2 x 2
    "heart_sky": lambda f: heart_carpet(f, SKY),
    "heart_honey": lambda f: heart_carpet(f, HONEY),
    "runner": runner,  # 1 x 3
}
