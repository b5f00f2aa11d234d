"""The small pictures of what flies, hits and lingers in a fight: 64 wide round (0,0). Those that are white get their
colour from the action."""
from drawing.dishes import DISHES
from drawing.icons import ICONS
from drawing.palette import COCOA, CREAM, HONEY, LEAF, LILAC, LINE, MINT, PINK, RED, SHADOW, SKY, STONE, WOOD
from drawing.shapes import STAR, group, pen
from effects import flourishes
from interface.symbols import SIGNS

path, oval = pen(3, LINE)


def turned(drawing, count):
    return ''.join(group(drawing, f'rotate({360 * i / count})') for i in range(count))


def shine(d='M-14,-4 Q-12,-13 -4,-15'):
    return path(d, 'none', '#fff', 4)


def ball(tones):
    return oval(0, 0, 24, 24, tones.shade) + oval(-2, -2, 20, 20, tones.mid, None) + shine()


def drop(tones):
    return path('M0,-28 C8,-12 21,-4 21,9 C21,33 -21,33 -21,9 C-21,-4 -8,-12 0,-28Z', tones.mid) + shine(
        'M-12,10 Q-12,2 -7,-3'
    )


def cube(tones):
    return path('M-14,-22 H14 Q22,-22 22,-14 V14 Q22,22 14,22 H-14 Q-22,22 -22,14 V-14 Q-22,-22 -14,-22Z', tones.mid)


def arrow(tones):
    return path('M0,-26 L22,0 L9,0 L9,24 L-9,24 L-9,0 L-22,0Z', tones.mid, tones.deep, 3.4)


def ice(tones):
    """Draws a block of ice. It is clear enough to see the fighter in it."""
    block = 'M-20,29 Q-26,29 -25,22 L-24,-14 Q-24,-20 -18,-22 L-6,-28 Q0,-30 7,-28 L18,-22 Q24,-19 24,-13 L25,22 Q26,29 20,29Z'
    top = path('M-23,-16 Q0,-5 23,-16 M0,-11 V4', 'none', '#fff', 1.6)
    gleam = path('M-19,6 L-9,-5 M-18,15 L-12,9', 'none', '#fff', 2.4)
    frost = path('M-25,20 Q-18,14 -12,21 Q-4,15 2,22 Q10,15 16,21 Q22,16 25,20 L25,22 Q26,29 20,29 H-20 Q-26,29 -25,22Z', '#fff', None, opacity=0.75)
    return path(block, tones.light, None, opacity=0.42) + frost + top + gleam + path(block, 'none', tones.mid, 1.4)


SPOKE = 'M0,0 V-25 M-7,-21 L0,-14 L7,-21'
FLAVOURS = {  # picture of each flavour, and the colour of its splash
    'Star': (flourishes.PICTURES['star'], HONEY),
    'Berry': (SIGNS['strawberry'](), PINK),
    'Bubble': (flourishes.PICTURES['soap'], SKY),
    'Pearl': (ball(LILAC), LILAC),
    'Cream': (
        path(
            'M-22,20 C-32,12 -24,0 -15,0 C-18,-12 -4,-14 2,-27 C12,-20 18,-10 15,0 C28,2 30,14 22,20 Q0,28 -22,20Z',
            '#fff',
        )
        + path('M-15,0 Q0,8 15,0', 'none', PINK.mid),
        CREAM,
    ),
    'Frost': (turned(path(SPOKE, 'none', SKY.deep, 8), 6) + turned(path(SPOKE, 'none', '#fff', 3.6), 6), SKY),
    'Leaf': (
        path('M-24,18 C-28,-12 -2,-26 25,-21 C28,8 6,28 -24,18Z', LEAF.mid)
        + path('M-24,18 L12,-10', 'none', LEAF.deep),
        LEAF,
    ),
    'Honey': (drop(HONEY), HONEY),
    'Petal': (turned(oval(0, -14, 10, 13, HONEY.mid), 4) + oval(0, 0, 7, 7, RED.light), HONEY),
    'Crumb': (DISHES['cookie'](), WOOD),
    'Jelly': (cube(MINT) + oval(8, 9, 5, 5, MINT.light, None) + shine(), MINT),
    'Choco': (
        cube(COCOA)
        + path('M-12,-12 H12 V12 H-12Z', COCOA.light, COCOA.shade)
        + path('M-7,2 V-7 H2', 'none', CREAM.mid),
        COCOA,
    ),
}

SPLASH = (
    'M-3,-15 Q3,-13 6,-25 C9,-33 18,-29 14,-21 Q8,-8 20,-10 C27,-11 28,-4 21,-3 Q12,2 24,10 C32,16 25,24 19,18 Q8,8 7,18 '
    'C7,25 -1,25 -1,18 Q-3,10 -13,22 C-20,30 -28,21 -20,16 Q-10,6 -25,4 C-33,2 -31,-7 -24,-5 Q-11,-4 -17,-16 C-20,-24 -11,-27 -9,-20Z'
)
BANG = 'M0,-29 L6,-13 L21,-21 L15,-5 L30,2 L14,8 L19,24 L4,15 L-4,29 L-9,13 L-25,18 L-16,3 L-29,-8 L-12,-10 L-15,-25 L-4,-16Z'
PICTURES = {
    **{name: picture for name, (picture, _) in FLAVOURS.items()},
    **{
        name: flourishes.PICTURES[name]
        for name in ('glint', 'star', 'love', 'puff', 'soap', 'flame', 'disc', 'rays', 'energy', 'note')
    },
    **{name: DISHES[name]() for name in ('pudding', 'cake', 'cupcake', 'daifuku')},
    **{name: SIGNS[name]() for name in ('question', 'shoe', 'moon')},
    'blades': ICONS['fight'](),
    'ring': oval(0, 0, 29, 29, 'none', '#fff', 2),
    'splash': path(SPLASH, '#fff', None, opacity=0.85) + path(SPLASH, 'none', STONE.deep, 1.3),
    'bang': path(BANG, HONEY.mid, HONEY.deep, 1.8) + group(path(BANG, '#fff', None), 'scale(.58)'),
    'slash': path('M-29,27 Q-12,-16 29,-27 Q2,-2 -29,27Z', '#fff', PINK.shade, 1.6),
    'tail': path('M30,-10 L-30,0 L30,10Z', '#fff', None, opacity=0.75),
    'shade': oval(0, 0, 30, 30, SHADOW, None, opacity=0.2),
    'crest': path(
        'M-30,28 C-14,20 -16,-26 10,-27 C30,-27 33,-4 20,-3 C20,-14 6,-10 8,4 C10,18 20,24 29,28Z',
        '#fff',
        COCOA.light,
        1,
    )
    + path('M-22,25 C-8,14 -8,-18 12,-21', 'none', STONE.shade, 1.2),
    'plus': path('M-8,-24 H8 V-8 H24 V8 H8 V24 H-8 V8 H-24 V-8 H-8Z', LEAF.light, LEAF.deep, 3.4),
    'shield': path('M-22,-22 Q0,-30 22,-22 C25,6 14,20 0,28 C-14,20 -25,6 -22,-22Z', SKY.mid)
    + group(path(STAR, '#fff', None), 'translate(0,-2) scale(.55)'),
    'dome': oval(0, 0, 30, 30, '#fff', None, opacity=0.16)
    + oval(0, 0, 30, 30, 'none', '#fff', 1.2)
    + path('M-23,-9 Q-20,-19 -10,-23', 'none', '#fff', 2.2),
    'cherries': path('M-13,8 Q-8,-14 6,-25 Q8,-6 14,10', 'none', LEAF.deep, 3.4)
    + ''.join(group(ball(RED), f'translate({x},{y}) scale(.58)') for x, y in ((-14, 12), (14, 15))),
    'up': arrow(RED),
    'down': group(arrow(LILAC), 'scale(1,-1)'),
    'sour': oval(0, 0, 22, 22, LEAF.mid, LEAF.deep) + shine(),
    'swirl': path(
        'M0,0 C8,-6 12,9 -1,10 C-17,10 -16,-14 2,-16 C24,-16 27,14 6,22 C-10,27 -24,16 -26,2', 'none', LILAC.deep, 5.5
    ),
    'zed': path('M-14,-16 H14 L-14,16 H14', 'none', SKY.deep, 12) + path('M-14,-16 H14 L-14,16 H14', 'none', '#fff', 5),
    'temper': turned(path('M7,-24 Q7,-7 24,-7', 'none', '#fff', 13), 4)
    + turned(path('M7,-24 Q7,-7 24,-7', 'none', RED.shade, 7), 4),
    'crack': path('M2,-27 L-9,-9 L7,-1 L-7,12 L1,27', 'none', RED.deep, 6),
    'ban': oval(0, 0, 27, 27, 'none', RED.mid, 6) + path('M-19,-19 L19,19', 'none', RED.mid, 6),
    'syrup': path(
        'M-29,20 C-34,10 -18,10 -17,-14 Q-13,-20 -11,-12 C-10,12 -3,10 -2,-2 Q2,-8 4,-1 C5,12 11,10 12,-20 Q16,-26 18,-18 C19,10 34,10 29,20 Q0,32 -29,20Z',
        HONEY.mid,
        HONEY.deep,
        1.6,
    )
    + path('M-20,18 Q-12,22 -4,22', 'none', '#fff', 2),
    'thorn': path('M0,-27 L12,10 L0,26 L-12,10Z', PINK.light) + path('M0,-18 V16', 'none', '#fff'),
    'ice': ice(SKY),
    'deep_ice': ice(LILAC),
    'sulk': ''.join(
        path(f'M{x - 4 * way},-3 L{x + 3 * way},0 L{x - 4 * way},3', 'none', LINE, 1.8) for x, way in ((-7, 1), (7, -1))
    )
    + path('M-2,6 Q0,4 2,6', 'none', LINE, 1.4),
}
