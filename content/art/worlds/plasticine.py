"""Plasticine: round, shaded shapes from which animals, sea creatures and food are modelled.

`clay` shapes a piece, `ink` draws the outline round several. `run` hands over a world's pictures.
"""
import math
import sys
from pathlib import Path

import world
import scenery
from paint import disc, inside, line, mirror, move, num, oval, path, rect, shine, star  # noqa: F401
from scenery import Road, stage_pictures  # noqa: F401
from workshop import DEFINITIONS, INK, PAINT, name_of, outline, paint_gradients

BOX = 0, 0, 320, 240  # of a unit in its slot
TRACK_BOX = -60, -90, 120, 180  # of a unit from above
THING_BOX = -90, -150, 180, 180  # of what stands about

SOFTNESS = dict(s=2.5, m=5, l=9)  # how far the shade of a shape reaches inwards


def mould(name, lit, deep, reach):
    """A filter that gives any shape volume: light from the upper left, a shade in a turned hue at the lower right."""
    edge = lambda dx, dy, colour, opacity, result: (
        f'<feOffset in="soft" dx="{dx:.1f}" dy="{dy:.1f}" result="moved"/>'
        f'<feFlood flood-color="{colour}" flood-opacity="{opacity}"/><feComposite in2="moved" operator="out"/>'
        f'<feComposite in2="SourceAlpha" operator="in" result="{result}"/>')
    return (f'<filter id="{name}" x="-20%" y="-20%" width="140%" height="140%" color-interpolation-filters="sRGB">'
            f'<feGaussianBlur in="SourceAlpha" stdDeviation="{reach}" result="soft"/>'
            f'{edge(-.8 * reach, -1.2 * reach, deep, .8, "dark")}{edge(.7 * reach, 1.1 * reach, lit, .85, "light")}'
            '<feMerge><feMergeNode in="SourceGraphic"/><feMergeNode in="dark"/><feMergeNode in="light"/></feMerge>'
            '</filter>')


def add_paints(paints):
    """Registers new paints; each has a lit, a front, a side and a deep tone."""
    PAINT.update(paints)
    DEFINITIONS.update((name_of(d), d) for d in paint_gradients(paints))
    for paint, (lit, _, _, deep) in paints.items():
        for size, reach in SOFTNESS.items():
            DEFINITIONS[f'{paint}-{size}'] = mould(f'{paint}-{size}', lit, deep, reach)


add_paints(dict(PAINT))


# Shapes

def at(*values):
    """Numbers of path data."""
    return ' '.join(num(round(float(v), 1)) for v in values)


def curve(points, closed=True):
    """Path data of a smooth line through points 'x y, x y, ...'; at a point marked with ! it has a corner."""
    spots = [(*map(float, p.replace('!', '').split()), '!' in p) for p in points.split(',')]
    count = len(spots)

    def handle(i, way):
        """The control point after (way 1) or before (way -1) point i."""
        x, y, corner = spots[i]
        ahead, behind = spots[(i + way) % count], spots[(i - way) % count]
        if corner or not closed and i in (0, count - 1):
            return x + (ahead[0] - x) * .2, y + (ahead[1] - y) * .2
        reach = .36 * math.dist((x, y), ahead[:2]) / (math.dist(ahead[:2], behind[:2]) or 1)
        return x + (ahead[0] - behind[0]) * reach, y + (ahead[1] - behind[1]) * reach

    bends = ((i, (i + 1) % count) for i in range(count if closed else count - 1))
    return (f'M{at(*spots[0][:2])}' + ''.join(f'C{at(*handle(i, 1), *handle(j, -1), *spots[j][:2])}' for i, j in bends)
            + 'Z' * closed)


def clay(d, paint, size='m', tone='front', **extra):
    """A shape with volume. `d` is path data or the points of a curve."""
    return path(d if d[0] == 'M' else curve(d), f'{paint}-{tone}', filter=f'url(#{paint}-{size})', **extra)


def lump(x, y, rx, ry, paint, size='m', turn=0, tone='front'):
    """An ellipse with volume; it may be turned, its light stays where it is."""
    c, s = math.cos(math.radians(turn)), math.sin(math.radians(turn))
    rim = ((rx * math.cos(k * math.pi / 4), ry * math.sin(k * math.pi / 4)) for k in range(8))
    return clay(','.join(at(x + a * c - b * s, y + a * s + b * c) for a, b in rim), paint, size, tone)


def limb(x0, y0, x1, y1, thick, thin, paint, size='m', tone='front'):
    """A leg or an arm from its joint to its end."""
    length = math.dist((x0, y0), (x1, y1))
    ux, uy = (x1 - x0) / length, (y1 - y0) / length
    side = (0, thick), (length * .5, (thick + thin) * .47), (length - thin * .6, thin), (length, thin * .6)
    rim = [(-thick * .6, 0), *side, *((along, -aside) for along, aside in reversed(side))]
    return clay(','.join(at(x0 + ux * along + uy * aside, y0 + uy * along - ux * aside) for along, aside in rim),
                paint, size, tone)


def tube(d, width, paint):
    """A neck, a trunk, a tail: a bent line with volume."""
    lit, front, side, deep = PAINT[paint]
    layers = (deep, 1, 0, 1), (side, .86, .05, 1), (front, .62, .11, 1), (lit, .2, .21, .9)
    return ''.join(line(d, colour, width * share, transform=f'translate({at(-width * off, -width * off)})',
                        opacity=opacity) for colour, share, off, opacity in layers)


def leaning(turn, x, y, *parts):
    """The parts, turned round a point."""
    return f'<g transform="rotate({turn} {x} {y})">{"".join(parts)}</g>' if turn else ''.join(parts)


# The outline of workshop.py, for drawings made of lines too, whose width no bounding box includes
DEFINITIONS['ink-wide'] = outline('ink-wide', INK, 3.1).replace(
    'x="-15%" y="-15%" width="130%" height="130%"',
    'filterUnits="userSpaceOnUse" x="-70" y="-110" width="450" height="360"')


def ink(*parts):
    """One outline round all the parts together."""
    return f'<g filter="url(#ink-wide)">{"".join(parts)}</g>'


def tinted(colour, *parts):
    """Drawings in white, coloured as the game does it: by multiplying."""
    r, g, b = (round(int(colour[i:i + 2], 16) / 255, 3) for i in (1, 3, 5))
    name = f'tint-{colour[1:]}'
    DEFINITIONS[name] = (
        f'<filter id="{name}" x="-5%" y="-5%" width="110%" height="110%" color-interpolation-filters="sRGB">'
        f'<feColorMatrix values="{r} 0 0 0 0 0 {g} 0 0 0 0 0 {b} 0 0 0 0 0 1 0"/></filter>')
    return f'<g filter="url(#{name})">{"".join(parts)}</g>'


# Faces

def eye(x, y, rx=8, ry=10):
    return (oval(x, y, rx, ry, INK) + disc(x - rx * .28, y - ry * .36, rx * .44, '#fff')
            + disc(x + rx * .32, y + ry * .42, rx * .2, '#fff', opacity=.8))


def lid(x, y, width=8, colour=INK):
    """A closed eye; an open one of the same width hides it."""
    return line(f'M{x - width * .8} {y + 1}Q{x} {y + width * .9} {x + width * .8} {y + 1}', colour, 3.6)


def blush(x, y, size=9):
    return oval(x, y, size, size * .68, '#FF6F91', opacity=.45)


def crease(d, paint, width=2.8):
    """A thin line in the deep tone of a paint, where two parts of a body meet."""
    return line(d if d[0] == 'M' else curve(d, False), PAINT[paint][3], width, opacity=.6)


def shade(x, y, rx, ry, paint):
    """The shadow of a head on the body below it."""
    return oval(x, y, rx, ry, PAINT[paint][3], opacity=.35)


class Toy:
    """A unit made of pieces that share one canvas; each piece has its own outline and may move round its joint."""

    def __init__(self, name, size=1, foot=(160, 200), **facts):
        self.name, self.size, self.foot, self.facts, self.pieces = name, size, foot, facts, {}

    def placed(self, *drawing):
        """The drawing, made smaller or larger round the point on which the toy stands."""
        x, y = self.foot
        return move(round(x * (1 - self.size), 2), round(y * (1 - self.size), 2), *drawing, size=self.size)

    def piece(self, name, joint, *solid, loose=''):
        """`solid` gets an outline, `loose` lies on it without one."""
        x, y = (f + (j - f) * self.size for f, j in zip(self.foot, joint))
        art = ink(self.placed(*solid)) * bool(solid) + self.placed(loose) * bool(loose)
        self.pieces[name] = dict(art=art, joint=(round(x, 1), round(y, 1)))

    def art(self, *leave_out):
        return ''.join(piece['art'] for name, piece in self.pieces.items() if name not in leave_out)


# Food. Round things stand on x y and are seen a little from above

FLAT = .2  # how tall a circle of width 1 looks

add_paints(dict(
    bun=('#FFDDA0', '#F5AE5C', '#D97F36', '#99502A'),
    crumb=('#FFF8E2', '#FFE8BC', '#F0C98C', '#C4935A'),
    beef=('#B5765A', '#8A4A3C', '#66303A', '#421F30'),
    cheddar=('#FFF0A0', '#FFCB3D', '#FBA31C', '#C96F10'),
    salad=('#E2FA9A', '#A3E052', '#5FB944', '#2F8446'),
    tomato=('#FF9E85', '#F9503F', '#D02F3E', '#931F3D'),
    onion=('#F6DCFF', '#D49BF0', '#A55CC8', '#6B3494'),
    water=('#C9FAFF', '#62D8F2', '#2FA2DE', '#1F68B0'),
))


def slab(x, y, rx, h, paint, size='m', tone='front', soft=.5):
    """A round slice whose underside is at y; `soft` is how far its rim bulges."""
    r, out, top, middle = rx - h * soft, rx + h * soft * .4, y - h, y - h / 2
    arc = f'A{at(r, r * FLAT)} 0 0 0 '
    return clay(f'M{at(x - r, top)}Q{at(x - out, middle, x - r, y)}{arc}{at(x + r, y)}'
                f'Q{at(x + out, middle, x + r, top)}{arc}{at(x - r, top)}Z', paint, size, tone)


def frill(x, y, rx, paint, waves=9, deep=9, seed=0):
    """A leaf of salad that looks out from under the next layer."""
    points = [at(x + rx * .9, y - 8), at(x, y - 12), at(x - rx * .9, y - 8)]
    for k in range(2 * waves + 1):
        t = math.pi * k / (2 * waves)
        out = deep * (1 if k % 2 else .25) * (1 + .25 * math.sin(seed + 2.4 * k))
        points.append(at(x - (rx + out * .5) * math.cos(t), y + rx * FLAT * math.sin(t) + out))
    return clay(','.join(points), paint, 's')


def melted(x, y, rx, paint, *drops):
    """A slice of cheese; drops are (place from -1 to 1, how far it hangs down, half its width)."""
    rim = lambda px: y + rx * FLAT * math.sqrt(max(0, 1 - ((px - x) / rx) ** 2))
    d = f'M{at(x - rx, y - 6)}'
    for place, hang, wide in drops:
        middle = x + rx * place
        left, right, start, end = middle - wide, middle + wide, middle - wide * 1.7, middle + wide * 1.7
        top, low = rim(middle), rim(middle) + hang
        d += (f'L{at(start, rim(start))}Q{at(left, top, left, low - wide)}Q{at(left, low, middle, low)}'
              f'T{at(right, low - wide)}Q{at(right, top, end, rim(end))}')
    return clay(f'{d}L{at(x + rx, y - 6)}Q{at(x, y - 16, x - rx, y - 6)}Z', paint, 's')


def bun(x, y, rx, h, paint='bun', grains='#FFF3D0'):
    """The upper half of a bun, lying on y."""
    sown = ((-.54, .42), (-.3, .64), (-.04, .5), (.12, .76), (.32, .54), (.54, .62), (-.12, .8), (.66, .36), (.2, .3),
            (-.34, .28))
    grain = lambda px, py, turn: leaning(turn, px, py, oval(px, py, 4.4, 2.9, grains))
    shape = (f'M{at(x - rx, y - 4)}C{at(x - rx, y - h * 1.26, x + rx, y - h * 1.26, x + rx, y - 4)}'
             f'Q{at(x + rx + 2, y + 6, x + rx * .84, y + 11)}Q{at(x, y + rx * FLAT + 15, x - rx * .84, y + 11)}'
             f'Q{at(x - rx - 2, y + 6, x - rx, y - 4)}Z')
    light = f'M{at(x - rx * .78, y - h * .42)}Q{at(x - rx * .62, y - h * .72, x - rx * .34, y - h * .81)}'
    return clay(shape, paint, 'l') + line(light, '#fff', 5, opacity=.6) + ''.join(
        grain(round(x + rx * u * .94, 1), round(y - h * v * math.sqrt(1 - u * u * .8), 1), round(50 * u))
        for u, v in sown)


def pick(x, y, tall, *flag):
    """A wooden stick in the food, and what flies or sits on its top."""
    return (line(f'M{x} {y}V{y - tall}', '#875127', 5.5) + line(f'M{x - .6} {y}V{y - tall}', '#F1C384', 2.6)
            + move(x, y - tall, *flag))


def sea():
    """The waves that a dish sails on."""
    foam = (30, 197, 6), (98, 206, 5), (176, 200, 6), (253, 206, 5), (282, 197, 6)
    return (clay('6 208, 26 191, 46 204, 70 193, 94 206, 120 194, 146 207, 174 194, 200 206, 226 192, 250 204, 274 '
                 '190, '
                 '300 205, 312 217, 280 230, 160 234, 40 230, 10 221', 'water')
            + ''.join(disc(x, y, r, '#fff', opacity=.9) for x, y, r in foam))


def note(x, y, colour, size=1):
    """A note of music in the air."""
    stem = 'M0 0V-26L20-31V-6'
    heads = lambda rx, ry, fill: ''.join(leaning(-16, px, py, oval(px, py, rx, ry, fill))
                                         for px, py in ((-5, 1), (15, -5)))
    return move(x, y, line(stem, INK, 9.5), heads(8.5, 6.8, INK), line(stem, colour, 4.4), heads(6.2, 4.6, colour),
                size=size)


def served(draw, size=1, dx=0, dy=0):
    """A dish, made smaller or larger round its foot and moved."""
    return ink(move(round(160 * (1 - size) + dx, 1), round(210 * (1 - size) + dy, 1), draw(), size=size))


# Food from above, round 0 0

def seeds(r, colour='#FFF3D0'):
    """Sesame on a bun of radius r."""
    sown = ((0, -.1), (.4, -.3), (-.4, -.34), (-.5, .2), (.1, .45), (.55, .2), (-.1, -.66), (.34, .62), (-.3, .6),
            (.2, -.6))
    spots = ((round(r * a), round(r * b)) for a, b in sown)
    return ''.join(leaning(47 * k, x, y, oval(x, y, 3, 1.9, colour)) for k, (x, y) in enumerate(spots))


def ruffled(r, paint, waves=11, deep=5):
    """A leaf or a slice that looks out all round."""
    turns = ((math.pi * k / waves, r + deep * (k % 2)) for k in range(2 * waves))
    return clay(','.join(at(far * math.cos(t), far * math.sin(t)) for t, far in turns), paint, 's')


def square(r, paint, turn=0):
    return leaning(turn, 0, 0, clay(f'M{-r}-{r}H{r}V{r}H-{r}Z', paint, 's'))


# The kitchen: wall, counter, guests, and a belt that carries the food round the board

HEART = 'M0 6Q-12-4-6-9-1-11 0-5 1-11 6-9 12-4 0 6Z'
STEEL = '#FFFFFF', '#C7D0E6'
ROLLERS = dict(red=(STEEL, ('#FF5F5C', '#C92E4A')), sun=(STEEL, ('#FFC629', '#D98A12')),
               jade=(STEEL, ('#35D07F', '#128A68')))


def guest(animal, shirt, happy=False):
    """An animal at the counter, waiting for its meal or enjoying it."""
    body = (clay('102 240, 98 196, 122 166, 160 158, 200 166, 224 196, 220 240', shirt, 'l')
            + clay('M128 164Q160 178 194 164L198 214Q160 230 124 214Z', 'snow')
            + move(161, 204, path(HEART, '#FF5A6E'), size=1.2))
    face = [piece['art'] for name, piece in animal.pieces.items()
            if name in ('head', 'accessory') or name == 'eyes' and not happy]
    joy = [move(x, y, path(HEART, '#FF5A6E', stroke='#fff', stroke_width=2), size=size)
           for x, y, size in ((246, 70, 1.8), (268, 104, 1.2), (60, 60, 1.3)) if happy]
    return ink(body) + move(4, 22, *face) + ''.join(joy)


class Belt(Road):
    """A conveyor belt between rollers, made of slats."""

    def lay(self, pieces, fill):
        slats = ((d, length / max(1, round(length / 30))) for d, length in pieces)
        return super().lay(pieces, fill) + ''.join(
            path(d, 'none', stroke='#1E1038', stroke_width=80, opacity=.28, stroke_dasharray=f'3 {slat - 3:.3f}')
            for d, slat in slats)


class Stage:
    """A kitchen in the colours of its world: two for the wall, two for the floor, a paint for the counter, a belt."""

    def __init__(self, wall, floor, counter, belt):
        self.wall, self.floor, self.counter, self.belt = wall, floor, counter, belt

    def layers(self, things=''):
        """From back to front. Guests stand behind the counter, `things` beside it."""
        down = ' x2="0" y2="1"'
        bricks = ''.join(rect(60 * i - 30 * (j % 2) + 2, 30 * j + 2, 56, 26, 5, '#fff', opacity=.16)
                         for j in range(12) for i in range(19))
        lamp = (line('M0-200V0', '#4A3D6B', 4) + clay('-46 34, -34 6, 0 -8, 34 6, 46 34, 0 38', self.counter)
                + oval(0, 35, 40, 7, '#FFF3B8') + path('M-44 36L-96 190H96L44 36Z', '#FFF3B8', opacity=.13))
        stripes = ''.join(rect(72 * i, 316, 36, 60, 0, '#FFF7E6', opacity=.9) for i in range(15))
        checks = scenery.tiled(180, 180, ''.join(rect(x, x, 90, 90, 0, '#fff', opacity=.17) for x in (0, 90)))
        return dict(
            wall=scenery.gradient('air', ((0, self.wall[0]), (1, self.wall[1])), down) + rect(0, 0, 1080, 420, 0, 'air')
            + bricks,
            shelves=shelf(40, 130, 'red', 'sun', 'lime', 'coral', 'sky')
            + shelf(800, 130, 'mint', 'ember', 'snow', 'grape', 'sun') + move(330, 60, lamp) + move(750, 60, lamp),
            counter=rect(0, 316, 1080, 60, 0, f'{self.counter}-front') + stripes
            + rect(-10, 296, 1100, 26, 12, 'wood-front') + rect(-10, 296, 1100, 9, 5, '#FFE2B0')
            + rect(0, 322, 1080, 7, 0, INK, opacity=.2),
            floor=scenery.gradient('soil', ((0, self.floor[0]), (1, self.floor[1])), down) + checks
            + rect(0, 372, 1080, 2030, 0, 'soil') + rect(0, 372, 1080, 2030, 0, 'pattern')
            + rect(0, 372, 1080, 16, 0, INK, opacity=.18),
            belt=self.belt, things=things, light=scenery.shade('#3A1440', .28))


def shelf(x, y, *jars):
    """A shelf on the wall with jars in the given paints."""
    board = rect(x - 10, y, 250, 12, 6, 'wood-front') + rect(x - 10, y, 250, 4, 2, '#F1C384')
    return board + ''.join(move(x + 46 * i, y, rect(0, -44, 36, 44, 9, f'{paint}-drum'),
                                rect(3, -52, 30, 10, 4, '#FFF7E6'), rect(7, -30, 22, 14, 4, '#FFF7E6'))
                           for i, paint in enumerate(jars))


def serve(menu, dishes, tops, colour, stage, things, guests):
    """The pictures of a food world.

    The menu gives each dish a name and the colour of its effects. Guests are (animal, shirt).
    """
    shadow = oval(162, 211, 92, 13, INK, opacity=.28, filter='url(#soft)')
    tops = [ink(top) for top in tops.values()]
    beside = ''.join(move(x, y, art, size=size) for (x, y, size), art in zip(
        ((46, 404, 1), (1036, 404, 1), (996, 384, .8)), things.values()))
    moods = [(f'guest_{k}_{mood}', guest(*who, mood == 'happy'))
             for k, who in enumerate(guests, 1) for mood in ('waiting', 'happy')]

    def pictures():
        yield from stage_pictures(stage.layers(beside), ('counter', 'things'))
        yield from ((name, art, THING_BOX) for name, art in things.items())
        yield from ((name, art, BOX) for name, art in moods)
        yield 'shadow', shadow, BOX
        for level, (dish, top) in enumerate(zip(dishes, tops), 1):
            yield f'level_{level:02}_slot', shadow + dish, BOX
            yield f'level_{level:02}_front', dish, BOX
            yield f'level_{level:02}_top', top, TRACK_BOX

    def facts():
        return dict(colour=colour, levels=[dict(name=name, effects=effects) for name, effects in menu.items()])

    run(pictures, facts)


# Files

def run(pictures, facts):
    """Pictures are (name, drawing, box) or (name, drawing, box, facts)."""
    world.publish(Path(sys.argv[0]).stem, lambda: (world.draw(*picture) for picture in pictures()), facts)
