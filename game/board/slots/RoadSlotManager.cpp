#include "game/board/slots/RoadSlotManager.h"

#include <algorithm>

#include "game/model/economy/Economy.h"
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
    {
        if (TextInfo)
            TextInfo->SetText("");
        co_return;
    }
    _earningArea = GameMode->EarningArea();
    Listen(_earningArea->OnEarningsPerSecondChanged, &RoadSlotManager::OnUnitsChanged);
    Listen(GameMode->Economy().SignalOnPlayerLevelChanged, &RoadSlotManager::OnPlayerLevelChanged);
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
    _growRoutine.Stop();
    _earningArea = nullptr;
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
    _growRoutine.Stop();
    _growRoutine = Start(Grow());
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
