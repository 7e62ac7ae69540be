#include "engine/base/FormatText.h"

#include <charconv>

#include "engine/base/Errors.h"
#include "engine/base/NumberText.h"

namespace engine
{
namespace
{

[[noreturn]] void ThrowMalformed()
{
    throw FormatError("Input string was not in a correct format.");
}

// `field` is the text between the braces: "0" or "0:D2".
std::string FieldText(std::string_view field, std::span<const TextArgument> arguments)
{
    size_t index = 0;
    const char* const fieldEnd = field.data() + field.size();
    const auto [end, error] = std::from_chars(field.data(), fieldEnd, index);
    if (error != std::errc() || (end != fieldEnd && *end != ':'))
        ThrowMalformed();
    if (index >= arguments.size())
        throw FormatError(
            "Index (zero based) must be greater than or equal to zero and less than the size of the "
            "argument list.");
    return arguments[index].ToText(end == fieldEnd ? std::string_view()
                                                   : std::string_view(end + 1, fieldEnd));
}

} // namespace

std::string TextArgument::ToText(std::string_view format) const
{
    const auto toText = [&]<class T>(T value) -> std::string {
        if constexpr (std::same_as<T, std::monostate>)
            return {};
        else if constexpr (std::same_as<T, std::string_view>)
            return std::string(value);
        else
            return FormatNumber(value, format);
    };
    return std::visit(toText, _value);
}

std::string FormatTextOf(std::string_view format, std::span<const TextArgument> arguments)
{
    std::string text;
    for (size_t at = 0; at < format.size();)
    {
        const auto brace = format.find_first_of("{}", at);
        text += format.substr(at, brace - at);
        if (brace == format.npos)
            break;
        const bool isDoubled = brace + 1 < format.size() && format[brace + 1] == format[brace];
        if (isDoubled)
        {
            text += format[brace];
            at = brace + 2;
            continue;
        }
        const auto end = format.find('}', brace);
        if (format[brace] == '}' || end == format.npos)
            ThrowMalformed();
        text += FieldText(format.substr(brace + 1, end - brace - 1), arguments);
        at = end + 1;
    }
    return text;
}

} // namespace engine
