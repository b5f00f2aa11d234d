"""One small animation for each of the players that draw meshes: "Icon_Article.ani" and the group "Carousel"."""
import math

from drawing.dishes import DISHES
from drawing.palette import HONEY
from drawing.shapes import STAR, pen
from groups import Area, Frame, Group, Part
from groups.ani import Ani

path, _ = pen(3)
STEPS = 12


def sized(drawing, scale):
    return f'<g transform="scale({scale})">{drawing}</g>'


STAR_SWEET = sized(path(STAR, HONEY.mid, HONEY.deep, 4), 0.5)


def wave(step, shift=0):
    return math.sin(2 * math.pi * (step / STEPS + shift))


def wobbling_pudding():
    pudding = sized(DISHES["pudding"](), 2.2)
    for step in range(STEPS):
        squash = 0.1 * wave(step)
        stars = [
            Part(STAR_SWEET, x, y, angle=6 * step, scale=(0.8 + 0.3 * wave(step, i / 3),) * 2)
            for i, (x, y) in enumerate(((-88, -40), (84, -62), (92, 24)))
        ]
        yield Frame([Part(pudding, y=45 * squash, scale=(1 + squash, 1 - squash)), *stars], time=65)


def carousel():
    """Draws four sweets that nod, in a ring. It looks the same upside down: this tests frames that are turned as a
    whole."""
    sweets = [sized(DISHES[name](), 1.2) for name in ("cake", "donut", "macaron", "cupcake")]
    for step in range(STEPS):
        parts = [Part(STAR_SWEET, angle=6 * step, scale=(1.4, 1.4))]
        for i, sweet in enumerate(sweets):
            turn = 2 * math.pi * i / len(sweets)
            parts.append(Part(sweet, 78 * math.cos(turn), 72 * math.sin(turn), angle=12 * wave(step, i / 4)))
        yield Frame(parts, areas=[Area(-115, -105, 230, 210)], time=100)


def write_all(content):
    ani = Ani("Icon_Article")
    ani.action(0, list(wobbling_pudding()))
    ani.write(content)
    group = Group("Carousel")
    group.action(0, list(carousel()))
    group.write(content)
