#include <gtest/gtest.h>

#include "engine/base/Preferences.h"
#include "engine/core/TestWorld.h"
#include "framework/view/utils/FrameRateSetter.h"

using namespace velk;

using FrameRateTest = TestWorld;

TEST_F(FrameRateTest, ThePlayersChoiceIsRestoredAtTheNextStart)
{
    FrameRateSetter::SetDefaultFrameRate(30);
    EXPECT_EQ(FrameRateSetter::GetTargetFps(), 30);
    FrameRateSetter::SetTargetFps(60);
    FrameRateSetter::SetDefaultFrameRate(30);
    EXPECT_EQ(FrameRateSetter::GetTargetFps(), 60);

    for (const auto& [saved, expected] : {std::pair{45, 45}, {0, 45}, {-1, 45}})
    {
        Preferences::Shared().SetInt("TargetFPS", saved);
        FrameRateSetter::ApplySavedValue();
        EXPECT_EQ(FrameRateSetter::GetTargetFps(), expected) << saved;
    }
}
