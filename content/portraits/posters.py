"""The still pictures of a girl: on her doily, alone, on her card; and her name."""
from groups import draw

import acting
import stills
from drawing.dishes import DISHES
from drawing.palette import LINE, PINK, SHADOW, mix
from pen import dot, enlarged, faint, oval, patch, put
from rig import HEIGHT
from trinkets import SPARKLE, heart


def ring(svg, count):
    return ''.join(put(svg, turn=360 * i / count) for i in range(count))


def paler(tones, share):
    return mix(tones.light, '#FFFFFF', share)


def sparkles(places, colour='#fff'):
    return ''.join(put(patch(SPARKLE, colour), x, y, size=size) for x, y, size in places)


def doily(tones):
    """Draws a doily of 650 across."""
    lace = ring(dot(0, -292, 34, '#fff'), 30) + dot(0, 0, 296, '#fff') + ring(dot(0, -304, 7, paler(tones, 0.1)), 30)
    rays = ring(patch('M0,0 L-30,-270 Q0,-273.5 30,-270Z', paler(tones, 0.55)), 14)
    return lace + dot(0, 0, 272, paler(tones, 0.15)) + rays + ring(oval(0, -256, 7, 2.2, '#fff'), 64)


def sweets_round(girl):
    """Draws sweets round a girl. Origin: her waist."""
    tokens = ((-258, -196, -16, 1.5), (270, -60, 14, 1.2), (-212, 236, 10, 1.1))
    art = ''.join(put(girl.token(), *at) for at in tokens)
    art += put(enlarged(DISHES[girl.dessert](), 2.1), 232, 196, 10) + put(heart(), -276, 50, -14, 0.9)
    return art + sparkles(((-206, 130, 0.9), (226, 56, 0.8), (-190, -100, 0.6), (140, 250, 0.6)))


def full(girl):
    figure = oval(0, -2, 104, 13, SHADOW, opacity=0.14) + stills.posed(girl)
    return draw(put(doily(girl.backdrop) + sweets_round(girl), 0, -335) + put(figure, 0, 22, size=0.89), -340, -720, 680, 760)


def narrow(girl):
    """Draws a girl for a place beside a dialog, with room for a tall hat."""
    figure = oval(0, -2, 96, 12, SHADOW, opacity=0.14) + stills.posed(girl)
    glitter = sparkles(((-170, -520, 0.9), (176, -150, 0.8), (-160, -110, 0.6), (180, -470, 0.6)))
    return draw(put(doily(girl.backdrop), 0, -310, size=0.72) + glitter + put(figure, size=0.82), -240, -700, 480, 720)


def alone(girl, size=1):
    return draw(put(stills.posed(girl), size=size), *(round(side * size) for side in (-360, -840, 720, 860)))


def card(girl):
    cloth = f'<rect x="-120" y="-170" width="240" height="340" fill="{paler(girl.backdrop, 0.1)}"/>'
    cloth += ''.join(dot(x + y % 80 / 2, y, 6, '#fff', opacity=0.55) for x in range(-140, 140, 40) for y in range(-160, 200, 40))
    pose = {name: value for name, value in acting.peak(acting.named(girl.pose)).items() if not name.startswith('SIGN_')}
    pose |= {'BODY_ANGLE_Z': 0, 'HOP': 0, 'HEIGHT': HEIGHT}  # leaves out what would move her face from the middle
    figure = put(stills.figure(girl, pose), 0, 290, size=0.585)
    return draw(cloth + faint(put(doily(girl.backdrop), 0, -24, size=0.42), 0.9) + figure, -120, -170, 240, 340)


def name(words):
    text = '<text font-family="LXGW WenKai" font-weight="bold" font-size="76" stroke-linejoin="round" {}>' + words + '</text>'
    layers = ((LINE, 17), ('#fff', 11), (PINK.shade, 2))
    letters = ''.join(text.format(f'fill="{colour}" stroke="{colour}" stroke-width="{thick}"') for colour, thick in layers)
    return draw(letters, -12, -76, 76 * len(words) + 24, 104)
