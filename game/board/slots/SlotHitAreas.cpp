#include "game/board/slots/SlotHitAreas.h"

#include "engine/ui/Camera.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Sprite.h"
#include "game/board/drag/SlotDragEvents.h"

namespace game
{
namespace
{

// Counts the edges that a ray to the right crosses.
bool IsInside(std::span<const glm::vec2> polygon, glm::vec2 point)
{
    bool inside = false;
    for (size_t i = 0, last = polygon.size() - 1; i < polygon.size(); last = i++)
    {
        const glm::vec2 a = polygon[i], b = polygon[last];
        if ((a.y > point.y) != (b.y > point.y) && point.x < (b.x - a.x) * (point.y - a.y) / (b.y - a.y) + a.x)
            inside = !inside;
    }
    return inside;
}

} // namespace

// ---- Outlines -------------------------------------------------------------------------------------

void APreciseRaycastCatcher::Describe(TypeBuilder<APreciseRaycastCatcher>& type)
{
    type.Base<Component>().Implements<IRaycastFilter>().Field("onlyAnswers",
                                                              &APreciseRaycastCatcher::_acceptsAllHits);
}

bool APreciseRaycastCatcher::IsOnPicture(glm::vec2 screen, const Camera* camera) const
{
    const Image* image = IsActive() ? GetImage() : nullptr;
    const Sprite* sprite = image ? image->GetSprite() : nullptr;
    const auto local = sprite ? ScreenToLocalPoint(image->Owner(), screen, camera) : std::nullopt;
    if (!local)
        return false;
    const Rect drawingRect = image->DrawingRect(), spriteBounds = sprite->Bounds();
    return IsInside(sprite->Outline(), spriteBounds.Lerp((*local - drawingRect.Min) / drawingRect.Size));
}

void SlotPreciseRaycastCatcher::Describe(TypeBuilder<SlotPreciseRaycastCatcher>& type)
{
    type.Base<APreciseRaycastCatcher>().Field("focusPoint", &SlotPreciseRaycastCatcher::_focusPoint);
}

glm::vec3 SlotPreciseRaycastCatcher::FocusPoint() const
{
    if (_focusPoint)
        return _focusPoint->Position();
    const BaseSlotItemController* content = _slot ? _slot->Content() : nullptr;
    return (content ? content->GetDragPivot() : _slot ? _slot->Owner() : Owner()).Position();
}

bool SlotPreciseRaycastCatcher::IsActive() const
{
    return _slot && _slot->Content() &&
           !(SlotDragEvents::IsActualDragInProgress() &&
             SlotDragEvents::CurrentlyDraggedSlot() == _slot.Get());
}

const Image* SlotPreciseRaycastCatcher::GetImage() const
{
    return _slot->Content()->ColliderImage();
}

// ---- A wider area ---------------------------------------------------------------------------------

void SlotRaycastExtender::Describe(TypeBuilder<SlotRaycastExtender>& type)
{
    type.Base<RaycastExtension>().Field("canvasGroup", &SlotRaycastExtender::_canvasGroup);
}

void SlotRaycastExtender::OnCreate()
{
    _parentSlot = Owner().GetInParents<ABaseSlotController>(true);
    if (_parentSlot)
        TargetSceneObject = &_parentSlot->Owner();
}

void SlotRaycastExtender::OnEnable()
{
    RaycastExtension::OnEnable();
    if (!_parentSlot || !_canvasGroup)
        return;
    Listen(SlotDragEvents::OnPreDragStart(), &SlotRaycastExtender::Refresh);
    Listen(SlotDragEvents::OnPreDragEnd(), &SlotRaycastExtender::Refresh);
    Listen(ABaseSlotController::SignalOnContentChanged(), &SlotRaycastExtender::OnContentChanged);
    Refresh();
}

void SlotRaycastExtender::OnContentChanged(ABaseSlotController& slot)
{
    if (&slot == _parentSlot.Get())
        Refresh();
}

void SlotRaycastExtender::Refresh()
{
    const ABaseSlotController* dragged = SlotDragEvents::CurrentlyDraggedSlot();
    const bool isBlocking =
        _parentSlot->IsOccupied() && (!dragged || _parentSlot->IsCompatibleWith(*dragged));
    _canvasGroup->SetBlocksRaycasts(isBlocking);
    _canvasGroup->SetAlpha(isBlocking ? 1 : 0);
}

// ---- Decoration -----------------------------------------------------------------------------------

void DisableWhenSlotEmpty::OnCreate()
{
    _slot = Owner().GetInParents<ABaseSlotController>(true);
    AViewBehaviour::OnCreate();
}

void DisableWhenSlotEmpty::OnShowView(BaseParentViewBehaviour* parentView)
{
    AViewBehaviour::OnShowView(parentView);
    ListenUntilHideView(ABaseSlotController::SignalOnContentChanged(),
                        &DisableWhenSlotEmpty::OnContentChanged);
    if (_slot)
        OnContentChanged(*_slot);
}

void DisableWhenSlotEmpty::OnContentChanged(ABaseSlotController& slot)
{
    if (&slot == _slot.Get())
        Owner().SetActive(slot.IsOccupied());
}

} // namespace game
