#!/usr/bin/env python3
"""Refuses includes that point up the floors: engine, framework, services, game, devtools."""
import pathlib
import re
import sys

FLOORS = ['engine', 'framework', 'services', 'game', 'devtools']
INCLUDE = re.compile(r'^[ \t]*#[ \t]*include[ \t]*["<]([^">]+)[">]', re.MULTILINE)


def fault(floor, included):
    if '..' in included.split('/'):
        return 'includes start at the top folder, without ".."'
    target = included.split('/')[0]
    if target in FLOORS and FLOORS.index(target) > FLOORS.index(floor):
        return f'{floor}/ must not know {target}/'
    return None


def main():
    faults = 0
    for floor in FLOORS:
        for path in sorted(pathlib.Path(floor).rglob('*')):
            if path.suffix not in ('.h', '.cpp'):
                continue
            text = path.read_text(encoding='utf-8', errors='replace')
            for match in INCLUDE.finditer(text):
                reason = fault(floor, match[1])
                if reason:
                    line = text.count('\n', 0, match.start(1)) + 1
                    print(f'{path}:{line}: error: #include "{match[1]}": {reason}', file=sys.stderr)
                    faults += 1
    return 1 if faults else 0


if __name__ == '__main__':
    sys.exit(main())
