#include "game/board/slots/SlotManager.h"

#include "engine/motion/ObjectTweens.h"
#include "game/board/slots/BoardRules.h"
#include "game/shell/economy/Economy.h"
#include "game/shell/mode/GameModeDefinition.h"
#include "game/shell/mode/GameModeSaveData.h"
#include "game/track/skins/AGameModeSkin.h"

namespace game
{
namespace
{

constexpr int FewestSlots = 4;
constexpr float ArrivalDuration = 0.35f; // seconds

} // namespace

void SlotManager::Describe(TypeBuilder<SlotManager>& type)
{
    type.Base<AGameModeBehaviour>()
        .Field("slotsParent", &SlotManager::_slotsParent)
        .Field("specialSlots", &SlotManager::_specialSlots)
        .Field("layout", &SlotManager::_slotGridCalculator);
}

Routine SlotManager::InitializationRoutine()
{
    _slotGridCalculator->Initialize();
    SlotsSO& saved = GameMode->SaveData().Slots();
    for (const Ref<SlotDataSO>& data : std::vector(saved.Slots()))
        CreateSlot(*data);

    Economy& economy = GameMode->Economy();
    economy.SignalOnPlayerLevelChanged.Add({this, &SlotManager::OnPlayerLevelChanged});
    while (int(_slots.size()) < std::max(economy.StartingMergeSlots(), economy.AvailableMergeSlots()))
        AddSlotController(false);
    RecalculatePositions(false);
    SignalOnSlotCountChanged.Dispatch();
    co_await NextFrame();
}

void SlotManager::ResetState()
{
    _growing.Stop();
    for (auto slot = _slots.rbegin(); slot != _slots.rend(); ++slot)
        Destroy(&(*slot)->Owner());
    _slots.clear();
    SignalOnSlotCountChanged.Dispatch();
    GameMode->Economy().SignalOnPlayerLevelChanged.Remove({this, &SlotManager::OnPlayerLevelChanged});
}

void SlotManager::CreateSlot(SlotDataSO& data)
{
    SceneObject& object = Instantiate(*GameMode->GameModeSkin()->SlotTemplate, _slotsParent);
    auto& slot = *object.Get<ABaseSlotController>();
    slot.Initialize(data);
    _slots.push_back(&slot);
}

// ---- Questions ------------------------------------------------------------------------------------

ABaseSlotController& SlotManager::GetSlotController(int index) const
{
    if (index < 0 || index >= int(_slots.size()))
        throw ArgumentOutOfRange("index", std::to_string(index));
    const size_t place = size_t(index);
    return *_slots[BoardRules::Remote().ReverseSlotPriorityOrder ? _slots.size() - 1 - place : place];
}

ABaseSlotController* SlotManager::GetFirstUnoccupiedSlot() const
{
    for (int i = 0; i < int(_slots.size()); ++i)
        if (ABaseSlotController& slot = GetSlotController(i); !slot.IsOccupied())
            return &slot;
    return nullptr;
}

ABaseSlotController* SlotManager::GetSlotByContent(const BaseSlotItemController& item) const
{
    for (const Ref<ABaseSlotController>& slot : _slots)
        if (slot->Content() == &item)
            return slot;
    return nullptr;
}

int SlotManager::GetNumFreeSlots() const
{
    return int(std::ranges::count_if(_slots, [](const auto& slot) { return !slot->IsOccupied(); }));
}

// ---- Growing and shrinking ------------------------------------------------------------------------

void SlotManager::AddSlotController(bool save)
{
    SignalOnWillAddNewSlot.Dispatch(save);
    CreateSlot(GameMode->SaveData().Slots().GetOrCreateSlot(int(_slots.size()), save));
    const float transition = RecalculatePositions(save);
    _transitionEnds = std::max(_transitionEnds, Time::Now() + transition);
    if (!save)
        return;
    PlaySlotArrivalAnim(*_slots.back(), transition);
    SignalOnSlotCountChanged.Dispatch();
}

bool SlotManager::TryRemoveLastSlot(bool save)
{
    if (int(_slots.size()) <= FewestSlots)
        return false;
    ABaseSlotController& last = *_slots.back();
    if (last.Content())
        BaseSlotItemController::SignalRequestRemove().Dispatch(*last.Content());
    GameMode->SaveData().Slots().RemoveSlot(last.Data(), save);
    _slots.pop_back();
    Destroy(&last.Owner());
    RecalculatePositions(save);
    SignalOnSlotCountChanged.Dispatch();
    return true;
}

void SlotManager::OnPlayerLevelChanged()
{
    _growing.Stop();
    _growing = Start(GrowRoutine());
}

Routine SlotManager::GrowRoutine()
{
    while (int(_slots.size()) < GameMode->Economy().AvailableMergeSlots())
    {
        co_await NextFrame();
        AddSlotController(true);
    }
}

void SlotManager::PlaySlotArrivalAnim(ABaseSlotController& slot, float delay)
{
    SceneObject& object = slot.Owner();
    object.SetLocalScale(0);
    TweenScale(object, 1, ArrivalDuration).Ease(Ease::OutBack).Delay(delay);
}

// ---- Places ---------------------------------------------------------------------------------------

float SlotManager::RecalculatePositions(bool animate)
{
    std::vector<Ref<SceneObject>> cells;
    for (const Ref<ABaseSlotController>& slot : _slots)
        cells.push_back(&slot->Owner());
    std::erase_if(_specialSlots, [](const Ref<SceneObject>& slot) { return !slot; });
    std::ranges::stable_sort(_specialSlots, {},
                             [](const Ref<SceneObject>& slot)
                             { return slot->Get<ISpecialSlot>()->Priority(); });
    const bool isBefore = _slotGridCalculator->SpecialSlotOrder() == SpecialSlotOrder::Before;
    cells.insert(isBefore ? cells.begin() : cells.end(), _specialSlots.begin(), _specialSlots.end());
    return _slotGridCalculator->Recalculate(cells, _slotsParent->Size(), animate);
}

void SlotManager::RegisterSpecialSlot(ISpecialSlot& slot, bool animatePositions)
{
    SceneObject& object = slot.SlotObject();
    if (std::ranges::find(_specialSlots, &object, &Ref<SceneObject>::Get) == _specialSlots.end())
        _specialSlots.push_back(&object);
    object.SetParent(_slotsParent, false);
    RecalculatePositions(animatePositions);
    slot.SetVisible(true);
}

void SlotManager::UnregisterSpecialSlot(ISpecialSlot& slot)
{
    slot.SetVisible(false);
    if (std::erase_if(_specialSlots, [&](const auto& one) { return one.Get() == &slot.SlotObject(); }))
        RecalculatePositions(true);
}

} // namespace game
