#pragma once

#include "framework/data/currency/CurrencyDisplay.h"
#include "game/economy_ui/video/VideoButtons.h"
#include "game/model/save/AppDataSO.h"
#include "game/skins/elements/GameModeSpriteSwitcher.h"

namespace game
{

enum class MysteryBoxButtonState
{
    Locked = 0,
    Available = 1,
    Collected = 2
};

// One small box of the chain, opened by a video.
class MysteryBoxKeyButtonController : public Component
{
public:
    static void Describe(TypeBuilder<MysteryBoxKeyButtonController>& type);

    VideoButtonWithErrorMessage& VideoButton() const { return *_videoButton; }
    // Without an entry, the content isn't known yet.
    void UpdateButton(const std::optional<MysteryBoxRecordsEntry>& entry, MysteryBoxButtonState state);

    void OnFrame() override { ShowPrice(); }

private:
    void ShowPrice();

    MysteryBoxButtonState _state = MysteryBoxButtonState::Locked;
    Ref<CurrencyDisplay> _currencyDisplay;
    Ref<VideoButtonWithErrorMessage> _videoButton;
    Ref<Button> _button;
    Ref<SceneObject> _openButton, _lockedCover, _usedCover, _adSign, _freeSign;
    std::vector<Ref<SceneObject>> _puzzleIcons;
    Ref<GameModeSpriteSwitcher> _boxImage;
    Ref<GameModeSpriteID> _boxSpriteReady, _boxSpriteUsed;
};

} // namespace game
