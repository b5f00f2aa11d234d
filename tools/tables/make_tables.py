#!/usr/bin/python3
"""Writes the table of classes of one folder.

    make_tables.py FOLDER ROOT STANDARD OUT HEADER... -- compiler arguments

The headers are included from ROOT. STANDARD is the precompiled header.
"""

import os
import sys

HERE = os.path.dirname(os.path.abspath(__file__))
BUILDING = os.path.normpath(f"{HERE}/../building")
sys.path.append(BUILDING)

import cache  # noqa: E402


def write_table(folder, root, headers, arguments, out):
    """Returns the headers of the project that were read."""
    # Imported here, because loading libclang takes longer than everything that a cached folder needs.
    from headers import Headers
    from writer import Writer

    includes = [f'#include "{os.path.relpath(header, root)}"' for header in headers]
    read = Headers(folder, "\n".join(includes) + "\n", arguments, set(headers))
    for error in read.errors:
        print(f"{error.location.file}:{error.location.line}: error: {error.spelling}", file=sys.stderr)
    for complaint in read.complaints:
        print(complaint.replace(": ", ": error: ", 1), file=sys.stderr)
    if read.errors or read.complaints:
        sys.exit(1)
    text = Writer(os.path.relpath(folder, cache.PROJECT), includes, read).write()
    with open(out, "w", encoding="utf-8") as file:
        file.write(text.replace(f"{cache.PROJECT}/", ""))  # unnamed types are called by their place
    included = {os.path.normpath(inclusion.include.name) for inclusion in read.unit.get_includes()}
    return {header for header in included if header.startswith(cache.PROJECT + "/")}


def main():
    split = sys.argv.index("--")
    folder, root, standard, out, *headers = sys.argv[1:split]
    arguments = sys.argv[split + 1:]
    name = os.path.basename(out)
    own = {f"{HERE}/{tool}" for tool in os.listdir(HERE) if tool.endswith(".py")}
    own |= {f"{BUILDING}/standard.h", f"{cache.PROJECT}/packages.txt"}  # the second one names the version of libclang

    def make(results):
        # The precompiled header was made with the game's compiler options. The difference doesn't matter for reading.
        precompiled = ["-include-pch", standard, "-Xclang", "-fno-validate-pch"]
        return own | write_table(folder, root, headers, arguments + precompiled, f"{results}/{name}")

    results, sources = cache.made(f"tables/{name}", [*arguments, *headers], make)
    cache.copy_changed(results, os.path.dirname(out))
    cache.write_depfile(f"{out}.d", out, sources)


main()
