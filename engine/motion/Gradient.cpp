#include "engine/motion/Gradient.h"

#include <algorithm>

#include "engine/base/Json.h"
#include "engine/base/JsonWriter.h"
#include "engine/core/Values.h"

namespace engine
{
namespace
{

template <class Key>
void Insert(std::vector<Key>& keys, const Key& key)
{
    auto position = std::upper_bound(keys.begin(), keys.end(), key.Time,
                                     [](float t, const Key& other) { return t < other.Time; });
    keys.insert(position, key);
}

// `between(a, b, t)` mixes two neighbours; outside the keys the nearest one counts.
template <class Key, class Mix>
auto Sample(const std::vector<Key>& keys, float time, Mix between)
{
    auto after = std::upper_bound(keys.begin(), keys.end(), time,
                                  [](float t, const Key& key) { return t < key.Time; });
    if (after == keys.begin())
        return between(keys.front(), keys.front(), 0.f);
    const Key& a = *(after - 1);
    if (after == keys.end())
        return between(a, a, 0.f);
    return between(a, *after, (time - a.Time) / (after->Time - a.Time));
}

} // namespace

Gradient::Gradient(const Color& from, const Color& to)
{
    Add(0.f, from);
    Add(1.f, to);
}

Color Gradient::Evaluate(float time) const
{
    Color color;
    if (!_colors.empty())
        color = Sample(_colors, time, [](const ColorKey& a, const ColorKey& b, float t) {
            return Color::Lerp(a.Value, b.Value, t);
        });
    float alpha = 1.f;
    if (!_alphas.empty())
        alpha = Sample(_alphas, time, [](const AlphaKey& a, const AlphaKey& b, float t) {
            return a.Alpha + (b.Alpha - a.Alpha) * t;
        });
    return color.WithAlpha(alpha);
}

void Gradient::Add(float time, const Color& color)
{
    Add(ColorKey{time, color});
    Add(AlphaKey{time, color.A});
}

void Gradient::Add(const ColorKey& key)
{
    Insert(_colors, ColorKey{key.Time, key.Value.WithAlpha(1.f)});
}

void Gradient::Add(const AlphaKey& key)
{
    Insert(_alphas, key);
}

bool ValueIo<Gradient>::Read(const Json& json, Gradient& gradient, ReadContext& context)
{
    if (!json.IsArray())
        return false;
    Gradient read;
    size_t count = json.Size();
    for (size_t i = 0; i < count; ++i)
    {
        const Json& item = json[i];
        float time = count > 1 ? float(i) / float(count - 1) : 0.f;
        const Json* value = &item;
        if (item.IsArray() && item.Size() == 2 && item[0].TryGet(time))
            value = &item[1];
        Color color;
        if (!ValueIo<Color>::Read(*value, color, context))
            return false;
        read.Add(time, color);
    }
    gradient = std::move(read);
    return true;
}

// Writes one key for each time in either list, so that nothing is lost.
void ValueIo<Gradient>::Write(const Gradient& gradient, JsonWriter& writer, WriteContext& context)
{
    std::vector<float> times;
    for (const auto& key : gradient.ColorKeys())
        times.push_back(key.Time);
    for (const auto& key : gradient.AlphaKeys())
        times.push_back(key.Time);
    std::sort(times.begin(), times.end());
    times.erase(std::unique(times.begin(), times.end()), times.end());

    writer.BeginArray();
    for (float time : times)
    {
        writer.BeginArray();
        writer.Value(time);
        ValueIo<Color>::Write(gradient.Evaluate(time), writer, context);
        writer.EndArray();
    }
    writer.EndArray();
}

} // namespace engine
