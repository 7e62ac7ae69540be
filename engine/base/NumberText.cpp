#include "engine/base/NumberText.h"

#include <algorithm>
#include <charconv>
#include <cmath>

#include <fmt/format.h>

#include "engine/base/Errors.h"
#include "engine/base/Unicode.h"

namespace engine
{
namespace
{

constexpr int DoubleDigits = 15;
constexpr int FloatDigits = 7;

// A number as decimal digits: 0.Digits x 10^Point. Zero has no digits.
struct Decimal
{
    bool IsNegative = false;
    std::string Digits;
    int Point = 0;

    // Rounds to `count` digits, halves away from zero.
    void Round(int count)
    {
        if (count >= static_cast<int>(Digits.size()))
            return;
        const bool roundsUp = count >= 0 && Digits[static_cast<size_t>(count)] >= '5';
        Digits.resize(static_cast<size_t>(std::max(count, 0)));
        if (roundsUp)
            Increment();
        Trim();
    }

    void Trim()
    {
        Digits.erase(Digits.find_last_not_of('0') + 1);
        if (Digits.empty())
            IsNegative = false;
    }

private:
    void Increment()
    {
        while (!Digits.empty() && Digits.back() == '9')
            Digits.pop_back();
        if (!Digits.empty())
        {
            ++Digits.back();
            return;
        }
        Digits = "1";
        ++Point;
    }
};

Decimal ToDecimal(double value, int digits)
{
    // "-d.dddde+xx"
    char buffer[40];
    const auto end =
        std::to_chars(std::begin(buffer), std::end(buffer), value, std::chars_format::scientific, digits - 1)
            .ptr;
    std::string_view text(buffer, end);
    Decimal decimal;
    decimal.IsNegative = text.front() == '-';
    if (decimal.IsNegative)
        text.remove_prefix(1);
    const auto exponent = text.find('e');
    decimal.Digits = text[0];
    decimal.Digits += text.substr(2, exponent - 2);
    std::from_chars(text.data() + exponent + (text[exponent + 1] == '+' ? 2 : 1), text.end(), decimal.Point);
    ++decimal.Point;
    decimal.Trim();
    if (decimal.Digits.empty())
        decimal.Point = 0;
    return decimal;
}

Decimal ToDecimal(int64_t value)
{
    auto digits = fmt::format("{}", value);
    Decimal decimal;
    decimal.IsNegative = value < 0;
    decimal.Digits = digits.substr(value < 0 ? 1 : 0);
    decimal.Point = static_cast<int>(decimal.Digits.size());
    decimal.Trim();
    return decimal;
}

std::string NonFinite(double value)
{
    if (std::isnan(value))
        return "NaN";
    return value > 0 ? "Infinity" : "-Infinity";
}

std::string General(double value, int maxDigits)
{
    if (!std::isfinite(value))
        return NonFinite(value);
    char buffer[40];
    const auto end = std::to_chars(std::begin(buffer), std::end(buffer), value == 0 ? 0 : value,
                                   std::chars_format::general, maxDigits)
                         .ptr;
    std::replace(buffer, end, 'e', 'E');
    return {buffer, end};
}

// The parts of a format such as "#,##0.0#".
struct Pattern
{
    int Integers = 0;    // places before the point
    int MinIntegers = 0; // counted from its first '0'
    int Fractions = 0;
    int MinFractions = 0; // up to its last '0'
    bool HasGroups = false;
    bool IsPercent = false;
};

// Calls `symbol` for '0', '#', '.', ',' and '%', `literal` for each other character.
template <class Symbol, class Literal>
void WalkPattern(std::string_view format, Symbol symbol, Literal literal)
{
    for (size_t i = 0; i < format.size(); ++i)
    {
        const char c = format[i];
        if (c == '\\' && i + 1 < format.size())
        {
            literal(format[++i]);
        }
        else if (c == '\'' || c == '"')
        {
            while (++i < format.size() && format[i] != c)
                literal(format[i]);
        }
        else if (std::string_view("0#.,%").find(c) != std::string_view::npos)
        {
            symbol(c);
        }
        else
        {
            literal(c);
        }
    }
}

Pattern ReadPattern(std::string_view format)
{
    Pattern pattern;
    bool isFraction = false;
    const auto readSymbol = [&](char c) {
        if (c == '.')
            isFraction = true;
        else if (c == '%')
            pattern.IsPercent = true;
        else if (c == ',')
            pattern.HasGroups |= !isFraction && pattern.Integers > 0;
        else if (isFraction)
        {
            ++pattern.Fractions;
            if (c == '0')
                pattern.MinFractions = pattern.Fractions;
        }
        else
        {
            ++pattern.Integers;
            if (c == '0' || pattern.MinIntegers > 0)
                ++pattern.MinIntegers;
        }
    };
    WalkPattern(format, readSymbol, [](char) {});
    return pattern;
}

std::string IntegerPart(const Decimal& number, int minDigits)
{
    std::string digits = number.Digits.substr(0, static_cast<size_t>(std::max(number.Point, 0)));
    if (number.Point > static_cast<int>(digits.size()))
        digits.append(static_cast<size_t>(number.Point) - digits.size(), '0');
    if (minDigits > static_cast<int>(digits.size()))
        digits.insert(0, static_cast<size_t>(minDigits) - digits.size(), '0');
    return digits;
}

std::string FractionPart(const Decimal& number, int minDigits)
{
    std::string digits(static_cast<size_t>(std::max(-number.Point, 0)), '0');
    const auto begin = static_cast<size_t>(std::max(number.Point, 0));
    if (begin < number.Digits.size())
        digits.append(number.Digits, begin);
    else
        digits.clear();
    if (minDigits > static_cast<int>(digits.size()))
        digits.append(static_cast<size_t>(minDigits) - digits.size(), '0');
    return digits;
}

std::string ApplyPattern(Decimal number, std::string_view format)
{
    const auto pattern = ReadPattern(format);
    if (pattern.IsPercent && !number.Digits.empty())
        number.Point += 2;
    number.Round(number.Point + pattern.Fractions);
    const auto integer = IntegerPart(number, pattern.MinIntegers);
    const auto fraction = FractionPart(number, pattern.MinFractions);

    std::string text = number.IsNegative ? "-" : "";
    size_t nextInteger = 0;
    size_t nextFraction = 0;
    int placesLeft = pattern.Integers;
    bool isFraction = false;
    const auto appendSymbol = [&](char c) {
        if (c == '.' && !isFraction)
        {
            isFraction = true;
            if (pattern.Integers == 0)
                text += integer;
            if (!fraction.empty())
                text += '.';
        }
        else if (c == '%')
        {
            text += '%';
        }
        else if ((c == '0' || c == '#') && isFraction)
        {
            if (nextFraction < fraction.size())
                text += fraction[nextFraction++];
        }
        else if (c == '0' || c == '#')
        {
            // The first place also takes the digits that have no place of their own.
            --placesLeft;
            for (; integer.size() - nextInteger > static_cast<size_t>(placesLeft); ++nextInteger)
            {
                const auto digitsLeft = integer.size() - nextInteger;
                if (pattern.HasGroups && nextInteger > 0 && digitsLeft % 3 == 0)
                    text += ',';
                text += integer[nextInteger];
            }
        }
    };
    WalkPattern(format, appendSymbol, [&](char c) { text += c; });
    return text;
}

bool IsLetterFormat(std::string_view format)
{
    const auto isDigit = [](char c) { return c >= '0' && c <= '9'; };
    const auto isLetter = [](char c) { return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z'); };
    return !format.empty() && format.size() <= 3 && isLetter(format[0]) &&
           std::all_of(format.begin() + 1, format.end(), isDigit);
}

// "D2", "F1" and "N0" as patterns.
std::string PatternOf(std::string_view format)
{
    const bool hasDigits = format.size() > 1;
    size_t digits = 0;
    std::from_chars(format.data() + 1, format.data() + format.size(), digits);
    const size_t decimals = hasDigits ? digits : 2;
    const auto point = decimals > 0 ? "." + std::string(decimals, '0') : std::string();
    switch (format[0])
    {
    case 'D':
    case 'd':
        return std::string(std::max<size_t>(digits, 1), '0');
    case 'F':
    case 'f':
        return "0" + point;
    case 'N':
    case 'n':
        return "#,##0" + point;
    default:
        throw FormatError(fmt::format("Unknown number format '{}'", format));
    }
}

std::string Format(const Decimal& number, std::string_view format)
{
    return IsLetterFormat(format) ? ApplyPattern(number, PatternOf(format)) : ApplyPattern(number, format);
}

std::string Format(double value, std::string_view format, int digits)
{
    if (!std::isfinite(value))
        return NonFinite(value);
    return format.empty() || format == "G" ? General(value, digits)
                                           : Format(ToDecimal(value, digits), format);
}

// Reads a number as people write it. The digits it returns have no zeros at either end.
class NumberReader
{
public:
    explicit NumberReader(std::string_view text) : _rest(unicode::Trim(text)) {}

    std::optional<Decimal> Read()
    {
        const bool hasParentheses = Take("(");
        ReadSignAndCurrency(hasParentheses);
        if (!ReadDigits() || !ReadExponent())
            return std::nullopt;
        ReadSignAndCurrency(hasParentheses);
        if (hasParentheses && !Take(")"))
            return std::nullopt;
        if (!unicode::Trim(_rest).empty())
            return std::nullopt;
        _number.IsNegative = hasParentheses || _hasMinus;
        _number.Trim();
        return _number;
    }

private:
    bool Take(std::string_view token)
    {
        if (!_rest.starts_with(token))
            return false;
        _rest.remove_prefix(token.size());
        return true;
    }

    // One sign and one currency mark, before or after the digits.
    void ReadSignAndCurrency(bool hasParentheses)
    {
        while (true)
        {
            _rest = _rest.substr(std::min(_rest.find_first_not_of(" \t\r\n"), _rest.size()));
            const bool maySign = !_hasSign && !hasParentheses;
            if (maySign && Take("-"))
                _hasSign = _hasMinus = true;
            else if (maySign && Take("+"))
                _hasSign = true;
            else if (!_hasCurrency && Take("\u00A4"))
                _hasCurrency = true;
            else
                return;
        }
    }

    bool ReadDigits()
    {
        bool hasDigit = false;
        bool isFraction = false;
        for (; !_rest.empty(); _rest.remove_prefix(1))
        {
            const char c = _rest[0];
            if (c == '.' && !isFraction)
            {
                isFraction = true;
                continue;
            }
            if (c == ',' && hasDigit && !isFraction)
                continue;
            if (c < '0' || c > '9')
                break;
            hasDigit = true;
            const bool isLeadingZero = c == '0' && _number.Digits.empty();
            if (!isLeadingZero)
                _number.Digits += c;
            if (isFraction == isLeadingZero)
                _number.Point += isFraction ? -1 : 1;
        }
        return hasDigit;
    }

    bool ReadExponent()
    {
        constexpr int MaxExponent = 100'000; // more than any number can have; keeps sums small
        if (!Take("e") && !Take("E"))
            return true;
        const bool isNegative = Take("-");
        if (!isNegative)
            Take("+");
        const auto end = std::min(_rest.find_first_not_of("0123456789"), _rest.size());
        if (end == 0)
            return false;
        int exponent = 0;
        if (std::from_chars(_rest.data(), _rest.data() + end, exponent).ec != std::errc() ||
            exponent > MaxExponent)
            exponent = MaxExponent;
        _rest.remove_prefix(end);
        _number.Point += isNegative ? -exponent : exponent;
        return true;
    }

    std::string_view _rest;
    Decimal _number;
    bool _hasSign = false;
    bool _hasMinus = false;
    bool _hasCurrency = false;
};

} // namespace

std::string ToText(double value)
{
    return General(value, DoubleDigits);
}

std::string ToText(float value)
{
    return General(static_cast<double>(value), FloatDigits);
}

std::string FormatNumber(double value, std::string_view format)
{
    return Format(value, format, DoubleDigits);
}

std::string FormatNumber(float value, std::string_view format)
{
    return Format(static_cast<double>(value), format, FloatDigits);
}

std::string FormatNumber(int64_t value, std::string_view format)
{
    return format.empty() || format == "G" ? ToText(value) : Format(ToDecimal(value), format);
}

std::string FormatNumber(int value, std::string_view format)
{
    return FormatNumber(static_cast<int64_t>(value), format);
}

std::optional<double> ParseDouble(std::string_view text)
{
    const auto number = NumberReader(text).Read();
    if (!number)
        return std::nullopt;
    if (number->Digits.empty())
        return 0;
    const auto plain = fmt::format("{}0.{}e{}", number->IsNegative ? "-" : "", number->Digits, number->Point);
    double value = 0;
    const auto error = std::from_chars(plain.data(), plain.data() + plain.size(), value).ec;
    if (error == std::errc())
        return value;
    return number->Point < 0 ? std::optional(0.) : std::nullopt;
}

std::optional<int64_t> ParseInteger(std::string_view text)
{
    constexpr int MaxDigits = 19;
    const auto number = NumberReader(text).Read();
    if (!number)
        return std::nullopt;
    if (number->Digits.empty())
        return 0;
    const bool hasFraction = static_cast<int>(number->Digits.size()) > number->Point;
    if (hasFraction || number->Point > MaxDigits)
        return std::nullopt;
    const auto plain = (number->IsNegative ? "-" : "") + IntegerPart(*number, 0);
    int64_t value = 0;
    const auto error = std::from_chars(plain.data(), plain.data() + plain.size(), value).ec;
    return error == std::errc() ? std::optional(value) : std::nullopt;
}

} // namespace engine
