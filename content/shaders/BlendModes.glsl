// The advanced blend modes: a picture (s) over what lies below it (b).

//! shader DynamicMaterial/PhotoshopBlendModes
//! screen
//! color _Color 1 1 1 1
//! float _Saturation 0
//! float _Contrast 1
//! float _Hue 0
//! float _BrightnessAdditive 0
//! float _BrightnessMultiply 1
//! keywords BASIC ADVANCED MASK BLENDMODES_MODE_DARKEN BLENDMODES_MODE_MULTIPLY BLENDMODES_MODE_COLORBURN BLENDMODES_MODE_LINEARBURN BLENDMODES_MODE_DARKERCOLOR BLENDMODES_MODE_LIGHTEN BLENDMODES_MODE_SCREEN BLENDMODES_MODE_COLORDODGE BLENDMODES_MODE_LINEARDODGE BLENDMODES_MODE_LIGHTERCOLOR BLENDMODES_MODE_OVERLAY BLENDMODES_MODE_SOFTLIGHT BLENDMODES_MODE_HARDLIGHT BLENDMODES_MODE_VIVIDLIGHT BLENDMODES_MODE_LINEARLIGHT BLENDMODES_MODE_PINLIGHT BLENDMODES_MODE_HARDMIX BLENDMODES_MODE_DIFFERENCE BLENDMODES_MODE_EXCLUSION BLENDMODES_MODE_SUBTRACT BLENDMODES_MODE_DIVIDE BLENDMODES_MODE_HUE BLENDMODES_MODE_SATURATION BLENDMODES_MODE_COLOR BLENDMODES_MODE_LUMINOSITY

float Light(vec3 c) { return dot(c, vec3(0.299, 0.587, 0.114)); }
float Saturation(vec3 c) { return max(max(c.r, c.g), c.b) - min(min(c.r, c.g), c.b); }

vec3 Burn(vec3 b, vec3 s) { return clamp(1.0 - (1.0 - b) / max(s, 0.001), 0.0, 1.0); }
vec3 Dodge(vec3 b, vec3 s) { return clamp(b / max(1.0 - s, 0.001), 0.0, 1.0); }
vec3 Hard(vec3 b, vec3 s) { return mix(2.0 * b * s, 1.0 - 2.0 * (1.0 - b) * (1.0 - s), step(0.5, s)); }
vec3 Soft(vec3 b, vec3 s)
{
    vec3 root = mix(((16.0 * b - 12.0) * b + 4.0) * b, sqrt(b), step(0.25, b));
    return mix(b - (1.0 - 2.0 * s) * b * (1.0 - b), b + (2.0 * s - 1.0) * (root - b), step(0.5, s));
}

// The colour at another lightness, kept inside what can be shown.
vec3 WithLight(vec3 c, float light)
{
    c += light - Light(c);
    float least = min(min(c.r, c.g), c.b), most = max(max(c.r, c.g), c.b);
    if (least < 0.0)
        c = light + (c - light) * light / max(light - least, 0.001);
    if (most > 1.0)
        c = light + (c - light) * (1.0 - light) / max(most - light, 0.001);
    return c;
}

vec3 WithSaturation(vec3 c, float saturation)
{
    float least = min(min(c.r, c.g), c.b), range = Saturation(c);
    return range > 0.0 ? (c - least) / range * saturation : vec3(0.0);
}

vec3 TurnHue(vec3 color, float angle)
{
    const vec3 grey = vec3(0.57735);
    return color * cos(angle) + cross(grey, color) * sin(angle) + grey * dot(grey, color) * (1.0 - cos(angle));
}

vec3 Mixed(vec3 b, vec3 s)
{
#if defined(BLENDMODES_MODE_DARKEN)
    return min(b, s);
#elif defined(BLENDMODES_MODE_MULTIPLY)
    return b * s;
#elif defined(BLENDMODES_MODE_COLORBURN)
    return Burn(b, s);
#elif defined(BLENDMODES_MODE_LINEARBURN)
    return max(b + s - 1.0, 0.0);
#elif defined(BLENDMODES_MODE_DARKERCOLOR)
    return Light(s) < Light(b) ? s : b;
#elif defined(BLENDMODES_MODE_LIGHTEN)
    return max(b, s);
#elif defined(BLENDMODES_MODE_SCREEN)
    return 1.0 - (1.0 - b) * (1.0 - s);
#elif defined(BLENDMODES_MODE_COLORDODGE)
    return Dodge(b, s);
#elif defined(BLENDMODES_MODE_LINEARDODGE)
    return min(b + s, 1.0);
#elif defined(BLENDMODES_MODE_LIGHTERCOLOR)
    return Light(s) > Light(b) ? s : b;
#elif defined(BLENDMODES_MODE_OVERLAY)
    return Hard(s, b);
#elif defined(BLENDMODES_MODE_SOFTLIGHT)
    return Soft(b, s);
#elif defined(BLENDMODES_MODE_HARDLIGHT)
    return Hard(b, s);
#elif defined(BLENDMODES_MODE_VIVIDLIGHT)
    return mix(Burn(b, 2.0 * s), Dodge(b, 2.0 * s - 1.0), step(0.5, s));
#elif defined(BLENDMODES_MODE_LINEARLIGHT)
    return clamp(b + 2.0 * s - 1.0, 0.0, 1.0);
#elif defined(BLENDMODES_MODE_PINLIGHT)
    return mix(min(b, 2.0 * s), max(b, 2.0 * s - 1.0), step(0.5, s));
#elif defined(BLENDMODES_MODE_HARDMIX)
    return step(1.0, b + s);
#elif defined(BLENDMODES_MODE_DIFFERENCE)
    return abs(b - s);
#elif defined(BLENDMODES_MODE_EXCLUSION)
    return b + s - 2.0 * b * s;
#elif defined(BLENDMODES_MODE_SUBTRACT)
    return max(b - s, 0.0);
#elif defined(BLENDMODES_MODE_DIVIDE)
    return min(b / max(s, 0.001), 1.0);
#elif defined(BLENDMODES_MODE_HUE)
    return WithLight(WithSaturation(s, Saturation(b)), Light(b));
#elif defined(BLENDMODES_MODE_SATURATION)
    return WithLight(WithSaturation(b, Saturation(s)), Light(b));
#elif defined(BLENDMODES_MODE_COLOR)
    return WithLight(s, Light(b));
#elif defined(BLENDMODES_MODE_LUMINOSITY)
    return WithLight(b, Light(s));
#else
    return s;
#endif
}

vec4 Shade()
{
    vec4 color = Sample_MainTex(Uv) * Tint;
#ifdef ADVANCED
    color.rgb = TurnHue(color.rgb, _Hue);
    color.rgb = mix(color.rgb, vec3(Light(color.rgb)), _Saturation);
    color.rgb = (color.rgb - 0.5) * _Contrast + 0.5;
#endif
#ifdef BASIC
    color.rgb = color.rgb * _BrightnessMultiply + _BrightnessAdditive;
#endif
    return vec4(Mixed(SampleScreen().rgb, clamp(color.rgb, 0.0, 1.0)), color.a);
}
