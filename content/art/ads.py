"""What the local ad network advertises: things that don't exist. Drawn flat, without the game's ink outline, so that
an ad looks like somebody else's.

Every ad has a back (a strip of its colours, to be stretched), an icon for the store, and parts that move.
"""
import math

import album


def svg(width, height, body, defs=''):
    return (f'<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}" viewBox="0 0 {width} {height}">'
            f'<defs>{defs}</defs>{body}</svg>')


def gradient(name, *colours, across=False):
    stops = ''.join(f'<stop offset="{i / (len(colours) - 1):.3f}" stop-color="{c}"/>' for i, c in enumerate(colours))
    return f'<linearGradient id="{name}" x2="{int(across)}" y2="{int(not across)}">{stops}</linearGradient>'


def glow(name, colour, strength=1):
    return (f'<radialGradient id="{name}"><stop offset="0" stop-color="{colour}" stop-opacity="{strength}"/>'
            f'<stop offset="1" stop-color="{colour}" stop-opacity="0"/></radialGradient>')


def back(*colours):
    return svg(16, 512, '<rect width="16" height="512" fill="url(#b)"/>', gradient('b', *colours))


def icon(body, *colours, defs=''):
    """A store icon: a rounded square, whose picture fills 200 x 200."""
    clip = '<clipPath id="square"><rect width="200" height="200" rx="46"/></clipPath>'
    return svg(200, 200, f'<g clip-path="url(#square)"><rect width="200" height="200" fill="url(#i)"/>{body}</g>',
               gradient('i', *colours) + clip + defs)


def at(x, y, body, size=1.0, turn=0):
    return f'<g transform="translate({x} {y}) rotate({turn}) scale({size})">{body}</g>'


# ---- The frame that all ads share ---------------------------------------------------------------------------

def card():
    shadow = ''.join(f'<rect x="{24 - i}" y="{30 - i}" width="{92 + 2 * i}" height="{92 + 2 * i}" rx="{40 + i}" fill="#101430" '
                     f'opacity=".022"/>' for i in range(1, 20, 2))
    return svg(140, 146, shadow + '<rect x="24" y="22" width="92" height="92" rx="42" fill="#fff"/>')


def button():
    return svg(96, 96, '<rect width="96" height="96" rx="44" fill="#fff"/>')


def close():
    return svg(84, 84, '<circle cx="42" cy="42" r="42" fill="#0B1026" opacity=".62"/>'
                       '<path d="M28 28L56 56M56 28L28 56" stroke="#fff" stroke-width="7" stroke-linecap="round"/>')


def star():
    points = ' '.join(f'{24 + r * math.sin(i * math.pi / 5):.1f},{25 - r * math.cos(i * math.pi / 5):.1f}'
                      for i, r in enumerate([21, 9.5] * 5))
    return svg(48, 48, f'<polygon points="{points}" fill="#fff" stroke="#fff" stroke-width="4" stroke-linejoin="round"/>')


# ---- Fizzle, a soda -----------------------------------------------------------------------------------------

def slice_of_orange(radius=140):
    wedges = ''.join(at(0, 0, f'<path d="M0 {-radius * .16:.0f}L{radius * .21:.0f} {-radius * .66:.0f}Q0 {-radius * .9:.0f} '
                              f'{-radius * .21:.0f} {-radius * .66:.0f}Z" fill="#FF9A1F" stroke="#FF9A1F" '
                              f'stroke-width="{radius * .08:.0f}" stroke-linejoin="round"/>', turn=45 * i) for i in range(8))
    return (f'<circle r="{radius}" fill="#FF8A00"/><circle r="{radius * .9:.0f}" fill="#FFF3D6"/>{wedges}'
            f'<circle r="{radius * .06:.0f}" fill="#FFF3D6"/>')


CAN = gradient('can', '#E6334E', '#FF5B6C', '#FF8A8F', '#F23E57', '#B81C3C', across=True)
METAL = gradient('metal', '#9FB0C6', '#F4F8FF', '#C9D5E6', '#8797B0', across=True)


def can():
    """Centred on 0 0, 360 x 640."""
    drops = ''.join(f'<ellipse cx="{x}" cy="{y}" rx="{r}" ry="{r * 1.25}" fill="#fff" opacity=".5"/>'
                    f'<ellipse cx="{x - r * .2}" cy="{y - r * .3}" rx="{r * .4}" ry="{r * .5}" fill="#fff" opacity=".8"/>'
                    for x, y, r in ((-132, -150, 9), (-118, 40, 12), (-138, 150, 7), (126, -120, 10), (134, 70, 8), (112, 190, 12),
                                    (-96, 232, 9), (90, -212, 7), (-70, -220, 8), (140, -20, 6)))
    return ('<path d="M-128-276H128L170-224V232Q170 262 140 288H-140Q-170 262-170 232V-224Z" fill="url(#can)"/>'
            '<path d="M-128-276H128L170-224H-170Z" fill="url(#metal)"/>'
            '<ellipse cy="-278" rx="128" ry="24" fill="#DCE6F4"/><ellipse cy="-280" rx="112" ry="18" fill="#AEBDD2"/>'
            '<path d="M-34-286Q0-304 34-286Q40-272 0-268Q-40-272-34-286Z" fill="#F4F8FF"/><ellipse cx="-2" cy="-283" rx="14" ry="5" fill="#8797B0"/>'
            '<path d="M-140 288H140L120 306H-120Z" fill="url(#metal)"/>'
            '<path d="M-170 60Q-60-30 20 40T170 10V232Q170 262 140 288H-140Q-170 262-170 232Z" fill="#fff" opacity=".16"/>'
            '<circle cy="-20" r="124" fill="#FFF3D6"/><circle cy="-20" r="112" fill="#FFC928"/>'
            # A face that can't keep a secret.
            '<ellipse cx="-42" cy="-44" rx="15" ry="21" fill="#3B1530"/><ellipse cx="42" cy="-44" rx="15" ry="21" fill="#3B1530"/>'
            '<circle cx="-37" cy="-52" r="6" fill="#fff"/><circle cx="47" cy="-52" r="6" fill="#fff"/>'
            '<path d="M-56 0Q0 18 56 0Q50 62 0 64Q-50 62-56 0Z" fill="#3B1530"/><path d="M-26 44Q0 26 26 44Q14 62 0 62Q-14 62-26 44Z" fill="#FF6B7D"/>'
            '<ellipse cx="-80" cy="-8" rx="15" ry="10" fill="#FF8A3D" opacity=".8"/><ellipse cx="80" cy="-8" rx="15" ry="10" fill="#FF8A3D" opacity=".8"/>'
            '<path d="M-138-200V220" stroke="#fff" stroke-width="20" stroke-linecap="round" opacity=".35"/>' + drops)


def bubble():
    return svg(80, 80, '<circle cx="40" cy="40" r="36" fill="#fff" opacity=".28"/><circle cx="40" cy="40" r="34" fill="none" stroke="#fff" '
                       'stroke-width="4" opacity=".75"/><ellipse cx="28" cy="26" rx="9" ry="6" transform="rotate(-35 28 26)" fill="#fff"/>')


def soda():
    yield 'ad_soda_back', back('#FF7A1A', '#FFA51F', '#FFD23E', '#FFE98A')
    yield 'ad_soda_can', svg(380, 620, at(190, 310, can()), CAN + METAL)
    yield 'ad_soda_orange', svg(300, 300, at(150, 150, slice_of_orange()))
    yield 'ad_soda_bubble', bubble()
    yield 'ad_soda_icon', icon(at(100, 118, can(), .42, 12), '#FFD23E', '#FF8A1F', defs=CAN + METAL)


# ---- Lilypad, a calm puzzle ---------------------------------------------------------------------------------

FROG = gradient('frog', '#8BE36B', '#4DB85A') + gradient('belly', '#F2FFD9', '#CDEFA6')


def frog():
    """Sits at 0 0, 420 wide, 330 high."""
    eye = lambda x: (f'<circle cx="{x}" cy="-262" r="58" fill="url(#frog)"/><circle cx="{x}" cy="-264" r="42" fill="#fff"/>'
                     f'<circle cx="{x}" cy="-258" r="27" fill="#17324A"/><circle cx="{x + 9}" cy="-270" r="10" fill="#fff"/>')
    foot = lambda side: f'<path d="M-196-2Q-214-40-176-52Q-120-66-92-30Q-84-2-110 0Z" transform="scale({side} 1)" fill="#3E9E50"/>'
    return (foot(1) + foot(-1) +
            '<path d="M-150-20Q-190-150-150-220Q-90-290 0-290T150-220Q190-150 150-20Q80 6 0 4T-150-20Z" fill="url(#frog)"/>'
            '<path d="M-92-14Q-112-120 0-126T92-14Q40 2 0 2T-92-14Z" fill="url(#belly)"/>' + eye(-88) + eye(88) +
            '<path d="M-78-180Q0-128 78-180" fill="none" stroke="#1F5E3D" stroke-width="9" stroke-linecap="round"/>'
            '<ellipse cx="-118" cy="-186" rx="22" ry="14" fill="#FF9FA8" opacity=".75"/><ellipse cx="118" cy="-186" rx="22" ry="14" fill="#FF9FA8" opacity=".75"/>')


def pad(width, colour='#2FA06B', light='#56C786'):
    """A leaf on the water, centred on 0 0."""
    h = width * .2
    return (f'<ellipse cy="{h * .35:.0f}" rx="{width * .5:.0f}" ry="{h * .9:.0f}" fill="#0B3B4F" opacity=".45"/>'
            f'<ellipse rx="{width * .5:.0f}" ry="{h:.0f}" fill="{colour}"/><ellipse cy="{-h * .12:.0f}" rx="{width * .46:.0f}" ry="{h * .82:.0f}" fill="{light}"/>'
            + ''.join(f'<path d="M0 {-h * .1:.0f}L{width * .42 * math.cos(a):.0f} {-h * .1 + h * .72 * math.sin(a):.0f}" stroke="{colour}" '
                      f'stroke-width="5" opacity=".6"/>' for a in (i * math.pi / 4 + .3 for i in range(8))))


def lotus():
    petal = lambda turn, colour: at(0, 0, f'<path d="M0 0Q-46-60 0-130Q46-60 0 0Z" fill="{colour}"/>', turn=turn)
    return ''.join(petal(t, c) for t, c in ((-72, '#F784B4'), (72, '#F784B4'), (-48, '#FF9CC4'), (48, '#FF9CC4'), (-24, '#FFB9D6'),
                                            (24, '#FFB9D6'), (0, '#FFD6E8'))) + '<ellipse cy="-8" rx="22" ry="12" fill="#FFD95A"/>'


def stone(colour, light, mark):
    return svg(180, 150, f'<ellipse cx="90" cy="84" rx="82" ry="60" fill="#0B2E42" opacity=".35"/><ellipse cx="90" cy="72" rx="82" ry="62" '
                         f'fill="{colour}"/><ellipse cx="84" cy="62" rx="70" ry="48" fill="{light}"/><g stroke="#fff" stroke-width="9" '
                         f'stroke-linecap="round" fill="none">{mark}</g>')


def pond():
    yield 'ad_pond_back', back('#0E1F4D', '#15407A', '#1C7C97', '#3FC1A8')
    yield 'ad_pond_frog', svg(440, 340, at(220, 332, frog()), FROG)
    yield 'ad_pond_leaf', svg(640, 290, at(320, 130, pad(630)))
    yield 'ad_pond_lotus', svg(280, 160, at(140, 148, lotus()))
    yield 'ad_pond_light', svg(120, 120, '<circle cx="60" cy="60" r="60" fill="url(#g)"/><circle cx="60" cy="60" r="12" fill="#FFFBD0"/>',
                               glow('g', '#FFF08A', .8))
    yield 'ad_pond_moon', svg(560, 560, '<circle cx="280" cy="280" r="280" fill="url(#g)"/><circle cx="280" cy="280" r="130" fill="#FFF7D6"/>'
                              '<circle cx="240" cy="250" r="24" fill="#F1E3B0"/><circle cx="318" cy="316" r="34" fill="#F1E3B0"/><circle cx="322" cy="226" r="14" fill="#F1E3B0"/>',
                              glow('g', '#FFF3B8', .55))
    yield 'ad_pond_stone_1', stone('#6C7FD8', '#90A2F0', '<path d="M56 64Q72 46 90 64T124 64"/>')
    yield 'ad_pond_stone_2', stone('#E0719A', '#F59ABB', '<circle cx="90" cy="62" r="19"/>')
    yield 'ad_pond_stone_3', stone('#E8A23C', '#FFC668', '<path d="M68 76L90 44L112 76Z" stroke-linejoin="round"/>')
    yield 'ad_pond_icon', icon(at(100, 208, pad(230)) + at(100, 196, frog(), .54), '#2B6CB0', '#3FC1A8', defs=FROG)


# ---- Boltie, a robot to build -------------------------------------------------------------------------------

STEEL = (gradient('shell', '#FFFFFF', '#D5DDF7') + gradient('visor', '#232A5C', '#10143A') + gradient('limb', '#8C9AD6', '#5F6DB0')
         + gradient('chest', '#52E0FF', '#1E9DF0'))


def robot_head():
    """Centred on 0 0, 340 x 300."""
    return ('<path d="M0-130V-170" stroke="#8C9AD6" stroke-width="14" stroke-linecap="round"/><circle cy="-184" r="24" fill="#FF5FA2"/>'
            '<circle cx="-7" cy="-191" r="8" fill="#fff" opacity=".7"/>'
            '<rect x="-178" y="-50" width="40" height="92" rx="20" fill="url(#limb)"/><rect x="138" y="-50" width="40" height="92" rx="20" fill="url(#limb)"/>'
            '<rect x="-155" y="-132" width="310" height="256" rx="100" fill="url(#shell)"/>'
            '<rect x="-122" y="-92" width="244" height="172" rx="76" fill="url(#visor)"/>'
            '<path d="M-72 6Q-50-32-28 6M28 6Q50-32 72 6" fill="none" stroke="#5CF2FF" stroke-width="17" stroke-linecap="round"/>'
            '<path d="M-26 38Q0 60 26 38" fill="none" stroke="#5CF2FF" stroke-width="12" stroke-linecap="round"/>'
            '<path d="M-92-48Q-74-78-40-78" fill="none" stroke="#fff" stroke-width="13" stroke-linecap="round" opacity=".3"/>')


def robot_body():
    """Its neck at 0 0, 300 x 300."""
    return ('<rect x="-40" y="-26" width="80" height="50" rx="16" fill="url(#limb)"/>'
            '<rect x="-92" y="210" width="62" height="86" rx="28" fill="url(#limb)"/><rect x="30" y="210" width="62" height="86" rx="28" fill="url(#limb)"/>'
            '<rect x="-112" y="270" width="94" height="44" rx="22" fill="#454F93"/><rect x="18" y="270" width="94" height="44" rx="22" fill="#454F93"/>'
            '<path d="M-108 10H108Q140 14 138 70L120 190Q112 238 66 240H-66Q-112 238-120 190L-138 70Q-140 14-108 10Z" fill="url(#shell)"/>'
            '<circle cy="116" r="62" fill="#C3CDF2"/><circle cy="116" r="50" fill="url(#chest)"/>'
            '<path d="M8 82L-22 124H-2L-8 152L22 110H2Z" fill="#fff"/>')


def robot_arm():
    """Its shoulder at 60 60; the hand waves 200 higher."""
    return svg(140, 300, '<path d="M60 240Q100 200 84 110" fill="none" stroke="#7A88C6" stroke-width="40" stroke-linecap="round"/>'
                         '<circle cx="60" cy="240" r="36" fill="url(#shell)"/><circle cx="82" cy="76" r="46" fill="url(#shell)"/>'
                         '<circle cx="42" cy="48" r="17" fill="url(#shell)"/><circle cx="66" cy="28" r="17" fill="url(#shell)"/><circle cx="98" cy="26" r="17" fill="url(#shell)"/>'
                         '<circle cx="92" cy="84" r="12" fill="#C3CDF2"/>', STEEL)


def cog(teeth, radius, colour, light):
    tooth = f'<rect x="{-radius * .16:.0f}" y="{-radius * 1.22:.0f}" width="{radius * .32:.0f}" height="{radius * .5:.0f}" rx="{radius * .08:.0f}" fill="{colour}"/>'
    size = round(radius * 2.5)
    ring = ''.join(at(0, 0, tooth, turn=360 * i / teeth) for i in range(teeth))
    return svg(size, size, at(size / 2, size / 2, f'{ring}<circle r="{radius}" fill="{colour}"/><circle r="{radius * .74:.0f}" fill="{light}"/>'
                                                  f'<circle r="{radius * .34:.0f}" fill="{colour}"/>'))


def robot():
    yield 'ad_robot_back', back('#2A1B73', '#5B2BB0', '#B63BC4', '#FF7FA8')
    yield 'ad_robot_head', svg(380, 360, at(190, 222, robot_head()), STEEL), {'pivot': [190, 340]}
    yield 'ad_robot_body', svg(300, 350, at(150, 30, robot_body()), STEEL)
    yield 'ad_robot_arm', robot_arm(), {'pivot': [60, 240]}
    yield 'ad_robot_cog_1', cog(10, 150, '#FFC53D', '#FFDF80')
    yield 'ad_robot_cog_2', cog(8, 100, '#46D6F5', '#9BEEFF')
    yield 'ad_robot_icon', icon(at(100, 116, robot_head(), .52), '#FF7FA8', '#8A35C0', defs=STEEL)


def pictures():
    yield 'ad_card', card(), {'border': [68, 66, 68, 76]}
    yield 'ad_button', button(), {'border': [46, 46, 46, 46]}
    yield 'ad_close', close()
    yield 'ad_star', star()
    yield from soda()
    yield from pond()
    yield from robot()


if __name__ == '__main__':
    album.main(pictures)
