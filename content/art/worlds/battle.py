"""Draws the party machines of the big top."""
import math

from smithy import CANVAS, CAP, INK, PAINT, STAR, Model, add_paints, add_props, fitted, inked, run, save, save_stage
from props import ball, bar, foot, furnish, line, put, rimmed, shape
from scenery import ground, rays, shade, sky

add_paints({'card': ('#F3D7AA', '#DFB67E', '#BE8C55', '#8C6038'), 'trunk': ('#DCD3FF', '#AFA2F5', '#8676DB', '#5D4CB4'),
            'crag': ('#B79BC9', '#8A6AA6', '#65477F', '#46305F'), 'corn': ('#FFFFFF', '#FFF6D0', '#F7D98C', '#DDA94E')})
CONFETTI = ('#FF5D5B', '#FFC629', '#41B5FA', '#6FD12F', '#EC5FE0', '#8F6BF2', '#FFFDF2')

SMILE = (
    ('M-6-3a2.2 3.2 0 1 0 4.4 0a2.2 3.2 0 1 0-4.4 0ZM2-3a2.2 3.2 0 1 0 4.4 0a2.2 3.2 0 1 0-4.4 0Z', INK),
    ('M-3.4 3Q0 7 3.4 3', INK, 1.8))
DUCK = (
    ('M-15 4C-17-8-6-10-2-8 5-10 13-9 18-3 18 10 9 14 0 14-9 14-14 10-15 4Z', 'sun-front'),
    ('M-18-11L-28-8-17-3Z', '#FF8E32'), ('M-19-12a10 10 0 1 0 20 0a10 10 0 1 0-20 0Z', 'sun-front'),
    ('M-15-13a2.4 3 0 1 0 4.8 0a2.4 3 0 1 0-4.8 0Z', INK), ('M2-2Q10-5 13 1 9 7 2 4Z', 'sun-side'),
    ('M-18-19Q-9-26 1-19L0-22Q4-30-9-31-22-30-18-22Z', 'snow-front'),
    ('M-18-18Q-9-24 1-18V-21Q-9-27-18-21Z', 'cobalt-front'))


def beside(at, right, down):
    """The point that lies `right` and `down` of another on the screen."""
    x, y, z = at
    return x - .864 * right, y - .505 * right, z - 1.071 * down


class Machine(Model):
    def __init__(self, length, width, **more):
        super().__init__(length, width, **more)
        self.shadow()

    def tracks(self, x0, x1, height, paint, wheels=3, belt=24, **shape):
        self.layer('chassis')
        self.track(x0, x1, self.width - belt, self.width, height, paint, wheels, inner=True, **shape)
        self.layer('wheels')
        self.track(x0, x1, 0, belt, height, paint, wheels, **shape)
        self.layer('body')

    def sticker(self, x, y, z, *drawing, size=1, turn=0):
        """Several (path, fill) or (path, line colour, width), flat on the screen."""
        for d, colour, *width in drawing:
            line = dict(stroke=colour, stroke_width=width[0], **CAP) if width else {}
            self.flat('screen', x, y, z, d, 'none' if width else colour, size, turn, **line)


def boxworth(make):
    """A cardboard box with a party popper."""
    m = make(108, 86)
    m.wheel(24, 17, 'cap')
    m.wheel(84, 17, 'cap')
    m.layer('body')
    m.box(0, 108, 4, 82, 12, 56, 'card', 2, False)
    m.face([(0, 4, 56), (32, 4, 56), (28, -14, 50), (4, -14, 50)], 'card-top', 2)
    m.face([(108, 4, 56), (108, 82, 56), (124, 76, 48), (124, 10, 48)], 'card-top', 2)
    m.side([(46, 14), (60, 14), (60, 55), (46, 55)], '#FFF2D3', 0, 3.7, opacity='.75')
    m.box(24, 78, 20, 66, 56, 84, 'card', 2, False)
    m.face([(44, 20, 84.2), (56, 20, 84.2), (56, 66, 84.2), (44, 66, 84.2)], '#FFF2D3', opacity='.75')
    m.flat('side', 73, 3.6, 42, STAR, size=.66, stroke='#E2323F', stroke_width=3.6, **CAP)
    m.layer('details')
    for y in (28, 56):
        m.flat('front', 108.6, y, 37, 'M-6 0a6 6.6 0 1 0 12 0a6 6.6 0 1 0-12 0Z', '#FFFDF2', stroke='#2C93EA',
               stroke_width=3)
        m.flat('front', 108.6, y, 37, 'M-3 1a2.8 3 0 1 0 5.6 0a2.8 3 0 1 0-5.6 0Z', INK)
    m.flat('front', 108.6, 42, 26, 'M-12-2Q0 9 12-2', stroke='#E2323F', stroke_width=3.6, **CAP)
    for k in range(5):
        m.tube((76 + 9 * k, 43, 70 + 1.4 * k), (85 + 9 * k, 43, 71.4 + 1.4 * k), 8 + .7 * k,
               'cream' if k % 2 else 'red', 1.09)
    m.tube((120, 43, 77), (124, 43, 77.6), 13, 'sun', hole=.78)
    m.joint('muzzle', 124, 43, 77.6)
    m.line([(36, 58, 84), (34, 58, 112)], '#FF5A4C', 4, **CAP)
    m.flat('screen', 34, 58, 112, 'M0 0L24 7 0 15Z', 'sky-front')
    return m


def suds(make):
    """A bathtub that blows bubbles."""
    m = make(116, 96)
    m.tracks(0, 116, 32, 'gold', 4)
    m.box(10, 104, 22, 74, 12, 34, 'coal', 4, False)
    m.layer('details')
    x, y = 56, 48
    m.pipe([(2, y + 14, 70), (-8, y + 14, 108), (20, y + 14, 119)], 'gold', 8, 14)
    m.rod((x, y, 24), (x, y, 66), (50, 0, 0), (0, 38, 0), 'lagoon-drum', 'snow-top', 1.26)
    for k in range(4):
        a = math.radians(-136 + 35 * k)
        m.sticker(x + 56 * math.cos(a), y + 43 * math.sin(a), 44, ('M-5-1a5 5 0 1 1 10 0a5 5 0 1 1-10 0Z', '#E9FFFB'))
    m.ellipse((x, y, 68), (67, 0, 0), (0, 51, 0), 'snow-side')
    m.ellipse((x, y, 72), (67, 0, 0), (0, 51, 0), 'snow-top')
    m.ellipse((x, y, 72), (58, 0, 0), (0, 43, 0), '#2B9BD6')
    m.line([(1, y + 14, 72), (-4, y + 14, 96)], m.tone('gold', 3), 8 * m.scale, **CAP)
    m.line([(1, y + 14, 72), (-4, y + 14, 96)], m.tone('gold', 1), 5.4 * m.scale, **CAP)
    for fx, fy, fz, r in ((26, 78, 76, 13), (50, 82, 78, 15), (78, 78, 76, 13), (100, 64, 75, 12), (16, 56, 79, 13),
                          (46, 58, 86, 17), (22, 34, 78, 14)):
        m.ball(fx, fy, fz, r, 'cloud')
    m.sticker(80, 44, 92, *DUCK, size=1.35)
    for fx, fy, fz, r in ((104, 40, 75, 11), (40, 22, 78, 14), (66, 20, 78, 13), (90, 26, 77, 13)):
        m.ball(fx, fy, fz, r, 'cloud')
    # the rose
    m.tube((14, y + 14, 117), (27, y + 14, 117), 5, 'gold', 3.2)
    m.tube((27, y + 14, 117), (32, y + 14, 116.6), 16, 'gold')
    m.ellipse((32.4, y + 14, 116.6), (0, 13, 0), (0, 0, 13), '#B86E0C')
    for k in range(6):
        a = k * math.pi / 3
        m.ellipse((32.6, y + 14 + 7.5 * math.cos(a), 116.6 + 7.5 * math.sin(a)), (0, 2, 0), (0, 0, 2), '#FFF3A8')
    m.joint('muzzle', 34, y + 14, 116.6)
    for bx, bz, r in ((58, 116, 7), (80, 126, 10), (106, 120, 7)):
        m.ball(bx, y + 14, bz, r, 'pane')
        m.gloss(bx, y + 14, bz, r * .6, .55, .2, 2)
    return m


TOAST = 'M-21 17V-4C-30-8-30-25-14-25H14C30-25 30-8 21-4V17Z'


def crumpet(make):
    """A toaster; breakfast flies far."""
    m = make(118, 92)
    m.tracks(2, 116, 32, 'chrome', 4)
    m.layer('details')
    body = [(4, 22), (2, 78, 24), (114, 78, 24), (116, 22)]
    m.shell(body, 'red', [(1.1, 2.1, 'red-top')], [(116, 22), (4, 22)], 8, y0=12, y1=82, shine=(1, 2.2))
    m.side([(2, 20, 4), (2, 32), (117, 32), (117, 20, 4)], 'chrome-side', 2, 11)
    m.sweep([(118, 32), (119, 20)], 'chrome-front', 2, 11, 83)
    for y in (62, 33):
        m.face([(20, y - 7, 78.2), (98, y - 7, 78.2), (98, y + 7, 78.2), (20, y + 7, 78.2)], '#3A1230', 5)
        m.flat('side', 59, y + 4, 100, TOAST, '#8A5426', 1.3)
        m.flat('side', 59, y - 4, 100, TOAST, '#C98343', 1.3)
        m.flat('side', 59, y - 4.4, 100.5, TOAST, 'toast', 1.14)
    y = 28.5
    m.flat('side', 59, y, 102, 'M-11-2a3 4 0 1 0 6 0a3 4 0 1 0-6 0ZM5-2a3 4 0 1 0 6 0a3 4 0 1 0-6 0Z', INK, 1.3)
    m.flat('side', 59, y, 102, 'M-6 6Q0 12 6 6', stroke=INK, stroke_width=2.6, size=1.3, **CAP)
    m.flat('side', 59, y, 102,
           'M-17 4a3.4 2.4 0 1 0 6.8 0a3.4 2.4 0 1 0-6.8 0ZM10 4a3.4 2.4 0 1 0 6.8 0a3.4 2.4 0 1 0-6.8 0Z',
           '#FF8E6B', 1.3)
    m.flat('side', 63, y, 121, 'M-10-4H8L10 5H-8Z', 'sun-top', 1, stroke='#F2A51E', stroke_width=1.6)
    # lever, dial
    m.face([(117, 40, 38), (117, 54, 38), (117, 54, 68), (117, 40, 68)], '#6D1230', 6)
    m.tube((116, 47, 58), (128, 47, 58), 5, 'chrome')
    m.tube((126, 47, 58), (132, 47, 58), 8, 'coal')
    m.disc(96, 48, 8, 'chrome-front', 11.4)
    m.flat('side', 96, 11, 48, 'M0 0V-6', stroke='#E2323F', stroke_width=3, **CAP)
    for x, paint in ((26, 'sun'), (44, 'cream')):
        m.disc(x, 48, 5, f'{paint}-top', 11.4)
    m.joint('muzzle', 59, 47, 126)
    return m


def earl(make):
    """A teapot that pours from afar."""
    m = make(118, 96)
    m.tracks(0, 118, 34, 'cream', 4)
    m.box(10, 106, 22, 74, 14, 34, 'jade', 4, False)
    m.layer('details')
    x, y, z = 50, 48, 74
    m.drum(x, y, 32, 37, 44, 'cream', grow=1.12)
    m.ellipse((x, y, 37.3), (44, 0, 0), (0, 44, 0), 'none', stroke='#12A377', stroke_width=3)
    m.drum(x, y, 37, 44, 24, 'gold')
    m.pipe([(x - 24, y, z + 20), (x - 58, y, z + 26), (x - 58, y, z - 14), (x - 28, y, z - 14)], 'gold', 9, 18)
    m.ball(x, y, z, 39, 'jade')
    spot = x + 3, y - 18, z - 2
    m.sticker(*spot, ('M-19 0a19 19 0 1 1 38 0a19 19 0 1 1-38 0Z', '#0C7468'),
              ('M-17 0a17 17 0 1 1 34 0a17 17 0 1 1-34 0Z', 'cream-ball'))
    for turn in (35, 145):
        m.sticker(*spot, ('M6-3Q16-10 20 0 14 8 6 3Z', 'lime-side'), size=.8, turn=turn)
    for turn in range(0, 360, 72):
        m.sticker(*spot, ('M0 0C-8-5-7-14 0-14S8-5 0 0Z', 'rose-front'), size=.92, turn=turn + 10)
    m.sticker(*spot, ('M-4 0a4 4 0 1 0 8 0a4 4 0 1 0-8 0Z', '#FFD043'))
    m.tube((x + 26, y, z - 12), (x + 56, y, z + 8), 15, 'jade', .66)
    m.ball(x + 55, y, z + 7, 9.9, 'jade')
    m.tube((x + 54, y, z + 6), (x + 72, y, z + 28), 9.8, 'jade', 1)
    m.tube((x + 70, y, z + 25.6), (x + 74, y, z + 30.4), 11.4, 'gold', 1.1, hole=.72)
    m.gloss(x, y, z, 31, .54, .15, 5)
    m.drum(x, y, z + 33, z + 38, 21, 'gold')
    m.dome(x, y, z + 38, 19, 12, 'jade')
    m.ball(x, y, z + 54, 6, 'gold')
    m.joint('muzzle', x + 74, y, z + 30)
    return m


def gateau(make):
    """A birthday cake with more than candles."""
    m = make(122, 104)
    m.tracks(0, 122, 34, 'rose', 4)
    m.box(10, 112, 24, 80, 14, 34, 'rose', 4, False)
    m.layer('details')
    x, y = 54, 52

    def tier(z0, z1, r, cake, icing):
        m.drum(x, y, z0, z1, r, cake)
        m.drum(x, y, z1 - 8, z1, r + 1.5, icing)
        for k in range(9):
            a = math.radians(-150 + 22 * k)
            drop = (10, 15, 8, 13, 17, 9, 14, 8, 12)[k]
            px, py = x + (r + 1) * math.cos(a), y + (r + 1) * math.sin(a)
            m.line([(px, py, z1 - 7), (px, py, z1 - drop)], m.tone(icing, 1), 9 * m.scale, **CAP)

    def candle(dx, dy, z, paint):
        m.drum(x + dx, y + dy, z, z + 20, 3.6, 'snow')
        for k in range(3):
            m.line([(x + dx + 3, y + dy - 2, z + 3 + 7 * k), (x + dx - 3, y + dy - 2, z + 8 + 7 * k)],
                   m.tone(paint, 1), 3.4)
        m.sticker(x + dx, y + dy, z + 21, ('M0 0C-7-4-5-11 0-19 5-11 7-4 0 0Z', '#FF8E32'),
                  ('M0-1C-4-4-3-7 0-12 3-7 4-4 0-1Z', '#FFEC8F'))

    m.drum(x, y, 34, 39, 52, 'gold')
    tier(39, 62, 45, 'cream', 'rose')
    tier(62, 82, 31, 'wood', 'cream')
    for k in range(7):
        a = math.radians(-150 + 28 * k)
        m.ball(x + 38 * math.cos(a), y + 38 * math.sin(a), 66, 5, 'red')
    candle(4, 20, 82, 'sky')
    candle(-20, 6, 82, 'lime')
    tier(82, 98, 17, 'cream', 'rose')
    candle(22, -6, 82, 'grape')
    candle(-6, -21, 82, 'sun')
    m.ball(x, y, 107, 10, 'red')
    m.sticker(x, y, 115, ('M0 0Q3-10 12-12', '#4B8F22', 3))
    for k in range(5):  # a rolled wafer
        m.tube((84 + 8 * k, y, 49 + 1.6 * k), (92 + 8 * k, y, 50.6 + 1.6 * k), 9 + .6 * k,
               'wood' if k % 2 else 'card', 1.06)
    m.tube((123, y, 56.8), (128, y, 57.8), 14, 'cream', hole=.7)
    m.joint('muzzle', 128, y, 58)
    return m


def boogie(make):
    """A dance floor on tracks."""
    m = make(126, 108)
    m.tracks(0, 126, 36, 'rose', 4)
    hull = [(4, 16), (0, 50, 6), (116, 50, 6), (126, 42, 6), (122, 14)]
    m.shell(hull, 'night', [(1.1, 2.1, 'night-top')], [(122, 14), (4, 16)], 8, y0=14, y1=94)
    floor = ('#FF5CC4', '#3FE3FF', '#FFE14D', '#8F6BF2', '#6FD12F')
    for i in range(7):
        for k in range(5):
            x, y = 6 + 15.6 * i, 18 + 14.6 * k
            m.face([(x, y, 50.3), (x + 14, y, 50.3), (x + 14, y + 13, 50.3), (x, y + 13, 50.3)],
                   floor[(2 * i + 3 * k) % 5], 1.5)
    for k, tall in enumerate((9, 16, 22, 13, 19, 10, 15)):  # the sound, in bars
        m.line([(124.5, 24 + 10 * k, 18), (124.5, 24 + 10 * k, 16 + tall)], ('#3FE3FF', '#FF5CC4')[k % 2],
               6 * m.scale, **CAP)
    m.layer('details')

    def speaker(x, y):
        m.box(x, x + 30, y, y + 30, 50, 104, 'night', 5)
        m.line([(x + 30.3, y + 1, 104), (x + 30.3, y + 1, 51)], '#FF5CC4', 2.6, **CAP)
        for z, r in ((66, 11), (91, 8)):
            for fill, grow in (('#FF5CC4', 1.16), ('#1B1547', 1), ('#6C6BC4', .62), ('#1B1547', .26)):
                m.ellipse((x + 30.5, y + 15, z), (0, r * grow, 0), (0, 0, r * grow), fill)

    speaker(14, 74)
    x, y, z, r = 56, 54, 96, 33
    m.drum(x, y, 50, 55, 16, 'chrome')
    m.drum(x, y, 55, 70, 6, 'chrome')
    tones = ('#FFFFFF', '#BFF4FF', '#7DF6FF', '#FF8FD2', '#CDA2FF', '#8F6BF2', '#FFE14D')
    m.ball(x, y, z, r, '#4E3FA8')
    for i in range(9):  # a ball of mirrors
        for k in range(11):
            lat = [math.radians(-66 + 17 * (i + e)) for e in (.06, .94)]
            lon = [math.radians(-152 + 17.5 * (k + e)) for e in (.06, .94)]
            m.face([(x + r * math.cos(a) * math.cos(b), y + r * math.cos(a) * math.sin(b), z + r * math.sin(a))
                    for a, b in ((lat[0], lon[0]), (lat[0], lon[1]), (lat[1], lon[1]), (lat[1], lon[0]))],
                   tones[(3 * i + 5 * k + i * k) % 7])
    m.gloss(x, y, z, 27, .54, .15, 5)
    speaker(14, 4)
    m.spark(x, y - 30, z + 20, 13)
    m.spark(x + 20, y - 30, z - 14, 9)
    m.tube((90, y, 58), (112, y, 62), 8, 'chrome', 1.2)
    m.ellipse((112.5, y, 62), (0, 8, 0), (0, 0, 8), 'glow')
    m.drum(94, y, 50, 56, 8, 'coal')
    m.joint('muzzle', 113, y, 62)
    return m


def octavio(make):
    """An octopus with a toy in every arm."""
    m = make(120, 104)
    m.tracks(0, 120, 36, 'lagoon', 4)
    m.box(8, 112, 24, 80, 14, 42, 'lagoon', 6)
    m.layer('details')
    x, y, z = 54, 52, 60

    def arm(d):
        for shade, thick in ((3, 16), (1, 12.4)):
            m.sticker(x, y, z, (d, m.tone('lime', shade), thick))
        m.flat('screen', x, y, z, d, stroke='#F3FFC2', stroke_width=4.4, stroke_dasharray='.1 9', **CAP)

    # behind: a plunger and a flag
    arm('M14-8C48-10 62-32 46-62')
    m.sticker(x, y, z, ('M46-60L60-98', '#875127', 7), ('M46-60L60-98', '#D79A57', 3.6),
              ('M50-95Q56-112 68-108 78-104 72-88L50-95Z', 'red-front'), ('M48-95L73-86', '#AC1B3C', 6))
    arm('M-14-10C-46-14-60-40-44-66')
    m.sticker(x, y, z, ('M-40-64L-56-98', '#B86E0C', 5),
              ('M-54-96Q-66-112-82-100-92-94-100-98L-92-74Q-84-70-76-76-62-86-48-78Z', 'sun-front'),
              ('M-74-101L-71-94-63-94-69-89-67-81-74-86-81-81-79-89-85-94-77-94Z', '#FF5A4C'))
    m.drum(x, y, 42, 53, 38, 'gold')
    m.ellipse((x, y, 53.2), (33, 0, 0), (0, 33, 0), '#11759F')
    m.dome(x, y, 52, 29, 22, 'lime')
    m.ball(x, y, 88, 33, 'lime')
    m.sticker(x, y, 88, ('M-24-2a6 8.6 0 1 0 12 0a6 8.6 0 1 0-12 0ZM-2 1a6 8.6 0 1 0 12 0a6 8.6 0 1 0-12 0Z', INK),
              ('M-22-6a2.6 3 0 1 0 5.2 0a2.6 3 0 1 0-5.2 0ZM0-3a2.6 3 0 1 0 5.2 0a2.6 3 0 1 0-5.2 0Z', '#fff'),
              ('M-15 12Q-9 18-3 14', '#4B8F22', 3.6),
              ('M-30 9a4.4 3 0 1 0 8.8 0a4.4 3 0 1 0-8.8 0ZM8 14a4.4 3 0 1 0 8.8 0a4.4 3 0 1 0-8.8 0Z', '#FF9C9C'),
              ('M-2-26a4 3 0 1 0 8 0a4 3 0 1 0-8 0ZM12-20a5 4 0 1 0 10 0a5 4 0 1 0-10 0Z'
               'M20-6a3 4 0 1 0 6 0a3 4 0 1 0-6 0Z', '#74BC2C'))
    m.gloss(x, y, 88, 26, .55, .13, 4.5)
    # before: a water pistol and a party blower
    arm('M12 4C24 28 62 28 66 2')
    m.sticker(x, y, z, ('M62 6L80-8', '#5222A3', 11), ('M62 6L80-8', '#9B5FF2', 7),
              ('M78-8C96-20 106-4 96 4 88 8 84 0 90-4', '#B9328F', 10),
              ('M78-8C96-20 106-4 96 4 88 8 84 0 90-4', '#FF7CC0', 6))
    arm('M-12 4C-28 24-62 24-66-2')
    m.sticker(x, y, z, ('M-60 6L-52-18H-68L-74 2Z', 'ember-side'),
              ('M-48-36Q-46-16-52-14H-92Q-98-14-98-20V-26Q-98-32-92-32H-66Q-62-40-48-36Z', 'ember-front'),
              ('M-104-28H-96V-18H-104Z', 'chrome-front'), ('M-78-42a10 9 0 1 1 20 0a10 9 0 1 1-20 0Z', 'water-top'),
              ('M-90-26H-62', '#FFE9C0', 3.6))
    px, py = m.at(x, y, z)
    m.joints['muzzle'] = [round(px - 106 * m.scale, 1), round(py - 23 * m.scale, 1)]
    return m


def kaboomba(make):
    """The biggest confetti cannon in the world."""
    m = make(126, 104)
    m.layer('chassis')
    m.wheel(34, 33, 'iron', y=0, tread=15)
    m.wheel(106, 19, 'iron', y=4, tread=15)
    m.layer('body')
    m.box(0, 124, 20, 86, 22, 34, 'galaxy', 5)
    for k in range(8):  # a curtain
        x = 2 + 15 * k
        m.side([(x, 26), (x + 15, 26), (x + 15, 13, 7), (x, 13, 7)], 'cream-side' if k % 2 else 'red-side', 1, 19.6)
    for k in range(5):
        x, y = 124.4, 20 + 13.2 * k
        m.face([(x, y, 26), (x, y + 13.2, 26), (x, y + 13.2, 13, 7), (x, y, 13, 7)],
               'cream-front' if k % 2 else 'red-front', 1)
    m.line([(2, 19, 29), (124, 19, 29), (124.6, 85, 29)], '#F2A51E', 6 * m.scale, 2, **CAP)
    for k in range(8):
        m.ball(8 + 15 * k, 18, 29.5, 2.6, '#FFFBDD')
    for k in range(4):
        m.ball(125, 28 + 16 * k, 29.5, 2.6, '#FFFBDD')
    for y, z, paint in ((68, 42, 'sky'), (52, 42, 'lime'), (36, 42, 'rose'), (60, 54, 'sun'), (44, 54, 'red')):
        m.ball(104, y, z, 8.6, paint)  # a heap of shot
    m.layer('details')
    for dx, dy, dz, paint in ((-22, 40, 108, 'sky'), (-30, 16, 104, 'sun'), (-20, 22, 86, 'rose')):  # balloons
        m.line([(4, 40, 34), (dx, dy, dz - 16)], '#875127', 2.6)
        m.sticker(dx, dy, dz, ('M0 19C-15 9-18-1-16-8-13-18 13-18 16-8 18-1 15 9 0 19Z', f'{paint}-ball'),
                  ('M-4 18H4L0 14Z', f'{paint}-side'), ('M-9-7Q-8-11-4-12', '#fff', 3.4), size=.94)
    m.face([(16, 30, 34), (66, 30, 34), (58, 30, 66), (28, 30, 62)], 'wood-side', 4)
    c, s = math.cos(math.radians(25)), math.sin(math.radians(25))
    at = lambda way, aside=0, up=0: (24 + c * way - s * up, 52 + aside, 66 + s * way + c * up)
    m.ball(*at(-36), 8, 'gold')
    m.ball(*at(-8), 27, 'gold')
    for x0, x1, r, paint in ((-8, 8, 27, 'red'), (8, 13, 30, 'gold'), (13, 29, 29, 'cream'), (29, 44, 30.4, 'red'),
                             (44, 58, 31.8, 'cream'), (58, 72, 33.2, 'red'), (72, 84, 34.6, 'cream')):
        m.tube(at(x0), at(x1), r, paint, 1.04)
    m.sticker(*at(36, -33, 0), (STAR, '#B86E0C', 6), (STAR, 'gold-front'), size=1.25, turn=14)
    m.tube(at(84), at(97), 38, 'gold', 1.06, hole=.82)
    m.joint('muzzle', *at(97))
    for k, (up, aside, turn) in enumerate(((12, 12, 20), (-14, 16, 70), (18, -12, 40), (-4, -16, 10), (2, 2, 55),
                                           (-20, -2, 30), (24, 4, 80), (-8, 26, 15), (8, -26, 65))):
        m.sticker(*at(99, aside, up), ('M-6-3.4H6V3.4H-6Z', CONFETTI[k % 7]), size=1.05, turn=turn)
    for k, (way, aside, up, turn) in enumerate(((122, 20, 16, 30), (130, -14, -6, 70), (116, -36, 20, 10))):
        m.sticker(*at(way, aside, up), ('M-6-3.4H6V3.4H-6Z', CONFETTI[k + 2]), size=1.1, turn=turn)
    return m


def fringed(m, x0, x1, y0, y1, z0, z1, paints, start=0):
    """A box pasted over with rows of paper fringe."""
    rows = max(1, round((z1 - z0) / 9.5))
    high = (z1 - z0) / rows
    teeth = lambda a, b, z: [(a + (b - a) * k / n, z - (3.4 if k % 2 else -.6)) for n in [2 * round(abs(b - a) / 8) + 2]
                             for k in range(n + 1)]
    for k in range(rows):
        paint, low, top = paints[(k + start) % len(paints)], z0 + k * high, z0 + (k + 1) * high
        m.side([(x1, top), (x0, top), *teeth(x0, x1, low)], m.tone(paint, 2), 0, y0)
        m.face([(x1, y1, top), (x1, y0, top), *((x1, y, z) for y, z in teeth(y0, y1, low))], m.tone(paint, 1))
    paint = paints[(rows + start) % len(paints)]
    m.face([(x0, y0, z1), (x1, y0, z1), (x1, y1, z1), (x0, y1, z1)], m.tone(paint, 0), 3)


def pepita(make):
    """A llama of paper; what she spits is sweet."""
    m = make(214, 84)
    rainbow = 'rose ember sun lime sky grape'.split()
    m.wheel(24, 16, 'candy', y=1)
    m.wheel(104, 17, 'candy', y=1)
    m.wheel(190, 17, 'candy', y=1)
    m.layer('body')
    m.line([(40, 42, 24), (90, 42, 24)], '#B86E0C', 7 * m.scale, **CAP)
    m.box(0, 56, 8, 76, 18, 27, 'grape', 5)
    m.box(4, 54, 12, 72, 27, 54, 'snow', 4, False)  # her sweets
    for k in range(5):
        m.side([(4 + 10 * k, 54), (9 + 10 * k, 54), (9 + 10 * k, 28), (4 + 10 * k, 28)], 'rose-side', 0, 11.8)
    for k in range(6):
        m.face([(54.2, 12 + 10 * k, 54), (54.2, 17 + 10 * k, 54), (54.2, 17 + 10 * k, 28), (54.2, 12 + 10 * k, 28)],
               'rose-front')
    m.line([(4, 12, 54), (54, 12, 54), (54, 72, 54)], '#FFD445', 5 * m.scale, 2, **CAP)
    for x, y, z, paint in ((12, 62, 62, 'sky'), (28, 64, 66, 'rose'), (44, 62, 62, 'sun'), (12, 44, 66, 'lime'),
                           (29, 46, 78, 'red'), (45, 44, 66, 'lagoon'), (14, 28, 62, 'ember'), (30, 28, 68, 'grape'),
                           (45, 28, 62, 'rose')):
        m.ball(x, y, z, 12.4, paint)
    m.box(80, 214, 6, 78, 18, 27, 'lagoon', 5)
    for x, y in ((98, 52), (166, 52), (98, 12), (166, 12)):
        fringed(m, x, x + 22, y, y + 20, 30, 56, rainbow, 0)
    m.layer('details')
    for dx, dz, paint in ((-2, 98, 'sun'), (-9, 90, 'rose'), (1, 88, 'sky')):  # a tail of tassels
        m.ball(90 + dx, 42, dz, 8, paint)
    fringed(m, 90, 194, 8, 76, 52, 90, rainbow, 3)
    m.face([(116, 8, 90.4), (152, 8, 90.4), (152, 76, 90.4), (116, 76, 90.4)], 'red-top', 2)
    m.side([(116, 91), (152, 91), (152, 64), (116, 64)], 'red-side', 2, 7.4)
    for k in range(5):
        m.ball(119.6 + 7.2 * k, 7, 63, 3.2, 'gold')
    for x in (116, 152):
        m.line([(x, 76, 90.6), (x, 7.4, 90.6), (x, 7.4, 68)], '#FFD445', 4, 2, **CAP)
    m.flat('side', 134, 7, 78, STAR, '#FFD445', .6)
    fringed(m, 164, 192, 26, 58, 86, 112, rainbow, 1)
    fringed(m, 158, 196, 14, 70, 106, 144, rainbow, 4)
    for y, turn in ((60, -10), (24, 8)):  # ears
        m.sticker(174, y, 142, ('M-10 4C-15-14-8-29 1-34 11-28 15-12 10 4Z', 'rose-side'),
                  ('M-5 2C-8-10-4-20 1-24 6-19 8-9 5 2Z', 'cream-front'), turn=turn)
    for y, paint in ((62, 'sky'), (49, 'sun'), (36, 'rose'), (23, 'lime')):
        m.ball(191, y, 148, 7.6, paint)
    for y in (59, 25):
        m.flat('front', 196.4, y, 132, 'M-9 0a9 11 0 1 0 18 0a9 11 0 1 0-18 0Z', '#FFFDF2')
    m.look(196.6, 42, 131, 16, 1.3)
    m.box(194, 214, 25, 59, 99, 119, 'cream', 7)
    m.flat('front', 214.6, 42, 114,
           'M-9-2a2.4 2.8 0 1 0 4.8 0a2.4 2.8 0 1 0-4.8 0ZM4-2a2.4 2.8 0 1 0 4.8 0a2.4 2.8 0 1 0-4.8 0Z', '#8C6038')
    m.flat('front', 214.6, 42, 106, 'M-8 0a8 5 0 1 0 16 0a8 5 0 1 0-16 0Z', '#6D1238')
    m.joint('muzzle', 228, 42, 106)
    return m


def big_wheel(m, x, z, r, y, colour, width, spokes=8):
    m.disc(x, z, r, 'none', y, stroke=colour, stroke_width=width * m.scale)
    for k in range(spokes):
        a = math.tau * (k + .5) / spokes
        m.line([(x, y, z), (x + r * math.cos(a), y, z + r * math.sin(a))], colour, width * .7 * m.scale, **CAP)


def whirligig(make):
    """A big wheel that takes eight friends along."""
    m = make(168, 92)
    m.tracks(0, 168, 30, 'sky', 6)
    m.box(6, 162, 20, 74, 14, 36, 'snow', 6)
    for k in range(6):
        m.face([(162.4, 20 + 9 * k, 34), (162.4, 29 + 9 * k, 34), (162.4, 29 + 9 * k, 22, 4),
                (162.4, 20 + 9 * k, 22, 4)], 'sky-side' if k % 2 else 'snow-top')
    for k in range(15):
        m.ball(10 + 10.6 * k, 19.6, 36, 2.6, '#FFD445')
    m.layer('details')
    x, z, r = 72, 100, 67
    frame = lambda y, side, thick: (
        m.line([(x - 36, y, 36), (x, y, z), (x + 36, y, 36)], m.tone('cobalt', side + 1), thick * m.scale, **CAP),
        m.line([(x - 36, y, 36), (x, y, z), (x + 36, y, 36)], m.tone('cobalt', side), thick * .6 * m.scale, **CAP))
    frame(66, 2, 7)
    big_wheel(m, x, z, r, 58, m.tone('lagoon', 2), 5)
    m.disc(x, z, r, '#FFF9DD', 46)
    rim = lambda turn, r: (x + r * math.cos(math.tau * turn / 16), z + r * math.sin(math.tau * turn / 16))
    for k in range(0, 16, 2):
        m.side([(x, z), rim(k, r), rim(k + .5, 1.04 * r), rim(k + 1, r)], '#FFD95A', 0, 45)
    big_wheel(m, x, z, r, 34, m.tone('lagoon', 3), 9)
    big_wheel(m, x, z, r, 34, '#E9FFFB', 5.6)
    for k in range(16):
        a = math.tau * k / 16
        m.ball(x + r * math.cos(a), 33, z + r * math.sin(a), 2.8, '#FFD445')
    frame(24, 1, 9)
    m.disc(x, z, 14, '#B86E0C', 23)
    m.disc(x, z, 12, 'gold-front', 22.6)
    m.flat('side', x, 22, z, STAR, '#FF5A4C', .56)
    for k, paint in enumerate('red cobalt lime rose sky ember grape jade'.split()):
        a = math.tau * (k + .5) / 8
        m.sticker(x + r * math.cos(a), 34, z + r * math.sin(a), ('M-11-4V10M11-4V10', '#B86E0C', 2.6),
                  ('M-15 8H15Q15 24 0 24T-15 8Z', f'{paint}-front'), ('M-15 8H15V12H-15Z', f'{paint}-top'),
                  ('M-17-2Q-13-15 0-16 13-15 17-2Z', f'{paint}-side'), ('M-7-2Q-5-13 0-16 5-13 7-2Z', 'cream-top'))
    m.tube((138, 48, 46), (152, 48, 50), 7, 'gold')
    m.tube((152, 48, 50), (174, 48, 56), 8, 'gold', 2.4, hole=.78)
    m.joint('muzzle', 176, 48, 57)
    return m


def paradiddle(make):
    """An elephant from the brass band; the trumpet has grown on."""
    m = make(156, 108)
    m.tracks(0, 156, 29, 'red', 6)
    m.box(8, 148, 24, 84, 12, 32, 'red', 6)
    m.layer('details')
    x, y = 74, 54
    m.drum(x, y, 32, 41, 47, 'cream')
    m.ellipse((x, y, 32.5), (46, 0, 0), (0, 46, 0), 'none', stroke='#F2A51E', stroke_width=3.4)
    m.ellipse((x, y, 41), (47, 0, 0), (0, 47, 0), 'gold-top')
    at = x, y, 41
    skin = lambda tone: m.tone('trunk', tone)
    trunk, arm = 'M0-68C2-34-36-24-56-38-70-48-70-62-80-72', 'M46-38Q74-54 90-74'
    m.sticker(  # ears, coat, feet
        *at, ('M32-98C54-140 114-128 114-84 114-48 74-26 44-44Z', 'trunk-side'),
        ('M44-92C60-122 102-112 102-84 102-58 72-44 50-56Z', 'rose-top'),
        ('M-28-100C-48-142-106-132-108-88-110-50-70-30-40-46Z', 'trunk-front'),
        ('M-38-94C-54-124-96-116-96-86-96-58-66-46-46-56Z', 'rose-top'),
        ('M-40 2C-48-36-28-56 4-56S56-36 48 2Q4 20-40 2Z', 'red-ball'),
        ('M4-48V6', '#AC1B3C', 3), ('M-14-36H22M-16-22H24M-16-8H24', '#FFD445', 4.4))
    for px, py in ((-14, -36), (22, -36), (-16, -22), (24, -22), (-16, -8), (24, -8)):
        m.sticker(*at, (f'M{px - 4} {py}a4 4 0 1 0 8 0a4 4 0 1 0-8 0Z', 'gold-top'))
    m.sticker(
        *at, ('M-46-40Q-34-54-18-46L-26-32Q-36-38-46-40Z', 'gold-front'),
        ('M54-40Q42-54 26-46L34-32Q44-38 54-40Z', 'gold-side'),
        ('M-50 6a17 15 0 1 0 34 0a17 15 0 1 0-34 0Z', 'trunk-ball'),
        ('M22 8a17 15 0 1 0 34 0a17 15 0 1 0-34 0Z', 'trunk-ball'),
        ('M-42 8a9 8 0 1 0 18 0a9 8 0 1 0-18 0ZM30 10a9 8 0 1 0 18 0a9 8 0 1 0-18 0Z', 'rose-top'),
        # head
        ('M-42-80C-42-112-22-124 2-124S46-112 46-80C46-54 26-44 2-44S-42-54-42-80Z', 'trunk-ball'),
        ('M-32-60a7 4.6 0 1 0 14 0a7 4.6 0 1 0-14 0ZM26-58a7 4.6 0 1 0 14 0a7 4.6 0 1 0-14 0Z', '#FF9CC8'),
        ('M-25-78a6.4 9 0 1 0 12.8 0a6.4 9 0 1 0-12.8 0ZM16-78a6.4 9 0 1 0 12.8 0a6.4 9 0 1 0-12.8 0Z', INK),
        ('M-23-82a2.6 3.2 0 1 0 5.2 0a2.6 3.2 0 1 0-5.2 0ZM18-82a2.6 3.2 0 1 0 5.2 0a2.6 3.2 0 1 0-5.2 0Z', '#fff'),
        ('M-28-94Q-21-100-13-95M15-95Q23-100 30-93', skin(3), 3.6),
        ('M14-50Q24-44 30-52', skin(3), 3.6),
        # trunk and trumpet
        (trunk, skin(3), 27), (trunk, skin(1), 22),
        ('M-8-72C-6-48-36-36-52-46-62-54-64-66-72-74', skin(0), 4.4),
        ('M0-46L-16-52M-14-32L-20-46M-34-26L-34-40M-54-28L-46-42M-68-44L-56-52', skin(2), 3),
        ('M-74-82L-88-68-96-76-82-90Z', 'gold-front'),
        ('M-80-92Q-92-102-94-122L-124-90Q-104-88-90-76Z', 'gold-front'),
        ('M-84-90Q-96-100-98-114L-108-102Q-98-96-88-84Z', 'gold-top'))
    m.sticker(*beside(at, -109, -106), ('M-24 0a24 9 0 1 0 48 0a24 9 0 1 0-48 0Z', 'gold-top'),
              ('M-19 0a19 6 0 1 0 38 0a19 6 0 1 0-38 0Z', '#22143A'), turn=-47)
    m.sticker(  # the drum
        *at, ('M72-50L98-47C124-38 126 10 106 30L72 34Z', 'red-side'), ('M106-44C124-34 126 8 110 28', '#F2A51E', 5.4),
        ('M40-8a32 42 0 1 0 64 0a32 42 0 1 0-64 0Z', 'gold-front'),
        ('M45-8a27 36 0 1 0 54 0a27 36 0 1 0-54 0Z', 'cream-top'))
    m.sticker(*beside(at, 72, -7), (STAR, 'red-front'), size=1.25)
    m.sticker(
        *at, (arm, skin(3), 23), (arm, skin(1), 18.6), ('M48-44Q70-56 84-74', skin(0), 4),
        ('M78-84L112-62', '#875127', 7), ('M78-84L112-62', '#D79A57', 3.6),
        ('M106-59a11 11 0 1 0 22 0a11 11 0 1 0-22 0Z', 'cream-ball'),
        ('M81-80a10 9 0 1 0 20 0a10 9 0 1 0-20 0Z', 'trunk-front'))
    m.sticker(  # the cap
        *at, ('M-20-116Q-22-138-18-144 4-156 28-144 30-138 27-116 4-126-20-116Z', 'red-front'),
        ('M-20-116Q4-127 27-116L27-126Q4-137-20-126Z', 'gold-front'),
        ('M-22-115Q4-128 30-115 34-104 24-106 4-113-16-106-26-104-22-115Z', '#413C94'),
        ('M-14-113Q4-120 20-114', '#8F8BE0', 3),
        ('M-18-144Q4-156 28-144 4-136-18-144Z', 'red-top'),
        ('M2-142C-8-150-8-164 4-172 20-176 32-166 26-160 16-158 12-148 8-142Z', 'snow-front'),
        ('M4-145C2-156 8-164 18-167', '#A9A4D6', 3))
    m.joint('muzzle', *beside(at, -112, -109))
    return m


def wave(m, way, high, step, phase, paint):
    """Waves sawn out of wood, along a line on the floor."""
    crest, past = [], 0
    for (ax, ay), (bx, by) in zip(way, way[1:]):
        length = math.dist((ax, ay), (bx, by))
        for k in range(round(length / step * 8) + 1):
            t = min(1, k * step / 8 / length)
            swell = abs(math.sin(math.pi * ((past + t * length) / step + phase)))
            crest.append((ax + (bx - ax) * t, ay + (by - ay) * t, high - 9 * swell))
        past += length
    m.face(crest + [(x, y, 12) for x, y in reversed(way)], f'{paint}-front')
    m.line(crest, '#F2FFFF', 3.4 * m.scale, **CAP)


def barnacle(make):
    """A pirate ship on painted waves."""
    m = make(196, 92)
    for x in (26, 80, 134):
        m.wheel(x, 16, 'helm', y=3)
    m.layer('body')
    rail = [(6, 12, 80), (34, 12, 76), (66, 12, 59), (134, 12, 62), (192, 46, 80)]
    m.face([*rail[:4], (134, 20, 16), (14, 20, 16)], 'wood-side', 2)
    m.face([*rail[3:], (174, 46, 16), (134, 20, 16)], 'wood-front', 2)
    for t in (.3, .55, .8):  # planks
        plank = [(x, y + 8 * t, z - (z - 16) * t) for x, y, z in rail[:4]]
        m.line([*plank, (192 - 18 * t, 46, 80 - 64 * t)], '#875127', 2.2, 6)
    far = [(x, 92 - y, z) for x, y, z in rail]
    m.face([(x, y, z - 6) for x, y, z in rail + far[3::-1]], '#F1C384', 2)
    m.layer('details')
    m.line(far, '#B86E0C', 5 * m.scale, 4, **CAP)

    def sail(x, z, w, h, wind=12):
        m.sticker(x, 46, z, (f'M{-w - 5} 0H{w + 5}', '#875127', 5.6),
                  (f'M{-w} 1H{w}C{w + wind * .2} {h * .4:.0f} {w - 2} {h * .8:.0f} {w + 6} {h}'
                   f'Q{-wind * .4} {h - 9}{-w - 8} {h}C{-w - wind} {h * .7:.0f} {-w - wind} {h * .3:.0f}{-w} 1Z',
                   'cream-front'))
        for k in (-.78, -.1, .58):
            m.sticker(x, 46, z, (
                f'M{w * k:.0f} 1h{w * .34:.0f}q{-wind * .5:.0f} {h * .5:.0f} {2 + k * 4:.0f} {h - 7}'
                f'h{-w * .36:.0f}q{-wind * .7:.0f} {-h * .5:.0f} {-k * 2:.0f} {7 - h}Z', 'red-front'))

    m.tube((26, 46, 62), (26, 46, 128), 4, 'wood', .8)
    sail(24, 124, 27, 40)
    m.tube((80, 46, 54), (80, 46, 164), 5, 'wood', .7)
    sail(82, 158, 30, 28)
    sail(82, 127, 43, 50, 14)
    m.sticker(80, 46, 165, ('M0 4V-24', '#875127', 5),
              ('M2-24Q16-32 30-25T54-26L48-14 54-2Q38 3 28-2T2-1Z', 'night-front'),
              ('M18-14a8 8 0 1 0 16 0a8 8 0 1 0-16 0Z', '#FFFDF2'), ('M22-15h.1M30-15h.1M22-10Q26-7 30-10', INK, 2.4))
    m.face([(224, 46, 98), (150, 46, 126), (140, 46, 68)], 'cream-front', 6)
    m.face([(224, 46, 98), (184, 46, 113), (180, 46, 83)], 'red-front', 4)
    m.tube((138, 46, 56), (138, 46, 134), 4.4, 'wood', .8)
    sail(140, 128, 29, 46, 14)
    for tone, thick in ((3, 7), (1, 4)):
        m.line([(188, 46, 78), (224, 46, 98)], m.tone('wood', tone), thick * m.scale, **CAP)
    m.sticker(200, 46, 70, *DUCK, size=1.05)
    for tone, thick in ((3, 7), (1, 4.4)):
        m.line(rail, m.tone('gold', tone), thick * m.scale, 4, **CAP)
    for x in (42, 76, 110):
        m.side([(x - 9, 55), (x + 9, 55), (x + 9, 38), (x - 9, 38)], '#22143A', 3, 15)
        m.tube((x, 15, 46), (x, 2, 46), 6.2, 'gold', 1.2, hole=.66)
    m.tube((146, 25, 52), (166, 25, 54), 9, 'coal', 1.1)
    m.tube((166, 25, 54), (170, 25, 54.6), 11.6, 'gold', 1.05, hole=.74)
    m.joint('muzzle', 186, 25, 57)
    for phase, high, out, paint in ((0, 35, 0, 'lagoon'), (.5, 25, 5, 'sky')):
        wave(m, [(-10, 8 - out), (138 + out, 8 - out), (202 + out, 45)], high, 22, phase, paint)
    return m


def popocorn(make):
    """A volcano that has swallowed a field of maize."""
    m = make(166, 140)
    m.tracks(0, 166, 31, 'lime', 5, 28)
    m.box(8, 158, 28, 112, 14, 35, 'lagoon', 6)
    m.layer('details')
    x, y, z0, z1, r0, r1 = 78, 70, 40, 106, 66, 27
    m.drum(x, y, 35, 40, 78, 'sun')
    m.drum(x, y, 40, 43, 71, 'lime')
    m.rod((x, y, z0), (x, y, z1), (r0, 0, 0), (0, r0, 0), 'crag-drum', 'crag-top', r1 / r0)

    def on(turn, z):
        r = r0 + (r1 - r0) * (z - z0) / (z1 - z0)
        return x + r * math.cos(math.radians(turn)), y + r * math.sin(math.radians(turn)), z

    flows = [(-158, 84), (-134, 66), (-104, 94), (-76, 100), (-48, 95), (-22, 64), (4, 82)]
    for colour, wide in (('#A8301E', 20), ('#FF8E32', 15.6), ('#FFD445', 5)):  # lava
        for turn, low in flows:
            m.line([on(turn, z1 - 1), on(turn, low)], colour, wide * m.scale, **CAP)
    m.ellipse((x, y, z1), (r1 + 4, 0, 0), (0, r1 + 4, 0), '#FF8E32')
    m.ellipse((x, y, z1), (r1 - 2, 0, 0), (0, r1 - 2, 0), '#FFEC8F')
    m.sticker(*on(-78, 66), ('M-26-2a7 10 0 1 0 14 0a7 10 0 1 0-14 0ZM12-2a7 10 0 1 0 14 0a7 10 0 1 0-14 0Z', INK),
              ('M-24-6a3 3.8 0 1 0 6 0a3 3.8 0 1 0-6 0ZM14-6a3 3.8 0 1 0 6 0a3 3.8 0 1 0-6 0Z', '#fff'),
              ('M-11 6H11Q10 21 0 21T-11 6Z', '#5A1038'), ('M-7 16Q0 10 7 16 4 21 0 21T-7 16Z', '#FF7F86'),
              ('M-36 9a6 4.4 0 1 0 12 0a6 4.4 0 1 0-12 0ZM24 9a6 4.4 0 1 0 12 0a6 4.4 0 1 0-12 0Z', '#FF8EA6'))

    def puff(right, up, size):
        cos, sin = math.cos(right * .7 + up), math.sin(right * .7 + up)
        spots = [(a * cos - b * sin, a * sin + b * cos, r) for a, b, r in ((-7, 4, 8.4), (7, 5, 8), (0, -7, 9))]
        for shell, fill in ((0, '#D9A04A'), (1.3, 'corn')):
            for a, b, r in spots:
                m.ball(*beside((x, y, z1), right + size * a, size * b - up), size * (r - shell), fill)
        m.ball(*beside((x, y, z1), right, -up), 3.8 * size, '#F2A51E')

    for spot in ((-72, 38, 1.25), (74, 34, 1.25), (-56, 56, 1.5), (58, 52, 1.5), (0, 66, 1.55), (-28, 64, 1.5),
                 (30, 62, 1.5), (-44, 32, 1.5), (46, 28, 1.45), (-16, 42, 1.55), (18, 42, 1.5), (-20, 17, 1.5),
                 (20, 17, 1.45), (1, 7, 1.25)):
        puff(*spot)
    for px, py, tall in ((2, 40, 46), (112, 134, 44)):  # palms
        a, b, c = (px, py, 41), (px - 3, py, 41 + tall * .6), (px + 5, py, 41 + tall)
        m.line([a, b, c], '#875127', 8 * m.scale, 10, **CAP)
        m.line([a, b, c], '#D79A57', 4.6 * m.scale, 10, **CAP)
        for tone, up, low in (('side', 22, 14), ('front', 24, -2)):
            for w in (1, -1):
                m.sticker(*c, (f'M0 0Q{8 * w} {-up} {26 * w} {low - 4} {16 * w} {low - 2} {12 * w} {low + 6} '
                               f'{6 * w} 0 0 4Z', f'lime-{tone}'), size=1.25)
    m.joint('muzzle', x, y, 172)
    return m


def hatchoo(make):
    """A dragon with a cold; it sneezes confetti."""
    m = make(148, 108)
    m.tracks(0, 148, 29, 'gold', 6)
    m.box(8, 140, 24, 84, 12, 32, 'grape', 6)
    m.layer('details')
    x, y = 66, 54
    at = x, y, 34
    coin = lambda cx, cy, r=10: (
        (f'M{cx - r} {cy + 3}a{r} {r * .5} 0 1 0 {2 * r} 0a{r} {r * .5} 0 1 0-{2 * r} 0Z', '#B86E0C'),
        (f'M{cx - r} {cy}a{r} {r * .5} 0 1 0 {2 * r} 0a{r} {r * .5} 0 1 0-{2 * r} 0Z', 'gold-top'))
    skin = lambda tone: m.tone('lagoon', tone)
    m.drum(x, y, 32, 37, 52, 'gold')
    m.sticker(
        *at, ('M-6-62C-24-96-44-126-50-152-88-146-116-122-126-90'
              '-108-94-96-86-92-72-76-80-62-74-56-60-42-66-26-60-20-48Z',
              'rose-side'),
        ('M-50-152C-50-120-36-90-14-62M-126-90Q-70-100-14-62M-92-72Q-54-78-14-62', m.tone('rose', 3), 3.6),
        # tail
        ('M34-8C76 12 116 6 112-26', skin(3), 22), ('M34-8C76 12 116 6 112-26', skin(1), 17),
        ('M113-20C92-26 88-50 100-56 108-58 112-52 113-48 115-54 122-58 128-54 138-46 132-24 113-20Z', 'rose-front'),
        # the wing on our side
        ('M14-58C34-96 50-130 54-158 96-152 128-124 138-88 120-94 108-86 103-70 86-80 72-74 65-56 50-66 34-60 26-44Z',
         'rose-front'),
        ('M54-158C58-120 46-86 20-52M138-88Q76-98 20-52M103-70Q60-76 20-52', m.tone('rose', 3), 3.8),
        ('M54-158C52-126 36-90 14-56', skin(3), 10), ('M54-158C52-126 36-90 14-56', skin(1), 6.6),
        # body
        ('M-36 4C-52-28-36-70 0-74 36-72 58-30 46 4Q6 18-36 4Z', 'lagoon-ball'),
        ('M-38 2C-48-28-38-58-16-66 6-54 12-20 4 8Q-20 12-38 2Z', 'sun-top'),
        ('M-42-10Q-18-2 6-8M-43-24Q-18-16 5-22M-39-39Q-16-32 2-38M-32-52Q-14-47-4-52', '#F2A51E', 3),
        ('M16-2C8-34 48-40 54-10 54 4 40 10 26 10Z', 'lagoon-front'), ('M18-8C18-30 44-34 51-14', skin(0), 3),
        ('M0 8C0-6 28-8 36 4 38 14 24 17 14 16 4 16 0 14 0 8Z', 'lagoon-front'),
        ('M-48 8C-48-4-22-6-16 4-14 14-28 17-36 16-44 16-48 14-48 8Z', 'lagoon-front'),
        ('M4 14v-4M13 16v-4M22 16v-4M-44 14v-4M-35 16v-4M-27 15v-4', '#FFFDF2', 5),
        *coin(-58, 10), *coin(-62, 4, 9), *coin(58, 12), *coin(66, 6, 9), *coin(50, 19, 9))
    for d in ('M-20-62C0-50 22-54 30-68', 'M26-62Q40-58 44-40'):  # a scarf
        m.sticker(*at, (d, '#AC1B3C', 19), (d, '#FF5A4C', 15))
        m.flat('screen', *at, d, stroke='#FFF2D3', stroke_width=15, stroke_dasharray='6 9')
    m.sticker(  # head
        *at, ('M10-108Q38-112 40-142 18-140-2-118Z', 'gold-side'),
        ('M24-104L40-108 30-96 44-92 30-86 38-76 20-80Z', 'sun-side'),
        ('M-72-86C-72-60-44-50-14-60L4-84Z', 'lagoon-side'), ('M-68-88C-66-68-42-60-16-66L0-92Z', '#6D1238'),
        ('M-56-70Q-40-84-18-68-40-60-56-70Z', '#FF7F86'),
        ('M2-136C34-134 38-92 16-78 0-72-10-78-22-82-38-86-60-80-76-82'
         '-92-86-92-106-76-110-62-112-54-112-46-120-34-134-16-138 2-136Z',
         'lagoon-ball'),
        ('M-74-83L-69-73-63-83ZM-56-83L-51-74-45-84Z', '#FFFDF2'),
        ('M-88-96Q-90-110-76-109-64-110-64-102-68-88-78-88-86-88-88-96Z', '#FF8FA9'),
        ('M-82-100a4 3.2 0 1 0 8 0a4 3.2 0 1 0-8 0ZM-68-103a3.4 2.8 0 1 0 6.8 0a3.4 2.8 0 1 0-6.8 0Z', '#AC1B3C'),
        ('M-14-108a9 12 0 1 0 18 0a9 12 0 1 0-18 0Z', '#fff'), ('M-14-106a7 9.6 0 1 0 14 0a7 9.6 0 1 0-14 0Z', INK),
        ('M-12-110a3 3.6 0 1 0 6 0a3 3.6 0 1 0-6 0Z', '#fff'), ('M-42-114a5.6 8 0 1 0 11.2 0a5.6 8 0 1 0-11.2 0Z', INK),
        ('M-40.4-117a2.2 2.8 0 1 0 4.4 0a2.2 2.8 0 1 0-4.4 0Z', '#fff'),
        ('M-16-126Q-4-130 6-121', skin(3), 4), ('M4-92a7 4.6 0 1 0 14 0a7 4.6 0 1 0-14 0Z', '#FF9CC8'),
        ('M-10-132Q-4-152-20-164-32-146-26-130Z', 'gold-front'), ('M14-130Q29-144 26-162 6-153 0-134Z', 'gold-front'))
    m.joint('muzzle', *beside(at, -96, -74))
    return m


def canopy(m, x, y, z, r, height, paints, drop=9, slices=8):
    """A tent's roof in stripes, with scallops below."""
    s, low = m.scale, .358
    px, py = m.at(x, y, z)
    m.at(x, y, z + height)
    top = py - height * .934 * s
    m.spots += [(px - r * s, py), (px + r * s, py + r * low * s + drop * s)]
    turns = [math.pi * (1 - k / slices) for k in range(slices + 1)]
    rim = [(px + r * s * math.cos(a), py + r * low * s * math.sin(a)) for a in turns]
    bend = lambda p: f'{px + (p[0] - px) * .34:.1f} {top + (p[1] - top) * .62:.1f}'
    spot = lambda p: f'{p[0]:.1f} {p[1]:.1f}'
    for k, (a, b) in enumerate(zip(rim, rim[1:])):
        tone = ('top', 'front', 'front', 'side')[min(3, 4 * k // slices)]
        paint, wide = paints[k % 2], math.dist(a, b) / 2
        m.add(f'M{spot(a)}v{drop * .5 * s:.1f}a{wide:.1f} {drop * .7 * s:.1f} 0 0 0 '
              f'{b[0] - a[0]:.1f} {b[1] - a[1]:.1f}V{b[1]:.1f}Z', m.tone(paint, 2))
        m.add(f'M{px:.1f} {top:.1f}Q{bend(a)} {spot(a)}L{spot(b)}Q{bend(b)} {px:.1f} {top:.1f}Z', f'{paint}-{tone}')
    m.stroke('M' + 'L'.join(map(spot, rim)), '#F2A51E', 4 * s, **CAP)
    m.stroke('M' + 'L'.join(map(spot, rim)), '#FFEC8F', 1.6 * s, **CAP)


def striped(m, x, y, z0, z1, r, paints, stripes):
    """The canvas wall below."""
    m.drum(x, y, z0, z1, r, paints[0])
    for k in range(0, stripes, 2):
        a, b = (math.radians(-147 + 180 * (k + e) / stripes) for e in (.1, 1.1))
        m.face([(x + r * math.cos(t), y + r * math.sin(t), z) for t, z in ((a, z0), (b, z0), (b, z1), (a, z1))],
               f'{paints[1]}-front')


def hullabaloo(make):
    """The big top itself has got up and brought its friends."""
    m = make(184, 146)
    m.tracks(6, 178, 31, 'rose', 6, 28)
    m.layer('details')
    m.box(0, 184, 0, 146, 29, 43, 'cobalt', 8)
    for k in range(16):
        m.ball(8 + 11.3 * k, -.6, 36, 3.3, '#FFE98A')
    for k in range(12):
        m.ball(184.6, 9 + 11.7 * k, 36, 3.3, '#FFFBDD')
    x, y = 88, 76

    def tower(tx, ty, flag):
        striped(m, tx, ty, 43, 86, 15, ('cream', 'rose'), 6)
        canopy(m, tx, ty, 86, 23, 32, ('rose', 'cream'), 8, 6)
        m.sticker(tx, ty, 118, ('M0 2V-20', '#B86E0C', 3.6),
                  ('M1-21Q14-27 27-20L21-13 27-5Q14-12 1-6Z', f'{flag}-front'))

    tower(20, 126, 'lime')
    tower(164, 128, 'sun')
    m.drum(x, y, 43, 48, 68, 'gold')
    striped(m, x, y, 48, 84, 60, ('cream', 'cobalt'), 12)
    canopy(m, x, y, 84, 77, 50, ('cobalt', 'cream'), 12, 10)
    m.drum(x, y, 117, 127, 20, 'cream')
    canopy(m, x, y, 127, 30, 32, ('rose', 'cream'), 8, 6)
    m.sticker(x, y, 162, (STAR, '#B86E0C', 5), (STAR, 'gold-front'), size=1)
    tower(20, 18, 'sun')
    m.tube((140, 74, 62), (168, 74, 70), 18, 'gold', 1.2, hole=.76)
    m.joint('muzzle', 173, 74, 71)
    # octopus, toast and duck
    for d in ('M-8 6C-22 8-26-6-19-13', 'M8 6C22 8 25-8 17-15'):
        m.sticker(62, 14, 58, (d, m.tone('lime', 3), 9), (d, m.tone('lime', 1), 6.2), size=1.1)
    m.ball(62, 14, 59, 15, 'lime')
    m.sticker(60, 12, 60, *SMILE, size=1.4)
    m.sticker(102, 16, 61, (TOAST, '#8A5426', 5), (TOAST, 'toast'), size=.64)
    m.sticker(102, 16, 60, *SMILE, size=1.4)
    m.sticker(140, 18, 58, *DUCK, size=1.15)
    return m


def moonshot(make):
    """The moon has come down to play."""
    m = make(152, 100)
    m.wheel(30, 25, 'royal', y=2)
    m.wheel(120, 25, 'royal', y=2)
    m.layer('body')
    sleigh = [(10, 18), (-12, 60, 10), (12, 55, 10), (26, 41, 12), (114, 41, 12), (132, 53, 12), (164, 62, 12),
              (140, 18)]
    m.sweep(sleigh, 'galaxy-side', 10, 14, 86)
    x, y = 70, 50
    at = x, y, 26
    for k, paint in enumerate('rose ember sun lime sky grape'.split()):
        u = 10 * (5 - k)
        m.sticker(*at, (f'M{40 + u} 8C{116 + u}-20 {114 + u}-{138 + u * .7:.0f} 18-158', m.tone(paint, 1), 12))
    for cx, cy, cz, r in ((4, 70, 45, 19), (134, 74, 45, 20), (140, 54, 45, 18), (-14, 20, 45, 17), (-22, 26, 32, 15),
                          (0, 4, 26, 15), (-16, 8, 22, 17)):
        m.ball(cx, cy, cz, r, 'cloud')

    def star(right, down, size, turn, *face):
        m.sticker(*beside(at, right, down), (STAR, '#B86E0C', 7), (STAR, 'gold-front'), (STAR, '#FFD445', 3), *face,
                  size=size, turn=turn)

    m.sticker(
        *at, ('M-34-150C40-184 104-130 96-66 88-2 10 26-52-16-38-14-24-18-17-28-14-33-18-37-22-41-28-46-27-51-20-53'
              '-27-57-26-63-22-67-40-66-44-84-30-90-16-94-12-104-12-114-12-130-20-142-34-150Z', 'sun-ball'),
        ('M52-120a9 8 0 1 0 18 0a9 8 0 1 0-18 0ZM66-60a12 13 0 1 0 24 0a12 13 0 1 0-24 0Z', '#F79A1C'),
        ('M-6-92a10 14 0 1 0 20 0a10 14 0 1 0-20 0Z', INK), ('M-4-98a4.4 5.4 0 1 0 8.8 0a4.4 5.4 0 1 0-8.8 0Z', '#fff'),
        ('M4-85a2.4 2.8 0 1 0 4.8 0a2.4 2.8 0 1 0-4.8 0Z', '#fff'),
        ('M-6-114Q4-123 16-114', '#B86E0C', 4.4), ('M4-66a11 7.4 0 1 0 22 0a11 7.4 0 1 0-22 0Z', '#FF8E6B'),
        ('M-21-47Q-6-40 2-54', '#A8501A', 4.4))
    star(-66, -36, 1.4, -10, *SMILE)
    star(52, -46, 1.3, 12, *SMILE)
    for dx, dy, r in ((58, -4, 18), (-56, -10, 17), (-30, -18, 20), (0, -20, 22), (30, -20, 20), (52, -22, 16)):
        m.ball(x + dx, y + dy, 43, r, 'cloud')
    m.face([(163, 14, 62), (163, 86, 62), (140, 86, 18), (140, 14, 18)], 'galaxy-front', 4)
    m.wall(sleigh, [(140, 18), (10, 18)], 'galaxy-side', 10, 14)
    for colour, thick in (('#B86E0C', 8), ('#FFD445', 5)):
        m.line([(163, 84, 62), (163, 14, 62)], colour, thick * m.scale, **CAP)
        m.edge(sleigh, 1, 6, colour, thick * m.scale, 10, 14, **CAP)
    for px, pz, size in ((75, 28, .66), (56, 32, .4), (94, 32, .4)):
        m.flat('side', px, 13.6, pz, STAR, 'gold-front', size)
    m.layer('details')
    m.sticker(  # a nightcap
        *at, ('M16-164C-20-184-70-180-92-150-102-136-104-122-102-108-90-114-84-128-74-136-50-150-30-142-12-122Z',
              'galaxy-front'),
        ('M-80-148Q-56-170-24-168', m.tone('galaxy', 0), 4), ('M16-166Q-2-148-11-122', '#A584EC', 19),
        ('M16-166Q-2-148-11-122', '#FFFDF2', 14.6))
    for right, down, size, turn in ((-32, -156, .44, 10), (-62, -150, .36, 30)):
        m.sticker(*beside(at, right, down), (STAR, 'gold-front'), size=size, turn=turn)
    star(-104, -98, 1.2, -8)
    m.spark(*beside(at, 84, -112), 11)
    m.spark(*beside(at, 66, -94), 6)
    m.spark(*beside(at, -112, -108), 7)
    m.joint('muzzle', *beside(at, -46, -47))
    return m


MACHINES = {  # the colours of their trails
    boxworth: '#DFB67E', suds: '#35D3DB', crumpet: '#FF5A4C', earl: '#35D07F', gateau: '#FF7CC0', boogie: '#7DF6FF',
    octavio: '#A8E04A', kaboomba: '#FFC629', pepita: '#FF8FD2', whirligig: '#57BFFB', paradiddle: '#AFA2F5',
    barnacle: '#35D3DB', popocorn: '#FF8E32', hatchoo: '#FF7CC0', hullabaloo: '#4E6DF5', moonshot: '#FFE14D'}
WEIGHTS = [round(1 + k / 28, 2) for k in range(16)]  # sizes relative to each other


# The big top

RING = '#6B1240'  # shadows on the carpet


def tent(paint, flag):
    roof = 'M-92-74Q-40-96 0-150 40-96 92-74Z'
    return rimmed(
        'ink', line('M0-146V-178', '#875127', 4),
        shape('M2-178Q14-184 24-178T42-178L36-168 42-158Q32-154 22-159T2-158Z', flag),
        bar(-84, -78, 168, 78, 'cream-front', 3),
        *(bar(-84 + 42 * k, -78, 21, 78, f'{paint}-front', 0) for k in range(4)),
        shape('M-22 0V-30Q-20-50 0-54 20-50 22-30V0Z', '#6B1240'), shape(roof, f'{paint}-top'),
        shape('M-46-84Q-20-100 0-150-10-100-14-80ZM46-84Q20-100 0-150 10-100 14-80Z', '#FFF7E6'),
        *(shape(f'M{-92 + 23 * k}-76h23v8a11.5 11.5 0 0 1-23 0Z', '#FFF7E6' if k % 2 else PAINT[paint][2])
          for k in range(8)))


add_props({
    'tent-red': tent('red', 'sun-top'), 'tent-violet': tent('grape', 'sky-top'), 'tent-blue': tent('sky', 'red-top'),
    'popcorn': foot(26, RING) + rimmed(
        'ink', *(ball(x, y, 9, 'cream-ball') for x, y in ((-17, -48), (-6, -55), (8, -54), (18, -47), (0, -46))),
        shape('M-25-44H25L17 0H-17Z', 'snow-front'),
        *(shape(f'M{x}-44h8l{-x * .16:.1f} 44h-6Z', 'red-front') for x in (-21, -4, 13))),
    'ring-ball': foot(26, RING) + rimmed(
        'ink', ball(0, -25, 26, 'sky-ball'), shape('M-7-50Q14-26-6 0H8Q26-24 8-50Z', '#FFF7E6'),
        put(shape(STAR, 'red-front'), -12, -26, .55)),
    'podium': foot(50, RING) + rimmed(
        'ink', shape('M-38-34H38L48 0H-48Z', 'red-front'),
        shape('M-22-34H-6L-8 0H-28ZM10-34H24L30 0H12Z', '#FFF7E6'), ball(0, -35, 39, 'sun-top', 9)),
    'confetti': furnish(*((bar(-6, -3, 12, 6, colour, 0), x, y, 1, turn) for x, y, turn, colour in (
        (-26, -6, 20, '#FFE169'), (-8, 8, 70, '#8DF6FF'), (12, -10, 40, '#FFF7E6'), (28, 6, 100, '#C9B6FF'),
        (4, 22, 10, '#A6F553'), (-20, 20, 130, '#FFB0F4')))),
    'ring-star': shape(STAR, '#FFE169', opacity='.85'),
    'streamer': line('M-34 0C-24-22-12-18-14-4-16 8-2 6 4-8 12-24 22-14 18 0 16 10 28 8 36-4', '#FFE169', 6)
    + line('M-34 2C-24-20-12-16-14-2', '#fff', 2),
})


def bunting(y, sag, phase=0):
    """A line of little flags across the screen."""
    place = lambda t: (1080 * t, y + 4 * sag * t * (1 - t))
    flags = ''
    for k in range(18):
        x, top = place((k + .5) / 18)
        flags += shape(f'M{x - 22:.0f} {top - 1:.0f}h44l-22 46Z',
                       ('#FF5D5B', '#FFC629', '#41B5FA', '#6FD12F', '#EC5FE0', '#FFF7E6')[(k + phase) % 6])
    return flags + line(f'M0 {y}Q540 {y + 2 * sag} 1080 {y}', '#FFF7E6', 5)


def big_top():
    far = furnish(
        shape('M0 316Q200 262 420 306T800 290 1080 300V470H0Z', '#E0568A', opacity='.75'),
        ('tent-blue', 150, 352, 1), ('tent-violet', 930, 350, 1.1), ('tent-red', 380, 350, 1.3),
        ('balloon', 640, 300, .9), ('tent-blue', 700, 348, .8), bunting(36, 44), bunting(112, 60, 3))
    # Without its pattern and the things on it: those drift past
    carpet = ground('M0 356Q270 338 540 352T1080 346', (0, '#FF8FA9'), (.35, '#DD3F72'), (1, '#971E56'))
    return dict(
        sky=sky((0, '#5B3FC0'), (.5, '#E066B0'), (1, '#FFD9A8')), far=far, ground=carpet,
        light=rays(-80, -60, '#FFF3C8', opacity=.18) + shade('#5A1040', .32))


def kerb():
    """A piece of the ring's edge that drifts past and goes on to both sides."""
    return (''.join(bar(x, 52, 60, 54, 'cream-front' if x % 120 else 'red-front', 0) for x in range(0, 360, 60))
            + ''.join(put(shape(STAR, '#FFD445'), x + 30, 82, .8) for x in range(60, 300, 120))
            + line('M0 50H360', '#F2A51E', 17, stroke_linecap='butt')
            + ''.join(ball(x, 50, 6, '#FFFBDD') for x in range(30, 360, 60)) + bar(0, 104, 360, 8, RING, 0))


FOOT = 80, 110  # where scattered things touch the ground
SCATTER = 'popcorn ring-ball podium confetti ring-star streamer'.split()


def burst():
    """What leaves a muzzle, to the left."""
    bits = furnish(*((bar(-8, -4.6, 16, 9.2, CONFETTI[k % 7], 0), x, y, 1, 53 * k % 180) for k, (x, y) in enumerate((
        (-4, -24), (-12, 4), (2, 26), (-30, -36), (-36, -10), (-32, 18), (-22, 42), (-10, -50), (-58, -24), (-62, 6),
        (-52, 34), (-44, -56), (-38, 60)))))
    return bits + ''.join(ball(x, y, r, 'cloud-ball')
                          for x, y, r in ((34, -13, 14), (34, 13, 14), (20, 0, 17), (42, 0, 15)))


SAND = '#E3C48E'  # signs pressed into a block
POPPER = furnish(line('M-32 32L-12-12 12 12Z', SAND, 8), line('M2-14Q2-28-8-32M14-2Q28-2 32 8M10-10L28-28', SAND, 8),
                 ball(-18, -26, 5, SAND), ball(26, 22, 5, SAND), ball(18, -34, 5, SAND))


def write(album):
    levels = []
    for level, ((draw, trail), weight) in enumerate(zip(MACHINES.items(), WEIGHTS), 1):
        machine = fitted(Machine, draw, 290, top=6)
        save(album, f'level_{level:02}', machine.whole())
        x, y = machine.joints['muzzle']
        levels.append(dict(name=draw.__name__.capitalize(), muzzle=(round(x / CANVAS[0], 3), round(y / CANVAS[1], 3)),
                           weight=weight, trail=trail))
    save(album, 'strip_kerb', kerb(), (360, 120))
    save(album, 'diamonds', shape('M90 0L180 120 90 240 0 120Z', '#fff', opacity='.1'), (180, 240))  # repeats
    for name in SCATTER:
        save(album, f'scatter_{name}', put(name, *FOOT), (160, 160), pivot=FOOT)
    save(album, 'flash', inked(burst()), (160, 160), '-80 -80 160 160')
    save(album, 'stamp', POPPER, (96, 96), '-48 -48 96 96')
    save_stage(album, big_top())
    return dict(canvas=CANVAS, levels=levels, scatter=dict(names=SCATTER, pivot=FOOT))


if __name__ == '__main__':
    run(write)
