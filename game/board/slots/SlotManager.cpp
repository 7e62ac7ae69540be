#include "game/board/slots/SlotManager.h"

#include "engine/motion/Animator.h"
#include "framework/core/scene/CanvasGroupExtensions.h"
#include "game/board/slots/BoardRules.h"
#include "game/board/slots/SlotConstructionConfig.h"
#include "game/board/slots/SlotContentManager.h"
#include "game/model/economy/Economy.h"
#include "game/model/pools/Pools.h"
#include "game/shell/mode/GameModeDefinition.h"
#include "game/shell/mode/GameModeSaveData.h"
#include "game/shell/mode/MultiTemplateSwitcher.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/SoundModel.h"

namespace game
{
namespace
{

constexpr int MinSlotCount = 4;

} // namespace

void SlotManager::Describe(TypeBuilder<SlotManager>& type)
{
    type.Base<AGameModeBehaviour>()
        .Field("slotsParent", &SlotManager::_slotsParent)
        .Field("layout", &SlotManager::_slotGridCalculator)
        .Field("gridSizes", &SlotManager::_slotCountThresholdsForPadding)
        .Field("constructionTimer", &SlotManager::_slotConstructionTimer)
        .Field("altTutorPositionForFirstMerge", &SlotManager::UseAltTutorPositionForFirstMerge);
}

// Creates one slot per frame, so that the loading screen keeps moving.
Routine SlotManager::InitializationRoutine()
{
    _slotGridCalculator->Initialize();
    for (const Ref<SlotDataSO>& data : std::vector(GameMode->SaveData().Slots().Slots()))
    {
        co_await NextFrame();
        CreateSlot(*data);
    }

    Economy& economy = GameMode->Economy();
    int targetCount = economy.StartingMergeSlots();
    if (!SlotConstructionConfig::Remote().Enabled) // otherwise players build all further slots
    {
        Listen(economy.SignalOnPlayerLevelChanged, &SlotManager::OnPlayerLevelChanged);
        targetCount = std::max(targetCount, economy.AvailableMergeSlots());
    }
    while (int(_slots.size()) < targetCount)
    {
        co_await NextFrame();
        AddSlotController(false);
    }
    RecalculatePositions(false);
    SignalOnSlotCountChanged.Dispatch();
    co_await NextFrame();
}

void SlotManager::ResetState()
{
    _growRoutine.Stop();
    for (auto slot = _slots.rbegin(); slot != _slots.rend(); ++slot)
        Destroy(&(*slot)->Owner());
    _slots.clear();
    SignalOnSlotCountChanged.Dispatch();
}

void SlotManager::CreateSlot(SlotDataSO& data)
{
    SceneObject& object = Instantiate(*GameMode->GameModeSkin()->SlotTemplate, _slotsParent);
    auto& slot = *object.Get<ABaseSlotController>();
    slot.Initialize(data);
    _slots.push_back(&slot);
}

// ---- Queries --------------------------------------------------------------------------------------

ABaseSlotController& SlotManager::GetSlotController(int index) const
{
    if (index < 0 || index >= int(_slots.size()))
        throw ArgumentOutOfRange("index", std::to_string(index));
    const size_t position = size_t(index);
    return *_slots[BoardRules::Remote().ReverseSlotPriorityOrder ? _slots.size() - 1 - position : position];
}

ABaseSlotController* SlotManager::GetFirstUnoccupiedSlot() const
{
    const auto isFree = [](const Ref<ABaseSlotController>& slot) { return !slot->IsOccupied(); };
    if (BoardRules::Remote().ReverseSlotPriorityOrder)
    {
        const auto last = std::find_if(_slots.rbegin(), _slots.rend(), isFree);
        return last == _slots.rend() ? nullptr : last->Get();
    }
    const auto first = std::ranges::find_if(_slots, isFree);
    return first == _slots.end() ? nullptr : first->Get();
}

ABaseSlotController* SlotManager::GetSlotByContent(const BaseSlotItemController& item) const
{
    for (const Ref<ABaseSlotController>& slot : _slots)
        if (slot->Content() == &item)
            return slot;
    return nullptr;
}

int SlotManager::GetNumFreeSlots() const
{
    return int(std::ranges::count_if(_slots, [](const auto& slot) { return !slot->IsOccupied(); }));
}

// ---- Growing and shrinking ------------------------------------------------------------------------

void SlotManager::AddSlotController(bool save)
{
    SignalOnWillAddNewSlot.Dispatch(save);
    CreateSlot(GameMode->SaveData().Slots().GetOrCreateSlot(int(_slots.size()), save));
    const float transition = RecalculatePositions(save);
    ExtendTransition(transition);
    if (!save)
        return;
    Start(PlaySlotArrivalAnim(_slots.back(), transition));
    SignalOnSlotCountChanged.Dispatch();
}

void SlotManager::ExtendTransition(float seconds)
{
    _transitionEndTime = std::max(_transitionEndTime, Time::Now() + double(seconds));
}

bool SlotManager::TryRemoveLastSlot(bool save)
{
    if (int(_slots.size()) <= MinSlotCount)
        return false;
    ABaseSlotController& last = *_slots.back();
    if (last.Content())
        BaseSlotItemController::SignalRequestRemove().Dispatch(*last.Content());
    SlotContentManager::DespawnContent(last);
    GameMode->SaveData().Slots().RemoveSlot(last.Data(), save);
    _slots.pop_back();
    Destroy(&last.Owner());
    RecalculatePositions(save);
    SignalOnSlotCountChanged.Dispatch();
    return true;
}

void SlotManager::OnPlayerLevelChanged()
{
    _growRoutine.Stop();
    _growRoutine = Start(GrowRoutine());
}

Routine SlotManager::GrowRoutine()
{
    while (int(_slots.size()) < GameMode->Economy().AvailableMergeSlots())
    {
        co_await NextFrame();
        AddSlotController(true);
    }
}

SceneObject* SlotManager::SlotArrivalTemplate() const
{
    SceneObject* original = GameMode->GameModeSkin()->SlotArrivalTemplate;
    auto* switcher = original ? original->Get<MultiTemplateSwitcher>() : nullptr;
    return switcher ? switcher->GetTemplateByUnitLevel(GameMode->Economy().LifetimeLastUnitLevelDiscovered())
                    : original;
}

// The new slot stays invisible until its animation is over or something is placed in it.
Routine SlotManager::PlaySlotArrivalAnim(Ref<ABaseSlotController> slot, float delay)
{
    SceneObject* original = SlotArrivalTemplate();
    auto* group = slot->Get<CanvasGroup>();
    if (slot->IsOccupied() || !original || !group)
        co_return;
    Tween::CompleteOf(&slot->Owner());
    velk::SetVisible(*group, false);
    const double startTime = Time::Now() + double(delay);
    while (Time::Now() < startTime)
    {
        co_await NextFrame();
        if (!slot)
            co_return;
        if (slot->IsOccupied())
            co_return velk::SetVisible(*group, true);
    }
    group->SetBlocksRaycasts(true);
    group->SetInteractable(true);

    SoundModel::Play(&SoundModel::NewSlotArrivalAnim);
    Ref<SceneObject> arrival = &Pools::SlotArrivalAnimPool().Spawn(*original, &slot->Owner());
    arrival->SetLocalScale(slot->ContentParent->LocalScale());
    auto* animator = arrival->Get<Animator>();
    const double endTime = Time::Now() + double(animator ? animator->FirstClipLength() : 0);
    while (slot && !slot->IsOccupied() && Time::Now() < endTime)
        co_await NextFrame();
    if (!slot)
        co_return; // the animation was destroyed with it
    group->SetAlpha(1);
    Pools::SlotArrivalAnimPool().Despawn(*arrival);
}

// ---- Positions ------------------------------------------------------------------------------------

float SlotManager::RecalculatePositions(bool animate)
{
    std::vector<Ref<SceneObject>> cells;
    for (const Ref<ABaseSlotController>& slot : _slots)
        cells.push_back(&slot->Owner());
    AddSpecialSlots(_specialSlotsBeforePadding, cells);
    AddPaddingSlots(cells);
    AddSpecialSlots(_specialSlotsAfterPadding, cells);
    _layoutSize = _slotsParent->Size();
    const float transition = _slotGridCalculator->Recalculate(cells, _layoutSize, animate);
    for (const Ref<SceneObject>& slot : _specialSlotsOnLastCell)
        if (slot && !cells.empty())
        {
            slot->SetAnchors(glm::vec2(0.5f), glm::vec2(0.5f));
            slot->SetSizeDelta(cells.back()->SizeDelta());
            slot->SetAnchoredPosition(cells.back()->AnchoredPosition());
        }
    return transition;
}

// The window may change its size at any time.
void SlotManager::OnLateFrame()
{
    if (!_slots.empty() && _slotsParent->Size() != _layoutSize)
        RecalculatePositions(false);
}

void SlotManager::AddSpecialSlots(SpecialSlots& slots, std::vector<Ref<SceneObject>>& cells) const
{
    std::erase_if(slots, [](const Ref<SceneObject>& slot) { return !slot; });
    std::ranges::stable_sort(slots, {},
                             [](const auto& slot) { return slot->template Get<ISpecialSlot>()->Priority(); });
    const bool isBefore = _slotGridCalculator->SpecialSlotOrder() == SpecialSlotOrder::Before;
    for (const Ref<SceneObject>& slot : slots)
        cells.insert(isBefore ? cells.begin() : cells.end(), slot);
}

int SlotManager::EvaluatePaddingSlotCount(int numActualSlots) const
{
    for (int size : _slotCountThresholdsForPadding)
        if (numActualSlots < size)
            return size - numActualSlots;
    return 0;
}

void SlotManager::AddPaddingSlots(std::vector<Ref<SceneObject>>& cells)
{
    SceneObject* original = GameMode->GameModeSkin()->PaddingSlotTemplate;
    if (!original)
        return;
    const size_t needed = size_t(EvaluatePaddingSlotCount(
        int(_slots.size() + _specialSlotsBeforePadding.size() + _specialSlotsAfterPadding.size())));
    while (_spawnedPaddingSlots.size() < needed)
        _spawnedPaddingSlots.push_back(&Instantiate(*original, _slotsParent));
    // New slots replace the first ones, so the others needn't move.
    const size_t spare = _spawnedPaddingSlots.size() - needed;
    for (size_t i = 0; i < _spawnedPaddingSlots.size(); ++i)
    {
        _spawnedPaddingSlots[i]->SetActive(i >= spare);
        if (i >= spare)
            cells.push_back(_spawnedPaddingSlots[i]);
    }
}

SlotManager::SpecialSlots& SlotManager::SpecialSlotsFor(const ISpecialSlot& slot)
{
    if (slot.SharesLastCell())
        return _specialSlotsOnLastCell;
    return slot.IsAfterPadding() ? _specialSlotsAfterPadding : _specialSlotsBeforePadding;
}

void SlotManager::RegisterSpecialSlot(ISpecialSlot& slot, bool animatePositions)
{
    Ref<SceneObject> object = &slot.SlotObject();
    SpecialSlots& slots = SpecialSlotsFor(slot);
    if (std::ranges::find(slots, object) == slots.end())
        slots.push_back(object);
    object->SetParent(_slotsParent, false);
    const float transition = RecalculatePositions(animatePositions);
    ExtendTransition(transition);
    Start(FadeInAfter(transition, object));
}

Routine SlotManager::FadeInAfter(float seconds, Ref<SceneObject> specialSlot)
{
    co_await Seconds(seconds);
    if (!specialSlot)
        co_return;
    auto& slot = *specialSlot->Get<ISpecialSlot>();
    const SpecialSlots& slots = SpecialSlotsFor(slot);
    if (std::ranges::find(slots, specialSlot) != slots.end()) // it may have been taken away meanwhile
        slot.FadeVisible(true);
}

void SlotManager::UnregisterSpecialSlot(ISpecialSlot& slot)
{
    Tween fade = slot.FadeVisible(false);
    if (std::erase(SpecialSlotsFor(slot), Ref<SceneObject>(&slot.SlotObject())) > 0)
        fade.OnComplete({this, [this] {
                             if (IsInitialized()) // otherwise its board has been put away
                                 ExtendTransition(RecalculatePositions(true));
                         }});
}

} // namespace game
