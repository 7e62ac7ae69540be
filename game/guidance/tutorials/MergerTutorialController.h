#pragma once

#include "engine/motion/Animator.h"
#include "framework/view/window/WindowDetail.h"
#include "game/guidance/tutorials/ATutorialController.h"

namespace game
{

class AHandController;
struct MergerTutorialStep;

// The game's tutorials: the tutor acts, and a hand shows what to touch. The hand for idle players pauses.
class AMergerTutorialController : public ATutorialController
{
public:
    static void Describe(TypeBuilder<AMergerTutorialController>& type);

    void Initialize(Action<> onFinished) override;
    void OnEnable() override;
    void OnDisable() override;
    void OnFrame() override;

protected:
    void EnterStep(ATutorialStep& step) override;
    void InitializeStepClickButton(ATutorialStep& step) override;
    void FinalizeStepClickButton(ATutorialStep& step) override;
    void InitializeStepDrag(ATutorialStep& step) override;
    void FinalizeStepDrag(ATutorialStep& step) override;
    void OnTapToContinueActivated() override;
    void OnContinueClicked() override;
    void HideTapToContinue(bool immediately) override;
    void FadeOut() override;

private:
    struct WindowRecord
    {
        Ref<velk::WindowDetail> Detail;
        int ID; // `Detail` may be reused for another window
    };

    void AnimateTutor(const MergerTutorialStep& step);
    void ShowDragGuide();
    void CancelHand();
    void SetBoardHelpersSuspended(bool suspended);
    bool IsWindowOpen() const;
    void FollowTarget(const SceneObject& source);
    void Hide();
    void Show();
    void HideAndDeactivate();

    Ref<Animator> _tutorAnimator;       // may be null
    Ref<SceneObject> _skip;             // visible while the tutor is; may be null
    glm::vec2 _skipAlternatePosition{}; // of `_skip` in windows, and if it would cover the target
    Ref<CanvasGroup> _canvasGroup;      // may be null
    Ref<AHandController> _helpHand;
    Ref<SceneObject> _handTargetHelper; // lies over the target; the hand points at it
    Ref<SceneObject> _tapToContinueHandTarget;
    float _tapToContinueHandDelay = 0.5f; // seconds
    bool _suppressHelpHandManager = true;
    bool _wasTargetReachable = false;    // in this step
    glm::vec4 _lastEndpoints{0.f};       // the positions of both ends on their canvas, one frame ago
    std::optional<WindowRecord> _window; // the window that it started in; empty on the main screen
};

// The component on the one template that all tutorials use.
class IntroTutorial : public AMergerTutorialController
{
public:
    static void Describe(TypeBuilder<IntroTutorial>& type);

    // Lets the player skip the tutorial: no other one starts for a minute.
    void SkipIntroTutorial();
    // Gives the player the buy button back and marks this tutorial as completed.
    void GiveUp();
};

} // namespace game
