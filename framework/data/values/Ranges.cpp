#include "framework/data/values/Ranges.h"

#include <fmt/core.h>

#include "engine/base/Random.h"

namespace velk
{

void Size::Describe(TypeBuilder<Size>& type)
{
    type.Field("W", &Size::Width).Field("H", &Size::Height);
}

std::string Size::ToString() const
{
    return fmt::format("({}, {})", Width, Height);
}

void MinMaxPair::Describe(TypeBuilder<MinMaxPair>& type)
{
    type.Field("Min", &MinMaxPair::Min).Field("Max", &MinMaxPair::Max);
}

float MinMaxPair::RandomValue() const
{
    return random::Range(Min, Max);
}

void Amount::Describe(TypeBuilder<Amount>& type)
{
    type.Field("Type", &Amount::Type)
        .Field("AbsoluteValue", &Amount::AbsoluteValue)
        .Field("RelativeValue", &Amount::RelativeValue);
}

} // namespace velk
