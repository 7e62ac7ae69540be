#include "game/model/town/BuildingCurrencyGeneratorData.h"

namespace game
{

void BuildingCurrencyGeneratorData::Describe(TypeBuilder<BuildingCurrencyGeneratorData>& type)
{
    using Self = BuildingCurrencyGeneratorData;
    type.Field("generator_type", &Self::GeneratorType, Field::NameNotNumber)
        .Field("currency_to_generate", &Self::CurrencyToGenerate, Field::NameNotNumber)
        .Field("max_upgrade_level", &Self::_maxLevel)
        .Field("req_city_status", &Self::_requiredCityStatus)
        .Field("city_status_values", &Self::CityStatusValues)
        .Field("max_generated_amounts", &Self::MaxGeneratedAmounts)
        .Field("seconds_to_generate_max_amounts", &Self::SecondsToGenerateMaxAmounts)
        .Field("gold_bar_costs", &Self::GoldBarCosts)
        .Field("times_to_build", &Self::TimesToBuild)
        .Field("max_costs_to_skip", &Self::MaxCostsToSkip);
}

void BuildingCurrencyGeneratorDataFormulas::Describe(TypeBuilder<BuildingCurrencyGeneratorDataFormulas>& type)
{
    using Self = BuildingCurrencyGeneratorDataFormulas;
    type.Field("city_status_value_formula", &Self::CityStatusValueFormula)
        .Field("max_generated_amount_formula", &Self::MaxGeneratedAmountFormula)
        .Field("seconds_to_generate_max_amount_formula", &Self::SecondsToGenerateMaxAmountFormula)
        .Field("gold_bar_cost_formula", &Self::GoldBarCostFormula)
        .Field("time_to_build_formula", &Self::TimeToBuildFormula)
        .Field("max_cost_to_skip_formula", &Self::MaxCostToSkipFormula);
}

} // namespace game
