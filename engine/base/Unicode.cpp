#include "engine/base/Unicode.h"

#include <algorithm>
#include <iterator>
#include <span>

#include "engine/base/UnicodeTables.h"
#include "engine/base/Utf8.h"

namespace engine::unicode
{
namespace
{

// Null if none of the sorted rows contains `character`.
template <class Row>
const Row* FindRow(std::span<const Row> rows, char32_t character)
{
    const auto found = std::lower_bound(rows.begin(), rows.end(), character,
                                        [](const Row& row, char32_t c) { return row.Last < c; });
    return found != rows.end() && character >= found->First ? &*found : nullptr;
}

char32_t Convert(std::span<const CaseRun> runs, char32_t character)
{
    const auto* run = FindRow(runs, character);
    if (!run || (character - run->First) % run->Step != 0)
        return character;
    return character + static_cast<char32_t>(run->Distance);
}

std::string Convert(std::span<const CaseRun> runs, std::string_view text)
{
    std::string converted;
    converted.reserve(text.size());
    for (size_t at = 0; at < text.size();)
        utf8::Append(converted, Convert(runs, utf8::Next(text, at)));
    return converted;
}

} // namespace

bool IsLetter(char32_t character)
{
    return FindRow<Range>(Letters, character);
}

bool IsDigit(char32_t character)
{
    return FindRow<Range>(Digits, character);
}

bool IsNumber(char32_t character)
{
    return IsDigit(character) || FindRow<Range>(OtherNumbers, character);
}

bool IsSpace(char32_t character)
{
    return character == ' ' || (character >= '\t' && character <= '\r') || character == 0x85 ||
           character == 0xA0 || character == 0x1680 || (character >= 0x2000 && character <= 0x200A) ||
           character == 0x2028 || character == 0x2029 || character == 0x202F || character == 0x205F ||
           character == 0x3000;
}

char32_t ToUpper(char32_t character)
{
    return Convert(ToUpperRuns, character);
}

char32_t ToLower(char32_t character)
{
    return Convert(ToLowerRuns, character);
}

std::string ToUpper(std::string_view text)
{
    return Convert(ToUpperRuns, text);
}

std::string ToLower(std::string_view text)
{
    return Convert(ToLowerRuns, text);
}

std::string_view Trim(std::string_view text)
{
    size_t begin = text.size();
    size_t end = 0;
    for (size_t at = 0; at < text.size();)
    {
        const size_t start = at;
        if (IsSpace(utf8::Next(text, at)))
            continue;
        begin = std::min(begin, start);
        end = at;
    }
    return begin < end ? text.substr(begin, end - begin) : std::string_view();
}

} // namespace engine::unicode
