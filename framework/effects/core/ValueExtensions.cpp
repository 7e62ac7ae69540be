#include "framework/effects/core/ValueExtensions.h"

#include <algorithm>
#include <charconv>

namespace velk
{
namespace
{

template <class T>
T FirstNumber(std::string_view text)
{
    constexpr std::string_view digits = "0123456789";
    text.remove_prefix(std::min(text.find_first_of(digits), text.size()));
    text = text.substr(0, text.find_first_not_of(digits));
    T number{};
    std::from_chars(text.data(), text.data() + text.size(), number);
    return number;
}

} // namespace

int ExtractNumber(std::string_view text)
{
    return FirstNumber<int>(text);
}

float ExtractDecimalNumber(std::string_view text)
{
    return FirstNumber<float>(text);
}

} // namespace velk
