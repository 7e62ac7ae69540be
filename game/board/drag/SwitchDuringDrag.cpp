#include "game/board/drag/SwitchDuringDrag.h"

#include "engine/motion/UiTweens.h"
#include "game/board/drag/GuidedPointerRecords.h"
#include "game/board/drag/SlotDragEvents.h"

namespace game
{
namespace
{

constexpr float SwitchFadeDuration = 0.35f; // seconds
constexpr float FadeOutDuration = 0.08f;    // short, so that texts in the same place don't overlap

// A hand that plays by itself drags all the time, so the screen would never rest. And a player who is told to
// merge needs no hint about the road.
bool IsIgnoredDrag(const PointerRecord& pointer)
{
    if (const auto* guided = dynamic_cast<const TutorialPointerEventData*>(&pointer))
        return !guided->IsForRoad;
    const auto* hand = dynamic_cast<const HandPointerEventData*>(&pointer);
    return hand && hand->SuppressButtonSwitching;
}

} // namespace

void SwitchDuringDrag::Describe(TypeBuilder<SwitchDuringDrag>& type)
{
    type.Base<Component>()
        .Field("normal", &SwitchDuringDrag::_showWhenNotDragging)
        .Field("dragging", &SwitchDuringDrag::_showWhenDragging)
        .Field("hideDelay", &SwitchDuringDrag::_hideDelay)
        .Field("hideDelayAfterTap", &SwitchDuringDrag::_hideDelayAfterTap);
}

void SwitchDuringDrag::OnEnable()
{
    Component::OnEnable();
    Listen(SlotDragEvents::OnPreDragStart(), &SwitchDuringDrag::OnPreDragStart);
    Listen(SlotDragEvents::OnPreDragEnd(), &SwitchDuringDrag::OnPreDragEnd);
    _isDraggingVisualStateActive = false;
    SetInteractable(false);
    Fade(false);
}

void SwitchDuringDrag::SetInteractable(bool dragging)
{
    auto set = [](const Groups& groups, bool interactable) {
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
    auto fade = [](const Groups& groups, float alpha, float delay, float seconds) {
        for (const Ref<CanvasGroup>& group : groups)
        {
            Tween::KillOf(group.Get());
            TweenFade(*group, alpha, seconds).Delay(delay).Target(group);
        }
    };
    fade(dragging ? _showWhenNotDragging : _showWhenDragging, 0, 0, FadeOutDuration);
    fade(dragging ? _showWhenDragging : _showWhenNotDragging, 1, FadeOutDuration,
         SwitchFadeDuration - FadeOutDuration);
}

void SwitchDuringDrag::OnPreDragStart(ABaseSlotController&, PointerRecord& pointer)
{
    if (IsIgnoredDrag(pointer))
        return;
    _hideDelayRoutine.Stop();
    SetInteractable(true);
    if (!std::exchange(_isDraggingVisualStateActive, true))
        Fade(true);
}

void SwitchDuringDrag::OnPreDragEnd(ABaseSlotController&, PointerRecord& pointer)
{
    if (IsIgnoredDrag(pointer))
        return;
    _hideDelayRoutine.Stop();
    auto switchBackAfter = [](SwitchDuringDrag* self, float delay) -> Routine {
        co_await Seconds(delay);
        self->SwitchBack();
    };
    const float delay =
        SlotDragEvents::IsActualDragInProgress() ? _hideDelay : std::max(_hideDelay, _hideDelayAfterTap);
    if (delay > 0)
        _hideDelayRoutine = Start(switchBackAfter(this, delay));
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
