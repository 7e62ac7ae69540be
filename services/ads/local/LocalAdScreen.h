#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "framework/core/Engine.h"

namespace velk
{

// A full-screen ad of our own making, while it is shown: counts down, then can be closed. It doesn't care
// whether the game stands still.
class LocalAdScreen : public Component
{
public:
    static void Describe(TypeBuilder<LocalAdScreen>& type);

    // Seconds until it has been watched.
    void Play(float duration, bool isRewarded);

    Signal<> OnWatched;
    Signal<bool> OnClosed; // was it watched to the end?
    Signal<> OnClicked;    // the player wants to see more

    // A rewarded ad may be closed before its end, and then rewards nobody.
    bool CanClose() const { return _isRewarded || IsWatched(); }
    void Close();

    void OnCreate() override;
    void OnFrame() override;

private:
    bool IsWatched() const { return _left <= 0; }
    void ShowState();

    Ref<Button> _close;
    Ref<Button> _action; // "Install" and the like
    Ref<AText> _countdown;

    float _left = 0; // seconds
    bool _isRewarded = false;
    bool _isPlaying = false;
};

} // namespace velk
