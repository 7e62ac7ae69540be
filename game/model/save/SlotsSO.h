#pragma once

#include "framework/data/storage/SaveObject.h"
#include "game/model/save/SlotItemSO.h"

namespace game
{

// One slot of the board. It can be changed in place, and then requests the save itself.
class SlotDataSO : public Tracked
{
public:
    static void Describe(TypeBuilder<SlotDataSO>& type);

    ASlotItemSO* Content() const { return _content; } // null if the slot is empty
    void SetContent(Ref<ASlotItemSO> content);

    void Save() { SaveRequestSignal.Dispatch(); }
    Signal<> SaveRequestSignal;

private:
    void ListenToContent();

    Ref<ASlotItemSO> _content;
};

// The board of one game mode: its slots, and the boxes that wait for a free one. Every change is written
// at the end of its frame.
class SlotsSO : public AJsonSaveObjectDirty
{
public:
    static void Describe(TypeBuilder<SlotsSO>& type);

    const std::vector<Ref<SlotDataSO>>& Slots() const { return _slots; }

    // Creates all missing slots up to that index.
    SlotDataSO& GetOrCreateSlot(int index, bool allowSave);
    SlotDataSO& AddSlot(bool save);
    void RemoveSlot(SlotDataSO& slot, bool save);

    void EnqueueUnitBox(Ref<UnitBoxSO> box);
    Ref<UnitBoxSO> DequeueUnitBox(); // the oldest; throws if there is none
    int NumQueuedUnitBoxes() const { return int(_queuedUnitBoxes.size()); }

    int NumEnqueuedGoldCrates() const { return _numEnqueuedGoldCrates; }
    void SetNumEnqueuedGoldCrates(int crates);

    void WriteDefaults() override;
    void OnLoaded() override;

private:
    void SaveSlots() { SetDirty(DirtyFlag::OnEndOfFrame); }

    std::vector<Ref<SlotDataSO>> _slots;
    int _numEnqueuedGoldCrates = 0;
    std::vector<Ref<UnitBoxSO>> _queuedUnitBoxes;
};

} // namespace game
