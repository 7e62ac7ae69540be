#include <atomic>

#include "engine/sound/AudioDevice.h"

namespace engine::sound
{
namespace
{

// Remembers what is muted, so that menus show the same with and without a device.
class SilentDevice final : public IAudioDevice
{
public:
    float PlayOnce(std::shared_ptr<const Clip>, float, float) override { return 0; }
    void PlayMusic(std::vector<ClipLoader>, bool) override {}
    void MuteEffects(bool muted) override { _effectsMuted = muted; }
    void MuteMusic(bool muted) override { _musicMuted = muted; }
    bool AreEffectsMuted() const override { return _effectsMuted; }
    bool IsMusicMuted() const override { return _musicMuted; }
    void SetSuspended(bool) override {}

private:
    std::atomic<bool> _effectsMuted = false, _musicMuted = false;
};

} // namespace

std::unique_ptr<IAudioDevice> SilentAudioDevice()
{
    return std::make_unique<SilentDevice>();
}

} // namespace engine::sound
