// A picture seen through a mask that scrolls over it and repeats.

//! shader pw/AlphaMaskRepeat
//! int MySrcMode 5
//! int MyDstMode 10
//! texture _MainTex2
//! float _OffestX 0
//! float _OffestY 0
//! vector _TexcoordAtlas 0 0 1 1
vec4 Shade()
{
    vec4 color = Sample_MainTex(Uv) * Tint;
    vec2 place = (Uv - _TexcoordAtlas.xy) / _TexcoordAtlas.zw;
    return vec4(color.rgb, color.a * Sample_MainTex2(place + vec2(_OffestX, _OffestY)).a);
}
