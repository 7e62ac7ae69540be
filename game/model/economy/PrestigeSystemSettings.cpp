#include "game/model/economy/PrestigeSystemSettings.h"

#include <cmath>

#include "framework/core/helpers/MathHelper.h"

namespace game
{

void ExponentialFunction::Describe(TypeBuilder<ExponentialFunction>& type)
{
    type.Field("base", &ExponentialFunction::Base)
        .Field("mult", &ExponentialFunction::Multiplier)
        .Field("x", &ExponentialFunction::OffsetX)
        .Field("y", &ExponentialFunction::OffsetY)
        .Field("sig_digits", &ExponentialFunction::NumSignificantDigitsToRoundTo);
}

double ExponentialFunction::Evaluate(double x) const
{
    const double value = Multiplier * std::pow(Base, OffsetX + x) + OffsetY;
    if (NumSignificantDigitsToRoundTo <= 0)
        return value;
    return MathHelper::RoundToXLeadingDigits(value, NumSignificantDigitsToRoundTo,
                                             MathHelper::RoundingMode::Floor);
}

void PrestigeSystemSettings::Describe(TypeBuilder<PrestigeSystemSettings>& type)
{
    type.Base<Asset>()
        .Field("CooldownBetweenPrestiges", &PrestigeSystemSettings::CooldownTimeBetweenPrestigeProgressResets)
        .Field("ToolRewByUnitLvl", &PrestigeSystemSettings::_toolRewardByUnitLevel)
        .Field("BaseReqUnitLvl", &PrestigeSystemSettings::BaseRequiredPrestigeUnitLevel)
        .Field("StartingBudgetMult", &PrestigeSystemSettings::StartingBudgetMultiplier);
}

double PrestigeSystemSettings::GetSacrificeToolRewardByUnitLevel(int unitLevel) const
{
    constexpr double GrowthPerLevel = 2.2;
    constexpr int LevelOfOneTool = 5;
    if (_toolRewardByUnitLevel)
        return std::max(0.0, _toolRewardByUnitLevel->Evaluate(unitLevel));
    return std::floor(std::pow(GrowthPerLevel, unitLevel - LevelOfOneTool));
}

} // namespace game
