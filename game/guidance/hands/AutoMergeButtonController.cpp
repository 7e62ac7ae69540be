#include "game/guidance/hands/AutoMergeButtonController.h"

#include "game/guidance/hands/AutoHandManager.h"
#include "game/model/events/SpeedEvents.h"
#include "game/model/save/SaveData.h"
#include "game/shell/boot/MergerGame.h"

namespace game
{
namespace
{

Ref<AutoHandManager> CurrentAutoHandManager()
{
    const Ref<GameMode> mode = GameMode::Current();
    return mode ? mode->AutoHandManager() : nullptr;
}

} // namespace

void AutoMergeButtonController::Describe(TypeBuilder<AutoMergeButtonController>& type)
{
    using Self = AutoMergeButtonController;
    type.Base<MultiStateButton>()
        .Field("running", &Self::_runningStateGO)
        .Field("coolingDown", &Self::_cooldownStateGO)
        .Field("notRunning", &Self::_notRunningStateGO)
        .Field("free", &Self::_freeButton)
        .Field("video", &Self::_videoButton)
        .Field("cooldownFill", &Self::_cooldownFill)
        .Field("time", &Self::_timerDisplay)
        .Field("videoSeconds", &Self::_textSecVideo);
}

void AutoMergeButtonController::OnStart()
{
    MultiStateButton::OnStart();
    // Listens even while hidden: a video may end late, when a window already covers the button.
    _videoButton->SignalVideoWatched.Add({this, &AutoMergeButtonController::OnVideoWatched});
    _textSecVideo->SetText("+" + std::to_string(std::lround(AutoHandManager::Config().SecVideo)) + "s");
}

void AutoMergeButtonController::OnShow()
{
    _autoMerge = CurrentAutoHandManager();
    if (!_autoMerge || !_autoMerge->AutoHandTimer())
        return;
    _timerDisplay->SetTimerController(Ref<ITimerController>(_autoMerge->AutoHandTimer()));
    Listen(_freeButton->OnClick, &AutoMergeButtonController::OnFreeClick);
    for (const auto& timer : {_autoMerge->AutoHandTimer(), _autoMerge->CooldownTimer()})
        Listen(timer->SignalOnTimerStateChange(), &AutoMergeButtonController::UpdateState);
    Listen(_autoMerge->CooldownTimer()->SignalOnTimeChange(), &AutoMergeButtonController::UpdateCooldown);
    UpdateState();
}

void AutoMergeButtonController::OnHide()
{
    _autoMerge = nullptr;
}

void AutoMergeButtonController::UpdateState()
{
    static const Objects None;
    const bool isCoolingDown = _autoMerge->CooldownTimer()->State() == TimerState::Running;
    const bool isPaused = _autoMerge->IsPaused();
    const Objects& shown = isCoolingDown                                                 ? _cooldownStateGO
                           : _autoMerge->AutoHandTimer()->State() == TimerState::Running ? _runningStateGO
                           : isPaused                                                    ? None
                                                                                         : _notRunningStateGO;
    ShowOnly(&shown, {&_runningStateGO, &_cooldownStateGO, &_notRunningStateGO});
    _freeButton->SetInteractable(!isPaused);
    UpdateCooldown(isCoolingDown ? _autoMerge->CooldownTimer()->GetRemainingTimeInSeconds() : 0);
}

void AutoMergeButtonController::UpdateCooldown(double secondsLeft)
{
    _cooldownFill->SetFillAmount(float(secondsLeft) / AutoHandManager::Config().SecCooldown);
}

void AutoMergeButtonController::OnFreeClick()
{
    if (_autoMerge->CooldownTimer()->State() != TimerState::Running &&
        _autoMerge->AutoHandTimer()->State() != TimerState::Running)
        Activate(*_autoMerge, AutoHandManager::Config().SecFree, false);
}

void AutoMergeButtonController::OnVideoWatched()
{
    if (const Ref<AutoHandManager> autoMerge = CurrentAutoHandManager())
        Activate(*autoMerge, AutoHandManager::Config().SecVideo, true);
}

void AutoMergeButtonController::Activate(AutoHandManager& autoMerge, float seconds, bool adWatched)
{
    autoMerge.AddSeconds(seconds);
    SaveData::AppData()->RecordFeatureVisit("AutoMerge"); // it needn't be announced any more
    MergerGame::EventAggregator()->Trigger(EventAutoMergeActivated(adWatched, seconds));
}

} // namespace game
