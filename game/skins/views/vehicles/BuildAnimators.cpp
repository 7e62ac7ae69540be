#include "game/skins/views/vehicles/BuildAnimators.h"

namespace game
{
namespace
{

constexpr float MaxStepDuration = 1; // seconds; everything that a step starts has ended by then

} // namespace

BuildAnimators::BuildAnimators(const SceneObject& vehicle)
{
    auto add = [this](const SceneObject& object) {
        if (auto* animator = object.Get<Animator>(); animator && animator->Controller())
            _animators.push_back(animator);
    };
    add(vehicle);
    std::ranges::for_each(vehicle.Children(), [&](const SceneObject* child) { add(*child); });
}

void BuildAnimators::Start()
{
    for (Animator* animator : _animators)
    {
        animator->ResetParameters();
        animator->SetEnabled(true);
        animator->Advance(0);
    }
}

void BuildAnimators::SetBool(const std::string& name)
{
    for (Animator* animator : _animators)
        if (animator->HasParameter(name))
            animator->SetBool(name, true);
}

void BuildAnimators::Finish()
{
    for (Animator* animator : _animators)
    {
        if (!animator->IsEnabled())
            continue;
        for (const AnimatorParameter& parameter : animator->Controller()->Parameters())
            if (parameter.What == AnimatorParameter::Kind::Bool)
                animator->SetBool(parameter.Hash, true);
        animator->Advance(MaxStepDuration);
        animator->SetEnabled(false);
    }
}

} // namespace game
