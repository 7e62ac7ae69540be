"""Every piece of the interface.

The drawings are in the modules imported below, the paints in paint.py and in workshop.py of the folder above.
"""
import sys
from pathlib import Path

sys.path.insert(0, str(Path(__file__).resolve().parents[1]))
import album  # noqa: E402
# Importing them draws the pieces
import boxes, coins, dibs, icons, nibs, panels, pickers, players, prizes, splash, stages  # noqa: E401, E402, F401
from paint import PIECES  # noqa: E402

# What the main screen never shows lies on pages of its own.
RARE = ('nibs', 'wheel', 'trophy', 'medal', 'pedestal', 'ray_fan', 'gauge', 'nitro', 'avatar', 'game', 'seal', 'mystery',
        'offer_box', 'picker', 'promo', 'rate_box', 'shield', 'scene', 'boost_box')
# Pictures for celebrations stay in memory after their first use, so that nothing delays the next one.
CELEBRATIONS = ('nibs_grandiose_happy', 'pedestal', 'ray_fan', 'shield_violet_large')


def pictures():
    for piece, facts in PIECES.items():
        name = piece.replace('-', '_')
        known = dict(border=facts['slice']) if 'slice' in facts else {}
        if 'pivot' in facts:
            x, y = facts.get('at', (0, 0))  # for a part of Nibs, the pivot is given on the canvas of his poses
            known['pivot'] = [facts['pivot'][0] - x, facts['pivot'][1] - y]
        if facts['size'] in ([320, 240], [640, 480]):
            known['outline'] = True
        if max(facts['size']) > 1000:
            known['alone'] = True
        if name in CELEBRATIONS:
            known['atlas'] = 'celebrations'
        elif name.startswith(RARE) and name not in ('avatar_nibs', 'avatar_fox', 'avatar_frame', 'nibs_flag', 'shield_violet'):
            known['atlas'] = 'more'
        yield name, facts['svg'], known
    yield 'app_icon', PIECES['avatar-nibs']['svg'], dict(web=True)  # icon of the game's window


if __name__ == '__main__':
    album.main(pictures)
