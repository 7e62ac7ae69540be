#pragma once

#include <vector>

#include <glm/vec3.hpp>
#include <glm/vec4.hpp>

#include "engine/motion/Curve.h"

namespace engine
{

// A colour over time, 0 to 1. Colour and alpha have keys of their own.
//
// In content: `["#FFD64A", "#FFD64A00"]` spreads the colours evenly, `[[0, "#FFF"], [0.8, "#F00"]]`
// sets their times.
class Gradient
{
public:
    struct ColorKey
    {
        float Time = 0;
        glm::vec3 Color{1.f};
        friend bool operator==(const ColorKey&, const ColorKey&) = default;
    };
    struct AlphaKey
    {
        float Time = 0;
        float Alpha = 1;
        friend bool operator==(const AlphaKey&, const AlphaKey&) = default;
    };

    Gradient() = default;
    Gradient(glm::vec4 from, glm::vec4 to);

    // White without keys.
    glm::vec4 Evaluate(float time) const;

    void Add(float time, glm::vec4 color); // a key of both kinds
    void Add(ColorKey key);
    void Add(AlphaKey key);
    const std::vector<ColorKey>& ColorKeys() const { return _colors; }
    const std::vector<AlphaKey>& AlphaKeys() const { return _alphas; }
    bool IsEmpty() const { return _colors.empty() && _alphas.empty(); }

    friend bool operator==(const Gradient&, const Gradient&) = default;

private:
    std::vector<ColorKey> _colors;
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
