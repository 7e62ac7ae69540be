#pragma once

#include <concepts>
#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <variant>

namespace engine
{

// A value that a text from the data can show.
class TextArgument
{
public:
    TextArgument(std::nullptr_t) {}
    template <std::integral T>
    requires(!std::same_as<T, bool>) TextArgument(T value) : _value(static_cast<int64_t>(value)) {}
    TextArgument(std::same_as<bool> auto value) : _value(std::string_view(value ? "True" : "False")) {}
    TextArgument(double value) : _value(value) {}
    TextArgument(float value) : _value(value) {}
    TextArgument(std::string_view value) : _value(value) {}
    TextArgument(const std::string& value) : _value(std::string_view(value)) {}
    TextArgument(const char* value) : _value(std::string_view(value)) {}

    std::string ToText(std::string_view format) const;

private:
    std::variant<std::monostate, int64_t, double, float, std::string_view> _value;
};

// Formats that come from the data: "Level {0}", "{0:D2}h", "{0:0.0}", "{{" for "{". Texts in the code use
// fmt. Throws FormatError if a brace or an argument's number is wrong.
std::string FormatTextOf(std::string_view format, std::span<const TextArgument> arguments);

template <class... Args>
std::string FormatText(std::string_view format, const Args&... args)
{
    const TextArgument arguments[] = {TextArgument(args)..., nullptr};
    return FormatTextOf(format, std::span(arguments, sizeof...(args)));
}

} // namespace engine
