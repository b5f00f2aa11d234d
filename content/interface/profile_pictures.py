"""Draws round profile pictures: those of the town's people, and the guests and sweets from which the button "随机"
(random) chooses, unless a host provides others."""
import os

from groups import draw

import people
from drawing.dishes import DISHES
from drawing.palette import HONEY, LEAF, LILAC, LINE, MINT, PINK, SKY, WHITE
from drawing.shapes import group, pen
from townspeople import TOWNSPEOPLE

_, oval = pen(4, LINE)
GROUNDS = (PINK, MINT, HONEY, LILAC, SKY, LEAF)
SWEETS = "cupcake macaron donut icecream cake cookie pudding roll parfait pancake tart daifuku".split()


def somebody(look, face=""):
    return group(people.bust(look, eyes=face), "translate(0,2) scale(1.28)")


def on_dots(subject, tones):
    dots = "".join(oval(x, y, 6, 6, WHITE.light, None) for x, y in ((-70, -30), (66, -48), (74, 26), (-72, 36)))
    art = f'<clipPath id="disc"><circle r="96"/></clipPath><g clip-path="url(#disc)">{oval(0, 0, 97, 97, tones.light, None)}{dots}{subject}</g>'
    return draw(art, -96, -96, 192, 192)


def write_all(content):
    for account, (look, face, ground) in TOWNSPEOPLE.items():
        on_dots(somebody(look, face), ground).save(f"{content}/NUI/resident_{account}.png")
    subjects = [somebody(look) for look in people.GUESTS.values()]
    subjects += [group(DISHES[name](), "scale(2.3)") for name in SWEETS]
    for number, subject in enumerate(subjects):
        name = os.path.join(content, "avatar-anime", str(number))
        on_dots(subject, GROUNDS[number % len(GROUNDS)]).save(name + ".png")
        os.replace(name + ".png", name + ".jpg")  # named as a host names them, but with clear corners
