"""Draws the eight muscle cars."""

from vehicles import CAP, INK, PAINT, SHINE, STAR, Vehicle, add_props, group, main
from props import ball, bar, foot, furnish, line, rimmed, shape
from scenery import Road, ground, rays, shade, sky, strewn, tiled

FLAME = 'M-5 1Q-8-9 2-13 7-15 17-24 13-14 20-12 12-8 7 1 1 4-5 1Z'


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


def scrapper():
    m = Muscle(1, 'Scrapper', 158, 90, (1.1, 149, 176), 'mint', 'rust')
    width, mid = m.width, m.width / 2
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


UNITS = (scrapper, zinger, candyfin, kingfisher, thumper, wheelie, longbeak, thunderhorn)

if __name__ == '__main__':
    main('muscle', '#3F70D2', UNITS, denim)
