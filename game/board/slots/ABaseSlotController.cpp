#include "game/board/slots/ABaseSlotController.h"

#include "engine/core/RunStatic.h"
#include "engine/motion/UiTweens.h"
#include "engine/ui/Canvas.h"
#include "game/board/drag/SlotDragEvents.h"
#include "game/board/drag/SlotInteractionManager.h"
#include "game/board/items/SlotUnitController.h"
#include "game/board/slots/BoardRules.h"
#include "game/shell/hints/HintMessagesManager.h"
#include "game/shell/mode/MultiTemplateSwitcher.h"
#include "game/skins/SoundModel.h"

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
        .Field("boxContentParent", &ABaseSlotController::BoxContentParent)
        .Field("emptyMark", &ABaseSlotController::EmptyMark);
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
    _keepsRecord = false;
    _data->SetContent(item ? item->AData() : nullptr);
    if (item)
    {
        SceneObject& parent = item->IsBox() && BoxContentParent ? *BoxContentParent : *ContentParent;
        item->Owner().SetParent(&parent, false);
        item->Owner().SetLocalScale(1);
    }
    if (EmptyMark)
        EmptyMark->SetActive(!item);
    OnContentChanged();
    SignalOnSlotContentChanged.Dispatch();
    SignalOnContentChanged().Dispatch(*this);
}

// ---- Possible actions -----------------------------------------------------------------------------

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
    return !IsOccupied() || (_content && _content->CanCurrentlyReceiveDragEvents() && RaycastTarget());
}

void ABaseSlotController::SetRaycastTarget(bool target)
{
    if (_canvasGroup)
        _canvasGroup->SetBlocksRaycasts(target);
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
        GameMode::Current()->SlotInteractionManager()->TryProcessTapToMerge(*this))
        return;
    HintMessagesManager::Refuse(Owner(), HintMessagesManager::NothingToMergeTerm());
}

glm::vec3 ABaseSlotController::GetDragPivotWorldPos() const
{
    if (auto* unit = ContentAs<SlotUnitController>())
        for (const SceneObject* candidate : {&unit->GetDragPivot(), &unit->ColliderImage()->Owner()})
            if (Owner().GetRect().Contains(Owner().InverseTransformPoint(candidate->Position())))
                return candidate->Position();
    return Owner().Position();
}

// ---- While any slot is dragged --------------------------------------------------------------------

void ABaseSlotController::OnShow()
{
    Listen(SlotDragEvents::OnPreDragStart(), &ABaseSlotController::OnAnySlotPreDragStart);
    Listen(SlotDragEvents::OnActualDragStart(), &ABaseSlotController::OnAnySlotDragStart);
    Listen(SlotDragEvents::OnDragContinue(), &ABaseSlotController::OnAnySlotDragContinue);
    Listen(SlotDragEvents::OnActualDragEnd(), &ABaseSlotController::OnAnySlotDragEnd);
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

void ABaseSlotController::Glow(CanvasGroup* highlight, bool active)
{
    if (!highlight)
        return;
    SceneObject& object = highlight->Owner();
    if (active)
        object.SetActive(true);
    else if (!object.IsActiveSelf())
        return;
    Tween::KillOf(highlight);
    Tween fade = TweenFade(*highlight, active ? 1 : 0, HighlightFadeDuration);
    if (!active)
        fade.OnComplete({&object, [&object] { object.SetActive(false); }});
}

void ABaseSlotController::Hover(SceneObject* highlight, bool active)
{
    _isHovered = active;
    if (highlight)
        highlight->SetActive(active);
}

// ---- Kinds of slots -------------------------------------------------------------------------------

void SlotController::Describe(TypeBuilder<SlotController>& type)
{
    type.Base<ABaseSlotController>()
        .Field("compatibilityHighlight", &SlotController::_compatibilityHighlight)
        .Field("hoverHighlight", &SlotController::_hoverHighlight);
}

void SlotController::SetCompatibilityHighlightActive(bool active)
{
    Glow(_compatibilityHighlight, active);
}

void SlotController::SetHoverHighlightActive(bool active)
{
    Hover(_hoverHighlight, active);
}

void SlotView::Describe(TypeBuilder<SlotView>& type)
{
    type.Base<AViewBehaviour>()
        .Field("compatibilityHighlight", &SlotView::CompatibilityHighlight)
        .Field("hoverHighlight", &SlotView::HoverHighlight);
}

void MultiViewSlotController::Describe(TypeBuilder<MultiViewSlotController>& type)
{
    type.Base<ABaseSlotController>().Field("looks", &MultiViewSlotController::_viewSwitcher);
}

void MultiViewSlotController::OnCreate()
{
    ABaseSlotController::OnCreate();
    if (_viewSwitcher)
        _viewSwitcher->SignalTemplateSwitched.Add({this, &MultiViewSlotController::UpdateCurrentView});
}

void MultiViewSlotController::UpdateCurrentView()
{
    SceneObject* view = _viewSwitcher->CurrentInstance();
    _currentSlotViewInstance = view ? view->Get<SlotView>() : nullptr;
    SetCompatibilityHighlightActive(false);
    SetHoverHighlightActive(false);
}

void MultiViewSlotController::SetCompatibilityHighlightActive(bool active)
{
    if (_currentSlotViewInstance)
        Glow(_currentSlotViewInstance->CompatibilityHighlight, active);
}

void MultiViewSlotController::SetHoverHighlightActive(bool active)
{
    if (_currentSlotViewInstance)
        Hover(_currentSlotViewInstance->HoverHighlight, active);
}

} // namespace game
