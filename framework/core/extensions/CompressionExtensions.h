#pragma once

#include <iosfwd>
#include <sstream>
#include <string>
#include <string_view>

#include "engine/base/Deflate.h"
#include "framework/core/Engine.h"

// Raw Deflate for bytes and texts. Broken data throws FormatError.
namespace velk
{

std::string Compress(std::string_view bytes, CompressionLevel level = CompressionLevel::Fastest);
std::string Decompress(std::string_view bytes);

inline std::string CompressToByteArray(std::string_view text)
{
    return Compress(text);
}

inline std::string DecompressFromByteArray(std::string_view bytes)
{
    return Decompress(bytes);
}

std::string CompressToBase64(std::string_view text);
std::string DecompressFromBase64(std::string_view text);

// Reads the input from its beginning; the output stays open.
void CompressTo(std::istream& input, std::ostream& output, CompressionLevel level);
// Reads the input from its current position to its end.
void DecompressTo(std::istream& input, std::ostream& output);
std::string CompressFromStream(std::istream& input, CompressionLevel level);
std::stringstream DecompressToStream(std::string_view bytes);

} // namespace velk
