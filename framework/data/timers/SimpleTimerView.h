#pragma once

#include "framework/core/helpers/DateTimeHelper.h"
#include "framework/data/timers/TimerListener.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "framework/view/state/StatePreset.h"

namespace engine
{
class AText;
}

namespace velk
{

// Shows a timer by its id: the time left as text, and a preset for each state.
class SimpleTimerView : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<SimpleTimerView>& type);

    std::string TimerID() const { return _timerListener->TimerID(); }
    void SetTimerID(const std::string& id) { _timerListener->SetTimerID(id); }
    // Follows the given listener's timer instead.
    void UpdateTimerListener(Ref<TimerListener> listener);

    void OnCreate() override;
    void OnDestroy() override;
    void OnShow() override;
    void OnHide() override;

protected:
    virtual void OnTimerIdle() { _idleStatePreset.Apply(); }
    virtual void OnTimerRunning() { _runningStatePreset.Apply(); }
    virtual void OnTimerPaused() { _pausedStatePreset.Apply(); } // for subclasses that can pause
    virtual void OnTimerExpired() { _expiredStatePreset.Apply(); }
    virtual void DoTimeUpdate() { ShowTime(_timerListener->GetRemainingTimeSpan()); }

private:
    void UpdateState(TimerState state);
    void ShowTime(TimeSpan span);
    Routine Tick();

    Ref<TimerListener> _timerListener = Make<TimerListener>();
    Ref<AText> _timeText;
    TimeDisplayFormat _displayFormat = TimeDisplayFormat::HighestTwo;
    std::string _optionalDivider;
    float _updateFrequency = 0.25f; // real seconds
    BaseStatePreset _idleStatePreset, _runningStatePreset, _pausedStatePreset, _expiredStatePreset;
    RoutineHandle _tickRoutine;
};

} // namespace velk
