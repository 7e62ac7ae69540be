#!/usr/bin/env python3
"""Plays the game sensibly through its driver and prints when each level was reached.

    devtools/scripted_player.py MINUTES
    devtools/scripted_player.py 45 --days 7 --keen

Acts every second or two, reads windows, and spends spare coins in the shop. Ends with an error when the log has one or a window can't be closed. RandomPlayer_test.cpp plays without sense.
"""
import argparse
import json
import os
import random
import subprocess
import sys

WAYS_OUT = {
    'NewUnitDiscovered': ['Hero/Continue'], 'LevelUp': ['Hero/Continue'],
    'Box': ['Frame/VideoButton'],
    'Confirmation': ['Frame/LeftButton', 'Frame/RightButton'],
    'InjectedCrossPromo': ['Exit/Close'], 'PromoCodeOffer': ['Frame/Chest/DestroyButton'],
}
CARS_NOT_SOLD_FOR_COINS = 4
FIRST_CAR_TO_SHOP_FOR = 9  # the Buy button has the others
SECONDS_BETWEEN_SHOPPING = 60
UNIT_THAT_OPENS_EVENTS = 10
SECONDS_A_DAY = 24 * 3600
DIAMONDS_A_DAY = 50
BEST_CARS_A_DAY = 0.3  # in legendary boxes
SECONDS_PER_TAP = 1
SECONDS_PER_ACTION = 2
SECONDS_PER_WINDOW = 3


class Game:
    def __init__(self, program):
        self._process = subprocess.Popen([program, '--drive', '--size', '270x480'], stdin=subprocess.PIPE,
                                         stdout=subprocess.PIPE, text=True, bufsize=1)
        self.seconds = 0.0  # of play
        self.last_level = None  # of the theme, once it is known
        self.merges = self.purchases = 0
        self.last_move = 0.0
        self.longest_wait = 0.0

    def do(self, command):
        self._process.stdin.write(command + '\n')
        self._process.stdin.flush()
        return json.loads(self._process.stdout.readline())

    def run(self, seconds):
        self.do(f'run {seconds}')
        self.seconds += seconds

    def moved(self):
        self.longest_wait = max(self.longest_wait, self.seconds - self.last_move)
        self.last_move = self.seconds


def close_window(game, window):
    game.do(f'tap {window}/{random.choice(WAYS_OUT.get(window, ["Frame/Close"]))}')
    game.run(SECONDS_PER_WINDOW)


def pair_of(slots, last_level):
    seen = {}
    for i, item in enumerate(slots):
        if item and item['type'] == 'Unit' and item['level'] != last_level:
            if item['level'] in seen:
                return seen[item['level']], i
            seen[item['level']] = i
    return None


def is_best(state, slot):
    return state['slots'][slot]['level'] == state['highestUnit']


def play_sensibly(game, state, money, takes_gifts):
    """Opens crates, merges what fits, buys, and sends the best cars to the track."""
    slots, track = state['slots'], state['track']
    crates = [i for i, item in enumerate(slots) if item and item['type'] != 'Unit']
    if crates:
        is_gift = slots[crates[0]]['type'] != 'UnitBox'  # for who watches a video
        game.do(f'drag slot:{crates[0]} bin' if is_gift and not takes_gifts else f'tap slot:{crates[0]}')
        game.moved()
        return game.run(SECONDS_PER_TAP)

    pair = pair_of(slots, game.last_level)
    if pair:
        for slot in pair:
            if slots[slot]['track']:
                game.do(f'tap slot:{slot}')  # calls it back
                game.run(0.3)
        if not game.do(f'drag slot:{pair[1]} slot:{pair[0]}')['ok']:
            return game.run(0.5)  # a window is opening
        game.merges += 1
        game.moved()
        game.run(SECONDS_PER_ACTION)
        now = game.do('state')
        if not now['windows'] and now['slots'][pair[1]] == slots[pair[1]] and is_best(state, pair[1]):
            game.last_level = state['highestUnit']  # they only changed places
        return None

    for button in 'Completed/Finish', 'Available/Buy':  # a new block
        if game.do(f'tap BoardNextSlot/{button}')['ok']:
            return game.run(SECONDS_PER_ACTION)

    if None in slots:
        game.do('tap Buy')
        game.run(SECONDS_PER_TAP)
        if game.do('state')['currencies'][money] < state['currencies'][money]:
            return game.moved()

    waiting = [(item['level'], i) for i, item in enumerate(slots)
               if item and item['type'] == 'Unit' and not item['track']]
    if waiting and track['count'] < track['capacity']:
        game.do(f'drag slot:{max(waiting)[1]} track')
        return game.run(SECONDS_PER_ACTION)
    least = min((item['level'], i) for i, item in enumerate(slots) if item)
    if None not in slots and least[0] < state['highestUnit']:  # nothing fits
        game.do(f'drag slot:{least[1]} bin')
        game.moved()
        return game.run(SECONDS_PER_ACTION)
    return game.run(2)


def scroll_to(game, level):
    """In the shop, whose list holds only the rows in sight."""
    for _ in range(20):
        rows = [row for row in game.do('tree Shop/Frame/List/Content 2')['children'] if row['active']]
        places = {int(row['path'].split('/')[-1]): row['rect'][1] for row in rows}
        if 250 < places.get(level, 0) < 1150:
            return
        way = 600 - places[level] if level in places else 500 if level > min(places) else -500
        game.do(f'drag 540,{700 - way // 2} 540,{700 + way // 2}')
        game.run(0.5)


def go_shopping(game, state, money, takes_gifts):
    """Spends the coins that the Buy button leaves on the best cars that the shop sells for them."""
    game.do('tap MainButtons/Shop')
    game.moved()
    game.run(1)
    best = state['highestUnit'] - CARS_NOT_SOLD_FOR_COINS
    scroll_to(game, best)
    if takes_gifts and game.do(f'tap Content/{best}/FreeButton')['ok']:
        game.run(1)
    coins = state['currencies'][money]
    for level in best, best - 1:  # while the best is free for a video, it can't be bought
        while game.do(f'tap Content/{level}/PurchaseButton')['ok']:
            game.run(0.5)
            left = game.do('state')['currencies'][money]
            if left >= coins:
                break
            coins = left
            game.purchases += 1
            game.moved()
    close_window(game, 'Shop')
    game.moved()


def take_gifts(game, state):
    """About what quests, presents, the wheel and mystery boxes give to who watches their videos, on an average day."""
    game.do(f'give Diamonds {DIAMONDS_A_DAY}')
    if random.random() < BEST_CARS_A_DAY:
        game.do(f'unit {state["highestUnit"]}')


def sleep_until_tomorrow(game, played, is_keen):
    game.do(f'sleep {SECONDS_A_DAY - played}')
    game.run(4)
    if is_keen:  # multiplies the night's earnings
        game.do('tap OfflineEarnings/VideoRewardButton')
        game.run(5)


def play(game, seconds, options):
    """Prints each new level with the coins at that moment."""
    money = 'EventCoins' if options.mode else 'Coins'
    end = game.seconds + seconds
    reached = None
    next_shopping = game.seconds
    stuck = 0
    while game.seconds < end:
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
            if options.keen and not reached:
                take_gifts(game, state)
            reached = now
            print(f'{game.seconds / 60:6.1f} min  car {now[0]:2}  player level {now[1]:2}  '
                  f'{state["currencies"][money]:.4g} coins  {state["track"]["perSecond"]:.4g}/s', flush=True)
        if options.keen:
            game.do('tap BuyForDiamonds')
        if game.seconds >= next_shopping and None in state['slots'] and state['highestUnit'] >= FIRST_CAR_TO_SHOP_FOR + CARS_NOT_SOLD_FOR_COINS:
            next_shopping = game.seconds + SECONDS_BETWEEN_SHOPPING
            go_shopping(game, state, money, options.keen)
            continue
        play_sensibly(game, state, money, options.keen)


def main():
    parser = argparse.ArgumentParser(description=__doc__, formatter_class=argparse.RawDescriptionHelpFormatter)
    parser.add_argument('minutes', type=float)
    parser.add_argument('--days', type=int, default=1, help='plays that long on each of them')
    parser.add_argument('--keen', action='store_true', help='takes what videos, quests and prizes give')
    parser.add_argument('--mode', help='another one than the main mode: event, or "short_event reef"')
    parser.add_argument('--program', default=os.path.join(os.path.dirname(__file__), '..', 'build', 'merger'))
    options = parser.parse_args()

    game = Game(options.program)
    game.run(3)
    game.do('tutorial none')
    game.do('ads watch')
    if options.mode:
        # Whoever meets events has come some way. One that began later would take the coins and units of this one.
        game.do(f'unit {UNIT_THAT_OPENS_EVENTS}')
        game.run(4)
        game.do(f'sleep {game.do("state")["event"]["seconds"] + 1}')
        game.run(4)
        game.do(f'mode {options.mode}')
        game.run(4)
    for day in range(1, options.days + 1):
        game.purchases = 0
        game.merges, game.longest_wait, game.last_move = 0, 0.0, game.seconds
        play(game, options.minutes * 60, options)
        print(f'day {day}: {game.merges / options.minutes:.1f} merges a minute, {game.purchases} cars from the shop, longest wait {game.longest_wait:.0f} s', flush=True)
        if day < options.days:
            sleep_until_tomorrow(game, options.minutes * 60, options.keen)

    errors = [line['text'] for line in game.do('log')['lines'] if line['level'] == 'error']
    game.do('quit')
    if errors:
        sys.exit('\n'.join(errors[:20]))


if __name__ == '__main__':
    main()
