"""Draws pixels from SVG, without starting rsvg-convert (28 ms) for every picture.

Calls the two libraries that rsvg-convert itself uses. A drawing is a piece of SVG text; its point (0,0) may be
anywhere in it, and y grows downwards.
"""
import ctypes as c
import math
import os

_rsvg = c.CDLL("librsvg-2.so.2")
_cairo = c.CDLL("libcairo.so.2")
_gobject = c.CDLL("libgobject-2.0.so.0")
_pixbuf = c.CDLL("libgdk_pixbuf-2.0.so.0")


class _Rect(c.Structure):
    _fields_ = [("x", c.c_double), ("y", c.c_double), ("width", c.c_double), ("height", c.c_double)]


class _Error(c.Structure):
    _fields_ = [("domain", c.c_uint32), ("code", c.c_int), ("message", c.c_char_p)]


def _declare(library, result, name, *arguments):
    function = getattr(library, name)
    function.restype, function.argtypes = result, arguments
    return function


_P, _D, _I = c.c_void_p, c.c_double, c.c_int
_new_handle = _declare(_rsvg, _P, "rsvg_handle_new_with_flags", _I)
_write = _declare(_rsvg, _I, "rsvg_handle_write", _P, c.c_char_p, c.c_size_t, _P)
_close = _declare(_rsvg, _I, "rsvg_handle_close", _P, _P)
_render = _declare(_rsvg, _I, "rsvg_handle_render_document", _P, _P, _P, _P)
_geometry = _declare(_rsvg, _I, "rsvg_handle_get_geometry_for_layer", _P, c.c_char_p, _P, _P, _P, _P)
_unref = _declare(_gobject, None, "g_object_unref", _P)
_new_image = _declare(_cairo, _P, "cairo_image_surface_create", _I, _I, _I)
_load_png = _declare(_cairo, _P, "cairo_image_surface_create_from_png", c.c_char_p)
_save_png = _declare(_cairo, _I, "cairo_surface_write_to_png", _P, c.c_char_p)
_status = _declare(_cairo, _I, "cairo_surface_status", _P)
_width = _declare(_cairo, _I, "cairo_image_surface_get_width", _P)
_height = _declare(_cairo, _I, "cairo_image_surface_get_height", _P)
_data = _declare(_cairo, _P, "cairo_image_surface_get_data", _P)
_free_image = _declare(_cairo, None, "cairo_surface_destroy", _P)
_new_pen = _declare(_cairo, _P, "cairo_create", _P)
_free_pen = _declare(_cairo, None, "cairo_destroy", _P)
_source = _declare(_cairo, None, "cairo_set_source_surface", _P, _P, _D, _D)
_rectangle = _declare(_cairo, None, "cairo_rectangle", _P, _D, _D, _D, _D)
_fill = _declare(_cairo, None, "cairo_fill", _P)
_translate = _declare(_cairo, None, "cairo_translate", _P, _D, _D)
_rotate = _declare(_cairo, None, "cairo_rotate", _P, _D)
_scale = _declare(_cairo, None, "cairo_scale", _P, _D, _D)
_clip = _declare(_cairo, None, "cairo_clip", _P)
_paint_alpha = _declare(_cairo, None, "cairo_paint_with_alpha", _P, _D)
_new_pixbuf = _declare(_pixbuf, _P, "gdk_pixbuf_new_from_data", c.c_char_p, _I, _I, _I, _I, _I, _I, _P, _P)
_save_pixbuf = _declare(_pixbuf, _I, "gdk_pixbuf_savev", _P, c.c_char_p, c.c_char_p, _P, _P, _P)

_UNLIMITED = 1  # flag of rsvg: accept drawings of any length
_ARGB32 = 0


class _Document:
    def __init__(self, drawing, x, y, width, height):
        text = (
            f'<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" '
            f'width="{width}" height="{height}" viewBox="{x} {y} {width} {height}">{drawing}</svg>'
        ).encode()
        self.handle = _new_handle(_UNLIMITED)
        self.size = _Rect(0, 0, width, height)
        self._checked(_write, text, len(text))
        self._checked(_close)

    def _checked(self, function, *arguments):
        error = c.POINTER(_Error)()
        if not function(self.handle, *arguments, c.byref(error)):
            raise ValueError("drawing: " + (error.contents.message.decode() if error else "broken"))

    def ink(self):
        ink, logical = _Rect(), _Rect()
        self._checked(_geometry, None, c.byref(self.size), c.byref(ink), c.byref(logical))
        return ink

    def render(self, pen):
        self._checked(_render, pen, c.byref(self.size))

    def __del__(self):
        _unref(self.handle)


class Canvas:
    """An image of width x height pixels, transparent at first."""

    def __init__(self, width, height, _surface=None):
        self.width, self.height = width, height
        self._surface = _surface or _new_image(_ARGB32, width, height)
        if _status(self._surface):
            raise ValueError(f"no image of {width} x {height}")

    @staticmethod
    def load(path):
        surface = _load_png(os.fsencode(path))
        if _status(surface):
            raise ValueError(f"{path}: no readable PNG")
        return Canvas(_width(surface), _height(surface), surface)

    def paste(self, other, x=0, y=0, area=None, angle=0, scale=(1, 1), alpha=1):
        """Draws `other` here (or its area left, top, width, height), turned and scaled about its middle."""
        left, top, width, height = area or (0, 0, other.width, other.height)
        pen = _new_pen(self._surface)
        _translate(pen, x + width / 2, y + height / 2)
        _rotate(pen, math.radians(angle))
        _scale(pen, *scale)
        _translate(pen, -width / 2, -height / 2)
        _rectangle(pen, 0, 0, width, height)
        _clip(pen)
        _source(pen, other._surface, -left, -top)
        _paint_alpha(pen, alpha)
        _free_pen(pen)

    def cut(self, x, y, width, height):
        piece = Canvas(width, height)
        piece.paste(self, 0, 0, (x, y, width, height))
        return piece

    def pixels(self):
        """Returns blue, green, red and alpha of every pixel, row by row from the top."""
        return c.string_at(_data(self._surface), 4 * self.width * self.height)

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
        if not (
            self._save_jpeg(path, quality)
            if path.endswith(".jpg")
            else _save_png(self._surface, os.fsencode(path)) == 0
        ):
            raise OSError(f"{path}: can't be written")

    def _save_jpeg(self, path, quality):
        data = self.pixels()
        rgb = bytearray(3 * self.width * self.height)
        rgb[0::3], rgb[1::3], rgb[2::3] = data[2::4], data[1::4], data[0::4]
        rows = bytes(rgb)  # the library doesn't copy them, so they must exist until the picture is saved
        pixbuf = _new_pixbuf(rows, 0, 0, 8, self.width, self.height, 3 * self.width, None, None)
        keys, values = (c.c_char_p * 2)(b"quality", None), (c.c_char_p * 2)(str(quality).encode(), None)
        saved = _save_pixbuf(pixbuf, os.fsencode(path), b"jpeg", keys, values, None)
        _unref(pixbuf)
        return saved

    def __del__(self):
        if getattr(self, "_surface", None):
            _free_image(self._surface)


def ink(drawing, reach=4096):
    """Returns the smallest box of whole pixels (left, top, width, height) around the drawing; None if it is empty."""
    box = _Document(drawing, -reach, -reach, 2 * reach, 2 * reach).ink()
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
    pen = _new_pen(canvas._surface)
    try:
        _Document(drawing, x, y, width, height).render(pen)
    finally:
        _free_pen(pen)
    return canvas
