#!/usr/bin/env python3
"""Writes how vehicles are put together: the units of the themes trucks, muscle, neon, planes and tanks.

    python3 tools/art/vehicle_rows.py            after the drawings have changed and were built
    python3 tools/art/vehicle_rows.py --check    says whether there is something to do

The drawings determine where wheels are and which parts exist (out/assets/pictures/trucks.json and so on).
In a theme's file, everything from "units" on is written by this script, and the lines before by hand.
"""
import json
import sys
from pathlib import Path

ROOT = Path(__file__).resolve().parents[2]
ART, THEMES = ROOT / 'out/assets/pictures', ROOT / 'content/data/AGameModeSkin'
SLOT, TOP, WHEEL, TYRE = (320, 240), (144, 216), (128, 128), (60, 72)  # canvases, in pixels of the drawings
PICTURES = json.loads((ART / 'sprites.json').read_text())['sprites']


def box(x, y, size, canvas, scale=1):
    """Anchors of a picture whose middle is at (x, y). In drawings y points down, in the game up."""
    wide, high = (side * scale / 2 for side in size)
    left, right, top, bottom = x - wide, x + wide, y - high, y + high
    share = lambda v, whole: round(v / whole, 4)
    return {'anchor': [share(left, canvas[0]), share(canvas[1] - bottom, canvas[1]),
                       share(right, canvas[0]), share(canvas[1] - top, canvas[1])]}


def picture(name):
    return {'Image': name} if name in PICTURES else None


def without_gaps(table):
    return {key: value for key, value in table.items() if value not in (None, [], {})}


# Where a pile of tyres, a crown or a ghost leave no room for the number
CROWDED_ROOFS = 'muscle_02', 'neon_09', 'neon_12', 'neon_13', 'neon_14', 'neon_15', 'neon_16'


class Unit:
    def __init__(self, world, facts, level):
        self.name, self.facts = f'{world}_{level:02}', facts

    def has(self, part):
        return f'{self.name}_slot_{part}' in PICTURES

    def part(self, part, **more):
        """A part as it is seen from the front and from above."""
        views = {'inSlot': f'{self.name}_slot_{part}', 'onTrack': f'{self.name}_top_{part}'}
        sprites = {view: sprite for view, sprite in views.items() if sprite in PICTURES}
        return {'sprites': sprites, **more} if sprites else None

    def wheels(self, view, canvas, size, place):
        return {f'/{place(wheel)}': box(x, y, size, canvas, scale)
                for wheel, (x, y, scale) in self.facts[view]['wheels'].items()}

    def roof(self):
        """Where the number is, or that there is no room for it."""
        if self.name in CROWDED_ROOFS:
            return {'active': False}
        return box(*self.facts['slot']['points']['roof'], (44, 44), SLOT)


def car(world, facts, level, template):
    unit = Unit(world, facts, level)
    name, is_truck = unit.name, world == 'trucks'
    is_long = 'ML' in facts['slot']['wheels']
    front = {
        'extends': 'Long' * is_long + template,
        '/Shadow': picture(f'{name}_slot_shadow'),
        '/Bed': picture(f'{name}_slot_body_back'),
        '/Neon/Tubes': picture(f'{name}_slot_neon'),
        '/Roof': None if is_truck else unit.roof(),  # trucks carry their load up there
        **unit.wheels('slot', SLOT, WHEEL, lambda wheel: ('FarWheels/' if wheel[1] == 'R' else 'Wheels/') + wheel),
    }
    top = {
        'extends': 'Long' * is_long + template + 'FromAbove',
        '/Bed': picture(f'{name}_top_body_back'),
        '/Neon': picture(f'{name}_top_neon'),
        **unit.wheels('top', TOP, TYRE, lambda wheel: f'Middle/{wheel}' if wheel[0] == 'M' else wheel),
    }
    body = lambda look: unit.part('body' + look)['sprites']
    details = [unit.part('detail'), unit.part('detail_1', appearsWithPaint=True), unit.part('detail_2')]
    row = {
        'paint': facts['colour'],
        'build': {'inSlot': without_gaps(front), 'onTrack': without_gaps(top), 'oldBody': body('_bare'),
                  'newBody': body('')},
        'frontAttachment': unit.part('lights' if is_truck else 'bumper'),
        'backAttachment': unit.part('cargo' if is_truck else 'exhaust'),
        'wheel': unit.part('wheel'),
        'wheelDetail': unit.part('wheel_detail'),
        'bodyDetails': [{'detail': detail} for detail in details if detail],
    }
    if is_truck and unit.has('cargo_detail'):
        row['cargoDetails'] = [{'detail': unit.part('cargo_detail')}]
    return without_gaps(row)


def plane(world, facts, level):
    unit = Unit(world, facts, level)
    name = unit.name
    views = {'front': 'slot', 'top': 'top'}

    def body(view, template):
        table = {'extends': template, '/BodyBare': picture(f'{name}_{view}_body_bare'),
                 '/Body': picture(f'{name}_{view}_body')}
        if view == 'slot':
            table['/Shadow'] = picture(f'{name}_slot_shadow')
            if unit.has('top'):
                table['PlaneViewInSlot'] = {'hasTop': True}
        if top := picture(f'{name}_{view}_top'):
            table['/Top/Part'] = {'extends': 'VehiclePart', **top}
        return without_gaps(table)

    def part(which):
        sprites = {field: f'{name}_{view}_{which}' for field, view in views.items()
                   if f'{name}_{view}_{which}' in PICTURES}
        return sprites or None

    wing = lambda view, side: {'extends': 'PlaneWing', **picture(f'{name}_{view}_wing_{side}')}
    return without_gaps({
        'paint': facts['colour'],
        'body': {'front': body('slot', 'Plane'), 'top': body('top', 'PlaneFromAbove')},
        'propeller': part('propeller'),
        'tail': part('tail'),
        'wings': {'left': wing('slot', 'left'), 'right': wing('slot', 'right'), 'leftTop': wing('top', 'left'),
                  'rightTop': wing('top', 'right')},
    })


# Attachments of tanks that move when they shoot
WEAPONS = {'tanks_04': ('SingleShotWeaponView', 'tankHopper'), 'tanks_05': ('FullAutoWeaponView', 'tankWings'),
           'tanks_06': ('SingleShotWeaponView', 'tankHopper')}
ROYAL = 'tanks_08', 'tanks_16'  # their shots light up the whole scenery
ROWS = {'r': 'tracksRear', 'm': 'tracksMiddle', 'f': 'tracksFront'}


def tank(world, facts, level):
    name = f'{world}_{level:02}'
    parts, bare = facts['parts'], facts['bare']
    sprite = lambda part: f'{name}_{part}'

    def painted(part):
        """A group of a bare picture and a painted one, or a single picture."""
        if part not in bare:
            return {'/Part': {'extends': 'VehiclePart', 'Image': sprite(part)}}
        return {'/Bare': {'extends': 'VehiclePart', 'Image': sprite(f'{part}_bare')},
                '/Paint': {'extends': 'VehiclePart', 'Image': sprite(part)}}

    def colours(view, *groups):
        """The pictures that take the body's paint, and the entry that applies it."""
        images = [f'{group}Paint' for part, group in groups if part in bare]
        return ({view: {'parts': [{'name': 'paint', 'images': images}]}}, [{'part': 'paint'}]) if images else ({}, None)

    chassis = {
        'extends': 'Tank',
        '/Shadow': {'Image': sprite('shadow')},
        '/BodyBare': {'Image': sprite('chassis_bare')},
        '/Body': {'Image': sprite('chassis')},
    }
    detail_colours = None
    if 'details' in parts:
        view, detail_colours = colours('TankDetailsView', ('details', ''))
        chassis['/Details'] = {'TankDetailsView': {}, **view, **painted('details')}
        chassis['TankView'] = {'details': 'Details'}

    view, tower_colours = colours('TankTowerView', ('tower', 'Turret/'), ('gun', 'Gun/'))
    x, y = facts['joints']['muzzle']
    muzzle = box(x, y, (0, 0), SLOT)
    royal = {'Animator': 'royalTower'} if name in ROYAL else {}
    tower = {'extends': 'TankTower', **royal, **view, '/Turret': painted('tower'), '/Gun': painted('gun'), '/Muzzle': muzzle}

    def tracks(row):
        left, right = (sprite(f'tracks_{row}{side}') for side in 'lr')
        if left not in PICTURES:
            return None
        fender = {'sprite': sprite(f'fender_{row}l'), 'otherSide': sprite(f'fender_{row}r')}
        return without_gaps({
            'tracks': {'sprite': left, 'otherSide': right, 'rolling': f'{left}_rolled',
                       'rollingOtherSide': f'{right}_rolled'},
            'fender': fender if fender['sprite'] in PICTURES else None})

    row = {
        'paint': facts['paint'], 'chassis': chassis, 'detailColors': detail_colours,
        'bumper': {'sprite': sprite('bumper')} if 'bumper' in parts else None,
        'exhaust': {'sprite': sprite('exhaust')} if 'exhaust' in parts else None,
        'tower': tower, 'towerColors': tower_colours,
        **{field: tracks(letter) for letter, field in ROWS.items()},
    }
    # Attachments that differ between the two sides are fixed to two rows of tracks.
    hooks = [row[field] for field in ('tracksFront', 'tracksMiddle', 'tracksRear') if row[field]]
    for hook, (part, side) in zip(hooks, [(f'attachment_{s}', f'{word}SideOnly') for s, word in
                                          (('l', 'Left'), ('r', 'Right')) if f'attachment_{s}' in parts]):
        kind, controller = WEAPONS.get(name, ('TankAttachmentView', None))
        moves = {'Animator': controller, kind: {'animator': '.'}} if controller else {kind: {}}
        hook['attachment'] = {'extends': 'VehiclePart', 'Image': sprite(part), **moves}
        hook['attachmentSide'] = side
    return without_gaps(row)


MAKERS = {
    'trucks': lambda *unit: car(*unit, 'Truck'),
    'muscle': lambda *unit: car(*unit, 'Car'),
    'neon': lambda *unit: car(*unit, 'NeonCar'),
    'planes': plane,
    'tanks': tank,
}


def text(value):
    inside = lambda items: f' {", ".join(items)} '
    if isinstance(value, dict):
        return '{' + inside(f'{json.dumps(key)}: {text(member)}' for key, member in value.items()) + '}'
    if isinstance(value, list) and any(isinstance(item, dict) for item in value):
        return '[' + ', '.join(map(text, value)) + ']'
    return json.dumps(value)


def lines(value, width=150, indent=12):
    """A table with a line for each member; a long one is broken once more."""
    for key, member in value.items():
        line = f'{json.dumps(key)}: {text(member)}'
        if isinstance(member, dict) and len(line) + indent > width:
            inner = ',\n'.join(lines(member, width, indent + 4))
            line = f'{json.dumps(key)}: {{\n{inner}\n{" " * indent}}}'
        yield ' ' * indent + line


def write(world):
    file = THEMES / f'{world}.json'
    old = file.read_text(encoding='utf-8')
    levels = json.loads((ART / f'{world}.json').read_text())['levels']
    rows = ('        {\n' + ',\n'.join(lines(MAKERS[world](world, facts, level))) + '\n        }'
            for level, facts in enumerate(levels, 1))
    head = old[:old.index('    "units"')].rstrip()
    note = '    // Written by tools/art/vehicle_rows.py from the drawings.'
    new = f'{head.removesuffix(note.strip()).rstrip()}\n{note}\n    "units": [\n' + ',\n'.join(rows) + '\n    ]\n}\n'
    if new != old and '--check' not in sys.argv:
        file.write_text(new, encoding='utf-8')
    return new != old


if __name__ == '__main__':
    stale = [world for world in MAKERS if write(world)]
    if stale and '--check' in sys.argv:
        sys.exit(f'{", ".join(stale)}: the drawings have changed; run tools/art/vehicle_rows.py')
