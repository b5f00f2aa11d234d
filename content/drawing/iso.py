"""Things on the map's grid of cells.

A cell is a diamond of 120 x 60 pixels; x runs right and down, y right and up, z up in pixels. A piece is drawn around
its anchor: the centre of its cell with the smallest x and y, which is the leftmost one.
"""
from .palette import LINE, SHADOW
from .shapes import group, pen, short

OUTLINE = 2.2
# Half width in pixels of a circle on the floor with a radius of one cell; it looks like an ellipse half as high.
RADIUS = 84.85
path, oval = pen(OUTLINE)


# ---- points
def spot(x, y, z=0):
    return 60 * (x + y), 30 * (x - y) - z


def pair(point):
    return f"{short(point[0])},{short(point[1])}"


def outline(*points):
    return "M" + " L".join(pair(p) for p in points) + "Z"


def strokes(*lines):
    """Returns a path of separate straight lines, each from one point to another."""
    return " ".join(f"M{pair(a)} L{pair(b)}" for a, b in lines)


def between(a, b, share=0.5):
    return a[0] + (b[0] - a[0]) * share, a[1] + (b[1] - a[1]) * share


# ---- placing
def at(drawing, x, y, z=0):
    return group(drawing, f"translate({pair(spot(x, y, z))})")


def on_left(drawing, x, y, z=0):
    """Places a flat drawing on a face that looks to the lower left and runs along x. 60 flat units are one cell."""
    return group(drawing, f"matrix(1 .5 0 1 {pair(spot(x, y, z)).replace(',', ' ')})")


def on_right(drawing, x, y, z=0):
    """Places a flat drawing on a face that looks to the lower right and runs along y."""
    return group(drawing, f"matrix(1 -.5 0 1 {pair(spot(x, y, z)).replace(',', ' ')})")


def on_top(drawing, x, y, z=0):
    """Places a flat drawing on a horizontal face: its right is +x, its lower side is -y."""
    return group(drawing, f"matrix(1 .5 -1 .5 {pair(spot(x, y, z)).replace(',', ' ')})")


# ---- bodies
def patch(x0, y0, x1, y1, fill, line=None, width=OUTLINE, z=0, extra=""):
    """Draws a flat rectangle of cells."""
    return path(outline(spot(x0, y0, z), spot(x1, y0, z), spot(x1, y1, z), spot(x0, y1, z)), fill, line, width, extra)


def box(x0, y0, x1, y1, z0, z1, tones, corner=0.08, top=None, left=None, right=None, edge=True, line=True):
    """Draws a box over the cells x0..x1, y0..y1 from height z0 to z1, its corners rounded over `corner` cells. `edge`:
    whether the front edges of its top have a white line."""
    low, high = _corners(x0, y0, x1, y1, z0, corner), _corners(x0, y0, x1, y1, z1, corner)
    (l_in, l_tip, l_out), (b_in, b_tip, b_out), (r_in, r_tip, r_out), _ = low
    (L_in, L_tip, L_out), (B_in, B_tip, B_out), (R_in, R_tip, R_out), (T_in, T_tip, T_out) = high
    # a rounded corner belongs half to one face and half to the next
    _, l_mid, l_2 = _halves(l_in, l_tip, l_out)
    b_1, b_mid, b_2 = _halves(b_in, b_tip, b_out)
    r_1, r_mid, _ = _halves(r_in, r_tip, r_out)
    L_1, L_mid, L_2 = _halves(L_in, L_tip, L_out)
    B_1, B_mid, B_2 = _halves(B_in, B_tip, B_out)
    R_1, R_mid, R_2 = _halves(R_in, R_tip, R_out)
    left_face = (
        f"M{pair(L_mid)} L{pair(l_mid)} Q{pair(l_2)} {pair(l_out)} L{pair(b_in)} Q{pair(b_1)} {pair(b_mid)} "
        f"L{pair(B_mid)} Q{pair(B_1)} {pair(B_in)} L{pair(L_out)} Q{pair(L_2)} {pair(L_mid)}Z"
    )
    right_face = (
        f"M{pair(B_mid)} L{pair(b_mid)} Q{pair(b_2)} {pair(b_out)} L{pair(r_in)} Q{pair(r_1)} {pair(r_mid)} "
        f"L{pair(R_mid)} Q{pair(R_1)} {pair(R_in)} L{pair(B_out)} Q{pair(B_2)} {pair(B_mid)}Z"
    )
    art = path(left_face, left or tones.mid, None) + path(right_face, right or tones.shade, None)
    art += path(_round_patch(high), top or tones.light, None)
    if edge:
        front = (
            f"M{pair(L_mid)} Q{pair(L_2)} {pair(L_out)} L{pair(B_in)} Q{pair(B_tip)} {pair(B_out)} "
            f"L{pair(R_in)} Q{pair(R_1)} {pair(R_mid)}"
        )
        art += path(front, "none", "#fff", 1.6, opacity=0.65)
    if line:
        art += path(
            f"M{pair(L_mid)} L{pair(l_mid)} Q{pair(l_2)} {pair(l_out)} L{pair(b_in)} Q{pair(b_tip)} {pair(b_out)} "
            f"L{pair(r_in)} Q{pair(r_1)} {pair(r_mid)} L{pair(R_mid)} Q{pair(R_2)} {pair(R_out)} "
            f"L{pair(T_in)} Q{pair(T_tip)} {pair(T_out)} L{pair(L_in)} Q{pair(L_1)} {pair(L_mid)}Z"
        )
    return art


def cylinder(x, y, radius, z0, z1, tones, top_radius=None, top=None):
    """Draws a round piece. Its radius is in cells."""
    low, high = spot(x, y, z0), spot(x, y, z1)
    r, R = radius * RADIUS, (top_radius or radius) * RADIUS
    arc = (
        f"A{short(r)},{short(r / 2)} 0 0 0 {short(low[0] + r)},{short(low[1])} L{short(high[0] + R)},{short(high[1])}Z"
    )
    body = f"M{short(high[0] - R)},{short(high[1])} L{short(low[0] - r)},{short(low[1])} {arc}"
    shade = (
        f"M{short(high[0] + R * 0.25)},{short(high[1])} L{short(low[0] + r * 0.25)},{short(low[1] + r * 0.48)} {arc}"
    )
    return (
        path(body, tones.mid)
        + path(shade, tones.shade, None)
        + path(body)
        + oval(*high, R, R / 2, top or tones.light, LINE)
    )


def ball(x, y, radius, tones):
    """Draws a ball, also one of leaves. Its radius is in pixels."""
    shade = (
        f"M{short(x + radius * .45)},{short(y - radius * .8)} "
        f"C{short(x + radius * 1.05)},{short(y - radius * .3)} {short(x + radius * .95)},{short(y + radius * .5)} "
        f"{short(x + radius * .2)},{short(y + radius * .88)} "
        f"C{short(x + radius * .6)},{short(y + radius * .3)} {short(x + radius * .7)},{short(y - radius * .2)} "
        f"{short(x + radius * .45)},{short(y - radius * .8)}Z"
    )
    light = (
        f"M{short(x - radius * .62)},{short(y - radius * .2)} "
        f"Q{short(x - radius * .5)},{short(y - radius * .6)} {short(x - radius * .12)},{short(y - radius * .68)}"
    )
    return (
        oval(x, y, radius, radius * 0.92, tones.mid, LINE)
        + path(shade, tones.shade, None)
        + path(light, "none", tones.light, 3.4)
    )


def pole(foot, top, fill, thick, thin):
    """Draws a straight post between two points. It is `thick` with its outline, `thin` without."""
    d = strokes((foot, top))
    return path(d, "none", LINE, thick) + path(d, "none", fill, thin)


# ---- shadows: the footprint moved to the right, one wide pale copy and one plain copy
def shadow(x0, y0, x1, y1, corner=0.2, right=9, down=3, opacity=0.1):
    rim = 0.06
    wide = _round_patch(_corners(x0 - rim, y0 - rim, x1 + rim, y1 + rim, 0, corner + rim))
    plain = _round_patch(_corners(x0, y0, x1, y1, 0, corner))
    place = f'transform="translate({right},{down})"'
    return path(wide, SHADOW, None, extra=place, opacity=opacity * 0.7) + path(
        plain, SHADOW, None, extra=place, opacity=opacity
    )


def round_shadow(x, y, radius, right=8, down=3, opacity=0.1):
    cx, cy = spot(x, y)
    return "".join(
        oval(cx + right, cy + down, radius * RADIUS + more, radius * RADIUS / 2 + more * 0.6, SHADOW, opacity=strength)
        for more, strength in ((5, opacity * 0.7), (0, opacity))
    )


def _corners(x0, y0, x1, y1, z, radius):
    """Returns the left, bottom, right and top corner, each as (where the curve begins, its tip, where it ends)."""
    tips = [(x0, y0), (x1, y0), (x1, y1), (x0, y1)]

    def towards(tip, other):
        length = abs(other[0] - tip[0]) + abs(other[1] - tip[1])
        return spot(*between(tip, other, min(radius / length, 0.5) if length else 0), z)

    return [(towards(tip, tips[i - 1]), spot(*tip, z), towards(tip, tips[(i + 1) % 4])) for i, tip in enumerate(tips)]


def _round_patch(corners):
    return "M" + " L".join(f"{pair(a)} Q{pair(tip)} {pair(b)}" for a, tip, b in corners) + "Z"


def _halves(a, tip, b):
    """Cuts a curve in its middle. Returns the first half's control point, the middle, and the second half's control
    point."""
    p, q = between(a, tip), between(tip, b)
    return p, between(p, q), q
