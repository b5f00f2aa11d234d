#!/usr/bin/python3
"""Draws the pictures of the activities, with the girls of ../portraits: build.py CONTENT"""
import sys
from pathlib import Path

ROOT = Path(__file__).resolve().parents[2]
sys.path += [str(ROOT / folder) for folder in ('content', 'content/portraits', 'content/figures', 'content/interface', 'tools')]
sys.dont_write_bytecode = True

import bills  # noqa: E402
import daily_wheel  # noqa: E402

if __name__ == '__main__':
    for name, picture in (bills.pictures() | daily_wheel.pictures()).items():
        picture.save(str(Path(sys.argv[1]) / name))
