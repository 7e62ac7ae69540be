#include "engine/motion/Curve.h"

#include <algorithm>
#include <cmath>

#include "engine/base/Json.h"
#include "engine/base/JsonWriter.h"

namespace engine
{
namespace
{

// Straight slopes compare equal, although they are NaN.
bool SameSlope(float a, float b)
{
    return a == b || (std::isnan(a) && std::isnan(b));
}

bool SameKey(const Curve::Key& a, const Curve::Key& b)
{
    return a.Time == b.Time && a.Value == b.Value && SameSlope(a.Before, b.Before) &&
           SameSlope(a.After, b.After);
}

bool ReadSlope(const Json& json, float& slope)
{
    if (json.IsText() && json.AsText() == "step")
        slope = Curve::Step;
    else if (json.IsText() && json.AsText() == "straight")
        slope = Curve::Straight;
    else
        return json.TryGet(slope);
    return true;
}

void WriteSlope(float slope, JsonWriter& writer)
{
    if (std::isnan(slope))
        writer.Value("straight");
    else if (std::isinf(slope))
        writer.Value("step");
    else
        writer.Value(slope);
}

bool ReadKey(const Json& json, Curve::Key& key)
{
    size_t size = json.Size();
    if (!json.IsArray() || size < 2 || size > 4 || !json[0].TryGet(key.Time) || !json[1].TryGet(key.Value))
        return false;
    if (size > 2 && !ReadSlope(json[2], key.Before))
        return false;
    key.After = key.Before;
    return size < 4 || ReadSlope(json[3], key.After);
}

} // namespace

Curve::Curve(std::vector<Key> keys) : _keys(std::move(keys))
{
    std::stable_sort(_keys.begin(), _keys.end(), [](const Key& a, const Key& b) { return a.Time < b.Time; });
}

Curve Curve::Line(float fromTime, float fromValue, float toTime, float toValue)
{
    return Curve({{fromTime, fromValue}, {toTime, toValue}});
}

Curve Curve::EaseInOut(float fromTime, float fromValue, float toTime, float toValue)
{
    return Curve({{fromTime, fromValue, 0.f, 0.f}, {toTime, toValue, 0.f, 0.f}});
}

Curve Curve::Constant(float value)
{
    return Curve({{0.f, value}});
}

float Curve::Evaluate(float time) const
{
    if (_keys.empty())
        return 0.f;
    if (!(time > _keys.front().Time))
        return _keys.front().Value;
    if (time >= _keys.back().Time)
        return _keys.back().Value;

    auto after = std::upper_bound(_keys.begin(), _keys.end(), time,
                                  [](float t, const Key& key) { return t < key.Time; });
    const Key& b = *after;
    const Key& a = *(after - 1);
    if (std::isinf(a.After) || std::isinf(b.Before))
        return a.Value;

    float length = b.Time - a.Time;
    float t = (time - a.Time) / length;
    float rise = b.Value - a.Value;
    float leaving = std::isnan(a.After) ? rise : a.After * length;
    float arriving = std::isnan(b.Before) ? rise : b.Before * length;
    float t2 = t * t, t3 = t2 * t;
    return a.Value + leaving * (t3 - 2.f * t2 + t) + rise * (3.f * t2 - 2.f * t3) + arriving * (t3 - t2);
}

void Curve::Add(Key key)
{
    auto position = std::upper_bound(_keys.begin(), _keys.end(), key.Time,
                                     [](float t, const Key& other) { return t < other.Time; });
    _keys.insert(position, key);
}

bool operator==(const Curve& a, const Curve& b)
{
    return std::equal(a._keys.begin(), a._keys.end(), b._keys.begin(), b._keys.end(), SameKey);
}

bool ValueIo<Curve>::Read(const Json& json, Curve& curve, ReadContext&)
{
    float constant;
    if (json.TryGet(constant))
    {
        curve = Curve::Constant(constant);
        return true;
    }
    if (!json.IsArray())
        return false;
    std::vector<Curve::Key> keys(json.Size());
    for (size_t i = 0; i < keys.size(); ++i)
        if (!ReadKey(json[i], keys[i]))
            return false;
    curve = Curve(std::move(keys));
    return true;
}

void ValueIo<Curve>::Write(const Curve& curve, JsonWriter& writer, WriteContext&)
{
    writer.BeginArray();
    for (const Curve::Key& key : curve.Keys())
    {
        writer.BeginArray();
        writer.Value(key.Time);
        writer.Value(key.Value);
        if (!std::isnan(key.Before) || !std::isnan(key.After))
            WriteSlope(key.Before, writer);
        if (!SameSlope(key.Before, key.After))
            WriteSlope(key.After, writer);
        writer.EndArray();
    }
    writer.EndArray();
}

} // namespace engine
