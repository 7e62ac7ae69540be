#pragma once

#include "engine/core/Component.h"
#include "game/Framework.h"

namespace game
{

// Starts its object's animator at a random point of the first state, so that neighbours don't move in step.
// In content it must come after the animator.
class RandomAnimationStart : public Component
{
public:
    void OnEnable() override;
};

} // namespace game
