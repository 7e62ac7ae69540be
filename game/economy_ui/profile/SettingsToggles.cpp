#include "game/economy_ui/profile/SettingsToggles.h"

#include "engine/services/Device.h"
#include "engine/services/IAppHost.h"
#include "engine/sound/Audio.h"
#include "game/model/feedback/Vibrations.h"
#include "game/model/save/SaveData.h"

namespace game
{

void ASettingsToggleButton::OnStart()
{
    ToggleObserverButton::OnStart();
    if (!SaveData::AppData()) // shown before player data exists
        return;
    Observe(_valueHolder);
    _valueHolder->OnChange.Add({this, &ASettingsToggleButton::ValueHolderOnChange});
    _valueHolder->Value(GetSavedValue());
    OnValueChanged(_valueHolder->Value(), false);
}

void ASettingsToggleButton::ValueHolderOnChange(bool value, bool)
{
    SetSavedValue(value);
    ApplyValue(value);
}

bool MusicToggleButton::GetSavedValue()
{
    return SaveData::AppData()->MusicEnabled;
}

void MusicToggleButton::SetSavedValue(bool value)
{
    SaveData::AppData()->MusicEnabled = value;
}

void MusicToggleButton::ApplyValue(bool value)
{
    Audio::Device().MuteMusic(!value);
}

bool SoundToggleButton::GetSavedValue()
{
    return SaveData::AppData()->SoundsEnabled;
}

void SoundToggleButton::SetSavedValue(bool value)
{
    SaveData::AppData()->SoundsEnabled = value;
}

void SoundToggleButton::ApplyValue(bool value)
{
    Audio::Device().MuteEffects(!value);
}

bool VibrationsToggleButton::GetSavedValue()
{
    return Vibrations::VibrationsEnabled();
}

void VibrationsToggleButton::SetSavedValue(bool value)
{
    Vibrations::SetVibrationsEnabled(value);
}

bool LowFPSToggleButton::GetSavedValue()
{
    return SaveData::AppData()->LowFPSModeEnabled;
}

void LowFPSToggleButton::SetSavedValue(bool value)
{
    SaveData::AppData()->LowFPSModeEnabled = value;
}

void LowFPSToggleButton::ApplyValue(bool)
{
    Device<IAppHost>().SetTargetFps(SaveData::AppData()->TargetFps());
}

} // namespace game
