#include "engine/base/Json.h"

#include <algorithm>
#include <charconv>
#include <cmath>

#include <fmt/format.h>

#include "engine/base/Errors.h"
#include "engine/base/JsonWriter.h"

namespace engine
{
namespace
{

constexpr const char* KindNames[] = {"nothing",          "null",     "true or false", "a whole number",
                                     "a decimal number", "a string", "an array",      "an object"};

} // namespace

Json::Json(std::string value) : _kind(JsonKind::Text)
{
    _text = new std::string(std::move(value));
}

Json Json::Array(std::initializer_list<Json> items)
{
    return Array(std::vector(items));
}

Json Json::Array(std::vector<Json> items)
{
    Json json;
    json._items = new std::vector<Json>(std::move(items));
    json._kind = JsonKind::Array;
    return json;
}

Json Json::Object(std::initializer_list<JsonMember> members)
{
    return Object(std::vector(members));
}

Json Json::Object(std::vector<JsonMember> members)
{
    Json json;
    json._members = new std::vector<JsonMember>(std::move(members));
    json._kind = JsonKind::Object;
    return json;
}

Json::Json(const Json& other)
    : _isSingle(other._isSingle), _isTruncated(other._isTruncated), _line(other._line),
      _integer(other._integer)
{
    switch (other._kind)
    {
    case JsonKind::Text:
        _text = new std::string(*other._text);
        break;
    case JsonKind::Array:
        _items = new std::vector<Json>(*other._items);
        break;
    case JsonKind::Object:
        _members = new std::vector<JsonMember>(*other._members);
        break;
    default:
        break;
    }
    _kind = other._kind;
}

Json& Json::operator=(Json other) noexcept
{
    if (_kind >= JsonKind::Text)
        Free();
    TakeFrom(other);
    return *this;
}

void Json::TakeFrom(Json& other) noexcept
{
    _kind = std::exchange(other._kind, JsonKind::None);
    _isSingle = other._isSingle;
    _isTruncated = other._isTruncated;
    _line = other._line;
    _integer = other._integer;
}

void Json::Free()
{
    if (_kind == JsonKind::Text)
        delete _text;
    else if (_kind == JsonKind::Array)
        delete _items;
    else
        delete _members;
}

std::string Json::Write(JsonStyle style) const
{
    std::string text;
    JsonWriter(text, style).Value(*this);
    return text;
}

const std::string& Json::AsText() const
{
    if (!IsText())
        ThrowKind("a string");
    return *_text;
}

std::span<const Json> Json::Items() const
{
    return IsArray() ? std::span<const Json>(*_items) : std::span<const Json>();
}

std::span<Json> Json::Items()
{
    return IsArray() ? std::span<Json>(*_items) : std::span<Json>();
}

std::span<const JsonMember> Json::Members() const
{
    return IsObject() ? std::span<const JsonMember>(*_members) : std::span<const JsonMember>();
}

std::span<JsonMember> Json::Members()
{
    return IsObject() ? std::span<JsonMember>(*_members) : std::span<JsonMember>();
}

size_t Json::Size() const
{
    return Items().size() + Members().size();
}

const Json* Json::Find(std::string_view name) const
{
    const auto members = Members();
    const auto found = std::find_if(members.rbegin(), members.rend(),
                                    [&](const JsonMember& member) { return member.Name == name; });
    return found == members.rend() ? nullptr : &found->Value;
}

Json* Json::Find(std::string_view name)
{
    return const_cast<Json*>(std::as_const(*this).Find(name));
}

const Json& Json::operator[](std::string_view name) const
{
    static const Json missing{};
    const auto* found = Find(name);
    return found ? *found : missing;
}

const Json& Json::At(size_t index) const
{
    static const Json missing{};
    const auto items = Items();
    return index < items.size() ? items[index] : missing;
}

const Json* Json::FindPath(std::string_view path) const
{
    const Json* node = this;
    while (node && !path.empty())
    {
        if (path.front() == '[')
        {
            size_t index = 0;
            const auto [end, error] = std::from_chars(path.data() + 1, path.data() + path.size(), index);
            if (error != std::errc() || end == path.data() + path.size() || *end != ']')
                return nullptr;
            path.remove_prefix(static_cast<size_t>(end + 1 - path.data()));
            const auto items = node->Items();
            node = index < items.size() ? &items[index] : nullptr;
        }
        else
        {
            const auto name = path.substr(0, path.find_first_of(".["));
            path.remove_prefix(name.size());
            node = node->Find(name);
        }
        if (path.starts_with('.'))
            path.remove_prefix(1);
    }
    return node;
}

const Json* Json::FindText(std::string_view name) const
{
    for (const auto& member : Members())
    {
        if (member.Name == name && member.Value.IsText())
            return &member.Value;
        if (const auto* found = member.Value.FindText(name))
            return found;
    }
    for (const auto& item : Items())
    {
        if (const auto* found = item.FindText(name))
            return found;
    }
    return nullptr;
}

Json& Json::Set(std::string_view name, Json value)
{
    if (!Exists())
        *this = Object();
    if (!IsObject())
        ThrowKind("an object");
    if (auto* found = Find(name))
        return *found = std::move(value);
    return _members->emplace_back(JsonMember{std::string(name), std::move(value)}).Value;
}

Json& Json::Add(Json value)
{
    if (!Exists())
        *this = Array();
    if (!IsArray())
        ThrowKind("an array");
    return _items->emplace_back(std::move(value));
}

bool Json::Remove(std::string_view name)
{
    return IsObject() && std::erase_if(*_members, [&](const JsonMember& m) { return m.Name == name; }) > 0;
}

bool Json::operator==(const Json& other) const
{
    if (_kind != other._kind)
        return false;
    switch (_kind)
    {
    case JsonKind::Bool:
        return _bool == other._bool;
    case JsonKind::Integer:
        return _integer == other._integer;
    case JsonKind::Floating:
        return _floating == other._floating;
    case JsonKind::Text:
        return *_text == *other._text;
    case JsonKind::Array:
        return *_items == *other._items;
    case JsonKind::Object:
        return *_members == *other._members;
    default:
        return true;
    }
}

bool Json::GetInteger(int64_t& value) const
{
    constexpr double Limit = 9223372036854775808.; // 2^63
    if (_kind == JsonKind::Integer)
    {
        value = _integer;
        return true;
    }
    const bool fits = _kind == JsonKind::Floating && _floating >= -Limit && _floating < Limit &&
                      std::trunc(_floating) == _floating;
    if (fits)
        value = static_cast<int64_t>(_floating);
    return fits;
}

bool Json::GetFloating(double& value) const
{
    if (_kind == JsonKind::Integer)
        value = static_cast<double>(_integer);
    else if (_kind == JsonKind::Floating)
        value = _floating;
    else if (_kind == JsonKind::Text && *_text == "NaN")
        value = std::numeric_limits<double>::quiet_NaN();
    else if (_kind == JsonKind::Text && *_text == "Infinity")
        value = std::numeric_limits<double>::infinity();
    else if (_kind == JsonKind::Text && *_text == "-Infinity")
        value = -std::numeric_limits<double>::infinity();
    else
        return false;
    return true;
}

bool Json::GetText(std::string& value) const
{
    if (!IsText())
        return false;
    value = *_text;
    return true;
}

void Json::ThrowKind(const char* expected) const
{
    const auto location = _line ? fmt::format("line {}: ", _line) : std::string();
    throw InvalidCast(
        fmt::format("{}expected {}, found {}", location, expected, KindNames[static_cast<int>(_kind)]));
}

} // namespace engine
