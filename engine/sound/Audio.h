#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/core/Object.h"
#include "engine/sound/AudioDevice.h"

namespace engine
{

class TypeRegistry;

// A sound of the game by name: `Assets::Load<AudioClip>("ButtonClick")`. Read when first played.
class AudioClip : public Asset
{
public:
    AudioClip() = default;
    explicit AudioClip(std::string file) : _file(std::move(file)) {}

    const std::string& File() const { return _file; }
    // Read once and kept. Null if the file is missing or broken.
    const std::shared_ptr<const sound::Clip>& Samples() const;

private:
    std::string _file;
    mutable std::shared_ptr<const sound::Clip> _samples;
    mutable bool _isRead = false;
};

// Plays the game's sounds. Silent until a device is set, as in headless runs, which then read no files.
class Audio
{
public:
    static sound::IAudioDevice& Device();
    // Null: silence. A new device continues the music, muted if the last one was.
    static void SetDevice(std::unique_ptr<sound::IAudioDevice> device);

    static void PlayOnce(const AudioClip* clip, float volume = 1.f, float pitch = 1.f);
    static void PlayMusic(const std::vector<Ref<AudioClip>>& playlist, bool keepsPosition = false);
};

void RegisterSoundTypes(TypeRegistry& types);

} // namespace engine
