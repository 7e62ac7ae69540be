#include "game/skins/views/vehicles/SprayCan.h"

namespace game
{

void SprayCan::Describe(TypeBuilder<SprayCan>& type)
{
    type.Field("can", &SprayCan::Spray, Field::Main)
        .Field("label", &SprayCan::SprayColoredLabel)
        .Field("particles", &SprayCan::SprayParticles);
}

void SprayCan::SetColor(const Color& paint)
{
    if (SprayColoredLabel)
        SprayColoredLabel->SetColor(paint);
    for (ParticleSystem* particles : SprayParticles)
        if (particles)
            particles->SetStartColor(paint);
}

void SprayCan::Hide()
{
    if (Spray)
        Spray->SetActive(false);
}

void SprayCan::StartSprayParticles()
{
    for (ParticleSystem* particles : SprayParticles)
        if (particles)
            particles->Play();
}

void SprayCan::StopSprayParticles()
{
    for (ParticleSystem* particles : SprayParticles)
        if (particles)
            particles->Stop();
}

} // namespace game
