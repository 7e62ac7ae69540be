"""Draws the eight cargo trucks."""
import math

from vehicles import CAP, INK, PAINT, SHINE, SPARK, STAR, Spindle, Vehicle, add_props, main, num, polygon
from props import bar, foot, furnish, line, rimmed, shape
from scenery import Road, ground, rays, shade, sky, strewn, tiled


class Truck(Vehicle):
    ORDER = ('wheels_far', 'body_back', 'cargo', 'cargo_detail', 'body', 'detail', 'lights', 'wheels')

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


UNITS = (sprout, buttercup, timber, churn, gumdrop, motherlode, splash, jubilee)

if __name__ == '__main__':
    main('trucks', '#C9644C', UNITS, harbour)
