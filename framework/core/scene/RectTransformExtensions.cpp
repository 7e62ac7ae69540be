#include "framework/core/scene/RectTransformExtensions.h"

#include <array>

#include "engine/core/SceneObject.h"
#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Screen.h"

namespace velk
{
namespace
{

struct Anchors
{
    glm::vec2 Min, Max;
};

// Indexed by AnchorPresets. The first nine are points and serve PivotPresets too.
constexpr float Left = 0, Middle = 0.5f, Right = 1, Bottom = 0, Top = 1;
const std::array<Anchors, 17> AnchorTable = {{
    {{Left, Top}, {Left, Top}},
    {{Middle, Top}, {Middle, Top}},
    {{Right, Top}, {Right, Top}},
    {{Left, Middle}, {Left, Middle}},
    {{Middle, Middle}, {Middle, Middle}},
    {{Right, Middle}, {Right, Middle}},
    {{Left, Bottom}, {Left, Bottom}},
    {{Middle, Bottom}, {Middle, Bottom}},
    {{Right, Bottom}, {Right, Bottom}},
    {}, // BottomStretch
    {{Left, Bottom}, {Left, Top}},
    {{Right, Bottom}, {Right, Top}},
    {{Middle, Bottom}, {Middle, Top}},
    {{Left, Top}, {Right, Top}},
    {{Left, Middle}, {Right, Middle}},
    {{Left, Bottom}, {Right, Bottom}},
    {{Left, Bottom}, {Right, Top}},
}};

// Converts a point measured from the upper left corner to the element's own space.
glm::vec2 FromCorner(const SceneObject& element, glm::vec2 point)
{
    glm::vec2 size = element.Size(), pivot = element.Pivot();
    return {point.x - size.x * pivot.x, point.y - size.y * (1 - pivot.y)};
}

} // namespace

void SetAnchor(SceneObject& element, AnchorPresets preset, int offsetX, int offsetY)
{
    element.SetAnchoredPosition(glm::vec2(offsetX, offsetY));
    auto index = size_t(preset);
    if (index < AnchorTable.size() && preset != AnchorPresets::BottomStretch)
        element.SetAnchors(AnchorTable[index].Min, AnchorTable[index].Max);
}

void SetPivot(SceneObject& element, PivotPresets preset)
{
    if (size_t(preset) <= size_t(PivotPresets::BottomRight))
        element.SetPivot(AnchorTable[size_t(preset)].Min);
}

void ResetOffset(SceneObject& element)
{
    element.SetOffsetMin({0.f, 0.f});
    element.SetOffsetMax({0.f, 0.f});
}

glm::vec2 Clamp(const Rect& rect, glm::vec2 point)
{
    auto clamp = [](float value, float min, float max) {
        return value < min ? min : value > max ? max : value;
    };
    return {clamp(point.x, rect.Min.x, rect.Max().x), clamp(point.y, rect.Min.y, rect.Max().y)};
}

Camera* GetCanvasCamera(const SceneObject& object)
{
    Canvas* canvas = Canvas::Of(object);
    return canvas ? canvas->WorldCamera() : nullptr;
}

Rect GetScreenRect(const SceneObject& element)
{
    Camera* camera = GetCanvasCamera(element);
    if (!camera)
        camera = Camera::Any();
    Rect rect = element.GetRect();
    glm::vec2 min = WorldToScreenPoint(camera, element.TransformPoint(glm::vec3(rect.Min, 0.f)));
    glm::vec2 max = WorldToScreenPoint(camera, element.TransformPoint(glm::vec3(rect.Max(), 0.f)));
    return Rect::Between(min, max);
}

Rect ToScreenSpaceRect(const SceneObject& element)
{
    return {PointLocalToScreenSpace(element, {0.f, 0.f}), element.Size() * glm::vec2(element.LossyScale())};
}

glm::vec2 PointLocalToScreenSpace(const SceneObject& element, glm::vec2 point)
{
    glm::vec3 position = element.Position();
    glm::vec2 offset = FromCorner(element, point) * glm::vec2(element.LossyScale());
    return {position.x + offset.x, Screen::Height() - position.y + offset.y};
}

glm::vec3 PointLocalToWorldSpace(const SceneObject& element, glm::vec3 point)
{
    return element.TransformPoint(glm::vec3(FromCorner(element, glm::vec2(point)), point.z));
}

glm::vec3 PointRelativeLocalToWorldSpace(const SceneObject& element, glm::vec3 point)
{
    return PointLocalToWorldSpace(element, glm::vec3(glm::vec2(point) * element.Size(), point.z));
}

glm::vec3 GetCanvasPosition(const SceneObject& object)
{
    Canvas* canvas = Canvas::Of(object);
    return canvas ? canvas->Owner().InverseTransformPoint(object.Position()) : glm::vec3(0.f);
}

} // namespace velk
