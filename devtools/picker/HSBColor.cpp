#include "devtools/picker/HSBColor.h"

#include <algorithm>
#include <cmath>

namespace devtools
{

using engine::Color;

HSBColor::HSBColor(const Color& color) : b(std::max({color.R, color.G, color.B})), a(color.A)
{
    const float span = b - std::min({color.R, color.G, color.B});
    if (b <= 0 || span <= 0)
        return;
    s = span / b;
    // In sixths of the colour circle, from red through green and blue.
    float sixths = (color.R - color.G) / span + 4;
    if (color.R == b)
        sixths = (color.G - color.B) / span;
    else if (color.G == b)
        sixths = (color.B - color.R) / span + 2;
    h = (sixths < 0 ? sixths + 6 : sixths) / 6;
}

Color HSBColor::ToColor() const
{
    const auto channel = [this](float offset) {
        const float sixths = std::fmod(h * 6 + offset, 6.f);
        return b - b * s * std::clamp(std::min(sixths, 4 - sixths), 0.f, 1.f);
    };
    return {channel(5), channel(3), channel(1), a};
}

} // namespace devtools
