#include "engine/sound/Mixer.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <filesystem>
#include <limits>

#define AL_ALEXT_PROTOTYPES
#include <AL/alext.h>

namespace engine::sound
{
namespace
{

// A second request this soon is for the same event: playing it twice would only be louder, or rattle.
constexpr float MinSecondsBetweenStarts = 0.03f;
constexpr float MinPitch = 0.1f, MaxPitch = 4.f;

void Fill(ALuint buffer, const Clip& clip)
{
    alBufferData(buffer, clip.Channels == 2 ? AL_FORMAT_STEREO16 : AL_FORMAT_MONO16, clip.Samples.data(),
                 ALsizei(clip.Samples.size() * sizeof(int16_t)), clip.Rate);
}

} // namespace

std::unique_ptr<Mixer> Mixer::ForSpeakers()
{
    // None of these overrides what the user has set. Without a sound card only a sound server can help, and
    // ALSA would fill the terminal with complaints; so would the library itself while it looks for another
    // device.
    if (!std::filesystem::exists("/dev/snd"))
        setenv("ALSOFT_DRIVERS", "pipewire,pulse", 0);
    setenv("ALSOFT_LOGLEVEL", "0", 0);
    setenv("ALSOFT_CONF", "content/sound/openal.conf", 0);
    std::unique_ptr<Mixer> mixer(new Mixer(alcOpenDevice(nullptr)));
    return mixer->Start(nullptr) ? std::move(mixer) : nullptr;
}

std::unique_ptr<Mixer> Mixer::ForRendering()
{
    constexpr ALCint Attributes[] = {ALC_FORMAT_CHANNELS_SOFT, ALC_STEREO_SOFT, ALC_FORMAT_TYPE_SOFT,
                                     ALC_FLOAT_SOFT,           ALC_FREQUENCY,   IRenderingDevice::Rate,
                                     ALC_OUTPUT_LIMITER_SOFT,  ALC_FALSE,       0};
    std::unique_ptr<Mixer> mixer(new Mixer(alcLoopbackOpenDeviceSOFT(nullptr)));
    return mixer->Start(Attributes) ? std::move(mixer) : nullptr;
}

bool Mixer::Start(const ALCint* attributes)
{
    _context = _device ? alcCreateContext(_device, attributes) : nullptr;
    if (!_context || !alcMakeContextCurrent(_context))
        return false;
    for (Effect& effect : _effects)
        alGenSources(1, &effect.Source);
    for (Song& song : _songs)
    {
        alGenSources(1, &song.Source);
        alSourcei(song.Source, AL_LOOPING, true); // the next song may take long to load
    }
    return alGetError() == AL_NO_ERROR;
}

Mixer::~Mixer()
{
    if (_context)
    {
        for (const Effect& effect : _effects)
            alDeleteSources(1, &effect.Source);
        for (Song& song : _songs)
        {
            Stop(song);
            alDeleteSources(1, &song.Source);
        }
        for (const auto& [clip, buffer] : _buffers)
            alDeleteBuffers(1, &buffer.Id);
        alcMakeContextCurrent(nullptr);
        alcDestroyContext(_context);
    }
    if (_device)
        alcCloseDevice(_device);
}

bool Mixer::IsConnected() const
{
    ALCint isConnected = ALC_TRUE;
    if (alcIsExtensionPresent(_device, "ALC_EXT_disconnect"))
        alcGetIntegerv(_device, ALC_CONNECTED, 1, &isConnected);
    return isConnected;
}

void Mixer::Render(std::span<float> samples)
{
    alcRenderSamplesSOFT(_device, samples.data(), ALCsizei(samples.size() / 2));
}

void Mixer::SetSuspended(bool suspended)
{
    if (!suspended)
        alcDeviceResumeSOFT(_device);
    const auto pauseOrResume = [suspended](ALuint source) {
        ALint state = AL_STOPPED;
        alGetSourcei(source, AL_SOURCE_STATE, &state);
        if (suspended && state == AL_PLAYING)
            alSourcePause(source);
        else if (!suspended && state == AL_PAUSED)
            alSourcePlay(source);
    };
    for (const Effect& effect : _effects)
        pauseOrResume(effect.Source);
    for (const Song& song : _songs)
        pauseOrResume(song.Source);
    if (suspended)
        alcDevicePauseSOFT(_device); // else silence is mixed and sent on, which keeps a phone awake
}

bool Mixer::IsPlaying(ALuint source)
{
    ALint state = AL_STOPPED;
    alGetSourcei(source, AL_SOURCE_STATE, &state);
    return state == AL_PLAYING || state == AL_PAUSED;
}

float Mixer::SecondsPlayed(ALuint source)
{
    ALfloat seconds = 0.f;
    alGetSourcef(source, AL_SEC_OFFSET, &seconds);
    return seconds;
}

// ---- Effects --------------------------------------------------------------------------------------------

float Mixer::PlayOnce(std::shared_ptr<const Clip> clip, float volume, float pitch)
{
    int copiesPlaying = 0;
    for (const Effect& other : _effects)
        if (other.Playing == clip && IsPlaying(other.Source))
        {
            if (SecondsPlayed(other.Source) < MinSecondsBetweenStarts * other.Pitch)
                return 0;
            ++copiesPlaying;
        }
    auto effect = std::ranges::find_if_not(_effects, &Mixer::IsPlaying, &Effect::Source);
    if (effect == _effects.end()) // the one that ends soonest is missed least
        effect = std::ranges::min_element(_effects, {}, [](const Effect& other) {
            return (other.Playing->Seconds() - SecondsPlayed(other.Source)) / other.Pitch;
        });
    Stop(*effect);
    effect->Playing = std::move(clip);
    // A dozen payouts at once sound like a few, not a dozen times as loud.
    effect->Volume = volume / std::sqrt(float(1 + copiesPlaying));
    effect->Pitch = std::clamp(pitch, MinPitch, MaxPitch);
    alSourcei(effect->Source, AL_BUFFER, ALint(BufferOf(effect->Playing)));
    alSourcef(effect->Source, AL_GAIN, _effectsMuted ? 0.f : effect->Volume);
    alSourcef(effect->Source, AL_PITCH, effect->Pitch);
    alSourcePlay(effect->Source);
    return _effectsMuted ? 0.f : effect->Volume;
}

void Mixer::MuteEffects(bool muted)
{
    _effectsMuted = muted;
    for (const Effect& effect : _effects)
        alSourcef(effect.Source, AL_GAIN, muted ? 0.f : effect.Volume);
}

void Mixer::Stop(Effect& effect)
{
    alSourceStop(effect.Source);
    alSourcei(effect.Source, AL_BUFFER, 0);
    effect.Playing.reset();
}

ALuint Mixer::BufferOf(const std::shared_ptr<const Clip>& clip)
{
    Buffer& buffer = _buffers[clip.get()];
    if (buffer.Id && buffer.Owner.lock() == clip)
        return buffer.Id;
    if (!buffer.Id)
        alGenBuffers(1, &buffer.Id);
    buffer.Owner = clip;
    Fill(buffer.Id, *clip);
    return buffer.Id;
}

void Mixer::DeleteUnusedBuffers()
{
    for (Effect& effect : _effects)
        if (effect.Playing && !IsPlaying(effect.Source))
            Stop(effect);
    std::erase_if(_buffers, [](const auto& entry) {
        const bool isUnused = entry.second.Owner.expired();
        if (isUnused)
            alDeleteBuffers(1, &entry.second.Id);
        return isUnused;
    });
}

// ---- Music ----------------------------------------------------------------------------------------------

void Mixer::StartSong(const Clip& clip, bool repeats, bool keepsPosition)
{
    const Song& last = _songs[_current];
    EndSong();
    _current = 1 - _current;
    Song& song = _songs[_current];
    Stop(song);
    song.Seconds = clip.Seconds();
    song.Repeats = repeats;
    song.IsFadingOut = song.IsBeforeStart = false;
    alGenBuffers(1, &song.Buffer);
    Fill(song.Buffer, clip);
    alSourcei(song.Source, AL_BUFFER, ALint(song.Buffer));
    alSourcef(song.Source, AL_GAIN, 0.f);
    if (keepsPosition && last.Buffer && last.Seconds == song.Seconds) // else they share no beat
    {
        ALint offset = 0;
        alGetSourcei(last.Source, AL_SAMPLE_OFFSET, &offset);
        alSourcei(song.Source, AL_SAMPLE_OFFSET, offset);
        song.IsBeforeStart = song.Seconds - float(offset) / float(clip.Rate) <= MusicCrossFade;
    }
    alSourcePlay(song.Source);
}

void Mixer::EndSong()
{
    _songs[_current].IsFadingOut = true;
}

bool Mixer::HasSong() const
{
    const Song& song = _songs[_current];
    return song.Buffer && !song.IsFadingOut;
}

float Mixer::SongSecondsLeft() const
{
    const Song& song = _songs[_current];
    return song.Repeats || song.IsBeforeStart ? std::numeric_limits<float>::infinity()
                                              : song.Seconds - SecondsPlayed(song.Source);
}

bool Mixer::IsMusicPlaying() const
{
    return _songs[0].Buffer || _songs[1].Buffer;
}

void Mixer::FadeMusic(float seconds, bool muted)
{
    for (Song& song : _songs)
    {
        if (!song.Buffer)
            continue;
        if (SecondsPlayed(song.Source) < song.Seconds - MusicCrossFade)
            song.IsBeforeStart = false;
        const float step = seconds / MusicCrossFade;
        song.Fade = std::clamp(song.Fade + (song.IsFadingOut ? -step : step), 0.f, 1.f);
        alSourcef(song.Source, AL_GAIN, muted ? 0.f : song.Fade * MusicVolume);
        if (song.IsFadingOut && song.Fade <= 0.f)
            Stop(song);
    }
}

void Mixer::Stop(Song& song)
{
    alSourceStop(song.Source);
    alSourcei(song.Source, AL_BUFFER, 0);
    if (song.Buffer)
        alDeleteBuffers(1, &song.Buffer);
    song.Buffer = 0;
    song.Fade = 0.f;
}

} // namespace engine::sound
