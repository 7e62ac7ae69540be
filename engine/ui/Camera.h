#pragma once

#include <optional>
#include <vector>

#include <glm/mat4x4.hpp>
#include <glm/vec2.hpp>
#include <glm/vec3.hpp>

#include "engine/base/Color.h"
#include "engine/base/Rect.h"
#include "engine/core/Component.h"

namespace engine
{

class Texture;

// Shows part of the world. It looks along its object's z axis, y up. Enabled cameras are drawn by depth, then
// in the order they were enabled. All conversions work headless; their third component is the distance ahead
// of the camera.
class Camera : public Component
{
public:
    static void Describe(TypeBuilder<Camera>& type);

    // Enabled cameras, in drawing order.
    static const std::vector<Camera*>& All();
    // The first enabled camera tagged "MainCamera", or null.
    static Camera* Main();
    // The main camera, else the first one, else null.
    static Camera* Any();

    static constexpr uint32_t Everything = ~0u;
    uint32_t CullingMask() const { return _cullingMask; } // one bit per object layer
    void SetCullingMask(uint32_t mask) { _cullingMask = mask; }
    float Depth() const { return _depth; }
    void SetDepth(float depth);

    const Rect& Viewport() const { return _viewport; } // fractions of the screen or target, 0 to 1
    void SetViewport(const Rect& viewport);
    Rect PixelRect() const;
    void SetPixelRect(const Rect& pixels);

    bool IsOrthographic() const { return _orthographic; }
    void SetOrthographic(bool orthographic);
    // Half the visible height, in world units. Until set, it follows the canvas that fills the camera, so
    // that 100 canvas units are one world unit.
    float OrthographicSize() const;
    void SetOrthographicSize(float size);
    float FieldOfView() const { return _fieldOfView; } // degrees, vertical
    void SetFieldOfView(float degrees);
    float Aspect() const; // the viewport's until set
    void SetAspect(float aspect);
    float Near() const { return _near; }
    void SetNear(float distance);
    float Far() const { return _far; }
    void SetFar(float distance);

    // Without a background, what earlier cameras drew stays visible.
    bool HasBackground() const { return _hasBackground; }
    void SetHasBackground(bool has) { _hasBackground = has; }
    const Color& Background() const { return _background; }
    void SetBackground(const Color& color) { _background = color; }

    Texture* TargetTexture() const { return _target; } // null: the screen
    void SetTargetTexture(Texture* target);
    // Draws into its target now, after updating layout and changed graphics.
    void RenderNow();
    // The same with one shader for everything.
    void RenderWithShader(std::string_view shader);

    glm::vec3 WorldToViewport(glm::vec3 world) const;
    glm::vec3 ViewportToWorld(glm::vec3 viewport) const;
    glm::vec3 WorldToScreen(glm::vec3 world) const;
    glm::vec3 ScreenToWorld(glm::vec3 screen) const;
    glm::vec3 ScreenToViewport(glm::vec3 screen) const;
    glm::vec3 ViewportToScreen(glm::vec3 viewport) const;
    glm::mat4 ViewProjection() const;
    // Increases when a setting of the camera changes the conversions. They also change with its object and
    // the screen.
    uint32_t LensVersion() const { return _lensVersion; }

    void OnEnable() override;
    void OnDisable() override;

private:
    friend class Canvas;
    glm::vec2 TargetSize() const;
    float HalfHeightAt(float distance) const;
    template <class T>
    void ChangeLens(T& field, const T& value);

    uint32_t _cullingMask = Everything;
    float _depth = 0.f;
    Rect _viewport{0.f, 0.f, 1.f, 1.f};
    bool _orthographic = true;
    float _orthographicSize = 0.f; // 0: follows its canvas
    float _fieldOfView = 60.f;
    float _aspect = 0.f; // 0: the viewport's
    float _near = 0.3f;
    float _far = 1000.f;
    bool _hasBackground = true;
    Color _background{0.f, 0.f, 0.f, 1.f};
    Ref<Texture> _target;
    float _canvasSize = 9.6f; // what its canvas asked for
    uint32_t _lensVersion = 0;
};

// The line through the world that lies under a screen point. Without a camera, the world is the screen.
struct ScreenRay
{
    ScreenRay(glm::vec2 screen, const Camera* camera);
    // Where it meets the object's plane, in the object's local space; empty if it misses.
    std::optional<glm::vec2> PointOn(const SceneObject& object) const;
    bool Hits(const SceneObject& rectangle) const;

    glm::vec3 From, Direction;
};

std::optional<glm::vec2> ScreenToLocalPoint(const SceneObject& rectangle, glm::vec2 screen,
                                            const Camera* camera);
glm::vec2 WorldToScreenPoint(const Camera* camera, glm::vec3 world);
// The axis-aligned rectangle on the screen that contains all four corners.
Rect ScreenRectOf(const SceneObject& rectangle, const Camera* camera);
bool IsOnScreenRect(const SceneObject& rectangle, glm::vec2 screen, const Camera* camera);

} // namespace engine
