"""The pictures of the live events: a title in each language, and the poster shown while the game switches to
the event."""
from multiprocessing import Pool

import translations  # noqa: F401, adds its titles
from splashes import POSTERS, draw
from titles import TITLES, document

import album


def pictures():
    yield from ((f'title_{name}', document(art), dict(alone=True)) for name, art in TITLES.items())
    with Pool(maxtasksperchild=1) as pool:
        yield from ((f'splash_{name}', svg, dict(alone=True)) for name, svg in zip(POSTERS, pool.map(draw, POSTERS, 1)))


if __name__ == '__main__':
    album.main(pictures)
