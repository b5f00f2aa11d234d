"""Starts servers and games for the tests that need several programs, on free ports of this machine. The only argument
of such a test is a folder."""
import os
import re
import shutil
import signal
import socket
import struct
import subprocess
import sys
import threading
import time
from datetime import datetime
from pathlib import Path

BUILD = Path(os.environ["BUILD"])
FOLDER = Path(sys.argv[1])
LONGEST = os.environ["LONGEST"]  # seconds after which each program ends by itself, whatever happens to the test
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


def publish_table(server, cake):
    """Publishes the table of the dishes, with another name for the first one, in the folder of this server."""
    table = FOLDER / server / "server/resources/def/Menu.bin"
    table.parent.mkdir(parents=True, exist_ok=True)
    table.write_bytes((BUILD / "content/def/Menu.bin").read_bytes().replace("草莓蛋糕".encode(), cake.encode()))


class CommonClock:
    """A clock that a server and its games share. It runs as fast as the slowest of them."""

    def __init__(self, begin="2027-03-10 10:00"):
        self.file = FOLDER / "clock"
        moment = datetime.fromisoformat(begin + "+08:00").timestamp() * 1000
        self.file.write_bytes(struct.pack("<q", int(moment)).ljust(4096, b"\0"))

    def now(self):
        return struct.unpack("<q", self.file.read_bytes()[:8])[0]


def own_address(place):
    """Returns an address of this machine that only this test uses. At a shared one, another test might use the same
    port."""
    return f"127.{os.getpid() // 250 % 250 + 1}.{os.getpid() % 250}.{place + 1}"


class Line:
    """Forwards connections from an address of its own to the server, on the same ports, like a player's router."""

    def __init__(self, address, ports):
        self.address, self.sockets, self.loses_answers = address, [], False
        for port in map(int, ports):
            door = socket.create_server((address, port))
            threading.Thread(target=self.let_in, args=(door, port), daemon=True).start()

    def let_in(self, door, port):
        while True:
            game = door.accept()[0]
            try:
                server = socket.create_connection(("127.0.0.1", port), source_address=(self.address, 0))
            except OSError:  # the server isn't running
                game.close()
                continue
            self.sockets += game, server
            for one, other in ((game, server), (server, game)):
                one.setsockopt(socket.IPPROTO_TCP, socket.TCP_NODELAY, 1)
                threading.Thread(target=self.carry, args=(one, other, one is server), daemon=True).start()

    def carry(self, one, other, is_answer):
        try:
            while data := one.recv(65536):
                if not (is_answer and self.loses_answers):
                    other.sendall(data)
            other.shutdown(socket.SHUT_WR)
        except OSError:
            cut(one, other)

    def break_off(self):
        cut(*self.sockets)


def cut(*sockets):
    for one in sockets:
        try:
            one.shutdown(socket.SHUT_RDWR)
        except OSError:
            pass  # the socket was already closed


def end(program):
    program.terminate()
    program.send_signal(signal.SIGCONT)  # a program that a failed test has left stopped couldn't end
    program.wait()


def kill(program):
    """Ends a program without letting it finish its work."""
    # Only the child of `timeout`, which then waits for it. The child's folder stays locked until it has really ended.
    child = Path(f"/proc/{program.pid}/task/{program.pid}/children").read_text()
    os.kill(int(child), signal.SIGKILL)
    program.wait()


def play(script, player, *options):
    """Starts a game with a folder of its own. `script` is the path of a Lua file."""
    words = ["--headless", "--seed", 1, "--data", FOLDER / player, "--script", script, *options]
    return launch(BUILD / "client", *words, log=FOLDER / f"{script.stem}-{player}.log")


def bring_together(players, script):
    """Prepares players who know each other. Each game adds its player on the server inside it, and hands that server's
    files and key on to the next one. In the end the real server gets them. Each game stays a device of its own, or else
    the second one couldn't log in as a visitor."""
    for player, heir in zip(players, (*players[1:], "server")):
        if play(script, player, "--fast", "--player", player, "--now", "2026-01-05 10:00").wait():
            sys.exit("they did not meet")
        shutil.copytree(FOLDER / player / "credentials", FOLDER / heir / "credentials",
                        ignore=shutil.ignore_patterns("device.secret"))
        (FOLDER / player / "server").rename(FOLDER / heir / "server")


def run(main):
    """Runs `main`, ends all programs, and exits with the result."""
    FOLDER.mkdir(parents=True)
    try:
        sys.exit(main())
    finally:
        for program in started:
            end(program)
        for log in sorted(FOLDER.glob("*.log")):
            print(f"-- {log.name}", *log.read_text(errors="replace").splitlines()[-8:], sep="\n")
