"""The look of the house from outside: what changes with its theme.

The upper floor stands on white posts; its edge is a slice of cake with strawberry icing running over it. All pieces are
drawn around the cell they stand on.
"""
import random
from typing import NamedTuple

from drawing.iso import at, ball, box, on_left, on_right, outline, oval, pair, path, pole, spot
from drawing.palette import CREAM, HONEY, LEAF, LILAC, LINE, MINT, PINK, SHADOW, SKY, WHITE, WOOD, Tones
from drawing.place import LIFT, WALL
from drawing.shapes import SMALL_HEART, group, short

from .room import on_wall, planks, wall_top

RAIL = 42
HEDGE_PLANTS = 4  # plants in each cell of the hedge


class House(NamedTuple):
    """The look of a house. The default values are those of the first house."""

    icing: Tones = PINK  # also the colour of the handrails
    posts: Tones = WHITE
    sponge: str = "#FBE3B4"
    door: Tones = MINT
    motif: str = SMALL_HEART
    knob: str = oval(0, 0, 7, 7, PINK.mid, LINE) + path("M-3,-2 q1,-3 4,-3", "none", "#fff", 1.8)


# ---- the upper floor
def terrace():
    """Draws the floor of one cell of the balcony."""
    return planks("#FBF1E3", "#E9D7C2", stripe="#F7EAD9")


def sill(side):
    """Draws the edge between staff room and balcony: on the lower left of its tile for side 1, on the lower right for
    side 0."""
    edge = (
        (lambda along, out, z=0: spot(along, -0.5 - out, z))
        if side
        else (lambda along, out, z=0: spot(0.5 + out, along, z))
    )
    inner, outer, foot = [(edge(-0.5, *at_), edge(0.5, *at_)) for at_ in ((0, 4), (0.12, 4), (0.12, 0))]
    front = WOOD.mid if side else WOOD.shade
    art = path(outline(*inner, *outer[::-1]), WOOD.light, WOOD.light, 1) + path(
        outline(*outer, *foot[::-1]), front, front, 1
    )
    art += path(f"M{pair(inner[0])} L{pair(inner[1])} M{pair(foot[0])} L{pair(foot[1])}", "none", LINE, 2)
    return art + path(f"M{pair(outer[0])} L{pair(outer[1])}", "none", "#fff", 1.4, opacity=0.6)


def corner_ball(house):
    """Draws the ball on the joint of two walls. On the ground floor it belongs to the stairs, on the upper one to the
    door frame."""
    return path("M-5,4 L-5,-8 L5,-8 L5,4Z", house.posts.light) + group(house.knob, "translate(0,-15) scale(1.2)")


def railing(house, cells):
    """Draws a flat railing whose foot is at 0."""
    end = 60 * cells
    art = "".join(
        path(f"M{x - 4},0 L{x - 3},{12 - RAIL} Q{x},{4 - RAIL} {x + 3},{12 - RAIL} L{x + 4},0Z", house.posts.light, LINE, 1.6)
        for x in range(10, end, 20)
    )
    for y, thick, thin, fill in ((-3, 7.4, 3.6, house.posts.mid), (-RAIL, 9.4, 5.4, house.icing.light)):
        art += pole((0, y), (end, y), fill, thick, thin)
    return art


def rail_knob(house):
    post = path(f"M-5,2 L-5,{-RAIL - 4} L5,{-RAIL - 4} L5,2Z", house.posts.light)
    return post + group(house.knob, f"translate(0,{-RAIL - 10})")


def rail(house, side):
    """Draws the railing along the back of the balcony, one cell long."""
    return on_wall(railing(house, 1), side) + at(rail_knob(house), 0.5, -0.5)


def door_frame(house, open_):
    """Draws the way out to the stairs, two cells wide, with sliding doors. `open_` runs from 0 to 1. It stands on the
    back corner cell."""
    y, leaf_width, top = 0.5, 43, -162
    leaf = path(f"M0,0 h{leaf_width} V{top - 7} Q12,{top - 7} 0,{top + 18}Z", house.door.mid)
    leaf += path(f"M8,-12 H{leaf_width - 7} V-60 H8Z", house.door.light, house.door.deep, 1.8)
    leaf += path(f"M8,-72 H{leaf_width - 7} V{top + 4} Q20,{top + 4} 8,{top + 26}Z", SKY.light, house.door.deep, 1.8)
    leaf += group(path(house.motif, house.door.shade, None), f"translate({leaf_width / 2},-35) scale(1.05)") + oval(
        leaf_width - 5, -66, 3, 3, HONEY.mid, LINE, 1.6
    )
    slide = (17 - 40 * open_) / 60  # the leaves of the door disappear behind the walls
    art = ""
    for mirror, x in ((1, slide - 0.5), (-1, 1.5 - slide)):
        art += group(leaf, f"matrix({mirror} {mirror / 2} 0 1 {pair(spot(x, y)).replace(',', ' ')})")
    arch = f"M0,0 V{-WALL} H120 V0 H103 V{top + 18} C95,{top} 80,{top - 7} 60,{top - 7} C40,{top - 7} 25,{top} 17,{top + 18} V0Z"
    frame = path(arch, CREAM.light) + path(f"M8,-6 V{14 - WALL} H112 V-6", "none", CREAM.deep, 1.8)
    frame += group(path(house.motif, house.icing.mid, LINE, 1.8), f"translate(60,{41 - WALL}) scale(1.5)")
    frame += path(f"M22,{42 - WALL} q10,-8 18,0 M80,{42 - WALL} q8,-8 18,0", "none", HONEY.mid, 4)
    a, b = spot(-0.5, y, WALL), spot(1.5, y, WALL)
    return art + at(corner_ball(house), -0.5, y, WALL + 6) + on_left(frame, -0.5, y) + wall_top(a, b, b)


def stairs(house):
    """Draws the stairs behind the upper right wall: a landing at the height of the wall, then twenty steps down to the
    sixth cell."""
    steps, near, far = 20, -0.38, 0.42
    rise = WALL / steps
    art = path(outline(spot(1, near, WALL), spot(6, near), spot(5.5, near), spot(1, near, WALL - 26)), WOOD.mid)
    for i in range(steps):
        x, z = 1 + i / 4, WALL - (i + 1) * rise
        art += path(
            outline(spot(x, near, z), spot(x + 0.25, near, z), spot(x + 0.25, far, z), spot(x, far, z)),
            WOOD.light,
            WOOD.deep,
            1.4,
        )
        art += path(
            outline(spot(x, near, z), spot(x, far, z), spot(x, far, z + rise), spot(x, near, z + rise)),
            WOOD.shade,
            WOOD.deep,
            1.4,
        )
    art += box(-0.5, -0.46, 1, 0.46, WALL - 14, WALL, WOOD, 0.02)
    post = lambda x, y, z: pole(spot(x, y, z), spot(x, y, z + 46), house.posts.light, 7, 3.4)
    art += "".join(
        post(x, far, z) for x, z in [(-0.45, WALL), (0.25, WALL)] + [(1 + k, WALL - k * WALL / 5) for k in range(6)]
    )
    hand = "M" + " L".join(
        pair(spot(*p)) for p in ((-0.48, -0.4, WALL + 46), (-0.48, far, WALL + 46), (1, far, WALL + 46), (6, far, 46))
    )
    return (
        art
        + path(hand, "none", LINE, 8.4)
        + path(hand, "none", house.icing.light, 4.6)
        + post(-0.48, -0.44, WALL)
        + at(corner_ball(house), -0.5, -0.5, WALL + 46)
    )


# ---- the front. Everything is counted from its corner, so that houses of all sizes share their pieces.
def hedge(side, first, last):
    """Draws a low flower hedge in front of these cells of the room, counted from the front corner. Side x runs to the
    lower left, y to the lower right. It never reaches over the floor's edge, and looks the same in every picture."""
    along_x = side == "x"
    kerb = (-last - 0.5, -1.04, 0.5 - first, -0.6) if along_x else (0.6, first - 0.5, 1.04, last + 0.5)
    plants = []
    for i in range(HEDGE_PLANTS * (last + 1) - 1, HEDGE_PLANTS * first - 1, -1):
        dice = random.Random(f"{side}{i}")
        along = i / HEDGE_PLANTS - 0.375
        plants.append((*(spot(-along, -0.83, 8) if along_x else spot(0.83, along, 8)), dice.uniform(9, 10.6), dice))
    art = box(*kerb, 0, 5, WHITE, 0.04)
    art += "".join(oval(x, y, r, r * 0.78, LEAF.mid, LINE, 4) for x, y, r, _ in plants)  # one outline round all plants
    art += "".join(oval(x, y, r, r * 0.78, LEAF.mid) for x, y, r, _ in plants)
    art += "".join(
        path(f"M{short(x - r * 0.55)},{short(y - 2)} q{short(r * 0.2)},-4 {short(r * 0.6)},-4", "none", LEAF.light, 2.2)
        for x, y, r, _ in plants
    )
    for x, y, _, dice in plants:
        if dice.random() < 0.45:
            petals = dice.choice((PINK, HONEY, LILAC)).mid
            x, y = x + dice.uniform(-3, 5), y + dice.uniform(-3, 3)
            art += oval(x, y, 4.2, 3.8, petals, LINE, 1.4) + oval(x, y, 1.4, 1.2, WHITE.light)
    if along_x and not first:
        art += at(box(-0.2, -0.2, 0.2, 0.2, 0, 6, WHITE, 0.04) + ball(0, -10, 9.5, LEAF), 0.84, -0.84)
    return art


def _cake_edge(house, cells, from_corner):
    """Draws the edge of the upper floor as a flat drawing: sponge below 0 with icing running over it. `from_corner`: +1
    if the front corner is on the left."""
    end, half = 60 * cells, 30
    art = path(f"M0,0 H{end} V{LIFT} H0Z", house.sponge) + path(f"M0,12 H{end}", "none", "#fff", 3)
    icing = f"M0,-2 H{end} V6"
    for i in range(2 * cells, 0, -1):
        x = i * half
        drop = 10 + random.Random(f"icing{i if from_corner > 0 else 2 * cells + 1 - i}").choice((6, 9, 13, 20))
        icing += f" C{x - 2},8 {x - 4},{drop} {x - 15},{drop} C{x - 26},{drop} {x - 28},8 {x - half},6"
    return art + path(icing + "Z", house.icing.mid) + path(f"M3,2.5 H{end - 3}", "none", house.icing.light, 3)


def _post(house, x, y, radius=0.075):
    return box(x - radius, y - radius, x + radius, y + radius, 0, WALL + 10, house.posts, 0.03) + at(
        box(-0.12, -0.12, 0.12, 0.12, 0, 11, house.icing, 0.03, edge=False), x, y
    )


def front(house, width, depth):
    """Draws the front of a house of this size, which is seen when the upper floor is shown. It stands on the room's
    front corner cell. The street door lies between the cells 2 and 3 of the lower right side."""
    left, right, floor = 0.5 - width, depth - 0.5, WALL + LIFT
    posts_x = [x for x in (0.5 - 4 * k for k in range(8, 0, -1)) if x > left + 1.4]
    posts_y = [y for y in (3.5 + 4 * k for k in range(8, -1, -1)) if y < right - 1.4]
    art = (
        _post(house, left, -0.5)
        + "".join(_post(house, x, -0.5) for x in posts_x)
        + _post(house, 0.5, right)
        + "".join(_post(house, 0.5, y) for y in posts_y)
    )
    art += (
        hedge("y", 4, depth - 1)
        + _post(house, 0.5, 1.5)
        + hedge("y", 0, 1)
        + hedge("x", 0, width - 1)
        + _post(house, 0.5, -0.5, 0.09)
    )
    art += on_left(_cake_edge(house, width, -1), left, -0.5, floor) + on_right(_cake_edge(house, depth, 1), 0.5, -0.5, floor)
    art += on_left(railing(house, width), left, -0.5, floor) + on_right(railing(house, depth), 0.5, -0.5, floor)
    knobs = {(0.5 - i, -0.5) for i in [*range(2, width, 2), width]} | {
        (0.5, i - 0.5) for i in [*range(0, depth, 2), depth]
    }
    return art + "".join(at(rail_knob(house), x, y, floor) for x, y in sorted(knobs, key=lambda p: p[0] - p[1]))


def front_shade(width, depth):
    """Draws the shade under the upper floor."""
    left, right = 0.5 - width, depth - 0.5
    bands = ""
    for down in (34, 70):
        top = [spot(left, -0.5, WALL), spot(0.5, -0.5, WALL), spot(0.5, right, WALL)]
        bands += path(outline(*top, *((x, y + down) for x, y in top[::-1])), SHADOW, None, opacity=0.06)
    return bands


def sign_board(width=178):
    """Draws the board over the street door. Its middle is free for the restaurant's name."""
    w = width / 2
    board = (
        f"M{-w},-20 Q{-w},-34 {14 - w},-34 L-26,-34 Q0,-50 26,-34 L{w - 14},-34 Q{w},-34 {w},-20 L{w},16 Q{w},30 {w - 14},30 "
        f"L{14 - w},30 Q{-w},30 {-w},16Z"
    )
    art = path(f"M{26 - w},-34 v-16 M{w - 26},-34 v-16", "none", LINE, 3) + path(board, WOOD.mid)
    art += path(board, "none", WOOD.light, 4, 'transform="scale(.94,.86)"')
    return (
        art
        + path(f"M{10 - w},-22 H{w - 10} V20 H{10 - w}Z", CREAM.light, WOOD.deep, 1.8)
        + group(path(SMALL_HEART, PINK.mid, LINE, 1.6), "translate(0,-34)")
    )
