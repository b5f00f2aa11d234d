"""How a figure meets what carries her, and what she holds on to.

Places are the map's, seen from her: cells ahead of her, cells to the side, pixels above the floor. The last number says
how firmly a limb keeps to the place; at 0 it has the angles of its pose.
"""
import cmath
import math

from body import FOREARM, SHIN, THIGH, UPPER_ARM

ALONG = math.degrees(math.atan(2))  # angle by which a flat drawing is turned to lie along the grid, ahead of the girl
NOWHERE = (0, 0, 0, 0)
# Lengths of the two parts of a limb, down to the palm or the sole.
ARM, LEG = (UPPER_ARM, FOREARM + 4), (THIGH, SHIN + 11)
LIMBS = (
    ('L_hand', 'L_arm', -21 + 69j, ARM),
    ('R_hand', 'R_arm', 21 + 69j, ARM),
    ('L_foot', 'L_leg', -11 - 2j, LEG),
    ('R_foot', 'R_leg', 11 - 2j, LEG),
)
# Place of a plate on the girl's arm, seen from her hip; True: seen from behind.
PLATE = {False: 46 + 80j, True: -58 + 82j}


def at(ahead, aside, height, firm=1):
    """Returns a place for a limb. All its numbers are scaled by `firm`, so that a limb that comes from the angles of
    its pose moves straight to the place."""
    return ahead * firm, aside * firm, height * firm, firm


def spot(ahead, aside, height, behind):
    """Returns a place in the figure's units, y up. Seen from behind, what is ahead of the girl lies higher in the
    picture."""
    return complex(120 * (aside - ahead), 60 * (ahead + aside) * (1 if behind else -1) + 2 * height)


def settled(pose, behind):
    """Returns the pose of a girl on her seat, with the angles by which her limbs reach their places, and with the way
    of her plate."""
    hip = complex(*pose['hip']) + spot(-pose['back'], 0, 0, behind)
    rise = pose['rise'] + spot(pose['bow'], 0, 0, behind).imag

    def from_hip(place):
        *place, firm = place
        return rotated(spot(*(part / firm for part in place), behind) - hip - 96j, pose['tilt'])

    def from_chest(place):
        return rotated(from_hip(place) - 1j * rise, pose['lean'])

    angles = {}
    for end, limb, joint, lengths in LIMBS:
        firm = pose[end][-1]
        if firm:
            way = (from_chest if lengths == ARM else from_hip)(pose[end])
            reaching = reach(way - joint, *lengths, pose[limb][1])
            angles[limb] = tuple(own + (other - own) * firm for own, other in zip(pose[limb], reaching))
    firm = pose['served'][-1]
    plate = (from_chest(pose['served']) - PLATE[behind]) * firm if firm else 0j
    return {**pose, **angles, 'hip': (hip.real, hip.imag), 'rise': rise, 'served': (plate.real, plate.imag)}


def rotated(way, angle):
    return way * cmath.rect(1, math.radians(angle))


def reach(way, upper, lower, bent):
    """Returns the two angles of a limb whose end lies in this direction from its joint. The limb stays bent to the same
    side."""
    length = min(max(abs(way), abs(upper - lower) + 1), upper + lower - 1)
    corner = lambda a, b, opposite: math.degrees(math.acos((a * a + b * b - opposite * opposite) / (2 * a * b)))
    side = -1 if bent > 0 else 1
    straight = math.degrees(math.atan2(-way.real, -way.imag))
    return straight + side * corner(upper, length, lower), side * (corner(upper, lower, length) - 180)
