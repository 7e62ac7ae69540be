#pragma once

#include <concepts>
#include <cstdint>
#include <string>

#include "framework/core/Engine.h"

// The digits of every amount that players read: "1,234,567.5".
namespace velk::FormatHelper
{

std::string FormatLargeNumber(int64_t value);
std::string FormatLargeNumber(float value);
// Zeros fill the fraction up to `forcedMinDecimalDigits`; a longer one stays.
std::string FormatLargeNumber(double value, int forcedMinDecimalDigits = 0);
std::string FormatLargeNumber(std::integral auto value)
{
    return FormatLargeNumber(static_cast<int64_t>(value));
}

} // namespace velk::FormatHelper
