#pragma once

#include <string>
#include <vector>

#include "engine/base/Color.h"
#include "engine/motion/Curve.h"

namespace engine
{

// A colour over time, 0 to 1. Colour and alpha have keys of their own.
//
// In content: `["#FFD64A", "#FFD64A00"]` spreads the colours evenly, `[[0, "#FFFFFF"], [0.8, "#FF0000"]]`
// sets their times.
class Gradient
{
public:
    struct ColorKey
    {
        float Time = 0;
        Color Value; // its alpha is ignored
        friend bool operator==(const ColorKey&, const ColorKey&) = default;
    };
    struct AlphaKey
    {
        float Time = 0;
        float Alpha = 1;
        friend bool operator==(const AlphaKey&, const AlphaKey&) = default;
    };

    Gradient() = default;
    Gradient(const Color& from, const Color& to);

    // White without keys.
    Color Evaluate(float time) const;

    void Add(float time, const Color& color); // a key of both kinds
    void Add(const ColorKey& key);
    void Add(const AlphaKey& key);
    const std::vector<ColorKey>& ColorKeys() const { return _colors; }
    const std::vector<AlphaKey>& AlphaKeys() const { return _alphas; }
    bool IsEmpty() const { return _colors.empty() && _alphas.empty(); }

    friend bool operator==(const Gradient&, const Gradient&) = default;

private:
    std::vector<ColorKey> _colors; // in order of time
    std::vector<AlphaKey> _alphas;
};

template <>
struct ValueIo<Gradient>
{
    static bool Read(const Json& json, Gradient& gradient, ReadContext& context);
    static void Write(const Gradient& gradient, JsonWriter& writer, WriteContext& context);
    static void Copy(const Gradient& from, Gradient& to, CopyContext&) { to = from; }
    static std::string Name() { return "a gradient"; }
};

} // namespace engine
