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
// Emits `count` particles spread over `duration` seconds of game time, the first at once. The caller runs it.
Routine EmitParticlesOverTime(Ref<ParticleSystem> system, int count, float duration);
// The longest life of a particle, including those of systems on active child objects.
float GetDuration(const ParticleSystem& system);

} // namespace velk
