#include "game/board/boxes/ABaseBoxController.h"

#include "framework/view/window/WindowManager.h"
#include "game/model/pools/Pools.h"
#include "game/model/tutorials/ITutorialsManager.h"
#include "game/shell/ads/InterstitialDisplayManager.h"
#include "game/shell/boot/MergerGame.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/GameModeSkinIDs.h"
#include "game/skins/SoundModel.h"
#include "services/ads/VideoButton.h"

namespace game
{

void ABoxController::Describe(TypeBuilder<ABoxController>& type)
{
    type.Base<BaseSlotItemController>()
        .Field("boxImage", &ABoxController::_boxImage)
        .Field("coverImage", &ABoxController::_coverImage)
        .Field("animator", &ABoxController::_animator)
        .Field("opacityDuringDrag", &ABoxController::_opacityDuringDrag)
        .Operation("PlayArrivalSound", &ABoxController::PlayArrivalSound)
        .Operation("PlayWindupSound", &ABoxController::PlayWindupSound)
        .Operation("PlayOpenSound", &ABoxController::PlayOpenSound)
        .Operation("Despawn", &ABoxController::Despawn);
}

void ABoxController::OnInitialize(bool)
{
    const BoxSkin& skin = Mode->GameModeSkin()->GetBoxSkinByQuality(GetBoxQuality());
    Ref<Sprite> cover, box;
    const bool isCovered = _coverImage && skin.TryGetCoverSprite(cover);
    if (isCovered)
        _coverImage->SetSprite(cover);
    if (isCovered ? skin.TryGetOpenSprite(box) : skin.TryGetClosedSprite(box))
        _boxImage->SetSprite(box);
    skin.TryGetClosedSprite(_dragSprite);
}

void ABoxController::SetAnimatorSpeed(float speed)
{
    _animatorSpeed = speed;
    if (_animator)
        _animator->SetSpeed(speed);
}

bool ABoxController::IsBoardInFront()
{
    Ref<WindowManager> windows = MergerGame::WindowMgr();
    Ref<InterstitialDisplayManager> interstitials = AGame::Service<InterstitialDisplayManager>();
    return !IsAnyTutorialActive() && !(windows && !windows->OpenedWindows().empty()) &&
           !velk::VideoButton::IsAnyVideoRunning() &&
           !(interstitials && interstitials->IsShowingInterstitial());
}

void ABoxController::PlayOpening(bool immediately)
{
    if (!_animator)
        return;
    if (immediately)
        _animator->ResetTrigger("Open");
    _animator->SetTrigger(immediately ? "OpenImmediately" : "Open");
}

void ABoxController::PlayArrivalSound()
{
    SoundModel::Play(&SoundModel::BoxArrival);
}

void ABoxController::PlayWindupSound()
{
    SoundModel::Play(&SoundModel::OpenBoxWindup);
}

void ABoxController::PlayOpenSound()
{
    SoundModel::Play(&SoundModel::OpenBox);
}

void ABoxController::Despawn()
{
    Pools::SlotItems().Despawn(Owner());
}

} // namespace game
