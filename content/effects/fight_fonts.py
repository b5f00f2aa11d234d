"""Numbers over the fighters, "Font/fight/FightFont0" to 5: one atlas each, its sprites named by their letters.

A label shows them as high as its font size. "&" is the word for a miss.
"""
from drawing.palette import CREAM, HONEY, INK, LEAF, LILAC, MINT, PINK, RED, SKY, WHITE
from interface.atlas import Atlas

HEIGHT, DIGIT = 64, 42
OVERLAP = 8  # the battle moves the letters this much closer together than their outlines allow
LOOKS = [  # colours of outline, upper half and lower half
    (RED.deep, PINK.light, RED.light),  # damage to the player's girls
    (RED.deep, HONEY.light, HONEY.mid),  # a critical hit
    (INK, WHITE.light, WHITE.mid),  # damage to foes
    (SKY.deep, WHITE.light, SKY.light),  # MP
    (LEAF.deep, MINT.light, LEAF.light),  # healing
    (LILAC.deep, WHITE.light, LILAC.light),  # a miss
]
WORDS = {"&": "MISS"}


def letters(word, width, rims, upper, lower, bold):
    """Draws a word with icing on a darker lower half. `rims` has the colour and width of each outline, from the
    outside."""

    def layer(look):
        font = 'font-family="Noto Sans CJK SC" font-weight="bold" font-size="54" text-anchor="middle"'
        return f'<text x="{width / 2}" y="52" {font} stroke-linejoin="round" {look}>{word}</text>'

    def inked(colour, more, extra=""):
        return layer(f'fill="{colour}" stroke="{colour}" stroke-width="{more}" {extra}')

    half = f'<clipPath id="upper"><rect width="{width}" height="33"/></clipPath>'
    return (
        half + "".join(inked(*rim) for rim in rims) + inked(lower, bold) + inked(upper, bold, 'clip-path="url(#upper)"')
    )


def level_font():
    """Writes the font for the number on the star of a new level. The game shows it at nine times its font size."""
    font = Atlas("Font/LevelFont", 768)
    for digit in "0123456789":
        font.add(
            digit,
            DIGIT * 5 // 2,
            HEIGHT * 5 // 2,
            f'<g transform="scale(2.5)">{letters(digit, DIGIT, [("#A8621C", 11)], WHITE.light, CREAM.light, 4)}</g>',
        )
    return font


def write_all(content):
    level_font().write(content)
    for number, (rim, upper, lower) in enumerate(LOOKS):
        font = Atlas(f"Font/fight/FightFont{number}", 384)
        for letter in "0123456789+-&":
            word = WORDS.get(letter, letter)
            width = {"-": 32, "&": 146}.get(letter, DIGIT) + OVERLAP
            font.add(letter, width, HEIGHT, letters(word, width, [(WHITE.light, 13), (rim, 8.5)], upper, lower, 2))
        font.write(content)
