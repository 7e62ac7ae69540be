#include "framework/core/extensions/CompressionExtensions.h"

#include <iterator>

#include "engine/base/Crypto.h"
#include "engine/base/Errors.h"

namespace velk
{
namespace
{

// Far more than the game's texts need. Without a limit, a few bytes of hostile data could exhaust the memory.
constexpr size_t MaxDecompressedSize = 256 << 20;

std::string ReadRest(std::istream& input)
{
    return std::string(std::istreambuf_iterator<char>(input), {});
}

} // namespace

std::string Compress(std::string_view bytes, CompressionLevel level)
{
    return Deflate(bytes, level);
}

std::string Decompress(std::string_view bytes)
{
    auto inflated = Inflate(bytes, MaxDecompressedSize);
    if (!inflated)
        throw FormatError("The data is not valid Deflate data");
    return std::move(*inflated);
}

std::string CompressToBase64(std::string_view text)
{
    return crypto::ToBase64(Compress(text));
}

std::string DecompressFromBase64(std::string_view text)
{
    const auto bytes = crypto::FromBase64(text);
    if (!bytes)
        throw FormatError("The input is not a valid Base-64 string");
    return Decompress(*bytes);
}

std::string CompressFromStream(std::istream& input, CompressionLevel level)
{
    input.clear();
    input.seekg(0);
    return Compress(ReadRest(input), level);
}

void CompressTo(std::istream& input, std::ostream& output, CompressionLevel level)
{
    output << CompressFromStream(input, level);
}

void DecompressTo(std::istream& input, std::ostream& output)
{
    output << Decompress(ReadRest(input));
}

std::stringstream DecompressToStream(std::string_view bytes)
{
    std::stringstream stream(Decompress(bytes), std::ios::in | std::ios::out | std::ios::ate);
    stream.seekg(0, std::ios::end);
    return stream;
}

} // namespace velk
