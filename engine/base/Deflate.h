#pragma once

#include <cstddef>
#include <optional>
#include <string>
#include <string_view>

namespace engine
{

enum class CompressionLevel
{
    Optimal,
    Fastest,
    NoCompression
};

// Raw Deflate, without header or check sum.
std::string Deflate(std::string_view bytes, CompressionLevel level = CompressionLevel::Optimal);
// None for broken data, and when more than `maxSize` bytes would come out.
std::optional<std::string> Inflate(std::string_view bytes, size_t maxSize);

} // namespace engine
