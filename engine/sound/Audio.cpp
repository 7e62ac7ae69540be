#include "engine/sound/Audio.h"

#include "engine/base/Files.h"
#include "engine/core/Assets.h"
#include "engine/core/Runtime.h"

namespace engine
{
namespace
{

constexpr std::string_view Folder = "out/assets/sounds";

struct State
{
    std::unique_ptr<sound::IAudioDevice> Device;
    std::unique_ptr<sound::IAudioDevice> Silence = sound::SilentAudioDevice();
    std::vector<sound::ClipLoader> Music;
};

State& GetState()
{
    static State state;
    return state;
}

} // namespace

const std::shared_ptr<const sound::Clip>& AudioClip::Samples() const
{
    if (!std::exchange(_isRead, true) && !_file.empty())
        _samples = sound::LoadClip(_file);
    return _samples;
}

sound::IAudioDevice& Audio::Device()
{
    State& state = GetState();
    return state.Device ? *state.Device : *state.Silence;
}

void Audio::SetDevice(std::unique_ptr<sound::IAudioDevice> device)
{
    if (device)
    {
        device->MuteEffects(Device().AreEffectsMuted());
        device->MuteMusic(Device().IsMusicMuted());
        device->PlayMusic(GetState().Music);
    }
    GetState().Device = std::move(device);
}

void Audio::PlayOnce(const AudioClip* clip, float volume, float pitch)
{
    if (clip && GetState().Device)
        GetState().Device->PlayOnce(clip->Samples(), volume, pitch);
}

void Audio::PlayMusic(const std::vector<Ref<AudioClip>>& playlist, bool keepsPosition)
{
    std::vector<sound::ClipLoader>& music = GetState().Music;
    music.clear();
    for (const Ref<AudioClip>& clip : playlist)
        if (clip)
            music.push_back([file = clip->File()] { return sound::LoadClip(file); });
    Device().PlayMusic(music, keepsPosition);
}

void RegisterSoundTypes(TypeRegistry& types)
{
    types.Module("sound").Add<AudioClip>();
    Assets::Provide(Type::Of<AudioClip>(), [](std::string_view name) -> Ref<Asset> {
        for (const char* extension : {".wav", ".ogg"})
            if (const std::string file = files::Inside(std::string(Folder), name) + extension;
                files::Exists(file))
                return Make<AudioClip>(file);
        return nullptr;
    });
    Runtime::OnRuntimeStart([] {
        Audio::Device().SetSuspended(false); // the last run may have ended in the background
        Runtime::OnPause().Add([](bool isPaused) { Audio::Device().SetSuspended(isPaused); });
    });
}

} // namespace engine
