#include "game/skins/views/RandomAnimationStart.h"

#include "engine/motion/Animator.h"
#include "framework/core/random/RandomHelper.h"

namespace game
{

void RandomAnimationStart::OnEnable()
{
    Component::OnEnable();
    if (auto* animator = Get<Animator>())
        animator->Play(animator->CurrentState(), RandomHelper::GlobalRng().NextFloat());
}

} // namespace game
