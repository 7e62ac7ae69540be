#include "game/board/drag/DragCursor.h"

#include "engine/motion/UiTweens.h"
#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "framework/core/scene/TweenShortcuts.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "game/board/drag/SlotDragEvents.h"
#include "game/shell/layout/SmoothDamper.h"
#include "game/shell/sound/SoundModel.h"

namespace game
{
namespace
{

constexpr float GlideDuration = 0.3f; // seconds
constexpr float SwitchFadeDuration = 0.35f;
constexpr float SlotFadeDuration = 2;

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

void DragCursor::OnDestroy()
{
    GameMode::OnGameModeChanged().Remove({this, &DragCursor::Clear});
    AViewBehaviour::OnDestroy();
}

void DragCursor::OnShow()
{
    SlotDragEvents::OnActualDragStart().Add({this, &DragCursor::OnDragStart});
    SlotDragEvents::OnDragContinue().Add({this, &DragCursor::OnDragContinue});
    SlotDragEvents::OnActualDragEnd().Add({this, &DragCursor::OnDragEnd});
}

void DragCursor::OnHide()
{
    SlotDragEvents::OnActualDragStart().Remove({this, &DragCursor::OnDragStart});
    SlotDragEvents::OnDragContinue().Remove({this, &DragCursor::OnDragContinue});
    SlotDragEvents::OnActualDragEnd().Remove({this, &DragCursor::OnDragEnd});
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
    SceneObject& picture = _image->Owner();
    _image->SetSprite(content->GetDragSprite());
    picture.SetPivot(content->GetDragPivotRelative());
    picture.SetSize(content->GetDragSpriteSize() * (isEnlarged ? _dragSpriteSizeMultiplier : 1.f));
    // As large as it was on its slot, however small a full board makes that.
    picture.SetLocalScale(content->Owner().LossyScale().x / Owner().LossyScale().x);
    picture.SetActive(true);

    if (const Camera* camera = Canvas::Of(Owner())->WorldCamera())
        _currentOffset =
            glm::vec2(camera->WorldToScreen(content->GetDragPivot().Position())) - pointer.Position;
    Reposition();
    if (_stretchComponent)
        _stretchComponent->SetEnabled(true);
    _activeCenteringTween = Tween::To([this] { return _currentOffset; },
                                      [this](glm::vec2 offset)
                                      {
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

// ---- Parts of the screen ----------------------------------------------------------------------------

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

void SwitchDuringDrag::OnPreDragStart()
{
    _hideDelayRoutine.Stop();
    SetInteractable(true);
    if (!std::exchange(_isDraggingVisualStateActive, true))
        Fade(true);
}

void SwitchDuringDrag::OnPreDragEnd()
{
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

// ---- The bin --------------------------------------------------------------------------------------

void TrashBin::Describe(TypeBuilder<TrashBin>& type)
{
    type.Base<CoinEmitter>()
        .Field("image", &TrashBin::_mainGraphic)
        .Field("closed", &TrashBin::_closedSprite)
        .Field("opened", &TrashBin::_openedSprite)
        .Field("highlight", &TrashBin::_highlight)
        .Field("animator", &TrashBin::_animator);
}

void TrashBin::OnShow()
{
    SlotDragEvents::OnPreDragStart().Add({this, &TrashBin::OnDragStart});
    SlotDragEvents::OnDragContinue().Add({this, &TrashBin::OnDragContinue});
    SlotDragEvents::OnPreDragEnd().Add({this, &TrashBin::OnDragEnd});
}

void TrashBin::OnHide()
{
    SlotDragEvents::OnPreDragStart().Remove({this, &TrashBin::OnDragStart});
    SlotDragEvents::OnDragContinue().Remove({this, &TrashBin::OnDragContinue});
    SlotDragEvents::OnPreDragEnd().Remove({this, &TrashBin::OnDragEnd});
}

void TrashBin::OnDragStart(ABaseSlotController&, PointerRecord&)
{
    if (_animator)
        _animator->SetTrigger("Show");
}

void TrashBin::OnDragContinue(ABaseSlotController&, PointerRecord& pointer)
{
    const bool isHovered = SlotDragEvents::IsOver(pointer, Owner());
    if (isHovered == _isHovered)
        return;
    SetHovered(isHovered);
    if (isHovered)
        SoundModel::Play(&SoundModel::HighlightSlot);
}

void TrashBin::OnDragEnd(ABaseSlotController&, PointerRecord&)
{
    SetHovered(false);
}

void TrashBin::SetHovered(bool hovered)
{
    _isHovered = hovered;
    if (_mainGraphic)
        _mainGraphic->SetSprite(hovered ? _openedSprite : _closedSprite);
    if (_highlight)
        _highlight->SetActive(hovered);
}

// ---- The bin among the slots ------------------------------------------------------------------------

void TrashBinSlot::Describe(TypeBuilder<TrashBinSlot>& type)
{
    type.Base<TrashBin>().Implements<ISpecialSlot>().Field("canvasGroup", &TrashBinSlot::_canvasGroup);
}

void TrashBinSlot::SetVisible(bool visible)
{
    velk::SetVisible(*_canvasGroup, visible);
}

Tween TrashBinSlot::FadeVisible(bool visible)
{
    return DOVisible(*_canvasGroup, visible, SlotFadeDuration, Ease::InOutCubic);
}

void TrashBinSlot::OnCreate()
{
    _ownerSlotManager = Owner().GetInParents<SlotManager>(true);
    TrashBin::OnCreate();
    GameMode::OnGameModeStartChanging().Add({this, &TrashBinSlot::Unregister});
    GameMode::OnGameModeChanged().Add({this, &TrashBinSlot::Register});
}

void TrashBinSlot::OnDestroy()
{
    GameMode::OnGameModeStartChanging().Remove({this, &TrashBinSlot::Unregister});
    GameMode::OnGameModeChanged().Remove({this, &TrashBinSlot::Register});
    TrashBin::OnDestroy();
}

void TrashBinSlot::OnShow()
{
    TrashBin::OnShow();
    Register();
}

void TrashBinSlot::OnHide()
{
    Unregister();
    TrashBin::OnHide();
}

void TrashBinSlot::Register()
{
    Ref<GameMode> mode = GameMode::Current();
    if (_isRegistered || !mode || !_ownerSlotManager || mode->SlotManager() != _ownerSlotManager)
        return;
    _isRegistered = true;
    _ownerSlotManager->RegisterSpecialSlot(*this, false);
}

void TrashBinSlot::Unregister()
{
    if (std::exchange(_isRegistered, false) && GameMode::Current() && _ownerSlotManager)
        _ownerSlotManager->UnregisterSpecialSlot(*this);
}

} // namespace game
