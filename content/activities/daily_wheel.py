"""The daily wheel: a cake of twelve slices, in a ring for its lights. Disc and stand have the axle in their middle."""
from groups import draw

import stills
from bills import THINGS, headline
from cast import GIRLS
from drawing.palette import CREAM, HONEY, LILAC, LINE, MINT, PINK, SHADOW, WOOD
from pen import OUTLINE, dot, enlarged, oval, patch, put, scallops, shape, stroke, symmetric, within
from posters import ring, sparkles

WIDEST, TALLEST = 1060, 606  # half of the widest screen's width, and of the tallest one's height
COUNTER = 314  # y of the counter's upper edge


def disc():
    wedge = 'M0,0 L-77.6,-289.8 A300,300 0 0 1 77.6,-289.8Z'
    slices = (PINK.light, CREAM.light, MINT.light, CREAM.light, HONEY.light, CREAM.light, LILAC.light, CREAM.light)
    art = ''.join(put(shape(wedge, slices[i % 8 if i < 8 else i - 6], 2.6, WOOD.shade), turn=30 * i) for i in range(12))
    art += dot(0, 0, 300, 'none', 4) + put(ring(dot(0, -296, 7, '#fff', 2.6), 12), turn=15)
    return draw(art, -308, -308, 616, 616)


def counter():
    """Draws the counter on which wheel, girl and presents stand. It hides the main screen's lower buttons, and reaches
    the edges of every screen."""
    side, back, front, planks = WIDEST, 318, 428, 26
    floor = symmetric(f'M0,{back} L{-side},{back} L{-side},{front} L0,{front}')
    joints = [side * (2 * i / planks - 1) for i in range(planks + 1)]
    darker = ''.join(
        patch(f'M{x0},{front} L{x1},{front} L{0.86 * x1},{back} L{0.86 * x0},{back}Z', CREAM.mid) for x0, x1 in zip(joints[::2], joints[1::2])
    )
    stripes = ''.join(patch(f'M{x0},{front} H{x1} V{TALLEST} H{x0}Z', PINK.light) for x0, x1 in zip(joints[::2], joints[1::2]))
    below = patch(f'M{-side},{front} H{side} V{TALLEST} H{-side}Z', '#FFD3D2') + stripes
    board = shape(f'M{-side},{front} h{2 * side} v30 h{-2 * side}Z', CREAM.shade)
    icing = shape(f'M{-side},{front - 8} L{-side},{front + 4}' + scallops([(x, front + 4) for x in joints], 14) + f' L{side},{front - 8}Z', PINK.mid)
    art = shape(floor, CREAM.light) + within(floor, darker) + stroke(floor, width=OUTLINE) + below + board + icing
    return draw(art, -WIDEST, COUNTER, 2 * WIDEST, TALLEST - COUNTER)


def stand():
    foot = oval(6, 408, 290, 16, SHADOW, opacity=0.2) + shape('M-130,300 L-220,390 L220,390 L130,300Z', WOOD.mid)
    foot += shape('M-256,382 L256,382 Q270,397 256,412 L-256,412 Q-270,397 -256,382Z', WOOD.light)
    rim = ring(dot(0, -346, 30, LINE), 36) + ring(dot(0, -346, 26.5, '#fff'), 36) + dot(0, 0, 352, PINK.mid, 3.6) + dot(0, 0, 306, PINK.deep)
    sweets = (('gift', 380, 344, 2.1, 0), ('cupcake', 486, 362, 1.5, 0), ('crystal', 306, 382, 1.1, -14))
    beside = oval(400, 402, 150, 12, SHADOW, opacity=0.2) + ''.join(put(enlarged(THINGS[name](), size), x, y, turn) for name, x, y, size, turn in sweets)
    girl = oval(-450, 408, 100, 12, SHADOW, opacity=0.2) + put(stills.posed(GIRLS[5]), -450, 408, size=0.66)
    glitter = sparkles(((-400, -250, 1), (420, -120, 0.8), (440, 180, 1), (-330, -340, 0.6)))
    return draw(foot + rim + beside + girl + glitter, -600, -440, 1200, 880)


def title():
    return draw(headline('每日大转盘', 0, 22, 62, PINK, 'middle'), -230, -50, 460, 100)


def pictures():
    return {
        'NUI/bg_rolldraw.png': disc(),
        'NUI/bg_rollReward.png': stand(),
        'NUI/rollReward_counter.png': counter(),
        'NUI/rollReward_headline.png': title(),
    }
