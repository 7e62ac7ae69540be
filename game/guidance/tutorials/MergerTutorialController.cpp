#include "game/guidance/tutorials/MergerTutorialController.h"

#include <glm/geometric.hpp>

#include "engine/motion/UiTweens.h"
#include "engine/ui/Pointer.h"
#include "framework/core/scene/ComponentExtensions.h"
#include "framework/core/scene/RectTransformExtensions.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "framework/view/window/CachedRenderTextures.h"
#include "framework/view/window/WindowManager.h"
#include "game/board/boxes/UnitBoxManager.h"
#include "game/board/hands/AHandController.h"
#include "game/economy_ui/buying/UnitInstantBuyController.h"
#include "game/guidance/hands/HelpHandManager.h"
#include "game/guidance/tutorials/MergerTutorialStepList.h"
#include "game/guidance/tutorials/TutorialActions.h"
#include "game/guidance/tutorials/TutorialBubbleController.h"
#include "game/guidance/tutorials/TutorialDragHelper.h"
#include "game/guidance/tutorials/TutorialStartTriggers.h"
#include "game/guidance/tutorials/TutorialUtils.h"
#include "game/model/events/TutorialEvents.h"
#include "game/model/feedback/Vibrations.h"
#include "game/model/tutorials/ITutorialsManager.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/layout/TransformUtils.h"
#include "game/shell/windows/Interruptions.h"
#include "game/shell/windows/WindowGap.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/SoundModel.h"

namespace game
{
namespace
{

constexpr float FadeDuration = 0.25f; // seconds

// Whether the hand disappears as soon as the player starts to drag.
bool AllowHandInterrupt()
{
    return RemoteConfigFetcher::GetValueImmediately("tutorial_hand_drag_allow_interrupt").Or(true);
}

// Objects of a window that still opens are measured at their full size.
class FullScaleScope
{
public:
    explicit FullScaleScope(std::initializer_list<SceneObject*> objects)
    {
        for (SceneObject* object : objects)
            TransformUtils::EnsureNonZeroScale(*object, _reverts);
    }
    ~FullScaleScope()
    {
        for (const Action<>& revert : _reverts)
            revert();
    }
    FullScaleScope(const FullScaleScope&) = delete;

private:
    std::vector<Action<>> _reverts;
};

glm::vec2 PointOnCanvas(const SceneObject& object)
{
    return TutorialUtils::GetCanvasPlacement(object).Point;
}

// Restarts the tutorial once the player sees the board again. The list skips what they have already done.
Routine RestartWhenReady(Ref<ATutorialStepList> list, Ref<GameModeDefinition> mode, Action<> onFinished)
{
    co_await Until(&MergerTutorialStartTrigger::CanStartTutorial);
    const Ref<GameMode> current = GameMode::Current();
    const Ref<ITutorialsManager> tutorials = AGame::Service<ITutorialsManager>();
    if (tutorials && current && current->IsInitializationComplete() && current->Definition() == mode)
        tutorials->TryStartTutorialIfReady(*list, std::move(onFinished));
}

} // namespace

void AMergerTutorialController::Describe(TypeBuilder<AMergerTutorialController>& type)
{
    using Self = AMergerTutorialController;
    type.Base<ATutorialController>()
        .Field("tutor", &Self::_tutorAnimator)
        .Field("skip", &Self::_skip)
        .Field("skipAside", &Self::_skipAlternatePosition)
        .Field("everything", &Self::_canvasGroup)
        .Field("hand", &Self::_helpHand)
        .Field("handTarget", &Self::_handTargetHelper)
        .Field("tapHandTarget", &Self::_tapToContinueHandTarget)
        .Field("tapHandDelay", &Self::_tapToContinueHandDelay)
        .Field("suppressHelpHand", &Self::_suppressHelpHandManager);
}

void AMergerTutorialController::Initialize(Action<> onFinished)
{
    const Ref<GameMode> mode = GameMode::Current();
    const Ref<AGameModeSkin> skin = mode ? mode->GameModeSkin() : nullptr;
    if (skin && skin->TutorAnimator && _tutorAnimator)
        _tutorAnimator->SetController(skin->TutorAnimator);
    if (skin && skin->TutorBubbleAnimator && BubbleController && BubbleController->BubbleAnimator())
        BubbleController->BubbleAnimator()->SetController(skin->TutorBubbleAnimator);
    Listen(TutorAnimSignals::SignalRequestTapToContinue(), &AMergerTutorialController::ActivateTapToContinue);
    // What it points at is destroyed with the mode.
    Listen(GameMode::OnGameModeStartChanging(), &AMergerTutorialController::DeactivateTutorial);
    // The tutorial must not appear in a window's blurred background.
    Listen(CachedRenderTextures::SignalWillRenderBlurredBackground(), &AMergerTutorialController::Hide);
    Listen(CachedRenderTextures::SignalBlurredBackgroundRenderingFinished(),
           &AMergerTutorialController::Show);
    if (const Ref<WindowDetail> window = MergerGame::WindowMgr()->GetTopWindow())
    {
        _window = {window, window->UniqueID()};
        if (_skip)
            _skip->SetAnchoredPosition(_skipAlternatePosition);
    }
    ATutorialController::Initialize(std::move(onFinished));
}

void AMergerTutorialController::OnEnable()
{
    ATutorialController::OnEnable();
    if (_suppressHelpHandManager)
        SetBoardHelpersSuspended(true);
}

void AMergerTutorialController::OnDisable()
{
    if (_suppressHelpHandManager)
        SetBoardHelpersSuspended(false);
    ATutorialController::OnDisable();
}

void AMergerTutorialController::SetBoardHelpersSuspended(bool suspended)
{
    const Ref<GameMode> mode = GameMode::Current();
    if (mode && mode->HelpHandManager())
        mode->HelpHandManager()->SetSuppressedBy(*this, suspended);
    // Nothing lands on the board while it is explained, nor between two tutorials.
    const Ref<UnitBoxManager> boxes = mode ? mode->UnitBoxManager() : nullptr;
    if (boxes && suspended)
        boxes->Suspend();
    else if (boxes)
        Tween::Sequence().InsertCallback(WindowGap, {boxes.Get(), &UnitBoxManager::Resume}).Target(boxes);
}

void AMergerTutorialController::Hide()
{
    if (_canvasGroup)
        _canvasGroup->SetAlpha(0);
}

void AMergerTutorialController::Show()
{
    if (_canvasGroup)
        _canvasGroup->SetAlpha(1);
}

bool AMergerTutorialController::IsWindowOpen() const
{
    return _window->Detail->UniqueID() == _window->ID && (_window->Detail->State() == WindowState::Opening ||
                                                          _window->Detail->State() == WindowState::Opened);
}

// Ends the tutorial if its window closes or the target is covered or gone, or only the step if the target was
// never there.
void AMergerTutorialController::OnFrame()
{
    if (_window && !IsWindowOpen())
        return DeactivateTutorial();
    if (!StepTarget)
        return;
    const Ref<SceneObject>& target = *StepTarget;
    const bool isTargetActive = target && target->IsActive();
    const bool isCovered = isTargetActive && TutorialUtils::IsBehindWindow(*target);
    if (isTargetActive && !isCovered)
    {
        _wasTargetReachable = true;
        return FollowTarget(*target);
    }
    if (!isTargetActive && !_wasTargetReachable)
        return FinishStep();
    if (!_window) // a window starts its tutorial again when it opens
        AGame::Instance()->Start(RestartWhenReady(StepList(), GameMode::Current()->Definition(), OnFinished));
    DeactivateTutorial();
}

// The target moves when the screen's shape or the number of slots changes.
void AMergerTutorialController::FollowTarget(const SceneObject& source)
{
    constexpr float RestTolerance = 2, MinDisplacement = 20; // canvas units; some sway a little
    const bool isDrag = DragHelper->Owner().IsActiveSelf();
    const SceneObject* target = isDrag ? DragHelper->DragTarget() : &source;
    if (!target || Input::IsPointerDown())
        return;
    const SceneObject& helper = isDrag ? DragHelper->Owner() : ButtonHelper->Owner();
    const glm::vec4 endpoints{PointOnCanvas(source), PointOnCanvas(*target)};
    const glm::vec4 shown{PointOnCanvas(helper), PointOnCanvas(*_handTargetHelper)};
    const float movedDistance = glm::distance(endpoints, std::exchange(_lastEndpoints, endpoints));
    if (movedDistance < RestTolerance && glm::distance(endpoints, shown) > MinDisplacement)
        RefreshStepTarget();
}

void AMergerTutorialController::EnterStep(ATutorialStep& step)
{
    if (!StepList()->AnalyticsID.empty())
        MergerGame::EventAggregator()->Trigger(
            EventTutorialStepStarted(StepList()->AnalyticsID, CurrentStepIndex()));
    if (const auto* mergerStep = dynamic_cast<MergerTutorialStep*>(&step); mergerStep && _tutorAnimator)
        AnimateTutor(*mergerStep);
    _wasTargetReachable = false;
    ATutorialController::EnterStep(step);
}

void AMergerTutorialController::AnimateTutor(const MergerTutorialStep& step)
{
    step.PlaceTutor(*_tutorAnimator);
    if (_skip)
        _skip->SetActive(step.Active);
    if (step.Pose != TutorPose::DontChange)
        InvokeAfterTime(*this,
                        {this,
                         [this, &step] {
                             if (CurrentStep() != &step)
                                 return;
                             _tutorAnimator->SetTrigger("TriggerPoseTransition");
                             SoundModel::Play(step.Pose == TutorPose::Dramatic
                                                  ? &SoundModel::MechanicFreakOut
                                                  : &SoundModel::MechanicChangePose);
                         }},
                        MergerTutorialStep::AnimatorPoseChangeDelay);
    _tutorAnimator->SetInt("IdleStyle", int(step.BreathingStyle));
}

void AMergerTutorialController::CancelHand()
{
    if (_helpHand)
        _helpHand->CancelRunningSequence();
}

// ---- A tap anywhere -----------------------------------------------------------------------------

void AMergerTutorialController::OnTapToContinueActivated()
{
    _helpHand->ShowTapGuide(*_tapToContinueHandTarget, -1, {}, false, _tapToContinueHandDelay);
}

void AMergerTutorialController::HideTapToContinue(bool immediately)
{
    CancelHand();
    ATutorialController::HideTapToContinue(immediately);
}

void AMergerTutorialController::OnContinueClicked()
{
    Vibrations::Vibrate(VibrationIntensity::Moderate);
    ATutorialController::OnContinueClicked();
}

// ---- A click on the target ----------------------------------------------------------------------

void AMergerTutorialController::InitializeStepClickButton(ATutorialStep& step)
{
    SceneObject& target = Require(step.ClickTarget, "clickTarget");
    const FullScaleScope measured{&target};
    ATutorialController::InitializeStepClickButton(step);
    if (_skip && GetScreenRect(*_skip).Overlaps(GetScreenRect(ButtonHelper->Owner())))
        _skip->SetAnchoredPosition(_skipAlternatePosition);
    TutorialUtils::MatchPosition(*_handTargetHelper, &target);
    _helpHand->ShowTapGuide(HandTarget::OnButton(*_handTargetHelper), -1, {}, true);
}

void AMergerTutorialController::FinalizeStepClickButton(ATutorialStep& step)
{
    CancelHand();
    ATutorialController::FinalizeStepClickButton(step);
}

// ---- A drag -------------------------------------------------------------------------------------

void AMergerTutorialController::InitializeStepDrag(ATutorialStep& step)
{
    SceneObject& target = Require(step.DragTo, "dragTo");
    const FullScaleScope measured{&Require(step.DragFrom, "dragFrom"), &target};
    ATutorialController::InitializeStepDrag(step);
    TutorialUtils::MatchPosition(*_handTargetHelper, &target);
    ShowDragGuide();
    if (!AllowHandInterrupt())
        return;
    DragHelper->OnDragStart.Add({this, &AMergerTutorialController::CancelHand});
    DragHelper->OnDragFailed.Add({this, &AMergerTutorialController::ShowDragGuide});
}

void AMergerTutorialController::ShowDragGuide()
{
    _helpHand->ShowDragGuide(DragHelper->Owner(), *_handTargetHelper);
}

void AMergerTutorialController::FinalizeStepDrag(ATutorialStep& step)
{
    DragHelper->OnDragStart.RemoveAllListeners();
    DragHelper->OnDragFailed.RemoveAllListeners();
    CancelHand();
    ATutorialController::FinalizeStepDrag(step);
}

// ---- The end ------------------------------------------------------------------------------------

void AMergerTutorialController::FadeOut()
{
    if (!_canvasGroup)
        return DeactivateTutorial();
    CancelHand();
    Unfocus();
    _canvasGroup->SetBlocksRaycasts(false);
    SetEnabled(false); // the board is the player's again
    CachedRenderTextures::SignalWillRenderBlurredBackground().Add(
        {this, &AMergerTutorialController::HideAndDeactivate});
    TweenFade(*_canvasGroup, 0, FadeDuration)
        .OnComplete({this, &AMergerTutorialController::DeactivateTutorial});
}

void AMergerTutorialController::HideAndDeactivate()
{
    _canvasGroup->SetAlpha(0);
    DeactivateTutorial();
}

void IntroTutorial::Describe(TypeBuilder<IntroTutorial>& type)
{
    type.Base<AMergerTutorialController>().Operation("SkipIntroTutorial", &IntroTutorial::SkipIntroTutorial);
}

void IntroTutorial::SkipIntroTutorial()
{
    MergerTutorialStartTrigger::PostponeTutorials();
    Interruptions::StartCooldown();
    GiveUp();
}

void IntroTutorial::GiveUp()
{
    if (StepList())
        MarkAsCompleted(*StepList());
    if (auto* button = Scenes::FindComponent<UnitInstantBuyController>(true))
        button->Owner().SetActive(true);
    Dismiss();
}

} // namespace game
