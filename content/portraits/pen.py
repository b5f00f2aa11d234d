"""How the large drawings are made. x goes right, y down; paths use M, L, Q and C with absolute points."""
import math
import re
import zlib

from drawing.palette import LINE, WHITE

OUTLINE = 3.6
FINE = 2.6  # width of outlines round things that lie on something else


def shape(path, fill, width=OUTLINE, line=LINE):
    return (
        f'<path d="{path}" fill="{fill}" stroke="{line}" stroke-width="{width}" '
        'stroke-linejoin="round" stroke-linecap="round"/>'
    )


def stroke(path, colour=LINE, width=FINE):
    return shape(path, 'none', width, colour)


def patch(path, fill, opacity=1):
    return f'<path d="{path}" fill="{fill}" fill-opacity="{opacity}"/>'


def oval(x, y, rx, ry, fill, width=0, opacity=1, line=LINE):
    outline = f' stroke="{line}" stroke-width="{width}"' if width else ''
    return f'<ellipse cx="{x:.1f}" cy="{y:.1f}" rx="{rx}" ry="{ry}" fill="{fill}" fill-opacity="{opacity}"{outline}/>'


def dot(x, y, radius, fill, width=0, opacity=1):
    return oval(x, y, radius, radius, fill, width, opacity)


def put(svg, x=0, y=0, turn=0, size=1):
    """Moves, turns (clockwise) and scales a drawing."""
    return f'<g transform="translate({x:.1f},{y:.1f}) rotate({turn:.1f}) scale({size})">{svg}</g>'


def flipped(svg):
    return f'<g transform="scale(-1,1)">{svg}</g>'


def pair(svg):
    return svg + flipped(svg)


def faint(svg, opacity):
    return f'<g opacity="{opacity}">{svg}</g>'


def within(path, svg):
    name = f'c{zlib.crc32(path.encode())}'
    return f'<clipPath id="{name}"><path d="{path}"/></clipPath><g clip-path="url(#{name})">{svg}</g>'


def bright(tones):
    """Returns cloth whose lit side is white and not cream, if it is white cloth."""
    return tones._replace(mid=tones.light) if tones == WHITE else tones


def solid(path, tones, inside='', depth=12, width=OUTLINE):
    """Draws a round thing lit from the upper left, with a crescent of shade of the width `depth`. `inside` lies on it,
    below the outline."""
    lit = put(patch(path, tones.mid), -depth, -depth / 3)
    return patch(path, tones.shade) + within(path, lit + inside) + stroke(path, LINE, width)


def enlarged(svg, size):
    """Enlarges an icon, with lines as thin as those of the large drawings."""
    thinner = lambda found: f'stroke-width="{float(found[1]) / size ** 0.85:.2f}"'
    return put(re.sub(r'stroke-width="([\d.]+)"', thinner, svg), size=size)


def symmetric(left):
    """Returns the closed path of which `left` is one half, from the middle line and back to it."""
    steps = [(letter, re.findall(r'(-?[\d.]+),(-?[\d.]+)', text)) for letter, text in re.findall(r'([MLQC])([^MLQC]*)', left)]
    back = ''
    for (letter, points), (_, before) in zip(steps[:0:-1], steps[-2::-1]):
        back += ' ' + letter + ' '.join(f'{-float(x):g},{y}' for x, y in points[-2::-1] + before[-1:])
    return left + back + 'Z'


def ellipse(x, y, rx, ry):
    return f'M{x - rx},{y} A{rx},{ry} 0 1 0 {x + rx},{y} A{rx},{ry} 0 1 0 {x - rx},{y}Z'


def wisp(x0, y0, cx, cy, x1, y1, colour, width=4, opacity=1):
    """A curved line that is pointed at both ends: a strand, a fold, a gleam."""
    length = math.hypot(x1 - x0, y1 - y0)
    nx, ny = (y1 - y0) / length * width, (x0 - x1) / length * width
    return patch(f'M{x0},{y0} Q{cx + nx:.1f},{cy + ny:.1f} {x1},{y1} Q{cx - nx:.1f},{cy - ny:.1f} {x0},{y0}Z', colour, opacity)


def along(curve, count):
    """Returns this many points of a Bézier curve, with both ends."""

    def at(points, t):
        while len(points) > 1:
            points = [(a[0] + (b[0] - a[0]) * t, a[1] + (b[1] - a[1]) * t) for a, b in zip(points, points[1:])]
        return points[0]

    return [at(curve, i / (count - 1)) for i in range(count)]


def scallops(points, bulge):
    """Continues a path from the first of the points in little arcs. They hang down if the path leads to the right."""
    path = ''
    for (x0, y0), (x1, y1) in zip(points, points[1:]):
        length = math.hypot(x1 - x0, y1 - y0)
        nx, ny = (y0 - y1) / length * bulge, (x1 - x0) / length * bulge
        path += f' C{x0 + nx:.1f},{y0 + ny:.1f} {x1 + nx:.1f},{y1 + ny:.1f} {x1:.1f},{y1:.1f}'
    return path


def frill(points, radius, tones):
    """Draws a row of ruffles, half of which lies under an edge."""
    rim = ''.join(dot(x, y, radius + FINE, LINE) for x, y in points)
    cloth = ''.join(dot(x, y, radius, tones.shade) for x, y in points)
    return rim + cloth + ''.join(dot(x - 0.6, y - 0.6, radius - 2, tones.light) for x, y in points)


def tubes(lines, colour, outline=OUTLINE):
    """Draws thick lines, each (path, width), with one outline round all of them: fingers, tails, cords."""
    return ''.join(stroke(path, LINE, width + 2 * outline) for path, width in lines) + ''.join(
        stroke(path, colour, width) for path, width in lines
    )
