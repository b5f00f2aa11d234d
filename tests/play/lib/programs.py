"""For the tests that start server and games themselves, on free ports of this machine. Their one argument is a folder."""
import os
import re
import shutil
import signal
import subprocess
import sys
import time
from pathlib import Path

BUILD = Path(os.environ["BUILD"])
FOLDER = Path(sys.argv[1])
LONGEST = os.environ["LONGEST"]  # seconds; every program ends by itself then, whatever becomes of the test
started = []


def launch(*words, log):
    with open(log, "w") as output:
        words = ["timeout", LONGEST, *map(str, words)]
        started.append(subprocess.Popen(words, stdout=output, stderr=output))
    return started[-1]


def wait_for(pattern, log, writer):
    while True:
        ended = writer.poll() is not None
        found = log.exists() and re.search(pattern, log.read_text(errors="replace"))
        if found:
            return found
        if ended:
            sys.exit(f"waited in vain for '{pattern}' in {log.name}")
        time.sleep(0.05)


def serve(ports, **more):
    settings = dict(zip(("login_port", "game_port", "info_port"), ports))
    settings.update({"data": FOLDER / "server", "listen_at": "127.0.0.1", "lessons": "off"} | more)
    log = FOLDER / f"server{len(started)}.log"
    server = launch(BUILD / "serve", *(word for name in settings for word in ("--" + name, settings[name])), log=log)
    return server, wait_for(r"at port (\d+) \(game (\d+), status (\d+)\)", log, server).groups()


def end(program):
    program.terminate()
    program.wait()


def kill(program):
    """Without a last word. `timeout` leads a group of its own."""
    os.killpg(program.pid, signal.SIGKILL)
    program.wait()


def play(script, player, *options):
    """A game with a folder of its own. `script` is the path of a Lua file."""
    words = ["--headless", "--seed", 1, "--data", FOLDER / player, "--script", script, *options]
    return launch(BUILD / "client", *words, log=FOLDER / f"{script.stem}-{player}.log")


def bring_together(players, script):
    """Each game makes its player on the server inside it. That server's files and key are handed on, and in the end served."""
    for player, heir in zip(players, (*players[1:], "server")):
        if play(script, player, "--fast", "--player", player, "--now", "2026-01-05 10:00").wait():
            sys.exit("they did not meet")
        shutil.copytree(FOLDER / player / "credentials", FOLDER / heir / "credentials")
        (FOLDER / player / "server").rename(FOLDER / heir / "server")


def run(main):
    """Ends with what `main` gives, and takes all programs along."""
    FOLDER.mkdir(parents=True)
    try:
        sys.exit(main())
    finally:
        for program in started:
            end(program)
        for log in sorted(FOLDER.glob("*.log")):
            print(f"-- {log.name}", *log.read_text(errors="replace").splitlines()[-8:], sep="\n")
