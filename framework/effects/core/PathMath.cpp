#include "framework/effects/core/PathMath.h"

#include <cmath>

#include <glm/common.hpp>
#include <glm/geometric.hpp>

#include "framework/effects/core/Modulo.h"

namespace velk
{

PathMath::Spliting PathMath::GetDistribution(unsigned split, float percentDelay)
{
    if (split < 2)
        return {};
    return {(1 - percentDelay) / float(split), percentDelay / float(split - 1)};
}

glm::vec2 PathMath::GetRectPositionUniform(float width, float height, float t)
{
    const float p = Modulo(t, 1);
    if (p < 0.25f)
        return {4 * p * width, 0};
    if (p < 0.5f)
        return {width, -4 * (p - 0.25f) * height};
    if (p < 0.75f)
        return {(1 - 4 * (p - 0.5f)) * width, -height};
    return {0, -(1 - 4 * (p - 0.75f)) * height};
}

glm::vec2 PathMath::GetRectPosition(float width, float height, float t)
{
    constexpr float minSide = 0.0001f;
    width = width == 0 ? minSide : width;
    height = height == 0 ? minSide : height;
    const float perimeter = 2 * (width + height);
    const float a = width / perimeter, b = height / perimeter;
    const float p = Modulo(t, 1);
    if (p < a)
        return {width * p / a, 0};
    if (p < a + b)
        return {width, -height * (p - a) / b};
    if (p < 2 * a + b)
        return {width * (1 - (p - a - b) / a), -height};
    return {0, -height * (1 - (p - 2 * a - b) / b)};
}

glm::vec2 PathMath::GetCirclePosition(float xRange, float yRange, float t)
{
    constexpr float fullCircle = 6.28f;
    return {std::sin(fullCircle * t) * xRange, std::cos(fullCircle * t) * yRange};
}

float PathMath::GetLineLength(std::span<const glm::vec3> path)
{
    float length = 0;
    for (size_t i = 1; i < path.size(); ++i)
        length += glm::distance(path[i - 1], path[i]);
    return length;
}

glm::vec3 PathMath::GetLinePosition(std::span<const glm::vec3> path, float t, bool wraps, float length)
{
    if (length == -1)
        length = GetLineLength(path);
    if (path.size() < 2 || length == 0)
        return path.empty() ? glm::vec3(0) : path.front();
    const float distance = wraps ? Modulo(length * t, length) : length * t;
    float before = 0;
    for (size_t i = 1;; ++i)
    {
        const float segment = glm::distance(path[i - 1], path[i]);
        if ((before + segment >= distance || i + 1 == path.size()) && segment > 0)
            return path[i - 1] + (path[i] - path[i - 1]) * ((distance - before) / segment);
        if (i + 1 == path.size())
            return path.back();
        before += segment;
    }
}

glm::quat PathMath::RotationFromVectors(glm::vec3 start, glm::vec3 goal, float shiftAngle)
{
    const float angle = std::atan2(goal.y - start.y, goal.x - start.x) + glm::radians(shiftAngle);
    return glm::angleAxis(angle, glm::vec3(0, 0, 1));
}

} // namespace velk
