"""Numbers over the fighters, "Font/fight/FightFont0" to 5: one atlas each, its sprites named by their letters.

A label shows them as high as its font size. "&" is the word for a miss.
"""
from drawing.palette import HONEY, LEAF, LINE, RED, SKY, STONE, WHITE
from interface.atlas import Atlas

HEIGHT, DIGIT = 64, 42
OVERLAP = 8  # the battle sets the letters this much closer than their rims allow
TONES = [RED, HONEY, WHITE, SKY, LEAF, STONE]  # our girls are hit, a critical hit, they hit, MP, healing, a miss
WORDS = {"&": "MISS"}


def letters(word, width, tones):
    """Icing on a darker lower half, in a white and a cocoa rim."""

    def layer(look):
        font = 'font-family="Noto Sans CJK SC" font-weight="bold" font-size="54" text-anchor="middle"'
        return f'<text x="{width / 2}" y="52" {font} stroke-linejoin="round" {look}>{word}</text>'

    def inked(colour, more, extra=""):
        return layer(f'fill="{colour}" stroke="{colour}" stroke-width="{more}" {extra}')

    upper = f'<clipPath id="upper"><rect width="{width}" height="33"/></clipPath>'
    return upper + inked(LINE, 11) + inked(tones.shade, 4) + inked(tones.light if tones is WHITE else tones.mid, 4, 'clip-path="url(#upper)"')


def level_font():
    """The number on the star of a new level, which is shown five times its font size."""
    font = Atlas("Font/LevelFont", 768)
    for digit in "0123456789":
        font.add(digit, DIGIT * 2, HEIGHT * 2, f'<g transform="scale(2)">{letters(digit, DIGIT, WHITE)}</g>')
    return font


def write_all(content):
    level_font().write(content)
    for number, tones in enumerate(TONES):
        font = Atlas(f"Font/fight/FightFont{number}", 384)
        for letter in "0123456789+-&":
            word = WORDS.get(letter, letter)
            width = {"-": 32, "&": 146}.get(letter, DIGIT) + OVERLAP
            font.add(letter, width, HEIGHT, letters(word, width, tones))
        font.write(content)
