#include "framework/core/helpers/ColorHelper.h"

#include <charconv>
#include <string>

#include "engine/base/Errors.h"

namespace velk::ColorHelper
{
namespace
{

constexpr float OneOver255 = 0.003921568859368563f;

float ChannelAt(const std::string& digits, size_t at)
{
    unsigned value = 0;
    const char* const begin = digits.data() + at;
    if (at + 2 > digits.size() || std::from_chars(begin, begin + 2, value, 16).ptr != begin + 2)
        throw FormatError("'" + digits + "' is not a colour");
    return static_cast<float>(value) * OneOver255;
}

} // namespace

Color ConvertStringToColor(std::string_view hex)
{
    std::string digits(hex);
    std::erase(digits, '#');
    const float alpha = digits.size() == 8 ? ChannelAt(digits, 6) : 1.f;
    return {ChannelAt(digits, 0), ChannelAt(digits, 2), ChannelAt(digits, 4), alpha};
}

} // namespace velk::ColorHelper
