#pragma once

#include <string_view>

#include "engine/base/Color.h"
#include "framework/core/Engine.h"

namespace velk::ColorHelper
{

// "#FF8000" or "FF8000FF". Throws FormatError for anything else.
Color ConvertStringToColor(std::string_view hex);

} // namespace velk::ColorHelper
