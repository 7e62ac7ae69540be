#pragma once

#include <glm/vec2.hpp>
#include <glm/vec3.hpp>

#include "engine/base/Rect.h"
#include "framework/core/Engine.h"

namespace engine
{
class Camera;
class SceneObject;
} // namespace engine

// Screen positions of UI elements, and their usual anchors and pivots.
namespace velk
{

// Content stores the numbers.
enum class AnchorPresets
{
    TopLeft,
    TopCenter,
    TopRight,
    MiddleLeft,
    MiddleCenter,
    MiddleRight,
    BottomLeft,
    BottonCenter,
    BottomRight,
    BottomStretch, // leaves the anchors as they are
    VertStretchLeft,
    VertStretchRight,
    VertStretchCenter,
    HorStretchTop,
    HorStretchMiddle,
    HorStretchBottom,
    StretchAll
};

enum class PivotPresets
{
    TopLeft,
    TopCenter,
    TopRight,
    MiddleLeft,
    MiddleCenter,
    MiddleRight,
    BottomLeft,
    BottomCenter,
    BottomRight
};

void SetAnchor(SceneObject& element, AnchorPresets preset, int offsetX = 0, int offsetY = 0);
void SetPivot(SceneObject& element, PivotPresets preset);
void ResetOffset(SceneObject& element);

// The nearest point inside.
glm::vec2 Clamp(const Rect& rect, glm::vec2 point);

// In pixels, with y up from the bottom, as seen by the camera of the element's canvas.
Rect GetScreenRect(const SceneObject& element);
// For elements whose world units are pixels; y counts down from the top of the screen.
Rect ToScreenSpaceRect(const SceneObject& element);
glm::vec2 PointLocalToScreenSpace(const SceneObject& element, glm::vec2 point);
// Points are measured from the element's upper left corner, in its units or as fractions of its size.
glm::vec3 PointLocalToWorldSpace(const SceneObject& element, glm::vec3 point);
glm::vec3 PointRelativeLocalToWorldSpace(const SceneObject& element, glm::vec3 point);

// The object's position in the space of its canvas; zero without a canvas.
glm::vec3 GetCanvasPosition(const SceneObject& object);
Camera* GetCanvasCamera(const SceneObject& object);

} // namespace velk
