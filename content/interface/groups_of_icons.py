"""The animation groups of icons, bubbles and reward effects. README.md says what their numbers mean."""
import math

from groups import Frame, Group, Part

import celebrations
import garments
import goals
import goods
import people
import townspeople
import pieces as interface_pieces
import main_screen
import staff_cards
import themes
from drawing.dishes import DISHES, by_kind_of_food
from drawing.icons import ICONS, STAR
from drawing.palette import COCOA, CREAM, HONEY, LEAF, LILAC, LINE, MINT, PINK, RED, SHADOW, SKY, STONE, WHITE, WOOD
from drawing.shapes import HEART, group, pen
from drawing.tables import by_row, rows
from fights import icons as fight_icons
from symbols import SIGNS
from vehicles import BY_ROW

path, oval = pen(3, LINE)
PICTURES = ICONS | DISHES | SIGNS


def scaled(drawing, scale, x=0, y=0):
    return group(drawing, f"translate({x},{y}) scale({scale})")


def all_groups():
    yield from (
        dishes(),
        materials(),
        articles(),
        types(),
        help_groups(),
        staff(),
        pieces(),
        customers(),
        skills("Icon_Skill"),
        skills("Skill_work", *fight_icons.skills()),
    )
    yield from (
        theme_signs(),
        clothes(),
        vehicles(),
        gifts(),
        packages(),
        head_frames(),
        medals(),
        bubbles(),
        values(),
        capsule_bubble(),
        rewards(),
        interface(),
    )
    yield from (goals.chests(), goals.crowns())


# ---- goods
def dishes():
    """Writes the dishes. The action is the kind of food: +5 for stoves, +10 for lists, +15 for ingredients. All have
    one size; lists shrink what is too large."""
    icons = Group("Icon_Dish")
    for kind, menu in by_kind_of_food().items():
        for use in (0, 5, 10, 15):
            icons.action(kind + use, {number: scaled(dish(), 1.8) for number, dish in menu.items()})
    return icons


def materials():
    icons = Group("Icon_MainMaterial")
    frames = [scaled(drawing(), 1.8) for drawing in by_row("M_MainIngre", goods.INGREDIENTS)]
    icons.action(0, frames)
    icons.action(1, frames)
    return icons


def articles():
    icons = Group("Icon_Article")
    for number, drawing in enumerate(goods.ARTICLES):
        icons.action(number, [scaled(drawing(), 1.6)])
    return icons


def packages():
    icons = Group("Icon_Pack")
    boxes = ((PINK, HONEY), (SKY, PINK), (LILAC, HONEY), (HONEY, RED), (MINT, PINK), (RED, HONEY))
    for number, (box, ribbon) in enumerate(boxes):
        icons.action(number, [scaled(goods.recoloured(ICONS["gift"](), {PINK: box, HONEY: ribbon}), 1.7)])
    return icons


def gifts():
    icons = Group("Icon_Gift")
    for number, drawing in enumerate(by_row("Gift", themes.presents())):
        icons.action(number, [scaled(drawing(), 1.2)])
    return icons


# What stands for a whole kind of items, by its type number.
TYPES = {
    1: "coin",
    2: "crystal",
    3: "heart",
    4: "ticket",
    5: "smile",
    6: "table",
    7: "chair",
    8: "pot",
    9: "market",
    10: "vending",
    11: "floor",
    12: "wall",
    13: "plant",
    14: "picture",
    15: "chair",
    16: "door",
    17: "shelf",
    18: "crystal",
    19: "scooter",
    20: "smile",
    21: "cake",
    22: "star",
    23: "up",
    24: "clock",
    25: "chat",
    26: "gift",
    27: "horn",
    28: "ticket",
    30: "flower",
    31: "book",
    32: "gift",
    33: "bag",
    34: "crown",
    35: "eye",
    36: "manage",
    37: "puzzle",
    38: "cat",
    39: "gift",
    40: "potion",
    41: "book",
    42: "basket",
    44: "crown",
    45: "capsules",
    46: "brush",
    47: "smile",
    48: "brush",
    49: "trophy",
    50: "coin",
    51: "crystal",
    52: "star",
    53: "thumb",
    54: "wall",
    55: "house",
    56: "door",
    57: "picture",
    58: "house",
    59: "up",
    60: "star",
    61: "star",
    62: "star",
    63: "bag",
    65: "chair",
    66: "bricks",
    67: "flag",
    68: "capsules",
    69: "friend",
    70: "wall",
    72: "bank",
    73: "medal",
    74: "flag",
    75: "horn",
    76: "floor",
    77: "sparkle",
    78: "gift",
    79: "ticket",
    81: "picture",
    82: "fight",
    83: "music",
    84: "fish",
}


def rarity_sign(letters):
    width, drawing = interface_pieces.badge(letters, letters.lower(), "Noto Sans CJK SC")
    return group(drawing, f"translate({-width / 2},-15.5)")


def signs_explained():
    """The pictures of the table Type_Icon."""
    named = lambda names: [PICTURES[name]() for name in names.split()]
    rarities = [rarity_sign(letters) for letters in ("N", "R", "SR", "SSR", "UR")]
    signs = named("energy pot") + [goods.bow()] + named("shoe") + rarities
    signs += named("heart present_hand clock question bag sparkle friend")
    return [scaled(sign, 1.4) for sign in signs]


def help_groups():
    icons = Group("Icon_Help")
    for number, name in enumerate(("house", "heart", "strawberry", "scooter", "trophy", "friend")):
        icons.action(number, [scaled(PICTURES[name](), 0.72)])
    return icons


def types():
    icons = Group("Icon_Type")
    drawings = (
        PICTURES | FURNITURE | {"puzzle": goods.puzzle_piece, "capsules": goods.capsule_machine, "bricks": goods.bricks}
    )
    icons.action(0, {number: scaled(drawings[name](), 1.5) for number, name in TYPES.items()})
    icons.action(1, signs_explained())
    ground = lambda name: path(
        "M-46,-30 Q-46,-46 -30,-46 L30,-46 Q46,-46 46,-30 L46,30 Q46,46 30,46 L-30,46 Q-46,46 -46,30Z",
        CREAM.light,
        WOOD.shade,
        4,
    ) + scaled(drawings[name](), 1.15)
    icons.action(2, {number: ground(name) for number, name in TYPES.items()})
    return icons


# ---- furniture as a sign
def table():
    return (
        path("M-4,-2 L4,-2 L5,18 L-5,18Z", WOOD.mid)
        + oval(0, 19, 13, 4.5, WOOD.mid)
        + path("M-26,-8 C-24,6 -16,2 -13,7 C-8,11 -4,4 0,8 C4,11 8,4 13,7 C17,2 24,6 26,-8Z", PINK.mid)
        + oval(0, -8, 26, 9, WHITE.light)
    )


def chair():
    return (
        path("M-13,-24 Q0,-30 13,-24 L12,2 L-12,2Z", WOOD.mid)
        + path("M-14,6 L-14,23 M14,6 L14,23", "none", LINE, 7)
        + path("M-14,6 L-14,22 M14,6 L14,22", "none", WOOD.mid, 2.4)
        + scaled(path(HEART, PINK.mid, LINE, 7), 0.36, 0, -13)
        + path("M-18,1 L18,1 L18,9 Q0,13 -18,9Z", PINK.mid)
    )


def vending():
    return (
        path("M-18,-24 L18,-24 L18,24 L-18,24Z", RED.mid)
        + path("M-12,-18 L7,-18 L7,6 L-12,6Z", SKY.light)
        + "".join(
            oval(x, y, 3, 4, tones.mid, LINE, 2)
            for x, y, tones in ((-7, -11, HONEY), (2, -11, PINK), (-7, 0, MINT), (2, 0, LILAC))
        )
        + path("M-12,12 L7,12 L7,19 L-12,19Z", COCOA.shade)
        + path("M12,-8 L12,-2", "none", HONEY.light, 4)
    )


def floor():
    cell = lambda x, y, fill: path(f"M{x},{y - 9} L{x + 13},{y} L{x},{y + 9} L{x - 13},{y}Z", fill, WOOD.deep, 2)
    return (
        cell(0, -11, CREAM.mid)
        + cell(-13, -2, "#FFC9A6")
        + cell(13, -2, "#FFC9A6")
        + cell(0, 7, CREAM.mid)
        + path("M0,-20 L26,-2 L0,16 L-26,-2Z")
        + path("M-26,-2 L0,16 L26,-2 L26,3 L0,21 L-26,3Z", WOOD.mid)
    )


def wall():
    return (
        path("M-23,-22 L23,-22 L23,22 L-23,22Z", "#FFF1E4")
        + path("M-14,-21 L-14,8 M0,-21 L0,8 M14,-21 L14,8", "none", PINK.light, 8)
        + path("M-23,8 L23,8 L23,22 L-23,22Z", WOOD.light)
    )


def plant():
    leaf = lambda turn: group(
        path("M0,4 C-9,-8 -8,-22 0,-30 C8,-22 9,-8 0,4Z", LEAF.mid) + path("M0,2 L0,-20", "none", LEAF.deep, 2.2),
        f"rotate({turn})",
    )
    return (
        leaf(-62)
        + leaf(62)
        + leaf(-32)
        + leaf(32)
        + leaf(0)
        + path("M-14,3 L14,3 L10,23 L-10,23Z", PINK.mid)
        + path("M-16,0 L16,0 L16,7 L-16,7Z", PINK.light)
    )


def picture():
    return (
        path("M-23,-20 L23,-20 L23,20 L-23,20Z", WOOD.mid)
        + path("M-17,-14 L17,-14 L17,14 L-17,14Z", SKY.light, LINE, 2.4)
        + path("M-16,13 L-4,-3 L4,6 L9,1 L16,13Z", LEAF.mid, None)
        + oval(9, -7, 3.6, 3.6, HONEY.mid, None)
    )


def shelf():
    jars = "".join(
        path(f"M{x - 5},{y} h10 v10 h-10Z", tones.mid, LINE, 2.4)
        for x, y, tones in ((-13, -16, PINK), (0, -16, MINT), (13, -16, HONEY), (-7, 5, LILAC), (8, 5, RED))
    )
    return (
        path("M-23,-24 L23,-24 L23,24 L-23,24Z", CREAM.mid)
        + jars
        + path("M-22,-4 L22,-4 M-22,17 L22,17", "none", WOOD.deep, 4)
        + path("M-23,-24 L23,-24 L23,24 L-23,24Z")
    )


FURNITURE = dict(
    table=table, chair=chair, vending=vending, floor=floor, wall=wall, plant=plant, picture=picture, shelf=shelf
)


# ---- people
def girls():
    """Returns the looks of the girls by their rows, and after them the mage in the street."""
    return [people.SKINS[int(row["AnimaID"])] for row in rows("Staff")] + [people.MAGE]


def staff():
    """Writes the heads of the girls and of others who place orders. Action 1: awakened girls; 2 and 3: the foes, in
    their two flavours."""
    icons = Group("Icon_Staff")
    icons.action(0, [people.portrait(look) for look in girls()] + townspeople.portraits())
    icons.action(1, [people.portrait(people.awakened(look)) for look in girls()])
    icons.action(2, fight_icons.heads(0))
    icons.action(3, fight_icons.heads(1))
    return icons


def pieces():
    """Writes the girls' heads, each on a piece of a puzzle."""
    icons = Group("Icon_Chip")
    icons.action(
        0,
        [
            scaled(goods.puzzle_piece(look.main).split("<g")[0], 2.2) + scaled(people.portrait(look), 0.5, 0, 4)
            for look in girls()
        ],
    )
    return icons


def customers():
    icons = Group("Icon_Customer")
    looks = [people.GUESTS[int(row["AnimaID"])] for row in rows("Staff_Customer")]
    icons.action(0, [people.portrait(look, ("open", "smile", "cat")[i % 3]) for i, look in enumerate(looks)])
    icons.action(
        1,
        [
            oval(0, 8, 60, 60, STONE.light, LINE, 4)
            + path("M-30,62 C-30,30 30,30 30,62 Q0,74 -30,62Z M0,36 A27,27 0 1 1 0.1,36Z", STONE.deep, None)
            + scaled(SIGNS["question"](), 0.8, 0, 10)
        ],
    )
    return icons


def skills(name, *more):
    icons = Group(name)
    for number, (tones, picture_) in enumerate(themes.SKILLS):
        icons.action(number, [themes.skill(tones, picture_)])
    for number, drawing in more:
        icons.action(number, [drawing])
    return icons


def medals():
    icons = Group("Icon_Achievement")
    for number in range(len(celebrations.ACHIEVEMENTS)):
        icons.action(number, [celebrations.medal(number)])
    return icons


def theme_signs():
    """Frames: 0 on the main screen, 1 on a row of the shop, 2 beside its description."""
    icons = Group("Icon_theme")
    for number, (name, tones) in enumerate(by_row("ThemePoolType", themes.THEMES)):
        icons.action(number, [themes.theme(name, tones, size) for size in (88, 52, 88)])
    return icons


def clothes():
    icons = Group("Icon_Dress")
    worn = {"C_Dress": garments.clothes(), "C_Face": garments.facewear(), "C_Head": garments.hats()}
    for number, (table, drawings) in enumerate(worn.items()):
        icons.action(number, [drawings[int(row["MonitorID"])] for row in rows(table)])
    return icons


def vehicles():
    icons = Group("Icon_Vehicle")
    for number, vehicle in enumerate(BY_ROW):
        left, top, right, bottom = vehicle.room
        scale = 200 / max(right - left, bottom - top)
        icons.action(number, [scaled(vehicle.whole(), scale, -scale * (left + right) / 2, -scale * (top + bottom) / 2)])
    return icons


def head_frames():
    """Writes the frames round head pictures. They are drawn for a picture 100 wide; the game expects one of 170."""
    icons = Group("Icon_Frame")
    ring = (
        lambda tones: oval(0, 0, 54, 54, "none", LINE, 13)
        + oval(0, 0, 54, 54, "none", tones.mid, 7.5)
        + path("M-40,-36 A54,54 0 0 1 -14,-52", "none", "#fff", 3, 'opacity=".8"')
    )
    leaf = lambda x, y, turn: group(
        path("M-9,0 C-5,-7 5,-7 9,0 C5,7 -5,7 -9,0Z", LEAF.mid, LINE, 2.6), f"translate({x},{y}) rotate({turn})"
    )
    wreath = "".join(
        leaf(54 * math.cos(a), 54 * math.sin(a), math.degrees(a) + 70) for a in [0.35 + i * 0.34 for i in range(8)]
    )
    bow = scaled(goods.bow(), 0.8, 0, 50)
    for number, drawing in enumerate(
        (
            ring(WOOD),
            ring(PINK) + bow,
            ring(MINT) + wreath,
            ring(SKY) + scaled(ICONS["flower"](), 0.7, -40, 40) + scaled(ICONS["flower"](), 0.5, -54, 18),
            ring(HONEY) + scaled(SIGNS["crown"](), 0.86, 0, -58),
            ring(LILAC)
            + "".join(
                scaled(ICONS["star"](), s, x, y) for x, y, s in ((0, -54, 0.7), (-24, -49, 0.46), (24, -49, 0.46))
            ),
            ring(PINK) + path("M-46,-30 L-52,-62 L-22,-50Z M46,-30 L52,-62 L22,-50Z", PINK.light),
        )
    ):
        icons.action(number, [scaled(drawing, 1.7)])
    return icons


# ---- bubbles over heads
def round_bubble(fill="#fff", for_face=False):
    """Draws a round bubble. Its tail ends 65 below the anchor. It is as narrow as its content allows, because stoves
    stand close together."""
    if for_face:
        d = "M-13,48 A55,55 0 1 1 13,48 Q5,55 0,65 Q-5,55 -13,48Z"
        gleam = "M-42,-18 Q-37,-38 -18,-47"
    else:
        d = "M-13,39 A46,46 0 1 1 13,39 Q5,47 0,65 Q-5,47 -13,39Z"
        gleam = "M-35,-16 Q-31,-32 -15,-40"
    gleam = path(gleam, "none", WHITE.shade if fill == "#fff" else "#fff", 3.4)
    return group(path(d, SHADOW, None), "translate(4,7)", 'opacity=".22"') + path(d, fill, width=4) + gleam


def speech():
    """Draws the paper of a speech bubble, which the game fits to the words, and its tail, which lies over the paper's
    lower edge."""
    paper = path("M-18,-26 L18,-26 Q36,-26 36,-8 L36,8 Q36,26 18,26 L-18,26 Q-36,26 -36,8 L-36,-8 Q-36,-26 -18,-26Z", "#fff", width=3.2)
    tail = path("M-13,36 L13,36 L13,39 Q4,45 0,60 Q-6,48 -13,39Z", "#fff", None) + path(
        "M-14,39 Q-6,47 0,60 Q4,46 14,39", "none", width=3.2
    )
    return Frame([Part(paper), Part(tail)])


def popping(drawing):
    """Returns the frames of something that swells once and stays."""
    return [Frame([Part(drawing, scale=(s, s))], time=32) for s in (1, 1.08, 1.13, 1.1, 1.04, 0.98, 1)]


def burst(shapes, reach):
    """Returns the frames of small things that fly apart and shrink."""
    frames = []
    for step in range(9):
        way = 1 - (1 - step / 8) ** 2
        size = (1 - way / 2) * min(1, 2 - 2 * step / 8)
        parts = [
            Part(
                shapes[i % len(shapes)],
                reach * way * math.cos(i * 0.785),
                reach * way * math.sin(i * 0.785) + 18 * way * way,
                int(60 * way),
                (size, size),
            )
            for i in range(8)
        ]
        frames.append(Frame(parts, time=32))
    return frames


# Icons inside of bubbles, by their frame.
BUBBLE_ICONS = [
    "smile",
    "pot",
    "chair",
    "cook_wanted",
    "heart",
    "music",
    "flower",
    "thumb",
    "heart",
    "crystal",
    "helped",
    "loved",
    "book",
    "warning",
    "favour",
    "thermometer",
    "adjusted",
    "tired",
    "no_dish",
    "mail",
    "present_hand",
    "stock",
    "question",
    "moon",
    "crystals",
    "fish",
    "fish_returned",
    "no_stock",
]


def empty_stand():
    return path("M-4,14 L-5,23 L-13,27 Q0,32 13,27 L5,23 L4,14Z", WHITE.mid) + oval(0, 13, 30, 8, WHITE.light)


def cake_stand():
    sweets = (("pudding", 12, -4), ("cupcake", -11, -3))
    return empty_stand() + "".join(scaled(DISHES[name](), 0.56, x, y) for name, x, y in sweets)


def bubble_icons():
    def corner(name):  # returns an icon at its place beside a friend's face
        return oval(32, 24, 17, 17, WHITE.light, LINE, 2.6) + scaled(PICTURES[name](), 0.42, 32, 24)

    special = {
        "cook_wanted": scaled(ICONS["manage"](), 0.9, -6, 0) + scaled(SIGNS["plus"](), 0.6, 20, 12),
        "favour": scaled(PICTURES["book"](), 0.9, -6, 4) + scaled(PICTURES["warning"](), 0.55, 20, -14),
        "helped": corner("thumb"),
        "loved": corner("heart"),
        "adjusted": corner("thermometer"),
        "no_dish": oval(0, 8, 28, 12, WHITE.light)
        + oval(0, 5, 18, 6.5, WHITE.mid, WHITE.shade, 2.4)
        + path("M-12,-20 Q-8,-14 -12,-9 M0,-22 Q4,-16 0,-10 M12,-20 Q16,-14 12,-9", "none", STONE.shade, 3.4),
        "crystals": scaled(ICONS["crystal"](), 0.8, -10, 5) + scaled(ICONS["crystal"](), 0.62, 16, -8),
        "chair": chair(),
        "stock": cake_stand(),
        "no_stock": empty_stand() + scaled(PICTURES["warning"](), 0.7, 0, -9),
        "fish_returned": scaled(PICTURES["fish"](), 0.9, -3, -3) + scaled(PICTURES["heart"](), 0.42, 20, 18),
    }
    return [scaled(special.get(name) or PICTURES[name](), 1.15, 0, -4) for name in BUBBLE_ICONS]


def feelings():
    """Writes what a girl shows when her head is patted: 4 for a pat that counts, 5 to 9 for others, 7 when she has had
    enough."""
    vein = "".join(group(path("M5,-22 Q6,-6 22,-5", "none", RED.shade, 8), f"rotate({a})") for a in range(8, 360, 90))
    dots = "".join(oval(x, 4, 6, 6, COCOA.mid, None) for x in (-19, 0, 19))
    drop = path("M0,-25 C7,-10 18,-2 18,9 C18,31 -18,31 -18,9 C-18,-2 -7,-10 0,-25Z", SKY.mid)
    drop += path("M-10,8 Q-10,16 -4,18", "none", "#fff", 3.4)
    named = [PICTURES[name]() for name in ("smile", "music", "sparkle", "tired", "heart", "question")]
    return [scaled(one, 1.15, 0, -4) for one in named + [drop, vein, dots, SIGNS["warning"]()]]


def values():
    """Writes the signs for what a girl can gain: cooking, speed, charm, favour, energy."""
    art = Group("Icon_SecondBubble")
    for number, draw in enumerate((SIGNS["pot"], SIGNS["shoe"], goods.bow, ICONS["heart"], SIGNS["energy"])):
        art.action(number, [scaled(draw(), 0.6)])
    return art


def bubbles():
    art = Group("qipao2")  # qipao: a bubble
    hearts = [scaled(path(HEART, PINK.mid, LINE, 5), 0.5), scaled(path(STAR, HONEY.mid, LINE, 5), 0.46)]
    stars = [scaled(path(STAR, SKY.light, LINE, 5), 0.46), oval(0, 0, 6, 6, MINT.mid, LINE, 2.4)]
    art.action(0, [round_bubble()])
    art.action(1, bubble_icons())
    art.action(2, popping(round_bubble()))
    art.action(3, [round_bubble("#FFF6DD", for_face=True)])
    art.action(4, burst(hearts, 58))
    art.action(5, [scaled(round_bubble(for_face=True), 1.1, -1, -1)])
    art.action(
        6,
        [
            scaled(SIGNS["plus"](), 1.5),
            scaled(ICONS["clock"](), 0.7, 36, 32),
            scaled(SIGNS["broom"](), 0.7, 36, 32),
            scaled(ICONS["coin"](), 1, 34, 30),
        ],
    )
    art.action(7, burst(stars, 58))
    art.action(8, [speech()])
    art.action(9, feelings())
    art.action(10, popping(round_bubble("#FFE69A") + scaled(interface_pieces.done(), 0.9, 16, -50)))
    art.action(11, [oval(0, -5, 55, 55, CREAM.light, CREAM.deep, 4)])  # no tail: nothing to tap
    return art


def capsule_bubble():
    """Draws the bubble of the capsule machine."""
    half = lambda sweep, fill: path(f"M-26,0 A26,26 0 0 {sweep} 26,0Z", fill)
    gleam = path("M-18,-9 Q-14,-17 -6,-19", "none", "#fff", 3.4)
    capsule = group(half(1, SKY.light) + scaled(ICONS["star"](), 0.4, 2, -9) + half(0, PINK.mid) + gleam, "rotate(-18)")
    art = Group("qipao_niudan")
    art.action(1, {1: scaled(capsule, 1.15, 0, -4)})
    return art


# ---- rewards that fly, and little effects over furniture
def floating(drawings, rise=46, frames=10, start=0):
    """Returns the frames of things that rise one after the other, as a loop. They appear and disappear by changing
    their size, because the map can't show half transparent frames."""
    out = []
    for step in range(frames):
        parts = []
        for i, drawing in enumerate(drawings):
            way = (step / frames + i / len(drawings)) % 1
            size = 1.1 * math.sin(math.pi * (0.1 + 0.85 * way)) ** 0.7
            parts.append(Part(drawing, 7 * math.sin(way * 6.28 + i), start - rise * way, scale=(size, size)))
        out.append(Frame(parts, time=96))
    return out


def rewards():
    art = Group("texiao")  # texiao: an effect
    steam = oval(0, 0, 9, 9, WHITE.light, None, opacity=0.8)
    sizes = lambda name: [scaled(PICTURES[name](), s) for s in (0.62, 0.76, 0.9)]
    for number, name in {0: "smile", 1: "star", 4: "coin", 5: "gift", 6: "heart", 7: "smile"}.items():
        art.action(number, sizes(name))
    art.action(2, floating([steam] * 5, start=-14))  # begins at the rim of a pot
    art.action(3, floating([scaled(SIGNS["sparkle"](), 0.5)] * 3))
    notes = [
        scaled(SIGNS["music"](), 0.42),
        scaled(path("M-6,12 L-6,-12 L10,-8", "none", LINE, 5) + oval(-11, 13, 7, 5.5, MINT.shade), 0.7),
    ]
    art.action(8, floating(notes * 2))
    art.action(9, floating([scaled(SIGNS["sparkle"](), 0.5)] * 4))
    art.action(10, floating([scaled(ICONS[name](), 0.4) for name in ("mail", "chat")]))
    art.action(11, floating([scaled(path(HEART, PINK.mid, LINE, 6), 0.4)] * 3))
    return art


# ---- large movements in dialogs
def twinkle(tones):
    star = path(
        "M0,-17 C2,-5 5,-2 17,0 C5,2 2,5 0,17 C-2,5 -5,2 -17,0 C-5,-2 -2,-5 0,-17Z", tones.light, tones.shade, 2
    )
    return [Frame([Part(star, scale=(size, size))], time=110) for size in (0.4, 0.8, 1.1, 0.8, 0.5)]


def interface():
    art = Group("Anim_UI")
    art.action(0, celebrations.emblem_arriving())
    art.action(1, celebrations.stars_twinkling())
    art.action(2, celebrations.rays_turning())
    for number, frames in enumerate(main_screen.party_opening(), 3):
        art.action(number, frames)
    feather = path(
        "M0,0 C18,-28 52,-40 78,-30 C70,-22 66,-18 62,-14 C58,-6 52,-2 46,0 C34,10 14,10 0,0Z", WHITE.light, width=3.4
    )
    art.action(7, [Frame([Part(feather, angle=turn)], time=90) for turn in (0, -4, -8, -4, 0, 4)])
    staff_cards.add_ornaments(art)
    # Rays for a girl's card, by her quality.
    lights = dict(zip((10, 12, 13, 14, 11, 17, 18, 19, 20, 21), staff_cards.QUALITIES))
    for number, tones in (lights | {15: HONEY, 16: PINK}).items():
        art.action(number, twinkle(tones))
    return art
