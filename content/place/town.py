"""What stands around the restaurant: houses and shops, trees, lamps and benches."""
import math
import random
from dataclasses import dataclass

from drawing.icons import icon
from drawing.iso import (
    RADIUS,
    at,
    between,
    box,
    cylinder,
    on_left,
    on_right,
    on_top,
    outline,
    oval,
    pair,
    path,
    pole,
    round_shadow,
    shadow,
    spot,
    strokes,
)
from drawing.palette import COCOA, CREAM, HONEY, LEAF, LILAC, LINE, MINT, PINK, SKY, STONE, WHITE, WOOD, Tones
from drawing.shapes import SMALL_HEART, STAR, group, short

PAVING = "#F4E7D8"
JOINT = "#E6D5C3"


# ---- houses
WINDOW = "M-13,0 V-32 Q-13,-40 0,-40 Q13,-40 13,-32 V0Z"


@dataclass
class House:
    """A house that covers the cells x0..x1, y0..y1. Its door is in the middle of one side: L looks to the lower left, R
    to the lower right. Only the named sides have windows."""

    x0: float
    y0: float
    x1: float
    y1: float
    walls: Tones
    roof: Tones
    door_side: str = ""
    door: Tones = PINK
    windows: str = "LR"
    height: int = 150

    ROOF_RISE = 104

    @property
    def nearness(self):
        return self.x1 - self.y0 - 1.5

    def length(self, side):
        return self.x1 - self.x0 if side == "L" else self.y1 - self.y0

    def on_side(self, drawing, side, along, height=0):
        return (
            on_left(drawing, self.x0 + along, self.y0, height)
            if side == "L"
            else on_right(drawing, self.x1, self.y0 + along, height)
        )

    def openings(self):
        """Yields side, place along it, and whether it is the door."""
        for side in "LR":
            count = round(self.length(side) / 1.5)
            for i in range(count):
                is_door = side == self.door_side and i == count // 2
                if is_door or side in self.windows:
                    yield side, self.length(side) * (i + 0.5) / count, is_door

    def window_holes(self):
        """Draws only the shapes of the windows, which stay bright at night."""
        return "".join(
            self.on_side(path(WINDOW, "#000", None), side, along, self.height * 0.42)
            for side, along, is_door in self.openings()
            if not is_door
        )

    def draw(self):
        art = shadow(self.x0, self.y0, self.x1, self.y1, 0.1, 16, 6)
        art += box(self.x0, self.y0, self.x1, self.y1, 0, self.height, self.walls, 0.02, edge=False, top=self.walls.mid)
        for side, along, is_door in self.openings():
            art += (
                self.on_side(_house_door(self.door), side, along)
                if is_door
                else self.on_side(_window(), side, along, self.height * 0.42)
            )
        return art + self._roof()

    def _roof(self):
        """Draws a hipped roof with its ridge along the longer side, and white icing on the eaves."""
        over, eaves, top = 0.28, self.height - 6, self.height + self.ROOF_RISE
        x0, y0, x1, y1 = self.x0 - over, self.y0 - over, self.x1 + over, self.y1 + over
        middle_x, middle_y = (self.x0 + self.x1) / 2, (self.y0 + self.y1) / 2
        wide, deep = self.length("L"), self.length("R")
        if deep >= wide:
            ridge = [(middle_x, self.y0 + wide * 0.42), (middle_x, self.y1 - wide * 0.42)]
        else:
            ridge = [(self.x1 - deep * 0.42, middle_y), (self.x0 + deep * 0.42, middle_y)]
        near, far = (spot(*end, top) for end in ridge)
        a, b, c, d = (spot(x, y, eaves) for x, y in ((x0, y0), (x1, y0), (x1, y1), (x0, y1)))
        left, right = ([a, b, near], [b, c, far, near]) if deep >= wide else ([a, b, near, far], [b, c, near])
        art = "".join(
            path(outline(*face), self.roof.mid) for face in ((a, b, c, d), (d, a, near, far), (c, d, far, near), left)
        )
        art += path(outline(*right), self.roof.shade)
        art += _shingles(left, self.roof.light) + _shingles(right, self.roof.mid)
        art += _icing(a, b, max(3, round(wide * 2.2))) + _icing(b, c, max(3, round(deep * 2.2)))
        art += pole(near, far, WHITE.light, 9, 5)
        return art + self.on_ridge(ridge, top)

    def on_ridge(self, ridge, top):
        chimney = box(-0.17, -0.17, 0.17, 0.17, -34, 26, CREAM, 0.02) + box(
            -0.22, -0.22, 0.22, 0.22, 26, 33, WOOD, 0.02
        )
        return at(chimney, *between(*ridge, 0.72), top)


def _window():
    return (
        path("M-17,5 h34 v-5 h-34Z", WOOD.mid, LINE, 1.6)
        + path(WINDOW, SKY.light, LINE, 2)
        + path("M0,-40 V0 M-13,-20 H13", "none", "#fff", 2.6)
    )


def _house_door(colour):
    return (
        path("M-21,0 V-78 Q-21,-92 0,-92 Q21,-92 21,-78 V0Z", colour.mid)
        + path("M-13,-40 H13 V-72 Q13,-82 0,-82 Q-13,-82 -13,-72Z", SKY.light, colour.deep, 1.8)
        + oval(14, -34, 2.6, 2.6, HONEY.mid, LINE, 1.4)
        + path("M-27,0 h54 v6 h-54Z", STONE.light, LINE, 1.6)
    )


def _shingles(face, tone):
    """Draws wavy rows across a roof face. Its first two corners are its eaves."""
    art, low, high = "", face[:2], (face[-1], face[2])
    for share in (0.24, 0.46, 0.68, 0.88):
        a, b = between(low[0], high[0], share), between(low[1], high[1], share)
        art += path(f"M{pair(a)}" + _waves(a, b, max(2, round(abs(b[0] - a[0]) / 22)), 9), "none", tone, 2.4)
    return art


def _icing(a, b, drops):
    return path(
        f"M{pair(a)}{_waves(a, b, drops, 17)} L{b[0]:.1f},{b[1] - 6:.1f} L{a[0]:.1f},{a[1] - 6:.1f}Z", WHITE.light
    )


def _waves(a, b, count, depth):
    points = [between(a, b, i / count) for i in range(count + 1)]
    return "".join(
        f" Q{short((p[0] + q[0]) / 2)},{short((p[1] + q[1]) / 2 + depth)} {pair(q)}" for p, q in zip(points, points[1:])
    )


@dataclass
class Shop(House):
    """A house that opens something when it is tapped: full colours, a shop front and a round sign over the door."""

    sign: str = ""
    colour: Tones = PINK
    goods: tuple = ()
    front: str = "R"
    door_at: float = 0  # distance of the door from the left end of the front, in cells

    def show_windows(self):
        """Returns the left and right end of each shop window, in flat units."""
        door, end = self.door_at * 60, self.length(self.front) * 60
        return [(a, b) for a, b in ((10, door - 34), (door + 34, end - 10)) if b - a >= 40]

    def window_holes(self):
        panes = "".join(
            path(f"M{a + 6:.1f},-26 H{b - 6:.1f} V-92 H{a + 6:.1f}Z", "#000", None) for a, b in self.show_windows()
        )
        return super().window_holes() + self.on_side(panes, self.front, 0)

    def draw(self):
        return super().draw() + self.on_side(self._shop_front(), self.front, 0)

    def _shop_front(self):
        art, colour = "", self.colour
        for a, b in self.show_windows():
            art += path(f"M{a:.1f},-20 H{b:.1f} V-92 H{a:.1f}Z", WHITE.light)
            art += path(f"M{a + 6:.1f},-26 H{b - 6:.1f} V-92 H{a + 6:.1f}Z", SKY.light, WOOD.shade, 1.8)
            count = max(1, int((b - a - 12) / 30))
            art += "".join(
                icon(self.goods[i % len(self.goods)], round(a + (b - a) * (i + 0.5) / count, 1), -42, 28)
                for i in range(count)
            )
            art += path(f"M{a + 12:.1f},-34 l22,-54 h12 l-22,54Z", "#fff", None, opacity=0.4)
            art += path(f"M{a - 3:.1f},-20 H{b + 3:.1f} v8 H{a - 3:.1f}Z", WOOD.mid, LINE, 1.8)
        door = path("M-26,0 V-96 H26 V0Z", colour.mid) + path("M-18,-40 H18 V-88 H-18Z", SKY.light, colour.deep, 1.8)
        door += path("M-18,-8 H18 V-32 H-18Z", colour.light, colour.deep, 1.8) + oval(
            19, -36, 3, 3, HONEY.mid, LINE, 1.6
        )
        art += group(door, f"translate({self.door_at * 60:.1f},0)")
        end = self.length(self.front) * 60
        count = max(4, round(end / 20))
        stripe = end / count
        art += "".join(
            path(
                f"M{i * stripe:.1f},-126 h{stripe:.1f} v28 a{stripe / 2:.1f},8 0 0 1 {-stripe:.1f},0Z",
                (WHITE.light, colour.mid)[i % 2],
                LINE,
                1.8,
            )
            for i in range(count)
        )
        return art + path(f"M-3,-130 H{end + 3:.1f} v6 H-3Z", colour.shade, LINE, 1.8)


def shop_sign(name, colour):
    return (
        oval(2, 3, 33, 33, "#5A3A2E", opacity=0.16)
        + oval(0, 0, 33, 33, WOOD.mid, LINE)
        + oval(0, 0, 27, 27, colour.light, WOOD.deep, 2)
        + icon(name, 0, 0, 44)
    )


# ---- plants
def tree(size=1, leaves=LEAF):
    crown = (
        "M-8,-40 C-34,-34 -54,-56 -42,-78 C-52,-104 -24,-124 -4,-116 C18,-134 50,-114 44,-90 C62,-70 42,-38 16,-42 "
        "C8,-36 0,-36 -8,-40Z"
    )
    shade = (
        "M28,-121 C46,-114 48,-100 44,-90 C62,-70 42,-38 16,-42 C8,-36 0,-36 -8,-40 C22,-44 40,-62 34,-84 "
        "C40,-98 38,-112 28,-121Z"
    )
    art = round_shadow(0, 0, 0.42, 12, 4)
    art += path("M-8,0 C-5,-14 -6,-30 -4,-48 L6,-48 C6,-30 7,-14 11,0 Q2,5 -8,0Z", WOOD.shade)
    art += path("M4,-2 C3,-16 3,-30 3,-46 L6,-48 C6,-30 7,-14 11,0 Q8,2 4,2Z", WOOD.deep, None)
    art += path(crown, leaves.mid) + path(shade, leaves.shade, None) + path(crown)
    art += path(
        "M-32,-84 C-34,-98 -22,-108 -10,-106 M0,-90 q8,-8 16,-4 M-22,-62 q8,-8 16,-3", "none", leaves.light, 4.5
    )
    return group(art, f"scale({size:.2f})")


def conifer(size=1):
    art = round_shadow(0, 0, 0.34, 12, 4) + path("M-5,0 L-5,-20 L5,-20 L5,0Z", WOOD.shade)
    for y, w in ((-14, 36), (-48, 29), (-78, 21)):
        skirt = f"M{-w},{y} Q0,{y + 13} {w},{y} Q{w * 0.4:.1f},{y - 24} 0,{y - 50} Q{-w * 0.4:.1f},{y - 24} {-w},{y}Z"
        lit = f"M{-w},{y} Q{-w * 0.3:.1f},{y + 8} 2,{y + 6} Q6,{y - 20} 0,{y - 50} Q{-w * 0.4:.1f},{y - 24} {-w},{y}Z"
        art += path(skirt, LEAF.shade) + path(lit, LEAF.mid, None) + path(skirt)
    return group(art, f"scale({size:.2f})")


def bush(size=1):
    leaves = "M-30,0 C-42,-8 -36,-24 -24,-22 C-20,-38 4,-40 10,-28 C24,-34 40,-20 32,-4 C26,6 -20,8 -30,0Z"
    art = round_shadow(0, 0, 0.34, 8, 2) + path(leaves, LEAF.mid)
    art += path("M20,-29 C36,-28 38,-12 32,-4 C26,4 0,6 -16,4.5 C14,2 24,-12 20,-29Z", LEAF.shade, None) + path(leaves)
    return group(art + path("M-22,-12 q2,-8 10,-8", "none", LEAF.light, 4), f"scale({size:.2f})")


def flower_bed(size, seed):
    dice, r = random.Random(seed), size * RADIUS
    art = oval(0, 0, r, r / 2, LEAF.light, "#A9C97C", 2)
    for _ in range(int(26 * size)):
        turn, out = dice.uniform(0, 6.28), dice.random() ** 0.5 * 0.86 * r
        petals = dice.choice((PINK, HONEY, LILAC, WHITE)).mid
        x, y = out * math.cos(turn), out * math.sin(turn) / 2 - 5
        art += oval(x, y, 5, 4.4, petals, "#B08E6A", 1.3) + oval(x, y, 1.6, 1.4, WHITE.light)
    return art


def planted_tree():
    return box(-0.42, -0.42, 0.42, 0.42, 0, 14, WHITE, 0.06) + at(tree(0.86, PINK), 0, 0, 12)


def pond():
    shore = "M-150,0 C-150,-54 -60,-74 20,-62 C110,-60 170,-30 150,10 C130,56 20,66 -60,54 C-120,48 -150,34 -150,0Z"
    art = group(path(shore, JOINT, None), "scale(1.09,1.12)") + path(shore, SKY.light, SKY.shade, 2.4)
    art += path("M-110,-8 q20,-8 40,0 M20,20 q22,-8 44,0 M-20,-34 q16,-6 32,0", "none", "#fff", 4)
    for x, y, petals in ((-70, 22, PINK), (70, -24, WHITE), (96, 8, PINK)):
        art += oval(x, y, 20, 9, LEAF.mid, "#7FA95B", 1.6) + group(
            path(SMALL_HEART, petals.mid, "#B0706A", 1.5), f"translate({x},{y - 7}) scale(.8)"
        )
    return art


# ---- street furniture
LAMP_LIGHT = -115  # height of a lamp's light over its foot


def lamp():
    art = round_shadow(0, 0, 0.13) + cylinder(0, 0, 0.1, 0, 7, COCOA) + pole((0, -5), (0, -104), COCOA.mid, 8, 3.6)
    art += oval(0, -112, 26, 26, HONEY.light, opacity=0.35) + path("M-11,-104 H11 L14,-126 H-14Z", HONEY.light)
    art += path("M2,-104 H11 L14,-126 H4Z", HONEY.mid, None) + path("M-17,-126 H17 L8,-136 H-8Z", COCOA.mid)
    return art + path("M-11,-104 H11 L14,-126 H-14Z") + oval(0, -139, 3.4, 3.4, COCOA.mid, LINE)


def lamp_light():
    pool = "".join(oval(0, 0, 96 * size, 48 * size, HONEY.light, opacity=0.1) for size in (1, 0.78, 0.56))
    glow = ((46, 0.16), (30, 0.22), (17, 0.5))
    return pool + "".join(oval(0, LAMP_LIGHT, r, r, HONEY.light, opacity=strength) for r, strength in glow)


def bench(colour=MINT, along_x=False):
    """Draws a bench two cells long."""
    rest = path("M0,0 H114 V-26 Q114,-30 110,-30 H4 Q0,-30 0,-26Z", colour.mid if along_x else colour.shade)
    rest += path("M3,-11 H111 M3,-20 H111", "none", colour.deep, 1.8)
    if along_x:
        legs = "".join(box(x - 0.05, -0.16, x + 0.05, 0.16, 0, 18, COCOA, 0.02, edge=False) for x in (-0.35, 1.35))
        return (
            shadow(-0.45, -0.2, 1.45, 0.2, 0.1)
            + legs
            + on_left(rest, -0.45, 0.2, 20)
            + box(-0.45, -0.2, 1.45, 0.2, 18, 23, colour, 0.06)
        )
    legs = "".join(box(-0.16, y - 0.05, 0.16, y + 0.05, 0, 18, COCOA, 0.02, edge=False) for y in (-0.35, 1.35))
    return (
        shadow(-0.2, -0.45, 0.2, 1.45, 0.1)
        + legs
        + on_right(rest, -0.2, -0.45, 20)
        + box(-0.2, -0.45, 0.2, 1.45, 18, 23, colour, 0.06)
    )


def fountain():
    art = (
        round_shadow(0, 0, 1.15, 12, 5)
        + cylinder(0, 0, 1.15, 0, 20, WHITE)
        + oval(0, -20, 84, 41, SKY.light, SKY.shade, 2)
    )
    art += path("M-50,-22 q10,-5 20,0 M26,-10 q12,-5 24,0 M10,-42 q10,-4 20,0", "none", "#fff", 3.6)
    art += cylinder(0, 0, 0.12, 16, 66, WHITE) + cylinder(0, 0, 0.3, 62, 70, WHITE, top_radius=0.42)
    art += oval(0, -70, 29, 14, SKY.light, SKY.shade, 1.8) + group(
        path(SMALL_HEART, PINK.mid, LINE, 2), "translate(0,-88) scale(1.4)"
    )
    for side in (-1, 1):
        jet = f"M{side * 8},-78 Q{side * 30},-92 {side * 44},-34"
        art += path(jet, "none", SKY.mid, 5) + path(jet, "none", "#fff", 2.4)
    return art


def fence(x0, y0, x1, y1):
    """Draws white pickets along a line."""
    count = round((abs(x1 - x0) + abs(y1 - y0)) * 4)
    rails = strokes(*((spot(x0, y0, z), spot(x1, y1, z)) for z in (7, 15)))
    art = path(rails, "none", "#B59C8B", 5) + path(rails, "none", WHITE.mid, 2.4)
    feet = [between((x0, y0), (x1, y1), i / count) for i in range(count + 1)]
    for foot in sorted(feet, key=lambda p: p[0] - p[1]):
        x, y = spot(*foot)
        art += path(f"M{short(x - 3)},{short(y)} v-18 l3,-4 l3,4 v18Z", WHITE.mid, "#B59C8B", 1.5)
    return art


# ---- meeting places
def pavilion(tones):
    art = (
        round_shadow(0, 0, 1.35, 16, 6)
        + cylinder(0, 0, 1.36, 0, 12, WHITE)
        + oval(0, -12, 104, 52, "#F7E3CF", CREAM.deep, 1.6)
    )
    turns = [math.pi * (i / 4 + 0.125) for i in range(8)]
    posts = [
        (
            math.sin(turn),
            pole(
                (98 * math.cos(turn), 49 * math.sin(turn) - 12),
                (98 * math.cos(turn), 49 * math.sin(turn) - 142),
                WHITE.light,
                11,
                6.4,
            ),
        )
        for turn in turns
    ]
    art += "".join(post for near, post in posts if near < 0)
    art += cylinder(0, 0, 0.3, 12, 44, WOOD) + oval(0, -44, 34, 17, WHITE.light, LINE) + icon("tea", 0, -62, 34)
    art += "".join(post for near, post in posts if near > 0)
    roof = "M-124,-142 C-120,-196 -60,-238 0,-262 C60,-238 120,-196 124,-142 A124,60 0 0 1 -124,-142Z"
    art += path(roof, tones.mid) + path(
        "M30,-250 C86,-222 120,-190 124,-142 A124,60 0 0 1 46,-86 C70,-140 60,-200 30,-250Z", tones.shade, None
    )
    rim = lambda x: -142 + 60 * (1 - (x / 124) ** 2) ** 0.5
    art += "".join(
        path(f"M0,-262 C{x / 2},-230 {x},-180 {x},{rim(x):.1f}", "none", tones.deep, 2) for x in (-76, -26, 26, 76)
    ) + path(roof)
    eaves = [(124 * math.cos(math.pi * (1 - i / 11)), -142 + 60 * math.sin(math.pi * (1 - i / 11))) for i in range(12)]
    drops = "".join(_waves(a, b, 1, 17) for a, b in zip(eaves, eaves[1:]))
    return art + path(f"M{pair(eaves[0])}{drops} A124,60 0 0 1 -124,-142Z", WHITE.light) + oval(
        0, -268, 9, 9, HONEY.mid, LINE
    )


def family_pavilion():
    """Draws the round club house of the families."""
    shield = (
        "M0,-30 C10,-24 22,-23 28,-25 L28,4 C26,22 12,32 0,38 C-12,32 -26,22 -28,4 L-28,-25 C-22,-23 -10,-24 0,-30Z"
    )
    crest = (
        path(shield, HONEY.mid)
        + group(path(shield, CREAM.light, HONEY.deep, 2.2), "scale(.72)")
        + path(SMALL_HEART, PINK.mid, LINE, 1.8)
    )
    return pavilion(MINT) + group(crest, "translate(0,-176)")


def mage_place():
    """Draws a lilac star in the pavement."""
    return (
        oval(0, 0, 116, 58, LILAC.light, LILAC.mid, 3)
        + oval(0, 0, 92, 46, "none", "#fff", 3, 'stroke-dasharray="3 9" stroke-linecap="round"')
        + on_top(group(path(STAR, "#F3EAFF", LILAC.mid, 2), "rotate(-45) scale(1.6)"), 0, 0)
    )


def visitor_place():
    return oval(0, 0, 62, 31, "#EBE2F5", LILAC.light, 2.4) + group(path(STAR, "#FFF6E0", None), "scale(1,.5)")


def portal_place():
    """Draws a round place of stone."""
    art = (
        round_shadow(0, 0, 1.3, 10, 4)
        + cylinder(0, 0, 1.3, 0, 12, STONE)
        + oval(0, -12, 92, 46, STONE.light, STONE.deep, 1.8)
    )
    art += oval(0, -12, 64, 32, "none", SKY.mid, 4)
    return art + "".join(
        oval(78 * math.cos(turn), 39 * math.sin(turn) - 12, 6, 4, SKY.mid, STONE.deep, 1.4)
        for turn in (i * math.pi / 4 for i in range(8))
    )
