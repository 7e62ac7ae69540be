#pragma once

#include "game/guidance/tutorials/TutorialStep.h"

namespace game
{

// Stands beside the feature that a tutorial explains and decides when to ask for it. It may ask often: the
// list's own conditions have the last word. Its parent view links it.
class ATutorialStartTrigger : public ATutorialReferencesAssigner
{
public:
    static void Describe(TypeBuilder<ATutorialStartTrigger>& type);
    void OnCreate() override {}
    virtual void TryStartTutorial();

private:
    Ref<ATutorialStepList> _tutorialPreset;
};

class TriggerTutorialOnShow : public ATutorialStartTrigger
{
public:
    void OnShow() override;
};

// Waits for a quiet moment: no level-up left to be seen, nothing that pops up.
class MergerTutorialStartTrigger : public ATutorialStartTrigger
{
public:
    void TryStartTutorial() override;

private:
    static Routine TryStartOnceReady(Ref<MergerTutorialStartTrigger> trigger);
    bool IsBusy() const;
};

// One whose moment may come while nobody sees it: then it asks at the next show.
class APendingTutorialTrigger : public MergerTutorialStartTrigger
{
public:
    void OnShow() override;

protected:
    void StartOrSetPending();

private:
    bool _isPending = false;
};

class TriggerTutorialOnQuestCompleted : public APendingTutorialTrigger
{
public:
    void OnEnable() override;
    void OnDisable() override;
};

} // namespace game
