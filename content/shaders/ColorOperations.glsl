// Colour operations on pictures, in five blend modes.

//! color _Color 1 1 1 1
//! float _Saturation 0
//! float _Contrast 1
//! float _Hue 0
//! float _BrightnessAdditive 0
//! float _BrightnessMultiply 1
//! texture _MainTex2
//! float _LightSize 0.25
//! float _Intensity 1
//! float _OnlyLight 0
//! float _LightBump 0.18
//! float _Distortion 0
//! color _ColorShiny 1 1 1 1
//! vector _TexcoordAtlas 0 0 1 1
//! keywords BASIC ADVANCED MASK SHINY TINT HUE SATURATION CONTRAST BRIGHTNESS_MULTIPLY BRIGHTNESS_ADDITIVE

const vec3 Luminance = vec3(0.299, 0.587, 0.114);

vec3 TurnHue(vec3 color, float angle)
{
    const vec3 grey = vec3(0.57735);
    return color * cos(angle) + cross(grey, color) * sin(angle) + grey * dot(grey, color) * (1.0 - cos(angle));
}

vec3 Operate(vec3 color)
{
#if defined(ADVANCED) || defined(HUE)
    color = TurnHue(color, _Hue);
#endif
#if defined(ADVANCED) || defined(SATURATION)
    color = mix(color, vec3(dot(color, Luminance)), _Saturation);
#endif
#if defined(ADVANCED) || defined(CONTRAST)
    color = (color - 0.5) * _Contrast + 0.5;
#endif
#if defined(BASIC) || defined(BRIGHTNESS_MULTIPLY)
    color *= _BrightnessMultiply;
#endif
#if defined(BASIC) || defined(BRIGHTNESS_ADDITIVE)
    color += _BrightnessAdditive;
#endif
    return clamp(color, 0.0, 1.0);
}

// A light that wanders over the picture from left to right while `_Distortion` falls from 1.18 to 0, and bends over
// its bright parts. Nine-slice pictures have the position in their vertices (Uv1), others lie evenly on their texture.
vec3 Shine(vec4 picture)
{
    vec2 place = Uv1.z > 0.5 ? Uv1.xy : (Uv - _TexcoordAtlas.xy) / _TexcoordAtlas.zw;
    float brightness = dot(picture.rgb, Luminance);
    float bump = (brightness - 0.5) * _LightBump * 0.3;
    vec2 onLight = vec2((place.x + bump + _Distortion - 1.09) / _LightSize + 0.5, place.y);
    vec4 light = Sample_MainTex2(onLight) * step(0.0, onLight.x) * step(onLight.x, 1.0);
    // Ink and shadows reflect nothing.
    vec3 glow = light.rgb * light.a * _ColorShiny.rgb * _ColorShiny.a * _Intensity * smoothstep(0.15, 0.45, brightness);
    return mix(picture.rgb, vec3(0.0), _OnlyLight) + glow;
}

vec4 Colored()
{
    vec4 picture = Sample_MainTex(Uv);
#ifdef SHINY
    picture.rgb = Shine(picture);
#endif
    return vec4(Operate(picture.rgb * Tint.rgb), picture.a * Tint.a);
}

vec3 OverlayOn(vec3 below, vec3 color)
{
    return mix(2.0 * below * color, 1.0 - 2.0 * (1.0 - below) * (1.0 - color), step(0.5, below));
}

//! shader DynamicMaterial/ColorOperation/NoAlphaAdditive
//! int MySrcMode 5
//! int MyDstMode 10
vec4 Shade() { return Colored(); }

//! shader DynamicMaterial/ColorOperation/MaskShiny/NoAlphaAdditive
//! int MySrcMode 5
//! int MyDstMode 10
vec4 Shade() { return Colored(); }

//! shader DynamicMaterial/ColorOperation/Multiply
//! blend 2 0
vec4 Shade() { vec4 color = Colored(); return vec4(mix(vec3(1.0), color.rgb, color.a), color.a); }

//! shader DynamicMaterial/ColorOperation/MaskShiny/Multiply
//! blend 2 0
vec4 Shade() { vec4 color = Colored(); return vec4(mix(vec3(1.0), color.rgb, color.a), color.a); }

//! shader DynamicMaterial/ColorOperation/Overlay
//! screen
vec4 Shade() { vec4 color = Colored(); return vec4(OverlayOn(SampleScreen().rgb, color.rgb), color.a); }

//! shader DynamicMaterial/ColorOperation/MaskShiny/Overlay
//! screen
vec4 Shade() { vec4 color = Colored(); return vec4(OverlayOn(SampleScreen().rgb, color.rgb), color.a); }
