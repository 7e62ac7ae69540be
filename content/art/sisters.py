"""Four other games of ours, which the game recommends: icon, still, card and clip of each.

Each has a place (backdrop) and a hero in action, both drawn for a moment t from 0 to 1 of a loop; card, still and clip
are put together from them. The hero stands round 0 0 and is about 300 wide.

Icon and still come from the web, as they would on a phone; the clip is a list of pictures for the video player.
"""
import math
import sys
from pathlib import Path

sys.path[:0] = [str(Path(__file__).resolve().parent / folder) for folder in ('worlds', 'kit')]
import album  # noqa: E402
import paint  # noqa: E402
import splash  # noqa: E402
import zoo  # noqa: E402, F401  its paints
from paint import (INK, PIECES, disc, down, fade, filtered, ink, inside, line, move, oval, path, piece,  # noqa: E402
                   plump, rect, shine, spark, star, sunlit)
from plasticine import add_paints, blush, bun, clay, curve, eye, limb, lump, melted, slab, tube  # noqa: E402
from prizes import rays  # noqa: E402
from workshop import DEFINITIONS  # noqa: E402

add_paints(
    dict(dove=('#E9ECFF', '#BBC3F7', '#8E93E0', '#5B57AE'), neck=('#C9FFE0', '#6FDDB6', '#33A99A', '#1C7480'),
         turnip=('#FFC2DC', '#FF6FA8', '#E23B84', '#A51E6B'), fleece=('#FFFFFF', '#FFF9F4', '#F0DDE4', '#C8A7C4')))
ELSEWHERE = set(PIECES)  # what the kit draws


def define(*definitions):
    """Registers gradients and filters that the pictures below may name."""
    paint.DEFS.update((paint.name_of(d), d) for d in definitions)


def swing(t, size, turns=1, start=0.0):
    """A value that swings to and fro."""
    return round(size * math.sin(math.tau * (turns * t + start)), 2)


def ground(name, *stops):
    """Registers a gradient from top to bottom and returns its name."""
    define(down(name, *stops))
    return name


def sun_rays(x, y, colour, alpha=.22):
    return move(x, y, rays(16, 1100, colour, opacity=alpha))


def happy_face(x, y, size=1, look='open', mouth='smile'):
    eyes = eye(-17, 0, 7, 9) + eye(17, 0, 7, 9) if look == 'open' else line('M-25 2Q-17-9-9 2M9 2Q17-9 25 2', INK, 4.4)
    lips = dict(smile=line('M-7 9Q0 15 7 9', INK, 3.6),
                laugh=plump('M-9 8Q0 11 9 8Q9 20 0 20T-9 8Z', '#8E1538', INK, 3) + oval(0, 17, 4.4, 2.4, '#FF8FA0'),
                oh=oval(0, 13, 5.5, 6.5, '#8E1538', stroke=INK, stroke_width=3))
    return move(x, y, blush(-30, 9, 7), blush(30, 9, 7), eyes, lips[mouth], size=size)


# Teeterbun: stack pastries, and keep the tower up


def pastry(kind):
    """A piece of the tower, standing on 0 0, and how high the next one stands."""
    if kind == 'cake':
        return slab(0, 0, 96, 26, 'crumb') + slab(0, -24, 96, 10, 'rose') + slab(0, -32, 96, 24, 'crumb') + melted(
            0, -54, 94, 'beef', (-.7, 12, 8), (-.3, 20, 8), (.16, 12, 9), (.6, 18, 8)) + slab(0, -52, 92, 8, 'beef'), 58
    if kind == 'ring':
        grains = ''.join(
            move(x, y, rect(-5, -2, 10, 4, 2, colour), turn=turn)
            for x, y, turn, colour in ((-58, -38, 20, '#FFE14D'), (-34, -30, -30, '#57BFFB'), (-8, -27, 10, '#FFFFFF'),
                                       (22, -28, 50, '#FFE14D'), (48, -34, -20, '#54E0BE'), (-20, -45, 70, '#54E0BE'),
                                       (36, -46, 10, '#FFFFFF')))
        return (slab(0, 0, 80, 40, 'bun', 'l', soft=.9) + melted(0, -34, 78, 'rose', (-.62, 8, 9), (-.1, 12, 10),
                                                                 (.5, 8, 9)) + slab(0, -32, 76, 9, 'rose') + grains), 40
    if kind == 'macaron':
        return slab(0, 0, 68, 16, 'mint') + slab(0, -14, 62, 9, 'cream') + slab(0, -22, 68, 18, 'mint') + move(
            0, -13, happy_face(0, 0, .62, 'shut')), 40
    return '', 0


def baker_bun(t):
    """The hero: a bun in a baker's hat, with its arms out."""
    flap = swing(t, 16, 2)
    hat = (clay('-34 -70, -50 -92, -36 -114, -8 -112, 6 -126, 32 -116, 50 -96, 34 -72', 'snow', 'm')
           + clay('M-34-78Q0-66 34-78L33-60Q0-48-33-60Z', 'snow', 's', 'side')
           + line('M-12-80Q-14-92-20-98M12-80Q14-94 20-100', '#A9A4D6', 3, opacity=.6))
    arms = ''.join(
        limb(side * 56, -26, side * 84, -34 - side * flap, 9, 8, 'bun', 's')
        + lump(side * 90, -40 - side * flap, 13, 14, 'snow', 's') for side in (-1, 1))
    return (arms + slab(0, 0, 66, 22, 'bun') + bun(0, -16, 68, 56) + move(0, -4, hat, turn=-5)
            + happy_face(0, -26, 1.05, mouth='laugh'))


def teeter_hero(t):
    """The baker's bun jumps, lands, and the whole tower sways."""
    sway = swing(t, 3.4, 1, .1)
    x, y, turn, tower = 0, 118, 0, ''
    for kind in ('cake', 'ring', 'macaron'):
        art, high = pastry(kind)
        tower += move(round(x, 1), round(y, 1), art, turn=round(turn, 1))
        turn += sway
        x, y = x + high * math.sin(math.radians(turn)), y - high * math.cos(math.radians(turn))
    hop = max(0, math.sin(math.tau * (t + .02))) * 26
    squash = 1 - .07 * max(0, math.sin(math.tau * (t + .5)))
    plate = (slab(0, 0, 118, 10, 'snow') + clay('M-26 4H26L38 36H-38Z', 'snow', 's', 'side'))
    return (oval(8, 158, 92, 12, INK, opacity=.2) + ink(move(0, 122, plate)) + ink(tower) + ink(
        move(round(x, 1), round(y - hop, 1), baker_bun(t), turn=round(turn * 1.2, 1), size=(round(
            2 - squash, 3), round(squash, 3)))))


def guests():
    """Who watches the tower: a cup of milk and a little cake."""
    cup = (oval(0, 4, 40, 7, '#99502A', opacity=.3) + ink(
        tube('M28-44Q56-46 50-26T26-10', 9, 'lagoon') + clay('M-32-60H32L26-4Q0 6-26-4Z', 'lagoon', 'm')
        + oval(0, -60, 32, 7, '#FFFDF2') + happy_face(0, -32, .66)))
    cake = (oval(0, 4, 40, 7, '#99502A', opacity=.3) + ink(
        clay('M-30-36L-22-2Q0 5 22-2L30-36Z', 'sun', 'm')
        + line('M-17-30L-13 0M-5-30L-4 2M8-30L6 2M20-30L14 0', '#DB8309', 3, opacity=.6)
        + clay('-38 -38, -34 -56, -16 -60, -8 -80, 10 -82, 18 -62, 36 -56, 38 -38, 0 -30', 'onion', 'm')
        + lump(2, -88, 9, 9, 'red', 's') + happy_face(0, -46, .7, 'shut')))
    return move(54, 738, cup, size=.95) + move(484, 738, cake, size=.95)


def bakery(t, w, h, floor):
    """A pink shop with a striped awning; the counter begins at `floor`."""
    stripes = path(''.join(f'M{x} 0h36v{floor}h-36Z' for x in range(0, w, 72)), '#fff', opacity=.16)
    awning = ''.join(
        path(f'M{x} 0h45v42a22.5 22.5 0 0 1-45 0Z', '#3FCFB4' if x // 45 % 2 else '#FFFDF2') for x in range(-10, w, 45))
    loaf = lambda x, y, turn: move(x, y, clay('-44 0, -36 -17, 0 -22, 36 -17, 44 0, 0 4', 'bun', 's'),
                                   line('M-20-15L-12-4M-2-18L6-5M16-16L24-5', '#99502A', 3), turn=turn)
    shelf = lambda x, y, *things: move(x, y, *things, rect(-100, 0, 200, 12, 6, 'wood-front'),
                                       rect(-100, 0, 200, 4, 2, '#F1C384'))
    jar = lambda x, paint: rect(x - 17, -44, 34, 44, 9, f'{paint}-drum') + rect(
        x - 15, -53, 30, 11, 4, '#FFF7E6') + rect(x - 11, -30, 22, 14, 4, '#FFF7E6')
    return (rect(0, 0, w, h, 0, ground('bakery', '#FF9FC2', '#FFD9C2')) + stripes
            + shelf(104, floor - 34, loaf(-42, 0, 0), loaf(46, 0, 0))
            + shelf(w - 70, floor - 128, jar(-66, 'coral'), jar(-20, 'sun'), jar(26, 'lagoon'))
            + rect(0, 0, w, 52, 0, '#B9328F', opacity=.22) + awning
            + path(f'M-10 0h{w + 20}v8h-{w + 20}Z', '#FFF3A8', opacity=.6)
            + rect(0, floor, w, h - floor, 0, ground('counter', '#FFF6E2', (.2, '#FFE7C4'), '#FFC9A6'))
            + rect(0, floor, w, 7, 0, '#fff', opacity=.8) + rect(0, floor + 34, w, 5, 0, '#E79A78', opacity=.35))


# Periglub: a submarine grabs treasure


def captain():
    """A frog behind the glass."""
    cap = (clay('M-24-30Q-32-52 0-54T24-30Q0-38-24-30Z', 'snow', 's')
           + clay('M-25-31Q0-41 25-31L23-20Q0-30-23-20Z', 'cobalt', 's') + disc(0, -43, 4.6, '#FFC629'))
    return (clay('-40 60, -36 26, 0 16, 36 26, 40 60', 'cobalt', 'm') + cap + lump(-23, -12, 15, 15, 'lime')
            + lump(23, -12, 15, 15, 'lime')
            + clay('-38 8, -28 -8, 0 -11, 28 -8, 38 8, 27 26, 0 31, -27 26', 'lime', 'l') + eye(-24, -13, 8, 10)
            + eye(21, -13, 8, 10) + plump('M-17 8Q0 13 17 8Q14 22 0 22T-17 8Z', '#8E1538', INK, 3)
            + oval(0, 18.5, 7, 3, '#FF8FA0') + blush(-28, 9, 6) + blush(28, 9, 6))


def gem(size=1):
    return move(0, 0, path('M-20-8L-11-20H11L20-8L0 18Z', '#35D3DB'), path('M-20-8H-7L0 18Z', '#9CF5F0'),
                path('M7-8H20L0 18Z', '#13A5C4'), path('M-11-20H11L7-8H-7Z', '#D9FFFC'), size=size)


def glub_hero(t):
    """The submarine looks to the left; its claw has just caught something."""
    spin = round(abs(math.cos(math.tau * 2 * t + .5)), 2)
    blades = lump(134, -3, 8, 12, 'gold', 's') + lump(136, -3 - 24 * spin, 8, 5 + 20 * spin, 'sun', 's') + lump(
        136, -3 + 24 * spin, 8, 5 + 20 * spin, 'sun', 's', tone='side')
    hull = '-126 4, -108 -42, -44 -70, 44 -66, 104 -32, 126 -4, 104 30, 44 62, -44 66, -108 44'
    peep = (tube('M26-92V-128Q26-142 12-142H-4', 17, 'sun') + lump(-10, -142, 17, 18, 'sun')
            + disc(-15, -142, 12, '#FFFFFF') + oval(-17, -141 + swing(t, 1.5), 7, 8.4, INK)
            + disc(-19, -145, 3, '#fff'))
    grip = (move(0, 18, gem(1.05)) + tube('M0 0Q-28 2-22 26', 9, 'chrome') + tube('M0 0Q24 2 18 26', 9, 'chrome')
            + lump(0, 0, 10, 9, 'red', 's'))
    claw = tube('M-70 40Q-96 82-134 66', 12, 'chrome') + move(-136, 68, grip, turn=swing(t, 9, 1, .3))
    rim = lambda x, y, r: disc(x, y, r, '#B86E0C') + disc(x - .6, y - 1.4, r - 2, 'gold-front')
    window = disc(-38, -2, 42, 'water-front')
    body = (clay('M86-30L128-66Q150-66 146-44L126-6Z', 'sun', 'm')
            + clay('M86 28L124 56Q146 58 142 38L124 2Z', 'sun', 'm', 'side') + blades
            + clay('M-10-58Q-8-98 6-100H50Q64-98 68-56Z', 'coral', 'm') + rect(0, -104, 58, 13, 6.5, 'sun-front') + peep
            + clay(hull, 'coral', 'l') + inside(path('M-140 8Q0 66 140 4V90H-140Z', INK), clay(hull, 'cream', 'l'))
            + line('M-123 15Q0 58 118 12', '#C43658', 5) + rim(-38, -2, 52)
            + inside(window, window, move(-38, 8, captain(), size=.84), disc(-38, -2, 42, 'gloss', opacity=.6))
            + shine('M-70-14Q-64-32-48-38', 6, .9) + rim(54, -12, 21) + disc(54, -12, 14, 'water-front')
            + shine('M46-14Q47-20 53-21', 4, .9) + ''.join(
                disc(x, y, 3.6, '#B86E0C')
                for x, y in ((-84, -2), (-38, -48), (-38, 44), (8, -2), (-71, -35), (-5, -35), (-71, 31),
                             (-5, 31))) + shine('M-92-44Q-74-58-48-63', 6))
    return move(0, swing(t, 6), ink(claw), ink(body), spark(-158, 62, round(.8 + swing(t, .3, 2), 2), '#FFF7C0'),
                turn=swing(t, 2, 1, .2))


def bubbles(t, columns, h, gap=110):
    """Bubbles that rise by one gap in a loop, so that the clip has no seam."""
    return ''.join(
        move(round(x + 5 * math.sin(y / 30), 1), round(y), disc(0, 0, r, '#D9FFFF', opacity=.28),
             disc(0, 0, r, 'none', stroke='#E9FFFF', stroke_width=2.4, opacity=.8),
             shine(f'M{-r * .5:.1f}-1Q{-r * .4:.1f}{-r * .5:.1f}-1{-r * .55:.1f}', 2.4, .9)) for x, r, start in columns
        for y in (start + gap * k - gap * t for k in range(0, h // gap + 2)) if y < h)


def fish(paint_name, fin):
    return ink(
        clay('22 0, 44 -17, 48 0, 44 17', fin, 's') + clay('-6 -18, 8 -32, 20 -14', fin, 's')
        + clay('-34 0, -18 -18, 8 -20, 30 0, 8 19, -18 17', paint_name, 'm') + eye(-16, -4, 5.4, 7)
        + line('M-28 6Q-24 10-19 8', INK, 2.8) + clay('2 2, 14 -2, 16 12, 4 10', fin, 's'))


def deep_sea(t, w, h, floor):
    """Blue water over a sandy floor with a chest."""
    weed = lambda x, size, colour, start: line(
        f'M{x} {floor + 20}q{-14 - swing(t, 6, 1, start):.1f} {-22 * size} 0 {-44 * size:.0f}'
        f't{swing(t, 10, 1, start):.1f} {-44 * size:.0f}', colour, 13)
    chest = (rect(-46, -40, 92, 42, 6, 'wood-front') + clay('M-46-40Q-46-72-18-76H30Q46-70 46-40Z', 'wood', 'm', 'side')
             + path('M-40-42Q-20-62 0-50T40-42Z', '#FFD445') + rect(-48, -42, 96, 8, 3, 'gold-front')
             + rect(-9, -44, 18, 20, 5, 'gold-front') + disc(0, -35, 3.4, INK) + move(-18, -52, gem(.5))
             + disc(14, -52, 8, '#FF7CC0'))
    beams = path(
        ''.join(f'M{x} -10h{wide}l{-h * .42:.0f} {h}h-{wide * 2}Z'
                for x, wide in ((w * .3, 34), (w * .52, 60), (w * .82, 40), (w * 1.1, 70))), '#fff', opacity=.1)
    return (rect(0, 0, w, h, 0, ground('deep', '#7BF0E4', (.35, '#2BB4DA'), '#1B5FB4')) + beams + path(
        f'M0 {floor}V{floor - 70}Q{w * .12:.0f} {floor - 130} {w * .26:.0f} {floor - 46}'
        f'T{w * .6:.0f} {floor - 40}T{w} {floor - 96}V{floor + 20}H0Z', '#1A56A8', opacity=.5)
            + weed(34, 1.1, '#1FA58F', 0) + weed(62, .8, '#54E0A0', .3) + weed(w - 40, 1.2, '#1FA58F', .5)
            + weed(w - 70, .7, '#54E0A0', .1)
            + path(f'M0 {floor + 8}Q{w * .25:.0f} {floor - 18} {w * .5:.0f} {floor + 4}T{w} {floor}V{h}H0Z',
                   ground('seabed', '#FFE9AE', (.3, '#F7C67C'), '#D88E5A'))
            + move(w - 92 if h > w else 196, floor + 30, oval(6, 2, 58, 9, '#8A4A3C', opacity=.3), ink(chest), size=.9)
            + move(w * .12, floor + 38, ink(path(star(18, .5, radius=4), '#FF8E6E')), turn=14))


# Pluckadish: pull up what grows in the garden


def rabbit(pull):
    """He holds on to the leaves at the left, and leans back as far as he pulls."""
    ear = lambda x, lean: move(x, -150, clay('-12 6, -15 -34, -4 -66, 10 -60, 14 -30, 12 6', 'fleece', 'm'),
                               clay('-5 -4, -7 -32, -1 -50, 6 -32, 5 -4', 'rose', 's', 'top'), turn=lean)
    hat = (clay('M-52-142Q-4-166 50-148Q58-138 46-132Q-2-146-46-126Q-62-132-52-142Z', 'cheddar', 's')
           + clay('M-28-146Q-24-180 4-180T34-150Q4-158-28-146Z', 'cheddar', 'm')
           + line('M-28-149Q2-162 33-153', '#E2323F', 7))
    head = (ear(-8, -10 + pull * .5) + ear(24, 16 + pull * .5)
            + clay('-42 -104, -36 -136, 0 -150, 34 -138, 44 -106, 30 -80, -2 -72, -32 -80', 'fleece', 'l') + hat + line(
                'M-28-113L-16-107L-28-102M20-113L8-107L20-102'
                if pull > 9 else 'M-30-106Q-22-116-14-106M6-106Q14-116 22-106', INK, 4.6)
            + plump('M-9-98H1L-4-93Z', '#E2566B', '#E2566B', 3) +
            (line('M-14-85Q-9-90-4-86T6-86', INK, 4) if pull > 9 else plump(
                'M-13-88Q-4-85 5-88Q5-78-4-78T-13-88Z', '#8E1538', INK, 3)) + blush(-33, -94, 7) + blush(26, -94, 8))
    return (lump(-26, -2, 24, 11, 'fleece', 's') + lump(16, -2, 24, 11, 'fleece', 's')
            + f'<g transform="rotate({pull})">' + limb(-14, -26, -20, -6, 14, 12, 'cobalt', 's')
            + limb(16, -26, 20, -6, 14, 12, 'cobalt', 's', 'side') + lump(42, -28, 14, 14, 'fleece', 's')
            + clay('-30 -70, -34 -34, -24 -14, 2 -10, 30 -14, 38 -38, 28 -72, 0 -80', 'fleece', 'l')
            + clay('M-33-44Q0-36 38-46L34-14Q0 0-30-14Z', 'cobalt', 'm')
            + clay('M-22-66L12-68L16-38H-24Z', 'cobalt', 's') + disc(-15, -59, 4, '#FFC629')
            + disc(6, -61, 4, '#FFC629') + head + '</g>')


def radish(eyes, mouth):
    """Round, pink and surprised; 0 0 is the middle of its body, the leaves grow up."""
    root = '0 -64, -50 -50, -72 -6, -56 40, -14 66, 14 66, 56 40, 72 -6, 50 -50'
    leaf = lambda x, y, lean, size: move(
        x, y, clay('-6 4, -20 -24, -24 -54, -10 -84, 10 -84, 24 -54, 18 -24, 6 4', 'salad', 'm'),
        line('M0-4V-66M0-30L-11-42M0-30L11-42', '#2F8446', 3.4, opacity=.6), turn=lean, size=size)
    return (leaf(-14, -50, -38, .86) + leaf(12, -52, 40, .92) + leaf(0, -52, 3, 1.06)
            + clay('-8 58, -12 88, 4 104, 8 84, 10 58', 'fleece', 's') + clay(root, 'turnip', 'l')
            + inside(path('M-80 34Q0 58 80 34V100H-80Z', INK), clay(root, 'fleece', 'l'))
            + shine('M-52-24Q-44-42-24-48', 6) + happy_face(0, -6, 1.35, eyes, mouth))


def pluck_hero(t, helped=True):
    """Heave, heave, pop!"""
    up, pull = ((0, 6), (7, 11), (2, 7), (13, 14), (6, 10), (64, 15), (78, 12), (30, 4))[round(t * 8) % 8]
    root = ink(move(-56, 62 - up, radish('open', 'laugh' if up > 20 else 'oh'), turn=round((pull - 8) * .8, 1)))
    hold = (-2 + pull * .5, -36 - up * .94)  # where he holds the leaves
    arms = ''.join(
        ink(
            limb(96 + dx, 66, hold[0] + dx, hold[1] + dy, 11, 9, 'fleece', 's')
            + lump(hold[0] + dx - 2, hold[1] + dy - 2, 13, 12, 'fleece', 's')) for dx, dy in ((18, 18), (0, 0)))
    crumbs = ''.join(
        move(x, y - up * lift, clay('-8 2, -5 -7, 5 -7, 8 2, 0 6', 'soil', 's'), turn=x)
        for x, y, lift in ((-142, 96, .5), (-120, 84, 1), (2, 92, .9), (28, 100, .4), (-84, 106, .3)))
    bed = 'M-170 132Q-166 104-128 108Q-104 92-78 100Q-50 88-24 102Q6 92 22 110Q44 112 46 132Q-60 142-170 132Z'
    shade, helper = oval(108, 134, 66, 9, '#5B2A3A', opacity=.3), arms + move(108, 132, ink(rabbit(pull)), size=1.06)
    return (shade * helped + inside(path('M-400-400H400V118H-400Z', INK), root) + helper * helped + ink(crumbs) *
            (up > 10) + ink(clay(bed, 'soil', 'm')))


def garden(t, w, h, floor):
    """Beds in the sun behind a white fence."""
    sprout = lambda x, y, size: move(x, y, clay('M0 0Q-24-6-26-30Q-6-30 0-8Q6-30 26-30Q24-6 0 0Z', 'salad', 's'),
                                     oval(0, 1, 13, 6, '#E23B84'), size=size)
    pale = ''.join(
        path(f'M{x} {floor}v-58l11-13 11 13v58Z', '#FFFDF2', stroke='#B9A9DA', stroke_width=2.4)
        for x in range(6, w, 40))
    rows = ''.join(
        path(f'M0 {y}Q{w / 2:.0f} {y - 14} {w} {y}V{y + 15}Q{w / 2:.0f} {y + 1} 0 {y + 15}Z', '#7F3D33', opacity=.26)
        for y in range(floor + 30, h + 20, 52))
    plants = ''.join(sprout(x, floor + 28, .8) for x in range(24, w, 74))
    return (rect(0, 0, w, h, 0, ground('morning', '#55C4F7', (.5, '#C8F3FF'), '#FFF6CF'))
            + sun_rays(w - 60, 40, '#fff') + disc(w - 60, 40, 44, '#FFF3A8') + disc(w - 60, 40, 36, '#FFD445')
            + splash.cloud(w * .63, 58 + swing(t, 2), .6, .9)
            + path(f'M0 {floor - 50}Q{w * .2:.0f} {floor - 130} {w * .45:.0f} {floor - 60}T{w} {floor - 80}V{floor}H0Z',
                   ground('hill', '#BDEB7A', '#6BC565')) + rect(0, floor - 46, w, 9, 0, '#FFFDF2')
            + rect(0, floor - 22, w, 9, 0, '#E9DDF5') + pale
            + rect(0, floor, w, h - floor, 0, ground('bed', '#D98A55', (.3, '#C2704A'), '#9C4F3F'))
            + rect(0, floor, w, 8, 0, '#8EDB4C') + rows + plants)


# Flapstamp: a pigeon delivers the post


def letter(size=1, turn=0):
    return move(0, 0, rect(-22, -15, 44, 30, 4, '#FFFDF2'),
                path('M-22 12L-5-1H5L22 12Q22 15 18 15H-18Q-22 15-22 12Z', '#EBDDFF'),
                line('M-20-12L0 4 20-12', '#A584EC', 3), path('M0 8Q-9 1-5-4-1-6 0-2 1-6 5-4 9 1 0 8Z', '#FF5A6E'),
                turn=turn, size=size)


def flap_hero(t):
    """The pigeon flies to the left; its wings beat once in a loop."""
    beat = math.cos(math.tau * t)
    high, out = -26 - 86 * beat, 56 + 34 * (1 - abs(beat))  # where the tip is, seen from the shoulder

    def wing(x, y, tone):
        spots = ((-28, 6), (-4 + out * .1, high * .62 - 8 * beat), (out - 12, high), (out + 10, high * .74 + 6),
                 (out + 12, high * .4 + 8), (56, 14), (14, 8 + 14 * beat))
        d = curve(', '.join(f'{x + dx:.1f} {y + dy:.1f}' for dx, dy in spots))
        return path(d, '#6F6BC4', stroke='#6F6BC4', stroke_width=5) + clay(d, 'dove', 'm', tone)

    feathers = line(
        f'M30 {high * .26 - 8:.1f}L{out * .9:.1f} {high * .7 - 8:.1f}'
        f'M52 {high * .16 - 4:.1f}L{out + 8:.1f} {high * .46 - 4:.1f}', '#5B57AE', 3.4, opacity=.5)
    bag = (clay('-6 34, 40 32, 48 62, 38 76, 0 78, -10 62', 'ember', 'm')
           + clay('M-8 34L44 31L44 50Q18 62-8 52Z', 'ember', 's', 'top') + disc(18, 54, 6, '#FFD445'))
    body = (wing(16, -22, 'side') + clay('86 0, 136 -22, 152 -14, 146 0, 154 10, 142 22, 90 26', 'dove', 'm', 'side')
            + limb(30, 40, 56, 66, 7, 5, 'coral', 's') + limb(10, 44, 36, 72, 7, 5, 'coral', 's')
            + clay('-66 -22, -30 -40, 30 -36, 84 -12, 108 8, 76 40, 16 54, -36 44, -66 18', 'dove', 'l')
            + line('M-40-40Q4-10 42 34', '#B83A17', 8) + line('M-40-41Q4-11 42 33', '#FF8E32', 4.4)
            + clay('-92 -18, -60 -34, -30 -30, -30 0, -54 22, -82 12', 'neck', 'm')
            + clay('-110 -52, -98 -86, -62 -94, -32 -76, -28 -42, -52 -20, -88 -22', 'dove', 'l')
            + clay('M-104-42Q-136-46-144-34Q-126-26-102-30Z', 'sun', 's')
            + clay('M-104-34Q-124-28-130-20Q-112-16-98-24Z', 'ember', 's') + lump(-106, -45, 9, 7, 'snow', 's')
            + eye(-88, -54, 8.4, 11) + eye(-58, -52, 9.4, 12) + blush(-48, -34, 8)
            + clay('M-102-74Q-104-108-66-112T-28-78Q-62-94-102-74Z', 'red', 'm')
            + clay('M-118-70Q-98-90-62-88Q-44-86-30-76Q-30-70-36-70Q-76-84-110-62Q-120-62-118-70Z', 'night', 's')
            + disc(-76, -98, 7.5, '#FFD445') + wing(8, -8, 'front') + feathers
            + move(22, 28, letter(.9, -24), letter(.9, 14)) + bag)
    return move(0, round(7 * beat, 1), ink(move(-146, -16, letter(1, -12))), ink(body))


def falling_post(t, start, end, high=70):
    """Two letters on their way; the next one leaves when the clip begins again."""
    out = ''
    for age in (t, t + 1):
        s = age / 2
        x, y = start[0] + (end[0] - start[0]) * s, start[1] + (end[1] - start[1]) * s * s - high * .3 * math.sin(
            math.pi * s)
        out += move(round(x, 1), round(y, 1), ink(letter(.8, round(-20 + 300 * s))))
    return out


def town(t, w, h, floor):
    """Roofs that pass by to the right; each has its letter box. One house is as long as a loop."""
    step = 140

    def house(x, wide, tall, wall, roof):
        top = floor - tall
        pane = rect(-15, -2, 30, 38, 8, roof) + rect(-11, 2, 22, 30, 5, '#FFF0A0') + line(
            'M0 3V31M-10 16H10', roof, 3) + rect(-18, 33, 36, 6, 3, '#fff', opacity=.6)
        return (rect(x + 3, top, wide - 6, h - top, 0, wall)
                + path(f'M{x - 3:.1f} {top + 6}l14-36H{x + wide - 11:.1f}l14 36Z', roof)
                + rect(x - 3, top + 3, wide + 6, 8, 4, '#fff', opacity=.4)
                + move(round(x + wide / 2, 1), top + 26, pane))

    box = lambda x, y: move(
        x, y,
        ink(
            rect(-5, -8, 10, 18, 2, 'wood-front') + clay('M-22-8V-30Q-22-46 0-46T22-30V-8Z', 'red', 'm') + rect(
                -14, -32, 28, 7, 3.5, INK) + rect(-11, -20, 22, 5, 2, '#FFF7E6')))
    near = ''.join(
        box(round(x + 34 + step * t, 1), floor - 70) + house(x + step * t, 70, 38, '#B69CFF', '#6F50D6')
        + house(x + 70 + step * t, 70, 16, '#FFB48F', '#E2566B') for x in range(-step * 2, w, step))
    far = ''.join(
        path(f'M{x + 70 * t:.1f} {floor + 40}v-100l34-34 34 34v100Z', '#E79AD8') for x in range(-140, w + 70, 70))
    return (rect(0, 0, w, h, 0, ground('evening', '#7F7BF2', (.4, '#FF9FC8'),
                                       (.7, '#FFD9A6'), '#FFE9C0')) + sun_rays(w * .68, floor - 60, '#FFF3C0', .26)
            + disc(w * .68, floor - 60, 62, '#FFF0B0') + splash.cloud(w * (.1 if h > w else .52) + swing(t, 4), floor -
                                                                      (130 if h > w else 236), .8, .75)
            + splash.cloud(w * .93 + swing(t, 4), floor - 190, .7, .75) + fade(.6, far) + near +
            (rect(0, floor + 44, w, h, 0, ground('street', '#9C7BF0', (.2, '#7656DB'), '#4B34A6')) + ''.join(
                disc(x, floor + 46, 21 + 5 * (x % 4 == 0), '#43C08A') + disc(x - 5, floor + 40, 13, '#7BE0A0')
                for x in range(-6, w + 20, 34)) + rect(0, floor + 52, w, 20, 0, '#C9B6FF')
             + rect(0, floor + 66, w, 6, 0, '#8F6BF2')) * (h > w))


# Name in two lines and the step between them, colours of the lettering (face, foot, side), place, hero,
# and the two colours of its icon
GAMES = dict(
    teeterbun=(('Teeter', 'bun', 205), ('#FFF6E0', '#FFB0CC', '#E23B84'), bakery, teeter_hero, ('#FFD6E4', '#FF8DB8')),
    periglub=(('Peri', 'glub', 180), ('#FFE14D', '#FF9E2C', '#C4531A'), deep_sea, glub_hero, ('#8FF3EC', '#1FA6D2')),
    pluckadish=(('Plucka', 'dish', 258), ('#FFFFFF', '#BDF07A', '#2F8446'), garden, pluck_hero, ('#FFF3A8', '#8ED94E')),
    flapstamp=(('Flap', 'stamp', 196), ('#FFF3A8', '#FFB03A', '#D03A55'), town, flap_hero, ('#D9CCFF', '#9273F0')),
)


def title(name, width, height):
    """The name of a game in its two lines, middle on 0 0."""
    (*lines, low), (face, foot, side), *_ = GAMES[name]
    define(sunlit(f'title-{name}', 7, foot).replace('#FFF5A8', '#FFFFFF'))
    long = [sum(splash.LETTERS[c][0] + 3 for c in text) for text in lines]
    sizes = [min(1.3, max(long) / own) for own in long]
    hops = [[(5 * (-1)**k, 3.5 * (-1)**(k + row)) for k in range(len(text))] for row, text in enumerate(lines)]

    def words(fill, dy=0):
        return ''.join(
            move((0, 14)[row], (0, low)[row], splash.lettering(text, hops[row], fill, dy
                                                               / sizes[row]), size=round(sizes[row], 3))
            for row, text in enumerate(lines))

    top, foot_line = 155 * sizes[0], low + (50 if 'p' in lines[1] or 'g' in lines[1] else 10) * sizes[1]
    size = min(width / max(a * b for a, b in zip(long, sizes)), height / (top + foot_line))
    art = ink(words(INK, 16), words(INK), width=15) + words(side, 11) + filtered(f'title-{name}', words(face))
    return move(0, round((top - foot_line) / 2 * size, 1), art, size=round(size, 3))


# Place and size of the hero: on the card (with the height of the floor), on the still, on the icon; and the moment
# that the still shows
PLACES = dict(teeterbun=((418, 190, .9, 262), (270, 540, 1.38), (122, 186, 1.16), 0),
              periglub=((410, 190, .9, 262), (284, 572, 1.36), (150, 168, 1), 0),
              pluckadish=((364, 188, .9, 262), (238, 566, 1.22), (191, 104, 1.12), 5 / 8),
              flapstamp=((424, 156, .86, 300), (290, 500, 1.36), (264, 206, 1.5), 0))
ROUND = dict(  # what moves about on the card, and what else the still shows
    periglub=(lambda t: bubbles(t, (
        (262, 8, 20), (528, 11, 70), (236, 5, 60)), 300), lambda: bubbles(0, (
            (506, 11, 30), (40, 8, 70), (60, 5, 20)), 640) + move(92, 400, fish('ember', 'sun')) + move(
                150, 444, fish('jade', 'lime'), size=.8) + move(440, 408, fish('grape', 'rose'), size=1.1)),
    flapstamp=(lambda t: falling_post(t, (430, 190), (650, 290)), lambda: ''.join(
        move(x, y, ink(letter(size, turn)))
        for x, y, turn, size in ((64, 372, -18, 1.1), (478, 366, 24, .9), (52, 600, 32, .9),
                                 (446, 612, -34, 1)))), teeterbun=(lambda t: '', guests))


def card(name, t):
    """560 x 340."""
    place, hero = GAMES[name][2:4]
    x, y, size, floor = PLACES[name][0]
    moving = ROUND[name][0](t) if name in ROUND else ''
    return place(t, 560, 340, floor) + moving + move(x, y, hero(t), size=size) + move(136, 108, title(name, 226, 150))


CLIP_SIZE = 400, 243  # the eight pictures of a clip fill a page
SCREEN = 540, 1200  # the still of the tallest phones; others cut off its foot


def draw_games():
    splash.LETTERS.update(LETTERS)
    for name, (_, _, place, hero, (light, colour)) in GAMES.items():
        _, (x, y, size), (icon_x, icon_y, icon_size), t = PLACES[name]
        for k in range(8):
            piece(f'{name}_clip_{k + 1}', *CLIP_SIZE, inside(rect(0, 0, 560, 340, 44, '#fff'), card(name, k / 8)),
                  box=(0, 0, 560, 340), atlas=name)
        piece(f'{name}_main', 720, 1600, place(t, *SCREEN, 706), ROUND[name][1]() if name in ROUND else '',
              move(x, y, hero(t), size=size), move(270, 166, title(name, 470, 256)), box=(0, 0, *SCREEN), web=True)
        alone = pluck_hero(0, helped=False) if hero == pluck_hero else hero(0)
        tile = rect(0, 0, 256, 256, 62, colour)
        piece(f'{name}_icon', 256, 256,
              inside(tile, tile, move(128, 140, rays(12, 260, light, opacity=.6)),
                     rect(0, 236, 256, 20, 0, '#9C4F3F') * (hero == pluck_hero),
                     move(icon_x, icon_y, alone, size=icon_size)), web=True)


# Outlines of the letters, as in splash.py: width, and shape with its middle on 0

LETTERS = {
    'F': (139, 'M-40 2Q-50 2-55-1-59-4-60-9-61-14-61-19V-136Q-61-147-56-152-51-156-39-156H43Q49-156 53-155 58-154 61-'
          '150 64-146 64-135 64-125 61-121 58-117 53-116 48-115 43-115H-19V-95H22Q27-95 32-94 36-93 38-89 41-86 41-77'
          ' 41-68 38-64 36-61 31-60 27-59 22-59H-19V-19Q-19-14-20-9-21-4-25-1-30 2-40 2Z'),
    'P': (135, 'M-39 2Q-49 2-53-1-58-4-58-9-59-14-59-19V-136Q-59-141-58-145-58-150-53-153-49-156-39-156H6Q15-156 25-1'
          '53 35-149 44-142 53-135 58-124 64-113 64-98 64-83 58-73 53-62 44-55 35-48 25-44 15-40 6-40H-18V-19Q-18-14-'
          '19-9-20-4-24-1-28 2-39 2ZM-18-82H6Q9-82 13-83 17-85 20-88 23-92 23-98 23-103 21-107 18-111 15-113 11-115 6'
          '-115H-18Z'),
    'T': (145, 'M52-157Q56-157 60-156 64-155 66-152 69-148 69-139 69-131 66-127 64-123 60-122 56-122 52-122H20V-18Q20'
          '-13 19-8 19-4 14-1 10 2 0 2-10 2-14-1-19-4-20-9-20-13-20-18V-122H-52Q-56-122-60-122-64-123-66-127-69-131-6'
          '9-139-69-148-66-152-64-155-60-156-56-157-52-157Z'),
    'a': (126, 'M36 2Q25 2 21-2 16-5 16-10H19Q18-8 15-5 11-3 6-1 1 2-7 2-18 2-27-3-36-8-44-16-51-24-55-34-60-45-60-56'
          '-60-67-55-77-51-87-44-95-36-103-27-108-18-113-7-113 0-113 6-110 11-108 14-105 18-103 19-101H16Q16-107 21-1'
          '10 26-113 36-113 46-113 50-110 54-107 55-102 56-97 56-92V-19Q56-14 55-9 54-4 50-1 46 2 36 2ZM-2-39Q3-39 6-'
          '42 10-44 12-48 14-51 14-56 14-60 12-64 10-67 6-70 2-72-2-72-7-72-10-70-14-67-16-64-19-60-19-55-19-51-16-48'
          '-14-44-10-42-6-39-2-39Z'),
    'b': (125, 'M7 2Q-4 2-12-3-20-8-26-16-31-25-33-35-36-45-36-56-35-67-33-77-30-88-25-95-20-103-12-108-4-113 7-113 1'
          '7-113 26-108 36-103 43-95 51-87 55-77 59-67 59-56 59-45 55-34 51-24 43-16 36-8 27-3 17 2 7 2ZM2-39Q6-39 10'
          '-41 14-44 16-47 18-51 18-55 18-60 16-64 14-67 10-70 6-72 2-72-3-72-6-69-10-67-12-64-14-60-14-55-14-51-12-4'
          '7-10-44-6-41-3-39 2-39ZM-36 2Q-46 2-50-1-54-4-55-9-56-14-56-19V-144Q-56-150-55-154-54-159-50-162-45-165-35'
          '-165-25-165-21-162-17-159-16-154-16-149-16-144V-10Q-17-4-22-1-26 2-36 2Z'),
    'c': (114, 'M8 3Q-1 3-12-1-22-4-31-12-40-19-46-30-51-41-51-56-51-70-46-81-40-92-31-100-22-107-12-111-1-114 8-114 '
          '16-114 23-112 29-111 33-108 37-106 39-105 43-102 47-99 51-95 51-90 51-87 50-84 49-81 46-77 38-64 30-64 27-'
          '64 24-65 21-67 19-68 17-70 14-71 11-72 8-72 3-72-1-70-5-68-7-64-9-60-9-56-9-51-7-47-5-43-1-41 3-39 7-39 10'
          '-39 12-39 15-40 16-41 17-42 17-42 20-43 23-45 26-47 29-47 33-47 37-44 41-41 46-35 51-29 51-24 52-19 49-14 '
          '45-10 39-6 38-5 34-3 30-1 24 1 17 3 8 3Z'),
    'd': (125, 'M-7 2Q-17 2-27-3-36-8-43-16-51-24-55-34-59-45-59-56-59-67-55-77-51-87-43-95-36-103-26-108-17-113-7-11'
          '3 4-113 12-108 20-103 25-95 30-88 33-77 35-67 36-56 36-45 33-35 31-25 26-16 20-8 12-3 4 2-7 2ZM-2-39Q3-39 '
          '6-41 10-44 12-47 14-51 14-55 14-60 12-64 10-67 7-69 3-72-2-72-6-72-10-70-14-67-16-64-18-60-18-55-18-51-16-'
          '47-14-44-10-41-6-39-2-39ZM36 2Q26 2 22-1 17-4 16-10V-144Q16-149 16-154 17-159 21-162 25-165 35-165 46-165 '
          '50-162 54-159 55-154 56-150 56-144V-19Q56-14 55-9 54-4 50-1 46 2 36 2Z'),
    'h': (127, 'M-37 2Q-47 2-51-1-56-4-57-9-57-14-57-19V-144Q-57-150-56-154-56-159-51-162-47-165-37-165-27-165-22-162'
          '-18-159-17-154-16-149-16-144V-103Q-13-106-7-109-1-113 6-113 21-113 32-105 44-97 51-85 57-72 57-55V-18Q57-1'
          '3 56-9 56-4 51-1 47 2 37 2 27 2 22-1 18-4 17-9 16-13 16-19V-56Q16-61 14-64 13-68 9-70 6-72 1-72-5-72-10-68'
          '-15-64-16-59V-18Q-16-13-17-9-18-4-22-1-27 2-37 2Z'),
    'i': (57, 'M0 2Q-10 2-15-1-19-4-20-9-20-14-20-19V-92Q-20-97-20-102-19-107-14-110-10-113 0-113 10-113 14-110 19-10'
          '7 20-102 20-97 20-92V-18Q20-13 20-9 19-4 14-1 10 2 0 2ZM0-124Q-10-124-15-127-19-130-20-135-20-139-20-144-2'
          '0-150-20-154-19-159-14-162-10-165 0-165 10-165 14-162 19-159 20-154 20-149 20-144 20-139 20-134 19-130 14-'
          '127 10-124 0-124Z'),
    'k': (116, 'M47-35Q55-28 56-21 56-14 48-6 42 0 38 2 33 4 29 2 25 0 19-5L-9-31V-18Q-9-13-10-9-11-4-15-1-19 2-30 2-'
          '40 2-44-1-48-4-49-9-50-14-50-19V-145Q-50-150-49-154-48-159-44-162-40-165-29-165-19-165-15-162-11-159-10-15'
          '4-9-150-9-144V-82L10-101Q16-106 20-108 25-110 30-108 34-106 40-101 48-91 48-85 48-79 40-71L21-55Z'),
    'l': (70, 'M20 2Q9 2 1 1-6 0-12-2-17-5-21-10-24-15-26-24-27-32-27-44V-145Q-27-150-26-154-25-159-21-162-17-165-7-1'
          '65 4-165 8-162 12-159 13-154 14-150 14-144V-47Q14-43 14-42 14-40 14-39 15-38 16-38 18-38 20-38 23-38 26-37'
          ' 29-36 32-32 34-28 34-18 34-8 32-4 29 0 26 1 23 2 20 2Z'),
    'm': (179, 'M-63 2Q-73 2-77-1-82-4-82-9-83-14-83-19V-93Q-83-98-82-102-81-107-77-110-73-113-62-113-52-113-48-109-4'
          '3-105-43-96L-47-97Q-47-97-45-100-43-102-40-105-37-108-32-111-27-113-21-113-14-113-8-111-2-109 2-106 7-102 '
          '11-97 13-100 18-103 22-107 28-110 34-113 42-113 55-113 64-106 74-100 78-87 83-74 83-55V-19Q83-14 82-9 82-4'
          ' 77-1 73 2 63 2 52 2 48-1 44-4 43-9 42-14 42-19V-56Q42-61 41-65 40-68 37-70 35-72 31-72 27-72 25-70 23-69 '
          '22-65 21-62 21-55V-19Q21-14 20-9 19-4 15-1 10 2 0 2-10 2-15-1-19-4-20-9-20-14-20-19V-56Q-20-61-22-65-23-68'
          '-25-70-27-72-31-72-36-72-38-69-40-67-41-64-42-60-42-56V-18Q-42-13-43-9-44-4-48-1-52 2-63 2Z'),
    'n': (128, 'M-37 2Q-47 2-51-1-56-4-56-9-57-14-57-19V-93Q-57-98-56-103-55-107-51-110-47-113-37-113-27-113-23-111-1'
          '9-108-18-105-17-101-17-99-17-96-17-95L-18-94Q-19-97-16-100-13-104-8-107-4-109 2-111 7-113 12-113 23-113 32'
          '-109 40-104 46-96 52-89 55-78 58-68 58-56V-19Q58-14 57-9 56-4 52-1 48 2 37 2 27 2 22-1 18-4 17-9 16-14 16-'
          '19V-56Q16-61 14-64 12-68 9-70 5-72 0-72-5-72-8-70-12-68-14-64-16-61-16-56V-19Q-16-14-17-9-18-4-22-1-26 2-3'
          '7 2Z'),
    'p': (122, 'M7-1Q-4-1-13-5-21-10-26-18-31-25-34-35-36-45-36-56-36-67-33-77-30-88-25-95-20-103-12-108-4-113 7-113 '
          '17-113 26-108 35-103 43-95 50-87 55-77 59-67 59-56 59-45 55-34 50-24 43-17 36-9 26-5 17-1 7-1ZM-35 50Q-45 '
          '50-49 47-54 44-55 40-55 35-55 30V-93Q-55-98-55-102-54-107-50-110-45-113-35-113-27-113-22-111-17-109-15-104'
          'V30Q-14 35-15 39-16 44-21 47-25 50-35 50ZM1-39Q6-39 10-41 13-44 15-47 18-51 18-55 18-60 16-64 13-67 10-70 '
          '6-72 1-72-3-72-7-69-11-67-13-64-15-60-15-55-15-51-13-47-10-44-7-41-3-39 1-39Z'),
    's': (103, 'M-2 4Q-8 4-16 3-24 1-31-2-39-5-44-8-48-12-48-17-48-19-47-22-46-25-44-29-43-32-40-36-38-38-36-39-34-40'
          '-31-40-27-40-23-39-19-37-15-35-12-33-7-31-3-29 1-29 6-29 8-30 10-31 10-33 10-35 9-36 7-37 5-38 2-38-1-39-5'
          '-40-9-41-13-42-17-43-22-45-27-47-32-50-36-54-40-58-42-64-44-71-44-79-44-91-39-99-34-107-23-111-12-115 3-11'
          '5 7-115 11-115 15-114 19-113 23-112 27-111 31-109 35-108 43-104 43-98 44-91 39-84 36-80 33-78 30-76 27-76 '
          '24-76 19-78 15-80 10-82 6-84 1-84-2-84-4-83-6-83-7-82-8-81-8-79-8-77-6-75-4-74-1-73 1-72 5-71 9-71 13-70 1'
          '9-69 25-67 32-65 37-62 42-58 45-52 48-45 48-35 48-16 36-6 23 4-2 4Z'),
    't': (97, 'M20 2Q8 2-1-1-10-3-16-9-21-15-24-23-27-32-27-43V-131Q-27-136-26-141-25-145-21-148-17-151-6-151 4-151 8'
          '-148 12-145 13-140 14-135 14-130V-45Q14-43 14-41 15-40 15-39 16-38 17-37 18-37 20-37 26-37 31-36 35-35 38-'
          '31 40-27 40-18 40-8 37-4 34 0 29 1 25 2 20 2ZM-32-112H-5L26-113Q31-113 36-112 40-111 43-107 46-102 46-92 4'
          '6-82 43-78 40-74 36-73 31-71 26-71L-3-72H-33Q-40-73-43-77-46-82-46-92-46-102-43-107-39-112-32-112Z'),
    'u': (128, 'M-6 2Q-17 2-26-3-36-7-43-15-50-23-54-33-57-43-57-56V-93Q-57-98-57-102-56-107-51-110-47-113-37-113-26-'
          '113-22-110-18-107-17-102-16-97-16-92V-56Q-16-50-14-47-12-43-9-41-5-39 0-39 5-39 9-41 12-43 14-47 16-51 16-'
          '56V-93Q16-98 17-103 18-107 22-110 27-113 37-113 47-113 51-110 56-107 57-102 57-97 57-93V-18Q57-13 57-9 56-'
          '4 51-1 47 2 37 2 29 2 25 0 21-2 19-4 17-7 17-9 17-12 17-14L21-13Q21-13 19-11 17-8 13-6 10-3 5-1 0 2-6 2Z'),
}


def pictures():
    define(*(text for name, text in DEFINITIONS.items() if name not in paint.DEFS))
    draw_games()
    for name, facts in PIECES.items():
        if name not in ELSEWHERE:
            yield name, facts['svg'], {key: facts[key] for key in ('atlas', 'web') if key in facts}


if __name__ == '__main__':
    album.main(pictures)
