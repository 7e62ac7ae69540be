#pragma once

#include "engine/motion/Animator.h"
#include "framework/view/toggles/AToggleableBehaviour.h"

namespace velk
{

enum class StateBehaviour
{
    None,
    Activate,
    Deactivate,
    ToggleOn,
    ToggleOff,
    AnimateState
};

// One action, chosen by designers. Does nothing without its target.
struct StateAction
{
    static void Describe(TypeBuilder<StateAction>& type);

    StateBehaviour Behaviour = StateBehaviour::None;
    Ref<SceneObject> TargetObject;
    Ref<AToggleableBehaviour> TargetToggle;
    Ref<Animator> TargetAnimator;
    std::string AnimationState;

    void Apply() const;
};

} // namespace velk
