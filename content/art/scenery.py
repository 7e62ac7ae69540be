"""What the world behind a board is made of: its sky, its ground, its road, and how they become pictures.

All layers of a world are 1080 x 2400 and lie on each other without an offset. Its road comes in pieces for phones
of any height: the corners, and the sides as often as needed. props.py has the things that stand about.
"""
import math
import random
import re

from props import ball, bar, furnish, line, shape
from workshop import DEFINITIONS, gradient, name_of

WIDTH, HEIGHT = 1080, 2400
DOWN = ' x2="0" y2="1"'  # direction of a gradient

WATER = (gradient('sea', ((0, '#35B9D6'), (1, '#7FE6DC')), DOWN),
         gradient('lagoon', ((0, '#7DEBDD'), (.35, '#35CBD2'), (1, '#168FBF')), DOWN),
         gradient('fall', ((0, '#35CBD2'), (1, '#C9FBF7')), DOWN))
HAZE = (f'<filter id="{id}" x="-10%" y="-10%" width="120%" height="120%"><feGaussianBlur stdDeviation="{reach}"/></filter>'
        for id, reach in (('halo', 16), ('haze', 60)))
DEFINITIONS.update((name_of(d), d) for d in (*WATER, *HAZE))


def halfway(colour, other):
    channels = lambda text: (int(text[i:i + 2], 16) for i in (1, 3, 5))
    return '#' + ''.join(f'{(a + b) // 2:02X}' for a, b in zip(channels(colour), channels(other)))


class Road:
    """A road with kerbs, as a loop round the board and in pieces."""

    LEFT, RIGHT, TOP = 76, 1004, 410  # middle line of the loop
    TURN = 236  # from the corner point to where the curve begins
    STONE = 30  # length of a kerb stone

    def __init__(self, top, low, kerb, edge, shadow, mark='#FFD95A', glow=None):
        self.top, self.low, self.kerb = top, low, kerb  # a kerb has two colours, each with its shaded side
        self.edge, self.shadow, self.mark, self.glow = edge, shadow, mark, glow

    def lay(self, pieces, fill):
        """Draws (path, length) pieces. Each gets whole pairs of kerb stones, so that any two join."""
        (light, light_side), (colour, colour_side) = self.kerb
        whole = pieces[0][0] + ''.join(re.sub('^M[-0-9.]+ [-0-9.]+', '', d) for d, _ in pieces[1:])
        stroke = lambda colour, width, **more: shape(whole, 'none', stroke=colour, stroke_width=width, **more)

        def stones(colour, width):
            pairs = ((d, length, max(1, round(length / self.STONE / 2))) for d, length in pieces)
            return ''.join(shape(d, 'none', stroke=colour, stroke_width=width,
                                 stroke_dasharray=f'{length / count / 2:.3f}')
                           for d, length, count in pairs)

        return ''.join((
            stroke(self.shadow, 140, stroke_opacity='.4', transform='translate(0 12)'),
            stroke(self.glow, 150, stroke_opacity='.8', filter='url(#halo)') if self.glow else '',
            stroke(self.edge, 138), stroke(light_side, 130), stones(colour_side, 130), stroke(light, 122),
            stones(colour, 122),
            stroke(self.edge, 107), stroke(fill, 100), stroke('#fff', 88, stroke_opacity='.16'), stroke(fill, 82)))

    def ring(self, bottom, fill):
        """The road round the board, its lower middle line at `bottom`."""
        left, right, top, turn = self.LEFT, self.RIGHT, self.TOP, self.TURN
        down, across, curve = bottom - top - 2 * turn, right - left - 2 * turn, 1.8021 * turn
        return self.lay((
            (f'M{right} {top + turn}V{bottom - turn}', down),
            (f'M{right} {bottom - turn}C{right} {bottom} {right} {bottom} {right - turn} {bottom}', curve),
            (f'M{right - turn} {bottom}H{left + turn}', across),
            (f'M{left + turn} {bottom}C{left} {bottom} {left} {bottom} {left} {bottom - turn}', curve),
            (f'M{left} {bottom - turn}V{top + turn}', down),
            (f'M{left} {top + turn}C{left} {top} {left} {top} {left + turn} {top}', curve),
            (f'M{left + turn} {top}H{right - turn}', across),
            (f'M{right - turn} {top}C{right} {top} {right} {top} {right} {top + turn}', curve)), fill)

    def arrow(self):
        return line('M-20-10L0 8 20-10M-20 14L0 32 20 14', self.mark, 9, stroke_opacity='.55')

    def pieces(self):
        """(name, drawing, view box) of what a loop of any height is built from. The upper corners grow darker towards
        the player, then the lower ones; the sides between them have one colour and repeat."""
        start, repeat = self.TOP + self.TURN, 4 * self.STONE
        end = start + 5 * repeat
        bottom = end + self.TURN
        middle = halfway(self.top, self.low)
        tar = gradient('tar', ((0, self.top), ((start - self.TOP) / (bottom - self.TOP), middle),
                               ((end - self.TOP) / (bottom - self.TOP), middle), (1, self.low)),
                       f' gradientUnits="userSpaceOnUse" x1="0" y1="{self.TOP}" x2="0" y2="{bottom}"')
        ring = tar + self.ring(bottom, 'tar')
        for row, y, height in ('top', 0, start), ('bottom', end, self.TURN + 100):
            for column, x in ('_left', 0), ('', WIDTH // 3), ('_right', WIDTH * 2 // 3):
                yield row + column, ring, (x, y, WIDTH // 3, height)
        yield 'left', ring, (0, start, 160, repeat)
        yield 'right', ring, (WIDTH - 160, start, 160, repeat)
        yield 'arrow', self.arrow(), (-30, -20, 60, 62)


# What every world needs

def sky(*stops):
    """The sky's colours end at the horizon."""
    return gradient('air', stops, ' gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="0" y2="400"') + \
        bar(0, 0, WIDTH, HEIGHT, 'air', 0)


def ground(horizon, *stops, pattern=''):
    """Ground below a line that starts at the left edge."""
    d = f'{horizon}V{HEIGHT}H0Z'
    return gradient('soil', stops, DOWN) + pattern + shape(d, 'soil') + (shape(d, 'pattern') if pattern else '')


def tiled(width, height, drawing, turn=0):
    """A pattern for the ground."""
    return (f'<pattern id="pattern" width="{width}" height="{height}" patternUnits="userSpaceOnUse" '
            f'patternTransform="rotate({turn})">{drawing}</pattern>')


def strewn(seed, names, count, size, gap):
    """Small things spread over the ground inside the road, none too close to another, the nearer ones later."""
    dice, spots = random.Random(seed), []
    for _ in range(count * 12):
        spot = dice.randint(180, 900), dice.randint(520, HEIGHT - 20)
        if len(spots) < count and all(math.dist(spot, other) > gap for other in spots):
            spots.append(spot)
    return furnish(*((names[i % len(names)], x, y, round(dice.uniform(*size), 2))
                     for i, (x, y) in enumerate(sorted(spots, key=lambda spot: spot[1]))))


def dots(seed, count, height, sizes, opacities, width=WIDTH):
    """Stars or snow."""
    dice = random.Random(seed)
    return ''.join(ball(dice.randint(0, width), dice.randint(0, height), dice.choice(sizes), '#FFFFFF',
                        opacity=dice.choice(opacities)) for _ in range(count))


def rays(x, y, colour, count=6, first=20, last=78, opacity=.16, reach=2000):
    """Broad beams of light from one point."""
    turns = [math.radians(first + (last - first) * (k + edge) / count) for k in range(count) for edge in (.12, .62)]
    tips = [f'{x + reach * math.cos(t):.0f} {y + reach * math.sin(t):.0f}' for t in turns]
    beam = gradient('beam', ((0, colour, opacity), (1, colour, 0)),
                    f' gradientUnits="userSpaceOnUse" cx="{x}" cy="{y}" r="{reach}"', 'radial')
    return beam + ''.join(shape(f'M{x} {y}L{a}L{b}Z', 'beam') for a, b in zip(tips[::2], tips[1::2]))


def shade(colour, opacity=.3):
    """The foot of the picture falls into shade."""
    return gradient('shade', ((.72, colour, 0), (1, colour, opacity)), DOWN) + bar(0, 0, WIDTH, HEIGHT, 'shade', 0)


def skyline(seed, base, heights, widths, wall, lights=(), gap=4):
    """A row of towers; lights are the colours of their windows."""
    dice, towers, x = random.Random(seed), [], -10
    for _ in range(30):
        wide, tall = dice.choice(widths), dice.randint(*heights)
        towers.append(bar(x, base - tall, wide, tall + 20, wall, 8))
        panes = ((x + 9 + 14 * i, base - tall + 14 + 18 * row) for row in range((tall - 20) // 18)
                 for i in range((wide - 12) // 14))
        towers += [bar(*pane, 8, 10, dice.choice(lights), 2) for pane in panes if lights and dice.random() < .55]
        x += wide + gap
        if x > WIDTH:
            break
    return ''.join(towers)


def islet(colour, cliff, *things):
    """A small rock that floats between the islands."""
    rock = shape('M-60 0Q-54 30-30 34-20 66 2 60 26 66 30 36 56 30 60 0Z', f'{cliff}-side')
    return furnish(rock, ball(0, 3, 60, colour, 21, opacity='.7'), ball(0, 0, 60, colour, 20), *things)


def stage_pictures(layers, front=('props',)):
    """(name, drawing, box, facts) of what stands behind a board. All that lies behind the road is one picture; the
    layers in `front` stand in front of it, cut in halves because a page of an atlas is narrower than a screen."""
    back = ''
    for layer, drawing in layers.items():
        if isinstance(drawing, Road):
            yield from ((f'road_{piece}', art, box, {}) for piece, art, box in drawing.pieces())
        elif layer in front:
            for side, x in ('left', 0), ('right', WIDTH // 2):
                yield f'{layer}_{side}', drawing, (x, 0, WIDTH // 2, 640), {}
        else:
            back += drawing
    # On a phone with a notch the sky's first rows stretch.
    yield 'back', back, (0, 0, WIDTH, HEIGHT), dict(alone=True, border=[0, 0, 0, HEIGHT - 8])
