#pragma once

#include <string>

#include "framework/core/Engine.h"

// Amounts too large for a button: 1,234,567 becomes "1,235K".
namespace velk::LargeCurrencyFormatter
{

constexpr double LargestUnshortened = 1'000'000; // on displays

// Divides by 1000 until the number, rounded, is below `threshold`; K, M, B, T, AA, AB, ... count the
// divisions.
std::string Convert(double num, double threshold);

// To the next number that `Convert` can show on a display: what somebody has is rounded down and what he pays
// is rounded up, so that he never seems to have enough when he hasn't.
double RoundDown(double num);
double RoundUp(double num);

// With the threshold 1000: "1.5K".
std::string ConvertTools(double num);

} // namespace velk::LargeCurrencyFormatter
