#include "framework/core/text/RomanNumberConverter.h"

#include <utility>

#include "engine/base/Errors.h"

namespace velk::RomanNumberConverter
{
namespace
{

// From large to small: the conversion always takes the largest that fits.
constexpr std::pair<int, const char*> Numerals[] = {
    {1000, "M"}, {900, "CM"}, {500, "D"}, {400, "CD"}, {100, "C"}, {90, "XC"}, {50, "L"},
    {40, "XL"},  {10, "X"},   {9, "IX"},  {5, "V"},    {4, "IV"},  {1, "I"}};

int ValueOf(char digit)
{
    for (const auto& [value, text] : Numerals)
    {
        if (std::string_view(text) == std::string_view(&digit, 1))
            return value;
    }
    throw ArgumentError(std::string("'") + digit + "' is not a Roman digit");
}

} // namespace

std::string ToRoman(int number)
{
    std::string roman;
    for (const auto& [value, text] : Numerals)
    {
        for (; number >= value; number -= value)
            roman += text;
    }
    return roman;
}

int FromRoman(std::string_view roman)
{
    int sum = 0;
    int previous = 0;
    for (const char digit : roman)
    {
        const int value = ValueOf(digit);
        sum += value;
        if (previous < value)
            sum -= 2 * previous;
        previous = value;
    }
    return sum;
}

} // namespace velk::RomanNumberConverter
