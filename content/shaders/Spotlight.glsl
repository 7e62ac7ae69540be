// Darkens the screen around a rounded hole. All lengths are screen pixels; the centre is counted from the middle.

//! shader Spotlight
//! float _MiddleX 0
//! float _MiddleY 0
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
    vec2 fromCenter = abs(ScreenPosition - vec2(_MiddleX + _CenterX, _MiddleY + _CenterY)) - vec2(_ElongationX, _ElongationY);
    float distance = length(max(fromCenter, 0.0)) + min(max(fromCenter.x, fromCenter.y), 0.0) - _Radius;
    float shadow = smoothstep(0.0, max(_Thickness, 0.001), distance);
    return vec4(_Color.rgb, _Color.a * shadow * _Focus * Tint.a);
}
