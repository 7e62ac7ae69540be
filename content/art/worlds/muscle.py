"""Draws the sixteen muscle cars."""
import math

from vehicles import (CAP, INK, PAINT, SHINE, STAR, Vehicle, add_definitions, add_paints, add_props, feather, group,
                      hoop, main, num, polygon, wheel)
from props import ball, bar, foot, furnish, line, rimmed, shape
from scenery import Road, ground, rays, shade, sky, strewn, tiled

FLAME = 'M-5 1Q-8-9 2-13 7-15 17-24 13-14 20-12 12-8 7 1 1 4-5 1Z'

add_paints(armour=('#F6F9FF', '#C3D0F2', '#8C9BD6', '#5966AE'),
           wine=('#F0769E', '#B92C64', '#8A1A4E', '#5B1039'))
add_definitions(
    wheel('skate', (47, 'sun-side'), hoop(36, '#FFF3A8', 3), (24, INK), (20, 'chrome-side'), (9, 'coral-top')),
)


def smooth(points, steps=6):
    """A closed curve through some points, as a polygon of many corners."""
    out = []
    for k in range(len(points)):
        a, b, c, d = (points[(k + n) % len(points)] for n in (-1, 0, 1, 2))
        for t in (n / steps for n in range(steps)):
            out.append(tuple(q + t * ((r - p) + t * (2 * p - 5 * q + 4 * r - s + t * (3 * q - p - 3 * r + s))) / 2
                             for p, q, r, s in zip(a, b, c, d)))
    return out


class Muscle(Vehicle):
    ORDER = ('wheels_far', 'body', 'detail', 'exhaust', 'bumper', 'wheels')

    def worn(self, body, view):
        """Rust: before its first coat each of them is a find from a barn."""
        if view == 'slot':
            spots = [(x + dx, y + dy, r) for name, (x, y, _) in self.spots.items() if name[1] == 'L'
                     for dx, dy, r in ((-30, -19, 9), (-22, -29, 6), (25, -27, 8), (33, -16, 6), (38, 2, 9))]
        else:
            spots = [(-24, -44, 9), (25, -30, 7), (-28, 6, 6), (22, 34, 9), (-18, 46, 8), (8, 48, 5)]
        blots = (ball(round(x + dx * r), round(y + dy * r), round(r * size, 1), colour, round(r * size * .8, 1))
                 for x, y, r in spots for dx, dy, size,
                 colour in ((0, 0, 1, '#BE6B45'), (.7, .4, .7, '#BE6B45'), (0, 0, .55, '#E59A5E')))
        return (f'<mask id="steel">{group(body, """ filter="url(#white)" """)}</mask>'
                f'<g mask="url(#steel)">{"".join(blots)}</g>')

    def hips(self, x, z, radius, sill, paint, out=4):
        """The swollen flank over a rear wheel."""
        self.fender(x, z, radius, sill, paint, out=out, deep=10)

    def pipe(self, points, thick=6, radius=8):
        self.point('exhaust', *min(points))
        for colour, width, lift in (('#6D7199', thick + 2.4, 0), ('#E6E9F7', thick, 0),
                                    ('#fff', thick * .3, thick * .16)):
            self.line([(x, y, z + lift) for x, y, z in points], colour, width, radius, **CAP)

    def fire(self, x, y, z, size=1):
        """A flame that leaves a pipe to the rear."""
        for colour, share in (('#FF6A2B', 1), ('#FFC629', .66), ('#FFFDF2', .34)):
            self.flat('side', x, y, z, 'M-2-8Q10-14 20-8 17-5 30 0 18 3 19 8 8 13-2 8Z', colour, size * share)

    def blower(self, x, z, y0, y1, tall=1, paint='chrome'):
        """The engine that sticks out of a bonnet: block, belt case, butterfly scoop."""
        self.box(x - 20, x + 20, y0, y1, z, z + 12 * tall, 'coal', 3)
        for k in range(4):
            self.line([(x - 14 + 9 * k, y0, z + 2), (x - 14 + 9 * k, y0, z + 10 * tall)], '#B6ABD6', 2.2, **CAP)
        self.box(x - 17, x + 16, y0 + 2, y1 - 2, z + 12 * tall, z + 24 * tall, paint, 4)
        self.box(x - 14, x + 20, y0, y1, z + 24 * tall, z + 40 * tall, 'gold' if paint == 'chrome' else 'red', 5)
        top, mid = z + 32 * tall, (y0 + y1) / 2
        for y in (mid + (y1 - y0) * .25, mid - (y1 - y0) * .25):
            self.ellipse((x + 20.5, y, top), (0, (y1 - y0) * .19, 0), (0, 0, 6 * tall), '#3A1230')

    def slab(self, points, near, far, edge, face, radius=0):
        """A board of (x, z) points that stands along the car; its rim may be hollow."""
        count = max(2, round((far - near) / 2.4))
        for k in range(count, 0, -1):
            self.side(points, edge, radius, near + (far - near) * k / count)
        self.side(points, face, radius, near)


def scrapper():
    m = Muscle(1, 'Scrapper', 158, 90, (1.1, 149, 176), 'mint', 'rust')
    width = m.width
    m.shadow()
    m.wheels('steel', 20, 34, 126)
    m.part('body')
    profile = [(4, 18), (-2, 48, 8), (4, 57, 8), (146, 55, 14), (162, 47, 8), (160, 16)]
    m.shell(profile, 'mint', [(1.5, 3.1, 'mint-top')], [(160, 16), (4, 16)], 8, shine=(1.6, 4.1))
    m.side([(56, 22), (98, 22), (98, 55), (56, 55)], 'cream-side', 4, -.2)
    m.side([(4, 14, 4), (3, 22), (161, 22), (160, 14, 4)], 'coal-side', 2, -.2)
    m.arch(34, 20, 14, 26)
    m.arch(126, 20, 14, 26)
    m.cabin('mint', 56, 92, (22, 116), (36, 90), inset=5, lean=13, door=.52)
    m.handle(60, 48, 9)
    m.part('detail')
    for points in ([(0, 22), (14, 22), (10, 32), (4, 36), (0, 32)], [(44, 22), (54, 22), (54, 34), (48, 30)],
                   [(146, 22), (161, 22), (161, 36), (154, 34), (150, 28)],
                   [(104, 40), (112, 38), (116, 46), (108, 50)]):
        m.side(points, 'rust-side', 4, -.4)
    for turn in ((126, 30, 142, 58), (142, 32, 126, 56)):  # a plaster on the bonnet
        x0, y0, x1, y1 = turn
        m.line([(x0, y0, 56.6), (x1, y1, 56.2)], '#C98A55', 11, **CAP)
        m.line([(x0, y0, 57), (x1, y1, 56.6)], '#FFD9A8', 8, **CAP)
    m.line([(24, 80, 58), (20, 80, 88), (10, 80, 92), (14, 80, 108)], '#8B8FB5', 3, 4, **CAP)
    m.part('exhaust')
    m.line([(2, 14, 15), (-12, 14, 15), (-16, 14, 20)], '#6D7199', 7, 5, **CAP)
    for x, z, r in ((-27, 25, 7), (-39, 33, 9.5)):
        m.ball(x, 14, z, r, 'cloud')
    m.part('bumper')
    m.face([(162, 27, 24), (162, width - 27, 24), (162, width - 27, 40), (162, 27, 40)], '#0C5A58', 6)
    for y in (34, 45, 56):
        m.line([(162.5, y, 28), (162.5, y, 36)], '#E6E9F7', 4.4, **CAP)
    m.lamp(162.5, 15, 37, 8, 8)
    m.lamp(162.5, width - 15, 37, 10, 10)
    m.line([(164, 0, 13), (165, width, 21)], '#8B8FB5', 8, **CAP)
    m.line([(164, 1, 14.5), (165, width - 2, 22.5)], '#E6E9F7', 3.6, **CAP)
    m.point('exhaust', -16, 14, 20)

    top = m.plan
    top.wheels(29, -28, 29, width=10, length=19)
    top.part('body')
    top.shape('M-22-48H22Q28-48 28-40V38Q28 50 16 51H-16Q-28 50-28 38V-40Q-28-48-22-48Z', 'mint-plan')
    top.box(21, -12, 28, 12, 'cream-plan', 3)
    top.line('M-17 22Q-16 38-18 46', PAINT['mint'][3], 2, twin=True)
    top.cabin('mint', -30, 3, 19, 8, 13)
    top.part('detail')
    top.shape('M-28 34Q-20 34-21 42-20 50-27 46Z', 'rust-plan')
    top.shape('M14-48Q16-40 24-41L28-44 24-48Z', 'rust-plan')
    top.line('M-6 26L9 38M9 26L-6 38', '#C98A55', 8)
    top.line('M-6 26L9 38M9 26L-6 38', '#FFD9A8', 5.4)
    top.part('exhaust')
    for x, y, r in ((18, -56, 4), (22, -64, 5.6)):
        top.dot(x, y, r, 'cloud-ball')
    top.part('bumper')
    top.line('M-26 52L26 49', '#8B8FB5', 6)
    top.line('M-25 51.6L25 48.8', '#F4F6FF', 2.4)
    top.lamps(18, 45, 5)
    return m


def zinger():
    m = Muscle(2, 'Zinger', 178, 92, (1.03, 161, 176.5), 'sun', 'coal')
    width, mid = m.width, m.width / 2
    m.shadow()
    m.wheels('mag', 23, 38, 142)
    m.part('body')
    profile = [(2, 20), (-4, 56, 7), (166, 56, 14), (184, 48, 8), (181, 15)]
    m.shell(profile, 'sun', [(1.1, 2.1, 'sun-top')], [(181, 15), (2, 17)], 8, shine=(1.1, 3.1))
    m.side([(2, 16, 4), (1, 24), (182, 23), (181, 15, 4)], 'coal-side', 2, -.2)
    m.arch(38, 23, 15, 30)
    m.arch(142, 23, 14, 29)
    m.cabin('sun', 56, 92, (0, 124), (8, 98), door=.5)
    m.handle(74, 49, 9)
    m.part('detail_1')
    m.side([(74, 32), (112, 32), (106, 41), (72, 41)], 'coal-side', 2, -.4)
    m.band(profile, 1.9, 3.35, 'coal-top', 8, 30, 62)
    for y0, y1 in ((30, 42), (50, 62)):
        m.face([(10, y0, 92.4), (94, y0, 92.4), (94, y1, 92.4), (10, y1, 92.4)], 'coal-top', 1)
    m.part('detail_2')
    m.box(138, 160, 34, 58, 55, 65, 'ember', 5)
    m.face([(160.5, 37, 57), (160.5, 55, 57), (160.5, 55, 63), (160.5, 37, 63)], '#4A1A2E', 2)
    for z in (92, 103):  # spare slicks on the roof
        m.drum(46, mid, z, z + 11, 24, 'coal')
        m.hoop((46, mid, z + 11), (17, 0, 0), (0, 17, 0), 0, 1, '#FFFDF2', 2.4)
    m.ellipse((46, mid, 114.2), (11, 0, 0), (0, 11, 0), '#1C1030')
    m.line([(46, 14, 93), (46, 20, 115), (46, width - 20, 115)], '#E2323F', 4, 4, **CAP)
    m.part('exhaust')
    for y in (12, 24):
        m.pipe([(0, y, 15), (-13, y, 14)], 6)
    m.part('bumper')
    m.face([(184, 9, 28), (184, width - 9, 28), (184, width - 9, 46), (184, 9, 46)], '#33214F', 7)
    for y in (17, width - 17):
        m.lamp(184.6, y, 37, 8, 8)
    m.line([(184.8, 31, 37), (184.8, width - 31, 37)], '#FFD043', 3, **CAP)
    m.sweep([(187, 23), (190, 11)], 'coal-front', 2, -1, width + 1)
    m.line([(187, 2, 25), (187, width - 2, 25)], '#F4F6FF', 4, **CAP)

    top = m.plan
    top.wheels(31, -30, 32, width=11, length=21)
    top.part('body')
    top.box(-29, -53, 29, 53, 'sun-plan', 10)
    top.mirrors(26, 18, 'coal')
    top.cabin('sun', -46, 8, 22, 4, 13)
    top.part('detail_1')
    for x in (-13, 5):
        top.box(x, -44, x + 8, 7, 'coal-plan', 1)
    top.box(-14, 22, 14, 52, 'coal-plan', 2)
    top.part('detail_2')
    top.box(-9, 28, 9, 42, 'ember-plan', 4)
    top.box(-7, 38, 7, 42, '#4A1A2E', 2)
    top.dot(0, -20, 18, '#33244D')
    top.dot(0, -20, 13, 'none', stroke='#FFFDF2', stroke_width=2)
    top.dot(0, -20, 8, '#1C1030')
    top.line('M-19-20H19', '#E2323F', 3.4)
    top.part('exhaust')
    for x in (12, 20):
        top.line(f'M{x}-52V-58', '#8B8FB5', 5.6)
        top.line(f'M{x}-52V-58', '#F4F6FF', 3)
    top.part('bumper')
    top.box(-30, 50, 30, 57, 'coal-plan', 3)
    top.lamps(20, 48, 5)
    return m


def candyfin():
    m = Muscle(3, 'Candyfin', 214, 100, (.985, 152.5, 174.5), 'coral', 'cream')
    width, mid = m.width, m.width / 2
    m.shadow()
    m.wheels('white', 24, 44, 172)
    m.part('body')

    def fin(y, near):
        blade = [(-20, 62), (-18, 86, 4), (-4, 80, 10), (70, 58)]
        m.side(blade, 'coral-side' if near else 'coral-front', 3, y)
        if near:
            m.edge(blade, 1, 3, '#fff', 2.6, 8, y, **SHINE)
        m.ball(-18, y, 70, 5.5, 'red')

    fin(width, False)
    profile = [(4, 18), (-10, 48, 8), (-16, 62, 6), (40, 59, 20), (196, 57, 16), (214, 48, 10), (212, 15)]
    m.shell(profile, 'coral', [(1.9, 4.1, 'coral-top')], [(212, 15), (4, 18)], 8, shine=(2.9, 5.1))
    m.side([(4, 16, 4), (2, 22), (213, 21), (212, 15, 4)], 'chrome-side', 2, -.2)
    m.arch(44, 24, 15, 30)
    m.arch(172, 24, 15, 30)
    m.face([(42, 8, 59), (124, 8, 59), (124, width - 8, 59), (42, width - 8, 59)], '#7A1F3E', 12)
    m.face([(60, 11, 58), (124, 11, 58), (124, width - 11, 58), (60, width - 11, 58)], INK, 9)
    for x in (84, 50):
        for y0, y1 in ((mid + 3, width - 12), (12, mid - 3)):
            m.face([(x, y0, 52), (x, y1, 52), (x - 6, y1, 78), (x - 6, y0, 78)], 'cream-front', 9)
            m.face([(x + .5, y0 + 6, 52), (x + .5, y1 - 6, 52), (x - 5, y1 - 6, 72), (x - 5, y0 + 6, 72)],
                   'coral-front', 5)
    m.line([(46, 0, 59), (124, 0, 59)], '#fff', 2.4, **SHINE)
    m.face([(128, 8, 57), (128, width - 8, 57), (114, width - 13, 84), (114, 13, 84)], 'glass-front', 7, opacity='.82')
    m.face([(128, 56, 57), (128, 69, 57), (114, 67, 84), (114, 54, 84)], '#fff', 0, opacity='.7')
    m.line([(128, 7, 56), (114, 12, 85), (114, width - 12, 85), (128, width - 7, 56)], '#F4F6FF', 3.6, 7, **CAP)
    fin(0, True)
    m.part('detail_1')
    m.side([(-8, 36), (64, 36), (122, 46), (200, 46), (190, 51), (118, 52), (60, 46), (-12, 50)], 'cream-side', 4, -.4)
    m.line([(-8, -.6, 35), (64, -.6, 35), (122, -.6, 45), (204, -.6, 45)], '#F4F6FF', 2.4, 12, **CAP)
    m.part('detail_2')
    m.flat('front', 214, mid, 62, 'M0 4L-13-6-6-5 0-12 6-5 13-6Z', 'gold-front', .8)
    for y, z in ((54, 70), (45, 66)):  # dice under the mirror
        m.line([(117, 50, 84), (117, y, z + 4)], '#FFFDF2', 1.6)
        m.flat('front', 118, y, z, 'M-4.5-4.5H4.5V4.5H-4.5Z', '#FFFDF2', stroke='#FFFDF2', stroke_width=2,
               stroke_linejoin='round')
        m.flat('front', 118, y, z, 'M-2-2v.1M2 2v.1', stroke=INK, stroke_width=2.6, **CAP)
    m.part('exhaust')
    for y in (16, 30):
        m.pipe([(2, y, 16), (-16, y, 14)], 6.4)
    m.part('bumper')
    m.face([(214, 10, 25), (214, width - 10, 25), (214, width - 10, 46), (214, 10, 46)], '#6D1230', 8)
    for k in range(6):
        y = 31 + 7.6 * k
        m.line([(214.6, y, 29), (214.6, y, 42)], '#F4F6FF', 3.2, **CAP)
    for y in (18, width - 18):
        m.lamp(214.8, y, 38, 8.5, 8.5)
    m.sweep([(218, 24), (219, 11)], 'chrome-front', 4, -2, width + 2)
    for y in (width - 30, 30):
        m.barrel(216, 226, y, 23, 7, 'chrome', 'chrome-top')
    m.point('roof', 166, mid, 57)

    top = m.plan
    top.wheels(33, -34, 36, width=12, length=22)
    top.part('body')
    top.shape('M-31-60L-22-48Q0-56 22-48L31-60Q35-20 31 10L32 44Q31 60 18 61H-18Q-31 60-32 44L-31 10Q-35-20-31-60Z',
              'coral-plan')
    top.shape('M31-62L34-20 27-24 24-44Z', 'coral-front', twin=True)
    top.dot(30.5, -61, 3.4, 'red-ball', twin=True)
    top.box(-23, -36, 23, 10, '#FFF2D3', 12)
    top.box(-20, -33, 20, 8, '#3A1230', 9)
    for y in (-30, -10):
        top.box(-18, y, -2, y + 13, 'coral-plan', 5, twin=True)
        top.line(f'M6 {y + 3}h8', '#FFF2D3', 2.6, twin=True)
    top.line('M4 4Q10 8 16 4', '#FFD445', 3)
    top.shape('M-24 8Q0 0 24 8L26 17Q0 8-26 17Z', 'glass-front')
    top.line('M-26 17Q0 8 26 17', '#F4F6FF', 2.4)
    top.part('detail_1')
    top.line('M29-34Q31 0 28 42', '#FFF2D3', 4.4, twin=True)
    top.part('detail_2')
    top.shape('M0 46L-12 38-6 40 0 32 6 40 12 38Z', 'gold-top')
    top.part('exhaust')
    for x in (14, 22):
        top.line(f'M{x}-50V-58', '#8B8FB5', 5.6)
        top.line(f'M{x}-50V-58', '#F4F6FF', 3)
    top.part('bumper')
    top.box(-33, 58, 33, 65, 'chrome-plan', 4)
    top.dot(14, 65, 4.6, 'chrome-ball', twin=True)
    top.lamps(22, 55, 5.4)
    top.points['roof'] = 0, 32
    return m


def kingfisher():
    m = Muscle(4, 'Kingfisher', 208, 100, (1.05, 160, 172), 'cobalt', 'snow')
    width, mid = m.width, m.width / 2
    m.shadow()
    m.wheels('spoke', 26, 42, 164, y=-4, front=25)
    m.part('body')
    profile = [(4, 20), (-6, 52, 7), (0, 60, 8), (186, 57, 14), (212, 46, 8), (204, 16)]
    m.shell(profile, 'cobalt', [(1.5, 3.1, 'cobalt-top')], [(204, 15), (4, 17)], 8, shine=(1.6, 4.1))
    m.side([(4, 15, 4), (2, 23), (205, 23), (203, 15, 4)], 'night-side', 2, -.2)
    m.hips(42, 26, 33, 22, 'cobalt')
    m.arch(42, 26, 16, 31, y=-4)
    m.arch(164, 25, 15, 31)
    m.cabin('cobalt', 58, 94, (2, 136), (72, 104), inset=7, lean=17, pillar=12, door=.64)
    slope = lambda share, y: (2 + 70 * share, y, 58 + 36 * share)
    m.face([slope(.22, 20), slope(.92, 24), slope(.92, width - 24), slope(.22, width - 20)], '#2B2569', 5)
    for k in range(5):
        m.line([slope(.3 + .13 * k, 28), slope(.3 + .13 * k, width - 34)], '#6C86FF', 3.2, **CAP)
    m.handle(78, 51, 9)
    m.part('detail_1')
    for y0, y1 in ((30, 45), (55, 70)):
        m.band(profile, 2.62, 4.25, 'snow-top', 8, y0, y1)
        m.face([(74, y0 + 2, 94.4), (102, y0 + 2, 94.4), (102, y1 - 2, 94.4), (74, y1 - 2, 94.4)], 'snow-top', 1)
    m.side([(82, 27), (136, 27), (136, 34), (80, 34)], 'snow-side', 1, -.4)
    m.part('detail_2')
    m.side([(74, 38), (90, 38), (80, 50), (70, 50)], '#1B1547', 3, -.5)
    m.face([(146, 34, 58), (180, 34, 57), (176, 37, 68), (152, 37, 69)], 'cobalt-side', 3)
    m.face([(152, 37, 69), (176, 37, 68), (176, 63, 68), (152, 63, 69)], 'cobalt-top', 4)
    m.face([(180, 34, 57), (180, 66, 57), (176, 63, 68), (176, 37, 68)], '#17123E', 4)
    m.face([(-12, 0, 66), (10, 0, 60), (10, width, 60), (-12, width, 66)], 'cobalt-top', 4)
    m.part('exhaust')
    m.pipe([(78, -4, 16), (136, -4, 16)], 6)
    m.pipe([(78, -4, 16), (64, -6, 13)], 6)
    m.part('bumper')
    m.face([(211, 7, 26), (211, width - 7, 26), (212.5, width - 7, 45), (212.5, 7, 45)], '#17123E', 7)
    for y in (17, width - 17):
        m.lamp(213, y, 36, 8.5, 8.5)
    for y in (34, width - 34):
        m.lamp(213, y, 36, 5.5, 5.5, 'gold')
    m.flat('front', 213, mid, 36, 'M-9 2Q-3-9 9-7 4-4 6 0 0 6-9 2Z', '#57BFFB')
    m.sweep([(212, 22), (217, 9)], 'night-front', 2, -1, width + 1)
    m.line([(212, 2, 24), (212, width - 2, 24)], '#F4F6FF', 3.6, **CAP)

    top = m.plan
    top.wheels(36, -34, 36, width=13, length=25)
    top.part('body')
    top.shape('M-28-55H28Q35-44 33-24L28 0 31 24 29 52Q20 60 0 61-20 60-29 52L-31 24-28 0-33-24Q-35-44-28-55Z',
              'cobalt-plan')
    top.mirrors(27, 14, 'cobalt')
    top.cabin('cobalt', -18, 4, 20, 32, 14, 4)
    for k in range(4):
        top.line(f'M-15 {-44 + 6 * k}H15', '#6C86FF', 2.6)
    top.part('detail_1')
    for x in (-13, 4):
        top.box(x, 20, x + 9, 60, 'snow-plan', 1)
        top.box(x, -17, x + 9, 3, 'snow-plan', 1)
    top.part('detail_2')
    top.shape('M-10 25H10L12 42H-12Z', 'cobalt-plan')
    top.shape('M-11.5 38H11.5L12 42H-12Z', '#17123E')
    top.shape('M-31-60Q0-66 31-60L29-51Q0-56-29-51Z', 'cobalt-plan', stroke='#2330A0', stroke_width=1.6)
    top.part('exhaust')
    top.line('M33-8V18', '#8B8FB5', 5, twin=True)
    top.line('M33-8V18', '#F4F6FF', 2.6, twin=True)
    top.part('bumper')
    top.shape('M-29 54Q0 66 29 54L28 60Q0 70-28 60Z', 'night-plan')
    top.lamps(21, 52, 5)
    return m


def thumper():
    m = Muscle(5, 'Thumper', 214, 100, (1.06, 160.5, 171.3), 'ember', 'sun')
    width = m.width
    m.shadow()
    m.wheels('gold', 27, 42, 170, y=-4, front=25)
    m.part('body')
    profile = [(4, 22), (-6, 62, 6), (186, 60, 14), (214, 50, 9), (210, 16)]
    m.shell(profile, 'ember', [(1.1, 2.1, 'ember-top')], [(210, 16), (4, 18)], 8, shine=(1.1, 3.1))
    m.side([(4, 16, 4), (2, 24), (211, 24), (210, 16, 4)], 'coal-side', 2, -.2)
    m.face([(2, 7, 62.3), (88, 7, 62.3), (88, width - 7, 62.3), (2, width - 7, 62.3)], '#6D2410', 5)
    m.hips(42, 27, 34, 23, 'ember')
    m.arch(42, 27, 17, 32, y=-4)
    m.arch(170, 25, 16, 31)
    # loudspeakers in the bed
    for x0, x1, y0, y1, z1 in ((6, 46, 54, 92, 106), (6, 46, 10, 50, 106), (50, 86, 56, 90, 94), (50, 86, 12, 52, 94)):
        m.box(x0, x1, y0, y1, 62, z1, 'night', 5)
    for x, y, z, r in ((26, 10, 84, 16), (68, 12, 78, 12.5)):
        for size, fill in ((1, 'gold-side'), (.84, '#1B1547'), (.66, 'night-top'), (.3, 'sun-top')):
            m.disc(x, z, r * size, fill, y - .4)
    for y in (73, 29):
        for size, fill in ((1, 'gold-side'), (.82, '#1B1547'), (.5, 'sun-top')):
            m.ellipse((46.4, y, 97), (0, 9 * size, 0), (0, 0, 5.4 * size), fill)
    m.cabin('ember', 60, 98, (88, 154), (94, 126), inset=6, lean=15)
    m.handle(96, 53, 9)
    m.part('detail_1')
    m.side([(212, 27), (214, 48, 6), (190, 57), (160, 58, 4), (136, 51), (152, 49, 4), (126, 41), (148, 40, 4),
            (118, 32), (140, 30, 4), (132, 26)], 'sun-side', 3, -.4)
    m.side([(212, 28), (213, 42, 6), (186, 50), (164, 50, 4), (176, 46), (150, 40), (172, 38, 4), (146, 30)],
           'red-side', 3, -.5)
    m.face([(212, 30, 51), (188, 26, 60), (166, 36, 60.3), (182, 42, 60.3), (152, 50, 60.5), (182, 58, 60.3),
            (166, 66, 60.3), (188, 74, 60), (212, 70, 51)], 'sun-top', 4)
    m.part('exhaust')
    m.pipe([(88, -4, 17), (142, -4, 17)], 6.4)
    for x in (100, 114, 128):
        m.pipe([(x, -4, 17), (x + 7, -2, 27)], 4.6)
    m.part('bumper')
    m.face([(214, 8, 28), (214, width - 8, 28), (214, width - 8, 47), (214, 8, 47)], '#5A1B0C', 7)
    for y in (17, 32, width - 32, width - 17):
        m.lamp(214.6, y, 38, 7.4, 7.4)
    m.sweep([(217, 24), (221, 11)], 'gold-front', 3, -1, width + 1)
    m.line([(221, 22, 17), (221, width - 22, 17)], '#7A3F0A', 4, **CAP)

    top = m.plan
    top.wheels(37, -36, 38, width=13, length=26)
    top.part('body')
    top.box(-31, -60, 31, 60, 'ember-plan', 9)
    top.box(-26, -56, 26, -8, '#6D2410', 4)
    for x0, y0, x1, y1 in ((-24, -54, -1, -32), (1, -54, 24, -32), (-24, -30, -1, -10), (1, -30, 24, -10)):
        top.box(x0, y0, x1, y1, 'night-plan', 4, stroke='#1B1547', stroke_width=1.4)
        for r, fill in ((8, 'gold-plan'), (6, '#1B1547'), (3, 'sun-top')):
            top.dot((x0 + x1) / 2, (y0 + y1) / 2, r, fill)
    top.mirrors(28, 16, 'ember')
    top.cabin('ember', -5, 14, 22, 3, 13)
    top.part('detail_1')
    top.shape('M-24 58L-20 40-14 48-9 33-3 44 0 30 3 44 9 33 14 48 20 40 24 58Z', 'sun-plan')
    top.part('exhaust')
    top.line('M35-12V20', '#8B8FB5', 5, twin=True)
    top.line('M35-12V20', '#F4F6FF', 2.6, twin=True)
    top.part('bumper')
    top.box(-33, 57, 33, 65, 'gold-plan', 3)
    top.lamps(25, 55, 4.4)
    top.lamps(15, 56, 4.4)
    return m


def wheelie():
    m = Muscle(6, 'Popwheel', 200, 92, (1.09, 158.4, 166.6), 'lime', 'grape')
    width, mid = m.width, m.width / 2
    m.shadow(-6, 206)
    m.wheels('slick', 37, 40, 180, y=-8, tread=30, front=22)
    m.part('body')
    # frame and front axle
    m.line([(180, width + 2, 24), (180, 0, 24)], '#6D7199', 7, **CAP)
    m.line([(180, width + 2, 25.4), (180, 0, 25.4)], '#E6E9F7', 3, **CAP)
    m.box(110, 192, 24, width - 24, 32, 42, 'coal', 3, False)
    # a tall coupe, nose up
    profile = [(0, 34), (-8, 66, 16), (10, 84, 16), (116, 88, 5), (118, 38)]
    m.shell(profile, 'lime', [(1.5, 3, 'lime-top')], [(118, 38), (0, 32)], 8, y0=6, y1=width - 6, shine=(1.5, 3))
    m.cabin('lime', 84, 118, (8, 112), (26, 92), inset=10, lean=17, pillar=11)
    m.part('detail_1')
    m.side([(112, 80), (66, 78), (76, 66), (48, 64), (60, 54), (30, 50), (96, 58), (84, 68), (112, 70)], 'grape-side',
           2, 5.6)
    m.part('detail_2')
    m.blower(142, 52, 22, width - 22, .9)
    m.box(118, 170, 26, width - 26, 42, 53, 'chrome', 3)
    m.barrel(-24, -6, mid, 52, 14, 'grape')
    m.part('exhaust')
    for x in (126, 138, 150, 162):
        m.pipe([(x, 24, 50), (x - 2, 8, 50), (x - 16, 2, 68)], 6.4)
        m.ellipse((x - 17, 2, 70), (4, 0, 0), (0, 4, 0), INK)
    m.part('bumper')
    m.box(176, 190, 20, width - 20, 42, 82, 'lime', 7)
    m.face([(190.5, 27, 47), (190.5, width - 27, 47), (190.5, width - 27, 75), (190.5, 27, 75)], '#2F5B17', 7)
    for k in range(5):
        y = 33 + 6.6 * k
        m.line([(191, y, 51), (191, y, 71)], '#E9FFB4', 2.6, **CAP)
    for y in (width - 10, 10):
        m.lamp(194, y, 60, 9, 9)

    top = m.plan
    top.wheels(43, -38, 46, width=20, length=42, front=.62)
    top.part('body')
    top.line('M-30 46H30', '#8B8FB5', 5)
    top.box(-12, -4, 12, 58, 'coal-plan', 4)
    top.shape('M-24-48Q-24-60 0-60T24-48V0Q24 7 0 7T-24 0Z', 'lime-plan')
    top.cabin('lime', -46, -12, 16, 7, 11, 3, 3)
    top.part('detail_1')
    top.shape('M22-8L14-2 18 0 8 6 23 4Z', 'grape-plan', twin=True)
    top.part('detail_2')
    top.dot(0, -63, 11, 'grape-ball')
    top.box(-13, 10, 13, 42, 'chrome-plan', 4)
    top.box(-11, 14, 11, 38, 'gold-plan', 4)
    top.box(-8, 35, 8, 39, '#3A1230', 2)
    top.part('exhaust')
    for y in (14, 22, 30, 38):
        top.line(f'M12 {y}H20Q27 {y} 28 {y - 8}', '#6D7199', 6.2, twin=True)
        top.line(f'M12 {y}H20Q27 {y} 28 {y - 8}', '#F4F6FF', 3.8, twin=True)
    top.part('bumper')
    top.box(-15, 48, 15, 59, 'lime-plan', 4)
    top.line('M-8 56H8', '#2F5B17', 3)
    top.lamps(22, 56, 5, 6)
    return m


def longbeak():
    m = Muscle(7, 'Longbeak', 238, 104, (.976, 149.8, 172.8), 'grape', 'snow')
    width, mid = m.width, m.width / 2
    m.shadow()
    m.wheels('gold', 27, 44, 168, y=-4, front=26)
    m.part('body')
    profile = [(4, 20), (-6, 54, 8), (2, 62, 8), (180, 58, 30), (240, 30, 10), (236, 15)]
    m.shell(profile, 'grape', [(1.5, 4.2, 'grape-top')], [(236, 14), (4, 17)], 8, shine=(1.6, 4.8))
    m.side([(4, 16, 4), (2, 24), (238, 21), (236, 14, 4)], 'gold-side', 2, -.2)
    m.hips(44, 27, 34, 23, 'grape')
    m.arch(44, 27, 17, 32, y=-4)
    m.arch(168, 26, 15, 32)
    m.cabin('grape', 60, 94, (14, 134), (48, 100), inset=8, lean=18, pillar=10, door=.6)
    m.handle(76, 54, 9)
    m.part('detail_1')
    m.side([(84, 29), (134, 29), (126, 40), (82, 40)], 'snow-side', 2, -.4)
    m.side([(204, 28), (238, 26), (236, 32), (200, 44)], 'snow-side', 2, -.4)
    for y0, y1, paint in ((mid - 20, mid + 20, 'snow'), (mid - 12, mid + 12, 'gold')):
        m.band(profile, 2.74, 4.95, f'{paint}-top', 8, y0, y1)
        m.face([(50, y0 + 2, 94.4), (98, y0 + 2, 94.4), (98, y1 - 2, 94.4), (50, y1 - 2, 94.4)], f'{paint}-top', 1)
    m.flat('side', 100, -.8, 50, STAR, 'gold-top', .62, stroke='#fff', stroke_width=4, stroke_linejoin='round')
    m.part('detail_2')
    for y0, y1 in ((width - 24, width - 8), (8, 24)):
        m.face([(160, y0, 58), (180, y0, 57), (178, y0, 65), (162, y0, 66)], 'grape-side', 2)
        m.face([(180, y0, 57), (180, y1, 57), (178, y1, 65), (178, y0, 65)], '#241050', 2)
        m.face([(162, y0, 66), (178, y0, 65), (178, y1, 65), (162, y1, 66)], 'grape-top', 3)
    for y in (width - 6, 10):  # the wing
        m.face([(-4, y, 60), (24, y, 60), (10, y, 112), (-12, y, 112)], 'grape-side', 4)
        m.face([(2, y - .3, 66), (16, y - .3, 66), (8, y - .3, 104), (-3, y - .3, 104)], 'gold-side', 3)
    m.box(-24, 22, -4, width + 4, 110, 117, 'snow', 4)
    for y in (width - 24, mid - 4, 16):
        m.face([(-21, y, 117.4), (20, y, 117.4), (20, y + 9, 117.4), (-21, y + 9, 117.4)], 'grape-top', 1)
    m.side([(-28, 100), (26, 104), (26, 122), (-28, 126)], 'gold-side', 5, -5)
    m.line([(-22, -5.4, 122.4), (21, -5.4, 119)], '#fff', 2, **SHINE)
    m.part('exhaust')
    m.pipe([(84, -5, 17), (138, -5, 17)], 6.4)
    for y in (14, 28):
        m.pipe([(0, y, 18), (-14, y, 17)], 6)
        m.fire(-16, y, 17, .62)
    m.part('bumper')
    for y0, y1 in ((12, 38), (width - 38, width - 12)):
        m.face([(225, y0, 37.5), (225, y1, 37.5), (210, y1, 45), (210, y0, 45)], 'lamp', 5)
    m.face([(239, 24, 19), (239, width - 24, 19), (240, width - 24, 26), (240, 24, 26)], '#241050', 3)
    m.sweep([(239, 15), (246, 10)], 'gold-front', 2, -1, width + 1)

    top = m.plan
    top.wheels(38, -38, 34, width=14, length=27)
    for x in (-14, 14):
        for width, long, fill in ((5, 15, '#FF6A2B'), (3.4, 10, '#FFC629'), (1.8, 6, '#FFFDF2')):
            top.part('exhaust')
            top.flame(x, -62, width, long, fill)
    top.part('body')
    top.shape('M-30-60H30Q36-44 33-22L29 2 32 26 26 52 17 74Q0 80-17 74L-26 52-32 26-29 2-33-22Q-36-44-30-60Z',
              'grape-plan')
    top.mirrors(27, 10, 'grape')
    top.cabin('grape', -28, 0, 20, 18, 15, 4)
    top.part('detail_1')
    for x, fill in ((13, 'snow'), (8, 'gold')):
        top.shape(f'M{-x} 17H{x}L{x * .8} 77H{-x * .8}Z', f'{fill}-plan')
        top.box(-x, -27, x, -1, f'{fill}-plan', 1)
    top.part('detail_2')
    top.box(17, 24, 27, 34, 'grape-plan', 3, twin=True, stroke='#5222A3', stroke_width=1.4)
    top.box(-42, -72, 42, -54, 'snow-plan', 4)
    for x in (-26, -5, 16):
        top.box(x, -71, x + 10, -55, 'grape-plan', 1)
    top.box(38, -76, 45, -50, 'gold-plan', 3, twin=True)
    top.part('bumper')
    top.shape('M11 58L20 56 17 65 10 67Z', 'lamp', twin=True)
    top.shape('M-24 74Q0 84 24 74L22 79Q0 88-22 79Z', 'gold-plan')
    return m


def thunderhorn():
    m = Muscle(8, 'Thunderhorn', 226, 112, (.99, 157, 169), 'night', 'red')
    m.colour = '#8E8CF2'  # its trail must show on the dark road
    width, mid = m.width, m.width / 2
    m.shadow(colour='#C4302B')
    m.wheels('flame', 38, 40, 184, y=-8, tread=30, front=29)
    m.part('body')
    profile = [(2, 26), (-8, 70, 8), (4, 78, 10), (186, 70, 20), (226, 58, 12), (224, 18)]
    m.shell(profile, 'night', [(1.5, 3.1, 'night-top')], [(224, 18), (2, 22)], 8, shine=(1.6, 4.1))
    m.side([(2, 22, 4), (0, 30), (225, 26), (224, 18, 4)], 'gold-side', 2, -.2)
    m.arch(184, 29, 18, 35)
    m.cabin('night', 74, 108, (10, 120), (30, 88), inset=9, lean=20, pillar=10)
    m.part('detail_1')
    m.side([(224, 32), (226, 56, 8), (198, 66), (150, 70, 4), (112, 64), (134, 61, 4), (92, 53), (126, 51, 4), (84, 42),
            (124, 40, 4), (104, 32), (150, 32)], 'red-side', 3, -.4)
    m.side([(224, 34), (225, 48, 8), (196, 58), (160, 61, 4), (178, 55), (136, 49), (166, 46, 4), (140, 38), (160, 34)],
           'sun-side', 3, -.5)
    m.part('detail_2')
    m.blower(146, 72, 34, width - 34, .95, 'red')
    m.horn((0, mid, 70), (-44, mid, 60), (-40, mid, 104), 8, 'night-side', .5)
    m.flat('screen', -41, mid, 104, 'M0 5Q-12 2-9-9-5-7-4-10-2-18 6-24 5-17 9-14 14-7 10 1 6 7 0 5Z', 'ember-front',
           1.15)
    m.flat('screen', -41, mid, 104, 'M1 3Q-5 1-4-5 0-5 3-12 4-8 7-5 8 3 1 3Z', 'sun-top', 1.15)
    m.part('exhaust')
    for x in (118, 130, 142, 154):
        m.pipe([(x, 26, 70), (x - 4, 8, 74), (x - 16, 2, 90)], 6.4)
        m.ellipse((x - 17, 2, 92), (4, 0, 0), (0, 4, 0), INK)
        for colour, size in (('#FF6A2B', .95), ('#FFD445', .58)):
            m.flat('screen', x - 17, 2, 92, FLAME, colour, size)
    m.part('bumper')
    m.face([(226, 20, 16), (226, width - 20, 16), (227, width - 24, 40), (227, 24, 40)], 'coal-front', 14)
    for y in (40, width - 40):
        m.ellipse((228, y, 30), (0, 7, 0), (0, 0, 5), '#140B2B')
        m.ellipse((228, y, 29), (0, 4, 0), (0, 0, 2.4), '#FF5A4C')
    m.hoop((230, mid, 18), (0, 12, 0), (0, 0, 11), .06, -.62, '#B86E0C', 7.5, **CAP)
    m.hoop((230, mid, 18), (0, 12, 0), (0, 0, 11), .06, -.62, '#FFD445', 4.6, **CAP)
    for y0, y1 in ((10, 40), (width - 10, width - 40)):
        m.face([(227, y0, 44), (227, y1, 40), (226, y1, 48), (225, y0, 58)], 'lamp', 4)
        m.face([(227.4, y0 + (y1 - y0) * .55, 43), (227.4, y0 + (y1 - y0) * .8, 42), (226.6, y0 + (y1 - y0) * .8, 50),
                (226.6, y0 + (y1 - y0) * .55, 52)], '#E2323F', 2)
    for side, out, bend, tip in ((width - 8, 1, 40, 72), (8, -1, 36, 86)):
        for shift, thick, fill in ((0, 21, 'gold-side'), (2.4, 13, 'gold-top')):
            m.horn((202, side, 66 + shift), (202, side + bend * out, tip + shift), (222, side + 36 * out, tip + 48),
                   thick, fill)

    top = m.plan
    top.wheels(48, -38, 40, width=20, length=42, front=.76)
    top.part('body')
    top.shape('M-30-60H30Q34-20 29 2L33 30 30 66Q0 74-30 66L-33 30-29 2Q-34-20-30-60Z', 'night-plan')
    top.cabin('night', -40, -8, 19, 12, 13, 4)
    top.part('detail_1')
    top.shape('M31 66L32 30 26 40 24 28 20 46 16 40 12 68Z', 'red-plan', twin=True)
    top.shape('M30 67L30 46 26 54 23 46 18 68Z', 'sun-plan', twin=True)
    top.part('detail_2')
    top.line('M0-58Q4-66-2-71', '#413C94', 6)
    top.stamp('M0 10Q-13 2-8-8-3-13 0-22 3-13 8-8 13 2 0 10Z', -2, -73, 'ember-front', .6, turn=-10)
    top.box(-13, 12, 13, 44, 'coal-plan', 4)
    top.box(-11, 15, 11, 42, 'red-plan', 4)
    top.box(-8, 37, 8, 42, '#3A1230', 2)
    top.part('exhaust')
    for y in (14, 22, 30, 38):
        top.line(f'M13 {y}H20L25 {y - 6}', '#6D7199', 6, twin=True)
        top.line(f'M13 {y}H20L25 {y - 6}', '#F4F6FF', 3.6, twin=True)
        top.shape(f'M22 {y - 6}Q24 {y - 14} 30 {y - 17} 31 {y - 9} 28 {y - 5}Z', '#FFA02B', twin=True)
    top.part('bumper')
    top.shape('M22 56Q44 58 47 84 34 74 20 68Z', 'gold-plan', twin=True)
    top.shape('M-15 64Q0 60 15 64L13 76Q0 80-13 76Z', 'coal-plan')
    top.dot(6, 73, 2.2, '#FF5A4C', twin=True)
    top.line('M-4 78Q0 86 4 78', '#FFD445', 3)
    top.shape('M17 60L27 57 26 64 18 66Z', 'lamp', twin=True)
    return m


def wingtip():
    m = Muscle(9, 'Wingtip', 190, 84, (1.09, 156, 178), 'lagoon', 'coral')
    width, mid = m.width, m.width / 2
    m.shadow()
    m.wheels('skate', 24, 40, 146, y=-5, tread=22)
    m.part('body')
    for x in (40, 146):
        m.box(x - 15, x + 15, 14, width - 14, 20, 40, 'chrome', 4)
    sole = [(2, 36), (-4, 52, 6), (192, 52, 8), (192, 36)]
    m.shell(sole, 'cream', [(1.5, 2.4, 'cream-top')], [(190, 34), (2, 34)], 8, y0=-2, y1=width + 2, shine=(1.2, 2))
    boot = [(6, 51), (-2, 90, 20), (4, 130, 7), (64, 124, 9), (86, 94, 18), (146, 84, 24), (186, 74, 20), (188, 51)]
    m.shell(boot, 'lagoon', [(2, 3.1, 'lagoon-top'), (4.2, 6.1, 'lagoon-top')], [(188, 51), (6, 51)], 8, shine=(3, 6.4))
    m.face([(9, 7, 130), (60, 7, 125), (60, width - 7, 125), (9, width - 7, 130)], 'cream-top', 12)
    m.face([(15, 14, 129.5), (55, 14, 125.5), (55, width - 14, 125.5), (15, width - 14, 129.5)], '#0C5A78', 9)
    m.part('detail_1')
    m.side([(-1, 42), (191, 42), (191, 47), (-2, 47)], 'coral-side', 1, -2.4)
    m.side([(6, 56), (66, 56), (52, 76), (0, 80)], 'coral-side', 8, -.4)
    m.part('detail_2')
    # tongue and laces
    m.face([(66, 18, 118), (66, width - 18, 118), (58, width - 14, 145), (58, 14, 145)], 'coral-front', 9)
    m.flat('front', 61, mid, 132, STAR, 'sun-top', .62)
    rungs = [(70, 115), (78, 104), (89, 95.4), (106, 92), (123, 89)]
    for (x0, z0), (x1, z1) in zip(rungs, rungs[1:]):
        for y0, y1 in ((18, width - 18), (width - 18, 18)):
            m.line([(x0, y0, z0 + 1), (x1, y1, z1 + 1)], '#11759F', 7.4, **CAP)
            m.line([(x0, y0, z0 + 1.6), (x1, y1, z1 + 1.6)], '#FFFDF2', 5, **CAP)
    m.band(boot, 5.55, 7, 'cream-front', 8)
    m.side([(164, 52), (158, 80, 8), (186, 74, 20), (188, 52)], 'cream-side', 4, -.4)
    # wings at the ankle
    for turn, long in ((84, 50), (64, 64), (42, 72)):
        m.flat('side', 46, -1, 80, feather(0, 0, long, 12, turn), 'cloud-top', stroke='#8F7AD0', stroke_width=1.8)
    m.disc(44, 80, 10, 'gold-side', -2)
    m.disc(44, 80, 5, 'gold-top', -2.4)
    m.part('exhaust')
    for y in (16, 30):
        m.pipe([(4, y, 44), (-14, y, 46)], 7)
        m.fire(-19, y, 46, .8)
    m.part('bumper')
    for y in (20, width - 20):
        m.lamp(190, y, 64, 11, 11)
    m.sweep([(193, 51), (196, 37)], 'coral-front', 3, -2, width + 2)
    m.point('roof', 170, mid, 77)

    top = m.plan
    top.wheels(40, -34, 34, width=14, length=26)
    top.part('body')
    top.shape('M0-62Q28-62 29-36 27-12 31 14 40 62 0 66-40 62-31 14-27-12-29-36-28-62 0-62Z', 'cream-plan')
    top.shape('M0-58Q23-58 24-36 22-12 26 14 34 58 0 61-34 58-26 14-22-12-24-36-23-58 0-58Z', 'lagoon-plan')
    top.box(-19, -54, 19, -14, 'cream-plan', 12)
    top.box(-14, -49, 14, -19, '#0C5A78', 9)
    top.part('detail_1')
    top.line('M-25-40V-22', '#F0566B', 4, twin=True)
    top.part('detail_2')
    top.box(-12, -18, 12, -4, 'coral-plan', 4)
    for y in (4, 13, 22):
        top.line(f'M-11 {y - 5}L11 {y + 4}M11 {y - 5}L-11 {y + 4}', '#11759F', 6)
    for y in (4, 13, 22):
        top.line(f'M-11 {y - 5}L11 {y + 4}M11 {y - 5}L-11 {y + 4}', '#FFFDF2', 4)
    top.shape('M-33 38Q0 28 33 38 32 61 0 63-32 61-33 38Z', 'cream-plan')
    for turn, long in ((152, 29), (128, 33), (104, 29)):
        top.shape(feather(25, -14, long, 7, 180 - turn), 'cloud-top', twin=True, stroke='#8F7AD0', stroke_width=1.4)
    top.dot(25, -13, 5, 'gold-ball', twin=True)
    top.part('exhaust')
    for width, long, fill in ((5, 15, '#FF6A2B'), (3.4, 10, '#FFC629'), (1.8, 6, '#FFFDF2')):
        for x in (-10, 10):
            top.flame(x, -62, width, long, fill)
    top.part('bumper')
    top.lamps(17, 55, 5.4)
    return m


def flexington():
    m = Muscle(10, 'Flexington', 196, 104, (1.05, 158, 172.5), 'rose', 'grape')
    width, mid = m.width, m.width / 2

    def arm(x, y, z, way):
        """It bends towards the cabin, fist up."""
        px, py = m.at(x, y, z)
        put = dict(transform=f'translate({px:.1f} {py:.1f}) scale({1.08 * way} 1.08)')
        crease = dict(stroke='#A3277E', stroke_width=2.4, **CAP, **put)
        m.add('M-14 12Q12 32 42 25 62 21 65 3 64-14 53-46L36-45Q33-24 37-14 27-37 9-30-8-26-16-8Z',
              'rose-side', **crease)
        m.add('M36-13Q26-33 10-27-4-23-10-7 14 12 36-13Z', 'rose-top', **put)
        m.add('M36-15Q43-3 33 6M2 15Q20 21 36 16', 'none', **crease)
        m.add('M58 4Q58-14 51-36', 'none', stroke='#fff', stroke_width=2.6, **SHINE, **put)
        m.add('M32-50Q23-60 25-70 28-82 42-82 57-82 59-68 59-58 54-50Z', 'rose-front', **crease)
        m.add('M26-73H40M25-65H41M28-57H40M43-77Q52-68 43-56', 'none', **crease)
        m.add('M34-52L55-53 56-43 35-41Z', 'grape-side', **crease)

    m.shadow()
    m.wheels('spoke', 28, 42, 152, y=-6, tread=26, front=27)
    m.part('body')
    arm(118, width - 6, 60, -1)
    profile = [(4, 22), (-6, 58, 10), (6, 64, 8), (164, 68, 18), (196, 62, 12), (194, 18)]
    m.shell(profile, 'rose', [(1.5, 3.1, 'rose-top')], [(194, 17), (4, 18)], 8, shine=(1.6, 4.1))
    m.side([(4, 17, 4), (2, 26), (195, 25), (193, 17, 4)], 'coal-side', 2, -.2)
    m.hips(42, 28, 34, 23, 'rose')
    m.arch(42, 28, 17, 33, y=-4)
    m.arch(152, 27, 16, 33)
    m.cabin('rose', 62, 98, (20, 128), (36, 96), inset=9, lean=17, pillar=10)
    arm(42, 0, 64, 1)
    m.part('detail_1')
    for x in (80, 96, 112):  # the striped suit of a strong man
        m.side([(x, 26), (x + 8, 26), (x + 8, 56), (x, 56)], 'snow-side', 1, -.4)
    m.face([(148, 22, 67), (172, 22, 67), (172, width - 22, 67), (148, width - 22, 67)], 'snow-top', 2)
    m.part('detail_2')
    m.blower(146, 66, 34, width - 34, .6)
    m.part('exhaust')
    for y in (14, 28):
        m.pipe([(0, y, 18), (-15, y, 17)], 6.4)
    m.part('bumper')
    m.face([(195, 16, 20), (195, width - 16, 20), (196.5, width - 16, 33), (196.5, 16, 33)], '#6B1650', 6)
    m.face([(196.8, 34, 21), (196.8, width - 34, 21), (196.8, width - 34, 32), (196.8, 34, 32)], '#FFFDF2', 4)
    for y in (21, width - 21):
        m.lamp(197, y, 53, 10.5, 9.5)
    for outer, inner in ((14, 32), (width - 15, width - 33)):
        m.line([(199, outer, 68), (199, inner, 63)], '#4A2A3E', 4.6, **CAP)
    m.flat('front', 199, mid, 35, 'M0-4Q8-16 22-9 33-2 37-14 47-6 39 5 31 13 17 11 5 10 0 4-5 10-17 11-31 13-39 5'
           '-47-6-37-14-33-2-22-9-8-16 0-4Z', '#4A2A3E', .92)

    top = m.plan
    top.wheels(37, -36, 36, width=14, length=27)
    top.part('body')
    for d, fill in (('M22 10Q38-4 52 6L51 24 41 24 40 19Q32 26 22 22Z', 'rose-side'),):
        top.shape(d, fill, twin=True)
    top.dot(34, 12, 9, 'rose-ball', twin=True)
    top.box(38, 21, 54, 35, 'rose-front', 6, twin=True)
    top.line('M40 22H52', '#7438D0', 4, twin=True)
    top.shape('M-27-56H27Q34-40 32-20L28 4 31 30 28 54Q18 62 0 63-18 62-28 54L-31 30-28 4-32-20Q-34-40-27-56Z',
              'rose-plan')
    top.cabin('rose', -36, 2, 20, 9, 13, 4)
    top.part('detail_1')
    top.box(-15, 26, -7, 46, 'snow-plan', 1)
    top.box(7, 26, 15, 46, 'snow-plan', 1)
    top.part('detail_2')
    top.box(-10, 26, 10, 44, 'gold-plan', 4)
    top.box(-7, 40, 7, 44, '#3A1230', 2)
    top.part('exhaust')
    for x in (12, 20):
        top.line(f'M{x}-54V-61', '#8B8FB5', 5.6)
        top.line(f'M{x}-54V-61', '#F4F6FF', 3)
    top.part('bumper')
    top.lamps(21, 54, 5)
    top.shape('M0 60Q8 54 14 60 20 64 25 58 24 69 14 69 5 70 0 64-5 70-14 69-24 69-25 58-20 64-14 60-8 54 0 60Z',
              '#4A2A3E')
    return m


def snapdragster():
    m = Muscle(11, 'Snapdragster', 244, 96, (1.0, 157, 171), 'jade', 'sun')
    width, mid = m.width, m.width / 2
    m.shadow(-6, 214)
    m.wheels('mud', 30, 40, 146, y=-8, tread=26, lugs=9)
    m.part('body')
    m.horn((14, mid, 46), (-60, mid, 26), (-46, mid, 104), 38, 'jade-side', .1)
    # the bonnet opens like a mouth
    jaw = [(110, 38), (238, 34, 8), (236, 16)]
    m.sweep(jaw, 'jade-front', 8, 10, width - 10)
    m.face([(110, 18, 38.4), (230, 18, 34.6), (230, width - 18, 34.6), (110, width - 18, 38.4)], '#9C2250', 8)
    m.face([(110, 32, 39), (220, 34, 36), (220, width - 34, 36), (110, width - 32, 39)], 'coral-top', 12)
    m.wall(jaw, [(110, 16)], 'jade-side', 8, 10)
    m.face([(114, width - 14, 42), (230, width - 14, 40), (230, width - 14, 76), (114, width - 14, 60)], '#6B1740')
    profile = [(4, 24), (-4, 58, 12), (8, 66, 8), (128, 68, 10), (134, 30)]
    m.shell(profile, 'jade', [(1.5, 3.1, 'jade-top')], [(134, 18), (4, 18)], 8, shine=(1.6, 3))
    m.side([(4, 18, 4), (2, 27), (132, 27), (132, 18)], 'sun-side', 2, -.2)
    m.hips(40, 30, 36, 24, 'jade')
    m.arch(40, 30, 18, 35, y=-4)
    m.arch(146, 30, 18, 35, y=9)
    m.cabin('jade', 66, 98, (16, 122), (32, 96), inset=9, lean=18, pillar=10)
    m.point('roof', 184, mid, 87)
    snout = [(112, 68), (150, 82, 20), (212, 90, 16), (226, 101, 10), (244, 98, 10), (240, 74, 6)]
    m.shell(snout, 'jade', [(0, 4.1, 'jade-top')], [(238, 74), (118, 58)], 8, 10, width - 10, (.6, 4))
    m.part('detail_1')
    for x, z in ((62, 30), (74, 41), (86, 30), (98, 41), (62, 52), (86, 52), (110, 30)):
        m.side([(x - 6, z), (x, z + 6), (x + 6, z), (x, z - 6)], 'lime-side', 2, -.4)
    m.part('detail_2')
    for x, z, size in ((-34, 60, .7), (4, 66, .8), (36, 98, 1), (56, 98, 1.1), (76, 98, 1)):
        m.side([(x - 11 * size, z - 1), (x + 10 * size, z - 1), (x - 7 * size, z + 19 * size, 2)], 'sun-side', 1, mid)
    for y in (width - 22, 22):
        m.ball(92, y, 101, 13.5, 'jade')
        m.ball(99, y - 1, 102, 9.6, 'sun')
        m.ellipse((106, y - 1, 103), (0, 2.6, 0), (0, 0, 7.4), INK)
        m.ball(107, y - 3, 106, 2, '#FFFFFF')
        m.hoop((98, y, 102), (0, 12, 0), (0, 0, 12), .06, .38, '#0C7468', 4, **CAP)
    m.part('exhaust')
    m.pipe([(74, -5, 18), (116, -5, 18)], 6.6)
    m.part('bumper')
    for x in (182, 200, 218):
        m.side([(x, 72 - (236 - x) * .13), (x + 13, 73 - (223 - x) * .13), (x + 7, 56, 1)], '#FFFDF2', 2, 9.6)
    for k in range(4):
        y = 14 + 18 * k
        m.face([(240, y, 76), (240, y + 14, 76), (240, y + 7, 60, 1)], '#FFFDF2', 2)
    for x in (190, 208, 224):
        m.side([(x, 34.6), (x + 11, 34), (x + 5, 48, 1)], '#FFFDF2', 2, 9.6)
    for k in range(3):
        y = 22 + 19 * k
        m.face([(237, y, 33), (237, y + 13, 33), (237, y + 6, 46, 1)], '#FFFDF2', 2)
    for y in (30, width - 30):
        m.ellipse((243, y, 91), (0, 6, 0), (0, 0, 4), '#0A4A4A')

    top = m.plan
    top.wheels(40, -30, 24, width=14, length=28)
    top.part('body')
    top.shape('M-14-50Q-10-70 14-84 22-80 16-72 12-62 14-48Z', 'jade-plan')
    top.shape('M-24-54H24Q33-40 30-20V16Q26 30 24 50 30 62 24 78 12 86 0 86-12 86-24 78-30 62-24 50-26 30-30 16V-20'
              'Q-33-40-24-54Z', 'jade-plan')
    top.cabin('jade', -36, -2, 20, 8, 12, 4)
    top.part('detail_1')
    for x, y in ((0, 30), (-9, 39), (9, 39), (0, 48), (-9, 57), (9, 57)):
        top.shape(f'M{x} {y - 6}L{x + 5} {y} {x} {y + 6} {x - 5} {y}Z', 'lime-top')
    top.part('detail_2')
    for y in (-66, -52, -36, -24, -12):
        top.shape(f'M-5 {y + 9}L0 {y - 3} 5 {y + 9}Z', 'sun-plan')
    top.dot(16, 1, 8, 'jade-ball', twin=True)
    top.dot(16, 4, 5.6, 'sun-ball', twin=True)
    top.line('M16 3V8', INK, 2.4, twin=True)
    top.part('exhaust')
    top.line('M30-12V8', '#8B8FB5', 5, twin=True)
    top.line('M30-12V8', '#F4F6FF', 2.6, twin=True)
    top.part('bumper')
    for y in (34, 44, 54, 64):
        top.shape(f'M{25 if y < 60 else 27} {y}L33 {y + 5} {25 if y < 60 else 27} {y + 9}Z', '#FFFDF2', twin=True)
    top.dot(10, 76, 3.4, '#0A4A4A', 2.4, twin=True)
    return m


def twangster():
    m = Muscle(12, 'Twangster', 232, 92, (1.0, 160, 177), 'red', 'cream')
    width, mid = m.width, m.width / 2
    m.shadow()
    m.wheels('white', 32, 42, 186, y=-8, tread=26, front=23)
    body = smooth([(-48, 0), (-38, 32), (-8, 46), (24, 35), (42, 29), (62, 35), (86, 46), (99, 40), (84, 24), (76, 9),
                   (76, -9), (80, -22), (92, -32), (82, -40), (62, -33), (42, -28), (24, -34), (-8, -46), (-38, -32)])
    guard = smooth([(0, -13), (10, -33), (42, -22), (66, -27), (74, -10), (74, 10), (62, 27), (42, 16), (12, 14)])
    c, s = math.cos(math.radians(19)), math.sin(math.radians(19))
    tilted = lambda points: [(62 + u * c - v * s, 104 + u * s + v * c, *more) for u, v, *more in points]

    m.part('body')
    m.line([(186, width + 2, 23), (186, 0, 23)], '#6D7199', 7, **CAP)
    m.box(90, 190, 20, width - 20, 20, 38, 'coal', 4)
    tub = [(6, 26), (-2, 58, 12), (98, 62, 10), (116, 38)]
    m.shell(tub, 'red', [(1.5, 2.4, 'red-top')], [(112, 24), (6, 22)], 8, 8, width - 8, (1.4, 2.6))
    m.slab(tilted(body), 30, 58, 'red-front', 'red-side')
    m.side(tilted(body), 'none', 0, 29.8, stroke='#FFE3B0', stroke_width=2.4)
    m.part('detail_1')
    m.side(tilted(guard), 'cream-side', 0, 29.6)
    m.part('detail_2')
    m.slab(tilted([(56, -7), (150, -6), (150, 6), (56, 7)]), 27, 38, 'wood-front', '#7A3A3A')
    for u in range(84, 150, 13):
        m.side(tilted([(u, -6), (u, 6)]), 'none', 0, 26.8, stroke='#FFD445', stroke_width=1.6)
    head = [(148, -6), (156, -13, 4), (192, -11, 5), (200, 4, 6), (186, 14, 5), (156, 12, 4), (148, 6)]
    for u in (160, 172, 184):
        m.line([(x, 34, z) for x, z in tilted([(u, -17), (u, 18)])], '#FFD445', 6, **CAP)
    m.slab(tilted(head), 28, 42, 'red-front', 'red-side', 4)
    for u in (16, 40):
        m.side(tilted([(u - 5, -14), (u + 5, -14), (u + 5, 14), (u - 5, 14)]), INK, 3, 29)
    m.side(tilted([(-22, -13), (-14, -13), (-14, 13), (-22, 13)]), 'gold-side', 3, 29)
    for v in (-4.5, -1.5, 1.5, 4.5):
        m.side(tilted([(-18, v * 1.6), (148, v), (186, v)]), 'none', 0, 26, stroke='#FFFDF2', stroke_width=1.3)
    for u, v in ((-8, -30), (8, -36)):
        x, z = tilted([(u, v)])[0]
        m.disc(x, z, 4.6, 'gold-top', 29)
    m.blower(140, 38, 26, width - 26, .62)
    m.box(176, 224, 10, width - 10, 20, 66, 'coal', 7)
    m.part('exhaust')
    for x in (122, 136, 150):
        m.pipe([(x, 22, 34), (x - 4, 2, 34), (x - 20, -2, 52)], 6)
        m.ellipse((x - 21, -2, 53.6), (4, 0, 0), (0, 4, 0), INK)
    m.part('bumper')
    m.face([(224.5, 15, 24), (224.5, width - 15, 24), (224.5, width - 15, 62), (224.5, 15, 62)], 'gold-front', 6)
    m.face([(225, 18, 27), (225, width - 18, 27), (225, width - 18, 59), (225, 18, 59)], 'cream-front', 4)
    for k in range(5):
        m.line([(225.2, 22, 32 + 5.4 * k), (225.2, width - 22, 32 + 5.4 * k)], '#D3B283', 1.4)
    for y in (26, width - 26):
        m.lamp(226, y, 43, 10, 10, 'gold')
    for x in (186, 197, 208):
        m.ball(x, 18, 68, 3.4, 'gold')
    m.point('roof', 199, mid + 4, 66)

    top = m.plan
    top.wheels(42, -36, 44, width=15, length=32, front=.74)
    lying = lambda points: polygon([(v * .82, u * .6 - 34) for u, v, *_ in points])
    top.part('body')
    top.line('M-30 44H30', '#8B8FB5', 5)
    top.box(-16, -30, 16, 56, 'coal-plan', 4)
    top.shape(lying(body), 'red-plan', stroke='#FFE3B0', stroke_width=1.8)
    top.part('detail_1')
    top.shape(lying(guard), 'cream-plan')
    top.part('detail_2')
    top.box(-4.5, 4, 4.5, 58, '#7A3A3A', 1)
    for y in range(14, 56, 7):
        top.line(f'M-4 {y}H4', '#FFD445', 1.3)
    for y in (62, 69, 76):
        top.dot(9.5, y, 2.8, 'gold-ball', twin=True)
    top.shape('M-4 56L-9 62-8 80 2 84 9 76 8 62 4 56Z', 'red-plan')
    for y in (-24, -12):
        top.box(-11, y - 2.5, 11, y + 2.5, INK, 2)
    top.box(-11, -46, 11, -41, 'gold-plan', 2)
    for x in (-3, -1, 1, 3):
        top.line(f'M{x} -43V76', '#FFFDF2', .9)
    top.part('exhaust')
    for y in (22, 30, 38):
        top.line(f'M14 {y}H20L26 {y - 6}', '#6D7199', 6, twin=True)
        top.line(f'M14 {y}H20L26 {y - 6}', '#F4F6FF', 3.6, twin=True)
    top.part('bumper')
    top.box(11, 50, 28, 68, 'coal-plan', 4, twin=True)
    top.line('M14 67H26', '#FFD445', 4, twin=True)
    top.lamps(20, 66, 5)
    return m


def clatterby():
    m = Muscle(13, 'Sir Clatterby', 216, 108, (.97, 172, 172), 'armour', 'grape')
    width, mid = m.width, m.width / 2
    m.shadow()
    m.wheels('iron', 30, 42, 166, y=-7, tread=26, front=28)
    m.part('body')
    profile = [(4, 24), (-6, 60, 10), (6, 66, 8), (170, 64, 16), (220, 46, 8), (210, 16)]
    m.shell(profile, 'armour', [(1.5, 3.1, 'armour-top')], [(210, 16), (4, 20)], 8, shine=(1.6, 4.1))
    m.side([(4, 19, 4), (2, 28), (214, 26), (210, 16, 4)], 'gold-side', 2, -.2)
    m.hips(42, 30, 36, 24, 'armour')
    m.arch(42, 30, 18, 35, y=-4)
    m.arch(166, 28, 16, 34)
    helmet = [(16, 62), (8, 96, 24), (34, 116, 24), (84, 114, 22), (114, 99, 14), (134, 78, 5), (118, 62)]
    m.shell(helmet, 'armour', [(1.6, 3.5, 'armour-top')], [(118, 62), (16, 62)], 8, 10, width - 10, (1.6, 4.8))
    m.part('detail_1')
    m.band(profile, 2.7, 4.1, 'grape-top', 8, mid - 14, mid + 14)
    m.flat('side', 102, -.6, 45, 'M-20-18Q-8-14 0-20 8-14 20-18 22 8 0 22-22 8-20-18Z', 'gold-side')
    m.flat('side', 102, -.8, 45, 'M-15-13Q-7-10 0-14V15Q-17 6-15-13Z', 'grape-side')
    m.flat('side', 102, -.8, 45, 'M15-13Q7-10 0-14V15Q17 6 15-13Z', 'cream-side')
    m.flat('side', 102, -1, 45, STAR, 'gold-top', .5, stroke='#B86E0C', stroke_width=3, stroke_linejoin='round')
    m.part('detail_2')
    slot = lambda share, y: (114 + 20 * share, y, 99 - 21 * share)
    m.face([slot(.02, 15), slot(.02, width - 15), slot(.56, width - 15), slot(.56, 15)], '#241646', 4)
    m.side([(78, 88), (118, 88), (113, 98), (78, 98)], '#241646', 3, 9.4)
    for y in (32, width - 32):
        m.ellipse(slot(.3, y), (0, 10, 0), (-3.4, 0, 5.4), '#FFE169')
        m.ellipse(slot(.32, y - 1), (0, 3.6, 0), (-2.4, 0, 3.8), INK)
    for k in range(3):
        m.line([(118 - k, 9, 82 - 6 * k), (98 - k, 9, 82 - 6 * k)], '#3C3583', 3.2, **CAP)
    m.disc(62, 92, 9, 'gold-side', 9.4)
    m.disc(62, 92, 4, 'gold-top', 9.2)
    m.line([(13, 9.4, 67), (122, 9.4, 67), (122, width - 10, 67)], '#B86E0C', 6.4, 3, **CAP)
    m.line([(13, 9.4, 67.6), (122, 9.4, 67.6), (122, width - 10, 67.6)], '#FFD445', 4, 3, **CAP)
    edge = dict(stroke='#4E1FA0', stroke_width=2)
    for k, (turn, long, wide) in enumerate(((110, 62, 13), (92, 80, 15), (72, 84, 16), (50, 70, 15), (28, 48, 13))):
        m.flat('side', 62, mid, 112, feather(0, 0, long, wide, turn), ('grape-front', 'rose-front')[k % 2], **edge)
    m.ball(64, mid, 116, 8, 'gold')
    m.part('exhaust')
    m.pipe([(78, -6, 18), (134, -6, 18)], 6.4)
    m.part('bumper')
    m.face([(221, 34, 22), (221, width - 34, 22), (221, width - 34, 38), (221, 34, 38)], '#2E2568', 5)
    for k in range(5):
        y = 41 + 6.6 * k
        m.line([(221.4, y, 24), (221.4, y, 36)], '#FFD445', 2.6, **CAP)
    for y in (20, width - 20):
        m.lamp(221, y, 33, 9.5, 9, 'gold')
    # the lance
    at, far = lambda k: (132 + 16 * k, width - 8, 76 + 2.4 * k), 8
    m.rod((112, width - 8, 73), at(0), (0, 3.4, 0), (0, 0, 3.4), 'wood-barrel')
    for k in range(far):
        r = 9.4 * (1 - k / (far + .6))
        m.rod(at(k), at(k + 1), (0, r, 0), (0, 0, r), ('cream', 'red')[k % 2] + '-barrel', None, 1 - 1 / (far + .6 - k))
    m.rod((130, width - 8, 75.6), (137, width - 8, 76.6), (0, 15, 0), (0, 0, 15), 'gold-barrel', 'gold-front', .8)
    m.point('roof', 190, mid, 59)

    top = m.plan
    top.wheels(40, -34, 34, width=14, length=28)
    top.part('body')
    top.shape('M-29-56H29Q36-42 33-22L29 2 32 28 28 56 12 72Q0 76-12 72L-28 56-32 28-29 2-33-22Q-36-42-29-56Z',
              'armour-plan')
    top.shape('M0-52Q26-52 26-26V4Q14 18 0 22-14 18-26 4V-26Q-26-52 0-52Z',
              'armour-plan', stroke='#5966AE', stroke_width=2)
    top.part('detail_1')
    top.shape('M-8 24H8L7 73H-7Z', 'grape-plan')
    top.part('detail_2')
    top.shape('M-23 3Q-12 14 0 18 12 14 23 3V-6Q12 4 0 7-12 4-23-6Z', '#241646')
    top.dot(10, 6, 4.6, '#FFE169', 3.2, twin=True)
    top.dot(10, 7, 1.8, INK, twin=True)
    for turn, long, paint in ((-28, 44, 'grape'), (28, 44, 'grape'), (-14, 54, 'rose'), (14, 54, 'rose'),
                              (0, 60, 'grape')):
        top.shape(feather(0, -22, long, 9, turn), f'{paint}-front', **edge)
    top.dot(0, -22, 6, 'gold-ball')
    top.part('exhaust')
    top.line('M34-10V14', '#8B8FB5', 5, twin=True)
    top.line('M34-10V14', '#F4F6FF', 2.6, twin=True)
    top.part('bumper')
    top.lamps(18, 64, 5, ring='#FFD445')
    for k in range(7):
        y, r = 16 + 10 * k, 6 * (1 - k / 7.6)
        top.shape(f'M{-34 - r:.1f} {y}H{r - 34:.1f}L{r - 34.8:.1f} {y + 10}H{-33.2 - r:.1f}Z',
                  ('cream-plan', 'red-plan')[k % 2])
    top.box(-43, 12, -25, 18, 'gold-plan', 3)
    return m


def sparktail():
    m = Muscle(14, 'Sparktail', 196, 112, (.92, 178, 174), 'ember', 'grape')
    width, mid = m.width, m.width / 2

    def claw(x, y, z, size=1, turn=0):
        px, py = m.at(x, y, z)
        put = dict(transform=f'translate({px:.1f} {py:.1f}) rotate({turn}) scale({size})', stroke='#A33412',
                   stroke_width=2.2, **CAP)
        m.add('M8 10Q-14 26-36 17-52 9-52-6-40 2-28-2-12-6 8-6Z', 'ember-side', **put)
        m.add('M10-10Q-10-38-38-37-62-33-66-7-56-21-43-21-31-17-27-3-10 9 10 8Z', 'ember-front', **put)
        m.add('M-4-17Q-18-31-36-30', 'none', **{**put, **SHINE, 'stroke': '#fff', 'stroke_width': 3})

    m.shadow(-4, 216)
    m.wheels('spoke', 30, 38, 150, y=-8, tread=28, front=28)
    m.part('body')
    m.line([(178, width - 12, 50), (206, width + 6, 56)], '#7438D0', 15, **CAP)
    claw(210, width + 6, 58, .86, 24)
    profile = [(4, 24), (-6, 58, 14), (10, 68, 14), (120, 70, 20), (176, 60, 18), (198, 42, 10), (192, 18)]
    m.shell(profile, 'ember', [(1.5, 4.1, 'ember-top')], [(192, 18), (4, 20)], 8, shine=(1.6, 4.1))
    m.side([(4, 20, 4), (2, 29), (195, 28), (192, 18, 4)], 'grape-side', 2, -.2)
    m.arch(38, 30, 18, 35)
    m.arch(150, 28, 16, 34)
    m.cabin('ember', 68, 96, (34, 134), (52, 104), inset=10, lean=19, pillar=10)
    m.part('detail')
    m.flat('side', 96, -.6, 46, 'M12-14L-10 4H2L-12 18 14-2H2Z', 'sun-top', 1.05, stroke='#7438D0', stroke_width=3,
           stroke_linejoin='round')
    for x in (142, 158, 174):
        m.band([(x, 69 - .2 * (x - 130)), (x + 8, 68 - .2 * (x - 122))], 0, 1, 'grape-top', 0, 18, width - 18)
    m.part('exhaust')
    path = [(2, 60), (-14, 70), (-27, 84), (-34, 101), (-33, 118), (-24, 133), (-9, 143), (9, 147)]
    for k, (x, z) in enumerate(path):
        m.ball(x, mid, z, 22 - 1.4 * k, 'grape' if k % 2 else 'ember', stroke='#5A1F6E', stroke_width=1.6)
    # a spark plug for a sting
    m.rod((14, mid, 147), (24, mid, 146), (0, 11, 0), (0, 0, 11), 'chrome-barrel')
    m.rod((24, mid, 146), (46, mid, 142), (0, 8, 0), (0, 0, 8), 'snow-barrel', 'snow-front', .8)
    m.rod((46, mid, 142), (54, mid, 140), (0, 3, 0), (0, 0, 3), 'chrome-barrel')
    bolt = 'M0-20L4-8 16-14 9-2 22 4 9 7 12 20 1 11-8 20-8 8-22 8-11 0-18-11-5-8Z'
    m.flat('screen', 60, mid, 138, bolt, '#3FE3FF', 1.05)
    m.flat('screen', 60, mid, 138, bolt, '#FFFFFF', .58)
    m.part('bumper')
    for y in (width - 28, 28):
        m.ball(180, y, 62, 15, 'ember')
        m.ball(186, y - 1, 62, 11.5, 'snow')
        m.ball(193, y - 1, 62, 5.6, INK)
        m.ball(196, y - 2, 65, 2, '#FFFFFF')
    m.line([(199, 58, 39), (200, 76, 25), (198, 100, 36)], '#6B1B2E', 4.4, 12, **CAP)
    m.line([(180, 4, 34), (202, -18, 28)], '#7438D0', 15, **CAP)
    claw(204, -24, 27, .84, -8)
    m.point('roof', 78, mid, 96)

    top = m.plan
    top.wheels(38, -34, 24, width=14, length=28)
    top.part('body')
    top.line('M22 40L38 48', '#7438D0', 9, twin=True)
    top.shape('M30 46Q44 40 52 52 56 70 40 84 46 68 40 62 38 72 30 76 24 58 30 46Z', 'ember-plan', twin=True)
    top.shape('M-24-52H24Q33-36 30-12L28 16 24 46Q12 58 0 58-12 58-24 46L-28 16-30-12Q-33-36-24-52Z', 'ember-plan')
    top.cabin('ember', -20, 8, 19, 9, 12, 4)
    top.part('detail')
    for y in (28, 36, 44):
        top.line(f'M-13 {y}H13', '#9B5FF2', 4.4)
    top.part('exhaust')
    for k, y in enumerate(range(-60, 4, 9)):
        top.dot(0, y, 15 - 1.1 * k, 'grape-ball' if k % 2 else 'ember-ball', stroke='#5A1F6E', stroke_width=1.4)
    top.box(-4, 6, 4, 18, 'snow-plan', 2)
    top.stamp(bolt, 0, 24, '#3FE3FF', .56)
    top.stamp(bolt, 0, 24, '#FFFFFF', .3)
    top.part('bumper')
    top.dot(11, 52, 6.6, 'snow-ball', twin=True)
    top.dot(11, 55, 3, INK, twin=True)
    return m


def fortissimo():
    m = Muscle(15, 'Fortissimo', 226, 112, (.97, 158, 173), 'wine', 'gold')
    m.colour = '#F2598F'
    width, mid = m.width, m.width / 2
    m.shadow()
    m.wheels('royal', 32, 42, 172, y=-8, tread=28, front=29)
    m.part('body')
    profile = [(4, 26), (-6, 50, 10), (6, 56, 8), (100, 56, 2), (103, 66, 4), (176, 67, 18), (226, 62, 12), (224, 18)]
    m.shell(profile, 'wine', [(1.5, 3, 'wine-top'), (4, 5.1, 'wine-top')], [(224, 18), (4, 22)], 8, shine=(4, 6.1))
    m.side([(4, 21, 4), (2, 30), (225, 27), (223, 18, 4)], 'gold-side', 2, -.2)
    m.hips(42, 32, 38, 26, 'wine')
    m.arch(42, 32, 19, 37, y=-4)
    m.arch(172, 29, 17, 35)
    m.cabin('wine', 64, 98, (103, 178), (112, 152), inset=10, lean=18, pillar=8)
    m.point('roof', 198, mid, 66)
    m.part('detail')
    m.side([(80, 26), (138, 26), (138, 46), (80, 46)], 'gold-side', 4, -.4)  # a second row of keys, and its stops
    m.side([(83, 29), (135, 29), (135, 43), (83, 43)], '#FFFDF2', 2, -.6)
    for k in range(1, 8):
        m.line([(83 + 6.5 * k, -.8, 29), (83 + 6.5 * k, -.8, 43)], '#B6ABD6', 1.2)
        if k not in (3, 7):
            m.line([(83 + 6.5 * k, -1, 36), (83 + 6.5 * k, -1, 42)], INK, 3.6)
    for k in range(5):
        m.disc(86 + 11.4 * k, 54, 4, 'gold-top', -.6)
        m.disc(86 + 11.4 * k, 54, 2.2, '#FFFDF2', -.8)
    m.part('exhaust')
    colours = 'grape', 'sky', 'lagoon', 'lime', 'sun', 'ember', 'rose'
    m.box(-6, 90, mid - 20, mid + 20, 55, 65, 'gold', 4)
    for k in (0, 6, 1, 5, 2, 4, 3):
        x, rise = 42 + 13.4 * (k - 3), (35, 51, 62, 67, 62, 51, 35)[k]
        tip = (x + 8.6 * (k - 3), mid, 65 + rise)
        m.rod((x, mid, 64), tip, (6.8, 0, 0), (0, 6.8, 0), 'gold-drum', '#5B1039', 1.7)
        m.face([(x - 2, mid - 8, 71), (x + 4, mid - 8, 71), (x + 1 + .6 * (k - 3), mid - 8, 83)], '#7A3F0A', 1)
        for paint, size in ((f'{colours[k]}-front', 1.5), ('#FFFDF2', .7)):
            m.flat('screen', *tip, FLAME, paint, size, stroke_linejoin='round')
    m.part('bumper')
    m.face([(226, 7, 20), (226, width - 7, 20), (226, width - 7, 42), (226, 7, 42)], 'gold-front', 5)
    m.face([(226.6, 11, 23), (226.6, width - 11, 23), (226.6, width - 11, 39), (226.6, 11, 39)], '#FFFDF2', 3)
    for k in range(1, 11):
        y = 12 + 8 * k
        m.line([(227, y, 23), (227, y, 38)], '#B6ABD6', 1.2)
        if k % 7 not in (0, 3):
            m.line([(227.2, y, 30), (227.2, y, 37)], INK, 4)
    for y in (22, width - 22):
        m.lamp(227, y, 52, 10.5, 9, 'gold')

    top = m.plan
    top.wheels(42, -34, 34, width=15, length=30)
    top.part('body')
    top.shape('M-30-60H30Q36-42 33-20L29 4 33 28 30 60Q24 68 0 68-24 68-30 60L-33 28-29 4-33-20Q-36-42-30-60Z',
              'wine-plan')
    top.cabin('wine', 8, 28, 19, 5, 11, 5)
    top.part('detail')
    top.line('M-30 50Q-33 36-31 26', '#FFD445', 3, twin=True)
    top.part('exhaust')
    top.box(-27, -58, 27, 2, 'gold-plan', 5)
    for k, paint in enumerate(colours):
        for x in (-19, -7, 7, 19):
            y = -52 + 8.4 * k - (abs(x) < 9) * 3
            top.dot(x, y, 4.6, '#FFFDF2', stroke='#B86E0C', stroke_width=1.6)
            top.stamp('M-5 2Q-7-8 0-18 7-8 5 2 0 6-5 2Z', x, y, f'{paint}-front', .66)
    top.part('bumper')
    top.box(-25, 60, 25, 71, 'gold-plan', 3)
    top.box(-23, 62, 23, 69, '#FFFDF2', 2)
    for x in (-18, -12, -3, 3, 9, 18):
        top.line(f'M{x} 63V66', INK, 2.6, stroke_linecap='butt')
    top.lamps(22, 55, 5, ring='#FFD445')
    return m


def lion(draw, x, y, size=1):
    """A king's head, for both views; `draw` takes a path and a fill."""
    def add(d, fill, edge=None, turn=0, **more):
        rim = dict(stroke=edge, stroke_width=1.8, stroke_linejoin='round') if edge else {}
        draw(d, fill, transform=f'translate({x:.1f} {y:.1f}) rotate({turn:.1f}) scale({size})', **rim, **more)

    for count, long, w, paint, edge in ((17, 82, 15, 'red', '#9C1A34'), (15, 66, 13, 'ember', '#C4401A'),
                                        (13, 54, 11, 'sun', '#F08A1B')):
        for k in range(count):  # the mane is on fire
            tip = long * (1, .88)[k % 2]
            add(f'M{-w} 0Q{num(-w * 1.5)} {num(-tip * .62)} {num(w * .7)} {num(-tip)} {num(w * .5)} {num(-tip * .8)} '
                f'{num(w * 1.3)} {num(-tip * .6)} {num(w * 1.5)} {num(-tip * .3)} {w} 0Z', f'{paint}-front', edge,
                360 * k / count)
    for ear in (-32, 28):
        add(f'M{ear - 12}-32a12 12 0 1 1 24 0a12 12 0 1 1-24 0Z', 'gold-ball', '#B86E0C')
        add(f'M{ear - 6}-31a6 6 0 1 1 12 0a6 6 0 1 1-12 0Z', 'coral-ball')
    add('M-4-40Q34-40 38-6 38 20 20 32 10 42-6 42-22 42-32 32-46 20-44-6-38-40-4-40Z', 'gold-ball', '#B86E0C')
    add('M-10 4Q10 0 17 12 22 26 6 31 0 40-11 40-22 39-25 31-40 27-36 13-28 1-10 4Z', 'cream-ball')
    add('M-23 16Q-15 27-10 18-4 27 7 15L5 25Q-1 35-10 35-20 34-22 25Z', '#7A2340')
    add('M-15 31Q-9 25-3 31-9 37-15 31Z', 'coral-top')
    add('M-21 19L-17 27-14 22ZM-5 22L-2 26 3 18Z', '#FFFFFF')
    add('M-21 4Q-10-3 1 3 2 10-9 16-21 11-21 4Z', '#5A1F3A')
    add('M-16 5Q-11 2-6 4', 'none', stroke='#fff', stroke_width=2.2, **SHINE)
    for eye in (-25, 11):
        add(f'M{eye - 8}-10a8 9.5 0 1 1 16 0a8 9.5 0 1 1-16 0Z', '#FFFFFF')
        add(f'M{eye - 7}-9a5 6.6 0 1 1 10 0a5 6.6 0 1 1-10 0Z', INK)
        add(f'M{eye - 5}-12a2 2 0 1 1 4 0a2 2 0 1 1-4 0Z', '#FFFFFF')
    add('M-36-23Q-26-26-18-20M2-21Q12-28 22-24', 'none', stroke='#9A560A', stroke_width=5, **CAP)
    add('M-26-48L-31-68Q0-82 27-68L23-50Z', 'grape-front')
    add('M-30-38L-39-72-21-58-15-80-3-62 11-81 17-60 34-73 28-40Q0-31-30-38Z', 'gold-top', '#B86E0C')
    add('M-30-40Q0-33 28-42', 'none', stroke='#FFF9DD', stroke_width=4, **CAP)
    for px, py, fill in ((-39, -74, 'red'), (-15, -82, 'lagoon'), (11, -83, 'lagoon'), (35, -75, 'red')):
        add(f'M{px - 5} {py}a5 5 0 1 1 10 0a5 5 0 1 1-10 0Z', f'{fill}-ball')
    add('M-3-61L5-52-2-43-10-52Z', 'red-front', '#FFF3A8')
    add('M-22-52a3.4 3.4 0 1 1 6.8 0a3.4 3.4 0 1 1-6.8 0ZM12-53a3.4 3.4 0 1 1 6.8 0a3.4 3.4 0 1 1-6.8 0Z',
        'lagoon-ball')


def king():
    m = Muscle(16, 'King Vroom', 214, 112, (.95, 173, 175), 'gold', 'red')
    width, mid = m.width, m.width / 2
    m.shadow(colour='#C4602B')
    m.wheels('royal', 34, 40, 160, y=-8, tread=28, front=30)
    m.part('body')
    m.horn((20, mid, 64), (-46, mid, 50), (-30, mid, 112), 12, 'gold-side', .6)
    profile = [(4, 26), (-6, 60, 12), (6, 70, 10), (170, 72, 18), (214, 58, 14), (212, 18)]
    m.shell(profile, 'gold', [(1.5, 3.1, 'gold-top')], [(212, 18), (4, 22)], 8, shine=(1.6, 3.4))
    m.side([(4, 21, 4), (2, 31), (213, 28), (211, 18, 4)], 'red-side', 2, -.2)
    m.hips(40, 34, 40, 26, 'gold')
    m.arch(40, 34, 20, 39, y=-4)
    m.arch(160, 30, 18, 36)
    m.cabin('gold', 70, 106, (14, 128), (32, 96), inset=10, lean=20, pillar=10, roof_paint='red')
    m.part('detail_1')
    # a cloak of velvet and ermine
    m.face([(30, 18, 106.6), (98, 18, 106.6), (98, width - 18, 106.6), (30, width - 18, 106.6)], 'red-top', 8)
    hem = [(98, width - 19, 106), (98, 19, 106), (31, 19, 106), (-2, 8, 72)]
    m.line(hem, '#D5CBEA', 12, 7, **CAP)
    m.line([(x, y, z + 1) for x, y, z in hem], '#FFFDF2', 9, 7, **CAP)
    for x, y, z in ((98, 78, 107), (98, 56, 107), (98, 34, 107), (84, 19, 107), (66, 19, 107), (48, 19, 107),
                    (20, 15, 95), (9, 12, 84)):
        m.line([(x, y, z + 1.6), (x, y, z - 1.6)], INK, 3.4, **CAP)
    m.flat('side', 98, -.6, 50, 'M-16 10L-20-10-9-2-5-14 0-4 5-14 9-2 20-10 16 10Z', 'red-front', .9, stroke='#FFF3A8',
           stroke_width=3, stroke_linejoin='round')
    m.part('detail_2')
    for paint, size in (('red', 1.75), ('ember', 1.25), ('sun', .75)):
        m.flat('screen', -30, mid, 106, 'M0 5Q-12 2-9-9-5-7-4-10-2-18 6-24 5-17 9-14 14-7 10 1 6 7 0 5Z',
               f'{paint}-front', size)
    m.part('exhaust')
    for y in (14, 30):
        m.pipe([(4, y, 28), (-10, y, 28)], 8)
        m.fire(-13, y, 28, .8)
    m.part('bumper')
    lion(m.add, *m.at(190, mid, 82), 1.06)

    top = m.plan
    top.wheels(42, -38, 30, width=16, length=32)
    top.part('body')
    top.shape('M-30-62H30Q37-44 33-20L30 2 32 40 24 62H-24L-32 40-30 2-33-20Q-37-44-30-62Z', 'gold-plan')
    top.cabin('red', -44, -14, 20, 8, 12, 4)
    top.part('detail_1')
    top.box(-20, -44, 20, -14, 'none', 7, stroke='#FFFDF2', stroke_width=5)
    top.part('detail_2')
    top.line('M0-62Q4-66-1-70', '#F2A51E', 6)
    for paint, size in (('red', .72), ('sun', .36)):
        top.stamp('M0 10Q-13 2-8-8-3-13 0-22 3-13 8-8 13 2 0 10Z', -1, -68, f'{paint}-front', size)
    top.part('exhaust')
    for width, long, fill in ((6, 17, '#FF6A2B'), (4, 12, '#FFC629'), (2, 7, '#FFFDF2')):
        for x in (-19, 19):
            top.flame(x, -63, width, long, fill)
    top.part('bumper')
    lion(top.shape, 1, 38, .58)
    return m


add_props(
    diner=foot(90, '#1D3568') + rimmed(
        'ink', bar(-86, -58, 172, 58, 'chrome-front', 14), bar(-86, -22, 172, 9, '#E2323F', 2),
        *(bar(x, -50, 26, 22, 'lamp', 4) for x in (-74, -42, 18, 50)), bar(-8, -46, 20, 46, '#8A2A4A', 5),
        bar(-94, -68, 188, 13, '#E2323F', 6),
        bar(-94, -68, 188, 5, '#FFB3B0', 3), line('M0-68V-92', '#8B8FB5', 6),
        shape('M-50-126H38L60-108 38-90H-50Z', '#35D3DB'),
        shape(STAR, '#FFF3B8', transform='translate(-30 -108) scale(.8)'),
        line('M-8-114H34M-8-102H26', '#FFFDF2', 5)),
    starter=foot(16, '#1D3568') + rimmed(
        'ink', bar(-5, -30, 10, 30, 'coal-top', 2), bar(-17, -116, 34, 90, 'night-top', 8),
        *(ball(x, y, 6, colour) for x in (-8, 8)
          for y, colour in ((-104, '#FFF3B8'), (-88, '#FFC629'), (-72, '#FFC629'), (-56, '#6FD12F'),
                            (-40, '#FF5A4C')))),
    billboard=foot(50, '#1D3568') + rimmed(
        'ink', line('M-34 0V-50M34 0V-50', '#875127', 8), bar(-66, -118, 132, 72, '#FFF7E6', 8),
        bar(-60, -112, 120, 60, 'red-top', 5),
        shape('M-46-66Q-30-92-2-92H22Q44-90 48-66Z', 'sun-top'), ball(-22, -66, 10, '#33244D'),
        ball(26, -66, 10, '#33244D'),
        shape('M0-88H18Q28-86 30-76H-6Z', '#9BE3FA')),
    rivet=ball(0, 2, 13, '#1B2F6E', opacity='.4') + ball(0, 0, 12, 'ember-ball') + ball(0, 0, 6, '#B5562A'),
    patch=line(STAR, '#24438E', 6, stroke_opacity='.6') + shape(STAR, '#8FB4F5', opacity='.55'),
)


def denim():
    far = furnish(
        ball(600, 250, 60, '#FFF0B0'),
        ball(600, 250, 84, '#FFF0B0', opacity='.3'),
        shape('M0 300L110 232 200 276 330 214 470 290 610 246 760 296 890 222 1080 290V460H0Z', '#7A68D8',
              opacity='.75'),
        shape('M0 330Q200 296 420 322T820 314T1080 322V460H0Z', '#4F6FD0'),
        ('billboard', 110, 346, .8), ('diner', 330, 346, .95), ('stand', 760, 344, .8), ('starter', 560, 346, .62),
        ('pump', 470, 346, .6), ('billboard', 990, 346, .66))
    weave = tiled(24, 24, line('M-6 6L6-6M0 24L24 0M18 30L30 18', '#fff', 3, stroke_opacity='.1'))
    seams = ''.join(line(f'M{x} 360V2400', '#FFB052', 6, stroke_dasharray='22 16',
                         stroke_opacity='.85') for x in (262, 282, 798, 818))
    cloth = furnish(
        ground('M0 350Q270 338 540 348T1080 342', (0, '#6C9CF0'), (.4, '#3F70D2'), (1, '#254798'), pattern=weave),
        seams,
        strewn(11, ('patch', 'rivet', 'patch'), 22, (.8, 1.2), 190), ('tyres', 50, 2126, 1.2),
        ('starter', 1020, 2130, 1.1))
    return dict(
        sky=sky((0, '#3D56C8'), (.5, '#A48CF0'), (.8, '#FFB8B0'), (1, '#FFE9BC')), far=far, ground=cloth,
        road=Road('#5C4F86', '#3E3468', (('#FFFAEE', '#D9CBE0'), ('#3A2860', '#241640')), '#24408C', '#1B2F6E'),
        props=furnish(('tyres', 34, 398, .7), ('starter', 1046, 408, .8)),
        light=rays(600, 250, '#FFF0B0', 9, 10, 170, .13) + shade('#182A66', .4))


UNITS = (scrapper, zinger, candyfin, kingfisher, thumper, wheelie, longbeak, thunderhorn,
         wingtip, flexington, snapdragster, twangster, clatterby, sparktail, fortissimo, king)

if __name__ == '__main__':
    main('muscle', '#3F70D2', UNITS, denim)
