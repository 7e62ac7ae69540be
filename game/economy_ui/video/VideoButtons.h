#pragma once

#include "game/Framework.h"
#include "services/ads/VideoButton.h"

namespace game
{

// The game's rewarded-video button: it may give its reward without a video, or refuse and say why.
class VideoButton : public velk::VideoButton
{
public:
    static void Describe(TypeBuilder<VideoButton>& type);

    bool IsBypassed() const { return _isBypassed; }
    void SetBypassed(bool bypassed) { _isBypassed = bypassed; } // a click is as good as a video
    bool WasRewardFree() const { return _wasRewardFree; }       // the last reward was given without a video

    void SuppressWithMessage(const std::string& messageTerm);
    void ResetSuppression();

    void OnClick() override;
    virtual void ShowMessage(const std::string& /*term*/) {}

protected:
    void SetGraphicAlpha(bool ready);

    bool IsDisabledWithMessage = false;
    std::string DisabledMessageTerm;

private:
    bool _isBypassed = false, _wasRewardFree = false;
    Ref<Graphic> _graphic; // if null, the one on the button itself
};

// Explains in a floating hint why there is no video now.
class VideoButtonWithErrorMessage : public VideoButton
{
public:
    static void Describe(TypeBuilder<VideoButtonWithErrorMessage>& type);

    using VideoButton::UpdateState;
    void UpdateState(bool ready) override;
    void OnFailedToStartVideo() override;
    void OnVideoBroken() override;
    void ShowMessage(const std::string& term) override;

private:
    bool _fadesGraphic = true; // while there is no video
};

enum class ActionOnRewardedVideoAvailabilityChanged
{
    SetButtonInteractable = 0,
    SetButtonActive = 1,
    SetGraphicAlpha = 2,
    DispatchEvent = 3 // no visible change
};

// Updates its own look when a video becomes available or unavailable.
class AutoVideoButton : public VideoButton
{
public:
    static void Describe(TypeBuilder<AutoVideoButton>& type);

    ActionOnRewardedVideoAvailabilityChanged WhenRewardedVideoAvailabilityChanged{};

    void OnCreate() override;
    using VideoButton::UpdateState;
    void UpdateState(bool ready) override;

private:
    void OnAvailabilityWhileHidden(bool available);

    bool _hidItself = false;
};

} // namespace game
