"""Draws the sharks and the other fish, and the aquarium they live in."""
import math

from plasticine import (BOX, INK, THING_BOX, Toy, add_paints, blush, clay, crease, curve, disc, eye, inside, limb, line,
                        lump, move, oval, path, rect, run, shine, star, tube)
import props
import scenery

add_paints(dict(
    guppy=('#C9FFE3', '#6FE6B4', '#2EBE93', '#157F78'),
    puffer=('#FFF2A0', '#FFD23F', '#F7A51E', '#C46A12'),
    reef=('#B5ECFF', '#62C3FB', '#2F8FE6', '#2456B4'),
    hammer=('#FFC98A', '#FF9640', '#EE6424', '#B23A28'),
    sail=('#FFB4C6', '#FF6C8F', '#DE3A72', '#96205F'),
    whale=('#8FB0F5', '#4A66CF', '#3340A0', '#221F6B'),
    steel=('#FFFFFF', '#E3E9F8', '#AFBBDD', '#6A74A8'),
    abyss=('#D9A8FF', '#9D5CF0', '#6C33CC', '#431D93'),
    belly=('#FFFFFF', '#F7FAFF', '#D3E0F4', '#97ACD6'),
    coral=('#FFC3B5', '#FF8172', '#EC5063', '#B3335F'),
    petrol=('#8FE8D0', '#27A398', '#14727C', '#0C4558'),
    volt=('#F2FF9A', '#BDEB2E', '#79BE1E', '#3F7F1E'),
    ruby=('#FF9F90', '#E5364F', '#AE1C48', '#6B0F3A'),
    bay=('#B8FFF2', '#3FD9D0', '#169FB5', '#0E6488'),
    sand=('#FFF6D0', '#FFDF96', '#F3BC6E', '#C98A45'),
))


def fish_eye(x, y, r=13, look=(-3, 1)):
    """A round white eye that looks ahead."""
    return disc(x, y, r, '#fff') + eye(x + look[0], y + look[1], r * .66, r * .8)


def eyelid(x, y, r, paint):
    return (clay(f'M{x - r - 2} {y}A{r + 2} {r + 2} 0 1 1 {x + r + 2} {y}A{r + 2} {r + 2} 0 1 1 {x - r - 2} {y}Z',
                 paint, 's') + line(f'M{x - r + 2} {y + 2}Q{x} {y + r * .8} {x + r - 2} {y + 2}', INK, 3.4))


def belly(hull, points, paint='belly'):
    """The lower side of a body, whose own outline is the hull."""
    return inside(path(curve(hull), INK), clay(points, paint, 'l'))


def teeth(*points, size=7):
    """White triangles that hang from a lip; points are (x, y, lean)."""
    return ''.join(path(f'M{x - size * .7:.1f} {y}L{x + lean} {y + size * 1.5:.1f} {x + size * .7:.1f} {y}Z', '#fff',
                        stroke='#fff', stroke_width=1.5, stroke_linejoin='round') for x, y, lean in points)


def sprat():
    """A very small fish with very big plans."""
    a = Toy('Sprat', .8, foot=(160, 150), effects='#7DF2C2', trail=('#C9FFE3', '#2EBE93'))
    a.piece('tail', (214, 134), clay('M208 132Q232 92 274 86 268 112 252 130 268 150 274 176 232 172 208 138Z',
                                     'guppy'),
            crease('M224 126Q244 112 260 102M226 136Q246 150 260 162', 'guppy'))
    a.piece('body', (160, 134),
            clay('M124 78Q150 36 204 50 196 66 206 92Z', 'guppy'),
            clay('M140 186Q150 210 182 212 178 198 184 180Z', 'guppy', 's', 'side'),
            clay('152 66, 104 80, 78 118, 76 146, 104 182, 152 196, 196 180, 222 144, 220 118, 194 80', 'guppy', 'l'),
            loose=crease('M146 62Q160 52 182 54', 'guppy') + fish_eye(118, 122, 19, (-4, 1)) + blush(106, 152, 10)
            + line('M80 152Q92 160 100 152', '#157F78', 4.4) + shine('M134 78Q110 86 98 102', 6))
    a.piece('body_up', (160, 134), loose=''.join(crease(f'M{x} {y}q12 10 0 20', 'guppy', 4)
                                                 for x, y in ((158, 94), (178, 112), (158, 130), (198, 124),
                                                     (178, 148))))
    a.piece('eyelids', (118, 122), loose=eyelid(118, 122, 19, 'guppy'))
    a.piece('fin', (150, 152), clay('M146 146Q176 140 192 164 186 182 166 188 160 164 146 160Z', 'guppy', 's', 'top'),
            crease('M156 154Q170 160 176 174', 'guppy', 2.4))
    return a


def prickle():
    """A puffer fish, always a little offended."""
    a = Toy('Prickle', .96, foot=(160, 150), effects='#FFE14D', trail=('#FFF2A0', '#FF9640'))
    a.piece('tail', (234, 132), clay('M228 124Q250 96 280 98 274 118 264 130 276 146 280 164 250 164 228 142Z',
                                     'hammer', 's'), crease('M242 124L264 112M242 136L264 150', 'hammer'))
    spikes = ''.join(clay(f'M{150 + 74 * math.cos(t - .13):.1f} '
                          f'{130 + 70 * math.sin(t - .13):.1f}L{150 + 96 * math.cos(t):.1f} '
                          f'{130 + 91 * math.sin(t):.1f} '
                          f'{150 + 74 * math.cos(t + .13):.1f} {130 + 70 * math.sin(t + .13):.1f}Z', 'hammer', 's')
                     for t in (math.tau * k / 16 + .2 for k in range(16)))
    a.piece('body', (160, 134), spikes, lump(150, 130, 80, 76, 'puffer', 'l'),
            loose=fish_eye(110, 106, 19, (-4, 2)) + fish_eye(172, 104, 21, (-6, 2))
            + line('M92 82L126 90M190 80L156 88', '#C46A12', 5.5) + blush(196, 138, 13)
            + shine('M132 62Q108 70 94 88', 6))
    a.piece('body_up', (160, 134), loose=inside(path('M60 140Q150 158 240 138V230H60Z', INK),
                                                lump(150, 130, 76, 72, 'belly', 'l'))
            + clay('122 140, 112 150, 122 162, 140 164, 156 160, 162 149, 150 140, 138 143', 'coral', 's')
            + oval(137, 152, 12, 5, '#96205F')
            + ''.join(path(f'M{x - 4} {y}l4 9 4-9Z', '#97ACD6', opacity=.7)
                      for x, y in ((100, 168), (180, 172), (150, 182), (206, 156), (122, 186))))
    a.piece('eyelids', (140, 104), loose=eyelid(110, 106, 19, 'puffer') + eyelid(172, 104, 21, 'puffer'))
    a.piece('fin', (214, 150), clay('M206 140Q232 136 242 156 236 172 218 176 214 160 206 154Z', 'hammer', 's'),
            crease('M216 148L230 160', 'hammer', 2.4))
    a.piece('accessory', (150, 60), move(186, 46, clay(star(25, .5, radius=8), 'coral', 's'), turn=14), loose=''.join(
        disc(x, y, 2.6, '#FFE0D6') for x, y in ((186, 38), (177, 46), (195, 47), (181, 56), (192, 57), (186, 47))))
    return a


def nipper():
    """A small shark with its first teeth."""
    a = Toy('Nipper', .98, foot=(160, 150), effects='#8FDFFA', trail=('#B5ECFF', '#2F8FE6'))
    hull = '150 78, 106 84, 68 110, 52 138, 70 158, 110 182, 164 186, 214 166, 250 138, 248 118, 204 92'
    a.piece('tail', (242, 126), clay('M230 116Q262 100 276 56 302 76 290 122 302 152 288 184 264 172 254 144L230 140Z',
                                     'reef'), crease('M254 126Q274 112 280 84M262 140Q276 150 282 168', 'reef'))
    a.piece('body', (160, 134),
            clay('M156 88Q166 44 208 28 204 64 222 98Z', 'reef'), crease('M176 84Q184 60 198 46', 'reef'),
            clay(hull, 'reef', 'l'),
            loose=fish_eye(106, 122, 16) + shine('M136 86Q104 92 86 110', 5) + oval(64, 128, 3, 2.2, '#2456B4'))
    a.piece('body_up', (160, 134), loose=belly(hull,
                                               '44 138, 70 142, 110 150, 160 154, 212 148, 256 128, 250 200, 100 210, '
                                               '40 180')
            + clay('60 146, 84 149, 112 146, 128 136, 126 152, 108 166, 84 164, 68 156', 'sail', 's', 'side')
            + teeth((78, 148, 0), (92, 149, 0), (106, 147, 1)) + teeth((119, 142, 2), size=5)
            + ''.join(crease(f'M{x} 118q-8 14 0 28', 'reef', 4) for x in (152, 164, 176)) + blush(132, 128, 8))
    a.piece('eyelids', (106, 122), loose=eyelid(106, 122, 16, 'reef'))
    a.piece('fin', (158, 160), clay('M146 156Q178 152 190 166 196 196 176 216 154 202 146 168Z', 'reef'),
            crease('M164 166Q178 178 176 200', 'reef', 2.6))
    a.piece('accessory', (118, 86), clay('M92 82Q84 48 112 38 144 34 150 70Z', 'belly', 's'),
            clay('M84 76Q118 54 160 66L160 80Q122 72 90 92Z', 'belly', 's'),
            loose=line('M90 86Q122 66 158 74', '#2F8FE6', 4.4)
            + path(star(7, .5, radius=1), '#FF5A4C', transform='translate(118 52)'))
    return a


def mallet():
    """A hammerhead who is good with nails."""
    a = Toy('Mallet', 1, foot=(160, 150), effects='#FFB35C', trail=('#FFE14D', '#EE6424'))
    a.piece('tail', (250, 104), clay('M236 98Q264 76 270 32 300 48 294 92 310 120 302 154 274 146 262 122L238 122Z',
                                     'hammer'), crease('M262 100Q282 84 284 58M272 114Q288 126 294 142', 'hammer'))
    a.piece('body', (160, 134),
            clay('M158 82Q160 36 200 14 202 52 222 84Z', 'hammer'), crease('M178 76Q182 50 194 34', 'hammer'),
            clay('128 96, 172 76, 224 84, 256 104, 250 124, 216 146, 172 166, 128 164', 'hammer', 'l'),
            clay('56 118, 50 142, 72 174, 108 200, 148 206, 176 192, 190 160, 130 120', 'belly', 'l'),
            clay('60 122, 62 142, 82 166, 110 186, 136 192, 150 180, 100 130', 'sail', 's', 'side'),
            clay('M36 78Q24 106 44 118Q80 134 102 160 130 194 160 184 182 168 168 144 142 104 100 86 58 60 36 78Z',
                 'hammer', 'l'),
            loose=fish_eye(46, 94, 15, (-4, 3)) + fish_eye(152, 160, 18, (-6, 3)) + shine('M66 80Q100 88 130 112', 5)
            + oval(84, 118, 3, 3.6, '#B23A28') + oval(106, 136, 3, 3.6, '#B23A28'))
    a.piece('body_up', (160, 134), loose=teeth((66, 131, 0), (80, 138, 0), (94, 150, 0), (106, 164, 0), (118, 177, 0),
                                               size=6)
            + ''.join(crease(f'M{x} {y}q-2 14 6 26', 'hammer', 4) for x, y in ((186, 106), (198, 104), (210, 102)))
            + blush(128, 158, 7))
    a.piece('eyelids', (100, 134), loose=eyelid(46, 94, 15, 'hammer') + eyelid(152, 160, 18, 'hammer'))
    a.piece('fin', (196, 150), clay('M184 142Q216 136 230 150 240 180 224 206 198 190 186 156Z', 'hammer'),
            crease('M202 152Q218 166 220 190', 'hammer', 2.6))
    a.piece('accessory', (112, 102), clay('M84 92Q84 44 122 40 164 42 166 92 148 112 126 112 100 110 84 92Z', 'sun'),
            clay('M74 92Q98 112 126 114 156 114 176 90 182 100 172 110 148 128 122 126 92 122 72 102Z', 'sun', 's'),
            loose=line('M112 44Q106 66 108 100M134 42Q140 66 138 102', '#DB8309', 5)
            + shine('M94 70Q98 54 108 50', 4.5) + disc(123, 80, 9, '#fff')
            + path(star(6.5, .5, radius=1), '#2F8FE6', transform='translate(123 80)'))
    return a


def foil():
    """A swordfish, always ready for a duel."""
    a = Toy('Foil', 1, foot=(160, 150), effects='#FF8FB0', trail=('#FFD6E2', '#DE3A72'))
    hull = '140 88, 106 96, 84 118, 78 138, 96 160, 140 176, 196 168, 244 148, 262 138, 248 120, 196 96'
    a.piece('tail', (256, 136), clay('M246 126Q272 108 284 58 306 84 292 132 308 166 296 202 272 186 262 152L246 146Z',
                                     'sail'), crease('M266 132Q286 114 290 86M274 146Q288 160 292 182', 'sail'))
    a.piece('body', (160, 134),
            clay('M150 100Q146 40 186 8 206 14 210 28 226 30 230 46 246 52 244 70 256 82 244 112Z', 'cobalt', 'l'),
            crease('M168 92Q170 52 188 24M188 94Q196 62 208 44M210 98Q220 78 230 64M228 104Q236 92 242 86', 'cobalt'),
            clay('M98 122L12 142Q8 146 14 149L100 150Z', 'steel', 's'),
            clay(hull, 'sail', 'l'),
            loose=fish_eye(112, 124, 15) + shine('M136 94Q112 100 98 114', 5))
    a.piece('body_up', (160, 134), loose=belly(hull,
                                               '70 144, 110 152, 160 156, 210 148, 268 134, 250 200, 100 210, 60 180')
            + line('M84 150Q104 160 122 148', '#96205F', 4.4)
            + crease('M152 118q-8 14 0 28M166 116q-8 14 0 28', 'sail', 4) + blush(136, 138, 8)
            + line('M98 134Q92 128 84 132 78 138 72 132', '#4A2A3E', 4))
    a.piece('eyelids', (112, 124), loose=eyelid(112, 124, 15, 'sail'))
    a.piece('fin', (166, 160), clay('M154 156Q184 152 198 164 200 192 182 212 162 196 154 168Z', 'cobalt'),
            crease('M172 166Q186 178 182 198', 'cobalt', 2.6))
    a.piece('accessory', (118, 92), clay('M104 82Q60 78 42 42 40 20 56 16 62 26 70 24 74 34 84 36 86 48 96 52 108 66 '
                                         '104 82Z', 'belly', 's'), clay('M86 88Q78 46 112 42 150 40 156 78Z', 'night'),
            clay('M58 96Q76 74 120 76 170 74 180 84 170 98 130 98 84 104 66 112 54 108 58 96Z', 'night'),
            loose=line('M84 84Q118 70 158 76', '#FFD445', 5.5) + disc(100, 78, 6, '#FFD445')
            + crease('M92 72Q68 58 54 30', 'belly'))
    return a


def marbles():
    """A whale shark, and the octopus who lives on it."""
    a = Toy('Marbles', .98, foot=(160, 166), effects='#8FA8FF', trail=('#9CF5F0', '#4A66CF'))
    a.piece('tail', (262, 120), clay('M246 110Q274 92 280 40 310 60 304 110 316 146 304 184 278 172 268 142L246 134Z',
                                     'whale'), crease('M270 114Q294 98 294 66M280 132Q298 146 302 166', 'whale'))
    hull = '148 62, 92 68, 44 92, 22 126, 26 158, 70 186, 140 200, 206 186, 254 148, 264 122, 250 102, 206 76'
    a.piece('body', (160, 134), clay('M176 78Q188 42 226 32 222 62 240 94Z', 'whale'), clay(hull, 'whale', 'l'),
            loose=''.join(disc(x, y, r, '#CFE6FF', opacity=.9) for x, y, r in (
                (118, 78, 4.5), (140, 86, 5.5), (164, 78, 4.5), (186, 90, 5.5), (206, 98, 4), (226, 108, 5),
                (242, 120, 3.6), (152, 104, 4), (176, 108, 5), (200, 118, 4.5), (222, 128, 3.6), (96, 90, 4),
                (136, 118, 3.4)))
            + fish_eye(104, 126, 13) + shine('M84 80Q56 92 42 112', 5.5))
    a.piece('body_up', (160, 134), loose=belly(hull,
                                               '10 138, 60 152, 130 158, 200 148, 270 120, 266 220, 60 230, 0 200')
            + clay('26 130, 48 142, 84 149, 104 146, 98 160, 66 166, 34 154', 'sail', 's', 'side')
            + clay('34 144, 60 152, 92 153, 78 161, 50 158', 'coral', 's')
            + ''.join(crease(f'M{x} 122q-10 16 0 32', 'whale', 4.4) for x in (150, 164, 178, 192)) + blush(118, 146, 9))
    a.piece('eyelids', (104, 126), loose=eyelid(104, 126, 13, 'whale'))
    a.piece('fin', (174, 170), clay('M158 164Q196 158 212 174 224 206 206 230 174 216 160 178Z', 'whale'),
            loose=''.join(disc(x, y, 3.4, '#CFE6FF') for x, y in ((182, 176), (194, 188), (202, 204), (184, 194))))
    a.piece('accessory', (104, 66), *(line(d, '#B3335F', 15) + line(d, '#FF8172', 10) for d in (
        'M78 52Q56 62 50 80', 'M92 58Q80 74 70 84', 'M112 58Q112 76 100 84', 'M128 54Q140 68 132 82',
        'M136 46Q158 50 162 68')),
            clay('108 4, 76 14, 66 40, 78 60, 108 66, 138 58, 148 38, 138 14', 'coral', 'l'),
            loose=eye(88, 38, 7.5, 9.5) + eye(114, 38, 8.5, 10.5) + line('M96 52Q102 57 108 52', '#96205F', 3.4)
            + blush(132, 48, 7) + shine('M98 11Q84 15 78 28', 4.5)
            + ''.join(disc(x, y, 2.4, '#FFE0D6') for x, y in ((53, 74), (73, 78), (103, 78), (134, 74), (159, 62))))
    return a


def gasket():
    """Half shark, half submarine."""
    a = Toy('Gasket', 1, foot=(160, 150), effects='#7DF6FF', trail=('#FFFFFF', '#17BFE8'))
    a.piece('tail', (246, 124), clay('M284 108L310 116 296 124 312 132 286 140Z', 'sun', 's'),
            clay('M234 108L258 100 290 106V144L258 148 234 142Z', 'coal'),
            clay('M244 106L274 42 298 60 280 108Z', 'red'), clay('M246 144L270 196 292 184 280 144Z', 'red'),
            loose=line('M258 102V147M280 106V145', '#FFD445', 4.4) + shine('M266 66L256 94', 4))
    hull = '146 74, 96 82, 56 108, 32 138, 58 156, 104 184, 164 188, 214 168, 250 144, 250 108, 204 84'
    a.piece('body', (160, 134), clay('M156 84L188 20 214 24 216 92Z', 'red'), clay(hull, 'steel', 'l'),
            loose=shine('M182 62L196 32', 4) + line('M148 76Q138 128 150 186M210 86Q222 126 212 168', '#6A74A8', 3.4)
            + ''.join(disc(x, y, 3, '#6A74A8') + disc(x - .6, y - .8, 1.6, '#fff') for x, y in (
                (156, 92), (158, 112), (158, 166), (204, 98), (207, 118), (206, 154), (138, 92), (136, 170)))
            + clay('84 108, 124 100, 136 112, 124 130, 88 132, 74 122', 'night', 's') + oval(102, 117, 16, 7, 'glow')
            + oval(97, 114, 5, 2.4, '#fff') + shine('M112 84Q86 92 70 106', 4.5))
    a.piece('body_up', (160, 134), loose=belly(hull, '20 142, 60 146, 110 152, 160 154, 150 210, 40 210', 'cobalt')
            + belly(hull, 'M214 148L256 130V190H190Z', 'cobalt')
            + clay('M40 140L132 140 126 158 96 172 62 158Z', 'night', 's')
            + ''.join(path(f'M{x} 141l6 12 6-12ZM{x + 4} {164 - abs(x - 78) * .14:.0f}l6-11 5 10Z', '#E3E9F8')
                      for x in (56, 72, 88, 104))
            + path('M176 104L162 130H174L168 150 190 120H178L186 104Z', '#FFD445', stroke='#C97F12', stroke_width=2,
                   stroke_linejoin='round'))
    a.piece('eyelids', (104, 117), loose=clay('84 108, 124 100, 136 112, 124 130, 88 132, 74 122', 'steel', 's')
            + line('M80 122Q104 126 130 116', '#6A74A8', 3.4))
    a.piece('fin', (168, 162), clay('M148 158L196 154 216 196 190 218 166 206Z', 'red'),
            loose=line('M174 168L194 200', '#FFD445', 4.4) + shine('M158 166L170 194', 3))
    a.piece('accessory', (112, 82), line('M112 84V46', '#6A74A8', 8),
            clay('M62 42L70 28 136 22 152 30V50L136 58 70 54Z', 'coal'), clay('M48 34H66V50H48Z', 'gold', 's'),
            loose=disc(57, 42, 5, '#17BFE8') + line('M78 36L132 31', '#9B8FC4', 3.4)
            + line('M100 26V56M120 24V57', '#FFD445', 4))
    return a


def atlantis():
    """The queen of the deep, who carries her palace with her."""
    a = Toy('Atlantis', 1, foot=(160, 150), effects='#E08CFF', trail=('#FFF3A8', '#9D5CF0'))
    a.piece('tail', (256, 132), clay('M242 122Q272 104 282 56 292 66 290 80 304 86 298 102 306 116 296 128 310 142 302 '
                                     '156 308 172 294 180 294 194 282 200 268 186 262 158L242 148Z', 'gold'),
            crease('M266 130Q286 112 290 92M268 138Q288 136 298 132M272 148Q288 160 292 180', 'gold'))
    hull = '148 96, 96 100, 54 122, 30 150, 54 168, 104 198, 164 202, 216 180, 254 150, 254 128, 210 104'
    tower = lambda x, y, w, h, roof: (clay(f'M{x} {y}V{y - h}H{x + w}V{y}Z', 'cream', 's')
                                      + clay(f'M{x - 4} {y - h}L{x + w / 2} {y - h - 26} {x + w + 4} {y - h}Z', roof,
                                             's')
                                      + rect(x + w / 2 - 4, y - h + 9, 8, 12, 4, '#5F33C4')
                                      + disc(x + w / 2, y - h - 27, 4, '#FFD445'))
    a.piece('body', (160, 134), tower(156, 106, 22, 44, 'rose'), tower(216, 114, 20, 36, 'rose'),
            tower(182, 108, 28, 62, 'lagoon'), clay(hull, 'abyss', 'l'),
            loose=clay('M146 98Q192 92 246 118L250 110Q196 82 146 88Z', 'gold', 's')
            + fish_eye(98, 140, 15) + line('M112 122Q120 124 124 130M116 132L124 136', INK, 3.4)
            + shine('M124 106Q88 110 66 128', 5)
            + ''.join(path('M0-7Q1-1 7 0 1 1 0 7-1 1-7 0-1-1 0-7Z', '#F1D9FF',
                           transform=f'translate({x} {y}) scale({s})')
                      for x, y, s in ((180, 122, 1.1), (204, 134, .9), (228, 128, 1.1), (182, 144, .7))))
    a.piece('body_up', (160, 134), loose=belly(hull,
                                               '20 154, 60 158, 110 166, 160 168, 212 162, 260 140, 250 214, 100 224, '
                                               '20 200', 'dusk')
            + clay('42 160, 66 164, 98 162, 116 152, 112 170, 90 180, 62 174', 'sail', 's', 'side')
            + teeth((58, 163, 0), (72, 165, 0), (86, 164, 0), (100, 160, 1), size=6)
            + ''.join(disc(x, y, 6.5, '#F3E6FF')
                      + disc(x - 1.5, y - 2, 2.4, '#fff')
                      for x, y in ((160, 110), (154, 124), (151, 139), (151, 172), (155, 186), (162, 197)))
            + path('M139 154L151 143 163 154 151 172Z', 'glow', stroke='#FFD445', stroke_width=4,
                   stroke_linejoin='round'))
    a.piece('eyelids', (98, 140), loose=eyelid(98, 140, 15, 'abyss'))
    a.piece('fin', (172, 176), clay('M158 172Q190 166 206 180 210 190 206 198 212 208 202 212 202 224 190 230 168 214 '
                                    '158 186Z', 'gold'), crease('M176 182Q190 196 190 216M186 180Q198 190 202 202',
                'gold', 2.6))
    a.piece('accessory', (100, 104), clay('M64 106L50 62 78 78 92 46 110 76 138 54 134 100Q98 86 64 106Z', 'gold'),
            *(disc(x, y, 5.5, '#FFF3A8') for x, y in ((49, 61), (92, 44), (139, 53))),
            loose=oval(96, 82, 6.5, 8, '#FF3F6E') + disc(94, 79, 2, '#fff') + oval(76, 90, 4, 5, '#35D3DB')
            + oval(118, 86, 4, 5, '#35D3DB') + line('M60 76L66 94', '#FFFBDD', 3))
    return a


def nightlight():
    """An anglerfish who is afraid of the dark."""
    a = Toy('Nightlight', 1, foot=(160, 150), effects='#14A39A', trail=('#FFF3B8', '#27A398'))
    hull = '160 74, 104 86, 62 116, 46 150, 60 188, 112 212, 174 208, 224 180, 250 146, 238 110, 206 84'
    a.piece('tail', (242, 146),
            clay('M232 130Q262 114 284 84 304 108 292 138 304 168 290 196 260 184 236 160Z', 'petrol'),
            crease('M254 140Q274 126 284 108M256 152Q274 164 284 180', 'petrol'))
    a.piece('body', (160, 134), clay('M104 92Q108 26 180 14 246 10 268 66 240 46 212 56 204 66 206 92Z', 'rose', 'l'),
            disc(266, 74, 15, 'snow-ball'), clay(hull, 'petrol', 'l'),
            clay('M88 100Q130 60 212 78 222 86 216 98 140 84 100 118 86 116 88 100Z', 'belly'),
            loose=inside(path('M108 78Q112 26 180 14 246 10 268 66 240 46 212 56 204 62 206 76 150 66 108 78Z', INK),
                         line('M126 20L150 80M166 6L182 80M206 4L204 80', '#FFF7FB', 13))
            + line('M54 136Q62 114 82 102', '#FFE98A', 7, opacity=.75) + fish_eye(88, 134, 15, (-4, 2))
            + fish_eye(140, 132, 20, (-6, 3)) + clay('M70 132Q86 112 106 130 88 126 70 132Z', 'petrol', 's')
            + clay('M118 128Q138 104 162 126 140 120 118 128Z', 'petrol', 's'))
    a.piece('body_up', (160, 134),
            loose=clay('48 158, 84 168, 126 168, 172 152, 168 176, 128 196, 80 194, 52 178', 'night', 's')
            + teeth((70, 192, 0), (92, 196, 1), (114, 196, 0), (136, 192, -1), (154, 185, -2), size=-10)
            + teeth((82, 168, 0), (126, 168, 0), size=6) + crease('M46 156Q82 170 126 168 152 162 176 148', 'petrol', 4)
            + oval(180, 156, 11, 7, '#FF8FB0', opacity=.6) + shine('M120 102Q146 94 176 98', 4, .5))
    a.piece('eyelids', (120, 134), loose=eyelid(88, 134, 15, 'petrol') + eyelid(140, 132, 20, 'petrol'))
    a.piece('fin', (206, 158), clay('M196 150Q226 146 240 162 244 188 224 204 204 190 196 168Z', 'petrol'),
            crease('M212 160Q226 172 224 190', 'petrol', 2.6))
    a.piece('accessory', (112, 92), line('M114 92C104 44 70 18 42 34', '#0C4558', 9),
            line('M114 92C104 44 70 18 42 34', '#27A398', 5), disc(40, 76, 10, '#FFFBD0'),
            clay('M28 34H54L70 72Q40 82 10 72Z', 'sun', 's'),
            loose=line('M13 71Q40 80 67 71', '#FF6C8F', 5) + shine('M30 40L20 64', 4) + disc(41, 33, 5, '#FFF3B8'))
    return a


def carousel():
    """A seahorse who always arrives first, and last."""
    a = Toy('Carousel', 1, foot=(160, 150), effects='#F0569E', trail=('#FFFFFF', '#FF7CC0'))
    hull = ('146 64, 172 76, 190 102, 192 130, 182 156, 170 176, 150 182, 128 168, 108 148, 102 124, 116 106, 124 92, '
            '118 76')
    a.piece('tail', (184, 118), clay('M176 94Q218 76 248 96 238 106 250 118 236 126 240 140 212 146 182 138Z', 'rose'),
            crease('M198 108L232 98M200 118L236 118M198 128L226 134', 'rose', 2.8))
    a.piece('body', (160, 134), rect(159, 30, 10, 186, 3, 'gold-drum'),
            clay('M106 213Q110 203 164 203T222 213Q220 226 164 226T106 213Z', 'gold'),
            clay('M120 62Q142 40 168 50 186 56 188 72 204 78 198 94 210 104 196 118L150 90Z', 'rose', 's'),
            clay(hull, 'snow', 'l'), limb(112, 88, 72, 106, 14, 9, 'snow'), lump(68, 108, 8, 11, 'snow', 's'),
            lump(130, 80, 30, 27, 'snow', 'l'), loose=line('M160 40L168 48M160 200L168 192', '#B86E0C', 2.6)
            + fish_eye(124, 78, 14, (-4, 1)) + blush(110, 98, 8) + line('M66 114Q76 116 82 110', '#A9A4D6', 3)
            + shine('M116 58Q106 62 102 70', 4) + crease('M114 114q12 6 24 0', 'snow', 3.4))
    a.piece('body_up', (160, 134),
            loose=inside(path(curve(hull), INK), clay('M92 120Q150 138 204 108V146Q150 170 92 152Z', 'lagoon', 's'),
                         line('M92 120Q150 140 204 110M92 152Q150 172 204 146', '#FFD445', 5))
            + path(star(13, .5, radius=2), '#FFD445', transform='translate(142 145)') + disc(115, 142, 4.4, '#FF7CC0')
            + disc(171, 138, 4.4, '#FF7CC0'))
    a.piece('eyelids', (124, 78), loose=eyelid(124, 78, 14, 'snow'))
    a.piece('fin', (156, 170), tube('M158 168C178 186 174 207 148 207 122 207 116 186 132 182', 15, 'snow'),
            tube('M156 164C180 184 176 205 152 207', 24, 'snow'),
            loose=crease('M168 172l-12 8M176 186l-14 4M170 202l-8-10', 'snow', 2.8))
    roof = [(78 + 172 * k / 6, 78 + 172 * (k + 1) / 6) for k in range(6)]
    a.piece('accessory', (164, 30),
            *(clay(f'M164 6Q{(164 + l) / 2:.0f} 14 {l:.0f} 42Q{(l + r) / 2:.0f} 58 {r:.0f} 42 {(164 + r) / 2:.0f} 14 '
                   f'164 6Z', ('rose', 'cream')[k % 2], 's') for k, (l, r) in enumerate(roof)),
            disc(164, 12, 7.5, 'gold-ball'),
            loose=line('M78 42' + ''.join(f'Q{(l + r) / 2:.0f} 58 {r:.0f} 42' for l, r in roof), '#FFD445', 4.4)
            + shine('M108 28Q126 18 146 13', 4))
    return a


def riff():
    """An electric eel who needs no socket."""
    a = Toy('Riff', 1, foot=(160, 150), effects='#7CC51E', trail=('#F2FF9A', '#9B5FF2'))
    neck = 'M92 196C96 224 246 226 244 186 242 152 190 160 172 130 160 108 164 84 128 72'
    a.piece('tail', (226, 180), line('M276 112V94M290 112V94', '#DEE3F4', 6),
            tube('M212 180C256 186 286 172 283 136', 24, 'volt'),
            clay('M266 110H300V128Q298 142 283 142T266 128Z', 'coal', 's'))
    a.piece('body', (160, 134), tube('M94 198C88 172 150 172 216 180', 30, 'volt'),
            clay('M150 62Q198 64 196 96 214 108 214 130 250 136 264 166 266 186 248 190L200 150 160 110Z', 'grape'),
            tube(neck, 37, 'volt'), clay('150 40, 116 34, 84 48, 68 70, 84 92, 120 100, 154 90, 166 64', 'volt', 'l'),
            loose=clay('72 74, 96 78, 124 72, 120 92, 100 100, 82 92', 'sail', 's', 'side')
            + teeth((84, 77, 0), (112, 75, 0), size=6) + fish_eye(112, 54, 15, (-4, 1))
            + oval(140, 76, 8, 6, '#FF8F6A', opacity=.75) + shine('M92 50Q82 58 78 66', 4))
    bolt = 'M4-13L-9 3H-1L-5 13 9-4H1Z'
    a.piece('body_up', (160, 134), loose=''.join(path(bolt, '#7438D0', transform=f'translate({x} {y}) scale(.95)')
                                                 for x, y in ((118, 207), (144, 212), (170, 213), (196, 211))))
    a.piece('eyelids', (112, 54), loose=eyelid(112, 54, 15, 'volt'))
    a.piece('fin', (196, 150), line('M184 154L92 122', '#5A2B12', 15), line('M184 154L92 122', '#B5763A', 10),
            clay('M98 130L72 126 58 108 76 104 100 114Z', 'grape', 's'),
            clay('174 134, 196 140, 222 118, 240 122, 228 148, 246 178, 226 192, 200 180, 176 184, 160 168, 164 146',
                 'grape', 'l'), clay('M196 130Q222 120 226 140 220 166 200 168 192 150 196 130Z', 'volt', 's'),
            clay('M122 128Q140 112 146 126 144 148 128 152 118 142 122 128Z', 'volt', 's'),
            loose=line('M212 166L92 121M210 170L90 125', '#FFF6C0', 1.8) + line('M184 148L178 166', '#22143A', 6)
            + disc(222, 176, 4, '#FFD445') + shine('M178 146Q190 150 200 144', 3))
    a.piece('accessory', (126, 44),
            clay('M102 38L94 14 114 24 122 4 138 24 154 8 158 32 180 24 172 46 188 54 164 76Q148 44 102 38Z', 'rose'),
            loose=crease('M114 34L110 26M130 37L130 22M146 45L151 28M160 57L170 46', 'rose', 3))
    return a


def tassel():
    """A manta ray who flies wherever you wish, tea included."""
    a = Toy('Tassel', 1, foot=(160, 150), effects='#E5364F', trail=('#FFF3A8', '#E5364F'))
    edge = ('M98 176C88 150 62 132 24 106 12 96 14 70 28 68 66 96 110 84 160 86S254 96 292 68C306 70 308 96 296 106 '
            '258 132 232 150 222 176')
    wings = f'{edge}C212 200 188 208 160 208S108 200 98 176Z'
    tassels = ''.join(line(f'M{160 + way * 131} 104l{way * tip} {drop}', colour, width)
                      for colour, width in (('#F2A51E', 8), ('#FFE37C', 4)) for way in (-1, 1)
                      for tip, drop in ((-10, 31), (0, 34), (8, 29)))
    diamond = lambda x, y, s, colour: path('M0-16L22 0 0 16-22 0Z', colour, stroke='#FFD445', stroke_width=4,
                                           stroke_linejoin='round', transform=f'translate({x} {y}) scale({s})')
    a.piece('tail', (214, 88), tube('M204 92C232 78 220 50 252 48', 11, 'ruby'),
            clay('M246 56L250 38 276 28 270 42 286 48 270 54 274 68Z', 'gold', 's'))
    belly = 'M92 206C96 168 128 160 160 172 192 160 224 168 228 206V220H92Z'
    a.piece('body', (160, 134), tassels, clay('M116 172Q82 182 80 208 84 226 102 216 122 208 134 192Z', 'ruby', 's'),
            clay(wings, 'ruby', 'l'), loose=inside(path(wings, INK), line(edge, '#FFD445', 22),
                                                   line(edge, '#A01848', 9), path(belly, '#FFF2EA'))
            + diamond(88, 119, .9, '#13A5C4') + diamond(232, 119, .9, '#13A5C4') + diamond(50, 102, .45, '#FF7CC0')
            + diamond(270, 102, .45, '#FF7CC0')
            + fish_eye(122, 156, 19, (-3, 2)) + fish_eye(198, 156, 19, (-3, 2)) + blush(112, 182, 7)
            + blush(208, 182, 7) + clay('M142 176Q160 184 178 176 176 196 160 196T142 176Z', 'sail', 's', 'side'))
    a.piece('body_up', (160, 134), loose=diamond(160, 138, .7, '#FF7CC0'))
    a.piece('eyelids', (160, 156), loose=eyelid(122, 156, 19, 'ruby') + eyelid(198, 156, 19, 'ruby'))
    a.piece('fin', (202, 190),
            clay('M188 198Q200 212 218 219 236 227 240 210 238 188 210 181 194 186 188 198Z', 'ruby', 's'))
    a.piece('accessory', (160, 112), clay('108 112, 112 98, 160 94, 208 98, 212 112, 160 122', 'grape', 's'),
            clay('M126 90Q118 70 102 64L97 72Q108 82 112 100Z', 'gold', 's'),
            line('M196 62Q224 58 218 78T194 92', '#B86E0C', 12), line('M196 62Q224 58 218 78T194 92', '#FFD445', 7),
            clay('160 48, 132 56, 120 76, 130 98, 160 106, 190 98, 200 76, 188 56', 'gold', 'l'),
            clay('M138 56Q160 38 182 56Q160 66 138 56Z', 'gold', 's'), disc(160, 40, 7.5, 'rose-ball'),
            loose=shine('M134 70Q140 60 150 57', 4.4)
            + path('M0 10C-14 0-8-10 0-3 8-10 14 0 0 10Z', '#E5364F', transform='translate(162 80) scale(1.3)')
            + line('M94 56C84 46 102 40 92 28', '#fff', 5, opacity=.9) + disc(113, 107, 4, '#FFD445')
            + disc(207, 107, 4, '#FFD445'))
    return a


def jollyboat():
    """A shark who swallowed a pirate ship, and liked it."""
    a = Toy('Jollyboat', 1, foot=(160, 150), effects='#C9702A', trail=('#FFF2D3', '#2F8FE6'))
    hull = 'M26 136Q44 112 84 116L206 122 216 92 270 86Q274 140 244 178 220 208 160 210 96 212 56 186 26 164 26 136Z'
    a.piece('tail', (252, 150),
            clay('M240 138Q272 122 292 90 312 118 298 146 310 176 294 204 264 190 242 166Z', 'wood'),
            crease('M262 146L294 112M264 156L292 184M278 134V172', 'wood'))
    sail = lambda d, *stripes: clay(d, 'cream', 's') + inside(path(d, INK),
                                                              *(line(s, '#2F8FE6', 9, opacity=.85) for s in stripes))
    a.piece('body', (160, 134), rect(118, 12, 8, 110, 3, 'wood-drum'), rect(186, 30, 8, 96, 3, 'wood-drum'),
            clay('M122 4L156 10 146 18 156 26 122 26Z', 'red', 's'),
            sail('M120 30Q164 40 160 104 136 92 98 106 112 66 120 30Z', 'M100 52H180M92 80H180'),
            sail('M190 44Q224 56 220 92 204 90 178 104 188 74 190 44Z', 'M170 62H240M170 84H240'),
            clay(hull, 'wood', 'l'), loose=line('M34 130Q60 124 84 126L212 132 222 102 264 97', '#FFD445', 6)
            + crease('M120 142L258 146M132 160L246 168M150 178L222 186', 'wood') + fish_eye(86, 144, 16)
            + shine('M46 124Q58 119 78 120', 4)
            + ''.join(disc(x, 158, 11, '#5A3A1E') + disc(x, 158, 7.5, '#22143A') for x in (172, 208))
            + rect(230, 106, 22, 16, 5, '#FFF3B8') + line('M241 106V122', '#875127', 3))
    a.piece('body_up', (160, 134), loose=inside(path(hull, INK), clay('10 152, 60 162, 110 170, 140 168, 170 196, 250 '
                                                                      '200, 200 240, 20 230', 'belly', 'l'))
            + clay('36 152, 66 162, 104 160, 126 148, 124 168, 100 184, 68 180, 44 168', 'sail', 's', 'side')
            + teeth((56, 160, 0), (72, 163, 0), (88, 162, 0), (104, 159, 1), size=7) + blush(130, 140, 8))
    a.piece('eyelids', (86, 144), loose=eyelid(86, 144, 16, 'wood'))
    a.piece('fin', (168, 180), clay('M152 176Q184 172 198 184 204 208 186 228 164 214 152 192Z', 'wood'),
            crease('M170 184Q184 196 182 216', 'wood', 2.8))
    a.piece('accessory', (82, 118),
            clay('M28 128Q36 82 80 76 124 74 142 116 114 108 84 113 54 116 28 128Z', 'night', 'l'),
            loose=line('M34 122Q56 110 84 108T135 111', '#FFD445', 4.6) + disc(84, 90, 8, '#fff')
            + disc(81, 89, 2.2, INK) + disc(87, 89, 2.2, INK) + line('M73 102L95 98M73 98L95 102', '#fff', 3.4))
    return a


def splashdown():
    """A goldfish on the moon. He brought his own sea."""
    a = Toy('Splashdown', 1, foot=(160, 150), effects='#FF8A2B', trail=('#FFE14D', '#FF6A2B'))
    bowl = disc(112, 110, 67, INK)
    a.piece('tail', (246, 152),
            clay('M238 140Q270 128 290 100 312 122 300 150 314 178 296 210 264 192 240 168Z', 'hammer'),
            crease('M258 148Q282 134 290 120M260 158Q280 172 292 190', 'hammer'))
    a.piece('body', (160, 134),
            clay('M254 66Q290 56 312 76 296 78 306 90 290 92 296 106 272 108 254 100Z', 'ember', 's'),
            clay('M254 74Q276 70 288 82 278 92 254 94Z', 'sun', 's'), clay('M250 66H264V102H250Z', 'coal', 's'),
            clay('M172 74Q174 54 194 54H240Q256 54 256 70V112Q256 128 240 128H186Z', 'red'),
            clay('160 84, 206 98, 244 124, 256 152, 242 180, 206 202, 156 210, 110 204, 84 180', 'snow', 'l'),
            lump(112, 110, 76, 74, 'snow', 'l'),
            loose=line('M188 60V118M232 60V122', '#FFD445', 5) + shine('M198 63H222', 4)
            + inside(bowl, rect(30, 30, 170, 170, 0, '#E9FCFF'),
                     path('M40 74Q52 64 64 74T88 74 112 74 136 74 160 74 184 74V190H40Z', '#74DDF2'),
                     clay('M118 76Q136 36 172 44 168 70 182 88Z', 'hammer', 's'),
                     crease('M140 66Q150 54 162 52', 'hammer'),
                     clay('200 84, 150 68, 108 72, 76 92, 62 116, 78 144, 114 158, 154 156, 200 154', 'hammer', 'l'),
                     clay('60 126, 84 136, 124 140, 200 128, 190 190, 60 180', 'sun', 's'))
            + fish_eye(102, 106, 20, (-5, 1)) + blush(124, 130, 9) + line('M66 124Q80 136 94 127', '#8A2A20', 4.6)
            + disc(66, 88, 5, '#fff', opacity=.85) + disc(76, 80, 3.4, '#fff', opacity=.85)
            + disc(58, 104, 3, '#fff', opacity=.85))
    a.piece('body_up', (160, 134),
            loose=disc(112, 110, 67, 'none', stroke='#A9A4D6', stroke_width=3) + shine('M60 92Q70 64 96 55', 9, .95)
            + shine('M112 52L117 52', 8, .95) + clay('M180 148L218 140 224 170 186 178Z', 'cobalt', 's')
            + disc(194, 156, 4.6, '#FF5A4C') + disc(208, 153, 4.6, '#FFD445') + line('M193 168L214 163', '#fff', 3.8)
            + crease('M236 130Q246 152 234 178', 'snow', 4))
    a.piece('eyelids', (102, 106), loose=eyelid(102, 106, 20, 'hammer'))
    a.piece('fin', (176, 186), clay('M164 200Q192 188 206 200 210 222 190 234 172 224 164 206Z', 'hammer', 's'),
            clay('M152 184Q184 168 206 182L208 204Q184 196 162 208Z', 'snow', 's'),
            loose=line('M163 202Q184 192 206 199', '#FF5A4C', 4.4))
    a.piece('accessory', (148, 42), line('M144 44L156 16', '#6D7199', 5), disc(158, 13, 8, 'red-ball'),
            loose=disc(155, 10, 2.6, '#fff'))
    return a


def holiday():
    """A whale who could not decide between sea and beach."""
    a = Toy('Holiday', .95, foot=(148, 208), effects='#12A8B8', trail=('#FFE9A8', '#3FD9D0'))
    hull = '150 112, 84 110, 38 128, 14 156, 26 190, 80 214, 160 216, 226 198, 264 160, 262 132, 218 114'
    a.piece('tail', (262, 150), clay('M244 140Q270 122 274 96 250 92 246 66 272 62 286 82 298 58 318 66 318 94 298 102 '
                                     '300 140 256 174Z', 'bay'), crease('M284 92Q286 110 280 126', 'bay'))
    leaf = lambda x, y, turn, s: move(x, y, clay('M0 0Q20-24 54-14 44-8 46 0 34-4 30 6 20 0 0 6Z', 'jade', 's'),
                                      turn=turn, size=s)
    a.piece('body', (160, 134), line('M70 112Q66 92 70 76', '#E9FDFF', 10),
            line('M70 78Q50 56 36 78M70 78Q88 54 106 76', '#BFF3FF', 9),
            tube('M200 96Q206 62 190 34', 11, 'wood'), clay('M92 122Q112 84 164 86 226 84 246 126Z', 'sand'),
            leaf(190, 34, 20, 1), leaf(190, 34, -40, .9), move(190, 34, leaf(0, 0, 10, 1), size=(-1, 1)),
            move(190, 34, leaf(0, 0, -44, .9), size=(-1, 1)), clay('M116 96V72H156V96Z', 'cream', 's'),
            clay('M106 76L136 48 166 76Z', 'coral', 's'), clay(hull, 'bay', 'l'),
            loose=rect(129, 78, 14, 18, 6, '#875127') + disc(186, 40, 6, '#875127') + disc(196, 41, 6, '#A8602F')
            + fish_eye(98, 152, 14) + shine('M84 120Q50 126 32 146', 5) + line('M84 130Q98 124 110 130', '#0E6488', 4.4)
            + ''.join(disc(x, y, r, '#DFFFF8', opacity=.7)
                      for x, y, r in ((160, 126, 4), (182, 134, 5), (208, 130, 4), (228, 140, 4), (200, 148, 3.4))))
    a.piece('body_up', (160, 134),
            loose=belly(hull, '0 168, 50 172, 110 176, 160 184, 220 172, 276 150, 260 240, 20 240, 0 200')
            + ''.join(crease(f'M{x} {y}Q{x + 50} {y + 12} {x + 96} {y}', 'belly', 3) for x, y in ((70, 190), (90, 202)))
            + line('M22 166Q60 178 100 174 116 170 122 162', '#0E6488', 5)
            + oval(124, 152, 10, 7, '#FF9CC0', opacity=.75))
    a.piece('eyelids', (98, 152), loose=eyelid(98, 152, 14, 'bay'))
    a.piece('fin', (176, 176), clay('M160 172Q196 164 212 178 222 206 202 230 174 218 160 190Z', 'bay'),
            crease('M180 180Q196 194 196 216', 'bay', 2.8))
    a.piece('accessory', (226, 112), clay('M214 98H246L240 116H220Z', 'coral', 's'),
            line('M214 98L206 86M246 98L254 86', '#EC5063', 7), disc(204, 82, 7, 'coral-ball'),
            disc(256, 82, 7, 'coral-ball'), disc(222, 92, 7, '#fff'), disc(238, 92, 7, '#fff'),
            loose=rect(214, 87, 15, 9, 4, INK) + rect(231, 87, 15, 9, 4, INK) + line('M226 90H234', INK, 3)
            + line('M224 106Q230 110 236 106', '#96205F', 3))
    return a


def sprat_the_great():
    """He always said so."""
    a = Toy('Sprat the Great', 1, foot=(160, 150), effects='#F2A51E', trail=('#FFF3A8', '#FF8172'))
    hull = ('112 78, 144 84, 152 108, 154 130, 176 148, 220 154, 262 150, 266 174, 234 202, 170 214, 114 202, 84 172, '
            '80 140, 92 106')
    a.piece('tail', (250, 172),
            clay('M284 150Q270 116 288 84 296 96 308 88 306 104 314 108 306 122 312 138 304 142 304 160Z', 'coral'),
            crease('M294 148L294 108M298 148L308 120', 'coral'), tube('M232 182C262 194 290 184 294 156', 27, 'gold'))
    mane = ('M108 44Q124 22 142 14 140 30 160 32 148 46 170 58 152 64 170 84 152 84 164 106 148 104 152 128 136 118 '
            '130 138 116 120 130 92 134 66 108 44Z')
    antlers = 'M98 58C84 46 98 26 84 12M90 34Q76 34 70 24M122 48C112 38 120 22 112 10'
    a.piece('body', (160, 134), clay(hull, 'gold', 'l'),
            clay('M50 96Q38 122 56 142 60 128 72 134 72 118 92 112Z', 'coral', 's'), line(antlers, '#C98A45', 12),
            line(antlers, '#FFF2D3', 7.4),
            clay('138 62, 106 48, 80 58, 44 64, 20 78, 22 98, 58 112, 104 116, 138 108, 148 86', 'gold', 'l'),
            clay(mane, 'coral'), loose=fish_eye(96, 76, 17) + line('M76 56Q94 46 112 56', '#EC5063', 8)
            + oval(32, 82, 3.4, 4.4, '#B86E0C') + blush(114, 100, 8)
            + crease('M128 42Q144 64 142 98M138 34L146 42M152 52L160 58M150 72L160 80M146 94L154 100', 'coral')
            + line('M22 95Q56 108 90 102 104 98 108 90', '#8A4A08', 5) + teeth((40, 101, 0), (58, 104, 0), size=6)
            + shine('M60 64Q44 68 34 76', 4))
    scales = ((108, 146), (124, 146), (116, 160), (132, 162), (128, 178), (146, 176), (206, 168), (222, 168),
              (214, 180), (238, 164), (230, 178))
    a.piece('body_up', (160, 134),
            loose=belly(hull, '60 116, 98 120, 104 154, 128 184, 176 197, 250 186, 250 230, 60 230', 'cream')
            + ''.join(crease(d, 'cream', 3) for d in ('M82 138L100 134', 'M84 160L106 152', 'M96 184L118 172',
                                                      'M120 204L134 186', 'M206 212L204 195', 'M236 202L228 190'))
            + ''.join(crease(f'M{x} {y}q8 9 16 0', 'gold', 3) for x, y in scales))
    a.piece('eyelids', (96, 76), loose=eyelid(96, 76, 17, 'gold'))
    a.piece('fin', (166, 178), clay('M148 172Q184 164 200 180 206 210 186 232 162 218 148 190Z', 'jade'),
            crease('M166 182Q184 194 182 216', 'jade', 2.8))
    rim = lambda turn, far=1: (round(226 + 56 * far * math.sin(math.radians(turn)), 1),
                               round(84 - 64 * far * math.cos(math.radians(turn)), 1))
    ribs = range(-126, 127, 36)
    shell = 'M226 160L{} {}'.format(*rim(-126)) + ''.join('Q{} {} {} {}'.format(*rim(t - 18, 1.2), *rim(t))
                                                          for t in ribs[1:]) + 'Z'
    crown = (clay('M-18 9L-23-15-9-4 0-22 9-4 23-15 18 9Q0 15-18 9Z', 'gold', 's') + disc(0, 3, 4, '#FF3F6E')
             + disc(-11, 3, 2.6, '#35D3DB') + disc(11, 3, 2.6, '#35D3DB'))
    a.piece('accessory', (226, 150), clay(shell, 'rose', 'l'),
            crease(''.join('M226 150L{} {}'.format(*rim(t, .94)) for t in ribs[1:-1]), 'rose', 3),
            clay('M200 148Q226 138 252 148 256 164 226 166 196 164 200 148Z', 'gold', 's'),
            loose=line('M106 96Q146 142 194 120', '#8E1538', 6.4) + line('M106 96Q146 142 194 120', '#FF5A4C', 3.4)
            + disc(106, 96, 5, '#FFD445') + move(124, 20, sprat().art('eyelids'), size=.6)
            + move(198, 62, f'<g filter="url(#ink-wide)">{crown}</g>', turn=-14, size=1.1))
    return a


SHARKS = [draw() for draw in (sprat, prickle, nipper, mallet, foil, marbles, gasket, atlantis, nightlight, carousel,
                              riff, tassel, jollyboat, splashdown, holiday, sprat_the_great)]


# The aquarium stands in a room: above the water's edge there is the wall, at the bottom lie gravel and toys

SHADOW = oval(165, 212, 88, 11, INK, opacity=.26, filter='url(#soft)')
on_sand = lambda width: oval(width * .1, 0, width, width * .22, '#0B3F5C', opacity=.35)
BLADES = 'M-22 0Q-38-28-22-55T-30-110M20 0Q4-24 20-48T32-96M0 0Q-16-34 0-68T4-138'
weed = lambda colour, deep: line(BLADES, deep, 15) + line(BLADES, colour, 9)
BRANCHES = 'M0 0V-44M0-20L-30-50V-72M0-30L26-56V-84M-30-56L-46-70M0-44L-6-88M26-62L44-72'
THINGS = dict(
    weed=weed('#4FD98A', '#1C8A78'), kelp=weed('#B6E85A', '#4B9A3A'),
    coral=on_sand(46) + props.rimmed('ink', line(BRANCHES, '#B3335F', 17), line(BRANCHES, '#FF8172', 11)),
    fan=on_sand(50) + props.rimmed('ink', clay('M0 0Q-70-30-52-92-30-120 0-104 34-122 54-90 66-30 0 0Z', 'abyss'),
                                   line('M0-4V-92M0-8L-30-86M0-8L32-84M-2-12L-46-60M2-12L46-60', '#D9A8FF', 3.4)),
    chest=on_sand(64) + props.rimmed('ink', clay('M-54-40Q-58-84-34-88H44Q66-82 58-40Z', 'wood'),
                                     clay('M-46-46L-30-64-14-50 0-68 18-50 34-62 50-44Z', 'gold'),
                                     rect(-56, -44, 116, 46, 6, 'wood-front'), rect(-56, -44, 116, 9, 3, 'gold-front'),
                                     rect(-40, -44, 12, 46, 0, 'gold-front'), rect(32, -44, 12, 46, 0, 'gold-front'),
                                     rect(-8, -46, 20, 20, 5, 'gold-top'), disc(2, -37, 3.4, INK)),
    castle=on_sand(78) + props.rimmed('ink', rect(-60, -84, 38, 84, 4, 'rose-front'),
                                      rect(26, -70, 38, 70, 4, 'rose-front'),
                                      path('M-68-82L-41-126-14-82ZM18-68L45-108 72-68Z', 'cobalt-top'),
                                      rect(-34, -58, 72, 58, 4, 'cream-front'),
                                      path('M-36-58V-74H-20V-64H-6V-74H10V-64H24V-74H40V-58Z', 'cream-top'),
                                      path('M-16 0V-24Q-16-40 2-40T20-24V0Z', '#5F33C4'), disc(-41, -62, 7, '#5F33C4'),
                                      disc(45, -50, 7, '#5F33C4')),
    bubble=disc(0, 0, 20, '#BFF6FF', opacity=.28)
    + disc(0, 0, 20, 'none', stroke='#E8FDFF', stroke_width=3.4, stroke_opacity=.8)
    + oval(-7, -8, 5, 3.5, '#fff', opacity=.9), pebble=clay('-30 0, -26 -20, -4 -28, 22 -20, 30 0', 'whale', 's'),
)
put = lambda name, x, y, size=1: move(x, y, THINGS[name], size=size)
FLOOR = 0, -130, 1080, 550  # what lies on the bottom; it stands on the lower edge of the screen, whatever its height


def home():
    """The layers behind the board, from back to front."""
    down = ' x2="0" y2="1"'
    stripes = ''.join(rect(90 * i, 0, 45, 330, 0, '#fff', opacity=.18) for i in range(12))
    frame = lambda x, y, w, h, *art: (rect(x, y, w, h, 10, '#C98A3C') + rect(x + 3, y + 3, w - 6, h - 6, 8, '#FFD98C')
                                      + rect(x + 13, y + 13, w - 26, h - 26, 4, '#D9FBF4') + ''.join(art))
    ship = move(248, 196, line('M0 0V-48', '#875127', 4), path('M4-46L34-10H4ZM-4-40L-28-10H-4Z', '#FF8172'),
                path('M-36-4H40L28 14H-24Z', '#2F8FE6'))
    shell = move(836, 186, path('M0 22L-28 0Q-28-26 0-30 28-26 28 0Z', '#FFB3C8'),
                 line('M0 18V-22M-3 16L-17-16M3 16L17-16', '#DE5C8C', 3))
    edge = 'M0 352' + ''.join(f'Q{45 + 90 * i} {338 if i % 2 else 366} {90 + 90 * i} 352' for i in range(12))
    rim = (rect(0, 290, 1080, 34, 0, 'gold-side') + rect(0, 290, 1080, 22, 0, 'gold-front')
           + rect(0, 293, 1080, 5, 0, '#FFFBDD') + rect(0, 324, 1080, 6, 0, INK, opacity=.25))
    glass = ''.join(path(f'M{x} 330H{x + w}L{x + w - 260} 1500H{x - 260}Z', '#fff', opacity=.05)
                    for x, w in ((250, 60), (340, 26), (1040, 90)))
    reef = ('M0 1180Q60 1010 130 1060T230 1220 210 1560 260 2400H0ZM1080 1090Q1010 960 950 1050T900 1260 930 1600 860 '
            '2400H1080Z',
            'M0 1480Q90 1330 150 1440T200 1700 170 2400H0ZM1080 1400Q1000 1290 950 1430T920 1720 950 2400H1080Z')
    return dict(
        room=scenery.gradient('air', ((0, '#C9F7EE'), (1, '#7FDAD6')), down) + rect(0, 0, 1080, 420, 0, 'air')
        + stripes + frame(186, 110, 124, 116, ship) + frame(774, 110, 124, 116, shell),
        water=scenery.gradient('deep', ((0, '#2FC4CC'), (.12, '#159BB4'), (.5, '#0C6E96'), (1, '#0A3F6E')), down)
        + rect(0, 320, 1080, 40, 0, '#A9EFE8') + path(f'{edge}V2400H0Z', 'deep')
        + line(edge, '#D6FFF8', 9, opacity=.9) + move(0, 20, line(edge, '#8CF0EA', 5, opacity=.5)),
        reef=path(reef[0], '#0B5C86', opacity=.55) + path(reef[1], '#094E78', opacity=.6),
        light=scenery.rays(300, 320, '#D6FFF8', count=6, first=50, last=128, opacity=.22, reach=1500) + glass + rim)


def floor():
    sand = 'M0 170Q200 110 420 160T820 140 1080 170'
    gravel = ((300, 190, 7, '#FF8172'), (360, 210, 6, '#62C3FB'), (520, 180, 7, '#9D5CF0'), (640, 200, 6, '#FF8172'),
              (740, 180, 7, '#4FD98A'))
    return (scenery.gradient('gravel', ((0, '#FFE7A8'), (.5, '#F4BE74'), (1, '#C9804F')), ' x2="0" y2="1"')
            + put('fan', 930, 180, 1.1)
            + path(f'{sand}V420H0Z', 'gravel') + line(sand, '#FFF6D8', 6, opacity=.8)
            + ''.join(disc(x, y, r, c, opacity=.8) for x, y, r, c in gravel)
            + ''.join(put(*spot) for spot in (('castle', 210, 220, 1.1), ('coral', 86, 236, 1.1),
                                              ('chest', 860, 222, 1.1), ('coral', 1000, 232, .9),
                                              ('pebble', 420, 216, .8), ('pebble', 690, 222, .7))))


def pictures():
    yield from scenery.stage_pictures(home(), ())
    x, y, width, height = FLOOR
    yield from ((f'floor_{side}', floor(), (x + shift, y, width // 2, height))
                for side, shift in (('left', 0), ('right', width // 2)))
    yield from ((name, THINGS[name], THING_BOX) for name in ('weed', 'kelp', 'bubble'))
    for level, a in enumerate(SHARKS, 1):
        yield f'level_{level:02}_slot', SHADOW + a.art('eyelids'), BOX
        yield from ((f'level_{level:02}_{name}', piece['art'], BOX, dict(pivot=piece['joint']))
                    for name, piece in a.pieces.items())


def facts():
    return dict(levels=[dict(name=a.name, **a.facts, joints={n: p['joint'] for n, p in a.pieces.items()})
                        for a in SHARKS])


if __name__ == '__main__':
    run(pictures, facts)
