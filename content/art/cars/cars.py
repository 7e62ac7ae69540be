"""Draws the cars of the main theme, a file for each chapter of the player's journey.

Each function of a chapter draws one car: first as it stands in a slot, then, with `top`, from above.
../workshop.py explains toy space and has the parts that all cars share.
"""
import sys
from pathlib import Path

sys.path.insert(0, str(Path(__file__).resolve().parents[1]))

import album
import creatures
import fairground
import heavens
import pantry
import roads
import toybox
from workshop import document, unit_pictures

CHAPTERS = (roads, pantry, toybox, creatures, fairground, heavens)
TOP_BOX = '-60 -90 120 180'
CARS_A_PAGE = 10  # cars that are met at the same time share an atlas page


def pictures():
    cars = [draw() for chapter in CHAPTERS for draw in chapter.CARS]
    for number, car in enumerate(cars):
        atlas = f'cars_{number // CARS_A_PAGE}'
        yield from unit_pictures(f'car_{car.id}', document(car.group('car'), 320, 240, car.canvas), atlas)
        yield f'car_{car.id}_top', document(car.plan.group('car'), 144, 216, TOP_BOX), dict(atlas=atlas)


if __name__ == '__main__':
    album.main(pictures)
