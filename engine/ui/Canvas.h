#pragma once

#include <memory>
#include <vector>

#include <glm/vec2.hpp>

#include "engine/base/Rect.h"
#include "engine/core/Component.h"

namespace engine
{

class Camera;
class DrawList;

enum class CanvasMode
{
    Camera,  // fills its camera's viewport
    World,   // stays where it is
    Overlay, // over everything, never in captures: ad screens and debug panels
};

// The root of everything on the screen. One world unit is 100 canvas units; canvases that are shown
// together share one world space.
//
// Inside a canvas, objects are drawn in tree order, the last on top. A nested canvas is drawn at its place in
// the tree unless it sorts itself. Canvases are drawn by sorting layer, then order, then in the order they
// were enabled.
class Canvas : public Component
{
public:
    static void Describe(TypeBuilder<Canvas>& type);

    Canvas();
    ~Canvas() override;

    static constexpr float UnitsPerWorldUnit = 100.f;

    // The nearest enabled canvas on the object or above it. Null if there is none.
    static Canvas* Of(const SceneObject& object);

    CanvasMode Mode() const; // of the root canvas
    // Switching from Camera to World keeps its exact place and size.
    void SetMode(CanvasMode mode);

    // The camera that shows the root canvas. Null for an overlay.
    Camera* WorldCamera() const;
    void SetWorldCamera(Camera* camera);
    float PlaneDistance() const { return _planeDistance; }
    void SetPlaneDistance(float distance);

    bool IsRoot() const;
    Canvas& Root() const;

    int SortingLayer() const { return _sortingLayer; }
    void SetSortingLayer(int layer);
    int SortingOrder() const { return _sortingOrder; }
    void SetSortingOrder(int order);
    // A nested canvas that sorts itself isn't drawn at its place in the tree.
    bool OverridesSorting() const { return _overrideSorting; }
    void SetOverridesSorting(bool overrides);

    float ScaleFactor() const; // screen pixels per canvas unit
    Rect PixelRect() const;    // on the screen

    // Updates the place and size of all root canvases, after the screen or a camera has changed.
    static void FitAll();
    static void FollowCameras();                // the same, only where the camera has changed
    static const std::vector<Canvas*>& Roots(); // enabled ones, in drawing order

    void OnCreate() override;
    void OnEnable() override;
    void OnDisable() override;
    void OnDestroy() override;
    void OnParentChanged() override;

private:
    friend class CanvasScaler;
    friend class DrawList;
    void Fit();
    void SortingChanged();

    CanvasMode _mode = CanvasMode::Camera;
    Ref<Camera> _camera;
    float _planeDistance = 10.f;
    int _sortingLayer = 0;
    int _sortingOrder = 0;
    bool _overrideSorting = false;
    float _scaleFactor = 1.f;
    uint32_t _fittedLens = 0, _fittedPlacement = 0; // versions of the camera it was last fitted to
    std::unique_ptr<DrawList> _drawList;            // only for roots
};

// How large a canvas unit is: factor = min(screen width / reference width, screen height / reference height),
// so the reference always fits. Without this component the reference is 1080 x 1920, the size that the art is
// drawn for.
class CanvasScaler : public Component
{
public:
    static void Describe(TypeBuilder<CanvasScaler>& type);

    static constexpr glm::vec2 DefaultReference{1080.f, 1920.f};

    glm::vec2 ReferenceResolution() const { return _reference; }
    void SetReferenceResolution(glm::vec2 reference);

    void OnEnable() override;
    void OnDisable() override;

private:
    void FitCanvas();

    glm::vec2 _reference = DefaultReference;
};

} // namespace engine
