"""The splash of every event: the poster shown while the game switches to it.

Each function below is one poster, painted from back to front. It imports its world itself, and every poster is drawn in
a process of its own: two worlds may call different paints by the same name.

Every phone shows the middle 1920 of a poster. The game lays the title on it, its middle at 540 560; the ground from
y 1960 on is calm.
Don't let shaded shapes cross the left or right edge: their shade would follow it.
"""
import math
import re

from poster import (INK, PAPER, WIDTH, Ground, beams, cloud_bank, disc, edged, fade, far, glow, ink, inside,
                    land, line, move, nibs, oval, path, poster, puffs, rect, rush, shadow, star, strewn, swoosh,
                    unit, wash, wind, without_filter)
from props import furnish

RAINBOW = '#FF6F91', '#FFB13D', '#FFE14D', '#54E0BE', '#57BFFB', '#9B5FF2'


def reef():
    """A shark in a sailor's cap leaps out of the lagoon, over the queen of the deep."""
    import sharks as w
    fish = {a.name: a.art('eyelids') for a in w.SHARKS}
    thing = lambda name, x, y, size: move(x, y, w.THINGS[name], size=size)
    sea = 1372
    edge = f'M-40 {sea}' + ''.join(f'q45 {(-22, 20)[k % 2]} 90 0' for k in range(14))
    shafts = path(''.join(f'M{x} {sea}h{wide}L{x + wide - 380} 2000h{-wide * 2}Z' for x, wide in (
        (250, 60), (420, 110), (700, 70), (960, 130), (1200, 90))), '#D6FFF8', opacity=.1)
    buoy = lambda d: (line(d, INK, 40) + line(d, '#FFF7E6', 28)
                      + line(d, '#FF5F5C', 28, stroke_dasharray='32 34', stroke_linecap='butt'))
    drop = disc(0, 0, 10, '#F4FFFD') + disc(1, 2, 6.5, '#7FE6E4')

    def crown(x, y, *tongues):
        """Water that is thrown up; tongues are (place, height, lean)."""
        out = ''
        for share, colour, rim in ((1, '#F2FFFD', 16), (.9, '#8FEFEA', 2), (.62, '#4CCFD6', 2)):
            d = f'M{tongues[0][0] - 70} 30'
            for at, high, lean in tongues:
                r, top, wide = 10 + high * .05, -high * share, 46 * share
                left, right = at + lean - r, at + lean + r
                d += (f'L{at - wide:.0f} {top * .3:.0f}C{at - wide * .4:.0f} {top * .5:.0f} {left:.0f} {top * .7:.0f} '
                      f'{left:.0f} {top:.0f}a{r:.0f} {r:.0f} 0 0 1 {2 * r:.0f} 0'
                      f'C{right:.0f} {top * .7:.0f} {at + wide * .6:.0f} {top * .4:.0f} {at + wide:.0f} {top * .3:.0f}')
            out += path(f'{d}L{tongues[-1][0] + 70} 30Z', colour, stroke=colour, stroke_width=rim,
                        stroke_linejoin='round')
        return move(x, y, out)

    return (wash('#0A6F8E', (.3, '#1FAEBC'), (.75, '#A9F5DE'), '#FFFBD2', low=sea)
            + beams(600, 1010, '#FFFDE2', 18, .5, 1400) + glow(600, 1010, 620, '#FFFDE2')
            + furnish(('cloud', 120, 860, 1.2), ('cloud', 990, 870, 1.1), ('gulls', 150, 950, 1.4),
                      path('M-20 1300Q60 1190 190 1210T420 1300Z', '#4FB9B4'), ('palm', 70, 1240, 1.6),
                      ('palm', 180, 1246, 1.2), path('M760 1300Q900 1220 1100 1240V1300Z', '#4FB9B4'),
                      ('lighthouse', 1000, 1262, 1.5))
            + wash('#8FEFE0', '#35C4C6', top=1290, low=sea + 20)
            + crown(660, sea + 6, (-230, 140, -70), (-130, 230, -50), (10, 190, -10), (130, 330, 50), (230, 190, 70))
            + unit(fish['Nipper'], 500, 1050, 2.75, 31, (160, 120))
            + crown(640, sea + 8, (-260, 80, -60), (-170, 150, -50), (-60, 90, -14), (60, 120, 10), (170, 170, 44),
                    (260, 90, 60))
            + strewn(4, 10, (330, 1170, 620, 1250), (drop,), (.7, 1.5), 40)
            + strewn(8, 14, (720, 960, 980, 1230), (drop,), (.6, 1.9), 50)
            + wash('#1CA9B8', (.3, '#0C7C9C'), (.75, '#0A4F7C'), '#0A3F6E', top=sea) + shafts
            + path('M0 1660Q80 1580 160 1660T300 1840 420 2000H0ZM1080 1600Q960 1600 930 1720T790 1880 700 2000H1080Z',
                   '#0B5C86', opacity=.7)
            + thing('kelp', 50, 1960, 2.6) + thing('weed', 1040, 1960, 2.8) + thing('fan', 930, 1950, 1.7)
            + strewn(2, 26, (30, 1410, 1050, 1880), (w.THINGS['bubble'],), (.35, 1.2), 70)
            + unit(fish['Atlantis'], 340, 1860, 2.15, 6) + unit(fish['Mallet'], 840, 1850, 1.45, -6)
            + ''.join(unit(fish['Sprat'], *place, 4) for place in ((650, 1610, .66), (780, 1640, .52),
                                                                   (750, 1550, .44)))
            + land('M-20 1950Q200 1900 460 1940T860 1925 1100 1945', '#FFE2A0', (.4, '#F0B870'), '#C9804F',
                   rim='#FFF6D8')
            + thing('coral', 110, 1975, 1.5) + thing('chest', 920, 1970, 1.4)
            + line(edge, '#E6FFFB', 12) + move(0, 22, line(edge, '#8CF0EA', 6, opacity=.5))
            + move(925, 1346, buoy('M-74 0A74 22 0 0 1 74 0'), size=1.25)
            + nibs('grandiose-happy', 925, 1346, 1.3, 0, (0, 96))
            + move(925, 1346, buoy('M-74 0A74 22 0 0 0 74 0'), size=1.25))


def neon():
    """The peacock spreads its tail of light on the last bend; northern lights above the city."""
    import neon as w
    from scenery import skyline
    g = Ground(1070)
    lane = g.lane((590, 1092), (720, 1110), (880, 1160), (960, 1270), (700, 1460), (200, 1640), (-420, 1800), half=.46)
    car = lambda draw, *place: unit(draw().whole(), *place)

    def streak(out, colour, start, end, wide=.016):
        """The light that a lamp leaves on the road."""
        return ''.join(lane.band(out - wide * n, out + wide * n, tone, start, end, opacity=alpha)
                       for n, tone, alpha in ((3, colour, .25), (1, colour, 1), (.4, '#fff', 1)))

    def veil(y, tall, colour, start, end, wave):
        """Northern lights: strips that hang from a waving line."""
        return ''.join(glow(x, round(y + 60 * math.sin(x / 110 + wave) + 24 * math.sin(x / 41)), 34, colour, .42, tall)
                       for x in range(start, end, 26))

    return (wash('#0A0830', (.22, '#161A58'), (.38, '#1E5C80'), (.445, '#58D8A8'), '#58D8A8')
            + strewn(3, 70, (0, 20, 1080, 900), (disc(0, 0, 3.4, '#fff', opacity=.85),), (.5, 1.4), 50)
            + veil(640, 300, '#3DFFA0', -20, 1100, 0) + veil(800, 240, '#B98BFF', -20, 640, 2)
            + veil(860, 230, '#35D3DB', 420, 1100, 4)
            + ''.join(move(x, 1080, path('M0 0L-70-1100H70Z', colour, opacity=.2), turn=turn) for x, turn, colour in (
                (420, -24, '#3DFFA0'), (760, 14, '#FF7FD0'), (980, -12, '#8DF6FF'), (300, 20, '#B98BFF')))
            + path('M-20 1070L150 900 290 980 470 880 660 1000 820 910 960 970 1100 880V1080Z', '#26317E')
            + far(skyline(4, 352, (70, 190), (40, 52, 64), '#2A2A7C') + skyline(
                7, 352, (30, 120), (44, 56, 70), '#151250', ('#3DFFA0', '#8CFFC0', '#B98BFF', '#FFE9A0')), 1074, 1.5)
            + furnish(('big-wheel', 190, 1074, 2.1), ('neon-arch', 590, 1100, 1.5))
            + wash('#3A3796', (.2, '#221E6A'), '#0B092E', top=1070)
            + path(g.grid(.5), 'none', stroke='#3DFFA0', stroke_width=3, opacity=.35)
            + glow(960, 1300, 420, '#3DFFA0', .35) + glow(200, 1650, 620, '#8F5CFF', .4, 380)
            + lane.band(-.66, .66, '#2FD98A', opacity=.3)
            + lane.road('#2A2468', ('#B8FF9A', '#7F57E6'), '#0A0828', mark='#8CFFC0')
            + furnish(('neon-palm', 60, 1330, 2.6), ('neon-palm', 250, 1220, 1.5), ('neon-cactus', 400, 1180, 1.1))
            + streak(-.22, '#3DFFA0', 0, .5) + streak(.08, '#3DFFA0', 0, .5) + streak(.25, '#FF5FC4', 0, .4)
            + streak(-.2, '#3FE3FF', .3, .72) + streak(.2, '#3FE3FF', .3, .72)
            + car(w.flamingo, 760, 1180, .7) + car(w.prism, 850, 1410, 1.6)
            + streak(.3, '#FF5FC4', .5, 1, .012) + streak(.36, '#3FE3FF', .45, 1, .012)
            + streak(-.34, '#3DFFA0', .5, 1, .012)
            + glow(470, 1480, 620, '#17BFE8', .6)
            + car(w.peacock, 480, 1820, 3.05)
            + land('M-20 1930Q300 1900 620 1925T1100 1900', '#2E2880', (.3, '#1D1860'), '#110E40')
            + w.lit('M-20 1930Q300 1900 620 1925T1100 1900', '#3DFFA0', 7)
            + furnish(('neon-cactus', 60, 1935, 2), ('neon-cactus', 1020, 1920, 1.9)))


def animals():
    """Three friends race on flying cushions through the lavender at noon."""
    import animals as w
    g = Ground(1020)
    who = {a.name: (w.pillow(a.facts['pillow']), a.art()) for a in w.ANIMALS}
    lane = g.lane((420, 1032), (600, 1060), (860, 1130), (900, 1250), (560, 1440), (160, 1640), (-420, 1880), half=.5)
    rows = ''.join('M{} 1020L{:.0f} {:.0f} {:.0f} {:.0f}Z'.format(
        540 + 3 * k, *g.seen(k * .24 - .05, .86), *g.seen(k * .24 + .07, .86)) for k in range(-9, 10))

    def rider(name, x, y, size, turn, *colours):
        """A friend in the air, with the wind of the cushion behind and its shadow below."""
        cushion, art = who[name]
        tail = [(x + 90 * size, y - 6 * size), (x + 190 * size, y - 46 * size), (x + 230 * size, y + 8 * size),
                (x + 360 * size, y - 60 * size)]
        return (shadow(x + 30, y + 36 * size, 140 * size, '#2E1868', .6) + swoosh(tail, colours, (34 * size, 4), .85)
                + wind(name, x + 100 * size, y - 8 * size, 60 * size, (100 * size, 190 * size))
                + unit(cushion + art, x, y, size, turn))

    bush = lambda x, y, size: move(x, y, *(move(dx, dy, w.THINGS['lavender'], turn=turn) for dx, dy, turn in (
        (-34, 4, -14), (30, 2, 12), (-12, 8, -4), (12, 10, 6))), size=size)
    petals = tuple(path('M0-9Q9-4 6 5Q0 11-6 5Q-9-4 0-9Z', colour) for colour in ('#8A55E0', '#C9A2FF', '#FFFFFF'))
    return (wash('#2F86EA', (.25, '#6CC0F6'), (.42, '#E9F9FF'), '#E9F9FF')
            + beams(150, 320, '#FFFFFF', 20, .42, 2200) + glow(150, 320, 560, '#FFF9D0', 1)
            + far(w.home()['far'], 1022, 1.6)
            + wash('#DCC4FF', (.3, '#A983EC'), '#7A55C8', top=1016) + path(rows, '#7B4FD0', opacity=.35)
            + lane.road('#F3CF98', ('#FFFFFF', '#5CCB8B'), '#6A4AA8', mark='#fff')
            + ''.join(bush(*spot) for spot in ((90, 1200, 1), (250, 1130, .7), (1010, 1130, .8), (60, 1440, 1.6),
                                               (1030, 1640, 2.1)))
            + rider('Moonbeam', 310, 1330, 1.65, 7, *RAINBOW)
            + rider('Russet', 780, 1500, 1.85, 5, '#35D3DB', '#9BF3F0', '#35D3DB')
            + strewn(5, 36, (0, 1050, 1080, 1500), petals, (.8, 2), 90, free=((130, 1000, 1000, 1500),))
            + rider('Duke', 460, 1825, 2.85, 4, '#9B5FF2', '#FFD445', '#9B5FF2')
            + strewn(6, 16, (0, 1500, 1080, 1900), petals, (1.4, 2.8), 110, free=((120, 1300, 820, 1900),))
            + land('M-20 1960Q260 1900 560 1935T1100 1910', '#8F68D8', (.3, '#7650C4'), '#5F3CAE', rim='#D9BFFF')
            + ''.join(bush(*spot) for spot in ((60, 1975, 2.6), (210, 1965, 1.7), (1030, 1945, 2.7), (890, 1945, 1.6))))


def animals_little():
    """The little ones bounce on a giant cushion, early in the morning."""
    import animals as w
    baby = {name: re.sub(r' filter="url\(#\w+-m\)"', '', w.little_one(pieces),
                         count=2)  # the legs behind need no shading
            for name, pieces in w.LITTLE.items()}
    arch = lambda r, colour: line(f'M{540 - r} 1330A{r} {r} 0 0 1 {540 + r} 1330', colour, 34, stroke_linecap='butt')
    daisy = ''.join(oval(0, -30, 13, 24, '#fff', transform=f'rotate({turn})') for turn in range(0, 360, 40)) + disc(
        0, 0, 17, '#FFC629')
    bloom = lambda x, y, tall, size: line(f'M{x} {y}q{tall // 10} {tall // 2} 0 {tall}', '#2F9A6B', 12) + move(
        x, y, daisy, size=size)

    def jump(name, x, y, size, turn, *way):
        """A little one in the air, with the arc of its jump."""
        return swoosh([(x, y - 80 * size), *way], ('#FF9CDB', '#FFE14D', '#7DF0E0'), (130 * size, 20),
                      .6) + unit(baby[name], x, y, size, turn)

    stars = tuple(path(star(16, .5, radius=3), colour, stroke=INK, stroke_width=3)
                  for colour in ('#FFE14D', '#FF9CDB', '#fff'))
    return (wash('#4FC3E6', (.2, '#9CEBEA'), (.48, '#FFFBD6'), low=1400)
            + beams(540, 1180, '#fff', 20, .6, 1300) + glow(540, 1150, 560, '#FFFDE8')
            + fade(.8, *(arch(530 - 33 * k, colour) for k, colour in enumerate(RAINBOW)))
            + furnish(('cloud', 60, 1010, 1.2), ('cloud', 1020, 990, 1.1))
            + land('M-20 1330Q180 1210 420 1290T1100 1250', '#C4F4C8', '#8FE6B0')
            + furnish(('tree', 60, 1290, 1.2), ('tree', 150, 1272, .8), ('windmill', 960, 1262, 1.3))
            + land('M-20 1470Q260 1360 560 1420T1100 1400', '#9BEBB4', (.4, '#5FCF9E'), '#3BA98C', rim='#D9FFE0')
            + bloom(60, 1480, 320, 1.8) + bloom(1020, 1500, 300, 2) + bloom(170, 1560, 240, 1.2)
            + bloom(930, 1600, 200, 1.1)
            + jump('dumpling', 240, 1450, 1.75, -14, (290, 1480), (430, 1540), (460, 1880))
            + jump('moonbeam', 845, 1450, 1.8, 12, (800, 1480), (660, 1540), (630, 1880))
            + jump('duke', 545, 1210, 2.3, -4, (550, 1300), (540, 1500), (540, 1880))
            + unit(w.pillow('#FF9CDB'), 225, 1900, 1.6, -5) + unit(w.pillow('#FFD445'), 855, 1900, 1.6, 5)
            + unit(baby['truffle'], 900, 1860, 1.45, 8) + unit(baby['crumb'], 180, 1860, 1.45, -8)
            + unit(w.pillow('#8F6BF2'), 540, 1960, 2.7)
            + shadow(540, 1868, 250, '#3A1F8C', .6)
            + unit(baby['russet'], 540, 1800, 2.65, -5)
            + strewn(6, 22, (20, 800, 1060, 1600), stars, (.8, 1.7), 90, free=(
                (270, 780, 820, 1240), (80, 1180, 400, 1480), (680, 1180, 1010, 1480), (330, 1300, 750, 1600)))
            + land('M-20 1960Q260 1990 540 1975T1100 1955', '#57C89A', '#2F9A86', rim='#B9F7CC')
            + furnish(*(('tuft', x, y, 2) for x, y in ((60, 1965), (330, 1985), (770, 1980), (1000, 1962)))))


def animals_old():
    """Old friends in the old hay cart: down the hill once more, while the sun sets."""
    import animals as w
    from plasticine import clay
    from plasticine import ink as outlined
    who = {a.name: a.art() for a in w.ANIMALS}
    wheel = lambda x, y, size: f'<use href="#wheel-helm" transform="translate({x} {y}) scale({size})"/>'
    cart = outlined(
        wheel(236, 170, .66), clay('M8 112L312 104L296 160L30 164Z', 'wood', 'm'),
        line('M18 128L306 121M24 146L300 141', '#7B4B2A', 3),
                    line('M60 112L66 162M160 110V160M262 106L254 160', '#FFD9A0', 7),
        clay('M0 106L318 98V112L2 120Z', 'wood', 's', 'top'), wheel(74, 176, .78))
    hay = clay('4 120, 20 84, 70 72, 130 78, 190 68, 250 76, 300 72, 318 108, 160 128', 'sun', 'l') + line(
        'M30 96L50 84M80 104L96 86M140 100L150 82M200 98L218 82M262 96L280 84M110 92L128 100M230 88L246 98', '#D98A12', 4)
    brow = lambda x, y: clay(f'{x - 19} {y + 5}, {x - 10} {y - 8}, {x + 8} {y - 9}, {x + 20} {y + 4}, {x} {y + 2}',
                             'snow', 's')
    who['Truffle'] += outlined(brow(104, 68), brow(156, 68), clay(
        '106 137, 94 134, 84 140, 74 135!, 78 149, 94 150, 106 143, 118 150, 134 149, 138 135!, 128 140, 118 134',
                                                                  'snow', 's'))
    who['Dabble'] += outlined(disc(157, 103, 21, 'none', stroke='#C97F12', stroke_width=6),
                              line('M174 116Q190 140 176 164', '#C97F12', 4)
                              ) + disc(157, 103, 21, 'none', stroke='#FFD445', stroke_width=3.4)
    who['Crumb'] += outlined(brow(116, 80), brow(162, 78))
    straw = line('M-16 3Q0-5 16 2', '#FFE07A', 6), line('M-12-4Q2 6 14 0', '#F2A51E', 6)
    firefly = glow(0, 0, 24, '#FFF3A8', 1) + disc(0, 0, 5, '#FFFBD8')
    return (wash('#3F2A86', (.2, '#8A4BAE'), (.37, '#F0739A'), (.47, '#FFB46A'), '#FFE6A0', low=1350)
            + beams(760, 1080, '#FFE9A0', 22, .45, 1500) + glow(760, 1080, 620, '#FFE6A0')
            + disc(760, 1080, 170, '#FFF6CF')
            + land('M-20 1190Q200 1100 420 1160T1100 1120', '#C05E9E', '#A8529A')
            + furnish(('windmill', 170, 1150, 2.4), ('tree', 350, 1150, 1.1), ('tree', 1000, 1130, 1.3))
            + land('M-20 1330Q200 1180 520 1240T1100 1170', '#8E4A9C', '#6B3F98')
            + move(960, 1230, w.THINGS['kennel'], size=1.5) + move(70, 1310, w.THINGS['hay'], size=1.9)
            + land('M-20 1830Q300 1790 620 1660T1100 1440', '#D9789E', (.2, '#8E4A9C'), '#54307E', rim='#FFC0A8')
            + puffs('#FFD9C0', '#D98AA8', (900, 1710, 60), (980, 1670, 80), (1060, 1620, 90), (830, 1740, 40),
                    alpha=.85)
            + strewn(7, 30, (400, 900, 1070, 1700), straw, (.9, 1.9), 60, free=((80, 1080, 900, 1650),))
            + unit(who['Lilypad'], 800, 1420, 1.85, 6) + unit(who['Dabble'], 575, 1385, 1.6, -4)
            + unit(who['Truffle'], 350, 1470, 2.1, -6) + unit(who['Crumb'], 150, 1570, 1.25, -10)
            + unit(hay + cart, 520, 1820, 3.05, -9)
            + strewn(9, 26, (0, 1250, 1080, 1900), (firefly,), (.6, 1.3), 110, free=((90, 1080, 1000, 1620),))
            + land('M-20 1945Q260 1905 560 1935T1100 1900', '#54307E', (.3, '#412268'), '#341A58', rim='#B070B8')
            + ''.join(line(f'M{x} 1950q-6-50-26-70M{x + 14} 1950q0-60 4-90M{x + 28} 1950q6-40 30-60', '#412268', 13)
                      for x in (40, 170, 860, 1000)))


def planes():
    """The phoenix dives out of the morning sun; Nibs takes the parachute."""
    import planes as w

    def fly(draw, x, y, size, turn=0):
        plane = draw()
        plane.parts['shadow'] = []
        return unit(plane.whole(), x, y, size, turn, (160, 120))

    canopy = path('M-150 0C-150-120-80-160 0-160S150-120 150 0Q125-26 100 0 75-26 50 0 25-26 0 0-25-26-50 0-75-26-100 0'
                  '-125-26-150 0Z',
                  '#FF5F5C') + path('M-50 0C-60-90-30-150 0-160 30-150 60-90 50 0Q25-26 0 0-25-26-50 0Z'
                                    'M-150 0C-150-120-80-160 0-160-70-140-105-80-100 0Q-125-26-150 0Z'
                                    'M150 0C150-120 80-160 0-160 70-140 105-80 100 0Q125-26 150 0Z', '#FFF7E6')
    cords = line('M-140 0L-30 190M140 0L30 190M-50 0L-14 190M50 0L14 190', INK, 5)
    return (wash('#5673E2', (.22, '#B392EC'), (.4, '#FFA9C6'), (.52, '#FFE9C4'), '#FFE9C4')
            + beams(700, 1010, '#FFF6D0', 24, .6, 1500) + glow(700, 1010, 640, '#FFF6D0')
            + disc(700, 1010, 150, '#FFFBE6')
            + furnish(('cloud', 470, 830, .9), ('cloud', 1010, 800, 1.1))
            + cloud_bank(4, 1200, '#FFD3E2', '#E9A4D2', (50, 90), 70)
            + furnish(('tower', 430, 1210, 1.7), ('balloon', 990, 1130, 1.2))
            + cloud_bank(8, 1320, '#FFE6EE', '#F3B4D6', (60, 110), 90)
            + swoosh([(880, 1190), (1060, 1190), (1150, 1010), (960, 930)], ('#fff', '#FF8FBC', '#fff'), (60, 14), .95)
            + fly(w.swan, 820, 1190, 1.4, 4)
            + swoosh([(520, 1560), (900, 1500), (960, 1680), (1160, 1540)], ('#FFE14D', '#FF8E32', '#FF5D5B'),
                     (110, 160), .9)
            + rush(3, 480, 1500, '#fff', 16, (520, 600), (120, 420), 12, .8, (66, 100))
            + fly(w.phoenix, 510, 1510, 3.1, -5)
            + move(205, 930, cords, edged(ink(canopy), 1)) + nibs('grandiose-happy', 205, 1215, 1.08)
            + cloud_bank(5, 1880, '#FFF3F7', '#F7BEDB', (70, 130), 100, low=2000)
            + fly(w.cardinal, 850, 1800, 1.45, -4)
            + cloud_bank(11, 1940, '#FFFBFD', '#F9D3E6', (60, 90), 90)
            + wash('#FFFBFD', (.3, '#F9CDE2'), '#E08FC2', top=1940))


def gems():
    """The dwarf has cracked the great stone, and a winged star rises out of it."""
    import gems as w
    from smithy import inked
    jewel = lambda draw, x, y, size, turn=0: unit(inked(draw()), x, y, size, turn, (0, 0))
    chips = tuple(without_filter(inked(chip), 'ink', 2.4) for chip in w.CHIPS.values())
    rails = line('M600 1440Q840 1310 1120 1340M610 1476Q860 1350 1120 1380', '#2A2382', 10)
    return (wash('#171250', (.3, '#3A31A8'), (.5, '#7C6AF0'), '#2A2590')
            + glow(540, 1140, 760, '#BFA9FF', .9) + beams(540, 1160, '#FFE3FA', 20, .6, 1400)
            + move(0, 130, w.hanging(1, '#2A2382', 130, 300, 118), w.hanging(4, '#1F1A6B', 40, 260, 92))
            + rect(0, 0, 1080, 140, 0, '#1F1A6B')
            + land('M-20 1200Q180 1060 330 1170T640 1190 860 1130 1100 1050', '#5F58DA', '#4C46BE')
            + furnish(('crystals-blue', 210, 1190, 1.6), ('crystals-pink', 890, 1150, 1.7),
                      ('lantern', 1030, 1180, 1.9))
            + land('M-20 1330Q220 1220 520 1270T1100 1230', '#7B78F0', (.3, '#4F4BCB'), '#221D80', rim='#B9B2F6')
            + rails + furnish(('mine-cart', 950, 1362, 1.7))
            + furnish(('crystals-pink', 60, 1520, 3), ('crystals-blue', 1030, 1640, 3.2))
            + glow(540, 1560, 560, '#FFD0F6', .8, 300) + furnish(('vein', 540, 1870, 5.2))
            + rush(4, 540, 1140, '#FFF0FF', 22, (330, 420), (80, 200), 10, .7, (60, 120))
            + rush(5, 540, 1140, '#FFF0FF', 22, (330, 420), (80, 200), 10, .7, (240, 300))
            + jewel(w.aurora, 540, 1440, 3.25)
            + strewn(3, 20, (40, 800, 1040, 1700), chips, (1.2, 2.4), 110, free=(
                (180, 820, 900, 1460), (60, 1380, 400, 1900), (660, 1300, 1040, 1900)))
            + shadow(250, 1915, 190) + unit(inked(w.miner('swing')), 265, 1900, 2.15, 0, (0, 118))
            + shadow(850, 1905, 190) + nibs('grandiose-happy', 850, 1900, 1.65)
            + jewel(w.sweetheart, 850, 1608, 1.7, -4)
            + land('M-20 1950Q260 1910 560 1940T1100 1915', '#3A34B0', (.3, '#2A2590'), '#1B1763', rim='#8C85EA')
            + furnish(('toadstool', 50, 1960, 1.8), ('toadstool', 1030, 1940, 2.2), ('cobbles', 560, 1955, 1.6)))


def trucks():
    """Gold for the ship: the heaviest truck takes the bend, Nibs rides on the hook."""
    import trucks as w
    from props import bar
    g = Ground(1090)
    truck = lambda draw, *place: unit(draw().whole(), *place)
    lane = g.lane((700, 1116), (820, 1146), (930, 1220), (950, 1350), (660, 1540), (180, 1720), (-420, 1900), half=.5)
    gold = tuple(path(d, c, stroke=INK, stroke_width=2.6, stroke_linejoin='round') + path(lit, '#FFF6B8') for d, c,
                 lit in (
        ('M-22 8L-14-14 8-18 22 2 10 18Z', '#FFC629', 'M-14-14L8-18 4-4-10-2Z'),
        ('M-16 12L-18-8 4-16 18-4 14 12Z', '#F59A12', 'M-18-8L4-16 6-6-10 0Z')))
    girder = (bar(-20, 768, 560, 40, '#B84A2A', 8) + bar(-20, 770, 556, 28, '#FFB52B', 6)
              + bar(-20, 770, 556, 8, '#FFE9A0', 4)
              + line(''.join(f'M{x} 798l28-24 28 24' for x in range(0, 460, 56)), '#B84A2A', 6))
    cables = 'M250 812V850M250 850L120 1032M250 850L380 1032'
    load = line(cables, INK, 13) + line(cables, '#FFD04A', 6) + bar(222, 796, 56, 34, '#E2574C', 8) + edged(
        ink(move(110, 1030, w.crate(0, 0, 56, w.BOX[0]), size=5)), 1)
    return (wash('#2380DC', (.25, '#7CCFF2'), (.45, '#FFEFC8'), '#FFEFC8')
            + glow(800, 1000, 700, '#FFF8D8') + disc(800, 960, 110, '#FFFBE6')
            + far(w.harbour()['far'], 1100, 1.5)
            + wash('#EFA07A', (.25, '#CF6A4E'), '#8A3535', top=1090)
            + path(g.grid(.34), 'none', stroke='#FFD2B0', stroke_width=4, opacity=.3)
            + lane.road('#5F4C80', ('#FFD04A', '#3D2E5E'), '#7A2A38')
            + furnish(('containers', 70, 1340, 2.2), ('containers', 1030, 1730, 2))
            + truck(w.gumdrop, 760, 1240, .85) + truck(w.splash, 840, 1440, 1.75)
            + girder + load + nibs('hi-boss', 245, 1032, 1)
            + puffs('#FFD9B8', '#D98E6E', (850, 1830, 60), (930, 1810, 80), (1020, 1780, 90), (780, 1850, 40), alpha=.9)
            + shadow(450, 1890, 420, alpha=.5)
            + truck(w.motherlode, 440, 1850, 3, 5)
            + strewn(3, 9, (700, 1520, 1040, 1800), gold, (1, 2), 90)
            + land('M-20 1950H1100', '#B4553F', (.2, '#9C4339'), '#7A2E30') + rect(0, 1926, 1080, 28, 0, '#FFD04A')
            + path(''.join(f'M{x} 1926h54l-28 28h-54Z' for x in range(0, 1140, 108)), '#3D2E5E')
            + furnish(('cone', 70, 1940, 2.4), ('cone', 1000, 1945, 2.8)))


def battle():
    """The parade's cannon shoots Nibs into the big top's sky."""
    import battle as w
    from smithy import fitted
    g = Ground(1130)
    lane = g.lane((500, 1142), (640, 1160), (880, 1230), (930, 1340), (660, 1510), (180, 1680), (-420, 1870), half=.5)
    go = lambda draw, *place: unit(fitted(w.Machine, draw, 290, top=6).whole(), *place)
    lamp = lambda x, turn: move(x, 800, path('M0 0L-150 900H150Z', '#FFF6C8', opacity=.22), disc(0, 0, 24, '#FFF6C8'),
                                turn=turn)
    crowd = ''.join(disc(26 * k + 13 * (row % 2), 1020 + 34 * row + 6 * (k % 3), 19,
                         ('#8A2A78', '#A03A80', '#742068')[(k * 5 + row) % 3])
                    for row in range(4) for k in range(43))
    kerb = lambda y, size: move(0, y, *(f'<svg x="{360 * k}" width="360" height="120">{w.kerb()}</svg>'
                                        for k in range(3)),
                                size=size)
    return (wash('#8E2468', (.2, '#C8326E'), (.46, '#FF8FA9'), '#B02A62') + beams(540, 60, '#FFD0DC', 30, .55, 1500)
            + w.bunting(760, 50) + rect(0, 1000, 1080, 140, 0, '#5A1450') + crowd + kerb(1070, 1)
            + wash('#FF8FA9', (.25, '#DD3F72'), '#8A1A50', top=1180)
            + lane.road('#FFD9A8', ('#FFC629', '#FFF7E6'), '#971E56', mark='#DD3F72')
            + lamp(110, -28) + lamp(970, 26)
            + glow(300, 1090, 460, '#FFF3C8', .9) + beams(300, 1090, '#FFF6C8', 16, .7, 620)
            + go(w.boogie, 660, 1190, .8) + go(w.gateau, 890, 1260, 1.05) + go(w.octavio, 160, 1640, 1.3)
            + shadow(600, 1850, 420, '#5A1040', .5)
            + go(w.kaboomba, 640, 1850, 3.05)
            + puffs('#FFFFFF', '#F3C6DC', (330, 1300, 60), (400, 1270, 70), (270, 1340, 50), (470, 1300, 50),
                    (350, 1230, 50), alpha=.95)
            + nibs('grandiose-happy', 290, 1060, 2, -24, (0, 60), eyes='wide')
            + strewn(4, 64, (20, 770, 1060, 1500), PAPER, (.9, 2), 60, free=((140, 820, 470, 1240),))
            + land('M-20 1940H1100', '#A82660', (.3, '#8A1A50'), '#6B1240') + kerb(1822, 1.08))


def zoo():
    """The elephant leads the parade out of the gate and makes its own rainbow."""
    import zoo as w
    who = {a.name: a.layers for a in w.ZOO}
    go = lambda name, *place: unit(who[name]['shadow'] + who[name]['step'], *place)
    thing = lambda name, x, y, size: move(x, y, w.CLUTTER[name], size=size)
    bow = lambda r, colour: line(f'M{150 - r} 1500A{r} {r} 0 0 1 {150 + r} 1500', colour, 30, stroke_linecap='butt')
    drop = path('M0-16Q12 2 8 9 0 17-8 9-12 2 0-16Z', '#57C8F4', stroke='#fff', stroke_width=3) + disc(-3, 5, 3, '#fff')
    return (wash('#3FB9E4', (.25, '#A4E8EC'), (.47, '#FFFBC8'), '#FFFBC8')
            + glow(560, 1060, 620, '#FFFDE0') + furnish(('cloud', 150, 300, 1.2), ('cloud', 930, 340, 1.5),
                                                        ('balloon', 930, 1000, 1.3))
            + land('M-20 1110Q220 990 480 1070T1100 1020', '#C4E56A', '#A8D050')
            + thing('acacia', 150, 1130, 1.9) + thing('acacia', 925, 1120, 1.95) + thing('booth', 940, 1190, 1.5)
            + wash('#E9EE72', (.3, '#B8D84A'), '#7DAE38', top=1130)
            + path('M480 1130C540 1240 452 1400 300 1560S-120 1900-140 2000H1080C980 1760 880 1640 770 1500'
                   'S600 1300 560 1130Z', '#FFFBEA')
            + path('M487 1130C552 1240 470 1400 320 1560S-90 1900-110 2000H1050C950 1760 860 1640 750 1500'
                   'S592 1300 553 1130Z', '#FFE6B0')
            + thing('gate', 570, 1340, 3.4)
            + fade(.75, *(bow(400 - 29 * k, c) for k, c in enumerate(RAINBOW)))
            + go('Steeple', 880, 1520, 2.5)
            + swoosh([(290, 1350), (240, 1100), (80, 1060), (-60, 1330)], ('#57C8F4', '#E6FBFF', '#57C8F4'), (28, 90),
                     .9)
            + go('Bellamy', 620, 1840, 3.25)
            + strewn(4, 34, (20, 1040, 400, 1420), (drop,), (.8, 1.9), 50)
            + go('Marmalade', 270, 1905, 1.75) + go('Bobble', 940, 1895, 1.5)
            + land('M-20 1960Q260 1925 560 1950T1100 1930', '#9CCB48', (.3, '#7DAE38'), '#5F9030', rim='#E4F7A0')
            + ''.join(thing('tuft', *place) for place in ((60, 1965, 2), (420, 1955, 1.5), (780, 1950, 1.6),
                                                          (1010, 1945, 2.2))))


def muscle():
    """Three, two, one: two loud engines leave the line, Nibs waves the flag."""
    import muscle as w
    g = Ground(1090)
    car = lambda draw, *place: unit(draw().whole(), *place)
    lane = g.lane((1500, 1240), (800, 1470), (100, 1700), (-500, 1897), half=.62)
    sun = path(''.join(f'M240 {top}h600v{low - top}h-600Z' for top,
                       low in ((780, 876), (886, 916), (930, 954), (972, 990), (1012, 1100))), '#FFF3C0')
    return (wash('#2B3FB0', (.2, '#7A6AE0'), (.36, '#FF9FB0'), (.46, '#FFC9B0'), '#FFE3B0')
            + strewn(2, 40, (0, 0, 1080, 760), (disc(0, 0, 3, '#fff', opacity=.8),), (.5, 1.5), 60)
            + glow(540, 1060, 700, '#FFE0B0') + inside(disc(540, 1080, 290, INK), sun)
            + furnish(path('M-20 1090L110 980 210 1040 330 950 470 1060 610 1020 760 1070 890 960 1100 1070V1100Z',
                           '#6A5ACC'),
                      ('billboard', 130, 1100, 1.9), ('diner', 420, 1100, 1.4), ('stand', 880, 1100, 1.9))
            + wash('#6C9CF0', (.3, '#3F70D2'), '#1F3C88', top=1090)
            + lane.road('#4A3F78', ('#FFFAEE', '#33264F'), '#1B2F6E', mark='#FFD95A')
            + furnish(('starter', 70, 1400, 2.3))
            + puffs('#E9ECFF', '#A9B4E8', (1010, 1390, 70), (1070, 1360, 90), (950, 1410, 40), alpha=.95)
            + car(w.longbeak, 780, 1400, 1.7, 3)
            + nibs('flag', 400, 1385, 1.55)
            + shadow(480, 1890, 420, '#1B2F6E', .5)
            + puffs('#F6F8FF', '#B4BEEE', (1060, 1680, 110), (1000, 1760, 90), (1080, 1790, 90), (920, 1810, 70),
                    (1000, 1850, 90),
                    (860, 1870, 60), (940, 1890, 60), (1070, 1890, 80))
            + unit(w.thunderhorn().whole(), 780, 1850, 3.05, 13, (246, 204))
            + land('M-20 1945Q260 1915 560 1935T1100 1915', '#3F70D2', (.3, '#2C55AE'), '#1F3C88')
            + line('M-20 1968Q260 1938 560 1958T1100 1938', '#FFB052', 7, stroke_dasharray='26 20'))


def soccer():
    """The cup itself scores in the last minute; Nibs in the goal comes too late."""
    import soccer as w
    from smithy import Model, fitted, inked
    team = [w.pieces(who, level) for level, who in enumerate(w.TEAM, 1)]
    player = lambda k, pose, x, y, size, turn=0: unit(inked(w.posed(team[k], pose, False)), x, y, size, turn, (0, 0))
    g = Ground(1100)
    mown = ''.join('M{:.0f} {:.0f}L{:.0f} {:.0f} {:.0f} {:.0f} {:.0f} {:.0f}Z'.format(
        *g.seen(k * .5, 30), *g.seen(k * .5 + .25, 30), *g.seen(k * .5 + .25, .9), *g.seen(k * .5, .9))
                   for k in range(-14, 14))
    net = fitted(Model, w.goal, 250)
    cone = lambda x, y, *turns: ''.join(move(x, y, path('M0 0L-170 1500H170Z', '#FFFDE0', opacity=.13), turn=turn)
                                        for turn in turns)
    return (wash('#06264E', (.2, '#0D4F78'), (.4, '#1E9C94'), '#6FE8B0')
            + cone(90, 700, -70, -40, -12) + cone(990, 700, 70, 40, 12)
            + furnish(('floodlight', 80, 1030, 2), ('floodlight', 1000, 1030, 2), ('terrace', 200, 1110, 1.7),
                      ('terrace', 880, 1110, 1.7), ('terrace', 540, 1100, 1.9))
            + glow(90, 705, 240, '#FFFBD8') + glow(1000, 705, 240, '#FFFBD8')
            + strewn(7, 30, (0, 960, 1080, 1090), (path(star(14, .3, 4, 1), '#fff'),), (.5, 1.4), 50)
            + wash('#5FE0A0', (.3, '#1FB07E'), '#0A7064', top=1100) + path(mown, '#fff', opacity=.13)
            + unit(net.whole(), 690, 1460, 3.15)
            + glow(800, 1060, 240, '#FFF3A8')
            + swoosh([(800, 1060), (660, 1260), (590, 1500), (480, 1720)],
                     ('#FF8E32', '#FFE14D', '#FFFBD8', '#FFE14D', '#FF8E32'), (110, 10), .85)
            + unit(inked(w.football()), 800, 1050, 3.6, 20, (0, 0))
            + nibs('dramatic', 640, 1330, 1.45, 52, (0, 50))
            + player(7, 'kick', 285, 1870, 3.2) + player(4, 'run_2', 900, 1880, 2.1)
            + strewn(4, 40, (0, 780, 1080, 1500), PAPER, (.8, 1.6), 70,
                     free=((0, 1080, 560, 1900), (560, 950, 950, 1500), (760, 1380, 1080, 1900)))
            + land('M-20 1940Q260 1910 560 1935T1100 1910', '#17A074', (.3, '#0E8068'), '#0A6458', rim='#fff',
                   width=14))


def tanks():
    """The sand castle salutes with candy rockets."""
    import tanks as w
    from smithy import fitted
    go = lambda draw, *place: unit(fitted(w.Tank, draw, w.TANKS[draw][0]).whole(), *place)
    sand = dict(rim='#FFF3BE', width=10)

    def rocket(x, y, turn, paint, *trail):
        """A rocket with its stripes of smoke, which begin at its tail."""
        body = (path('M-16 34L-34 58-30 20ZM16 34L34 58 30 20Z', '#FFC629')
                + path('M0-62Q26-30 22 40H-22Q-26-30 0-62Z', f'{paint}-front')
                + path('M0-62Q14-46 19-26H-19Q-14-46 0-62Z', '#FFF7E6')
                + path(star(13, .5, radius=2), '#FFF7E6', transform='translate(0 8)'))
        return swoosh([(x, y), *trail], (w.PAINT[paint][0], w.PAINT[paint][1], '#FFF7E6'), (46, 14), .9) + move(
            x, y, edged(ink(move(0, 0, body, turn=turn)), 1.3), size=1.3)

    def bang(x, y, r, *colours):
        """A firework of candy."""
        sweets = ''.join(move(x, y, move(0, -r * (1 - .32 * (k % 2)),
                                         disc(0, 0, 15 - 4 * (k % 2), colours[k % len(colours)])),
                              turn=18 * k) for k in range(20))
        return beams(x, y, colours[0], 20, .9, r * 1.1) + glow(x, y, r * .7, '#fff') + sweets

    return (wash('#1F8FDC', (.25, '#84D8EC'), (.47, '#FFF2C4'), '#FFF2C4')
            + glow(620, 1060, 620, '#FFF9D8') + bang(170, 880, 130, '#FF7CC0', '#FFE14D', '#57BFFB')
            + bang(930, 870, 150, '#FFB52B', '#FF5D5B', '#6FD12F')
            + land('M-20 1180Q200 1060 460 1150T1100 1090', '#FBDD90', '#F6CE7E', **sand)
            + furnish(('cactus', 110, 1190, 1.6), ('castle', 600, 1310, 4.1), ('pinwheel', 990, 1190, 1.8))
            + nibs('pointing-excited', 805, 1062, .95)
            + land('M-20 1360Q260 1260 600 1320T1100 1290', '#F8D070', '#F2BE58', **sand)
            + rocket(370, 1010, 8, 'rose', (350, 1130), (350, 1300), (330, 1440))
            + rocket(170, 1150, -30, 'lagoon', (230, 1250), (290, 1340), (310, 1440))
            + go(w.corky, 940, 1460, 1.35) + go(w.whizbang, 300, 1560, 1.8, -4)
            + land('M-20 1850Q300 1610 640 1640T1100 1740', '#F8CE6E', (.4, '#EDB148'), '#C98A2C', **sand)
            + puffs('#FFE9B0', '#DDA048', (960, 1760, 70), (1040, 1740, 90), (890, 1790, 40))
            + go(w.majesta, 580, 1860, 3.05, -5)
            + land('M-20 1945Q260 1905 560 1935T1100 1905', '#E2A440', (.3, '#C98A2C'), '#A86C1A', **sand)
            + furnish(('bucket', 80, 1960, 1.9), ('spade', 1000, 1940, 2.1)))


def picnic():
    """The basket is open: lunch takes off, and the loaf sails down the brook."""
    import sandwich as w
    from plasticine import ink as outlined
    dish = dict(zip('crisp picnic lox footlong spectrum penthouse squeezebox nautiloaf'.split(), w.SANDWICH))
    g = Ground(1060)

    def cloth(s0, s1, t0, t1):
        """A part of the blanket, which lies askew on the meadow."""
        spots = []
        for s, t in ((s0, t0), (s1, t0), (s1, t1), (s0, t1)):
            a, b, turn = (s - .5) * 1.75, (t - .5) * 1.9, .22
            x, y = g.seen(.08 + a * math.cos(turn) - b * math.sin(turn), 3 - a * math.sin(turn) - b * math.cos(turn))
            spots.append(f'{x:.0f} {y:.0f}')
        return 'M' + 'L'.join(spots) + 'Z'

    checks = ''.join(path(cloth(*part), '#2F8FE6', opacity=.5) for k in range(0, 14, 2)
                     for part in ((k / 14, (k + 1) / 14, 0, 1), (0, 1, k / 14, (k + 1) / 14)))
    behind = outlined(line('M46 104C46-30 274-30 274 104', '#875127', 17),
                      line('M46 104C46-30 274-30 274 104', '#D79A57', 9),
                      w.clay('M30 104Q160 78 290 104Q160 140 30 104Z', 'wood', 'm', 'side'),
                      oval(160, 106, 112, 15, '#4A2030'))
    before = outlined(
        w.clay('M28 106Q160 134 292 106L268 204Q160 226 52 204Z', 'wood', 'l'),
        line('M36 134Q160 160 284 134M42 158Q160 184 278 158M48 182Q160 206 272 182', '#7B4B2A', 4),
        line('M70 122L84 206M106 128L114 210M142 132L144 214M180 132L178 214M216 128L208 210M250 122L238 206',
             '#F1C384', 5),
        w.clay('M28 104Q160 132 292 104L290 120Q160 148 30 120Z', 'wood', 's', 'top'))

    def flying(name, x, y, size, turn):
        trail = [(x, y), (x * .7 + 590 * .3, y + 60), (x * .3 + 590 * .7, y * .4 + 1330 * .6), (600, 1400)]
        return swoosh(trail, ('#FFFFFF', '#FFF3C0', '#FFFFFF'), (90 * size, 8),
                      .75) + unit(dish[name], x, y, size, turn, (160, 130))

    return (wash('#2E9BE6', (.25, '#86D6F8'), (.45, '#F2FDE8'), '#F2FDE8')
            + glow(900, 330, 620, '#FFFBE0') + disc(900, 330, 90, '#FFFDE8')
            + furnish(('cloud', 130, 330, 1.5), ('cloud', 60, 900, 1.3), ('cloud', 1010, 900, 1.1))
            + land('M-20 1100Q220 990 480 1070T1100 1020', '#A6E6A0', '#7FD08C')
            + furnish(('tree', 80, 1120, 2), ('tree', 210, 1100, 1.3), ('tree', 1000, 1100, 2.2),
                      ('windmill', 860, 1080, 1.2))
            + land('M-20 1160Q260 1090 560 1130T1100 1100', '#C4F08C', (.3, '#7FD27A'), '#4FB46E', rim='#EFFFC8')
            + path(cloth(-.03, 1.03, -.03, 1.03), '#1F6B5C', opacity=.3, transform='translate(0 16)')
            + path(cloth(-.02, 1.02, -.02, 1.02), '#FFFFFF') + checks
            + flying('lox', 230, 1210, 1.25, -14) + flying('picnic', 880, 1190, 1.35, 12)
            + flying('squeezebox', 850, 930, 1.2, 14)
            + flying('spectrum', 250, 930, 1.15, -12)
            + shadow(600, 1590, 330) + unit(behind, 590, 1590, 1.9) + nibs('grandiose-happy', 590, 1540, 1.75)
            + unit(before, 590, 1590, 1.9)
            + land('M-20 1700Q300 1640 620 1690T1100 1650', '#9BE9FA', (.3, '#4FB6EC'), '#2C8EDA', rim='#FFFFFF',
                   width=12)
            + line('M700 1760q50-16 100 0t100 0M60 1760q40-14 80 0t80 0M860 1880q50-16 100 0t100 0', '#fff', 8,
                   opacity=.6)
            + unit(dish['nautiloaf'], 460, 1905, 2.75, -4)
            + furnish(('tuft', 60, 1705, 2.2), ('daisy', 960, 1640, 2), ('daisy', 1020, 1620, 1.6),
                      ('daisy', 90, 1640, 1.8)))


def food():
    """The burger kitchen in full swing: guests cheer behind the counter, the best dishes stand before it."""
    import burger as w
    from plasticine import guest
    layers = w.KITCHEN.layers()
    bricks = ''.join(rect(120 * i - 60 * (j % 2) + 3, 60 * j + 3, 114, 54, 9, '#fff', opacity=.16)
                     for j in range(19) for i in range(10))
    crowd = ''.join(move(247 * i - 112, 738 + 26 * (i % 2), guest(*who, True), size=1.5)
                    for i, who in enumerate(w.GUESTS))
    foot = oval(162, 211, 92, 13, INK, opacity=.28, filter='url(#soft)')
    feast = ''.join(move(x, y, foot, w.BURGER[level - 1], size=size) for level, x, y, size in (
        (6, 20, 1120, 1.5), (7, 580, 1130, 1.5), (8, 130, 1330, 2.5), (5, -60, 1830, 1.6), (4, 590, 1850, 1.6)))
    return (layers['wall'] + rect(0, 0, WIDTH, 1200, 0, w.KITCHEN.wall[0]) + bricks
            + line('M330 0V400M750 0V400', '#4A3D6B', 4) + move(0, 470, layers['shelves'])
            + crowd + move(0, 720, layers['floor']) + move(0, 790, layers['counter']) + feast)


POSTERS = {draw.__name__: draw for draw in (reef, neon, animals, animals_little, animals_old, planes, gems, trucks,
                                            battle, zoo, muscle, soccer, tanks, picnic, food)}


def draw(name):
    return poster(POSTERS[name]())
