#!/usr/bin/python3
"""Draws all that the recruitment shows, with the pens and girls of ../portraits: build.py CONTENT"""
import sys
from pathlib import Path

ROOT = Path(__file__).resolve().parents[2]
sys.path += [str(ROOT / folder) for folder in ('content', 'content/portraits', 'content/figures', 'tools')]
sys.dont_write_bytecode = True

import machine  # noqa: E402
import stages  # noqa: E402
import summoning  # noqa: E402

if __name__ == '__main__':
    content = Path(sys.argv[1])
    for name, picture in (stages.pictures() | machine.pictures()).items():
        picture.save(str(content / name))
    summoning.write(content / 'Expro/summon')
