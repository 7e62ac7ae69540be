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

// Reads a WAV or Ogg file, told apart by their content. Returns null and logs one line if it can't be read.
// Any thread.
std::shared_ptr<const Clip> LoadClip(const std::string& file);

// Loads a piece of music when its turn comes, on the device's thread: music is too large to be kept.
using ClipLoader = std::function<std::shared_ptr<const Clip>()>;

// Plays effects and music. Every call may come from any thread; null clips are ignored.
class IAudioDevice
{
public:
    virtual ~IAudioDevice() = default;

    // Returns how loud it is heard: 0 if the same clip was already started within the last 30 ms.
    virtual float PlayOnce(std::shared_ptr<const Clip> clip, float volume = 1.f, float pitch = 1.f) = 0;

    // Plays the clips in a shuffled order, for ever, each fading into the next; a single one repeats without
    // a gap. An empty list stops the music. With `keepsPosition`, the new music continues from the position
    // of the previous one if both are equally long, which means that they have the same beat.
    virtual void PlayMusic(std::vector<ClipLoader> playlist, bool keepsPosition = false) = 0;

    // Muted music continues silently.
    virtual void MuteEffects(bool muted) = 0;
    virtual void MuteMusic(bool muted) = 0;
    virtual bool AreEffectsMuted() const = 0;
    virtual bool IsMusicMuted() const = 0;

    // Pauses everything while the app is in the background.
    virtual void SetSuspended(bool suspended) = 0;
};

// Plays into memory, as fast as it is asked to: for code that listens, such as tests.
class IRenderingDevice : public IAudioDevice
{
public:
    static constexpr int Rate = 44100;

    // Fills in what would be heard next, in stereo. 1 is full scale; louder samples aren't cut off as they
    // are by speakers.
    virtual void Render(std::span<float> samples) = 0;
};

constexpr float MusicVolume = 0.3f;
constexpr float MusicCrossFade = 0.5f; // seconds

// Never null: without a working device it logs one line and everything is silent.
std::unique_ptr<IAudioDevice> OpenAudioDevice(unsigned seed);
std::unique_ptr<IAudioDevice> SilentAudioDevice();
std::unique_ptr<IRenderingDevice> OpenRenderingDevice(unsigned seed); // throws if there can't be one

} // namespace engine::sound
