#pragma once

#include "framework/data/timers/TimerController.h"
#include "game/guidance/hands/AHandManager.h"

namespace game
{

class AutoHandController;

struct AutoMergeConfig
{
    static void Describe(TypeBuilder<AutoMergeConfig>& type);

    float SecFree = 10; // seconds, like all of these
    float SecVideo = 300;
    float SecCooldown = 60; // of the free button, after the time ran out
};

// The auto-merge booster: while its time runs, a separate hand plays the board. The time pauses while the
// player can't see the board, and what is left of it is saved.
class AutoHandManager : public AHandManager
{
public:
    static void Describe(TypeBuilder<AutoHandManager>& type);

    static const AutoMergeConfig& Config(); // remote "auto_merge"

    const Ref<velk::TimerController>& AutoHandTimer() const { return _autoHandTimer; }
    const Ref<velk::TimerController>& CooldownTimer() const { return _cooldownTimer; }
    bool IsPaused() const;
    void AddSeconds(float seconds);

    void OnCreate() override;
    void OnDestroy() override;
    void OnShowView(BaseParentViewBehaviour* parentView) override;
    void OnHideView(BaseParentViewBehaviour* parentView) override;
    using AHandManager::OnHideView;
    using AHandManager::OnShowView;

protected:
    void Initialize() override;
    void ResetState() override;
    void UpdateWhileVisible() override;
    void UpdateWhileCovered() override;
    bool TrySuggestAction() override;
    void UpdateNextCheckTime() override;

private:
    void OnAutoHandTimerStateChange(TimerState state);
    void OnApplicationPause(bool paused);
    void OnApplicationQuit();
    void PauseTimerIfRunning();
    void UnpauseTimerIfPaused();
    void FillBoardWithBoxes();
    bool TryClearSlotIfClogged(const SlotsByLevel& slots, Action<> onFinished);
    ABaseSlotController* FindRemovableUnit(const SlotsByLevel& slots) const;
    void DragToTrash(ABaseSlotController& slot, Action<> onFinished);
    AutoHandController& Hand() const;

    float _delayBetweenHints = 0.3f; // seconds
    Ref<velk::TimerController> _autoHandTimer, _cooldownTimer;
    bool _hasOfferedSpare = false; // since time was last added
    double _secondsToRefund = 0;   // not yet added back to the timer
    bool _isQuitting = false;
};

} // namespace game
