"""The capsule machine. Its globe has a radius of 150 round the origin; "Staff/RecruitRobot" puts it together."""
from groups import draw

from drawing.palette import COCOA, HONEY, PINK, SKY
from pen import dot, patch, put, shape, solid, wisp
from trinkets import heart


def body():
    foot = solid('M-120,110 H120 L150,370 Q152,392 128,392 H-128 Q-152,392 -150,370Z', PINK, depth=26)
    outlet = shape('M8,362 V290 Q8,246 57,246 Q106,246 106,290 V362Z', COCOA.shade)
    globe = dot(0, 0, 154, SKY.light, 3.6) + wisp(-116, -44, -100, -100, -44, -118, '#fff', 14)
    return foot + outlet + globe + solid('M-70,-136 Q0,-206 70,-136Z', PINK) + put(heart(HONEY), 0, -184, size=0.8)


def capsule():
    """Draws a capsule. It is white, because the game tints it."""
    return dot(0, 0, 28, '#fff') + patch('M-28,0 A28,28 0 0 0 28,0Z', '#D9CFCB') + shape('M-28,0 H28', 'none', 2.6) + dot(0, 0, 28, 'none', 3)


def handle():
    return dot(0, 0, 40, '#fff', 3.6) + solid('M-34,-10 H34 Q42,0 34,10 H-34 Q-42,0 -34,-10Z', HONEY, depth=4)


def pictures():
    return {
        'NUI/StaffRecurit/machine.png': draw(body(), -160, -210, 320, 610),
        'NUI/StaffRecurit/capsule.png': draw(capsule(), -32, -32, 64, 64),
        'NUI/StaffRecurit/handle.png': draw(handle(), -44, -44, 88, 88),
    }
