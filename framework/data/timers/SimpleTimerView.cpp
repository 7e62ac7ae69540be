#include "framework/data/timers/SimpleTimerView.h"

#include <algorithm>

#include "engine/ui/Text.h"
#include "framework/core/scene/ComponentExtensions.h"

namespace velk
{

void SimpleTimerView::Describe(TypeBuilder<SimpleTimerView>& type)
{
    type.Base<AViewBehaviour>()
        .Property(
            "TimerID", &SimpleTimerView::TimerID,
            [](SimpleTimerView& view, const std::string& id) { view._timerListener->SetTimerID(id, false); })
        .Field("timeText", &SimpleTimerView::_timeText)
        .Field("displayFormat", &SimpleTimerView::_displayFormat)
        .Field("optionalDivider", &SimpleTimerView::_optionalDivider)
        .Field("updateFrequency", &SimpleTimerView::_updateFrequency)
        .Field("IdleStatePreset", &SimpleTimerView::_idleStatePreset)
        .Field("RunningStatePreset", &SimpleTimerView::_runningStatePreset)
        .Field("PausedStatePreset", &SimpleTimerView::_pausedStatePreset)
        .Field("ExpiredStatePreset", &SimpleTimerView::_expiredStatePreset);
}

void SimpleTimerView::OnCreate()
{
    AViewBehaviour::OnCreate();
    if (!TimerID().empty())
        _timerListener->Enable();
    _timerListener->SignalOnTimerStateChange.Add({this, &SimpleTimerView::UpdateState});
}

void SimpleTimerView::OnDestroy()
{
    AViewBehaviour::OnDestroy();
    _timerListener->SignalOnTimerStateChange.Remove({this, &SimpleTimerView::UpdateState});
    _timerListener->Disable();
}

void SimpleTimerView::OnShow()
{
    AViewBehaviour::OnShow();
    if (_timerListener->State() == TimerState::Undefined)
        UpdateTimerListener(_timerListener);
    // After the other views, whose presets would otherwise override these.
    InvokeOnEndOfFrame(*this, {this, [this] { UpdateState(_timerListener->State()); }});
}

void SimpleTimerView::OnHide()
{
    AViewBehaviour::OnHide();
    _tickRoutine.Stop();
}

void SimpleTimerView::UpdateTimerListener(Ref<TimerListener> listener)
{
    _timerListener->SignalOnTimerStateChange.RemoveAllListeners();
    _timerListener->Disable();
    _timerListener = std::move(listener);
    _timerListener->Enable();
    _timerListener->SignalOnTimerStateChange.Add({this, &SimpleTimerView::UpdateState});
    UpdateState(_timerListener->State());
}

void SimpleTimerView::UpdateState(TimerState state)
{
    if (TimerID().empty())
        return;
    if (state == TimerState::Running)
    {
        OnTimerRunning();
        DoTimeUpdate();
        if (IsVisible() && !_tickRoutine.IsRunning())
            _tickRoutine = Start(Tick());
        return;
    }
    _tickRoutine.Stop();
    ShowTime(TimeSpan());
    if (state == TimerState::NotRunning)
        OnTimerIdle();
    else if (state == TimerState::Expired)
        OnTimerExpired();
}

Routine SimpleTimerView::Tick()
{
    while (true)
    {
        co_await RealSeconds(_updateFrequency);
        DoTimeUpdate();
    }
}

void SimpleTimerView::ShowTime(TimeSpan span)
{
    if (_timeText)
        _timeText->SetText(
            DateTimeHelper::ToFormattedString(std::max(span, TimeSpan()), _displayFormat, _optionalDivider));
}

} // namespace velk
