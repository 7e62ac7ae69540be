#pragma once

#include "framework/core/Engine.h"

namespace engine
{
class Material;
}

namespace velk
{

// How a picture mixes with what lies below it.
struct BlendModeFast
{
    // The graphics card does all of these but `Overlay`.
    enum class BlendMode
    {
        NoAlpha,
        Alpha,
        Additive,
        Multiply,
        Overlay
    };

    // The blend modes of painting programs. They read the screen, which costs more.
    enum class AdvancedBlendMode
    {
        Darken,
        Multiply,
        ColorBurn,
        LinearBurn,
        DarkerColor,
        Lighten,
        Screen,
        ColorDodge,
        LinearDodge,
        LighterColor,
        Overlay,
        SoftLight,
        HardLight,
        VividLight,
        LinearLight,
        PinLight,
        HardMix,
        Difference,
        Exclusion,
        Subtract,
        Divide,
        Hue,
        Saturation,
        Color,
        Luminosity
    };

    // Only for modes that are a pair of factors: not for `Overlay`.
    static void SetBlendMode(Material& material, BlendMode mode);
};

} // namespace velk
