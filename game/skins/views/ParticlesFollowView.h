#pragma once

#include "engine/motion/ParticleSystem.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/Framework.h"

namespace game
{

// If particles were playing when their view was hidden, all of them are back when it is shown again.
class ParticlesFollowView : public AViewBehaviour
{
public:
    void OnHide() override;
    void OnShow() override;

private:
    bool _wasPlaying = false;
};

} // namespace game
