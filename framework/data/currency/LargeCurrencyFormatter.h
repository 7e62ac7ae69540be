#pragma once

#include "framework/core/Engine.h"

#include <string>

// Amounts too large for a button: 1,234,567 becomes "1,235K".
namespace velk::LargeCurrencyFormatter
{

// Divides by 1000 until the number, rounded, is below `threshold`; K, M, B, T, AA, AB, ... count the
// divisions.
std::string Convert(double num, double threshold);

// With the threshold 1000: "1.5K".
std::string ConvertTools(double num);

} // namespace velk::LargeCurrencyFormatter
