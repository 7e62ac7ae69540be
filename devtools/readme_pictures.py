#!/usr/bin/env python3
"""Makes the pictures at the top of README.md: the main screen, a new car and an event, after a while of play.

    devtools/readme_pictures.py

Needs the Debian package netpbm, which writes the small files.
"""
import os
import subprocess
import sys
import tempfile

from scripted_player import Game, begin, change_mode, clear_the_way, play

ROOT = os.path.join(os.path.dirname(os.path.abspath(__file__)), '..')
FOLDER = os.path.join(ROOT, 'devtools', 'pictures')
MINUTES_PLAYED, MINUTES_OF_EVENT = 40, 25
EVENT = 'reef'
CARS_FOR_A_BUSY_ROAD = 14, 12, 10, 8, 7
WIDTH, HEIGHT, QUALITY = 360, 590, 82  # without the banner at the bottom


def keep(game, name):
    with tempfile.NamedTemporaryFile(suffix='.png') as shot:
        game.do(f'shot {shot.name}')
        made = subprocess.run(f'pngtopnm {shot.name} | pamscale -width {WIDTH} | pamcut -height {HEIGHT} | pnmtojpeg -quality {QUALITY} -optimize',
                              shell=True, capture_output=True, check=True).stdout
    with open(os.path.join(FOLDER, f'{name}.jpg'), 'wb') as file:
        file.write(made)
    print(f'{name}: {len(made) // 1024} kB')


def close_all(game):
    """Closes windows and announcements until no more appear."""
    quiet = attempt = 0
    while quiet < 3:
        state = game.look()
        if clear_the_way(game, state, attempt=attempt):
            quiet, attempt = 0, attempt + 1
            if attempt > 40:
                sys.exit(f'cannot close {state["windows"] or state["announcement"]}')
        else:
            quiet += 1
            game.run(1)


def send_out(game):
    """Sends the best cars onto the road, as many as it takes."""
    state = game.do('state')
    places = sorted(range(len(state['slots'])), key=lambda place: -((state['slots'][place] or {}).get('level') or 0))
    for place in places:
        item = state['slots'][place]
        if item and item['type'] == 'Unit' and not item['track']:
            game.do(f'drag slot:{place} track')
            game.run(.6)


def main():
    os.chdir(ROOT)
    os.makedirs(FOLDER, exist_ok=True)
    game = Game('build/merger', 5, '540x960')
    begin(game)
    game.do(f'remote event_priority_order ["{EVENT}"]')
    game.do('restart')
    game.run(4)
    game.do('ads watch')
    play(game, MINUTES_PLAYED * 60, False, prints_levels=False)
    close_all(game)
    for level in CARS_FOR_A_BUSY_ROAD:
        game.do(f'unit {level}')
        game.run(.5)
    send_out(game)
    game.do('turbo 60')
    game.run(3)
    keep(game, 'main')

    best = game.do('state')['highestUnit']
    for place in 3, 4:  # room for two
        game.do(f'drag slot:{place} bin')
    for _ in range(2):
        game.do(f'unit {best}')
        game.run(1)
    pair = [place for place, item in enumerate(game.do('state')['slots'])
            if item and item.get('level') == best and not item['track']]
    game.do(f'drag slot:{pair[0]} slot:{pair[1]}')
    game.run(3.5)
    keep(game, 'new-car')
    close_all(game)

    game.do(f'sleep {game.do("state")["event"]["seconds"] + 1}')
    game.run(5)
    close_all(game)
    if not change_mode(game, 'short_event'):
        sys.exit("can't enter the event")
    play(game, MINUTES_OF_EVENT * 60, False, prints_levels=False)
    close_all(game)
    game.run(2)
    keep(game, 'event')
    game.do('quit')


if __name__ == '__main__':
    main()
