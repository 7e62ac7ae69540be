#include "framework/core/helpers/FormatHelper.h"

#include <algorithm>

#include "engine/base/NumberText.h"

namespace velk::FormatHelper
{
namespace
{

// A comma before every third digit, counted from the point. Exponents and "NaN" stay as they are.
std::string Grouped(std::string text)
{
    constexpr size_t GroupSize = 3;
    if (text.find_first_not_of("-.0123456789") != text.npos)
        return text;
    const size_t firstDigit = text.starts_with('-') ? 1 : 0;
    for (size_t at = std::min(text.find('.'), text.size()); at > firstDigit + GroupSize;)
        text.insert(at -= GroupSize, 1, ',');
    return text;
}

} // namespace

std::string FormatLargeNumber(int64_t value)
{
    return Grouped(ToText(value));
}

std::string FormatLargeNumber(float value)
{
    return Grouped(ToText(value));
}

std::string FormatLargeNumber(double value, int forcedMinDecimalDigits)
{
    auto text = Grouped(ToText(value));
    if (forcedMinDecimalDigits <= 0 || text.find_first_of("EN") != text.npos || text.ends_with('y'))
        return text;
    if (text.find('.') == text.npos)
        text += '.';
    const auto fractionDigits = text.size() - text.find('.') - 1;
    const auto forcedDigits = static_cast<size_t>(forcedMinDecimalDigits);
    if (fractionDigits < forcedDigits)
        text.append(forcedDigits - fractionDigits, '0');
    return text;
}

} // namespace velk::FormatHelper
