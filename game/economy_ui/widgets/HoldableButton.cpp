#include "game/economy_ui/widgets/HoldableButton.h"

#include "engine/core/Time.h"

namespace game
{

void HoldableButton::OnPointerDown(PointerRecord& pointer)
{
    Button::OnPointerDown(pointer);
    _isPointerInside = true;
    if (_holdStartTime)
        return;
    _holdStartTime = Time::UnscaledNow();
    Start(ReportHold());
}

void HoldableButton::OnPointerUp(PointerRecord& pointer)
{
    Button::OnPointerUp(pointer);
    _holdStartTime.reset();
}

void HoldableButton::OnPointerEnter(PointerRecord& pointer)
{
    Button::OnPointerEnter(pointer);
    _isPointerInside = true;
}

void HoldableButton::OnPointerExit(PointerRecord& pointer)
{
    Button::OnPointerExit(pointer);
    _isPointerInside = false;
}

Routine HoldableButton::ReportHold()
{
    for (; _holdStartTime; co_await NextFrame())
        if (_isPointerInside)
            OnHoldDown.Dispatch(float(Time::UnscaledNow() - *_holdStartTime));
}

} // namespace game
