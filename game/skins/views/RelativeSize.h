#pragma once

#include <optional>

#include "engine/motion/Tween.h"
#include "game/skins/units/ARelativeUnitSkin.h"

namespace game
{

// Scales a unit's view relative to the largest unit on display, and counts it among them. A member of the
// view, which registers a size with each skin and unregisters it when the view is removed.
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
    Tween _scaleTween; // killed on its own, so that the view's other tweens continue
};

} // namespace game
