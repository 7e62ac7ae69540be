#pragma once

#include <array>
#include <optional>

#include "engine/core/SceneObject.h"
#include "framework/effects/time/TimeControler.h"

namespace velk
{

// The settings for one property that `TransformAnimatorUltimate` animates.
struct TransformSettings
{
    bool AdvancedTiming = false; // uses its own timer instead of the animator's
    TimeControler TimeSettings;

    // The current progress; empty while its own timer waits or is done.
    std::optional<float> Progress(float animatorProgress, float deltaTime);
};

struct RotationSettings : TransformSettings
{
    static void Describe(TypeBuilder<RotationSettings>& type);

    bool AngleSettings = false;    // from angle to angle instead of whole turns
    glm::vec2 AngleRange{90, -90}; // degrees
    float AngleShift = 0;          // added to both
    bool ReverseRotation = true;   // whole turns go clockwise
    bool UseLocalSpace = false;

    float AngleAt(float progress) const; // degrees
};

struct ScaleSettings : TransformSettings
{
    static void Describe(TypeBuilder<ScaleSettings>& type);

    enum class ScaleMode
    {
        Together,
        x,
        y,
        Separately
    };
    ScaleMode _ScaleMode = ScaleMode::Together;
    glm::vec2 ScaleRange{1, 1.25f}; // from, to
    glm::vec2 ScaleRangeX{1, 1.25f}, ScaleRangeY{1.25f, 1};

    glm::vec3 ScaleAt(float progress, glm::vec3 current) const;
};

struct PositionSettings : TransformSettings
{
    static void Describe(TypeBuilder<PositionSettings>& type);

    enum class MoveModes
    {
        Both,
        X,
        Y,
        Off
    };
    enum class Shape
    {
        Circle = 1,
        Rectangle,
        RectangleUniform, // a quarter of the time for each side
        Range,
        Position,
        PositionByTransform,
        Path
    };

    MoveModes MoveMode = MoveModes::Both;
    Shape _Shape = Shape::Range;
    glm::vec2 StartPosition{0}; // the middle of the shape
    // The shape's size. A `Range` begins a whole size before the middle and ends half a size after it.
    glm::vec2 Range{0};
    glm::vec2 _StartPosition{0}, _EndPosition{0};  // of `Position`
    Ref<SceneObject> StartTransform, EndTransform; // of `PositionByTransform`
    std::vector<glm::vec3> Path;
    bool ContinueToStart = true; // beyond its end the path begins again

    // Faces the direction in which it moves.
    bool _RotationByDirection = false;
    float MinimalDistance = 0.35f; // smaller moves add up until they turn it
    bool FlipScaleY = false;       // mirrored while it goes up
    bool InverseFlip = false;      // while it goes down instead

    glm::vec2 PositionAt(float progress) const;
};

} // namespace velk
