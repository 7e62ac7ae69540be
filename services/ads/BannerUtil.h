#pragma once

#include "framework/core/Engine.h"
#include "framework/core/scene/RectTransformExtensions.h"

namespace velk
{

enum class BannerPosition
{
    None,
    All,
    Top,
    Bottom,
    TopLeft,
    TopRight,
    BottomLeft,
    BottomRight,
    Center
};

enum class BannerSize
{
    Undefined,
    Small,
    Normal,
    Large,
    Smart // depends on the screen
};

// How much room a banner takes, and where. Invalid enum values throw.
class BannerUtil
{
public:
    static float GetBannerHeightInDensityPixels(BannerSize size);
    static float GetBannerHeight(BannerSize size); // pixels
    static AnchorPresets ToAnchorPreset(BannerPosition position);
    static PivotPresets ToPivotPreset(BannerPosition position);
};

} // namespace velk
