#include "game/board/slots/RoadSlotManager.h"

#include <algorithm>

#include "game/shell/economy/Economy.h"
#include "game/shell/mode/GameMode.h"
#include "game/track/ABaseEarningArea.h"

namespace game
{

void RoadSlotController::Describe(TypeBuilder<RoadSlotController>& type)
{
    type.Base<Component>()
        .Field("image", &RoadSlotController::_spriteDisplayed)
        .Field("occupied", &RoadSlotController::_spriteOccupied)
        .Field("empty", &RoadSlotController::_spriteEmpty);
}

void RoadSlotController::SetState(bool occupied)
{
    _isOccupied = occupied;
    _spriteDisplayed->SetSprite(occupied ? _spriteOccupied : _spriteEmpty);
}

void SlotsCapacityProgressBar::Describe(TypeBuilder<SlotsCapacityProgressBar>& type)
{
    type.Base<AViewBehaviour>()
        .Field("fill", &SlotsCapacityProgressBar::_fill)
        .Field("segments", &SlotsCapacityProgressBar::_segments);
}

void SlotsCapacityProgressBar::OnShow()
{
    if (Ref<game::GameMode> mode = game::GameMode::Current())
        _slotManager = mode->SlotManager();
    if (_slotManager)
        _slotManager->SignalOnSlotCountChanged.Add({this, &SlotsCapacityProgressBar::UpdateState});
    ABaseSlotController::SignalOnContentChanged().Add({this, &SlotsCapacityProgressBar::UpdateState});
    UpdateState();
}

void SlotsCapacityProgressBar::OnHide()
{
    if (_slotManager)
        _slotManager->SignalOnSlotCountChanged.Remove({this, &SlotsCapacityProgressBar::UpdateState});
    _slotManager = nullptr;
    ABaseSlotController::SignalOnContentChanged().Remove({this, &SlotsCapacityProgressBar::UpdateState});
}

void SlotsCapacityProgressBar::UpdateState()
{
    const int slots = _slotManager ? int(_slotManager->Slots().size()) : 0;
    _segments->SetSegmentCount(slots);
    _fill->SetFillAmount(slots > 0 ? float(slots - _slotManager->GetNumFreeSlots()) / float(slots) : 0);
}

void RoadSlotManager::Describe(TypeBuilder<RoadSlotManager>& type)
{
    type.Base<AGameModeBehaviour>()
        .Field("slots", &RoadSlotManager::Slots)
        .Field("template", &RoadSlotManager::_template)
        .Field("text", &RoadSlotManager::TextInfo)
        .Field("textBelow", &RoadSlotManager::KeepAmountTextBelow);
}

Routine RoadSlotManager::InitializationRoutine()
{
    if (GameMode->EarningArea()->DisableTrackInteraction())
        co_return;
    _earningArea = GameMode->EarningArea();
    _earningArea->OnEarningsPerSecondChanged.Add({this, &RoadSlotManager::OnUnitsChanged});
    GameMode->Economy().SignalOnPlayerLevelChanged.Add({this, &RoadSlotManager::OnPlayerLevelChanged});
    while (_template && int(Slots.size()) < GameMode->Economy().RoadSlots())
    {
        co_await NextFrame();
        AddRoadSlotController(int(Slots.size()) < _earningArea->GetNumberOfUnitsOnRoad());
    }
    co_await NextFrame();
    WriteText();
}

void RoadSlotManager::ResetState()
{
    if (!_earningArea)
        return;
    _growing.Stop();
    _earningArea->OnEarningsPerSecondChanged.Remove({this, &RoadSlotManager::OnUnitsChanged});
    _earningArea = nullptr;
    GameMode->Economy().SignalOnPlayerLevelChanged.Remove({this, &RoadSlotManager::OnPlayerLevelChanged});
    for (const Ref<RoadSlotController>& slot : Slots)
        Destroy(&slot->Owner());
    Slots.clear();
}

RoadSlotController* RoadSlotManager::AddRoadSlotController(bool occupied)
{
    if (!_template)
        return nullptr;
    RoadSlotController& slot = Instantiate(_template, &Owner());
    slot.SetState(occupied);
    Slots.push_back(&slot);
    if (KeepAmountTextBelow && TextInfo)
        TextInfo->Owner().SetAsLastSibling();
    return &slot;
}

int RoadSlotManager::GetNumOfOccupiedSlots() const
{
    return int(
        std::ranges::find_if_not(Slots, &RoadSlotController::IsOccupied, &Ref<RoadSlotController>::Get) -
        Slots.begin());
}

void RoadSlotManager::OnUnitsChanged()
{
    const int units = _earningArea->GetNumberOfUnitsOnRoad();
    for (int i = 0; i < int(Slots.size()); ++i)
        if (Slots[i]->IsOccupied() != (i < units))
            Slots[i]->SetState(i < units);
    WriteText();
}

void RoadSlotManager::OnPlayerLevelChanged()
{
    _growing.Stop();
    _growing = Start(Grow());
}

Routine RoadSlotManager::Grow()
{
    while (_template && int(Slots.size()) < GameMode->Economy().RoadSlots())
    {
        co_await NextFrame();
        AddRoadSlotController(false);
    }
    WriteText();
}

void RoadSlotManager::WriteText()
{
    if (TextInfo)
        TextInfo->SetText(std::to_string(_earningArea->GetNumberOfUnitsOnRoad()) + "/" +
                          std::to_string(GameMode->Economy().RoadSlots()));
}

} // namespace game
