#pragma once

#include "engine/core/Object.h"
#include "engine/core/Type.h"
#include "game/Framework.h"

namespace game
{

// Names one thing that a tutorial has taught. It is saved as the asset's name without "Tutorial" and "Flag".
class TutorialFlag : public Asset
{
public:
    std::string Identifier() const;
};

} // namespace game
