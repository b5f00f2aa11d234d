"""The alchemist's magic ("Expro/MagicShop/Eff"), over her cauldron and in her circle. The game waits for the names and
events given here."""
import os

import flourishes as f
from drawing.palette import HONEY, LILAC, MINT
from flourishes import at, during

MIDDLE = (-34, 0)  # middle of the magic circle and of a product, seen from where the game puts the skeleton
BREW, PRODUCT = (106, -96), (106, 67)


def flash(begin):
    return during(begin, 1, f.glow(HONEY, 380, picture="rays") + f.burst("star", 7, 160, 0, 38))


FUSING = during(0, 0.6, f.glow(LILAC, 330) + f.gather("glint", 9, 190, 0, 44)) + flash(0.5)
SIMMERING = (
    f.drift("soap", 7, 105, -6, 120, 34, True)
    + f.drift("glint", 4, 120, 20, 190, 26, True)
    + f.waves(MINT, 230, flat=0.2, endless=True)
)
BOILING = during(0, 0.7, f.drift("puff", 7, 100, 0, 170, 120) + f.fountain("soap", 4, 0, 40))

ACTIONS = [  # name, seconds, pictures, events
    ("nothing", 0.1, [], []),
    ("fusing", 1.6, at(MIDDLE, FUSING), [(0.03, "xiaoshi"), (0.56, "chuxian")]),
    ("15_Compound2", 1.0, at(MIDDLE, f.twinkle(6, 92, 0, 32)), []),
    ("nothing more", 0.1, [], []),
    ("simmering", 2.4, at(BREW, SIMMERING), []),
    ("16_Gold pan2", 1.5, at(BREW, BOILING) + at(PRODUCT, flash(0.45)), [(0.53, "chuxian")]),
]


def write_all(content):
    f.write_named(os.path.join(content, "Expro", "MagicShop"), "Export", "Eff", ACTIONS, f.PICTURES)
