#!/usr/bin/python3
"""Writes the table of classes of one folder.

    make_tables.py FOLDER ROOT STANDARD OUT HEADER... -- compiler arguments

The headers are included from ROOT. STANDARD is the precompiled header.
"""

import os
import re
import sys

HERE = os.path.dirname(os.path.abspath(__file__))
sys.path.append(f"{HERE}/../building")

import cache  # noqa: E402

INCLUDE = re.compile(rb'^[ \t]*#[ \t]*include[ \t]*["<]([^">]+)', re.MULTILINE)


def reached_from(headers, include_folders):
    """Returns all headers of the project that these may include, found without the compiler."""
    reached, waiting = set(headers), list(headers)
    while waiting:
        header = waiting.pop()
        for name in INCLUDE.findall(cache.bytes_of(header)):
            for folder in (os.path.dirname(header), *include_folders):
                path = os.path.normpath(f"{folder}/{name.decode()}")
                if path not in reached and os.path.isfile(path):
                    reached.add(path)
                    waiting.append(path)
    return sorted(reached)


def table_of(folder, root, headers, arguments):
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
    return Writer(os.path.relpath(folder, cache.PROJECT), includes, read).write()


def main():
    split = sys.argv.index("--")
    folder, root, standard, out, *headers = sys.argv[1:split]
    arguments = sys.argv[split + 1:]
    name = os.path.basename(out)

    def make(results):
        # The precompiled header was made with the game's compiler options. The difference doesn't matter for reading.
        precompiled = ["-include-pch", standard, "-Xclang", "-fno-validate-pch"]
        with open(f"{results}/{name}", "w", encoding="utf-8") as file:
            file.write(table_of(folder, root, headers, arguments + precompiled))

    ours = [word[2:] for word in arguments if word.startswith(f"-I{cache.PROJECT}")]
    reached = reached_from(headers, ours)
    tools = sorted(f"{HERE}/{tool}" for tool in os.listdir(HERE) if tool.endswith(".py"))
    key = cache.sum_of([*arguments, *headers, cache.bytes_of(f"{standard}.sum").decode()], tools + reached)
    cache.copy_changed(cache.made(f"classes.{name}", key, make), os.path.dirname(out))
    with open(f"{out}.d", "w", encoding="utf-8") as file:
        file.write(f"{out}: " + " ".join(path.replace(" ", "\\ ") for path in reached) + "\n")


main()
