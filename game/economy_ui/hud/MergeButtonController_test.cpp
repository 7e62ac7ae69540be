#include <gtest/gtest.h>

#include "game/economy_ui/hud/MergeButtonController.h"

using game::MergeButtonController;

TEST(MergeButton, CountsMergesOfMergedUnitsToo)
{
    const std::pair<std::vector<int>, int> cases[] = {{{}, 0},  {{1, 1, 1}, 0}, {{4, 0, 0}, 3},
                                                      {{4}, 2}, {{2, 1, 1}, 3}, {{0, 0, 2}, 1}};
    for (const auto& [board, merges] : cases)
        EXPECT_EQ(MergeButtonController::CountMerges(board), merges);
}
