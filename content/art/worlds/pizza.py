"""Draws the pizzas, from a thin slice to the gondola, and their kitchen."""
import math

from plasticine import (INK, ROLLERS, Belt, Stage, add_paints, blush, clay, crease, disc, eye, inside, leaning, limb,
                        line, lump, melted, mirror, move, note, oval, path, pick, rect, ruffled, sea, serve, served,
                        shine, slab, star, tube)
import props
from animals import ANIMALS

add_paints(dict(
    crust=('#FFD793', '#EFA552', '#CB7733', '#8C4A29'),
    salami=('#FF9A86', '#E9503F', '#BF2D3C', '#821C3C'),
    basil=('#B8F07A', '#5CC94F', '#2B9A4B', '#156345'),
    spinach=('#C9F7A0', '#7DD36B', '#3FA35F', '#1F6B56'),
    squid=('#E2C2FF', '#B57CF5', '#8046D8', '#4E2799'),
    tide=('#B8FBF2', '#4FDDD6', '#1FA9BE', '#14708F'),
    salmon=('#FFC3A0', '#FF8E63', '#EE5F48', '#B23A45'),
    pine=('#FFF5A0', '#FFD93B', '#F7AE1E', '#BC7412'),
    marble=('#FFFFFF', '#FFF1F4', '#F0CFDD', '#B98BAE'),
    lacquer=('#8C78D0', '#4A3A94', '#30246B', '#1B1346'),
    brass=('#FFF3A8', '#FFD042', '#E59A22', '#9E5A14'),
))
TILT = .46  # how tall a pizza of width 1 looks


def pie(x, y, r, sauce='tomato', cheese='cheddar', crust='crust', thick=9):
    """A round pizza without toppings."""
    ring = lambda r, paint, size, dy=0, tone='front': clay(f'M{x - r} {y + dy}A{r} {r * TILT} 0 1 1 {x + r} '
                                                           f'{y + dy}A{r} {r * TILT} 0 1 1 {x - r} {y + dy}Z', paint,
                                                           size, tone)
    wave = ', '.join(f'{x + r * (.8 + .05 * math.sin(5 * t) + .03 * math.sin(9 * t)) * math.cos(t):.1f} '
                     f'{y - 1 + r * TILT * (.78 + .05 * math.sin(5 * t) + .03 * math.sin(9 * t)) * math.sin(t):.1f}'
                     for t in (math.tau * k / 30 for k in range(30)))
    return (ring(r, crust, 'm', thick, 'side') + ring(r, crust, 'l') + ring(round(r * .86, 1), sauce, 's', -1)
            + clay(wave, cheese, 's'))


def strew(x, y, r, topping, *spots):
    """Toppings on a pizza; a spot is (turns round the middle, distance from it)."""
    return ''.join(move(round(x + r * far * math.cos(math.tau * turn)),
                        round(y - 2 + r * far * TILT * math.sin(math.tau * turn)), topping)
                   for turn, far in sorted(spots, key=lambda s: s[1] * math.sin(math.tau * s[0])))


SALAMI = (lump(0, 1.5, 15, 9, 'salami', 's', 0, 'side') + lump(0, -.5, 15, 8.5, 'salami', 's')
          + ''.join(disc(x, y, 1.5, '#FFD0BE') for x, y in ((-6, -2), (2, -4), (6, 0), (-2, 3), (4, 4))))
BASIL = clay('M-15 2Q-8-9 3-7 13-6 16 1 8 9-3 8-11 7-15 2Z', 'basil', 's') + crease('M-11 2L11 1', 'basil', 2)
BUFFALA = clay('-15 1, -11 -6, -2 -5, 6 -8, 15 -2, 12 5, 2 5, -7 8', 'cream', 's', 'top')
OLIVE = oval(0, 1, 8, 5.6, '#1C3A2A') + oval(0, 0, 8, 5.4, '#3D6B45') + oval(0, 0, 3.4, 2.2, '#FFCB3D')


def slim():
    """One slice, folded by nobody yet."""
    top = 'M46 184Q40 178 48 172L172 62 270 130 62 188Q52 190 46 184Z'
    drip = ''.join(line(f'M{x} {y - 12}v{h + 12}', '#FBA31C', 12)
                   + line(f'M{x - 2} {y - 12}v{h + 11}', '#FFE07A', 4)
                   for x, y, h in ((92, 184, 18), (140, 172, 30), (186, 160, 16), (222, 150, 24)))
    return (clay('M46 184L270 130V144L62 202Q44 200 46 184Z', 'crust', 's', 'side') + drip + clay(top, 'cheddar', 'l')
            + clay('150 72, 158 48, 184 46, 232 72, 282 108, 290 134, 272 146, 252 128, 210 96, 172 76', 'crust', 'l')
            + move(178, 106, SALAMI, size=1.2) + move(132, 134, SALAMI, size=1.15) + move(204, 132, SALAMI, size=1.1)
            + move(96, 164, SALAMI, size=.9) + shine('M168 60Q180 54 200 64', 4.5))


def margie():
    """Red, white and green."""
    board = (clay('M18 188Q12 178 30 174L62 168A112 50 0 1 1 64 206L34 202Q20 200 18 188Z', 'sky', 'm')
             + disc(34, 188, 5.5, '#1E6CC4') + shine('M50 176L76 170', 4))
    return (board + pie(176, 172, 98) + strew(176, 170, 98, BUFFALA, (.05, .5), (.22, .42), (.4, .55), (.6, .46),
                                              (.77, .55), (.9, .3)) + strew(176, 170, 98, BASIL, (.14, .2), (.32, .62),
                (.5, .24), (.7, .3), (.98, .66)) + shine('M98 152Q112 138 136 133', 4.5))


def mezzaluna():
    """Folded once, full of secrets."""
    crimps = ''.join(lump(146 + 108 * math.cos(t), 188 - 108 * math.sin(t), 15, 13, 'crust', 's')
                     for t in (math.pi * (1 - k / 13) for k in range(10)))
    cut = 'M198 92Q256 96 280 186 258 206 222 206 192 200 186 150 186 112 198 92Z'
    return (slab(160, 208, 128, 9, 'sky') + crimps
            + clay('M38 194Q42 88 146 80 176 80 202 94L226 206Q130 212 38 194Z', 'crust', 'l')
            + ''.join(line(d, '#8C4A29', 6, opacity=.45) for d in ('M84 124Q98 134 98 152', 'M120 108Q134 120 134 138',
                                                                   'M156 104Q168 116 168 134'))
            + shine('M58 154Q68 116 100 100', 6)
            # what it hides
            + clay(cut, 'crust', 's', 'top')
            + clay('M202 104Q248 110 268 182 262 190 254 190L252 208Q246 216 241 208L239 196 230 196 228 218Q221 226 '
                   '215 218L213 194Q196 182 195 148 194 118 202 104Z', 'cheddar', 's')
            + clay('206 116, 224 118, 240 136, 236 148, 218 142, 206 132', 'spinach', 's')
            + clay('214 164, 232 156, 252 164, 256 178, 236 182, 218 178', 'spinach', 's')
            + move(220, 152, SALAMI, size=.86) + lump(246, 154, 9, 8, 'tomato', 's')
            + lump(210, 140, 7, 7, 'tomato', 's') + lump(232, 174, 8, 7, 'tomato', 's')
            + clay('M144 68Q104 72 98 44 132 34 148 62Z', 'basil', 's')
            + clay('M146 68Q182 74 196 48 164 34 144 56Z', 'basil', 's')
            + crease('M110 50Q128 54 142 64M186 52Q166 54 152 64', 'basil', 2.6) + lump(146, 64, 18, 17, 'tomato', 's')
            + shine('M136 61Q137 53 144 51', 3.6))


def parcel():
    """Thirty minutes, or the box is free."""
    return (clay('M58 128L80 18Q81 12 88 12H232Q239 12 240 18L262 128Z', 'snow')
            + clay('M72 120L92 26H228L248 120Z', 'red', 'm')
            + path('M112 26H130L124 120H100ZM160 26H178L182 120H158ZM208 26H222L234 120H214Z', '#FFF7E6')
            + disc(160, 70, 27, '#FFF7E6') + move(160, 76, path('M-17-12Q0-22 17-12L0 18Z', '#FFCB3D'),
                                                  line('M-17-12Q0-22 17-12', '#C26F30', 6),
                                                  disc(-4, -4, 3.6, '#E9503F'), disc(5, -5, 3.2, '#E9503F'),
                                                  disc(0, 5, 3, '#E9503F'))
            + clay('M56 126H264L292 204H28Z', 'cream', 's') + pie(160, 166, 96)
            + strew(160, 164, 96, SALAMI, (.02, .55), (.16, .5), (.3, .56), (.45, .5), (.58, .56), (.72, .5),
                    (.87, .56), (.5, .04)) + strew(160, 164, 96, BASIL, (.1, .24), (.38, .3), (.8, .24))
            + clay('M28 200H292L286 226Q285 232 278 232H42Q35 232 34 226Z', 'red', 'm')
            + ''.join(path(f'M{x}200h22l-1 32h-20Z', '#FFF7E6') for x in (56, 104, 152, 200, 246))
            + shine('M92 22H150', 4))


def kraken():
    """Ordered with seafood. All of it."""
    arm = lambda d, w: tube(d, w, 'squid')
    cups = lambda *at: ''.join(disc(x, y, 3, '#F6E6FF') for x, y in at)
    shrimp = (clay('M-16 4Q-18-12 0-13T17 3Q12 10 6 5 3-3-4-1-8 8-16 4Z', 'salmon', 's')
              + crease('M-8-10L-6-2M2-12L1-4M11-8L7-1', 'salmon', 2))
    return (arm('M78 150Q36 130 42 86T76 52', 24) + arm('M246 148Q288 126 276 78T232 46', 24)
            + cups((50, 110), (46, 92), (54, 74), (271, 112), (272, 92), (262, 72))
            + pie(160, 176, 112, 'tide', 'cream')
            + strew(160, 174, 112, shrimp, (.08, .62), (.42, .62), (.9, .64), (.6, .66))
            + strew(160, 174, 112, OLIVE, (.2, .5), (.3, .66), (.98, .4), (.53, .42))
            + strew(160, 174, 112, BASIL, (.25, .3), (.7, .66), (.48, .66))
            + arm('M112 172Q92 206 54 206T28 186', 20) + arm('M206 172Q226 212 264 208T294 184', 20)
            + cups((96, 194), (76, 203), (54, 204), (226, 198), (246, 206), (266, 204))
            + clay('160 34, 118 48, 104 90, 112 134, 124 170, 160 180, 196 170, 208 134, 216 90, 202 48', 'squid', 'l')
            + disc(138, 116, 16, '#fff') + disc(184, 116, 17, '#fff') + eye(134, 118, 10, 13) + eye(179, 118, 11, 14)
            + line('M146 148Q160 158 174 148', '#4E2799', 5) + blush(122, 142, 9) + blush(200, 142, 9)
            + shine('M132 54Q116 66 114 88', 6)
            + clay('M142 40L130 8 152 24 164 4 176 24 198 10 184 42Q162 32 142 40Z', 'brass', 's'))


def aloha():
    """The pineapple stays. Forever."""
    fruit = clay('-13 3, -9 -7, 9 -7, 13 3, 0 8', 'pine', 's') + crease('M-6-4L-4 4M5-4L4 4', 'pine', 2)
    grid = ''.join(line(f'M{x} 96L{x + 44} 158M{x + 44} 96L{x} 158', '#BC7412', 4, opacity=.5) for x in (112, 138, 164))
    return (''.join(leaning(t, 160, 66,
                            clay(f'M150 70Q{148 - 2 * abs(t) / 10:.0f} 34 160 {6 + abs(t) * .3:.0f} '
                                 f'{172 + 2 * abs(t) / 10:.0f} 34 170 70Z', 'basil', 's'))
                    for t in (-58, 58, -32, 32, 0))
            + clay('160 58, 120 70, 106 110, 112 158, 160 176, 208 158, 214 110, 200 70', 'pine', 'l')
            + inside(path('M106 110Q106 60 160 58T214 110 160 176 106 110Z', INK), grid)
            + clay('M104 100Q130 90 156 101L153 117Q142 134 124 130 106 124 104 100ZM164 101Q190 90 216 100 214 124 '
                   '196 130 178 134 167 117Z', 'night', 's') + line('M154 103Q160 98 166 103', '#FF7CC0', 6)
            + line('M114 104L124 122M126 102L134 116M176 103L188 122M188 102L196 115', '#FF9AD2', 4.4)
            + line('M146 144Q160 154 174 144', '#8A4A12', 5)
            + pie(160, 188, 108, 'tomato', 'cheddar')
            + strew(160, 186, 108, fruit, (.05, .62), (.15, .62), (.25, .68), (.35, .62), (.45, .62), (.2, .3),
                    (.56, .6), (.94, .6), (.65, .36), (.84, .34))
            + strew(160, 186, 108, lump(0, 0, 11, 6, 'rose', 's'), (.09, .34), (.4, .36), (.5, .38), (0, .7),
                    (.3, .42), (.75, .56))
            + clay('M244 160L262 84', 'wood', 's') + line('M246 176L268 92', '#875127', 6)
            + clay('M214 94Q232 56 274 66 306 78 302 118 288 106 278 110 268 98 256 104 244 92 232 100 222 90 214 94Z',
                   'rose', 'm') + path('M274 66Q252 76 256 104 244 92 232 100 240 74 274 66ZM274 66Q290 84 278 110 288 '
                                       '106 302 118 302 84 274 66Z', '#FFF7E6') + disc(274, 65, 5, '#FFD445'))


def pisa():
    """Twelve pizzas. It was straight when we ordered."""
    def floor(y, r, last=False):
        columns = ''.join(limb(160 + u * r * .84, y - 20, 160 + u * r * .84, y + 5 - abs(u) * 5, 5.4, 5, 'snow', 's')
                          for u in (-1, -.62, -.22, .2, .6, 1))
        arch = clay(f'M{160 - r * .74} {y - 14}H{160 + r * .74}V{y + 4}Q160 {y + 14} {160 - r * .74} {y + 4}Z', 'rose',
                    's', 'side')
        return (('' if last else arch + columns) + slab(160, y - 18, r, 9, 'marble')
                + melted(160, y - 28, r * .95, 'cheddar', (-.64, 10, 4), (-.1, 13, 4), (.5, 11, 4)))
    tower = (slab(160, 212, 84, 16, 'marble')
             + melted(160, 196, 80, 'cheddar', (-.7, 14, 5), (-.2, 18, 6), (.36, 12, 5), (.76, 17, 5)))
    for i in range(5):
        tower += floor(192 - 32 * i, 68 - 3 * i)
    top = 192 - 32 * 5 + 14
    tower += ''.join(move(x, top - 9, SALAMI, size=.85) for x in (124, 160, 196))
    return (clay('34 208, 70 194, 160 188, 250 194, 290 210, 240 226, 160 231, 76 226', 'basil', 'l')
            + leaning(7, 160, 210, tower, pick(160, top - 10, 30,
                                               clay('M2-2Q16-10 28-2T50-4V18Q38 26 26 18T2 18Z', 'red', 's'),
                                               path('M17-7L28-2 28 18 17 18Z', '#FFF7E6'),
                                               path('M41-5L50-4 50 18 41 22Z', '#FFF7E6')))
            + ''.join(move(x, y, disc(0, 0, 5, '#fff'), disc(0, 0, 2.4, '#FFC629'))
                      for x, y in ((60, 212), (252, 214), (272, 206), (92, 222))))


def serenata():
    """A gondola for two. The singing is included."""
    hull = ('M16 92Q24 88 34 98 44 150 90 164 160 178 234 162 276 148 288 74 292 62 306 62 312 92 298 140 '
            '280 194 230 206 160 218 92 208 36 194 22 130 14 104 16 92Z')
    return (line('M250 36L196 214', '#875127', 10) + line('M249 36L195 214', '#FFD793', 5.5)
            + line('M74 166V70M146 166V60', '#9E5A14', 8) + line('M74 166V70M146 166V60', '#FFD042', 4.5)
            + clay('M52 92Q58 36 110 22 166 34 172 86 158 96 148 84 136 98 124 84 112 98 98 86 86 98 74 88 62 100 52 '
                   '92Z', 'cheddar', 'm') + line('M56 84Q64 38 110 25 160 36 168 78', '#EFA552', 10)
            + move(92, 66, SALAMI, size=.8) + move(130, 64, SALAMI, size=.85) + move(112, 46, SALAMI, size=.7)
            + disc(110, 19, 6, '#FFD445') + lump(214, 138, 26, 34, 'snow', 'm')
            + inside(path('M188 138A26 34 0 1 1 240 138A26 34 0 1 1 188 138Z', INK),
                     ''.join(rect(184, y, 60, 7, 0, '#2F8FE6') for y in (116, 130, 144, 158)))
            + lump(212, 88, 31, 28, 'tomato', 'l')
            + clay('M204 64Q190 58 182 66 196 72 204 70 212 76 222 70 234 74 242 66 230 58 216 62Z', 'basil', 's')
            + clay('176 64, 190 54, 214 52, 238 56, 250 66, 232 72, 192 72', 'brass', 's')
            + clay('M192 58Q192 38 214 38 236 40 234 60Z', 'brass', 's') + line('M193 55Q214 62 234 57', '#E9503F', 6)
            + eye(200, 86, 6.5, 8.5) + eye(224, 86, 7, 9)
            + path('M212 96Q200 92 190 100 200 108 212 101 224 108 236 100 224 92 212 96Z', INK)
            + oval(212, 109, 7, 5, '#7F1C3A')
            + clay(hull, 'lacquer', 'l') + line('M36 100Q46 152 92 168 160 180 234 166 276 152 290 78', '#FFD042', 7)
            + clay('88 176, 130 184, 190 184, 232 174, 230 186, 190 196, 130 197, 90 188', 'cheddar', 's')
            + ''.join(move(x, y, SALAMI, size=.8) for x, y in ((116, 186), (160, 190), (204, 186)))
            + clay('M10 96Q2 76 16 58L20 68 30 62 28 74 38 74 32 84 40 90 28 100Z', 'brass', 's')
            + clay('M290 66Q288 44 306 36 318 44 312 66Z', 'brass', 's') + shine('M42 150Q54 176 84 188', 5)
            + sea()
            + note(262, 34, '#FF7CC0', .75) + note(182, 30, '#FFD445', .75))


PIZZA = [served(draw, *place) for draw, *place in (
    (slim, .92, 0, 8), (margie, 1.04, 14, -14), (mezzaluna, .94, 0, 0), (parcel, .94, 0, -2), (kraken, .92, 0, -8),
    (aloha, .93, -10, -13), (pisa, .96, 0, -1), (serenata, .94, 0, -4))]


# On the belt, from above

def round_pie(r, *toppings, sauce='tomato', cheese='cheddar'):
    """Toppings are (drawing, (x, y), (x, y), ...)."""
    return (lump(0, 0, r, r, 'crust', 'l') + lump(0, 0, r * .84, r * .84, sauce, 's') + ruffled(r * .72, cheese, 8, 3)
            + ''.join(move(x, y, drawing) for drawing, *places in toppings for x, y in places))


slice_of_salami = lump(0, 0, 7.5, 7.5, 'salami', 's') + disc(-2, -2, 1, '#FFD0BE') + disc(2, 1, 1, '#FFD0BE')
leaf = clay('-9 1, -4 -5, 5 -4, 9 1, 3 5, -5 5', 'basil', 's')
petals = lambda count, r, drawing: ''.join(leaning(360 * k / count, 0, 0, move(0, -r, drawing)) for k in range(count))
TOPS = dict(
    slim=clay('M-36-40Q0-54 36-40L2 62Q0 66-2 62Z', 'cheddar', 'm')
    + clay('-40 -36, -36 -50, 0 -60, 36 -50, 40 -36, 0 -46', 'crust')
    + ''.join(move(x, y, slice_of_salami) for x, y in ((-13, -24), (12, -22), (-2, -2), (8, 14), (-3, 32))),
    margie=clay('-9 -46, -7 -74, 0 -80, 7 -74, 9 -46', 'sky') + disc(0, -70, 3.4, '#1E6CC4')
    + lump(0, 0, 46, 46, 'sky') + round_pie(40,
                                            (clay('-8 0, 0 -6, 8 0, 0 6', 'cream', 's', 'top'), (-14, -12), (14, -14),
                                             (0, 16), (20, 8), (-20, 10)),
                                            (leaf, (0, -4), (-4, -24), (12, 22), (-12, 24))),
    mezzaluna=''.join(lump(38 * math.cos(t), 44 * math.sin(t), 8, 8, 'crust', 's')
                      for t in (math.pi * k / 10 - math.pi / 2 for k in range(11)))
    + clay('M-14-44Q36-40 36 0T-14 44Q-20 0-14-44Z', 'crust', 'l')
    + line('M2-26L16-22M6-4H22M2 20L16 16', '#8C4A29', 5, opacity=.5)
    + clay('M-14-44Q-4-42 0-28Q4 0 0 28-4 42-14 44-24 0-14-44Z', 'cheddar', 's')
    + ''.join(lump(-10, y, 5, 6, paint, 's') for y, paint in ((-26, 'spinach'), (-12, 'tomato'), (2, 'spinach'),
                                                              (16, 'tomato'), (29, 'spinach'))),
    parcel=rect(-45, -45, 90, 90, 6, 'red-front')
    + ''.join(rect(x, -45, 11, 90, 0, '#FFF7E6') for x in (-34, -12, 10, 32))
    + round_pie(38, (slice_of_salami, (-14, -14), (12, -16), (-18, 8), (0, 0), (18, 6), (2, 20)),
                (leaf, (0, -22), (-12, 22))),
    kraken=petals(6, 33, tube('M0 6Q-10-10 4-16', 13, 'squid'))
    + round_pie(38, (OLIVE, (-22, -12), (20, -16)), (leaf, (-16, 20), (20, 14)), sauce='tide', cheese='cream')
    + lump(0, 2, 21, 22, 'squid', 'l') + mirror(disc(8, 12, 6, '#fff') + disc(8, 14, 3.6, INK))
    + move(0, -4, path(star(10, .5, 6, 1), 'gold-top')),
    aloha=round_pie(42, (clay('-7 2, -5 -5, 5 -5, 7 2, 0 5', 'pine', 's'), (-18, -10), (16, -18), (-20, 12), (18, 14),
                         (0, 26), (-2, -28)), (lump(0, 0, 5, 4, 'rose', 's'), (-6, 16), (8, 6), (26, -2), (-28, 0)))
    + ''.join(leaning(45 * k, 2, -4,
                      path('M2-4L-8-30Q2-35 12-30Z', ('#FF8AC8', '#FFF7E6')[k % 2]))
              for k in range(8)) + disc(2, -4, 4, '#FFD445'),
    pisa=lump(0, 0, 47, 47, 'basil') + ''.join(lump(-10 + 3 * i, -8 + 2.6 * i, 37 - 3 * i, 37 - 3 * i, 'crust', 's')
                                               + lump(-10 + 3 * i, -8 + 2.6 * i, 32 - 3 * i, 32 - 3 * i, 'cheddar',
                                                      's') for i in range(5))
    + ''.join(move(x, y, slice_of_salami)
              for x, y in ((-6, 0), (12, -4), (6, 12)))
    + clay('M4 2H28V14H4Z', 'red', 's')
    + rect(11, 2, 7, 12, 0, '#FFF7E6'),
    serenata=clay('0 -82, -12 -62, -26 -30, -30 4, -24 38, -10 62, 0 78, 10 62, 24 38, 30 4, 26 -30, 12 -62', 'lacquer',
                  'l') + clay('0 -60, -18 -28, -21 4, -16 36, 0 58, 16 36, 21 4, 18 -28', 'cheddar')
    + lump(0, -26, 14, 14, 'brass', 's') + disc(0, -26, 8, '#E9503F') + disc(0, -26, 6, '#FFD042')
    + clay('M-24 4Q0-8 24 4L18 38Q0 46-18 38Z', 'cheddar', 'm', 'top')
    + ''.join(move(x, y, slice_of_salami) for x, y in ((-9, 14), (9, 14), (0, 28)))
    + mirror(line('M2-18L42-2', '#875127', 5)) + disc(0, 72, 5, '#FFD042') + disc(0, -74, 5, '#FFD042'),
)
THINGS = dict(
    oven=props.rimmed('ink', clay('-60 0, -62 -44, -40 -82, 0 -94, 40 -82, 62 -44, 60 0', 'coral', 'l'),
                      line('M-58-26H-34M34-26H58M-54-50H-36M36-50H54M-30-74L-22-62M30-74L22-62M0-90V-72', '#B3335F', 3,
                           opacity=.5), path('M-32 0V-26Q-32-58 0-58T32-26V0Z', '#5B1F2E'),
                      clay('-20 0, -22 -18, -12 -30, -6 -18, 2 -40, 12 -20, 20 -26, 20 0', 'ember', 's'),
                      clay('-10 0, -8 -14, 2 -22, 10 -12, 10 0', 'sun', 's'), rect(-66, -6, 132, 10, 5, 'cream-front')),
    basil=props.rimmed('ink', *(lump(x, y, 14, 11, 'basil', 's', t)
                                for x, y, t in ((-20, -52, -30), (20, -52, 30), (0, -72, 0), (-11, -62, 20),
                                                (12, -64, -20), (0, -48, 0))),
                       clay('M-24-40H24L17 0H-17Z', 'ember', 's'),
                       rect(-27, -44, 54, 11, 5, 'ember-front')),
    oil=props.rimmed('ink', clay('-18 0, -20 -40, -9 -58, -8 -84, 8 -84, 9 -58, 20 -40, 18 0', 'lime', 'm'),
                     rect(-9, -94, 18, 13, 4, 'wood-front'), rect(-15, -34, 30, 22, 5, '#FFF7E6'),
                     oval(0, -23, 6, 7, '#4B8F22')),
)

if __name__ == '__main__':
    serve(dict(Slim='#FFCB3D', Margie='#57BFFB', Mezzaluna='#7DD36B', Parcel='#FF5A4C', Kraken='#B57CF5',
               Aloha='#FFD93B', Pisa='#FF9AC8', Serenata='#FFD042'), PIZZA, TOPS, '#DB4450',
          Stage(wall=('#FFF6CF', '#FFE59C'), floor=('#FF8F7C', '#CC3048'), counter='jade',
                belt=Belt('#7C6297', '#554073', ROLLERS['jade'], '#7C1C38', '#5C1230')),
          THINGS, [(ANIMALS[i], shirt) for i, shirt in ((3, 'ember'), (5, 'jade'), (4, 'sky'), (1, 'rose'))])
