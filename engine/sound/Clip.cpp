#include <algorithm>
#include <climits>
#include <cstring>
#include <optional>

#include <vorbis/vorbisfile.h>

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/sound/AudioDevice.h"

namespace engine::sound
{
namespace
{

constexpr int MaxRate = 192000;

uint32_t Number(std::string_view bytes, size_t at, size_t size)
{
    uint32_t number = 0;
    for (size_t i = 0; i < size; ++i)
        number |= uint32_t(uint8_t(bytes[at + i])) << 8 * i;
    return number;
}

bool IsPlayable(const Clip& clip)
{
    return !clip.Samples.empty() && (clip.Channels == 1 || clip.Channels == 2) && clip.Rate > 0 &&
           clip.Rate <= MaxRate;
}

// Chunks of name, size and content; 16 bit PCM only, which is what the build makes.
std::optional<Clip> ReadWav(std::string_view file)
{
    Clip clip;
    int bits = 0;
    for (size_t at = 12; at + 8 <= file.size();)
    {
        const std::string_view name = file.substr(at, 4);
        const size_t size = Number(file, at + 4, 4);
        const std::string_view content = file.substr(at + 8, size);
        if (name == "fmt " && content.size() >= 16)
        {
            clip.Channels = int(Number(content, 2, 2));
            clip.Rate = int(Number(content, 4, 4));
            bits = Number(content, 0, 2) == 1 ? int(Number(content, 14, 2)) : 0;
        }
        else if (name == "data" && bits == 16)
        {
            const size_t frame = sizeof(int16_t) * size_t(clip.Channels);
            clip.Samples.resize(frame ? content.size() / frame * size_t(clip.Channels) : 0);
            std::memcpy(clip.Samples.data(), content.data(), clip.Samples.size() * sizeof(int16_t));
        }
        at += 8 + size + size % 2;
    }
    return IsPlayable(clip) ? std::optional(std::move(clip)) : std::nullopt;
}

struct MemoryFile
{
    std::string_view Bytes;
    size_t At = 0;

    static size_t Read(void* to, size_t size, size_t count, void* source)
    {
        auto& file = *static_cast<MemoryFile*>(source);
        const size_t bytes = std::min(size * count, file.Bytes.size() - file.At);
        std::memcpy(to, file.Bytes.data() + file.At, bytes);
        file.At += bytes;
        return size ? bytes / size : 0;
    }
};

std::optional<Clip> ReadOgg(std::string_view bytes)
{
    MemoryFile source{bytes};
    OggVorbis_File ogg;
    if (ov_open_callbacks(&source, &ogg, nullptr, 0, {&MemoryFile::Read, nullptr, nullptr, nullptr}))
        return std::nullopt;
    Clip clip;
    const vorbis_info* info = ov_info(&ogg, -1);
    clip.Rate = int(info->rate);
    clip.Channels = info->channels;
    if (const ogg_int64_t length = ov_pcm_total(&ogg, -1); length > 0)
        clip.Samples.reserve(size_t(length) * size_t(clip.Channels)); // songs are large
    int16_t buffer[4096];
    for (int section = 0;;)
    {
        const long count = ov_read(&ogg, reinterpret_cast<char*>(buffer), sizeof buffer, 0, 2, 1, &section);
        if (count == OV_HOLE)
            continue;
        if (count <= 0)
            break;
        clip.Samples.insert(clip.Samples.end(), buffer, buffer + size_t(count) / sizeof(int16_t));
    }
    ov_clear(&ogg);
    return IsPlayable(clip) ? std::optional(std::move(clip)) : std::nullopt;
}

} // namespace

std::shared_ptr<const Clip> LoadClip(const std::string& path)
{
    std::optional<std::string> file;
    try
    {
        file = files::Read(path);
    }
    catch (const FileError& error)
    {
        log::Error("[Sound] {}; it stays silent", error.what());
        return nullptr;
    }
    if (!file)
    {
        log::Error("[Sound] {} is missing; it stays silent", path);
        return nullptr;
    }
    auto clip = file->starts_with("RIFF") ? ReadWav(*file) : ReadOgg(*file);
    if (!clip)
    {
        log::Error("[Sound] {} is neither 16 bit WAV nor Ogg Vorbis; it stays silent", path);
        return nullptr;
    }
    const size_t slash = path.find_last_of('/') + 1;
    clip->Name = path.substr(slash, path.find_last_of('.') - slash);
    return std::make_shared<const Clip>(std::move(*clip));
}

} // namespace engine::sound
