"""Cars 45 to 52: everything that shines, plays and waves flags at a fair."""
import math
import random

from creatures import clay, curve
from workshop import (CAP, DEFINITIONS, EIGHT, INK, STAR, Unit, backwards, gradient, hoop, name_of, num, oval,
                      paint_gradients, spokes, wheel)

DEFINITIONS.update((name_of(d), d) for d in (
    wheel('shellac', hoop(42, '#6C6BC4', 2), hoop(35, '#413C94', 2), (28, '#FFF3A8'), (25, 'coral-side'),
          '<path d="M0 0L-30-34A45 45 0 0 1-14-43ZM0 0L30 34A45 45 0 0 0 14 43Z" fill="#fff" opacity=".3"/>',
          (10, 'gold-top'), (4, INK), tyre='night-side'),
    wheel('doubloon', (42, INK), (39, 'gold-side'), (31, 'gold-front'),
          f'<path d="{STAR}" fill="#FFF3A8" stroke="#B86E0C" stroke-width="2" stroke-linejoin="round" '
          'transform="scale(1.4)"/>'),
    wheel('lifebelt', (44, INK), hoop(30, '#FFF9EC', 20), hoop(30, '#FF5A4C', 20, ' stroke-dasharray="23.6 23.6"'),
          (16, 'gold-top'), (7, '#FFFFFF')),
    wheel('golden', (43, 'gold-side'), (35, '#5222A3'), spokes(EIGHT, '#FFE169', 7, .9), hoop(38, '#FFF3A8', 4),
          (14, 'gold-side'), (9, '#FFFBDD')),
    gradient('beam', ((.08, '#FFD445', 0), (.3, '#FFD445', .16), (.6, '#FFD84F', .7), (1, '#FFE98A', 1))),
    *paint_gradients(dict(castle=('#FFFFFF', '#F7EEFF', '#DCC8F5', '#A98BD6'),
                          skerry=('#D9CDF2', '#A998D0', '#7C69AC', '#544283'),
                          velvet=('#FF8A9E', '#E8335A', '#B51748', '#7A0E3A'))),
))

# A cut stone, and the tones of its facets
CUT = 'M-15-4L-8-14H8L15-4 0 14Z', 'M-15-4H-5L0 14ZM-8-14L-5-4 0-14 5-4 8-14Z', 'M-5-4H5L0 14Z'
RUBY, EMERALD, SAPPHIRE = (('#E02D6B', '#FF8FB8', '#FFE0EC'), ('#12A377', '#7CEBB0', '#E2FFEE'),
                           ('#2C93EA', '#8FD8FF', '#EAF9FF'))


def round_about(x, y):
    """Points on circles round an upright axis: 0 degrees is ahead, -57 towards the viewer."""
    return lambda radius, turn, z: (x + radius * math.cos(math.radians(turn)),
                                    y + radius * math.sin(math.radians(turn)), z)


def tent(c, x, y, z0, z1, radius, fills, drop=10, sag=.34, steps=16, trim='#F2A51E'):
    """A striped roof with a scalloped hem; the far stripes are drawn first."""
    spot, size = round_about(x, y), 360 / steps
    order = sorted(range(steps), key=lambda k: math.cos(math.radians(size * (k + .5) + 57)))
    for k in order:
        a, b = size * k, size * (k + 1)
        low = z0 + (z1 - z0) * .2
        c.add(c.path([('L', (x, y, z1)), ('Q', spot(radius * sag, a, low), spot(radius, a, z0)),
                      ('Q', spot(radius * 1.02, (a + b) / 2, z0), spot(radius, b, z0)),
                      ('Q', spot(radius * sag, b, low), (x, y, z1))]), f'{fills[k % 2]}-top')
    for k in order[steps // 2 - 1:]:
        a, b = size * k, size * (k + 1)
        c.add(c.path([('L', spot(radius, a, z0)), ('L', spot(radius, b, z0)), ('L', spot(radius, b, z0 - drop)),
                      ('Q', spot(radius, (a + b) / 2, z0 - drop * 2.1), spot(radius, a, z0 - drop))]),
              f'{fills[(k + 1) % 2]}-front')
    c.hoop((x, y, z0), (radius, 0, 0), (0, radius, 0), -.41, .5, trim, 4.4, **CAP)
    c.hoop((x, y, z0 + 1), (radius, 0, 0), (0, radius, 0), -.41, .5, '#FFF3A8', 1.6, **CAP)


def striped(top, x, y, radius, one, other, steps=16):
    """A striped tent from above."""
    top.dot(x, y, radius, '#F2A51E')
    spot = lambda r, k: f'{num(x + r * math.sin(math.tau * k / steps))} {num(y - r * math.cos(math.tau * k / steps))}'
    for k in range(steps):
        top.shape(f'M{x} {y}L{spot(radius - 2, k)}Q{spot(radius + 2.5, k + .5)} {spot(radius - 2, k + 1)}Z',
                  f'{other if k % 2 else one}-front')
    top.dot(x, y, 5, 'gold-ball')


def pony(c, x, y, z, coat, mane, saddle, size=1):
    """A horse that gallops to the left."""
    draw = lambda d, colour, width: c.flat('screen', x, y, z, d, size=size, stroke=colour, stroke_width=width, **CAP)
    draw('M15-3Q24-4 21 9', mane, 6)
    draw('M-9 4L-17 9-15 17M11 4L16 11 22 14M-5 5L-4 17M7 5L4 16', coat, 5)
    draw('M-8 0H10', coat, 15)
    draw('M-8-2L-15-15', coat, 10)
    draw('M-15-16L-23-9', coat, 9)
    draw('M-13-20L-12-25', coat, 4)
    draw('M-4-7Q-6-16-12-21', mane, 5)
    draw('M-1-8Q3-4 8-8M3-6V4', saddle, 5)
    c.flat('screen', x, y, z, 'M-17-17a1.9 2.3 0 1 0 .1 0Z', INK, size)


def roundabout():
    c = Unit('45', 'Roundabout, a carousel', 204, 108, (0.980, 162.3, 178.1), 'rose', 'gold')
    width, mid, x = c.width, c.width / 2, 98
    spot = round_about(x, mid)
    c.shadow()
    profile = [(4, 19), (-4, 42, 14), (150, 42, 24), (208, 37, 14), (210, 19)]
    c.shell(profile, 'rose', [(1.2, 3, 'rose-top')], [(210, 19), (4, 19)], 8, shine=(1.2, 3.4))
    c.side([(3, 17, 4), (1, 25), (210, 25), (210, 17, 4)], 'gold-side', 2, -.3)
    c.arch(40, 25, 17, 31, '#FFD445')
    c.arch(170, 25, 17, 31, '#FFD445')
    c.wheel(40, 26, 'candy')
    c.wheel(170, 26, 'candy')
    c.layer('details')
    c.drum(x, mid, 40, 52, 74, 'gold', '#8C2169')
    c.ellipse((x, mid, 52), (68, 0, 0), (0, 68, 0), '#D6418F')
    for k in range(13):
        c.ball(*spot(74, -147 + 15 * k, 46), 3.2, '#FFFDF2')
    # a dark middle with mirrors, horses on their poles
    c.drum(x, mid, 52, 130, 34, 'night')
    for turn in (-117, -87, -57, -27, 3):
        c.line([spot(34.5, turn, 56), spot(34.5, turn, 126)], '#F2A51E', 3)
    for turn, lift, mane, saddle in ((-119, 10, '#FF8E32', '#9B5FF2'), (5, 10, '#F0566B', '#2C93EA'),
                                     (-57, 0, '#13A5C4', '#F0566B')):
        c.line([spot(58, turn, 52), spot(58, turn, 124)], '#F2A51E', 5)
        c.line([spot(58, turn, 52), spot(58, turn, 124)], '#FFF3A8', 2)
        pony(c, *spot(58, turn, 80 + lift), '#FFFFFF', mane, saddle, 1.16)
    tent(c, x, mid, 128, 164, 82, ('rose', 'cream'), 8)
    for k in range(9):
        c.ball(*spot(82, -147 + 22.5 * k, 121), 3.4, '#FFF3B8')
    c.ball(x, mid, 166, 7, 'gold')
    c.flat('screen', x, mid, 171, STAR, 'lamp', .62, stroke='#F2A51E', stroke_width=4, stroke_linejoin='round')
    # a happy face
    for y in (20, width - 20):
        c.lamp(209, y, 32, 9.5, 9, 'gold')
    c.line([(211, 42, 31), (211, 54, 24), (211, 66, 31)], '#8C2169', 4, 10, **CAP)

    top = c.plan
    top.tyres(35, -32, 34, 11, 24, '#FF7CC0')
    top.box(-31, -56, 31, 60, 'rose-plan', 15)
    top.line('M-26-46V40M26-46V40', '#FFD445', 3)
    top.lamps(18, 54, 6)
    top.line('M-6 54Q0 59 6 54', '#8C2169', 3)
    striped(top, 0, -6, 44, 'rose', 'cream')
    for k in range(16):
        a = math.tau * k / 16
        top.dot(44 * math.cos(a), -6 + 44 * math.sin(a), 2.6, 'lamp')
    top.stamp(STAR, 0, -6, 'lamp', .5, stroke='#F2A51E', stroke_width=4, stroke_linejoin='round')
    return c


def loopline():
    c = Unit('46', 'Loopline, a roller coaster', 214, 104, (0.924, 158.8, 180.5), 'lagoon', 'ember')
    width = c.width
    c.shadow()
    profile = [(4, 19), (-8, 44, 14), (20, 50, 10), (150, 50, 24), (212, 42, 14), (216, 19)]
    c.shell(profile, 'lagoon', [(1.2, 4, 'lagoon-top')], [(216, 19), (4, 19)], 8, shine=(1.2, 4.4))
    for x in (86, 104, 122):
        c.side([(x - 8, 32), (x + 1, 32), (x + 9, 39), (x + 1, 46), (x - 8, 46), (x, 39)], '#FFE169', 1, -.4)
    # the rubber of a bumper car
    for dz, colour, thick in ((0, '#B83A17', 15), (.5, '#FF8E32', 11), (3, '#FFC27A', 3)):
        c.line([(-4, -2, 20 + dz), (219, -2, 20 + dz), (219, width + 2, 20 + dz)], colour, thick, 12, **CAP)
    c.arch(40, 26, 18, 33)
    c.arch(176, 26, 18, 33)
    c.wheel(40, 27, 'gold')
    c.wheel(176, 27, 'gold')
    c.layer('details')
    # balloons wait at the station
    for dx, z, paint in ((-20, 118, 'lime'), (8, 108, 'rose'), (-12, 90, 'sun')):
        c.line([(6, 30, 48), (dx, 30, z - 16)], '#FFFDF2', 2)
        c.flat('screen', dx, 30, z, 'M0 18C-8 12-15 6-15-4A15 15 0 0 1 15-4C15 6 8 12 0 18L4 22H-4Z', f'{paint}-ball')
        c.flat('screen', dx, 30, z, 'M-9-5Q-8-12-2-14', stroke='#fff', stroke_width=3, stroke_opacity='.8', **CAP)
    # the way of the rails: in at the far side, once round, out at the near side
    x, z, radius, reach = 90, 118, 62, 17
    way = [((10 + (x - 10) * k / 6, 84, 56), -90) for k in range(6)]
    way += [((x + radius * math.cos(math.radians(a)), 84 - 50 * (a + 90) / 360, z + radius * math.sin(math.radians(a))),
             a) for a in range(-90, 271, 6)]
    way += [((x + 116 * k / 12, 34, 56 - 6 * (k / 12) ** 2), -90) for k in range(1, 13)]

    def rails(part):
        """Planks between two rails; the loop shows its back on one half and its planks on the other."""
        edge = lambda point, dy: (point[0], point[1] + dy, point[2])
        for n, ((p, a), (q, b)) in enumerate(zip(part, part[1:])):
            turn = math.radians((a + b) / 2)
            back = .508 * math.cos(turn) + .358 * math.sin(turn) > 0
            fill = '#FF8E32' if back else '#FFF2D3' if n % 2 else '#E9A25C'
            c.face([edge(p, -reach), edge(q, -reach), edge(q, reach), edge(p, reach)], fill, stroke=fill,
                   stroke_width=.8)
        for dy in (reach, -reach):
            points = [edge(p, dy) for p, a in part]
            c.line(points, '#B83A17', 7, 3, **CAP)
            c.line(points, '#FFC27A', 3, 3, **CAP)

    for foot, head in (((24, 96, 50), (32, 74, 144)), ((154, 96, 50), (148, 76, 136))):
        c.line([foot, head], '#A9B0D0', 8, **CAP)
        c.line([foot, head], '#FFFFFF', 3.4, **CAP)
    rails(way)
    for a in range(-30, 241, 18):
        c.ball(x + radius * math.cos(math.radians(a)), 67 - 50 * (a + 90) / 360,
               z + radius * math.sin(math.radians(a)), 2.8, '#FFFBDD')
    # the train has just been through it, and everybody wants to go again
    for x, paint, hair in ((102, 'grape', '#E2323F'), (142, 'rose', '#875127'), (182, 'sun', '#5A2F8A')):
        y, z = 34, 55 if x < 150 else 52
        c.face([(x - 17, y + 16, z), (x - 17, y - 16, z), (x - 17, y - 16, z + 32), (x - 17, y + 16, z + 32)],
               f'{paint}-front', 8)
        for side in (-1, 1):
            c.line([(x, y + side * 8, z + 18), (x + side * 10, y + side * 20, z + 52)], '#FFC9A0', 6.4, **CAP)
        c.ball(x - 4, y + 2, z + 38, 13.6, hair)
        c.ball(x, y, z + 34, 12.6, '#FFDDBB')
        c.flat('screen', x, y, z + 34, 'M-7-4a2 2.8 0 1 0 .1 0ZM3-3a2 2.8 0 1 0 .1 0Z', INK)
        c.flat('screen', x, y, z + 34, 'M-8 3Q-2 5 4 4-1 12-8 3Z', '#B51748')
        c.box(x - 17, x + 17, y - 16, y + 16, z, z + 17, paint, 6)
    c.flat('front', 200, 34, 61, STAR, '#FFFDF2', .5)
    for y in (18, width - 18):
        c.lamp(214, y, 38, 9.5, 9, 'gold')
    c.line([(216, 40, 39), (216, 52, 32), (216, 64, 39)], '#0C4A6B', 4, 10, **CAP)

    top = c.plan
    top.tyres(39, -32, 36, 11, 24, '#FFD445')
    top.box(-36, -62, 36, 66, 'ember-plan', 17)
    top.box(-30, -57, 30, 60, 'lagoon-plan', 14)
    top.lamps(19, 55, 5.5)
    top.line('M-6 55Q0 60 6 55', '#0C4A6B', 3)
    top.line('M-22 23L-14 29-6 23M-22 32L-14 38-6 32M-22 41L-14 47-6 41', '#FFE169', 4)
    top.box(4, -14, 22, 50, '#E9A25C', 1)
    for k in range(8):
        top.line(f'M5 {-10 + 8 * k}h16', '#FFF2D3', 3.6, stroke_linecap='butt')
    top.line('M4-14V50M22-14V50', '#B83A17', 5)
    top.line('M4-14V50M22-14V50', '#FFC27A', 2)
    # the loop leans a little, so that it can be seen
    loop = -5, -19, 17.5, 'none', 27
    for colour, wide, more in (('#B83A17', 20, {}), ('#FFC27A', 17, {}), ('#E9622A', 13, {}),
                               ('#FFF2D3', 12, dict(stroke_dasharray='4.4 4.6'))):
        top.dot(*loop, stroke=colour, stroke_width=wide, **more)
    for k in range(14):
        a = math.tau * k / 14
        top.dot(-5 + 26 * math.cos(a), -19 + 35.5 * math.sin(a), 2, '#FFFBDD')
    for y, paint, hair in ((10, 'grape', '#E2323F'), (27, 'rose', '#875127'), (44, 'sun', '#5A2F8A')):
        top.line(f'M5 {y}L0 {y - 6}M21 {y}L26 {y - 6}', '#FFC9A0', 4.6)
        top.box(3, y - 8, 23, y + 8, f'{paint}-plan', 4)
        top.dot(13, y - 1, 7, hair)
    for x, y, paint in ((25, -49, 'lime'), (28, -35, 'rose'), (17, -56, 'sun')):
        top.dot(x, y, 8, f'{paint}-ball')
    return c


def grandissimo():
    c = Unit('47', 'Grandissimo, a grand piano', 214, 108, (0.958, 186.8, 179.4), 'night', 'gold')
    width = c.width
    c.shadow(24)

    def rim(z, i=0):
        """The curved side of the piano from the keyboard to the far end of its tail, i further in."""
        return [('L', (198, i, z)), ('L', (150, i, z)), ('Q', (112 + i, i, z), (98 + i * .8, 20 + i, z)),
                ('Q', (86 + i * .8, 40 + i, z), (50, 42 + i, z)), ('Q', (4 + i, 44 + i, z), (2 + i, 84, z)),
                ('L', (2 + i, width - i, z))]

    # the lid leans back over the far side and shows what will be played
    c.layer('chassis')
    turn = math.radians(64)
    lid = lambda x, high: (x, width - high * math.cos(turn), 90 + high * math.sin(turn))
    outline = [(k, *(lid(x, width - y) for x, y, z in points)) for k, *points in rim(90)]
    c.add(c.path([*outline, ('L', lid(198, 0))]), 'galaxy-side', stroke='#B86E0C', stroke_width=9, **CAP)
    c.add(c.path([*outline, ('L', lid(198, 0))]), 'galaxy-side', stroke='#FFD445', stroke_width=5, **CAP)
    c.face([lid(168, 4), lid(186, 4), lid(186, 102), lid(168, 102)], '#fff', 0, opacity='.16')
    c.face([lid(152, 4), lid(160, 4), lid(160, 102), lid(152, 102)], '#fff', 0, opacity='.16')
    rise = tuple(b - a for a, b in zip(lid(0, 0), lid(0, 6.4)))
    for x, high in ((168, 46), (140, 50), (64, 34)):
        c.ellipse(lid(x, high), (8.6, 0, 0), rise, '#FFE169')
        c.line([lid(x - 7, high), lid(x - 7, high + 28)], '#FFE169', 4, **CAP)
    c.line([lid(161, 74), lid(133, 78)], '#FFE169', 8, stroke_linecap='butt')
    c.line([lid(57, 62), lid(46, 52)], '#FFE169', 5, **CAP)
    # body; the last part of its side turns away from the viewer
    c.layer('body')
    seen = lambda z: [*rim(z)[:4], ('Q', (20, 43, z), (9, 61, z))]
    c.add(c.path(seen(42) + backwards(seen(90))), 'coal-side')
    c.add(c.path(seen(68) + backwards(seen(80))), '#fff', opacity='.2')
    for z, colour, thick in ((47, '#B86E0C', 8), (48, '#FFD445', 4.6)):
        c.stroke(c.path(seen(z), False), colour, thick, stroke_linejoin='round')
    c.add(c.path([*rim(90), ('L', (198, width, 90))]), 'coal-top')
    c.add(c.path([*rim(90, 8), ('L', (190, width - 8, 90))]), '#7A2E0C')
    c.add(c.path([*rim(86, 11), ('L', (190, width - 8, 86))]), 'gold-top')
    for k in range(11):
        c.line([(186, 16 + 7.6 * k, 88), (126 - 10.6 * k, 27 + 6.4 * k, 88)], '#B86E0C', 1.5)
    c.face([(172, 10, 89), (182, 10, 89), (182, width - 10, 89), (172, width - 10, 89)], 'red-top')
    c.stroke(c.path(rim(90), False), '#8F86D8', 2.6, **CAP)
    c.line([(112, 12, 90), lid(112, 88)], '#B86E0C', 6, **CAP)
    c.line([(112, 12, 90), lid(112, 88)], '#FFE169', 3, **CAP)
    c.wheel(172, 28, 'gold', tread=24)
    c.wheel(44, 28, 'gold', y=44, tread=66)
    # a grin of keys under two lamps
    c.layer('details')
    c.box(186, 202, 0, width, 58, 91, 'coal', 4)
    c.box(190, 236, 0, width, 44, 58, 'coal', 5)
    c.line([(236.4, 5, 47), (236.4, width - 5, 47)], '#FFD445', 3.4, **CAP)
    for k in range(10):
        a, b = 8 + 9.2 * k, 17.2 + 9.2 * k
        c.face([(202, a, 65), (202, b, 65), (234, b, 63), (234, a, 63)], '#FFFDF2', 1.4, stroke='#B9A7D8',
               stroke_width=1)
        c.face([(234, a, 63), (234, b, 63), (234, b, 55), (234, a, 55)], '#E4D3F2', 1.4, stroke='#B9A7D8',
               stroke_width=1)
    for k in (1, 2, 4, 5, 6, 8, 9):
        y = 8 + 9.2 * k
        c.face([(202, y - 3, 68), (202, y + 3, 68), (221, y + 3, 67), (221, y - 3, 67)], INK, 1)
    for y in (27, width - 27):
        c.lamp(202.5, y, 79, 12, 11, 'gold')
        c.ellipse((204, y - 1.5, 77), (0, 4.4, 0), (0, 0, 5.4), INK)
        c.ellipse((204.5, y + .5, 79.5), (0, 1.6, 0), (0, 0, 1.9), '#fff')

    top = c.plan
    top.tyres(36, 26, 26, 12, 24, '#FFD445')
    top.box(-13, -58, 0, -34, '#33244D', 4)
    top.shape('M-33-58H-12Q10-58 10-36 10-20 20-14 33-8 33 12V42H-33Z', 'coal-plan', stroke='#FFD445', stroke_width=2)
    top.shape('M-28-53H-12Q5-53 5-36 5-16 16-9 28-4 28 12V32H-28Z', 'gold-plan')
    top.line('M0-40V32M6-18V32M12-9V32M18-5V32M24 2V32', '#B86E0C', 1.4)
    top.box(-28, 24, 28, 30, 'red-plan', 1)
    top.shape('M-33-58H-23Q-13-58-13-36-13-20-8-14-2-8-2 12V34H-33Z', 'galaxy-plan', stroke='#FFD445', stroke_width=3)
    top.line('M-27-46V26', '#fff', 3, stroke_opacity='.6')
    top.box(-34, 40, 34, 64, 'coal-plan', 4)
    for k in range(10):
        top.box(-30 + 6 * k, 43, -24 + 6 * k, 62, '#FFFDF2', 1.4, stroke='#B9A7D8', stroke_width=.8)
    for k in (1, 2, 4, 5, 6, 8, 9):
        top.box(-32 + 6 * k, 43, -28 + 6 * k, 54, INK, 1)
    top.lamps(17, 38, 5)
    top.dot(17, 39, 2.4, INK, twin=True)
    return c


def horn(c, centre, radius):
    """The bell of a horn that looks at the viewer and sings: petals of gold round a dark throat."""
    ahead = (.72, -.6, .35)
    across = (-.64, -.768, 0)
    up = (ahead[1] * across[2] - ahead[2] * across[1], ahead[2] * across[0] - ahead[0] * across[2],
          ahead[0] * across[1] - ahead[1] * across[0])
    if up[2] < 0:
        up = tuple(-v for v in up)
    spot = lambda r, turn, deep=0: tuple(m + a * r * math.cos(turn) + b * r * math.sin(turn) - f * deep
                                         for m, a, b, f in zip(centre, across, up, ahead))
    petals = 10
    for k in range(petals):
        a, b = (math.tau * (k + n + .25) / petals for n in (0, 1))
        petal = c.path([('L', spot(8, a, 40)), ('Q', spot(radius * .36, a, 12), spot(radius, a)),
                        ('Q', spot(radius * 1.2, (a + b) / 2), spot(radius, b)),
                        ('Q', spot(radius * .36, b, 12), spot(8, b, 40))])
        c.add(petal, '#FFC93A' if k % 2 else '#FFE27A', stroke='#E8950F', stroke_width=1.6, stroke_linejoin='round')
        rim = [('L', spot(radius * .97, a)), ('Q', spot(radius * 1.16, (a + b) / 2), spot(radius * .97, b))]
        c.stroke(c.path(rim, False), '#FFF9D6', 4, **CAP)
    grown = lambda axis, size: tuple(v * size for v in axis)
    for size, fill in ((25, '#F2A51E'), (21, '#7A2416'), (17, '#3D1030')):
        c.ellipse(spot(12, -math.pi / 2, 8), grown(across, size), grown(up, size * 1.1), fill)
    c.ellipse(spot(21, -math.pi / 2, 8), grown(across, 10), grown(up, 7), '#FF7F86')
    for side, eye in ((0, .62), (math.pi, math.pi - .62)):
        c.hoop(spot(31, eye, 4), grown(across, 9), grown(up, 9), .04, .42, INK, 5, **CAP)
        c.ellipse(spot(41, side, 0), grown(across, 8), grown(up, 5.4), '#FF9A6B')


def goldhorn():
    c = Unit('48', 'Goldhorn, a gramophone', 204, 108, (0.879, 160.0, 182.6), 'jade', 'gold')
    width, mid = c.width, c.width / 2
    c.shadow()
    c.box(-5, 209, -4, width + 4, 18, 27, 'gold', 4)
    c.box(0, 204, 0, width, 27, 58, 'jade', 3, False)
    c.box(-6, 210, -5, width + 5, 56, 65, 'gold', 4)
    c.face([(4, 5, 65.4), (200, 5, 65.4), (200, width - 5, 65.4), (4, width - 5, 65.4)], 'jade-top', 6)
    c.side([(78, 34), (126, 34), (126, 51), (78, 51)], 'none', 5, -.4, stroke='#FFD445', stroke_width=2.6)
    c.flat('side', 102, -.5, 42.5, STAR, 'gold-top', .4)
    for y in (20, width - 20):
        c.lamp(204.5, y, 43, 10, 10, 'gold')
    c.arch(42, 27, 18, 33, '#F2A51E')
    c.arch(162, 27, 18, 33, '#F2A51E')
    c.wheel(42, 28, 'shellac')
    c.wheel(162, 28, 'shellac')
    c.layer('details')
    # the crank that starts it, and its nose
    for colour, thick in (('#B86E0C', 8), ('#FFD445', 4.6)):
        c.line([(205, mid, 46), (214, mid, 46), (214, mid - 8, 34), (226, mid - 8, 34)], colour, thick, 2, **CAP)
    c.ball(227, mid - 8, 34, 6.4, 'coral')
    # turntable
    x = 136
    c.drum(x, mid, 65, 70, 50, 'gold')
    c.drum(x, mid, 70, 73, 46, 'night')
    for r in (38, 31):
        c.ellipse((x, mid, 73), (r, 0, 0), (0, r, 0), 'none', stroke='#6C6BC4', stroke_width=1.6)
    c.ellipse((x, mid, 73), (18, 0, 0), (0, 18, 0), 'coral-top')
    c.ellipse((x, mid, 73), (4, 0, 0), (0, 4, 0), 'gold-top')
    # the horn rises from the tail and looks at the viewer
    neck = [('L', (20, mid, 66)), ('Q', (-16, mid + 4, 104), (24, mid + 6, 126)),
            ('Q', (44, mid + 6, 138), (70, mid, 138))]
    for colour, thick, lift in (('#B86E0C', 20, 0), ('#FFB52B', 13, 0), ('#FFF3A8', 4, 3)):
        lifted = [(k, *((a, b, h + lift) for a, b, h in points)) for k, *points in neck]
        c.stroke(c.path(lifted, False), colour, thick, **CAP)
    c.drum(20, mid, 65, 74, 15, 'gold')
    horn(c, (98, mid - 12, 140), 62)

    top = c.plan
    top.tyres(36, -32, 34, 11, 25, '#FF7F86')
    top.line('M0 60V66H-6V72', '#FFD445', 4)
    top.dot(-6, 73, 4, 'coral-ball')
    top.box(-33, -58, 33, 62, 'gold-plan', 5)
    top.box(-28, -53, 28, 57, 'jade-plan', 3)
    top.dot(0, 26, 27, 'gold-plan')
    top.dot(0, 26, 24.5, 'night-ball')
    for r in (20, 16):
        top.dot(0, 26, r, 'none', stroke='#8F86D8', stroke_width=1.2)
    top.line('M22-50Q4-60 2-36', '#B86E0C', 12)
    top.line('M22-50Q4-60 2-36', '#FFD445', 8)
    top.dot(22, -48, 7, 'gold-ball')
    spot = lambda r, k: f'{num(r * math.sin(math.tau * k / 10))} {num(-8 - r * math.cos(math.tau * k / 10))}'
    for k in range(10):
        top.shape(f'M0-8L{spot(31, k)}Q{spot(39, k + .5)} {spot(31, k + 1)}Z', '#FFC93A' if k % 2 else '#FFE27A',
                  stroke='#E8950F', stroke_width=1.2, stroke_linejoin='round')
        top.line(f'M{spot(31, k)}Q{spot(38, k + .5)} {spot(31, k + 1)}', '#FFF9D6', 3)
    top.dot(0, -2, 10, '#F2A51E', 11)
    top.dot(0, -2, 8, '#3D1030', 9)
    top.dot(0, 3, 5, '#FF7F86', 3)
    top.line('M9-17Q13-22 17-17', INK, 3.4, twin=True)
    top.dot(20, -8, 4, '#FF9A6B', 3, twin=True)
    return c


def tower(c, x, y, z0, z1, radius, peak, flag=None, windows=()):
    """A round tower with a lip, lit windows, a pointed roof and perhaps a flag."""
    spot = round_about(x, y)
    c.drum(x, y, z0, z1, radius, 'castle')
    for turn, z in ((-104, z0 + 14), (-24, z0 + 26), (-100, z1 - 14), (-40, z0 + 6)):
        c.line([spot(radius, turn - 9, z), spot(radius, turn + 9, z)], '#B79BE0', 5, **CAP)
    c.drum(x, y, z1 - 3, z1 + 6, radius + 4, 'castle')
    for turn, z in windows:
        for size, fill in ((1, '#8E6BC9'), (.7, '#FFD95A')):
            wide, high = 26 * size * 14 / radius, 11 * size
            left, right = ((*spot(radius + .5, turn + side, 0)[:2],) for side in (-wide, wide))
            c.face([(*left, z - high), (*right, z - high), (*right, z + high, 8), (*left, z + high, 8)], fill)
    c.drum(x, y, z1 + 6, z1 + 6 + peak, radius + 8, 'cobalt', grow=.03)
    c.hoop((x, y, z1 + 6), (radius + 8, 0, 0), (0, radius + 8, 0), -.41, .5, '#FFD445', 3.4, **CAP)
    c.ball(x, y, z1 + 7 + peak, 3.6, 'gold')
    if flag:
        c.flat('screen', x, y, z1 + 9 + peak, 'M0 2V-17Q9-23 16-16T32-15L26-6 32 2Q23 3 16 0T0 2Z', flag, .95)


def drawbridge():
    c = Unit('49', 'Drawbridge, a castle', 194, 112, (0.864, 163.7, 180.7), 'castle', 'cobalt')
    width, mid = c.width, c.width / 2
    c.shadow()
    merlon = lambda x0, x1, y0, y1, z: c.box(x0, x1, y0, y1, z - 3, z + 11, 'castle', 1, False)
    c.layer('chassis')
    tower(c, 10, width - 6, 30, 96, 17, 36, 'lagoon-front')
    c.layer('body')
    c.box(4, 190, 0, width, 20, 76, 'castle', 2, False)
    c.face([(10, 8, 76.4), (186, 8, 76.4), (186, width - 8, 76.4), (10, width - 8, 76.4)], 'lime-top', 4)
    for k in range(7):
        merlon(30 + 21 * k, 42 + 21 * k, width - 8, width, 76)
    tower(c, 86, mid + 4, 74, 132, 27, 46, 'red-front', ((-57, 106), (-112, 106), (-4, 106)))
    tower(c, 180, width + 2, 20, 100, 17, 36, 'sun-front', ((0, 66),))
    # the gate is a mouth
    front = 204
    c.box(168, front, 18, width - 18, 20, 94, 'castle', 2, False)
    for k in range(4):
        merlon(front - 11, front + 1, 20 + 20.4 * k, 31 + 20.4 * k, 94)
    gate = lambda half, high, x: [(x, mid - half, 20), (x, mid + half, 20), (x, mid + half, high, 26),
                                  (x, mid - half, high, 26)]
    c.face(gate(28, 64, front + .5), '#F2A51E')
    c.face(gate(23, 60, front + 1), '#4A1A4F')
    for k in range(4):
        y = mid - 16.5 + 11 * k
        c.face([(front + 1.5, y - 5, 58), (front + 1.5, y + 5, 58), (front + 1.5, y, 45)], '#FFFDF2', 1)
    for y in (mid - 17, mid + 17):
        for dx, wide, high, fill in ((0, 12, 11, '#8E6BC9'), (.5, 10, 9.4, 'lamp'), (1, 5, 6, INK)):
            c.ellipse((front + dx, y - dx, 79 - dx), (0, wide, 0), (0, 0, high), fill)
        c.ellipse((front + 1.4, y + 1.5, 81), (0, 2, 0), (0, 0, 2.2), '#fff')
    # its tongue is the bridge
    tip = front + 40
    c.face([(front, mid - 24, 24), (front, mid + 24, 24), (tip, mid + 24, 8), (tip, mid - 24, 8)], 'wood-top', 2)
    c.face([(tip, mid - 24, 8), (tip, mid + 24, 8), (tip, mid + 24, 3), (tip, mid - 24, 3)], 'wood-front', 1)
    c.face([(front, mid - 24, 24), (tip, mid - 24, 8), (tip, mid - 24, 3), (front, mid - 24, 19)], 'wood-side', 1)
    c.face([(front, mid - 15, 25), (front, mid + 15, 25), (tip + .5, mid + 15, 8.5, 8), (tip + .5, mid - 15, 8.5, 8)],
           'coral-front')
    c.line([(front + 4, mid, 24), (tip - 10, mid, 13)], '#C43658', 3, **CAP)
    for y in (mid + 23, mid - 23):
        c.line([(front + 2, y, 56), (tip - 4, y, 11)], '#B86E0C', 4.6, **CAP)
        c.line([(front + 2, y, 56), (tip - 4, y, 11)], '#FFE169', 2.6, stroke_dasharray='4 2.4')
    # near wall
    for k in range(6):
        merlon(32 + 21 * k, 44 + 21 * k, 0, 8, 76)
    for x, z in ((36, 64), (70, 58), (112, 66), (150, 60), (94, 26), (24, 54)):
        c.line([(x, -.4, z), (x + 9, -.4, z)], '#A98BD6', 5, **CAP)
    banner = [(78, 73), (106, 73), (106, 40), (92, 29), (78, 40)]
    c.side(banner, 'red-side', 2, -.5)
    c.side(banner, 'none', 2, -.6, stroke='#FFD445', stroke_width=3)
    c.flat('side', 92, -.7, 54, STAR, 'gold-top', .6)
    tower(c, 10, 4, 20, 96, 17, 36, None, ((-70, 66),))
    tower(c, 172, 0, 20, 96, 17, 36, None, ((-57, 66),))
    c.wheel(52, 26, 'iron')
    c.wheel(132, 26, 'iron')

    top = c.plan
    top.tyres(37, -26, 26, 10, 24, '#FF5A4C')
    top.box(-13, 50, 13, 78, 'wood-plan', 2)
    top.box(-7, 50, 7, 78, 'red-plan', 1)
    top.line('M-11 52V76', '#FFE169', 2, twin=True)
    top.box(-32, -54, 32, 54, 'castle-plan', 3)
    top.box(-25, -47, 25, 46, 'lime-plan', 3)
    top.box(-6, 10, 6, 46, 'cream-plan', 2)
    for x, y in ((14, 26), (15, -32), (-15, -30)):
        top.dot(x, y, 6.5, 'jade-ball', twin=x == 14)
    for k in range(5):
        top.box(-33, -34 + 14 * k, -26, -26 + 14 * k, '#FFFFFF', 1, twin=True, stroke='#B79BE0', stroke_width=1)
    top.box(-14, 40, 14, 56, 'castle-plan', 2, stroke='#B79BE0', stroke_width=1)
    top.dot(7, 50, 4.6, '#8E6BC9', twin=True)
    top.dot(7, 50, 3.6, 'lamp', twin=True)
    top.dot(7, 51, 1.9, INK, twin=True)
    for x, y, r in ((-28, -48, 14), (28, -48, 14), (-28, 46, 14), (28, 46, 14), (0, -4, 20)):
        top.dot(x, y, r, '#FFD445')
        top.dot(x, y, r - 1.6, 'cobalt-ball')
        for turn in range(0, 360, 60):
            a = math.radians(turn)
            top.line(f'M{x} {y}l{num((r - 3) * math.cos(a))} {num((r - 3) * math.sin(a))}', '#2330A0', 1.2)
        top.dot(x, y, 3, 'gold-ball')
    for x, y, fill in ((0, -4, 'red-front'), (-28, 46, 'sun-front'), (-28, -48, 'lagoon-front')):
        top.stamp('M0-2Q8-6 14-2T26-2L21 3 26 9Q18 10 13 7T0 8Z', x, y, fill, .72)
    return c


def doubloon():
    c = Unit('50', 'Doubloon, a treasure chest', 196, 100, (0.856, 171.1, 185.8), 'wood', 'gold')
    width, mid, hinge, end = c.width, c.width / 2, 66, c.length
    c.shadow()
    turn = math.radians(106)

    def lid(x, s, deep=0):
        """A point of the open lid, s from the hinge to its free edge."""
        return (x, width - s * math.cos(turn) + deep * math.sin(turn),
                hinge + s * math.sin(turn) + deep * math.cos(turn))

    bow = lambda x, r: [lid(x, mid - r * math.cos(math.pi * k / 12), r * .8 * math.sin(math.pi * k / 12))
                        for k in range(13)]
    c.layer('chassis')
    c.face(bow(0, 50), 'wood-side')
    c.face([lid(0, 0), lid(end, 0), lid(end, width), lid(0, width)], 'wood-front')
    c.face(bow(end, 50), 'gold-front')
    c.face(bow(end, 41), 'wood-front')
    c.face([lid(9, 6), lid(end - 9, 6), lid(end - 9, width - 9), lid(9, width - 9)], 'velvet-side', 6)
    c.face([lid(9, width - 24), lid(end - 9, width - 24), lid(end - 9, width - 9), lid(9, width - 9)], '#6A0A34', 6,
           opacity='.6')
    for k in range(8):
        for s in (36, 62):
            if 14 < 24 + 24 * k - (s == 62) * 12 < end - 14:
                c.ball(*lid(24 + 24 * k - (s == 62) * 12, s), 2.6, '#FFD445')
    frame = [lid(3, 2), lid(3, width - 3), lid(end - 3, width - 3), lid(end - 3, 2)]
    c.line(frame, '#B86E0C', 9, 4, **CAP)
    c.line(frame, '#FFD445', 6, 4, **CAP)
    c.line([lid(6, width - 2), lid(end - 8, width - 2)], '#FFF9D6', 2, **CAP)
    # chest
    c.layer('body')
    c.box(0, end, 0, width, 20, hinge, 'wood', 3, False)
    for z in (35, 50):
        c.line([(4, -.4, z), (end, -.4, z), (end + .4, 0, z), (end + .4, width - 2, z)], '#875127', 2.4)
    for x in (4, 89, end - 20):
        c.side([(x, 20), (x + 16, 20), (x + 16, hinge), (x, hinge)], 'gold-side', 1, -.8)
        for z in (28, 56):
            c.disc(x + 8, z, 2.6, '#FFF3A8', -1)
    for y in (0, width - 14):
        c.face([(end + .8, y, 20), (end + .8, y + 14, 20), (end + .8, y + 14, hinge), (end + .8, y, hinge)],
               'gold-front', 1)
    c.wheel(46, 27, 'doubloon')
    c.wheel(150, 27, 'doubloon')
    # what it can't hold any more
    c.layer('details')
    heap = lambda x, y: hinge - 3 + 54 * max(0, 1 - ((x - 98) / 100) ** 2) * max(0, 1 - ((y - 54) / 53) ** 2)
    c.add(c.path([('L', (4, 2, hinge)), ('L', (4, width - 4, hinge)),
                  ('Q', (40, mid, hinge + 52), (96, mid, hinge + 48)),
                  ('Q', (160, mid, hinge + 46), (end - 4, width - 4, hinge)), ('L', (end - 4, 2, hinge))]), '#D9860F')
    chance = random.Random(5)
    spots = [(12 + 15.6 * i + chance.uniform(-4, 4), 4 + 10.4 * j + chance.uniform(-3, 3))
             for i in range(12) for j in range(10)]
    for x, y in sorted(spots, key=lambda p: .508 * p[0] - .783 * p[1]):
        lean, roll = chance.uniform(-.1, .9), chance.uniform(-.3, .3)
        for dz, size, fill in ((-2.6, 1, '#B86E0C'), (0, 1, '#FFDC55'), (0, .62, '#F7B125')):
            c.ellipse((x, y, heap(x, y) + 2 + dz), (10 * size, 0, 10 * roll * size),
                      (0, 10 * math.cos(lean) * size, 10 * math.sin(lean) * size), fill)
    c.line([(0, 0, hinge), (end, 0, hinge), (end, width, hinge)], '#B86E0C', 8, **CAP)
    c.line([(0, 0, hinge + .6), (end, 0, hinge + .6), (end, width, hinge + .6)], '#FFE169', 4.6, **CAP)
    # its captain
    for d, fill in (('M1-6L9 22 15 21 12-8Z', '#2C93EA'), ('M5-6L15 18 20 15 12-10Z', '#FFD043'),
                    ('M-8-3Q-15-22-6-32 10-38 13-22 14-6 5 1-3 3-8-3Z', 'red-ball'),
                    ('M0-22Q14-24 14-4 12 2 10 4 0-4 0-22Z', '#2C93EA'), ('M1-22Q12-22 13-11 5-10 1-22Z', '#FFD043'),
                    ('M-15-34a11 11 0 1 1 22 0 11 11 0 1 1-22 0Z', 'red-ball'),
                    ('M-13-34a6 6 0 1 1 12 0 6 6 0 1 1-12 0Z', '#FFFDF2'),
                    ('M-9-35a2.4 2.8 0 1 1 4.8 0 2.4 2.8 0 1 1-4.8 0Z', INK),
                    ('M-11-38Q-24-38-21-24-18-28-11-29Z', 'gold-front')):
        c.flat('screen', *lid(end - 14, width + 1), d, fill)
    # a goblet, jewels, pearls
    for d, colour, thick in (('M0 2V-14M-8 4H8', '#B86E0C', 7), ('M0 2V-14M-8 3H8', '#FFD445', 4)):
        c.flat('screen', 44, 44, 106, d, stroke=colour, stroke_width=thick, **CAP)
    c.flat('screen', 44, 44, 106, 'M-14-36H14Q14-12 0-12T-14-36Z', 'gold-front', stroke='#B86E0C', stroke_width=2)
    c.flat('screen', 44, 44, 106, 'M-14-36a14 4.4 0 0 1 28 0 14 4.4 0 0 1-28 0Z', '#8C1238', stroke='#FFF3A8',
           stroke_width=2.4)
    c.flat('screen', 44, 44, 106, 'M-4-23a4 4 0 1 0 8 0 4 4 0 1 0-8 0Z', 'lagoon-ball')
    for x, y, z, size, tones in ((116, 34, 116, 1.45, RUBY), (78, 14, 92, 1.05, EMERALD),
                                 (168, 38, 92, 1.05, SAPPHIRE)):
        for d, fill in zip(CUT, tones):
            c.flat('screen', x, y, z, d, fill, size, stroke='#fff', stroke_width=1.4, stroke_linejoin='round')
    c.spark(128, 30, 124, 9)
    for k in range(15):
        c.ball(132 - 4.6 * k, -3, 69 - 19 * math.sin(math.pi * k / 14), 3.8, 'cloud')
    for y in (27, width - 27):
        c.lamp(end + 1, y, 47, 9.5, 9.5, 'gold')
    c.line([(end + 1, 39, 39), (end + 1, 50, 31), (end + 1, 61, 39)], '#4F2A10', 4, 10, **CAP)

    top = c.plan
    top.tyres(40, -30, 30, 11, 24, '#FFD445')
    top.box(-42, -58, -18, 58, 'wood-plan', 9)
    top.line('M-35-40V40M-27-40V40', '#875127', 1.6)
    for y in (-58, -7, 44):
        top.box(-42, y, -18, y + 14, 'gold-plan', 4)
    top.box(-24, -58, 37, 58, 'gold-plan', 4)
    top.box(-19, -53, 32, 53, '#D9860F', 3)
    for k in range(60):
        x, y = -14.5 + 10.4 * (k % 5) + chance.uniform(-2, 2), -47 + 8.6 * (k // 5) + chance.uniform(-2, 2)
        for dy, r, fill in ((1.4, 6.4, '#B86E0C'), (0, 6.4, '#FFDC55'), (0, 3.8, '#F7B125')):
            top.dot(x, y + dy, r, fill)
    for x, y, size, tones in ((8, 0, 1.1, RUBY), (-2, -32, .85, EMERALD), (14, 30, .85, SAPPHIRE)):
        for d, fill in zip(CUT, tones):
            top.stamp(d, x, y, fill, size, stroke='#fff', stroke_width=1)
    for x in (-9, 23):
        for r, fill in ((6.2, '#F2A51E'), (5, '#FFF3B8'), (2.2, '#FFFFFF')):
            top.dot(x, 57, r, fill, r * .8)
    top.line('M-31 22V40', '#2C93EA', 5)
    top.dot(-31, 45, 8, 'red-ball', 10)
    top.line('M-37 39Q-39 46-36 51M-25 39Q-23 46-26 51', '#FFD043', 3)
    top.dot(-31, 54, 7, 'red-ball')
    top.dot(-34.4, 56, 1.4, INK)
    top.dot(-27.6, 56, 1.4, INK)
    top.shape('M-35 59Q-31 69-27 59Z', 'gold-front')
    return c


def beamish():
    c = Unit('51', 'Beamish, a lighthouse', 200, 108, (0.920, 173.6, 181.2), 'red', 'sky')
    c.canvas = '-6 0 320 240'
    mid = c.width / 2
    c.shadow()
    x, spot = 96, round_about(96, mid)
    # a wave that breaks over the road
    clay(c, curve('292 132, 266 120, 200 124, 140 130, 110 118, 86 94, 58 84, 32 92, 16 120!, 34 112, 48 122, 52 144, '
                  '46 168, 56 190, 84 206, 120 208, 204 190, 272 170, 294 152'), 'sky', 5)
    clay(c, curve('50 112, 62 126, 68 150, 64 172, 74 194, 60 186, 50 168, 56 144, 52 122'), 'cobalt', 2)
    for d in ('78 112, 84 144, 80 172, 92 198', '98 122, 100 148, 98 168'):
        c.stroke(curve(d, False), '#A5E5FF', 5, **CAP)
    for d in ('258 140, 266 134, 274 140, 284 136', '168 190, 176 184, 184 188, 194 182'):
        c.stroke(curve(d, False), '#D6F4FF', 4, **CAP)
    clay(c, curve('142 126, 116 118, 92 92, 60 78, 28 86, 10 116, 12 130, 22 130, 28 118!, 36 126, 46 122, 48 110!, '
                  '58 120, 68 116, 68 106!, 80 118, 90 114, 90 108!, 102 126, 112 124, 114 122!, 126 134'), 'cloud', 2)
    for u, v, r in ((13, 92, 5), (28, 70, 6), (52, 62, 4)):
        c.add(oval(u, v, r), 'cloud-ball')
    c.arch(42, 27, 18, 33)
    c.arch(162, 27, 18, 33)
    c.wheel(42, 28, 'lifebelt')
    c.wheel(162, 28, 'lifebelt')
    c.layer('details')
    # cottage
    c.box(2, 40, 26, 88, 48, 80, 'cream', 2, False)
    c.side([(8, 54), (20, 54), (20, 70), (8, 70)], '#F2A51E', 5, 25.6)
    c.side([(10, 56), (18, 56), (18, 68), (10, 68)], 'lamp', 4, 25.4)
    c.side([(25, 48), (36, 48), (36, 70), (25, 70)], 'cobalt-side', 5, 25.6)
    c.face([(40, 26, 80), (40, 88, 80), (40, 57, 104)], 'cream-front', 1)
    c.face([(-4, 20, 77), (46, 20, 77), (46, 57, 106), (-4, 57, 106)], 'cobalt-top', 3)
    c.line([(-1, 20, 77), (45, 20, 77)], '#2330A0', 3, **CAP)
    c.face([(46, 20, 77), (46, 57, 106), (46, 94, 77), (46, 90, 75), (46, 57, 100), (46, 24, 74)], 'cobalt-front', 1)
    for d, fill in (('M-5-6L-14-4-5-1Z', '#FF8E32'), ('M-7-6A7 7 0 1 1 6-2Q16-4 25-2 20 8 6 8-6 7-7-6Z', '#FFFFFF'),
                    ('M4 0Q14-5 27-2 16 7 4 0Z', '#A9A4D6'), ('M-3-7a1.6 1.9 0 1 0 .1 0Z', INK)):
        c.flat('screen', 30, 57, 114, d, fill)
    # rock and tower
    for turn, r in ((120, 18), (60, 17), (-170, 17), (20, 18), (-130, 19), (-20, 19), (-95, 17), (-58, 19)):
        c.ball(*spot(36, turn, 52), r, 'skerry')
    wide = lambda z: 41 - (z - 58) * .2
    for z0, z1, paint in ((56, 72, 'red'), (72, 86, 'snow'), (86, 100, 'red'), (100, 132, 'snow'), (132, 142, 'red')):
        c.drum(x, mid, z0, z1, wide(z0), paint, grow=wide(z1) / wide(z0))
    # its light goes ahead; as it lies with the shadow, it has no outline
    c.layer('shadow')
    for beam in ('M0-11L-128-44Q-142 0-128 50L0 11Z', 'M0-6L-128-22Q-142 0-128 25L0 6Z'):
        c.flat('screen', x, mid, 159, beam, 'beam')
    c.layer('details')
    c.drum(x, mid, 142, 148, 34, 'cobalt')
    c.drum(x, mid, 148, 170, 20, 'sun')
    for turn in (-117, -87, -57, -27, 3):
        c.line([spot(20, turn, 149), spot(20, turn, 169)], '#B83A17', 2.4)
    for turn in range(-147, 34, 30):
        c.line([spot(33, turn, 147), spot(33, turn, 157)], '#2330A0', 3, **CAP)
    c.line([spot(33, turn, 158) for turn in range(-147, 34, 15)], '#4E6DF5', 3.4, **CAP)
    c.drum(x, mid, 170, 192, 29, 'red', grow=.1)
    c.ball(x, mid, 193, 5, 'gold')
    c.flat('screen', x, mid, 118, 'M-12-8a3.8 5.6 0 1 0 .1 0ZM12-8a3.8 5.6 0 1 0 .1 0Z', INK)
    c.flat('screen', x, mid, 118, 'M-13.4-6a1.5 1.8 0 1 0 .1 0ZM10.6-6a1.5 1.8 0 1 0 .1 0Z', '#fff')
    c.flat('screen', x, mid, 118, 'M-7 5Q0 13 7 5', stroke=INK, stroke_width=3.6, **CAP)
    c.flat('screen', x, mid, 118, 'M-20 3a4.6 3.4 0 1 0 .1 0ZM20 3a4.6 3.4 0 1 0 .1 0Z', '#FF9A8E')

    top = c.plan
    top.tyres(37, -32, 34, 11, 25, '#FF5A4C')
    top.shape('M-30-54Q0-64 30-54L32 30Q30 56 18 62H-18Q-30 56-32 30Z', 'sky-plan')
    top.line('M-26-36Q-22-42-18-36T-10-36M-27 34Q-23 28-19 34T-11 34M12 38Q16 32 20 38T28 38', '#D6F4FF', 2.6)
    top.shape(curve('-34 40, -12 34, 12 34, 34 40, 36 60, 22 70, 0 73, -22 70, -36 60'), 'cloud-plan')
    top.shape(curve('-34 34, -12 26, 12 26, 34 34, 33 46!, 25 52, 17 45!, 8 53, 0 46!, -8 53, -17 45!, -25 52, '
                    '-33 46!'), 'sky-front')
    for x in (-22, -8, 8, 22):
        top.line(f'M{x} 30V40', '#D6F4FF', 2.6)
    top.box(-22, -62, 22, -32, 'cobalt-plan', 3)
    top.line('M-20-47H20', '#8FA8FF', 2.4)
    for k in range(9):
        a = math.tau * k / 9
        top.dot(24 * math.cos(a), -2 + 24 * math.sin(a), 10, 'skerry-ball')
    top.dot(0, -2, 25, 'red-ball')
    top.dot(0, -2, 21, 'cobalt-ball')
    top.dot(0, -2, 16.5, 'red-ball')
    for k in range(8):
        a = math.tau * (k + .5) / 8
        top.line(f'M0-2l{num(14 * math.cos(a))} {num(14 * math.sin(a))}', '#AC1B3C', 1.4, stroke_opacity='.7')
    top.dot(0, -2, 4, 'gold-ball')
    return c


def crown(c, x, y, z, radius):
    """A crown with pearls on its points, lined with red velvet; it opens a little."""
    spot = round_about(x, y)

    def points(turns, fill):
        for turn in turns:
            c.add(c.path([('L', spot(radius, turn - 23, z + 12)),
                          ('Q', spot(radius * 1.14, turn - 14, z + 34), spot(radius * 1.24, turn, z + 54)),
                          ('Q', spot(radius * 1.14, turn + 14, z + 34), spot(radius, turn + 23, z + 12))]), fill,
                  stroke='#B86E0C', stroke_width=1.6, stroke_linejoin='round')

    points((78, 123, 168), '#D9860F')
    for turn in (78, 123, 168):
        c.ball(*spot(radius * 1.25, turn, z + 55), 6, 'cloud')
    c.ball(x, y, z + 29, radius * .8, 'velvet')
    for turn in (-102, -57, -12):
        seam = [('L', spot(radius * .8, turn, z + 28)), ('Q', spot(radius * .7, turn, z + 56), (x, y, z + 66))]
        c.stroke(c.path(seam, False), '#8C1238', 3, opacity='.5', **CAP)
    c.flat('screen', x, y, z + 29, 'M-25-16Q-20-27-10-32', stroke='#fff', stroke_width=4.4, stroke_opacity='.7', **CAP)
    c.ball(x, y, z + 69, 7, 'gold')
    points((-147, 33, -102, -12, -57), 'gold-front')
    band = [spot(radius, turn, 0) for turn in range(-153, 40, 12)]
    c.face([(px, py, z) for px, py, _ in band] + [(px, py, z + 16) for px, py, _ in reversed(band)], 'gold-drum')
    for dz, colour, thick in ((1, '#B86E0C', 3), (15, '#FFF6C0', 3)):
        c.line([(px, py, z + dz) for px, py, _ in band], colour, thick, **CAP)
    for turn, fill in ((-147, 'rose'), (-102, 'lagoon'), (-57, 'rose'), (-12, 'lagoon'), (33, 'rose')):
        c.ball(*spot(radius * 1.25, turn, z + 55), 7, 'cloud')
        c.ball(*spot(radius, turn, z + 9), 6.4, fill)
        c.ball(*spot(radius + 1, turn - 3, z + 11.5), 1.8, '#fff')
        c.ball(*spot(radius, turn + 22.5, z + 8), 3, 'cloud')


def highness():
    c = Unit('52', 'Highness, a royal coach', 216, 112, (0.871, 160.3, 179.6), 'grape', 'gold')
    width, mid = c.width, c.width / 2
    c.shadow()
    # the golden frame curls up at both ends
    c.layer('chassis')

    def curl(y):
        way = [('L', (16, y, 88)), ('Q', (0, y, 100), (-8, y, 86)), ('Q', (-16, y, 44), (40, y, 36)),
               ('L', (206, y, 34)), ('Q', (228, y, 34), (226, y, 46)), ('Q', (220, y, 56), (212, y, 48))]
        for colour, thick in (('#B86E0C', 11), ('#FFD445', 7.6), ('#FFF6C0', 2.4)):
            c.stroke(c.path(way, False), colour, thick, **CAP)

    curl(width - 10)
    c.box(24, 206, 14, width - 14, 28, 38, 'gold', 3, False)
    c.layer('body')
    # driver's seat
    c.box(160, 210, 12, width - 12, 38, 70, 'grape', 9)
    c.line([(209, 16, 70), (209, width - 16, 70)], '#FFD445', 4.6, **CAP)
    c.box(158, 170, 18, width - 18, 66, 92, 'velvet', 6)
    c.box(168, 192, 18, width - 18, 66, 76, 'velvet', 5)
    # cabin
    near, far = 6, width - 6
    profile = [(78, 36), (28, 80, 30), (42, 120, 10), (158, 120, 10), (172, 80, 30), (122, 36)]
    c.shell(profile, 'grape', [(2, 3, 'grape-top')], [(122, 36), (78, 36)], 8, near, far, shine=(1.4, 2))
    c.band(profile, 3.3, 3.86, 'glass-front', 8, near + 12, far - 12)
    c.band(profile, 3.3, 3.86, '#fff', 8, mid + 4, mid + 16, opacity='.6')
    for window in ([(46, 86), (78, 86), (78, 112), (50, 112)], [(122, 86), (154, 86), (150, 112), (122, 112)]):
        (a, low), (b, _), _, (d, high) = window
        c.side(window, 'glass-side', 7, near - .4)
        c.side([(d, high), (a + 1, low + 8), (a + 5, low + 14), (a + 17, high)], 'velvet-front', 3, near - .5)
        c.side([(b - 1, high), (b - 1, low + 8), (b - 6, low + 14), (b - 17, high)], 'velvet-front', 3, near - .5)
        c.side(window, 'none', 7, near - .6, stroke='#FFD445', stroke_width=3.4)
    c.side([(84, 42), (116, 42), (116, 112), (84, 112)], 'snow-side', 12, near - .5)
    c.side([(90, 82), (110, 82), (110, 106), (90, 106)], 'glass-side', 9, near - .6)
    c.side([(84, 42), (116, 42), (116, 112), (84, 112)], 'none', 12, near - .7, stroke='#F2A51E', stroke_width=3.6)
    c.flat('side', 100, near - .8, 62, 'M0 11C-17 1-13-10-6-10-1-10 0-5 0-5 0-5 1-10 6-10 13-10 17 1 0 11Z',
           'rose-front')
    for x, z in ((66, 66), (134, 66)):
        c.flat('side', x, near - .5, z, STAR, 'gold-top', .5)
    for colour, thick in (('#B86E0C', 7), ('#FFD445', 4.6)):
        c.edge(profile, .2, 4.8, colour, thick, 8, near, **CAP)
    for dz, colour, thick in ((0, '#B86E0C', 9), (1, '#FFE169', 5.4)):
        c.line([(42, near, 120 + dz), (158, near, 120 + dz), (158, far, 120 + dz)], colour, thick, 4, **CAP)
    curl(10)
    c.wheel(40, 35, 'golden', tread=20)
    c.wheel(184, 28, 'golden', tread=20)
    c.layer('details')
    # his highness drives
    for d, fill in (('M-22 34Q-24 4 0 4T22 34Z', 'velvet-front'), ('M-11 34Q-13 8 0 8T11 34Z', '#DDF78B'),
                    ('M-19 12Q0 2 19 12 17 20 0 15-17 20-19 12Z', '#FFFDF2'),
                    ('M-22 1Q-22-8-16-11A8.6 8.6 0 0 1-2-14H2A8.6 8.6 0 0 1 16-11Q22-8 22 1 20 14 0 14T-22 1Z',
                     'lime-ball'),
                    ('M-15-12a6 6.4 0 1 1 12 0 6 6.4 0 1 1-12 0ZM3-12a6 6.4 0 1 1 12 0 6 6.4 0 1 1-12 0Z', '#fff'),
                    ('M-12-11a3.4 4 0 1 1 6.8 0 3.4 4 0 1 1-6.8 0ZM5-11a3.4 4 0 1 1 6.8 0 3.4 4 0 1 1-6.8 0Z', INK),
                    ('M-19 4a3.6 2.6 0 1 1 7.2 0 3.6 2.6 0 1 1-7.2 0ZM12 4a3.6 2.6 0 1 1 7.2 0 3.6 2.6 0 1 1-7.2 0Z',
                     '#FF9A8E')):
        c.flat('screen', 184, mid, 106, d, fill)
    c.flat('screen', 184, mid, 106, 'M-9-19L-11-32-4-26 0-35 4-26 11-32 9-19Z', 'gold-front', stroke='#B86E0C',
           stroke_width=2)
    c.flat('screen', 184, mid, 106, 'M-11 3Q0 11 11 3', stroke='#2F6B14', stroke_width=3, **CAP)
    crown(c, 100, mid, 122, 48)
    for y in (27, width - 27):
        c.lamp(211, y, 56, 9.5, 9.5, 'gold')
    c.line([(212, 45, 54), (212, 56, 47), (212, 67, 54)], '#FFE169', 4, 10, **CAP)

    top = c.plan
    top.tyres(37, -34, 38, 10, 27, '#FFD445')
    top.line('M24-52Q26-68 16-66M24 54Q27 74 16 70', '#B86E0C', 8, twin=True)
    top.line('M24-52Q26-68 16-66M24 54Q27 74 16 70', '#FFD445', 5, twin=True)
    top.box(-26, -50, 26, 62, 'grape-plan', 8)
    top.lamps(15, 58, 5)
    top.box(-21, 30, 21, 50, 'velvet-plan', 6)
    top.dot(0, 39, 13, 'velvet-ball', 10)
    top.dot(0, 43, 11, 'lime-ball', 9)
    top.dot(6, 47, 4, '#fff', twin=True)
    top.dot(6, 48, 2.2, INK, twin=True)
    top.stamp('M-8 4L-10-7-4-2 0-9 4-2 10-7 8 4Z', 0, 39, 'gold-top', .7, stroke='#B86E0C', stroke_width=2)
    top.box(-30, -46, 30, 30, 'gold-plan', 7)
    top.box(-26, -42, 26, 26, 'grape-plan', 5)
    spot = lambda r, k: f'{num(r * math.sin(math.tau * k / 8))} {num(-8 - r * math.cos(math.tau * k / 8))}'
    for k in range(8):
        top.shape(f'M{spot(22, k - .5)}Q{spot(27, k - .1)} {spot(34, k)}Q{spot(27, k + .1)} {spot(22, k + .5)}Z',
                  'gold-plan', stroke='#B86E0C', stroke_width=1.2)
    top.dot(0, -8, 25, 'gold-plan', stroke='#B86E0C', stroke_width=1.2)
    top.dot(0, -8, 20.5, 'velvet-ball')
    for k in range(8):
        a = math.tau * k / 8
        top.line(f'M0-8l{num(17 * math.cos(a))} {num(17 * math.sin(a))}', '#8C1238', 1.6, stroke_opacity='.5')
        top.dot(34 * math.cos(a), -8 + 34 * math.sin(a), 4.6, 'cloud-ball')
        a += math.pi / 8
        top.dot(23 * math.cos(a), -8 + 23 * math.sin(a), 2.8, ('rose', 'lagoon')[k % 2] + '-ball')
    top.dot(0, -8, 5.5, 'gold-ball')
    return c


CARS = (roundabout, loopline, grandissimo, goldhorn, drawbridge, doubloon, beamish, highness)
