#include "game/track/skins/elements/GameModeSpriteSwitcher.h"

#include "game/shell/mode/GameMode.h"
#include "game/track/skins/AGameModeSkin.h"

namespace game
{

void AGameModeElementSwitcher::Refresh()
{
    Ref<GameMode> mode = GameMode::Current();
    if (mode && IsEnabled())
        SwitchByGameMode(*mode->GameModeSkin());
}

void AGameModeElementSwitcher::OnShow()
{
    AViewBehaviour::OnShow();
    GameMode::OnGameModeChanged().Add({this, &AGameModeElementSwitcher::Refresh});
    Refresh();
}

void AGameModeElementSwitcher::OnHide()
{
    AViewBehaviour::OnHide();
    GameMode::OnGameModeChanged().Remove({this, &AGameModeElementSwitcher::Refresh});
}

void GameModeSpriteSwitcher::Describe(TypeBuilder<GameModeSpriteSwitcher>& type)
{
    type.Base<AGameModeElementSwitcher>()
        .Field("id", &GameModeSpriteSwitcher::SpriteID, Field::Main)
        .Field("image", &GameModeSpriteSwitcher::_targetImage);
}

void GameModeSpriteSwitcher::SwitchByGameMode(const AGameModeSkin& skin)
{
    if (!_targetImage)
        _targetImage = Get<Image>();
    const Ref<Sprite>* sprite = SpriteID ? skin.GameModeSprites.Find(SpriteID) : nullptr;
    if (sprite && IsEnabled())
        _targetImage->SetSprite(*sprite);
}

void GameModeColorSwitcher::Describe(TypeBuilder<GameModeColorSwitcher>& type)
{
    type.Base<AGameModeElementSwitcher>()
        .Field("id", &GameModeColorSwitcher::ColorID, Field::Main)
        .Field("graphic", &GameModeColorSwitcher::_targetGraphic);
}

void GameModeColorSwitcher::SwitchByGameMode(const AGameModeSkin& skin)
{
    if (!_targetGraphic)
        _targetGraphic = Get<Graphic>();
    if (const Color* color = ColorID ? skin.GameModeColors.Find(ColorID) : nullptr)
        _targetGraphic->SetColor(*color);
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
    _button->OnClick.Add({this, &ToggleGameModeSpriteIDButton::SwitchStatus});
}

void ToggleGameModeSpriteIDButton::OnDisable()
{
    _button->OnClick.Remove({this, &ToggleGameModeSpriteIDButton::SwitchStatus});
    Component::OnDisable();
}

void ToggleGameModeSpriteIDButton::SetNewStatus(bool status)
{
    _buttonStatus = status;
    _target->SpriteID = status ? _onSprite : _offSprite;
    _target->Refresh();
    OnStatusChanged.Dispatch(status);
}

} // namespace game
