#include "framework/view/toggles/StateAction.h"

namespace velk
{

void StateAction::Describe(TypeBuilder<StateAction>& type)
{
    type.Field("do", &StateAction::Behaviour)
        .Field("object", &StateAction::TargetObject)
        .Field("toggle", &StateAction::TargetToggle)
        .Field("animator", &StateAction::TargetAnimator)
        .Field("animation", &StateAction::AnimationState);
}

void StateAction::Apply() const
{
    switch (Behaviour)
    {
    case StateBehaviour::None:
        return;
    case StateBehaviour::Activate:
    case StateBehaviour::Deactivate:
        if (TargetObject)
            TargetObject->SetActive(Behaviour == StateBehaviour::Activate);
        return;
    case StateBehaviour::ToggleOn:
    case StateBehaviour::ToggleOff:
        if (TargetToggle)
            TargetToggle->SetState(Behaviour == StateBehaviour::ToggleOn);
        return;
    case StateBehaviour::AnimateState:
        if (TargetAnimator)
            TargetAnimator->Play(AnimationState);
        return;
    }
    throw ArgumentOutOfRange("Behaviour");
}

} // namespace velk
