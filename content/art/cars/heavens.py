"""Cars 53 to 60: what drives above the clouds, and how every story ends."""
import math

from creatures import blush, clay, curve, limb
from roads import pip
from workshop import (CAP, DEFINITIONS, FIVE, INK, LAYERS, PAINT, SPARK, STAR, Unit, gradient, hoop, name_of, num, oval,
                      paint_gradients, polygon, spokes, wheel)

PAINTS = dict(
    storm=('#C9C5FA', '#8A86DB', '#5C57B2', '#38357F'),
    hail=('#FFFFFF', '#D6D2FB', '#A5A0E4', '#6F6ABD'),
    crater=('#F7B09A', '#BE6070', '#8A3D5E', '#58254C'),
    frost=('#F4FFFF', '#B2F0F8', '#66CBEA', '#2F8CC6'),
    phoenix=('#FFC861', '#FF6B3D', '#E2304A', '#A01550'),
    halo=('#FFFBE0', '#FFE588', '#F5BC45', '#C27F1E'),
    ruby=('#FF93B4', '#EC3B72', '#B91A58', '#7D0E48'),
)
PAINT.update(PAINTS)
FLAKE = 'M0-31V31M-27-15.5 27 15.5M-27 15.5 27-15.5M-7-25 0-18 7-25M-7 25 0 18 7 25M25-7 16-9 18-18M-25-7-16-9-18-18' \
        'M25 7 16 9 18 18M-25 7-16 9-18 18'
RAYS = 'M0-35L7-17 25-25 17-7 35 0 17 7 25 25 7 17 0 35-7 17-25 25-17 7-35 0-17-7-25-25-7-17Z'
DEFINITIONS.update((name_of(d), d) for d in (
    *paint_gradients(PAINTS),
    gradient('dream-ball', ((0, '#7F9BFF'), (.5, '#4552C9'), (1, '#23237C')), ' cx=".6" cy=".3" r=".8"', 'radial'),
    gradient('thunder-ball', ((0, '#FFFFFF'), (.26, '#E6E3FF'), (.5, '#A5A1EA'), (.74, '#6763BD'), (1, '#38357F')),
             ' gradientUnits="userSpaceOnUse" x1="0" y1="46" x2="0" y2="196"'),
    gradient('puff-ball', ((0, '#FFFFFF', .4), (.6, '#FFFFFF', .06), (.78, '#2E1A67', 0), (1, '#2E1A67', .26)),
             ' cx=".36" cy=".3" r=".74"', 'radial'),
    gradient('lava', ((0, '#FFF3A0'), (.4, '#FFB02E'), (1, '#F2472B')), ' x2="0" y2="1"'),
    gradient('aurora', ((0, '#E07BF5'), (.3, '#7A6BFF'), (.64, '#2FD9C8'), (1, '#C4FFB0')), ' x2="0" y2="1"'),
    wheel('flake', (41, INK), (38, 'red-side'), spokes(FLAKE, '#FFFFFF', 5.5), (6, '#FFD445')),
    wheel('bolt', (40, '#FFD445'), (36, 'night-side'),
          '<path d="M10-30L-20 5H-3L-10 30 20-7H3Z" fill="#FFE169" stroke="#FFF9DD" stroke-width="2.5"/>'),
    wheel('lava', (33, INK), (30, '#E2323F'), (24, '#FF8E32'), (16, '#FFD445'), (8, '#FFFBDD'), lugs=13),
    wheel('ice', (41, '#2F8CC6'), (37, '#E9FDFF'), spokes(FLAKE, '#2F9BD8', 6), tyre='lagoon-ball'),
    wheel('flame', (40, INK), (37, 'gold-side'), *(
        f'<path d="M0 0Q-14-14-3-33 2-20 11-20 14-8 0 0Z" fill="#E2304A" transform="rotate({turn})"/>'
        for turn in range(0, 360, 60)), (9, '#FFF3A8')),
    wheel('orbit', (41, '#FFD445'), (37, 'night-side'), hoop(25, '#8FA8FF', 3), (13, 'gold-top'),
          '<circle cx="-18" cy="-18" r="7" fill="#FF7CC0"/><circle cx="23" cy="10" r="5.5" fill="#5FE9F5"/>'),
    wheel('sun', (43, INK), (40, '#FFF9DD'), f'<path d="{RAYS}" fill="#FF8E32"/>', (17, 'gold-top'), tyre='gold-ball'),
    wheel('tale', (41, INK), (38, 'gold-side'), spokes(FIVE, '#FFFBDD', 9), hoop(34, '#FFF3A8', 4),
          '<path d="M0 13C-18 1-13-11-6-10-1-9 0-5 0-5 0-5 1-9 6-10 13-11 18 1 0 13Z" fill="#EC3B72"/>',
          tyre='ruby-ball'),
))


def plume(long, wide, turn=0, bend=.25):
    """A pointed feather from 0 0, turned clockwise from upright; it bends to the right."""
    c, s = math.cos(math.radians(turn)), math.sin(math.radians(turn))
    spot = lambda u, v: f'{num(u * long * s + v * wide * c)} {num(v * wide * s - u * long * c)}'
    push = bend * long / wide
    return f'M{spot(0, -.2)}Q{spot(.45, -1.5)} {spot(1, push)}Q{spot(.7, 1.2 + push * .4)} {spot(0, .2)}Z'


def bolt(long, turn=0):
    """Lightning that strikes from 0 0, turned clockwise from upright."""
    c, s = math.cos(math.radians(turn)), math.sin(math.radians(turn))
    points = (0, -.17), (.56, -.3), (.5, -.03), (1, -.05), (.38, .3), (.44, .04), (0, .15)
    return 'M' + 'L'.join(f'{num(long * (u * s + v * c))} {num(long * (v * s - u * c))}' for u, v in points) + 'Z'


def cone(c, x, y, z, radius, high, fill):
    """A pointed roof."""
    c.flat('screen', x, y, z, f'M0{num(-high * .934)}L{radius} 0A{radius} {num(radius * .358)} 0 0 1 {-radius} 0Z',
           fill)


def tube(c, start, end, radius, paint, cap=None, grow=1):
    """A cylinder in any direction."""
    x, y, z = ((b - a) / math.dist(start, end) for a, b in zip(start, end))
    flat = math.hypot(x, y)
    c.rod(start, end, (-y / flat * radius, x / flat * radius, 0),
          (-x * z / flat * radius, -y * z / flat * radius, flat * radius), f'{paint}-drum', cap or f'{paint}-top', grow)


def house(c, x, y, z, long, wide, high, roof, walls, tiles='#FFFFFF'):
    """A little house with its gable to the nose and light in its windows."""
    mid, top = y + wide / 2, z + high + roof
    c.face([(x, y, z), (x + long, y, z), (x + long, y, z + high), (x, y, z + high)], f'{walls}-side')
    c.face([(x + long, y, z), (x + long, y + wide, z), (x + long, y + wide, z + high), (x + long, mid, top),
            (x + long, y, z + high)], f'{walls}-front')
    for spot in (.3, .7):
        c.side([(x + long * spot - 2.6, z + high * .35), (x + long * spot + 2.6, z + high * .35),
                (x + long * spot + 2.6, z + high * .8), (x + long * spot - 2.6, z + high * .8)], '#FFE169', 1, y - .2)
    c.face([(x + long + .3, mid - 3, z), (x + long + .3, mid + 3, z), (x + long + .3, mid + 3, z + high * .7),
            (x + long + .3, mid - 3, z + high * .7)], '#FFE169', 2)
    c.face([(x - 2, y - 3, z + high - 2), (x + long + 3, y - 3, z + high - 2), (x + long + 3, mid, top + 2),
            (x - 2, mid, top + 2)], tiles, 2)
    c.line([(x + long + 3, mid, top + 1), (x + long + 3, y + wide + 2, z + high - 1)], tiles, 3.4, **CAP)


def tower(c, x, y, z0, z1, radius, high, tiles, walls='halo'):
    """A round tower with a window and a pointed roof."""
    c.drum(x, y, z0, z1, radius, walls)
    w, h = radius * .26, radius * .55
    c.flat('screen', x, y, (z0 + z1) / 2 + 4, f'M{num(-w)} {num(h)}V0A{num(w)} {num(w)} 0 0 1 {num(w)} 0V{num(h)}Z',
           '#7A2E1E')
    c.drum(x, y, z1, z1 + 4, radius + 3, 'gold')
    cone(c, x, y, z1 + 4, radius + 4, high, f'{tiles}-drum')
    c.ball(x, y, z1 + high + 5, 3.4, 'gold')


def star(x, y, size=1):
    """The path of a star round a place."""
    spots = ((size * (17 if k % 2 == 0 else 8), k * math.pi / 5) for k in range(10))
    return 'M' + 'L'.join(f'{num(x + r * math.sin(turn))} {num(y - r * math.cos(turn))}' for r, turn in spots) + 'Z'


def hushabye():
    c = Unit('53', 'Hushabye, a snow globe in a nightcap', 196, 112, (0.907, 160.8, 181.3), 'red', 'gold')
    mid = c.width / 2
    c.shadow()
    # an oval stand, as for a cake; turns count from the nose to the near side
    edge = lambda turn, z, grow=1: (98 + 106 * grow * math.cos(math.radians(turn)),
                                    mid - 60 * grow * math.sin(math.radians(turn)), z)
    tier = lambda z0, z1, grow, paint, cap=None: c.rod((98, mid, z0), (98, mid, z1), (106 * grow, 0, 0),
                                                       (0, 60 * grow, 0), f'{paint}-drum', cap or f'{paint}-top')
    tier(18, 28, 1.02, 'gold')
    tier(28, 56, 1, 'red', 'snow-top')
    seen = range(-24, 157, 6)
    hem = [edge(turn, 48 + 5 * math.sin(turn / 7) + 2 * math.sin(turn / 3), 1.01) for turn in seen]
    c.face([edge(turn, 57, 1.01) for turn in seen] + hem[::-1], 'snow-drum', 5)
    for turn in (-9, 35):
        c.lamp(*edge(turn, 39, 1.02), 10, 10, 'gold')
    c.line([edge(turn, z, 1.03) for turn, z in ((4, 37), (12, 30), (20, 37))], '#FFE169', 4, 9, **CAP)
    for k, (turn, z) in enumerate(((80, 39), (88, 34), (96, 33), (104, 36), (111, 41))):
        c.ball(*edge(turn, z, 1.02), 4.6, ('sun', 'sky', 'lime', 'rose')[k % 4])
    c.arch(42, 24, 16, 31)
    c.arch(158, 24, 16, 31)
    for x0, y0, size, paint, ribbon in ((8, 52, 22, 'grape', '#FFD445'), (4, 24, 26, 'lime', '#E8335A')):
        x1, y1, top = x0 + size, y0 + size, 56 + size
        c.box(x0, x1, y0, y1, 56, top, paint, 2)
        c.line([(x0 + size / 2, y0, 57), (x0 + size / 2, y0, top), (x0 + size / 2, y1, top)], ribbon, 5)
        c.line([(x1, y0 + size / 2, 57), (x1, y0 + size / 2, top), (x0, y0 + size / 2, top)], ribbon, 5)
        c.flat('screen', x0 + size / 2, y0 + size / 2, top, 'M0 0Q-14-2-11-10-5-13 0 0 5-13 11-10 14-2 0 0Z', ribbon)
    x, z, r = 88, 122, 57
    c.drum(x, mid, 56, 64, 56, 'gold')
    c.drum(x, mid, 64, 76, 49, 'red', 'gold-top')
    # the village at night
    c.ball(x, mid, z, r, 'dream')
    for px, pz, size in ((122, 136, 5), (38, 144, 5), (112, 150, 3), (34, 128, 3)):
        c.spark(px, mid, pz, size, '#FFF3A8')
    c.flat('screen', x, mid, z, 'M-49 27A49 18 0 0 1 49 27A57 57 0 0 1-49 27Z', 'snow-ball')
    for px, py, tall in ((46, mid + 26, 40), (116, mid + 20, 36)):
        for k in range(3):
            cone(c, px, py, 94 + k * tall * .24, 12 - 3 * k, tall * .5, ('#0F6B62', '#15907A', '#2BB894')[k])
    house(c, 58, mid, 94, 26, 22, 18, 12, 'cream')
    house(c, 45, mid - 28, 92, 23, 22, 16, 12, 'coral')
    house(c, 86, mid - 38, 90, 24, 22, 15, 12, 'sun')
    c.layer('glass')
    for dx, dy, rr in ((-40, -6, 2.4), (-24, -20, 2), (24, -18, 2), (42, -12, 2.6), (-42, 14, 2), (18, -6, 2),
                       (-28, 20, 2.2), (46, 10, 2), (4, 38, 2.4), (-8, -12, 1.8)):
        c.flat('screen', x, mid, z, f'M{dx - rr} {dy}a{rr} {rr} 0 1 0 {2 * rr} 0a{rr} {rr} 0 1 0 {-2 * rr} 0Z', '#fff')
    c.ball(x, mid, z, r, 'bubble', opacity='.4')
    c.flat('screen', x, mid, z, 'M-47 8Q-50-10-42-24', stroke='#fff', stroke_width=7, stroke_opacity='.9', **CAP)
    # it is time to sleep
    cap = lambda d, fill='none', **more: c.flat('screen', x, mid, z + 1, d, fill, .9, **more)
    cap('M-38-42C-36-68-12-86 14-82 44-78 72-60 76-30 62-48 48-54 38-50L38-40Q0-16-38-42Z', 'red-ball')
    for stripe in ('M-20-32Q-24-60-2-80', 'M6-28Q2-58 26-77', 'M31-38Q32-58 52-65'):
        cap(stripe, stroke='#FFF7E6', stroke_width=9)
    for dy, colour, wide in ((2, '#BFA8F5', 16), (0, '#FFFFFF', 15)):
        cap(f'M-38 {dy - 41}Q0 {dy - 15} 39 {dy - 41}', stroke=colour, stroke_width=wide, **CAP)
    cap(star(77, -24, .9), 'lamp', stroke='#F2A51E', stroke_width=4, stroke_linejoin='round')
    c.layer('body')
    c.wheel(42, 24, 'flake')
    c.wheel(158, 24, 'flake')
    c.layer('details')
    # the snowman who drives
    c.ball(178, mid, 66, 16, 'snow')
    c.ball(178, mid, 86, 12, 'snow')
    c.flat('screen', 178, mid, 78, 'M-11-3Q0 5 11-3L12 3Q8 7 7 16L1 15Q2 9 0 7-8 7-12 3Z', 'lagoon-front')
    c.flat('screen', 178, mid, 86, 'M-8-3a1.8 1.8 0 1 0 .1 0ZM2-3a1.8 1.8 0 1 0 .1 0Z', INK)
    c.flat('screen', 178, mid, 86, 'M-4 1L-14 5-3 5Z', '#FF8E32')
    c.flat('screen', 178, mid, 97, 'M-11 1Q0 4 11 1M-7 0L-8-15Q0-18 8-15L7 0Q0 3-7 0Z', 'night-front', stroke=INK,
           stroke_width=3, **CAP)
    c.flat('screen', 178, mid, 97, 'M-6-3Q0 0 6-3', stroke='#FF5A4C', stroke_width=4)

    top = c.plan
    top.tyres(39, -32, 34, 12, 24, '#FF9A7E')
    top.dot(0, 1, 36, 'gold-plan', 63)
    top.dot(0, 1, 33, 'red-plan', 60)
    top.shape('M0-55Q22-54 27-32 32-14 28 4 33 22 25 38 20 52 8 49 0 46-8 51-20 52-26 36-31 20-28 4-32-14-27-32'
              '-22-54 0-55Z', 'snow-plan')
    for x, paint, ribbon in ((-16, 'grape', '#FFD445'), (2, 'lime', '#E8335A')):
        top.box(x, -54, x + 15, -39, f'{paint}-plan', 2)
        top.line(f'M{x + 7.5}-54V-39M{x}-46.5H{x + 15}', ribbon, 3, stroke_linecap='butt')
    top.dot(0, -8, 31, 'gold-plan')
    top.dot(0, -8, 27, 'dream-ball')
    top.line('M-22-14Q-18-26-8-30', '#fff', 3.4, stroke_opacity='.8')
    # its nightcap
    top.dot(0, -7, 21, '#BFA8F5')
    top.dot(0, -8, 20, '#FFFFFF')
    top.shape('M-14-8Q-14-22 2-22 18-22 30 0 20-4 14-2 10 6 0 6-14 5-14-8Z', 'red-ball')
    top.line('M-6 2Q-6-12 1-19M5 3Q4-9 12-15', '#FFF7E6', 5)
    top.stamp(star(0, 0, .55), 29, 3, 'lamp', stroke='#F2A51E', stroke_width=3, stroke_linejoin='round')
    top.dot(0, 40, 10, 'snow-ball', stroke='#A9A4D6', stroke_width=1.4)
    top.line('M-8 45Q0 49 8 45', '#35D3DB', 4)
    top.dot(0, 39, 6.6, INK)
    top.dot(0, 39, 3.8, '#4A3D6B')
    top.lamps(15, 56, 5)
    return c


def thunderhead():
    c = Unit('54', 'Thunderhead, a storm cloud', 200, 112, (0.838, 144.4, 184.2), 'storm', 'gold')
    mid = c.width / 2
    c.shadow(colour='#2A2C68')
    c.layer('chassis')
    strike = dict(stroke='#F2A51E', stroke_width=4, stroke_linejoin='round')
    for x, z, long, turn in ((16, 104, 84, 62), (48, 124, 88, 24), (96, 122, 82, -16), (132, 100, 74, -54)):
        c.flat('screen', x, mid, z, bolt(long, turn), '#FFE45E', **strike)
    c.layer('body')
    for x, y, z, r in ((-8, 70, 50, 24), (28, 84, 70, 34), (92, 88, 76, 38), (146, 84, 62, 30), (184, 72, 45, 27),
                       (26, 54, 100, 36), (72, 60, 124, 42), (112, 54, 104, 34), (-2, 26, 48, 27), (34, 22, 72, 35),
                       (88, 22, 80, 40), (58, 14, 44, 26), (104, 10, 44, 28), (152, 30, 72, 52)):
        c.ball(x, y, z, r, 'thunder')
        c.ball(x, y, z, r, 'puff')
    c.flat('screen', 96, -10, 40, bolt(46, 176), '#FFE45E', **strike)
    c.wheel(36, 26, 'bolt')
    c.wheel(156, 26, 'bolt')
    c.layer('details')
    face = lambda d, fill='none', **more: c.flat('screen', 158, 28, 87, d, fill, 1.25, **more)
    for x, wide in ((-17, 9.4), (11, 9.8)):
        face(oval(x, 0, wide, 11.4), '#fff')
        face(oval(x + 1.6, 1.6, 5.4, 7.4), INK)
        face(oval(x - .4, -1.6, 2.2, 2.8), '#fff')
    face('M-30-17L-9-8M24-17L3-8', stroke=INK, stroke_width=7, **CAP)
    face('M-14 25Q-3 14 9 25', stroke=INK, stroke_width=4.4, **CAP)
    face('M3 19.5L9 23 4.4 30Z', '#fff', stroke=INK, stroke_width=1.6, stroke_linejoin='round')
    for x in (-30, 24):
        face(oval(x, 15, 6, 4.2), '#FF8FC0')

    top = c.plan
    for x, y, long, turn in ((-18, -46, 32, -28), (18, -46, 32, 28), (0, -50, 32, 0), (-30, -12, 24, -78),
                             (30, -12, 24, 78)):
        top.stamp(bolt(long, turn), x, y, '#FFE45E', stroke='#F2A51E', stroke_width=2.5, stroke_linejoin='round')
    top.tyres(38, -30, 32, 12, 24, '#FFD445')
    for x, y, r, paint in ((-17, -42, 16, 'storm'), (18, -41, 16, 'storm'), (-25, -14, 15, 'storm'),
                           (25, -14, 15, 'storm'),
                           (-24, 14, 15, 'storm'), (25, 14, 15, 'storm'), (0, -40, 17, 'hail'), (-14, -20, 16, 'hail'),
                           (14, -20, 16, 'hail'), (-12, 8, 16, 'hail'), (13, 8, 16, 'hail'), (-7, -10, 15, 'cloud'),
                           (9, -4, 14, 'cloud'), (-1, -24, 13, 'cloud'), (0, 42, 24, 'storm')):
        top.dot(x, y, r, f'{paint}-ball')
    top.dot(9, 44, 6, '#fff', 7.4, twin=True)
    top.dot(8, 46, 3, INK, 4.4, twin=True)
    top.line('M18 34L5 40', INK, 4, twin=True)
    top.line('M-6 59Q0 54 6 59', INK, 3)
    return c


def magmaroo():
    c = Unit('55', 'Magmaroo, a volcano with its little one', 200, 116, (0.865, 148.3, 181.5), 'crater', 'ember')
    width, mid = c.width, c.width / 2
    c.shadow(colour='#7A1F2E')
    x = 76

    def spout(x, z, size):
        """Lava that leaps from a crater."""
        for colour, wide, up in (('#D92B35', 16, 0), ('#FF8E32', 10, 1), ('#FFE45E', 4.4, 2)):
            jets = (f'M0 0Q-2-26 0-{40 - up}M-5 0Q-10-30-28-32-40-32-43-{15 + up}M5 0Q10-32 28-34 40-33 44-{17 + up}'
                    f'M-3 0Q-8-42-20-{46 - up}M3 0Q8-40 20-{48 - up}')
            c.flat('screen', x, mid, z, jets, size=size, stroke=colour, stroke_width=wide, **CAP)

    def mountain(x, z, wide, high, rim):
        """Its flanks curve; the crater glows."""
        dip, low = num(rim * .36), num(wide * .36)
        flanks = (f'M{-wide} 0Q{num(-wide * .52)} {num(-high * .25)} {-rim} {-high}A{rim} {dip} 0 0 1 {rim} {-high}'
                  f'Q{num(wide * .52)} {num(-high * .25)} {wide} 0A{wide} {low} 0 0 1 {-wide} 0Z')
        c.flat('screen', x, mid, z, flanks, 'crater-drum')
        c.flat('screen', x, mid, z, f'M{-rim} {-high}a{rim} {dip} 0 1 0 {2 * rim} 0a{rim} {dip} 0 1 0 {-2 * rim} 0Z',
               'lava', stroke='#FFD445', stroke_width=num(rim * .12))

    def palm(x, y, z, high, lean):
        for colour, wide in (('#875127', 8), ('#D79A57', 4.4)):
            c.flat('screen', x, y, z, f'M0 0Q{num(lean * .2)} {num(-high * .6)} {lean} {-high}', stroke=colour,
                   stroke_width=wide, **CAP)
        for dx, dy in ((-30, 4), (30, 6), (-22, -18), (24, -16), (4, -26)):
            leaf = (f'M{lean} {-high}Q{num(lean + dx * .5 - dy * .3)} {num(-high + dy - 16)} {lean + dx} {-high + dy}'
                    f'Q{num(lean + dx * .4)} {num(-high + dy * .3 + 2)} {lean} {-high}Z')
            c.flat('screen', x, y, z, leaf, 'jade-front', stroke='#0C7468', stroke_width=1.6)

    c.layer('body')
    profile = [(4, 20), (-4, 48, 14), (12, 56, 12), (150, 56, 20), (196, 46, 18), (204, 20)]
    c.shell(profile, 'crater', [(1.2, 4.4, 'lime-top')], [(204, 20), (4, 20)], 9, shine=(1.2, 1.3))
    c.side([(0, 56), (14, 57), (150, 57), (198, 46), (196, 36), (184, 43), (172, 34), (160, 47), (140, 40), (126, 48),
            (104, 38), (90, 48), (66, 40), (52, 48), (30, 38), (18, 48), (2, 40)], 'lime-side', 6, -.3)
    for crack in ([(74, 20), (80, 30), (92, 26), (100, 36), (112, 24), (124, 30)], [(88, 20), (92, 26)]):
        c.line([(a, -.4, b) for a, b in crack], '#FF8E32', 4.4, 2, **CAP)
        c.line([(a, -.6, b) for a, b in crack], '#FFE45E', 1.8, 2, **CAP)
    palm(146, width - 12, 54, 44, -10)
    c.arch(40, 25, 18, 32)
    c.arch(160, 25, 18, 32)
    spout(x, 148, 1)
    mountain(x, 54, 68, 94, 27)
    drips = ('M-26-95Q-24-84-27-70-29-58-20-56-12-56-13-70-13-80-6-81 1-80 0-70-1-60 7-59 15-60 14-72 13-82 19-82 '
             '26-80 24-62 24-50 31-50 38-52 34-66 29-82 26-94Q0-76-26-95Z')
    c.flat('screen', x, mid, 54, drips, 'lava')
    c.flat('screen', x, mid, 54, 'M-21-88Q-20-76-22-66M20-78Q27-68 28-60', stroke='#FFF9C8', stroke_width=3, **CAP)
    c.flat('screen', x, mid, 54, 'M-24-44a7 9.4 0 1 0 .1 0ZM14-44a7 9.4 0 1 0 .1 0Z', INK)
    c.flat('screen', x, mid, 54, 'M-27-40a2.8 3.4 0 1 0 .1 0ZM11-40a2.8 3.4 0 1 0 .1 0Z', '#fff')
    c.flat('screen', x, mid, 54, 'M-16-22Q-5-4 6-22Z', '#7A0F2E', stroke=INK, stroke_width=3.6, **CAP)
    c.flat('screen', x, mid, 54, 'M-36-28a6.4 4.6 0 1 0 .1 0ZM27-28a6.4 4.6 0 1 0 .1 0Z', '#FF8E6B')
    for dx, dy, r in ((-64, 0, 8), (-54, 8, 6), (64, 0, 9), (53, 9, 7)):
        c.flat('screen', x, mid, 54, f'M{dx - r} {dy}a{r} {r} 0 1 0 {2 * r} 0a{r} {r} 0 1 0 {-2 * r} 0Z', 'lime-ball')
    # the little one
    spout(164, 88, .42)
    mountain(164, 50, 27, 38, 11)
    c.flat('screen', 164, mid, 50, 'M-9-21a3 4.4 0 1 0 .1 0ZM6-21a3 4.4 0 1 0 .1 0Z', INK)
    c.flat('screen', 164, mid, 50, 'M-9.6-20a1.2 1.5 0 1 0 .1 0ZM5.4-20a1.2 1.5 0 1 0 .1 0Z', '#fff')
    c.flat('screen', 164, mid, 50, 'M-5-9Q-1.5-4 2-9', stroke=INK, stroke_width=2.6, **CAP)
    palm(10, 8, 54, 50, 14)
    c.wheel(40, 26, 'lava')
    c.wheel(160, 26, 'lava')
    c.layer('details')
    for y in (20, width - 20):
        c.lamp(203, y, 34, 10, 10, 'gold')

    top = c.plan
    top.tyres(38, -32, 34, 12, 25, '#FF8E32')
    top.box(-33, -57, 33, 60, 'crater-plan', 20)
    top.shape('M-26-52Q0-58 26-52Q31-46 29-30L31-8 28 14 30 36Q28 54 16 52 10 47 4 54-4 58-10 50-18 56-26 50'
              '-32 42-29 28L-31 4-28-14-31-34Q-30-46-26-52Z', 'lime-plan')
    top.dot(0, -14, 32, 'crater-ball')
    # lava runs over the rim and leaves the face free
    for colour, wide in (('#E2323F', 10.4), ('#FF8E32', 6.4)):
        top.line('M-9-28Q-13-22-14-14M0-26V-15M9-28Q14-24 15-18', colour, wide)
    top.dot(0, -29, 14, 'lava', 12.4, stroke='#FFE45E', stroke_width=3.4)
    for x in (-10, 10):
        top.dot(x, -2, 4, INK, 5)
        top.dot(x - 1, -4, 1.5, '#fff')
    top.shape('M-6 4Q0 13 6 4Z', '#7A0F2E', stroke=INK, stroke_width=2.4)
    top.dot(18, 4, 3.6, '#FF8E6B', 2.8, twin=True)
    top.dot(0, 35, 13.5, 'crater-ball')
    top.dot(0, 35, 6, 'lava', stroke='#FFD445', stroke_width=1.5)
    for x, y in ((23, -46), (-22, 26)):
        for turn in range(0, 360, 60):
            top.shape(plume(14, 4, turn, .1), 'jade-front', transform=f'translate({x} {y})', stroke='#0C7468',
                      stroke_width=1)
        top.dot(x, y, 2.6, '#875127')
    top.lamps(18, 53, 5)
    return c


def northglow():
    c = Unit('56', 'Northglow, a sleigh that brings the northern lights', 206, 100, (0.9, 154, 186.9), 'frost', 'mint')
    width, mid = c.width, c.width / 2
    c.shadow(colour='#1493B8')
    c.layer('chassis')
    # northern lights: a curtain that waves behind the sleigh
    waves, rays, edge = 3, 72, []
    for k in range(rays + 1):
        share = k / rays
        turn = math.tau * waves * share
        edge.append((287 - 224 * share + 14 * math.sin(turn), 112 - 12 * share + 9 * math.cos(turn),
                     84 - 30 * abs(2 * share - .9) ** 3))
    curtain = [polygon(((x, y), (x + 5, y - high), (u + 5, v - tall), (u, v)))
               for (x, y, high), (u, v, tall) in zip(edge, edge[1:])]
    for ray in curtain:
        c.add(ray, 'aurora', stroke='aurora', stroke_width=1)
    for k, ray in enumerate(curtain):
        light = math.cos(math.tau * waves * (k + .5) / rays)
        c.add(ray, '#FFFFFF' if light > 0 else '#3B1E9E', opacity=f'{abs(light) * .36:.2f}')
    c.stroke('M' + 'L'.join(f'{num(x)} {num(y)}' for x, y, _ in edge), '#D9FFC4', 6, **CAP)
    for x, y, size in ((262, 44, .8), (226, 62, .5), (192, 36, .6), (112, 52, .8)):
        c.add(SPARK, '#FFFFFF', transform=f'translate({x} {y}) scale({size})')
    c.layer('body')
    hull = [(12, 28), (-16, 104, 20), (10, 108, 14), (36, 62, 26), (130, 56, 40), (184, 80, 24), (208, 104, 14),
            (220, 88, 10), (196, 54, 16), (176, 28)]
    c.face([(-6, width, 40), (-12, width, 102), (10, width, 102), (36, width, 62), (130, width, 56), (200, width, 96),
            (176, width, 40)], 'frost-side', 10)
    c.face([(16, 4, 58), (190, 4, 50), (190, width - 4, 50), (16, width - 4, 58)], '#2B6FB5')
    c.band(hull, 1.5, 3, 'grape-front', 12)
    for k in range(3):
        for py in (22, 50, 78):
            c.ball(16 + 8 * k, py, 98 - 15 * k, 2.6, 'gold')
    # the bear cub who steers
    bear = lambda d, fill='none', **more: c.flat('screen', 98, mid, 104, d, fill, 1.18, **more)
    bear('M-30 54Q-34 20 0 18 34 20 30 54Z', 'snow-ball')
    bear('M-29-20a9.6 9.6 0 1 0 19.2 0 9.6 9.6 0 1 0-19.2 0ZM10-22a9.6 9.6 0 1 0 19.2 0 9.6 9.6 0 1 0-19.2 0Z',
         'snow-ball')
    bear('M-24-20a5 5 0 1 0 10 0 5 5 0 1 0-10 0ZM15-22a5 5 0 1 0 10 0 5 5 0 1 0-10 0Z', '#FFB3CF')
    bear('M-27 0a27 25 0 1 0 54 0 27 25 0 1 0-54 0Z', 'snow-ball')
    bear('M-16 8a12 9.4 0 1 0 24 0 12 9.4 0 1 0-24 0Z', '#FFFFFF')
    bear('M-14-9a3.8 5.2 0 1 0 .1 0ZM8-9a3.8 5.2 0 1 0 .1 0Z', INK)
    bear('M-15.4-8a1.5 1.9 0 1 0 .1 0ZM6.6-8a1.5 1.9 0 1 0 .1 0Z', '#fff')
    bear('M-20 3a4.4 3.2 0 1 0 .1 0ZM17 3a4.4 3.2 0 1 0 .1 0Z', '#FFB3CF')
    bear('M-4 0a5 3.6 0 1 0 .1 0Z', INK)
    bear('M-10 11Q-7 15-4 11 0 15 3 11', stroke=INK, stroke_width=2.6, **CAP)
    bear('M-22 20Q0 34 22 20L24 29Q0 44-24 29Z', 'red-front')
    bear('M-12 30L0 33 1 52-12 50Z', 'red-front')
    c.wall(hull, [(176, 28), (12, 28)], 'frost-side', 12)
    c.band(hull, 6.5, 9, 'frost-front', 12)
    for facet in (((4, 94), (26, 66), (8, 44)), ((26, 66), (56, 60), (36, 34)), ((56, 60), (100, 57), (70, 34)),
                  ((100, 57), (84, 34), (122, 34)), ((100, 57), (136, 64), (128, 36)),
                  ((148, 72), (176, 34), (140, 36))):
        c.side(facet, '#fff', 0, -.2, opacity='.3')
    for colour, thick in (('#2F8CC6', 8), ('#FFFFFF', 5)):
        c.line([(210, 4, 103), (210, width, 103)], colour, thick, **CAP)
        c.edge(hull, .6, 8.5, colour, thick, 12, **CAP)
    # runners
    for colour, thick in (('#B86E0C', 9), ('#FFD445', 5.4)):
        c.stroke(c.path([('L', (-10, 0, 14)), ('L', (186, 0, 14)), ('Q', (226, 0, 16), (220, 0, 40)),
                         ('Q', (214, 0, 54), (202, 0, 44))], False), colour, thick, **CAP)
    c.wheel(40, 25, 'ice')
    c.wheel(152, 25, 'ice')
    c.layer('details')
    c.spark(-10, 0, 108, 13)
    c.spark(212, mid, 84, 10)

    top = c.plan
    top.shape('M-34-44Q-42-66-27-73-17-77-12-69 0-87 12-69 17-77 27-73 42-66 34-44Z', 'aurora')
    top.line('M-12-69V-50M12-69V-50', '#fff', 2, stroke_opacity='.5')
    for x, y, size in ((-23, -62, .4), (1, -70, .5), (24, -61, .35)):
        top.stamp(SPARK, x, y, '#fff', size)
    top.tyres(36, -30, 28, 11, 24, '#A8F0FF')
    for colour, wide in (('#B86E0C', 6), ('#FFD445', 3.4)):
        top.line('M30-50V40Q30 62 20 66', colour, wide, twin=True)
    top.shape('M-26-52Q0-60 26-52Q32-10 28 24Q22 56 0 64Q-22 56-28 24Q-32-10-26-52Z', 'frost-plan', stroke='#fff',
              stroke_width=4)
    top.shape('M-20-46Q0-52 20-46Q24-10 20 18Q14 34 0 36Q-14 34-20 18Q-24-10-20-46Z', '#2B6FB5')
    top.shape('M-20-46Q0-52 20-46L22-24Q0-30-22-24Z', 'grape-plan')
    for x in (-13, -4.5, 4.5, 13):
        top.dot(x, -37, 1.8, '#FFD445')
    top.shape('M-26 28L-8 40-18 46ZM26 28L8 40 18 46ZM0 42L8 54-8 54Z', '#fff', opacity='.45')
    top.dot(0, -10, 16, 'snow-ball')
    top.line('M-14 2Q0 11 14 2', '#E2323F', 6)
    top.dot(12.5, -3, 5.2, 'snow-ball', twin=True)
    top.dot(12.5, -3, 2.8, '#FF7CC0', twin=True)
    top.dot(0, 6, 15, 'snow-ball')
    top.dot(0, 18, 3.4, INK, 2.6)
    top.dot(6, 11, 2, INK, 2.6, twin=True)
    top.stamp(SPARK, 0, 58, '#fff', .8)
    return c


def emberwing():
    c = Unit('57', 'Emberwing, a firebird', 200, 96, (.9, 128, 186), 'phoenix', 'gold')
    width, mid = c.width, c.width / 2
    c.shadow(colour='#C2264A')
    edge = dict(stroke='#8E1445', stroke_width=1.6, stroke_opacity='.6')

    def fan(x, y, z, rows, bend=.2):
        for long, wide, fill, turns in rows:
            for turn in turns:
                c.flat('screen', x, y, z, plume(long, wide, turn, bend), fill, **edge)

    c.layer('chassis')
    for turn, long in ((66, 112), (82, 122), (98, 112)):
        c.flat('screen', 8, mid, 54, plume(long, 12, turn, 0), 'phoenix-front', **edge)
        px, py = (.78 * long * f(math.radians(turn)) for f in (math.sin, lambda a: -math.cos(a)))
        for r, fill in ((10.5, 'gold-front'), (6.4, 'lagoon-front'), (3, INK)):
            c.flat('screen', 8, mid, 54, f'M{num(px - r)} {num(py)}a{r} {r} 0 1 0 {2 * r} 0a{r} {r} 0 1 0 {-2 * r} 0Z',
                   fill)
    fan(104, width - 14, 78, ((112, 15, 'phoenix-side', (30, 15, 0, -15)), (92, 13, 'phoenix-front', (22, 7, -8))), .1)
    c.layer('body')
    profile = [(8, 22), (-8, 54, 20), (24, 72, 24), (120, 76, 30), (152, 60, 30), (166, 38, 16), (160, 20)]
    c.shell(profile, 'phoenix', [(1.2, 4, 'phoenix-top')], [(160, 20), (8, 22)], 9, y0=2, y1=width - 6,
            shine=(1.9, 3.4))
    c.side([(60, 30), (58, 44), (84, 60), (78, 49), (104, 58), (96, 46), (118, 50), (112, 30)], 'ember-front', 5, 1.7)
    c.side([(62, 30), (64, 40), (78, 48), (76, 41), (94, 47), (90, 39), (108, 42), (108, 30)], 'gold-front', 4, 1.6)
    c.side([(8, 16, 4), (4, 28), (166, 28), (160, 16, 4)], 'gold-side', 2, 1.6)
    for k in range(7):
        c.flat('screen', 6 + 19 * k, mid, 66 + 8 * math.sin(k / 2), plume(40 - abs(k - 3) * 3, 9, 38 - 4 * k, .2),
               ('phoenix-front', 'gold-front')[k % 2], **edge)
    c.arch(40, 25, 18, 32)
    # breast, crest and head
    c.ball(156, mid, 62, 46, 'phoenix')
    for n, up in ((3, 4), (4, 15), (3, 26)):
        for k in range(n):
            px = (k - (n - 1) / 2) * 14 - 6
            c.flat('screen', 156, mid, 62, f'M{px - 6} {up}Q{px - 5} {up + 9} {px} {up + 9}T{px + 6} {up}',
                   stroke='#FFD98A', stroke_width=2.6, **CAP)
    c.arch(146, 25, 18, 31, y=-1)
    fan(176, mid, 148, ((58, 10, 'gold-front', (58, 34, 10, -14)), (40, 8, 'halo-front', (46, 22, -2))), .25)
    fan(172, mid, 104, ((34, 9, 'ember-front', (222, 200, 178, 156, 134)),
                        (26, 8, 'gold-front', (212, 189, 167, 145))), 0)
    c.ball(176, mid, 128, 37, 'phoenix')
    fan(92, 4, 74, ((124, 16, 'phoenix-front', (70, 54, 38, 22, 6)), (96, 14, 'ember-front', (62, 46, 30, 14)),
                    (64, 12, 'gold-front', (56, 36, 18))), .1)
    c.wheel(40, 26, 'flame')
    c.wheel(146, 26, 'flame')
    c.layer('details')
    head = lambda d, fill='none', **more: c.flat('screen', 176, mid, 128, d, fill, 1.08, **more)
    head('M-5-13Q-12-27-25-23-37-17-34 0-30 17-13 21L4 21Q25 19 31 1 34-17 20-24 4-28-5-13Z', 'halo-front')
    head('M-20 7Q-8-5 7 6 6 16-4 22-12 26-13 34-24 23-20 7Z', 'gold-ball', stroke='#A33A10', stroke_width=2.4,
         stroke_linejoin='round')
    head('M-15 17Q-7 12 3 14', stroke='#A33A10', stroke_width=2.4, **CAP)
    for x, wide in ((-21, 6.4), (13, 8)):
        head(oval(x, -5, wide, 10.4), INK)
        head(oval(x - wide * .3, -9.4, wide * .42, 4), '#fff')
        head(oval(x + wide * .3, 1, wide * .22, 2), '#fff')
    for x in (-29, 24):
        head(oval(x, 10, 5.4, 3.8), '#FF8E6B')

    top = c.plan
    for long, turn in ((34, -24), (38, 0), (34, 24)):
        top.shape(plume(long, 7, turn, 0), 'phoenix-front', transform='translate(0 -46)', **edge)
        x, y = .72 * long * math.sin(math.radians(turn)), -46 - .72 * long * math.cos(math.radians(turn))
        for r, fill in ((5, '#FFD445'), (3, '#35D3DB'), (1.4, INK)):
            top.dot(round(x, 1), round(y, 1), r, fill)
    top.tyres(33, -34, 28, 11, 24, '#FFD445')
    top.shape('M-20-50Q0-58 20-50Q30-20 26 16Q20 40 0 42Q-20 40-26 16Q-30-20-20-50Z', 'phoenix-plan')
    for long, wide, fill, turns in ((40, 8, 'phoenix-front', (86, 64, 42, 20)), (32, 7, 'ember-front', (76, 52, 28)),
                                    (22, 6, 'gold-front', (66, 38))):
        for turn in turns:
            for side in (-1, 1):
                top.shape(plume(long, wide, turn, 0), fill, transform=f'translate({14 * side} 14) scale({side} 1)',
                          **edge)
    for k in range(5):
        top.shape(plume(19, 6, 0, 0), ('gold-front', 'ember-front')[k % 2], transform=f'translate(0 {-32 + 14 * k})',
                  **edge)
    top.dot(0, 46, 18, 'phoenix-ball')
    for turn in (-44, -15, 15, 44):
        top.shape(plume(22, 5, turn, 0), 'gold-front', transform='translate(0 44)', **edge)
    top.shape('M-8 58Q0 53 8 58L0 76Z', 'gold-plan', stroke='#B86E0C', stroke_width=1.2)
    top.dot(9.6, 52, 7, 'sun-ball', 7.6, twin=True)
    top.dot(10.4, 53, 3.8, INK, 5, twin=True)
    top.dot(9.4, 51.4, 1.4, '#fff', twin=True)
    return c


def farsight():
    c = Unit('58', 'Farsight, an observatory', 204, 112, (0.868, 147.7, 182.1), 'cobalt', 'gold')
    width, mid = c.width, c.width / 2
    c.shadow(colour='#2330A0')
    profile = [(4, 20), (-6, 50, 14), (14, 58, 12), (150, 58, 20), (200, 46, 18), (208, 20)]
    c.shell(profile, 'night', [(1.2, 4.4, 'night-top')], [(208, 20), (4, 20)], 9, shine=(1.2, 4.4))
    c.side([(4, 16, 4), (2, 27), (208, 27), (207, 16, 4)], 'gold-side', 2, -.4)
    for colour, thick in (('#F2A51E', 5.6), ('#FFF3A8', 2.2)):
        c.edge(profile, 1.2, 4.5, colour, thick, 9, **CAP)
    c.arch(42, 25, 18, 32)
    c.arch(164, 25, 18, 32)
    for px, pz, r in ((78, 44, 8), (92, 36, 4), (104, 46, 6), (118, 38, 9), (130, 48, 4)):
        c.spark(px, -1, pz, r, '#FFE98A')
    c.flat('top', 176, mid + 2, 52, 'M6-17A19 19 0 1 0 6 17 15 15 0 1 1 6-17Z', 'gold-top', stroke='#F2A51E',
           stroke_width=2)
    for px, py, r in ((160, 20, 8), (170, 58, 6), (150, 96, 6), (188, 94, 6), (188, 24, 5)):
        c.spark(px, py, 58 - max(0, px - 150) * .24, r, '#FFE98A')
    c.layer('chassis')
    for d, px, py, r, paint in (('M0 0Q26-30 22-76', 24, -84, 15, 'rose'), ('M6 4Q52-6 58-32', 60, -40, 10, 'mint')):
        c.flat('screen', 10, mid, 58, d, stroke='#B86E0C', stroke_width=6, **CAP)
        c.flat('screen', 10, mid, 58, d, stroke='#FFD445', stroke_width=3, **CAP)
        c.flat('screen', 10, mid, 58, f'M{px - r} {py}a{r} {r} 0 1 0 {2 * r} 0a{r} {r} 0 1 0 {-2 * r} 0Z',
               f'{paint}-ball')
    c.flat('screen', 10, mid, 58, 'M13-94Q-6-86 2-78 14-68 36-80 54-90 46-96 42-99 34-96', stroke='#FFD445',
           stroke_width=5, **CAP)
    c.layer('body')
    x, r = 80, 56
    c.drum(x, mid, 58, 66, 62, 'gold')
    c.drum(x, mid, 66, 108, 54, 'snow')
    for turn in (-150, -118, -86, -54):
        a = math.radians(turn)
        wx, wy = x + 54 * math.cos(a), mid + 54 * math.sin(a)
        across = -math.sin(a) * 7, math.cos(a) * 7
        for grow, fill in ((1, '#F2A51E'), (.68, 'lamp')):
            spots = [(wx + across[0] * s * grow, wy + across[1] * s * grow, h) for s, h in
                     ((-1, 72), (1, 72), (1, 89 + 9 * grow), (-1, 89 + 9 * grow))]
            c.face([(*spots[0], 0), (*spots[1], 0), (*spots[2], 6), (*spots[3], 6)], fill)
    c.drum(x, mid, 106, 114, 61, 'gold')
    dome = x, mid, 114
    c.flat('screen', *dome, f'M{-r} 0A{r} {r} 0 0 1 {r} 0A{r} {r * .36:.1f} 0 0 1 {-r} 0Z', 'cobalt-ball')
    stars = (14, -44), (30, -30), (22, -12), (42, -8), (30, 8)
    c.flat('screen', *dome, 'M' + 'L'.join(f'{a} {b}' for a, b in stars), stroke='#FFE98A', stroke_width=1.8, **CAP)
    for a, b in stars:
        c.flat('screen', *dome, f'M{a} {b - 7}l2 5 5 2-5 2-2 5-2-5-5-2 5-2Z', '#FFF3A8')
    c.flat('screen', *dome, 'M-45 11Q-46-30-14-53L4-55Q-20-30-16 19Z', '#14103F', stroke='#FFD445', stroke_width=3.4)
    tube(c, (92, mid - 8, 126), (150, mid - 26, 162), 15, 'gold')
    tube(c, (146, mid - 24, 159), (154, mid - 27, 164), 19, 'cobalt')
    tube(c, (154, mid - 27, 164), (184, mid - 36, 182), 18, 'gold', 'gold-top', 1.2)
    lens = 184.6, mid - 36.2, 182.4
    for size, fill in ((17, '#14103F'), (15, 'dream-ball')):
        c.ellipse(lens, (.29 * size, .957 * size, 0), (-.48 * size, .14 * size, .866 * size), fill)
    c.spark(lens[0], lens[1] + 3, lens[2] + 3, 9, '#FFF3A8')
    c.spark(lens[0], lens[1] - 5, lens[2] - 5, 5, '#FFFFFF')
    c.wheel(42, 26, 'orbit')
    c.wheel(164, 26, 'orbit')
    c.layer('details')
    # the star that looks back
    guest = 172, mid - 30, 214
    c.flat('screen', *guest, STAR, 'lamp', 1.2, stroke='#F2A51E', stroke_width=4, stroke_linejoin='round')
    c.flat('screen', *guest, 'M-7-3a2.4 3.6 0 1 0 .1 0ZM3-3a2.4 3.6 0 1 0 .1 0Z', INK)
    c.flat('screen', *guest, 'M-5 6Q-2 9 1 6', stroke=INK, stroke_width=2.4, **CAP)
    for y in (20, width - 20):
        c.lamp(207, y, 36, 10, 10, 'gold')

    top = c.plan
    top.line('M14-44Q20-62 10-68M-14-44Q-18-58-26-60', '#FFD445', 4)
    top.dot(10, -70, 9, 'rose-ball')
    top.line('M-4-66Q10-78 24-72', '#FFD445', 3)
    top.dot(-28, -62, 6, 'mint-ball')
    top.tyres(38, -32, 34, 12, 25, '#8FA8FF')
    top.box(-33, -56, 33, 60, 'night-plan', 16)
    for x, y, size in ((-22, 32, .7), (24, 26, .55), (20, 44, .4), (-25, -48, .5), (24, -50, .6)):
        top.stamp(SPARK, x, y, '#FFE98A', size)
    top.dot(0, -12, 35, 'gold-plan')
    top.dot(0, -12, 31, 'cobalt-ball')
    top.line('M14-32L24-18 16-4 26 2M-14-32L-24-20-16-6', '#FFE98A', 1.6)
    for x, y in ((14, -32), (24, -18), (16, -4), (26, 2), (-14, -32), (-24, -20), (-16, -6)):
        top.stamp(SPARK, x, y, '#FFF3A8', .42)
    top.shape('M-11-26Q0-32 11-26V14Q0 18-11 14Z', '#14103F', stroke='#FFD445', stroke_width=2.4)
    top.box(-7, -16, 7, 24, 'gold-plan', 3)
    top.box(-9, 20, 9, 25, 'cobalt-plan', 1)
    top.box(-10, 25, 10, 44, 'gold-plan', 4)
    top.dot(0, 43, 9, '#14103F', 3.4, stroke='#FFD445', stroke_width=2)
    top.stamp(star(0, 0, .8), 0, 33, 'lamp', stroke='#F2A51E', stroke_width=2.6, stroke_linejoin='round')
    top.dot(3, 32, 1.3, INK, 2, twin=True)
    top.lamps(20, 54, 5)
    return c


def sunwheel():
    c = Unit('59', 'Sunwheel, the horse that carries the sun', 196, 96, (.94, 160, 186), 'cloud', 'sun')
    c.canvas = '0 6 320 240'
    c.shadow(colour='#E88A1E')
    c.layer('chassis')
    # a tail of fire
    for d, paint in (('236 146, 256 118, 282 112, 286 92!, 302 116, 294 136, 306 148!, 282 166, 256 172', 'ember'),
                     ('240 150, 260 130, 278 128, 288 114!, 292 136, 276 152, 258 164', 'sun')):
        clay(c, curve(d), paint, 2)
    c.layer('body')
    # the sun, who likes the view
    place = dict(transform='translate(202 92)')
    for k in range(16):
        long, wide, fill = ((80, 13, 'ember-front'), (68, 11, 'sun-front'))[k % 2]
        c.add(plume(long, wide, k * 22.5, 0), fill, stroke='#D9480F', stroke_width=1.6, **place)
    c.add(oval(0, 0, 50), '#F2851E', **place)
    c.add(oval(0, 0, 48), 'gold-ball', **place)
    c.stroke('M-37-14Q-32-33-13-39', '#fff', 6, stroke_opacity='.9', **CAP, **place)
    c.add('M-16-14a7 10.4 0 1 0 .1 0Z', INK, **place)
    c.add('M-19-10a2.8 3.6 0 1 0 .1 0ZM-14 0a1.5 1.9 0 1 0 .1 0Z', '#fff', **place)
    c.stroke('M13-2Q21-13 30-3', INK, 4.4, **CAP, **place)
    c.add('M-17 16Q2 30 21 13Q17 35 1 35-13 34-17 16Z', '#8E1538', stroke=INK, stroke_width=3.2, **CAP, **place)
    c.add('M-13 20Q2 29 17 17L15 23Q2 31-10 26Z', '#fff', **place)
    for x, y in ((-31, 14), (33, 10)):
        c.add(oval(x, y, 7, 5), '#FF8E6B', **place)
    # the horse
    clay(c, curve('58 170, 64 136, 98 120, 134 132, 174 138, 222 128, 252 132, 264 150, 256 170, 206 186, 146 202, '
                  '102 206, 72 196'), 'cloud', 4)
    c.arch(40, 26, 14, 32)
    c.arch(152, 26, 14, 32)
    rug = curve('136 130!, 174 140, 218 128!, 226 150, 216 164, 182 172, 152 176, 138 160')
    c.add(rug, 'sky-ball', stroke='#B86E0C', stroke_width=8, **CAP)
    c.stroke(rug, '#FFD445', 5, **CAP)
    c.add(STAR, 'gold-top', transform='translate(182 154) scale(.7)', stroke='#B86E0C', stroke_width=3,
          stroke_linejoin='round')
    c.wheel(40, 27, 'sun')
    c.wheel(152, 27, 'sun')
    c.layer('details')
    # mane, neck and head
    clay(c, curve('92 40, 106 12!, 116 30, 140 22!, 136 46, 160 52!, 146 70, 164 88!, 144 96, 156 118!, 126 124, '
                  '104 100'), 'ember', 3)
    clay(c, curve('96 48, 112 28!, 116 44, 134 42!, 130 60, 146 70!, 132 82, 144 102!, 124 108, 106 90'), 'sun', 2)
    clay(c, limb((104, 162, 33), (108, 126, 25), (106, 88, 22)), 'cloud', 4)
    for colour, wide in (('#B86E0C', 13), ('#FFD445', 9), ('#57BFFB', 4)):
        c.stroke(curve('63 146, 78 167, 106 175, 138 157', False), colour, wide, **CAP)
    c.add(RAYS, 'gold-front', transform='translate(92 173) scale(.56)', stroke='#B86E0C', stroke_width=4,
          stroke_linejoin='round')
    c.add(oval(92, 173, 8), 'lamp')
    clay(c, curve('108 54, 114 24!, 126 42, 122 62'), 'dusk', 2)
    clay(c, curve('84 52, 106 48, 126 64, 127 92, 108 113, 84 120, 68 134, 48 138, 33 127, 35 108, 50 86, 64 66'),
         'cloud', 4)
    c.add(curve('51 100, 66 108, 72 124, 62 135, 46 136, 34 126, 36 110'), '#FFC9E6')
    c.add(oval(43, 113, 3, 4.4), '#A34F86')
    c.stroke('M41 127Q52 133 63 123', '#A34F86', 3.2, **CAP)
    for colour, wide in (('#1E6CC4', 7), ('#57BFFB', 4)):
        c.stroke('M53 93Q76 102 79 122M75 109Q106 116 126 88', colour, wide, **CAP)
    c.add(oval(75, 108, 5.6), 'gold-ball', stroke='#B86E0C', stroke_width=1.6)
    clay(c, curve('92 60, 92 22!, 110 38, 113 62'), 'cloud', 2)
    c.add(curve('97 56, 97 33!, 105 42, 107 58'), 'rose-front')
    clay(c, curve('114 54, 98 40, 76 45, 60 64!, 80 60, 84 73!, 97 64, 112 64'), 'sun', 2)
    c.add(oval(88, 86, 8.4, 12), INK)
    c.add(oval(85, 81, 3.4, 4.6), '#fff')
    c.add(oval(91, 93, 1.8, 2.2), '#fff')
    blush(c, 106, 98, 6)

    top = c.plan
    top.shape(curve('-8 -44, -12 -62, -4 -84!, 2 -72, 10 -80!, 12 -60, 8 -44'), 'ember-front')
    top.shape(curve('-4 -44, -6 -58, 1 -72!, 6 -58, 4 -44'), 'sun-front')
    top.tyres(35, -34, 24, 11, 24, '#FFD445')
    top.shape(curve('0 -54, 20 -48, 28 -24, 27 12, 20 38, 0 46, -20 38, -27 12, -28 -24, -20 -48'), 'cloud-plan')
    top.line('M-26 26Q0 42 26 26', '#B86E0C', 7)
    top.line('M-26 26Q0 42 26 26', '#FFD445', 4)
    for k in range(16):
        top.stamp(plume(*((41, 8) if k % 2 else (35, 7)), k * 22.5, 0), 0, -14, ('sun-front', 'ember-front')[k % 2],
                  stroke='#D9480F', stroke_width=1)
    top.dot(0, -14, 25, 'gold-ball', stroke='#F2851E', stroke_width=1.6)
    top.dot(-8, -17, 3.4, INK, 5)
    top.dot(-9, -19, 1.3, '#fff')
    top.line('M4-16Q8.5-22 13-16M-7-4Q1 4 9-5', INK, 3)
    top.dot(15, -8, 3, '#FF8E6B', twin=True)
    top.shape(curve('-13 34, 0 26, 13 34, 15 50, 11 70, 0 80, -11 70, -15 50'), 'cloud-plan')
    top.shape(curve('-9 68, 0 63, 9 68, 8 77, 0 81, -8 77'), '#FFC9E6')
    top.dot(4, 74, 1.4, '#A34F86', 2, twin=True)
    top.line('M-13 62Q0 56 13 62', '#57BFFB', 3)
    top.dot(9.6, 54, 2.8, INK, 4.4, twin=True)
    top.shape(curve('9 44, 19 34!, 18 46, 12 50'), 'dusk-front', twin=True)
    top.shape(curve('0 20, 12 24!, 8 34, 11 42!, 5 48, 0 58!, -5 48, -11 42!, -8 34, -12 24!'), 'ember-front')
    top.shape(curve('0 24, 6 30, 4 42, 0 53!, -4 42, -6 30'), 'sun-front')
    return c


def happy_end():
    c = Unit('60', 'Happy End, a storybook', 216, 128, (0.8, 158, 181.6), 'ruby', 'gold')
    width, mid = c.width, c.width / 2
    c.shadow(colour='#F2A51E')
    c.layer('body')
    c.box(10, 206, 8, width - 8, 18, 40, 'ruby', 5, False)
    c.box(-7, 223, -5, width + 5, 36, 45, 'ruby', 4)
    c.line([(-7, -5.4, 40), (223, -5.4, 40), (223.4, width + 5, 40)], '#FFD445', 3, 2)
    for px in (-7, 201):
        c.side([(px, 36), (px + 22, 36), (px + 22, 45), (px, 45)], 'gold-side', 2, -5.6)
    for py in (-5, width - 15):
        c.face([(223.6, py, 36), (223.6, py + 20, 36), (223.6, py + 20, 45), (223.6, py, 45)], 'gold-front', 2)
    pages = [(0, 45), (-4, 58, 8), (44, 74, 30), (94, 72, 18), (108, 58, 3), (122, 72, 18), (172, 74, 30), (220, 58, 8),
             (216, 45)]
    # the night folds out of the book like a fan
    rim = [(134 * math.cos(math.pi * k / 9), -136 * math.sin(math.pi * k / 9)) for k in range(10)]
    for k, ((a, b), (d, e)) in enumerate(zip(rim, rim[1:])):
        fold = f'M0 0L{num(a)} {num(b)}Q{num((a + d) * .56)} {num((b + e) * .56)} {num(d)} {num(e)}Z'
        c.flat('side', 82, width - 8, 58, fold, ('#5A4BE0', '#4033B8')[k % 2], stroke='#FFD445', stroke_width=4,
               stroke_linejoin='round')
    c.shell(pages, 'cream', [(1.2, 3.9, 'cream-top'), (4.1, 6.6, 'cream-top')], [(216, 45), (0, 45)], 8,
            shine=(1.3, 2.8))
    for k in (1, 2, 3):
        c.line([(0, -.2, 45 + 3.2 * k), (40, -.2, 47 + 5.6 * k), (92, -.2, 46 + 5.4 * k), (108, -.2, 46 + 2.6 * k),
                (124, -.2, 46 + 5.4 * k), (176, -.2, 47 + 5.6 * k), (216, -.2, 45 + 3.2 * k)], '#C9A26C', 1.6, 16)
    # what is written, and a golden road to the gate
    for y in (10, 22, 34, 94, 106, 118):
        c.line([(132, y, 73.4), (170, y, 74.4), (207, y, 63)], '#C9A26C', 2.6, 20, **CAP)
    c.face([(112, 54, 66), (112, 80, 66), (172, 86, 75), (217, 86, 59), (217, 44, 59), (172, 46, 75)], 'gold-top', 8)
    # a moon and stars for those who dream
    for x, z, r in ((186, 82, 8), (194, 108, 5), (130, 172, 7), (96, 186, 5), (-10, 148, 7), (-30, 116, 8),
                    (-44, 80, 5)):
        c.spark(x, width - 8, z, r, '#FFF3A8')
    moon = 156, width - 8, 138
    c.flat('screen', *moon, 'M6-20A21 21 0 1 0 19 12 18 18 0 0 1 6-20Z', 'moon', stroke='#F2A51E', stroke_width=2,
           stroke_linejoin='round')
    c.flat('screen', *moon, 'M-14 0Q-10 4-6 0M-11 10Q-7 13-3 11', stroke='#7A3F0A', stroke_width=2.6, **CAP)
    # the castle
    x0, x1, y0, y1, ground = 38, 112, 28, 102, 72
    tower(c, x1, y1, ground, 126, 15, 38, 'rose')
    c.box(x0, x1, y0, y1, ground, 110, 'halo', 2)
    for k in range(5):
        c.box(x0 + 13 + k * 11, x0 + 19 + k * 11, y0, y0 + 5, 110, 117, 'halo', 1, False)
        c.box(x1 - 5, x1, y0 + 13 + k * 11, y0 + 19 + k * 11, 110, 117, 'halo', 1, False)
    tower(c, 74, 66, 108, 149, 24, 42, 'ruby')
    c.face([(x1 + .5, 52, 66), (x1 + .5, 84, 66), (x1 + .5, 84, 103, 14), (x1 + .5, 52, 103, 14)], '#B86E0C', 0)
    c.face([(x1 + 1, 55, 66), (x1 + 1, 81, 66), (x1 + 1, 81, 100, 11), (x1 + 1, 55, 100, 11)], '#FFF3A8', 0)
    tower(c, x0, y0, ground, 122, 15, 40, 'rose')
    tower(c, x1, y0, ground - 6, 116, 15, 40, 'rose')
    heart = 'M0 17C-24 1-17-15-8-14-1-13 0-6 0-6 0-6 1-13 8-14 17-15 24 1 0 17Z'
    c.flat('screen', 74, 66, 208, heart, 'ruby-ball', stroke='#FFD445', stroke_width=3.4)
    c.flat('screen', 74, 66, 208, 'M-11-3Q-11-9-6-9', stroke='#fff', stroke_width=3, **CAP)
    # the dragon who was invited too
    dragon = lambda d, fill='none', **more: c.flat('screen', 12, 22, 68, d, fill, .9, **more)
    dragon('M12-4Q34 4 40-16', stroke='#5222A3', stroke_width=9, **CAP)
    dragon('M12-4Q34 4 40-16', stroke='#9B5FF2', stroke_width=5, **CAP)
    dragon('M40-14L32-22 44-34 48-18Z', 'gold-front')
    dragon('M6-28L20-58Q24-50 32-52 32-42 40-38 32-32 32-20 20-22 6-14Z', 'ember-front', stroke='#B83A17',
           stroke_width=1.6)
    dragon('M-16 2Q-20-24-8-36L10-32Q24-14 18 2 0 10-16 2Z', 'grape-ball')
    dragon('M-14 0Q-17-16-8-26-2-14-4 4Z', 'gold-front')
    dragon('M-2-58Q6-66 6-80 16-68 11-54ZM-18-60Q-14-68-18-79-6-72-6-60Z', 'gold-front')
    dragon('M-32-40Q-32-50-20-52-14-67 2-65 18-60 15-44 10-28-8-28-30-28-32-40Z', 'grape-ball')
    dragon('M-12-58a5.6 7 0 1 0 .1 0ZM3-58a5.6 7 0 1 0 .1 0Z', '#fff')
    dragon('M-13.6-55a3.4 4.6 0 1 0 .1 0ZM1.4-55a3.4 4.6 0 1 0 .1 0Z', INK)
    dragon('M-27-42a1.4 1.8 0 1 0 .1 0Z', '#5222A3')
    dragon('M-24-36Q-14-30-4-36', stroke=INK, stroke_width=2.6, **CAP)
    dragon('M8-42a4.4 3.2 0 1 0 .1 0Z', '#FF9BC8')
    for x, z, r in ((44, 2, 9), (95, 1, 9), (56, 6, 12), (84, 5, 12), (70, 11, 14), (64, 1, 11), (77, 0, 11)):
        c.ball(x, 12, ground + z, r, 'cloud')
    # the first car of all comes home
    first, size = pip(), .3
    x, y = c.at(170, 66, 75)
    place = f'translate({num(x)} {num(y)}) scale({size}) translate({-first.cx} {-first.cy})'
    parts = ''.join(piece for layer in LAYERS[1:] for piece in first.layers[layer])
    c.current.append(f'<g filter="url(#ink)" transform="{place}">{parts}</g>')
    c.wheel(40, 25, 'tale', y=-2)
    c.wheel(176, 25, 'tale', y=-2)
    c.layer('details')
    for y in (24, width - 24):
        c.lamp(207, y, 28, 10, 8.6, 'gold')
    c.line([(207, mid - 10, 28), (207, mid, 20), (207, mid + 10, 28)], '#FFE169', 3.4, 10, **CAP)

    top = c.plan
    top.tyres(43, -36, 36, 10, 24, '#FFD445')
    rim = [(-34 - 14 * math.sin(math.pi * k / 9), 58 * math.cos(math.pi * k / 9)) for k in range(10)]
    for k, ((a, b), (d, e)) in enumerate(zip(rim, rim[1:])):
        top.shape(f'M-32 0L{num(a)} {num(b)}Q{num((a + d) / 2 - 3)} {num((b + e) * .53)} {num(d)} {num(e)}Z',
                  ('#5A4BE0', '#4033B8')[k % 2], stroke='#FFD445', stroke_width=2.4, stroke_linejoin='round')
    top.box(-39, -64, 39, 64, 'ruby-plan', 5, stroke='#FFD445', stroke_width=2)
    for x in (-40, 30):
        for y in (-65, 55):
            top.box(x, y, x + 10, y + 10, 'gold-plan', 2)
    for y in (-60, 1):
        top.box(-35, y, 35, y + 59, 'cream-top', 5)
    top.line('M-33 0H33', '#C9A26C', 3)
    for x in (-22, 17, 23, 29):
        top.line(f'M{x} 18V54', '#C9A26C', 2)
    top.shape('M-10 6L-14 60H14L10 6Z', 'gold-front')
    top.box(-22, -44, 24, 6, 'halo-plan', 2, stroke='#C27F1E', stroke_width=1.5)
    for x, y in ((-22, -44), (24, -44), (-22, 6), (24, 6)):
        top.dot(x, y, 10.5, 'gold-plan')
        top.dot(x, y, 9, 'rose-ball')
        top.dot(x, y, 2, '#FFF3A8')
    top.dot(1, -19, 18, 'gold-plan')
    top.dot(1, -19, 16, 'ruby-ball')
    top.stamp(heart, 1, -20, 'rose-ball', .62, stroke='#FFD445', stroke_width=4)
    for x, y, r in ((33, -22, 7), (34, -10, 8), (32, 1, 6)):
        top.dot(x, y, r, 'cloud-ball')
    top.shape('M25-50L18-63 30-57ZM37-50L44-63 32-57Z', 'ember-front')
    top.dot(31, -51, 7, 'grape-ball', 9)
    top.dot(30, -41, 7, 'grape-ball')
    top.dot(27, -38, 1.6, INK, 2.2)
    top.dot(33, -38, 1.6, INK, 2.2)
    top.pieces.append(f'<g filter="url(#ink)" transform="translate(0 36) scale(.42)">{"".join(first.plan.pieces)}</g>')
    top.lamps(24, 63, 5, 4)
    return c


CARS = (hushabye, thunderhead, magmaroo, northglow, emberwing, farsight, sunwheel, happy_end)
