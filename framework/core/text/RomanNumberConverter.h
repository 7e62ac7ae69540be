#pragma once

#include <string>
#include <string_view>

#include "framework/core/Engine.h"

namespace velk::RomanNumberConverter
{

std::string ToRoman(int number);       // empty for zero and less
int FromRoman(std::string_view roman); // capitals only; throws ArgumentError for any other character

} // namespace velk::RomanNumberConverter
