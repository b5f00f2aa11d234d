"""Each activity's banner (452 x 108) and page (790 x 704). The game writes on the pages, so their empty places are fixed."""
from dataclasses import dataclass

from groups import draw

import goods
import stills
from cast import GIRLS
from drawing.icons import ICONS
from drawing.palette import HONEY, INK, LEAF, LILAC, LINE, MINT, PINK, RED, SHADOW, SKY, WHITE, WOOD, Tones, mix
from pen import dot, enlarged, faint, oval, pair, patch, put, shape, stroke
from posters import doily, paler, sparkles
from symbols import SIGNS

THINGS = ICONS | SIGNS | {'lucky_cat': goods.lucky_cat, 'bell': goods.bell}
FONT = 'font-family="LXGW WenKai" font-weight="bold" stroke-linejoin="round"'


@dataclass
class Bill:
    title: str
    motto: str
    tones: Tones
    girl: int
    things: str  # names of three pictures in THINGS
    lines: tuple = ()  # texts of a poster; without any, the page has a picture and a list

    def figure(self):
        return stills.posed(GIRLS[self.girl + 1])

    def thing(self, number, x, y, size, turn=0):
        return put(enlarged(THINGS[self.things.split()[number % 3]](), size), x, y, turn)


def theme_sale(name, tones, girl, things):
    return Bill('本周主题', f'{name}主题八折', tones, girl, things, (f'「{name}」主题的扭蛋', '这一周只要八折', '给小店换个新模样吧', '（到周日为止）'))


def summoning(name, tones, girl):
    return Bill('限时召唤', f'{name}来了', tones, girl, 'ticket star sparkle', (f'本期店员：{name}', '这两周最容易遇见她'))


OF_THE_SERVER = {
    'opening': Bill('新店开张', '开店七天八份礼物', PINK, 0, 'bell cake gift'),
    'welcome': Bill('欢迎回来', '大家都在等你', HONEY, 8, 'house heart latte'),
    'week': Bill('勤劳的一周', '一周里的小目标', MINT, 2, 'basket cupcake pot'),
    'days': Bill('七日来店', '来一天，领一份', SKY, 4, 'gift sun macaron'),
    'star': Bill('甜品之星', '谁做的甜品最多', HONEY, 3, 'trophy crown party_cake'),
    'wheel': Bill('幸运转盘', '十六格，格格有奖', LILAC, 10, 'star crystal ticket'),
    'swap': Bill('食材交换会', '以物换物', LEAF, 7, 'flour strawberry milk'),
    'bazaar': Bill('积分集市', '攒积分，换好礼', PINK, 11, 'market coin donut', ('今天得到的积分', '制作甜品 +4', '招待客人 +1', '购买食材 +1')),
    'follow': Bill('关注小镇报', '新鲜事早知道', SKY, 10, 'horn chat mail', ('星栗镇的新鲜事', '太妃第一个告诉你')),
    'link': Bill('隔壁小镇', '绑定邀请码领礼物', MINT, 6, 'friend mail tea', ('填上那边的邀请码', '按那边的等级领礼物')),
    'theme0': theme_sale('草莓', PINK, 5, 'strawberry chair cake'),
    'theme1': theme_sale('花园', LEAF, 8, 'flower chair tea'),
    'theme2': theme_sale('猫咪', HONEY, 1, 'cat chair fish'),
    'theme3': theme_sale('月夜', LILAC, 9, 'moon chair star'),
    'summon5': summoning('莓莓', PINK, 5),
    'summon9': summoning('墨墨', LILAC, 9),
    'summon12': summoning('米苏', HONEY, 12),
}
FORTUNE_CAT = Bill('招财猫', '祈福一次，多还一些', HONEY, 1, 'lucky_cat coin crystal')
ADVERTS = Bill('小剧场', '看一段，领神秘奖励', SKY, 12, 'camera crystal music')
OF_THE_GAME = {
    'qiandao': Bill('每日签到', '天天都有小礼物', LEAF, 6, 'task pencil cookie'),
    'dazhuanpan': Bill('每日大转盘', '今天的手气如何', PINK, 5, 'crystal coin star'),
    'active_cat': FORTUNE_CAT,
    'guanggaoft': ADVERTS,
}


# ---- parts


def words(text, x, y, size, colour=INK, anchor='start'):
    return f'<text x="{x}" y="{y}" {FONT} font-size="{size}" text-anchor="{anchor}" fill="{colour}">{text}</text>'


def headline(text, x, y, size, tones, anchor='start'):
    layers = ((LINE, size * 0.27), ('#fff', size * 0.17), (tones.deep, size * 0.03))
    look = f'x="{x}" y="{y}" {FONT} font-size="{size}" text-anchor="{anchor}"'
    return ''.join(f'<text {look} fill="{colour}" stroke="{colour}" stroke-width="{thick}">{text}</text>' for colour, thick in layers)


def sheet(x, y, wide, high, fill='#fff', line='none', opacity=1, radius=20):
    return f'<rect x="{x}" y="{y}" width="{wide}" height="{high}" rx="{radius}" fill="{fill}" fill-opacity="{opacity}" stroke="{line}" stroke-width="2.6"/>'


def framed(art, wide, high, ground):
    frame = f'<rect x="2" y="2" width="{wide - 4}" height="{high - 4}" rx="22"'
    inside = f'<clipPath id="bill">{frame}/></clipPath><g clip-path="url(#bill)">{frame} fill="{ground}"/>{art}</g>'
    return draw(f'{inside}{frame} fill="none" stroke="{LINE}" stroke-width="3"/>', 0, 0, wide, high)


def spots(wide, high):
    return ''.join(dot(x + y % 88 / 2, y, 5, '#fff', opacity=0.5) for x in range(0, wide, 44) for y in range(0, high + 44, 44))


def bunting(wide):
    flags = (PINK, HONEY, MINT, LILAC, SKY)
    return ''.join(patch(f'M{x},0 l44,0 l-22,30Z', flags[i % 5].mid) for i, x in enumerate(range(4, wide, 49)))


def beckoning_cat():
    """Draws the lucky cat, 390 high, sitting on the origin."""
    fur = WHITE.light
    cushion = shape('M-150,-8 Q0,-52 150,-8 Q164,16 140,24 Q0,44 -140,24 Q-164,16 -150,-8Z', RED.mid)
    body = shape('M-84,-196 C-140,-120 -136,-6 -70,-2 L70,-2 C136,-6 140,-120 84,-196Z', fur) + oval(-88, -84, 24, 36, WOOD.light)
    feet = pair(oval(62, -14, 42, 24, fur, 3.6) + stroke('M52,-2 l0,-12 M74,-2 l0,-12'))
    raised = shape('M86,-140 C150,-146 172,-226 162,-270 C152,-304 104,-298 104,-262 C106,-232 96,-206 76,-196Z', fur)
    raised += oval(134, -256, 14, 12, PINK.mid) + ''.join(dot(x, y, 5.5, PINK.mid) for x, y in ((118, -274), (132, -281), (147, -275)))
    coin = oval(0, -84, 46, 62, HONEY.mid, 3.6) + oval(0, -84, 36, 52, HONEY.light) + words('福', 0, -66, 52, RED.shade, 'middle')
    holding = shape('M-100,-150 C-70,-160 -26,-142 -28,-118 C-32,-96 -72,-100 -104,-108', fur)
    collar = shape('M-88,-204 Q0,-168 88,-204 L92,-182 Q0,-142 -92,-182Z', RED.mid) + dot(0, -156, 17, HONEY.mid, 3) + stroke('M0,-156 l0,16')
    ears = pair(shape('M34,-352 L96,-392 Q116,-350 106,-304Z', fur) + patch('M62,-348 L91,-369 Q99,-348 96,-326Z', PINK.light))
    head = oval(0, -274, 120, 94, fur, 3.6) + patch('M22,-364 C60,-360 92,-342 106,-314 C70,-300 26,-322 22,-364Z', WOOD.light)
    half_face = stroke('M28,-274 Q48,-298 68,-274', width=6) + oval(76, -246, 19, 11, PINK.light) + stroke('M0,-250 Q12,-228 28,-242', width=4)
    face = pair(half_face + stroke('M92,-262 l38,-8 M94,-246 l36,4')) + oval(0, -256, 9, 6.5, PINK.shade)
    return cushion + raised + body + feet + coin + holding + collar + ears + head + face


# ---- pictures


def banner(bill):
    art = spots(452, 108) + put(doily(bill.tones), 386, 62, size=0.3) + put(bill.figure(), 386, 294, size=0.43)
    art += bill.thing(0, 284, 76, 0.78, -10) + sparkles(((296, 24, 0.45), (438, 22, 0.35)))
    art += headline(bill.title, 26, 54, 40, bill.tones) + words(bill.motto, 28, 89, 21)
    return framed(art, 452, 108, paler(bill.tones, 0.1))


def list_page(bill):
    """Draws a page with a list. The girl's picture takes the upper 196 pixels, and she looks over its lace edge."""
    head = sheet(0, 0, 790, 194, paler(bill.tones, 0.1), radius=0) + spots(790, 150) + put(doily(bill.tones), 704, 112, size=0.38)
    head += put(bill.figure(), 702, 392, size=0.53) + bill.thing(0, 566, 46, 0.9, 12) + bill.thing(1, 492, 38, 0.66, -12)
    head += sheet(20, 72, 590, 114, opacity=0.8) + headline(bill.title, 34, 56, 44, bill.tones)
    pale = paler(bill.tones, 0.68)
    lace = ''.join(dot(x, 200, 10, pale) for x in range(0, 800, 19))
    sweets = ''.join(bill.thing(i, 70 + i % 5 * 162 + i // 5 % 2 * 60, 270 + i // 5 * 128, 0.9, i * 37 % 40 - 20) for i in range(20))
    return framed(head + lace + sheet(0, 198, 790, 510, pale, radius=0) + faint(sweets, 0.13), 790, 704, pale)


def stage(bill, star):
    """Draws a page with the drawing `star` on the left, under the title."""
    art = spots(790, 704) + bunting(790) + put(doily(bill.tones), 196, 410, size=0.74)
    art += patch('M0,640 Q395,606 790,640 L790,704 L0,704Z', bill.tones.light) + oval(196, 664, 120, 14, SHADOW, opacity=0.14) + star
    art += bill.thing(1, 52, 190, 1.1, -14) + bill.thing(2, 350, 640, 1.2, 10) + sparkles(((350, 200, 0.8), (40, 560, 0.7), (740, 90, 0.7)))
    return art + headline(bill.title, 395, 122, 76, bill.tones, 'middle')


def poster(bill):
    art = stage(bill, put(bill.figure(), 196, 664, size=0.66))
    art += sheet(400, 166, 370, 36 + 56 * len(bill.lines), line=bill.tones.shade, opacity=0.9)
    has_counts = any('+' in line for line in bill.lines)
    for i, line in enumerate(bill.lines):
        place = (424, 'start') if has_counts and i > 0 else (585, 'middle')
        art += words(line, place[0], 222 + 56 * i, 32 if i == 0 else 27, bill.tones.deep if i == 0 else INK, place[1])
    if len(bill.lines) > 2:
        art += bill.thing(0, 590, 506, 1.9, -6) + bill.thing(1, 470, 520, 1.2, -16) + bill.thing(2, 710, 520, 1.2, 14)
    return framed(art, 790, 704, paler(bill.tones, 0.45))


def standing_page(bill, star):
    return framed(stage(bill, star), 790, 704, paler(bill.tones, 0.45))


def podium():
    """Draws the page beside the rankings."""
    bill = Bill('人气小店', '', HONEY, 3, 'trophy flower thumb')
    art = spots(340, 740) + bunting(340) + put(doily(HONEY), 170, 350, size=0.62)
    for x, high, tones, place in ((6, 96, SKY, 2), (234, 70, PINK, 3), (100, 140, HONEY, 1)):
        wide = 140 if place == 1 else 100
        art += sheet(x, 740 - high, wide, high + 30, tones.mid, LINE, radius=14) + headline(place, x + wide / 2, 796 - high, 46, tones, 'middle')
    art += put(bill.figure(), 170, 604, size=0.6) + bill.thing(1, 52, 610, 1.1, -8) + bill.thing(0, 288, 636, 1.1)
    return framed(art + headline(bill.title, 170, 106, 58, PINK, 'middle'), 340, 740, mix(HONEY.light, '#FFFFFF', 0.4))


def pictures():
    drawn = {f'NUI/Active/{name}.png': banner(bill) for name, bill in OF_THE_GAME.items()}
    for name, bill in OF_THE_SERVER.items():
        drawn[f'activities/{name}_tab.png'] = banner(bill)
        drawn[f'activities/{name}_page.png'] = poster(bill) if bill.lines else list_page(bill)
    hoard = ''.join(FORTUNE_CAT.thing(1 + i % 2, 76 + i * 48, 636 + i % 2 * 14, 1.1, i * 25) for i in range(6))
    drawn['bg/FortuneCat.png'] = standing_page(FORTUNE_CAT, put(beckoning_cat(), 190, 630) + hoard)
    drawn['bg/guanggaodi.png'] = standing_page(ADVERTS, put(ADVERTS.figure(), 196, 664, size=0.66))
    return drawn | {'NUI/podium.png': podium()}
