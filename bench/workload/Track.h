#pragma once

#include <vector>

#include <glm/vec2.hpp>

namespace workload
{

constexpr float QuarterTurn = 1.57079633f; // radians

// A closed curve as points at even distances, so that any position on it is one look-up.
class Track
{
public:
    struct Pose
    {
        glm::vec2 Position;
        float Angle; // of the direction of travel, in radians
    };

    // The middle line of a rounded rectangle, y down, clockwise from the left end of its upper side.
    static Track Rounded(glm::vec2 min, glm::vec2 max, float radius);

    Pose At(double fraction) const; // 0 to 1

private:
    std::vector<Pose> _poses;
};

} // namespace workload
