"""The first six worlds, out of doors: from the meadow into space.

Each function returns its layers from back to front. Clouds and the mill's sails move in the game.
"""
from props import ball, bar, furnish, line, shape
from scenery import HEIGHT, Road, dots, ground, rays, shade, sky, skyline, strewn, tiled
from workshop import SPARK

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
        props=furnish(('tree', 43, 399, .88), ('daisy', 1064, 452, .8)),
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
        props=furnish(('palm', 33, 414, .6), ('shell', 1062, 452, .8)),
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
        props=furnish(('cactus', 34, 399, .69), ('stone', 1060, 456, .5)),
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
        props=furnish(('pine', 32, 396, .67), ('drift', 1054, 452, .5)),
        light=rays(-80, -60, '#FFFFFF', opacity=.3) + falling + shade('#2C4FA0'))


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
        props=furnish(('lamp-post', 15, 436), ('neon-star', 1060, 450, .7)),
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
        props=furnish(('crystals', 32, 396, .79), ('crater', 1058, 452, .4)),
        light=rays(-80, -60, '#C9F3FF', opacity=.13) + shade('#2A1F78', .35))


WORLDS = dict(meadow=meadow, seaside=seaside, desert=desert, snow=snow, city=city, space=space)

# On the world map: upper and lower colour of the soil, paint of the cliff, what stands behind the track and what before it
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
