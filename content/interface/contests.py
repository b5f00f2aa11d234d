"""Sprites of the activities and rankings: medals, the contest's rows and cups, a stamp, the wheel's pointer."""
import goods
import pieces as p
from drawing.icons import ICONS
from drawing.palette import HONEY, LINE, MINT, PINK, RED, SKY, WHITE, WOOD, Tones, mix
from drawing.shapes import HEART, group, pen, text
from symbols import SIGNS

path, oval = pen(3, LINE)

SILVER = Tones("#F4F7FA", "#D5DEE8", "#AEBCCB", "#7F90A3")
BRONZE = Tones("#F8D3B0", "#E5A877", "#C9834F", "#9C5F35")


def medal(tones, sign):
    tails = "".join(group(path("M4,14 L26,12 L32,44 L19,38 L10,47Z", RED.mid), side) for side in ("", "scale(-1,1)"))
    return tails + oval(0, -8, 36, 36, tones.mid) + oval(0, -8, 27, 27, tones.light, tones.shade, 2.4) + sign


def cup(tones):
    return group(goods.recoloured(ICONS["trophy"](), {HONEY: tones}), "scale(1.5)")


def stamp():
    ring = oval(0, 0, 52, 52, "#fff", RED.shade, 4) + oval(0, 0, 45, 45, "none", RED.shade, 1.6)
    hearts = "".join(group(path(HEART, RED.shade, None), f"translate(0,{y}) scale(.36)") for y in (-28, 29))
    return group(ring + hearts + text("已领取", 0, 10, 27, RED.shade), "rotate(-14)")


def add_sprites(atlas):
    for place, tones in enumerate((HONEY, SILVER, BRONZE), 1):
        atlas.centred(f"medal_{place}", 80, 100, medal(tones, text(str(place), 0, 6, 40, tones.deep)))
        atlas.centred(f"medal_tier_{place}", 80, 100, medal(tones, ""))
        atlas.centred(f"cup_{place}", 104, 104, cup(tones))
    atlas.centred("cup_0", 104, 104, group(SIGNS["crown"](), "scale(1.5)"))
    rows = {1: PINK, 2: HONEY, 3: SKY, 4: BRONZE, 11: WOOD._replace(light=WHITE.light), 22: MINT}
    for number, tones in rows.items():
        atlas.add(f"bisai_{number}", 56, 56, p.card(56, 56, mix(tones.light, "#FFFFFF", 0.35), tones.shade), (24, 24, 24, 24))
    atlas.centred("stamp_claimed", 112, 112, stamp())
    atlas.centred("wheel_pointer", 64, 76, path("M0,-34 L27,32 L-27,32Z", RED.mid) + path("M-2,-16 L-13,12", "none", RED.light, 4))
    atlas.centred("wheel_hub", 184, 184, oval(0, 3, 86, 86, HONEY.shade) + oval(0, -2, 84, 82, HONEY.mid) + oval(0, -2, 72, 70, HONEY.light, HONEY.shade))
    atlas.centred("wheel_light", 32, 32, oval(0, 0, 13, 13, "#fff"))
