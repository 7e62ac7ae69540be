#include "framework/data/timers/TimerDisplay.h"

#include <algorithm>

#include "engine/ui/Text.h"
#include "framework/core/helpers/DateTimeHelper.h"

namespace velk
{

template <class Base>
template <class T>
void ATimerDisplay<Base>::DescribeFields(TypeBuilder<T>& type)
{
    type.template Base<Base>()
        .Field("timerController", &ATimerDisplay::_timerController)
        .Field("TimeText", &ATimerDisplay::_timeText)
        .Field("DisplayFormat", &ATimerDisplay::_displayFormat);
}

template <class Base>
void ATimerDisplay<Base>::SetTimerController(Ref<ITimerController> controller)
{
    const bool wasListening = _isListening;
    StopListening();
    _timerController = std::move(controller);
    if (wasListening)
        StartListening();
}

template <class Base>
void ATimerDisplay<Base>::StartListening()
{
    _isListening = true;
    if (!_timerController)
        return;
    _timerController->SignalOnTimerStateChange().Add({this, &ATimerDisplay::UpdateState});
    UpdateState(_timerController->State());
}

template <class Base>
void ATimerDisplay<Base>::StopListening()
{
    _isListening = false;
    if (!_timerController)
        return;
    _timerController->SignalOnTimerStateChange().Remove({this, &ATimerDisplay::UpdateState});
    _timerController->SignalOnTimeChange().Remove({this, &ATimerDisplay::UpdateTime});
}

template <class Base>
void ATimerDisplay<Base>::UpdateState(TimerState state)
{
    if (state == TimerState::Running)
    {
        _timerController->SignalOnTimeChange().Add({this, &ATimerDisplay::UpdateTime});
        UpdateTime(_timerController->GetRemainingTimeInSeconds());
    }
    else
    {
        _timerController->SignalOnTimeChange().Remove({this, &ATimerDisplay::UpdateTime});
        UpdateTime(0);
    }
}

template <class Base>
void ATimerDisplay<Base>::UpdateTime(double seconds)
{
    if (!_timeText)
        return;
    const double left = std::max(seconds, 0.); // the service may notice the end a little late
    switch (_displayFormat)
    {
    case TimerDisplayFormat::HighestTwo:
        return _timeText->SetText(DateTimeHelper::TimeToStringHighest2(left, ""));
    case TimerDisplayFormat::Digital:
        return _timeText->SetText(DateTimeHelper::TimeToIntervalDigital(left, ":"));
    }
    throw ArgumentOutOfRange("DisplayFormat", std::to_string(int(_displayFormat)));
}

template class ATimerDisplay<Component>;
template class ATimerDisplay<AViewBehaviour>;

void TimerDisplay::Describe(TypeBuilder<TimerDisplay>& type)
{
    DescribeFields(type);
}

void TimerDisplayInWindow::Describe(TypeBuilder<TimerDisplayInWindow>& type)
{
    DescribeFields(type);
}

void TimerDisplayInWindow::OnShow()
{
    ATimerDisplay::OnShow();
    StartListening();
}

void TimerDisplayInWindow::OnHide()
{
    ATimerDisplay::OnHide();
    StopListening();
}

} // namespace velk
