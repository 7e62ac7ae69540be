#pragma once

#include <array>
#include <map>
#include <memory>
#include <span>

#include <AL/al.h>
#include <AL/alc.h>

#include "engine/sound/AudioDevice.h"

namespace engine::sound
{

// Everything that plays on one opened device. It is lost with the device; another device needs a new mixer.
// Use it from one thread at a time, and only one mixer: OpenAL has a single current device.
class Mixer
{
public:
    static std::unique_ptr<Mixer> ForSpeakers();
    static std::unique_ptr<Mixer> ForRendering(); // plays only when `Render` is called
    ~Mixer();

    bool IsConnected() const;

    // Returns how loud it is heard; 0 if the clip has only just been started.
    float PlayOnce(std::shared_ptr<const Clip> clip, float volume, float pitch);
    void MuteEffects(bool muted);

    // Fades the song in while the previous one fades out: from its start, or from the other one's position.
    // It plays until the next one starts.
    void StartSong(const Clip& song, bool repeats, bool keepsPosition);
    void EndSong();
    bool HasSong() const;
    float SongSecondsLeft() const; // endless if it repeats
    bool IsMusicPlaying() const;   // includes a song that is fading out
    void FadeMusic(float seconds, bool muted);

    void SetSuspended(bool suspended);
    void DeleteUnusedBuffers();

    void Render(std::span<float> samples);

private:
    static constexpr size_t EffectVoices = 24; // more at once would only be noise

    struct Effect
    {
        ALuint Source = 0;
        std::shared_ptr<const Clip> Playing;
        float Volume = 1.f, Pitch = 1.f;
    };
    struct Song
    {
        ALuint Source = 0;
        ALuint Buffer = 0; // 0: silent. The only copy: songs are large
        float Seconds = 0.f;
        float Fade = 0.f; // 0 to 1
        bool Repeats = false, IsFadingOut = false;
        bool IsBeforeStart = false; // fades in with its own last moment, then begins
    };
    struct Buffer
    {
        std::weak_ptr<const Clip> Owner;
        ALuint Id = 0;
    };

    explicit Mixer(ALCdevice* device) : _device(device) {}
    bool Start(const ALCint* attributes);
    ALuint BufferOf(const std::shared_ptr<const Clip>& clip);
    static bool IsPlaying(ALuint source);
    static float SecondsPlayed(ALuint source);
    static void Stop(Effect& effect);
    static void Stop(Song& song);

    ALCdevice* _device;
    ALCcontext* _context = nullptr;
    bool _effectsMuted = false;
    std::array<Effect, EffectVoices> _effects;
    std::array<Song, 2> _songs; // one fades in while the other fades out
    size_t _current = 0;
    std::map<const Clip*, Buffer> _buffers;
};

} // namespace engine::sound
