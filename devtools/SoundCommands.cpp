#include <cmath>
#include <numbers>

#include "devtools/Driver.h"
#include "engine/base/Errors.h"
#include "engine/sound/Audio.h"

// Reports what a player would hear.
namespace devtools
{
namespace
{

using namespace engine;
using sound::Clip;
using sound::IRenderingDevice;

double Decibels(double power)
{
    return 10 * std::log10(std::max(power, 1e-12));
}

// Keeps what lies below a frequency.
class LowPass
{
public:
    explicit LowPass(float hertz)
        : _smoothing(1 - std::exp(-2 * std::numbers::pi_v<float> * hertz / IRenderingDevice::Rate))
    {
    }
    float Next(float sample) { return _last += _smoothing * (sample - _last); }

private:
    float _smoothing, _last = 0;
};

// Renders what the game plays into memory, and keeps a record of it.
class SoundLog final : public sound::IAudioDevice
{
public:
    float PlayOnce(std::shared_ptr<const Clip> clip, float volume, float pitch) override
    {
        const std::string name = clip ? clip->Name : "none";
        const float heard = _inner->PlayOnce(std::move(clip), volume, pitch);
        if (heard == 0 && !AreEffectsMuted())
            ++_askedTwice[name];
        Note(name, heard, pitch);
        return heard;
    }
    void PlayMusic(std::vector<sound::ClipLoader> playlist, bool keepsPosition) override
    {
        for (sound::ClipLoader& song : playlist)
            song = [this, load = std::move(song)] {
                auto clip = load();
                Note(clip ? clip->Name : "none", _inner->IsMusicMuted() ? 0 : sound::MusicVolume, 1);
                return clip;
            };
        _inner->PlayMusic(std::move(playlist), keepsPosition);
    }
    void MuteEffects(bool muted) override { _inner->MuteEffects(muted); }
    void MuteMusic(bool muted) override
    {
        _isMusicMuted = muted;
        _inner->MuteMusic(muted || _hearsOnlyEffects);
    }
    bool AreEffectsMuted() const override { return _inner->AreEffectsMuted(); }
    bool IsMusicMuted() const override { return _isMusicMuted; }
    void SetSuspended(bool suspended) override { _inner->SetSuspended(suspended); }

    void HearOnlyEffects(bool enabled)
    {
        _hearsOnlyEffects = enabled;
        MuteMusic(_isMusicMuted);
    }

    void HearFrame()
    {
        std::array<float, 2 * IRenderingDevice::Rate / GameRun::FramesPerSecond> samples;
        _inner->Render(samples);
        for (size_t i = 0; i < samples.size(); i += 2)
        {
            // As a phone plays it: lows count less, highs a little more.
            const float mono = (samples[i] + samples[i + 1]) / 2;
            const float heard = 1.6f * mono - 0.6f * _mids.Next(mono) - _lows.Next(mono);
            _power += double(heard * heard);
            const float peak = std::max(std::abs(samples[i]), std::abs(samples[i + 1]));
            if (peak > _peak)
            {
                _peak = peak;
                _peakAt = Seconds();
            }
        }
        ++_frames;
    }

    // Covers the time since the last report.
    void Report(Json& answer)
    {
        const double count = double(_frames - _reported) * IRenderingDevice::Rate / GameRun::FramesPerSecond;
        answer.Set("level", std::round(10 * Decibels(_power / std::max(count, 1.))) / 10);
        answer.Set("peak", std::round(10 * Decibels(double(_peak * _peak))) / 10);
        answer.Set("peakAt", _peakAt);
        Json twice = Json::Object();
        for (const auto& [name, times] : _askedTwice)
            twice.Set(name, times);
        answer.Set("askedTwice", std::move(twice));
        answer.Set("sounds", std::exchange(_sounds, Json::Array()));
        _askedTwice.clear();
        _reported = _frames;
        _power = _peak = 0;
    }

private:
    double Seconds() const { return double(_frames) / GameRun::FramesPerSecond; }

    void Note(const std::string& name, float volume, float pitch)
    {
        _sounds.Add(Json::Object({{"at", Seconds()}, {"clip", name}, {"volume", volume}, {"pitch", pitch}}));
    }

    std::unique_ptr<IRenderingDevice> _inner = sound::OpenRenderingDevice(1);
    bool _isMusicMuted = false, _hearsOnlyEffects = false;
    int64_t _frames = 0, _reported = 0;
    Json _sounds = Json::Array();
    std::map<std::string, int> _askedTwice; // within 30 ms: the device refused
    double _power = 0, _peakAt = 0;
    float _peak = 0;
    LowPass _lows{150}, _mids{1700};
};

// While the driver listens, the log is owned by the game's audio.
struct SoundLogOwner
{
    SoundLog* Log = nullptr;
    ~SoundLogOwner()
    {
        if (Log)
            Audio::SetDevice(nullptr);
    }
};

} // namespace

void AddSoundCommands(Driver& driver)
{
    auto logOwner = std::make_shared<SoundLogOwner>();
    driver.AddCommand("listen", "listen [effects]", [logOwner](CommandWords& words, Json& answer) {
        const std::string option = words.IsEmpty() ? "" : words.Word("");
        if (!option.empty() && option != "effects")
            throw ArgumentError("the only option is \"effects\"");
        words.End();
        if (logOwner->Log)
            logOwner->Log->Report(answer);
        else
        {
            auto log = std::make_unique<SoundLog>();
            logOwner->Log = log.get();
            Audio::SetDevice(std::move(log));
        }
        logOwner->Log->HearOnlyEffects(!option.empty());
    });
    driver.AddWatch([logOwner] {
        if (logOwner->Log)
            logOwner->Log->HearFrame();
    });
}

} // namespace devtools
