#pragma once

#include <cstdint>
#include <optional>
#include <string_view>
#include <vector>

#include <glm/vec2.hpp>

namespace engine
{

// The pixels of a PNG file that came from outside, for `Texture::FromPixels`. Any thread may read one.
struct PngPicture
{
    glm::ivec2 Size{0};
    std::vector<uint8_t> Pixels; // RGBA, rows from the bottom up

    static constexpr int LongestSide = 4096; // a small file can hold a huge picture
    // None for a longer one, a broken file, and anything else.
    static std::optional<PngPicture> Read(std::string_view file);
};

} // namespace engine
