#include "engine/sound/AudioDevice.h"

#include <algorithm>
#include <chrono>
#include <condition_variable>
#include <mutex>
#include <thread>

#include "engine/base/Errors.h"
#include "engine/base/Log.h"
#include "engine/sound/Mixer.h"
#include "engine/sound/Playlist.h"

namespace engine::sound
{
namespace
{

using Clock = std::chrono::steady_clock;

constexpr std::chrono::milliseconds UpdateInterval{25}, IdleInterval{500}; // of the fades
constexpr std::chrono::seconds SearchInterval{2};                          // for another device
constexpr std::chrono::duration<float> MaxFadeStep{0.05f}; // after a rest, a fade starts at its beginning

class OpenAlDevice final : public IRenderingDevice
{
public:
    OpenAlDevice(unsigned seed, std::unique_ptr<Mixer> mixer) : _mixer(std::move(mixer)), _playlist(seed) {}
    ~OpenAlDevice() override;

    void StartThread() { _thread = std::thread(&OpenAlDevice::Run, this); }

    float PlayOnce(std::shared_ptr<const Clip> clip, float volume, float pitch) override;
    void PlayMusic(std::vector<ClipLoader> playlist, bool keepsPosition) override;
    void MuteEffects(bool muted) override;
    void MuteMusic(bool muted) override;
    bool AreEffectsMuted() const override { return Locked(_effectsMuted); }
    bool IsMusicMuted() const override { return Locked(_musicMuted); }
    void SetSuspended(bool suspended) override;
    void Render(std::span<float> samples) override;

private:
    bool Locked(const bool& flag) const
    {
        std::lock_guard lock(_lock);
        return flag;
    }

    void Run();
    void Update(std::unique_lock<std::mutex>& lock, float seconds);
    bool IsNextSongDue() const;
    void StartNextSong(std::unique_lock<std::mutex>& lock);
    void LookForDevice(std::unique_lock<std::mutex>& lock);

    mutable std::mutex _lock; // for everything below
    std::condition_variable _wake;
    std::unique_ptr<Mixer> _mixer; // null while there is no device
    bool _isClosing = false, _isSuspended = false;
    bool _effectsMuted = false, _musicMuted = false;
    std::vector<ClipLoader> _songs;
    bool _keepsPosition = false;
    int _musicRequests = 0;
    Playlist _playlist;
    std::thread _thread;
};

OpenAlDevice::~OpenAlDevice()
{
    {
        std::lock_guard lock(_lock);
        _isClosing = true;
    }
    _wake.notify_all();
    if (_thread.joinable())
        _thread.join();
}

// ---- Requests -------------------------------------------------------------------------------------------

float OpenAlDevice::PlayOnce(std::shared_ptr<const Clip> clip, float volume, float pitch)
{
    std::lock_guard lock(_lock);
    if (!clip || clip->Samples.empty() || !_mixer || _isSuspended)
        return 0;
    return _mixer->PlayOnce(std::move(clip), volume, pitch);
}

void OpenAlDevice::PlayMusic(std::vector<ClipLoader> playlist, bool keepsPosition)
{
    std::lock_guard lock(_lock);
    std::erase_if(playlist, [](const ClipLoader& loader) { return !loader; });
    ++_musicRequests;
    _songs = std::move(playlist);
    _keepsPosition = keepsPosition;
    _playlist.Restart(_songs.size());
    if (_mixer)
        _mixer->EndSong();
    _wake.notify_all();
}

void OpenAlDevice::MuteEffects(bool muted)
{
    std::lock_guard lock(_lock);
    _effectsMuted = muted;
    if (_mixer)
        _mixer->MuteEffects(muted);
}

void OpenAlDevice::MuteMusic(bool muted)
{
    std::lock_guard lock(_lock);
    _musicMuted = muted;
    if (_mixer)
        _mixer->FadeMusic(0.f, muted);
}

void OpenAlDevice::SetSuspended(bool suspended)
{
    std::lock_guard lock(_lock);
    if (suspended == _isSuspended)
        return;
    _isSuspended = suspended;
    if (_mixer)
        _mixer->SetSuspended(suspended);
    _wake.notify_all();
}

void OpenAlDevice::Render(std::span<float> samples)
{
    std::unique_lock lock(_lock);
    Update(lock, float(samples.size() / 2) / float(Rate));
    _mixer->Render(samples);
}

// ---- The thread -----------------------------------------------------------------------------------------

void OpenAlDevice::Run()
{
    std::unique_lock lock(_lock);
    auto before = Clock::now();
    while (!_isClosing)
    {
        const auto now = Clock::now();
        if (!_mixer)
            LookForDevice(lock);
        else if (!_mixer->IsConnected())
        {
            log::Warning("[Sound] The audio device is gone; the game is silent until there is another one");
            _mixer = nullptr;
        }
        else
            Update(lock, std::min(std::chrono::duration<float>(now - before), MaxFadeStep).count());
        before = now;
        if (_isSuspended) // lets a phone sleep
            _wake.wait(lock, [this] { return _isClosing || !_isSuspended; });
        else
            _wake.wait_for(lock, !_mixer                    ? SearchInterval
                                 : _mixer->IsMusicPlaying() ? UpdateInterval
                                                            : IdleInterval);
    }
}

void OpenAlDevice::Update(std::unique_lock<std::mutex>& lock, float seconds)
{
    if (_isSuspended)
        return;
    if (IsNextSongDue())
        StartNextSong(lock);
    _mixer->FadeMusic(seconds, _musicMuted);
    _mixer->DeleteUnusedBuffers();
}

bool OpenAlDevice::IsNextSongDue() const
{
    return !_songs.empty() && (!_mixer->HasSong() || _mixer->SongSecondsLeft() <= MusicCrossFade);
}

void OpenAlDevice::StartNextSong(std::unique_lock<std::mutex>& lock)
{
    const size_t number = _playlist.Next();
    const ClipLoader load = _songs[number];
    const int request = _musicRequests;
    lock.unlock(); // reading takes a while, and effects must not wait for it
    const auto clip = load();
    lock.lock();
    if (request != _musicRequests)
        return; // other music has been asked for since
    if (!clip || clip->Samples.empty())
    {
        _songs.erase(_songs.begin() + ptrdiff_t(number)); // it would fail again at its next turn
        _playlist.Restart(_songs.size());
        return;
    }
    // A song that ends by itself hands over on the beat.
    const bool keepsPosition = std::exchange(_keepsPosition, false) || _mixer->HasSong();
    _mixer->StartSong(*clip, _songs.size() == 1, keepsPosition);
    if (_isSuspended)
        _mixer->SetSuspended(true);
}

void OpenAlDevice::LookForDevice(std::unique_lock<std::mutex>& lock)
{
    lock.unlock(); // it may take a while
    auto mixer = Mixer::ForSpeakers();
    lock.lock();
    if (!mixer)
        return;
    log::Info("[Sound] An audio device is available again");
    _mixer = std::move(mixer);
    _mixer->MuteEffects(_effectsMuted);
    _mixer->SetSuspended(_isSuspended);
}

} // namespace

std::unique_ptr<IAudioDevice> OpenAudioDevice(unsigned seed)
{
    auto speakers = Mixer::ForSpeakers();
    if (!speakers)
    {
        log::Warning("[Sound] No audio device can be opened; the game is silent");
        return SilentAudioDevice();
    }
    auto device = std::make_unique<OpenAlDevice>(seed, std::move(speakers));
    device->StartThread();
    return device;
}

std::unique_ptr<IRenderingDevice> OpenRenderingDevice(unsigned seed)
{
    auto mixer = Mixer::ForRendering();
    if (!mixer)
        throw Error("OpenAL can't render into memory");
    return std::make_unique<OpenAlDevice>(seed, std::move(mixer));
}

} // namespace engine::sound
