"""Draws the sandwiches, from a slice of toast to the submarine, and their kitchen."""
import math

from plasticine import (INK, ROLLERS, Belt, Stage, add_paints, at, clay, crease, curve, disc, eye, frill, inside,
                        leaning, limb, line, lump, mirror, move, note, oval, path, pick, rect, ruffled, sea, seeds,
                        serve, served, shine, slab, square)
import props
from animals import ANIMALS

add_paints(dict(
    crust=('#FFD08A', '#E89A4C', '#C26F30', '#85452A'),
    ham=('#FFD3D6', '#FF9DA8', '#EE6C84', '#B53E64'),
    salmon=('#FFC3A0', '#FF8E63', '#EE5F48', '#B23A45'),
    brass=('#FFF3A8', '#FFD042', '#E59A22', '#9E5A14'),
    beet=('#FFC4DC', '#F984B4', '#DB4A8E', '#97286C'),
    lacquer=('#FF9A7E', '#F2503F', '#C92D3F', '#861B3C'),
))
RAINBOW = ('#FF5D7A', '#FF9A3D', '#FFE14D', '#62D66B', '#41B5FA', '#9B5FF2')

SLICE = 'M-44 52Q-52 52-52 42V-6Q-72-14-68-38-62-62 0-62T68-38Q72-14 52-6V42Q52 52 44 52Z'


def slice_of(paint, crumb='crumb', size=1, deep=14):
    """A slice of bread, seen from its broad side."""
    return move(0, 0, clay(SLICE, paint, 'm', transform=f'translate({deep * .8:.1f} {-deep * .35:.1f})'),
                clay(SLICE, paint, 'm'), move(0, -1, clay(SLICE, crumb, 'l'), size=.86), size=size)


def deck(x, y, w, h, paint, size='s', lean=.34):
    """A square layer, one corner to the front; y is the height of its lower front corner."""
    d = w * lean
    return (clay(f'M{x - w} {y - d}L{x} {y}V{y - h}L{x - w} {y - d - h}Z', paint, size)
            + clay(f'M{x + w} {y - d}L{x} {y}V{y - h}L{x + w} {y - d - h}Z', paint, size, 'side')
            + clay(f'M{x - w} {y - d - h}L{x} {y - h}L{x + w} {y - d - h}L{x} {y - 2 * d - h}Z', paint, 'm', 'top'))


def ruffle(x, y, w, paint='salad', lean=.34):
    """Salad between two square layers."""
    d = w * lean
    return clay(', '.join(f'{x + w * u:.1f} {y - d * abs(u) + (8 if k % 2 else -2):.1f}'
                          for k, u in enumerate(i / 7 for i in range(-8, 9)))
                + f', {x + w} {y - d - 12}, {x} {y - 10}, {x - w} {y - d - 12}', paint, 's')


def crisp():
    """Toast with butter. It's a beginning."""
    return leaning(-6, 160, 140, move(160, 146, slice_of('crust'),
                                      clay('-26 -32, 14 -40, 34 -20, 28 4, 34 28, 18 24, 6 40, -8 22, -30 20, -36 -8',
                                           'cheddar', 's'),
                                      clay('M-18-24L14-29 22-8-10-2Z', 'cream', 's', 'top'),
                                      clay('M-10-2L22-8V4L-9 11Z', 'cheddar', 's', 'top'),
                                      clay('M-18-24L-10-2-9 11-18-12Z', 'cheddar', 's')))


def picnic():
    """Two triangles with ham and green."""
    def wedge(x, y):
        a, b, c = (x, y), (x + 164, y + 26), (x + 128, y - 52)
        band = lambda top, low, paint, tone='front': clay(f'M{a[0]} {a[1] + top}L{b[0]} '
                                                          f'{b[1] + top}V{b[1] + low}L{a[0]} {a[1] + low}Z', paint, 's',
                                                          tone)
        leaf = clay(f'{a[0] - 2} {a[1] + 20}, '
                    + ', '.join(f'{a[0] + 164 * k / 12:.0f} {a[1] + 26 * k / 12 + (31 if k % 2 else 23):.0f}'
                                for k in range(13)) + f', {b[0] + 3} {b[1] + 16}, {b[0] - 60} {b[1] + 8}', 'salad', 's')
        return (clay(f'M{b[0]} {b[1]}L{c[0]} {c[1]}V{c[1] + 54}L{b[0]} {b[1] + 54}Z', 'crust', 'm', 'side')
                + band(38, 54, 'crumb') + band(30, 40, 'cheddar') + band(22, 32, 'ham') + leaf + band(13, 20, 'tomato')
                + band(0, 15, 'crumb') + clay(f'M{a[0]} {a[1]}L{b[0]} {b[1]}L{c[0]} {c[1]}Z', 'crumb', 'l', 'top')
                + line(f'M{a[0] + 4} {a[1] - 2}L{c[0]} {c[1] + 2}L{b[0] - 1} {b[1]}', '#D99A5A', 7))
    edge = curve('22 196, 70 172, 160 178, 250 172, 300 200, 252 222, 160 228, 66 224')
    checks = ((48, 196), (92, 204), (136, 210), (180, 212), (224, 208), (262, 196), (70, 212), (114, 216), (204, 217),
              (158, 224), (246, 214), (26, 190))
    cloth = clay(edge, 'red', 's') + inside(path(edge, INK), *(path(f'M{x} {y}l22 3 6 12-23-3Z', '#FFF7E6')
                                                for x, y in checks))
    return (cloth + wedge(92, 96) + wedge(44, 128)
            + pick(126, 140, 62, lump(0, 0, 13, 12, 'lime', 's'), disc(-3, -1, 4.5, '#FF5A4C')))


def lox():
    """A bagel with salmon, and nothing in the middle."""
    top = 'M66 128A94 42 0 0 1 254 128A94 42 0 0 1 66 128Z'
    return (slab(160, 204, 92, 26, 'beet', 'l')
            + clay('62 176, 76 188, 104 192, 130 202, 160 196, 192 204, 220 192, 248 188, 260 174, 230 164, 90 164',
                   'crumb', 's') + frill(160, 172, 92, 'salad', 9, 9, 4)
            + clay('58 162, 74 178, 96 168, 116 186, 140 174, 162 190, 186 174, 208 186, 228 168, 250 176, 262 160, '
                   '230 146, 90 146', 'salmon', 's')
            + crease('M80 166Q92 158 104 170M128 176Q142 164 154 180M178 178Q192 166 202 178M226 168Q236 160 246 168',
                     'salmon')
            + clay('M62 134Q60 158 78 164 160 190 242 164 260 158 258 134Z', 'beet', 'l') + clay(top, 'beet', 'l')
            + oval(160, 128, 31, 13, '#97286C')
            + clay('130 130, 160 121, 190 130, 182 138, 160 141, 138 138', 'salmon', 's')
            + ''.join(leaning(t, x, y, oval(x, y, 4.2, 2.6, c))
                      for x, y, t, c in ((92, 118, -30, '#FFF3D0'), (112, 104, 20, '#3A2450'),
                                         (140, 100, -10, '#FFF3D0'), (172, 98, 14, '#3A2450'),
                                         (204, 104, 30, '#FFF3D0'), (228, 118, -20, '#3A2450'),
                                         (104, 134, 0, '#3A2450'),
                                         (120, 148, 24, '#FFF3D0'), (152, 152, -14, '#3A2450'),
                                         (188, 150, 10, '#FFF3D0'), (214, 138, -26, '#3A2450'),
                                         (238, 134, 16, '#FFF3D0'), (84, 142, 12, '#FFF3D0')))
            + shine('M80 116Q96 98 128 92', 5))


def footlong():
    """A sub so long that it needs two flags."""
    wave = lambda y, deep, n, seed: ', '.join(f'{36 + 248 * k / n:.0f} {y + (deep if (k + seed) % 2 else 0):.0f}'
                                              for k in range(n + 1))
    return leaning(-9, 160, 150, (
        clay('M34 178Q32 206 58 208 160 218 262 208 288 206 286 178Z', 'crust', 'l')
        + clay(f'{wave(178, 13, 22, 0)}, 280 164, 40 164', 'salad', 's')
        + ''.join(lump(60 + 33 * i, 170, 20, 10, 'tomato', 's') for i in range(7))
        + ''.join(clay(f'M{50 + 38 * i} 158L{90 + 38 * i} 158 {70 + 38 * i} 182Z', 'cheddar', 's') for i in range(6))
        + clay(f'{wave(152, 14, 14, 1)}, 280 142, 40 142', 'ham', 's')
        + clay('M34 148Q22 104 54 100 160 86 266 100 298 104 286 148 160 158 34 148Z', 'crust', 'l')
        + ''.join(line(f'M{x} 104Q{x + 16} 114 {x + 14} 132', '#FFE8BC', 8)
                  + line(f'M{x + 5} 104Q{x + 20} 114 {x + 18} 130', '#85452A', 2.4, opacity=.45)
                  for x in (84, 128, 172, 216)) + shine('M50 124Q54 110 72 108', 5)
        + pick(92, 104, 40, clay('M2 0H38L30 9 38 18H2Z', 'red', 's'))
        + pick(232, 104, 40, clay('M2 0H38L30 9 38 18H2Z', 'jade', 's'))))


def spectrum():
    """Grilled cheese in every colour."""
    toast = (clay(SLICE, 'crust', 'm', 'side', transform='translate(8 5)') + clay(SLICE, 'crust', 'm')
             + move(0, -1, clay(SLICE, 'crumb', 'l'), size=.86)
             + ''.join(line(d, '#A8552E', 7, opacity=.6) for d in ('M-36 32L36-10', 'M-34 0L34-40', 'M-10 42L38 14')))
    hem = [(82 + 14 * i, 98 + 23 * i) for i in range(7)]  # where each colour begins: at the toast, in the middle
    cheese = ''.join(path(f'M84 {y}Q160 {sag} 236 {y}V{low}Q160 {deep} 84 {low}Z', colour)
                     + line(f'M112 {y + 10 + 2 * i}Q160 {(y + sag) / 2 + 14 + 4 * i} 208 {y + 10 + 2 * i}', '#fff', 3,
                            opacity=.5)
                     for i, ((y, sag), (low, deep), colour) in enumerate(zip(hem, hem[1:], RAINBOW)))
    return (cheese + leaning(-12, 72, 130, move(72, 130, toast, size=.86))
            + leaning(12, 248, 130, move(246, 130, toast, size=.86)))


def penthouse():
    """A club sandwich with a view."""
    out = slab(160, 224, 122, 10, 'sky') + clay('M52 208A108 20 0 0 1 268 208A108 20 0 0 1 52 208Z', 'snow', 'm')
    out += ''.join(limb(x, y, x + dx, y - 8, 6, 6, 'cheddar', 's')
                   for x, y, dx in ((58, 206, 34), (66, 214, 40), (238, 214, 34), (228, 206, 44), (244, 202, 26)))
    y = 210
    for floor in range(3):
        out += (deck(160, y, 74, 11, 'crust') + ruffle(160, y - 11, 76) + deck(160, y - 14, 72, 6, 'tomato')
                + deck(160, y - 21, 74, 7, ('ham', 'cheddar', 'salmon')[floor])
                + deck(160, y - 28, 72, 6, ('cheddar', 'snow', 'cheddar')[floor]))
        y -= 36
    out += (deck(160, y, 74, 13, 'crust')
            + ''.join(line(f'M{160 - 50 + 22 * i} {y - 36 + 7 * i}L{160 + 4 + 22 * i} {y - 55 + 7 * i}', '#C26F30', 6,
                           opacity=.55) for i in range(3)))
    return (out + pick(118, y - 34, 34, lump(0, 0, 13, 12, 'lime', 's'), disc(-3, -1, 4.5, '#FF5A4C'))
            + pick(204, y - 34, 34, lump(0, 0, 13, 13, 'tomato', 's'), shine('M-6-3Q-5-7 0-8', 3))
            + pick(160, y - 22, 34, clay('M2-2Q18-10 32-2T56-4V16Q42 24 28 16T2 16Z', 'red', 's'),
                   path('M19-6L32-2 32 16 20 15ZM46-4L56-4 56 16 46 19Z', '#FFF7E6')))


def squeezebox():
    """Plays polkas, tastes of salami."""
    def fold(i):
        x, bend = 98 + 15 * i, math.sin(math.pi * i / 9)
        top, low = 74 - 10 * bend, 186 - 14 * bend
        rim = (x, top), (x + 9, top - 8), (x + 18, top), (x + 18, low), (x + 9, low + 10), (x, low)
        return clay('M' + 'L'.join(at(*point) for point in rim) + 'Z', ('salad', 'ham', 'cheddar', 'tomato')[i % 4],
                    's')

    end = clay('M-40-72Q-38-92 0-92T40-72V72Q38 92 0 92T-40 72Z', 'lacquer', 'l') + shine('M-31-64Q-28-80-8-83', 5)
    keys = (rect(-34, -66, 30, 132, 6, INK)
            + ''.join(rect(-31, -62 + 18 * i, 26, 15.5, 4, '#FFFDF2') for i in range(7))
            + ''.join(rect(-18, -50 + 18 * i, 14, 8.5, 3, INK) for i in (0, 1, 3, 4, 5)))
    buttons = ''.join(disc(-8 + 15 * i, -44 + 17 * j, 5.5, '#2F7D2E') + disc(-8 + 15 * i, -45 + 17 * j, 4.6, '#9BDB4F')
                      + disc(-8 + 15 * i, -45 + 17 * j, 1.8, '#FF5A4C') for i in range(2) for j in range(6))
    return (''.join(map(fold, range(9)))
            + leaning(-7, 74, 134, move(76, 134, end, buttons, line('M-28-62Q-50 0-28 62', '#FFD042', 8)))
            + leaning(9, 254, 130, move(252, 130, end, move(14, 0, keys), line('M-26-70H30M-26 70H30', '#FFD042', 5)))
            + note(128, 42, '#FFD445') + note(182, 36, '#FF7CC0', .9))


def nautiloaf():
    """The one sandwich that was called a submarine and took it seriously."""
    hole = lambda x, y, r=15: (disc(x, y, r, 'brass-front') + disc(x, y, r - 4, '#7F2A3A')
                               + disc(x, y, r - 5, '#FF8E7A')
                               + ''.join(disc(x + a, y + b, 1.8, '#FFE0D6')
                                         for a, b in ((-4, -3), (3, 2), (2, -5), (-3, 4)))
                               + line(f'M{x - r + 7} {y - 2}Q{x - r + 8} {y - r + 8} {x - 1} {y - r + 7}',
                                      '#fff', 3))
    blade = lambda turn: leaning(turn, 286, 150, clay('286 150, 274 126, 280 106, 294 110, 296 132', 'brass', 's'))
    return (blade(0) + blade(180) + blade(96) + disc(286, 150, 8, '#9E5A14') + disc(285, 149, 5, '#FFF3A8')
            + clay('M246 122Q264 84 290 84L282 128Z', 'salad', 's')
            + clay('M246 172Q264 200 288 204L280 166Z', 'salad', 's') + line('M184 74V26H150', '#2F7D2E', 15)
            + line('M184 74V26H150', '#8EDB4C', 9.5) + clay('M136 14H152V40H136Q126 27 136 14Z', 'brass', 's')
            + oval(138, 27, 5, 9, 'glass-front') + line('M128 66V34', '#875127', 5)
            + clay('M126 34L96 30 104 42 94 52 126 50Z', 'red', 's') + disc(128, 31, 4.5, '#FFD445')
            + clay('110 104, 112 72, 134 62, 196 62, 216 74, 220 104', 'crumb', 'l')
            + clay('M104 64Q164 50 224 66L222 76Q164 62 106 74Z', 'crust', 's') + hole(142, 86, 11) + hole(186, 86, 11)
            + clay('14 152, 26 122, 70 102, 160 94, 240 104, 282 132, 284 158, 246 186, 160 198, 70 192, 26 178',
                   'crust', 'l')
            + ''.join(line(f'M{x} 106Q{x + 14} 114 {x + 13} 126', '#FFE8BC', 8) for x in (86, 226))
            + clay('16 156, 44 162, 110 168, 180 168, 250 160, 284 150, 282 166, 240 178, 160 186, 70 182, 24 172',
                   'salad', 's') + line('M20 154Q100 166 170 165T284 146', '#FFD042', 7)
            + hole(90, 140, 17) + hole(146, 142, 17) + hole(202, 140, 17) + eye(42, 138, 8, 10.5)
            + line('M26 152Q34 158 44 154', '#85452A', 4) + shine('M40 116Q60 106 90 104', 5.5)
            + sea())


SANDWICH = [served(draw, *place) for draw, *place in (
    (crisp, 1.05, 0, 8), (picnic, .99, 0, 3), (lox,), (footlong,), (spectrum, .96, -3, 6), (penthouse, .93, 0, -14),
    (squeezebox, .96, 0, 6), (nautiloaf, .93, -5, -6))]


# On the belt, from above

def loaf(half, top, low, paint='crust'):
    """A long loaf that points down."""
    side = (half * .8, top + 8), (half, top + 26), (half, low - 26), (half * .8, low - 8)
    left = [at(-x, y) for x, y in side]
    return clay(','.join((at(0, top), *left, at(0, low), *(at(*point) for point in reversed(side)))), paint, 'l')


slashes = lambda *at: ''.join(line(f'M-12 {y + 5}Q0 {y + 7} 12 {y - 5}', '#FFE8BC', 6) for y in at)
plate = lambda r, paint: disc(0, 0, r, f'{paint}-front') + disc(0, 0, r - 7, '#fff', opacity=.55)
TOPS = dict(
    crisp=move(0, 4, clay(SLICE, 'crust', 'm'), move(0, -1, clay(SLICE, 'crumb', 'l'), size=.86),
               ruffled(22, 'cheddar', 6), square(11, 'cream', 14), size=.58),
    picnic=plate(40, 'jade') + clay('M-29-26L29-26-29 30Z', 'crumb') + line('M-29-26H29M-29-26V30', '#D99A5A', 5)
    + clay('M32-22V34H-24Z', 'crumb') + line('M32-22V34H-24', '#D99A5A', 5) + lump(-12, -9, 8, 8, 'lime', 's')
    + disc(-13, -10, 3, '#FF5A4C'),
    lox=ruffled(37, 'salad') + ruffled(35, 'salmon', 9)
    + lump(0, 0, 36, 36, 'beet', 'l') + disc(0, 0, 11, '#97286C') + disc(0, 1.5, 8.5, '#FF8E63') + seeds(34),
    footlong=clay('-30 -52, -36 -40, -28 -28, -37 -14, -28 0, -37 14, -28 28, -36 42, -28 54, 28 54, 36 42, 28 28, 37 '
                  '14, 28 0, 37 -14, 28 -28, 36 -40, 30 -52', 'salad', 's')
    + clay('-28 -50, -32 -34, -26 -18, -33 -4, -26 10, -33 26, -26 48, 26 48, 33 26, 26 10, 33 -4, 26 -18, '
           '32 -34, 28 -50', 'ham', 's') + loaf(25, -60, 62) + slashes(-36, -12, 12, 36),
    spectrum=''.join(rect(-27 + 9 * i, -24, 9, 50, 0, c) for i, c in enumerate(RAINBOW))
    + clay('M-33-54H33V-16L27-10 20-16 12-8 4-16-4-9-12-16-20-8-28-15-33-12Z', 'crust')
    + clay('M-33 54H33V16L27 10 20 16 12 8 4 16-4 9-12 16-20 8-28 15-33 12Z', 'crust')
    + ''.join(line(f'M-26 {y}H26', '#A8552E', 5, opacity=.7) for y in (-44, -32, 32, 44)),
    penthouse=plate(47, 'sky') + ''.join(limb(x, y, x + 16, y + 5, 4, 4, 'cheddar', 's')
                                         for x, y in ((-42, 2), (-40, 12), (26, 0), (24, 10), (28, -10)))
    + ruffled(33, 'salad', 9) + square(28, 'crust', 45)
    + line('M-24 0H24M0-24V24', '#85452A', 3)
    + ''.join(lump(x, y, 6.5, 6.5, p, 's')
              for x, y, p in ((0, -18, 'lime'), (18, 0, 'tomato'),
                              (-18, 0, 'tomato'), (0, 18, 'lime'))),
    squeezebox=''.join(clay(f'M-27 {-38 + 8 * i}L-33 {-34 + 8 * i}-27 {-30 + 8 * i}H27L33 {-34 + 8 * i} 27 '
                            f'{-38 + 8 * i}Z', ('salad', 'ham', 'cheddar', 'tomato')[i % 4], 's') for i in range(10))
    + clay('M-36-62Q0-70 36-62V-36Q0-30-36-36Z', 'lacquer', 'l')
    + clay('M-36 62Q0 70 36 62V36Q0 30-36 36Z', 'lacquer', 'l') + rect(-30, 42, 60, 16, 4, INK)
    + ''.join(rect(-28 + 8.2 * i, 44, 7, 12, 2, '#FFFDF2') for i in range(7))
    + ''.join(disc(-22 + 11 * i, -50, 4, '#3FA34C')
              + disc(-22 + 11 * i, -50, 1.5, '#FF5A4C') for i in range(5)),
    nautiloaf=clay('-8 -74, -26 -70, -22 -60, 0 -58, 22 -60, 26 -70, 8 -74', 'brass', 's')
    + clay('-30 -38, -42 -26, -30 -14', 'salad', 's') + clay('30 -38, 42 -26, 30 -14', 'salad', 's')
    + clay('0 -64, -26 -40, -34 0, -28 40, 0 66, 28 40, 34 0, 26 -40', 'salad', 's')
    + clay('0 -62, -20 -40, -28 0, -22 38, 0 62, 22 38, 28 0, 20 -40', 'crust', 'l') + slashes(-36, 34)
    + lump(0, 0, 15, 19, 'crumb') + disc(0, 6, 7, 'brass-front') + disc(0, 6, 4.5, '#9BE3FA')
    + line('M0-8V-20', '#8EDB4C', 7) + mirror(oval(9, 50, 3.4, 4.4, INK)),
)
THINGS = dict(
    toaster=props.rimmed('ink', clay(SLICE, 'crust', 's', transform='translate(0 -62) scale(.46)'),
                         clay(SLICE, 'crumb', 's', transform='translate(0 -62) scale(.36)'),
                         clay('M-44 0L-46-40Q-44-62-24-62H24Q44-62 46-40L44 0Z', 'mint', 'm'),
                         rect(-30, -58, 60, 8, 4, INK), disc(26, -20, 6, '#FFF7E6'), shine('M-36-40Q-35-52-24-54', 4)),
    basket=props.rimmed('ink', *(leaning(t, x, -20,
                                         clay(f'{x} -98, {x - 9} -88, {x - 10} -30, {x + 10} -30, {x + 9} -88', 'crust',
                                              's')) for x, t in ((-22, -14), (0, 2), (22, 13))),
                        clay('M-42-40H42L34 2H-34Z', 'wood', 'm'),
                        line('M-38-28H38M-36-14H36M-20-38L-16 0M0-38V0M20-38L16 0', '#875127',
                             3)),
    pickles=props.rimmed('ink', rect(-24, -58, 48, 58, 12, '#D8F7C0'),
                         *(lump(x, y, 9, 18, 'jade', 's') for x, y in ((-11, -24), (10, -22), (0, -34))),
                         rect(-26, -66, 52, 13, 5, 'red-front'), shine('M-17-44V-16', 4)),
)

if __name__ == '__main__':
    serve(dict(Crisp='#FFCB3D', Picnic='#A3E052', Lox='#F984B4', Footlong='#E89A4C', Spectrum='#9B5FF2',
               Penthouse='#57BFFB', Squeezebox='#F2503F', Nautiloaf='#62D8F2'), SANDWICH, TOPS, '#6CC6EE',
          Stage(wall=('#FFFDF2', '#FFF0CC'), floor=('#C4EEFF', '#62B9E8'), counter='sky',
                belt=Belt('#6B78B4', '#4B568E', ROLLERS['sun'], '#2C6FA8', '#1E5488')),
          THINGS, [(ANIMALS[i], shirt) for i, shirt in ((5, 'coral'), (1, 'cobalt'), (7, 'lagoon'), (2, 'grape'))])
