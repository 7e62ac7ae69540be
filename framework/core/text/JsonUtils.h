#pragma once

#include <string>
#include <string_view>

#include "framework/core/Engine.h"

namespace velk::JsonUtils
{

// With line breaks and indentation. A text that is no JSON comes back as it is.
std::string PrettifyJsonString(std::string_view json);

} // namespace velk::JsonUtils
