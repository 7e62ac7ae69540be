#pragma once

#include <memory>
#include <string>
#include <vector>

#include <glm/vec2.hpp>

#include "engine/base/Json.h"
#include "framework/data/storage/JsonDataStorageUtils.h"

namespace velk
{

// One remote value: a text that may hold a number, a switch or a JSON object with values inside.
// The getters of single values throw FormatError if the text can't be read as their type, so check `HasValue`
// first; `TryGetTypedValue` never throws.
class RemoteConfigValue
{
public:
    RemoteConfigValue() = default; // no value
    // `name` is for messages.
    explicit RemoteConfigValue(std::string text, std::string name = {});

    bool HasValue() const { return !StringValue().empty(); }
    const std::string& StringValue() const { return _text; }
    // Null for a text that isn't a JSON object. Values inside an object always have one.
    const Json* JsonTokenValue() const { return _token.get(); }

    bool BooleanValue() const; // 1, true, t, yes, y, on; 0, false, f, no, n, off or nothing
    int IntValue() const;      // "1,000", "(5)", "5.0"
    int64_t LongValue() const;
    float FloatValue() const;
    double DoubleValue() const;
    glm::vec2 Vector2Value() const; // of an array with two numbers inside an object

    // Reads a bool, a number or a date as above, but never throws: returns the fallback if there is no value,
    // or if it can't be read, which is logged.
    template <class T>
    T Or(T fallback) const;

    // The value at a path inside the object: "prices[0].coins". The empty path is the value itself.
    bool TryGetChildValue(const std::string& path, RemoteConfigValue& value) const;
    bool TryGetChildValue(const std::vector<std::string>& splitPath, RemoteConfigValue& value) const;

    // Reads anything a field can hold, including a class named by "$type". If it can't be read, returns false
    // and a default T, and logs a line.
    template <class T>
    bool TryGetTypedValue(T& value) const
    {
        value = T();
        if (!HasValue())
            return false;
        if constexpr (std::is_arithmetic_v<T> || std::is_same_v<T, std::string>)
            return TryGetPlainValue(value);
        JsonReadResult reading = JsonDataStorageUtils::GetJsonSerializer().FillFrom(AsJson(), value);
        if (reading.IsComplete())
            return true;
        value = T();
        LogUnreadable(reading.Error);
        return false;
    }
    template <class T>
    T TypedValue() const
    {
        T value;
        TryGetTypedValue(value);
        return value;
    }

private:
    RemoteConfigValue(std::shared_ptr<const Json> token, std::string name);

    // Reads the text, so that "5" is a number too.
    template <class T>
    bool TryGetPlainValue(T& value) const;
    Json AsJson() const;
    void LogUnreadable(const std::string& error) const; // once a run for each value
    template <class T>
    T Number() const;

    std::string _name;
    std::string _text;
    std::shared_ptr<const Json> _token; // children share the tree that they are part of
};

} // namespace velk
