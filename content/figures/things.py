"""What she carries: sweets on plates, tools. Sweets stand round the origin, tools are held at it."""
import csv
from pathlib import Path

from drawing.dishes import DISHES, MENU
from palette import COCOA, CREAM, HONEY, LILAC, LINE, MINT, PINK, RED, SKY, STONE, WHITE, WOOD
from shapes import icon_sized, oval, patch, put, shape, stroke


def sweet(name):
    return icon_sized(DISHES[name]())


def sweets_of_the_menu():
    """A dish's id is its place, here as in the table."""
    lines = (Path(__file__).parents[1] / 'tables/Menu.tsv').read_text(encoding='utf-8').splitlines()
    rows = csv.DictReader((line for line in lines if not line.startswith(('#', '*'))), delimiter='\t')
    return [sweet(MENU[int(row['FoodType'])][int(row['MonitorID'])]) for row in rows]


def plate(dish=''):
    return (
        oval(0, 0, 29, 10.4, WHITE.shade, 3.4)
        + oval(0, -3, 29, 10.4, WHITE.light, 3.4)
        + oval(0, -3, 19, 6.4, WHITE.mid)
        + put(dish, 0, -21, sx=0.85)
    )


# ---- tools


def pan():
    return (
        shape('M4,-2 L34,-14 L36,-8 L6,5Z', COCOA.mid, 3.4)
        + oval(-22, 4, 27, 11, COCOA.deep, 4)
        + oval(-22, 1, 27, 10, COCOA.shade, 3.4)
        + oval(-22, 2, 20, 6.5, COCOA.mid)
    )


def pancake():
    return (
        oval(0, 3, 19, 8.5, HONEY.deep, 3.4)
        + oval(0, 0, 19, 8.5, HONEY.mid, 3.4)
        + oval(-3, -1.5, 10, 3.6, HONEY.light)
    )


def leaflets():
    return (
        put(shape('M-13,-18 L13,-18 L13,18 L-13,18Z', CREAM.mid, 3), 4, -3, 12)
        + shape('M-13,-18 L13,-18 L13,18 L-13,18Z', WHITE.light, 3)
        + put(sweet('cake'), 0, -4, sx=0.36)
        + stroke('M-7,8 L7,8 M-7,12 L3,12', PINK.shade, 2.4)
    )


def cloth():
    return shape(
        'M-20,-4 C-12,-10 10,-8 18,-4 C24,2 20,8 12,8 C4,12 -8,10 -14,8 C-24,8 -26,0 -20,-4Z', MINT.light, 3.4
    ) + stroke('M-10,0 L10,2', MINT.shade)


def fork():
    return (
        stroke('M0,14 L0,-16', LINE, 7)
        + stroke('M0,14 L0,-16', STONE.light, 3)
        + shape('M-6,-28 L-6,-18 C-6,-13 6,-13 6,-18 L6,-28', STONE.light, 3)
        + stroke('M0,-27 L0,-17', LINE, 2.4)
    )


def cup():
    return (
        shape('M8,-8 C20,-10 20,6 7,5', WHITE.light, 3.4)
        + shape('M-12,-13 L12,-13 C12,4 8,10 0,10 C-8,10 -12,4 -12,-13Z', WHITE.light, 3.4)
        + oval(0, -13, 12, 4, HONEY.deep, 3)
        + stroke('M-4,-1 L4,-1', PINK.mid, 4)
    )


def notebook():
    return (
        shape('M-11,-15 L11,-15 L11,14 L-11,14Z', CREAM.light, 3)
        + patch('M-9.6,-13.6 L9.6,-13.6 L9.6,-8 L-9.6,-8Z', PINK.mid)
        + stroke('M-6,-2 L6,-2 M-6,3 L6,3 M-6,8 L2,8', CREAM.deep, 2.4)
    )


def crisps():
    return (
        shape('M-13,-17 L-9,-14 L-5,-17 L0,-14 L5,-17 L9,-14 L13,-17 L12,16 L-12,16Z', HONEY.mid, 3)
        + oval(0, 1, 8, 7, WHITE.light)
        + stroke('M-4,1 Q0,-3 4,1', RED.mid)
    )


def controller():
    return (
        shape('M-16,-6 C-8,-10 8,-10 16,-6 C24,6 20,16 12,8 L-12,8 C-20,16 -24,6 -16,-6Z', LILAC.mid, 3)
        + oval(-9, 0, 3, 3, WHITE.light)
        + oval(9, 0, 3, 3, RED.mid)
    )


def book():
    return (
        shape(
            'M0,-9 C-8,-15 -18,-14 -24,-11 L-24,11 C-18,8 -8,7 0,13 C8,7 18,8 24,11 L24,-11 C18,-14 8,-15 0,-9Z',
            CREAM.light,
            3.4,
        )
        + stroke('M0,-9 L0,12', LINE, 2.6)
        + stroke('M-18,-4 L-7,-4 M-18,2 L-7,2 M7,-4 L18,-4 M7,2 L18,2', CREAM.deep, 2.4)
    )


def heart():
    return shape(
        'M0,14 C-12,7 -18,-2 -15,-10 C-12,-16 -4,-15 0,-8 C4,-15 12,-16 15,-10 C18,-2 12,7 0,14Z', PINK.mid, 3
    ) + stroke('M-9,-8 Q-8,-11 -5,-11', '#fff', 3)


def letter_z():
    return stroke('M-7,-8 L7,-8 L-7,8 L7,8', LINE, 8) + stroke('M-7,-8 L7,-8 L-7,8 L7,8', SKY.light, 3.6)


TOOLS = {
    'pan': pan(),
    'pancake': pancake(),
    'leaflets': leaflets(),
    'cloth': cloth(),
    'fork': fork(),
    'cup': cup(),
    'notebook': notebook(),
    'crisps': crisps(),
    'controller': controller(),
    'book': book(),
    'heart': heart(),
    'z': letter_z(),
}


def whisk():
    return (
        stroke('M0,20 L0,-6', LINE, 9)
        + stroke('M0,20 L0,-6', WOOD.mid, 4)
        + shape('M0,-6 C-16,-18 -10,-42 0,-42 C10,-42 16,-18 0,-6Z', STONE.light, 3)
        + stroke('M0,-6 C-5,-18 -5,-34 0,-41 C5,-34 5,-18 0,-6', STONE.deep, 2.4)
    )


def rolling_pin():
    return (
        stroke('M0,24 L0,-48', LINE, 11)
        + stroke('M0,24 L0,-48', COCOA.light, 5)
        + shape('M-9,12 L-9,-36 L9,-36 L9,12Z', WOOD.mid, 3.4)
        + stroke('M-4,6 L-4,-28', WOOD.light, 3)
    )


def spoon():
    return (
        stroke('M0,22 L0,-20', LINE, 9)
        + stroke('M0,22 L0,-20', HONEY.mid, 4)
        + oval(0, -32, 10, 14, HONEY.mid, 3.4)
        + oval(-2, -33, 5, 8, HONEY.light)
    )


def magic_wand():
    return (
        stroke('M0,22 L0,-22', LINE, 8)
        + stroke('M0,22 L0,-22', LILAC.mid, 3.6)
        + shape('M0,-50 L5,-38 L17,-37 L8,-29 L11,-17 L0,-23 L-11,-17 L-8,-29 L-17,-37 L-5,-38Z', HONEY.mid, 3)
    )


WEAPONS = (whisk(), rolling_pin(), spoon(), magic_wand())
