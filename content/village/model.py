"""A figure whose actions are little scenes of their own: each shows only its own parts."""
import json
import math
import os

from atlas import Atlas
from groups import ink


class Model:
    def __init__(self, name, page_width):
        self.name, self.atlas = name, Atlas("Expro/" + name, page_width)
        self.bones, self.slots, self.skin, self.actions = [["root"]], [], {}, []
        self.pictures = {}  # by drawing: its name and its middle

    def action(self, name, seconds=1):
        self.actions.append({"name": name, "time": seconds, "bones": {}, "slots": {}})

    def part(self, drawing, x=0, y=0, on="root", colour=None, **moves):
        """Adds a part to the last action, with its (0,0) at x, y with y up. `moves` are the keys of turn, move and
        size. Returns the part's bone."""
        name, action = f"part{len(self.slots)}", self.actions[-1]
        self.bones.append([name, on, x, y])
        self.slots.append([name, name, ""])
        self.skin[name] = {"it": self._picture(drawing)}
        action["bones"][name] = moves
        action["slots"][name] = {"show": [[0, "it"]]} | ({"colour": colour} if colour else {})
        return name

    def wave(self, count, *values, phase=0):
        """Returns keys for the last action that swing round their middles. Each value is (middle, reach)."""
        seconds, steps = self.actions[-1]["time"], 8 * count
        swing = lambda i: math.sin(2 * math.pi * (i / 8 + phase))
        return [[seconds * i / steps] + [mid + reach * swing(i) for mid, reach in values] for i in range(steps + 1)]

    def _picture(self, drawing):
        if drawing not in self.pictures:
            left, top, width, height = ink(drawing)
            name = f"picture{len(self.pictures)}"
            self.atlas.add(name, width, height, f'<g transform="translate({-left},{-top})">{drawing}</g>')
            self.pictures[drawing] = [name, left + width / 2, -top - height / 2]
        return self.pictures[drawing]

    def write(self, content):
        self.atlas.write(content)
        model = {"figure": 1, "bones": self.bones, "slots": self.slots, "skins": {"default": self.skin}}
        with open(os.path.join(content, "Expro", self.name + ".json"), "w") as file:
            json.dump(model | {"actions": self.actions}, file)
