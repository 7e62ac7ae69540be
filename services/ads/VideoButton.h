#pragma once

#include "engine/ui/Button.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "framework/view/state/StateBehaviours.h"
#include "framework/view/window/WindowLock.h"
#include "services/ads/AdInfo.h"

namespace velk
{

enum class AdvertState
{
    Unavailable = 0, // offline
    Loading = 1,
    Ready = 2
};

// Shows whether there is a rewarded video to watch.
class VideoDisplay : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<VideoDisplay>& type);

    AdvertState CurrentState() const { return _currentState; }

    void OnShow() override;
    virtual void UpdateState(bool ready);
    void UpdateState(); // asks the ads service

private:
    void OnAvailabilityChanged(bool available);

    Ref<AMultiStateBehaviour> _availabilityState; // may be null
    AdvertState _currentState = AdvertState::Unavailable;
};

// Plays a rewarded video and tells its owner how it went. It gives no reward itself.
//
//     _videoButton->SignalVideoWatched.Add({this, &OfflineEarningsWindow::Double});
class VideoButton : public VideoDisplay
{
public:
    static void Describe(TypeBuilder<VideoButton>& type);

    Signal<> SignalVideoNotAvailable;
    Signal<> SignalVideoWatched; // until the reward; it may still be on the screen
    Signal<> SignalVideoCanceled;
    Signal<> SignalVideoStarted;
    Signal<bool> SignalVideoClosed; // whether it was watched

    // Distinguishes its videos from those of other buttons. A random number if content doesn't set it.
    std::string LocationID;
    float OnCloseDispatchDelay = 0.5f; // seconds; networks may report the reward late

    // While this is true, nothing may close the button's window: the reward couldn't be given.
    static bool IsAnyVideoRunning();
    // Whether the last video may still bring its reward, also for a moment after it has ended.
    static bool IsRewardPending();

    Button* GetButton() const { return _button; }

    void OnCreate() override;
    void OnHide() override;
    using VideoDisplay::UpdateState;
    virtual void OnClick();
    virtual void OnRewardedVideoCompleted(const std::string& locationId);
    virtual void OnVideoStarted();
    virtual void OnFailedToStartVideo();
    virtual void OnRewardedVideoVisibleChange(const std::string& locationId, bool visible);
    virtual void OnVideoWatched();
    virtual void OnVideoBroken() {} // it couldn't be shown; the cancelled and closed signals follow

protected:
    // From the click that started the video until the owner knows how it ended. Clicks are ignored meanwhile.
    bool IsVideoRunning() const { return _isVideoRunning || _closeRoutine.IsRunning(); }

private:
    void OnRewardedVideoFailedToDisplay(const std::string& locationId, const AdInfoRef& info);
    void StopListening();
    void DispatchClosed();
    void LockWindow();

    Ref<Button> _button; // if null, the one on its own object
    bool _videoInstanceWatched = false;
    bool _isVideoRunning = false;
    double _lateRewardDeadline = 0; // as measured by Time::Now
    std::optional<WindowLock> _windowLock;
    RoutineHandle _closeRoutine;
};

} // namespace velk
