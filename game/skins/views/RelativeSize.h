#pragma once

#include <optional>

#include "engine/motion/Tween.h"
#include "game/skins/units/ARelativeUnitSkin.h"

namespace game
{

// Draws a unit's view as large as the unit is beside the largest one that is shown, and counts it among them.
// A member of the view: it takes a size with each skin and gives it back when the view goes.
class RelativeSize : public Tracked
{
public:
    void RegisterSize(SceneObject& view, const ARelativeUnitSkin& skin);
    void UnregisterSize();

private:
    void UpdateScaleAnimated();

    Ref<SceneObject> _view;
    Ref<const ARelativeUnitSkin> _skin;
    std::optional<float> _registeredSize;
    Tween _growth; // alone: other tweens of the view go on
};

} // namespace game
