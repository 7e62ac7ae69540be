#pragma once

#include <concepts>
#include <string>
#include <string_view>

#include "engine/base/Json.h"

namespace engine
{

// Appends JSON to a text call by call, without building a tree:
//   writer.BeginObject(); writer.Key("level"); writer.Value(4); writer.EndObject();
// Whole floating numbers end in ".0", others use the shortest form that reads back the same.
class JsonWriter
{
public:
    explicit JsonWriter(std::string& text, JsonStyle style = JsonStyle::Compact) : _text(text), _style(style)
    {
    }

    void BeginObject() { Begin('{'); }
    void EndObject() { End('}'); }
    void BeginArray() { Begin('['); }
    void EndArray() { End(']'); }

    void Key(std::string_view name);

    void Value(std::nullptr_t) { Raw("null"); }
    void Value(std::same_as<bool> auto value) { Raw(value ? "true" : "false"); }
    template <std::integral T>
    requires(!std::same_as<T, bool>) void Value(T value)
    {
        if constexpr (std::unsigned_integral<T>)
            Unsigned(value);
        else
            Signed(value);
    }
    void Value(double value);
    void Value(float value); // 0.1f is written as 0.1
    void Value(std::string_view value);
    void Value(const std::string& value) { Value(std::string_view(value)); }
    void Value(const char* value) { Value(std::string_view(value)); }
    void Value(const Json& value); // a node of kind None becomes null

    // A value that is already JSON text.
    void Raw(std::string_view json);

private:
    void Begin(char bracket);
    void End(char bracket);
    void StartValue();
    void BreakLine();
    void Quote(std::string_view value);
    void Signed(int64_t value);
    void Unsigned(uint64_t value);

    std::string& _text;
    JsonStyle _style;
    int _depth = 0;
    bool _needsComma = false;
    bool _isAfterKey = false;
};

} // namespace engine
