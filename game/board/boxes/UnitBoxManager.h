#pragma once

#include "game/board/slots/SlotContentManager.h"

namespace game
{

class UnitBoxController;

// Brings crates with new units: a free one at fixed times, bought and golden ones, and those that wait for a
// free slot.
class UnitBoxManager : public AGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<UnitBoxManager>& type);

    Signal<> SignalBoxSpawnBlocked; // a free box was due and the board is full

    // Into the first free slot; null when there is none.
    ABaseSlotController* SpawnBox(int unitLevel, int boxQuality);
    bool SpawnBox(int unitLevel, int boxQuality, ABaseSlotController& targetSlot);
    bool SpawnBox(Ref<ABoxSO> record, ABaseSlotController& targetSlot);
    // The way in for special boxes: the gate is asked before a slot is taken. False when either refuses.
    bool SpawnBox(Ref<ABoxSO> record);
    void SpawnBoxWhenSlotAvailable(int unitLevel, int boxQuality);
    void RequestGoldenBoxDelivery(int count, bool triggerEvent);

    void ReduceFreeBoxTime(); // the player taps to hurry it
    void Suspend() { ++_suspended; }
    void Resume() { _suspended = std::max(0, _suspended - 1); }
    bool IsSuspended() const { return _suspended > 0; }
    void SetDefaultState();             // the countdown begins anew
    void ResetData();                   // and no golden crate waits any more
    void MakeUpLostTime(float seconds); // the boxes of a time away

    // One that completes a pair where it can.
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
    float _nextFreeBoxSpawnDeltaTime = 20;         // seconds of the present countdown
    double _nextFreeBox = 0, _nextGoldenCrate = 0; // on the clock of Time::UnscaledNow
    int _suspended = 0;
};

} // namespace game
