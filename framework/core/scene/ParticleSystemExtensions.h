#pragma once

#include "engine/core/Routine.h"
#include "framework/core/Engine.h"

namespace engine
{
class ParticleSystem;
}

namespace velk
{

void SetPlaying(ParticleSystem& system, bool playing);
// `count` particles spread over `duration` seconds of game time, the first at once. For the caller to run.
Routine EmitParticlesOverTime(Ref<ParticleSystem> system, int count, float duration);
// The longest life of a particle, that of the systems on active objects below included.
float GetDuration(const ParticleSystem& system);

} // namespace velk
