#include "engine/base/Deflate.h"

#include <algorithm>

#include <zlib.h>

#include "engine/base/Errors.h"

namespace engine
{
namespace
{

constexpr int RawWindow = -15; // negative: no header

int ZlibLevel(CompressionLevel level)
{
    switch (level)
    {
    case CompressionLevel::Fastest:
        return Z_BEST_SPEED;
    case CompressionLevel::NoCompression:
        return Z_NO_COMPRESSION;
    default:
        return Z_DEFAULT_COMPRESSION;
    }
}

z_stream StreamOver(std::string_view bytes)
{
    z_stream stream = {};
    stream.next_in = reinterpret_cast<Bytef*>(const_cast<char*>(bytes.data()));
    stream.avail_in = static_cast<uInt>(bytes.size());
    return stream;
}

void OutputTo(z_stream& stream, std::string& output, size_t from)
{
    stream.next_out = reinterpret_cast<Bytef*>(output.data() + from);
    stream.avail_out = static_cast<uInt>(output.size() - from);
}

} // namespace

std::string Deflate(std::string_view bytes, CompressionLevel level)
{
    constexpr int MemoryLevel = 8;
    auto stream = StreamOver(bytes);
    if (deflateInit2(&stream, ZlibLevel(level), Z_DEFLATED, RawWindow, MemoryLevel, Z_DEFAULT_STRATEGY) !=
        Z_OK)
        throw Error("Compression failed");
    std::string output(deflateBound(&stream, static_cast<uLong>(bytes.size())), '\0');
    OutputTo(stream, output, 0);
    const int result = deflate(&stream, Z_FINISH);
    output.resize(stream.total_out);
    deflateEnd(&stream);
    if (result != Z_STREAM_END)
        throw Error("Compression failed");
    return output;
}

std::optional<std::string> Inflate(std::string_view bytes, size_t maxSize)
{
    auto stream = StreamOver(bytes);
    if (inflateInit2(&stream, RawWindow) != Z_OK)
        throw Error("Decompression failed");
    std::string output;
    int result = Z_OK;
    while (result == Z_OK && output.size() <= maxSize)
    {
        const auto written = output.size();
        output.resize(std::min(std::max<size_t>(written * 2, 4096), maxSize + 1));
        OutputTo(stream, output, written);
        result = inflate(&stream, Z_NO_FLUSH);
        output.resize(stream.total_out);
    }
    inflateEnd(&stream);
    return result == Z_STREAM_END && output.size() <= maxSize ? std::optional(std::move(output))
                                                              : std::nullopt;
}

} // namespace engine
