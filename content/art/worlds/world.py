"""How a world hands its drawings to the album, whatever they are drawn with.

Pictures of units are called level_NN or level_NN_slot, their parts level_NN_PART. In the game every name starts with
that of its world, and units have their number: trucks_01, trucks_01_top, trucks_spray_can.

Eight units are drawn, and the game has sixteen: the second eight are the same in other colours.
"""
import colorsys
import json
import re
import sys
from pathlib import Path

sys.path[:0] = [str(Path(__file__).resolve().parents[1]), str(Path(__file__).resolve().parents[1] / 'kit')]
import album  # noqa: E402
from scenery import stage_pictures  # noqa: E402
from workshop import document, unit_pictures  # noqa: E402


TRACK_SCALE = 1.2  # of what was drawn from above, on the road


def on_track(svg):
    return svg.replace('width="120" height="180"', 'width="144" height="216"', 1).replace(
        'width="50" height="60"', 'width="60" height="72"', 1)


def draw(name, drawing, box, facts=None):
    x, y, width, height = box
    return name, document(drawing, width, height, f'{x} {y} {width} {height}'), facts or {}


def stage(layers, front=('props',)):
    return [draw(*picture) for picture in stage_pictures(layers, front)]


DRAWN = 8
IN_ONE_COLOUR = 'sandwich', 'pizza', 'burger', 'vehicles'  # dishes take turns with one another instead
AS_IT_IS = '_print', '_unknown', '_shadow'
COLOUR = re.compile(r'(?<=")#(?:[0-9A-Fa-f]{6}|[0-9A-Fa-f]{3})(?=")')


# Where on the colour wheel each colour goes, in degrees: red turns blue, yellow mint, green pink, blue red, violet gold.
WHEEL = ((0, 232), (25, 202), (50, 162), (75, 300), (130, 318), (180, 335), (235, 350), (262, 398), (300, 408), (335, 415),
         (346, 580), (360, 592))


def brightness(red, green, blue):
    return .3 * red + .59 * green + .11 * blue


def turned(colour):
    """The other colour of #RRGGBB, as vivid as before. White, greys and ink stay."""
    digits = colour[1:] if len(colour) == 7 else ''.join(2 * digit for digit in colour[1:])
    old = [int(digits[i:i + 2], 16) / 255 for i in (0, 2, 4)]
    hue, saturation, value = colorsys.rgb_to_hsv(*old)
    if saturation < .15 or value < .3 or value < .45 and .7 < hue < .8:
        return colour
    (start, first), (end, last) = next(pair for pair in zip(WHEEL, WHEEL[1:]) if hue * 360 <= pair[1][0])
    hue = first + (last - first) * (hue * 360 - start) / (end - start)
    new = colorsys.hsv_to_rgb(hue / 360 % 1, saturation * .9, value)
    gloom = max(brightness(*old) - brightness(*new), 0) / 2  # or what was yellow would look dull
    share = gloom / (1 - brightness(*new))
    return '#' + ''.join(f'{round(255 * (part + (1 - part) * share)):02X}' for part in new)


def again(name, svg='', facts=None):
    """The same picture of the unit eight levels higher; nothing for what is no unit's."""
    unit = re.match(r'([a-z]+_)(0[1-8])(?=_|$)', name)
    if not unit:
        return
    number = f'{int(unit[2]) + DRAWN:02}'
    if not name.endswith(AS_IT_IS):
        svg = COLOUR.sub(lambda colour: turned(colour[0]), svg)
    facts = facts or {}
    if 'atlas' in facts:
        facts = facts | dict(atlas=re.sub(f'_{unit[2]}$', f'_{number}', facts['atlas']))
    yield f'{unit[1]}{number}{name[unit.end():]}', svg, facts


def facts_again(facts):
    second = COLOUR.sub(lambda colour: turned(colour[0]), json.dumps(facts['levels']))
    return facts | dict(levels=[*facts['levels'], *json.loads(second)])


def publish(world, pictures, facts=None, parts='{world}_parts'):
    """Pictures are (name, svg) or (name, svg, facts). `parts` names the atlas of a unit's parts."""
    def named():
        for name, svg, *more in pictures():
            name, svg = name.replace('-', '_'), on_track(svg)
            unit = re.fullmatch(r'level_(\d\d)(_slot)?', name)
            part = re.fullmatch(r'level_(\d\d_.*)', name)
            if unit:
                yield from unit_pictures(f'{world}_{unit[1]}', svg, world)
            elif part and not part[1].endswith('top'):
                yield f'{world}_{part[1]}', svg, dict(*more, atlas=parts.format(world=world, level=part[1][:2]))
            else:
                yield f'{world}_{part[1] if part else name}', svg, *more

    def twice():
        for picture in named():
            yield picture
            yield from again(*picture)

    if world in IN_ONE_COLOUR:
        album.main(named, facts)
    else:
        album.main(twice, facts and (lambda: facts_again(facts())))
