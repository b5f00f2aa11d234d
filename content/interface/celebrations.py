"""What is drawn when the player gets something: the emblem of a new level, rays, ornaments, medals."""
import math
import re

from groups import Frame, Part

from drawing.dishes import DISHES
from drawing.icons import ICONS, STAR
from drawing.palette import HONEY, LEAF, LILAC, LINE, MINT, PINK, RED, SKY, WHITE, WOOD
from drawing.shapes import SMALL_HEART, group, pen, text
from symbols import SIGNS

path, oval = pen(4, LINE)
PICTURES = ICONS | DISHES | SIGNS
SPARK = "M0,-17 C2,-5 5,-2 17,0 C5,2 2,5 0,17 C-2,5 -5,2 -17,0 C-5,-2 -2,-5 0,-17Z"


def put(drawing, x=0, y=0, scale=1, turn=0):
    return group(drawing, f"translate({x:.1f},{y:.1f}) rotate({turn}) scale({scale})")


def mirrored(drawing):
    return drawing + group(drawing, "scale(-1,1)")


def round_about(count, radius, first=0):
    turns = (first + i * math.tau / count for i in range(count))
    return [(radius * math.cos(turn), radius * math.sin(turn)) for turn in turns]


def rays(reach):
    """Draws twelve beams that fade outwards. Turned by a twelfth, the picture looks the same."""
    stops = ((0, "#FFFBE8", 0.95), (0.55, HONEY.light, 0.8), (1, HONEY.light, 0))
    fading = "".join(f'<stop offset="{at}" stop-color="{tone}" stop-opacity="{part}"/>' for at, tone, part in stops)
    light = f'<radialGradient id="light" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="{reach}">{fading}</radialGradient>'
    edges = zip(round_about(12, reach, -0.12), round_about(12, reach, 0.12))
    beams = "".join(f"M0,0 L{a[0]:.1f},{a[1]:.1f} L{b[0]:.1f},{b[1]:.1f}Z " for a, b in edges)
    return light + oval(0, 0, reach, reach, "url(#light)", None, opacity=0.3) + path(beams, "url(#light)", None)


# ---- a new level
def wing():
    feather = lambda length: path(
        f"M0,-14 C{length * 0.4},-36 {length},-31 {length},0 C{length},26 {length * 0.4},26 0,17Z", WHITE.light
    ) + path(f"M{length * 0.4},4 Q{length * 0.62},9 {length * 0.8},3", "none", WHITE.shade, 4)
    return "".join(put(feather(length), 96, -34, turn=turn) for length, turn in ((128, 16), (166, -6), (204, -28)))


def ribbon(words):
    tail = path("M195,98 L293,82 L269,116 L297,150 L195,158Z", PINK.shade)
    band = path("M-235,72 Q0,106 235,72 L235,142 Q0,176 -235,142Z", PINK.mid)
    seam = path("M-219,86 Q0,116 219,86", "none", PINK.light, 5)
    outline = f'stroke="{PINK.deep}" stroke-width="10" stroke-linejoin="round"'
    return mirrored(tail) + band + seam + text(words, 0, 142, 54, "#fff", outline) + text(words, 0, 142, 54, "#fff")


def emblem():
    """Draws the emblem of a new level. The middle of its number is 36 above the anchor."""
    plump = lambda colour, width: put(path(STAR, colour, colour, width), 0, -46, 6.5)
    shine = path("M-114,-82 L-52,-94 L-12,-176", "none", HONEY.light, 13)
    star = plump(LINE, 9) + plump(HONEY.shade, 6.8) + put(plump(HONEY.mid, 5.4), -4, -8, 0.96) + shine
    berries = put(PICTURES["strawberry"](), 240, 118, 1.5, 18) + put(PICTURES["macaron"](), -240, 120, 1.5, -14)
    return mirrored(wing()) + star + ribbon("餐厅升级") + berries


def emblem_arriving():
    drawing = emblem()
    sizes = (0.2, 0.45, 0.7, 0.92, 1.08, 1.16, 1.13, 1.05, 0.98, 0.97, 1)
    return [Frame([Part(drawing, scale=(size, size))], time=30) for size in sizes]


def stars_twinkling():
    """Draws stars round the emblem, which stands 184 above this anchor."""
    places = ((-330, -28), (-240, -130), (-118, -178), (118, -150), (252, -154), (330, -18), (-180, 30), (180, 50))
    tones = (HONEY, PINK, MINT, LILAC)
    sparks = [put(path(SPARK, colour.light, colour.shade, 2), scale=1.7) for colour in tones]
    steps = 24

    def frame(step):
        size = lambda i: 0.62 + 0.38 * math.sin((step / steps + i * 0.37) * math.tau)
        return [Part(sparks[i % 4], x, y - 184, scale=(size(i), size(i))) for i, (x, y) in enumerate(places)]

    return [Frame(frame(step), time=60) for step in range(steps)]


def rays_turning():
    light = rays(190)
    return [Frame([Part(light, angle=step)], time=60) for step in range(30)]


# ---- rewards
def with_even_lines(art, size, weight=1.2):
    """Enlarges a drawing without making its outlines heavier than those beside it."""
    return re.sub(r'stroke-width="([\d.]+)"', lambda found: f'stroke-width="{float(found[1]) * weight / size:.2f}"', art)


def teapot():
    spout = path("M20,2 C32,0 26,-14 36,-18 L39,-13 C33,-6 36,14 18,16Z", PINK.mid)
    handle = path("M-22,-8 C-40,-12 -40,16 -20,14", "none", LINE, 9) + path("M-22,-8 C-40,-12 -40,16 -20,14", "none", PINK.shade, 4)
    body = path("M-24,4 C-24,-16 24,-16 24,4 C24,18 16,24 0,24 C-16,24 -24,18 -24,4Z", PINK.mid)
    lid = path("M-15,-10 C-12,-20 12,-20 15,-10Z", PINK.light) + oval(0, -21, 4.5, 4.5, HONEY.mid, LINE, 3)
    return spout + handle + body + lid + put(path(SMALL_HEART, "#fff", None), 0, 6)


def flower_pot(tones):
    stem = path("M0,4 V-14 M0,0 Q-12,-4 -13,-12 Q-2,-12 0,0 M0,2 Q12,-2 13,-10 Q2,-10 0,2", LEAF.mid, LEAF.deep, 3)
    petals = "".join(oval(x, y - 20, 6.5, 6.5, tones.mid, LINE, 2.6) for x, y in round_about(5, 8, -math.pi / 2))
    pot = path("M-13,6 H13 L10,24 H-10Z", WOOD.mid) + path("M-16,2 H16 V9 H-16Z", WOOD.light)
    return stem + petals + oval(0, -20, 5, 5, HONEY.light, None) + pot


def mixing_bowl():
    whisk = put(PICTURES["fight"](), 6, -12, 0.9)
    return whisk + path("M-30,-4 H30 C30,16 16,24 0,24 C-16,24 -30,16 -30,-4Z", MINT.mid) + path("M-33,-8 H33 V0 H-33Z", MINT.light)


# What decorates windows and fills the foot of short lists: from left to right, with place and size, the hindmost first.
ORNAMENTS = {
    "sweets": (("donut", -150, 1.1), ("roll", 172, 1.1), ("macaron", -196, 1), ("strawberry", 128, 1.05), ("gift", 0, 2.1),
               ("cupcake", -86, 1.7), ("pudding", 82, 1.6)),
    "tea_time": (("macaron_tower", 92, 1.9), ("cookie", -186, 1), ("castella", 176, 1.3), (teapot, -8, 2), ("latte", -108, 1.6)),
    "baking": (("flour", -92, 1.9), ("milk", -160, 1.6), ("strawberry", 186, 1), ("egg", 104, 1.05), ("egg", 140, 1.05), (mixing_bowl, 16, 1.9)),
    "flowers": ((lambda: flower_pot(PINK), -148, 1.7), (lambda: flower_pot(LILAC), 92, 2), ("juice", 172, 1.35), ("basket", 0, 1.9),
                (lambda: flower_pot(HONEY), -86, 2)),
}  # fmt: skip


def ornament(name):
    """Draws sweets on a board: 460 x 130 with its lower edge at y = 0. On a title the icing hides the board."""
    board = path("M-216,-5 H216", "none", LINE, 10) + path("M-216,-5 H216", "none", WOOD.light, 4)
    feet = 24.5
    standing = lambda art, x, size: put(with_even_lines(art(), size), x, -9 - feet * size, size)
    return board + "".join(standing(PICTURES.get(art, art), x, size) for art, x, size in ORNAMENTS[name])


def sweet_air():
    """Draws small things that rise from an ornament where a list leaves much space: 460 x 190. The middle above is free
    for words."""
    heart = "M0,9 C-16,-3 -9,-15 0,-6 C9,-15 16,-3 0,9Z"
    sprinkle = "M-7,0 H7"
    hearts = ((-150, -22, 1.5, -14), (64, -30, 1.7, 10), (-40, -88, 1.2, 12), (172, -74, 1.3, -8), (-176, -148, 1, -10))
    stars = ((-84, -46, 1.1, 0), (130, -22, 1.2, 0), (-188, -84, 1, 0), (204, -116, 0.9, 0), (-108, -140, 0.8, 0))
    sprinkles = ((-196, -34, 1, 40), (-112, -8, 1, -30), (-6, -42, 1, 60), (28, -78, 1, -50), (188, -26, 1, 24),
                 (-140, -104, 1, 70), (140, -138, 1, -20), (-132, -176, 1, 30), (66, -66, 1, 0))
    tones = (HONEY.deep, PINK.deep, MINT.deep)
    return (
        "".join(put(path(heart, PINK.shade, None), *place) for place in hearts)
        + "".join(put(path(SPARK, HONEY.shade, None), *place) for place in stars)
        + "".join(put(path(sprinkle, "none", tones[i % 3], 6), *place) for i, place in enumerate(sprinkles))
    )


# ---- achievements, by their rows: the first twelve in pairs, then six for each part of the game
ACHIEVEMENTS = (
    "coin bank smile crown cupcake party_cake star book friend house heart up "
    "scooter flag basket clock trophy crown market cart coin ticket bank trophy "
    "friend flower present_hand chat thumb heart house flag bank pot medal crown "
    "fight flag medal energy trophy crown brush camera cat fish moon sparkle"
).split()


def medal(number):
    tones = (HONEY, PINK, MINT, SKY, LILAC, LEAF)[number // 2 % 6]
    tail = path("M6,24 L30,20 L38,58 L24,51 L13,61Z", RED.mid, width=3)
    scallops = round_about(14, 40)
    rim = lambda colour, radius: "".join(oval(x, y, radius, radius, colour, None) for x, y in scallops)
    rosette = rim(LINE, 12.5) + rim(tones.mid, 9.5) + oval(0, 0, 41, 41, tones.mid, None)
    face = oval(0, 0, 34, 34, WHITE.mid, tones.deep, 2.4) + put(PICTURES[ACHIEVEMENTS[number]](), scale=0.82)
    return put(mirrored(tail) + rosette + face, y=-4)
