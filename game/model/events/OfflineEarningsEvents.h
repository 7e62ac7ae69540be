#pragma once

#include <optional>

#include "framework/core/EventAggregator.h"
#include "game/Framework.h"

namespace game
{

struct EventOfflineEarningsShown : IEvent
{
};
struct EventOfflineEarningsFailsafeTrigger : IEvent
{
};

struct EventOfflineEarningsClaimed : IEvent
{
    EventOfflineEarningsClaimed(std::optional<bool> adWatched, float rewardMultiplier, double seconds)
        : AdWatched(adWatched), RewardMultiplier(rewardMultiplier), OfflineDurationSeconds(seconds)
    {
    }
    std::optional<bool> AdWatched;
    float RewardMultiplier;
    double OfflineDurationSeconds;
};

// The player took only the plain amount.
struct EventOfflineEarningsDeclined : IEvent
{
};

} // namespace game
