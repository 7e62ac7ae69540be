#include "game/model/economy/LevelTables.h"

#include <cmath>

namespace game
{

double ThousandsNumber::Value() const
{
    return Mantissa * std::pow(1000.0, Exponent);
}

ThousandsNumber ThousandsNumber::DecomposeNumber(double number)
{
    ThousandsNumber result{number, 0};
    if (!std::isfinite(number))
        return result;
    while (result.Mantissa > 1000)
    {
        result.Mantissa /= 1000;
        ++result.Exponent;
    }
    return result;
}

void UnitLevelData::Describe(TypeBuilder<UnitLevelData>& type)
{
    using Row = UnitLevelData;
    type.Property(
            "BasePrice", [](const Row& row) { return row._basePrice.Mantissa; },
            [](Row& row, double mantissa) { row._basePrice.Mantissa = mantissa; })
        .Property(
            "BasePriceOffset", [](const Row& row) { return row._basePrice.Exponent; },
            [](Row& row, int exponent) { row._basePrice.Exponent = exponent; })
        .Field("PriceCoeff", &Row::PriceCoeff)
        .Field("DiamondPrice", &Row::DiamondPrice)
        .Property(
            "EarningsPerSec", [](const Row& row) { return row._earningsPerSec.Mantissa; },
            [](Row& row, double mantissa) { row._earningsPerSec.Mantissa = mantissa; })
        .Property(
            "EarningsPerSecOffset", [](const Row& row) { return row._earningsPerSec.Exponent; },
            [](Row& row, int exponent) { row._earningsPerSec.Exponent = exponent; })
        .Field("SecPerLoop", &Row::SecPerLoop)
        .Field("MergeXP", &Row::MergeXP)
        .Field("InstantBuyUnitLevel", &Row::InstantBuyUnitLevel)
        .Field("FreeUnitLevel", &Row::FreeUnitLevel)
        .Field("DisplayedEarnings", &Row::DisplayedEarnings)
        .Field("DisplayedSpeed", &Row::DisplayedSpeed);
}

void UserLevelData::Describe(TypeBuilder<UserLevelData>& type)
{
    using Row = UserLevelData;
    type.Field("level_up_exp", &Row::LevelUpExp)
        .Field("max_plane", &Row::MaxPlane)
        .Field("max_plane_in_play", &Row::MaxPlaneInPlay)
        .Property(
            "level_up_reward", [](const Row& row) { return row._levelUpReward.Mantissa; },
            [](Row& row, double mantissa) { row._levelUpReward.Mantissa = mantissa; })
        .Property(
            "level_up_reward_offset", [](const Row& row) { return row._levelUpReward.Exponent; },
            [](Row& row, int exponent) { row._levelUpReward.Exponent = exponent; })
        .Field("reward_minutes", &Row::RewardMinutes)
        .Field("reward_diamond", &Row::RewardDiamond)
        .Field("reward_towntools", &Row::RewardTownTools);
}

void FreeUpgradeData::Describe(TypeBuilder<FreeUpgradeData>& type)
{
    type.Field("minus_level", &FreeUpgradeData::MinusLevel)
        .Field("added_level", &FreeUpgradeData::AddedLevel)
        .Field("probability", &FreeUpgradeData::Probability);
}

void TimeskipDefinition::Describe(TypeBuilder<TimeskipDefinition>& type)
{
    type.Field("MinutesToSkip", &TimeskipDefinition::MinutesToSkip)
        .Field("CostInDiamonds", &TimeskipDefinition::CostInDiamonds)
        .Field("TitleTerm", &TimeskipDefinition::TitleTerm);
}

void FirebaseEconomyDefinition::Describe(TypeBuilder<FirebaseEconomyDefinition>& type)
{
    using Record = FirebaseEconomyDefinition;
    type.Field("EnableInstantButtonAutoLvl", &Record::EnableInstantButtonAutoLvl)
        .Field("LimitInstantButtonAutoLvl", &Record::LimitInstantButtonAutoLvl)
        .Field("NumUnitsLockedForBuy", &Record::NumUnitsLockedForBuy)
        .Field("NumUnitsForDiamonds", &Record::NumUnitsForDiamonds)
        .Field("RateAppLvl", &Record::RateAppLvl)
        .Field("InstantBuyLvls", &Record::InstantBuyLvls)
        .Field("FreeUnitLvls", &Record::FreeUnitLvls)
        .Field("BasePriceOverrides", &Record::BasePriceOverrides)
        .Field("PriceGrowCoeffs", &Record::PriceGrowCoeffs)
        .Field("DiamondPrices", &Record::DiamondPrices)
        .Field("UnitEarningsOverrides", &Record::UnitEarningsOverrides);
}

} // namespace game
