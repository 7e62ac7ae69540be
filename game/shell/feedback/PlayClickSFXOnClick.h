#pragma once

#include "engine/ui/Button.h"
#include "game/Framework.h"

namespace game
{

// Plays the click sound and vibrates when its button is pressed.
class PlayClickSFXOnClick : public Component
{
public:
    void OnEnable() override;

private:
    void Play();
};

} // namespace game
