#pragma once

#include <vector>

#include "game/Framework.h"
#include "game/model/save/AppDataSO.h"

namespace game
{

// One prize that a mystery box may contain.
struct MysteryBoxRewardProbabilityPair
{
    static void Describe(TypeBuilder<MysteryBoxRewardProbabilityPair>& type);

    game::RewardType RewardType = game::RewardType::TimeSkip;
    float MinRewardValue = 0; // the amount; only its whole part counts
    float MaxRewardValue = 0;
    float RewardDecisionValue = 0; // threshold, rising from prize to prize
};

// What one of the small boxes may contain.
struct MysteryBoxRewardSubBox
{
    static void Describe(TypeBuilder<MysteryBoxRewardSubBox>& type);

    std::vector<MysteryBoxRewardProbabilityPair> RewardProbabilityPairs;
};

} // namespace game
