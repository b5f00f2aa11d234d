"""Writes an ".ani" file and the picture with its images, "Textures/NAME.png".

    icons = Ani("Icon_Article")
    icons.action(0, [Frame([cake, Part(steam, y=-30 - 4 * i, alpha=1 - i / 5)], time=100) for i in range(5)])
    icons.write("build/content")

Frames are described as for a `Group`. The file stores scales and alphas in tenths, and times in frames of the game.
"""
import os
import struct

from .pack import Group

TICK = 1000 / 31  # one frame of the game, in ms


def _text(text):
    return struct.pack(">H", len(text.encode())) + text.encode()


class Ani(Group):
    def write(self, content):
        modules = list(self._modules.values())
        sheets = self._sheets(modules)
        if len(sheets) != 1:
            raise ValueError(f"{self.name}: its pictures must fit one sheet, for a widget draws from the first only")
        picture = f"Textures/{self.name}.png"
        sheets[0][1].save(os.path.join(content, picture))
        with open(os.path.join(content, self.name + ".ani"), "wb") as file:
            file.write(self._bytes([picture], modules))

    def _bytes(self, images, modules):
        out = [struct.pack(">B", len(images)), *map(_text, images), struct.pack(">i", len(modules))]
        out += [struct.pack(">ihhhh", m.image, m.x, m.y, m.canvas.width, m.canvas.height) for m in modules]
        actions = self._numbered_actions()
        frames = [frame for action in actions for frame in action]
        out.append(struct.pack(">i", len(frames)))
        out += [self._frame_bytes(placed, frame.areas) for placed, frame in frames]
        out.append(struct.pack(">i", len(actions)))
        first = 0
        for number, action in enumerate(actions):
            out += _text(str(number)), struct.pack(">hhffih", 0, 0, 1, 1, 0, len(action))
            out += [struct.pack(">hh", first + i, round(frame.time / TICK)) for i, (_, frame) in enumerate(action)]
            first += len(action)
        return b"".join(out)

    @staticmethod
    def _frame_bytes(placed, areas):
        out = struct.pack(">h", len(placed))
        for p in placed:
            tenths = [round(10 * value) for value in (p.part.alpha, *p.part.scale)]
            out += struct.pack(">7h", p.module.number, p.x, p.y, round(p.part.angle), *tenths)
        out += struct.pack(">h", len(areas))
        return out + b"".join(struct.pack(">4h", *map(round, (a.x, a.y, a.width, a.height))) for a in areas)
