#pragma once

#include <vector>

#include "engine/core/Type.h"
#include "framework/data/currency/CurrencyID.h"
#include "game/Framework.h"

namespace game
{

enum class BuildingCurrencyGeneratorType
{
    GOLDBARS_SHORT = 1,
    GOLDBARS_NORMAL = 2,
    GOLDBARS_LONG = 3,
    DIAMONDS_SHORT = 4,
    DIAMONDS_NORMAL = 5,
    DIAMONDS_LONG = 6,
    UPGRADE_CURRENCY_SHORT = 7,
    UPGRADE_CURRENCY_NORMAL = 8,
    UPGRADE_CURRENCY_LONG = 9
};

// A building that makes currency over time. Levels start at 0; the getters throw for those beyond the lists.
struct BuildingCurrencyGeneratorData
{
    static void Describe(TypeBuilder<BuildingCurrencyGeneratorData>& type);

    int MaxLevel() const { return _maxLevel; }
    void SetMaxLevel(int level) { _maxLevel = level; }
    int RequiredCityStatus() const { return _requiredCityStatus; }

    int GetCityStatusValue(int level) const { return At(CityStatusValues, level); }
    double GetMaxGeneratedAmount(int level) const { return At(MaxGeneratedAmounts, level); }
    int GetSecondsToGenerateMaxAmount(int level) const { return At(SecondsToGenerateMaxAmounts, level); }
    double GetGoldBarCost(int level) const { return At(GoldBarCosts, level); }
    int GetTimeToBuild(int level) const { return At(TimesToBuild, level); }
    int GetMaxCostToSkip(int level) const { return At(MaxCostsToSkip, level); }

    BuildingCurrencyGeneratorType GeneratorType = BuildingCurrencyGeneratorType(0);
    CurrencyID CurrencyToGenerate = CurrencyID::Undefined;
    std::vector<int> CityStatusValues, SecondsToGenerateMaxAmounts, TimesToBuild, MaxCostsToSkip;
    std::vector<double> MaxGeneratedAmounts, GoldBarCosts;

private:
    template <class T>
    static T At(const std::vector<T>& list, int level)
    {
        if (level < 0 || level >= int(list.size()))
            throw ArgumentOutOfRange("level", std::to_string(level));
        return list[size_t(level)];
    }

    int _maxLevel = 0, _requiredCityStatus = 0;
};

// The formulas from which the lists above were calculated.
struct BuildingCurrencyGeneratorDataFormulas
{
    static void Describe(TypeBuilder<BuildingCurrencyGeneratorDataFormulas>& type);

    std::string CityStatusValueFormula, MaxGeneratedAmountFormula, SecondsToGenerateMaxAmountFormula,
        GoldBarCostFormula, TimeToBuildFormula, MaxCostToSkipFormula;
};

} // namespace game
