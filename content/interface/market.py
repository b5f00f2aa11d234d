"""The market: the stalls' awnings and counters, and the locks of their lots."""
import pieces as p
from drawing.icons import ICONS
from drawing.palette import HONEY, LINE, MINT, PINK, SKY, WOOD
from shops import awning


def counter(width, height):
    """Draws upright planks under a board."""
    joints = "".join(f'<path d="M{x},14 V{height - 8}" stroke="{WOOD.mid}" stroke-width="2"/>' for x in range(32, width - 20, 24))
    return p.box(6, 8, width - 12, height - 11, 12, WOOD.light, LINE, 2.6) + joints + p.box(2, 2, width - 4, 13, 6, WOOD.mid, LINE, 2.6)


def add_sprites(atlas):
    for name, tones in (("pink", PINK), ("mint", MINT), ("sky", SKY)):
        atlas.add(f"stall_awning_{name}", 212, 66, awning(212, 7, tones))
    atlas.add("stall_counter", 208, 82, counter(208, 82))
    # suo: lock; the pink one opens only for friends
    atlas.centred("caidan_suo", 52, 52, ICONS["lock"]())
    atlas.centred("caidan_suo0", 52, 52, ICONS["lock"]().replace(HONEY.mid, PINK.mid))
