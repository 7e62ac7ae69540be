#include "game/skins/elements/GameModeSpriteSwitcher.h"

#include "game/skins/AGameModeSkin.h"

namespace game
{

void GameModeSpriteSwitcher::Describe(TypeBuilder<GameModeSpriteSwitcher>& type)
{
    type.Base<AGameModeElementSwitcher>()
        .Field("id", &GameModeSpriteSwitcher::SpriteID, Field::Main)
        .Field("image", &GameModeSpriteSwitcher::_targetImage);
}

void GameModeSpriteSwitcher::SwitchByGameMode(const AGameModeSkin& skin)
{
    const Ref<Sprite>* sprite = SpriteID ? skin.GameModeSprites.Find(SpriteID) : nullptr;
    if (sprite && IsEnabled() && Target(_targetImage))
        _targetImage->SetSprite(*sprite);
}

// ---- Button -----------------------------------------------------------------------------------------

void ToggleGameModeSpriteIDButton::Describe(TypeBuilder<ToggleGameModeSpriteIDButton>& type)
{
    type.Base<Component>()
        .Field("on", &ToggleGameModeSpriteIDButton::_onSprite)
        .Field("off", &ToggleGameModeSpriteIDButton::_offSprite);
}

void ToggleGameModeSpriteIDButton::OnCreate()
{
    Component::OnCreate();
    _button = Get<Button>();
    _target = _button->Owner().Find("Icon")->Get<GameModeSpriteSwitcher>();
}

void ToggleGameModeSpriteIDButton::OnEnable()
{
    Component::OnEnable();
    Listen(_button->OnClick, &ToggleGameModeSpriteIDButton::SwitchStatus);
}

void ToggleGameModeSpriteIDButton::SetNewStatus(bool status)
{
    _buttonStatus = status;
    _target->SpriteID = status ? _onSprite : _offSprite;
    _target->Refresh();
    OnStatusChanged.Dispatch(status);
}

} // namespace game
