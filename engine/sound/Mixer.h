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

// All that sounds on one opened device. Gone with it; whoever looks for another device makes a new one.
// One thread at a time, and one mixer: OpenAL knows a single current device.
class Mixer
{
public:
    static std::unique_ptr<Mixer> ForSpeakers();
    static std::unique_ptr<Mixer> ForRendering(); // plays only when asked to, see Render
    ~Mixer();

    bool IsConnected() const;

    // How loud it is heard; 0 when it has only just begun.
    float PlayOnce(std::shared_ptr<const Clip> clip, float volume, float pitch);
    void MuteEffects(bool muted);

    // The song fades in while the one before leaves: from its start, or from where the other one is. It goes
    // on until the next one is there.
    void StartSong(const Clip& song, bool repeats, bool keepsPlace);
    void EndSong();
    bool HasSong() const;
    float SongSecondsLeft() const; // endless when it repeats
    bool IsMusicPlaying() const;   // also one that leaves
    void FadeMusic(float seconds, bool muted);

    void SetSuspended(bool suspended);
    void ForgetUnusedBuffers();

    void Render(std::span<float> samples);

private:
    static constexpr size_t EffectVoices = 24; // more at once is only noise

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
        bool Repeats = false, IsLeaving = false;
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
    std::array<Song, 2> _songs; // one comes while the other leaves
    size_t _current = 0;
    std::map<const Clip*, Buffer> _buffers;
};

} // namespace engine::sound
