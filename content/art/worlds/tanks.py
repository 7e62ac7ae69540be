"""Draws the toy tanks of the sandpit."""
import math

from smithy import (CANVAS, CAP, INK, PAINT, SHINE, STAR, Model, add_props, fitted, inked, own_gradient,
                    run, save, save_stage)
from props import ball, bar, foot, furnish, line, put, rimmed, shape
from scenery import ground, rays, shade, sky
from workshop import PART_ATLAS, PART_SCALE, part_picture

# From back to front. The first letter is the row (front, middle, rear), the second the side.
PARTS = ('tracks_rr fender_rr tracks_mr fender_mr tracks_fr fender_fr attachment_r chassis exhaust details '
         'tracks_rl fender_rl tracks_ml fender_ml tracks_fl fender_fl attachment_l bumper tower gun').split()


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


TANKS = {  # how wide each is, and the paints that its spray can brings
    corky: (190, 'lime'), puddle: (190, 'sky'), jawbreaker: (214, 'red'), oompah: (244, 'grape'),
    buzzby: (254, 'sun ember'), flurry: (272, 'cobalt'), whizbang: (286, 'ember'), majesta: (300, 'galaxy'),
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
    # Bare: what lies on it drifts past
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
FOOT = 110, 180  # where what lies about touches the ground
SCATTER = 'castle bucket spade pinwheel letter-block sand-star marble cactus stone treads'.split()

BURST = 'M' + 'L'.join(f'{r * math.cos(math.pi * k / 9):.0f} {r * math.sin(math.pi * k / 9):.0f}'
                       for k, r in enumerate((62, 34) * 9)) + 'Z'
FLASH = ''.join(put(shape(BURST, colour) + line(BURST, colour, 6), 0, 0, size)
                for size, colour in ((1, '#FF8E32'), (.76, '#FFD445'), (.5, '#FFFDF2')))
PUFF = ''.join(ball(x, y, r, 'cloud-ball')
               for x, y, r in ((-30, 8, 24), (30, 10, 22), (2, 22, 22), (-8, -18, 27), (22, -14, 22)))
EFFECTS = {'flash': FLASH, 'puff': PUFF}


def write(album):
    levels = []
    for level, (draw, (size, paints)) in enumerate(TANKS.items(), 1):
        name, paints = f'level_{level:02}', paints.split()
        tank = fitted(Tank, draw, size)
        bare = fitted(Tank, draw, size, coats=dict.fromkeys(paints, 'primer'))
        rolled = fitted(Tank, draw, size, rolled=.5)
        parts = [part for part in PARTS if tank.layers[part]]
        save(album, name, tank.whole())
        large = [PART_SCALE * side for side in CANVAS], '0 0 {} {}'.format(*CANVAS)
        save(album, f'{name}_shadow', ''.join(tank.layers['shadow']), *large)
        for i, part in enumerate(parts):
            below = tank.solid(*parts[:i]) if i else ''
            for look, unit in (('', tank), ('_bare', bare), ('_rolled', rolled)):
                if unit is tank or unit.solid(part) != tank.solid(part):
                    album.append((f'{name}_{part}{look}', part_picture(unit.solid(part), below, (0, 0, *CANVAS))))
        levels.append(dict(name=draw.__name__.capitalize(), paint=PAINT[paints[0]][1], parts=parts,
                           bare=[part for part in parts if bare.solid(part) != tank.solid(part)], joints=tank.joints))
    for name, (drawing, *_) in STRIP.items():
        save(album, f'strip_{name}', drawing, (360, 120))
    save(album, 'ripples', RIPPLES, (200, 100))  # repeats in both directions
    for name in SCATTER:
        save(album, f'scatter_{name}', put(name, *FOOT), (220, 220), pivot=FOOT)
    for name, drawing in EFFECTS.items():
        save(album, name, inked(drawing), (160, 160), '-80 -80 160 160')
    save_stage(album, sandpit())
    strips = {name: dict(left=left, right=right) for name, (_, left, right) in STRIP.items()}
    return dict(canvas=CANVAS, levels=levels, strips=strips,
                                     scatter=dict(names=SCATTER, pivot=FOOT))


if __name__ == '__main__':
    run(write, parts=PART_ATLAS)
