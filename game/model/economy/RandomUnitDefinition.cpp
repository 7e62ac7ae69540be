#include "game/model/economy/RandomUnitDefinition.h"

#include "framework/core/random/RandomHelper.h"

namespace game
{

void UnitLevelProbabilityWeight::Describe(TypeBuilder<UnitLevelProbabilityWeight>& type)
{
    type.Field("lvl", &UnitLevelProbabilityWeight::Level).Field("w", &UnitLevelProbabilityWeight::Weight);
}

int RandomUnitDefinition::GetTotalWeight() const
{
    int total = 0;
    for (const UnitLevelProbabilityWeight& pair : List)
        total += pair.Weight;
    return total;
}

int RandomUnitDefinition::Evaluate() const
{
    if (List.empty())
        throw ArgumentOutOfRange("index");
    const int total = GetTotalWeight();
    int drawn = total > 0 ? RandomHelper::RandomRange(0, total) : 0;
    for (const UnitLevelProbabilityWeight& pair : List)
    {
        if (drawn < pair.Weight)
            return pair.Level;
        drawn -= pair.Weight;
    }
    return List.front().Level;
}

} // namespace game
