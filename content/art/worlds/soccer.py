"""Draws the players of the cup, from body pieces that the game puts together, colours and moves."""
import math

from smithy import (CANVAS, CAP, DEFINITIONS, INK, PAINT, SPARK, STAR, Model, add_paints, add_props, fitted, inked,
                    outline_alone, own_gradient, run, save, save_stage)
from props import ball, bar, foot, furnish, line, put, rimmed, shape
from scenery import Road, ground, rays, shade, sky, strewn, tiled

# Cloth is drawn in these four tones; the game multiplies them by the colour of a shirt or a glove.
CLOTH = ((1, 1, 1), (.97, .95, .99), (.82, .76, .92), (.6, .53, .79))
SHIRT = 'M-29-54Q-41-30-36 1-34 8 0 8T36 1Q41-30 29-54Q0-45-29-54Z'
DEFINITIONS['shirt-cut'] = f'<clipPath id="shirt-cut"><path d="{SHIRT}"/></clipPath>'


def dye(colour):
    """The tones that white cloth shows under a colour, and a gradient that wraps it round the body."""
    rgb = [int(colour[i:i + 2], 16) for i in (1, 3, 5)]
    tones = ['#' + ''.join(f'{round(c * t):02X}' for c, t in zip(rgb, tone)) for tone in CLOTH]
    return *tones, own_gradient(((0, tones[0]), (.5, tones[1]), (.85, tones[2]), (1, tones[2])), -36, -50, 44, 8)


# Heads: 104 wide round 0 0, looking a little to the right

def eyes(x=5, y=4, apart=18, size=1):
    return ''.join(ball(x + side, y, round(7.8 * size, 1), INK, round(10 * size, 1))
                   + ball(x + side + 2.6, y - 4, round(3.6 * size, 1), '#fff')
                   + ball(x + side - 2, y + 4.6, 1.7, '#fff', opacity='.8') for side in (-apart, apart))


def cheeks(y, colour='#FF9F6B', x=7, apart=32):
    return ball(x - apart, y, 7, colour, 5, opacity='.8') + ball(x + apart, y, 7, colour, 5, opacity='.8')


FACE = 'M-50 6C-51-34-28-53 2-53S52-34 51 6C50 36 28 51 2 51S-49 36-50 6Z'
GLEAM = line('M-36-18Q-31-36-16-43', '#fff', 5, stroke_opacity='.7')


def chick():
    return furnish(
        line('M-6-48Q-16-66-26-64M0-48Q0-70 8-76M6-48Q16-62 26-60', '#FBAE1F', 9), shape(FACE, 'sun-ball'), GLEAM,
        eyes(), shape('M-6 17Q7 9 21 17 18 32 8 32T-6 17Z', 'ember-front'), line('M-4 19Q8 24 19 19', '#B83A17', 2.8),
        cheeks(19))


def frog():
    return furnish(
        ball(-24, -42, 20, 'lime-ball'), ball(30, -42, 20, 'lime-ball'),
        shape('M-58 8C-56-24-30-40 2-40S60-24 61 8C60 36 32 50 2 50S-57 36-58 8Z', 'lime-ball'),
        ball(-24, -42, 14, '#FFFDF2'), ball(30, -42, 14, '#FFFDF2'),
        eyes(5, -41, 27, 1), shape('M-36 10Q4 24 44 10Q38 40 4 40T-36 10Z', '#8E1538'),
        shape('M-14 36Q4 24 22 36 14 40 4 40T-14 36Z', '#FF8FA0'),
        line('M-38 9Q4 24 46 9', '#3C7A1C', 3.6), line('M-2-6V-4M10-6V-4', '#3C7A1C', 4), cheeks(6, '#FF9C9C', 4, 47))


def ram():
    wool = ''.join(ball(x, y, r, 'cream-ball')
                   for x, y, r in ((-30, -34, 17), (36, -34, 17), (-14, -46, 18), (20, -46, 18), (3, -38, 19)))

    def horn(side):
        curl = 'M30-30C62-50 88-24 78 4 70 26 44 22 46 4 48-8 62-8 62 2'
        return put(line(curl, '#875127', 19) + line(curl, '#D79A57', 14)
                   + line(curl, '#F1C384', 4, stroke_dasharray='1 9'), 2, 0, f'{side} 1')
    return furnish(
        horn(-1), horn(1), shape('M-40-8C-42-40-20-48 3-48S48-40 46-8C46 30 26 53 5 53S-40 30-40-8Z', 'cream-ball'),
        shape('M-18 26C-18 12-6 6 6 6S30 12 30 26 20 51 6 51-18 40-18 26Z', '#E9B98E'), wool, eyes(5, -4, 18),
        shape('M-2 20H14L6 29Z', '#7A4426'), line('M6 29V36M-6 38Q0 43 6 37 12 43 18 38', '#7A4426', 3.4),
        cheeks(12, '#FF9C9C', 5, 32))


def toucan():
    return furnish(
        line('M-10-50Q-22-64-34-58M-2-52Q-8-70-20-74', '#2B2569', 9), shape(FACE, 'night-ball'),
        shape('M-20-8C-20-30-4-38 14-36 36-34 46-14 42 8 38 34 20 44 4 42-14 40-20 12-20-8Z', 'snow-front'),
        shape('M18-8C40-34 92-34 104 2 108 20 98 30 92 26 78 14 46 22 26 22 10 20 8 4 18-8Z', 'ember-front'),
        shape('M24-14C44-34 88-30 100-6 70-14 44-10 24-14Z', 'sun-front'),
        shape('M84-20C98-14 108 8 100 24 94 30 90 26 88 22 92 8 90-8 84-20Z', '#2E1A47'),
        shape('M22 22Q52 20 78 24 56 40 34 36 22 32 22 22Z', 'red-front'), line('M20 21Q52 18 86 23', '#8E1538', 3),
        ball(8, -8, 15, '#57BFFB'), ball(9, -8, 10, INK, 12), ball(12, -12, 4, '#fff'),
        ball(6, -2, 2, '#fff', opacity='.8'), GLEAM)


def lion():
    mane = ''.join(ball(round(68 * math.cos(a) * .78 + 2), round(68 * math.sin(a) * .76 - 2), 21, 'ember-ball')
                   for a in (math.tau * k / 13 for k in range(13)))
    return put(furnish(
        mane, ball(2, -2, 54, 'ember-front'), ball(-34, -36, 13, 'sun-ball'), ball(38, -36, 13, 'sun-ball'),
        ball(-34, -35, 7, '#E2723A'), ball(38, -35, 7, '#E2723A'),
        shape('M-40 4C-42-28-22-42 3-42S48-28 46 4C45 32 24 44 3 44S-39 32-40 4Z', 'sun-ball'), eyes(5, -2, 17),
        shape('M6 12C-4 4-18 12-18 24-18 38-2 40 6 32 14 40 30 38 30 24 30 12 16 4 6 12Z', '#FFF7E6'),
        shape('M-3 10H15Q13 20 6 21-1 20-3 10Z', '#8A3A22'), line('M6 21V30M-4 32Q1 36 6 30 11 36 16 32', '#8A3A22', 3),
        line('M-26 18L-34 15M-26 25L-35 27M38 18L46 15M38 25L47 27', '#B86E0C', 2.6), cheeks(16, '#FF8E6B', 5, 30)),
        0, -7, .92)


def robot():
    return furnish(
        line('M3-46V-62', '#6D7199', 7), ball(3, -66, 10, 'red-ball'), ball(0, -69, 3, '#fff'),
        bar(-62, -16, 16, 32, 'ember-front', 7), bar(50, -16, 16, 32, 'ember-side', 7),
        bar(-52, -48, 108, 98, 'sky-front', 30),
        shape('M56-18V20Q56 50 26 50H4Q40 44 42 10V-30Q50-34 56-18Z', '#1E6CC4', opacity='.4'),
        bar(-40, -34, 86, 52, INK, 22), bar(-36, -30, 78, 44, '#241C6B', 19), ball(-14, -9, 9, 'glow', 13),
        ball(22, -9, 9, 'glow', 13),
        line('M-26-22Q-22-26-14-26', '#fff', 3.4, stroke_opacity='.6'), bar(-16, 26, 38, 14, 'chrome-front', 5),
        line('M-8 27V39M3 27V39M14 27V39', '#6D7199', 3),
        line('M-42-20Q-40-38-24-43', '#fff', 5, stroke_opacity='.75'))


def unicorn():
    mane = ''.join(line(d, colour, 17) for d, colour in (
        ('M0-46C-46-58-74-30-66 10-62 32-74 40-82 42', '#8F6BF2'),
        ('M2-44C-34-50-60-28-54 8-50 30-60 44-70 52', '#41B5FA'),
        ('M6-44C-24-44-46-26-42 6-40 26-46 40-54 50', '#6FD12F'),
        ('M10-44C-14-40-34-24-32 0-30 16-34 26-40 34', '#FFD043')))
    return furnish(
        mane, shape('M-22-36Q-26-62-14-68 0-58 0-38Z', 'snow-front'),
        shape('M-17-42Q-18-56-12-60-5-54-5-42Z', '#FFB3D4'),
        shape('M-34-4C-36-36-14-50 10-48 36-46 48-26 46-4 62 4 66 22 58 36 50 50 26 52 10 48-16 46-32 26-34-4Z',
              'snow-ball'),
        shape('M24 8C40 0 62 10 60 28 56 46 34 50 20 46 10 34 12 16 24 8Z', '#FFC4E4'),
        line('M44 22V26M30 38Q38 42 46 37', '#B9328F', 4), ball(11, -8, 9, INK, 12), ball(14, -13, 4, '#fff'),
        ball(9, -2, 2, '#fff', opacity='.8'), line('M0-20Q6-26 14-24', INK, 3.4),
        ball(2, 14, 7, '#FF9CC8', 5, opacity='.8'),
        shape('M6-44L36-84 32-38Z', 'gold-front'), line('M14-54L32-48M22-65L33-60', '#B86E0C', 3),
        line('M14-46C30-50 40-38 36-26', '#FF5D8F', 13), line('M2-46C14-56 26-48 26-38', '#FF8E32', 11))


def cup():
    def ear(side):
        return put(line('M34-34C76-44 78 4 30 14', '#B86E0C', 17) + line('M34-34C76-44 78 4 30 14', '#FFD445', 11)
                   + line('M38-34C70-40 70-2 36 8', '#FFF3A8', 3), 3, 0, f'{side} 1')

    def laurel(side):
        leaf = lambda tone: shape('M0 0Q-10-14 0-28 10-14 0 0Z', f'leaf-{tone}')
        leaves = furnish(*((leaf(tone), x, y, 1.05, turn) for x, y, turn, tone in (
            (26, 50, 62, 'top'), (46, 42, 84, 'front'), (44, 42, 28, 'top'), (64, 26, 62, 'front'),
            (60, 28, 2, 'top'), (76, 4, 36, 'front'), (70, 6, -24, 'top'), (80, -20, 8, 'front'))))
        return put(line('M10 54C50 50 76 24 80-22', '#1C7C61', 5) + leaves, 3, 0, f'{side} 1')
    return furnish(
        laurel(-1), laurel(1), ear(-1), ear(1),
        shape('M-50-44H56C58 4 40 34 16 38V46H-10V38C-34 34-52 4-50-44Z', 'gold-front'),
        shape('M56-44C58 4 40 34 16 38 34 14 40-10 38-44Z', '#B86E0C', opacity='.45'),
        bar(-57, -54, 120, 16, 'gold-top', 8), line('M-44-30Q-42-8-32 8', '#FFFBDD', 6),
        shape('M-24 50Q3 38 30 50L34 58H-28Z', 'gold-side'),
        eyes(5, -8, 17), line('M-6 12Q5 24 18 12', '#7A4A0E', 4.6), cheeks(8, '#FF8E32', 5, 30),
        shape('M-22-54L-30-76-12-66 3-84 18-66 36-76 28-54Z', 'red-front'), ball(3, -84, 5, '#FFE169'),
        ball(-30, -76, 4, '#FFE169'), ball(36, -76, 4, '#FFE169'),
        (shape(SPARK, '#fff'), -44, -50), (shape(SPARK, '#fff'), 48, -28, 1.2))


add_paints({
    'storm': ('#E4E8FF', '#A3B1F7', '#6C7BDD', '#4850A6'),
    'mist': ('#FFFFFF', '#CBD5FF', '#97A5F2', '#6C7BDD'),
    'basalt': ('#E3A69B', '#B0697A', '#824665', '#552B52'),
})


def both(drawing):
    """Something at the right, and its mirror image at the left."""
    return put(drawing, 3, 0, '-1 1') + put(drawing, 3, 0)


def octopus():
    """A keeper with six gloves and two boots."""
    fingers = ''.join(bar(x, -top, 9, top, 'snow-front', 4.5) + line(f'M{x + 9} {5 - top}V-20', '#A9A4D6', 1.8)
                      for x, top in ((-18, 35), (-9, 41), (0, 40), (9, 34)))
    glove = furnish(line('M14-10L25-22', '#F4F3FF', 10), fingers, bar(-18, -25, 36, 24, 'snow-front', 9),
                    bar(-10, -18, 20, 9, '#FFD043', 4.5), bar(-13, -4, 26, 10, 'lime-front', 4))

    def arm(way, x, y, turn):
        return (line(way, '#B9328F', 21) + line(way, '#FF7CC0', 15) + line(way, '#FFD9EE', 5, stroke_dasharray='.1 9')
                + put(glove, x, y, 1, turn))
    return furnish(
        both(arm('M34 32C62 54 98 46 102 20', 102, 16, 8) + arm('M38 8C66 16 80 4 76-24', 75, -30, -4)),
        shape('M-44 16C-62-16-54-80 3-80S68-16 50 16C50 40 30 55 3 55S-44 40-44 16Z', 'rose-ball'),
        shape('M-54-26Q3-44 60-26L58-10Q3-28-53-10Z', 'lime-front'), line('M-53-18Q3-36 59-18', '#FFFDF2', 4),
        ball(-16, -60, 7, '#FFC4E4', 5), ball(4, -68, 4.5, '#FFC4E4', 3), ball(30, -58, 6, '#EE4FA6', 4.6),
        line('M-38-38Q-36-56-22-67', '#fff', 5, stroke_opacity='.7'), eyes(5, 10, 19),
        shape('M-10 27Q7 33 22 26 21 43 7 43T-10 27Z', '#FFFDF2'), line('M-11 27Q7 33 23 26', '#8E1552', 3.2),
        cheeks(25, '#FF4F8B', 6, 34))


def goldfish():
    """He brought his bowl, and a way to the moon."""
    tank = furnish(shape('M62 40Q58 58 71 76 84 58 80 40Z', 'ember-front'),
                   shape('M66 40Q65 52 71 62 77 52 76 40Z', '#FFF08A'),
                   bar(61, 32, 20, 11, 'chrome-drum', 3), bar(56, -26, 30, 60, 'red-drum', 15),
                   bar(56, 0, 30, 9, '#FFF7E6', 0))
    return furnish(
        both(tank), ball(3, -12, 62, '#D9F8FF'),
        shape('M-57-30Q-42-40-26-32T4-32 34-32 63-30C72 16 46 50 3 50S-66 16-57-30Z', 'lagoon-ball'),
        line('M-57-30Q-42-40-26-32T4-32 34-32 63-30', '#fff', 4),
        line('M-38 42Q-46 26-38 14T-40-8M-28 46Q-22 34-29 24', '#35B07F', 6),
        shape('M-12 0C-24-6-34-26-46-22-42-8-44 2-40 20-30 24-20 14-12 8Z', 'ember-side'),
        shape('M-4-18Q4-40 26-36 28-26 34-18Z', 'ember-side'),
        ball(10, 4, 33, 'ember-ball', 28), shape('M-10 18Q12 28 34 16 26 32 11 32T-10 18Z', '#FFF2D3'),
        eyes(14, 0, 14, .95), line('M9 15Q14 20 20 15', '#8A3A22', 3.4), cheeks(11, '#FF5A4C', 14, 24),
        shape('M-8 10Q-22 12-20 26-8 28 0 16Z', 'sun-front'),
        ball(48, -14, 4, '#fff', opacity='.85'), ball(42, -24, 2.8, '#fff', opacity='.85'),
        line('M-46-12Q-46-46-20-60', '#fff', 6, stroke_opacity='.9'), ball(-8, -65, 3.4, '#fff'),
        bar(-42, 40, 90, 17, 'snow-front', 8), *(ball(-27 + 20 * k, 48.5, 4, colour) for k, colour in enumerate(
            ('#FF5A4C', '#FFD043', '#57BFFB', '#6FD12F'))))


def owl():
    """Balls go where he wants them to."""
    def spell(way):
        return line(way, '#1FA89A', 11) + line(way, '#7DF5DE', 7) + line(way, '#fff', 2.4)
    return furnish(
        spell('M-66-30C-84-46-30-66 22-72S92-70 78-56'),
        shape('M-44 14C-46-22-24-34 3-34S52-22 50 14C50 38 30 52 3 52S-44 38-44 14Z', 'wood-ball'),
        ball(-16, 8, 23, '#FFF2D3'), ball(24, 8, 23, '#FFF2D3'),
        shape('M-44 24C-30 34-18 30-8 24H16C26 30 38 34 50 24 48 44 26 46 22 54 16 50 8 60 3 62-2 60-10 50-16 54'
              '-20 46-42 44-44 24Z', 'snow-front'),
        eyes(4, 8, 19, 1.05), ball(-15, 8, 17, 'none', stroke='#F2A51E', stroke_width=4),
        ball(23, 8, 17, 'none', stroke='#F2A51E', stroke_width=4), line('M1 6Q4 3 7 6', '#F2A51E', 4),
        shape('M-5 18H13Q12 30 4 34-4 30-5 18Z', 'ember-front'),
        shape('M-34-14C-34-40-22-66 0-82 18-92 40-86 48-72 38-74 34-66 35-54 40-38 42-28 44-14Z', 'night-front'),
        shape('M44-14C42-28 40-38 35-54 34-66 38-74 48-72 40-84 28-86 18-80 14-56 22-32 20-14Z', '#1B1547',
              opacity='.5'),
        (shape(STAR, '#FFE169'), 12, -68, .42, 12), (shape(STAR, '#FFE169'), 50, -72, .8, 14),
        shape('M-36-30Q4-16 43-30L45-16Q4-2-38-16Z', 'gold-front'),
        spell('M-66-30C-50-14 0-32 32-42S74-52 78-56'),
        shape('M-74-6C-66-24-50-20-36-22-10-10 20-10 44-22 58-20 76-24 82-6 60 2 46-10 4-6S-52 2-74-6Z', 'night-front'),
        (football(), -70, -38, 1.05, 20), (shape(SPARK, '#FFF8C8'), 84, -50, 1.3),
        (shape(SPARK, '#FFF8C8'), -44, -62, .9))


def volcano():
    """His shots glow."""
    smoke = ''.join(ball(x, y, r, 'rock-ball') for x, y, r in (
        (20, -48, 14), (66, -58, 13), (34, -64, 16), (84, -70, 10), (54, -72, 15)))
    pine = shape('M-3 0V8H3V0H12L6-9H9L0-26-9-9H-6L-12 0Z', 'leaf-front')
    woods = furnish((pine, 55, 16, .9), (pine, 70, 31, 1.05), (pine, 86, 44, 1.1))
    flames = furnish(
        shape('M0-20C18-22 26-12 46-15 38-8 42-3 60 1 42 5 40 10 48 17 28 12 18 22 0 20A20 20 0 0 1 0-20Z',
              'ember-front'),
        shape('M0-16C14-16 22-6 36-4 30-1 30 3 38 7 22 8 14 17 0 16Z', '#FFE169'))
    return furnish(
        both(woods), smoke, (flames, -52, -65, 1, 40), (football(), -52, -65, .88, 15),
        shape('M-22-24C-22-34-20-40-22-48-12-46-10-40-8-36-10-50-2-60 8-68 8-58 16-54 18-46 22-50 22-54 22-60'
              ' 34-52 34-40 28-24Z', 'ember-front'),
        shape('M-10-24C-12-36-4-40 2-48 4-42 12-38 16-24Z', '#FFE169'),
        shape('M-84 52C-56 34-40 6-32-29Q3-39 38-29C46 6 62 34 88 50 70 60-64 60-82 50Z', 'basalt-front'),
        shape('M38-29C46 6 62 34 88 50 66 58 46 58 26 58 44 34 42 0 28-31Z', '#552B52', opacity='.35'),
        line('M-37 4Q-42 18-50 28', '#F7C9B4', 4.4, stroke_opacity='.8'),
        shape('M-32-29Q3-41 38-29C42-14 44-8 41-3S34-2 33-10 25-18 23-8 20 3 13 2 9-12 3-14-7-8-8-2-19 3-21-3'
              '-24-12-28-10-39-2-39-9-35-20-32-29Z', 'ember-front'),
        line('M-27-27Q3-36 33-27', '#FFE169', 6), line('M-14-18V-7M14-18V-6M36-20V-11', '#FFE169', 4),
        eyes(5, 13, 19), line('M-24 0L-9 5M34 0L19 5', '#552B52', 5),
        shape('M-14 28Q6 32 25 27 24 47 6 47T-14 28Z', '#8E1538'),
        shape('M-6 41Q6 33 18 41 12 47 6 47T-6 41Z', '#FFB52E'),
        cheeks(25, '#FF8E32', 6, 34))


def cloud():
    """He strikes."""
    bolt = furnish(shape('M62 14L110 22 96 35 128 78 76 54 90 44 56 36Z', 'sun-front'),
                   line('M72 21L98 26 86 36', '#FFFBDD', 4))

    def puffs(paint, *spots):
        return ''.join(ball(x, y, r, f'{paint}-ball') for x, y, r in spots)
    return furnish(
        both(bolt), puffs('storm', (-64, 20, 24), (70, 20, 24), (-40, 34, 22), (46, 34, 22)),
        puffs('mist', (-46, -12, 29), (52, -12, 29)),
        shape('M-44 10C-44-22-22-36 3-36S50-22 50 10 28 56 3 56-44 42-44 10Z', 'storm-ball'),
        puffs('mist', (-22, -36, 25), (30, -36, 25), (4, -42, 25)),
        shape('M-8-34L-2-66-18-58 12-90 10-70 34-76 12-48 24-48Z', 'sun-front'),
        line('M2-60L6-72M0-44L4-58', '#FFFBDD', 4),
        eyes(5, 10, 19), line('M-28-10L-9-3M38-10L19-3', INK, 5),
        shape('M-16 27Q6 33 28 26 26 47 6 47T-16 27Z', '#FFFDF2'), line('M-17 27Q6 33 29 26', INK, 3.2),
        line('M-8 38Q6 41 20 37', '#A3B1F7', 2.4), cheeks(23, '#FF9CDB', 6, 36))


def dragons():
    """Three heads, three hats: a trick of his own."""
    def neck(way):
        return line(way, '#AC1B3C', 27) + line(way, '#FF5A4C', 20) + line(way, '#FFD98A', 8, stroke_dasharray='.1 10')

    def head(hat, *face):
        return furnish(
            both(shape('M24-13L44-27 41-13 52-4 41 2 41 14 24 11Z', 'sun-front')
                 + line('M28-7L38-14M28 0H42', '#DB8309', 2.6)
                 + line('M22-24Q42-30 40-50', '#D3B283', 10) + line('M22-24Q42-30 40-50', '#FFF2D3', 6)),
            shape('M-29-8C-29-24-14-32 3-32S35-24 35-8C35 4 29 6 31 14 34 30 18 34 3 34S-28 30-25 14C-23 6-29 4-29-8Z',
                  'red-ball'),
            ball(-8, 7, 8, 'red-ball', 6.5), ball(14, 7, 8, 'red-ball', 6.5),
            line('M-8 6V7M14 6V7', '#8E1538', 4.4), *face, hat)
    top_hat = furnish(shape('M-19-24L-23-62Q3-70 29-62L25-24Z', 'grape-front'),
                      shape('M-20-38Q3-30 26-38L25-24H-19Z', 'sun-front'),
                      shape('M-36-26Q3-12 42-26 42-15 3-13T-36-26Z', 'grape-side'))
    bobble = furnish(ball(3, -66, 11, 'snow-ball'), shape('M-27-24Q-24-58 3-58T33-24Z', 'sky-front'),
                     shape('M-8-57Q-16-42-15-24H-3Q-4-42 1-58ZM6-58Q10-42 9-24H21Q22-42 14-56Z', '#FFFDF2'),
                     bar(-31, -30, 68, 13, 'snow-front', 6.5))
    party = furnish(shape('M-20-22Q0-40 6-70 14-40 28-22 3-12-20-22Z', 'lime-front'),
                    line('M-11-29Q6-21 21-30M-2-46Q6-40 14-45', '#8F6BF2', 6), ball(6, -70, 9, 'sun-ball'))
    fangs = line('M-8 21L-5 27-2 22M10 22L13 27 16 21', '#fff', 3)
    smile = line('M-14 18Q3 28 20 18', '#8E1538', 3.4)
    laugh = shape('M-17 17Q3 23 23 17 20 32 3 32T-17 17Z', '#8E1538')
    look = eyes(4, -9, 13, .86)
    wink = ball(-9, -9, 6.7, INK, 8.6) + ball(-7, -12, 3, '#fff') + line('M9-7Q16-15 23-7', INK, 4)
    calm = line('M-17-9Q-10-2-3-9M9-9Q16-2 23-9', INK, 4)
    return furnish(
        neck('M-73 14C-68 38-48 42-8 50'), neck('M80 14C74 38 54 42 14 50'),
        shape('M-20 34H26L30 52Q3 60-24 52Z', 'red-front'), line('M-11 43Q3 46 17 43M-11 51Q3 54 17 51', '#FFD98A', 5),
        (head(put(top_hat, 0, -6), wink, smile), -76, -2, .9, -8), (head(party, calm, smile), 80, -2, .9, 8),
        (head(bobble, look, laugh, fangs), 0, 0, 1.12))


def stadium():
    """A home game wherever he goes."""
    def mast(x, y, top):
        return line(f'M{x} {y}V{top}', '#6D7199', 7) + put(
            bar(-20, -13, 40, 26, 'night-front', 6) + ''.join(
                ball(-11.5 + 11.5 * i, -5.5 + 11 * k, 4.8, '#FFF08A') for i in range(3) for k in range(2)), x, top)
    crowd = ''.join(
        ball(round(3 + (85 - 11 * row) * math.cos(a), 1), round(-32 + (27 - 5 * row) * math.sin(a), 1), 5,
             CROWD[(5 * k + 2 * row) % 6])
        for row in range(3) for k in range(36 - 4 * row) for a in (math.tau * (k + .5 * row) / (36 - 4 * row),))
    return furnish(
        mast(-44, -40, -73), mast(50, -40, -73),
        shape('M-93-32C-93-56-50-64 3-64S99-56 99-32L86 24C80 48 42 58 3 58S-74 48-80 24Z', 'mint-drum'),
        ball(3, -32, 95, 'snow-front', 32), ball(3, -31, 90, '#2B2569', 28), crowd,
        ball(3, -29, 56, '#2FBF71', 14.5), ball(3, -29, 49, 'none', 11, stroke='#fff', stroke_width=2.6),
        line('M3-40V-18', '#fff', 2.6), ball(3, -29, 12, 'none', 4.4, stroke='#fff', stroke_width=2.6),
        line('M-88-14Q3 20 94-14', '#FFFDF2', 11, stroke_linecap='butt'),
        line('M-88-14Q3 20 94-14', '#FF5A4C', 11, stroke_linecap='butt', stroke_dasharray='12 12'),
        mast(-88, -22, -52), mast(94, -22, -52),
        both(line('M44 22V16M58 18V12M71 13V7', '#12937F', 8)),
        eyes(5, 19, 24, 1.05), shape('M-14 35Q6 38 26 35 25 55 6 55T-14 35Z', '#8E1538'),
        shape('M-6 50Q6 42 19 50 12 55 6 55T-6 50Z', '#FF8FA0'), cheeks(34, '#FF9C9C', 6, 40))


def king():
    """The one they all run after, with the first of them in his crown."""
    def feathers(plumes):
        return ''.join(line(way, PAINT[paint][2], width) + put(line(way, PAINT[paint][1], width - 4), -.6, -1.6)
                       for paint, way, width in plumes)
    wing = feathers((
        ('grape', 'M46 18L78 46', 19), ('cobalt', 'M50 10L96 34', 20), ('sky', 'M54 2L107 16', 21),
        ('lime', 'M58-10L115-4', 21), ('sun', 'M62-22L119-27', 21), ('ember', 'M66-34L118-50', 21),
        ('red', 'M70-44L112-72', 21),
        ('snow', 'M46 14L66 26', 17), ('snow', 'M46 6L80 14', 18), ('snow', 'M48-4L88-2', 18),
        ('snow', 'M50-16L92-20', 18), ('snow', 'M52-26L90-38', 18), ('gold', 'M44 12C46-14 60-40 88-54', 13)))
    five = 'M0-13L12.4-4 7.6 10.5H-7.6L-12.4-4Z'
    return furnish(
        both(wing), ball(3, 4, 52, 'snow-ball'),
        line('M-9-14L-30-4-42-12M15-14L36-4 48-12M-30-4L-33 26-46 30M36-4L39 26 52 30M-33 26L-14 46M39 26L20 46',
             '#8C86BE', 3),
        (shape(five, INK), 3, -24, 1.1), (shape(five, INK), -49, 10, .8, 20), (shape(five, INK), 55, 10, .8, -20),
        eyes(5, 9, 18, 1.1), shape('M-12 26Q6 31 24 25 22 45 6 45T-12 26Z', '#8E1538'),
        shape('M-4 40Q6 33 17 40 12 45 6 45T-4 40Z', '#FF8FA0'), cheeks(22, '#FF9CB0', 6, 33),
        (chick(), 3, -60, .34),
        shape('M-33-34L-44-70-24-52-14-62-4-46Q3-44 10-46L20-62 30-52 50-70 39-34Q3-24-33-34Z', 'gold-front'),
        line('M-31-38Q3-28 37-38', '#B86E0C', 3), ball(-20, -44, 4.6, 'sky-ball'), ball(26, -44, 4.6, 'lime-ball'),
        ball(3, -39, 5.4, 'red-ball'), ball(-44, -71, 5.4, 'snow-ball'), ball(50, -71, 5.4, 'snow-ball'),
        shape('M-42 40Q3 58 48 40 58 46 50 53 3 64-44 53-52 46-42 40Z', 'snow-front'),
        line('M-34 48V50M-14 53V55M20 53V55M40 48V50', INK, 4))


# What lies on a shirt

PATTERNS = {
    'plain': '',
    'hem': 'M-44-12H44V-3H-44Z',
    'sash': 'M-44-52L-26-62 46 0 30 14Z',
    'halves': 'M0-70H44V12H0Z',
    'stripes': 'M-30-70H-18V12H-30ZM-6-70H6V12H-6ZM18-70H30V12H18Z',
    'bolt': 'M-44-34L-14-24-10-36 12-22 16-34 44-26V-12L18-20 14-8-8-22-12-10-44-20Z',
    'hoops': 'M-44-44H44V-35H-44ZM-44-26H44V-17H-44ZM-44-8H44V1H-44Z',
    'royal': 'M-44-70H-16L-22 12H-44ZM44-70H16L22 12H44Z',
    'chevron': 'M-44-46L0-28 44-46V-34L0-16-44-34ZM-44-24L0-6 44-24V-18L0 0-44-18Z',
    'yoke': 'M-44-70H44V-40Q0-32-44-40ZM-44-6H44V12H-44Z',
    'stars': ''.join(f'M{x} {y - 8}l2.4 5 5.6 .6-4 4 1.2 5.4-5.2-2.6-5.2 2.6 1.2-5.4-4-4 5.6-.6Z'
                     for x, y in ((-25, -36), (25, -36), (-27, -10), (28, -10), (-4, 2), (0, -44))),
    'flames': 'M-44 12V-22Q-36-12-33-30-24-10-20-20-15-8-9-14-5-4 1-12 6-4 11-14 16-8 20-22 25-10 33-32 36-14'
              ' 44-24V12Z',
    'rain': ''.join(f'M{x} {y}q6 9 0 12-6-3 0-12Z' for x, y in (
        (-28, -42), (-30, -18), (-16, -6), (0, -46), (28, -42), (30, -18), (16, -6), (-14, -44), (14, -46), (0, -8))),
    'scales': ''.join(f'M{x - 8} {y}a8 8 0 0 0 16 0ZM{x - 16} {y + 9}a8 8 0 0 0 16 0Z'
                      for y in (-52, -34, -16, 2) for x in range(-32, 41, 16)),
    'pitch': 'M-44-25H-20V-21H-44ZM22-25H44V-21H22ZM-19-60H21V-42H17V-50H-15V-42H-19ZM-19 12V-3H21V12H17V1H-15V12Z',
}
DIGITS = ('M0-8a5 5 0 0 1 5 5V3a5 5 0 0 1-10 0V-3a5 5 0 0 1 5-5', 'M-4-5L1-8V8', 'M-5-4Q-5-8 0-8T5-4Q5 0-5 8H6',
          'M-5-8H5L0-1Q6-1 6 3.5 5 8 0 8T-5 5', 'M3 8V-8L-6 3H7', 'M5-8H-4L-5-1Q6-3 6 3 5 8 0 8T-5 5',
          'M4-8Q-5-3-5 3-5 8 0 8T5 3Q5-1 0-1T-5 3',
          'M-5-8H6L-1 8', 'M0 0Q-5-1-5-4T0-8 5-4 0 0Q-6 1-6 4.4T0 8 6 4.4 0 0',
          'M-4 8Q5 3 5-3 5-8 0-8T-5-3Q-5 1 0 1T5-3')


def player(name, head, skin, shirt, pattern, detail, number, glove=None, boot='coal', trim='#FFF7E6'):
    return dict(name=name, head=head, skin=skin, shirt=shirt, pattern=pattern, detail=detail, number=number,
                glove=glove, boot=boot, trim=trim)


TEAM = (
    player('Dribble', chick, 'sun', '#4FE0BA', 'plain', '#FFFFFF', '#FFFFFF'),
    player('Leapo', frog, 'lime', '#FF6A5E', 'hem', '#FFF7E6', '#FFFFFF', boot='cobalt'),
    player('Header', ram, 'cream', '#A56BFF', 'sash', '#FFD95A', '#FFFFFF', '#FFFFFF', boot='wood'),
    player('Beaksley', toucan, 'night', '#A6E84A', 'halves', '#3FC46A', '#FFFFFF', '#FF9A3D', boot='ember'),
    player('Roary', lion, 'sun', '#4A78FF', 'stripes', '#FFFFFF', '#2B2569', '#FFFFFF', boot='red', trim='#FFD445'),
    player('Volt', robot, 'chrome', '#FF5A55', 'bolt', '#FFD445', '#FFFFFF', '#4FA8FF', boot='sky', trim='#FFD445'),
    player('Stardust', unicorn, 'snow', '#C77BFF', 'hoops', '#FF9CDB', '#FFFFFF', '#FFE169', boot='rose',
           trim='#FFE169'),
    player('Champ', cup, 'gold', '#FFFDF6', 'royal', '#E8344E', '#F2A51E', '#FFD445', boot='gold', trim='#FFFDF6'),
    player('Handsome', octopus, 'rose', '#C6EE4C', 'chevron', '#3FB08A', '#4A2A8C', '#FFFFFF', boot='grape'),
    player('Finley', goldfish, 'ember', '#F4F6FF', 'yoke', '#57BFFB', '#F0661E', '#FFD043', boot='chrome',
           trim='#FF8E32'),
    player('Hocus', owl, 'wood', '#6A4FE0', 'stars', '#FFE169', '#FFFFFF', '#FFF2D3', boot='night', trim='#FFD445'),
    player('Hotshot', volcano, 'basalt', '#6E4468', 'flames', '#FF8E32', '#FFFFFF', '#FF6A3D', boot='ember'),
    player('Striker', cloud, 'storm', '#FFD63F', 'rain', '#4E8DF5', '#3A3A9C', '#FFFFFF', boot='cobalt'),
    player('Tricky', dragons, 'red', '#35C9C4', 'scales', '#1FA3B4', '#FFFFFF', '#FFD98A', boot='red'),
    player('Roarena', stadium, 'mint', '#3CC46E', 'pitch', '#FFFFFF', '#FFFFFF', '#FF5A4C', boot='snow',
           trim='#FF5A4C'),
    player('His Roundness', king, 'snow', '#E8344E', 'royal', '#FFD445', '#FFFFFF', '#FFFFFF', boot='gold',
           trim='#FFFDF6'),
)


# Pieces hang down from their pivot at 0 0. A joint is: the joint it moves with, where it sits there, its pieces

JOINTS = {
    'body': (None, 0, 0, 'shirt pattern number'), 'head': ('body', 0, -50, 'head'),
    'arm_far': ('body', 28, -42, 'sleeve cuff'), 'hand_far': ('arm_far', 0, 15, 'hand glove'),
    'arm_near': ('body', -28, -42, 'sleeve cuff'), 'hand_near': ('arm_near', 0, 15, 'hand glove'),
    'thigh_far': ('body', 16, -1, 'shorts'), 'shin_far': ('thigh_far', 1, 17, 'sock boot'),
    'thigh_near': ('body', -15, -1, 'shorts'), 'shin_near': ('thigh_near', -1, 17, 'sock boot'),
}
ORDER = 'arm_far hand_far shin_far thigh_far shin_near thigh_near body head hand_near arm_near'.split()
HIPS = 51  # their height over the ground
NUMBER = 1, -23  # its middle, from the hips

POSES = {  # the turn of each joint, or its turn and how far it is moved; how high he jumps; where the ball is
    'idle': dict(body=-3, head=3, arm_near=62, arm_far=-62, hand_near=-88, hand_far=88, thigh_near=10, shin_near=-6,
                 thigh_far=-42, shin_far=44, ball=(62, 0)),
    'run_1': dict(body=9, head=-7, thigh_near=44, shin_near=46, thigh_far=-60, shin_far=20, arm_near=-44, hand_near=-64,
                  arm_far=52, hand_far=-84, jump=8, ball=(82, 0)),
    'run_2': dict(body=9, head=-7, thigh_near=-60, shin_near=20, thigh_far=44, shin_far=46, arm_near=48, hand_near=-74,
                  arm_far=-48, hand_far=-70, jump=8, ball=(98, 0)),
    'kick': dict(body=-16, head=9, thigh_near=(-66, 20, -4), shin_near=-12, thigh_far=(16, -18, 0), shin_far=0,
                 arm_near=66, hand_near=-20, arm_far=-96, hand_far=-10, ball=(122, -36)),
}


def shirt(colour):
    return shape(SHIRT, dye(colour)[4])


def pattern(name, colour):
    """What lies on the shirt, and its collar."""
    tones = dye(colour)
    cloth = shape(PATTERNS[name] or 'M0 0', tones[4])
    return f'<g clip-path="url(#shirt-cut)">{cloth}</g>' + line('M-16-50Q0-39 16-50', tones[1], 6)


def sleeve(colour):
    tones = dye(colour)
    return bar(-12, -10, 24, 36, tones[2], 12) + bar(-11, -8.6, 19, 31, tones[1], 9.5)


def cuff(colour):
    return bar(-12.6, 14, 25.2, 7, dye(colour)[1], 3.5)


def glove(colour):
    tones = dye(colour)
    round_hand = own_gradient(((0, tones[0]), (.5, tones[1]), (1, tones[2])), -12, 10, 10, 34)
    return (shape('M-12 11Q-15 33 0 34T13 13Q0 7-12 11Z', round_hand) + line('M13 18Q20 20 15 28', tones[1], 9)
            + line('M-10 10H10', tones[3], 6.4))


def sock(colour):
    tones = dye(colour)
    return bar(-11, -8, 22, 34, tones[2], 10) + bar(-9, -7, 14, 32, tones[1], 7)


def shorts():
    tones = dye('#FFFFFF')
    return shape('M-18-9H18L20 15Q0 21-20 15Z', tones[1]) + shape('M7-9H18L20 15Q16 18 9 18Z', tones[2])


def hand(skin):
    return (bar(-7.5, -7, 15, 28, PAINT[skin][2], 7.5) + bar(-6.6, -5, 10, 24, PAINT[skin][1], 5)
            + ball(0, 20, 11, f'{skin}-ball'))


def boot(paint, trim):
    return (bar(-12, 5, 24, 8, trim, 4) + shape('M-16 35V25Q-15 11 0 12 10 12 14 19 31 20 31 35Z', f'{paint}-front')
            + bar(-17, 31, 49, 7, trim, 3.5) + line('M4 16L9 24M11 15L16 22', trim, 3))


def digits(number, colour):
    """His level, for the middle of the shirt."""
    ones = line(DIGITS[number % 10], colour, 5.4)
    return ones if number < 10 else put(line(DIGITS[1], colour, 5.4) + put(ones, 12.6, 0), -5, 0, .88)


def pieces(who, level):
    """All pieces of a player in his colours."""
    return dict(shirt=shirt(who['shirt']), pattern=pattern(who['pattern'], who['detail']),
                number=put(digits(level, who['number']), *NUMBER, 1.5),
                head=put(who['head'](), 0, -46), sleeve=sleeve(who['shirt']),
                cuff=cuff(who['detail']) if who['pattern'] != 'plain' else '',
                hand=hand(who['skin']), glove=glove(who['glove']) if who['glove'] else '', shorts=shorts(),
                sock=sock(who['shirt']), boot=boot(who['boot'], who['trim']))


def moved(pose, joint):
    """Turn and shift of a joint in a pose."""
    turn = POSES[pose].get(joint, 0)
    return turn if isinstance(turn, tuple) else (turn, 0, 0)


def placed(joint, pose):
    """Where a joint is in a pose."""
    parent, x, y, _ = JOINTS[joint]
    turn, dx, dy = moved(pose, joint)
    root = placed(parent, pose) if parent else f'translate(0 {-HIPS - POSES[pose].get("jump", 0)})'
    return f'{root} translate({x + dx} {y + dy}) rotate({turn})'


def football():
    return (ball(0, 0, 17, 'snow-ball') + shape('M0-7L6.7-2.2 4.1 5.7H-4.1L-6.7-2.2Z', INK)
            + line('M0-7V-13M6.7-2.2L12.6-4.6M4.1 5.7L8 11M-4.1 5.7L-8 11M-6.7-2.2L-12.6-4.6', INK, 2)
            + shape('M-5-16Q0-18 5-16L0-12ZM13-10Q17-5 17-2L12.6-4.6ZM10 13Q5 17 3 17L8 11ZM-10 13Q-5 17-3 17L-8 11Z'
                    'M-13-10Q-17-5-17-2L-12.6-4.6Z', INK))


def posed(parts, pose, with_ball=True):
    """A player who stands on y = 0."""
    x, y = POSES[pose]['ball']
    worn = {joint: ''.join(parts[piece] for piece in JOINTS[joint][3].split()) for joint in ORDER}
    body = ''.join(f'<g transform="{placed(joint, pose)}">{worn[joint]}</g>' for joint in ORDER)
    return body + put(football(), x, y - 17) * with_ball


STAND = 150, 207, .86  # of a player on his canvas


def standing(parts):
    return put(inked(posed(parts, 'idle')), *STAND)


# The goal: a toy like the tanks, its mouth to the lower left

def goal(make):
    g = make(56, 168, parts=('net', 'frame'))
    long, wide, high, top = 56, 168, 92, 22
    rope = dict(stroke_opacity='.85', **CAP)
    g.layer('shadow')
    g.face([(0, 0, 0), (long, 0, 0), (long, wide, 0), (0, wide, 0)], '#0B4A45', 10, opacity='.35', filter='url(#soft)')

    def net(a, b, c, d, across, down):
        """Meshes between the edges a-b and d-c."""
        spot = lambda p, q, t: tuple(u + (v - u) * t for u, v in zip(p, q))
        g.face([a, b, c, d], '#FFFFFF', opacity='.14')
        for k in range(across + 1):
            g.line([spot(a, b, k / across), spot(d, c, k / across)], '#fff', 1.7, **rope)
        for k in range(down + 1):
            g.line([spot(a, d, k / down), spot(b, c, k / down)], '#fff', 1.7, **rope)

    g.layer('net')
    net((0, 0, 0), (0, wide, 0), (top, wide, high), (top, 0, high), 13, 7)
    net((0, wide, 0), (long, wide, 0), (long, wide, high), (top, wide, high), 4, 7)
    net((top, 0, high), (top, wide, high), (long, wide, high), (long, 0, high), 13, 3)
    g.layer('frame')
    net((0, 0, 0), (long, 0, 0), (long, 0, high), (top, 0, high), 4, 7)
    g.pipe([(long, 0, 0), (0, 0, 0), (top, 0, high), (long, 0, high)], 'snow', 3.4, 4)
    for y in (wide, 0):
        g.tube((long, y, 0), (long, y, high), 4.4, 'snow')
        for k in range(2):
            g.tube((long, y, 10 + 24 * k), (long, y, 22 + 24 * k), 4.5, 'red')
    g.tube((long, wide + 3, high), (long, -3, high), 4.8, 'snow')
    for name, foot_at, top_at in (('front', long, long), ('back', 0, top)):
        for side, y in (('left', wide), ('right', 0)):  # as seen by the player who shoots
            g.joint(f'{name}_bottom_{side}', foot_at, y, 0)
            g.joint(f'{name}_top_{side}', top_at, y, high)
    return g


PITCH = '#0B5A52'  # shadows on the grass


CROWD = '#FFD043', '#FF7F86', '#A6F7DC', '#FFFDF2', '#57BFFB', '#FF9548'
LAMPS = bar(-42, -34, 84, 44, 'night-front', 8) + ''.join(
    ball(-27 + 18 * i, -22 + 20 * k, 7.6, 'lamp') for i in range(4) for k in range(2))

add_props({
    'floodlight': rimmed('ink', line('M0 0L6-150', '#6C6BC4', 9), put(LAMPS, 6, -158, 1, 8)),
    'terrace': rimmed(
        'ink', bar(-140, -86, 280, 90, 'dusk-front', 8),
        *(bar(-134, y, 268, 16, colour) for y, colour in ((-80, '#8F6BF2'), (-58, '#7456DB'), (-36, '#5F43C4'))),
        *(ball(-124 + 17.6 * i + 7 * (row % 2), 22 * row - 84, 8, CROWD[(5 * i + 2 * row) % 6])
          for row in range(3) for i in range(15)),
        bar(-144, -18, 288, 22, '#FFF7E6', 4), *(bar(-140 + 48 * k, -16, 24, 18, '#FF5F5C', 2) for k in range(6))),
    'corner-flag': furnish(
        foot(12, PITCH), line('M0 0V-72', '#875127', 7), line('M0 0V-72', '#FFF7E6', 4),
        line('M3-70L34-58 3-46Z', '#AC1B3C', 5), shape('M3-70L34-58 3-46Z', 'red-top')),
    'cone': foot(18, PITCH) + rimmed(
        'ink', shape('M-6-34H6L13-4H-13Z', 'ember-front'), shape('M-8.6-24H8.6L10.6-14H-10.6Z', '#FFF7E6'),
        bar(-18, -6, 36, 8, 'ember-side', 4)),
    'bottle': foot(10, PITCH) + rimmed(
        'ink', bar(-8, -26, 16, 26, 'sky-drum', 5), bar(-5, -34, 10, 9, 'cobalt-front', 3)),
})


def pitch():
    far = furnish(
        shape('M0 290Q200 236 420 272T800 262 1080 280V470H0Z', '#7FD0C8'),
        ('floodlight', 96, 320, .9), ('floodlight', 972, 320, .9), ('flag', 360, 296, .8), ('flag', 716, 296, .8),
        bar(-10, 290, 1100, 70, 'dusk-front', 0), bar(-10, 290, 1100, 9, '#B59BFF', 0),
        ('terrace', 180, 352, 1.05), ('terrace', 540, 346, 1.1), ('terrace', 900, 352, 1.05))
    mown = tiled(240, 240, bar(0, 0, 240, 120, '#fff', 0, opacity='.1'))
    grass = furnish(
        ground('M0 348H1080', (0, '#5FE0A0'), (.4, '#1FB07E'), (1, '#0B7F72'), pattern=mown),
        strewn(5, ('tuft',), 30, (.6, .9), 120), ('cone', 60, 2110, 1.2), ('bottle', 1030, 2110, 1.2))
    right = rays(980, 180, '#FFFBE0', 4, 100, 160, .16).replace('beam', 'beam-right')
    return dict(
        sky=sky((0, '#2F7FE0'), (.55, '#7FD8F0'), (1, '#FFE7C4')), far=far, ground=grass,
        road=Road('#7BE88E', '#45C585', (('#FFFFFF', '#BFE8D2'), ('#FFFFFF', '#BFE8D2')), '#0F8A6E', '#0B5A52',
                  mark='#FFFFFF'),
        props=furnish(('corner-flag', 30, 396, 1.1), ('cone', 1050, 400)),
        light=rays(96, 180, '#FFFBE0', 4, 20, 80, .16) + right + shade('#0B4A55', .35))


GOAL_PLACE = 810, 264  # on the stage, below the buttons at its upper edge


def chalk(path):
    return line(path, '#fff', 8, stroke_opacity='.75')


def write(album):
    white, box, view = '#FFFFFF', (280, 280), '-140 -140 280 280'

    levels = []
    for level, who in enumerate(TEAM, 1):
        name, parts = f'level_{level:02}', pieces(who, level)
        save(album, name, standing(parts))
        save(album, f'{name}_face', inked(parts['head']), box, view)
        for part in ('hand', 'boot'):
            save(album, f'{name}_{part}', parts[part], box, view)
            if level == 1:  # all of them have the same outline
                save(album, f'{name}_{part}_ink', outline_alone(parts[part]), box, view)
        levels.append(dict(name=who['name'], shirt=who['shirt'], pattern=who['pattern'], pattern_colour=who['detail'],
                           cuff=who['pattern'] != 'plain', number=who['number'], glove=who['glove']))
    for name, drawing in dict(shirt=shirt(white), sleeve=sleeve(white), sock=sock(white), shorts=shorts()).items():
        save(album, name, drawing, box, view)
        save(album, f'{name}_ink', outline_alone(drawing), box, view)
    save(album, 'cuff', cuff(white), box, view)
    save(album, 'glove', glove(white), box, view)
    for name in PATTERNS:
        save(album, f'pattern_{name}', pattern(name, white), box, view)
    save(album, 'ball', inked(football()), (48, 48), '-24 -24 48 48')
    save(album, 'ball_shadow', ball(0, 0, 17, PITCH, 7, opacity='.5'), (48, 24), '-24 -12 48 24')
    net = fitted(Model, goal, 156)
    save(album, 'goal_net', ''.join(net.layers['shadow']) + outline_alone(net.solid()) + net.solid('net'))
    save(album, 'goal_frame', net.solid('frame'))
    # The pitch is as long as the screen allows.
    save(album, 'chalk_middle', chalk('M20 160H760M240 160a150 150 0 1 1 300 0a150 150 0 1 1-300 0'), (780, 320),
         '0 0 780 320')
    save(album, 'chalk_box', chalk('M10 0V130H450V0'), (460, 140), '0 0 460 140')
    save_stage(album, pitch())
    return dict(
        canvas=CANVAS, levels=levels, order=ORDER, hips=HIPS, number=dict(at=NUMBER, height=24),
        joints={joint: dict(parent=parent, at=(x, y), pieces=parts.split())
                for joint, (parent, x, y, parts) in JOINTS.items()},
        poses={pose: {joint: moved(pose, joint) for joint in ORDER}
               | dict(jump=turns.get('jump', 0), ball=turns['ball']) for pose, turns in POSES.items()},
        goal=dict(at=GOAL_PLACE, **net.joints))


if __name__ == '__main__':
    run(write)
