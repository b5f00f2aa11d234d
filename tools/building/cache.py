"""What the build makes besides objects is kept for all checkouts on a machine, under a sum of all that went into it."""
import fcntl
import hashlib
import os

PROJECT = os.path.abspath(f"{__file__}/../../..")
STORE = (os.environ.get("XDG_CACHE_HOME") or os.path.expanduser("~/.cache")) + "/rongling-build"
VERSIONS_KEPT = 30  # of each step


def bytes_of(path):
    with open(path, "rb") as file:
        return file.read()


def sum_of(words, files):
    """The same wherever the checkout lies."""
    total = hashlib.sha1()
    for word in (*words, *files):
        total.update(word.replace(PROJECT, "").encode() + b"\0")
    for path in files:
        total.update(hashlib.sha1(bytes_of(path)).digest())
    return total.hexdigest()


def made(step, key, make):
    """The folder with the results of a step. If there is none yet, make(folder) fills it; a failure leaves nothing."""
    versions = f"{STORE}/{step}"
    folder = f"{versions}/{key}"
    if not os.path.isdir(folder):
        os.makedirs(versions, exist_ok=True)
        with open(f"{versions}.lock", "w") as lock:
            fcntl.flock(lock, fcntl.LOCK_EX)  # after a change on main, all want the same at once
            if not os.path.isdir(folder):
                add_version(versions, folder, make)
    os.utime(folder)
    return folder


def add_version(versions, folder, make):
    import shutil  # slow to import, and a hit needn't

    unfinished = f"{versions}.unfinished"
    shutil.rmtree(unfinished, ignore_errors=True)
    os.mkdir(unfinished)
    make(unfinished)
    for old in sorted(os.scandir(versions), key=os.path.getmtime)[:-VERSIONS_KEPT]:
        shutil.rmtree(old)
    os.rename(unfinished, folder)


def copy_changed(folder, into):
    """An unchanged file keeps its time, so nothing that stands on it is built again."""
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
