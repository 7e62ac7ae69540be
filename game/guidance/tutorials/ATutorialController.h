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

// Leads the player through a list of steps. Sits on the tutorial's template; destroyed after the last step.
//
// A full-screen button below the helpers takes stray touches. A step whose objects can't be found is skipped.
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
    // Every step ends here, whatever ended it. A second call does nothing.
    void FinishStep();
    // Shows the text of the step; called by the tutor's animation.
    void ShowBubble();
    // Takes the tutorial off the screen immediately, finished or not.
    void DeactivateTutorial();

    // In seconds. If the screen stays locked for longer, the tutorial gives up, and may start again later.
    static constexpr float MaxWaitWithoutTouches = 5;

    void OnDestroy() override;

protected:
    virtual void EnterStep(ATutorialStep& step);
    virtual void InitializeStepClickButton(ATutorialStep& step);
    virtual void FinalizeStepClickButton(ATutorialStep& step);
    virtual void InitializeStepDrag(ATutorialStep& step);
    virtual void FinalizeStepDrag(ATutorialStep& step);
    // Called when the target has moved.
    void RefreshStepTarget();
    virtual void OnTapToContinueActivated() {}
    virtual void OnContinueClicked() { FinishStep(); }
    virtual void HideTapToContinue(bool immediately);
    void ActivateTapToContinue();
    void Unfocus(); // the spotlight

    // Ends the tutorial: the player can go on while the rest of it fades.
    void Dismiss();
    virtual void FadeOut() { DeactivateTutorial(); }

    // The object that a step can't do without. Throws if it is missing.
    static SceneObject& Require(const Ref<ATutorialSceneObjectReference>& reference, const char* name);

    Ref<TutorialDragHelper> DragHelper;
    Ref<Button> ButtonHelper, TapToContinueButton;
    Ref<TutorialBubbleController> BubbleController; // may be null
    std::optional<Ref<SceneObject>> StepTarget;     // what the player should touch; empty between such steps
    Action<> OnFinished;

private:
    void SetUp(ATutorialStep& step);
    void OnStepExit(ATutorialStep& step);
    void CancelWait();
    void ClickTarget(SceneObject& target);
    int GetFollowingStepIndex(int index) const;
    Routine DoProceedToNextStep();
    void FinishTutorial();

    // Calls `action` after a while, unless the step is over by then.
    void InvokeInStep(Action<> action, float seconds);
    void Focus(const ATutorialStep& step, std::initializer_list<SceneObject*> targets);
    void SetBackgroundDarkenerActive(bool active);
    void SetBlocksRaycasts(bool blocks);

    Ref<CanvasGroup> _backgroundDarkener, _tapToContinueCanvasGroup; // each may be null
    Ref<SceneObject> _tapToContinueText;                             // used if there is no group
    Ref<TutorialSpotlightController> _tutorialSpotlight;
    float _tapToContinueFadeDuration = 0.1f; // seconds

    Ref<ATutorialStepList> _stepList;
    Ref<ATutorialWaitUntil> _wait; // of the current step, while it is registered
    int _currentStepIndex = 0;
    int _stepsEntered = 0;
    bool _isCurrentStepFinished = false;
};

} // namespace game
