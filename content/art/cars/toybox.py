"""Cars 29 to 36: what stands in a nursery by day and drives off at night."""
import math

from creatures import clay, curve
from workshop import (CAP, DEFINITIONS, INK, PAINT, SHINE, STAR, Unit, arc, gradient, hoop, name_of, num, oval,
                      paint_gradients, polygon, spokes, wheel)

TOY_PAINT = dict(
    tin=('#FFFFFF', '#C9DAF8', '#8FA6DC', '#5B6CB0'),
    skin=('#FFF0DC', '#FFD9B5', '#F2AE86', '#C97B62'),
    nut=('#F7C98C', '#D08F4E', '#A9652F', '#6E3B22'),
)
PAINT.update(TOY_PAINT)
DEFINITIONS.update((name_of(d), d) for d in (
    *paint_gradients(TOY_PAINT),
    gradient('round-shade', ((0, '#FFFFFF', .5), (.4, '#FFFFFF', 0), (.75, '#5B1230', .12), (1, '#5B1230', .5)),
             ' cx=".36" cy=".3" r=".74"', 'radial'),
    wheel('peg', (41, '#FFF2D3'), (35, 'sky-ball'), (14, '#FFF2D3'), (9, 'sun-side'), tyre='red-ball'),
    wheel('clock', (41, INK), (38, '#FFFDF2'), spokes('M0-33V-27M0 33V27M33 0H27M-33 0H-27', '#5B6CB0', 6),
          spokes('M0 0V-24M0 0L16 9', '#E2323F', 6), (7, 'gold-top'), tyre='gold-ball'),
    wheel('jester', (40, INK), (37, '#FFF3A8'), *(f'<path d="M0 0L-14-34A37 37 0 0 1 14-34Z" fill="#9B5FF2" '
                                                  f'transform="rotate({turn})"/>' for turn in range(0, 360, 90)),
          (11, 'gold-top'), tyre='grape-ball'),
    wheel('cymbal', hoop(38, '#FFF3A8', 2.5), hoop(29, '#DB8309', 2), hoop(21, '#DB8309', 2), (13, '#B86E0C'),
          (10, 'gold-top'), spokes('M-30-22Q-22-33-10-36', '#fff', 4), tyre='gold-ball'),
    wheel('roller', (38, '#FFFDF2'), (30, 'lagoon-ball'), (17, INK), (14, 'chrome-side'), (6, '#FFFFFF'),
          spokes('M-36-25Q-27-39-10-43', '#fff', 4), tyre='sun-ball'),
    wheel('button', hoop(39, '#FFC4E4', 3), (31, '#B9328F'), (29, 'rose-front'),
          *(f'<circle cx="{x}" cy="{y}" r="6" fill="#5B1230"/>' for x in (-10, 10) for y in (-10, 10)),
          spokes('M-10-10 10 10M10-10-10 10', '#FFF2D3', 5), tyre='rose-ball'),
    wheel('meadow', (40, '#FFD445'), (35, '#2330A0'), *(
        f'<circle cy="-17" r="11" fill="#FFFDF2" transform="rotate({turn})"/>' for turn in range(0, 360, 60)),
          (11, 'gold-top'), tyre='cobalt-ball'),
    wheel('guard', (42, '#FFF3A8'), (38, '#7A1430'), spokes('M0-34V34M-34 0H34M-24-24 24 24M24-24-24 24', '#FFD445', 7),
          (16, '#FFF3A8'), (12, 'red-ball'), tyre='gold-ball'),
))


def block(c, x, y, z, size, turn, lean, paint, sign):
    """A cube with a sign on its two visible sides. `turn` and `lean`, to the tail, are in degrees."""
    half, t, p = size / 2, math.radians(turn), math.radians(lean)

    def spot(u, v, w):
        u, w = u * math.cos(p) - (w + 1) * math.sin(p), u * math.sin(p) + (w + 1) * math.cos(p)
        return (x + half * (u * math.cos(t) - v * math.sin(t)), y + half * (u * math.sin(t) + v * math.cos(t)),
                z + half * w)

    square = lambda s: ((-s, -s), (s, -s), (s, s), (-s, s))
    c.ball(*spot(.94, -.94, .94), 3, PAINT[paint][0])
    for tone, place in (('side', lambda a, b: spot(a, -1, b)), ('front', lambda a, b: spot(1, a, b))):
        c.face([place(*p) for p in square(1)], f'{paint}-{tone}', 4)
        c.face([place(*p) for p in square(.74)], f'cream-{tone}', 4)
        c.face([place(*p) for p in sign], PAINT[paint][2], 2.4)
    c.face([spot(a, b, 1) for a, b in square(1)], f'{paint}-top', 4)
    c.line([spot(-.8, -1, 1), spot(1, -1, 1), spot(1, .8, 1)], '#fff', 2, 3, **SHINE)


STAR_SIGN = [(r * math.sin(k * math.pi / 5), r * math.cos(k * math.pi / 5)) for k, r in enumerate((.58, .28) * 5)]
HEART_SIGN = [(0, -.55), (.56, .02), (.5, .42), (.24, .5), (0, .26), (-.24, .5), (-.5, .42), (-.56, .02)]
MOON_SIGN = [(.2, .56), (-.3, .46), (-.54, 0), (-.3, -.46), (.2, -.56), (-.06, -.26), (-.16, 0), (-.06, .26)]


def brick(c, x0, x1, y0, y1, z0, z1, paint, radius=5):
    """A box whose rounded faces leave no gap on the edge towards the viewer."""
    c.line([(x1, y0, z0 + radius), (x1, y0, z1 - 2)], PAINT[paint][1], radius * 1.2, **CAP)
    c.box(x0, x1, y0, y1, z0, z1, paint, radius)


def easel(c, *spot, size=1, plane='screen'):
    """Two functions that draw flat round a point of the unit: a filled shape and a line."""
    def draw(d, fill='none', **more):
        c.flat(plane, *spot, d, fill, size, **more)

    def line(d, colour, width, **more):
        draw(d, stroke=colour, stroke_width=width, **CAP, **more)

    return draw, line


def tumbledown():
    c = Unit('29', 'Tumbledown, a car of building blocks', 204, 100, (1.044, 160, 179.3), 'sun', 'red')
    width, mid = c.width, c.width / 2
    c.shadow()
    brick(c, 0, 204, 4, width - 4, 24, 40, 'red', 5)
    for x in (72, 100, 128):
        c.disc(x, 32, 4.4, '#FFD445', 3.4)
    # an unsteady tower on the tail
    block(c, 27, mid, 40, 50, 0, 0, 'lime', STAR_SIGN)
    block(c, 29, mid, 90, 39, -16, 4, 'grape', HEART_SIGN)
    block(c, 25, mid, 127.5, 24, -34, -7, 'ember', MOON_SIGN)
    # the cabin is an arch, its driver a peg
    brick(c, 60, 136, 10, width - 10, 40, 104, 'sun', 5)
    c.side([(71, 40, 0), (126, 40, 0), (126, 74, 22), (116, 96, 18), (81, 96, 18), (71, 74, 22)], '#B86E0C', 0, 9.5)
    c.side([(78, 40, 0), (126, 40, 0), (126, 74, 22), (116, 95, 18), (86, 92, 18), (78, 74, 20)], '#6B2F14', 0, 9.4)
    c.drum(103, 26, 40, 62, 14, 'lagoon')
    draw, line = easel(c, 103, 24, 74)
    draw(oval(0, 0, 15), 'skin-ball')
    draw('M-15-3C-16-20 16-20 15-3Q0-10-15-3Z', 'red-front')
    draw(oval(0, -17, 4), 'sun-ball')
    for x in (-8, 2):
        draw(oval(x, 1, 2.2, 3), INK)
    line('M-7 8Q-3 11 1 8', INK, 2.2)
    # roof and bonnet
    c.face([(137, width - 18, 84), (137, 18, 84), (137, 18, 100), (137, width - 18, 100)], 'glass-front', 5)
    c.face([(142, 6, 103), (142, width - 6, 103), (98, width - 6, 140), (98, 6, 140)], 'coral-front', 4)
    c.drum(124, 66, 116, 142, 9, 'lagoon')
    c.drum(124, 66, 142, 148, 11, 'sun')
    c.side([(54, 103), (142, 103), (98, 140)], 'coral-side', 5, 6)
    c.line([(98, 6, 138), (138, 6, 104.5)], '#fff', 2.4, **SHINE)
    c.disc(98, 116, 8, '#FFF2D3', 5.6)
    c.disc(98, 116, 4.4, '#E2323F', 5.4)
    brick(c, 138, 200, 8, width - 8, 40, 80, 'sky', 5)
    c.flat('top', 169, mid, 80.3, STAR, 'sun-top', 1.4, stroke='#FFD043', stroke_width=5, stroke_linejoin='round')
    c.disc(170, 66, 8.4, '#FFF2D3', 7.6)
    c.disc(170, 66, 4.8, '#E2323F', 7.4)
    c.wheel(42, 25, 'peg')
    c.wheel(164, 25, 'peg')
    c.layer('details')
    for y in (31, width - 31):
        c.ellipse((201, y, 63), (0, 9, 0), (0, 0, 10.5), '#FFFFFF')
        c.ellipse((201.5, y + 1, 61.5), (0, 5.4, 0), (0, 0, 7), INK)
        c.ellipse((202, y + 3.4, 65), (0, 1.9, 0), (0, 0, 2.4), '#fff')
    c.line([(201, 39, 50), (201, mid, 43), (201, width - 39, 50)], INK, 3.4, 9, **CAP)

    top = c.plan
    top.tyres(37, -32, 32, 12, 24, '#FFD445')
    top.box(-32, -60, 32, 61, 'red-plan', 5)
    for y in (-50, -36, 34, 48):
        top.dot(28.4, y, 2, '#FFD445', twin=True)
    # bonnet
    top.box(-24, 26, 24, 58, 'sky-plan', 4)
    top.stamp(STAR, 0, 39, 'sun-plan', .62, stroke='#FFD043', stroke_width=5, stroke_linejoin='round')
    top.dot(12, 55, 6.4, '#fff', 5, twin=True)
    top.dot(12, 57, 3.8, INK, 3.2, twin=True)
    # the driver looks out of the cabin
    top.dot(27, 12, 8, 'skin-ball')
    top.shape('M19.4 9.6A8 8 0 1 1 34.6 9.6Q27 5 19.4 9.6Z', 'red-front')
    top.box(-27, -20, 27, 27, 'sun-plan', 4)
    top.box(-23, -23, 23, 1, 'coral-side', 3)
    top.box(-23, 1, 23, 23, 'coral-front', 3)
    top.line('M-20 1H20', '#fff', 3, stroke_opacity='.85')
    top.dot(-10, 12, 7.6, 'sun-plan')
    top.dot(-10, 12, 5, '#11759F')
    # the tower
    for x, y, size, turn, paint in ((0, -41, 42, 0, 'lime'), (1, -40, 31, 16, 'grape'), (-1, -41, 20, -14, 'ember')):
        half = size / 2
        place = f'translate({x} {y}) rotate({turn})'
        top.box(-half, -half, half, half, f'{paint}-plan', 4, transform=place, stroke=PAINT[paint][3], stroke_width=1.6)
        top.box(3 - half, 3 - half, half - 3, half - 3, 'none', 2, transform=place, stroke='#FFF2D3', stroke_width=2)
    top.stamp(STAR, -1, -41, '#FFF2D3', .4)
    return c


def ticktock():
    c = Unit('30', 'Ticktock, a wind-up mouse', 200, 100, (1.091, 162.1, 180.7), 'tin', 'gold')
    mid = c.width / 2
    c.shadow()
    draw, line = easel(c, 100, mid, 60)
    for colour, wide in (('#B9328F', 9), ('#FF7CC0', 5)):
        line('M80 6Q118 14 113-14T100-42', colour, wide)
    # key
    for colour, wide in (('#B86E0C', 12), ('#FFD445', 7)):
        line('M36-50V-70', colour, wide)
    for colour, wide in (('#C67A0C', 12), ('#FFC832', 7.6), ('#FFF3A8', 2.2)):
        line(oval(17, -80, 16, 14) + oval(55, -80, 16, 14), colour, wide)
    draw(oval(36, -78, 8), 'gold-ball')
    # far ear and body of two tin halves
    draw(oval(-60, -47, 26), 'tin-side', stroke='#5B6CB0', stroke_width=2)
    draw(oval(-60, -45, 18), 'rose-side')
    draw('M-112 26C-104-4-66-40-20-54C40-70 92-46 96 0C96 36 70 48 30 54C-20 62-92 60-112 26Z', 'tin-ball')
    draw('M-108 31Q-20 44 95 15C91 38 68 48 30 54C-20 62-88 60-108 31Z', 'lagoon-side')
    line('M-106 31Q-20 44 94 15', '#FFF3A8', 3.4)
    draw('M6-59Q36-64 62-48Q78-28 72 8Q36 22 0 16Q-10-24 6-59Z', 'red-ball', stroke='#FFC832', stroke_width=6)
    draw('M6-59Q36-64 62-48Q78-28 72 8Q36 22 0 16Q-10-24 6-59Z', 'none', stroke='#FFF3A8', stroke_width=1.8)
    draw('M20-50Q36-52 50-44', stroke='#fff', stroke_width=4, stroke_opacity='.6', **CAP)
    for k in range(5):
        a = math.radians(72 * k - 90)
        draw(oval(34 + 11 * math.cos(a), -16 + 11 * math.sin(a), 8), '#FFFDF2')
    draw(oval(34, -16, 7), 'gold-ball')
    draw(oval(-18, -45, 28), 'tin-ball', stroke='#5B6CB0', stroke_width=2)
    draw(oval(-18, -44, 19), 'rose-ball')
    line('M-29-53Q-24-59-16-59', '#fff', 4, stroke_opacity='.8')
    # face
    for x, y, r in ((-84, -6, 9), (-56, 3, 10.5)):
        draw(oval(x, y, r, r * 1.3), '#FFFFFF', stroke='#5B6CB0', stroke_width=1.6)
        draw(oval(x - 2, y + 2, r * .7, r * .95), INK)
        draw(oval(x - 4.4, y - 2, r * .28, r * .36), '#fff')
    draw(oval(-50, 23, 8, 5.4), '#FF9BC8')
    line('M-88 25L-62 17M-88 29L-60 27M-87 33L-63 37', '#5B6CB0', 2.2)
    line('M-104 32Q-86 39-73 36-66 34-65 27', INK, 3)
    draw(oval(-111, 21, 11), 'rose-ball')
    draw(oval(-114, 17, 3), '#fff')
    c.wheel(48, 24, 'clock')
    c.wheel(150, 24, 'clock')

    top = c.plan
    for colour, wide in (('#B9328F', 7), ('#FF7CC0', 4)):
        top.line('M0-50Q2-64-10-66T-14-80', colour, wide)
    top.tyres(37, -28, 22, 11, 24, '#FFD445')
    top.shape('M0 70C-12 62-32 26-32-8C-32-40-18-58 0-58S32-40 32-8C32 26 12 62 0 70Z', 'tin-plan')
    top.shape('M-21-40Q0-50 21-40Q28-20 23 4Q0 12-23 4Q-28-20-21-40Z', 'red-plan', stroke='#FFC832', stroke_width=3.4)
    top.dot(21, 20, 14, 'tin-ball', twin=True, stroke='#5B6CB0', stroke_width=1.4)
    top.dot(21, 21, 9, 'rose-ball', twin=True)
    for colour, wide in (('#C67A0C', 9), ('#FFD445', 5.4)):
        for y in (-30, -8):
            top.dot(0, y, 7, '#8A4A10', 8, stroke=colour, stroke_width=wide)
    top.dot(0, -19, 5, 'gold-ball')
    top.dot(9, 43, 4.6, '#fff', 5.6, twin=True)
    top.dot(8.4, 45, 3, INK, 3.8, twin=True)
    top.line('M8 58L20 56M7 61L19 63', '#5B6CB0', 1.6, twin=True)
    top.dot(0, 69, 6, 'rose-ball')
    return c


def boing():
    c = Unit('31', 'Boing, a jack-in-the-box', 184, 108, (0.957, 162.4, 181.9), 'lime', 'grape')
    width, mid = c.width, c.width / 2
    c.shadow()
    # lid
    c.layer('chassis')
    c.face([(34, 2, 70), (34, width - 2, 70), (0, width - 2, 124), (0, 2, 124)], 'grape-front', 7)
    c.face([(33, 11, 76), (33, width - 11, 76), (4, width - 11, 118), (4, 11, 118)], 'sun-front', 6)
    for y, z, size in ((mid, 98, 1.3), (mid - 28, 108, .5), (mid + 30, 86, .5)):
        c.flat('front', 20 - (z - 98) * .6, y, z, STAR, '#FFFBDD', size)
    c.layer('body')
    brick(c, 0, 184, 0, width, 19, 32, 'lime', 5)
    brick(c, 32, 156, 3, width - 3, 32, 70, 'grape', 5)
    c.face([(38, 9, 70.3), (150, 9, 70.3), (150, width - 9, 70.3), (38, width - 9, 70.3)], '#3A1A55', 4)
    # pennants hang from its edge
    for k in range(4):
        c.side([(32 + 31 * k, 70), (63 + 31 * k, 70), (47.5 + 31 * k, 42)], 'sun-side', 2, 2.6)
    for k in range(3):
        a, b = 3 + 34 * k, 37 + 34 * k
        c.face([(156.5, a, 70), (156.5, b, 70), (156.5, (a + b) / 2, 42)], 'sun-front', 2)
    c.line([(32, 2.6, 70), (156, 2.6, 70), (156, width - 3, 70)], '#FFF3A8', 4, **CAP)
    # the spring bends under the jack
    rings = [(90 + 30 * (k / 5) ** 1.5, mid, 71 + 8.4 * k) for k in range(6)]
    for start in (.592, .092):
        for k, ring in enumerate(rings):
            for colour, wide in (('#5B3A99', 8.4), ('#FFD445', 5.4), ('#FFFBDD', 1.8)):
                c.hoop(ring, (23 - k, 0, -k), (0, 23 - k, 0), start - .5, .5, colour, wide, **CAP)
    draw, line = easel(c, 130, mid, 133, size=1.14)
    draw('M-6-40C-30-62-60-46-62-6C-50-24-38-20-26-6Z', 'grape-ball')
    draw('M6-40C30-62 60-46 62-6C50-24 38-20 26-6Z', 'rose-ball')
    for k in range(6, -1, -1):
        for side in (-1, 1):
            a = math.radians(15 * k)
            draw(oval(35 * side * math.sin(a), 12 + 13 * math.cos(a), 8),
                 ('sun-ball', 'rose-ball', 'lagoon-ball')[k % 3])
    draw(oval(0, -10, 31, 30), 'skin-ball')
    draw('M-31-12C-34-58 34-58 31-12Q0-34-31-12Z', 'lime-front')
    line('M-30-13Q0-34 30-13', '#FFD445', 6)
    for x, y in ((-62, -2), (62, -2), (0, -47)):
        draw(oval(x, y, 8), 'gold-ball')
        draw(oval(x - 2.4, y - 3, 2.2), '#fff')
    for x in (-11, 11):
        draw(oval(x, -11, 4.8, 7), INK)
        draw(oval(x - 1.6, -14, 2, 2.6), '#fff')
        draw(oval(x * 1.9, 0, 5.4, 4), '#FF8E8E')
    draw('M-15 1Q0 7 15 1Q12 17 0 17T-15 1Z', '#7A1430')
    draw('M-12 3Q0 8 12 3L11 7Q0 11-11 7Z', '#fff')
    draw(oval(0, -4, 5.4), 'red-ball')
    draw(oval(-1.6, -6, 1.6), '#fff')
    # crank
    c.layer('details')
    c.disc(94, 51, 8, 'gold-side', 2)
    for colour, wide in (('#B86E0C', 8), ('#FFE169', 4.4)):
        c.line([(94, -4, 50), (94, -8, 70)], colour, wide, **CAP)
    c.ball(94, -12, 73, 7, 'red')
    c.spark(93, -12, 75, 4)
    for y in (18, width - 18):
        c.lamp(185, y, 27, 10, 9, 'gold')
    c.wheel(38, 23, 'jester')
    c.wheel(148, 23, 'jester')

    top = c.plan
    top.box(-30, -74, 30, -42, 'grape-plan', 5)
    top.box(-24, -70, 24, -46, 'sun-plan', 4)
    top.stamp(STAR, 0, -58, '#FFFBDD', .6)
    top.tyres(38, -30, 36, 11, 23, '#FFD445')
    top.box(-32, -46, 32, 64, 'lime-plan', 6)
    top.box(-29, -42, 29, 50, 'grape-plan', 5)
    top.box(-23, -36, 23, 44, '#3A1A55', 4)
    for k in range(14):
        a = math.tau * k / 14
        top.dot(round(25 * math.cos(a), 1), round(8 + 25 * math.sin(a), 1), 6.4,
                ('sun-ball', 'rose-ball', 'lagoon-ball')[k % 3])
    top.dot(0, 12, 20, 'skin-ball')
    for x, paint in ((-1, 'grape'), (1, 'rose')):
        top.shape(f'M0-14C{26 * x}-28 {50 * x}-10 {44 * x} 18C{36 * x} 4 {26 * x} 2 {16 * x} 8Z', f'{paint}-ball')
    top.dot(44, 20, 5.6, 'gold-ball', twin=True)
    top.shape('M-20 10C-22-26 22-26 20 10Q0-4-20 10Z', 'lime-ball')
    top.line('M-19 10Q0-4 19 10', '#FFD445', 4.4)
    top.dot(0, -9, 5.4, 'gold-ball')
    top.dot(7.4, 14, 2.8, INK, 4, twin=True)
    top.line('M-7 24Q0 29 7 24', '#7A1430', 2.6)
    top.dot(0, 19, 3.8, 'red-ball')
    top.lamps(20, 59, 5)
    return c


def drumroll():
    c = Unit('32', 'Drumroll, a parade drum', 206, 112, (1, 159.7, 178), 'cobalt', 'red')
    width, mid = c.width, c.width / 2
    c.shadow()
    x, r = 82, 59
    profile = [(4, 22), (-2, 48, 10), (148, 48, 10), (204, 36, 12), (208, 20)]
    # horns of brass behind the drum
    c.layer('chassis')
    for y in (width - 22, 24):
        c.drum(4, y, 46, 84, 5, 'gold', grow=1.3)
        c.drum(4, y, 84, 108, 6.5, 'gold', '#7A3F0A', 2.7)
        c.ellipse((4, y, 108), (17, 0, 0), (0, 17, 0), 'none', stroke='#FFF3A8', stroke_width=3)
    c.layer('body')
    c.shell(profile, 'cobalt', [(1.2, 2.2, 'cobalt-top')], [(208, 20), (4, 22)], 8, shine=(1.2, 3.1))
    c.side([(3, 18, 4), (1, 28), (208, 28), (208, 18, 4)], 'gold-side', 2, -.3)
    c.arch(40, 25, 18, 32)
    c.arch(170, 25, 18, 32)
    # a xylophone for a bonnet
    for k, paint in enumerate(('ember', 'sun', 'lime', 'lagoon', 'grape')):
        a = 149 + 10.5 * k
        z, in_by = 49.5 - .214 * (a - 148), 5 + 4 * k
        c.face([(a + 8, in_by, z - 2), (a + 8, width - in_by, z - 2), (a + 8, width - in_by, z + 1),
                (a + 8, in_by, z + 1)], PAINT[paint][3], 1)
        c.face([(a, in_by, z + 2), (a + 8, in_by, z + 1), (a + 8, width - in_by, z + 1), (a, width - in_by, z + 2)],
               f'{paint}-top', 2.4)
        for y in (in_by + 7, width - in_by - 7):
            c.ellipse((a + 4, y, z + 2), (1.6, 0, 0), (0, 1.6, 0), '#FFFDF2')
    # the drum
    c.drum(x, mid, 48, 56, r + 3, 'gold')
    c.drum(x, mid, 54, 62, r + 2, 'cobalt')
    c.drum(x, mid, 62, 110, r, 'red')
    rim = lambda a, z: (x + (r + .6) * math.cos(math.radians(a)), mid + (r + .6) * math.sin(math.radians(a)), z)
    for first, last in ((-144, -97), (-17, 30)):
        cord = [rim(first + (last - first) / 4 * k, 66 if k % 2 else 107) for k in range(5)]
        c.line(cord, '#AC1B3C', 6, **CAP)
        c.line(cord, '#FFE98A', 3.6, **CAP)
    c.drum(x, mid, 109, 120, r + 3, 'cobalt')
    c.drum(x, mid, 119, 122, r + 2, 'gold', 'gold-top')
    c.ellipse((x, mid, 122.3), (r - 3, 0, 0), (0, r - 3, 0), 'snow-front')
    draw, line = easel(c, *rim(-57, 86))
    for s in (-1, 1):
        draw(oval(15 * s, -7, 8, 11), '#fff')
        draw(oval(15 * s - 1, -5, 5.4, 8), INK)
        draw(oval(15 * s - 3, -9, 2.2, 2.8), '#fff')
        draw(oval(28 * s, 7, 6, 4), '#FF7F9E')
    draw('M-14 7Q0 12 14 7Q12 23 0 23T-14 7Z', '#7A1430')
    draw('M-7 20Q0 13 7 20Q4 23 0 23T-7 20Z', '#FF7F86')
    # it drums itself
    draw, line = easel(c, x, mid, 122)
    for arm, hand, tip in (('M-60 34C-84 34-90 4-72-12', (-70, -18), (-18, 3)),
                           ('M60 34C86 32 92-2 76-22', (74, -28), (26, -44))):
        line(arm, '#231A70', 13)
        line(arm, '#4E6DF5', 8.4)
        (hx, hy), (tx, ty) = hand, tip
        back = f'M{hx + (hx - tx) * .24:.0f} {hy + (hy - ty) * .24:.0f}L{tx} {ty}'
        line(back, '#875127', 7)
        line(back, '#F1C384', 4)
        draw(oval(tx, ty, 7, 6), 'wood-ball')
        draw(oval(hx, hy, 12, 11), 'snow-ball')
        line(f'M{hx - 5} {hy - 7}V{hy + 1}M{hx + 1} {hy - 8}V{hy}', '#A9A4D6', 2)
    c.wheel(40, 25, 'cymbal')
    c.wheel(170, 25, 'cymbal')
    c.layer('details')
    for y in (19, width - 19):
        c.lamp(208, y, 29, 10, 8, 'gold')

    top = c.plan
    for x in (-20, 20):
        top.shape(f'M{x - 3}-44L{x - 9}-72Q{x} -78 {x + 9}-72L{x + 3}-44Z', 'gold-plan')
        top.dot(x, -73, 8, '#7A3F0A', 3)
    top.tyres(38, -34, 36, 11, 24, '#FFD445')
    top.box(-32, -58, 32, 62, 'cobalt-plan', 9)
    for k, paint in enumerate(('ember', 'sun', 'lime', 'lagoon', 'grape')):
        top.box(-29 + 2 * k, 27 + 7 * k, 29 - 2 * k, 33 + 7 * k, f'{paint}-plan', 2)
    top.dot(0, -14, 37, 'red-plan')
    top.dot(0, -14, 33.5, 'gold-plan')
    top.dot(0, -14, 30, 'snow-plan')
    for s in (-1, 1):
        top.line(f'M{44 * s} {-10 - 6 * s}L{7 * s} {-12 + 4 * s}', '#875127', 5.4)
        top.line(f'M{44 * s} {-10 - 6 * s}L{7 * s} {-12 + 4 * s}', '#F1C384', 3)
        top.dot(7 * s, -12 + 4 * s, 5, 'wood-ball')
        top.dot(37 * s, -10 - 5 * s, 8, 'snow-ball')
    top.lamps(22, 60, 5)
    return c


def feather(long, wide, turn):
    """A feather that starts at 0 0 and is turned clockwise from upright."""
    t = math.radians(turn)
    spot = lambda u, v: f'{num(u * math.sin(t) + v * math.cos(t))} {num(v * math.sin(t) - u * math.cos(t))}'
    return (f'M0 0Q{spot(long * .5, -wide)} {spot(long - wide, -wide)}Q{spot(long + wide, 0)} {spot(long - wide, wide)}'
            f'Q{spot(long * .5, wide)} 0 0Z')


QUILL = dict(stroke='#8C5BE0', stroke_width=1.5, stroke_opacity='.6')


def laceup():
    c = Unit('33', 'Laceup, a roller skate', 216, 88, (1.008, 133.4, 182.9), 'rose', 'sun')
    width, mid = c.width, c.width / 2
    c.shadow()
    # a soft boot, with fleece round the opening
    clay(c, curve('76 140, 84 104, 112 86, 130 64, 140 42, 190 34, 238 40, 245 66, 237 100, 242 138, 200 150, 100 172'),
         'rose', 5)
    c.stroke(curve('236 128, 206 136, 150 150, 96 162', False), '#DB8309', 13, **CAP)
    c.stroke(curve('236 127, 206 135, 150 149, 96 161', False), '#FFD043', 9, **CAP)
    c.stroke(curve('150 62, 152 88, 136 112, 108 124', False), '#FFC4E4', 3, **CAP)
    brim = [(191 + 47 * math.cos(turn), 36 + 14 * math.sin(turn) - 6 * math.cos(turn))
            for turn in (math.tau * k / 22 for k in range(22))]
    c.add(polygon(brim), '#7A1F5C')
    for x, y in sorted(brim, key=lambda spot: spot[1]):
        c.add(oval(x, y, 9.4), 'snow-ball')
    # tongue, laces
    clay(c, curve('86 108, 108 88, 126 66, 132 44, 148 40, 152 60, 142 86, 122 108, 100 120'), 'sun', 2)
    rungs = (92, 104, 108, 117), (102, 93, 121, 106), (113, 83, 132, 95), (122, 71, 142, 82)
    for colour, wide in (('#8C2169', 8), ('#FFFFFF', 5)):
        for (x0, y0, x1, y1), (u0, v0, u1, v1) in zip(rungs, rungs[1:]):
            c.stroke(f'M{x0} {y0}L{u1} {v1}M{x1} {y1}L{u0} {v0}', colour, wide, **CAP)
    # as large as a bus: it has windows
    for x, y in ((164, 107), (196, 100)):
        c.add(oval(x, y, 13, 14), 'gold-ball')
        c.add(oval(x, y, 9.6, 10.6), 'glass-front')
        c.stroke(f'M{x - 3} {y + 5}L{x + 3} {y - 5}', '#fff', 3, stroke_opacity='.8', **CAP)
    # a wing on the heel
    for long, wide, fill, turns in ((70, 10, 'dusk-ball', (82, 64, 46, 28)), (54, 9, 'cloud-ball', (76, 56, 36)),
                                    (36, 8, 'gold-ball', (68, 44))):
        for turn in turns:
            c.flat('screen', 30, 0, 80, feather(long, wide, turn), fill, **QUILL)
    c.flat('screen', 30, 0, 80, STAR, 'gold-top', .7, stroke='#F2A51E', stroke_width=3, stroke_linejoin='round')
    # round toe cap and sole
    draw, line = easel(c, 178, mid, 54)
    draw('M-43 6C-44-24-24-43 0-43S43-24 43 4L42 20L22 27L4 31Q-30 30-38 22Z', 'cream-ball')
    for z, colour in ((36, '#D3B283'), (40, '#FFF2D3')):
        c.line([(14, 2, z), (200, 2, z), (222, mid, z), (200, width - 2, z)], colour, 12, 30, **CAP)
    c.line([(14, 1, 40), (198, 1, 40), (222, mid - 2, 40)], '#FF5A4C', 2.6, 30, **CAP)
    # bow
    draw, line = easel(c, 92, mid - 4, 122, size=.86)
    for s in (-1, 1):
        for colour, wide in (('#11759F', 9), ('#35D3DB', 5.4)):
            line(f'M0 0Q{8 * s} 16 {22 * s} 24', colour, wide)
        draw(f'M0 0C{14 * s}-26 {46 * s}-28 {46 * s}-6C{46 * s} 14 {16 * s} 13 0 0Z', 'lagoon-ball', stroke='#11759F',
             stroke_width=2)
        draw(f'M{10 * s}-4C{18 * s}-14 {34 * s}-15 {35 * s}-6C{35 * s} 3 {18 * s} 3 {10 * s}-4Z', '#11759F')
    draw(oval(0, 0, 9), 'lagoon-ball', stroke='#11759F', stroke_width=2)
    # face
    draw, line = easel(c, 178, mid, 54)
    for x in (-23, 5):
        draw(oval(x, -5, 7, 10.4), INK)
        draw(oval(x - 2.4, -9, 2.8, 3.8), '#fff')
        draw(oval(x + 2, 0, 1.5, 2), '#fff')
    for x in (-33, 16):
        draw(oval(x, 10, 6.4, 4.4), '#FF9BC8')
    draw('M-18 8Q-9 12 0 8Q-1 20-9 20T-18 8Z', '#7A1430')
    draw('M-14 17Q-9 12-4 17Q-6 20-9 20T-14 17Z', '#FF7F86')
    c.wheel(46, 26, 'roller')
    c.wheel(166, 26, 'roller')

    top = c.plan
    for long, wide, fill, turns in ((26, 5, 'dusk-ball', (96, 74, 52)), (18, 4.6, 'cloud-ball', (84, 58))):
        for turn in turns:
            for side in (-1, 1):
                top.stamp(feather(long, wide, turn * side), 23 * side, -46, fill, **QUILL)
    top.tyres(38, -30, 32, 11, 24, '#35D3DB')
    top.shape('M-25-58Q0-66 25-58Q31-20 31 20C32 50 18 67 0 67S-32 50-31 20Q-31-20-25-58Z', '#FFF2D3')
    top.shape('M-22-55Q0-62 22-55Q28-20 28 20C28 46 16 62 0 62S-28 46-28 20Q-28-20-22-55Z', 'rose-plan')
    top.shape('M-28 28Q0 14 28 28C28 48 16 63 0 63S-28 48-28 28Z', 'cream-ball')
    top.box(-11, -14, 11, 22, 'sun-plan', 4)
    for y in (-8, 0, 8, 16):
        top.line(f'M-13 {y}L13 {y + 6}M13 {y}L-13 {y + 6}', '#8C2169', 4.6)
        top.line(f'M-13 {y}L13 {y + 6}M13 {y}L-13 {y + 6}', '#fff', 3)
    top.box(-20, -52, 20, -18, '#7A1F5C', 9)
    for k in range(14):
        a = math.tau * k / 14
        top.dot(round(19 * math.cos(a), 1), round(-35 + 17 * math.sin(a), 1), 5.6, 'snow-ball')
    top.shape('M0-12C8-26 28-26 28-13C28-2 10-4 0-12Z', 'lagoon-ball', twin=True, stroke='#11759F', stroke_width=1.4)
    top.dot(0, -12, 5.4, 'lagoon-ball', stroke='#11759F', stroke_width=1.4)
    top.dot(9, 45, 3.6, INK, 5, twin=True)
    top.dot(17, 51, 3.6, '#FF9BC8', 2.6, twin=True)
    top.line('M-5 53Q0 58 5 53', '#7A1430', 3)
    return c


def threads(paint, *belts):
    """The threads on a ball of wool of radius 60: (path, colour, width). A belt has the tilt of its axis on the screen
    and towards the viewer, and how broad it is."""
    for turn, lean, broad in belts:
        t, p = math.radians(turn), math.radians(lean)
        axis = math.cos(t) * math.cos(p), math.sin(t) * math.cos(p), math.sin(p)
        u, v = (-math.sin(t), math.cos(t), 0), (-math.cos(t) * math.sin(p), -math.sin(t) * math.sin(p), math.cos(p))
        count = round(broad * 6.5)
        for k in range(-count, count + 1):
            h, thread = k / 6.6, []
            for a in map(math.radians, range(0, 181, 10)):
                x, y, depth = (56 * (h * n + math.sqrt(1 - h * h) * (math.cos(a) * m + math.sin(a) * w))
                               for n, m, w in zip(axis, u, v))
                if depth > -3:
                    thread.append(f'{num(x)} {num(y)}')
            if len(thread) > 2:
                for tone, width in ((3, 9.4), (1, 6.2)):
                    yield 'M' + 'L'.join(thread), PAINT[paint][tone], width


def wool(c, x, y, z, r, paint, *belts):
    draw, line = easel(c, x, y, z, size=r / 60)
    draw(oval(0, 0, 60), PAINT[paint][3])
    for thread in threads(paint, *belts):
        line(*thread)
    draw(oval(0, 0, 60), 'round-shade')
    return draw, line


def yarnley():
    c = Unit('34', 'Yarnley, a kitten of wool', 204, 108, (1.001, 155.8, 179.7), 'ember', 'mint')
    width, mid = c.width, c.width / 2
    c.shadow()
    c.layer('chassis')
    for foot, tip, paint in (((50, mid, 60), (-4, mid - 24, 140), 'rose'), ((44, mid, 60), (12, mid + 8, 151), 'sun')):
        for colour, wide in (('#6D7199', 8), ('#F4F6FF', 4.4)):
            c.line([foot, tip], colour, wide, **CAP)
        c.ball(*tip, 8.4, paint)
    c.layer('body')
    # far half of the basket
    c.face([(4, 4, 62), (202, 4, 60), (202, width - 4, 60), (4, width - 4, 62)], '#0B5A50', 10)
    for colour, wide in (('#12937F', 11), ('#A6F7DC', 5)):
        c.line([(206, width, 62), (0, width, 64), (0, 2, 64)], colour, wide, 8, **CAP)
    wool(c, 42, 76, 72, 25, 'grape', (20, 20, 1), (100, 10, .3))
    wool(c, 32, 34, 70, 24, 'sky', (-40, 20, 1), (60, 10, .3))
    # ears, kitten
    draw, line = easel(c, 130, mid, 98)
    for s in (-1, 1):
        draw(f'M{58 * s}-8C{66 * s}-44 {62 * s}-74 {53 * s}-78C{42 * s}-78 {24 * s}-64 {12 * s}-50Z', 'ember-ball')
        draw(f'M{50 * s}-28C{55 * s}-46 {54 * s}-60 {50 * s}-65C{43 * s}-64 {33 * s}-56 {26 * s}-48Z', 'rose-front')
    draw, line = wool(c, 130, mid, 98, 63, 'ember', (75, 20, 1), (-20, 25, .45), (140, 40, .3))
    for s in (-1, 1):
        draw(oval(22 * s - 2, -2, 12.4, 15.6), '#FFFDF2')
        draw(oval(22 * s - 2, 0, 9.6, 13), INK)
        draw(oval(22 * s - 5, -6, 3.9, 5), '#fff')
        draw(oval(22 * s + 2, 5, 2, 2.5), '#fff')
        line(f'M{39 * s - 2} 13L{56 * s - 2} 9M{39 * s - 2} 20L{55 * s - 2} 22', '#FFF2D3', 3.4)
    draw('M-9 11Q-2 8 5 11Q3 19-2 20T-9 11Z', '#FF7CC0')
    line('M-2 20Q-4 28-13 25M-2 20Q0 28 9 25', '#5B1230', 3.2)
    # near half and its weave
    c.side([(0, 62), (206, 60), (198, 28), (10, 28)], 'mint-side', 8)
    c.face([(206, 0, 60), (206, width, 60), (198, width, 28), (198, 0, 28)], 'mint-front', 8)
    for row in range(3):
        z, shift = 34 + 8.6 * row, 8 * (row % 2)
        for x in range(14 + shift, 186, 16):
            c.line([(x, -.4, z), (x + 8, -.4, z)], '#6FEFD0', 4.6, **CAP)
        for y in range(10 + shift, width - 8, 16):
            c.line([(200 + row * 2, y, z), (200 + row * 2, y + 7, z)], '#C9FBEB', 4.6, **CAP)
    for colour, wide in (('#12937F', 11), ('#A6F7DC', 5)):
        c.line([(0, 0, 64), (206, 0, 62), (206, width, 62)], colour, wide, 8, **CAP)
    for y in (20, width - 20):
        c.ellipse((205, y, 46), (0, 10, 0), (0, 0, 10), 'sun-front', stroke='#DB8309', stroke_width=2)
        for a, b in ((-3, -3), (3, -3), (-3, 3), (3, 3)):
            c.ellipse((205.4, y + a, 46 + b), (0, 1.5, 0), (0, 0, 1.5), '#8A4A10')
    # paws
    for x in (128, 186):
        draw, line = easel(c, x, 0, 64)
        draw(oval(0, 0, 13, 11.4), 'ember-ball', stroke='#B83A17', stroke_width=2)
        line('M-4 3V8M4 3V8', '#B83A17', 2.6)
    # the end of the thread
    for colour, wide in (('#B83A17', 7), ('#FF8E32', 4)):
        c.flat('screen', 0, 30, 66, 'M-10-2Q4-10 6 6T10 40Q14 56 24 50T20 36', stroke=colour, stroke_width=wide, **CAP)
    c.wheel(42, 25, 'button')
    c.wheel(162, 25, 'button')

    top = c.plan
    for x, y, colour in ((-17, -75, 'sun'), (4, -77, 'rose')):
        top.line(f'M0-40L{x} {y}', '#6D7199', 5)
        top.line(f'M0-40L{x} {y}', '#F4F6FF', 3)
        top.dot(x, y, 5, f'{colour}-ball')
    top.tyres(39, -32, 32, 11, 24, '#FFC4E4')
    top.box(-33, -60, 33, 62, 'mint-plan', 11)
    top.box(-27, -54, 27, 56, '#0B5A50', 8)
    top.box(-30.5, -57.5, 30.5, 59.5, 'none', 9, stroke='#A6F7DC', stroke_width=3, stroke_dasharray='7 5')
    top.shape('M30 2C42-14 44-30 38-34C30-36 18-28 10-20Z', 'ember-ball', twin=True)
    top.shape('M30-6C36-16 37-25 35-27C30-28 24-24 19-19Z', 'rose-front', twin=True)
    for x, y, r, paint, belts in ((-13, -38, 15, 'grape', ((20, 20, 1), (100, 10, .3))),
                                  (14, -36, 14, 'sky', ((-40, 20, 1), (60, 10, .3))),
                                  (0, 15, 34, 'ember', ((75, 20, 1), (-20, 25, .45), (140, 40, .3)))):
        top.dot(x, y, r, PAINT[paint][3])
        for d, colour, wide in threads(paint, *belts):
            top.stamp(d, x, y, 'none', r / 60, stroke=colour, stroke_width=wide, **CAP)
        top.dot(x, y, r, 'round-shade')
    top.dot(12, 24, 6, '#FFFDF2', 7.4, twin=True)
    top.dot(12, 25, 4.4, INK, 6, twin=True)
    top.dot(10.6, 22, 1.8, '#fff', 2.2, twin=True)
    top.shape('M-4 32H4L0 37Z', '#FF7CC0', stroke='#FF7CC0', stroke_width=2, stroke_linejoin='round')
    top.dot(19, 55, 7, 'ember-ball', 6, twin=True, stroke='#B83A17', stroke_width=1.4)
    return c


def dapple():
    c = Unit('35', 'Dapple, a rocking horse', 214, 96, (0.979, 160, 182.4), 'snow', 'cobalt')
    width, mid = c.width, c.width / 2
    c.shadow()

    def rocker(y):
        bow = [(-24, y, 82), (-8, y, 52), (50, y, 27), (164, y, 27), (222, y, 52), (238, y, 84)]
        for colour, wide, up in (('#2330A0', 17, 0), ('#4E6DF5', 12, 0), ('#FFD445', 3, 1)):
            c.line([(a, b, z + up) for a, b, z in bow], colour, wide, 40, **CAP)
        for x, z in ((-24, 84), (238, 86)):
            c.ball(x, y, z, 10, 'gold')

    def legs(y, fill, hoof):
        draw, line = easel(c, 107, y, 92, size=.92, plane='side')
        for x, leg in ((-55, 'M-54-6C-56 20-70 30-67 46H-43C-44 36-22 26-12 4Z'),
                       (56, 'M18 4C24 30 46 32 45 46H67C70 30 80 14 72-10Z')):
            draw(leg, fill)
            draw(f'M{x - 12} 41H{x + 12}L{x + 15} 54H{x - 15}Z', hoof)

    c.layer('chassis')
    rocker(width - 8)
    c.layer('body')
    for x in (40, 148):
        c.box(x, x + 24, 6, width - 6, 34, 42, 'red', 3)
    draw, line = easel(c, 107, mid, 92, size=.92, plane='side')
    draw('M64-16C92-40 122-24 114 4C110 24 100 30 104 52C84 46 76 28 82 12C84 4 78 2 64 4Z', 'sun-ball')
    line('M74-14C92-24 106-12 101 6C97 20 92 26 95 38', '#DB8309', 3.4)
    legs(mid + 18, '#A9A4D6', '#8A4A10')
    legs(mid - 8, 'snow-side', 'gold-front')
    draw('M-88-32L-54-40L-58-6Q-70-12-88-32Z', '#D5D3F0')
    draw('M-14-32C-18-52-20-72-34-88C-44-98-60-96-70-84C-82-72-100-66-112-54C-122-42-114-28-100-28C-88-28-78-32-68-34'
         'C-66-22-64-8-62 6C-56 34-20 38 8 38C44 38 70 26 72-2C74-28 50-40 22-36C8-34-4-30-14-32Z', 'snow-ball')
    for x, y, r in ((54, -18, 7), (62, 0, 5), (49, 4, 4), (52, 18, 5), (-44, -6, 6), (-34, 8, 4.4), (-48, 12, 3.6),
                    (-44, -26, 4), (-28, 22, 4)):
        draw(oval(x, y, r), '#C9C4EC')
    # blanket and saddle
    draw('M-16-36Q10-42 36-38L43 12Q12 24-22 14Z', 'cobalt-front', stroke='#FFD445', stroke_width=5.4,
         stroke_linejoin='round')
    line('M-20 19V25M-8 22V28M5 23V29M18 22V28M31 19V25M42 16V22', '#FFD445', 4)
    c.flat('side', 100, mid, 90, STAR, 'gold-top', .72)
    draw('M-18-42C-16-54-5-54 0-45C10-41 16-43 22-51C33-60 44-51 40-38C36-21 22-15 10-15C-4-15-18-25-18-42Z',
         'red-ball', stroke='#FFD445', stroke_width=2.4)
    line('M-11-42Q-8-46-5-43', '#fff', 3, stroke_opacity='.8')
    # head and harness
    draw('M-113-54C-122-42-114-28-100-28C-90-28-84-42-92-54C-98-62-108-60-113-54Z', '#FFC4E4', opacity='.75')
    draw(oval(-108, -46, 2.8, 4), INK)
    line('M-112-35Q-103-30-95-35', INK, 3)
    draw(oval(-74, -64, 7.4, 10.6), INK)
    draw(oval(-77.4, -68, 3, 4), '#fff')
    draw(oval(-71, -58, 1.6, 2), '#fff')
    for colour, wide in (('#AC1B3C', 7), ('#FF5A4C', 4)):
        line('M-95-67Q-85-52-87-31M-87-34Q-64-48-52-92M-87-34Q-58-6-14-36', colour, wide)
    for x, y in ((-87, -34), (-59, -62)):
        draw(oval(x, y, 5.4), 'gold-ball')
    draw('M-66-86C-60-112-30-110-24-96C-4-96 6-80 1-68C16-60 18-42 8-33C-2-26-12-28-17-37C-20-52-26-66-38-76'
         'C-46-80-58-78-66-86Z', 'sun-ball')
    line('M-50-95C-32-98-18-84-10-64M-24-82C-10-74-2-58-3-42', '#DB8309', 3.4)
    draw('M-42-88C-48-104-46-110-40-114C-28-108-22-98-26-84Z', 'snow-ball')
    draw('M-38-92C-41-100-41-104-38-107C-32-102-30-96-31-89Z', 'rose-front')
    rocker(8)
    c.wheel(48, 23, 'meadow')
    c.wheel(166, 23, 'meadow')

    top = c.plan
    top.box(-30, -40, 30, -30, 'red-plan', 3)
    top.box(-30, 24, 30, 34, 'red-plan', 3)
    top.tyres(42, -30, 30, 10, 22, '#FFD445')
    for colour, wide in (('#2330A0', 9), ('#4E6DF5', 6), ('#FFD445', 2)):
        top.line('M31-62V62', colour, wide, twin=True)
    for y in (-64, 64):
        top.dot(31, y, 6, 'gold-ball', twin=True)
    top.shape('M-6-46C-14-58-10-70 4-80C2-70 14-64 6-46Z', 'sun-ball')
    top.line('M0-50Q-4-62 2-70', '#DB8309', 2)
    top.shape('M0-54C18-54 22-40 21-24C19-4 21 6 17 20Q0 32-17 20C-21 6-19-4-21-24C-22-40-18-54 0-54Z', 'snow-plan')
    for x, y, r in ((-11, -43, 3.6), (9, -46, 3), (14, -36, 2.6), (-15, 14, 3)):
        top.dot(x, y, r, '#C9C4EC')
    top.shape('M-23-28H23L22 8H-22Z', 'cobalt-plan', stroke='#FFD445', stroke_width=3, stroke_linejoin='round')
    top.shape('M-12-24Q0-32 12-24Q8-14 13-2Q0 8-13-2Q-8-14-12-24Z', 'red-plan', stroke='#FFD445', stroke_width=2.4,
              stroke_linejoin='round')
    top.line('M-6-22Q0-26 6-22', '#fff', 2, stroke_opacity='.7')
    top.shape('M-12 22Q0 16 12 22L15 44C16 56 11 78 0 78S-16 56-15 44Z', 'snow-plan')
    top.shape('M-9 69Q0 64 9 69C7 76 4 78 0 78S-7 76-9 69Z', '#FFD0E8')
    top.dot(5, 71, 1.2, INK, 1.8, twin=True)
    top.line('M-12.6 62Q0 57 12.6 62', '#FF5A4C', 3.2)
    top.dot(9.6, 52, 2.4, INK, 4, twin=True)
    top.shape('M7 36C10 26 17 24 18 28C19 36 16 42 11 44Z', 'snow-side', twin=True)
    top.shape('M0 6C12 8 13 22 9 34C8 44 4 50 0 52C-4 50-8 44-9 34C-13 22-12 8 0 6Z', 'sun-plan')
    top.line('M-3 14Q-6 28-2 42M4 14Q6 28 2 40', '#DB8309', 2)
    return c


def nutcracker(draw, line):
    """From his plume down to his buttons; the middle of his belt is at 0 0."""
    # the arm that leads, the coat
    for colour, wide in (('#AC1B3C', 18), ('#FF5A4C', 13)):
        line('M-30-24Q-58-18-62-40', colour, wide)
        line('M32-26Q52-18 50 2', colour, wide)
    draw('M-38 16L-36-24Q-34-38-18-40H18Q34-38 36-24L38 16Q0 34-38 16Z', 'red-ball')
    draw('M-15-40H15L13 24H-13Z', 'cobalt-front')
    for y in (-22, -10, 2):
        line(f'M-12 {y}H12', '#FFD445', 3)
        for x in (-12, 12):
            draw(oval(x, y, 3.8), 'gold-ball')
    for s in (-1, 1):
        for k in range(4):
            line(f'M{(27 + 5 * k) * s} {-27 + 2 * k}v7', '#F2A51E', 4)
        draw(f'M{18 * s}-38Q{36 * s}-48 {47 * s}-26L{42 * s}-19L{24 * s}-28Z', 'gold-ball')
    # head
    draw('M-25-84H25V-48Q20-34 0-34T-25-48Z', 'skin-front')
    for s in (-1, 1):
        for y, r in ((-70, 7), (-60, 8), (-49, 8)):
            draw(oval(27 * s, y, r), 'snow-ball')
        draw(oval(10 * s, -69, 6.4, 8), '#fff')
        draw(oval(10 * s - 1, -68, 4.4, 6), INK)
        draw(oval(10 * s - 2.4, -70.4, 1.8, 2.2), '#fff')
        draw(oval(17 * s, -57, 5.4, 4.4), '#FF6F7D')
    for x, y, r in ((-14, -38, 9), (14, -38, 9), (-7, -31, 9), (7, -31, 9), (0, -25, 8)):
        draw(oval(x, y, r), 'snow-ball')
    draw('M-14-52H14V-41Q0-37-14-41Z', '#fff', stroke='#7A1430', stroke_width=2.6, stroke_linejoin='round')
    line('M-7-51V-40M0-51V-39M7-51V-40M-13-46H13', '#7A1430', 1.4)
    draw('M0-58C8-62 14-56 23-63C21-48 6-50 0-54C-6-50-21-48-23-63C-14-56-8-62 0-58Z', '#3A2A58')
    draw(oval(0, -61, 4.6), '#FF8E6B')
    # shako with its plume
    draw('M-27-80L-31-103H31L27-80Q0-70-27-80Z', 'coal-front')
    draw(oval(0, -103, 31, 8), 'coal-top', stroke='#FFD445', stroke_width=4)
    line('M-27-81Q0-71 27-81', '#FFD445', 5)
    line('M-28-99Q0-80 28-99', '#FFD445', 2.6)
    draw('M14-101C24-117 50-114 54-96C57-82 50-70 44-62C45-74 42-82 35-87C27-92 18-92 14-101Z', 'rose-ball')
    line('M22-100C36-106 46-98 47-80', '#FFC4E4', 2.6)
    draw('M0-104L3.6-95 13-94 6-88 8-78 0-83-8-78-6-88-13-94-3.6-95Z', 'gold-top', stroke='#FFD445', stroke_width=2,
         stroke_linejoin='round')
    # glove and cane
    cane = 'M-54-30L-80-84Q-86-100-98-94T-100-76'
    line(cane, '#AC1B3C', 11)
    line(cane, '#FFFDF2', 7.6)
    draw(cane, stroke='#FF5A4C', stroke_width=7.6, stroke_dasharray='7 7')
    draw(oval(-62, -44, 11, 10), 'snow-ball')
    line('M-68-47L-60-51M-66-41L-58-45', '#A9A4D6', 2)


def sir_cracker():
    c = Unit('36', 'Sir Cracker, a nutcracker', 218, 106, (0.979, 142.4, 180.7), 'red', 'gold')
    mid = c.width / 2
    c.shadow()
    rim = (109, mid, 58), (114, 0, 0), (0, 56, 0)
    middle, a, b = c.spanned(*rim)

    def edge(start):
        for colour, wide in (('#B86E0C', 11), ('#FFD445', 7), ('#FFF3A8', 2.4)):
            c.hoop(*rim, start, .5, colour, wide, **CAP)

    def nut(x, y, r):
        draw(oval(x, y, r, r - 1), 'nut-ball')
        line(f'M{x - r + 2} {y + 1}Q{x} {y + r * .5} {x + r - 2} {y - 2}', '#6E3B22', 2.4)
        line(f'M{x - r * .5} {y - r * .4}Q{x - r * .2} {y - r * .7} {x + r * .2} {y - r * .6}', '#FFE9C4', 2.4)

    # a banner on the tail
    c.layer('chassis')
    for colour, wide in (('#B86E0C', 7), ('#FFE98A', 3)):
        c.line([(10, mid, 50), (-4, mid, 126)], colour, wide, **CAP)
    draw, line = easel(c, -4, mid, 124)
    draw('M0 0Q14-10 26-2T52-4L43 12 54 27Q38 35 26 29T4 31Z', 'cobalt-front')
    line('M3 3Q15-6 26 2T45 0M6 27Q16 22 27 25T46 24', '#FFD445', 2.6)
    draw('M22 4L25 11 32 11 26 16 28 23 22 19 16 23 18 16 12 11 19 11Z', 'gold-top')
    c.ball(-4, mid, 129, 7, 'gold')
    c.layer('body')
    c.ellipse(*rim, '#7A1430')
    edge(.048)
    draw, line = easel(c, 104, mid, 58, size=1.05)
    for x, y, r in ((56, -20, 13), (76, -20, 12), (66, -6, 14)):
        nut(x, y, r)
    nutcracker(draw, line)
    for x, y, r in ((-84, 10, 12), (-66, 4, 13), (-72, 20, 14), (-48, 17, 14)):
        nut(x, y, r)
    # the near half of the shell
    spot = lambda x, y: f'{num(middle[0] + x * c.scale)} {num(middle[1] + y * c.scale)}'
    t = .548 * math.tau
    start = ' '.join(num(m + p * math.cos(t) + q * math.sin(t)) for m, p, q in zip(middle, a, b))
    c.add(f'M{start}{arc(middle, a, b, t, math.pi)}C{spot(-102, 52)} {spot(-54, 76)} {spot(-6, 70)}'
          f'C{spot(50, 64)} {spot(106, 34)} {start}Z', 'nut-ball')
    hand = draw, line
    draw, line = easel(c, 109, mid, 58)
    for down, colour, wide in ((1.8, '#F7C98C', 2.4), (0, '#6E3B22', 3.4)):
        for x, y, d in ((-76, 40, 'q10 4 20 2t22 10'), (-50, 64, 'q12 4 24 1'), (-36, 42, 'q14 8 30 3t24 5'),
                        (-14, 62, 'q16 2 30-6'), (46, 28, 'q12 6 20-3t22-8'), (40, 46, 'q14 0 24-8')):
            line(f'M{x} {y + down}{d}', colour, wide)
    for x, y, r in ((-89, 36, 8), (-64, 54, 10)):
        draw(oval(x, y, r, r + 1), 'gold-side')
        draw(oval(x - 1, y, r - 2.4, r - 1.6), 'lamp')
        draw(oval(x - 3, y - 3, 2), '#fff')
    edge(.548)
    draw, line = hand
    draw(oval(50, 8, 11, 10), 'snow-ball')
    line('M46 9V15M52 8V14', '#A9A4D6', 2)
    c.layer('details')
    c.flat('side', 104, -2, 36, 'M-16-17Q0-23 16-17V3Q14 18 0 24Q-14 18-16 3Z', 'red-front', stroke='#FFD445',
           stroke_width=5, stroke_linejoin='round')
    c.flat('side', 104, -2, 36, 'M-9 8L-11-7-4-1 0-10 4-1 11-7 9 8Z', 'gold-top', stroke='#FFF3A8', stroke_width=1.6,
           stroke_linejoin='round')
    c.wheel(40, 28, 'guard')
    c.wheel(168, 28, 'guard')

    top = c.plan
    top.line('M0-60V-76', '#FFD445', 4)
    top.shape('M0-78Q14-86 24-78L18-72 24-64Q12-60 0-66Z', 'cobalt-plan')
    top.dot(0, -76, 4.4, 'gold-ball')
    top.tyres(41, -32, 32, 11, 26, '#FFD445')
    top.dot(0, 0, 36, 'nut-plan', 66)
    top.dot(0, 0, 31, '#6E3B22', 60, stroke='#B86E0C', stroke_width=7)
    top.dot(0, 0, 31, 'none', 60, stroke='#FFD445', stroke_width=4.4)
    for x, y in ((0, -49), (-14, -37), (14, -38), (0, -31), (-20, -20), (20, -21), (19, 33), (-19, 33), (0, 52),
                 (-10, 44), (10, 43)):
        top.dot(x, y, 9, 'nut-ball')
        top.line(f'M{x} {y - 7}Q{x + 3} {y} {x} {y + 7}', '#6E3B22', 1.8)
    for x, y in ((-31, 30), (32, 20)):
        top.line(f'M{x * .7:.0f} 0Q{x * 1.2:.0f} 10 {x} {y}', '#FF5A4C', 10)
        top.dot(x, y, 7, 'snow-ball')
    top.line('M-30 26L-34 58Q-34 66-28 65', '#FFFDF2', 5.4)
    top.shape('M-30 26L-34 58Q-34 66-28 65', 'none', stroke='#FF5A4C', stroke_width=5.4, stroke_dasharray='5 5')
    top.dot(0, -4, 30, 'red-plan', 17)
    top.dot(24, -4, 9, 'gold-ball', 11, twin=True)
    for x, y in ((17, 10), (15, 20), (7, 28), (0, 31)):
        top.dot(x, y, 7, 'snow-ball', twin=True)
    top.dot(0, 13, 16, 'skin-ball')
    top.dot(6.4, 15, 2.4, INK, 3.2, twin=True)
    top.shape('M0 21C5 18 8 23 14 18 13 27 4 27 0 24-4 27-13 27-14 18-8 23-5 18 0 21Z', '#3A2A58')
    top.dot(0, -7, 18, 'coal-ball', stroke='#FFD445', stroke_width=3.6)
    top.dot(0, -9, 11, 'coal-top')
    top.shape('M0-10C14-22 26-28 30-20C32-12 18-2 4-4Z', 'rose-ball')
    top.stamp(STAR, 0, 6, 'gold-top', .42, stroke='#FFD445', stroke_width=3, stroke_linejoin='round')
    return c


CARS = (tumbledown, ticktock, boing, drumroll, laceup, yarnley, dapple, sir_cracker)
