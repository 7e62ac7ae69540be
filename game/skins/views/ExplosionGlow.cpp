#include "game/skins/views/ExplosionGlow.h"

#include "engine/core/RunStatic.h"

namespace game
{
namespace
{

RunStatic<std::vector<Ref<ExplosionGlow>>> Glows; // in the order they were made

} // namespace

void ExplosionGlow::Describe(TypeBuilder<ExplosionGlow>& type)
{
    type.Base<Component>()
        .Field("animator", &ExplosionGlow::_animator)
        .Field("trigger", &ExplosionGlow::_parameter)
        .Field("sound", &ExplosionGlow::_explosionAudio);
}

void ExplosionGlow::OnCreate()
{
    Component::OnCreate();
    Glows->push_back(this);
}

void ExplosionGlow::OnDestroy()
{
    std::erase(*Glows, this);
    Component::OnDestroy();
}

void ExplosionGlow::TriggerAllExplosions()
{
    if (Glows->empty())
        return;
    for (const Ref<ExplosionGlow>& glow : *Glows)
        if (glow->_animator)
            glow->_animator->SetTrigger(glow->_parameter);
    Audio::PlayOnce(Glows->front()->_explosionAudio);
}

} // namespace game
