#pragma once

#include "engine/core/Signal.h"
#include "engine/ui/Button.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Image.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/track/skins/elements/GameModeElements.h"

namespace game
{

class AGameModeSkin;

// A part of the screen that follows the theme: again each time it is shown and when the mode changes. Where
// the theme says nothing it stays as it is.
class AGameModeElementSwitcher : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<AGameModeElementSwitcher>& type) { type.Base<AViewBehaviour>(); }

    void Refresh();
    virtual void SwitchByGameMode(const AGameModeSkin& skin) = 0;
    void OnShow() override;
    void OnHide() override;
};

class GameModeSpriteSwitcher : public AGameModeElementSwitcher
{
public:
    static void Describe(TypeBuilder<GameModeSpriteSwitcher>& type);
    Ref<GameModeSpriteID> SpriteID;
    void SwitchByGameMode(const AGameModeSkin& skin) override;

private:
    Ref<Image> _targetImage; // none: that of its own object
};

class GameModeColorSwitcher : public AGameModeElementSwitcher
{
public:
    static void Describe(TypeBuilder<GameModeColorSwitcher>& type);
    Ref<GameModeColorID> ColorID;
    void SwitchByGameMode(const AGameModeSkin& skin) override;

private:
    Ref<Graphic> _targetGraphic; // none: that of its own object
};

// A button with two pictures, each by theme, on its child "Icon".
class ToggleGameModeSpriteIDButton : public Component
{
public:
    static void Describe(TypeBuilder<ToggleGameModeSpriteIDButton>& type);

    Signal<bool> OnStatusChanged;
    bool CurrentStatus() const { return _buttonStatus; }
    virtual void SetNewStatus(bool status);

    void OnCreate() override;
    void OnEnable() override;
    void OnDisable() override;

private:
    void SwitchStatus() { SetNewStatus(!_buttonStatus); }

    Ref<GameModeSpriteID> _onSprite, _offSprite;
    Ref<Button> _button;
    Ref<GameModeSpriteSwitcher> _target;
    bool _buttonStatus = false;
};

} // namespace game
