#pragma once

#include "engine/motion/ParticleSystem.h"
#include "engine/ui/Image.h"
#include "game/Framework.h"

namespace game
{

// Paints a vehicle while it is built. Any member may be null.
struct SprayCan
{
    static void Describe(TypeBuilder<SprayCan>& type);

    Ref<SceneObject> Spray;
    Ref<Image> SprayColoredLabel;
    std::vector<Ref<ParticleSystem>> SprayParticles;

    void SetColor(const Color& paint);
    void Hide();
    void StartSprayParticles();
    void StopSprayParticles();
};

} // namespace game
