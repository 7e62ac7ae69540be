#include "game/board/drag/DragCursor.h"

#include "engine/motion/ObjectTweens.h"
#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "framework/data/currency/LargeCurrencyFormatter.h"
#include "game/board/drag/SlotDragEvents.h"
#include "game/shell/hints/HintMessagesManager.h"

namespace game
{
namespace
{

constexpr float PickUpDuration = 0.12f; // seconds
const Color RefundColor = Color::Hex(0xFFE169);

} // namespace

void DragCursor::Describe(TypeBuilder<DragCursor>& type)
{
    type.Base<AViewBehaviour>()
        .Field("image", &DragCursor::_image)
        .Field("scale", &DragCursor::_scaleMultiplier);
}

glm::vec3 DragCursor::CursorPosition() const
{
    return _image->Owner().Position();
}

void DragCursor::OnShow()
{
    SlotDragEvents::OnActualDragStart().Add({this, &DragCursor::OnDragStart});
    SlotDragEvents::OnDragContinue().Add({this, &DragCursor::OnDragContinue});
    SlotDragEvents::OnActualDragEnd().Add({this, &DragCursor::OnDragEnd});
    _image->Owner().SetActive(false);
}

void DragCursor::OnHide()
{
    SlotDragEvents::OnActualDragStart().Remove({this, &DragCursor::OnDragStart});
    SlotDragEvents::OnDragContinue().Remove({this, &DragCursor::OnDragContinue});
    SlotDragEvents::OnActualDragEnd().Remove({this, &DragCursor::OnDragEnd});
}

void DragCursor::OnDragStart(ABaseSlotController& slot, PointerRecord& pointer)
{
    if (!slot.Content() || SlotDragEvents::CurrentlyDraggedSlot() != &slot)
        return;
    SceneObject& picture = _image->Owner();
    _image->SetSprite(slot.Content()->GetDragSprite());
    picture.SetSize(slot.Content()->GetDragSpriteSize());
    picture.SetActive(true);
    picture.SetLocalScale(1);
    Tween::KillOf(&picture);
    TweenScale(picture, _scaleMultiplier, PickUpDuration);
    Follow(pointer);
}

void DragCursor::OnDragContinue(ABaseSlotController&, PointerRecord& pointer)
{
    Follow(pointer);
}

void DragCursor::OnDragEnd(ABaseSlotController&, PointerRecord&)
{
    _image->Owner().SetActive(false);
}

void DragCursor::Follow(const PointerRecord& pointer)
{
    const Canvas& canvas = *Canvas::Of(Owner());
    const float distance = canvas.PlaneDistance();
    if (Camera* camera = canvas.WorldCamera())
        _image->Owner().SetPosition(camera->ScreenToWorld({pointer.Position, distance}));
}

// ---- The bin --------------------------------------------------------------------------------------

void TrashBin::Describe(TypeBuilder<TrashBin>& type)
{
    type.Base<AViewBehaviour>().Field("highlight", &TrashBin::_highlight);
}

void TrashBin::OnShow()
{
    SlotDragEvents::OnDragContinue().Add({this, &TrashBin::OnDragContinue});
    SlotDragEvents::OnActualDragEnd().Add({this, &TrashBin::OnDragEnd});
}

void TrashBin::OnHide()
{
    SlotDragEvents::OnDragContinue().Remove({this, &TrashBin::OnDragContinue});
    SlotDragEvents::OnActualDragEnd().Remove({this, &TrashBin::OnDragEnd});
}

void TrashBin::OnDragContinue(ABaseSlotController&, PointerRecord& pointer)
{
    if (_highlight)
        _highlight->SetActive(SlotDragEvents::IsOver(pointer, Owner()));
}

void TrashBin::OnDragEnd(ABaseSlotController&, PointerRecord&)
{
    if (_highlight)
        _highlight->SetActive(false);
}

void TrashBin::ShowRefund(const CurrencyAmount& amount)
{
    HintMessagesManager::SpawnMessage("+" + LargeCurrencyFormatter::ConvertTools(amount.Value), RefundColor,
                                      Owner().Position(), *Canvas::Of(Owner()));
}

} // namespace game
