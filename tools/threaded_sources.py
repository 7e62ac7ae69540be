#!/usr/bin/env python3
"""Prints the tests that use threads and the sources that they need, one per line.

Builds with the thread sanitizer are slow, so they have nothing else. Such tests are named after Thread or Io.
"""
import pathlib
import re

INCLUDE = re.compile(r'^#include "([^"]+)"', re.MULTILINE)
THREADED_TEST = re.compile(r'^ *TEST.*(Thread|Io)', re.MULTILINE)
FOLDERS = ['engine', 'framework', 'services']
MIXED = ('engine/core/', 'engine/draw/SpriteImage.')  # these files also hold classes of other names


def main():
    includes = {path.as_posix(): INCLUDE.findall(path.read_text(encoding='utf-8'))
                for folder in FOLDERS for path in pathlib.Path(folder).rglob('*') if path.suffix in ('.h', '.cpp')}
    sources = {}  # by header: those that include it first
    for path, included in includes.items():
        if included and path.endswith('.cpp') and not path.endswith(('_test.cpp', '_main.cpp')):
            sources.setdefault(included[0], []).append(path)

    waiting = [path for path in includes if path.endswith('_test.cpp')
               and THREADED_TEST.search(pathlib.Path(path).read_text(encoding='utf-8'))]
    waiting += [path for path in includes if path.startswith(MIXED) and not path.endswith('_test.cpp')]
    found = set()
    while waiting:
        path = waiting.pop()
        if path not in found:
            found.add(path)
            waiting += includes.get(path, []) + sources.get(path, [])
    print('\n'.join(sorted(path for path in found if path.endswith('.cpp'))))


if __name__ == '__main__':
    main()
