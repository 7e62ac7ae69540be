#pragma once

#include "game/Framework.h"

namespace game
{

// Begins the first tutorial when the player is new and sees the game for the first time.
class IIntroTutorial
{
public:
    virtual ~IIntroTutorial() = default;
    virtual bool TryStartIntroTutorialIfReady() = 0;
    virtual bool IsIntroTutorialReady() const = 0; // all its conditions are met
};

} // namespace game
