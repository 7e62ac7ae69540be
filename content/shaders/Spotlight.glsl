// Darkens the screen around a rounded hole. Centre, half extents beyond the radius, and radius are screen pixels.

//! shader Spotlight
//! float _CenterX 0
//! float _CenterY 0
//! float _ElongationX 0
//! float _ElongationY 0
//! float _Radius 50
//! float _Thickness 2
//! float _Focus 1
//! color _Color 0 0 0 0.7
vec4 Shade()
{
    vec2 fromCenter = abs(ScreenPosition - vec2(_CenterX, _CenterY)) - vec2(_ElongationX, _ElongationY);
    float distance = length(max(fromCenter, 0.0)) + min(max(fromCenter.x, fromCenter.y), 0.0) - _Radius;
    float shadow = smoothstep(0.0, max(_Thickness, 0.001), distance);
    return vec4(_Color.rgb, _Color.a * shadow * _Focus * Tint.a);
}
