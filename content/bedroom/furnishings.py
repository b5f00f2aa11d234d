"""The five parts of a bedroom, each in any style. Their lines are softer than hers, so that she stands out."""
from typing import Callable, NamedTuple

from drawing.palette import CREAM, HONEY, LEAF, LILAC, LINE, MINT, PINK, SHADOW, SKY, WHITE, WOOD, Tones, mix
from pen import along, dot, ellipse, faint, oval, pair, patch, put, scallops, shape, stroke, symmetric, within
from trinkets import blossom, heart, leaf, moon, star, strawberry

SOFT = mix(LINE, CREAM.deep, 0.42)
FLOOR = 190  # y where the wall meets the floor; the origin is the middle of the screen


class Style(NamedTuple):
    wood: Tones
    cloth: Tones
    paper: Tones
    motif: Callable
    fancy: bool = True  # whether the furniture is carved, draped and piled with things
    night: bool = False

    def keepsake(self):
        return moon() if self.night else self.motif()


STYLES = {
    'pt': Style(CREAM, MINT, Tones('#FFF4E8', '#FFE9DE', '#F8D3CE', '#E9B9B0'), heart, fancy=False),  # putong: plain
    'xk': Style(WOOD, LILAC, Tones('#CFCBF0', '#C3BEEA', '#A9A3DA', '#8F88C6'), star, night=True),  # xingkong: starry sky
    'cm': Style(WHITE._replace(mid='#FFEDE8', shade=PINK.light), PINK, Tones('#FFE6E4', '#FFD6D6', '#FFB9BD', '#EC9AA4'), strawberry),  # caomei
    'hy': Style(WOOD._replace(mid=WOOD.light, light=CREAM.mid, shade=WOOD.mid), LEAF, Tones('#F1F8E2', '#E3F1CD', '#C5DFA0', '#A5C87E'), blossom),  # huayuan: garden
}


def board(x, y, width, height, radius, fill, line=SOFT):
    outline = f' stroke="{line}" stroke-width="3"' if line else ''
    return f'<rect x="{x}" y="{y}" width="{width}" height="{height}" rx="{radius}" fill="{fill}"{outline}/>'


def form(path, fill):
    return shape(path, fill, 3, SOFT)


def softened(svg):
    return svg.replace(LINE, SOFT)


def shadow(width):
    return oval(8, -2, width / 2 + 14, 13, SHADOW, opacity=0.12)


def pot_plant():
    leaves = ''.join(put(leaf(), 0, -34, turn, size) for turn, size in ((-58, 1.1), (58, 1.1), (-24, 1.4), (26, 1.3)))
    return softened(leaves + put(blossom(), 0, -82, size=0.7)) + form('M-22,-36 L22,-36 L16,0 L-16,0Z', PINK.light) + board(-26, -42, 52, 12, 5, PINK.mid)


def toy_cat(tones=WHITE):
    face = pair(stroke('M-19,-50 Q-14,-45 -9,-50', SOFT) + oval(-23, -41, 6, 3.5, PINK.light)) + stroke('M-5,-43 Q-2,-39 0,-43 Q2,-39 5,-43', SOFT, 2)
    head = symmetric('M0,-74 L-12,-73 L-30,-88 L-33,-62 C-42,-36 -24,-26 0,-26')
    return form(symmetric('M0,-34 L-20,-34 C-34,-14 -30,0 -16,0 L0,0'), tones.mid) + form(head, tones.light) + face + dot(0, -22, 5, HONEY.mid)


# ---- furniture stands on its origin


def wardrobe(style):
    wood, height = style.wood, 470 if style.fancy else 410
    crest = form(symmetric(f'M0,{-height - 52} C-50,{-height - 52} -60,{-height - 10} -122,{-height - 14} L-122,{-height + 8} L0,{-height + 8}'), wood.light)
    top = crest + put(softened(style.motif()), 0, -height - 27, size=0.8) if style.fancy else board(-70, -height - 50, 96, 44, 6, PINK.light) + board(-75, -height - 58, 106, 16, 5, PINK.mid)
    panel = form(f'M-92,-140 L-92,{-height + 86} Q-92,{-height + 44} -57,{-height + 44} Q-22,{-height + 44} -22,{-height + 86} L-22,-140Z', style.cloth.light)
    wing = board(-106, -height + 26, 104, height - 146, 10, wood.light) + panel + put(faint(softened(style.motif()), 0.8), -57, -height + 110, size=0.7) + oval(-12, -240, 5.5, 5.5, HONEY.mid, 2, line=SOFT)
    drawer = board(-106, -108, 212, 70, 10, wood.light) + pair(oval(-52, -73, 8, 8, HONEY.mid, 2.4, line=SOFT))
    body = pair(board(-108, -30, 28, 30, 8, wood.shade)) + board(-120, -height, 240, height - 20, 12, wood.mid)
    return shadow(240) + top + body + pair(wing) + drawer + board(-130, -height - 8, 260, 20, 9, wood.shade)


def books(x, count, seed):
    art = ''
    for i in range(count):
        tones, height, width = (PINK, SKY, HONEY, MINT, LILAC)[(seed + i * 2) % 5], 54 + (seed * 7 + i * 11) % 18, 17 + (seed + i) % 3 * 3
        art += board(x, -height, width, height, 3, tones.mid) + stroke(f'M{x + 5},{12 - height} L{x + width - 5},{12 - height}', '#fff', 3)
        x += width
    return art


def bookcase(style):
    wood, shelves = style.wood, 4 if style.fancy else 2
    height = shelves * 98 + 40
    jar = board(-18, -46, 36, 46, 10, SKY.light) + board(-14, -54, 28, 10, 3, HONEY.mid) + put(softened(style.motif()), 0, -22, size=0.48)
    things = (books(-92, 9, 1), books(-92, 5, 3) + put(jar, 60), put(toy_cat(), -52, 0, size=0.85) + books(-6, 5, 0), books(-92, 4, 2) + put(softened(style.keepsake()), 50, -30, size=1.3))
    art = shadow(220) + board(-110, -height, 220, height, 12, wood.mid)
    for i in range(shelves):
        art += put(board(-96, -84, 192, 84, 6, wood.shade) + things[i], 0, -36 - i * 98)
    on_top = put(pot_plant(), 48, -height - 6) + ('' if style.fancy else put(toy_cat(HONEY._replace(light=CREAM.mid, mid=HONEY.light)), -48, -height - 6))
    return art + on_top + board(-120, -height - 8, 240, 18, 8, wood.light)


def bed(style):
    wood, cloth = style.wood, style.cloth
    if style.fancy:
        puffs = ((-200, -196, 50), (-150, -238, 54), (-84, -226, 46), (-44, -186, 42), (-130, -160, 80))
        cloud = lambda grow, fill: ''.join(dot(x, y, r + grow, fill) for x, y, r in puffs)
        head = cloud(3, SOFT) + cloud(0, '#fff') + put(softened(style.motif()), -186, -232, -14, 0.7) + put(softened(style.keepsake()), -112, -244, 0, 0.9)
    else:
        head = ''
    post = lambda x, height: board(x - 12, -height, 24, height, 9, wood.mid) + oval(x, -height - 10, 16, 16, wood.light, 3, line=SOFT)
    back = board(-226, -190, 452, 110, 26, wood.light) + ''.join(put(faint(softened(style.motif()), 0.7), x, -166, size=0.5) for x in range(20, 200, 54))
    hem = [(x, -42) for x in range(-104, 227, 55)]
    quilt = 'M226,-42 Q228,-130 206,-138 C160,-150 -60,-152 -104,-130 L-104,-42' + scallops(hem, 18) + 'Z'
    print_ = ''.join(put(style.motif(), x + row * 28, -116 + row * 42, 12, 0.42) for row in range(2) for x in range(-30, 200, 56))
    pillow = put(form('M-58,-24 Q0,-42 58,-24 Q68,0 58,24 Q0,36 -58,24 Q-68,0 -58,-24Z', cloth.light), -158, -140, 8)
    return (
        shadow(480) + (head or back) + board(-228, -66, 456, 40, 8, wood.mid) + board(-226, -122, 452, 62, 22, WHITE.light) + pillow
        + (put(toy_cat(), 120, -138) if style.fancy else '') + patch(quilt, cloth.mid) + within(quilt, faint(softened(print_), 0.85)) + stroke(quilt, SOFT, 3)
        + board(-116, -142, 48, 106, 20, '#fff') + post(-234, 170) + post(234, 130)
    )  # fmt: skip


def carpet(style):
    cloth, wide, deep = (style.cloth, 430, 72) if style.fancy else (PINK._replace(mid=PINK.light, light='#FFE1DC'), 300, 56)
    rim = along(((-wide, 0), (-wide, deep * 1.33), (wide, deep * 1.33), (wide, 0)), 30)
    lace = lambda grow, fill: ''.join(oval(x, y * side, 26 + grow, 11 + grow, fill) for x, y in rim for side in (-1, 1))
    rings = oval(0, 0, wide - 6, deep - 2, cloth.mid, 3, line=SOFT) + oval(0, 0, wide * 0.74, deep * 0.68, cloth.light)
    stitches = f'<path d="{ellipse(0, 0, wide * 0.87, deep * 0.83)}" fill="none" stroke="#fff" stroke-width="3" stroke-dasharray="12 10"/>'
    motifs = ''.join(f'<g transform="translate({x},{y}) scale(1,.4)">{softened(style.motif())}</g>' for x, y in ((-250, 0), (250, 0), (-160, 22), (160, 22), (-160, -22), (160, -22)))
    return (lace(3, SOFT) + lace(0, '#fff') if style.fancy else '') + rings + stitches + (motifs if style.fancy else '')


# ---- wall, window and floor


def view(night):
    """Draws the harbour, as seen through the window."""
    sky, sea = ('#6F74B4', '#565D9A') if night else (SKY.light, SKY.mid)
    cloud = ''.join(dot(x, y, r, '#fff') for x, y, r in ((-22, 4, 16), (0, -4, 22), (24, 5, 15)))
    stars = ''.join(put(softened(star()), x, y, x, 0.3) for x, y in ((-90, -70), (-30, -104), (30, -30), (-60, -16), (100, -10)))
    above = stars + put(softened(moon()), 66, -76, size=1.2) if night else put(cloud, -62, -62) + put(cloud, 70, -92, size=0.7)
    tower = form('M-12,0 L-8,-58 L8,-58 L12,0Z', '#fff') + patch('M-9,-38 L9,-38 L10,-24 L-10,-24Z', PINK.mid) + board(-8, -72, 16, 14, 2, HONEY.light) + form('M-13,-72 L0,-86 L13,-72Z', PINK.mid)
    waves = ''.join(stroke(f'M{x},{y} q8,-7 16,0 q8,7 16,0', '#fff', 2.4) for x, y in ((-100, 84), (-44, 104)))
    return board(-150, -150, 300, 300, 0, sky, None) + above + board(-150, 56, 300, 100, 0, sea, None) + faint(waves, 0.7) + oval(96, 92, 84, 36, mix(LEAF.mid, sea, 0.5 * night)) + put(tower, 66, 68)


def window(style):
    pane = 'M-130,120 L-130,-60 Q-130,-140 0,-140 Q130,-140 130,-60 L130,120Z'
    bars = stroke('M0,-140 L0,120 M-130,-4 L130,-4', '#fff', 8)
    curtain = form('M-186,-158 L-84,-158 C-88,-80 -120,-10 -158,26 C-140,60 -136,100 -138,140 Q-164,150 -190,140 C-180,60 -190,-60 -186,-158Z', style.cloth.mid)
    curtain += stroke('M-124,-150 Q-130,-50 -166,20 M-158,-150 Q-160,-60 -174,18 M-166,40 L-164,136', style.cloth.shade) + board(-190, 18, 40, 14, 7, HONEY.light)
    valance = form('M196,-176 L-196,-176 L-196,-146' + scallops([(x, -146) for x in range(-196, 197, 56)], 24) + 'Z', style.cloth.light)
    frame = stroke(pane, SOFT, 24) + stroke(pane, '#fff', 18)
    return within(pane, view(style.night) + bars) + frame + board(-156, 120, 312, 18, 8, '#fff') + pair(curtain) + valance


def bunting(style):
    cord = ((0, 0), (200, 96), (400, 0))
    flags = ''.join(
        put(form('M-19,0 L19,0 L0,42Z', (PINK, HONEY, MINT, SKY)[i % 4].light) if not style.night else stroke('M0,0 L0,14', SOFT, 2) + put(softened(star()), 0, 26, size=0.62), x, y, (200 - x) / 9 * (not style.night))
        for i, (x, y) in enumerate(along(cord, 10)[1:-1])
    )
    return stroke('M0,0 Q200,96 400,0', SOFT) + flags


def wall(style):
    paper = style.paper
    art = board(-800, -450, 1600, 900, 0, paper.light, None) + ''.join(board(x, -450, 50, 640, 0, paper.mid, None) for x in range(-775, 800, 100))
    print_ = ''.join(put(style.motif(), x + row % 2 * 100, y, 0, 0.36) for row, y in enumerate(range(-410, 40, 80)) for x in range(-750, 800, 200))
    art += faint(print_.replace(LINE, 'none'), 0.8 if style.night else 0.35)
    art += board(-810, 50, 1620, FLOOR - 50, 0, WHITE.mid) + ''.join(board(x, 78, 112, 78, 8, WHITE.light, WHITE.shade) for x in range(-786, 800, 146))
    art += board(-810, 40, 1620, 18, 0, paper.shade) + board(-800, FLOOR, 1600, 260, 0, '#F5D6AC', None)
    rows = (FLOOR, 226, 270, 322, 384, 456)
    for row, (top, bottom) in enumerate(zip(rows, rows[1:])):
        joints = ''.join(f'M{x * (1 + (top - FLOOR) / 700):.0f},{top} L{x * (1 + (bottom - FLOOR) / 700):.0f},{bottom} ' for x in range(-900 + row % 2 * 130, 900, 260))
        art += stroke(f'M-800,{bottom} L800,{bottom} ' + joints, '#E3B98A', 2.4)
    art += board(-810, FLOOR - 16, 1620, 20, 0, paper.shade) + faint(board(-800, FLOOR + 5, 1600, 14, 0, SHADOW, None), 0.07)
    return art + ''.join(put(bunting(style), x, -436) for x in range(-800, 800, 400)) + put(window(style), 220, -160)


# The game's letters for each kind, and its picture's box. "uis/roompicture" puts them in their places.
KINDS = {
    'yg': (wardrobe, (-150, -540, 300, 560)),
    'sg': (bookcase, (-140, -560, 280, 580)),
    'db': (carpet, (-470, -90, 940, 180)),
    'cw': (bed, (-270, -300, 540, 320)),
    'qb': (wall, (-800, -450, 1600, 900)),
}


def icon(kind, style):
    """Draws a part of a room, about 100 across. A carpet is seen from above, and a wall is a swatch with its window."""
    if kind == 'qb':
        swatch = 'M-46,-46 H46 V46 H-46Z'
        return within(swatch, put(wall(style), -38, 24, size=0.17)) + stroke(swatch, LINE, 3)
    x, y, wide, high = {'yg': (0, 52, 0.25, 0.2), 'sg': (0, 52, 0.27, 0.2), 'db': (0, 0, 0.12, 0.44), 'cw': (0, 36, 0.215, 0.26)}[kind]
    bold = KINDS[kind][0](style).replace(f'stroke="{SOFT}" stroke-width="3"', f'stroke="{LINE}" stroke-width="7"').replace(SOFT, LINE)
    return f'<g transform="translate({x},{y}) scale({wide},{high})">{bold}</g>'
