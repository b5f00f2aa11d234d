"""Pictures of those who speak in stories without having a moving figure, by the number that `showDialog` uses for them.
Each is 640 x 840, of which the dialogue box covers the lowest 200 while it is shown."""
import re
from dataclasses import replace

import acting
import cast
import people
import strangers
from drawing.palette import LILAC, LINE, PINK
from drawing.shapes import group
from fights import foes
from fights.bosses import EVERYBODY
from large_people import moving, person
from shapes import put

ALDERWOMAN = replace(people.GUESTS[315], hat="", cut="buns", top=PINK, main=LILAC, bow=LILAC)


def townsman(who, expression, pose):
    return group(person(who, expression, pose), "translate(0,830) scale(2.35)")


def sweet(name, mood="cheeky", size=2.3):
    foe = next(foe for foe in EVERYBODY if foe.name == name)
    tones, (x, y) = foe.flavours[0], foe.shoulder
    arms = put(foe.arm(tones), x, y, -40) + put(foe.arm(tones), -x, y, 40)
    drawing = foe.body(tones) + arms + foes.face(foe, mood) + put(foe.hat(tones), 0, foe.top)
    finer = lambda found: f'stroke="{LINE}" stroke-width="{max(float(found[1]) - 2, 1.6):.1f}"'
    return put(re.sub(f'stroke="{LINE}" stroke-width="([\\d.]+)"', finer, drawing), 0, 690, sx=size)


SPEAKERS = {
    1000: lambda: townsman(strangers.stranger(people.SKINS[401]), "happy", moving("welcome")),  # 铃铃
    1001: lambda: townsman(strangers.stranger(people.SKINS[501]), "smile", acting.FOLDED),  # 神秘人
    1002: lambda: townsman(cast.ALCHEMIST, "smile", moving("explain")),  # 紫苏
    1003: lambda: townsman(strangers.stranger(ALDERWOMAN), "happy", acting.CLASPED),  # 镇长奶奶
    1004: lambda: sweet("cookie", "tame", 1.6),  # 小饼干
    1005: lambda: sweet("cookie"),  # 曲奇小兵
    1006: lambda: sweet("gingerbread"),  # 姜饼将军
    1007: lambda: sweet("jelly"),  # 蹦蹦果冻
    1008: lambda: sweet("jellyfish"),  # 果冻女王
    1009: lambda: sweet("chocolate"),  # 巧克力卫兵
    1010: lambda: sweet("cake_king"),  # 黑巧国王
}
