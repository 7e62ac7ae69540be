#include "framework/data/remote/RemoteConfigValue.h"

#include <algorithm>

#include "engine/base/DateTime.h"
#include "engine/base/NumberText.h"
#include "framework/core/helpers/BooleanHelper.h"
#include "framework/core/helpers/StringHelper.h"
#include "framework/data/remote/CredibleNumber.h"

namespace velk
{
namespace
{

std::string TextOf(const Json& token)
{
    switch (token.Kind())
    {
    case JsonKind::None:
    case JsonKind::Null:
        return {};
    case JsonKind::Bool:
        return token.As<bool>() ? "True" : "False";
    case JsonKind::Text:
        return token.AsText();
    default:
        return token.Write(JsonStyle::Indented);
    }
}

} // namespace

RemoteConfigValue::RemoteConfigValue(std::string text, std::string name)
    : _name(std::move(name)), _text(std::move(text))
{
    JsonParseResult parsed = ParseJson(_text);
    if (!parsed.Error && parsed.Root.IsObject())
        _token = std::make_shared<Json>(std::move(parsed.Root));
}

RemoteConfigValue::RemoteConfigValue(std::shared_ptr<const Json> token, std::string name)
    : _name(std::move(name)), _text(TextOf(*token)), _token(std::move(token))
{
}

bool RemoteConfigValue::BooleanValue() const
{
    return BooleanHelper::ToBoolean(_text);
}

template <class T>
T RemoteConfigValue::Number() const
{
    if (std::optional<T> number = ParseNumber<T>(_text))
        return *number;
    throw FormatError("ConfigValue '" + _text + "' is not a number");
}

int RemoteConfigValue::IntValue() const
{
    return Number<int>();
}

int64_t RemoteConfigValue::LongValue() const
{
    return Number<int64_t>();
}

float RemoteConfigValue::FloatValue() const
{
    return Number<float>();
}

double RemoteConfigValue::DoubleValue() const
{
    return Number<double>();
}

glm::vec2 RemoteConfigValue::Vector2Value() const
{
    if (!_token)
        throw FormatError("ConfigValue '" + _text + "' is not a list of numbers");
    if (_token->Size() < 2)
        return {};
    return {(*_token)[0].As<float>(), (*_token)[1].As<float>()};
}

template <class T>
T RemoteConfigValue::Or(T fallback) const
{
    if (!HasValue())
        return fallback;
    try
    {
        if constexpr (std::is_same_v<T, bool>)
            return BooleanValue();
        else if constexpr (std::is_same_v<T, DateTime>)
        {
            if (auto date = DateTime::Parse(_text, TimeSpan()))
                return *date;
            throw FormatError("ConfigValue '" + _text + "' is not a date");
        }
        else
            return Number<T>();
    }
    catch (const FormatError& error)
    {
        LogUnreadable(error.what());
        return fallback;
    }
}

template <class T>
bool RemoteConfigValue::TryGetPlainValue(T& value) const
{
    try
    {
        if constexpr (std::is_same_v<T, std::string>)
            value = _text;
        else if constexpr (std::is_same_v<T, bool>)
            value = BooleanValue();
        else
            value = Number<T>();
        return true;
    }
    catch (const FormatError& error)
    {
        LogUnreadable(error.what());
        return false;
    }
}

template bool RemoteConfigValue::TryGetPlainValue(bool&) const;
template bool RemoteConfigValue::TryGetPlainValue(int&) const;
template bool RemoteConfigValue::TryGetPlainValue(int64_t&) const;
template bool RemoteConfigValue::TryGetPlainValue(float&) const;
template bool RemoteConfigValue::TryGetPlainValue(double&) const;
template bool RemoteConfigValue::TryGetPlainValue(std::string&) const;

template bool RemoteConfigValue::Or(bool) const;
template int RemoteConfigValue::Or(int) const;
template int64_t RemoteConfigValue::Or(int64_t) const;
template float RemoteConfigValue::Or(float) const;
template double RemoteConfigValue::Or(double) const;
template DateTime RemoteConfigValue::Or(DateTime) const;

bool RemoteConfigValue::TryGetChildValue(const std::string& path, RemoteConfigValue& value) const
{
    if (StringHelper::IsBlank(path))
    {
        value = *this;
        return true;
    }
    const Json* child = _token ? _token->FindPath(path) : nullptr;
    value = child ? RemoteConfigValue(std::shared_ptr<const Json>(_token, child), _name + "." + path)
                  : RemoteConfigValue();
    return child != nullptr;
}

bool RemoteConfigValue::TryGetChildValue(const std::vector<std::string>& splitPath,
                                         RemoteConfigValue& value) const
{
    std::string path;
    for (const std::string& part : splitPath)
        path += (path.empty() ? "" : ".") + part;
    return TryGetChildValue(path, value);
}

// A text that isn't JSON becomes a JSON string.
Json RemoteConfigValue::AsJson() const
{
    if (_token)
        return *_token;
    JsonParseResult parsed = ParseJson(_text);
    return parsed.Error ? Json(_text) : std::move(parsed.Root);
}

void RemoteConfigValue::LogUnreadable(const std::string& error) const
{
    LogRejectedValue(_name, "can't be read: " + error);
}

} // namespace velk
