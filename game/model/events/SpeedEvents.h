#pragma once

#include <optional>

#include "framework/data/rewards/CurrencyReward.h"
#include "game/Framework.h"

namespace game
{

struct EventSpeedUpActivated : IEvent
{
    EventSpeedUpActivated(std::optional<bool> adWatched, double gemsSpent, float secondsAdded,
                          float speedMultiplier)
        : AdWatched(adWatched), GemsSpent(gemsSpent), SecondsAdded(secondsAdded),
          SpeedMultiplier(speedMultiplier)
    {
    }
    std::optional<bool> AdWatched;
    double GemsSpent;
    float SecondsAdded;
    float SpeedMultiplier;
};

// Enough turbo time is banked for nitro.
struct EventNitroActivated : IEvent
{
};

// Announces turbo that was won or bought.
struct EventSpeedUpNotify : AEventRewardReceived
{
    explicit EventSpeedUpNotify(bool isNitro, Action<> callbackOnClaimed = {})
        : AEventRewardReceived(std::move(callbackOnClaimed)), IsNitro(isNitro)
    {
    }
    bool IsNitro;
};

struct EventAutoMergeActivated : IEvent
{
    EventAutoMergeActivated(bool adWatched, float secondsAdded)
        : AdWatched(adWatched), SecondsAdded(secondsAdded)
    {
    }
    bool AdWatched;
    float SecondsAdded;
};

struct EventEarningMultiplierGained : AEventRewardReceived
{
    explicit EventEarningMultiplierGained(Action<> callbackOnClaimed = {})
        : AEventRewardReceived(std::move(callbackOnClaimed))
    {
    }
};

} // namespace game
