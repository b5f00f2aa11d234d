"""What she carries: sweets on plates, tools. Sweets stand round the origin, tools are held at it."""
from hats import strawberry
from palette import COCOA, CREAM, HONEY, LEAF, LILAC, LINE, MINT, PINK, RED, SKY, STONE, WHITE, WOOD
from shapes import oval, patch, put, shape, stroke


def cake():
    icing = (
        'M-28,-12 C-20,-22 14,-30 28,-20 C32,-16 30,-12 26,-8 C22,-2 16,-4 12,2 C8,6 2,4 -2,-1 '
        'C-8,1 -12,-2 -14,-5 C-20,-2 -28,-6 -28,-12Z'
    )
    return (
        shape('M-26,8 L10,22 L28,2 L28,-16 L-26,-10Z', HONEY.light, 3)
        + patch('M10,2 L28,-16 L28,2 L10,22Z', HONEY.mid)
        + stroke('M-25,-2 L10,11 L27,-8', PINK.mid, 4.5)
        + shape(icing, WHITE.light, 3)
        + put(strawberry(), 3, -20)
    )


def chocolate_cake():
    return (
        shape('M-26,8 L10,22 L28,2 L28,-16 L-26,-10Z', COCOA.light, 3)
        + patch('M10,2 L28,-16 L28,2 L10,22Z', COCOA.mid)
        + stroke('M-25,-1 L10,12 L27,-7', CREAM.mid, 4)
        + shape('M-27,-11 L10,4 L29,-16 L-4,-25Z', COCOA.deep, 3)
        + put(swirl_of_cream(), 2, -14, sx=0.55)
    )


def swirl_of_cream():
    return shape(
        'M-20,4 C-26,-4 -18,-11 -14,-10 C-16,-18 -6,-20 -3,-18 C0,-26 9,-22 8,-16 C16,-18 19,-10 15,-8 '
        'C22,-8 25,0 20,4 C10,8 -10,8 -20,4Z',
        WHITE.light,
        3,
    )


def cherry():
    return oval(0, 0, 5, 5, RED.mid, 2.6) + stroke('M0,-5 Q3,-10 7,-11', LEAF.deep, 2.6)


def pudding():
    caramel = 'M-14,-15 C-8,-20 8,-20 14,-15 L16,-7 C13,-2 10,-4 8,-7 C5,2 -1,1 -3,-6 C-7,-2 -12,-1 -16,-7Z'
    return (
        shape('M-14,-14 L-21,13 C-14,19 14,19 21,13 L14,-14Z', HONEY.mid, 3)
        + patch('M6,-14 L14,-14 L21,13 C18,16 12,17 8,17.5Z', HONEY.shade)
        + shape(caramel, COCOA.mid, 3)
        + put(cherry(), 0, -21)
    )


def parfait():
    return (
        shape('M-3,10 L-3,20 L3,20 L3,10Z', SKY.light, 3)
        + oval(0, 21, 12, 4, SKY.light, 3)
        + shape('M-17,-10 L-8,10 C-4,14 4,14 8,10 L17,-10Z', PINK.light, 3)
        + patch('M-14,-4 L14,-4 L11,2 L-11,2Z', WHITE.light)
        + patch('M-11,2 L11,2 L8,9 C4,12 -4,12 -8,9Z', PINK.shade)
        + put(swirl_of_cream(), 0, -12, sx=0.85)
        + put(strawberry(), -2, -27, sx=0.85)
    )


def macaron(tone):
    return (
        oval(0, 15, 22, 7, tone.mid, 3)
        + shape('M-21,4 L21,4 L21,15 L-21,15Z', WHITE.mid, 3)
        + shape('M-22,5 C-22,-19 22,-19 22,5 C16,9 -16,9 -22,5Z', tone.mid, 3)
        + patch('M12,-10 C19,-7 20,-2 20,4 C18,6 12,7 6,7 C14,4 16,-4 12,-10Z', tone.shade)
        + stroke('M-15,-4 Q-12,-9 -6,-11', '#fff', 3.4)
    )


def donut(tone):
    icing = (
        'M-25,0 C-25,-24 25,-24 25,0 C25,5 21,4 19,8 C15,12 12,7 8,10 C3,15 -2,9 -6,11 C-12,15 -14,8 -18,8 '
        'C-22,8 -25,5 -25,0Z'
    )
    crumbs = ((-16, -6, 30, HONEY), (-8, -13, -30, MINT), (6, -14, 20, WHITE), (16, -7, -40, HONEY), (12, 3, 30, MINT))
    return (
        oval(0, 3, 25, 19, HONEY.shade, 3)
        + shape(icing, tone.mid, 3)
        + oval(0, -3, 8, 5, WOOD.shade, 3)
        + ''.join(put(stroke('M-2.4,0 L2.4,0', c.light, 3), x, y, turn) for x, y, turn, c in crumbs)
    )


def pancakes():
    pile = ''.join(oval(0, y + 3, 21, 8, HONEY.deep, 3) + oval(0, y, 21, 8, HONEY.mid, 3) for y in (13, 5, -3))
    syrup = 'M-15,-4 C-12,-11 12,-11 16,-3 C17,5 12,9 10,3 C6,1 2,1 0,7 C-2,11 -7,10 -7,3 C-10,2 -15,1 -15,-4Z'
    return pile + patch(syrup, HONEY.deep) + shape('M-7,-8 L2,-12 L8,-7 L-1,-3Z', HONEY.light, 2.6)


def cupcake(tone):
    return (
        shape('M-17,4 L-12,22 L12,22 L17,4Z', tone.shade, 3)
        + stroke('M-9,7 L-6,20 M0,7 L0,20 M9,7 L6,20', tone.light, 2.6)
        + swirl_of_cream()
        + put(cherry(), 2, -22)
    )


def ice_cream():
    return (
        shape('M-20,4 C-18,18 18,18 20,4Z', SKY.light, 3)
        + oval(-8, -3, 12, 11, PINK.light, 3)
        + oval(9, -3, 12, 11, MINT.mid, 3)
        + oval(1, -13, 12, 11, HONEY.light, 3)
        + shape('M-22,3 L22,3 L19,9 L-19,9Z', SKY.mid, 3)
        + stroke('M-6,-16 Q-4,-20 0,-21', '#fff', 3.4)
    )


def cake_roll(tone):
    return (
        shape('M-22,8 C-24,-16 -2,-20 8,-18 L22,-10 C30,0 26,12 18,18 L-2,20Z', tone.light, 3)
        + oval(-6, 3, 17, 17, tone.mid, 3)
        + oval(-6, 3, 12, 12, WHITE.light)
        + stroke('M-6,3 C-10,0 -7,-5 -2,-3 C4,0 2,9 -5,10 C-13,11 -15,2 -12,-3', tone.shade, 3.6)
        + put(strawberry(), 12, -18, sx=0.7)
    )


def milk_tea(tone):
    pearls = ''.join(oval(x, y, 2.6, 2.6, COCOA.deep) for x, y in ((-7, 17), (0, 18), (7, 17), (-4, 12), (4, 12)))
    return (
        stroke('M2,-17 L8,-31', LINE, 7.5)
        + stroke('M2,-17 L8,-31', PINK.mid, 3)
        + shape('M-15,-10 L-11,22 L11,22 L15,-10Z', tone.light, 3)
        + patch('M-13,-4 L13,-4 L11.5,8 L-11.5,8Z', CREAM.mid)
        + pearls
        + shape('M-18,-10 C-16,-20 16,-20 18,-10Z', SKY.light, 3)
    )


SWEETS = (  # the order of the menu
    cake(),
    pudding(),
    macaron(PINK),
    cupcake(PINK),
    donut(PINK),
    pancakes(),
    cake_roll(LEAF),
    parfait(),
    milk_tea(WOOD),
    ice_cream(),
    chocolate_cake(),
    macaron(MINT),
    cupcake(MINT),
    donut(LILAC),
    cake_roll(PINK),
    macaron(LILAC),
    milk_tea(PINK),
    cupcake(HONEY),
    donut(HONEY),
    milk_tea(LEAF),
)


def plate(sweet=''):
    return (
        oval(0, 0, 29, 10.4, WHITE.shade, 3.4)
        + oval(0, -3, 29, 10.4, WHITE.light, 3.4)
        + oval(0, -3, 19, 6.4, WHITE.mid)
        + put(sweet, 0, -21, sx=0.85)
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
        + put(cake(), 0, -4, sx=0.36)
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
