"""The first twenty cars: what drives on roads, and what one dreams of there."""
import math

from workshop import CAP, INK, PAINT, SHINE, SPARK, STAR, Unit, mix, num

# The ten facets of a cut star
STAR_TONES = '#FFFBDD #FFD445 #FFC02E #FFE98A #F7A823 #FFDF6B #FFB52B #FFE98A #FFD95A #FFF6C0'.split()


def star_corners(outer, inner):
    turns = ((k * math.pi / 5, inner if k % 2 else outer) for k in range(10))
    return [f'{r * math.sin(t):.1f} {-r * math.cos(t):.1f}' for t, r in turns]


def pip():
    c = Unit('01', 'Pip, a bubble car', 122, 86, (1.245, 162.3, 178.4), 'mint', 'cream')
    width = c.width
    c.shadow()
    profile = [(4, 12), (-4, 60, 26), (22, 106, 36), (82, 106, 30), (112, 56, 12), (127, 48, 16), (125, 12)]
    c.shell(profile, 'mint', [(1.9, 3.1, 'mint-top'), (4.3, 4.9, 'mint-top')], [(125, 12), (4, 12)], 10,
            shine=(1.7, 4.2))
    c.side([(3, 12, 5), (1, 25), (127, 25), (125, 12, 5)], 'cream-side', 2)
    c.arch(27, 18, 12, 23)
    c.arch(99, 18, 12, 23)
    c.layer('glass')
    c.face([(111.5, 9, 60), (111.5, width - 9, 60), (91, width - 11, 93), (91, 11, 93)], 'glass-front', 10)
    c.face([(111.6, 52, 60), (111.6, 63, 60), (91, 62, 93), (91, 51, 93)], '#fff', 0, opacity='.65')
    c.side([(20, 59), (98, 59), (80, 94), (30, 94)], 'glass-side', 14, -.3)
    c.side([(38, 59), (46, 59), (60, 94), (52, 94)], '#fff', 0, -.4, opacity='.3')
    c.line([(62, 0, 58), (62, 0, 95)], PAINT['mint'][2], 5)
    c.wheel(27, 18, 'steel')
    c.wheel(99, 18, 'steel')
    c.layer('details')
    c.lamp(127, 17, 39, 10.5, 10.5)
    c.lamp(127, width - 17, 39, 10.5, 10.5)
    c.line([(127.5, 33, 30), (127.5, 43, 25), (127.5, 53, 30)], PAINT['mint'][3], 3.6, 9, **CAP)
    c.sweep([(129, 22), (129, 11)], 'cream-front', 2, 2, width - 2)
    c.handle(68, 51)

    top = c.plan
    top.tyres(32, -23, 22, 11, 20)
    top.shape('M-27-14Q-27-43 0-43T27-14V14Q27 42 0 44T-27 14Z', 'mint-plan')
    top.shape('M-21 32Q0 47 21 32L19 40Q0 52-19 40Z', 'cream-plan')
    top.mirrors(24, 8, 'mint')
    top.cabin('mint', -22, 10, 18, 9, 13)
    top.box(-11, -16, 11, 0, '#2A8F86', 5)
    top.box(-9, -14, 9, -2, 'glass-front', 4)
    top.lamps(17, 34, 5.5)
    top.tail_lamps(15, -38, 9)
    return c


def bramble():
    c = Unit('02', 'Bramble, a hatchback', 164, 92, (1.117, 162.3, 177.4), 'sun', 'red')
    width = c.width
    c.shadow()
    profile = [(2, 13), (-2, 60, 12), (150, 60, 16), (168, 52, 14), (167, 13)]
    c.shell(profile, 'sun', [(1.2, 2.1, 'sun-top')], [(167, 13), (2, 13)], 8, shine=(1.2, 3.1))
    c.side([(2, 13, 4), (0, 24), (168, 24), (168, 13, 4)], 'coal-side', 2)
    c.arch(34, 22, 13, 28)
    c.arch(132, 22, 13, 28)
    c.cabin('sun', 60, 104, (4, 130), (14, 98), door=.5)
    c.wheel(34, 22, 'cap')
    c.wheel(132, 22, 'cap')
    c.layer('details')
    c.lamp(168.5, 17, 41, 11, 9)
    c.lamp(168.5, width - 17, 41, 11, 9)
    c.face([(169, 34, 32), (169, width - 34, 32), (169, width - 34, 44), (169, 34, 44)], '#7A3F0A', 5)
    c.line([(169.5, 39, 38), (169.5, width - 39, 38)], '#FFEC8F', 2.4, **CAP)
    c.sweep([(170, 24), (171, 12)], 'chrome-front', 2, 0, width)
    c.handle(84, 48)
    c.box(28, 74, 22, 64, 107, 123, 'red', 4)
    for x in (40, 62):
        c.line([(x, 22, 107), (x, 22, 123), (x, 64, 123)], '#FFF2D3', 3.4)

    top = c.plan
    top.tyres(33, -29, 29, 11, 21)
    top.box(-29, -50, 29, 50, 'sun-plan', 13)
    top.box(-30, 46, 30, 53, 'chrome-plan', 3)
    top.line('M-19 28Q-17 40-20 45', '#DB8309', 2, twin=True)
    top.line('M-8 40H8', '#DB8309', 3)
    top.mirrors(26, 13, 'sun')
    top.cabin('sun', -38, 14, 22, 6, 13)
    for x in (-13, 13):
        top.line(f'M{x}-33V8', '#7A3F0A', 2.6)
    top.box(-17, -26, 17, 2, 'red-plan', 4)
    top.line('M-7-26V2M7-26V2', '#FFF2D3', 3)
    top.line('M-4 4H4', '#7A3F0A', 3)
    top.lamps(20, 44, 6)
    top.tail_lamps(21, -49, 10)
    return c


def haybird():
    c = Unit('03', 'Haybird, a pickup', 188, 94, (1.107, 162.4, 175.9), 'sky', 'snow')
    width = c.width
    c.shadow()
    profile = [(2, 18), (-2, 58, 7), (172, 58, 16), (190, 50, 14), (189, 16)]
    c.shell(profile, 'sky', [(1.1, 2.1, 'sky-top')], [(189, 16), (2, 16)], 8, shine=(1.1, 3.1))
    c.side([(2, 15, 4), (0, 26), (190, 26), (190, 15, 4)], 'snow-side', 2)
    c.arch(36, 24, 15, 31)
    c.arch(152, 24, 15, 31)
    # bed with hay
    c.face([(5, 7, 58), (82, 7, 58), (82, width - 7, 58), (5, width - 7, 58)], '#1E3F7A', 5)
    c.box(10, 74, 14, width - 12, 56, 82, 'gold', 7, False)
    c.face([(18, 16, 82), (52, 16, 82), (52, 58, 82), (18, 58, 82)], 'gold-side', 6)
    c.box(18, 52, 16, 56, 82, 102, 'gold', 7, False)
    for x in (26, 44):
        c.line([(x, 16, 83), (x, 16, 102), (x, 56, 102)], '#E2323F', 3)
    for x in (24, 60):
        c.line([(x, 14, 58), (x, 14, 80)], '#B86E0C', 2.4)
    c.line([(8, 0, 58), (80, 0, 58)], '#fff', 2.4, **SHINE)
    c.cabin('sky', 58, 104, (86, 150), (92, 126))
    c.wheel(36, 24, 'steel')
    c.wheel(152, 24, 'steel')
    c.layer('details')
    c.lamp(190.5, 16, 42, 10, 10)
    c.lamp(190.5, width - 16, 42, 10, 10)
    c.face([(191, 32, 30), (191, width - 32, 30), (191, width - 32, 48), (191, 32, 48)], '#143C78', 5)
    for z in (35, 42.5):
        c.line([(191.5, 36, z), (191.5, width - 36, z)], '#DDF3FF', 2.4, **CAP)
    c.sweep([(193, 25), (194, 12)], 'chrome-front', 2, -1, width + 1)
    c.handle(92, 47)

    top = c.plan
    top.tyres(33, -31, 33, 11, 22)
    top.box(-30, -55, 30, 55, 'sky-plan', 10)
    top.box(-31, 50, 31, 57, 'chrome-plan', 3)
    top.line('M-18 34Q-16 46-19 50', '#1E6CC4', 2, twin=True)
    top.box(-25, -51, 25, -4, '#1E3F7A', 4)
    top.line('M-21-47V-8M-7-47V-8M7-47V-8M21-47V-8', '#2B55A0', 2)
    top.box(-21, -48, 21, -8, 'gold-plan', 6)
    top.line('M-17-40L-10-44M-16-14L-9-11M12-43L18-39M10-12L17-16', '#B86E0C', 2)
    top.box(-14, -40, 15, -15, '#B86E0C', 5)
    top.box(-15, -42, 14, -18, '#FFE98A', 5)
    top.line('M-6-42V-18M5-42V-18', '#E2323F', 3.4)
    top.mirrors(27, 20, 'sky')
    top.cabin('sky', 2, 22, 22, 4, 13)
    top.lamps(21, 47, 6)
    top.tail_lamps(24, -54, 8)
    return c


def driftwood():
    c = Unit('04', 'Driftwood, a camper', 172, 92, (1.125, 161.6, 177), 'coral', 'cream')
    width = c.width
    c.shadow()
    profile = [(2, 14), (-3, 112, 18), (142, 112, 22), (164, 62, 12), (174, 52, 14), (173, 14)]
    c.shell(profile, 'coral', [(.6, 2.1, 'cream-top'), (2.1, 2.98, 'cream-front')], [(173, 14), (2, 14)], 9,
            shine=(1.3, 3.2))
    # cream upper half of the side
    c.wall(profile, [(161, 60), (-1, 60)], 'cream-side', 9, -.1, .8, 2.95)
    c.line([(-1, -.2, 60), (161, -.2, 60), (174, 10, 50)], '#fff', 4, 6, **CAP)
    c.side([(2, 13, 4), (1, 22), (174, 22), (173, 13, 4)], 'chrome-side', 2)
    c.arch(36, 22, 13, 28)
    c.arch(138, 22, 13, 28)
    c.layer('glass')
    c.face([(163.5, 8, 65), (163.5, width - 8, 65), (147.5, width - 10, 102), (147.5, 10, 102)], 'glass-front', 7)
    c.face([(163.6, 54, 65), (163.6, 67, 65), (147.6, 66, 102), (147.6, 53, 102)], '#fff', 0, opacity='.65')
    for x0, x1, x2, x3 in ((8, 48, 48, 8), (55, 95, 95, 55), (102, 152, 137, 102)):
        c.side([(x0, 68), (x1, 68), (x2, 100), (x3, 100)], 'glass-side', 7, -.4)
        c.side([(x0 + 10, 68), (x0 + 17, 68), (x0 + 28, 100), (x0 + 21, 100)], '#fff', 0, -.5, opacity='.28')
    for x0 in (8, 55):
        c.side([(x0 + 2, 100), (x0 + 38, 100), (x0 + 38, 90), (x0 + 29, 93, 4), (x0 + 20, 90), (x0 + 11, 93, 4),
                (x0 + 2, 90)], 'red-top', 3, -.6)
    c.wheel(36, 22, 'cap')
    c.wheel(138, 22, 'cap')
    c.layer('details')
    c.lamp(174.5, 18, 40, 11.5, 11.5)
    c.lamp(174.5, width - 18, 40, 11.5, 11.5)
    c.line([(175, 38, 34), (175, width - 38, 34)], '#8E2748', 4, **CAP)
    c.sweep([(177, 24), (178, 12)], 'chrome-front', 2, -1, width + 1)
    c.handle(106, 50)
    # surfboard
    c.line([(26, 20, 111), (26, 20, 118)], '#8F6A4A', 6)
    c.line([(112, 20, 111), (112, 20, 118)], '#8F6A4A', 6)
    c.face([(-6, 36, 118, 10), (20, 18, 118, 30), (120, 18, 118, 40), (166, 36, 118, 6), (120, 56, 118, 40),
            (20, 56, 118, 30)], '#D98A1B', 20)
    c.face([(-6, 36, 122, 10), (20, 18, 122, 30), (120, 18, 122, 40), (166, 36, 122, 6), (120, 56, 122, 40),
            (20, 56, 122, 30)], 'sun-top', 20)
    c.line([(6, 37, 122.3), (150, 37, 122.3)], '#FF5A4C', 4.5, **CAP)

    top = c.plan
    top.tyres(33, -30, 32, 11, 21)
    top.box(-30, -55, 30, 55, 'coral-plan', 13)
    top.box(-31, 50, 31, 57, 'chrome-plan', 4)
    top.mirrors(27, 34, 'cream')
    top.shape('M-25 28Q0 22 25 28L27 42Q0 50-27 42Z', 'glass-front')
    top.shape('M-15 27L-17 42L-9 44L-8 26Z', '#fff', opacity='.6')
    top.box(-27, -52, 27, 32, 'cream-plan', 11)
    top.line('M-21-44V24', '#fff', 3, stroke_opacity='.8')
    top.box(9, -46, 22, -32, '#8A6A44', 4)
    top.line('M11-42H20M11-38H20', '#F3DDB3', 2)
    top.shape('M3-50Q17-20 13 14Q9 32 3 38Q-3 32-7 14Q-11-20 3-50Z', '#B5763A', opacity='.6')
    top.shape('M0-54Q14-22 10 12Q6 30 0 36Q-6 30-10 12Q-14-22 0-54Z', 'sun-plan')
    top.line('M0-44V26', '#FF5A4C', 3)
    top.line('M-8-20H8M-9 6H9', '#FF5A4C', 2.4)
    top.lamps(20, 48, 6.5)
    top.tail_lamps(20, -55, 10)
    return c


def poppy():
    c = Unit('05', 'Poppy, a roadster', 196, 92, (1.147, 161.5, 174.1), 'red', 'cream')
    width = c.width
    c.shadow()
    profile = [(4, 18), (-4, 40, 14), (10, 57, 22), (120, 57, 30), (184, 50, 20), (200, 36, 14), (197, 15)]
    c.shell(profile, 'red', [(1.7, 3.9, 'red-top')], [(197, 15), (4, 15)], 10, shine=(1.6, 4.6))
    c.band(profile, 1.8, 5.2, 'cream-top', 10, 37, 55)
    c.side([(4, 14, 4), (2, 21), (198, 21), (197, 14, 4)], 'chrome-side', 2)
    c.arch(38, 24, 14, 30)
    c.arch(158, 24, 14, 30)
    # cockpit
    c.face([(44, 9, 57), (112, 9, 57), (112, width - 9, 57), (44, width - 9, 57)], '#5B1230', 14)
    c.face([(60, 12, 56), (112, 12, 56), (112, width - 12, 56), (60, width - 12, 56)], INK, 10)
    for y in (50, 14):
        c.face([(56, y, 50), (56, y + 29, 50), (50, y + 29, 77), (50, y, 77)], 'cream-front', 10)
        c.face([(56.5, y + 5, 50), (56.5, y + 24, 50), (51.5, y + 24, 71), (51.5, y + 5, 71)], 'wood-front', 6)
    c.line([(48, 0, 57), (110, 0, 57)], '#fff', 2.4, **SHINE)
    # wheel and screen
    c.layer('glass')
    c.face([(116, 8, 56), (116, width - 8, 56), (102, width - 12, 82), (102, 12, 82)], 'glass-front', 7, opacity='.82')
    c.face([(116, 52, 56), (116, 63, 56), (102, 61, 82), (102, 50, 82)], '#fff', 0, opacity='.7')
    c.line([(116, 7, 55), (102, 11, 83), (102, width - 11, 83), (116, width - 7, 55)], '#F4F6FF', 3.6, 7, **CAP)
    c.wheel(38, 24, 'white')
    c.wheel(158, 24, 'white')
    c.layer('details')
    c.lamp(196, 15, 42, 11, 11)
    c.lamp(196, width - 15, 42, 11, 11)
    c.face([(200.5, 30, 20), (200.5, width - 30, 20), (200.5, width - 30, 34), (200.5, 30, 34)], '#6D1230', 8)
    for y in (38, 46, 54):
        c.line([(201, y, 22), (201, y, 32)], '#F4F6FF', 2.4, **CAP)
    c.line([(201, 4, 17), (201, width - 4, 17)], '#F4F6FF', 5, **CAP)
    c.line([(74, -.5, 34), (128, -.5, 34)], '#FFF2D3', 4, **CAP)
    c.handle(84, 47, 9)

    top = c.plan
    top.tyres(34, -31, 32, 12, 22)
    top.shape('M-22-55Q0-61 22-55Q33-42 30-22V32Q31 52 17 58Q0 62-17 58Q-31 52-30 32V-22Q-33-42-22-55Z', 'red-plan')
    top.box(-9, -57, -3, 59, '#FFF2D3', 1)
    top.box(3, -57, 9, 59, '#FFF2D3', 1)
    top.line('M-24-18Q-21 12-24 34', '#AC1B3C', 2, twin=True)
    top.mirrors(25, 10, 'chrome')
    top.box(-23, -32, 23, 6, '#FFF2D3', 13)
    top.box(-20, -29, 20, 4, '#3A1230', 10)
    top.box(-18, -28, -2, -12, 'wood-plan', 6)
    top.box(2, -28, 18, -12, 'wood-plan', 6)
    top.line('M-14-24H-6M6-24H14', '#FFE2B0', 2.6)
    top.line('M4-3Q10 1 16-3', '#FFD445', 3)
    top.shape('M-24 3Q0-6 24 3L27 13Q0 3-27 13Z', 'glass-front')
    top.line('M-27 13Q0 3 27 13', '#F4F6FF', 2.4)
    top.lamps(20, 46, 6, 7)
    top.line('M-9 58H9', '#F4F6FF', 3)
    top.tail_lamps(16, -55, 9)
    return c


def boulder():
    c = Unit('06', 'Boulder, a rock crawler', 168, 98, (1.068, 161.5, 174.8), 'lime', 'snow')
    width = c.width
    c.shadow()
    profile = [(2, 36), (0, 82, 7), (150, 82, 10), (168, 76, 8), (168, 36)]
    c.shell(profile, 'lime', [(1.1, 2.1, 'lime-top')], [(168, 36), (2, 36)], 6, shine=(1.1, 3.1))
    c.side([(0, 36), (0, 46), (168, 46), (168, 36)], 'coal-side', 2)
    # flares
    for x in (34, 134):
        c.arch(x, 31, 36, 42, fill='coal-side')
        c.arch(x, 31, 36, 36)
    c.cabin('lime', 82, 126, (4, 116), (8, 98), door=.48, inset=4, lean=9, roof_paint='snow')
    c.wheel(34, 31, 'mud', tread=24)
    c.wheel(134, 31, 'mud', tread=24)
    c.layer('details')
    c.face([(168.5, 14, 50), (168.5, width - 14, 50), (168.5, width - 14, 72), (168.5, 14, 72)], '#2F5B17', 8)
    c.lamp(169, 24, 61, 10, 10)
    c.lamp(169, width - 24, 61, 10, 10)
    for y in (42, 49, 56):
        c.line([(169, y, 55), (169, y, 67)], '#DDF78B', 3, **CAP)
    # bull bar
    c.box(168, 178, 0, width, 34, 46, 'coal', 3, False)
    c.line([(178, 22, 46), (178, 22, 66), (178, width - 22, 66), (178, width - 22, 46)], '#5A4B7C', 5, 9, **CAP)
    c.line([(178, 20, 47), (178, 20, 67), (178, width - 24, 67)], '#B6ABD6', 1.6, 9, **CAP)
    # roof rack, cans, lamps
    c.box(12, 40, 16, 40, 128, 150, 'red', 4)
    c.line([(18, 16, 134), (34, 16, 146)], '#FFB3B0', 2.6, **CAP)
    c.box(12, 44, 46, 84, 128, 142, 'wood', 4)
    c.line([(6, 10, 130), (96, 10, 130), (96, width - 10, 130)], '#3A2A55', 4.5, 4, **CAP)
    for y in (20, 39, 58, 77):
        c.lamp(99, y, 136, 7.5, 7.5, 'coal')
    # snorkel
    c.line([(112, 0, 80), (106, 0, 112), (106, 0, 132)], '#3A2A55', 6, 5, **CAP)
    c.handle(66, 70)

    top = c.plan
    top.tyres(38, -31, 31, 16, 30, grip=4)
    top.box(-30, -52, 30, 50, 'lime-plan', 8)
    top.box(-33, -48, 33, -16, '#4A3D6B', 8)
    top.box(-33, 16, 33, 47, '#4A3D6B', 8)
    top.box(-27, -54, 27, 50, 'lime-plan', 8)
    top.box(-12, -62, 12, -50, '#33244D', 6)
    top.box(-6, -60, 6, -53, '#6A5A8C', 3)
    top.line('M-16 27V44M16 27V44', '#4B8F22', 2)
    top.box(-32, 47, 32, 56, 'coal-plan', 4)
    top.line('M-14 57H14', '#B6ABD6', 3)
    top.cabin('snow', -48, 12, 23, 4, 11, 3)
    top.line('M-20-44V8M20-44V8M-20-28H20M-20-8H20', '#5A4B7C', 2.6)
    top.box(-17, -42, 0, -22, 'red-plan', 3)
    top.line('M-9-42V-22', '#FFB3B0', 2.4)
    top.box(2, -42, 18, -16, 'wood-plan', 3)
    top.line('M2-29H18', '#875127', 2.4)
    for x in (-17, -6, 6, 17):
        top.dot(x, 11, 5, '#33244D')
        top.dot(x, 11.6, 3.6, '#FFF3B8')
    top.lamps(20, 43, 5.5)
    return c


def rumble():
    c = Unit('07', 'Rumble, a muscle coupe', 210, 100, (1.152, 161.2, 172.2), 'grape', 'sun')
    width = c.width
    c.shadow()
    profile = [(6, 20), (-4, 52, 6), (2, 64, 8), (190, 59, 14), (211, 50, 8), (209, 15)]
    c.shell(profile, 'grape', [(1.6, 3.1, 'grape-top')], [(209, 15), (6, 15)], 8, shine=(1.6, 4.1))
    for y0, y1 in ((31, 44), (56, 69)):
        c.band(profile, 1.7, 4.25, 'sun-top', 8, y0, y1)
    c.side([(6, 14, 4), (4, 23), (210, 23), (209, 14, 4)], 'coal-side', 2)
    c.arch(44, 26, 14, 33)
    c.arch(166, 25, 14, 31)
    c.cabin('grape', 62, 96, (22, 132), (56, 98), door=.62, inset=6, lean=15, pillar=9)
    for y0, y1 in ((33, 44), (56, 67)):
        c.face([(57, y0, 96.4), (97, y0, 96.4), (97, y1, 96.4), (57, y1, 96.4)], 'sun-top', 1)
    # ducktail
    c.face([(-8, 2, 70), (-8, width - 2, 70), (14, width - 4, 64), (14, 4, 64)], 'grape-top', 5)
    # scoop
    c.face([(136, 32, 61), (176, 32, 60), (172, 34, 74), (146, 34, 74)], 'coal-side', 4)
    c.face([(146, 34, 74), (172, 34, 74), (172, 66, 74), (146, 66, 74)], 'coal-top', 5)
    c.face([(176, 32, 60), (176, 68, 60), (172, 66, 74), (172, 34, 74)], '#1C1030', 5)
    c.line([(174, 36, 66), (174, 64, 66)], '#FF8E32', 3, **CAP)
    c.wheel(44, 26, 'spoke', tread=26)
    c.wheel(166, 25, 'spoke', tread=22)
    c.layer('details')
    c.face([(211, 8, 30), (211, width - 8, 30), (211, width - 8, 48), (211, 8, 48)], '#24103F', 7)
    for y in (17, 33, width - 33, width - 17):
        c.lamp(211.5, y, 39, 7, 7.5)
    c.sweep([(214, 22), (217, 10)], 'coal-front', 2, 0, width)
    c.line([(212, 4, 25), (212, width - 4, 25)], '#F4F6FF', 4, **CAP)
    for z in (20, 14):
        c.line([(72, -3, z), (136, -3, z)], '#E6E9F7', 5, **CAP)
        c.line([(74, -3, z + 1), (134, -3, z + 1)], '#fff', 1.4, **CAP)
    c.side([(64, 40), (132, 40), (126, 47), (64, 47)], 'sun-top', 2, -.5)
    c.handle(72, 55, 9)

    top = c.plan
    top.tyres(36, -32, 34, 14, 25)
    top.shape('M-31-54H31L34-20V30L30 58Q0 64-30 58L-34 30V-20Z', 'grape-plan')
    top.line('M-25-22L-22 56', '#5222A3', 2, twin=True)
    for x in (-13, 5):
        top.box(x, -54, x + 8, 60, 'sun-plan', 0)
    top.mirrors(29, 12, 'grape')
    top.cabin('grape', -30, 2, 21, 14, 14, 4)
    for x in (-13, 5):
        top.box(x, -28, x + 8, 1, 'sun-plan', 0)
    top.shape('M-11 22H11L14 46H-14Z', 'coal-plan')
    top.shape('M-13 41H13L14 46H-14Z', '#FF8E32')
    top.line('M-6 27V37M0 27V37M6 27V37', '#231738', 2.4)
    top.box(-35, -63, 35, -51, '#5222A3', 4)
    top.box(-35, -64, 35, -54, 'grape-plan', 4)
    top.lamps(25, 54, 4.4)
    top.lamps(15, 56, 4.4)
    return c


def frostwing():
    c = Unit('08', 'Frostwing, a rally racer', 202, 102, (1.116, 156.1, 173), 'snow', 'cobalt')
    width = c.width
    c.shadow()
    profile = [(6, 18), (-2, 62, 8), (178, 58, 16), (204, 46, 10), (202, 14)]
    c.shell(profile, 'snow', [(1.2, 2.1, 'snow-top')], [(202, 14), (6, 14)], 8, shine=(1.2, 3.1))
    c.side([(5, 13, 3), (4, 34), (92, 34), (128, 54), (190, 50), (204, 40), (202, 13, 3)], 'cobalt-side', 4, -.2)
    c.side([(4, 36), (90, 36), (126, 56), (140, 56), (98, 30), (4, 30)], 'coral-side', 2, -.3)
    c.band(profile, 1.2, 3.95, 'cobalt-front', 8, 36, 66)
    c.arch(42, 26, 13, 33)
    c.arch(160, 26, 13, 33)
    c.cabin('snow', 60, 100, (12, 134), (36, 100), door=.55, inset=7, lean=16, pillar=8, roof_paint='cobalt')
    # roof scoop
    c.face([(62, 38, 101), (92, 38, 101), (88, 38, 112), (66, 40, 112)], 'cobalt-side', 3)
    c.face([(92, 38, 101), (92, 64, 101), (88, 62, 112), (88, 38, 112)], '#17123E', 3)
    c.face([(66, 40, 112), (88, 38, 112), (88, 62, 112), (66, 62, 112)], 'cobalt-top', 3)
    # wing
    for y in (86, 14):
        c.face([(2, y, 60), (20, y, 60), (13, y, 102), (-2, y, 102)], 'coal-side', 2)
    c.box(-12, 22, -2, width + 2, 102, 108, 'coral', 3)
    c.face([(-14, -3, 94), (26, -3, 94), (26, -3, 116), (-14, -3, 116)], 'cobalt-side', 6)
    c.line([(-9, -3.4, 113), (20, -3.4, 113)], '#fff', 2, **SHINE)
    c.wheel(42, 26, 'gold', tread=24)
    c.wheel(160, 26, 'gold', tread=24)
    c.layer('details')
    c.side([(4, 8), (13, 8), (13, 26), (4, 26)], 'coral-side', 2, -1)
    c.face([(204, 10, 30), (204, 38, 30), (204, 36, 44), (204, 10, 44)], 'lamp', 5)
    c.face([(204, width - 38, 30), (204, width - 10, 30), (204, width - 10, 44), (204, width - 36, 44)], 'lamp', 5)
    c.box(190, 206, 22, width - 22, 50, 58, 'coal', 2, False)
    for y in (30, 44, 58, 72):
        c.lamp(207, y, 60, 8, 8.5, 'coal')
    c.face([(205, 42, 18), (205, width - 42, 18), (205, width - 42, 28), (205, 42, 28)], '#17123E', 4)
    c.sweep([(207, 16), (210, 8)], 'cobalt-front', 2, -1, width + 1)
    c.disc(100, 44, 14.5, '#fff', -1)
    c.disc(100, 44, 14.5, 'none', -1, stroke=INK, stroke_width='2.4')
    c.flat('side', 100, -1, 44, 'M3-9L-5 1H5L-3 9', stroke='#E2323F', stroke_width=4, **CAP)

    top = c.plan
    top.tyres(35, -31, 34, 13, 24)
    top.shape('M-31-50H31V30Q31 52 24 57H-24Q-31 52-31 30Z', 'snow-plan')
    top.box(-10, -48, 10, 57, 'cobalt-plan', 0)
    top.shape('M-31-30L-25-26V26L-31 44Z', 'coral-plan', twin=True)
    top.box(-32, 54, 32, 61, 'cobalt-plan', 3)
    top.mirrors(28, 19, 'cobalt')
    top.cabin('cobalt', -30, 9, 21, 9, 14)
    top.box(-8, -14, 8, 4, '#2330A0', 3)
    top.box(-8, -2, 8, 4, '#17123E', 2)
    top.dot(0, 37, 9.5, '#fff')
    top.shape('M2 29L-6 38H-1L-3 45L6 36H1Z', '#E2323F')
    for x in (-18, -6, 6, 18):
        top.dot(x, 53, 5.4, '#33244D')
        top.dot(x, 53.6, 4, '#FFF3B8')
    top.line('M-14-54V-46M14-54V-46', '#33244D', 5)
    top.box(-37, -65, 37, -50, '#C43658', 5)
    top.box(-37, -66, 37, -54, 'coral-plan', 5)
    top.line('M-28-62H10', '#fff', 2.4, stroke_opacity='.7')
    top.box(-40, -68, -33, -47, 'cobalt-side', 3, twin=True)
    return c


def firecracker():
    c = Unit('09', 'Firecracker, a hot rod', 208, 92, (1.169, 160, 168.5), 'ember', 'sun')
    width = c.width
    c.shadow(-8, 214)
    # frame and nose
    c.layer('chassis')
    c.box(100, 200, 26, width - 26, 20, 32, 'coal', 3, False)
    c.layer('body')
    profile = [(0, 24), (-6, 66, 18), (10, 78, 16), (112, 72, 4), (116, 20)]
    c.shell(profile, 'ember', [(1.6, 3.0, 'ember-top')], [(116, 20), (0, 20)], 8, y0=8, y1=width - 8, shine=(1.5, 3.0))
    # flames on the side
    c.side([(116, 26), (116, 70), (92, 66), (70, 70, 6), (50, 60), (70, 58, 4), (58, 46), (84, 48, 4), (74, 32),
            (100, 34, 4), (96, 24)], 'sun-side', 3, 7.6)
    c.cabin('ember', 72, 108, (10, 108), (24, 90), inset=13, lean=19, pillar=12)
    # engine: block, heads, blower, scoop
    c.box(118, 170, 24, width - 24, 30, 58, 'chrome', 3)
    c.box(124, 166, 30, width - 30, 58, 74, 'coal', 3)
    for x in (130, 140, 150, 160):
        c.line([(x, 30, 61), (x, 30, 72)], '#B6ABD6', 2.2, **CAP)
    c.box(130, 162, 32, width - 32, 74, 92, 'chrome', 5)
    c.face([(162.5, 36, 77), (162.5, width - 36, 77), (162.5, width - 36, 89), (162.5, 36, 89)], '#3A1230', 4)
    c.box(126, 160, 30, width - 30, 92, 98, 'gold', 3)
    # pipes
    for x in (126, 138, 150, 162):
        c.line([(x, 22, 46), (x - 2, 10, 46), (x - 16, 6, 64)], '#6D7199', 9.5, 8, **CAP)
        c.line([(x, 22, 46), (x - 2, 10, 46), (x - 16, 6, 64)], '#F4F6FF', 6, 8, **CAP)
        c.ellipse((x - 17, 6, 66), (4, 0, 0), (0, 4, 0), INK)
    # radiator shell
    c.box(176, 190, 20, width - 20, 26, 70, 'gold', 6)
    c.face([(190.5, 27, 31), (190.5, width - 27, 31), (190.5, width - 27, 62), (190.5, 27, 62)], '#4A1A2E', 7)
    for y in (34, 42, 50, 58):
        c.line([(191, y, 35), (191, y, 58)], '#FFD445', 2.4, **CAP)
    c.wheel(36, 37, 'white', tread=32, y=-4)
    c.wheel(190, 23, 'white', tread=14, y=2)
    c.layer('details')
    c.lamp(196, 10, 52, 9.5, 9.5)
    c.lamp(196, width - 10, 52, 9.5, 9.5)

    top = c.plan
    top.tyres(38, -33, -33, 18, 36, grip=8)
    top.tyres(34, 44, 44, 11, 22)
    top.line('M-26 44H26M-26-33H26', '#8B8FB5', 5)
    top.box(-14, -4, 14, 56, 'coal-plan', 4)
    top.shape('M-24-44Q-24-56 0-56T24-44V2Q24 9 0 9T-24 2Z', 'ember-plan')
    top.shape('M-24 4V-16L-16-4-12-24-5 0 0-30 5 0 12-24 16-4 24-16V4Q20 9 0 9T-24 4Z', 'sun-plan')
    top.cabin('ember', -42, -10, 16, 7, 10, 3, 3)
    for y in (15, 23, 31, 39):
        top.line(f'M11 {y}H20Q26 {y} 27 {y - 7}', '#6D7199', 6.4, twin=True)
        top.line(f'M11 {y}H20Q26 {y} 27 {y - 7}', '#F4F6FF', 4, twin=True)
    top.box(-13, 9, 13, 46, 'chrome-plan', 4)
    top.box(-10, 13, 10, 41, 'gold-plan', 4)
    top.line('M-5 18V36M0 18V36M5 18V36', '#B86E0C', 2.4)
    top.box(-15, 48, 15, 58, 'gold-plan', 4)
    top.line('M-9 55H9', '#B86E0C', 2)
    top.lamps(23, 54, 5.5, 6)
    return c


def starlance():
    c = Unit('10', 'Starlance, a jet hypercar', 216, 106, (1.049, 142.6, 177.3), 'comet', 'gold')
    width, mid = c.width, c.width / 2
    c.layer('shadow')
    c.face([(-16, -20, 0), (232, -20, 0), (232, width + 10, 0), (-16, width + 10, 0)], '#12D6FF', 44, opacity='.5',
           filter='url(#soft)')
    c.layer('chassis')
    c.rod((12, mid, 46), (-16, mid, 46), (0, 25, 0), (0, 0, 25), 'gold-barrel')
    for colour, size in (('#FF4FA3', 1), ('#FF9A3D', .78), ('#FFE169', .56), ('#FFFFFF', .32)):
        c.flat('side', -14, mid, 46, 'M-6-22Q18-30 34-18Q30-13 52-10Q48-4 74 0Q48 5 50 11Q30 12 32 20Q16 30-6 22Z',
               colour, size)
    c.layer('body')
    profile = [(8, 18), (-4, 50, 8), (6, 66, 10), (120, 60, 50), (196, 36, 24), (222, 24, 6), (216, 12)]
    c.shell(profile, 'comet', [(1.6, 4.6, 'comet-top')], [(216, 12), (8, 12)], 8, shine=(1.6, 4.9))
    c.side([(8, 12), (6, 19), (219, 19), (216, 12)], '#2FE3FF', 1, -.5)
    # white and gold blades
    c.side([(2, 46), (60, 44), (112, 24), (206, 24), (186, 33), (122, 33), (72, 54), (2, 56)], 'gold-side', 4, -.4)
    c.band(profile, 1.2, 5.1, 'snow-top', 8, 38, 68)
    c.band(profile, 1.2, 5.1, 'gold-top', 8, 45, 61)
    for y0, y1 in ((3, 9), (width - 9, width - 3)):
        c.band(profile, 2.6, 5.1, 'gold-top', 8, y0, y1)
    c.side([(56, 24), (96, 24), (74, 40), (56, 42)], '#241C6B', 4, -.6)
    c.side([(62, 27), (86, 27), (72, 37), (62, 38)], 'glow', 3, -.7)
    c.arch(46, 27, 12, 34)
    c.arch(172, 25, 12, 31)
    c.layer('glass')
    canopy = [(40, 62), (56, 90, 30), (100, 92, 30), (158, 50)]
    c.band(canopy, 0, 3, 'glow', 20, 20, width - 20)
    c.wall(canopy, [], 'glass-side', 20, 20, 0, 3)
    c.band(canopy, 2.2, 2.9, '#fff', 20, 58, 68, opacity='.75')
    c.band(canopy, 2.2, 2.9, '#fff', 20, 50, 54, opacity='.6')
    c.edge(canopy, 0, 3, '#FFD95A', 3.4, 20, 20, **CAP)
    c.layer('body')
    for y in (width - 10, 8):
        c.face([(0, y, 62), (46, y, 62), (8, y, 112), (-22, y, 112)], 'gold-side', 5)
        c.face([(8, y - .3, 64), (38, y - .3, 64), (7, y - .3, 105), (-12, y - .3, 105)], 'comet-side', 4)
        c.line([(-18, y - .6, 110), (6, y - .6, 110)], '#fff', 2, **SHINE)
    c.wheel(46, 27, 'glow', tread=28)
    c.wheel(172, 25, 'glow', tread=26)
    c.layer('details')
    c.face([(212, 6, 27), (214, 38, 25), (206, 34, 33), (192, 8, 38)], 'glow', 4)
    c.face([(214, width - 38, 25), (212, width - 6, 27), (192, width - 8, 38), (206, width - 34, 33)], 'glow', 4)
    c.sweep([(221, 16), (224, 8)], 'gold-front', 2, 0, width)

    top = c.plan
    for width, length, fill in ((13, 31, '#FF4FA3'), (9, 24, '#FF9A3D'), (6, 17, '#FFE169'), (3, 10, '#FFFFFF')):
        top.flame(0, -54, width, length, fill)
    top.tyres(38, -30, 32, 13, 25, '#7DF6FF')
    top.shape('M-28-56H28Q36-24 31 22L20 60Q0 68-20 60L-31 22Q-36-24-28-56Z', 'comet-plan')
    top.shape('M-28-56Q-36-24-31 22L-22 56L-23 18Q-27-22-20-56Z', 'gold-plan', twin=True)
    top.shape('M-9-56H9L7 63H-7Z', 'snow-plan')
    top.shape('M-4-56H4L3 64H-3Z', 'gold-plan')
    top.box(-16, -58, 16, -50, '#241C6B', 4)
    top.box(-12, -57, 12, -53, 'glow', 2)
    top.shape('M-16-30Q0-43 16-30Q21 0 0 28Q-21 0-16-30Z', '#FFD95A')
    top.shape('M-13-28Q0-39 13-28Q17-1 0 24Q-17-1-13-28Z', 'glow')
    top.line('M-7-26Q-9-8-5 4', '#fff', 3.6, stroke_opacity='.9')
    top.box(-36, -66, -26, -28, 'gold-plan', 5, twin=True)
    top.box(-33, -62, -29, -36, 'comet-side', 2, twin=True)
    top.shape('M-20 46L-9 58Q-15 62-20 58Z', 'glow', twin=True)
    return c


def tremor():
    c = Unit('11', 'Tremor, a monster truck', 180, 116, (1.008, 159, 175.3), 'jade', 'sun')
    width = c.width
    near, far = 15, width - 15
    c.shadow(-8, 188)
    for x in (32, 150):
        c.wheel(x, 39, 'giant', y=-5, tread=32, lugs=8)
    # frame and springs
    c.box(12, 172, 36, width - 30, 50, 60, 'red', 3, False)
    for x in (46, 134):
        c.line([(x, 30, 44), (x + 5, 26, 78)], '#6D7199', 9, **CAP)
        for k in range(5):
            c.line([(x - 5 + k, 24, 47 + 7 * k), (x + 7 + k, 24, 50 + 7 * k)], '#FFE169', 4.4, **CAP)
    profile = [(0, 72), (-4, 104, 7), (158, 103, 14), (184, 96, 12), (182, 68)]
    c.shell(profile, 'jade', [(1.1, 2.1, 'jade-top')], [(182, 68), (160, 74), (0, 72)], 8, y0=near, y1=far,
            shine=(1.1, 3.1))
    c.side([(183, 70), (184, 94, 8), (150, 96), (112, 99, 6), (86, 91), (110, 90, 4), (92, 81), (122, 83, 4), (104, 75),
            (160, 75)], 'sun-side', 3, near - .4)
    c.side([(183, 72), (184, 88, 8), (152, 90), (128, 91, 6), (142, 86), (126, 80), (160, 79)], 'red-side', 3,
           near - .5)
    # bed with the engine in it
    c.face([(4, near + 7, 104), (66, near + 7, 104), (66, far - 7, 104), (4, far - 7, 104)], '#0A4A4A', 5)
    c.box(14, 56, near + 18, far - 18, 100, 118, 'chrome', 3)
    for y in (near + 12, near + 40):
        for x in (24, 44):
            c.drum(x, y, 106, 134, 4.6, 'coal')
            c.drum(x, y, 134, 139, 6.4, 'gold', '#4A1A2E')
            for colour, size in (('#FF6A2B', 1), ('#FFD445', .62)):
                c.flat('screen', x, y, 139, 'M-5 1Q-8-9 2-13 7-15 17-24 13-14 20-12 12-8 7 1 1 4-5 1Z', colour, size)
    c.line([(6, near, 104), (64, near, 104)], '#fff', 2.4, **SHINE)
    c.cabin('jade', 103, 138, (66, 146), (74, 122), inset=near + 4, lean=near + 11, roof_paint='sun')
    # bonnet scoop
    c.box(150, 166, near + 28, far - 28, 102, 111, 'sun', 3)
    c.layer('details')
    # grin
    c.face([(184.5, near + 5, 71), (184.5, far - 5, 71), (184.5, far - 5, 84), (184.5, near + 5, 84)], '#5B1230', 5)
    teeth = [(185, near + 7 + 72 / 8 * k, 83 - 10 * (k % 2)) for k in range(9)]
    c.face(teeth, '#FFFDF2', 1)
    c.lamp(185, near + 14, 92, 9, 7, 'gold')
    c.lamp(185, far - 14, 92, 9, 7, 'gold')
    c.line([(183, near, 66), (187, near, 66), (187, far, 66)], '#E6E9F7', 6, 4, **CAP)
    for y in (near + 22, near + 36, near + 50, near + 64):
        c.lamp(124, y, 145, 6.5, 6.5, 'coal')
    c.handle(92, 95)

    top = c.plan
    top.box(-24, -46, 24, 46, 'red-plan', 4)
    top.line('M-34-36H34M-34 36H34', '#8B8FB5', 7)
    top.line('M-22-46L-28-26M-22 46L-28 26', '#FFE169', 5, twin=True)
    top.tyres(46, -36, 36, 20, 42, grip=12)
    top.box(-24, -58, 24, 58, 'jade-plan', 9)
    top.box(-20, -54, 20, -16, '#0A4A4A', 5)
    top.box(-12, -48, 12, -22, 'chrome-plan', 3)
    for y in (-42, -28):
        top.dot(-15, y, 5, 'chrome-plan', twin=True)
        top.dot(-15, y, 3, '#4A1A2E', twin=True)
    top.shape('M-24 56V30L-18 40-14 22-8 42 0 26 8 42 14 22 18 40 24 30V56Z', 'sun-plan')
    top.shape('M-20 57V46L-14 50-8 42 0 50 8 42 14 50 20 46V57Z', 'red-plan')
    top.cabin('sun', -10, 16, 18, 4, 11, 3, 3)
    for x in (-13, -4.5, 4.5, 13):
        top.dot(x, 16, 4.4, '#33244D')
        top.dot(x, 16.5, 3, '#FFF3B8')
    top.box(-10, 32, 10, 42, 'sun-plan', 3, stroke='#B86E0C', stroke_width=1.5)
    top.line('M-24 60H24', '#E6E9F7', 5)
    top.lamps(17, 54, 5)
    return c


def sprinkle():
    c = Unit('12', 'Sprinkle, a sundae wagon', 190, 106, (0.98, 161, 180), 'rose', 'cream')
    width = c.width
    c.shadow()
    profile = [(2, 20), (-4, 76, 16), (126, 76, 12), (154, 54, 10), (188, 49, 18), (192, 18)]
    c.shell(profile, 'rose', [(1.1, 2.1, 'cream-top'), (3.2, 4.1, 'rose-top')], [(192, 18), (2, 20)], 9,
            shine=(1.1, 4.1))
    c.side([(2, 15, 5), (0, 29), (190, 29), (191, 15, 5)], 'cream-side', 2)
    c.arch(38, 23, 15, 30)
    c.arch(156, 23, 15, 30)
    c.layer('glass')
    c.face([(154, 7, 56), (154, width - 7, 56), (129, width - 9, 74), (129, 9, 74)], 'glass-front', 5)
    c.face([(154.2, 54, 56), (154.2, 68, 56), (129.2, 68, 74), (129.2, 54, 74)], '#fff', opacity='.65')
    c.side([(108, 50), (144, 50), (124, 70), (108, 70)], 'glass-side', 5, -.3)
    # hatch, cones and awning
    c.layer('body')
    c.side([(14, 43), (96, 43), (96, 70), (14, 70)], '#7A1F5C', 6, -.3)
    for x, scoop in ((28, 'mint'), (50, 'sun'), (72, 'coral')):
        c.ball(x + 4, -6, 54, 8, scoop)
        c.side([(x - 3, 53), (x + 11, 53), (x + 4, 40)], 'wood-side', 1, -6)
    c.box(10, 100, -12, 2, 38, 43, 'cream', 1)
    for k in range(6):
        x = 8 + 16 * k
        stripe = 'cream' if k % 2 else 'red'
        c.face([(x, 1, 76), (x + 16, 1, 76), (x + 16, -17, 65), (x, -17, 65)], f'{stripe}-top')
        c.face([(x, -17, 65.5), (x + 16, -17, 65.5), (x + 16, -17, 57, 7), (x, -17, 57, 7)], f'{stripe}-front')
    # the sundae turns on its plate
    c.layer('details')
    x, y = 62, width / 2 + 2
    c.drum(x, y, 76, 81, 46, 'gold')
    for k in range(9):
        a = math.radians(-125 + 22 * k)
        c.ball(x + 44 * math.cos(a), y + 44 * math.sin(a), 78.5, 3, '#FFFDF2')
    c.drum(x, y, 81, 96, 30, 'wood', 'wood-side', grow=1.25)
    for k in range(-4, 5):
        a, b = math.radians(-50 + 20 * k), math.radians(-50 + 20 * (k + 1))
        for p, q in ((a, b), (b, a)):
            c.line([(x + 30 * math.cos(p), y + 30 * math.sin(p), 82), (x + 37 * math.cos(q), y + 37 * math.sin(q), 95)],
                   '#875127', 1.8)
    c.ball(x - 12, y + 20, 110, 24, 'sun')
    c.line([(x - 22, y + 10, 108), (x - 42, y + 12, 150)], '#875127', 11, **CAP)
    c.line([(x - 22, y + 10, 108), (x - 42, y + 12, 150)], '#F1C384', 7, **CAP)
    c.ball(x + 25, y + 8, 108, 27, 'coral')
    c.ball(x - 10, y - 16, 107, 27, 'mint')
    c.ball(x + 8, y, 128, 25, 'cream')
    for dx, dz, colour in ((30, 112, '#FFFFFF'), (42, 100, '#FFE169'), (18, 98, '#57BFFB'), (-6, 112, '#FF5A4C'),
                           (-20, 98, '#FFFDF2'), (-24, 114, '#FFD043'), (0, 94, '#9B5FF2'), (34, 90, '#FFFDF2')):
        c.line([(x + dx, y - 20, dz), (x + dx + 4, y - 20, dz + 4)], colour, 3.8, **CAP)
    c.flat('screen', x + 8, y, 131,
           'M-25 2Q-26-24 0-24 26-24 25 2 22 13 18 3 13-3 9 7 4 18 0 6-4-2-9 8-14 18-18 5-22-2-25 2Z', 'wood-side')
    c.flat('screen', x + 8, y, 131, 'M-16-9Q-12-17-3-19', stroke='#FFF2D3', stroke_width=3.4, **CAP)
    c.ball(x + 8, y, 160, 10.5, 'red')
    c.flat('screen', x + 8, y, 166, 'M0 0Q2-10 11-12', stroke='#4B8F22', stroke_width=3, **CAP)
    c.wheel(38, 23, 'candy')
    c.wheel(156, 23, 'candy')
    c.lamp(192, 19, 39, 11, 11, 'gold')
    c.lamp(192, width - 19, 39, 11, 11, 'gold')
    c.line([(192.5, 41, 40), (192.5, 53, 33), (192.5, 65, 40)], '#8C2169', 4, 10, **CAP)
    c.sweep([(194, 27), (194, 14)], 'cream-front', 3, -1, width + 1)

    top = c.plan
    top.tyres(34, -32, 32, 11, 22)
    top.box(-31, -56, 31, 56, 'rose-plan', 13)
    top.box(-32, 50, 32, 58, 'cream-plan', 4)
    top.shape('M-25 29Q0 24 25 29L28 42Q0 49-28 42Z', 'glass-front')
    top.shape('M-15 28L-17 43L-8 44L-7 27Z', '#fff', opacity='.6')
    top.box(-28, -53, 28, 31, 'cream-plan', 10)
    for k in range(6):
        top.box(24, -46 + 11 * k, 40, -35 + 11 * k, 'cream-top' if k % 2 else 'red-top', 1)
    top.dot(0, -12, 30, 'gold-plan')
    for k in range(12):
        top.dot(round(27 * math.cos(k * math.pi / 6), 1), round(-12 + 27 * math.sin(k * math.pi / 6), 1), 2, '#FFFDF2')
    for x, y, paint in ((-10, -22, 'sun'), (11, -17, 'mint'), (0, 0, 'coral')):
        top.dot(x, y, 14.5, f'{paint}-ball')
    top.shape('M0-26Q5-22 9-24 15-18 12-12 17-5 10-2 5 5 0 1-6 4-9-2-16-5-12-12-15-19-8-23-4-22 0-26Z', 'wood-side')
    top.line('M-5-20Q-9-16-9-12', '#F1C384', 2.6)
    for x, y, colour in ((-17, -26, '#FF5A4C'), (17, -24, '#FFFFFF'), (20, -12, '#FFE169'), (-8, 8, '#FFFFFF'),
                         (9, 7, '#57BFFB')):
        top.line(f'M{x} {y}l2.5 3', colour, 2.6)
    top.dot(1, -12, 5.5, 'red-ball')
    top.lamps(21, 48, 6)
    return c


def saltwind():
    c = Unit('13', 'Saltwind, a galleon', 206, 100, (0.953, 158, 184.4), 'lagoon', 'gold')
    width, mid = c.width, c.width / 2
    c.shadow()
    c.wheel(34, 28, 'helm')
    c.wheel(150, 28, 'helm')
    # inside of the far wall, deck, stern castle
    c.layer('chassis')
    c.face([(-12, width, 62), (-16, width, 102), (44, width, 98), (44, width, 82), (140, width, 82),
            (190, width - 20, 88), (220, mid, 100), (200, mid, 66)], '#8A5A30', 4)
    c.face([(40, 4, 70), (40, width - 4, 70), (144, width - 4, 70), (204, mid, 78), (144, 4, 70)], 'wood-top', 4)
    for k in range(1, 6):
        y = width / 6 * k
        c.line([(44, y, 70.2), (154 - abs(y - mid) * .4, y, 70.6)], '#B5763A', 1.8)
    c.layer('body')
    c.face([(44, 0, 70), (44, width, 70), (44, width, 98), (44, 0, 98)], 'wood-front', 3)
    c.face([(44.5, mid - 11, 70), (44.5, mid + 11, 70), (44.5, mid + 11, 90), (44.5, mid - 11, 90)], '#5A2F1B', 9)
    c.face([(-16, 0, 102), (44, 0, 98), (44, width, 98), (-16, width, 102)], 'wood-top', 3)

    def sail(x, z0, z1, reach, bulge):
        """A striped sail across the ship, full of wind."""
        y0, y1, stripes = mid - reach, mid + reach, 7
        c.drum(x - 4, mid, 70, z1 + 14, 4, 'wood')
        for k in range(stripes):
            a, b = y0 + (y1 - y0) / stripes * k, y0 + (y1 - y0) / stripes * (k + 1)
            c.add(c.path([('L', (x, a, z1)), ('L', (x, b, z1)), ('Q', (x + bulge, b, (z0 + z1) / 2), (x + 6, b, z0)),
                          ('L', (x + 6, a, z0)), ('Q', (x + bulge, a, (z0 + z1) / 2), (x, a, z1))]),
                  'cream-front' if k % 2 else 'red-front')
        c.line([(x, y0 - 5, z1 + 1), (x, y1 + 5, z1 + 1)], '#875127', 7, **CAP)
        c.line([(x, y0 - 4, z1 + 2.5), (x, y1 + 4, z1 + 2.5)], '#F1C384', 2.4, **CAP)
        c.flat('screen', x - 4, mid, z1 + 14, 'M0 2V-15Q8-20 14-14T28-13L23-5 28 2Q20 3 14 0T0 2Z', 'sun-front')

    sail(62, 90, 154, 58, 46)
    sail(142, 88, 142, 50, 42)
    # near side and the bow that runs to the middle
    rail = [('L', (-16, 0, 104)), ('L', (46, 0, 99)), ('Q', (46, 0, 84), (58, 0, 83)), ('L', (132, 0, 83)),
            ('Q', (184, 4, 86), (222, mid, 104))]
    keel = [('Q', (214, mid, 50), (180, mid, 24)), ('Q', (154, 8, 22), (124, 6, 24)), ('L', (10, 6, 24)),
            ('Q', (-10, 0, 60), (-16, 0, 104))]
    c.add(c.path(rail + keel), 'lagoon-side')
    c.add(c.path([*rail[3:], keel[0], ('Q', (164, 12, 24), (154, 8, 24)), ('Q', (168, 10, 60), (132, 0, 83))]),
          'lagoon-front', opacity='.6')
    c.stroke(c.path([('L', (2, 2, 34)), ('L', (124, 4, 36)), ('Q', (170, 10, 38), (205, mid, 52))], False), '#0E6489',
             2.6, **CAP)
    c.stroke(c.path(rail, False), '#F2A51E', 7.4, **CAP)
    c.stroke(c.path(rail, False), '#FFF3A8', 2.6, **CAP)
    c.stroke(c.path([('L', (-13, 0, 75)), ('L', (40, 0, 71)), ('L', (132, 0, 63)),
                     ('Q', (184, 4, 65), (216, mid, 80))], False),
             '#FFD445', 4.4, **CAP)
    # stern windows and cannons
    for x in (-2, 21):
        c.side([(x - 7, 79), (x + 9, 78), (x + 9, 94), (x - 7, 95)], '#F2A51E', 5, -.5)
        c.side([(x - 4, 81), (x + 6, 80.5), (x + 6, 92), (x - 4, 92.5)], 'lamp', 3, -.7)
    for x in (62, 91, 120):
        c.side([(x - 9, 44), (x + 9, 44), (x + 9, 60), (x - 9, 60)], '#0B4A6B', 4, 1)
        c.rod((x, 2, 52), (x, -17, 52), (6, 0, 0), (0, 0, 6), 'gold-side', '#5A2F1B', 1.25)
    c.layer('details')
    c.line([(216, mid, 102), (240, mid, 114)], '#875127', 7, **CAP)
    c.spark(240, mid, 115, 14, '#FFD445')

    top = c.plan
    top.tyres(37, -30, 28, 12, 24, '#D79A57')
    for y in (-18, -2, 14):
        top.line(f'M28 {y}H40', '#B86E0C', 7, twin=True, stroke_linecap='butt')
        top.line(f'M28 {y}H40', '#FFD445', 4.4, twin=True, stroke_linecap='butt')
    top.line('M0 50V76', '#875127', 5)
    hull = 'M-27-58Q0-64 27-58Q33-20 31 14Q26 48 0 68Q-26 48-31 14Q-33-20-27-58Z'
    top.shape(hull, 'lagoon-plan')
    top.shape('M-23-55Q0-60 23-55Q28-20 26 14Q22 42 0 60Q-22 42-26 14Q-28-20-23-55Z', 'wood-plan', stroke='#FFD445',
              stroke_width=3.4)
    top.line('M-13-28V42M-4.5-28V52M4.5-28V52M13-28V42', '#B5763A', 1.6)
    top.shape('M-24-54Q0-59 24-54L26-28H-26Z', 'wood-top', stroke='#875127', stroke_width=2)
    top.dot(0, -42, 6.5, 'none', stroke='#875127', stroke_width=3)
    top.line('M-8-42H8M0-50V-34', '#875127', 2)
    for y, reach in ((-16, 34), (20, 29)):
        for k in range(7):
            a, b = (-reach + 2 * reach / 7 * (k + n) for n in (0, 1))
            bulge = [f'{num(x)} {num(y + 3 + 17 * (1 - (x / reach) ** 2) ** .5)}' for x in (b, (a + b) / 2, a)]
            top.shape(f'M{num(a)} {y}H{num(b)}L{bulge[0]}Q{bulge[1]} {bulge[2]}Z', '#FFF2D3' if k % 2 else '#FF5A4C')
        top.line(f'M{-reach - 2} {y}H{reach + 2}', '#875127', 5)
        top.line(f'M{-reach - 1} {y - 1}H{reach + 1}', '#F1C384', 1.6)
        top.dot(0, y, 4, 'wood-top')
    top.stamp(SPARK, 0, 76, '#FFD445', 1)
    return c


def brassbell():
    c = Unit('14', 'Brassbell, a steam engine', 214, 96, (1.041, 153.6, 182), 'red', 'gold')
    width, mid = c.width, c.width / 2
    c.shadow()
    c.layer('chassis')
    for x, y, z, r in ((72, mid, 156, 11), (98, mid, 154, 16), (132, mid, 152, 20), (162, mid, 143, 15)):
        c.ball(x, y, z, r, 'cloud')
    c.layer('body')
    c.box(0, 204, 12, width - 12, 32, 42, 'coal', 3, False)
    c.line([(2, 11.5, 41), (202, 11.5, 41)], '#FF5A4C', 3.4, **CAP)
    # cab
    c.box(0, 62, 4, width - 4, 42, 108, 'red', 5)
    c.side([(8, 49), (54, 49), (54, 68), (8, 68)], 'gold-side', 6, 3.6)
    c.side([(11, 52), (51, 52), (51, 65), (11, 65)], 'red-side', 4, 3.5)
    c.side([(10, 75), (50, 75), (50, 101), (10, 101)], '#F2A51E', 9, 3.6)
    c.side([(13.5, 78), (46.5, 78), (46.5, 98), (13.5, 98)], 'glass-side', 6, 3.4)
    c.side([(20, 78), (27, 78), (36, 98), (29, 98)], '#fff', 0, 3.3, opacity='.3')
    c.box(-12, 76, -5, width + 5, 108, 116, 'gold', 4)
    c.box(-2, 62, 8, width - 8, 116, 121, 'red', 4)
    # boiler in hoops
    for x0, x1, radius, paint in ((62, 84, 30, 'red'), (84, 90, 31.5, 'gold'), (90, 120, 30, 'red'),
                                  (120, 126, 31.5, 'gold'),
                                  (126, 154, 30, 'red'), (154, 160, 31.5, 'gold'), (160, 190, 32, 'coal')):
        c.barrel(x0, x1, mid, 72, radius, paint)
    c.ellipse((190.4, mid, 72), (0, 28, 0), (0, 0, 28), 'gold-front')
    c.ellipse((191, mid, 72), (0, 23, 0), (0, 0, 23), 'coal-front')
    # dome, bell and chimney
    c.drum(106, mid, 98, 108, 12, 'gold')
    c.ball(106, mid, 108, 12, 'gold')
    c.line([(138, mid, 100), (138, mid, 112)], '#B86E0C', 3)
    c.flat('screen', 138, mid, 108, 'M-10 6Q-7 2-7-6-6-14 0-14 6-14 7-6 7 2 10 6Z', 'gold-front')
    c.drum(172, mid, 100, 126, 10, 'coal', grow=1.9)
    c.drum(172, mid, 126, 133, 20, 'gold', '#33214F')
    c.wheel(30, 31, 'iron', y=4, tread=22)
    c.wheel(98, 31, 'iron', y=4, tread=22)
    c.wheel(160, 20, 'iron', y=4, tread=22)
    c.layer('details')
    # rods, cylinder, cow catcher
    c.line([(30, 2, 20), (98, 2, 20), (158, 2, 45)], '#6D7199', 10, 3, **CAP)
    c.line([(30, 2, 21), (98, 2, 21), (158, 2, 46)], '#F4F6FF', 5.6, 3, **CAP)
    for x in (30, 98):
        c.disc(x, 20, 4.5, 'gold-top', 1)
    c.box(142, 178, 2, 14, 38, 54, 'gold', 4)
    c.box(204, 212, 4, width - 4, 30, 44, 'red', 3)
    for colour, thick in (('#B86E0C', 8), ('#FFD445', 4.6)):
        for k in range(8):
            y = 6 + (width - 12) / 7 * k
            c.line([(212, y, 32), (228 - abs(y - mid) * .3, mid + (y - mid) * .8, 10)], colour, thick, **CAP)
    c.flat('front', 192, mid, 72, STAR, 'gold-front', 1.05, stroke='#B86E0C', stroke_width=2, stroke_linejoin='round')
    c.lamp(192, mid, 108, 12, 12, 'gold')

    top = c.plan
    top.tyres(34, -34, 2, 10, 30, '#FFD445')
    top.tyres(33, 34, 34, 9, 20, '#FFD445')
    top.line('M31-34V34', '#E6E9F7', 4, twin=True)
    top.box(-24, -58, 24, 52, 'coal-plan', 4)
    top.shape('M-27 50H27L17 68Q0 76-17 68Z', 'gold-plan')
    top.line('M-16 54L-11 67M-8 54L-6 70M0 54V71M8 54L6 70M16 54L11 67', '#B86E0C', 2.4)
    top.box(-19, -20, 19, 46, 'red-plan', 6)
    for y in (-6, 12):
        top.box(-20.5, y, 20.5, y + 5, 'gold-plan', 1)
    top.box(-20.5, 28, 20.5, 48, 'coal-plan', 6)
    top.dot(0, 3, 7, 'gold-ball')
    top.dot(0, 20, 4, 'gold-ball')
    top.box(-30, -62, 30, -18, 'gold-plan', 7)
    top.box(-25, -57, 25, -23, 'red-plan', 5)
    top.line('M-18-51V-29', '#fff', 3, stroke_opacity='.65')
    top.dot(0, 37, 11, 'gold-ball')
    top.dot(0, 37, 7, '#33214F')
    for x, y, r in ((3, 29, 8), (8, 17, 9), (12, 3, 9.5), (14, -12, 8), (12, -25, 6)):
        top.dot(x, y, r, 'cloud-ball')
    top.lamps(15, 50, 4.5)
    return c


def dragoon():
    c = Unit('15', 'Dragoon, a dragon float', 214, 94, (0.972, 150.1, 186.9), 'grape', 'gold')
    width, mid = c.width, c.width / 2
    c.shadow()

    def wing(y, out, skin):
        """Three ribs and the skin between them; `out` is how far the tips stand from the car."""
        root, elbow = (114, y, 74), (104, y + out * .5, 128)
        tips = (52, y + out, 158), (-4, y + out, 140), (-24, y + out * .7, 100), (40, y, 74)
        skin_line = [('L', root), ('L', elbow), ('L', tips[0])]
        for a, b in zip(tips, tips[1:]):
            skin_line.append(('Q', mix(mix(a, b, .5), (84, y, 104), .34), b))
        c.add(c.path(skin_line), skin)
        for tip in tips[1:3]:
            c.line([elbow, tip], '#F2A51E', 5, **CAP)
        c.line([root, elbow, tips[0]], '#F2A51E', 10, 6, **CAP)
        c.line([root, elbow, tips[0]], '#FFF3A8', 3.4, 6, **CAP)

    c.layer('chassis')
    wing(width - 12, 26, 'ember-front')
    for colour, thick, lift in (('#5222A3', 25, 0), ('#9B5FF2', 14, 4)):
        c.stroke(c.path([('L', (20, 40, 40 + lift)), ('Q', (-46, 40, 18 + lift), (-60, 40, 54))], False), colour,
                 thick, **CAP)
    c.flat('side', -62, 40, 60, 'M0 15Q-22 4-12-12-4-19 0-34 4-19 12-12 22 4 0 15Z', 'gold-front')
    c.layer('body')
    profile = [(4, 26), (-4, 64, 16), (30, 80, 24), (112, 76, 24), (160, 62, 16), (176, 42, 12), (170, 20)]
    c.shell(profile, 'grape', [(1.2, 3.4, 'grape-top')], [(170, 20), (4, 20)], 8, shine=(1.4, 4.4))
    for k in range(4):
        c.band(profile, 4.02 + .48 * k, 4.36 + .48 * k, 'gold-front', 8, 12, width - 12)
    c.side([(6, 18, 4), (4, 29), (174, 29), (171, 18, 4)], 'gold-side', 2, -.3)
    # scales and the furnace behind them
    for k in range(9):
        x, z = 58 + 13 * (k % 5) + 6.5 * (k // 5), 68 - 10 * (k // 5)
        c.flat('side', x, -.4, z, 'M-6-3Q-6 6 0 6T6-3', stroke='#CDA2FF', stroke_width=2, stroke_opacity='.7', **CAP)
    for x in (72, 91, 110):
        c.disc(x, 43, 9, 'gold-side', -.4)
        c.disc(x, 43, 6.3, '#FF6A2B', -.6)
        c.disc(x + .6, 42, 3.6, '#FFE169', -.8)
    # neck, jaw and head
    neck = [(104, 68), (112, 88, 16), (148, 112, 14), (180, 106), (174, 60)]
    c.shell(neck, 'grape', [], [(174, 56), (104, 66)], 6, y0=22, y1=width - 22, shine=(1, 2))
    jaw = [(152, 74), (154, 86, 4), (222, 76, 6), (220, 64, 8), (168, 64, 10)]
    c.shell(jaw, 'gold', [], [(168, 64), (152, 74)], 5, y0=18, y1=width - 18, shine=(1.3, 1.9))
    c.face([(158, 18, 85), (222, 18, 78), (222, width - 18, 78), (158, width - 18, 85)], '#8E1538', 3)
    for colour, size in (('ember-front', 1.5), ('#FFC629', 1.05), ('#FFFDF2', .6)):
        c.flat('side', 218, mid, 83, 'M6-7Q-14-16-26-7-22-5-38 3-22 5-24 10-10 15 6 8Z', colour, size)
    head = [(142, 86), (138, 120, 16), (170, 131, 12), (190, 112, 10), (226, 108, 12), (234, 93, 6), (228, 87)]
    c.face([(228, 20, 88), (228, width - 20, 88), (152, width - 20, 90), (152, 20, 90)], '#5B0F2E')
    c.shell(head, 'grape', [(1.1, 2, 'grape-top'), (3.1, 4, 'grape-top')], [(228, 87), (194, 91), (152, 86)], 7, y0=14,
            y1=width - 14, shine=(1.2, 4.4))
    c.layer('details')
    for x in (166, 184, 202, 220):
        c.side([(x - 6.5, 90), (x + 6.5, 89), (x, 77)], '#FFFDF2', 1, 13.6)
    for y in (28, 44, 60, 72):
        c.face([(229, y - 5.5, 90), (229, y + 5.5, 90), (229, y, 79)], '#FFFDF2', 1)
    for y in (30, width - 30):
        c.ellipse((231, y, 101), (0, 4.8, 0), (0, 0, 3.4), '#4A1A7A')
    for y in (width - 29, 27):
        c.ellipse((180, y, 123), (0, 12.5, 0), (-7, 0, 9), '#F2A51E')
        c.ellipse((181, y, 123), (0, 10, 0), (-5.6, 0, 7.2), 'lamp')
        c.ellipse((182, y - 1, 122), (0, 3.2, 0), (-4.6, 0, 6), INK)
    for y in (width - 20, 16):
        c.face([(146, y, 120), (160, y, 128), (142, y, 150, 16), (104, y, 156), (132, y, 140, 12)], 'gold-side', 2)
        c.line([(154, y, 127), (140, y, 147), (112, y, 155)], '#FFF3A8', 2.4, 12, **CAP)
    wing(4, -22, 'coral-front')
    c.wheel(36, 28, 'gold', tread=24)
    c.wheel(142, 28, 'gold', tread=24)

    top = c.plan
    top.line('M0-46Q17-54 5-66', '#5222A3', 15)
    top.line('M0-46Q16-54 5-66', '#9B5FF2', 9)
    top.stamp('M0 10Q-13 2-8-8-3-13 0-22 3-13 8-8 13 2 0 10Z', 3, -69, 'gold-top', .8)
    top.tyres(33, -32, 22, 11, 24, '#FFD445')
    top.shape('M-24-50Q0-58 24-50Q31-20 26 28Q0 38-26 28Q-31-20-24-50Z', 'grape-plan')
    for y in (-44, -32, 10):
        top.stamp('M0-8L6 6H-6Z', 0, y, 'gold-top')
    wing = 'M14 2L40-6L46-22Q40-20 42-46Q32-36 30-60Q24-44 14-44Z'
    top.shape(wing, 'ember-front', twin=True)
    top.line('M40-6L42-46M40-6L30-60', '#F2A51E', 3, twin=True)
    top.line('M14 2L40-6L46-22', '#FFD445', 5, twin=True)
    top.shape('M-15 24Q0 18 15 24L17 46L13 68Q0 76-13 68L-17 46Z', 'grape-plan')
    top.shape('M-14 32Q-26 22-24 2Q-14 16-7 28Z', 'gold-plan', twin=True)
    top.dot(10, 44, 6.5, '#F2A51E', twin=True)
    top.dot(10, 44.6, 5, 'lamp', twin=True)
    top.line('M10 42V48', INK, 3, twin=True)
    top.dot(5, 65, 1.8, '#4A1A7A', twin=True)
    top.shape('M-12 69L-9 77-6 71-2 79 2 72 6 79 9 71 12 77 13 68Q0 76-12 69Z', '#FFFDF2')
    top.line('M-9 32Q0 28 9 32', '#CDA2FF', 3)
    return c


def facet():
    c = Unit('16', 'Facet, a crystal racer', 212, 106, (1.071, 148.3, 177.3), 'lagoon', 'rose')
    width, mid = c.width, c.width / 2
    c.shadow(colour='#13C5DC')
    aqua = ('#1470B8', '#1B93CF', '#27B9DC', '#4FD9E6', '#8DF0EE', '#C4FBF4', '#F4FFFD')
    rose = ('#A52C9E', '#D33FB0', '#F062C0', '#FF8FD2', '#FFB9E4', '#FFDDF3', '#FFF6FC')
    glass = ('#33248C', '#4A37B5', '#6551D6', '#8B79F0', '#B5A8FF', '#DDD6FF', '#F8F5FF')
    # a crown of crystals on the tail
    c.layer('chassis')
    for y, x, z, lean, tones in ((width - 12, -12, 106, -16, rose), (mid + 20, -10, 122, -10, aqua),
                                 (mid, -20, 136, -10, rose)):
        c.shard((24, y, 50), (x + lean, y + 2, z), 12, tones)
    c.layer('body')
    rings = ((-8, ((8, 18), (2, 46), (20, 60), (mid, 64))), (36, ((0, 14), (-5, 48), (18, 68), (mid, 90))),
             (96, ((0, 14), (-7, 42), (17, 62), (mid, 98))), (152, ((0, 14), (-4, 38), (20, 50), (mid, 60))),
             (196, ((4, 14), (2, 30), (26, 38), (mid, 44))), (222, ((16, 14), (14, 22), (34, 25), (mid, 27))))
    c.gem(rings, aqua, {(1, 2): glass, (2, 2): glass, (0, 0): rose, (4, 1): rose, (2, 0): rose})
    for y, x, z, tones in ((mid - 22, -20, 120, aqua), (6, -30, 104, rose)):
        c.shard((22, y, 54), (x, y - 4, z), 13, tones)
    c.wheel(44, 28, 'gem', tread=26)
    c.wheel(168, 27, 'gem', tread=26)
    c.layer('details')
    for y in (24, width - 24):
        c.face([(214, y - 9, 24), (222, y, 20), (214, y + 9, 24), (200, y, 34)], 'lamp', 1, stroke='#fff',
               stroke_width=1.5)
    c.spark(100, mid, 98, 17)
    c.spark(190, 4, 32, 10)
    c.spark(-30, mid, 132, 9)

    top = c.plan
    aqua = '#1B93CF #27B9DC #4FD9E6 #8DF0EE #C4FBF4 #F4FFFD'.split()
    rose = '#D33FB0 #F062C0 #FF8FD2 #FFB9E4'.split()
    for x, y, angle, tones in ((-20, -46, -16, rose), (20, -46, 16, rose), (-9, -46, -6, aqua), (10, -46, 7, aqua)):
        for d, tone in (('M-8 0V-18L0-32V0Z', 2), ('M8 0V-18L0-32V0Z', 0)):
            top.shape(d, tones[tone], transform=f'translate({x} {y}) rotate({angle})')
    top.tyres(38, -32, 34, 14, 26, '#FF8FD2')
    points = {'a': (0, -54), 'b': (-24, -54), 'c': (-32, -26), 'd': (-31, 10), 'e': (-28, 40), 'f': (-12, 64),
              'g': (0, 66),
              'h': (0, -34), 'i': (-17, -28), 'j': (-18, 8), 'k': (0, -6), 'l': (0, 26), 'm': (-14, 38), 'n': (0, 48)}
    for corners, tone in (('abi', 3), ('aih', 5), ('bci', 1), ('cdj', 2), ('cji', 0), ('jdm', 3), ('dem', 1),
                          ('efm', 2), ('mfg', 4),
                          ('mgn', 5), ('jml', 4), ('lmn', 3)):
        for side in (1, -1):
            shade = aqua[tone if side > 0 else max(0, tone - 1)]
            top.shape('M' + 'L'.join(f'{points[k][0] * side} {points[k][1]}' for k in corners) + 'Z', shade,
                      stroke='#fff',
                    stroke_width=1, stroke_opacity='.7', stroke_linejoin='round')
    for corners, left, right in (('hik', '#B5A8FF', '#8B79F0'), ('ikj', '#8B79F0', '#6551D6'),
                                 ('kjl', '#DDD6FF', '#B5A8FF')):
        for side, shade in ((1, left), (-1, right)):
            top.shape('M' + 'L'.join(f'{points[k][0] * side} {points[k][1]}' for k in corners) + 'Z', shade,
                      stroke='#fff',
                    stroke_width=1, stroke_opacity='.7', stroke_linejoin='round')
    top.shape('M-20 50L-10 60L-14 50L-17 45Z', 'lamp', twin=True)
    top.stamp(SPARK, 0, -6, '#fff', .9)
    return c


def cloudberry():
    c = Unit('17', 'Cloudberry, a cloud coupe', 206, 108, (1.009, 147, 179.7), 'cloud', 'gold')
    mid = c.width / 2
    c.shadow(colour='#7C5CE0')
    c.layer('chassis')
    for k, colour in enumerate(('#FF6F7D', '#FF9F45', '#FFE14D', '#6FDC6A', '#41B5FA', '#9B6BF2')):
        c.hoop((40, mid + 6, 60), (86 - 8 * k, 0, 0), (0, 0, 98 - 8 * k), -.02, .54, colour, 8.8 * c.scale)
    c.layer('body')
    for x, y, z, r in ((-36, mid, 50, 17), (26, 84, 62, 30), (82, 88, 70, 32), (140, 86, 58, 30), (50, 54, 84, 36),
                       (-14, mid - 8, 46, 24), (12, 46, 56, 28), (184, 76, 44, 26)):
        c.ball(x, y, z, r, 'cloud')
    # seat, wheel and their bubble
    c.ball(122, mid, 96, 35, '#D3F4FF')
    c.ellipse((122, mid, 80), (36, 0, 0), (0, 32, 0), 'gold-top')
    c.ellipse((122, mid, 81), (31, 0, 0), (0, 27, 0), '#A8387E')
    c.face([(116, mid - 17, 78), (116, mid + 17, 78), (106, mid + 17, 110), (106, mid - 17, 110)], 'rose-front', 10)
    c.ellipse((144, mid, 92), (0, 10, 0), (4, 0, 8), 'none', stroke='#F2A51E', stroke_width=4)
    for x, y, z, r, paint in ((166, 44, 50, 28, 'cloud'), (200, 62, 38, 21, 'dusk'), (30, 18, 46, 28, 'dusk'),
                              (82, 14, 54, 32, 'cloud'), (136, 14, 46, 29, 'dusk'), (190, 30, 38, 29, 'cloud')):
        c.ball(x, y, z, r, paint)
    c.layer('glass')
    c.ball(122, mid, 96, 36, 'bubble')
    c.flat('screen', 122, mid, 96, 'M-27-9Q-22-26-6-29', stroke='#fff', stroke_width=5, **CAP)
    c.wheel(38, 25, 'star')
    c.wheel(160, 25, 'star')
    c.layer('details')
    c.flat('screen', 190, 30, 38, 'M-15-3Q-10 4-5-3M5-3Q10 4 15-3M-4 6Q0 11 4 6', stroke='#5B3FA8', stroke_width=3.4,
           **CAP)
    c.flat('screen', 190, 30, 38, 'M-17 5a4.6 3.4 0 1 0 .1 0ZM17 5a4.6 3.4 0 1 0 .1 0Z', '#FF9BC8')
    for x, z, r in ((84, 62, 12), (62, 78, 7), (106, 32, 9)):
        c.spark(x, -16, z, r, '#FFC629')

    top = c.plan
    for k, colour in enumerate(('#FF6F7D', '#FF9F45', '#FFE14D', '#6FDC6A', '#41B5FA', '#9B6BF2')):
        top.line(f'M{-17.5 + 7 * k}-40V-72', colour, 7.6, stroke_linecap='butt')
    for x in (-18, -6, 6, 18):
        top.dot(x, -71 - (4 if abs(x) < 10 else 0), 9, 'cloud-ball')
    top.tyres(39, -28, 30, 12, 24, '#FFD445')
    for x, y, r, paint in ((-20, -36, 17, 'cloud'), (18, -38, 17, 'dusk'), (0, -42, 18, 'cloud'),
                           (-25, -8, 16, 'dusk'), (25, -10, 16, 'cloud'),
                           (-23, 20, 16, 'cloud'), (24, 18, 16, 'dusk'), (0, -16, 22, 'cloud'), (-14, 42, 16, 'dusk'),
                           (15, 42, 16, 'cloud'), (0, 50, 14, 'cloud')):
        top.dot(x, y, r, f'{paint}-ball')
    top.dot(0, 10, 21, 'gold-plan')
    top.dot(0, 10, 18, '#A8387E')
    top.box(-10, -4, 10, 8, 'rose-plan', 5)
    top.line('M-6 17Q0 21 6 17', '#FFD445', 3)
    top.dot(0, 10, 18, 'bubble-ball')
    top.line('M-12 4Q-9-5 0-6', '#fff', 3)
    top.line('M-14 45Q-10 49-6 45M6 45Q10 49 14 45M-3 51Q0 54 3 51', '#5B3FA8', 2.6)
    top.dot(16, 51, 3, '#FF9BC8', twin=True)
    return c


def lullaby():
    c = Unit('18', 'Lullaby, a moon carriage', 208, 96, (0.952, 157.3, 183), 'cobalt', 'gold')
    width, mid = c.width, c.width / 2
    c.shadow()
    c.wheel(40, 28, 'star')
    c.wheel(158, 28, 'star')

    def bow(x, z, radius, start, end, steps=24):
        turns = (math.radians(start + (end - start) * k / steps) for k in range(steps + 1))
        return [(x + radius * math.cos(t), z + radius * math.sin(t)) for t in turns]

    # far wall, cushions
    c.layer('chassis')
    c.face([(-10, width, 40), (-18, width, 74), (10, width, 60), (140, width, 54), (210, width, 92),
            (196, width, 40)], '#2330A0', 10)
    c.line([(120, width, 56), (140, width, 55), (210, width, 92)], '#F2A51E', 6, 30, **CAP)
    c.layer('body')
    c.face([(120, 8, 44), (190, 8, 50), (190, width - 8, 50), (120, width - 8, 44)], '#2330A0')
    for x, y, paint in ((168, width - 26, 'rose'), (176, 40, 'lagoon'), (150, 30, 'rose')):
        c.ball(x, y, 58, 17, paint)
    # the moon stands in the carriage and looks ahead
    outer, inner = bow(92, 106, 74, 64, 318), bow(123, 115, 57, 308, 74)
    near, far = 18, width - 18
    for part in (inner, outer[:9]):
        c.sweep(part, 'gold-front', 9, near, far)
    c.side(outer[1:-1] + inner[1:-1] + [(*outer[0], .1)], 'moon', 9, near)
    c.edge(outer, 0, 13, '#fff', 3, 9, near, **SHINE)
    for x, z, r in ((56, 152, 6), (34, 86, 5), (70, 166, 3.5)):
        c.disc(x, z, r, '#F2A51E', near - .2, opacity='.55')
    c.flat('side', 44, near, 116, 'M-9-2Q0 8 9-2M-9-2L-13 0M-5 3L-8 7M9-2L13 0', stroke='#7A3F0A', stroke_width=4,
           **CAP)
    c.flat('side', 50, near, 94, 'M-7-2Q-1 6 8 0', stroke='#7A3F0A', stroke_width=4, **CAP)
    c.disc(34, 100, 7, '#FF8E6B', near - .3, opacity='.8')
    # the carriage
    hull = [(6, 26), (-20, 76, 22), (14, 54, 30), (140, 50, 40), (216, 94, 8), (206, 66, 20), (190, 24)]
    c.wall(hull, [(190, 24), (6, 26)], 'cobalt-side', 12)
    c.band(hull, 4, 6, 'cobalt-front', 12)
    c.edge(hull, 1, 4, '#F2A51E', 7, 12, **CAP)
    c.edge(hull, 1, 4, '#FFF3A8', 2.4, 12, **CAP)
    c.line([(214, 0, 92), (214, width, 92)], '#F2A51E', 7, **CAP)
    c.line([(214, 1, 93), (214, width, 93)], '#FFF3A8', 2.4, **CAP)
    c.line([(191, 1, 27), (191, width - 1, 27)], '#F2A51E', 6, **CAP)
    c.layer('details')
    for y in (20, width - 20):
        c.flat('front', 204, y, 56, STAR, 'lamp', .8, stroke='#F2A51E', stroke_width=3, stroke_linejoin='round')
    c.flat('front', 203, mid, 58, 'M6-10A13 13 0 1 0 6 10 11 11 0 1 1 6-10Z', 'gold-top', 1.1)
    c.line([(124, mid, 172), (140, mid, 134)], '#FFF3A8', 2.4, **CAP)
    c.flat('screen', 142, mid, 122, STAR, 'lamp')
    for x, z, r in ((72, 38, 8), (99, 34, 11), (126, 39, 7)):
        c.spark(x, -1, z, r, '#FFE169')

    top = c.plan
    top.tyres(36, -30, 28, 12, 24, '#FF7CC0')
    top.shape('M-24-56Q0-66 24-56Q34-20 31 12Q26 44 0 66Q-26 44-31 12Q-34-20-24-56Z', 'cobalt-plan')
    top.shape('M-20-53Q0-61 20-53Q29-20 26 12Q22 40 0 58Q-22 40-26 12Q-29-20-20-53Z', '#2330A0', stroke='#FFD445',
              stroke_width=4)
    top.shape('M14-50A38 38 0 1 0 14 24A31 31 0 1 1 14-50Z', 'moon', stroke='#F2A51E', stroke_width=2)
    top.line('M-20-20Q-15-15-10-20M-18-5Q-14-1-9-4', '#7A3F0A', 3)
    top.dot(-20, -10, 3.4, '#FF8E6B')
    top.line('M14 24Q14 32 6 38', '#FFF3A8', 2)
    top.stamp(STAR, 4, 40, 'lamp', .62)
    for x, y, size in ((10, -14, .8), (18, 6, .5), (14, -34, .45)):
        top.stamp(SPARK, x, y, '#FFE169', size)
    return c


def wanderstar():
    c = Unit('19', 'Wanderstar, a ringed planet', 214, 104, (1.02, 148.8, 178.6), 'rose', 'lagoon')
    width, mid = c.width, c.width / 2
    c.shadow(colour='#2C7FD0')
    c.layer('chassis')
    for colour, size in (('#FF6A2B', 1), ('#FFC629', .7), ('#FFFDF2', .4)):
        for y in (width - 22, 22):
            c.flat('side', -10, y, 44, 'M-4-15Q16-20 30-10Q24-6 44 0Q24 6 30 10Q16 20-4 15Z', colour, size)
    for y in (width - 22, 22):
        c.rod((20, y, 44), (-12, y, 44), (0, 17, 0), (0, 0, 17), 'gold-barrel')
    c.layer('body')
    profile = [(6, 20), (0, 54, 12), (30, 60, 20), (130, 60, 30), (200, 44, 16), (220, 30, 8), (214, 16)]
    c.shell(profile, 'snow', [(1.4, 4.2, 'snow-top')], [(214, 16), (6, 20)], 8, shine=(1.4, 4.4))
    c.side([(6, 18), (4, 29), (218, 26), (214, 16)], 'lagoon-side', 3, -.3)
    c.side([(4, 38), (86, 38), (124, 30), (206, 30), (190, 38), (128, 40), (92, 48), (3, 48)], 'rose-side', 3, -.3)
    c.band(profile, 3.1, 5.2, 'rose-front', 8, mid - 17, mid + 17)
    c.band(profile, 3.1, 5.2, 'gold-front', 8, mid - 5, mid + 5)
    c.arch(42, 27, 18, 34)
    c.arch(172, 26, 18, 32)
    # the planet between the halves of its ring
    centre, radius = (86, mid, 112), 53
    flat_axis, tilted_axis = (104, 0, 22), (0, 84, 8)

    def ring(start):
        for size, colour, wide, more in ((1, '#0F86AE', 17, 0), (1, '#35D3DB', 13, 0), (1.03, '#D6FCFA', 3, .02),
                                         (.82, '#F2A51E', 8, 0), (.82, '#FFE169', 5, .01)):
            axes = (tuple(v * size for v in axis) for axis in (flat_axis, tilted_axis))
            c.hoop(centre, *axes, start - .004 - more, .508 + 2 * more, colour, wide)

    def belt(top, low, sag, colour):
        """A stripe round the planet; top and low are its heights at the rim."""
        x0, x1 = (math.sqrt(radius ** 2 - v * v) for v in (top, low))
        c.flat('screen', *centre,
               f'M{-x0:.1f} {top}Q0 {top + 2 * sag} {x0:.1f} {top}A{radius} {radius} 0 0 1 {x1:.1f} {low}'
                                  f'Q0 {low + 2 * sag} {-x1:.1f} {low}A{radius} {radius} 0 0 1 {-x0:.1f} {top}Z',
               colour, opacity='.85')

    ring(0)
    c.ball(*centre, radius, 'rose')
    belt(-38, -30, 7, '#FFE0F0')
    belt(-20, -4, 11, '#FFB347')
    belt(-14, -9, 12, '#FFE5A3')
    belt(12, 22, 10, '#C93CA8')
    belt(32, 40, 7, '#8E2AA8')
    c.flat('screen', *centre, 'M-40-17Q-33-37-13-44', stroke='#fff', stroke_width=6, stroke_opacity='.85', **CAP)
    ring(.5)
    c.ball(186, mid - 4, 136, 13, 'mint')
    c.ball(20, -12, 92, 9, 'sun')
    c.wheel(42, 27, 'star')
    c.wheel(172, 26, 'star')
    c.layer('details')
    c.flat('side', 108, -1, 36, STAR, 'gold-top', .8, stroke='#FFFDF2', stroke_width=3, stroke_linejoin='round')
    for y in (17, width - 17):
        c.face([(219, y - 9, 26), (220, y + 9, 26), (204, y + 8, 40), (204, y - 9, 40)], 'glow', 5)
    c.sweep([(221, 22), (224, 12)], 'lagoon-front', 2, 0, width)

    top = c.plan
    for x in (-14, 14):
        for width, length, fill in ((9, 28, '#FF6A2B'), (6, 20, '#FFC629'), (3, 12, '#FFFDF2')):
            top.flame(x, -58, width, length, fill)
        top.box(x - 9, -62, x + 9, -50, 'gold-plan', 4)
    top.tyres(37, -32, 34, 12, 25, '#FF7CC0')
    top.shape('M-29-54H29L32-10L30 26Q28 56 16 62H-16Q-28 56-30 26L-32-10Z', 'snow-plan')
    top.line('M-28-46L-28 20Q-26 44-20 54', '#FF7CC0', 4.5, twin=True)
    top.box(-12, -50, 12, 62, 'rose-plan', 0)
    top.box(-4, -50, 4, 62, 'gold-plan', 0)
    top.box(-20, 58, 20, 65, 'lagoon-plan', 3)
    top.shape('M-24 46L-14 58L-19 59Q-25 54-24 46Z', 'glow', twin=True)
    top.dot(0, -12, 37, 'none', 37, stroke='#0F86AE', stroke_width=10)
    top.dot(0, -12, 37, 'none', 37, stroke='#35D3DB', stroke_width=7)
    top.dot(0, -12, 38.5, 'none', 38.5, stroke='#D6FCFA', stroke_width=1.8)
    top.dot(0, -12, 28, 'none', 28, stroke='#FFD445', stroke_width=4)
    top.dot(0, -12, 23, 'rose-ball')
    top.shape('M-21-22Q0-14 21-22L22.6-14Q0-5-22.6-14Z', '#FFB347', opacity='.85')
    top.shape('M-22-4Q0 5 22-4L19 2Q0 10-19 2Z', '#C93CA8', opacity='.85')
    top.line('M-14-22Q-10-30-2-31', '#fff', 3.4)
    top.dot(27, 13, 6.5, 'mint-ball')
    top.dot(-30, -32, 4.5, 'sun-ball')
    return c


def evermore():
    c = Unit('20', 'Evermore, a star chariot', 226, 114, (0.846, 136, 181.8), 'galaxy', 'gold')
    width, mid = c.width, c.width / 2
    c.shadow(colour='#8B3FF0')
    x, z = 88, 116  # the middle of the star

    # comet tail, then wings of light behind the star: three rows of feathers on each side
    c.layer('chassis')
    for k, colour in enumerate(('#FF7CC0', '#FFD445', '#5FE9F5')):
        c.stroke(c.path([('L', (30, 46, 46 - 9 * k)), ('Q', (-30, 46, 34 - 9 * k), (-42, 46, 56 - 9 * k)),
                         ('Q', (-52, 46, 74 - 9 * k), (-74, 46, 66 - 9 * k))],
                        False), colour, 9.5 * c.scale, **CAP)
    c.flat('screen', -78, 46, 56, STAR, 'lamp', 1.1, stroke='#F2A51E', stroke_width=3, stroke_linejoin='round')
    for length, wide, fill, angles in ((128, 15, 'dusk-ball', (-6, 9, 24, 39, 54)),
                                       (100, 14, 'cloud-ball', (-4, 14, 32, 50)), (74, 13, 'gold-ball', (0, 22, 44))):
        for angle in angles:
            reach, turn = length * (.84 + .16 * angle / 54), math.radians(angle)
            for side in (-1, 1):
                spot = lambda u, v: (f'{side * (u * math.cos(turn) + v * math.sin(turn)):.1f} '
                                     f'{v * math.cos(turn) - u * math.sin(turn):.1f}')
                c.flat('screen', x, mid, z - 18,
                       f'M0 0Q{spot(reach * .5, -wide)} {spot(reach - wide, -wide)}Q{spot(reach + wide, 0)} '
                       f'{spot(reach - wide, wide)}Q{spot(reach * .5, wide)} 0 0Z', fill, stroke='#8C5BE0',
                       stroke_width=2, stroke_opacity='.55')
    c.layer('body')
    profile = [(6, 24), (-8, 54, 16), (24, 62, 14), (132, 60, 10), (206, 50, 24), (230, 36, 10), (224, 18)]
    c.shell(profile, 'galaxy', [(1.6, 4.2, 'galaxy-top')], [(224, 18), (6, 24)], 8, shine=(1.4, 4.6))
    for y0, y1, fill in ((mid - 13, mid + 13, 'gold-front'), (mid - 8, mid + 8, 'cobalt-front'), (4, 9, 'gold-front'),
                         (width - 9, width - 4, 'gold-front')):
        c.band(profile, 3.05, 4.9, fill, 8, y0, y1)
    c.side([(8, 18, 4), (4, 28), (228, 27), (224, 17, 4)], 'gold-side', 2, -.3)
    for wheel in (42, 180):
        c.arch(wheel, 27, 18, 35, fill='#F2A51E')
        c.arch(wheel, 27, 18, 31)
    for sx, sz, r in ((94, 44, 11), (124, 37, 7), (113, 53, 5), (76, 37, 6), (140, 50, 5)):
        c.spark(sx, -1, sz, r, '#FFF6C0')
    # crystals round the foot of the star
    aqua = ('#1E8FD0', '#2CB9E0', '#58DDEB', '#B9F8F6')
    rose = ('#B9328F', '#EE4FA6', '#FF8FD2', '#FFD9F0')
    c.drum(x, mid, 60, 67, 52, 'gold')
    for dx, dy, lean, tall, tones in ((-42, 10, -16, 40, rose), (44, 16, 16, 40, aqua), (-30, -24, -16, 38, aqua),
                                      (32, -26, 14, 34, rose)):
        c.shard((x + dx, mid + dy, 62), (x + dx + lean, mid + dy, 62 + tall), 11, tones)
    corners = star_corners(60, 33)
    c.flat('screen', x, mid, z, f'M{"L".join(corners)}Z', '#F7A823', stroke='#F2A51E', stroke_width=15,
           stroke_linejoin='round')
    for k, tone in enumerate(STAR_TONES):
        c.flat('screen', x, mid, z, f'M0 0L{corners[k]}L{corners[(k + 1) % 10]}Z', tone, stroke=tone, stroke_width=5,
               stroke_linejoin='round')
    c.wheel(42, 28, 'royal')
    c.wheel(180, 28, 'royal')
    c.layer('details')
    c.flat('screen', x, mid, z - 4, 'M-13-7a4.5 7 0 1 0 .1 0ZM13-7a4.5 7 0 1 0 .1 0Z', INK)
    c.flat('screen', x, mid, z - 4, 'M-14.5-4a2 2.4 0 1 0 .1 0ZM11.5-4a2 2.4 0 1 0 .1 0Z', '#fff')
    c.flat('screen', x, mid, z - 4, 'M-7 10Q0 18 7 10', stroke=INK, stroke_width=4, **CAP)
    c.flat('screen', x, mid, z - 4, 'M-23 7a5 3.6 0 1 0 .1 0ZM23 7a5 3.6 0 1 0 .1 0Z', '#FF8E6B')
    # diamond on the bonnet, lamps
    for d, fill in (('M-15-4L-8-14H8L15-4 0 14Z', '#38C6F4'),
                    ('M-15-4H-5L0 14ZM-8-14L-5-4 0-14 5-4 8-14Z', '#A9F6FF'), ('M-5-4H5L0 14Z', '#E2FDFF')):
        c.flat('screen', 168, mid, 66, d, fill, 1.15)
    for y in (24, width - 24):
        c.face([(230, y - 12, 29), (232, y + 12, 29), (216, y + 11, 45), (216, y - 12, 45)], 'glow', 5)

    top = c.plan
    for k, (x, colour) in enumerate(((-7, '#FF7CC0'), (0, '#FFD445'), (7, '#5FE9F5'))):
        top.line(f'M{x}-48Q{x * 2.4 + 5}-64 {x}-{80 - 3 * abs(k - 1)}', colour, 8)
    for length, wide, fill, angles in ((32, 7, 'dusk-ball', (74, 50, 26)), (25, 6.5, 'cloud-ball', (70, 40)),
                                       (19, 6, 'gold-ball', (60, 30))):
        root, tip = -length * .5, wide - length
        feather = f'M0 0Q{-wide} {root} {-wide} {tip}Q0 {-length - wide} {wide} {tip}Q{wide} {root} 0 0Z'
        for angle in angles:
            for side in (-1, 1):
                top.shape(feather, fill, stroke='#8C5BE0', stroke_width=1.4,
                          transform=f'translate({22 * side} 4) rotate({angle * side})')
    top.tyres(36, -34, 36, 11, 24, '#FFD445')
    top.shape('M-27-54Q0-60 27-54Q33-20 30 24Q28 54 15 64Q0 69-15 64Q-28 54-30 24Q-33-20-27-54Z', 'galaxy-plan',
              stroke='#F2A51E', stroke_width=2.5)
    top.box(-6, 18, 6, 66, 'gold-plan', 1)
    top.box(-2, 18, 2, 66, 'snow-plan', 1)
    top.shape('M-23 46L-12 59L-17 61Q-24 56-23 46Z', 'glow', twin=True)
    for x, y, s in ((-18, 30, .6), (17, 34, .45), (-20, -44, .5), (20, -42, .6)):
        top.stamp(SPARK, x, y, '#FFF6C0', s)
    top.dot(0, -10, 29, 'gold-plan')
    corners = star_corners(27, 14)
    top.stamp(f'M{"L".join(corners)}Z', 0, -10, '#F7A823', stroke='#F2A51E', stroke_width=7, stroke_linejoin='round')
    for k, tone in enumerate(STAR_TONES):
        top.stamp(f'M0 0L{corners[k]}L{corners[(k + 1) % 10]}Z', 0, -10, tone, stroke=tone, stroke_width=2.5,
                  stroke_linejoin='round')
    top.dot(5, -12, 2, INK, 3, twin=True)
    top.line('M-3-5Q0-1 3-5', INK, 2.4)
    return c


CARS = (pip, bramble, haybird, driftwood, poppy, boulder, rumble, frostwing, firecracker, starlance,
        tremor, sprinkle, saltwind, brassbell, dragoon, facet, cloudberry, lullaby, wanderstar, evermore)
