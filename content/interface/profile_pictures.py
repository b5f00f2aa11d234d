"""What "随机" chooses a profile picture from, unless a host is set: guests and sweets on round, dotted grounds."""
import os

from groups import draw

import people
from drawing.dishes import DISHES
from drawing.palette import HONEY, LEAF, LILAC, MINT, PINK, SKY
from drawing.shapes import group
from pictures import on_dots

GROUNDS = (PINK, MINT, HONEY, LILAC, SKY, LEAF)
SWEETS = "cupcake macaron donut icecream cake cookie pudding roll parfait pancake tart daifuku".split()


def write_all(content):
    subjects = [group(people.bust(look), "translate(0,2) scale(1.28)") for look in people.GUESTS]
    subjects += [group(DISHES[name](), "scale(2.3)") for name in SWEETS]
    for number, subject in enumerate(subjects):
        name = os.path.join(content, "avatar-anime", str(number))
        draw(on_dots(subject, GROUNDS[number % len(GROUNDS)]), -96, -96, 192, 192).save(name + ".png")
        os.replace(name + ".png", name + ".jpg")  # named as a host names them, but with clear corners
