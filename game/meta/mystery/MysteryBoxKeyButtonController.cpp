#include "game/meta/mystery/MysteryBoxKeyButtonController.h"

#include "engine/ui/Image.h"
#include "game/meta/rewards/CurrencyDisplayRewardExtensions.h"
#include "game/model/tutorials/ITutorialsManager.h"

namespace game
{

void MysteryBoxKeyButtonController::Describe(TypeBuilder<MysteryBoxKeyButtonController>& type)
{
    using Self = MysteryBoxKeyButtonController;
    type.Base<Component>()
        .Field("reward", &Self::_currencyDisplay)
        .Field("video", &Self::_videoButton)
        .Field("button", &Self::_button)
        .Field("open", &Self::_openButton)
        .Field("locked", &Self::_lockedCover)
        .Field("used", &Self::_usedCover)
        .Field("adSign", &Self::_adSign)
        .Field("freeSign", &Self::_freeSign)
        .Field("puzzle", &Self::_puzzleIcons)
        .Field("box", &Self::_boxImage)
        .Field("ready", &Self::_boxSpriteReady)
        .Field("opened", &Self::_boxSpriteUsed);
}

void MysteryBoxKeyButtonController::UpdateButton(const std::optional<MysteryBoxRecordsEntry>& entry,
                                                 MysteryBoxButtonState state)
{
    const bool isLocked = state == MysteryBoxButtonState::Locked;
    const bool isCollected = state == MysteryBoxButtonState::Collected;
    const bool isAvailable = state == MysteryBoxButtonState::Available;
    _button->SetInteractable(isAvailable);
    _openButton->SetActive(isAvailable);
    _lockedCover->SetActive(isLocked);
    _usedCover->SetActive(isCollected);
    _state = state;
    ShowPrice();
    for (const Ref<SceneObject>& icon : _puzzleIcons)
        icon->SetActive(!isCollected);
    _boxImage->SpriteID = isCollected ? _boxSpriteUsed : _boxSpriteReady;
    _boxImage->Refresh();

    if (!isLocked && entry)
    {
        DisplayReward(*_currencyDisplay, entry->RewardType, entry->Amount);
        return;
    }
    _currencyDisplay->CurrencyImage()->Owner().SetActive(false);
    _currencyDisplay->SetCurrencyText("???");
}

// A player whom a tutorial leads to a box opens it without a video.
void MysteryBoxKeyButtonController::ShowPrice()
{
    const bool isFree = _state == MysteryBoxButtonState::Available && IsTutorialBlockingTouches();
    _adSign->SetActive(!isFree && _state != MysteryBoxButtonState::Collected);
    _freeSign->SetActive(isFree);
}

} // namespace game
