"""Draws the worlds through which better cars travel, the map between them, and who passes behind their roads.

../scenery.py explains how a world is made.
"""
import sys
from pathlib import Path

sys.path.insert(0, str(Path(__file__).resolve().parents[1]))

import album
import world_map
from outdoors import MILL
from props import ball, bar, line, put, rimmed
from scenery import stage_pictures
from workshop import INK, document


def racing_pictures():
    """What a road shows in every world."""
    checks = ''.join(bar(10 * x, 10 * y, 10, 10, INK if (x + y) % 2 else '#FFFFFF', 0)
                     for x in range(10) for y in range(5))
    yield 'finish_line', document(checks + bar(0, 0, 100, 50, 'none', 0, stroke=INK, stroke_width=5), 105, 55,
                                  '-2.5 -2.5 105 55')
    yield 'racer_shadow', document(
        '<filter id="soft" x="-30%" y="-30%" width="160%" height="160%"><feGaussianBlur stdDeviation="6"/></filter>'
        + ball(0, 0, 43, INK, 74, opacity='.4', filter='url(#soft)'), 130, 190, '-65 -95 130 190')
    yield 'racer_streaks', document(
        line('M-26-52V14M0-88V12M26-42V14', '#FFFFFF', 8.4, stroke_opacity='.4'), 64, 116, '-32 -96 64 116')
    chevron = 'M-22-11L0 11L22-11'
    yield 'cloud', document(put('cloud', 0, 0), 200, 100, '-100 -92 200 100')
    yield 'windmill_sails', document(put('windmill-sails', 0, 0, MILL[2]), 130, 130, '-65 -65 130 130')
    # Who passes behind the road
    yield 'sailboat', document(put('sailboat', 0, 0), 110, 118, '-55 -104 110 118')
    yield 'tumbleweed', document(rimmed('ink', put('tumbleweed', 0, 16)), 44, 44, '-22 -22 44 44')
    yield 'airship', document(put('airship', 0, 0), 160, 76, '-90 -72 160 76')
    yield 'saucer', document(put('saucer', 0, 0), 120, 60, '-60 -50 120 60')
    yield 'turbo_arrow', document(
        line(chevron, '#FFC629', 24, stroke_opacity='.28') + line(chevron, '#FFF3B0', 10), 72, 50, '-36 -25 72 50')


def passers():
    """Who passes behind the road of one of the later worlds."""
    yield 'toy_train', document(put('toy-train', 67, 0), 256, 92, '-128 -86 256 92'), dict(atlas='playroom')
    yield 'butterfly', document(put('butterfly', 0, 0), 92, 92, '-46 -46 92 92'), dict(atlas='jungle')
    yield 'balloon', document(put('balloon', 0, 0), 92, 118, '-46 -100 92 118'), dict(atlas='fairground')


def pictures():
    for name, drawing in racing_pictures():
        yield name, drawing, dict(atlas='ui')
    yield from passers()
    for world, draw in world_map.WORLDS.items():
        for name, drawing, box, facts in stage_pictures(draw()):
            yield f'{world}_{name}', document(drawing, *box[2:], ' '.join(map(str, box))), dict(atlas=world, **facts)
    for name, drawing in world_map.pictures():
        yield name, drawing, dict(alone=True)


if __name__ == '__main__':
    album.main(pictures)
