#!/usr/bin/env python3
"""Writes UnicodeTables.h from Python's own Unicode database:  ./MakeUnicodeTables.py > UnicodeTables.h"""
import sys
import unicodedata

CHARACTERS = [chr(c) for c in range(sys.maxunicode + 1)]


def ranges(kind):
    found = []
    for code, character in enumerate(CHARACTERS):
        if not kind(unicodedata.category(character)):
            continue
        if found and found[-1][1] == code - 1:
            found[-1][1] = code
        else:
            found.append([code, code])
    return found


def case_runs(convert):
    """Runs of characters that all move by the same distance, one or two codes apart."""
    runs = []
    for code, character in enumerate(CHARACTERS):
        other = convert(character)
        if len(other) != 1 or other == character:
            continue
        distance = ord(other) - code
        if runs and runs[-1][3] == distance and code - runs[-1][1] in (1, 2) and \
                runs[-1][2] in (0, code - runs[-1][1]):
            runs[-1][2] = code - runs[-1][1]
            runs[-1][1] = code
        else:
            runs.append([code, code, 0, distance])
    return [[first, last, step or 1, distance] for first, last, step, distance in runs]


def table(type_name, name, rows):
    print(f"constexpr {type_name} {name}[] = {{")
    line = "   "
    for row in rows:
        cell = " {" + ", ".join(str(value) for value in row) + "},"
        if len(line) + len(cell) > 110:
            print(line)
            line = "   "
        line += cell
    print(line + "\n};\n")


print(f"""#pragma once

// Written by MakeUnicodeTables.py from Unicode {unicodedata.unidata_version}. Don't edit.
// clang-format off
namespace engine::unicode
{{

struct Range {{ char32_t First, Last; }};
struct CaseRun {{ char32_t First, Last, Step; int Distance; }};
""")
table("Range", "Letters", ranges(lambda c: c[0] == "L"))
table("Range", "Digits", ranges(lambda c: c == "Nd"))
table("Range", "OtherNumbers", ranges(lambda c: c in ("Nl", "No")))
table("CaseRun", "ToUpperRuns", case_runs(str.upper))
table("CaseRun", "ToLowerRuns", case_runs(str.lower))
print("} // namespace engine::unicode")
