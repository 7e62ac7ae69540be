#pragma once

#include "game/board/slots/SlotContentManager.h"

namespace game
{

class UnitBoxController;

// Spawns crates with new units: free ones at fixed intervals, bought and golden ones, and those that wait for
// a free slot.
class UnitBoxManager : public AGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<UnitBoxManager>& type);

    Signal<> SignalBoxSpawnBlocked; // a free box was due and the board is full

    // Spawns into the first free slot; returns null if there is none.
    ABaseSlotController* SpawnBox(int unitLevel, int boxQuality);
    bool SpawnBox(int unitLevel, int boxQuality, ABaseSlotController& targetSlot);
    bool SpawnBox(Ref<ABoxSO> record, ABaseSlotController& targetSlot);
    // For special boxes: checks whether the box may be placed before it takes a slot. Returns false if it may
    // not, or if no slot is free.
    bool SpawnBox(Ref<ABoxSO> record);
    void SpawnBoxWhenSlotAvailable(int unitLevel, int boxQuality);
    void RequestGoldenBoxDelivery(int count, bool triggerEvent);

    void ReduceFreeBoxTime(); // called for each tap of the player
    void Suspend() { ++_suspensionCount; }
    void Resume() { _suspensionCount = std::max(0, _suspensionCount - 1); }
    bool IsSuspended() const { return _suspensionCount > 0; }
    void SetDefaultState();             // restarts the countdown
    void ResetData();                   // also discards the golden crates that wait
    void MakeUpLostTime(float seconds); // spawns the boxes due during an absence

    // A level that completes a pair, if possible.
    int GetAdjustedFreeUnitBoxLevel() const;
    int NumQueuedGoldenCrates() const;
    float FreeUnitBoxFrequency() const { return _freeUnitBoxFrequency; } // seconds
    double SecondsToNextFreeBox() const;
    float ProgressOfNextFreeBox() const; // 0 to 1

    void OnCreate() override;
    void OnFrame() override;

protected:
    void Initialize() override;
    void ResetState() override;

private:
    void OnBoxOpened(UnitBoxController& box, bool immediately);
    void UpdateNextFreeBoxSpawnTime();
    void DeliverGoldenCrates();
    void DeliverQueuedBoxes();

    Ref<SlotManager> _slotManager;
    Ref<SlotContentManager> _contentManager;
    float _freeUnitBoxFrequency = 20;
    float _timeReducedPerTap = 1;
    float _timeReducedByTapping = 0;
    float _nextFreeBoxSpawnDeltaTime = 20;                 // length of the current countdown in seconds
    double _nextFreeBoxTime = 0, _nextGoldenCrateTime = 0; // on the clock of Time::UnscaledNow
    int _suspensionCount = 0;
};

} // namespace game
