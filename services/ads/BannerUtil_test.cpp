#include <gtest/gtest.h>

#include "engine/ui/Screen.h"
#include "engine/ui/UiWorld.h"
#include "services/ads/BannerUtil.h"

namespace velk
{

class BannerUtilTest : public UiWorld
{
};

TEST_F(BannerUtilTest, BannersAreTallerOnTablets)
{
    Screen::SetProfile({.Size = {1080, 1920}, .Dpi = 480}); // 360 density pixels wide
    EXPECT_EQ(BannerUtil::GetBannerHeight(BannerSize::Normal), 150);
    EXPECT_EQ(BannerUtil::GetBannerHeightInDensityPixels(BannerSize::Large), 90);
    Screen::SetProfile({.Size = {1600, 2560}, .Dpi = 320}); // 800
    EXPECT_EQ(BannerUtil::GetBannerHeightInDensityPixels(BannerSize::Smart), 90);
    EXPECT_EQ(BannerUtil::GetBannerHeightInDensityPixels(BannerSize::Small), 50);
    EXPECT_THROW(BannerUtil::GetBannerHeight(BannerSize(9)), ArgumentOutOfRange);
}

TEST_F(BannerUtilTest, PositionsMapToScreenAnchors)
{
    EXPECT_EQ(BannerUtil::ToAnchorPreset(BannerPosition::Top), AnchorPresets::TopCenter);
    EXPECT_EQ(BannerUtil::ToAnchorPreset(BannerPosition::BottomRight), AnchorPresets::BottomRight);
    EXPECT_EQ(BannerUtil::ToPivotPreset(BannerPosition::None), PivotPresets::BottomCenter);
    EXPECT_THROW(BannerUtil::ToAnchorPreset(BannerPosition(9)), ArgumentOutOfRange);
}

} // namespace velk
