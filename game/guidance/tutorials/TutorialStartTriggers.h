#pragma once

#include "game/guidance/tutorials/TutorialStep.h"

namespace game
{

class ABaseSlotController;
class BaseHideUntilUnitDiscovered;

// Sits next to the feature that a tutorial explains and decides when to start it. It may try often: the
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

// Waits for a quiet moment: no pending level-up, no pop-up, no touch, no window in front. By then the reason
// may be gone, so it is checked again.
class MergerTutorialStartTrigger : public ATutorialStartTrigger
{
public:
    void TryStartTutorial() override;
    // Called when the player skips a tutorial: no other one starts for a minute.
    static void PostponeTutorials();
    static bool CanStartTutorial();

protected:
    virtual bool IsReadyToTrigger() const { return IsTutorialReady(); }
    virtual bool IsBusy() const;
    virtual bool ConflictsWithAutoMerge() const { return true; } // if so, it waits until auto-merge is over

private:
    static Routine TryStartOnceReady(Ref<MergerTutorialStartTrigger> trigger);

    bool _isWaiting = false; // for the quiet moment
};

// Tries whenever something new appears on the board: most situations that need explaining begin there.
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

// Triggers if the board is stuck and the next slot can be built. After two slots, the player knows how.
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

// For moments that may have passed, or been cut short, when the player left the game or its mode. So it also
// tries whenever they are back.
class APendingTutorialTrigger : public MergerTutorialStartTrigger
{
public:
    void OnShow() override;
};

// The first visit to a live event, whose board starts empty. Auto-merge pauses until the tutorial is over.
class TriggerTutorialInEvent : public APendingTutorialTrigger
{
protected:
    bool IsReadyToTrigger() const override;
    bool ConflictsWithAutoMerge() const override { return false; }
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
