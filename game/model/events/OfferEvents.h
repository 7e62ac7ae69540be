#pragma once

#include <optional>

#include "engine/base/OrderedMap.h"
#include "framework/data/rewards/CurrencyReward.h"
#include "game/Framework.h"

namespace game
{

enum class SpecialOfferSource : int;

struct EventSpecialOfferResult : IEvent
{
    EventSpecialOfferResult(int offerNumber, std::optional<double> gemsGained,
                            OrderedMap<std::string, double> rewards, std::optional<bool> isCancel,
                            SpecialOfferSource source)
        : OfferNumber(offerNumber), GemsGained(gemsGained), Rewards(std::move(rewards)), IsCancel(isCancel),
          Source(source)
    {
    }
    int OfferNumber;
    std::optional<double> GemsGained;
    OrderedMap<std::string, double> Rewards;
    std::optional<bool> IsCancel;
    SpecialOfferSource Source;
};

struct EventFreeGemsClaimResult : IEvent
{
    EventFreeGemsClaimResult(double gems, std::optional<bool> adWatched, bool isCancel)
        : Gems(gems), AdWatched(adWatched), IsCancel(isCancel)
    {
    }
    double Gems;
    std::optional<bool> AdWatched;
    bool IsCancel;
};

struct EventTimePotionBought : IEvent
{
    EventTimePotionBought(double gemsSpent, double timeSkipSeconds)
        : GemsSpent(gemsSpent), TimeSkipSeconds(timeSkipSeconds)
    {
    }
    double GemsSpent;
    double TimeSkipSeconds;
};

// Time was skipped: bought here, or won as a reward.
struct EventTimePotionClaimed : AEventRewardReceived
{
    EventTimePotionClaimed(float minutes, CurrencyAmount currency, Action<> callbackOnClaimed = {})
        : AEventRewardReceived(std::move(callbackOnClaimed)), Minutes(minutes), Currency(currency)
    {
    }
    float Minutes;
    CurrencyAmount Currency;
};

struct EventLiveOpsFinished : IEvent
{
    EventLiveOpsFinished(std::string gameModeName, int unitLevelReached, double gemsGained,
                         bool crossPromoClicked)
        : GameModeName(std::move(gameModeName)), UnitLevelReached(unitLevelReached), GemsGained(gemsGained),
          CrossPromoClicked(crossPromoClicked)
    {
    }
    std::string GameModeName;
    int UnitLevelReached;
    double GemsGained;
    bool CrossPromoClicked;
};

struct EventRateAppResult : IEvent
{
    EventRateAppResult(std::optional<int> rating, double gemsGained, int numGoldenBoxesReward, bool isCancel)
        : Rating(rating), GemsGained(gemsGained), NumGoldenBoxesReward(numGoldenBoxesReward),
          IsCancel(isCancel)
    {
    }
    std::optional<int> Rating;
    double GemsGained;
    int NumGoldenBoxesReward;
    bool IsCancel;
};

} // namespace game
