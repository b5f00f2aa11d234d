"""The buttons round a piece of furniture that is being arranged: sweets of 76 x 80, each with a white sign."""
from drawing.palette import HONEY, LEAF, LILAC, LINE, MINT, PINK, SKY, STONE
from drawing.shapes import group
from symbols import SIGNS, path, sign
import pieces as p


def drop(tones, motif):
    return (
        p.disc(39, 43, 34, p.SHADOW, extra='opacity=".2"')
        + p.disc(37, 38, 34, tones.shade, LINE)
        + p.disc(37, 35.5, 30, tones.mid)
        + p.path("M15,27 Q19,14 33,11", "none", tones.light, 4)
        + group(motif, "translate(37,37) scale(.9)")
    )


def four_ways():
    arm = "M-3.5,0 V-15 H-8 L0,-25 L8,-15 H3.5 V0Z"
    round_about = lambda one: "".join(group(one, f"rotate({turn})") for turn in (0, 90, 180, 270))
    return round_about(p.path(arm, LINE, LINE, 6)) + round_about(p.path(arm, "#fff", None))


def open_box():
    box = path("M-19,-1 H19 V15 Q19,20 14,20 H-14 Q-19,20 -19,15Z", "#fff") + path("M-6,12 H6", "none", LINE, 3)
    return box + sign("M0,-22 V-3 M-8,-10 L0,-2 L8,-10", HONEY.light, 5)


def four_tiles():
    tile = lambda x, y: path(f"M{x},{y - 9} L{x + 12},{y} L{x},{y + 9} L{x - 12},{y}Z", "#fff")
    return tile(0, -10) + tile(-13, 0) + tile(13, 0) + tile(0, 10)


def floor_plan():
    """Draws the room seen from above."""
    cell = lambda x, y, tones: path(f"M{x},{y - 10} L{x + 14},{y} L{x},{y + 10} L{x - 14},{y}Z", tones.mid)
    return cell(0, -11, HONEY) + cell(-15, 0, PINK) + cell(15, 0, SKY) + cell(0, 11, MINT)


def add_sprites(atlas):
    buttons = {
        "confirm": (LEAF, sign("M-15,1 L-4,12 L16,-11")),
        "cancel": (p.BUTTON_RED, sign("M-11,-11 L11,11 M11,-11 L-11,11")),
        "store": (PINK, open_box()),
        "next": (HONEY, SIGNS["plus"]()),
        "turn": (SKY, SIGNS["turn"]()),
        "fill": (LILAC, four_tiles()),
        "move": (MINT, four_ways()),
    }
    for name, (tones, motif) in buttons.items():
        atlas.add(f"edit_{name}", 76, 80, drop(tones, motif))
    for name in ("confirm", "store", "next", "turn"):
        atlas.add(f"edit_{name}_off", 76, 80, drop(STONE, group(buttons[name][1], extra='opacity=".35"')))
    atlas.rename(**{"2": "edit_cancel", "4": "edit_next", "6": "edit_store"})
    atlas.centred("icon_floor_plan", 68, 68, floor_plan())
