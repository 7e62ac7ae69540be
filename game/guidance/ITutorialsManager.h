#pragma once

#include "game/Framework.h"

namespace game
{

class ITutorialsManager
{
public:
    virtual ~ITutorialsManager() = default;
    virtual bool IsTutorialActive() const = 0; // any of them
};

} // namespace game
