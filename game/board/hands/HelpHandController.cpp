#include "game/board/hands/HelpHandController.h"

#include "framework/data/remote/RemoteConfigFetcher.h"
#include "game/board/drag/ItemPicture.h"
#include "game/board/layout/SlotLayoutCalculators.h"
#include "game/board/slots/ABaseSlotController.h"
#include "game/shell/layout/SmoothDamper.h"

namespace game
{

void HelpHandController::Describe(TypeBuilder<HelpHandController>& type)
{
    type.Base<AHandController>()
        .Field("circleSprite", &HelpHandController::_touchCircleSprite)
        .Field("itemScale", &HelpHandController::_dragSpriteSizeMultiplier)
        .Field("smoothing", &HelpHandController::_stretchComponent);
}

void HelpHandController::OnCreate()
{
    _touchCircleSize = TouchCircleImage->Owner().SizeDelta();
    ASlotLayoutCalculator::OnSlotScaleChanged().Add({this, &HelpHandController::ShowItem});
    AHandController::OnCreate();
}

void HelpHandController::SetInitialState(glm::vec3 position)
{
    AHandController::SetInitialState(position);
    _currentlyDraggedSlot = nullptr;
    SceneObject& circle = TouchCircleImage->Owner();
    TouchCircleImage->SetSprite(_touchCircleSprite);
    circle.SetSizeDelta(_touchCircleSize);
    circle.SetPivot(glm::vec2(0.5f));
    if (_stretchComponent)
        _stretchComponent->SetEnabled(false);
}

Tween HelpHandController::PressTouchCircle(Ref<SceneObject> target)
{
    return Tween::Sequence()
        .Callback({this, [this, target] { ShowItemOf(target); }})
        .Append(AHandController::PressTouchCircle(target));
}

void HelpHandController::ShowItemOf(const SceneObject* target)
{
    if (const auto* helper = target ? target->Get<IHasDragSubject>() : nullptr;
        helper && helper->DragSubject())
        target = helper->DragSubject();
    auto* slot = target ? target->Get<ABaseSlotController>() : nullptr;
    if (!slot || !slot->Content() || !slot->Content()->GetDragSprite() ||
        !RemoteConfigFetcher::GetValueImmediately("use_hand_drag_preview").Or(false))
        return;
    _currentlyDraggedSlot = slot;
    if (_stretchComponent)
        _stretchComponent->SetEnabled(true);
    ShowItem();
}

void HelpHandController::ShowItem()
{
    if (_currentlyDraggedSlot && _currentlyDraggedSlot->Content())
        ShowItemPicture(*TouchCircleImage, *_currentlyDraggedSlot->Content(), _dragSpriteSizeMultiplier);
}

void HelpHandPlayTapAnim::Describe(TypeBuilder<HelpHandPlayTapAnim>& type)
{
    type.Base<Component>()
        .Field("hand", &HelpHandPlayTapAnim::_handController)
        .Field("target", &HelpHandPlayTapAnim::_tapTarget);
}

void HelpHandPlayTapAnim::OnEnable()
{
    Component::OnEnable();
    if (_handController)
        _handController->ShowTapGuide(HandTarget::OnButton(*_tapTarget));
}

// Otherwise the guide would go on unseen, and be half faded when shown again.
void HelpHandPlayTapAnim::OnDisable()
{
    if (_handController)
        _handController->CancelRunningSequence();
    Component::OnDisable();
}

} // namespace game
