#include <algorithm>

#include <fmt/format.h>

#include "engine/base/EnumNames.h"
#include "framework/data/storage/JsonDataStorageUtils.h"
#include "game/meta/analytics/MergerAnalyticsManager.h"
#include "game/meta/rewards/RewardTypes.h"
#include "game/model/events/BoxEvents.h"
#include "game/model/events/CrossPromotionEvents.h"
#include "game/model/events/OfferEvents.h"
#include "game/model/events/OfflineEarningsEvents.h"
#include "game/model/events/ShopUpgradeEvents.h"
#include "game/model/events/SpeedEvents.h"
#include "game/model/events/WheelEvents.h"
#include "game/model/save/SaveData.h"

// What the player does with the game's features. Each action is an event "userAction" with a name and its
// parameters, sent in the order in which they are listed here.
namespace game
{
namespace
{

constexpr const char* EventUserAction = "userAction";
constexpr const char* EventCrossPromoClicked = "cross_promo_clicked";

constexpr const char* UserActionLuckyWheel = "luckyWheel";
constexpr const char* UserActionFreeUnit = "freeUnit";
constexpr const char* UserActionBigSale = "bigSale";
constexpr const char* UserActionGemsFree = "gemsFree";
constexpr const char* UserActionMysteryBox = "mysteryBox";
constexpr const char* UserActionTurbo = "turbo";
constexpr const char* UserActionAutoPlay = "autoPlay";
constexpr const char* UserActionUnitUpgrade = "unitUpgrade";
constexpr const char* UserActionBoostBox = "boostBox";
constexpr const char* UserActionShopUpgradePurchase = "shopUpgrade_purchase";
constexpr const char* UserActionShopUpgradeSkip = "shopUpgrade_skip";
constexpr const char* UserActionShopUpgradeClaim = "shopUpgrade_claim";
constexpr const char* UserActionRateBox = "rateBox";
constexpr const char* UserActionCodeBox = "codeBox";
constexpr const char* UserActionOfflineEarnings = "offlineEarnings";
constexpr const char* UserActionSpecialOffer = "specialOffer_{0}{1}";
constexpr const char* UserActionLiveOpsFinished = "liveOpsFinished";
constexpr const char* UserActionCrossPromo = "crossPromo";
constexpr const char* UserActionCrossPromoRewardClaimed = "crossPromoReward";
constexpr const char* UserActionCrossPromoVidShown = "crossPromoVidShow";
constexpr const char* UserActionCrossPromoVidClicked = "crossPromoVidClick";
constexpr const char* UserActionCrossPromoVidRewardClaimed = "crossPromoVidReward";
constexpr const char* UserActionTimePotion = "timePotion";
constexpr const char* UserActionUnitBought = "unitBought";

// Lists of what was won always contain these, in this order.
constexpr const char* DefaultRewards[] = {"gems", "coinsX5", "goldBox", "speedUp", "timeSkip"};

using Parameter = std::optional<AnalyticsParameter>;
using Amounts = OrderedMap<std::string, double>;

Parameter ActName(std::string action)
{
    return AnalyticsParameter{"actName", std::move(action)};
}

Parameter Flag(const char* name, std::optional<bool> value)
{
    return value ? Parameter(AnalyticsParameter{name, int32_t(*value)}) : std::nullopt;
}

Parameter AdWatched(std::optional<bool> watched)
{
    return Flag("adWatched", watched);
}

Parameter Canceled(std::optional<bool> canceled)
{
    return Flag("actCancel", canceled);
}

Parameter Number(const char* name, std::optional<double> value)
{
    return value ? Parameter(AnalyticsParameter{name, *value}) : std::nullopt;
}

Parameter GemsGained(std::optional<double> gems)
{
    return Number("gemsGained", gems);
}

Parameter GemsSpent(std::optional<double> gems)
{
    return Number("gemsSpent", gems);
}

std::string Text(double amount)
{
    return MergerAnalyticsManager::StringifyDoubleReward(amount);
}

// A reward is one amount, or several with names. They are all sent as texts.
Parameter Reward(double amount)
{
    return AnalyticsParameter{"actReward", Text(amount)};
}

Parameter Reward(const Amounts& amounts)
{
    OrderedMap<std::string, std::string> texts;
    for (const auto& [name, amount] : amounts)
        texts[name] = Text(amount);
    return AnalyticsParameter{"actReward", JsonDataStorageUtils::Serialize(texts)};
}

Parameter Reward(const char* name, double amount)
{
    Amounts amounts;
    amounts[name] = amount;
    return Reward(amounts);
}

Parameter Context(std::string text)
{
    return AnalyticsParameter{"actContext", std::move(text)};
}

Parameter MysteryBoxVideos()
{
    if (!SaveData::IsLoaded())
        return {};
    return AnalyticsParameter{"boxAD", int32_t(SaveData::AppData()->TotalMysteryBoxAdsWatched)};
}

Parameter Context(std::initializer_list<std::pair<const char*, std::string>> texts)
{
    OrderedMap<std::string, std::string> context;
    for (const auto& [name, text] : texts)
        context[name] = text;
    return Context(JsonDataStorageUtils::Serialize(context));
}

// Where a promoted game was offered.
template <class T>
Parameter PromotionContext(const T& event)
{
    const auto orUndefined = [](const std::string& text) { return text.empty() ? "Undefined" : text; };
    return Context(orUndefined(event.PackageName) + ";" + orUndefined(event.Context));
}

Parameter VideoReward(const AEventCrossPromoVid& event)
{
    return event.GemReward > 0 ? Reward("gems", event.GemReward) : std::nullopt;
}

// The name of a prize from the mystery box; empty for prizes that the box doesn't hold.
std::string NameOf(RewardType type)
{
    switch (type)
    {
    case RewardType::Diamonds:
        return "gems";
    case RewardType::EarningsMultiplier:
        return "coinsX5";
    case RewardType::Cars:
        return "goldBox";
    case RewardType::SpeedUp:
        return "speedUp";
    case RewardType::TimeSkip:
        return "timeSkip";
    default:
        return "";
    }
}

Parameter UpgradeContext(const AEventShopUpgradeAnalytics& event)
{
    return Context(fmt::format("{};{};{};{}", EnumName(event.UpgradeType), event.Level,
                               event.TotalTimerSeconds, event.CurrentTimerSeconds));
}

} // namespace

template <class T, class F>
void MergerAnalyticsManager::OnAction(ReportedIn modes, F parameters)
{
    RegisterEventHandler<T>({this, [this, modes, parameters](T& event) {
                                 if (modes == ReportedIn::AnyMode || IsMainGameMode())
                                     LogEvent(EventUserAction, AnalyticsParams(parameters(event)));
                             }});
}

void MergerAnalyticsManager::RegisterUserActions()
{
    using enum ReportedIn;
    using List = AnalyticsParams;
    // For actions that several screens offer.
    const auto prefixed = [this](const char* action) { return ActName(LastScreenClass() + "_" + action); };
    const auto time = [this] { return ParamTimeInGame(); };
    const auto unit = [this] { return ParamCurrentUnitLevel(); };

    OnAction<EventLuckyWheelSpin>(AnyMode, [=](const auto& event) {
        Amounts won;
        for (const char* name : DefaultRewards)
            won[name] = 0;
        const auto* type = dynamic_cast<AMergerBaseRewardTypeDefinition*>(event.Reward->RewardType.Get());
        const std::string id = type ? type->GetAnalyticsRewardID() : "";
        if (type)
            won[id] = event.Reward->Amount();
        won["timeSkip"] *= 60; // the wheel counts it in minutes
        return List{prefixed(UserActionLuckyWheel),
                    AdWatched(event.AdWatched),
                    GemsGained(id == "gems" ? event.Reward->Amount() : 0),
                    GemsSpent(event.GemsSpent),
                    Reward(won),
                    time(),
                    unit()};
    });
    OnAction<EventFreeUnitForVideo>(MainMode, [=](const auto& event) {
        return List{ActName(UserActionFreeUnit), AdWatched(true), Reward("unitLevel", event.UnitLevel),
                    time(), unit()};
    });
    OnAction<EventBigSaleResult>(MainMode, [=](const auto& event) {
        const auto& [context, type] = event.Result;
        Amounts units;
        units["unitLevel"] = context.UnitLevel;
        units["unitCount"] = context.UnitCount;
        return List{ActName(UserActionBigSale),
                    AdWatched(type == BigSaleResultType::BoughtForVideo),
                    Canceled(type == BigSaleResultType::Declined),
                    GemsSpent(type == BigSaleResultType::BoughtForGems ? context.DiamondCost : 0),
                    Reward(units),
                    time(),
                    unit()};
    });
    OnAction<EventFreeGemsClaimResult>(AnyMode, [=](const auto& event) {
        return List{prefixed(UserActionGemsFree),
                    AdWatched(event.AdWatched),
                    GemsGained(event.IsCancel ? std::nullopt : std::optional(event.Gems)),
                    Canceled(event.IsCancel),
                    time(),
                    unit()};
    });
    const auto mysteryBox = [=](Parameter adWatched, Amounts won) {
        Amounts amounts;
        for (const char* name : DefaultRewards)
            amounts[name] = won[name];
        return List{ActName(UserActionMysteryBox),
                    std::move(adWatched),
                    Reward(amounts),
                    MysteryBoxVideos(),
                    time(),
                    unit()};
    };
    OnAction<EventMysterySubBoxOpened>(MainMode, [=](const auto& event) {
        Amounts won;
        won[NameOf(event.Reward.RewardType)] = event.Reward.Amount;
        // A time skip is reported as the smallest one that the box can hold.
        if (event.Reward.RewardType == RewardType::TimeSkip)
        {
            const auto& prizes = event.Definition.RewardProbabilityPairs;
            const auto skip =
                std::ranges::find(prizes, RewardType::TimeSkip, &MysteryBoxRewardProbabilityPair::RewardType);
            won["timeSkip"] = skip == prizes.end() ? 0 : double(skip->MinRewardValue) * 60;
        }
        return mysteryBox(AdWatched(event.WatchedAd), won);
    });
    OnAction<EventFinalMysteryBoxOpened>(MainMode, [=](const auto& event) {
        Amounts won;
        for (const auto& [type, amount] : event.Rewards)
            won[NameOf(type)] = type == RewardType::TimeSkip ? amount * 60 : amount;
        return mysteryBox(AdWatched(false), won);
    });
    OnAction<EventSpeedUpActivated>(AnyMode, [=](const auto& event) {
        return List{prefixed(UserActionTurbo),
                    AdWatched(event.AdWatched),
                    GemsSpent(event.GemsSpent),
                    Reward(event.SecondsAdded),
                    Number("turboSpeed", event.SpeedMultiplier),
                    time(),
                    unit()};
    });
    OnAction<EventAutoMergeActivated>(MainMode, [=](const auto& event) {
        return List{ActName(UserActionAutoPlay), AdWatched(event.AdWatched), Reward(event.SecondsAdded),
                    time(), unit()};
    });
    OnAction<EventFreeUpgradeResult>(AnyMode, [=](const auto& event) {
        return List{prefixed(UserActionUnitUpgrade),
                    AdWatched(event.AdWatched),
                    GemsSpent(event.GemsSpent),
                    Reward(event.UnitLevel),
                    Canceled(event.IsCancel),
                    time(),
                    unit()};
    });
    OnAction<EventBoostBoxResult>(AnyMode, [=](const auto& event) {
        return List{prefixed(UserActionBoostBox),
                    AdWatched(event.AdWatched),
                    GemsSpent(event.GemsSpent),
                    Reward(event.Reward),
                    Canceled(event.IsCancel),
                    time(),
                    unit()};
    });
    const auto upgrade = [=](const char* action) {
        return [=](const auto& event) {
            return List{ActName(action), time(), unit(), UpgradeContext(event)};
        };
    };
    OnAction<EventShopUpgradePurchase>(MainMode, upgrade(UserActionShopUpgradePurchase));
    OnAction<EventShopUpgradeSkip>(MainMode, upgrade(UserActionShopUpgradeSkip));
    OnAction<EventShopUpgradeClaim>(MainMode, upgrade(UserActionShopUpgradeClaim));
    OnAction<EventRateAppResult>(AnyMode, [=](const auto& event) {
        return List{ActName(UserActionRateBox),
                    event.Rating ? Context(std::to_string(*event.Rating)) : std::nullopt,
                    GemsGained(event.GemsGained),
                    Reward("goldBox", event.NumGoldenBoxesReward),
                    Canceled(event.IsCancel),
                    time(),
                    unit()};
    });
    OnAction<EventCodeBoxResult>(AnyMode, [=](const auto& event) {
        return List{ActName(UserActionCodeBox),
                    GemsGained(event.AdWatched.value_or(false) ? event.GemsOffered : 0),
                    Reward("gems", event.GemsOffered),
                    AdWatched(event.AdWatched),
                    Canceled(event.IsCancel),
                    time(),
                    unit()};
    });

    RegisterEventHandler<EventOfflineEarningsShown>(
        {this, [this](EventOfflineEarningsShown&) { LogEvent("OfflineEarningsShown"); }});
    OnAction<EventOfflineEarningsClaimed>(MainMode, [=](const auto& event) {
        return List{ActName(UserActionOfflineEarnings), AdWatched(event.AdWatched),
                    Context({{"offlineSec", Text(event.OfflineDurationSeconds)},
                             {"rewMultiplier", Text(event.RewardMultiplier)}}),
                    time(), unit()};
    });
    // Registered after the action, and so reported before it: the newest handler is called first.
    RegisterEventHandler<EventOfflineEarningsClaimed>({this, [this](EventOfflineEarningsClaimed& event) {
                                                           if (event.AdWatched.value_or(false))
                                                               LogEvent("OfflineEarningsAdWatched");
                                                       }});
    RegisterEventHandler<EventOfflineEarningsFailsafeTrigger>(
        {this, [this](EventOfflineEarningsFailsafeTrigger&) { LogEvent("OfflineEarningsFailsafeTrigger"); }});

    OnAction<EventSpecialOfferResult>(AnyMode, [=](const auto& event) {
        return List{ActName(fmt::format(UserActionSpecialOffer, event.OfferNumber, "")),
                    event.IsCancel.value_or(false) ? std::nullopt : GemsGained(event.GemsGained),
                    Reward(event.Rewards),
                    Canceled(event.IsCancel),
                    time(),
                    unit(),
                    Context(EnumName(event.Source))};
    });
    OnAction<EventLiveOpsFinished>(AnyMode, [=](const auto& event) {
        return List{ActName(UserActionLiveOpsFinished),
                    GemsGained(event.GemsGained),
                    Reward("gems", event.GemsGained),
                    Context({{"gameMode", event.GameModeName},
                             {"maxUnitLvl", std::to_string(event.UnitLevelReached)},
                             {"clickedCP", event.CrossPromoClicked ? "1" : "0"}}),
                    time(),
                    unit()};
    });
    OnAction<EventTimePotionBought>(AnyMode, [=](const auto& event) {
        return List{prefixed(UserActionTimePotion), GemsSpent(event.GemsSpent),
                    Reward("timeSkip", event.TimeSkipSeconds), time(), unit()};
    });

    // Registered before the action, and so reported after it.
    RegisterEventHandler<EventCrossPromoResult>({this, [this](EventCrossPromoResult& event) {
                                                     if (!event.IsCancel)
                                                         LogEvent(EventCrossPromoClicked);
                                                 }});
    OnAction<EventCrossPromoResult>(AnyMode, [=](const auto& event) {
        return List{ActName(UserActionCrossPromo),
                    Reward("gems", event.GemReward),
                    Canceled(event.IsCancel),
                    time(),
                    unit(),
                    PromotionContext(event)};
    });
    OnAction<EventCrossPromoRewardClaimed>(AnyMode, [=](const auto& event) {
        return List{ActName(UserActionCrossPromoRewardClaimed),
                    GemsGained(event.GemReward),
                    Reward("gems", event.GemReward),
                    time(),
                    unit(),
                    PromotionContext(event)};
    });
    OnAction<EventUnitBoughtForDiamonds>(AnyMode, [=](const auto& event) {
        return List{prefixed(UserActionUnitBought), GemsSpent(event.GemsSpent), Reward(event.UnitLevel),
                    time(), unit()};
    });
    const auto video = [=](const char* action) {
        return [=](const auto& event) {
            return List{ActName(action), VideoReward(event), Context(event.GetContextString()), time(),
                        unit()};
        };
    };
    OnAction<EventCrossPromoVidShow>(AnyMode, video(UserActionCrossPromoVidShown));
    OnAction<EventCrossPromoVidClick>(AnyMode, video(UserActionCrossPromoVidClicked));
    OnAction<EventCrossPromoVidReward>(AnyMode, [=](const auto& event) {
        return List{ActName(UserActionCrossPromoVidRewardClaimed),
                    event.GemReward > 0 ? GemsGained(event.GemReward) : std::nullopt,
                    VideoReward(event),
                    Context(event.GetContextString()),
                    time(),
                    unit()};
    });
}

} // namespace game
