#include "engine/base/Utf8.h"

namespace engine::utf8
{
namespace
{

constexpr char32_t FirstSurrogate = 0xD800;
constexpr char32_t FirstLowSurrogate = 0xDC00;
constexpr char32_t LastSurrogate = 0xDFFF;
constexpr char32_t LastCharacter = 0x10FFFF;
constexpr char32_t FirstPair = 0x10000;

bool IsSurrogate(char32_t character)
{
    return character >= FirstSurrogate && character <= LastSurrogate;
}

// The value and length of one sequence; length 0 if it is broken, overlong or a surrogate.
struct Decoded
{
    char32_t Character;
    size_t Length;
};

Decoded Decode(std::string_view text, size_t at)
{
    constexpr Decoded Broken{Replacement, 0};
    const auto lead = static_cast<unsigned char>(text[at]);
    if (lead < 0x80)
        return {lead, 1};

    size_t length;
    char32_t character;
    char32_t smallest;
    if ((lead & 0xE0) == 0xC0)
        length = 2, character = lead & 0x1F, smallest = 0x80;
    else if ((lead & 0xF0) == 0xE0)
        length = 3, character = lead & 0x0F, smallest = 0x800;
    else if ((lead & 0xF8) == 0xF0)
        length = 4, character = lead & 0x07, smallest = FirstPair;
    else
        return Broken;

    if (text.size() - at < length)
        return Broken;
    for (size_t i = 1; i < length; ++i)
    {
        const auto next = static_cast<unsigned char>(text[at + i]);
        if ((next & 0xC0) != 0x80)
            return Broken;
        character = character << 6 | (next & 0x3F);
    }
    if (character < smallest || character > LastCharacter || IsSurrogate(character))
        return Broken;
    return {character, length};
}

} // namespace

char32_t Next(std::string_view text, size_t& at)
{
    const auto [character, length] = Decode(text, at);
    at += length ? length : 1;
    return character;
}

size_t SequenceLength(std::string_view text, size_t at)
{
    return Decode(text, at).Length;
}

bool IsValid(std::string_view text)
{
    for (size_t at = 0; at < text.size();)
    {
        const auto length = SequenceLength(text, at);
        if (length == 0)
            return false;
        at += length;
    }
    return true;
}

void Append(std::string& text, char32_t character)
{
    if (character > LastCharacter || IsSurrogate(character))
        character = Replacement;

    const auto tail = [&](int shift) { text += static_cast<char>(0x80 | (character >> shift & 0x3F)); };
    if (character < 0x80)
    {
        text += static_cast<char>(character);
    }
    else if (character < 0x800)
    {
        text += static_cast<char>(0xC0 | character >> 6);
        tail(0);
    }
    else if (character < FirstPair)
    {
        text += static_cast<char>(0xE0 | character >> 12);
        tail(6);
        tail(0);
    }
    else
    {
        text += static_cast<char>(0xF0 | character >> 18);
        tail(12);
        tail(6);
        tail(0);
    }
}

std::u16string ToUtf16(std::string_view text)
{
    std::u16string units;
    units.reserve(text.size());
    for (size_t at = 0; at < text.size();)
    {
        const auto character = Next(text, at);
        if (character < FirstPair)
        {
            units += static_cast<char16_t>(character);
            continue;
        }
        units += static_cast<char16_t>(FirstSurrogate + ((character - FirstPair) >> 10));
        units += static_cast<char16_t>(FirstLowSurrogate + ((character - FirstPair) & 0x3FF));
    }
    return units;
}

std::string FromUtf16(std::u16string_view units)
{
    std::string text;
    text.reserve(units.size());
    for (size_t i = 0; i < units.size(); ++i)
    {
        char32_t character = units[i];
        const char32_t next = i + 1 < units.size() ? units[i + 1] : 0;
        const bool isHigh = character >= FirstSurrogate && character < FirstLowSurrogate;
        if (isHigh && next >= FirstLowSurrogate && next <= LastSurrogate)
        {
            character = FirstPair + ((character - FirstSurrogate) << 10) + (next - FirstLowSurrogate);
            ++i;
        }
        Append(text, character);
    }
    return text;
}

size_t CountUtf16(std::string_view text)
{
    size_t count = 0;
    for (size_t at = 0; at < text.size();)
        count += Next(text, at) < FirstPair ? 1 : 2;
    return count;
}

std::string_view WithoutByteOrderMark(std::string_view text)
{
    constexpr std::string_view Mark = "\xEF\xBB\xBF";
    return text.starts_with(Mark) ? text.substr(Mark.size()) : text;
}

} // namespace engine::utf8
