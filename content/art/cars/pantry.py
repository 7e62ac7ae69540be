"""Cars 21 to 28: what the pantry sends on the road."""
import math

from workshop import (CAP, DEFINITIONS, FORWARD, INK, NEAR, PAINT, SHINE, STAR, Unit, gradient, hoop, name_of, num,
                      paint_gradients, wheel)

PAINTS = dict(
    berry=('#FF9C8F', '#FF4A55', '#DE1F45', '#9C1240'),
    straw=('#FFF6C2', '#FFDF7A', '#F3B845', '#C5802A'),
    honey=('#FFE38A', '#FFB21F', '#F08A0A', '#B95A0A'),
    pumpkin=('#FFCF8A', '#FF9A2E', '#F06A1A', '#B53F1C'),
    ginger=('#F2B37A', '#D98848', '#B5652F', '#83431F'),
)
BLOSSOM = ''.join(f'<ellipse cy="-19" rx="12" ry="15" fill="#FFFFFF" transform="rotate({turn})"/>'
                  for turn in range(0, 360, 72))
PAINT.update(PAINTS)
DEFINITIONS.update((name_of(d), d) for d in (
    *paint_gradients(PAINTS),
    gradient('mirror', ((0, '#FFFFFF'), (.3, '#CFE3FA'), (.5, '#8FA3D8'), (.53, '#5A5592'), (.66, '#9A93CC'),
                        (.9, '#ECEAFB'), (1, '#B9B4DC')), ' x1="0" y1="0" x2=".1" y2="1"'),
    gradient('crumb', ((0, '#FFF3CF'), (.7, '#FFDC96'), (1, '#F5B95E')), ' cx=".5" cy=".5" r=".62"', 'radial'),
    gradient('popped', ((0, '#FFFFFF'), (.6, '#FFF6DC'), (1, '#FFDF9A')), ' cx=".42" cy=".35" r=".7"', 'radial'),
    gradient('icing', ((0, '#FFFFFF'), (.6, '#FFFFFF'), (1, '#E4DCFA')), ' x2="0" y2="1"'),
    gradient('wing', ((0, '#FFFFFF'), (.6, '#D9F4FF'), (1, '#8FD3F7')), ' cx=".4" cy=".35" r=".8"', 'radial'),
    wheel('china', (40, INK), (37, '#FFFFFF'), hoop(29, '#57BFFB', 5), (15, '#D9F1FF'), (10, 'gold-top')),
    wheel('blossom', (40, INK), (37, 'lime-side'), BLOSSOM, (10, 'gold-top')),
    wheel('comb', (40, INK), (37, 'gold-side'),
          '<path d="M0-29 25-14.5V14.5L0 29-25 14.5V-14.5Z" fill="#FFF3A8" stroke="#B86E0C" stroke-width="4"/>',
          (10, '#F08A0A')),
    wheel('midnight', (44, '#FFD445'), (38, '#2B2569'),
          '<path d="M0 0V-36M0 0V36M0 0H36M0 0H-36M0 0 25-25M0 0-25 25M0 0 25 25M0 0-25-25" stroke="#FFD445" '
          'stroke-width="6"/>', hoop(21, '#FFF3A8', 4), (12, 'gold-top')),
    wheel('biscuit', (42, INK), (39, 'ginger-side'), hoop(29, '#FFFFFF', 5, ' stroke-dasharray="12 6.2"'),
          (17, '#FFFFFF'), (11, 'red-top')),
))

LAUGH = 'M-9 8Q0 11 9 8 9 20 0 20T-9 8Z'
SLANT = .3585  # how flat a horizontal circle looks


def runs(spot, drips, gap=.45):
    """The lower edge of something that runs down, from spot(0) to spot(1); `drips` are the lengths of its drops."""
    total = len(drips) + gap * (len(drips) - 1)
    text, at = '', 0
    for k, drop in enumerate(drips):
        for wide, fall in ((1, drop), (gap, -4))[:1 + (k < len(drips) - 1)]:
            (x0, y0), (x1, y1) = spot(at / total), spot((at + wide) / total)
            at += wide
            text += f'C{num(x0)} {num(y0 + fall * 1.33)} {num(x1)} {num(y1 + fall * 1.33)} {num(x1)} {num(y1)}'
    return text


def icing(radius, drips, base=5):
    """Icing on a round tier, drawn round the middle of the tier's top."""
    rim = lambda t: (-radius * math.cos(math.pi * t), SLANT * radius * math.sin(math.pi * t) + base)
    return f'M{-radius} 0V{base}{runs(rim, drips)}V0A{radius} {num(SLANT * radius)} 0 0 0 {-radius} 0Z'


def edging(length, drips, base=6):
    """Icing along a straight edge, from 0 0 to the right."""
    return f'M0 0V{base}{runs(lambda t: (length * t, base), drips)}V0Z'


def around(x, y, radius, turn):
    """A point on a horizontal circle: turn 0 is its right end on the screen, .25 the point nearest to the viewer."""
    a = math.tau * turn
    return x + radius * (FORWARD[0] * math.cos(a) + NEAR[0] * math.sin(a)), \
        y - radius * (NEAR[0] * math.cos(a) - FORWARD[0] * math.sin(a))


def face(c, x, y, z, size=1, mouth='M-7 10Q0 18 7 10', cheeks='#FF8E6B', shut=()):
    """A face that looks at the viewer; `shut` are the sides of closed eyes. A mouth that ends in Z laughs."""
    draw = lambda d, fill='none', **more: c.flat('screen', x, y, z, d, fill, size, **more)
    for side in (-1, 1):
        if side in shut:
            draw(f'M{13 * side - 6} 1Q{13 * side}-8 {13 * side + 6} 1', stroke=INK, stroke_width=4, **CAP)
        else:
            draw(f'M{13 * side}-7a4.5 7 0 1 0 .1 0Z', INK)
            draw(f'M{13 * side - 1.5}-4a2 2.4 0 1 0 .1 0Z', '#fff')
        draw(f'M{23 * side} 7a5 3.6 0 1 0 .1 0Z', cheeks)
    draw(mouth, '#8E1538' if mouth[-1] == 'Z' else 'none', stroke=INK, stroke_width=4 - (mouth[-1] == 'Z'), **CAP)


def flame(c, x, y, z, size=1):
    """The flame of a candle."""
    for colour, part in (('#FF7A2B', 1), ('#FFC629', .7), ('#FFFDF2', .4)):
        c.flat('screen', x, y, z, 'M0 2C-9 1-8-9-2-15Q1-19 1-25 9-15 8-7T0 2Z', colour, size * part)


def teatime():
    c = Unit('21', 'Teatime, a teapot', 190, 104, (0.872, 154.7, 183.7), 'sky', 'gold')
    width, mid = c.width, c.width / 2
    c.shadow()
    x, z = 86, 98  # the middle of the pot
    pot = lambda d, fill='none', **more: c.flat('screen', x, mid, z, d, fill, **more)
    c.wheel(38, 27, 'china')
    c.wheel(152, 27, 'china')
    c.layer('chassis')
    for colour, thick in (('#1E6CC4', 19), ('#57BFFB', 12), ('#D4F1FF', 3.4)):
        pot('M54-30C100-54 122-4 94 18Q80 28 54 30', stroke=colour, stroke_width=thick, **CAP)
    for dx, dz, r in ((104, 62, 8), (108, 76, 11), (96, 91, 14)):
        c.flat('screen', x, mid, z, f'M{-dx - r} {-dz}a{r} {r} 0 1 1 {2 * r} 0a{r} {r} 0 1 1-{2 * r} 0Z', 'cloud-ball')
    # spout
    pot('M-30 42C-96 44-78-14-112-38L-88-54C-66-40-66-18-40-14Z', 'sky-front')
    pot('M-92-42Q-78-28-74-8', stroke='#fff', stroke_width=4, stroke_opacity='.7', **CAP)
    pot('M-115-37Q-106-54-87-56', stroke='#F2A51E', stroke_width=9, **CAP)
    pot('M-113-40Q-104-53-90-56', stroke='#FFF3A8', stroke_width=2.6, **CAP)
    c.layer('body')
    c.shell([(4, 15), (0, 37, 9), (184, 37, 12), (188, 15)], 'cobalt', [(1.1, 2.1, 'cobalt-top')],
            [(188, 15), (4, 15)], 6, y0=2, y1=width - 2, shine=(1.2, 2))
    c.rod((95, mid, 30), (95, mid, 42), (86, 0, 0), (0, 48, 0), 'snow-drum', 'snow-top', 1.2)
    c.ellipse((95, mid, 42), (100, 0, 0), (0, 55, 0), 'none', stroke='#F2A51E', stroke_width=5)
    c.ellipse((95, mid, 42.6), (100, 0, 0), (0, 55, 0), 'none', stroke='#FFF3A8', stroke_width=1.6)
    c.ellipse((95, mid, 42), (78, 0, 0), (0, 42, 0), 'none', stroke='#57BFFB', stroke_width=3)
    c.drum(x, mid, 41, 49, 42, 'gold')
    pot('M-68 6C-68-34-42-54 0-54S68-34 68 6 42 52 0 52-68 42-68 6Z', 'sky-ball')
    for low, dots in ((22, 11), (28, 0)):
        pot(f'M-61 {low}Q0 {low + 34} 61 {low}', stroke='#fff' if dots else '#FFD445', stroke_width=7 if dots else 3.4,
            stroke_dasharray=f'0 {dots}' if dots else 'none', stroke_linecap='round')
    # lid
    pot('M-38-46C-36-66-18-74 0-74S36-66 38-46Q0-32-38-46Z', 'sky-front')
    pot('M-26-58Q-18-68-4-69', stroke='#fff', stroke_width=4, stroke_opacity='.8', **CAP)
    pot('M-41-45Q0-27 41-45', stroke='#B86E0C', stroke_width=8, **CAP)
    pot('M-41-46Q0-28 41-46', stroke='#FFD445', stroke_width=5, **CAP)
    c.ball(x, mid, z + 86, 11, 'rose')
    pot('M-5-85Q-4-88-1-89', stroke='#fff', stroke_width=3, stroke_opacity='.8', **CAP)
    pot('M-55-10Q-52-25-41-34', stroke='#fff', stroke_width=7, stroke_opacity='.8', **CAP)
    face(c, x - 10, mid, z + 4, 1.15)
    # the tea bag's label
    pot('M36-40Q48-34 47-22', stroke='#FFFDF2', stroke_width=2.4, **CAP)
    pot('M38-22 55-24 57-6 41-4Z', '#FFFDF2', stroke='#D3B283', stroke_width=1.6)
    pot('M48-8C38-14 42-21 47-17 52-22 57-15 48-8Z', '#FF5A7A')
    for dx, dy in ((-41, 30), (2, 39), (44, 29)):
        for turn in range(5):
            a = math.tau * turn / 5
            pot(f'M{num(dx + 4.4 * math.sin(a))} {num(dy - 4.4 * math.cos(a))}h.1', stroke='#FF8FC8', stroke_width=7.4,
                **CAP)
        pot(f'M{dx} {dy}h.1', stroke='#FFE169', stroke_width=5, **CAP)
    c.layer('details')
    for y in (13, width - 13):
        c.lamp(187, y, 27, 10, 10, 'gold')

    top = c.plan
    top.tyres(37, -30, 30, 12, 24)
    top.box(-31, -50, 31, 52, 'cobalt-plan', 7)
    top.dot(0, 0, 35, 'snow-plan', 55)
    top.dot(0, 0, 33, 'none', 53, stroke='#F2A51E', stroke_width=3.4)
    top.line('M-11-28Q-15-64 0-64T11-28', '#1E6CC4', 10)
    top.line('M-11-28Q-15-64 0-64T11-28', '#57BFFB', 6)
    top.shape('M-13 18L-7 66H7L13 18Z', 'sky-plan')
    top.dot(0, 66, 8, '#F2A51E', 5)
    top.dot(0, 66.6, 4.6, '#7A3F0A', 2.6)
    top.dot(0, -4, 30, 'sky-ball')
    top.dot(0, -4, 26, 'none', stroke='#fff', stroke_width=3.4, stroke_dasharray='0 6.8', stroke_linecap='round')
    top.dot(0, -4, 17, 'sky-ball', stroke='#FFD445', stroke_width=3.4)
    top.dot(0, -4, 6.5, 'rose-ball')
    top.line('M-12-12Q-9-17-3-18', '#fff', 2.6)
    top.lamps(23, 48, 5)
    return c


def popover():
    c = Unit('22', 'Popover, a toaster', 190, 98, (0.93, 143.4, 183.7), 'chrome', 'ember')
    width, mid = c.width, c.width / 2
    c.shadow()
    c.layer('chassis')
    tail = lambda d, fill='none', **more: c.flat('screen', 0, mid, 40, d, fill, **more)
    for colour, thick in (('#3A2A55', 8), ('#8F82B8', 3)):
        tail('M-4 4C16 18 34 14 32-4Q28-20 42-24', stroke=colour, stroke_width=thick, **CAP)
    tail('M46-38L44-50M58-36L60-48', stroke='#E6E9F7', stroke_width=4.4, **CAP)
    tail('M38-24Q36-40 50-40T64-34Q66-20 54-18T38-24Z', 'ember-front')
    c.layer('body')
    profile = [(4, 24), (-6, 66, 20), (6, 104, 26), (180, 104, 26), (194, 66, 20), (188, 24)]
    c.shell(profile, 'chrome', [(1.8, 3.1, 'chrome-top')], [(188, 24), (4, 24)], 20, shine=(2.2, 3.2))
    c.wall(profile, [(188, 24), (4, 24)], 'mirror', 20, -.1)
    c.edge(profile, 1.6, 3.6, '#fff', 3.4, 20, -.2, **SHINE)
    c.side([(4, 16, 4), (1, 34), (191, 34), (188, 16, 4)], 'coal-side', 2, -.3)
    c.face([(188, 0, 16), (191, 0, 34), (191, width, 34), (188, width, 16)], 'coal-front', 2)
    c.line([(2, -.5, 35), (191, -.5, 35), (191, width, 35)], '#FF8E32', 3.4, **CAP)
    for z in (82, 74, 66):
        c.line([(6, -.6, z), (56 - (82 - z), -.6, z)], '#FF8E32', 4, **CAP)
    for grow, fill in ((0, '#4A1A2E'), (4, '#FF6A2B'), (8, '#FFC629')):
        c.face([(8 + grow, mid - 18 + grow, 104), (180 - grow, mid - 18 + grow, 104),
                (180 - grow, mid + 18 - grow, 104), (8 + grow, mid + 18 - grow, 104)], fill, 14 - grow)

    def slice(x, rise, mouth):
        y, z = mid - 8, 104 + rise
        bread = lambda low: f'M-33 {num(low)}V-6C-46-12-42-38-22-38H22C42-38 46-12 33-6V{num(low)}Z'
        for depth in range(16, -1, -2):
            crust = '#A4551F' if depth else '#DE9140'
            c.flat('side', x, y + depth, z, bread(rise - 1), crust, stroke=crust, stroke_width=3,
                   stroke_linejoin='round')
        c.flat('side', x, y, z, bread(rise / .87), 'crumb', .87)
        face(c, x, y, z + 2, 1, mouth)

    slice(48, 38, 'M-5 11a5 6 0 1 0 10 0 5 6 0 1 0-10 0')
    slice(134, 24, 'M-7 10Q0 18 7 10')
    c.flat('side', 154, mid - 9, 158, 'M-4-3H20V11Q20 22 15 22T10 13Q8 17 4 16T-4 11Z', 'sun-top', stroke='#F2A51E',
           stroke_width=1.6, stroke_linejoin='round')
    c.arch(40, 25, 16, 32)
    c.arch(152, 25, 16, 32)
    c.wheel(40, 25, 'white')
    c.wheel(152, 25, 'white')
    c.layer('details')
    for y in (18, width - 18):
        c.lamp(194, y, 60, 12, 12, 'ember')
    c.line([(195, mid, 44), (195, mid, 84)], INK, 7, **CAP)
    c.box(194, 205, mid - 11, mid + 11, 72, 82, 'ember', 3)
    c.disc(100, 60, 14, 'coal-side', -1)
    c.disc(100, 60, 11, 'ember-top', -1.4)
    c.line([(100, -2, 61), (106, -2, 67)], '#fff', 3.6, **CAP)
    c.spark(176, 0, 96, 13)

    top = c.plan
    top.line('M0-50Q-16-60-4-67T4-74', '#3A2A55', 5)
    top.line('M1-84V-80M8-84V-80', '#E6E9F7', 2.4)
    top.box(-3, -81, 12, -71, 'ember-plan', 4)
    top.tyres(34, -30, 32, 11, 22)
    top.box(-31, -54, 31, 54, 'chrome-plan', 18)
    top.line('M-25-36V34', '#fff', 3)
    top.box(-14, -47, 14, 45, '#4A1A2E', 8)
    top.box(-11, -44, 11, 42, '#FF8E32', 7)
    bread = 'M-14 15V1C-20-2-19-15-10-15H10C19-15 20-2 14 1V15Q0 18-14 15Z'
    for y in (-25, 16):
        top.stamp(bread, 0, y + 2, '#A4551F', 1.12)
        top.stamp(bread, 0, y, '#DE9140', 1.12)
        top.stamp(bread, 0, y, 'crumb', .92)
        top.dot(5, y + 1, 1.8, INK, 2.8, twin=True)
        top.dot(9.6, y + 5, 2.2, '#FF8E6B', 1.7, twin=True)
    top.line('M-3-18Q0-15 3-18', INK, 2)
    top.dot(0, 23, 2.2, INK, 2.8)
    top.shape('M-10 2H0V8Q0 11-2 11T-5 8-10 8Z', 'sun-top', transform='translate(2 -39)')
    top.lamps(19, 50, 6)
    top.box(-9, 50, 9, 60, 'ember-plan', 3)
    return c


def strawbella():
    c = Unit('23', 'Strawbella, a strawberry convertible', 206, 104, (1.104, 152.6, 178.3), 'berry', 'lime')
    width, mid = c.width, c.width / 2
    c.shadow()
    berry = lambda d, fill='none', size=1, **more: c.flat('screen', 100, mid, 56, d, fill, size, **more)
    c.wheel(48, 27, 'blossom')
    c.wheel(158, 27, 'blossom')
    c.layer('chassis')
    for colour, thick in (('#3F7A1C', 13), ('#A8E04A', 6)):
        berry('M80-34C98-38 108-50 102-68', stroke=colour, stroke_width=thick, **CAP)
    c.layer('body')
    berry('M-102 40C-110 20-66-30-20-50C20-66 76-64 90-24C102 14 84 46 46 50C4 56-92 62-102 40Z', 'berry-ball')
    berry('M-88 18Q-62-12-38-26', stroke='#fff', stroke_width=7, stroke_opacity='.75', **CAP)
    for dx, dy in ((-40, 4), (-8, -10), (-24, 26), (8, 12), (16, 34), (32, -16), (34, 16), (-4, 44),
                   (48, 38), (56, 6), (-64, 2)):
        berry(f'M{dx} {dy - 6}q7 7 0 13q-7-6 0-13Z', '#FFE169', stroke='#9C1240', stroke_width=2, stroke_opacity='.45')
    # leaves
    for d in ('M88-34C66-66 36-62 22-44 46-34 66-30 88-34Z', 'M92-28C66-42 40-24 34-4 58-4 78-10 92-28Z',
              'M94-24C74-12 60 10 66 32 86 22 96 2 94-24Z', 'M94-24C92-6 96 14 106 22 114 2 110-14 94-24Z'):
        berry(d, 'lime-ball', stroke='#3F7A1C', stroke_width=2.4, stroke_linejoin='round')
    # a blueberry drives, in a ring of cream
    x, z = 108, 102
    c.ellipse((x, mid, z), (44, 0, 0), (0, 34, 0), '#7A1238')
    def cream(start):
        for colour, wide, lift in (('#D9C8F5', 18, -2.4), ('#FFFFFF', 16, 0)):
            c.hoop((x, mid, z + lift), (46, 0, 0), (0, 36, 0), start, .5, colour, wide, stroke_dasharray='0 12',
                   stroke_linecap='round')

    cream(0)
    c.ball(100, mid, 127, 24, 'cobalt')
    c.flat('screen', 100, mid, 149, 'M-13 3-15-8-6-3 0-12 6-3 15-8 13 3Q0 8-13 3Z', 'cobalt-side', stroke='#2330A0',
           stroke_width=1.6, stroke_linejoin='round')
    face(c, 103, mid, 128, .85)
    c.face([(150, 24, 101), (150, width - 28, 99), (140, width - 32, 134, 24), (140, 26, 134, 24)], 'glass-front', 3,
           opacity='.8')
    c.line([(150, 24, 101), (140, 26, 134), (140, width - 32, 134), (150, width - 28, 99)], '#FFFDF2', 4, 24, **CAP)
    cream(.5)
    c.layer('details')
    face(c, 188, mid - 6, 50, 1.15, cheeks='#FFB3C0')

    top = c.plan
    top.tyres(37, -28, 24, 11, 22)
    top.line('M0-50Q2-66 10-72', '#3F7A1C', 8)
    top.line('M0-50Q2-66 10-72', '#A8E04A', 4)
    top.shape('M0 68C-14 64-36 20-36-14-36-42-18-54 0-54S36-42 36-14C36 20 14 64 0 68Z', 'berry-ball')
    for turn in (-76, 76, -38, 38, 0):
        top.shape('M0-2Q-13 12 0 30 13 12 0-2Z', 'lime-ball', transform=f'translate(0 -56) rotate({turn})',
                  stroke='#3F7A1C', stroke_width=1.4)
    top.dot(0, -2, 19, '#7A1238', 22)
    top.box(-14, -22, 14, -10, 'cream-plan', 6)
    top.dot(0, -3, 12, 'cobalt-ball')
    top.stamp('M0-9 3-3 9-3 5 2 7 8 0 5-7 8-5 2-9-3-3-3Z', 0, -4, 'cobalt-side', .8)
    top.dot(0, -2, 19, 'none', 22, stroke='#FFFFFF', stroke_width=8, stroke_dasharray='0 6.5', stroke_linecap='round')
    top.shape('M-16 21Q0 14 16 21L18 31Q0 23-18 31Z', 'glass-front', stroke='#FFFDF2', stroke_width=1.6)
    for x, y in ((-13, 35), (13, 35), (0, 44), (-27, 10), (27, 10), (-7, 55), (7, 55), (-28, -16), (28, -16)):
        top.shape(f'M{x} {y - 3}q4 4 0 7q-4-3 0-7Z', '#FFE169')
    return c


POPCORN = 'M0-8C5-15 15-9 11-2 17 4 9 13 2 8-4 15-15 9-10 1-17-6-6-15 0-8Z'


def kettlecorn():
    c = Unit('24', 'Kettlecorn, a popcorn cart', 200, 108, (0.836, 159.6, 183.2), 'lagoon', 'red')
    width, mid = c.width, c.width / 2
    c.shadow()

    def popcorn(x, y, z, size=1):
        c.flat('screen', x, y, z, POPCORN, 'popped', size, stroke='#DFA03A', stroke_width=1.8 / size)

    c.box(4, 196, 4, width - 4, 28, 68, 'lagoon', 9)
    c.side([(12, 36), (188, 36), (188, 62), (12, 62)], 'none', 7, 3.6, stroke='#FFD445', stroke_width=3.4)
    # glass case, half full
    c.face([(192, 8, 68), (192, width - 8, 68), (192, width - 8, 136), (192, 8, 136)], 'ember-front')
    c.side([(8, 68), (192, 68), (192, 136), (8, 136)], 'ember-side', 0, 8)
    for y, high in ((54, 90), (80, 78), (52, 78), (24, 78)):
        popcorn(191, y, high, 1.35)
    for x, high in ((80, 91), (108, 92), (30, 77), (56, 79), (82, 79), (108, 79), (134, 79), (160, 78)):
        popcorn(x, 8, high, 1.35)
    c.flat('side', 106, 3.4, 49, STAR, 'gold-front', .76, stroke='#B86E0C', stroke_width=2, stroke_linejoin='round')
    for x in (84, 128):
        c.disc(x, 49, 4, 'gold-top', 3.4)
    for x0 in (30, 130):
        c.side([(x0, 68), (x0 + 14, 68), (x0 + 34, 136), (x0 + 20, 136)], '#fff', 0, 7, opacity='.35')
    for x, y in ((8, 6), (192, width - 6), (192, 6)):
        c.line([(x, y, 70), (x, y, 134)], '#B86E0C', 10)
        c.line([(x, y, 70), (x, y, 134)], '#FFD445', 6)
    c.line([(4, 3, 69), (196, 3, 69), (196, width - 4, 69)], '#B86E0C', 8, **CAP)
    c.line([(4, 3, 70), (196, 3, 70), (196, width - 4, 70)], '#FFD445', 5, **CAP)
    # awning
    peak = (100, mid, 176)
    for k in range(6):
        y0, y1 = -8 + (width + 16) / 6 * k, -8 + (width + 16) / 6 * (k + 1)
        paint = 'cream' if k % 2 else 'red'
        c.face([(208, y0, 134), (208, y1, 134), peak], f'{paint}-front')
        c.face([(208, y0, 135), (208, y1, 135), (208, y1, 117, 9), (208, y0, 117, 9)], f'{paint}-front')
    for k in range(9):
        x0, x1 = -8 + 216 / 9 * k, -8 + 216 / 9 * (k + 1)
        paint, tone = ('red', 'side') if k % 2 else ('cream', 'front')
        c.face([(x0, -8, 134), (x1, -8, 134), peak], f'{paint}-{tone}')
        c.face([(x0, -8, 135), (x1, -8, 135), (x1, -8, 117, 9), (x0, -8, 117, 9)], f'{paint}-{tone}')
    c.line([(-8, -8, 135), (208, -8, 135), (208, width + 8, 135)], '#fff', 2.6, **SHINE)
    for dx, dz, size in ((-27, 168, 1.7), (28, 170, 1.7), (0, 185, 2.9)):
        popcorn(100 + dx, mid, dz, size)
    face(c, 100, mid, 185, .95, LAUGH, shut=(1,))
    c.wheel(42, 36, 'iron')
    c.wheel(166, 28, 'iron')
    c.layer('details')
    for y in (24, width - 24):
        c.lamp(197, y, 56, 13, 13, 'gold')
    c.line([(197, mid - 11, 46), (197, mid, 38), (197, mid + 11, 46)], '#0C5A78', 5, 9, **CAP)

    top = c.plan
    top.tyres(40, -28, 32, 11, 28)
    top.box(-30, -54, 30, 58, 'lagoon-plan', 6)
    top.box(-33, -47, 33, 47, '#E2323F', 0)
    for side in range(4):
        reach, half = ((50, 36), (36, 50))[side % 2]
        for k in range(7):
            a, b = (-half + 2 * half / 7 * (k + n) for n in (0, 1))
            top.shape(f'M{num(a)}-{reach}Q{num((a + b) / 2)}-{reach + 7} {num(b)}-{reach}L0 0Z',
                      '#FFF6DC' if k % 2 else ('#E2323F', '#FF5A4C')[side in (0, 3)], transform=f'rotate({90 * side})')
    for x, y, size in ((-13, -8, .9), (12, -10, .9), (0, 12, .9), (0, -1, 1.5)):
        top.stamp(POPCORN, x, y, 'popped', size, stroke='#E0A23C', stroke_width=1.6)
    top.dot(-6, -2, 2, INK, 3)
    top.line('M3-1Q6-5 9-1', INK, 2.2)
    top.line('M-4 6Q0 10 4 6', INK, 2.2)
    top.lamps(18, 57, 6)
    return c


def honeydew():
    c = Unit('25', 'Honeydew, a beehive', 190, 106, (1, 156, 179), 'honey', 'coal')
    width, mid = c.width, c.width / 2
    c.shadow()
    x = 84
    hive = lambda d, fill='none', size=1, z=104, **more: c.flat('screen', x, mid, z, d, fill, size, **more)
    c.layer('chassis')
    for d in ('M30-16C60-64 116-66 112-34 108-8 60-4 30-10Z', 'M30-6C66-6 98 2 88 18 74 32 44 16 30-2Z',
              'M-30-26C-50-74-96-80-98-50-98-26-60-16-30-20Z', 'M-34-10C-60-22-92-14-88 0-78 16-50 4-34-2Z'):
        hive(d, 'wing', stroke='#5FB4E8', stroke_width=2.4)
    for d in ('M48-22Q76-44 98-42M50-18Q78-30 100-28', 'M-44-30Q-62-54-84-58M-46-26Q-64-40-86-42'):
        hive(d, stroke='#9FDBF8', stroke_width=2.4, **CAP)
    c.layer('body')
    profile = [(4, 22), (-8, 50, 16), (20, 60, 14), (136, 60, 18), (190, 52, 20), (198, 26, 8), (190, 18)]
    c.shell(profile, 'sun', [(1.6, 3.6, 'sun-top')], [(190, 18), (4, 22)], 8, shine=(3.2, 4.2))
    for a, b in ((3.02, 3.3), (3.62, 3.9), (4.2, 4.5)):
        c.band(profile, a, b, 'coal-front', 8)
    c.side([(5, 18, 4), (2, 28), (197, 27), (190, 17, 4)], 'coal-side', 2, -.3)
    # honey on the car
    c.ellipse((x, mid, 61), (76, 0, 0), (0, 52, 0), 'honey-ball')
    c.flat('side', 146, -.4, 62, edging(134, (10, 24, 12, 25, 9), 8), 'honey-side')
    c.flat('side', 146, -.6, 62, 'M40 14V20M93 14V21', stroke='#fff', stroke_width=3.4, **SHINE)
    for z, r in ((72, 58), (90, 61), (108, 57), (126, 49), (143, 36), (157, 18)):
        for colour, thick in (('#B8742A', 21), ('straw-drum', 17)):
            c.ellipse((x, mid, z), (r - 8, 0, 0), (0, r - 8, 0), 'straw-drum', stroke=colour, stroke_width=thick)
    # honey on the hive
    hive('M-40-36C-38-58-20-68 0-68S38-58 40-36C48-8 30-2 30-20 28-34 18-32 17-22 14-14 4-18 2-26-2-36-10-32-12-22'
         '-15-10-24-12-25-22-26-30-30-28-31-16-32 12-54 12-48-12Z', 'honey-ball')
    hive('M-27-42Q-20-56-6-59M-40-12V-4', stroke='#fff', stroke_width=5.4, stroke_opacity='.85', **CAP)
    hive('M-16 52V40Q-16 26 0 26T16 40V54Q0 58-16 52Z', '#5B2A12', stroke='#B8742A', stroke_width=3)
    face(c, x, mid, 100, 1.15, shut=(-1, 1))
    c.arch(38, 26, 18, 32)
    c.arch(156, 26, 18, 32)
    c.wheel(38, 26, 'comb')
    c.wheel(156, 26, 'comb')
    c.layer('details')
    for y in (24, width - 24):
        c.lamp(197, y, 42, 11, 10, 'gold')

    top = c.plan
    top.shape('M10-4C30-34 56-36 54-18 52 0 26 4 10 4Z', 'wing', True, stroke='#5FB4E8', stroke_width=1.6)
    top.shape('M10 2C34 2 50 8 46 17 38 24 20 14 10 8Z', 'wing', True, stroke='#5FB4E8', stroke_width=1.6)
    top.tyres(36, -30, 34, 12, 23, '#FFD445')
    top.box(-30, -54, 30, 60, 'sun-plan', 18)
    for y in (28, 41):
        top.box(-29, y, 29, y + 6, 'coal-plan', 2)
    top.shape('M-34-6C-34-30-20-40 0-40S34-30 34-6C36 14 26 18 24 26 20 34 14 26 12 28 8 38-2 38-4 28-8 22-14 32-20 26'
              '-26 16-34 14-34-6Z', 'honey-ball')
    for r in (29, 22, 15):
        top.dot(0, -7, r, 'straw-ball', stroke='#B8742A', stroke_width=2)
    top.shape('M0-21C10-22 15-14 13-6 18 4 8 6 4 4 0 12-8 8-7 3-18 4-16-6-13-9-14-18-6-21 0-21Z', 'honey-ball')
    top.line('M-7-13Q-5-16 0-17', '#fff', 2.6)
    top.lamps(18, 54, 6)
    return c


SLIPPER = 'M-16 8L-14-10Q-9-9-6-2 2 6 13 5 19 7 17 11H-8L-11 2-13 10Z'


def midnight():
    c = Unit('26', 'Midnight, a pumpkin coach', 200, 106, (0.912, 148.6, 183.8), 'pumpkin', 'night')
    width, mid = c.width, c.width / 2
    c.shadow()
    x, z = 76, 116
    orb = lambda d, fill='none', size=1, **more: c.flat('screen', x, mid, z, d, fill, size, **more)

    def scroll(y, d):
        for colour, thick in (('#B86E0C', 10), ('#FFD445', 6.6), ('#FFF9D0', 2)):
            c.flat('side', 192, y, 86, d, stroke=colour, stroke_width=thick, **CAP)

    tail = 'M10 36H174Q202 36 202 4a12 12 0 0 0-24 0a8 8 0 0 0 16 0a4 4 0 0 0-8 0'
    c.layer('chassis')
    scroll(width - 4, tail)
    c.layer('body')
    c.box(6, 184, 8, width - 8, 38, 52, 'night', 5)
    scroll(mid, 'M0-8a4 4 0 0 1 8 0a8 8 0 0 1-16 0a12 12 0 0 1 24 0Q16 14 2 22T8 38')
    # the pumpkin, rib by rib
    for dx, half, tall in ((-55, 25, 42), (55, 25, 42), (-35, 28, 52), (35, 28, 52), (-12, 27, 58), (13, 27, 58)):
        orb(f'M{dx - half} 0a{half} {tall} 0 1 0 {2 * half} 0a{half} {tall} 0 1 0-{2 * half} 0Z', 'pumpkin-ball',
            stroke='#A8380F', stroke_width=2.2)
    orb('M-62-14Q-60-26-54-32M-19-40Q-17-47-12-50', stroke='#fff', stroke_width=5, stroke_opacity='.75', **CAP)
    # window and door
    for grow, fill in ((6, '#B86E0C'), (4.4, '#FFD445'), (0, '#2B2569')):
        wide = 19 + grow
        orb(f'M{21 - wide} {48 + grow}V-16A{wide} {wide} 0 0 1 {21 + wide}-16V{48 + grow}Q21 {54 + grow} '
            f'{21 - wide} {48 + grow}Z', fill)
    orb('M2 16V-16A19 19 0 0 1 40-16V16Z', 'lamp')
    orb('M21-35Q19-4 2 8V-16A19 19 0 0 1 21-35ZM21-35Q23-4 40 8V-16A19 19 0 0 0 21-35Z', 'galaxy-front')
    orb('M2 17H40', stroke='#FFD445', stroke_width=4)
    orb('M33 29h.1', stroke='#FFF3A8', stroke_width=6, **CAP)
    for right, up, r in ((-57, -26, 8), (56, 26, 10)):
        c.spark(*around(x, mid, right, 0), z + up, r, '#FFF6C0')
    # it is almost time
    for wide, tall, fill in ((20, 23, '#B86E0C'), (18.4, 21.4, '#FFD445'), (14, 17, '#FFFDF2')):
        orb(f'M{-33 - wide}-4a{wide} {tall} 0 1 1 {2 * wide} 0a{wide} {tall} 0 1 1-{2 * wide} 0Z', fill)
    orb('M-33-17v2M-33 9v-2M-44-4h2M-22-4h-2', stroke='#B86E0C', stroke_width=2.6, **CAP)
    orb('M-33-4V-11M-33-4-40-14', stroke=INK, stroke_width=2.8, **CAP)
    # leaves and stem
    orb('M6-57C34-81 68-68 57-55S39-49 44-60', stroke='#74BC2C', stroke_width=4.4, **CAP)
    orb('M-38-52Q-28-70-8-59 0-69 12-59 30-70 40-52 24-44 13-50 4-40-5-50-20-42-38-52Z', 'lime-front', stroke='#3F7A1C',
        stroke_width=2, stroke_linejoin='round')
    orb('M-7-53Q-7-64-19-71L-1-77Q11-67 11-53 2-48-7-53Z', 'lime-side')
    scroll(2, tail)
    c.wheel(34, 36, 'midnight')
    c.wheel(152, 29, 'midnight')
    c.layer('details')
    # a slipper on the seat
    c.box(146, 174, 22, width - 22, 52, 66, 'galaxy', 5)
    c.flat('screen', 159, mid, 77, SLIPPER, 'glass-front',
           1.2, stroke='#fff', stroke_width=2, stroke_linejoin='round')
    c.line([(185, 6, 52), (185, width - 6, 52)], '#FFD445', 5, **CAP)
    for y in (20, width - 20):
        c.lamp(186, y, 44, 12, 12, 'gold')

    top = c.plan
    top.tyres(39, -32, 34, 10, 30, '#FFD445')
    top.box(-24, -58, 24, 62, 'night-plan', 10)
    top.line('M-24-54V58M24-54V58', '#FFD445', 5)
    spot = lambda turn, r: f'{num(r * math.sin(turn))} {num(-8 - r * math.cos(turn))}'
    turns = [math.tau * k / 9 for k in range(10)]
    ribs = ''.join(f'C{spot(a + .1, 45)} {spot(b - .1, 45)} {spot(b, 34)}' for a, b in zip(turns, turns[1:]))
    top.shape(f'M{spot(0, 34)}{ribs}Z', 'pumpkin-ball')
    top.line(''.join(f'M0-8L{spot(turn, 33)}' for turn in turns[:-1]), '#C4481A', 2.4)
    top.stamp('M0-15Q6-8 14-8 8 0 14 9 5 8 0 16-5 8-14 9-8 0-14-8-6-8 0-15Z', 0, -8, 'lime-ball', 1, stroke='#3F7A1C',
              stroke_width=1.4)
    top.dot(2, -9, 5, 'lime-side')
    top.box(-17, 34, 17, 48, 'galaxy-plan', 4)
    top.stamp(SLIPPER, 0, 41, 'glass-front', .66, stroke='#fff', stroke_width=2)
    top.line('M0 58V66', '#B86E0C', 8)
    top.line('M0 58V66', '#FFD445', 5)
    top.lamps(19, 56, 5)
    return c


SWEETS = 'red', 'sun', 'lime', 'lagoon', 'rose', 'ember'


def gingersnap():
    c = Unit('27', 'Gingersnap, a gingerbread house', 204, 106, (0.926, 148.9, 182.3), 'ginger', 'snow')
    width, mid = c.width, c.width / 2
    c.shadow()
    c.layer('body')
    profile = [(4, 22), (-2, 60, 10), (140, 60, 6), (196, 56, 20), (204, 22)]
    c.shell(profile, 'ginger', [(1.1, 2.9, 'ginger-top')], [(204, 22), (4, 22)], 8)
    c.line([(3, -.4, 28), (203, -.4, 28)], '#fff', 5, stroke_dasharray='9 8', **CAP)
    # house
    ridge, eave, low, high = 66, 146, 98, 166
    c.face([(132, 8, 58), (132, width - 8, 58), (132, width - 8, 108), (132, 8, 108)], 'ginger-front', 2)
    c.side([(2, 58), (132, 58), (132, 106), (ridge, 160), (2, 106)], 'ginger-side', 2, 8)
    # roof with its sweets, icing that runs down, chimney
    c.face([(eave, -6, low), (eave, width + 6, low), (ridge, width + 6, high), (ridge, -6, high)], 'icing', 4)
    c.flat('front', eave, width + 6, low + 3, edging(width + 12, (8, 13, 7, 12, 9, 14, 8)), 'icing')
    for row in range(4):
        for k in range(row // 2, 4):
            t = .16 + .23 * row
            spot = (eave + (ridge - eave) * t, 97 - 23 * k - 7 * (row % 2), low + (high - low) * t + 5)
            c.ball(*spot, 7, SWEETS[(row * 5 + k * 2) % 6])
    c.face([(84, 78, 148), (102, 78, 133), (102, 78, 176), (84, 78, 176)], 'ginger-side')
    c.face([(102, 78, 133), (102, 98, 133), (102, 98, 176), (102, 78, 176)], 'ginger-front')
    c.face([(81, 75, 176), (105, 75, 176), (105, 101, 176), (81, 101, 176)], '#fff', 5, stroke='#fff', stroke_width=5)
    c.face([(87, 81, 177), (99, 81, 177), (99, 95, 177), (87, 95, 177)], '#5A2712', 3)
    for colour, thick, drop in (('#CFC3F2', 15, 4), ('#FFFFFF', 14, 0)):
        c.line([(-14, -6, low - drop), (ridge, -6, high - drop), (eave, -6, low - drop)], colour, thick, 6, **CAP)
    # windows, door and who lives there
    for x in (24, 108):
        c.side([(x - 11, 76), (x + 11, 76), (x + 11, 98), (x - 11, 98)], 'lamp', 4, 7, stroke='#fff', stroke_width=4.4)
        c.line([(x, 6, 76), (x, 6, 98)], '#fff', 3)
    c.side([(50, 58), (82, 58), (82, 98, 16), (50, 98, 16)], '#5A2712', 2, 7, stroke='#fff', stroke_width=4.4)
    c.flat('side', 66, 6, 78, 'M0-17a9 9 0 0 1 7 14L15-6Q19 0 14 2L7 5 10 19H3L0 12-3 19H-10L-7 5-14 2Q-19 0-15-6L-7-3'
           'A9 9 0 0 1 0-17Z', 'ginger-top')
    c.flat('side', 66, 6, 78, 'M-3-10h.1M3-10h.1M-3-6Q0-4 3-6M0 3h.1M0 8h.1', stroke='#fff', stroke_width=2.4, **CAP)
    c.flat('side', 66, 7, 122, 'M0 9C-18-3-9-14 0-6 9-14 18-3 0 9Z', 'red-front', 1.1, stroke='#fff', stroke_width=3)
    for x, y in ((132, width - 8), (132, 7), (2, 7)):
        c.line([(x, y, 58), (x, y, 100)], '#FFFFFF', 9, **CAP)
        c.line([(x, y, 60), (x, y, 100)], '#FF4A55', 9, stroke_dasharray='5 6')
    for x, sweet in ((150, 'red'), (166, 'sun'), (182, 'lime')):
        c.ball(x, mid - 8, 64 - (x - 150) * .12, 7, sweet)
    c.arch(38, 26, 20, 32)
    c.arch(160, 26, 20, 32)
    c.wheel(38, 26, 'biscuit')
    c.wheel(160, 26, 'biscuit')
    c.layer('details')
    for y in (22, width - 22):
        c.ellipse((203, y, 44), (0, 13, 0), (0, 0, 13), '#fff')
        c.lamp(203.5, y, 44, 10, 10, 'gold')
    c.line([(204, mid - 13, 36), (204, mid, 28), (204, mid + 13, 36)], '#fff', 4.4, 12, **CAP)

    top = c.plan
    top.tyres(37, -30, 34, 12, 24)
    top.box(-30, -54, 30, 60, 'ginger-plan', 10)
    top.line('M-20 55H20', '#fff', 3, stroke_dasharray='4 5')
    for x, sweet in ((-9, 'red'), (0, 'sun'), (9, 'lime')):
        top.dot(x, 46, 4, f'{sweet}-ball')
    # roof: the half towards the tail lies in the shade
    top.shape(f'M36-12V-50{runs(lambda t: (36 - 72 * t, -50), (-7, -11, -6, -10, -8))}V-12Z', '#E4DCFA')
    top.shape(f'M-36-12V26{runs(lambda t: (-36 + 72 * t, 26), (7, 11, 6, 10, 8))}V-12Z', '#fff')
    for row in range(4):
        for k in range(row == 2, 4):
            top.dot(-24 + 15 * k + 3 * (row % 2), (-42, -25, 1, 17)[row], 5, f'{SWEETS[(row * 5 + k * 2) % 6]}-ball')
    top.line('M-34-12H34', '#fff', 5)
    top.box(-33, -13, -16, 4, 'ginger-plan', 3, stroke='#fff', stroke_width=3)
    top.box(-29, -9, -20, 0, '#5A2712', 2)
    top.lamps(18, 54, 6)
    return c


def candle(c, x, y, z, paint, tall=24, size=1):
    c.drum(x, y, z, z + tall, 4.2 * size, paint)
    c.line([(x, y, z + 3), (x, y, z + tall - 2)], '#fff', 7 * size, stroke_dasharray='3.4 5', stroke_opacity='.7')
    flame(c, x, y, z + tall + 2, size)


def wishcake():
    c = Unit('28', 'Wishcake, a birthday cake', 208, 112, (0.895, 161.5, 181.8), 'rose', 'gold')
    width, mid = c.width, c.width / 2
    c.shadow()
    x = 92
    profile = [(4, 22), (-6, 56, 16), (16, 64, 14), (146, 64, 16), (202, 54, 20), (212, 30, 10), (204, 18)]
    c.shell(profile, 'lagoon', [(1.6, 4.6, 'lagoon-top')], [(204, 18), (4, 22)], 8, shine=(6, 6))
    for colour, thick, z in (('#FFD445', 9, 37), ('#FFFDF2', 4, 38.5)):
        c.line([(3, -.4, z), (210, -.4, z - 3), (210, width - 2, z - 3)], colour, thick, **CAP)
    c.flat('side', 150, -.4, 64, edging(124, (12, 20, 10, 22, 13, 17)), 'rose-front')
    c.band(profile, 3, 5.2, 'gold-front', 8, mid - 9, mid + 9)
    c.drum(x, mid, 64, 71, 82, 'gold')
    tiers = (71, 70, 36, 'cloud', 'rose-top', (15, 20, 9, 6, 8, 19, 13)), \
            (107, 49, 27, 'rose', 'icing', (10, 16, 9, 15, 10)), (134, 29, 18, 'cloud', 'rose-top', (8, 12, 7))
    for n, (z, r, tall, paint, top_paint, drips) in enumerate(tiers):
        if n:
            for turn, sweet in ((.49, 'lagoon'), (.01, 'sun')):
                candle(c, *around(x, mid, r + 10, turn), z, sweet, 22)
        c.drum(x, mid, z, z + tall, r, paint)
        c.flat('screen', x, mid, z + tall, icing(r, drips), top_paint)
        for k in range(5 if n else 0):
            spot = around(x, mid, r + 10, .09 + .08 * k)
            c.ball(*spot, z + 3, 7, 'cloud')
            c.ball(*spot, z + 10, 5.4, 'red')
    for turn, sweet in ((.48, 'grape'), (.02, 'ember')):
        candle(c, *around(x, mid, 18, turn), 152, sweet, 14)
    candle(c, x, mid, 150, 'lime', 19, 1.3)
    face(c, *around(x, mid, 70, .26), 93, 1.15, LAUGH)
    c.arch(40, 26, 18, 33)
    c.arch(164, 26, 18, 33)
    c.wheel(40, 26, 'candy')
    c.wheel(164, 26, 'candy')
    c.layer('details')
    c.flat('screen', 190, mid, 62, 'M0 0C-10-20-34-16-28 2-24 14-8 8 0 0 10-16 32-16 28 4 22 16 8 8 0 0Z', 'gold-front',
           stroke='#B86E0C', stroke_width=2)
    c.ball(190, mid, 62, 7, 'gold')
    for y in (24, width - 24):
        c.lamp(211, y, 40, 10, 9, 'gold')

    top = c.plan
    top.tyres(38, -32, 34, 12, 24)
    top.box(-31, -54, 31, 60, 'lagoon-plan', 16)
    top.box(-5, 20, 5, 60, 'gold-plan', 0)
    for r, fill in ((37, 'gold-plan'), (32, 'cloud-ball'), (22, 'rose-ball'), (13, 'cloud-ball')):
        top.dot(0, -8, r, fill)
    for k in range(8):
        a = math.tau * (k + .5) / 8
        top.dot(round(27 * math.cos(a), 1), round(-8 + 27 * math.sin(a), 1), 3.4, 'red-ball')
    candles = [(0, -8, 1.5)]
    for k in range(5):
        a = math.tau * (k + .25) / 5
        candles.append((round(17.5 * math.cos(a), 1), round(-8 + 17.5 * math.sin(a), 1), 1))
    for tx, ty, size in candles:
        for colour, part in (('#FF7A2B', 1), ('#FFE169', .55)):
            top.stamp('M0 5C-6 5-6-1-1-9 6-2 6 5 0 5Z', tx, ty, colour, num(size * part))
    top.stamp('M0 0C-5-10-17-8-14 1-12 7-4 4 0 0 5-8 16-8 14 2 11 8 4 4 0 0Z', 0, 42, 'gold-top', 1.1, stroke='#B86E0C',
              stroke_width=1.4)
    top.lamps(19, 53, 6)
    return c


CARS = (teatime, popover, strawbella, kettlecorn, honeydew, midnight, gingersnap, wishcake)
