"""Small things that are worn, pinned on and strewn about. Each lies round its origin and is about 44 wide."""
from drawing.palette import COCOA, CREAM, HONEY, LEAF, LILAC, LINE, MINT, PINK, RED, SKY, WHITE, WOOD
from drawing.shapes import HEART, STAR
from pen import FINE, dot, ellipse, oval, pair, patch, put, shape, solid, stroke, symmetric, wisp

SPARKLE = 'M0,-20 Q3,-3 16,0 Q3,3 0,20 Q-3,3 -16,0 Q-3,-3 0,-20Z'


def small(path, tones, inside=''):
    return solid(path, tones, inside, 5, FINE)


def gleam(x, y, size=1):
    return put(oval(0, 0, 4.5, 2.6, '#fff', opacity=0.85), x, y, -40, size)


def bow(tones, ends=True):
    """Draws a bow, 84 wide."""
    end = shape('M-4,2 C-12,12 -20,24 -27,36 L-15,34 L-10,45 C-4,32 0,18 2,4Z', tones.shade, FINE)
    loop = 'M-4,-4 C-14,-16 -30,-24 -38,-18 C-44,-10 -43,8 -37,15 C-28,20 -14,12 -4,5Z'
    folds = patch('M-4,-2 C-12,-7 -20,-8 -25,-5 C-20,2 -12,4 -4,3Z', tones.deep, 0.7)
    folds += wisp(-36, -4, -37, -17, -24, -15, tones.light, 4)
    knot = small('M-7,-8 Q0,-11 7,-8 Q10,0 7,8 Q0,11 -7,8 Q-10,0 -7,-8Z', tones)
    return pair((end if ends else '') + shape(loop, tones.mid, FINE) + folds) + knot


def bell():
    slit = stroke('M-11,-2 Q0,2 11,-2', HONEY.deep, 2) + dot(0, 4.5, 2.3, LINE) + stroke('M0,5 L0,11', LINE, 2)
    return solid(ellipse(0, 0, 11, 11), HONEY, slit + gleam(-4, -6, 0.7), 3, FINE)


def heart(tones=PINK):
    return small(HEART, tones, gleam(-12, -10))


def star(tones=HONEY):
    return small(STAR, tones, gleam(-5, -5, 0.8))


def blossom(tones=PINK, petals=5, middle=HONEY):
    petal = shape('M0,0 C-15,-8 -12,-23 0,-23 C12,-23 15,-8 0,0Z', tones.light, FINE) + wisp(0, -4, 0, -10, 0, -16, tones.mid, 4)
    return ''.join(put(petal, turn=360 * i / petals) for i in range(petals)) + dot(0, 0, 6, middle.mid, FINE)


def leaf(tones=LEAF):
    return small('M0,0 C-15,-8 -14,-28 0,-38 C14,-28 15,-8 0,0Z', tones, stroke('M0,-2 L0,-27', tones.deep, 1.8))


def strawberry():
    seeds = ''.join(oval(x, y, 1.4, 2.1, HONEY.light) for x, y in ((-9, 0), (0, 2), (9, 0), (-5, 10), (5, 10), (0, 17)))
    return small(symmetric('M0,-13 C-10,-17 -20,-12 -19,-1 C-18,11 -8,22 0,23'), RED, seeds) + shape(
        symmetric('M0,-22 L-4,-16 L-14,-18 L-10,-11 L-13,-6 L-4,-9 L0,-4'), LEAF.mid, FINE
    )


def chestnut():
    foot = patch('M-24,7 Q0,1 24,7 L24,24 L-24,24Z', WOOD.light) + gleam(-9, -5)
    return small(symmetric('M0,-21 C-6,-14 -22,-10 -22,5 C-22,16 -10,19 0,19'), COCOA._replace(mid='#A9663F'), foot)


def taro_balls():
    balls = ((-12, 7, LILAC._replace(mid=LILAC.shade, shade=LILAC.deep)), (12, 8, HONEY), (0, -11, WHITE))
    return ''.join(small(ellipse(x, y, 12, 12), tones, gleam(x - 4, y - 5, 0.7)) for x, y, tones in balls)


def mint_leaves():
    return put(leaf(MINT), 0, 14, -42) + put(leaf(MINT), 0, 14, 34, 0.9) + dot(0, 14, 5, WHITE.light, FINE)


def cherries():
    fruit = ''.join(small(ellipse(x, y, 11, 11), RED._replace(mid='#E8485A'), gleam(x - 4, y - 4, 0.7)) for x, y in ((-12, 10), (12, 13)))
    return stroke('M-11,2 Q-8,-12 3,-20 Q10,-8 11,4') + put(leaf(), 3, -19, 76, 0.6) + fruit


def bubbles():
    return ''.join(small(ellipse(x, y, r, r), SKY, gleam(x - r / 3, y - r / 3, r / 13)) for x, y, r in ((-6, 5, 15), (14, -11, 9), (17, 13, 6)))


def dango():
    balls = ((0, 17, LEAF), (0, 0, WHITE), (0, -17, PINK))
    skewer = stroke('M0,-30 L0,36', LINE, 7) + stroke('M0,-30 L0,36', WOOD.light, 2.6)
    return put(skewer + ''.join(small(ellipse(x, y, 11, 10), tones) for x, y, tones in balls), turn=40)


def bean_bun():
    top = dot(0, -5, 4, RED.mid) + stroke('M-9,-10 L-13,-3 M9,-10 L13,-3', WHITE.deep, 2)
    return small(symmetric('M0,-17 C-14,-17 -23,-4 -23,6 C-23,16 -10,17 0,17'), WHITE, top)


def bee():
    wings = put(oval(0, 0, 7, 11, SKY.light, FINE), -3, -15, -20) + put(oval(0, 0, 7, 10, '#fff', FINE), 9, -14, 25)
    stripes = stroke('M1,-14 Q5,2 1,18 M12,-14 Q16,2 12,18', COCOA.shade, 5) + dot(-11, 0, 2.2, LINE)
    return wings + small(ellipse(0, 3, 20, 14), HONEY, stripes)


def moon():
    return small('M6,-21 C-24,-22 -28,18 0,21 C10,22 18,16 21,8 C2,14 -8,-8 6,-21Z', HONEY) + put(star(), 17, -9, 10, 0.4)


def toffee():
    twist = shape('M-10,0 L-27,-11 Q-23,0 -27,11Z', PINK.light, FINE)
    return put(pair(twist) + small(ellipse(0, 0, 15, 12), HONEY, stroke('M-7,-12 L-1,12 M3,-12 L9,12', '#fff', 3)), turn=-20)


def osmanthus():
    gold = HONEY._replace(light=HONEY.mid, mid=HONEY.shade)
    flowers = ((-11, 6, 10, 0.62), (12, 9, 40, 0.5), (4, -12, 0, 0.55))
    return put(leaf(), 0, 4, -60, 0.9) + ''.join(put(blossom(gold, 4, CREAM), *at) for at in flowers)


def crown():
    points = ''.join(dot(x, y, 3.6, WHITE.light, 2) for x, y in ((-22, -11), (0, -20), (22, -11)))
    return small(symmetric('M0,-18 L-10,-1 L-22,-10 L-17,15 Q-8,18 0,18'), HONEY, dot(0, 7, 4.5, RED.mid, 2)) + points
