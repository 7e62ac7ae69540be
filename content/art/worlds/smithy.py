"""What tanks, gems and players are drawn with, on top of the modules of the folder above.

`Model` is a unit made of named parts, each a layer of its own on the unit's canvas.
"""
import math
import re
import sys
import zlib
from functools import partial
from pathlib import Path

import world
from props import PROPS
from workshop import (CAP, DEFINITIONS, INK, LAYERS, PAINT, PLANES, SHINE, SPARK, STAR, Unit,  # noqa: F401
                      arc, document, gradient, mix, name_of, num, paint_gradients, rounded)

CANVAS = WIDE, HIGH = 320, 240  # of a unit
FLOOR = 208  # where it stands


def add_paints(paints):
    """New paints, each with its lit top, front, side and deepest shade."""
    PAINT.update(paints)
    DEFINITIONS.update((name_of(d), d) for d in paint_gradients(paints))


add_paints({'primer': ('#FFFFFF', '#EFEAF6', '#CEC5DF', '#A398BF')})  # what parts look like before they are sprayed
DEFINITIONS.update((name_of(d), d) for d in (
    gradient('pane-drum', ((0, '#A9E2FA'), (.2, '#F2FDFF'), (.5, '#CFF2FF'), (.8, '#9AD6F5'), (1, '#6FB6E6'))),
    gradient('pane-top', ((0, '#F2FDFF'), (1, '#A9E2FA')), ' x1="0" y1="0" x2="1" y2="1"'),
    gradient('pane-ball', ((0, '#FFFFFF'), (.5, '#D3F4FF'), (1, '#8CCDF0')), ' cx=".36" cy=".3" r=".74"', 'radial'),
    gradient('film-ball', ((0, '#FFFFFF', .1), (.72, '#BFEFFF', .12), (1, '#3F9BD8', .55)),
             ' cx=".42" cy=".38" r=".62"', 'radial'),
    gradient('water-drum', ((0, '#38BDEB'), (.2, '#8CEBF7'), (.5, '#3FC4EC'), (1, '#2489CF'))),
    gradient('toast', ((0, '#FFE9B8'), (1, '#F2BE74')), ' x2=".4" y2="1"'),
    gradient('water-top', ((0, '#D3FBFF'), (1, '#5AD5F2')), ' x1="0" y1="0" x2="1" y2="1"'),
))


def own_gradient(stops, x1, y1, x2, y2):
    """A gradient between two places of the canvas; returns its name."""
    where = ' gradientUnits="userSpaceOnUse"' + ''.join(
        f' {k}="{num(v)}"' for k, v in zip(('x1', 'y1', 'x2', 'y2'), (x1, y1, x2, y2)))
    name = f'own-{zlib.crc32(repr((stops, where)).encode()):08x}'
    DEFINITIONS.setdefault(name, gradient(name, stops, where))
    return name


def path_points(d):
    """The points that a path touches or bends towards: all that is needed to know how far it reaches."""
    x = y = 0
    for command, numbers in re.findall(r'([A-Za-z])([^A-Za-z]*)', d):
        values = [float(v) for v in re.findall(r'-?(?:\d+\.?\d*|\.\d+)', numbers)]
        kind, relative = command.upper(), command.islower()
        count = dict(M=2, L=2, T=2, H=1, V=1, C=6, S=4, Q=4, A=7).get(kind, 0)
        for i in range(0, len(values) - count + 1, count) if count else ():
            part, ox, oy = values[i:i + count], x * relative, y * relative
            if kind == 'H':
                x = ox + part[0]
            elif kind == 'V':
                y = oy + part[0]
            else:
                steps = [part[5:]] if kind == 'A' else [part[k:k + 2] for k in range(0, count, 2)]
                yield from ((ox + a, oy + b) for a, b in steps[:-1])
                x, y = ox + steps[-1][0], oy + steps[-1][1]
            yield x, y


def unit_vector(v):
    size = math.hypot(*v)
    return tuple(c / size for c in v)


def cross(a, b):
    return a[1] * b[2] - a[2] * b[1], a[2] * b[0] - a[0] * b[2], a[0] * b[1] - a[1] * b[0]


class Belt:
    """A closed line of (x, y, z) corners with round bends, to be walked along."""

    def __init__(self, corners, radius):
        pen, spots = None, []
        for kind, *points in rounded(corners, radius, True):
            bend = [points[-1]] if kind == 'L' else \
                [mix(mix(pen, points[0], t), mix(points[0], points[1], t), t) for t in (.2, .4, .6, .8, 1)]
            pen = points[-1]
            spots += [(x, z) for x, _, z in bend]
        self.spots = spots + spots[:1]
        self.steps = [math.dist(a, b) for a, b in zip(self.spots, self.spots[1:])]
        self.length = sum(self.steps)

    def place(self, way, out=0):
        """x and z at distance `way` along the line, `out` outside of it, and the direction that points outwards."""
        way %= self.length
        for (a, b), step in zip(zip(self.spots, self.spots[1:]), self.steps):
            if way <= step and step:
                nx, nz = (a[1] - b[1]) / step, (b[0] - a[0]) / step
                x, z = mix(a, b, way / step)
                return x + nx * out, z + nz * out, nx, nz
            way -= step
        return *self.spots[0], 0, -1


class Model(Unit):
    """A unit of parts. `coats` gives it other paints, such as {'lime': 'primer'}; `rolled` is how far its tracks have
    rolled on, in links."""

    def __init__(self, length, width, fit=(1, 0, 0), coats=None, rolled=0, parts=LAYERS):
        self.reach = {}  # the points of each part, which tell how large it is
        super().__init__('', '', length, width, fit, '', '')
        self.classes, self.coats, self.rolled, self.joints = {}, coats or {}, rolled, {}
        self.layers = {'shadow': []} | {part: [] for part in parts}
        self.layer(parts[-1])

    def layer(self, name):
        self.current = self.layers.setdefault(name, [])
        self.spots = self.reach.setdefault(name, [])

    def at(self, x, y, z):
        spot = super().at(x, y, z)
        self.spots.append(spot)
        return spot

    def spanned(self, centre, across, up):
        for axis in (across, up):
            self.at(*(m - v for m, v in zip(centre, axis)))
        return super().spanned(centre, across, up)

    def ball(self, x, y, z, radius, paint, **attributes):
        px, py = self.at(x, y, z)
        r = radius * self.scale
        self.spots += [(px - r, py - r), (px + r, py + r)]
        super().ball(x, y, z, radius, paint, **attributes)

    def joint(self, name, x, y, z):
        """Remembers where something turns or leaves the unit."""
        self.joints[name] = [round(v, 1) for v in self.at(x, y, z)]

    def coat(self, paint):
        return self.coats.get(paint, paint)

    def tone(self, paint, shade):
        """One of the four tones of a paint: 0 lit, 1 front, 2 side, 3 deepest."""
        return PAINT[self.coat(paint)][shade]

    def flat(self, plane, x, y, z, d, fill='none', size=1, turn=0, flip=False, **attributes):
        """A flat drawing as before, which may also be turned and flipped in its plane."""
        px, py = self.at(x, y, z)
        a, b, c, e = (v * self.scale * size for v in PLANES[plane])
        cos, sin, way = math.cos(math.radians(turn)), math.sin(math.radians(turn)), -1 if flip else 1
        a, b, c, e = (a * cos + c * sin) * way, (b * cos + e * sin) * way, c * cos - a * sin, e * cos - b * sin
        self.spots += [(px + a * u + c * v, py + b * u + e * v) for u, v in path_points(d)]
        self.add(d, fill, transform=f'matrix({a:.3f} {b:.3f} {c:.3f} {e:.3f} {px:.1f} {py:.1f})', **attributes)

    def add(self, d, fill, **attributes):
        paint, _, face = fill.rpartition('-')
        super().add(d, f'{self.coat(paint)}-{face}' if paint else fill, **attributes)

    def box(self, x0, x1, y0, y1, z0, z1, paint, radius=4, shine=True):
        # else ink shows where three faces meet
        self.ball(x1 - 1, y0 + 1, z1 - 1.6, max(2, radius), self.tone(paint, 1))
        super().box(x0, x1, y0, y1, z0, z1, paint, radius, shine)

    # Round things in any direction

    def tube(self, start, end, radius, paint, grow=1, cap=None, hole=None):
        """A cylinder or cone between two points, lit from the upper left; `hole` is the share that is open in front."""
        along = unit_vector([b - a for a, b in zip(start, end)])
        across = unit_vector(cross(along, (0, 0, 1) if abs(along[2]) < .99 else (0, 1, 0)))
        up = cross(across, along)
        across, up = ([c * radius for c in v] for v in (across, up))
        (ax, ay), (bx, by) = self.at(*start), self.at(*end)
        dx, dy = (bx - ax, by - ay) if math.dist((ax, ay), (bx, by)) > 1 else (1, 0)
        size = math.hypot(dx, dy)
        nx, ny = -dy / size, dx / size  # across the tube on the screen, from light to shade
        if .45 * nx + ny < 0:
            nx, ny = -nx, -ny
        r = radius * max(1, grow) * self.scale
        lit, front, side, deep = (self.tone(paint, i) for i in range(4))
        fill = own_gradient(((0, front), (.2, lit), (.42, front), (.75, side), (1, deep)),
                            ax - nx * r, ay - ny * r, ax + nx * r, ay + ny * r)
        self.rod(start, end, across, up, fill, cap or f'{paint}-front', grow)
        if hole:
            inner = [tuple(c * grow * hole for c in v) for v in (across, up)]
            self.ellipse(end, *inner, '#22143A')

    def dome(self, x, y, z, radius, height, paint, **attributes):
        """The upper half of a ball or an egg."""
        px, py = self.at(x, y, z)
        self.at(x, y, z + height)
        r, sin, cos = radius * self.scale, .358, .934
        base, top = r * sin, math.hypot(r * sin, height * self.scale * cos)
        self.add(f'M{num(px - r)} {num(py)}A{num(r)} {num(top)} 0 0 1 {num(px + r)} {num(py)}'
                 f'A{num(r)} {num(base)} 0 0 1 {num(px - r)} {num(py)}Z',
                 paint if paint[0] == '#' else f'{paint}-ball', **attributes)

    def pipe(self, points, paint, width, radius=8):
        """A bent pipe with a light on it."""
        self.line(points, self.tone(paint, 3), width * self.scale, radius, **CAP)
        self.line(points, self.tone(paint, 1), width * .68 * self.scale, radius, **CAP)
        self.line(points, self.tone(paint, 0), width * .22 * self.scale, radius, **CAP)

    def gloss(self, x, y, z, radius, start=.53, turn=.2, width=3.4):
        """An arc of light inside the edge of a ball; angles in turns, clockwise from the right."""
        px, py = self.at(x, y, z)
        r = radius * self.scale
        a = start * math.tau
        self.stroke(f'M{px + r * math.cos(a):.1f} {py + r * math.sin(a):.1f}'
                    f'{arc((px, py), (r, 0), (0, r), a, turn * math.tau)}', '#fff', width, **SHINE)

    def look(self, x, y, z, apart, size=1):
        """A pair of big black eyes."""
        for side in (1, -1):
            self.flat('front', x, y + side * apart, z, 'M-5 0a5 7.4 0 1 0 10 0a5 7.4 0 1 0-10 0Z', INK, size)
            self.flat('front', x, y + side * apart, z, 'M-3.4-3a2 2.4 0 1 0 4 0a2 2.4 0 1 0-4 0Z', '#fff', size)

    # Tracks

    def track(self, x0, x1, y0, y1, height, paint, wheels=3, inner=False, delta=False):
        """A belt round its wheels, a `delta` one round three; an `inner` one, on the far side, shows no wheels."""
        middle, end = (x0 + x1) / 2, height / 2
        if delta:
            small, big = height * .23, height * .27
            corners = [(x0 + 5, y0, 0), (x0, y0, height * .34), (middle - 13, y0, height), (middle + 13, y0, height),
                       (x1, y0, height * .34), (x1 - 5, y0, 0)]
            spots = [(x0 + 6 + small, 6 + small, small), (x1 - 6 - small, 6 + small, small),
                     (middle, height - 6.5 - big, big)]
        else:
            lean, reach = height * .52, end - 7
            corners = [(x0 + lean, y0, 0), (x0, y0, end), (x0 + lean * .55, y0, height), (x1 - lean * .55, y0, height),
                       (x1, y0, height * .62), (x1 - lean, y0, 0)]
            first, last = x0 + end + 1, x1 - end - 1
            spots = [(first + (last - first) * i / max(1, wheels - 1), end + .5, reach) for i in range(wheels)]
        belt = Belt(corners, height * .34)
        links = max(8, round(belt.length / 9.5))
        step = belt.length / links
        # the belt's width, seen from above and from the front
        walk = [belt.place(i / 60 * belt.length) for i in range(61)]
        seen = [p for p in walk if .508 * p[2] + .358 * p[3] > -.02]
        gap = next((i for i in range(len(seen) - 1) if math.dist(seen[i][:2], seen[i + 1][:2]) > belt.length / 20), -1)
        seen = seen[gap + 1:] + seen[:gap + 1]
        flat = lambda y, row: [(x, y, z) for x, z, *_ in row]
        self.face([(x, y1, z) for x, _, z in corners], '#22143A', height * .34)
        self.face(flat(y0, seen) + flat(y1, reversed(seen)), '#2A1B42')
        for i in range(links):
            a, b = (belt.place((i + part + self.rolled) * step, 1.6) for part in (.14, .74))
            if .508 * a[2] + .358 * a[3] > .02:
                light = max(0, min(1, .25 + .75 * a[3] - .12 * a[2]))
                tone = '#%02X%02X%02X' % tuple(round(p + (q - p) * light)
                                               for p, q in zip((62, 46, 92), (139, 124, 176)))
                self.face([(a[0], y0, a[1]), (b[0], y0, b[1]), (b[0], y1, b[1]), (a[0], y1, a[1])], tone, 1.5)
        # the near side: belt, links, wheels
        self.face(corners, '#33244D' if inner else '#43345F', height * .34)
        if inner:
            return
        for i in range(links):
            a, b = (belt.place((i + part + self.rolled) * step, .6) for part in (.2, .68))
            self.line([(a[0], y0, a[1]), (b[0], y0, b[1])], '#5B4A7C', 3.6 * self.scale, **CAP)
        self.face(flat(y0 - .2, [belt.place(i / 40 * belt.length, -6.2) for i in range(40)]), '#22143A')
        self.hubs = [[round(v, 1) for v in self.at(x, y0, z)] for x, z, _ in spots]
        for x, z, reach in spots:
            self.disc(x, z, reach, self.tone(paint, 3), y0 - .4)
            self.disc(x + .5, z + .5, reach * .86, f'{paint}-side', y0 - .5)
            self.disc(x, z, reach * .5, self.tone(paint, 3), y0 - .6)
            self.disc(x, z + .3, reach * .38, 'chrome-top', y0 - .7)

    # The finished drawing

    def solid(self, *parts):
        """Everything but the shadow, from back to front."""
        return ''.join(e for name in parts or self.layers if name != 'shadow' for e in self.layers[name])

    def extent(self, *parts):
        """The box round some parts, or round all: left, top, right, bottom."""
        xs, ys = zip(*(spot for part in parts or self.reach if part != 'shadow' for spot in self.reach[part]))
        return min(xs), min(ys), max(xs), max(ys)

    def whole(self):
        return ''.join(self.layers['shadow']) + inked(self.solid())


def fitted(kind, draw, width, top=8, **more):
    """Draws a model of this width, standing in the middle of its canvas; it shrinks if it would leave the top."""
    left, high, right, low = draw(partial(kind, **more)).extent()
    scale = min(width / (right - left), (FLOOR - top) / (low - high))
    return draw(partial(kind, fit=(scale, WIDE / 2 - scale * (left + right) / 2, FLOOR - scale * low), **more))


def inked(drawing, x=0, y=0, size=1):
    """A drawing at a place; its outline keeps its width at any size."""
    if size != 1:
        drawing = f'<g transform="scale({size})">{drawing}</g>'
    art = f'<g filter="url(#ink)">{drawing}</g>'
    return f'<g transform="translate({x} {y})">{art}</g>' if x or y else art


def outline_alone(drawing):
    return f'<g filter="url(#ink-alone)">{drawing}</g>'


# Stages: layers of 1080 x 2400, as in ../scenery.py

def add_props(props):
    """Registers props in ../props.py."""
    PROPS.update(props)
    DEFINITIONS.update((name, f'<g id="{name}">{drawing}</g>') for name, drawing in props.items())


# Pictures

def save(album, name, body, size=CANVAS, view_box=None, **facts):
    album.append((name, document(body, *size, view_box), facts))


def save_stage(album, layers):
    album += world.stage(layers, ('props',) if 'road' in layers else ())


def run(write, **options):
    """`write` adds the world's pictures to a list and returns what the game must know of them."""
    album = []
    facts = write(album)
    world.publish(Path(sys.argv[0]).stem, lambda: album, lambda: facts, **options)
