#pragma once

#include <cstdint>
#include <optional>
#include <string_view>
#include <vector>

#include <glm/vec2.hpp>

namespace engine
{

// The pixels of a PNG file from outside the game, for `Texture::FromPixels`. Can be read on any thread.
struct PngPicture
{
    glm::ivec2 Size{0};
    std::vector<uint8_t> Pixels; // RGBA, rows from the bottom up

    static constexpr int MaxSide = 4096; // a small file can hold a huge picture
    // Empty if a side is longer, the file is broken, or it isn't a PNG file.
    static std::optional<PngPicture> Read(std::string_view file);
};

} // namespace engine
