#pragma once

#include <string_view>

#include "framework/core/Engine.h"

// "1", "true", "t", "yes", "y" and "on" are true; "0", "false", "f", "no", "n", "off" and "" are false, in
// any case.
namespace velk::BooleanHelper
{

bool ToBoolean(std::string_view text); // throws FormatError for any other text
bool TryParseBoolean(std::string_view text, bool& value);

} // namespace velk::BooleanHelper
