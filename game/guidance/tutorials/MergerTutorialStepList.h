#pragma once

#include "engine/motion/Animator.h"
#include "game/guidance/tutorials/TutorialStep.h"
#include "game/model/terms/GameModeTermSelector.h"

namespace game
{

// The values are those that the tutor's animator uses.
enum class TutorPose
{
    DontChange = 0,
    CurlUp = 1,
    Dramatic = 2,
    Grandiose = 3,
    HeadScratch = 4,
    HiBoss = 5,
    Idle = 6,
    Pointing = 7,
    PointingExcited = 8,
    ThumbsUp = 9,
    GrandioseHappy = 10
};

enum class TutorGesture
{
    None = 0,
    Achoo = 1,
    Dramatic = 2,
    Giddy = 3,
    GoAhead = 4,
    HeadScratch = 5,
    HiBoss = 6,
    OhYeah = 7,
    PointDown = 8,
    PointUp = 9
};

enum class TutorScreenPos
{
    DontChange = 0,
    Default = 1,
    InYourFace = 2,
    BuyButton = 3,
    TestIt = 4,
    Lower = 5,
    OpenMysteryBox = 6,
    TopSmall = 7
};

enum class TutorBreathingStyle
{
    Normal = 0,
    Excited = 1
};

// A step, together with what the tutor does and says during it.
struct MergerTutorialStep : ATutorialStep
{
    static void Describe(TypeBuilder<MergerTutorialStep>& type);

    bool Active = true; // the tutor is visible
    bool Bounce = true;
    TutorPose Pose = TutorPose::DontChange;
    TutorGesture Gesture = TutorGesture::None;
    TutorScreenPos ScreenPos = TutorScreenPos::DontChange;
    TutorBreathingStyle BreathingStyle = TutorBreathingStyle::Normal;
    GameModeTermSelector BubbleTerm;

    std::string GetBubbleTerm() const override { return BubbleTerm.Term(); }

    // Places the tutor and plays his gesture. For his pose, fire "TriggerPoseTransition" after the delay.
    void PlaceTutor(Animator& tutor, bool moves = true) const;
    static constexpr float AnimatorPoseChangeDelay = 1 / 12.f; // seconds
};

class MergerTutorialStepList : public ATutorialStepList
{
public:
    static void Describe(TypeBuilder<MergerTutorialStepList>& type);

    int NumSteps() const override { return int(_steps.size()); }
    MergerTutorialStep* GetStep(int index) override
    {
        return index >= 0 && index < NumSteps() ? &_steps[size_t(index)] : nullptr;
    }

private:
    std::vector<MergerTutorialStep> _steps;
};

} // namespace game
