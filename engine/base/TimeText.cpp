#include "engine/base/TimeText.h"

namespace engine
{
namespace
{

bool IsDigit(char c)
{
    return c >= '0' && c <= '9';
}

} // namespace

TimeTextReader::TimeTextReader(std::string_view text)
{
    constexpr std::string_view Blanks = " \t\r\n";
    const auto first = text.find_first_not_of(Blanks);
    if (first != text.npos)
        _rest = text.substr(first, text.find_last_not_of(Blanks) + 1 - first);
}

bool TimeTextReader::Take(char c)
{
    if (!_rest.starts_with(c))
        return false;
    _rest.remove_prefix(1);
    return true;
}

std::optional<int64_t> TimeTextReader::Number(size_t maxDigits)
{
    size_t digits = 0;
    int64_t value = 0;
    for (; digits < _rest.size() && IsDigit(_rest[digits]); ++digits)
    {
        if (digits == maxDigits)
            return std::nullopt;
        value = value * 10 + (_rest[digits] - '0');
    }
    _rest.remove_prefix(digits);
    return digits > 0 ? std::optional(value) : std::nullopt;
}

std::optional<int64_t> TimeTextReader::Fraction()
{
    if (!Take('.'))
        return 0;
    if (_rest.empty() || !IsDigit(_rest[0]))
        return std::nullopt;
    int64_t ticks = 0;
    for (int64_t placeValue = 1'000'000; !_rest.empty() && IsDigit(_rest[0]); placeValue /= 10)
    {
        ticks += placeValue * (_rest[0] - '0');
        _rest.remove_prefix(1);
    }
    return ticks;
}

} // namespace engine
