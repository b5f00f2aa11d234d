"""Tables, chairs, stoves, cabinets and decorations of the restaurant.

facing is the side of a piece's user: 0 lower left, 1 upper left, 2 upper right, 3 lower right. 1 and 3 swap width and
depth. Every facing is drawn by itself, since the light always comes from the upper left.
"""
import math

from drawing.icons import ICONS, icon
from drawing.iso import (
    OUTLINE,
    at,
    ball,
    between,
    box,
    cylinder,
    on_left,
    on_right,
    on_top,
    oval,
    pair,
    path,
    pole,
    round_shadow,
    shadow,
    spot,
)
from drawing.palette import COCOA, CREAM, HONEY, INDIGO, LEAF, LILAC, LINE, MINT, PINK, RED, SKY, STONE, WHITE, WOOD
from drawing.shapes import SMALL_HEART, SMALL_STAR, group, short
from drawing.tables import named

TO_USER = {0: (0, -1), 1: (-1, 0), 2: (0, 1), 3: (1, 0)}
SLATE = "#5E7A6C"


# ---- tables
def round_table(facing, cloth=PINK):
    rx, ry, top = 44, 22, 46
    hem = []  # scallops from the left end of the top round to its right end
    for i in range(10):
        turn = math.pi * (1 - i / 9)
        hem.append((rx * 1.04 * math.cos(turn), -top + ry * math.sin(turn) + 11 + 3 * math.sin(turn)))

    def scallops(points):
        return " ".join(
            f"Q{short(between(a, b)[0] * 1.02)},{short(between(a, b)[1] + 8)} {pair(b)}"
            for a, b in zip(points, points[1:])
        )

    skirt = f"M{-rx},{-top} L{short(hem[0][0])},{short(hem[0][1] - 3)} {scallops(hem)} L{rx},{-top}Z"
    shade = f"M{pair(hem[6])} {scallops(hem[6:])} L{rx},{-top} L{short(hem[6][0])},{short(-top + ry * 0.86)}Z"
    return (
        round_shadow(0, 0, 0.43)
        + cylinder(0, 0, 0.2, 0, 5, WOOD)
        + cylinder(0, 0, 0.07, 5, 42, WOOD)
        + path(skirt, cloth.mid)
        + path(shade, cloth.shade, None)
        + path(skirt)
        + oval(0, -top, rx, ry, WHITE.light, LINE)
        + oval(0, -top, rx - 6, ry - 3.2, "none", cloth.light, 2.6)
        + place_setting(facing, top, cloth)
    )


def square_table(facing, wood=WOOD, runner=MINT):
    """Draws a wooden table with a runner across it."""
    q = 0.36
    legs = "".join(
        pole(spot(x * 0.3, y * 0.3), spot(x * 0.3, y * 0.3, 40), wood.shade if x + y > 0 else wood.mid, 8.4, 4.4)
        for x, y in ((-1, 1), (-1, -1), (1, 1), (1, -1))
    )
    band = path("M-14,-21.6 L14,-21.6 L14,21.6 L-14,21.6Z", runner.light, runner.shade, 1.6)
    band += path("M-10,-18 L10,-18 M-10,18 L10,18", "none", runner.mid, 2.4)
    hanging = path("M-14,0 L14,0 L14,12 L0,18 L-14,12Z", runner.mid, runner.deep, 1.6)
    along_y = facing in (0, 2)
    return (
        shadow(-q, -q, q, q, 0.08)
        + legs
        + box(-q, -q, q, q, 39, 46, wood, 0.08)
        + on_top(band if along_y else group(band, "rotate(90)"), 0, 0, 46)
        + (on_left(hanging, 0, -q, 46) if along_y else on_right(hanging, q, 0, 46))
        + place_setting(facing, 46, runner)
    )


def place_setting(facing, height, cloth):
    """Draws a napkin with fork and knife on the guest's side."""
    x, y = TO_USER[facing]
    napkin = path("M-13,-9 L13,-9 L13,9 L-13,9Z", cloth.light, cloth.shade, 1.6)
    napkin += path("M-5,-5.5 L-5,5.5 M5,-5.5 L5,5.5", "none", STONE.deep, 2.6)
    return on_top(group(napkin, "rotate(90)") if facing in (1, 3) else napkin, x * 0.27, y * 0.27, height)


# ---- chairs
ROUND_BACK = "M-17,0 L-17,-32 Q-17,-44 0,-46 Q17,-44 17,-32 L17,0Z"
EARED_BACK = "M-17,0 L-17,-34 Q-18,-48 -13,-47 Q-7,-44 -5,-39 Q0,-40 5,-39 Q7,-44 13,-47 Q18,-48 17,-34 L17,0Z"
SHELL_BACK = "M-14,0 L-18,-28 Q-20,-38 -11,-40 Q-7,-47 0,-46 Q7,-47 11,-40 Q20,-38 18,-28 L14,0Z"


def chair(facing, layer, wood=WOOD, cushion=PINK, back=ROUND_BACK, motif=SMALL_HEART, picture=""):
    """Draws a chair. Layer 0 lies below a guest, layer 1 above her: the back rest, where she is seen from behind.
    `picture` replaces the motif."""
    picture = picture or group(path(motif, cushion.mid, wood.deep, 1.8), "translate(0,-23) scale(.85)")
    rest = _back_rest(facing, wood, back, picture)
    behind = facing in (0, 3)
    if layer == 1:
        return "" if behind else rest
    seat = 28
    legs = "".join(
        pole(
            spot(x * 0.24, y * 0.24),
            spot(x * 0.24, y * 0.24, seat),
            wood.shade if x > 0 and y > 0 else wood.mid,
            7.4,
            3.4,
        )
        for x, y in ((-1, 1), (-1, -1), (1, 1), (1, -1))
    )
    pad = box(-0.3, -0.3, 0.3, 0.3, seat - 5, seat, wood, 0.14) + box(
        -0.27, -0.27, 0.27, 0.27, seat, seat + 5, cushion, 0.2
    )
    return shadow(-0.27, -0.27, 0.27, 0.27) + legs + (rest if behind else "") + pad


def _back_rest(facing, wood, back, picture):
    """Draws a flat picture on the side away from the table. Copies of its outline, moved backwards, make it look
    thick."""
    seat, inner, thick = 28, 0.25, 0.1
    faces_left = facing in (0, 2)
    place = {
        0: lambda drawing, depth: on_left(drawing, 0, inner + depth, seat),
        2: lambda drawing, depth: on_left(drawing, 0, -inner - thick + depth, seat),
        3: lambda drawing, depth: on_right(drawing, -inner - depth, 0, seat),
        1: lambda drawing, depth: on_right(drawing, inner + thick - depth, 0, seat),
    }[facing]
    rim_tone = wood.deep if faces_left else wood.light
    depths = [thick * i / 10 for i in range(11)]
    face = path(back, wood.mid if faces_left else wood.shade)
    face += group(path(back, wood.light if faces_left else wood.mid, None), "translate(0,-4) scale(.72,.84)")
    return (
        "".join(place(path(back, rim_tone), depth) for depth in depths)
        + "".join(place(path(back, rim_tone, None), depth) for depth in depths)
        + place(face + picture, 0)
    )


# ---- stoves
def stove(facing, layer, colour=MINT, pot=PINK, motif=SMALL_HEART, body=WHITE):
    """Draws a stove. Layer 0 is the body, layer 1 the pot, which moves while the cook works."""
    if layer == 1:
        return _pot(pot, mirrored=facing in (0, 1))
    panel = "M-21,-41 Q-21,-45 -17,-45 L17,-45 Q21,-45 21,-41 L21,-8 Q21,-4 17,-4 L-17,-4 Q-21,-4 -21,-8Z"
    back = path(panel, colour.light, colour.deep, 1.8)
    back += group(path(motif, colour.mid, colour.deep, 1.6), "translate(0,-24) scale(1.15)")
    front = path("M-21,-33 L21,-33 L21,-4 L-21,-4Z", colour.mid, colour.deep, 1.8)
    front += path("M0,-33 L0,-4", "none", colour.deep, 1.8) + path("M-5,-23 L-5,-14 M5,-23 L5,-14", "none", LINE, 2.6)
    front += path("M-21,-46 L21,-46 L21,-37 L-21,-37Z", colour.light, colour.deep, 1.6)
    front += "".join(oval(x, -41.5, 3.2, 3.2, knob.mid, LINE, 1.4) for x, knob in ((-13, pot), (0, HONEY), (13, pot)))
    oven = path(
        "M-21,-34 Q-21,-38 -17,-38 L17,-38 Q21,-38 21,-34 L21,-8 Q21,-4 17,-4 L-17,-4 Q-21,-4 -21,-8Z",
        COCOA.shade,
        LINE,
        1.8,
    )
    oven += path("M-16,-30 L16,-30 L16,-10 L-16,-10Z", HONEY.shade, None)
    oven += path("M-16,-14 L0,-30 L9,-30 L-13,-10 L-16,-10Z", HONEY.light, None, opacity=0.8)
    oven += path("M-14,-42 L14,-42", "none", colour.shade, 4)
    left, right = ((front, oven), (oven, back), (back, oven), (oven, front))[facing]
    return (
        shadow(-0.45, -0.45, 0.45, 0.45, 0.12)
        + box(-0.44, -0.44, 0.44, 0.44, 0, 8, COCOA, 0.06, edge=False)
        + box(-0.46, -0.46, 0.46, 0.46, 8, 58, body)
        + on_left(left, 0, -0.46, 8)
        + on_right(right, 0.46, 0, 8)
        + box(-0.5, -0.5, 0.5, 0.5, 58, 65, colour, 0.1)
        + oval(0, -65, 30, 15, COCOA.deep, LINE)
        + oval(0, -65, 21, 10, COCOA.mid)
    )


def _pot(colour, mirrored):
    """Draws a pot whose spoon leans towards the cook."""
    body = "M-24,-16 L-22,3 C-16,12 16,12 22,3 L24,-16"
    art = path("M-31,-12 L-25,-12 M25,-12 L31,-12", "none", LINE, 6) + path(body + "Z", colour.mid)
    art += path("M10,-12 L24,-16 L22,3 C19,7 14,9 8,9.6Z", colour.shade, None) + path(body)
    art += oval(0, -16, 24, 9.5, WHITE.mid, LINE) + oval(0, -15, 19, 6.5, HONEY.light, HONEY.shade, 1.6)
    spoon = path("M4,-15 L30,-33", "none", LINE, 6.6) + path("M4,-15 L30,-33", "none", WOOD.mid, 2.8)
    spoon += path("M0,-13 Q6,-10 10,-14", "none", HONEY.shade, 2)
    return group(art + group(spoon, f"scale({-1 if mirrored else 1},1)"), "translate(0,-72)")


# ---- pieces two cells long: along y for facings 0 and 2, along x for 1 and 3
class Long:
    """The faces of a piece that is two cells long: `broad` is its long visible side, `end` the short one. u runs along
    a side in cells, `inset` moves a face inwards."""

    def __init__(self, facing, half_depth):
        self.along_x = facing in (1, 3)
        self.sides = (-0.46, -half_depth, 1.46, half_depth) if self.along_x else (-half_depth, -0.46, half_depth, 1.46)

    def body(self, grow, z0, z1, tones, corner, **options):
        x0, y0, x1, y1 = self.sides
        return box(x0 - grow, y0 - grow, x1 + grow, y1 + grow, z0, z1, tones, corner, **options)

    def broad(self, drawing, u=0, z=0, inset=0):
        x0, y0, x1, _ = self.sides
        return on_left(drawing, x0 + u, y0 + inset, z) if self.along_x else on_right(drawing, x1 - inset, y0 + u, z)

    def end(self, drawing, u=0, z=0, inset=0):
        x0, y0, x1, _ = self.sides
        return on_right(drawing, x1 - inset, y0 + u, z) if self.along_x else on_left(drawing, x0 + u, y0 + inset, z)


def cabinet(
    facing,
    colour=PINK,
    goods=(("cake", "pudding", "cupcake"), ("donut", "macaron", "roll")),
    motif=SMALL_HEART,
    base=WOOD,
):
    """Draws dishes behind glass, seen from the front in the facings 0 and 1."""
    piece, front = Long(facing, 0.42), facing < 2
    walls = ("#FFF6E8", "#F3DCC0") if piece.along_x else ("#F3DCC0", "#FFF6E8")
    left, right = walls if front else ("#F8E6CC", "#F1D8BA")
    art = shadow(*piece.sides, 0.1, 11, 4) + piece.body(0, 0, 28, base, 0.06)
    if front:
        art += piece.broad(
            "".join(
                path(f"M{x},-23 h50 v18 h-50Z", base.mid, base.deep, 1.6)
                + oval(x + 25, -14, 2.6, 2.6, HONEY.light, WOOD.deep, 1.4)
                for x in (6, 60)
            )
        )
    art += piece.body(-0.03, 28, 116, CREAM, 0.04, left=left, right=right, edge=False)
    if front:
        shelves = ""
        for z, row in zip((-45, -3), goods):
            shelves += path(f"M2,{z} L111,{z}", "none", WOOD.mid, 4.4)
            shelves += "".join(icon(name, 20 + i * 36.5, z - 17, 33) for i, name in enumerate(row))
        glints = path("M8,-2 L42,-84 L54,-84 L20,-2Z M64,-2 L98,-84 L104,-84 L70,-2Z", "#fff", None, opacity=0.38)
        art += piece.broad(shelves, 0.03, 28, 0.03) + piece.broad(glints, 0, 28)
    else:
        art += piece.broad(
            "".join(
                path(f"M{x},-80 h46 v72 h-46Z", CREAM.mid, CREAM.deep, 1.8)
                + group(path(motif, colour.light, colour.shade, 1.6), f"translate({x + 23},-44) scale(1.2)")
                for x in (7, 61)
            ),
            0.02,
            28,
            0.03,
        )
    art += piece.end(
        path("M9,-78 L39,-78 L39,-10 L9,-10Z", CREAM.mid if piece.along_x else CREAM.light, CREAM.deep, 1.6),
        0,
        28,
        0.03,
    )
    awning = "".join(
        path(f"M{x},0 h12 v3 a6,6 0 0 1 -12,0Z", (WHITE.light, colour.mid)[x // 12 % 2], LINE, 1.6)
        for x in range(0, 120, 12)
    )
    return art + piece.body(0.04, 116, 124, colour, 0.08) + piece.broad(awning, -0.04, 117, -0.04)


def counter(facing, colour=PINK):
    """Draws a shop counter with a till and a jar of macarons."""
    piece = Long(facing, 0.4)
    panels = "".join(
        path(f"M{x + 3},-50 h12.4 v42 h-12.4Z", (colour.light, CREAM.light)[i % 2], WOOD.deep, 1.6)
        for i, x in enumerate((0, 18.5, 37, 55.5, 74, 92.5))
    )
    art = shadow(*piece.sides, 0.1, 11, 4) + piece.body(-0.03, 0, 58, WOOD, 0.06) + piece.broad(panels, 0.03, 0, 0.03)
    art += piece.end(path("M5,-50 L39,-50 L39,-8 L5,-8Z", CREAM.shade, WOOD.deep, 1.6), 0.03, 0, 0.03)
    art += piece.body(0.04, 58, 65, CREAM, 0.08)
    far, near = ((1.05, 0), (0.1, 0)) if piece.along_x else ((0, 1.05), (0, 0.1))
    things = [(far, _till(facing)), (near, _jar())]
    return art + "".join(at(drawing, *place, 65) for place, drawing in (things if not piece.along_x else things[::-1]))


def _till(facing):
    art = box(-0.24, -0.2, 0.24, 0.2, 0, 14, MINT, 0.06) + box(-0.2, -0.02, 0.2, 0.2, 14, 34, MINT, 0.05)
    if facing in (0, 3):
        art += on_left(path("M-9,-16 L9,-16 L9,-5 L-9,-5Z", LEAF.light, LINE, 1.5), 0, -0.02, 14)
    keys = "".join(oval(x, 5, 2.1, 2.1, colour) for x, colour in ((-8, WHITE.light), (0, WHITE.light), (8, PINK.mid)))
    return art + on_top(keys, 0, -0.03, 14)


def _jar():
    glass = "M-14,-27 C-18,-22 -17,0 -14,2 C-8,6 8,6 14,2 C17,0 18,-22 14,-27Z"
    art = path(glass, "#E4F5F8")
    for x, y, sweet in ((-7, -1, PINK), (6, -1, MINT), (-1, -8, HONEY), (-8, -13, WOOD), (7, -12, PINK)):
        art += oval(x, y, 6.5, 4.2, sweet.mid, LINE, 1.6) + path(f"M{x - 6},{y} h12", "none", "#fff", 1.5)
    art += path(glass, "#fff", LINE, OUTLINE, 'fill-opacity=".2"') + path(
        "M-11,-20 Q-13,-12 -11,-5", "none", "#fff", 2.6
    )
    return art + path("M-14,-34 L14,-34 L14,-26 L-14,-26Z", PINK.mid) + oval(0, -37, 4, 4, PINK.light, LINE)


# ---- decorations
def _flower_pot(colour, radius=0.2, height=26):
    return (
        round_shadow(0, 0, radius * 1.25)
        + cylinder(0, 0, radius * 0.78, 0, height - 6, colour, radius * 0.95)
        + cylinder(0, 0, radius * 1.05, height - 8, height, colour, top=COCOA.shade)
    )


def leafy_plant(_facing, pot=MINT):
    leaf = "M0,0 C-16,-10 -18,-34 0,-52 C18,-34 16,-10 0,0Z"
    art = _flower_pot(pot, 0.22, 28)
    for turn, size, fill in (
        (-58, 0.8, LEAF.shade),
        (58, 0.8, LEAF.shade),
        (-32, 1, LEAF.mid),
        (34, 1, LEAF.shade),
        (0, 1.12, LEAF.mid),
    ):
        art += group(
            path(leaf, fill, LINE, OUTLINE / size) + path("M0,-4 L0,-44", "none", LEAF.deep, 2),
            f"translate(0,-28) rotate({turn}) scale({size})",
        )
    return art


def topiary(_facing, pot=PINK):
    """Draws two balls of leaves on a stem."""
    berries = "".join(oval(x, y, 3.2, 3.2, PINK.mid, LINE, 1.4) for x, y in ((-8, -60), (7, -52), (-2, -92), (6, -84)))
    return (
        _flower_pot(pot)
        + pole((0, -26), (0, -62), WOOD.shade, 8, 3.6)
        + ball(0, -56, 21, LEAF)
        + ball(0, -88, 16, LEAF)
        + berries
    )


def cherry_tree(_facing, pot=WHITE):
    branches = "M0,-24 C-3,-40 4,-50 -2,-64 M0,-46 C8,-52 12,-58 14,-66"
    return (
        _flower_pot(pot, 0.22)
        + path(branches, "none", LINE, 7.6)
        + path(branches, "none", WOOD.deep, 3.4)
        + ball(-16, -78, 18, PINK)
        + ball(16, -80, 19, PINK)
        + ball(0, -96, 20, PINK)
    )


def folding_board(facing):
    """Draws a board that shows the sweets of the day."""
    plain = path("M-19,-52 L19,-52 L19,0 L-19,0Z", WOOD.deep)
    slate = path("M-19,-52 Q-19,-56 -15,-56 L15,-56 Q19,-56 19,-52 L19,0 L-19,0Z", WOOD.mid)
    slate += path("M-14,-50 L14,-50 L14,-8 L-14,-8Z", SLATE, WOOD.deep, 1.6)
    slate += group(ICONS["cake"](), "translate(0,-33) scale(.36)") + path("M-9,-16 L9,-16", "none", "#fff", 2.4)
    place = on_left if facing in (0, 2) else lambda drawing, x, y: on_right(drawing, -y, -x)
    return shadow(-0.2, -0.2, 0.2, 0.2, 0.05) + place(plain, 0, 0.14) + place(slate, 0, -0.1)


def teddy(facing):
    """Draws a bear as large as a guest, sitting on the floor. Its face can be seen in every facing."""
    fur, belly = WOOD, CREAM
    side = 1 if facing % 2 else -1  # the side to which the bear looks
    art = round_shadow(0, 0, 0.36)
    limbs = "".join(
        oval(x, y, rx, ry, fur.mid, LINE)
        for x, y, rx, ry in ((-24, 0, 13, 11), (24, 0, 13, 11), (-25, -28, 9, 13), (25, -28, 9, 13))
    )
    soles = "".join(oval(x, 1, 7, 6, PINK.light) for x in (-24, 24))
    body = oval(0, -20, 25, 25, fur.mid, LINE) + oval(side * 2, -17, 16, 16, belly.light)
    ears = "".join(oval(x, -76, 9, 9, fur.mid, LINE) + oval(x, -75, 4.6, 4.6, PINK.light) for x in (-20, 20))
    head = oval(0, -58, 28, 24, fur.mid, LINE) + path("M-19,-66 Q-14,-75 -5,-76", "none", fur.light, 3.6)
    x = side * 4
    face = (
        oval(x, -52, 11, 8.5, belly.light)
        + oval(x, -56, 4, 3, LINE)
        + path(f"M{x},-53 l0,3 M{x - 4},-48 q4,4 8,0", "none", LINE, 1.8)
    )
    face += "".join(
        oval(x + i * 12, -61, 2.8, 3.6, LINE) + oval(x + i * 17, -53, 4, 2.6, PINK.mid, opacity=0.6) for i in (-1, 1)
    )
    bow = path("M0,0 L-13,-8 L-13,8Z M0,0 L13,-8 L13,8Z", PINK.mid) + oval(0, 0, 4, 4, PINK.light, LINE)
    return art + body + limbs + soles + ears + head + face + group(bow, "translate(0,-35)")


def floor_lamp(_facing, shade=HONEY):
    art = round_shadow(0, 0, 0.2) + cylinder(0, 0, 0.17, 0, 5, WOOD) + pole((0, -5), (0, -84), WOOD.mid, 7.4, 3.4)
    art += oval(0, -88, 40, 36, HONEY.light, opacity=0.25)
    hood = "M-26,-76 L-15,-110 L15,-110 L26,-76"
    art += path(hood + " A26,8 0 0 1 -26,-76Z", shade.light) + path(
        "M8,-69 L6,-110 L15,-110 L26,-76 A26,8 0 0 1 8,-69Z", shade.mid, None
    )
    art += path(hood + " A26,8 0 0 1 -26,-76Z") + oval(0, -110, 15, 4.6, "#FFFBE6", LINE)
    return art + "".join(oval(x, -70 + abs(x) * -0.18, 3, 3, PINK.mid, LINE, 1.4) for x in (-18, -6, 6, 18))


def gifts(_facing):
    """Draws a pile of presents."""

    def parcel(size, height, paper, ribbon):
        art = box(-size, -size, size, size, 0, height, paper, 0.04)
        band, w = ribbon.light, 60 * size
        art += on_left(path(f"M-4,0 h8 v{-height} h-8Z", band, None), 0, -size) + on_right(
            path(f"M-4,0 h8 v{-height} h-8Z", ribbon.mid, None), size, 0
        )
        return art + on_top(
            path(f"M-4,{-w} h8 v{2 * w} h-8Z M{-w},-4 h{2 * w} v8 h{-2 * w}Z", band, None), 0, 0, height
        )

    bow = "M0,0 C-16,2 -18,-14 -8,-13 C-2,-12 0,-5 0,0 C0,-5 2,-12 8,-13 C18,-14 16,2 0,0Z"
    return (
        shadow(-0.38, -0.3, 0.36, 0.38)
        + at(parcel(0.24, 30, MINT, WHITE), 0.08, 0.14)
        + at(parcel(0.2, 22, HONEY, PINK), -0.2, -0.08)
        + at(parcel(0.18, 20, PINK, HONEY) + group(path(bow, HONEY.mid), "translate(0,-20)"), 0.1, 0.14, 30)
    )


# ---- small things the scene lays down
def door_mat(colour):
    """Draws half of a mat. The other half lies on the next cell along y."""
    return on_top(
        path("M-22,-30 h44 v60 h-44Z", colour.mid, colour.deep, 2)
        + path("M-17,-28 v56 M17,-28 v56", "none", "#fff", 2.4, 'stroke-dasharray="2 6"'),
        0,
        0,
    )


def marker(tones, motif=""):
    """Draws a coloured cell."""
    cell = path(
        "M-18,-26 H18 Q26,-26 26,-18 V18 Q26,26 18,26 H-18 Q-26,26 -26,18 V-18 Q-26,-26 -18,-26Z",
        tones.mid,
        tones.deep,
        2.4,
        opacity=0.7,
    )
    return on_top(cell + group(path(motif, WHITE.light, None), "rotate(-45) scale(1.3)"), 0, 0)


def plate(size=1):
    """Draws the plate under a dish whose middle is (0,0)."""
    return group(
        oval(0, 20, 27, 10, WHITE.shade, LINE)
        + oval(0, 18, 27, 10, WHITE.light, LINE)
        + oval(0, 18, 18, 6, WHITE.mid, WHITE.shade, 1.6),
        f"translate(0,{18 - 18 * size:.1f}) scale({size})",
    )


# ---- what can be bought, as the rows of the design tables name it
TABLES = {
    "round_pink": round_table,
    "round_mint": lambda f: round_table(f, MINT),
    "round_honey": lambda f: round_table(f, HONEY),
    "round_lilac": lambda f: round_table(f, LILAC),
    "round_red": lambda f: round_table(f, RED),
    "round_indigo": lambda f: round_table(f, INDIGO),
    "square_wood": square_table,
    "square_sky": lambda f: square_table(f, WHITE, SKY),
    "square_cocoa": lambda f: square_table(f, COCOA, HONEY),
    "square_indigo": lambda f: square_table(f, INDIGO, HONEY),
}
CHAIRS = {
    "heart_pink": chair,
    "star_honey": lambda f, layer: chair(f, layer, cushion=HONEY, motif=SMALL_STAR),
    "shell_mint": lambda f, layer: chair(f, layer, cushion=MINT, back=SHELL_BACK),
    "shell_lilac": lambda f, layer: chair(f, layer, WHITE, LILAC, SHELL_BACK, SMALL_STAR),
    "shell_red": lambda f, layer: chair(f, layer, WHITE, RED, SHELL_BACK),
    "shell_indigo": lambda f, layer: chair(f, layer, WHITE, INDIGO, SHELL_BACK, SMALL_STAR),
    "eared_pink": lambda f, layer: chair(f, layer, WHITE, PINK, EARED_BACK),
    "eared_sky": lambda f, layer: chair(f, layer, cushion=SKY, back=EARED_BACK),
    "eared_cocoa": lambda f, layer: chair(f, layer, COCOA, HONEY, EARED_BACK, SMALL_STAR),
}
STOVES = {
    "mint": stove,
    "pink": lambda f, layer: stove(f, layer, PINK, HONEY, SMALL_STAR),
    "honey": lambda f, layer: stove(f, layer, HONEY, MINT),
    "lilac": lambda f, layer: stove(f, layer, LILAC, PINK, SMALL_STAR),
    "sky": lambda f, layer: stove(f, layer, SKY, HONEY),
    "red": lambda f, layer: stove(f, layer, RED, HONEY),
    "cocoa": lambda f, layer: stove(f, layer, COCOA, RED, SMALL_STAR, CREAM),
    "indigo": lambda f, layer: stove(f, layer, INDIGO, HONEY, SMALL_STAR),
}
CABINETS = {
    "pink": cabinet,
    "mint": lambda f: cabinet(f, MINT, (("parfait", "jelly", "icecream"), ("tart", "puff", "cookie")), SMALL_STAR),
    "honey": lambda f: cabinet(f, HONEY, (("juice", "latte", "soda"), ("pancake", "cupcake", "cake"))),
    "lilac": lambda f: cabinet(f, LILAC, (("macaron", "cupcake", "pudding"), ("roll", "tart", "donut")), SMALL_STAR, WHITE),
    "sky": lambda f: cabinet(f, SKY, (("icecream", "soda", "parfait"), ("cake", "jelly", "puff")), base=WHITE),
    "red": lambda f: cabinet(f, RED, (("cake", "tart", "macaron"), ("cupcake", "puff", "pudding")), base=WHITE),
    "cocoa": lambda f: cabinet(f, COCOA, (("cookie", "latte", "donut"), ("roll", "pancake", "cake")), SMALL_STAR, COCOA),
    "indigo": lambda f: cabinet(f, INDIGO, (("cheesecake", "macaron", "jelly"), ("parfait", "tiramisu", "tart")), SMALL_STAR, WHITE),
}
SHELVES = {
    "groceries": lambda f: cabinet(f, LILAC, (("egg", "milk", "flour"), ("strawberry", "gift", "potion")), SMALL_STAR)
}
# The last one covers 1 x 2 cells.
DECORATIONS = named(leafy_plant, topiary, cherry_tree, folding_board, teddy, floor_lamp, gifts, counter)
