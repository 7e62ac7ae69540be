"""The areas on which a colour is picked."""
from paint import piece, rect
from workshop import gradient

HUES = ('#F00', '#FF0', '#0F0', '#0FF', '#00F', '#F0F', '#F00')

piece('picker-hue', 360, 48, gradient('own-hues', [(i / 6, hue) for i, hue in enumerate(HUES)]), rect(0, 0, 360, 48, 0, 'own-hues'))
# Lies on a picture in the pure hue: paler to the left, darker downwards.
piece('picker-square', 256, 256, gradient('own-pale', [(0, '#FFF', 1), (1, '#FFF', 0)]),
      gradient('own-dark', [(0, '#000', 0), (1, '#000', 1)], ' x2="0" y2="1"'),
      rect(0, 0, 256, 256, 0, 'own-pale'), rect(0, 0, 256, 256, 0, 'own-dark'))
