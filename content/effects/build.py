#!/usr/bin/python3
"""Writes particle effects ("Effect/"), fonts of pictures ("Font/"), small figures ("Skel/") and the skeleton of the
map's effects ("Expro/Eff"), and the samples of animations drawn as meshes: build.py CONTENT"""
import sys
from pathlib import Path

ROOT = Path(__file__).resolve().parents[2]
sys.path += [str(ROOT / "content"), str(ROOT / "tools")]
sys.dont_write_bytecode = True

import built_in_figures  # noqa: E402
import fight_fonts  # noqa: E402
import flourishes  # noqa: E402
import gif_sample  # noqa: E402
import mesh_samples  # noqa: E402
import particles  # noqa: E402
import portal  # noqa: E402
import workshop  # noqa: E402

if __name__ == "__main__":
    for part in particles, fight_fonts, built_in_figures, flourishes, portal, workshop, mesh_samples, gif_sample:
        part.write_all(sys.argv[1])
