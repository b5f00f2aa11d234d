"""One picture with many sprites on it, and the text that says where each one lies.

"NUI/ui.atlas": first line `page WIDTH HEIGHT`, then one sprite a line: `name x y width height`, and for those that
stretch the four borders that don't: `left bottom right top`.
"""
import os

from groups import Canvas, draw

GAP = 2  # clear pixels between sprites, so that none shows its neighbour's edge


class Atlas:
    def __init__(self, name, width):
        self.name, self.width = name, width
        self.sprites = {}  # name -> (width, height, drawing, border, inset)
        self.others = {}  # second name -> first name

    def add(self, name, width, height, drawing, border=(), inset=0):
        """Adds a drawing whose upper left corner is (0,0). `inset`: pixels at the rim that are painted, but not part of
        the sprite."""
        if name in self.sprites or name in self.others:
            raise ValueError(f"two sprites are called {name}")
        self.sprites[name] = (width, height, drawing, border, inset)

    def centred(self, name, width, height, drawing):
        """Adds a drawing whose middle is (0,0)."""
        self.add(name, width, height, f'<g transform="translate({width / 2},{height / 2})">{drawing}</g>')

    def rename(self, **others):
        """Gives sprites further names, because the game asks for some of them by names of its own."""
        for other, name in others.items():
            if name not in self.sprites or other in self.sprites or other in self.others:
                raise ValueError(f"{other} can't be another name of {name}")
            self.others[other] = name

    def write(self, content):
        places, height = self._places()
        page = Canvas(self.width, height)
        lines = {}
        for name, (x, y) in places.items():
            w, h, drawing, border, inset = self.sprites[name]
            page.paste(draw(drawing, 0, 0, w, h), x, y)
            lines[name] = [x + inset, y + inset, w - 2 * inset, h - 2 * inset, *border]
        lines |= {other: lines[name] for other, name in self.others.items()}
        page.save(os.path.join(content, self.name + ".png"))
        with open(os.path.join(content, self.name + ".atlas"), "w", encoding="utf-8") as file:
            file.write(f"page {self.width} {height}\n")
            file.writelines(f"{name} {' '.join(map(str, numbers))}\n" for name, numbers in sorted(lines.items()))

    def _places(self):
        """Arranges the sprites on shelves, the highest first. Each goes on the first shelf with room."""
        places, shelves, height = {}, [], GAP  # each shelf has the x where it is free, and its y
        for name in sorted(self.sprites, key=lambda name: (-self.sprites[name][1], -self.sprites[name][0], name)):
            w, h = self.sprites[name][:2]
            shelf = next((shelf for shelf in shelves if shelf[0] + w + GAP <= self.width), None)
            if not shelf:
                shelf = [GAP, height]
                shelves.append(shelf)
                height += h + GAP
            places[name] = tuple(shelf)
            shelf[0] += w + GAP
        return places, height
