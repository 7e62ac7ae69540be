#pragma once

#include "engine/motion/Animator.h"
#include "framework/view/window/WindowDetail.h"
#include "game/guidance/tutorials/ATutorialController.h"

namespace game
{

class AHandController;
struct MergerTutorialStep;

// The game's tutorials: the tutor acts, and a hand shows what to touch. The hand that helps idle players
// rests meanwhile.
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
    void FadeAway() override;

private:
    struct WindowRecord
    {
        Ref<velk::WindowDetail> Detail;
        int ID; // the record may serve another one later
    };

    void Act(const MergerTutorialStep& step);
    void ShowDragGuide();
    void CancelHand();
    void LeaveTheBoardToTutorial(bool runs);
    bool HasItsWindow() const;
    void FollowTarget(const SceneObject& source);
    void Hide();
    void Appear();
    void Vanish();

    Ref<Animator> _tutorAnimator; // may be none
    Ref<SceneObject> _skip;       // stands there while the tutor does; may be none
    glm::vec2 _skipAside{}; // its place above a window's cross, or when it lies on what is to be touched
    Ref<CanvasGroup> _everything; // may be none
    Ref<AHandController> _helpHand;
    Ref<SceneObject> _handTargetHelper; // lies over the target; the hand points at it
    Ref<SceneObject> _tapToContinueHandTarget;
    float _tapToContinueHandDelay = 0.5f; // seconds
    bool _suppressHelpHandManager = true;
    bool _couldTargetBeTouched = false; // in this step
    glm::vec4 _ends{0.f}; // what it points at, and where that is dragged: on their canvas, a frame ago
    std::optional<WindowRecord> _window; // in which it began; none on the main screen
};

// Every tutorial plays on its template.
class IntroTutorial : public AMergerTutorialController
{
public:
    static void Describe(TypeBuilder<IntroTutorial>& type);

    // The way out for whoever wants to play: nobody speaks to him for a minute.
    void SkipIntroTutorial();
    // He gets the buy button back, and this one doesn't come again.
    void GiveUp();
};

} // namespace game
