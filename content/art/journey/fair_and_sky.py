"""The last two worlds: a fair at dusk and a land above the clouds."""
import random

from props import PROPS, around, ball, bar, foot, furnish, line, put, rimmed, shape, stock
from scenery import DOWN, WIDTH, Road, dots, ground, islet, rays, shade, sky, strewn, tiled
from workshop import DEFINITIONS, SPARK, STAR, gradient

PAINT = {  # lit, front, side, deepest shade
    'plum': ('#F08FB4', '#C24B86', '#8A2F74', '#551D58'),
    'pearl': ('#FFFFFF', '#FFF8F0', '#FFDDE6', '#D9ACE0'),
    'dawn': ('#FFF0C0', '#FFC3A0', '#F08FB4', '#A66BC8'),
}
RIMS = dict(fair='#4A1B4E', dawn='#A0569A')

EVENING, MORNING = '#3F1040', '#B0609A'  # shadows on the ground


def canopy(half, edge, top, colours, count=9):
    """A tent's roof: stripes that run together at the top, each with its scallop."""
    roof = ''
    for k in range(count):
        a, b = 2 * k / count - 1, 2 * (k + 1) / count - 1
        bend = edge + (top - edge) * .3
        roof += shape(f'M{half * a:.1f} {edge}Q{half * a * .44:.1f} {bend:.1f} {half * a * .07:.1f} {top}'
                      f'H{half * b * .07:.1f}Q{half * b * .44:.1f} {bend:.1f} {half * b:.1f} {edge}'
                      f'Q{half * (a + b) / 2:.1f} {edge + half * .22:.1f} {half * a:.1f} {edge}Z', colours[k % 2])
    return roof


def pennant(x, y, colour):
    return line(f'M{x} {y + 4}V{y - 26}', '#FFE9A0', 3) + shape(f'M{x + 1} {y - 27}l24 7-24 8z', colour)


def garland(path, gap=26, size=9):
    """A string of lamps."""
    lamps = ''.join(line(path, colour, size, stroke_dasharray=f'0 {gap * 3}', stroke_dashoffset=-gap * (k + .5))
                    for k, colour in enumerate(('#FFF3B8', '#FFC83D', '#FF9DB8')))
    return line(path, '#4A1B4E', 2.5) + line(path, '#FFD97A', size * 2.6, stroke_opacity='.3',
                                             stroke_dasharray=f'0 {gap}', stroke_dashoffset=-gap / 2) + lamps


def burst(colour, other):
    """A firework."""
    return ''.join(line(f'M{x * .35:.0f} {y * .35:.0f}L{x * .82:.0f} {y * .82:.0f}', colour, 3.5) + ball(x, y, 4, other)
                   for x, y in around(12, 56)) + ball(0, 0, 8, '#FFFDF2')


def horse(x, colour):
    return put(line('M0-16V34', '#FFD445', 3) + line('M-8 12L-11 22M8 12L12 21M-12 4Q-18 6-18 14', colour, 4)
               + ball(0, 7, 12, colour, 7) + line('M8 4L14-7L20-4', colour, 7) + bar(-5, 0, 10, 6, '#E2323F', 2),
               x, -48)


THINGS = {  # fairground
    'big-top': foot(104, EVENING) + rimmed(
        'fair', bar(-88, -62, 176, 62, 'cream-drum', 3),
        *(bar(22 * k - 77, -62, 11, 62, '#E2323F', 0, opacity='.85') for k in range(8)),
        shape('M-26 0Q-24-40 0-54 24-40 26 0Z', 'lamp'),
        shape('M-26 0Q-24-40 0-54-4-24-18 0ZM26 0Q24-40 0-54 4-24 18 0Z', 'red-side'),
        pennant(0, -150, '#FFC629'), canopy(110, -60, -152, ('red-front', '#FFF7E6'), 11),
        shape('M8-152Q48-88 110-60L60-56Q30-90 2-152Z', '#7A1440', opacity='.2'), ball(0, -153, 7, 'gold-ball')),
    'tent': foot(48, EVENING) + rimmed(
        'fair', bar(-40, -46, 80, 46, 'cream-drum', 3), shape('M-15 0Q-14-30 0-38 14-30 15 0Z', 'lamp'),
        pennant(0, -102, '#FF7FB8'), canopy(52, -46, -104, ('lagoon-front', '#FFF7E6'), 7),
        ball(0, -105, 4.5, 'gold-ball')),
    'carousel': foot(76, EVENING) + rimmed(
        'fair', ball(0, -6, 72, 'rose-side', 13), ball(0, -12, 72, 'gold-top', 12), ball(0, -14, 64, '#8A2F74', 10),
        bar(-16, -84, 32, 72, 'rose-drum', 4), horse(-44, '#FFFDF2'), horse(40, '#BFEFFF'), horse(-2, '#FFE9A0'),
        pennant(0, -134, '#3FD8E0'), canopy(80, -80, -136, ('rose-front', '#FFFDF2')), ball(0, -137, 6, 'gold-ball'))
    + line('M-78-78H78', '#FFF3B8', 6, stroke_dasharray='0 13'),
    'balloons': foot(14, EVENING) + line('M0-4Q4-40-18-66M0-4Q0-50 20-70M0-4Q2-60 2-96', '#FFFDF2', 2)
    + rimmed('fair', bar(-7, -8, 14, 9, 'gold-top', 3), ball(-20, -84, 18, 'lagoon-ball', 21),
             ball(22, -88, 18, 'sun-ball', 21), ball(1, -114, 20, 'rose-ball', 23))
    + ''.join(ball(x, y, 4, '#fff', 6, opacity='.7') for x, y in ((-26, -91), (16, -95), (-6, -122))),
    'popcorn': foot(40, EVENING) + rimmed(
        'fair', ball(-22, -9, 10, 'gold-ball'), ball(22, -9, 10, 'gold-ball'), bar(-34, -42, 68, 32, 'red-front', 5),
        bar(-30, -80, 60, 40, '#BFEFFF', 3), *(ball(x, y, 9, 'cream-ball') for x, y in (
            (-20, -48), (-6, -52), (8, -48), (20, -50), (-12, -60), (4, -62))),
        line('M-30-80V-42M30-80V-42', '#FFD445', 5), canopy(42, -80, -106, ('red-front', '#FFF7E6'), 7)),
    'confetti': ''.join(put(bar(-6, -3, 12, 6, colour, 2), x, y, 1, turn) for x, y, turn, colour in (
        (-16, 2, 30, '#FFD043'), (4, -10, -40, '#3FD8E0'), (16, 7, 70, '#FFFDF2'), (-4, 12, 0, '#FF7FB8'))),
    'lucky-star': shape(STAR, '#FFD97A', opacity='.8'),
}


def fairground():
    rail = 'M-20 250C60 130 120 130 180 240S300 320 360 220 480 130 560 230 690 330 760 270 900 200 1100 300'
    pillars = ''.join(f'M{x} {y}V360' for x, y in (
        (16, 208), (64, 172), (112, 168), (160, 208), (208, 272), (256, 292), (304, 282), (352, 232), (400, 180),
        (448, 162), (496, 172), (544, 212), (592, 262), (640, 292), (688, 298), (736, 284), (784, 258),
        (980, 250), (1030, 268)))
    far = furnish(
        (burst('#FFD97A', '#FF9DB8'), 640, 96, 1.1), (burst('#FF9DC8', '#FFF3B8'), 960, 150, .8),
        (burst('#8FF0E8', '#FFFDF2'), 330, 150, .6),
        line(pillars, '#4C7FA6', 4, stroke_opacity='.6'), line(rail, '#3F74A0', 12),
        line(rail, '#FFE9A0', 4.5, stroke_dasharray='0 20', stroke_opacity='.8'),
        shape('M0 332Q140 306 300 326T640 318T1080 326V460H0Z', '#7C3F86'),
        line('M470 346V250', '#4A1B4E', 6), ball(470, 246, 8, 'gold-ball'), ('tent', 340, 346, .72),
        ('tent', 630, 346, .8), ('tent', 724, 346, .6), ('carousel', 196, 350, .95),
        ('big-top', 858, 352, 1.05), ('tent', 40, 348, .8),
        garland('M-10 236Q90 300 196 226'), garland('M196 226Q330 330 470 250'), garland('M470 250Q660 330 858 196'),
        garland('M858 196Q960 290 1090 236'))
    floor = tiled(168, 168, ''.join(bar(at, at, 84, 84, '#FFE3C8', 0, opacity='.11') for at in (0, 84))
                  + ball(84, 84, 6, '#FFD97A', opacity='.7'), 45)
    square = furnish(
        ground('M0 352Q270 336 540 350T1080 344', (0, '#E04F62'), (.3, '#B82A4E'), (1, '#5C1340'), pattern=floor),
        strewn(7, ('confetti', 'lucky-star', 'confetti'), 34, (.8, 1.1), 140),
        ('balloons', 44, 2130, 1.1), ('popcorn', 1020, 2124, 1.1))
    glows = ''.join(ball(x, y, r, colour, opacity='.2') for x, y, r, colour in (
        (0, 430, 200, '#FFC83D'), (1080, 470, 220, '#FFC83D'), (540, 900, 380, '#FF8F7A'), (540, 2300, 320, '#FF7FB8')))
    return dict(
        sky=sky((0, '#14407A'), (.45, '#2F86A4'), (.75, '#F7B27E'), (1, '#FFE3A0'))
        + dots(5, 36, 170, (1.5, 2, 3), (.8,)), far=far, ground=square,
        road=Road('#3F7F8C', '#28556F', (('#FFF0B0', '#E2AE50'), ('#8A3FC8', '#5F2796')), '#4A1B4E', '#4A1040',
                  '#FFF0B0', '#FFC25A'),
        props=furnish(('balloons', 30, 420, .68), ('confetti', 1062, 452, .7)),
        light=f'<g filter="url(#haze)">{glows}</g>' + shade('#3F1040', .35))


# Heavens

RAINBOW = '#FF7F9E', '#FFB05C', '#FFE45E', '#7FE3A0', '#6FC8FF', '#B48CFF'


def rainbow(x, y, r, band, opacity='.75'):
    return f'<g opacity="{opacity}">' + ''.join(
        put(line(f'M{band * k - r} 0A{r - band * k} {r - band * k} 0 0 1 {r - band * k} 0', colour, band + 1,
                 stroke_linecap='butt'), x, y) for k, colour in enumerate(RAINBOW)) + '</g>'


def tower(x, wide, tall, roof, base=0):
    """A tower with a pointed roof and lit windows."""
    half, peak = wide / 2, base - tall - wide * 1.35
    return furnish(
        bar(x - half, base - tall, wide, tall, 'pearl-drum', 2),
        bar(x - half - 3, base - tall - 2, wide + 6, 8, 'gold-front', 3),
        shape(f'M{x - half - 4} {base - tall - 1}Q{x - 3} {base - tall - wide * .5} {x} {peak}'
              f'Q{x + 3} {base - tall - wide * .5} {x + half + 4} {base - tall - 1}Z', f'{roof}-drum'),
        ball(x, peak, 4, 'gold-ball'), bar(x - 4, base - tall + 14, 8, 15, '#FFB04A', 4))


DEFINITIONS['vapour'] = gradient('vapour', ((0, '#FFFFFF', .75), (1, '#FFFFFF', 0)), DOWN)
THINGS |= {  # heavens
    'sky-castle': rimmed(
        'dawn', tower(-34, 26, 112, 'lagoon'), tower(36, 24, 100, 'lagoon'), tower(0, 38, 138, 'rose'),
        bar(-74, -56, 148, 56, 'pearl-front', 2), *(bar(17 * k - 74, -66, 11, 13, 'pearl-top', 2) for k in range(9)),
        line('M-72-44H72', '#FFD445', 4), tower(-78, 30, 74, 'rose'), tower(78, 30, 74, 'rose'),
        shape('M-17 0V-24Q-17-42 0-42T17-24V0Z', 'gold-front'), shape('M-11 0V-22Q-11-35 0-35T11-22V0Z', '#B0609A')),
    'rosy-cloud': PROPS['cloud'].replace('cloud-front', 'pearl-front'),
    'puff': ball(-22, -8, 24, 'pearl-ball', 15) + ball(20, -7, 27, 'pearl-ball', 14)
    + ball(0, -15, 24, 'pearl-ball', 19),
    'blossom': foot(38, MORNING) + rimmed(
        'dawn', bar(-6, -34, 12, 36, 'gold-drum', 5), ball(-20, -48, 23, 'rose-ball'), ball(22, -50, 22, 'rose-ball'),
        ball(0, -72, 31, 'rose-ball'), *(ball(x, y, 4, '#FFF3F9') for x, y in (
            (-24, -54), (-8, -84), (14, -70), (26, -48), (-6, -56), (10, -92)))),
    'billow': shape('M-92 30Q-108-6-66-10-58-44-20-36 10-66 44-34 78-38 76-8 112-4 96 30Z', 'vapour'),
    'glint': shape(SPARK, '#FFFFFF', opacity='.9'),
}


def bank(seed, y, size, step):
    """A row of clouds."""
    dice = random.Random(seed)
    return furnish(*(('puff', x, y + dice.randint(-5, 5), round(size * dice.uniform(.85, 1.25), 2))
                     for x in range(0, WIDTH + step, step)))


def heavens():
    far = furnish(
        ball(540, 350, 300, '#FFF6C8', opacity='.25'), ball(540, 350, 220, '#FFF6C8', opacity='.35'),
        ball(540, 350, 150, '#FFFBE0'), rainbow(540, 400, 500, 13), bank(3, 336, 1.3, 74),
        (islet('#FFE9A0', 'dawn', ('sky-castle', 0, 4, .5)), 196, 236, 1.35), ('puff', 150, 300),
        ('puff', 236, 306, .8),
        ('sky-castle', 856, 340, 1.08), ('puff', 760, 350, 1.1), ('puff', 950, 350, 1.2), ('puff', 856, 354, .9),
        ('blossom', 330, 346, .6), ('blossom', 372, 350, .46))
    clouds = furnish(
        ground('M0 352Q270 336 540 350T1080 344', (0, '#FFF3A8'), (.2, '#FFD873'), (.42, '#FFAE9C'), (.68, '#E793D6'),
               (1, '#A07FE8')),
        strewn(9, ('billow', 'billow', 'glint'), 40, (.8, 1.25), 150), ('blossom', 40, 2126, 1.1),
        ('puff', 1030, 2120, 1.3))
    return dict(
        sky=sky((0, '#6C7BEA'), (.4, '#C79BF0'), (.7, '#FFB3B8'), (1, '#FFEDA8')), far=far, ground=clouds,
        road=Road('#B665BC', '#7C4DB2', (('#FFFFFF', '#F0D9E8'), ('#FFC629', '#E08A12')), '#8E4A92', '#B0609A',
                  '#FFFFFF', '#FFFBE0'),
        props=furnish(('blossom', 38, 405, .76), ('puff', 1057, 456, .5)),
        light=rays(540, 350, '#FFFDF0', 16, 0, 360, .3) + shade('#8A58C0', .3))


stock(THINGS, PAINT, RIMS)
WORLDS = dict(fairground=fairground, heavens=heavens)

ISLANDS = dict(
    fairground=('#F0787A', '#A82A50', 'plum',
                (('big-top', 26, -88, 1.02), ('carousel', 206, -50, .9), garland('M26-244Q100-160 206-174', 22, 7)),
                (('balloons', -240, 20), ('popcorn', 240, 70, .85), ('confetti', 10, 112), ('confetti', 150, 98))),
    heavens=('#FFF9D6', '#FFCF6E', 'dawn',
             (rainbow(10, -60, 236, 10, '.85'), ('puff', -204, -52, .8), ('puff', 226, -52, .8),
              ('blossom', -190, -50, .9), ('sky-castle', 10, -88, 1.2), ('blossom', 216, -40, .8)),
             (('blossom', -246, 30), ('puff', 250, 40, 1), ('puff', -190, 92, .9),
              ('puff', -214, 168, 1.5), ('puff', -140, 186, 1.2), ('puff', 196, 172, 1.6), ('puff', 116, 200, 1.3),
              ('puff', -30, 232, 1.5), ('puff', 40, 240, 1.1))),
)
