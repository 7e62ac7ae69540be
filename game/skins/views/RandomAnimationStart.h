#pragma once

#include "engine/core/Component.h"
#include "game/Framework.h"

namespace game
{

// Starts the animator of its object anywhere in its first state, so that neighbours don't move in step. It
// stands below the animator in content.
class RandomAnimationStart : public Component
{
public:
    void OnEnable() override;
};

} // namespace game
