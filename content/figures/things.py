"""What she carries: sweets on plates, tools. Sweets stand round the origin, tools are held at it."""
from drawing.dishes import DISHES
from drawing.quilt import over_sleeper
from drawing.tables import by_row
from drawing.ranks import FURNITURE
from palette import COCOA, CREAM, HONEY, LEAF, LILAC, LINE, MINT, PINK, RED, SKY, STONE, WHITE, WOOD
from shapes import icon_sized, oval, patch, put, shape, stroke, within


def sweet(name):
    return icon_sized(DISHES[name]())


def sweets_of_the_menu():
    return [icon_sized(dish()) for dish in by_row('Menu', DISHES)]


def plate(dish=''):
    return (
        oval(0, 0, 29, 10.4, WHITE.shade, 3.4)
        + oval(0, -3, 29, 10.4, WHITE.light, 3.4)
        + oval(0, -3, 19, 6.4, WHITE.mid)
        + put(dish, 0, -21, sx=0.85)
    )


# ---- tools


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


def star(tones=HONEY):
    return shape('M0,-17 L5,-5 L17,-4 L8,4 L11,16 L0,10 L-11,16 L-8,4 L-17,-4 L-5,-5Z', tones.mid, 3)


def twinkles():
    spark = shape('M0,-14 Q2,-2 12,0 Q2,2 0,14 Q-2,2 -12,0 Q-2,-2 0,-14Z', HONEY.light, 2.6)
    return spark + put(spark, 19, -19, sx=0.6)


def music():
    stems = 'M-5,9 L-5,-13 L13,-17 L13,5'
    heads = oval(-10, 10, 6.5, 5.5, LILAC.mid, 3) + oval(8, 6, 6.5, 5.5, LILAC.mid, 3)
    return stroke(stems, LINE, 8) + heads + stroke(stems, LILAC.mid, 3)


def alarm():
    return shape('M-7,-20 L7,-20 L3,5 L-3,5Z', RED.mid, 3) + oval(0, 15, 5, 5, RED.mid, 3)


def drop():
    return shape('M0,-13 C-10,0 -10,11 0,12 C10,11 10,0 0,-13Z', SKY.light, 3)


def pencil():
    return put(shape('M-3,-20 L3,-20 L3,6 L0,13 L-3,6Z', HONEY.mid, 2.6), 0, -2, 28)


def phone():
    return (
        shape('M-10,-24 L10,-24 L10,10 L-10,10Z', PINK.mid, 3.4)
        + oval(-4, -18, 2.4, 2.4, PINK.deep)
        + put(heart(), 0, -4, sx=0.32)
    )


def remote():
    return put(shape('M-5,-24 L5,-24 L5,8 L-5,8Z', STONE.light, 3) + oval(0, -17, 2.4, 2.4, RED.mid), 0, 0, -32)


def lunch_box():
    rice = shape('M-16,-8 C-14,-24 -4,-24 -1,-8Z', WHITE.light, 2.6)
    rice += patch('M-11,-14 L-6,-14 L-6,-8 L-11,-8Z', LEAF.deep)
    return (
        rice
        + oval(6, -10, 6, 6, HONEY.mid, 2.6)
        + oval(15, -9, 5, 5, RED.mid, 2.6)
        + shape('M-22,-9 L22,-9 L19,9 L-19,9Z', PINK.mid, 3.4)
        + stroke('M-13,0 L13,0', WHITE.light)
    )


def bottle():
    return (
        shape('M-4,-26 L4,-26 L4,-16 C11,-13 11,-8 11,-4 L11,12 L-11,12 L-11,-4 C-11,-8 -11,-13 -4,-16Z', SKY.mid, 3)
        + patch('M-9.5,-3 L9.5,-3 L9.5,6 L-9.5,6Z', WHITE.light)
        + put(heart(), 0, 1.5, sx=0.24)
    )


def bowl():
    return (
        oval(0, -10, 21, 8, WHITE.light, 3.4)
        + shape('M-22,-9 C-21,8 -11,13 0,13 C11,13 21,8 22,-9 C12,-1 -12,-1 -22,-9Z', MINT.mid, 3.4)
        + stroke('M-14,2 Q-11,7 -6,8', MINT.light)
    )


def bell():
    return (
        stroke('M0,8 L0,-10', LINE, 9)
        + stroke('M0,8 L0,-10', RED.mid, 4)
        + oval(0, -39, 4, 4, HONEY.deep, 2.6)
        + shape('M-16,-36 C-9,-28 -13,-9 0,-9 C13,-9 9,-28 16,-36Z', HONEY.mid, 3.4)
    )


def megaphone():
    return (
        shape('M8,-14 L8,-2 L-32,12 L-32,-30Z', WHITE.light, 3.4)
        + patch('M-10,-20 L-10,2.5 L-19,5.5 L-19,-23.5Z', RED.mid)
        + oval(-33, -9, 7, 21, RED.mid, 3.4)
    )


def microphone():
    return stroke('M0,10 L3,-12', LINE, 11) + stroke('M0,10 L3,-12', PINK.mid, 5) + oval(4, -19, 9, 9, STONE.light, 3.4)


def pompom():
    tufts = ''.join(put(oval(0, -10, 7, 8, HONEY.mid, 3), turn=turn) for turn in range(0, 360, 60))
    return tufts + oval(0, 0, 11, 11, HONEY.mid) + oval(-3, -3, 5, 5, HONEY.light)


def coin():
    return oval(0, -6, 16, 16, HONEY.mid, 3.4) + oval(0, -6, 10.5, 10.5, HONEY.light) + put(star(), 0, -6, sx=0.42)


def present():
    return (
        shape('M-18,-20 L18,-20 L18,10 L-18,10Z', LILAC.mid, 3.4)
        + patch('M-4,-18.4 L4,-18.4 L4,8.4 L-4,8.4Z', HONEY.mid)
        + shape('M0,-21 C-16,-38 -20,-20 0,-21 C20,-20 16,-38 0,-21Z', HONEY.mid, 3)
    )


# ---- what lies on her body. Origin: the hip


def guitar():
    belly = 'M0,34 C-34,34 -38,4 -22,-8 C-32,-20 -22,-40 0,-40 C22,-40 32,-20 22,-8 C38,4 34,34 0,34Z'
    drawn = (
        shape('M-6,-36 L-5,-96 L5,-96 L6,-36Z', WOOD.shade, 3.4)
        + shape('M-9,-114 L9,-114 L7,-94 L-7,-94Z', WOOD.deep, 3.4)
        + shape(belly, WOOD.mid)
        + oval(0, -10, 10, 10, COCOA.deep, 3)
        + stroke('M-12,16 L12,16', width=5)
        + stroke('M-2,16 L-2,-94 M2.4,16 L2.4,-94', WHITE.light, 1.4)
    )
    return put(drawn, 10, -14, -62, 0.92)


def quilt():
    return put(within(FURNITURE(over_sleeper()), -50, -72, 124, 20), sx=2)


PROPS = {'guitar': guitar()}


# ---- what stirs and works magic


def whisk():
    return (
        stroke('M0,20 L0,-6', LINE, 9)
        + stroke('M0,20 L0,-6', WOOD.mid, 4)
        + shape('M0,-6 C-16,-18 -10,-42 0,-42 C10,-42 16,-18 0,-6Z', STONE.light, 3)
        + stroke('M0,-6 C-5,-18 -5,-34 0,-41 C5,-34 5,-18 0,-6', STONE.deep, 2.4)
    )


def magic_wand():
    return (
        stroke('M0,22 L0,-22', LINE, 8)
        + stroke('M0,22 L0,-22', LILAC.mid, 3.6)
        + shape('M0,-50 L5,-38 L17,-37 L8,-29 L11,-17 L0,-23 L-11,-17 L-8,-29 L-17,-37 L-5,-38Z', HONEY.mid, 3)
    )


def beater():
    """Draws the whisk at work, head down."""
    return put(whisk(), 0, -8, 180, 0.62)


# By their names: what can be held in a hand or shown over the head.
TOOLS = {
    thing.__name__: thing()
    for thing in (
        *(leaflets, cloth, fork, cup, notebook, pencil, crisps, controller, book, phone, remote),
        *(lunch_box, bottle, bowl, beater, bell, megaphone, microphone, pompom, coin, present, magic_wand),
        *(heart, letter_z, star, twinkles, music, alarm, drop),
    )
}
