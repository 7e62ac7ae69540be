#include "services/ads/VideoButton.h"

#include <limits>

#include "engine/base/Random.h"
#include "engine/core/RunStatic.h"
#include "engine/core/Time.h"
#include "engine/services/Device.h"
#include "engine/services/INetwork.h"
#include "framework/core/scene/ComponentExtensions.h"
#include "services/ads/IAds.h"

namespace velk
{
namespace
{

RunStatic<Ref<VideoButton>> LastStarted;

} // namespace

// ---- Availability -------------------------------------------------------------------------------

void VideoDisplay::Describe(TypeBuilder<VideoDisplay>& type)
{
    type.Base<AViewBehaviour>().Field("availability", &VideoDisplay::_availabilityState);
}

void VideoDisplay::OnShow()
{
    AViewBehaviour::OnShow();
    if (Ref<IAds> ads = AGame::Service<IAds>())
        Listen(ads->OnRewardedVideoAvailabilityChangeSignal, &VideoDisplay::OnAvailabilityChanged);
    UpdateState();
}

void VideoDisplay::OnAvailabilityChanged(bool available)
{
    UpdateState(available && !AGame::Service<IAds>()->IsRewardedVideoTurnedOff());
}

void VideoDisplay::UpdateState()
{
    Ref<IAds> ads = AGame::Service<IAds>();
    UpdateState(ads && ads->IsRewardedVideoReady() && !ads->IsRewardedVideoTurnedOff());
}

void VideoDisplay::UpdateState(bool ready)
{
    _currentState = !Device<INetwork>().IsReachable() ? AdvertState::Unavailable
                    : ready                           ? AdvertState::Ready
                                                      : AdvertState::Loading;
    if (_availabilityState)
        _availabilityState->ApplyState(_currentState);
}

// ---- The button ---------------------------------------------------------------------------------

void VideoButton::Describe(TypeBuilder<VideoButton>& type)
{
    type.Base<VideoDisplay>()
        .Field("button", &VideoButton::_button)
        .Field("location", &VideoButton::LocationID)
        .Field("onCloseDispatchDelay", &VideoButton::OnCloseDispatchDelay);
}

void VideoButton::OnCreate()
{
    if (LocationID.empty())
        LocationID = std::to_string(
            LibraryRandom().Next(std::numeric_limits<int>::min(), std::numeric_limits<int>::max()));
    if (!_button)
        _button = Get<Button>();
    if (_button)
        _button->OnClick.Add({this, &VideoButton::OnClick});
    VideoDisplay::OnCreate(); // shows it immediately if its view is open
}

void VideoButton::OnHide()
{
    VideoDisplay::OnHide();
    if (!_isVideoRunning)
        _windowLock.reset(); // hiding the button ends the wait for a late reward
}

// A player who closed the window while the ad is on its way, or before a late reward, would lose the reward.
void VideoButton::LockWindow()
{
    if (auto* window =
            dynamic_cast<BaseWindowController*>(GetParentViewBehaviour(ViewBehaviourParentType::Root)))
        _windowLock.emplace(*window);
}

void VideoButton::StopListening()
{
    Ref<IAds> ads = AGame::Service<IAds>();
    if (!ads)
        return;
    ads->OnRewardedVideoVisibleChangeSignal.Remove({this, &VideoButton::OnRewardedVideoVisibleChange});
    ads->OnRewardedVideoCompletedSignal.Remove({this, &VideoButton::OnRewardedVideoCompleted});
    ads->OnRewardedVideoFailedToDisplaySignal.Remove({this, &VideoButton::OnRewardedVideoFailedToDisplay});
}

// The network reports rewards for the place of its latest ad, so a late reward would go to the next one. A
// hidden button reports its end at once, but its reward may still be on the way.
bool VideoButton::IsRewardPending()
{
    const VideoButton* last = LastStarted->Get();
    return last && !last->_videoInstanceWatched &&
           (last->IsVideoRunning() || Time::Now() < last->_lateRewardDeadline);
}

void VideoButton::OnClick()
{
    if (IsVideoRunning() || IsRewardPending())
        return;
    Ref<IAds> ads = AGame::Service<IAds>();
    ads->OnRewardedVideoVisibleChangeSignal.Add({this, &VideoButton::OnRewardedVideoVisibleChange});
    ads->OnRewardedVideoCompletedSignal.Add({this, &VideoButton::OnRewardedVideoCompleted});
    ads->OnRewardedVideoFailedToDisplaySignal.Add({this, &VideoButton::OnRewardedVideoFailedToDisplay});
    if (ads->ShowRewardedVideoIfReady(LocationID))
        OnVideoStarted();
    else
        OnFailedToStartVideo();
}

bool VideoButton::IsAnyVideoRunning()
{
    return *LastStarted && (*LastStarted)->IsVideoRunning();
}

void VideoButton::OnVideoStarted()
{
    *LastStarted = this;
    _videoInstanceWatched = false;
    _isVideoRunning = true;
    LockWindow();
    SignalVideoStarted.Dispatch();
    UpdateState(false);
}

void VideoButton::OnFailedToStartVideo()
{
    StopListening();
    SignalVideoNotAvailable.Dispatch();
    UpdateState();
}

void VideoButton::OnRewardedVideoCompleted(const std::string& locationId)
{
    // Several buttons may share one place, such as those in the rows of a list.
    if (locationId != LocationID || *LastStarted != this)
        return;
    AGame::Service<IAds>()->OnRewardedVideoCompletedSignal.Remove(
        {this, &VideoButton::OnRewardedVideoCompleted});
    OnVideoWatched();
}

void VideoButton::OnRewardedVideoFailedToDisplay(const std::string& locationId, const AdInfoRef&)
{
    if (locationId == LocationID && *LastStarted == this)
        OnVideoBroken();
}

void VideoButton::OnVideoWatched()
{
    _videoInstanceWatched = true;
    _windowLock.reset();
    SignalVideoWatched.Dispatch();
    UpdateState();
}

void VideoButton::OnRewardedVideoVisibleChange(const std::string& locationId, bool visible)
{
    if (locationId != LocationID || visible)
        return;
    AGame::Service<IAds>()->OnRewardedVideoVisibleChangeSignal.Remove(
        {this, &VideoButton::OnRewardedVideoVisibleChange});
    AGame::Service<IAds>()->OnRewardedVideoFailedToDisplaySignal.Remove(
        {this, &VideoButton::OnRewardedVideoFailedToDisplay});
    _isVideoRunning = false;
    _lateRewardDeadline = Time::Now() + OnCloseDispatchDelay;
    if (OnCloseDispatchDelay > 0 && Owner().IsActive())
        _closeRoutine = InvokeAfterTime(*this, {this, &VideoButton::DispatchClosed}, OnCloseDispatchDelay);
    else
        DispatchClosed();
}

void VideoButton::DispatchClosed()
{
    _windowLock.reset();
    if (!_videoInstanceWatched)
        SignalVideoCanceled.Dispatch();
    SignalVideoClosed.Dispatch(_videoInstanceWatched);
    _closeRoutine = {};
    // Offers that gave way to this video now show again whether there is another one.
    if (Ref<IAds> ads = AGame::Service<IAds>())
        ads->UpdateRewardedVideoAvailability();
}

} // namespace velk
