#pragma once

#include "engine/core/Component.h"
#include "game/skins/SoundModel.h"

namespace game
{

// For the animation of a meal being made.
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
