// Blurs a picture in two steps, along and across. Pass 0 copies; then a pair for each kernel: small, medium, big.

//! shader WindowBlur
//! float _Radius 1
//! keywords GAMMA_CORRECTION

// Bright spots keep their weight when light is added up as light, not as screen values.
vec3 ToLight(vec3 color)
{
#ifdef GAMMA_CORRECTION
    return color * color;
#else
    return color;
#endif
}

vec3 FromLight(vec3 light)
{
#ifdef GAMMA_CORRECTION
    return sqrt(light);
#else
    return light;
#endif
}

// A bell curve over `reach` texture pixels on each side. Two rounds of the medium kernel on a quarter of the
// screen's size blur by 9 screen pixels.
vec4 Blur(vec2 direction, int reach)
{
    vec2 pixel = direction * _Radius / vec2(textureSize(_MainTex, 0).xy);
    float width = float(reach) * 0.5;
    vec3 sum = vec3(0.0);
    float weights = 0.0;
    for (int i = -reach; i <= reach; ++i)
    {
        float weight = exp(-float(i * i) / (2.0 * width * width));
        sum += ToLight(Sample_MainTex(Uv + float(i) * pixel).rgb) * weight;
        weights += weight;
    }
    return vec4(FromLight(sum / weights), 1.0);
}

//! pass
vec4 Shade() { return vec4(Sample_MainTex(Uv).rgb, 1.0); }
//! pass
vec4 Shade() { return Blur(vec2(1.0, 0.0), 1); }
//! pass
vec4 Shade() { return Blur(vec2(0.0, 1.0), 1); }
//! pass
vec4 Shade() { return Blur(vec2(1.0, 0.0), 2); }
//! pass
vec4 Shade() { return Blur(vec2(0.0, 1.0), 2); }
//! pass
vec4 Shade() { return Blur(vec2(1.0, 0.0), 4); }
//! pass
vec4 Shade() { return Blur(vec2(0.0, 1.0), 4); }
