#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <vector>

namespace engine::sound
{

// Decoded sound: 16 bit, one or two channels.
struct Clip
{
    std::string Name;
    int Rate = 44100;
    int Channels = 1;
    std::vector<int16_t> Samples;

    float Seconds() const { return Samples.empty() ? 0.f : float(Samples.size()) / float(Rate * Channels); }
};

// WAV or Ogg by content. Null, with one log line, when it can't be read. Any thread.
std::shared_ptr<const Clip> LoadClip(const std::string& file);

// Gives a piece of music when its turn comes, on the device's thread: music is too large to be kept.
using ClipLoader = std::function<std::shared_ptr<const Clip>()>;

// Plays effects and music. Every call may come from any thread; null clips are ignored.
class IAudioDevice
{
public:
    virtual ~IAudioDevice() = default;

    virtual void PlayOnce(std::shared_ptr<const Clip> clip, float volume = 1.f, float pitch = 1.f) = 0;

    // Plays the clips in a shuffled order, for ever, each fading into the next. Empty stops the music.
    virtual void PlayMusic(std::vector<ClipLoader> playlist) = 0;

    // Muted music goes on silently.
    virtual void MuteEffects(bool muted) = 0;
    virtual void MuteMusic(bool muted) = 0;
    virtual bool AreEffectsMuted() const = 0;
    virtual bool IsMusicMuted() const = 0;

    // The app went to the background: everything stands still until it returns.
    virtual void SetSuspended(bool suspended) = 0;
};

constexpr float MusicVolume = 0.3f;
constexpr float MusicCrossFade = 0.5f; // seconds

// Never null: without a working device one log line says so and everything is silent.
std::unique_ptr<IAudioDevice> OpenAudioDevice(unsigned seed);
std::unique_ptr<IAudioDevice> SilentAudioDevice();

} // namespace engine::sound
