#include <gtest/gtest.h>

#include "game/economy_ui/hud/NextUnitLevelProgressBar.h"

using game::NextUnitLevelProgressBar;

TEST(NextUnitLevelProgressBar, IsEmptyWithOneHighestUnitAndFullWithTwo)
{
    struct Case
    {
        std::vector<int> Units;
        int Highest;
        float Progress;
    };
    // Up to level 12 a unit is worth 2^level - 1; a unit 12 levels below the highest counts a third.
    const Case cases[] = {{{}, 5, 0},
                          {{5}, 5, 0},
                          {{5, 5}, 5, 1},
                          {{5, 5, 5}, 5, 1},
                          {{5, 4}, 5, 15.f / 31},
                          {{5, 4, 3}, 5, 22.f / 31},
                          {{13, 1}, 13, (2 / 3.f) / (8192 - 2)}};
    for (const Case& c : cases)
        EXPECT_NEAR(NextUnitLevelProgressBar::ProgressOf(c.Units, c.Highest), c.Progress, 1e-6) << c.Progress;
}
