#include "game/model/economy/EconomyStateSO.h"

#include <cmath>
#include <limits>

namespace game
{
namespace
{

double PositiveOr(double value, double fallback)
{
    return std::isfinite(value) && value >= 0 ? value : fallback;
}

} // namespace

void EconomyStateSO::Describe(TypeBuilder<EconomyStateSO>& type)
{
    type.Field("UnitsBought", &EconomyStateSO::UnitsBought)
        .Field("_numUnitsBoughtWithDiamonds", &EconomyStateSO::NumUnitsBoughtWithDiamonds)
        .Field("_lastUnitLevelDiscovered", &EconomyStateSO::CurrentLastUnitLevelDiscovered)
        .Field("_lifetimeLastUnitLevelDiscovered", &EconomyStateSO::LifetimeLastUnitLevelDiscovered)
        .Field("_highestLifetimeSlotsEarnings", &EconomyStateSO::HighestLifetimeSlotsEarnings)
        .Field("_unitPriceMod", &EconomyStateSO::UnitPriceMod)
        .Field("_earningsMod", &EconomyStateSO::EarningsMod)
        .Field("_playerLevel", &EconomyStateSO::PlayerLevel)
        .Property(
            "_lastLevelRewardedFor",
            [](const EconomyStateSO& state) { return state.LastLevelRewardedFor.Get(); },
            [](EconomyStateSO& state, int level) {
                state.LastLevelRewardedFor.Raw() = level;
                state._hasRecordedRewards = level > 0;
            })
        .Field("_playerXP", &EconomyStateSO::PlayerXP)
        .Field("_trackUpgradeBought", &EconomyStateSO::ShopTrackUpgradeBought)
        .Field("_discountUpgradeBought", &EconomyStateSO::ShopDiscountUpgradeBought)
        .Field("_listOfDestroyedBoxTypes", &EconomyStateSO::ListOfDestroyedBoxTypes)
        .Field("_nitroUpgradeBought", &EconomyStateSO::ShopNitroUpgradeBought)
        .Field("_earningsUpgradeBought", &EconomyStateSO::WorkshopEarningsUpgradeBought)
        .Field("_speedUpgradeBought", &EconomyStateSO::WorkshopSpeedUpgradeBought)
        .Field("_exchangeUpgradeBought", &EconomyStateSO::WorkshopExchangeUpgradeBought)
        .Field("_luckyGameIntroWon", &EconomyStateSO::LuckyGameIntroWon)
        .Field("_rateAppShown", &EconomyStateSO::RateAppShown)
        .Field("_fullGameVersionDownloadRedirected", &EconomyStateSO::FullGameVersionDownloadRedirected)
        .Field("_rateAppPostponedUntilLvl", &EconomyStateSO::RateAppPostponedUntilLvl)
        .Field("_reportDue", &EconomyStateSO::ReportDue)
        .Field("_lastShopScrollerPos", &EconomyStateSO::LastShopScrollerPos)
        .Field("_lastBigSaleOfferTriggerTime", &EconomyStateSO::LastBigSaleOfferTriggerTime);
}

void EconomyStateSO::WriteDefaults()
{
    UnitsBought.Raw().clear();
    NumUnitsBoughtWithDiamonds.Raw() = 0;
    CurrentLastUnitLevelDiscovered.Raw() = 1;
    UnitPriceMod.Raw() = 1;
    EarningsMod.Raw() = 1;
    PlayerLevel.Raw() = 1;
    LastLevelRewardedFor.Raw() = 1;
    _hasRecordedRewards = false;
    PlayerXP.Raw() = 0;
    ShopTrackUpgradeBought.Raw() = 0;
    ShopDiscountUpgradeBought.Raw() = 0;
    ListOfDestroyedBoxTypes.Raw().clear();
    ShopNitroUpgradeBought.Raw() = 0;
    WorkshopEarningsUpgradeBought.Raw() = 0;
    WorkshopSpeedUpgradeBought.Raw() = 0;
    WorkshopExchangeUpgradeBought.Raw() = 0;
    LuckyGameIntroWon.Raw() = false;
    RateAppShown.Raw() = false;
    FullGameVersionDownloadRedirected.Raw() = false;
    RateAppPostponedUntilLvl.Raw() = 0;
    ReportDue.Raw() = 0;
    LastShopScrollerPos.Raw() = NeverScrolled;
    LastBigSaleOfferTriggerTime.Raw() = DateTime::Min();
}

void EconomyStateSO::OnLoaded()
{
    PlayerLevel.Raw() = std::max(1, PlayerLevel.Get());
    PlayerXP.Raw() = std::max(0, PlayerXP.Get());
    UnitPriceMod.Raw() = PositiveOr(UnitPriceMod, 1);
    EarningsMod.Raw() = PositiveOr(EarningsMod, 1);
    HighestLifetimeSlotsEarnings.Raw() = PositiveOr(HighestLifetimeSlotsEarnings, 0);
    // Files from before level-up rewards were recorded don't have the field. From level 3 on, the rewards of
    // all levels reached until then count as given.
    if (!_hasRecordedRewards)
        LastLevelRewardedFor.Raw() = PlayerLevel > 2 ? PlayerLevel.Get() : 1;
}

int& EconomyStateSO::UnitsBoughtEntry(int level)
{
    if (level < 1)
        throw ArgumentError("minimum level is 1");
    auto& counts = UnitsBought.Raw();
    if (counts.size() < size_t(level))
        counts.resize(size_t(level));
    return counts[size_t(level - 1)];
}

int EconomyStateSO::GetNumUnitsBought(int level)
{
    return UnitsBoughtEntry(level);
}

void EconomyStateSO::IncrementNumUnitsBought(int level)
{
    ++UnitsBoughtEntry(level);
    SetDirty(DirtyFlag::OnEndOfFrame);
}

void EconomyStateSO::RecordUnitBoughtWithDiamonds()
{
    const int bought = NumUnitsBoughtWithDiamonds;
    NumUnitsBoughtWithDiamonds = bought == std::numeric_limits<int>::max() ? bought : bought + 1;
}

int EconomyStateSO::GetUpgradeLevelByType(UpgradeType type) const
{
    switch (type)
    {
    case UpgradeType::Track:
        return ShopTrackUpgradeBought;
    case UpgradeType::Discount:
        return ShopDiscountUpgradeBought;
    case UpgradeType::Nitro:
        return ShopNitroUpgradeBought;
    default:
        throw ArgumentError("unknown type");
    }
}

int EconomyStateSO::GetUpgradeLevelByType(WorkshopUpgradeType type) const
{
    switch (type)
    {
    case WorkshopUpgradeType::OfflineEarningsMultiplier:
        return WorkshopEarningsUpgradeBought;
    case WorkshopUpgradeType::Speed:
        return WorkshopSpeedUpgradeBought;
    case WorkshopUpgradeType::Exchange:
        return WorkshopExchangeUpgradeBought;
    default:
        throw ArgumentError("unknown type");
    }
}

} // namespace game
