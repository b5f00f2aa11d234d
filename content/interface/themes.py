"""Signs of skills and of furniture themes, what girls ride, and presents for them."""
import math

from drawing.dishes import DISHES
from drawing.icons import ICONS
from drawing.palette import COCOA, CREAM, HONEY, LEAF, LILAC, LINE, MINT, PINK, RED, SKY, STONE, WHITE, WOOD
from drawing.shapes import HEART, group, pen
from drawing.tables import named
from symbols import SIGNS

path, oval = pen(3, LINE)
PICTURES = ICONS | DISHES | SIGNS

# By the names of the themes.
THEMES = {"strawberry": ("strawberry", PINK), "garden": ("flower", LEAF), "cats": ("cat", HONEY), "night": ("moon", LILAC)}


def theme(name, tones, size):
    """Draws a round sign with a scalloped rim."""
    rim = "M30,0 " + "".join(
        f"Q{35 * math.cos(a - 0.196):.1f},{35 * math.sin(a - 0.196):.1f} {30 * math.cos(a):.1f},{30 * math.sin(a):.1f} "
        for a in [i * math.pi / 8 for i in range(1, 17)]
    )
    picture = (
        path(rim + "Z", tones.mid)
        + oval(0, 0, 24, 24, WHITE.light, tones.shade, 2)
        + group(PICTURES[name](), "scale(.62)")
    )
    return group(picture, f"scale({size / 66:.3f})")


# Ground colour and picture of each skill. Its index is the `MonitorID` or `Icon` of the tables.
SKILLS = [
    (HONEY, "coin"),
    (PINK, "heart"),
    (SKY, "clock"),
    (MINT, "energy"),
    (LILAC, "sparkle"),
    (RED, "pot"),
    (HONEY, "star"),
    (LEAF, "up"),
    (PINK, "smile"),
    (SKY, "broom"),
    (WOOD, "basket"),
    (LILAC, "thermometer"),
    (HONEY, "cake"),
    (MINT, "tea"),
    (PINK, "flower"),
    (SKY, "speedup"),
    (RED, "horn"),
    (LEAF, "thumb"),
    (LILAC, "moon"),
    (HONEY, "sun"),
    (PINK, "gift"),
    (MINT, "scooter"),
    (SKY, "music"),
    (WOOD, "bag"),
    (RED, "fight"),
    (LEAF, "cat"),
    (LILAC, "crystal"),
    (HONEY, "trophy"),
    (PINK, "cupcake"),
    (SKY, "present_hand"),
]


def skill(tones, name):
    """Draws a skill's icon, 104 x 104."""
    tile = path(
        "M-33,-46 L33,-46 Q46,-46 46,-33 L46,33 Q46,46 33,46 L-33,46 Q-46,46 -46,33 L-46,-33 Q-46,-46 -33,-46Z",
        tones.mid,
        width=4,
    )
    light = path("M-32,-37 L20,-37 M30,-37 L32,-37", "none", tones.light, 6)
    return (
        tile
        + light
        + oval(0, 3, 33, 33, WHITE.light, tones.shade, 3)
        + group(PICTURES[name](), "translate(0,3) scale(.86)")
    )


# ---- what they ride
def bicycle(tones):
    wheel = lambda x: oval(x, 14, 12, 12, "none", LINE, 6) + oval(x, 14, 12, 12, "none", STONE.light, 2)
    frame = "M-17,14 L-6,-5 L12,-5 L18,14 M-6,-5 L1,13 L12,-5 M-17,14 L1,13"
    return (
        wheel(-17)
        + wheel(18)
        + path(frame, "none", LINE, 7)
        + path(frame, "none", tones.mid, 3)
        + path("M-11,-9 L-2,-9 M12,-5 L10,-14 L17,-15", "none", LINE, 4)
        + path("M12,-13 L26,-13 L24,-2 L14,-2Z", WOOD.light)
    )


# ---- presents for girls
def teddy():
    ears = oval(-13, -17, 7, 7, WOOD.mid) + oval(13, -17, 7, 7, WOOD.mid)
    legs = oval(-11, 19, 8, 7, WOOD.light) + oval(11, 19, 8, 7, WOOD.light)
    face_ = (
        oval(-6, -9, 2, 2.6, LINE, None)
        + oval(6, -9, 2, 2.6, LINE, None)
        + oval(0, -3, 6.5, 5, CREAM.light, None)
        + path("M-2,-4 L2,-4 L0,-2Z", LINE, LINE, 2)
    )
    return (
        ears
        + oval(0, 12, 15, 13, WOOD.mid)
        + legs
        + oval(0, -8, 18, 15, WOOD.mid)
        + face_
        + path("M-9,6 Q0,10 9,6", "none", RED.mid, 5)
    )


def perfume():
    return (
        path("M-15,-3 L15,-3 L18,22 L-18,22Z", PINK.light)
        + path("M-16,6 L16,6 L18,22 L-18,22Z", PINK.mid, None)
        + path("M-15,-3 L15,-3 L18,22 L-18,22Z")
        + path("M-5,-11 L5,-11 L5,-3 L-5,-3Z", HONEY.mid)
        + oval(0, -17, 8, 7, LILAC.mid)
        + group(path(HEART, WHITE.light, None), "translate(0,13) scale(.28)")
    )


def necklace():
    return (
        path("M-20,-20 C-22,6 -10,14 0,15 C10,14 22,6 20,-20", "none", LINE, 7)
        + path("M-20,-20 C-22,6 -10,14 0,15 C10,14 22,6 20,-20", "none", HONEY.mid, 3)
        + group(path(HEART, RED.mid, LINE, 7), "translate(0,15) scale(.44)")
    )


def sweets_box():
    rows = "".join(
        oval(x, y, 5.4, 4.6, tones.mid, LINE, 2.2)
        for x, y, tones in (
            (-12, -2, PINK),
            (0, -2, COCOA),
            (12, -2, MINT),
            (-12, 9, COCOA),
            (0, 9, HONEY),
            (12, 9, PINK),
        )
    )
    return (
        path(
            "M0,19 C-30,4 -30,-18 -14,-20 C-6,-20 0,-14 0,-10 C0,-14 6,-20 14,-20 C30,-18 30,4 0,19Z".replace(
                "19", "24"
            ),
            RED.light,
        )
        + rows
    )


def presents():
    from goods import bouquet

    drawings = named(bouquet, teddy, perfume, necklace, sweets_box)
    return drawings | {name: PICTURES[name] for name in ("cake", "music", "book")}
