"""The picture that holds all parts, and its list of places."""
from pathlib import Path
from typing import NamedTuple

from groups import draw
from shapes import bounds

GAP = 2


class Place(NamedTuple):
    left: int
    top: int
    right: int
    bottom: int


class Sheet:
    """The picture with all parts. Equal drawings share one place, so what the girls have in common is there only
    once."""

    def __init__(self, width):
        self.width = width
        self.names = {}  # region by drawing
        self.places = {}  # box of each region round its joint

    def add(self, name, svg):
        """Returns the region that shows this drawing; '' for an empty drawing."""
        if not svg:
            return ''
        if svg not in self.names:
            self.names[svg] = name
            self.places[name] = Place(*bounds(svg))
        return self.names[svg]

    def centre(self, region):
        """Returns the middle of the region, seen from its joint, y up."""
        if not region:
            return 0, 0
        place = self.places[region]
        return (place.left + place.right) / 2, -(place.top + place.bottom) / 2

    def layout(self):
        """Arranges the regions in rows, the highest first. Returns the corners by region, and the height of the
        picture."""
        x = y = GAP
        row, corners = 0, {}
        for name, place in sorted(self.places.items(), key=lambda item: item[1].top - item[1].bottom):
            width, height = place.right - place.left, place.bottom - place.top
            if x + width + GAP > self.width:
                x, y, row = GAP, y + row + GAP, 0
            corners[name] = (x, y)
            x, row = x + width + GAP, max(row, height)
        return corners, -(-(y + row + GAP) // 32) * 32

    def write(self, folder, name):
        corners, height = self.layout()
        drawn, lines = [], [f'page {self.width} {height}']
        for svg, region in self.names.items():
            place, (x, y) = self.places[region], corners[region]
            drawn.append(f'<g transform="translate({x - place.left},{y - place.top})">{svg}</g>')
            lines.append(f'{region} {x} {y} {place.right - place.left} {place.bottom - place.top}')
        Path(folder, name + '.atlas').write_text('\n'.join(lines) + '\n', encoding='utf-8')
        draw(''.join(drawn), 0, 0, self.width, height).save(str(Path(folder, name + '.png')))
