#pragma once

#include "framework/data/currency/CurrencyAmount.h"
#include "game/shell/mode/AGameModeBehaviour.h"
#include "game/track/skins/AGameModeSkin.h"

// Empty managers that hold the places of those that aren't built yet, so that the game starts and changes
// modes. Whoever builds one deletes it here and includes the real one in Managers.h.
namespace game
{

class AEmptyManager : public AGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<AEmptyManager>& type) { type.Base<AGameModeBehaviour>(); }

protected:
    void ResetState() override {}
};

// ---- Board
class SlotManager : public AEmptyManager
{
public:
    SceneObject* SlotParent() const { return &Owner(); }
};
class RoadSlotManager : public AEmptyManager
{
};
class ABaseSlotController : public Component
{
public:
    static void Describe(TypeBuilder<ABaseSlotController>& type) { type.Base<Component>(); }
    static Signal<ABaseSlotController&>& SignalOnContentChanged(); // of any slot
};
class SlotContentManager : public AEmptyManager
{
public:
    std::vector<int> GetUnitCountsByLevel() const { return {}; } // [level - 1]
};
class SlotInteractionManager : public AEmptyManager
{
public:
    static Signal<int>& SignalOnMergeUnits(); // the new level
    bool TryProcessTapToMerge() { return false; }
};
class UnitBoxManager : public AEmptyManager
{
public:
    void MakeUpLostTime(float /*seconds*/) {}
};
enum class PurchaseUnitResult
{
    Success = 0,
    AllSlotsOccupied = 1,
    InsufficientFunds = 2
};
class UnitStore : public AEmptyManager
{
public:
    Signal<int, int, CurrencyAmount> OnUnitPurchased; // level, box, price

    static bool AllowOverwriteLowLvlUnits() { return false; }
    bool AreSlotsFull() const { return true; }
    bool TryFreeUpSlot(int /*forUnitLevel*/, bool /*allowRemoveUnits*/, bool /*allowRemoveFreeBoxes*/,
                       bool /*allowRemoveGoldBoxes*/, bool /*allowRemoveShopBoxes*/)
    {
        return false;
    }
    PurchaseUnitResult PurchaseUnit(int /*level*/, const Func<CurrencyAmount, int>& /*price*/,
                                    int /*boxType*/, glm::vec3 /*origin*/, bool /*countAsBought*/,
                                    Ref<ABaseSlotController>& /*slot*/)
    {
        return PurchaseUnitResult::AllSlotsOccupied;
    }
    bool OverwriteSlotContentWithUnit(int /*level*/, int /*boxType*/, ABaseSlotController& /*slot*/,
                                      glm::vec3 /*origin*/)
    {
        return false;
    }
};
class ChestSpawnController : public AEmptyManager
{
};
class NextSlotPlaceholder : public Component
{
public:
    static void Describe(TypeBuilder<NextSlotPlaceholder>& type) { type.Base<Component>(); }
};

// ---- Track
class PlainGameModeSkin : public AGameModeSkin
{
public:
    static void Describe(TypeBuilder<PlainGameModeSkin>& type)
    {
        type.Base<AGameModeSkin>().Field("unitSkins", &PlainGameModeSkin::UnitSkins);
    }
    int UnitSkins = 0;
    int GetUnitSkinCount() const override { return UnitSkins; }
};
class ABaseEarningArea : public AEmptyManager
{
public:
    double GetEarningsPerSec(bool /*includeMultipliers*/) const { return 0; }
    bool IsFull() const { return false; }
    Signal<> OnEarningsPerSecondChanged;
};
class DummyEarningArea : public ABaseEarningArea
{
};
class OfflineEarnings : public AEmptyManager
{
public:
    static bool IsEligible() { return false; }
};
class BoostBoxBonusManager : public AEmptyManager
{
};
class RateAppManager : public AEmptyManager
{
};
class UpgradesDisplayController : public AEmptyManager
{
};

// ---- Economy and HUD
class FreeUnitOfferManager : public AEmptyManager
{
public:
    Signal<> RefreshSignal;
    bool IsFreeUnitReady() const { return false; }
    int GetBestAvailableFreeUnitLevel() const { return -1; }
};
class BigSaleOfferManager : public Tracked // a service of the mode
{
public:
    bool IsEnabled() const { return false; }
    bool TryTriggerBigSale(int /*unitLevel*/) { return false; }
};
class PlayerProgressDisplay : public AEmptyManager
{
};
class XPChunksManager : public AEmptyManager
{
};

// ---- Guidance and quests
class HelpHandManager : public AEmptyManager
{
};
class AutoHandManager : public AEmptyManager
{
};
class QuestsManager : public AEmptyManager
{
};

} // namespace game
