"""A small moving picture for the developers' trial: "Textures/beating.gif", which plays twice."""
import os
import struct

from drawing.icons import heart
from groups import draw

SIDE = 120
# Values of each colour channel. 125 colours and a transparent one fit codes of eight bits, which need no packing.
LEVELS = 5
CLEAR, RESTART, END = 127, 128, 129


def colour_number(blue, green, red, alpha):
    level = lambda value: round(value / alpha * (LEVELS - 1))
    return CLEAR if alpha < 128 else (level(red) * LEVELS + level(green)) * LEVELS + level(blue)


def picture(drawing, hundredths):
    pixels = draw(drawing, -SIDE // 2, -SIDE // 2, SIDE, SIDE).pixels()
    numbers = bytes(colour_number(*pixels[i : i + 4]) for i in range(0, len(pixels), 4))
    rows = [bytes([SIDE + 1, RESTART]) + numbers[i : i + SIDE] for i in range(0, len(numbers), SIDE)]
    control = struct.pack("<3sBHBB", b"!\xf9\x04", 2 << 2 | 1, hundredths, CLEAR, 0)
    return control + struct.pack("<c4HBB", b",", 0, 0, SIDE, SIDE, 0, 7) + b"".join(rows) + bytes([1, END, 0])


def write_all(content):
    shades = [255 * i // (LEVELS - 1) for i in range(LEVELS)]
    palette = bytes(value for r in shades for g in shades for b in shades for value in (r, g, b)).ljust(3 * 128, b"\0")
    plays_twice = b"!\xff\x0bANIMEXTS1.0" + struct.pack("<BBHB", 3, 1, 2, 0)
    pictures = [picture(f'<g transform="scale({size})">{heart()}</g>', 15) for size in (1.2, 1.5, 1.7, 1.5)]
    with open(os.path.join(content, "Textures", "beating.gif"), "wb") as file:
        file.write(b"GIF89a" + struct.pack("<HHBBB", SIDE, SIDE, 0x86, 0, 0) + palette + plays_twice)
        file.write(b"".join(pictures) + b";")
