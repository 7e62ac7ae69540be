"""What the worlds of vehicles share: units that the game puts together from parts.

A `Vehicle` is drawn part by part: `part` names the one that the next strokes belong to. Every part becomes a picture of
its own on the canvas of the whole unit. Laid on each other from back to front they give the whole unit, and each brings
its share of the outline. Wheels are drawn once and stand in several places. README.md lists parts and places.
"""
import math
import re

import world
from workshop import (CAP, DEFINITIONS, FIVE, INK, PAINT, PART_ATLAS, PART_SCALE, PLANES, SHINE, SPARK, STAR, Plan,  # noqa: F401
                      Unit, bolts, document, gradient, hoop, hull, mix, name_of, num, paint_gradients, part_picture,
                      path_element, polygon, rounded, spokes, wheel)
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
)


def group(elements, attributes=''):
    return f'<g{attributes}>{"".join(elements)}</g>'


def repaint(elements, old, new):
    """The same strokes in another paint."""
    swap = dict(zip(PAINT[old], PAINT[new])) | {f'#{old}-': f'#{new}-'}
    pattern = '|'.join(map(re.escape, swap))
    return [re.sub(pattern, lambda found: swap[found[0]], element) for element in elements]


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
        """Axles from rear to front; `front` is the radius of smaller front wheels. Only near wheels have rims."""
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
        plain = lambda body, box, scale=1: document(body, scale * box[2], scale * box[3], ' '.join(map(str, box)))
        picture = lambda part, below, box, light='': part_picture(''.join(part), ''.join(below), box, light,
                                                                  1 if box in (TOP_BOX, TYRE_BOX) else PART_SCALE)
        yield 'slot', plain(self.whole(), SLOT_BOX)
        yield 'top', plain(self.plan.whole(), TOP_BOX)
        yield 'slot_shadow', plain(group(self.parts['shadow']), SLOT_BOX, PART_SCALE)
        if self.spots:
            yield 'slot_wheel', picture(self.tyre, (), WHEEL_BOX)
            yield 'slot_wheel_detail', plain(group(self.rim), WHEEL_BOX, PART_SCALE)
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
                if view == 'top' or 'wheels' not in name:  # in a slot, the body may be shown without wheels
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


# The outlines of 0 to 9, middle on x 0, feet on y 0, about 157 high
DIGITS = (
    'M1 5Q-15 5-26-1-37-6-44-15-51-24-54-35-58-46-59-57-61-68-61-77-61-85-59-96-58-106-55-117-51-128-44-138-3'
    '7-147-26-153-15-159 0-159 16-159 26-153 37-147 44-138 51-129 54-118 58-107 59-96 61-85 61-77 61-68 59-57'
    ' 58-46 54-35 50-24 44-15 37-6 26 0 16 5 1 5ZM0-37Q6-37 9-39 13-42 15-47 17-51 18-57 19-62 19-67 19-72 19'
    '-76V-77Q19-90 17-99 15-108 11-113 7-117 0-117-7-117-11-113-15-108-17-99-19-90-19-77-19-64-17-55-15-46-11'
    '-41-6-37 0-37Z',
    'M16 2Q4 2 0-2-5-7-5-18V-136Q-5-147 0-152 4-156 16-156 27-156 32-152 36-147 36-135V-18Q36-7 32-2 27 2 16 '
    '2ZM-7-93Q-15-86-21-86-27-86-34-94-42-102-41-109-41-116-32-124L-3-150Q4-156 11-156 17-155 24-147 32-140 3'
    '1-133 30-126 21-118Z',
    'M-40 2Q-49 2-55-4-61-10-61-19-61-23-60-27-59-31-57-34-55-38-53-40-47-48-38-54-30-60-20-66-11-71-3-76 5-8'
    '2 10-88 15-95 15-102 15-105 14-108 13-112 10-114 6-117-2-117-7-117-10-116-13-115-15-112-17-110-18-106-19'
    '-103-19-98-19-94-20-89-21-85-26-82-30-79-40-79-50-79-55-82-59-85-60-90-61-95-61-100-61-110-57-121-53-131'
    '-45-140-38-148-27-153-16-159-2-159 14-159 28-151 41-143 49-129 57-116 57-99 57-88 53-79 50-70 44-63 38-5'
    '5 32-50 25-45 19-42 13-39 9-37 5-36 4-36L6-39H42Q47-39 52-38 57-37 59-33 62-29 62-18 62-8 59-4 56 1 51 2'
    ' 47 2 41 2Z',
    'M0 5Q-13 5-23 1-34-3-43-11-51-18-56-27-61-36-61-46-61-60-38-60-32-60-29-59-25-58-23-55-21-52-19-47-19-47'
    '-18-44-16-41-12-39-8-36 0-36 6-36 10-37 15-39 17-42 19-45 19-49 19-53 17-56 15-59 11-60 7-62 2-62-3-62-8'
    '-62-13-63-16-67-19-71-19-81-19-92-16-96-13-100-8-100-3-101 2-101 7-101 10-101 13-102 14-104 16-105 16-10'
    '8 16-112 14-114 13-116 9-118 6-119 2-119-4-119-7-117-10-116-12-114-13-112-14-110-19-100-26-98-33-96-43-1'
    '02-53-108-54-114-55-121-51-130-51-130-50-132-48-135-45-140-42-144-36-148-30-153-21-156-13-159 0-159 14-1'
    '59 25-154 35-150 43-142 50-135 54-126 58-118 58-109 58-101 55-95 52-89 48-86 44-83 42-81 44-80 47-77 50-'
    '75 53-71 56-67 59-61 61-56 61-49 61-33 53-21 45-9 31-2 17 5 0 5Z',
    'M35 2Q25 2 20-1 16-4 15-9 14-14 14-19V-43H-41Q-51-43-55-46-59-49-60-53-61-58-61-63-61-66-61-67-61-69-61-'
    '71L-43-141Q-40-153-34-156-29-158-18-156-9-153-5-149 0-145-1-139L-15-81H14V-137Q14-142 15-146 16-151 21-1'
    '54 25-157 35-157 46-157 50-153 54-150 55-146 56-141 56-136V-19Q56-14 55-9 54-4 50-1 45 2 35 2Z',
    'M-2 5Q-13 5-21 3-29 0-35-3-40-6-43-8-46-11-46-11-49-14-52-17-55-20-55-25-55-28-53-32-51-36-46-40-43-44-3'
    '9-46-36-48-32-48-29-48-25-46-22-44-17-40-17-40-16-39-14-38-12-38-9-37-4-37 1-37 4-38 8-40 9-43 11-45 11-'
    '50 11-53 9-56 7-59 4-61 1-63-3-63-6-63-8-62-10-61-11-61-12-60-12-59-14-57-17-56-20-54-25-54-28-54-32-55-'
    '35-56-39-59-46-62-49-65-52-68-52-72L-44-136Q-43-140-42-144-41-149-36-153-32-157-23-157H29Q34-157 39-156 '
    '43-155 46-150 49-146 49-135 49-126 47-121 44-117 39-116 35-116 30-116H-5L-6-104Q-6-104-5-104-4-104-4-104'
    '-3-104-3-104H-1Q9-104 19-100 29-96 36-88 44-81 48-71 53-62 53-51 53-35 45-23 38-10 26-2 13 5-2 5Z',
    'M1 5Q-16 5-29-3-42-11-49-25-56-40-56-60-56-77-52-92-48-107-40-119-32-131-22-139-11-147 2-152 16-156 32-1'
    '56 37-156 41-155 46-154 49-150 51-146 51-135 51-125 48-121 45-117 41-116 36-115 31-115 20-115 13-112 6-1'
    '09 2-105-3-101-6-97-8-93-10-90-11-88-11-88L-13-90Q-13-90-11-91-8-92-5-93-1-94 3-94 17-94 29-88 41-81 49-'
    '70 56-60 56-47 56-33 49-21 41-9 29-2 17 5 1 5ZM1-34Q6-34 9-35 12-36 13-39 15-42 15-46 15-49 13-52 12-54 '
    '9-56 6-57 2-57-3-57-6-56-10-54-11-52-13-50-13-46-13-42-12-39-11-36-7-35-4-34 1-34Z',
    'M-15 2Q-26 2-30 0-34-2-35-7-36-11-36-16-36-28-33-39-31-50-26-59-21-69-16-78-11-87-6-94-1-101 3-106 7-112'
    ' 8-115H-37Q-42-115-47-116-52-117-55-121-58-125-58-135-58-146-55-150-52-154-48-155-43-156-38-156H37Q48-15'
    '6 52-153 56-150 57-145 58-140 58-135 58-126 54-117 50-107 44-96 38-86 32-76 25-65 19-55 13-44 9-34 5-25 '
    '5-16 5-11 4-7 3-2-1 0-5 2-15 2Z',
    'M1 5Q-16 5-29-2-42-9-50-22-58-34-58-50-58-57-56-63-53-69-50-74-46-78-43-81-41-84-40-84-39-85-42-83-39-81'
    '-40-81-41-82-45-86-48-89-51-95-53-102-53-110-53-124-46-135-39-146-27-153-14-159 1-159 15-159 27-153 39-1'
    '46 46-135 53-123 53-109 53-103 52-99 50-94 47-90 45-86 43-84 41-82 40-81 40-81 42-83 40-85 40-84 41-84 4'
    '4-81 47-78 50-74 53-69 56-63 58-57 58-50 58-37 53-26 48-16 39-9 31-2 21 1 11 5 1 5ZM0-35Q6-35 9-36 13-38'
    ' 15-41 17-44 17-49 17-53 15-56 13-59 9-61 5-62 0-62-5-62-9-61-13-59-15-56-17-53-17-49-17-44-15-41-13-38-'
    '9-36-5-35 0-35ZM0-100Q4-100 7-102 9-103 11-105 12-107 12-110 12-113 11-115 9-117 7-118 4-119 0-119-4-119'
    '-6-118-9-117-10-115-12-113-12-110-12-107-10-105-9-103-6-102-3-100 0-100Z',
    'M-32 2Q-37 2-42 1-46 0-49-4-52-8-52-19-52-29-49-33-46-37-41-38-36-39-31-39-20-39-13-42-6-45-2-49 3-53 6-'
    '57 8-61 9-64 10-66 10-66L13-64Q13-64 11-63 8-62 5-61 1-60-3-60-17-60-29-67-41-73-49-84-56-94-56-107-56-1'
    '21-49-133-41-145-29-152-17-159-2-159 16-159 29-151 42-143 49-129 56-114 56-94 56-77 52-62 48-47 40-35 32'
    '-23 22-15 11-7-3-2-16 2-32 2ZM-2-97Q3-97 6-98 10-100 11-102 13-105 13-108 13-112 12-115 10-118 7-119 4-1'
    '20-1-120-6-120-9-119-12-118-14-115-15-112-15-108-15-105-13-102-12-100-9-98-6-97-2-97Z',
)


def roof_numbers():
    """A plate for the roof of a car with the number of its level."""
    plate = ball(22, 22, 21, INK) + ball(22, 22, 18, '#D5D3F0') + ball(21.4, 21.2, 17, '#FFFFFF')
    for number in range(1, 21):
        digits = str(number)
        size = .162 if len(digits) == 1 else .122
        art = ''.join(f'<g transform="translate({num(22 + 16 * (k - (len(digits) - 1) / 2))} {num(22 + 78 * size)}) '
                      f'scale({size})"><path d="{DIGITS[int(digit)]}" fill="{INK}"/></g>'
                      for k, digit in enumerate(digits))
        yield f'roof_{number:02}', document(plate + art, 44 * PART_SCALE, 44 * PART_SCALE, '0 0 44 44')


def workshop():
    yield from spray()
    yield from roof_numbers()


def main(name, colour, draw, scenery, slots=()):
    """`colour` is the main colour of this world. `slots` are blocks that only it has."""
    units = [unit() for unit in draw]

    def pictures():
        for unit in units:
            yield from ((f'level_{unit.id}_{part}', svg) for part, svg in unit.pictures())
        yield from world.stage(scenery())
        yield from ((slot, PIECES[slot]['svg']) for slot in slots)

    world.publish(name, pictures, lambda: dict(colour=colour, levels=[unit.facts() for unit in units]),
                  PART_ATLAS)


if __name__ == '__main__':
    world.publish('vehicles', workshop)
