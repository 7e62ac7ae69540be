"""How a world hands its drawings to the album, whatever they are drawn with.

Pictures of units are called level_NN or level_NN_slot, their parts level_NN_PART. In the game every name starts with
that of its world, and units have their number: trucks_01, trucks_01_top, trucks_spray_can.
"""
import re
import sys
from pathlib import Path

sys.path[:0] = [str(Path(__file__).resolve().parents[1]), str(Path(__file__).resolve().parents[1] / 'kit')]
import album  # noqa: E402
from scenery import stage_pictures  # noqa: E402
from workshop import document, unit_pictures  # noqa: E402


TRACK_SCALE = 1.2  # scale on the road of what was drawn from above


def on_track(svg):
    return svg.replace('width="120" height="180"', 'width="144" height="216"', 1).replace(
        'width="50" height="60"', 'width="60" height="72"', 1)


def draw(name, drawing, box, facts=None):
    x, y, width, height = box
    return name, document(drawing, width, height, f'{x} {y} {width} {height}'), facts or {}


def stage(layers, front=('props',)):
    return [draw(*picture) for picture in stage_pictures(layers, front)]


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

    album.main(named, facts)
