"""Writes an animation group: "NAME.bin" and the PNG images it cuts its pictures from.

    icons = Group("Icon_Dish")                               # spriteH/Icon_Dish.bin + spriteH/Icon_Dish.png
    icons.action(1, [cake, pudding, tea])                    # action 1 with the frames 0, 1, 2
    icons.action(6, {4: cake, 9: tea})                       # frames 4 and 9, those between them stay empty
    icons.write("build/content")

cake, pudding ... are drawings: SVG text drawn around the point (0,0), y down, in final pixels. That point is the
anchor: the game puts it where the node stands (an icon's middle, a piece's cell centre). Empty borders are cut off,
equal drawings are stored once.

A frame can also be put together from parts that move, and carry touch areas:

    burst = [Frame([Part(star, x=4 * i, angle=10 * i, alpha=.5)], time=60) for i in range(5)]
    Frame([cake, Part(steam, y=-30)], areas=[Area(-30, -30, 60, 60)])

Columns(drawing, width) is a part as well: it cuts a very wide drawing into upright strips and stores equal ones once.

folder="spriteH" (the usual one) puts all pictures of the group on shared sheets. folder="sprite" gives each picture
an image of its own, which the scene collects in its run-time atlas: for many small things that stand between each
other on the map. Never use one name in both.
"""
import os
import struct
from dataclasses import dataclass, field

from .canvas import Canvas, draw, ink

SHEET = 2048  # largest side of a sheet that several pictures share, in pixels
ATLAS_CELL = 512 * 512  # largest picture that fits into the game's atlas, in pixels with a border of 2
# These groups have more than 255 images, so the game reads wider numbers from files with these names.
WIDE = [
    kind + name
    for kind in ("Icon_", "Obj_")
    for name in ("Chair", "Deco", "DishContainer", "Floor", "Kitchen", "Table", "Wall", "WallDeco")
]


@dataclass
class Part:
    """One drawing inside a frame: moved by x and y, turned (degrees, clockwise) and scaled about its own middle."""

    drawing: str
    x: int = 0
    y: int = 0
    angle: int = 0
    scale: tuple = (1, 1)
    alpha: float = 1


@dataclass
class Columns:
    """A wide drawing that is cut into strips, at multiples of `width` from the anchor. They overlap by some pixels, so
    that no gap shows when the game draws them smaller; use 0 for transparent drawings."""

    drawing: str
    width: int
    overlap: int = 1


@dataclass
class Area:
    """A rectangle that belongs to a frame: touch area or extent. x and y as in the drawing."""

    x: int
    y: int
    width: int
    height: int
    type: int = 0


@dataclass
class Frame:
    parts: list
    areas: list = field(default_factory=list)
    time: int = 100  # how long the frame is shown while the action plays, in ms


@dataclass
class _Module:
    """A rectangle of an image."""

    canvas: Canvas
    number: int
    image: int = 0
    x: int = 0
    y: int = 0


@dataclass
class _Placed:
    """A module in a frame, with the position of its upper left corner relative to the anchor."""

    module: _Module
    x: int
    y: int
    part: Part


def wide_numbers(name):
    return any(part in name for part in WIDE)


class Group:
    def __init__(self, name, folder="spriteH"):
        if folder not in ("sprite", "spriteH") or not name.isascii():
            raise ValueError(f"{folder}/{name}: the folder is sprite or spriteH, names are ASCII")
        self.name, self.folder = name, folder
        self._actions = {}  # number -> [(placed modules, Frame)]
        self._modules = {}  # pixels -> _Module
        self._cut = {}  # drawing -> its modules with their places

    def action(self, number, frames):
        """Adds an action. Frames are drawings, Frame or None (shows nothing); a dict gives them by number."""
        if number in self._actions:
            raise ValueError(f"{self.name}: action {number} is there already")
        if isinstance(frames, dict):
            frames = [frames.get(i) for i in range(max(frames) + 1)]
        self._actions[number] = [
            self._placed(frame if isinstance(frame, Frame) else Frame([frame])) for frame in frames
        ]

    def write(self, content):
        """Writes the group under the content folder, into the subfolder the game looks in."""
        folder = os.path.join(content, self.folder)
        modules = list(self._modules.values())
        images = self._sheets(modules) if self.folder == "spriteH" else self._single(modules)
        for name, canvas in images:
            canvas.save(os.path.join(folder, name + ".png"))
        os.makedirs(folder, exist_ok=True)
        with open(os.path.join(folder, self.name + ".bin"), "wb") as file:
            file.write(self._bytes([name for name, _ in images], modules))

    def _placed(self, frame):
        placed = []
        for part in filter(None, frame.parts):
            if isinstance(part, str):
                part = Part(part)
            key = (part.drawing, part.width, part.overlap) if isinstance(part, Columns) else part.drawing
            if key not in self._cut:
                self._cut[key] = self._columns(part) if isinstance(part, Columns) else self._whole(part.drawing)
            if isinstance(part, Columns):
                part = Part(part.drawing)
            placed += [_Placed(module, round(part.x) + x, round(part.y) + y, part) for module, x, y in self._cut[key]]
        return placed, frame

    def _whole(self, drawing):
        box = ink(drawing)
        if not box:
            return []
        # A transparent border keeps the edges smooth.
        left, top, width, height = box[0] - 1, box[1] - 1, box[2] + 2, box[3] + 2
        return [(self._module(draw(drawing, left, top, width, height)), left, top)]

    def _columns(self, wide):
        left, top, width, height = ink(wide.drawing)
        first = left // wide.width * wide.width - wide.overlap
        everything = draw(wide.drawing, first, top, left + width - first, height)
        cut = []
        for x in range(0, everything.width, wide.width):
            strip = everything.cut(x, 0, min(wide.width + 2 * wide.overlap, everything.width - x), height)
            if filled := strip.filled():
                cut.append((self._module(strip.cut(*filled)), first + x + filled[0], top + filled[1]))
        return cut

    def _module(self, canvas):
        key = canvas.width, canvas.pixels()
        return self._modules.setdefault(key, _Module(canvas, len(self._modules)))

    def _single(self, modules):
        images = []
        for i, module in enumerate(modules):
            width, height = module.canvas.width, module.canvas.height
            if (width + 4) * (height + 4) > ATLAS_CELL:
                raise ValueError(f"{self.name}: a picture of {width} x {height} is too large for the run-time atlas")
            module.image = i
            images.append((f"{self.name}/{i}", module.canvas))
        return images

    def _sheets(self, modules):
        """Arranges the pictures in rows, the highest first; when a sheet is full, the next one begins."""
        area = sum(m.canvas.width * m.canvas.height for m in modules)
        limit = min(SHEET, max([int((area * 1.2) ** 0.5)] + [m.canvas.width for m in modules]))
        sheets, x, y, row = [], 0, SHEET, 0
        for module in sorted(modules, key=lambda m: -m.canvas.height):
            width, height = module.canvas.width, module.canvas.height
            if max(width, height) > SHEET:
                raise ValueError(f"{self.name}: a picture of {width} x {height}; build it from parts up to {SHEET}")
            if x + width > limit:
                x, y, row = 0, y + row + 1, 0
            if y + height > SHEET:
                x, y, row = 0, 0, 0
                sheets.append([])
            module.x, module.y, module.image = x, y, len(sheets) - 1
            sheets[-1].append(module)
            x, row = x + width + 1, max(row, height)
        return [
            (self.name if len(sheets) == 1 else f"{self.name}_{i}", self._sheet(members))
            for i, members in enumerate(sheets)
        ]

    @staticmethod
    def _sheet(modules):
        canvas = Canvas(max(m.x + m.canvas.width for m in modules), max(m.y + m.canvas.height for m in modules))
        for module in modules:
            canvas.paste(module.canvas, module.x, module.y)
        return canvas

    def _numbered_actions(self):
        return [self._actions.get(i, []) for i in range(max(self._actions, default=-1) + 1)]

    def _bytes(self, images, modules):
        count = ">i" if wide_numbers(self.name) else ">B"
        out = [struct.pack(count, len(images))]
        for name in images:
            out += struct.pack(">H", len(name)), name.encode()
        out.append(struct.pack(">h", len(modules)))
        for m in modules:
            out.append(
                struct.pack(">Bhhhh", 0, m.x, m.y, m.canvas.width, m.canvas.height) + struct.pack(count, m.image)
            )
        actions = self._numbered_actions()
        frames = [frame for action in actions for frame in action]
        out.append(struct.pack(">h", len(frames)))
        out += [self._frame_bytes(placed, frame.areas) for placed, frame in frames]
        out.append(struct.pack(">h", len(actions)))
        first = 0
        for action in actions:
            out.append(struct.pack(">Bh", 0, len(action)))
            out += [struct.pack(">hh", first + i, frame.time) for i, (_, frame) in enumerate(action)]
            first += len(action)
        return b"".join(out)

    @staticmethod
    def _frame_bytes(placed, areas):
        out = struct.pack(">hhhfffhhh", 0, 0, 0, 1, 1, 1, 0, 0, len(placed))
        for p in placed:
            out += struct.pack(
                ">hhhhhhfffhh", p.module.number, p.x, p.y, round(p.part.angle), 0, 0, p.part.alpha, *p.part.scale, 0, 0
            )
        out += struct.pack(">B", len(areas))
        for area in areas:
            out += struct.pack(">hhhhh", area.type, round(area.x), round(area.y), round(area.width), round(area.height))
        return out
