#!/usr/bin/python3
"""Puts every story and lesson into the frame that the script layer expects: frame_scripts.py FOLDER"""
import sys
from pathlib import Path

# On one line with the script's own first, a comment, so that an error names the line as it stands here.
HEAD = (
    "local script='{name}' local mission, co2 "
    "function start(m) mission=m co2=coroutine.create(start1) return co2 end function start1(m) "
)


def framed(name, body):
    teaches = name.startswith(("tut_", "edu_"))
    words = (Path(__file__).parent / "teaching.lua").read_text() if teaches else ""
    return HEAD.format(name=name) + body + "\nend\n" + words


def main(folder):
    folder.mkdir(parents=True, exist_ok=True)
    for source in (Path(__file__).parent / "scripts").rglob("*.lua"):
        body = source.read_text()
        if not body.startswith("--"):
            sys.exit(f"{source}: the first line must be a comment that says what it is")
        (folder / source.name).write_text(framed(source.stem, body))
    for source in (Path(__file__).parent / "trials").glob("*.lua"):
        (folder / source.name).write_text(source.read_text())


if __name__ == "__main__":
    main(Path(sys.argv[1]))
