#!/usr/bin/env python3
"""Refuses includes that point up: from floor to floor, and from room to room within the game."""
import pathlib
import re
import sys

FLOORS = ['engine', 'framework', 'services', 'game', 'devtools', 'played']
INCLUDE = re.compile(r'^[ \t]*#[ \t]*include[ \t]*["<]([^">]+)[">]', re.MULTILINE)

# Rooms of the game from the ground up.
ROOMS = ['model', 'skins', 'shell', 'track', 'board', 'economy_ui', 'meta', 'guidance']
# Upward includes that are still allowed: the track pays for units on the board.
CIRCLES = {'track': {'board'}}
# The one header that includes every room, and the files that set up what it lists.
LIST_OF_MANAGERS = 'game/shell/mode/Managers.h'
USERS_OF_THE_LIST = ('game/shell/ShellTypes.cpp', 'game/shell/boot/', 'game/shell/mode/', 'game/shell/screen/',
                     'game/shell/statistics/')


used_circles = set()


def game_room(path):
    parts = path.split('/')
    return parts[1] if parts[0] == 'game' and len(parts) > 2 else None


def fault(path, included):
    if '..' in included.split('/'):
        return 'include paths start at the top folder and contain no ".."'
    floor, target = path.split('/')[0], included.split('/')[0]
    if target in FLOORS and FLOORS.index(target) > FLOORS.index(floor):
        return f'{floor}/ must not include {target}/'
    if included == LIST_OF_MANAGERS and floor == 'game' and not path.startswith(USERS_OF_THE_LIST):
        return 'include only the managers you need; this list includes every room'

    room, other = game_room(path), game_room(included)
    if not room or not other or path == LIST_OF_MANAGERS:
        return None
    for name in (room, other):
        if name not in ROOMS:
            return f'game/{name}/ is missing from ROOMS in tools/check_includes.py'
    if ROOMS.index(other) <= ROOMS.index(room):
        return None
    used_circles.add((room, other))
    if other not in CIRCLES.get(room, ()):
        return f'game/{room}/ must not include game/{other}/, which is above it'
    return None


def main():
    faults = 0
    for floor in FLOORS:
        for path in sorted(pathlib.Path(floor).rglob('*')):
            if path.suffix not in ('.h', '.cpp'):
                continue
            text = path.read_text(encoding='utf-8', errors='replace')
            for match in INCLUDE.finditer(text):
                reason = fault(path.as_posix(), match[1])
                if reason:
                    line = text.count('\n', 0, match.start(1)) + 1
                    print(f'{path}:{line}: error: #include "{match[1]}": {reason}', file=sys.stderr)
                    faults += 1
    for room, others in CIRCLES.items():
        for other in others:
            if (room, other) not in used_circles:
                print(f'tools/check_includes.py: error: game/{room}/ no longer includes game/{other}/: '
                      'remove it from CIRCLES', file=sys.stderr)
                faults += 1
    return 1 if faults else 0


if __name__ == '__main__':
    sys.exit(main())
