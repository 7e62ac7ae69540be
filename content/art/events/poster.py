"""What all splashes are painted with: light, air, ground that runs to a horizon, roads, and units with their outline.

A picture is 1080 x 2400. Colours are '#FFF' or names of gradients, as in ../kit/paint.py.
"""
import math
import random
import re
import sys
import zlib
from pathlib import Path

sys.path += [str(Path(__file__).resolve().parents[1] / folder) for folder in ('worlds', 'kit', '.')]
import paint  # noqa: E402
from nibs import POSES, assembled  # noqa: E402
from paint import (INK, disc, down, fade, ink, inside, line, move, num, oval, path, rect,  # noqa: E402, F401
                   shining, star)
from workshop import DEFINITIONS, document  # noqa: E402

WIDTH, HEIGHT = 1080, 2400
CONFETTI = '#FF5D5B', '#FFC629', '#41B5FA', '#6FD12F', '#EC5FE0', '#8F6BF2', '#FFFDF2'


def own(make, *facts):
    """A gradient under a name of its own."""
    name = f'{make.__name__}-{zlib.crc32(repr(facts).encode()):x}'
    DEFINITIONS[name] = make(name, *facts)
    return name


# Light and air

def wash(*stops, top=0, low=HEIGHT):
    """The whole width in colours from top to bottom."""
    return rect(0, top, WIDTH, low - top, 0, own(down, *stops))


def glow(x, y, r, colour, alpha=.9, tall=None):
    """A soft light."""
    return oval(x, y, r, tall or r, own(shining, (0, colour, alpha), (.4, colour, round(alpha * .5, 2)),
                                        (1, colour, 0)))


def beams(x, y, colour, count=16, alpha=.3, reach=1500, share=.5, turn=0):
    """Rays all round a point, which fade away from it."""
    half, tips = math.pi / count * share, []
    for k in range(count):
        a = math.tau * k / count + math.radians(turn)
        tips.append('L'.join(f'{reach * math.sin(a + way):.0f} {-reach * math.cos(a + way):.0f}'
                             for way in (-half, half)))
    fill = own(shining, (0, colour, alpha), (.55, colour, round(alpha * .6, 2)), (1, colour, 0))
    return move(x, y, path(''.join(f'M0 0L{tip}Z' for tip in tips), fill))


def rush(seed, x, y, colour='#fff', count=30, near=(430, 640), long=(160, 520), wide=9, alpha=.5, turns=(0, 360)):
    """Speed lines that fly out of a point; turns go clockwise from upright."""
    dice, d = random.Random(seed), ''
    for k in range(count):
        a = math.radians(turns[0] + (turns[1] - turns[0]) * (k + dice.random()) / count)
        start, size, half = dice.uniform(*near), dice.uniform(*long), dice.uniform(.4, 1) * wide / 2
        spot = lambda r, out: f'{x + r * math.sin(a) + out * math.cos(a):.0f} {y - r * math.cos(a) + out * math.sin(a):.1f}'
        d += f'M{spot(start, 0)}L{spot(start + size * .7, half)} {spot(start + size, 0)} {spot(start + size * .7, -half)}Z'
    return path(d, colour, opacity=alpha)


def wind(seed, x, y, tall, long=(160, 420), colour='#fff', count=9, alpha=.55, turn=-13, wide=11):
    """Speed lines behind a car: they start near x y, one below the other, and run to the upper right."""
    dice, d = random.Random(seed), ''
    for k in range(count):
        start, size = dice.uniform(0, 90), dice.uniform(*long)
        top = tall * (k + .5) / count - tall / 2
        d += f'M{start:.0f} {top:.0f}l{size:.0f} {-wide * dice.uniform(.3, .5):.1f}v{wide * dice.uniform(.6, 1):.1f}Z'
    return move(x, y, path(d, colour, opacity=alpha), turn=turn)


def strewn(seed, count, area, things, sizes=(.7, 1.3), gap=70, spin=360, free=()):
    """Drawings spread over an area (left, top, right, bottom); `free` are such areas that stay empty."""
    dice, spots = random.Random(seed), []
    left, top, right, low = area
    for _ in range(count * 20):
        x, y = dice.randint(left, right), dice.randint(top, low)
        if len(spots) < count and all(math.dist((x, y), spot) > gap for spot in spots) and not any(
                a < x < c and b < y < d for a, b, c, d in free):
            spots.append((x, y))
    return ''.join(move(x, y, things[k % len(things)], turn=dice.randint(0, spin), size=round(dice.uniform(*sizes), 2))
                   for k, (x, y) in enumerate(sorted(spots, key=lambda spot: spot[1])))


PAPER = tuple(path(d, colour) for k, colour in enumerate(CONFETTI)
              for d in ('M-13-7H13V7H-13Z',)) + tuple(line('M-20 6q8-22 16-4t16-4', colour, 7)
                                                      for colour in CONFETTI[:5:2])


def puffs(lit, shade, *spots, alpha=1):
    """Smoke, dust or foam: balls (x, y, radius), the hindmost first, each with its shade at the lower right."""
    return fade(alpha, *(disc(x, y, r, shade) + disc(round(x - r * .07), round(y - r * .1), round(r * .9), lit)
                         for x, y, r in spots))


def cloud_bank(seed, y, lit, shade, size=(60, 120), step=80, low=HEIGHT):
    """Clouds from edge to edge, and what lies below them."""
    dice = random.Random(seed)
    balls = [(x, y + dice.randint(-24, 24), dice.randint(*size)) for x in range(-40, WIDTH + 80, step)]
    return rect(0, y, WIDTH, low - y, 0, shade) + ''.join(disc(x, y, r, shade) for x, y, r in balls) + ''.join(
        disc(round(x - r * .08), round(y - r * .13), round(r * .88), lit) for x, y, r in balls)


def land(top, *stops, rim='', width=8):
    """Ground below a line that starts left of the picture ('M-20 900Q...') and ends right of it; its edge may be lit."""
    return path(f'{top}V{HEIGHT}H-20Z', own(down, *stops)) + (line(top, rim, width, opacity=.75) if rim else '')


def swoosh(points, colours, width=(70, 6), alpha=1):
    """Bands of colour along a bent line: four points (x, y), the width at its start and at its end."""
    rows, steps, half = [], 22, len(colours) / 2
    for k in range(steps + 1):
        t = k / steps
        weight = (1 - t)**3, 3 * t * (1 - t)**2, 3 * t * t * (1 - t), t**3
        slope = -(1 - t)**2, (1 - t) * (1 - 3 * t), t * (2 - 3 * t), t * t
        x, y = (sum(w * p[i] for w, p in zip(weight, points)) for i in (0, 1))
        dx, dy = (sum(w * p[i] for w, p in zip(slope, points)) for i in (0, 1))
        long = math.hypot(dx, dy) or 1
        step = (width[0] + (width[1] - width[0]) * t) / len(colours) / long
        rows.append([(x - dy * step * (i - half), y + dx * step * (i - half)) for i in range(len(colours) + 1)])
    edge = lambda i: [f'{row[i][0]:.0f} {row[i][1]:.0f}' for row in rows]
    return fade(alpha, *(path('M' + 'L'.join(edge(i) + edge(i + 1)[::-1]) + 'Z', colour, stroke=colour, stroke_width=1)
                         for i, colour in enumerate(colours)))


def far(layers, horizon, size=1.8, middle=540):
    """What stands on the horizon of a world's stage, larger and at another height."""
    return move(round(540 - middle * size), round(horizon - 350 * size), layers, size=size)


# Units and Nibs

EDGES = {'ink': 'x="-15%" y="-15%" width="130%" height="130%"',
         'ink4': 'x="-20%" y="-20%" width="140%" height="140%"'}
COLOUR = 'color-interpolation-filters="sRGB"'


def tinted(colour, slope, start):
    """A step of a filter: one colour, whose opacity follows from that of the step before."""
    r, g, b = (round(int(colour[i:i + 2], 16) / 255, 3) for i in (1, 3, 5))
    return f'<feColorMatrix values="0 0 0 0 {r} 0 0 0 0 {g} 0 0 0 0 {b} 0 0 0 {slope} {start}"'


def whole_group(text, start):
    """The whole group that begins at index `start` of some SVG."""
    depth = 0
    for tag in re.finditer(r'<g\b|</g>', text[start:]):
        depth += 1 if tag[0] == '<g' else -1
        if not depth:
            return text[start:start + tag.end()]


def halo(shapes, reach):
    """The same shapes in ink, larger by `reach`. Translucent ones are left out: they lie inside the others."""
    def fatter(shape):
        if re.search(r' opacity="0?\.[0-7]', shape[0]):
            return ''
        width = float((re.search(r'stroke-width="([\d.]+)', shape[0]) or (0, 0))[1]) if ' stroke="' in shape[0] else 0
        look = re.sub(r' (?:fill|filter|stroke|stroke-width|stroke-linejoin)="[^"]*"', '', shape[0][:-2])
        fill = 'none' if 'fill="none"' in shape[0] else INK
        return f'{look} fill="{fill}" stroke="{INK}" stroke-width="{num(round(width + 2 * reach, 1))}" stroke-linejoin="round"/>'

    shapes = re.sub(r'<clipPath.*?</clipPath>', '', shapes)
    return re.sub(r'<(?:path|ellipse|circle|rect)\b[^>]*/>', fatter, shapes)


def without_filter(art, name, reach):
    """Animals, fish and dishes are nothing but shapes: they get their outline without the filter of that name."""
    piece = f'<g filter="url(#{name})">'
    while piece in art:
        group = whole_group(art, art.index(piece))
        plain = group.replace(piece, '<g>', 1)
        art = art.replace(group, halo(plain, reach) + plain)
    return art


def edged(art, size):
    """The outline of a drawing that will be shown `size` times as large: it grows, but slower than the drawing."""
    reach = (3 + 2 * size) / size
    art = without_filter(art, 'ink-wide', reach)
    slope = round(3.54 * reach * size)
    for old, region in EDGES.items():
        if f'url(#{old})' in art:
            name = f'edge-{old}-{round(size * 100)}'
            DEFINITIONS[name] = (
                f'<filter id="{name}" {region} {COLOUR}><feGaussianBlur in="SourceAlpha" stdDeviation="{reach / 1.355:.2f}"/>'
                f'{tinted(INK, slope, round(.5 - slope * .0875, 2))}/>'
                '<feMerge><feMergeNode/><feMergeNode in="SourceGraphic"/></feMerge></filter>')
            art = art.replace(f'url(#{old})', f'url(#{name})')
    return art


def quicker(filters):
    """The shading of ../worlds/plasticine.py and the rims of ../props.py in fewer steps: on a large canvas every step
    takes its time. Only large shapes are lit from the upper left as well; the others have their gradient."""
    def clay(found):
        name, reach, deep, lit = found.groups()
        reach = float(reach)
        side = lambda dx, dy, colour, alpha, below, result: (
            f'<feOffset in="soft" dx="{dx:.1f}" dy="{dy:.1f}"/>{tinted(colour, -alpha, alpha)}/>'
            f'<feComposite in2="{below}" operator="atop" result="{result}"/>')
        return (f'<filter id="{name}" x="-4%" y="-4%" width="108%" height="108%" {COLOUR}>'
                f'<feGaussianBlur in="SourceAlpha" stdDeviation="{num(reach)}" result="soft"/>'
                f'{side(-.8 * reach, -1.2 * reach, deep, .8, "SourceGraphic", "dark")}'
                + side(.7 * reach, 1.1 * reach, lit, .85, 'dark', 'light') * (reach > 6) + '</filter>')

    def rim(found):
        name, region, reach, colour = found.groups()
        return (f'<filter id="{name}" {region} {COLOUR}><feGaussianBlur in="SourceAlpha" stdDeviation="{reach}"/>'
                f'{tinted(colour, 16, -.9)}/><feMerge><feMergeNode/><feMergeNode in="SourceGraphic"/></feMerge></filter>')

    blur = r'<feGaussianBlur in="SourceAlpha" stdDeviation="([\d.]+)"'
    colour = r'.*?flood-color="(#\w+)"'
    filters = re.sub(rf'<filter id="([\w-]+-[sml])"[^>]*>{blur} result="soft"/>{colour}{colour}.*?</filter>', clay,
                     filters)
    return re.sub(rf'<filter id="([\w-]+)" (x="-[^>]*height="\d+%") [^>]*>\s*{blur}/>\s*<feComponentTransfer result="fat">'
                  rf'<feFuncA type="linear" slope="16" intercept="-.9"/>{colour}.*?</filter>', rim, filters, flags=re.S)


def unit(art, x, y, size, turn=0, pivot=(160, 208)):
    """A unit of 320 x 240 with its pivot, which is the middle of its feet, at x y."""
    if size < 1.5:  # the smallest pieces can do without shading
        art = re.sub(r' filter="url\(#[a-z_]+-s\)"', '', art)
    px, py = pivot
    return (f'<g transform="translate({num(x)} {num(y)}) rotate({num(turn)}) scale({num(size)}) translate({-px} {-py})">'
            f'{edged(art, size)}</g>')


def nibs(pose, x, y, size=1.4, turn=0, pivot=(0, 146), **other):
    """Nibs in one of his poses, with other arms, eyes or mouth if given."""
    art = ''.join(art for _, art in assembled(POSES[pose] | other))
    return move(x, y, move(-pivot[0], -pivot[1], edged(art, size)), turn=turn, size=size)


def shadow(x, y, rx, colour=INK, alpha=.3, tall=.18):
    return oval(x, y, rx, round(rx * tall), own(shining, (0, colour, alpha), (.6, colour, round(alpha * .8, 2)),
                                                (1, colour, 0)))


# Ground that runs to a horizon

class Ground:
    """Flat ground seen in perspective. Places are given as they lie on the screen."""
    REACH, DEEP = 1800, 1200  # how wide and how deep one step is, seen from one step away

    def __init__(self, horizon):
        self.horizon = horizon

    def flat(self, x, y):
        z = self.DEEP / max(2, y - self.horizon)
        return (x - 540) * z / self.REACH, z

    def seen(self, u, z):
        z = max(z, .35)
        return 540 + self.REACH * u / z, self.horizon + self.DEEP / z

    def grid(self, step, near=.9, far=40):
        """Path data of lines that meet at the horizon, and of lines across them."""
        d, count = '', int(far * .62 / step)
        for k in range(-count, count + 1):
            (x0, y0), (x1, y1) = self.seen(k * step, far), self.seen(k * step, near)
            if abs(k * step) < .9 or k % 2 == 0:
                d += f'M{x0:.0f} {y0:.0f}L{x1:.0f} {y1:.0f}'
        z = near
        while z < far:
            d += f'M0 {self.horizon + self.DEEP / z:.0f}H{WIDTH}'
            z += step * max(1, round(z / 5))
        return d

    def lane(self, *points, half=.4):
        return Lane(self, points, half)


class Lane:
    """A road through some points (x, y) of the screen, the farthest first; `half` of its width is in steps."""

    def __init__(self, ground, points, half):
        self.ground, self.half = ground, half
        ends = [tuple(2 * a - b for a, b in zip(points[0], points[1])), *points,
                tuple(2 * a - b for a, b in zip(points[-1], points[-2]))]
        spots = []
        for p, a, b, q in zip(ends, ends[1:], ends[2:], ends[3:]):
            for t in (k / 24 for k in range(24)):
                spots.append(tuple(.5 * (2 * a[i] + (b[i] - p[i]) * t + (2 * p[i] - 5 * a[i] + 4 * b[i] - q[i]) * t * t
                                         + (3 * a[i] - p[i] - 3 * b[i] + q[i]) * t ** 3) for i in (0, 1)))
        self.places = [ground.flat(*spot) for spot in (*spots, points[-1])]

    def beside(self, k, out):
        """The point of the screen that lies `out` beside place k."""
        places = self.places
        (u0, z0), (u1, z1) = places[max(0, k - 1)], places[min(len(places) - 1, k + 1)]
        long = math.hypot(u1 - u0, z1 - z0) or 1
        u, z = places[k]
        return self.ground.seen(u + (z0 - z1) / long * out, z + (u1 - u0) / long * out)

    def band(self, left, right, fill, start=0, end=1, **extra):
        """A strip between two distances from the middle line; its ends are shares of the road's length."""
        last = len(self.places) - 1
        way = range(round(start * last), round(end * last) + 1)
        rim = [self.beside(k, left) for k in way] + [self.beside(k, right) for k in reversed(way)]
        return path('M' + 'L'.join(f'{x:.0f} {y:.0f}' for x, y in rim) + 'Z', fill, **extra)

    def kerb(self, inner, outer, colours, stone=.16):
        """Kerb stones of two colours; far away they grow together."""
        light, colour = colours
        blocks, way = '', 0.0
        for k in range(len(self.places) - 1):
            a, b = self.places[k], self.places[k + 1]
            size, pieces = math.dist(a, b), 6
            for i in range(pieces):
                at = way + size * i / pieces
                if int(at / stone) % 2 and a[1] < 14:
                    corners = [tuple(p + (q - p) * t for p, q in zip(self.beside(k, out), self.beside(k + 1, out)))
                               for out, t in ((inner, i / pieces), (inner, (i + 1.06) / pieces),
                                              (outer, (i + 1.06) / pieces), (outer, i / pieces))]
                    if math.dist(corners[0], corners[2]) > 1.6:
                        blocks += 'M' + 'L'.join(f'{x:.1f} {y:.1f}' for x, y in corners) + 'Z'
            way += size
        return self.band(inner, outer, light) + path(blocks, colour)

    def road(self, fill, kerb, edge, wide=.07, stone=.16, mark='#fff'):
        """Surface, kerbs and a broken line in the middle."""
        h = self.half
        sides = ''.join(self.kerb(side * h, side * (h + wide), kerb, stone) for side in (-1, 1))
        return (self.band(-h - wide - .035, h + wide + .035, edge) + self.band(-h, h, fill) + sides
                + self.dashes(0, mark, .012))

    def dashes(self, out, colour, half, stone=.3, alpha=.5):
        """A broken line along the road."""
        art, way = '', 0.0
        for k in range(len(self.places) - 1):
            if int(way / stone) % 2 and self.places[k][1] < 14:
                corners = (self.beside(k, out - half), self.beside(k + 1, out - half), self.beside(k + 1, out + half),
                           self.beside(k, out + half))
                art += 'M' + 'L'.join(f'{x:.0f} {y:.0f}' for x, y in corners) + 'Z'
            way += math.dist(self.places[k], self.places[k + 1])
        return path(art, colour, opacity=alpha)


# The finished picture

def poster(body):
    for name, definition in paint.DEFS.items():
        DEFINITIONS.setdefault(name, definition)
    return quicker(document(re.sub(r'(\.\d\d)\d+', r'\1', body), WIDTH, HEIGHT))
