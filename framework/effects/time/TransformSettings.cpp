#include "framework/effects/time/TransformSettings.h"

#include <glm/common.hpp>

#include "framework/effects/core/PathMath.h"

namespace velk
{
namespace
{

float Between(glm::vec2 range, float progress) // progress may be outside 0 to 1
{
    return glm::mix(range.x, range.y, progress);
}

} // namespace

std::optional<float> TransformSettings::Progress(float animatorProgress, float deltaTime)
{
    if (!AdvancedTiming)
        return animatorProgress;
    const float progress = TimeSettings.Update(deltaTime);
    return TimeSettings.IsLoopingProgressing() ? std::optional(progress) : std::nullopt;
}

// ---- Rotation ---------------------------------------------------------------------------------------------

void RotationSettings::Describe(TypeBuilder<RotationSettings>& type)
{
    type.Field("ownTime", &RotationSettings::AdvancedTiming)
        .Field("time", &RotationSettings::TimeSettings)
        .Field("betweenAngles", &RotationSettings::AngleSettings)
        .Field("angles", &RotationSettings::AngleRange)
        .Field("shift", &RotationSettings::AngleShift)
        .Field("clockwise", &RotationSettings::ReverseRotation)
        .Field("local", &RotationSettings::UseLocalSpace);
}

float RotationSettings::AngleAt(float progress) const
{
    if (AngleSettings)
        return Between(AngleRange, progress) + AngleShift;
    return (ReverseRotation ? -360.f : 360.f) * progress;
}

// ---- Sizes ------------------------------------------------------------------------------------------------

void ScaleSettings::Describe(TypeBuilder<ScaleSettings>& type)
{
    type.Field("ownTime", &ScaleSettings::AdvancedTiming)
        .Field("time", &ScaleSettings::TimeSettings)
        .Field("mode", &ScaleSettings::_ScaleMode)
        .Field("range", &ScaleSettings::ScaleRange)
        .Field("rangeX", &ScaleSettings::ScaleRangeX)
        .Field("rangeY", &ScaleSettings::ScaleRangeY);
}

glm::vec3 ScaleSettings::ScaleAt(float progress, glm::vec3 current) const
{
    const float x = Between(ScaleRangeX, progress), y = Between(ScaleRangeY, progress);
    switch (_ScaleMode)
    {
    case ScaleMode::x:
        return {x, current.y, x};
    case ScaleMode::y:
        return {current.x, y, y};
    case ScaleMode::Separately:
        return {x, y, y};
    case ScaleMode::Together:
        break;
    }
    return glm::vec3(Between(ScaleRange, progress));
}

// ---- Positions --------------------------------------------------------------------------------------------

void PositionSettings::Describe(TypeBuilder<PositionSettings>& type)
{
    type.Field("ownTime", &PositionSettings::AdvancedTiming)
        .Field("time", &PositionSettings::TimeSettings)
        .Field("moves", &PositionSettings::MoveMode)
        .Field("shape", &PositionSettings::_Shape)
        .Field("middle", &PositionSettings::StartPosition)
        .Field("size", &PositionSettings::Range)
        .Field("from", &PositionSettings::_StartPosition)
        .Field("to", &PositionSettings::_EndPosition)
        .Field("fromObject", &PositionSettings::StartTransform)
        .Field("toObject", &PositionSettings::EndTransform)
        .Field("path", &PositionSettings::Path)
        .Field("wraps", &PositionSettings::ContinueToStart)
        .Field("facesItsWay", &PositionSettings::_RotationByDirection)
        .Field("smallestTurn", &PositionSettings::MinimalDistance)
        .Field("flips", &PositionSettings::FlipScaleY)
        .Field("inverseFlip", &PositionSettings::InverseFlip);
}

glm::vec2 PositionSettings::PositionAt(float progress) const
{
    const glm::vec2 half = Range * 0.5f;
    const glm::vec2 upperLeft = StartPosition + glm::vec2(-half.x, half.y);
    switch (_Shape)
    {
    case Shape::Circle:
        return PathMath::GetCirclePosition(half.x, half.y, progress) + StartPosition;
    case Shape::Rectangle:
        return PathMath::GetRectPosition(Range.x, Range.y, progress) + upperLeft;
    case Shape::RectangleUniform:
        return PathMath::GetRectPositionUniform(Range.x, Range.y, progress) + upperLeft;
    case Shape::Range:
        return glm::mix(StartPosition - Range, StartPosition + half, progress);
    case Shape::Position:
        return glm::mix(_StartPosition, _EndPosition, progress);
    case Shape::PositionByTransform:
        if (!StartTransform || !EndTransform)
            return glm::vec2(0);
        return glm::vec2(glm::mix(StartTransform->LocalPosition(), EndTransform->LocalPosition(), progress));
    case Shape::Path:
        break;
    }
    return glm::vec2(PathMath::GetLinePosition(Path, progress, ContinueToStart));
}

} // namespace velk
