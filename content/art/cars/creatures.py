"""Cars 37 to 44: what crawls, swims, flies and tramples."""
import math

from workshop import (CAP, DEFINITIONS, INK, PAINT, SPARK, STAR, Unit, bolts, hull, mix, name_of, num, oval,
                      paint_gradients, polygon, spokes, wheel)

PAINTS = dict(
    mammoth=('#F0AE84', '#C77350', '#97483E', '#5F2831'),
    mane=('#C97C58', '#94483A', '#6C2E33', '#471C2B'),
    twilight=('#B6A8FF', '#7A68EA', '#5441BE', '#352783'),
    spray=('#FFFFFF', '#DDF8FF', '#98DFFB', '#4CA9E6'),
    sand=('#FFF8D9', '#FFE3A0', '#F1C06A', '#C98C3F'),
)
PAINT.update(PAINTS)
SEED = 'M0-31Q5-22 0-19-5-22 0-31Z'
PETAL = 'M0-10Q-10-26 0-37 10-26 0-10Z'
DEFINITIONS.update((name_of(d), d) for d in (
    *paint_gradients(PAINTS),
    wheel('curl', (40, INK), (37, 'grape-side'),
          spokes('M0 0A8 8 0 0 1 15 0A15 15 0 0 1-15 0A21 21 0 0 1 27 0', '#FFD445', 8)),
    wheel('spotted', (40, '#FFF7E6'), (31, INK), (28, 'red-ball'), bolts(17, 6, '#352850'), (6.5, '#352850')),
    wheel('plate', (40, INK), (37, 'sun-side'), '<path d="M0-28 24-14V14L0 28-24 14V-14Z" fill="#12A377"/>',
          '<path d="M0-17 15-8.5V8.5L0 17-15 8.5V-8.5Z" fill="#A5F5A8"/>'),
    wheel('moonlit', (42, '#FFD445'), (37, 'night-side'),
          '<path d="M7-24A25 25 0 1 0 24 9 20 20 0 0 1 7-24Z" fill="#FFE169"/>',
          f'<path d="{STAR}" fill="#FFF6C0" transform="translate(15 -9) scale(.55)"/>'),
    wheel('melon', (43, '#A8E04A'), (39, '#F6FFE0'), (34, 'red-ball'),
          *(f'<path d="{SEED}" fill="#352850" transform="rotate({turn}) scale(.9)"/>' for turn in range(0, 360, 60)),
          tyre='jade-side'),
    wheel('sunflower', (42, INK), (39, 'ember-side'),
          *(f'<path d="{PETAL}" fill="#FFD445" transform="rotate({turn})"/>' for turn in range(0, 360, 30)),
          (14, 'wood-side')),
))


def curve(text, closed=True):
    """A smooth line through places on the picture, 'x y, x y, ...'; at one marked with ! it has a corner."""
    marked = [place.split() for place in text.split(',')]
    spots = [(float(x), float(y.rstrip('!'))) for x, y in marked]
    corners, count = [y[-1] == '!' for _, y in marked], len(spots)

    def handle(i, way):
        """The control point of spot i towards its neighbour after (way 1) or before it (way -1)."""
        ahead, behind = spots[(i + way) % count], spots[(i - way) % count]
        if corners[i] or not closed and i in (0, count - 1):
            return mix(spots[i], ahead, .25)
        reach = .36 * math.dist(spots[i], ahead) / (math.dist(ahead, behind) or 1)
        return tuple(s + (a - b) * reach for s, a, b in zip(spots[i], ahead, behind))

    bends = [(i, (i + 1) % count) for i in range(count if closed else count - 1)]
    write = lambda *places: ' '.join(num(v) for place in places for v in place)
    return (f'M{write(spots[0])}' + ''.join(f'C{write(handle(i, 1), handle(j, -1), spots[j])}' for i, j in bends)
            + 'Z' * closed)


def limb(*knots):
    """A smooth arm, tail or neck through knots of (x, y, radius)."""
    left, right, ends = [], [], []
    for i, (x, y, r) in enumerate(knots):
        (a, b, _), (p, q, _) = knots[max(0, i - 1)], knots[min(len(knots) - 1, i + 1)]
        long = math.hypot(p - a, q - b)
        ux, uy = (p - a) / long * r, (q - b) / long * r
        left.append((x + uy, y - ux))
        right.append((x - uy, y + ux))
        ends += (x - ux, y - uy), (x + ux, y + uy)
    return curve(', '.join(f'{x:.1f} {y:.1f}' for x, y in (ends[0], *left, ends[-1], *reversed(right))))


def clay(c, d, paint, rim=3):
    """A round piece on the picture; its shade shows at the lower right."""
    c.add(d, PAINT[paint][3])
    c.add(d, f'{paint}-ball', transform=f'translate({num(-rim * .6)} {num(-rim)})')


def gaze(c, x, y, r, ring='#F2A51E'):
    """A head lamp that sees."""
    u, v = x - r * .2, y + r * .08
    for d, fill in ((oval(x, y, r * 1.2, r * 1.24), ring), (oval(x, y, r, r * 1.04), 'lamp'),
                    (oval(u, v, r * .58, r * .7), INK), (oval(u - r * .18, v - r * .28, r * .25, r * .29), '#fff'),
                    (oval(u + r * .2, v + r * .32, r * .12, r * .14), '#fff')):
        c.add(d, fill)


def watch(top, x, y, r, ring='#F2A51E'):
    """A pair of such lamps from above."""
    top.dot(x, y, r + 1.4, ring, twin=True)
    top.dot(x, y, r, 'lamp', twin=True)
    for u in (-x, x):
        top.shape(oval(u, y + r * .25, r * .56), INK)
        top.shape(oval(u - r * .16, y + r * .05, r * .22), '#fff')


def blush(c, x, y, size=7):
    c.add(oval(x, y, size, size * .66), '#FF9BB8')


def coil(x, y, reach, thick, start, turns=2.2):
    """Path data of a spiral that grows thinner towards its middle."""
    knots = []
    for k in range(round(turns * 8) + 1):
        share, turn = k / 8 / turns, start + k / 8 * math.tau
        out = reach * (1 - .93 * share)
        knots.append((x + out * math.cos(turn), y + out * math.sin(turn), thick * (1 - .6 * share)))
    return limb(*knots)


def on_egg(centre, radii, turn, rise):
    """A point on an ellipsoid in toy space. `turn` goes from the nose to the near side, `rise` up; both in degrees."""
    a, b = math.radians(turn), math.radians(rise)
    way = math.cos(a) * math.cos(b), -math.sin(a) * math.cos(b), math.sin(b)
    return tuple(m + r * w for m, r, w in zip(centre, radii, way))


def egg(c, centre, radii, fill, low=0):
    """The part of an ellipsoid above a share of its height."""
    first = math.degrees(math.asin(low))
    c.add(polygon(hull(c.at(*on_egg(centre, radii, turn, first + (90 - first) * k / 16))
                       for turn in range(0, 360, 6) for k in range(17))), fill)


def patch(c, egg, places, fill):
    """A piece of an ellipsoid's surface, with round corners."""
    c.face([on_egg(*egg, *place) for place in places], fill, 5)


def dawdle():
    c = Unit('37', 'Dawdle, a racing snail', 200, 92, (1.02, 150, 184), 'lime', 'grape')
    c.canvas = '0 3 320 240'
    mid = c.width / 2
    c.shadow()
    c.layer('chassis')
    for colour, size in (('#FF6A2B', 1), ('#FFC629', .7), ('#FFFDF2', .4)):
        c.flat('side', -16, mid, 64, 'M-4-15Q16-20 30-10Q24-6 44 0Q24 6 30 10Q16 20-4 15Z', colour, size)
    c.rod((30, mid, 64), (-18, mid, 64), (0, 16, 0), (0, 0, 16), 'gold-barrel')
    c.layer('body')
    clay(c, curve('42 172, 50 152, 84 140, 140 132, 204 120, 252 114, 290 118, 290 130, 258 156, 200 177, 140 194, '
                  '100 200, 60 192'), 'lime', 4)
    c.stroke(curve('46 182, 62 193, 100 200, 140 194, 200 177, 258 156, 284 135', False), '#F2A51E', 8, **CAP)
    c.stroke(curve('46 180, 62 191, 100 198, 140 192, 200 175, 258 154, 284 133', False), '#FFE169', 3.4, **CAP)
    c.arch(40, 24, 13, 31)
    c.arch(160, 24, 13, 31)
    # neck, head, helmet
    for stalk in (((90, 92, 8), (102, 72, 6), (108, 50, 6)), ((62, 92, 8), (50, 76, 6), (42, 60, 6))):
        clay(c, limb(*stalk), 'lime', 2)
    clay(c, limb((116, 160, 34), (90, 138, 30), (76, 112, 30), (74, 100, 26)), 'lime', 4)
    clay(c, curve('46 98, 42 88, 50 72, 74 63, 98 72, 107 88, 104 98, 76 104'), 'snow', 2)
    c.add(curve('66 63, 75 62, 84 63, 88 80, 87 102!, 76 103, 64 102!, 62 80'), 'red-front')
    # shell
    x, y = 176, 84
    c.add(oval(x, y, 62), PAINT['grape'][3])
    c.add(oval(x - 1.5, y - 2.5, 59), 'grape-ball')
    clay(c, coil(x, y, 50, 8, 2.3), 'gold', 2)
    c.stroke(f'M{x - 47} {y - 25}Q{x - 36} {y - 46} {x - 12} {y - 53}', '#fff', 5, stroke_opacity='.7', **CAP)
    c.wheel(40, 24, 'curl')
    c.wheel(160, 24, 'curl')
    c.layer('details')
    gaze(c, 110, 44, 14)
    gaze(c, 41, 54, 13)
    c.stroke('M56 120Q66 134 86 122', INK, 4.4, **CAP)
    blush(c, 52, 114, 6)
    blush(c, 96, 116)
    c.disc(100, 37, 14, '#fff', -1)
    c.flat('side', 100, -1, 37, 'M-4-4L1-8V8', stroke='#E2323F', stroke_width=4.4, **CAP)

    top = c.plan
    for width, length, fill in ((9, 26, '#FF6A2B'), (6, 18, '#FFC629'), (3, 10, '#FFFDF2')):
        top.flame(0, -58, width, length, fill)
    top.box(-10, -62, 10, -44, 'gold-plan', 4)
    top.tyres(34, -28, 30, 12, 22, '#FFD445')
    top.line('M8 54L19 70', PAINT['lime'][2], 8, twin=True)
    top.shape(curve('0 -56, 20 -46, 29 -10, 28 30, 18 56, 0 64, -18 56, -28 30, -29 -10, -20 -46'), 'lime-plan',
              stroke='#F2A51E', stroke_width=3)
    top.dot(0, -12, 32, PAINT['grape'][3])
    top.dot(-1, -13, 30, 'grape-ball')
    top.shape(coil(0, -12, 25, 4.4, 1.2), 'gold-ball')
    top.line('M-24-22Q-19-33-9-37', '#fff', 3, stroke_opacity='.7')
    top.dot(0, 44, 17, 'snow-ball')
    top.shape('M-5 28Q0 26 5 28V60Q0 62-5 60Z', 'red-plan')
    watch(top, 20, 70, 7)
    return c


def ladydot():
    c = Unit('38', 'Ladydot, a ladybird', 204, 104, (1.02, 147, 182), 'red', 'coal')
    c.canvas = '0 2 320 240'
    mid = c.width / 2
    c.shadow()
    c.layer('chassis')
    veins = 'M8-1Q26-8 46-5M10 2Q26 4 40 2'
    for x, y, turn, size in ((250, 92, -24, 1), (250, 108, 8, .86)):
        place = f'translate({x} {y}) rotate({turn}) scale({size})'
        c.add(curve('0 -8, 22 -20, 46 -18, 56 -4, 42 9, 18 10, 0 6'), '#D8F6FF', transform=place)
        c.add(veins, 'none', stroke='#7CC8EE', stroke_width=2.6, transform=place, **CAP)
    c.layer('body')
    c.rod((98, mid, 14), (98, mid, 38), (108, 0, 0), (0, 57, 0), 'cream-drum', 'cream-top')
    back = (92, mid, 34), (102, 58, 92)
    egg(c, *back, PAINT['red'][3])
    egg(c, (92, mid, 38), (100, 56, 88), 'red-ball')
    for turn, rise, tall in ((38, 24, 12), (134, 22, 12), (62, 58, 12), (122, 55, 12), (-64, 58, 11)):
        wide, ring = tall / math.cos(math.radians(rise)), [k * math.pi / 7 for k in range(14)]
        patch(c, back, [(turn + wide * math.cos(t), rise + tall * math.sin(t)) for t in ring], 'coal-front')
    c.flat('side', *on_egg(*back, 88, 24), 'M0 20Q-24 2-22-9-19-20-9-18-2-16 0-9 2-16 9-18 19-20 22-9 24 2 0 20Z',
           'coal-front')
    c.line([on_egg(*back, 0, 26 + 8 * k) for k in range(18)], PAINT['red'][3], 5, 30, **CAP)
    c.line([on_egg(*back, 30 + 6 * k, 66 + k) for k in range(9)], '#fff', 5, 20, stroke_opacity='.75', **CAP)
    # the little ones
    for x, y, size, turn, paint in ((206, 55, 1.2, 12, 'sun'), (152, 53, 1.4, -9, 'ember')):
        place = f'translate({x} {y}) rotate({turn}) scale({size})'
        c.stroke('M-16-11Q-18-18-23-20M-8-12Q-8-19-4-22', '#352850', 2.6, transform=place, **CAP)
        for d, fill in (('M-11 6Q-10-15 5-15 21-14 21 6Z', f'{paint}-ball'),
                        (oval(3, -8, 3) + oval(13, -7, 3) + oval(9, 1, 2.8), '#352850'),
                        (oval(-12, -3, 11, 10.4), 'coal-ball'), (oval(-23, -20, 2.4) + oval(-4, -22, 2.4), '#FFD445'),
                        (oval(-17, -4, 4, 4.6) + oval(-7.6, -4, 4.2, 4.8), '#FFFFFF'),
                        (oval(-17.6, -3.4, 2.2, 2.9) + oval(-8.4, -3.4, 2.3, 3), INK)):
            c.add(d, fill, transform=place)
    c.arch(42, 26, 14, 34)
    c.arch(158, 26, 14, 34)
    # head
    for feeler, ball in (('60 116, 54 98, 40 88', (38, 86)), ('86 114, 92 96, 106 86', (108, 85))):
        c.stroke(curve(feeler, False), PAINT['coal'][2], 6, **CAP)
        c.add(oval(*ball, 7), 'gold-ball')
    clay(c, curve('72 106, 44 114, 34 142, 46 168, 74 178, 102 170, 114 146, 102 116'), 'coal', 4)
    c.wheel(42, 26, 'spotted')
    c.wheel(158, 26, 'spotted')
    c.layer('details')
    gaze(c, 54, 136, 14)
    gaze(c, 91, 138, 15)
    blush(c, 43, 156, 6)
    blush(c, 102, 160, 7)
    c.stroke('M62 160Q70 169 82 161', '#FFDDE4', 4, **CAP)

    top = c.plan
    for turn in (-28, 28):
        place = f'translate({turn * .4} -44) rotate({turn})'
        top.shape(curve('-7 0, -12 -20, -8 -34, 4 -36, 11 -22, 7 0'), '#D8F6FF', transform=place)
        top.line('M-1-6Q-4-16-2-26M3-8Q5-16 4-22', '#7CC8EE', 1.8, transform=place)
    top.tyres(37, -28, 26, 12, 24)
    top.line('M8 62Q10 72 20 76', PAINT['coal'][2], 4, twin=True)
    top.dot(21, 76, 4.5, 'gold-ball', twin=True)
    top.dot(0, 46, 24, 'coal-ball', 20)
    top.shape(curve('0 -58, 22 -50, 34 -20, 33 14, 20 36, 0 40, -20 36, -33 14, -34 -20, -22 -50'), 'red-plan',
              stroke=PAINT['red'][3], stroke_width=2)
    top.line('M0-57V39', PAINT['red'][3], 3.4)
    for x, y, r in ((15, 18, 7.5), (20, -8, 8), (13, -34, 8)):
        top.dot(x, y, r, PAINT['coal'][2], twin=True)
    for y, paint in ((-24, 'sun'), (6, 'ember')):
        top.dot(0, y + 8, 6, 'coal-ball')
        top.dot(0, y, 9.5, f'{paint}-ball', 10)
        top.dot(4.5, y + 1, 2, '#352850', twin=True)
        top.dot(0, y - 5, 2, '#352850')
    top.line('M-27-14Q-27-30-20-42', '#fff', 3.4, stroke_opacity='.7')
    watch(top, 11, 52, 6.5)
    return c


def palmshell():
    c = Unit('39', 'Palmshell, a turtle with an island on its back', 204, 104, (1, 154, 190), 'mint', 'ember')
    c.canvas = '0 9 320 240'
    mid = c.width / 2
    c.shadow()
    c.layer('chassis')
    clay(c, limb((256, 146, 12), (272, 134, 8), (284, 118, 3)), 'mint', 2)
    c.layer('body')
    c.rod((98, mid, 16), (98, mid, 36), (104, 0, 0), (0, 56, 0), 'mint-drum', 'mint-top')
    c.rod((96, mid, 32), (96, mid, 41), (108, 0, 0), (0, 64, 0), 'sun-drum', 'sun-top')
    back = (96, mid, 38), (101, 60, 70)
    egg(c, *back, 'ember-side')
    for turn in (10, 50, 90, 130, 170):
        patch(c, back, [(turn - 17, 5), (turn + 17, 5), (turn + 18, 24), (turn, 33), (turn - 18, 24)], 'ember-top')
    for turn in (30, 70, 110, 150):
        patch(c, back, [(turn - 16, 34), (turn, 27), (turn + 16, 34), (turn + 16, 60), (turn - 16, 60)], 'ember-top')
    for low, fill in ((.62, '#F4FFFF'), (.655, 'lagoon-top'), (.745, '#F4FFFF'), (.77, 'sand-ball')):
        egg(c, *back, fill, low)
    for x in (42, 158):
        c.arch(x, 25, 16, 39, 'mint-side')
        c.arch(x, 25, 14, 32)

    leaf = 'M-4 0Q14-16 42 6 30 4 27 9 21 4 16 8 10 3-4 0Z'

    def palm(x, y, lean, high, size):
        top = x + lean, y - high
        c.add(oval(x + 2, y + 2, 12 * size, 4 * size), PAINT['sand'][3], opacity='.6')
        clay(c, limb((x, y, 6 * size), (x + lean * .7, y - high * .5, 4.6 * size), (*top, 4 * size)), 'wood', 2)
        for k, (side, turn) in enumerate(((-1, 24), (1, 24), (-1, -2), (1, -2), (-1, -32), (1, -32))):
            c.add(leaf, PAINT['lime'][(3, 3, 1, 2, 0, 1)[k]],
                  transform=f'translate({num(top[0])} {num(top[1])}) scale({side * size} {size}) rotate({turn})')
        for dx, dy in ((-5, 4), (4, 5)):
            c.add(oval(top[0] + dx * size, top[1] + dy * size, 4.4 * size), 'wood-ball')

    palm(208, 85, 12, 32, .8)
    palm(170, 86, -8, 50, 1)
    c.flat('top', 140, 44, 98, 'M-17-10H17V10H-17Z', '#FF7CC0')
    c.flat('top', 140, 44, 98, 'M-10-10H-3V10H-10ZM4-10H11V10H4Z', '#FFE0F0')
    c.stroke('M128 96L121 64', '#FFFDF2', 3.4, **CAP)
    for d, fill in (('M-24 6Q-22-16 0-20 22-16 24 6 16 1 8 5 0 0-8 5-16 1-24 6Z', 'red-front'),
                    ('M-8 5Q-10-13 0-20 10-13 8 5 0 0-8 5Z', '#FFFDF2')):
        c.add(d, fill, transform='translate(122 72) rotate(-13)')
    c.wheel(42, 25, 'plate')
    c.wheel(158, 25, 'plate')
    c.layer('details')
    clay(c, curve('60 94, 36 108, 30 132, 44 152, 70 158, 96 150, 106 128, 94 104'), 'mint', 4)
    gaze(c, 50, 122, 13)
    gaze(c, 83, 124, 14)
    blush(c, 37, 140, 5)
    blush(c, 96, 142)
    c.stroke('M52 143Q66 153 82 144', INK, 4.2, **CAP)

    top = c.plan
    top.shape('M-5-50Q0-66 5-50Z', 'mint-plan', stroke='#22BFA3', stroke_width=5, stroke_linejoin='round')
    top.tyres(42, -31, 29, 12, 24)
    for y in (-31, 29):
        top.dot(26, y, 12, 'mint-ball', 15, twin=True)
    top.dot(0, 56, 18, 'mint-ball', 17)
    watch(top, 9, 61, 6)
    top.dot(0, -4, 34, 'sun-plan', 49)
    top.dot(0, -4, 31, PAINT['ember'][2], 46)
    for k in range(12):
        turn = k * math.tau / 12
        x, y = 27.5 * math.sin(turn), -4 - 41 * math.cos(turn)
        top.shape(oval(x, y, 5, 7.4), PAINT['ember'][0])
    for r, tall, fill in ((26, 38, '#F4FFFF'), (24.5, 36.5, 'lagoon-plan'), (22, 33, '#F4FFFF'),
                          (20.5, 31.5, 'sand-ball')):
        top.dot(0, -4, r, fill, tall)
    top.box(-15, 4, -5, 21, 'rose-plan', 1, transform='rotate(20 -10 12)')
    top.dot(0, -9, 17, PAINT['sand'][3], opacity='.45')
    for k in range(8):
        top.shape('M0-4 10-9 14-5 22-8 26-3 38 0 26 3 22 8 14 5 10 9 0 4Z', PAINT['lime'][2 + k % 2],
                  transform=f'translate(-2 -13) scale(.56) rotate({45 * k + 12})')
    top.dot(-2, -13, 3.4, 'wood-ball')
    top.dot(7, 14, 10, '#FF5A4C')
    for turn in (0, 120, 240):
        top.shape('M0 0L-5-8.7A10 10 0 0 1 5-8.7Z', '#FFFDF2', transform=f'translate(7 14) rotate({turn})')
    return c


def plume():
    c = Unit('40', 'Plume, a whale with a fountain', 210, 104, (1, 148, 188), 'sky', 'snow')
    c.canvas = '-6 -1 332 249'
    c.shadow()
    c.layer('chassis')
    # its fountain, and who enjoys it
    for way in (-1, 1):
        clay(c, limb((128, 64, 7), (128 + 14 * way, 47, 9), (128 + 34 * way, 46, 9), (128 + 47 * way, 58, 7),
                     (128 + 49 * way, 69, 3)), 'spray', 2)
        for x, y, r in ((50, 83, 4), (66, 66, 4), (62, 44, 3)):
            c.add(oval(128 + x * way, y, r, r * 1.3), 'spray-ball')
    clay(c, limb((128, 112, 11), (128, 84, 7), (128, 58, 11)), 'spray', 2)
    clay(c, curve('104 32, 110 48, 130 52, 150 48, 160 30, 146 34, 136 34, 120 32'), 'sun', 2)
    clay(c, oval(116, 24, 13), 'sun', 2)
    clay(c, curve('106 22, 94 24, 92 30, 102 33, 110 30'), 'ember', 1)
    c.add(oval(113, 20, 2.4, 3.2), INK)
    c.layer('body')
    clay(c, limb((222, 146, 36), (256, 124, 19), (278, 100, 10), (284, 84, 8)), 'sky', 4)
    clay(c, curve('284 92, 262 84, 246 66, 250 60, 270 60, 284 70, 294 54, 308 46, 313 52, 312 74, 298 88'), 'sky', 2)
    clay(c, curve('32 162, 42 130, 72 108, 122 99, 172 100, 216 112, 250 128, 262 146, 240 171, 190 191, 134 207, '
                  '86 209, 48 194'), 'snow', 4)
    c.add(curve('30 164!, 31 138, 48 110, 84 95, 126 90, 174 92, 220 104, 254 124, 264 142, 250 148, 222 150, 172 165, '
                '132 165, 108 174, 66 175'), 'sky-ball')
    for groove in ('48 182, 84 192, 116 188', '58 194, 90 200, 112 197', '182 172, 214 162, 238 152'):
        c.stroke(curve(groove, False), PAINT['snow'][3], 3, stroke_opacity='.8', **CAP)
    c.stroke(curve('36 164, 60 175, 92 173, 114 159', False), PAINT['sky'][3], 4.4, **CAP)
    for x, y, r in ((164, 124, 11), (194, 126, 10), (222, 130, 8.5)):
        for size, fill in ((1, PAINT['gold'][3]), (.94, 'gold-front'), (.66, '#2B4C9B'), (.6, 'glass-front')):
            c.add(oval(x, y, r * size, r * size * 1.08), fill)
        c.stroke(f'M{x - r * .3:.1f} {y}L{x + r * .1:.1f} {y - r * .35:.1f}', '#fff', 2, **CAP)
    c.stroke('M58 118Q74 104 102 101', '#fff', 5.5, stroke_opacity='.7', **CAP)
    c.arch(46, 26, 14, 32)
    c.arch(158, 26, 14, 32)
    c.wheel(46, 26, 'helm')
    c.wheel(158, 26, 'helm')
    c.layer('details')
    clay(c, curve('162 156, 180 152, 193 165, 196 184, 188 192, 174 184, 163 170'), 'sky', 3)
    gaze(c, 104, 142, 15)
    gaze(c, 50, 140, 13)
    blush(c, 130, 148, 7)

    top = c.plan
    top.tyres(39, -18, 32, 12, 24, '#D79A57')
    top.shape('M0-42Q-6-58-16-62T-36-82Q-14-86 0-72 14-86 36-82 28-66 16-62T0-42Z', 'sky-plan')
    top.shape('M28 0Q44-8 46-24 34-26 24-14Z', 'sky-ball', twin=True)
    top.shape(curve('0 -62, 10 -46, 26 -18, 34 16, 30 48, 16 66, 0 70, -16 66, -30 48, -34 16, -26 -18, -10 -46'),
              'sky-plan')
    top.line('M-27 47Q-18 66.5 0 66.5T27 47', '#F4F3FF', 7)
    top.line('M-22-4Q-28 14-25 34', '#fff', 3.4, stroke_opacity='.7')
    watch(top, 24, 42, 7)
    for k in range(9):
        top.shape(oval(15 * math.sin(k * math.tau / 9), 8 - 15 * math.cos(k * math.tau / 9), 6.5), 'spray-ball')
    top.dot(0, 6, 10, 'sun-ball', 12)
    top.dot(0, 15, 7, 'sun-ball')
    top.dot(0, 22, 4, 'ember-ball', 3)
    return c


def eightfold():
    c = Unit('41', 'Eightfold, an octopus at too many wheels', 204, 104, (1, 150, 190), 'rose', 'sun')
    c.canvas = '-6 2 332 249'
    width = c.width
    c.shadow()

    def arm(*knots):
        clay(c, limb(*knots), 'rose', 2.4)
        for x, y, r in knots[1:-1]:
            c.add(oval(x + r * .2, y + r * .3, r * .34), PAINT['rose'][0])

    def helm(x, y, r, turn):
        place = f'translate({x} {y}) rotate({turn})'
        for colour, wide in ((PAINT['wood'][3], 7), (PAINT['cream'][1], 4)):
            c.add(f'{oval(0, 0, r, r * .92)}M{-r} 0H{r}M0 0V{num(r * .92)}', 'none', stroke=colour, stroke_width=wide,
                  transform=place, **CAP)
        c.add(oval(0, 0, 5), 'gold-ball', transform=place)

    c.layer('chassis')
    helm(70, 56, 18, -20)
    arm((150, 116, 14), (112, 110, 12), (84, 100, 10), (70, 84, 8), (77, 71, 5))
    helm(266, 52, 18, 20)
    arm((186, 114, 14), (226, 108, 12), (254, 94, 10), (267, 76, 8), (259, 66, 5))
    # a horn too
    clay(c, curve('282 112, 296 106, 308 92!, 314 122!, 300 118, 286 120'), 'gold', 2)
    c.add(oval(277, 118, 8), 'red-ball')
    arm((200, 130, 12), (240, 138, 11), (268, 138, 9), (280, 126, 5))
    c.layer('body')
    profile = [(4, 18), (-4, 44, 14), (10, 60, 20), (130, 58, 30), (186, 50, 20), (206, 36, 14), (202, 15)]
    c.shell(profile, 'sun', [(1.7, 3.9, 'sun-top')], [(202, 15), (4, 15)], 10, shine=(1.6, 4.6))
    c.side([(4, 14, 4), (2, 23), (204, 23), (202, 14, 4)], 'cream-side', 2)
    c.arch(40, 25, 14, 32)
    c.arch(164, 25, 14, 32)
    c.face([(22, 8, 59), (130, 8, 59), (130, width - 8, 59), (22, width - 8, 59)], PAINT['cream'][1], 26)
    c.face([(27, 12, 59), (125, 12, 59), (125, width - 12, 59), (27, width - 12, 59)], '#7A2430', 24)
    # the driver
    clay(c, curve('168 28, 132 40, 118 74, 130 106, 140 130, 168 140, 198 134, 208 108, 220 76, 204 40'), 'rose', 5)
    c.stroke('M128 80Q128 66 134 56', '#fff', 6, stroke_opacity='.7', **CAP)
    clay(c, curve('130 44, 126 28, 146 17, 170 15, 196 18, 212 31, 206 47, 168 42'), 'snow', 3)
    clay(c, curve('130 44, 150 36, 170 34, 192 37, 207 47, 206 56, 190 48, 168 45, 148 47, 131 54'), 'cobalt', 2)
    c.add(STAR, 'gold-top', transform='translate(168 31) scale(.6)', stroke='#B86E0C', stroke_width=2)
    helm(86, 134, 17, 12)
    arm((150, 128, 13), (134, 142, 12), (112, 152, 10), (92, 148, 5))
    arm((186, 132, 13), (200, 150, 12), (196, 172, 9), (180, 178, 6), (172, 168, 3))
    c.wheel(40, 25, 'candy')
    c.wheel(164, 25, 'candy')
    c.layer('details')
    gaze(c, 150, 92, 15)
    gaze(c, 187, 92, 15)
    blush(c, 134, 108, 7)
    blush(c, 204, 108, 7)
    c.stroke('M158 114Q168 124 180 114', PAINT['rose'][3], 4.4, **CAP)
    c.lamp(202, 17, 42, 11, 11)
    c.lamp(202, width - 17, 42, 11, 11)
    c.line([(207, 40, 34), (207, 52, 28), (207, 64, 34)], '#A35A08', 4, 9, **CAP)
    c.sweep([(206, 24), (207, 13)], 'cream-front', 2, 0, width)

    top = c.plan
    top.tyres(36, -31, 31, 12, 23)
    top.shape('M-24-55Q0-61 24-55Q34-40 31-20V32Q31 52 17 58Q0 62-17 58Q-31 52-31 32V-20Q-34-40-24-55Z', 'sun-plan')
    top.box(-25, -44, 25, 18, PAINT['cream'][1], 18)
    top.box(-21, -40, 21, 14, '#7A2430', 15)
    top.lamps(20, 47, 6)
    top.line('M-6 52Q0 57 6 52', '#A35A08', 3)
    for side, x, y in ((1, 36, 18), (-1, 36, 18), (1, 36, -41), (-1, 36, -41), (1, 0, 36)):
        for colour, wide in ((PAINT['wood'][3], 5), (PAINT['cream'][1], 3)):
            top.line(f'{oval(x * side, y, 9)}M{x * side - 9} {y}h18M{x * side} {y}v9', colour, wide)
    for knots in (((0, -8, 7), (20, -4, 6.5), (30, 2, 5.5), (35, 11, 3.5)),
                  ((0, -18, 7), (20, -24, 6.5), (30, -30, 5.5), (35, -38, 3.5)),
                  ((0, -20, 7), (12, -40, 6), (10, -56, 5), (18, -64, 3)),
                  ((4, -4, 6), (15, 14, 6), (17, 28, 5), (9, 36, 3.5))):
        top.shape(limb(*knots), 'rose-ball', twin=True)
    top.dot(0, -13, 22, 'rose-ball', 24)
    top.dot(0, -16, 15, 'snow-ball', 14)
    top.shape('M-15-12Q0 0 15-12L14-3Q0 8-14-3Z', 'cobalt-plan')
    top.stamp(STAR, 0, -17, 'gold-top', .45)
    watch(top, 10, 6, 5.5)
    return c


def hootenanny():
    c = Unit('42', 'Hootenanny, an owl with a banjo', 196, 100, (1, 156, 188), 'twilight', 'gold')
    c.canvas = '0 6 320 240'
    c.shadow()
    c.layer('chassis')
    for knots in (((236, 130, 10), (270, 124, 10), (294, 108, 7)), ((236, 122, 10), (264, 108, 10), (284, 88, 7)),
                  ((232, 112, 10), (252, 92, 10), (266, 72, 7))):
        clay(c, limb(*knots), 'twilight', 3)
    c.layer('body')
    clay(c, curve('58 160, 66 116, 110 92, 170 86, 226 96, 262 118, 274 142, 260 166, 200 188, 140 204, 96 208, '
                  '64 190'), 'twilight', 4)
    clay(c, curve('54 156, 84 144, 110 152, 122 176, 108 205, 76 200, 56 184'), 'cream', 3)
    for x, y in ((70, 160), (88, 164), (74, 176), (92, 180), (84, 193)):
        c.stroke(f'M{x - 5} {y - 2}L{x} {y + 3} {x + 5} {y - 1}', PAINT['cream'][3], 3.4, **CAP)
    c.arch(42, 26, 14, 32)
    c.arch(154, 26, 14, 32)
    for knots in (((176, 142, 12), (218, 144, 12), (256, 146, 7)), ((172, 132, 13), (222, 130, 13), (272, 128, 7)),
                  ((172, 122, 13), (222, 116, 13), (268, 110, 7))):
        clay(c, limb(*knots), 'twilight', 3)
    clay(c, curve('144 128, 158 104, 190 98, 214 110, 214 136, 190 154, 160 152'), 'twilight', 3)
    c.wheel(42, 26, 'moonlit')
    c.wheel(154, 26, 'moonlit')
    c.layer('details')
    # banjo
    clay(c, limb((206, 122, 5), (232, 66, 5), (242, 44, 5)), 'wood', 2)
    clay(c, limb((240, 48, 7), (248, 32, 8), (252, 24, 7)), 'wood', 2)
    for x, y in ((238, 30), (242, 21), (258, 38), (262, 29)):
        c.add(oval(x, y, 3.6), 'gold-ball')
    c.add(oval(198, 132, 28), PAINT['gold'][3])
    c.add(oval(197, 130, 27), 'gold-ball')
    c.add(oval(197, 130, 21), 'cream-ball')
    for k in (-3, 0, 3):
        c.stroke(f'M{187 + k} {148 + k * .5}L{244 + k} {34 + k * .5}', '#875127', 1.5, **CAP)
    clay(c, limb((150, 116, 16), (168, 136, 14), (190, 146, 9), (204, 140, 5)), 'twilight', 3)
    clay(c, curve('56 126, 100 134, 144 128, 150 140, 128 148, 108 168, 96 172, 84 164, 62 144'), 'red', 3)
    for x, y in ((74, 146), (92, 148), (110, 148), (128, 142), (86, 158), (104, 160)):
        c.add(oval(x, y, 2.6), '#FFFDF2')
    # head
    clay(c, curve('42 22, 60 40, 104 34, 148 42, 168 26, 168 62, 174 96, 150 130, 104 140, 60 130, 38 98, 44 60'),
         'twilight', 5)
    clay(c, curve('104 62, 84 50, 56 62, 46 92, 62 120, 104 132, 146 122, 164 94, 152 62, 126 52'), 'dusk', 3)
    gaze(c, 78, 88, 22)
    gaze(c, 131, 89, 23)
    clay(c, curve('104 96, 92 106, 104 126!, 116 107'), 'gold', 2)

    top = c.plan
    for turn in (-32, 32, -12, 12):
        top.shape(limb((0, 6, 7), (0, -12, 8), (0, -24, 5)), 'twilight-ball',
                  transform=f'translate(0 -44) rotate({turn})')
    top.tyres(38, -28, 28, 12, 24, '#FFD445')
    top.shape(curve('0 -56, 22 -46, 32 -10, 30 24, 16 46, -16 46, -30 24, -32 -10, -22 -46'), 'twilight-plan')
    for knots in (((24, 8, 8), (30, -22, 9), (24, -56, 5)), ((20, 10, 9), (26, -14, 9), (19, -44, 5)),
                  ((20, 20, 10), (22, 2, 11), (18, -22, 7))):
        top.shape(limb(*knots), 'twilight-ball', twin=True, stroke=PAINT['twilight'][3], stroke_width=1.4)
    top.line('M-2-12L12-48', PAINT['wood'][2], 6)
    top.line('M12-48L15-56', PAINT['wood'][1], 9)
    top.dot(-4, -8, 13, 'gold-ball')
    top.dot(-4, -8, 10, 'cream-ball')
    top.line('M-8 2L12-48M-5 3L15-47', '#875127', 1.2)
    top.shape(curve('-27 16, -16 20, 0 16, 16 20, 27 16, 29 36, 30 50, 16 66, 0 70, -16 66, -30 50, -29 36'),
              'twilight-ball')
    top.shape(curve('0 38, 14 32, 26 42, 24 58, 10 68, 0 69, -10 68, -24 58, -26 42, -14 32'), 'dusk-ball')
    watch(top, 12, 49, 9)
    top.shape(curve('0 52, 6 58, 0 72!, -6 58'), 'gold-ball')
    return c


def toucanoe():
    c = Unit('43', 'Toucanoe, a canoe with a beak', 210, 88, (1, 164, 190), 'lagoon', 'ember')
    c.canvas = '0 6 320 240'
    width, mid = c.width, c.width / 2
    c.shadow()
    c.wheel(40, 26, 'melon')
    c.wheel(158, 26, 'melon')
    c.layer('chassis')
    for paint, *knots in (('red', (240, 108, 9), (274, 84, 10), (302, 74, 6)),
                          ('sun', (240, 116, 9), (278, 106, 10), (306, 100, 6)),
                          ('cobalt', (240, 124, 9), (276, 126, 10), (302, 126, 6))):
        clay(c, limb(*knots), paint, 2)
    far = [('L', (-14, mid, 96)), ('Q', (0, width, 66), (50, width, 62)), ('L', (140, width, 62)),
           ('Q', (180, width, 62), (200, mid, 74))]
    rail = [('L', (-14, mid, 96)), ('Q', (0, 0, 66), (50, 0, 62)), ('L', (140, 0, 62)),
            ('Q', (180, 0, 62), (200, mid, 74))]
    c.add(c.path(far + [('Q', (180, 0, 62), (140, 0, 62)), ('L', (50, 0, 62)), ('Q', (0, 0, 66), (-14, mid, 96))]),
          PAINT['wood'][3])
    c.stroke(c.path(far, False), '#F2A51E', 7, **CAP)
    c.layer('body')
    # a passenger between crossed paddles
    for x, turn in ((154, -32), (238, 32)):
        place = f'translate({x} 50) rotate({turn})'
        c.add('M0 0V96', 'none', stroke=PAINT['wood'][1], stroke_width=6, transform=place, **CAP)
        c.add('M-4 14Q-13 0-11-16 0-34 11-16 13 0 4 14Z', 'coral-top', transform=place)
        c.add('M-12-11H12L12-3H-12Z', '#FFFDF2', transform=place)
    for turn, long in ((-62, 26), (62, 26), (-36, 34), (36, 34), (-12, 40), (14, 40), (0, 30)):
        c.add(f'M-7 0Q-9 {-long * .6:.0f} 0 {-long}Q9 {-long * .6:.0f} 7 0Z', PAINT['lime'][2 if abs(turn) > 30 else 1],
              transform=f'translate(196 64) rotate({turn})')
    clay(c, curve('197 58, 176 66, 166 92, 170 122, 190 142, 214 136, 228 112, 226 84, 216 66'), 'gold', 4)
    for k in (-.9, -.45, 0, .45, .9):
        reach = math.sqrt(1.17 - k * k)  # up to the rim of the fruit
        for way in (-.6, .6):
            ends = ((way * k + end) / 1.36 for end in (-reach, reach))
            c.stroke('M' + 'L'.join(f'{num(197 + 29 * (k - way * v))} {num(100 + 39 * v)}' for v in ends),
                     PAINT['gold'][3], 2, stroke_opacity='.6', **CAP)
    clay(c, oval(146, 124, 18), 'wood', 3)
    c.add(oval(148, 110, 13, 5), '#FFFDF2')
    c.stroke('M146 110L136 84 128 82', '#FF7CC0', 4, **CAP)
    # hull
    keel = [('Q', (204, mid, 36), (170, mid, 22)), ('Q', (150, 8, 18), (130, 6, 18)), ('L', (30, 6, 18)),
            ('Q', (-12, 20, 40), (-14, mid, 96))]
    c.add(c.path(rail + keel), 'lagoon-side')
    c.line([(6 + 10 * k, 3, 36 + 12 * (k % 2)) for k in range(2, 16)], '#FFE169', 4.4, **CAP)
    c.line([(26, 3, 29), (158, 3, 29)], '#FF7F86', 4.4, **CAP)
    c.stroke(c.path(rail, False), '#F2A51E', 7.4, **CAP)
    c.stroke(c.path(rail, False), '#FFF3A8', 2.6, **CAP)
    # bird
    clay(c, limb((106, 162, 28), (94, 138, 29), (90, 108, 32), (88, 92, 29)), 'coal', 4)
    clay(c, curve('68 106, 86 104, 106 112, 114 134, 106 160, 86 162, 70 136'), 'cream', 2)
    c.layer('details')
    clay(c, curve('78 56, 46 54, 22 80, 14 126!, 36 116, 66 113, 86 110, 92 84'), 'ember', 4)
    clay(c, curve('26 76, 18 95, 14 126!, 36 116, 40 98, 36 82'), 'coal', 4)
    c.stroke(curve('40 98, 60 96, 82 92, 90 82', False), PAINT['ember'][3], 4, **CAP)
    c.stroke('M44 66Q56 58 72 58', PAINT['sun'][0], 7, stroke_opacity='.9', **CAP)
    gaze(c, 98, 82, 13, ring='#3FA9FF')
    blush(c, 108, 102, 7)
    # sun-glasses
    c.stroke('M164 88L226 84', INK, 5, **CAP)
    for x in (182, 209):
        c.add(f'M{x - 12} 84Q{x} 79 {x + 12} 83 {x + 12} 101 {x} 101 {x - 12} 100 {x - 12} 84Z', INK)
        c.stroke(f'M{x - 6} 88L{x - 1} 86', '#A5E5FF', 3, **CAP)
    c.stroke('M186 112Q196 121 207 111', PAINT['gold'][3], 4, **CAP)

    top = c.plan
    for turn, paint in ((-24, 'red'), (24, 'cobalt'), (0, 'sun')):
        top.shape(limb((0, 4, 5), (0, -12, 7), (0, -26, 4)), f'{paint}-ball',
                  transform=f'translate(0 -50) rotate({turn})')
    top.tyres(36, -28, 26, 12, 23, '#D79A57')
    boat = 'M0-60Q24-40 29-10Q31 22 14 44H-14Q-31 22-29-10Q-24-40 0-60Z'
    top.shape(boat, 'lagoon-plan')
    top.shape(boat, PAINT['wood'][3], transform='translate(0 -1) scale(.8 .86)', stroke='#FFD445', stroke_width=4)
    for turn in (-32, 32):
        place = f'translate(0 -10) rotate({turn})'
        top.line('M0-30V34', PAINT['wood'][1], 4.4, transform=place)
        top.shape('M-3-24Q-9-34-7-44 0-54 7-44 9-34 3-24Z', 'coral-plan', transform=place)
        top.shape('M-8-42H8V-36H-8Z', '#FFFDF2', transform=place)
    top.dot(0, -8, 19, 'gold-ball')
    for k in range(14):
        top.shape('M-5 0Q-6-9 0-17Q6-9 5 0Z', PAINT['lime'][(2, 1)[k % 2]],
                  transform=f'translate(0 -8) rotate({k * 360 / 7 + 26 * (k > 6):.0f}) scale({(1, .7)[k > 6]})')
    top.dot(0, 36, 21, 'coal-ball', 22)
    top.shape(curve('-13 42, 0 38, 13 42, 13 60, 6 78, 0 84, -6 78, -13 60'), 'ember-ball')
    top.line('M0 46V66', PAINT['sun'][0], 5)
    top.shape(curve('-9 71, 0 69, 9 71, 6 78, 0 84, -6 78'), 'coal-ball')
    watch(top, 15, 40, 6, ring='#3FA9FF')
    return c


def tuskany():
    c = Unit('44', 'Tuskany, a mammoth that carries a town', 204, 108, (1, 177, 192), 'mammoth', 'gold')
    c.canvas = '-8 0 340 255'
    c.shadow()
    c.wheel(40, 28, 'sunflower')
    c.wheel(156, 28, 'sunflower')
    c.layer('body')
    clay(c, curve('97 172, 101 118, 139 100, 191 94, 247 98, 281 118, 297 150, 295 174!, 281 168, 273 184!, 259 174, '
                  '247 190!, 233 180, 221 198!, 207 186, 195 206!, 179 194, 165 212!, 147 198, 129 210!'), 'mammoth', 5)
    for x, y in ((265, 126), (280, 146), (268, 158), (136, 182), (210, 176), (228, 170), (194, 186)):
        c.stroke('M-5-5Q-1 2 1 9 4 3 6-3', PAINT['mammoth'][3], 3, stroke_opacity='.55',
                 transform=f'translate({x} {y})', **CAP)
    # saddle cloth
    cloth = [(36, -5, 106), (142, -5, 106), (142, -7, 62), (116, -8, 50), (89, -8, 44), (62, -8, 50), (36, -7, 62)]
    c.face(cloth, 'grape-side', 4)
    c.line([*cloth[1:], cloth[0]], '#F2A51E', 7, 5, **CAP)
    c.line([*cloth[1:], cloth[0]], '#FFE169', 3, 5, **CAP)
    for x, z in ((50, 55), (76, 46), (102, 46), (128, 55)):
        c.add(oval(*c.at(x, -9, z - 6), 4.4), 'gold-ball')
    c.flat('side', 89, -8, 77, STAR, 'gold-top', 1.05, stroke='#FFF3A8', stroke_width=2, stroke_linejoin='round')
    c.box(34, 144, 4, 102, 104, 111, 'gold', 4)
    c.face([(38, 8, 111), (140, 8, 111), (140, 98, 111), (38, 98, 111)], 'lime-top', 6)

    # the town
    def window(x, z, wide, high, y):
        c.side([(x - wide, z), (x + wide, z), (x + wide, z + high, 3), (x - wide, z + high, 3)], '#7A3F5A', 0, y)

    def house(x0, x1, y0, y1, high, peak=12):
        low, ridge = 111, (y0 + y1) / 2
        c.box(x0, x1, y0, y1, low, high, 'cream', 1, False)
        c.face([(x1, y0, high), (x1, y1, high), (x1, ridge, high + peak)], 'cream-front')
        c.face([(x0 - 2, y0 - 3, high - 2), (x1 + 3, y0 - 3, high - 2), (x1 + 3, ridge, high + peak + 1),
                (x0 - 2, ridge, high + peak + 1)], 'ember-side', 1)
        c.line([(x1 + 3, y0 - 3, high - 2), (x1 + 3, ridge, high + peak + 1), (x1 + 3, y1 + 3, high - 2)],
               PAINT['ember'][0], 3, **CAP)
        for x in (x0 + (x1 - x0) * .28, x0 + (x1 - x0) * .72):
            window(x, high - 13, 3, 8, y0 - .3)

    def cypress(x, y, high):
        u, v = c.at(x, y, 111)
        clay(c, f'M{u - 4:.0f} {v:.0f}q-9-{high * .4:.0f} 4-{high} 13 {high * .6:.0f} 4 {high} -4 3-8 0Z', 'jade', 2)

    cypress(48, 90, 44)
    house(58, 86, 64, 90, 138)
    c.box(94, 114, 58, 80, 111, 154, 'cream', 1, False)
    for corners, fill in (([(91, 55, 152), (117, 55, 152), (104, 69, 176)], 'ember-side'),
                          ([(117, 55, 152), (117, 83, 152), (104, 69, 176)], 'ember-top')):
        c.face(corners, fill, 1)
    window(104, 132, 4, 14, 57.7)
    c.line([(104, 69, 174), (104, 69, 187)], PAINT['wood'][3], 2.4, **CAP)
    c.flat('screen', 104, 69, 187, 'M0-1Q8-6 14-2T27-3L22 4 27 11Q19 13 13 10T0 11Z', 'grape-front')
    house(42, 74, 22, 48, 130)
    house(94, 128, 18, 44, 128)
    cypress(84, 14, 32)
    c.layer('details')
    # ear, head and hair
    clay(c, curve('137 96, 159 92, 173 110, 167 136, 151 144, 135 130'), 'mammoth', 4)
    clay(c, curve('111 58, 85 68, 73 98, 77 132, 99 156, 127 156, 147 134, 151 100, 139 70'), 'mammoth', 4)
    clay(c, curve('73 94!, 77 68, 97 48, 115 44, 135 52, 149 72, 153 98!, 143 88, 137 96!, 129 82, 121 94!, 113 80, '
                  '103 94!, 95 80, 87 94!, 81 84'), 'mane', 3)
    for tuft in (((100, 56, 5), (92, 44, 5), (94, 32, 2)), ((124, 56, 5), (130, 44, 5), (142, 40, 2)),
                 ((112, 58, 6), (109, 40, 6), (119, 26, 2))):
        clay(c, limb(*tuft), 'mane', 2)
    for strand in ('M96 56Q84 66 82 78', 'M112 54Q104 62 103 76', 'M126 58Q134 66 138 80'):
        c.stroke(strand, PAINT['mane'][0], 3, stroke_opacity='.6', **CAP)
    clay(c, limb((88, 144, 8), (68, 160, 9), (42, 156, 7.5), (25, 138, 4.5), (20, 118, 1)), 'gold', 2)
    for x, y, scoop in ((43, 35, 'mint'), (25, 37, 'rose'), (34, 23, 'cream')):
        clay(c, oval(x, y, 10.5), scoop, 2)
    clay(c, curve('17 42!, 50 40!, 39 78!, 35 78!'), 'wood', 2)
    c.stroke('M26 44L37 62M37 43L42 54M45 44L36 58M35 43L29 52', PAINT['wood'][3], 2, stroke_opacity='.7', **CAP)
    clay(c, limb((111, 130, 18), (87, 140, 17), (60, 132, 14), (44, 112, 11), (42, 90, 9), (32, 74, 8), (21, 70, 5)),
         'mammoth', 5)
    for line in ('M72 126Q68 137 62 143', 'M58 117Q52 125 45 127', 'M53 101Q45 105 36 105'):
        c.stroke(line, PAINT['mammoth'][3], 3, stroke_opacity='.6', **CAP)
    clay(c, limb((127, 148, 10), (124, 178, 11.5), (98, 199, 10.5), (66, 198, 8.5), (42, 186, 5), (30, 168, 1)),
         'gold', 3)
    c.stroke('M116 180Q110 190 96 193M88 194L80 194', '#fff', 3.6, stroke_opacity='.85', **CAP)
    for y, colour, wide in ((159, PAINT['grape'][2], 9), (159, '#FFE169', 2.6)):
        c.stroke(f'M117 {y + 1}Q127 {y + 5} 138 {y}', colour, wide)
    c.add(SPARK, '#fff', transform='translate(58 192)')
    gaze(c, 93, 110, 12)
    gaze(c, 131, 112, 13)
    blush(c, 146, 130, 6)

    top = c.plan
    top.tyres(41, -44, 20, 13, 26, '#FFD445')
    top.shape('M-30-62Q0-78 30-62L36-52 31-44 36-34V14L30 22 35 30 26 34H-26L-35 30-30 22-36 14V-34L-31-44-36-52Z',
              'mammoth-plan')
    top.box(-36, -54, 36, 15, 'grape-plan', 4, stroke='#FFD445', stroke_width=3)
    top.box(-28, -57, 28, 18, 'gold-plan', 5)
    top.box(-25, -54, 25, 15, 'lime-plan', 4)
    for x0, y0, x1, y1 in ((-2, -51, 22, -30), (-22, -38, -4, -12), (3, -18, 22, 0)):
        top.box(x0 - 1.5, y0 - 1.5, x1 + 1.5, y1 + 1.5, 'cream-plan', 1)
        top.box(x0, y0, (x0 + x1) / 2, y1, PAINT['ember'][1], 0)
        top.box((x0 + x1) / 2, y0, x1, y1, PAINT['ember'][2], 0)
        top.line(f'M{(x0 + x1) / 2} {y0 + 1}V{y1 - 1}', PAINT['ember'][0], 2.4)
    top.box(-17, -9, 4, 12, 'cream-plan', 1)
    for turn, tone in ((0, 0), (90, 2), (180, 3), (270, 1)):
        top.shape('M-9.5-9.5H9.5L0 0Z', PAINT['ember'][tone], transform=f'translate(-6.5 1.5) rotate({turn})')
    top.shape('M-7 3L-7-5Q2-9 11-4L8 0 11 4Q2 0-7 3Z', 'grape-plan')
    for x, y in ((-15, -46), (15, 7), (17, -24)):
        top.dot(x, y, 5.4, 'jade-ball')
    top.shape(limb((15, 46, 6), (25, 59, 6), (22, 73, 4), (13, 79, 1.5)), 'gold-ball', twin=True)
    top.dot(24, 31, 10, 'mammoth-ball', 12, twin=True)
    top.shape(limb((0, 44, 11), (0, 58, 8), (2, 69, 6), (8, 74, 4)), 'mammoth-ball')
    for x, y, scoop in ((4, 75, 'rose'), (13, 74, 'mint'), (9, 80, 'cream')):
        top.dot(x, y, 5, f'{scoop}-ball')
    top.dot(0, 34, 23, 'mammoth-ball', 21)
    top.shape(curve('-22 32, -16 14, 0 10, 16 14, 22 32, 18 40!, 12 32, 8 41!, 3 33, 0 42!, -3 33, -8 41!, -12 32, '
                    '-18 40!'), 'mane-ball')
    watch(top, 12, 45, 5.5)
    return c


CARS = (dawdle, ladydot, palmshell, plume, eightfold, hootenanny, toucanoe, tuskany)
