#include <gtest/gtest.h>

#include "game/model/unlocks/FeatureUnlockLevels.h"

using game::FeatureUnlockLevelData;

TEST(FeatureUnlockLevels, DecodesTheLevelsOfTheRemoteTable)
{
    const std::pair<std::vector<int>, int> cases[] = {{{5}, 5},
                                                      {{-1, 3}, 13},
                                                      {{-1, -1, 3}, 14},
                                                      {{4, -1}, FeatureUnlockLevelData::Never},
                                                      {{-1}, FeatureUnlockLevelData::Never},
                                                      {{}, 0}};
    for (const auto& [levels, expected] : cases)
        EXPECT_EQ((FeatureUnlockLevelData{"Quests", levels}.GetUnlockLevel()), expected);
}
