#include "game/shell/feedback/PlayClickSFXOnClick.h"

#include "game/shell/feedback/Vibrations.h"
#include "game/shell/sound/SoundModel.h"

namespace game
{

void PlayClickSFXOnClick::OnEnable()
{
    Component::OnEnable();
    if (auto* button = Get<Button>())
        button->OnClick.Add({this, &PlayClickSFXOnClick::Play});
}

void PlayClickSFXOnClick::OnDisable()
{
    if (auto* button = Get<Button>())
        button->OnClick.Remove({this, &PlayClickSFXOnClick::Play});
    Component::OnDisable();
}

void PlayClickSFXOnClick::Play()
{
    Vibrations::Vibrate(VibrationIntensity::Moderate);
    SoundModel::Play(&SoundModel::ButtonClick);
}

} // namespace game
