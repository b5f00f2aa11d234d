"""The pictures of missions, and the scene round a family's emblem when its league changes ("Expro/UIhan")."""
import math

from drawing.iso import oval, path
from drawing.palette import HONEY, LEAF, LILAC, LINE, MINT, PINK, SKY, WHITE, WOOD
from drawing.shapes import STAR, group, text
from groups import Group
from village.buildings import put, sign
from village.model import Model

MISSIONS = [("smile", HONEY), ("cake", PINK), ("thermometer", SKY), ("coin", LEAF)]
MISSIONS += [("scooter", MINT), ("horn", LILAC), ("market", WOOD), ("gift", PINK)]
MISSIONS += [("house", SKY), ("basket", HONEY)]
CHANGE, END = 0.9, 1.6  # seconds


def mission_icons():
    icons = Group("Icon_FmMission")
    for number, (name, tones) in enumerate(MISSIONS):
        plate = oval(0, 0, 58, 58, tones.light, tones.shade, 3) + oval(0, 0, 50, 50, "none", WHITE.light, 3, 'stroke-dasharray="1 9" stroke-linecap="round"')
        icons.action(number, [plate + sign(name, 0, 0, 80)])
    return icons


def laurel(tones):
    """Draws the right branch of a laurel wreath, from its foot at (0,0)."""
    leaf = path("M0,0 Q-15,-22 0,-48 Q15,-22 0,0Z", tones.mid, LINE, 3) + path("M0,-8 V-32", "none", tones.deep, 2)
    art = path("M0,0 A150,150 0 0 0 112,-232", "none", LINE, 9) + path("M0,0 A150,150 0 0 0 112,-232", "none", tones.shade, 4)
    for degrees in range(22, 130, 18):
        x, y = -12 + 150 * math.sin(math.radians(degrees)), -150 + 150 * math.cos(math.radians(degrees))
        art += "".join(group(leaf, f"translate({x:.0f},{y:.0f}) rotate({90 - degrees + lean})") for lean in (-34, 34))
    return art + group(leaf, "translate(112,-230) rotate(-36)")


def ribbon(words, tones):
    tail = path("M150,-18 H262 L232,18 L262,54 H150Z", tones.shade, LINE, 4)
    band = path("M-200,-40 Q0,-62 200,-40 V34 Q0,12 -200,34Z", tones.mid, LINE, 4)
    outline = f'stroke="{tones.deep}" stroke-width="9" stroke-linejoin="round"'
    return tail + group(tail, "scale(-1,1)") + band + text(words, 0, 5, 52, tones.deep, outline) + text(words, 0, 5, 52, "#fff")


def popping(at):
    return [[0, 0, 0], [at, 0, 0], [at + 0.18, 1.15, 1.15], [at + 0.3, 1, 1]]


def scene(model, name, words, tones, leaves, stars, looping):
    model.action(name + ("Loop" if looping else ""), 2.4 if looping else END + 0.1)
    for side in (1, -1):
        branch = group(laurel(leaves), f"scale({side},1)")
        model.part(branch, 44 * side, -140, **({"turn": model.wave(1, (0, 2 * side))} if looping else {"size": popping(0.2)}))
    model.part(ribbon(words, tones), 0, 236, **({} if looping else {"size": popping(CHANGE + 0.2)}))
    for i in range(stars):
        turn = math.radians(360 * i / stars + 20)
        size = model.wave(2, (0.8, 0.3), (0.8, 0.3), phase=i * 3 / 8) if looping else popping(CHANGE + 0.04 * i)
        model.part(put(path(STAR, HONEY.light, HONEY.deep, 2.6), size=0.8), 290 * math.cos(turn), 20 + 150 * math.sin(turn), size=size)
    if looping:
        return
    flash = [[0, 0, 0], [CHANGE - 0.25, 0, 0], [CHANGE, 1, 1], [CHANGE + 0.1, 1.05, 1.05], [CHANGE + 0.35, 0, 0]]
    model.part("".join(oval(0, 0, r, r, "#fff", opacity=o) for r, o in ((210, 0.3), (185, 0.5), (160, 1))), size=flash)
    model.actions[-1]["events"] = [[CHANGE, "changlv", 0, ""], [END, "end", 0, ""]]


def league_change():
    """Writes the scene for a new league. Action 1 and the following show a rise, a fall and no change, each followed by
    its loop."""
    model = Model("UIhan", 1200)
    model.action("Empty")
    for look in (("Rise", "段位晋升", PINK, HONEY, 8), ("Fall", "段位下降", SKY, WHITE, 0), ("Stay", "段位保持", MINT, LEAF, 4)):
        for looping in (False, True):
            scene(model, *look, looping)
    return model
