#pragma once

#include "engine/core/Component.h"
#include "game/shell/sound/SoundModel.h"

namespace game
{

// For the animation in which a meal is made.
class PlayCookingSounds : public Component
{
public:
    static void Describe(TypeBuilder<PlayCookingSounds>& type)
    {
        type.Base<Component>()
            .Operation("PlayPrepareFoodSound", &PlayCookingSounds::PlayPreparing)
            .Operation("PlayGrabFoodSound", &PlayCookingSounds::PlayGrabbing);
    }
    void PlayPreparing() { SoundModel::Play(&SoundModel::PrepareFoodLoop); }
    void PlayGrabbing() { SoundModel::Play(&SoundModel::GrabFood); }
};

} // namespace game
