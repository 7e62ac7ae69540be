#!/usr/bin/env python3
"""Plays the game sensibly through its driver and prints when each level was reached.

    devtools/scripted_player.py MINUTES

Ends with an error when the log has one or a window can't be closed. RandomPlayer_test.cpp plays without sense.
"""
import argparse
import json
import os
import random
import subprocess
import sys

WAYS_OUT = {
    'NewUnitDiscovered': ['Hero/Continue'], 'LevelUp': ['Hero/Continue'],
    'Confirmation': ['Frame/LeftButton', 'Frame/RightButton'],
    'InjectedCrossPromo': ['Exit/Close'], 'PromoCodeOffer': ['Frame/Chest/DestroyButton'],
}
SECONDS_PER_ACTION = 1.5


class Game:
    def __init__(self, program):
        self._process = subprocess.Popen([program, '--drive', '--size', '270x480'], stdin=subprocess.PIPE,
                                         stdout=subprocess.PIPE, text=True, bufsize=1)
        self.seconds = 0.0

    def do(self, command):
        self._process.stdin.write(command + '\n')
        self._process.stdin.flush()
        return json.loads(self._process.stdout.readline())

    def run(self, seconds):
        self.do(f'run {seconds}')
        self.seconds += seconds


def close_window(game, window):
    game.do(f'tap {window}/{random.choice(WAYS_OUT.get(window, ["Frame/Close"]))}')
    game.run(1)


def pair_of(slots):
    seen = {}
    for i, item in enumerate(slots):
        if item and item['type'] == 'Unit':
            if item['level'] in seen:
                return seen[item['level']], i
            seen[item['level']] = i
    return None


def play_sensibly(game, state, money):
    """Opens crates, merges what fits, buys, and sends the best cars to the track."""
    slots, track = state['slots'], state['track']
    crates = [i for i, item in enumerate(slots) if item and item['type'] != 'Unit']
    if crates:
        game.do(f'tap slot:{crates[0]}')
        return game.run(0.5)

    pair = pair_of(slots)
    if pair:
        for slot in pair:
            if slots[slot]['track']:
                game.do(f'tap slot:{slot}')  # calls it back
                game.run(0.3)
        game.do(f'drag slot:{pair[1]} slot:{pair[0]}')
        return game.run(SECONDS_PER_ACTION)

    for button in 'Completed/Finish', 'Available/Buy':  # a new block
        if game.do(f'tap BoardNextSlot/{button}')['ok']:
            return game.run(SECONDS_PER_ACTION)

    if None in slots:
        game.do('tap Buy')
        game.run(0.5)
        if game.do('state')['currencies'][money] < state['currencies'][money]:
            return None

    waiting = [(item['level'], i) for i, item in enumerate(slots)
               if item and item['type'] == 'Unit' and not item['track']]
    if waiting and track['count'] < track['capacity']:
        game.do(f'drag slot:{max(waiting)[1]} track')
        return game.run(SECONDS_PER_ACTION)
    return game.run(2)


def main():
    parser = argparse.ArgumentParser(description=__doc__, formatter_class=argparse.RawDescriptionHelpFormatter)
    parser.add_argument('minutes', type=float)
    parser.add_argument('--mode', help='another one than the main mode: event, or "event reef"')
    parser.add_argument('--program', default=os.path.join(os.path.dirname(__file__), '..', 'build', 'merger'))
    options = parser.parse_args()

    game = Game(options.program)
    game.run(3)
    game.do('tutorial none')
    if options.mode:
        game.do(f'mode {options.mode}')
        game.run(4)
    money = 'EventCoins' if options.mode else 'Coins'
    reached = None
    stuck = 0
    while game.seconds < options.minutes * 60:
        state = game.do('state')
        if state['windows']:
            stuck += 1
            if stuck > 60:
                sys.exit(f'after {game.seconds:.0f} s nothing closes {state["windows"]}')
            close_window(game, state['windows'][-1])
            continue
        stuck = 0
        if game.do('tap Report/Tutor/Continue')['ok']:  # the theme's character has something to say
            game.run(1.5)
            continue
        now = state['highestUnit'], state['playerLevel']
        if now != reached:
            reached = now
            print(f'{game.seconds / 60:6.1f} min  car {now[0]:2}  player level {now[1]:2}  '
                  f'{state["currencies"][money]:.4g} coins  {state["track"]["perSecond"]:.4g}/s', flush=True)
        play_sensibly(game, state, money)

    errors = [line['text'] for line in game.do('log')['lines'] if line['level'] == 'error']
    game.do('quit')
    if errors:
        sys.exit('\n'.join(errors[:20]))


if __name__ == '__main__':
    main()
