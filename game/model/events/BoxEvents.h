#pragma once

#include <optional>

#include "engine/base/OrderedMap.h"
#include "framework/data/rewards/CurrencyReward.h"
#include "game/model/rewards/MysteryBoxRewardSubBox.h"
#include "game/model/save/AppDataSO.h"

namespace game
{

// What became of a box that was offered for a choice of prices.
struct AEventBonusResult : IEvent
{
    AEventBonusResult() = default;
    AEventBonusResult(std::optional<bool> adWatched, std::optional<double> gemsSpent, bool isCancel,
                      OrderedMap<std::string, double> reward)
        : AdWatched(adWatched), GemsSpent(gemsSpent), IsCancel(isCancel), Reward(std::move(reward))
    {
    }
    std::optional<bool> AdWatched;
    std::optional<double> GemsSpent;
    bool IsCancel = false;
    OrderedMap<std::string, double> Reward;
};

struct EventBoostBoxResult : AEventBonusResult
{
    using AEventBonusResult::AEventBonusResult;
};

struct EventCodeBoxResult : IEvent
{
    EventCodeBoxResult(double gemsOffered, std::optional<bool> adWatched, std::optional<bool> isCancel)
        : GemsOffered(gemsOffered), AdWatched(adWatched), IsCancel(isCancel)
    {
    }
    double GemsOffered;
    std::optional<bool> AdWatched;
    std::optional<bool> IsCancel;
};

struct EventGoldenBoxGained : AEventRewardReceived
{
    explicit EventGoldenBoxGained(int numberOfBoxes, Action<> callbackOnClaimed = {})
        : AEventRewardReceived(std::move(callbackOnClaimed)), NumberOfBoxes(numberOfBoxes)
    {
    }
    int NumberOfBoxes;
};

struct EventMysterySubBoxOpened : IEvent
{
    EventMysterySubBoxOpened(std::optional<bool> watchedAd, MysteryBoxRecordsEntry reward,
                             MysteryBoxRewardSubBox definition)
        : WatchedAd(watchedAd), Reward(std::move(reward)), Definition(std::move(definition))
    {
    }
    std::optional<bool> WatchedAd;
    MysteryBoxRecordsEntry Reward;
    MysteryBoxRewardSubBox Definition;
};

struct EventFinalMysteryBoxOpened : IEvent
{
    explicit EventFinalMysteryBoxOpened(OrderedMap<RewardType, double> rewards) : Rewards(std::move(rewards))
    {
    }
    OrderedMap<RewardType, double> Rewards;
};

} // namespace game
