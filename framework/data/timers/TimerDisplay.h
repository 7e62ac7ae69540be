#pragma once

#include "framework/data/timers/ITimerController.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"

namespace engine
{
class AText;
}

namespace velk
{

enum class TimerDisplayFormat
{
    HighestTwo, // 1h05m
    Digital     // 01:05:00
};

// Writes the time left on a controller's timer to a text, 0 if it isn't running. `Base` decides when it
// follows the controller.
template <class Base>
class ATimerDisplay : public Base
{
public:
    Ref<ITimerController> TimerController() const { return _timerController; }
    void SetTimerController(Ref<ITimerController> controller);

protected:
    virtual void UpdateTime(double seconds);
    void StartListening();
    void StopListening();
    template <class T>
    static void DescribeFields(TypeBuilder<T>& type);

    Ref<AText> _timeText;

private:
    void UpdateState(TimerState state);

    Ref<ITimerController> _timerController;
    TimerDisplayFormat _displayFormat = TimerDisplayFormat::HighestTwo;
    bool _isListening = false;
};

// Follows the controller while its object is active.
class TimerDisplay : public ATimerDisplay<Component>
{
public:
    static void Describe(TypeBuilder<TimerDisplay>& type);
    void OnEnable() override { StartListening(); }
    void OnDisable() override { StopListening(); }
};

// Follows the controller while its window shows it.
class TimerDisplayInWindow : public ATimerDisplay<AViewBehaviour>
{
public:
    static void Describe(TypeBuilder<TimerDisplayInWindow>& type);
    void OnShow() override;
    void OnHide() override;
};

} // namespace velk
