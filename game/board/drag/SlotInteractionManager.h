#pragma once

#include "game/board/slots/SlotContentManager.h"

namespace game
{

class DragCursor;
class SlotUnitController;
class TrashBin;

// Decides what a drag on the board does: merge, swap, send to the track, sell, or return to the slot.
//
// If `BoardRules` allow it, two assists come before what lies under the finger: a compatible slot or the
// track, if it lies ahead in the drag's direction. Beware: the release arrives before the end of the drag.
class SlotInteractionManager : public AGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<SlotInteractionManager>& type);

    static Signal<int>& SignalOnMergeUnits(); // the new level

    // Taps merge too when remote configuration says so.
    bool TryProcessTapToMerge(ABaseSlotController& preferred);
    bool TryProcessTapToMerge();

    void ProcessSlotInteraction(ABaseSlotController& origin, ABaseSlotController& target);
    void MergeSlotContents(ABaseSlotController& origin, ABaseSlotController& target);
    void SwapSlotContents(ABaseSlotController& slot1, ABaseSlotController& slot2);
    void SendUnitToEarningArea(SlotUnitController& unit);
    void SellSlotContent(ABaseSlotController& slot, TrashBin* bin);
    void ReturnToSlot(ABaseSlotController& origin);

    void OnCreate() override;

private:
    struct HoverData
    {
        double Timestamp = -1;
        Ref<ABaseSlotController> Slot;
    };

    void OnDragStart(ABaseSlotController& origin, PointerRecord& pointer);
    void OnDragContinue(ABaseSlotController& origin, PointerRecord& pointer);
    void OnDragEnd(ABaseSlotController& origin, PointerRecord& pointer);
    bool TryMerge(ABaseSlotController& origin, ABaseSlotController& target);
    bool TryAssist(ABaseSlotController& origin, PointerRecord& pointer);
    bool TryDropTarget(ABaseSlotController& origin, PointerRecord& pointer);
    bool TryRememberedHover(ABaseSlotController& origin, PointerRecord& pointer);
    ABaseSlotController* CompatibleSlotWithinTolerance(ABaseSlotController& origin,
                                                       PointerRecord& pointer) const;
    bool TrySend(ABaseSlotController& origin);
    void RefuseOnFullTrack(ABaseSlotController& origin);

    static int GetMergeLevel(const ABaseSlotController& slot); // the level that merging its item gives
    void UpdatePlayerXP(int unitLevel, glm::vec3 position);
    bool CelebrateNewLevel(int level);
    void PlayMergeAnim(int newLevel, bool isNewHighest, ABaseSlotController& target);
    using DestroyBox = void (SlotInteractionManager::*)(ABaseSlotController& slot);
    void SellSpecialBox(ABaseSlotController& slot, const char* kind, DestroyBox destroy);
    void DestroyCodeBox(ABaseSlotController& slot);
    void DestroyRateBox(ABaseSlotController& slot);
    void DestroyBoostBox(ABaseSlotController& slot);
    // Sells if the slot still holds the same item when the player agrees.
    void AskBeforeSelling(const char* question, ABaseSlotController& slot, Action<> sell);
    void SellUnit(ABaseSlotController& slot, TrashBin* bin, SlotUnitController& unit);

    Ref<DragCursor> _dragCursor;
    HoverData _lastCompatibleHover;
    bool _hasRefused = false; // in this release: the player was told that the track is full
};

} // namespace game
