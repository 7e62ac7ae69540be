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
    // Into the first free slot, flying in from `origin`. Null: the board is full.
    ABaseSlotController* AddUnit(int level, std::optional<glm::vec3> origin);
    bool AddUnitToSlot(int level, ABaseSlotController& slot, std::optional<glm::vec3> origin = {});
    void RemoveContentFromSlot(ABaseSlotController& slot);
    void RemoveItem(BaseSlotItemController& item);
    // All but the boxes that ask the player something.
    void ClearAllSlots();
    // Gives everything that stands or still plays over a slot back to its pool.
    static void ParkContentOf(ABaseSlotController& slot);

    bool SlotsOccupied() const { return _slotManager->AreSlotsOccupied(); }
    // Full, and no two items share a level.
    bool IsSlotsJammed() const;
    // Each level has the items on the board first (the newest slot first), then the units on the track.
    using SlotsByLevel = std::map<int, std::vector<Ref<ABaseSlotController>>>;
    SlotsByLevel GetUnitSlotsByLevelDict(bool draggableOnly, bool unitsOnly) const;
    std::vector<int> GetUnitCountsByLevel() const; // [level - 1]
    // One of several units of the last level, which nothing merges any more. Null: there are no two.
    ABaseSlotController* GetSpareLastUnit() const;

    // Lower units would only stand in the way: they are raised to it.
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
