#include "engine/ui/Camera.h"

#include <algorithm>
#include <cmath>

#include <glm/geometric.hpp>
#include <glm/trigonometric.hpp>

#include "engine/core/RunStatic.h"
#include "engine/draw/Material.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Compositor.h"
#include "engine/ui/Screen.h"
#include "engine/ui/Texture.h"

namespace engine
{
namespace
{

RunStatic<std::vector<Camera*>> Enabled;

void SortByDepth()
{
    std::ranges::stable_sort(*Enabled, {}, &Camera::Depth);
}

} // namespace

void Camera::Describe(TypeBuilder<Camera>& type)
{
    type.Base<Component>()
        .Property("cullingMask", &Camera::CullingMask, &Camera::SetCullingMask)
        .Property("depth", &Camera::Depth, &Camera::SetDepth)
        .Property("viewport", &Camera::Viewport, &Camera::SetViewport)
        .Property("orthographic", &Camera::IsOrthographic, &Camera::SetOrthographic)
        .Property("size", &Camera::OrthographicSize, &Camera::SetOrthographicSize)
        .Property("fieldOfView", &Camera::FieldOfView, &Camera::SetFieldOfView)
        .Property("near", &Camera::Near, &Camera::SetNear)
        .Property("far", &Camera::Far, &Camera::SetFar)
        .Property("hasBackground", &Camera::HasBackground, &Camera::SetHasBackground)
        .Property("background", &Camera::Background, &Camera::SetBackground);
}

const std::vector<Camera*>& Camera::All()
{
    return *Enabled;
}

Camera* Camera::Main()
{
    const auto found =
        std::ranges::find_if(*Enabled, [](Camera* camera) { return camera->Owner().Tag() == "MainCamera"; });
    return found == Enabled->end() ? nullptr : *found;
}

Camera* Camera::Any()
{
    Camera* main = Main();
    return main || Enabled->empty() ? main : Enabled->front();
}

void Camera::OnEnable()
{
    Enabled->push_back(this);
    SortByDepth();
    Canvas::FitAll();
}

void Camera::OnDisable()
{
    std::erase(*Enabled, this);
    Canvas::FitAll();
}

// ---- Lens ---------------------------------------------------------------------------------------------

template <class T>
void Camera::ChangeLens(T& field, const T& value)
{
    if (field == value)
        return;
    field = value;
    ++_lensVersion;
}

void Camera::SetDepth(float depth)
{
    _depth = depth;
    SortByDepth();
}

void Camera::SetViewport(const Rect& viewport)
{
    ChangeLens(_viewport, viewport);
}

void Camera::SetOrthographic(bool orthographic)
{
    ChangeLens(_orthographic, orthographic);
}

void Camera::SetOrthographicSize(float size)
{
    ChangeLens(_orthographicSize, size);
}

void Camera::SetFieldOfView(float degrees)
{
    ChangeLens(_fieldOfView, degrees);
}

void Camera::SetAspect(float aspect)
{
    ChangeLens(_aspect, aspect);
}

void Camera::SetNear(float distance)
{
    ChangeLens(_near, distance);
}

void Camera::SetFar(float distance)
{
    ChangeLens(_far, distance);
}

float Camera::OrthographicSize() const
{
    return _orthographicSize > 0.f ? _orthographicSize : _canvasSize;
}

glm::vec2 Camera::TargetSize() const
{
    return _target ? glm::vec2(_target->Size()) : Screen::Size();
}

Rect Camera::PixelRect() const
{
    const glm::vec2 size = TargetSize();
    return {_viewport.Min * size, _viewport.Size * size};
}

void Camera::SetPixelRect(const Rect& pixels)
{
    const glm::vec2 size = TargetSize();
    SetViewport({pixels.Min / size, pixels.Size / size});
}

float Camera::Aspect() const
{
    if (_aspect > 0.f)
        return _aspect;
    const glm::vec2 size = PixelRect().Size;
    return size.y > 0.f ? size.x / size.y : 1.f;
}

float Camera::HalfHeightAt(float distance) const
{
    return _orthographic ? OrthographicSize() : distance * std::tan(glm::radians(_fieldOfView) * 0.5f);
}

// Canvases keep their size while a target is set: a capture shows what the screen shows.
void Camera::SetTargetTexture(Texture* target)
{
    _target = target;
}

void Camera::RenderNow()
{
    Compositor::RenderNow(*this);
}

void Camera::RenderWithShader(std::string_view shader)
{
    const draw::Material material(shader);
    Compositor::RenderNow(*this, false, &material);
}

// ---- Conversions --------------------------------------------------------------------------------------

glm::vec3 Camera::WorldToViewport(glm::vec3 world) const
{
    const SceneObject& object = Owner();
    const glm::vec3 local = glm::inverse(object.Rotation()) * (world - object.Position());
    const float halfHeight = HalfHeightAt(local.z);
    if (halfHeight == 0.f)
        return {0.5f, 0.5f, local.z};
    return {local.x / (halfHeight * Aspect()) * 0.5f + 0.5f, local.y / halfHeight * 0.5f + 0.5f, local.z};
}

glm::vec3 Camera::ViewportToWorld(glm::vec3 viewport) const
{
    const SceneObject& object = Owner();
    const float halfHeight = HalfHeightAt(viewport.z);
    const glm::vec3 local((viewport.x * 2.f - 1.f) * halfHeight * Aspect(),
                          (viewport.y * 2.f - 1.f) * halfHeight, viewport.z);
    return object.Position() + object.Rotation() * local;
}

glm::vec3 Camera::ViewportToScreen(glm::vec3 viewport) const
{
    const Rect pixels = PixelRect();
    return {pixels.Lerp({viewport.x, viewport.y}), viewport.z};
}

glm::vec3 Camera::ScreenToViewport(glm::vec3 screen) const
{
    const Rect pixels = PixelRect();
    return {(glm::vec2(screen) - pixels.Min) / pixels.Size, screen.z};
}

glm::vec3 Camera::WorldToScreen(glm::vec3 world) const
{
    return ViewportToScreen(WorldToViewport(world));
}

glm::vec3 Camera::ScreenToWorld(glm::vec3 screen) const
{
    return ViewportToWorld(ScreenToViewport(screen));
}

glm::mat4 Camera::ViewProjection() const
{
    const SceneObject& object = Owner();
    const glm::mat3 turn = glm::mat3_cast(glm::inverse(object.Rotation()));
    glm::mat4 view(turn);
    view[3] = glm::vec4(turn * -object.Position(), 1.f);

    // Ahead is +z; clip space runs from -1 at the near plane to 1 at the far one.
    const float range = _far - _near;
    glm::mat4 projection(0.f);
    if (_orthographic)
    {
        const float halfHeight = OrthographicSize();
        projection[0][0] = 1.f / (halfHeight * Aspect());
        projection[1][1] = 1.f / halfHeight;
        projection[2][2] = 2.f / range;
        projection[3][2] = -(_far + _near) / range;
        projection[3][3] = 1.f;
    }
    else
    {
        const float halfHeight = HalfHeightAt(1.f);
        projection[0][0] = 1.f / (halfHeight * Aspect());
        projection[1][1] = 1.f / halfHeight;
        projection[2][2] = (_far + _near) / range;
        projection[2][3] = 1.f;
        projection[3][2] = -2.f * _far * _near / range;
    }
    return projection * view;
}

// ---- Rectangles on the screen -------------------------------------------------------------------------

ScreenRay::ScreenRay(glm::vec2 screen, const Camera* camera) : From(screen, 0.f), Direction(0.f, 0.f, 1.f)
{
    if (!camera)
        return;
    From = camera->ScreenToWorld({screen, 0.f});
    Direction = camera->ScreenToWorld({screen, 1.f}) - From;
}

std::optional<glm::vec2> ScreenRay::PointOn(const SceneObject& object) const
{
    const glm::mat4& world = object.LocalToWorld();
    const glm::vec3 x(world[0]), y(world[1]), origin(world[3]);
    const glm::vec3 normal = glm::cross(x, y);
    const float facing = glm::dot(normal, Direction), area = glm::dot(normal, normal);
    if (area == 0.f || std::abs(facing) < 1e-12f)
        return std::nullopt; // scaled to zero, or seen edge-on
    const glm::vec3 point = From + Direction * (glm::dot(normal, origin - From) / facing) - origin;
    return glm::vec2(glm::dot(glm::cross(point, y), normal), glm::dot(glm::cross(x, point), normal)) / area;
}

bool ScreenRay::Hits(const SceneObject& rectangle) const
{
    const auto point = PointOn(rectangle);
    return point && rectangle.GetRect().Contains(*point);
}

std::optional<glm::vec2> ScreenToLocalPoint(const SceneObject& rectangle, glm::vec2 screen,
                                            const Camera* camera)
{
    return ScreenRay(screen, camera).PointOn(rectangle);
}

glm::vec2 WorldToScreenPoint(const Camera* camera, glm::vec3 world)
{
    return camera ? glm::vec2(camera->WorldToScreen(world)) : glm::vec2(world);
}

Rect ScreenRectOf(const SceneObject& rectangle, const Camera* camera)
{
    const auto corners = rectangle.WorldCorners();
    glm::vec2 min = WorldToScreenPoint(camera, corners[0]), max = min;
    for (const glm::vec3& corner : corners)
    {
        const glm::vec2 point = WorldToScreenPoint(camera, corner);
        min = glm::min(min, point);
        max = glm::max(max, point);
    }
    return Rect::Between(min, max);
}

bool IsOnScreenRect(const SceneObject& rectangle, glm::vec2 screen, const Camera* camera)
{
    return ScreenRay(screen, camera).Hits(rectangle);
}

} // namespace engine
