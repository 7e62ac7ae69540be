"""Draws the eight neon cars, which live at night."""
import math

from vehicles import (CAP, FIVE, INK, PLANES, Vehicle, add_definitions, add_paints, add_props, feather, gradient,
                      hoop, main, num, rounded, spokes, wheel)
from panels import E as STAMPED, WHEEL, slot, wood
from props import ball, bar, furnish, line, rimmed, shape
from scenery import Road, dots, ground, shade, sky, skyline, strewn, tiled

# Light only shows in the dark, so the blocks of this world have a floor of night
NIGHT = wood(dent='#5B3FD0', floor='#2B2370')
slot('slot-neon', NIGHT)
slot('slot-neon-empty', NIGHT, f'<g transform="translate(118 78)">{WHEEL.replace(STAMPED, "#4A3FA8")}</g>')

LIGHT = dict(lime='#C8FF3E', red='#FF5F4F', cyan='#3FE3FF', amber='#FFC23E', pink='#FF5FC4', violet='#B98BFF',
             green='#3DFFA0', white='#F4F0FF')
add_paints(  # dark, but never without colour
    moss=('#4F9A6E', '#24604F', '#164340', '#0E2C34'),
    wine=('#D0546E', '#8A264C', '#5E1840', '#3A0D30'),
    abyss=('#4F8EE0', '#2350A6', '#17357A', '#0F2154'),
    midnight=('#7068D0', '#3C3592', '#272166', '#181444'),
    plum=('#B062CC', '#6E2F9A', '#48196E', '#2B0D48'),
    teal=('#3FB6B4', '#1A737F', '#114F63', '#0B3349'),
    pearl=('#FFFFFF', '#BBD8FA', '#7D9FDC', '#4C63AE'),
)
add_definitions(
    gradient('pane', ((0, '#D9CCFF'), (.45, '#7C6BE0'), (1, '#3B2F96')), ' x1="0" y1="0" x2=".6" y2="1"'),
    gradient('pane-side', ((0, '#6F62D0'), (1, '#251B66')), ' x1="0" y1="0" x2=".2" y2="1"'),
    *(wheel(f'neon-{name}', (41, colour), (36, '#1B1547'), spokes(FIVE, colour, 6), hoop(39, '#fff', 2), (9, '#fff'))
      for name, colour in LIGHT.items()),
)
KOI = 'M-34 3C-26-10-2-13 12-3 18-9 27-13 34-13 30-5 30 3 35 11 26 11 18 7 12 3-2 13-26 14-34 3Z'
FLAMINGO = ('M-10 2C-14-14 8-18 26-8 20 6 2 10-8 5', 'M-9 0C-25-7-23-18-13-24-3-30-4-41-13-45',
            'M2 9V40M8 8 18 22 4 26')


class NeonCar(Vehicle):
    ORDER = ('wheels_far', 'exhaust', 'body', 'detail', 'bumper', 'wheels', 'neon')

    def underglow(self, light):
        """The car's own colour on the ground instead of a shadow."""
        self.colour = LIGHT[light]
        self.part('shadow')
        x, y = self.length + 10, self.width + 8
        self.face([(-10, -16, 0), (x, -16, 0), (x, y, 0), (-10, y, 0)], self.colour, 40, opacity='.6',
                  filter='url(#soft)')

    def tube(self, points, colour, width=3.4, radius=6, close=False):
        """A neon tube through points in space."""
        self.neon(self.path(rounded(points, radius, close), close), colour, width)

    def sign(self, plane, x, y, z, d, colour, width=3.4, size=1):
        """A flat drawing in neon, tilted into a plane."""
        px, py = (num(v) for v in self.at(x, y, z))
        tilt = ' '.join(f'{v * self.scale * size:.3f}' for v in PLANES[plane])
        self.neon(d, colour, width / size, transform=f'matrix({tilt} {px} {py})')

    def house(self, paint, *shape, **more):
        """The usual cabin with panes for the night."""
        start = len(self.current)
        self.cabin(paint, *shape, **more)
        self.current[start:] = [e.replace('#glass-side', '#pane-side').replace('#glass-front',
                                                                               '#pane') for e in self.current[start:]]

    def plan_house(self, *shape):
        top = self.plan
        start = len(top.pieces)
        top.cabin(*shape)
        top.pieces[start:] = [e.replace('#glass-front', '#pane').replace('#4E4596',
                                                                         '#251B66') for e in top.pieces[start:]]

    def glint(self, x, y, z, radius, colour):
        self.shine(*self.at(x, y, z), radius, colour)


def glowbug():
    n = NeonCar(1, 'Glowbug', 128, 86, (1.24, 157.4, 176), 'moss', 'lime')
    width, mid = n.width, n.width / 2
    light = LIGHT['lime']
    n.underglow('lime')
    n.wheels('neon-lime', 19, 26, 100)
    n.part('body')
    profile = [(4, 14), (-6, 58, 24), (22, 96, 36), (80, 96, 30), (112, 54, 12), (128, 46, 14), (126, 14)]
    n.shell(profile, 'moss', [(1.9, 3.1, 'moss-top'), (4.3, 4.9, 'moss-top')], [(126, 14), (4, 14)], 10, shine=(1.7, 3))
    n.arch(26, 19, 14, 25)
    n.arch(100, 19, 14, 25)
    n.windscreen((110.5, 58), (92, 86), 9, 10, fill='pane')
    n.side_glass([(46, 56), (98, 56), (79, 86), (54, 86)], 12, fill='pane-side')
    n.part('detail')  # the glowing belly and the feelers
    bands = (0, 9, 38, 68), (13, 22, 48, 82), (26, 35, 50, 88)
    for x0, x1, low, high in bands:
        n.side([(x0 + 2, low), (x1, low), (x1 + 2, high), (x0 + 2, high - 6)], '#F1FF9A', 4, -.4)
    feelers = (96, width - 8, 126), (110, 8, 126)
    for x, y, z in feelers:
        n.horn((84, mid + (y - mid) * .5, 94), (88, y, 108), (x, y, z), 5, 'moss-top', .7)
        n.ball(x, y, z, 7, '#E9FF8A')
    n.part('bumper')
    for y in (19, width - 19):
        n.lamp(127.5, y, 36, 12, 12, 'moss')
    n.line([(128.5, 36, 29), (128.5, mid, 23), (128.5, width - 36, 29)], light, 3.6, 9, **CAP)
    n.part('neon')
    n.tube([(2, 0, 26), (-6, 0, 58, 24), (22, 0, 96, 36), (80, 0, 96, 30), (112, 0, 54, 12), (128, 0, 46, 14),
            (127, 0, 18)], light)
    for x0, x1, low, high in bands:
        n.tube([(x0 + 6, -.5, low + 4), (x0 + 7, -.5, high - 8)], light, 2)
    n.tube([(127, 3, 16), (127, width - 3, 16)], light, 3)
    for feeler in feelers:
        n.glint(*feeler, 15, light)
    n.point('roof', 52, mid, 96)

    top = n.plan
    top.wheels(29, -24, 24, width=10, length=19)
    top.part('body')
    top.shape('M-27-14Q-27-45 0-45T27-14V14Q27 44 0 46T-27 14Z', 'moss-plan')
    n.plan_house('moss', -20, 12, 18, 8, 13)
    top.part('detail')
    for y, half in ((-38, 12), (-30, 18), (-22, 21)):
        top.line(f'M{-half} {y}Q0 {y - 6} {half} {y}', '#F1FF9A', 4.4)
    top.line('M8 12Q16 26 17 34', '#4F9A6E', 3, twin=True)
    top.dot(17, 35, 4, '#E9FF8A', twin=True)
    top.part('bumper')
    top.lamps(15, 38, 5.5)
    top.part('neon')
    top.neon('M25-20Q27 10 20 36', light, 2.6, twin=True)
    for x in (-17, 17):
        top.shine(x, 35, 9, light)
    top.shine(0, -32, 17, light)
    return n


def slurp():
    n = NeonCar(2, 'Slurp', 152, 90, (1.09, 151.5, 176.5), 'wine', 'red')
    width, mid = n.width, n.width / 2
    light = LIGHT['red']
    n.underglow('red')
    n.wheels('neon-red', 20, 30, 120)
    n.part('body')
    profile = [(2, 80), (2, 92, 8), (128, 92, 12), (142, 58, 10), (152, 48, 10), (150, 15)]
    n.shell(profile, 'wine', [(.8, 2.1, 'wine-top')], [(150, 15), (2, 15)], 9, shine=(1.1, 2))
    n.arch(30, 20, 14, 26)
    n.arch(120, 20, 14, 26)
    n.windscreen((140.5, 62), (130, 86), 7, fill='pane')
    n.side_glass([(100, 56), (134, 56), (122, 86), (100, 86)], 7, fill='pane-side')
    n.side([(10, 46), (92, 46), (92, 82), (10, 82)], '#FFD58A', 5, -.3)  # the counter
    n.side([(10, 44), (92, 44), (92, 53), (10, 53)], 'wood-side', 2, -.4)
    for x in (28, 52, 76):
        n.side([(x - 8, 53), (x + 8, 53), (x + 6, 62), (x - 6, 62)], 'red-side', 3, -.5)
    n.part('detail')
    for k in range(6):
        paint, x = ('red', 'cream')[k % 2], 4 + 16 * k
        n.face([(x, 0, 88), (x + 16, 0, 88), (x + 16, -14, 79), (x, -14, 79)], f'{paint}-top')
        n.face([(x, -14, 79.5), (x + 16, -14, 79.5), (x + 16, -14, 72, 6), (x, -14, 72, 6)], f'{paint}-front')
    x = 64  # a bowl of noodles on the roof
    n.drum(x, mid, 91, 95, 18, 'red')
    n.drum(x, mid, 95, 122, 20, 'red', 'cream-top', grow=1.9)
    for dx, dy, r in ((-14, 8, 13), (10, 14, 12), (-2, -12, 14), (18, -10, 11), (-18, -10, 10)):
        n.ellipse((x + dx, mid + dy, 124), (r, 0, 0), (0, r, 0), 'none', stroke='#F2A51E', stroke_width='5')
        n.ellipse((x + dx, mid + dy, 124), (r, 0, 0), (0, r, 0), 'none', stroke='#FFE169', stroke_width='2.6')
    n.ellipse((x + 12, mid - 16, 125), (11, 0, 0), (0, 11, 0), '#FFFDF2')
    n.ellipse((x + 12, mid - 16, 125.5), (5.6, 0, 0), (0, 5.6, 0), '#FFB52B')
    for y in (mid + 4, mid + 15):
        for colour, thick, lift in (('#875127', 6, 0), ('#F1C384', 2.6, 1)):
            n.line([(x + 4, y, 124 + lift), (x - 50, y - 6, 142 + lift)], colour, thick, **CAP)
    n.part('bumper')
    for y in (15, width - 15):
        n.lamp(152, y, 38, 9, 9, 'wine')
    n.line([(152.5, 36, 34), (152.5, mid, 29), (152.5, width - 36, 34)], light, 3.6, 9, **CAP)
    n.part('neon')
    n.tube([(2, 0, 30), (2, 0, 92, 8), (128, 0, 92, 12), (142, 0, 58, 10), (152, 0, 48, 10), (151, 0, 18)], light)
    n.tube([(151.5, 4, 18), (151.5, width - 4, 18)], light)
    rim = [(x + 38.5 * math.cos(a), mid + 38.5 * math.sin(a), 122) for a in (math.radians(d) for d in range(-150, 36,
                                                                                                            6))]
    n.tube(rim, light, radius=0)
    for lx, ly in ((2, -16), (100, -16)):  # lanterns
        n.part('detail')
        n.line([(lx, ly, 74), (lx, ly, 64)], '#5A1A2E', 2.4)
        n.ball(lx, ly, 60, 8.5, 'red')
        n.ball(lx, ly, 60, 4, '#FFE9A0')
        n.glint(lx, ly, 60, 14, '#FF8A5A')
    n.point('roof', 108, mid, 92)

    top = n.plan
    top.wheels(30, -28, 30, width=11, length=19)
    top.part('body')
    top.box(-28, -50, 28, 51, 'wine-plan', 9)
    top.shape('M-24 30Q0 26 24 30L26 41Q0 47-26 41Z', 'pane')
    top.shape('M-14 29L-16 43L-8 44L-7 28Z', '#fff', opacity='.5')
    top.box(-26, -48, 26, 33, 'wine-plan', 8)
    top.part('detail')
    for k in range(6):
        top.box(25, -48 + 11 * k, 39, -37 + 11 * k, ('red-top', 'cream-top')[k % 2], 1)
    top.dot(0, -12, 25, 'red-ball')
    top.dot(0, -12, 21.5, 'cream-top')
    for x, y, r in ((-9, -17, 7), (7, -19, 7), (-6, -5, 8), (9, -5, 6)):
        top.dot(x, y, r, 'none', stroke='#F2A51E', stroke_width=3.6)
        top.dot(x, y, r, 'none', stroke='#FFE169', stroke_width=1.8)
    top.dot(8, -10, 6, '#FFFDF2')
    top.dot(8, -10, 3, '#FFB52B')
    for y in (-14, -7):
        top.line(f'M2 {y}L-30 {y - 24}', '#875127', 4)
        top.line(f'M2 {y}L-30 {y - 24}', '#F1C384', 1.8)
    top.part('bumper')
    top.lamps(19, 46, 5)
    top.part('neon')
    top.neon('M-26-44V36Q-26 50-14 50H14Q26 50 26 36V26', light, 2.6)
    top.neon('M0-36.5A24.5 24.5 0 0 1 0 12.5A24.5 24.5 0 0 1 0-36.5', light, 2.6)
    top.points['roof'] = 0, 20
    return n


def koi():
    n = NeonCar(3, 'Koi', 208, 100, (1.0, 154.5, 174), 'abyss', 'cyan')
    width, mid = n.width, n.width / 2
    light = LIGHT['cyan']
    n.underglow('cyan')
    n.wheels('neon-cyan', 26, 42, 166)
    n.part('body')
    profile = [(4, 18), (-6, 50, 8), (0, 59, 8), (176, 55, 24), (214, 38, 10), (209, 14)]
    n.shell(profile, 'abyss', [(1.5, 3.1, 'abyss-top')], [(209, 14), (4, 16)], 8, shine=(1.6, 2.4))
    n.arch(42, 26, 15, 32)
    n.arch(166, 26, 15, 32)
    n.house('abyss', 57, 91, (14, 138), (56, 104), inset=8, lean=18, pillar=10)
    n.part('detail')
    for y in (width - 16, 18):
        n.face([(0, y, 60), (16, y, 60), (8, y, 84), (-6, y, 84)], 'abyss-side', 2)
    n.box(-18, 14, 2, width - 2, 82, 87, 'abyss', 3)
    n.part('bumper')
    n.face([(212, 10, 20), (212, width - 10, 20), (214, width - 10, 36), (214, 10, 36)], '#0B1740', 6)
    for y0, y1 in ((14, 34), (width - 34, width - 14)):
        n.face([(214.5, y0, 26), (214.5, y1, 26), (214.5, y1, 33), (214.5, y0, 33)], 'glow', 3)
    n.part('neon')
    n.tube([(4, 0, 20), (-6, 0, 50, 8), (0, 0, 59, 8), (176, 0, 55, 24), (214, 0, 38, 10), (210, 0, 17)], light)
    n.tube([(72, -1, 17), (136, -1, 17)], light)
    n.tube([(210, 2, 14), (210, width - 2, 14)], light)
    n.tube([(-18, 2, 85), (14, 2, 85), (14, width - 2, 85)], light, 2.8)
    fish = LIGHT['amber']
    n.sign('side', 102, -1, 37, KOI, fish, 2.8, .94)
    n.sign('side', 102, -1, 37, 'M-22-1v.1M-8-6Q-3 2-8 9M2-5Q6 1 2 7', fish, 2.4, .94)
    n.sign('top', 178, mid, 53.5, KOI, fish, 2.8, .86)

    top = n.plan
    top.wheels(36, -32, 36, width=13, length=25)
    top.part('body')
    top.shape('M-29-54H29Q35-30 31-4L32 30Q31 52 20 60 0 66-20 60-31 52-32 30L-31-4Q-35-30-29-54Z', 'abyss-plan')
    n.plan_house('abyss', -26, 2, 20, 14, 15, 4)
    top.part('detail')
    top.box(-32, -63, 32, -53, 'abyss-plan', 3)
    top.part('bumper')
    top.shape('M12 58L25 53 23 59 12 62Z', 'glow', twin=True)
    top.part('neon')
    top.neon('M29-50Q33-30 29-4L30 30Q29 50 19 58', light, 2.6, twin=True)
    top.neon('M-30-58H30', light, 2.4)
    top.neon('M0 22C10 27 12 36 5 43 9 47 10 51 9 55 4 52-4 52-9 55-10 51-9 47-5 43-12 36-10 27 0 22Z', fish, 2.2)
    return n


def mooncab():
    n = NeonCar(4, 'Mooncab', 192, 96, (1.045, 161.5, 174.1), 'midnight', 'amber')
    width, mid = n.width, n.width / 2
    light = LIGHT['amber']
    n.underglow('amber')
    n.wheels('neon-amber', 24, 38, 152)
    n.part('body')
    profile = [(4, 18), (-4, 50, 8), (2, 60, 8), (176, 58, 14), (196, 50, 9), (193, 15)]
    n.shell(profile, 'midnight', [(1.5, 3.1, 'midnight-top')], [(193, 15), (4, 16)], 8, shine=(1.6, 2.4))
    n.arch(38, 24, 15, 30)
    n.arch(152, 24, 15, 30)
    n.house('midnight', 58, 98, (20, 142), (38, 114), inset=6, lean=14, door=.5)
    n.handle(86, 54, 9)
    n.part('detail')
    for k in range(14):
        n.side([(64 + 5.6 * k, 38 + 6 * (k % 2)), (69.6 + 5.6 * k, 38 + 6 * (k % 2)),
                (69.6 + 5.6 * k, 44 + 6 * (k % 2)), (64 + 5.6 * k, 44 + 6 * (k % 2))], '#FFE9A0', 0, -.4)
    n.box(58, 100, mid - 16, mid + 16, 98, 105, 'midnight', 3)
    moon = 'M6-26A26 26 0 1 0 24 14A21 21 0 1 1 6-26Z'
    n.flat('screen', 78, mid, 133, moon, 'moon', 1.08)
    n.part('bumper')
    n.face([(196, 8, 28), (196, width - 8, 28), (196, width - 8, 46), (196, 8, 46)], '#140F38', 7)
    for y in (17, width - 17):
        n.lamp(196.6, y, 37, 8.5, 8.5, 'gold')
    for k in range(5):
        y = 32 + 8 * k
        n.line([(196.8, y, 32), (196.8, y, 42)], light, 2.8, **CAP)
    n.sweep([(199, 23), (201, 11)], 'midnight-front', 3, -1, width + 1)
    n.part('neon')
    n.tube([(4, 0, 20), (-4, 0, 50, 8), (2, 0, 60, 8), (176, 0, 58, 14), (196, 0, 50, 9)], light)
    n.tube([(68, -1, 17), (122, -1, 17)], light)
    n.tube([(200, 2, 23), (200, width - 2, 23)], light)
    n.sign('screen', 78, mid, 133, moon, light, 3.2, 1.08)
    n.sign('screen', 78, mid, 133, 'M17-19 19.6-12 27-12 21-7.4 23.4 0 17-4.4 10.6 0 13-7.4 7-12 14.4-12Z',
           LIGHT['white'], 2.2)

    top = n.plan
    top.wheels(33, -32, 34, width=12, length=23)
    top.part('body')
    top.box(-30, -56, 30, 56, 'midnight-plan', 10)
    n.plan_house('midnight', -30, 8, 22, 9, 13)
    top.part('detail')
    for k in range(8):
        top.shape(f'M{25 + 2.5 * (k % 2)} {-20 + 5 * k}h2.5v5h-2.5Z', '#FFE9A0', twin=True)
    top.shape('M4-30A20 20 0 1 0 17 2A16 16 0 1 1 4-30Z', 'moon')
    top.part('bumper')
    top.box(-31, 53, 31, 60, 'midnight-plan', 3)
    top.lamps(21, 51, 5)
    top.part('neon')
    top.neon('M28-50V46', light, 2.6, twin=True)
    top.neon('M4-30A20 20 0 1 0 17 2A16 16 0 1 1 4-30Z', light, 2.4)
    top.neon('M-26 56H26', light, 2.4)
    return n


def flamingo():
    n = NeonCar(5, 'Flamingo', 216, 102, (1.01, 158.5, 172.7), 'plum', 'pink')
    width, mid = n.width, n.width / 2
    light = LIGHT['pink']
    n.underglow('pink')
    n.wheels('neon-pink', 23, 42, 176)
    n.part('body')
    profile = [(4, 18), (-8, 48, 8), (-2, 57, 6), (196, 55, 16), (216, 46, 10), (213, 13)]
    n.shell(profile, 'plum', [(1.5, 3.1, 'plum-top')], [(213, 13), (4, 14)], 8, shine=(1.6, 2.2))
    n.arch(42, 23, 16, 27)
    n.arch(176, 23, 15, 28)
    n.face([(52, 9, 57), (130, 9, 57), (130, width - 9, 57), (52, width - 9, 57)], '#2A0A38', 12)
    for x in (92, 60):
        for y0, y1 in ((mid + 3, width - 13), (13, mid - 3)):
            n.face([(x, y0, 51), (x, y1, 51), (x - 6, y1, 76), (x - 6, y0, 76)], 'snow-front', 9)
            n.face([(x + .5, y0 + 6, 51), (x + .5, y1 - 6, 51), (x - 5, y1 - 6, 70), (x - 5, y0 + 6, 70)], 'rose-front',
                   5)
    n.face([(134, 8, 55), (134, width - 8, 55), (120, width - 13, 82), (120, 13, 82)], 'pane', 7, opacity='.85')
    n.face([(134, 58, 55), (134, 70, 55), (120, 68, 82), (120, 56, 82)], '#fff', 0, opacity='.55')
    n.part('detail')  # palm leaves and a flamingo on the boot
    x = 20
    n.drum(x, mid, 56, 60, 22, 'plum')
    body, neck, _ = FLAMINGO
    n.flat('screen', x, mid, 90, f'{body}Z', 'rose-front', 1.06, stroke='rose-front', stroke_width=5,
           stroke_linejoin='round')
    n.flat('screen', x, mid, 90, neck, stroke='#FF7CC0', stroke_width=9, size=1.06, **CAP)
    n.flat('screen', x, mid, 90, 'M-24-46a8 6.6 0 1 1 16 0 8 6.6 0 1 1-16 0Z', 'rose-top', 1.06)
    n.flat('screen', x, mid, 90, 'M-20-51Q-33-51-34-37-28-41-21-41Z', '#FFF2D3', 1.06)
    n.flat('screen', x, mid, 90, 'M-31-47Q-35-43-34-37-30-40-26-41Z', INK, 1.06)
    n.part('bumper')
    n.face([(216, 10, 24), (216, width - 10, 24), (216, width - 10, 43), (216, 10, 43)], '#230833', 8)
    for y in (19, width - 19):
        n.lamp(216.6, y, 34, 8.5, 8.5)
    for k in range(6):
        n.line([(216.8, 33 + 7.2 * k, 28), (216.8, 33 + 7.2 * k, 39)], '#FFC4E4', 2.6, **CAP)
    n.sweep([(220, 22), (221, 10)], 'chrome-front', 4, -2, width + 2)
    n.part('neon')
    n.tube([(4, 0, 18), (-8, 0, 48, 8), (-2, 0, 57, 6), (196, 0, 55, 16), (216, 0, 46, 10), (214, 0, 25)], light)
    n.tube([(72, -1, 15), (146, -1, 15)], light)
    n.tube([(72, -1, 36), (142, -1, 36), (154, -1, 42)], LIGHT['cyan'], 2.6, 14)
    for stroke in FLAMINGO:
        n.sign('screen', x, mid, 90, stroke, light, 3, 1.06)
    n.flat('screen', x, mid, 90, 'M-17-48a2 2.4 0 1 0 .1 0Z', INK, 1.06)
    n.point('roof', 168, mid, 56)

    top = n.plan
    top.wheels(35, -36, 40, width=12, length=23)
    top.part('body')
    top.shape('M-26-60Q0-66 26-60 33-40 31-10L33 40Q32 58 19 62H-19Q-32 58-33 40L-31-10Q-33-40-26-60Z', 'plum-plan')
    top.box(-23, -32, 23, 12, '#2A0A38', 11)
    for y in (-27, -7):
        top.box(-18, y, -2, y + 13, 'snow-plan', 5, twin=True)
        top.line(f'M6 {y + 3}h8', '#FF7CC0', 2.6, twin=True)
    top.shape('M-25 10Q0 2 25 10L27 19Q0 10-27 19Z', 'pane')
    top.part('detail')
    top.dot(0, -46, 11, 'plum-ball')
    top.shape('M-12-46Q-10-56 2-55 14-52 14-44 6-36-4-38-12-40-12-46Z', 'rose-ball')
    top.part('bumper')
    top.box(-33, 59, 33, 66, 'chrome-plan', 3)
    top.lamps(23, 56, 5)
    top.part('neon')
    top.neon('M27-54Q32-36 29-10L31 40', light, 2.6, twin=True)
    top.neon('M-6-44Q-14-34-8-28', light, 2.6)
    top.neon('M-12-46Q-10-56 2-55 14-52 14-44', light, 2.2)
    top.neon('M-14 50Q0 46 14 50', LIGHT['cyan'], 2.2)
    top.points['roof'] = 0, 38
    return n


def jukebox():
    n = NeonCar(6, 'Jukebox', 206, 100, (1.02, 160.5, 173.4), 'teal', 'gold')
    width, mid = n.width, n.width / 2
    n.underglow('amber')
    n.wheels('neon-amber', 25, 40, 166)
    n.part('body')
    x, z = 50, 88  # the middle of the arch

    def arch(radius, low, y=0):
        turn = (math.radians(12 * k) for k in range(16))
        return [(x + radius, y, low), *((x + radius * math.cos(a), y, z + radius * math.sin(a)) for a in turn),
                (x - radius, y, low)]

    whole = [(px, pz) for px, _, pz in arch(54, 50)][::-1]
    n.sweep(whole, 'teal-front')
    n.band(whole, 4, 11, 'teal-top', 0)
    n.wall(whole, [], 'teal-side', 0)
    profile = [(-4, 20), (-6, 56, 6), (0, 60, 6), (186, 60, 18), (208, 50, 10), (205, 14)]
    n.shell(profile, 'teal', [(2.1, 3.1, 'teal-top')], [(205, 14), (-4, 15)], 8, shine=(2.8, 2.9))
    n.wall([(px, pz) for px, _, pz in arch(54, 44)][::-1], [], 'teal-side', 0, -.1)
    n.arch(40, 25, 16, 31)
    n.arch(166, 25, 16, 31)
    n.house('teal', 60, 94, (96, 154), (98, 126), inset=6, lean=15, pillar=6)
    n.part('detail')
    n.face([(px, -.5, pz) for px, _, pz in arch(45, 62)], 'gold-side')
    n.face([(px, -.7, pz) for px, _, pz in arch(25, 62)], '#2A1030')
    n.disc(x, 86, 19, '#140F38', -.9)
    for r in (15.5, 12.5):
        n.disc(x, 86, r, 'none', -1, stroke='#5F54B8', stroke_width=1.4)
    n.disc(x, 86, 7, 'red-top', -1)
    n.disc(x, 86, 1.8, '#FFF3B8', -1.1)
    n.line([(x + 20, -1.2, 104), (x + 17, -1.2, 92), (x + 9, -1.2, 90)], '#F4F0FF', 2.6, **CAP)
    for k in range(6):
        n.side([(84 + 9 * k, 36), (90.5 + 9 * k, 36), (90.5 + 9 * k, 48), (84 + 9 * k, 48)],
               ('cream-side', 'red-side')[k % 3 == 1], 2, -.6)
    n.part('bumper')
    n.face([(208, 9, 26), (208, width - 9, 26), (208, width - 9, 46), (208, 9, 46)], '#06283A', 8)
    for y in (18, width - 18):
        n.lamp(208.6, y, 37, 9, 9, 'gold')
    for k in range(5):
        n.line([(208.8, 34 + 8 * k, 30), (208.8, 34 + 8 * k, 42)], '#FFD95A', 3, **CAP)
    n.sweep([(212, 24), (213, 10)], 'gold-front', 3, -2, width + 2)
    n.part('neon')
    for radius, colour in ((49.5, 'pink'), (40, 'amber'), (30.5, 'cyan')):
        n.tube([(px, -1, pz) for px, _, pz in arch(radius, 63)], LIGHT[colour], 4, 0)
    n.tube([(104, 0, 60), (186, 0, 60, 18), (208, 0, 50, 10), (206, 0, 26)], LIGHT['amber'])
    n.tube([(72, -1, 17), (136, -1, 17)], LIGHT['amber'])
    note = 'M-6 12V-8L9-12V8M-6 12A4.4 3.4 0 1 1-6 11.9M9 8A4.4 3.4 0 1 1 9 7.9M-6-3L9-7'
    n.sign('screen', 124, mid, 118, note, LIGHT['pink'], 2.8, 1.05)
    n.sign('screen', 158, mid, 104, note, LIGHT['cyan'], 2.8, .8)

    top = n.plan
    top.wheels(36, -34, 38, width=13, length=25)
    top.part('body')
    top.box(-31, -59, 31, 59, 'teal-plan', 11)
    top.box(-30, -62, 30, 0, 'teal-plan', 16, stroke='#0B3349', stroke_width=1.6)
    n.plan_house('teal', 2, 17, 21, 2, 13)
    top.part('detail')
    top.line('M0-52V-10', '#3FB6B4', 5)
    top.part('bumper')
    top.box(-33, 56, 33, 64, 'gold-plan', 3)
    top.lamps(22, 53, 5, ring='#F2A51E')
    top.part('neon')
    for reach, colour in ((26, 'pink'), (20, 'amber'), (14, 'cyan')):
        top.neon(f'M{reach}-56V-6', LIGHT[colour], 2.8, twin=True)
    top.neon('M29 6V44', LIGHT['amber'], 2.6, twin=True)
    return n


RAINBOW = 'red', 'amber', 'lime', 'green', 'cyan', 'violet'


def prism():
    n = NeonCar(7, 'Prism', 232, 106, (.915, 139, 174), 'pearl', 'green')
    width, mid = n.width, n.width / 2
    light = LIGHT['green']
    n.underglow('green')
    n.wheels('neon-green', 27, 46, 180)
    n.part('exhaust')  # light falls in at the nose and leaves as a rainbow
    for k, colour in enumerate(RAINBOW):
        z = 58 - 6.6 * k
        d = n.path([('L', (14, 8, z)), ('Q', (-30, 8, z), (-62 + 4 * k, 8, z + 26 - 2.4 * k))], False)
        n.stroke(d, LIGHT[colour], 7.4, stroke_linecap='round')
        n.glow.append(f'<path fill="none" stroke="{LIGHT[colour]}" stroke-width="9" d="{d}"/>')
    n.part('body')
    profile = [(8, 18), (-2, 50, 5), (6, 64, 8), (74, 66, 40), (200, 40, 30), (236, 22, 6), (232, 12)]
    n.shell(profile, 'pearl', [(1.5, 4.6, 'pearl-top')], [(232, 12), (8, 15)], 8, shine=(1.6, 2.2))
    n.side([(8, 14), (6, 24), (60, 27), (112, 22), (234, 18), (232, 12)], 'midnight-side', 2, -.3)
    n.arch(46, 27, 14, 34)
    n.arch(180, 27, 14, 34)
    canopy = [(34, 66), (72, 94, 14), (94, 92, 18), (162, 46)]
    n.band(canopy, 0, 3, 'pane', 10, 24, width - 24)
    n.wall(canopy, [], 'pane-side', 10, 24, 0, 3)
    for y0, y1, alpha in ((56, 70, '.6'), (48, 52, '.5')):
        n.band(canopy, 2.15, 2.92, '#fff', 10, y0, y1, opacity=alpha)
    for y in (width - 12, 10):
        n.face([(4, y, 62), (46, y, 64), (8, y, 100), (-16, y, 100)], 'pearl-side', 4)
    n.part('detail')
    n.side([(74, 32), (132, 30), (112, 47), (72, 50)], 'midnight-side', 3, -.4)
    n.part('bumper')
    for y0, y1 in ((10, 38), (width - 38, width - 10)):
        n.face([(232, y0, 25), (232, y1, 25), (218, y1, 32), (218, y0, 32)], 'glow', 4)
    n.sweep([(236, 16), (240, 8)], 'midnight-front', 2, 0, width)
    n.part('neon')
    n.tube([(8, 0, 20), (-2, 0, 50, 5), (6, 0, 64, 8), (74, 0, 66, 40), (200, 0, 40, 30), (236, 0, 22, 6)], light)
    n.tube([(34, 24, 66), (72, 24, 94, 14), (94, 24, 92, 18), (162, 24, 46)], light, 2.6)
    n.tube([(46, 9.5, 64), (8, 9.5, 100), (-16, 9.5, 100)], light, 2.8, 4)
    n.tube([(237, 2, 17), (237, width - 2, 17)], light)
    for k, colour in enumerate(RAINBOW):
        n.tube([(78 + 8 * k, -1, 34), (76 + 7 * k, -1, 46 - k)], LIGHT[colour], 2.6)
    n.point('roof', 190, mid, 44)

    top = n.plan
    top.part('exhaust')
    for k, colour in enumerate(RAINBOW):
        top.line(f'M{num(7.6 * k - 19)}-54V{-76 - 2 * (k % 2)}', LIGHT[colour], 7)
    top.wheels(38, -34, 32, width=14, length=27)
    top.part('body')
    top.shape('M-27-58H27Q37-34 32 16L17 66Q0 74-17 66L-32 16Q-37-34-27-58Z', 'pearl-plan')
    top.shape('M0 36Q-19 10-16-26 0-38 16-26 19 10 0 36Z', 'pane')
    top.line('M-7-22Q-9-4-5 10', '#fff', 3.4, stroke_opacity='.8')
    top.box(-35, -66, -26, -36, 'pearl-plan', 3, twin=True)
    top.part('bumper')
    top.shape('M8 62L20 52 17 62 8 67Z', 'glow', twin=True)
    top.part('neon')
    top.neon('M26-56Q35-34 30 16L16 65', light, 2.6, twin=True)
    top.neon('M0 36Q-19 10-16-26 0-38 16-26 19 10 0 36Z', light, 2.2)
    top.points['roof'] = 0, 48
    return n


def peacock():
    n = NeonCar(8, 'Grand Peacock', 222, 104, (0.873, 133.4, 177.4), 'abyss', 'gold')
    width, mid = n.width, n.width / 2
    n.underglow('cyan')
    n.wheels('royal', 26, 42, 172)
    root = (58, mid, 46)
    n.part('exhaust')  # the fan of tail feathers
    for reach, wide, turns in ((116, 17, range(-76, 77, 19)), (86, 15, range(-66, 67, 19))):
        for turn in turns:
            a = math.radians(turn)
            out = lambda u: (u * math.sin(a), -u * math.cos(a))
            n.flat('screen', *root, feather(0, 0, reach + wide * 1.3, wide, turn), 'teal-front', stroke='#0B3349',
                   stroke_width=1.6)
            for size, fill in ((.8, '#FFD445'), (.58, '#17BFE8'), (.34, '#3A2FC0')):
                eye = feather(*out(reach - wide * 1.9 * size), wide * 3 * size, wide * size, turn)
                n.flat('screen', *root, eye, fill)
            n.flat('screen', *root, 'M{:.0f} {:.0f}L{:.0f} {:.0f}'.format(*out(reach * .3), *out(reach * .7)),
                   stroke='#7DFFD0', stroke_width=2.6, **CAP)
            if reach > 100:
                n.shine(*(c + v * n.scale for c, v in zip(n.at(*root), out(reach + 8))), 8, '#35D3DB')
    n.part('body')
    profile = [(4, 20), (-6, 50, 8), (2, 60, 8), (180, 58, 20), (222, 44, 16), (218, 14)]
    n.shell(profile, 'abyss', [(1.5, 3.1, 'abyss-top')], [(218, 14), (4, 15)], 8, shine=(1.6, 2.2))
    n.side([(4, 14, 4), (2, 23), (219, 22), (218, 14, 4)], 'gold-side', 2, -.2)
    n.arch(42, 26, 16, 32)
    n.arch(172, 26, 16, 32)
    n.house('abyss', 58, 90, (40, 146), (66, 114), inset=7, lean=16, door=.5)
    n.part('detail')
    for k in range(5):
        x = 78 + 14 * k
        for r, fill in ((1, 'gold-side'), (.7, '#17BFE8'), (.4, '#3A2FC0')):
            n.disc(x, 41, 6.4 * r, fill, -.4 - r)
    # the head looks out over the bonnet
    n.horn((178, mid, 54), (214, mid, 60), (196, mid, 96), 24, 'comet-ball', .62)
    n.ball(197, mid, 97, 11.5, 'comet')
    for dx, dz in ((-9, 27), (0, 31), (9, 29)):
        n.line([(197, mid, 104), (197 - dx, mid, 97 + dz)], '#FFD445', 2.4, **CAP)
        n.ball(197 - dx, mid, 98 + dz, 3.4, 'lagoon')
    n.flat('screen', 197, mid, 97, 'M-9-2L-21 5-8 7Z', 'gold-top')
    n.flat('screen', 197, mid, 97, 'M-4-4a2.6 3 0 1 0 .1 0Z', INK)
    n.part('bumper')
    for y in (18, width - 18):
        n.lamp(221, y, 35, 10, 10, 'gold')
    n.sweep([(224, 24), (225, 9)], 'gold-front', 3, -2, width + 2)
    n.part('neon')
    n.tube([(4, 0, 26), (-6, 0, 50, 8), (2, 0, 60, 8), (180, 0, 58, 20), (222, 0, 44, 16), (220, 0, 26)], LIGHT['cyan'])
    n.tube([(74, -1, 18), (140, -1, 18)], LIGHT['amber'])

    top = n.plan
    top.part('exhaust')
    for reach, wide, turns in ((38, 7, range(-80, 81, 20)), (27, 6, range(-70, 71, 20))):
        for turn in turns:
            top.shape(feather(0, -38, reach + wide, wide, turn), 'teal-front', stroke='#0B3349', stroke_width=1)
            for r, fill in ((.74, '#FFD445'), (.5, '#17BFE8'), (.28, '#3A2FC0')):
                a = math.radians(turn)
                top.dot(round(reach * math.sin(a), 1), round(-38 - reach * math.cos(a), 1), round(wide * r, 1), fill)
    top.wheels(37, -30, 40, width=13, length=26, tread='#FFD445')
    top.part('body')
    top.shape('M-28-52H28Q35-28 31 0L33 34Q31 56 18 66 0 72-18 66-31 56-33 34L-31 0Q-35-28-28-52Z', 'abyss-plan')
    n.plan_house('abyss', -26, 6, 20, 10, 13, 4)
    top.part('detail')
    top.shape('M-6 30Q0 24 6 30L7 54Q0 62-7 54Z', 'comet-plan')
    top.dot(0, 56, 7.5, 'comet-ball')
    top.shape('M-3 62L0 71 3 62Z', 'gold-top')
    for x in (-6, 0, 6):
        top.dot(x, 44 - abs(x) * .4, 2.4, 'lagoon-ball')
    top.part('bumper')
    top.lamps(21, 60, 5.4, ring='#F2A51E')
    top.part('neon')
    top.neon('M27-48Q33-28 29 0L31 34Q29 54 18 63', LIGHT['cyan'], 2.6, twin=True)
    return n


def lit(d, colour, width=5):
    """A neon line for the scenery."""
    return (line(d, colour, width * 3, stroke_opacity='.22') + line(d, colour, width)
            + line(d, '#fff', width * .4, stroke_opacity='.9'))


add_props(
    **{'neon-cactus': lit('M0 0V-70Q0-80 0-70M0-26H-20V-48M0-38H20V-62', '#3DFFA0', 7),
       'neon-arch': rimmed('neon', bar(-74, -96, 16, 96, '#241A5C', 5), bar(58, -96, 16, 96, '#241A5C', 5),
                           bar(-84, -118, 168, 30, '#241A5C', 10))
       + lit('M-66 0V-88M66 0V-88', '#B98BFF') + lit('M-70-103H70', '#3DFFA0', 6),
       'neon-bolt': lit('M4-18L-8 2H2L-4 18 10-4H0Z', '#8CFFC0', 3.4)})


def aurora():
    colours = dict(a='#3DFFA0', b='#35D3DB', c='#B98BFF')
    veils = ''.join(gradient(f'veil-{name}', ((0, colour, 0), (.62, colour, .5), (1, colour, 0)), ' x2="0" y2="1"')
                    for name, colour in colours.items())

    def curtain(name, x, y, wide, tall):
        """Northern lights: narrow strips that hang from a waving line."""
        folds = wide // 12
        return ''.join(bar(x + 12 * k, round(y + 26 * math.sin(k / 4.5) + 10 * math.sin(k / 1.7)), 13,
                           round(tall * (.8 + .2 * math.sin(k / 2.6))), f'veil-{name}', 0,
                           opacity=num(min(1, (k + 1) / 10, (folds - k) / 10))) for k in range(folds))

    far = furnish(
        veils, curtain('c', 120, 20, 420, 260), curtain('b', 560, 40, 540, 250), curtain('a', -20, 90, 560, 230),
        curtain('a', 620, 120, 480, 210),
        ball(880, 120, 40, '#F4F0FF'), ball(868, 112, 7, '#D5C8F5'), ball(894, 132, 5, '#D5C8F5'),
        shape('M0 330L130 236 220 290 360 220 520 320 660 262 800 318 940 230 1080 310V460H0Z', '#2A2470'),
        skyline(7, 352, (40, 130), (56, 70, 88), '#1D1858', ('#3DFFA0', '#8CFFC0', '#B98BFF', '#FFE9A0')),
        ('neon-arch', 540, 352, .8), ('neon-cactus', 250, 352, .8), ('neon-cactus', 830, 352, .7),
        ('big-wheel', 980, 352, .8))
    grid = tiled(120, 120, line('M0 60H120M60 0V120', '#3DFFA0', 4, stroke_opacity='.24')
                 + ball(60, 60, 5, '#8CFFC0', opacity='.6'))
    plain = furnish(
        ground('M0 352H1080', (0, '#2E2A80'), (.35, '#1F1B60'), (1, '#110E3C'), pattern=grid),
        lit('M0 352H1080', '#3DFFA0', 4), strewn(6, ('neon-bolt', 'neon-star'), 24, (.9, 1.3), 170),
        ('neon-cactus', 50, 2126, 1.3),
        ('kiosk', 1020, 2126))
    glows = ''.join(ball(x, y, r, colour, opacity='.11') for x, y, r, colour in (
        (0, 480, 230, '#3DFFA0'), (1080, 560, 230, '#B98BFF'), (540, 1240, 380, '#3DFFA0'), (0, 1700, 260, '#B98BFF'),
        (1080, 1900, 300, '#3DFFA0')))
    return dict(
        sky=sky((0, '#120E3E'), (.5, '#1C2468'), (1, '#2A7C86')) + dots(9, 70, 300, (1.5, 2, 3), (.6, .9)),
        far=far, ground=plain,
        road=Road('#352E78', '#221C58', (('#B8FF9A', '#4FC86A'), ('#7F57E6', '#4E31A4')), '#0F0B33', '#0A0828',
                  '#8CFFC0', '#2FD98A'),
        props=furnish(('neon-cactus', 30, 402, .9), ('neon-cactus', 1050, 400, .8)),
        light=f'<g filter="url(#haze)">{glows}</g>' + shade('#080620', .45))


UNITS = (glowbug, slurp, koi, mooncab, flamingo, jukebox, prism, peacock)

if __name__ == '__main__':
    main('neon', '#211C64', UNITS, aurora, ('slot-neon', 'slot-neon-empty'))
