"""Draws the eight planes."""
import math

from vehicles import CAP, INK, PAINT, SHINE, STAR, Spindle, Vehicle, add_props, feather, main, mix, num
from props import ball, bar, foot, furnish, line, rimmed, shape
from scenery import Road, ground, rays, shade, sky, strewn, tiled


class Plane(Vehicle):
    ORDER = ('wing_right', 'tail', 'body', 'top', 'wing_left', 'propeller')

    def __init__(self, *facts, high=False):
        super().__init__(*facts)
        wings = 'wing_right', 'wing_left'  # from above, high wings cover the body
        self.plan.order = 'tail', *(('body', *wings) if high else (*wings, 'body')), 'top', 'propeller'

    def cast(self, reach=1, low=24):
        """The shadow of something that flies so far above the ground."""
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


UNITS = (dart, bumble, puffin, cardinal, pelican, manta, swan, phoenix)

if __name__ == '__main__':
    main('planes', '#F5A9CB', UNITS, dawn)
