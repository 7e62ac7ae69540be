"""Draws SVG files with librsvg, many in one process: starting a program for each would take as long as the drawing.

    python3 tools/art/draw.py < LIST

LIST has a line for each picture: the drawing and the file to make, separated by a tab. A name that ends in .png makes
a PNG, any other the pixels for `pack`: width and height, then rows from the top, packed with LZ4.
"""
import ctypes
import os
import struct
import sys
from ctypes import POINTER, byref, c_char_p, c_double, c_int, c_void_p


def function(library, name, result, *arguments):
    found = getattr(library, name)
    found.restype, found.argtypes = result, arguments
    return found


class Rectangle(ctypes.Structure):
    _fields_ = [(name, c_double) for name in ('x', 'y', 'width', 'height')]


class Error(ctypes.Structure):
    _fields_ = [('domain', ctypes.c_uint32), ('code', c_int), ('message', c_char_p)]


RSVG, CAIRO, OBJECTS, LZ4 = map(ctypes.CDLL, ('librsvg-2.so.2', 'libcairo.so.2', 'libgobject-2.0.so.0', 'liblz4.so.1'))
read_drawing = function(RSVG, 'rsvg_handle_new_from_file', c_void_p, c_char_p, POINTER(POINTER(Error)))
size_of = function(RSVG, 'rsvg_handle_get_intrinsic_size_in_pixels', c_int, c_void_p, POINTER(c_double), POINTER(c_double))
render = function(RSVG, 'rsvg_handle_render_document', c_int, c_void_p, c_void_p, POINTER(Rectangle), POINTER(POINTER(Error)))
unref = function(OBJECTS, 'g_object_unref', None, c_void_p)
new_surface = function(CAIRO, 'cairo_image_surface_create', c_void_p, c_int, c_int, c_int)
end_surface = function(CAIRO, 'cairo_surface_destroy', None, c_void_p)
flush = function(CAIRO, 'cairo_surface_flush', None, c_void_p)
pixels_of = function(CAIRO, 'cairo_image_surface_get_data', c_void_p, c_void_p)
write_png = function(CAIRO, 'cairo_surface_write_to_png', c_int, c_void_p, c_char_p)
new_pen = function(CAIRO, 'cairo_create', c_void_p, c_void_p)
end_pen = function(CAIRO, 'cairo_destroy', None, c_void_p)
compressed_bound = function(LZ4, 'LZ4_compressBound', c_int, c_int)
pack = function(LZ4, 'LZ4_compress_default', c_int, c_void_p, c_void_p, c_int, c_int)

WITH_TRANSPARENCY = 0  # cairo's ARGB32


def draw(drawing, place):
    error = POINTER(Error)()

    def check(good):
        if not good:
            sys.exit(f'{drawing}: {error.contents.message.decode() if error else "it can not be drawn"}')

    picture = read_drawing(os.fsencode(drawing), byref(error))
    check(picture)
    width, height = c_double(), c_double()
    check(size_of(picture, byref(width), byref(height)))
    width, height = round(width.value), round(height.value)
    surface = new_surface(WITH_TRANSPARENCY, width, height)
    pen = new_pen(surface)
    check(render(picture, pen, byref(Rectangle(0, 0, width, height)), byref(error)))
    end_pen(pen)
    unref(picture)
    flush(surface)
    if place.endswith('.png'):
        check(write_png(surface, os.fsencode(place)) == 0)
    else:
        size = 4 * width * height
        packed = ctypes.create_string_buffer(compressed_bound(size))
        length = pack(pixels_of(surface), packed, size, len(packed))
        with open(place, 'wb') as file:
            file.write(struct.pack('<ii', width, height) + packed.raw[:length])
    end_surface(surface)


if __name__ == '__main__':
    for line in sys.stdin:
        draw(*line.rstrip('\n').split('\t'))
