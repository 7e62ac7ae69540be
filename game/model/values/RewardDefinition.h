#pragma once

#include "engine/core/Values.h"
#include "game/Framework.h"

namespace game
{

// An amount as the designers write it: Reward x 1000^RewardOffset.
struct RewardDefinition
{
    static void Describe(TypeBuilder<RewardDefinition>& type)
    {
        type.Field("reward", &RewardDefinition::Reward).Field("offset", &RewardDefinition::RewardOffset);
    }
    double Reward = 0;
    int RewardOffset = 0;
};

} // namespace game
