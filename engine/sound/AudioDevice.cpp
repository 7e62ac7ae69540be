#include "engine/sound/AudioDevice.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <condition_variable>
#include <cstdlib>
#include <filesystem>
#include <map>
#include <mutex>
#include <optional>
#include <thread>

#include <AL/al.h>
#include <AL/alc.h>
#include <AL/alext.h>

#include "engine/base/Log.h"
#include "engine/sound/Playlist.h"

namespace engine::sound
{
namespace
{

using Clock = std::chrono::steady_clock;

constexpr size_t EffectVoices = 24;                          // more at once is only noise
constexpr std::chrono::milliseconds Step{25}, IdleStep{500}; // of the fades
constexpr std::chrono::duration<float> LongestStep{0.05f};   // after a rest a fade starts at its start
constexpr float MinPitch = 0.1f, MaxPitch = 4.f;

class OpenAlDevice final : public IAudioDevice
{
public:
    explicit OpenAlDevice(unsigned seed) : _playlist(seed) {}
    ~OpenAlDevice() override;

    bool Open();

    void PlayOnce(std::shared_ptr<const Clip> clip, float volume, float pitch) override;
    void PlayMusic(std::vector<ClipLoader> playlist) override;
    void MuteEffects(bool muted) override;
    void MuteMusic(bool muted) override;
    bool AreEffectsMuted() const override { return Locked(_effectsMuted); }
    bool IsMusicMuted() const override { return Locked(_musicMuted); }
    void SetSuspended(bool suspended) override;

private:
    struct Voice
    {
        ALuint Source = 0;
        std::shared_ptr<const Clip> Playing;
        float Volume = 1.f;
        float Fade = 1.f; // music: 0 to 1
        bool IsLeaving = false;
    };

    bool Locked(const bool& flag) const
    {
        std::lock_guard lock(_lock);
        return flag;
    }
    ALuint BufferOf(const std::shared_ptr<const Clip>& clip);
    void Start(Voice& voice, std::shared_ptr<const Clip> clip, float volume, float pitch);
    static void Stop(Voice& voice);
    static bool IsPlaying(const Voice& voice);
    static float SecondsLeft(const Voice& voice);

    void Run();
    bool IsNextSongDue() const;
    void StartNextSong(std::unique_lock<std::mutex>& lock);
    void FadeMusic(float seconds);
    void ForgetUnusedBuffers();
    void CheckConnection();

    mutable std::mutex _lock; // for all that follows
    std::condition_variable _wake;
    ALCdevice* _device = nullptr;
    ALCcontext* _context = nullptr;
    bool _isLost = false, _isClosing = false, _isSuspended = false;
    bool _effectsMuted = false, _musicMuted = false;
    std::array<Voice, EffectVoices> _effects;
    std::array<Voice, 2> _music; // one comes while the other leaves
    size_t _current = 0;
    std::vector<ClipLoader> _songs;
    int _musicRequests = 0;
    Playlist _playlist;
    struct Buffer
    {
        std::weak_ptr<const Clip> Owner;
        ALuint Id = 0;
    };
    std::map<const Clip*, Buffer> _buffers;
    std::thread _thread;
};

bool OpenAlDevice::Open()
{
    // Without a sound card only a sound server can help, and ALSA would fill the terminal with complaints.
    if (!std::filesystem::exists("/dev/snd"))
        setenv("ALSOFT_DRIVERS", "pipewire,pulse", 0); // who chose for himself is obeyed
    _device = alcOpenDevice(nullptr);
    _context = _device ? alcCreateContext(_device, nullptr) : nullptr;
    if (!_context || !alcMakeContextCurrent(_context))
        return false;
    for (Voice& voice : _effects)
        alGenSources(1, &voice.Source);
    for (Voice& voice : _music)
        alGenSources(1, &voice.Source);
    if (alGetError() != AL_NO_ERROR)
        return false;
    _thread = std::thread(&OpenAlDevice::Run, this);
    return true;
}

OpenAlDevice::~OpenAlDevice()
{
    {
        std::lock_guard lock(_lock);
        _isClosing = true;
    }
    _wake.notify_all();
    if (_thread.joinable())
        _thread.join();
    if (_context)
    {
        for (const Voice& voice : _effects)
            alDeleteSources(1, &voice.Source);
        for (const Voice& voice : _music)
            alDeleteSources(1, &voice.Source);
        for (const auto& [clip, buffer] : _buffers)
            alDeleteBuffers(1, &buffer.Id);
        alcMakeContextCurrent(nullptr);
        alcDestroyContext(_context);
    }
    if (_device)
        alcCloseDevice(_device);
}

// ---- Voices ---------------------------------------------------------------------------------------------

ALuint OpenAlDevice::BufferOf(const std::shared_ptr<const Clip>& clip)
{
    Buffer& buffer = _buffers[clip.get()];
    if (buffer.Id && buffer.Owner.lock() == clip)
        return buffer.Id;
    if (!buffer.Id)
        alGenBuffers(1, &buffer.Id);
    buffer.Owner = clip;
    alBufferData(buffer.Id, clip->Channels == 2 ? AL_FORMAT_STEREO16 : AL_FORMAT_MONO16, clip->Samples.data(),
                 ALsizei(clip->Samples.size() * sizeof(int16_t)), clip->Rate);
    return buffer.Id;
}

void OpenAlDevice::Start(Voice& voice, std::shared_ptr<const Clip> clip, float volume, float pitch)
{
    Stop(voice);
    voice.Playing = std::move(clip);
    voice.Volume = volume;
    alSourcei(voice.Source, AL_BUFFER, ALint(BufferOf(voice.Playing)));
    alSourcef(voice.Source, AL_PITCH, std::clamp(pitch, MinPitch, MaxPitch));
    alSourcePlay(voice.Source);
}

void OpenAlDevice::Stop(Voice& voice)
{
    alSourceStop(voice.Source);
    alSourcei(voice.Source, AL_BUFFER, 0);
    voice.Playing.reset();
}

bool OpenAlDevice::IsPlaying(const Voice& voice)
{
    ALint state = AL_STOPPED;
    alGetSourcei(voice.Source, AL_SOURCE_STATE, &state);
    return state == AL_PLAYING || state == AL_PAUSED;
}

float OpenAlDevice::SecondsLeft(const Voice& voice)
{
    ALfloat at = 0.f;
    alGetSourcef(voice.Source, AL_SEC_OFFSET, &at);
    return voice.Playing->Seconds() - at;
}

// ---- Requests -------------------------------------------------------------------------------------------

void OpenAlDevice::PlayOnce(std::shared_ptr<const Clip> clip, float volume, float pitch)
{
    std::lock_guard lock(_lock);
    if (!clip || clip->Samples.empty() || _isLost || _isSuspended)
        return;
    auto voice = std::ranges::find_if_not(_effects, &OpenAlDevice::IsPlaying);
    if (voice == _effects.end()) // the one that ends soonest is missed least
        voice = std::ranges::min_element(_effects, {}, &OpenAlDevice::SecondsLeft);
    // A dozen payouts at once sound like a few, not like a dozen times one.
    const auto crowd = std::ranges::count_if(_effects, [&](const Voice& other)
                                             { return other.Playing == clip && IsPlaying(other); });
    volume /= std::sqrt(float(1 + crowd));
    alSourcef(voice->Source, AL_GAIN, _effectsMuted ? 0.f : volume);
    Start(*voice, std::move(clip), volume, pitch);
}

void OpenAlDevice::PlayMusic(std::vector<ClipLoader> playlist)
{
    std::lock_guard lock(_lock);
    std::erase_if(playlist, [](const ClipLoader& loader) { return !loader; });
    ++_musicRequests;
    _songs = std::move(playlist);
    _playlist.Restart(_songs.size());
    _music[_current].IsLeaving = true;
    _wake.notify_all();
}

void OpenAlDevice::MuteEffects(bool muted)
{
    std::lock_guard lock(_lock);
    _effectsMuted = muted;
    if (!_isLost)
        for (const Voice& voice : _effects)
            alSourcef(voice.Source, AL_GAIN, muted ? 0.f : voice.Volume);
}

void OpenAlDevice::MuteMusic(bool muted)
{
    std::lock_guard lock(_lock);
    _musicMuted = muted;
    if (!_isLost)
        FadeMusic(0.f);
}

void OpenAlDevice::SetSuspended(bool suspended)
{
    std::lock_guard lock(_lock);
    if (_isLost || suspended == _isSuspended)
        return;
    _isSuspended = suspended;
    const auto turn = [suspended](const Voice& voice)
    {
        ALint state = AL_STOPPED;
        alGetSourcei(voice.Source, AL_SOURCE_STATE, &state);
        if (suspended && state == AL_PLAYING)
            alSourcePause(voice.Source);
        else if (!suspended && state == AL_PAUSED)
            alSourcePlay(voice.Source);
    };
    std::ranges::for_each(_effects, turn);
    std::ranges::for_each(_music, turn);
    _wake.notify_all();
}

// ---- The device's own thread ----------------------------------------------------------------------------

void OpenAlDevice::Run()
{
    std::unique_lock lock(_lock);
    auto before = Clock::now();
    while (!_isClosing && !_isLost)
    {
        const auto now = Clock::now();
        if (!_isSuspended)
        {
            if (IsNextSongDue())
                StartNextSong(lock);
            FadeMusic(std::min(std::chrono::duration<float>(now - before), LongestStep).count());
            ForgetUnusedBuffers();
            CheckConnection();
        }
        before = now;
        const bool hasMusic = _music[0].Playing || _music[1].Playing;
        _wake.wait_for(lock, hasMusic && !_isSuspended ? Step : IdleStep);
    }
}

bool OpenAlDevice::IsNextSongDue() const
{
    const Voice& current = _music[_current];
    return !_songs.empty() &&
           (!current.Playing || current.IsLeaving || SecondsLeft(current) <= MusicCrossFade);
}

void OpenAlDevice::StartNextSong(std::unique_lock<std::mutex>& lock)
{
    const size_t number = _playlist.Next();
    const ClipLoader load = _songs[number];
    const int request = _musicRequests;
    lock.unlock(); // reading takes a while, and effects must not wait for it
    auto clip = load();
    lock.lock();
    if (request != _musicRequests)
        return; // other music is wanted by now
    _music[_current].IsLeaving = true;
    if (!clip || clip->Samples.empty())
    {
        _songs.erase(_songs.begin() + ptrdiff_t(number)); // its next turn would go no better
        _playlist.Restart(_songs.size());
        return;
    }
    _current = 1 - _current;
    Voice& next = _music[_current];
    next.Fade = 0.f;
    next.IsLeaving = false;
    alSourcef(next.Source, AL_GAIN, 0.f);
    Start(next, std::move(clip), MusicVolume, 1.f);
    if (_isSuspended)
        alSourcePause(next.Source);
}

void OpenAlDevice::FadeMusic(float seconds)
{
    for (Voice& voice : _music)
    {
        if (!voice.Playing)
            continue;
        const float step = seconds / MusicCrossFade;
        voice.Fade = std::clamp(voice.Fade + (voice.IsLeaving ? -step : step), 0.f, 1.f);
        alSourcef(voice.Source, AL_GAIN, _musicMuted ? 0.f : voice.Fade * MusicVolume);
        if (voice.IsLeaving && voice.Fade <= 0.f)
            Stop(voice);
    }
}

void OpenAlDevice::ForgetUnusedBuffers()
{
    for (Voice& voice : _effects)
        if (voice.Playing && !IsPlaying(voice))
            Stop(voice);
    std::erase_if(_buffers,
                  [](const auto& entry)
                  {
                      const bool isUnused = entry.second.Owner.expired();
                      if (isUnused)
                          alDeleteBuffers(1, &entry.second.Id);
                      return isUnused;
                  });
}

void OpenAlDevice::CheckConnection()
{
    ALCint isConnected = ALC_TRUE;
    if (alcIsExtensionPresent(_device, "ALC_EXT_disconnect"))
        alcGetIntegerv(_device, ALC_CONNECTED, 1, &isConnected);
    if (isConnected)
        return;
    _isLost = true;
    log::Warning("[Sound] The audio device is gone; the game goes on silently");
}

} // namespace

std::unique_ptr<IAudioDevice> OpenAudioDevice(unsigned seed)
{
    auto device = std::make_unique<OpenAlDevice>(seed);
    if (device->Open())
        return device;
    log::Warning("[Sound] No audio device can be opened; the game is silent");
    return SilentAudioDevice();
}

} // namespace engine::sound
