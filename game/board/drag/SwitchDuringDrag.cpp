#include "game/board/drag/SwitchDuringDrag.h"

#include "engine/motion/UiTweens.h"
#include "game/board/drag/GuidedPointerRecords.h"
#include "game/board/drag/SlotDragEvents.h"

namespace game
{
namespace
{

constexpr float SwitchFadeDuration = 0.35f; // seconds

// A hand that plays by itself drags all the time: the screen would never rest.
bool IsHidden(const PointerRecord& pointer)
{
    const auto* hand = dynamic_cast<const HandPointerEventData*>(&pointer);
    return hand && hand->SuppressButtonSwitching;
}

} // namespace

void SwitchDuringDrag::Describe(TypeBuilder<SwitchDuringDrag>& type)
{
    type.Base<Component>()
        .Field("normal", &SwitchDuringDrag::_showWhenNotDragging)
        .Field("dragging", &SwitchDuringDrag::_showWhenDragging)
        .Field("hideDelay", &SwitchDuringDrag::_hideDelay);
}

void SwitchDuringDrag::OnEnable()
{
    Component::OnEnable();
    SlotDragEvents::OnPreDragStart().Add({this, &SwitchDuringDrag::OnPreDragStart});
    SlotDragEvents::OnPreDragEnd().Add({this, &SwitchDuringDrag::OnPreDragEnd});
    _isDraggingVisualStateActive = false;
    SetInteractable(false);
    Fade(false);
}

void SwitchDuringDrag::OnDisable()
{
    SlotDragEvents::OnPreDragStart().Remove({this, &SwitchDuringDrag::OnPreDragStart});
    SlotDragEvents::OnPreDragEnd().Remove({this, &SwitchDuringDrag::OnPreDragEnd});
    Component::OnDisable();
}

void SwitchDuringDrag::SetInteractable(bool dragging)
{
    auto set = [](const Groups& groups, bool interactable)
    {
        for (const Ref<CanvasGroup>& group : groups)
        {
            group->SetInteractable(interactable);
            group->SetBlocksRaycasts(interactable);
        }
    };
    set(_showWhenNotDragging, !dragging);
    set(_showWhenDragging, dragging);
}

void SwitchDuringDrag::Fade(bool dragging)
{
    for (const Ref<CanvasGroup>& group : _showWhenNotDragging)
        TweenFade(*group, dragging ? 0.f : 1.f, SwitchFadeDuration);
    for (const Ref<CanvasGroup>& group : _showWhenDragging)
        TweenFade(*group, dragging ? 1.f : 0.f, SwitchFadeDuration);
}

void SwitchDuringDrag::OnPreDragStart(ABaseSlotController&, PointerRecord& pointer)
{
    if (IsHidden(pointer))
        return;
    _hideDelayRoutine.Stop();
    SetInteractable(true);
    if (!std::exchange(_isDraggingVisualStateActive, true))
        Fade(true);
}

void SwitchDuringDrag::OnPreDragEnd(ABaseSlotController&, PointerRecord& pointer)
{
    if (IsHidden(pointer))
        return;
    _hideDelayRoutine.Stop();
    auto later = [](SwitchDuringDrag* self) -> Routine
    {
        co_await Seconds(self->_hideDelay);
        self->SwitchBack();
    };
    if (_hideDelay > 0)
        _hideDelayRoutine = Start(later(this));
    else
        SwitchBack();
}

void SwitchDuringDrag::SwitchBack()
{
    SetInteractable(false);
    if (std::exchange(_isDraggingVisualStateActive, false))
        Fade(false);
}

} // namespace game
