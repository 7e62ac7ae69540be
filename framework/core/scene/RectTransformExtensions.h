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

// Places of UI elements on the screen, and their usual anchors and pivots.
namespace velk
{

// The numbers stand in content.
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
    BottomStretch, // anchors nothing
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

// In pixels, y up from the bottom, as the element's canvas is seen.
Rect GetScreenRect(const SceneObject& element);
// For elements whose world units are pixels; y counts down from the top of the screen.
Rect ToScreenSpaceRect(const SceneObject& element);
glm::vec2 PointLocalToScreenSpace(const SceneObject& element, glm::vec2 point);
// Points measured from the element's upper left corner, in its units or as parts of its size.
glm::vec3 PointLocalToWorldSpace(const SceneObject& element, glm::vec3 point);
glm::vec3 PointRelativeLocalToWorldSpace(const SceneObject& element, glm::vec3 point);

// The object's place in the space of the canvas it is on; zero without one.
glm::vec3 GetCanvasPosition(const SceneObject& object);
Camera* GetCanvasCamera(const SceneObject& object);

} // namespace velk
