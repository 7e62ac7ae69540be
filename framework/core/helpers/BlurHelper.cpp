#include "framework/core/helpers/BlurHelper.h"

#include <algorithm>
#include <array>

#include "engine/ui/Texture.h"

namespace velk::BlurHelper
{
namespace
{

constexpr int Channels = 4;
constexpr int Colors = 3;

} // namespace

std::vector<uint8_t> OneDimensialBlur(const std::vector<uint8_t>& source, glm::ivec2 size, int radius,
                                      bool horizontal)
{
    const int length = horizontal ? size.x : size.y;
    const int lines = horizontal ? size.y : size.x;
    const int step = Channels * (horizontal ? 1 : size.x);
    const int lineStep = Channels * (horizontal ? size.x : 1);
    const int width = 2 * radius + 1;

    std::vector<uint8_t> blurred(source.size(), 255);
    for (int line = 0; line < lines; ++line)
    {
        const auto offset = [&](int at) { return static_cast<size_t>(line * lineStep + at * step); };
        const auto pixel = [&](int at) { return &source[offset(std::clamp(at, 0, length - 1))]; };
        std::array<int, Colors> sums{};
        for (int at = -radius - 1; at < radius; ++at)
            for (int color = 0; color < Colors; ++color)
                sums[static_cast<size_t>(color)] += pixel(at)[color];

        // The sums slide along the line: at each step one pixel enters and one leaves.
        for (int at = 0; at < length; ++at)
        {
            for (int color = 0; color < Colors; ++color)
            {
                int& sum = sums[static_cast<size_t>(color)];
                sum += pixel(at + radius)[color] - pixel(at - radius - 1)[color];
                blurred[offset(at) + static_cast<size_t>(color)] =
                    static_cast<uint8_t>((sum + width / 2) / width);
            }
        }
    }
    return blurred;
}

Ref<Texture> OneDimensialBlur(const Ref<Texture>& source, int radius, bool horizontal)
{
    return Texture::FromPixels(source->Size(),
                               OneDimensialBlur(source->ReadPixels(), source->Size(), radius, horizontal));
}

Ref<Texture> Blur(const Ref<Texture>& source, int radius, int iterations)
{
    auto pixels = source->ReadPixels();
    for (int i = 0; i < iterations; ++i)
    {
        pixels = OneDimensialBlur(pixels, source->Size(), radius, true);
        pixels = OneDimensialBlur(pixels, source->Size(), radius, false);
    }
    return Texture::FromPixels(source->Size(), pixels);
}

} // namespace velk::BlurHelper
