"""Draws the animals of the zoo, each with the ground it stands on, and the meadow they share."""
import math

from plasticine import (BOX, INK, add_paints, at, blush, clay, crease, disc, eye, ink, leaning, limb, line, lump, move,
                        oval, path, rect, run, shine, star, tube)
import props
import scenery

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
    """An animal of the zoo: its ground behind and before it, its shadow, and two poses."""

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
glint = lambda x, y, wide, tall: oval(x, y, wide, tall, '#fff', opacity=.4)

# Behind the animal, and before it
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
)
ZOO = [Resident(*facts) for facts in (  # how big beside the others, effects, shadow, how large it is drawn
    (thistle, 1, '#E0A070', (166, 192, 86, 12), .95),
    (coralie, 1.25, '#FF93B4', (180, 197, 44, 8), .95),
    (bobble, 1.4, '#9CC8FF', (160, 196, 66, 11), .92),
    (mosey, 1.55, '#9BDB4F', (180, 194, 92, 13), 1),
    (marmalade, 1.8, '#FFB04A', (168, 196, 90, 12), 1),
    (plum, 2.1, '#C9A2FF', (170, 200, 92, 12), .92),
    (steeple, 2.5, '#FFE14D', (202, 198, 70, 12), .91),
    (bellamy, 2.9, '#8FD0FF', (170, 200, 88, 12), .9),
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
        yield from ((f'level_{level:02}_{name}', art, BOX) for name, art in a.layers.items())


def facts():
    """Weight is the size of an animal beside the others; its number stands `number` below the middle of the picture."""
    return dict(facing='left', number=116, corner=CORNER,
                levels=[dict(name=a.name, weight=a.weight, effects=a.effects) for a in ZOO])


if __name__ == '__main__':
    run(pictures, facts)
