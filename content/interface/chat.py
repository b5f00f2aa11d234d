"""The chat: speech bubbles, the buttons of its channels, red packets, and the cats' faces among the emoji."""
import pieces as p
from drawing.icons import ICONS
from drawing.palette import CREAM, HONEY, LINE, PINK, RED, SKY, STONE, WHITE, WOOD
from drawing.shapes import HEART, group, pen

path, oval = pen(3, LINE)


def speech(fill, line):
    """Draws a speech bubble. Its tail points at the head on its left, and lies in the corner that doesn't stretch."""
    outline = "M30,2 H64 Q82,2 82,20 V44 Q82,62 64,62 H30 Q12,62 12,44 V28 L2,14 L13,15 Q16,2 30,2Z"
    return path(outline, fill, line, 2.6)


def microphone():
    stand = path("M-15,-2 Q-15,14 0,14 Q15,14 15,-2 M0,14 V23 M-9,23 H9", "none", LINE, 3.6)
    return stand + p.box(-9, -24, 18, 31, 9, PINK.mid, LINE) + path("M-4,-17 V-8", "none", PINK.light, 3)


def packet(opened):
    """Draws a red packet, 164 x 224."""
    body = RED.light if opened else RED.mid
    sheet = p.box(3, 3, 158, 218, 18, body, LINE)
    if opened:
        letter = p.box(20, 14, 124, 70, 8, CREAM.light, WOOD.deep, 2.4) + group(ICONS["crystal"](), "translate(82,46) scale(.8)")
        return sheet + letter + path("M3,62 Q82,104 161,62 V203 Q161,221 143,221 H21 Q3,221 3,203Z", body)
    flap = path("M3,62 V21 Q3,3 21,3 H143 Q161,3 161,21 V62 Q82,108 3,62Z", RED.shade)
    seal = oval(82, 82, 24, 24, HONEY.mid) + group(path(HEART, RED.mid, HONEY.deep, 4), "translate(82,83) scale(.5)")
    return sheet + flap + path("M18,16 H60", "none", RED.light, 5) + seal


def large_packet():
    """Draws an opened red packet, 480 x 620, with the letter that tells the share."""
    back = p.box(4, 120, 472, 496, 36, RED.deep, LINE, 4)
    letter = p.box(40, 24, 400, 300, 20, CREAM.light, WOOD.deep, 3) + p.box(54, 38, 372, 280, 12, "none", HONEY.mid, 3, 'stroke-dasharray="10 8"')
    front = "M4,200 Q240,380 476,200 V580 Q476,616 440,616 H40 Q4,616 4,580Z"
    return back + letter + path(front, RED.mid, LINE, 4) + path("M8,220 Q240,398 472,220", "none", HONEY.mid, 7)


def add_sprites(atlas):
    atlas.add("chat_packet_large", 480, 620, large_packet())
    for name, fill, line in (("chat_bubble", "#fff", WOOD.shade), ("chat_bubble_own", "#FFF3C9", HONEY.shade)):
        atlas.add(name, 84, 64, speech(fill, line), (34, 22, 22, 32))
    # liaotian: chat; a channel's button, plain ("touming") and chosen ("dianji")
    for name, fill, line in (("liaotian_touming", CREAM.mid, WOOD.shade), ("liaotian_toumingdianji", PINK.light, PINK.deep)):
        atlas.add(name, 56, 52, p.card(56, 52, fill, line, 22), (25, 24, 25, 24))
    atlas.centred("chat_microphone", 56, 56, microphone())
    atlas.add("chat_packet", 164, 224, packet(False))
    atlas.add("chat_packet_open", 164, 224, packet(True))


# ---- emoji


def cat(features, fur=WHITE.light, over=""):
    head = "M-24,-4 L-23,-24 L-9,-17 Q0,-19 9,-17 L23,-24 L24,-4 C30,16 16,24 0,24 C-16,24 -30,16 -24,-4Z"
    ears = path("M-19,-10 L-19,-18 L-13,-15Z M19,-10 L19,-18 L13,-15Z", PINK.mid, None)
    cheeks = oval(-17, 10, 4.6, 3, PINK.mid, None) + oval(17, 10, 4.6, 3, PINK.mid, None)
    return path(head, fur) + ears + cheeks + features + over


def both(eye):
    return group(eye, "translate(-10,1)") + group(eye, "translate(10,1) scale(-1,1)")


def faces():
    """Returns the cats' faces by their tokens: laughing, in love, crying, angry, startled, shy, winking, greedy."""
    stroke = lambda d: path(d, "none", LINE, 2.8)
    dot, arc = oval(0, 0, 3, 4, LINE, None), stroke("M-5,2 Q0,-5 5,2")
    muzzle = stroke("M-6,10 Q-3,14 0,10 Q3,14 6,10")
    wide_open = path("M-7,9 H7 Q6,19 0,19 Q-6,19 -7,9Z", RED.mid, LINE, 2.4)
    tear = path("M-2,4 V20", "none", SKY.shade, 5)
    return {
        "ha": cat(both(stroke("M-5,-4 L3,0 L-5,3")) + wide_open, HONEY.light),
        "ax": cat(both(group(path(HEART, RED.mid, None), "scale(.32)")) + muzzle, PINK.light),
        "ku": cat(both(tear + stroke("M-6,1 H5")) + stroke("M-5,16 Q0,9 5,16"), SKY.light),
        "qi": cat(both(dot + stroke("M-6,-9 L5,-4")) + stroke("M-5,15 L0,11 L5,15"), RED.light),
        "jy": cat(both(oval(0, -1, 5.5, 6, "#fff", LINE, 2.2) + oval(0, -1, 2, 2, LINE, None)) + oval(0, 15, 3.6, 4.6, RED.mid, LINE, 2.2), STONE.light),
        "hx": cat(both(stroke("M-5,0 Q0,5 5,0") + oval(-6, 9, 7, 4.4, PINK.shade, None)) + stroke("M-3,13 Q0,15 3,13")),
        "zy": cat(group(dot, "translate(-10,1)") + stroke("M15,-3 L7,1 L15,4") + muzzle, WOOD.light),
        "ch": cat(both(arc) + path("M-1,12 V17 Q3,23 7,17 V11Z", RED.light, LINE, 2) + muzzle, CREAM.mid),
    }
