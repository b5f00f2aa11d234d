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

folder="spriteH" (the usual one) puts all pictures of the group on shared sheets. folder="sprite" gives each picture
an image of its own, which the scene collects in its run-time atlas: for many small things that stand between each
other on the map. Never use one name in both.
"""
import os
import struct
from dataclasses import dataclass, field

from .canvas import Canvas, draw, ink

SHEET = 2048                    # largest side of a shared sheet
ATLAS_CELL = 512 * 512          # largest picture the run-time atlas takes, with its border of 2
# These groups hold more images than a byte can count, so the game reads wider numbers in files named like this.
WIDE = [kind + name for kind in ("Icon_", "Obj_")
        for name in ("Chair", "Deco", "DishContainer", "Floor", "Kitchen", "Table", "Wall", "WallDeco")]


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
    time: int = 100             # how long it shows when the action plays, ms


@dataclass
class _Module:
    canvas: Canvas
    left: int                   # of the cut-out picture, seen from the anchor
    top: int
    image: int = 0
    x: int = 0                  # its place in the image
    y: int = 0


def wide_numbers(name):
    return any(part in name for part in WIDE)


class Group:
    def __init__(self, name, folder="spriteH"):
        if folder not in ("sprite", "spriteH") or not name.isascii():
            raise ValueError(f"{folder}/{name}: the folder is sprite or spriteH, names are ASCII")
        self.name, self.folder = name, folder
        self._actions = {}
        self._modules = {}      # drawing -> _Module, None for an empty one

    def action(self, number, frames):
        """Frames are drawings, Frame or None (shows nothing); a dict gives them by number."""
        if number in self._actions:
            raise ValueError(f"{self.name}: action {number} is there already")
        if isinstance(frames, dict):
            frames = [frames.get(i) for i in range(max(frames) + 1)]
        self._actions[number] = [self._frame(frame) for frame in frames]

    def write(self, content):
        """Writes the group under the content folder, into the subfolder the game looks in."""
        folder = os.path.join(content, self.folder)
        modules = [module for module in self._modules.values() if module]
        images = self._sheets(modules) if self.folder == "spriteH" else self._single(modules)
        for name, canvas in images:
            canvas.save(os.path.join(folder, name + ".png"))
        os.makedirs(folder, exist_ok=True)
        with open(os.path.join(folder, self.name + ".bin"), "wb") as file:
            file.write(self._bytes([name for name, _ in images], modules))

    def _frame(self, frame):
        if not isinstance(frame, Frame):
            frame = Frame([frame] if frame else [])
        frame.parts = [part if isinstance(part, Part) else Part(part) for part in frame.parts if part]
        for part in frame.parts:
            if part.drawing not in self._modules:
                self._modules[part.drawing] = self._module(part.drawing)
        return frame

    def _module(self, drawing):
        box = ink(drawing)
        if not box:
            return None
        left, top, width, height = box[0] - 1, box[1] - 1, box[2] + 2, box[3] + 2   # a clear rim keeps edges smooth
        return _Module(draw(drawing, left, top, width, height), left, top)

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
        """Lays the pictures out in rows, the highest first; a full sheet is followed by another."""
        area = sum(m.canvas.width * m.canvas.height for m in modules)
        limit = min(SHEET, max([int((area * 1.2) ** .5)] + [m.canvas.width for m in modules]))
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
        return [(self.name if len(sheets) == 1 else f"{self.name}_{i}", self._sheet(members))
                for i, members in enumerate(sheets)]

    @staticmethod
    def _sheet(modules):
        canvas = Canvas(max(m.x + m.canvas.width for m in modules), max(m.y + m.canvas.height for m in modules))
        for module in modules:
            canvas.paste(module.canvas, module.x, module.y)
        return canvas

    def _bytes(self, images, modules):
        count = ">i" if wide_numbers(self.name) else ">B"
        out = [struct.pack(count, len(images))]
        for name in images:
            out += struct.pack(">H", len(name)), name.encode()
        out.append(struct.pack(">h", len(modules)))
        for m in modules:
            out.append(struct.pack(">Bhhhh", 0, m.x, m.y, m.canvas.width, m.canvas.height) + struct.pack(count, m.image))
        actions = [self._actions.get(i, []) for i in range(max(self._actions, default=-1) + 1)]
        frames = [frame for action in actions for frame in action]
        number = {id(module): i for i, module in enumerate(modules)}
        out.append(struct.pack(">h", len(frames)))
        out += [self._frame_bytes(frame, number) for frame in frames]
        out.append(struct.pack(">h", len(actions)))
        first = 0
        for action in actions:
            out.append(struct.pack(">Bh", 0, len(action)))
            out += [struct.pack(">hh", first + i, frame.time) for i, frame in enumerate(action)]
            first += len(action)
        return b"".join(out)

    def _frame_bytes(self, frame, number):
        parts = [(part, self._modules[part.drawing]) for part in frame.parts]
        parts = [(part, module) for part, module in parts if module]
        out = struct.pack(">hhhfffhhh", 0, 0, 0, 1, 1, 1, 0, 0, len(parts))
        for part, module in parts:
            out += struct.pack(">hhhhhhfffhh", number[id(module)], round(part.x) + module.left, round(part.y) + module.top,
                               round(part.angle), 0, 0, part.alpha, *part.scale, 0, 0)
        out += struct.pack(">B", len(frame.areas))
        for area in frame.areas:
            out += struct.pack(">hhhhh", area.type, round(area.x), round(area.y), round(area.width), round(area.height))
        return out
