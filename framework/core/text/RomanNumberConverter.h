#pragma once

#include "framework/core/Engine.h"

#include <string>
#include <string_view>

namespace velk::RomanNumberConverter
{

std::string ToRoman(int number);       // empty for zero and less
int FromRoman(std::string_view roman); // capitals only; throws ArgumentError for any other character

} // namespace velk::RomanNumberConverter
