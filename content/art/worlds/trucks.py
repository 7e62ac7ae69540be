"""Draws the sixteen cargo trucks."""
import math

from vehicles import (CAP, INK, PAINT, SHINE, SPARK, STAR, Spindle, Vehicle, add_definitions, add_paints, add_props,
                      hoop, hull, main, mix, num, polygon, rounded, spokes, wheel)
from props import bar, foot, furnish, line, rimmed, shape
from scenery import Road, ground, rays, shade, sky, strewn, tiled

add_paints(
    cocoa=('#D99A78', '#A9674A', '#82442F', '#592A26'),
    basalt=('#A583C0', '#74548F', '#523A70', '#35234F'),
    ash=('#FFF4FA', '#E2CFEA', '#B399CB', '#7F669F'),
    marble=('#FFFFFF', '#FFF4F8', '#F3D6EE', '#BB93DC'),
    dawn=('#FFF0B8', '#FFAE73', '#FF6F7D', '#C23F8C'),
)
add_definitions(
    wheel('buoy', (42, INK), hoop(29, '#FFF9EC', 19), hoop(29, '#FF5A4C', 19, ' stroke-dasharray="22.8 22.8"'),
          hoop(36, '#FFFFFF', 2.4, ' stroke-opacity=".6"'), (15, '#35D3DB'), (7, '#FFFFFF')),
    wheel('cookie', (42, INK), (39, '#C98547'), (36, '#F1C384'),
          *(f'<circle cx="{x}" cy="{y}" r="{r}" fill="#6B3A22"/>' for x, y, r in (
              (-16, -18, 7), (12, -22, 5.5), (23, 2, 7), (10, 21, 6.5), (-14, 18, 5.5), (-25, 2, 5), (0, -1, 6)))),
    wheel('record', hoop(42, '#7D6DC8', 2), hoop(35, '#5B4FA6', 2), hoop(28, '#7D6DC8', 2), (21, '#FF5FC0'),
          '<path d="M0 0L-30-34A45 45 0 0 1-14-43ZM0 0L30 34A45 45 0 0 0 14 43Z" fill="#fff" opacity=".35"/>',
          (12, '#FFE169'), (5, INK), tyre='night-side'),
    wheel('moon', (42, INK), (39, '#E6E9F7'), (33, '#F8F9FF'),
          *(f'<circle cx="{x}" cy="{y}" r="{r}" fill="#B4BBE0"/>' for x, y, r in (
              (-13, -14, 9), (13, -19, 5), (17, 6, 8), (-6, 18, 6.5), (-24, 6, 4.5), (8, 24, 3.5)))),
    wheel('heart', (42, '#FFD445'), (38, '#FFFBF2'),
          '<path d="M0 27C-38 2-28-25-12-23-3-21 0-13 0-13 0-13 3-21 12-23 28-25 38 2 0 27Z" fill="#FF5F9E"/>',
          spokes('M-16-8Q-15-16-9-16', '#fff', 4), tyre='galaxy-ball'),
    wheel('magma', (32, INK), (29, '#E2323F'), (23, '#FF8E32'), (15, '#FFD445'), (7, '#FFFBDD'), lugs=15),
    wheel('sunny', (42, '#FFD445'), (38, '#E8552E'), '<path d="M0-35L7-17 25-25 17-7 35 0 17 7 25 25 7 17 0 35-7 17-25 '
          '25-17 7-35 0-17-7-25-25-7-17Z" fill="#FFE169"/>', (15, '#FFFBDD'), (10, 'gold-top'), tyre='dawn-ball'),
)


def oval(x, y, rx, ry=None):
    ry = ry or rx
    return f'M{num(x - rx)} {num(y)}a{rx} {ry} 0 1 0 {2 * rx} 0a{rx} {ry} 0 1 0 {-2 * rx} 0Z'


def stroke(colour, width, **more):
    return dict(fill='none', stroke=colour, stroke_width=width, **CAP, **more)


def style(look):
    """Drawings are (path, fill) or (path, stroke)."""
    return look if isinstance(look, dict) else dict(fill=look)


class Truck(Vehicle):
    ORDER = ('wheels_far', 'body_back', 'cargo', 'cargo_detail', 'body', 'detail', 'lights', 'wheels')

    def picture(self, x, y, z, pieces, size=1, plane='screen'):
        """A flat drawing; on the screen it faces the viewer."""
        for d, look in pieces:
            self.flat(plane, x, y, z, d, size=size, **style(look))

    def vessel(self, low, high, fill, radius):
        """A body between two flat shapes with round corners."""
        corners = []
        for points in (low, high):
            for command in rounded(points, radius, True):
                if command[0] == 'Q':
                    (a, b), start = command[1:], corners[-1]
                    corners += [mix(mix(start, a, k / 5), mix(a, b, k / 5), k / 5) for k in range(1, 5)]
                corners.append(command[-1])
        self.add(polygon(hull([self.at(*corner) for corner in corners])), fill)

    def cone(self, x, y, z0, z1, radius, fill):
        """A pointed roof."""
        turns = (k * math.pi / 12 for k in range(24))
        rim = [self.at(x + radius * math.cos(a), y + radius * math.sin(a), z0) for a in turns]
        self.add(polygon(hull([self.at(x, y, z1), *rim])), fill)

    def frame(self, end, paint='coal', z0=18, z1=30, y=10):
        """The ladder that carries bed and cab."""
        self.box(-4, end, y, self.width - y, z0, z1, paint, 3, False)

    def grille(self, x, y0, y1, z0, z1, bars, dark, bright='#F4F6FF', radius=6, upright=True, thick=2.6):
        self.face([(x, y0, z0), (x, y1, z0), (x, y1, z1), (x, y0, z1)], dark, radius)
        for k in range(bars):
            share = (k + 1) / (bars + 1)
            y, z = y0 + (y1 - y0) * share, z0 + (z1 - z0) * share
            ends = [(x + .5, y, z0 + 4), (x + .5, y, z1 - 4)] if upright else [(x + .5, y0 + 5, z), (x + .5, y1 - 5, z)]
            self.line(ends, bright, thick, **CAP)


    def plan_cab(self, paint, rear, front, half, roof=None, nose=7, glass=10, bonnet=0):
        """The cab from above: roof, sloping glass, nose; with a bonnet of that length before it."""
        top, edge = self.plan, front - nose - bonnet
        top.points['roof'] = 0, (rear + edge - glass) / 2
        if bonnet:
            top.box(-half + 5, edge - 6, half - 5, front, f'{paint}-plan', 9)
            top.line(f'M{-half * .42} {edge + 6}V{front - 7}', PAINT[paint][3], 2, twin=True)
            edge += nose - 2
            top.box(-half, rear, half, edge + 2, f'{paint}-plan', 8)
        else:
            top.box(-half, rear, half, front, f'{paint}-plan', 10)
        top.shape(f'M{-half + 3} {edge - glass}H{half - 3}L{half - 1} {edge}Q0 {edge + 5} {1 - half} {edge}Z',
                  'glass-front')
        top.shape(f'M{-half * .55} {edge - glass}H{-half * .25}L{-half * .3} {edge + 2}H{-half * .62}Z', '#fff',
                  opacity='.6')
        top.box(-half + 1, rear, half - 1, edge - glass + 3, f'{roof or paint}-plan', 7)
        top.line(f'M{-half + 7} {rear + 7}V{edge - glass - 4}', '#fff', 3, stroke_opacity='.65')


def sprout():
    t = Truck(1, 'Sprout', 134, 84, (1.195, 158.5, 177.2), 'lime', 'cream')
    width, mid = t.width, t.width / 2
    t.shadow()
    t.wheels('cap', 18, 26, 104)
    t.part('body_back')
    t.frame(78, z0=16, z1=24, y=6)
    t.box(-4, 78, 0, width, 24, 44, 'wood', 4)
    for z in (31, 37.5):
        t.line([(-2, -.4, z), (76, -.4, z)], '#875127', 1.8, **CAP)
    for x in (0, 36, 72):
        t.line([(x, -.6, 26), (x, -.6, 42)], '#F1C384', 4.4, **CAP)
    t.face([(1, 5, 44.2), (75, 5, 44.2), (75, width - 5, 44.2), (1, width - 5, 44.2)], '#6B3A22', 4)
    t.part('cargo')
    x, z = 38, 72
    for dx, rx, ry in ((-27, 15, 25), (27, 15, 25), (-15, 18, 30), (15, 18, 30), (0, 16, 32)):
        t.flat('screen', x, mid, z, f'M{dx - rx} 0A{rx} {ry} 0 1 1 {dx + rx} 0A{rx} {ry} 0 1 1 {dx - rx} 0Z',
               'ember-ball')
    t.flat('screen', x, mid, z, 'M-8-30Q-4-38-10-47L1-50Q2-38 9-30Q0-25-8-30Z', 'lime-side')
    t.part('cargo_detail')
    t.flat('screen', x, mid, z, 'M4-34Q14-52 34-44Q26-28 4-34Z', 'lime-front')
    t.flat('screen', x, mid, z, 'M8-36Q20-42 30-42', stroke='#DDF78B', stroke_width=2.4, **CAP)
    t.part('body')
    profile = [(72, 76), (72, 94, 15), (106, 94, 20), (127, 58, 12), (134, 46, 10), (132, 16)]
    t.shell(profile, 'lime', [(.8, 2.1, 'lime-top')], [(132, 16), (72, 16)], 9, shine=(1.1, 3.2))
    t.side([(72, 16), (72, 28), (133, 28), (132, 16)], 'cream-side', 2, -.2)
    t.arch(104, 18, 14, 24)
    t.windscreen((123.5, 62), (109.5, 86), 7)
    t.side_glass([(80, 58), (116, 58), (101, 84), (80, 84)], 8)
    t.line([(77, -.5, 32), (77, -.5, 54)], PAINT['lime'][3], 2, **CAP)
    t.handle(82, 50, 8)
    t.part('detail')  # a sprout grows on the roof
    t.flat('screen', 90, mid, 96, 'M0 2Q-2-8 1-14', stroke='#4B8F22', stroke_width=4, **CAP)
    t.flat('screen', 90, mid, 96, 'M1-13Q-4-27-20-24Q-16-10 1-13ZM1-13Q4-29 21-29Q20-13 1-13Z', 'jade-top')
    t.part('lights')
    t.lamp(134.5, 17, 40, 10, 10)
    t.lamp(134.5, width - 17, 40, 10, 10)
    t.line([(135, 33, 33), (135, mid, 28), (135, width - 33, 33)], PAINT['lime'][3], 3.6, 9, **CAP)
    t.sweep([(136, 24), (136, 13)], 'cream-front', 3, 1, width - 1)
    t.mirrors(117, 64, 'cream', size=.8)
    t.point('roof', 90, mid, 94)

    top = t.plan
    top.wheels(28, -28, 28, width=10, length=18)
    top.part('body_back')
    top.box(-25, -47, 25, 8, 'wood-plan', 5)
    top.box(-21, -43, 21, 4, '#6B3A22', 4)
    top.part('cargo')
    for k in range(9):
        top.stamp('M0 0Q-10-8-7-17Q0-22 7-17 10-8 0 0Z', 0, -20, 'ember-ball', 1.08, turn=40 * k)
    top.dot(0, -20, 5, 'lime-top')
    top.part('cargo_detail')
    top.shape('M3-21Q12-34 20-24Q14-14 3-21Z', 'lime-front')
    top.part('body')
    t.plan_cab('lime', 6, 48, 26, nose=9)
    top.part('detail')
    top.shape('M0 14Q-12 4-15 14-8 22 0 14ZM0 14Q12 4 15 14 8 22 0 14Z', 'jade-top')
    top.part('lights')
    top.box(-25, 44, 25, 50, 'cream-plan', 3)
    top.lamps(18, 43, 5)
    return t


def buttercup():
    t = Truck(2, 'Buttercup', 152, 88, (1.15, 157.5, 176), 'snow', 'sky')
    width, mid = t.width, t.width / 2
    t.shadow()
    t.wheels('white', 20, 32, 120)
    t.part('body_back')
    t.frame(92, z0=16, z1=26, y=6)
    t.box(-4, 90, 0, width, 26, 52, 'sky', 5)
    t.face([(1, 5, 52.2), (86, 5, 52.2), (86, width - 5, 52.2), (1, width - 5, 52.2)], '#1E3F7A', 4)
    t.line([(2, -.5, 39), (84, -.5, 39)], '#fff', 3.4, **CAP)
    t.part('cargo')
    bottles = (22, 66), (64, 66), (22, 24), (64, 24)
    for x, y in bottles:
        t.drum(x, y, 50, 92, 17, 'snow')
        t.drum(x, y, 92, 106, 17, 'snow', grow=.56)
        t.drum(x, y, 106, 112, 9.6, 'snow')
        t.drum(x, y, 112, 120, 12, 'red')
        if (x, y) != (22, 66):
            t.drum(x, y, 62, 76, 17.4, 'sky', 'none')
    t.part('body')
    for y, side in ((width - 13, -1), (13, 1)):  # horns and ears of a cow
        t.flat('screen', 104, y, 102, f'M{-5 * side} 3Q{2 * side}-8 {2 * side}-21Q{15 * side}-12 {9 * side} 4Z',
               'sun-top')
    profile = [(88, 88), (88, 104, 10), (132, 104, 14), (146, 64, 10), (152, 50, 10), (150, 18)]
    t.shell(profile, 'snow', [(.8, 2.1, 'snow-top')], [(150, 18), (88, 18)], 9, shine=(1.1, 3.2))
    t.side([(88, 18), (88, 27), (151, 27), (150, 18)], 'sky-side', 2, -.2)
    t.arch(120, 20, 14, 27)
    t.windscreen((144, 68), (134, 96), 7)
    t.side_glass([(98, 62), (139, 62), (128, 94), (98, 94)], 7)
    t.handle(96, 54, 8)
    t.part('detail')
    t.side([(88, 34), (98, 31), (104, 42), (100, 51), (88, 52)], 'coal-side', 8, -.5)
    t.side([(136, 38), (151, 34), (151, 58), (144, 58)], 'coal-side', 8, -.5)
    t.face([(92, 34, 104.3), (108, 30, 104.3), (122, 44, 104.3), (114, 68, 104.3), (96, 72, 104.3)], 'coal-top', 9)
    t.face([(145.6, width - 4, 66), (145.6, width - 26, 66), (150, width - 18, 53), (151.6, width - 1, 49)],
           'coal-front', 7)
    t.part('lights')
    t.face([(151.5, 10, 21), (151.5, width - 10, 21), (152.5, width - 10, 43), (152.5, 10, 43)], 'rose-front', 11)
    for y in (33, width - 33):
        t.ellipse((153, y, 33), (0, 4.4, 0), (0, 0, 5.4), '#B9328F')
    t.lamp(151, 14, 53, 8, 8)
    t.lamp(151, width - 14, 53, 8, 8)
    t.mirrors(134, 72, 'sky', size=.9)
    t.point('roof', 110, mid, 104)

    top = t.plan
    top.wheels(30, -30, 30, width=11, length=19)
    top.part('body_back')
    top.box(-28, -52, 28, 10, 'sky-plan', 6)
    top.box(-24, -48, 24, 6, '#1E3F7A', 4)
    top.part('cargo')
    for x in (-11.5, 11.5):
        for y in (-35, -10):
            top.dot(x, y, 11, 'snow-ball')
            top.dot(x, y, 7, 'red-ball')
            top.line(f'M{x - 3} {y - 3}Q{x} {y - 5} {x + 2} {y - 4}', '#FFB3B0', 2)
    top.part('body')
    top.shape('M-24 22Q-36 20-37 12-28 12-23 16Z', 'sun-top', twin=True)
    t.plan_cab('snow', 9, 52, 28, nose=9)
    top.part('detail')
    top.shape('M-12 12Q-2 8 4 14 8 24-2 28-14 26-16 18Z', 'coal-top')
    top.shape('M14 46Q22 40 27 44L26 50 18 52Z', 'coal-top')
    top.part('lights')
    top.shape('M-17 46Q0 43 17 46L15 54Q0 57-15 54Z', 'rose-plan')
    top.dot(6, 51, 1.8, '#B9328F', twin=True)
    top.lamps(21, 45, 4.5)
    return t


def timber():
    t = Truck(3, 'Timber', 196, 96, (.961, 157.8, 173.4), 'red', 'cream')
    width = t.width
    t.shadow()
    t.wheels('steel', 24, 34, 166, y=-5)
    t.part('body_back')
    t.frame(124, z0=24, z1=36)
    for x in (6, 54, 98):
        t.box(x - 5, x + 5, 0, width, 36, 45, 'red', 2)
    t.part('cargo')
    rows = ((79, 60, -10, 108), (48, 60, -4, 108), (17, 60, -12, 108), (79, 86, -10, 112), (48, 86, -4, 108),
            (17, 86, -8, 106), (64, 111, -6, 108), (33, 111, -12, 116))
    for y, z, x0, x1 in rows:
        t.barrel(x0, x1, y, z, 15, 'wood', 'cream-front')
        t.ellipse((x1 + .2, y, z), (0, 9, 0), (0, 0, 9), 'none', stroke='#D79A57', stroke_width=2.4)
        t.ellipse((x1 + .2, y, z), (0, 3.2, 0), (0, 0, 3.2), '#D79A57')
    for x, z, long in ((8, 56, 26), (58, 64, 30), (20, 82, 34), (70, 90, 20), (10, 108, 22), (56, 114, 36)):
        t.line([(x, (2, 2, 18)[z // 40], z), (x + long, (2, 2, 18)[z // 40], z)], '#875127', 2.2, stroke_opacity='.7',
               **CAP)
    t.part('cargo_detail')
    for x in (6, 98):
        t.box(x - 4, x + 4, -4, 2, 40, 102, 'red', 2)
    t.flat('screen', -2, 30, 126, 'M0 4Q-2-8 4-14M1-5Q8-6 13-2', stroke='#875127', stroke_width=4, **CAP)
    t.flat('screen', -2, 30, 126, 'M4-13Q-8-20-5-31Q9-29 4-13ZM5-12Q8-26 22-24Q20-10 5-12ZM12-2Q18-12 28-7Q24 4 12-2Z',
           'lime-top')
    t.part('body')
    t.fender(166, 22, 31, 20, 'red', near=False)
    profile = [(106, 56), (106, 62, 4), (156, 62, 4), (156, 20)]
    t.shell(profile, 'red', [], [(156, 20), (106, 20)], 4, shine=(1.1, 1.9))
    t.cabin('red', 62, 100, (106, 156), (110, 146), inset=4, lean=10, roof_paint='cream')
    t.shell([(154, 40), (154, 64, 5), (180, 62, 15), (198, 50, 10), (197, 24)], 'red', [(.9, 2.1, 'red-top')],
            [(197, 24), (154, 24)], 8, 16, width - 16, shine=(1.1, 3.1))
    t.fender(166, 22, 31, 20, 'red')
    t.arch(166, 24, 16, 29, y=-5)
    t.box(106, 138, -5, 5, 15, 21, 'coal', 2, False)
    t.handle(112, 56, 9)
    t.part('detail')
    t.disc(122, 42, 11, '#FFF2D3', -.5)
    t.flat('side', 122, -.6, 42, 'M0-9L6-1H3L8 6H2V9H-2V6H-8L-3-1H-6Z', '#33A862', .9)
    t.part('lights')
    t.grille(198.5, 24, width - 24, 25, 49, 5, '#6D1230')
    t.lamp(194, 8, 46, 9, 9)
    t.lamp(194, width - 8, 46, 9, 9)
    t.sweep([(203, 25), (204, 13)], 'chrome-front', 2, -2, width + 2)
    t.mirrors(150, 72, 'chrome', y=4)

    top = t.plan
    top.wheels(34, -34, 42, width=12, length=23)
    top.part('body_back')
    top.box(-24, -62, 24, 12, 'coal-plan', 4)
    for y in (-52, -2):
        top.box(-31, y - 4, 31, y + 4, 'red-plan', 2)
    top.part('cargo')
    for x, y0, y1 in ((-21, -62, 5), (21, -60, 6), (0, -64, 8), (-10.5, -66, 10), (11, -62, 12)):
        top.box(x - 10, y0, x + 10, y1, 'wood-plan', 5)
        top.line(f'M{x - 3} {y0 + 14}v18M{x + 3} {y0 + 40}v14', '#875127', 2, stroke_opacity='.7')
    top.part('cargo_detail')
    for y in (-52, -2):
        top.box(29, y - 3.5, 35, y + 3.5, 'red-plan', 2, twin=True)
    top.shape('M12-58Q22-72 30-64 26-54 12-58ZM11-58Q4-72-4-66-2-56 11-58Z', 'lime-top')
    top.part('body')
    top.box(22, 28, 34, 56, 'red-plan', 6, twin=True)
    t.plan_cab('red', 12, 62, 28, 'cream', bonnet=20)
    top.part('lights')
    top.box(-33, 59, 33, 65, 'chrome-plan', 3)
    top.lamps(26, 54, 5)
    return t


def churn():
    t = Truck(4, 'Churn', 192, 98, (1.06, 164.1, 173.5), 'sun', 'cobalt')
    width, mid = t.width, t.width / 2
    t.shadow()
    t.wheels('mud', 25, 32, 154, lugs=8)
    t.part('body_back')
    t.frame(140, z0=26, z1=40, y=8)
    t.box(-2, 18, 16, width - 16, 40, 88, 'sun', 4)
    t.box(104, 128, 6, width - 6, 40, 50, 'sun', 4)
    t.part('cargo')
    t.drum(4, mid, 114, 132, 12, 'sun', '#7A3F0A', grow=1.6)
    drum = Spindle(t, mid, (-2, 114), (128, 66), [(0, 20), (.3, 38), (.6, 44), (.85, 34), (1, 20)])
    drum.draw('cream')
    for start in (-2.4, -1.4, -.4, .6):
        drum.ribbon((.04, .98), (start, start + .42), 'cobalt-side', 1.4)
    drum.line((.2, .8), (.62, .5), '#fff', 5, stroke_opacity='.7')
    t.part('body')
    profile = [(130, 88), (130, 106, 10), (178, 106, 14), (190, 66, 10), (194, 52, 8), (193, 20)]
    t.shell(profile, 'sun', [(.8, 2.1, 'sun-top')], [(193, 20), (130, 20)], 9, shine=(1.1, 3.2))
    t.side([(130, 20), (130, 31), (193, 31), (193, 20)], 'cobalt-side', 2, -.2)
    t.arch(154, 25, 18, 33)
    t.windscreen((188.5, 70), (179.5, 98), 7)
    t.side_glass([(140, 62), (184, 62), (173, 96), (140, 96)], 7)
    t.line([(136, -.5, 36), (136, -.5, 58)], PAINT['sun'][3], 2, **CAP)
    t.handle(140, 53, 9)
    t.part('detail')
    t.side([(176, 40), (193, 40), (193, 50), (172, 50)], 'cobalt-side', 1, -.5)
    t.box(178, 190, 8, width - 8, 102, 107, 'cobalt', 3)
    for y in (width - 28, 28):
        t.drum(154, y, 106, 114, 8, 'ember')
        t.ball(154, y, 114, 8, 'ember')
    t.part('lights')
    t.grille(194, 22, width - 22, 36, 54, 2, '#7A3F0A', '#FFEC8F', upright=False, thick=3)
    for y in (13, width - 13):
        t.lamp(195, y, 45, 9, 9)
    t.sweep([(197, 30), (199, 14)], 'cobalt-front', 3, -1, width + 1)
    for k in range(5):
        y = 8 + 19 * k
        t.face([(199, y, 15.5), (199, y + 9, 15.5), (197.6, y + 14, 28.5), (197.6, y + 5, 28.5)], '#FFE169')
    t.mirrors(180, 76, 'cobalt')
    t.point('roof', 154, mid, 106)

    top = t.plan
    top.wheels(35, -38, 38, width=13, length=26)
    top.part('body_back')
    top.box(-24, -64, 24, 22, 'coal-plan', 4)
    top.box(-30, 4, 30, 20, 'sun-plan', 4)
    top.part('cargo')
    top.dot(0, -60, 13, 'sun-ball')
    top.dot(0, -61, 8, '#7A3F0A')
    top.shape('M-12-58Q0-64 12-58Q34-36 27-6 22 14 13 22H-13Q-22 14-27-6-34-36-12-58Z', 'cream-plan')
    for d in ('M-20-50Q2-56 29-24L29-8Q2-42-27-34Z', 'M-30-20Q-4-26 24 6L17 18Q-6-8-27-4Z', 'M-21 8Q-12 8-1 22H-13Z'):
        top.shape(d, 'cobalt-front')
    top.line('M-15-44Q-22-26-19-8', '#fff', 4, stroke_opacity='.7')
    top.part('body')
    t.plan_cab('sun', 22, 66, 31, nose=6, glass=9)
    top.part('detail')
    top.box(-26, 47, 26, 53, 'cobalt-plan', 3)
    top.dot(14, 33, 5.5, 'ember-ball', twin=True)
    top.part('lights')
    top.box(-32, 63, 32, 69, 'cobalt-plan', 2)
    top.line('M-22 66H-14M-4 66H4M14 66H22', '#FFE169', 4, stroke_linecap='butt')
    top.lamps(24, 61, 4.5)
    return t


def gumdrop():
    t = Truck(5, 'Gumdrop', 208, 96, (1.04, 162, 172), 'rose', 'cream')
    width, mid = t.width, t.width / 2
    t.shadow()
    t.wheels('candy', 23, 24, 78, 176)
    t.part('body_back')
    t.frame(150, 'rose', 26, 40, 8)
    t.line([(0, 7.5, 33), (126, 7.5, 33)], '#FFF2D3', 3, **CAP)
    t.part('cargo')
    z, radius = 80, 38
    t.barrel(-8, -2, mid, z, radius + 1, 'gold')
    t.barrel(-2, 126, mid, z, radius, 'cloud')
    tank = Spindle(t, mid, (-2, z), (126, z), [(0, radius), (1, radius)])
    colours = 'red', 'sun', 'mint', 'sky', 'grape', 'ember', 'lime'
    for row, angle in enumerate((.8, .5, .18, -.14, -.46, -.78)):
        for k in range(9):
            share = .06 + .108 * k + .054 * (row % 2)
            if share < .97:
                t.ball(*tank.at(share, angle, -8), 8.6, colours[(k * 3 + row * 5 + k * k) % 7])
    tank.ribbon((0, 1), (-1, 1), '#BFEFFF', opacity='.2')
    tank.ribbon((.03, .97), (.52, .68), '#fff', opacity='.65')
    tank.ribbon((.03, .97), (-.8, -.72), '#fff', opacity='.4')
    t.part('cargo_detail')
    for share in (.3, .66):
        tank.ribbon((share, share + .05), (-1, 1), 'gold-barrel', lift=1)
    tank.ribbon((.95, 1.01), (-1, 1), 'gold-barrel', lift=1)
    for x in (28, 94):
        t.drum(x, mid, z + radius - 2, z + radius + 5, 11, 'gold')
    t.part('body')
    profile = [(130, 92), (130, 108, 14), (164, 108, 26), (186, 66, 14), (206, 58, 18), (212, 40, 12), (210, 18)]
    t.shell(profile, 'rose', [(.8, 2.1, 'cream-top'), (3.2, 4, 'rose-top')], [(210, 18), (130, 18)], 9,
            shine=(1.1, 4.8))
    t.side([(130, 18), (130, 30), (211, 30), (210, 18)], 'cream-side', 2, -.2)
    t.arch(176, 23, 16, 30)
    t.windscreen((183.5, 70), (168, 99), 7)
    t.side_glass([(140, 62), (180, 62), (161, 98), (140, 98)], 9)
    t.line([(136, -.5, 36), (136, -.5, 58)], PAINT['rose'][3], 2, **CAP)
    t.handle(140, 53, 9)
    t.part('detail')  # a lollipop on the roof
    t.line([(144, mid, 104), (144, mid, 132)], '#FFFDF2', 5, **CAP)
    t.ball(144, mid, 144, 15, 'red')
    t.flat('screen', 144, mid, 144, 'M0 0Q8-6 3-13Q-10-12-11-1-9 11 2 10 12 6 10-3', stroke='#FFF2D3', stroke_width=4.4,
           **CAP)
    t.part('lights')
    t.lamp(211.5, 18, 44, 11, 11, 'gold')
    t.lamp(211.5, width - 18, 44, 11, 11, 'gold')
    t.line([(212.5, 37, 38), (212.5, mid, 30), (212.5, width - 37, 38)], '#8C2169', 4, 10, **CAP)
    t.sweep([(214, 25), (215, 12)], 'gold-front', 3, -1, width + 1)
    t.mirrors(176, 76, 'cream')
    t.point('roof', 146, mid, 108)

    top = t.plan
    top.wheels(35, -52, -24, 44, width=12, length=22)
    top.part('body_back')
    top.box(-29, -68, 29, 20, 'rose-plan', 6)
    top.part('cargo')
    top.box(-26, -70, 26, 20, 'cloud-plan', 14)
    colours = 'red', 'sun', 'mint', 'sky', 'grape', 'ember', 'lime'
    for row in range(8):
        for k in range(4 - row % 2):
            x, y = (k - 1.5 + .5 * (row % 2)) * 12.4, -62 + 11 * row
            top.dot(x, y, 6.6, f'{colours[(k * 3 + row * 5) % 7]}-ball')
    top.box(-26, -70, 26, 20, '#BFEFFF', 14, opacity='.22')
    top.line('M-17-60V8', '#fff', 5, stroke_opacity='.75')
    top.part('cargo_detail')
    for y in (-46, -10):
        top.box(-27, y - 3, 27, y + 3, 'gold-plan', 2)
    top.dot(0, -28, 7, 'gold-ball')
    top.part('body')
    t.plan_cab('rose', 20, 70, 31, 'cream', nose=15)
    top.part('detail')
    top.dot(0, 34, 9, 'red-ball')
    top.line('M0 34Q5 30 2 26-6 27-6 34-5 41 2 40', '#FFF2D3', 2.6)
    top.part('lights')
    top.box(-30, 66, 30, 72, 'gold-plan', 3)
    top.lamps(21, 63, 6, ring='#F2A51E')
    return t


def nugget(size, turn):
    """(path, colour) of the facets of a lump of gold."""
    lit, bright, plain, deep = '#FFF6C0', '#FFDF6B', '#FFC02E', '#E8901A'
    rim = [(size * r * math.cos(a + turn), size * r * math.sin(a + turn))
           for a, r in zip((0, 1.05, 2.1, 3.1, 4.2, 5.3), (1, .9, 1.05, .95, 1, .92))]
    inner = [(x * .45 - size * .12, y * .45 - size * .14) for x, y in rim]
    for k in range(6):
        a, b = rim[k - 1], rim[k]
        light = -(a[0] + b[0]) * .5 - (a[1] + b[1]) * .86
        tone = bright if light > size * .6 else plain if light > -size * .7 else deep
        yield polygon((a, b, inner[k], inner[k - 1])), tone
    yield polygon(inner), lit


def motherlode():
    t = Truck(6, 'Motherlode', 182, 124, (1.0, 152, 171), 'cobalt', 'sun')
    width = t.width
    t.shadow()
    t.wheels('giant', 36, 36, 144, tread=30, lugs=9)
    t.part('body_back')
    t.box(6, 170, 36, width - 36, 34, 60, 'coal', 3, False)
    t.face([(-18, 4, 112), (120, 4, 115), (120, width - 4, 115), (-18, width - 4, 112)], '#1B1F6B', 5)
    t.side([(-20, 78), (-20, 114, 5), (122, 118, 5), (122, 72), (34, 58)], 'cobalt-side', 6, 2)
    t.face([(122, 2, 72), (122, width - 2, 72), (122, width - 2, 118), (122, 2, 118)], 'cobalt-front', 5)
    for x, z in ((-4, 74), (26, 64), (58, 64), (90, 69)):
        t.side([(x - 4, z), (x + 4, z), (x + 4, 108), (x - 4, 108)], 'cobalt-front', 2, 1.4)
    t.part('cargo')
    for k, (x, y, z, size) in enumerate(((20, 98, 122, 20), (60, 102, 124, 19), (98, 96, 122, 18), (0, 66, 122, 18),
                                         (38, 70, 133, 24), (80, 68, 133, 22), (106, 52, 122, 15), (14, 34, 120, 19),
                                         (54, 34, 124, 21), (92, 28, 120, 17))):
        for d, tone in nugget(size, k * 1.3):
            t.flat('screen', x, y, z, d, tone, stroke=tone, stroke_width=1)
    for x, y, z, colours in ((60, 60, 140, ('#B9328F', '#EE4FA6', '#FF8FD2', '#FFD9F0')),
                             (26, 50, 132, ('#12937F', '#22BFA3', '#54E0BE', '#D6FFF0'))):
        t.shard((x, y, z), (x - 8, y, z + 28), 9, colours)
    t.part('cargo_detail')
    t.side([(-20, 105), (-20, 115, 4), (122, 119, 4), (122, 109)], 'sun-side', 3, 1.2)
    t.face([(122.6, 2, 109), (122.6, width - 2, 109), (122.6, width - 2, 119), (122.6, 2, 119)], 'sun-front', 3)
    for x, y, z, size in ((84, 40, 140, 13), (20, 30, 132, 10), (46, 100, 144, 9)):
        t.spark(x, y, z, size)
    t.part('body')
    t.box(122, 176, 24, width - 24, 42, 79, 'cobalt', 6)
    t.box(120, 184, 2, width - 2, 78, 85, 'sun', 3)
    for k in range(9):
        y = 5 + 13.4 * k
        t.face([(184.4, y, 78.6), (184.4, y + 6, 78.6), (184.4, y + 10, 84.6), (184.4, y + 4, 84.6)], INK)
    t.box(128, 166, 58, width - 8, 85, 116, 'cobalt', 6)
    t.windscreen((166.4, 89), (166.4, 111), 6, 5, 58, width - 8)
    t.side_glass([(134, 89), (161, 89), (161, 111), (134, 111)], 5, 58)
    t.part('detail')
    t.drum(146, 30, 85, 101, 11, 'sun', grow=.9)
    t.drum(146, 30, 101, 106, 12, 'coal')
    t.line([(182, 6, 85), (182, 6, 99), (182, 52, 99), (182, 52, 85)], '#FFD043', 3.6, 4, **CAP)
    t.line([(182, 29, 85), (182, 29, 99)], '#FFD043', 3, **CAP)
    for y in (72, 104):
        t.drum(150, y, 116, 121, 6, 'ember')
        t.ball(150, y, 121, 6, 'ember')
    t.part('lights')
    t.grille(176.5, 42, width - 42, 46, 75, 4, '#17123E', '#8FA8FF', upright=False, thick=3)
    for y in (33, width - 33):
        t.lamp(177, y, 68, 7.5, 7.5)
        t.lamp(177, y, 52, 7.5, 7.5)
    t.sweep([(180, 43), (182, 29)], 'sun-front', 4, 18, width - 18)
    t.point('roof', 147, 87, 116)

    top = t.plan
    top.wheels(46, -42, 40, width=20, length=40)
    top.part('body_back')
    top.box(-40, -72, 40, 26, 'sun-plan', 7)
    top.box(-36, -68, 36, 22, '#1B1F6B', 5)
    top.part('cargo')
    for k, (x, y, size) in enumerate(((-22, -52, 14), (20, -54, 14), (-24, -2, 14), (24, 4, 14), (0, 8, 13),
                                      (-2, -52, 13), (-16, -26, 17), (18, -24, 17), (2, -8, 14))):
        for d, tone in nugget(size, k * 1.3):
            top.stamp(d, x, y, tone, stroke=tone, stroke_width=1)
    top.shape('M-6-32L0-44 6-32 3-22H-3Z', '#FF8FD2')
    top.shape('M0-44L6-32 3-22 0-30Z', '#EE4FA6')
    top.part('cargo_detail')
    top.stamp(SPARK, 22, -36, '#fff', 1.1)
    top.stamp(SPARK, -20, -8, '#fff', .8)
    top.part('body')
    top.box(-44, 26, 44, 64, 'sun-plan', 5)
    for k in range(7):
        top.shape(f'M{12 * k - 42} 58h6l4 6h-6Z', INK)
    top.box(-38, 30, 2, 56, 'cobalt-plan', 5)
    top.shape('M-35 48H-1L0 56H-36Z', 'glass-front')
    top.part('detail')
    top.dot(22, 42, 10, 'sun-ball')
    top.dot(22, 42, 7, 'coal-top')
    top.dot(-28, 37, 4, 'ember-ball')
    top.dot(-10, 37, 4, 'ember-ball')
    top.part('lights')
    top.box(-30, 63, 30, 70, 'cobalt-plan', 3)
    top.lamps(20, 67, 4.5)
    top.points['roof'] = -18, 41
    return t


WHALE = (
    ('M-54 8C-58-22-32-38-2-36C24-34 34-12 47-16C57-19 57-34 55-50L68-50C74-26 70 8 44 21C18 34-50 40-54 8Z',
     'comet-ball'),
    ('M-54 9C-40 20-10 21 16 13C6 34-50 38-54 9Z', '#F1F5FF'),
    ('M-10 10C-2 16 0 28-8 38C-20 32-22 18-10 10Z', 'comet-side'),
    ('M62-46C46-45 36-56 38-69C51-69 59-63 62-54C66-63 77-71 90-67C90-54 78-44 62-46Z', 'comet-front'),
    ('M-36-6a5 6 0 1 0 .1 0Z', INK),
    ('M-38-4.4a1.9 2.1 0 1 0 .1 0Z', '#fff'),
    ('M-24 7a5 3.4 0 1 0 .1 0Z', '#FF8FC8'),
)
SPOUT = 'M-3 8Q-2-10-14-15Q-25-14-23-5Q-32-20-17-26-4-28 0-14 4-28 17-26 32-20 23-5 25-14 14-15 2-10 3 8Z'


def splash():
    t = Truck(7, 'Splash', 226, 100, (1.018, 152.4, 169.4), 'ember', 'lagoon')
    width, mid = t.width, t.width / 2
    t.shadow()
    t.wheels('gold', 25, 22, 78, 194)
    t.part('body_back')
    t.frame(168, 'ember', 28, 44, 4)
    t.line([(-6, 3.6, 36), (124, 3.6, 36)], '#FFD95A', 3.4, **CAP)
    t.part('cargo')  # an aquarium, in it a whale that sticks out its tail
    x0, x1, y0, y1, z0, z1, sea = -10, 126, 4, width - 4, 44, 122, 106
    t.face([(x0, y0, z1), (x0, y1, z1), (x1, y1, z1), (x1, y1, z0), (x1, y0, z0), (x0, y0, z0)], '#D6FBFF', 3)
    t.face([(x0, y0, sea), (x1, y0, sea), (x1, y1, sea), (x0, y1, sea)], '#9CF5F0', 3)
    t.side([(x0, z0), (x1, z0), (x1, sea), (x0, sea)], 'lagoon-side', 3, y0)
    t.face([(x1, y0, z0), (x1, y1, z0), (x1, y1, sea), (x1, y0, sea)], 'lagoon-front', 3)
    for x, tall, colour in ((118, 26, '#A8E04A'), (110, 16, '#74BC2C'), (4, 18, '#FF7F86'), (-2, 28, '#F0566B')):
        t.line([(x, y0, z0 + 4), (x - 4, y0, z0 + tall * .5), (x + 1, y0, z0 + tall)], colour, 5, 6, **CAP)
    t.part('cargo_detail')
    for d, fill in WHALE:
        t.flat('side', 62, y0, 82, d, fill)
    t.flat('side', 62, y0, 82, 'M-42 19Q-40 24-38 28M-28 20Q-26 25-25 30M-14 19Q-13 24-13 29', stroke='#A8BFF5',
           stroke_width=2.4, **CAP)
    t.flat('side', 62, y0, 82, 'M-30-25Q-18-32-2-31', stroke='#fff', stroke_width=4, stroke_opacity='.7', **CAP)
    # glass before the water
    for x, z, r in ((20, 70, 3.5), (26, 84, 2.6), (18, 94, 3), (112, 90, 3)):
        t.disc(x, z, r, 'none', y0, stroke='#E4FFFB', stroke_width=1.8)
    t.side([(x0, z0), (x0 + 26, z0), (x0 + 62, z1), (x0 + 36, z1)], '#fff', 0, y0 - .2, opacity='.22')
    t.line([(x0 + 2, y0, sea), (x1 - 2, y0, sea)], '#fff', 2.6, **SHINE)
    for ends in (((x0, y0, z0), (x0, y0, z1)), ((x1, y0, z0), (x1, y0, z1)), ((x1, y1, z0), (x1, y1, z1))):
        t.line(ends, '#FFD95A', 4.6, **CAP)
    t.line([(x0, y0, z1), (x1, y0, z1), (x1, y1, z1)], '#FFD95A', 4.6, **CAP)
    t.line([(x0, y0, z1), (x0, y1, z1), (x1, y1, z1)], '#F2A51E', 4.6, **CAP)
    t.flat('screen', 92, mid, 128, SPOUT, '#DDFBFF')
    t.part('body')
    for y in (width - 4, 6):
        t.drum(132, y, 40, 122, 5.5, 'chrome')
        t.drum(132, y, 122, 134, 5.5, 'chrome', '#4A1A2E', grow=1.15)
    profile = [(136, 58), (136, 68, 5), (186, 68, 5), (186, 20)]
    t.shell(profile, 'ember', [], [(186, 20), (136, 20)], 4, shine=(1.1, 1.9))
    t.cabin('ember', 68, 108, (136, 184), (138, 172), inset=4, lean=9)
    t.shell([(182, 44), (182, 72, 5), (212, 68, 12), (226, 60, 8), (226, 24)], 'ember', [(.9, 2.1, 'ember-top')],
            [(226, 24), (182, 24)], 8, 10, width - 10, shine=(1.1, 3.1))
    t.fender(194, 22, 32, 20, 'ember')
    t.arch(194, 25, 17, 30, y=-5)
    t.part('detail')
    t.side([(136, 30), (160, 30), (168, 46), (136, 46)], 'lagoon-side', 2, -.5)
    t.line([(136, -.6, 51), (170, -.6, 51)], '#FFF2D3', 3.4, **CAP)
    t.box(170, 188, 6, width - 6, 101, 106, 'lagoon', 3)
    for y in (22, 41, 60, 79):
        t.ball(160, y, 111, 5, 'sun')
    t.part('lights')
    t.grille(226.5, 20, width - 20, 28, 58, 6, '#7A2A10', '#F4F6FF')
    t.line([(227, 18, 26), (227, 18, 60), (227, width - 18, 60), (227, width - 18, 26)], '#F4F6FF', 4, 8, **CAP)
    t.lamp(222, 6, 46, 9, 9, 'gold')
    t.lamp(222, width - 6, 46, 9, 9, 'gold')
    t.sweep([(231, 26), (232, 12)], 'chrome-front', 3, -3, width + 3)
    t.mirrors(180, 80, 'chrome', y=4)
    t.point('smoke', 132, 6, 134)
    t.point('smoke_2', 132, width - 4, 134)

    top = t.plan
    top.wheels(38, -58, -28, 54, width=13, length=25)
    top.part('body_back')
    top.box(-34, -74, 34, 20, 'ember-plan', 5)
    top.part('cargo')
    top.box(-33, -76, 33, 16, 'gold-plan', 5)
    top.box(-28, -71, 28, 11, 'lagoon-top', 4)
    top.line('M-22-64Q-16-67-10-64M10-2Q16-5 22-2M-22 2Q-18-1-14 2', '#E4FFFB', 2.6)
    top.part('cargo_detail')
    top.shape('M-3-56Q-20-62-24-76-10-80 0-68 10-80 24-76 20-62 3-56Z', 'comet-front')
    top.shape('M0 10Q-22 6-21-18-17-44-4-60H4Q17-44 21-18 22 6 0 10Z', 'comet-ball')
    top.shape('M-19-14Q-32-18-31-30-20-30-16-24Z', 'comet-side', twin=True)
    top.dot(14, -8, 2.4, INK, twin=True)
    top.line('M-9-34Q-13-22-11-10', '#fff', 4, stroke_opacity='.6')
    top.shape('M0-10Q-13-12-12-24-4-22 0-15 4-22 12-24 13-12 0-10Z', '#DDFBFF')
    top.part('body')
    top.dot(29, 19, 5, 'chrome-ball', twin=True)
    top.dot(29, 19, 2.6, '#4A1A2E', twin=True)
    top.box(24, 42, 38, 70, 'ember-plan', 7, twin=True)
    t.plan_cab('ember', 20, 78, 31, bonnet=24)
    top.part('detail')
    top.box(-28, 38, 28, 43, 'lagoon-plan', 2)
    for x in (-18, -6, 6, 18):
        top.dot(x, 32, 3, 'sun-ball')
    top.part('lights')
    top.box(-38, 75, 38, 82, 'chrome-plan', 3)
    top.lamps(30, 68, 5, ring='#F2A51E')
    return t


PONY = ('M15-4C17-13 8-15 2-13C-5-12-6-18-8-24C-10-30-18-30-21-25'
        'L-27-18C-28-14-23-13-20-15C-17-14-17-8-16-4C-15 2-17 6-20 9'
        'L-15 13C-11 9-9 6-6 4L6 4C7 8 10 11 14 13L18 9C13 6 14 0 15-4Z')


def jubilee():
    t = Truck(8, 'Jubilee', 232, 116, (1.009, 161.6, 168.4), 'grape', 'gold')
    width, mid = t.width, t.width / 2
    t.shadow()
    t.wheels('royal', 25, 26, 84, 192)
    t.part('body_back')
    t.frame(150, 'grape', 28, 42, 2)
    t.line([(-4, 1.6, 35), (140, 1.6, 35)], '#FFD95A', 4, **CAP)
    t.part('cargo')  # a merry-go-round
    x, reach, low, high = 60, 64, 52, 110
    around = lambda degrees, z, r=reach: (x + r * math.cos(math.radians(degrees)),
                                          mid + r * math.sin(math.radians(degrees)), z)
    t.drum(x, mid, 42, low, reach, 'red')
    t.drum(x, mid, low, low + 3, reach - 3, 'gold', 'cream-top')
    for k in range(11):
        t.ball(*around(-142 + 18 * k, 47, reach), 3, '#FFF3B8')
    t.drum(x, mid, low + 3, high, 17, 'gold')
    t.part('cargo_detail')
    for degrees, lift, paint in ((75, 6, 'sky'), (-172, 3, 'mint'), (10, 0, 'rose'), (-122, 7, 'snow'),
                                 (-60, 0, 'sun')):
        px, py, pz = around(degrees, low, reach * .74)
        t.line([(px, py, pz), (px, py, high)], '#F2A51E', 4)
        t.line([(px, py, pz), (px, py, high)], '#FFF3A8', 1.6)
        t.flat('screen', px, py, pz + 20 + lift, PONY, f'{paint}-front', 1.16)
        t.flat('screen', px, py, pz + 20 + lift, 'M5-14Q0-10-5-13L-5-6Q0-4 5-6Z', '#E2323F', 1.16)
        t.flat('screen', px, py, pz + 20 + lift, 'M-21-23.4a1.6 1.8 0 1 0 .1 0Z', INK, 1.16)
    roof, count = reach + 8, 18
    sector = lambda k: 360 / count * k + 57
    for k in sorted(range(count), key=lambda k: -math.sin(math.radians(sector(k + .5) + 57))):
        a, b = sector(k), sector(k + 1)
        paint = ('cream', 'red')[k % 2]
        t.face([around(0, 148, 0), around(a, high + 8, roof), around(b, high + 8, roof)], f'{paint}-top')
        if math.cos(math.radians(a + 10)) * .508 - math.sin(math.radians(a + 10)) * .783 > -.15:
            t.face([around(a, high + 9, roof), around(b, high + 9, roof), around(b, high - 2, roof),
                    around(a, high - 2, roof)], f'{("red", "cream")[k % 2]}-front', 7)
    t.hoop((x, mid, high + 8), (roof, 0, 0), (0, roof, 0), .575, .53, '#FFD445', 4.4)
    t.ball(x, mid, 151, 8, 'gold')
    t.part('body')
    profile = [(138, 80), (138, 96, 14), (170, 96, 24), (196, 66, 18), (226, 56, 20), (235, 40, 12), (233, 18)]
    t.shell(profile, 'grape', [(.8, 2.1, 'grape-top'), (3.1, 4, 'grape-top')], [(233, 18), (138, 18)], 9,
            shine=(1.1, 4.8))
    t.side([(138, 18), (138, 30), (234, 30), (233, 18)], 'gold-side', 2, -.2)
    t.arch(192, 25, 18, 32)
    t.windscreen((193.5, 69), (175, 90), 8)
    t.side_glass([(146, 59), (190, 59), (169, 88), (146, 88)], 9)
    t.part('detail')
    t.band(profile, 3.1, 4.9, 'gold-front', 9, mid - 16, mid + 16)
    t.band(profile, 3.1, 4.9, 'red-front', 9, mid - 9, mid + 9)
    t.side([(138, 42), (160, 42), (170, 50), (200, 56), (138, 54)], 'gold-side', 3, -.4)
    for k, tall in enumerate((8, 13, 18, 13, 8)):
        t.drum(150, width - 22 - 18 * k, 94, 100 + tall, 6, 'gold', '#5A2F1B')
    t.part('lights')
    t.lamp(233, 17, 44, 12, 12, 'gold')
    t.lamp(233, width - 17, 44, 12, 12, 'gold')
    t.sweep([(237, 27), (238, 12)], 'gold-front', 3, -2, width + 2)
    t.flat('front', 238, mid, 30, STAR, 'red-front', .8, stroke='#FFF3A8', stroke_width=3, stroke_linejoin='round')
    t.mirrors(190, 74, 'gold')
    t.point('roof', 154, mid, 96)

    top = t.plan
    top.wheels(42, -60, -28, 54, width=14, length=26)
    top.part('body_back')
    top.box(-38, -80, 38, 24, 'grape-plan', 7)
    top.part('cargo')
    top.dot(0, -32, 50, 'gold-ball')
    top.part('cargo_detail')
    for k in range(16):
        a, b = (math.tau * (k + n) / 16 for n in (0, 1))
        spot = lambda turn: f'{num(47 * math.cos(turn))} {num(47 * math.sin(turn) - 32)}'
        stripe = ('cream', 'red')[k % 2] + ('-top' if 7 < k < 14 else '-front')
        top.shape(f'M0-32L{spot(a)}A47 47 0 0 1 {spot(b)}Z', stripe)
        top.dot(round(48.5 * math.cos(a), 1), round(48.5 * math.sin(a) - 32, 1), 2.2, '#FFF3B8')
    top.dot(0, -32, 8, 'gold-ball')
    top.part('body')
    t.plan_cab('grape', 18, 80, 35, nose=22)
    top.part('detail')
    top.shape('M-13 60H13L11 81H-11Z', 'gold-plan')
    top.shape('M-7 60H7L6 81H-6Z', 'red-plan')
    for x in (-20, -10, 0, 10, 20):
        top.dot(x, 28, 4, 'gold-ball')
        top.dot(x, 28, 2, '#5A2F1B')
    top.part('lights')
    top.box(-36, 77, 36, 84, 'gold-plan', 3)
    top.lamps(24, 72, 6.5, ring='#F2A51E')
    return t


PARTY = '#57BFFB', '#FFE169', '#54E0BE', '#FF7CC0', '#9B5FF2'

DUCK = (
    ('M-52 16C-68-12-54-42-22-42C-4-42 6-31 20-32C36-33 46-42 54-60C70-40 68-2 50 16Q0 28-52 16Z', 'sun-ball'),
    ('M50 16C62 4 67-18 64-38C56-14 36 4-6 8L-10 16Z', '#F59A12'),
    ('M0-12C10-28 38-32 50-22C48-4 24 8 8 2C2 0-2-6 0-12Z', 'gold-ball'),
    ('M14-2Q28 0 38-8M20-11Q32-10 42-17', stroke('#D9820C', 3)),
    ('M-22-90C-30-104-20-112-10-106C-16-103-14-97-10-92Z', 'sun-front'),
    (oval(-26, -66, 31, 29), 'sun-ball'),
    ('M-50-57C-62-54-72-54-78-60C-72-47-58-43-46-49Z', '#D9480F'),
    ('M-49-72C-58-80-70-76-84-70C-88-62-80-57-70-57C-62-57-54-56-46-57Z', 'ember-front'),
    (oval(-36, -75, 5.4, 7.4), INK),
    (oval(-38, -78, 2.2, 2.6), '#fff'),
    (oval(-27, -58, 6, 4), '#FF9F6B'),
    ('M-24-89Q-10-88-4-76', stroke('#fff', 4.4, stroke_opacity='.75')),
)


def round_star(count, outer, inner):
    """A round star."""
    corners = ((math.pi * k / count, (outer, inner)[k % 2]) for k in range(2 * count))
    return polygon([(r * math.sin(turn), -r * math.cos(turn)) for turn, r in corners])


def rubadub():
    t = Truck(9, 'Rubadub', 204, 104, (.99, 162, 173.5), 'mint', 'snow')
    width, mid = t.width, t.width / 2
    t.shadow()
    t.wheels('buoy', 27, 30, 164)
    t.part('body_back')
    t.frame(140, 'mint', 24, 38, 8)
    t.line([(0, 7.5, 31), (126, 7.5, 31)], '#FFFFFF', 3, **CAP)
    t.part('cargo')  # a bath tub
    square = lambda x0, x1, y0, y1, z: [(x0, y0, z), (x1, y0, z), (x1, y1, z), (x0, y1, z)]
    for x, y in ((14, 14), (110, 14)):
        t.ball(x, y, 42, 7, 'gold')
    t.vessel(square(10, 114, 14, width - 14, 42), square(-4, 128, 3, width - 3, 72), 'snow-side', 30)
    t.vessel(square(-10, 134, -2, width + 2, 70), square(-10, 134, -2, width + 2, 76), 'gold-side', 34)
    t.face(square(-10, 134, -2, width + 2, 76), 'gold-top', 34)
    t.face(square(-2, 126, 6, width - 6, 76), 'sky-top', 28)
    for x, y, r in ((8, 78, 13), (24, 92, 13), (46, 96, 14), (72, 94, 12), (98, 92, 13), (116, 82, 12)):
        t.ball(x, y, 78, r, 'cloud')
    t.picture(14, 30, 136, (('M-9 0L-14 56H16L9 0Z', '#BDEFFF'),
                            ('M-5 6L-8 20M0 4V16M5 8L7 22M-3 26L-5 42M3 24L4 40M9 30L10 44', stroke('#fff', 3))))
    t.line([(-8, 30, 74), (-8, 30, 154), (14, 30, 154), (14, 30, 140)], '#F2A51E', 6.4, 13, **CAP)
    t.line([(-7, 30, 78), (-7, 30, 153), (14, 30, 153)], '#FFF3A8', 2, 13, **CAP)
    t.drum(14, 30, 144, 136, 6, 'gold', grow=1.9)
    t.picture(60, mid, 73, DUCK, .84)
    t.part('cargo_detail')
    for x, y, z, r in ((0, 56, 80, 10), (4, 34, 80, 13), (120, 64, 78, 11), (116, 42, 78, 12), (20, 18, 79, 12),
                       (104, 22, 78, 12), (40, 12, 78, 10), (84, 13, 79, 13), (62, 12, 80, 13), (30, 20, 90, 8),
                       (74, 16, 90, 8), (50, 2, 67, 8), (58, 0, 58, 5.5)):
        t.ball(x, y, z, r, 'cloud')
    t.part('body')
    profile = [(136, 78), (136, 96, 16), (172, 96, 26), (192, 60, 16), (206, 48, 14), (204, 18)]
    t.shell(profile, 'mint', [(.8, 2.1, 'mint-top')], [(204, 18), (136, 18)], 9, shine=(1.1, 3.2))
    t.side([(136, 18), (136, 30), (205, 30), (204, 18)], 'snow-side', 2, -.2)
    t.arch(164, 27, 18, 34)
    t.windscreen((190, 64), (176.5, 88), 7)
    t.side_glass([(144, 62), (186, 62), (170, 88), (144, 88)], 9)
    t.part('detail')
    t.picture(154, mid, 100, DUCK, .3)
    t.part('lights')
    t.lamp(204.5, 18, 42, 11, 11, 'gold')
    t.lamp(204.5, width - 18, 42, 11, 11, 'gold')
    t.line([(206, 38, 35), (206, mid, 28), (206, width - 38, 35)], PAINT['mint'][3], 4, 10, **CAP)
    t.sweep([(207, 26), (208, 13)], 'snow-front', 3, -1, width + 1)
    t.mirrors(182, 74, 'snow')
    t.point('roof', 154, mid, 96)

    top = t.plan
    top.wheels(37, -44, 46, width=13, length=26)
    top.part('body_back')
    top.box(-30, -70, 30, 24, 'mint-plan', 6)
    top.part('cargo')
    top.box(-35, -78, 35, 20, 'gold-plan', 28)
    top.box(-29, -72, 29, 14, 'sky-top', 24)
    for x, y, r in ((-18, -56, 11), (16, -58, 12), (-22, -30, 10), (22, -32, 11), (-19, -6, 11), (18, -4, 11),
                    (0, -64, 9)):
        top.dot(x, y, r, 'cloud-ball')
    top.shape('M0-70Q24-56 22-34 20-10 0-8-20-10-22-34-24-56 0-70Z', 'sun-ball')
    top.shape('M21-44Q26-24 10-18 10-34 21-44Z', 'gold-front', twin=True)
    top.shape('M-9 12Q0 30 9 12Z', 'ember-front')
    top.dot(0, -2, 18, 'sun-ball')
    top.dot(10, 6, 2.6, INK, twin=True)
    top.part('cargo_detail')
    for x, y, r in ((-28, -18, 7), (28, -16, 8), (-26, -62, 8)):
        top.dot(x, y, r, 'cloud-ball')
    top.line('M14-80V-66', '#F2A51E', 5)
    top.dot(14, -63, 9, 'gold-ball')
    top.part('body')
    t.plan_cab('mint', 26, 74, 32, nose=12)
    top.part('detail')
    top.dot(0, 40, 7, 'sun-ball')
    top.shape('M-3 45Q0 53 3 45Z', 'ember-front')
    top.part('lights')
    top.box(-31, 70, 31, 77, 'snow-plan', 3)
    top.lamps(22, 66, 6, ring='#F2A51E')
    return t


STRAWBERRY = (
    ('M0 10C-9 5-11-5-5-8Q0-10 5-8C11-5 9 5 0 10Z', 'red-ball'),
    ('M-4-2v1M1 1v1M5-2v1M-1 5v1', stroke('#FFE9A0', 1.8)),
    ('M0-6L-8-7-3-10-4-14 0-11 4-14 3-10 8-7Z', '#5FAE2A'),
)


def marzipan():
    t = Truck(10, 'Marzipan', 214, 108, (.965, 160, 173), 'cocoa', 'rose')
    width, mid = t.width, t.width / 2
    t.shadow()
    t.wheels('cookie', 25, 26, 80, 178)
    t.part('body_back')
    t.frame(150, 'cocoa', 26, 42, 4)
    t.line([(-2, 3.5, 34), (134, 3.5, 34)], '#FFC4E4', 4, **CAP)
    x = 62
    around = lambda degrees, z, r: (x + r * math.cos(math.radians(degrees)),
                                    mid + r * math.sin(math.radians(degrees)), z)

    def tier(z0, z1, r, paint, icing, drips):
        """A layer of cake; its icing runs down."""
        t.drum(x, mid, z0, z1, r, paint)
        runs = lambda drop, n: z1 - 4 - (drop - 4) * math.sin(math.pi * n / 8) ** .5
        edge = [around(33 - 180 * (k + n / 8) / len(drips), runs(drop, n), r + .6)
                for k, drop in enumerate(drips) for n in range(9)]
        t.face([*(around(-147 + 7.5 * k, z1, r + .6) for k in range(25)), *edge], f'{icing}-drum')
        t.ellipse((x, mid, z1), (r, 0, 0), (0, r, 0), f'{icing}-top')

    t.part('cargo')
    t.drum(x, mid, 42, 48, 68, 'snow')
    tier(48, 78, 60, 'cocoa', 'rose', (8, 14, 7, 17, 9, 13, 6, 16, 10, 14, 7))
    tier(78, 105, 43, 'cream', 'cocoa', (7, 13, 8, 15, 7, 12, 8, 14, 7))
    tier(105, 128, 27, 'rose', 'snow', (6, 11, 7, 12, 6, 10, 6))
    t.part('cargo_detail')
    for k in range(8):
        t.picture(*around(-156 + 28 * k, 84, 52), STRAWBERRY)
    for k in range(11):
        t.ball(*around(-148 + 18 * k, 52, 62), 4.2, 'snow')
    for k, (degrees, r) in enumerate(((90, 15), (20, 17), (160, 17), (-90, 15), (0, 0))):
        px, py, z = around(degrees, 128, r)
        tall = 24 if r else 34
        t.line([(px, py, z), (px, py, z + tall - 9)], PARTY[k], 5, **CAP)
        t.picture(px, py, z + tall, (('M0 9C-9 5-5-3 0-12C5-3 9 5 0 9Z', 'ember-front'),
                                     ('M0 8C-4 5-2 0 0-4C2 0 4 5 0 8Z', '#FFF3A8')))
    t.part('body')
    profile = [(140, 84), (140, 108, 20), (184, 108, 26), (206, 64, 16), (216, 44, 12), (214, 18)]
    t.shell(profile, 'cocoa', [], [(214, 18), (140, 18)], 9, shine=(2.6, 4))
    t.side([(140, 18), (140, 30), (215, 30), (214, 18)], 'rose-side', 2, -.2)
    t.arch(178, 25, 18, 32)
    t.windscreen((205, 66), (193, 90), 8, 10)
    t.side_glass([(148, 60), (198, 60), (184, 86), (148, 86)], 10)
    t.part('detail')  # icing on the roof, with sprinkles and a cherry
    t.band(profile, .6, 2.4, 'rose-top', 9)
    for k, drop in enumerate((12, 19, 11, 16, 9)):
        t.line([(145 + 8.4 * k, -.4, 105), (145 + 8.4 * k, -.4, 106 - drop)], '#EE4FA6', 9, **CAP)
    t.edge(profile, 1, 2.2, '#fff', 2.4, 9, 0, **SHINE)
    on_icing = lambda down, y: (162 + 44 * down - 10 * down ** 2, y, 108 - 23 * down ** 2)
    for k, (down, y) in enumerate(((.3, 14), (.62, 24), (.2, 34), (.55, 48), (.75, 64), (.3, 74), (.6, 84), (.2, 94))):
        t.line([on_icing(down, y), on_icing(down + .1, y + (3, -4, 0)[k % 3])],
               ('#FFF3A8', '#57BFFB', '#FFFFFF', '#54E0BE')[k % 4], 3.2, **CAP)
    t.line([(164, mid, 116), (166, mid, 130), (158, mid, 137)], '#5FAE2A', 3.4, 6, **CAP)
    t.ball(164, mid, 115, 9, 'red')
    t.ball(166, mid + 4, 118, 2.4, '#FFD0C4')
    t.part('lights')
    t.lamp(215, 18, 45, 11, 11, 'gold')
    t.lamp(215, width - 18, 45, 11, 11, 'gold')
    t.line([(216, 38, 39), (216, mid, 31), (216, width - 38, 39)], '#FFC4E4', 4, 10, **CAP)
    t.sweep([(218, 26), (219, 12)], 'rose-front', 3, -1, width + 1)
    t.mirrors(198, 76, 'rose')
    t.point('roof', 158, mid, 108)

    top = t.plan
    top.wheels(39, -58, -28, 52, width=13, length=25)
    top.part('body_back')
    top.box(-33, -78, 33, 22, 'cocoa-plan', 7)
    top.part('cargo')
    top.dot(0, -30, 46, 'snow-ball')
    top.dot(0, -30, 41, 'rose-ball')
    top.dot(0, -30, 29, 'cocoa-ball')
    top.dot(0, -30, 18, 'snow-ball')
    top.part('cargo_detail')
    for k in range(10):
        a = math.tau * k / 10
        top.dot(round(35 * math.cos(a), 1), round(35 * math.sin(a) - 30, 1), 4.4, 'red-ball')
    for k, (x, y) in enumerate(((0, -30), (-10, -36), (10, -36), (-8, -21), (8, -21))):
        top.dot(x, y, 4.4, 'ember-ball')
        top.dot(x, y, 2, '#FFF3A8')
    top.part('body')
    t.plan_cab('cocoa', 24, 78, 33, 'rose', nose=18)
    top.part('detail')
    top.dot(0, 40, 6.4, 'red-ball')
    for k, (x, y) in enumerate(((-20, 32), (-13, 41), (9, 30), (19, 40), (-22, 46), (13, 46))):
        top.line(f'M{x} {y}l4 {(2, -3, 0)[k % 3]}', ('#FFF3A8', '#57BFFB', '#FFFFFF', '#54E0BE')[k % 4], 3)
    top.part('lights')
    top.box(-33, 74, 33, 81, 'rose-plan', 3)
    top.lamps(22, 69, 6, ring='#F2A51E')
    return t


SHELL = 'M-56-4L-44-20-31-5-17-22-3-6 12-22 26-5 41-20 56-4C58 24 36 42 0 42S-58 24-56-4Z'
HATCHLING = (
    ('M30 28C62 36 96 22 96-8 96-22 90-32 84-36 88-20 82-4 70-2 56 0 40-2 34-8Z', 'lagoon-ball'),
    (oval(80, 2, 4.6), '#FFE169'),
    (oval(64, 14, 5.4, 4.6), '#FFE169'),
    ('M-34 10C-34-16-22-30-23-60L12-70C20-44 18-22 36 10Z', 'lagoon-ball'),
    ('M-30 10C-30-12-16-30-17-58L-5-58C-4-34-2-16 4 10Z', '#FFF2D3'),
    ('M-26-10Q-14-13-2-10M-22-24Q-12-27-3-24M-18-38Q-11-41-4-38', stroke('#F0C9A0', 2.6)),
    (oval(9, -44, 4.6, 5.6), '#FFE169'),
    (oval(13, -26, 5, 6), '#FFE169'),
    (oval(16, -8, 4.6, 5), '#FFE169'),
    ('M-58-70C-62-88-40-98-22-102C4-106 22-92 20-74C18-56 2-50-18-51C-38-52-54-56-58-70Z', 'lagoon-ball'),
    (oval(-50, -78, 2, 2.6), '#11759F'),
    ('M-52-65Q-34-54-12-64', stroke('#11759F', 3.4)),
    (oval(-21, -84, 7.4, 9.4), '#fff'),
    (oval(-23, -83, 5.4, 7.4), INK),
    (oval(-25, -86, 2.2, 2.6), '#fff'),
    (oval(-4, -69, 6.4, 4.2), '#FF9FB0'),
    ('M-40-94L-30-87-21-97-10-88 1-97 10-87 19-91C20-116 6-128-13-127C-30-126-42-112-40-94Z', 'cream-ball'),
    (oval(-24, -110, 6, 5), '#FF8F86'),
    (oval(4, -107, 5, 4.4), '#F0707A'),
)
EGG = (
    (SHELL, 'cream-ball'),
    (oval(-34, 12, 8, 7), '#FF8F86'),
    (oval(-8, 24, 7, 6), '#FF8F86'),
    (oval(14, 6, 9, 8), '#FF8F86'),
    (oval(38, 18, 7, 7), '#F0707A'),
    (oval(-26, -8, 9, 7), 'lagoon-ball'),
    (oval(28, -8, 9, 7), 'lagoon-ball'),
)


PEEPING = (
    ('M-17 4C-18-14-10-27 0-27S18-14 17 4C16 15-16 15-17 4Z', 'sun-ball'),
    ('M-13-6L-9-12-5-10-1-16 4-11 9-13 12-6 11 2 6 6 1 4-4 8-9 4-12 2Z', 'lime-ball'),
    ('M-13-6L-9-12-5-10-1-16 4-11 9-13 12-6 11 2 6 6 1 4-4 8-9 4-12 2Z', stroke('#9A4F12', 2)),
    (oval(-5, -4, 3.6, 4.4), INK),
    (oval(5, -4, 3.6, 4.4), INK),
    (oval(-6, -5.6, 1.5, 1.7), '#fff'),
    (oval(4, -5.6, 1.5, 1.7), '#fff'),
    (oval(7, -20, 3.4, 2.6), '#FF8F86'),
    (oval(-8, 11, 3.4, 2), '#FF8F86'),
)


def hatchling():
    t = Truck(11, 'Hatchling', 208, 104, (.98, 160, 173.5), 'coral', 'cream')
    width, mid = t.width, t.width / 2
    t.shadow()
    t.wheels('mud', 29, 34, 166, lugs=8)
    t.part('body_back')
    t.frame(130, 'coal', 26, 42, 8)
    t.box(-6, 120, 0, width, 42, 62, 'wood', 4)
    t.line([(-4, -.4, 52), (118, -.4, 52)], '#875127', 2, **CAP)
    for x in (2, 40, 78, 114):
        t.line([(x, -.6, 45), (x, -.6, 59)], '#F1C384', 5, **CAP)
    t.face([(-2, 4, 62.2), (116, 4, 62.2), (116, width - 4, 62.2), (-2, width - 4, 62.2)], '#B86E0C', 6)
    t.part('cargo')  # straw
    straw = '#FFD445', '#FFEFA0', '#F2A51E', '#FFE169'
    for k in range(70):
        px, py = (k * 37) % 118 - 2, (k * 53) % 92 + 6
        t.line([(px, py, 62), (px + 14 - k * 11 % 29, py - 3, 66 + k % 4 * 3)], straw[k % 4], 3, **CAP)
    t.picture(54, mid, 72, HATCHLING, .735)
    t.part('cargo_detail')
    t.picture(54, mid, 72, EGG, .755)
    for k in range(60):
        px = k * 31 % 122 - 4
        t.line([(px, 9, 65 + k % 3), (px + 16 - k * 7 % 33, 0, 69 - k * 5 % 13)], straw[k % 4], 3, **CAP)
    for k in range(26):
        py = k * 29 % 94 + 4
        t.line([(110, py, 64), (119, py + 12 - k * 7 % 25, 70 - k % 4 * 2)], straw[k % 4], 3, **CAP)
    t.part('body')
    t.fender(166, 26, 36, 22, 'coral', near=False)
    t.cabin('coral', 60, 98, (126, 172), (130, 160), inset=4, lean=10, roof_paint='cream')
    t.shell([(124, 44), (124, 62, 5), (190, 62, 14), (210, 54, 10), (209, 26)], 'coral', [(.9, 2.1, 'coral-top')],
            [(209, 26), (124, 26)], 8, 8, width - 8, shine=(1.1, 3.1))
    t.fender(166, 26, 36, 22, 'coral')
    t.arch(166, 29, 20, 33, y=-5)
    t.part('detail')  # on the roof somebody else is about to hatch
    for x in (134, 156):
        t.line([(x, 12, 98), (x, 12, 104), (x, width - 12, 104), (x, width - 12, 98)], '#4A3D6B', 4, 3, **CAP)
    t.line([(130, 12, 104), (160, 12, 104)], '#4A3D6B', 4, **CAP)
    t.picture(145, 62, 114, PEEPING, .95)
    t.side([(130, 30), (142, 30), (142, 44), (130, 44)], 'cream-side', 3, -.5)
    t.part('lights')
    t.grille(209.5, 34, width - 34, 34, 50, 4, '#7A1F3F', '#FFD0CC')
    t.lamp(210, 20, 45, 10, 10)
    t.lamp(210, width - 20, 45, 10, 10)
    t.line([(216, 18, 30), (216, 18, 58), (216, width - 18, 58), (216, width - 18, 30)], '#FFF2D3', 4.4, 9, **CAP)
    t.sweep([(214, 30), (215, 16)], 'coal-front', 3, 0, width)
    t.mirrors(168, 72, 'cream')

    top = t.plan
    top.wheels(39, -44, 46, width=15, length=30)
    top.part('body_back')
    top.box(-33, -76, 33, 20, 'wood-plan', 6)
    top.box(-28, -71, 28, 15, 'gold-plan', 5)
    top.part('cargo')
    for k in range(80):
        x, y = k * 17 % 47 - 23, k * 29 % 76 - 65
        top.line(f'M{x} {y}l{k * 7 % 17 - 8} {k * 5 % 13 - 6}', ('#FFEFA0', '#D98A1B', '#FFE169')[k % 3], 2.2)
    top.shape('M0-60C26-52 36-62 28-74 20-80 14-72 19-68 14-62 6-64 0-66Z', 'lagoon-ball')
    top.dot(0, -32, 27, 'cream-ball', 31)
    top.part('cargo_detail')
    for x, y, r in ((-17, -44, 5), (15, -50, 4.6), (-18, -22, 4), (18, -26, 5)):
        top.dot(x, y, r, '#FF8F86')
    top.shape('M-10-32Q0-38 10-32L15-8Q18 14 0 18-18 14-15-8Z', 'lagoon-ball')
    top.shape('M-14-6L-9-1-4-7 1-1 6-7 10-1 14-6Q16-26 0-27-16-26-14-6Z', 'cream-ball')
    top.dot(0, -17, 4, '#FF8F86')
    top.dot(9, 3, 3, INK, twin=True)
    top.dot(4, 13, 1.4, '#11759F', twin=True)
    top.part('body')
    t.plan_cab('coral', 20, 76, 32, 'cream', bonnet=24)
    top.part('detail')
    top.line('M-24 25V40M24 25V40M-24 27H24M-24 39H24', '#4A3D6B', 3)
    top.dot(0, 33, 9, 'sun-ball', 8)
    top.dot(3, 31, 2.4, '#FF8F86')
    top.part('lights')
    top.box(-32, 73, 32, 80, 'coal-plan', 3)
    top.lamps(24, 69, 6)
    return t


def mirror_ball(unit, x, y, z, radius):
    """Small mirrors all over a ball; no two shine alike."""
    (px, py), r, tilt = unit.at(x, y, z), radius * unit.scale, math.radians(24)
    unit.ball(x, y, z, radius, '#5A2FB8')

    def spot(row, column):
        up, round_ = math.radians(15 * row), math.radians(15 * column + 4)
        right, high, near = math.cos(up) * math.sin(round_), math.sin(up), math.cos(up) * math.cos(round_)
        return right, high * math.cos(tilt) - near * math.sin(tilt), high * math.sin(tilt) + near * math.cos(tilt)

    tones = '#4A2BB0 #6A3FDC #A050F0 #FF6FC6 #5FC4FF #9BEBFF #D6FBFF #FFFFFF'.split()
    for row in range(-6, 6):
        for column in range(-7, 7):
            middle = spot(row + .5, column + .5)
            if middle[2] < .12:
                continue
            glitter = (row * 7 + column * 5 + row * column * 3) % 9 / 30
            light = .3 - .34 * middle[0] + .36 * middle[1] + glitter
            corners = [spot(row + a, column + b) for a, b in ((.08, .08), (.08, .92), (.92, .92), (.92, .08))]
            unit.add(polygon([(px + r * c[0], py - r * c[1]) for c in corners]),
                     tones[int(max(0, min(.99, light)) * len(tones))])


def shimmy():
    t = Truck(12, 'Shimmy', 212, 108, (.97, 160, 173), 'night', 'rose')
    width, mid = t.width, t.width / 2
    t.shadow()
    t.wheels('record', 26, 28, 84, 176)
    t.part('body_back')
    t.frame(140, 'night', 26, 40, 4)
    t.box(-6, 130, 0, width, 40, 64, 'night', 5)
    for k in range(12):
        high = (3, 5, 4, 2, 3, 5, 3, 4, 5, 2, 4, 3)[k]
        for row in range(high):
            t.line([(3 + 9.8 * k, -.5, 44 + 3.8 * row), (7.4 + 9.8 * k, -.5, 44 + 3.8 * row)],
                   ('#35D3DB', '#35D3DB', '#FFE169', '#FF8E32', '#FF5FC0')[row], 2.6, **CAP)
    for row in range(4):  # a floor to dance on
        for k in range(6):
            x, y = -3 + 21.8 * k, 3 + 18 * row
            t.face([(x, y, 64.2), (x + 20, y, 64.2), (x + 20, y + 16, 64.2), (x, y + 16, 64.2)],
                   PARTY[(2 * row + k * 3) % 5], 2)
    t.part('cargo')
    t.box(-4, 22, 3, width - 3, 64, 122, 'grape', 7)
    for y, colour in ((28, '#35D3DB'), (width - 28, '#FF5FC0')):
        for z, r in ((82, 15), (108, 9)):
            for size, fill in ((1, colour), (.8, '#231738'), (.38, '#DEE3F4')):
                t.ellipse((22.5, y, z), (0, r * size, 0), (0, 0, r * size), fill)
    t.disc(9, 94, 9.6, '#FFE169', 2.8)
    t.disc(9, 94, 7.4, '#231738', 2.6)
    t.disc(9, 94, 3.6, '#DEE3F4', 2.4)
    t.drum(84, 48, 64, 68, 22, 'chrome')
    t.drum(84, 48, 68, 82, 6, 'chrome')
    t.part('cargo_detail')
    mirror_ball(t, 84, 48, 124, 47)
    t.spark(106, 48, 152, 12)
    t.spark(56, 48, 154, 8)
    t.part('body')
    profile = [(138, 78), (138, 106, 16), (198, 106, 20), (209, 62, 12), (212, 50, 8), (211, 18)]
    t.shell(profile, 'night', [(.8, 2.1, 'night-top')], [(211, 18), (138, 18)], 9, shine=(1.1, 3.2))
    t.side([(138, 18), (138, 30), (212, 30), (211, 18)], 'rose-side', 2, -.2)
    t.arch(176, 26, 18, 33)
    t.windscreen((209, 65), (200, 97), 6)
    t.side_glass([(146, 62), (202, 62), (194, 94), (146, 94)], 9)
    t.part('detail')  # headphones, and glasses for those who shine
    t.line([(162, width, 82), (162, width + 4, 108), (162, width - 14, 113), (162, 14, 113), (162, -4, 108),
            (162, -6, 88)], 'rose-front', 8, 22, **CAP)
    t.rod((162, 2, 80), (162, -10, 80), (16, 0, 0), (0, 0, 16), 'rose-side', 'rose-top')
    t.disc(162, 80, 9, '#FFF2D3', -10.4)
    t.line([(207, 30, 82), (207, width - 30, 82)], '#FF5FC0', 5, **CAP)
    for y in (width - 29, 29):
        t.flat('front', 207, y, 80, STAR, '#FF5FC0', 1.45, stroke='#FF5FC0', stroke_width=7, **CAP)
        t.flat('front', 207.4, y, 80, STAR, '#3A1E78', 1.25)
        t.flat('front', 207.6, y, 80, 'M-9-3L2-12M-6 3L6-6', stroke='#9BEBFF', stroke_width=3, **CAP)
    t.part('lights')
    t.lamp(212, 18, 42, 11, 11)
    t.lamp(212, width - 18, 42, 11, 11)
    t.line([(213, 38, 37), (213, mid, 29), (213, width - 38, 37)], '#FF7CC0', 4, 10, **CAP)
    t.sweep([(215, 26), (216, 12)], 'rose-front', 3, -1, width + 1)

    top = t.plan
    top.wheels(39, -60, -30, 52, width=13, length=26)
    top.part('body_back')
    top.box(-35, -78, 35, 22, 'night-plan', 6)
    for row in range(7):
        for k in range(5):
            x, y = -31 + 12.6 * k, -74 + 13.2 * row
            top.box(x, y, x + 11.4, y + 12, PARTY[(2 * row + k * 3) % 5], 2)
    top.part('cargo')
    top.box(-35, -79, 35, -58, 'grape-plan', 5)
    for x, colour in ((-18, '#FF5FC0'), (18, '#35D3DB')):
        top.dot(x, -58, 9, colour, 4)
        top.dot(x, -57.6, 6, '#231738', 2.6)
    top.part('cargo_detail')
    top.dot(0, -18, 30, '#5A2FB8')
    for ring, (r, count) in enumerate(((5, 5), (12, 11), (19, 17), (25.5, 23))):
        for k in range(count):
            a, b = (math.tau * (k + n) / count for n in (.06, .94))
            inner, outer = max(r - 3, 1), r + 3
            spots = [(q * math.cos(v), q * math.sin(v) - 18)
                     for q, v in ((inner, a), (outer, a), (outer, b), (inner, b))]
            light = .62 - .3 * math.cos(a) * r / 26 - .3 * math.sin(a) * r / 26 + (k * 5 + ring * 3) % 7 / 20
            top.shape(polygon(spots), '#6A3FDC #A050F0 #FF6FC6 #5FC4FF #9BEBFF #D6FBFF #FFFFFF'.split()[
                int(max(0, min(.99, light)) * 7)])
    top.part('body')
    t.plan_cab('night', 24, 76, 33, nose=14)
    top.part('detail')
    top.box(-40, 34, 40, 41, 'rose-plan', 3)
    top.box(34, 29, 42, 46, 'rose-plan', 4, twin=True)
    top.part('lights')
    top.box(-33, 73, 33, 80, 'rose-plan', 3)
    top.lamps(23, 68, 6)
    return t


ROCKET = (
    ('M-18-46C-42-34-48-10-43 8L-29-1-14-8Z', 'red-front'),
    ('M18-46C42-34 48-10 43 8L29-1 14-8Z', 'red-side'),
    ('M-11-8H11L15 4H-15Z', 'coal-drum'),
    ('M0-118C20-100 27-70 25-40 24-24 20-12 16-6H-16C-20-12-24-24-25-40-27-70-20-100 0-118Z', 'snow-drum'),
    ('M0-118C11-108 18-96 21.8-82Q0-74-21.8-82C-18-96-11-108 0-118Z', 'red-drum'),
    ('M-24.8-34Q0-25 24.8-34L23-24Q0-15-23-24Z', 'red-drum'),
    (oval(0, -57, 15), 'gold-front'),
    (oval(0, -57, 11.5), '#2B55A0'),
    (oval(-6, -64, 3), '#D98A4A'),
    (oval(6, -64, 3), '#D98A4A'),
    (oval(0, -56, 9.4, 8.6), '#F3B36E'),
    (oval(0, -52.4, 5.6, 4), '#FFF2D3'),
    (oval(-4, -58, 1.7, 2.2), INK),
    (oval(4, -58, 1.7, 2.2), INK),
    (oval(0, -54.4, 1.5, 1.1), '#E2574C'),
    ('M-8-64Q-3-68 3-67', stroke('#fff', 2.4, stroke_opacity='.8')),
    ('M-4-24H4V4L0 9-4 4Z', 'red-front'),
    ('M-15-76Q-19-58-17-40', stroke('#fff', 3.6, stroke_opacity='.9')),
)


def whoosh():
    t = Truck(13, 'Whoosh', 222, 110, (.95, 160, 172.5), 'comet', 'snow')
    width, mid = t.width, t.width / 2
    t.shadow()
    t.wheels('moon', 26, 26, 82, 186)
    t.part('body_back')
    t.box(-6, 140, 2, width - 2, 28, 48, 'snow', 4)
    for k in range(10):
        t.side([(-3 + 14 * k, 38), (4 + 14 * k, 38), (9 + 14 * k, 46), (2 + 14 * k, 46)], '#FF5A4C', 0, 1.4)
    for x, y in ((-2, 82), (20, 82), (-2, 58), (20, 58)):  # the tower
        t.line([(x, y, 48), (x, y, 148)], '#EE5F1B' if y > 60 else '#FF8E32', 5, **CAP)
    for k in range(4):
        z = 50 + 26 * k
        t.line([(20, 82, z), (20, 58, z + 24), (20, 58, z), (-2, 58, z + 24)], '#FFB35C', 3.4, **CAP)
        t.line([(20, 82, z + 25), (20, 58, z + 25), (-2, 58, z + 25)], '#FF8E32', 4, **CAP)
    t.box(-6, 24, 54, 86, 146, 152, 'ember', 3)
    t.box(24, 54, 64, 74, 112, 119, 'ember', 2)
    t.ball(8, 70, 156, 5.5, 'red')
    t.part('cargo')
    t.drum(74, mid, 48, 56, 44, 'coal', 'night-top')
    for x, y, r in ((40, 82, 13), (58, 94, 14), (84, 92, 13), (106, 76, 13), (34, 60, 13)):
        t.ball(x, y, 58, r, 'cloud')
    t.picture(74, mid, 70, (('M-14-2C-20 8-12 18 0 26 12 18 20 8 14-2Z', 'ember-front'),
                            ('M-8-2C-10 6-6 12 0 17 6 12 10 6 8-2Z', '#FFF3A8')))
    t.picture(74, mid, 65, ROCKET, .91)
    t.part('cargo_detail')
    for x, y, r in ((32, 38, 13), (110, 50, 13), (46, 22, 15), (104, 28, 14), (64, 14, 13), (86, 14, 15), (72, 6, 9)):
        t.ball(x, y, 56, r, 'cloud')
    t.part('body')
    profile = [(146, 70), (146, 92, 9), (188, 92, 12), (200, 62, 8), (222, 56, 12), (224, 18)]
    t.shell(profile, 'comet', [(.8, 2.1, 'comet-top'), (3.1, 4.1, 'comet-top')], [(224, 18), (146, 18)], 9,
            shine=(1.1, 4.1))
    t.side([(146, 18), (146, 30), (224, 30), (224, 18)], 'snow-side', 2, -.2)
    t.side([(146, 44), (160, 44), (168, 54), (146, 54)], 'red-side', 2, -.3)
    t.arch(186, 26, 18, 33)
    t.windscreen((198, 65), (190, 87), 6)
    t.side_glass([(154, 62), (194, 62), (185, 86), (154, 86)], 7)
    t.part('detail')
    t.drum(164, 70, 92, 100, 5, 'chrome')
    t.ellipse((168, 68, 110), (5, 13, 6), (-8, 2, 12), 'snow-front')
    t.ellipse((169, 67, 110), (4, 10, 5), (-6, 2, 9), 'sky-side')
    t.line([(168, 68, 110), (180, 58, 118)], '#FFFFFF', 2.6, **CAP)
    t.ball(180, 58, 118, 3.4, 'red')
    t.ball(170, 22, 95, 6, 'ember')
    t.part('lights')
    t.grille(224.5, 36, width - 36, 33, 50, 3, '#1F2A78', '#A8F0FF', upright=False, thick=3)
    t.lamp(224, 19, 43, 11, 11)
    t.lamp(224, width - 19, 43, 11, 11)
    t.sweep([(227, 27), (228, 12)], 'snow-front', 3, -1, width + 1)
    for k in range(6):
        y = 6 + 18 * k
        t.face([(228.4, y, 13.5), (228.4, y + 9, 13.5), (227.4, y + 14, 25.5), (227.4, y + 5, 25.5)], '#FF5A4C')
    t.mirrors(192, 74, 'snow')
    t.point('roof', 168, mid, 92)

    top = t.plan
    top.wheels(40, -62, -32, 54, width=13, length=26)
    top.part('body_back')
    top.box(-35, -80, 35, 24, 'snow-plan', 6)
    for y in range(-74, 18, 13):
        top.shape(f'M-34 {y}h6l0 6h-6Z', '#FF5A4C', twin=True)
    top.box(-12, -84, 12, -66, 'ember-plan', 3)
    top.line('M-8-80L8-70M8-80L-8-70', '#FFE9A0', 2.4)
    top.part('cargo')
    top.dot(0, -28, 34, '#FFB52B')
    top.dot(0, -28, 31, 'night-top')
    for k in range(8):
        a = math.tau * k / 8
        top.dot(round(30 * math.cos(a), 1), round(30 * math.sin(a) - 28, 1), (9, 7)[k % 2], 'cloud-ball')
    top.stamp(round_star(12, 27, 18), 0, -28, 'ember-ball')
    top.stamp(round_star(12, 23, 16), 0, -28, '#FFE169')
    top.part('cargo_detail')
    for turn in (45, 135, 225, 315):
        top.stamp('M-6-10L-5-34Q0-40 5-34L6-10Z', 0, -28, 'red-side', turn=turn)
        top.stamp('M-2-10L-1.6-35H1.6L2-10Z', 0, -28, 'red-top', turn=turn)
    top.dot(0, -28, 19, 'snow-ball')
    top.dot(0, -28, 13, 'red-ball')
    top.dot(0, -28, 3.4, '#FFE169')
    top.line('M-8-32Q-6-37-1-37', '#FFD0C4', 3)
    top.part('body')
    t.plan_cab('comet', 26, 80, 34, nose=20)
    top.part('detail')
    top.dot(-12, 38, 9, 'snow-ball')
    top.dot(-12, 38, 5, 'sky-ball')
    top.dot(16, 36, 4.4, 'ember-ball')
    top.part('lights')
    top.box(-34, 76, 34, 83, 'snow-plan', 3)
    for x in range(-28, 30, 14):
        top.box(x, 77, x + 6, 82, '#FF5A4C', 1)
    top.lamps(24, 71, 6)
    return t


PALM = (
    ('M0 2Q-4-18 4-36', stroke('#875127', 6)),
    ('M1-4H-1M0-13H-2M1-22H-1M4-30H2', stroke('#C58A4E', 2.6)),
    ('M4-36C-6-50-22-48-28-36-18-40-8-40 4-36Z', 'lime-front'),
    ('M4-36C14-52 30-50 36-38 24-42 14-40 4-36Z', 'lime-side'),
    ('M4-36C-8-38-20-30-20-18-14-28-6-32 4-36Z', 'jade-front'),
    ('M4-36C16-38 28-30 28-18 22-28 14-32 4-36Z', 'jade-side'),
    ('M4-36C-2-50 4-60 12-62 10-52 10-44 4-36Z', 'lime-top'),
    (oval(1, -34, 3), '#6B3A22'),
    (oval(7, -33, 3), '#6B3A22'),
)
VOLCANO = (
    (oval(-30, -104, 17, 15), 'ash-ball'),
    (oval(30, -106, 18, 16), 'ash-ball'),
    (oval(-12, -118, 19, 16), 'ash-ball'),
    (oval(14, -120, 18, 16), 'ash-ball'),
    ('M-22-72C-26-90-42-96-50-82C-50-106-24-112-15-94C-18-112-8-124 1-130C0-118 11-110 13-95C22-114 48-108 50-84'
     'C40-94 28-90 22-72Z', 'ember-front'),
    ('M-14-72C-16-86-26-92-32-86-30-98-16-100-9-86-10-100-4-108 1-112 1-104 7-98 8-88 16-100 30-98 32-88'
     ' 24-90 18-86 14-72Z', '#FFDF5A'),
    ('M-70 8C-46-12-33-44-26-74Q0-66 26-74C33-44 48-12 72 8Q40 26 0 26T-70 8Z', 'basalt-front'),
    ('M26-74C33-44 48-12 72 8Q52 20 26 24C34-6 26-42 14-71Z', 'basalt-side'),
    ('M-26-74C-33-44-46-12-70 8L-54 14C-36-10-26-42-20-72Z', '#B794CF'),
    (oval(0, -73, 26, 8), '#7A1F3A'),
    (oval(0, -72, 21, 6), '#FFDF5A'),
    ('M-19-71C-23-48-36-34-38-14C-38-2-27-3-26-13C-24-32-14-38-11-54C-8-38-9-16-11 6C-11 20 4 21 5 6'
     'C4-18 6-38 8-56C12-44 19-36 20-22C21-13 30-13 30-23C29-44 22-56 20-71Q0-62-19-71Z', '#FF6A1F'),
    ('M-14-66C-18-48-31-32-32-14M-1-64C-3-40-1-18-3 6M13-66C16-50 24-40 25-24', stroke('#FFD445', 4)),
)


BEACH = (
    ('M12 9L17 1M27 9L26-6', stroke('#F1C384', 3.4)),
    ('M7 3L21 2 35-16', stroke('#2C93EA', 9)),
    ('M13-1V6M25-7L30-1', stroke('#fff', 3)),
    ('M-2 2L-4-32', stroke('#FFF7E6', 3.4)),
    ('M-30-22C-30-46 16-50 22-28Q16-32 10-26 2-31-5-25-12-29-18-23-24-26-30-22Z', '#FFF7E6'),
    ('M-30-22C-30-34-20-41-6-42-14-37-18-30-18-23-24-26-30-22Z'
     'M-6-42C-4-38-4-32-5-25 2-31 10-26 9-34 4-40-6-42Z', '#FF5A4C'),
    (oval(-6, -43, 2.6), '#FFD445'),
)


def hula():
    t = Truck(14, 'Hula', 216, 120, (.9, 160, 173), 'jade', 'sun')
    width, mid = t.width, t.width / 2
    t.shadow()
    t.wheels('magma', 33, 30, 98, 178, tread=26, lugs=9)
    t.part('body_back')
    t.box(4, 190, 30, width - 30, 32, 50, 'coal', 3, False)
    t.box(-10, 136, 4, width - 4, 50, 72, 'jade', 8)
    t.face([(-6, 8, 72.2), (132, 8, 72.2), (132, width - 8, 72.2), (-6, width - 8, 72.2)], '#FFE9A0', 12)
    t.part('cargo')
    t.picture(62, mid, 75, VOLCANO, .8)
    t.part('cargo_detail')
    t.picture(4, 24, 72, PALM, .95)
    for x, y, r in ((20, 14, 10), (-1, 44, 9), (6, 14, 7), (118, 22, 10), (104, 12, 8)):
        t.ball(x, y, 74, r, 'lime')
    for x, y in ((18, 10), (108, 8)):
        t.picture(x, y, 78, (('M0-5Q4-9 6-4 10-2 6 1 5 6 0 4-5 6-6 1-10-2-6-4-4-9 0-5Z', 'rose-front'),
                             (oval(0, -1, 2.2), '#FFF3A8')))
    t.part('body')
    t.box(140, 200, 14, width - 14, 44, 74, 'jade', 8)
    t.box(142, 186, 22, width - 22, 74, 106, 'jade', 8)
    t.windscreen((186.4, 78), (186.4, 101), 7, 5, 22, width - 22)
    t.side_glass([(149, 78), (180, 78), (180, 101), (149, 101)], 6, 22)
    t.part('detail')  # there is always time for a holiday
    t.picture(166, mid - 2, 106, BEACH)
    t.handle(150, 62, 10)
    t.line([(142, 13.5, 52), (196, 13.5, 52)], '#FFD043', 4, **CAP)
    t.part('lights')
    t.grille(200.5, 44, width - 44, 52, 70, 4, '#0B4F4A', '#A5F5A8')
    t.lamp(200.5, 29, 61, 9.5, 9.5, 'gold')
    t.lamp(200.5, width - 29, 61, 9.5, 9.5, 'gold')
    t.sweep([(204, 46), (206, 30)], 'sun-front', 4, 10, width - 10)
    t.point('roof', 164, mid, 106)

    top = t.plan
    top.wheels(47, -58, -14, 48, width=19, length=36)
    top.part('body_back')
    top.box(-40, -82, 40, 22, 'jade-plan', 8)
    top.box(-36, -78, 36, 18, '#FFE9A0', 10)
    top.part('cargo')
    top.shape('M-6-70Q16-72 26-56 38-42 32-22 30-2 10 8-14 14-26-2-40-20-32-42-26-64-6-70Z', 'basalt-ball')
    for turn, long in ((20, 34), (95, 30), (160, 36), (230, 31), (300, 35)):
        top.stamp(f'M-4 0L-3 {long - 6}Q0 {long + 2} 4 {long - 6}L5 0Z', 0, -30, '#FF6A1F', turn=turn)
        top.stamp(f'M0 0V{long - 8}', 0, -30, 'none', turn=turn, stroke='#FFD445', stroke_width=2.6)
    top.dot(0, -30, 15, '#7A1F3A')
    top.dot(0, -30, 12, 'ember-ball')
    top.dot(-1, -31, 7, '#FFE98A')
    top.part('cargo_detail')
    for x, y, size in ((28, -70, 1), (-29, 6, .9)):
        for turn in range(0, 360, 60):
            top.stamp('M0 0Q7-6 5-16-5-12 0 0Z', x, y, f'{("lime", "jade")[turn // 60 % 2]}-front', size, turn)
    top.dot(28, 8, 6, 'lime-ball')
    top.dot(-30, -68, 6, 'lime-ball')
    top.part('body')
    top.box(-32, 22, 32, 76, 'jade-plan', 8)
    top.shape('M-26 54H26L28 62Q0 66-28 62Z', 'glass-front')
    top.shape('M-14 54H-6L-8 63H-17Z', '#fff', opacity='.6')
    top.box(-27, 26, 27, 56, 'jade-top', 8)
    top.part('detail')
    for k in range(8):
        a, b = (math.tau * (k + n) / 8 for n in (0, 1))
        top.shape(f'M0 40L{num(15 * math.cos(a))} {num(15 * math.sin(a) + 40)}A15 15 0 0 1 {num(15 * math.cos(b))} '
                  f'{num(15 * math.sin(b) + 40)}Z', ('#FFF7E6', '#FF5A4C')[k % 2])
    top.part('lights')
    top.box(-36, 74, 36, 81, 'sun-plan', 3)
    top.lamps(22, 70, 5, ring='#F2A51E')
    return t


CROWN = (
    ('M-21 0L-26-22-13-11 0-29 13-11 26-22 21 0Q0 7-21 0Z', 'gold-front'),
    ('M-21-2Q0 5 21-2L20.4-7Q0 0-20.4-7Z', 'red-front'),
    (oval(-26, -23, 3.8), '#FF7CC0'),
    (oval(0, -30, 4.4), '#57BFFB'),
    (oval(26, -23, 3.8), '#FF7CC0'),
    ('M0-18L5-12 0-5-5-12Z', '#FF5A7A'),
)
FLAG = (
    ('M0 12V-14', stroke('#FFD445', 3)),
    ('M0-13Q8-17 14-12 20-8 26-12V-2Q19 2 13-3 7-7 0-3Z', 'red-front'),
)
WINDOW = (
    ('M-5.4 9V-3Q0-13 5.4-3V9Z', '#8A55C8'),
    ('M-3.4 7V-2Q0-9 3.4-2V7Z', '#FFE169'),
)
GATE = (
    ('M-17 18V-6Q-15-24 0-26 15-24 17-6V18Z', 'gold-front'),
    ('M-12.5 18V-5Q-11-19 0-21 11-19 12.5-5V18Z', '#8A4A2E'),
    ('M-6 18V-17M0 18V-20M6 18V-17', stroke('#6B3222', 1.8)),
)


def palazzo():
    t = Truck(15, 'Palazzo', 230, 118, (.89, 160, 172.5), 'rose', 'gold')
    width, mid = t.width, t.width / 2
    t.shadow()
    t.wheels('heart', 27, 28, 88, 194)
    t.part('body_back')
    t.frame(150, 'rose', 28, 48, 0)
    t.line([(-2, -.5, 38), (142, -.5, 38)], '#FFD95A', 5, **CAP)

    def tower(x, y, z0, z1, r, tall, *windows):
        t.drum(x, y, z0, z1, r, 'marble')
        t.drum(x, y, z1 - 7, z1, r + 3, 'marble')
        for z in windows:
            t.picture(x, y - r * .6, z, WINDOW, r / 17)
        t.picture(x, y, z1 + tall + 6, FLAG, .82)
        t.cone(x, y, z1, z1 + tall, r + 6, 'lagoon-drum')
        t.ball(x, y, z1 + tall, 3, 'gold')

    t.part('cargo')
    tower(14, width - 14, 48, 92, 14, 28)
    tower(118, width - 14, 48, 104, 14, 32, 92)
    t.box(6, 126, 8, width - 8, 48, 78, 'marble', 2)
    t.face([(12, 15, 78.2), (120, 15, 78.2), (120, width - 14, 78.2), (12, width - 14, 78.2)], 'lime-top', 4)
    for x, y in ((104, 84), (104, 60), (30, 34), (16, 60)):
        t.ball(x, y, 82, 8, 'jade')
    for k in range(9):
        t.box(10 + 13 * k, 17 + 13 * k, 8, 14, 78, 85, 'marble', 1, False)
    tower(66, mid + 4, 78, 124, 24, 44)
    t.picture(54, mid - 10, 108, WINDOW, 1.4)
    t.part('cargo_detail')
    tower(12, 14, 48, 92, 14, 30, 82)
    tower(120, 14, 48, 84, 14, 28, 74)
    t.picture(62, 7.4, 62, GATE, .9, 'side')
    t.part('body')
    t.fender(194, 24, 36, 20, 'rose', near=False)
    t.cabin('rose', 70, 104, (148, 196), (152, 184), inset=4, lean=9)
    t.shell([(146, 46), (146, 72, 6), (216, 68, 14), (232, 58, 10), (232, 24)], 'rose', [(.9, 2.1, 'rose-top')],
            [(232, 24), (146, 24)], 8, 12, width - 12, shine=(1.1, 3.1))
    t.fender(194, 24, 36, 20, 'rose')
    t.arch(194, 27, 20, 32, y=-5)
    t.part('detail')
    t.picture(168, mid, 106, CROWN, .98)
    t.line([(148, 7.6, 58), (164, 7.6, 58)], '#FFD95A', 4, **CAP)
    t.part('lights')
    t.grille(232.5, 30, width - 30, 28, 58, 6, '#8C2169', '#FFE169')
    t.line([(233, 28, 26), (233, 28, 61), (233, width - 28, 61), (233, width - 28, 26)], '#FFD445', 4.6, 8, **CAP)
    t.lamp(228, 12, 48, 10, 10, 'gold')
    t.lamp(228, width - 12, 48, 10, 10, 'gold')
    t.sweep([(237, 26), (238, 12)], 'gold-front', 3, -3, width + 3)
    t.mirrors(192, 82, 'gold', y=4)

    top = t.plan
    top.wheels(43, -62, -30, 54, width=14, length=27)
    top.part('body_back')
    top.box(-39, -80, 39, 24, 'rose-plan', 7)
    top.part('cargo')
    top.box(-34, -78, 34, 18, 'marble-plan', 4)
    top.box(-28, -72, 28, 12, 'lime-top', 3)
    for k in range(6):
        for y in (-78, 13):
            top.box(-31 + 11 * k, y, -25 + 11 * k, y + 5, '#FFFFFF', 1)
    top.part('cargo_detail')
    for x, y, r in ((-29, -68, 14), (29, -68, 14), (-29, 10, 14), (29, 10, 14), (0, -29, 27)):
        top.dot(x, y, r, 'lagoon-ball')
        for k in range(8):
            a = math.tau * k / 8
            top.line(f'M{x} {y}L{num(x + (r - 2) * math.cos(a))} {num(y + (r - 2) * math.sin(a))}', '#13A5C4', 1.8)
        top.dot(x, y, 4, 'gold-ball')
        top.shape(f'M{x} {y - 2}Q{x + 7} {y - 6} {x + 15} {y - 1}V{y + 6}Q{x + 7} {y + 1} {x} {y + 3}Z', 'red-front')
    top.part('body')
    top.box(28, 34, 40, 70, 'rose-plan', 7, twin=True)
    t.plan_cab('rose', 24, 81, 33, bonnet=24)
    top.part('detail')
    top.dot(0, 39, 13, 'gold-ball')
    top.dot(0, 39, 8.6, 'red-ball')
    for k in range(5):
        a = math.tau * k / 5 + .3
        top.dot(round(13 * math.cos(a), 1), round(13 * math.sin(a) + 39, 1), 3, '#FFF3A8')
    top.part('lights')
    top.box(-39, 78, 39, 85, 'gold-plan', 3)
    top.lamps(30, 71, 5.6, ring='#F2A51E')
    return t


RAINBOW = '#FF5A6E', '#FF9A3D', '#FFD94D', '#63D66A', '#3FB4F8', '#9B6BF2'


SUN = (
    (round_star(16, 74, 50), 'ember-ball'),
    (round_star(16, 62, 46), 'gold-ball'),
    (oval(0, 0, 46), 'sun-ball'),
    (oval(-17, -6, 6.4, 8.4), INK),
    (oval(13, -6, 6.4, 8.4), INK),
    (oval(-19, -9, 2.6, 3), '#fff'),
    (oval(11, -9, 2.6, 3), '#fff'),
    ('M-14 10Q-2 14 10 10 8 24-2 24-12 24-14 10Z', '#A8321F'),
    ('M-9 19Q-2 14 5 19 2 24-2 24-6 24-9 19Z', '#FF8FA0'),
    (oval(-29, 8, 8, 5.4), '#FF9F6B'),
    (oval(25, 8, 8, 5.4), '#FF9F6B'),
    ('M-36-18Q-28-34-12-38', stroke('#fff', 5, stroke_opacity='.8')),
)


ROOSTER = (
    ('M-3 1V-8M4 1V-8', stroke('#EE5F1B', 3)),
    ('M8-10C12-28 24-38 36-32 32-28 31-25 31-23 38-22 40-12 32-6 24-2 14-4 8-6Z', 'lagoon-front'),
    ('M8-12C12-24 20-30 28-26 24-22 23-20 23-18 27-17 27-11 22-8 16-6 10-8 8-8Z', 'red-front'),
    ('M-15-16C-16-5-6-3 2-3 13-3 17-10 15-20 8-15 2-17-1-24-3-31-11-35-16-30-20-25-17-20-15-16Z', 'snow-ball'),
    ('M-17-31C-20-38-14-39-13-35-12-41-6-40-7-34-3-37-1-32-5-28Z', 'red-front'),
    ('M-18-28L-29-31-19-23Z', 'ember-front'),
    ('M-18-24L-26-21-17-19Z', 'ember-side'),
    (oval(-15, -17, 2.8, 4), '#E2323F'),
    (oval(-11, -27, 2, 2.6), INK),
    ('M-5-15C2-19 11-17 11-10 4-6-3-8-5-15Z', 'gold-front'),
)


def sunup():
    t = Truck(16, 'Sunup', 236, 118, (.91, 160, 172.5), 'dawn', 'gold')
    width, mid = t.width, t.width / 2
    t.shadow()
    t.wheels('sunny', 28, 28, 90, 196)
    t.part('body_back')
    t.frame(150, 'dawn', 28, 48, 0)
    t.line([(-2, -.5, 38), (142, -.5, 38)], '#FFF3A8', 5, **CAP)
    t.part('cargo')
    for k, colour in enumerate(RAINBOW):
        r = 103 - 7.6 * k
        t.flat('screen', 72, mid, 70, f'M{num(-r)} 0A{num(r)} {num(r)} 0 0 1 {num(r)} 0', stroke=colour,
               stroke_width=8.4)
    for x, y, z, r in ((4, 90, 58, 18), (24, 104, 60, 20), (54, 108, 62, 22), (88, 106, 66, 22), (116, 98, 72, 22),
                       (134, 92, 78, 18)):
        t.ball(x, y, z, r, 'cloud')
    t.picture(70, mid, 102, SUN, .8)
    t.part('cargo_detail')
    for x, y, r in ((-2, 66, 18), (132, 62, 18), (-16, 44, 19), (8, 26, 21), (-14, 20, 19), (126, 34, 20), (38, 18, 22),
                    (104, 16, 20), (72, 14, 24), (56, 4, 13), (24, 6, 12)):
        t.ball(x, y, 56 + max(0, 8 - x) * .5, r, 'cloud')
    t.part('body')
    profile = [(150, 50), (150, 68, 10), (204, 68, 14), (234, 60, 20), (241, 40, 12), (238, 18)]
    t.shell(profile, 'dawn', [(.8, 2.6, 'dawn-top')], [(238, 18), (150, 18)], 9, shine=(1.1, 4.8))
    t.side([(150, 18), (150, 30), (239, 30), (238, 18)], 'gold-side', 2, -.2)
    t.arch(196, 28, 18, 35)
    t.face([(155, 9, 68.4), (204, 9, 68.4), (204, width - 9, 68.4), (155, width - 9, 68.4)], '#7A2338', 9)
    t.part('detail')  # somebody must wake the others
    t.box(152, 164, 12, width - 12, 62, 92, 'red', 7)
    t.picture(180, mid, 70, ROOSTER, 1.5)
    t.face([(206, 8, 66), (206, width - 8, 66), (194, width - 12, 96), (194, 12, 96)], '#A8E8FF', 8, opacity='.68')
    t.face([(205, 26, 70), (205, 44, 70), (196, 50, 92), (196, 32, 92)], '#fff', 2, opacity='.6')
    t.line([(206, 8, 66), (194, 12, 96), (194, width - 12, 96), (206, width - 8, 66)], '#F2A51E', 5, 8, **CAP)
    t.part('lights')
    t.flat('front', 239, mid, 31,
           'M-22 0L-30-5-21-8-25-17-15-15-14-25-6-19 0-28 6-19 14-25 15-15 25-17 21-8 30-5 22 0Z', 'gold-front')
    t.flat('front', 239.4, mid, 31, 'M-13 0C-13-17 13-17 13 0Z', '#FFFBDD')
    t.lamp(238, 17, 46, 12, 12, 'gold')
    t.lamp(238, width - 17, 46, 12, 12, 'gold')
    t.sweep([(242, 27), (243, 12)], 'gold-front', 3, -2, width + 2)
    t.point('roof', 220, mid, 66)

    top = t.plan
    top.wheels(44, -62, -30, 56, width=14, length=27)
    top.part('body_back')
    top.box(-39, -80, 39, 26, 'dawn-plan', 7)
    top.part('cargo')
    for r, colour in zip((50, 46, 42, 38, 34, 30), RAINBOW):
        top.dot(0, -28, r, colour)
    for d, look in SUN:
        top.stamp(d, 0, -28, size=.57, **style(look))
    top.part('cargo_detail')
    for x, y, r in ((-36, -64, 10), (36, -64, 10), (-27, -72, 9), (27, -72, 9), (-37, 7, 10), (37, 7, 10),
                    (-28, 17, 11), (28, 17, 11), (-12, 21, 11), (12, 21, 11)):
        top.dot(x, y, r, 'cloud-ball')
    top.part('body')
    top.points['roof'] = 0, 68
    top.box(-36, 26, 36, 82, 'dawn-plan', 12)
    top.box(-29, 29, 29, 56, '#7A2338', 8)
    top.part('detail')
    top.box(-28, 29, 28, 37, 'red-plan', 4)
    top.shape('M0 34Q-17 25-15 38-7 45 0 45 7 45 15 38 17 25 0 34Z', 'lagoon-front')
    top.dot(0, 46, 8, 'snow-ball', 10)
    top.line('M0 47V54', '#E2323F', 3.4)
    top.shape('M-3 56L0 62 3 56Z', '#FF8E32')
    top.shape('M-31 57Q0 63 31 57L32 63Q0 69-32 63Z', 'glass-front')
    top.part('lights')
    top.box(-37, 79, 37, 86, 'gold-plan', 3)
    top.lamps(25, 73, 6.5, ring='#F2A51E')
    return t


BOX = ('#E2574C', '#2FB6C9', '#FFB52B', '#7456DB', '#35B98A')


def crate(x, y, wide, colour):
    """A container seen from its long side."""
    return furnish(bar(x, y, wide, 26, colour, 3), bar(x, y, wide, 6, '#fff', 3, opacity='.35'),
                   line(''.join(f'M{x + 9 + 9 * k} {y + 9}v12' for k in range(int(wide / 9) - 1)), INK, 2.4,
                        stroke_opacity='.22'))


add_props(
    containers=foot(64, '#7A2A38') + rimmed(
        'ink', crate(-60, -27, 62, BOX[1]), crate(4, -27, 54, BOX[0]), crate(-44, -54, 62, BOX[2]),
        crate(20, -54, 40, BOX[3]), crate(-30, -81, 54, BOX[4])),
    crane=foot(50, '#7A2A38') + rimmed(
        'ink', line('M-36 0L-26-150M30 0L22-150M-33-50H27M-30-100H25M-33-50L25-100', '#B84A2A', 9),
        line('M-36 0L-26-150M30 0L22-150M-33-50H27M-30-100H25', '#FFB52B', 5), bar(-112, -162, 190, 14, '#FFB52B', 4),
        bar(-112, -162, 190, 5, '#FFE9A0', 3), line('M-2-162L-96-188 64-162', '#B84A2A', 3),
        bar(-10, -190, 16, 30, '#E2574C', 4),
        line('M-84-148V-112M-64-148V-112', '#5F4E92', 3), crate(-100, -112, 54, BOX[1])),
    cone=foot(18, '#7A2A38') + rimmed(
        'ink', bar(-18, -7, 36, 8, '#E2574C', 3), shape('M-12-6L-4-40Q0-44 4-40L12-6Z', 'ember-drum'),
        shape('M-9-18L-7-28H7L9-18Z', '#FFF7E6')),
    pallet=rimmed('wood', *(bar(-30, y, 60, 8, 'wood-top', 2) for y in (-24, -13, -2)),
                  bar(-28, -26, 8, 34, '#B5763A', 2),
                  bar(20, -26, 8, 34, '#B5763A', 2)),
    freighter=rimmed(
        'ink', *(crate(-70 + 44 * k, -38 - 26 * row, 42,
                       BOX[(k + 2 * row) % 5]) for row in range(2) for k in range(3 - row)),
        bar(70, -74, 30, 64, '#FFF7E6', 4), bar(74, -66, 22, 10, '#57BFFB', 2), bar(82, -92, 12, 20, '#E2574C', 2),
        shape('M-96-14H112Q106 14 92 18H-74Q-92 8-96-14Z', 'cobalt-front'), bar(-94, -14, 204, 6, '#FFF7E6', 2)),
)


def harbour():
    far = furnish(
        ('gulls', 660, 140, .9),
        shape('M0 296H1080V470H0Z', '#4FB8D8'), line('M40 312H150M420 306H520M560 322H660M980 310H1060', '#FFFFFF', 4,
                                                     stroke_opacity='.6'),
        ('freighter', 560, 322, .95), ('crane', 220, 344, .95), ('containers', 330, 348, .72),
        ('crane', 900, 344, 1.05), ('containers', 780, 348, .8), ('containers', 1020, 348, .6))
    bricks = tiled(120, 72, line('M0 0H120M0 36H120M30 0V36M90 36V72', '#FFD2B0', 4, stroke_opacity='.3'))
    quay = furnish(
        ground('M0 350H1080', (0, '#F0A27C'), (.4, '#CF6A4E'), (1, '#943D3A'), pattern=bricks),
        bar(-10, 344, 1100, 14, '#FFE3B8', 3), strewn(8, ('cone', 'pallet'), 18, (.7, .95), 220),
        ('containers', 60, 2130, 1.1),
        ('cone', 1010, 2120, 1.2))
    return dict(
        sky=sky((0, '#2E8FE0'), (.6, '#9BE0F5'), (1, '#FFEFC8')), far=far, ground=quay,
        road=Road('#74608E', '#513F6E', (('#FFD04A', '#DE9420'), ('#4B3A6E', '#33264F')), '#8A3540', '#6E2436'),
        props=furnish(('containers', 34, 404, .62), ('cone', 1020, 384, .8), ('cone', 1052, 402, .95)),
        light=rays(-80, -60, '#FFF3D0') + shade('#6E2436', .35))


UNITS = (sprout, buttercup, timber, churn, gumdrop, motherlode, splash, jubilee, rubadub, marzipan, hatchling, shimmy,
         whoosh, hula, palazzo, sunup)

if __name__ == '__main__':
    main('trucks', '#C9644C', UNITS, harbour)
