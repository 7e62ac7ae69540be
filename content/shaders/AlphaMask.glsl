// A picture seen through a mask that scrolls over it and repeats.

//! shader pw/AlphaMaskRepeat
//! int MySrcMode 5
//! int MyDstMode 10
//! texture _MainTex2
//! float _OffestX 0
//! float _OffestY 0
vec4 Shade()
{
    vec4 color = Sample_MainTex(Uv) * Tint;
    return vec4(color.rgb, color.a * Sample_MainTex2(Uv + vec2(_OffestX, _OffestY)).a);
}
