#pragma once

#include <span>

#include <glm/gtc/quaternion.hpp>
#include <glm/vec2.hpp>
#include <glm/vec3.hpp>

#include "framework/core/Engine.h"

// Places along simple paths for a progress from 0 to 1. Paths run clockwise and begin at the upper left
// corner, or on top of a circle; a whole lap is their end, not their start.
namespace velk::PathMath
{

// How a progress is shared out among steps and the pauses between them.
struct Spliting
{
    float ProgressDistribution = 1, DelayDistribution = 0; // of each
};
Spliting GetDistribution(unsigned split, float percentDelay);

glm::vec2 GetRectPosition(float width, float height, float t);        // at one speed
glm::vec2 GetRectPositionUniform(float width, float height, float t); // a quarter of the time for each side
glm::vec2 GetCirclePosition(float xRange, float yRange, float t);

float GetLineLength(std::span<const glm::vec3> path);
// Beyond its end the last part goes on; with `wraps` it begins again. `length`: if it is known already.
glm::vec3 GetLinePosition(std::span<const glm::vec3> path, float t, bool wraps, float length = -1);

// Turns what looks to the right towards the goal, and on by some degrees.
glm::quat RotationFromVectors(glm::vec3 start, glm::vec3 goal, float shiftAngle);

} // namespace velk::PathMath
