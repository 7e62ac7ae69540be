#pragma once

#include "engine/motion/ParticleSystem.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/Framework.h"

namespace game
{

// Particles that were playing when their view was hidden are there again, all of them, when it comes back.
class ParticlesFollowView : public AViewBehaviour
{
public:
    void OnHide() override;
    void OnShow() override;

private:
    bool _wasPlaying = false;
};

} // namespace game
