#pragma once

#include <string>

#include "framework/core/Engine.h"

// Shortens amounts that are too long for a button: 1,234,567 becomes "1,235K".
namespace velk::LargeCurrencyFormatter
{

constexpr double AbbreviationThreshold = 1'000'000; // on displays

// Numbers from `threshold` on are divided by 1000 until, rounded, they are below it; K, M, B, T, AA, AB, ...
// count the divisions.
std::string Convert(double num, double threshold);

// Rounds to the next number that `Convert` can show on a display. What players have is rounded down and what
// they pay is rounded up, so that they never seem to have enough when they don't.
double RoundDown(double num);
double RoundUp(double num);

// Uses the threshold 1000: "1.5K".
std::string ConvertTools(double num);

} // namespace velk::LargeCurrencyFormatter
