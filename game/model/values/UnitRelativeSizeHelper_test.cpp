#include <gtest/gtest.h>

#include "engine/core/TestWorld.h"
#include "game/model/values/UnitRelativeSizeHelper.h"

namespace game
{
namespace
{

using UnitSizes = TestWorld;

TEST_F(UnitSizes, TheLargestUnitOnTheBoardSetsTheScale)
{
    UnitRelativeSizeHelper& sizes = UnitRelativeSizeHelper::Instance();
    int changes = 0;
    sizes.SignalOnMaxSizeChanged.Add([&] { ++changes; });
    const auto frame = [&](float largest, int expectedChanges, const char* reason) {
        changes = 0;
        Frame();
        EXPECT_EQ(sizes.CurrentMaxSize(), largest) << reason;
        EXPECT_EQ(changes, expectedChanges) << reason;
    };

    sizes.RegisterUnitSize(1);
    sizes.RegisterUnitSize(2);
    frame(2, 1, "two came in one frame");
    sizes.UnregisterUnitSize(1);
    frame(2, 0, "a small one left");
    sizes.SetGlobalMultiplier(1.5f);
    sizes.RegisterUnitSize(2.5f);
    frame(3, 1, "not larger than the zoomed largest");
    sizes.UnregisterUnitSize(2);
    frame(3.75f, 1, "the largest left");
    sizes.UnregisterUnitSize(2.5f);
    frame(0, 1, "no unit is left");
}

} // namespace
} // namespace game
