"""The family's kitchen from inside: its wall, and the four kinds of workbench."""
from drawing.dishes import DISHES
from drawing.iso import oval, path
from drawing.palette import COCOA, CREAM, HONEY, LINE, MINT, PINK, SHADOW, SKY, WHITE, WOOD
from groups import Group
from village.buildings import bunting, put, sign
from village.doors import rounded

WIDTH, HEIGHT, FLOOR = 1336, 640, 400


def bench(tones, emblem):
    """Draws a workbench. It stands on (0,0), and its top is 96 higher."""
    art = oval(0, -2, 138, 16, SHADOW, opacity=0.14) + "".join(rounded(x, -16, 22, 16, 5, WOOD.shade, LINE, 3) for x in (-104, 82))
    art += rounded(-118, -88, 236, 78, 12, tones.mid, LINE, 3.4)
    for left in (-106, 40):
        art += rounded(left, -70, 66, 48, 9, tones.light, tones.deep, 2.4) + oval(left + 33, -46, 5, 5, HONEY.mid, LINE, 2)
    art += oval(0, -46, 27, 27, CREAM.light, tones.deep, 2.6) + sign(emblem, 0, -46, 40)
    return art + rounded(-130, -106, 260, 26, 12, CREAM.light, LINE, 3.4) + path("M-116,-98 H-60", "none", "#fff", 4)


def stand(dish, x):
    foot = path(f"M{x - 16},-100 L{x - 6},-116 H{x + 6} L{x + 16},-100Z", WHITE.shade, LINE, 2.6)
    return foot + rounded(x - 38, -122, 76, 9, 4, WHITE.light, LINE, 2.6) + put(DISHES[dish](), x, -148, 1.05)


def oven():
    art = path("M26,-100 V-140 C26,-196 122,-196 122,-140 V-100Z", COCOA.light, LINE, 3)
    return art + path("M44,-104 V-134 C44,-168 104,-168 104,-134 V-104Z", COCOA.deep, LINE, 2.6) + oval(74, -120, 22, 12, HONEY.mid, HONEY.deep, 2.4)


def urn():
    art = rounded(52, -112, 56, 12, 4, WOOD.mid, LINE, 2.6) + rounded(48, -182, 64, 72, 16, SKY.light, LINE, 3) + rounded(54, -158, 52, 42, 11, HONEY.mid, "none", 0)
    return art + rounded(56, -192, 48, 14, 6, PINK.mid, LINE, 2.6) + path("M48,-126 h-12 v9", "none", LINE, 5) + oval(70, -142, 8, 8, HONEY.light, HONEY.deep, 2)


def benches():
    """Writes the workbenches. The action is the type less 1. Frame 0 is the bench, frame 1 what stands on it. The girl
    who works there brings her own bowl."""
    kinds = [
        (PINK, "cake", sign("egg", -100, -122, 50) + sign("milk", -68, -130, 62) + stand("cake", 82)),
        (HONEY, "donut", sign("flour", -90, -128, 62) + oven()),
        (MINT, "pudding", sign("milk", -98, -130, 62) + sign("strawberry", -62, -120, 44) + stand("jelly", 82)),
        (SKY, "tea", put(DISHES["juice"](), -88, -130, 1) + urn()),
    ]
    group_ = Group("Fm_Container")
    for number, (tones, emblem, things) in enumerate(kinds):
        group_.action(number, [bench(tones, emblem), things])
    return group_


def window(x):
    arch = f"M{x - 92},270 V170 C{x - 92},60 {x + 92},60 {x + 92},170 V270Z"
    art = path(arch, SKY.light, WOOD.shade, 16) + path(arch, "none", WOOD.light, 9) + oval(x - 30, 170, 34, 13, "#fff") + oval(x + 36, 216, 26, 10, "#fff")
    return art + path(f"M{x},90 V270", "none", WOOD.light, 6) + rounded(x - 110, 268, 220, 16, 7, WOOD.light, WOOD.shade, 3)


def room():
    art = rounded(0, 0, WIDTH, FLOOR, 0, CREAM.mid, "none", 0)
    art += "".join(rounded(x, y, 40, 30, 5, MINT.light, "#fff", 3) for y in range(310, FLOOR, 30) for x in range(-20 * (y // 30 % 2), WIDTH, 40))
    for row, y in enumerate(range(FLOOR, HEIGHT, 60)):
        art += "".join(rounded(x, y, 84, 60, 0, (WOOD.light, CREAM.shade)[(row + x // 84) % 2], "none", 0) for x in range(0, WIDTH, 84))
    art += rounded(0, FLOOR - 6, WIDTH, 12, 0, WOOD.mid, "none", 0) + "".join(window(173 + 330 * i) for i in range(4))
    for x, things in ((338, ("milk", "egg")), (668, ("strawberry", "potion")), (998, ("flour", "basket"))):
        for y, name in zip((150, 250), things):
            art += sign(name, x, y - 26, 54) + rounded(x - 40, y, 80, 11, 5, WOOD.mid, WOOD.deep, 2.4)
    art += "".join(bunting((334 * i, 8), (334 * i + 334, 8), 8, 30) for i in range(4))
    return f'<clipPath id="room">{rounded(0, 0, WIDTH, HEIGHT, 20, "#fff", "none", 0)}</clipPath><g clip-path="url(#room)">{art}</g>'
