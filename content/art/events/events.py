"""The pictures of the live events: a title in each language, and the poster that one sees while the game changes into
it."""
import subprocess
import sys
from multiprocessing import Pool
from pathlib import Path
from tempfile import TemporaryDirectory

import translations  # noqa: F401, adds its titles
from splashes import POSTERS, draw
from titles import TITLES, document

import album


def street_food():
    """The poster of the burger kitchen."""
    with TemporaryDirectory() as folder:
        subprocess.run([sys.executable, Path(__file__).parents[1] / 'worlds/burger.py', folder], check=True)
        return Path(folder, 'burger_splash.svg').read_text()


def pictures():
    yield from ((f'title_{name}', document(art), dict(alone=True)) for name, art in TITLES.items())
    yield 'splash_food', street_food(), dict(alone=True)
    with Pool(maxtasksperchild=1) as pool:
        yield from ((f'splash_{name}', svg, dict(alone=True)) for name, svg in zip(POSTERS, pool.map(draw, POSTERS, 1)))


if __name__ == '__main__':
    album.main(pictures)
