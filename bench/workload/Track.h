#pragma once

#include <vector>

#include <glm/vec2.hpp>

namespace workload
{

// A closed curve as points at even distances, so that any place on it is one look-up.
class Track
{
public:
    struct Place
    {
        glm::vec2 At;
        float Angle; // of the direction of travel, in radians
    };

    // The middle line of a rounded rectangle, y down, clockwise from the left end of its upper side.
    static Track Rounded(glm::vec2 min, glm::vec2 max, float radius);

    Place At(double part) const; // 0 to 1

private:
    std::vector<Place> _places;
};

} // namespace workload
