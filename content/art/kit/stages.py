"""Pictures inside windows, behind whatever the window is about."""
from paint import disc, down, inside, path, piece, rect

# A racing night: what happened while the player was away.
STARS = ((497, 44, 3.5, 1), (694, 54, 2, .8), (23, 57, 2.5, .8), (670, 113, 2.5, 1), (627, 39, 3.5, .5), (689, 89, 2, .8),
         (388, 30, 2.5, .5), (72, 83, 2, .5), (537, 97, 2.5, 1), (426, 112, 2, .5), (74, 114, 3.5, 1), (240, 21, 2.5, .8),
         (127, 94, 2.5, .5), (564, 50, 3.5, 1), (179, 99, 2, 1), (187, 74, 2, .8), (634, 63, 3.5, 1), (492, 71, 3.5, .8),
         (566, 13, 3.5, 1), (96, 34, 3.5, .8), (376, 56, 3.5, .8), (701, 49, 2, .8), (252, 52, 2.5, .8), (535, 83, 3.5, .5))
piece('scene-night', 804, 352, down('own-dusk', '#33257F', (.5, '#8B4AC6'), (.85, '#FF9E7A'), '#FF9E7A'),
      inside(rect(0, 0, 804, 352, 38, '#FFF'),
             rect(0, 0, 804, 352, 0, 'own-dusk'), *(disc(x, y, r, '#fff', opacity=shine) for x, y, r, shine in STARS),
             path('M708 30A42 42 0 1 0 750 90 36 36 0 0 1 708 30Z', '#FFF3C9'),
             path('M-16 226Q122 146 282 216T582 196T820 216V366H-16Z', '#6A3FA8'),
             path('M-16 272Q192 226 402 262T820 252V366H-16Z', '#45308C'), rect(-16, 310, 836, 56, 0, '#35246F'),
             disc(402, 206, 240, 'halo')))
