#pragma once

#include <string>
#include <string_view>

#include "framework/core/Engine.h"

namespace velk::JsonUtils
{

// Adds line breaks and indentation. A text that isn't JSON is returned unchanged.
std::string PrettifyJsonString(std::string_view json);

} // namespace velk::JsonUtils
