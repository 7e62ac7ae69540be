#include "framework/core/helpers/BooleanHelper.h"

#include <algorithm>
#include <array>
#include <string>

#include "engine/base/Errors.h"
#include "engine/base/Unicode.h"

namespace velk::BooleanHelper
{

bool TryParseBoolean(std::string_view text, bool& value)
{
    constexpr std::array<std::string_view, 6> True = {"1", "true", "t", "yes", "y", "on"};
    constexpr std::array<std::string_view, 7> False = {"0", "false", "f", "no", "n", "off", ""};
    const auto lower = unicode::ToLower(text);
    value = std::ranges::find(True, lower) != True.end();
    return value || std::ranges::find(False, lower) != False.end();
}

bool ToBoolean(std::string_view text)
{
    bool value = false;
    if (!TryParseBoolean(text, value))
        throw FormatError("ConfigValue '" + std::string(text) + "' is not a boolean value");
    return value;
}

} // namespace velk::BooleanHelper
