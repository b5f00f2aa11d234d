#!/usr/bin/python3
"""Builds the pictures of the restaurant and its place.

    build.py CONTENT [NAME...]        e.g. build/content Obj_Table map; without a name all of them

In furniture groups the action is the design of a piece and the frame its facing; a piece of n layers has the frames
facing * n + layer.
"""
import os
import sys

HERE = os.path.dirname(os.path.abspath(__file__))
sys.dont_write_bytecode = True
sys.path[:0] = [os.path.dirname(HERE), os.path.join(HERE, "../../tools")]

from drawing import dishes, iso, place, shapes  # noqa: E402
from drawing.icons import icon  # noqa: E402
from drawing.palette import HONEY, LEAF, LILAC, MINT, PINK, RED, SHADOW, SKY, WHITE, WOOD  # noqa: E402
from drawing.ranks import FURNITURE, GROUND, WORKPLACE  # noqa: E402
from drawing.tables import by_row, rows  # noqa: E402
from groups import Area, Columns, Frame, Group, Part, draw, ink  # noqa: E402
from place import fittings, furniture, lounge, map as town_map, room, theme, town, tree_pictures, weather  # noqa: E402
from place.theme_furniture import COLLECTIONS, card_picture  # noqa: E402

FACINGS = range(4)
ICON = 180  # longer side of a piece's icon


def of_themes(kind):
    """Returns a piece of furniture of each theme, by the name of the theme."""
    return {name: getattr(one, kind) for name, one in COLLECTIONS.items()}


def things_of_themes(kind):
    """Returns all things of a kind of which each theme has several, by their own names."""
    return {name: thing for things in of_themes(kind).values() for name, thing in things.items()}


# Each in the order of its table, whose rows name their drawings.
TABLES = by_row("F_Table", furniture.TABLES | of_themes("table"))
CHAIRS = by_row("F_Chair", furniture.CHAIRS | of_themes("chair"))
STOVES = by_row("F_Kitchen", furniture.STOVES | of_themes("stove"))
CABINETS = by_row("F_Container", furniture.CABINETS | of_themes("cabinet"))
SHELVES = by_row("F_Shelf", furniture.SHELVES)
DECORATIONS = by_row("F_Deco", furniture.DECORATIONS | things_of_themes("decorations"))
FLOORS = by_row("F_Floor", room.FLOORS | of_themes("floor"))
WALLPAPERS = by_row("F_Wall", room.WALLPAPERS | of_themes("wallpaper"))
WALL_THINGS = by_row("F_WallDeco", room.WALL_THINGS | things_of_themes("wall_things"))
CARPETS = by_row("F_Carpet", room.CARPETS | of_themes("carpet"))
SCREENS = by_row("F_Rail", fittings.SCREENS | of_themes("screen"))
COUNTERS = by_row("F_Vending", fittings.COUNTERS)
FEEDING_BOXES = by_row("CatBox", fittings.FEEDING_BOXES)
CAPSULE_MACHINES = by_row("F_Gashapon", fittings.CAPSULE_MACHINES)
GIFT_TREES = by_row("F_MonthCard", fittings.GIFT_TREES)
WISH_TREES = by_row("F_function", fittings.WISH_TREES)
LOUNGE = by_row("F_SecondFloor", lounge.PIECES)
HOUSES = by_row("F_OutDeco", {"plain": theme.House()} | of_themes("house"))


def pieces(name, designs, layers=1, rank=FURNITURE):
    """Writes a drawing for each facing and layer. The scene packs them into an atlas while the game runs."""
    group = Group(name, "sprite")
    for number, design in enumerate(designs):
        group.action(number, map(rank, views(design, layers)))
    return group


def views(design, layers):
    return [design(facing, layer) if layers > 1 else design(facing) for facing in FACINGS for layer in range(layers)]


def lounge_pieces():
    group = Group("Obj_SecondFloor", "sprite")
    for number, (design, layers) in enumerate(LOUNGE):
        group.action(number, map(FURNITURE, views(design, layers)))
    return group


def on_walls(name, things):
    """Writes things for the walls. Frame 0 hangs on the upper right wall, frame 1 on the upper left. Windows have two
    more frames, for the night."""
    group = Group(name, "sprite")
    for number, thing in enumerate(things):
        by_day = [room.wall_thing(side, *thing) for side in (2, 1)]
        by_night = [room.at_night(view) for view in by_day]
        group.action(number, map(FURNITURE, by_day + by_night if by_night != by_day else by_day))
    return group


def walls():
    group = Group("Obj_Wall", "sprite")
    for number, paper in enumerate(WALLPAPERS):
        group.action(number, [GROUND(room.wall(side, paper)) for side in (2, 1, 2, 1)])
    return group


def doors():
    """Writes the mats of the two doors, the coloured cells under furniture that is being arranged, the staff room's
    sills, and the bulbs on the walls: four for an upper right wall, and four for an upper left one."""
    group = Group("Obj_Out_Door", "sprite")
    group.action(5, [GROUND(furniture.door_mat(tones)) for tones in (PINK, MINT)])
    group.action(6, [furniture.marker(HONEY, shapes.SMALL_HEART)])  # the cell on which the piece's user stands
    for number, tones in enumerate((LILAC, RED, HONEY, MINT, PINK, SKY, LEAF, WOOD), 7):
        group.action(number, [furniture.marker(tones)])
    group.action(15, [room.plan_ground() + furniture.marker(WHITE)])  # a free cell
    group.action(17, [GROUND(theme.sill(side)) for side in (0, 1)])
    group.action(18, [FURNITURE(room.bulb(side, tones)) for side in (2, 1) for tones in (PINK, HONEY, MINT, LILAC)])
    return group


def house_theme(number):
    group, house = Group(f"Obj_OutDeco_{number:02}"), HOUSES[number]
    sizes = [((total + 1) // 2, total // 2) for total in range(14, 35)]  # 7 x 7, 8 x 7, 8 x 8 ... 17 x 17
    cell = 60
    group.action(
        0,
        [
            Frame([Columns(theme.front_shade(*size), 4 * cell, 0), Columns(FURNITURE(theme.front(house, *size)), cell)])
            for size in sizes
        ],
    )
    group.action(1, [theme.terrace()])
    group.action(2, [None, FURNITURE(theme.rail(house, 1)), FURNITURE(theme.rail(house, 2)), None])
    group.action(3, [FURNITURE(theme.stairs(house))])
    opening = [Frame([FURNITURE(theme.door_frame(house, i / 5))], time=60) for i in range(6)]
    group.action(4, [FURNITURE(theme.door_frame(house, 0))])
    group.action(5, opening)
    group.action(6, opening[::-1])
    return group


def before_the_streets():
    """Writes what people walk behind, placed on the map from its upper left corner. Action 1 is the lamps' light. 2 and
    3 are for boards behind and in front of the house, of which this town has none; the third frame has the touch
    spots."""

    def standing(drawing, places):
        pixels = [place.pixel_at(*cell) for cell in sorted(places, key=lambda cell: cell[0] - cell[1])]
        return [Part(drawing, *pixel) for pixel in pixels]

    group = Group("Map")
    lamps = standing(FURNITURE(town.lamp()), town_map.LAMPS)
    group.action(0, [Frame(standing(town_map.pavilion(), [town_map.PAVILION]) + lamps)])
    group.action(1, [Frame(standing(town.lamp_light(), town_map.LAMPS))])
    group.action(2, [Frame([], [Area(*place.spot_box(name)) for name in place.SPOTS])])
    group.action(3, [Frame([])])
    return group


def vehicle_shadows():
    group = Group("shadow", "sprite")
    for number, length in enumerate((0.7, 0.95, 0.95, 0.6, 0.95)):
        group.action(
            number,
            [
                iso.path(
                    iso.outline(
                        *(iso.spot(x, y) for x, y in ((-0.3, -length), (0.3, -length), (0.3, length), (-0.3, length)))
                    ),
                    SHADOW,
                    SHADOW,
                    16,
                    opacity=0.16,
                )
            ],
        )
    return group


def effects():
    """Writes the weather's things: 0 to 2 are petals, 3 to 5 leaves, 7 umbrellas, five from the front and the same from
    behind."""
    group = Group("Effects")
    for number, fall in enumerate(weather.PETALS + weather.LEAVES):
        group.action(number, fall)
    group.action(7, weather.UMBRELLAS)
    return group


def icons_of(name, drawings):
    """Writes the icons of furniture for lists. Each shows the whole piece, and all have one size."""
    group = Group("Icon_" + name)
    for number, drawing in enumerate(drawings):
        box = ink(drawing)
        x, y, width, height = draw(drawing, *box).filled()  # the box of a slanted thing is larger than the thing
        left, top = box[0] + x, box[1] + y
        scale = min(ICON / width, ICON / height, 2)
        middle = f"translate({-scale * (left + width / 2):.2f},{-scale * (top + height / 2):.2f}) scale({scale:.3f})"
        group.action(number, [shapes.group(drawing, middle)])
    return group


def house_icon(house):
    """Draws a tiny house, so that its railing can be seen."""
    floor = "".join(iso.at(theme.terrace(), x, y, place.WALL + place.LIFT) for x in range(-4, 1) for y in range(5))
    back = "".join(iso.at(theme.rail(house, 1), -5, y) + iso.at(theme.rail(house, 2), y - 4, 5) for y in range(5))
    return floor + iso.at(back, 0, 0, place.WALL + place.LIFT) + theme.front(house, 5, 5)


def layered(designs, layers=2):
    return ["".join(design(0, layer) for layer in range(layers)) for design in designs]


def facing_us(designs):
    return [design(0) for design in designs]


def dishes_on_tables():
    """Writes the dishes: 0 is an empty plate, 1 to 5 are the kinds of food. 5 more is a small heap of the same, 10 more
    a large one."""
    group = Group("Obj_Dish")
    group.action(0, [furniture.plate()])
    for kind, menu in dishes.by_kind_of_food().items():
        for more, places in (
            (0, [(0, 0)]),
            (5, [(-13, -5), (13, -5), (0, 4)]),
            (10, [(0, -16), (-17, -6), (17, -6), (-8, 4), (9, 4)]),
        ):
            size = 46 if not more else 34
            group.action(
                kind + more,
                {
                    number: furniture.plate(1 if not more else 1.35)
                    + "".join(icon(dish.__name__, x, y + 4, size) for x, y in places)
                    for number, dish in menu.items()
                },
            )
    return group


def map_pictures(content):
    """Writes the map by day in six pieces, three across. The map by night is small, because the game stretches it."""
    whole = draw(town_map.day(), 0, 0, place.MAP_WIDTH, place.MAP_HEIGHT)
    number = 1
    for top in (0, 1295):
        for left, width in ((0, 1524), (1524, 1523), (3047, 1523)):
            whole.cut(left, top, width, 1295).save(f"{content}/bg/map{number}.jpg")
            number += 1
    draw(f'<g transform="scale(.25)">{town_map.night()}</g>', 0, 0, 1143, 648).save(f"{content}/bg/map7.png")


def sign(content):
    """Writes the board over the street door, without the restaurant's name ("zhaopai" is a shop's sign)."""
    board = theme.sign_board()
    draw(board, *ink(board)).save(f"{content}/bg/zhaopai.png")


def persons_shadow(content):
    """Writes the shadow under a person ("yingzi")."""
    draw(iso.oval(0, 0, 33, 15, SHADOW, None, opacity=0.16), -36, -18, 72, 36).save(f"{content}/bg/yingzi.png")


def theme_cards(content):
    for row, collection in zip(rows("ThemePoolType"), by_row("ThemePoolType", COLLECTIONS)):
        draw(card_picture(collection), -164, -186, 328, 372).save(f"{content}/bg/{row['bgImg']}")


PICTURES = {"map": map_pictures, "themes": theme_cards, "sign": sign, "yingzi": persons_shadow, "trees": tree_pictures.write_all}
# By the names of their groups, as the warehouse and the shops show them.
ICONS = {
    "Table": lambda: facing_us(TABLES),
    "Chair": lambda: layered(CHAIRS),
    "Kitchen": lambda: layered(STOVES),
    "DishContainer": lambda: facing_us(CABINETS),
    "Vending": lambda: facing_us(COUNTERS),
    "Floor": lambda: FLOORS,
    "Wall": lambda: [room.wallpaper_sample(paper) for paper in WALLPAPERS],
    "Deco": lambda: facing_us(DECORATIONS),
    "WallDeco": lambda: [room.wall_thing(1, *thing) for thing in WALL_THINGS],
    "SecondFloor": lambda: [
        "".join(design(1, layer) for layer in range(layers)) if layers > 1 else design(1)
        for design, layers in LOUNGE
    ],
    "Shelf": lambda: facing_us(SHELVES),
    "MonthCard": lambda: facing_us(GIFT_TREES),
    "OutDeco": lambda: [house_icon(house) for house in HOUSES],
    "Rail": lambda: facing_us(SCREENS),
    "Carpet": lambda: facing_us(CARPETS),
    "function": lambda: facing_us(WISH_TREES),
    "CatBox": lambda: facing_us(FEEDING_BOXES),
}
BUILDERS = {
    "Obj_Table": lambda: pieces("Obj_Table", TABLES),
    "Obj_Chair": lambda: pieces("Obj_Chair", CHAIRS, layers=2),
    "Obj_Kitchen": lambda: pieces("Obj_Kitchen", STOVES, layers=2, rank=WORKPLACE),
    "Obj_DishContainer": lambda: pieces("Obj_DishContainer", CABINETS, rank=WORKPLACE),
    "Obj_Deco": lambda: pieces("Obj_Deco", DECORATIONS),
    "Obj_Shelf": lambda: pieces("Obj_Shelf", SHELVES, rank=WORKPLACE),
    "Obj_Vending": lambda: pieces("Obj_Vending", COUNTERS, rank=WORKPLACE),
    "Obj_CatBox": lambda: pieces("Obj_CatBox", FEEDING_BOXES, rank=WORKPLACE),
    "Obj_Gashapon": lambda: pieces("Obj_Gashapon", CAPSULE_MACHINES, rank=WORKPLACE),
    "Obj_Rail": lambda: pieces("Obj_Rail", SCREENS),
    "Obj_MonthCard": lambda: pieces("Obj_MonthCard", GIFT_TREES, rank=WORKPLACE),
    "Obj_function": lambda: pieces("Obj_function", WISH_TREES, rank=WORKPLACE),
    "Obj_SecondFloor": lounge_pieces,
    "Obj_Carpet": lambda: pieces("Obj_Carpet", CARPETS, rank=GROUND),
    "Obj_Floor": lambda: pieces("Obj_Floor", [lambda _facing, tile=tile: tile for tile in FLOORS], rank=GROUND),
    "Obj_Wall": walls,
    "Obj_WallDeco": lambda: on_walls("Obj_WallDeco", WALL_THINGS),
    "Obj_Out_Window": lambda: on_walls("Obj_Out_Window", [(1, 100, room.window(LILAC))]),
    "Obj_Out_Door": doors,
    "Obj_Dish": dishes_on_tables,
    "Map": before_the_streets,
    "Effects": effects,
    "shadow": vehicle_shadows,
}
BUILDERS |= {f"Obj_OutDeco_{number:02}": lambda number=number: house_theme(number) for number in range(len(HOUSES))}
BUILDERS |= {f"Icon_{name}": lambda name=name: icons_of(name, ICONS[name]()) for name in ICONS}


def main(content, *names):
    for name in names or [*BUILDERS, *PICTURES]:
        if name in PICTURES:
            PICTURES[name](content)
        else:
            BUILDERS[name]().write(content)


if __name__ == "__main__":
    main(*sys.argv[1:])
