#pragma once

#include <string>
#include <string_view>

#include "framework/core/Engine.h"

namespace velk
{

enum class StringComparison
{
    Ordinal,
    OrdinalIgnoreCase
};

bool Contains(std::string_view source, std::string_view toCheck, StringComparison comparison);

// A label from an identifier: "myValue_name" gives "My Value Name".
std::string Nicify(std::string_view text);

} // namespace velk
