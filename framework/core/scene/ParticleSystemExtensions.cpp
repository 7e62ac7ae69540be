#include "framework/core/scene/ParticleSystemExtensions.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Time.h"
#include "engine/motion/ParticleSystem.h"

namespace velk
{

void SetPlaying(ParticleSystem& system, bool playing)
{
    playing ? system.Play() : system.Stop();
}

Routine EmitParticlesOverTime(Ref<ParticleSystem> system, int count, float duration)
{
    int emitted = 0;
    for (float progress = 0; progress <= 1; progress += Time::DeltaTime() / duration)
    {
        const auto goal = int(std::nearbyint(1 + float(count - 1) * progress));
        if (goal > emitted)
            system->Emit(goal - emitted);
        emitted = goal;
        co_await NextFrame();
    }
    if (count > emitted)
        system->Emit(count - emitted);
}

float GetDuration(const ParticleSystem& system)
{
    float longest = 0;
    for (const ParticleSystem* emitter : system.Owner().GetAllInChildren<ParticleSystem>())
        longest = std::max(longest, emitter->LongestLife());
    return longest;
}

} // namespace velk
