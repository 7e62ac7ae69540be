#pragma once

#include "engine/base/Color.h"

namespace devtools
{

// Hue, saturation, brightness and alpha, each from 0 to 1.
struct HSBColor
{
    HSBColor() = default;
    HSBColor(float hue, float saturation, float brightness, float alpha = 1)
        : h(hue), s(saturation), b(brightness), a(alpha)
    {
    }
    explicit HSBColor(const engine::Color& color); // black has neither hue nor saturation
    engine::Color ToColor() const;

    float h = 0, s = 0, b = 0, a = 1;
};

} // namespace devtools
