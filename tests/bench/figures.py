"""Prints the figures for ./bench: first those of build/benchmarks, then those measured in the real game."""
import json
import os
import statistics
import subprocess
import tempfile
import time
from pathlib import Path

HERE = Path(__file__).resolve().parent
BUILD = HERE.parents[1] / os.environ.get("BUILD", "build")
MARKS = ("time: ", "memory: ")  # a script prints a figure in a line that begins like this, in ms or MB


def tell(name, value, unit):
    print(name, f"{value:.3g}" if value < 1000 else round(value), unit, flush=True)


def parts():
    output = subprocess.check_output([BUILD / "benchmarks", "--benchmark_format=json"], text=True, stderr=subprocess.DEVNULL)
    runs = {run["name"]: run for run in json.loads(output)["benchmarks"]}
    for name, benchmark in {
        "crowded_frame_own_work": "ownWork",
        "crowded_frame_drawn": "wholeFrame/drawn:1",
        "crowded_frame_undrawn": "wholeFrame/drawn:0",
        "battle_frame_own_work": "battleFrame",
        "list_scroll_frame": "listScrollFrame",
        "layered_girl_frame": "frameOfALayeredGirl",
        "change_of_girl": "changeOfGirl",
        "path_over_whole_map": "pathOverTheWholeMap",
        "reach_of_a_door": "reachOfADoor",
        "record_encode": "encodeRecord",
        "record_decode": "decodeRecord",
        "login_record_to_model": "recordOfARichPlayerToModel",
        "server_request_rich": "requestOfARichPlayer",
    }.items():
        tell(name, runs[benchmark]["real_time"], runs[benchmark]["time_unit"])
    tell("list_rows_made", runs["listScrollFrame"]["rows"], "of 1000")
    tell("record_size", runs["encodeRecord"]["bytes"] / 1000, "KB")
    for name, way in {"record_encode_against_cbor": "encode", "record_decode_against_cbor": "decode"}.items():
        tell(name, runs[way + "Cbor"]["real_time"] / runs[way + "Record"]["real_time"], "x")


def command(script, data):
    return [BUILD / "client", "--headless", "--fast", "--seed", "1", "--data", data, "--script", HERE / script]


def logged_in(data):
    """The lines of a game's log without their date and time."""
    return [line[len("2027-03-10 10:00:00 ") :] for line in (Path(data) / "log.txt").read_text().splitlines()]


def play(script):
    """Runs a script and returns its figures by name. Intended waits, such as that for the logo, take no time."""
    with tempfile.TemporaryDirectory() as data:
        launched = time.time()
        subprocess.run(command(script, data), check=True)
        log = logged_in(data)
        figures = {name: float(value) for _, name, value in (line.split() for line in log if line.startswith(MARKS))}
        if (cover := Path(data) / "shots/cover.png").exists():
            figures["start_to_cover"] = (cover.stat().st_mtime - launched) * 1000
        return figures


def game(script, unit="ms", times=3):
    runs = [play(script) for _ in range(times)]
    for name in runs[0]:
        tell(name, statistics.median(run[name] for run in runs), unit)


def slowest(name, script, times=3):
    """Prints the largest of a script's figures. In every run the machine delays some of the many measurements, so the
    median of several runs is taken for each figure first."""
    runs = [play(script) for _ in range(times)]
    tell(name, max(statistics.median(run[figure] for run in runs) for figure in runs[0]), "ms")


def peak_memory(script):
    """Returns the peak memory of the whole process in MB: the game, its server, and what a graphics card would hold.
    Without a graphics card the pictures stay in memory. The unused part of the textures that they would share is
    added."""
    with tempfile.TemporaryDirectory() as data:
        used = os.wait4(subprocess.Popen(command(script, data)).pid, 0)[2].ru_maxrss / 1024
        log = logged_in(data)
        return used + next(float(line.split()[1]) for line in log if line.startswith("empty: "))


parts()
game("road.lua")
game("rich_room.lua")
game("rich_kitchen.lua")
game("rich_training.lua")
game("activities.lua")
game("rich_shop.lua")
game("rich_arranging.lua")
game("rich_blueprint.lua")
game("rich_staff.lua")
game("rich_mail.lua")
game("rich_settings.lua")
game("rich_errands.lua")
slowest("slowest_screen_open", "every_screen.lua")
tell("memory_rich", peak_memory("every_screen.lua"), "MB")
game("visit.lua")
game("fifty_visits.lua", "MB", times=1)
game("long_day.lua", "MB", times=1)
