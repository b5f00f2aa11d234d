"""The daily wheel: a cake of twelve slices, in a ring for its lights. Disc and stand have the axle in their middle."""
from groups import draw

import stills
from bills import THINGS, headline
from cast import GIRLS
from drawing.palette import CREAM, HONEY, LILAC, LINE, MINT, PINK, SHADOW, WOOD
from pen import dot, enlarged, oval, put, shape
from posters import ring, sparkles


def disc():
    wedge = 'M0,0 L-77.6,-289.8 A300,300 0 0 1 77.6,-289.8Z'
    slices = (PINK.light, CREAM.light, MINT.light, CREAM.light, HONEY.light, CREAM.light, LILAC.light, CREAM.light)
    art = ''.join(put(shape(wedge, slices[i % 8 if i < 8 else i - 6], 2.6, WOOD.shade), turn=30 * i) for i in range(12))
    art += dot(0, 0, 300, 'none', 4) + put(ring(dot(0, -296, 7, '#fff', 2.6), 12), turn=15)
    return draw(art, -308, -308, 616, 616)


def stand():
    foot = oval(6, 424, 290, 18, SHADOW, opacity=0.2) + shape('M-130,300 L-220,404 L220,404 L130,300Z', WOOD.mid)
    foot += shape('M-256,396 L256,396 Q270,412 256,428 L-256,428 Q-270,412 -256,396Z', WOOD.light)
    rim = ring(dot(0, -346, 30, LINE), 36) + ring(dot(0, -346, 26.5, '#fff'), 36) + dot(0, 0, 352, PINK.mid, 3.6) + dot(0, 0, 306, PINK.deep)
    sweets = (('gift', 350, 366, 2.1, 8), ('cupcake', 452, 384, 1.5, 10), ('crystal', 272, 398, 1.1, -14))
    beside = ''.join(put(enlarged(THINGS[name](), size), x, y, turn) for name, x, y, size, turn in sweets)
    girl = oval(-450, 424, 100, 12, SHADOW, opacity=0.2) + put(stills.posed(GIRLS[5]), -450, 424, size=0.66)
    glitter = sparkles(((-400, -250, 1), (420, -120, 0.8), (440, 180, 1), (-330, -340, 0.6)))
    return draw(foot + rim + beside + girl + glitter, -640, -440, 1280, 880)


def title():
    return draw(headline('每日大转盘', 0, 22, 62, PINK, 'middle'), -230, -50, 460, 100)


def pictures():
    return {'NUI/bg_rolldraw.png': disc(), 'NUI/bg_rollReward.png': stand(), 'NUI/rollReward_headline.png': title()}
