#pragma once

#include <compare>
#include <string>

#include "engine/base/Errors.h"
#include "framework/core/Engine.h"

// How conditions and unlock requirements judge a value.
namespace velk
{

enum class BoolActivationRule
{
    IsTrue,
    IsFalse
};

enum class ComparisonActivationRule
{
    GreaterOrEqualsTo,
    GreaterThan,
    EqualsTo,
    LessOrEqualsTo,
    LessThan
};

// `order` compares the value with the activation value.
inline bool IsMet(ComparisonActivationRule rule, std::partial_ordering order)
{
    switch (rule)
    {
    case ComparisonActivationRule::GreaterOrEqualsTo:
        return order >= 0;
    case ComparisonActivationRule::GreaterThan:
        return order > 0;
    case ComparisonActivationRule::EqualsTo:
        return order == 0;
    case ComparisonActivationRule::LessOrEqualsTo:
        return order <= 0;
    case ComparisonActivationRule::LessThan:
        return order < 0;
    }
    throw ArgumentOutOfRange("activationRule", std::to_string(int(rule)));
}

} // namespace velk
