"""The world map: floating islands, each with a small track round the plinth for its pin."""
import math
import random

import fair_and_sky
import indoors_and_wild
import outdoors
from props import ball, bar, furnish, line, put, shape
from scenery import DOWN, HEIGHT, WIDTH, dots, islet, rays
from workshop import INK, SPARK, document, gradient

WORLDS = outdoors.WORLDS | indoors_and_wild.WORLDS | fair_and_sky.WORLDS
ISLANDS = outdoors.ISLANDS | indoors_and_wild.ISLANDS | fair_and_sky.ISLANDS

# The map is three pictures high. In the middle lie the first six worlds.
ABOVE, BELOW = 2080, 1200
TALLEST = 250  # height of what stands on an island

# Counted from the upper left corner of the middle picture
PINS = dict(meadow=(322, 2110), seaside=(756, 1788), desert=(326, 1446), snow=(758, 1096), city=(322, 746),
            space=(754, 402), kitchen=(322, 54), playroom=(756, -288), jungle=(326, -628), fairground=(758, -970),
            heavens=(324, -1308))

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
    a, b, c, d = (112 * side, -52), (330 * side, -120), (120 * side, dy + 128), (dx - 112 * side, dy + 52)
    # The halves meet on a whole pixel, or a hair of light would show between them.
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


def islands():
    """All of them, with the roads between them, the lower ones before the higher."""
    names = list(WORLDS)
    if PINS[names[-1]][1] - TALLEST < -ABOVE:
        raise ValueError(f'the island of {names[-1]} would stand above the map: make ABOVE larger, and '
                         '"Above" in content/windows/WorldMap_Neon.json')
    roads = {name: WORLDS[name]()['road'] for name in names}
    drawings = []
    for i, name in enumerate(names):
        ways = way(names[i - 1], name, roads[names[i - 1]], True) if i else ''
        if i + 1 < len(names):
            ways += way(name, names[i + 1], roads[name], False)
        drawings.append(island(name, roads[name], ways))
    return ''.join(reversed(drawings))


def air(height, *stops):
    """The colours of the sky, exactly the same in a picture of half the size."""
    return gradient('air', stops, f' gradientUnits="userSpaceOnUse" x1="0" x2="0" y2="{height}"') + \
        bar(0, 0, WIDTH, height, 'air', 0)


def endless(*things):
    """What leaves the picture on one side comes in on the other, so that the sky can continue next to it."""
    return ''.join(put(furnish(*things), x, 0) for x in (-WIDTH, 0, WIDTH))


def middle():
    """The middle picture without its islands, and its sky alone for what lies beside the map."""
    colours = air(HEIGHT, (0, '#1E1B70'), (.16, '#3B2FA0'), (.3, '#7450CF'), (.42, '#7E9BF2'), (.56, '#9AD8FA'),
                  (.68, '#FFE3C4'), (.8, '#A9ECF4'), (1, '#3FB4EC'))
    dice = random.Random(21)
    clouds = endless(*(put('cloud', 670 * k % WIDTH, 1010 + 92 * k, round(dice.uniform(.9, 1.7), 2), opacity='.8')
                       for k in range(16)))
    sparks = furnish(*((shape(SPARK, colour), x, y, size) for x, y, size, colour in (
        (690, 60, 2.2, '#FFFFFF'), (110, 540, 1.6, '#FFE9A0'), (520, 470, 1.7, '#FFFFFF'),
        (900, 690, 1.8, '#FFE9A0'), (560, 560, 1.3, '#FFFFFF'))))
    adrift = furnish(
        ('ringed-planet', 966, 74, .7), ('balloon', 930, 2190, 1.6), ('balloon', 120, 1760, 1.2),
        (islet('#E4F4FF', 'ice', ('pine', -14, 2, .62), ('pine', 20, 6, .45)), 160, 1130),
        (islet('#FFCB7C', 'clay', ('cactus', 0, 4, .6)), 960, 1440),
        (islet('#CDBBFA', 'moon', ('beacon', 0, 4, .8)), 950, 800, .9),
        (islet('#8FDC6B', 'clay', ('tree', 0, 4, .62)), 640, 2270, .9))
    stars = endless(dots(21, 150, 880, (1.5, 2, 3, 4), (.5, .8, 1)))
    sky_alone = ''.join((colours, stars, clouds, sparks))
    return sky_alone + adrift, sky_alone


def above():
    """The upper picture in the same way. The night turns into the gold of a new morning."""
    colours = air(ABOVE, (0, '#BDE8FF'), (.19, '#FFF6C4'), (.28, '#FFDC8E'), (.4, '#FFAE9C'), (.54, '#E07FC0'),
                  (.69, '#9A58CC'), (.87, '#4A35A6'), (1, '#1E1B70'))
    clouds = endless(*(put('rosy-cloud', x, y, size, opacity=opacity) for x, y, size, opacity in (
        (250, 150, 1.6, .9), (860, 250, 1.3, .9), (1000, 90, 1.1, .9), (10, 370, 1.2, .9), (90, 570, 1.4, .9),
        (560, 530, 1.1, .9), (1060, 730, 1.7, .9), (620, 820, 1.5, .8), (20, 1010, 1.5, .7), (1070, 1040, 1.2, .7),
        (420, 1200, 1.7, .5), (80, 1360, 1.5, .4), (980, 1410, 1.6, .35), (640, 1490, 1.2, .25))))
    stars = endless((dots(48, 180, 1200, (1.5, 2, 3, 4), (.5, .8, 1)), 0, 1200))
    sparks = furnish(*((shape(SPARK, colour), x, y, size) for x, y, size, colour in (
        (960, 1990, 2.1, '#FFE9A0'), (110, 1930, 1.8, '#FFFFFF'), (880, 1580, 1.6, '#FFE9A0'),
        (90, 1330, 1.7, '#FFFFFF'), (330, 1780, 1.4, '#FFFFFF'))))
    # Its rays end before the map does.
    x, y = 800, 630
    fade = gradient('fade', ((.7, '#fff'), (1, '#000')), ' gradientUnits="userSpaceOnUse" x1="0" x2="1080"')
    mask = f'<mask id="inside">{fade}{bar(0, 0, WIDTH, HEIGHT, "fade", 0)}</mask>'
    sun = furnish(mask, f'<g mask="url(#inside)">{rays(x, y, "#FFFDF0", 14, 0, 360, .45, 800)}</g>', *(
        ball(x, y, r, '#FFFBE0', opacity=opacity) for r, opacity in ((220, .3), (160, .45), (108, 1))))
    adrift = furnish(
        ('balloon', 120, 1200, 1.3),
        (islet('#CDBBFA', 'moon', ('crystals', 0, 4, .6)), 150, 1840, .9),
        (islet('#F0787A', 'plum', ('tent', 0, 4, .6)), 910, 1470, .9),
        (islet('#FFE9A0', 'dawn', ('blossom', -8, 4, .7)), 960, 490, .7),
        (islet('#FFE9A0', 'dawn', ('sky-castle', 0, 4, .55)), 968, 796, .95))
    return ''.join((colours, stars, sun, clouds, sparks, adrift)), ''.join((colours, stars, clouds, sparks))


def below():
    """The lower picture, under the first island: the same sky, down to the clouds that everything floats on."""
    colours = air(BELOW, (0, '#3FB4EC'), (.45, '#79CFF5'), (.8, '#C4E9FC'), (1, '#E6E0FB'))
    adrift = endless(*(('cloud', x, y, size) for x, y, size in (
        (0, 190, 1.3), (830, 290, 1.7), (250, 430, 1.1), (690, 500, .9), (1040, 590, 1.2), (380, 650, 1.5))))
    # Bank behind bank; each lies in the shade of the nearer ones.
    shade = gradient('shade', ((0, '#8FB4F2', 0), (1, '#8FB4F2', .75)), DOWN)
    dice, banks = random.Random(4), ''
    for k, y in enumerate(range(800, BELOW + 300, 95)):
        size = 1.5 + .45 * k
        count = round(WIDTH / 118 / size)
        banks += endless(*(('cloud', round((i + k % 2 / 2) * WIDTH / count), y + dice.randint(-16, 16),
                            round(size * dice.uniform(.9, 1.1), 2)) for i in range(count)))
        banks += bar(0, y - round(50 * size), WIDTH, round(50 * size), 'shade', 0)
    return colours + shade + adrift + banks


def half(drawing, height):
    """Half as large, to save memory."""
    return document(drawing, WIDTH // 2, height // 2, f'0 0 {WIDTH} {height}')


def pictures():
    """(name, document)"""
    land = islands()
    drawing, sky = middle()
    yield 'map', document(drawing + land, WIDTH, HEIGHT)
    yield 'map_sky', half(sky, HEIGHT)
    drawing, sky = above()
    yield 'map_above', document(drawing + put(land, 0, ABOVE), WIDTH, ABOVE)
    yield 'map_above_sky', half(sky, ABOVE)
    yield 'map_below', document(below(), WIDTH, BELOW)
