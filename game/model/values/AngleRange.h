#pragma once

#include "engine/core/Type.h"
#include "game/Framework.h"

namespace game
{

// The degrees from one direction to another. The range may pass through 0.
struct AngleRange
{
    static void Describe(TypeBuilder<AngleRange>& type);

    float From = 0, To = 0;

    bool Contains(float angle) const;
    static float To360Range(float angle);
};

} // namespace game
