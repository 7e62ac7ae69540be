#include "framework/core/extensions/StringExtensions.h"

#include <algorithm>

#include "engine/base/Unicode.h"
#include "engine/base/Utf8.h"

namespace velk
{
namespace
{

bool IsWordCharacter(char32_t c)
{
    return unicode::IsLetter(c) || unicode::IsDigit(c) || c == '_';
}

std::string WithSpacesBeforeCapitals(std::string_view text)
{
    std::string spaced;
    bool followsWord = false;
    for (size_t at = 0; at < text.size();)
    {
        const char32_t c = utf8::Next(text, at);
        if (followsWord && c >= 'A' && c <= 'Z')
            spaced += ' ';
        followsWord = IsWordCharacter(c);
        utf8::Append(spaced, c == '_' ? ' ' : c);
    }
    return spaced;
}

// Words in capitals are abbreviations and stay as they are.
std::string TitleCase(std::string_view word)
{
    if (unicode::ToUpper(word) == word)
        return std::string(word);
    size_t rest = 0;
    std::string title;
    utf8::Append(title, unicode::ToUpper(utf8::Next(word, rest)));
    return title + unicode::ToLower(word.substr(rest));
}

} // namespace

bool Contains(std::string_view source, std::string_view toCheck, StringComparison comparison)
{
    if (comparison == StringComparison::Ordinal)
        return source.find(toCheck) != source.npos;
    return unicode::ToUpper(source).find(unicode::ToUpper(toCheck)) != std::string::npos;
}

std::string Nicify(std::string_view text)
{
    const auto spaced = WithSpacesBeforeCapitals(text);
    std::string nice;
    for (size_t at = 0; at < spaced.size();)
    {
        const auto end = std::min(spaced.find(' ', at), spaced.size());
        if (end > at)
            nice += TitleCase(std::string_view(spaced).substr(at, end - at));
        if (end < spaced.size())
            nice += ' ';
        at = end + 1;
    }
    return nice;
}

} // namespace velk
