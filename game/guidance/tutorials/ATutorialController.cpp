#include "game/guidance/tutorials/ATutorialController.h"

#include "engine/base/Log.h"
#include "engine/motion/UiTweens.h"
#include "engine/ui/Image.h"
#include "framework/core/AGame.h"
#include "framework/core/scene/ComponentExtensions.h"
#include "game/board/drag/GuidedPointerRecords.h"
#include "game/guidance/tutorials/ATutorialsManager.h"
#include "game/guidance/tutorials/TutorialBubbleController.h"
#include "game/guidance/tutorials/TutorialDragHelper.h"
#include "game/guidance/tutorials/TutorialSpotlightController.h"
#include "game/guidance/tutorials/TutorialUtils.h"

namespace game
{
namespace
{

constexpr float DarkenerFadeDuration = 0.3f; // seconds
constexpr float HandOverDuration = 0.9f;     // while the spotlight takes over
constexpr float PauseBetweenSteps = 0.2f;    // seconds

void SetAllActive(const ATutorialStep::References& references, bool active)
{
    for (const Ref<ATutorialSceneObjectReference>& reference : references)
        if (SceneObject* object = reference ? reference->GetValue() : nullptr)
            object->SetActive(active);
}

// Whatever goes wrong around a tutorial, the player must be able to get out of it.
template <class Call>
void Guarded(Call call)
{
    try
    {
        call();
    }
    catch (const std::exception& error)
    {
        log::Error("[ATutorialController] Guarded() - {}; continuing", error.what());
    }
}

void ExecuteAll(const ATutorialStep::Actions& actions)
{
    for (const Ref<ATutorialAction>& action : actions)
        if (action)
            Guarded([&] { action->Execute(); });
}

} // namespace

void ATutorialController::Describe(TypeBuilder<ATutorialController>& type)
{
    using Self = ATutorialController;
    type.Base<Component>()
        .Field("dragHelper", &Self::DragHelper)
        .Field("buttonHelper", &Self::ButtonHelper)
        .Field("darkener", &Self::_backgroundDarkener)
        .Field("spotlight", &Self::_tutorialSpotlight)
        .Field("tapButton", &Self::TapToContinueButton)
        .Field("tapText", &Self::_tapToContinueText)
        .Field("tapGroup", &Self::_tapToContinueCanvasGroup)
        .Field("tapFade", &Self::_tapToContinueFadeDuration)
        .Field("bubble", &Self::BubbleController)
        .Operation("ShowBubble", &Self::ShowBubble);
}

// ---- Steps --------------------------------------------------------------------------------------

void ATutorialController::Initialize(Action<> onFinished)
{
    OnFinished = std::move(onFinished);
    DragHelper->Owner().SetActive(false);
    ButtonHelper->Owner().SetActive(false);
    TapToContinueButton->OnClick.Add({this, &ATutorialController::OnContinueClicked});
    HideTapToContinue(true);

    _currentStepIndex = 0;
    while (CurrentStep() && CurrentStep()->CheckAlreadyCompleted())
        ++_currentStepIndex;
    if (!CurrentStep())
        return FinishTutorial();
    EnterStep(*CurrentStep());
    if (auto tutorials = AGame::Service<ITutorialsManager>())
        tutorials->TutorialInitialized().Dispatch();
}

void ATutorialController::EnterStep(ATutorialStep& step)
{
    ++_stepsEntered;
    SetAllActive(step.HideOnEnter, false);
    SetAllActive(step.ShowOnEnter, true);
    ExecuteAll(step.ExecuteOnEnter);
    SetBlocksRaycasts(step.BlockRaycasts);
    SetBackgroundDarkenerActive(step.DarkenBackground());
    if (step.HasSpotlight() && _tutorialSpotlight)
        _tutorialSpotlight->MaxCornerRadius = step.SpotlightMaxCornerRadius;
    else
        Unfocus();
    try
    {
        SetUp(step);
        SignalOnStepEntered.Dispatch(step, _currentStepIndex);
    }
    catch (const NullReference&)
    {
        FinishStep(); // what it points at isn't there
    }
}

void ATutorialController::SetUp(ATutorialStep& step)
{
    const Action<> finish{this, &ATutorialController::FinishStep};
    switch (step.StepType)
    {
    case TutorialStepType::TapToContinue:
        Focus(step, {});
        return InvokeInStep({this, &ATutorialController::ActivateTapToContinue}, step.TapToContinueDelay);
    case TutorialStepType::ClickButton:
        return InitializeStepClickButton(step);
    case TutorialStepType::Drag:
        return InitializeStepDrag(step);
    case TutorialStepType::ClickButtonWithExpiration:
        InitializeStepClickButton(step);
        [[fallthrough]];
    case TutorialStepType::WaitUntil:
        if (step.BlockRaycasts && step.StepType == TutorialStepType::WaitUntil)
            InvokeInStep({this, &ATutorialController::Dismiss}, MaxWaitWithoutTouches);
        _wait = step.WaitUntil;
        if (_wait)
            _wait->RegisterCallback(finish);
        return;
    case TutorialStepType::WaitForSeconds:
        return InvokeInStep(finish, step.SecondsToWait);
    case TutorialStepType::None:
        return FinishStep();
    }
    throw ArgumentOutOfRange("StepType");
}

void ATutorialController::InvokeInStep(Action<> action, float seconds)
{
    const Action<> inStep{this, [this, step = _stepsEntered, action = std::move(action)] {
                              if (step == _stepsEntered && !_isCurrentStepFinished)
                                  action();
                          }};
    if (seconds > 0)
        InvokeAfterTime(*AGame::Instance(), inStep, seconds);
    else
        inStep();
}

void ATutorialController::FinishStep()
{
    ATutorialStep* step = CurrentStep();
    if (_isCurrentStepFinished || !step)
        return;
    SignalOnWillExitStep.Dispatch(*step, _currentStepIndex);
    _isCurrentStepFinished = true;
    if (BubbleController)
        BubbleController->HideBubble();
    OnStepExit(*step);
    Start(DoProceedToNextStep());
}

void ATutorialController::OnStepExit(ATutorialStep& step)
{
    StepTarget.reset();
    SetAllActive(step.HideOnExit, false);
    SetAllActive(step.ShowOnExit, true);
    ExecuteAll(step.ExecuteOnExit);

    // The screen stays dark between two dark steps.
    const ATutorialStep* next = _stepList->GetStep(GetFollowingStepIndex(_currentStepIndex));
    if (!next || !next->IsDark())
    {
        SetBackgroundDarkenerActive(false);
        Unfocus();
    }

    switch (step.StepType)
    {
    case TutorialStepType::TapToContinue:
        HideTapToContinue(false);
        break;
    case TutorialStepType::Drag:
        FinalizeStepDrag(step);
        break;
    case TutorialStepType::None:
        break;
    default:
        FinalizeStepClickButton(step);
    }
    CancelWait();
}

void ATutorialController::CancelWait()
{
    if (const Ref<ATutorialWaitUntil> wait = std::exchange(_wait, nullptr))
        wait->Cancel();
}

void ATutorialController::OnDestroy()
{
    CancelWait();
    Component::OnDestroy();
}

int ATutorialController::GetFollowingStepIndex(int index) const
{
    const ATutorialStep* next = _stepList->GetStep(++index);
    while (next && !next->SkipOnlyIfPreviousSkipped && next->CheckAlreadyCompleted())
        next = _stepList->GetStep(++index);
    return index;
}

// No touch reaches the game between two steps.
Routine ATutorialController::DoProceedToNextStep()
{
    const bool blocked = BlocksRaycasts();
    SetBlocksRaycasts(true);
    const int next = GetFollowingStepIndex(_currentStepIndex);
    if (_stepList->GetStep(next))
        co_await Seconds(PauseBetweenSteps);
    if (!_stepList)
        co_return; // it was taken off the screen
    SetBlocksRaycasts(blocked);
    _isCurrentStepFinished = false;
    _currentStepIndex = next;
    if (CurrentStep())
        EnterStep(*CurrentStep());
    else
        FinishTutorial();
}

void ATutorialController::FinishTutorial()
{
    Guarded(std::exchange(OnFinished, {}));
    Dismiss();
    if (const auto tutorials = AGame::Service<ITutorialsManager>())
        tutorials->TutorialDeactivated().Dispatch();
}

void ATutorialController::Dismiss()
{
    const auto tutorials = AGame::Service<ITutorialsManager>();
    if (auto* manager = dynamic_cast<ATutorialsManager*>(tutorials.Get()))
        manager->Forget(*this);
    _stepList = nullptr;
    FadeOut();
}

void ATutorialController::DeactivateTutorial()
{
    _stepList = nullptr; // later callbacks have no effect
    Destroy(&Owner());
}

SceneObject& ATutorialController::Require(const Ref<ATutorialSceneObjectReference>& reference,
                                          const char* name)
{
    SceneObject* object = reference ? reference->GetValue() : nullptr;
    if (!object)
        throw NullReference(name);
    return *object;
}

// ---- A tap anywhere -----------------------------------------------------------------------------

void ATutorialController::ActivateTapToContinue()
{
    TapToContinueButton->SetInteractable(true);
    if (_tapToContinueCanvasGroup)
    {
        Tween::KillOf(_tapToContinueCanvasGroup.Get());
        TweenFade(*_tapToContinueCanvasGroup, 1, _tapToContinueFadeDuration)
            .OnComplete({this, &ATutorialController::OnTapToContinueActivated});
    }
    else if (_tapToContinueText)
        _tapToContinueText->SetActive(true);
}

void ATutorialController::HideTapToContinue(bool immediately)
{
    TapToContinueButton->SetInteractable(false);
    if (_tapToContinueCanvasGroup)
    {
        Tween::KillOf(_tapToContinueCanvasGroup.Get());
        if (immediately)
            _tapToContinueCanvasGroup->SetAlpha(0);
        else
            TweenFade(*_tapToContinueCanvasGroup, 0, _tapToContinueFadeDuration);
    }
    else if (_tapToContinueText)
        _tapToContinueText->SetActive(false);
}

// ---- A click on the target ----------------------------------------------------------------------

void ATutorialController::InitializeStepClickButton(ATutorialStep& step)
{
    SceneObject& target = Require(step.ClickTarget, "clickTarget");
    StepTarget = &target;
    ButtonHelper->Owner().SetActive(true);
    TutorialUtils::MatchPosition(ButtonHelper->Owner(), &target);
    Focus(step, {&target});
    ButtonHelper->OnClick.AddOnce({&target, [this, &target] { ClickTarget(target); }});
}

void ATutorialController::ClickTarget(SceneObject& target)
{
    auto pointer = Make<TutorialPointerEventData>();
    pointer->Position = glm::vec2(target.Position());
    pointer->Hovered = {&target};
    const Ref<ATutorialController> self = this;
    for (const PointerEvent event : {PointerEvent::Down, PointerEvent::Up, PointerEvent::Click})
        Pointer::Send(target, event, *pointer);
    if (self)
        FinishStep();
}

void ATutorialController::FinalizeStepClickButton(ATutorialStep&)
{
    ButtonHelper->Owner().SetActive(false);
    ButtonHelper->OnClick.RemoveAllListeners();
}

// ---- A drag -------------------------------------------------------------------------------------

void ATutorialController::InitializeStepDrag(ATutorialStep& step)
{
    SceneObject& source = Require(step.DragFrom, "dragFrom");
    SceneObject& target = Require(step.DragTo, "dragTo");
    StepTarget = &source;
    DragHelper->Owner().SetActive(true);
    TutorialUtils::MatchPosition(DragHelper->Owner(), &source);
    Focus(step, {&source, &target});
    DragHelper->AssignDragSubject(&source, &target);
    DragHelper->OnDragSuccess.AddOnce({this, &ATutorialController::FinishStep});
}

void ATutorialController::FinalizeStepDrag(ATutorialStep&)
{
    DragHelper->OnDragSuccess.RemoveAllListeners();
    DragHelper->Owner().SetActive(false);
}

void ATutorialController::RefreshStepTarget()
{
    ATutorialStep& step = *CurrentStep();
    const bool isDrag = step.StepType == TutorialStepType::Drag;
    isDrag ? FinalizeStepDrag(step) : FinalizeStepClickButton(step);
    try
    {
        isDrag ? InitializeStepDrag(step) : InitializeStepClickButton(step);
    }
    catch (const NullReference&)
    {
        FinishStep(); // the other end no longer exists
    }
}

// ---- Spotlight and texts ------------------------------------------------------------------------

void ATutorialController::Focus(const ATutorialStep& step, std::initializer_list<SceneObject*> targets)
{
    if (!_tutorialSpotlight || !step.HasSpotlight())
        return;
    std::vector<Ref<SceneObject>> lit;
    for (const Ref<ATutorialSceneObjectReference>& reference : step.AdditionalSpotlightTargets)
        lit.push_back(&Require(reference, "spotlight target"));
    lit.insert(lit.end(), targets.begin(), targets.end());
    _tutorialSpotlight->FocusAt(lit);
}

void ATutorialController::Unfocus()
{
    if (_tutorialSpotlight)
        _tutorialSpotlight->Unfocus();
}

void ATutorialController::SetBackgroundDarkenerActive(bool active)
{
    if (!_backgroundDarkener)
        return;
    const ATutorialStep* step = CurrentStep();
    const bool handsOver = !active && !_isCurrentStepFinished && step && step->HasSpotlight();
    Tween::KillOf(_backgroundDarkener.Get());
    TweenFade(*_backgroundDarkener, active ? 1.f : 0.f, handsOver ? HandOverDuration : DarkenerFadeDuration);
}

bool ATutorialController::BlocksRaycasts() const
{
    const auto* image = TapToContinueButton ? TapToContinueButton->Get<Image>() : nullptr;
    return image && image->IsRaycastTarget();
}

void ATutorialController::SetBlocksRaycasts(bool blocks)
{
    if (auto* image = TapToContinueButton ? TapToContinueButton->Get<Image>() : nullptr)
        image->SetRaycastTarget(blocks);
}

void ATutorialController::ShowBubble()
{
    const ATutorialStep* step = CurrentStep();
    if (BubbleController && step && step->ShowBubble && !_isCurrentStepFinished &&
        !step->GetBubbleTerm().empty())
        BubbleController->ShowBubble(step->GetBubbleTerm());
}

} // namespace game
