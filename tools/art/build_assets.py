#!/usr/bin/env python3
"""Makes out/assets: atlases of all pictures, and sounds. content/art/README.md describes the files.

Earlier results are cached by content in ~/.cache/merger-assets, which all work trees share, so only what
changed is made again. If nothing has changed, it ends after reading the scripts.
"""
import contextlib
import fcntl
import glob
import hashlib
import json
import os
import re
import shutil
import subprocess
import sys
import tempfile
import time
from concurrent.futures import ThreadPoolExecutor
from pathlib import Path

ROOT = Path(__file__).resolve().parents[2]
ART, SOUND, TOOLS = ROOT / 'content/art', ROOT / 'content/sound', ROOT / 'tools/art'
ASSETS = ROOT / 'out/assets'
CACHE = Path(os.environ.get('XDG_CACHE_HOME') or Path.home() / '.cache') / 'merger-assets'
JOBS = int(os.environ.get('JOBS') or os.cpu_count() or 1)
PICTURES_AT_ONCE = 40  # that one process draws
# Seldom on the screen: their pages are separate textures, which are released half a minute after they were
# last seen. Parts of tanks aren't among them: tanks are assembled from parts on the board, too.
SELDOM = re.compile(r'more|ads|(?!tanks)\w+_parts_\d\d')
KEPT_DAYS = 30  # a picture that no build has used for that long is deleted from the cache

# Each script draws the pictures of one atlas, named after it, unless a picture says otherwise.
SCRIPTS = {'ui': 'kit/kit.py', 'cars': 'cars/cars.py', 'worlds': 'journey/journey.py', 'ads': 'ads.py', 'effects': 'effects.py',
           'events': 'events/events.py', 'sisters': 'sisters.py'} | {name: f'worlds/{name}.py' for name in (
    'trucks muscle neon planes vehicles tanks battle gems soccer animals sharks zoo burger sandwich pizza').split()}


def say(text):
    print(text, file=sys.stderr, flush=True)


def digest(*parts):
    total = hashlib.sha256()
    for part in parts:
        total.update(part if isinstance(part, bytes) else str(part).encode())
        total.update(b'\0')
    return total.hexdigest()[:32]


def digest_files(folder, pattern='*.py'):
    files = sorted(folder.rglob(pattern))
    return digest(*(part for file in files for part in (file.relative_to(folder), file.read_bytes())))


# With the last two, librsvg keeps its memory from one filter to the next: a poster takes 2 seconds instead of 13
ENVIRONMENT = os.environ | dict(PYTHONDONTWRITEBYTECODE='1', MALLOC_MMAP_THRESHOLD_='1000000000',
                                MALLOC_TRIM_THRESHOLD_='1000000000')


def run(*command, **options):
    done = subprocess.run([str(part) for part in command], capture_output=True, text=True, env=ENVIRONMENT, **options)
    if done.returncode:
        sys.exit(f'{" ".join(map(str, command))}\n{done.stdout}{done.stderr}')
    return done


def is_whole(place):
    """False if it is missing, or a power cut or a full disk left something empty."""
    return place.exists() and all(file.stat().st_size for file in (place.iterdir() if place.is_dir() else [place]))


def cached(name, make):
    """The file or folder of that name in the cache; `make(place)` creates it first if needed."""
    place = CACHE / name
    if is_whole(place):
        os.utime(place)
        return place
    shutil.rmtree(place, ignore_errors=True)
    place.parent.mkdir(parents=True, exist_ok=True)
    with tempfile.TemporaryDirectory(dir=CACHE) as folder:
        made = Path(folder) / place.name
        make(made)
        os.sync()  # what has its name in the cache must be whole, even after a power cut
        try:
            made.rename(place)
        except OSError:  # another build was faster
            if not place.exists():
                raise
    return place


def take(made, folder):
    """Puts the files of a cached folder into another one, as links where the disk allows it."""
    for file in made.iterdir():
        try:
            os.link(file, folder / file.name)
        except OSError:
            shutil.copy(file, folder / file.name)


def sweep_cache():
    oldest = time.time() - KEPT_DAYS * 86400
    # Other builds may use the cache at the same time. `Path.glob` would fail on a folder that vanishes.
    for place in map(Path, glob.glob(f'{CACHE}/*/*')):
        with contextlib.suppress(FileNotFoundError):
            if place.stat().st_mtime < oldest:
                shutil.rmtree(place, ignore_errors=True) if place.is_dir() else place.unlink()


# Pictures

def rasterise(wanted, pool):
    """Draws what the cache lacks. `wanted` has drawings and the kind of file that each becomes."""
    files = [CACHE / 'pictures' / f'{digest(svg.read_bytes())}.{kind}' for svg, kind in wanted]
    missing = {}
    for (svg, _), file in zip(wanted, files):
        if is_whole(file):
            os.utime(file)
        else:
            missing[file] = svg
    # The longest drawings take the most time, so each share gets some of them.
    missing = sorted(missing.items(), key=lambda item: item[1].stat().st_size, reverse=True)
    (CACHE / 'pictures').mkdir(parents=True, exist_ok=True)
    with tempfile.TemporaryDirectory(dir=CACHE) as folder:
        def draw(share):
            places = {Path(folder) / file.name: (file, svg) for file, svg in share}
            run('/usr/bin/python3', TOOLS / 'draw.py', input=''.join(f'{svg}\t{place}\n' for place, (_, svg) in places.items()))
            os.sync()
            for place, (file, _) in places.items():
                place.rename(file)
        shares = -(-len(missing) // PICTURES_AT_ONCE)
        list(pool.map(draw, [missing[number::shares] for number in range(shares)]))
    return files


def describe(name, facts):
    """A picture's line in the list that `pack` reads."""
    facts = (f'{key}={" ".join(map(str, value)) if isinstance(value, list) else value}' for key, value in facts.items())
    return '\t'.join((name, *facts))


def build_pictures(folder):
    packer = cached(f'tools/pack-{digest((TOOLS / "pack.cpp").read_bytes())}', lambda place: run(
        'c++', '-std=c++20', '-O2', TOOLS / 'pack.cpp', '-llz4', '-o', place))
    with tempfile.TemporaryDirectory() as name, ThreadPoolExecutor(JOBS) as pool:
        drawings = Path(name)
        list(pool.map(lambda item: run('/usr/bin/python3', ART / item[1], drawings / item[0]), SCRIPTS.items()))
        pictures = {}  # name: atlas, facts, drawing
        for script in SCRIPTS:
            for picture, facts in json.loads((drawings / script / 'pictures.json').read_text()).items():
                if picture in pictures:
                    sys.exit(f'Two scripts draw a picture called {picture}: {pictures[picture][0]} and {script}')
                pictures[picture] = facts.pop('atlas', script), facts, drawings / script / f'{picture}.svg'
        files = rasterise([(drawing, 'png' if facts.get('web') else 'pixels') for _, facts, drawing in pictures.values()], pool)
        atlases, web = {}, folder / 'web'
        web.mkdir()
        for (picture, (atlas, facts, _)), file in zip(pictures.items(), files):
            if facts.get('web'):
                shutil.copy(file, web / f'{picture}.png')
                continue
            atlases.setdefault(atlas, []).append(describe(f'{picture}\t{file}', facts))

        def pack(item):
            atlas, lines = item
            text = '\n'.join(sorted(lines)) + '\n'

            def make(place):
                place.mkdir()
                (drawings / f'{atlas}.list').write_text(text)
                run(packer, drawings / f'{atlas}.list', place, atlas)
            return cached(f'atlases/{digest(packer.name, atlas, text)}', make)

        for atlas in pool.map(pack, atlases.items()):
            take(atlas, folder)
        for script in SCRIPTS:
            if (drawings / script / 'facts.json').exists():
                shutil.copy(drawings / script / 'facts.json', folder / f'{script}.json')
    write_index(folder, atlases)
    say(f'Packed {len(pictures)} pictures')


def write_index(folder, atlases):
    """Joins what `pack` wrote about each atlas, and numbers all pages in one sequence."""
    all_pages, all_sprites = [], []
    for atlas in atlases:
        part = folder / f'{atlas}.index'
        pages, sprites = part.read_text().strip().split('\n\n')
        for sprite in sprites.splitlines():
            head, page, rest = sprite.partition('"page": ')
            number, comma, rest = rest.partition(',')
            all_sprites.append(f'{head}{page}{int(number) + len(all_pages)}{comma}{rest}')
        alone = ', "alone": true' if SELDOM.fullmatch(atlas) else ''
        all_pages += [f'{page[:-1]}{alone}}}' for page in pages.splitlines()]
        part.unlink()
    join = ',\n'.join
    (folder / 'sprites.json').write_text(f'{{\n"pages": [\n{join(all_pages)}\n],\n"sprites": {{\n{join(all_sprites)}\n}}\n}}\n')


# Sounds

def build_sounds(folder):
    script = SOUND / 'sounds.py'
    take(cached(f'sounds/{digest(script.read_bytes())}', lambda place: run('/usr/bin/python3', script, place)), folder)


# A part is made in a new folder, which then replaces the old one, so a game that is running keeps the files
# it has open.
def refresh(part, source, build):
    folder, mark = ASSETS / part, ASSETS / f'{part}.made'
    if is_whole(folder) and mark.exists() and mark.read_text() == source:
        return
    start = time.monotonic()
    fresh = ASSETS / f'{part}.new'
    shutil.rmtree(fresh, ignore_errors=True)
    fresh.mkdir(parents=True)
    build(fresh)
    os.sync()  # otherwise it could count as made after a power cut, but be empty
    shutil.rmtree(folder, ignore_errors=True)
    fresh.rename(folder)
    mark.write_text(source)
    say(f'Made {folder.relative_to(ROOT)} in {time.monotonic() - start:.1f} s')


def main():
    ASSETS.mkdir(parents=True, exist_ok=True)
    with open(ASSETS / 'lock', 'w') as lock:  # several builds may run at once
        with contextlib.suppress(OSError):  # some network folders have no locks
            fcntl.flock(lock, fcntl.LOCK_EX)
        with ThreadPoolExecutor() as pool:  # in parallel
            parts = (pool.submit(refresh, 'pictures', digest(digest_files(ART), digest_files(TOOLS, '*.*')), build_pictures),
                     pool.submit(refresh, 'sounds', digest_files(SOUND), build_sounds))
        for part in parts:
            part.result()
        (ASSETS / 'made').touch()  # tells the build that there is nothing to do
    sweep_cache()


if __name__ == '__main__':
    main()
