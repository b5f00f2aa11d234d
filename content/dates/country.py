"""The land of the town's map: sky, sea, ways and trees. Places are pixels of a map of 1600 x 900, y down."""
import math
import random

from cover import at, cloud, rect
from drawing.iso import oval, path
from drawing.palette import HONEY, LILAC, MINT, PINK, SKY, pale
from drawing.shapes import group
from groups import Area
from place import land, town
from place.land import DARK_LAWN, FAR_HILLS, LAWN, NEAR_HILLS
from props import scatter

WIDTH, HEIGHT, HORIZON = 1600, 900, 96

# What can be visited, under the names of the places. The game hangs a name plate below each.
SPOTS = {
    "high_street": Area(620, 390, 340, 160),
    "harbour_market": Area(880, 630, 290, 140),
    "lighthouse_cape": Area(1360, 330, 160, 250),
    "forest_park": Area(90, 440, 320, 200),
    "tower_square": Area(390, 130, 220, 230),
    "theatre": Area(980, 160, 260, 190),
}
OWN_RESTAURANT = 462, 758
HOMES = [  # x and y of each home's foot, and the colour of its roof
    (712, 268, PINK), (806, 236, HONEY), (896, 272, MINT), (280, 262, LILAC), (150, 236, SKY),
    (1350, 226, HONEY), (1250, 500, MINT), (668, 730, SKY), (286, 836, HONEY),
]  # fmt: skip
COAST = [
    (1380, 60), (1440, 126), (1524, 210), (1560, 320), (1566, 440), (1552, 560), (1500, 640), (1400, 664), (1300, 632),
    (1240, 640), (1214, 700), (1200, 770), (1130, 824), (1010, 852), (860, 868), (740, 900), (660, 980),
]  # fmt: skip
WAYS = [
    [(-30, 716), (80, 706), (250, 672), (390, 640), (500, 584), (620, 566), (790, 566), (960, 566), (1090, 580),
     (1240, 574), (1340, 590), (1440, 584)],
    [(500, 584), (510, 500), (500, 420), (500, 340), (640, 352), (780, 346), (930, 372), (1110, 356), (1176, 430),
     (1130, 530), (1060, 574)],
    [(790, 566), (792, 660), (822, 742), (900, 786), (1025, 784)],
    [(500, 584), (560, 660), (580, 740), (530, 810), (470, 930)],
    [(500, 340), (380, 330), (280, 296), (150, 280), (-30, 300)],
    [(1110, 356), (1260, 320), (1330, 250), (1300, 176), (1216, 148)],
]  # fmt: skip
YARDS = [  # paved ground round what stands there: its middle and half its width
    (690, 540, 84), (790, 530, 84), (890, 540, 84), (500, 322, 118), (1110, 318, 150), (1440, 574, 78), (1016, 756, 156),
    (330, 608, 66), (462, 770, 96), (1206, 146, 40),
]  # fmt: skip


class Country:
    """The drawn land. `taller` is how much the game stretches the map on a tall screen: its spots are then farther
    apart, but what stands there keeps its shape."""

    def __init__(self, taller=1.0):
        self.taller, self.height, self.horizon = taller, round(HEIGHT * taller), HORIZON * taller
        self.coast, self.yards = self.placed(COAST), self.placed(YARDS)
        self.ways = [self.placed(way) for way in WAYS]
        self.garden_paths = [self._garden_path(i, *home[:2]) for i, home in enumerate(self.placed(HOMES))]

    def placed(self, places):
        """Returns the places for this height of the map. Each begins with x and y. What belongs to a spot moves with
        the spot's middle."""

        def down(x, y):
            for spot in SPOTS.values():
                if spot.x <= x <= spot.x + spot.width and spot.y <= y <= spot.y + spot.height + 20:
                    return y + (spot.y + spot.height / 2) * (self.taller - 1)
            return y * self.taller

        return [(x, down(x, y), *more) for x, y, *more in places]

    def _garden_path(self, number, x, y):
        """Returns the path from a home's door to the nearest way."""
        side = 1 if number % 2 else -1
        gate = x + 44 * side, y + 21
        stops = [stop for way in self.ways for stop in land.smooth(way, 5)]
        return [(x + 28 * side, y + 12), gate, min(stops, key=lambda stop: math.dist(stop, gate))]

    def ground(self):
        """Draws everything that lies flat on the ground."""
        paths = land.footpaths(self.garden_paths, [], 13, 0.5) + land.footpaths(self.ways, self.yards, 30, 0.6)
        return rect(0, 0, WIDTH, self.height, LAWN, None) + self._sky() + self._meadow() + self._sea() + paths

    def _sky(self):
        """Draws the sky, and the hills that run out into the sea."""
        art = rect(0, 0, WIDTH, self.horizon, SKY.light, None)
        for x, y, size in ((170, 40, 0.5), (760, 50, 0.36), (1010, 30, 0.5), (1500, 48, 0.44)):
            art += at(cloud(), x, y * self.taller, size)
        for up, wave, shift, fill, edge in ((26, 12, 2, *FAR_HILLS), (8, 7, 0, *NEAR_HILLS)):
            rise = lambda x: (up + wave * math.sin(x / 120 + shift)) * (1 - (x / 1440) ** 4)
            crest = land.line([(x, self.horizon - rise(x)) for x in range(0, 1441, 60)])
            art += path(crest + f" V{self.horizon + 4} H0Z", fill, None) + path(crest, "none", edge, 2)
        return art

    def _sea(self):
        shore = land.line(self.coast)
        water = rect(0, 0, WIDTH, self.height, "#8CC8E4", None)
        for colour, reach in (("#9CD2EA", 150), ("#B0DDEE", 84), ("#E8F6FA", 16)):
            water += path(shore, "none", colour, reach)
        for _, x, y in scatter(60, 700, self.horizon + 20, 900, self.height - self.horizon - 30):
            half = 5 + y / self.height * 7  # nearer waves are wider
            wave = f"q{half:.0f},5 {2 * half:.0f},0 "
            water += path(f"M{x:.0f},{y:.0f} {2 * wave}", "none", "#E8F6FA", 2.4)
        window = lambda name, outline: f'<clipPath id="{name}"><path d="{outline}"/></clipPath>'
        art = window("sea", f"{shore} H{WIDTH + 60} V0Z") + window("below", f"M0,{self.horizon} H{WIDTH} V{self.height} H0Z")
        beach = path(shore, "none", town.JOINT, 50) + path(shore, "none", "#FBEBC8", 44)
        return art + group(beach + group(water, extra='clip-path="url(#sea)"'), extra='clip-path="url(#below)"')

    def _hidden_by_trees(self):
        """Yields the areas that must stay free of trees, as x, y and both radii."""
        for spot in SPOTS.values():
            x, y = spot.x + spot.width / 2, (spot.y + spot.height / 2) * self.taller
            yield x, y, spot.width * 0.62, spot.height * 0.66
            yield x, y + spot.height / 2 + 40, 96, 50  # keeps the spot's name plate free
        yield from ((x, y, r + 12, r * 0.52 + 14) for x, y, r in self.yards)
        yield from ((x, y - 24, 62, 64) for x, y, _ in self.placed(HOMES))
        yield from ((x, y - 42, 90, 96) for x, y in self.placed([OWN_RESTAURANT]))
        for lines, wide, high in ((self.ways, 30, 36), (self.garden_paths, 20, 18), ([self.coast], 56, 50)):
            yield from ((x, y, wide, high) for line in lines for x, y in land.smooth(line, 5))

    def _free_places(self, dice, count, rise, apart):
        """Returns places for things of the height `rise`."""
        hidden, coast = list(self._hidden_by_trees()), land.smooth(self.coast)
        is_land = lambda x, y: x < min((end for end, level in coast if abs(level - y) < 12), default=WIDTH)
        fits = lambda x, y: is_land(x, y) and land.lies_clear(x, y, -rise, hidden)
        return land.scattered(dice, count, (0, WIDTH), (self.horizon + 14, self.height + 30), apart, fits)

    def _meadow(self):
        dice = random.Random(3)
        art = "".join(
            oval(x, y, dice.uniform(40, 90), dice.uniform(14, 26), DARK_LAWN) for x, y in self._free_places(dice, 160, 20, 120)
        )
        return art + "".join(at(land.grass_or_blossom(dice), x, y, 0.6) for x, y in self._free_places(dice, 1400, 0, 30))

    def trees(self):
        """Returns the trees, each with x and y of its foot and its drawing."""
        dice = random.Random(7)
        kinds = [plant(size) for plant in (town.tree, town.conifer) for size in (0.85, 0.95, 1.05, 1.15, 1.2)]
        kinds += [town.tree(1, PINK), town.tree(0.9, HONEY), town.bush()]
        return [(x, y, pale(dice.choice(kinds), 0.1)) for x, y in self._free_places(dice, 1500, 46, 44)]
