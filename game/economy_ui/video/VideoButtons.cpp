#include "game/economy_ui/video/VideoButtons.h"

#include "engine/services/Device.h"
#include "engine/services/INetwork.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"
#include "framework/core/AGame.h"
#include "framework/effects/material/ShinyAnimator.h"
#include "game/model/tutorials/ITutorialsManager.h"
#include "game/shell/hints/HintMessagesManager.h"
#include "services/ads/IAds.h"

namespace game
{
namespace
{

constexpr float NotReadyAlpha = 0.5f;

} // namespace

void VideoButton::Describe(TypeBuilder<VideoButton>& type)
{
    type.Base<velk::VideoButton>()
        .Field("isBypassed", &VideoButton::_isBypassed)
        .Field("graphic", &VideoButton::_graphic);
}

void VideoButton::SuppressWithMessage(const std::string& messageTerm)
{
    IsDisabledWithMessage = true;
    DisabledMessageTerm = messageTerm;
    UpdateState(false);
}

void VideoButton::ResetSuppression()
{
    IsDisabledWithMessage = false;
    DisabledMessageTerm.clear();
    UpdateState();
}

void VideoButton::OnClick()
{
    if (IsVideoRunning())
        return;
    _wasRewardFree = _isBypassed || IsTutorialBlockingTouches();
    if (_wasRewardFree)
        OnVideoWatched();
    else if (IsDisabledWithMessage)
        ShowMessage(DisabledMessageTerm);
    else if (!HintMessagesManager::RefuseIfEventIsOver(GetButton()->Owner()))
        velk::VideoButton::OnClick();
}

void VideoButton::SetGraphicAlpha(bool ready)
{
    if (!_graphic && GetButton())
        _graphic = GetButton()->Get<Graphic>();
    if (!_graphic)
        return;
    _graphic->SetAlpha(ready ? 1.f : NotReadyAlpha);
    if (const Ref<ShinyAnimator> shine = _graphic->Get<ShinyAnimator>())
        shine->SetEnabled(ready);
}

// ---- With a message -----------------------------------------------------------------------------

void VideoButtonWithErrorMessage::Describe(TypeBuilder<VideoButtonWithErrorMessage>& type)
{
    type.Base<VideoButton>().Field("setGraphicAlpha", &VideoButtonWithErrorMessage::_fadesGraphic);
}

// A button that refuses clicks stays faded, even if a video becomes available.
void VideoButtonWithErrorMessage::UpdateState(bool ready)
{
    if (_fadesGraphic)
        SetGraphicAlpha(ready && !IsDisabledWithMessage);
}

void VideoButtonWithErrorMessage::OnFailedToStartVideo()
{
    VideoButton::OnFailedToStartVideo();
    ShowMessage(Device<INetwork>().IsReachable() ? HintMessagesManager::TryAgainLaterTerm()
                                                 : HintMessagesManager::UnavailableOfflineTerm());
}

void VideoButtonWithErrorMessage::OnVideoBroken()
{
    ShowMessage(HintMessagesManager::TryAgainLaterTerm());
}

void VideoButtonWithErrorMessage::ShowMessage(const std::string& term)
{
    HintMessagesManager::Refuse(GetButton()->Owner(), term);
}

// ---- Automatic ----------------------------------------------------------------------------------

void AutoVideoButton::Describe(TypeBuilder<AutoVideoButton>& type)
{
    type.Base<VideoButton>().Field("whenAvailabilityChanged",
                                   &AutoVideoButton::WhenRewardedVideoAvailabilityChanged);
}

void AutoVideoButton::OnCreate()
{
    VideoButton::OnCreate();
    if (Ref<IAds> ads = AGame::Service<IAds>())
        ads->OnRewardedVideoAvailabilityChangeSignal.Add({this, &AutoVideoButton::OnAvailabilityWhileHidden});
}

// While its object is inactive, it counts as hidden and gets no other signal.
void AutoVideoButton::OnAvailabilityWhileHidden(bool)
{
    if (_hidItself)
        UpdateState();
}

void AutoVideoButton::UpdateState(bool ready)
{
    if (!GetButton())
        return;
    ready = ready && !IsDisabledWithMessage;
    switch (WhenRewardedVideoAvailabilityChanged)
    {
    case ActionOnRewardedVideoAvailabilityChanged::SetButtonInteractable:
        GetButton()->SetInteractable(ready);
        break;
    case ActionOnRewardedVideoAvailabilityChanged::SetButtonActive:
        _hidItself = !ready;
        GetButton()->Owner().SetActive(ready);
        break;
    case ActionOnRewardedVideoAvailabilityChanged::SetGraphicAlpha:
        SetGraphicAlpha(ready);
        break;
    case ActionOnRewardedVideoAvailabilityChanged::DispatchEvent:
        break;
    }
}

} // namespace game
