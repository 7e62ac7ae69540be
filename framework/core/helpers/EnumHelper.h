#pragma once

#include <concepts>

#include "framework/core/Engine.h"

namespace velk::EnumHelper
{

// IsOneOf(state, State::Open, State::Opening)
template <class Enum>
constexpr bool IsOneOf(Enum value, std::same_as<Enum> auto... options)
{
    return ((value == options) || ...);
}

} // namespace velk::EnumHelper
