#include "game/guidance/tutorials/TutorialDragHelper.h"

#include <glm/geometric.hpp>
#include <glm/trigonometric.hpp>

#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "game/board/drag/GuidedPointerRecords.h"
#include "game/board/slots/ABaseSlotController.h"
#include "game/board/slots/BoardRules.h"
#include "game/guidance/tutorials/TutorialUtils.h"
#include "game/shell/mode/GameMode.h"
#include "game/track/AEarningArea.h"

namespace game
{

void TutorialDragHelper::Describe(TypeBuilder<TutorialDragHelper>& type)
{
    type.Base<Component>()
        .Implements<IHasDragSubject, IPointerDownHandler, IDragHandler, IPointerUpHandler>()
        .Field("blocker", &TutorialDragHelper::_raycastBlocker)
        .Field("otherEnd", &TutorialDragHelper::_otherEnd);
}

void TutorialDragHelper::AssignDragSubject(SceneObject* subject, SceneObject* target)
{
    _dragSubject = subject;
    _dragTarget = target;
    if (!_otherEnd)
        return;
    _otherEnd->SetActive(target && CanDragBothWays());
    if (_otherEnd->IsActiveSelf())
        TutorialUtils::MatchPosition(*_otherEnd, target);
}

void TutorialDragHelper::OnPointerDown(PointerRecord& pointer)
{
    if (!_dragSubject)
        return;
    _isReversed = _otherEnd && !pointer.Hovered.empty() && pointer.Hovered.front() == _otherEnd;
    if (_isReversed)
        std::swap(_dragSubject, _dragTarget);
    _gesture = Make<TutorialPointerEventData>();
    _gesture->IsForRoad = IsTargetRoad();
    _gesture->Position = pointer.Position;
    _gesture->SetPressPosition(pointer.PressPosition());
    Pointer::Send(*_dragSubject, PointerEvent::Down, *_gesture);
    Pointer::Send(*_dragSubject, PointerEvent::BeginDrag, *_gesture);
    OnDragStart.Dispatch();
}

void TutorialDragHelper::OnDrag(PointerRecord& pointer)
{
    if (!_gesture || !_dragSubject)
        return;
    _gesture->Delta = pointer.Position - _gesture->Position;
    _gesture->Position = pointer.Position;
    Pointer::Send(*_dragSubject, PointerEvent::Drag, *_gesture);
}

void TutorialDragHelper::OnPointerUp(PointerRecord& pointer)
{
    if (_gesture)
        Release(pointer, !pointer.Used && IsDragOverTarget(pointer));
}

// The step may end while the finger is down.
void TutorialDragHelper::OnDisable()
{
    if (_gesture)
        Release(*_gesture, false);
    Component::OnDisable();
}

// The step ends before the object receives the release. The release reports no movement, so that only the
// target decides what happens.
void TutorialDragHelper::Release(const PointerRecord& pointer, bool isOverTarget)
{
    const Ref<TutorialPointerEventData> gesture = std::exchange(_gesture, nullptr);
    const Ref<SceneObject> subject = _dragSubject, target = _dragTarget;
    if (std::exchange(_isReversed, false))
        std::swap(_dragSubject, _dragTarget);
    gesture->Position = isOverTarget ? pointer.Position : gesture->PressPosition();
    gesture->SetPressPosition(gesture->Position);
    gesture->Used = !isOverTarget;
    if (isOverTarget)
        gesture->Hovered = {target};
    isOverTarget ? OnDragSuccess.Dispatch() : OnDragFailed.Dispatch();
    if (!subject)
        return;
    Pointer::Send(*subject, PointerEvent::Up, *gesture);
    Pointer::Send(*subject, PointerEvent::EndDrag, *gesture);
}

bool TutorialDragHelper::IsDragOverTarget(const PointerRecord& pointer) const
{
    auto* raycaster = _dragTarget ? _dragTarget->GetInParents<GraphicRaycaster>(true) : nullptr;
    if (!raycaster)
        return false;
    PointerRecord probe;
    probe.Position = pointer.Position;
    std::vector<RaycastHit> hits;
    const bool blocks = _raycastBlocker && _raycastBlocker->IsRaycastTarget();
    if (blocks)
        _raycastBlocker->SetRaycastTarget(false);
    raycaster->Raycast(probe, hits);
    if (blocks)
        _raycastBlocker->SetRaycastTarget(true);
    return std::ranges::any_of(hits,
                               [this](const RaycastHit& hit) { return hit.Object && IsTarget(*hit.Object); });
}

bool MergerTutorialDragHelper::CanDragBothWays() const
{
    const auto* slot = _dragTarget->Get<ABaseSlotController>();
    return slot && slot->IsOccupied();
}

bool MergerTutorialDragHelper::IsTargetRoad() const
{
    return _dragTarget->GetInParents<AEarningArea>(true);
}

bool MergerTutorialDragHelper::IsDragOverTarget(const PointerRecord& pointer) const
{
    const BoardRules& rules = BoardRules::Remote();
    if (_dragTarget && _dragSubject && _dragTarget->Get<ABaseSlotController>() &&
        rules.AllowMergeToleranceAssist)
    {
        const Camera* camera = GameMode::Current()->MainCanvas()->WorldCamera();
        const glm::vec2 toTarget = WorldToScreenPoint(camera, _dragTarget->Position()) -
                                   WorldToScreenPoint(camera, _dragSubject->Position());
        const glm::vec2 drag = pointer.Position - pointer.PressPosition();
        const float lengthProduct = std::sqrt(glm::dot(toTarget, toTarget) * glm::dot(drag, drag));
        const float cosine =
            lengthProduct < 1e-15f ? 1.f : std::clamp(glm::dot(toTarget, drag) / lengthProduct, -1.f, 1.f);
        if (glm::degrees(std::acos(cosine)) <= rules.MergeAngleTolerance)
            return true;
    }
    return TutorialDragHelper::IsDragOverTarget(pointer);
}

bool MergerTutorialDragHelper::IsTarget(const SceneObject& touched) const
{
    const auto* road = _dragTarget->GetInParents<AEarningArea>(true);
    return TutorialDragHelper::IsTarget(touched) || (road && road->IsInteractableZone(touched));
}

} // namespace game
