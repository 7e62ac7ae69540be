#pragma once

#include "engine/core/SceneObject.h"
#include "game/Framework.h"

namespace game
{

// A part that grows from nothing to its full size as it appears.
class IGrowsWhenShown
{
public:
    virtual ~IGrowsWhenShown() = default;
};

namespace TransformUtils
{

// Gives the object and its parents their full size where one of them has none or is still growing, so that it
// can be measured. True when something was changed; the actions undo it.
bool EnsureNonZeroScale(SceneObject& object, std::vector<Action<>>& revertActions);

} // namespace TransformUtils

} // namespace game
