"""Pictures of the girls' birthdays: each has a party upstairs, and there something that only hers has."""
from dataclasses import replace

import acting
import cast
import goods
import people
import strangers
import themes
from cover import at, cat, rect
from drawing.dishes import DISHES, berry
from drawing.icons import ICONS
from drawing.palette import COCOA, CREAM, HONEY, INK, LEAF, LILAC, LINE, MINT, PINK, SKY, WHITE, WOOD
from drawing.shapes import text
from indoors import lounge
from large_people import WAVE, WAVE_BACK, person
from moments import CHEER, confetti, drifting, near, sparks
from props import balloons, bunting, glow, oval, path, put, served, veil

NIGHT = "#2B2A66"
AT_THE_TABLE = ((-590, 795, 1.75), (590, 795, 1.75), (-330, 795, 1.75), (330, 795, 1.75))
BEHIND = ((-700, 740, 1.5), (700, 740, 1.5), (-455, 710, 1.5), (455, 710, 1.5))


def candle(x, y, colour):
    flame = path(f"M{x},{y - 13} q-6,-5 0,-13 q6,8 0,13Z", HONEY.mid, LINE, 1.4)
    return path(f"M{x},{y} v-12", "none", LINE, 6.4) + path(f"M{x},{y} v-12", "none", colour, 3.6) + flame


def cake():
    candles = ((-21, -25, SKY.mid), (21, -25, LILAC.mid), (-10, -41, MINT.mid), (10, -41, HONEY.light))
    light = "".join(glow(x, y - 18, 13, strength=0.3) for x, y, _ in candles)
    return light + served("party_cake") + "".join(candle(*one) for one in candles)


def beside_it(thing):
    return put(thing, 300, 602, 1.7, 8)


def table():
    """Draws a long table. The things from the girl's story stand at its far edge, which shows above the words."""
    dishes = zip(("latte", "puff", "macaron_tower", "pudding", "cupcake", "latte"), (-540, -330, -130, 130, 330, 540))
    return (
        oval(0, 790, 1150, 190, PINK.light)
        + oval(0, 806, 1080, 176, WHITE.light, None)
        + "".join(put(served(dish), x, 836 - abs(x) / 20, 2) for dish, x in dishes)
    )


def party(number, friends, more, air=confetti, lights=True):
    """Draws a birthday party. `more`: what only this girl has."""
    art = (
        near(lounge, 0, 400, 1.1, 0.1)
        + bunting(-800, 0, 20, 50, 12)
        + bunting(0, 800, 20, 50, 12)
        + at(balloons(), -730, 520, 1.3)
        + at(balloons(), 730, 520, 1.3)
    )
    for (x, y, size), friend in sorted(zip(AT_THE_TABLE + BEHIND, friends), key=lambda one: one[0][1]):
        outside = abs(x) > 400
        pose = CHEER if not outside else WAVE if x < 0 else WAVE_BACK
        art += at(person(friend, "laugh" if outside and lights else "happy", pose), x, y, size)
    if not lights:
        art += veil(NIGHT, 0.45) + glow(0, 560, 640, strength=0.1)
    return (
        art
        + at(person(cast.GIRLS[number + 1], "love", acting.CLASPED), 0, 860, 2.3)
        + table()
        + ("" if lights else oval(0, 790, 1150, 190, NIGHT, None, opacity=0.3) + glow(0, 680, 330, strength=0.2))
        + put(cake(), 0, 700, 3.2)
        + put(ICONS["gift"](), -300, 600, 1.7, -8)
        + drifting(air, 34)
        + more
    )


def girls(*numbers):
    return [cast.GIRLS[number + 1] for number in numbers]


def townspeople():
    return [strangers.stranger(people.GUESTS[skin]) for skin in (312, 315, 301, 303, 310, 308, 307, 306)]


def with_cream_on(friends):
    return [replace(friend, look=replace(friend.look, sticker="cream")) for friend in friends]


def dollops(i):
    return path("M-16,6 C-24,-8 -6,-12 0,-26 C6,-12 24,-8 16,6 C8,14 -8,14 -16,6Z", WHITE.light, WHITE.deep, 3)


def kittens():
    """Draws kittens. Each has brought the girl a biscuit in the shape of a fish."""
    furs = ({}, {HONEY: LILAC}, {HONEY: COCOA}, {HONEY: WOOD}, {HONEY: INK})
    biscuit = put(goods.dried_fish(), -3, -66, 0.7, 24)
    return "".join(
        at(goods.recoloured(cat(), fur) + biscuit, x, 640, 0.95)
        for fur, x in zip(furs, (-560, -460, 235, 450, 550))
    )


def sprout():
    leaves = path("M0,-60 Q-2,-84 -34,-92 Q-34,-64 0,-64 Q34,-70 38,-104 Q4,-98 0,-64", LEAF.mid)
    pot = path("M-36,-54 H36 L27,0 H-27Z", HONEY.mid) + rect(-42, -68, 84, 18, HONEY.light, radius=6)
    return leaves + pot + rect(-28, -42, 56, 30, WHITE.light, WOOD.deep, 2, 5) + text("蜂蜜", 0, -19, 22, INK)


def empty_sugar_jar():
    jar = rect(-20, -16, 40, 42, "#F4FAFB", LINE, 3, 10) + rect(-16, -26, 32, 11, PINK.mid, LINE, 3, 4)
    return put(jar, 0, 0, 1.2, 74) + put(goods.sugar(), -44, 8, 0.6)


def cake_of_many_tiers():
    """Draws a cake of many tiers. (0,0) is the middle of its foot."""
    art, tiers, high = oval(0, 0, 128, 20, WHITE.light), 9, 50
    for tier in range(tiers):
        half, y, tones = 100 - tier * 9, -tier * high, (COCOA, CREAM, PINK)[tier % 3]
        drops = f"a{half / 6:.1f},13 0 0 1 {-half / 3:.1f},0 " * 6
        art += path(f"M{-half},{y - high} V{y - 6} Q0,{y + 12} {half},{y - 6} V{y - high}Z", tones.mid)
        art += path(f"M{-half},{y - high} H{half} v12 {drops}Z", WHITE.light)
    return art + put(berry(2.4), 0, -tiers * high - 16)


def all_birthdays():
    """Returns the pictures by girl."""
    return [
        party(0, girls(1, 2, 3, 4), beside_it(themes.sweets_box())),
        party(1, girls(0, 2, 3, 4), beside_it(themes.teddy())),
        party(2, girls(0, 1, 3, 4), beside_it(DISHES["macaron"]())),
        party(3, girls(0, 1, 2, 4), beside_it(ICONS["trophy"]())),
        party(4, girls(0, 1, 2, 3), beside_it(ICONS["mail"]())),
        party(5, girls(0, 10, 4, 3), beside_it(goods.rose()), sparks, lights=False),
        party(6, girls(11, 12, 1, 2), beside_it(DISHES["roll"]())),
        party(7, with_cream_on(girls(10, 4, 3, 0)), beside_it(DISHES["daifuku"]()), dollops),
        party(8, girls(6, 7, 5, 0), at(sprout(), 300, 636, 1.2)),
        party(9, girls(2, 10, 6, 4), kittens()),
        party(10, townspeople(), beside_it(ICONS["horn"]())),
        party(11, girls(3, 7, 12, 2), beside_it(empty_sugar_jar())),
        party(12, girls(8, 11, 0), at(cake_of_many_tiers(), 330, 632)),
    ]
