"""Caches what the build makes besides object files, for all checkouts on a machine. The key is a checksum of everything
that went into it."""
import fcntl
import hashlib
import os

PROJECT = os.path.abspath(f"{__file__}/../../..")
STORE = (os.environ.get("XDG_CACHE_HOME") or os.path.expanduser("~/.cache")) + "/rongling-build"
VERSIONS_KEPT = 30  # results that are kept for each step


def bytes_of(path):
    with open(path, "rb") as file:
        return file.read()


def sum_of(words, files):
    """Returns a checksum that doesn't depend on where the checkout is."""
    total = hashlib.sha1()
    for word in (*words, *files):
        total.update(word.replace(PROJECT, "").encode() + b"\0")
    for path in files:
        total.update(hashlib.sha1(bytes_of(path)).digest())
    return total.hexdigest()


def made(step, key, make):
    """Returns the folder with the results of a step. If it isn't cached, make(folder) fills it; after a failure nothing
    is kept."""
    versions = f"{STORE}/{step}"
    folder = f"{versions}/{key}"
    if not os.path.isdir(folder):
        os.makedirs(versions, exist_ok=True)
        with open(f"{versions}.lock", "w") as lock:
            fcntl.flock(lock, fcntl.LOCK_EX)  # several checkouts may need the same step at the same time
            if not os.path.isdir(folder):
                add_version(versions, folder, make)
    os.utime(folder)
    return folder


def add_version(versions, folder, make):
    import shutil  # slow to import, and not needed if the result is in the cache

    unfinished = f"{versions}.unfinished"
    shutil.rmtree(unfinished, ignore_errors=True)
    os.mkdir(unfinished)
    make(unfinished)
    for old in sorted(os.scandir(versions), key=os.path.getmtime)[:-VERSIONS_KEPT]:
        shutil.rmtree(old)
    os.rename(unfinished, folder)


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
