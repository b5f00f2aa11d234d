#!/usr/bin/env python3
"""Writes particle effects ("Effect/") and fonts of pictures ("Font/"): build.py CONTENT"""
import sys
from pathlib import Path

ROOT = Path(__file__).resolve().parents[2]
sys.path += [str(ROOT / "content"), str(ROOT / "tools")]
sys.dont_write_bytecode = True

import fight_fonts  # noqa: E402
import particles  # noqa: E402

if __name__ == "__main__":
    particles.write_all(sys.argv[1])
    fight_fonts.write_all(sys.argv[1])
