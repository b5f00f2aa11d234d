"""Where the girls stand: behind the counter of each pool's page, and alone at their entrance. 1600 x 900, from the middle."""
from groups import draw

import cast
import stills
from drawing.dishes import DISHES
from drawing.icons import ICONS
from drawing.palette import CREAM, HONEY, LILAC, LINE, MINT, PINK, SHADOW, SKY, WHITE, WOOD, mix
from drawing.shapes import SMALL_HEART, STAR
from pen import along, dot, enlarged, faint, oval, patch, put, scallops, shape, solid, stroke, wisp
from posters import doily, paler, ring, sparkles
from trinkets import SPARKLE, bow, heart, star

COUNTER = 236  # y of the counter's upper edge
FLAGS = (PINK, HONEY, MINT, LILAC, SKY)
POOLS = {  # colours of wall and cloth, the girls to the left, to the right and in front, and what stands on the counter
    'Coins': (HONEY, WOOD, (7, 10, 6), ('donut', 'cookie')),
    'Crystal': (SKY, LILAC, (9, 8, 12), ('parfait', 'macaron')),
    'Activity': (LILAC, SKY, (8, 11, 3), ('cupcake', 'cake')),  # while no girl's turn is drawn
    'Activity2': (PINK, MINT, (11, 8, 3), ('pudding', 'roll')),
}
IN_TURN = (5, 9, 12)  # girls in the pool of group 3 (PoolPrize.tsv); the one whose turn it is stands in front
POOLS |= {f'Girl{girl}': (LILAC, SKY, (*(one for one in IN_TURN if one != girl), girl), ('cupcake', 'cake')) for girl in IN_TURN}


def sunburst(ground, rays, x, y):
    ray = patch('M0,0 L-150,-1800 L150,-1800Z', rays)
    return patch('M-800,-450 H800 V450 H-800Z', ground) + put(ring(ray, 18), x, y)


def bunting(x0, x1, count, top=-452):
    curve = [(x0, top), ((x0 + x1) / 2, top + 130), (x1, top)]
    art = ''
    for number, (x, y) in enumerate(along(curve, count + 2)[1:-1]):
        tones = FLAGS[number % len(FLAGS)]
        flag = shape('M-25,0 H25 L0,54Z', tones.mid, 2.6, tones.deep) + dot(0, 17, 6, '#fff', opacity=0.8)
        art += put(flag, x, y, 15 - 30 * number / (count - 1))
    return art + stroke('M{},{} Q{},{} {},{}'.format(*sum(curve, ())), LINE, 3)


def hem(y, step, bulge):
    return f'M-840,{COUNTER} V{y}' + scallops([(x, y) for x in range(-840, 841, step)], bulge) + f' V{COUNTER}Z'


def counter(cloth):
    art = patch(f'M-800,{COUNTER} H800 V450 H-800Z', paler(cloth, 0.1))
    art += ''.join(patch(f'M{x},{COUNTER} h40 V450 h-40Z', cloth.mid, 0.35) for x in range(-820, 800, 80))
    art += put(patch(hem(COUNTER + 20, 60, 24), SHADOW, 0.12), 2, 6) + shape(hem(COUNTER + 20, 60, 24), '#fff', 3)
    return art + ''.join(dot(x, COUNTER + 20, 5, cloth.mid) for x in range(-810, 840, 60))


def on_the_counter(dish, x):
    plate = oval(0, -6, 66, 11, '#fff', 3)
    return put(plate + put(enlarged(DISHES[dish](), 1.8), 0, -54), x, COUNTER)


def pool(wall, cloth, girls, dishes):
    # Keeps all three girls between the arrow and the notice, also on a tablet, which shows less at the sides.
    middle = -222
    art = sunburst(paler(wall, 0), paler(wall, 0.45), middle, -20) + put(doily(wall), middle, 0, size=1.2)
    art += bunting(-820, 0, 10) + bunting(0, 820, 10)
    art += sparkles(((-530, -290, 1.6), (-730, -120, 1), (165, -315, 1.3), (740, -240, 1.1), (760, 130, 1.4), (170, 60, 0.9)))
    # No token is higher than this, because a wide phone shows less at the top.
    for row, (x, size) in zip(girls, ((-234, 0.74), (234, 0.74), (0, 0.83))):
        girl = cast.GIRLS[row + 1]
        if x:
            art += put(girl.token(), *((-655, -225) if x < 0 else (95, -262)), x / 16)
        art += put(stills.posed(girl), middle + x, COUNTER + 150 * size, size=size)
    return art + on_the_counter(dishes[0], -705) + on_the_counter(dishes[1], 150) + counter(cloth)


def entrance(is_grand):
    """Draws the background for a girl's entrance, without her doily, which stays round on every screen."""
    middle, tones = 360, HONEY if is_grand else SKY
    ground = mix(HONEY.light, HONEY.mid, 0.5) if is_grand else mix(SKY.light, LILAC.light, 0.6)
    art = sunburst(ground, paler(tones, 0.3), middle, 0)
    if is_grand:
        art += put(''.join(put(patch('M0,0 L-56,-1400 H56Z', FLAGS[i % 5].mid, 0.55), turn=20 * i + 10) for i in range(18)), middle)
    round_her = (star(), heart(), star(PINK), heart(HONEY)) if is_grand else (heart(), star(LILAC))
    for number in range(12 if is_grand else 6):
        turn = 360 * number / (12 if is_grand else 6) + 15
        art += put(put(put(round_her[number % len(round_her)], turn=-turn, size=1.2), 0, -420), middle, 10, turn)
    return art + sparkles(((60, -380, 1.5), (740, -380, 1.2), (770, 230, 1.6), (30, 380, 1.2)))


# ---- the summoning


def rimmed(y, radius, colour, width):
    return oval(0, y, radius, radius, colour, width, line='#FFF8EA')


def magic_ring():
    """Draws the circle inside the lace, 870 across."""
    signs = (put(patch(SMALL_HEART, '#FFF8EA'), 0, -376, size=1.5), put(patch(SPARKLE, '#FFF1C4'), 0, -376, size=1.5))
    return (
        rimmed(0, 430, '#8E6FCF', 6)
        + dot(0, 0, 412, '#B595E6')
        + rimmed(0, 340, '#CDB2EA', 5)
        + faint(ring(patch('M0,0 L-22,-337 Q0,-338 22,-337Z', '#FFF8EA'), 24), 0.4)
        + ''.join(put(signs[i % 2], turn=22.5 * i) for i in range(16))
    )


def lace_round_it(colours):
    """Draws the lace round the circle. White lace is tinted by the game."""
    return ''.join(put(rimmed(-446, 36, colours[i * len(colours) // 34], 5), turn=360 * i / 34) for i in range(34))


def light_from_the_stand():
    """Draws a pool of light behind the girl, and a column that goes up beyond the upper edge of a tablet."""
    pool = dot(0, 0, 276, '#FFE08C') + dot(0, 0, 236, '#FFEBB0') + dot(0, 0, 186, '#FFF7DC')
    return pool + patch('M-180,290 L-452,-770 H452 L180,290Z', '#FFF3C9', 0.34) + patch('M-120,290 L-278,-770 H278 L120,290Z', '#FFFDF4', 0.6)


def clouds_of_cream():
    """Draws clouds of cream for the lower left corner, 470 x 190."""

    def heap(balls, colour):
        rim = ''.join(dot(x, y, r + 2, LINE) for x, y, r in balls)
        return rim + ''.join(dot(x, y, r - 2, colour) + wisp(x - r * 0.5, y - r * 0.62, x - r * 0.1, y - r * 0.95, x + r * 0.4, y - r * 0.7, '#fff', r * 0.06) for x, y, r in balls)

    far = heap(((20, 140, 90), (150, 170, 80), (290, 200, 76), (400, 220, 60)), LILAC.light)
    near = heap(((-10, 200, 96), (120, 226, 84), (240, 250, 70)), WHITE.light)
    return far + near + put(enlarged(ICONS['strawberry'](), 2.6), 96, 100, -16)


def present():
    """Draws a present in place of a girl, as large as a girl's."""
    return put(enlarged(ICONS['gift'](), 7), 0, -190)


def band():
    """Draws the paper behind a girl's name, with a lace edge. 900 x 900, from the upper left."""
    edge = [(840 - 90 * i / 16, -30 + 60 * i) for i in range(17)]
    lace = 'M0,-30 H840' + scallops(edge, -30) + ' H0Z'
    art = put(patch(lace, SHADOW, 0.14), 8, 4) + shape(lace, '#fff', 3)
    art += patch('M0,-30 H816 L726,930 H0Z', CREAM.light)
    art += ''.join(dot(x + 2, y + 30, 6, PINK.light) for x, y in edge)
    art += '<path d="M800,-30 L710,930" stroke="#FF9FA8" stroke-width="4" stroke-dasharray="14 12" stroke-linecap="round"/>'
    art += ''.join(dot(x + y % 140 / 2, y, 7, PINK.light, opacity=0.3) for x in range(30, 660, 70) for y in range(0, 940, 70))
    art += bunting(60, 830, 9, 0) + stroke('M190,420 H700', PINK.light, 5)
    return art + put(bow(PINK), 445, 420, size=0.8)


def big_star(tones):
    face = solid(STAR, tones, oval(-6, -6, 3.5, 2, '#fff', opacity=0.8), 3, 1.7)
    return draw(put(face, 0, 2, size=2.1), -54, -54, 108, 108)


def pictures():
    screens = {f'bg/bg_recurit{name}.jpg': pool(*row) for name, row in POOLS.items()}
    screens |= {'bg/di.jpg': entrance(False), 'bg/di2.jpg': entrance(True)}
    return {name: draw(art, -800, -450, 1600, 900) for name, art in screens.items()} | {
        'NUI/StaffRecurit/bottom2.png': draw(band(), 0, 0, 900, 900),
        'NUI/StaffRecurit/ring.png': draw(magic_ring(), -436, -436, 872, 872),
        'NUI/StaffRecurit/lace.png': draw(lace_round_it(('#fff',)), -488, -488, 976, 976),
        'NUI/StaffRecurit/lace_ur.png': draw(lace_round_it((PINK.mid, '#FFB98A', HONEY.mid, '#F2C0C4', '#B79CF0', '#DB9DCC')), -488, -488, 976, 976),
        'NUI/StaffRecurit/column.png': draw(light_from_the_stand(), -460, -770, 920, 1220),
        'NUI/StaffRecurit/cream.png': draw(clouds_of_cream(), 0, 0, 470, 190),
        'NUI/StaffRecurit/present.png': draw(present(), -360, -840, 720, 860),
        'NUI/StaffRecurit/star.png': big_star(HONEY),
        'NUI/StaffRecurit/star_high.png': big_star(PINK),
        'NUI/StaffRecurit/light.png': draw(faint(ring(patch('M0,0 L-14,-200 L14,-200Z', '#fff'), 12), 0.55), -202, -202, 404, 404),
    }
