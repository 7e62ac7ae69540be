#include "game/shell/feedback/PlayClickSFXOnClick.h"

#include "game/model/feedback/Vibrations.h"
#include "game/skins/SoundModel.h"

namespace game
{

void PlayClickSFXOnClick::OnEnable()
{
    Component::OnEnable();
    if (auto* button = Get<Button>())
        Listen(button->OnWillClick, &PlayClickSFXOnClick::Play);
}

void PlayClickSFXOnClick::Play()
{
    Vibrations::Vibrate(VibrationIntensity::Moderate);
    SoundModel::Play(&SoundModel::ButtonClick);
}

} // namespace game
