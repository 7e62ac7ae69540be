#pragma once

#include <string>
#include <string_view>

#include "framework/core/Engine.h"

namespace velk::StringHelper
{

// Letters and digits, at most 22. Throws ArgumentOutOfRange for more.
std::string GetGloballyUniqueID(int length);

// Empty, or nothing but white space.
bool IsBlank(std::string_view text);

// Pads the text on the left to `length` characters.
std::string AddLeadingChars(std::string_view text, char c, int length);

} // namespace velk::StringHelper
