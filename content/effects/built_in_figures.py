"""The four figures that scripts get from `SkelManage` ("Skel/Json/"): a sweet each, with "stand" and "jump"."""
import json
import os

from drawing.dishes import DISHES
from groups import draw

SWEETS = {"Model_ADV": "cupcake", "Effect": "macaron", "MonsterModel": "pudding", "Mos_Resource": "cookie"}
SIZE = 136
MODEL = {
    "figure": 1,
    "bones": [["root"]],
    "slots": [["Body", "root", "body"]],
    "skins": {"default": {"Body": {"body": ["body", 0, 56]}}},
    "actions": [
        {"name": "stand", "bones": {"root": {"size": [[0, 1, 1], [0.6, 1.04, 0.95], [1.2, 1, 1]]}}},
        {"name": "jump", "bones": {"root": {
            "size": [[0, 1, 1], [0.15, 1.15, 0.8], [0.3, 0.92, 1.1], [0.6, 1, 1], [0.7, 1.12, 0.86], [0.9, 1, 1]],
            "move": [[0.15, 0, 0], [0.3, 0, 44], [0.4, 0, 54], [0.5, 0, 44], [0.65, 0, 0]]}}},
    ],
}


def write_all(content):
    for name, sweet in SWEETS.items():
        path = os.path.join(content, "Skel", "Json", name)
        draw(f'<g transform="scale(2)">{DISHES[sweet]()}</g>', -SIZE // 2, -SIZE // 2, SIZE, SIZE).save(path + ".png")
        with open(path + ".atlas", "w") as file:
            file.write(f"page {SIZE} {SIZE}\nbody 0 0 {SIZE} {SIZE}\n")
        with open(path + ".json", "w") as file:
            json.dump(MODEL, file)
