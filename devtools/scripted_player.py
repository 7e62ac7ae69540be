#!/usr/bin/env python3
"""Plays the game sensibly through its driver and prints when each level was reached.

    devtools/scripted_player.py MINUTES
    devtools/scripted_player.py 45 --days 7 --keen

Each new car is printed with the sources of the cars gained since the last one. The player acts every second or
two, reads windows, spends spare coins in the shop, and uses quests, upgrades, offers and the live event.

Also counts how often the game interrupts a new player. That should be about eight times in the first 25 minutes, at
least a minute apart, no matter when the player first spends diamonds (--diamonds-from).

Ends with an error if the log has one, a window can't be closed or a button is missing. RandomPlayer_test.cpp plays
at random instead.
"""
import argparse
import json
import os
import subprocess
import sys
from collections import Counter, defaultdict

MAIN_MODE = 'cars'

# Tried in turn until the window closes. All other windows have Frame/Close.
WAYS_OUT = {
    'NewUnitDiscovered': ['Hero/Continue'], 'LevelUp': ['Hero/Continue'], 'ClaimCurrency': ['Hero/Continue'],
    'Box': ['Frame/VideoButton', 'Frame/Close'],
    'Confirmation': ['Frame/LeftButton', 'Frame/LeftButton', 'Frame/RightButton'],  # sells; the first tap may come too early
    'ClaimCrossPromo': ['Hero/Continue'],
    'EventOver': ['Frame/ClaimRewardsButton'],
    'InjectedCrossPromo': ['Exit/Close'], 'PromoCodeOffer': ['Frame/Chest/DestroyButton'],
    'LuckyWheel': ['Hero/Close'],
    'MultiplyReward': ['Frame/DeclineButton'],
    'SpecialOffer': ['Frame/AcceptButton', 'Frame/Close'],
}
WAYS_OUT_BY_VIDEO = {
    'FreeUpgrade': ['Frame/VideoRewardButton', 'Frame/Close'],
    'MultiplyReward': ['Frame/VideoButton', 'Frame/DeclineButton'],
    'OfflineEarnings': ['Frame/VideoRewardButton', 'Frame/ClaimButton'],
}

# What interrupts the player, apart from new units and levels.
INTERRUPTIONS = ['WorldMap_Neon', 'SpecialOffer', 'BigSale', 'RateApp', 'InjectedCrossPromo', 'DownloadEventFullGameVersion']
NEWCOMERS_MINUTES = 25

# The way to each feature, and what to tap there if it can be seen. Lists are tapped from the last row to the
# first, because claimed rows disappear.
ERRANDS = [
    ([], ['MainButtons/AutoMerge']),  # may start a video, which would cover the others
    (['QuestsButton'], [f'Quests/Frame/List/Content/{row}/ClaimableState/ClaimButton' for row in range(8, 0, -1)]),
    (['MainButtons/Tune'], [f'Upgrades/Frame/List/Content/{row}/{button}' for row in range(5, 0, -1)
                            for button in ('Claim', 'PurchaseButton/Timed')]),
    (['MoreFeatures/More', 'Menu/Potions'], [f'TimePotions/Frame/Rows/{size}/Buy' for size in ('Large', 'Medium', 'Small')]),
    (['Rare/Pill/Plus'], ['Shop/Frame/FreeGems/ClaimButton']),
]
# Once a day: the ranks, the profile, another game and its reward.
DAILY_ERRANDS = [
    (['MoreFeatures/More', 'Menu/Ranks'], ['Leaderboards/Frame/Buttons/Top10PositionButton', 'Leaderboards/Frame/Buttons/YourPositionButton']),
    (['PlayerHud/Player'], []),
    (['CornerVideo/Screen/Clip'], []),
]
VIDEO_ERRANDS = [
    (['MoreFeatures/More', 'Menu/Wheel'], ['LuckyWheel/Hero/FreeSpinButton'] * 3),
    (['MoreFeatures/More', 'Menu/Mystery'], [f'MysteryBox/Frame/Boxes/{box}/Open' for box in range(5, 0, -1)]
     + ['MysteryBox/Frame/ClaimOverlay/ClaimButton']),
    (['EarningsBoard/Boost'], ['SpeedUp/Frame/VideoButton']),
    ([], ['DoubledQuest/Claim/Video', 'MainButtons/Free/Button']),
]
SECONDS_BETWEEN_ERRANDS = 240
SECONDS_PER_VIDEO = 7
EVENT_SECONDS_A_DAY = 600
CARS_NOT_SOLD_FOR_COINS = 4
FIRST_CAR_TO_SHOP_FOR = 9  # the Buy button sells the others
CARS_THAT_EARN_WELL = 4  # the best ones; the others wait for one to merge with
SECONDS_BETWEEN_SHOPPING = 60
CRATES = {0: 'free crates', 2: 'golden crates', 6: 'legendary crates'}  # by quality
SECONDS_A_DAY = 24 * 3600
SECONDS_PER_TAP = 1
SECONDS_OF_TOUCHES = {'tap': 0.08, 'drag': 0.28}  # taken by the driver, in addition to the pauses
SECONDS_PER_ACTION = 2
SECONDS_PER_WINDOW = 3


class Gains:
    """What fills the board. A unit is worth two of the level below, so merges change nothing."""

    def __init__(self):
        self._slots = []
        self._worth_by_source = Counter()
        self._best_reported = 0

    def note(self, slots, action):
        """New crates show their source; everything else came from the action."""
        def worth(item):
            return 2 ** item['level'] if item and 'level' in item else 0

        gain = sum(map(worth, slots)) - sum(map(worth, self._slots))
        for i, item in enumerate(slots):
            source = item and CRATES.get(item.get('quality'))
            if source and not (i < len(self._slots) and self._slots[i] == item):
                self._worth_by_source[source] += worth(item)
                gain -= worth(item)
        self._worth_by_source[action] += max(gain, 0)
        self._slots = slots

    def report(self, best):
        """The largest shares since the last new unit; empty if this one was already reported."""
        if best <= self._best_reported:
            return ''
        self._best_reported = best
        total = self._worth_by_source.total() or 1
        shares = [f'{source} {worth / total:.0%}' for source, worth in self._worth_by_source.most_common(5) if worth * 50 > total]
        self._worth_by_source.clear()
        return '  from ' + ', '.join(shares)


class Game:
    def __init__(self, program, seed, size='270x480'):
        self._process = subprocess.Popen([program, '--drive', '--ask', '--size', size, '--seed', str(seed)], stdin=subprocess.PIPE,
                                         stdout=subprocess.PIPE, text=True, bufsize=1)
        self.seconds = 0.0  # of play
        self.merges = self.purchases = 0
        self.gains = defaultdict(Gains)  # by mode
        self.action = ''  # the last one that may have brought units
        self.last_move = 0.0
        self.longest_wait = 0.0
        self.daily_errands = []  # of today, still to be done
        self.interruptions = []  # (seconds, what)
        self.spends_diamonds_from = 0.0  # seconds
        self.taps_per_second = 0.0  # 0: one every second or two
        self._seconds_touching = 0.0
        self._announced = ''

    def do(self, command):
        self._process.stdin.write(command + '\n')
        self._process.stdin.flush()
        answer = json.loads(self._process.stdout.readline())
        if answer['ok']:
            touch = SECONDS_OF_TOUCHES.get(command.split()[0], 0)
            if self.taps_per_second:
                self.seconds += touch  # half of a quick player's time
            else:
                self._seconds_touching += touch
        return answer

    def look(self):
        state = self.do('state')
        came = [window for window in state['opened'] if window in INTERRUPTIONS]
        if state['announcement'] and state['announcement'] != self._announced:
            came.append(state['announcement'])
        self._announced = state['announcement']
        self.interruptions += [(self.seconds + self._seconds_touching, what) for what in came]
        return state

    def tap_what_must_be_there(self, target):
        """Returns False if it can't be touched now. Ends the program if it doesn't exist."""
        answer = self.do(f'tap {target}')
        if answer.get('error', '').startswith('there is no object'):
            sys.exit(f'{answer["error"]} in {self.do("state")["mode"]}')
        return answer['ok']

    def run(self, seconds):
        self.do(f'run {seconds}')
        self.seconds += seconds

    def rest(self, seconds):
        """Pauses after a touch of the board, more briefly for a quick player."""
        self.run(max(0, 1 / self.taps_per_second - SECONDS_OF_TOUCHES['tap']) if self.taps_per_second else seconds)

    def note_gains(self, action, state=None):
        state = state or self.look()
        self.gains[state['mode']].note(state['slots'], action)

    def moved(self):
        self.longest_wait = max(self.longest_wait, self.seconds - self.last_move)
        self.last_move = self.seconds


def close_window(game, window, watches_videos=False, attempt=0):
    game.action = window
    ways = (watches_videos and WAYS_OUT_BY_VIDEO.get(window)) or WAYS_OUT.get(window, ['Frame/Close'])
    game.do(f'tap {window}/{ways[attempt % len(ways)]}')
    game.run(SECONDS_PER_WINDOW)


def clear_the_way(game, state, watches_videos=False, attempt=0):
    """Closes one window or announcement. Returns False if nothing covers the main screen."""
    if state['windows']:
        close_window(game, state['windows'][-1], watches_videos, attempt)
    elif state['announcement']:
        game.run(1.5)  # while it unfolds
        game.do('tap 540,300')
        game.run(1)
    return bool(state['windows'] or state['announcement'])


def run_errand(game, way, buttons, seconds_per_button, watches_videos):
    """Leaves the feature's window open. Returns False if the feature isn't available."""
    for step in way:
        is_worthless = game.do(f'tree {step}/Free 0').get('active') is False  # yellow while a video brings something
        if is_worthless or not game.tap_what_must_be_there(step):
            game.do('tap Beside')  # closes the menu
            return False
        game.run(1)
    for button in buttons:
        game.action = button.removeprefix('MainButtons/').split('/')[0]
        if game.do(f'tap {button}')['ok'] if way else game.tap_what_must_be_there(button):
            game.moved()
            game.run(seconds_per_button)
            for attempt in range(2):
                if game.look()['windows'][-1:] == ['MultiplyReward']:  # covers the other quests
                    close_window(game, 'MultiplyReward', watches_videos, attempt)
    return True


def pair_of(slots, last_level):
    seen = {}
    for i, item in enumerate(slots):
        if item and item['type'] == 'Unit' and item['level'] != last_level:
            if item['level'] in seen:
                return seen[item['level']], i
            seen[item['level']] = i
    return None


def play_sensibly(game, state, money, watches_videos):
    """Opens crates, merges what fits, buys, and sends the best cars to the track."""
    slots, track = state['slots'], state['track']
    crates = [i for i, item in enumerate(slots) if item and item['type'] != 'Unit']
    if crates:
        is_gift = slots[crates[0]]['type'] != 'UnitBox'  # for players who watch a video
        game.do(f'drag slot:{crates[0]} bin' if is_gift and not watches_videos else f'tap slot:{crates[0]}')
        game.moved()
        return game.run(SECONDS_PER_TAP) if is_gift else game.rest(SECONDS_PER_TAP)  # a window may ask

    pair = pair_of(slots, state['lastUnit'])
    if pair:
        for slot in pair:
            if slots[slot]['track']:
                game.do(f'tap slot:{slot}')  # calls it back
                game.run(0.3)
        if not game.do(f'drag slot:{pair[1]} slot:{pair[0]}')['ok']:
            game.do('tap Beside')  # a menu that an ad has interrupted
            return game.run(0.5)  # or a window is opening
        game.merges += 1
        game.moved()
        return game.rest(SECONDS_PER_ACTION)

    for step, button in ('Completed', 'Finish'), ('Available', 'Buy'):  # a new block
        if game.do(f'tap {step}/{button}')['ok'] and not game.do(f'tree {step} 0').get('active'):  # else it is too expensive
            game.moved()
            return game.rest(SECONDS_PER_ACTION)

    waiting = [(item['level'], i) for i, item in enumerate(slots)
               if item and item['type'] == 'Unit' and not item['track']]
    has_room = waiting and track['count'] < track['capacity']
    earns_well = waiting and max(waiting)[0] > state['highestUnit'] - CARS_THAT_EARN_WELL
    if None in slots and not (has_room and earns_well):
        game.action = 'Buy'
        game.do('tap Buy')
        game.rest(SECONDS_PER_TAP)
        if game.look()['slots'].count(None) < state['slots'].count(None):
            return game.moved()

    if has_room:
        game.do(f'drag slot:{max(waiting)[1]} track')
        game.moved()
        return game.rest(SECONDS_PER_ACTION)
    least = min(((item['level'], i) for i, item in enumerate(slots) if item), default=None)  # None: an ad covers an empty board
    if None not in slots and least[0] < state['highestUnit']:  # nothing fits
        buys = int(''.join(filter(str.isdigit, game.do('text Buy/Level')['text'])))
        last_ones = [i for i, item in enumerate(slots) if item['level'] == state['lastUnit']]
        worthless = last_ones[1] if least[0] >= buys and len(last_ones) > 1 else least[1]  # as the helping hand advises
        if slots[worthless]['track']:
            game.do(f'tap slot:{worthless}')  # calls it back
            game.run(0.3)
        game.do(f'drag slot:{worthless} bin')
        game.moved()
        return game.rest(SECONDS_PER_ACTION)
    return game.run(2)


def scroll_to(game, level):
    """Scrolls the shop's list, which holds only the rows in sight."""
    for _ in range(20):
        rows = [row for row in game.do('tree Shop/Frame/List/Content 2')['children'] if row['active']]
        places = {int(row['path'].split('/')[-1]): row['rect'][1] for row in rows}
        if 250 < places.get(level, 0) < 1150:
            return
        distance = 600 - places[level] if level in places else 500 if level > min(places) else -500
        game.do(f'drag 540,{700 - distance // 2} 540,{700 + distance // 2}')
        game.run(0.5)


def go_shopping(game, state, money, watches_videos):
    """Spends the coins that the Buy button leaves on the best cars that the shop sells for them."""
    if not game.tap_what_must_be_there('MainButtons/Shop'):
        return  # an ad covers it
    game.moved()
    game.run(1)
    best = state['highestUnit'] - CARS_NOT_SOLD_FOR_COINS
    scroll_to(game, best)
    # The free one is some rows below the best.
    if watches_videos and any(game.do(f'tap Content/{level}/FreeButton')['ok'] for level in range(best, best - 4, -1)):
        game.run(SECONDS_PER_VIDEO)
        game.note_gains('free in the shop')
    coins = state['currencies'][money]
    for level in best, best - 1:  # while the best is free for a video, it can't be bought
        while game.do(f'tap Content/{level}/PurchaseButton')['ok']:
            game.run(0.5)
            left = game.look()['currencies'][money]
            if left >= coins:
                break
            coins = left
            game.purchases += 1
            game.moved()
    close_window(game, 'Shop')
    game.moved()


def play(game, seconds, watches_videos, prints_levels=True):
    """Plays in whichever mode is open. Prints each new level with the coins at that moment."""
    end = game.seconds + seconds
    reached = None
    next_shopping = next_errands = game.seconds
    errands = []
    daily_errands = []  # players who have just arrived want to play first
    stuck = 0
    while game.seconds < end:
        state = game.look()
        game.note_gains(game.action, state)
        money = 'Coins' if state['mode'] == MAIN_MODE else 'EventCoins'
        if clear_the_way(game, state, watches_videos, stuck):
            stuck += 1
            if stuck > 60:
                sys.exit(f'after {game.seconds:.0f} s: cannot close {state["windows"] or state["announcement"]}')
            continue
        stuck = 0
        if game.do('tap Report/Tutor/Continue')['ok']:  # the theme's character has something to say
            game.run(1.5)
            continue
        now = state['highestUnit'], state['playerLevel']
        if prints_levels and now != reached:
            reached = now
            print(f'{game.seconds / 60:6.1f} min  car {now[0]:2}  player level {now[1]:2}  '
                  f'{state["currencies"][money]:.4g} coins  {state["track"]["perSecond"]:.4g}/s{game.gains[state["mode"]].report(now[0])}', flush=True)
        if game.seconds >= next_errands:
            next_errands = game.seconds + SECONDS_BETWEEN_ERRANDS
            errands = [(*errand, 1) for errand in ERRANDS + daily_errands]
            daily_errands = game.daily_errands
            if watches_videos:
                errands += [(*errand, SECONDS_PER_VIDEO) for errand in VIDEO_ERRANDS]
        if errands:
            *errand, seconds_per_button = errands.pop()
            if run_errand(game, *errand, seconds_per_button, watches_videos) and tuple(errand) in game.daily_errands:
                game.daily_errands.remove(tuple(errand))
            game.moved()
            continue
        if game.seconds >= game.spends_diamonds_from and game.do('tap BuyForDiamonds')['ok']:
            game.note_gains('diamonds')
        if game.seconds >= next_shopping and None in state['slots'] and state['highestUnit'] >= FIRST_CAR_TO_SHOP_FOR + CARS_NOT_SOLD_FOR_COINS:
            next_shopping = game.seconds + SECONDS_BETWEEN_SHOPPING
            go_shopping(game, state, money, watches_videos)
            continue
        play_sensibly(game, state, money, watches_videos)


def change_mode(game, wanted):
    """Uses the button that leads to the event and back. Returns False if there is no event."""
    for attempt in range(20):
        state = game.look()
        if (state['mode'] == MAIN_MODE) == (wanted == MAIN_MODE):
            return True
        if clear_the_way(game, state, attempt=attempt):
            continue
        if wanted != MAIN_MODE and not state['event'].get('current'):
            return False
        game.do('tap Beside')  # the menu may be open
        game.do('tap EventButton')
        game.run(4)
    return False


def play_day(game, seconds, options):
    """The last minutes belong to the live event, once there is one."""
    end = game.seconds + seconds
    if not options.mode:
        play(game, seconds - EVENT_SECONDS_A_DAY, options.keen)
        if change_mode(game, 'event'):
            play(game, end - game.seconds, options.keen, prints_levels=False)
            print(f'{game.seconds / 60:6.1f} min  unit {game.do("state")["highestUnit"]:2} in the event', flush=True)
            if not change_mode(game, MAIN_MODE):
                sys.exit("can't leave the event")
    play(game, end - game.seconds, options.keen)


def print_interruptions(game):
    first = [(seconds, what) for seconds, what in game.interruptions if seconds < NEWCOMERS_MINUTES * 60]
    gaps = [later[0] - earlier[0] for earlier, later in zip(first, first[1:])]
    print(f'{len(first)} interruptions in the first {NEWCOMERS_MINUTES} minutes, {min(gaps, default=0):.0f} s or more apart: '
          + ', '.join(f'{seconds / 60:.1f} {what}' for seconds, what in first))


def print_sounds(game):
    heard = game.do('listen')
    twice = ', '.join(f'{clip} {times}' for clip, times in heard['askedTwice'].items())
    print(f'{len(heard["sounds"])} sounds, the loudest moment {heard["peak"]:+.1f} dB after {heard["peakAt"] / 60:.1f} minutes; '
          f'requested twice at once: {twice or "none"}')


def begin(game):
    """Answers what new players are asked."""
    game.run(1)
    for question in 'ConsentPrivacy', 'ConsentPersonalizedAds':
        game.tap_what_must_be_there(f'Consent/{question}/Frame/Accept')
        game.run(1)
    game.do('tutorial none')


def main():
    parser = argparse.ArgumentParser(description=__doc__, formatter_class=argparse.RawDescriptionHelpFormatter)
    parser.add_argument('minutes', type=float, metavar='MINUTES', help='minutes of play a day')
    parser.add_argument('--days', type=int, default=1, help='number of days, with MINUTES of play on each')
    parser.add_argument('--keen', action='store_true', help='watches videos for their rewards')
    parser.add_argument('--taps', type=float, default=0, metavar='N', help='taps per second of a quick player, such as 2 or 5')
    parser.add_argument('--mode', help='plays this mode instead of the main one: event, or "short_event reef"')
    parser.add_argument('--diamonds-from', type=float, default=0, metavar='MINUTES', help='spends diamonds only after these minutes; the offers that follow shift all other interruptions')
    parser.add_argument('--listen', action='store_true', help='reports the loudest moment and sounds requested twice')
    parser.add_argument('--seed', type=int, default=1)
    parser.add_argument('--program', default=os.path.join(os.path.dirname(__file__), '..', 'build', 'merger'))
    options = parser.parse_args()

    game = Game(options.program, options.seed)
    game.spends_diamonds_from = options.diamonds_from * 60
    game.taps_per_second = options.taps
    begin(game)
    game.do('ads watch')
    game.do('store install')
    if options.mode:
        # Players who meet events have come some way. An event that began later would take the coins and units
        # of this one.
        game.do('unit Events')
        game.run(4)
        game.do(f'sleep {game.do("state")["event"]["seconds"] + 1}')
        game.run(4)
        game.do(f'mode {options.mode}')
        game.run(4)
    if options.listen:
        game.do('listen')
    for day in range(1, options.days + 1):
        game.purchases, game.daily_errands = 0, list(DAILY_ERRANDS)
        game.merges, game.longest_wait, game.last_move = 0, 0.0, game.seconds
        play_day(game, options.minutes * 60, options)
        print(f'day {day}: {game.merges / options.minutes:.1f} merges a minute, {game.purchases} cars from the shop, longest wait {game.longest_wait:.0f} s', flush=True)
        if day == 1 and not options.mode:
            print_interruptions(game)
        if day < options.days:
            game.do(f'sleep {SECONDS_A_DAY - options.minutes * 60}')
            game.run(4)

    if options.listen:
        print_sounds(game)
    errors = [line['text'] for line in game.do('log')['lines'] if line['level'] == 'error']
    game.do('quit')
    if errors:
        sys.exit('\n'.join(errors[:20]))


if __name__ == '__main__':
    main()
