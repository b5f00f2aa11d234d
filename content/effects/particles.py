"""Particle effects: their pictures, and a property list for each ("Effect/NAME.plist").

The world is pale, so light added to it would vanish: most particles cover what lies beneath, and their pictures are
white with a darker rim, to be tinted. The templates under content/ui/Effect put them together.
A pair is a value and how far each particle may differ from it.
"""
import os

from drawing.palette import HONEY
from drawing.shapes import HEART, STAR, pen
from groups import draw

path, oval = pen(3)
RIM, SHADE = "#C9B9B4", "#EFE6E4"  # the game's tint makes darker tones of the same colour from them
SPARKLE = "M0,-28 Q4,-4 28,0 Q4,4 0,28 Q-4,4 -28,0 Q-4,-4 0,-28Z"
GLOW = (
    '<radialGradient id="glow"><stop stop-color="#fff"/><stop offset=".35" stop-color="#fff" stop-opacity=".55"/>'
    '<stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient><circle r="31" fill="url(#glow)"/>'
)

PICTURES = {
    "Effect/xingxing": path(STAR, HONEY.mid, HONEY.deep, 4) + path("M-9,-4 L-3,-5 L0,-12", "none", "#fff", 3),
    "Effect/star": path(STAR, "#fff", RIM, 4),
    "Effect/sparkle": path(SPARKLE, "#fff", RIM, 2.5),
    "Effect/heart": path(HEART, SHADE, RIM, 3.5) + path("M-16,-8 Q-15,-15 -9,-14", "none", "#fff", 4),
    "Effect/dot": oval(0, 0, 26, 26, "#fff", RIM, 5),
    "Effect/ring": oval(0, 0, 29, 29, "none", "#fff", 3.5),
    "Effect/paper": path("M-22,-11 Q0,-17 22,-11 L22,13 Q0,7 -22,13Z", "#fff", RIM, 3),
    "Effect/petal": path("M0,26 C-24,8 -20,-18 -7,-25 L0,-17 L7,-25 C20,-18 24,8 0,26Z", "#fff", RIM, 2.5),
    "Effect/glow": GLOW,
    "Textures/fire": GLOW,
}

WHITE, CLEAR = (1, 1, 1, 1), (1, 1, 1, 0)
FOR_EVER = -1


def effect(picture, count, life, size, end_size, duration=FOR_EVER, spread=(0, 0), spin=(0, 0), end_spin=(0, 0),
           angle=(90, 180), colour=WHITE, end_colour=WHITE, glows=False, **motion):
    keys = {"textureFileName": picture + ".png", "maxParticles": count, "duration": duration,
            "blendFuncSource": 770, "blendFuncDestination": 1 if glows else 771,
            "sourcePositionx": 0, "sourcePositiony": 0,
            "sourcePositionVariancex": spread[0], "sourcePositionVariancey": spread[1]}
    for key, channels in ("startColor", colour), ("finishColor", end_colour):
        for name, value in zip(("Red", "Green", "Blue", "Alpha"), channels):
            keys |= {key + name: value, f"{key}Variance{name}": 0}
    keys |= varied(particleLifespan=life, startParticleSize=size, finishParticleSize=end_size,
                   rotationStart=spin, rotationEnd=end_spin, angle=angle)
    return keys | (circling(**motion) if "radius" in motion else flying(**motion))


def varied(**pairs):
    return {name: value for key, pair in pairs.items() for name, value in zip((key, key + "Variance"), pair)}


def flying(speed=(0, 0), gravity=(0, 0), outwards=(0, 0), around=(0, 0)):
    return varied(speed=speed) | {
        "emitterType": 0, "gravityx": gravity[0], "gravityy": gravity[1],
        "radialAcceleration": outwards[0], "radialAccelVariance": outwards[1],
        "tangentialAcceleration": around[0], "tangentialAccelVariance": around[1]}


def circling(radius, end_radius, turning):
    return {"emitterType": 1} | varied(maxRadius=radius, minRadius=end_radius, rotatePerSecond=turning)


TUMBLING = dict(spin=(0, 180), end_spin=(0, 420))
EFFECTS = {
    # behind the delivery car, which only ever drives to the lower left
    "xingxing": effect("xingxing", 30, (1, 0.3), (34, 12), (4, 3), spread=(10, 16), angle=(28, 9), speed=(200, 50), gravity=(0, -30), **TUMBLING),
    # under the player's finger
    "tap_ring": effect("ring", 1, (0.4, 0), (26, 0), (120, 0), duration=0, end_colour=CLEAR),
    "tap_stars": effect("star", 8, (0.55, 0.1), (32, 8), (0, 0), duration=0, speed=(230, 50), outwards=(-380, 0), **TUMBLING),
    "trail": effect("sparkle", 36, (0.6, 0.15), (36, 12), (0, 0), spread=(9, 9), speed=(30, 20), gravity=(0, -120), end_spin=(0, 90)),
    # fireworks
    "rocket_flash": effect("glow", 1, (0.45, 0), (120, 0), (420, 0), duration=0, end_colour=CLEAR, glows=True),
    "rocket_ring": effect("star", 52, (1.3, 0.12), (46, 6), (12, 5), duration=0, speed=(350, 14), outwards=(-270, 0), gravity=(0, -70), **TUMBLING),
    "rocket_core": effect("dot", 70, (1.15, 0.25), (20, 5), (3, 2), duration=0, speed=(210, 70), outwards=(-170, 0), gravity=(0, -90)),
    "rocket_glitter": effect("sparkle", 14, (0.5, 0.15), (38, 12), (0, 0), duration=0.9, spread=(150, 140), gravity=(0, -80)),
    # a party
    "confetti": effect("paper", 80, (2.1, 0.4), (36, 9), (22, 6), duration=0, angle=(90, 24), speed=(520, 200), gravity=(0, -560), around=(0, 40), **TUMBLING),
    "paper_rain": effect("paper", 44, (3.7, 0.2), (30, 8), (24, 6), spread=(1050, 20), angle=(-90, 14), speed=(262, 40), gravity=(0, -4), **TUMBLING),
    "petals": effect("petal", 34, (3.4, 0.5), (30, 8), (16, 4), spread=(150, 6), angle=(-100, 20), speed=(90, 25), gravity=(8, -6), end_colour=CLEAR, **TUMBLING),
    "hearts": effect("heart", 12, (1.9, 0.3), (20, 6), (56, 10), spread=(36, 8), angle=(90, 22), speed=(110, 25), spin=(0, 14), end_spin=(0, 24), end_colour=CLEAR),
    # for the developers' trial scenes
    "ButterFly": effect("petal", 50, (2, 0.5), (44, 10), (20, 4), radius=(40, 20), end_radius=(300, 30), turning=(90, 30), colour=(1, 0.7, 0.8, 1), end_colour=CLEAR, **TUMBLING),
    # round rare girls and things
    "twinkle": effect("sparkle", 9, (0.9, 0.3), (40, 12), (0, 0), spread=(62, 62), end_spin=(0, 60)),
    "gather": effect("sparkle", 44, (1.3, 0.2), (8, 4), (36, 8), radius=(140, 14), end_radius=(16, 6), turning=(150, 30)),
}


def property_list(keys):
    def entry(key, value):
        kind = "string" if isinstance(value, str) else "integer" if isinstance(value, int) else "real"
        return f"  <key>{key}</key><{kind}>{value}</{kind}>\n"

    entries = "".join(entry(key, value) for key, value in keys.items())
    return f'<?xml version="1.0" encoding="UTF-8"?>\n<plist version="1.0"><dict>\n{entries}</dict></plist>\n'


def write_all(content):
    for name, drawing in PICTURES.items():
        draw(drawing, -32, -32, 64, 64).save(os.path.join(content, name + ".png"))
    for name, keys in EFFECTS.items():
        with open(os.path.join(content, "Effect", name + ".plist"), "w", encoding="utf-8") as file:
            file.write(property_list(keys))
