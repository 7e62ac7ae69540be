#pragma once

#include "game/board/hands/AHandController.h"
#include "game/board/slots/SlotContentManager.h"

namespace game
{

class AEarningArea;

// Finds the next useful move on the board and shows it with a hand. The base for help and auto-merge.
class AHandManager : public AGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<AHandManager>& type);

    virtual void InterruptAndDelay(); // the hand lets go, and the delay starts again

    void OnEnable() override;
    void OnDisable() override;
    void OnShow() override;
    void OnHide() override;
    void OnFrame() override;

protected:
    using SlotsByLevel = SlotContentManager::SlotsByLevel;

    void Initialize() override;
    void ResetState() override;
    virtual void UpdateWhileVisible() = 0;                     // each frame while the player sees the board
    virtual void UpdateWhileCovered() { InterruptAndDelay(); } // each frame while something covers it
    virtual bool TrySuggestAction() = 0;
    virtual void UpdateNextCheckTime() = 0;

    // ---- Moves. Each shows its move `loops` times and returns false if there is none ------------------
    bool TrySuggestUnlockSlot(int loops, Action<> onFinished); // the next one, if it costs no video
    bool TrySuggestOpenBox(int loops, Action<> onFinished);
    bool TrySuggestMerge(const SlotsByLevel& slots, int loops, Action<> onFinished);
    // Calls back a unit on the track that could be merged.
    bool TrySuggestReturnUnitForMerge(const SlotsByLevel& slots, int loops, Action<> onFinished);
    bool TrySuggestSendToEarningArea(const SlotsByLevel& slots, int loops, Action<> onFinished);
    bool TrySuggestInstantPurchaseUnit(int loops, Action<> onFinished);

    int InstantBuyLevel() const; // for the player's current coins
    static HandTarget AtDragPivot(ABaseSlotController& slot);

    Ref<AHandController> HelpHand;
    Ref<SlotManager> _slotManager;
    Ref<AEarningArea> _earningArea; // null without a road
    double _nextCheckTime = Never;  // on the clock of Time::UnscaledNow

    static constexpr double Never = std::numeric_limits<double>::infinity();

private:
    bool CanAffordInstantPurchaseUnit() const;

    bool _isShown = false;
};

} // namespace game
