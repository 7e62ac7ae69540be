#pragma once

#include <span>

#include <glm/gtc/quaternion.hpp>
#include <glm/vec2.hpp>
#include <glm/vec3.hpp>

#include "framework/core/Engine.h"

// Positions along simple paths, by progress from 0 to 1. Paths run clockwise and begin at the upper left
// corner, or at the top of a circle; a whole lap counts as their end, not their start.
namespace velk::PathMath
{

// How progress is divided into steps and the pauses between them.
struct Spliting
{
    float ProgressDistribution = 1, DelayDistribution = 0; // for each step, for each pause
};
Spliting GetDistribution(unsigned split, float percentDelay);

glm::vec2 GetRectPosition(float width, float height, float t);        // at constant speed
glm::vec2 GetRectPositionUniform(float width, float height, float t); // a quarter of the time for each side
glm::vec2 GetCirclePosition(float xRange, float yRange, float t);

float GetLineLength(std::span<const glm::vec3> path);
// Beyond the end the last part continues; with `wraps` the path begins again. Pass `length` if it is known.
glm::vec3 GetLinePosition(std::span<const glm::vec3> path, float t, bool wraps, float length = -1);

// The rotation that turns an object facing right towards the goal, plus `shiftAngle` degrees.
glm::quat RotationFromVectors(glm::vec3 start, glm::vec3 goal, float shiftAngle);

} // namespace velk::PathMath
