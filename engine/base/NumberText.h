#pragma once

#include <concepts>
#include <cstdint>
#include <limits>
#include <optional>
#include <string>
#include <string_view>
#include <utility>

// Numbers as players and designers read and write them, with "." and ",", whatever the device's language.
namespace engine
{

// At most 15 significant digits (7 for a float): "0.1", "1234567", "1E+16".
std::string ToText(double value);
std::string ToText(float value);
std::string ToText(std::integral auto value)
{
    return std::to_string(value);
}

// "0.00", "0.##", "#,##0", "000", "0%", with other characters around them; or "D2", "F1", "N0". Halves round
// away from zero, judged by the 15 (7) digits above. Throws FormatError for an unknown letter format.
std::string FormatNumber(double value, std::string_view format);
std::string FormatNumber(float value, std::string_view format);
std::string FormatNumber(int64_t value, std::string_view format);
std::string FormatNumber(int value, std::string_view format);

std::optional<double> ParseDouble(std::string_view text);
std::optional<int64_t> ParseInteger(std::string_view text);

// Accepts what people write: blanks, a sign at either end, parentheses for a negative number,
// "1,234.5", "1e3". A whole number may have a fraction of zeros. Empty for anything else and for
// numbers that don't fit into T.
template <class T>
std::optional<T> ParseNumber(std::string_view text)
{
    if constexpr (std::floating_point<T>)
    {
        const auto value = ParseDouble(text);
        const bool fits =
            value && *value <= std::numeric_limits<T>::max() && *value >= std::numeric_limits<T>::lowest();
        return fits ? std::optional(static_cast<T>(*value)) : std::nullopt;
    }
    else
    {
        const auto value = ParseInteger(text);
        return value && std::in_range<T>(*value) ? std::optional(static_cast<T>(*value)) : std::nullopt;
    }
}

} // namespace engine
