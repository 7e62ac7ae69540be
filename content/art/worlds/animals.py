"""Draws the animals: on their cushions, as little ones, and on the run."""
import math

from plasticine import (BOX, INK, THING_BOX, TRACK_BOX, Toy, add_paints, blush, clay, crease, disc, eye, ink, lid, line,
                        lump, mirror, move, oval, path, rect, run, shade, shine, star, tinted)
import props
import scenery

add_paints(dict(
    mouse=('#E6E8FF', '#B7BEFA', '#8D92E4', '#5F59B4'),
    piglet=('#FFD6E2', '#FFA3BE', '#F0739F', '#B94480'),
    frog=('#D8F78B', '#8EDB4C', '#48B04E', '#1F7D55'),
    fox=('#FFC07A', '#FF9038', '#EF6A22', '#B5401F'),
    ink=('#7A6CA8', '#4C3F78', '#352A5C', '#21163F'),
    lion=('#FFEFA6', '#FFD154', '#F5AC2B', '#C4751A'),
    mane=('#FF9E6B', '#F2603C', '#CF3A3A', '#93224A'),
    pearl=('#FFFFFF', '#FDF8FF', '#E6D9FB', '#B79FE8'),
    linen=('#FFFFFF', '#FBF6FA', '#E6D8E6', '#C9B2D0'),
))
RAINBOW = ('#FF6F91', '#FFB13D', '#FFE14D', '#54E0BE', '#57BFFB', '#9B5FF2')

# The cushion comes in white, to be coloured. Shadow and outline lie under it, its trimming on it
CUSHION = 'M40 195Q36 176 84 170 160 162 236 170 284 176 280 195 284 214 238 221 160 231 82 221 36 214 40 195Z'
PILLOW = dict(
    shadow=oval(166, 215, 122, 17, INK, opacity=.3, filter='url(#soft)'),
    line=ink(path(CUSHION, INK)),
    cloth=clay(CUSHION, 'linen', 'm', 'side')
    + clay('M46 190Q52 174 160 169 268 174 274 190 262 206 160 209 58 206 46 190Z', 'linen', 'l')
    + ''.join(line(f'M{x} {y}Q{x + (x - 160) * .02:.0f} {y + 6} {x - (x - 160) * .06:.0f} {y + 11}', '#A592D0', 2.6,
                   opacity=.5)
              for x, y in ((64, 208), (92, 212), (124, 214), (160, 215), (196, 214), (228, 212), (256, 208))),
    trim=line('M42 194Q52 210 160 213T278 194', '#C97F12', 7) + line('M42 193Q52 209 160 212T278 193', '#FFD445', 4.5)
    + line('M50 198Q70 207 130 209', '#FFF6C0', 2) + line('M66 183Q90 175 140 173', '#fff', 4, opacity=.75))


def pillow(colour):
    return ''.join(tinted(colour, art) if name == 'cloth' else art for name, art in PILLOW.items())


def crumb():
    """A mouse with a piece of cheese."""
    a = Toy('Crumb', .92, pillow='#FF8E8A', effects='#FFE169')
    a.piece('tail', (204, 192), line('M196 193Q240 208 243 181T270 152', '#C1487F', 9),
            line('M196 191.5Q239 206 241.5 180T269 151', '#FFA3BE', 5.6))
    a.piece('body', (160, 200),
            clay('150 126, 126 150, 116 178, 124 198, 160 203, 198 200, 208 178, 196 148, 176 126', 'mouse', 'l'),
            clay('144 146, 130 166, 132 190, 146 198, 162 192, 166 168, 158 148', 'cream'),
            shade(156, 144, 30, 10, 'mouse'), lump(190, 184, 22, 19, 'mouse', 'm', -20),
            lump(186, 201, 17, 7.5, 'piglet', 's', -4), lump(130, 201, 13, 7, 'piglet', 's'),
            crease('M180 204V200M188 204V199M126 204V200M134 204V200', 'piglet', 2.2),
            clay('M84 164L134 146 148 160Z', 'sun', 's', 'top'), clay('M84 164L148 160V178L88 184Z', 'sun', 's'),
            disc(102, 174, 4.4, '#DB8309'), disc(120, 169, 3, '#DB8309'), disc(126, 154, 3, '#F2A51E'),
            lump(146, 172, 12, 8.5, 'piglet', 's', -30), lump(96, 186, 10, 7.5, 'piglet', 's', -10))
    a.piece('head', (160, 136),
            lump(212, 66, 31, 32, 'mouse'), lump(210, 69, 20.5, 21.5, 'piglet'),
            lump(118, 60, 27, 29, 'mouse'), lump(117, 63, 18, 19.5, 'piglet'),
            clay('160 60, 120 68, 100 96, 90 117, 103 135, 136 148, 178 147, 211 130, 219 104, 203 75', 'mouse', 'l'),
            loose=clay('122 116, 102 112, 90 118, 97 131, 118 139, 137 134, 140 122', 'cream', 's')
            + clay('95 107, 85 112, 91 121, 103 117, 103 109', 'red', 's') + oval(91, 111, 3.4, 2, '#fff', opacity=.85)
            + line('M98 126Q107 136 118 128', '#5F59B4', 3.6) + blush(178, 126, 11) + blush(98, 108, 5)
            + lid(119, 98) + lid(161, 97, 9) + shine('M150 68Q132 70 121 81', 4.5))
    a.piece('eyes', (160, 136), loose=eye(118, 97, 9, 12) + eye(160, 96, 10.5, 13.5))
    return a


def dabble():
    """A duckling with half its shell on its head."""
    a = Toy('Dabble', .98, pillow='#57BFFB', effects='#8FDFFA')
    a.piece('tail', (208, 170), clay('192 154, 220 152, 248 128!, 250 158, 228 182, 196 186', 'sun'),
            crease('M222 166Q236 160 244 146', 'sun'))
    a.piece('body', (160, 200),
            clay('M126 190L118 202Q96 200 94 208 104 208 108 212 120 208 130 213 140 206 136 192ZM176 192L172 204Q150 '
                 '202 148 210'
                 ' 158 210 163 214 175 210 186 214 194 206 188 192Z', 'ember', 's'),
            clay('116 144, 98 168, 114 192, 156 201, 202 194, 222 174, 214 152, 184 140, 150 132', 'sun', 'l'),
            shade(146, 142, 30, 9, 'sun'),
            clay('148 160, 174 148, 206 156, 228 176!, 212 178, 214 188!, 198 184, 194 192!, 178 184, 158 182', 'sun',
                 'm', 'top'),
            crease('M172 168Q190 174 206 168M176 177Q188 181 198 178', 'sun'))
    a.piece('head', (146, 138),
            lump(142, 98, 49, 46, 'sun', 'l'),
            clay('108 106, 88 106, 68 115, 76 123, 70 128, 92 136, 114 130, 124 116', 'ember', 's'),
            clay('M92 82Q92 42 138 35 182 38 189 74L176 87 166 75 154 90 141 77 128 92 116 79 104 92Z', 'cream', 'm'),
            loose=line('M76 122Q98 124 114 116', '#B83A17', 3) + oval(91, 111, 2.6, 1.6, '#B83A17')
            + crease('M148 38L153 51 146 58M153 51L161 54', 'cream') + disc(172, 60, 4.5, '#F3D9A8')
            + disc(118, 62, 6, '#F3D9A8') + disc(131, 49, 3, '#F3D9A8') + blush(172, 122, 11) + lid(119, 104)
            + lid(157, 105, 9) + shine('M102 62Q108 48 122 43', 5))
    a.piece('eyes', (146, 138), loose=eye(118, 102, 9, 12) + eye(157, 103, 10.5, 13.5))
    return a


def truffle():
    """A piglet in a spotted scarf."""
    a = Toy('Truffle', 1, pillow='#54E0BE', effects='#FFA3BE')
    curl = 'M222 156Q246 162 249 147 248 134 238 137 229 146 246 153 262 154 266 140'
    a.piece('tail', (226, 156), line(curl, '#B94480', 10.5),
            line(curl, '#FFA3BE', 6.5, transform='translate(-.6 -1.4)'))
    a.piece('body', (160, 200),
            clay('190 170, 190 200, 204 205, 218 200, 220 170', 'piglet', 'm', 'side'),
            clay('130 174, 130 201, 144 206, 158 201, 158 174', 'piglet', 'm', 'side'),
            clay('126 136, 108 160, 122 188, 168 195, 216 188, 236 162, 224 136, 196 122, 156 120', 'piglet', 'l'),
            clay('110 172, 108 202, 123 208, 138 203, 141 174', 'piglet'),
            clay('174 176, 171 203, 186 209, 201 204, 205 174', 'piglet'),
            shade(146, 150, 52, 14, 'piglet'),
            *(clay(f'M{x} 198Q{x + 14} 193 {x + 29} 198L{x + 28} 207Q{x + 14} 212 {x + 1} 207Z', 'mane', 's')
              for x in (109, 172)),
            crease('M123 199V208M187 199V208', 'mane', 3), crease('M205 176Q214 174 220 166', 'piglet'),
            clay('M184 156Q214 158 228 184L209 187 203 198 182 172Z', 'jade', 's'),
            clay('M92 142Q118 160 152 160T212 136Q220 146 212 157 188 179 148 179T92 161Q84 150 92 142Z', 'jade', 's'),
            *(disc(x, y, 3.2, '#FFFDF2') for x, y in ((104, 160), (122, 168), (142, 172), (163, 171), (184, 164),
                                                      (202, 152), (208, 176))))
    a.piece('head', (150, 140),
            clay('176 64, 190 38, 222 34, 226 58, 206 92', 'piglet'),
            clay('186 62, 196 48, 214 44, 214 60, 202 82', 'piglet', 's', 'side'),
            clay('118 64, 104 36, 76 40, 72 62, 92 92', 'piglet'),
            clay('108 62, 98 48, 84 50, 83 62, 96 80', 'piglet', 's', 'side'),
            clay('144 50, 104 60, 82 92, 86 124, 112 146, 150 152, 188 144, 212 118, 210 86, 186 58', 'piglet', 'l'),
            loose=lump(106, 119, 26, 20, 'piglet', 'm', 6) + oval(97, 118, 4.4, 7, '#B94480')
            + oval(114, 119, 4.4, 7, '#B94480') + line('M114 142Q124 149 135 140', '#B94480', 3.6)
            + blush(178, 124, 12) + lid(106, 88) + lid(155, 90, 9) + shine('M134 58Q114 62 102 76', 5))
    a.piece('eyes', (150, 140), loose=eye(105, 87, 9, 12) + eye(154, 89, 10.5, 13.5))
    return a


def lilypad():
    """A frog with much to read."""
    a = Toy('Lilypad', 1, pillow='#FF7CC0', effects='#C9F56A')
    foot = 'M{0} 204Q{1} 190 {2} 195L{3} 197 {4} 203 {5} 207 {6} 209 {7} 215Q{8} 217 {0} 204Z'
    a.piece('body', (160, 200),
            lump(228, 178, 34, 25, 'frog', 'l', -18), lump(94, 180, 28, 22, 'frog', 'l', 18),
            clay('120 130, 102 160, 108 190, 160 202, 212 190, 222 160, 204 130', 'frog', 'l'),
            clay('126 146, 114 170, 128 195, 158 200, 186 193, 196 168, 184 146', 'cream', 'l'),
            shade(160, 148, 46, 10, 'frog'),
            clay(foot.format(204, 214, 236, 260, 250, 262, 249, 252, 220), 'frog', 's'),
            clay(foot.format(118, 108, 88, 64, 74, 60, 73, 70, 102), 'frog', 's'),
            clay('134 156, 120 184, 118 200, 108 207, 122 212, 140 211, 146 203, 142 186, 150 164', 'frog'),
            clay('182 156, 176 184, 178 200, 170 208, 186 213, 204 211, 206 202, 200 186, 202 160', 'frog'),
            crease('M118 212L120 205M129 213L129 206M182 213L183 206M193 213L192 206', 'frog'))
    a.piece('head', (160, 140),
            lump(114, 66, 25, 25, 'frog'), lump(188, 64, 27, 27, 'frog'),
            clay('148 66, 96 80, 70 108, 88 137, 150 152, 214 139, 238 108, 210 78', 'frog', 'l'),
            clay('M203 42Q192 22 211 24 210 6 226 16 239 5 241 22 260 22 250 40 228 54 203 42Z', 'rose', 's'),
            disc(227, 31, 7, '#FFD043'), loose=line('M82 111Q108 135 150 133T226 109', '#1F7D55', 4.6)
            + oval(132, 99, 2.6, 3.6, '#1F7D55') + oval(147, 99, 2.6, 3.6, '#1F7D55') + blush(214, 119, 11)
            + blush(90, 119, 9) + lid(111, 64, 12) + lid(184, 62, 13) + shine('M96 90Q86 96 82 104', 4.5))
    a.piece('eyes', (160, 140), loose=disc(111, 65, 18, '#fff') + disc(184, 63, 19.5, '#fff') + eye(106, 66, 11, 14)
            + eye(178, 64, 12, 15))
    a.piece('accessory', (160, 140), line('M132 62Q147 54 162 60', '#C97F12', 7),
            disc(111, 65, 23.5, 'none', stroke='#C97F12', stroke_width=7.5),
            disc(184, 63, 25.5, 'none', stroke='#C97F12', stroke_width=7.5),
            loose=line('M132 61Q147 53 162 59', '#FFD445', 4)
            + disc(111, 64.5, 23.5, 'none', stroke='#FFD445', stroke_width=4.4)
            + disc(184, 62.5, 25.5, 'none', stroke='#FFD445', stroke_width=4.4)
            + line('M92 55Q97 44 107 41M163 52Q169 40 181 37', '#FFF6C0', 2.4))
    return a


def russet():
    """A fox, pilot of the high grass."""
    a = Toy('Russet', 1, pillow='#35D3DB', effects='#FF9A4A')
    a.piece('tail', (196, 194),
            clay('192 196, 236 206, 276 184, 292 142, 280 98, 258 68!, 236 98, 232 136, 210 164, 190 178', 'fox', 'l'),
            clay('M258 68Q230 92 233 124L246 112 252 127 265 114 273 129 287 118Q280 86 258 68Z', 'pearl', 'm'),
            shine('M254 84Q242 98 241 108', 4))
    a.piece('body', (160, 200),
            clay('140 120, 122 150, 116 186, 128 204, 160 206, 200 204, 216 182, 206 146, 184 120', 'fox', 'l'),
            
            lump(198, 184, 25, 21, 'fox', 'm', -20), clay('116 172, 113 202, 128 209, 143 204, 143 172', 'fox'),
            clay('146 178, 145 204, 160 210, 175 205, 174 178', 'fox'),
            *(clay(f'{x} 193, {x + 14} 188, {x + 29} 193, {x + 29} 206, {x + 14} 210, {x} 206', 'ink', 's')
              for x in (114, 146)),
            clay('180 202, 198 196, 216 200, 214 208, 196 211, 180 209', 'ink', 's'),
            clay('M192 156Q222 158 240 186L221 188 217 199 186 172Z', 'lagoon', 's'),
            clay('M112 142Q136 156 166 155T212 140Q222 150 212 161 190 179 156 178T112 161Q104 150 112 142Z', 'lagoon',
                 's'),
            line('M122 163Q150 173 176 170', '#9CF5F0', 3, opacity=.8))
    a.piece('head', (160, 134),
            clay('M186 70Q206 24 224 14 240 42 224 96Z', 'fox'),
            clay('M199 68Q211 40 221 33 227 50 216 80Z', 'ink', 's'), clay('M126 64Q114 22 97 13 80 38 90 86Z', 'fox'),
            clay('M115 62Q107 36 97 31 90 46 97 74Z', 'ink', 's'),
            clay('156 56, 112 64, 88 94, 72 119, 96 136, 140 148, 188 144, 232 122!, 218 92, 198 66', 'fox', 'l'),
            loose=clay('M72 119Q84 104 112 113 137 118 144 136 147 143 140 147.5 98 144 72 119Z', 'pearl', 's')
            + clay('M232 122Q198 112 186 128 182 138 188 143.5 216 136 232 122Z', 'pearl', 's')
            + clay('79 109, 67 115, 73 124, 87 122, 89 112', 'ink', 's') + oval(74, 113, 3.4, 2, '#fff', opacity=.7)
            + line('M88 129Q99 136 112 129', INK, 3.6) + lid(113, 101) + lid(163, 101, 9) + blush(180, 122, 8))
    a.piece('eyes', (160, 134), loose=eye(112, 100, 9, 12) + eye(162, 100, 10.5, 13.5))
    a.piece('accessory', (160, 134), line('M88 88Q152 50 222 92', '#6B3A24', 10),
            lump(124, 64, 23, 16.5, 'gold', 's', -8), lump(175, 62, 25, 17.5, 'gold', 's', 6),
            loose=oval(124, 64, 16, 10.5, 'glass-front') + oval(175, 62, 18, 11.5, 'glass-front')
            + line('M114 62Q116 56 123 56M163 60Q166 53 175 53', '#fff', 3.6)
            + line('M146 60Q150 57 153 59', '#B86E0C', 5))
    return a


def dumpling():
    """A panda who listens to music at lunch."""
    a = Toy('Dumpling', 1, pillow='#FF5A4C', effects='#FF7F86')
    a.piece('tail', (222, 186), lump(232, 186, 15, 14, 'pearl'))
    a.piece('body', (160, 200),
            clay('124 126, 100 160, 104 192, 160 204, 218 192, 224 160, 200 126', 'pearl', 'l'),
            clay('112 126, 160 134, 208 126, 224 154, 160 164, 102 154', 'ink', 'm'), shade(160, 142, 50, 12, 'ink'),
            line('M250 112L192 200', '#2F7D2E', 15), line('M249 111L191 199', '#8EDB4C', 10),
            line('M230 130L240 137M212 158L222 165', '#2F7D2E', 3.4), line('M245 112L226 141', '#E2FFB0', 2.6),
            clay('M246 112Q256 86 282 90 274 114 250 118Z', 'frog', 's'),
            clay('M246 110Q234 90 244 74 260 88 254 112Z', 'frog', 's'),
            lump(216, 158, 22, 15, 'ink', 'm', 50), lump(108, 164, 15, 23, 'ink', 'm', 22),
            lump(104, 194, 27, 19, 'ink', 'm', -8), lump(200, 198, 28, 19, 'ink', 'm', 8),
            lump(98, 196, 14, 11, 'piglet', 's', -8), lump(194, 200, 15, 11, 'piglet', 's', 8),
            *(disc(x, y, 3.4, '#FFA3BE') for x, y in ((84, 186), (95, 181), (107, 181), (181, 188), (193, 184),
                                                      (206, 185))))
    a.piece('head', (160, 138),
            lump(110, 48, 22, 22, 'ink'), lump(206, 48, 24, 23, 'ink'),
            clay('156 40, 108 54, 82 92, 90 128, 130 149, 182 151, 222 132, 234 96, 212 54', 'pearl', 'l'),
            loose=clay('116 82, 98 92, 95 112, 108 121, 127 110, 130 90', 'ink', 's')
            + clay('170 84, 158 96, 166 116, 186 121, 197 106, 188 88', 'ink', 's')
            + clay('129 115, 143 109, 155 115, 143 124', 'ink', 's')
            + line('M131 131Q138 137 143 127 149 137 157 131', INK, 3.6)
            + blush(204, 128, 11) + blush(104, 128, 8) + lid(113, 101, 9, '#fff') + lid(177, 102, 10, '#fff')
            + shine('M140 50Q120 55 107 68', 5))
    a.piece('eyes', (160, 138), loose=disc(113, 102, 11, '#fff') + disc(177, 103, 12, '#fff') + eye(111, 103, 8.5, 10)
            + eye(175, 104, 9.5, 11))
    a.piece('accessory', (160, 138), line('M90 98Q94 30 158 27 226 30 232 100', '#AC1B3C', 14),
            line('M89 96Q93 29 157 26 225 29 231 98', '#FF5A4C', 8.5),
            lump(234, 106, 18, 25, 'red', 'm', -8), lump(87, 104, 12, 21, 'red', 'm', 8),
            loose=line('M101 62Q115 34 150 31', '#FFD3C4', 3.4, opacity=.9) + lump(232, 106, 9.5, 15, 'gold', 's', -8)
            + lump(86, 104, 5.5, 12, 'gold', 's', 8))
    return a


def duke():
    """A lion who was born to rule the cushion."""
    a = Toy('Duke', .97, pillow='#9B5FF2', effects='#FFD445')
    a.piece('tail', (210, 192), line('M204 194Q262 208 268 168T284 128', '#C4751A', 12),
            line('M204 192.5Q261 206 266.5 167T283 127', '#FFD154', 8),
            clay('286 136, 266 122, 276 96, 298 74!, 306 102, 302 126', 'mane'))
    a.piece('body', (160, 200),
            clay('198 138, 238 162, 258 204, 224 210, 180 202, 170 150', 'cobalt', 'l'),
            clay('M258 204Q262 212 250 213L190 212Q180 210 182 202Q220 212 258 204Z', 'pearl', 's'),
            clay('134 136, 118 164, 116 190, 130 206, 160 208, 200 206, 214 184, 204 150, 186 132', 'lion', 'l'),
            shade(154, 158, 50, 14, 'lion'), lump(200, 188, 25, 20, 'lion', 'm', -20),
            clay('112 176, 108 203, 126 210, 144 205, 144 176', 'lion'),
            clay('148 180, 146 205, 163 211, 180 206, 178 180', 'lion'),
            lump(202, 205, 20, 8, 'lion', 's', -3),
            crease('M119 210V203M127 211V204M135 209V203M156 211V204M164 212V205M172 210V204M196 212V206M206 212V206',
                   'lion'))
    a.piece('head', (160, 138),
            clay('152 48, 130 40, 112 52, 90 52, 82 72, 62 82, 66 104, 54 124, 70 140, 74 160, 98 162, 114 178, 138 '
                 '172, 160 180, 180 168, 204 168,'
                 '214 150, 236 138, 230 116, 242 96, 226 80, 222 58, 198 56, 180 42', 'mane', 'l'),
            clay('150 60, 100 70, 78 106, 88 146, 130 166, 184 160, 218 130, 216 92, 190 66', 'mane', 'm', 'side'),
            clay('M102 62L92 20 120 40 140 8 160 38 188 16 182 60Q142 46 102 62Z', 'gold', 'm'),
            *(disc(x, y, 5.5, '#FFE98A') for x, y in ((91, 19), (140, 9), (189, 16))),
            lump(202, 84, 16, 16, 'lion'), lump(100, 80, 13, 14, 'lion'),
            clay('148 66, 110 76, 88 104, 90 134, 116 156, 152 161, 190 150, 208 122, 202 90, 180 72', 'lion', 'l'),
            loose=clay('122 126, 100 132, 98 148, 118 156, 136 151, 154 156, 168 143, 156 128, 138 124', 'cream', 's')
            + clay('118 120, 136 118, 144 124, 132 134', 'ink', 's')
            + line('M118 141Q126 149 132 135 140 149 150 141', '#8A3B1E', 3.6)
            + lid(110, 108) + lid(162, 109, 9) + blush(186, 134, 9)
            + oval(142, 41, 6.5, 7.5, '#FF5A4C') + oval(119, 47, 4.5, 5.5, '#41B5FA')
            + oval(165, 45, 4.5, 5.5, '#41B5FA') + disc(140, 38, 2, '#fff') + line('M101 34L106 52', '#FFFBDD', 3))
    a.piece('eyes', (160, 138), loose=eye(110, 107, 9, 12) + eye(162, 108, 10.5, 13))
    a.piece('accessory', (160, 138), clay('M86 96Q112 88 134 97L132 112Q122 129 104 125 88 121 86 96Z', 'ink', 's'),
            clay('M142 97Q170 87 202 96 202 124 176 127 152 129 144 112Z', 'ink', 's'),
            line('M132 99Q138 94 144 98M201 97L211 101', '#F2A51E', 5.5),
            loose=line('M95 100L105 117M106 99L114 112M154 100L168 119M167 98L178 112', '#8FDFFA', 4.4, opacity=.85))
    return a


def moonbeam():
    """A winged unicorn from the far side of the rainbow."""
    a = Toy('Moonbeam', 1, pillow='#4E6DF5', effects='#F3B0FF')
    a.piece('tail', (214, 184), *(line(f'M212 {180 + 3 * k}Q{258 + 2 * k} {146 + 8 * k} {272 + k} '
                                       f'{178 + 4 * k}T{304 - 5 * k} {206 + k}', c, 10)
                                  for k, c in enumerate(RAINBOW)), shine('M226 170Q248 160 262 172', 3))
    a.piece('body', (160, 200),
            clay('M206 150Q226 92 262 36 282 44 280 64 294 74 286 94 240 150 222 160Z', 'dusk', 'l', 'side'),
            clay('M194 160Q200 96 298 52 308 76 292 92 304 98 290 116 296 126 272 140 270 152 240 164 216 172 194 160Z',
                 'dusk', 'l'),
            clay('M200 156Q212 112 276 82 278 100 262 108 268 120 248 128 244 142 222 152 208 158 200 156Z', 'pearl'),
            crease('M236 132Q262 124 290 116M228 146Q250 144 270 140M246 112Q270 102 292 92', 'dusk'),
            clay('130 134, 108 164, 112 196, 160 208, 214 204, 232 180, 216 150, 184 134', 'pearl', 'l'),
            shade(150, 156, 44, 13, 'pearl'), clay('112 176, 88 194, 92 209, 122 211, 152 202, 144 180', 'pearl'),
            lump(206, 192, 29, 18, 'pearl', 'm', -8), clay('90 190, 78 199, 82 212, 100 213, 104 196', 'gold', 's'),
            clay('176 200, 166 206, 170 214, 194 214, 194 202', 'gold', 's'),
            crease('M180 204Q180 186 200 178', 'pearl'),
            clay('M118 150Q150 172 190 154L194 164Q150 184 114 160Z', 'gold', 's'),
            path('M140 168L152 158 164 168 152 184Z', 'glow', stroke='#F2A51E', stroke_width=4,
                 stroke_linejoin='round'),
            *(path(star(r, .5, radius=1.5), '#FFD445', transform=f'translate({x} {y})')
              for x, y, r in ((204, 184, 8), (222, 190, 5.5), (190, 192, 4.5))))
    a.piece('head', (160, 140),
            *(line(f'M{146 + 5 * k} {66 - 2 * k}Q{206 + 6 * k} {58 - 5 * k} {208 + 7 * k} 116T{198 + 9 * k} '
                   f'{176 - 5 * k}', c, 11)
              for k, c in enumerate(reversed(RAINBOW))),
            clay('M186 76Q198 42 214 40 222 64 206 92Z', 'pearl'),
            clay('M194 76Q202 54 211 51 214 66 205 84Z', 'rose', 's'),
            clay('M120 72L100 8 146 58Z', 'gold', 's'),
            clay('148 58, 112 70, 94 100, 74 118, 76 144, 104 155, 136 150, 180 148, 208 124, 206 86, 182 64', 'pearl',
                 'l'),
            *(line(f'M{136 + 7 * k} 58Q{106 + 7 * k} 62 {101 + 8 * k} {92 - 3 * k}', c, 9)
              for k, c in enumerate(RAINBOW[:4])),
            loose=clay('94 119, 75 126, 76 144, 102 153.5, 121 145, 121 126', 'rose', 's', 'top')
            + oval(84, 129, 2.800, 3.800, '#B9328F') + line('M90 143Q103 148 114 139', '#B9328F', 3.6)
            + blush(178, 130, 11) + lid(116, 107) + lid(160, 107, 9)
            + line('M116 50L130 43M110 32L119 27M122 64L139 54', '#C97F12', 3))
    a.piece('eyes', (160, 140), loose=eye(116, 106, 9.5, 12.5) + eye(160, 106, 11, 14))
    return a


ANIMALS = [draw() for draw in (crumb, dabble, truffle, lilypad, russet, dumpling, duke, moonbeam)]


# The little ones: a body that is all face, one ear and one leg, each shown several times

LEGS = (0, 0), (-60, 0), (26, -10), (-86, -10)  # where the leg stands, from the place on which it is drawn
CHUBBY = '160 76, 108 90, 88 134, 98 178, 160 198, 222 178, 232 134, 212 90'


def little(coat, leg, ear, behind='', face='', eyes_at=(30, 132), white=0):
    """Everything faces the viewer; the ear is the right one, its mirror image the left."""
    x, y = eyes_at
    both = lambda draw: draw(160 - x) + draw(160 + x)
    cheeks = blush(108, 154, 10) + blush(212, 154, 10)
    return dict(
        body=ink(behind, clay(CHUBBY, coat, 'l')) + face + cheeks + both(lambda at: lid(at, y, 9))
        + shine('M128 86Q108 94 100 110', 5),
        eyes=both(lambda at: disc(at, y, white, '#fff') * bool(white) + eye(at, y, 10, 13)),
        ear=ink(ear), leg=ink(clay('174 180, 172 204, 190 210, 208 204, 206 180', leg, 'm')))


def snout(paint, nose, half=30):
    left, right = 160 - half, 160 + half
    return (clay(f'160 142, {left} 148, {left - 2} 166, 160 180, {right + 2} 166, {right} 148', paint, 's')
            + clay('148 146, 172 146, 166 156, 154 156', nose, 's')
            + line('M146 164Q153 171 160 162 167 171 174 164', INK, 3.6))


LITTLE = dict(
    crumb=little('mouse', 'piglet', lump(224, 78, 34, 34, 'mouse') + lump(223, 81, 22, 23, 'piglet'),
                 face=snout('cream', 'red', 24)),
    dabble=little('sun', 'ember', clay('222 120, 250 132, 258 160, 240 174, 222 164', 'sun'),
                  clay('150 82, 138 58, 152 62, 160 44, 168 62, 184 58, 172 82', 'sun', 's'),
                  clay('130 148, 160 142, 190 148, 184 164, 160 170, 136 164', 'ember', 's')
                  + line('M136 156Q160 164 184 156', '#B83A17', 3)),
    truffle=little('piglet', 'piglet', clay('186 84, 204 48, 240 54, 236 84, 216 108', 'piglet'),
                   face=lump(160, 158, 28, 20, 'piglet', 'm') + oval(150, 158, 4.5, 7, '#B94480')
                   + oval(170, 158, 4.5, 7, '#B94480')),
    lilypad=little('frog', 'frog', lump(202, 88, 27, 27, 'frog'), face=line('M112 148Q160 182 208 148', '#1F7D55', 5)
                   + oval(153, 138, 2.6, 3.6, '#1F7D55') + oval(167, 138, 2.6, 3.6, '#1F7D55'), eyes_at=(42, 88),
                   white=18),
    russet=little('fox', 'ink', clay('M188 92Q204 40 228 30 244 66 232 116Z', 'fox')
                  + clay('M202 88Q214 56 225 49 232 70 224 96Z', 'ink', 's'),
                  face=clay('M94 160Q124 138 160 160 196 138 226 160 214 186 160 197 106 186 94 160Z', 'pearl', 's')
                  + clay('148 152, 172 152, 166 162, 154 162', 'ink', 's')
                  + line('M148 168Q154 174 160 166 166 174 172 168', INK, 3.4)),
    dumpling=little('pearl', 'ink', lump(216, 76, 25, 25, 'ink'),
                    face=clay('118 112, 104 128, 108 148, 126 152, 142 138, 140 118', 'ink', 's')
                    + clay('202 112, 216 128, 212 148, 194 152, 178 138, 180 118', 'ink', 's')
                    + clay('149 146, 171 146, 166 156, 154 156', 'ink', 's')
                    + line('M146 164Q153 171 160 162 167 171 174 164', INK, 3.6), white=12),
    duke=little('lion', 'lion', lump(234, 62, 21, 21, 'lion'),
                clay('160 50, 134 44, 116 58, 92 60, 84 84, 66 98, 72 122, 60 144, 78 160, 82 184, 108 188, 126 204, '
                     '160 198, 194 204, 212 188, 238 184, 242 160, 260 144, 248 122, 254 98, 236 84, 228 60, 204 58, '
                     '186 44', 'mane', 'l'),
                snout('cream', 'ink', 26)),
    moonbeam=little('pearl', 'pearl', clay('184 86, 196 44, 214 42, 222 70, 214 104', 'pearl'),
                    clay('M148 82L160 20 172 82Z', 'gold', 's')
                    + ''.join(line(f'M{70 + 5 * k} 172Q{88 + 5 * k} {56 + 7 * k} 160 {66 + 5 * k}'
                                   f'T{250 - 5 * k} 172', colour, 10) for k, colour in enumerate(RAINBOW[:5])),
                    clay('160 146, 130 152, 132 172, 160 182, 188 172, 190 152', 'rose', 's', 'top')
                    + oval(150, 160, 2.8, 3.8, '#B9328F') + oval(170, 160, 2.8, 3.8, '#B9328F')
                    + line('M148 171Q160 178 172 171', '#B9328F', 3.4)),
)


# On the track: from above, nose down, in four steps of a gallop

STEPS = 4


def running(step, coat, paws, tail, back, head, front=28):
    """One step. `tail`, `back` and `head` are drawn for a body of 0 0; the tail sways, the head nods."""
    turn = math.tau * step / STEPS
    stretch, lean = math.cos(turn), math.sin(turn)
    legs = ''.join(lump(side * x, y + (reach + 3 * side * lean) * stretch + 5 * side * lean, 8.5, 14, paws, 's',
                        side * splay * stretch)
                   for side in (-1, 1) for x, y, reach, splay in ((26, -36, -17, 14), (front, 16, 20, -10)) if x)
    trunk = clay(f'0 {-48 - 3 * stretch:.1f}, -21 -38, -25 -14, -21 12, 0 24, 21 12, 25 -14, 21 -38', coat, 'l')
    return ink(move(0, 10, legs, move(0, -44, tail, turn=round(12 * lean, 1)), trunk, back,
                    move(0, round(4 * stretch, 1), head)))


def eyes_above(x=10, y=44, white=0):
    return mirror(disc(x, y, white, '#fff') * bool(white) + oval(x, y + white * .2, 4.2, 5.4, INK)
                  + disc(x - 1.2, y - 1.6, 1.7, '#fff'))


RUNNERS = dict(
    crumb=lambda k: running(
        k, 'mouse', 'piglet', line('M0 6Q-16-10 0-22T4-42', '#C1487F', 7)
        + line('M-.5 5Q-16-10-.5-22T3.5-42', '#FFA3BE', 4), '',
        mirror(lump(21, 20, 15, 15, 'mouse') + lump(21, 21, 9.5, 10, 'piglet', 's'))
        + clay('0 12, -22 20, -25 36, -12 52, 0 60, 12 52, 25 36, 22 20', 'mouse') + lump(0, 60, 5, 4.5, 'red', 's')
        + eyes_above()),
    dabble=lambda k: running(
        k, 'sun', 'ember', clay('M-11 8L0-18 11 8Z', 'sun'),
        mirror(move(22, -14, clay('0 -18, 12 -6, 16 12, 8 26!, 2 16, -6 18, -8 -8', 'sun', 's', 'top'),
                    turn=(-6, -30, -52, -30)[k])),
        clay('-12 48, -14 60, -7 66, 0 63, 7 66, 14 60, 12 48', 'ember', 's') + lump(0, 32, 24, 23, 'sun')
        + clay('M-21 30Q-20 8 0 8T21 30L14 38 7 30 0 39-7 30-14 38Z', 'cream', 's') + eyes_above(13, 44), 0),
    truffle=lambda k: running(
        k, 'piglet', 'mane', line('M0 8V0Q-10-8 0-12T2-22', '#B94480', 7)
        + line('M0 8V0Q-10-8 0-12T2-22', '#FFA3BE', 4), '', clay('-25 8, 0 2, 25 8, 26 18, 0 22, -26 18', 'jade', 's')
        + mirror(clay('8 20, 24 8, 33 20, 22 36', 'piglet', 's'))
        + clay('0 12, -22 20, -26 36, -16 52, 0 56, 16 52, 26 36, 22 20', 'piglet')
        + lump(0, 56, 12, 8.5, 'piglet', 's') + mirror(oval(4.5, 58, 2, 3, '#B94480')) + eyes_above(13, 42)),
    lilypad=lambda k: running(
        k, 'frog', 'frog', '', crease('M0-36V4', 'frog', 3) + mirror(lump(22, -34, 10, 15, 'frog', 's', -24)),
        clay('0 8, -26 16, -32 34, -18 52, 0 56, 18 52, 32 34, 26 16', 'frog')
        + mirror(lump(18, 36, 12, 12, 'frog', 's')) + crease('M-20 51Q0 58 20 51', 'frog', 3) + eyes_above(18, 39, 9.5)
        + mirror(disc(18, 38, 11.5, 'none', stroke='#FFD445', stroke_width=3.6))
        + line('M-7 37Q0 33 7 37', '#FFD445', 3.6)),
    russet=lambda k: running(
        k, 'fox', 'ink', clay('0 12, -15 -2, -16 -22, 0 -44!, 16 -22, 15 -2', 'fox')
        + clay('M0-44Q-13-30-15-20L-8-26 0-18 8-26 15-20Q13-30 0-44Z', 'pearl', 's'), '',
        clay('-25 8, 0 2, 25 8, 26 18, 0 22, -26 18', 'lagoon', 's')
        + mirror(clay('M8 22L26 2 31 30Z', 'fox', 's') + clay('M15 20L25 9 27 26Z', 'ink', 's'))
        + clay('0 12, -24 24, -31 40!, -12 54, 0 64, 12 54, 31 40!, 24 24', 'fox')
        + mirror(clay('M31 40Q16 38 8 56L12 54Z', 'pearl', 's')) + lump(0, 62, 5, 4.5, 'ink', 's')
        + line('M-24 27Q0 16 24 27', '#6B3A24', 6)
        + mirror(lump(9, 23, 9.5, 7.5, 'gold', 's') + oval(9, 23, 6, 4.5, 'glass-front'))
        + eyes_above(11, 43)),
    dumpling=lambda k: running(
        k, 'pearl', 'ink', lump(0, 2, 8, 8, 'pearl', 's'),
        clay('-27 -10, 0 -16, 27 -10, 25 10, 0 22, -25 10', 'ink', 's'),
        mirror(lump(20, 16, 11, 11, 'ink', 's'))
        + clay('0 8, -24 18, -28 36, -16 53, 0 57, 16 53, 28 36, 24 18', 'pearl')
        + mirror(lump(12, 43, 8, 8.5, 'ink', 's', 24)) + lump(0, 54, 6, 4, 'ink', 's') + eyes_above(12, 44, 5)
        + line('M-28 32Q-26 14 0 13T28 32', '#AC1B3C', 9) + line('M-28 31Q-26 13 0 12T28 31', '#FF5A4C', 5.5)
        + mirror(lump(30, 36, 7, 11, 'red', 's'))),
    duke=lambda k: running(
        k, 'lion', 'lion', line('M0 8Q-12-8 0-20V-30', '#C4751A', 8) + line('M0 8Q-12-8 0-20V-30', '#FFD154', 5)
        + clay('0 -22, -8 -29, 0 -42!, 8 -29', 'mane', 's'),
        clay('M-16 6Q0 12 16 6Q24-18 27-34 16-28 9-37 0-30-9-37-16-28-27-34-24-18-16 6Z', 'cobalt')
        + line('M-26-33Q-16-28-9-36 0-29 9-36 16-28 26-33', '#FDF8FF', 6),
        clay('0 0, -13 4, -25 2, -28 14, -38 22, -33 34, -36 46, -24 50, -16 58, 0 55, 16 58, 24 50, 36 46, 33 34, 38 '
             '22, 28 14, 25 2, 13 4', 'mane')
        + clay('0 14, -18 20, -22 36, -14 52, 0 59, 14 52, 22 36, 18 20', 'lion')
        + clay('-10 52, 0 47, 10 52, 7 60, 0 62, -7 60', 'cream', 's')
        + lump(0, 54, 5, 3.5, 'ink', 's')
        + clay('M-17 40Q-9 37-2 40L-3 47Q-16 52-17 40ZM17 40Q9 37 2 40L3 47Q16 52 17 40Z', 'ink', 's')
        + move(0, 22, path(star(17, .68, 8, 1.5), '#B86E0C'), move(0, -1, path(star(15.5, .68, 8, 1.5), 'gold-top')),
               disc(0, 0, 7, '#C97F12'), disc(0, 0, 5, '#FF5A4C'))),
    moonbeam=lambda k: running(
        k, 'pearl', 'gold', ''.join(line(f'M{2.6 * i - 6.5} 8Q{4 * i - 18} -14 {3 * i - 8} -{36 - 2 * abs(i - 2)}', c,
                                         5) for i, c in enumerate(RAINBOW)),
        mirror(move(16, -6, clay('0 -8, 14 -22, 36 -26!, 32 -14, 34 -6, 24 2, 20 10, 4 10', 'dusk')
                    + clay('0 -6, 14 -15, 26 -17, 20 -7, 16 3, 4 6', 'pearl', 's'), turn=(10, -8, -26, -8)[k]))
        + ''.join(line(f'M{3 * i - 7.5}-28V14', c, 4) for i, c in enumerate(RAINBOW)),
        mirror(clay('M8 18L17 2 22 24Z', 'pearl', 's'))
        + clay('0 8, -17 16, -20 32, -13 48, -12 58, 0 64, 12 58, 13 48, 20 32, 17 16', 'pearl')
        + clay('-12 56, 0 50, 12 56, 9 63, 0 66, -9 63', 'rose', 's', 'top')
        + ''.join(line(f'M{3 * i - 7.5} 8V{26 - 3 * abs(i - 2.5):.0f}', c, 4) for i, c in enumerate(RAINBOW))
        + clay('M-6 30L0 62 6 30Z', 'gold', 's') + line('M-4.5 39L3.5 36M-3 47L3 44', '#B86E0C', 2)
        + eyes_above(14, 40)),
)


# Where they live: a field of lavender with a sandy path

ground_shadow = lambda width: oval(width * .12, 0, width, width * .24, '#4B3A8C', opacity=.28)
THINGS = dict(
    kennel=ground_shadow(56) + props.rimmed(
        'ink', rect(-44, -58, 88, 58, 6, 'cream-front'), path('M-44-58L0-92 44-58Z', 'cream-top'),
        path('M-60-50L0-104 60-50 52-40 0-86-52-40Z', 'red-top'), path('M-20 0V-26Q-20-46 0-46T20-26V0Z', '#5B2A4A'),
        disc(0, -66, 8, '#FFD043'), line('M-48-44L0-87', '#FFC9B0', 3)),
    hay=ground_shadow(40) + props.rimmed('ink', oval(0, -26, 40, 27, 'gold-ball'),
                                         line('M-22-26Q0-46 20-28T-8-12M-14-34Q6-40 10-24', '#C97F12', 4)),
    yarn=ground_shadow(24) + props.rimmed('ink', disc(0, -20, 21, 'rose-ball'),
                                          line('M-17-30Q2-20 12-6M-8-38Q8-26 19-16M-20-18Q-8-10-2 0', '#FFE0F0', 3))
    + line('M18-6Q34 4 46-4', '#EE4FA6', 4),
    bowl=ground_shadow(28) + props.rimmed('ink', path('M-30 0L-22-20H22L30 0Z', 'sky-front'),
                                          oval(0, -20, 22, 7, '#7A4A2A'), oval(-4, -23, 14, 6, '#C98A4A')),
    lavender=''.join(line(f'M{x} 0Q{x * 1.2} -14 {x * 1.7} -{h}', '#4FAE86', 3.4) + ''.join(
        disc(x * 1.7 + (4 if i % 2 else -3), -h - 2 + 7 * i, 5, ('#9B5FF2', '#7A45D8')[i % 2]) for i in range(4))
                     for x, h in ((-9, 30), (0, 38), (10, 31))),
    clover=mirror(disc(6, 0, 6, '#6FD7A0')) + disc(0, -8, 6, '#7FE3AE'),
)


MEADOW = ('#A9A2EE', '#C2A6F2'), ((0, '#E3CBFF'), (.4, '#BC98F4'), (1, '#8B66D6')), '#3A2A80'  # hills, field, shade
NURSERY = ('#8ED8C4', '#AEE6C6'), ((0, '#FFEBC2'), (.4, '#FFC98F'), (1, '#F0936C')), '#8A3A4A'


def home(look=MEADOW):
    """The layers behind the board, from back to front."""
    hills, soil, dusk = look
    put = lambda name, x, y, size=1: move(x, y, THINGS[name], size=size)
    rows = scenery.tiled(150, 150, rect(0, 0, 75, 150, 0, '#fff', opacity=.12), 30)
    far = props.furnish(
        path('M0 316Q150 250 320 300T660 284 1080 292V460H0Z', hills[0]),
        path('M0 338Q190 280 420 326T820 312T1080 322V460H0Z', hills[1]), put('kennel', 250, 336, .8),
        ('tree', 330, 334, .5), ('tree', 366, 336, .4), put('kennel', 800, 336, .62), put('hay', 880, 338, .6),
        put('hay', 930, 342, .8), ('tree', 640, 334, .46))
    field = props.furnish(
        scenery.ground('M0 350Q270 322 540 344T1080 336', *soil, pattern=rows),
        scenery.strewn(3, (THINGS['lavender'], THINGS['clover'], THINGS['lavender'], 'daisy'), 56, (.7, 1), 96))
    return dict(
        sky=scenery.sky((0, '#4A9CF0'), (.6, '#A6E0FA'), (1, '#FFEFE0')), far=far, ground=field,
        road=scenery.Road('#F7D8A0', '#E6B270', (('#FFFFFF', '#D8CDEE'), ('#5CCB8B', '#2E9A72')), '#6A4AA8', '#4B3A8C',
                          mark='#B5763A'),
        props=put('kennel', 30, 398, .8) + put('yarn', 1006, 380, .8) + put('bowl', 1050, 400, .8),
        light=scenery.rays(-80, -60, '#FFF9D8') + scenery.shade(dusk))


def parts(a):
    """The pieces of an animal and its cushion, from back to front."""
    yield from ((f'pillow_{name}', art, None) for name, art in PILLOW.items())
    yield from ((name, piece['art'], piece['joint']) for name, piece in a.pieces.items())


def little_one(pieces):
    """A little animal put together."""
    left_ear = move(320, 0, pieces['ear'], size=(-1, 1))
    legs = [move(*at, pieces['leg']) for at in LEGS]
    return legs[2] + legs[3] + pieces['ear'] + left_ear + pieces['body'] + legs[0] + legs[1] + pieces['eyes']


def pictures():
    yield from scenery.stage_pictures(home())
    yield from ((f'nursery_{name}', *more) for name, *more in scenery.stage_pictures(home(NURSERY)) if name == 'back')
    yield from ((name, art, THING_BOX) for name, art in THINGS.items())
    yield from ((f'pillow_{name}', art, BOX) for name, art in PILLOW.items())
    for level, a in enumerate(ANIMALS, 1):
        key = f'level_{level:02}'
        yield f'{key}_slot', a.art(), BOX
        yield from ((f'{key}_{name}', piece['art'], BOX, dict(pivot=piece['joint']))
                    for name, piece in a.pieces.items())
        yield from ((f'{key}_run_{k + 1}', RUNNERS[a.name.lower()](k), TRACK_BOX) for k in range(STEPS))
        little = LITTLE[a.name.lower()]
        yield f'{key}_little', little_one(little), BOX
        yield from ((f'{key}_little_{name}', art, BOX) for name, art in little.items())


def facts():
    return dict(pillow=list(PILLOW), steps=STEPS, legs=LEGS,
                levels=[dict(name=a.name, **a.facts, joints={n: p['joint'] for n, p in a.pieces.items()})
                        for a in ANIMALS])


if __name__ == '__main__':
    run(pictures, facts)
