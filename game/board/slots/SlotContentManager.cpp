#include "game/board/slots/SlotContentManager.h"

#include "engine/base/Log.h"
#include "game/board/boxes/UnitBoxController.h"
#include "game/board/items/SlotUnitController.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/UnitEvents.h"
#include "game/model/pools/Pools.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameModeDefinition.h"
#include "game/skins/SoundModel.h"

namespace game
{
namespace
{

constexpr float TweenToSlotDuration = 0.3f; // seconds
constexpr float LandingVolume = 0.4f;

} // namespace

void SlotContentManager::Describe(TypeBuilder<SlotContentManager>& type)
{
    type.Base<AGameModeBehaviour>().Operation("ClearAllSlots", &SlotContentManager::ClearAllSlots);
}

void SlotContentManager::Initialize()
{
    _slotManager = GameMode->SlotManager();
    for (const Ref<ABaseSlotController>& slot : _slotManager->Slots())
        if (Ref<ASlotItemSO> record = slot->Data().Content())
            ShowSaved(record, *slot);
    Listen(BaseSlotItemController::SignalRequestRemove(), &SlotContentManager::RemoveItem);
    AutoReplaceLowLevelUnits();
}

// An item that can't be shown must not affect the others.
void SlotContentManager::ShowSaved(const Ref<ASlotItemSO>& record, ABaseSlotController& slot)
{
    try
    {
        SpawnItemInSlot(record, slot, true);
    }
    catch (const std::exception& error)
    {
        log::Error("[SlotContentManager] ShowSaved() - {}; keeping the record in its slot", error.what());
        slot.KeepRecord();
    }
}

void SlotContentManager::ResetState()
{
    for (const Ref<ABaseSlotController>& slot : _slotManager->Slots())
    {
        DespawnContent(*slot);
        slot->ResetContent();
    }
    _slotManager = nullptr;
}

void SlotContentManager::DespawnContent(ABaseSlotController& slot)
{
    for (SceneObject* parent : {slot.ContentParent.Get(), slot.BoxContentParent.Get()})
        if (parent)
            for (SceneObject* child : std::vector(parent->Children()))
                (Pools::SlotItems().Owns(*child) ? Pools::SlotItems() : Pools::MergeAnims()).Despawn(*child);
}

BaseSlotItemController& SlotContentManager::SpawnItemInSlot(Ref<ASlotItemSO> record,
                                                            ABaseSlotController& slot, bool isOnLoad)
{
    SceneObject* original = GameMode->SlotItemTemplates()->GetTemplate(Type::Of(*record));
    if (!original)
        throw ArgumentError("No slot item template for " + Type::Of(*record).Name());
    auto& item = *Pools::SlotItems().Spawn(*original, slot.ContentParent).Get<BaseSlotItemController>();
    item.Initialize(record, *GameMode, isOnLoad);
    slot.SetContent(&item);
    return item;
}

// ---- Adding and removing items --------------------------------------------------------------------

ABaseSlotController* SlotContentManager::AddUnit(int level, std::optional<glm::vec3> origin)
{
    ABaseSlotController* slot = _slotManager->TakeFirstFreeSlot();
    if (!slot)
        return nullptr;
    AddUnitToSlot(level, *slot, origin);
    Economy& economy = GameMode->Economy();
    if (level > economy.CurrentLastUnitLevelDiscovered())
    {
        economy.SetCurrentLastUnitLevelDiscovered(level);
        AutoReplaceLowLevelUnits();
        auto events = MergerGame::EventAggregator();
        events->Trigger(EventNewUnitLevelReached(level, GameMode->Definition()));
        events->Trigger(EventNewUnitLevelDiscovered(level, GameMode->Definition()));
    }
    return slot;
}

bool SlotContentManager::AddUnitToSlot(int level, ABaseSlotController& slot, std::optional<glm::vec3> origin)
{
    if (slot.IsOccupied())
        return false;
    BaseSlotItemController& unit = SpawnItemInSlot(Make<UnitSO>(level), slot, false);
    if (origin)
    {
        unit.TweenFrom(*origin, TweenToSlotDuration);
        Start(PlayLanding());
    }
    return true;
}

Routine SlotContentManager::PlayLanding()
{
    co_await Seconds(TweenToSlotDuration);
    SoundModel::Play(&SoundModel::BoxArrival, 1, LandingVolume);
}

void SlotContentManager::RemoveContentFromSlot(ABaseSlotController& slot)
{
    Ref<BaseSlotItemController> item = slot.Content();
    if (!item)
        return;
    if (auto* box = dynamic_cast<ABoxSO*>(slot.Data().Content()))
        SignalOnBoxWillDestroyed.Dispatch(*box);
    item->WillRemoveFromSlot();
    slot.SetContent(nullptr);
    Pools::SlotItems().Despawn(item->Owner());
}

void SlotContentManager::RemoveItem(BaseSlotItemController& item)
{
    if (ABaseSlotController* slot = _slotManager->GetSlotByContent(item))
        RemoveContentFromSlot(*slot);
}

void SlotContentManager::ClearAllSlots()
{
    for (const Ref<ABaseSlotController>& slot : _slotManager->Slots())
    {
        Ref<BaseSlotItemController> item = slot->Content();
        const ASlotItemSO* record = slot->Data().Content();
        if (!item || dynamic_cast<const RateBoxSO*>(record) || dynamic_cast<const PromoCodeBoxSO*>(record))
            continue;
        item->WillRemoveFromSlot();
        slot->SetContent(nullptr);
        Pools::SlotItems().Despawn(item->Owner());
    }
}

int SlotContentManager::GetMinViableUnitLevel() const
{
    const Economy& economy = GameMode->Economy();
    return economy.CurrentLastUnitLevelDiscovered() - economy.MaxMergeSlots() + 2;
}

void SlotContentManager::AutoReplaceLowLevelUnits()
{
    const int lowest = GetMinViableUnitLevel();
    for (const Ref<ABaseSlotController>& slot : _slotManager->Slots())
    {
        auto* levelled = slot->ContentAs<IHasUnitLevel>();
        if (!levelled || levelled->GetUnitLevel() >= lowest)
            continue;
        auto* box = slot->ContentAs<UnitBoxController>();
        const int quality = box ? box->GetBoxQuality() : 0;
        RemoveContentFromSlot(*slot);
        if (box)
            SpawnItemInSlot(Make<UnitBoxSO>(lowest, quality), *slot, false);
        else
            AddUnitToSlot(lowest, *slot);
    }
}

// ---- Queries --------------------------------------------------------------------------------------

bool SlotContentManager::IsSlotsJammed() const
{
    std::vector<int> levels;
    for (const Ref<ABaseSlotController>& slot : _slotManager->Slots())
    {
        if (!slot->IsOccupied())
            return false;
        auto* levelled = slot->ContentAs<IHasUnitLevel>();
        if (!levelled)
            continue;
        const int level = levelled->GetUnitLevel();
        if (std::ranges::find(levels, level) != levels.end())
            return false;
        levels.push_back(level);
    }
    return true;
}

SlotContentManager::SlotsByLevel SlotContentManager::GetUnitSlotsByLevelDict(bool draggableOnly,
                                                                             bool unitsOnly) const
{
    SlotsByLevel byLevel;
    if (!_slotManager)
        return byLevel;
    for (const Ref<ABaseSlotController>& slot : _slotManager->Slots())
    {
        auto* levelled = slot->ContentAs<IHasUnitLevel>();
        auto* unit = slot->ContentAs<SlotUnitController>();
        if (!levelled || (draggableOnly && !slot->IsCurrentlyDraggable()) || (unitsOnly && !unit))
            continue;
        auto& slots = byLevel[levelled->GetUnitLevel()];
        slots.insert(unit && unit->IsEarning() ? slots.end() : slots.begin(), slot);
    }
    return byLevel;
}

ABaseSlotController* SlotContentManager::GetSpareLastUnit() const
{
    const SlotsByLevel units = GetUnitSlotsByLevelDict(false, true);
    const auto last = units.find(GameMode->Definition()->GetMaxUnitLevel());
    return last != units.end() && last->second.size() > 1 ? last->second.front().Get() : nullptr;
}

std::vector<int> SlotContentManager::GetUnitCountsByLevel() const
{
    if (!_slotManager)
        return {};
    std::vector<int> counts(size_t(GameMode->Economy().LifetimeLastUnitLevelDiscovered()));
    for (const Ref<ABaseSlotController>& slot : _slotManager->Slots())
        if (auto* levelled = slot->ContentAs<IHasUnitLevel>())
            if (const int level = levelled->GetUnitLevel(); level >= 1 && level <= int(counts.size()))
                ++counts[size_t(level - 1)];
    return counts;
}

} // namespace game
