"""People in pictures, drawn like the moving figures. `people.py` has the small ones of the map."""
import sys
from pathlib import Path

sys.path.append(str(Path(__file__).resolve().parents[1] / "portraits"))

import acting  # noqa: E402
import stills  # noqa: E402
from cast import GIRLS  # noqa: E402, F401

from drawing.shapes import group  # noqa: E402

HELD_AT = -308  # height of a held thing in a large drawing
HOLD = acting.arm("LR", 30, -86, -30, "fist")


def person(who, expression, pose, held=""):
    """Draws a person 300 high, with (0,0) between the feet. `held`: a drawing behind the hands."""
    signs = {name: 0 for name in acting.PARAMS if name.startswith("SIGN_")}
    return group(stills.figure(who, acting.EXPRESSIONS[expression] | pose | signs, held), "scale(.425)")


def moving(motion):
    return acting.named(motion).pose | {"HOP": 0}


WAVE = moving("wave")
WAVE_BACK = acting.arm("R", 76, 66, 8, "open") | acting.head(tilt=-10)
