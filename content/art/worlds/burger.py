"""Draws the burgers, from the snack to the palace, and their kitchen."""
import math

from plasticine import (INK, ROLLERS, Belt, Stage, add_paints, bun, clay, crease, disc, eye, frill, leaning, line,
                        lump, melted, mirror, move, oval, path, pick, rect, ruffled, seeds, serve, served, slab,
                        square, star)
import props
from animals import ANIMALS

add_paints(dict(
    night_bun=('#7E6FB8', '#4A3C84', '#30265F', '#1C1540'),
    chili=('#FF9A6E', '#F7503A', '#CC2A38', '#8C1A3C'),
    comet_bun=('#B9FFE9', '#4FE0C0', '#1FAFA8', '#14708A'),
    saucer=('#E6FBFF', '#A4E4F2', '#5FB3DC', '#3A6CB2'),
    fish=('#B5ECFF', '#62C3FB', '#2F8FE6', '#2456B4'),
))


def buddy():
    """Bun, beef, done."""
    return (slab(160, 208, 92, 9, 'snow') + line('M74 203Q160 231 246 203', '#FF5D5B', 4, stroke_dasharray='12 10')
            + slab(160, 198, 68, 18, 'bun') + slab(160, 182, 72, 20, 'beef') + bun(160, 160, 70, 64)
            + eye(137, 143, 7.5, 10) + eye(173, 143, 7.5, 10) + line('M146 155Q155 165 164 155', '#99502A', 4.4)
            + oval(123, 156, 8, 5, '#FF8E6B', opacity=.7) + oval(188, 156, 8, 5, '#FF8E6B', opacity=.7))


def melty():
    """A cheeseburger that can't keep still in its paper."""
    return (slab(160, 196, 78, 18, 'bun') + frill(160, 176, 80, 'salad') + slab(160, 174, 80, 20, 'beef')
            + melted(160, 152, 80, 'cheddar', (-.72, 20, 6), (-.2, 34, 9), (.34, 18, 6), (.74, 27, 7))
            + slab(160, 150, 74, 9, 'tomato') + bun(160, 136, 80, 62)
            + clay('M70 172L104 184 134 178 164 188 196 178 224 184 252 170 240 214Q160 236 82 214Z', 'sky')
            + ''.join(path(d, '#fff', opacity=.55) for d in (
                'M86 178L100 183 106 219 93 216Z', 'M124 180L137 179 138 224 126 223Z',
                'M170 186L184 182 182 224 170 225Z', 'M212 181L225 184 219 218 208 221Z'))
            + line('M76 194Q160 216 246 192', '#fff', 7, opacity=.4))


def skipper():
    """Fish burger. The fish did not quite fit."""
    return (clay('M206 172Q244 166 262 130 284 126 292 112 296 138 282 152 296 168 290 192 272 186 258 184 232 200 204 '
                 '194Z', 'fish', 'l') + crease('M270 150L286 130M270 158L286 176', 'fish')
            + slab(160, 204, 80, 18, 'crumb') + frill(160, 184, 82, 'salad', 8, 10, 2)
            + clay('36 166, 44 142, 84 130, 160 134, 232 150, 240 168, 214 186, 130 194, 60 188', 'fish', 'l')
            + clay('M38 170Q90 184 220 176 200 194 120 194 50 190 38 170Z', 'snow')
            + disc(72, 152, 12, '#fff') + eye(70, 153, 8, 10) + line('M40 170Q54 178 66 172', '#2456B4', 4)
            + crease('M98 146q-8 12 0 26', 'fish', 4)
            + melted(166, 142, 74, 'cream', (-.5, 16, 6), (.1, 26, 8), (.6, 15, 6)) + disc(106, 116, 23, 'sun-front')
            + disc(106, 116, 18, '#FFF8C9') + line('M106 100V132M92 108L120 124M92 124L120 108', '#FFD043', 3.4)
            + bun(166, 132, 78, 58, 'bun', '#FFFDF2')
            + pick(176, 76, 34, clay('M2 0H44L34 10 44 20H2Z', 'red', 's'), disc(18, 10, 4.6, '#fff'))
)


def inferno():
    """Hot. Very hot. Please sit down first."""
    flame = lambda x, y, s, c, i: move(x, y,
                                       clay('M-16 0Q-26-26-8-44-8-28 2-24 0-48 12-66 12-42 24-32 32-14 16 0Z', c, 's'),
                                       clay('M-8 0Q-12-16 0-30 4-18 12-14 16-4 8 0Z', i, 's'), size=s)
    return (flame(62, 190, 1.25, 'ember', 'sun') + flame(258, 190, 1.25, 'ember', 'sun')
            + flame(86, 170, 1.2, 'chili', 'ember') + flame(236, 170, 1.2, 'chili', 'ember')
            + slab(160, 206, 82, 18, 'chili') + frill(160, 186, 84, 'salad', 8, 9, 1) + slab(160, 186, 84, 20, 'beef')
            + melted(160, 164, 84, 'ember', (-.66, 26, 7), (-.1, 18, 6), (.4, 34, 9), (.82, 16, 5))
            + slab(160, 160, 78, 10, 'tomato') + clay('104 112, 78 96, 64 66, 70 34!, 86 62, 120 84', 'cream')
            + clay('216 112, 242 96, 256 66, 250 34!, 234 62, 200 84', 'cream')
            + bun(160, 146, 84, 64, 'chili', '#FFE169')
            + eye(136, 116, 9, 12) + eye(184, 116, 9, 12) + line('M118 98L146 106M202 98L174 106', INK, 6)
            + line('M140 140Q160 152 180 140', INK, 5)
            + path('M148 143L152 152 157 145ZM164 145L169 152 173 143Z', '#fff'))


def eclipse():
    """Black bun, violet onions, and a sunny side up."""
    return (slab(160, 206, 84, 18, 'night_bun') + frill(160, 186, 86, 'onion', 8, 10, 3)
            + slab(160, 188, 86, 19, 'beef')
            + melted(160, 168, 86, 'lime', (-.78, 18, 5), (-.34, 28, 8), (.16, 16, 6), (.7, 30, 8))
            + slab(160, 166, 82, 18, 'beef')
            + clay('60 138, 78 124, 130 120, 200 120, 248 128, 264 146, 250 164, 232 158, 220 178, 204 160, 160 164, '
                   '122 158, 104 170, 92 156, 70 156', 'snow')
            + clay('102 138, 122 128, 146 134, 146 152, 124 158, 104 152', 'cheddar')
            + oval(116, 139, 7, 3.4, '#fff', opacity=.8) + bun(172, 130, 82, 62, 'night_bun', '#FFD445')
            + pick(184, 72, 34, lump(0, 0, 15, 14, 'lime', 's'), disc(-3, -1, 5, '#FF5A4C'),
                   lump(0, 20, 9, 8, 'onion', 's'))
            + path('M224 84A16 16 0 1 0 232 108 13 13 0 0 1 224 84Z', '#FFD445')
            + path(star(6, .5, radius=1), '#FFF3A8', transform='translate(232 94)'))


def skyline():
    """Five floors, no lift."""
    layers, y = slab(160, 210, 70, 16, 'bun'), 194
    for i, (colour, seed) in enumerate((('salad', 1), ('cheddar', 2), ('tomato', 3), ('salad', 4), ('cheddar', 5))):
        x = 160 + (5, -5, 6, -4, 4)[i]
        layers += slab(x, y, 72, 17, 'beef')
        if colour == 'cheddar':
            layers += melted(x, y - 19, 72, 'cheddar', (-.6, 17, 6), (.1, 13, 5), (.62, 20, 7))
        elif colour == 'salad':
            layers += frill(x, y - 19, 72, 'salad', 7, 8, seed)
        else:
            layers += slab(x, y - 16, 68, 8, 'tomato')
        y -= 24
    return (layers + bun(164, y - 2, 70, 46)
            + pick(166, 34, 22, clay('M2-2Q20-12 36-2T62-4V20Q46 28 30 20T2 20Z', 'red', 's'),
                   path('M22-7L36-2 36 20 24 18ZM50-4L62-4 62 20 50 23Z', '#FFF7E6')))


def saucy():
    """It came for our ketchup."""
    lamp = lambda x, y, c: disc(x, y, 7.5, INK) + disc(x, y, 5.6, c) + disc(x - 1.6, y - 2, 1.8, '#fff')
    return (clay('M110 184L94 206 106 206 122 186ZM210 184L226 206 214 206 198 186Z', 'chrome', 's')
            + clay('M104 64Q110 12 162 10 214 14 220 64 160 84 104 64Z', 'saucer', 'l')
            + lump(160, 50, 26, 30, 'lime', 'm') + lump(134, 60, 8, 12, 'lime', 's', 20)
            + lump(186, 60, 8, 12, 'lime', 's', -20) + disc(149, 44, 9.5, '#fff') + disc(172, 44, 9.5, '#fff')
            + eye(147, 45, 6, 7.5) + eye(170, 45, 6, 7.5) + line('M152 62Q160 68 168 62', '#2F7D2E', 3.4)
            + path('M104 64Q110 12 162 10 214 14 220 64 160 84 104 64Z', 'bubble-ball')
            + line('M118 50Q122 26 144 20', '#fff', 6, opacity=.9) + slab(160, 192, 74, 16, 'bun')
            + frill(160, 172, 100, 'salad', 11, 10, 2) + slab(160, 172, 104, 16, 'beef')
            + melted(160, 152, 108, 'cheddar', (-.8, 16, 5), (-.42, 26, 7), (.02, 15, 6), (.46, 24, 7), (.84, 14, 5))
            + clay('M22 134Q30 92 104 70 160 84 220 70 290 92 300 134 298 146 276 150 160 176 46 150 24 146 22 134Z',
                   'comet_bun', 'l') + clay('M98 66Q160 92 226 66L230 78Q160 104 92 78Z', 'gold', 's')
            + ''.join(lamp(x, y, c) for x, y, c in ((48, 132, '#FF5A4C'), (90, 144, '#FFD445'), (136, 150, '#7DF6FF'),
                                                    (186, 150, '#FF7CC0'), (232, 144, '#9BE84F'),
                                                    (274, 132, '#FFD445')))
            + ''.join(leaning(t, x, y, oval(x, y, 5, 3.2, '#FFF3D0'))
                      for x, y, t in ((72, 112, -30), (104, 106, 10), (140, 116, -14), (186, 114, 20), (222, 106, -8),
                                      (250, 114, 28), (162, 128, 0), (116, 126, 30)))
            + line('M40 122Q54 102 84 92', '#fff', 5, opacity=.7))


def palace():
    """Four towers of chips, one moat of ketchup."""
    chips = lambda x, y, n, h: ''.join(clay(f'M{x + 9 * i} {y}V{y - h - (i * 7) % 11}H{x + 9 * i + 9}V{y}Z', 'cheddar',
                                            's', ('front', 'top')[i % 2]) for i in range(n))
    dome = lambda x, y, r, c='bun': slab(x, y, r, 9, 'beef') + melted(x, y - 10, r, 'cheddar', (-.4, 11, 4),
            (.45, 14, 4)) + clay(
                f'M{x - r} {y - 12}C{x - r * 1.3:.0f} {y - 12 - r} {x - r * .3:.0f} {y - 14 - r * 1.2:.0f} {x} '
                f'{y - 16 - r * 1.9:.0f}C{x + r * .3:.0f} {y - 14 - r * 1.2:.0f} {x + r * 1.3:.0f} {y - 12 - r} '
                f'{x + r} '
                f'{y - 12}Q{x} {y - 4} {x - r} {y - 12}Z', c, 'm') + disc(x, y - 18 - r * 1.9, 4.5,
                        '#FFD445') + ''.join(oval(x + r * u, y - 14 - r * v, 3.2, 2.2, '#FFF3D0')
                                             for u, v in ((-.5, .4), (0, .66), (.5, .4), (-.1, .2), (.2, 1.1)))
    flag = lambda x, y, c: (line(f'M{x} {y}V{y - 20}', '#875127', 4)
                            + clay(f'M{x + 2} {y - 21}H{x + 24}L{x + 18} {y - 14} {x + 24} {y - 7}H{x + 2}Z', c, 's'))
    return (clay('26 200, 70 184, 160 178, 250 184, 296 200, 250 220, 160 228, 70 220', 'gold')
            + clay('42 200, 80 189, 160 184, 240 189, 280 200, 240 214, 160 220, 80 214', 'tomato')
            + flag(160, 26, 'red') + chips(130, 150, 7, 46) + dome(161, 100, 36, 'chili') + chips(54, 176, 5, 62)
            + dome(76, 112, 27) + chips(222, 176, 5, 62) + dome(244, 112, 27)
            + slab(160, 206, 88, 16, 'bun') + frill(160, 188, 90, 'salad', 9, 9, 1) + slab(160, 188, 90, 17, 'beef')
            + melted(160, 168, 90, 'cheddar', (-.74, 20, 6), (-.36, 14, 5), (.4, 16, 5), (.76, 22, 7))
            + slab(160, 166, 84, 30, 'bun', 'l')
            + clay('M138 178V150Q138 128 160 128T182 150V178Q160 184 138 178Z', 'beef', 's')
            + line('M138 178V150Q138 128 160 128T182 150V178', '#FFD445', 5)
            + line('M149 134V180M160 130V182M171 134V180M140 150H180M140 164H180', '#FFD445', 2.6)
            + ''.join(disc(x, 150, 10, '#D49BF0') + disc(x, 150, 5.5, '#6B3494') for x in (108, 212)))


BURGER = [served(draw, *place) for draw, *place in (
    (buddy, 1.06, 0, 4), (melty,), (skipper,), (inferno,), (eclipse,), (skyline, .98, 0, 4), (saucy, .98, 0, 8),
    (palace, .97, 0, 0))]


# On the belt, from above

TOPS = dict(
    buddy=disc(0, 0, 38, 'snow-front') + disc(0, 0, 33.5, 'none', stroke='#FF5D5B', stroke_width=3,
                                              stroke_dasharray='9 7') + lump(0, 0, 29, 29, 'bun', 'l') + seeds(28),
    melty=ruffled(40, 'sky', 16, 4) + disc(0, 0, 38, 'none', stroke='#fff', stroke_width=6, stroke_dasharray='12 12',
                                           opacity=.6) + ruffled(33, 'salad') + square(25, 'cheddar', 20)
    + lump(0, 0, 31, 31, 'bun', 'l') + seeds(30),
    skipper=clay('0 -44, -10 -56, -26 -72, -12 -74, 0 -66, 12 -74, 26 -72, 10 -56', 'fish', 's')
    + clay('0 -56, -18 -30, -26 10, -20 46, 0 62, 20 46, 26 10, 18 -30', 'fish', 'l')
    + mirror(disc(13, 42, 7, '#fff') + disc(13, 44, 4.4, INK)) + ruffled(31, 'salad') + lump(0, -4, 31, 31, 'bun', 'l')
    + move(0, -4, seeds(30)),
    inferno=ruffled(38, 'ember', 9, 14) + ruffled(35, 'sun', 9, 8)
    + mirror(clay('16 22, 26 30, 30 48!, 18 42, 6 32', 'cream', 's')) + lump(0, 0, 34, 34, 'chili', 'l')
    + seeds(32, '#FFE169') + mirror(oval(11, 18, 4, 5, INK) + disc(10, 16, 1.6, '#fff'))
    + mirror(line('M5 9L17 6', INK, 3.4)),
    eclipse=ruffled(38, 'onion')
    + clay('-38 -20, -14 -42, 20 -38, 42 -12, 38 24, 14 42, -22 40, -42 12', 'snow')
    + lump(0, 0, 33, 33, 'night_bun', 'l') + seeds(31, '#FFD445')
    + move(12, 12, path('M4-10A10 10 0 1 0 9 5 8 8 0 0 1 4-10Z', '#FFD445')),
    skyline=square(37, 'cheddar', 10) + ruffled(35, 'salad') + square(33, 'tomato', 50) + square(33, 'cheddar', 28)
    + ruffled(31, 'salad', 9) + lump(0, 0, 31, 31, 'bun', 'l') + seeds(30) + clay('M0-2H26V14H0Z', 'red', 's')
    + path('M9-2h8v16h-8Z', '#FFF7E6') + disc(0, -2, 3, '#875127'),
    saucy=ruffled(45, 'cheddar', 13) + lump(0, 0, 45, 45, 'comet_bun', 'l')
    + ''.join(disc(36 * math.cos(t), 36 * math.sin(t), 5, INK)
              + disc(36 * math.cos(t), 36 * math.sin(t), 3.6, c)
              for t, c in zip((math.tau * k / 8 for k in range(8)), ('#FF5A4C', '#FFD445', '#7DF6FF', '#FF7CC0') * 2))
    + disc(0, 0, 25, 'gold-front') + disc(0, 0, 21, '#4FC3F2') + lump(0, 0, 12, 13, 'lime', 's')
    + mirror(disc(5, 6, 3.4, '#fff') + disc(5, 7, 2, INK)) + disc(0, 0, 21, 'bubble-ball')
    + line('M-14-6Q-10-15-1-17', '#fff', 3.4),
    palace=lump(0, 0, 47, 47, 'gold') + disc(0, 0, 42, 'tomato-front') + ruffled(32, 'salad')
    + lump(0, 0, 32, 32, 'bun', 'l') + ''.join(move(x, y, square(11, 'cheddar'), lump(0, 0, 10, 10, 'bun', 's'),
                                                    disc(0, 0, 3, '#FFD445')) for x in (-28, 28) for y in (-28, 28))
    + lump(0, 0, 18, 18, 'chili') + disc(0, 0, 4.5, '#FFD445')
    + seeds(16),
)


THINGS = dict(
    sauces=props.rimmed('ink', *(move(x, 0, clay('-15 0, -16 -44, -10 -58, 10 -58, 16 -44, 15 0, 0 4', paint, 's'),
                                      clay('M-8-56L-3-76H3L8-56Z', paint, 's'), disc(0, -28, 8, '#FFF7E6'))
                                 for x, paint in ((-18, 'red'), (18, 'sun')))),
    fries=props.rimmed('ink', *(leaning(t, x, -20, rect(x - 5, -86 + abs(t), 10, 70, 3, 'cheddar-drum'))
                                for x, t in ((-22, -9), (-11, -4), (0, 1), (11, 4), (22, 9), (-16, -7), (6, 2),
                                             (17, 6))),
                       clay('M-32-48Q0-34 32-48L24 2H-24Z', 'red', 's'), path('M-6-41H8L6 2H-5Z', '#FFF7E6')),
    shake=props.rimmed('ink', line('M6-50L18-104', '#FF7CC0', 7), clay('M-22-62H22L15 2H-15Z', 'rose', 's'),
                       clay('-24 -60, -20 -78, 0 -92, 20 -78, 24 -60, 0 -56', 'snow', 's'),
                       lump(-2, -94, 8, 8, 'red', 's')),
)

KITCHEN = Stage(wall=('#FFF0C4', '#FFDB9A'), floor=('#FFC266', '#EE7F2B'), counter='red',
                belt=Belt('#7A5F92', '#54406E', ROLLERS['red'], '#8A3A24', '#7A2F1E'))
GUESTS = [(ANIMALS[i], shirt) for i, shirt in ((4, 'cobalt'), (6, 'rose'), (0, 'sky'), (3, 'sun'))]

if __name__ == '__main__':
    serve(dict(Buddy='#F5AE5C', Melty='#FFCB3D', Skipper='#62C3FB', Inferno='#F7503A', Eclipse='#9B5FF2',
               Skyline='#A3E052', Saucy='#4FE0C0', Palace='#FFD445'), BURGER, TOPS, '#F0923A', KITCHEN, THINGS, GUESTS)
