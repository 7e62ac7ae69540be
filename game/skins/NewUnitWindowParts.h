#pragma once

#include "engine/motion/ParticleSystem.h"
#include "game/Framework.h"

namespace game
{

// What a theme may colour in the window for new units. Any of these may be null.
struct NewUnitWindowParts
{
    static void Describe(TypeBuilder<NewUnitWindowParts>& type)
    {
        type.Field("base", &NewUnitWindowParts::Base)
            .Field("gradient", &NewUnitWindowParts::Gradient)
            .Field("glowImages", &NewUnitWindowParts::GlowImages)
            .Field("glowParticle", &NewUnitWindowParts::GlowParticle);
    }

    Ref<Graphic> Base, Gradient;
    std::vector<Ref<Graphic>> GlowImages;
    Ref<ParticleSystem> GlowParticle;
};

} // namespace game
