"""Draws the party machines of the big top."""
import math

from smithy import CANVAS, CAP, INK, PAINT, STAR, Model, add_paints, add_props, fitted, inked, run, save, save_stage
from props import ball, bar, foot, furnish, line, put, rimmed, shape
from scenery import ground, rays, shade, sky

add_paints({'card': ('#F3D7AA', '#DFB67E', '#BE8C55', '#8C6038')})
CONFETTI = ('#FF5D5B', '#FFC629', '#41B5FA', '#6FD12F', '#EC5FE0', '#8F6BF2', '#FFFDF2')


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
    m.sticker(80, 44, 92, ('M-15 4C-17-8-6-10-2-8 5-10 13-9 18-3 18 10 9 14 0 14-9 14-14 10-15 4Z', 'sun-front'),
              ('M-18-11L-28-8-17-3Z', '#FF8E32'), ('M-19-12a10 10 0 1 0 20 0a10 10 0 1 0-20 0Z', 'sun-front'),
              ('M-15-13a2.4 3 0 1 0 4.8 0a2.4 3 0 1 0-4.8 0Z', INK), ('M2-2Q10-5 13 1 9 7 2 4Z', 'sun-side'),
              ('M-18-19Q-9-26 1-19L0-22Q4-30-9-31-22-30-18-22Z', 'snow-front'),
              ('M-18-18Q-9-24 1-18V-21Q-9-27-18-21Z', 'cobalt-front'), size=1.35)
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


MACHINES = {  # the colours of their trails
    boxworth: '#DFB67E', suds: '#35D3DB', crumpet: '#FF5A4C', earl: '#35D07F', gateau: '#FF7CC0', boogie: '#7DF6FF',
    octavio: '#A8E04A', kaboomba: '#FFC629'}
WEIGHTS = [round(1 + k / 28, 2) for k in range(8)]  # how large they are beside each other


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
    # Bare: its pattern and what lies on it drift past
    carpet = ground('M0 356Q270 338 540 352T1080 346', (0, '#FF8FA9'), (.35, '#DD3F72'), (1, '#971E56'))
    return dict(
        sky=sky((0, '#5B3FC0'), (.5, '#E066B0'), (1, '#FFD9A8')), far=far, ground=carpet,
        light=rays(-80, -60, '#FFF3C8', opacity=.18) + shade('#5A1040', .32))


def kerb(left, right):
    """A piece of the ring's edge that drifts past; it goes on to the left, to the right, or ends."""
    x0, x1 = (0 if left else 30), (360 if right else 330)
    blocks = ''.join(bar(x, 52, 60, 54, 'cream-front' if x % 120 else 'red-front', 0) for x in range(0, 360, 60))
    stars = ''.join(put(shape(STAR, '#FFD445'), x + 30, 82, .8) for x in range(60, 300, 120))
    lamps = ''.join(ball(x, 50, 6, '#FFFBDD') for x in range(30, 360, 60) if x0 < x < x1)
    cap = 'butt' if left and right else 'round'
    return (f'<svg x="{x0}" width="{x1 - x0}" height="120" viewBox="{x0} 0 {x1 - x0} 120">{blocks}{stars}</svg>'
            + line(f'M{x0 + 5 * (not left)} 50H{x1 - 5 * (not right)}', '#F2A51E', 17, stroke_linecap=cap) + lamps
            + bar(x0, 104, x1 - x0, 8, RING, 0))


STRIP = {'kerb_start': (kerb(0, 1), 0, 1), 'kerb': (kerb(1, 1), 1, 1), 'kerb_end': (kerb(1, 0), 1, 0)}
FOOT = 80, 110  # where what lies about touches the ground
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
    for name, (drawing, *_) in STRIP.items():
        save(album, f'strip_{name}', drawing, (360, 120))
    save(album, 'diamonds', shape('M90 0L180 120 90 240 0 120Z', '#fff', opacity='.1'), (180, 240))  # repeats
    for name in SCATTER:
        save(album, f'scatter_{name}', put(name, *FOOT), (160, 160), pivot=FOOT)
    save(album, 'flash', inked(burst()), (160, 160), '-80 -80 160 160')
    save(album, 'stamp', POPPER, (96, 96), '-48 -48 96 96')
    save_stage(album, big_top())
    strips = {name: dict(left=left, right=right) for name, (_, left, right) in STRIP.items()}
    return dict(canvas=CANVAS, levels=levels, strips=strips,
                                      scatter=dict(names=SCATTER, pivot=FOOT))


if __name__ == '__main__':
    run(write)
