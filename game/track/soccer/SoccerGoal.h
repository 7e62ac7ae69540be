#pragma once

#include <array>

#include "engine/core/SceneObject.h"
#include "game/Framework.h"

namespace game
{

// The space between eight corners in the world.
struct Box
{
    static void Describe(TypeBuilder<Box>& type);

    // Each from 0 to 1: left to right, bottom to top, back to front.
    glm::vec3 GetPoint(glm::vec3 fractions) const;

    Ref<SceneObject> FrontBottomLeft, FrontBottomRight, FrontTopLeft, FrontTopRight, BackBottomLeft,
        BackBottomRight, BackTopLeft, BackTopRight;
};

struct ShotTarget
{
    glm::vec3 GroundCoordinates{0.f}; // below the point that is hit
    glm::vec3 BounceCoordinates{0.f}; // where the ball goes from there
    float VerticalOffset = 0;         // height of the point that is hit
    bool IsBarHit = false;
};

// The goal that the players shoot at.
class SoccerGoal : public Component
{
public:
    static void Describe(TypeBuilder<SoccerGoal>& type);

    ShotTarget GetRandomTarget() const;

    Box Extents;
};

} // namespace game
