#include "engine/base/JsonWriter.h"

#include <charconv>
#include <cmath>

namespace engine
{
namespace
{

// Outside this range numbers are written with an exponent.
constexpr double SmallestPlain = 1e-5;
constexpr double LargestPlain = 1e15;

template <class T>
void AppendFloating(std::string& text, T value)
{
    char buffer[32];
    const auto magnitude = std::fabs(value);
    const bool isPlain = magnitude == 0 || (magnitude >= SmallestPlain && magnitude < LargestPlain);
    const auto format = isPlain ? std::chars_format::fixed : std::chars_format::scientific;
    const auto end = std::to_chars(std::begin(buffer), std::end(buffer), value, format).ptr;
    text.append(buffer, end);
    if (isPlain && std::trunc(value) == value)
        text += ".0";
}

template <class T>
void AppendInteger(std::string& text, T value)
{
    char buffer[24];
    text.append(buffer, std::to_chars(std::begin(buffer), std::end(buffer), value).ptr);
}

const char* NameOfNonFinite(double value)
{
    if (std::isnan(value))
        return "\"NaN\"";
    return value > 0 ? "\"Infinity\"" : "\"-Infinity\"";
}

bool NeedsEscape(char c)
{
    return c == '"' || c == '\\' || static_cast<unsigned char>(c) < ' ';
}

void AppendEscaped(std::string& text, char c)
{
    constexpr std::string_view Characters = "\"\\\b\f\n\r\t";
    constexpr std::string_view Names = "\"\\bfnrt";
    constexpr const char* Digits = "0123456789abcdef";
    const auto index = Characters.find(c);
    text += '\\';
    if (index != Characters.npos)
        text += Names[index];
    else
        text.append("u00").append({Digits[c >> 4], Digits[c & 15]});
}

} // namespace

void JsonWriter::Key(std::string_view name)
{
    StartValue();
    Quote(name);
    _text += _style == JsonStyle::Compact ? ":" : ": ";
    _isAfterKey = true;
}

void JsonWriter::Value(double value)
{
    if (!std::isfinite(value))
        return Raw(NameOfNonFinite(value));
    StartValue();
    AppendFloating(_text, value);
}

void JsonWriter::Value(float value)
{
    if (!std::isfinite(value))
        return Raw(NameOfNonFinite(value));
    StartValue();
    AppendFloating(_text, value);
}

void JsonWriter::Value(std::string_view value)
{
    StartValue();
    Quote(value);
}

void JsonWriter::Value(const Json& value)
{
    switch (value._kind)
    {
    case JsonKind::None:
    case JsonKind::Null:
        return Value(nullptr);
    case JsonKind::Bool:
        return Value(value._bool);
    case JsonKind::Integer:
        return Value(value._integer);
    case JsonKind::Floating:
        return value._isSingle ? Value(static_cast<float>(value._floating)) : Value(value._floating);
    case JsonKind::Text:
        return Value(*value._text);
    case JsonKind::Array:
        BeginArray();
        for (const auto& item : *value._items)
            Value(item);
        return EndArray();
    case JsonKind::Object:
        BeginObject();
        for (const auto& member : *value._members)
        {
            Key(member.Name);
            Value(member.Value);
        }
        return EndObject();
    }
}

void JsonWriter::Raw(std::string_view json)
{
    StartValue();
    _text += json;
}

void JsonWriter::Signed(int64_t value)
{
    StartValue();
    AppendInteger(_text, value);
}

void JsonWriter::Unsigned(uint64_t value)
{
    StartValue();
    AppendInteger(_text, value);
}

void JsonWriter::Begin(char bracket)
{
    StartValue();
    _text += bracket;
    ++_depth;
    _needsComma = false;
}

void JsonWriter::End(char bracket)
{
    --_depth;
    const bool isEmpty = !_needsComma;
    if (!isEmpty)
        BreakLine();
    _text += bracket;
    _needsComma = true;
}

void JsonWriter::StartValue()
{
    if (_isAfterKey)
    {
        _isAfterKey = false;
        return;
    }
    if (_needsComma)
        _text += ',';
    if (_depth > 0)
        BreakLine();
    _needsComma = true;
}

void JsonWriter::BreakLine()
{
    constexpr size_t Indent = 2;
    if (_style == JsonStyle::Indented)
        _text.append("\n").append(Indent * static_cast<size_t>(_depth), ' ');
}

void JsonWriter::Quote(std::string_view value)
{
    _text += '"';
    const char* plain = value.data();
    const char* end = plain + value.size();
    for (const char* at = plain; at != end; ++at)
    {
        if (!NeedsEscape(*at))
            continue;
        _text.append(plain, at);
        AppendEscaped(_text, *at);
        plain = at + 1;
    }
    _text.append(plain, end);
    _text += '"';
}

} // namespace engine
