"""The skeleton "Eff": all that sparkles round people, furniture and buttons. An action is a handful of small pictures,
each with a way of its own. Pixels, y up; 0 is somebody's feet, or the place over her head that the game chooses."""
import json
import math
import os
from typing import Callable, NamedTuple

from drawing.icons import ICONS
from drawing.palette import HONEY, LEAF, LILAC, LINE, MINT, PINK, SKY, WHITE
from drawing.shapes import HEART, STAR, group, pen
from groups import draw
from interface.symbols import SIGNS

path, oval = pen(3, LINE)

SLOTS = 20
KEYS = 24
CELL, SHARPNESS, COLUMNS = 204, 3, 7  # pictures are 64 units wide
# Pictures that are never shown wider than SMALL have a copy of this size: a large one, shrunk, would look jagged.
SMALL, SMALL_CELL = 56, 68

# ---- the pictures; those that are white get their colour from the action

GLINT = "M0,-28 Q4,-4 28,0 Q4,4 0,28 Q-4,4 -28,0 Q-4,-4 0,-28Z"
PUFF = "M-18,14 C-34,12 -32,-10 -18,-9 C-18,-28 8,-30 12,-13 C32,-18 36,12 18,14 C12,26 -12,26 -18,14Z"
PICTURES = {
    "glint": path(GLINT, HONEY.light, HONEY.shade, 3) + oval(0, 0, 4, 4, "#fff", None),
    "star": path(STAR, HONEY.mid, HONEY.deep, 3.4) + path("M-4,-8 L-1,-15", "none", "#fff", 3),
    "love": path(HEART, PINK.mid, PINK.deep, 3.4) + path("M-16,-8 Q-15,-15 -9,-15", "none", "#fff", 3),
    "puff": path(PUFF, WHITE.light, WHITE.deep, 2),
    "soap": oval(0, 0, 26, 26, SKY.light, None, opacity=0.6)
    + oval(0, 0, 26, 26, "none", SKY.shade, 3.4)
    + path("M-16,-6 Q-14,-14 -6,-16", "none", "#fff", 5),
    "petal": path("M0,24 C-24,6 -18,-20 -6,-24 L0,-15 L6,-24 C18,-20 24,6 0,24Z", PINK.light, PINK.shade, 3),
    "note": path("M2,14 L2,-22 Q6,-10 18,-8", "none", LILAC.deep, 6) + oval(-8, 15, 11, 9, LILAC.mid, LILAC.deep, 4),
    "flame": path("M0,-28 C6,-14 20,-6 20,9 C20,32 -20,32 -20,9 C-20,-2 -8,-8 0,-28Z", HONEY.shade, None)
    + path("M0,-6 C4,2 11,6 11,14 C11,26 -11,26 -11,14 C-11,7 -4,4 0,-6Z", HONEY.light, None),
    "bell": path("M-22,16 C-12,8 -20,-22 0,-22 C20,-22 12,8 22,16Z", HONEY.mid)
    + oval(0, 20, 6, 6, HONEY.shade)
    + path("M-9,2 Q-10,-13 -3,-15", "none", "#fff", 3.4),
    "more": path("M0,-26 L22,0 L9,0 L9,24 L-9,24 L-9,0 L-22,0Z", LEAF.mid, LEAF.deep, 3.4),
    "ring": oval(0, 0, 29, 29, "none", "#fff", 3),
    "disc": "".join(oval(0, 0, radius, radius, "#fff", None, opacity=0.2) for radius in (31, 26, 21, 16, 11)),
    "rays": "".join(group(path("M0,0 L-5,-30 Q0,-33 5,-30Z", "#fff", None), f"rotate({a})") for a in range(0, 360, 36)),
    **{name: ICONS[name]() for name in ("coin", "smile", "gift", "clock", "horn", "scooter", "basket", "ticket")},
    **{name: SIGNS[name]() for name in ("energy", "thermometer", "pot", "broom", "thumb", "strawberry")},
}


# ---- ways. Each takes the share of the action that is over, and gives a pose.


class Pose(NamedTuple):
    x: float = 0
    y: float = 0
    width: float = 64
    alpha: float = 1
    turn: float = 0
    flat: float = 1  # height divided by width


class Bit(NamedTuple):
    picture: str
    way: Callable
    colour: str = "#FFFFFF"

    def region(self):
        small = all(self.way(key / KEYS).width <= SMALL for key in range(KEYS + 1))
        return self.picture + "_small" * small


def eased(t):
    return 1 - (1 - t) ** 3


def seen(t, rise=0.12, fall=0.3):
    """Returns the opacity of something that fades in and out. It is 0 one key before the end, so that nobody sees a
    repeated way jump back."""
    return max(0, min(1, t / rise, (1 - 1 / KEYS - t) / fall))


def scattered(i):
    """Returns numbers from -1 to 1 that are spread evenly, but without a visible order."""
    return (i * 0.618 + 0.25) % 1 * 2 - 1


def several(picture, count, way, colour="#FFFFFF"):
    return [Bit(picture, lambda t, i=i: way(t, i), colour) for i in range(count)]


def in_turn(t, i, count, endless):
    """Returns how much of its own way one of several pictures has done. They start one after the other, or repeat all
    the time if `endless`."""
    if endless:
        return (t + round(i * KEYS / count) / KEYS) % 1
    return min(1, max(0, (t - 0.4 * i / count) / 0.6))


def at(place, bits):
    moved = lambda pose: pose._replace(x=pose.x + place[0], y=pose.y + place[1])  # noqa: E731
    return [bit._replace(way=lambda t, way=bit.way: moved(way(t))) for bit in bits]


def during(begin, end, bits):
    def clipped(way, t):
        own = (t - begin) / (end - begin)
        pose = way(min(1, max(0, own)))
        return pose if 0 < own < 1 else pose._replace(alpha=0)

    return [bit._replace(way=lambda t, way=bit.way: clipped(way, t)) for bit in bits]


def burst(picture, count, radius, y=0, size=24, flat=1):
    def way(t, i):
        angle, far = 2 * math.pi * (i + 0.3) / count, radius * eased(t) * (1 + 0.15 * scattered(i))
        width = size * (1 + 0.25 * scattered(i + 3)) * (0.6 + 0.4 * eased(t))
        return Pose(far * math.cos(angle), y + far * flat * math.sin(angle), width, seen(t), 50 * t * scattered(i))

    return several(picture, count, way)


def gather(picture, count, radius, y=0, size=24):
    return [Bit(picture, lambda t, out=bit.way: out(1 - t)) for bit in burst(picture, count, radius, y, size)]


def drift(picture, count, spread, start, end, size=24, endless=False):
    def way(t, i):
        own = in_turn(t, i, count, endless)
        sway = math.sin(2 * math.pi * (own + i / 3))
        width = size * (1 + 0.2 * scattered(i + 2))
        return Pose(spread * scattered(i) + 5 * sway, start + (end - start) * own, width, seen(own), 10 * sway)

    return several(picture, count, way)


def fountain(picture, count, y, size=28):
    def way(t, i):
        own = in_turn(t, i, count, False)
        return Pose(70 * scattered(i) * own, y + 300 * own * (1.15 - own), size, seen(own), 120 * own * scattered(i))

    return several(picture, count, way)


def circle(picture, count, radius, y=0, size=22, flat=0.35, endless=False):
    def way(t, i):
        angle = 2 * math.pi * (t + i / count)
        near = -math.sin(angle)
        alpha = (0.8 + 0.2 * near) * (1 if endless else seen(t))
        return Pose(radius * math.cos(angle), y - radius * flat * near, size * (1 + 0.2 * near), alpha)

    return several(picture, count, way)


def twinkle(count, radius, y=0, size=24):
    def way(t, i):
        angle, light = 2.4 * i + 0.6, math.sin(math.pi * in_turn(t, i, count, True))
        return Pose(radius * math.cos(angle), y + radius * math.sin(angle), size * light, min(1, 2 * light))

    return several("glint", count, way)


def waves(tones, width, y=0, flat=0.5, count=2, endless=False):
    def way(t, i):
        own = in_turn(t, i, count, endless)
        return Pose(0, y, width * (0.25 + 0.75 * eased(own)), seen(own, fall=0.6), 0, flat)

    return several("ring", count, way, tones.mid)


def glow(tones, width, y=0, flat=1, picture="disc", endless=False):
    def way(t):
        if endless:
            return Pose(0, y, width * (1 + 0.07 * math.sin(2 * math.pi * t)), 0.9, 0, flat)
        return Pose(0, y, width * (0.5 + 0.5 * eased(t)), 0.9 * seen(t), 40 * t if flat == 1 else 0, flat)

    return [Bit(picture, way, tones.light)]


def sign(picture, y=0, size=56, shake=8, endless=False):
    def way(t):
        if endless:
            return Pose(0, y + 4 * math.sin(2 * math.pi * t), size, 1, shake * math.sin(4 * math.pi * t))
        grown = min(1, t / 0.15) * (1 + 0.25 * max(0, 1 - abs(t - 0.18) / 0.12))
        return Pose(0, y + 22 * t, size * grown, seen(t, 0.05, 0.2), shake * math.sin(6 * math.pi * t) * (1 - t))

    return [Bit(picture, way)]


def emblem(picture, tones=HONEY, y=0, shake=8):
    """Shows the picture for a skill on turning rays."""
    return glow(tones, 130, y + 12, picture="rays") + burst("glint", 6, 62, y + 10, 20) + sign(picture, y, shake=shake)


def poof(picture, y=70):
    return glow(WHITE, 150, y, 1.2) + burst("puff", 7, 42, y, 64, 1.3) + burst(picture, 7, 78, y, 22)


# ---- the actions, by the numbers that the game knows: name, seconds, pictures

ACTIONS = [
    ("she has grown", 1.1, waves(HONEY, 150) + drift("star", 6, 42, 20, 180) + drift("glint", 5, 50, 0, 150, 18)),
    ("something is ready", 1.4, twinkle(5, 44)),
    ("a guest is pleased", 1.1, drift("smile", 4, 36, 110, 210, 30) + burst("glint", 5, 60, 130, 18)),
    ("a guest pays more", 1.1, fountain("coin", 7, 90)),
    ("vanishing, appearing", 0.4, poof("glint")),
    ("smitten", 1.2, drift("love", 5, 36, -10, 70, 28)),
    ("a call", 1.0, waves(PINK, 380, flat=1, count=3)),
    ("a table is wiped", 0.9, drift("soap", 6, 32, -16, 34, 18, True) + twinkle(2, 24, -8, 20)),
    ("training: it takes", 0.8, glow(HONEY, 420, picture="rays") + waves(HONEY, 380, flat=1) + burst("star", 10, 190, 0, 40)),
    ("training: strength gathers", 1.2, glow(LILAC, 300) + gather("glint", 14, 190, 0, 40)),
    ("training: a new star", 1.3, waves(HONEY, 320, flat=0.4) + drift("star", 12, 110, 0, 300, 44)),
    ("training: a light on its way", 0.6, glow(HONEY, 110, endless=True) + sign("star", 0, 40, 20, True) + twinkle(5, 36)),
    ("training: awake", 1.3, waves(PINK, 460, flat=1, count=3) + burst("petal", 10, 210, 0, 40) + burst("glint", 7, 130, 0, 36)),
    ("the heat is right", 0.9, waves(HONEY, 170, flat=1, count=1) + burst("star", 8, 88, 0, 28)),
    ("a lucky bell", 1.3, drift("note", 4, 34, 10, 90) + sign("bell", 0, 40, 30)),
    ("a party is near", 1.0, waves(PINK, 170, endless=True) + drift("gift", 3, 54, 10, 110, 26, True)),
    ("once more, please", 1.4, emblem("strawberry", PINK)),
    ("friendship", 1.2, glow(PINK, 190, 80) + burst("love", 9, 105, 85, 28)),
    ("warmth for all cooks", 1.4, emblem("thermometer")),
    ("cheering them on", 1.4, emblem("energy", MINT)),
    ("refreshed", 1.1, waves(MINT, 140) + drift("energy", 3, 40, 30, 160, 28) + drift("more", 4, 46, 10, 140, 20)),
    ("appetite", 1.8, circle("strawberry", 3, 56, 100, 24, endless=True) + twinkle(3, 58, 100, 16)),
    ("a song", 1.8, drift("note", 4, 52, 90, 200, 24, True)),
    ("a scent", 2.0, drift("petal", 6, 56, 190, 20, 18, True)),
    ("cooks in no time", 1.6, sign("clock", 0, 36, 10, True) + circle("glint", 3, 32, 0, 14, endless=True)),
    ("quick hands", 0.5, drift("flame", 6, 46, 30, 110, 28, True)),
    ("time is up", 1.4, emblem("clock", SKY, shake=24)),
    ("a good word", 1.4, emblem("smile", y=200)),
    ("slipping away", 0.45, waves(LILAC, 170) + glow(LILAC, 110, 90, 2) + drift("glint", 8, 40, 0, 190)),
    ("a shower of petals", 1.5, drift("petal", 12, 80, 220, 20, 22)),
    ("a full pot", 1.4, emblem("pot", MINT)),
    ("money at her feet", 1.0, glow(HONEY, 160, 0, 0.5, endless=True) + circle("coin", 6, 62, 8, 24, 0.5, True)),
    ("a full house: the floor", 1.3, waves(PINK, 320, count=3)),
    ("a full house: the call", 1.3, burst("love", 6, 120, 110) + burst("note", 6, 80, 110) + sign("horn", 200)),
    ("a dish from nowhere", 0.7, burst("puff", 5, 20, 0, 30) + burst("glint", 6, 46, 0, 18)),
    ("well done", 1.4, emblem("thumb", PINK)),
    ("irresistible", 1.6, sign("love", 0, 38, 6, True) + circle("love", 3, 34, -6, 14, endless=True)),
    ("all her strength", 1.4, emblem("flame")),
    ("at her best: sparks", 1.8, drift("glint", 4, 44, 20, 160, 16, True)),
    ("at her best: the floor", 1.8, glow(HONEY, 120, 0, 0.5, endless=True) + waves(HONEY, 130, endless=True)),
    ("a find", 1.3, burst("glint", 7, 56, 0, 20) + sign("basket", 0, 44)),
    ("a tip: the floor", 1.2, waves(HONEY, 190) + burst("coin", 8, 90, 6, 24, 0.5)),
    ("a tip", 1.4, drift("coin", 6, 56, 10, -130) + emblem("coin")),
    ("a present", 1.4, emblem("gift", PINK, 200)),
    ("everybody's darling", 1.4, waves(PINK, 300, 90, 1) + burst("love", 12, 150, 90, 30)),
    ("express delivery", 1.4, burst("puff", 6, 70, 10, 34, 0.3) + emblem("scooter", SKY, 200)),
    ("leaflets everywhere", 2.0, circle("ticket", 4, 60, 90, 28, endless=True)),
    ("an idea", 1.4, emblem("star", LILAC)),
    ("hand in hand", 1.3, circle("love", 6, 60, 80, 24) + waves(PINK, 150)),
    ("enjoy your meal", 1.0, drift("note", 3, 34, -30, 30, 22, True) + sign("strawberry", 0, 38, 12, True)),
    ("spring cleaning", 1.4, drift("soap", 7, 70, -170, 0) + emblem("broom", SKY, shake=26)),
    ("a whirl of stars", 1.3, circle("star", 5, 58, 50) + circle("glint", 5, 48, 120)),
    ("slipping in", 0.45, waves(LILAC, 170) + burst("puff", 6, 50, 14, 40, 0.4) + gather("glint", 8, 90, 80)),
    ("done at once", 1.0, burst("puff", 6, 50, 110, 40) + burst("star", 6, 84, 110) + sign("clock", 190, 40, 24)),
    ("a guest from nowhere", 0.7, waves(PINK, 170) + poof("love", 80)),
    ("irresistible: the floor", 2.0, glow(PINK, 200, 0, 0.5, endless=True) + waves(PINK, 320, count=3, endless=True)),
    ("on a button", 1.2, waves(HONEY, 190, flat=1, count=3) + burst("star", 8, 92)),
]


# ---- the skeleton


def keys_of(seconds, values):
    """Returns the keys, without those in the middle of a standstill."""
    return [
        [round(seconds * i / KEYS, 3), *value]
        for i, value in enumerate(values)
        if i == 0 or value != values[i - 1] or (i < KEYS and value != values[i + 1])
    ]


def action(name, seconds, bits, events=()):
    """Describes an action. Each event has the share of the action at which it comes, and its name."""
    assert len(bits) <= SLOTS, name
    bones, slots = {}, {str(i): {"show": [[0, ""]]} for i in range(SLOTS)}
    for i, bit in enumerate(bits):
        poses = [bit.way(key / KEYS) for key in range(KEYS + 1)]
        keys = lambda value: keys_of(seconds, [value(pose) for pose in poses])  # noqa: E731
        bones[str(i)] = {
            "move": keys(lambda p: (round(p.x), round(p.y))),
            "size": keys(lambda p: (round(p.width / 64, 2), round(p.width * p.flat / 64, 2))),
            "turn": keys(lambda p: (round(p.turn),)),
        }
        colours = keys(lambda p: (f"{bit.colour[1:]}{round(255 * p.alpha):02X}",))
        slots[str(i)] = {"show": [[0, bit.region()]], "colour": colours}
    events = [[round(share * seconds, 2), event, 0, ""] for share, event in events]
    return {"name": name, "time": seconds, "bones": bones, "slots": slots, "events": events}


def model(actions):
    shown = {str(i): {} for i in range(SLOTS)}
    for _, _, bits, *_ in actions:
        for i, bit in enumerate(bits):
            region = bit.region()
            size = 1 / SHARPNESS if region == bit.picture else 1
            shown[str(i)][region] = [region, 0, 0, 0, size, size]
    return {
        "figure": 1,
        "bones": [["root"]] + [[slot, "root"] for slot in shown],
        "slots": [[slot, slot] for slot in shown],
        "skins": {"default": shown},
        "actions": [action(*row) for row in actions],
    }


def write_sheet(file, regions, pictures):
    os.makedirs(os.path.dirname(file), exist_ok=True)
    width, height, drawn, lines = COLUMNS * CELL, 0, "", ""
    for small, cell, scale in (False, CELL, SHARPNESS), (True, SMALL_CELL, 1):
        names, columns = [name for name in regions if name.endswith("_small") == small], width // cell
        for i, name in enumerate(names):
            x, y = i % columns * cell, height + i // columns * cell
            drawn += group(pictures[name.removesuffix("_small")], f"translate({x + cell / 2},{y + cell / 2}) scale({scale})")
            lines += f"{name} {x} {y} {cell} {cell}\n"
        height += math.ceil(len(names) / columns) * cell
    draw(drawn, 0, 0, width, height).save(file + ".png")
    with open(file + ".atlas", "w") as out:
        out.write(f"page {width} {height}\n" + lines)


def write_named(folder, sheet, skeleton, actions, pictures):
    """Writes a skeleton, and a sheet with only those pictures that it shows."""
    write_sheet(os.path.join(folder, sheet), sorted({bit.region() for row in actions for bit in row[2]}), pictures)
    with open(os.path.join(folder, skeleton + ".json"), "w") as out:
        json.dump(model(actions), out, separators=(",", ":"))


def write_all(content):
    numbered = [(f"{number} {name}", *rest) for number, (name, *rest) in enumerate(ACTIONS)]
    write_named(os.path.join(content, "Expro"), "Eff", "Eff", numbered, PICTURES)
