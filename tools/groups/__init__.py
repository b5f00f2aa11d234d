"""Animation groups ("NAME.bin" and its images): see pack.py for how to describe one."""
from .canvas import Canvas, draw, ink
from .pack import Area, Columns, Frame, Group, Part
from .read import read_group

__all__ = ["Area", "Canvas", "Columns", "Frame", "Group", "Part", "draw", "ink", "read_group"]
