#include "game/economy_ui/widgets/HoldableButton.h"

#include "engine/core/Time.h"

namespace game
{

void HoldableButton::OnPointerDown(PointerRecord& pointer)
{
    Button::OnPointerDown(pointer);
    _isPointerInside = true;
    _holdStartTime = Time::UnscaledNow();
    OnHoldDown.Dispatch(0); // the finger may be lifted before the next frame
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

void HoldableButton::OnFrame()
{
    Button::OnFrame();
    if (_holdStartTime && _isPointerInside)
        OnHoldDown.Dispatch(float(Time::UnscaledNow() - *_holdStartTime));
}

} // namespace game
