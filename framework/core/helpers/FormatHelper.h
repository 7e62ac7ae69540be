#pragma once

#include <concepts>
#include <cstdint>
#include <string>

#include "framework/core/Engine.h"

// Formats every amount that players see: "1,234,567.5".
namespace velk::FormatHelper
{

std::string FormatLargeNumber(int64_t value);
std::string FormatLargeNumber(float value);
// Pads the fraction with zeros to `forcedMinDecimalDigits`; a longer one isn't cut.
std::string FormatLargeNumber(double value, int forcedMinDecimalDigits = 0);
std::string FormatLargeNumber(std::integral auto value)
{
    return FormatLargeNumber(static_cast<int64_t>(value));
}

} // namespace velk::FormatHelper
