#pragma once

#include "engine/core/Component.h"
#include "game/skins/SoundModel.h"

namespace game
{

// For animations in which something blows up. The operation has the same name as the class.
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
