"""Hands drawings to the build: one SVG for each picture, and pictures.json with what else the game must know of them.

Each script that draws ends with `album.main(pictures)`, where `pictures` yields (name, svg) or (name, svg, facts).
Facts are in pixels from the upper left corner, like the drawings:

    border   left, top, right, bottom: what a 9-slice doesn't stretch
    pivot    x, y of the point that the picture turns round; without it, its middle
    outline  True for things that players pick up: the build traces their shape
    alone    True for a picture too large for an atlas
    atlas    the atlas it is packed into, if not that of the whole script
    web      True for a picture that the game fetches from an address: it stays a PNG file
"""
import json
import sys
from pathlib import Path


def save(folder, pictures):
    folder = Path(folder)
    folder.mkdir(parents=True, exist_ok=True)
    index = {}
    for name, svg, *facts in pictures:
        if name in index:
            raise ValueError(f'two pictures are called {name}')
        index[name] = facts[0] if facts else {}
        (folder / f'{name}.svg').write_text(svg, encoding='utf-8')
    (folder / 'pictures.json').write_text(json.dumps(index), encoding='utf-8')


def main(pictures, facts=None):
    """`facts` returns what the game must know about the whole world, for WORLD.json next to the atlases."""
    if len(sys.argv) != 2:
        sys.exit(f'{sys.argv[0]} FOLDER    writes every picture as an SVG')
    save(sys.argv[1], pictures())
    if facts:
        (Path(sys.argv[1]) / 'facts.json').write_text(json.dumps(facts()), encoding='utf-8')
