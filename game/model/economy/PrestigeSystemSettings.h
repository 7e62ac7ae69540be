#pragma once

#include <optional>

#include "engine/core/Object.h"
#include "game/Framework.h"

namespace game
{

// Multiplier x Base^(OffsetX + x) + OffsetY, optionally rounded to some leading digits.
struct ExponentialFunction
{
    static void Describe(TypeBuilder<ExponentialFunction>& type);

    double Evaluate(double x) const;

    double Base = 0;
    double Multiplier = 0;
    double OffsetX = 0;
    double OffsetY = 0;
    int NumSignificantDigitsToRoundTo = 0;
};

// The numbers for starting a mode again in exchange for tools.
class PrestigeSystemSettings : public Asset
{
public:
    static void Describe(TypeBuilder<PrestigeSystemSettings>& type);

    double CooldownTimeBetweenPrestigeProgressResets = 600; // seconds
    int BaseRequiredPrestigeUnitLevel = 10;
    double StartingBudgetMultiplier = 200;

    double GetSacrificeToolRewardByUnitLevel(int unitLevel) const;

private:
    std::optional<ExponentialFunction> _toolRewardByUnitLevel;
};

} // namespace game
