"""Draws the animals of the zoo, each with the ground it stands on, and the meadow they share."""
import math

from plasticine import (BOX, INK, add_paints, at, blush, clay, crease, curve, disc, eye, ink, inside, leaning, limb,
                        line, lump, move, oval, path, rect, run, shine, star, tube)
import props
import scenery
from workshop import SPARK

add_paints(dict(
    quill=('#D9A06B', '#A8703F', '#7E4A2E', '#54291F'),
    flamingo=('#FFD3E0', '#FF93B4', '#F25C8E', '#B52F6C'),
    penguin=('#7E93E8', '#3F52B8', '#2B3588', '#1A1D56'),
    turtle=('#DDF58A', '#9BDB4F', '#55B043', '#2A7A45'),
    dome=('#9CF0C0', '#3FC795', '#1F9479', '#0F5F60'),
    tiger=('#FFC879', '#FF9A35', '#F0701E', '#B5451A'),
    hippo=('#E9CFFF', '#BF93F2', '#9263D6', '#5E3A9E'),
    giraffe=('#FFF0A6', '#FFD24C', '#F7AE2B', '#C07714'),
    elephant=('#C2E6FF', '#7FC0F7', '#4D8FE0', '#2E58AE'),
    ivory=('#FFFFFF', '#FFF8EA', '#EADBC6', '#BC9F88'),
    grass=('#E4F58A', '#B4DE55', '#7DBF45', '#468F43'),
    soil=('#F2B57C', '#D98A55', '#B5623F', '#7F3D33'),
    ice=('#FFFFFF', '#DDF3FF', '#A6D6F8', '#6DA3DC'),
    pond=('#B5F5FF', '#5CD3F2', '#2CA3DC', '#1D6CB0'),
    dune=('#FFF1C0', '#FFDC8E', '#F2B765', '#C4824A'),
    mud=('#F0C9B0', '#CF9A80', '#A66D62', '#74454E'),
    dragon=('#FF9C8A', '#F0384E', '#C01A4C', '#7E0F45'),
    unicorn=('#FFFFFF', '#FFF6FC', '#EAD6F5', '#B79AE0'),
    hound=('#A99BCB', '#54467A', '#3A2C58', '#1F1434'),
    skywhale=('#9C86FF', '#4A38C8', '#2E2093', '#1A1160'),
))


def plot(top, side='soil', *things):
    """A round piece of land."""
    return props.rimmed('wood', clay('M46 190V202Q54 230 160 230T274 202V190Z', side, 'm', 'side'),
                        clay('46 190, 72 171, 160 162, 248 171, 274 190, 248 209, 160 218, 72 209', top, 'l'), *things)


def tuft(x, y, size=1, paint='grass'):
    """Blades of grass."""
    return move(x, y, clay('M-16 4Q-16-12-24-20-10-16-8-4-6-22 0-32 6-22 7-4 12-18 24-22 16-10 15 4Z', paint, 's'),
                size=size)


def hooves(x, y, paint, width=13):
    return clay(f'M{x - width} {y - 7}Q{x} {y - 12} {x + width} {y - 7}L{x + width} {y + 2}Q{x} {y + 7} {x - width} '
                f'{y + 2}Z', paint, 's')


class Resident:
    """An animal of the zoo: the ground behind and in front of it, its shadow, and two poses."""

    def __init__(self, draw, weight, effects, shadow, size):
        self.name, self.weight, self.effects = draw.__name__.capitalize(), weight, effects
        behind, before = GROUNDS[draw.__name__]
        standing = lambda drawing: ink(move(round(160 * (1 - size), 1), round(200 * (1 - size), 1), drawing, size=size))
        self.layers = dict(ground=behind, shadow=oval(*shadow, INK, opacity=.28, filter='url(#soft)'),
                           stand=standing(draw(0)), step=standing(leaning(-4, 170, 170, move(0, -5, draw(1)))),
                           front=before)

    def art(self, pose='stand'):
        return ''.join(art for name, art in self.layers.items() if name in ('ground', 'shadow', pose, 'front'))


def thistle(step):
    """A hedgehog on its way home with an apple."""
    spiky = lambda rx, ry, n: 'M' + 'L'.join(
        f'{176 + rx * r * math.cos(t):.1f} {128 + ry * r * math.sin(t):.1f}'
        for t, r in ((math.tau * (k + half) / n, 1.13 - .2 * half * 2) for k in range(n) for half in (0, .5))) + 'Z'
    feet = (((112, 190), (150, 196), (196, 194), (228, 184)),
            ((84, 184), (146, 200), (206, 200), (258, 178)))[step]
    return (''.join(lump(x, y, 15, 9, 'ivory', 's') for x, y in feet) + clay(spiky(88, 66, 22), 'quill', 'l')
            + ''.join(crease(f'M{x} {y}l10 -9 3 13', 'quill', 4)
                      for x, y in ((150, 84), (184, 76), (216, 92), (142, 112), (176, 104), (210, 118), (238, 116),
                                   (168, 134), (202, 146), (234, 142)))
            + clay('138 104, 104 108, 78 128, 52 146, 62 162, 92 176, 130 180, 160 164, 162 126', 'ivory', 'l')
            + lump(134, 104, 13, 14, 'quill', 's') + clay('60 138, 46 142, 47 154, 62 154', 'penguin', 's')
            + oval(51, 144, 3.4, 2.2, '#fff', opacity=.8) + line('M68 162Q80 170 92 160', '#54291F', 4)
            + blush(122, 156, 11) + eye(104, 134, 10, 13)
            + move(196, 52 - 8 * step, disc(0, 0, 22, 'red-ball') + line('M0-18Q2-30 8-34', '#7E4A2E', 5)
                   + clay('M4-24Q16-38 30-32 24-18 4-24Z', 'lime', 's') + shine('M-13-6Q-12-13-5-15', 4), turn=8 * step)
            + shine('M122 114Q104 118 92 128', 4))


def coralie(step):
    """A flamingo who was told to stand on one leg."""
    bones = ('M176 132L182 196M196 130L214 152 186 160', 'M172 132L134 164 128 196M198 130L226 160 244 186')[step]
    toes = (('M164 196L182 188 200 196 198 202 182 199 166 202Z',),
            ('M106 196L126 188 144 198 126 203Z', 'M228 184L248 180 262 192 244 196Z'))[step]
    legs = line(bones, '#B52F6C', 9) + line(bones, '#FF93B4', 5) + ''.join(clay(d, 'flamingo', 's') for d in toes)
    wing = ('184 80, 222 76, 252 92, 240 110, 216 122, 186 120, 166 104',
            '182 84, 214 50, 262 28, 262 58, 244 84, 222 108, 186 114')[step]
    return (legs + clay('M218 92Q250 76 276 92 262 100 272 112 254 114 254 128 230 124 214 116Z', 'flamingo', 'm',
                        'side')
            + clay('148 76, 130 96, 138 124, 172 140, 214 132, 238 110, 224 84, 186 70', 'flamingo', 'l')
            + tube('M150 98Q108 92 122 62T112 28', 24, 'flamingo') + lump(108, 32, 24, 21, 'flamingo')
            + clay('M94 18L70 28 58 52 72 62 84 48 96 46Z', 'ivory', 's')
            + clay('M62 44L56 54 70 64 80 54Z', 'penguin', 's') + eye(108, 30, 7.5, 9.5) + blush(118, 44, 7)
            + clay(wing, 'flamingo', 'm', 'top') + crease('M196 96Q216 100 232 96M192 108Q210 112 226 106', 'flamingo')
            + clay('M112 12Q108-2 122 2 124 12 118 16Z', 'flamingo', 's')
            + clay('M120 14Q124 0 136 8 132 16 124 18Z', 'flamingo', 's'))


def bobble(step):
    """A penguin dressed for the opera."""
    feet = (lump(134 - 22 * step, 194 - 10 * step, 24, 10, 'ember', 's', -6 + 20 * step)
            + lump(186, 196, 24, 10, 'ember', 's', 6))
    return feet + leaning(-7 * step, 180, 190, (
        limb(210, 98, 244, 150 - 66 * step, 14, 9, 'penguin')
        + clay('160 12, 116 28, 102 72, 96 128, 108 178, 160 194, 212 178, 224 128, 218 72, 204 28', 'penguin', 'l')
        + clay('148 56, 122 78, 112 128, 122 172, 156 186, 194 172, 204 128, 192 80, 172 60', 'ivory', 'l')
        + clay('148 36, 122 36, 112 62, 126 84, 148 78, 172 86, 192 62, 180 36', 'ivory', 'l')
        + limb(110, 100, 82 - 10 * step, 146 - 62 * step, 15, 9, 'penguin')
        + clay('128 66, 108 74, 118 84, 138 86, 158 80, 150 68', 'ember', 's')
        + line('M112 76Q134 80 154 74', '#B83A17', 3) + eye(130, 54, 8.5, 11) + eye(166, 55, 9.5, 12)
        + blush(184, 72, 8) + clay('M140 100Q112 86 106 104 110 124 140 108 170 126 178 106 172 88 140 100Z', 'red',
                                   's') + disc(140, 104, 8, '#FF9A7E')
        + disc(144, 132, 4, '#1A1D56') + disc(144, 152, 4, '#1A1D56')
        + clay('M132 24L136-2Q166-10 192 4L188 30Q160 14 132 24Z', 'night', 's')
        + clay('M116 24Q160 4 208 32 204 40 196 38 160 16 120 34 112 32 116 24Z', 'night', 's')
        + line('M134 17Q162 6 190 21', '#FF5A4C', 6) + shine('M112 52Q116 38 126 32', 4)))


def mosey(step):
    """A tortoise in no hurry whatsoever."""
    feet = (((118, 186), (156, 196), (214, 194), (246, 182)),
            ((86, 184), (150, 204), (224, 204), (282, 178)))[step]
    plate = lambda x, y, size: move(x, y, crease('M-20 0L-11-17H11L20 0 11 15H-11Z', 'dome', 4.4), size=size)
    return (clay('M256 160Q286 158 292 172 270 180 252 174Z', 'turtle', 's')
            + ''.join(limb(176 + (x - 176) * .74, 150, x, y, 19, 16, 'turtle') for x, y in feet)
            + limb(126, 146, 78, 104 - 6 * step, 20, 18, 'turtle')
            + clay('80 62, 50 72, 38 98, 50 120, 82 128, 110 114, 116 88, 104 68', 'turtle', 'l')
            + eye(64, 90, 9, 12) + eye(94, 90, 9.5, 12.5) + line('M54 112Q70 122 86 112', '#2A7A45', 4.2)
            + blush(104, 108, 8) + shine('M74 68Q58 74 52 84', 4)
            + clay('180 46, 126 66, 100 110, 96 150, 176 168, 262 156, 268 120, 238 70', 'dome', 'l')
            + clay('94 146, 130 152, 180 156, 236 152, 268 142, 272 156, 232 170, 176 174, 120 168, 90 158', 'dune',
                   's')
            + plate(178, 92, 1.15) + plate(136, 122, .86) + plate(222, 120, .9)
            + crease('M182 112L178 140M158 136H202', 'dome', 4.4) + shine('M142 70Q124 84 116 106', 6)
            + move(200, 48, ''.join(disc(9 * math.cos(t), 9 * math.sin(t), 7.5, '#FF8FB8')
                                    for t in (math.tau * k / 5 for k in range(5))) + disc(0, 0, 6, '#FFD445')))


def marmalade(step):
    """A tiger with a bell, so that nobody gets a fright."""
    feet = (((104, 192), (148, 198), (200, 198), (238, 188)),
            ((74, 182), (152, 194), (196, 198), (266, 178)))[step]
    legs = [limb(hip, 140, x, y, 20, 14, 'tiger', 'm', tone)
            + lump(x - 4, y - 3, 17, 10, 'ivory', 's')
            for hip, (x, y), tone in zip((126, 150, 204, 226), feet, ('side', 'front', 'front', 'side'))]
    return (tube(('M238 118Q282 116 274 76T292 38', 'M238 118Q288 130 284 90T304 60')[step], 17, 'tiger')
            + line(('M272 76L278 78M273 60L281 64', 'M281 92L288 94M283 76L291 81')[step], '#54291F', 6)
            + legs[0] + legs[3] + clay('150 84, 118 104, 118 146, 158 164, 214 162, 250 144, 250 104, 214 84', 'tiger',
                                       'l') + legs[2] + legs[1]
            + line('M186 86Q192 104 186 122M212 88Q220 106 214 126M234 98Q240 112 234 130M170 160Q168 150 172 142M198 '
                   '162Q194 150 198 142', '#54291F', 7.5)
            + lump(66, 44, 18, 18, 'tiger') + lump(148, 42, 20, 19, 'tiger') + lump(66, 46, 10, 10, 'ivory', 's')
            + lump(149, 45, 11, 11, 'ivory', 's')
            + clay('106 34, 66 46, 46 82, 38 104!, 52 110, 66 130, 106 140, 150 130, 166 108, 184 100!, 170 80, 148 46',
                   'tiger', 'l')
            + clay('94 94, 66 96, 54 108!, 64 126, 90 136, 106 130, 122 137, 146 126, 158 106!, 136 96, 116 96',
                   'ivory', 's')
            + line('M106 36V56M90 40L94 54M123 39L118 54M48 88L62 90M44 100L58 100M172 88L158 91M176 99L162 101',
                   '#54291F', 6.5)
            + clay('86 92, 106 89, 122 93, 105 108', 'flamingo', 's')
            + line('M88 116Q98 124 105 110 112 125 124 116', '#54291F', 4) + eye(76, 80, 9.5, 12.5)
            + eye(132, 80, 10.5, 13.5) + line('M72 138Q108 156 150 138', '#C43658', 9)
            + disc(110, 153, 11, 'gold-ball') + line('M104 156H116', '#B86E0C', 3) + shine('M80 46Q66 54 60 66', 4.5))


def plum(step):
    """A hippo at bath time."""
    feet = (((112, 194), (152, 200), (212, 200), (246, 190)),
            ((92, 186), (156, 196), (206, 200), (264, 182)))[step]
    legs = [limb(hip, 150, x, y, 25, 19, 'hippo', 'm', tone)
            + ''.join(disc(x + dx, y - 3, 4.5, '#FFE9F5') for dx in (-11, 0, 11))
            for hip, (x, y), tone in zip((130, 154, 212, 232), feet, ('side', 'front', 'front', 'side'))]
    return (line('M262 112Q280 112 282 128', '#5E3A9E', 9) + legs[0] + legs[3]
            + clay('160 66, 120 84, 108 132, 132 168, 200 178, 256 164, 276 126, 262 88, 216 66', 'hippo', 'l')
            + legs[2] + legs[1] + lump(72, 44, 13, 15, 'hippo') + lump(152, 38, 14, 16, 'hippo')
            + lump(153, 41, 8, 10, 'flamingo', 's')
            + clay('110 34, 72 46, 54 78, 30 106, 32 138, 66 156, 112 158, 152 146, 172 112, 168 70, 146 44', 'hippo',
                   'l')
            + clay('52 98, 28 112, 30 140, 64 158, 106 156, 126 134, 116 106, 84 96', 'hippo', 'l', 'top')
            + oval(54, 112, 5.5, 8, '#5E3A9E') + oval(90, 110, 5.5, 8, '#5E3A9E')
            + line('M46 138Q74 152 108 136', '#5E3A9E', 4.6) + rect(60, 142, 10, 11, 3, '#fff')
            + rect(80, 142, 10, 11, 3, '#fff') + eye(82, 72, 9, 12) + eye(128, 72, 10, 13) + blush(146, 106, 11)
            + shine('M90 44Q72 52 64 66', 5)
            + move(112, 30 - 7 * step, clay('-26 -8, -24 8, 0 14, 26 8, 38 -12!, 20 -8, 4 -8', 'sun', 's')
                   + lump(-12, -18, 15, 14, 'sun', 's') + clay('-24 -20, -38 -16, -26 -10', 'ember', 's')
                   + disc(-16, -21, 3.2, INK), turn=-8 * step)
            + ''.join(disc(x, y, r, '#FFFFFF', opacity=.95)
                      + disc(x - r * .3, y - r * .3, r * .4, '#D9F6FF')
                      for x, y, r in ((196, 66, 15), (216, 74, 12), (234, 70, 14), (178, 70, 10), (212, 58, 10),
                                      (248, 86, 9))))


def steeple(step):
    """A giraffe with a cold neck."""
    feet = (((150, 194), (180, 200), (222, 200), (246, 190)),
            ((120, 184), (182, 196), (214, 200), (272, 180)))[step]
    legs = [limb(hip, 134, x, y, 14, 9, 'giraffe', 'm', tone)
            + hooves(x, y, 'quill', 11) for hip, (x, y), tone in zip((166, 180, 226, 240), feet,
                ('side', 'front', 'front', 'side'))]
    patch = (-1, -.3), (-.3, -1), (.8, -.7), (1, .4), (.2, 1), (-.7, .8)
    spots = lambda *places: ''.join(clay(','.join(at(x + r * a, y + r * b) for a, b in patch), 'soil', 's', 'side')
                                    for x, y, r in places)
    return (line('M250 108Q276 116 270 148', '#C07714', 6) + lump(270, 152, 6, 10, 'quill', 's') + legs[0] + legs[3]
            + clay('176 88, 152 104, 152 134, 186 148, 232 146, 258 130, 256 104, 222 90', 'giraffe', 'l') + legs[2]
            + legs[1] + clay('114 44, 122 74, 142 104, 158 130, 190 126, 188 100, 166 70, 152 34', 'giraffe', 'l')
            + spots((206, 108, 12), (234, 116, 12), (214, 134, 10), (186, 126, 10), (162, 104, 10), (146, 78, 9),
                    (136, 54, 7), (246, 134, 7))
            + line('M112 22L106 2M134 16L136-4', '#C07714', 8) + line('M112 22L106 2M134 16L136-4', '#FFD24C', 4.5)
            + lump(105, 2, 7, 7, 'quill', 's') + lump(136, -3, 7, 7, 'quill', 's')
            + clay('152 20, 172 8, 178 22, 160 36', 'giraffe', 's')
            + clay('126 12, 104 20, 88 40, 64 52, 62 70, 82 80, 112 74, 146 60, 158 36, 148 16', 'giraffe', 'l')
            + clay('86 46, 64 53, 62 70, 82 80, 102 72, 104 54', 'ivory', 's') + oval(72, 58, 3, 4.4, '#C07714')
            + line('M72 71Q84 76 94 67', '#8A4A1E', 4) + eye(104, 38, 8.5, 11) + eye(136, 37, 9, 11.5)
            + blush(132, 56, 8) + clay('M112 82Q140 90 166 66L176 82Q148 112 116 102Z', 'red', 's')
            + clay('M146 94L164 86 184 134 164 142Z', 'red', 's')
            + ''.join(path(d, '#FFF7E6') for d in ('M128 87L141 85 146 104 132 104Z', 'M155 76L164 68 175 83 165 92Z',
                                                   'M155 102L171 97 175 109 159 114Z',
                                                   'M163 125L179 120 184 134 164 142Z')))


def bellamy(step):
    """An elephant who never travels without a balcony."""
    feet = (((120, 194), (162, 202), (222, 202), (254, 192)),
            ((98, 184), (166, 198), (214, 202), (276, 182)))[step]
    legs = [limb(hip, 146, x, y, 24, 19, 'elephant', 'm', tone)
            + ''.join(oval(x + dx, y - 2, 5, 5.5, '#FFF3D8') for dx in (-12, 0, 12))
            + line(f'M{x - 19} {y - 17}Q{x} {y - 12} {x + 19} {y - 17}', '#FFD445', 6)
            for hip, (x, y), tone in zip((142, 166, 220, 242), feet, ('side', 'front', 'front', 'side'))]
    return (line('M274 120Q294 128 290 154', '#2E58AE', 8) + legs[0] + legs[3]
            + clay('180 78, 136 92, 126 134, 150 166, 214 176, 264 162, 284 128, 268 92, 224 78', 'elephant', 'l')
            + legs[2] + legs[1] + clay('M160 82Q214 68 262 88L272 140Q216 158 158 140Z', 'red', 'm')
            + ''.join(path(f'M{x} {y}l7 12 7-12Z', '#FFD445')
                      for x, y in ((160, 141), (176, 145), (192, 148), (208, 149), (224, 148), (240, 145), (256, 141)))
            + line('M159 138Q216 156 271 138', '#FFD445', 6)
            + path(star(13, .5, radius=2), 'gold-top', transform='translate(214 116)') + disc(182, 112, 5, '#FFD445')
            + disc(246, 112, 5, '#FFD445') + line('M176 78V34M252 78V34', '#C97F12', 7)
            + clay('M168 60H260V82Q214 90 168 82Z', 'gold', 's')
            + clay('M160 38Q176 6 214 0 252 6 268 38 256 46 248 38 238 46 230 38 220 46 212 38 202 46 194 38 184 46 '
                   '178 38 168 46 160 38Z', 'cobalt')
            + path('M196 37Q198 12 214 1 222 14 230 37 220 46 212 38 204 44 196 37Z', '#FFF7E6')
            + disc(214, -2, 6, '#FFD445') + clay('176 60, 204 66, 214 98, 200 134, 176 142, 160 116', 'elephant', 'l',
                                                 'side')
            + clay('126 46, 92 60, 78 92, 88 122, 122 134, 162 126, 182 96, 172 60', 'elephant', 'l')
            + tube(('M92 106Q58 128 44 96 36 68 52 52', 'M92 106Q54 122 40 84 34 54 56 40')[step], 27, 'elephant')
            + clay('M104 122Q92 146 66 146 74 134 84 118Z', 'ivory', 's') + line('M86 130L96 138', '#FFD445', 6)
            + clay('158 62, 186 52, 206 72, 206 106, 184 134, 160 128, 154 94', 'elephant', 'l')
            + clay('170 74, 188 70, 196 86, 192 106, 176 120, 166 104', 'flamingo', 'm')
            + eye(104, 86, 9, 12) + eye(140, 84, 10, 13) + blush(146, 108, 9)
            + clay('M108 50Q126 40 150 50L132 76Z', 'red', 's') + disc(130, 58, 6.5, 'glow')
            + line('M106 51Q128 39 152 51', '#FFD445', 5)
            + ''.join(move(x, y, path('M0-10Q1.4-1.4 10 0 1.4 1.4 0 10-1.4 1.4-10 0-1.4-1.4 0-10Z', c), size=z)
                      for x, y, z, c in ((40, 22, 1, '#FFD445'), (62, 12, .7, '#FF7CC0'), (22, 38, .7, '#54E0BE'))))


def fur(x, y, rx, ry, tufts, paint, long=9, size='l', tone='front'):
    """A shaggy ball whose hair hangs down."""
    spot = lambda t, far: (rx * math.sin(t) + far * math.sin(t), far * .7 - ry * math.cos(t))
    right, left = '', ''
    for k in range(tufts):
        start, end = math.pi * k / tufts, math.pi * (k + 1) / tufts
        (ax, ay), (bx, by), (cx, cy), (dx, dy) = (
            spot(start, 0), spot((start + end) / 2 + .06, long * .8), spot(end, long), spot(end, 0))
        right += f'Q{at(x + bx, y + by, x + cx, y + cy)}L{at(x + dx, y + dy)}'
        left = f'L{at(x - cx, y + cy)}Q{at(x - bx, y + by, x - ax, y + ay)}' + left
    return clay(f'M{at(x, y - ry)}{right}{left}Z', paint, size, tone)


def plates(paint, *places):
    """Plates along a back: place, size, turn."""
    return ''.join(move(x, y, clay('-14 8, -10 -8, 1 -20!, 11 -6, 14 8, 0 12', paint, 's'), turn=turn, size=size)
                   for x, y, size, turn in places)


def blaze(x, y, size=1, turn=0):
    """A flame, standing on its point."""
    return move(x, y, clay('M-14 10Q-24-10-10-26-6-16 0-20-2-38 12-48 12-34 20-26 30-8 14 12 0 18-14 10Z', 'red', 's'),
                clay('M-6 8Q-12-6 0-16 4-8 10-12 18 0 8 10 0 14-6 8Z', 'sun', 's'), turn=turn, size=size)


def hugo(step):
    """A tyrannosaur whose arms are too short for his ice cream."""
    far, near = (((216, 190), (164, 196)), ((252, 176), (136, 198)))[step]
    leg = lambda hip, x, y, tone: (
        lump(hip, 150, 33, 32, 'lime', 'm', tone=tone) + limb(hip - 2, 162, x + 8, y - 6, 22, 15, 'lime', 'm', tone)
        + lump(x, y, 25, 11, 'lime', 's', tone=tone) + ''.join(lump(x + dx, y + 4, 6, 6, 'ivory', 's')
                                                              for dx in (-20, -7, 6)))
    cone = (clay('M-13-4L0 34 13-4Z', 'wood', 's') + line('M-7 6L6 16M7 4L-5 17', '#875127', 2.2)
            + lump(0, -12, 18, 16, 'rose', 's') + clay('M-16-6Q-10 4-4-4 2 6 8-4 14 2 17-7L0-14Z', 'rose', 's')
            + disc(-2, -30, 6, '#E2323F') + disc(-4, -32, 2, '#fff'))
    return (plates('grape', (184, 30, .9, 40), (202, 56, 1.05, 58), (218, 84, 1.15, 52), (242, 108, 1.1, 36),
                   (268, 112, .9, 8), (290, 100, .7, -20))
            + clay(('M206 100Q250 128 276 116T306 76Q316 72 316 84 320 118 296 142T214 172Z',
                    'M206 100Q250 122 274 104T302 56Q312 52 313 64 318 102 296 132T214 172Z')[step], 'lime')
            + leg(208, *far, 'side')
            + clay('164 66, 138 100, 130 142, 152 174, 198 178, 232 156, 232 118, 208 72', 'lime', 'l')
            + clay('146 92, 132 116, 130 146, 148 170, 172 172, 176 140, 168 100', 'ivory', 's')
            + crease('M135 122Q154 128 172 122M132 142Q154 150 176 142M140 160Q156 166 174 160', 'ivory')
            + line('M214 82L199 89M229 105L212 110', '#7438D0', 7)
            + leg(192, *near, 'front') + limb(146, 116, 112, 148 - 6 * step, 12, 8, 'lime', 's', 'side')
            + move(92, 148 - 6 * step, cone, turn=-8) + limb(160, 122, 108, 152 - 6 * step, 13, 9, 'lime', 's')
            + clay('44 72, 50 92, 82 106, 130 106, 166 88, 150 70', 'lime', 'm', 'side')
            + clay('52 72, 56 86, 84 96, 124 94, 148 76', 'red', 's', 'side') + lump(92, 90, 24, 8, 'flamingo', 's')
            + ''.join(path(f'M{x} {y}l6 13 7-12Z', '#fff') for x, y in ((50, 72), (66, 76), (82, 78), (98, 78),
                                                                        (114, 76), (130, 72)))
            + clay('138 4, 104 8, 84 28, 44 36, 28 54, 36 74, 70 82, 118 82, 162 76, 188 56, 176 18', 'lime', 'l')
            + oval(44, 50, 4, 5.5, '#4B8F22') + oval(64, 46, 4, 5.5, '#4B8F22') + eye(100, 36, 10, 13)
            + eye(140, 36, 11, 14) + blush(154, 60, 10) + line('M174 18L160 24M184 36L170 39', '#7438D0', 6)
            + shine('M64 38Q46 42 38 52', 4.5))


def lolly(step):
    """A snowman of the mountains on his first summer holiday."""
    ice = (line('M0 6V30', '#875127', 8) + line('M0 6V30', '#F1C384', 4.5)
           + clay('M-14 8V-22Q-14-38 0-38T14-22V8Z', 'rose', 's') + clay('M-14 8V-8Q0-2 14-8V8Z', 'sun', 's'))
    ring = 'M82 138Q98 174 160 176T240 136'
    horn = (clay('M-2 10Q-30 14-34-14-30-24-24-18-18-2 8-8Z', 'dune', 's')
            + line('M-20 4L-13-5M-29-4L-21-10', '#C4824A', 3.6))
    return (lump(122 - 14 * step, 196 - 8 * step, 30, 12, 'sky', 's') + lump(196, 196, 30, 12, 'sky', 's')
            + limb(222, 100, 262, 146 - 70 * step, 25, 17, 'snow') + lump(264, 152 - 80 * step, 17, 16, 'sky', 's')
            + fur(160, 122, 78, 68, 9, 'snow', 12)
            + tube(ring, 30, 'red') + line(ring, '#FFF7E6', 27, stroke_dasharray='24 27', stroke_linecap='butt',
                                           stroke_dashoffset='-14')
            + line('M88 136Q106 162 160 165', '#fff', 4, opacity=.6)
            + move(112, 32, horn) + move(200, 32, horn, size=(-1, 1))
            + fur(156, 68, 60, 56, 8, 'snow', 10)
            + clay('152 46, 130 38, 108 50, 106 78, 124 98, 152 104, 180 98, 200 76, 196 48, 174 38', 'sky')
            + eye(130, 68, 10, 13) + eye(170, 68, 11, 14) + blush(112, 84, 9) + blush(188, 84, 9)
            + line('M130 86Q150 98 170 86', '#1E6CC4', 4.5) + path('M134 89l4-10 6 12Z', '#fff')
            + path('M158 91l5-12 5 9Z', '#fff')
            + line('M106 30Q150 14 206 30', '#FF7CC0', 8) + lump(132, 27, 21, 14, 'night', 's')
            + lump(178, 27, 21, 14, 'night', 's') + shine('M120 25Q122 19 130 17M166 25Q168 19 176 17', 3.5)
            + move(52, 66 - 8 * step, ice, turn=-12) + limb(100, 112, 58, 96 - 8 * step, 24, 17, 'snow')
            + lump(56, 92 - 8 * step, 17, 16, 'sky', 's'))


def rumour(step):
    """The lake monster, whom nobody has ever seen; least of all the one who sits on her."""
    up = 8 * step
    wave = lambda *points: curve(', '.join(points), False)
    sailor = (clay('-17 2, -17 -20, 0 -30, 17 -20, 17 2', 'ember', 's') + lump(-11, -28, 6, 6, 'ember', 's')
              + lump(11, -28, 6, 6, 'ember', 's') + oval(-4, -9, 9, 7.5, '#FFF2D3') + disc(-9, -17, 3, INK)
              + disc(4, -17, 3, INK) + disc(-6, -12, 2.6, INK) + line('M12-12L38-24', '#B86E0C', 10)
              + line('M12-12L38-24', '#FFD445', 6))
    boat = (sailor + clay('M-38-6Q0 4 38-8 36 16 18 19H-16Q-36 16-38-6Z', 'red', 's')
            + line('M-35 1Q0 11 35-1', '#FFF7E6', 5.5))
    return (plates('coral', (262, 124 - up, .8, 10), (284, 138 - up, .6, 40))
            + tube(wave('278 184', '294 180', '303 158', f'300 {130 - up}'), 17, 'lagoon')
            + clay(f'M300 {138 - up}Q276 {126 - up} 280 {102 - up} 296 {104 - up} 301 {116 - up} 306 {102 - up} 320 '
                   f'{100 - up} 322 {126 - up} 300 {138 - up}Z', 'coral', 's')
            + tube(wave('220 186', f'232 {150 - up}', f'252 {138 - up}', f'268 {152 - up}', '276 186'), 30, 'lagoon')
            + plates('coral', (134, 62, .9, 66), (131, 94, .8, 84), (136, 126, .8, 96))
            + tube(wave(f'98 {56 - up}', '104 100', '112 148', '132 180', '150 160', f'164 {124 + up}',
                        f'188 {112 + up}', f'212 {128 + up}', '226 184'), 42, 'lagoon')
            + ''.join(lump(x, y, r, r * .8, 'sun', 's') for x, y, r in (
                (108, 98, 7.5), (114, 126, 8.5), (164, 146, 7.5), (214, 150, 7.5), (250, 148, 5.5)))
            + move(194, 78 + up, boat, turn=-5 + 8 * step, size=1.22)
            + leaning(-6 * step, 104, 70, (
                clay('M120 40Q142 22 158 30 150 40 156 50 142 54 124 62Z', 'coral', 's')
                + clay('100 14, 72 22, 60 44, 30 54, 22 72, 38 88, 78 90, 114 84, 132 58, 126 26', 'lagoon', 'l')
                + clay('56 62, 28 66, 26 80, 44 90, 78 90, 98 80, 86 66', 'ivory', 's')
                + oval(36, 60, 3.5, 5, '#11759F') + oval(52, 57, 3.5, 5, '#11759F')
                + line('M36 76Q58 86 82 74', '#11759F', 4.4) + eye(78, 46, 9.5, 12.5) + eye(110, 46, 10, 13)
                + blush(112, 68, 9) + plates('coral', (92, 12, .8, -14), (112, 16, .8, 18))
                + shine('M82 21Q73 25 69 31', 4))))


def trio(step):
    """A hound with three heads, three opinions and one ball."""
    feet = (((136, 194), (174, 200), (226, 200), (258, 190)),
            ((106, 182), (176, 200), (218, 202), (280, 178)))[step]
    legs = [limb(hip, 144, x, y, 21, 15, 'hound', 'm', tone) + lump(x - 4, y - 3, 19, 11, 'ember', 's')
            for hip, (x, y), tone in zip((150, 176, 228, 246), feet, ('side', 'front', 'front', 'side'))]
    skull = '0 -36, -28 -30, -40 -4, -32 20, -10 30, 20 26, 36 4, 28 -26'

    def head(mood):
        pupils = dict(merry=eye(-20, -8, 8.5, 11) + eye(11, -8, 9, 12),
                      cross=eye(-20, -5, 8.5, 10) + eye(11, -5, 9, 11)
                      + line('M-33-20L-13-12M24-20L4-12', '#FF8E32', 6),
                      dreamy=line('M-29-8Q-20 2-12-8M2-8Q11 2 21-8', '#FFF7E6', 4.6))[mood]
        mouth = dict(merry=clay('M-28 19Q-10 26 8 17 8 42-8 44-24 42-28 19Z', 'red', 's', 'side')
                     + lump(-10, 38, 9, 11, 'flamingo', 's'),
                     cross=lump(-14, 29, 18, 17, 'lime') + line('M-29 21Q-14 32-2 17M-24 42Q-12 32 2 36', '#fff', 3.6),
                     dreamy=line('M-24 20Q-16 26-10 18-4 26 6 18', '#7E3A1E', 4))[mood]
        brows = disc(-18, -24, 4.5, '#FF8E32') + disc(10, -25, 4.5, '#FF8E32')
        return (clay('-22 -18, -40 -40, -32 -56!, -12 -36', 'hound', 's')
                + clay('10 -34, 34 -56!, 40 -34, 26 -12', 'hound', 's')
                + clay('12 -34, 31 -47!, 33 -32, 24 -20', 'ember', 's')
                + path(curve(skull), INK, stroke=INK, stroke_width=4.5) + clay(skull, 'hound', 'l')
                + clay('-10 0, -32 8, -36 20, -22 28, 2 28, 16 18, 12 6', 'ember', 's') + mouth
                + lump(-17, 6, 10, 6.5, 'night', 's') + oval(-20, 4, 3, 1.8, '#fff', opacity=.8) + pupils
                + brows * (mood != 'cross') + shine('M-16-31Q-8-34 0-33', 3.5, .5))

    return (tube(('M254 120Q286 120 288 88', 'M254 120Q292 124 296 94')[step], 15, 'hound')
            + blaze(288 + 8 * step, 76 + 6 * step, 1.05, 8) + legs[0] + legs[3]
            + clay('178 100, 136 118, 130 150, 172 170, 226 166, 264 148, 268 118, 228 100', 'hound', 'l')
            + legs[2] + legs[1] + lump(172, 100, 24, 26, 'hound') + limb(176, 128, 208, 86, 27, 20, 'hound')
            + line('M186 98Q206 116 230 100', '#35D3DB', 9) + move(212, 66 - 4 * step, head('dreamy'), turn=10)
            + limb(152, 138, 82, 114, 28, 20, 'hound') + line('M92 140Q116 136 118 108', '#FF7CC0', 9)
            + move(60, 100 + 4 * step, head('merry'), turn=-8)
            + limb(154, 140, 138, 84, 31, 23, 'hound') + line('M112 104Q140 118 166 100', '#FFD445', 9)
            + disc(142, 116, 8, 'gold-ball') + move(136, 58, head('cross'), turn=-2))


def toast(step):
    """A dragon who keeps his fire for marshmallows."""
    flap = 12 * step
    tips = f'M0 0Q0-70 88 {flap - 106}Q84-70 116 {flap - 60}Q82-48 108 {flap - 10}Q60-18 8 22Z'
    ribs = f'M0 0Q0-70 88 {flap - 106}M4-8Q40-60 116 {flap - 60}M6 0Q40-26 108 {flap - 10}'
    wing = lambda tone: clay(tips, 'ember', 'm', tone) + line(ribs, '#C01A4C', 7)
    return (move(178, 110, wing('side'), turn=-32, size=.8) + move(200, 120, wing('front'))
            + plates('gold', (196, 92, .9, 56), (214, 118, 1, 60), (226, 146, 1, 70))
            + clay('M200 150Q262 150 280 176T240 206Q180 212 132 200L140 186Q210 196 244 186T196 176Z', 'dragon', 'm')
            + clay('164 82, 132 112, 120 152, 132 188, 168 198, 210 194, 228 164, 216 118, 192 86', 'dragon', 'l')
            + clay('150 100, 132 122, 126 154, 136 184, 162 190, 178 160, 172 118', 'gold', 's')
            + crease('M134 124Q154 130 172 124M129 144Q152 152 176 144M131 164Q152 172 174 164', 'gold')
            + lump(196, 168, 27, 26, 'dragon')
            + lump(178, 194, 25, 11, 'dragon', 's') + lump(132, 196, 22, 10, 'dragon', 's')
            + ''.join(lump(x, y, 5, 5.5, 'ivory', 's') for x, y in ((160, 198), (172, 200), (116, 199), (128, 201)))
            + clay('M150 34Q160 8 184 6 180 24 170 42Z', 'gold', 's')
            + clay('M116 30Q114 4 130-4 138 12 138 30Z', 'gold', 's')
            + clay('M58 82Q44 74 36 84 28 74 14 78 20 86 6 92 16 100 10 110 24 110 30 120 44 106 64 96Z', 'red', 's')
            + clay('M58 86Q46 82 38 92 28 86 22 90 26 96 20 100 28 104 34 110 44 100 60 94Z', 'sun', 's')
            + clay('130 22, 98 28, 82 50, 56 60, 46 76, 56 92, 90 98, 132 100, 166 86, 172 54, 158 30', 'dragon', 'l')
            + clay('M162 56Q184 42 198 48 188 56 192 68 178 70 162 76Z', 'gold', 's')
            + oval(60, 70, 4, 5, '#7E0F45') + oval(75, 66, 4, 5, '#7E0F45')
            + line('M54 86Q80 96 106 84', '#7E0F45', 4.6) + path('M72 90l4 9 6-8Z', '#fff')
            + eye(104, 56, 10, 13) + eye(140, 56, 11, 14) + blush(144, 80, 10)
            + shine('M108 32Q96 38 92 46', 4.5)
            + line('M130 152L28 136', '#7E4A2E', 7) + line('M130 152L28 136', '#D79A57', 3.5)
            + clay('M12 116H40V146H12Z', 'ivory', 's') + path('M14 118H38V126Q30 132 24 126 18 132 14 126Z', '#D98A55')
            + limb(152, 130, 108, 149, 14, 10, 'dragon', 's'))


def sorbet(step):
    """A winged unicorn who runs on rainbows."""
    feet = (((114, 152), (168, 198), (222, 200), (248, 190)),
            ((100, 138), (126, 166), (250, 190), (274, 176)))[step]
    hip = 154, 172, 220, 238
    bent = lambda x0, x, y, tone: (limb(x0, 130, x - 4, y - 30, 16, 11, 'unicorn', 'm', tone)
                                   + limb(x - 2, y - 34, x, y, 11, 9, 'unicorn', 's', tone) + hooves(x, y, 'gold', 11))
    straight = lambda x0, x, y, tone: limb(x0, 132, x, y, 17, 9, 'unicorn', 'm', tone) + hooves(x, y, 'gold', 11)
    legs = [(bent if k < 1 + step else straight)(hip[k], *feet[k], tone)
            for k, tone in enumerate(('side', 'front', 'front', 'side'))]
    strands = lambda *locks: ''.join(tube(d, width, paint) for d, width, paint in locks)
    plumage = 'M-4 8Q-18-70 66-108 76-92 64-82 82-78 70-64 84-54 66-44 76-32 54-24 56-8 26 4 12 18-4 8Z'
    wing = ''.join(move(*place, clay(plumage, paint), size=size)
                   for place, paint, size in (((0, 0), 'rose', 1), ((1, 2), 'gold', .77), ((2, 3), 'unicorn', .56)))
    return (strands(('M242 104Q280 66 300 88T306 134', 17, 'rose'), ('M240 106Q274 82 288 106T296 160', 17, 'grape'),
                    ('M240 110Q268 94 276 120T282 176', 17, 'sky'), ('M240 114Q262 106 264 130T264 180', 15, 'jade'))
            + legs[0] + legs[3]
            + clay('176 90, 146 104, 140 130, 168 150, 212 148, 244 138, 252 112, 232 94', 'unicorn', 'l')
            + legs[2] + legs[1] + clay('104 40, 122 76, 136 110, 160 130, 188 116, 182 84, 156 40', 'unicorn', 'l')
            + strands(('M134 22Q176 14 180 54T202 100', 17, 'grape'), ('M132 26Q164 24 166 60T184 106', 17, 'sky'),
                      ('M130 30Q152 36 154 66T168 110', 16, 'jade'))
            + clay('M104 22L92-24 126 14Z', 'gold', 's') + line('M98 5L113-2M101 14L120 7M95-7L105-12', '#B86E0C', 3)
            + clay('138 20, 148 -4!, 160 14, 152 30', 'unicorn', 's')
            + clay('126 12, 104 18, 90 38, 62 52, 56 70, 74 84, 106 80, 142 66, 158 40, 148 18', 'unicorn', 'l')
            + clay('78 46, 60 54, 57 70, 74 83, 94 78, 98 58', 'flamingo', 's') + oval(68, 60, 3, 4.4, '#B52F6C')
            + line('M68 73Q80 78 90 70', '#B52F6C', 4) + eye(104, 42, 9, 12) + eye(136, 40, 9.5, 12.5)
            + blush(130, 60, 8)
            + strands(('M136 12Q116 4 112 24', 13, 'rose'), ('M140 12Q122 14 124 28', 11, 'sun'))
            + move(198, 116, wing, turn=4 - 16 * step))


def encore(step):
    """A phoenix, back by popular demand."""
    def plume(turn):
        far = -118 - abs(turn) * .24
        spot = lump(0, far * .66, 9, 11, 'ember', 's') + disc(0, far * .66, 5.5, '#FFF7E6')
        return move(172, 158, clay(f'M-8 0Q-30 {far * .6} -16 {far * .82} -15 {far * .93} 3 {far - 4} 1 {far * .93} '
                                   f'13 {far * .86} 30 {far * .6} 8 0Z', 'red')
                    + clay(f'M-6 0Q-22 {far * .58} -9 {far * .76} -4 {far * .84} 2 {far * .88} '
                           f'22 {far * .6} 6 0Z', 'gold', 's') + spot * bool(turn), turn=turn)
    fan = ''.join(plume(turn * (1 + .06 * step)) for turn in (-92, 92, -74, 74, -56, 56, -37, 37, -19, 19, 0))
    leg = lambda x, y: (line(f'M{x + 4} 172L{x} {y}', '#B86E0C', 9) + line(f'M{x + 3} 172L{x - 1} {y}', '#FFD445', 4)
                        + clay(f'M{x - 22} {y + 4}l20-10 20 10-6 6-12-5-14 5Z', 'gold', 's'))
    wing = 'M-22-16Q8-30 28-8 46 12 42 44 32 38 30 30 32 50 22 60 14 52 14 42 12 58 0 62-6 52-4 42-24 22-22-16Z'
    return (fan + leg(148 - 16 * step, 194 - 10 * step) + leg(184, 196)
            + clay('M142 28Q146 6 170 1 167 8 170 14 184 4 200 10 186 18 182 27 194 27 200 37 180 45 152 46Z',
                   'red', 's')
            + clay('M144 30Q150 16 162 11 160 19 165 21 174 17 183 17 172 25 170 30 178 32 182 36 168 40 152 42Z',
                   'sun', 's')
            + clay('136 16, 110 26, 106 52, 121 76, 120 112, 126 156, 150 182, 188 182, 214 156, 208 122, 180 96, '
                   '168 64, 164 30', 'galaxy', 'l')
            + clay('128 98, 124 124, 132 156, 154 174, 172 150, 164 118, 146 98', 'gold', 's')
            + ''.join(crease(f'M{x} {y}q7 8 14 0', 'gold', 3.5)
                      for x, y in ((132, 118), (146, 128), (134, 140), (150, 150)))
            + move(196, 122, clay(wing, 'rose') + move(-3, -3, clay(wing, 'galaxy', 's'), size=.62), turn=-50 * step)
            + clay('M112 36Q90 34 84 54 88 62 95 57 104 54 116 58Z', 'gold', 's')
            + line('M94 52Q104 47 113 48', '#B86E0C', 3) + eye(134, 40, 10, 13.5)
            + blush(146, 62, 8) + shine('M115 32Q120 25 130 23', 4))


def dreamboat(step):
    """A whale of night sky, who carries the whole park to sleep."""
    up = 8 * step
    whale = '112 96, 56 98, 18 118, 8 148, 30 182, 90 202, 170 200, 232 186, 268 152, 248 114, 190 96'
    rider = lambda draw, x, y, size: move(x, y, ink(draw(0)), size=size)
    lamps = ((112, 122, '#FFE14D'), (134, 131, '#FF8FD2'), (158, 135, '#7FF0E0'), (182, 134, '#FFE14D'),
             (206, 128, '#FF8FD2'))
    spray = 'M46 104Q48 76 38 66T16 70', 'M46 104Q46 74 54 64T74 66', 'M46 104V52'
    return (''.join(line(d, '#57BFFB', 12) for d in spray) + ''.join(line(d, '#E6FBFF', 6) for d in spray)
            + ''.join(path(star(r, .5, radius=2), 'gold-top', transform=f'translate({x} {y})')
                      for x, y, r in ((15, 76, 10), (46, 42, 14), (76, 72, 9)))
            + clay(f'M214 182Q278 170 274 {108 - up}L298 {102 - up}Q314 178 230 196Z', 'skywhale')
            + clay(f'M288 {114 - up}Q256 {112 - up} 246 {84 - up} 272 {72 - up} 287 {90 - up} 294 {62 - up} '
                   f'314 {64 - up} 318 {100 - up} 288 {114 - up}Z', 'skywhale')
            + move(288, 56, clay('M-6-25A26 26 0 1 0 26 6A21 21 0 0 1-6-25Z', 'gold'), turn=-38 - 4 * step)
            + clay('M84 108Q96 84 160 82T240 114Q170 130 84 108Z', 'grass')
            + line('M162 94V40M230 104V40', '#875127', 10) + line('M161 94V40M229 104V40', '#D79A57', 5)
            + clay('M146 48Q196 10 246 48V32Q196-8 146 32Z', 'red', 's') + disc(196, 19, 12.5, '#FFF7E6')
            + disc(196, 22, 5, '#C9924F')
            + ''.join(disc(x, y, 2.4, '#C9924F') for x, y in ((189, 16), (196, 13), (203, 16)))
            + rider(steeple, 146, 37, .34) + rider(bellamy, 78, 37, .34)
            + clay(whale, 'skywhale', 'l')
            + inside(path(curve(whale), INK), oval(214, 136, 70, 26, '#C364F6', opacity=.55, filter='url(#soft)'),
                     oval(90, 114, 60, 12, '#3FA9FF', opacity=.45, filter='url(#soft)'))
            + clay('M9 146Q60 164 126 156T226 184Q180 204 120 204T34 186 9 146Z', 'dusk', 'm')
            + crease('M26 168Q84 180 146 176M46 186Q104 196 172 190', 'dusk', 4)
            + line('M10 145Q54 163 94 151 101 147 102 141', '#1A1160', 5) + eye(48, 130, 10, 13)
            + eye(92, 128, 11, 14.5) + blush(112, 145, 10)
            + clay(f'M150 164Q186 164 200 {198 - 3 * up}Q168 {210 - 3 * up} 138 184Z', 'skywhale')
            + ''.join(move(x, y, path(SPARK, '#FFF3B8'), size=size) for x, y, size in (
                (140, 148, .7), (204, 154, 1.1), (236, 140, 1), (174, 150, .6), (246, 164, .6), (228, 170, .5)))
            + line('M92 106Q158 158 228 110', '#FFD445', 2.8)
            + ''.join(disc(x, y, 6, c) + disc(x - 2, y - 2, 2, '#fff') for x, y, c in lamps))


# What grows and lies on the ground

def put(drawing, x, y, size=1, turn=0):
    return move(x, y, drawing, turn=turn, size=size)


LEAF = path('M-12 0Q0-10 12 0 0 10-12 0Z', '#F2A51E') + line('M-10 0H10', '#7F3D33', 1.8, opacity=.5)
STONE = clay('-20 2, -17 -12, -2 -18, 15 -12, 20 2', 'ivory', 's', 'side')
REED = line('M0 0L2-56M10 2L16-40', '#468F43', 4.5) + line('M2-56V-36M16-42L14-26', '#7E4A2E', 9)
MUSHROOM = (clay('M-7 2Q-5-12-7-18H7Q5-12 7 2Z', 'ivory', 's')
            + clay('-22 -16, -16 -32, 0 -38, 16 -32, 22 -16, 0 -13', 'red', 's')
            + ''.join(disc(x, y, 3.4, '#fff') for x, y in ((-10, -24), (2, -30), (11, -21))))
BUCKET = (clay('M-20-22L-15 0H15L20-22Z', 'red', 's') + clay('M-8-22Q-12-40-2-46 8-40 6-22Z', 'pond', 's')
          + clay('M4-22Q4-36 14-40 20-30 14-22Z', 'pond', 's')
          + oval(0, -22, 20, 5, 'none', stroke='#FFB1A6', stroke_width=3))
SALAD = clay('M-26 4Q-30-14-12-14-4-26 8-16 26-18 24 4Z', 'lime', 's') + line('M-10 0L-4-12M6 0L8-12', '#4B8F22', 2.6)
LILY = clay('-20 0, -4 -7, 18 -3, 16 4, -2 7, -16 4', 'turtle', 's') + lump(2, -5, 7, 5, 'flamingo', 's')
ACACIA = line('M0 0Q4-20-4-40', '#7E4A2E', 8) + clay('-34 -40, -22 -58, 4 -64, 28 -56, 34 -42, 4 -36', 'grass')
BALL = lump(0, -13, 15, 15, 'sun') + line('M-12-17Q0-9 13-18M-2-27Q6-14-1 1', '#FF5A4C', 4)
CASTLE = props.rimmed('sand', clay('M-24 4V-24H-14V-16H-6V-24H6V-16H14V-24H24V4Z', 'dune', 's', 'side'),
                      line('M0-20V-44', '#875127', 3), path('M1-45L18-38 1-31Z', '#FF5A4C'))
PUDDLE = oval(0, 0, 26, 6, '#5CD3F2') + oval(-6, -1.5, 12, 2.4, '#fff', opacity=.7)
RIPPLES = (path('M50 190Q104 184 160 188T272 188Q270 206 230 212 160 222 90 212 52 206 50 190Z', '#2CA3DC', opacity=.7)
           + ''.join(line(f'M{x - rx} 187A{rx} 7 0 0 0 {x + rx} 187', '#fff', 3.4, opacity=.9)
                     for x, rx in ((132, 32), (226, 28), (278, 18))))
money = lambda *places: ''.join(lump(x, y, 13, 7, 'gold', 's')
                                + oval(x, y, 7.5, 3.4, 'none', stroke='#B86E0C', stroke_width=1.8) for x, y in places)
BONE = line('M-14 0H14', '#BC9F88', 9) + line('M-14 0H14', '#FFF8EA', 6) + ''.join(
    disc(x, y, 5.5, '#FFF8EA') for x in (-16, 16) for y in (-4, 4))
HOARD = (clay('44 200, 60 178, 96 166, 160 158, 226 166, 262 178, 276 200, 160 214', 'gold')
         + money((70, 188), (252, 188), (92, 177), (234, 176), (58, 198), (264, 198), (112, 184), (84, 196))
         + props.rimmed('wood', move(76, 166, clay('M-20 10L-24-14-10-2 0-20 10-2 24-14 20 10Z', 'gold', 's'),
                                     disc(0, 2, 4, '#F0384E'))))
JEWEL = 'M-9-3L-5-10H5L9-3 0 9Z'
COINS = (money((72, 208), (94, 213), (226, 214), (206, 218), (248, 208))
         + move(114, 212, clay(JEWEL, 'lagoon', 's')) + move(264, 200, clay(JEWEL, 'jade', 's')))
RAINBOW = props.rimmed('ink', clay('M46 190V202Q54 230 160 230T274 202V190Z', 'dusk', 'm', 'side'), inside(
    path(curve('46 190, 72 171, 160 162, 248 171, 274 190, 248 209, 160 218, 72 209'), INK),
    *(rect(40, 160 + 10 * k, 240, 11, 0, c) for k, c in enumerate(
        ('#FF7A7F', '#FFB347', '#FFE14D', '#7FE08A', '#57BFFB', '#B07CF5')))))
CLOUD = props.rimmed('ink', clay('50 222, 20 212, 14 192, 44 182, 70 180, 104 168, 146 172, 186 164, 224 174, 268 176, '
                                 '304 190, 302 212, 268 224, 160 234', 'dusk', 'l'))
PUFFS = clay('40 218, 34 202, 58 194, 82 204, 110 201, 124 220, 84 228', 'cloud') + clay(
    '200 220, 210 205, 236 207, 256 198, 282 206, 280 221, 240 228', 'cloud')
STARS = ''.join(path(star(r, .5, radius=2), 'gold-top', transform=f'translate({x} {y})')
                for x, y, r in ((44, 212, 9), (148, 222, 8), (276, 210, 9), (180, 214, 6)))
EMBERS = blaze(78, 206, .62) + blaze(96, 214, .42) + blaze(250, 206, .62) + blaze(232, 214, .42)
glint = lambda x, y, wide, tall: oval(x, y, wide, tall, '#fff', opacity=.4)

# Behind the animal, and in front of it
GROUNDS = dict(
    thistle=(plot('grass') + put(LEAF, 92, 180, 1, 20) + put(LEAF, 236, 178, 1, -30) + tuft(252, 176)
             + put(MUSHROOM, 72, 184, .9), tuft(100, 214, .8) + put(LEAF, 150, 214, 1, -12) + tuft(226, 214, .9)),
    coralie=(plot('pond', 'dune', glint(150, 194, 60, 10), glint(184, 198, 28, 5)) + put(REED, 246, 182)
             + put(REED, 72, 186, .8), put(STONE, 100, 214, .9) + tuft(228, 215, .9) + tuft(126, 218, .6)),
    bobble=(plot('ice', 'ice', glint(110, 184, 22, 5)) + put(BUCKET, 246, 184),
            disc(96, 206, 11, 'frost-ball') + disc(112, 210, 8, 'frost-ball') + disc(230, 208, 9, 'frost-ball')),
    mosey=(plot('grass') + tuft(258, 180, 1.1) + tuft(66, 184), put(SALAD, 96, 214) + tuft(236, 214, .8)),
    marmalade=(plot('dune') + tuft(262, 182, 1.5) + tuft(60, 184, 1.1),
               tuft(90, 214) + put(STONE, 206, 216, .7) + tuft(240, 212, .8)),
    plum=(plot('pond', 'mud', glint(120, 200, 70, 10)) + put(REED, 264, 182, .9), put(LILY, 82, 212)
          + put(LILY, 232, 214, .9)),
    steeple=(plot('dune') + put(ACACIA, 264, 186) + tuft(80, 184),
             tuft(112, 214, .9) + put(STONE, 246, 212, .7) + tuft(206, 218, .7)),
    bellamy=(plot('red', 'gold', path('M46 190Q54 174 160 163 266 174 274 190', 'none', stroke='#FFD445',
                                      stroke_width=6),
                  *(move(x, y, path(star(9, .5, radius=1.5), '#FFE98A'), size=(1, .6)) for x, y in (
                      (76, 194), (112, 206), (208, 207), (246, 194)))), put(BALL, 100, 216)),
    hugo=(plot('grass') + tuft(62, 184, 1.3) + tuft(262, 186, 1.1), tuft(108, 214) + put(STONE, 232, 216, .8)),
    lolly=(plot('dune') + put(CASTLE, 72, 184, .85), put(PUDDLE, 104, 212) + put(PUDDLE, 214, 214, .7)),
    rumour=(plot('pond', 'jade', glint(150, 200, 70, 8)) + put(REED, 46, 184, 1.1), RIPPLES + put(LILY, 76, 214)),
    trio=(plot('lagoon', 'cobalt', *(put(BONE, *b) for b in ((84, 184, .8, -20), (238, 182, .8, 24), (150, 176, .7)))),
          put(BONE, 90, 214) + put(BONE, 232, 214, .8, 30)),
    toast=(plot('gold', 'dragon') + HOARD, COINS),
    sorbet=(RAINBOW, PUFFS),
    encore=(plot('ember', 'coal', oval(160, 190, 90, 18, '#FFE14D', opacity=.6)), EMBERS),
    dreamboat=(CLOUD, PUFFS + STARS),
)
ZOO = [Resident(*facts) for facts in (  # size relative to the others, effects, shadow, how large it is drawn
    (thistle, 1, '#E0A070', (166, 192, 86, 12), .95),
    (coralie, 1.25, '#FF93B4', (180, 197, 44, 8), .95),
    (bobble, 1.4, '#9CC8FF', (160, 196, 66, 11), .92),
    (mosey, 1.55, '#9BDB4F', (180, 194, 92, 13), 1),
    (marmalade, 1.8, '#FFB04A', (168, 196, 90, 12), 1),
    (plum, 2.1, '#C9A2FF', (170, 200, 92, 12), .92),
    (steeple, 2.5, '#FFE14D', (202, 198, 70, 12), .91),
    (bellamy, 2.9, '#8FD0FF', (170, 200, 88, 12), .9),
    (hugo, 3.1, '#C6F56A', (186, 200, 84, 12), .97),
    (lolly, 3.3, '#D6F0FF', (160, 200, 84, 12), .97),
    (rumour, 3.5, '#35D3DB', (190, 196, 100, 10), .95),
    (trio, 3.7, '#FF8E32', (180, 200, 96, 12), .96),
    (toast, 3.9, '#FF6A5E', (170, 204, 96, 12), .94),
    (sorbet, 4.1, '#FFB3F3', (180, 202, 80, 11), .87),
    (encore, 4.4, '#FFC629', (166, 202, 70, 12), .95),
    (dreamboat, 4.8, '#9C86FF', (150, 200, 120, 12), .96),
)]


# The meadow: a path round it whose corners keep their size, a fence, and what stands about

PATH = (  # colour, width, how far down
    ('#7E9438', 132, 8), ('#E8D7B0', 124, 4), ('#FFFBEA', 124, 0), ('#D9AE6C', 106, 0), ('#F4D798', 100, 4),
    ('#FFE9B8', 70, 4))
CORNER, MIDDLE = 220, 78  # size of a corner piece, and how far inside the path runs


def frame():
    """The nine pieces of the path round the meadow. The straight ones are stretched, so they have no marks."""
    near, far, out = MIDDLE, CORNER - MIDDLE, CORNER + 20
    runs = dict(north_west=f'M{near} {out}V170Q{near} {near} 170 {near}H{out}', north=f'M-20 {near}H{out}',
                north_east=f'M-20 {near}H50Q{far} {near} {far} 170V{out}',
                west=f'M{near} -20V{out}', center='', east=f'M{far} -20V{out}',
                south_west=f'M{near} -20V50Q{near} {far} 170 {far}H{out}', south=f'M-20 {far}H{out}',
                south_east=f'M-20 {far}H50Q{far} {far} {far} 50V-20')
    petals = ''.join(disc(x, y, 5.5, c)
                     for x, y, c in ((-16, -6, '#FF7CC0'), (0, -13, '#FFD445'), (15, -5, '#FF5A4C'), (2, 3, '#FFFFFF'),
                                     (-7, 5, '#9B5FF2')))
    bed = props.rimmed('leaf', clay('-32 8, -28 -12, 0 -24, 28 -12, 32 8, 0 16', 'grass', 's')) + petals
    for name, d in runs.items():
        outside = move(32 if 'west' in name else CORNER - 32, 34 if 'north' in name else CORNER - 20, bed,
                       size=.8) * ('_' in name)
        yield name, ''.join(line(d, colour, width, transform=f'translate(0 {down})')
                            for colour, width, down in PATH) * bool(d) + outside


def plank(x, y, w, h):
    """A piece of railing that may be stretched along its length."""
    strips = (0, min(w, h), '#7B4B2A'), (2, min(w, h) - 4, '#D79A57'), (2, 3.5, '#F7D09A')  # from, width, colour
    return ''.join(rect(x, y + start, w, wide, 0, colour) if w > h else rect(x + start, y, wide, h, 0, colour)
                   for start, wide, colour in strips)


on_meadow = lambda width: oval(width * .12, 0, width, width * .24, '#5F7A2E', opacity=.34)
FENCE = dict(
    pole=on_meadow(17) + props.rimmed('wood', rect(-11, -76, 22, 78, 7, 'wood-drum'),
                                      rect(-11, -62, 22, 11, 0, '#FF5F5C'), rect(-11, -51, 22, 9, 0, '#FFF7E6'),
                                      disc(0, -78, 14, 'cream-ball')),
    rail=plank(0, -62, 220, 13) + plank(0, -34, 220, 13), rail_side=plank(-7, 0, 14, 220))
CLUTTER = dict(
    booth=on_meadow(70) + props.rimmed('ink', rect(-56, -74, 112, 74, 6, 'lagoon-front'),
                                       rect(-40, -60, 80, 30, 6, '#FFF3C9'), rect(-48, -32, 96, 9, 3, 'cream-top'),
                                       path('M-70-72L-58-104H58L70-72Z', 'red-top'),
                                       *(path(f'M{x}-104h16l{(x + 8) // 14} 32h-18Z', '#FFF7E6')
                                         for x in (-42, -8, 26)),
                                       clay('M-34-104Q-30-132 0-132T34-104Z', 'sun', 's'),
                                       *(disc(x, y, r, '#7B4B2A')
                                         for x, y, r in ((0, -112, 7), (-10, -121, 4), (0, -125, 4), (10, -121, 4)))),
    gate=on_meadow(100) + props.rimmed('ink', *(rect(x, -112, 24, 114, 7, 'wood-drum') for x in (-88, 64)),
                                       clay('M-104-88Q0-146 104-88V-118Q0-176-104-118Z', 'red', 'm'),
                                       *(path(f'M{x} {y}l{dx} {dy}v-28l{-dx} {-dy}Z', '#FFF7E6')
                                         for x, y, dx, dy in ((-82, -98, 20, -9), (62, -107, 20, 9))),
                                       disc(0, -130, 26, '#FFF7E6'), disc(0, -124, 10, '#C9924F'),
                                       *(disc(x, y, 4.6, '#C9924F') for x, y in ((-12, -136), (0, -142), (12, -136)))),
    sign=on_meadow(24) + props.rimmed('wood', rect(-5, -40, 10, 42, 3, 'wood-drum'),
                                      path('M-44-78H30L50-60 30-42H-44Z', 'cream-top'))
    + move(-8, -56, disc(0, 2, 8, '#C9924F'),
           *(disc(x, y, 3.6, '#C9924F') for x, y in ((-9, -7), (0, -11), (9, -7)))),
    acacia=on_meadow(52) + props.rimmed('leaf',
                                        line('M0 0Q6-40-4-70M2-44Q22-64 34-76M0-50Q-20-66-30-74', '#7E4A2E', 10),
                                        clay('-70 -84, -50 -108, 0 -120, 52 -108, 72 -86, 40 -74, -40 -72', 'grass',
                                             'm'),
                                        clay('-30 -108, -8 -130, 30 -128, 46 -108, 6 -100', 'grass', 'm', 'top')),
    tuft=tuft(0, 0), flower=disc(0, -2, 7, '#FFFFFF') + disc(0, -2, 3, '#FFC629'),
)


def lawn():
    """The ground of the enclosure. Its first and last rows are plain, so that they go on above and below it."""
    stops = lambda colour, *pairs: ''.join(
        f'<stop offset="{at}" stop-color="{colour}" stop-opacity="{alpha}"/>' for at, alpha in pairs)
    paints = (scenery.gradient('turf', ((0, '#DEE566'), (.06, '#DEE566'), (.5, '#CBDA56'), (.94, '#B3CE4C'),
                                        (1, '#B3CE4C')), ' x2="0" y2="1"')
              + f'<linearGradient id="mown" x2="0" y2="1">{stops("#fff", (.03, 0), (.16, .16), (.84, .14), (.97, 0))}'
              f'</linearGradient><radialGradient id="worn">{stops("#FBF0A8", (0, .7), (.55, .4), (1, 0))}'
              f'</radialGradient><radialGradient id="lush">{stops("#8FB83E", (0, .4), (.6, .24), (1, 0))}</radialGradient>')
    stripes = path(''.join(f'M{x} 0h96L{x + 840} 1400h-96Z' for x in range(-840, 1080, 192)), 'mown')
    patches = ''.join(oval(x, y, rx, ry, paint) for x, y, rx, ry, paint in (
        (330, 420, 195, 64, 'worn'), (760, 800, 221, 70, 'worn'), (300, 1130, 169, 53, 'worn'),
        (820, 300, 168, 51, 'lush'), (230, 760, 182, 54, 'lush'), (740, 1180, 210, 60, 'lush')))
    stones = ''.join(put(STONE, x, y, size) for x, y, size in (
        (690, 430, .7), (724, 438, .45), (330, 900, .6), (1000, 900, .5), (620, 1180, .6)))
    plants = (
        ('flower', 420, 190, 1.5), ('tuft', 118, 210, 1.2), ('tuft', 900, 250, 1.5), ('tuft', 560, 330, 1),
        ('flower', 960, 470, 1.8), ('tuft', 210, 560, 1.4), ('flower', 170, 590, 1.35), ('tuft', 640, 610, 1.1),
        ('tuft', 980, 690, 1.3), ('flower', 470, 740, 1.65), ('tuft', 90, 860, 1.2), ('tuft', 520, 960, 1.4),
        ('flower', 570, 985, 1.5), ('tuft', 880, 1010, 1.1), ('flower', 130, 1050, 1.8), ('tuft', 960, 1230, 1.5),
        ('tuft', 420, 1240, 1.2), ('tuft', 140, 1270, 1.3), ('flower', 800, 1290, 1.5))
    return (paints + rect(0, 0, 1080, 1400, 0, 'turf') + stripes + patches + stones
            + ''.join(put(CLUTTER[name], x, y, size) for name, x, y, size in plants))


def pictures():
    yield 'lawn', lawn(), (0, 0, 1080, 1400), dict(alone=True)
    yield from ((f'path_{name}', art, (0, 0, CORNER, CORNER)) for name, art in frame() if art)
    yield from ((f'fence_{name}', FENCE[name], box)
                for name, box in (('pole', (-40, -100, 80, 110)), ('rail', (0, -70, 220, 70)),
                                  ('rail_side', (-8, 0, 16, 220))))
    yield from ((name, art, (-120, -180, 240, 220)) for name, art in CLUTTER.items())
    for level, a in enumerate(ZOO, 1):
        yield f'level_{level:02}_slot', a.art(), BOX
        yield from ((f'level_{level:02}_{name}', a.layers[name], BOX) for name in ('shadow', 'stand', 'step'))


def facts():
    """`weight` is an animal's size relative to the others; its number is `number` below the middle of the picture."""
    return dict(facing='left', number=116, corner=CORNER,
                levels=[dict(name=a.name, weight=a.weight, effects=a.effects) for a in ZOO])


if __name__ == '__main__':
    run(pictures, facts)
