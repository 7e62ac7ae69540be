// The ready-made materials that most pictures with a blend mode share. Masks clip the geometry, not the pixels, so
// the masked ones look like the others.

vec4 Colored() { return Sample_MainTex(Uv) * Tint; }
vec4 Multiplied() { vec4 color = Colored(); return vec4(mix(vec3(1.0), color.rgb, color.a), color.a); }
vec4 Overlaid(vec3 below)
{
    vec4 color = Colored();
    vec3 mixed = mix(2.0 * below * color.rgb, 1.0 - 2.0 * (1.0 - below) * (1.0 - color.rgb), step(0.5, below));
    return vec4(mixed, color.a);
}

//! shader Materials/Default/Fill
vec4 Shade() { return vec4(Tint.rgb, Sample_MainTex(Uv).a * Tint.a); }

//! shader Sprites/Default
vec4 Shade() { return Colored(); }

//! shader Materials/Default/NoAlpha
//! blend 3 0
vec4 Shade() { return Colored(); }

//! shader Materials/Default/Alpha
vec4 Shade() { return Colored(); }

//! shader Materials/Default/Additive
//! blend 5 1
vec4 Shade() { return Colored(); }

//! shader Materials/Default/Multiply
//! blend 2 0
vec4 Shade() { return Multiplied(); }

//! shader Materials/Default/Overlay
//! screen
vec4 Shade() { return Overlaid(SampleScreen().rgb); }

//! shader Materials/Tint/NoAlphaTint
//! blend 3 0
vec4 Shade() { return Colored(); }

//! shader Materials/Tint/AlphaTint
vec4 Shade() { return Colored(); }

//! shader Materials/Tint/AdditiveTint
//! blend 5 1
vec4 Shade() { return Colored(); }

//! shader Materials/Tint/MultiplyTint
//! blend 2 0
vec4 Shade() { return Multiplied(); }

//! shader Materials/Tint/OverlayTint
//! screen
vec4 Shade() { return Overlaid(SampleScreen().rgb); }

//! shader Materials/Tint/Mask/NoAlphaMask
//! blend 3 0
vec4 Shade() { return Colored(); }

//! shader Materials/Tint/Mask/AlphaMask
vec4 Shade() { return Colored(); }

//! shader Materials/Tint/Mask/AdditiveMask
//! blend 5 1
vec4 Shade() { return Colored(); }

//! shader Materials/Tint/Mask/MultiplyMask
//! blend 2 0
vec4 Shade() { return Multiplied(); }

//! shader Materials/Tint/Mask/OverlayMask
//! screen
vec4 Shade() { return Overlaid(SampleScreen().rgb); }
