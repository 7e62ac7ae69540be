"""Dibs, the guest who crosses the scenery with a gift: a cousin of Nibs. He looks to the lower left, as all cars do.

Drawn in the units of nibs.py: the head stands round 0 0, the soles are at y = 146.
"""
import paint
from nibs import EYES, MOUTHS, NOSE, SUIT, arm, eye as round_eye
from paint import (INK, KERB, disc, down, ink, inside, line, move, oval, path, piece, rect, shine, spark, star)

paint.DEFS.update((paint.name_of(d), d) for d in (
    down('cinnamon', '#F0AE72', '#C07038'), down('parcel', '#FF9CEB', (.3, '#EC5FE0'), '#C43FD0')))
YELLOW = '#FFF3A0', '#FFC933', '#F39C1B', '#C96F10'  # light, main, shade, deep


def in_yellow(drawing):
    """What is drawn for Nibs, in the suit of his cousin."""
    for blue, yellow in zip(SUIT, YELLOW):
        drawing = drawing.replace(blue, yellow)
    return drawing


def gift(lid_on=True):
    """A parcel that stands on 0 0; its front looks to the left, its darker side to the right."""
    bow = (path('M-8-62C-34-88-50-72-40-62Q-30-54-8-58Z', '#FFC629')
           + path('M-8-62C10-90 30-80 24-68Q16-56-8-58Z', '#F59A12')
           + line('M-34-69Q-26-72-18-66M18-74Q10-74 4-67', '#FFF3A8', 3) + disc(-8, -61, 7.5, '#FFD95A'))
    box = (path('M-42-42H18V0H-36Q-42 0-42-6Z', 'parcel') + path('M18-42L38-46V-8Q38-5 35-4L18 0Z', '#8F27A8')
           + path('M-17-42H-3V0H-17Z', '#FFC629') + path('M25-43L32-45V-3L25-1.6Z', '#BF640A')
           + shine('M-36-30V-12', 3.6, .6))
    if not lid_on:
        return path('M-42-42L-22-48H38L18-42Z', '#5B1A77') + box
    return box + lid_of_gift() + bow


def lid_of_gift():
    return (path('M-47-58H21V-40H-44Q-47-40-47-43Z', '#FF8DF0')
            + path('M21-58L42-62V-47Q42-45 40-44.5L21-40Z', '#A632BA') + path('M-47-58L-26-66H42L21-58Z', '#FFC4F7')
            + path('M-18-58H-2V-40H-18Z', '#FFD95A') + path('M-18-58L2-66H16L-2-58Z', '#FFF0A0')
            + path('M26-59L34-60.6V-43L26-41.2Z', '#D9780F'))


CAP = 'M-46 0C-50-38-26-57 2-57S52-36 48 6C36-8 16-13-6-13S-34-10-46 0Z'


def dibs_head(eyes, mouth):
    """His face is turned a little, so all of it moves to the left."""
    looks = dict(open=round_eye(-30, 7, 10, (1, -4)) + round_eye(8, 8.4, 10.4, (1, -4)),
                 happy=move(-11, 0, EYES['happy']))
    solid = (disc(-40, -18, 12, '#B5652F') + disc(44, -16, 16, '#B5652F') + disc(46, -15, 9, '#FF9C9C')
             + path('M-47 18C-55 50-32 58-5 58S51 54 49 20C47-10 26-24 0-24S-45-10-47 18Z', 'cinnamon')
             + path('M49 20C47-8 40-17 32-21C43 0 44 40 20 56C42 54 52 42 49 20Z', '#8A4420', opacity=.35)
             + path('M-12 12Q-21 4-36 12C-52 22-52 55-12 55S28 46 22 28Q12 4-12 12Z', '#FFF3DC')
             + path(CAP, 'red-front')
             + path('M-40-22C-36-46-16-57 2-57L10-56Q-6-40-10-13Q-32-12-46 0Q-48-12-40-22Z', '#FFF2D3')
             + path('M48 6C51-30 36-48 20-55C35-40 39-22 38-3Z', '#8E1538', opacity=.28)
             + move(-27, -28, path(star(8.5, .5, radius=1.5), '#FF5F5C'), turn=-12)
             + line('M46 4C50-34 34-58 6-60', '#2583E0', 7) + line('M44 0C47-34 32-55 6-57.5', '#8FD8FF', 2.4)
             + disc(2, -58, 5, '#FFC933')
             + path('M-48-6C-70-4-76 8-68 13Q-34-4 14-5Q22-7 18-14Q-18-24-48-6Z', YELLOW[1])
             + path('M-68 13Q-34-4 14-5Q22-7 18-14Q20-9 8-9Q-40-8-70 9Z', YELLOW[2]) + shine('M-58-1Q-40-13-18-14', 3)
             + oval(45, 12, 11, 14, '#1A5DB4') + oval(43, 12, 9, 12, '#45AEF8') + oval(41, 9, 4, 6, '#BDE9FF'))
    return (ink(solid) + oval(-44, 32, 5, 5.5, '#FF9C9C', opacity=.85) + oval(24, 33, 8.5, 6, '#FF9C9C', opacity=.85)
            + move(-12, 0, NOSE, MOUTHS[mouth]) + looks[eyes])


def dibs_legs(front, back):
    """Two boots with their toes to the left; each has its place, how high it is lifted, and its turn."""
    boot = (rect(-10, -24, 21, 26, 9, YELLOW[2]) + path('M-22 5Q-23-9-8-10L-5-13H10Q15-4 13 5Z', 'red-front')
            + rect(-23.5, 2, 38, 8, 4, '#FFF2D3') + shine('M-15-3Q-13-6-8-6.4', 2.6))
    return ''.join(move(x, 136 - up, boot, turn=turn) for x, up, turn in (back, front))


TRUNK = 'M-25 42Q-42 68-40 96Q-38 121 0 121T39 96Q41 68 26 42Z'
DIBS_BODY = (path(TRUNK, YELLOW[1]) + path('M36 72Q45 121 0 121Q25 114 31 92Q34 83 36 72Z', YELLOW[2])
             + path('M-37 74Q-43 100-30 113Q-35 96-34 88Z', YELLOW[0], opacity=.8)
             + path('M-17 44H-2L-6 121H-19Z', '#FFF7E6')
             + line('M-11 66L-13 116', '#C9A56A', 2.4, stroke_dasharray='3 4') + inside(
                 path(TRUNK, INK), path('M-44 90Q-6 104 44 91V103Q-6 116-44 102Z', KERB[1]),
                 path(
                     'M-44 90L-30 94V106L-44 102ZM-18 96.6L-6 97.6V109.4L-18 108.6Z'
                     'M7 97.4L20 96V108L7 109.2ZM32 93.6L44 91V103L32 105.6Z', KERB[0])))
DIBS_COLLAR = path('M-26 44Q-6 62 22 44L25 52Q-4 71-29 52Z', 'red-front')
STAND = (-20, 0, 0), (20, 0, 0)
FINGERS = ink(line('M-45-23H-37M-46-15H-36M-45-7H-37', '#FFF7E6', 8))  # of the far hand, round the edge of the gift


def dibs(name, *, arms, parcel, eyes='open', mouth='smile', legs=STAND, head=(0, 0, 0), at=0, before='', behind=''):
    """A pose. `parcel` is the place, the size and the turn of the gift; arms marked True lie over it."""
    sleeves = [(over, in_yellow(ink(arm(*joints)))) for over, *joints in arms]
    hx, hy, turn = head
    px, py, size, lean = parcel
    piece(
        name, 240, 260, behind,
        move(at, 0, *(art for over, art in sleeves if not over), ink(dibs_legs(*legs) + DIBS_BODY + DIBS_COLLAR),
             f'<g transform="translate({hx} {hy}) rotate({turn} 0 48)">{dibs_head(eyes, mouth)}</g>',
             (ink(move(px, py, gift(), turn=lean, size=size)) + move(px, py, FINGERS, turn=lean, size=size))
             * bool(size), *(art for over, art in sleeves if over)), before, box=(-120, -106, 240, 260))


def draw_poses():
    carry = (False, (-27, 62), (-62, 74), (-58, 98), 'rest', 120, True), (True, (30, 64), (64, 94), (26, 116), 'rest',
                                                                          -84, True)
    dibs('bonus_walk_1', arms=carry, parcel=(-18, 126, .93, -3), legs=((-32, 0, 0), (25, 8, -28)), head=(0, 0, -3))
    dibs('bonus_walk_2', arms=carry, parcel=(-18, 123, .93, 3), legs=((-25, 9, 14), (14, 0, 0)), head=(0, -3, 3),
         mouth='laugh')
    dibs(
        'bonus_give', at=28, eyes='happy', mouth='laugh', parcel=(-62, 126, 1.05, -5), head=(-2, 0, -6),
        arms=((False, (-27, 62), (-62, 66), (-84, 98), 'rest', 150, True), (True, (28, 66), (42, 112), (-16, 116),
                                                                            'rest', -80, True)))
    dibs(
        'bonus_wave', at=0, mouth='laugh', parcel=(-30, 126, .86, -4), head=(0, 0, 5),
        arms=((False, (-27, 64), (-66, 76), (-62, 104), 'rest', 120, True), (False, (29, 62), (78, 66), (74, 20),
                                                                             'open', 14, True)))
    sparks = ''.join(
        spark(x, y, size, colour) for x, y, size, colour in ((-72, 74, 1, '#FFF08A'), (-102, 58, .7, '#8FF0FF'),
                                                             (-94, 22, .6, '#fff'), (94, -66, .85, '#FFF08A')))
    scraps = ''.join(
        move(x, y, rect(-5, -3.2, 10, 6.4, 1.5, colour), turn=turn)
        for x, y, turn, colour in ((-90, 84, 30, '#41B5FA'), (-52, 88, -20, '#6FD12F'), (-110, 34, 70, '#FF5D5B'),
                                   (-104, -6, 10, '#FFC629'), (108, -44, 50, '#FF9CEB'), (-20, -84, -40, '#6FD12F'),
                                   (72, -90, 20, '#8FD8FF')))
    dibs(
        'bonus_joy', at=24, eyes='happy', mouth='laugh', parcel=(0, 0, 0, 0), head=(0, -3, 9),
        arms=((False, (-27, 62), (-70, 74), (-84, 34), 'open', -26), (False, (29, 62), (66, 60), (68, 12), 'open', 14,
                                                                      True)),
        before=oval(-66, 92, 46, 52, 'halo') + ink(move(-64, 146, gift(False), size=.96)) + scraps + sparks
        + ink(move(-68, -36, lid_of_gift(), turn=-22, size=.66)))


draw_poses()
