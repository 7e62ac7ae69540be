#pragma once

#include "engine/core/Component.h"
#include "game/skins/SoundModel.h"

namespace game
{

// For animations in which something blows up; they call it by its own name.
class PlayExplosionSound : public Component
{
public:
    static void Describe(TypeBuilder<PlayExplosionSound>& type)
    {
        type.Base<Component>().Operation("PlayExplosionSound", &PlayExplosionSound::Play);
    }
    void Play() { SoundModel::Play(&SoundModel::Explosion); }
};

} // namespace game
