#pragma once

#include "framework/core/Engine.h"

#include <string_view>

#include <glm/vec4.hpp>

namespace velk::ColorHelper
{

// "#FF8000" or "FF8000FF". Throws FormatError for anything else.
glm::vec4 ConvertStringToColor(std::string_view hex);

} // namespace velk::ColorHelper
