#pragma once

#include <cstdint>

#include <glm/vec4.hpp>

namespace engine
{

// Red, green, blue and alpha from 0 to 1, not premultiplied. White by default.
struct Color
{
    float R = 1.f, G = 1.f, B = 1.f, A = 1.f;

    constexpr Color() = default;
    constexpr Color(float r, float g, float b, float a = 1.f) : R(r), G(g), B(b), A(a) {}
    explicit Color(const glm::vec4& v) : R(v.r), G(v.g), B(v.b), A(v.a) {}
    // Color::Hex(0x2E1A47)
    static constexpr Color Hex(uint32_t rgb, float alpha = 1.f)
    {
        return {float(rgb >> 16 & 255) / 255.f, float(rgb >> 8 & 255) / 255.f, float(rgb & 255) / 255.f,
                alpha};
    }

    glm::vec4 ToVector() const { return {R, G, B, A}; }
    constexpr Color WithAlpha(float alpha) const { return {R, G, B, alpha}; }

    // Also extrapolates.
    static constexpr Color Lerp(const Color& a, const Color& b, float t) { return a + (b - a) * t; }

    friend constexpr bool operator==(const Color&, const Color&) = default;
    friend constexpr Color operator+(const Color& a, const Color& b)
    {
        return {a.R + b.R, a.G + b.G, a.B + b.B, a.A + b.A};
    }
    friend constexpr Color operator-(const Color& a, const Color& b)
    {
        return {a.R - b.R, a.G - b.G, a.B - b.B, a.A - b.A};
    }
    friend constexpr Color operator*(const Color& a, const Color& b)
    {
        return {a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A};
    }
    friend constexpr Color operator*(const Color& a, float factor)
    {
        return {a.R * factor, a.G * factor, a.B * factor, a.A * factor};
    }
};

} // namespace engine
