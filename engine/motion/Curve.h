#pragma once

#include <limits>
#include <string>
#include <vector>

namespace engine
{

class Json;
class JsonWriter;
struct ReadContext;
struct WriteContext;
struct CopyContext;
template <class T>
struct ValueIo;

// A value over time, drawn by a designer: keys with tangents. Outside its keys it keeps the value of
// the nearest one.
//
// In content: `[[0, 0], [0.7, 1.2], [1, 1]]` joins the keys by straight lines, `[time, value, slope]`
// or `[time, value, slope before, slope after]` bends them.
class Curve
{
public:
    static constexpr float Straight = std::numeric_limits<float>::quiet_NaN(); // towards the neighbour
    static constexpr float Step = std::numeric_limits<float>::infinity();      // holds, then jumps

    struct Key
    {
        float Time = 0;
        float Value = 0;
        float Before = Straight; // slope with which the curve arrives, in value per time
        float After = Straight;  // slope with which it leaves
    };

    Curve() = default;
    explicit Curve(std::vector<Key> keys);
    static Curve Line(float fromTime, float fromValue, float toTime, float toValue);
    static Curve EaseInOut(float fromTime, float fromValue, float toTime, float toValue);
    static Curve Constant(float value);

    // 0 without keys.
    float Evaluate(float time) const;

    // Inserts the key in order of time, after keys with the same time.
    void Add(Key key);
    void Clear() { _keys.clear(); }
    const std::vector<Key>& Keys() const { return _keys; }
    bool IsEmpty() const { return _keys.empty(); }
    float LastTime() const { return _keys.empty() ? 0.f : _keys.back().Time; }

    friend bool operator==(const Curve& a, const Curve& b);

private:
    std::vector<Key> _keys; // in order of time
};

template <>
struct ValueIo<Curve>
{
    static bool Read(const Json& json, Curve& curve, ReadContext& context);
    static void Write(const Curve& curve, JsonWriter& writer, WriteContext& context);
    static void Copy(const Curve& from, Curve& to, CopyContext&) { to = from; }
    static std::string Name() { return "a curve"; }
};

} // namespace engine
