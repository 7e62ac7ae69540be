#include "engine/ui/Canvas.h"

#include <algorithm>
#include <cmath>

#include <glm/trigonometric.hpp>

#include "engine/core/RunStatic.h"
#include "engine/ui/Camera.h"
#include "engine/ui/DrawList.h"
#include "engine/ui/Screen.h"
#include "engine/ui/UiNode.h"

namespace engine
{
namespace
{

RunStatic<std::vector<Canvas*>> RootCanvases;

} // namespace

Canvas::Canvas() = default;
Canvas::~Canvas() = default;

void Canvas::Describe(TypeBuilder<Canvas>& type)
{
    type.Base<Component>()
        .Field("mode", &Canvas::_mode)
        .Field("camera", &Canvas::_camera)
        .Property("planeDistance", &Canvas::PlaneDistance, &Canvas::SetPlaneDistance)
        .Property("sortingLayer", &Canvas::SortingLayer, &Canvas::SetSortingLayer)
        .Property("order", &Canvas::SortingOrder, &Canvas::SetSortingOrder)
        .Property("overrideSorting", &Canvas::OverridesSorting, &Canvas::SetOverridesSorting);
}

Canvas* Canvas::Of(const SceneObject& object)
{
    for (const SceneObject* above = &object; above; above = above->Parent())
        if (const UiNode* node = UiNode::Find(*above);
            node && node->Canvas && node->Canvas->IsActiveAndEnabled())
            return node->Canvas;
    return nullptr;
}

Canvas& Canvas::Root() const
{
    const Canvas* root = this;
    for (const SceneObject* above = Owner().Parent(); above; above = above->Parent())
        if (const UiNode* node = UiNode::Find(*above); node && node->Canvas)
            root = node->Canvas;
    return const_cast<Canvas&>(*root);
}

bool Canvas::IsRoot() const
{
    return &Root() == this;
}

const std::vector<Canvas*>& Canvas::Roots()
{
    return *RootCanvases;
}

// ---- Life ---------------------------------------------------------------------------------------------

void Canvas::OnCreate()
{
    UiNode::Of(Owner()).Canvas = this;
    // Objects below may have been live already: they now belong to this canvas.
    DrawList::CanvasesChanged(Owner());
}

void Canvas::OnDestroy()
{
    UiNode::Of(Owner()).Canvas = nullptr;
    DrawList::CanvasesChanged(Owner());
}

void Canvas::OnEnable()
{
    if (IsRoot())
    {
        if (!_drawList)
            _drawList = std::make_unique<DrawList>(this);
        RootCanvases->push_back(this);
        SortingChanged();
        Fit();
    }
    DrawList::OrderChanged(Owner());
}

void Canvas::OnDisable()
{
    std::erase(*RootCanvases, this);
    DrawList::OrderChanged(Owner());
}

void Canvas::OnParentChanged()
{
    if (!IsActiveAndEnabled())
        return;
    const bool wasRoot = std::ranges::find(*RootCanvases, this) != RootCanvases->end();
    if (wasRoot != IsRoot())
    {
        OnDisable();
        OnEnable();
    }
}

void Canvas::SortingChanged()
{
    std::ranges::stable_sort(*RootCanvases, [](const Canvas* a, const Canvas* b) {
        return std::tie(a->_sortingLayer, a->_sortingOrder) < std::tie(b->_sortingLayer, b->_sortingOrder);
    });
    if (IsCreated())
        DrawList::OrderChanged(Owner());
}

void Canvas::SetSortingLayer(int layer)
{
    if (layer == _sortingLayer)
        return;
    _sortingLayer = layer;
    SortingChanged();
}

void Canvas::SetSortingOrder(int order)
{
    if (order == _sortingOrder)
        return;
    _sortingOrder = order;
    SortingChanged();
}

void Canvas::SetOverridesSorting(bool overrides)
{
    if (overrides == _overrideSorting)
        return;
    _overrideSorting = overrides;
    SortingChanged();
}

// ---- Place and size -----------------------------------------------------------------------------------

CanvasMode Canvas::Mode() const
{
    const Canvas& root = Root();
    return root._mode == CanvasMode::Camera && !root.WorldCamera() ? CanvasMode::Overlay : root._mode;
}

void Canvas::SetMode(CanvasMode mode)
{
    Canvas& root = Root();
    if (root._mode == mode)
        return;
    root._mode = mode;
    root.Fit();
}

Camera* Canvas::WorldCamera() const
{
    const Canvas& root = Root();
    if (root._mode == CanvasMode::Overlay)
        return nullptr;
    return root._camera ? root._camera.Get() : Camera::Any();
}

void Canvas::SetWorldCamera(Camera* camera)
{
    Canvas& root = Root();
    root._camera = camera;
    root.Fit();
}

void Canvas::SetPlaneDistance(float distance)
{
    _planeDistance = distance;
    Fit();
}

void Canvas::FitAll()
{
    for (Canvas* canvas : *RootCanvases)
        canvas->Fit();
}

void Canvas::Fit()
{
    if (!IsActiveAndEnabled() || _mode == CanvasMode::World || !IsRoot())
        return;

    const auto* scaler = Owner().Get<CanvasScaler>();
    const glm::vec2 reference =
        scaler && scaler->IsEnabled() ? scaler->ReferenceResolution() : CanvasScaler::DefaultReference;
    Camera* camera = WorldCamera();
    const glm::vec2 pixels = camera ? camera->PixelRect().Size : Screen::Size();
    _scaleFactor = std::min(pixels.x / reference.x, pixels.y / reference.y);
    if (!(_scaleFactor > 0.f))
        return;
    const glm::vec2 size = pixels / _scaleFactor;

    glm::vec3 position(pixels * 0.5f, 0.f); // an overlay's world is the screen
    glm::quat rotation(1.f, 0.f, 0.f, 0.f);
    float scale = _scaleFactor;
    if (camera)
    {
        const float halfHeight = size.y / (2.f * UnitsPerWorldUnit);
        camera->_canvasSize = halfHeight;
        // In front of a perspective camera, the canvas is placed where a canvas unit has its usual size.
        const float distance =
            camera->IsOrthographic() ? _planeDistance : halfHeight / camera->HalfHeightAt(1.f);
        const SceneObject& eye = camera->Owner();
        rotation = eye.Rotation();
        position = eye.Position() + rotation * glm::vec3(0.f, 0.f, distance);
        scale = 2.f * camera->HalfHeightAt(distance) / size.y;
        _fittedLens = camera->LensVersion();
        _fittedPlacement = eye.PlacementVersion();
    }

    SceneObject& object = Owner();
    object.MakeRectangle();
    object.SetAnchors(glm::vec2(0.5f), glm::vec2(0.5f));
    object.SetPivot(glm::vec2(0.5f));
    object.SetSizeDelta(size);
    object.SetLocalScale(scale);
    object.SetRotation(rotation);
    object.SetPosition(position);
}

void Canvas::FollowCameras()
{
    for (Canvas* canvas : *RootCanvases)
    {
        const Camera* camera = canvas->_mode == CanvasMode::Camera ? canvas->WorldCamera() : nullptr;
        if (camera && (camera->LensVersion() != canvas->_fittedLens ||
                       camera->Owner().PlacementVersion() != canvas->_fittedPlacement))
            canvas->Fit();
    }
}

float Canvas::ScaleFactor() const
{
    return Root()._scaleFactor;
}

Rect Canvas::PixelRect() const
{
    return ScreenRectOf(Owner(), WorldCamera());
}

// ---- Scaler -------------------------------------------------------------------------------------------

void CanvasScaler::Describe(TypeBuilder<CanvasScaler>& type)
{
    type.Base<Component>().Property("reference", &CanvasScaler::ReferenceResolution,
                                    &CanvasScaler::SetReferenceResolution);
}

void CanvasScaler::SetReferenceResolution(glm::vec2 reference)
{
    _reference = reference;
    FitCanvas();
}

void CanvasScaler::OnEnable()
{
    FitCanvas();
}

void CanvasScaler::OnDisable()
{
    FitCanvas();
}

void CanvasScaler::FitCanvas()
{
    if (!IsCreated())
        return;
    if (auto* canvas = Get<Canvas>())
        canvas->Fit();
}

} // namespace engine
