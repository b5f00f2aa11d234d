"""Reads a packed group and draws its frames, to check the result by eye."""
import os
import struct
from dataclasses import dataclass

from .canvas import Canvas
from .pack import wide_numbers


class _Bytes:
    def __init__(self, data):
        self.data, self.at = data, 0

    def take(self, form):
        values = struct.unpack_from(">" + form, self.data, self.at)
        self.at += struct.calcsize(">" + form)
        return values if len(values) > 1 else values[0]

    def text(self):
        length = self.take("H")
        self.at += length
        return self.data[self.at - length : self.at].decode()


@dataclass
class PackedGroup:
    folder: str
    images: list
    modules: list  # x, y, width, height, image
    frames: list  # (parts, areas)
    actions: list  # lists of (frame, time)

    def paint(self, canvas, action, frame, x, y):
        """Draws a frame with its anchor at x, y; does nothing if it doesn't exist."""
        if action >= len(self.actions) or frame >= len(self.actions[action]):
            return
        for module, left, top, angle, _, _, alpha, scale_x, scale_y, _, _ in self.frames[
            self.actions[action][frame][0]
        ][0]:
            *area, image = self.modules[module]
            canvas.paste(self._image(image), x + left, y + top, area, angle, (scale_x, scale_y), alpha)

    def bounds(self):
        """Returns left, top, right and bottom over all frames, relative to the anchor."""
        boxes = [
            (left, top, left + self.modules[m][2], top + self.modules[m][3])
            for parts, _ in self.frames
            for m, left, top, *_ in parts
        ] or [(0, 0, 1, 1)]
        return min(b[0] for b in boxes), min(b[1] for b in boxes), max(b[2] for b in boxes), max(b[3] for b in boxes)

    def _image(self, i):
        if isinstance(self.images[i], str):
            self.images[i] = Canvas.load(os.path.join(self.folder, self.images[i] + ".png"))
        return self.images[i]


def read_group(content, name):
    for folder in ("spriteH", "sprite"):
        path = os.path.join(content, folder, name + ".bin")
        if os.path.exists(path):
            break
    with open(path, "rb") as file:
        data = _Bytes(file.read())
    count = "i" if wide_numbers(name) else "B"
    images = [data.text() for _ in range(data.take(count))]
    modules = [data.take("Bhhhh" + count)[1:] for _ in range(data.take("h"))]
    frames = []
    for _ in range(data.take("h")):
        *_, parts = data.take("hhhfffhhh")
        frames.append(
            ([data.take("hhhhhhfffhh") for _ in range(parts)], [data.take("hhhhh") for _ in range(data.take("B"))])
        )
    actions = []
    for _ in range(data.take("h")):
        _, steps = data.take("Bh")
        actions.append([data.take("hh") for _ in range(steps)])
    if data.at != len(data.data):
        raise ValueError(f"{path}: {len(data.data) - data.at} bytes left over")
    return PackedGroup(os.path.join(content, folder), images, modules, frames, actions)
