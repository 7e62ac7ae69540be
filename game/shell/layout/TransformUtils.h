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

// Gives the object and its parents their full size if one of them has none or is still growing, so that the
// object can be measured. Returns true if something was changed; the actions undo it.
bool EnsureNonZeroScale(SceneObject& object, std::vector<Action<>>& revertActions);

} // namespace TransformUtils

} // namespace game
