#pragma once

#include "engine/motion/Spline.h"
#include "game/Framework.h"

namespace game
{

// Lays the track's spline around the board: a rectangle with curved corners, clockwise from the finish line
// on the right. Its height follows the earning area, so that taller screens get longer sides.
class TrackSplineResizer : public Component
{
public:
    static void Describe(TypeBuilder<TrackSplineResizer>& type);

    Ref<Spline> TrackSpline;
    Ref<SceneObject> EarningAreaTransform;
    // At the reference height the middle line runs from `ReferenceBottom` to `ReferenceTop`.
    float EarningAreaReferenceHeight = 658.59f;
    float ReferenceBottom = -444.f;
    float ReferenceTop = 540.f;
    float HalfWidth = 333.f;
    float FinishLineHeight = 25.79805f;

    bool HasHorizontalStraightStretch = true; // else the corners meet in the middle
    float CornerRadiusHorizontal = 222.f;
    float CornerRadiusVertical = 222.f;
    float CornerTangentHorizontal = 222.f;
    float CornerTangentVertical = 222.f;

    void Resize();

    void OnLateFrame() override; // the screen may change its height at any time

private:
    float _fittedHeight = 0;
};

} // namespace game
