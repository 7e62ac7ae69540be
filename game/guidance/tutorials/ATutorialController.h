#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "game/guidance/tutorials/TutorialStep.h"

namespace game
{

class ITutorialsManager;
class TutorialBubbleController;
class TutorialDragHelper;
class TutorialSpotlightController;

// Leads the player through a list of steps. Stands on the tutorial's template and is gone when the last step
// is over.
//
// A full-screen button below the helpers takes every touch that isn't meant. A step whose objects can't be
// found is left out.
class ATutorialController : public Component
{
public:
    static void Describe(TypeBuilder<ATutorialController>& type);

    Signal<ATutorialStep&, int> SignalOnStepEntered, SignalOnWillExitStep;

    void SetStepList(ATutorialStepList& list) { _stepList = &list; }
    ATutorialStepList* StepList() const { return _stepList; }
    int CurrentStepIndex() const { return _currentStepIndex; }
    ATutorialStep* CurrentStep() const { return _stepList ? _stepList->GetStep(_currentStepIndex) : nullptr; }

    bool BlocksRaycasts() const; // nothing but the target can be touched

    virtual void Initialize(Action<> onFinished);
    // Every step ends here, whatever ended it; asked twice, the second time does nothing.
    void FinishStep();
    // Says what the step has to say; the tutor's animation asks for it.
    void ShowBubble();
    // Takes the tutorial off the screen at once, finished or not.
    void DeactivateTutorial();

    // Seconds. Nobody stands before a locked screen for longer: the tutorial gives up, and may come again.
    static constexpr float LongestWaitWithoutTouches = 5;

    void OnDestroy() override;

protected:
    virtual void EnterStep(ATutorialStep& step);
    virtual void InitializeStepClickButton(ATutorialStep& step);
    virtual void FinalizeStepClickButton(ATutorialStep& step);
    virtual void InitializeStepDrag(ATutorialStep& step);
    virtual void FinalizeStepDrag(ATutorialStep& step);
    // What it points at stands elsewhere now.
    void PointAgain();
    virtual void OnTapToContinueActivated() {}
    virtual void OnContinueClicked() { FinishStep(); }
    virtual void HideTapToContinue(bool immediately);
    void ActivateTapToContinue();
    void Unfocus(); // the spotlight

    // It has ended: the player goes on at once, while the last of it fades.
    void Leave();
    virtual void FadeAway() { DeactivateTutorial(); }

    // The object of a step that can't do without.
    static SceneObject& Need(const Ref<ATutorialSceneObjectReference>& reference, const char* what);

    Ref<TutorialDragHelper> DragHelper;
    Ref<Button> ButtonHelper, TapToContinueButton;
    Ref<TutorialBubbleController> BubbleController; // may be none
    std::optional<Ref<SceneObject>> StepTarget;     // what the player is to touch; none between such steps
    Action<> OnFinished;

private:
    void SetUp(ATutorialStep& step);
    void OnStepExit(ATutorialStep& step);
    void CancelWait();
    void ClickTarget(SceneObject& target);
    int GetFollowingStepIndex(int index) const;
    Routine DoProceedToNextStep();
    void FinishTutorial();

    // Calls back after a while, unless the step is over by then.
    void InvokeInStep(Action<> action, float seconds);
    void Focus(const ATutorialStep& step, std::initializer_list<SceneObject*> targets);
    void SetBackgroundDarkenerActive(bool active);
    void SetBlocksRaycasts(bool blocks);

    Ref<CanvasGroup> _backgroundDarkener, _tapToContinueCanvasGroup; // each may be none
    Ref<SceneObject> _tapToContinueText;                             // without a group of its own
    Ref<TutorialSpotlightController> _tutorialSpotlight;
    float _tapToContinueFadeDuration = 0.1f; // seconds

    Ref<ATutorialStepList> _stepList;
    Ref<ATutorialWaitUntil> _wait; // of the current step, while it is registered
    int _currentStepIndex = 0;
    int _stepsEntered = 0;
    bool _isCurrentStepFinished = false;
};

} // namespace game
