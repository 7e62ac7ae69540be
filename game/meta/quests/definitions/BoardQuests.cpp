#include "game/meta/quests/definitions/BoardQuests.h"

#include "game/board/UnitStore.h"
#include "game/board/drag/SlotInteractionManager.h"
#include "game/board/slots/SlotContentManager.h"
#include "game/board/slots/SlotManager.h"
#include "game/economy_ui/shop/ShopItemWindowController.h"
#include "game/model/economy/Economy.h"
#include "game/shell/mode/GameMode.h"

namespace game
{

// ---- Buying -------------------------------------------------------------------------------------

bool QuestBuyAnyUnitDefinition::HasRedirect() const
{
    return !ShopItemWindowController::IsShopReplaced();
}

void QuestBuyAnyUnitDefinition::Redirect()
{
    MergerGame::WindowExt()->ShowShop(ShopContext{GameMode::Current()});
}

void QuestBuyAnyUnitDefinition::InitializeInternal()
{
    _store = GameMode::Current()->UnitStore();
    _store->OnUnitPurchased.Add({this, &QuestBuyAnyUnitDefinition::OnUnitPurchased});
}

void QuestBuyAnyUnitDefinition::TerminateInternal()
{
    if (_store)
        _store->OnUnitPurchased.Remove({this, &QuestBuyAnyUnitDefinition::OnUnitPurchased});
    _store = nullptr;
}

void QuestBuyAnyUnitDefinition::OnUnitPurchased(int level, int, CurrencyAmount)
{
    if (Counts(level))
        IncrementSignal.Dispatch();
}

void QuestBuySpecificUnitDefinition::Describe(TypeBuilder<QuestBuySpecificUnitDefinition>& type)
{
    type.Base<QuestBuyAnyUnitDefinition>()
        .Field("unitLevel", &QuestBuySpecificUnitDefinition::UnitLevel)
        .Field("unlockAtUnitLevel", &QuestBuySpecificUnitDefinition::UnlockAtUnitLevel);
}

bool QuestBuySpecificUnitDefinition::IsViable() const
{
    return GameMode::Current()->Economy().CurrentLastUnitLevelDiscovered() >= UnlockAtUnitLevel;
}

// Once the player has better units, such a unit would only be in the way on the board.
bool QuestBuySpecificUnitDefinition::HasLapsed() const
{
    return UnitLevel < GameMode::Current()->SlotContentManager()->GetMinViableUnitLevel();
}

void QuestBuySpecificUnitDefinition::Redirect()
{
    MergerGame::WindowExt()->ShowShop(ShopContext{GameMode::Current(), UnitLevel});
}

// ---- The board ----------------------------------------------------------------------------------

bool QuestFillMergeSlotsDefinition::IsViable() const
{
    return !GameMode::Current()->SlotManager()->AreSlotsOccupied();
}

void QuestFillMergeSlotsDefinition::InitializeInternal()
{
    ABaseSlotController::SignalOnContentChanged().Add(
        {this, &QuestFillMergeSlotsDefinition::OnContentChanged});
}

void QuestFillMergeSlotsDefinition::TerminateInternal()
{
    ABaseSlotController::SignalOnContentChanged().Remove(
        {this, &QuestFillMergeSlotsDefinition::OnContentChanged});
}

void QuestFillMergeSlotsDefinition::OnContentChanged(ABaseSlotController&)
{
    const Ref<GameMode> mode = GameMode::Current();
    if (mode && mode->SlotManager() && mode->SlotManager()->AreSlotsOccupied())
        IncrementSignal.Dispatch();
}

bool QuestMergeUnitsDefinition::IsViable() const
{
    const Ref<GameMode> mode = GameMode::Current();
    return mode->Economy().CurrentLastUnitLevelDiscovered() < mode->Definition()->GetMaxUnitLevel();
}

void QuestMergeUnitsDefinition::InitializeInternal()
{
    SlotInteractionManager::SignalOnMergeUnits().Add({this, &QuestMergeUnitsDefinition::OnMerge});
}

void QuestMergeUnitsDefinition::TerminateInternal()
{
    SlotInteractionManager::SignalOnMergeUnits().Remove({this, &QuestMergeUnitsDefinition::OnMerge});
}

} // namespace game
