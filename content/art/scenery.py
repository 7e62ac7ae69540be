"""Draws the six worlds behind the board and the world map.

The layers of a world are all 1080 x 2400 and lie on each other without an offset. Its road comes in pieces for phones
of any height: the corners, and the sides as often as needed. props.py has what stands about.
"""
import math
import random
import re

import album
from props import ball, bar, furnish, line, put, rimmed, shape
from workshop import DEFINITIONS, INK, SPARK, document, gradient, name_of

WIDTH, HEIGHT = 1080, 2400
BELOW = 1200  # height of what lies under the map
DOWN = ' x2="0" y2="1"'  # direction of a gradient

WATER = (gradient('sea', ((0, '#35B9D6'), (1, '#7FE6DC')), DOWN),
         gradient('lagoon', ((0, '#7DEBDD'), (.35, '#35CBD2'), (1, '#168FBF')), DOWN),
         gradient('fall', ((0, '#35CBD2'), (1, '#C9FBF7')), DOWN))
HAZE = (f'<filter id="{id}" x="-10%" y="-10%" width="120%" height="120%"><feGaussianBlur stdDeviation="{reach}"/></filter>'
        for id, reach in (('halo', 16), ('haze', 60)))
DEFINITIONS.update((name_of(d), d) for d in (*WATER, *HAZE))


def halfway(colour, other):
    channels = lambda text: (int(text[i:i + 2], 16) for i in (1, 3, 5))
    return '#' + ''.join(f'{(a + b) // 2:02X}' for a, b in zip(channels(colour), channels(other)))


class Road:
    """A road with kerbs, as a loop round the board and in pieces."""

    LEFT, RIGHT, TOP = 76, 1004, 410  # middle line of the loop
    TURN = 236  # from the corner point to where the curve begins
    STONE = 30  # length of a kerb stone

    def __init__(self, top, low, kerb, edge, shadow, mark='#FFD95A', glow=None):
        self.top, self.low, self.kerb = top, low, kerb  # a kerb has two colours, each with its shaded side
        self.edge, self.shadow, self.mark, self.glow = edge, shadow, mark, glow

    def lay(self, pieces, fill):
        """Draws (path, length) pieces. Each gets whole pairs of kerb stones, so that any two join."""
        (light, light_side), (colour, colour_side) = self.kerb
        whole = pieces[0][0] + ''.join(re.sub('^M[-0-9.]+ [-0-9.]+', '', d) for d, _ in pieces[1:])
        stroke = lambda colour, width, **more: shape(whole, 'none', stroke=colour, stroke_width=width, **more)

        def stones(colour, width):
            pairs = ((d, length, max(1, round(length / self.STONE / 2))) for d, length in pieces)
            return ''.join(shape(d, 'none', stroke=colour, stroke_width=width,
                                 stroke_dasharray=f'{length / count / 2:.3f}')
                           for d, length, count in pairs)

        return ''.join((
            stroke(self.shadow, 140, stroke_opacity='.4', transform='translate(0 12)'),
            stroke(self.glow, 150, stroke_opacity='.8', filter='url(#halo)') if self.glow else '',
            stroke(self.edge, 138), stroke(light_side, 130), stones(colour_side, 130), stroke(light, 122),
            stones(colour, 122),
            stroke(self.edge, 107), stroke(fill, 100), stroke('#fff', 88, stroke_opacity='.16'), stroke(fill, 82)))

    def ring(self, bottom, fill):
        """The road round the board, its lower middle line at `bottom`."""
        left, right, top, turn = self.LEFT, self.RIGHT, self.TOP, self.TURN
        down, across, curve = bottom - top - 2 * turn, right - left - 2 * turn, 1.8021 * turn
        return self.lay((
            (f'M{right} {top + turn}V{bottom - turn}', down),
            (f'M{right} {bottom - turn}C{right} {bottom} {right} {bottom} {right - turn} {bottom}', curve),
            (f'M{right - turn} {bottom}H{left + turn}', across),
            (f'M{left + turn} {bottom}C{left} {bottom} {left} {bottom} {left} {bottom - turn}', curve),
            (f'M{left} {bottom - turn}V{top + turn}', down),
            (f'M{left} {top + turn}C{left} {top} {left} {top} {left + turn} {top}', curve),
            (f'M{left + turn} {top}H{right - turn}', across),
            (f'M{right - turn} {top}C{right} {top} {right} {top} {right} {top + turn}', curve)), fill)

    def arrow(self):
        return line('M-20-10L0 8 20-10M-20 14L0 32 20 14', self.mark, 9, stroke_opacity='.55')

    def pieces(self):
        """(name, drawing, view box) of what a loop of any height is built from. The upper corners grow darker towards
        the player, then the lower ones; the sides between them have one colour and repeat."""
        start, repeat = self.TOP + self.TURN, 4 * self.STONE
        end = start + 5 * repeat
        bottom = end + self.TURN
        middle = halfway(self.top, self.low)
        tar = gradient('tar', ((0, self.top), ((start - self.TOP) / (bottom - self.TOP), middle),
                               ((end - self.TOP) / (bottom - self.TOP), middle), (1, self.low)),
                       f' gradientUnits="userSpaceOnUse" x1="0" y1="{self.TOP}" x2="0" y2="{bottom}"')
        ring = tar + self.ring(bottom, 'tar')
        for row, y, height in ('top', 0, start), ('bottom', end, self.TURN + 100):
            for column, x in ('_left', 0), ('', WIDTH // 3), ('_right', WIDTH * 2 // 3):
                yield row + column, ring, (x, y, WIDTH // 3, height)
        yield 'left', ring, (0, start, 160, repeat)
        yield 'right', ring, (WIDTH - 160, start, 160, repeat)
        yield 'arrow', self.arrow(), (-30, -20, 60, 62)


# What every world needs

def sky(*stops):
    """The sky's colours end at the horizon."""
    return gradient('air', stops, ' gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="0" y2="400"') + \
        bar(0, 0, WIDTH, HEIGHT, 'air', 0)


def ground(horizon, *stops, pattern=''):
    """Ground below a line that starts at the left edge."""
    d = f'{horizon}V{HEIGHT}H0Z'
    return gradient('soil', stops, DOWN) + pattern + shape(d, 'soil') + (shape(d, 'pattern') if pattern else '')


def tiled(width, height, drawing, turn=0):
    """A pattern for the ground."""
    return (f'<pattern id="pattern" width="{width}" height="{height}" patternUnits="userSpaceOnUse" '
            f'patternTransform="rotate({turn})">{drawing}</pattern>')


def strewn(seed, names, count, size, gap):
    """Small things spread over the ground inside the road, none too close to another, the nearer ones later."""
    dice, spots = random.Random(seed), []
    for _ in range(count * 12):
        spot = dice.randint(180, 900), dice.randint(520, HEIGHT - 20)
        if len(spots) < count and all(math.dist(spot, other) > gap for other in spots):
            spots.append(spot)
    return furnish(*((names[i % len(names)], x, y, round(dice.uniform(*size), 2))
                     for i, (x, y) in enumerate(sorted(spots, key=lambda spot: spot[1]))))


def dots(seed, count, height, sizes, opacities, width=WIDTH):
    """Stars or snow."""
    dice = random.Random(seed)
    return ''.join(ball(dice.randint(0, width), dice.randint(0, height), dice.choice(sizes), '#FFFFFF',
                        opacity=dice.choice(opacities)) for _ in range(count))


def rays(x, y, colour, count=6, first=20, last=78, opacity=.16, reach=2000):
    """Broad beams of light from one point."""
    turns = [math.radians(first + (last - first) * (k + edge) / count) for k in range(count) for edge in (.12, .62)]
    tips = [f'{x + reach * math.cos(t):.0f} {y + reach * math.sin(t):.0f}' for t in turns]
    beam = gradient('beam', ((0, colour, opacity), (1, colour, 0)),
                    f' gradientUnits="userSpaceOnUse" cx="{x}" cy="{y}" r="{reach}"', 'radial')
    return beam + ''.join(shape(f'M{x} {y}L{a}L{b}Z', 'beam') for a, b in zip(tips[::2], tips[1::2]))


def shade(colour, opacity=.3):
    """The foot of the picture falls into shade."""
    return gradient('shade', ((.72, colour, 0), (1, colour, opacity)), DOWN) + bar(0, 0, WIDTH, HEIGHT, 'shade', 0)


# The worlds: each function returns its layers from back to front. Clouds and the mill's sails move in the game.

MILL = 236, 316, .95  # place and size

# Nibs stands at the upper right corner of each road: nothing tall may stand there.

def meadow():
    far = furnish(
        ('cloud', 70, 346, .8),
        shape('M0 318Q130 236 300 300T640 288T1080 282V460H0Z', '#6CC4B4'),
        shape('M0 340Q200 270 420 326T820 312T1080 322V460H0Z', '#79D296'),
        ('windmill-tower', *MILL), ('tree', 300, 332, .5), ('tree', 330, 334, .42), ('tree', 560, 334, .4),
        ('tree', 590, 336, .5), ('stand', 842, 338, .8), ('tree', 960, 342, .5), ('tree', 1004, 340, .62))
    mown = tiled(120, 120, bar(0, 0, 60, 120, '#fff', 0, opacity='.1'), -32)
    lawn = furnish(
        ground('M0 350Q270 322 540 344T1080 336', (0, '#A4E57A'), (.45, '#62C97C'), (1, '#3FA877'), pattern=mown),
        strewn(3, ('tuft', 'daisy', 'tuft', 'poppy'), 60, (.7, 1), 90),
        ('bush', 40, 2100), ('tyres', 112, 2116, .8), ('tree', 1030, 2120, 1.1))
    return dict(
        sky=sky((0, '#35A8EE'), (.6, '#8FDFFA'), (1, '#FFF3CF')), far=far, ground=lawn,
        road=Road('#6F609F', '#4F4180', (('#FFFAEE', '#E5CFB4'), ('#FF6360', '#CF3350')), '#3C6F6B', '#1F5F55'),
        props=furnish(('tree', 22, 392, .95), ('daisy', 1064, 452, .8)),
        light=rays(-80, -60, '#FFF9D8') + shade('#1F5F55'))


def seaside():
    far = furnish(
        ('gulls', 600, 142),
        ('gulls', 350, 196, .7), shape('M0 300H1080V470H0Z', 'sea'),
        line('M60 316H190M300 326H380M520 314H640M760 330H850M930 316H1010', '#FFFFFF', 4, stroke_opacity='.6'),
        shape('M872 334Q880 306 920 310T1010 330V338Z', 'sand-front'), ('palm', 920, 318, .5), ('palm', 960, 324, .4),
        ('lighthouse', 196, 326, .95), ('sailboat', 420, 330, .5), ('sailboat', 660, 338, .72),
        ('ripple', 660, 344, .8))
    shore = 'M0 520Q160 452 330 486T640 476 900 492 1080 468'
    lagoon = f'{shore}V{HEIGHT}H0Z'
    beach = furnish(
        ground('M0 356Q200 330 430 350T820 344 1080 350', (0, '#FFF0C2'), (1, '#F6C886')),
        (shape(lagoon, '#EFC27C'), 0, -16), shape(lagoon, '#FFFFFF'), (shape(lagoon, 'lagoon'), 0, 14),
        (line(shore, '#FFFFFF', 5, stroke_opacity='.5', stroke_dasharray='60 34 20 40'), 0, 44),
        strewn(5, ('ripple',), 50, (.7, 1.1), 120), strewn(6, ('starfish', 'shell'), 14, (.7, .9), 200),
        ('sailboat', 70, 2130), ('lifebuoy', 1020, 2100, 1.2))
    return dict(
        sky=sky((0, '#2E9BE8'), (.55, '#86E3F7'), (1, '#FFF4D0')), far=far, ground=beach,
        road=Road('#7C78B8', '#565596', (('#FFFFFF', '#CFE3EA'), ('#FF9548', '#DB5F2C')), '#2C7F98', '#0E5F80'),
        props=furnish(('palm', 34, 404, .95), ('shell', 1062, 452, .8)),
        light=rays(1160, -60, '#FFF9D8', first=102, last=160) + shade('#0E5F80'))


def desert():
    far = furnish(
        ball(812, 206, 62, '#FFF3B8'), ball(812, 206, 84, '#FFF3B8', opacity='.3'),
        ball(812, 206, 110, '#FFF3B8', opacity='.18'),
        shape('M0 250Q90 214 160 236T330 226 500 250 700 232 900 246 1080 226V460H0Z', '#E98A86', opacity='.7'),
        ('mesa', 190, 338, 1.25), ('mesa', 420, 342, .62), ('mesa', 640, 344, .46), ('arch', 900, 342, .95),
        shape('M0 338Q170 316 360 334T760 326 1080 332V460H0Z', '#F7B26A'), ('cactus', 330, 344, .5),
        ('cactus', 726, 342, .42))
    ripples = line('M0 30Q60 6 120 30T240 30M-60 76Q0 52 60 76T180 76 300 76', '#FFF0C0', 7, stroke_opacity='.22')
    sand = furnish(
        ground('M0 352Q250 328 520 348T1080 340', (0, '#FFCB7C'), (.4, '#F39A58'), (1, '#CF5F4C'),
               pattern=tiled(240, 90, ripples)),
        strewn(4, ('stone', 'tumbleweed', 'stone', 'skull'), 28, (.55, .8), 170),
        ('stone', 40, 2106, 1.3), ('cactus', 1028, 2126, 1.1))
    return dict(
        sky=sky((0, '#4A7BE0'), (.42, '#8FA6F0'), (.72, '#FFC0A0'), (1, '#FFE9B0')), far=far, ground=sand,
        road=Road('#8A5A86', '#5E3B6E', (('#FFF7E6', '#E2BE9A'), ('#2CC9B4', '#128C8E')), '#8E3F3F', '#7A2F3A'),
        props=furnish(('cactus', 34, 408, .95), ('stone', 1060, 456, .5)),
        light=rays(812, 206, '#FFF0B0', 9, 15, 165, .2) + shade('#7A2F4A', .35))


def snow():
    far = furnish(
        ('peak', 190, 340, 1.35), ('peak', 830, 344, 1.5),
        ('peak', 520, 342, .95),
        shape('M0 330Q140 296 300 320T620 312 860 322 1080 304V460H0Z', '#D3E9FB'), ('cabin', 196, 340, .62),
        ('pine', 300, 326, .42), ('pine', 336, 330, .5), ('pine', 372, 328, .4), ('pine', 700, 326, .44),
        ('pine', 738, 330, .54),
        ('pine', 1000, 326, .5), ('pine', 1034, 330, .6))
    blown = tiled(360, 240, line('M10 70Q90 20 190 66M200 190Q270 150 350 186', '#fff', 16, stroke_opacity='.4'))
    field = furnish(
        ground('M0 350Q260 322 540 346T1080 336', (0, '#F2FAFF'), (.3, '#C4E2FA'), (1, '#7FAFE6'), pattern=blown),
        strewn(2, ('drift', 'flake'), 32, (.6, .9), 150), ('pine', 34, 2120, 1.1), ('snowman', 1040, 2116, .9))
    falling = dots(12, 110, HEIGHT, (3, 4, 5, 7), (.5, .7, .9))
    return dict(
        sky=sky((0, '#4E8BEA'), (.55, '#A9D4FB'), (1, '#FFEFF6')), far=far, ground=field,
        road=Road('#7F86C9', '#5660A8', (('#FFFFFF', '#C6D7F2'), ('#E8408E', '#A92379')), '#4E6FB4', '#31559C'),
        props=furnish(('pine', 26, 410, .95), ('drift', 1058, 452, .5)),
        light=rays(-80, -60, '#FFFFFF', opacity=.3) + falling + shade('#2C4FA0'))


def skyline(seed, base, heights, widths, wall, lights=(), gap=4):
    """A row of towers; lights are the colours of their windows."""
    dice, towers, x = random.Random(seed), [], -10
    for _ in range(30):
        wide, tall = dice.choice(widths), dice.randint(*heights)
        towers.append(bar(x, base - tall, wide, tall + 20, wall, 8))
        panes = ((x + 9 + 14 * i, base - tall + 14 + 18 * row) for row in range((tall - 20) // 18)
                 for i in range((wide - 12) // 14))
        towers += [bar(*pane, 8, 10, dice.choice(lights), 2) for pane in panes if lights and dice.random() < .55]
        x += wide + gap
        if x > WIDTH:
            break
    return ''.join(towers)


def city():
    far = furnish(
        ball(216, 130, 66, '#FFF3C9', opacity='.16'), ball(216, 130, 46, '#FFF3C9'), ball(200, 122, 9, '#F3D99A'),
        ball(232, 146, 6, '#F3D99A'), skyline(4, 350, (90, 200), (54, 70, 86), '#7B4FCB'),
        skyline(9, 356, (50, 150), (58, 72, 92), '#43309C', ('#FFE14D', '#FF8FD2', '#7DF6FF', '#FFF3B8')),
        ('neon-palm', 320, 350, .7), ('neon-palm', 640, 350, .6), ('big-wheel', 868, 350, 1.15))
    tiles = tiled(120, 120, line('M0 0H120M0 0V120', '#8F7BFF', 4, stroke_opacity='.38')
                  + ball(0, 0, 5, '#3FE3FF', opacity='.7'))
    plaza = furnish(
        ground('M0 352H1080', (0, '#6A4AC8'), (.35, '#4A33A4'), (1, '#2C1F78'), pattern=tiles),
        strewn(6, ('neon-star', 'neon-ring'), 34, (.8, 1.2), 140), ('neon-palm', 40, 2126, 1.3), ('kiosk', 1020, 2124))
    stars = dots(5, 40, 200, (1.5, 2, 3), (.8,))
    glows = ''.join(ball(x, y, r, colour, opacity='.16') for x, y, r, colour in (
        (0, 420, 190, '#FF4FB8'), (1080, 460, 210, '#3FE3FF'), (540, 1240, 380, '#B55CFF'), (0, 1500, 240, '#3FE3FF'),
        (1080, 1700, 260, '#FF4FB8'), (540, 2300, 320, '#3FE3FF')))
    return dict(
        sky=sky((0, '#34249A'), (.45, '#7A3CC4'), (.8, '#F266B4'), (1, '#FFB58F')) + stars, far=far, ground=plaza,
        road=Road('#40307F', '#2B1F62', (('#8DF6FF', '#29A7D8'), ('#FF5CC4', '#B92A9E')), '#1B1250', '#120B3C',
                  mark='#7DF6FF', glow='#FF4FD0'),
        props=furnish(('lamp-post', 24, 412), ('neon-star', 1060, 450, .7)),
        light=f'<g filter="url(#haze)">{glows}</g>' + shade('#140C40', .4))


def space():
    sparks = ((90, 70, 1.2), (430, 60, .9), (610, 180, 1.1), (1010, 250, 1.2), (330, 210, .8))
    stars = dots(8, 90, 330, (1.5, 2, 3), (.6, .9)) + furnish(*((shape(SPARK, '#FFFFFF'), *spot) for spot in sparks))
    far = furnish(
        ('ringed-planet', 820, 150), ball(180, 140, 26, 'mint-ball'),
        shape('M0 310Q120 260 250 296T520 280 800 300 1080 270V460H0Z', '#7A68D8'),
        shape('M0 336Q180 300 380 326T760 318 1080 326V460H0Z', '#9C88EC'),
        line('M250 338V220M250 240H276M250 276H276', '#FFC629', 6),
        ('rocket', 300, 338, 1.05), ('dome', 470, 344, .8), ('dish', 676, 340, .7), ('dome', 930, 346, .6))
    dust = tiled(260, 220, ball(60, 50, 9, '#7460C2', opacity='.25') + ball(190, 120, 6, '#7460C2', opacity='.25')
                 + ball(100, 180, 12, '#fff', opacity='.14'))
    soil = furnish(
        ground('M0 350Q260 326 540 346T1080 338', (0, '#E9DEFF'), (.35, '#BFA9F6'), (1, '#7E66CF'), pattern=dust),
        strewn(4, ('crater',), 26, (.45, .8), 180), ('crystals', 36, 2120, 1.1), ('beacon', 1040, 2116, 1.1))
    return dict(
        sky=sky((0, '#1F2C8C'), (.5, '#3C58C8'), (.85, '#4FB3D9'), (1, '#A8F0E0')) + stars, far=far, ground=soil,
        road=Road('#3F6E9E', '#2A4C80', (('#FFE169', '#E29A1E'), ('#4B3FA8', '#31277C')), '#3A2F8F', '#43348F',
                  '#7DF6FF'),
        props=furnish(('crystals', 30, 408, .9), ('crater', 1058, 452, .4)),
        light=rays(-80, -60, '#C9F3FF', opacity=.13) + shade('#2A1F78', .35))


WORLDS = dict(meadow=meadow, seaside=seaside, desert=desert, snow=snow, city=city, space=space)


# The world map: floating islands, each with a small track round the plinth for its pin

PINS = dict(meadow=(322, 2110), seaside=(756, 1788), desert=(326, 1446), snow=(758, 1096), city=(322, 746),
            space=(754, 402))

# Upper and lower colour of the soil, paint of the cliff, what stands behind the track and what before it
ISLANDS = dict(
    meadow=('#B4EE82', '#4DB573', 'clay',
            (('windmill', -176, -66, 1.1), ('tree', -88, -92, .7), ('tree', -50, -98, .56), ('stand', 62, -88, .72),
             ('tree', 246, -10, .85)),
            (('tree', -242, 26, .95), ('bush', 222, 58, .85), ('daisy', -190, 80), ('flag', 150, 98, .75),
             ('tyres', -140, 98, .62), ('poppy', 90, 112))),
    seaside=('#FFF0C0', '#F3C47F', 'sand',
             (('palm', -52, -94, .85), ('hut', 20, -94, .7), ('hut', 82, -90, .7), ('lighthouse', 180, -54, 1.15)),
             (('parasol', -238, 14, .8), ('palm', 250, 30, .95), ('shell', 190, 80, .9), ('starfish', 146, 100, .8))),
    desert=('#FFD08A', '#E58A52', 'clay',
            (('arch', 44, -88, .72), ('mesa', -140, -70)),
            (('cactus', 248, 4, .9), ('cactus', -246, 28, .85), ('pump', 214, 76, .85), ('skull', -150, 106, .85),
             ('stone', -40, 116, .7))),
    snow=('#FFFFFF', '#B9DAF7', 'ice',
          (('pine', -26, -98, .62), ('pine', -66, -92, .8), ('peak', 76, -62, 1.12), ('pine', 250, -8, .9)),
          (('cabin', -240, 20, .62), ('snowman', 214, 74, .85), ('pine', 126, 110, .6))),
    city=('#8D6DEC', '#4A33A4', 'dusk',
          (('big-wheel', 22, -86, .95), ('towers', -128, -78, 1.05)),
          (('lamp-post', -244, 4, .9), ('neon-palm', 240, 40), ('kiosk', -206, 76, .75), ('lamp-post', -140, 112, .8))),
    space=('#F1E8FF', '#A48CEB', 'moon',
           (('dome', -86, -86, .95), ('rocket', 120, -72, 1.25), ('dish', -206, -36, .95)),
           (('crystals', 240, 22, .9), ('beacon', 176, 94, .85), ('crater', 50, 113, .6))),
)

COAST = 'M-286 0C-292-86-176-126 0-126S292-86 286 0 176 128 0 128-280 90-286 0Z'
CLIFF = ('M-286 0Q-284 74-220 96-216 166-150 166-128 236-58 214-18 286 44 232 104 250 128 178 204 180 222 98 284 72'
         ' 286 0Z')
GROOVES = 'M-150 120Q-146 150-136 176M-40 150Q-36 190-20 226M96 140Q96 170 110 196M176 116Q176 130 184 152'

# The seaside's lagoon, which falls over the edge
LAGOON = furnish(
    ball(0, 0, 150, 'lagoon-top', 68),
    shape('M-62 60H0Q2 100 4 126 12 200 2 262H-60Q-70 190-62 126-58 96-62 60Z', 'fall'),
    line('M-46 100Q-48 170-48 226M-27 110Q-24 190-30 240M-9 100Q-5 160-11 226', '#fff', 5, stroke_opacity='.75'),
    *(ball(x, y, r, '#FFFFFF', opacity='.92')
      for x, y, r in ((-66, 266, 17), (-42, 258, 20), (-14, 262, 21), (10, 268, 15), (-30, 274, 20))))


def island(name, road, ways):
    """An island; `ways` join its track to those of its neighbours."""
    upper, lower, cliff, behind, before = ISLANDS[name]
    (light, light_side), (colour, _) = road.kerb
    ring = lambda colour, width, y=0, **more: ball(0, y, 168, 'none', stroke=colour, stroke_width=width, **more)
    track = furnish(
        ring(road.edge, 78, 10), ring(light_side, 72, 5), ring(light, 72),
        ring(colour, 72, stroke_dasharray=f'{math.tau * 168 / 32:.2f}'), ring(road.edge, 56), ring(road.top, 51),
        ring('#fff', 3, stroke_opacity='.5', stroke_dasharray='26 20'))
    plinth = furnish(
        ball(0, 26, 84, INK, opacity='.25'), ball(0, 20, 76, '#7B4B2A'), ball(0, 14, 70, '#C9924F'),
        ball(0, 0, 76, '#7B4B2A'), ball(0, 0, 70, 'tile'), ball(0, 0, 54, 'none', stroke='#E2C48F', stroke_width=6))
    return put(furnish(
        shape(CLIFF, f'{cliff}-side'), line(GROOVES, INK, 7, stroke_opacity='.16'),
        shape('M-270 40Q-190 96-60 108T270 50Q200 120 60 134T-240 96Z', '#fff', opacity='.13'),
        gradient(f'soil-{name}', ((0, upper), (1, lower)), ' x2=".3" y2="1"'),
        (shape(COAST, lower), 0, 9), shape(COAST, f'soil-{name}'),
        line('M-276-14C-270-84-166-116 0-116S270-84 276-14', '#fff', 5, stroke_opacity='.5'),
        LAGOON * (name == 'seaside'), ways, *behind, (track, 0, 0, '1 .46'), (plinth, 0, 0, '1 .5'), *before),
               *PINS[name])


def way(start, end, road, arriving):
    """The road that climbs from one island to the next. Each end draws its half, which runs under its own track."""
    (x0, y0), (x1, y1) = PINS[start], PINS[end]
    side, dx, dy = (1 if x1 > x0 else -1), x1 - x0, y1 - y0
    a, b, c, d = (112 * side, -52), (330 * side, -120), (120 * side, dy + 130), (dx - 112 * side, dy + 52)
    half = lambda p, q: ((p[0] + q[0]) / 2, (p[1] + q[1]) / 2)
    ab, bc, cd = half(a, b), half(b, c), half(c, d)
    abc, bcd = half(ab, bc), half(bc, cd)
    middle = half(abc, bcd)
    points = [(x - dx, y - dy) for x, y in (middle, bcd, cd, d)] if arriving else (a, ab, abc, middle)
    path = 'M{} {}C{} {} {} {} {} {}'.format(*(round(v, 1) for point in points for v in point))
    (light, light_side), (colour, _) = road.kerb

    def stroke(colour, width, y=0, **more):
        return put(line(path, colour, width, **{'stroke_linecap': 'butt', **more}), 0, y)

    return furnish(
        stroke(INK, 46, 20, stroke_opacity='.16'), stroke(road.edge, 49, 7), stroke(light_side, 46, 4),
        stroke(light, 46), stroke(colour, 46, stroke_dasharray='15'), stroke(road.edge, 35), stroke(road.top, 31),
        stroke('#fff', 3, stroke_opacity='.5', stroke_dasharray='14'))


def islet(colour, cliff, *things):
    """A small rock that floats between the islands."""
    rock = shape('M-60 0Q-54 30-30 34-20 66 2 60 26 66 30 36 56 30 60 0Z', f'{cliff}-side')
    return furnish(rock, ball(0, 3, 60, colour, 21, opacity='.7'), ball(0, 0, 60, colour, 20), *things)


def world_map():
    """The map, and the sky alone for what lies beside it."""
    air = gradient('air', ((0, '#1E1B70'), (.16, '#3B2FA0'), (.3, '#7450CF'), (.42, '#7E9BF2'), (.56, '#9AD8FA'),
                           (.68, '#FFE3C4'), (.8, '#A9ECF4'), (1, '#3FB4EC')), DOWN)
    dice = random.Random(21)
    clouds = ''.join(put('cloud', dice.randint(0, WIDTH), 1010 + 92 * k, round(dice.uniform(.9, 1.7), 2),
                         opacity='.8') for k in range(16))
    sparks = furnish(*((shape(SPARK, colour), x, y, size) for x, y, size, colour in (
        (430, 170, 2.2, '#FFFFFF'), (110, 540, 1.6, '#FFE9A0'), (980, 120, 1.7, '#FFFFFF'),
        (900, 690, 1.8, '#FFE9A0'), (560, 560, 1.3, '#FFFFFF'))))
    adrift = furnish(
        ('ringed-planet', 200, 300, .95), ('balloon', 930, 2190, 1.6), ('balloon', 120, 1760, 1.2),
        (islet('#E4F4FF', 'ice', ('pine', -14, 2, .62), ('pine', 20, 6, .45)), 160, 1130),
        (islet('#FFCB7C', 'clay', ('cactus', 0, 4, .6)), 960, 1440),
        (islet('#CDBBFA', 'moon', ('beacon', 0, 4, .8)), 950, 800, .9),
        (islet('#8FDC6B', 'clay', ('tree', 0, 4, .62)), 640, 2270, .9))
    names = list(WORLDS)
    roads = {name: WORLDS[name]()['road'] for name in names}
    islands = []
    for i, name in enumerate(names):
        ways = way(names[i - 1], name, roads[names[i - 1]], True) if i else ''
        if i + 1 < len(names):
            ways += way(name, names[i + 1], roads[name], False)
        islands.append(island(name, roads[name], ways))
    stars = dots(21, 150, 880, (1.5, 2, 3, 4), (.5, .8, 1))
    sky_alone = ''.join((air, bar(0, 0, WIDTH, HEIGHT, 'air', 0), stars, clouds, sparks))
    return ''.join((sky_alone, adrift, *reversed(islands))), sky_alone


def below_map():
    """What lies under the first island: the same sky, down to the clouds that everything floats on."""
    air = gradient('air', ((0, '#3FB4EC'), (.45, '#79CFF5'), (.8, '#C4E9FC'), (1, '#E6E0FB')), DOWN)
    # It is mirrored at its sides: what stands there must look whole, the rest isn't seen twice.
    adrift = furnish(
        *(('cloud', x, y, size) for x, y, size in (
            (0, 190, 1.3), (830, 290, 1.7), (250, 430, 1.1), (WIDTH, 560, 1.2), (0, 630, 1.8))),
        ('balloon', 720, 600, 1.3), (islet('#8FDC6B', 'clay', ('pine', -14, 2, .62), ('tree', 22, 6, .4)), 520, 420))
    # Bank behind bank; each lies in the shade of the nearer ones.
    shade = gradient('shade', ((0, '#8FB4F2', 0), (1, '#8FB4F2', .75)), DOWN)
    dice, banks = random.Random(4), ''
    for k, y in enumerate(range(800, BELOW + 300, 95)):
        size = 1.5 + .45 * k
        banks += ''.join(put('cloud', x, y + dice.randint(-16, 16), round(size * dice.uniform(.9, 1.1), 2))
                         for x in range(k % 2 * 80 - 60, WIDTH + 200, round(118 * size)))
        banks += bar(0, y - round(50 * size), WIDTH, round(50 * size), 'shade', 0)
    return air + bar(0, 0, WIDTH, BELOW, 'air', 0) + shade + adrift + banks


# Pictures

def racing_pictures():
    """What a road shows in every world."""
    checks = ''.join(bar(10 * x, 10 * y, 10, 10, INK if (x + y) % 2 else '#FFFFFF', 0)
                     for x in range(10) for y in range(5))
    yield 'finish_line', document(checks + bar(0, 0, 100, 50, 'none', 0, stroke=INK, stroke_width=5), 105, 55,
                                  '-2.5 -2.5 105 55')
    yield 'racer_shadow', document(
        '<filter id="soft" x="-30%" y="-30%" width="160%" height="160%"><feGaussianBlur stdDeviation="6"/></filter>'
        + ball(0, 0, 43, INK, 74, opacity='.4', filter='url(#soft)'), 130, 190, '-65 -95 130 190')
    yield 'racer_streaks', document(
        line('M-26-52V14M0-88V12M26-42V14', '#FFFFFF', 8.4, stroke_opacity='.4'), 64, 116, '-32 -96 64 116')
    chevron = 'M-22-11L0 11L22-11'
    yield 'cloud', document(put('cloud', 0, 0), 200, 100, '-100 -92 200 100')
    yield 'windmill_sails', document(put('windmill-sails', 0, 0, MILL[2]), 130, 130, '-65 -65 130 130')
    # Who passes behind the road
    yield 'sailboat', document(put('sailboat', 0, 0), 110, 118, '-55 -104 110 118')
    yield 'tumbleweed', document(rimmed('ink', put('tumbleweed', 0, 16)), 44, 44, '-22 -22 44 44')
    yield 'airship', document(put('airship', 0, 0), 160, 76, '-90 -72 160 76')
    yield 'saucer', document(put('saucer', 0, 0), 120, 60, '-60 -50 120 60')
    yield 'turbo_arrow', document(
        line(chevron, '#FFC629', 24, stroke_opacity='.28') + line(chevron, '#FFF3B0', 10), 72, 50, '-36 -25 72 50')


def stage_pictures(layers, front=('props',)):
    """(name, drawing, box, facts) of what stands behind a board. All that lies behind the road is one picture; the
    layers in `front` stand before it, cut in halves because a page of an atlas is narrower than a screen."""
    back = ''
    for layer, drawing in layers.items():
        if isinstance(drawing, Road):
            yield from ((f'road_{piece}', art, box, {}) for piece, art, box in drawing.pieces())
        elif layer in front:
            for side, x in ('left', 0), ('right', WIDTH // 2):
                yield f'{layer}_{side}', drawing, (x, 0, WIDTH // 2, 640), {}
        else:
            back += drawing
    # On a phone with a notch the sky's first rows stretch.
    yield 'back', back, (0, 0, WIDTH, HEIGHT), dict(alone=True, border=[0, 0, 0, HEIGHT - 8])


def pictures():
    for name, drawing in racing_pictures():
        yield name, drawing, dict(atlas='ui')
    for world, draw in WORLDS.items():
        for name, drawing, box, facts in stage_pictures(draw()):
            yield f'{world}_{name}', document(drawing, *box[2:], ' '.join(map(str, box))), dict(atlas=world, **facts)
    for name, drawing in zip(('map', 'map_sky'), world_map()):
        yield name, document(drawing, WIDTH, HEIGHT), dict(alone=True)
    yield 'map_below', document(below_map(), WIDTH, BELOW), dict(alone=True)


if __name__ == '__main__':
    album.main(pictures)
