#include "game/board/items/BaseSlotItemController.h"

#include "engine/core/RunStatic.h"
#include "engine/motion/ObjectTweens.h"
#include "engine/ui/Canvas.h"

namespace game
{
namespace
{

constexpr int OrderInFlight = 4; // above the slots and what hangs on them

RunStatic<Signal<BaseSlotItemController&>> RequestRemove;

} // namespace

void BaseSlotItemController::Describe(TypeBuilder<BaseSlotItemController>& type)
{
    type.Base<ParentViewBehaviour>().Implements<ISlotItemTemplate, ISpawnable>().Field(
        "canvasGroup", &BaseSlotItemController::_canvasGroup);
}

Signal<BaseSlotItemController&>& BaseSlotItemController::SignalRequestRemove()
{
    return *RequestRemove;
}

void BaseSlotItemController::Initialize(Ref<ASlotItemSO> record, GameMode& mode, bool isOnLoad)
{
    _record = std::move(record);
    Mode = &mode;
    OnInitialize(isOnLoad);
}

void BaseSlotItemController::OnSpawned()
{
    SetOpacity(1);
    _isSpawned = true;
    SignalOnSpawned.Dispatch();
}

void BaseSlotItemController::OnDespawned()
{
    _listeningWhileSpawned.Clear();
    CompleteAllTweens();
    _record = nullptr;
    _isSpawned = false;
    SignalOnDespawned.Dispatch();
}

void BaseSlotItemController::FlyFrom(SceneObject& object, glm::vec3 worldPosition, float seconds)
{
    _moveTween.Complete(); // otherwise the object's position in mid-flight would become its home
    const glm::vec3 home = object.AnchoredPosition();
    object.SetPosition(worldPosition);
    _moveTween = TweenAnchoredPosition(object, home, seconds).Ease(Ease::InOutCubic);
    auto& canvas = object.GetOrAdd<Canvas>();
    canvas.SetSortingOrder(OrderInFlight);
    canvas.SetOverridesSorting(true);
    _moveTween.OnComplete({&canvas, [&canvas] { canvas.SetOverridesSorting(false); }});
}

void BaseSlotItemController::PulseScale(SceneObject& object, float seconds, float scale)
{
    _pulseTween.Complete(); // otherwise the current size would become the normal one
    _pulseTween = TweenScale(object, scale, seconds / 2)
                      .Ease(Ease::OutQuad)
                      .Loops(2, LoopType::Yoyo)
                      .Update(TweenUpdate::Late); // the object's own animation may scale it too
}

void BaseSlotItemController::TweenFrom(glm::vec3 worldPosition, float seconds)
{
    FlyFrom(Owner(), worldPosition, seconds);
}

void BaseSlotItemController::TweenScaleSwapAnim(float seconds)
{
    PulseScale(Owner(), seconds);
}

int BaseSlotItemController::CompleteAllTweens()
{
    return Tween::CompleteOf(&Owner());
}

void BaseSlotItemController::SetOpacity(float opacity)
{
    if (_canvasGroup)
        _canvasGroup->SetAlpha(opacity);
}

} // namespace game
