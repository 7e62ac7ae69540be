#include "game/board/slots/SlotsCapacityProgressBar.h"

#include "game/shell/mode/GameMode.h"

namespace game
{

void SlotsCapacityProgressBar::Describe(TypeBuilder<SlotsCapacityProgressBar>& type)
{
    type.Base<AViewBehaviour>()
        .Field("fill", &SlotsCapacityProgressBar::_fill)
        .Field("segments", &SlotsCapacityProgressBar::_segments);
}

void SlotsCapacityProgressBar::OnShow()
{
    if (Ref<GameMode> mode = GameMode::Current())
        _slotManager = mode->SlotManager();
    if (_slotManager)
        Listen(_slotManager->SignalOnSlotCountChanged, &SlotsCapacityProgressBar::UpdateState);
    Listen(ABaseSlotController::SignalOnContentChanged(), &SlotsCapacityProgressBar::UpdateState);
    UpdateState();
}

void SlotsCapacityProgressBar::OnHide()
{
    _slotManager = nullptr;
}

void SlotsCapacityProgressBar::UpdateState()
{
    const int slots = _slotManager ? int(_slotManager->Slots().size()) : 0;
    _segments->SetSegmentCount(slots);
    _fill->SetFillAmount(slots > 0 ? float(slots - _slotManager->GetNumFreeSlots()) / float(slots) : 0);
}

} // namespace game
