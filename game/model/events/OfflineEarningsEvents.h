#pragma once

#include <optional>

#include "framework/core/EventAggregator.h"
#include "game/Framework.h"

namespace game
{

// The window with the offer has opened.
struct EventOfflineEarningsShown : IEvent
{
};
// A long absence is about to be evaluated, but no unit earns.
struct EventOfflineEarningsFailsafeTrigger : IEvent
{
};

// The window has closed, whatever the player chose.
struct EventOfflineEarningsClaimed : IEvent
{
    EventOfflineEarningsClaimed(std::optional<bool> adWatched, float rewardMultiplier, double seconds)
        : AdWatched(adWatched), RewardMultiplier(rewardMultiplier), OfflineDurationSeconds(seconds)
    {
    }
    std::optional<bool> AdWatched; // empty for the tutorial's free claim
    float RewardMultiplier;
    double OfflineDurationSeconds;
};

// The player took only the plain amount, and the window allows an interstitial now.
struct EventOfflineEarningsDeclined : IEvent
{
};

} // namespace game
