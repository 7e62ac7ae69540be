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

// Raw Deflate, without header or checksum.
std::string Deflate(std::string_view bytes, CompressionLevel level = CompressionLevel::Optimal);
// Empty if the data is broken or would give more than `maxSize` bytes.
std::optional<std::string> Inflate(std::string_view bytes, size_t maxSize);

} // namespace engine
