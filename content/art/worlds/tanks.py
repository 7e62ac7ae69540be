"""Draws the toy tanks of the sandpit."""
import math

from smithy import (CANVAS, CAP, INK, PAINT, SHINE, STAR, Model, add_paints, add_props, fitted, inked, own_gradient,
                    run, save, save_stage)
from props import ball, bar, foot, furnish, line, put, rimmed, shape
from scenery import ground, rays, shade, sky
from workshop import PART_ATLAS, PART_SCALE, part_picture

# From back to front. The first letter is the row (front, middle, rear), the second the side.
PARTS = ('tracks_rr fender_rr tracks_mr fender_mr tracks_fr fender_fr attachment_r chassis exhaust details '
         'tracks_rl fender_rl tracks_ml fender_ml tracks_fl fender_fl attachment_l bumper tower gun').split()

add_paints({'dune': ('#FFE7B0', '#FFCB72', '#F0A044', '#B96A24'), 'fur': ('#FFD79C', '#F8B15C', '#E28E38', '#A95B1E')})


class Tank(Model):
    def __init__(self, length, width, **more):
        super().__init__(length, width, parts=PARTS, **more)
        self.shadow()

    def tracks(self, row, x0, x1, height, paint, wheels=3, belt=24, fender=None, trim=None, **shape):
        """A pair of tracks, and fenders over them."""
        w = self.width
        self.layer(f'tracks_{row}r')
        self.track(x0, x1, w - belt, w, height, paint, wheels, inner=True, **shape)
        self.layer(f'tracks_{row}l')
        self.track(x0, x1, 0, belt, height, paint, wheels, **shape)
        self.joints[f'wheels_{row}l'] = self.hubs
        if fender:
            for side, y0, y1 in (('r', w - belt - 2, w + 3), ('l', -3, belt + 2)):
                self.layer(f'fender_{row}{side}')
                plate = [(x0 - 3, height - 3), (x0 + 6, height + 5, 8), (x1 - 10, height + 5, 12),
                         (x1 + 5, height * .62)]
                self.sweep(plate, f'{fender}-front', 8, y0, y1)
                self.band(plate, 0, 2.1, f'{fender}-top', 8, y0, y1)
                self.edge(plate, 0, 3, self.tone(trim or fender, 1 if trim else 2), 5 * self.scale, 8, y0, **CAP)
                self.edge(plate, .9, 2.2, '#fff', 1.8, 8, y0, **SHINE)

    def eyes(self, x, y, z, apart, radius=9, ring='chrome'):
        """Head lamps that look ahead."""
        for side in (-1, 1):
            self.lamp(x, y + side * apart, z, radius, radius, ring)

    def smile(self, x, y, z, width, paint):
        self.line([(x, y - width, z + 4), (x, y, z - 1), (x, y + width, z + 4)], self.tone(paint, 3), 3.6, 9, **CAP)


def corky(make):
    t = make(94, 88)
    t.tracks('m', 0, 94, 40, 'lime', 3)
    t.layer('chassis')
    profile = [(6, 14), (2, 50, 12), (80, 50, 16), (96, 36, 10), (92, 12)]
    t.shell(profile, 'lime', [(1.1, 2.1, 'lime-top')], [(92, 12), (6, 14)], 8, y0=21, y1=67)
    t.layer('exhaust')  # the key that winds it up
    t.tube((4, 44, 42), (-17, 44, 48), 3.6, 'gold')
    for colour, thick in (('#B86E0C', 8.5), ('#FFD445', 5.4), ('#FFF3A8', 1.6)):
        t.flat('side', -17, 44, 48, 'M0 0C4-22 26-24 25-8 24 0 10-2 0 0 10 2 24 0 25 8 26 24 4 22 0 0Z', stroke=colour,
               stroke_width=thick, **CAP)
    t.layer('details')
    t.eyes(96, 44, 30, 13, 8.5)
    t.smile(95, 44, 16, 8, 'lime')
    t.layer('tower')
    t.drum(44, 44, 50, 56, 30, 'lime')
    t.dome(44, 44, 55, 27, 25, 'lime')
    t.drum(38, 44, 78, 82, 11, 'lime')
    t.dome(38, 44, 82, 9, 5, 'lime')
    t.gloss(44, 44, 56, 21, .56, .14)
    t.joint('tower', 44, 44, 50)
    t.layer('gun')
    t.ball(64, 44, 64, 11, 'lime')
    t.tube((66, 44, 64), (98, 44, 69), 7.5, 'chrome', 1.15)
    t.tube((98, 44, 69), (104, 44, 70), 10, 'chrome')
    t.tube((102, 44, 69.7), (112, 44, 71), 6.6, 'wood', 1.2)
    t.joint('muzzle', 112, 44, 71)
    return t


def puddle(make):
    t = make(104, 92)
    t.tracks('m', 0, 104, 40, 'sky', 3)
    t.layer('chassis')
    profile = [(4, 14), (0, 50, 10), (84, 50, 12), (104, 40, 12), (102, 12)]
    t.shell(profile, 'sky', [(1.1, 2.1, 'sky-top')], [(102, 12), (4, 14)], 8, y0=22, y1=70)
    t.layer('exhaust')  # a tail with a tuft
    t.line([(4, 46, 44), (-14, 46, 48), (-20, 46, 66)], t.tone('sky', 2), 6 * t.scale, 12, **CAP)
    t.flat('screen', -20, 46, 68, 'M0 6C-9 0-8-12 0-20 8-12 9 0 0 6Z', 'cobalt-front')
    t.layer('bumper')  # a sponge
    t.box(102, 114, 14, 78, 8, 22, 'sun', 5)
    for y, z in ((22, 16), (31, 12), (42, 17), (52, 12), (63, 16), (71, 12)):
        t.ellipse((114.3, y, z), (0, 2.6, 0), (0, 0, 2), '#DB8309')
    t.layer('tower')  # an elephant
    x, y, z = 46, 46, 80
    t.joint('tower', x, y, 50)
    t.drum(x, y, 50, 56, 30, 'snow')
    ear = 'M0 12C-12-6-2-36 24-34 48-32 50 2 34 20 22 32 8 28 0 12Z'
    for fill, size in (('sky-side', 1), ('coral-front', .6)):
        t.flat('screen', x + 8, y + 20, z + 4, ear, fill, size, flip=True)
    t.ball(x, y, z, 29, 'sky')
    for fill, size in (('sky-front', 1.1), ('coral-front', .66)):
        t.flat('screen', x - 8, y - 24, z + 2, ear, fill, size, stroke=t.tone('sky', 3), stroke_width=3 * (size > 1))
    t.flat('screen', x, y, z + 30, 'M-6 3Q-6-8-11-12M1 1Q1-10 3-15M8 3Q11-6 17-8', stroke=t.tone('sky', 2),
           stroke_width=4, **CAP)
    t.look(x + 25, y - 6, z + 13, 12, 1.15)
    t.gloss(x, y, z, 23, .6, .12)
    t.layer('gun')  # its trunk
    nose = [(x + 26, y - 4, z - 8), (x + 43, y - 2, z - 25), (x + 62, y, z - 17), (x + 70, y, z + 8)]
    for shade, thick, lift in ((3, 18, 0), (1, 14.5, .8), (0, 5, 4)):
        t.line([(a, b, c + lift) for a, b, c in nose], t.tone('sky', shade), thick * t.scale, 20, **CAP)
    t.tube((x + 68, y, z + 4), (x + 71, y, z + 13), 8, 'sky', 1.25, hole=.62)
    t.joint('muzzle', x + 71, y, z + 13)
    return t


def jawbreaker(make):
    t = make(118, 98)
    t.tracks('m', 0, 118, 38, 'cream', 4, fender='red', trim='cream')
    t.layer('chassis')
    profile = [(4, 14), (0, 50, 8), (94, 50, 10), (116, 42, 10), (114, 12)]
    t.shell(profile, 'red', [(1.1, 2.1, 'red-top')], [(114, 12), (4, 14)], 8, y0=24, y1=74)
    t.layer('details')
    t.eyes(116, 49, 31, 15, 8)
    t.face([(115.6, 37, 15), (115.6, 61, 15), (116, 61, 22), (116, 37, 22)], 'chrome-front', 3)  # takes coins
    t.line([(116.4, 42, 18.6), (116.4, 56, 18.6)], INK, 3.4, **CAP)
    t.layer('exhaust')
    t.drum(8, 66, 50, 72, 5, 'chrome', INK)
    t.layer('tower')  # a globe full of gum
    x, y, z = 46, 49, 101
    t.joint('tower', x, y, 50)
    t.drum(x, y, 50, 62, 33, 'red')
    t.drum(x, y, 62, 67, 36, 'chrome')
    t.ball(x, y, z, 39, 'pane')
    for row, (count, drop) in enumerate(((4, 29), (5, 18), (6, 7), (5, -4), (4, -14))):
        for i in range(count):
            across = (i - (count - 1) / 2) * 12.6
            paint = ('red', 'sun', 'sky', 'lime', 'rose', 'ember', 'cream', 'grape')[(3 * row + 5 * i) % 8]
            t.flat('screen', x, y, z, f'M{across - 7.4:.1f} {drop}a7.4 7.4 0 1 1 14.8 0a7.4 7.4 0 1 1-14.8 0Z',
                   f'{paint}-ball', stroke=INK, stroke_width=1.1, stroke_opacity='.35')
    t.ball(x, y, z, 39, 'film')
    t.gloss(x, y, z, 32, .52, .17, 5)
    t.gloss(x, y, z, 32, .72, .03, 5)
    t.drum(x, y, z + 35, z + 41, 15, 'red')
    t.dome(x, y, z + 41, 8, 7, 'chrome')
    t.layer('gun')
    t.ball(76, 49, 62, 13, 'red')
    t.tube((80, 49, 62), (108, 49, 66), 10, 'chrome', 1.1)
    t.tube((108, 49, 66), (116, 49, 67), 13.5, 'chrome')
    t.ball(115, 49, 66.8, 9.6, 'lime')
    t.joint('muzzle', 120, 49, 67.6)
    return t


def oompah(make):
    t = make(136, 104)
    t.tracks('m', 0, 136, 36, 'gold', 5, fender='grape', trim='gold')
    t.layer('chassis')
    profile = [(4, 14), (0, 46, 8), (112, 46, 12), (136, 34, 10), (132, 12)]
    t.shell(profile, 'grape', [(1.1, 2.1, 'grape-top')], [(132, 12), (4, 14)], 8, y0=24, y1=80)
    t.layer('exhaust')  # organ pipes
    for k, tall in enumerate((86, 97, 108, 97, 86)):
        t.drum(9, 78 - 13 * k, 46, tall, 6.2, 'gold', '#5A2F1B')
        t.line([(15, 76 - 13 * k, 56), (15, 76 - 13 * k, 62)], '#5A2F1B', 4, **CAP)
    t.layer('details')
    t.eyes(134, 52, 27, 17, 8, 'gold')
    t.layer('bumper')  # piano keys
    t.box(132, 145, 10, 94, 8, 20, 'coal', 3)
    t.face([(145.3, 13, 10), (145.3, 91, 10), (145.3, 91, 18), (145.3, 13, 18)], '#FFFDF2')
    t.face([(134, 13, 20.3), (145, 13, 20.3), (145, 91, 20.3), (134, 91, 20.3)], '#FFFFFF')
    for k in range(1, 9):
        y = 13 + 78 / 9 * k
        t.line([(134, y, 20.4), (145.3, y, 20.4), (145.3, y, 11)], '#8B8FB5', 1.6)
        if k % 4:
            t.line([(134, y, 20.5), (141, y, 20.5)], INK, 5)
    t.layer('attachment_l')  # a bass drum
    t.tube((30, 4, 50), (30, -12, 50), 18, 'red')
    t.disc(30, 50, 18, 'gold-front', -12)
    t.disc(30, 50, 14.5, 'cream-top', -12.3)
    t.flat('side', 30, -12.6, 50, STAR, 'red-front', .62)
    t.layer('tower')  # a marching drum
    x, y, r = 64, 52, 34
    t.joint('tower', x, y, 46)
    t.drum(x, y, 46, 52, r + 2, 'gold')
    t.drum(x, y, 51, 78, r, 'grape')
    for k in range(8):
        a, b = (math.radians(-152 + 23 * (k + n)) for n in (0, 1))
        p, q = (53, 74) if k % 2 else (74, 53)
        t.line([(x + r * math.cos(a), y + r * math.sin(a), p), (x + r * math.cos(b), y + r * math.sin(b), q)],
               '#FFF2D3', 3.2, **CAP)
    t.drum(x, y, 75, 82, r + 2, 'gold')
    t.ellipse((x, y, 82.2), (r - 2, 0, 0), (0, r - 2, 0), 'cream-top')
    for a, b in (((42, 34), (80, 62)), ((74, 30), (52, 70))):  # sticks
        t.line([(*a, 84), (*b, 84)], '#875127', 4.4, **CAP)
        t.line([(*a, 85), (*b, 85)], '#F1C384', 2, **CAP)
        t.ball(*b, 85, 4.4, 'red')
    t.layer('gun')
    for side in (71, 33):
        t.tube((92, side, 60), (132, side, 68), 5, 'gold')
        t.tube((132, side, 68), (154, side, 72), 5, 'gold', 3.1, hole=.84)
        for valve in (100, 109, 118):
            t.drum(valve, side, 66, 75, 2.8, 'gold')
            t.ball(valve, side, 76, 2.6, '#FFFDF2')
    t.joint('muzzle', 154, 52, 72)
    return t


WING = 'M0 0C-16-30-4-62 24-62 52-62 50-20 0 0Z'


def buzzby(make):
    t = make(132, 100)
    t.tracks('r', -2, 60, 44, 'sun', delta=True)
    t.tracks('f', 70, 132, 44, 'sun', delta=True)

    def wing(side, y):
        t.layer(f'attachment_{side}')
        t.flat('screen', 34, y, 74, WING, 'pane-ball', stroke='#6FB6E6', stroke_width=3)
        t.flat('screen', 34, y, 74, 'M4-14Q4-40 24-50M10-12Q26-20 34-36', stroke='#fff', stroke_width=4, **SHINE)

    wing('r', 72)
    t.layer('exhaust')  # the sting
    t.tube((0, 50, 48), (-18, 50, 44), 7, 'coal', .1)
    t.layer('chassis')  # the bee
    y, z = 50, 50
    for x0, x1, r0, r1, paint in ((-6, 10, 12, 26, 'coal'), (10, 28, 26, 32, 'sun'), (28, 44, 32, 34, 'coal'),
                                  (44, 64, 34, 34, 'sun'), (64, 80, 34, 33, 'coal'), (80, 98, 33, 28, 'sun')):
        t.barrel(x0, x1, y, z, r0, paint, grow=r1 / r0)
    t.ball(100, y, z + 2, 28, 'sun')
    t.layer('details')
    t.look(126, y - 9, z + 8, 11, 1.3)
    t.smile(127, y - 9, z - 7, 7, 'sun')
    t.ellipse((124, y - 28, z - 3), (0, 5, 0), (0, 0, 3.6), '#FF8E6B')
    t.gloss(100, y, z + 2, 22, .58, .14)
    t.layer('bumper')  # feelers
    for side in (1, -1):
        t.line([(106, y + 9 * side, z + 26), (114, y + 13 * side, z + 44), (130, y + 14 * side, z + 46)], INK, 4.4,
               10, **CAP)
        t.ball(130, y + 14 * side, z + 46, 5.6, 'coal')
    t.layer('tower')
    t.joint('tower', 56, y, 82)
    t.drum(54, y, 80, 87, 21, 'coal')
    t.layer('gun')  # a honey pot
    for d, fill in (('M-20 2C-30-14-26-34-18-42H18C26-34 30-14 20 2 12 8-12 8-20 2Z', 'ember-drum'),
                    ('M-22-42a22 8 0 1 1 44 0V-36Q0-26-22-36Z', 'ember-drum'),
                    ('M-21-43a21 7.4 0 1 1 42 0a21 7.4 0 1 1-42 0Z', 'ember-top'),
                    ('M-17-43a17 5.4 0 1 1 34 0a17 5.4 0 1 1-34 0Z', 'sun-side'),
                    ('M2-37.6Q12-38 17-41Q24-40 22-34 20-30 20-24 19-19 15-21 13-24 13-29 10-32 9-27 9-14 5-14'
                     ' 1-15 1-26 2-32-2-34Z', 'sun-front')):
        t.flat('screen', 56, y, 90, d, fill, 1.05, turn=-34)
    t.flat('screen', 56, y, 90, 'M-17-28Q-21-14-15-3', stroke='#fff', stroke_width=4, turn=-34, **SHINE)
    t.joint('muzzle', 78, y, 124)
    wing('l', 26)
    return t


def flurry(make):
    t = make(142, 112)
    t.tracks('m', 0, 142, 42, 'snow', 4, fender='cobalt', trim='snow')
    t.layer('chassis')
    profile = [(4, 14), (0, 54, 8), (116, 54, 10), (138, 42, 10), (136, 12)]
    t.shell(profile, 'cobalt', [(1.1, 2.1, 'cobalt-top')], [(136, 12), (4, 14)], 8, y0=24, y1=88)
    t.layer('tower')  # an igloo
    x, y, r, h = 62, 58, 42, 46
    t.joint('tower', x, y, 54)
    t.dome(x, y, 54, r, h, 'snow')
    for k, z in enumerate((13, 26, 37)):
        reach, low = (r * math.sqrt(1 - (up / h) ** 2) for up in (z, z - 12))
        t.hoop((x, y, 54 + z), (reach, 0, 0), (0, reach, 0), -.385, .44, '#A9B4E4', 2.6)
        for turn in range(-132 + 18 * (k % 2), 14, 36):
            a = math.radians(turn)
            t.line([(x + low * math.cos(a), y + low * math.sin(a), 54 + max(0, z - 13)),
                    (x + reach * math.cos(a), y + reach * math.sin(a), 54 + z)], '#A9B4E4', 2.6)
    t.gloss(x, y, 58, 34, .6, .12, 4)
    t.layer('attachment_l')  # a penguin keeps watch
    px, py = 8, 18
    t.drum(px, py, 47, 52, 17, 'snow')
    t.dome(px, py, 50, 15, 40, 'coal')
    t.flat('screen', px, py, 64,
           'M-14 8C-15-4-14-18-6-20 0-21 1-15 2-15 3-15 6-20 10-17 14-10 13 8 10 12 2 18-10 18-14 8Z', '#FFFDF2')
    t.flat('screen', px, py, 64,
           'M-9-9a2.4 3.4 0 1 0 4.8 0a2.4 3.4 0 1 0-4.8 0ZM3-9a2.4 3.4 0 1 0 4.8 0a2.4 3.4 0 1 0-4.8 0Z', INK)
    t.flat('screen', px, py, 64, 'M-7-3Q-1-6 5-3L-2 4Z', '#FF8E32')
    t.flat('screen', px, py, 64, 'M-16 4Q0 13 16 4V11Q0 20-16 11Z', 'red-front')
    t.layer('gun')
    t.tube((88, y, 72), (104, y, 73.5), 20, 'snow', 1, cap='cobalt-front')
    for x0, x1 in ((100, 124), (128, 144)):
        for k in (1, 2, 0, 3, 5, 4):
            a = math.radians(60 * k + 90)
            at = lambda x: (x, y + 11 * math.cos(a), 73.5 + .1 * (x - 104) + 11 * math.sin(a))
            t.tube(at(x0), at(x1), 5.2, 'chrome', hole=.66)
            if x1 > 128:
                t.ball(146, *at(145)[1:], 4.9, 'cloud')
        if x1 < 128:
            t.tube((123, y, 75.4), (129, y, 76), 17.5, 'gold')
    t.joint('muzzle', 144, y, 77.5)
    t.layer('bumper')  # a snow plough
    blade = [(152, 48), (146, 26, 14), (150, 6, 8), (164, 0)]
    t.sweep(blade, 'cream-front', 10, -10, 122)
    for k in range(5):
        t.band(blade, .1, 2.9, 'red-front', 10, 3 + 25 * k, 15 + 25 * k)
    t.edge(blade, 0, 3, '#F2A51E', 5, 10, -10, **CAP)
    t.line([(152, -10, 48), (152, 122, 48)], '#FFD445', 5.4, **CAP)
    t.line([(152, -10, 49), (152, 122, 49)], '#FFF3A8', 1.8, **CAP)
    return t


def whizbang(make):
    t = make(150, 110)
    for row, x in (('r', 0), ('m', 51), ('f', 102)):
        t.tracks(row, x, x + 48, 36, 'gold', 2, belt=22, delta=True)
    t.layer('chassis')
    profile = [(4, 18), (-4, 54, 8), (120, 54, 14), (152, 38, 14), (148, 14)]
    t.shell(profile, 'ember', [(1.1, 2.1, 'ember-top')], [(148, 14), (4, 18)], 8, y0=20, y1=90)
    t.side([(150, 22), (152, 40, 8), (122, 50), (96, 49, 5), (74, 42), (96, 42, 4), (82, 34), (112, 36, 4), (104, 26)],
           'sun-front', 3, 19.6)
    for y0, y1 in ((34, 40), (70, 76)):
        t.band(profile, 2, 3.2, 'gold-front', 8, y0, y1)
    t.layer('exhaust')
    for y in (80, 32):
        t.tube((4, y, 50), (-14, y, 60), 7, 'gold', 1.2)
        t.tube((-12, y, 59), (-17, y, 62), 7.4, 'coal')
    t.layer('details')  # a dragon's grin
    t.face([(152, 30, 18), (152, 80, 18), (152.4, 80, 29), (152.4, 30, 29)], '#5B1230', 4)
    t.face([(152.6, 32 + 46 / 8 * k, 28.4 - 8 * (k % 2)) for k in range(9)], '#FFFDF2', 1)
    t.eyes(153, 55, 38, 23, 9, 'gold')
    t.layer('bumper')
    t.line([(146, 20, 12), (156, 20, 12), (156, 90, 12)], '#B86E0C', 8 * t.scale, 4, **CAP)
    t.line([(146, 20, 13), (156, 20, 13), (156, 90, 13)], '#FFD445', 5 * t.scale, 4, **CAP)
    cos, sin = math.cos(math.radians(29)), math.sin(math.radians(29))
    place = lambda row, y, way, up=0: (30 + cos * way - sin * (up + 25 * row), y,
                                       73 + sin * way + cos * (up + 25 * row))
    t.layer('tower')
    t.joint('tower', 54, 55, 54)
    t.drum(54, 55, 54, 61, 38, 'coal')
    t.drum(54, 55, 60, 63, 32, 'gold')
    for y in (70, 40):  # the frame of the launcher
        t.face([place(0, y, 2, -12), place(0, y, 34, -12), (72, y, 62), (30, y, 62)], 'coal-side', 3)
    t.layer('gun')
    paints = iter(('cobalt', 'rose', 'lime', 'red', 'sun', 'lagoon'))
    for row in (0, 1):
        for y in (83, 55, 27):
            paint = next(paints)
            at = lambda way: place(row, y, way)
            t.tube(at(-34), at(0), 2.2, 'wood')
            t.tube(at(-5), at(0), 7, 'coal')
            t.tube(at(0), at(44), 11.5, paint)
            t.tube(at(38), at(44), 12.2, 'gold')
            t.tube(at(44), at(66), 14, paint, .1)
            t.flat('screen', *place(row, y - 12, 20), STAR, '#FFFDF2', .5, turn=20)
    t.joint('muzzle', *place(1, 55, 66))
    return t


def majesta(make):
    t = make(184, 116)
    for row, x in (('r', 0), ('m', 63), ('f', 126)):
        t.tracks(row, x, x + 58, 38, 'gold', belt=22, delta=True)
    t.layer('chassis')
    profile = [(4, 16), (-2, 42, 8), (162, 42, 12), (184, 34, 12), (180, 14)]
    t.shell(profile, 'galaxy', [(1.1, 2.1, 'galaxy-top')], [(180, 14), (4, 16)], 8, y0=20, y1=96)
    for colour, thick, lift in (('#F2A51E', 5, 0), ('#FFF3A8', 1.6, 1)):
        t.line([(0, 19, 42 + lift), (162, 19, 42 + lift), (183, 19, 34 + lift)], colour, thick * t.scale, 8, **CAP)
    t.layer('details')

    def spire(x, y, r, z1, tip, flag=True):
        t.drum(x, y, 42, z1, r, 'cream')
        t.drum(x, y, z1 - 3, z1 + 3, r + 3, 'gold')
        if flag:
            t.line([(x, y, tip - 6), (x, y, tip + 13)], '#B86E0C', 3.4, **CAP)
            t.flat('screen', x, y, tip + 13, 'M1-1Q10-6 18-1T32 0L26 6 32 13Q22 16 15 12T1 13Z', 'red-front')
        t.tube((x, y, z1 + 3), (x, y, tip), r + 2.4, 'galaxy', .04)
        if not flag:
            t.ball(x, y, tip + 2, 3.4, 'gold')
        t.flat('screen', x - r * .5, y - r * .78, (42 + z1) / 2 + 3, 'M-4 8V-3a4 4 0 0 1 8 0V8Z', 'lamp',
               stroke='#B86E0C', stroke_width=2.2)

    spire(18, 96, 14, 82, 104)
    t.box(2, 146, 14, 102, 42, 58, 'cream', 3)  # the wall
    for z in (47.5, 53):
        t.line([(4, 13.8, z), (146, 13.8, z), (146.2, 102, z)], '#D3B283', 1.4)
    t.face([(8, 20, 58.2), (140, 20, 58.2), (140, 96, 58.2), (8, 96, 58.2)], '#C79E6B', 3)
    for k in range(3):
        t.box(138, 146, 76 - 22 * k - 12, 76 - 22 * k, 58, 66, 'cream', 1.5, False)
    for k in range(5):
        t.box(34 + 18 * k, 34 + 18 * k + 11, 14, 22, 58, 66, 'cream', 1.5, False)
    spire(18, 22, 14, 80, 102)
    spire(144, 20, 11, 62, 82, False)
    t.flat('front', 146.4, 58, 42, 'M-15 0V-7A15 11 0 0 1 15-7V0Z', '#5A2F1B', stroke='#F2A51E', stroke_width=2.6)
    t.flat('front', 146.6, 58, 42, 'M-8-1V-15M0-1V-18M8-1V-15M-14-7H14', stroke='#F2A51E', stroke_width=2.4)
    t.layer('attachment_l')  # shields of the crew
    for x, paint in ((48, 'red'), (78, 'lagoon'), (108, 'sun')):
        t.flat('side', x, 12, 50, 'M-9-9Q0-6 9-9V1Q8 9 0 13-8 9-9 1Z', f'{paint}-front', 1.1, stroke='#FFD445',
               stroke_width=3, stroke_linejoin='round')
    t.layer('bumper')  # the drawbridge, let down
    t.face([(172, 34, 32), (172, 82, 32), (196, 82, 6), (196, 34, 6)], 'wood-front', 3)
    for y in (46, 58, 70):
        t.line([(173, y, 31), (196, y, 7)], '#875127', 2)
    t.line([(174, 34, 30), (196, 34, 6), (196, 82, 6), (174, 82, 30)], '#F2A51E', 3.6, 3, **CAP)
    t.layer('tower')  # the keep, with a crown
    x, y = 82, 58
    t.joint('tower', x, y, 58)
    t.drum(x, y, 56, 62, 34, 'galaxy')
    t.drum(x, y, 61, 84, 29, 'cream')
    for turn in (-14, -46, -78):
        a = math.radians(turn)
        t.flat('screen', x + 29 * math.cos(a), y + 29 * math.sin(a), 70, 'M-3.6 7V-3a3.6 4 0 0 1 7.2 0V7Z', 'lamp',
               stroke='#B86E0C', stroke_width=2)
    t.drum(x, y, 80, 89, 33, 'gold')
    t.ellipse((x, y, 89.2), (28, 0, 0), (0, 28, 0), '#7A41E4')

    def prong(turn):
        a = math.radians(turn)
        px, py = x + 31 * math.cos(a), y + 31 * math.sin(a)
        t.flat('screen', px, py, 89, 'M-9 4L-10-5-5-8 0-17 5-8 10-5 9 4Z', 'gold-side' if turn > 40 else 'gold-front')
        t.ball(px, py, 108, 3.8, ('red', 'lagoon', 'rose')[turn // 45 % 3])

    for turn in (57, 102, 147, 12):
        prong(turn)
    t.dome(x, y, 89, 23, 26, 'galaxy')
    t.gloss(x, y, 92, 18, .6, .13)
    for turn in (192, -33, -123, -78):
        prong(turn)
    t.layer('gun')
    t.tube((108, y, 70), (118, y, 71.4), 17, 'galaxy')
    t.tube((116, y, 71), (166, y, 78), 12, 'gold', 1.15)
    for x0 in (126, 146):
        t.tube((x0, y, 72.4 + (x0 - 126) * .14), (x0 + 6, y, 73.2 + (x0 - 126) * .14), 14.4, 'galaxy')
    t.tube((166, y, 78), (176, y, 79.4), 17, 'gold', 1.08, hole=.72)
    t.spark(179, y, 80, 10, '#FFF6C0')
    t.joint('muzzle', 176, y, 79)
    return t


def beside(spot, right, down=0):
    """The point that lies `right` and `down` of another on the screen."""
    x, y, z = spot
    return x - .839 * right, y - .545 * right, z - 1.07 * down


def limb(t, points, paint, thick, radius=14):
    """An arm or a tail, soft and lit from above."""
    for shade, share, lift in ((3, 1, 0), (1, .8, .05), (0, .26, .24)):
        t.line([(x, y, z + lift * thick) for x, y, z in points], t.tone(paint, shade), thick * share * t.scale, radius,
               **CAP)


def tub(t, x, y, z0, z1, r0, r1, paints, count, crown=3):
    """The side of a tub that opens upwards, in stripes."""
    place = lambda turn, r, z: (x + r * math.cos(turn), y + r * math.sin(turn), z)
    for k in range(count):
        a, m, b = (math.radians(-150 + 186 * (k + part) / count) for part in (0, .5, 1))
        t.face([place(a, r0, z0), place(m, r0, z0), place(b, r0, z0), place(b, r1, z1), place(m, r1, z1 + crown),
                place(a, r1, z1)], t.tone(paints[k % len(paints)], 1))
    left, right = (t.at(*beside((x, y, z0), way * r1))[0] for way in (-1, 1))
    shade = own_gradient(((0, INK, .12), (.22, '#fff', .45), (.5, '#fff', 0), (1, INK, .42)), left, 0, right, 0)
    rim = [place(math.radians(-150 + 186 * k / 12), r, z) for r, z, way in ((r0, z0, 1), (r1, z1 + crown / 2, -1))
           for k in range(13)[::way]]
    t.face(rim, shade)


def happy_eyes(t, spot, apart, size=1):
    """Two big eyes that look at us, and red cheeks."""
    for side in (-1, 1):
        t.flat('screen', *beside(spot, side * apart), 'M-5.6 0a5.6 7.6 0 1 0 11.2 0a5.6 7.6 0 1 0-11.2 0Z', INK, size)
        t.flat('screen', *beside(spot, side * apart), 'M-3.8-3a2.2 2.6 0 1 0 4.4 0a2.2 2.6 0 1 0-4.4 0Z', '#fff', size)
        t.flat('screen', *beside(spot, side * apart * 1.9, 8 * size), 'M-4.6 0a4.6 3 0 1 0 9.2 0a4.6 3 0 1 0-9.2 0Z',
               '#FF8F9C', size)


POPCORN = 'M-8 4A6.4 6.4 0 0 1-7-7 6.8 6.8 0 0 1 5-9 6.4 6.4 0 0 1 9 3 6 6 0 0 1-1 8 5.6 5.6 0 0 1-8 4Z'


def popper(make):
    t = make(152, 108)
    t.tracks('m', 0, 152, 40, 'sun', 5, fender='lagoon', trim='sun')
    t.layer('fender_ml')  # the awning of a stall
    for k in range(8):
        x = -2 + 18.4 * k
        t.side([(x, 43), (x + 18.4, 43), (x + 18.4, 28, 9), (x, 28, 9)], ('red-side', '#FFEFD8')[k % 2], 0, -3.4)
    t.line([(-2, -3.6, 44), (146, -3.6, 44)], t.tone('sun', 1), 5 * t.scale, **CAP)
    t.layer('chassis')
    profile = [(4, 14), (0, 50, 10), (140, 50, 10), (154, 44, 8), (152, 12)]
    t.shell(profile, 'lagoon', [(1.1, 2.1, 'lagoon-top')], [(152, 12), (4, 14)], 8, y0=24, y1=84)
    t.layer('exhaust')  # something to drink with it
    t.drum(0, 36, 50, 82, 11, 'cobalt', grow=1.25)
    t.drum(0, 36, 81, 86, 15.5, 'snow')
    t.line([(0, 36, 86), (-2, 36, 108), (-16, 36, 114)], '#FFF7E6', 6.4 * t.scale, 3, **CAP)
    t.line([(0, 36, 90), (-2, 36, 108), (-16, 36, 114)], '#FF5A4C', 6.4 * t.scale, 3, stroke_dasharray='5 7')
    t.layer('details')
    t.eyes(153, 54, 23, 19, 8, 'gold')
    t.smile(153, 54, 17, 8, 'lagoon')
    for k in range(5):
        y = 24 + 12 * k
        t.face([(154.5, y, 44), (154.5, y + 12, 44), (154, y + 12, 33, 6), (154, y, 33, 6)],
               ('red-front', '#FFF7E6')[k % 2])
    t.layer('tower')  # a tub that runs over
    x, y = 62, 54
    t.joint('tower', x, y, 50)
    t.drum(x, y, 50, 56, 36, 'sun')

    def popcorn(*rows):
        for down, *places in rows:
            for k, across in enumerate(places):
                fill = 'sun-ball' if k % 3 == 2 else 'cream-ball'
                t.flat('screen', *beside((x, y, 102), across, down), POPCORN, fill, 1.12, turn=70 * k + 3 * across,
                       stroke='#D08A2A', stroke_width=1.5)

    popcorn((-34, -6, 10), (-26, -21, 24, 3), (-16, -34, -16, 1, 34, 18), (-5, -42, -26, -8, 9, 27, 42),
            (5, -37, -20, -3, 14, 31))
    tub(t, x, y, 55, 100, 30, 42, ('red', 'cream'), 9)
    t.flat('screen', *beside((x, y, 78), 8, 13), STAR, 'sun-top', 1, stroke='#B86E0C', stroke_width=2.6,
           stroke_linejoin='round')
    popcorn((10, -32, 34), (16, 25))
    t.layer('gun')
    t.tube((96, y, 64), (107, y, 65), 15, 'sun')
    t.tube((106, y, 65), (140, y, 69), 10.5, 'red', 1.2)
    t.tube((138, y, 68.8), (146, y, 69.6), 15, 'sun', 1.1, hole=.78)
    t.flat('screen', 148, y, 70, POPCORN, 'cream-ball', 1.2, stroke='#D08A2A', stroke_width=1.5)
    t.joint('muzzle', 152, y, 70)
    return t


SOCK = 'M-9-24H9V0Q9 5 15 8T20 20Q15 26 4 23L-4 19Q-10 15-9 6Z'
HEART = 'M0 12C-22-2-14-18 0-8 14-18 22-2 0 12Z'


def odd_sock(make):
    t = make(146, 112)
    for row, x in (('r', -2), ('f', 76)):
        t.tracks(row, x, x + 72, 40, 'snow', 2, belt=24, fender='grape', trim='snow')
    t.layer('chassis')
    profile = [(4, 14), (0, 46, 12), (140, 46, 14), (150, 30, 12), (146, 12)]
    t.shell(profile, 'grape', [(1.1, 2.1, 'grape-top')], [(146, 12), (4, 14)], 8, y0=24, y1=88)
    t.layer('exhaust')  # its flag
    t.line([(2, 62, 44), (2, 62, 138)], '#875127', 6 * t.scale, **CAP)
    t.line([(2, 62, 44), (2, 62, 138)], '#F1C384', 3 * t.scale, **CAP)
    t.flat('screen', 2, 62, 138, 'M0-2Q18-9 30-3T52-4L56 22Q45 30 36 24L29 13 21 26Q12 32 2 25Z', 'snow-front', 1.05,
           stroke='#A9A4D6', stroke_width=2)
    for across, down in ((11, 7), (26, 4), (42, 9), (12, 20), (48, 18)):
        t.flat('screen', *beside((2, 62, 138), across, down), HEART, 'red-front', .38)
    t.layer('tower')  # a washing machine with an appetite
    x, y = 72, 56
    t.joint('tower', x, y, 46)
    t.box(20, 118, 12, 100, 48, 124, 'snow', 10)
    t.face([(27, 19, 124.2), (111, 19, 124.2), (111, 93, 124.2), (27, 93, 124.2)], 'grape-top', 8)
    t.side([(29, 112), (109, 112), (109, 119), (29, 119)], 'grape-side', 3, 11.8)
    for reach, fill in ((31, 'chrome-side'), (26.5, 'chrome-top'), (24.5, INK), (22.5, 'water-drum')):
        t.disc(68, 80, reach, fill, 11.7)
    for paint, turn in (('red', 20), ('sun', 140), ('rose', 260)):
        t.flat('side', 68, 11.4, 80, 'M0-3Q2-17 14-18 23-10 14-5 8 3 0-3Z', f'{paint}-front', 1, turn=turn)
    t.hoop((68, 11.2, 80), (17.5, 0, 0), (0, 0, 17.5), .3, .19, '#fff', 4.4, **SHINE)
    t.look(118.4, 56, 104, 20, 1.5)
    for side in (1, -1):
        t.ellipse((118.4, 56 + 32 * side, 91), (0, 6, 0), (0, 0, 3.8), '#FF9CB4')
    for across, down, r in ((-36, -12, 9), (-26, -5, 12), (-12, 0, 8), (72, -16, 9), (60, -9, 12), (47, -8, 9),
                            (36, -2, 12), (22, 0, 9), (8, 4, 14), (-6, 6, 7), (50, 0, 6), (-19, 6, 6), (24, 9, 6)):
        t.ball(*beside((118, 12, 50), across, down), r, 'cloud')
    t.layer('gun')  # so this is where they all go
    for k in range(5):
        t.tube((116 + 6 * k, y, 73), (121 + 6 * k, y, 73), 14.5, 'sky', 1.06)
    t.tube((145, y, 73), (152, y, 73), 18, 'grape', 1.05, hole=.82)
    foot = beside((152, y, 73), -15, 10)
    t.flat('screen', *foot, SOCK, 'red-front', 1.15, turn=62, flip=True)
    for bar in ('M-9-20H9', 'M-9-9H9', 'M-9 2H9'):
        t.flat('screen', *foot, bar, stroke='#FFF2D3', stroke_width=5, size=1.15, turn=62, flip=True)
    t.flat('screen', *foot, 'M20 20Q15 26 4 23L9 8 15 8Q22 10 20 20Z', 'sun-front', 1.15, turn=62, flip=True)
    t.joint('muzzle', 160, y, 72)
    return t


SPIRAL = 'M0 0C4-7 14-5 14 5 14 17-3 21-12 13-26 1-18-25 5-27 31-29 44 5 30 27 19 44-8 46-24 36'


def lickety(make):
    t = make(152, 104)
    t.tracks('m', 10, 146, 36, 'rose', 5)
    t.layer('exhaust')  # a snail in a hurry
    t.flat('screen', -14, 52, 52, 'M0-13Q30-22 38-10 50-13 64 1 48 7 36 10 28 21 0 13Z', 'ember-front')
    t.flat('screen', -14, 52, 52, 'M0-8Q18-13 26-5 36-5 43 1 30 7 0 8Z', 'sun-top')
    t.tube((24, 52, 56), (-14, 52, 52), 14, 'chrome', 1.1)
    t.tube((-6, 52, 52.5), (-14, 52, 52), 17, 'red')
    t.layer('chassis')
    profile = [(14, 14), (2, 34, 16), (30, 48, 16), (118, 48, 16), (152, 38, 14), (146, 12)]
    t.shell(profile, 'sun', [(2, 3.1, 'sun-top')], [(146, 12), (14, 14)], 8, y0=22, y1=82)
    t.layer('tower')
    x, y, z = 64, 52, 92
    t.joint('tower', x, y, 48)
    t.tube((x, y + 24, z), (x, y - 26, z), 46, 'rose', 1, cap='rose-front')
    for colour, thick in (('#B9328F', 11.5), ('#FFF2D3', 7)):
        t.flat('side', x, y - 26.4, z, SPIRAL, stroke=colour, stroke_width=thick, **CAP)
    t.hoop((x, y - 26.4, z), (42, 0, 0), (0, 0, 42), .3, .2, '#fff', 3.4, **SHINE)
    t.flat('screen', 136, y, 38, 'M-30-58C-24-40-22-22-25-8-12 8 18 8 34-4 18-12 12-32 12-58Z', 'sun-ball')
    for side in (1, -1):
        limb(t, [(150, y + 8 * side, 94), (152, y + 13 * side, 116)], 'sun', 8)
    t.ball(150, y, 88, 24, 'sun')
    t.gloss(150, y, 88, 19, .53, .12)
    for side in (1, -1):
        eye = 153, y + 14 * side, 121
        t.ball(*eye, 12.5, 'snow')
        t.ball(*beside(eye, -3.4, 1), 6.6, INK)
        t.ball(*beside(eye, -5.6, -1.6), 2.3, '#FFFFFF')
    t.flat('screen', *beside((150, y, 88), 1, 7), 'M-8 0Q2 7 11-3', stroke=t.tone('sun', 3), stroke_width=3.6, **CAP)
    t.ball(*beside((150, y, 88), 15, 2), 4.4, '#FF9C7A')
    t.layer('gun')  # out of its way, please
    t.tube((168, 45, 78), (200, 45, 84), 5, 'lagoon', 3)
    t.tube((199, 45, 83.8), (204, 45, 84.6), 16.5, 'sun', 1.08, hole=.82)
    t.joint('muzzle', 208, 45, 85)
    return t


def cuddles(make):
    t = make(146, 110)
    for row, x in (('r', 0), ('f', 78)):
        t.tracks(row, x, x + 66, 44, 'sun', delta=True)
    t.layer('chassis')
    profile = [(0, 26), (-6, 50, 8), (96, 54, 14), (150, 46, 14), (146, 24)]
    t.shell(profile, 'ember', [(1.1, 2.1, 'ember-top')], [(146, 24), (0, 26)], 8, y0=16, y1=94)
    for k, colour in enumerate(('#35D3DB', '#FFF2D3', '#FF7CC0', '#FFF2D3', '#35D07F')):  # a blanket
        t.band(profile, 1.9, 3.5, colour, 8, 29 + 10.4 * k, 39.4 + 10.4 * k)
        t.line([(146.5, 34.2 + 10.4 * k, 27), (146.5, 34.2 + 10.4 * k, 21)], colour, 5, **CAP)
    t.side([(4, 30), (2, 40), (140, 40), (143, 30)], 'sun-front', 2, 15.8)
    for k in range(8):
        t.side([(10 + 16.4 * k, 31), (18 + 16.4 * k, 39), (26 + 16.4 * k, 31)], '#E2323F', 1, 15.6)
    t.layer('tower')  # all it wants is a hug
    x, y = 62, 56
    t.joint('tower', x, y, 50)
    spot, hand = (x, y, 67), beside((x, y, 67), 54, -38)
    balloon = beside(hand, 30, -30)
    t.line([hand, beside(hand, 2, -12), beside(balloon, 0, 40), beside(balloon, 0, 24)], '#FFF7E6', 3.4, 12, **CAP)
    t.flat('screen', *balloon, 'M0 24C-16 18-25 4-25-6Q-24-29 0-30 24-29 25-6C25 4 16 18 0 24L5 30H-5Z', 'red-ball',
           1.1)
    t.flat('screen', *balloon, 'M-14-6Q-13-17-4-21', stroke='#fff', stroke_width=4.4, **SHINE)
    t.drum(x, y, 50, 63, 31, 'coral', grow=1.15)
    t.drum(x, y, 61, 70, 38, 'coral', '#5A2F1B')
    limb(t, [beside(spot, 18, -12), beside(spot, 54, -12), hand], 'jade', 21, 16)
    t.flat('screen', *spot, 'M-31 4C-37-20-36-76 0-76S37-20 31 4Q0 13-31 4Z', 'jade-drum')
    for bend in (-23, 23):
        t.flat('screen', *spot, f'M{bend} 4Q{bend * 1.2}-30 {bend * .7}-64', stroke='#0C7468', stroke_width=2.4,
               stroke_opacity='.5', **CAP)
    for across, down in ((-26, -8), (-29, -32), (-20, -57), (26, -8), (29, -32), (20, -57), (-9, -6), (9, -9)):
        t.flat('screen', *beside(spot, across, down), 'M-3-3L0 0 3-3M0 0V4', stroke='#E9FFD0', stroke_width=2, **CAP)
    happy_eyes(t, beside(spot, -2, -40), 11, 1.25)
    t.flat('screen', *beside(spot, -2, -30), 'M-8-2Q0 0 8-2Q8 9 0 9T-8-2Z', '#7A1230', 1.05)
    t.flat('screen', *beside(spot, -2, -30), 'M-5 6Q0 2 5 6Q2 9 0 9T-5 6Z', '#FF8FA0', 1.05)
    blossom(t, beside(spot, -4, -74), 1.25)
    t.layer('gun')
    arm = [beside(spot, -24, -18), beside(spot, -52, -16), beside(spot, -78, -8)]
    limb(t, arm, 'jade', 21)
    blossom(t, arm[-1], 1.1)
    t.joint('muzzle', *beside(arm[-1], -8, 2))
    return t


def blossom(t, spot, size):
    for k in range(6):
        t.flat('screen', *spot, 'M0 0C-10-5-9-17 0-17S10-5 0 0Z', 'rose-front', size, turn=60 * k + 10,
               stroke='#B9328F', stroke_width=1.6)
    t.ball(*spot, 6 * size, 'sun')


def wallop(make):
    t = make(154, 118)
    t.tracks('m', 0, 154, 38, 'cobalt', 5, fender='red', trim='snow')
    t.layer('chassis')  # the ring
    profile = [(4, 14), (-2, 50, 6), (154, 50, 6), (150, 12)]
    t.shell(profile, 'red', [(1.1, 1.9, 'snow-top')], [(150, 12), (4, 14)], 6, y0=14, y1=104)
    t.layer('details')
    t.eyes(154, 59, 30, 24, 9, 'gold')
    t.smile(154, 59, 22, 10, 'red')
    posts = (6, 98), (146, 98), (6, 20), (146, 20)

    def ropes(*corners):
        for z, colour in ((62, '#3148D3'), (74, '#FFFFFF')):
            t.line([(x, y, z) for x, y in corners], INK, 6.4 * t.scale, **CAP)
            t.line([(x, y, z) for x, y in corners], colour, 3.8 * t.scale, **CAP)

    def post(x, y):
        t.drum(x, y, 50, 80, 5.4, 'sun')
        t.ball(x, y, 82, 6.4, 'sun')

    ropes(posts[2], posts[0], posts[1])
    for corner in posts[:3]:
        post(*corner)
    t.layer('tower')
    x, y = 70, 60
    t.joint('tower', x, y, 50)
    t.drum(x, y, 50, 58, 24, 'coal')
    spot = x, y, 84
    up = beside(spot, 64, -30)
    for k in range(6):  # springs for arms
        a = beside(spot, 32 + 6 * k, -6 - 5 * k)
        t.flat('screen', *a, 'M-3-9A4 9 0 0 1-3 9', stroke='#6D7199', stroke_width=7, turn=-35, **CAP)
        t.flat('screen', *a, 'M-3-9A4 9 0 0 1-3 9', stroke='#FFFFFF', stroke_width=3.6, turn=-35, **CAP)
    glove(t, up, 1, -64)
    t.drum(x, y, 58, 100, 29, 'red', grow=1.22)
    t.dome(x, y, 100, 35, 14, 'red')
    t.flat('screen', *beside((x, y, 78), 2, 12), HEART, 'sun-front', 1.05, stroke='#B86E0C', stroke_width=2.4)
    t.drum(x, y, 112, 118, 14, 'coal')
    head = x, y, 136
    t.line([beside(head, 0, -24), beside(head, 0, -38)], '#6D7199', 5 * t.scale, **CAP)
    t.ball(*beside(head, 0, -40), 7, 'sun')
    for side in (-1, 1):
        t.ball(*beside(head, 33 * side, 2), 9, 'sun')
    t.flat('screen', *head, 'M-34-8Q-34-26-14-26H14Q34-26 34-8V8Q34 24 14 24H-14Q-34 24-34 8Z', 'red-ball')
    t.flat('screen', *head, 'M-27-4Q-27-17-13-17H13Q27-17 27-4V5Q27 17 13 17H-13Q-27 17-27 5Z', 'night-side')
    for side in (-1, 1):
        t.flat('screen', *beside(head, 12 * side - 2, -2), 'M-5 0a5 7 0 1 0 10 0a5 7 0 1 0-10 0Z', '#8FF7FF')
    t.flat('screen', *beside(head, -2, 9), 'M-7-2Q0 5 7-2', stroke='#8FF7FF', stroke_width=3.4, **CAP)
    ropes(posts[2], posts[3], posts[1])
    post(*posts[3])
    t.layer('gun')
    fist = beside(spot, -92, 6)
    for k in range(8):
        a = beside(spot, -34 - 6 * k, -4 + 1.2 * k)
        t.flat('screen', *a, 'M3-10A4 10 0 0 0 3 10', stroke='#6D7199', stroke_width=7, turn=-6, **CAP)
        t.flat('screen', *a, 'M3-10A4 10 0 0 0 3 10', stroke='#FFFFFF', stroke_width=3.6, turn=-6, **CAP)
    glove(t, fist, 1.2, 180)
    t.joint('muzzle', *beside(fist, -26))
    return t


def glove(t, spot, size, turn):
    """A boxing glove that hits to the right, before it's turned."""
    flip = 90 < turn < 270
    turn = turn - 180 if flip else turn
    for d, fill in (('M-20-12H-8V12H-20Q-24 0-20-12Z', 'snow-front'),
                    ('M-10-14C0-24 28-24 30-4 31 14 16 20 0 18L-10 13Z', 'cobalt-ball'),
                    ('M-8-6C-6-18 10-20 14-12 16-4 4-2-2 4Z', 'cobalt-front')):
        t.flat('screen', *spot, d, fill, size, turn=turn, flip=flip, stroke='#2330A0', stroke_width=2.2)
    t.flat('screen', *spot, 'M6-16Q20-17 24-8', stroke='#fff', stroke_width=4, size=size, turn=turn, flip=flip,
           **SHINE)


def stargazer(make):
    t = make(166, 114)
    for row, x in (('r', 0), ('m', 56), ('f', 112)):
        t.tracks(row, x, x + 52, 38, 'gold', belt=22, delta=True)
    t.layer('chassis')
    profile = [(4, 16), (-4, 46, 10), (140, 46, 14), (166, 36, 12), (160, 14)]
    t.shell(profile, 'night', [(1.1, 2.1, 'night-top')], [(160, 14), (4, 16)], 8, y0=20, y1=94)
    t.edge(profile, 1, 3.4, '#FFD445', 5 * t.scale, 8, 20, **CAP)
    for x in (54, 110):
        t.flat('side', x, 19.8, 35, STAR, '#FFE169', .58, turn=x / 5)
    t.layer('details')
    t.eyes(165, 57, 27, 20, 8.5, 'gold')
    t.layer('tower')
    x, y, r = 66, 57, 46
    t.joint('tower', x, y, 46)
    t.drum(x, y, 46, 64, 45, 'cream')
    for turn in (-120, -90, -60, -30, 0):
        a = math.radians(turn)
        t.flat('screen', x + 45 * math.cos(a), y + 45 * math.sin(a), 55, 'M-3.6 6V-2a3.6 4 0 0 1 7.2 0V6Z', 'lamp',
               stroke='#B86E0C', stroke_width=2)
    t.drum(x, y, 62, 69, 49, 'gold')
    spot = x, y, 69
    dome = beside(spot, 0, -14)

    def orbit(half):  # planets go round it
        path = f'M-74 0Q-74 {half * 20}-37 {half * 24}T37 {half * 24}Q74 {half * 20} 74 0'
        for colour, thick in (('#B86E0C', 6.4), ('#FFE169', 3.4)):
            t.flat('screen', *dome, path, turn=-16, stroke=colour, stroke_width=thick, **CAP)

    orbit(-1)
    t.line([(x, y, 112), (x, y, 130)], '#FFD445', 7 * t.scale, **CAP)
    moon = beside((x, y, 142), 4)
    t.flat('screen', *moon, 'M6-20C-12-20-20-8-19 3-17 17-3 22 9 17 0 14-5 6-5-2-5-10-1-17 6-20Z', 'moon', turn=-24)
    t.flat('screen', *moon, 'M-15-1Q-12 3-8 0M-12 8Q-8 11-5 7', stroke='#B86E0C', stroke_width=2.6, turn=-24, **CAP)
    t.dome(x, y, 69, r, 50, 'cobalt')
    for across, down, size in ((-26, -18, .5), (24, -36, .4), (30, -10, .6), (0, -6, .4), (10, -22, .3)):
        t.flat('screen', *beside(spot, across, down), STAR, '#FFE169', size, turn=across)
    t.gloss(x, y, 72, 38, .56, .12)
    orbit(1)
    saturn = beside(dome, 74, -20)
    t.ball(*saturn, 17, 'ember')
    t.flat('screen', *saturn, 'M-15-5Q0 3 15-5M-16 4Q0 11 15 5', stroke='#FFD9A0', stroke_width=3.4,
           stroke_opacity='.8', **CAP)
    for colour, thick in (('#B9328F', 8), ('#FFC4E4', 4.4)):
        t.flat('screen', *saturn, 'M-14-5C-34-2-32 8 0 7S34-6 14-8', stroke=colour, stroke_width=thick, turn=-14,
               **CAP)
    earth = beside(dome, 26, 20)
    t.ball(*earth, 11, 'lagoon')
    t.flat('screen', *earth, 'M-8-3Q-4-9 2-7T0-1-4 5-8-3ZM3 2Q8-2 9 2T4 8 3 2Z', 'lime-front')
    t.layer('gun')
    a, b = (84, y, 84), (150, y, 124)
    at = lambda share: tuple(p + (q - p) * share for p, q in zip(a, b))
    t.tube(at(0), at(.5), 13, 'gold', 1.05)
    t.tube(at(.45), at(.8), 16.5, 'cream', 1.05)
    t.tube(at(.76), at(1), 21, 'gold', 1.1, cap='gold-front')
    t.tube(at(1), at(1.02), 19, 'lagoon', 1, cap='glow')
    t.joint('muzzle', *at(1.04))
    return t


def sandpurr(make):
    t = make(172, 112)
    for row, x in (('r', 2), ('f', 84)):
        t.tracks(row, x, x + 78, 38, 'lagoon', 2)
    t.layer('exhaust')
    limb(t, [(6, 60, 40), (-22, 60, 46), (-24, 60, 84), (-8, 60, 96)], 'dune', 15, 18)
    t.ball(-8, 60, 97, 10, 'lagoon')
    t.layer('chassis')
    profile = [(4, 24), (-8, 62, 26), (84, 58, 20), (150, 44, 14), (156, 24)]
    t.shell(profile, 'dune', [(1.1, 2.4, 'dune-top')], [(156, 24), (4, 24)], 8, y0=20, y1=92)

    def paw(y):
        t.ball(174, y, 45, 17, 'dune')
        for across in (-6, 3):
            t.flat('screen', *beside((174, y, 45), across, 6), 'M0-4V5', stroke=t.tone('dune', 3), stroke_width=3,
                   **CAP)

    t.layer('details')
    t.tube((110, 94, 50), (172, 94, 46), 14, 'dune')
    paw(94)
    t.layer('attachment_l')
    t.flat('side', 26, 8, 46, 'M-34 10C-36-16-18-30 4-28 28-26 38-6 32 12 20 20-20 20-34 10Z', 'dune-ball',
           stroke=t.tone('dune', 3), stroke_width=2.6)
    t.tube((92, 12, 50), (172, 12, 44), 14.5, 'dune')
    paw(12)
    for x, paint in ((110, 'gold'), (116, 'lagoon'), (122, 'gold')):
        t.tube((x, 12, 49), (x + 6, 12, 48.6), 16, paint)
    t.layer('tower')
    x, y = 92, 56
    t.joint('tower', x, y, 56)
    head = x, y, 100
    for d, fill in (('M-14 6Q-16-22-8-26 8-20 18-4Z', 'dune-ball'), ('M-8 2Q-10-14-6-17 4-12 10-4Z', 'rose-front')):
        for side in (-1, 1):
            t.flat('screen', *beside(head, 24 * side, -42), d, fill, flip=side > 0)
    t.flat('screen', *head, 'M0-48C-36-48-46-24-50 4L-60 40Q-42 50-22 46L-18 20H18L22 46Q42 50 60 40L50 4'
           'C46-24 36-48 0-48Z', 'lagoon-ball')
    for d in ('M-30 8L-50 4', 'M-28 20L-54 17', 'M-25 32L-58 30', 'M-23 43L-56 42', 'M-33-6L-46-12', 'M-27-20L-37-31',
              'M-14-30L-18-45', 'M0-32V-47'):
        for side in (False, True):
            t.flat('screen', *head, d, stroke='#FFD445', stroke_width=6.4, flip=side)
    t.flat('screen', *head, 'M0-30C-26-30-34-14-34 4-34 24-16 32 0 32S34 24 34 4C34-14 26-30 0-30Z', 'dune-ball')
    t.flat('screen', *head, 'M-35-4Q-30-32 0-32T35-4Q28-24 0-24T-35-4Z', 'gold-front')
    t.flat('screen', *beside(head, -2, 15), 'M0-7C-8-12-20-4-18 5-14 14-5 13 0 10 5 13 14 14 18 5 20-4 8-12 0-7Z',
           '#FFF7DF')
    for side in (-1, 1):
        eye = beside(head, 15 * side - 2, -1)
        t.flat('screen', *eye, 'M-9 1Q-4-9 4-8T16-6Q10-4 8 1 4 8-1 8T-9 1Z', INK, flip=side < 0)
        t.flat('screen', *eye, 'M-5.4 0a5.4 5.8 0 1 0 10.8 0a5.4 5.8 0 1 0-10.8 0Z', '#9CF08A')
        t.flat('screen', *eye, 'M-2 0a2 5 0 1 0 4 0a2 5 0 1 0-4 0Z', INK)
        t.ball(*beside(eye, -2, -2.6), 1.7, '#FFFFFF')
    t.flat('screen', *beside(head, -2, 8), 'M-5-2H5L0 4Z', '#EE4FA6', stroke='#EE4FA6', stroke_width=2,
           stroke_linejoin='round')
    t.flat('screen', *beside(head, -2, 15), 'M-8-1Q-4 5 0-2 4 5 8-1', stroke=INK, stroke_width=2.8, **CAP)
    t.flat('screen', *beside(head, 0, -34), 'M-12 0C-6-9 6-8 10-1L17-7V8L10 2C6 9-6 9-12 0Z', 'ember-front',
           stroke='#B83A17', stroke_width=2)
    t.layer('gun')
    t.tube((122, y, 62), (158, y, 64), 12, 'gold', 1.15)
    t.tube((156, y, 64), (164, y, 64.6), 17, 'lagoon', 1.05)
    wool = 172, y, 66
    t.ball(*wool, 16, 'rose')
    t.flat('screen', *wool, 'M-13-4Q0-14 12-6M-15 4Q0-8 15 2M-10 11Q4 0 14 8M-4-14Q-12 0-4 14', stroke='#FFC4E4',
           stroke_width=2.6, **CAP)
    t.joint('muzzle', *beside(wool, -14, 4))
    return t


def wishkers(make):
    t = make(150, 112)
    for row, x in (('r', 0), ('m', 51), ('f', 102)):
        t.tracks(row, x, x + 48, 34, 'gold', belt=22, delta=True)
    t.layer('chassis')  # a carpet that would rather drive
    profile = [(0, 16), (-8, 38, 10), (128, 38, 16), (156, 28, 14), (152, 12)]
    t.shell(profile, 'rose', [(1.1, 2.1, 'rose-top')], [(152, 12), (0, 16)], 8, y0=15, y1=97)
    for y0, y1 in ((20, 27), (85, 92)):
        t.band(profile, 1.2, 3.4, 'gold-front', 8, y0, y1)
    t.layer('details')
    for k in range(9):
        t.line([(153.5, 19 + 9.3 * k, 16), (156, 19 + 9.3 * k, 6)], '#FFD445', 5 * t.scale, **CAP)
    t.layer('attachment_l')
    for k in range(12):
        t.line([(1 + 11.6 * k, 14.6, 36), (1 + 11.6 * k, 12, 27)], '#FFD445', 4.6 * t.scale, **CAP)
    t.layer('tower')
    x, y = 74, 56
    t.joint('tower', x, y, 38)
    lamp, gold = (x, y, 68), t.tone('gold', 3)

    def metal(d, fill='none', **more):
        t.flat('screen', *lamp, d, fill, turn=-7, **more)

    metal('M-30 38Q-22 22 0 20T30 38Q0 48-30 38Z', 'gold-drum')
    for colour, thick in ((gold, 15), (t.tone('gold', 1), 11), (t.tone('gold', 0), 3)):
        metal('M56-4C104-46 122 18 56 14', stroke=colour, stroke_width=thick, **CAP)
    metal('M-66-12Q0-32 66-12 0 8-66-12Z', '#8A4A12', stroke=gold, stroke_width=3)
    t.flat('screen', *lamp, 'M-50 2C-84 4-96-16-80-30-84-48-60-58-48-46-30-60 40-62 50-46 56-72 88-72 90-52'
           ' 108-50 108-28 94-22 94-4 70 0 50-2Q0 10-50 2Z', 'galaxy-ball', stroke='#7A41E4', stroke_width=2)
    t.flat('screen', *lamp, 'M-78-18Q-70-32-58-26M-62-44Q-52-46-48-36M62-50Q74-62 82-50M74-20Q72-36 90-38',
           stroke='#FFD3F8', stroke_width=5, **SHINE)
    for across, down, size in ((84, -26, .5), (-62, -14, .42), (68, -38, .36)):
        t.flat('screen', *beside(lamp, across, down), STAR, '#FFF6C0', size, turn=across)
    hamster(t, beside(lamp, 2, -20), 1.06)
    metal('M-68-13C-66 22-32 32 0 32S66 22 68-13Q0 9-68-13Z', 'gold-ball')
    metal('M-68-13Q0 9 68-13', stroke=gold, stroke_width=9, **CAP)
    metal('M-68-13Q0 9 68-13', stroke=t.tone('gold', 0), stroke_width=5, **CAP)
    for across, down, paint in ((-24, 15, 'red'), (0, 17, 'lagoon'), (24, 13, 'red'), (46, 4, 'lagoon')):
        t.flat('screen', *beside(lamp, across, down), 'M-8-2-4-8H4L8-2 0 8Z', f'{paint}-ball', 1.05, stroke='#FFF6C0',
               stroke_width=2.4, stroke_linejoin='round')
    t.spark(*beside(lamp, -82, -86), 13)
    t.spark(*beside(lamp, 60, 2), 9)
    t.layer('gun')  # it shoots stars
    metal('M-46 20C-88 26-96-8-128-26L-112-44C-94-26-76-18-54-12Z', 'gold-front', stroke=gold, stroke_width=2)
    metal('M-62 2C-82-6-94-18-108-32', stroke='#fff', stroke_width=4, **SHINE)
    metal('M-133-24-110-48', stroke=gold, stroke_width=11, **CAP)
    metal('M-133-24-110-48', stroke=t.tone('gold', 0), stroke_width=6, **CAP)
    t.joint('muzzle', *beside(lamp, -128, -26))
    return t


def hamster(t, spot, size):
    """The genie of the lamp."""
    def part(d, fill='none', across=0, down=0, scale=1, **more):
        t.flat('screen', *beside(spot, across * size, down * size), d, fill, size * scale, **more)

    for way in (-1, 1):
        arm = (22, -8), (50, -4), (62, -34)
        limb(t, [beside(spot, way * across * size, down * size) for across, down in arm], 'fur', 16 * size, 12)
        for colour, thick in (('#B86E0C', 8), ('#FFD445', 5)):
            part('M-8 0Q0 4 8 0', across=60 * way, down=-22, stroke=colour, stroke_width=thick, turn=-18 * way, **CAP)
    part('M-28 10C-34-10-20-22 0-22S34-10 28 10Q0 20-28 10Z', 'fur-ball')
    part('M-12 12Q-15-14 0-16T12 12Q0 16-12 12Z', '#FFF3DC')
    for flip in (False, True):
        part('M-29 10C-35-8-24-20-12-21Q-18-4-10 13-20 14-29 10Z', 'lagoon-front', flip=flip, stroke='#FFD445',
             stroke_width=2.6, stroke_linejoin='round')
    part(STAR, 'sun-ball', across=-66, down=-54, scale=1.3, turn=-12, stroke='#FFF6C0', stroke_width=2.6,
         stroke_linejoin='round')
    for side in (-1, 1):
        part('M-13 0a13 13 0 1 0 26 0a13 13 0 1 0-26 0Z', 'fur-ball', 36 * side, -54, .9)
        part('M-7 0a7 7 0 1 0 14 0a7 7 0 1 0-14 0Z', '#FF9C9C', 37 * side, -54, .9)
    part('M-48 20C-52 52-26 58 0 58S52 52 48 20C46-10 26-24 0-24S-46-10-48 20Z', 'fur-ball', 0, -46, .78)
    part('M0 12C-10 4-26 12-34 26-40 44-18 55 0 55S40 44 34 26C26 12 10 4 0 12Z', '#FFF3DC', 0, -46, .78)
    happy_eyes(t, beside(spot, -2 * size, -36 * size), 15 * size, 1.25 * size)
    part('M-5-2H5L0 4Z', '#E2566B', -2, -27, stroke='#E2566B', stroke_width=2, stroke_linejoin='round')
    part('M-11-3Q0 2 11-3 11 10 0 10T-11-3Z', '#8E1538', -2, -18)
    part('M-4.6-1.6Q0 0 4.6-1.6V4H-4.6Z', '#fff', -2, -18)
    part('M-38 6C-46-30-18-38 0-38S46-30 38 6C22-8-22-8-38 6Z', 'snow-ball', 0, -56)
    part('M-37-6Q-12-32 22-33M-24-4Q0-26 34-20M30-2Q20-14 4-18', down=-56, stroke='#B9A8F0', stroke_width=3, **CAP)
    for colour, thick in (('#B86E0C', 8), ('#FFD445', 5)):
        part('M-38 5C-22-10 22-10 38 5', down=-56, stroke=colour, stroke_width=thick, **CAP)
    part('M0 0C-12-10-8-28 10-34 18-26 14-6 0 0Z', 'lagoon-front', 4, -68, turn=34, stroke='#11759F', stroke_width=2)
    part('M0-11 8-3 5 8H-5L-8-3Z', 'red-ball', 0, -64, stroke='#FFD445', stroke_width=3.4, stroke_linejoin='round')


TANKS = {  # how wide each is, and the paints that its spray can brings
    corky: (190, 'lime'), puddle: (190, 'sky'), jawbreaker: (214, 'red'), oompah: (244, 'grape'),
    buzzby: (254, 'sun ember'), flurry: (272, 'cobalt'), whizbang: (286, 'ember'), majesta: (300, 'galaxy'),
    popper: (300, 'lagoon'), odd_sock: (300, 'grape'), lickety: (304, 'sun'), cuddles: (304, 'ember'),
    wallop: (306, 'red'), stargazer: (306, 'night'), sandpurr: (308, 'dune'), wishkers: (312, 'rose gold'),
}


# The sandpit

DUNE = '#8A5A1E'  # shadows on the sand


def sand_tower(x, width, height):
    half = width / 2
    teeth = ''.join(bar(x - half + i * width * .38, -height - 11, width * .24, 13, 'sand-front', 2) for i in range(3))
    return (shape(f'M{x - half} 0L{x - half + 5} {-height}H{x + half - 5}L{x + half} 0Z', 'sand-drum')
            + bar(x - half, -height - 3, width, 10, 'sand-front', 3) + teeth)


TOYS = {
    'castle': foot(84, DUNE) + rimmed(
        'sand', sand_tower(-50, 42, 52), sand_tower(50, 42, 52), bar(-46, -40, 92, 40, 'sand-front', 2),
        sand_tower(0, 50, 84), shape('M-13 0V-18a13 13 0 0 1 26 0V0Z', '#B87722'), ball(0, -62, 6, '#B87722'),
        ball(-50, -36, 4.5, '#B87722'), ball(50, -36, 4.5, '#B87722'), line('M0-94V-128', '#875127', 4),
        shape('M2-128Q14-134 24-128T42-128L36-118 42-108Q32-104 22-109T2-108Z', 'red-top')),
    'bucket': foot(38, DUNE) + rimmed(
        'ink', line('M-28-54Q0-92 28-54', '#FFF7E6', 5), shape('M-32-54H32L23 0H-23Z', 'red-drum'),
        bar(-36, -60, 72, 13, 'coral-top', 6), shape(STAR, '#FFF7E6', transform='translate(0 -24) scale(.8)')),
    'spade': foot(20, DUNE) + rimmed(
        'ink', line('M0-26V-78', '#D79A57', 8), bar(-15, -90, 30, 13, 'sky-front', 6),
        shape('M-17-40Q0-46 17-40L15-6Q0 6-15-6Z', 'sky-drum'), shape('M-20-8Q0-18 20-8 14 4 0 4T-20-8Z', 'sand-top')),
    'pinwheel': foot(14, DUNE) + rimmed(
        'ink', line('M0 0V-66', '#875127', 6),
        *(put(shape('M0 0L2-34Q24-34 24-14Z', f'{paint}-top'), 0, -70, 1, turn)
          for turn, paint in ((10, 'red'), (100, 'sky'), (190, 'sun'), (280, 'lime'))),
        ball(0, -70, 5, '#FFF7E6')),
    'letter-block': foot(32, DUNE) + rimmed(
        'wood', shape('M-30-34L2-24V12L-30 0Z', 'wood-front'), shape('M2-24L32-36V-2L2 12Z', 'wood-side'),
        shape('M-30-34L0-46 32-36 2-24Z', 'wood-top'), shape('M-24-24L-4-18V2L-24-5Z', '#FF5A4C'),
        shape('M8-18L26-25V-6L8 2Z', '#41B5FA')),
    'sand-star': furnish(ball(2, 5, 20, DUNE, 13, opacity='.25'), (shape(STAR, 'sand-side'), 0, 3, '1.15 .85'),
                         (shape(STAR, 'sand-top'), 0, -2, '1.1 .8')),
    'marble': furnish(ball(3, 5, 13, DUNE, 6, opacity='.35'), ball(0, 0, 12, 'lagoon-ball'),
                      line('M-6 5Q4 2 6-7', '#FFF7E6', 4), ball(-4, -5, 2.6, '#FFFFFF')),
    'treads': ''.join(shape(f'M{x} {y}l26-7v8l-26 7z', DUNE, opacity='.22')
                      for y in range(0, 76, 15) for x in (-38, 14)),
}
add_props(TOYS)


def sandpit():
    far = furnish(
        shape('M0 300Q140 238 330 290T700 276 1080 262V470H0Z', '#F6CE7E'),
        ('castle', 208, 340, 1.25), ('castle', 880, 336, .9), ('pinwheel', 420, 340, 1), ('cactus', 330, 338, .55),
        ('cactus', 730, 336, .7), ('bucket', 640, 346, .9), ('letter-block', 520, 346, .8))
    # Without the things on it: those drift past
    sand = ground('M0 352Q260 326 520 348T1080 338', (0, '#FFE59A'), (.35, '#F0BC4E'), (1, '#BC7F22'))
    return dict(
        sky=sky((0, '#2F9FE0'), (.55, '#9BE0EC'), (1, '#FFF2C4')), far=far, ground=sand,
        light=rays(-80, -60, '#FFF9D8', opacity=.2) + shade('#7A4A14', .32))


def ridge(left, right, bumps):
    """A piece of a dune that drifts past; it goes on to the left, to the right, or ends."""
    crest = ('M-20 48H0' if left else 'M96 52') + bumps + 'H380' * right
    top = (crest if left else f'M30 112C60 112 60 60 {crest[1:]}') + ('' if right else 'C290 60 300 112 330 112')
    fill = own_gradient(((0, '#FFE6A0'), (.3, '#F6C964'), (1, '#E0A344', 0)), 0, 30, 0, 112)
    return (shape(f'{top}V112H{-20 if left else 30}Z', fill) + line(crest, '#FFF6CF', 9)
            + line('M120 84Q150 76 180 84M220 96Q246 90 270 96', '#B87722', 5, stroke_opacity='.4'))


RIPPLES = line('M0 34Q50 12 100 34T200 34M-50 84Q0 62 50 84T150 84 250 84', '#FFF3BE', 8, stroke_opacity='.3')
STRIP = {  # the drawing, and whether it joins others on its left and on its right
    'ridge_start': (ridge(0, 1, 'Q150 36 210 46T360 48'), 0, 1),
    'ridge_wave': (ridge(1, 1, 'Q60 18 120 40T240 40 360 48'), 1, 1),
    'ridge_flat': (ridge(1, 1, 'Q120 62 180 48T360 48'), 1, 1),
    'ridge_end': (ridge(1, 0, 'Q90 30 150 46T264 52'), 1, 0)}
FOOT = 110, 180  # where scattered things touch the ground
SCATTER = 'bucket spade letter-block sand-star marble cactus stone treads'.split()

BURST = 'M' + 'L'.join(f'{r * math.cos(math.pi * k / 9):.0f} {r * math.sin(math.pi * k / 9):.0f}'
                       for k, r in enumerate((62, 34) * 9)) + 'Z'
FLASH = ''.join(put(shape(BURST, colour) + line(BURST, colour, 6), 0, 0, size)
                for size, colour in ((1, '#FF8E32'), (.76, '#FFD445'), (.5, '#FFFDF2')))
SPRAYED = 'chassis', 'details', 'tower', 'gun'  # sprayed on the tank; parts mounted later are already painted


def write(album):
    levels = []
    for level, (draw, (size, paints)) in enumerate(TANKS.items(), 1):
        name, paints = f'level_{level:02}', paints.split()
        tank = fitted(Tank, draw, size)
        bare = fitted(Tank, draw, size, coats=dict.fromkeys(paints, 'primer'))
        rolled = fitted(Tank, draw, size, rolled=.5)
        parts = [part for part in PARTS if tank.layers[part]]
        primed = [part for part in parts if part in SPRAYED and bare.solid(part) != tank.solid(part)]
        save(album, name, tank.whole())
        large = [PART_SCALE * side for side in CANVAS], '0 0 {} {}'.format(*CANVAS)
        save(album, f'{name}_shadow', ''.join(tank.layers['shadow']), *large)
        for i, part in enumerate(parts):
            below = tank.solid(*parts[:i]) if i else ''
            looks = {'': tank}
            if part in primed:
                looks['_bare'] = bare
            if rolled.solid(part) != tank.solid(part):
                looks['_rolled'] = rolled
            for look, unit in looks.items():
                album.append((f'{name}_{part}{look}', part_picture(unit.solid(part), below, (0, 0, *CANVAS))))
        levels.append(dict(name=draw.__name__.capitalize(), paint=PAINT[paints[0]][1], parts=parts, bare=primed,
                           joints=tank.joints))
    for name, (drawing, *_) in STRIP.items():
        save(album, f'strip_{name}', drawing, (360, 120))
    save(album, 'ripples', RIPPLES, (200, 100))  # repeats in both directions
    for name in SCATTER:
        save(album, f'scatter_{name}', put(name, *FOOT), (220, 220), pivot=FOOT)
    save(album, 'flash', inked(FLASH), (160, 160), '-80 -80 160 160')
    save_stage(album, sandpit())
    strips = {name: dict(left=left, right=right) for name, (_, left, right) in STRIP.items()}
    return dict(canvas=CANVAS, levels=levels, strips=strips, scatter=dict(names=SCATTER, pivot=FOOT))


if __name__ == '__main__':
    run(write, parts=PART_ATLAS)
