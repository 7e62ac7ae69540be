#include "engine/motion/Typing.h"

#include <algorithm>
#include <cmath>

#include "engine/base/Utf8.h"

namespace engine
{
namespace
{

constexpr std::string_view Upper = "ABCDEFGHIJKLMNOPQRSTUVWXYZ";
constexpr std::string_view Lower = "abcdefghijklmnopqrstuvwxyz";
constexpr std::string_view Digits = "0123456789";

// The length in bytes of the tag that begins there, 0 if none does.
size_t TagLength(std::string_view text, size_t at)
{
    if (text[at] != '<')
        return 0;
    size_t end = text.find('>', at);
    return end == std::string_view::npos ? 0 : end + 1 - at;
}

// Calls `tag` and `character` for each piece of the text, with the number of characters before it.
template <class Tag, class Character>
int Walk(std::string_view text, bool isRich, Tag tag, Character character)
{
    int count = 0;
    for (size_t at = 0; at < text.size();)
    {
        if (size_t length = isRich ? TagLength(text, at) : 0)
        {
            tag(text.substr(at, length));
            at += length;
            continue;
        }
        size_t begin = at;
        utf8::Next(text, at);
        character(text.substr(begin, at - begin), count++);
    }
    return count;
}

int CountOf(std::string_view text, bool isRich)
{
    return Walk(
        text, isRich, [](std::string_view) {}, [](std::string_view, int) {});
}

} // namespace

std::string Typing::At(float fraction)
{
    if (fraction >= 1.f)
        return End;
    int length = CountOf(End, IsRich);
    if (Characters.empty())
        length = std::max(length, CountOf(Start, IsRich));
    int typed = int(std::lround(std::max(0.f, fraction) * float(length)));

    std::string text;
    text.reserve(std::max(Start.size(), End.size()));
    Walk(
        End, IsRich, [&](std::string_view tag) { text += tag; },
        [&](std::string_view character, int index) {
            if (index < typed)
                text += character;
            else if (!Characters.empty() && character == " ")
                text += ' '; // words keep their places
            else if (!Characters.empty())
            {
                Chance = Chance * 1664525u + 1013904223u;
                utf8::Append(text, Characters[(Chance >> 16) % Characters.size()]);
            }
        });
    if (Characters.empty())
        Walk(
            Start, IsRich, [](std::string_view) {},
            [&](std::string_view character, int index) {
                if (index >= typed)
                    text += character;
            });
    return text;
}

std::u32string CharactersOf(ScrambleMode mode, const std::string& custom)
{
    std::string characters;
    switch (mode)
    {
    case ScrambleMode::None:
        return {};
    case ScrambleMode::Uppercase:
        characters = Upper;
        break;
    case ScrambleMode::Lowercase:
        characters = Lower;
        break;
    case ScrambleMode::Numerals:
        characters = Digits;
        break;
    default:
        characters = custom;
    }
    if (characters.empty())
        characters.append(Upper).append(Lower).append(Digits);

    std::u32string decoded;
    for (size_t at = 0; at < characters.size();)
        decoded += utf8::Next(characters, at);
    return decoded;
}

} // namespace engine
