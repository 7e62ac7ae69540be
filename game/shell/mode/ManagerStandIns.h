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
class UnitStore : public AEmptyManager
{
public:
    Signal<int, int, CurrencyAmount> OnUnitPurchased; // level, box, price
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
};
class UnitInstantBuyController : public AEmptyManager
{
};
class UnitInstantDiamondBuyController : public AEmptyManager
{
};
class MainButtons : public Component
{
public:
    static void Describe(TypeBuilder<MainButtons>& type)
    {
        type.Base<Component>()
            .Field("instantBuy", &MainButtons::UnitInstantBuyController)
            .Field("instantDiamondBuy", &MainButtons::InstantDiamondBuyController);
    }
    Ref<game::UnitInstantBuyController> UnitInstantBuyController;
    Ref<UnitInstantDiamondBuyController> InstantDiamondBuyController;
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
