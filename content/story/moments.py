"""Pictures of single moments: the girls' own, the pages of comics, and things that a story holds up."""
import acting
import cast
import cover
import goods
import people
import strangers
import things
from cover import at, cat, rect, shadow
from drawing.dishes import DISHES, bell_cake, berry
from drawing.icons import ICONS
from drawing.palette import COCOA, CREAM, HONEY, INK, LILAC, LINE, MINT, PINK, RED, SKY, WHITE, WOOD
from drawing.shapes import HEART, group, text
from large_people import HELD_AT, HOLD, WAVE, WAVE_BACK, moving, person
from indoors import dining_room, kitchen, lounge, theatre
from outdoors import forest_park, harbour_market, high_street, lighthouse_cape, ruins, tower_square
from props import *  # noqa: F403
from symbols import SIGNS

# By their number: "bg0" and so on. The first six are the places of dates.
PLACES = (
    high_street,
    harbour_market,
    lighthouse_cape,
    forest_park,
    tower_square,
    theatre,
    dining_room,
    kitchen,
    lounge,
    ruins
)

GUEST_X = -500
BROOM = acting.arm("L", 30, -60, 0, "fist") | acting.arm("R", 6, -112, 0, "fist")


def girl(number, expression="smile", pose=acting.FOLDED, held=""):
    return person(cast.GIRLS[number + 1], expression, pose, held)


CHEER = moving("cheer")


def near(place, x, y, zoom, haze=0.2):
    """Draws a place from nearer by, with its point (x, y) in the middle of the picture."""
    half_width, half_height = 800 / zoom, 450 / zoom
    x, y = max(half_width - 800, min(800 - half_width, x)), max(half_height, min(900 - half_height, y))
    return group(place(), f"translate(0,450) scale({zoom}) translate({-x},{-y})") + veil("#FFF6E8", haze)


def drifting(thing, count=22):
    """Draws things that float round the middle, where somebody stands."""
    spots = scatter(count, -780, 30, 1560, 820, 5)
    return "".join(put(thing(i), x, y, 0.7 + i % 3 * 0.35, i * 47 % 60 - 30) for i, x, y in spots if abs(x) > 270)


def hearts(i):
    return path(HEART, (PINK.light, PINK.mid, HONEY.light)[i % 3], "#fff", 4)


def bubbles(_):
    return (
        oval(0, 0, 24, 24, "#fff", None, opacity=0.3)
        + oval(0, 0, 24, 24, "none", "#fff", 3)
        + path("M-14,-4 Q-12,-13 -4,-15", "none", "#fff", 4)
    )


def blossoms(i):
    return at(flower((PINK, WHITE, HONEY, LILAC)[i % 4]), 0, 0, 1.5)


def sparks(i):
    return at(twinkle(("#fff", HONEY.light)[i % 2]), 0, 0, 1.7)


def letters(i):
    return at(ICONS["mail"](), 0, 0, 0.9) if i % 2 else hearts(i)


def confetti(i):
    return rect(-12, -6, 24, 12, SWEETS[i % 5].mid, "#fff", 2, 4) if i % 3 else at(star(SWEETS[i % 5]), 0, 0, 0.8)


def close_up(ground, figure, air, turn=0):
    """Draws a girl down to her apron, with her face above the dialogue box."""
    return (
        ground
        + glow(0, 400, 480, "#fff", 0.14)
        + group(figure, f"translate(0,1165) rotate({turn}) scale(3.4)")
        + drifting(air)
    )


def holding(number, thing, expression, head=0, size=1.05):
    return girl(number, expression, HOLD | acting.head(tilt=head * 2), put(thing, 0, HELD_AT, size * 2.3))


def night_sky():
    return (
        lighthouse_cape()
        + veil("#2B2A66", 0.62)
        + twinkles(70, -800, 0, 1600, 460, "#FFF3C9")
        + glow(470, 160, 120, "#FFF6D6", 0.3)
        + at(moon(), -480, 190, 1.3)
    )


def own_pictures():
    """Returns by girl the picture at the end of her second story."""
    rain = "".join(
        path(f"M{x:.0f},{y:.0f} l-10,44", "none", "#fff", 4, opacity=0.6) for _, x, y in scatter(60, -800, 0, 1600, 860)
    )
    pillow = rect(-40, -24, 80, 52, SKY.light, radius=20) + at(star(), 0, 2, 0.6)
    armful = "".join(put(goods.bouquet(), x, y, 0.9, x) for x, y in ((-20, 2), (20, 2), (0, 4)))
    return [
        close_up(near(dining_room, -200, 400, 1.4), holding(0, DISHES["cake"](), "happy", -5), hearts, -3),
        close_up(near(forest_park, 200, 500, 1.3), holding(1, pillow, "sleepy", 9), bubbles, 4),
        close_up(near(lounge, -300, 400, 1.35), holding(2, SIGNS["date_book"](), "shy", 4), sparks),
        close_up(near(kitchen, 200, 350, 1.35), holding(3, ICONS["trophy"](), "proud", -4), confetti, -4),
        close_up(near(lighthouse_cape, 0, 400, 1.1, 0.05), holding(4, DISHES["soda"](), "surprised", 6), bubbles, 2),
        close_up(near(theatre, 0, 400, 1.2, 0.05), holding(5, goods.bouquet(), "shy", -7, size=1.2), hearts, 3),
        close_up(near(forest_park, -200, 450, 1.35) + rain, holding(6, DISHES["roll"](), "smile", 3), blossoms),
        close_up(near(kitchen, -300, 450, 1.35), holding(7, DISHES["puff"](), "laugh", 5), hearts, -2),
        close_up(near(forest_park, 0, 600, 1.2), holding(8, armful, "content", -6), blossoms, 3),
        close_up(night_sky(), holding(9, star(), "smile", -5), sparks, -2),
        close_up(
            near(tower_square, 300, 400, 1.3), holding(10, ICONS["mail"](), "happy", 6, size=1.15), letters, 4
        ),
        close_up(near(lounge, 200, 350, 1.3), holding(11, SIGNS["book"](), "content", -3, 1.2), blossoms),
        close_up(near(dining_room, 300, 420, 1.4), holding(12, DISHES["tiramisu"](), "smile", 4), sparks, -2),
    ]


# For each guest the number of the place where the guest's story is told.
GUESTS_PLACES = (6, 0, 6, 1, 5, 6, 4, 3, 6, 0, 7, 5, 4, 8, 3, 6, 2, 5, 9, 1)


def guest(number):
    """Draws a guest, who stands to the left of the girl who listens."""
    who = strangers.stranger(people.GUESTS[300 + number])
    floor = oval(GUEST_X, 846, 130, 26, "#553328", None, opacity=0.16)
    return PLACES[GUESTS_PLACES[number]]() + floor + at(person(who, "smile", WAVE), GUEST_X, 850, 2.35)


def ringing(x, y, size):
    waves = "".join(path(f"M{r},-26 q14,26 0,52", "none", HONEY.shade, 5) for r in (62, 82))
    return (
        glow(x, y, 150 * size, strength=0.3) + at(put(goods.bell(), 0, 0, 2, -16) + waves + mirrored(waves), x, y, size)
    )


def finale():
    art = near(dining_room, -60, 400, 1.15, 0.1) + ringing(0, 170, 1.5)
    for number, x in ((9, -700), (11, 700), (7, -520), (10, 520), (12, -340), (6, 340), (8, -150), (5, 150)):
        art += at(girl(number, "content" if number % 2 else "happy", WAVE_BACK if x > 0 else WAVE), x, 720, 1.3)
    for number, x in ((1, -610), (4, 610), (2, -300), (3, 300)):
        art += at(girl(number, "laugh" if number > 2 else "happy", CHEER), x, 980, 1.6)
    return art + at(holding(0, bell_cake(), "happy", size=1.2), 0, 990, 1.8) + drifting(confetti, 36)


# ---- comics: (drawing, width, height), with (0,0) in the middle
def caption(words, x, y):
    """Writes words on a slip of paper. (x, y) is its upper left corner."""
    width = 28 * len(words) + 30
    return rect(x, y, width, 50, CREAM.light, radius=14) + text(words, x + width / 2, y + 35, 28, INK)


def cut_out(drawing, outline, words, x, y):
    clipped = f'<clipPath id="panel"><path d="{outline}"/></clipPath><g clip-path="url(#panel)">{drawing}</g>'
    return clipped + path(outline, "none", CREAM.light, 10) + caption(words, x, y)


def panel(width, height, drawing, words):
    w, h = width / 2 - 6, height / 2 - 6
    outline = f"M{-w + 20},{-h} H{w - 20} q20,0 20,20 V{h - 20} q0,20 -20,20 H{-w + 20} q-20,0 -20,-20 V{-h + 20} q0,-20 20,-20Z"
    return cut_out(drawing, outline, words, -w + 18, -h + 18), width, height


def seen(drawing, x, y, scale):
    return group(drawing, f"scale({scale}) translate({-x},{-y})")


def arrival():
    guide = person(strangers.stranger(people.SKINS[401]), "happy", HOLD, put(goods.key(), 0, HELD_AT, 2))
    dust = "".join(at(cloud(), x, y, 0.5) for x, y in ((-200, 170), (30, 185), (220, 165)))
    cleaning = (
        at(girl(0, "laugh", BROOM, put(SIGNS["broom"](), -40, -200, 5)), -120, 210, 1.05)
        + at(girl(2, "smile", WAVE_BACK, put(things.cloth(), 158, -470, 2)), 120, 210, 1.05)
    )
    silent = put(goods.bell(), 0, 30, 4.2, 8) + "".join(oval(x, 130, 7, 7, LINE, None) for x in (120, 148, 176))
    return [
        panel(840, 390, seen(harbour_market(), 0, 400, 0.62), "坐了很久的船，来到星栗镇。"),
        panel(660, 390, seen(tower_square() + veil("#FFF6E8", 0.2), 200, 400, 0.7) + at(guide, 40, 330, 1.5), "一把旧钥匙，"),
        panel(450, 410, seen(cover.sky() + cover.street() + at(cover.house(), 0, 716), 0, 330, 0.5), "一间睡着的店。"),
        panel(570, 410, seen(dining_room() + veil("#FFF6E8", 0.3), -100, 500, 0.6) + cleaning + dust, "大家一起叫醒它。"),
        panel(
            460,
            410,
            seen(wall(900, "#FFF1E4", "#FFE1DC"), 0, 300, 1) + path("M0,-210 V-70", "none", LINE, 6) + silent,
            "只有它还没醒。"
        ),
    ]


def cauldron(lid):
    fire = "".join(
        put(path("M0,0 C-30,-10 -20,-44 0,-64 C20,-44 30,-10 0,0Z", tones.mid), x, 30)
        for x, tones in ((-50, RED), (50, RED), (0, HONEY))
    )
    pot = (
        path("M-120,-170 C-190,-60 -110,0 0,0 C110,0 190,-60 120,-170Z", LILAC.deep)
        + oval(0, -170, 132, 24, LILAC.shade)
        + oval(0, -170, 108, 14, MINT.mid)
    )
    return pot + at(star(), 0, -80, 1.3) + fire + lid


def sneeze():
    """Returns three slanted panels of 560 x 700, and the outline that they share."""
    outline = "M-180,-344 H274 L180,344 H-274Z"
    lid = path("M-124,0 Q0,-84 124,0Z", LILAC.shade) + oval(0, -52, 15, 13, HONEY.mid)
    ground = lambda x: seen(kitchen() + veil("#FFF6E8", 0.3), x, 450, 0.8)
    rays = (
        rect(-300, -360, 600, 720, HONEY.light, None)
        + "".join(group(path("M0,0 L-60,-600 H60Z", "#FFF6D6", None), f"rotate({turn})") for turn in range(0, 360, 24))
    )
    smoke = "".join(at(cloud(), x, y, size) for x, y, size in ((-70, 60, 1.3), (80, 20, 1.2), (0, -40, 1.1)))
    paper = put(torn_page(), 50, -170, 0.26, 14)
    panels = (
        (
            ground(-300)
            + at(cauldron(put(lid, 0, -176, 1, -5)), -20, 270, 1.15)
            + "".join(at(bubbles(0), x, y, s) for x, y, s in ((-60, -60, 1), (60, -110, 1.4), (10, -190, 0.8))),
            "咕嘟，咕嘟……"
        ),
        (rays + at(cauldron(""), -30, 300, 1.05) + smoke + put(lid, 50, -170, 1, 24), "阿——嚏！"),
        (
            ground(300)
            + paper
            + at(girl(4, "surprised", moving("surprised")), -30, 330, 1.4)
            + twinkles(8, -120, -260, 340, 200, HONEY.mid),
            "有东西飞出来了！"
        ),
    )
    return [
        (cut_out(drawing, outline, words, -150, -322), 560, 700) for drawing, words in panels
    ], path(outline, "#fff", "#fff", 10)


# ---- things held up: as large as the screen
def torn_page():
    bitten = "M-330,-330 H330 V150 " + "a56,56 0 0 0 -110,14 a56,56 0 0 0 -110,-8 " * 3 + "Z"
    art = (
        path(bitten, "#FBEFD2", WOOD.deep, 6)
        + text("星栗铃铛糕", -70, -236, 62, COCOA.mid)
        + put(bell_cake(), 210, -240, 2.2)
    )
    for y, line in ((-140, "栗子　十二颗"), (-76, "蜂蜜　三勺"), (-12, "鸡蛋　两个")):
        art += (
            text(line.ljust(6, "　"), -60, y, 42, INK)
            + path(f"M-270,{y + 16} H270", "none", CREAM.deep, 3)
            + at(star(), -236, y - 14, 0.6)
        )
    return art + text("最要紧的是", -110, 66, 46, RED.shade)


def on_the_table(thing):
    """Draws a thing on a table. The widest screens show only the part between y = 107 and 793."""
    boards = "".join(
        rect(-810, y, 1620, 150, (WOOD.light, "#EFC287")[y // 150 % 2], WOOD.shade) for y in range(0, 900, 150)
    )
    around = (
        put(DISHES["latte"](), 590, 230, 3.4)
        + put(goods.spoon(WHITE), 600, 560, 3, 20)
        + put(goods.honey_jar(), -590, 260, 3.2)
        + put(berry(2), -560, 560, 2, -20)
    )
    return boards + around + thing


def half_recipe():
    return on_the_table(put(torn_page(), 0, 418, 0.86, -3))


def old_menu():
    art = (
        rect(-300, -350, 600, 700, "#F6E4BC", WOOD.deep, 6, 18)
        + rect(-276, -326, 552, 652, "none", WOOD.shade, 3, 10)
        + text("菜　单", 0, -256, 52, COCOA.mid)
    )
    art += (
        glow(-150, -130, 110, "#fff")
        + put(bell_cake(), -150, -126, 2.6)
        + text("星栗铃铛糕", 96, -130, 52, RED.shade)
        + text("铃响即出炉", 96, -80, 30, COCOA.mid)
    )
    for y, name, dish in ((30, "草莓蛋糕", "cake"), (140, "焦糖布丁", "pudding"), (250, "奶油泡芙", "puff")):
        art += (
            put(DISHES[dish](), -150, y, 1.3)
            + text(name, 70, y + 14, 40, COCOA.mid)
            + path(f"M-230,{y - 56} H230", "none", WOOD.shade, 3, 'stroke-dasharray="2 12"')
        )
    return on_the_table(put(art, 0, 438, 0.88, 3))


def memory():
    """Draws the frame for a remembered scene: old paper, paler towards its edges."""
    rims = (
        path(
            f"M-800,0 H800 V900 H-800Z M{-x},450 a{x},{x * 0.58} 0 0 0 {2 * x},0 a{x},{x * 0.58} 0 0 0 {-2 * x},0Z",
            "#FFF4DE",
            None,
            extra='fill-rule="evenodd"',
            opacity=0.25
        )
        for x in (700, 760, 820, 880)
    )
    return veil("#C99A5B", 0.38) + "".join(rims)


def day_in_four_steps():
    """Draws what the tutorial has taught: 1000 x 440."""
    steps = ((ICONS["basket"](), "买食材"), (SIGNS["pot"](), "做甜品"), (DISHES["cake"](), "摆上橱柜"), (ICONS["coin"](), "招待客人"))
    art = rect(-500, -220, 1000, 440, CREAM.light, None) + text("甜品屋的一天", 0, -168, 48, PINK.deep)
    for i, (picture, words) in enumerate(steps):
        x = -366 + 244 * i
        art += oval(x, -44, 86, 86, SWEETS[i].light) + put(picture, x, -44, 1.9) + text(words, x, 88, 34, INK)
        art += path(f"M{x + 112},-60 l18,16 l-18,16", "none", WOOD.shade, 8) if i < 3 else ""
    art += text("把仓库里的家具摆出来，满意度就涨，客人也会更多。橱柜可别空着！", 0, 140, 25, COCOA.mid)
    art += text("到5级、满意度1100，花1000金币就能扩大店面，摆下更多桌子。", 0, 173, 25, COCOA.mid)
    return art + text("练习用的金币还给铃铃了；桌椅、店员和升级的餐厅都归你。", 0, 206, 25, COCOA.mid)
