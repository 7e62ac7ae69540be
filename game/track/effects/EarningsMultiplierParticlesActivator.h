#pragma once

#include "engine/motion/ParticleSystem.h"
#include "framework/data/timers/TimerController.h"
#include "game/Framework.h"

namespace game
{

// Sparkles while the current mode's earnings are multiplied.
class EarningsMultiplierParticlesActivator : public Component
{
public:
    static void Describe(TypeBuilder<EarningsMultiplierParticlesActivator>& type);
    void OnCreate() override;

private:
    void Link();
    void Unlink();
    void ShowState(TimerState state);

    Ref<ParticleSystem> _particles;
    Listening _listeningToMultiplier;
};

} // namespace game
