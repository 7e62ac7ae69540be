"""The events' titles in German and Arabic: `reef_de`, `reef_ar`. They have the colours of the English ones and the same
things around them. In Arabic the first word of a row stands last."""
import titles as t
from titles import LOOKS, PLACES, face, move, title

# Where they lie in their pictures
PLACES |= dict(
    food_de=(-4, 0, .97), food_ar=(-6, -6, .84), reef_de=(30, -5, .99), reef_ar=(34, 14, 1.01), neon_de=(15, 13, 1.08),
    neon_ar=(-46, -12, .93), animals_de=(-2, -4, .96), animals_ar=(-5, 13, .95), animals_little_de=(1, 0, .96),
    animals_little_ar=(-11, -1, .88), animals_old_de=(0, 5, .94), animals_old_ar=(18, -2, .88), planes_de=(-1, 3, .98),
    planes_ar=(-2, -26, .91), gems_de=(-2, 0, .96), gems_ar=(-7, -27, .99), trucks_de=(53, -5, 1.01),
    trucks_ar=(58, -56, 1.3), battle_de=(0, 22, .94), battle_ar=(4, -10, .92), zoo_de=(-29, -2, .97),
    zoo_ar=(-5, 1, .93), muscle_de=(10, 15, 1.07), muscle_ar=(-30, -10, .97), soccer_de=(-82, 18, 1.02),
    soccer_ar=(-23, 10, .94), tanks_de=(-36, -11, .86), tanks_ar=(-3, -5, .9), picnic_de=(0, 10, .97),
    picnic_ar=(0, -8, 1.01))


def retitle(name, *rows, **things):
    look = dict(LOOKS[name[:-3]])
    title(name, look.pop('colours'), *rows, **look, **things)


def alone(letter, x, y, size=1, turn=0):
    """A drawing that replaces a letter in the English title, here placed next to the words."""
    return move(x, y, letter[2], size=size, turn=turn)


# Street food

retitle('food_de', (0, -26, .8, ['Imbiss']), (10, 140, .95, ['bude']),
        before=alone(t.BURGER, -300, 132, 1.1, -8) + alone(t.DOUGHNUT, 316, 132, 1, 8))
retitle('food_ar', (0, -32, .76, ['أكل']), (0, 126, .8, ['الشارع']),
        before=alone(t.BURGER, 200, -34, 1, 6) + alone(t.DOUGHNUT, -186, -34, 1, -6))

# The reef

retitle('reef_de', (-196, -60, .6, ['Das']), (0, 138, 1.2, ['Riff']), loose=t.BUBBLES,
        behind=move(90, -20, t.FIN, size=1.22) + move(-304, 138, t.CORAL, size=1.1))
retitle('reef_ar', (20, 70, 1.1, ['المرجان']), loose=t.BUBBLES,
        behind=move(70, -60, t.FIN, size=1.2) + move(-372, 116, t.CORAL, size=1.2))

# Neon night

retitle('neon_de', (-70, -28, .82, ['Neon']), (10, 103, .86, ['nacht']),
        before=move(256, -80, t.MOON, turn=-12) + move(-310, 54, t.BOLT, size=1.3, turn=-8))
retitle('neon_ar', (60, -32, .8, ['ليلة']), (0, 126, .84, ['النيون']),
        before=move(-128, -84, t.MOON, turn=-12) + move(262, 40, t.BOLT, size=1.3, turn=8))

# Cosy, little and old friends

retitle('animals_de', (0, -28, .74, ['Kuschel']), (0, 140, .88, ['freunde']),
        before=face('russet', -358, -70, .72, -5) + face('dumpling', 358, -66, .74, 5))
retitle('animals_ar', (0, -32, .74, ['أصدقاء']), (0, 126, .8, ['لطفاء']),
        before=face('russet', -268, 74, .84, -5) + face('dumpling', 278, 74, .84, 5))
retitle('animals_little_de', (0, -30, .78, ['Kleine']), (0, 140, .88, ['Freunde']),
        before=face('dabble', -308, -72, .8, -6) + face('crumb', 308, -56, .74, 6))
retitle('animals_little_ar', (0, -32, .74, ['أصدقاء']), (0, 126, .8, ['صغار']),
        before=face('dabble', -254, 70, .84, -6) + face('crumb', 278, 78, .8, 6))
retitle('animals_old_de', (30, -24, .84, ['Alte']), (0, 140, .88, ['Freunde']),
        before=move(-238, -80, t.GRANDPA, size=.9) + move(270, -20, t.CANE, turn=12, size=.72))
retitle('animals_old_ar', (0, -32, .74, ['أصدقاء']), (0, 126, .8, ['قدامى']),
        before=move(-278, 76, t.GRANDPA, size=.84) + move(256, 134, t.CANE, turn=12, size=.66))

# Up in the air

retitle('planes_de', (88, -32, .78, ['Hoch']), (-6, 136, .9, ['hinaus']),
        before=move(-252, -82, t.PLANE, turn=16, size=.94) + move(346, -20, t.PROPS['balloon'], size=1.16)
        + t.CLOUD(-356, 128, .6) + t.CLOUD(352, 126, .66))
retitle('planes_ar', (40, -32, .8, ['بين']), (0, 126, .84, ['الغيوم']),
        before=move(-180, -78, t.PLANE, turn=16, size=.94) + move(214, -10, t.PROPS['balloon'], size=1.16)
        + t.CLOUD(-276, 118, .6) + t.CLOUD(276, 118, .66))

# The gem mine

retitle('gems_de', (0, -36, .74, ['Edelstein']),
        (-6, 140, .96, ['m', t.dotted(move(0, -4, t.coins.gem(), size=.92)), 'ne']), gap=(10, 0),
        before=move(-312, 134, t.CRYSTALS, t.ROCK, size=1.04) + move(300, 120, t.gems.pickaxe(0, 0, 20), size=1.3))
retitle('gems_ar', (0, -32, .76, ['منجم']), (10, 126, .8, ['الجواهر']),
        before=move(-318, 134, t.CRYSTALS, t.ROCK, size=1.04) + move(318, 120, t.gems.pickaxe(0, 0, 20), size=1.3))

# Heavy haul

retitle('trucks_de', (40, -36, .66, ['Dicke']), (22, 80, .46, ['Brummer']), before=t.TRUCK, gap=(0, 30))
retitle('trucks_ar', (30, 44, .46, ['ثقيلة', ' ', 'حمولة']), before=t.TRUCK)

# The big parade

retitle('battle_de', (72, -38, .72, ['Große']), (0, 103, .8, ['Parade']), loose=t.CONFETTI,
        before=move(-262, -84, t.POPPER, turn=-24) + move(358, 82, t.DRUM, size=.9))
retitle('battle_ar', (60, -32, .74, ['الموكب']), (-10, 126, .8, ['الكبير']), loose=move(0, 0, t.CONFETTI, size=.86),
        before=move(-252, -40, t.POPPER, turn=-24, size=1.14) + move(246, 100, t.DRUM, size=.96))

# A day at the zoo

retitle('zoo_de', (-90, -78, .5, ['Tag im']), (-74, 140, 1.2, ['Z', (168, '', face('duke', 0, -58, .78)), 'o']),
        before=move(144, -68, t.zoo.bobble(0)))
retitle('zoo_ar', (0, -42, .64, ['مع', ' ', 'يوم']), (0, 112, .8, ['الحيوانات']),
        before=move(-420, -120, t.zoo.bobble(0), size=.7) + face('duke', 290, -84, .84))

# Loud engines

BLAST = t.PIPES + ''.join(move(x, y, t.FLAME, turn=14, size=.8) for x, y in ((338, -80), (304, -96), (270, -110)))
retitle('muscle_de', (-6, -30, .78, ['Laute']), (-24, 103, .82, ['M', t.TYRE, 'toren']), behind=BLAST)
retitle('muscle_ar', (20, -36, .8, ['هدير']), (0, 116, .8, ['المحركات']), behind=BLAST)

# The cup

retitle('soccer_de', (-40, -40, .8, ['P', (126, '', move(0, -58, t.soccer.football(), size=2.5)), 'kal']),
        (-40, 113, .84, ['fieber']), before=alone(t.TROPHY, 338, 110, 1.1))
retitle('soccer_ar', (-40, 60, 1.05, ['الكأس']),
        before=alone(t.TROPHY, 342, 106) + move(-362, 50, t.soccer.football(), size=2.7))

# Sand castle

retitle('tanks_de', (-110, -26, .84, ['Sand']), (-24, 140, .9, ['burg']),
        before=alone(t.KEEP, 244, 140) + move(352, 120, t.BUCKET))
retitle('tanks_ar', (0, -32, .8, ['قلعة']), (0, 126, .8, ['الرمال']),
        before=alone(t.KEEP, 250, 140) + move(-262, 124, t.BUCKET))

# Picnic

CLOTH = (t.path(t.CLOTH, '#FFF7E6')
         + t.inside(t.path(t.CLOTH, t.INK), *(t.path(d, '#FF5D5B', opacity=.6) for d in t.CHECKS)))
snack = lambda x, y: move(x, y, move(-160, -160, t.sandwich.picnic()), size=.66)
retitle('picnic_de', (0, 72, .92, ['P', t.dotted(t.BERRY), 'ckn', t.dotted(t.OLIVE), 'ck']), behind=CLOTH,
        before=snack(-12, -96))
retitle('picnic_ar', (0, 50, 1.2, ['نزهة']), behind=CLOTH,
        before=snack(306, -8) + move(-318, 6, t.BERRY, size=1.3) + move(-262, 20, t.OLIVE))
