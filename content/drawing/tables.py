"""The design tables (`content/tables`), for the programs that draw what stands in them."""
import sys
from itertools import zip_longest
from pathlib import Path

TABLES = Path(__file__).resolve().parents[1] / "tables"


def rows(table):
    """Returns the rows of a table, each with its cells by the names of the columns. A row's index is its id."""
    lines = (TABLES / f"{table}.tsv").read_text(encoding="utf-8").splitlines()
    titles, *lines = (line.split("\t") for line in lines if line and line[0] != "#")
    titles = [title.split(">")[0] for title in titles]
    usual, found = {}, []
    for cells in lines:
        row = dict(zip_longest(titles, cells, fillvalue=""))
        if cells[0] == "*":
            usual = row
        else:
            found.append({title: cell or usual.get(title, "") for title, cell in row.items()})
    return found


def by_row(table, drawings):
    """Returns the drawings that the rows name in their column `Drawing`, in the order of the rows. Fails if a row has
    no drawing, or a drawing no row."""
    wanted = {row["Drawing"]: row["Name"] for row in rows(table)}
    wrong = [f'{row} names the drawing "{name}", which nobody draws' for name, row in wanted.items() if name not in drawings]
    wrong += [f'no row names the drawing "{name}"' for name in drawings if name not in wanted]
    if wrong:
        sys.exit("\n".join(f"content/tables/{table}.tsv: {one}" for one in wrong))
    return [drawings[row["Drawing"]] for row in rows(table)]


def named(*functions):
    """Returns the drawings by the names of their functions."""
    return {function.__name__: function for function in functions}
