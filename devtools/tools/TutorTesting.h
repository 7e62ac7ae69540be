#pragma once

#include "devtools/Game.h"
#include "engine/motion/Animator.h"
#include "game/guidance/tutorials/MergerTutorialStepList.h"

namespace devtools
{

// A column of buttons, one for each step of a tutorial. Each shows the tutor as that step does.
class TutorTesting : public Component
{
public:
    static void Describe(TypeBuilder<TutorTesting>& type);

    Ref<MergerTutorialStepList> StepList;
    Ref<Animator> TutorAnimator;

    void ShowBubble() {} // called by the tutor's animations; there is no speech bubble here
    void OnFrame() override;

private:
    void Show(const MergerTutorialStep& step);

    const MergerTutorialStep* _currentStep = nullptr; // owned by the list
    bool _isTutorOnScreen = false;
};

} // namespace devtools
