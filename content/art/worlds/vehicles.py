"""What the worlds of vehicles share: units that the game puts together from parts.

A `Vehicle` is drawn part by part: `part` names the one that the next strokes belong to. Every part becomes a picture of
its own on the canvas of the whole unit. Laid on each other from back to front they give the whole unit, and each brings
its share of the outline. Wheels are drawn once and stand in several places. README.md lists parts and places.
"""
import math
import re

import world
from workshop import (CAP, DEFINITIONS, FIVE, INK, PAINT, PLANES, SHINE, SPARK, STAR, Plan, Unit, bolts,  # noqa: F401
                      document, gradient, hoop, mix, name_of, num, paint_gradients, path_element, rounded, spokes,
                      wheel)
from paint import PIECES
from props import PROPS, ball, bar, line

# x, y, width and height of the canvases: a unit in its slot and from above, a wheel in both views
SLOT_BOX, TOP_BOX = (0, 0, 320, 240), (-60, -90, 120, 180)
WHEEL_BOX, TYRE_BOX = (-64, -64, 128, 128), (-25, -30, 50, 60)


def add_paints(**paints):
    """Paints that only these worlds have: lit top, front, side, deepest shade."""
    PAINT.update(paints)
    DEFINITIONS.update((name_of(d), d) for d in paint_gradients(paints))


def add_definitions(*definitions):
    DEFINITIONS.update((name_of(d), d) for d in definitions)


def add_props(**drawings):
    """Props that only one world has; `furnish` then knows them by name."""
    PROPS.update(drawings)
    DEFINITIONS.update((name, f'<g id="{name}">{drawing}</g>') for name, drawing in drawings.items())


add_paints(
    rust=('#FFD0A0', '#E59A5E', '#BE6B45', '#8A4436'),
    window=('#FFFFFF', '#A9E8FC', '#62BCEC', '#3B7FD0'),
    primer=('#F3E6EA', '#D9C2CC', '#B79DB0', '#8C7391'),
)
add_definitions(
    wheel('mag', (38, INK), (35, 'chrome-side'), spokes('M0-13V-27M13-4 26-8M8 11 16 22M-8 11-16 22M-13-4-26-8', INK,
                                                        11),
          hoop(36, '#FFFFFF', 3), (9, 'red-top')),
    wheel('slick', hoop(43, '#FFFDF2', 5, ' stroke-dasharray="34 33.5"'), (33, INK), (30, 'chrome-side'),
          bolts(18, 4.6, INK),
          (9, 'gold-top')),
    wheel('flame', (39, INK), (36, 'red-side'), spokes(FIVE, '#FFD445', 11), hoop(36, '#FFD95A', 5), (11, 'night-top'),
          (6, '#FFD445')),
    '<filter id="light" x="-20%" y="-20%" width="140%" height="140%"><feGaussianBlur stdDeviation="4.5"/></filter>',
    *(f'<filter id="{name}" filterUnits="userSpaceOnUse" x="-90" y="-90" width="420" height="340">'
      f'<feColorMatrix values="0 0 0 0 {tone} 0 0 0 0 {tone} 0 0 0 0 {tone} 0 0 0 1 0"/></filter>'
      for name, tone in (('black', 0), ('white', 1))),  # the silhouettes of masks
)


def group(elements, attributes=''):
    return f'<g{attributes}>{"".join(elements)}</g>'


def repaint(elements, old, new):
    """The same strokes in another paint."""
    swap = dict(zip(PAINT[old], PAINT[new])) | {f'#{old}-': f'#{new}-'}
    pattern = '|'.join(map(re.escape, swap))
    return [re.sub(pattern, lambda found: swap[found[0]], element) for element in elements]


def picture(part, below, box, light=''):
    """A part with its outline, which stays outside of the parts below, as if it had been drawn round the whole unit."""
    x, y, width, height = box
    edge = group(part, ' filter="url(#ink-alone)"')
    if below:
        area = f'x="{x}" y="{y}" width="{width}" height="{height}"'
        edge = (f'<mask id="beyond" maskUnits="userSpaceOnUse" {area}><rect {area} fill="#fff"/>'
                f'{group(below, """ filter="url(#black)" """)}</mask><g mask="url(#beyond)">{edge}</g>')
    return document(f'{edge}\n{group(part)}{light}', width, height, ' '.join(map(str, box)))


def hull(points):
    """The corners of the smallest convex polygon round some points."""
    points = sorted(set(points))

    def half(way):
        chain = []
        for p in way:
            while len(chain) > 1 and ((chain[-1][0] - chain[-2][0]) * (p[1] - chain[-2][1])
                                      <= (chain[-1][1] - chain[-2][1]) * (p[0] - chain[-2][0])):
                chain.pop()
            chain.append(p)
        return chain[:-1]

    return half(points) + half(points[::-1])


def polygon(points):
    return 'M' + 'L'.join(f'{num(x)} {num(y)}' for x, y in points) + 'Z'


def feather(x, y, long, wide, turn=0):
    """A path that starts narrow at x y and ends broad and round; it turns clockwise from upright, in degrees."""
    c, s = math.cos(math.radians(turn)), math.sin(math.radians(turn))
    spot = lambda u, v: f'{num(x + u * long * s + v * wide * c)} {num(y - u * long * c + v * wide * s)}'
    return (f'M{spot(0, -.3)}Q{spot(.45, -1.1)} {spot(.84, -1)}Q{spot(1.02, -.9)} {spot(1.02, 0)}'
            f'Q{spot(1.02, .9)} {spot(.84, 1)}Q{spot(.45, 1.1)} {spot(0, .3)}Z')


class Spindle:
    """A round, bulging body about an axis from start to end, both (x, z). Radii are (share of the length, radius).

    A place on it is (share, angle): angle 0 is the middle of what the viewer sees, 1 its upper rim and -1 the lower.
    """

    def __init__(self, unit, y, start, end, radii, broad=1):
        self.unit, self.y, self.start, self.end, self.radii, self.broad = unit, y, start, end, radii, broad
        x, z = end[0] - start[0], end[1] - start[1]
        long = math.hypot(x, z)
        self.up = (-z / long, x / long)
        self.facing = math.atan2(self.up[0] * .508 + self.up[1] * .358, -.783)

    def radius(self, share):
        """Smooth between the given ones."""
        points, last = self.radii, len(self.radii) - 1
        i = next((i for i in range(last - 1) if share <= points[i + 1][0]), last - 1)
        (a, r), (b, q) = points[i:i + 2]

        def slope(j):
            (x0, y0), (x1, y1) = points[max(0, j - 1)], points[min(last, j + 1)]
            return (y1 - y0) / (x1 - x0) * (b - a)

        t = (share - a) / (b - a)
        return ((1 + 2 * t) * (1 - t) ** 2 * r + t * (1 - t) ** 2 * slope(i) + t * t * (3 - 2 * t) * q
                + t * t * (t - 1) * slope(i + 1))

    def at(self, share, angle, lift=0):
        turn, r = self.facing - angle * math.pi / 2, max(0, self.radius(share)) + lift
        rise = r * math.sin(turn)
        return (self.start[0] + (self.end[0] - self.start[0]) * share + self.up[0] * rise,
                self.y + r * self.broad * math.cos(turn),
                self.start[1] + (self.end[1] - self.start[1]) * share + self.up[1] * rise)

    def draw(self, paint):
        shares = [k / 28 for k in range(29)]
        corners = hull([self.unit.at(*self.at(share, angle / 6)) for share in shares for angle in range(-12, 12)])
        thick = max(shares, key=self.radius)
        (x0, y0), (x1, y1) = (self.unit.at(*self.at(thick, angle)) for angle in (1, -1))
        place = f'round-{x0:.0f}-{y0:.0f}-{x1:.0f}-{y1:.0f}'
        way = f' gradientUnits="userSpaceOnUse" x1="{num(x0)}" y1="{num(y0)}" x2="{num(x1)}" y2="{num(y1)}"'
        for tone in (paint, 'primer'):
            lit, front, side, deep = PAINT[tone]
            stops = (0, front), (.2, lit), (.42, front), (.74, side), (1, deep)
            add_definitions(gradient(f'{tone}-{place}', stops, way))
        self.unit.add(polygon(corners), f'{paint}-{place}')

    def ribbon(self, shares, angles, fill, turn=0, lift=.2, **attributes):
        """A stripe between two shares and two angles; the angles grow by `turn` on the way."""
        clamp = lambda angle: max(-1, min(1, angle))
        way = [k / 12 for k in range(13)]
        along = lambda k: shares[0] + (shares[1] - shares[0]) * k
        edge = lambda angle: [self.at(along(k), clamp(angle + turn * k), lift) for k in way]
        across = lambda k: [self.at(along(k), clamp(angles[0] + (angles[1] - angles[0]) * n + turn * k),
                                    lift) for n in way]
        self.unit.face([*edge(angles[0]), *across(1), *edge(angles[1])[::-1], *across(0)[::-1]], fill, **attributes)

    def line(self, shares, angles, colour, width, **attributes):
        """A line on the surface from one place to another."""
        way = [k / 16 for k in range(17)]
        self.unit.line([self.at(shares[0] + (shares[1] - shares[0]) * k, angles[0] + (angles[1] - angles[0]) * k, .3)
                        for k in way], colour, width, **{**CAP, **attributes})


class Neon:
    """For both views: tubes whose glow lies over the whole unit."""

    def neon(self, d, colour, width=3.4, twin=False, **attributes):
        """A neon tube along a path on the screen."""
        tube = lambda colour, width, **more: path_element(
            d, 'none', {}, {**dict(stroke=colour, stroke_width=num(width)), **CAP, **attributes, **more})
        for flip in (dict(), dict(transform='scale(-1 1)'))[:1 + twin]:
            self.current += tube(colour, width + 1.4, **flip), tube('#fff', width * .46, stroke_opacity='.92', **flip)
            self.glow.append(tube(colour, width * 3.4, **flip))

    def shine(self, x, y, radius, colour):
        """The glow of a lamp on the screen."""
        self.glow.append(f'<circle cx="{num(x)}" cy="{num(y)}" r="{radius}" fill="{colour}"/>')

    def light(self):
        return group(self.glow, ' filter="url(#light)" opacity=".62"') if self.glow else ''


def in_order(parts, order):
    """Names of parts by their place in the order; detail_1 and detail_2 both stand where detail does."""
    return sorted(parts, key=lambda name: (order.index(re.sub(r'_\d$', '', name)), name))


def axles(count):
    return {2: 'RF', 3: 'RMF'}[count]


class PartPlan(Neon, Plan):
    """The view from above, part by part."""

    def __init__(self, classes, order):
        self.parts, self.order, self.spots, self.points, self.glow = {}, order, {}, {}, []
        super().__init__(classes)

    @property
    def current(self):
        return self.pieces

    @current.setter
    def current(self, pieces):
        self.pieces = pieces

    def part(self, name):
        self.pieces = self.parts.setdefault(name, [])

    def stamp(self, d, x, y, fill, size=1, turn=0, **attributes):
        turned = f' rotate({turn})' if turn else ''
        self.shape(d, fill, transform=f'translate({x} {y}){turned} scale({size})', **attributes)

    def cabin(self, paint, rear, front, *more):
        super().cabin(paint, rear, front, *more)
        self.points['roof'] = 0, (rear + front) / 2

    def wheels(self, outside, *rows, width=12, length=22, tread='#6A5A8C', front=1):
        """Axles from rear to front; their outer edges lie `outside` of the middle. Front wheels may be smaller."""
        tyre = PartPlan({}, ())
        tyre.part('tyre')
        tyre.box(-width / 2, -length / 2, width / 2, length / 2, '#33244D', 4)
        marks = max(3, round(length / 8))
        for k in range(marks):
            y = num(length * (k + .5 - marks / 2) / (marks + .6))
            tyre.line(f'M{width / 2 - 2} {y}h-3M{2 - width / 2} {y}h3', tread, 2)
        self.tyre = tyre.pieces
        for axle, y in zip(axles(len(rows)), rows):
            size = front if axle == 'F' else 1
            for side, x in (('L', outside - width * size / 2), ('R', width * size / 2 - outside)):
                self.spots[axle + side] = (x, y, size)
        self.parts['wheels'] = [group(self.tyre, f' transform="translate({num(x)} {num(y)}) scale({size})"')
                                for x, y, size in self.spots.values()]

    def names(self):
        return in_order(self.parts, self.order)

    def whole(self):
        return group((e for name in self.names() for e in self.parts[name]), ' filter="url(#ink)"') + self.light()


class Vehicle(Neon, Unit):
    """A unit in its slot, part by part; `plan` is the same from above."""

    ORDER = ()  # parts from back to front; 'wheels_far' and 'wheels' are the two sides

    def __init__(self, level, name, length, width, fit, paint, accent):
        self.level, self.paint, self.colour = level, paint, PAINT[paint][1]
        self.parts, self.spots, self.points, self.glow = {}, {}, {}, []
        super().__init__(f'{level:02}', name, length, width, fit, paint, accent)
        self.plan = PartPlan(self.classes, ('wheels', *(name for name in self.ORDER if 'wheels' not in name)))

    def part(self, name):
        self.current = self.parts.setdefault(name, [])

    def layer(self, name):
        """Ready pieces of a unit name layers; here they stay in the part being drawn."""
        if name == 'shadow':
            self.part(name)

    def point(self, name, x, y, z):
        """A place that the game needs to know."""
        self.points[name] = self.at(x, y, z)

    def cabin(self, paint, z0, z1, base, roof, *more, **and_more):
        super().cabin(paint, z0, z1, base, roof, *more, **and_more)
        self.point('roof', sum(roof) / 2, self.width / 2, z1)

    def wheels(self, kind, radius, *rows, y=-1, tread=12, lugs=0, front=None):
        """Axles from rear to front, where the wheels may be smaller. Rims are a part of their own, on the near side."""
        bench = Unit('', '', 0, 0, (self.scale, 0, 0), '', '')
        bench.rod((0, tread, 0), (0, 0, 0), (radius, 0, 0), (0, 0, radius), '#22143A')
        for i in range(lugs):
            a = math.radians(150 - 220 / lugs * i)
            x, z = radius * math.cos(a), radius * math.sin(a)
            bench.line([(x, 1, z), (x, tread - 1, z)], '#64548A', radius * .1, **CAP)
        bench.disc(0, 0, radius, '#3A2A58')
        bench.disc(0, 0, radius * .66, '#22143A')
        self.tyre = bench.current
        tilt = ' '.join(f'{v * self.scale * radius / 50:.3f}' for v in PLANES['side'])
        self.rim = [f'<use href="#wheel-{kind}" transform="matrix({tilt} 0 0)"/>']
        for axle, x in zip(axles(len(rows)), rows):
            size = front / radius if front and axle == 'F' else 1
            for side, depth in (('L', y), ('R', self.width - y - tread)):
                self.spots[axle + side] = (*self.at(x, depth, radius * size), size)
        for part, side, pieces in (('wheels_far', 'R', self.tyre), ('wheels', 'L', self.tyre + self.rim)):
            self.parts[part] = [group(pieces, f' transform="translate({num(x)} {num(y)}) scale({size:.3f})"')
                                for spot, (x, y, size) in self.spots.items() if spot[1] == side]

    # Ready pieces

    def plate(self, points, shift, edge, face, radius=6):
        """A flat piece with a thickness: `shift` leads from its visible face to the hidden one."""
        rim = []
        for command in rounded(points, radius, True):
            if command[0] == 'Q':
                (a, b), start = command[1:], rim[-1]
                rim += [mix(mix(start, a, k / 5), mix(a, b, k / 5), k / 5) for k in range(1, 5)]
            rim.append(command[-1])
        behind = [tuple(v + s for v, s in zip(p, shift)) for p in rim]
        self.add(polygon(hull([self.at(*p) for p in rim + behind])), edge)
        self.face(points, face, radius)

    def horn(self, start, bend, tip, thick, fill, point=.12):
        """A curved piece that grows thinner: from start to tip, drawn towards the bend."""
        a, b, c = (self.at(*place) for place in (start, bend, tip))
        left, right = [], []
        for t in (k / 14 for k in range(15)):
            x, y = mix(mix(a, b, t), mix(b, c, t), t)
            dx, dy = (q - p for p, q in zip(mix(a, b, t), mix(b, c, t)))
            half = thick * self.scale / 2 * (1 - (1 - point) * t ** 1.4) / (math.hypot(dx, dy) or 1)
            left.append((x - dy * half, y + dx * half))
            right.append((x + dy * half, y - dx * half))
        self.add(polygon(left + right[::-1]), fill)

    def windscreen(self, low, high, inset=6, radius=6, y0=0, y1=None, fill='glass-front'):
        """Glass on a front; low and high are (x, z) of its edges."""
        y0, y1 = y0 + inset, (self.width if y1 is None else y1) - inset
        spot = lambda share, end: (end[0] + .5, y0 + (y1 - y0) * share, end[1])
        self.face([spot(0, low), spot(1, low), spot(1, high), spot(0, high)], fill, radius)
        for left, right, alpha in ((.6, .78, '.65'), (.48, .54, '.5')):
            self.face([spot(left, low), spot(right, low), spot(right + .05, high), spot(left + .05, high)], '#fff',
                      opacity=alpha)

    def side_glass(self, points, radius=5, y=0, fill='glass-side'):
        """A side window of (x, z) points, the two lower ones first: rear, front, front, rear."""
        self.side(points, fill, radius, y - .3)
        (a, low), (b, _), (c, high), (d, _) = points
        for share, wide in ((.34, .16), (.6, .07)):
            self.side([(a + (b - a) * share, low + 1), (a + (b - a) * (share + wide), low + 1),
                       (d + (c - d) * (share + wide) + 5, high - 1), (d + (c - d) * share + 5, high - 1)], '#fff', 0,
                      y - .4, opacity='.3')

    def mirrors(self, x, z, paint, y=0, size=1):
        """Wing mirrors on their arms; the far one first."""
        for side, out in ((self.width - y, 9), (y, -9)):
            self.line([(x, side, z - 5 * size), (x + 3, side + out, z)], '#4A3D6B', 3, **CAP)
            for tone, thick in ((2, 8), (1, 5)):
                self.line([(x + 3, side + out, z - 4 * size), (x + 3, side + out, z + 6 * size)], PAINT[paint][tone],
                          thick * size, **CAP)

    def fender(self, x, z, radius, sill, paint, near=True, out=5, deep=14):
        """A rounded wing over a wheel. The far one comes before the bonnet, the near one after it."""
        profile = [(x - radius, sill), (x - radius + 2, z + radius, radius), (x + radius - 2, z + radius, radius),
                   (x + radius, sill)]
        y0, y1 = (-out, deep) if near else (self.width - deep, self.width + out)
        self.sweep(profile, f'{paint}-front', radius, y0, y1)
        if near:
            self.wall(profile, [], f'{paint}-side', radius, y0)
            self.edge(profile, 1, 2.2, '#fff', 2.2, radius, y0, **SHINE)

    # Pictures and facts

    def names(self):
        """Parts from back to front, without the shadow."""
        return in_order([name for name in self.parts if name != 'shadow'], self.ORDER)

    def whole(self):
        solid = (e for name in self.names() for e in self.parts[name])
        return group(self.parts['shadow']) + group(solid, ' filter="url(#ink)"') + self.light()

    def pictures(self):
        """(name, SVG) of the whole unit and of its parts, in the slot and from above."""
        plain = lambda body, box: document(body, *box[2:], ' '.join(map(str, box)))
        yield 'slot', plain(self.whole(), SLOT_BOX)
        yield 'top', plain(self.plan.whole(), TOP_BOX)
        yield 'slot_shadow', plain(group(self.parts['shadow']), SLOT_BOX)
        if self.spots:
            yield 'slot_wheel', picture(self.tyre, (), WHEEL_BOX)
            yield 'slot_wheel_detail', plain(group(self.rim), WHEEL_BOX)
            yield 'top_wheel', picture(self.plan.tyre, (), TYRE_BOX)
        for view, unit, box in (('slot', self, SLOT_BOX), ('top', self.plan, TOP_BOX)):
            below = []
            for name in unit.names():
                part = unit.parts[name]
                if 'wheels' not in name:
                    yield f'{view}_{name}', picture(part, below, box, unit.light() if name == 'neon' else '')
                if name == 'body':
                    bare = repaint(part, self.paint, 'primer')
                    yield f'{view}_body_bare', picture(bare, below, box, self.worn(bare, view))
                if view == 'top' or 'wheels' not in name:  # in a slot the body may have to do without wheels
                    below = below + part

    def worn(self, body, view):
        """What lies on a body that is not painted yet."""
        return ''

    def facts(self):
        """What the game needs to put the pictures together; places are pixels of the canvas."""
        def view(unit, box, scale=1):
            place = lambda spots: {name: [round(v, 2) for v in (scale * (x - box[0]), scale * (y - box[1]), *size)]
                                   for name, (x, y, *size) in spots.items()}
            return dict(parts=unit.names(), wheels=place(unit.spots), points=place(unit.points))
        return dict(level=self.level, name=self.name, colour=self.colour, slot=view(self, SLOT_BOX),
                    top=view(self.plan, TOP_BOX, world.TRACK_SCALE))


# Pictures

def spray():
    """The can that paints new units, its label to be tinted, and the map of where paint comes first: in the dark."""
    can = (bar(-20, -46, 40, 92, 'chrome-drum', 9), bar(-15, -58, 30, 16, 'chrome-drum', 5),
           bar(-7, -70, 14, 14, 'red-front', 4), ball(-8, -64, 2.6, INK), line('M-20-34H20', '#8B8FB5', 3))
    tilted = lambda art: document(f'<g filter="url(#ink)"><g transform="translate(64 80) rotate(-18)">{art}</g></g>',
                                  128, 160)
    yield 'spray_can', tilted(''.join(can))
    yield 'spray_label', tilted(bar(-20, -26, 40, 58, '#FFFFFF', 3)).replace(' filter="url(#ink)"', '')
    blots = []
    for k in reversed(range(12)):
        shade = f'#{3 * (f"{21 * k:02x}")}'
        blots.append(gradient(f'blot-{k}', ((.5, shade), (1, shade, 0)), kind='radial'))
        blots += [ball(30 * k, 40 * row + 20 * (k % 2), 56, f'blot-{k}') for row in range(7)]
    yield 'paint_map', document(bar(0, 0, 320, 240, '#FFFFFF', 0) + ''.join(blots), 320, 240)


# The contact sheet. It needs rsvg-convert and the font Fredoka; with pngquant it becomes smaller


def main(name, colour, draw, scenery, slots=()):
    """`colour` rules this world. `slots` are blocks that only it has."""
    units = [unit() for unit in draw]

    def pictures():
        for unit in units:
            yield from ((f'level_{unit.id}_{part}', svg) for part, svg in unit.pictures())
        yield from world.stage(scenery())
        yield from ((slot, PIECES[slot]['svg']) for slot in slots)

    world.publish(name, pictures, lambda: dict(colour=colour, levels=[unit.facts() for unit in units]))


if __name__ == '__main__':
    world.publish('vehicles', spray)
