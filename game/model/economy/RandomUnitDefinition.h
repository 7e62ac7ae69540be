#pragma once

#include "engine/core/Values.h"
#include "game/Framework.h"

namespace game
{

struct UnitLevelProbabilityWeight
{
    static void Describe(TypeBuilder<UnitLevelProbabilityWeight>& type);

    int Level = 0;
    int Weight = 0; // relative, not per cent
};

// Unit levels to draw from. In data it is the bare list: [{"lvl": 3, "w": 70}, {"lvl": 4, "w": 30}].
class RandomUnitDefinition
{
public:
    RandomUnitDefinition() = default;
    RandomUnitDefinition(std::vector<UnitLevelProbabilityWeight> list) : List(std::move(list)) {}

    // True if something can be drawn, and only levels that exist.
    bool IsValid(int highestLevel) const;
    int GetTotalWeight() const;
    // Throws for an empty list.
    int Evaluate() const;

    std::vector<UnitLevelProbabilityWeight> List;
};

} // namespace game

template <>
struct engine::ValueIo<game::RandomUnitDefinition>
{
    using Inner = ValueIo<std::vector<game::UnitLevelProbabilityWeight>>;
    static bool Read(const Json& json, game::RandomUnitDefinition& value, ReadContext& context)
    {
        value.List.clear(); // a new list always replaces the old one
        return Inner::Read(json, value.List, context);
    }

    static void Write(const game::RandomUnitDefinition& value, JsonWriter& writer, WriteContext& context)
    {
        Inner::Write(value.List, writer, context);
    }

    static void Copy(const game::RandomUnitDefinition& from, game::RandomUnitDefinition& to, CopyContext&)
    {
        to = from;
    }
    static std::string Name() { return Inner::Name(); }
};
