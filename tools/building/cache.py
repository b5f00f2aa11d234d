"""Caches what Python programs make during a build, for all checkouts on a machine. A result is used again while all
files that it was made from are unchanged."""
import fcntl
import functools
import hashlib
import json
import os
import time

PROJECT = os.path.abspath(f"{__file__}/../../..")
STORE = (os.environ.get("XDG_CACHE_HOME") or os.path.expanduser("~/.cache")) + "/rongling"
VERSIONS_KEPT = 30  # results that are kept for each step
STARTED = time.time()


@functools.cache
def sum_of(path):
    """Returns the checksum of a file, or of the names in a folder; None if it no longer exists."""
    try:
        content = "\n".join(sorted(os.listdir(path))).encode() if os.path.isdir(path) else bytes_of(path)
    except FileNotFoundError:
        return None
    return hashlib.sha1(content).hexdigest()


def bytes_of(path):
    with open(path, "rb") as file:
        return file.read()


def made(step, words, make):
    """Returns the folder with the results of a step, and the files of the project that they were made from.

    If no result fits, make(folder) fills the folder and returns these files. After a failure nothing is kept. `words`
    are what else the results depend on, e.g. options.
    """
    versions, words = f"{STORE}/{step}", [word.replace(PROJECT, "") for word in words]
    os.makedirs(versions, exist_ok=True)
    with open(f"{versions}.lock", "w") as lock:
        fcntl.flock(lock, fcntl.LOCK_EX)  # several checkouts may need the same step at the same time
        latest_first = sorted(os.scandir(versions), key=os.path.getmtime, reverse=True)
        version = next((version.path for version in latest_first if is_current(version.path, words)), None)
        if not version:
            version = add_version(versions, words, make)
            remove(version.path for version in latest_first[VERSIONS_KEPT - 1:])
        os.utime(version)
    return f"{version}/results", [PROJECT + file for file in made_from(version)["files"]]


def made_from(version):
    return json.loads(bytes_of(f"{version}/made_from.json"))


def is_current(version, words):
    old = made_from(version)
    return old["words"] == words and all(sum_of(PROJECT + file) == sum for file, sum in old["files"].items())


def add_version(versions, words, make):
    unfinished = f"{versions}.unfinished"
    remove([unfinished])
    os.makedirs(f"{unfinished}/results")
    # A file that was saved meanwhile may have been read before. It gets a sum that no file has, so that this result isn't
    # used again.
    files = {file.removeprefix(PROJECT): sum_of(file) if os.path.getmtime(file) < STARTED else "saved meanwhile"
             for file in sorted(make(f"{unfinished}/results"))}
    with open(f"{unfinished}/made_from.json", "w", encoding="utf-8") as file:
        json.dump({"words": words, "files": files}, file)
    version = f"{versions}/{sum_of(f'{unfinished}/made_from.json')}"
    os.rename(unfinished, version)
    return version


def remove(folders):
    import shutil  # slow to import, and not needed if the result is in the cache

    for folder in folders:
        shutil.rmtree(folder, ignore_errors=True)


def write_depfile(file, target, sources):
    """Tells Ninja what the target was made from, so that it is made again when one of these files changes."""
    with open(file, "w", encoding="utf-8") as depfile:
        depfile.write(f"{target}: " + " ".join(source.replace(" ", "\\ ") for source in sources) + "\n")


def copy_changed(folder, into):
    """Copies the files that differ. The others keep their time, so that nothing depending on them is built again."""
    os.makedirs(into, exist_ok=True)
    for entry in os.scandir(folder):
        copy = f"{into}/{entry.name}"
        if entry.is_dir():
            copy_changed(entry.path, copy)
            continue
        wanted = bytes_of(entry.path)
        if not os.path.exists(copy) or bytes_of(copy) != wanted:
            with open(copy, "wb") as file:
                file.write(wanted)
