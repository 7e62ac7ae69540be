#pragma once

#include <cstdint>
#include <optional>
#include <string_view>

namespace engine
{

// Reads a date or time text from left to right, ignoring blanks around it.
class TimeTextReader
{
public:
    explicit TimeTextReader(std::string_view text);

    bool AtEnd() const { return _rest.empty(); }
    bool Take(char c);
    // Reads one to `maxDigits` digits. Empty if there is no digit or one too many.
    std::optional<int64_t> Number(size_t maxDigits);
    // An optional ".fffffff" in ticks. Digits beyond the seventh are cut off.
    std::optional<int64_t> Fraction();

private:
    std::string_view _rest;
};

} // namespace engine
