#pragma once

#include <optional>

#include "engine/base/OrderedMap.h"
#include "framework/data/rewards/CurrencyReward.h"
#include "game/Framework.h"

namespace game
{

class GameMode;

// Where the player met a special offer. Analytics report the name.
enum class SpecialOfferSource
{
    Undefined = 0,
    PopUp = 1,
    IconOnRight = 2,
    InSlot = 3
};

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

// Several units for the price of one and a video or diamonds.
struct BigSaleContext
{
    Ref<game::GameMode> GameMode;
    int UnitLevel = 0;
    int UnitCount = 0;
    int DiamondCost = 0;
};

enum class BigSaleResultType
{
    Declined = 0,
    BoughtForVideo = 1,
    BoughtForGems = 2
};

struct BigSaleResult
{
    BigSaleContext Context;
    BigSaleResultType ResultType = BigSaleResultType::Declined;
};

struct EventBigSaleResult : IEvent
{
    explicit EventBigSaleResult(BigSaleResult result) : Result(std::move(result)) {}
    BigSaleResult Result;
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

// Time was skipped, because the player bought it or won it as a reward.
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
