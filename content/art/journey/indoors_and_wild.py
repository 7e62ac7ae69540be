"""Three worlds beyond space: a breakfast table, a room at play, a jungle."""
from props import ball, bar, foot, furnish, line, put, rimmed, shape, stock
from scenery import WIDTH, Road, ground, rays, shade, sky, strewn, tiled
from workshop import INK, STAR

SOILS = dict(  # lit, front, side, deepest shade
    sponge=('#FFF0C4', '#FFD384', '#E89F52', '#B4682F'),
    ruin=('#FFF3CE', '#E5D3A0', '#B9A274', '#84755C'),
    moss=('#B9C98E', '#84A072', '#587C66', '#37585A'),
)
CLOTH, BOARDS, UNDERGROWTH = '#8E1F4A', '#7A4A22', '#083B3C'  # shadows on the ground
HEART = 'M0 13C-20-1-13-15-5-13Q0-12 0-7 0-12 5-13C13-15 20-1 0 13Z'
LEAF = 'M0 0Q-36-52 0-112 36-52 0 0Z'

THINGS = {  # kitchen
    'pancakes': foot(80, CLOTH) + rimmed(
        'wood', ball(0, -6, 82, 'sky-front', 13), ball(0, -9, 74, '#FFFFFF', 10),
        *(bar(x - 56, y, 112, 19, 'wood-front', 9) + bar(x - 52, y + 1, 104, 9, '#FFD88E', 5)
          for x, y in ((0, -29), (3, -45), (-3, -61), (2, -77), (-1, -93))),
        ball(-1, -94, 55, '#FFDF9C', 13),
        shape('M-46-95Q-42-104 0-104T46-94Q48-82 46-68 44-58 36-60T30-76Q26-84 18-82 11-80 12-58 10-44 1-46T-8-62'
              'Q-8-82-17-82T-27-70Q-30-60-38-64T-46-95Z', '#B5531F'),
        line('M-36-96Q-34-100-22-101', '#F2A05A', 4), line('M38-84V-70M2-76V-58', '#F2A05A', 4, stroke_opacity='.7'),
        shape('M-18-108L4-114 22-106V-96L0-89-18-98Z', '#FFC629'), shape('M-18-108L4-114 22-106 0-99Z', '#FFF3A8')),
    'tea-cup': foot(52, CLOTH) + rimmed(
        'ink', ball(0, -5, 56, 'snow-front', 9), ball(0, -8, 38, 'sky-front', 5),
        line('M34-44Q62-50 56-30T28-18', '#2C93EA', 9), shape('M-40-58Q-40-4-12-4H12Q40-4 40-58Z', 'snow-drum'),
        shape('M-39-40Q0-28 39-40L37-29Q0-17-37-29Z', '#57BFFB'), ball(0, -58, 40, '#FFFFFF', 10),
        ball(0, -57, 33, '#C9713A', 7)),
    'steam': line('M-12 0Q-24-16-12-30T-12-60M12-8Q0-22 12-36T12-64', '#FFFFFF', 7, stroke_opacity='.7'),
    'jam': foot(36, CLOTH) + rimmed(
        'ink', bar(-33, -72, 66, 72, 'red-drum', 13), bar(-24, -50, 48, 32, '#FFF7E6', 6),
        put(shape(HEART, '#FF5A4C'), 0, -34, .85), line('M-25-64V-56', '#FFFFFF', 4, stroke_opacity='.7'),
        shape('M-42-66Q-34-76-33-90 0-104 33-90 34-76 42-66 30-58 21-66 10-58 0-66-10-58-21-66-30-58-42-66Z',
              'sky-front'),
        *(ball(x, y, 4, '#FFFFFF') for x, y in ((-22, -84), (0, -90), (22, -84), (-28, -71), (-10, -75), (10, -75),
                                                 (28, -71)))),
    'milk': foot(30, CLOTH) + rimmed(
        'ink', shape('M-28-8V-62Q-28-80-15-90V-112H15V-90Q28-80 28-62V-8Q28 0 20 0H-20Q-28 0-28-8Z', 'snow-drum'),
        bar(-28, -54, 56, 26, '#57BFFB', 0), put(shape(HEART, '#FFFFFF'), 0, -41, .75),
        bar(-19, -122, 38, 14, 'sky-drum', 5)),
    'sugar': foot(34, CLOTH) + rimmed(
        'ice', *(shape(f'M{x} {y}h30v-24h-30Z', 'frost-front') + shape(f'M{x} {y - 24}l8-8h30l-8 8Z', '#FFFFFF')
                 + shape(f'M{x + 30} {y}l8-8v-24l-8 8Z', 'frost-side') for x, y in ((-38, 0), (2, 2), (-20, -26)))),
    'lollipop': foot(24, CLOTH) + rimmed(
        'ink', bar(-4, -62, 8, 62, '#FFFFFF'), ball(0, -76, 34, 'rose-ball'),
        line('M0-76Q8-86 14-74T-4-60-20-80 2-98 26-76', '#FFFFFF', 7)),
    'cupcake': foot(42, CLOTH) + rimmed(
        'ink', shape('M-34-40H34L26 0H-26Z', 'sky-drum'),
        line('M-20-36L-15-4M-7-36L-5-4M7-36L5-4M20-36L15-4', '#1E6CC4', 3, stroke_opacity='.6'),
        ball(0, -42, 42, 'cream-ball', 17), ball(0, -60, 31, 'cream-ball', 16), ball(0, -76, 19, 'cream-ball', 13),
        ball(0, -94, 11, 'red-ball')),
    'cherries': line('M-8-4Q-4-20 8-26 10-14 10-2', '#3F8F4A', 3.4)
    + ''.join(ball(x, y, 9, colour) + ball(x - 3, y - 3, 2.6, '#FFFFFF', opacity='.8')
              for x, y, colour in ((-9, 3, '#C9213F'), (10, 5, '#E2323F'))),
    'biscuit': ball(0, 3, 17, '#A8602E', 13) + ball(0, 0, 17, '#F1B866', 13)
    + ''.join(ball(x, y, 2.8, '#7A3F2A') for x, y in ((-8, -3), (1, -6), (8, 1), (-2, 5))),
}

BLOCKS = [bar(x, y, 54, 54, f'{paint}-front', 7) + bar(x + 7, y + 7, 40, 40, '#FFF9E8', 5)
          + put(shape(sign, colour), x + 27, y + 27, size) for x, y, paint, sign, colour, size in (
              (-84, -54, 'red', HEART, '#E2323F', 1.1), (-28, -54, 'sky', STAR, '#2C93EA', .95),
              (28, -54, 'sun', 'M-13-13H13V13H-13Z', '#FBAE1F', 1),
              (-56, -108, 'jade', 'M0-15L15 12H-15Z', '#12A377', 1), (2, -108, 'coral', STAR, '#F0566B', .95))]
TEDDY = rimmed(
    'wood', ball(-28, -102, 14, 'wood-ball'), ball(28, -102, 14, 'wood-ball'), ball(-36, -36, 15, 'wood-ball', 20),
    ball(36, -36, 15, 'wood-ball', 20), ball(0, -32, 36, 'wood-ball', 34), ball(0, -80, 38, 'wood-ball', 33),
    ball(-28, -10, 18, 'wood-ball', 14), ball(28, -10, 18, 'wood-ball', 14), ball(-30, -9, 9, '#FFE3B0', 7),
    ball(30, -9, 9, '#FFE3B0', 7), ball(0, -70, 17, '#FFE3B0', 13), ball(0, -76, 6, INK, 4.5),
    ball(-15, -86, 4.4, INK), ball(15, -86, 4.4, INK), line('M-6-66Q0-60 6-66', INK, 2.6),
    shape('M0-48L-20-58V-38ZM0-48L20-58V-38Z', 'red-front'), ball(0, -48, 5, 'red-ball'))

THINGS |= {  # playroom
    'toy-blocks': foot(84, BOARDS) + rimmed(
        'ink', *BLOCKS, shape('M-34-108L0-148 34-108Z', 'grape-front', stroke='#7438D0', stroke_width=5,
                              stroke_linejoin='round')),
    'row-of-blocks': foot(84, BOARDS) + rimmed('ink', *BLOCKS[:3]),
    'teddy': foot(52, BOARDS) + TEDDY,
    'toy-train': rimmed(
        'ink', bar(-120, -36, 62, 28, 'sun-front', 5), bar(-188, -36, 62, 28, 'jade-front', 5),
        *(ball(x, -38, 12, f'{paint}-ball') for x, paint in (
            (-104, 'rose'), (-78, 'sky'), (-172, 'red'), (-146, 'sun'))),
        bar(-120, -30, 62, 22, 'sun-front', 5), bar(-188, -30, 62, 22, 'jade-front', 5),
        line('M-130-14H-50', INK, 5), bar(-52, -74, 40, 64, 'red-front', 5), bar(-44, -62, 24, 22, '#BFEFFF', 4),
        bar(-60, -82, 56, 11, 'cobalt-front', 5), bar(-14, -48, 58, 38, 'cobalt-drum', 9),
        bar(18, -72, 13, 26, 'red-drum'), bar(12, -78, 25, 9, 'sun-front', 4), ball(46, -29, 8, 'sun-ball'),
        *(ball(x, -8, 10, 'red-ball') + ball(x, -8, 4, '#FFF7E6') for x in (-174, -140, -106, -72, -38, -8, 24))),
    'ring-tower': foot(44, BOARDS) + rimmed(
        'ink', *(bar(-r, y, 2 * r, 20, f'{paint}-front', 10) + bar(8 - r, y + 4, 2 * r - 24, 5, '#fff', opacity='.5')
                 for r, y, paint in ((42, -20, 'cobalt'), (36, -39, 'jade'), (30, -58, 'sun'), (24, -77, 'red'))),
        ball(0, -88, 13, 'grape-ball')),
    'play-ball': foot(40, BOARDS) + rimmed(
        'ink', ball(0, -38, 39, 'red-ball'), shape('M-9-76Q-52-44-14-2Q0 2 14-2Q-16-40 9-76Z', '#FFF7E6'),
        shape('M9-76Q52-62 38-26 30-8 14-2 10-40 9-76Z', '#3FA9FF'), ball(-16, -58, 7, '#FFFFFF', 5, opacity='.8')),
    'crayon': put(line('M-20 0H14', '#1E6CC4', 13) + line('M-20 0H14', '#57BFFB', 9)
                  + bar(-14, -4.5, 20, 9, '#FFF7E6', 0) + shape('M17-5L29 0 17 5Z', '#1E6CC4'), 0, 0, 1, -28),
    'marble': ball(3, 6, 11, BOARDS, 5, opacity='.3') + ball(0, 0, 10, 'jade-ball')
    + ball(-3, -4, 3, '#fff', opacity='.9'),
    'domino': put(bar(-21, -9, 42, 20, '#B98A4E', 5) + bar(-21, -11, 42, 20, '#FFFDF2', 5)
                  + line('M0-8V6', '#C9A26A', 2)
                  + ''.join(ball(x, y, 2.4, '#E2323F') for x, y in ((-14, -5), (-7, 3), (10, -1))), 0, 0, 1, 18),
}

THINGS |= {  # jungle
    'temple': foot(118, UNDERGROWTH) + rimmed(
        'wood', *(bar(-w, y, 2 * w, 36, 'ruin-front', 5) + bar(-w, y, 2 * w, 9, '#FFF6D6', 4)
                  for w, y in ((116, -34), (92, -66), (68, -98))),
        bar(-42, -142, 84, 48, 'ruin-front', 5), bar(-54, -156, 108, 18, 'ruin-top', 5),
        shape('M58-94H68V-62H92V-30H116V0H60Z', '#6E5B4A', opacity='.22'),
        shape('M-15-94V-120Q-15-132 0-132T15-120V-94Z', '#4E3F52'), shape('M-18-96H18L26 2H-26Z', '#FFF6D6'),
        line('M-20-82H20M-21-66H21M-22-50H22M-23-34H23M-24-18H24', '#B9A274', 4, stroke_linecap='butt'),
        shape('M-116-34H-62Q-66-20-76-24T-90-14-104-20-116-10ZM30-98H68V-84Q60-76 52-84T30-98Z'
              'M-54-156H-10Q-18-142-28-146T-54-138Z', 'leaf-side')),
    'waterfall': rimmed(
        'leaf', shape('M-112 4Q-124-60-100-124H100Q124-60 112 4Z', 'moss-front'),
        shape('M46-120H100Q124-60 112 4H58Z', '#2B4A52', opacity='.25'),
        line('M-84-70Q-78-40-84-16M-58-90Q-52-70-56-50M70-76Q76-50 72-20', '#37585A', 5, stroke_opacity='.4'),
        shape('M-36-132H36Q42-60 40 4H-40Q-42-60-36-132Z', 'fall'),
        line('M-20-116V-24M0-104V-10M18-118V-34', '#FFFFFF', 5, stroke_opacity='.8'),
        *(ball(x, y, r, 'leaf-ball') for x, y, r in (
            (-102, -112, 22), (-46, -122, 18), (-74, -128, 26), (104, -112, 21), (46, -122, 18), (76, -130, 27))))
    + ''.join(ball(x, y, r, '#FFFFFF', opacity='.92') for x, y, r in (
        (-44, 2, 13), (-24, -2, 16), (0, 0, 18), (24, -1, 15), (44, 3, 11))),
    'big-leaves': foot(54, UNDERGROWTH) + rimmed(
        'leaf', *(put(shape(LEAF, f'leaf-{tone}') + line('M0-8V-92', '#E9FFB4', 3.4, stroke_opacity='.65'),
                      0, 0, size, turn)
                  for tone, size, turn in (
                      ('side', .82, -76), ('side', .82, 76), ('front', .98, -42), ('front', .98, 42), ('top', 1.06, 0)))),
    'idol': foot(46, UNDERGROWTH) + rimmed(
        'wood', bar(-40, -88, 80, 88, 'ruin-front', 20), bar(-48, -58, 14, 30, 'ruin-side', 6),
        bar(34, -58, 14, 30, 'ruin-side', 6), bar(-32, -66, 64, 10, 'ruin-top', 5), bar(-8, -60, 16, 30, 'ruin-top', 7),
        ball(-20, -47, 8, '#4E3F52'), ball(20, -47, 8, '#4E3F52'), ball(-18, -50, 2.6, '#FFFFFF'),
        ball(22, -50, 2.6, '#FFFFFF'), line('M-20-19Q0-6 20-19', '#4E3F52', 6),
        shape('M-40-70Q-40-90-18-90H24Q12-76 2-82T-20-72-40-58Z', 'leaf-front')),
    'butterfly': put(rimmed(
        'leaf', *(put(shape('M0-2C-8-32-42-34-36-10-34 3-12 5 0-2Z', 'rose-ball')
                      + shape('M0 0C-14 2-30 8-22 21-14 29-2 14 0 0Z', 'sun-ball') + ball(-25, -16, 4.5, '#FFF3C9'),
                      0, 0, side) for side in ('1 1', '-1 1')), line('M0-11V14', INK, 5)), 0, 0, 1, 50),
    'sprout': ''.join(put(shape(LEAF, colour), 0, 0, size, turn) for colour, size, turn in (
        ('#3FC486', .2, -58), ('#3FC486', .2, 58), ('#7BE39A', .24, 0))),
    'hibiscus': ''.join(put(ball(0, -8, 6.4, '#FF6FA8', 8), 0, 0, 1, turn) for turn in range(0, 360, 72))
    + ball(0, 0, 4.4, '#FFE14D'),
    'lily-pad': ball(0, 0, 26, '#1C8F62', 8) + ball(0, -2, 25, '#7FDB6A', 7) + shape('M0-2L22-9 26-3Z', '#35CBD2'),
}

stock(THINGS, SOILS)


def kitchen():
    window = furnish(
        bar(70, -40, 330, 330, '#FFFFFF', 14), bar(88, -40, 294, 312, '#8FDFFA', 6),
        shape('M88 236Q170 190 250 226T382 206V272H88Z', '#8FDC8B'), bar(228, -40, 14, 320, '#FFFFFF', 0),
        bar(88, 110, 294, 12, '#FFFFFF', 0), bar(50, 280, 370, 20, '#FFFDF2', 8))
    far = furnish(
        window, ('milk', 574, 338, 1.15), ('jam', 492, 340, 1.05), ('tea-cup', 206, 342, 1.15), ('steam', 206, 262),
        ('sugar', 344, 338, .85), ('pancakes', 842, 342, 1.3))
    checks = tiled(120, 120, ''.join(bar(0, 0, *size, '#E8305E', 0, opacity='.15') for size in ((60, 120), (120, 60))))
    cloth = furnish(
        ground('M0 346H1080', (0, '#FFE6E4'), (.4, '#FFC0C6'), (1, '#EE7F98'), pattern=checks),
        strewn(5, ('cherries', 'biscuit'), 22, (.9, 1.2), 210), ('biscuit', 40, 2106, 2.2), ('cupcake', 1030, 2120))
    return dict(
        sky=sky((0, '#FFC95E'), (.6, '#FFE39A'), (1, '#FFF4D2')), far=far, ground=cloth,
        road=Road('#8A5444', '#5A332F', (('#FFFFFF', '#D9CBE6'), ('#45B4F5', '#1F78C8')), '#6A2A3C', CLOTH),
        props=furnish(('lollipop', 32, 416, .82), ('biscuit', 1060, 452, .8)),
        light=rays(-80, -60, '#FFFBE0', opacity=.2) + shade(CLOTH))


def playroom():
    paper = furnish(*(bar(x, 0, 60, 290, '#FFFFFF', 0, opacity='.2') for x in range(0, WIDTH, 120)),
                    bar(0, 284, WIDTH, 40, '#FFFDF2', 0), bar(0, 284, WIDTH, 7, '#CDE8D6', 0))
    rails = furnish(line('M0 336H1080', '#875127', 12, stroke_dasharray='12 14', stroke_linecap='butt'),
                    line('M0 333H1080', '#F1C384', 5))
    planks = tiled(720, 240, line('M0 0H720M0 120H720M180 0V120M540 120V240', '#B5763A', 5, stroke_opacity='.35')
                   + bar(0, 120, 540, 120, '#fff', 0, opacity='.12')
                   + bar(180, 0, 540, 120, '#B5763A', 0, opacity='.07'))
    floor = furnish(
        ground('M0 322H1080', (0, '#FFE8A8'), (.4, '#F8CA78'), (1, '#D2924A'), pattern=planks),
        ('toy-blocks', 226, 326, .95), ('row-of-blocks', 846, 328, 1.1), (TEDDY, 846, 278, 1.05), rails,
        strewn(7, ('marble', 'crayon', 'domino'), 24, (.9, 1.15), 200), ('play-ball', 40, 2120, 1.05),
        ('ring-tower', 1036, 2120))
    return dict(
        sky=sky((0, '#3FBFA6'), (.6, '#7FDDC0'), (1, '#B5F0D6')), far=paper, ground=floor,
        road=Road('#5A78CC', '#3D519E', (('#FFD445', '#E08E14'), ('#F2433F', '#B3203C')), '#6E4424', BOARDS,
                  '#FFFFFF'),
        props=furnish(('play-ball', 37, 392, .82), ('marble', 1062, 452, .8)),
        light=rays(-80, -60, '#FFFBE0', opacity=.22) + shade(BOARDS))


def jungle():
    far = furnish(
        shape('M0 170Q50 110 120 150 180 80 270 130 350 90 420 156 500 110 570 166 650 120 720 160 800 100 880 150'
              ' 960 100 1080 150V460H0Z', '#A9E07A'),
        shape('M0 226Q50 170 120 206 180 150 250 210 320 170 380 222 440 180 510 226 590 180 660 226 740 176 810 222'
              ' 890 170 960 216 1020 176 1080 206V460H0Z', '#4CBB7B'),
        shape('M0 296H1080V460H0Z', 'sea'), ('waterfall', 200, 302, 1.15),
        line('M20 318H100M290 312H380M440 326H560M600 308H660', '#FFFFFF', 4, stroke_opacity='.6'),
        ('lily-pad', 356, 330, 1.1), ('lily-pad', 128, 332, .9), ('lily-pad', 560, 318, .7),
        shape('M640 460Q650 318 740 316H1080V460Z', '#2F9C6C'),
        ('big-leaves', 690, 340, .7), ('temple', 846, 338, 1.15), ('big-leaves', 1000, 350, .62))
    leaves = tiled(360, 320, ''.join(
        put(shape(LEAF, colour) + line('M0 0V30', colour, 6), x, y, 1.5, turn, opacity='.1')
        for x, y, turn, colour in ((60, 180, 30, '#FFFFFF'), (250, 190, -40, UNDERGROWTH), (170, 300, 80, '#FFFFFF'))))
    soil = furnish(
        ground('M0 356Q250 340 540 352T1080 344', (0, '#3DB07A'), (.4, '#1B8568'), (1, '#0D5355'), pattern=leaves),
        strewn(8, ('sprout', 'sprout', 'hibiscus'), 40, (.9, 1.2), 130), ('big-leaves', 40, 2126, 1.1),
        ('idol', 1030, 2120))
    return dict(
        sky=sky((0, '#7CCB5C'), (.4, '#D3EC86'), (.8, '#FFF6B8'), (1, '#FFF6B8')), far=far, ground=soil,
        road=Road('#AE6650', '#74404A', (('#FFE9A0', '#D9A648'), ('#6CC24A', '#3A8A3C')), '#3E3A34', UNDERGROWTH,
                  '#FFF3B8'),
        props=furnish(('big-leaves', 62, 408, .66), ('hibiscus', 1062, 452)),
        light=rays(-80, -60, '#FFFBD0', opacity=.2) + shade(UNDERGROWTH, .4))


WORLDS = dict(kitchen=kitchen, playroom=playroom, jungle=jungle)

ICING = '#F08CA2'

ISLANDS = dict(
    kitchen=('#FFD9DB', ICING, 'sponge',
             (*(line(f'M{x} {y}v{drop}', ICING, 28) for x, y, drop in (
                 (-176, 122, 34), (-112, 134, 10), (-78, 138, 46), (-6, 140, 18), (32, 140, 54),
                 (104, 134, 14), (140, 130, 40), (186, 118, 14))),
              ('milk', -136, -84, 1), ('tea-cup', -54, -96, .95), ('pancakes', 92, -74, 1.1)),
             (('lollipop', -244, 18, 1.05), ('cupcake', 218, 60, .92), ('cherries', -160, 92, 1.3),
              ('biscuit', 20, 114, 1.2))),
    playroom=('#FFEDB4', '#EDB765', 'mint',
             (('teddy', -146, -70, 1), ('toy-blocks', 74, -80, 1)),
             (('play-ball', -240, 34, .85), ('ring-tower', 214, 62, .9), ('crayon', -10, 112, 1.2),
              ('domino', 120, 106, 1.1))),
    jungle=('#5FCB7F', '#187F66', 'moss',
            (('waterfall', -172, -72, .78), ('temple', 62, -78, .95), ('big-leaves', 222, -34, .62)),
            (('big-leaves', -232, 40, .72), ('idol', 204, 74, .85), ('hibiscus', -150, 98, 1.2),
             ('sprout', 10, 118, 1.2))),
)
