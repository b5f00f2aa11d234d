"""What the girls fight with: all of it comes from the kitchen. The origin is in her hand, the business end is up."""
from drawing.shapes import SMALL_HEART, SMALL_STAR
from palette import COCOA, CREAM, HONEY, INK, LEAF, LILAC, MINT, PINK, RED, SKY, STONE, WHITE, WOOD
from shapes import box_path, oval, patch, put, rod, round_path, shape, solid, stroke


def handle(top, tones, thick=7):
    return rod(f'M0,16 L0,{top}', tones.mid, thick)


def ribbon(y, tones):
    loop = shape('M0,0 C-8,-12 -22,-10 -20,0 C-22,10 -8,10 0,0Z', tones.mid, 3.4)
    return put(loop + put(loop, sx=-1, sy=1) + oval(0, 0, 5, 5, tones.light, 3.4), 0, y)


def pan():
    egg = patch('M-19,-88 C-18,-106 4,-108 12,-98 C24,-92 18,-70 4,-70 C-8,-64 -22,-74 -19,-88Z', WHITE.light)
    return (
        handle(-50, WOOD, 8)
        + solid(round_path(0, -86, 41, 41), COCOA)
        + oval(0, -86, 31, 31, COCOA.deep)
        + egg
        + oval(-1, -87, 8, 8, HONEY.mid)
    )


def lid():
    face = solid(round_path(0, -4, 36, 38), SKY, stroke('M-25,-10 Q-22,-27 -7,-31', WHITE.light, 5))
    return face + oval(-2, -4, 17, 18, WHITE.light, 3) + put(patch(SMALL_HEART, PINK.mid), -2, -3)


def ladle():
    pearls = oval(-13, -112, 11, 11, LILAC.mid, 3.4) + oval(13, -112, 11, 11, HONEY.mid, 3.4)
    bowl = solid('M-32,-106 L32,-106 C32,-64 -32,-64 -32,-106Z', WHITE, stroke('M-32,-96 L32,-96', LILAC.mid, 6))
    return handle(-76, LILAC) + oval(0, -122, 11, 11, WHITE.light, 3.4) + pearls + bowl


def thermometer():
    scale = stroke('M3,-14 L8,-14 M3,-30 L8,-30 M3,-46 L8,-46 M3,-62 L8,-62', MINT.deep, 2.4)
    spoke = stroke('M0,-16 L0,16 M-5,-13 L0,-8 L5,-13 M-5,13 L0,8 L5,13', WHITE.light, 3.4)
    flake = ''.join(put(spoke, 0, -104, turn) for turn in (0, 60, 120))
    tube = shape(box_path(-9, -86, 9, 20, 8), WHITE.light) + stroke('M-2,10 L-2,-70', MINT.shade, 5) + scale
    return tube + solid(round_path(0, -104, 25, 25), MINT, shade=5) + flake


def whisk():
    wires = 'M0,-28 C-13,-50 -13,-92 0,-96 C13,-92 13,-50 0,-28 L0,-96'
    balloon = shape('M0,-28 C-36,-56 -26,-97 0,-97 C26,-97 36,-56 0,-28Z', WHITE.light) + stroke(wires, STONE.deep)
    return handle(-28, RED, 8) + balloon + oval(-7, -28, 7, 7, RED.mid, 3) + oval(7, -26, 7, 7, RED.mid, 3)


def soda():
    bottle = 'M-20,16 Q-22,22 -14,22 L14,22 Q22,22 20,16 L20,-40 C20,-56 9,-58 9,-80 L-9,-80 C-9,-58 -20,-56 -20,-40Z'
    label = patch('M-22,-34 L22,-34 L22,-8 L-22,-8Z', WHITE.light) + put(patch(SMALL_STAR, HONEY.shade), 0, -20)
    fizz = oval(-6, -48, 4, 4, SKY.light) + oval(3, -60, 3, 3, SKY.light) + oval(-8, 6, 4, 4, SKY.light)
    return solid(bottle, SKY, label, fizz) + shape(box_path(-12, -90, 12, -78, 4), RED.mid)


def sceptre():
    seeds = ''.join(oval(x, y, 2, 3, HONEY.light) for x, y in ((-12, -104), (2, -108), (13, -102), (-5, -94), (6, -90)))
    berry = solid('M0,-74 C-22,-82 -34,-108 -22,-118 Q0,-126 22,-118 C34,-108 22,-82 0,-74Z', RED, seeds, shade=6)
    crown = shape('M-14,-119 L-18,-138 L-7,-130 L0,-142 L7,-130 L18,-138 L14,-119Z', HONEY.mid, 3.4)
    return handle(-76, HONEY, 6) + berry + crown + ribbon(-66, PINK)


def teapot():
    spout = shape('M-24,-40 C-44,-38 -42,-58 -54,-66 L-44,-72 C-34,-64 -36,-56 -24,-58Z', LEAF.mid)
    leaf = patch('M-12,-38 C-14,-52 -2,-58 10,-56 C10,-42 0,-36 -12,-38Z', WHITE.light)
    pot = solid(round_path(0, -46, 31, 26), LEAF, leaf, shade=6)
    top = oval(0, -82, 5, 5, HONEY.mid, 3) + shape('M-16,-68 Q0,-88 16,-68Z', LEAF.light)
    return handle(-22, WOOD) + rod('M26,-58 C48,-62 48,-32 26,-34', LEAF.mid, 4) + spout + pot + top


def rolling_pin():
    flour = stroke('M-10,-30 L-10,-84', WOOD.light, 6) + stroke('M-22,-28 L22,-28 M-22,-100 L22,-100', RED.shade, 5)
    return handle(-134, COCOA, 9) + solid(box_path(-20, -114, 20, -14, 9), WOOD, flour)


def dipper():
    rings = ''.join(
        solid(box_path(-half, y - 8, half, y + 8, 8), HONEY, shade=4, width=3.4)
        for y, half in ((-74, 17), (-116, 16), (-88, 25), (-102, 24))
    )
    drip = shape('M-21,-82 C-30,-66 -27,-58 -21,-58 C-15,-58 -13,-66 -21,-82Z', HONEY.mid, 3)
    return handle(-70, WOOD) + drip + rings + ribbon(-52, CREAM)


def server():
    blade = solid('M-21,-38 L-3,-108 Q0,-114 3,-108 L21,-38 Q0,-26 -21,-38Z', WHITE, shade=6)
    return handle(-32, INK, 8) + blade + put(patch(SMALL_STAR, LILAC.shade), 0, -54, sx=0.8)


def fork():
    prongs = rod('M-15,-98 L-15,-70 Q0,-48 15,-70 L15,-98 M0,-102 L0,-24', WHITE.mid, 6)
    return prongs + handle(-24, INK, 8)


def piping_bag():
    stripes = stroke('M-30,-2 L30,-18 M-30,-26 L30,-42 M-30,-50 L30,-66', PINK.mid, 8)
    bag = solid('M0,14 C-34,4 -32,-24 -9,-70 L9,-70 C32,-24 34,4 0,14Z', CREAM, stripes)
    return shape('M0,10 L-14,30 Q0,36 14,30Z', CREAM.mid) + bag + shape('M-10,-68 L-5,-92 L5,-92 L10,-68Z', HONEY.mid)


def fan():
    blossom = ''.join(put(oval(0, -5, 3.6, 5, HONEY.shade), turn=turn) for turn in range(0, 360, 90))
    spray = stroke('M16,-54 Q4,-84 -18,-96', LEAF.shade)
    spray += ''.join(put(blossom, x, y, 20) for x, y in ((-16, -92), (8, -94), (-6, -70), (20, -74)))
    silk = oval(0, -82, 40, 40, RED.mid, 4) + oval(0, -82, 33, 33, CREAM.light)
    return rod('M0,16 Q-6,28 0,38', RED.mid, 3) + handle(-44, COCOA, 5) + silk + spray


def spoon():
    hollow = oval(-2, -104, 20, 27, HONEY.light) + put(shape(SMALL_STAR, WHITE.light, 2.4), -2, -104)
    return handle(-70, HONEY, 9) + solid(round_path(0, -103, 31, 40), HONEY, hollow) + ribbon(-56, LILAC)


# By girl: what she holds in front, and what in her other hand. StaffFight's `Weapons` names them.
OF_GIRLS = (
    (pan, lid),
    (ladle,),
    (thermometer,),
    (whisk, whisk),
    (soda,),
    (sceptre,),
    (teapot,),
    (rolling_pin,),
    (dipper,),
    (server, fork),
    (piping_bag,),
    (fan,),
    (spoon,),
)
WEAPONS = {weapon.__name__: weapon() for weapons in OF_GIRLS for weapon in weapons}
