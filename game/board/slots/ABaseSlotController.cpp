#include "game/board/slots/ABaseSlotController.h"

#include "engine/core/RunStatic.h"
#include "engine/motion/UiTweens.h"
#include "engine/ui/Canvas.h"
#include "game/board/drag/SlotDragEvents.h"
#include "game/board/drag/SlotInteractionManager.h"
#include "game/board/slots/BoardRules.h"
#include "game/shell/hints/HintMessagesManager.h"
#include "game/shell/sound/SoundModel.h"

namespace game
{
namespace
{

constexpr float HighlightFadeDuration = 0.1f; // seconds

RunStatic<Signal<ABaseSlotController&>> AnyContentChanged;

} // namespace

void ABaseSlotController::Describe(TypeBuilder<ABaseSlotController>& type)
{
    type.Base<AViewBehaviour>()
        .Field("contentParent", &ABaseSlotController::ContentParent)
        .Field("boxContentParent", &ABaseSlotController::BoxContentParent);
}

Signal<ABaseSlotController&>& ABaseSlotController::SignalOnContentChanged()
{
    return *AnyContentChanged;
}

void ABaseSlotController::Initialize(SlotDataSO& data)
{
    _data = &data;
    _canvasGroup = Get<CanvasGroup>();
}

void ABaseSlotController::SetContent(BaseSlotItemController* item)
{
    _content = item;
    _data->SetContent(item ? item->AData() : nullptr);
    if (item)
    {
        SceneObject& parent = item->IsBox() && BoxContentParent ? *BoxContentParent : *ContentParent;
        item->Owner().SetParent(&parent, false);
        item->Owner().SetLocalScale(1);
    }
    SignalOnSlotContentChanged.Dispatch();
    SignalOnContentChanged().Dispatch(*this);
}

// ---- What may happen here -------------------------------------------------------------------------

bool ABaseSlotController::IsCompatibleWith(const ABaseSlotController& origin) const
{
    return _content && origin._content && origin._content->IsCompatibleWith(_content);
}

bool ABaseSlotController::IsCurrentlyClickable() const
{
    return _content && _content->IsCurrentlyClickable() && RaycastTarget();
}

bool ABaseSlotController::CanCurrentlyReceiveDragEvents() const
{
    return !_content || (_content->CanCurrentlyReceiveDragEvents() && RaycastTarget());
}

void ABaseSlotController::OnClicked(PointerRecord& pointer)
{
    if (pointer.Used)
        return;
    const bool isDragged =
        SlotDragEvents::IsActualDragInProgress() || SlotDragEvents::CurrentlyDraggedSlot() == this;
    if (IsCurrentlyClickable() && !isDragged && _content->ProcessClick())
        return;
    if (!BoardRules::Remote().IsTapToMergeActive ||
        game::GameMode::Current()->SlotInteractionManager()->TryProcessTapToMerge(*this))
        return;
    HintMessagesManager::SpawnMessage(HintMessagesManager::NothingToMergeTerm(),
                                      HintMessagesManager::ColorNegative(), Owner().Position(),
                                      *Canvas::Of(Owner()));
}

// ---- While some slot is dragged -------------------------------------------------------------------

void ABaseSlotController::OnShow()
{
    SlotDragEvents::OnPreDragStart().Add({this, &ABaseSlotController::OnAnySlotPreDragStart});
    SlotDragEvents::OnActualDragStart().Add({this, &ABaseSlotController::OnAnySlotDragStart});
    SlotDragEvents::OnDragContinue().Add({this, &ABaseSlotController::OnAnySlotDragContinue});
    SlotDragEvents::OnActualDragEnd().Add({this, &ABaseSlotController::OnAnySlotDragEnd});
}

void ABaseSlotController::OnHide()
{
    SlotDragEvents::OnPreDragStart().Remove({this, &ABaseSlotController::OnAnySlotPreDragStart});
    SlotDragEvents::OnActualDragStart().Remove({this, &ABaseSlotController::OnAnySlotDragStart});
    SlotDragEvents::OnDragContinue().Remove({this, &ABaseSlotController::OnAnySlotDragContinue});
    SlotDragEvents::OnActualDragEnd().Remove({this, &ABaseSlotController::OnAnySlotDragEnd});
}

void ABaseSlotController::OnAnySlotPreDragStart(ABaseSlotController& dragged, PointerRecord&)
{
    if (&dragged == this && _content)
        _content->OnPreDragStart();
}

void ABaseSlotController::OnAnySlotDragStart(ABaseSlotController& dragged, PointerRecord&)
{
    if (&dragged != this)
        SetCompatibilityHighlightActive(IsCompatibleWith(dragged) && CanCurrentlyReceiveDragEvents());
    else if (_content)
        _content->OnDragStart();
}

void ABaseSlotController::OnAnySlotDragContinue(ABaseSlotController&, PointerRecord& pointer)
{
    const bool isOver = SlotDragEvents::IsOver(pointer, Owner());
    const bool isReceiving = isOver && CanCurrentlyReceiveDragEvents();
    if (isReceiving == _isHovered)
        return;
    SetHoverHighlightActive(isReceiving);
    if (isReceiving)
        SoundModel::Play(&SoundModel::HighlightSlot);
}

void ABaseSlotController::OnAnySlotDragEnd(ABaseSlotController&, PointerRecord&)
{
    SetCompatibilityHighlightActive(false);
    SetHoverHighlightActive(false);
    if (_content)
        _content->OnAnySlotDragEnd();
}

// ---- The usual slot -------------------------------------------------------------------------------

void SlotController::Describe(TypeBuilder<SlotController>& type)
{
    type.Base<ABaseSlotController>()
        .Field("compatibilityHighlight", &SlotController::_compatibilityHighlight)
        .Field("hoverHighlight", &SlotController::_hoverHighlight);
}

void SlotController::SetCompatibilityHighlightActive(bool active)
{
    if (!_compatibilityHighlight)
        return;
    SceneObject& glow = _compatibilityHighlight->Owner();
    if (active)
        glow.SetActive(true);
    else if (!glow.IsActiveSelf())
        return;
    Tween::KillOf(_compatibilityHighlight.Get());
    Tween fade = TweenFade(*_compatibilityHighlight, active ? 1 : 0, HighlightFadeDuration);
    if (!active)
        fade.OnComplete({&glow, [&glow]
                         {
                             glow.SetActive(false);
                         }});
}

void SlotController::SetHoverHighlightActive(bool active)
{
    _isHovered = active;
    if (_hoverHighlight)
        _hoverHighlight->SetActive(active);
}

} // namespace game
