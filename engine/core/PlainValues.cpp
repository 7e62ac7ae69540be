#include <charconv>
#include <cmath>

#include <fmt/format.h>
#include <glm/gtc/quaternion.hpp>
#include <glm/vec2.hpp>
#include <glm/vec3.hpp>
#include <glm/vec4.hpp>

#include "engine/base/Color.h"
#include "engine/base/DateTime.h"
#include "engine/base/Json.h"
#include "engine/base/JsonWriter.h"
#include "engine/base/Rect.h"
#include "engine/core/Clocks.h"
#include "engine/core/Values.h"

// Reads and writes plain values: numbers, texts, colours, times.
namespace engine
{
namespace
{

TimeSpan LocalOffset()
{
    return TimeSpan(Clocks::Machine().LocalOffsetTicks());
}

// "#RGB", "#RRGGBB" or "#RRGGBBAA".
bool ParseColor(std::string_view text, Color& color)
{
    if (!text.starts_with('#'))
        return false;
    text.remove_prefix(1);
    uint32_t bits = 0;
    const char* end = text.data() + text.size();
    if (std::from_chars(text.data(), end, bits, 16).ptr != end)
        return false;
    auto channel = [&](int shift, uint32_t max) { return float(bits >> shift & max) / float(max); };
    if (text.size() == 3)
        color = Color(channel(8, 15), channel(4, 15), channel(0, 15));
    else if (text.size() == 6)
        color = Color(channel(16, 255), channel(8, 255), channel(0, 255));
    else if (text.size() == 8)
        color = Color(channel(24, 255), channel(16, 255), channel(8, 255), channel(0, 255));
    else
        return false;
    return true;
}

std::string ColorText(const Color& color)
{
    auto byte = [](float channel) { return int(std::nearbyint(std::clamp(channel, 0.f, 1.f) * 255.f)); };
    std::string text = fmt::format("#{:02X}{:02X}{:02X}", byte(color.R), byte(color.G), byte(color.B));
    return color.A == 1.f ? text : text + fmt::format("{:02X}", byte(color.A));
}

// A list of numbers; in content a single number stands for all of them.
template <class Number>
bool ReadNumbers(const Json& json, Number* numbers, size_t count, size_t minCount, const ReadContext& context)
{
    if (context.Form == DataForm::Content && json.IsNumber())
    {
        const bool read = json.TryGet(numbers[0]);
        std::fill(numbers + 1, numbers + count, numbers[0]);
        return read;
    }
    const auto items = json.Items();
    if (items.size() < minCount || items.size() > count)
        return false;
    for (size_t i = 0; i < items.size(); ++i)
        if (!items[i].TryGet(numbers[i]))
            return false;
    return true;
}

template <class Number>
void WriteNumbers(const Number* numbers, size_t count, JsonWriter& writer)
{
    writer.BeginArray();
    for (size_t i = 0; i < count; ++i)
        writer.Value(numbers[i]);
    writer.EndArray();
}

} // namespace

template <class T>
bool PlainValueIo<T>::Read(const Json& json, T& value, ReadContext& context)
{
    if constexpr (std::is_same_v<T, float>)
    {
        float number = 0;
        if (!json.TryGet(number) || !std::isfinite(number)) // "1e300" would be infinite: an endless wait
            return false;
        value = number;
        return true;
    }
    else if constexpr (std::is_arithmetic_v<T> || std::is_same_v<T, std::string>)
        return json.TryGet(value);
    else if constexpr (std::is_same_v<T, glm::vec3>)
        return ReadNumbers(json, &value.x, 3, 2, context);
    else if constexpr (std::is_same_v<T, glm::vec2> || std::is_same_v<T, glm::ivec2> ||
                       std::is_same_v<T, glm::vec4>)
        return ReadNumbers(json, &value.x, value.length(), value.length(), context);
    else if constexpr (std::is_same_v<T, Rect>)
    {
        float numbers[4];
        if (!ReadNumbers(json, numbers, 4, 4, context))
            return false;
        value = Rect(numbers[0], numbers[1], numbers[2], numbers[3]);
        return true;
    }
    else if constexpr (std::is_same_v<T, glm::quat>)
    {
        // People write degrees; a single number turns in the plane of the screen.
        if (context.Form == DataForm::Content)
        {
            glm::vec3 degrees{0.f};
            const bool read =
                json.IsNumber() ? json.TryGet(degrees.z) : ReadNumbers(json, &degrees.x, 3, 3, context);
            if (read)
                value = glm::quat(glm::radians(degrees));
            return read;
        }
        float numbers[4];
        if (!ReadNumbers(json, numbers, 4, 4, context))
            return false;
        value = glm::quat(numbers[3], numbers[0], numbers[1], numbers[2]);
        return true;
    }
    else if constexpr (std::is_same_v<T, Color>)
        return json.IsText() && (ParseColor(json.AsText(), value) || context.FindColor(json.AsText(), value));
    else if constexpr (std::is_same_v<T, DateTime>)
    {
        // In saves, a text in a time zone other than UTC is what the player's clock showed. It moves with
        // them when they travel.
        const bool isLocal =
            context.Form != DataForm::Content && json.IsText() && !json.AsText().ends_with('Z');
        const auto time = json.IsText() ? DateTime::Parse(json.AsText(), isLocal ? LocalOffset() : TimeSpan())
                                        : std::nullopt;
        value = time.value_or(value);
        if (time && time->Kind() == DateTimeKind::Local && !isLocal) // its text named a zone
            value = time->WithKind(DateTimeKind::Utc);
        return time.has_value();
    }
    else if constexpr (std::is_same_v<T, TimeSpan>)
    {
        if (double seconds = 0; context.Form == DataForm::Content && json.TryGet(seconds))
        {
            value = TimeSpan::FromSeconds(seconds);
            return true;
        }
        const auto span = json.IsText() ? TimeSpan::Parse(json.AsText()) : std::nullopt;
        value = span.value_or(value);
        return span.has_value();
    }
    else if constexpr (std::is_same_v<T, Json>)
        value = json;
    else if constexpr (std::is_same_v<T, const Type*>)
    {
        value = json.IsText() ? TypeRegistry::Instance().Find(json.AsText()) : nullptr;
        return value || json.IsNull();
    }
    else
    {
        static_assert(std::is_same_v<T, std::vector<bool>>);
        if (!json.IsArray())
            return false;
        if (context.Form != DataForm::Save || context.Options & Field::ReplaceList)
            value.clear();
        for (const Json& item : json.Items())
            value.push_back(item.Or(false));
    }
    return true;
}

template <class T>
void PlainValueIo<T>::Write(const T& value, JsonWriter& writer, WriteContext& context)
{
    if constexpr (std::is_same_v<T, glm::vec3> || std::is_same_v<T, glm::vec2> ||
                  std::is_same_v<T, glm::ivec2> || std::is_same_v<T, glm::vec4>)
        WriteNumbers(&value.x, value.length(), writer);
    else if constexpr (std::is_same_v<T, Rect>)
    {
        const float numbers[] = {value.Min.x, value.Min.y, value.Size.x, value.Size.y};
        WriteNumbers(numbers, 4, writer);
    }
    else if constexpr (std::is_same_v<T, glm::quat>)
    {
        const glm::vec3 degrees = glm::degrees(glm::eulerAngles(value));
        const float numbers[] = {value.x, value.y, value.z, value.w};
        if (context.Form == DataForm::Content)
            WriteNumbers(&degrees.x, 3, writer);
        else
            WriteNumbers(numbers, 4, writer);
    }
    else if constexpr (std::is_same_v<T, Color>)
        writer.Value(ColorText(value));
    else if constexpr (std::is_same_v<T, DateTime>)
        writer.Value(value.ToText(LocalOffset()));
    else if constexpr (std::is_same_v<T, TimeSpan>)
        writer.Value(value.ToText());
    else if constexpr (std::is_same_v<T, const Type*>)
        value ? writer.Value(value->FullName()) : writer.Value(nullptr);
    else if constexpr (std::is_same_v<T, std::vector<bool>>)
    {
        writer.BeginArray();
        for (const bool item : value)
            writer.Value(item);
        writer.EndArray();
    }
    else
        writer.Value(value);
}

template <class T>
std::string PlainValueIo<T>::Name()
{
    if constexpr (std::is_same_v<T, bool>)
        return "true or false";
    else if constexpr (std::is_integral_v<T>)
        return std::is_unsigned_v<T> ? "a whole number of 0 or more" : "a whole number";
    else if constexpr (std::is_floating_point_v<T>)
        return "a number";
    else if constexpr (std::is_same_v<T, std::string>)
        return "a string";
    else if constexpr (std::is_same_v<T, glm::vec2> || std::is_same_v<T, glm::ivec2>)
        return "[x, y]";
    else if constexpr (std::is_same_v<T, glm::vec3>)
        return "[x, y, z]";
    else if constexpr (std::is_same_v<T, glm::vec4>)
        return "a list of 4 numbers";
    else if constexpr (std::is_same_v<T, glm::quat>)
        return "degrees";
    else if constexpr (std::is_same_v<T, Rect>)
        return "[x, y, width, height]";
    else if constexpr (std::is_same_v<T, Color>)
        return "a colour like \"#2E1A47\"";
    else if constexpr (std::is_same_v<T, DateTime>)
        return "a time like \"2026-01-31T10:00:00Z\"";
    else if constexpr (std::is_same_v<T, TimeSpan>)
        return "seconds or \"hours:minutes:seconds\"";
    else if constexpr (std::is_same_v<T, const Type*>)
        return "the name of a class";
    else if constexpr (std::is_same_v<T, std::vector<bool>>)
        return "a list of true or false values";
    else
        return "anything";
}

template struct PlainValueIo<bool>;
template struct PlainValueIo<signed char>;
template struct PlainValueIo<unsigned char>;
template struct PlainValueIo<short>;
template struct PlainValueIo<unsigned short>;
template struct PlainValueIo<int>;
template struct PlainValueIo<unsigned int>;
template struct PlainValueIo<long>;
template struct PlainValueIo<unsigned long>;
template struct PlainValueIo<long long>;
template struct PlainValueIo<unsigned long long>;
template struct PlainValueIo<float>;
template struct PlainValueIo<double>;
template struct PlainValueIo<std::string>;
template struct PlainValueIo<glm::vec2>;
template struct PlainValueIo<glm::vec3>;
template struct PlainValueIo<glm::vec4>;
template struct PlainValueIo<glm::ivec2>;
template struct PlainValueIo<glm::quat>;
template struct PlainValueIo<Rect>;
template struct PlainValueIo<Color>;
template struct PlainValueIo<DateTime>;
template struct PlainValueIo<TimeSpan>;
template struct PlainValueIo<Json>;
template struct PlainValueIo<const Type*>;
template struct PlainValueIo<std::vector<bool>>;

template const ValueType& ValueTypeOf<bool>();
template const ValueType& ValueTypeOf<int>();
template const ValueType& ValueTypeOf<int64_t>();
template const ValueType& ValueTypeOf<float>();
template const ValueType& ValueTypeOf<double>();
template const ValueType& ValueTypeOf<std::string>();
template const ValueType& ValueTypeOf<std::vector<int>>();
template const ValueType& ValueTypeOf<std::vector<float>>();
template const ValueType& ValueTypeOf<std::vector<std::string>>();

} // namespace engine
