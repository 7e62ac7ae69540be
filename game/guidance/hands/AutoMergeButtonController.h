#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/data/timers/TimerDisplay.h"
#include "game/economy_ui/speedup/SpeedUpButton.h"
#include "game/economy_ui/video/VideoButtons.h"

namespace game
{

class AutoHandManager;

// Starts auto-merge: for free, followed by a cooldown, or for longer after a video.
class AutoMergeButtonController : public MultiStateButton
{
public:
    static void Describe(TypeBuilder<AutoMergeButtonController>& type);

    void OnStart() override;
    void OnShow() override;
    void OnHide() override;

private:
    void OnFreeClick();
    void OnVideoWatched();
    static void Activate(AutoHandManager& autoMerge, float seconds, bool adWatched);
    void UpdateState();
    void UpdateCooldown(double secondsLeft);

    Objects _runningStateGO, _cooldownStateGO, _notRunningStateGO;
    Ref<Button> _freeButton;
    Ref<game::VideoButton> _videoButton;
    Ref<Image> _cooldownFill;
    Ref<velk::TimerDisplay> _timerDisplay;
    Ref<AText> _textSecVideo;
    Ref<AutoHandManager> _autoMerge; // the one that it listens to while shown
};

} // namespace game
