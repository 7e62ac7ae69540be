"""How a world hands its drawings to the album, whatever they are drawn with.

Pictures of units are called level_NN or level_NN_slot, their parts level_NN_PART. In the game every name starts with
that of its world, and units have their number: trucks_01, trucks_01_top, trucks_spray_can.

Eight units are drawn, and the game has sixteen: the second eight are the same in other colours.
"""
import json
import math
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
TURN = 160  # degrees round the colour wheel; white and ink stay
TURNED = ('<filter id="turned" filterUnits="userSpaceOnUse" x="-2000" y="-2000" width="4000" height="4000" '
          'color-interpolation-filters="sRGB">'
          f'<feColorMatrix type="hueRotate" values="{TURN}"/></filter><g filter="url(#turned)">')
AS_IT_IS = '_print', '_unknown', '_shadow'


def turned(colour):
    """What the filter makes of #RRGGBB."""
    red, green, blue = (int(colour[i:i + 2], 16) for i in (1, 3, 5))
    grey = .213 * red + .715 * green + .072 * blue
    c, s = math.cos(math.radians(TURN)), math.sin(math.radians(TURN))
    mixed = (grey + c * (red - grey) + s * (-.213 * red - .715 * green + .928 * blue),
             grey + c * (green - grey) + s * (.143 * red + .140 * green - .283 * blue),
             grey + c * (blue - grey) + s * (-.787 * red + .715 * green + .072 * blue))
    return '#' + ''.join(f'{min(max(round(v), 0), 255):02X}' for v in mixed)


def again(name, svg='', facts=None):
    """The same picture of the unit eight levels higher; nothing for what is no unit's."""
    unit = re.match(r'([a-z]+_)(0[1-8])(?=_|$)', name)
    if not unit:
        return
    number = f'{int(unit[2]) + DRAWN:02}'
    if not name.endswith(AS_IT_IS):
        start = svg.index('>', svg.index('<svg')) + 1
        svg = svg[:start] + TURNED + svg[start:].replace('</svg>', '</g></svg>')
    facts = facts or {}
    if 'atlas' in facts:
        facts = facts | dict(atlas=re.sub(f'_{unit[2]}$', f'_{number}', facts['atlas']))
    yield f'{unit[1]}{number}{name[unit.end():]}', svg, facts


def facts_again(facts):
    second = re.sub('#[0-9A-Fa-f]{6}', lambda colour: turned(colour[0]), json.dumps(facts['levels']))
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
