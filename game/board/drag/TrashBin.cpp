#include "game/board/drag/TrashBin.h"

#include "framework/core/scene/CanvasGroupExtensions.h"
#include "game/board/drag/SlotDragEvents.h"
#include "game/board/items/SlotUnitController.h"
#include "game/model/economy/Economy.h"
#include "game/skins/SoundModel.h"

namespace game
{
namespace
{

constexpr float SlotFadeDuration = 2; // seconds

} // namespace

void TrashBin::Describe(TypeBuilder<TrashBin>& type)
{
    type.Base<CoinEmitter>()
        .Field("image", &TrashBin::_mainGraphic)
        .Field("closed", &TrashBin::_closedSprite)
        .Field("opened", &TrashBin::_openedSprite)
        .Field("highlight", &TrashBin::_highlight)
        .Field("label", &TrashBin::_label)
        .Field("refund", &TrashBin::_refundDisplay)
        .Field("animator", &TrashBin::_animator);
}

void TrashBin::OnShow()
{
    Listen(SlotDragEvents::OnPreDragStart(), &TrashBin::OnDragStart);
    Listen(SlotDragEvents::OnDragContinue(), &TrashBin::OnDragContinue);
    Listen(SlotDragEvents::OnPreDragEnd(), &TrashBin::OnDragEnd);
}

void TrashBin::OnDragStart(ABaseSlotController&, PointerRecord&)
{
    if (_animator)
        _animator->SetTrigger("Show");
}

void TrashBin::OnDragContinue(ABaseSlotController& slot, PointerRecord& pointer)
{
    const bool isHovered = SlotDragEvents::IsOver(pointer, Owner());
    if (isHovered == _isHovered)
        return;
    SetHovered(isHovered);
    ShowRefund(isHovered ? slot.ContentAs<SlotUnitController>() : nullptr);
    if (isHovered)
        SoundModel::Play(&SoundModel::HighlightSlot);
}

void TrashBin::OnDragEnd(ABaseSlotController&, PointerRecord&)
{
    SetHovered(false);
    ShowRefund(nullptr);
}

void TrashBin::SetHovered(bool hovered)
{
    _isHovered = hovered;
    if (_mainGraphic)
        _mainGraphic->SetSprite(hovered ? _openedSprite : _closedSprite);
    if (_highlight)
        _highlight->SetActive(hovered);
}

void TrashBin::ShowRefund(const SlotUnitController* unit)
{
    if (!_refundDisplay)
        return;
    if (unit)
        _refundDisplay->SetCurrency(GameMode::Current()->Economy().GetUnitRefund(unit->Level()));
    _refundDisplay->Owner().SetActive(unit != nullptr);
    if (_label)
        _label->SetActive(!unit);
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
