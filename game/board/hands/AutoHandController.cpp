#include "game/board/hands/AutoHandController.h"

#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "game/board/drag/GuidedPointerRecords.h"
#include "game/board/drag/SlotDragEvents.h"

namespace game
{
namespace
{

Ref<ASlotItemSO> RecordOfItemIn(const SceneObject* slotObject)
{
    const auto* slot = slotObject ? slotObject->Get<ABaseSlotController>() : nullptr;
    return slot ? slot->Data().Content() : nullptr;
}

} // namespace

void AutoHandController::Describe(TypeBuilder<AutoHandController>& type)
{
    type.Base<AHandController>().Field("suppressButtonSwitching",
                                       &AutoHandController::SuppressButtonSwitching);
}

// ---- Guides -------------------------------------------------------------------------------------

void AutoHandController::AppendMoveTo(const Tween& guide, glm::vec3 position)
{
    if (!IsCurrentlyVisible())
    {
        SetInitialState(position);
        guide.Append(FadeIn()).Append(MoveToStartPos());
    }
    else if (glm::vec2(Owner().Position()) != glm::vec2(position))
        guide.Append(MoveToPos(position)).Join(MoveToStartPos());
}

void AutoHandController::ExecuteTapGuide(HandTarget target, int loops, Action<> onFinished, float delay)
{
    const Tween guide = BeginSequence({target.Object});
    AppendMoveTo(guide, target.Position);
    guide.Append(SingleTap(target.Object));
    if (delay > 0)
        guide.Delay(delay);
    Run(guide, loops, std::move(onFinished));
}

void AutoHandController::ExecuteDragGuide(HandTarget from, HandTarget to, int loops, Action<> onFinished)
{
    const Tween guide = BeginSequence({from.Object, to.Object});
    AppendMoveTo(guide, from.Position);
    guide.Callback({this, [this] { ShowPressed(true); }})
        .Append(TouchStartPos(from.Object))
        .Callback({this,
                   [this, from, item = RecordOfItemIn(from.Object)] {
                       // The player may have put another item there while the hand was on its way.
                       if (RecordOfItemIn(from.Object) == item)
                           BeginDrag(from.Object);
                   }})
        .Append(MoveToTargetPos(to.Position))
        .Interval(DurationHoldTargetPos)
        .Callback({this,
                   [this] {
                       ShowPressed(false);
                       EndDrag(true);
                   }})
        .Append(ReleaseTouchCircle());
    Run(guide, loops, std::move(onFinished));
}

Tween AutoHandController::SingleTap(Ref<SceneObject> target)
{
    return Tween::Sequence()
        .Callback({this, [this] { ShowPressed(true); }})
        .Append(TouchStartPos(target))
        .Callback({this,
                   [this, target, item = RecordOfItemIn(target)] {
                       ShowPressed(false);
                       // The player may have opened the crate and sent its car out: a tap would call it back.
                       if (RecordOfItemIn(target) == item)
                           Tap(target);
                   }})
        .Append(ReleaseTouchCircle());
}

Tween AutoHandController::MoveToTargetPos(glm::vec3 position)
{
    return AHandController::MoveToTargetPos(position).OnUpdate({this, &AutoHandController::Drag});
}

void AutoHandController::CancelRunningSequence()
{
    AHandController::CancelRunningSequence();
    EndDrag(false);
    SuppressButtonSwitching = true;
}

void AutoHandController::FadeOutImmediately()
{
    EndDrag(false);
    AHandController::FadeOutImmediately();
}

// ---- Touching the board -------------------------------------------------------------------------

Ref<HandPointerEventData> AutoHandController::PointerAtHand() const
{
    auto pointer = Make<HandPointerEventData>();
    return MoveToHand(*pointer) ? pointer : nullptr;
}

// Returns false without a camera.
bool AutoHandController::MoveToHand(HandPointerEventData& pointer) const
{
    const Canvas* canvas = Canvas::Of(Owner());
    const Camera* camera = canvas ? canvas->WorldCamera() : nullptr;
    if (!camera)
        return false;
    pointer.Position = WorldToScreenPoint(camera, Owner().Position());
    pointer.SuppressButtonSwitching = SuppressButtonSwitching;
    pointer.Hovered = GameMode::GetRaycastHoveredSceneObjects(pointer);
    return true;
}

void AutoHandController::BeginDrag(SceneObject* target)
{
    _targetSlot = target ? target->Get<SlotDragEvents>() : nullptr;
    _gesture = PointerAtHand();
    if (!_targetSlot || !_gesture)
        return;
    _targetSlot->OnPointerDown(*_gesture);
    _targetSlot->OnBeginDrag(*_gesture);
}

void AutoHandController::Drag()
{
    if (_targetSlot && _gesture && MoveToHand(*_gesture))
        _targetSlot->OnDrag(*_gesture);
}

// A drag that is cut short must have no effect: otherwise the item would land on whatever is below the hand.
void AutoHandController::EndDrag(bool isCompleted)
{
    const Ref<SlotDragEvents> slot = std::exchange(_targetSlot, nullptr);
    const Ref<HandPointerEventData> pointer = std::exchange(_gesture, nullptr);
    if (!slot || !pointer || !MoveToHand(*pointer))
        return;
    pointer->Used = !isCompleted;
    slot->OnPointerUp(*pointer);
    slot->OnEndDrag(*pointer);
}

void AutoHandController::Tap(SceneObject* target)
{
    const Ref<HandPointerEventData> pointer = target ? PointerAtHand() : nullptr;
    if (!pointer)
        return;
    for (const PointerEvent event : {PointerEvent::Down, PointerEvent::Up, PointerEvent::Click})
        Pointer::Send(*target, event, *pointer);
}

} // namespace game
