// The world on both sides of the game, blurred so that players don't look for things to do there.

//! shader MirroredSides
//! float _Softness 12
vec4 Shade()
{
    // Coarser levels of the picture are soft already; two rings of them leave no steps.
    vec2 pixel = _Softness / vec2(textureSize(_MainTex, 0).xy);
    vec4 sum = textureLod(_MainTex, vec3(Uv, v_uv.z), 1.0);
    for (int i = 0; i < 12; ++i)
    {
        float turn = float(i) * 2.618;
        sum += textureLod(_MainTex, vec3(Uv + pixel * sqrt(float(i + 1) / 12.0) * vec2(cos(turn), sin(turn)), v_uv.z), 1.0);
    }
    return mix(Straight(sum / 13.0), vec4(1.0), v_isPlain) * Tint;
}
