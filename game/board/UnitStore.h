#pragma once

#include "framework/data/currency/CurrencyAmount.h"
#include "game/board/slots/SlotContentManager.h"

namespace game
{

enum class PurchaseUnitResult
{
    Success = 0,
    AllSlotsOccupied = 1,
    InsufficientFunds = 2
};

// Turns a purchase or a gift into a unit on the board. A box type is the quality of a box, or NoBox for the
// bare unit.
class UnitStore : public AGameModeBehaviour
{
public:
    static constexpr int NoBox = -1;

    Signal<int, int, CurrencyAmount> OnUnitPurchased; // level, box type, price
    Signal<int, int> OnFreeUnitGranted;               // level, box type

    // `slot` receives the unit's slot. The price is taken only once the unit is placed.
    PurchaseUnitResult PurchaseUnit(int level, const Func<CurrencyAmount, int>& price, int boxType,
                                    glm::vec3 origin, bool countAsBought, Ref<ABaseSlotController>& slot);
    bool GrantFreeUnit(int level, int boxType, glm::vec3 origin, Ref<ABaseSlotController>& slot);
    bool OverwriteSlotContentWithUnit(int level, int boxType, ABaseSlotController& target, glm::vec3 origin);

    // Removes the least useful box or unit below that level. Returns false if nothing may be removed.
    bool TryFreeUpSlot(int forUnitLevel, bool allowRemoveUnits, bool allowRemoveFreeBoxes,
                       bool allowRemoveGoldBoxes, bool allowRemoveShopBoxes);
    // The slot of that box or unit, among the kinds that may be removed; may be null.
    ABaseSlotController* LeastUsefulSlot(int forUnitLevel, bool units, bool freeBoxes, bool goldBoxes,
                                         bool shopBoxes) const;
    bool AreSlotsFull() const { return GameMode->SlotContentManager()->SlotsOccupied(); }
    int GetSmallestUsefulUnitLevel() const;
    static bool AllowOverwriteLowLvlUnits();

private:
    ABaseSlotController* Place(int level, int boxType, glm::vec3 origin);
    void Announce(int level, int boxType);
};

} // namespace game
