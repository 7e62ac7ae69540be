#pragma once

#include "engine/core/SceneObject.h"
#include "engine/core/Signal.h"
#include "engine/motion/Tween.h"
#include "game/Framework.h"

namespace game
{

class RoadScaler;

// The zoo is seen from further away the larger its largest animal is.
class ZooBackgroundScaler : public Component
{
public:
    static void Describe(TypeBuilder<ZooBackgroundScaler>& type);

    std::vector<Ref<SceneObject>> Clutter;
    std::vector<Ref<RoadScaler>> RoadScalers;
    float ClutterBaseScale = 1;
    float CurrentScale = 1;
    Signal<> SignalScaleChanged;

    // Scales all sizes, for a board that is too full for them.
    static void SetGlobalMultiplier(float value);

    void OnEnable() override;

private:
    static float AdjustedScale();
    void OnMaxSizeChanged();
    void Apply(float scale);

    Tween _zoom;
};

// A frame whose corners keep their size and whose sides stretch between them.
class RoadScaler : public Component
{
public:
    static void Describe(TypeBuilder<RoadScaler>& type);

    Ref<SceneObject> NorthWest, NorthEast, SouthWest, SouthEast, North, West, East, South, Center;
    glm::vec2 CornerDefaultSize{100};

    void SetScale(float scale);
    void Recalculate();
    void OnCreate() override;

private:
    float _baseScale = 1, _scaleMultiplier = 1;
};

} // namespace game
