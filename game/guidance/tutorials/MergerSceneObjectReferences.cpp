#include "game/guidance/tutorials/MergerSceneObjectReferences.h"

#include <map>

#include "game/board/boxes/UnitBoxController.h"
#include "game/board/items/SlotUnitController.h"
#include "game/board/slots/SlotManager.h"
#include "game/economy_ui/construction/NextSlotPlaceholder.h"
#include "game/economy_ui/shop/UpgradeEntryDisplay.h"
#include "game/guidance/tutorials/TutorialUtils.h"
#include "game/meta/quests/QuestEntryDisplay.h"
#include "game/model/economy/Economy.h"
#include "game/track/AEarningArea.h"

namespace game
{
namespace
{

using Slots = std::vector<Ref<ABaseSlotController>>;

const Slots& AllSlots()
{
    static const Slots None;
    const Ref<GameMode> mode = GameMode::Current();
    return mode && mode->SlotManager() ? mode->SlotManager()->Slots() : None;
}

int UnitLevel(const ABaseSlotController& slot)
{
    const auto* unit = slot.ContentAs<SlotUnitController>();
    return unit ? unit->Level() : 0;
}

} // namespace

void SlotReference::Describe(TypeBuilder<SlotReference>& type)
{
    type.Base<ATutorialSceneObjectReference>().Field("index", &SlotReference::_slotIndex, Field::Main);
}

SceneObject* SlotReference::GetValue()
{
    const Ref<GameMode> mode = GameMode::Current();
    if (!_storedReference && mode && mode->SlotManager())
        _storedReference = &mode->SlotManager()->GetSlotController(_slotIndex).Owner();
    return _storedReference;
}

void MergeableSlot::Describe(TypeBuilder<MergeableSlot>& type)
{
    type.Base<ATutorialSceneObjectReference>().Field("order", &MergeableSlot::_order, Field::Main);
}

SceneObject* MergeableSlot::GetValue()
{
    const Ref<GameMode> mode = GameMode::Current();
    if (!mode)
        return nullptr;
    std::map<int, std::vector<SceneObject*>, std::greater<>> slotsByLevel;
    for (const Ref<ABaseSlotController>& slot : AllSlots())
        if (auto* item = slot->ContentAs<IHasUnitLevel>();
            item && item->GetUnitLevel() <= mode->Economy().CurrentLastUnitLevelDiscovered())
            slotsByLevel[item->GetUnitLevel()].push_back(&slot->Owner());
    for (const auto& [level, slots] : slotsByLevel)
        if (slots.size() >= 2)
            return slots[std::min(size_t(_order), slots.size() - 1)];
    return nullptr;
}

ABaseSlotController* HighestLevelSlot::Get()
{
    ABaseSlotController* highest = nullptr;
    for (const Ref<ABaseSlotController>& slot : AllSlots())
        if (UnitLevel(*slot) > (highest ? UnitLevel(*highest) : 0))
            highest = slot;
    return highest;
}

SceneObject* HighestLevelSlot::GetValue()
{
    const ABaseSlotController* slot = Get();
    return slot ? &slot->Owner() : nullptr;
}

SceneObject* HighestLevelCompatibleSlot::GetValue()
{
    const ABaseSlotController* highest = HighestLevelSlot::Get();
    for (const Ref<ABaseSlotController>& slot : AllSlots())
        if (highest && slot.Get() != highest && UnitLevel(*slot) == UnitLevel(*highest))
            return &slot->Owner();
    return nullptr;
}

void TwinsReference::Describe(TypeBuilder<TwinsReference>& type)
{
    type.Base<ATutorialSceneObjectReference>().Field("onRoad", &TwinsReference::_isOnRoad);
}

SceneObject* TwinsReference::GetValue()
{
    const ABaseSlotController* highest = HighestLevelSlot::Get();
    SceneObject *onBoard = nullptr, *onRoad = nullptr;
    for (const Ref<ABaseSlotController>& slot : AllSlots())
        if (highest && UnitLevel(*slot) == UnitLevel(*highest))
            (slot->ContentAs<SlotUnitController>()->IsEarning() ? onRoad : onBoard) = &slot->Owner();
    return onBoard && onRoad ? (_isOnRoad ? onRoad : onBoard) : nullptr;
}

void EarningAreaReference::Describe(TypeBuilder<EarningAreaReference>& type)
{
    type.Base<ATutorialSceneObjectReference>().Field("whole", &EarningAreaReference::_includesAllSides);
}

SceneObject* EarningAreaReference::GetValue()
{
    const Ref<GameMode> mode = GameMode::Current();
    auto* area = mode ? dynamic_cast<AEarningArea*>(mode->EarningArea().Get()) : nullptr;
    if (!area)
        return nullptr;
    SceneObject* zone = area->FirstInteractableZone();
    if (zone && _includesAllSides)
        zone = zone->Parent();
    return zone ? zone : &area->Owner();
}

void UnitBoxFromShopReference::Describe(TypeBuilder<UnitBoxFromShopReference>& type)
{
    type.Base<ATutorialSceneObjectReference>().Field("quality", &UnitBoxFromShopReference::_boxQuality,
                                                     Field::Main);
}

SceneObject* UnitBoxFromShopReference::GetValue()
{
    for (const Ref<ABaseSlotController>& slot : AllSlots())
        if (const auto* box = slot->ContentAs<UnitBoxController>();
            box && box->GetBoxQuality() == _boxQuality)
            return &slot->Owner();
    return nullptr;
}

SceneObject* NextSlotButtonReference::GetValue()
{
    const Ref<GameMode> mode = GameMode::Current();
    const Ref<NextSlotPlaceholder> placeholder = mode ? mode->NextSlotPlaceholder() : nullptr;
    Ref<SceneObject> button;
    if (placeholder && placeholder->CurrentInstance())
        placeholder->CurrentInstance()->TryGetButtonTransform(button);
    return button;
}

// ---- Windows ------------------------------------------------------------------------------------

SceneObject* AffordableShopUpgradeEntryReference::GetValue()
{
    for (const UpgradeEntryDisplay* entry : Scenes::FindComponents<UpgradeEntryDisplay>())
        if (entry->IsAffordable() &&
            !TutorialUtils::IsBehindWindow(entry->Owner())) // the shop has such a list, too
            return &entry->PurchaseButton()->Owner();
    return nullptr;
}

void QuestEntryReference::Describe(TypeBuilder<QuestEntryReference>& type)
{
    type.Base<ATutorialSceneObjectReference>().Field("quest", &QuestEntryReference::_questDefinition,
                                                     Field::Main);
}

QuestEntryDisplay* QuestEntryReference::TryGetQuestEntry() const
{
    for (QuestEntryDisplay* entry : Scenes::FindComponents<QuestEntryDisplay>())
        if (entry->LinkedQuest() && entry->LinkedQuest()->Definition == _questDefinition)
            return entry;
    return nullptr;
}

SceneObject* QuestEntryReference::GetValue()
{
    const QuestEntryDisplay* entry = TryGetQuestEntry();
    return entry ? &entry->Owner() : nullptr;
}

SceneObject* QuestEntryClaimButtonReference::GetValue()
{
    const QuestEntryDisplay* entry = TryGetQuestEntry();
    return entry ? &entry->ClaimButton()->Owner() : nullptr;
}

} // namespace game
