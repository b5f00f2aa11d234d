"""Small pictures of things: 64 x 64 with (0,0) in the middle. Furniture, shops and dialogs all show them."""
import math

from .dishes import DISHES, berry, shine
from .palette import COCOA, CREAM, HONEY, LEAF, LILAC, LINE, MINT, PINK, SKIN, SKY, STONE, WHITE, WOOD
from .shapes import HEART, STAR, group, pen

path, oval = pen(3, LINE)


def coin():
    return (
        oval(0, 2, 23, 23, HONEY.deep)
        + oval(0, -1, 23, 23, HONEY.mid)
        + oval(0, -1, 16.5, 16.5, HONEY.light, HONEY.shade, 2.6)
        + group(
            path(
                "M0,20 C-16,10 -26,-2 -22,-13 C-18,-23 -5,-22 0,-11 C5,-22 18,-23 22,-13 C26,-2 16,10 0,20Z",
                HONEY.shade,
                None,
            ),
            "translate(0,0) scale(.42)",
        )
        + shine("M-18,-8 Q-15,-15 -8,-18")
    )


def crystal():
    return (
        path("M-13,-20 L13,-20 L24,-6 L0,23 L-24,-6Z", SKY.mid)
        + path("M-13,-20 L-8,-6 L-24,-6Z", SKY.light, None)
        + path("M-13,-20 L13,-20 L8,-6 L-8,-6Z", "#F2FBFF", None)
        + path("M8,-6 L24,-6 L0,23Z", SKY.shade, None)
        + path("M13,-20 L24,-6 L8,-6Z", SKY.mid, None)
        + path("M-24,-6 L24,-6 M-8,-6 L0,23 L8,-6 L13,-20 M-8,-6 L-13,-20", "none", SKY.deep, 1.8)
        + path("M-13,-20 L13,-20 L24,-6 L0,23 L-24,-6Z")
    )


def heart():
    return (
        path(HEART, PINK.mid)
        + path("M0,20 C16,10 26,-2 22,-13 C20,-18 16,-20.5 11,-20 C18,-10 12,6 0,20Z", PINK.shade, None)
        + path(HEART)
        + shine("M-16,-8 Q-14,-14 -9,-15")
    )


def smile():
    return (
        oval(0, 0, 23, 22, HONEY.mid)
        + oval(-8, -4, 2.8, 4, LINE, None)
        + oval(8, -4, 2.8, 4, LINE, None)
        + path("M-9,5 Q0,15 9,5", "none", LINE, 3)
        + oval(-14, 4, 4, 2.6, PINK.mid, None)
        + oval(14, 4, 4, 2.6, PINK.mid, None)
        + shine("M-17,-9 Q-13,-16 -6,-18")
    )


def star():
    return (
        path(STAR, HONEY.mid)
        + path("M0,-24 L7,-9 L23,-7 L11,4 L15,21 L0,12Z", HONEY.shade, None, opacity=0.55)
        + path(STAR)
    )


def flower():
    art = "".join(group(oval(0, -13, 8.5, 10, PINK.light), f"rotate({a})") for a in range(0, 360, 72))
    return art + oval(0, 0, 7, 7, HONEY.mid)


def forum():
    return (
        path(
            "M-24,-18 L10,-18 Q15,-18 15,-12 L15,2 Q15,7 10,7 L-8,7 L-17,15 L-16,7 L-20,7 Q-25,7 -25,2 L-25,-12 Q-25,-18 -20,-18Z",
            WHITE.light,
        )
        + path(
            "M-2,-4 L20,-4 Q25,-4 25,2 L25,12 Q25,17 20,17 L19,24 L11,17 L-2,17 Q-7,17 -7,12 L-7,2 Q-7,-4 -2,-4Z",
            PINK.mid,
        )
        + oval(3, 7, 2.4, 2.4, "#fff", None)
        + oval(10, 7, 2.4, 2.4, "#fff", None)
        + oval(17, 7, 2.4, 2.4, "#fff", None)
    )


def friend():
    return _bust(10, -3, MINT.mid, COCOA.mid) + _bust(-9, 1, PINK.mid, WOOD.shade)


def _bust(x, y, dress, hair):
    head = oval(0, -3, 11, 11, SKIN.mid) + path(
        "M-12,-2 C-14,-18 14,-18 12,-2 C8,-4 6,-8 5,-10 C0,-5 -8,-4 -12,-2Z", hair
    )
    return group(path("M-15,22 C-15,6 15,6 15,22Z", dress) + head, f"translate({x},{y})")


def mail():
    return (
        path("M-25,-14 L25,-14 L25,17 L-25,17Z", CREAM.light)
        + path("M-25,17 L-5,0 M25,17 L5,0", "none", CREAM.deep, 2.4)
        + path("M-25,-14 L0,7 L25,-14Z", CREAM.mid)
        + group(path(HEART, PINK.shade, LINE, 6), "translate(0,3) scale(.42)")
    )


def market():
    return (
        path("M-20,0 L-20,22 L20,22 L20,0Z", CREAM.mid)
        + path("M-10,8 L10,8 L10,22 L-10,22Z", WOOD.mid)
        + path("M-24,-3 L-18,-20 L18,-20 L24,-3Z", WHITE.light)
        + "".join(
            path(f"M{x},-3 L{x * 0.75:.1f},-20 L{(x + 9.6) * 0.75:.1f},-20 L{x + 9.6},-3Z", PINK.mid, None)
            for x in (-14.4, 4.8)
        )
        + path(
            "M-24,-3 a4.8,5 0 0 0 9.6,0 a4.8,5 0 0 0 9.6,0 a4.8,5 0 0 0 9.6,0 a4.8,5 0 0 0 9.6,0 a4.8,5 0 0 0 9.6,0 L18,-20 L-18,-20Z"
        )
    )


def fight():
    w = group(
        path("M0,6 L0,27", "none", LINE, 9)
        + path("M0,6 L0,27", "none", WOOD.mid, 4)
        + path("M0,6 C-14,-4 -10,-26 0,-26 C10,-26 14,-4 0,6Z", STONE.light)
        + path("M0,6 C-4,-4 -4,-20 0,-26 C4,-20 4,-4 0,6", "none", STONE.deep, 2.4),
        "rotate(38)",
    )
    s = group(
        path("M0,0 L0,27", "none", LINE, 9)
        + path("M0,0 L0,27", "none", HONEY.mid, 4)
        + oval(0, -13, 9.5, 13, HONEY.mid)
        + oval(-2, -14, 4.5, 7.5, HONEY.light, None),
        "rotate(-38)",
    )
    return s + w


def scooter():
    return (
        oval(-14, 16, 8, 8, COCOA.shade)
        + oval(-14, 16, 3, 3, STONE.light, None)
        + oval(17, 16, 8, 8, COCOA.shade)
        + oval(17, 16, 3, 3, STONE.light, None)
        + path(
            "M-24,12 C-24,0 -12,-2 -4,2 L4,8 L8,8 L10,-14 L16,-14 C18,-4 24,2 25,10 L18,7 C12,7 9,11 9,15 L-5,15 C-6,8 -12,6 -18,8Z",
            MINT.mid,
        )
        + path("M10,-14 L6,-20 L15,-21", "none", LINE, 3.4)
        + path("M-24,-18 L-4,-18 L-4,-1 L-24,-1Z", PINK.mid)
        + group(path(HEART, WHITE.light, None), "translate(-14,-9) scale(.25)")
    )


def horn():
    return (
        path("M-8,6 L-3,21 L4,19 L1,6Z", HONEY.shade)
        + path("M-22,-6 L-8,-8 L16,-21 L18,15 L-8,6 L-21,6 Q-25,0 -22,-6Z", PINK.mid)
        + path("M-8,-8 L-8,6", "none", LINE, 3)
        + oval(17, -3, 5, 18, CREAM.light)
        + path("M25,-12 l5,-4 M27,-2 l6,0 M25,8 l5,4", "none", LINE, 3)
    )


def basket():
    return (
        path("M-16,-4 C-16,-28 16,-28 16,-4", "none", LINE, 8)
        + path("M-16,-4 C-16,-28 16,-28 16,-4", "none", WOOD.mid, 3)
        + group(oval(0, 0, 8, 10, CREAM.light), "translate(-8,-7)")
        + group(berry(1), "translate(7,-8)")
        + path("M-25,-4 L25,-4 L19,22 L-19,22Z", WOOD.mid)
        + path("M-22,5 L22,5 M-20,13 L20,13 M-10,-3 L-8,21 M0,-3 L0,21 M10,-3 L8,21", "none", WOOD.deep, 2)
        + path("M-25,-4 L25,-4 L19,22 L-19,22Z")
    )


def manage():
    return (
        path("M-14,4 C-26,0 -24,-16 -12,-16 C-8,-27 8,-27 12,-16 C24,-16 26,0 14,4Z", WHITE.light)
        + path("M14,4 C26,0 24,-16 12,-16 C14,-8 10,0 2,4Z", WHITE.shade, None)
        + path("M-14,3 L14,3 L14,20 C6,23 -6,23 -14,20Z", WHITE.light)
        + path("M-14,10 C-6,13 6,13 14,10 L14,16 C6,19 -6,19 -14,16Z", PINK.mid, LINE, 2.6)
        + path("M-14,4 C-26,0 -24,-16 -12,-16 C-8,-27 8,-27 12,-16 C24,-16 26,0 14,4")
    )


def task():
    return (
        path("M-17,-19 L17,-19 L17,22 L-17,22Z", CREAM.light)
        + path("M-8,-24 L8,-24 L8,-15 L-8,-15Z", WOOD.mid)
        + "".join(
            path(f"M-12,{y} l3,3 l5,-6", "none", c, 3) + path(f"M0,{y} L11,{y}", "none", CREAM.deep, 3)
            for y, c in ((-6, LEAF.shade), (4, LEAF.shade), (14, STONE.shade))
        )
    )


def gift():
    return (
        path("M-20,-2 L20,-2 L20,22 L-20,22Z", PINK.mid)
        + path("M6,-2 L20,-2 L20,22 L6,22Z", PINK.shade, None)
        + path("M-5,-2 L5,-2 L5,22 L-5,22Z", HONEY.light, None)
        + path("M-20,-2 L20,-2 L20,22 L-20,22Z")
        + path("M-24,-11 L24,-11 L24,0 L-24,0Z", PINK.mid)
        + path("M-5,-11 L5,-11 L5,0 L-5,0Z", HONEY.light, None)
        + path("M-24,-11 L24,-11 L24,0 L-24,0Z")
        + path("M0,-11 C-16,-10 -16,-26 -7,-24 C-2,-23 0,-16 0,-11 C0,-16 2,-23 7,-24 C16,-26 16,-10 0,-11Z", HONEY.mid)
    )


def trophy():
    return (
        path("M-15,-18 C-28,-18 -26,2 -10,2 M15,-18 C28,-18 26,2 10,2", "none", LINE, 8)
        + path("M-15,-18 C-28,-18 -26,2 -10,2 M15,-18 C28,-18 26,2 10,2", "none", HONEY.mid, 3)
        + path("M-3,6 L3,6 L4,15 L-4,15Z", HONEY.shade)
        + path("M-12,15 L12,15 L12,23 L-12,23Z", WOOD.shade)
        + path("M-16,-23 L16,-23 C16,-4 12,8 0,8 C-12,8 -16,-4 -16,-23Z", HONEY.mid)
        + path("M6,-23 L16,-23 C16,-4 12,8 0,8 C8,2 9,-12 6,-23Z", HONEY.shade, None)
        + path("M-16,-23 L16,-23 C16,-4 12,8 0,8 C-12,8 -16,-4 -16,-23Z")
        + shine("M-10,-16 Q-10,-8 -7,-3")
    )


def badge():
    return (
        path("M-13,2 L-18,25 L-9,20 L-3,26 L0,6Z", LILAC.shade)
        + path("M13,2 L18,25 L9,20 L3,26 L0,6Z", LILAC.mid)
        + oval(0, -6, 18, 18, HONEY.mid)
        + oval(0, -6, 12, 12, CREAM.light, HONEY.deep, 2.4)
        + group(path(STAR, HONEY.shade, None), "translate(0,-6) scale(.38)")
    )


def chat():
    return path(
        "M-18,-20 L18,-20 Q26,-20 26,-12 L26,6 Q26,14 18,14 L2,14 L-10,24 L-9,14 L-18,14 Q-26,14 -26,6 L-26,-12 Q-26,-20 -18,-20Z",
        WHITE.light,
    ) + "".join(oval(x, -3, 3.6, 3.6, PINK.shade, None) for x in (-12, 0, 12))


def floors():
    return (
        path("M-24,18 L-24,10 L-12,10 L-12,2 L0,2 L0,-6 L12,-6 L12,-14 L24,-14 L24,18Z", WOOD.mid)
        + path("M12,-6 L24,-6 L24,18 L0,18 L0,10 L12,2Z", WOOD.shade, None, opacity=0.4)
        + path("M-14,-6 L2,-20 M2,-20 l-10,1 M2,-20 l-2,9", "none", PINK.deep, 4)
    )


def eye():
    return (
        path("M-26,0 C-14,-18 14,-18 26,0 C14,18 -14,18 -26,0Z", WHITE.light)
        + oval(0, 0, 10, 10, SKY.shade)
        + oval(0, 0, 4, 4, LINE, None)
        + oval(-3, -4, 3, 3, "#fff", None)
    )


def camera():
    return (
        path("M-25,-11 L-12,-11 L-7,-19 L7,-19 L12,-11 L25,-11 L25,18 L-25,18Z", LILAC.mid)
        + oval(0, 3, 11.5, 11.5, WHITE.light)
        + oval(0, 3, 6.5, 6.5, SKY.shade, LINE, 2.6)
        + oval(18, -5, 2.4, 2.4, HONEY.light, None)
    )


def brush():
    return path("M-4,4 L16,-22 L24,-15 L4,11Z", WOOD.mid) + path(
        "M-4,4 C-10,2 -18,6 -18,14 C-18,20 -24,22 -26,22 C-14,28 4,24 4,11Z", PINK.mid
    )


def house():
    return (
        path("M-18,0 L-18,22 L18,22 L18,0Z", CREAM.light)
        + path("M-26,2 L0,-22 L26,2 L20,6 L0,-12 L-20,6Z", PINK.mid)
        + path("M-5,22 L-5,8 Q0,2 5,8 L5,22Z", WOOD.shade)
    )


def bag():
    return (
        path("M-10,-10 C-10,-26 10,-26 10,-10", "none", LINE, 3.4)
        + path("M-20,-12 L20,-12 L23,22 L-23,22Z", MINT.mid)
        + path("M8,-12 L20,-12 L23,22 L6,22Z", MINT.shade, None)
        + path("M-20,-12 L20,-12 L23,22 L-23,22Z")
        + group(path(HEART, WHITE.light, None), "translate(-3,6) scale(.4)")
    )


def gear():
    d = ""
    for i in range(8):
        a = i * math.pi / 4
        for da, r in ((-0.22, 18), (-0.15, 25), (0.15, 25), (0.22, 18)):
            d += ("M" if not d else "L") + f"{r * math.sin(a + da):.1f},{-r * math.cos(a + da):.1f} "
    return path(d + "Z", STONE.mid) + oval(0, 0, 8, 8, WHITE.light)


def lock():
    return (
        path("M-9,-4 L-9,-12 C-9,-24 9,-24 9,-12 L9,-4", "none", LINE, 9)
        + path("M-9,-4 L-9,-12 C-9,-24 9,-24 9,-12 L9,-4", "none", STONE.mid, 3.6)
        + path("M-16,-5 L16,-5 L16,19 L-16,19Z", HONEY.mid)
        + oval(0, 5, 3.4, 3.4, LINE, None)
        + path("M0,6 L0,12", "none", LINE, 3.4)
    )


def clock():
    return (
        oval(0, 0, 22, 22, WHITE.light)
        + path("M0,-13 L0,0 L9,5", "none", LINE, 3.4)
        + path("M0,-18 L0,-17 M18,0 L17,0 M0,18 L0,17 M-18,0 L-17,0", "none", PINK.shade, 3)
    )


def egg():
    return (
        path("M0,-22 C14,-20 20,-2 18,8 C16,20 -16,20 -18,8 C-20,-2 -14,-20 0,-22Z", CREAM.mid)
        + path("M8,-18 C18,-10 20,0 18,8 C16,16 6,18 -2,17 C14,12 14,-6 8,-18Z", CREAM.shade, None)
        + shine("M-9,-6 Q-8,-12 -4,-15")
    )


def milk():
    return (
        path("M-13,-6 L-8,-16 L8,-16 L13,-6 L13,22 L-13,22Z", WHITE.light)
        + path("M-13,4 L13,4 L13,16 L-13,16Z", SKY.mid, LINE, 2.6)
        + path("M-8,-24 L8,-24 L8,-16 L-8,-16Z", SKY.shade)
    )


def flour():
    return (
        path("M-16,-16 C-20,-4 -22,14 -18,22 L18,22 C22,14 20,-4 16,-16Z", CREAM.mid)
        + path("M-18,-22 C-10,-18 10,-18 18,-22 L16,-15 C8,-12 -8,-12 -16,-15Z", WOOD.mid)
        + path(
            "M0,14 L0,-4 M0,10 C-8,8 -8,4 -7,1 C-2,2 0,5 0,10 C8,8 8,4 7,1 C2,2 0,5 0,10 M0,2 C-6,0 -6,-4 -5,-7 C-1,-5 0,-2 0,2 C6,0 6,-4 5,-7 C1,-5 0,-2 0,2",
            HONEY.mid,
            HONEY.deep,
            2,
        )
    )


def strawberry():
    return berry(2)


def ticket():
    return (
        path("M-26,-14 L26,-14 L26,-5 a5,5 0 0 0 0,10 L26,14 L-26,14 L-26,5 a5,5 0 0 0 0,-10Z", PINK.light)
        + path("M10,-10 L10,10", "none", PINK.deep, 2.4, 'stroke-dasharray="3 5"')
        + group(path(STAR, HONEY.mid, LINE, 4), "translate(-8,0) scale(.5)")
    )


def potion():
    return (
        path("M-6,-20 L6,-20 L6,-8 C18,-2 20,20 8,22 L-8,22 C-20,20 -18,-2 -6,-8Z", SKY.light)
        + path("M-15,6 C-6,2 6,10 15,6 C17,16 13,22 8,22 L-8,22 C-13,22 -17,16 -15,6Z", LILAC.mid, None)
        + path("M-6,-20 L6,-20 L6,-8 C18,-2 20,20 8,22 L-8,22 C-20,20 -18,-2 -6,-8Z")
        + path("M-8,-26 L8,-26 L8,-19 L-8,-19Z", WOOD.mid)
    )


ICONS = DISHES | {
    "coin": coin,
    "crystal": crystal,
    "heart": heart,
    "smile": smile,
    "star": star,
    "flower": flower,
    "forum": forum,
    "friend": friend,
    "mail": mail,
    "market": market,
    "fight": fight,
    "scooter": scooter,
    "horn": horn,
    "basket": basket,
    "manage": manage,
    "task": task,
    "gift": gift,
    "trophy": trophy,
    "badge": badge,
    "chat": chat,
    "floors": floors,
    "eye": eye,
    "camera": camera,
    "brush": brush,
    "house": house,
    "bag": bag,
    "gear": gear,
    "lock": lock,
    "clock": clock,
    "egg": egg,
    "milk": milk,
    "flour": flour,
    "strawberry": strawberry,
    "ticket": ticket,
    "potion": potion,
}


def icon(name, x=0, y=0, size=64):
    return group(ICONS[name](), f"translate({x},{y}) scale({size / 64:.3f})")
