"""Draws the sixteen neon cars, which live at night."""
import math

from vehicles import (CAP, FIVE, INK, PLANES, STAR, Vehicle, add_definitions, add_paints, add_props, feather,
                      gradient, hoop, main, num, path_element, rounded, spokes, wheel)
from panels import slot, wood
from props import ball, bar, furnish, line, rimmed, shape
from scenery import Road, dots, ground, shade, sky, skyline, strewn, tiled

# Light only shows in the dark, so the blocks of this world have a floor of night
NIGHT = wood(dent='#5B3FD0', floor='#2B2370')
slot('slot-neon', NIGHT)

LIGHT = dict(lime='#C8FF3E', red='#FF5F4F', cyan='#3FE3FF', amber='#FFC23E', pink='#FF5FC4', violet='#B98BFF',
             green='#3DFFA0', white='#F4F0FF', lemon='#FFF04A', orange='#FF9A3E', gold='#FFD95A',
             ice='#9BE9FF')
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
SNOW = 'fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round"'
add_paints(  # from here on the night is bright
    bubblegum=('#FFA6DC', '#EE4FA8', '#AE2A8C', '#6A1766'),
    clay=('#FFB27A', '#E0622E', '#9C3234', '#5C183E'),
    copper=('#FFC9A0', '#E8754A', '#A83A4A', '#66204C'),
    emerald=('#7CF0B4', '#1FA57E', '#0F6C68', '#0A4153'),
    berry=('#FF9AA8', '#E03A5E', '#A01B52', '#5E1246'),
    driftwood=('#B58CF0', '#7A4FD0', '#4C2C9C', '#2C1868'),
    spring=('#EFFF9A', '#9BDC3C', '#3FA850', '#1F6A58'),
)
add_definitions(
    gradient('booth', ((0, '#E06BE8'), (.5, '#7A38C4'), (1, '#3C1780')), ' x2="0" y2="1"'),
    gradient('booth-front', ((0, '#F58BF0'), (1, '#8E45D2')), ' x2="0" y2="1"'),
    gradient('lava', ((0, '#7A2BD0'), (.45, '#E0358C'), (1, '#FF8A2E')), ' x2="0" y2="1"'),
    gradient('wax', ((0, '#FFF6B0'), (.5, '#FFD043'), (1, '#FF9A2E')), ' x2=".3" y2="1"'),
    gradient('bulb', ((0, '#FFFFFF'), (.5, '#F4FF9A'), (1, '#B8F03A')), ' cx=".4" cy=".35" r=".7"', 'radial'),
    gradient('polar', ((0, '#141A62'), (.55, '#24489E'), (1, '#3F8FC8')), ' x2="0" y2="1"'),
    *(gradient(f'aurora-{name}', ((0, colour, 0), (.8, colour, .9), (1, '#fff', .9)), ' x2="0" y2="1"')
      for name, colour in dict(green='#3DFFA0', pink='#FF7CE0').items()),
    gradient('boo', ((0, '#FFFFFF'), (.5, '#D9FFEE'), (1, '#7DF5C4')), ' x2=".3" y2="1"'),
    gradient('boo-sail', ((0, '#F0FFF4'), (.4, '#9DFFD6'), (1, '#2FC9A4')), ' x2=".5" y2="1"'),
    *(gradient(f'wing-{name}', stops, f' cx="0" cy="{y}" r="1.15"', 'radial') for name, y, stops in (
        ('high', 1, ((0, '#FFFBC0'), (.25, '#FFC23E'), (.45, '#FF6F5F'), (.64, '#FF5FC4'), (.82, '#A56BFF'),
                     (1, '#3FC4FF'))),
        ('low', 0, ((0, '#FFFBC0'), (.25, '#C8FF3E'), (.5, '#3DFFA0'), (.75, '#3FE3FF'), (1, '#6B7BFF'))))),
    wheel('arcade', (41, '#FFF04A'), (36, '#1B1547'),
          *(f'<circle cy="-22" r="8.6" fill="{colour}" transform="rotate({72 * k})"/>' for k, colour in
            enumerate(('#3FE3FF', '#FF5FC4', '#8CFF6A', '#FF6F5F', '#FFE169'))), (7, '#fff')),
    wheel('lava', (41, '#FF9A3E'), (37, '#7A1B5C'), '<path fill="#FF5FA0" d="M-30-6C-26-26-2-20 4-30 18-32 30-18 29-2 '
          '18 4 22 22 8 29-6 32-10 14-20 14-28 12-32 4-30-6Z"/>', (14, '#FFD95A'), (6, '#fff')),
    wheel('coin', (41, '#FFF3A8'), (37, 'gold-side'), hoop(29, '#FFF3A8', 3.4),
          '<path d="M-11-11H11V11H-11Z" fill="#8E1F3C" stroke="#FFF3A8" stroke-width="4" stroke-linejoin="round"/>'),
    wheel('fair', (41, '#3FE3FF'), (37, '#2A1466'),
          *(f'<path d="M0 0L-13-33Q0-38 13-33Z" fill="{("#FF5FC4", "#FFF04A")[k % 2]}" transform="rotate({60 * k})"/>'
            for k in range(6)), (9, '#fff')),
    wheel('bubbles', (41, '#B98BFF'), (37, '#24105C'),
          *(f'<circle cx="{x}" cy="{y}" r="{r}" fill="none" stroke="#7DF6FF" stroke-width="4"/>' for x, y, r in (
              (-12, -14, 11), (14, -8, 8), (-4, 16, 10), (18, 16, 5), (-24, 8, 4)))),
    wheel('frost', (41, '#9BE9FF'), (37, '#1C2468'), *(
        f'<path d="M0 0V-30M-7-27 0-19 7-27" {SNOW} transform="rotate({60 * k})"/>' for k in range(6))),
    wheel('petal', (41, '#FFD95A'), (37, '#3A1478'),
          *(f'<ellipse cy="-21" rx="10" ry="14" fill="{colour}" transform="rotate({60 * k})"/>' for k, colour in
            enumerate(('#FF5FC4', '#FFC23E', '#C8FF3E', '#3DFFA0', '#3FE3FF', '#B98BFF'))), (10, '#FFFBC0')),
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

    def dim(self, points, colour, width=3.4):
        """A tube without a glow, where that would hide its neighbours."""
        self.line(points, colour, width, **CAP)
        self.line(points, '#fff', width * .36, stroke_opacity='.8', **CAP)

    def picture(self, x, y, z, pieces, size=1, plane='screen'):
        """A flat drawing of (path, fill) or (path, pen)."""
        for d, look in pieces:
            self.flat(plane, x, y, z, d, size=size, **(look if isinstance(look, dict) else dict(fill=look)))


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


def oval(x, y, rx, ry=None):
    ry = ry or rx
    return f'M{num(x - rx)} {num(y)}a{rx} {ry} 0 1 0 {2 * rx} 0a{rx} {ry} 0 1 0 {-2 * rx} 0Z'


def pen(colour, width, **more):
    return dict(fill='none', stroke=colour, stroke_width=width, **CAP, **more)


def plush(paint, ears):
    """A toy's head, 28 wide."""
    return ((ears, f'{paint}-front'), (oval(0, 0, 14, 12.5), f'{paint}-ball'), (oval(0, 4.6, 5.4, 4), '#fff'),
            (oval(-5.4, -1, 1.9, 2.5), INK), (oval(5.4, -1, 1.9, 2.5), INK), (oval(0, 3, 2, 1.4), INK))


BEAR = oval(-10, -10, 5.4) + oval(10, -10, 5.4)
BUNNY = 'M-9-8C-14-26-6-34-3-24L-2-10ZM9-8C14-26 6-34 3-24L2-10Z'
KITTY = 'M-13-3L-12-18-3-11ZM13-3L12-18 3-11Z'
PRIZE = (  # a bear in the claw
    (oval(0, 16, 12, 13), 'wood-ball'), (oval(0, 18, 6.6, 8), 'cream-ball'),
    (oval(-12, 12, 4.6, 6) + oval(12, 12, 4.6, 6) + oval(-8, 28, 5) + oval(8, 28, 5), 'wood-ball'),
    *plush('wood', BEAR),
    *(('M-5-19Q-22-16-17 2M5-19Q22-16 17 2M0-19V-12', pen(*steel)) for steel in (('#6D7199', 6), ('#F4F3FF', 3.4))),
    (oval(0, -20, 8, 5), 'chrome-ball'),
)


def grabby():
    n = NeonCar(9, 'Grabby', 200, 106, (.96, 161, 176), 'bubblegum', 'sun')
    width, mid = n.width, n.width / 2
    light = LIGHT['lemon']
    n.underglow('lemon')
    n.wheels('arcade', 25, 34, 160)
    n.part('body')
    profile = [(2, 15), (-4, 44, 8), (0, 50, 5), (118, 50, 3), (124, 82, 12), (158, 82, 20), (182, 54, 14),
               (202, 47, 14), (199, 14)]
    n.shell(profile, 'bubblegum', [(3.6, 5.1, 'bubblegum-top'), (6.1, 7.1, 'bubblegum-top')], [(199, 14), (2, 15)], 8,
            shine=(4.1, 7))
    n.arch(34, 25, 14, 31)
    n.arch(160, 25, 14, 31)
    n.windscreen((179, 58), (163, 78), 9, fill='pane')
    n.side_glass([(130, 55), (176, 55), (159, 77), (130, 77)], 8, fill='pane-side')
    n.part('detail')  # a glass case full of toys, and one that is about to come along
    n.face([(118, 0, 56), (118, width, 56), (118, width, 130), (118, 0, 130)], 'booth-front', 2)
    n.side([(-2, 50), (118, 50), (118, 130), (-2, 130)], 'booth', 2)
    for x, y, z, paint, ears in ((12, 56, 80, 'lagoon', KITTY), (88, 48, 80, 'sun', BEAR), (34, 44, 80, 'rose', BUNNY),
                                 (12, 22, 65, 'lime', BEAR), (100, 20, 66, 'snow', BUNNY), (41, 17, 63, 'ember', KITTY),
                                 (71, 17, 64, 'comet', BEAR)):
        n.picture(x, y, z, plush(paint, ears), 1.06)
    n.line([(64, 34, 130), (64, 34, 116)], 'chrome-side', 4)
    n.picture(64, 34, 98, PRIZE)
    for a, b in ((8, 20), (26, 31)):
        n.side([(a, 52), (b, 52), (b + 24, 128), (a + 24, 128)], '#fff', 0, -.3, opacity='.2')
    n.face([(118.4, 24, 76), (118.4, 40, 76), (118.4, 58, 128), (118.4, 42, 128)], '#fff', opacity='.22')
    n.box(-6, 122, -4, width + 4, 130, 141, 'sun', 4)
    for k in range(9):
        n.ball(2 + 14 * k, -4.5, 135.5, 3.4, ('#FF4F9E', '#FFFDF2')[k % 2])
    for k in range(7):
        n.ball(122.5, 6 + 15.6 * k, 135.5, 3.4, ('#FFFDF2', '#FF4F9E')[k % 2])
    n.flat('screen', 58, mid, 156, STAR, 'rose-front', 1.25, stroke='rose-front', stroke_width=5,
           stroke_linejoin='round')
    for k, colour in enumerate(('#3FE3FF', '#FFE169', '#8CFF6A', '#FF6F5F')):
        n.disc(74 + 14 * k, 34, 5.6, '#5A1552', -.6)
        n.disc(74 + 14 * k, 35, 4.4, colour, -1.4)
    n.part('bumper')
    for y in (19, width - 19):
        n.lamp(201.5, y, 37, 10, 10, 'gold')
    n.line([(202.6, 38, 34), (202.6, mid, 26), (202.6, width - 38, 34)], '#5A1552', 4.4, 9, **CAP)
    n.sweep([(203, 23), (204, 10)], 'gold-front', 3, -2, width + 2)
    n.part('neon')
    n.tube([(2, 0, 17), (-4, 0, 44, 6), (0, 0, 50, 4), (118, 0, 50, 3), (124, 0, 82, 12), (158, 0, 82, 20),
            (182, 0, 54, 14), (202, 0, 47, 14), (200, 0, 26)], light)
    n.tube([(68, -1, 16), (128, -1, 16)], light)
    for x, y, z in ((118, 0, 82), (-2, 0, 54), (118, width, 78)):
        n.tube([(x, y, 128), (x, y, z)], LIGHT['cyan'])
    n.sign('screen', 58, mid, 156, STAR, light, 3.2, 1.25)
    n.point('roof', 144, mid, 82)

    top = n.plan
    top.wheels(37, -38, 40, width=13, length=25)
    top.part('body')
    top.box(-31, -64, 31, 64, 'bubblegum-plan', 12)
    top.shape('M-25 38Q0 33 25 38L28 50Q0 56-28 50Z', 'pane')
    top.box(-27, 16, 27, 41, 'bubblegum-plan', 8)
    top.part('detail')
    top.box(-34, -68, 34, 14, 'sun-plan', 5)
    top.box(-27, -61, 27, 7, '#4A1C8C', 4)
    for x, y, paint in ((-15, -49, 'lagoon'), (15, -48, 'ember'), (-15, -6, 'lime'), (16, -8, 'comet')):
        top.dot(x, y, 10, f'{paint}-ball')
        for side in (-6, 6):
            top.dot(x + side, y - 8, 4, f'{paint}-ball')
    top.stamp(STAR, 0, -27, 'rose-ball', 1.2)
    top.part('bumper')
    top.box(-33, 62, 33, 69, 'gold-plan', 3)
    top.lamps(22, 57, 5.4, ring='#F2A51E')
    top.part('neon')
    top.neon('M29 18V52', light, 2.6, twin=True)
    top.neon('M-27-61H27V7H-27Z', LIGHT['cyan'], 2.4)
    top.neon(STAR, light, 2.2, transform='translate(0 -27) scale(1.2)')
    top.points['roof'] = 0, 28
    return n


LAMP = (  # of glass; the wax inside has a good day
    ('M-50 2Q0 16 50 2L43-15H-43Z', 'copper-drum'),
    ('M-45-14Q0-5 45-14C52-46 42-78 29-101H-29C-42-78-52-46-45-14Z', 'lava'),
    ('M-42-16C-45-34-26-40-10-33-2-44 20-44 24-32 36-34 42-26 42-16Q0-7-42-16Z', 'wax'),
    ('M-32-54C-36-75-20-86-2-84 18-82 25-66 17-52 7-38-26-36-32-54Z', 'wax'),
    ('M14-80C13-88 22-92 28-87 33-80 28-73 21-73 17-74 14-76 14-80Z', 'wax'),
    (oval(-19, -92, 4.4, 5) + oval(32, -58, 6, 7) + oval(-38, -44, 3, 3.6), 'wax'),
    (oval(-17, -64, 3.6, 5) + oval(2, -64, 3.6, 5), INK),
    ('M-14-54Q-7-46 0-54', pen(INK, 3.4)),
    (oval(-24, -55, 4.4, 3) + oval(10, -55, 4.4, 3), '#FF7A4A'),
    (oval(4, -27, 1.9, 2.6) + oval(13, -27, 1.9, 2.6), INK), ('M6-22Q8.5-19 11-22', pen(INK, 2)),
    ('M-38-28C-40-50-34-74-25-91', pen('#fff', 5, stroke_opacity='.75')),
    ('M-32-99Q0-92 32-99L20-114Q0-120-20-114Z', 'copper-drum'),
)


def waxwell():
    n = NeonCar(10, 'Waxwell', 206, 108, (.95, 159, 176), 'clay', 'gold')
    width, mid = n.width, n.width / 2
    light = LIGHT['orange']
    n.underglow('orange')
    n.wheels('lava', 26, 38, 164)
    n.part('body')
    profile = [(4, 15), (-8, 34, 12), (2, 50, 18), (90, 52, 12), (104, 84, 16), (136, 84, 24), (160, 58, 20),
               (196, 52, 26), (212, 32, 14), (205, 13)]
    n.shell(profile, 'clay', [(1.6, 3.1, 'clay-top'), (4, 5.1, 'clay-top'), (6.1, 7.2, 'clay-top')],
            [(205, 13), (4, 14)], 9, shine=(4.1, 7.2))
    n.arch(38, 26, 14, 32)
    n.arch(164, 26, 14, 32)
    n.windscreen((157, 61), (141, 80), 10, 9, fill='pane')
    n.side_glass([(106, 55), (152, 55), (134, 79), (110, 79)], 9, fill='pane-side')
    n.part('detail')
    n.drum(46, mid, 48, 53, 52, 'clay', 'copper-top')
    n.picture(46, mid, 55, LAMP, .97)
    n.part('bumper')
    for y in (20, width - 20):
        n.lamp(210, y, 39, 12, 12, 'gold')
    n.line([(211.5, 40, 32), (209, mid, 22), (211.5, width - 40, 32)], '#FFE169', 4, 12, **CAP)
    n.part('neon')
    n.tube([(4, 0, 17), (-8, 0, 34, 12), (2, 0, 50, 18), (90, 0, 52, 12), (104, 0, 84, 16), (136, 0, 84, 24),
            (160, 0, 58, 20), (196, 0, 52, 26), (212, 0, 32, 14), (206, 0, 15)], light)
    n.tube([(74, -1, 16), (128, -1, 16)], LIGHT['pink'])
    for k, (x, z, r) in enumerate(((82, 36, 6), (97, 30, 4.4), (110, 39, 7), (124, 31, 4))):
        n.hoop((x, -1, z), (r, 0, 0), (0, 0, r), 0, 1, (LIGHT['pink'], LIGHT['amber'])[k % 2], 3)
    n.sign('screen', 46, mid, 55, 'M-46-16C-52-46-42-78-30-98M46-16C52-46 42-78 30-98', LIGHT['pink'], 3.4, .97)
    n.point('roof', 179, mid, 56)

    top = n.plan
    top.wheels(38, -36, 40, width=13, length=26)
    top.part('body')
    top.shape('M0-68Q32-68 33-30L31 0Q34 20 33 42 30 68 0 70-30 68-33 42-34 20-31 0L-33-30Q-32-68 0-68Z', 'clay-plan')
    n.plan_house('clay', 6, 28, 20, 8, 12, 5)
    top.part('detail')
    top.dot(0, -32, 29, 'copper-ball')
    top.dot(0, -32, 23, 'lava')
    top.shape('M-14-36Q-12-52 4-48 18-42 14-28 7-14-6-18-17-24-14-36Z', 'wax')
    top.dot(0, -33, 9, 'copper-ball')
    top.part('bumper')
    top.lamps(21, 58, 6, ring='#F2A51E')
    top.part('neon')
    top.neon('M30-34L28 0Q31 20 30 42 27 62 10 66', light, 2.6, twin=True)
    top.neon(oval(0, -32, 25), LIGHT['pink'], 2.4)
    return n


BLOSSOM = 'M0-3C-6-14 6-14 0-3 8-11 13 0 3 1 13 6 4 14 0 4-4 14-13 6-3 1-13 0-8-11 0-3Z'
CAT = (
    ('M40-4C68 4 82-20 70-38 62-48 52-40 58-32 62-22 52-16 40-20Z', 'snow-side'),
    ('M-42 0C-50-30-34-56 0-56S50-30 42 0C38 14-38 14-42 0Z', 'snow-ball'),
    (oval(-22, 4, 15, 9) + oval(22, 4, 15, 9), 'snow-front'),
    ('M-25 2V8M-18 2V8M18 2V8M25 2V8', pen('#A9A4D6', 2.4)),
    ('M-40-80C-46-104-46-116-40-120-30-118-20-108-14-100ZM40-80C46-104 46-116 40-120 30-118 20-108 14-100Z',
     'snow-front'),
    ('M-37-92C-40-102-40-108-38-111-32-109-26-104-22-99ZM37-92C40-102 40-108 38-111 32-109 26-104 22-99Z', '#FF7CA8'),
    (oval(0, -74, 45, 33), 'snow-ball'),
    ('M-36-49Q0-30 36-49L35-39Q0-20-35-39Z', 'red-front'),
    ('M-27-77Q-19-88-11-77M11-77Q19-88 27-77', pen(INK, 4.4)),
    (oval(-29, -65, 7, 4.4) + oval(29, -65, 7, 4.4), '#FFA9C4'),
    ('M-4.6-71H4.6L0-66Z', '#FF5F8A'),
    ('M0-66Q-2-59-9-61M0-66Q2-59 9-61', pen(INK, 3)),
    ('M-20-99Q-8-105 8-104', pen('#fff', 4)),
    (oval(14, -14, 17, 21), '#B86E0C'), (oval(12, -14, 17, 21), 'gold-front'),  # a coin in one paw, the other calls
    ('M12-26 15-18 23-17 17-11 19-3 12-7 5-3 7-11 1-17 9-18Z', '#FFFBDD'),
    (oval(31, -12, 10, 9), 'snow-ball'),
    ('M-30-26C-46-30-60-44-60-66', pen('#D5D3F0', 25)), ('M-31-28C-46-32-60-46-60-66', pen('#F9F8FF', 20)),
    (oval(-60, -72, 15, 16), 'snow-ball'),
    (oval(-60, -69, 6, 5) + oval(-68, -78, 3) + oval(-60, -81, 3) + oval(-52, -78, 3), '#FF7CA8'),
)


def lucky():
    n = NeonCar(11, 'Lucky Paw', 210, 108, (.95, 160, 176), 'emerald', 'gold')
    width, mid = n.width, n.width / 2
    light = LIGHT['gold']
    n.underglow('gold')
    n.wheels('coin', 26, 38, 172)
    n.part('exhaust')
    rays = ((math.radians(-98 + 14 * k), 70, 84 - 6 * (k % 2)) for k in range(15))
    n.sign('screen', 70, mid, 92, ''.join(f'M{num(a * 1.26 * math.sin(t))} {num(-a * math.cos(t))}'
                                         f'L{num(b * 1.26 * math.sin(t))} {num(-b * math.cos(t))}' for t, a, b in rays),
           light, 4.4)
    n.part('body')
    profile = [(4, 16), (-8, 42, 10), (0, 52, 8), (192, 52, 20), (214, 40, 14), (210, 13)]
    n.shell(profile, 'emerald', [(1.5, 3.1, 'emerald-top')], [(210, 13), (4, 14)], 9, shine=(1.6, 2.3))
    n.side([(4, 13, 4), (2, 22), (211, 21), (210, 13, 4)], 'gold-side', 2, -.2)
    n.arch(38, 26, 15, 32)
    n.arch(172, 26, 15, 32)
    n.face([(10, 7, 52.4), (134, 7, 52.4), (134, width - 7, 52.4), (10, width - 7, 52.4)], '#8E1F3C', 16)
    n.face([(140, 8, 50), (140, width - 8, 50), (130, width - 12, 70), (130, 12, 70)], 'pane', 7, opacity='.8')
    n.part('detail')
    n.picture(70, mid - 12, 55, CAT, .98)
    n.part('bumper')
    for y in (19, width - 19):
        n.lamp(212.5, y, 33, 10, 10, 'gold')
    for k in range(6):
        n.line([(214.6, 33 + 8.4 * k, 28), (214.6, 33 + 8.4 * k, 38)], '#FFD95A', 3, **CAP)
    n.sweep([(216, 22), (217, 9)], 'gold-front', 3, -2, width + 2)
    n.part('neon')
    for x, size in ((82, .8), (105, 1), (128, .8)):
        n.sign('side', x, -1, 36, BLOSSOM, LIGHT['pink'], 2.4, size)
    n.tube([(4, 0, 24), (-8, 0, 42, 10), (0, 0, 52, 8), (192, 0, 52, 20), (214, 0, 40, 14), (212, 0, 25)], light)
    n.point('roof', 170, mid, 52)

    top = n.plan
    top.wheels(38, -36, 42, width=13, length=26)
    top.part('body')
    top.shape('M-28-66H28Q35-40 32-6L33 44Q31 66 0 68-31 66-33 44L-32-6Q-35-40-28-66Z', 'emerald-plan')
    top.part('detail')
    top.box(-26, -58, 26, 24, '#8E1F3C', 12)
    top.line('M16-44Q34-56 24-66', '#F4F3FF', 8)
    top.dot(0, -26, 24, 'snow-ball', 27)
    top.shape('M-20-8L-21-26-6-20ZM20-8L21-26 6-20Z', 'snow-front')
    top.dot(0, 2, 21, 'snow-ball', 18)
    top.shape('M-17-4L-17-15-9-11ZM17-4L17-15 9-11Z', '#FF7CA8')
    top.line('M4 11Q7 7 10 11', INK, 2, twin=True)
    top.dot(0, 15, 2.4, '#FF5F8A')
    top.dot(22, 14, 8, 'snow-ball')
    top.part('bumper')
    top.box(-33, 66, 33, 73, 'gold-plan', 3)
    top.lamps(22, 61, 5.6, ring='#F2A51E')
    top.part('neon')
    top.neon('M29-60Q32-36 30 0L31 44', light, 2.6, twin=True)
    top.points['roof'] = 0, 48
    return n


def ring(x, y, z, radius, steps=40):
    """Points of a circle that stands along the car."""
    turns = (math.tau * k / steps for k in range(steps + 1))
    return [(x + radius * math.cos(a), y, z + radius * math.sin(a)) for a in turns]


CUPS = 'sun', 'jade', 'ember', 'lagoon', 'red', 'lime'
RIDERS = 'snow', 'rose', 'lagoon', 'sun', 'lime', 'wood'


def ferris():
    n = NeonCar(12, 'Ferris', 214, 108, (.93, 161, 176), 'cobalt', 'rose')
    width, mid = n.width, n.width / 2
    light = LIGHT['cyan']
    n.underglow('cyan')
    n.wheels('fair', 26, 36, 172)
    n.part('body')
    profile = [(2, 15), (-6, 36, 8), (0, 46, 6), (140, 46, 3), (144, 78, 4), (180, 78, 6), (190, 50, 8), (212, 44, 12),
               (209, 13)]
    n.shell(profile, 'cobalt', [(1.6, 3, 'cobalt-top'), (3.6, 5.1, 'cobalt-top'), (6.1, 7.1, 'cobalt-top')],
            [(209, 13), (2, 14)], 8, shine=(4.1, 7))
    n.arch(36, 26, 14, 32)
    n.arch(172, 26, 14, 32)
    n.windscreen((189, 54), (182, 74), 9, fill='pane')
    n.side_glass([(150, 52), (185, 52), (178, 73), (150, 73)], 7, fill='pane-side')
    n.part('detail')
    x, z, r = 68, 116, 59
    n.face([(4, mid - 30, 46.4), (132, mid - 30, 46.4), (132, mid + 30, 46.4), (4, mid + 30, 46.4)], '#1B1547', 10)
    turns = [math.tau * k / 6 for k in range(6)]
    spot = lambda a, y: (x + r * math.cos(a), y, z + r * math.sin(a))
    for k in range(3):
        n.line([spot(turns[k], mid + 14), spot(turns[k + 3], mid + 14)], '#6A4FD8', 4)
    n.line(ring(x, mid + 14, z, r), '#8F6BF2', 5)
    for k in range(3):
        n.dim([spot(turns[k], mid - 14), spot(turns[k + 3], mid - 14)], LIGHT['pink'], 3.4)
    n.dim(ring(x, mid - 14, z, r), LIGHT['pink'], 5)
    n.glow.append(path_element(n.path(rounded(ring(x, mid - 14, z, r + 6), 0, True)), 'none', {},
                               dict(stroke=LIGHT['pink'], stroke_width=7)))
    n.dim(ring(x, mid - 14, z, 34), LIGHT['cyan'], 4)
    for a, cup, rider in sorted(zip(turns, CUPS, RIDERS), key=lambda seat: math.sin(seat[0])):
        n.picture(*spot(a, mid - 16), (('M-14 12L0 0 14 12', pen('#F4F3FF', 3)), (oval(0, 14, 9, 8.4), f'{rider}-ball'),
                                       (oval(-3.2, 13, 1.6, 2.2) + oval(3.2, 13, 1.6, 2.2), INK),
                                       ('M-17 17H17C16 28 10 34 0 34S-16 28-17 17Z', f'{cup}-front'),
                                       ('M-11 22Q-10 28-5 30', pen('#fff', 2.4, stroke_opacity='.8')),
                                       (oval(0, 0, 4), '#FFF3A8')), .98)
    n.face([(4, 0, 46.4), (138, 0, 46.4), (138, 24, 46.4), (4, 24, 46.4)], 'cobalt-top', 4)
    for leg in (-42, 42):
        n.line([(x + leg, 14, 47), (x, 24, z)], '#2330A0', 9, **CAP)
        n.line([(x + leg, 14, 47), (x, 24, z)], '#8FA8FF', 5.4, **CAP)
    n.disc(x, z, 15, 'gold-side', 22)
    n.flat('side', x, 21, z, STAR, '#FFFBDD', .7)
    for k in range(6):  # an awning, as it is proper for a ticket booth
        y = k * width / 6
        n.face([(142, y, 80), (184, y, 80), (184, y + 18, 80), (142, y + 18, 80)], ('rose-top', 'snow-top')[k % 2])
        n.face([(184, y, 80), (184, y + 18, 80), (192, y + 18, 70, 7), (192, y, 70, 7)],
               ('rose-front', 'snow-front')[k % 2])
    n.side([(142, 80), (184, 80), (192, 71), (142, 71)], 'rose-side', 1, -.5)
    n.part('bumper')
    for y in (19, width - 19):
        n.lamp(211.5, y, 34, 10, 10)
    n.line([(212.6, 38, 32), (211, mid, 24), (212.6, width - 38, 32)], '#A5E5FF', 4, 10, **CAP)
    n.sweep([(214, 22), (215, 9)], 'chrome-front', 3, -2, width + 2)
    n.part('neon')
    n.tube([(2, 0, 17), (-6, 0, 36, 8), (0, 0, 46, 6), (140, 0, 46, 3), (142, 0, 66)], light)
    n.tube([(192, 0, 50), (212, 0, 44, 12), (210, 0, 24)], light)
    n.tube([(74, -1, 16), (136, -1, 16)], light)
    for k in range(5):
        n.sign('side', 74 + 15 * k, -1, 32, 'M0-5V5M-5 0H5', LIGHT[('lemon', 'pink')[k % 2]], 2.4)
    n.point('roof', 163, mid, 81)

    top = n.plan
    top.wheels(38, -40, 44, width=13, length=26)
    top.part('body')
    top.box(-32, -70, 32, 68, 'cobalt-plan', 12)
    top.shape('M-26 46H26L29 56Q0 62-29 56Z', 'pane')
    top.part('detail')
    for x in (-11, 11):
        top.line(f'M{x}-78V14', ('#B98BFF', '#FF5FC4')[x > 0], 5)
    for y, cup in zip((-74, -56, -32, -8, 8), CUPS):
        top.box(-21, y - 8, 21, y + 8, f'{cup}-plan', 7)
    top.dot(0, -32, 6, 'gold-ball')
    for k in range(6):
        top.box(-33 + 11 * k, 20, -22 + 11 * k, 48, ('rose-top', 'snow-top')[k % 2], 1)
    top.part('bumper')
    top.box(-33, 66, 33, 73, 'chrome-plan', 3)
    top.lamps(22, 61, 5.6)
    top.part('neon')
    top.neon('M30-64V14', light, 2.6, twin=True)
    top.neon('M11-78V14', LIGHT['pink'], 2.4)
    top.neon('M-11-78V14', LIGHT['violet'], 2.4)
    top.points['roof'] = 0, 34
    return n


def teeth(start, bend, end, count, long, reach=1):
    """Pointed ones along a curve, or the first share of it."""
    d = ''
    on = lambda t: ((1 - t) ** 2 * start[0] + 2 * t * (1 - t) * bend[0] + t * t * end[0],
                    (1 - t) ** 2 * start[1] + 2 * t * (1 - t) * bend[1] + t * t * end[1])
    for k in range(count):
        (ax, ay), (bx, by) = on(reach * (k + .06) / count), on(reach * (k + .94) / count)
        tip = long * (.7 + .5 * math.sin(math.pi * (k + .5) / count)) * (1, .72)[k % 2]
        d += f'M{num(ax)} {num(ay)}L{num((ax + bx) / 2)} {num((ay + by) / 2 + tip)} {num(bx)} {num(by)}Z'
    return d


def snaggle():
    n = NeonCar(13, 'Snaggle', 200, 108, (.96, 163, 175), 'grape', 'lime')
    mid = n.width / 2
    n.underglow('violet')
    n.wheels('bubbles', 27, 34, 158)
    at = 100, mid, 0
    n.part('exhaust')
    n.picture(*at, (('M92-62C108-72 122-100 142-112 142-94 134-80 138-64 146-50 148-38 142-22 126-30 108-38 94-38Z',
                     'rose-front'),
                    ('M104-58L130-90M106-52L128-60M104-46L130-36', pen('#FFC4E4', 3)),
                    ('M-10-120C0-146 30-156 62-150 56-138 58-126 72-110Z', 'rose-front'),
                    ('M14-122L24-142M34-120L46-142', pen('#FFC4E4', 3))))
    n.part('body')
    n.picture(*at, (
        ('M-116-14C-130-64-106-122-46-130 10-136 66-114 100-76 116-56 116-28 96-9L-52 26C-82 22-108 6-116-14Z',
         'grape-ball'),
        ('M-52 26C-30 0 40-30 111-40 110-24 106-15 96-9Z', '#5222A3'),
    ))
    n.arch(34, 27, 14, 33)
    n.arch(158, 27, 14, 33)
    n.part('detail')
    lip, jaw = ((-117, -44), (-74, -14), (4, -58)), ((-112, -12), (-62, 20), (4, -58))
    n.picture(*at, (
        ('M-117-44Q-74-14 4-58-62 20-112-12Z', '#2A0A4A'),
        ('M-96-4Q-62-24-24-24-56 4-96-4Z', 'rose-front'),
        (teeth(*lip, 9, 20, .78), '#F4FFD0'), (teeth(*jaw, 8, -18, .8), '#F4FFD0'),
        ('M-3-66Q4-62 11-56', pen('#24105C', 5)),
        (oval(-14, -92, 25, 26), '#24105C'), (oval(-14, -92, 22, 23), '#fff'), (oval(-22, -94, 12, 14), INK),
        (oval(-26, -100, 4.4, 5), '#fff'), (oval(-17, -87, 2.4), '#fff'),
        (oval(-86, -92, 17, 22), '#24105C'), (oval(-86, -92, 14, 19), '#fff'), (oval(-91, -94, 8, 12), INK),
        (oval(-94, -100, 3, 4), '#fff'),
        (oval(26, -52, 9, 6), '#FF7CC0'),
        ('M46-60C62-76 86-70 92-48 76-52 60-46 48-38Z', 'rose-front'), ('M56-56L80-58M54-50L72-52', pen('#FFC4E4', 3)),
    ))
    n.part('bumper')
    n.picture(*at, (('M-50-126C-54-160-96-166-118-142', pen('#5222A3', 8)),
                    ('M-50-126C-54-160-96-166-118-142', pen('#CDA2FF', 3)), (oval(-122, -128, 15), 'bulb')))
    n.part('neon')
    x, y = n.at(*at)
    for radius in (30, 20):
        n.shine(x - 122 * n.scale, y - 128 * n.scale, radius, LIGHT['lime'])
    n.sign('screen', *at, 'M-44-130C10-136 66-114 100-76', LIGHT['cyan'], 3.6)
    n.sign('screen', *at, 'M34-86v.1M52-78v.1M70-68v.1M86-58v.1', LIGHT['cyan'], 5)
    n.sign('screen', *at, 'M142-112C142-94 134-80 138-64 146-50 148-38 142-22M62-150C56-138 58-126 70-112',
           LIGHT['pink'], 3.4)
    n.tube([(66, -1, 17), (126, -1, 17)], LIGHT['cyan'])
    n.point('roof', 62, mid, 118)

    top = n.plan
    top.wheels(38, -30, 34, width=13, length=26)
    top.part('exhaust')
    top.shape('M0-50C-4-66-24-76-26-86-12-84-4-80 0-72 4-80 12-84 26-86 24-76 4-66 0-50Z', 'rose-front')
    top.part('body')
    top.shape('M0-62C18-56 32-34 36 0 40 36 30 66 0 68-30 66-40 36-36 0-32-34-18-56 0-62Z', 'grape-plan')
    top.part('detail')
    top.shape(teeth((-31, 50), (0, 78), (31, 50), 9, 9, 1), '#F4FFD0')
    top.shape('M-3-44L0-56 3-44 3-8-3-8Z', 'rose-front')
    top.dot(21, 28, 12, '#24105C', twin=True)
    top.dot(21, 28, 10, '#fff', twin=True)
    top.dot(19, 33, 5.4, INK, twin=True)
    top.part('bumper')
    top.line('M0 28Q16 46 3 66', '#CDA2FF', 4.4)
    top.dot(0, 71, 8, 'bulb')
    top.part('neon')
    top.shine(0, 71, 13, LIGHT['lime'])
    top.neon('M31-20Q35 0 35 14', LIGHT['cyan'], 2.6, twin=True)
    for y in (-34, -20, -6):
        top.neon(f'M14 {y}v.1', LIGHT['cyan'], 3.6, twin=True)
    top.points['roof'] = 0, 0
    return n


PENGUIN = (  # its feet at 0 0
    (oval(-9, 0, 8, 4) + oval(9, 0, 8, 4), 'ember-front'),
    ('M18-34C30-36 36-48 36-58 28-58 20-50 14-42Z', '#2A3C8C'),
    ('M-20-30C-28-22-30-12-28-6-22-8-18-14-16-20Z', '#2A3C8C'),
    ('M-21-16C-24-50-14-66 0-66S24-50 21-16C18 2-18 2-21-16Z', '#35499E'),
    ('M-15-14C-17-36-12-46 0-44 12-46 17-36 15-14 12-2-12-2-15-14Z', '#fff'),
    ('M0-46C-4-56-17-54-15-45-13-36-4-36 0-38 4-36 13-36 15-45 17-54 4-56 0-46Z', '#fff'),
    (oval(-7, -47, 2.2, 3) + oval(7, -47, 2.2, 3), INK),
    ('M-5-42H5L0-36Z', 'ember-front'),
    ('M-18-35Q0-26 18-35L17-27Q0-18-17-27Z', 'red-front'),
    ('M8-25L16-10 8-8 2-22Z', 'red-side'),
)
CHICK = (
    (oval(-4, 0, 4.4, 2.6) + oval(4, 0, 4.4, 2.6), 'ember-front'), (oval(0, -13, 11, 13), '#9FB4E6'),
    (oval(0, -9, 7, 8) + oval(0, -18, 8, 6), '#fff'), (oval(-3, -18, 1.4, 2) + oval(3, -18, 1.4, 2), INK),
    ('M-2.4-15.6H2.4L0-12.6Z', 'ember-front'),
)
PINE = (
    ('M-3 0H3V-10H-3Z', '#875127'), ('M0-58L-12-38H-8L-17-22H-11L-21-6H21L11-22H17L8-38H12Z', 'jade-front'),
    ('M0-58L-12-38Q-4-40 0-46 5-42 8-42Z', '#fff'),
    *((oval(x, y, 2.4), colour) for x, y, colour in ((-8, -26, '#FF5FC4'), (6, -32, '#FFF04A'), (10, -14, '#3FE3FF'),
                                                     (-10, -11, '#FFF04A'), (0, -19, '#FF6F5F'))),
)


def snowglow():
    n = NeonCar(14, 'Snowglow', 214, 110, (.92, 160, 176), 'berry', 'snow')
    width, mid = n.width, n.width / 2
    light = LIGHT['gold']
    n.underglow('ice')
    n.wheels('frost', 26, 38, 170)
    n.part('body')
    profile = [(4, 15), (-12, 56, 14), (0, 62, 8), (18, 42, 14), (150, 42, 24), (196, 72, 10), (214, 74, 10),
               (220, 60, 10), (208, 13)]
    n.shell(profile, 'berry', [(1.6, 4.6, 'berry-top')], [(208, 13), (4, 14)], 9, shine=(1.6, 6.2))
    n.arch(38, 26, 14, 32)
    n.arch(170, 26, 14, 32)
    n.part('detail')  # a whole winter night, and it is never cold in there
    x = 86
    n.drum(x, mid, 42, 50, 56, 'berry')
    n.drum(x, mid, 50, 57, 50, 'gold')
    globe = x, mid, 116
    n.picture(*globe, (
        (oval(0, 0, 69), 'polar'),
        ('M-64-20C-46-2-34-30-14-16S16-2 30-20 52-24 67-12L60-34C44-58 30-46 14-40S-20-60-34-46-54-48-64-20Z',
         'aurora-green'),
        ('M-56-38C-38-22-30-46-10-36S24-24 36-42L50-46C30-66 10-66-8-66S-44-56-56-38Z', 'aurora-pink'),
        (''.join(oval(*star, 1.7) for star in ((-40, -30), (-20, -54), (12, -56), (38, -34), (50, -14), (-54, -6))),
         '#fff'),
        ('M-66 20Q-34 2 0 12T67 16A69 69 0 0 1-66 20Z', 'snow-top'),
        ('M-60 34Q-20 18 20 34T60 34A69 69 0 0 1-60 34Z', 'snow-side'),
    ))
    n.picture(x + 30, mid, 112, PINE, .86)
    n.picture(x - 42, mid, 104, PINE, .66)
    n.picture(x - 10, mid, 83, PENGUIN, 1.02)
    n.picture(x + 28, mid, 78, CHICK)
    n.picture(*globe, (
        (oval(-53, 2, 2.6) + oval(-14, -26, 2.4) + oval(40, -26, 2.6) + oval(54, 4, 2.4) + oval(-44, -18, 2.2)
         + oval(-2, -52, 2.2), '#fff'),
        ('M-57-14A58 58 0 0 1-26-52', pen('#fff', 7, stroke_opacity='.85')),
        ('M-16-57v.1', pen('#fff', 7, stroke_opacity='.85')),
        ('M38 50A62 62 0 0 0 58 22', pen('#fff', 4, stroke_opacity='.6')),
    ))
    for a, b in ((-2, 64), (14, 46)):
        n.line([(a, 6, b), (a, width - 6, b)], '#fff', 7, **CAP)
    n.part('bumper')
    for y in (20, width - 20):
        n.lamp(216, y, 46, 11, 11, 'gold')
    n.line([(215, 38, 38), (212, mid, 28), (215, width - 38, 38)], '#FFC4CE', 4.4, 10, **CAP)
    n.line([(217, 3, 74), (217, width - 3, 74)], '#fff', 9, **CAP)
    n.part('neon')
    n.tube([(4, 0, 17), (-12, 0, 56, 14), (0, 0, 62, 8), (18, 0, 42, 14), (150, 0, 42, 24), (196, 0, 72, 10),
            (214, 0, 74, 10), (220, 0, 60, 10), (210, 0, 15)], light)
    n.tube([(74, -1, 16), (134, -1, 16)], light)
    n.sign('side', 105, -1, 30, 'M-22 0C-22-8-10-8-10 0-10 5-17 5-16 0M22 0C22-8 10-8 10 0 10 5 17 5 16 0M-8 0Q0 8 8 0',
           light, 2.4)
    n.sign('screen', *globe, oval(0, 0, 69), LIGHT['ice'], 3)
    n.point('roof', 168, mid, 56)

    top = n.plan
    top.wheels(38, -36, 44, width=13, length=26)
    top.part('body')
    top.shape('M-30-68Q0-74 30-68L33 40Q34 62 24 72 0 78-24 72-34 62-33 40Z', 'berry-plan')
    top.part('detail')
    top.line('M-24-67Q0-72 24-67', '#fff', 6)
    top.dot(0, -14, 37, 'gold-ball')
    top.dot(0, -14, 34, 'polar')
    top.shape('M-33-22Q-16-8 0-20T33-22Q28-44 0-48-28-44-33-22Z', 'aurora-green')
    top.dot(0, -6, 25, 'snow-ball', 22)
    for turn, colour in ((0, 'jade-side'), (36, 'jade-front')):
        top.shape(STAR, colour, transform=f'translate(-9 -12) rotate({turn}) scale(.8)')
    top.dot(11, -2, 9, '#35499E', 8)
    top.line('M4 4Q11 9 18 4', '#FF5A4C', 4)
    top.shape('M8 5H14L11 11Z', 'ember-front')
    top.line('M-25-26Q-18-38-6-41', '#fff', 4.4)
    top.part('bumper')
    top.line('M-22 71Q0 77 22 71', '#fff', 7)
    top.lamps(21, 60, 5.4, ring='#F2A51E')
    top.part('neon')
    top.neon('M30-60L31 40Q32 56 26 64', light, 2.6, twin=True)
    top.neon(oval(0, -14, 35), LIGHT['ice'], 2.4)
    top.points['roof'] = 0, 46
    return n


GHOST = (  # the captain
    ('M-18 0C-20-34-14-48 0-48S20-34 18 0C14 7 10 7 6 0 3 7-3 7-6 0-10 7-14 7-18 0Z', 'boo'),
    ('M-17-20Q-28-22-30-32M17-20Q28-16 33-24', pen('#D9FFEE', 8)),
    (oval(-7, -28, 3.2, 4.4) + oval(5, -28, 3.2, 4.4), INK), ('M-6-19Q-1-13 4-19', pen(INK, 2.8)),
    (oval(-13, -22, 3.4, 2.2) + oval(11, -22, 3.4, 2.2), '#FF9CC8'),
    ('M-24-40C-20-60-8-64 0-64S20-60 24-40Q0-50-24-40Z', 'night-side'), ('M-22-42Q0-52 22-42', pen('#FFD445', 3.4)),
    ('M0-50C-8-54-5-60 0-57 5-60 8-54 0-50Z', '#FF5FC4'),
)


def sail(n, x, low, high, wide, belly=20):
    """A square sail that the wind fills from behind."""
    mid, middle = n.width / 2, (low + high) / 2
    y0, y1 = mid - wide, mid + wide
    for colour, thick in (('#875127', 8), ('#E0A869', 3.4)):
        n.line([(x - 2, mid, 58), (x - 2, mid, high + 14)], colour, thick, **CAP)
    n.flat('screen', x - 2, mid, high + 14, 'M0-2Q14-12 26-4 18 0 22 8 10 2 0 8Z', 'rose-front')
    n.add(n.path([('L', (x, y0, high)), ('L', (x, y1, high)), ('Q', (x + belly, y1 + 2, middle), (x + 6, y1 - 6, low)),
                  ('Q', (x + belly, mid, low + 16), (x + 6, y0 + 8, low + 4)),
                  ('Q', (x + belly * .5, y0 + 2, middle), (x, y0, high))]), 'boo-sail')
    n.line([(x, y0 - 5, high), (x, y1 + 5, high)], '#D79A57', 6, **CAP)


def galleon():
    n = NeonCar(15, 'Captain Boo', 200, 108, (.92, 166, 176), 'driftwood', 'gold')
    width, mid = n.width, n.width / 2
    n.underglow('green')
    n.wheels('helm', 27, 36, 154)
    n.part('body')
    n.face([(46, 0, 88), (46, width, 88), (48, width, 56), (48, 0, 56)], 'driftwood-front')
    n.face([(48, 0, 56), (146, 0, 54), (230, mid, 84), (146, width, 54), (48, width, 56)], 'wood-top')
    for k in range(1, 6):
        y = k * width / 6
        reach = 1 - abs(y - mid) / mid
        n.line([(50, y, 56), (146, y, 54.5), (146 + 62 * reach, y, 54.5 + 20 * reach)], '#B5763A', 2)
    n.face([(-12, 0, 88), (46, 0, 88), (46, width, 88), (-12, width, 88)], 'wood-top', 3)
    n.face([(146, 0, 54), (234, mid, 86), (196, mid, 13), (146, 5, 13)], 'driftwood-front', 3)
    n.face([(-14, 0, 88), (46, 0, 88, 4), (52, 0, 57, 8), (147, 0, 54), (147, 5, 13), (6, 5, 13)], 'driftwood-side', 3)
    n.arch(36, 27, 14, 33)
    n.arch(154, 27, 14, 33)
    n.part('detail')
    sail(n, 74, 74, 166, 66)
    sail(n, 136, 72, 136, 56)
    n.flat('front', 146, mid, 104, 'M-28-4Q-19-16-10-4M10-4Q19-16 28-4M-12 9Q0 23 12 9', stroke='#3B2380',
           stroke_width=5.4, **CAP)
    n.flat('front', 146, mid, 104, oval(-26, 8, 6, 4) + oval(26, 8, 6, 4), '#FF9CC8')
    n.picture(14, mid, 89, GHOST, 1.04)
    for x in (0, 20):
        n.side([(x, 64), (x + 12, 64), (x + 12, 80, 6), (x, 80, 6)], '#FFE98A', 2, -.6)
        n.line([(x + 6, -.8, 65), (x + 6, -.8, 79)], '#B86E0C', 2)
    n.part('bumper')
    n.line([(206, mid, 76), (250, mid, 98)], '#875127', 8, **CAP)
    n.line([(206, mid, 76), (250, mid, 98)], '#E0A869', 3.4, **CAP)
    n.line([(246, mid, 96), (246, mid, 84)], '#FFD445', 3, **CAP)
    n.ball(246, mid, 76, 10, 'sun')
    n.ball(246, mid, 76, 5, '#FFFDE0')
    n.part('neon')
    n.glint(246, mid, 76, 19, LIGHT['amber'])
    n.tube([(6, 2, 20), (-13, 0, 88, 4), (46, 0, 88, 4), (52, 0, 57, 8), (147, 0, 54), (233, mid, 85)], LIGHT['gold'])
    n.sign('side', 95, -1, 30, 'M-30 8Q-22-8-12 0-8 6-14 8M-6 8Q2-8 12 0 16 6 10 8M18 8Q26-8 34 0', LIGHT['cyan'], 3)
    n.point('roof', 184, mid, 66)

    top = n.plan
    top.wheels(38, -40, 30, width=13, length=26)
    top.part('body')
    top.shape('M-28-76H28Q38-20 32 16 24 56 0 78-24 56-32 16-38-20-28-76Z', 'driftwood-plan')
    top.shape('M-24-40H24Q31-16 26 14 18 46 0 66-18 46-26 14-31-16-24-40Z', 'wood-top')
    top.line('M-12-38V34M0-38V52M12-38V34', '#B5763A', 2)
    top.part('detail')
    top.box(-25, -74, 25, -42, 'wood-top', 4)
    for y, half in ((-26, 40), (20, 34)):
        top.shape(f'M{-half} {y}H{half}Q{half - 6} {y + 18} 0 {y + 18}Q{6 - half} {y + 18} {-half} {y}Z', 'boo-sail')
        top.line(f'M{-half - 2} {y}H{half + 2}', '#D79A57', 5)
        top.dot(0, y - 1, 5, '#E0A869')
    top.dot(0, -58, 15, 'boo', 13)
    top.dot(-20, -52, 4, 'boo')
    top.dot(20, -52, 4, 'boo')
    top.dot(0, -58, 12, 'night-ball', 9)
    top.line('M-12-57Q0-45 12-57', '#FFD445', 2.6)
    top.part('bumper')
    top.line('M0 68V82', '#D79A57', 5)
    top.dot(0, 81, 6, 'sun-ball')
    top.part('neon')
    top.neon('M28-72Q37-20 31 16 23 54 3 76', LIGHT['gold'], 2.6, twin=True)
    top.shine(0, 81, 9, LIGHT['amber'])
    top.points['roof'] = 0, 52
    return n


WINGS = (  # of the right side: colour, outline, its outer edge, veins, dots
    ('low', 'cyan', 'M4-2C40-8 92-10 118-4C136 12 136 38 118 50C106 58 94 48 86 60C76 76 54 72 44 54C28 36 12 20 4 8Z',
     'M118-4C136 12 136 38 118 50C106 58 94 48 86 60', 'M4 2Q50 14 84 50M4 0Q60 6 118 36M4-1Q60-6 122 6',
     ((121, 10), (124, 25), (116, 39), (101, 46), (83, 52), (69, 61), (53, 53))),
    ('high', 'pink', 'M4-8C12-62 58-124 130-140C166-146 170-110 156-76C146-50 134-26 122-6C84-12 40-2 4 4Z',
     'M20-56C44-100 82-130 130-140C166-146 170-110 156-76C146-50 134-26 122-6',
     'M4-4Q40-80 116-132M4-4Q64-72 154-104M4-2Q74-46 148-60M4-1Q70-22 128-20',
     ((112, -129), (131, -132), (148, -125), (154, -108), (149, -90), (143, -72), (135, -53), (127, -35), (118, -17))),
)
GLITTER = 'M116-112Q118-102 128-100 118-98 116-88 114-98 104-100 114-102Z'
CROWN = (
    *(('M-15-4C-18-34-32-50-48-54M15-4C18-34 32-50 48-54', pen(*look)) for look in (('#1F6A58', 9), ('#DFFF7A', 4.6))),
    ('M-21 2L-27-24-12-12 0-32 12-12 27-24 21 2Q0 10-21 2Z', 'gold-front'),
    ('M-21-4Q0 4 21-4L21 2Q0 10-21 2Z', 'gold-side'),
    (oval(-48, -54, 7.4) + oval(48, -54, 7.4), '#FFF6B0'),
    (oval(-27, -25, 4) + oval(27, -25, 4), '#FF5FC4'), (oval(0, -33, 5), '#3FE3FF'),
    (oval(0, -10, 4.4, 5.4), '#FF4F6F'),
    ('M-17-14L-14-6', pen('#fff', 2.6)),
)


def wings(view, draw, wide, high, x, y):
    """Both pairs; the lower one is a little larger than drawn."""
    for (name, colour, outline, edge, veins, dots), reach in zip(WINGS, (1.2, 1)):
        for side in (reach, -reach):
            spread = lambda size=1: dict(transform=f'matrix({side * wide * size:.3f} 0 0 {reach * high * size:.3f} '
                                                   f'{num(x)} {num(y)})')
            draw(outline, '#3A1478', **spread())
            draw(outline, f'wing-{name}', **spread(.87))
            draw(veins, **pen('#3A1478', 4.8), **spread())
            draw(''.join(oval(*dot, 3.6) for dot in dots), '#fff', **spread())
            view.neon(edge, LIGHT[colour], 4.6, **spread())
            if name == 'high':
                draw(GLITTER, '#fff', **spread())


def monarch():
    """The little glowbug, all grown up."""
    n = NeonCar(16, 'Monarch', 150, 92, (.92, 160, 177.5), 'spring', 'gold')
    width, mid = n.width, n.width / 2
    light = LIGHT['lime']
    n.underglow('pink')
    n.wheels('petal', 23, 28, 118)
    n.part('exhaust')
    wings(n, n.add, .79, .79, *n.at(66, mid, 60))
    n.part('body')
    profile = [(4, 14), (-6, 52, 22), (22, 88, 34), (82, 88, 30), (116, 54, 14), (146, 46, 18), (143, 13)]
    n.shell(profile, 'spring', [(1.9, 3.1, 'spring-top'), (4.1, 5.1, 'spring-top')], [(143, 13), (4, 13)], 10,
            shine=(1.7, 3))
    n.arch(28, 23, 13, 29)
    n.arch(118, 23, 13, 29)
    n.windscreen((113, 58), (96, 79), 10, 10, fill='pane')
    n.side_glass([(50, 54), (102, 54), (84, 80), (58, 80)], 12, fill='pane-side')
    n.part('detail')
    for x0, x1, low, high in ((0, 9, 38, 62), (13, 22, 46, 75), (26, 35, 50, 81)):
        n.side([(x0 + 2, low), (x1, low), (x1 + 2, high), (x0 + 2, high - 6)], '#FFF9A8', 4, -.4)
    n.picture(66, mid, 89, CROWN, 1.05)
    n.part('bumper')
    for fy in (20, width - 20):
        n.lamp(146, fy, 36, 12.5, 12.5, 'gold')
    n.line([(147, 37, 33), (147, mid, 24), (147, width - 37, 33)], '#1F6A58', 4, 10, **CAP)
    n.sweep([(146, 22), (147, 10)], 'gold-front', 3, -2, width + 2)
    n.part('neon')
    n.tube([(4, 0, 16), (-6, 0, 52, 22), (22, 0, 88, 34), (82, 0, 88, 30), (116, 0, 54, 14), (146, 0, 46, 18),
            (144, 0, 15)], light)
    x, y = n.at(66, mid, 89)
    for side in (-46, 46):
        n.shine(x + side, y - 52, 13, LIGHT['gold'])
    n.point('roof', 54, mid, 88)

    top = n.plan
    top.wheels(27, -20, 24, width=10, length=19)
    top.part('exhaust')
    wings(top, top.shape, .32, -.42, 0, -4)
    top.part('body')
    top.shape('M-25-14Q-25-45 0-45T25-14V14Q25 44 0 46T-25 14Z', 'spring-plan')
    n.plan_house('spring', -16, 12, 16, 8, 12)
    top.part('detail')
    for y, half in ((-38, 11), (-30, 16)):
        top.line(f'M{-half} {y}Q0 {y - 6} {half} {y}', '#FFF9A8', 4.4)
    top.line('M7 36Q10 48 18 54', '#DFFF7A', 3, twin=True)
    top.dot(19, 56, 4, '#FFF6B0', twin=True)
    for turn in range(0, 360, 60):
        top.shape('M-5-7L0-14 5-7Z', 'gold-front', transform=f'translate(0 -2) rotate({turn})')
    top.dot(0, -2, 9, 'gold-ball')
    top.dot(0, -2, 5, '#C2306E')
    top.part('bumper')
    top.lamps(14, 38, 5.5, ring='#F2A51E')
    top.part('neon')
    top.neon('M23-20Q25 10 18 36', light, 2.6, twin=True)
    top.points['roof'] = 0, -2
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


UNITS = (glowbug, slurp, koi, mooncab, flamingo, jukebox, prism, peacock,
         grabby, waxwell, lucky, ferris, snaggle, snowglow, galleon, monarch)

if __name__ == '__main__':
    main('neon', '#211C64', UNITS, aurora, ('slot-neon',))
