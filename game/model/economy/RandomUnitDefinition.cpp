#include "game/model/economy/RandomUnitDefinition.h"

#include <algorithm>

#include "framework/core/random/RandomHelper.h"

namespace game
{

void UnitLevelProbabilityWeight::Describe(TypeBuilder<UnitLevelProbabilityWeight>& type)
{
    type.Field("lvl", &UnitLevelProbabilityWeight::Level).Field("w", &UnitLevelProbabilityWeight::Weight);
}

bool RandomUnitDefinition::IsValid(int highestLevel) const
{
    constexpr int MaxWeight = 1'000'000; // the sum of all must fit into an int
    return !List.empty() && std::ranges::all_of(List, [highestLevel](const UnitLevelProbabilityWeight& pair) {
        return pair.Level >= 1 && pair.Level <= highestLevel && pair.Weight >= 0 && pair.Weight <= MaxWeight;
    });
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
