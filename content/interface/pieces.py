"""What dialogs are made of: panels, icing, buttons, cells, bars. Upper left corner (0,0), pixels of the screen.

Raised pieces leave room for their outline and their shadow: EDGE on every side and DROP more at the right and below.
"""
import math

from drawing.palette import CREAM, HONEY, LEAF, LILAC, LINE, MINT, PINK, RED, SHADOW, SKY, STONE, WHITE, WOOD
from drawing.palette import Tones, mix
from drawing.shapes import group, pen, short

path, oval = pen(3)
EDGE = 2
DROP = (2, 5)

PAPER = "#FFF8EA"
GROOVE = "#E9D6BF"  # colour of the groove in which a bar runs
BUTTON_RED = Tones("#FFB0AC", "#F98080", "#DB5B66", "#B43F50")
FLAT, FLAT_EDGE = "#EDE3D8", "#CDBBA9"  # colours of buttons that can't be pressed now
RAINBOW = (
    '<defs><linearGradient id="rainbow" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="#FF9FA8"/>'
    '<stop offset=".5" stop-color="#FFCF5C"/><stop offset="1" stop-color="#B79CF0"/></linearGradient></defs>'
)


def box(x, y, width, height, radius, fill, line=None, thick=3, extra=""):
    stroke = f' stroke="{line}" stroke-width="{thick}"' if line else ""
    return (
        f'<rect x="{short(x)}" y="{short(y)}" width="{short(width)}" height="{short(height)}" rx="{short(radius)}" '
        f'fill="{fill}"{stroke} {extra}/>'
    )


def disc(x, y, radius, fill, line=None, thick=3, extra=""):
    return oval(x, y, radius, radius, fill, line, thick, extra)


def shade(drawing, strength):
    """Draws a shadow of this shape, below it and to the right."""
    return group(drawing, f"translate({DROP[0]},{DROP[1]})", f'opacity="{strength}"')


def raised(width, height, radius, fill, strength=0.16, line=LINE, thick=3):
    """Returns a box with outline and shadow that fills a sprite of this size, and its inner left, top, width and
    height."""
    w, h = width - 2 * EDGE - DROP[0], height - 2 * EDGE - DROP[1]
    shadow = shade(box(EDGE, EDGE, w, h, radius, SHADOW), strength)
    return shadow + box(EDGE, EDGE, w, h, radius, fill, line, thick), (EDGE, EDGE, w, h)


# ---- panels
def panel(width, height, ring=WOOD, fill=PAPER, radius=28):
    back, (x, y, w, h) = raised(width, height, radius, ring.light, 0.2, thick=3.4)
    return back + box(x + 7, y + 7, w - 14, h - 14, radius - 6, fill, ring.shade, 2)


def card(width, height, fill="#fff", line=WOOD.shade, radius=18, thick=2.6):
    """Draws a flat sheet on a panel: for rows of a list, and round things that belong together."""
    return box(EDGE, EDGE, width - 2 * EDGE, height - 2 * EDGE, radius, fill, line, thick)


def icing(width, height, tones=PINK, step=44):
    """Draws the title of a dialog: icing that runs over the panel's edge. It is 24 higher than its straight part."""
    w, straight = width - 2 * EDGE, height - 24
    drops = (16, 8, 20, 6, 14, 10, 22, 8, 12)
    count = max(3, round(w / step))
    wide = w / count
    right, top, low = EDGE + w, EDGE, EDGE + straight
    d = f"M{EDGE},{top + 24} Q{EDGE},{top} {EDGE + 24},{top} L{right - 24},{top} Q{right},{top} {right},{top + 24} L{right},{low} "
    for i in range(count):
        end = right - i * wide
        neck, start, deep = end - wide * 0.62, end - wide, low + drops[i % 9]
        d += f"C{end:.1f},{deep} {neck:.1f},{deep} {neck:.1f},{low} C{neck:.1f},{low - 7} {start:.1f},{low - 7} {start:.1f},{low} "
    light = f"M{EDGE + 22},{top + 11} L{right - 60},{top + 11} M{right - 46},{top + 11} L{right - 36},{top + 11}"
    return (
        group(path(d + "Z", SHADOW, None), "translate(0,5)", 'opacity=".14"')
        + path(d + "Z", tones.mid)
        + path(light, "none", tones.light, 6)
        + _sprinkles(w, straight)
    )


def _sprinkles(width, height):
    """Draws coloured sugar on both sides of the words."""
    art, colours = "", (HONEY.light, MINT.light, WHITE.light, LILAC.light)
    count = round(width / 46)
    for i in range(count):
        x = 30 + (width - 60) * (i + 0.5) / count
        if abs(x - width / 2) < min(110, width / 4):
            continue
        y = 24 + (i * 37) % max(8, height - 34)
        art += group(path("M-4,0 L4,0", "none", colours[i % 4], 4.4), f"translate({x:.0f},{y}) rotate({i * 67 % 180})")
    return art


def banner(width, height):
    """Draws the ground for news at the top edge: a slip of paper with a pink hem."""
    back, (x, y, w, h) = raised(width, height, 22, PINK.mid, 0.2)
    return back + box(x + 6, y + 6, w - 12, h - 12, 16, PAPER, PINK.shade, 2)


def bubble(width, height, tail=""):
    """Draws a speech bubble. Its tail is a separate sprite, so that the bubble can grow."""
    w, h = width - 2 * EDGE - DROP[0], height - 2 * EDGE - DROP[1]
    shape = box(EDGE, EDGE, w, h, 18, "{}")
    return shade(shape.format(SHADOW), 0.14) + box(EDGE, EDGE, w, h, 18, "#fff", LINE, 2.8) + tail


def bubble_tail():
    """Draws the tail over the lower edge of a bubble: 24 wide, 20 high."""
    return (
        shade(path("M3,3 L21,3 L12,15Z", SHADOW, None), 0.14)
        + path("M2,2 L12,16 L22,2", "#fff", LINE, 2.8)
        + box(0, 0, 24, 2.2, 0, "#fff")
    )


# ---- buttons
def button(width, height, tones=HONEY, pressed=False):
    w, h = width - 2 * EDGE - DROP[0], height - 2 * EDGE - DROP[1]
    radius, lip = min(h / 2, 24), 6
    if pressed:
        return box(EDGE, EDGE + 4, w, h - 4, radius, tones.shade, LINE) + box(
            EDGE + 1.5, EDGE + 9, w - 3, h - 10.5, radius - 2, mix(tones.mid, tones.shade, 0.35)
        )
    face = h - lip
    return (
        shade(box(EDGE, EDGE, w, h, radius, SHADOW), 0.16)
        + box(EDGE, EDGE, w, h, radius, tones.shade, LINE)
        + box(EDGE + 1.5, EDGE + 1.5, w - 3, face - 1.5, radius - 1, tones.mid)
        + box(EDGE + 10, EDGE + 6, w - 20, face * 0.3, min(face * 0.15, 10), tones.light, extra='opacity=".9"')
    )


def flat_button(width, height):
    """Draws a button that can't be pressed now, without lip, shine and shadow."""
    w, h = width - 2 * EDGE - DROP[0], height - 2 * EDGE - DROP[1]
    return box(EDGE, EDGE + 3, w, h - 6, min(h / 2, 24) - 2, FLAT, FLAT_EDGE)


def paper_button(width, height, lip=WOOD.mid, face=PAPER, pressed=False):
    """Draws a button for taps that change nothing. With a lip of honey it leads to the shop."""
    w, h = width - 2 * EDGE - DROP[0], height - 2 * EDGE - DROP[1]
    radius = min(h / 2, 24)
    if pressed:
        return box(EDGE, EDGE + 4, w, h - 4, radius, mix(face, lip, 0.25), LINE)
    return (
        shade(box(EDGE, EDGE, w, h, radius, SHADOW), 0.16)
        + box(EDGE, EDGE, w, h, radius, lip, LINE)
        + box(EDGE + 1.5, EDGE + 1.5, w - 3, h - 7.5, radius - 1, face)
    )


def button_ring(width, height):
    """Draws a ring round a button whose reward can be claimed. The button is 16 smaller on each side."""
    return (
        box(6, 6, width - 12, height - 12, 30, "none", HONEY.shade, 10)
        + box(6, 6, width - 12, height - 12, 30, "none", HONEY.light, 5.6)
    )


def button_rays():
    """Draws rays of 18 x 60, to the right of the ring."""
    return path("M4,11 L13,5 M4,30 L14,30 M4,49 L13,55", "none", HONEY.mid, 6)


def button_groove(width, height):
    """Draws a groove in place of a button, while something runs."""
    return box(EDGE, EDGE, width - 2 * EDGE, height - 2 * EDGE, min(height / 2 - EDGE, 22), "#E3EFE7", LINE)


def button_filling(width, height):
    return box(0, 0, width, height, 19, MINT.mid) + box(2, height - 14, width - 4, 10, 5, MINT.shade, extra='opacity=".5"')


def done():
    """Draws a tick in a disc, 34 x 34."""
    return disc(17, 17, 15, LEAF.shade, LEAF.deep, 2.4) + path("M10,17 l5.5,6 l9,-10", "none", "#fff", 4)


def slip(width, height, line):
    """Draws a slip of paper under a button, for what the player lacks."""
    return box(EDGE, EDGE, width - 2 * EDGE, height - 2 * EDGE, 12, PAPER, line, 2.4)


def plate(width, height, tones):
    """Draws a plate for a name. It has neither lip nor shine, so nobody takes it for a button."""
    w, h = width - 2 * EDGE - DROP[0], height - 2 * EDGE - DROP[1]
    return box(EDGE, EDGE, w, h, min(h / 2, 24), tones.mid, tones.shade)


def close_button(pressed=False):
    """Draws the button that closes a window, 62 x 66."""
    x, y = 29, 29 + (3 if pressed else 0)
    shadow = "" if pressed else disc(x + 1, y + 5, 26, SHADOW, extra='opacity=".2"')
    face = disc(x, y, 23.5, BUTTON_RED.shade) if pressed else disc(x, y - 2.5, 23, BUTTON_RED.mid)
    cross = path(f"M{x - 8},{y - 10} l16,16 m0,-16 l-16,16", "none", "#fff", 6.5)
    return shadow + disc(x, y, 26, BUTTON_RED.shade, LINE) + face + cross


def round_button(ring=WOOD, pressed=False):
    """Draws a button of the main screen, 82 x 86."""
    x, y = 39, 39 + (3 if pressed else 0)
    shadow = "" if pressed else disc(x + 2, y + 5, 37, SHADOW, extra='opacity=".18"')
    fill = CREAM.mid if pressed else PAPER
    return shadow + disc(x, y, 37, ring.mid, LINE) + disc(x, y - 2.5, 32, fill, ring.shade, 1.8)


def tab(width, height, chosen):
    """Draws a tab. It is open below, because it stands on the line under the tabs."""
    top, right = (EDGE if chosen else EDGE + 6), width - EDGE
    d = (
        f"M{EDGE},{height} L{EDGE},{top + 18} Q{EDGE},{top} {EDGE + 18},{top} L{right - 18},{top} "
        f"Q{right},{top} {right},{top + 18} L{right},{height}"
    )
    if not chosen:
        return path(d, WOOD.light, WOOD.deep, extra='style="stroke-linecap:butt"')
    light = path(f"M{EDGE + 20},{top + 8} L{right - 20},{top + 8}", "none", "#fff", 5)
    return path(d, PAPER, WOOD.deep, extra='style="stroke-linecap:butt"') + light


def side_tab(width, height, tones):
    """Draws a coloured tab of the large screens. It hangs from the top or lies at a side."""
    back, (x, y, w, h) = raised(width, height, 18, tones.mid)
    return back + box(x + 10, y + 6, w - 20, 9, 4.5, tones.light) + box(x + 8, y + h - 9, w - 16, 3, 1.5, tones.shade)


def toggle(on):
    """Draws a switch, 82 x 44."""
    tones, knob = (LEAF, 59) if on else (STONE, 23)
    return (
        box(2, 2, 78, 40, 20, tones.mid if on else tones.shade, LINE)
        + box(12, 8, 58, 9, 4.5, tones.light, extra='opacity=".7"')
        + disc(knob, 22, 17, WHITE.shade, LINE)
        + disc(knob, 20.5, 13.5, "#fff")
    )


def field(width, height, line=WOOD.deep):
    """Draws a field for typing."""
    return box(EDGE, EDGE, width - 2 * EDGE, height - 2 * EDGE, 16, "#fff", line, 3.4) + path(
        f"M{EDGE + 16},{EDGE + 5} L{width - EDGE - 16},{EDGE + 5}", "none", "#F1E4D4", 4
    )


def checkbox():
    """Draws an empty checkbox, 44 x 44."""
    return box(3, 3, 38, 38, 11, "#fff", WOOD.deep, 3.4) + path("M13,8.5 L31,8.5", "none", "#F1E4D4", 4)


def tick(width=7):
    """Draws the tick for a checkbox, 44 x 44."""
    d = "M11,22 L19,31 L35,11"
    return path(d, "none", LINE, width + 5) + path(d, "none", LEAF.mid, width)


# ---- bars
def groove(width, height, line=LINE):
    return box(EDGE, EDGE, width - 2 * EDGE, height - 2 * EDGE, height / 2 - EDGE, GROOVE, line)


def filling(width, height, tones):
    """Draws the filling of a bar. It lies 3 pixels inside the groove."""
    return (
        box(0, 0, width, height, height / 2, tones.mid)
        + box(height * 0.35, height * 0.12, width - height * 0.7, height * 0.28, height * 0.14, tones.light)
        + box(1, height * 0.7, width - 2, height * 0.28, height * 0.14, tones.shade, extra='opacity=".5"')
    )


def glint(width, height):
    """The bright end of a filling."""
    return "".join(box(x, 1, width - x, height - 2, 8, "#fff", extra='opacity=".38"') for x in (0, 7, 13))


def stripes(width, height, step=26):
    """Draws stripes that run over a filling. The tiles join if the width is a multiple of the step."""
    stripe = lambda x: f"M{x},{height} l12,{-height} h12 l-12,{height}Z "
    return path("".join(stripe(x) for x in range(0, width, step)), "#fff", None, opacity=0.4)


def pill(width, height, fill=PAPER, line=LINE):
    """Draws the ground for money on the main screen, and for prices in dialogs."""
    back, _ = raised(width, height, (height - 2 * EDGE - DROP[1]) / 2, fill, 0.14, line)
    return back


def dark_pill(width, height, strength=0.88):
    return box(0, 0, width, height, height / 2, "#5B3B2E", extra=f'opacity="{strength}"')


def red_dot(size):
    """Draws the dot that marks news. Its size is 22 without a number, and 38 with one."""
    return disc(size / 2, size / 2, size / 2 - 1.5, "#EE5A5F" if size > 30 else RED.shade, "#fff", 3)


# ---- cells
QUALITIES = {
    "plain": (WOOD, "#FFF3E0"),
    "n": (STONE, "#F7F1EA"),
    "green": (LEAF, "#F1F8E4"),
    "r": (SKY, "#E9F6FC"),
    "sr": (LILAC, "#F3ECFC"),
    "ssr": (HONEY, "#FFF5D6"),
    "ur": (PINK, "#FFE9EC"),
}


def cell(size, quality, radius=20):
    """Draws a cell for one thing. The colour of its ring shows how rare the thing is."""
    tones, fill = QUALITIES[quality]
    rainbow = quality == "ur"
    back, (x, y, w, h) = raised(size, size + DROP[1] - DROP[0], radius, "url(#rainbow)" if rainbow else tones.mid, 0.13)
    inside = box(x + 7, y + 7, w - 14, h - 14, radius - 6, fill, tones.shade if rainbow else tones.deep, 2)
    return (
        (RAINBOW if rainbow else "")
        + back
        + inside
        + (_rays(x + w / 2, y + h / 2, w * 0.4, tones) if quality in ("ssr", "ur") else "")
    )


def _rays(x, y, length, tones):
    art = ""
    for i in range(8):
        a, b = i * math.pi / 4 + 0.07, i * math.pi / 4 + 0.33
        ends = f"L{x + length * math.cos(a):.1f},{y + length * math.sin(a):.1f} L{x + length * math.cos(b):.1f},{y + length * math.sin(b):.1f}"
        art += path(f"M{short(x)},{short(y)} {ends}Z", tones.light, None, extra='opacity=".75"')
    return art


def empty_cell(size):
    return box(EDGE, EDGE, size - 6, size - 6, 20, "#F5E6D1", WOOD.shade, 3, 'stroke-dasharray="9 8"')


def free_place(size):
    """Draws an empty place on a shelf: a paper doily."""
    middle, turns = size / 2, [i * math.pi / 8 for i in range(16)]
    lace = [(middle + 44 * math.cos(turn), middle + 44 * math.sin(turn)) for turn in turns]
    return (
        box(EDGE, EDGE, size - 2 * EDGE, size - 2 * EDGE, 24, "#F9E9D2", "#E8CBA6", 3, 'stroke-dasharray="9 8"')
        + "".join(disc(x, y, 10, "#FFF6E7") for x, y in lace)
        + disc(middle, middle, 46, "#FFF6E7")
        + "".join(disc(x, y, 2.6, "#F3DFC2") for x, y in lace)
        + disc(middle, middle, 32, "none", "#F3DFC2", 2.6)
    )


def board(width, height):
    """Draws the front of a shelf, on which names are written."""
    back, (x, y, w, h) = raised(width, height, 14, WOOD.light)
    return back + box(x + 10, y + 5, w - 20, 4, 2, "#FFE9C8") + box(x + 8, y + h - 7, w - 16, 4, 2, WOOD.mid)


def chosen_frame(size):
    """Draws a frame round a cell that is 12 smaller than `size`."""
    return box(4, 4, size - 8, size - 8, 24, "none", LEAF.shade, 6)


def badge(letters, quality, font):
    """Draws the letters of a rarity (N, R, SR ...) for a cell's corner, 31 high."""
    tones = QUALITIES[quality][0]
    width = {1: 30, 2: 44, 3: 57}[len(letters)]
    fill = "url(#rainbow)" if quality == "ur" else tones.deep if quality == "n" else tones.shade
    words = f'<text x="{2 + width / 2}" y="22.5" font-family="{font}" font-weight="bold" font-size="20" text-anchor="middle" '
    line = words + f'fill="none" stroke="{tones.deep}" stroke-width="4" stroke-linejoin="round">{letters}</text>'
    return (
        width + 4,
        RAINBOW + box(2, 2, width, 27, 10, fill, LINE, 2.6) + line + words + f'fill="#fff">{letters}</text>',
    )


# ---- people
def head_frame(size, tones=WOOD):
    """Draws a ring round a head picture. The picture shows through."""
    middle, radius = size / 2, size / 2 - 3
    return (
        disc(middle, middle, radius - 3.5, "none", LINE, 10)
        + disc(middle, middle, radius - 3.5, "none", tones.mid, 5)
        + path(
            f"M{middle - radius * 0.72:.1f},{middle - radius * 0.58:.1f} A{radius - 3.5},{radius - 3.5} 0 0 1 "
            f"{middle - radius * 0.2:.1f},{middle - radius * 0.9:.1f}",
            "none",
            "#fff",
            2.6,
            'opacity=".8"',
        )
    )


def level_star():
    """Draws the star under a level's number, 64 x 64."""
    d = "M32,6 L40,22 L57,24.5 L44.5,37 L48,55 L32,46 L16,55 L19.5,37 L7,24.5 L24,22Z"
    return (
        path(d, HONEY.mid, LINE, 6)
        + path(d, HONEY.mid, HONEY.mid, 2)
        + path("M14,25 L25,23.5 L32,10", "none", HONEY.light, 3.4)
    )


def hole_rim(size, radius=24):
    side = size - 2 * radius
    corner = f"a{radius},{radius} 0 0 1"
    hole = (
        f"M{radius},0 h{side} {corner} {radius},{radius} v{side} {corner} {-radius},{radius} "
        f"h{-side} {corner} {-radius},{-radius} v{-side} {corner} {radius},{-radius}Z"
    )
    return f'<path d="M0,0 H{size} V{size} H0Z {hole}" fill="#fff" fill-rule="evenodd"/>'


def pointing_hand():
    """A white glove that points to the left, round its middle."""
    glove = (
        "M-48,-20 H4 Q0,-36 10,-36 Q22,-34 34,-16 V24 Q20,34 -4,32 Q-16,30 -12,20 Q-22,16 -15,8 Q-22,2 -16,-3 "
        "H-48 Q-60,-11 -48,-20Z"
    )
    line = f'stroke="{LINE}" stroke-width="3.6" stroke-linejoin="round" stroke-linecap="round"'
    fingers = f'<path d="M-16,-3 H-2 M-15,8 H-2 M-12,20 H0" fill="none" {line}/>'
    return f'<path d="{glove}" fill="#fff" {line}/>' + fingers + box(32, -22, 22, 52, 8, PINK.mid, LINE, 3.6)
