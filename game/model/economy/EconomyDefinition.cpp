#include "game/model/economy/EconomyDefinition.h"

#include <algorithm>
#include <cmath>

#include <fmt/format.h>

#include "framework/data/remote/CredibleNumber.h"
#include "framework/data/remote/RemoteConfigFetcher.h"

namespace game
{
namespace
{

// For arrays that are ignored unless they cover every row.
template <class T, class Set>
void ApplyIfComplete(const char* name, const std::vector<T>& values,
                     const std::vector<Ref<UnitLevelData>>& rows, Set set)
{
    if (values.empty())
        return;
    if (values.size() < rows.size())
        return LogRejectedValue(name, fmt::format("has {} levels, not {}", values.size(), rows.size()));
    for (size_t i = 0; i < rows.size(); ++i)
        set(*rows[i], values[i]);
}

template <class T, class Set>
void ApplyToFirst(const std::vector<T>& values, const std::vector<Ref<UnitLevelData>>& rows, Set set)
{
    for (size_t i = 0; i < std::min(values.size(), rows.size()); ++i)
        set(*rows[i], values[i]);
}

} // namespace

void EconomyDefinition::Describe(TypeBuilder<EconomyDefinition>& type)
{
    using Self = EconomyDefinition;
    type.Base<Asset>()
        .Field("isMainEconomy", &Self::IsMainEconomy)
        .Field("unitsForDiamonds", &Self::NumberOfUnitsOrderedForDiamonds)
        .Field("unitsLockedForBuy", &Self::NumberOfUnitsLockedForBuy)
        .Field("offlineEarningsThreshold", &Self::OfflineEarningsRewardThreshold)
        .Field("freeUpgradeMinLevel", &Self::FreeUpgradeMinLevel)
        .Field("freeUpgradeTimer", &Self::FreeUpgradeTimer)
        .Field("upgradeSkipDuration", &Self::_upgradeSkipDuration)
        .Field("rateAppAtUnitLevel", &Self::RateAppAtUnitLevel)
        .Field("scrapConversionRate", &Self::ScrapConversionRate)
        .Field("diamondPriceGrowth", &Self::_diamondPriceGrowthPerUnit)
        .Field("remoteGoldenBoxLevels", &Self::_goldenBoxLevelsValueUpdater)
        .Field("remoteFreeBoxLevels", &Self::_freeBoxLevelsValueUpdater)
        .Field("units", &Self::UnitDefinitions)
        .Field("playerLevels", &Self::UserDefinitions)
        .Field("freeUpgrades", &Self::FreeUpgradeDefinitions)
        .Field("offlineEarnings", &Self::OfflineEarnings)
        .Field("freeBoxLevels", &Self::FreeUnitBoxLevels)
        .Field("goldenBoxLevels", &Self::GoldenBoxLevels)
        .Field("timeskips", &Self::TimeskipDefinitions)
        .Field("shopUpgrades", &Self::ShopUpgradeDefinitions);
}

void EconomyDefinition::Initialize()
{
    using Lists = std::vector<RandomUnitDefinition>;
    auto replace = [this](Lists EconomyDefinition::*target) {
        return RemoteUpdateResolveFunction<Lists>(
            this, [this, target](Lists lists, RemoteUpdateResolveResult result) {
                const bool isValid =
                    !lists.empty() && std::ranges::all_of(lists, [this](const RandomUnitDefinition& list) {
                        return list.IsValid(GetMaxUnitLevel());
                    });
                if (result != RemoteUpdateResolveResult::Success)
                    return;
                if (isValid)
                    this->*target = std::move(lists);
                else
                    LogRejectedValue("box_levels of " + Name(), "has an impossible level or weight");
            });
    };
    _goldenBoxLevelsValueUpdater.UpdateValue<Lists>(replace(&EconomyDefinition::GoldenBoxLevels));
    _freeBoxLevelsValueUpdater.UpdateValue<Lists>(replace(&EconomyDefinition::FreeUnitBoxLevels));

    RemoteConfigFetcher::GetValue("shopupgrades_skip_duration",
                                  {this, [this](const RemoteConfigValue& value) {
                                       UTimeSpan skip;
                                       if (!value.TryGetTypedValue(skip))
                                           return;
                                       if (TimeSpan(skip).Ticks() > 0)
                                           _upgradeSkipDuration = skip;
                                       else
                                           LogRejectedValue("shopupgrades_skip_duration",
                                                            "would make the wait longer");
                                   }});
    RemoteConfigFetcher::GetValue("diamond_price_growth_rate",
                                  {this, [this](const RemoteConfigValue& value) {
                                       float& growth = _diamondPriceGrowthPerUnit;
                                       growth = RemoteIfCredible("diamond_price_growth_rate", growth,
                                                                 value.Or(growth), 0.f, 10.f);
                                   }});
}

void EconomyDefinition::Apply(const FirebaseEconomyDefinition& config)
{
    IsInstantButtonAutoLvl = config.EnableInstantButtonAutoLvl;
    IsInstantButtonLimited = config.LimitInstantButtonAutoLvl;
    RateAppAtUnitLevel = config.RateAppLvl;

    // Senseless values are ignored: they would make the game unplayable, and restarting it wouldn't help.
    const int levels = GetMaxUnitLevel();
    auto setIfInRange = [](int& target, int value, int min, int max) {
        target = RemoteIfCredible("economy_definition", target, value, min, max);
    };
    setIfInRange(NumberOfUnitsLockedForBuy, config.NumUnitsLockedForBuy, 0, levels);
    setIfInRange(NumberOfUnitsOrderedForDiamonds, config.NumUnitsForDiamonds, 0, levels);

    using Row = UnitLevelData;
    ApplyIfComplete("economy_definition.InstantBuyLvls", config.InstantBuyLvls, UnitDefinitions,
                    [&](Row& row, int level) { setIfInRange(row.InstantBuyUnitLevel, level, 1, levels); });
    ApplyIfComplete("economy_definition.FreeUnitLvls", config.FreeUnitLvls, UnitDefinitions,
                    [&](Row& row, int level) { setIfInRange(row.FreeUnitLevel, level, 1, levels); });
    ApplyToFirst(config.BasePriceOverrides, UnitDefinitions, [](Row& row, double price) {
        if (price > 0)
            row.SetBasePrice(price);
    });
    if (const auto& growth = config.PriceGrowCoeffs; !growth.empty())
        for (size_t i = 0; i < UnitDefinitions.size(); ++i)
            if (const float factor = growth[std::min(i, growth.size() - 1)]; factor > 0)
                UnitDefinitions[i]->PriceCoeff = factor;
    ApplyToFirst(config.DiamondPrices, UnitDefinitions, [](Row& row, int price) {
        if (price > 0)
            row.DiamondPrice = price;
    });
    ApplyToFirst(config.UnitEarningsOverrides, UnitDefinitions, [](Row& row, float earnings) {
        if (earnings >= 0)
            row.SetEarningsPerSec(earnings);
    });
}

UnitLevelData& EconomyDefinition::GetUnitDefinition(int unitLevel) const
{
    if (UnitDefinitions.empty())
        throw ArgumentOutOfRange("unitLevel", std::to_string(unitLevel));
    const bool isInTable = unitLevel >= 1 && unitLevel <= GetMaxUnitLevel();
    return *(isInTable ? UnitDefinitions[size_t(unitLevel - 1)] : UnitDefinitions.back());
}

const UserLevelData& EconomyDefinition::GetUserDefinition(int userLevel) const
{
    if (userLevel < 1 || UserDefinitions.empty())
        throw ArgumentOutOfRange("userLevel", std::to_string(userLevel));
    return UserDefinitions[std::min(size_t(userLevel), UserDefinitions.size()) - 1];
}

int EconomyDefinition::GetNextSlotUnlockLevel(int currentUserLevel, int currentSlotCount) const
{
    for (int level = currentUserLevel; level <= GetPlayerLvlCount(); ++level)
        if (GetSlots(level) > currentSlotCount)
            return level;
    return -1;
}

double EconomyDefinition::GetCurrentUnitCost(int unitLevel, int instancesBought) const
{
    const UnitLevelData& unit = GetUnitDefinition(unitLevel);
    return std::nearbyint(std::pow(double(unit.PriceCoeff), instancesBought) * unit.BasePrice());
}

double EconomyDefinition::GetPlayerLevelReward(int level, LevelUpRewardType type) const
{
    const UserLevelData& row = GetUserDefinition(level);
    switch (type)
    {
    case LevelUpRewardType::Coins:
        return row.LevelUpReward();
    case LevelUpRewardType::Diamonds:
        return row.RewardDiamond;
    case LevelUpRewardType::ParkingLot:
        return row.MaxPlane - (level > 1 ? GetSlots(level - 1) : 0);
    case LevelUpRewardType::TrackSlot:
        return row.MaxPlaneInPlay - (level > 1 ? GetRoadSlots(level - 1) : 0);
    case LevelUpRewardType::TownTools:
        return row.RewardTownTools;
    }
    return 0;
}

bool EconomyDefinition::HasDiamondLevelUpRewards() const
{
    return std::ranges::any_of(UserDefinitions,
                               [](const UserLevelData& row) { return row.RewardDiamond > 0; });
}

Ref<ShopUpgradeDefinition> EconomyDefinition::GetShopUpgradeDefinition(UpgradeType type) const
{
    for (const Ref<ShopUpgradeDefinition>& upgrade : ShopUpgradeDefinitions)
        if (upgrade->Type == type)
            return upgrade;
    return nullptr;
}

int EconomyDefinition::GetShopUpgradeMaxLevel(UpgradeType type) const
{
    const Ref<ShopUpgradeDefinition> upgrade = GetShopUpgradeDefinition(type);
    return upgrade ? upgrade->GetMaxLevel() : 0;
}

float EconomyDefinition::GetShopUpgradeValue(UpgradeType type, int level) const
{
    const Ref<ShopUpgradeDefinition> upgrade = GetShopUpgradeDefinition(type);
    return level <= 0 || !upgrade ? 0 : upgrade->GetLevelDefinition(level).Value;
}

} // namespace game
