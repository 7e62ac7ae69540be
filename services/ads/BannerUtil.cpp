#include "services/ads/BannerUtil.h"

#include <algorithm>

#include "engine/ui/Screen.h"

namespace velk
{
namespace
{

constexpr float PhoneBannerHeight = 50; // density pixels
constexpr float TabletBannerHeight = 90;
constexpr float MaxPhoneWidth = 720;

// A density pixel is the size of a pixel on a screen with 160 pixels per inch.
float PixelsPerDensityPixel()
{
    return Screen::Dpi() / 160;
}

bool IsPhone()
{
    return std::min(Screen::Width(), Screen::Height()) / PixelsPerDensityPixel() <= MaxPhoneWidth;
}

} // namespace

float BannerUtil::GetBannerHeightInDensityPixels(BannerSize size)
{
    switch (size)
    {
    case BannerSize::Undefined:
    case BannerSize::Small:
        return PhoneBannerHeight;
    case BannerSize::Large:
        return TabletBannerHeight;
    case BannerSize::Normal:
    case BannerSize::Smart:
        return IsPhone() ? PhoneBannerHeight : TabletBannerHeight;
    }
    throw ArgumentOutOfRange("bannerSize", std::to_string(int(size)));
}

float BannerUtil::GetBannerHeight(BannerSize size)
{
    return PixelsPerDensityPixel() * GetBannerHeightInDensityPixels(size);
}

PivotPresets BannerUtil::ToPivotPreset(BannerPosition position)
{
    switch (position)
    {
    case BannerPosition::None:
    case BannerPosition::All:
    case BannerPosition::Bottom:
        return PivotPresets::BottomCenter;
    case BannerPosition::Top:
        return PivotPresets::TopCenter;
    case BannerPosition::TopLeft:
        return PivotPresets::TopLeft;
    case BannerPosition::TopRight:
        return PivotPresets::TopRight;
    case BannerPosition::BottomLeft:
        return PivotPresets::BottomLeft;
    case BannerPosition::BottomRight:
        return PivotPresets::BottomRight;
    case BannerPosition::Center:
        return PivotPresets::MiddleCenter;
    }
    throw ArgumentOutOfRange("bannerPosition", std::to_string(int(position)));
}

// The first nine values of both enumerations mean the same positions.
AnchorPresets BannerUtil::ToAnchorPreset(BannerPosition position)
{
    return AnchorPresets(ToPivotPreset(position));
}

} // namespace velk
