"""The people of the game as still pictures: heads for lists, whole girls for large pictures."""
import sys
from pathlib import Path

sys.path.append(str(Path(__file__).resolve().parents[1] / "figures"))

import body  # noqa: E402
import face  # noqa: E402
import hair  # noqa: E402
import hats  # noqa: E402
from guests import GUESTS  # noqa: E402, F401
from looks import SKINS, awakened  # noqa: E402
from poses import REST  # noqa: E402
from palette import WHITE  # noqa: E402
from shapes import oval, put  # noqa: E402

from drawing.palette import LINE, mix  # noqa: E402

MAGE = SKINS[42]


def head(look, mouth="smile", eyes=""):
    """Draws a head. Its origin is the neck. `eyes`: a drawing in place of the girl's own eyes."""
    own = eyes or face.own_face(look)
    return face.head() + own + face.mouth(mouth) + hair.fringe(look) + face.worn(look) + hats.hat(look)


def laughing():
    """Draws closed, happy eyes."""
    return face.blush() + face.lines(*face.arcs(-36, -14))


def bust(look, mouth="open", eyes=""):
    """Draws head and shoulders, with (0,0) between the eyes."""
    arms = put(body.upper_arm(look), -21, -69, 14) + put(body.upper_arm(look), 21, -69, -14)
    shoulders = put(body.body(look) + arms + body.collar(look), 0, 82)
    return put(hair.hair_behind(look) + shoulders + head(look, mouth, eyes), 2, 41, sx=0.8)


def portrait(look, mouth="open", eyes=""):
    """Draws a girl's shoulders in a medallion in the colour of her dress: 140 x 140 with (0,0) in the middle. Her head
    and what is tied to it stand out of the medallion."""
    cloth = look.main if look.main.mid != WHITE.mid else look.top
    tied = look.cut in ("tails", "buns")
    arms = put(body.upper_arm(look), -21, -69, 14) + put(body.upper_arm(look), 21, -69, -14)
    shoulders = put(body.neck_and_torso(look) + arms + body.collar(look), 0, 82)
    loose = "" if tied else hair.extras(look)
    placed = lambda drawing: put(drawing, 2, 36, sx=0.74)
    return (
        '<clipPath id="medallion"><path d="M-60,8 A60,60 0 0 0 60,8 L60,-99 L-60,-99Z"/></clipPath>'
        + oval(0, 8, 60, 60, mix(cloth.light, "#FFFFFF", 0.25), 4)
        + (placed(hair.extras(look)) if tied else "")
        + f'<g clip-path="url(#medallion)">{placed(hair.back(look) + loose + shoulders)}</g>'
        + f'<path d="M-60,8 A60,60 0 0 0 60,8" fill="none" stroke="{LINE}" stroke-width="4"/>'
        + placed(head(look, mouth, eyes))
    )


def girl(look, mouth="smile", eyes="", pose=None, held="", behind=""):
    """Draws a girl 300 high, with (0,0) between her feet. `held`: a drawing over her. `behind`: one between her and the
    hair at her back."""
    pose = {**REST, **(pose or {})}

    def leg(x, angles):
        return put(body.thigh(look) + put(body.shin(look), 0, 42, angles[1]), x, 2, angles[0])

    def arm(x, angles):
        return put(body.upper_arm(look) + put(body.forearm(look), 0, 28, angles[1]), x, -69, angles[0])

    neck = (0, -84, pose["head"])
    upper = (
        put(hair.hair_behind(look), *neck)
        + behind
        + body.body(look)
        + put(body.skirt(look), 0, -30, pose["skirt"])
        + arm(-21, pose["L_arm"])
        + arm(21, pose["R_arm"])
        + body.collar(look)
        + put(head(look, mouth, eyes), *neck)
        + held
    )
    legs = leg(11, pose["R_leg"]) + leg(-11, pose["L_leg"])
    return put(legs + put(upper, 0, -pose["rise"], pose["lean"]), pose["hip"][0], -96 - pose["hip"][1])
