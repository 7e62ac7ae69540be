"""Draws the sharks and the other fish, and the aquarium they live in."""
import math

from plasticine import (BOX, INK, THING_BOX, Toy, add_paints, blush, clay, crease, curve, disc, eye, inside, line, lump,
                        move, oval, path, rect, run, shine, star)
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


SHARKS = [draw() for draw in (sprat, prickle, nipper, mallet, foil, marbles, gasket, atlantis)]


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
    yield from ((name, art, THING_BOX) for name, art in THINGS.items())
    yield 'shadow', SHADOW, BOX
    for level, a in enumerate(SHARKS, 1):
        yield f'level_{level:02}_slot', SHADOW + a.art('eyelids'), BOX
        yield from ((f'level_{level:02}_{name}', piece['art'], BOX, dict(pivot=piece['joint']))
                    for name, piece in a.pieces.items())


def facts():
    return dict(levels=[dict(name=a.name, **a.facts, joints={n: p['joint'] for n, p in a.pieces.items()})
                        for a in SHARKS])


if __name__ == '__main__':
    run(pictures, facts)
