#pragma once

#include "engine/motion/Tween.h"
#include "framework/data/timers/TimerController.h"
#include "game/board/layout/SlotLayoutCalculators.h"
#include "game/board/slots/ABaseSlotController.h"
#include "game/shell/mode/AGameModeBehaviour.h"

namespace game
{

// Takes a place in the grid like a slot but belongs to another feature: the bin, the next slot to build.
class ISpecialSlot : public ISlotController
{
public:
    virtual int Priority() const = 0; // lower first
    virtual bool IsAfterPadding() const = 0;
    // Lies over the last cell, which belongs to another special slot, instead of taking one of its own.
    virtual bool SharesLastCell() const { return false; }
    virtual void SetVisible(bool visible) = 0;
    virtual Tween FadeVisible(bool visible) = 0;
};

// The board of one game mode: builds its slots from the saved ones and grows it with the player's level.
class SlotManager : public AGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<SlotManager>& type);

    Signal<> SignalOnSlotCountChanged;
    Signal<bool> SignalOnWillAddNewSlot; // whether it will be saved

    const std::vector<Ref<ABaseSlotController>>& Slots() const { return _slots; }
    SceneObject* SlotParent() const { return _slotsParent; }
    // Runs for the next slot if players build slots themselves; may be null.
    TimerController* SlotConstructionTimer() const { return _slotConstructionTimer; }
    bool UseAltTutorPositionForFirstMerge = false; // for the first tutorial
    bool IsTransitionInProgress() const { return _transitionEndTime > Time::Now(); }

    ABaseSlotController& GetSlotController(int index) const; // in order of priority
    ABaseSlotController* GetFirstUnoccupiedSlot() const;
    // The same, for callers that fill the slot immediately: the board may move the slot first.
    virtual ABaseSlotController* TakeFirstFreeSlot() { return GetFirstUnoccupiedSlot(); }
    bool AreSlotsOccupied() const { return !GetFirstUnoccupiedSlot(); }
    ABaseSlotController* GetSlotByContent(const BaseSlotItemController& item) const;
    int GetNumFreeSlots() const;

    // Empty places that fill the grid up to the next size it was designed for.
    int EvaluatePaddingSlotCount(int numActualSlots) const;

    void AddSlotController(bool save);
    // Returns false if there are fewer than five slots.
    bool TryRemoveLastSlot(bool save);

    // The slot fades in once the others have made room, and fades out before they close the gap.
    void RegisterSpecialSlot(ISpecialSlot& slot, bool animatePositions);
    void UnregisterSpecialSlot(ISpecialSlot& slot);

    void OnLateFrame() override;

protected:
    Routine InitializationRoutine() override;
    void ResetState() override;

private:
    using SpecialSlots = std::vector<Ref<SceneObject>>; // each has an ISpecialSlot

    void CreateSlot(SlotDataSO& data);
    float RecalculatePositions(bool animate);
    SpecialSlots& SpecialSlotsFor(const ISpecialSlot& slot);
    void AddSpecialSlots(SpecialSlots& slots, std::vector<Ref<SceneObject>>& cells) const;
    void AddPaddingSlots(std::vector<Ref<SceneObject>>& cells);
    void ExtendTransition(float seconds);
    Routine FadeInAfter(float seconds, Ref<SceneObject> specialSlot);
    void OnPlayerLevelChanged();
    Routine GrowRoutine();
    SceneObject* SlotArrivalTemplate() const; // may be null
    Routine PlaySlotArrivalAnim(Ref<ABaseSlotController> slot, float delay);

    std::vector<Ref<ABaseSlotController>> _slots; // [i] shows the i-th saved slot
    SpecialSlots _specialSlotsBeforePadding, _specialSlotsAfterPadding, _specialSlotsOnLastCell;
    std::vector<int> _slotCountThresholdsForPadding;
    std::vector<Ref<SceneObject>> _spawnedPaddingSlots;
    Ref<SceneObject> _slotsParent;
    glm::vec2 _layoutSize{0}; // size of the parent when the positions were last calculated
    Ref<ASlotLayoutCalculator> _slotGridCalculator;
    Ref<TimerController> _slotConstructionTimer;
    RoutineHandle _growRoutine;
    double _transitionEndTime = 0; // on the clock of Time::Now
};

} // namespace game
