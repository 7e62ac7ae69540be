#pragma once

#include <algorithm>
#include <cmath>

#include <glm/gtc/quaternion.hpp>

namespace engine
{

// Angles in degrees: turned about z first, then x, then y.
inline glm::quat FromEuler(glm::vec3 degrees)
{
    glm::vec3 angle = glm::radians(degrees);
    if (angle.x == 0 && angle.y == 0) // nearly every rotation in a flat game
        return glm::angleAxis(angle.z, glm::vec3(0, 0, 1));
    return glm::angleAxis(angle.y, glm::vec3(0, 1, 0)) * glm::angleAxis(angle.x, glm::vec3(1, 0, 0)) *
           glm::angleAxis(angle.z, glm::vec3(0, 0, 1));
}

// Each from 0 to 360.
inline glm::vec3 ToEuler(const glm::quat& rotation)
{
    auto positive = [](float radians) {
        float degrees = std::fmod(glm::degrees(radians) + 360.f, 360.f);
        return degrees == 360.f ? 0.f : degrees;
    };
    glm::mat3 m = glm::mat3_cast(rotation);
    float sinX = std::clamp(-m[2][1], -1.f, 1.f);
    if (std::abs(sinX) > 0.99999f) // y and z turn about the same axis: all of it goes to y
        return {positive(std::copysign(glm::half_pi<float>(), sinX)), positive(std::atan2(-m[0][2], m[0][0])),
                0.f};
    return {positive(std::asin(sinX)), positive(std::atan2(m[2][0], m[2][2])),
            positive(std::atan2(m[0][1], m[1][1]))};
}

// The rotation whose z axis points along `forward` and whose y axis as near to `up` as possible.
inline glm::quat LookRotation(glm::vec3 forward, glm::vec3 up = {0.f, 1.f, 0.f})
{
    constexpr float Epsilon = 1e-12f;
    if (glm::dot(forward, forward) < Epsilon)
        return {1.f, 0.f, 0.f, 0.f};
    forward = glm::normalize(forward);
    glm::vec3 right = glm::cross(up, forward);
    if (glm::dot(right, right) < Epsilon) // it looks along `up`
        right = glm::cross(std::abs(forward.y) < 0.9f ? glm::vec3(0, 1, 0) : glm::vec3(0, 0, 1), forward);
    right = glm::normalize(right);
    return glm::quat_cast(glm::mat3(right, glm::cross(forward, right), forward));
}

} // namespace engine
