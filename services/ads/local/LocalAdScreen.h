#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "framework/core/Engine.h"

namespace velk
{

// A full-screen ad of the local network while it is shown. It counts down and can then be closed, even while
// the game is paused.
class LocalAdScreen : public Component
{
public:
    static void Describe(TypeBuilder<LocalAdScreen>& type);

    // `duration` is in seconds; after that the ad counts as watched.
    void Play(float duration, bool isRewarded);

    Signal<> OnWatched;
    Signal<bool> OnClosed; // whether it was watched to the end
    Signal<> OnClicked;    // the player wants to see more

    // A rewarded ad may be closed before its end, but then gives no reward.
    bool CanClose() const { return _isRewarded || IsWatched(); }
    void Close();

    void OnCreate() override;
    void OnFrame() override;

private:
    bool IsWatched() const { return _secondsLeft <= 0; }
    void ShowState();

    Ref<Button> _close;
    Ref<Button> _action; // "Install" and the like
    Ref<AText> _countdown;

    float _secondsLeft = 0;
    bool _isRewarded = false;
    bool _isPlaying = false;
};

} // namespace velk
