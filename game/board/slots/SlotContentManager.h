#pragma once

#include <map>

#include "game/board/slots/SlotManager.h"

namespace game
{

// The one place that puts items into slots and takes them out.
class SlotContentManager : public AGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<SlotContentManager>& type);

    Signal<ABoxSO&> SignalOnBoxWillDestroyed;

    BaseSlotItemController& SpawnItemInSlot(Ref<ASlotItemSO> record, ABaseSlotController& slot,
                                            bool isOnLoad);
    // Adds a unit to the first free slot, flying in from `origin`. Returns null if the board is full.
    ABaseSlotController* AddUnit(int level, std::optional<glm::vec3> origin);
    bool AddUnitToSlot(int level, ABaseSlotController& slot, std::optional<glm::vec3> origin = {});
    void RemoveContentFromSlot(ABaseSlotController& slot);
    void RemoveItem(BaseSlotItemController& item);
    // Keeps the boxes that ask the player something.
    void ClearAllSlots();
    // Returns the slot's content, and animations that still play over it, to their pools.
    static void DespawnContent(ABaseSlotController& slot);

    bool SlotsOccupied() const { return _slotManager->AreSlotsOccupied(); }
    // Whether the board is full and no two items share a level.
    bool IsSlotsJammed() const;
    // For each level, the items on the board (the newest slot first), then the units on the track.
    using SlotsByLevel = std::map<int, std::vector<Ref<ABaseSlotController>>>;
    SlotsByLevel GetUnitSlotsByLevelDict(bool draggableOnly, bool unitsOnly) const;
    std::vector<int> GetUnitCountsByLevel() const; // [level - 1]
    // One of several units of the last level, which can't be merged any more. Null if there aren't two.
    ABaseSlotController* GetSpareLastUnit() const;

    // Lower units would only be in the way, so they are raised to this level.
    int GetMinViableUnitLevel() const;
    void AutoReplaceLowLevelUnits();

protected:
    void Initialize() override;
    void ResetState() override;

private:
    static Routine PlayLanding();
    void ShowSaved(const Ref<ASlotItemSO>& record, ABaseSlotController& slot);

    Ref<SlotManager> _slotManager;
};

} // namespace game
