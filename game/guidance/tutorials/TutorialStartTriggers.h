#pragma once

#include "game/guidance/tutorials/TutorialStep.h"

namespace game
{

class ABaseSlotController;
class BaseHideUntilUnitDiscovered;

// Stands beside the feature that a tutorial explains and decides when to ask for it. It may ask often: the
// list's own conditions have the last word. Its parent view must name it in "manualChildren".
class ATutorialStartTrigger : public ATutorialReferencesAssigner
{
public:
    static void Describe(TypeBuilder<ATutorialStartTrigger>& type);
    ATutorialStartTrigger() { SetLinkType(ViewBehaviourLinkType::Manual); }
    virtual void TryStartTutorial();

protected:
    bool IsTutorialReady() const { return _tutorialPreset && _tutorialPreset->IsReadyToStart(); }
    virtual void OnTutorialStarted() {}

private:
    Ref<ATutorialStepList> _tutorialPreset;
};

class TriggerTutorialOnShow : public ATutorialStartTrigger
{
public:
    void OnShow() override;
};

// Waits for a quiet moment: no level-up left to be seen, nothing that pops up or is touched, no window in
// front. By then its reason may be gone, so it asks once more.
class MergerTutorialStartTrigger : public ATutorialStartTrigger
{
public:
    void TryStartTutorial() override;
    // The player has sent a tutorial away: none comes for a minute.
    static void LeaveInPeace();
    static bool MayTeach();

protected:
    virtual bool IsReadyToTrigger() const { return IsTutorialReady(); }
    virtual bool IsBusy() const;
    virtual bool IsAboutMoves() const { return true; } // then auto-merge would spoil it

private:
    static Routine TryStartOnceReady(Ref<MergerTutorialStartTrigger> trigger);

    bool _isWaiting = false; // for that moment
};

// Asks whenever something new stands on the board: most moments that need a word begin there.
class TriggerTutorialOnBoardChange : public MergerTutorialStartTrigger
{
public:
    static void Describe(TypeBuilder<TriggerTutorialOnBoardChange>& type)
    {
        type.Base<MergerTutorialStartTrigger>();
    }
    void OnShow() override;

private:
    void OnContentChanged(ABaseSlotController& slot);
};

// The board is stuck, and the next slot can be built. Whoever has built two knows how.
class SlotConstructionTutorialTrigger : public TriggerTutorialOnBoardChange
{
protected:
    bool IsReadyToTrigger() const override;
    void OnTutorialStarted() override;

private:
    static int TimesShown();
    static int NumSlotsUnlocked();
    static bool IsValid();
};

// One whose moment may have come already, or been cut short, when the player left the game or its mode: so it
// asks whenever he is back, too.
class APendingTutorialTrigger : public MergerTutorialStartTrigger
{
public:
    void OnShow() override;
};

// The first visit to a live event, whose board begins with nothing. Auto-merge rests until all is said.
class TriggerTutorialInEvent : public APendingTutorialTrigger
{
protected:
    bool IsReadyToTrigger() const override;
    bool IsAboutMoves() const override { return false; }
};

class TriggerTutorialOnQuestCompleted : public APendingTutorialTrigger
{
public:
    void OnEnable() override;
    void OnDisable() override;
};

class TriggerTutorialOnUnlock : public APendingTutorialTrigger
{
public:
    static void Describe(TypeBuilder<TriggerTutorialOnUnlock>& type);
    void OnEnable() override;
    void OnDisable() override;

protected:
    bool IsReadyToTrigger() const override;
    bool IsBusy() const override; // until the feature has been announced

private:
    Ref<BaseHideUntilUnitDiscovered> _unlocker;
};

} // namespace game
