"""Draws the sixteen planes."""
import math

from vehicles import (CAP, INK, PAINT, SHINE, SPARK, STAR, Spindle, Vehicle, add_paints, add_props, feather, main, mix,
                      num)
from props import ball, bar, foot, furnish, line, rimmed, shape
from scenery import Road, ground, rays, shade, sky, strewn, tiled


add_paints(
    piglet=('#FFE0DE', '#FFB3BA', '#F58CA0', '#CB5F84'),
)


class Plane(Vehicle):
    ORDER = ('wing_right', 'tail', 'body', 'top', 'wing_left', 'propeller')

    def __init__(self, *facts, high=False):
        super().__init__(*facts)
        wings = 'wing_right', 'wing_left'  # from above, high wings cover the body
        self.plan.order = 'tail', *(('body', *wings) if high else (*wings, 'body')), 'top', 'propeller'

    def cast(self, reach=1, low=24):
        """The shadow below something that flies, drawn at height `low` of toy space."""
        self.part('shadow')
        x, y = self.length * .5, self.width / 2
        self.ellipse((x, y, low), (self.length * .42 * reach, 0, 0), (0, self.length * .3 * reach, 0), INK,
                     opacity='.28', filter='url(#soft)')

    def wing(self, side, root, tip, span, paint, thick=5, radius=10, trim=None, start=None):
        """A wing of (x at the rear edge, x at the front edge, z) at root and tip. Side 1 is far, -1 near."""
        mid = self.width / 2
        y0 = mid + side * (self.width / 2 - 6 if start is None else start)
        y1 = mid + side * span
        at = lambda share, edge: (root[edge] + (tip[edge] - root[edge]) * share, y0 + (y1 - y0) * share,
                                  root[2] + (tip[2] - root[2]) * share)
        corners = [(*at(0, 0), 0), (*at(0, 1), 0), (*at(1, 1), radius), (*at(1, 0), radius)]
        self.plate(corners, (0, 0, -thick), f'{paint}-front', f'{paint}-top')
        if trim:  # a coloured tip
            self.face([at(.78, 0), at(.78, 1), (*at(1, 1), radius), (*at(1, 0), radius)], f'{trim}-top')
        a, b = at(.08, 1), at(.86, 1)
        self.line([(a[0] - 2, a[1], a[2]), (b[0] - 2, b[1], b[2])], '#fff', 2.2, **SHINE)

    def fin(self, points, paint, thick=4, y=None):
        """An upright piece of (x, z) points."""
        y = self.width / 2 - thick / 2 if y is None else y
        self.plate([(p[0], y, *p[1:]) for p in points], (0, thick, 0), f'{paint}-front', f'{paint}-side')

    def joints(self, x, out, z, tail_z):
        """Where wings and tail meet the body."""
        mid = self.width / 2
        self.point('wing_left', x, mid - out, z)
        self.point('wing_right', x, mid + out, z)
        self.point('tail', 6, mid, tail_z)

    def screw(self, x, y, z, size, paint, blades=3, turn=12, tip='#FFD445', nose='gold'):
        """A propeller with its spinner."""
        self.point('propeller' + '_2' * ('propeller' in self.points), x, y, z)
        for k in range(blades):
            a = math.radians(turn + 360 / blades * k)
            spot = lambda u, v: f'{num(u * math.cos(a) - v * math.sin(a))} {num(u * math.sin(a) + v * math.cos(a))}'
            end = f'{spot(-3, -38)}Q{spot(1, -43)} {spot(6, -37)}'
            for d, fill in ((f'M{spot(-3.4, -5)}Q{spot(-9, -28)} {end}Q{spot(8, -24)} {spot(3.4, -5)}Z',
                             f'{paint}-front'),
                            (f'M{spot(-5, -33)}Q{spot(-4, -37)} {end}L{spot(6.6, -33)}Z', tip)):
                self.flat('front', x, y, z, d, fill, size)
        cone = Spindle(self, y, (x - 4, z), (x + 15 * size, z), [(0, 9 * size), (.5, 7.4 * size), (1, 1)])
        cone.draw(nose)

    def plume(self, base, tip, wide, fill, **attributes):
        """A feather: narrow at its base, broad and round at its tip."""
        (ax, ay), (bx, by) = self.at(*base), self.at(*tip)
        turn = math.degrees(math.atan2(bx - ax, ay - by))
        self.add(feather(ax, ay, math.dist((ax, ay), (bx, by)), wide * self.scale / 2, turn), fill, **attributes)

    def jet(self, x0, x1, y, z, size, paint, fire=('#3FA9FF', '#9BEFFF', '#FFFFFF')):
        """An engine with its flame behind it."""
        for colour, share in zip(fire, (1, .68, .36)):
            self.flat('side', x0 + 4, y, z, 'M-2-8Q14-12 24-8 20-4 40 0 20 4 24 8 14 12-2 8Z', colour,
                      size / 10 * share)
        self.point('flame', x0, y, z)
        pod = Spindle(self, y, (x0, z), (x1, z), [(0, size * .7), (.45, size * 1.1), (1, size)])
        pod.draw(paint)
        self.ellipse((x1 + 1, y, z), (0, size, 0), (0, 0, size), '#F4F6FF')
        self.ellipse((x1 + 1.4, y, z), (0, size * .78, 0), (0, 0, size * .78), '#2A1B4E')
        self.ellipse((x1 + 1.6, y, z), (0, size * .26, 0), (0, 0, size * .26), '#C5CAE2')

    def plan_wings(self, *strokes):
        """Both wings from above. Strokes are (path, fill) or (path, colour, width) of the one at the right."""
        top = self.plan
        for part, size in (('wing_right', -.92), ('wing_left', .92)):
            flip = dict(transform=f'scale({size} 1)')
            top.part(part)
            for d, *how in strokes:
                if len(how) == 1:
                    top.shape(d, *how, **flip)
                else:
                    top.line(d, *how, **flip)

    def plan_screw(self, x, y, reach, colour='#C5CAE2', nose='gold'):
        """A propeller from above: it whirls."""
        top = self.plan
        top.points['propeller' + '_2' * ('propeller' in top.points)] = x, y
        top.dot(x, y, reach, colour, 2.4)
        top.dot(x, y, reach * .7, '#fff', 1.2)
        top.shape(f'M{x - 4.4} {y - 3}H{x + 4.4}Q{x + 4} {y + 7} {x} {y + 8} {x - 4} {y + 7} {x - 4.4} {y - 3}Z',
                  f'{nose}-plan')

    def spot(self, x, y):
        """The point in the plane's middle that appears at this place of the canvas."""
        mid = self.width / 2
        (x0, y0), (x1, y1), (_, y2) = (self.at(*place) for place in ((0, mid, 0), (1, mid, 0), (0, mid, 1)))
        along = (x - x0) / (x1 - x0)
        return along, mid, (y - y0 - along * (y1 - y0)) / (y2 - y0)

    def dot(self, x, y, radius, fill, **attributes):
        """A disc on the canvas."""
        r, wide = num(radius), num(2 * radius)
        self.add(f'M{num(x - radius)} {num(y)}a{r} {r} 0 1 1 {wide} 0a{r} {r} 0 1 1-{wide} 0Z', fill, **attributes)

    def strokes(self, strokes):
        """Strokes on the canvas, given as for `plan_wings`."""
        for d, *how in strokes:
            if len(how) == 1:
                self.add(d, *how)
            else:
                self.stroke(d, *how, **CAP)

    def pilot(self, x, z, y=None):
        """A hamster with cap and goggles."""
        y = self.width / 2 if y is None else y
        for side in (-8, 8):
            self.flat('screen', x, y, z, f'M{side - 4}-6a4 4 0 1 1 8 0 4 4 0 1 1-8 0Z', '#E8973F')
        self.ball(x, y, z, 11, 'wood')
        self.flat('screen', x, y, z, 'M-11-1A11 11 0 0 1 11-1Q0-6-11-1Z', 'red-top')
        self.flat('screen', x, y, z, 'M-10-1Q-4 4 0 0 4 3 9-2', stroke='#4A1A2E', stroke_width=3, **CAP)
        for side in (-5, 4):
            self.flat('screen', x, y, z, f'M{side - 4}-1a4 4 0 1 1 8 0 4 4 0 1 1-8 0Z', '#FFD445')
            self.flat('screen', x, y, z, f'M{side - 2.6}-1a2.6 2.6 0 1 1 5.2 0 2.6 2.6 0 1 1-5.2 0Z', 'glass-front')


def dart():
    p = Plane(1, 'Paper Dart', 150, 60, (1.134, 130.9, 199.6), 'snow', 'sky')
    mid = p.width / 2
    p.cast(.9)
    nose = 152, mid, 54

    def sheet(side, height, fill):
        """One half of the folded sheet with its blue squares."""
        corner, root = (0, mid + side * 92, height), (0, mid + side * 6, 72)
        p.face([nose, corner, root], fill)
        for k in range(1, 6):
            p.line([mix(nose, corner, k / 6), mix(nose, root, k / 6)], '#A9CDF7', 2)
        for k in range(1, 4):
            p.line([nose, mix(root, corner, k / 4)], '#A9CDF7', 2)
        p.line([nose, corner], '#fff', 2.6, **SHINE)

    p.part('wing_right')
    sheet(1, 92, 'snow-front')
    for d, how in (('M-15-4a4.4 6 0 1 0 .1 0ZM7-9a4.4 6 0 1 0 .1 0Z', dict(fill=INK)),  # somebody drew a face on it
                   ('M-8 9Q1 14 7 4', dict(stroke=INK, stroke_width=3.4, **CAP)),
                   ('M-22 8a4.4 3 0 1 0 .1 0ZM17-1a4.4 3 0 1 0 .1 0Z', dict(fill='#FF9FC0'))):
        p.flat('screen', 44, mid + 40, 76, d, **how)
    p.part('tail')  # a kite's tail
    string = [('L', (2, mid, 58)), ('Q', (-30, mid, 40), (-44, mid, 66)), ('Q', (-54, mid, 90), (-74, mid, 76))]
    p.stroke(p.path(string, False), '#E2323F', 3, **CAP)
    for x, z, paint in ((-26, 51, 'sun'), (-45, 70, 'mint'), (-66, 82, 'rose')):
        p.flat('screen', x, mid, z, 'M0 0L-10-8V8ZM0 0L10-8V8Z', f'{paint}-front', 1.15, stroke=PAINT[paint][1],
               stroke_width=3, stroke_linejoin='round')
    p.part('body')
    p.face([nose, (4, mid, 16), (0, mid, 72)], 'snow-side')
    p.line([(140, mid, 51), (10, mid, 21)], '#FF7F86', 2.6, **CAP)
    p.part('wing_left')
    sheet(-1, 70, 'snow-top')
    p.flat('top', 36, mid - 44, 70, STAR, 'sun-front', 1)
    p.part('propeller')
    p.screw(154, mid, 53, 1, 'red', 2, 34, '#FFF2D3', 'sun')
    p.joints(70, 4, 62, 58)

    top = p.plan
    top.part('tail')
    top.line('M0-44Q8-54 0-62T0-76', '#E2323F', 2)
    for y, paint in ((-56, 'sun'), (-66, 'mint'), (-76, 'rose')):
        top.shape(f'M0 {y}l-6-4v8ZM0 {y}l6-4v8Z', f'{paint}-top', stroke=PAINT[paint][1], stroke_width=2,
                  stroke_linejoin='round')
    p.plan_wings(('M0 52L38-44 3-46Z', 'snow-front'), ('M0 52L26-45M0 52L14-46M9 30L2 30M18 8L2 8M27-16L2-16',
                                                       '#A9CDF7', 1.4))
    top.part('body')
    top.shape('M0 52L3-46H-3Z', 'snow-side')
    top.line('M0 46V-40', '#FF7F86', 1.6)
    top.stamp(STAR, 20, -32, 'sun-front', .42)
    top.part('propeller')
    p.plan_screw(0, 55, 14, '#FF9A7E', 'sun')
    return p


def eye(p, place, size=1, ring='#FFFFFF'):
    """A friendly eye on a surface."""
    p.flat('screen', *place, 'M-7 0a7 8 0 1 1 14 0 7 8 0 1 1-14 0Z', ring, size)
    p.flat('screen', *place, 'M-5.4 0a4.6 5.6 0 1 1 9.2 0 4.6 5.6 0 1 1-9.2 0Z', INK, size)
    p.flat('screen', *place, 'M-4-2.4a1.8 2 0 1 1 3.6 0 1.8 2 0 1 1-3.6 0Z', '#fff', size)


def bumble():
    p = Plane(2, 'Bumble', 150, 56, (1.251, 168.5, 184.9), 'sun', 'coal')
    mid = p.width / 2
    p.cast(low=0)
    body = Spindle(p, mid, (0, 66), (136, 52), [(0, 6), (.3, 20), (.7, 31), (.92, 29), (1, 22)])
    p.part('wing_right')
    p.wing(1, (78, 112, 38), (82, 112, 44), 88, 'sun', trim='coal')
    p.part('tail')
    p.horn((4, mid, 66), (-12, mid, 66), (-26, mid, 62), 9, 'coal-front', .1)
    p.wing(1, (-2, 22, 70), (0, 18, 74), 38, 'sun', start=2)
    p.wing(-1, (-2, 22, 70), (0, 18, 74), 38, 'sun', start=2)
    p.fin([(-8, 66), (-10, 102, 14), (12, 98, 12), (34, 72)], 'coal')
    p.part('body')
    for side in (22, -22):
        p.line([(92, mid + side * .6, 34), (98, mid + side, 14)], '#6D7199', 5, **CAP)
        p.rod((98, mid + side + 4, 12), (98, mid + side - 5, 12), (12, 0, 0), (0, 0, 12), '#22143A', '#3A2A58')
        p.disc(98, 12, 6, 'gold-side', mid + side - 5.2)
    body.draw('sun')
    for a, b in ((.13, .23), (.35, .46), (.58, .69)):
        body.ribbon((a, b), (-1, 1), 'coal-barrel')
    body.line((.72, .92), (.62, .6), '#fff', 4.4, stroke_opacity='.75')
    eye(p, body.at(.86, .18), 1.15)
    p.part('top')
    p.pilot(48, 92)
    for y in (mid + 30, mid - 30):
        p.line([(112, y, 46), (118, y, 106)], '#B86E0C', 4, **CAP)
    p.wing(1, (96, 134, 108), (100, 132, 114), 94, 'sun', start=0, trim='coal')
    p.wing(-1, (96, 134, 108), (100, 132, 114), 94, 'sun', start=0, trim='coal')
    p.part('wing_left')
    p.wing(-1, (78, 112, 38), (82, 112, 44), 88, 'sun', trim='coal')
    p.part('propeller')
    p.screw(139, mid, 52, .95, 'wood')
    p.joints(96, 24, 42, 66)

    top = p.plan
    p.plan_wings(('M8 2H44Q52 3 52 11T44 20H8Z', 'sun-top'), ('M40 2H44Q52 3 52 11T44 20H40Z', 'coal-top'))
    top.part('tail')
    top.shape('M0-50L-3-62 0-68 3-62Z', 'coal-top')
    top.box(-22, -52, 22, -40, 'sun-plan', 6)
    top.part('body')
    top.shape('M0-54Q7-54 10-38L17 10Q17 40 0 42-17 40-17 10L-10-38Q-7-54 0-54Z', 'sun-plan')
    for y, half in ((-38, 10), (-24, 12.5), (4, 16)):
        top.box(-half, y, half, y + 7, 'coal-plan', 1)
    top.line('M0-58V-34', '#352850', 5)
    top.part('top')
    top.dot(0, -12, 7, 'wood-ball')
    top.shape('M-7-12A7 7 0 0 1 7-12Z', 'red-top')
    top.dot(3, -9, 2.4, 'glass-front', twin=True, stroke='#FFD445', stroke_width=1.4)
    top.box(-49, 12, 49, 32, 'sun-plan', 8)
    top.box(39, 12, 49, 32, 'coal-plan', 5, twin=True)
    top.line('M-36 16H36', '#fff', 2.4, stroke_opacity='.7')
    top.part('propeller')
    p.plan_screw(0, 44, 22)
    return p


def puffin():
    p = Plane(3, 'Puffin', 160, 60, (1.286, 151.2, 179.8), 'night', 'ember', high=True)
    mid = p.width / 2
    p.cast(1.1, 0)
    body = Spindle(p, mid, (0, 74), (124, 62), [(0, 6), (.35, 22), (.75, 31), (1, 22)])
    beak = Spindle(p, mid, (118, 63), (154, 55), [(0, 22), (.5, 16), (1, 3)])
    p.part('wing_right')
    p.wing(1, (44, 88, 96), (52, 84, 104), 104, 'cobalt', start=0, trim='snow')
    p.part('tail')
    p.wing(1, (-6, 20, 80), (-4, 14, 84), 40, 'cobalt', start=2)
    p.wing(-1, (-6, 20, 80), (-4, 14, 84), 40, 'cobalt', start=2)
    p.fin([(-12, 74), (-14, 110, 12), (6, 106, 12), (30, 82)], 'cobalt')
    p.part('body')
    for side in (36, -36):  # orange feet to swim on
        shoe = Spindle(p, mid + side, (8, 14), (146, 16), [(0, 4), (.35, 12), (.75, 14), (1, 3)])
        for x in (46, 96):
            p.line([(x, mid + side, 22), (x + 4, mid + side * .4, 48)], '#8B8FB5', 5, **CAP)
        shoe.draw('ember')
        shoe.ribbon((.1, .92), (.3, .62), 'sun-top')
    body.draw('night')
    body.ribbon((.12, 1), (-1, -.12), 'snow-front')
    body.ribbon((.7, 1), (-.14, .5), 'snow-front')
    beak.draw('ember')
    beak.ribbon((.02, .2), (-1, 1), 'sun-front')
    beak.ribbon((.22, .34), (-1, 1), 'cobalt-side')
    eye(p, body.at(.86, .2), 1.05, '#FF7A3D')
    for k in range(3):
        place = body.at(.3 + .13 * k, .12)
        p.flat('side', *place, 'M-5 0a5 5 0 1 1 10 0 5 5 0 1 1-10 0Z', '#FFE9A0', stroke='#FFFDF2', stroke_width=2)
    p.part('top')
    for y in (mid + 12, mid - 12):
        p.line([(62, y, 82), (64, y, 96)], '#8B8FB5', 5, **CAP)
    p.part('wing_left')
    p.wing(-1, (44, 88, 96), (52, 84, 104), 104, 'cobalt', start=0, trim='snow')
    pod = Spindle(p, mid, (34, 112), (96, 112), [(0, 4), (.5, 15), (1, 13)])
    pod.draw('ember')
    pod.ribbon((.62, .74), (-1, 1), 'snow-front')
    p.part('propeller')
    p.screw(98, mid, 112, .86, 'snow', 3, 20, '#E2323F')
    p.joints(68, 4, 98, 78)

    top = p.plan
    top.part('tail')
    top.box(-22, -52, 22, -41, 'cobalt-plan', 5)
    top.part('body')
    top.shape('M19-34Q25-36 27-14L26 26Q24 42 20 46 15 42 14 26L13-14Q14-36 19-34Z', 'ember-plan', twin=True)
    top.shape('M0-54Q6-54 10-36L16 6Q16 36 0 38-16 36-16 6L-10-36Q-6-54 0-54Z', 'night-plan')
    top.shape('M-15 16Q0 10 15 16 14 36 0 38-14 36-15 16Z', 'snow-plan')
    top.shape('M-12 34Q0 30 12 34 10 56 0 62-10 56-12 34Z', 'ember-plan')
    top.line('M-11 39Q0 35 11 39', '#4E6DF5', 3)
    top.line('M-10 44Q0 40 10 44', '#FFD043', 3)
    top.dot(11, 26, 3.4, '#FF7A3D', twin=True)
    top.dot(11, 26, 1.8, INK, twin=True)
    top.line('M0-58V-38', '#2330A0', 5)
    p.plan_wings(('M0-16H46Q54-15 54-4T46 8H0Z', 'cobalt-top'), ('M42-16H46Q54-15 54-4T46 8H42Z', 'snow-top'))
    top.part('top')
    top.shape('M0-26Q7-26 8-8L7 12H-7L-8-8Q-7-26 0-26Z', 'ember-plan')
    top.part('propeller')
    p.plan_screw(0, 14, 18, '#F4F3FF')
    return p


def cardinal():
    p = Plane(4, 'Cardinal', 170, 56, (1.385, 151.8, 183.0), 'red', 'snow')
    mid = p.width / 2
    p.cast(1.1)
    body = Spindle(p, mid, (0, 62), (150, 50), [(0, 5), (.3, 17), (.6, 25), (.88, 29), (1, 24)])
    p.part('wing_right')
    p.wing(1, (52, 112, 42), (76, 98, 54), 108, 'red', radius=22, trim='snow')
    p.part('tail')
    p.wing(1, (-4, 24, 66), (2, 16, 70), 44, 'red', start=2, radius=12)
    p.wing(-1, (-4, 24, 66), (2, 16, 70), 44, 'red', start=2, radius=12)
    p.fin([(-12, 62), (-20, 112, 10), (-2, 104, 14), (38, 72)], 'red')
    p.part('body')
    body.draw('red')
    body.ribbon((.86, 1), (-1, 1), 'coal-barrel')
    body.ribbon((.06, .86), (-.2, .12), 'snow-front')
    body.ribbon((.06, .86), (-.34, -.26), 'gold-front')
    body.line((.3, .84), (.6, .58), '#fff', 4.4, stroke_opacity='.7')
    p.part('top')
    glass = Spindle(p, mid, (46, 76), (108, 76), [(0, 2), (.45, 17), (.75, 15), (1, 3)])
    glass.draw('window')
    for share in (.4, .66):
        glass.ribbon((share, share + .05), (-1, 1), 'red-front')
    p.part('wing_left')
    p.wing(-1, (52, 112, 42), (76, 98, 54), 108, 'red', radius=22, trim='snow')
    p.flat('top', 80, mid - 60, 49, STAR, 'gold-front', .86)
    p.part('propeller')
    p.screw(153, mid, 50, 1.05, 'coal', 3, 12, '#FFD445', 'ember')
    p.joints(84, 22, 46, 64)

    top = p.plan
    p.plan_wings(('M8-8Q44-8 54 6 52 22 8 26Z', 'red-top'), ('M44-5Q51-1 54 6 53 14 44 19Z', 'snow-top'))
    top.stamp(STAR, 32, 9, 'gold-front', .5)
    top.part('tail')
    top.shape('M-24-52Q0-60 24-52 24-42 0-38-24-42-24-52Z', 'red-plan')
    top.part('body')
    top.shape('M0-58Q5-58 8-38L15 14Q17 40 0 44-17 40-15 14L-8-38Q-5-58 0-58Z', 'red-plan')
    top.line('M7-40L12 14', '#F4F3FF', 3, twin=True)
    top.shape('M-16 28Q0 24 16 28 15 42 0 44-15 42-16 28Z', 'coal-plan')
    top.line('M0-62V-36', '#AC1B3C', 4.4)
    top.part('top')
    top.shape('M0-26Q9-26 9-6T0 18Q-9 14-9-6T0-26Z', 'glass-front')
    top.line('M-8-10H8M-7 4H7', '#FF5A4C', 2.2)
    top.part('propeller')
    p.plan_screw(0, 46, 25, '#FFD445', 'ember')
    return p


def pelican():
    p = Plane(5, 'Pelican Post', 170, 72, (1.222, 155.9, 191.0), 'mint', 'cream', high=True)
    mid = p.width / 2
    p.cast(1.2, 0)
    body = Spindle(p, mid, (0, 82), (132, 64), [(0, 7), (.3, 28), (.65, 38), (1, 28)])
    p.part('wing_right')
    p.wing(1, (52, 98, 108), (62, 92, 116), 128, 'mint', start=0, trim='cream')
    engine = lambda side: Spindle(p, mid + side * 62, (50, 108), (116, 104), [(0, 4), (.5, 14), (1, 12)])
    engine(1).draw('sun')
    p.part('tail')
    p.wing(1, (-8, 24, 92), (-4, 16, 96), 52, 'mint', start=2)
    p.wing(-1, (-8, 24, 92), (-4, 16, 96), 52, 'mint', start=2)
    p.fin([(-14, 84), (-20, 134, 14), (4, 128, 14), (34, 94)], 'mint')
    p.part('body')
    for side in (28, -28):
        p.line([(76, mid + side * .7, 40), (72, mid + side, 15)], '#6D7199', 7, **CAP)
        p.rod((72, mid + side + 5, 15), (72, mid + side - 6, 15), (15, 0, 0), (0, 0, 15), '#22143A', '#3A2A58')
        p.disc(72, 15, 8, 'gold-side', mid + side - 6.2)
    body.draw('mint')
    body.ribbon((.06, 1), (-1, -.34), 'cream-front')
    for k in range(4):
        place = body.at(.26 + .13 * k, .06)
        p.flat('side', *place, 'M-5.5 0a5.5 5.5 0 1 1 11 0 5.5 5.5 0 1 1-11 0Z', 'glass-side', stroke='#FFF2D3',
               stroke_width=2.6)
    pouch = Spindle(p, mid, (124, 60), (182, 50), [(0, 20), (.45, 20), (1, 3)])
    pouch.draw('ember')
    bill = Spindle(p, mid, (122, 72), (196, 54), [(0, 20), (.5, 9), (.92, 5), (1, 2)])
    bill.draw('sun')
    eye(p, body.at(.87, .34), 1.1)
    p.part('wing_left')
    p.wing(-1, (52, 98, 108), (62, 92, 116), 128, 'mint', start=0, trim='cream')
    engine(-1).draw('sun')
    p.part('top')  # parcels on the back
    p.box(4, 30, mid - 13, mid + 13, 96, 114, 'wood', 3)
    p.line([(17, mid - 13, 97), (17, mid - 13, 114), (17, mid + 13, 114)], '#E2323F', 3.4)
    p.part('propeller')
    for side in (1, -1):
        p.screw(118, mid + side * 62, 104, .78, 'cream', 3, 20 + 30 * side, '#E2323F', 'red')
    p.joints(76, 6, 110, 86)

    top = p.plan
    top.part('tail')
    top.box(-28, -60, 28, -46, 'mint-plan', 6)
    top.part('body')
    top.shape('M0-62Q8-62 13-42L22 2Q22 34 0 36-22 34-22 2L-13-42Q-8-62 0-62Z', 'mint-plan')
    top.shape('M-15 28Q0 22 15 28 12 62 0 76-12 62-15 28Z', 'sun-plan')
    top.line('M0 34V66', '#DB8309', 2)
    top.dot(15, 20, 4, '#FFFFFF', twin=True)
    top.dot(15.6, 21, 2.2, INK, twin=True)
    top.line('M0-68V-44', '#12937F', 5.6)
    p.plan_wings(('M0-14H48Q56-13 56-3T48 9H0Z', 'mint-top'), ('M43-14H48Q56-13 56-3T48 9H43Z', 'cream-top'),
                 ('M31-22Q38-22 38-4L37 18H25L24-4Q24-22 31-22Z', 'sun-plan'))
    top.part('top')
    top.box(-8, -44, 8, -26, 'wood-plan', 3)
    top.line('M0-44V-26M-8-35H8', '#E2323F', 2.4)
    top.part('propeller')
    for x in (-28.5, 28.5):
        p.plan_screw(x, 20, 16, '#FFF2D3', 'red')
    return p


def manta():
    p = Plane(6, 'Manta', 184, 60, (1.165, 129.7, 201.0), 'grape', 'lagoon')
    width, mid = p.width, p.width / 2
    p.cast(1.3)

    def fin(side):
        y = lambda out: mid + side * out
        p.plate([(14, y(14), 56), (140, y(20), 50), (112, y(70), 56, 30), (34, y(134), 90, 3), (16, y(66), 60, 24)],
                (0, 0, -6), 'grape-side', 'grape-top', 0)
        p.line([(136, y(26), 51), (112, y(66), 56.5), (40, y(128), 88)], '#7DF6FF', 3.4, 26, **CAP)
        for x, out, z, r in ((84, 54, 56, 6.4), (62, 76, 62, 5.4), (88, 76, 59, 4.2), (46, 96, 72, 4)):
            p.flat('top', x, y(out), z + .6, f'M{-r} 0A{r} {r} 0 1 1 {r} 0A{r} {r} 0 1 1{-r} 0Z', '#E9D8FF',
                   opacity='.8')

    p.part('wing_right')
    fin(1)
    p.part('tail')
    p.horn((24, mid, 60), (-44, mid, 48), (-78, mid, 92), 9, 'grape-side', .12)
    p.flat('screen', -78, mid, 93, 'M0 3Q-8-4 0-18 8-4 0 3Z', 'lagoon-top')
    p.part('body')
    p.plume((140, mid + 14, 60), (184, mid + 30, 56), 15, 'grape-front')
    body = Spindle(p, mid, (4, 64), (164, 58), [(0, 6), (.4, 25), (.75, 27), (1, 13)], 1.25)
    body.draw('grape')
    body.ribbon((.1, 1), (-1, -.5), 'lagoon-front')
    for k in range(3):  # gills to breathe through
        p.line([body.at(.3 + .06 * k, .3), body.at(.28 + .06 * k, -.1)], '#3A1C78', 3.4, **CAP)
    body.line((.2, .56), (.7, .74), '#fff', 4, stroke_opacity='.55')
    p.plume((138, mid - 20, 54), (186, mid - 22, 46), 15, 'grape-side')
    p.line([(150, mid - 20, 53), (178, mid - 22, 48)], '#7DF6FF', 2.6, **CAP)
    p.part('top')
    glass = Spindle(p, mid, (74, 84), (136, 76), [(0, 2), (.4, 16), (.75, 14), (1, 2)], 1.1)
    glass.draw('window')
    glass.ribbon((.42, .48), (-1, 1), 'grape-front')
    eye(p, body.at(.86, .06), 1.1)
    p.part('wing_left')
    fin(-1)
    p.part('propeller')
    p.jet(0, 34, mid - 34, 62, 10, 'lagoon')
    p.joints(80, 18, 54, 60)

    top = p.plan
    top.part('tail')
    top.line('M0-40Q8-60 0-74', '#7438D0', 5)
    top.dot(0, -76, 4, 'lagoon-ball', 6)
    p.plan_wings(('M0 48Q34 34 57-12 30-8 14-40H0Z', 'grape-top'), ('M8 45Q34 32 55-9', '#7DF6FF', 2.6),
                 ('M30 2v.1M38-2v.1M26 16v.1M22-10v.1', '#E9D8FF', 5))
    top.part('body')
    top.shape('M6 44Q12 60 4 64 14 62 17 46Z', 'grape-front', twin=True)
    top.shape('M0-46Q12-44 16-10 18 44 0 54-18 44-16-10-12-44 0-46Z', 'grape-plan')
    for k in range(3):
        top.line(f'M6 {-30 + 6 * k}h6', '#3A1C78', 2.4, twin=True)
    top.part('top')
    top.shape('M0 4Q10 8 10 24T0 44Q-10 40-10 24T0 4Z', 'glass-front')
    top.line('M-9 20H9', '#9B5FF2', 2.2)
    top.dot(14, 36, 3.4, '#fff', twin=True)
    top.dot(14.6, 37, 1.9, INK, twin=True)
    top.part('propeller')
    for x in (-19, 19):
        for width, long, fill in ((5, 18, '#3FA9FF'), (3.2, 12, '#9BEFFF'), (1.6, 7, '#FFFFFF')):
            top.flame(x, -32, width, long, fill)
        top.box(x - 6, -34, x + 6, -12, 'lagoon-plan', 4)
    return p


def swan():
    p = Plane(7, 'Swan Royal', 190, 74, (1.203, 122.1, 208.1), 'cloud', 'rose')
    mid = p.width / 2
    p.cast(1.25)

    def wing(side):
        for k, x in enumerate((20, 34, 48)):  # feathers behind the wing
            p.plume((x + 24, mid + side * (34 + 26 * k), 66), (x - 20 - 4 * k, mid + side * (46 + 28 * k), 68 + 3 * k),
                    24, 'rose-front')
        p.wing(side, (44, 116, 62), (20, 50, 80), 136, 'cloud', trim='rose', radius=12)
        p.plate([(22, mid + side * 135, 79), (48, mid + side * 135, 79), (22, mid + side * 140, 104, 6),
                 (8, mid + side * 140, 104, 6)], (0, 4, 0), 'rose-front', 'rose-side', 2)

    p.part('wing_right')
    p.jet(84, 118, mid + 66, 54, 11, 'rose', ())
    wing(1)
    p.part('tail')
    for y, z, paint in ((20, 108, 'rose'), (8, 122, 'cloud'), (-6, 126, 'rose'), (-18, 114, 'cloud')):
        p.plume((18, mid + y * .2, 72), (-26, mid + y, z), 24, f'{paint}-front')
    p.part('body')
    for colour, thick, shift in (('cloud-side', 25, 0), ('cloud-top', 19, 2)):
        p.horn((126, mid, 56 + shift), (206, mid, 70 + shift), (158, mid, 128 + shift), thick, colour, .74)
    body = Spindle(p, mid, (0, 74), (158, 58), [(0, 9), (.35, 31), (.7, 35), (.93, 22), (1, 9)])
    body.draw('cloud')
    body.ribbon((.08, .97), (-.3, -.12), 'rose-front')
    body.ribbon((.08, .97), (-.36, -.31), 'gold-front')
    for k in range(7):
        place = body.at(.2 + .095 * k, .1)
        p.flat('side', *place, 'M-4.4-1Q-4.4-6 0-6T4.4-1V5H-4.4Z', 'glass-side', stroke='#FFD445', stroke_width=1.8)
    p.part('top')
    p.ball(160, mid, 134, 14, 'cloud')
    p.flat('screen', 160, mid, 134, 'M-11-3L-32 8Q-20 14-8 8Z', 'ember-front')
    p.flat('screen', 160, mid, 134, 'M-14-4Q-10-9-6-6L-9 4Z', INK)
    p.flat('screen', 160, mid, 134, 'M-6-2a3 3.6 0 1 0 .1 0Z', INK)
    p.flat('screen', 160, mid, 134, 'M-7-1a1.1 1.3 0 1 0 .1 0Z', '#fff')
    p.flat('screen', 161, mid, 146, 'M-9 2L-13-13-5-6 1-17 6-6 14-12 10 3Q0-1-9 2Z', 'gold-front')
    p.part('wing_left')
    p.jet(84, 118, mid - 66, 54, 11, 'rose', ())
    wing(-1)
    p.joints(80, 30, 62, 74)

    top = p.plan
    top.part('tail')
    for turn, paint in ((-40, 'rose'), (40, 'rose'), (-14, 'cloud'), (14, 'cloud')):
        top.stamp('M0 0Q-9-14-8-24 0-34 8-24 9-14 0 0Z', 0, -50, f'{paint}-front', turn=turn, stroke='#EE4FA6',
                  stroke_width=1)
    p.plan_wings(('M14-26Q20-36 28-30 32-42 40-36 46-46 53-40L46-10 14 6Z', 'rose-front'),
                 ('M10 22L16 24 56-20Q57-32 50-32L10-6Z', 'cloud-front'),
                 ('M46-8L56-20Q57-32 50-32L40-26Z', 'rose-top'), ('M27 2h10v18h-10Z', 'rose-plan'),
                 ('M27.5 20H36.5', '#2A1B4E', 3))
    top.part('body')
    top.shape('M0-60Q8-60 14-36L17 14Q15 40 0 42-15 40-17 14L-14-36Q-8-60 0-60Z', 'cloud-plan')
    top.line('M14-30L16.5 14', '#FF7CC0', 2.6, twin=True)
    top.part('top')
    top.line('M0 28V62', '#EBDDFF', 15)
    top.line('M-1 28V62', '#FFFFFF', 9)
    top.shape('M-5 70H5L0 86Z', 'ember-front')
    top.dot(0, 64, 10, 'cloud-ball')
    top.shape('M-8 54L-9 66-3 61 0 68 3 61 9 66 8 54Z', 'gold-front')
    return p


def phoenix():
    p = Plane(8, 'Phoenix', 196, 66, (1.058, 108.2, 212.0), 'ember', 'gold')
    width, mid = p.width, p.width / 2
    p.cast(1.2)

    def wing(side):
        """Three rows of feathers, raised to the sky."""
        root = lambda t: (70 + 46 * t, mid + side * 20, 78)
        rows = ((1, 27, 'red-front', (0, .16, .32, .48, .64, .8, .96)),
                (.76, 24, 'ember-front', (.08, .28, .48, .68, .88)), (.5, 21, 'gold-front', (.1, .36, .62, .88)))
        for long, wide, fill, turns in rows:
            for t in turns:
                tip = (-34 + 132 * t, mid + side * (66 + 22 * t), 92 + 62 * t ** .7)
                p.plume(root(t), mix(root(t), tip, long), wide, fill, stroke='#AC1B3C', stroke_width=1.2,
                        stroke_opacity='.55')

    p.part('wing_right')
    wing(1)
    p.part('tail')
    for k, (bend, tip, paint) in enumerate((((-50, 0, 92), (-84, 0, 130), 'red'), ((-56, 0, 70), (-104, 0, 98), 'gold'),
                                             ((-48, 0, 48), (-96, 0, 58), 'ember'))):
        p.horn((14, mid, 66), (bend[0], mid, bend[2]), (tip[0], mid, tip[2]), 15, f'{paint}-front', .5)
        p.flat('screen', tip[0], mid, tip[2], 'M-10 8Q-12-6 0-12 4-18 18-24 14-10 16-2 10 12-2 13Z', f'{paint}-front')
        p.flat('screen', tip[0], mid, tip[2], 'M-3 5Q-3-3 4-7 9-4 7 3 2 8-3 5Z', 'lagoon-top')
    p.part('body')
    for colour, thick, shift in (('ember-side', 27, 0), ('ember-top', 19, 2)):
        p.horn((116, mid, 56 + shift), (198, mid, 64 + shift), (172, mid, 112 + shift), thick, colour, .74)
    body = Spindle(p, mid, (0, 68), (150, 60), [(0, 8), (.4, 28), (.72, 30), (.93, 20), (1, 8)])
    body.draw('ember')
    body.ribbon((.16, 1), (-1, -.3), 'gold-front')
    for k in range(9):
        place = body.at(.3 + .14 * (k % 5) + .07 * (k // 5), .3 - .24 * (k // 5))
        p.flat('side', *place, 'M-6-3Q-6 6 0 6T6-3', stroke='#FFE169', stroke_width=2.2, stroke_opacity='.8', **CAP)
    p.part('top')
    for d, fill in (('M8 4Q22-6 16-22 30-18 30-30 40-16 30-2 26 8 10 14Z', 'red-front'),
                    ('M0-6Q0-22 12-32 10-20 20-22 14-10 10 2Z', 'gold-front')):
        p.flat('screen', 172, mid, 118, d, fill)
    p.ball(172, mid, 118, 15, 'ember')
    p.flat('screen', 172, mid, 118, 'M-10-6Q-26-6-27 9-20 5-16 7L-9 9Z', 'gold-front')
    p.flat('screen', 172, mid, 118, 'M-7-3a3.4 4 0 1 0 .1 0Z', INK)
    p.flat('screen', 172, mid, 118, 'M-8.4-1.6a1.2 1.4 0 1 0 .1 0Z', '#fff')
    p.flat('screen', 172, mid, 118, 'M-13-7Q-6-9 0-4', stroke='#AC1B3C', stroke_width=3, **CAP)
    p.part('wing_left')
    wing(-1)
    p.part('propeller')
    p.jet(70, 112, mid - 34, 46, 12, 'gold', ('#FF4A2B', '#FFA02B', '#FFF3A8'))
    p.joints(90, 20, 78, 68)

    top = p.plan
    top.part('tail')
    for x, long, paint in ((-13, 20, 'gold'), (13, 20, 'gold'), (0, 26, 'red')):
        top.line(f'M{x * .3} -48L{x} {-62 - long * .2}', PAINT[paint][2], 6)
        top.stamp('M0 10Q-13 2-8-8-3-13 0-22 3-13 8-8 13 2 0 10Z', x, -66 - long * .2, f'{paint}-top', .66)
    feathers = []
    for long, wide, fill, turns in ((37, 7.4, 'red-front', (26, 45, 64, 83, 102)),
                                    (28, 6.8, 'ember-front', (34, 54, 74, 94)),
                                    (18, 6.2, 'gold-front', (40, 64, 88))):
        for turn in turns:
            a = math.radians(turn)
            feathers.append((feather(10, 8, long + wide, wide, turn), fill))
            out = lambda share: (10 + long * share * math.sin(a), 8 - long * share * math.cos(a))
            quill = ' '.join(map(num, (*out(.4), *out(.95))))
            feathers.append((f'M{quill}', '#C4302B', 1.2))
    p.plan_wings(*feathers)
    top.part('body')
    top.shape('M0-56Q9-54 14-30L16 14Q14 38 0 40-14 38-16 14L-14-30Q-9-54 0-56Z', 'ember-plan')
    for x, y in ((-6, -16), (6, -16), (0, -6), (-6, 4), (6, 4)):
        top.line(f'M{x - 4} {y}Q{x} {y + 7} {x + 4} {y}', '#FFE169', 2)
    top.part('top')
    top.line('M0 26V56', '#EE5F1B', 15)
    top.line('M-1 26V56', '#FFA04A', 8)
    top.shape('M-5 66Q0 62 5 66 4 76 0 80-4 76-5 66Z', 'gold-front')
    top.dot(0, 60, 10.5, 'ember-ball')
    top.shape('M0 62Q-9 54-8 42-3 48 0 36 3 48 8 42 9 54 0 62Z', 'red-front')
    top.shape('M0 60Q-4 54-3 49 0 50 0 45 1 50 4 49 4 54 0 60Z', 'gold-top')
    top.part('propeller')
    for x in (-22, 22):
        for width, long, fill in ((5, 18, '#FF4A2B'), (3.4, 12, '#FFA02B'), (1.8, 7, '#FFF3A8')):
            top.flame(x, -8, width, long, fill)
        top.box(x - 6, -10, x + 6, 18, 'gold-plan', 5)
        top.dot(x, 17, 5, '#2A1B4E', 2.6)
    return p


def plumage(x, y, *rows, line='#B86E0C'):
    """Feathers that open like a fan; a row is (length, width, fill, number, first turn, last turn)."""
    for long, wide, fill, number, first, last in rows:
        for k in range(number):
            d = feather(x, y, long, wide, first + (last - first) * k / (number - 1))
            yield d, fill
            yield d, line, 1.2


def piggy():
    p = Plane(9, 'Penny Pig', 140, 90, (1.19, 160, 190), 'piglet', 'gold')
    mid = p.width / 2
    p.cast(1, 0)
    body = Spindle(p, mid, (0, 70), (136, 58), [(0, 8), (.1, 30), (.45, 51), (.8, 44), (.95, 27), (1, 14)])

    def wing(side, low=0):
        """Far too small for such a pig."""
        root = 70, mid + side * 44, 86
        for x, out, z in ((-4, 82, 96), (-6, 92, 112), (4, 98, 128), (22, 98, 138)):
            p.plume(root, (x, mid + side * out, z - low), 25, 'cloud-front', stroke='#BFA8F5', stroke_width=1.6)
        for x, out, z in ((24, 76, 98), (30, 82, 112), (40, 82, 122)):
            p.plume(root, (x, mid + side * out, z - low), 21, 'cloud-top', stroke='#BFA8F5', stroke_width=1.4)
        p.ball(*root, 7, 'cloud', stroke='#BFA8F5', stroke_width=1.4)

    def trotter(x, side):
        top, foot = (x, mid + side * 22, 40), (x + 4, mid + side * 26, 12)
        p.line([mix(top, foot, .5), foot], '#8A3F63', 23, **CAP)
        p.line([top, mix(top, foot, .88)], PAINT['piglet'][2 if side > 0 else 1], 23)

    p.part('wing_right')
    wing(1, 26)
    p.part('tail')  # it curls
    curl = 'M226 126C242 134 246 118 256 117 267 116 268 129 259 130 250 130 252 116 270 117 280 118 280 125 288 122'
    p.stroke(curl, '#F27E95', 9, **CAP)
    p.stroke(curl, '#FFC1C9', 3.4, **CAP)
    p.part('body')
    for x, side in ((34, 1), (96, 1), (34, -1), (96, -1)):
        trotter(x, side)
    body.draw('piglet')
    body.line((.24, .66), (.66, .7), '#fff', 6, stroke_opacity='.6')
    for x, y in ((122, mid - 2), (104, mid - 46)):  # ears
        p.flat('screen', x, y, 104, 'M-12 10Q-20-16-4-26 14-18 14 6 2 18-12 10Z', 'piglet-front')
        p.flat('screen', x, y, 104, 'M-6 6Q-12-10-3-18 7-12 7 4 2 10-6 6Z', '#F27E95')
    eye(p, (130, mid - 16, 78), 1.1)
    eye(p, (120, mid - 44, 74), 1.2)
    p.flat('screen', 114, mid - 50, 56, 'M-9 0a9 6 0 1 1 18 0 9 6 0 1 1-18 0Z', '#F2708C', opacity='.55')
    p.flat('screen', 138, mid - 26, 38, 'M-6-4Q0 6 12-2', stroke='#8A3F63', stroke_width=3.4, **CAP)
    p.barrel(130, 148, mid - 12, 56, 17, 'piglet', 'piglet-top')
    for y in (-6, 6):
        p.ellipse((148.5, mid - 12 + y, 56), (0, 3, 0), (0, 0, 5), '#B0436A')
    p.part('top')  # the fare goes into its back
    p.flat('side', 56, mid, 117, 'M-25 3Q0-3 25 3', stroke='#8A3F63', stroke_width=5, **CAP)
    p.flat('side', 54, mid, 118, 'M-17 1A21 21 0 1 1 17 1Z', 'gold-side')
    p.flat('side', 58, mid, 117, 'M-17 1A21 21 0 1 1 17 1Z', 'gold-top')
    p.flat('side', 58, mid, 129, STAR, '#F2A51E', .7)
    p.part('wing_left')
    wing(-1, -15)
    p.part('propeller')  # a firework helps
    p.jet(24, 84, mid - 58, 38, 13, 'red', ('#FF8A2B', '#FFD445', '#FFFFFF'))
    p.joints(70, 40, 84, 74)

    top = p.plan
    top.part('tail')
    top.line('M0-40Q12-48 1-54T4-70', '#F27E95', 6)
    top.line('M0-40Q12-48 1-54T4-70', '#FFC1C9', 2.2)
    p.plan_wings(*plumage(22, -2, (34, 8, 'cloud-front', 4, 36, 104), (22, 7, 'cloud-top', 3, 48, 92), line='#BFA8F5'))
    top.part('body')
    top.shape('M-22 22Q-30 40-20 42L-8 34ZM22 22Q30 40 20 42L8 34Z', 'piglet-front')
    top.dot(0, -4, 33, 'piglet-ball', 43)
    top.dot(10, 30, 4.6, '#FFFFFF', twin=True)
    top.dot(10.4, 31, 3, INK, twin=True)
    top.box(-11, 32, 11, 47, 'piglet-plan', 7)
    top.line('M-11 44Q0 49 11 44', '#CB5F84', 2)
    top.part('top')
    top.line('M0-24V10', '#8A3F63', 5)
    top.box(-4, -19, 4, 5, 'gold-plan', 3)
    top.part('propeller')
    for width, long, fill in ((5, 18, '#FF8A2B'), (3.2, 12, '#FFD445'), (1.6, 7, '#FFFFFF')):
        top.flame(-36, -18, width, long, fill)
    top.box(-43, -20, -29, 14, 'red-plan', 5)
    return p


def dragonfly():
    p = Plane(10, 'Dragonfly', 150, 60, (1.12, 140, 188), 'lime', 'lagoon')
    mid = p.width / 2
    p.cast(1, 0)
    boom = Spindle(p, mid, (-84, 102), (70, 74), [(0, 5), (.3, 8), (.8, 13), (1, 18)])
    body = Spindle(p, mid, (36, 76), (132, 62), [(0, 10), (.3, 28), (.7, 33), (1, 20)])

    def blade(turn, long):
        """A wing that thinks it's a rotor."""
        c, s = math.cos(math.radians(turn)), math.sin(math.radians(turn))
        at = lambda u, v, z=126: (80 + (u * c - v * s) * long, mid + (u * s + v * c) * long, z)
        p.plate([(*at(8, -5), 0), (*at(50, -19), 30), (*at(100, -17), 14), (*at(100, 13), 14), (*at(46, 14), 30),
                 (*at(8, 5), 0)], (0, 0, -4), 'lagoon-side', 'window-top')
        p.face([(*at(82, -16), 4), (*at(100, -17), 14), (*at(100, 13), 14), (*at(82, 12), 4)], 'lagoon-top')
        p.line([at(12, 0), at(80, -2)], '#62BCEC', 2.2, **CAP)
        for u in (34, 50, 66):
            for v in (-12, 9):
                p.line([at(u, -1), at(u + 11, v)], '#62BCEC', 1.8, **CAP)

    def boot(x, side):
        knee, foot = (x - 4, mid + side * 40, 44), (x + 4, mid + side * 40, 16)
        p.line([(x, mid + side * 14, 48), knee, foot], '#4B8F22', 5, 6, **CAP)
        p.line([mix(knee, foot, .5), foot], '#DB8309', 13, **CAP)
        p.line([mix(knee, foot, .5), foot, (x + 14, mid + side * 40, 13)], '#FFD043', 11, 2, **CAP)

    p.part('wing_right')
    blade(0, 1)
    blade(90, 1.05)
    p.part('tail')
    boom.draw('lime')
    for k in range(6):
        boom.ribbon((.05 + .15 * k, .12 + .15 * k), (-1, 1), 'jade-front')
    p.screw(-84, mid - 8, 102, .56, 'cream', 3, 20, '#E2323F', 'red')
    p.part('body')
    for x in (60, 100):
        boot(x, 1)
    body.draw('lime')
    body.ribbon((.06, .98), (-1, -.5), 'cream-front')
    for x in (60, 100):
        boot(x, -1)
    for k in range(2):
        place = body.at(.24 + .19 * k, .1)
        p.flat('side', *place, 'M-8-4Q-8-8-4-8H4Q8-8 8-4V8H-8Z', 'glass-side', stroke='#FFEC8F', stroke_width=2.6)
    for y, r in ((mid + 17, 21), (mid - 18, 24)):
        p.ball(134, y, 68, r, 'lagoon')
        p.flat('screen', 134, y, 68, 'M-14-3a8 10 0 1 1 16 0 8 10 0 1 1-16 0Z', INK)
        p.flat('screen', 134, y, 68, 'M-11-6a3 4 0 1 1 6 0 3 4 0 1 1-6 0Z', '#fff')
    p.part('top')
    p.drum(80, mid, 98, 124, 6, 'coal')
    p.part('wing_left')
    blade(180, 1)
    blade(270, 1.05)
    p.drum(80, mid, 125, 134, 10, 'gold')
    p.joints(82, 6, 120, 80)

    top = p.plan
    top.part('tail')
    top.shape('M-7-26L-4-78H4L7-26Z', 'lime-plan')
    for y in range(-70, -30, 11):
        top.box(-6, y, 6, y + 5, 'jade-plan', 1)
    p.plan_screw(0, -78, 12, '#FFF2D3', 'red')
    p.plan_wings(('M6 4Q30 2 56 24 62 36 50 38 22 30 6 16Z', 'window-top'),
                 ('M6 2Q30 0 56-30 60-42 48-42 20-30 6-10Z', 'window-top'),
                 ('M46 17Q60 26 57 36 52 40 42 34ZM44-17Q58-32 57-38 52-46 38-36Z', 'lagoon-top'),
                 ('M10 8L42 26M10-4L40-26M24 12L24 22M32 14L32 25M24-14L20-24M32-20L28-30', '#62BCEC', 1.6))
    top.part('body')
    top.shape('M0-38Q12-36 18-10 24 22 14 38 0 46-14 38-24 22-18-10-12-36 0-38Z', 'lime-plan')
    top.dot(13, 42, 14, 'lagoon-ball', twin=True)
    top.dot(14, 48, 6, INK, twin=True)
    top.dot(12, 50, 2, '#FFFFFF', twin=True)
    top.part('top')
    top.dot(0, 0, 9, 'coal-ball')
    top.dot(0, 0, 6, 'gold-ball')
    return p


def whale():
    p = Plane(11, 'Cloud Whale', 176, 100, (1.18, 149, 201), 'comet', 'cream')
    mid = p.width / 2
    p.cast(1.1, 0)
    body = Spindle(p, mid, (-20, 106), (180, 80), [(0, 9), (.2, 22), (.55, 50), (.8, 50), (.94, 34), (1, 8)])

    def flipper(side):
        y = lambda out: mid + side * out
        p.plate([(128, y(44), 72), (96, y(40), 78), (46, y(96), 64, 14), (66, y(112), 56, 16)], (0, 0, -6),
                'comet-side', 'comet-top', 10)
        p.jet(60, 100, y(84), 52, 12, 'gold', ())
        p.screw(102, y(84), 52, .72, 'cream', 3, 20 + 30 * side, '#E2323F', 'red')

    p.part('wing_right')
    flipper(1)
    p.part('tail')
    p.flat('screen', -16, mid, 108, 'M-14 14Q-2-8-26-36-2-44 10-24 30-42 52-22 28-14 10 18Z', 'comet-top')
    p.flat('screen', -16, mid, 108, 'M-18-34Q-2-32 8-16M46-22Q26-26 12-12', stroke='#fff', stroke_width=2.6, **SHINE)
    p.part('body')
    p.box(48, 112, mid - 20, mid + 20, 14, 42, 'wood', 6)
    for x in (58, 76, 94):
        p.side_glass([(x, 22), (x + 12, 22), (x + 12, 34), (x, 34)], 4, mid - 20)
    p.line([(48, mid - 20, 40), (112, mid - 20, 40), (112, mid + 20, 40)], '#E2323F', 5)
    body.draw('comet')
    body.ribbon((.52, .99), (-1.6, -1.04), 'cream-front', .74)
    for shares, fill in (((.015, .09), 'cream-front'), ((.035, .07), 'red-front')):
        body.ribbon(shares, (-1, 1), fill)
    for k in range(4):
        body.line((.6 + .02 * k, .975), (-.76 - .07 * k, -.42 - .13 * k), '#D3B283', 2.6)
    body.line((.985, .76), (-.3, -.32), '#3A35B8', 4)
    p.flat('screen', *body.at(.76, -.32), 'M0 0Q8-2 7-10', stroke='#3A35B8', stroke_width=4, **CAP)
    eye(p, body.at(.8, -.04), 1.35)
    p.flat('screen', *body.at(.68, -.16), 'M-9 0a9 6 0 1 1 18 0 9 6 0 1 1-18 0Z', '#FF9FC0', opacity='.7')
    body.line((.3, .8), (.6, .62), '#fff', 6, stroke_opacity='.6')
    for k, (share, angle) in enumerate(((.34, .3), (.42, .14), (.3, .06), (.47, .36))):
        p.flat('side', *body.at(share, angle), 'M-5 0a5 5 0 1 1 10 0 5 5 0 1 1-10 0Z', '#A8F0FF', .7 + .2 * (k % 2),
               opacity='.8')
    p.part('top')  # the best seat
    p.flat('screen', 104, mid, 137, 'M-7 4Q-4-16-24-20-34-20-34-10-42-24-28-30-10-34 0-22 10-34 28-30 42-24 34-10 '
           '34-20 24-20 4-16 7 4 0 10-7 4Z', 'window-front')
    p.pilot(104, 165)
    p.part('wing_left')
    flipper(-1)
    p.joints(100, 44, 74, 112)

    top = p.plan
    top.part('tail')
    top.shape('M0-44Q-8-58-34-60-44-74-20-78-6-76 0-66 6-76 20-78 44-74 34-60 8-58 0-44Z', 'comet-top')
    p.plan_wings(('M18 22Q44 14 58-14 60-28 48-28 28-18 16-6Z', 'comet-front'),
                 ('M36-26Q43-26 43-8L42 14H30L29-8Q29-26 36-26Z', 'gold-plan'))
    top.part('body')
    top.shape('M0-62Q10-58 16-34 32-4 30 26 26 62 0 66-26 62-30 26-32-4-16-34-10-58 0-62Z', 'comet-plan')
    top.shape('M-27 42Q0 72 27 42 20 64 0 66-20 64-27 42Z', 'cream-plan')
    top.dot(25, 30, 4.6, '#FFFFFF', twin=True)
    top.dot(25.6, 31, 2.8, INK, twin=True)
    top.line('M-12-22V-22.1M-4-32V-32.1M10-26V-26.1', '#A8F0FF', 6)
    top.part('top')
    top.shape('M0-12Q8-18 14-10 22-8 18 0 24 8 14 12 8 22 0 16-8 22-14 12-24 8-18 0-22-8-14-10-8-18 0-12Z',
              'window-ball')
    top.dot(0, 2, 8, 'wood-ball')
    top.shape('M-8 2A8 8 0 0 1 8 2Z', 'red-top')
    top.dot(3.4, 6, 2.6, 'glass-front', twin=True, stroke='#FFD445', stroke_width=1.4)
    top.part('propeller')
    for x in (-33, 33):
        p.plan_screw(x, 15, 15, '#FFF2D3', 'red')
    return p


def cuckoo():
    p = Plane(12, "Cuckoo O'Clock", 92, 76, (1.17, 172, 184), 'wood', 'red')
    mid, end = p.width / 2, p.length
    p.cast(1.3, 0)

    def wing(side):
        y = lambda out: mid + side * out
        for k in range(4):  # carved leaves
            p.flat('top', 34 - 4 * k, y(62 + 19 * k), 45 + 4 * k, 'M0-13Q26-14 40 0 26 14 0 13Z', 'lime-front')
        p.wing(side, (22, 74, 44), (30, 62, 62), 132, 'jade', start=36, radius=16)

    p.part('wing_right')
    wing(1)
    p.part('tail')
    p.fin([(6, 80), (-26, 108, 14), (-40, 84, 14), (-22, 58, 10), (6, 54)], 'jade')
    for x, y, z in ((26, mid + 10, 12), (66, mid - 14, 4)):  # its weights
        p.line([(x, y, 46), (x, y, z + 8)], '#F2A51E', 3.4, stroke_dasharray='4 2.4')
        p.flat('screen', x, y, z, 'M0-14Q12-8 9 6 5 17 0 18-5 17-9 6-12-8 0-14Z', 'wood-front')
        p.flat('screen', x, y, z, 'M-8-3Q0 4 8-3M-8 5Q0 12 8 5', stroke='#875127', stroke_width=2.4, **CAP)
    p.part('body')
    p.face([(0, 0, 38), (end, 0, 38), (end, 0, 88), (end / 2, 0, 134), (0, 0, 88)], 'wood-side', 3)
    p.face([(end, 0, 38), (end, p.width, 38), (end, p.width, 92), (end, 0, 92)], 'wood-front', 3)
    for z in (50, 62, 74, 86, 98, 110):
        inset = max(0, z - 88)
        p.line([(2 + inset, 0, z), (end - 1 - inset, 0, z)], '#875127', 1.8, stroke_opacity='.6')
    p.disc(46, 80, 31, 'gold-side', -.5)
    p.disc(46, 80, 26, 'cream-top', -.8)
    for k in range(12):
        a = math.tau * k / 12
        p.disc(46 + 20 * math.cos(a), 80 + 20 * math.sin(a), *((2.6, '#875127') if k % 3 else (4, '#E2323F')), -1)
    p.line([(46, -1, 96), (46, -1, 80), (34, -1, 74)], INK, 4.4, **CAP)
    p.disc(46, 80, 3.6, 'red-side', -1.2)
    p.face([(end + .5, mid + y, *z) for y, *z in ((-24, 46), (24, 46), (24, 90, 18), (-24, 90, 18))], '#5A2C3E', 2)
    p.part('top')
    near, far = -14, p.width + 12
    slope = lambda share, y: (end + 18 - (end / 2 + 18) * share, y, 74 + 68 * share)
    p.plate([slope(0, near), slope(0, far), slope(1, far), slope(1, near)], (-6, 0, -6), 'red-side', 'red-front', 4)
    for row in range(4):
        low, high = .08 + .22 * row, .3 + .22 * row
        for y in range(near + 2 + 10 * (row % 2), far - 10, 20):
            shingle = [('L', slope(high, y)), ('Q', slope(low, y + 10), slope(high, min(y + 20, far - 2)))]
            p.stroke(p.path(shingle, False), '#AC1B3C', 2.2, **CAP)
    p.plate([(end / 2 + 4, near, 142), (end / 2 - 8, near, 142), (-20, near, 72), (-12, near, 66)], (0, 12, 0),
            'red-side', 'red-front', 2)
    p.part('wing_left')
    wing(-1)
    p.part('propeller')  # and he means it
    for k in range(6):
        p.hoop((end + 2 + 7 * k, mid, 55 + k), (0, 9, 0), (0, 0, 9), 0, 1, '#8B8FB5', 3.4)
    p.flat('screen', end + 54, mid, 63, 'M4-18Q6-32 18-34 14-26 22-26 18-18 12-14Z', 'sky-front')
    p.ball(end + 54, mid, 63, 21, 'sky')
    p.flat('screen', end + 54, mid, 63, 'M-12-4Q-26-14-36-8-28 0-16 2-26 8-28 16-12 18-6 8Z', 'ember-front')
    p.flat('screen', end + 54, mid, 63, 'M-14 1Q-22 2-25 8-16 9-10 5Z', '#A3243F')
    eye(p, (end + 54, mid - 4, 69), 1.2)
    p.joints(42, 42, 60, 80)

    top = p.plan
    top.part('tail')
    top.shape('M0-24Q-16-50-12-62-6-70 0-58 6-70 12-62 16-50 0-24Z', 'jade-plan')
    p.plan_wings(*((f'M{x} -8Q{x + 5}-30 {x + 3}-42 {x - 7}-30 {x - 5}-8Z', 'lime-front') for x in (29, 37, 45, 52)),
                 ('M20-16H48Q57-14 55-2 52 10 44 12L20 18Z', 'jade-top'), ('M24 10L46 6', '#FFFFFF', 2))
    top.part('body')
    top.box(-26, -26, 26, 32, 'wood-plan', 4)
    top.part('top')
    top.box(-32, -38, 32, 0, 'red-side', 4)
    top.box(-32, -2, 32, 36, 'red-top', 4)
    for y in (8, 19, 30):
        for x in range(-28 + 7 * (y == 19), 22, 14):
            top.line(f'M{x} {y - 4}Q{x + 7} {y + 6} {x + 14} {y - 4}', '#AC1B3C', 1.8)
    top.line('M-30-1H30', '#FFB3A0', 4)
    top.part('propeller')
    top.line('M0 38V50', '#8B8FB5', 13, stroke_dasharray='2.4 2', stroke_linecap='butt')
    top.shape('M-5 70L0 86 5 70Z', 'ember-front')
    top.dot(0, 62, 14, 'sky-ball')
    top.dot(8, 67, 3.8, '#FFFFFF', twin=True)
    top.dot(8.4, 68, 2.4, INK, twin=True)
    top.shape('M-4 58Q-2 46 0 42 2 46 4 58Z', 'sky-side')
    return p


def jelly():
    p = Plane(13, 'Moon Jelly', 110, 110, (1.7, 160, 176), 'lagoon', 'rose')
    p.cast(.8, 0)
    tilt = dict(transform='rotate(-9 160 110)')

    def arm(d, x, y):
        """A tentacle with a lamp at its end."""
        p.stroke(d, '#C13A9E', 11, **CAP)
        p.stroke(d, '#FF8FD0', 5.5, **CAP)
        p.dot(x, y, 9, 'gold-ball')
        p.dot(x, y, 4, '#FFFDE8')

    p.part('wing_right')
    arm('M84 130Q50 138 46 162T20 184', 20, 186)
    p.part('tail')
    arm('M112 140Q96 160 108 178T100 198', 100, 200)
    arm('M214 130Q232 150 222 168T238 190', 238, 192)
    arm('M186 140Q174 164 190 178T182 200', 182, 202)
    frill = 'M150 140Q132 160 148 174T138 206'
    p.stroke(frill, '#C13A9E', 22, **CAP)
    p.stroke(frill, '#FF8FD0', 15, **CAP)
    p.stroke(frill, '#FFD0EC', 4, stroke_dasharray='1 9', **CAP)
    p.part('body')
    p.add('M74 96Q60 104 58 118 62 136 82 134 92 148 112 142 126 154 148 147 168 156 184 146 206 152 218 139 240 142 '
          '250 128 262 122 262 114 258 102 246 96Z', 'rose-front', **tilt)
    p.add('M68 106Q74 34 160 34T252 106Q250 118 238 124 200 136 160 136T82 124Q70 118 68 106Z', 'lagoon-front', **tilt)
    p.stroke('M80 92Q90 46 150 42', '#fff', 5, **SHINE, **tilt)
    for k in range(9):
        share = .95 - .2375 * k
        for radius, fill in ((6, '#12789B'), (5, 'gold-ball'), (2, '#FFFDE8')):
            p.dot(160 + 84 * share, 108 + 22 * math.sqrt(1 - share * share), radius, fill, **tilt)
    for x in (112, 158):
        p.add(f'M{x - 9} 98a9 11 0 1 1 18 0 9 11 0 1 1-18 0Z', INK, **tilt)
        p.add(f'M{x - 6} 94a3.6 4.4 0 1 1 7.2 0 3.6 4.4 0 1 1-7.2 0Z', '#fff', **tilt)
    p.stroke('M126 102Q135 112 144 102', INK, 4, **CAP, **tilt)
    p.part('top')  # the pilot comes in peace
    p.add('M104 66Q106 10 160 10T216 66Q160 92 104 66Z', 'window-ball', **tilt)
    p.stroke('M146 42Q138 30 136 24M160 40Q166 28 172 24', '#B5763A', 3.4, **CAP)
    p.dot(135, 22, 5, 'lime-ball')
    p.dot(174, 23, 5, 'lime-ball')
    p.pilot(55, 76)
    p.stroke('M100 64Q160 92 220 64', '#B86E0C', 10, **CAP, **tilt)
    p.stroke('M100 63Q160 91 220 63', '#FFD445', 6, **CAP, **tilt)
    p.stroke('M114 50Q118 28 138 20', '#fff', 6, **SHINE, **tilt)
    p.part('wing_left')
    arm('M247 120Q274 124 277 102T300 84', 300, 82)
    p.points.update(wing_right=(84, 130), wing_left=(247, 120), tail=(160, 140))

    top = p.plan
    top.part('tail')
    for d, x, y in (('M-12-24Q-24-44-14-56T-20-76', -20, -77), ('M12-24Q22-40 12-56T18-74', 18, -75),
                    ('M0-24Q-8-44 0-58T-2-80', -2, -80)):
        top.line(d, '#C13A9E', 9)
        top.line(d, '#FF8FD0', 4.6)
        top.dot(x, y, 5, 'gold-ball')
    p.plan_wings(('M38-6Q48-14 46-28T50-46', '#C13A9E', 9), ('M38-6Q48-14 46-28T50-46', '#FF8FD0', 4.6),
                 ('M45-48a5 5 0 1 1 10 0 5 5 0 1 1-10 0Z', 'gold-front'))
    top.part('body')
    around = lambda far, turn: (round(far * math.sin(turn), 1), round(4 + far * math.cos(turn), 1))
    for k in range(14):
        top.dot(*around(40, math.tau * k / 14), 10, 'rose-front')
    top.dot(0, 4, 41, 'lagoon-ball')
    for k in range(12):
        top.dot(*around(35, math.tau * (k + .5) / 12), 3.6, 'gold-ball')
    top.part('top')
    top.dot(0, 4, 25, '#FFD445')
    top.dot(0, 4, 22, 'window-ball')
    top.dot(0, 2, 10, 'wood-ball')
    top.shape('M-10 2A10 10 0 0 1 10 2Z', 'red-top')
    top.dot(4.4, 6, 3.4, 'glass-front', twin=True, stroke='#FFD445', stroke_width=1.6)
    top.line('M-4 12L-8 18M4 12L8 18', '#74BC2C', 2.6)
    top.line('M-15-4Q-12-12-4-14', '#FFFFFF', 3.4)
    return p


def pegasus():
    p = Plane(14, 'Stargallop', 190, 60, (1, 160, 198), 'night', 'gold')
    p.cast(1, 0)

    def leg(hip, knee, foot, tone):
        line = lambda a, b: f'M{num(a[0])} {num(a[1])}L{num(b[0])} {num(b[1])}'
        down = lambda way: mix(foot, knee, -way / math.dist(knee, foot))
        p.stroke(line(hip, knee), tone, 23, **CAP)
        p.stroke(line(knee, foot), tone, 16, **CAP)
        p.stroke(line(down(-1), down(5)), '#F2A51E', 18, **CAP)
        p.stroke(line(down(-5), down(-3)), '#FFF3A8', 18)

    def wing(x, y, first, last):
        p.strokes(plumage(x, y, (100, 13, 'gold-front', 7, first, last),
                          (72, 12, 'cream-front', 6, first + 6, last - 2),
                          (46, 10, 'gold-top', 5, first + 12, last - 4)))
        p.dot(x, y, 9, '#B86E0C')
        p.dot(x, y, 7, 'lagoon-ball')

    p.part('wing_right')
    wing(150, 108, -18, 44)
    p.part('tail')
    for d, colour in (('M232 116Q258 84 280 104T304 86', '#FF7CC0'), ('M232 122Q260 102 280 122T306 116', '#9B5FF2'),
                      ('M230 130Q256 122 272 140T298 144', '#35D3DB')):
        p.stroke(d, colour, 16, **CAP)
        p.stroke(d, '#fff', 3, **SHINE)
    p.part('body')
    leg((110, 146), (72, 150), (54, 170), '#2B2569')
    leg((210, 146), (232, 174), (246, 196), '#2B2569')
    p.add('M104 44Q100 24 112 16 120 26 116 44Z', 'night-side')
    p.add('M92 40C78 40 68 48 64 60 58 74 46 82 40 90 34 98 38 110 50 110 60 110 64 104 74 101 84 99 92 98 97 92 '
          '96 112 88 122 90 136 92 152 108 162 126 164 150 168 176 160 196 160 226 162 246 146 242 122 238 100 214 92 '
          '194 98 176 104 164 106 154 98 146 80 134 40 92 40Z', 'night-front')
    leg((122, 148), (94, 170), (102, 194), '#413C94')
    leg((222, 138), (252, 158), (276, 176), '#413C94')
    p.add('M86 44Q80 24 90 14 102 24 100 44Z', 'night-top')
    for d, colour in (('M94 40Q130 36 142 66T170 100', '#FF7CC0'), ('M98 50Q122 52 130 76T150 110', '#9B5FF2'),
                      ('M102 62Q114 66 117 84T130 114', '#35D3DB')):
        p.stroke(d, colour, 15, **CAP)
        p.stroke(d, '#fff', 3, **SHINE)
    p.stroke('M54 76Q62 92 72 102M64 60Q80 74 96 92', '#FFD445', 4, **CAP)
    eye(p, p.spot(80, 70), 1.3)
    p.add('M69 69Q72 57 82 59 92 61 92 68 82 62 69 69Z', 'night-side')
    p.stroke('M69 69Q80 61 93 68', '#1B1547', 3.4, **CAP)
    p.dot(45, 95, 3, '#1B1547')
    p.stroke('M46 107Q56 107 60 98', '#1B1547', 3, **CAP)
    p.stroke('M104 128 144 152 184 143 222 142', '#8FA8FF', 1.8, stroke_opacity='.7', **CAP)
    for x, y, size in ((104, 128, .9), (144, 152, .7), (184, 143, 1), (222, 142, .8)):
        p.flat('screen', *p.spot(x, y), SPARK, '#FFF3A8', size)
    p.part('wing_left')
    wing(172, 124, 18, 94)
    p.points.update(wing_right=(150, 108), wing_left=(172, 124), tail=(232, 122))

    top = p.plan
    top.part('tail')
    for d, colour in (('M-4-44Q-14-56-8-64T-12-76', '#FF7CC0'), ('M4-44Q14-56 8-64T12-76', '#35D3DB'),
                      ('M0-44Q6-56 0-64T0-78', '#9B5FF2')):
        top.line(d, colour, 8)
    p.plan_wings(*plumage(8, 10, (46, 8, 'gold-front', 7, 30, 108), (35, 7.4, 'cream-front', 6, 36, 104),
                          (22, 6.6, 'gold-front', 5, 42, 100)))
    top.part('body')
    top.line('M10 30L14 42M10-34L15-44', '#2B2569', 8, twin=True)
    top.line('M14 43V45M15-45V-47', '#F2A51E', 8, twin=True)
    top.shape('M0-52Q14-52 16-32L12-6 16 16Q16 32 0 34-16 32-16 16L-12-6-16-32Q-14-52 0-52Z', 'night-plan')
    top.part('top')
    top.shape('M-9 30L-8 58Q-10 78 0 82 10 78 8 58L9 30Z', 'night-plan')
    top.line('M-7 50L-12 42M7 50L12 42', '#2B2569', 6)
    top.line('M-8 70Q0 74 8 70', '#FFD445', 2.6)
    for x, colour in ((-5, '#FF7CC0'), (5, '#35D3DB'), (0, '#9B5FF2')):
        top.line(f'M{x * .6} 52Q{x * 2} 38 {x} 26T{x * 1.4} 6', colour, 6.4)
    top.dot(7, 60, 2.6, '#FFFFFF', twin=True)
    return p


def serpent(knots, left=1, right=-1):
    """The path of a long body through knots of (x, y, radius), or of a stripe on it; and where its places are."""
    spots = []
    for i in range(len(knots) - 1):
        a, b, c, d = (knots[max(0, min(len(knots) - 1, i + k))] for k in (-1, 0, 1, 2))
        for t in (k / 8 for k in range(8)):
            spots.append([.5 * (2 * q + (r - o) * t + (2 * o - 5 * q + 4 * r - s) * t * t
                                + (3 * q - o - 3 * r + s) * t ** 3) for o, q, r, s in zip(a, b, c, d)])
    spots.append(knots[-1])

    def place(i, out):
        (a, b, _), (x, y, r), (c, d, _) = spots[max(0, i - 1)], spots[i], spots[min(len(spots) - 1, i + 1)]
        reach = r * out / math.hypot(c - a, d - b)
        return f'{num(x + (d - b) * reach)} {num(y + (a - c) * reach)}'

    way = range(len(spots))
    return 'M' + 'L'.join([place(i, left) for i in way] + [place(i, right) for i in reversed(way)]) + 'Z', place


def folded(x, y, long, first, last, folds=7):
    """A paper fan that opens from one turn to another."""
    def path(*corners):
        turns = ((math.radians(first + (last - first) * k / folds), share * long) for k, share in corners)
        return 'M' + 'L'.join(f'{num(x + reach * math.sin(a))} {num(y - reach * math.cos(a))}' for a, reach in turns)

    for k in range(folds):
        yield path((k, 0), (k, 1), (k + .5, 1.07), (k + 1, 1)) + 'Z', 'red-front'
        yield path((k, 0), (k + .5, 1.07), (k + 1, 1)) + 'Z', '#C9273C'
        yield path((k, .76), (k, .9), (k + .5, .97), (k + 1, .9), (k + 1, .76), (k + .5, .83)) + 'Z', 'gold-front'
    for k in range(folds + 1):
        yield path((k, 0), (k, .98)), '#FFE08A', long / 36


def dragon():
    p = Plane(15, 'Lantern Dragon', 190, 60, (1, 164, 200), 'jade', 'gold')
    p.cast(1, 0)
    spine = [(94, 100, 22), (118, 78, 26), (150, 82, 30), (168, 114, 32), (176, 150, 30), (208, 176, 27),
             (246, 170, 21), (272, 142, 14), (286, 114, 9), (302, 102, 4)]

    def fan(*how):
        p.strokes(folded(*how))
        p.dot(*how[:2], 10, '#B86E0C')
        p.dot(*how[:2], 8, 'gold-ball')

    p.part('wing_right')
    fan(152, 92, 78, -30, 42)
    p.part('tail')
    p.add('M294 114Q274 98 286 72 290 82 297 80 294 62 309 50 306 64 313 76 318 100 304 112Z', 'ember-front')
    p.add('M296 108Q286 98 292 86 298 92 303 88 302 78 306 72 312 96 304 106Z', 'gold-front')
    p.part('body')
    body, place = serpent(spine)
    p.add(body, 'jade-front')
    p.add(serpent(spine, -.35)[0], 'gold-front')
    for k in range(6, 70, 3):
        p.stroke(f'M{place(k, -.4)}L{place(k, -.95)}', '#B86E0C', 1.8, stroke_opacity='.6')
    p.stroke('M' + 'L'.join(place(k, .66) for k in range(10, 25)), '#fff', 4, **SHINE)
    p.stroke('M108 148V160', '#B86E0C', 3)  # it brings light
    p.strokes((('M100 158H116V164H100Z', 'gold-front'),
               ('M108 162Q128 162 128 177T108 192 88 177 108 162Z', 'red-ball'),
               ('M108 166Q114 177 108 188 102 177 108 166Z', 'lamp'), ('M100 190H116V196H100Z', 'gold-front')))
    p.stroke('M108 196V206M103 196V203M113 196V203', '#F2A51E', 3, **CAP)
    for tone, thick in (('#0C7468', 21), ('jade-front', 17)):
        p.stroke('M164 124Q134 122 126 142', tone, thick, **CAP)
    p.stroke('M126 142L108 140M124 146L108 148M128 150L118 158', '#FFD445', 6, **CAP)
    p.part('top')
    p.add('M94 58Q116 44 134 52 126 58 128 66 146 66 150 80 138 80 134 88 146 100 140 114 128 108 120 114 122 128 '
          '110 134 100 122Z', 'ember-front')
    p.add('M102 68Q116 62 122 66 118 72 120 78 128 80 130 86 120 88 118 96 124 102 122 108 112 106 106 114Z',
          'gold-front')
    for d in ('M100 66Q96 44 110 28M101 46Q116 46 124 36', 'M80 64Q74 42 86 24M78 46Q64 44 60 32'):
        p.stroke(d, '#B86E0C', 9, **CAP)
        p.stroke(d, '#FFD445', 6, **CAP)
    p.add('M34 114Q38 138 66 138 92 136 102 112Z', 'jade-side')
    p.add('M32 114Q64 126 98 110 88 128 64 129 40 128 32 114Z', '#8A1F3E')
    p.add('M44 116L49 125 54 118ZM62 119L67 127 73 117Z', '#FFFDF2')
    p.add('M110 90C112 64 92 54 74 59 60 63 58 75 48 80 38 83 22 82 16 96 12 110 22 118 34 118 54 122 78 122 94 114 '
          '104 108 109 100 110 90Z', 'jade-top')
    p.dot(28, 94, 4, '#0C7468')
    p.stroke('M21 94A7 7 0 0 1 35 92', '#A5F5A8', 3, **CAP)
    p.stroke('M64 70Q72 58 88 64', '#FFD445', 7, **CAP)
    p.stroke('M24 108Q10 116 14 134T12 158M38 110Q50 122 44 138T54 160', '#FFD445', 4, **CAP)
    eye(p, p.spot(78, 84), 1.7)
    p.dot(93, 102, 6, '#FFC9A8', opacity='.85')
    p.part('wing_left')
    fan(186, 118, 82, 16, 92)
    p.points.update(wing_right=(152, 92), wing_left=(186, 118), tail=(302, 102))

    top = p.plan
    long = [(10, -74, 2), (13, -62, 5), (6, -46, 9), (-7, -28, 13), (-2, -4, 16), (6, 16, 17), (2, 40, 14)]
    top.part('tail')
    top.shape('M10-66Q2-76 6-82 10-78 16-82 20-74 14-66Z', 'ember-front')
    p.plan_wings(*folded(6, 12, 46, 34, 112, 6))
    top.part('body')
    body, place = serpent(long)
    top.shape(body, 'jade-plan')
    top.line('M' + 'L'.join(place(k, 0) for k in range(4, 46)), '#FFD445', 5, stroke_dasharray='1 7')
    top.part('top')
    top.shape('M0 30Q12 26 20 34 14 38 18 46 10 48 0 48-10 48-18 46-14 38-20 34-12 26 0 30Z', 'ember-front')
    top.line('M7 50Q14 42 14 32M12 42L19 38', '#FFD445', 4, twin=True)
    top.shape('M0 42Q16 42 15 56 12 64 11 72 8 82 0 82-8 82-11 72-12 64-15 56-16 42 0 42Z', 'jade-plan')
    top.dot(9, 56, 4.4, '#FFFFFF', twin=True)
    top.dot(9.4, 57.4, 2.8, INK, twin=True)
    top.dot(4, 76, 1.8, '#0C7468', twin=True)
    top.line('M8 78Q20 78 18 66', '#FFD445', 2.6, twin=True)
    return p


RAINBOW = '#FF5A4C', '#FF9A3C', '#FFD445', '#5FD068', '#3FA9FF', '#9B5FF2'


def rainbow_feather(x, y, long, wide, turn, colour):
    d = feather(x, y, long, wide, turn)
    return (d, colour), (d, '#6B3FA8', 1.2), (feather(x, y, long * .9, wide * .3, turn), '#FFFFFF55')


def castle():
    p = Plane(16, 'Castle in the Air', 190, 100, (1, 160, 186), 'cloud', 'gold')
    p.cast(1.1, 0)

    def tower(x, foot, wall, roof, radius, paint, window=True):
        """From its foot to the tip of the roof, in heights on the canvas."""
        along, mid, low = p.spot(x, foot)
        high, tip = p.spot(x, wall)[2], p.spot(x, roof)[2]
        p.drum(along, mid, low, high, radius, 'cloud')
        if window:
            p.add(f'M{x - 4} {wall + 27}v-9q0-6 4-6t4 6v9Z', 'lamp', stroke='#BFA8F5', stroke_width=2.8)
        p.stroke(f'M{x} {roof + 4}V{roof - 12}', '#B86E0C', 3, **CAP)
        p.add(f'M{x} {roof - 12}q9-5 13 0t11-1l-4 7 4 7q-7 3-11-1t-13 1Z', 'red-front')
        cone = Spindle(p, mid, (along, high - 3), (along, tip), [(0, radius * 1.4), (.4, radius * .8), (1, 1)])
        cone.draw(paint)
        p.hoop((along, mid, high - 3), (radius * 1.36, 0, 0), (0, radius * 1.36, 0), .53, .5, '#FFD445', 3.4)

    def wing(x, y, first, last):
        """Feathers of the whole rainbow."""
        for k, colour in enumerate(RAINBOW):
            p.strokes(rainbow_feather(x, y, 90, 15, first + (last - first) * k / 5, colour))
        p.strokes(plumage(x, y, (62, 12, 'cloud-front', 6, first + 5, last - 5),
                          (40, 10, 'gold-top', 5, first + 10, last - 10)))
        p.dot(x, y, 10, '#B86E0C')
        p.dot(x, y, 8, 'rose-ball')

    p.part('wing_right')
    wing(104, 150, -14, -82)
    p.part('body')
    for x, y, r in ((100, 146, 26), (222, 150, 26), (160, 140, 34), (74, 168, 28), (248, 172, 22), (112, 176, 32),
                    (212, 178, 30), (162, 178, 36)):
        p.dot(x, y, r, 'cloud-ball')
    for x in (144, 180):  # it dreams of the castle
        p.stroke(f'M{x - 8} 176Q{x} 184 {x + 8} 176', INK, 4, **CAP)
        p.dot(x + (x - 162) * .5, 188, 6, '#FF9FC0', opacity='.7')
    p.stroke('M154 188Q162 196 170 188', INK, 4, **CAP)
    p.part('top')
    tower(112, 146, 92, 52, 14, 'galaxy')
    tower(204, 146, 88, 52, 14, 'galaxy')
    tower(154, 146, 66, 20, 25, 'rose', window=False)
    p.add('M140 116V98Q140 82 154 82T168 98V116Z', '#5F3FC4')
    p.pilot(*p.spot(154, 104)[::2])
    p.add('M143 97L141 83 149 89 154 80 159 89 167 83 165 97Z', 'gold-front')
    p.add('M134 114H174L170 124H138Z', 'gold-front')
    p.add('M140 160V142Q140 130 154 130T168 142V160Z', 'wood-front', stroke='#FFD445', stroke_width=3)
    p.stroke('M154 132V158', '#875127', 2.4)
    tower(124, 156, 116, 84, 14, 'rose')
    tower(186, 156, 116, 84, 14, 'rose')
    p.part('wing_left')
    wing(210, 166, 26, 98)
    p.part('propeller')
    p.screw(168, 50, 36, 1.1, 'gold', 3, 20, '#E2323F', 'red')
    p.points.update(wing_right=(104, 150), wing_left=(210, 166))

    top = p.plan
    p.plan_wings(*(stroke for k, (colour, long) in enumerate(zip(RAINBOW, (88, 75, 59, 47, 41, 39)))
                   for stroke in rainbow_feather(12, 24, long, 13, 12 + 17 * k, colour)))
    top.part('body')
    for x, y, r in ((0, -58, 17), (-17, -42, 16), (17, -42, 16), (-24, -14, 17), (24, -14, 17), (-20, 16, 18),
                    (20, 16, 18), (0, 46, 22), (0, -12, 32), (0, 22, 24)):
        top.dot(x, y, r, 'cloud-ball')
    for x in (-10, 10):
        top.dot(x * 1.5, 47, 4, '#FF9FC0', opacity='.7')
    top.part('top')
    for x, y, r, paint in ((-17, -46, 13, 'galaxy'), (17, -46, 13, 'galaxy'), (0, -10, 27, 'rose')):
        top.dot(x, y, r, '#FFD445')
        top.dot(x, y, r - 3, f'{paint}-ball')
        for k in range(8):  # a roof
            top.stamp(f'M0 0V{3 - r}', x, y, 'none', turn=45 * k + 22, stroke=PAINT[paint][3], stroke_width=1.6,
                      stroke_opacity='.5')
        top.dot(x, y, 3.4, 'gold-ball')
    top.shape('M0-10q6-6 11-1t11-1l-4 7 4 6q-6 2-11-1t-11 1Z', 'red-front')
    top.line('M-13 54Q-8 59-3 54M3 54Q8 59 13 54', INK, 2.8)
    top.part('propeller')
    p.plan_screw(0, 72, 20, '#FFD445', 'red')
    return p


add_props(
    tower=foot(34, '#B0609A') + rimmed(
        'ink', shape('M-16 0L-12-88H12L16 0Z', 'snow-drum'), bar(-14, -60, 28, 9, '#FF7CC0', 1),
        bar(-13, -34, 26, 9, '#FF7CC0', 1),
        shape('M-30-118L-22-88H22L30-118Z', 'glass-front'), line('M-10-116L-8-90M10-116L8-90', '#FFFFFF', 3),
        bar(-34, -128, 68, 12, 'rose-top', 5),
        line('M0-128V-150', '#8B8FB5', 4), ball(0, -152, 5, '#FF5A4C')),
    hangar=foot(80, '#B0609A') + rimmed(
        'ink', shape('M-80 0V-34Q-80-86 0-86T80-34V0Z', 'rose-front'),
        shape('M-64 0V-32Q-64-70 0-70T64-32V0Z', '#7A3F8E'),
        line('M-80-34Q-80-86 0-86T80-34', '#FFE0F0', 5), shape('M-34 0Q-30-26 0-28T34 0Z', 'sun-top'),
        ball(0, -16, 8, '#FFFDF2')),
    windsock=foot(14, '#B0609A') + rimmed(
        'ink', line('M0 0V-84', '#E4ECFF', 6), shape('M2-86L60-78 62-62 2-54Z', '#FFF7E6'),
        shape('M2-86L16-84V-56L2-54ZM30-82L44-80V-60L30-58Z', '#FF5F5C')),
    puff=shape('M-60 6Q-70-18-44-22-36-46-8-38 14-54 32-32 60-34 60-8 62 8 44 8H-44Q-56 8-60 6Z', '#E88FBC',
               opacity='.45')
    + shape('M-60 0Q-70-24-44-28-36-52-8-44 14-60 32-38 60-40 60-14 62 2 44 2H-44Q-56 2-60 0Z', '#FFF6FB'),
)


def dawn():
    bank = lambda y, colour, seed: furnish(*(ball((k * 97 + seed) % 1180 - 50, y + (k * 37 + seed) % 26,
                                                  52 + (k * 23 + seed) % 34, colour)
                                             for k in range(15)), bar(0, y + 10, 1080, 500, colour, 0))
    far = furnish(
        ball(760, 232, 66, '#FFF6D0'), ball(760, 232, 92, '#FFF6D0', opacity='.35'),
        ball(760, 232, 124, '#FFF6D0', opacity='.2'),
        ('balloon', 420, 170, .85), bank(312, '#E7A6DC', 11),
        bank(336, '#F8C3DE', 60),
        ('hangar', 250, 350, .85), ('tower', 380, 350, .95), ('windsock', 640, 350, .6), ('hangar', 920, 350, .66))
    puffs = tiled(300, 200, line('M20 70Q24 36 62 44 84 14 116 40 150 40 146 70'
                                 'M170 168Q176 140 206 148 226 122 254 146 282 146 280 170', '#fff', 9,
                                 stroke_opacity='.5'))
    sea = furnish(
        ground('M0 352Q270 334 540 348T1080 342', (0, '#FFE9EE'), (.4, '#FFC4DA'), (1, '#E892C2'), pattern=puffs),
        strewn(5, ('puff',), 20, (.7, 1.2), 230), ('windsock', 40, 2120, 1.2), ('tower', 1030, 2130, 1))
    return dict(
        sky=sky((0, '#6C86E8'), (.45, '#C9A2EE'), (.75, '#FFB3C4'), (1, '#FFE9C4')), far=far, ground=sea,
        road=Road('#A884BC', '#82609E', (('#FFFFFF', '#E8CBE6'), ('#FF6FA8', '#CF3F86')), '#A85C98', '#9A4A88',
                  '#FFF3B8'),
        props=furnish(('tower', 32, 404, .72), ('windsock', 1030, 408, .8)),
        light=rays(760, 232, '#FFF6D0', 9, 12, 168, .2) + shade('#8A3F86', .3))


UNITS = (dart, bumble, puffin, cardinal, pelican, manta, swan, phoenix, piggy, dragonfly, whale, cuckoo, jelly, pegasus,
         dragon, castle)

if __name__ == '__main__':
    main('planes', '#F5A9CB', UNITS, dawn)
