// Units in colours of their own, being painted, and as models inside a canvas.

//! float _BlendParam 1
//! float _BlendRadius 0.067
//! texture _BlendMap

// Uv2: shininess, 1 - glossiness. Uv3.y: how much the middle tones are lifted.
vec4 Colorized()
{
    vec4 picture = Sample_MainTex(Uv);
    float light = dot(picture.rgb, vec3(0.299, 0.587, 0.114));
    float tone = pow(light, max(1.0 - Uv3.y, 0.05));
    float sheen = pow(tone, mix(16.0, 4.0, clamp(Uv2.y, 0.0, 1.0))) * Uv2.x;
    return vec4(clamp(picture.rgb * (tone / max(light, 0.001)) * Tint.rgb + sheen, 0.0, 1.0), picture.a * Tint.a);
}

//! shader UI/Colorize
vec4 Shade() { return Colorized(); }

//! shader UI/Paint
// Paint arrives first where the map is dark. The map lies over the whole unit (Uv1), so that all its parts are
// painted in one pattern; where paint is missing, the bare body below shows.
vec4 Shade()
{
    float wet = mix(-_BlendRadius, 1.0 + _BlendRadius, _BlendParam) - Sample_BlendMap(Uv1.xy).r;
    vec4 color = Colorized();
    return vec4(color.rgb, color.a * smoothstep(-_BlendRadius, _BlendRadius, wet));
}

//! shader UI/MatCap
//! texture _MatCap
//! color _Color 1 1 1 1
// The light of a painted ball, looked up by where the surface points.
vec4 Shade()
{
    vec3 normal = normalize(Normal);
    return Sample_MainTex(Uv) * Tint * vec4(Sample_MatCap(normal.xy * 0.5 + 0.5).rgb, 1.0);
}
