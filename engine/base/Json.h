#pragma once

#include <concepts>
#include <cstdint>
#include <initializer_list>
#include <limits>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

// JSON as a tree. Saves, settings, scenes and definitions are read through it.
// To write without building a tree, use JsonWriter.
namespace engine
{

class Json;
struct JsonMember;

enum class JsonKind : uint8_t
{
    None, // doesn't exist: the result of looking up a missing member
    Null,
    Bool,
    Integer,
    Floating,
    Text,
    Array,
    Object
};

enum class JsonStyle
{
    Compact,
    Indented
};

enum class JsonSyntax
{
    Strict,
    Relaxed // files written by people: comments and trailing commas
};

struct JsonError
{
    std::string Message;
    int Line = 0;
    int Column = 0; // in characters, from 1

    std::string Text() const; // "line 3, column 14: expected ','"
};

class Json
{
public:
    Json() = default;
    Json(std::nullptr_t) : _kind(JsonKind::Null) {}
    Json(std::same_as<bool> auto value) : _kind(JsonKind::Bool) { _bool = value; }
    template <std::integral T>
    requires(!std::same_as<T, bool>) Json(T value);
    Json(double value) : _kind(JsonKind::Floating) { _floating = value; }
    Json(float value) : _kind(JsonKind::Floating), _isSingle(true) { _floating = value; }
    Json(std::string value);
    Json(std::string_view value) : Json(std::string(value)) {}
    Json(const char* value) : Json(std::string(value)) {}
    static Json Array(std::initializer_list<Json> items = {});
    static Json Array(std::vector<Json> items);
    static Json Object(std::initializer_list<JsonMember> members = {});
    static Json Object(std::vector<JsonMember> members);

    Json(const Json& other);
    Json(Json&& other) noexcept { TakeFrom(other); }
    Json& operator=(Json other) noexcept;
    ~Json()
    {
        if (_kind >= JsonKind::Text)
            Free();
    }

    // Throws FormatError. ParseJson keeps what could be read instead.
    static Json Parse(std::string_view text, JsonSyntax syntax = JsonSyntax::Strict);
    std::string Write(JsonStyle style = JsonStyle::Compact) const;

    JsonKind Kind() const { return _kind; }
    bool Exists() const { return _kind != JsonKind::None; }
    bool IsNull() const { return _kind == JsonKind::Null; }
    bool IsBool() const { return _kind == JsonKind::Bool; }
    bool IsNumber() const { return _kind == JsonKind::Integer || _kind == JsonKind::Floating; }
    bool IsText() const { return _kind == JsonKind::Text; }
    bool IsArray() const { return _kind == JsonKind::Array; }
    bool IsObject() const { return _kind == JsonKind::Object; }
    // The line it was read from, 0 for a node made in code.
    int Line() const { return static_cast<int>(_line); }
    // True if the text ended or had an error before this object or array was closed.
    bool IsTruncated() const { return _isTruncated; }

    // T is bool, any integer or floating type, or std::string. Returns false and keeps `value` if the kind or
    // the range doesn't fit. Floating numbers without a fraction are accepted as integers.
    template <class T>
    bool TryGet(T& value) const;
    template <class T>
    T Or(T fallback) const
    {
        TryGet(fallback);
        return fallback;
    }

    // Throws InvalidCast if `TryGet` would return false.
    template <class T>
    T As() const;
    const std::string& AsText() const;

    // Empty for anything but an array.
    std::span<const Json> Items() const;
    std::span<Json> Items();
    // Empty for anything but an object. In the order in which they were added.
    std::span<const JsonMember> Members() const;
    std::span<JsonMember> Members();
    size_t Size() const; // items or members

    // If several members have the same name, the last one counts.
    const Json* Find(std::string_view name) const;
    Json* Find(std::string_view name);
    // A node of kind None if there is no such member or item.
    const Json& operator[](std::string_view name) const;
    const Json& operator[](const char* name) const { return (*this)[std::string_view(name)]; }
    const Json& operator[](std::integral auto index) const { return At(static_cast<size_t>(index)); }
    // Finds "board.slots[2].level", for example. Null if there is no such node.
    const Json* FindPath(std::string_view path) const;
    // The first member of that name that is a text, at any depth, in the order of the file.
    const Json* FindText(std::string_view name) const;

    // These return the stored value. A node of kind None becomes an object or array; others throw
    // InvalidCast.
    Json& Set(std::string_view name, Json value);
    Json& Add(Json value);
    bool Remove(std::string_view name);

    // Compares the content: 1 and 1.0 differ, lines don't matter.
    bool operator==(const Json& other) const;

private:
    friend class JsonParser;
    friend class JsonWriter;

    void TakeFrom(Json& other) noexcept;
    void Free();
    const Json& At(size_t index) const;
    bool GetInteger(int64_t& value) const;
    bool GetFloating(double& value) const;
    bool GetText(std::string& value) const;
    [[noreturn]] void ThrowKind(const char* expected) const;

    JsonKind _kind = JsonKind::None;
    bool _isSingle = false; // made from a float, which needs fewer digits
    bool _isTruncated = false;
    uint32_t _line = 0;
    union
    {
        bool _bool;
        int64_t _integer = 0;
        double _floating;
        std::string* _text;
        std::vector<Json>* _items;
        std::vector<JsonMember>* _members;
    };
};

struct JsonMember
{
    std::string Name;
    Json Value;

    bool operator==(const JsonMember&) const = default;
};

// If there is an error, `Root` holds everything before it.
struct JsonParseResult
{
    Json Root;
    std::optional<JsonError> Error;
};

// Lines count from `firstLine`, so that nodes of several texts can be told apart.
JsonParseResult ParseJson(std::string_view text, JsonSyntax syntax = JsonSyntax::Strict, int firstLine = 1);

// ---------------------------------------------------------------------------------------------

template <std::integral T>
requires(!std::same_as<T, bool>) Json::Json(T value)
{
    if (std::in_range<int64_t>(value))
    {
        _kind = JsonKind::Integer;
        _integer = static_cast<int64_t>(value);
        return;
    }
    _kind = JsonKind::Floating;
    _floating = static_cast<double>(value);
}

template <class T>
bool Json::TryGet(T& value) const
{
    if constexpr (std::same_as<T, bool>)
    {
        if (_kind != JsonKind::Bool)
            return false;
        value = _bool;
        return true;
    }
    else if constexpr (std::integral<T>)
    {
        int64_t integer;
        if (!GetInteger(integer) || !std::in_range<T>(integer))
            return false;
        value = static_cast<T>(integer);
        return true;
    }
    else if constexpr (std::floating_point<T>)
    {
        double floating;
        if (!GetFloating(floating))
            return false;
        value = static_cast<T>(floating);
        return true;
    }
    else
    {
        static_assert(std::same_as<T, std::string>, "a bool, a number or a std::string");
        return GetText(value);
    }
}

template <class T>
T Json::As() const
{
    T value{};
    if (!TryGet(value))
        ThrowKind(std::same_as<T, bool>    ? "true or false"
                  : std::integral<T>       ? "a whole number in range"
                  : std::floating_point<T> ? "a number"
                                           : "a string");
    return value;
}

} // namespace engine
