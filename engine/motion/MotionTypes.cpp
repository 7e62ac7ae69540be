#include "engine/motion/MotionTypes.h"

#include "engine/motion/AnimationPlayer.h"
#include "engine/motion/Animator.h"
#include "engine/motion/ParticleSystem.h"
#include "engine/motion/Spline.h"
#include "engine/motion/SplineRider.h"

namespace engine
{

void RegisterMotionTypes(TypeRegistry& types)
{
    types.Module("engine")
        .Add<AnimationClip, AnimatorController, Animator, AnimationPlayer, ParticleEffect, ParticleSystem,
             Spline, SplineRider>();
}

} // namespace engine
