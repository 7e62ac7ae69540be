"""Draws the gems of the crystal cave and the dwarf who digs for them."""
import math

from smithy import CANVAS, INK, SPARK, add_paints, add_props, inked, run, save, save_stage
from props import ball, bar, foot, furnish, line, put, rimmed, shape
from scenery import ground, rays, shade, sky, strewn, tiled

add_paints({
    'pebble': ('#EDE3F2', '#C9B8D6', '#9E8BB8', '#6F5E93'),
    'pearl': ('#FFFFFF', '#FBF4FF', '#D9C8F8', '#A88CE0'),
    'amber': ('#FFF0A0', '#FFB72E', '#F47C14', '#B6430E'),
})
# Tones of a stone from deep to nearly white
TONES = {
    'emerald': ('#0B5F5A', '#0E8A6B', '#14B37A', '#35D788', '#7BF0A8', '#D2FFDD'),
    'ruby': ('#7A0F3C', '#B01343', '#E0264C', '#FF4F5E', '#FF8F8A', '#FFDAD2'),
    'sapphire': ('#1D2591', '#2440CC', '#2F6BF0', '#42A0FF', '#8CD2FF', '#E0F6FF'),
    'aurora': ('#8C3FC4', '#D14FC8', '#FF6FB8', '#FF9FC4', '#FFCFE0', '#FFF4F8'),
    'diamond': ('#5A8FE0', '#7FC4F4', '#A9E6FB', '#CDF6FF', '#EAFDFF', '#FFFFFF'),
    'amethyst': ('#4A1F94', '#6B31C4', '#9350EA', '#B77CFA', '#D9B2FF', '#F6E8FF'),
    'turquoise': ('#0B5F84', '#1186A6', '#17B0C4', '#35D3DB', '#8CF3EC', '#DEFFFA'),
    'peridot': ('#2F7A2A', '#4A9C2C', '#6CBB30', '#93D63E', '#B9EC62', '#E2FBA6'),
    'topaz': ('#B05A10', '#DC7F14', '#F9A51E', '#FFC93A', '#FFE37C', '#FFF8D0'),
    'rosy': ('#B0459C', '#D765B2', '#F788C4', '#FFA9D4', '#FFCDE6', '#FFF2F9'),
    'rose': ('#8C1F7A', '#B9328F', '#E04FA6', '#FF7CC0', '#FFB0DA', '#FFE6F4'),
    'night': ('#17125E', '#241F92', '#3238C0', '#4A62EC', '#7FA0FF', '#D0E0FF'),
    'galaxy': ('#4A1E9E', '#6429BC', '#8238D8', '#A552EE', '#C878FA', '#EFC4FF'),
}
LIGHT = -.55, -.83  # where it comes from


def polygon(points):
    return 'M' + 'L'.join(f'{x:.1f} {y:.1f}' for x, y in points) + 'Z'


def facet(points, tone, edge='#fff', alpha='.55'):
    return shape(polygon(points), tone, stroke=edge, stroke_width=1, stroke_opacity=alpha, stroke_linejoin='round')


def cut_stone(outline, stone, table=.56, crown=.8, centre=(0, 0)):
    """A cut stone seen from the front: rings of facets round a table, in which the light of the far side glows."""
    tones, count = TONES[stone], len(outline)
    cx, cy = centre
    ring = lambda share, half=0: [
        (cx + ((ax + (bx - ax) * half) - cx) * share, cy + ((ay + (by - ay) * half) - cy) * share)
        for (ax, ay), (bx, by) in zip(outline, outline[1:] + outline[:1])]
    outer, middle, inner = ring(1), ring(crown, .5), ring(table)

    def tone(points, steep, glitter):
        x, y = (sum(v) / len(points) - c for v, c in zip(zip(*points), centre))
        size = math.hypot(x, y) or 1
        light = .46 + .46 * steep * (x * LIGHT[0] + y * LIGHT[1]) / size + glitter
        return tones[max(0, min(5, int(light * 6)))]

    art = []
    for i in range(count):
        j = (i + 1) % count
        low = outer[i], outer[j], middle[i]
        kite = outer[j], middle[j], inner[j], middle[i]
        star = inner[i], middle[i], inner[j]
        art += [facet(low, tone(low, 1, (i % 2) * .1 - .08)), facet(kite, tone(kite, .8, .06 - (i % 3) * .05)),
                facet(star, tone(star, .6, .16 * (i % 2)))]
    for i in range(count):  # the far side, seen through the table
        j = (i + 1) % count
        a, b = inner[i], inner[j]
        x, y = (a[0] + b[0]) / 2 - cx, (a[1] + b[1]) / 2 - cy
        glow = -(x * LIGHT[0] + y * LIGHT[1]) / (math.hypot(x, y) or 1)
        art.append(facet((a, b, centre), tones[max(1, min(5, int(2.6 + 1.7 * glow + (i % 2) * .9)))], alpha='.35'))
    return ''.join(art)


def around(count, radius, start=-90, x=0, y=0):
    """Points on a circle."""
    turns = (math.radians(start + 360 * i / count) for i in range(count))
    return [(x + radius * math.cos(t), y + radius * math.sin(t)) for t in turns]


def glint(x, y, size):
    return shape(SPARK, '#fff', transform=f'translate({x} {y}) scale({size})')


def gloss(d, width=4, alpha='.85'):
    return line(d, '#fff', width, stroke_opacity=alpha)


def cobble():
    """A pebble with a promise in its crack."""
    return furnish(
        shape('M-58 0C-70-26-52-62-14-68 26-74 58-50 62-22 64-2 50 8 4 9-34 10-52 8-58 0Z', 'pebble-ball'),
        shape('M-48-4C-30 6 40 6 58-14 60 0 46 7 4 8-30 9-46 6-48-4Z', '#6F5E93', opacity='.35'),
        shape('M6-69L14-48 4-36 18-20 10-10 28-24 20-38 30-50 22-66Z', '#43345F'),
        shape('M10-66L17-48 8-36 20-23 24-27 16-38 26-50 18-66Z', '#A77CFF'),
        shape('M14-62L20-49 13-38 17-36 24-50 19-62Z', '#E8D2FF'),
        *(ball(x, y, r, '#8573A6', opacity='.6')
          for x, y, r in ((-34, -26, 5), (-20, -12, 3.4), (-44, -14, 3), (42, -30, 4))),
        gloss('M-42-38Q-32-54-14-58', 6), glint(24, -54, .8))


def honeydrop():
    """Amber with a leaf in it."""
    drop = 'M0-132C10-112 52-84 52-42 52-10 30 6 0 6S-52-10-52-42C-52-84-10-112 0-132Z'
    return furnish(
        shape(drop, 'amber-ball'), shape('M40-66C58-24 30 0-2 1-24 1-40-8-46-24-30 0 20 2 34-28 40-42 40-54 40-66Z',
                                         '#FFF0A0', opacity='.55'),
        shape('M-14-20C-22-44-2-66 22-66 24-42 10-20-14-20Z', '#8A3A10', opacity='.85'),
        line('M-22-8Q-8-30 16-60M-6-32L-10-46M-6-32L8-30M4-45L2-56M4-45L16-44', '#FFC45A', 2.6),
        *(ball(x, y, r, '#FFF6C8', opacity='.75')
          for x, y, r in ((30, -36, 4), (24, -20, 2.6), (-28, -56, 3), (-4, -84, 2.6))),
        gloss('M-36-40Q-38-70-14-96', 8), gloss('M-6-106L-2-111', 6), glint(30, -74, 1.2))


def prism(x, y, turn, width, height, stone):
    """A crystal that grows out of a rock."""
    t, half = TONES[stone], width / 2
    tip = height * .74
    return put(furnish(
        facet([(-half, 0), (-half, -tip), (-half * .3, -tip + half * .5), (-half * .3, 6)], t[3]),
        facet([(-half * .3, 6), (-half * .3, -tip + half * .5), (half * .45, -tip + half * .3), (half * .45, 6)], t[4]),
        facet([(half * .45, 6), (half * .45, -tip + half * .3), (half, -tip - half * .1), (half, 0)], t[1]),
        facet([(-half, -tip), (0, -height), (-half * .3, -tip + half * .5)], t[5]),
        facet([(-half * .3, -tip + half * .5), (0, -height), (half * .45, -tip + half * .3)], t[4]),
        facet([(half * .45, -tip + half * .3), (0, -height), (half, -tip - half * .1)], t[2]),
        gloss(f'M{-half * .66:.1f} {-tip + half * .6:.1f}V{-tip * .35:.1f}', 3)), x, y, 1, turn)


def twilight():
    """A bunch of amethysts."""
    return furnish(
        *(prism(*place, 'amethyst') for place in (
            (-34, -18, -34, 26, 70), (36, -18, 33, 26, 74), (14, -22, 15, 32, 116), (-16, -20, -13, 34, 100),
            (0, -12, 2, 30, 74), (-46, -8, -52, 18, 42), (48, -8, 54, 18, 44))),
        shape('M-68 0Q-66-20-44-22-30-32-14-20 0-28 14-20 34-32 48-20 68-18 70 0 60 10 0 10T-68 0Z', 'pebble-side'),
        shape('M-64-2Q-58-18-42-19-30-28-14-17 0-24 14-17 32-28 46-17 58-16 64-6 46-10 30-7 12-10-4-7-24-11-40-6'
              '-54-8-64-2Z', '#CDB9E2', opacity='.8'),
        glint(22, -112, 1.3), glint(-44, -74, .9))


def evergreen():
    """An emerald with steps."""
    def octagon(rx, ry, corner):
        return [(-rx + corner, -ry), (rx - corner, -ry), (rx, -ry + corner), (rx, ry - corner), (rx - corner, ry),
                (-rx + corner, ry), (-rx, ry - corner), (-rx, -ry + corner)]
    t, art = TONES['emerald'], []
    rings = [octagon(60 - 12 * k, 78 - 12 * k, 26 - 4 * k) for k in range(4)]
    deep = [(x + 13, y + 9) for x, y in rings[0]]  # the far side
    for i, tone in ((1, 2), (2, 0), (3, 1), (4, 0)):
        art.append(facet([rings[0][i], rings[0][i + 1], deep[i + 1], deep[i]], t[tone]))
    shades = ((4, 2, 1, 0, 0, 1, 3, 5), (5, 3, 2, 1, 1, 2, 4, 4), (3, 4, 3, 2, 2, 3, 3, 5))
    for k in range(3):
        for i in range(8):
            j = (i + 1) % 8
            art.append(facet([rings[k][i], rings[k][j], rings[k + 1][j], rings[k + 1][i]], t[shades[k][i]]))
    art += [facet(rings[3], t[2]), facet([(-24, 34), (24, -20), (24, 30), (12, 42), (-12, 42)], t[4], alpha='.3'),
            facet([(-24, 6), (-24, -30), (-12, -42), (12, -42)], t[5], alpha='.3'),
            facet([(-24, 22), (16, -36), (24, -30), (-24, 34)], t[3], alpha='.3')]
    return put(furnish(*art, gloss('M-51-42V14', 4.4), glint(42, -52, 1.7)), -4, -84, 1, -9)


def heart(size, count=16):
    """Points at even distances round a heart, from its notch."""
    fine = [(size * 16 * math.sin(a) ** 3,
             -size * (13 * math.cos(a) - 5 * math.cos(2 * a) - 2 * math.cos(3 * a) - math.cos(4 * a)))
            for a in (math.tau * k / 400 for k in range(401))]
    ways = [0]
    for a, b in zip(fine, fine[1:]):
        ways.append(ways[-1] + math.dist(a, b))
    return [fine[next(i for i, way in enumerate(ways) if way >= ways[-1] * k / count - 1e-6)] for k in range(count)]


def sweetheart():
    """A ruby heart in a thin gold frame."""
    smooth = polygon(heart(5.1, 60))
    return put(furnish(
        (line(smooth, '#B86E0C', 19) + shape(smooth, '#B86E0C'), 7, 6), line(smooth, '#F2A51E', 17),
        line(smooth, '#FFD95A', 11), line(smooth, '#FFF6C0', 3, stroke_opacity='.9'), shape(smooth, TONES['ruby'][1]),
        cut_stone(heart(5), 'ruby', .54, .79, (0, -10)), gloss('M-62-34Q-58-56-36-62', 6), glint(48, -48, 1.9)),
        0, -88, 1, 7)


def bluebell():
    """A ring with a sapphire far too large for any finger."""
    stone = around(10, 52, start=-108)
    band = lambda colour, width, dx=0, dy=0: ball(dx, -48 + dy, 44, 'none', 46, stroke=colour, stroke_width=width)
    claws = ''.join(put(shape('M-7 6V-10a7 7 0 0 1 14 0V6Z', 'gold-front'), x, y, 1, turn)
                    for x, y, turn in ((-46, -134, -58), (46, -134, 58), (-34, -78, -130), (34, -78, 130)))
    return put(furnish(
        band('#8A4A08', 21, 7, 2), band('#B86E0C', 22), band('#F2A51E', 18), band('#FFD95A', 11, 0, -1),
        band('#FFF3A8', 3.4, 0, -3),
        *(put(cut_stone(around(6, 9), 'diamond'), x, y) for x, y in ((-38, -30), (38, -30))),
        shape('M-30-84L-18-66H18L30-84Z', 'gold-side'), ball(6, -115, 58, '#B86E0C'),
        put(furnish(ball(0, 0, 58, 'gold-ball'), cut_stone(stone, 'sapphire', .56, .8),
                    gloss('M-36-14Q-32-30-18-38', 6), glint(34, -30, 1.9)),
            0, -118), claws), 0, 0, 1, 7)


def aurora():
    """A star that caught the northern lights, and its wings."""
    points = [(r * math.sin(math.radians(36 * k)), -r * math.cos(math.radians(36 * k))) for k, r in
              ((k, 36 if k % 2 else 74) for k in range(10))]
    whole = polygon(points)

    def feather(turn, length, wide, paint):
        d = (f'M0 0Q{length * .5} {-wide * 1.3} {length - wide} {-wide}Q{length + wide} 0 {length - wide} {wide}'
             f'Q{length * .5} {wide * 1.1} 0 0Z')
        return put(shape(d, f'pearl-{paint}', stroke='#8C5BE0', stroke_width=2.2, stroke_opacity='.6'), 0, 0, 1, turn)

    wing = ''.join(feather(*f) for f in (
        (30, 74, 12, 'side'), (8, 92, 13, 'side'), (-14, 106, 14, 'side'), (-36, 112, 14, 'side'),
        (24, 56, 12, 'front'), (0, 70, 13, 'front'), (-24, 80, 13, 'front')))
    return put(furnish((wing, 26, 12), (wing, -26, 12, '-1 1'), line(whole, '#B86E0C', 21), line(whole, '#FFD445', 15),
                       line(whole, '#FFF6C0', 3.4), cut_stone(points, 'aurora', .5, .78), glint(28, -32, 2),
                       glint(-32, 27, .9)), 0, -92)


def regalia():
    """The royal jewel in the crown that was made for it."""
    def pearl(x, y, r):
        return ball(x, y, r, 'cloud-ball') + ball(x - r * .3, y - r * .35, r * .28, '#FFFFFF')
    stones = (('red', -66), ('cobalt', -34), ('jade', 0), ('cobalt', 34), ('red', 66))
    return furnish(
        shape('M-74-60C-92-130-40-150 0-150S92-130 74-60Z', 'rose-ball'),
        line('M-40-64C-56-110-30-140 0-148M40-64C56-110 30-140 0-148', '#B9328F', 4),
        shape('M-92-26L-110-112Q-84-98-66-66-60-118-40-140-22-112-16-72H16Q22-112 40-140 60-118 66-66 84-98 110-112'
              'L92-26Q0 2-92-26Z', 'gold-front'),
        gloss('M-98-94L-89-48M-42-124Q-54-100-57-70', 4),
        pearl(-111, -116, 10), pearl(111, -116, 10), pearl(-40, -146, 10), pearl(40, -146, 10),
        ball(0, -156, 13, 'gold-ball'), glint(0, -156, 1),
        shape('M-94-38Q0-6 94-38L88-4Q0 26-88-4Z', 'gold-side'), line('M-93-36Q0-4 93-36', '#FFF3A8', 5),
        line('M-88-6Q0 24 88-6', '#FFD445', 7),
        *(put(ball(0, 0, 10.4, '#7A4A0E') + ball(0, 0, 8.6, f'{stone}-ball') + ball(-3, -3, 2.6, '#fff'), x,
              round(-4 - x * x / 330)) for stone, x in stones),
        ball(3, -81, 54, '#B86E0C'), ball(0, -84, 53, 'gold-ball'),
        *(ball(round(x), round(y), 3.6, '#FF5A4C') for x, y in around(14, 49, x=0, y=-84)),
        put(furnish(cut_stone(around(12, 45, start=-105), 'diamond', .54, .8), gloss('M-32-10Q-29-25-17-32', 5),
                    glint(28, -26, 2)), 0, -84))


def turned(rows, stone, sides=6, rim=None, deep=9):
    """The near side of a body from the lathe, cut into facets. Rows are (y, radius) from top to bottom; the one called
    `rim` is jagged."""
    tones, rings, art = TONES[stone], [], []
    for i, (y, radius) in enumerate(rows):
        steps = [0, *((k + .5) / sides for k in range(sides)), 1] if i % 2 else [k / sides for k in range(sides + 1)]
        rings.append([(radius * math.sin(math.pi * (s - .5)), y + deep * (k % 2) * (i == rim))
                      for k, s in enumerate(steps)])
    for i, (upper, lower) in enumerate(zip(rings, rings[1:])):
        fine, rough = (lower, upper) if len(lower) > len(upper) else (upper, lower)
        corners = [(rough[k], fine[k], fine[k + 1]) for k in range(len(rough))]
        corners += [(rough[k], fine[k + 1], rough[k + 1]) for k in range(len(rough) - 1)]
        rise, wide = rows[i + 1][0] - rows[i][0], rows[i + 1][1] - rows[i][1]
        steep = math.hypot(rise, wide) or 1
        for n, three in enumerate(corners):
            across = sum(x for x, _ in three) / 3 / (max(rows[i][1], rows[i + 1][1]) or 1)
            light = .5 + .4 * (across * LIGHT[0] * rise / steep - LIGHT[1] * wide / steep) + (n * 5 + i * 3) % 4 * .05
            art.append(facet(three, tones[max(0, min(5, int(light * 6)))], alpha='.5'))
    return ''.join(art)


def dragon_face(grown=False):
    """What the smallest and the largest dragon share; round 0 0, 92 wide."""
    frill = shape('M36-16C48-34 62-44 80-46 76-36 74-32 70-27 78-24 82-19 85-12 76-11 71-9 66-5 70 0 72 5 71 12 58 14 '
                  '44 10 36 4Z', 'lagoon-front') + line('M40-10L76-42M42-6L80-14M42-1L67 9', '#FFD445', 4)
    nub = shape('M15-36C18-48 26-56 36-60 40-50 38-38 32-28Z', 'gold-front') + line('M22-41L35-36', '#B86E0C', 2.4)
    horn = (shape('M18-38C34-50 48-44 54-54 58-62 56-70 51-77 71-72 80-54 71-40 62-26 48-20 38-14Z', 'gold-front')
            + line('M33-44L44-24M48-44L59-32M56-54L71-48', '#B86E0C', 3) + gloss('M57-71Q67-66 69-56', 3))
    sides = (horn,) if grown else (frill, nub)
    eyes = ''.join(ball(x, -4, 12.4, INK, 14.4) + ball(x, -4, 9.6, '#FFC93A', 11.6) + ball(x, -3.4, 7, INK, 10.4)
                   + ball(x - 3.6, -8.6, 4, '#fff') + ball(x + 3, 3, 1.8, '#fff') for x in (-21, 21))
    return furnish(
        *((side, 0, 0, '-1 1') for side in sides), *sides,
        shape('M-46-4C-48-34-24-44 0-44S48-34 46-4C45 12 37 18 31 24 26 38 14 41 0 41S-26 38-31 24C-37 18-45 12-46-4Z',
              'galaxy-ball'), facet([(0, -45), (13, -31), (0, -13), (-13, -31)], '#35D3DB'),
        facet([(0, -45), (-13, -31), (0, -31)], '#DEFFFA'), facet([(0, -45), (13, -31), (0, -31)], '#8CF3EC'),
        facet([(0, -31), (13, -31), (0, -13)], '#1186A6'),
        shape('M-25 19C-22 9-12 8 0 11 12 8 22 9 25 19 22 12 10 15 0 17-10 15-22 12-25 19Z', '#FFC9F7', opacity='.7'),
        ball(-10, 16, 3, '#4428AC', 2.4), ball(10, 16, 3, '#4428AC', 2.4),
        shape('M-18 27l4.4 8 4.4-6.4ZM18 27l-4.4 8-4.4-6.4Z', '#fff'),
        line('M-27 22Q-16 29 0 29T27 22', '#4428AC', 3.4), ball(-36, 12, 6, '#FF5F9E', 4.4, opacity='.75'),
        ball(36, 12, 6, '#FF5F9E', 4.4, opacity='.75'), eyes, gloss('M-39-18Q-35-30-25-36', 4))


def peekaboo():
    """Somebody is at home in this gem."""
    paw = ball(0, 0, 11, 'galaxy-ball', 9) + line('M-4 1V6M3 1V6', '#4428AC', 2.4)
    return furnish(ball(0, -98, 53, '#0B5F84', 14), (dragon_face(), 0, -122, .98),
                   turned(((-102, 54), (-80, 60), (-56, 57), (-30, 40)), 'turquoise', 6, 0, 13), (paw, -31, -97),
                   (paw, 32, -97), shape('M-52-50C-49-24-28-16-14-14L-17-8C-32-6-42-2-42 5H42C42-2 32-6 '
                                         '17-8L14-14C28-16 49-24 52-50Z', 'gold-front'),
                   shape('M52-50C49-24 28-16 14-14L17-8C32-6 42-2 42 5H14C24-12 36-28 40-50Z', '#B86E0C', opacity='.4'),
                   bar(-59, -57, 118, 14, 'gold-front', 7), line('M-50-53H20', '#FFFBDD', 3),
                   *(ball(x, y, 5.4, '#7A4A0E') + ball(x, y, 4.2, colour)
                     for x, y, colour in ((-30, -32, '#FF5A4C'), (0, -27, '#B65BEF'), (30, -32, '#FF5A4C'))),
                   gloss('M-42-38Q-38-27-29-22', 3.4),
                   (turned(((-32, 0), (-26, 19), (-13, 34), (0, 41)), 'turquoise', 5, 3, -11), 4, -152, 1, 10),
                   glint(-34, -76, 1.5))


def orchard():
    """A little tree that bears what others dig for."""
    def fruit(x, y, stone, size):
        return put(line('M0-13Q1-19 5-22', '#875127', 3.4) + ball(0, 0, 15.4, INK, opacity='.55')
                   + cut_stone(around(8, 14), stone, .5, .8) + gloss('M-8-4Q-7-8-3-10', 2.6), x, y, size)
    clump = lambda r, sides=5: turned(((-r * .82, 0), (-r * .72, r * .52), (-r * .3, r * .96), (r * .2, r),
                                       (r * .55, r * .78), (r * .72, 0)), 'peridot', sides)
    return furnish(
        line('M2-44C-10-66 16-78 4-104M4-84Q26-92 46-98M2-78Q-26-86-44-92', '#875127', 17),
        line('M0-44C-12-66 14-78 2-104M2-84Q24-92 46-98M0-78Q-26-86-44-92', '#D79A57', 10),
        line('M-4-46C-14-64 8-76-1-98', '#F1C384', 3), (clump(44), -58, -102), (clump(42), 62, -108),
        (clump(58, 6), 2, -140), fruit(-76, -84, 'ruby', 1.1), fruit(-38, -122, 'topaz', 1),
        fruit(8, -98, 'sapphire', 1.15), fruit(2, -156, 'ruby', 1.15), fruit(48, -130, 'aurora', 1),
        fruit(78, -92, 'topaz', 1.1), fruit(40, -84, 'ruby', .9), shape('M-50-42H50L36 0Q0 10-36 0Z', 'gold-front'),
        shape('M50-42L36 0Q20 5 4 5 26-14 30-42Z', '#B86E0C', opacity='.4'), bar(-58, -52, 116, 15, 'gold-front', 7),
        line('M-50-48H26', '#FFFBDD', 3), (cut_stone(around(6, 13), 'emerald', .5, .8), 0, -19),
        ball(-27, -20, 4.6, '#FF5A4C'), ball(27, -20, 4.6, '#FF5A4C'), gloss('M-40-32L-33-9', 3.4),
        glint(-22, -178, 1.5), glint(94, -122, 1))


def cobblesworth():
    """Everybody starts small."""
    arm = (bar(60, -82, 22, 60, 'gold-front', 6) + bar(54, -94, 34, 20, 'gold-front', 10)
           + ball(71, -84, 6, '#7A4A0E') + ball(71, -84, 4.6, '#35D3DB') + bar(58, -26, 26, 28, 'gold-side', 6)
           + ball(71, 0, 15, 'gold-ball', 9))
    crown = (shape('M-22 0L-28-24-13-13 0-32 13-13 28-24 22 0Q0 7-22 0Z', 'gold-front') + ball(-28, -25, 4, '#FFF3A8')
             + ball(0, -33, 5, '#FF5A4C') + ball(28, -25, 4, '#FFF3A8') + line('M-21-1Q0 6 21-1', '#FFF3A8', 3.4)
             + gloss('M-22-17L-19-6', 2.4))
    tufts = [(x, y) for y in (-166, -142, -118, -94) for x in ((-18, 18) if y in (-166, -118) else (-36, 0, 36))]
    return furnish(shape('M-64-50V-142C-64-176-40-186 0-192 40-186 64-176 64-142V-50Z', 'gold-front'),
                   line('M-57-60V-142C-57-170-36-179-6-185', '#FFFBDD', 4),
                   shape('M64-50V-142C64-170 48-180 26-187 52-160 52-110 52-50Z', '#B86E0C', opacity='.5'),
                   shape('M-50-50V-140C-50-166-30-174 0-178 30-174 50-166 50-140V-50Z', 'red-front'),
                   shape('M50-50V-140C50-160 40-168 24-174 36-140 34-90 26-50Z', '#8E1538', opacity='.4'),
                   *(ball(x, y, 3.6, '#FFD445') for x, y in tufts), ball(-64, -158, 11, 'gold-ball'),
                   ball(64, -158, 11, 'gold-ball'),
                   shape('M-34-184Q-30-198-14-198L0-206 14-198Q30-198 34-184 0-194-34-184Z', 'gold-front'),
                   (cut_stone(heart(.95, 12), 'ruby', .5, .8), 0, -190), bar(-60, -40, 120, 30, 'gold-front', 5),
                   *(ball(x, -22, 5, '#7A4A0E') + ball(x, -22, 3.9, c)
                     for x, c in ((-36, '#35D3DB'), (-12, '#FF5A4C'), (12, '#35D3DB'), (36, '#FF5A4C'))),
                   bar(-62, -62, 124, 26, 'red-front', 12), gloss('M-50-55H20', 3.6),
                   line('M-56-42H56', '#8E1538', 3, stroke_opacity='.6'), (cobble(), -2, -58, .78),
                   line('M-34-82Q-28-75-22-82M-10-82Q-4-75 2-82', INK, 4), line('M-22-71Q-16-65-10-71', INK, 3.6),
                   ball(-39, -74, 5.4, '#FF5F9E', 3.6, opacity='.6'), ball(8, -74, 5.4, '#FF5F9E', 3.6, opacity='.6'),
                   (crown, -6, -107, 1, -6), (arm, 0, 0, '-1 1'), arm, glint(-46, -176, 1.2))


def fanfare():
    """A peacock who wears all his savings."""
    def feather(turn, length, stone, paint):
        eye = (ball(0, -length + 22, 16, '#B86E0C', 18) + ball(0, -length + 21, 13.6, 'gold-ball', 15.4)
               + put(cut_stone(around(7, 11.6), stone, .5, .8), 0, -length + 21))
        return put(shape(f'M0 0C-10-40-26-{length - 44}-23-{length - 20}-19-{length}-8-{length + 3} 0-{length + 3}'
                         f'S19-{length} 23-{length - 20}C26-{length - 44} 10-40 0 0Z', paint, stroke='#0B5F5A',
                         stroke_width=2.6) + line(f'M0-30V-{length - 42}', '#D2FFDD', 2.6, stroke_opacity='.7') + eye,
                   0, -34, 1, turn)
    outer = [feather(t, 148 - abs(t) * .12, ('ruby', 'amethyst')[k % 2], 'jade-front')
             for k, t in enumerate(range(-88, 89, 22))]
    inner = [feather(t, 104, 'aurora', 'lagoon-front') for t in range(-66, 67, 22)]
    crest = ''.join(line(f'M0-118L{x} {y}', '#B86E0C', 3.4) + ball(x, y, 5.4, '#FFD445') for x, y in (
        (-15, -142), (0, -149), (15, -142)))
    return furnish(
        *outer, *inner, line('M-12-6V4M12-6V4M-20 5H-5M5 5H20', '#F2A51E', 6), crest,
        shape('M0-124C18-124 23-110 21-98 19-84 42-66 42-38 42-12 22-2 '
              '0-2S-42-12-42-38C-42-66-19-84-21-98-23-110-18-124 0-124Z', 'cobalt-ball'),
        turned(((-72, 14), (-56, 30), (-36, 37), (-16, 30), (-5, 0)), 'sapphire', 5),
        shape('M-20-74Q0-62 20-74L23-68Q0-54-23-68Z', 'gold-front'),
        (cut_stone(around(6, 8), 'diamond', .5, .8), 0, -58),
        *(ball(x, -103, 6.4, '#fff', 8) + ball(x + .6, -102, 4.2, INK, 6) + ball(x - 1, -105, 1.8, '#fff')
          for x in (-9, 9)), shape('M-8-93Q0-99 8-93L0-79Z', 'sun-front'), line('M-7-92Q0-88 7-92', '#B86E0C', 2),
        gloss('M-17-112Q-13-119-6-120', 3), ball(-16, -92, 4, '#FF8FD2', 3, opacity='.8'),
        ball(16, -92, 4, '#FF8FD2', 3, opacity='.8'), glint(-70, -158, 1.3), glint(112, -84, 1.1))


def gala():
    """He dug for forty years; tonight he goes to the ball."""
    def wheel(x, y, r):
        spokes = ''.join(line(f'M{x} {y}L{a:.1f} {b:.1f}', '#F2A51E', 4.4) for a, b in around(8, r - 4, x=x, y=y))
        rim = lambda colour, width: ball(x, y, r - 4, 'none', stroke=colour, stroke_width=width)
        return (ball(x, y, r - 4, '#7A2F6E', opacity='.35') + spokes + rim('#B86E0C', 11) + rim('#FFD445', 7)
                + rim('#FFF6C0', 2) + ball(x, y, 10, 'gold-ball')
                + put(cut_stone(around(6, 6.6), 'ruby', .5, .8), x, y))
    gold = lambda d, width: line(d, '#B86E0C', width) + line(d, '#FFD445', width * .6) + line(d, '#FFF6C0', width * .16)
    scroll = 'M60-48C88-34 122-36 122-62 122-82 98-84 98-68'
    window = '<clipPath id="gala"><path d="M-33-100a33 36 0 0 1 66 0a33 36 0 0 1-66 0Z"/></clipPath>'
    drape = shape('M-34-84C-38-124-20-140 0-140-10-126-22-112-24-84Z',
                  'lagoon-front') + line('M-33-92H-23', '#FFD445', 5)
    guest = furnish((head('open', 'smile'), -1, -92, .56), drape, (drape, 0, 0, '-1 1'))
    return furnish(gold('M-74-36H80', 13), gold(scroll, 12), (gold(scroll, 12), 0, 0, '-1 1'),
                   turned(((-164, 0), (-157, 36), (-134, 64), (-102, 75), (-70, 69), (-46, 48), (-34, 26)), 'rosy', 7),
                   gold('M-30-160C-70-130-66-70-32-40M30-160C70-130 66-70 32-40', 8), ball(0, -100, 41, '#B86E0C', 44),
                   ball(0, -101, 39, 'gold-ball', 42), ball(0, -100, 33, '#3A2A8C', 36),
                   f'{window}<g clip-path="url(#gala)">{guest}</g>',
                   shape('M-28-164Q0-180 28-164L21-154Q0-164-21-154Z', 'gold-front'), ball(0, -171, 6, 'gold-ball'),
                   (cut_stone(around(8, 12), 'diamond', .5, .8), 0, -181), wheel(-54, -26, 31), wheel(54, -26, 31),
                   gloss('M-58-124Q-51-142-38-150', 4.4), glint(-60, -106, 1.5), glint(50, -146, 1.2))


def cloudholm():
    """A castle of topaz above the clouds, with a light in every window."""
    def tower(x, wide, tall, flag=''):
        half, top = wide / 2, -22 - tall
        tip = top - wide * 1.1
        lit = (shape(f'M{x - 7} {top + 36}V{top + 20}a7 8 0 0 1 14 0V{top + 36}Z', '#8A3A10')
               + shape(f'M{x - 4} {top + 34}V{top + 21}a4 5 0 0 1 8 0V{top + 34}Z', '#FFFBD0'))
        banner = flag and line(f'M{x} {tip + 3}V{tip - 17}', '#875127', 3.6) + shape(
            f'M{x + 1} {tip - 18}L{x + 21} {tip - 11} {x + 1} {tip - 4}Z', flag)
        edge = shape(f'M{x - half} -22V{top}H{x + half}V-22Z', '#8A3A10', stroke='#8A3A10', stroke_width=4)
        return banner + edge + furnish(
            (turned([(k * tall / 3, half) for k in range(4)], 'topaz', 3), x, top),
            (line(f'M{-half - 7} 5L0 {tip - top} {half + 7} 5Z', '#0B5F84', 4)
             + turned(((tip - top, 0), (-wide * .4, half * .66), (5, half + 7)), 'turquoise', 4), x, top), lit)
    cloud = lambda *places: ''.join(ball(x, y, r, 'cloud-ball') for x, y, r in places)
    wall = shape('M-66-18V-72H-52V-62H-38V-72H-24V-62H-10V-72H10V-62H24V-72H38V-62H52V-72H66V-18Z', '#FFC93A',
                 stroke='#8A3A10', stroke_width=3)
    return furnish(
        cloud((-100, -22, 22), (102, -22, 22)), tower(-78, 34, 62, '#FF5A4C'), tower(80, 34, 70, '#FF5A4C'),
        tower(-40, 38, 88), tower(44, 38, 94), tower(2, 50, 108, '#FF5A4C'), wall,
        facet([(-66, -60), (-30, -60), (-52, -18), (-66, -18)], '#FFE37C'),
        facet([(66, -60), (36, -60), (48, -18), (66, -18)], '#F9A51E'),
        facet([(-30, -60), (-52, -18), (-24, -18)], '#F9A51E'), facet([(36, -60), (48, -18), (24, -18)], '#DC7F14'),
        shape('M-23-12V-36a23 23 0 0 1 46 0V-12Z', '#8A3A10'), shape('M-17-12V-36a17 18 0 0 1 34 0V-12Z', '#FFFBD0'),
        line('M-6-52V-12M6-52V-12M-16-32H16', '#B86E0C', 2.6), bar(-100, -24, 200, 28, '#EBDDFF', 14),
        cloud((-112, -10, 17), (112, -10, 17), (-82, -10, 20), (84, -10, 20), (-48, -5, 18), (50, -5, 18),
              (-18, -1, 14), (18, -1, 14)), gloss('M-94-20Q-88-26-80-26', 4), gloss('M-59-13Q-54-18-48-18', 4),
        glint(-52, -124, 1.2), glint(62, -44, 1.1))


def wanderer():
    """A whole world, cut and set. Somebody has been there already."""
    ring = lambda colour, width, near: line(f'M-126 0A126 34 0 0 {0 if near else 1} 126 0', colour, width,
                                            stroke_linecap='butt' if near else 'round')
    band = lambda near: ''.join(ring(*coat, near) for coat in (('#B86E0C', 25), ('#F2A51E', 21),
                                                               ('#FFD95A', 14))) + put(ring('#FFF6C0', 3, near), 0, -5)
    studs = ''.join(put(cut_stone(around(7, 9), stone, .5, .8), round(126 * math.cos(t)), round(34 * math.sin(t)))
                    for t, stone in ((.35, 'ruby'), (.8, 'emerald'), (1.22, 'diamond'), (1.6, 'ruby'),
                                     (1.98, 'emerald'), (2.4, 'diamond'), (2.85, 'ruby')))
    globe = [(-76 * math.cos(math.pi * k / 8), 76 * math.sin(math.pi * k / 8)) for k in range(9)]
    lands = ''.join(facet(points, TONES['emerald'][tone], '#D2FFDD', '.8') for tone, points in (
        (4, [(-58, -36), (-40, -56), (-34, -34)]), (5, [(-40, -56), (-14, -62), (-34, -34)]),
        (3, [(-14, -62), (-8, -42), (-34, -34)]), (3, [(-58, -36), (-34, -34), (-50, -14)]),
        (2, [(-34, -34), (-8, -42), (-20, -14)]), (3, [(-34, -34), (-20, -14), (-50, -14)]),
        (2, [(-50, -14), (-20, -14), (-34, 6)]), (3, [(16, -40), (40, -48), (34, -24)]),
        (2, [(40, -48), (62, -24), (34, -24)]), (2, [(16, -40), (34, -24), (14, -16)]),
        (1, [(62, -24), (56, 4), (34, -24)]), (1, [(34, -24), (56, 4), (32, 10)]),
        (2, [(14, -16), (34, -24), (32, 10)]), (2, [(-12, 48), (14, 40), (4, 62)]),
        (1, [(14, 40), (34, 50), (4, 62)])))
    moon = furnish(ball(0, 0, 24, 'pearl-ball'), ball(9, -11, 4, '#C9B2F2'), ball(-13, 9, 3.4, '#C9B2F2'),
                   ball(13, 9, 3, '#C9B2F2'), line('M-12-1Q-8 4-4-1M3-1Q7 4 11-1M-3 7Q0 10 3 7', INK, 3))
    return furnish((pickaxe(0, 0, 0), -34, -160, .34, -24),
                   (furnish(band(False), turned(globe, 'night', 7), lands, gloss('M-64-20Q-57-47-37-62', 5), band(True),
                            studs), 0, -92, 1, -16), (moon, 92, -164), glint(36, -50, 1.1))


def darling():
    """She could keep any treasure, and keeps the first pebble."""
    root, tips = (20, -84), ((98, -190), (131, -160), (137, -118), (126, -79), (88, -56))
    wing = ''
    for (ax, ay), (bx, by), stone in zip(tips, tips[1:], ('ruby', 'topaz', 'emerald', 'sapphire')):
        t, mx, my = TONES[stone], (ax + bx) / 2 * .86 + root[0] * .14, (ay + by) / 2 * .86 + root[1] * .14
        wing += shape(f'M{root[0]} {root[1]}L{ax} {ay}Q{mx:.1f} {my:.1f} {bx} {by}Z', t[3])
        wing += facet([root, (ax, ay), (mx * .97, my)], t[4])
        wing += facet([root, (mx * .6 + 8, my * .6 - 34), (mx * .97, my)], t[2], alpha='.3')
    bones = ''.join(f'M{root[0]} {root[1]}L{x} {y}' for x, y in tips)
    wing += line(bones, '#B86E0C', 8.6) + line(bones, '#FFD445', 5) + ball(*tips[0], 6, 'gold-ball')
    foot = ball(0, 0, 25, 'galaxy-ball', 16) + ''.join(shape(f'M{x - 5} 7Q{x} -2 {x + 5} 7L{x} 16Z', '#FFF3A8')
                                                       for x in (-13, 0, 13))
    arm = (line('M46-66Q60-42 28-30', '#4428AC', 23) + line('M45-67Q58-43 28-31', '#9A4BEA', 18)
           + line('M45-68Q54-54 42-44', '#E49BFF', 4) + line('M20-36H27M18-30H26M20-24H27', '#4428AC', 2.6))
    tail = 'M36-8C80 8 116 0 112-26'
    spike = lambda x, y, turn, wide, tall: put(prism(0, 0, 0, wide, tall, 'turquoise'), x, y, 1, turn)
    return furnish(
        (wing, 0, 0, '-1 1'), wing, line(tail, '#4428AC', 27), line(tail, '#9A4BEA', 22),
        line('M52-7C82-1 106-6 106-24', '#E49BFF', 4), spike(112, -24, 8, 24, 40), spike(101, -22, -38, 17, 28),
        spike(123, -20, 50, 17, 28),
        turned(((-94, 36), (-74, 50), (-52, 60), (-26, 62), (-4, 50), (6, 30)), 'galaxy', 7),
        shape('M0-94C28-94 40-54 40-26 40-2 20 6 0 6S-40-2-40-26C-40-54-28-94 0-94Z', 'gold-ball'),
        line('M-34-14Q0-4 34-14M-28-2Q0 7 28-2', '#D98A12', 3.4), (foot, -48, -6), (foot, 48, -6),
        (cobble(), 0, -20, .66), (arm, 0, 0, '-1 1'), arm, spike(-14, -154, -14, 14, 22), spike(14, -154, 14, 14, 22),
        spike(0, -156, 0, 18, 30), (dragon_face(True), 0, -116, 1.1), glint(-100, -140, 1.8), glint(112, -48, 1.2))


GEMS = {  # their size, and the colour of their light
    cobble: (1.34, '#B9A5D0'), honeydrop: (1, '#FF9D2B'), twilight: (1.12, '#9350EA'), evergreen: (1.12, '#14B37A'),
    sweetheart: (1.14, '#FF4F5E'), bluebell: (1.12, '#2F6BF0'), aurora: (1.08, '#FF6FB8'), regalia: (1.14, '#7FE3FA'),
    peekaboo: (1.02, '#2FC9D6'), orchard: (1.02, '#A4DC3C'), cobblesworth: (.96, '#F2453F'), fanfare: (1.04, '#18B58A'),
    gala: (1.02, '#FF9FD0'), cloudholm: (.97, '#FFA81F'), wanderer: (1.02, '#4A62EC'), darling: (.98, '#D65CF2'),
}


def standing(gem, size):
    """The gem on its place, with a shadow."""
    return ball(166, 206, round(62 * size), INK, 13, opacity='.3', filter='url(#soft)') + inked(gem, 160, 204, size)


# The dwarf. He stands round 0 0 with his boots at y = 118 and works to the right.

def sleeve(shoulder, elbow, wrist):
    """An arm as far as the glove."""
    (sx, sy), (ex, ey), (wx, wy) = shoulder, elbow, wrist
    curve = lambda dx, dy: f'M{sx + dx} {sy + dy}Q{ex + dx} {ey + dy} {wx + dx} {wy + dy}'
    return (line(curve(0, 0), '#AC1B3C', 23) + line(curve(-1.2, -1.6), '#F04A48', 18.5)
            + line(curve(-4, -5), '#FF9A7E', 4, stroke_opacity='.8'))


def glove(x, y, turn):
    """A fist round a handle that runs in the direction of `turn`."""
    return put(bar(-13, -12, 26, 24, 'cream-front', 10) + line('M-4-10V2M3-10V2M9.6-8V1', '#D3B283', 2.4)
               + line('M-9 6H6', '#FFF7E6', 7) + line('M-9 10Q0 12 7 9', '#D3B283', 2.2), x, y, 1, turn)


def pickaxe(x, y, turn):
    """Its handle starts at a place and points up when it is not turned."""
    return put(line('M0 14V-92', '#875127', 11) + line('M-1 14V-92', '#D79A57', 7)
               + line('M-2.4 10V-88', '#F1C384', 2.4)
               + shape('M-58-66C-46-92-22-104 0-104S46-92 58-66C40-80 22-84 0-84S-40-80-58-66Z', 'chrome-front')
               + gloss('M-44-84Q-24-98 0-99', 3) + shape('M-11-107H11V-80H-11Z', 'gold-front'), x, y, 1, turn)


LEGS = ''.join(bar(x - 15, 78, 30, 32, 'cobalt-side', 9)
               + shape(f'M{x - 19} 118Q{x - 22} 96 {x - 6} 94H{x + 6}Q{x + 25} 96 {x + 24} 118Z', 'wood-front')
               + bar(x - 21, 111, 47, 9, '#6B3F22', 4) + bar(x - 17, 90, 32, 9, 'cream-top', 4.5) for x in (-24, 22))
BODY = (shape('M-34 20Q-56 50-52 84-50 98 0 98T52 84Q56 50 34 20Z', 'red-front')
        + shape('M52 84Q56 50 34 20L20 22Q38 54 34 90 50 92 52 84Z', '#8E1538', opacity='.35')
        + bar(-53, 74, 106, 15, 'wood-side', 6) + bar(-15, 70, 30, 23, 'gold-front', 6)
        + bar(-8, 76, 16, 11, '#7A4A0E', 3))
BEARD = ('M-49-14C-60 26-48 52-36 62L-28 54-21 78-9 66 3 90 14 66 26 78 32 54 40 62C52 52 62 26 52-14 48 4 42 14 30 16'
         'H-22C-38 14-44 4-49-14Z')
EYES = {
    'open': ''.join(ball(x, 0, 7, INK, 9) + ball(x + 2.4, -3.4, 3, '#fff') + ball(x - 2, 4, 1.4, '#fff', opacity='.8')
                    for x in (-12, 22)),
    'tight': line('M-20-7L-7 0L-19 6M30-7L17 0L29 6', INK, 4.6),
    'wide': ''.join(ball(x, 0, 8, INK, 10.4) + ball(x + 2.8, -4, 3.4, '#fff') for x in (-12, 22)),
}
MOUTHS = {'smile': line('M-4 25Q5 33 15 25', '#8E1538', 4.4),
          'shout': shape('M-6 22Q5 27 17 22 17 40 5 40T-6 22Z', '#8E1538', stroke=INK, stroke_width=2.4)
          + shape('M0 37Q6 31 12 37 6 40 0 37Z', '#FF8FA0')}


def head(eyes, mouth):
    return furnish(
        ball(-50, -4, 11, '#F2A679'), ball(-51, -4, 6, '#E0785E'),
        shape('M-48-8C-50-44-24-52 2-52S52-44 50-8C52 18 30 34 2 34S-50 18-48-8Z', '#FFD0A0'),
        shape('M50-8C52-30 44-42 30-48 40-24 40 4 24 30 42 24 52 8 50-8Z', '#E99A66', opacity='.5'),
        shape(BEARD, 'ember-front'),
        line('M-32 24Q-30 40-26 50M-14 44Q-14 56-10 62M14 44Q14 56 10 62M33 22Q32 40 26 50', '#C9481B', 3.4),
        MOUTHS[mouth], shape('M5 14C-6 6-24 8-36 20-30 32-8 32 5 21 18 32 40 32 46 20 34 8 16 6 5 14Z', 'ember-top'),
        line('M-28 20Q-16 15-8 18M38 20Q28 15 19 18', '#EE5F1B', 2.6),
        ball(-26, 9, 7, '#FF8E7A', 5, opacity='.75'), ball(36, 9, 7, '#FF8E7A', 5, opacity='.75'),
        ball(5, 8, 13, 'coral-ball', 11.5), ball(1, 3.6, 3.6, '#fff', 2.6, opacity='.85'), EYES[eyes],
        line('M-25-13Q-13-21-4-13M14-13Q24-21 35-12', '#D9571A', 7),
        shape('M-52-16C-54-66-24-80 2-80S58-66 55-16Q2-36-52-16Z', 'sun-front'),
        shape('M55-16C57-50 44-70 24-77 42-58 44-38 42-23Z', '#DB8309', opacity='.5'),
        line('M-56-14Q2-38 59-14', '#B86E0C', 11), line('M-56-15.6Q2-39.6 59-15.6', '#FFD445', 6.6),
        gloss('M-40-38Q-34-58-16-68', 5), bar(2, -62, 30, 26, 'coal-front', 9), 
        ball(17, -49, 10.5, 'chrome-ball'), ball(17, -49, 7.6, 'lamp'))


# How far he leans, his face, the lower end of the pickaxe and its turn, where along it his hands are, his elbows
POSES = {
    'idle': dict(lean=0, face=('open', 'smile'), pick=(76, 20, 180), grips=(None, 4), elbows=((-78, 62), (70, 62))),
    'swing': dict(lean=-10, face=('wide', 'shout'), pick=(34, -92, -72), grips=(46, 14),
                  elbows=((-74, -20), (72, -20))),
    'hit': dict(lean=14, face=('tight', 'smile'), pick=(24, 72, 60), grips=(14, 46), elbows=((0, 92), (66, 36))),
}
SHOULDERS = (-32, 38), (34, 38)


def miner(pose):
    """The dwarf in a pose."""
    p = POSES[pose]
    x, y, turn = p['pick']
    a = math.radians(turn)
    hands = [(x + grip * math.sin(a), y - grip * math.cos(a)) if grip is not None else (-46, 80) for grip in p['grips']]
    sleeves = [sleeve(shoulder, elbow, hand) for shoulder, elbow, hand in zip(SHOULDERS, p['elbows'], hands)]
    gloves = [glove(*hand, turn if grip is not None else 60) for hand, grip in zip(hands, p['grips'])]
    face, tool = put(head(*p['face']), 2, -10), pickaxe(*p['pick'])
    order = dict(idle=(BODY, sleeves[0], gloves[0], face, tool, sleeves[1], gloves[1]),
                 swing=(*sleeves, BODY, face, tool, *gloves),
                 hit=(sleeves[0], BODY, face, tool, gloves[0], sleeves[1], gloves[1]))[pose]
    return LEGS + f'<g transform="rotate({p["lean"]} 0 96)">{furnish(*order)}</g>'


# The crystal cave

DARK = '#1B1763'  # shadows in the cave


def crystal(height, lit, front, side):
    """A tall crystal with its glow."""
    w = height * .2
    return (shape(f'M{-w} 0V{-height * .7}L0 {-height}V6Z', lit) + shape(f'M0 6V{-height}L{w} {-height * .66}V0Z', side)
            + shape(f'M{-w * .3} 4V{-height * .78}L{w * .35} {-height * .74}V5Z', front)
            + line(f'M{-w * .68} {-height * .62}V{-height * .2}', '#fff', 3, stroke_opacity='.8'))


BLUE, PINK = ('#D5FBFF', '#7DE8FA', '#2FA8E0'), ('#FFE0F6', '#FF9CDB', '#D14FC8')
YELLOW, GREEN = ('#FFF6C0', '#FFD445', '#F2A51E'), ('#D8FFDF', '#5FE09A', '#14A376')


def cluster(*tones):
    return foot(44, DARK) + rimmed('space', *(put(crystal(tall, *tones), x, y, 1, turn) for tall, x, y, turn in (
        (74, -26, -2, -24), (70, 28, -2, 22), (112, 4, 0, 3), (50, -8, 6, -8))))


add_props({
    'crystals-blue': cluster(*BLUE),
    'crystals-pink': cluster(*PINK),
    'vein': foot(76, DARK) + rimmed(
        'space', shape('M-74 0C-84-44-58-88-16-96 30-106 74-74 78-30 80-6 70 4 0 4T-74 0Z', '#958CEC'),
        shape('M78-30C74-74 30-106-16-96 30-80 46-40 34 4 70 4 80-6 78-30Z', '#6258C4'),
        shape('M-64-26Q-60-70-20-86', 'none', stroke='#B3ABFA', stroke_width=7, stroke_linecap='round'),
        *(put(crystal(h, *tones), x, y, 1, turn) for x, y, h, turn, tones in (
            (-34, -26, 56, -24, BLUE), (4, -46, 62, 8, PINK), (38, -20, 54, 30, YELLOW), (-4, -4, 44, -6, GREEN))),
        line('M-50-8L-44-16-50-24', DARK, 4, stroke_opacity='.5')),
    'lantern': foot(20, DARK) + ball(-30, -66, 48, '#FFD95A', opacity='.2') + rimmed(
        'wood', bar(-7, -128, 14, 130, 'wood-drum', 4), line('M0-116H-30', '#875127', 9),
        line('M-30-112V-88', '#875127', 4))
    + put(rimmed('ink', bar(-16, -22, 32, 9, 'gold-front', 4), bar(-13, -15, 26, 32, 'lamp', 5),
                 line('M0-14V16M-13-14V16M13-14V16', '#B86E0C', 3.4), bar(-16, 14, 32, 9, 'gold-front', 4)), -30, -68),
    'mine-cart': foot(64, DARK) + rimmed(
        'ink', *(ball(x, y, r, f'{paint}-ball')
                 for x, y, r, paint in ((-30, -62, 15, 'rose'), (-2, -68, 18, 'lagoon'), (28, -62, 15, 'sun'),
                                        (12, -58, 13, 'lime'), (-16, -56, 12, 'grape'))),
        shape('M-56-56H56L42-14H-42Z', 'wood-front'), line('M-51-42H51M-46-28H46', '#875127', 3),
        bar(-62, -62, 124, 11, 'chrome-front', 5),
        *(ball(x, -8, 13, 'coal-ball') + ball(x, -8, 5, 'chrome-top') for x in (-28, 28))),
    'gallery': rimmed('wood', shape('M-88 0V-104Q-88-150 0-150T88-104V0Z', '#1B1763'),
                      bar(-100, -124, 22, 124, 'wood-drum', 4), bar(78, -124, 22, 124, 'wood-drum', 4),
                      bar(-114, -142, 228, 24, 'wood-front', 6), line('M-78-104L-54-122M78-104L54-122', '#875127', 9)),
    'toadstool': foot(22, DARK) + ball(0, -20, 34, '#7DF6FF', opacity='.16') + rimmed(
        'space', bar(-6, -22, 12, 24, 'snow-drum', 5), shape('M-24-18Q-22-48 0-48T24-18Q0-10-24-18Z', 'lagoon-ball'),
        ball(-9, -32, 4.4, '#D5FBFF'), ball(8, -36, 5, '#D5FBFF'), ball(12, -23, 3.4, '#D5FBFF')),
    'cobbles': furnish(ball(-12, 2, 16, '#3B349C', 8, opacity='.7'), ball(14, 5, 11, '#3B349C', 6, opacity='.7'),
                       ball(-13, 0, 15, '#8C85EA', 7.4), ball(13, 3, 10, '#8C85EA', 5.4)),
    'splinter': rimmed('space', put(crystal(40, *BLUE), 0, 0, 1, 50)),
    'splinter-pink': rimmed('space', put(crystal(36, *PINK), 0, 0, 1, -60)),
})


def hanging(seed, colour, base, reach, step):
    """Rock that hangs from the roof."""
    d = f'M0 0V{base}'
    for k, x in enumerate(range(0, 1080, step)):
        tip = base + reach * (.35 + .65 * abs(math.sin(seed + 2.3 * k)))
        d += (f'Q{x + step * .4:.0f} {base} {x + step * .5:.0f} {tip:.0f} {x + step * .6:.0f} {base} '
              f'{x + step} {base - 4}')
    return shape(d + 'V0Z', colour)


def cave():
    roof = hanging(1, '#2A2382', 96, 150, 118) + hanging(4, '#1F1A6B', 40, 120, 92)
    far = furnish(
        shape('M0 250Q120 190 260 236T520 220 800 240 1080 206V470H0Z', '#4C46BE'),
        shape('M0 306Q200 262 420 300T820 286 1080 300V470H0Z', '#5A54D0'),
        ('gallery', 560, 356, 1.1), line('M470 356H650', '#B9B2F6', 5), ('mine-cart', 572, 356, .72),
        ('crystals-pink', 830, 350, 1.1), ('crystals-blue', 960, 356, 1.35), ('crystals-blue', 372, 350, .8),
        ('crystals-pink', 60, 340, 1), ('toadstool', 700, 356, .8), ('toadstool', 740, 360, .6))
    cracks = ('M0 40Q60 20 110 44T220 40M110 44Q96 90 116 132M0 132Q60 110 116 132T220 132M40 132Q50 160 36 180'
              'M36 0Q30 20 40 32M170 36Q180 80 168 128')
    slabs = tiled(220, 180, line(cracks, '#A9A2FF', 6, stroke_opacity='.2'))
    floor = furnish(
        ground('M0 356Q260 336 520 354T1080 346', (0, '#7B78F0'), (.35, '#4F4BCB'), (1, '#2A2590'), pattern=slabs),
        strewn(6, ('cobbles', 'splinter', 'cobbles', 'toadstool', 'splinter-pink'), 44, (.7, 1), 140),
        ('crystals-blue', 50, 2110, 1.2), ('mine-cart', 1000, 2120, 1))
    glow = ''.join(ball(x, y, r, colour, opacity='.2')
                   for x, y, r, colour in ((960, 380, 230, '#3FE3FF'), (60, 420, 190, '#FF6FD0'),
                                           (560, 1000, 380, '#8C7BFF'), (0, 1600, 260, '#3FE3FF'),
                                           (1080, 1900, 260, '#FF6FD0')))
    return dict(
        sky=sky((0, '#221C72'), (.5, '#4A3FB4'), (1, '#9C7CF0')) + roof, far=far, ground=floor,
        props=furnish(('toadstool', 34, 446, .9), ('lantern', 1050, 462, .95)),
        light=f'<g filter="url(#haze)">{glow}</g>' + rays(560, -80, '#D9CCFF', 5, 50, 130, .18) + shade('#140F50', .4))


MINER = (440, 380), (220, 232, 1.2)  # his canvas, and where he is on it

CHIPS = {'chip_stone': shape('M-13 6L-8-9 6-11 14 2 4 11Z', '#7C73D8') + shape('M-8-9L6-11 2 0-13 6Z', '#B3ABFA'),
         'chip_blue': put(crystal(30, *BLUE), -8, 10, 1, 40),
         'chip_gold': shape('M-11 5L-9-7 3-11 12-1 5 9Z', '#F2A51E') + shape('M-9-7L3-11 2-1-11 5Z', '#FFF3A8')}


def write(album):
    levels = []
    for level, (draw, (size, colour)) in enumerate(GEMS.items(), 1):
        save(album, f'level_{level:02}', standing(draw(), size))
        levels.append(dict(name=draw.__name__.capitalize(), colour=colour))
    canvas, (x, y, size) = MINER
    for pose in POSES:
        ground_shadow = ball(x + 8, y + 142, 88, DARK, 14, opacity='.35')
        save(album, f'miner_{pose}', ground_shadow + inked(miner(pose), x, y, size), canvas)
    save(album, 'vein', put('vein', 110, 130), (220, 160))
    for name, drawing in CHIPS.items():
        save(album, name, inked(drawing), (48, 48), '-24 -24 48 48')
    save_stage(album, cave())
    return dict(canvas=CANVAS, levels=levels, miner=dict(
        canvas=canvas, feet=(x, y + 142), hits=(x + 130, y + 138), poses=list(POSES)))


if __name__ == '__main__':
    run(write)
