#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <span>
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

    // How loud it is heard: not at all when it has begun within the last 30 ms, for whom ever.
    virtual float PlayOnce(std::shared_ptr<const Clip> clip, float volume = 1.f, float pitch = 1.f) = 0;

    // Plays the clips in a shuffled order, for ever, each fading into the next; a single one repeats to the
    // sample. Empty stops the music. Music that keeps its place goes on where the music before is if it is as
    // long, which means the same beat.
    virtual void PlayMusic(std::vector<ClipLoader> playlist, bool keepsPlace = false) = 0;

    // Muted music goes on silently.
    virtual void MuteEffects(bool muted) = 0;
    virtual void MuteMusic(bool muted) = 0;
    virtual bool AreEffectsMuted() const = 0;
    virtual bool IsMusicMuted() const = 0;

    // The app went to the background: everything stands still until it returns.
    virtual void SetSuspended(bool suspended) = 0;
};

// Plays into memory, as fast as it is asked: for whoever listens without ears.
class IRenderingDevice : public IAudioDevice
{
public:
    static constexpr int Rate = 44100;

    // What would be heard next, in stereo. 1 is full scale; what is louder isn't cut off, as speakers would.
    virtual void Render(std::span<float> samples) = 0;
};

constexpr float MusicVolume = 0.3f;
constexpr float MusicCrossFade = 0.5f; // seconds

// Never null: without a working device one log line says so and everything is silent.
std::unique_ptr<IAudioDevice> OpenAudioDevice(unsigned seed);
std::unique_ptr<IAudioDevice> SilentAudioDevice();
std::unique_ptr<IRenderingDevice> OpenRenderingDevice(unsigned seed); // throws where there can be none

} // namespace engine::sound
