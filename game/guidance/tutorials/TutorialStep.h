#pragma once

#include "framework/data/conditions/Condition.h"
#include "game/guidance/tutorials/TutorialSceneObjectReference.h"

namespace game
{

// What happens when a step begins or ends.
class ATutorialAction : public Tracked
{
public:
    static void Describe(TypeBuilder<ATutorialAction>&) {}
    virtual void Execute() = 0;
};

// What a step waits for. It calls back once for each registration, unless it is cancelled before.
class ATutorialWaitUntil : public Tracked
{
public:
    static void Describe(TypeBuilder<ATutorialWaitUntil>&) {}
    virtual void RegisterCallback(Action<> callback) = 0;
    virtual void Cancel() = 0;
};

// What ends a step.
enum class TutorialStepType
{
    TapToContinue = 0, // a tap anywhere
    ClickButton = 1,   // a click on the click target
    Drag = 2,          // the drag source lands on the drag target
    WaitUntil = 3,
    WaitForSeconds = 4,
    None = 5,                     // nothing: it ends immediately
    ClickButtonWithExpiration = 6 // a click or its wait, whichever comes first
};

enum class TutorialOverlayType
{
    None = 0,
    DarkenBg = 1, // everything
    Spotlight = 2 // everything but the targets
};

struct ATutorialStep
{
    using References = std::vector<Ref<ATutorialSceneObjectReference>>;
    using Actions = std::vector<Ref<ATutorialAction>>;

    static void Describe(TypeBuilder<ATutorialStep>& type);
    virtual ~ATutorialStep() = default;

    std::string StepName; // for designers
    References HideOnEnter, ShowOnEnter, HideOnExit, ShowOnExit;
    Actions ExecuteOnEnter, ExecuteOnExit;
    TutorialStepType StepType = TutorialStepType::TapToContinue;
    float TapToContinueDelay = 0.15f; // seconds
    Ref<ATutorialWaitUntil> WaitUntil;
    float SecondsToWait = 0.3f;
    bool BlockRaycasts = true; // nothing but the target can be touched
    TutorialOverlayType OverlayType = TutorialOverlayType::None;
    float SpotlightMaxCornerRadius = 0; // below 1: a circle
    Ref<ATutorialSceneObjectReference> DragFrom, DragTo, ClickTarget;
    References AdditionalSpotlightTargets;
    bool SkipOnlyIfPreviousSkipped = false; // not skipped once any step has been played
    std::vector<Ref<ICondition>> SkipStepIfAnyTrue;
    bool ShowBubble = true;

    bool HasSpotlight() const { return OverlayType == TutorialOverlayType::Spotlight; }
    bool DarkenBackground() const { return OverlayType == TutorialOverlayType::DarkenBg; }
    bool IsDark() const { return OverlayType != TutorialOverlayType::None; }
    bool CheckAlreadyCompleted() const;

    virtual std::string GetBubbleTerm() const = 0; // empty: no text
};

// The steps of one tutorial, and when it may begin.
class ATutorialStepList : public Asset
{
public:
    static void Describe(TypeBuilder<ATutorialStepList>& type);

    std::string AnalyticsID; // empty: its steps aren't reported
    std::vector<Ref<ICondition>> StartConditions;

    bool IsReadyToStart() const; // all conditions hold
    virtual int NumSteps() const = 0;
    // Null outside the list.
    virtual ATutorialStep* GetStep(int index) = 0;
};

} // namespace game
