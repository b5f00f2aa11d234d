"""Draws SVG to pixels, with librsvg and cairo.

A drawing is a piece of SVG text; its point (0,0) may be anywhere in it, and y grows downwards.
"""
import math
import os

import cairo
import gi

gi.require_versions({"GdkPixbuf": "2.0", "Rsvg": "2.0"})
from gi.repository import GdkPixbuf, Gio, GLib, Rsvg  # noqa: E402


class Canvas:
    """An image of width x height pixels, transparent at first."""

    def __init__(self, width, height, _surface=None):
        self.width, self.height = width, height
        self._surface = _surface or cairo.ImageSurface(cairo.Format.ARGB32, width, height)

    @staticmethod
    def load(path):
        surface = cairo.ImageSurface.create_from_png(path)
        return Canvas(surface.get_width(), surface.get_height(), surface)

    def paste(self, other, x=0, y=0, area=None, angle=0, scale=(1, 1), alpha=1):
        """Draws `other` here (or its area left, top, width, height), turned and scaled about its middle."""
        left, top, width, height = area or (0, 0, other.width, other.height)
        pen = cairo.Context(self._surface)
        pen.translate(x + width / 2, y + height / 2)
        pen.rotate(math.radians(angle))
        pen.scale(*scale)
        pen.translate(-width / 2, -height / 2)
        pen.rectangle(0, 0, width, height)
        pen.clip()
        pen.set_source_surface(other._surface, -left, -top)
        pen.paint_with_alpha(alpha)

    def cut(self, x, y, width, height):
        piece = Canvas(width, height)
        piece.paste(self, 0, 0, (x, y, width, height))
        return piece

    def pixels(self):
        """Returns blue, green, red and alpha of every pixel, row by row from the top."""
        return bytes(self._surface.get_data())

    def filled(self):
        """Returns left, top, width and height of the part that isn't transparent; None if there is none."""
        data, row = self.pixels(), 4 * self.width
        top = (len(data) - len(data.lstrip(b"\0"))) // row
        bottom = self.height - (len(data) - len(data.rstrip(b"\0"))) // row
        if top >= bottom:
            return None
        rows = [data[y * row : (y + 1) * row] for y in range(top, bottom)]
        left = min(len(r) - len(r.lstrip(b"\0")) for r in rows) // 4
        right = self.width - min(len(r) - len(r.rstrip(b"\0")) for r in rows) // 4
        return left, top, right - left, bottom - top

    def save(self, path, quality=90):
        """Saves it as PNG, or as JPEG of this quality if the name says so."""
        os.makedirs(os.path.dirname(path) or ".", exist_ok=True)
        if path.endswith(".jpg"):
            self._save_jpeg(path, quality)
        else:
            self._surface.write_to_png(path)

    def _save_jpeg(self, path, quality):
        data, row = self.pixels(), 3 * self.width
        rgb = bytearray(row * self.height)
        rgb[0::3], rgb[1::3], rgb[2::3] = data[2::4], data[1::4], data[0::4]
        picture = GdkPixbuf.Pixbuf.new_from_bytes(
            GLib.Bytes.new(bytes(rgb)), GdkPixbuf.Colorspace.RGB, False, 8, self.width, self.height, row
        )
        picture.savev(path, "jpeg", ["quality"], [str(quality)])


def _document(drawing, x, y, width, height):
    """Returns the part of a drawing inside the given box as a document, and the place for it on a canvas."""
    text = (
        f'<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" '
        f'width="{width}" height="{height}" viewBox="{x} {y} {width} {height}">{drawing}</svg>'
    )
    stream = Gio.MemoryInputStream.new_from_bytes(GLib.Bytes.new(text.encode()))
    place = Rsvg.Rectangle()
    place.width, place.height = width, height
    return Rsvg.Handle.new_from_stream_sync(stream, None, Rsvg.HandleFlags.FLAG_UNLIMITED, None), place


def ink(drawing, reach=4096):
    """Returns the smallest box of whole pixels (left, top, width, height) around the drawing; None if it is empty."""
    document, place = _document(drawing, -reach, -reach, 2 * reach, 2 * reach)
    _, box, _ = document.get_geometry_for_layer(None, place)
    if box.width <= 0 and box.height <= 0:
        return None
    left, top = math.floor(box.x - reach), math.floor(box.y - reach)
    width, height = math.ceil(box.x + box.width - reach) - left, math.ceil(box.y + box.height - reach) - top
    if "clip-path" not in drawing:
        return left, top, width, height
    shown = draw(drawing, left, top, width, height).filled()  # the library also counts parts that are clipped
    return shown and (left + shown[0], top + shown[1], *shown[2:])


def draw(drawing, x, y, width, height):
    """Returns the part of a drawing inside the given box, as a Canvas."""
    canvas = Canvas(width, height)
    document, place = _document(drawing, x, y, width, height)
    document.render_document(cairo.Context(canvas._surface), place)
    return canvas
