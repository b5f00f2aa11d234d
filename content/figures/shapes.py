"""Pieces of SVG as text, and the room they take. x goes right, y down."""
import math
import re
import xml.etree.ElementTree as xml
import zlib

from palette import LINE

OUTLINE = 4


def shape(path, fill, width=OUTLINE):
    """A filled shape with the outline that everything has."""
    return (
        f'<path d="{path}" fill="{fill}" stroke="{LINE}" stroke-width="{width}" '
        'stroke-linejoin="round" stroke-linecap="round"/>'
    )


def patch(path, fill, opacity=1):
    """Draws an area without an outline, inside a shape: shadows, patterns."""
    return f'<path d="{path}" fill="{fill}"' + (f' opacity="{opacity}"' if opacity < 1 else '') + '/>'


def stroke(path, colour=LINE, width=3, cap='round'):
    return (
        f'<path d="{path}" fill="none" stroke="{colour}" stroke-width="{width}" '
        f'stroke-linejoin="round" stroke-linecap="{cap}"/>'
    )


def oval(x, y, rx, ry, fill, width=0, opacity=1):
    line = f' stroke="{LINE}" stroke-width="{width}"' if width else ''
    clear = f' opacity="{opacity}"' if opacity < 1 else ''
    return f'<ellipse cx="{x}" cy="{y}" rx="{rx}" ry="{ry}" fill="{fill}"{line}{clear}/>'


def solid(path, tones, *marks, shade=8, width=OUTLINE):
    """Draws a round thing that is lit from the upper left. The marks on it end at its outline."""
    name = f'c{zlib.crc32(path.encode()):x}'
    inside = patch(path, tones.shade) + put(patch(path, tones.mid), -shade, -shade * 0.6) + ''.join(marks)
    clipped = f'<clipPath id="{name}"><path d="{path}"/></clipPath><g clip-path="url(#{name})">{inside}</g>'
    return within(clipped, *bounds(patch(path, 'none'))) + stroke(path, width=width)


def round_path(x, y, rx, ry):
    a, b = round(rx * 0.552, 1), round(ry * 0.552, 1)
    return (
        f'M{x - rx},{y} C{x - rx},{y - b} {x - a},{y - ry} {x},{y - ry} C{x + a},{y - ry} {x + rx},{y - b} {x + rx},{y} '
        f'C{x + rx},{y + b} {x + a},{y + ry} {x},{y + ry} C{x - a},{y + ry} {x - rx},{y + b} {x - rx},{y}Z'
    )


def box_path(left, top, right, bottom, r):
    return (
        f'M{left + r},{top} L{right - r},{top} Q{right},{top} {right},{top + r} L{right},{bottom - r} '
        f'Q{right},{bottom} {right - r},{bottom} L{left + r},{bottom} Q{left},{bottom} {left},{bottom - r} '
        f'L{left},{top + r} Q{left},{top} {left + r},{top}Z'
    )


def rod(path, colour, thick):
    return stroke(path, LINE, thick + 7) + stroke(path, colour, thick)


def put(svg, x=0, y=0, turn=0, sx=1, sy=None):
    """Moves, turns (clockwise) and scales a drawing."""
    if not svg:
        return ''
    return f'<g transform="translate({x},{y}) rotate({turn}) scale({sx},{sx if sy is None else sy})">{svg}</g>'


def icon_sized(svg):
    """Marks a drawing as no larger than an icon's square, so that it needn't be measured."""
    return f'<g data-reach="34">{svg}</g>'


def within(svg, left, top, right, bottom):
    """Marks a drawing as no larger than this box, so that it needn't be measured."""
    return f'<g data-room="{left} {top} {right} {bottom}">{svg}</g>'


# ---- the room a drawing takes

NUMBER = re.compile(r'-?\d*\.?\d+(?:e-?\d+)?')
TRANSFORM = re.compile(r'(translate|rotate|scale)\(([^)]*)\)')
STEP = re.compile(r'([MLCQAZ])([^MLCQAZ]*)')


def outline_points(path):
    """Yields points along a path of M, L, C, Q, A and Z. Arcs are taken as half circles."""
    pen = (0, 0)
    for letter, text in STEP.findall(path):
        n = [float(t) for t in NUMBER.findall(text)]
        if letter == 'A':
            for i in range(0, len(n), 7):
                r, end = max(n[i], n[i + 1]), (n[i + 5], n[i + 6])
                x, y, pen = (pen[0] + end[0]) / 2, (pen[1] + end[1]) / 2, end
                yield from ((x - r, y - r), (x + r, y + r))
            continue
        points = list(zip(n[::2], n[1::2]))
        size = {'C': 3, 'Q': 2}.get(letter, 1)
        for i in range(0, len(points), size):
            curve = [pen] + points[i : i + size]
            for step in range(13 if size > 1 else 1):
                t = step / 12 if size > 1 else 1
                yield bezier(curve, t)
            pen = curve[-1]


def bezier(points, t):
    while len(points) > 1:
        points = [(a[0] + (b[0] - a[0]) * t, a[1] + (b[1] - a[1]) * t) for a, b in zip(points, points[1:])]
    return points[0]


def element_points(element):
    get = lambda name: float(element.get(name, 0))
    room = get('stroke-width') / 2
    if element.get('clip-path'):
        return  # it ends at the outline that is drawn beside it
    if get('data-reach'):
        points, room = [(0, 0)], get('data-reach')
    elif element.get('data-room'):
        left, top, right, bottom = map(float, element.get('data-room').split())
        points = [(left, top), (right, bottom)]
    elif element.tag == 'ellipse':
        points = [(get('cx') + sx * get('rx'), get('cy') + sy * get('ry')) for sx in (-1, 1) for sy in (-1, 1)]
    elif element.tag == 'path':
        points = outline_points(element.get('d'))
    else:
        points, room = [p for child in element for p in element_points(child)], 0
    for x, y in points:
        yield from (moved(element, x - room, y - room), moved(element, x + room, y + room))


def moved(element, x, y):
    for name, values in reversed(TRANSFORM.findall(element.get('transform', ''))):
        a, *b = (float(t) for t in NUMBER.findall(values))
        if name == 'translate':
            x, y = x + a, y + b[0]
        elif name == 'scale':
            x, y = x * a, y * (b[0] if b else a)
        else:
            cos, sin = math.cos(math.radians(a)), math.sin(math.radians(a))
            x, y = x * cos - y * sin, x * sin + y * cos
    return x, y


def bounds(svg):
    """Returns left, top, right and bottom in whole units, with a margin of one."""
    points = list(element_points(xml.fromstring(f'<g>{svg}</g>')))
    xs, ys = [p[0] for p in points], [p[1] for p in points]
    return math.floor(min(xs)) - 1, math.floor(min(ys)) - 1, math.ceil(max(xs)) + 1, math.ceil(max(ys)) + 1
