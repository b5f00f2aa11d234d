"""What the girls use upstairs when they rest. Most pieces are two cells long: she is on one, the thing on the other.

Facings as in furniture.py, but seen from her: in 0 and 3 she turns her back to us, in 1 and 2 her face. Pieces that
exist in two views only repeat them. Layer 0 lies behind her, the others before her.
"""
from drawing import quilt
from drawing.icons import icon
from drawing.iso import (
    at,
    ball,
    box,
    cylinder,
    on_left,
    on_right,
    on_top,
    oval,
    path,
    pole,
    round_shadow,
    shadow,
    spot,
)
from drawing.palette import COCOA, CREAM, HONEY, LEAF, LILAC, LINE, MINT, PINK, RED, SKY, WHITE, WOOD
from drawing.shapes import SMALL_HEART, SMALL_STAR, group

from .furniture import SHELL_BACK, chair

GLASS = "#E9F6FA"


class Station:
    """A piece of two cells, measured along its length: 0 is the middle of the girl's cell, 1 that of the other.
    `across` runs from -0.5 to 0.5."""

    def __init__(self, facing):
        self.along_x = facing in (1, 3)
        self.turned = facing in (2, 3)  # the girl's cell is the one with the larger numbers
        self.near = facing in (1, 2)  # the thing stands between the girl and the viewer

    def _sides(self, start, end, across):
        start, end = (1 - end, 1 - start) if self.turned else (start, end)
        return (start, -across, end, across) if self.along_x else (-across, start, across, end)

    def shadow(self, start=-0.45, end=1.45, across=0.42):
        return shadow(*self._sides(start, end, across), 0.1)

    def box(self, start, end, across, z0, z1, tones, corner=0.06, **options):
        return box(*self._sides(start, end, across), z0, z1, tones, corner, **options)

    def spot(self, along, across, z=0):
        along = 1 - along if self.turned else along
        return spot(along, across, z) if self.along_x else spot(across, along, z)

    def top(self, drawing, along, z):
        """Places a drawing flat on the piece. Its lower side is the girl's."""
        along = 1 - along if self.turned else along
        turn = (90 if self.along_x else 0) + (180 if self.turned else 0)
        return on_top(group(drawing, f"rotate({turn})"), *((along, 0) if self.along_x else (0, along)), z)

    def face(self, drawing, start, end, z):
        """Places a drawing on the visible side of a thing that stands across the piece, from `start` to `end`."""
        x0, y0, x1, _ = self._sides(start, end, 0)
        return on_right(drawing, x1, 0, z) if self.along_x else on_left(drawing, 0, y0, z)


def _layers(facing, behind, before):
    """Returns the layers of a thing that the girl looks at: behind her or in front of her."""
    return (behind, before) if Station(facing).near else (behind + before, "")


# ---- things she gets on
def treadmill(facing, layer):
    place = Station(facing)
    deck = place.shadow() + place.box(-0.45, 1.4, 0.36, 0, 6, PINK, 0.1)
    deck += place.box(-0.4, 0.95, 0.27, 6, 7.5, COCOA, 0.05, top=COCOA.shade, edge=False)
    stripes = "".join(path(f"M-13,{y} h26", "none", COCOA.mid, 2.4) for y in (-14, -2, 10))
    deck += place.top(stripes, 0.05, 7.5) + place.top(stripes, 0.6, 7.5)
    posts = "".join(
        pole(place.spot(1.2, side, 6), place.spot(1.2, side, 78), WHITE.mid, 8, 3.8) for side in (0.28, -0.28)
    )
    panel = place.box(1.14, 1.26, 0.36, 66, 90, MINT, 0.04)
    if place.near:
        sign = group(path(SMALL_HEART, WHITE.light, MINT.deep, 1.6), "translate(0,-12)")
    else:
        sign = path("M-15,-20 h30 v15 h-30Z", GLASS, MINT.deep, 1.6)
        sign += path("M-11,-11 l5,0 l3,-6 l5,9 l3,-5 l6,0", "none", RED.mid, 2)
    return _layers(facing, deck, posts + panel + place.face(sign, 1.14, 1.26, 66))[layer]


CHAIR_BEFORE = (2, 3, 0, 1)  # facing of the chair on which she looks at a desk


def _worktop(place, tones):
    legs = place.box(0.62, 0.72, 0.4, 0, 40, WOOD, 0.03) + place.box(1.3, 1.4, 0.4, 0, 40, WOOD, 0.03)
    drawers = path("M-21,-36 h42 v14 h-42Z M-21,-19 h42 v14 h-42Z", CREAM.light, WOOD.deep, 1.6)
    drawers += "".join(oval(0, y, 2.6, 2.2, HONEY.mid, WOOD.deep, 1.4) for y in (-29, -12))
    body = place.box(0.68, 1.34, 0.38, 0, 40, tones, 0.04)
    return legs + body + place.face(drawers, 0.68, 1.34, 0) + place.box(0.56, 1.46, 0.46, 40, 47, WOOD, 0.08)


def _at_desk(facing, place):
    """Returns the chair under the girl, and the part of it that hides her."""
    x, y = (1, 0) if facing == 3 else (0, 1) if facing == 2 else (0, 0)
    parts = (chair(CHAIR_BEFORE[facing], i, cushion=MINT, back=SHELL_BACK) for i in (0, 1))
    return [at(part, x, y) for part in parts]


def desk(facing, layer):
    """Draws a desk with books, a lamp and a cup."""
    place = Station(facing)
    seat, rest = _at_desk(facing, place)
    pages = path("M0,-9 Q-8,-13 -16,-9 V9 Q-8,5 0,9 Q8,5 16,9 V-9 Q8,-13 0,-9Z", WHITE.light, LINE, 1.8)
    pages += path("M0,-9 V9 M-12,-5 h7 M-12,0 h7 M5,-5 h7 M5,0 h7", "none", CREAM.deep, 1.6)
    table = _worktop(place, PINK) + place.top(pages, 0.82, 47)
    books = "".join(
        box(-0.16, -0.11, 0.16, 0.11, z, z + 7, tones, 0.02) for z, tones in ((0, SKY), (7, HONEY), (14, PINK))
    )
    x, y = place.spot(1.22, 0.24, 47)
    table += group(books, f"translate({x:.1f},{y:.1f})")
    x, y = place.spot(1.22, -0.25, 47)
    lamp = cylinder(0, 0, 0.08, 0, 3, WOOD) + path("M0,-3 L-4,-20 L4,-31", "none", LINE, 6)
    lamp += path("M0,-3 L-4,-20 L4,-31", "none", HONEY.mid, 2.4) + path("M-5,-39 L10,-36 L14,-23 L-9,-28Z", HONEY.mid)
    table += group(lamp, f"translate({x:.1f},{y:.1f})")
    if place.near:
        return (place.shadow() + seat + rest, table)[layer]
    return (place.shadow() + table + seat, rest)[layer]


def computer(facing, layer):
    """Draws a desk with a computer. Seen from behind the girl, layer 1 is the mouse, which she takes. Seen from the
    front, her hands lie on the desk of layer 1 and behind the screen of layer 2."""
    place = Station(facing)
    seat, rest = _at_desk(facing, place)
    table = _worktop(place, LILAC)
    keys = path("M-17,-6 h34 v12 h-34Z", WHITE.light, LINE, 1.8)
    keys += path("M-13,-2 h26 M-13,2.5 h26", "none", WHITE.deep, 2, 'stroke-dasharray="3 2"')
    table += place.top(keys, 0.75, 47)
    foot = place.box(1.04, 1.24, 0.12, 47, 49, WHITE, 0.04) + place.box(1.11, 1.17, 0.05, 49, 57, WHITE, 0.02)
    screen = foot + place.box(1.1, 1.18, 0.38, 55, 86, WHITE, 0.04)
    if place.near:
        screen += place.face(group(path(SMALL_HEART, PINK.mid, None), "translate(0,-16) scale(.9)"), 1.1, 1.18, 55)
        return (place.shadow() + seat + rest, table, screen)[layer]
    picture = path("M-19,-28 h38 v24 h-38Z", SKY.light, LINE, 1.6) + path(
        "M-19,-12 q9,-9 19,-2 t19,-2 v12 h-38Z", LEAF.mid, None
    )
    picture += oval(9, -21, 3.4, 3.4, HONEY.mid)
    x, y = place.spot(0.78, 0.36, 49)
    mouse = oval(x, y, 5, 3.6, PINK.light, LINE, 1.8)
    return (place.shadow() + table + screen + place.face(picture, 1.1, 1.18, 55) + seat, mouse, rest)[layer]


def _armchair(look, layer, tones, motif, tall=74, seat=30, wooden_arms=False):
    """Draws an armchair. `look` is the direction in which the girl looks: 0 lower left, 1 lower right, 2 upper right, 3
    upper left."""
    rests = {0: (-0.42, 0.26, 0.42, 0.46), 1: (-0.46, -0.42, -0.26, 0.42)}
    rests |= {2: (-0.42, -0.46, 0.42, -0.26), 3: (0.26, -0.42, 0.46, 0.42)}
    back = box(*rests[look], 6, tall, tones, 0.16)
    badge = group(path(motif, WHITE.light, tones.deep, 1.8), f"translate(0,{8 - tall}) scale(1.1)")
    badge = group(badge, "translate(0,14)")
    if look in (0, 2):
        back += on_left(badge, 0, rests[look][1], 0)
    else:
        back += on_right(badge, rests[look][2], 0, 0)
    cushion = box(-0.4, -0.4, 0.4, 0.4, 5, seat - 8, tones, 0.14) + box(
        -0.36, -0.36, 0.36, 0.36, seat - 8, seat, CREAM, 0.16
    )
    sides = {
        True: ((-0.46, -0.4, -0.28, 0.4), (0.28, -0.4, 0.46, 0.4)),
        False: ((-0.4, 0.28, 0.4, 0.46), (-0.4, -0.46, 0.4, -0.28)),
    }
    far, near = (_armrest(side, seat + 15, tones, wooden_arms) for side in sides[look in (0, 2)])
    ground = shadow(-0.44, -0.44, 0.44, 0.44, 0.14)
    if look < 2:
        return (ground + back + far + cushion, near)[layer]
    return (ground + far + cushion, back + near)[layer] if look == 2 else (ground + far + cushion, near + back)[layer]


def _armrest(side, height, tones, wooden):
    if not wooden:
        return box(*side, 4, height, tones, 0.14)
    x0, y0, x1, y1 = side
    post = ((x0 + x1) / 2 - 0.04, (y0 + y1) / 2 - 0.04, (x0 + x1) / 2 + 0.04, (y0 + y1) / 2 + 0.04)
    return box(*post, 6, height, WOOD, 0.03) + box(x0 + 0.03, y0 + 0.03, x1 - 0.03, y1 - 0.03, height - 6, height, WOOD, 0.06)


def sofa(facing, layer):
    return _armchair(facing, layer, PINK, SMALL_HEART)


def easy_chair(facing, layer):
    return _armchair(facing, layer, MINT, SMALL_STAR, 88, wooden_arms=True)


def massage_chair(facing, layer):
    """Draws a massage chair. Its back and a little table with tea stand on the second cell."""
    look = facing % 2
    x, y = (1, 0) if look else (0, 0)
    seat = at(_armchair(look, layer, LILAC, SMALL_HEART, 96), x, y)
    if layer == 1:
        return seat
    bx, by = (0.05, 0) if look else (0, 0.95)
    tea = shadow(bx - 0.3, by - 0.3, bx + 0.3, by + 0.3, 0.2) + at(
        cylinder(0, 0, 0.1, 0, 40, WOOD) + cylinder(0, 0, 0.32, 40, 45, WOOD) + icon("tea", 0, -60, 30), bx, by
    )
    return tea + seat


def bed(facing):
    """Draws a bed of two by two cells, with its head on the far side."""
    lower_right = facing % 2  # whether the bed's foot is at the lower right
    art = shadow(-0.45, -0.45, 1.45, 1.45, 0.1, 11, 4)
    head = (-0.48, -0.45, -0.36, 1.45) if lower_right else (-0.45, 1.36, 1.45, 1.48)
    board = path("M-48,0 V-34 Q-46,-48 -24,-46 Q0,-60 24,-46 Q46,-48 48,-34 V0Z", PINK.mid)
    board += group(path(SMALL_HEART, WHITE.light, PINK.deep, 1.8), "translate(0,-34) scale(1.2)")
    art += box(*head, 0, 50, WOOD, 0.04)
    art += on_right(board, -0.36, 0.5, 28) if lower_right else on_left(board, 0.5, 1.36, 28)
    art += box(-0.42, -0.42, 1.42, 1.42, 4, 16, WOOD, 0.08) + box(-0.4, -0.4, 1.4, 1.4, 16, 29, WHITE, 0.12)
    for along in (0.1, 0.9):
        px, py = (-0.08, along) if lower_right else (along, 1.08)
        dx, dy = (0.2, 0.33) if lower_right else (0.33, 0.2)
        art += box(px - dx, py - dy, px + dx, py + dy, 29, 38, CREAM, 0.16)
    return art + box(*quilt.area(lower_right), 12, quilt.TOP, MINT, 0.1) + quilt.hearts(lower_right)


def guitar(facing, layer):
    """Draws a stage of one cell with a guitar, which is hidden while the girl plays it."""
    if layer == 0:
        rug = oval(0, 0, 54, 27, HONEY.mid, LINE) + oval(0, 0, 44, 21.5, "none", WHITE.light, 2.6)
        x, y = spot(0.28, 0.28) if facing % 2 else spot(-0.44, 0)
        stand = path("M0,0 L0,-52 M0,-14 L-9,2 M0,-14 L9,2", "none", LINE, 5.4)
        stand += path("M0,0 L0,-52 M0,-14 L-9,2 M0,-14 L9,2", "none", WHITE.deep, 2)
        stand += path("M-17,-72 L15,-76 L18,-52 L-14,-48Z", WHITE.light)
        stand += path("M-11,-66 L11,-69 M-10,-61 L12,-64 M-9,-56 L13,-59", "none", CREAM.deep, 1.6)
        return rug + group(stand, f"translate({x:.1f},{y:.1f})")
    body = "M0,2 C-17,2 -19,-14 -11,-20 C-17,-26 -12,-38 0,-38 C12,-38 17,-26 11,-20 C19,-14 17,2 0,2Z"
    art = path("M-3,-36 L-2.4,-70 L2.4,-70 L3,-36Z", WOOD.shade) + path("M-5,-80 L5,-80 L4,-69 L-4,-69Z", WOOD.deep)
    art += path(body, WOOD.mid) + oval(0, -20, 5, 5, COCOA.deep, LINE, 1.6) + path("M-7,-8 h14", "none", LINE, 3)
    art += path("M-1,-8 V-70 M1.4,-8 V-70", "none", WHITE.light, 0.9)
    x, y = spot(-0.12, -0.32) if facing % 2 else spot(0.32, 0.05)
    return group(art, f"translate({x:.1f},{y:.1f}) rotate({-12 if facing % 2 else 12})")


# ---- things she stands or sits before, seen from behind; the far cell carries them
def _far_side(facing):
    """Returns the station for a thing on the far cell. The girl is always on the near one."""
    return Station(3 if facing % 2 else 0)


def dance_machine(facing):
    place = _far_side(facing)
    art = place.shadow() + place.box(-0.45, 0.5, 0.45, 0, 7, LILAC, 0.08)
    arrow = "M0,-7 L7,1 L3,1 L3,7 L-3,7 L-3,1 L-7,1Z"
    pads = "".join(
        group(path(arrow, tones.mid, tones.deep, 1.6), f"rotate({turn}) translate(0,-15)")
        for turn, tones in ((0, PINK), (90, MINT), (180, HONEY), (270, SKY))
    )
    art += place.top(pads, 0, 7) + place.box(0.75, 1.35, 0.42, 0, 104, PINK, 0.08)
    screen = path("M-20,-90 h40 v36 h-40Z", COCOA.deep, LINE, 1.8)
    screen += "".join(
        group(path(arrow, tones.mid, None), f"translate({x},{y}) rotate({turn}) scale(.7)")
        for x, y, turn, tones in ((-12, -80, 0, PINK), (0, -68, 90, MINT), (12, -76, 180, HONEY), (-4, -60, 270, SKY))
    )
    screen += "".join(oval(x, -34, 8, 8, COCOA.shade, LINE, 1.8) + oval(x, -34, 3, 3, HONEY.mid) for x in (-12, 12))
    screen += path("M-18,-100 h36", "none", HONEY.light, 4, 'stroke-dasharray="1 7"')
    return art + place.face(screen, 0.75, 1.35, 0)


def television(facing):
    place = _far_side(facing)
    art = place.shadow() + place.box(0.7, 1.35, 0.46, 0, 30, WOOD, 0.06)
    doors = path("M-23,-25 h22 v20 h-22Z M1,-25 h22 v20 h-22Z", CREAM.light, WOOD.deep, 1.6)
    doors += "".join(oval(x, -15, 2, 2, HONEY.mid, WOOD.deep, 1.2) for x in (-5, 5))
    art += place.face(doors, 0.7, 1.35, 0) + place.box(0.98, 1.1, 0.44, 33, 78, WHITE, 0.06)
    show = path("M-22,-40 h44 v33 h-44Z", SKY.light, LINE, 1.8) + group(icon("cupcake", 0, 0, 30), "translate(0,-23)")
    art += place.face(show, 0.98, 1.1, 33)
    x, y = place.spot(0, 0)
    bag = round_shadow(0, 0, 0.4) + path(
        "M-37,-14 C-44,6 -26,17 0,17 C26,17 44,6 37,-14 C32,-46 -32,-46 -37,-14Z", PINK.mid
    )
    bag += path("M22,-30 C42,-18 44,10 12,16 C28,4 30,-14 22,-30Z", PINK.shade, None)
    bag += path("M-32,-10 Q-30,-22 -22,-28", "none", PINK.light, 3.4)
    return art + group(bag, f"translate({x:.1f},{y:.1f})")


def _cupboard(facing, tones, front, height=112):
    """Draws a cupboard of one cell. `front` is drawn 50 wide, on the side where the girl stands."""
    art = shadow(-0.42, -0.42, 0.42, 0.42, 0.08) + box(-0.42, -0.42, 0.42, 0.42, 0, height, tones, 0.08)
    return art + (on_right(front, 0.42, 0, 0) if facing % 2 else on_left(front, 0, -0.42, 0))


def snack_cabinet(facing):
    front = path("M-20,-104 h40 v72 h-40Z", GLASS, WOOD.deep, 1.8) + path(
        "M-20,-80 h40 M-20,-56 h40", "none", WOOD.shade, 3
    )
    for row, goods in enumerate((("cookie", "macaron"), ("donut", "cupcake"), ("roll", "cookie"))):
        front += "".join(icon(name, x, -92 + 24 * row, 19) for name, x in zip(goods, (-10, 10)))
    front += path("M-20,-26 h40 v18 h-40Z", WOOD.light, WOOD.deep, 1.6) + oval(
        0, -17, 3, 2.6, HONEY.mid, WOOD.deep, 1.4
    )
    return _cupboard(facing, HONEY, front)


def drinks_cabinet(facing):
    front = path("M-20,-104 h40 v82 h-40Z", SKY.light, SKY.deep, 1.8) + path("M-20,-64 h40", "none", SKY.deep, 2.4)
    bottle = "M-4,0 V-14 Q-4,-18 -2,-20 V-26 H2 V-20 Q4,-18 4,-14 V0Z"
    for y in (-66, -25):
        front += "".join(
            group(
                path(bottle, tones.mid, LINE, 1.5) + path("M-4,-5 h8 v-6 h-8Z", WHITE.light, None),
                f"translate({x},{y})",
            )
            for x, tones in ((-13, PINK), (-2, HONEY), (9, MINT) if y < -30 else (9, LILAC))
        )
    front += path("M-16,-98 L-6,-98 L-16,-80Z", "#fff", None, opacity=0.6) + path(
        "M16,-72 V-50", "none", WHITE.light, 3.4
    )
    return _cupboard(facing, SKY, front)


def arcade(facing):
    front = path("M-20,-100 h40 v14 h-40Z", HONEY.light, LILAC.deep, 1.6) + group(
        path(SMALL_STAR, RED.mid, None), "translate(0,-93) scale(.6)"
    )
    front += path("M-18,-82 h36 v28 h-36Z", COCOA.deep, LINE, 1.8)
    front += icon("strawberry", -7, -70, 15) + icon("star", 9, -66, 11) + path("M-14,-58 h28", "none", MINT.mid, 2.4)
    front += path("M-12,-26 h24 v16 h-24Z", LILAC.shade, LILAC.deep, 1.6) + path("M-5,-18 h10", "none", HONEY.mid, 2.6)
    art = _cupboard(facing, LILAC, front, 108)
    board = (0.4, -0.36, 0.56, 0.36) if facing % 2 else (-0.36, -0.56, 0.36, -0.4)
    art += box(*board, 38, 46, PINK, 0.04)
    middle = ((board[0] + board[2]) / 2, (board[1] + board[3]) / 2)
    for step, tones in ((-0.2, None), (0.05, HONEY), (0.2, MINT)):
        x, y = spot(middle[0], middle[1] + step, 46) if facing % 2 else spot(middle[0] + step, middle[1], 46)
        if tones:
            art += oval(x, y, 3.6, 2.4, tones.mid, LINE, 1.4)
        else:
            art += path(f"M{x:.1f},{y:.1f} v-11", "none", LINE, 4) + ball(x, y - 13, 4.4, RED)
    return art


# ---- things she stands behind: their fronts look at us
def _bar(facing, tones, sign):
    panel = path("M-21,-50 h42 v42 h-42Z", tones.light, tones.deep, 1.8) + group(sign, "translate(0,-29)")
    art = shadow(-0.44, -0.44, 0.44, 0.44, 0.08) + box(-0.42, -0.42, 0.42, 0.42, 0, 58, tones, 0.06)
    art += on_left(panel, 0, -0.42) if facing % 2 else on_right(panel, 0.42, 0)
    return art + box(-0.47, -0.47, 0.47, 0.47, 58, 65, CREAM, 0.08)


def practice_counter(facing):
    """Draws the counter at which new sweets are tried out."""
    art = _bar(facing, MINT, icon("cupcake", 0, 0, 30))
    board = path("M-15,-10 h30 v20 h-30Z", WOOD.light, WOOD.deep, 1.8)
    art += on_top(board, 0.08, -0.12, 65) + icon("strawberry", 2, -76, 15) + icon("strawberry", -13, -70, 15)
    bowl = "M-15,-8 C-14,6 -8,9 0,9 C8,9 14,6 15,-8Z"
    whisk = "M3,-8 L17,-30"  # the whisk leans to the girl
    cream = oval(0, -8, 15, 6, WHITE.light, LINE) + path(whisk, "none", LINE, 5) + path(whisk, "none", WOOD.mid, 2)
    return art + group(path(bowl, PINK.mid) + cream, "translate(19,-76)" if facing % 2 else "translate(-19,-76) scale(-1,1)")


def coffee_bar(facing):
    art = _bar(facing, WOOD, icon("latte", 0, 0, 30))
    machine = box(-0.2, -0.16, 0.2, 0.16, 0, 10, RED, 0.04) + box(-0.2, 0.02, 0.2, 0.16, 10, 26, RED, 0.03)
    machine += box(-0.22, -0.18, 0.22, 0.18, 26, 38, RED, 0.05)
    machine += on_left("".join(oval(x, -5, 2, 2, HONEY.light, LINE, 1.2) for x in (-6, 0, 6)), 0, -0.18, 26)
    # Out of the girl's way: she stands at the upper left or, in the facings 1 and 3, at the upper right.
    x, y = spot(-0.22, -0.2, 65) if facing % 2 else spot(0.2, 0.22, 65)
    return art + group(machine, f"translate({x:.1f},{y:.1f})") + icon("latte", 14 if facing % 2 else -14, -58, 24)


# ---- each with its layers, as the game knows them
PIECES = {
    piece.__name__: (piece, layers)
    for piece, layers in (
        (treadmill, 2),
        (practice_counter, 1),
        (dance_machine, 1),
        (desk, 2),
        (coffee_bar, 1),
        (guitar, 2),
        (computer, 3),
        (massage_chair, 2),
        (sofa, 2),
        (easy_chair, 2),
        (bed, 1),
        (snack_cabinet, 1),
        (drinks_cabinet, 1),
        (television, 1),
        (arcade, 1),
    )
}
