"""The titles of the fifteen events.

TITLES has every title as a piece of SVG centred on 0 0. It brings its gradients along and needs no font.
A new one: call `title` with four colours and the rows of letters; a drawing may take the place of a letter. Add its
place to PLACES, and letters that are missing to letters.py. translations.py has the titles in other languages.
"""
import re
import sys
from pathlib import Path

sys.path[:0] = [str(Path(__file__).resolve().parents[1] / folder) for folder in ('worlds', 'kit', '.')]
import animals  # noqa: E402
import coins  # noqa: E402
import gems  # noqa: E402
import paint  # noqa: E402
import sandwich  # noqa: E402
import soccer  # noqa: E402
import tanks  # noqa: E402
import zoo  # noqa: E402
from letters import HOLED, LETTERS, WORDS  # noqa: E402
from paint import (INK, disc, down, ink, ink_filter, inside, line, move, name_of, oval, path, plump, rect,  # noqa: E402
                   shine, star)
from plasticine import bun, clay, frill, lump, melted, slab  # noqa: E402
from props import PROPS  # noqa: E402
from workshop import DEFINITIONS  # noqa: E402

WIDTH, HEIGHT = 860, 360
RIM, RING, LIP = 12, 9, 13  # how far the rim reaches beyond the letters, the ink beyond the rim; the step below
TITLES = {}
LOOKS = {}  # what a title has in common with its translations

# Where each title lies in its picture, and how large, so that it fills the picture
PLACES = dict(
    food=(2, -2, .96), reef=(29, -1, .95), neon=(13, -4, .97), animals=(-1, -2, .97), animals_little=(-2, 0, .95),
    animals_old=(-1, 2, .94), planes=(-1, 3, .96), gems=(-1, -1, .96), trucks=(20, 2, .96), battle=(3, 6, .94),
    zoo=(-24, -2, .95), muscle=(-10, 1, .95), soccer=(29, 0, .95), tanks=(-34, 4, .93), picnic=(0, 14, .93))


def swell(reach, colour):
    """A filter that makes any drawing larger, in a single colour; in two steps, so that small things grow too."""
    size = reach / 2 / 1.34
    grow = (f'<feGaussianBlur stdDeviation="{size:.1f}"/><feComponentTransfer>'
            f'<feFuncA type="linear" slope="{size * 5:.0f}" intercept="{.5 - size * .45:.2f}"/></feComponentTransfer>')
    return (f'<filter id="swell-{reach}-{colour[1:]}" filterUnits="userSpaceOnUse" x="-520" y="-260" width="1040" '
            f'height="520" color-interpolation-filters="sRGB"><feOffset in="SourceAlpha"/>{grow}{grow}'
            f'<feComposite in2="SourceAlpha" operator="over" result="fat"/><feFlood flood-color="{colour}"/>'
            '<feComposite in2="fat" operator="in"/></filter>')


# Fills gaps and deep notches in the ink
CLOSED = ('<filter id="closed" filterUnits="userSpaceOnUse" x="-520" y="-260" width="1040" height="520" '
          'color-interpolation-filters="sRGB"><feGaussianBlur in="SourceAlpha" stdDeviation="11"/>'
          '<feComponentTransfer result="full"><feFuncA type="linear" slope="40" intercept="-21"/></feComponentTransfer>'
          f'<feFlood flood-color="{INK}"/><feComposite in2="full" operator="in"/>'
          '<feMerge><feMergeNode/><feMergeNode in="SourceGraphic"/></feMerge></filter>')


def relief(name, size, colour):
    """A filter that gives letters of a size a light edge above and a darker foot, however they lean."""
    edge = lambda dx, dy, fill, result: (
        f'<feOffset in="SourceAlpha" dx="{dx * size:.1f}" dy="{dy * size:.1f}" result="moved"/>'
        f'<feComposite in="SourceAlpha" in2="moved" operator="out" result="rest"/><feFlood flood-color="{fill}"/>'
        f'<feComposite in2="rest" operator="in" result="{result}"/>')
    return (f'<filter id="{name}" x="-5%" y="-10%" width="110%" height="120%" color-interpolation-filters="sRGB">'
            f'{edge(3.4, 5.4, "#FFFFFF", "light")}{edge(-2, -6.6, colour, "dark")}'
            '<feMerge><feMergeNode in="SourceGraphic"/><feMergeNode in="dark"/><feMergeNode in="light"/></feMerge>'
            '</filter>')


def complete(drawing, *own):
    """The drawing with all definitions that it names, prefixed with own- so that other pictures needn't know them."""
    known = paint.DEFS | DEFINITIONS | {name_of(d): d for d in own}
    found, texts, there = {}, [drawing], set(re.findall(r' id="([\w-]+)', drawing))
    for text in texts:
        for name in re.findall(r'(?:url\(|href=")#([\w-]+)', text):
            if name not in found and name not in there:
                outline = re.fullmatch(r'ink(\d+)', name)
                found[name] = ink_filter(int(outline[1]), 1) if outline else known[name]
                texts.append(found[name])
    whole = f'<defs>{"".join(found.values())}</defs>{drawing}'
    return re.sub(r'(url\(#|href="#|id=")(?!own-)', r'\1own-', whole)


def lettered(x, y, size, items):
    """Letters side by side on the line y, their middle at x; the holes in them; what stands between them; and half
    the width of the line.

    An item is a word, or what takes the place of a letter: its width, its share of the lettering, and a drawing.
    """
    signs = []
    for item in items:
        if item in WORDS:
            width, shape, holes = WORDS[item]
            signs.append((width, shape + holes, '', holes))
        elif isinstance(item, str):
            if unknown := set(item) - LETTERS.keys():
                sys.exit(f'"{item}" needs letters that letters.py lacks: {" ".join(sorted(unknown))}')
            signs += [(*LETTERS[letter], '', LETTERS[letter][1].split('Z', 1)[1] if letter in HOLED else '')
                      for letter in item]
        else:
            signs.append((*item, ''))
    scaled = lambda shape: re.sub(r'\d+', lambda n: f'{int(n[0]) * size:.1f}'.removesuffix('.0'), shape)
    at, layers = -sum(width + 3 for width, *_ in signs) / 2, ['', '', '']
    for k, (width, shape, art, holes) in enumerate(signs):
        sway = (-1)**k if len(signs) > 1 else 0
        place, lean = (round((at + width / 2) * size, 1), round(4 * sway * size, 1)), 3 * sway
        if shape:
            layers[0] += move(*place, f'<path d="{scaled(shape)}"/>', turn=lean)
        if holes:
            layers[1] += move(*place, f'<path d="{scaled(holes)}"/>', turn=lean)
        if art:
            layers[2] += move(*place, art, turn=lean, size=size)
        at += width + 3
    return [*(art and move(x, y, art) for art in layers), at * size]


def title(name, colours, *rows, behind='', before='', loose='', pattern='', edge=None, gap=(0, 0)):
    """Adds a title. Colours: lit, face, foot, lip. Rows are (x, y, size, items); a lower row lies on the upper one.

    behind, before  things behind and in front of the letters; the rim runs round all of them
    loose           what lies on top, without a rim
    pattern         lies in the faces of the letters
    edge            colour and width of the line round the letters
    gap             how much further to the left and to the right the ink between the rows reaches
    """
    (x, y, size), (lit, front, foot, lip) = PLACES.get(name, (0, 0, 1)), colours
    LOOKS[name] = dict(colours=colours, pattern=pattern, edge=edge)
    words, holes, things, halves = zip(*(lettered(*row) for row in rows))
    things = before + ''.join(things)
    parts = {f'row{k}': art for k, art in enumerate(words)}
    parts |= {part: ink(art) for part, art in (('things', things), ('back', behind)) if art}
    drawn = lambda part, look='': f'<use href="#{part}-{name}" {look}/>' * (part in parts)
    inked = lambda part, colour, reach: drawn(part, f'fill="{colour}" stroke="{colour}" stroke-width="{2 * reach}"')

    def plate(reach, colour, dy=0):
        """The common ground of letters and things: all of their shapes, larger by `reach`."""
        return move(0, dy, *(inked(part, colour, reach) if part[:3] == 'row' else
                             drawn(part, f'filter="url(#swell-{reach - 4}-{colour[1:]})"') for part in parts))

    def faces(k):
        """A row with its rim."""
        row, (colour, reach) = f'row{k}', edge or (lip, round(1.6 + 2.2 * rows[k][2], 1))
        art = drawn(row, f'fill="url(#face-{name})" stroke="{lip}" stroke-width="2" paint-order="stroke"')
        if pattern:
            art += (f'<mask id="mask{k}-{name}" maskUnits="userSpaceOnUse" x="-430" y="-180" width="860" height="360">'
                    + drawn(row, 'fill="#fff"') + f'</mask><g mask="url(#mask{k}-{name})">{pattern}</g>')
        return (inked(row, '#FFFFFF', RIM) + f'<g fill="#fff">{holes[k]}</g>' + inked(row, colour, reach)
                + f'<g filter="url(#lit{k}-{name})">{art}</g>')

    left = 16 - gap[0] + max(row[0] - half for row, half in zip(rows, halves))
    right = min(row[0] + half for row, half in zip(rows, halves)) - 16 + gap[1]
    gaps = ''.join(rect(round(left), upper[1] - 40, round(right - left), lower[1] - upper[1] - 20, 20, INK)
                   for upper, lower in zip(rows, rows[1:]))
    art = (f'<g filter="url(#closed)">{plate(RIM + RING, INK)}{plate(RIM + RING, INK, LIP)}{gaps}</g>'
           + plate(RIM, lip, LIP) + plate(RIM, '#FFFFFF') + drawn('back') + ''.join(map(faces, range(len(rows))))
           + drawn('things') + loose)
    shapes = ''.join(f'<g id="{part}-{name}" stroke-linejoin="round">{drawing}</g>' for part, drawing in parts.items())
    TITLES[name] = complete(
        f'<defs>{shapes}</defs>' + move(x, y, art, size=size), CLOSED, swell(RIM - 4, lip), swell(RIM - 4, '#FFFFFF'),
        swell(RIM + RING - 4, INK), down(f'face-{name}', lit, (.45, front), foot),
        *(relief(f'lit{k}-{name}', row[2], lip) for k, row in enumerate(rows)))


# Props

def face(name, x, y, size=1, turn=0):
    """One of the little animals, its middle at x y."""
    return move(x, y, move(-160, -140, animals.little_one(animals.LITTLE[name])), size=size, turn=turn)


STEM = LETTERS['i'][1].split('Z')[0] + 'Z'
dotted = lambda art: (57, STEM, move(0, -142, art))  # an i with another dot


# Street food

BURGER = (138, '', slab(0, 2, 58, 18, 'bun') + frill(0, -16, 60, 'salad') + slab(0, -18, 59, 18, 'beef')
          + melted(0, -37, 60, 'cheddar', (-.72, 15, 6), (-.15, 24, 8), (.4, 14, 6), (.78, 19, 6))
          + slab(0, -38, 55, 8, 'tomato') + bun(0, -50, 60, 54))
SPRINKLES = ((-40, -72, 20, '#FFE14D'), (-22, -94, 70, '#57BFFB'), (4, -101, 10, '#FFFFFF'), (31, -90, 130, '#FFE14D'),
             (43, -64, 80, '#FFFFFF'), (39, -35, 30, '#57BFFB'), (16, -15, 160, '#FFE14D'), (-12, -14, 20, '#FFFFFF'),
             (-36, -34, 110, '#FFE14D'))
DOUGHNUT = (126, '', disc(0, -58, 24, '#fff')
            + clay('M0-117A59 59 0 1 1 0 1A59 59 0 1 1 0-117ZM0-76A18 18 0 1 0 0-40A18 18 0 1 0 0-76Z', 'bun')
            + clay('M0-114C16-121 32-103 44-97 60-85 48-69 53-58 58-43 42-31 36-21 24-9 12-19 0-11-14-7-26-17-34-25'
                   '-50-31-48-47-53-59-58-73-46-87-38-97-26-111-12-107 0-114ZM0-79A20 20 0 1 0 0-39A20 20 0 1 0 0-79Z',
                   'rose')
            + ''.join(move(x, y, rect(-6, -2.4, 12, 4.8, 2.4, colour), turn=turn) for x, y, turn, colour in SPRINKLES))
DRIPS = 'M-430-200V-112' + 'q10 0 12 14t12 14 11-16 11-12 12 30 12 26 11-32 11-24' * 9 + 'V-200Z'
title('food', ('#FFB04A', '#FF8426', '#EA4C1E', '#A02A1E'), (0, -26, .84, ['Street']),
      (0, 140, .95, ['f', BURGER, DOUGHNUT, 'd']),
      pattern=move(0, 5, path(DRIPS, '#D9480F', opacity=.5)) + path(DRIPS, '#FFE152'))

# The reef

WAVES = 'Q-400 {1}-370 {0}' + ''.join(f'T{x} {{0}}' for x in range(-310, 440, 60)) + 'V200H-430Z'
water = lambda y, way, colour: path(f'M-430 {y}' + WAVES.format(y, y + way), colour)
FIN = (clay('M-74 40C-66-20-30-76 44-92 28-60 34-20 58 40Z', 'sky', 'l')
       + line('M14-52Q2-20 4 14M30-46Q22-20 26 8', '#1E6CC4', 5, opacity=.5))
TWIGS = 'M0 0V-50M0-16L-28-42V-66M0-28L26-54V-82M26-54L44-66M-28-42L-44-56M0-46L-8-88'
CORAL = line(TWIGS, '#C43658', 21) + line(TWIGS, '#FF7F86', 14) + line('M-3-4V-48M-31-46V-66M23-56V-80', '#FFC9C4', 4)
BUBBLES = ''.join(move(x, y, disc(0, 0, 19, '#9CF5F0', stroke=INK, stroke_width=5 / size),
                       shine('M-9 0Q-8-8 0-9', 4, 1), size=size)
                  for x, y, size in ((274, -92, 1), (308, -128, .64), (272, -146, .44)))
title('reef', ('#B9FFF0', '#2AD0C4', '#14A0B4', '#0B5876'), (-196, -60, .6, ['The']), (0, 138, 1.2, ['reef']),
      behind=move(90, -20, FIN, size=1.22) + move(-304, 138, CORAL, size=1.1),
      loose=BUBBLES, pattern=water(84, -14, '#0C8CB0') + water(112, 14, '#086C98'))

# Neon night

def tube(d, colour, light):
    """A sign of bent glass."""
    return plump(d, '#241A6E', '#241A6E', 22) + line(d, colour, 11) + line(d, light, 4)


MOON = tube('M18-54A56 56 0 1 0 54 18 44 44 0 1 1 18-54Z', '#FFC629', '#FFF9C8')
BOLT = tube('M8-36L-22 8H-4L-10 38 22-10H4Z', '#FF5FD8', '#FFE3FA')
title('neon', ('#F6FFD8', '#9CFF9A', '#2BE0A8', '#33208E'), (-70, -28, .82, ['Neon']),
      (10, 103, .86, ['n', dotted(path(star(24, .5, radius=4), '#FF8FE8')), 'ght']), edge=('#241A6E', 7.5),
      before=move(256, -80, MOON, turn=-12) + move(-310, 54, BOLT, size=1.3, turn=-8))

# Cosy friends

title('animals', ('#E6D4FF', '#A980F5', '#7A50D6', '#4C2C9C'),
      (116, -28, .84, ['C', (142, '', face('dumpling', 0, -58, .88)), 'sy']), (0, 140, .93, ['friends']),
      before=face('russet', -214, -58, .76, -5))

# Little friends

title('animals_little', ('#FFE3FF', '#E08CF5', '#A94FDC', '#67289C'), (0, -30, .78, ['Little']),
      (0, 140, .93, ['friends']),
      before=face('dabble', -296, -72, .8, -6) + face('crumb', 300, -42, .74, 6))

# Old friends

SPECTACLES = (line('M-14-4Q0-12 14-4M-54-8L-68-14M54-8L68-14', '#B86E0C', 6)
              + ''.join(disc(x, 0, 21, '#D9F6FF', opacity=.45)
                        + disc(x, 0, 21, 'none', stroke='#B86E0C', stroke_width=7)
                        + disc(x, -1, 21, 'none', stroke='#FFD445', stroke_width=4) for x in (-33, 33)))
WHISKERS = (clay('M0 12C-12-2-30 2-40 12-50 22-60 18-66 8-70 34-48 44-30 40-14 38-4 32 0 24 4 32 14 38 30 40 48 44 '
                 '70 34 66 8 60 18 50 22 40 12 30 2 12-2 0 12Z', 'snow')
            + clay('M-58-36Q-44-50-20-40-24-30-34-33-50-34-58-36Z', 'snow', 's')
            + clay('M58-36Q44-50 20-40 24-30 34-33 50-34 58-36Z', 'snow', 's'))
GRANDPA = face('duke', 0, 0) + move(0, -8, SPECTACLES) + move(0, 16, WHISKERS)
CANE = (line('M0 0V-150Q0-186 30-186T58-156', '#5E2F18', 19) + line('M0 0V-150Q0-186 30-186T58-156', '#B5763A', 12)
        + line('M-3-10V-148Q-3-180 26-188', '#F1C384', 3.6) + line('M0 2V-8', '#FFD445', 14))
title('animals_old', ('#E9CFF2', '#A070C4', '#6E3F9C', '#3F1F66'),
      (-20, -24, .84, [(176, '', move(0, -66, GRANDPA, size=.98)), 'ld']), (0, 140, .93, ['friends']),
      before=move(210, -20, CANE, turn=12, size=.72))

# Up in the air

PLANE = (clay('84 -8, 100 -54, 84 -62, 64 -50, 46 -14', 'red')
         + clay('10 -16, -30 -14, -22 -50, 2 -56, 14 -48', 'sun', 's', 'side')
         + clay('98 -6, 60 -22, -10 -32, -62 -26, -82 0, -62 22, 0 28, 60 12', 'red', 'l')
         + clay('M2-30Q-4-54-26-52T-48-28Q-20-20 2-30Z', 'sky') + clay('M92-4Q74 4 66 20 84 24 104 10Z', 'sun', 's')
         + clay('14 4, -34 6, -20 56, 8 64, 20 54', 'sun') + lump(-82, -1, 12, 16, 'chrome', 's')
         + oval(-94, -25, 6.5, 25, '#FFF7E6') + oval(-94, 23, 6.5, 25, '#E7D5F5') + disc(-95, -1, 7, '#FFC629')
         + shine('M-62-12Q-50-20-36-22', 5))
CLOUD = lambda x, y, size: move(x, y, clay('-66 20, -86 6, -72 -14, -50 -16, -36 -40, -4 -42, 16 -26, 42 -36, 60 -16, '
                                           '82 -8, 84 12, 62 22', 'cloud', 'm'), size=size)
title('planes', ('#FFE6F0', '#FF95C0', '#F0609C', '#A82C6E'), (88, -32, .78, ['Up in']), (-6, 136, .9, ['the air']),
      before=move(-282, -82, PLANE, turn=16, size=.94) + move(366, -20, PROPS['balloon'], size=1.16)
      + CLOUD(-356, 128, .6) + CLOUD(352, 126, .66))

# The gem mine

CRYSTALS = ''.join(gems.prism(x, -12, turn, width, height, stone) for x, turn, width, height, stone in (
    (-34, -32, 28, 84, 'aurora'), (38, 32, 28, 84, 'diamond'), (18, 12, 32, 116, 'emerald'),
    (-12, -10, 36, 124, 'amethyst')))
ROCK = clay('M-68 0Q-66-22-44-22-30-32-14-20 0-28 14-20 34-32 48-20 68-18 70 0 60 10 0 10T-68 0Z',
            'cobalt', 's', 'side')
CUTS = ''.join(f'M{x} {y}l34-52 30 52ZM{x + 64} {y}l-30-52 48 8Z' for y in range(-120, 200, 52)
               for x in range(-440 + y % 3 * 22, 430, 82))
title('gems', ('#C4CCFF', '#6468F4', '#3A34C4', '#1F1878'), (0, -36, .74, ['The gem']),
      (-6, 140, .96, ['m', dotted(move(0, -4, coins.gem(), size=.92)), 'ne']),
      pattern=path(CUTS, '#fff', opacity=.2), gap=(10, 0),
      before=move(-312, 134, CRYSTALS, ROCK, size=1.04) + move(300, 120, gems.pickaxe(0, 0, 20), size=1.3))

# Heavy haul

WHEEL = '<use href="#wheel-gold"/>'
STRIPES = ''.join(f'M{x} 88h20l-16 26h-20Z' for x in range(-190, 240, 40))
TRUCK = (line('M-222-20V-66', '#6D7199', 17) + line('M-223-20V-66', '#FFFFFF', 7)
         + clay('M-206 114V-8Q-206-26-224-26H-262Q-278-26-286-12L-306 34Q-340 38-342 62V102Q-342 114-330 114Z',
                'sun', 'l')
         + path('M-232-6H-258Q-266-6-270 2L-284 34H-232Q-226 34-226 28V0Q-226-6-232-6Z', 'glass-front')
         + line('M-262 6L-272 28', '#fff', 5, opacity=.8) + disc(-330, 74, 10, '#FFF7E6')
         + rect(-350, 94, 70, 16, 8, 'chrome-front')
         + rect(-212, 88, 450, 26, 8, 'sun-front') + inside(rect(-212, 88, 450, 26, 8, INK), path(STRIPES, INK))
         + ''.join(move(x, 118, WHEEL, size=.56) for x in (-282, -128, 110, 176)))
title('trucks', ('#FFB48C', '#EE6B42', '#C03E2C', '#741E24'), (66, -52, .72, ['Heavy']), (14, 82, .82, ['haul']),
      before=TRUCK, gap=(0, 30))

# The big parade

SCRAPS = ((-412, -100, 20, '#FFC629'), (-396, -148, 70, '#41B5FA'), (-352, -166, 130, '#6FD12F'),
          (-424, -50, 100, '#EC5FE0'), (-300, -164, 40, '#FFF7E6'), (-392, -8, 160, '#FF5D5B'),
          (396, -120, 110, '#FFC629'), (412, -66, 70, '#41B5FA'), (388, -20, 20, '#EC5FE0'))
CONFETTI = ''.join(move(x, y, rect(-9, -5, 18, 10, 2, colour, stroke=INK, stroke_width=3.4), turn=turn)
                   for x, y, turn, colour in SCRAPS)
POPPER = (clay('-40 -44, 0 -62, 40 -44, 0 -30', 'grape', 's', 'side')
          + clay('M-42-46Q0-24 42-46L8 66Q0 76-8 66Z', 'sun')
          + path('M-34-20Q0-2 34-20L29-2Q0 14-29-2ZM-22 22Q0 34 22 22L17 38Q0 48-17 38Z', '#FF5D5B')
          + line('M-10-50Q-26-84-8-104M12-52Q40-70 30-100', '#FFF7E6', 8)
          + lump(-30, -82, 9, 9, 'lime', 's') + lump(10, -88, 9, 9, 'sky', 's'))
DRUM = (clay('M-56-30V34Q0 62 56 34V-30Z', 'cobalt') + line('M-52-8L-34 34-16 0 2 46 20 0 38 34 52-8', '#FFF7E6', 6)
        + line('M-56 32Q0 60 56 32', '#F2A51E', 13) + oval(0, -30, 58, 18, '#F2A51E') + oval(0, -33, 52, 14, '#FFF7E6')
        + line('M-40-74L-6-36M48-78L14-38', '#B5763A', 9) + disc(-6, -38, 9, '#FF5D5B') + disc(14, -40, 9, '#FF5D5B'))
title('battle', ('#FFA6BC', '#F0447A', '#C21F60', '#7C1048'), (72, -38, .72, ['The big']), (-30, 103, .8, ['parade']),
      pattern=path(''.join(f'M{x}-200h22v400h-22Z' for x in range(-430, 430, 44)), '#fff', opacity=.22),
      before=move(-296, -50, POPPER, turn=-24, size=1.14) + move(346, 82, DRUM, size=.96), loose=CONFETTI)

# A day at the zoo

title('zoo', ('#F4FF9E', '#B4DC3C', '#6FB02C', '#3A7026'), (-30, -78, .5, ['A day at the']),
      (-74, 140, 1.3, ['z', (168, '', face('duke', 0, -58, .78)), 'o']),
      before=move(160, -68, zoo.bobble(0)), gap=(0, 96))

# Loud engines

def flames(y, high, colour):
    """A row of flames that stand on y."""
    steps = -high, round(high * .7), -round(high * .5), round(high * .8)
    return path(f'M-430 {y + 30}V{y}' + 'q14-8 10{}q22 10 20 {}q8-6 6{}q16 16 8 {}'.format(*steps) * 20 + f'V{y + 30}Z',
                colour)


FLAME = clay('M-24 14Q-34-20-8-40-10-22 4-22 14-40 6-62 44-34 34 8 26 26 4 28-14 28-24 14Z', 'ember') + clay(
    'M-8 16Q-14-4 4-18 6-4 14-8 24 12 10 22-2 24-8 16Z', 'sun', 's')
PIPES = ''.join(line(f'M{x} -20Q{x + 60} -30 {x + 74} {y}', colour, width)
                for x, y in ((262, -58), (226, -72), (190, -86))
                for colour, width in (('#6D7199', 24), ('#DEE3F4', 16), ('#FFFFFF', 5)))
TYRE = (126, '', move(0, -56, WHEEL, size=1.2))
title('muscle', ('#A8C8FF', '#4478E0', '#2A4CB4', '#1A2C78'),
      (-6, -30, .78, ['L', TYRE, 'ud']), (-24, 103, .82, ['engines']),
      pattern=flames(-24, 36, '#FF8E32') + flames(110, 44, '#FF8E32') + flames(114, 26, '#FFE14D'),
      behind=PIPES + ''.join(move(x, y, FLAME, turn=14, size=.8) for x, y in ((338, -80), (304, -96), (270, -110))))

# The cup

CUP = (line('M-66-128H-100Q-108-46-40-34M66-128H100Q108-46 40-34', '#B86E0C', 25)
       + line('M-66-130H-100Q-106-50-40-37M66-130H100Q106-50 40-37', '#FFD445', 15)
       + clay('M-12-30H12L18-4H-18Z', 'gold', 's', 'side') + clay('M-40-10H40L48 8H-48Z', 'red', 's')
       + clay('M-74-150H74V-92Q70-24 0-20T-74-92Z', 'gold', 'l') + oval(0, -150, 76, 15, '#FFF3A8')
       + oval(0, -149, 62, 9, '#B86E0C')
       + move(0, -84, path(star(30, .54, radius=6), '#FFFDF2')) + shine('M-58-126V-92Q-56-70-46-56', 8))
TROPHY = (218, '', CUP)
title('soccer', ('#B4FFC4', '#2FC47E', '#12906A', '#0A5A50'), (-214, -62, .6, ['The']),
      (0, 93, 1.06, ['c', TROPHY, 'p']),
      before=move(220, -92, soccer.football(), size=2.7))

# Sand castle

GRAINS = ''.join(f'M{x} {y}h0' for x, y in ((37 * k % 840 - 420, 53 * k % 330 - 170) for k in range(190)))
TOWER = (tanks.sand_tower(0, 74, 206) + rect(-12, -150, 24, 40, 12, '#B87722')
         + path('M-16 0V-34a16 16 0 0 1 32 0V0Z', '#B87722') + line('M0-214V-272', '#875127', 8)
         + clay('M2-272Q26-284 44-272T78-272L66-254 78-236Q60-230 42-238T2-236Z', 'red', 's'))
BUCKET = (line('M-44-66Q0-118 44-66', '#FFF7E6', 8) + clay('M-50-66H50L36 14Q0 24-36 14Z', 'red', 'l')
          + rect(-56, -78, 112, 20, 10, 'coral-top') + move(0, -24, path(star(22, .5, radius=4), '#FFF7E6')))
KEEP = (84, '', TOWER)
title('tanks', ('#FFF0B0', '#F2BC48', '#D48A24', '#8A5218'), (-110, -26, .84, ['Sand']),
      (-24, 140, .9, ['cast', KEEP, 'e']),
      pattern=line(GRAINS, '#FFF6CC', 6, opacity=.7), before=move(340, 120, BUCKET))

# Picnic

CLOTH = 'M-386 38Q-190 54 0 44T386 38L404 112' + 'q-12 26-50 26t-51-26' * 8 + 'Z'
CHECKS = ''.join(f'M{x}-20h34v180h-34Z' for x in range(-425, 420, 68)), 'M-420 34h840v34h-840ZM-420 102h840v34h-840Z'
BERRY = (clay('M0 34C-22 24-34 0-28-16-20-30 20-30 28-16 34 0 22 24 0 34Z', 'red')
         + ''.join(oval(x, y, 2.4, 3.4, '#FFE99A') for x, y in ((-13, -6), (2, -9), (16, -5), (-6, 8), (9, 8), (1, 21)))
         + clay('M-26-20Q-14-30-4-26L-2-40 6-38 5-27Q18-30 27-20 14-12 6-17L0-8-7-17Q-16-12-26-20Z', 'lime', 's'))
OLIVE = (lump(0, 0, 27, 25, 'lime') + disc(-6, -2, 10, '#4B8F22') + disc(-6, -2, 7.5, '#FF5A4C')
         + shine('M8-16Q16-11 18-4', 4))
title('picnic', ('#D8F6FF', '#62C4F4', '#2C8EDA', '#1C5A9E'),
      (0, 72, 1.1, ['P', dotted(BERRY), 'cn', dotted(OLIVE), 'c']),
      behind=path(CLOTH, '#FFF7E6') + inside(path(CLOTH, INK), *(path(d, '#FF5D5B', opacity=.6) for d in CHECKS)),
      before=move(-12, -106, move(-160, -160, sandwich.picnic()), size=.66))


def document(art):
    return (f'<svg xmlns="http://www.w3.org/2000/svg" width="{WIDTH}" height="{HEIGHT}" '
            f'viewBox="{-WIDTH // 2} {-HEIGHT // 2} {WIDTH} {HEIGHT}">{art}</svg>\n')
