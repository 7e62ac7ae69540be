#include "engine/base/EnumNames.h"

#include <algorithm>
#include <deque>
#include <vector>

namespace engine::detail
{
namespace
{

bool SameLetter(char a, char b)
{
    auto lower = [](char c) { return c >= 'A' && c <= 'Z' ? char(c + 32) : c; };
    return lower(a) == lower(b);
}

} // namespace

std::span<const NamedValue> MakeEnumNames(const char* spelling, std::span<const int64_t> values)
{
    // "... [with auto ...Values = {(game::Kind)-1, game::Kind::Box, game::Kind::Unit}]"; Clang writes <...>.
    std::string_view rest(spelling);
    rest.remove_prefix(rest.find(" = ") + 4);
    rest.remove_suffix(2);

    // Kept for the whole run, like the type it describes.
    static auto& all = *new std::deque<std::vector<NamedValue>>;
    auto& names = all.emplace_back();
    for (int64_t value : values)
    {
        std::string_view item = rest.substr(0, rest.find(", "));
        rest.remove_prefix(std::min(rest.size(), item.size() + 2));
        if (!item.starts_with('('))
            names.push_back({value, item.substr(item.rfind(':') + 1)});
    }
    return names;
}

std::string NameOfValue(std::span<const NamedValue> names, int64_t value)
{
    auto found = std::ranges::find(names, value, &NamedValue::Value);
    return found == names.end() ? std::to_string(value) : std::string(found->Name);
}

bool ValueOfName(std::span<const NamedValue> names, std::string_view name, int64_t& value)
{
    auto found = std::ranges::find_if(names, [&](const NamedValue& candidate) {
        return std::ranges::equal(candidate.Name, name, SameLetter);
    });
    if (found == names.end())
        return false;
    value = found->Value;
    return true;
}

std::string ListNames(std::span<const NamedValue> names)
{
    std::string text;
    for (size_t i = 0; i < names.size(); ++i)
        text.append(i == 0 ? "" : i + 1 == names.size() ? " or " : ", ").append(names[i].Name);
    return text;
}

} // namespace engine::detail
