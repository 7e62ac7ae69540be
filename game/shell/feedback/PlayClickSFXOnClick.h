#pragma once

#include "engine/ui/Button.h"
#include "game/Framework.h"

namespace game
{

// The click that is heard and felt when its button is pressed.
class PlayClickSFXOnClick : public Component
{
public:
    void OnEnable() override;

private:
    void Play();
};

} // namespace game
