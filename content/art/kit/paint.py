"""The words every piece is drawn with: paints, shapes, the ink outline, and the list of pieces.

Paints and the toy view come from ../workshop.py, in which the cars are drawn too. A fill is a colour ('#FFF') or
the name of a gradient: a paint with -top, -front or -side ('gold-front'), or one of the names below ('btn-green').
"""
import math
import re
import sys
import zlib
from pathlib import Path

sys.path.insert(0, str(Path(__file__).resolve().parents[1]))
from workshop import CAP, DEFINITIONS, INK, LAYERS, PAINT, SHINE, SPARK, Unit, gradient, name_of, rounded  # noqa: E402, F401

KERB = ('#FF5F5C', '#FFF7E6')
MARGIN = 30  # room for ring and shadow round everything that is raised

# Rim, top, bottom, lip.
BUTTON = {
    'green': ('#C6F56A', '#6FD12F', '#3FA61F', '#217A1C'),
    'pink': ('#FFB0F4', '#EC5FE0', '#B935C9', '#7E1F9C'),
    'yellow': ('#FFF08A', '#FFC629', '#F59A12', '#BF640A'),
    'blue': ('#A2E8FF', '#41B5FA', '#217FE0', '#1A559F'),
    'violet': ('#C9B6FF', '#8F6BF2', '#6443CF', '#3F2893'),
    'red': ('#FFB1A6', '#FF5D5B', '#DB2F4A', '#95193F'),
    'grey': ('#ECE9F5', '#BDB6D4', '#9990B8', '#6D6390'),
}


def down(name, *stops):
    """A gradient from top to bottom; a stop is a colour, or (offset, colour)."""
    return gradient(name, [(i / (len(stops) - 1), s) if isinstance(s, str) else s for i, s in enumerate(stops)],
                    ' x2="0" y2="1"')


def shining(name, *stops):
    """A gradient from the middle outwards; a stop is (offset, colour, opacity)."""
    stops = ''.join(f'<stop offset="{at}" stop-color="{colour}" stop-opacity="{alpha}"/>' for at, colour, alpha in stops)
    return f'<radialGradient id="{name}">{stops}</radialGradient>'


def sunlit(name, foot, colour):
    """A filter that gives any shape a light edge above and a darker foot, however the shape is turned."""
    edge = lambda dx, dy, fill, result: (
        f'<feOffset in="SourceAlpha" dx="{dx:.0f}" dy="{dy}" result="moved"/>'
        f'<feComposite in="SourceAlpha" in2="moved" operator="out" result="rest"/><feFlood flood-color="{fill}"/>'
        f'<feComposite in2="rest" operator="in" result="{result}"/>')
    return (f'<filter id="{name}" x="-20%" y="-20%" width="140%" height="140%" color-interpolation-filters="sRGB">'
            f'{edge(3, 5, "#FFF5A8", "light")}{edge(-foot / 3, -foot, colour, "dark")}'
            '<feMerge><feMergeNode in="SourceGraphic"/><feMergeNode in="dark"/><feMergeNode in="light"/></feMerge></filter>')


def blur(size):
    return f'<filter id="blur{size}" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="{size}"/></filter>'


DEFS = DEFINITIONS | {name_of(d): d for d in (
    *(down(f'btn-{name}', rim, (.12, top), bottom) for name, (rim, top, bottom, _) in BUTTON.items()),
    down('btn-white', '#FFFFFF', (.12, '#FAF8FF'), '#D9D3E8'),
    down('paper', '#FFFAEC', '#FBE7C2'),
    down('card', '#FFFFFF', '#FFF4DC'),
    down('tile', '#FFF8E6', '#F3DDB0'),
    down('tile-locked', '#E4DFF3', '#C4BADF'),
    down('frame', '#C3ABFF', (.04, '#8F6BF2'), '#5F3FC4'),
    down('dash', '#5F48B4', (.4, '#4C3899'), '#35246F'),
    down('fur', '#FFC978', '#E8973F'),
    down('sky', '#35A8EE', (.6, '#8FDFFA'), '#FFF3CF'),
    down('grass', '#9BE078', (.5, '#62C97C'), '#3FA877'),
    down('road', '#6F609F', '#4F4180'),
    down('steel', '#FFFFFF', (.45, '#E1E5F5'), '#A9B0D0'),
    down('bronze-front', '#FFDCB5', (.35, '#EFA469'), '#C26A32'),
    down('bronze-side', '#EFA469', (.3, '#C26A32'), '#8A431C'),
    shining('halo', (0, '#FFF3B8', .95), (.5, '#FFD95A', .4), (1, '#FFD95A', 0)),
    shining('halo-cyan', (0, '#C9FBFF', .9), (.5, '#17BFE8', .35), (1, '#17BFE8', 0)),
    shining('halo-white', (0, '#FFFFFF', 1), (.35, '#FFFFFF', .55), (1, '#FFFFFF', 0)),
    shining('sunrise', (0, '#FFFCEB', 1), (.4, '#FFF6D0', .7), (1, '#FFF3CF', 0)),
    shining('fan', (0, '#FFF3B8', 1), (.45, '#FFF3B8', .75), (1, '#FFF3B8', 0)),
    shining('disc-white', (0, '#FFFFFF', 1), (.8, '#FFFFFF', 1), (1, '#DAD5EC', 1)),
    '<linearGradient id="gloss" x2="0" y2="1"><stop stop-color="#fff" stop-opacity=".55"/>'
    '<stop offset="1" stop-color="#fff" stop-opacity=".08"/></linearGradient>',
    '<filter id="drop" x="-30%" y="-30%" width="160%" height="180%"><feGaussianBlur in="SourceAlpha" stdDeviation="7"/>'
    '<feOffset dy="9"/><feComponentTransfer><feFuncA type="linear" slope=".38"/></feComponentTransfer>'
    '<feMerge><feMergeNode/><feMergeNode in="SourceGraphic"/></feMerge></filter>',
    # the same shapes in lavender: switched off
    '<filter id="mute" color-interpolation-filters="sRGB"><feColorMatrix values="'
    '.16 .31 .05 0 .36 .15 .3 .05 0 .33 .12 .24 .04 0 .5 0 0 0 1 0"/></filter>',
    sunlit('sunlit', 12, '#F59A12'),
    sunlit('sunlit-low', 6, '#F0A51E'),
    blur(8),
)}


# Shapes

def num(v):
    return f'{v:.2f}'.rstrip('0').rstrip('.') if isinstance(v, float) else str(v)


def fill_of(name):
    return name if name[0] == '#' or name == 'none' else f'url(#{name})'


def element(tag, fill, attributes, extra):
    attributes |= {k.replace('_', '-'): fill_of(v) if k == 'stroke' else v for k, v in extra.items()}
    return f'<{tag} fill="{fill_of(fill)}"' + ''.join(f' {k}="{num(v)}"' for k, v in attributes.items()) + '/>'


def rect(x, y, w, h, r, fill, **extra):
    return element('rect', fill, dict(x=x, y=y, width=w, height=h, rx=r), extra)


def disc(x, y, r, fill, **extra):
    return element('circle', fill, dict(cx=x, cy=y, r=r), extra)


def oval(x, y, rx, ry, fill, **extra):
    return element('ellipse', fill, dict(cx=x, cy=y, rx=rx, ry=ry), extra)


def path(d, fill, **extra):
    return element('path', fill, dict(d=d), extra)


def line(d, colour, width, **extra):
    """A line with round ends and corners."""
    return path(d, 'none', **dict(stroke=colour, stroke_width=width, **CAP) | extra)


def plump(d, fill, edge, width):
    """A shape whose edge, in a colour of its own, rounds the corners."""
    return path(d, fill, stroke=edge, stroke_width=width, stroke_linejoin='round')


def shine(d, width=4, alpha=.75):
    """The white line on the upper left edge."""
    return line(d, '#fff', width, opacity=alpha)


def spark(x, y, size, colour='#fff'):
    return move(x, y, path(SPARK, colour, stroke=INK, stroke_width=3.5, stroke_linejoin='round', paint_order='stroke'),
                size=2 * size)


def poly(points, radius=0):
    """Path data of a polygon with round corners."""
    text = ''.join(c[0] + ' '.join(f'{num(x)} {num(y)}' for x, y in c[1:]) for c in rounded(points, radius, True))
    return f'M{text[1:]}Z'


def ring(count, r, start=-90):
    """Points on a circle."""
    return [(r * math.cos(math.radians(start + 360 * i / count)), r * math.sin(math.radians(start + 360 * i / count)))
            for i in range(count)]


def star(r, inner=.5, count=5, radius=3):
    """Path data of a star with round corners."""
    tips, notches = ring(count, r), ring(count, r * inner, -90 + 180 / count)
    return poly([p for pair in zip(tips, notches) for p in pair], radius)


def cog(r, teeth=8, depth=6, radius=2.5):
    """Path data of a toothed wheel."""
    points = []
    for i in range(teeth):
        for share, reach in ((-.27, 0), (-.17, depth), (.17, depth), (.27, 0)):
            angle = 2 * math.pi * (i + share) / teeth - math.pi / 2
            points.append(((r + reach - depth) * math.cos(angle), (r + reach - depth) * math.sin(angle)))
    return poly(points, radius)


def move(x, y, *parts, turn=0, size=1):
    """The parts at another place; size may be (across, down)."""
    steps = f'translate({num(x)} {num(y)})' + f' rotate({num(turn)})' * bool(turn)
    if size != 1:
        steps += ' scale({} {})'.format(*map(num, size if isinstance(size, tuple) else (size, size)))
    return f'<g transform="{steps}">{"".join(parts)}</g>'


def mirror(*parts):
    """The parts and their mirror image."""
    return ''.join(parts) + move(0, 0, *parts, size=(-1, 1))


def fade(alpha, *parts):
    return f'<g opacity="{alpha}">{"".join(parts)}</g>'


def inside(shape, *parts):
    """The parts, cut off at the edge of a shape."""
    name = f'own-{zlib.crc32(shape.encode()):x}'
    return f'<clipPath id="{name}">{shape}</clipPath><g clip-path="url(#{name})">{"".join(parts)}</g>'


def filtered(name, *parts):
    return f'<g filter="url(#{name})">{"".join(parts)}</g>'


def ink(*parts, width=4):
    """One outline round all the parts together. Turn the parts inside it: a turned outline gets thin."""
    return filtered(f'ink{width}', *parts)


def ink_filter(width, scale):
    """The outline is the blurred shape, hardened; the slope keeps its edge one pixel wide at any size."""
    size = width / 1.34
    slope = max(8, size * scale / .18)
    return (f'<filter id="ink{width}" filterUnits="userSpaceOnUse" x="-3000" y="-3000" width="6000" height="6000" '
            f'color-interpolation-filters="sRGB"><feGaussianBlur in="SourceAlpha" stdDeviation="{num(size)}"/>'
            f'<feComponentTransfer result="fat"><feFuncA type="linear" slope="{num(slope)}" intercept="{num(.5 - slope * .09)}"/>'
            f'</feComponentTransfer><feFlood flood-color="{INK}"/><feComposite in2="fat" operator="in"/>'
            '<feMerge><feMergeNode/><feMergeNode in="SourceGraphic"/></feMerge></filter>')


# The list of pieces

PIECES = {}

# Windows and banners show these at up to twice their usual size. The marshal next to the road is small.
SCALES = dict.fromkeys(
    ('avatar-frame coin-96 coin-192 diamond-96 diamond-192 event-coin-96 event-coin-192 icon-auto-merge icon-discount '
     'icon-earnings icon-leaderboard icon-mystery icon-nitro icon-offline icon-offline-event icon-potion-large '
     'icon-potion-medium icon-potion-small icon-quests icon-speed icon-turbo icon-wheel mystery-box mystery-box-open '
     'offer-box promo-chest').split(), 2)
SCALES['nibs-flag'] = .5


def piece(name, width, height, *parts, box=None, **facts):
    """Adds a picture of width x height pixels.

    box     x, y, width and height of the drawing; without it one unit is one pixel
    slice   left, top, right and bottom border of a picture that may be stretched
    margin  how far ring and shadow reach beyond the body, on every side
    pivot   the point it turns round
    Other facts tell how pieces fit together; see README.md.
    """
    assert name not in PIECES, f'two pieces are called {name}'
    x, y, w, h = box or (0, 0, width, height)
    width, height = (round(side * SCALES.get(name, 1)) for side in (width, height))
    body, defs = ''.join(parts), {}
    wanted = set(re.findall(r'(?:url\(|href=")#([\w-]+)', body))
    while wanted:
        key = wanted.pop()
        if key in defs or key.startswith('own-'):  # own-... is defined where it is used
            continue
        outline = re.fullmatch(r'ink(\d+)', key)
        defs[key] = ink_filter(int(outline[1]), width / w) if outline else DEFS[key]
        wanted |= set(re.findall(r'(?:url\(|href=")#([\w-]+)', defs[key]))
    view = ' '.join(map(num, (x, y, w, h)))
    head = f'<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}" viewBox="{view}">'
    PIECES[name] = dict(size=[width, height], **facts,
                        svg='\n'.join([head, '<defs>', *(defs[k] for k in sorted(defs)), '</defs>', body, '</svg>\n']))


ICONS = {}


def icon(name, *parts):
    """An icon of 96 x 96: draw within 32 units round 0 0, the outline comes by itself."""
    ICONS[name] = ink(*parts)
    piece(f'icon-{name}', 96, 96, ICONS[name], box=(-40, -40, 80, 80))
