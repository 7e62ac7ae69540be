#include "game/board/boxes/UnitBoxManager.h"

#include <limits>

#include "framework/data/remote/CredibleNumber.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "game/board/boxes/ChestSpawnController.h"
#include "game/board/boxes/UnitBoxController.h"
#include "game/board/items/SlotUnitController.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/BoxEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameModeSaveData.h"
#include "services/ads/VideoButton.h"

namespace game
{
namespace
{

constexpr double DelayBetweenGoldenCrates = 0.3; // seconds

} // namespace

void UnitBoxManager::Describe(TypeBuilder<UnitBoxManager>& type)
{
    type.Base<AGameModeBehaviour>().Field("timeReducedPerTap", &UnitBoxManager::_timeReducedPerTap);
}

void UnitBoxManager::OnCreate()
{
    AGameModeBehaviour::OnCreate();
    RemoteConfigFetcher::GetValue("free_unit_box_frequency",
                                  {this, [this](const RemoteConfigValue& value) {
                                       // With 0, a box would fall every frame.
                                       float& interval = _freeUnitBoxFrequency;
                                       interval = RemoteIfCredible("free_unit_box_frequency", interval,
                                                                   value.Or(interval), 0.1f, 1e9f);
                                   }});
}

void UnitBoxManager::Initialize()
{
    _slotManager = GameMode->SlotManager();
    _contentManager = GameMode->SlotContentManager();
    UpdateNextFreeBoxSpawnTime();
    _nextGoldenCrateTime = Time::UnscaledNow() + DelayBetweenGoldenCrates;
    Listen(UnitBoxController::OpenSignal(), &UnitBoxManager::OnBoxOpened);
}

void UnitBoxManager::ResetState()
{
    SetDefaultState();
    _slotManager = nullptr;
    _contentManager = nullptr;
}

void UnitBoxManager::SetDefaultState()
{
    _suspensionCount = 0;
    _nextGoldenCrateTime = std::numeric_limits<double>::max();
    UpdateNextFreeBoxSpawnTime();
}

void UnitBoxManager::ResetData()
{
    if (_slotManager)
        GameMode->SaveData().Slots().SetNumEnqueuedGoldCrates(0);
    SetDefaultState();
}

void UnitBoxManager::UpdateNextFreeBoxSpawnTime()
{
    _timeReducedByTapping = 0;
    _nextFreeBoxSpawnDeltaTime = _freeUnitBoxFrequency;
    _nextFreeBoxTime = Time::UnscaledNow() + double(_nextFreeBoxSpawnDeltaTime);
}

double UnitBoxManager::SecondsToNextFreeBox() const
{
    return std::max(0.0, _nextFreeBoxTime - double(_timeReducedByTapping) - Time::UnscaledNow());
}

float UnitBoxManager::ProgressOfNextFreeBox() const
{
    return 1 - float(SecondsToNextFreeBox()) / _nextFreeBoxSpawnDeltaTime;
}

// ---- Spawning -------------------------------------------------------------------------------------

ABaseSlotController* UnitBoxManager::SpawnBox(int unitLevel, int boxQuality)
{
    ABaseSlotController* slot = _slotManager->TakeFirstFreeSlot();
    return slot && SpawnBox(unitLevel, boxQuality, *slot) ? slot : nullptr;
}

bool UnitBoxManager::SpawnBox(int unitLevel, int boxQuality, ABaseSlotController& targetSlot)
{
    return SpawnBox(Make<UnitBoxSO>(unitLevel, boxQuality), targetSlot);
}

bool UnitBoxManager::SpawnBox(Ref<ABoxSO> record, ABaseSlotController& targetSlot)
{
    if (targetSlot.IsOccupied() || !GameMode->ChestSpawnController()->CanChestBeSpawned(*record))
        return false;
    _contentManager->SpawnItemInSlot(record, targetSlot, false);
    return true;
}

// Not during a video: its reward may be a unit that needs the slot.
bool UnitBoxManager::SpawnBox(Ref<ABoxSO> record)
{
    if (!_slotManager || velk::VideoButton::IsAnyVideoRunning() ||
        !GameMode->ChestSpawnController()->CanChestBeSpawned(*record))
        return false;
    ABaseSlotController* slot = _slotManager->TakeFirstFreeSlot();
    return slot && SpawnBox(std::move(record), *slot);
}

void UnitBoxManager::SpawnBoxWhenSlotAvailable(int unitLevel, int boxQuality)
{
    if (!SpawnBox(unitLevel, boxQuality))
        GameMode->SaveData().Slots().EnqueueUnitBox(Make<UnitBoxSO>(unitLevel, boxQuality));
}

void UnitBoxManager::RequestGoldenBoxDelivery(int count, bool triggerEvent)
{
    SlotsSO& slots = GameMode->SaveData().Slots();
    slots.SetNumEnqueuedGoldCrates(slots.NumEnqueuedGoldCrates() + count);
    _nextGoldenCrateTime = Time::UnscaledNow() + DelayBetweenGoldenCrates;
    if (triggerEvent)
        MergerGame::EventAggregator()->Trigger(EventGoldenBoxGained(count));
}

int UnitBoxManager::NumQueuedGoldenCrates() const
{
    return _slotManager ? GameMode->SaveData().Slots().NumEnqueuedGoldCrates() : 0;
}

void UnitBoxManager::ReduceFreeBoxTime()
{
    if (Owner().IsActive())
        _timeReducedByTapping += _timeReducedPerTap;
    else if (_slotManager)
        SpawnBox(GetAdjustedFreeUnitBoxLevel(), FreeBox);
}

void UnitBoxManager::MakeUpLostTime(float seconds)
{
    // Phones suspend the game during a video, and the car that it pays out needs a free slot.
    if (!_slotManager || !Owner().IsActive() || IsSuspended())
        return;
    for (int boxes = int(seconds / _freeUnitBoxFrequency); boxes > 0; --boxes)
        if (!SpawnBox(GetAdjustedFreeUnitBoxLevel(), FreeBox))
            return;
}

int UnitBoxManager::GetAdjustedFreeUnitBoxLevel() const
{
    const int highest =
        std::max({GameMode->Economy().GetFreeUnitBoxLevel(), _contentManager->GetMinViableUnitLevel(), 1});
    std::vector<int> counts(size_t(highest) + 1);
    for (const Ref<ABaseSlotController>& slot : _slotManager->Slots())
        if (auto* levelled = slot->ContentAs<IHasUnitLevel>())
            if (const int level = levelled->GetUnitLevel(); level >= 1 && level <= highest)
                ++counts[size_t(level)];
    // Pairs will be merged: they count as one of the next level.
    for (size_t level = 1; level < counts.size(); ++level)
    {
        if (level + 1 < counts.size())
            counts[level + 1] += counts[level] / 2;
        counts[level] %= 2;
    }
    for (size_t level = 1; level < counts.size(); ++level)
        if (counts[level] == 1)
            return int(level);
    return highest;
}

// ---- Every frame ----------------------------------------------------------------------------------

void UnitBoxManager::OnFrame()
{
    if (!_slotManager)
        return;
    if (SecondsToNextFreeBox() <= 0 && !IsSuspended())
    {
        // If the board is full, the box is skipped, not postponed.
        if (!SpawnBox(GetAdjustedFreeUnitBoxLevel(), FreeBox))
            SignalBoxSpawnBlocked.Dispatch();
        UpdateNextFreeBoxSpawnTime();
    }
    DeliverGoldenCrates();
    DeliverQueuedBoxes();
}

void UnitBoxManager::DeliverGoldenCrates()
{
    if (Time::UnscaledNow() < _nextGoldenCrateTime || NumQueuedGoldenCrates() <= 0)
        return;
    const int level =
        std::max(GameMode->Economy().GetGoldenBoxLevel(), _contentManager->GetMinViableUnitLevel());
    if (SpawnBox(level, GoldenBox))
        GameMode->SaveData().Slots().SetNumEnqueuedGoldCrates(NumQueuedGoldenCrates() - 1);
    _nextGoldenCrateTime = Time::UnscaledNow() + DelayBetweenGoldenCrates;
}

void UnitBoxManager::DeliverQueuedBoxes()
{
    SlotsSO& saved = GameMode->SaveData().Slots();
    while (saved.NumQueuedUnitBoxes() > 0)
    {
        ABaseSlotController* slot = _slotManager->TakeFirstFreeSlot();
        if (!slot)
            return;
        Ref<UnitBoxSO> box = saved.DequeueUnitBox();
        box->UnitLevel = std::max(box->UnitLevel, _contentManager->GetMinViableUnitLevel());
        SpawnBox(box, *slot);
    }
}

// The box stays to play its opening animation, on top of the unit that takes its slot.
void UnitBoxManager::OnBoxOpened(UnitBoxController& box, bool immediately)
{
    ABaseSlotController* slot = _slotManager->GetSlotByContent(box);
    if (!slot)
        return;
    const int level = box.GetUnitLevel();
    slot->ResetContent();
    _contentManager->AddUnitToSlot(level, *slot);
    if (auto* unit = slot->ContentAs<SlotUnitController>())
    {
        unit->PlayShowUpAnimation(false);
        if (immediately)
            unit->OnPreDragStart();
    }
    box.Owner().SetAsLastSibling();
}

} // namespace game
