#pragma once

#include "framework/core/EventAggregator.h"
#include "framework/data/rewards/Reward.h"
#include "game/Framework.h"

namespace game
{

// The wheel starts turning; its prize has already been granted.
struct EventLuckyWheelSpin : IEvent
{
    EventLuckyWheelSpin(bool adWatched, double gemsSpent, velk::RewardInstance* reward)
        : AdWatched(adWatched), GemsSpent(gemsSpent), Reward(reward)
    {
    }
    bool AdWatched;
    double GemsSpent;
    Ref<velk::RewardInstance> Reward;
};

struct EventLuckyWheelSpinFinished : IEvent
{
};

} // namespace game
