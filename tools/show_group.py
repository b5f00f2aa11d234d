#!/usr/bin/env python3
"""Draws everything in a packed group: one row for each action, with a red cross on each anchor.

    tools/show_group.py CONTENT NAME [OUT.png]        e.g. build/content Obj_Table
"""
import sys

from groups import draw, read_group


def main(content, name, out="group.png"):
    group = read_group(content, name)
    left, top, right, bottom = group.bounds()
    width, height = right - left + 16, bottom - top + 16
    rows = [(number, action) for number, action in enumerate(group.actions) if action]
    columns = max(len(action) for _, action in rows)
    label = '<text x="4" y="20" font-family="Noto Sans CJK SC" font-size="16">{}</text>'
    cross = draw('<path d="M0,5 L10,5 M5,0 L5,10" stroke="#E5484D"/>', 0, 0, 10, 10)
    sheet = draw('<rect width="100%" height="100%" fill="#DDEBC4"/>', 0, 0, columns * width + 40, len(rows) * height)
    for row, (number, action) in enumerate(rows):
        sheet.paste(draw(label.format(number), 0, 0, 40, 24), 0, row * height)
        for column in range(len(action)):
            x, y = 48 + column * width - left, 8 + row * height - top
            group.paint(sheet, number, column, x, y)
            sheet.paste(cross, x - 5, y - 5)
    sheet.save(out)
    print(
        f"{out}: {len(rows)} actions, {len(group.frames)} frames, {len(group.modules)} pictures, {len(group.images)} images"
    )


if __name__ == "__main__":
    if len(sys.argv) not in (3, 4):
        sys.exit(__doc__)
    try:
        main(*sys.argv[1:])
    except FileNotFoundError as missing:
        sys.exit(f"there is no {missing.filename}")
