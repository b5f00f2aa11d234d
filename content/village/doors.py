"""The doors that close over a change of scene ("Expro/Doors"). The right one is the left one mirrored."""
from drawing.iso import oval, path
from drawing.palette import CREAM, HONEY, LINE, PINK, SHADOW, WHITE, WOOD
from drawing.shapes import HEART, STAR, group
from groups import draw
from village.buildings import put, sign
from village.model import Model

WIDTH, HALF_HEIGHT = 1120, 460  # enough for the widest phones
AWAY = -WIDTH - 40


def rounded(left, top, width, height, radius, fill, line, thick):
    return f'<rect x="{left}" y="{top}" width="{width}" height="{height}" rx="{radius}" fill="{fill}" stroke="{line}" stroke-width="{thick}"/>'


def door():
    """Draws the left door. (0,0) is the middle of the edge at which both doors meet."""
    art = rounded(-WIDTH, -HALF_HEIGHT, WIDTH, 2 * HALF_HEIGHT, 0, PINK.light, "none", 0)
    art += "".join(rounded(x, -HALF_HEIGHT, 40, 2 * HALF_HEIGHT, 0, "#FFD3D2", "none", 0) for x in range(-WIDTH, -40, 80))
    # A tablet doesn't show what lies beyond this.
    art += rounded(-640, -HALF_HEIGHT - 9, 36, 2 * HALF_HEIGHT + 18, 0, WOOD.mid, LINE, 5)
    window = "M-556,90 V-130 C-556,-370 -176,-370 -176,-130 V90Z"
    art += path(window, WOOD.mid, LINE, 44) + path(window, CREAM.light, WOOD.mid, 34) + oval(-366, -84, 136, 136, CREAM.mid)
    art += oval(-366, -84, 116, 116, "none", WHITE.light, 9, 'stroke-dasharray="1 22" stroke-linecap="round"') + sign("party_cake", -366, -86, 190)
    art += rounded(-582, 88, 432, 34, 14, WOOD.light, LINE, 5)
    for left, sweet in ((-574, "macaron"), (-431, "cupcake"), (-288, "donut")):
        art += rounded(left, 186, 130, 146, 24, CREAM.light, PINK.shade, 6) + sign(sweet, left + 65, 259, 90)
    art += rounded(-44, -HALF_HEIGHT - 9, 48, 2 * HALF_HEIGHT + 18, 0, WOOD.mid, LINE, 5)
    art += oval(0, 0, 128, 128, HONEY.mid, LINE, 5) + oval(0, 0, 106, 106, CREAM.light, HONEY.deep, 4) + put(path(HEART, PINK.mid, LINE, 1.5), 0, 4, 3.2)
    art += path(f"M0,{-HALF_HEIGHT} V{HALF_HEIGHT}", "none", LINE, 3)
    edge = f'<clipPath id="door"><rect x="{-WIDTH}" y="{-HALF_HEIGHT}" width="{WIDTH + 1}" height="{2 * HALF_HEIGHT}"/></clipPath>'
    return edge + group(art, extra='clip-path="url(#door)"')


def valance():
    """Draws a striped valance that hangs from (0,0) to the right."""
    return "".join(path(f"M{x},-10 v64 a50,38 0 0 0 100,0 v-64Z", (PINK.mid, WHITE.light)[x // 100 % 2], LINE, 4) for x in range(0, 2200, 100))


def write_all(content):
    doors = Model("Doors", 1280)
    doors.action("animation1", 0.6)
    doors.part(door(), move=[[0, AWAY, 0], [0.2, AWAY * 0.45, 0], [0.4, 0, 0], [0.47, -18, 0], [0.54, 0, 0]])
    doors.action("animation2", 0.55)
    doors.part(door(), move=[[0.1, 0, 0], [0.25, AWAY * 0.2, 0], [0.55, AWAY, 0]])
    doors.write(content)
    draw(valance(), 0, 0, 2200, 96).save(f"{content}/bg/door_valance.png")
    draw(path(STAR, HONEY.light, HONEY.deep, 2.6), -28, -28, 56, 56).save(f"{content}/bg/door_star.png")
    steps = "".join(path(f"M0,{y} H8 V48 H0Z", SHADOW, None, opacity=0.07) for y in (0, 16, 32))
    draw(steps, 0, 0, 8, 48).save(f"{content}/bg/door_shadow.png")
