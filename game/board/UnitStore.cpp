#include "game/board/UnitStore.h"

#include <limits>

#include "framework/data/currency/Currency.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "game/board/boxes/UnitBoxController.h"
#include "game/board/boxes/UnitBoxManager.h"
#include "game/board/items/SlotUnitController.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/UnitEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/windows/WindowExtensions.h"

namespace game
{

ABaseSlotController* UnitStore::Place(int level, int boxType, glm::vec3 origin)
{
    ABaseSlotController* slot =
        boxType == NoBox ? GameMode->SlotContentManager()->AddUnit(level, origin) : nullptr;
    return slot ? slot : GameMode->UnitBoxManager()->SpawnBox(level, boxType);
}

PurchaseUnitResult UnitStore::PurchaseUnit(int level, const Func<CurrencyAmount, int>& price, int boxType,
                                           glm::vec3 origin, bool countAsBought,
                                           Ref<ABaseSlotController>& slot)
{
    slot = nullptr;
    const CurrencyAmount cost = price(level);
    Currency& wallet = *Currency::Instance();
    if (!wallet.HasEnoughCurrency(cost))
    {
        if (cost.ID == CurrencyID::Diamonds)
            MergerGame::WindowExt()->OnInsufficientGems();
        return PurchaseUnitResult::InsufficientFunds;
    }
    slot = Place(level, boxType, origin);
    if (!slot)
        return PurchaseUnitResult::AllSlotsOccupied;

    // Counting it makes the next one cost more. What follows the player's money must already see that price.
    if (cost.ID == CurrencyID::Diamonds)
        GameMode->Economy().IncrementNumUnitsBoughtWithDiamonds();
    else if (countAsBought)
        GameMode->Economy().IncrementNumUnitsBought(level);
    wallet.SpendCurrency(cost, true);
    OnUnitPurchased.Dispatch(level, boxType, cost);
    return PurchaseUnitResult::Success;
}

bool UnitStore::GrantFreeUnit(int level, int boxType, glm::vec3 origin, Ref<ABaseSlotController>& slot)
{
    slot = Place(level, boxType, origin);
    if (slot)
        Announce(level, boxType);
    return slot;
}

bool UnitStore::OverwriteSlotContentWithUnit(int level, int boxType, ABaseSlotController& target,
                                             glm::vec3 origin)
{
    GameMode->SlotContentManager()->RemoveContentFromSlot(target);
    const bool isPlaced =
        (boxType == NoBox && GameMode->SlotContentManager()->AddUnitToSlot(level, target, origin)) ||
        GameMode->UnitBoxManager()->SpawnBox(level, boxType, target);
    if (isPlaced)
        Announce(level, boxType);
    return isPlaced;
}

void UnitStore::Announce(int level, int boxType)
{
    OnFreeUnitGranted.Dispatch(level, boxType);
    EventUnitRewardReceived received;
    received.UnitLevel = level;
    MergerGame::EventAggregator()->Trigger(received);
}

// ---- Making room ----------------------------------------------------------------------------------

int UnitStore::GetSmallestUsefulUnitLevel() const
{
    const auto& slots = GameMode->SlotManager()->Slots();
    const auto usableSlots = std::ranges::count_if(slots, [](const auto& slot) {
        return !slot->IsOccupied() || slot->template ContentAs<IHasUnitLevel>();
    });
    return GameMode->Economy().CurrentLastUnitLevelDiscovered() - int(usableSlots) + 2;
}

bool UnitStore::AllowOverwriteLowLvlUnits()
{
    return RemoteConfigFetcher::GetValueImmediately("allow_overwrite_low_units").Or(false);
}

ABaseSlotController* UnitStore::LeastUsefulSlot(int forUnitLevel, bool units, bool freeBoxes, bool goldBoxes,
                                                bool shopBoxes) const
{
    ABaseSlotController* freeBoxSlot = nullptr;
    ABaseSlotController* unitSlot = nullptr;
    int lowestFreeBox = std::numeric_limits<int>::max(), lowestUnit = lowestFreeBox;
    for (const Ref<ABaseSlotController>& slot : GameMode->SlotManager()->Slots())
    {
        if (auto* box = slot->ContentAs<UnitBoxController>())
        {
            const int quality = box->GetBoxQuality();
            const bool isRemovable = (quality == FreeBox && freeBoxes) ||
                                     (quality == GoldenBox && goldBoxes) || (quality == ShopBox && shopBoxes);
            // A box that was bought or won is worth as much as the unit in it.
            ABaseSlotController*& leastUseful = quality == FreeBox ? freeBoxSlot : unitSlot;
            int& lowest = quality == FreeBox ? lowestFreeBox : lowestUnit;
            if (isRemovable && box->GetUnitLevel() < forUnitLevel && box->GetUnitLevel() <= lowest)
            {
                leastUseful = slot;
                lowest = box->GetUnitLevel();
            }
        }
        else if (auto* unit = slot->ContentAs<SlotUnitController>())
        {
            const bool isRemovable =
                units || (AllowOverwriteLowLvlUnits() && unit->Level() < GetSmallestUsefulUnitLevel());
            if (isRemovable && unit->Level() < forUnitLevel && unit->Level() <= lowestUnit)
            {
                unitSlot = slot;
                lowestUnit = unit->Level();
            }
        }
    }
    return freeBoxSlot ? freeBoxSlot : unitSlot;
}

bool UnitStore::TryFreeUpSlot(int forUnitLevel, bool allowRemoveUnits, bool allowRemoveFreeBoxes,
                              bool allowRemoveGoldBoxes, bool allowRemoveShopBoxes)
{
    ABaseSlotController* slot = LeastUsefulSlot(forUnitLevel, allowRemoveUnits, allowRemoveFreeBoxes,
                                                allowRemoveGoldBoxes, allowRemoveShopBoxes);
    if (slot)
        GameMode->SlotContentManager()->RemoveContentFromSlot(*slot);
    return slot;
}

} // namespace game
