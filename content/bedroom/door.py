"""One door of the corridor with its piece of wall, 1600 x 1200. Its actions: 0 closes, 1 opens, 2 is shut."""
import json

from groups import draw
from groups.canvas import Canvas

from drawing.palette import HONEY, LINE, MINT, PINK, WHITE
from furnishings import board, pot_plant
from pen import dot, faint, oval, put, shape, solid, stroke
from trinkets import bell, bow, heart

# Half the doorway's width, its top and its sill; seen five times as large, it is larger than the screen.
WIDE, TOP, SILL = 220, -330, 310
DOORWAY = f'M{-WIDE},{SILL} L{-WIDE},-170 Q{-WIDE},{TOP} 0,{TOP} Q{WIDE},{TOP} {WIDE},-170 L{WIDE},{SILL}'
WALL = (-802, -600, 804, 1200)  # left half of the wall, and a little more, so that no gap shows
LEAF = (-WIDE - 6, TOP - 6, WIDE + 10, SILL - TOP + 12)


def wall():
    paper = board(-810, -600, 820, 1200, 0, '#FFF1E4', None) + ''.join(board(x, -600, 50, 920, 0, '#FFE1DC', None) for x in range(-775, 0, 100))
    panels = board(-820, 110, 840, 200, 0, WHITE.mid) + ''.join(board(x, 146, 150, 116, 10, WHITE.light, WHITE.shade) for x in range(-785, -300, 180))
    rails = board(-820, 98, 840, 22, 0, PINK.light) + board(-820, 288, 840, 24, 0, PINK.light)
    floor = board(-810, SILL, 820, 300, 0, '#F5D6AC', None) + stroke('M-810,350 L10,350 M-810,530 L10,530', '#E3B98A') + board(-820, 384, 840, 110, 0, PINK.mid) + stroke('M-810,398 L10,398 M-810,480 L10,480', '#fff', 4)
    lamp = faint(dot(0, 0, 84, HONEY.light), 0.4) + stroke('M0,20 L0,74', LINE, 7) + dot(0, 78, 12, HONEY.mid, 3) + solid('M-24,-40 L24,-40 L44,26 Q0,40 -44,26Z', HONEY._replace(mid=HONEY.light, shade=HONEY.mid))
    art = paper + panels + floor + rails + put(lamp, -420, -150) + put(pot_plant(), -400, 340, size=2)
    hole = f'<clipPath id="hole"><path clip-rule="evenodd" d="M-810,-600 h820 v1200 h-820Z {DOORWAY}Z"/></clipPath>'
    frame = put(stroke(DOORWAY, LINE, 36) + stroke(DOORWAY, '#fff', 29), size=1.05)
    return hole + f'<g clip-path="url(#hole)">{art}{frame}</g>' + stroke(DOORWAY + 'Z', LINE, 3.6) + put(bow(PINK) + put(bell(), 0, 8, size=1.3), 0, -392, size=1.5)


def leaf():
    outline = f'M{-WIDE},{SILL} L{-WIDE},-170 Q{-WIDE},{TOP} 0,{TOP} L0,{SILL}Z'
    upper = shape('M-186,10 L-186,-164 Q-180,-280 -34,-294 L-34,10Z', MINT.light, 3, MINT.deep) + put(heart(), -110, -110, size=1.7)
    lower = board(-186, 96, 152, 178, 12, MINT.light, MINT.deep) + board(-160, 122, 100, 126, 8, MINT.mid, None)
    return shape(outline, MINT.mid) + upper + lower + oval(-24, 52, 13, 13, HONEY.mid, 3) + dot(-28, 48, 3.5, '#fff')


def swing(*widths):
    return {'size': [[time, width, 1] for time, width in widths]}


def write(folder):
    sheet = Canvas(1040, 1200)
    sheet.paste(draw(wall(), *WALL), 0, 0)
    sheet.paste(draw(leaf(), *LEAF), 808, 0)
    sheet.save(str(folder / 'Door.png'))
    (folder / 'Door.atlas').write_text(f'page 1040 1200\nwall 0 0 {WALL[2] - 1} {WALL[3]}\nleaf 808 0 {LEAF[2]} {LEAF[3]}\n')

    on_hinge = ['leaf', LEAF[0] + LEAF[2] / 2 + WIDE, -(LEAF[1] + LEAF[3] / 2)]
    half = ['wall', WALL[0] + (WALL[2] - 1) / 2, 0]
    moves = {'close': swing((0, 0.04), (0.15, 0.3), (0.38, 1)), 'open': swing((0, 1), (0.12, 0.7), (0.32, 0.04)), 'shut': swing((0, 1))}
    model = {
        'figure': 1,
        'bones': [['root'], ['right', 'root', 0, 0, 0, -1, 1], ['left_hinge', 'root', -WIDE, 0], ['right_hinge', 'right', -WIDE, 0]],
        'slots': [['LeftLeaf', 'left_hinge', 'it'], ['RightLeaf', 'right_hinge', 'it'], ['Left', 'root', 'it'], ['Right', 'right', 'it']],
        'skins': {'default': {'LeftLeaf': {'it': on_hinge}, 'RightLeaf': {'it': on_hinge}, 'Left': {'it': half}, 'Right': {'it': half}}},
        'actions': [{'name': name, 'bones': {'left_hinge': keys, 'right_hinge': keys}} for name, keys in moves.items()],
    }
    (folder / 'Door.json').write_text(json.dumps(model))
