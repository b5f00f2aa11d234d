"""The gate to the ruins ("Expro/Adventure"): a whirl of light in an arch of old stones. Action 0 never ends."""
import json
import math
import os

from drawing.iso import oval, path
from drawing.palette import HONEY, LEAF, LILAC, LINE, SKY, STONE
from drawing.shapes import STAR, group
from groups import draw

CELL = 240  # size of the square that each part has in the picture, with the part in its middle
MIDDLE = 108  # height of the gate's middle over its foot
WIDE, HIGH = 58, 86  # half width and half height of the gate's opening
PLAY = 6  # seconds that the action takes
# For each spark its x, and the share of the action at which it begins to rise.
SPARKS = [(-44, 0.0), (30, 0.2), (-12, 0.4), (52, 0.6), (8, 0.8)]


def whirl():
    """Draws a round whirl of light. Its bone makes it narrow."""
    art = (
        f'<radialGradient id="deep"><stop offset="0" stop-color="#fff"/><stop offset=".3" stop-color="{SKY.light}"/>'
        f'<stop offset=".7" stop-color="{LILAC.mid}"/><stop offset="1" stop-color="{LILAC.deep}"/></radialGradient>'
        + oval(0, 0, HIGH, HIGH, "url(#deep)", None)
    )
    arm = '<path d="M0,0 C22,-6 40,14 32,40 C27,56 12,70 -8,78 C26,74 52,52 50,24 C48,-2 22,-16 0,0Z" fill="#fff"/>'
    return art + "".join(group(arm, f"rotate({turn})", 'opacity=".5"') for turn in range(0, 360, 90))


def arch():
    def corner(turn, out):
        return f"{(WIDE + out) * math.sin(turn):.1f},{-(HIGH + out) * math.cos(turn):.1f}"

    def stone(number, count=14):
        first, last = (2 * math.pi * (number + side) / count for side in (-0.5, 0.5))
        middle, out = (first + last) / 2, 22 if number % 2 == 0 else 17
        edge = (
            f"M{corner(first, -4)} L{corner(first, out)} Q{corner(middle, out + 4)} {corner(last, out)} "
            f"L{corner(last, -4)} Q{corner(middle, -2)} {corner(first, -4)}Z"
        )
        rune = oval(*map(float, corner(middle, 9).split(",")), 3.4, 3.4, SKY.mid, SKY.deep, 1.2)
        return path(edge, STONE.light if number % 2 == 0 else STONE.mid, LINE, 2.2) + (rune if number % 2 == 0 else "")

    leaves = [(-70, 52, 30), (-76, 34, -40), (-60, 72, -10), (70, -44, 50), (62, -62, -20), (66, 66, 10)]
    ivy = "".join(group(oval(0, 0, 9, 5, LEAF.mid, LEAF.deep, 1.4), f"translate({x},{y}) rotate({t})") for x, y, t in leaves)
    keystone = group(path(STAR, HONEY.mid, LINE, 3), f"translate(0,{-HIGH - 12}) scale(.7)")
    return "".join(map(stone, range(14))) + ivy + keystone


def glow():
    return "".join(oval(0, 0, r, r / 2, SKY.light, None, 0, 'opacity=".35"') for r in (92, 74, 56))


def spark():
    return path("M0,-11 Q1,-1 9,0 Q1,1 0,11 Q-1,1 -9,0 Q-1,-1 0,-11Z", "#fff", SKY.mid, 1.2)


def model():
    bones = [["root"], ["gate", "root", 0, MIDDLE], ["opening", "gate"], ["whirl", "opening"], ["glow", "root", 0, 10]]
    slots = [["glow", "glow", "glow"], ["whirl", "whirl", "whirl"], ["arch", "gate", "arch"]]
    moving = {
        "opening": {"size": [[0, WIDE / HIGH, 1]]},
        "whirl": {"turn": [[PLAY * i / 8, -90 * i] for i in range(9)]},
        "glow": {"size": [[PLAY * i / 4, *[1 + 0.1 * (i % 2)] * 2] for i in range(5)]},
    }
    fading = {}
    for number, (x, share) in enumerate(SPARKS):
        name, begins, lasts = f"spark{number}", share * PLAY * 0.7, PLAY * 0.4
        bones.append([name, "root", x, 24])
        slots.append([name, name, "spark"])
        moving[name] = {"move": [[begins, 0, 0], [begins + lasts, x / 3, 170]]}
        fading[name] = {
            "colour": [[0, "ffffff00"], [begins + 0.01, "ffffff00"], [begins + 0.4, "ffffffff"], [begins + lasts, "ffffff00"]]
        }
    skin = {slot: {part: [part, 0, 0]} for slot, _, part in slots}
    action = {"name": "0 whirl", "time": PLAY, "bones": moving, "slots": fading}
    return {"figure": 1, "bones": bones, "slots": slots, "skins": {"default": skin}, "actions": [action]}


def write_all(content):
    parts = [whirl, arch, glow, spark]
    name = os.path.join(content, "Expro", "Adventure")
    row = "".join(group(part(), f"translate({CELL * (i + 0.5)},{CELL / 2})") for i, part in enumerate(parts))
    draw(row, 0, 0, CELL * len(parts), CELL).save(name + ".png")
    with open(name + ".atlas", "w") as file:
        file.write(f"page {CELL * len(parts)} {CELL}\n")
        file.writelines(f"{part.__name__} {CELL * i} 0 {CELL} {CELL}\n" for i, part in enumerate(parts))
    with open(name + ".json", "w") as file:
        json.dump(model(), file)
