"""Pictures that are never shown alone: shaders lay them over others. Light that runs over buttons, holes to
look through, the light on a ball of clay.

They aren't trimmed, not even transparent rims, since shaders measure from their corners.
"""
import math

import album

WHOLE = {'border': [1, 1, 1, 1]}  # pictures with a border aren't trimmed
SIDE = 256


def svg(body, defs=''):
    return (f'<svg xmlns="http://www.w3.org/2000/svg" width="{SIDE}" height="{SIDE}" viewBox="0 0 {SIDE} {SIDE}">'
            f'<defs>{defs}</defs>{body}</svg>')


def gradient(name, *stops, kind='linear', where=''):
    stops = ''.join(f'<stop offset="{at}" stop-color="{colour}" stop-opacity="{alpha}"/>' for at, colour, alpha in stops)
    return f'<{kind}Gradient id="{name}" {where}>{stops}</{kind}Gradient>'


# ---- Light --------------------------------------------------------------------------------------------------

def band(name, left, width, *stops):
    """A slanted band; it leans to the right by a third of its height."""
    lean = SIDE / 3
    across = f'gradientUnits="userSpaceOnUse" x1="{left + lean}" x2="{left + lean + width * .9:.0f}" y1="0" y2="{width * .3:.0f}"'
    return (f'<path fill="url(#{name})" d="M{left + lean:.1f} 0h{width}l{-lean:.1f} {SIDE}h{-width}z"/>',
            gradient(name, *((at, '#fff', alpha) for at, alpha in stops), where=across))


def shine(*bands):
    return svg(''.join(body for body, _ in bands), ''.join(defs for _, defs in bands))


def star():
    points = ' '.join(f'{128 + r * math.sin(i * math.pi / 4):.1f},{128 - r * math.cos(i * math.pi / 4):.1f}'
                      for i, r in enumerate((120, 15, 56, 15) * 2))
    return svg(f'<circle cx="128" cy="128" r="92" fill="url(#halo)"/><polygon points="{points}" fill="#fff"/>',
               gradient('halo', (0, '#fff', .8), (1, '#fff', 0), kind='radial'))


# ---- Masks and clay -----------------------------------------------------------------------------------------

def holes():
    """Repeats in both directions."""
    dots = ''.join(f'<circle cx="{x * 64 + y % 2 * 32}" cy="{y * 64}" r="26" fill="url(#dot)"/>'
                   for x in range(-1, 6) for y in range(5))
    return svg(dots, gradient('dot', (0, '#fff', 1), (.7, '#fff', 1), (1, '#fff', 0), kind='radial'))


def clay():
    return svg(f'<rect width="{SIDE}" height="{SIDE}" fill="url(#ball)"/><ellipse cx="92" cy="72" rx="34" ry="22" fill="url(#gleam)"/>',
               gradient('ball', (0, '#fff', 1), (.5, '#d9d4ea', 1), (1, '#5b4a8c', 1), kind='radial',
                        where='cx=".4" cy=".34" r=".62"')
               + gradient('gleam', (0, '#fff', 1), (1, '#fff', 0), kind='radial'))


def pictures():
    soft = (0, 0), (.25, .18), (.5, .85), (.75, .18), (1, 0)
    hard = (0, .4), (.7, .8), (1, .95)
    on_buttons = WHOLE | {'atlas': 'ui'}  # the atlas of the buttons, so that no other page is needed
    yield 'ShinyClassic', shine(band('a', 28, 84, *hard)), on_buttons
    yield 'ShinyLeft', shine(band('a', 8, 150, *soft)), on_buttons
    yield 'ShinyTop', shine(band('a', 14, 72, *hard), band('b', 104, 24, *hard)), on_buttons
    yield 'ShinyCenter', star(), on_buttons
    yield 'mask_holes', holes(), WHOLE
    yield 'matcap_clay', clay(), WHOLE


if __name__ == '__main__':
    album.main(pictures)
