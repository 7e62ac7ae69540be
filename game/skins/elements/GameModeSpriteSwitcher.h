#pragma once

#include "engine/core/Signal.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "framework/view/state/StatePreset.h"
#include "game/skins/elements/AGameModeElementSwitcher.h"
#include "game/skins/elements/GameModeElements.h"

namespace game
{

class GameModeSpriteSwitcher : public AGameModeElementSwitcher
{
public:
    static void Describe(TypeBuilder<GameModeSpriteSwitcher>& type);
    Ref<GameModeSpriteID> SpriteID;
    void SwitchByGameMode(const AGameModeSkin& skin) override;

private:
    Ref<Image> _targetImage;
};

// A state in which a switcher shows another picture.
struct GameModeSpriteSwitcherSpriteIDPreset : AStateValuePreset<GameModeSpriteSwitcher, Ref<GameModeSpriteID>>
{
    using AStateValuePreset::AStateValuePreset;
    void Write(GameModeSpriteSwitcher& target) const override
    {
        target.SpriteID = PresetState();
        target.Refresh();
    }
};

// A button whose child "Icon" shows one of two pictures, both chosen by theme.
class ToggleGameModeSpriteIDButton : public Component
{
public:
    static void Describe(TypeBuilder<ToggleGameModeSpriteIDButton>& type);

    Signal<bool> OnStatusChanged;
    bool CurrentStatus() const { return _buttonStatus; }
    virtual void SetNewStatus(bool status);

    void OnCreate() override;
    void OnEnable() override;

private:
    void SwitchStatus() { SetNewStatus(!_buttonStatus); }

    Ref<GameModeSpriteID> _onSprite, _offSprite;
    Ref<Button> _button;
    Ref<GameModeSpriteSwitcher> _target;
    bool _buttonStatus = false;
};

} // namespace game
