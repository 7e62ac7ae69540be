#include "game/board/drag/DragCursor.h"

#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "game/board/drag/ItemPicture.h"
#include "game/board/drag/SlotDragEvents.h"
#include "game/board/items/IFlippableSlotContent.h"
#include "game/shell/layout/SmoothDamper.h"

namespace game
{
namespace
{

constexpr float GlideDuration = 0.3f; // seconds

} // namespace

void DragCursor::Describe(TypeBuilder<DragCursor>& type)
{
    type.Base<AViewBehaviour>()
        .Field("image", &DragCursor::_image)
        .Field("smoothing", &DragCursor::_stretchComponent)
        .Field("scale", &DragCursor::_dragSpriteSizeMultiplier);
}

glm::vec3 DragCursor::CursorPosition() const
{
    return _image->Owner().Position();
}

void DragCursor::OnCreate()
{
    AViewBehaviour::OnCreate();
    GameMode::OnGameModeChanged().Add({this, &DragCursor::Clear});
    Clear();
}

void DragCursor::OnShow()
{
    Listen(SlotDragEvents::OnActualDragStart(), &DragCursor::OnDragStart);
    Listen(SlotDragEvents::OnDragContinue(), &DragCursor::OnDragContinue);
    Listen(SlotDragEvents::OnActualDragEnd(), &DragCursor::OnDragEnd);
}

void DragCursor::OnHide()
{
    Clear();
}

void DragCursor::OnDragStart(ABaseSlotController& slot, PointerRecord& pointer)
{
    const BaseSlotItemController* content = slot.Content();
    if (!content || SlotDragEvents::CurrentlyDraggedSlot() != &slot)
        return;
    Clear();
    _currentlyDraggedSlot = &slot;
    _pointerPosition = pointer.Position;
    const bool isEnlarged =
        RemoteConfigFetcher::GetValueImmediately("use_dragged_obj_scale_multiplier").Or(false);
    ShowItemPicture(*_image, *content, isEnlarged ? _dragSpriteSizeMultiplier : 1.f);
    auto* flippable = dynamic_cast<const IFlippableSlotContent*>(content);
    _image->Owner().SetLocalScale({flippable && flippable->IsFlipped() ? -1 : 1, 1, 1});
    _image->Owner().SetActive(true);

    if (const Camera* camera = Canvas::Of(Owner())->WorldCamera())
        _currentOffset =
            glm::vec2(camera->WorldToScreen(content->GetDragPivot().Position())) - pointer.Position;
    Reposition();
    if (_stretchComponent)
        _stretchComponent->SetEnabled(true);
    _activeCenteringTween = Tween::To([this] { return _currentOffset; },
                                      [this](glm::vec2 offset) {
                                          _currentOffset = offset;
                                          Reposition();
                                      },
                                      glm::vec2(0.f), GlideDuration)
                                .Ease(Ease::OutQuad)
                                .Target(this);
}

void DragCursor::OnDragContinue(ABaseSlotController&, PointerRecord& pointer)
{
    _pointerPosition = pointer.Position;
    if (_currentlyDraggedSlot)
        Reposition();
}

void DragCursor::OnDragEnd(ABaseSlotController&, PointerRecord&)
{
    Clear();
}

void DragCursor::Clear()
{
    _activeCenteringTween.Kill();
    _currentlyDraggedSlot = nullptr;
    _currentOffset = {};
    _image->Owner().SetActive(false);
    if (_stretchComponent)
        _stretchComponent->SetEnabled(false);
}

void DragCursor::Reposition()
{
    const Canvas& canvas = *Canvas::Of(Owner());
    if (const Camera* camera = canvas.WorldCamera())
        Owner().SetPosition(
            camera->ScreenToWorld({_pointerPosition + _currentOffset, canvas.PlaneDistance()}));
}

} // namespace game
