"""What is worn on the head and on the face, under the names of the small figures. Origin: under the chin."""
from drawing.palette import COCOA, HONEY, LINE, PINK, RED, SKY, WHITE, WOOD
from hairdos import cat_ear
from pen import FINE, along, bright, dot, ellipse, frill, oval, pair, patch, put, shape, solid, stroke, symmetric, tubes, wisp
from trinkets import blossom, bow, heart, leaf, moon, star, strawberry

OVER_THE_HEAD = ((-132, -180), (-110, -284), (110, -284), (132, -180))
BAND = 'M-136,-172 C-116,-284 116,-284 136,-172'


def shadow(path):
    return put(patch(path, LINE, 0.16), 2, 9, size=0.99)


def cream_cap(cloth, band):
    puff = 'M-76,-244 C-116,-256 -114,-304 -72,-308 C-66,-340 -18,-348 4,-328 C34,-348 82,-334 82,-302 C118,-294 114,-250 78,-242Z'
    swirls = wisp(-72, -308, -66, -284, -44, -276, cloth.deep, 3) + wisp(4, -328, -8, -304, 2, -280, cloth.deep, 3) + wisp(82, -302, 72, -282, 52, -276, cloth.deep, 3)
    ribbon = 'M-84,-250 Q0,-282 86,-248 L82,-226 Q0,-258 -80,-228Z'
    dots = ''.join(dot(x, y, 3, '#fff') for x, y in along(((-70, -243), (0, -270), (72, -241)), 8))
    return put(shadow(ribbon) + solid(puff, cloth, swirls, 14) + solid(ribbon, band, dots, 8) + put(strawberry(), -62, -246, -14, 1.15), 0, 2, -3)


def cook_hat(cloth, band):
    puff = 'M-66,-270 C-116,-276 -118,-336 -66,-338 C-56,-372 0,-376 14,-352 C46,-372 96,-354 88,-322 C118,-306 104,-270 68,-270Z'
    pleats = ''.join(wisp(x, -272, x * 1.1, -296, round(x * 1.35), -318, cloth.deep, 3) for x in (-38, 0, 38))
    rim = 'M-72,-280 Q0,-298 74,-280 L78,-232 Q0,-256 -76,-232Z'
    stripe = stroke('M-78,-246 Q0,-270 80,-246', band.mid, 10)
    return put(shadow(rim) + solid(puff, cloth, pleats, 14) + solid(rim, cloth, stripe, 9), -16, 2, 4)


def hair_band(cloth, band):
    lace = frill(along(OVER_THE_HEAD, 17)[2:-2], 12, WHITE)
    return put(lace, 0, -9) + tubes([(BAND, 12)], bright(band).mid, 3) + put(bow(bright(band)), 92, -246, 30, 1.1)


def beret(cloth, band):
    cap = 'M-124,-204 C-166,-228 -138,-298 -30,-314 C70,-326 152,-280 142,-236 C138,-220 124,-214 112,-214 C50,-246 -60,-244 -124,-204Z'
    rim = 'M-124,-208 C-60,-252 54,-252 114,-218 L112,-204 C50,-236 -56,-236 -120,-194Z'
    stalk = tubes([('M6,-312 Q6,-328 16,-334', 7)], band.shade)
    light = wisp(-124, -240, -100, -290, -30, -298, band.light, 9)
    return shadow(rim) + stalk + solid(cap, band, light, 18) + shape(rim, band.deep) + put(bow(WHITE._replace(mid='#fff'), False), 92, -236, 22, 0.62)


def cat_ears(cloth, band):
    return put(tubes([(BAND, 7)], bright(band).mid, 3), 0, 7) + pair(put(cat_ear(bright(band)), -84, -238, -26))


def wizard_hat(cloth, band):
    brim = 'M-192,-196 C-170,-250 -80,-268 0,-268 C84,-268 176,-246 194,-190 C150,-176 96,-214 0,-214 C-96,-214 -150,-180 -192,-196Z'
    cone = 'M-98,-248 C-76,-300 -44,-368 26,-380 C70,-386 104,-360 116,-326 C96,-340 76,-342 62,-336 C70,-306 88,-276 100,-246 Q0,-272 -98,-248Z'
    ribbon = stroke('M-104,-258 Q0,-284 106,-256', LINE, 28) + stroke('M-104,-258 Q0,-284 106,-256', band.mid, 22)
    stars = put(star(), -14, -326, 10, 0.5) + put(star(), 34, -306, -12, 0.34) + put(star(), 28, -354, 0, 0.3)
    return solid(brim, cloth, wisp(-170, -204, -140, -236, -104, -242, cloth.light, 6), 14) + solid(cone, cloth, ribbon + stars, 16) + put(moon(), -56, -268, -10) + put(star(), 120, -308, 14, 0.62)


def flower(cloth, band):
    leaves = put(leaf(), -98, -208, -110, 1.4) + put(leaf(), -90, -216, 26, 1.35)
    return leaves + put(blossom(WHITE), -58, -240, 30, 0.8) + put(blossom(band), -96, -210, -12, 1.55) + put(blossom(WHITE), -120, -170, 0, 0.66)


def tiara(cloth, band):
    outline = symmetric('M0,-312 L-15,-280 L-34,-296 L-40,-272 L-58,-278 L-52,-246 Q-26,-256 0,-256')
    pearls = ''.join(dot(x, y, 5, '#fff', FINE) for x, y in ((0, -314), (-34, -298), (34, -298), (-59, -280), (59, -280)))
    return solid(outline, HONEY, oval(0, -274, 7, 9, RED.mid, FINE) + dot(-2, -277, 2, '#fff'), 6, 3) + pearls


HATS = {
    'cream cap': cream_cap,
    'cook hat': cook_hat,
    'hair band': hair_band,
    'beret': beret,
    'cat ears': cat_ears,
    'wizard hat': wizard_hat,
    'flower': flower,
    'tiara': tiara,
}


def hat(look):
    return HATS[look.hat](bright(look.hat_cloth or WHITE), look.hat_band or look.main) if look.hat else ''


def glasses():
    rim = ellipse(-53, -73, 44, 41)
    lens = patch(rim, '#fff', 0.12) + stroke(rim, COCOA.shade, 4.6) + stroke(rim, WOOD.mid, 1.8) + stroke('M-97,-80 L-110,-84', COCOA.shade, 4)
    gleams = ''.join(wisp(x + 16, -42, x + 30, -48, x + 36, -62, '#fff', 3, 0.9) for x in (-53, 53))
    return pair(lens) + stroke('M-10,-80 Q0,-88 10,-80', COCOA.shade, 4) + gleams


def star_stickers():
    return put(star(), 74, -32, 14, 0.56) + put(star(PINK), 54, -22, -10, 0.3) + put(star(SKY), -76, -30, -14, 0.34)


def plaster_strip():
    strip = shape('M-16,-8 L16,-8 C26,-8 26,8 16,8 L-16,8 C-26,8 -26,-8 -16,-8Z', WOOD.light, 2.2)
    return strip + shape('M-7,-8 L7,-8 L7,8 L-7,8Z', '#fff', 1.6) + dot(0, 0, 2.6, PINK.mid)


def plaster():
    return put(plaster_strip(), -66, -30, 16)


def three_whiskers():
    return stroke('M21,-9 Q1,-17 -21,-15 M21,0 Q1,-1 -19,4 M23,9 Q7,13 -7,21', COCOA.mid, 3.4)


def whiskers():
    return pair(put(three_whiskers(), -87, -29))


def heart_stickers():
    return put(heart(RED), -70, -30, -16, 0.5) + put(heart(RED), 72, -32, 16, 0.5) + put(heart(), 52, -21, -8, 0.26)


def cream():
    dab = shape('M-15,9 C-24,0 -12,-7 -6,-7 Q-4,-17 5,-19 Q3,-9 11,-6 C24,0 20,11 10,12 Q-4,15 -15,9Z', '#fff', 2.2)
    return dab + stroke('M-6,-7 Q-2,1 8,1', WHITE.deep, 1.8)


def dab_of_cream():
    return put(cream(), 62, -27, 8)


FACE_THINGS = {
    'glasses': glasses,
    'star': star_stickers,
    'plaster': plaster,
    'whiskers': whiskers,
    'hearts': heart_stickers,
    'cream': dab_of_cream,
}


def face_thing(name):
    return FACE_THINGS[name]() if name else ''
