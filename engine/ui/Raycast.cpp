// Finds what lies under a point.
#include <algorithm>
#include <tuple>

#include "engine/core/RunStatic.h"
#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RectMask.h"
#include "engine/ui/UiNode.h"

namespace engine
{
namespace
{

RunStatic<std::vector<ARaycaster*>> Raycasters;

bool PassesFilters(const SceneObject& object, glm::vec2 screen, const Camera* camera)
{
    for (const SceneObject* above = &object; above; above = above->Parent())
    {
        const auto* filter = above->Components().empty() ? nullptr : above->Get<IRaycastFilter>();
        if (!filter)
            continue;
        for (const IRaycastFilter* each : above->GetAll<IRaycastFilter>())
            if (dynamic_cast<const Component*>(each)->IsEnabled() &&
                !each->IsRaycastLocationValid(screen, camera))
                return false;
    }
    return true;
}

// Searches a canvas from the topmost graphic down.
class HitSearch
{
public:
    HitSearch(const GraphicRaycaster& raycaster, const Canvas& canvas, glm::vec2 screen,
              std::vector<RaycastHit>& hits)
        : _raycaster(raycaster), _canvas(canvas), _camera(canvas.WorldCamera()), _screen(screen),
          _ray(screen, _camera), _hits(hits)
    {
    }

    void Visit(SceneObject& object, bool blocks)
    {
        if (!object.IsActiveSelf() || object.IsDestroyMarked())
            return;
        const UiNode* node = UiNode::Find(object);
        if (node)
        {
            if (node->Canvas && node->Canvas != &_canvas && node->Canvas->IsEnabled())
                return; // left to another raycaster
            if (node->Group)
                blocks = node->Group->BlocksRaycasts() && (blocks || node->Group->IgnoresParentGroups());
        }
        if (!node || !node->Mask || IsOpen(*node->Mask))
        {
            const auto& children = object.Children();
            for (size_t i = children.size(); i-- > 0;)
                Visit(*children[i], blocks);
        }
        if (node && blocks)
            for (Graphic* graphic = node->FirstGraphic; graphic; graphic = graphic->NextOnObject())
                if (graphic->IsRaycastTarget() && _ray.Hits(object) && graphic->Raycast(_screen, _camera) &&
                    PassesFilters(object, _screen, _camera))
                {
                    _hits.push_back({&object, const_cast<GraphicRaycaster*>(&_raycaster)});
                    break;
                }
    }

private:
    bool IsOpen(const RectMask& mask) const
    {
        const auto point = _ray.PointOn(mask.Owner());
        return point && mask.LocalRect().Contains(*point);
    }

    const GraphicRaycaster& _raycaster;
    const Canvas& _canvas;
    const Camera* _camera;
    glm::vec2 _screen;
    ScreenRay _ray;
    std::vector<RaycastHit>& _hits;
};

// ---- Order of drawing -----------------------------------------------------------------------------------

// What is compared before the place in the tree.
struct DrawKey
{
    bool IsOverlay = false;
    int Camera = 0, SortingLayer = 0, SortingOrder = 0;
    float Nearness = 0.f;
    int Root = 0;
    friend auto operator<=>(const DrawKey&, const DrawKey&) = default;
};

DrawKey KeyOf(const RaycastHit& hit)
{
    DrawKey key;
    const Canvas* canvas = Canvas::Of(*hit.Object);
    if (!canvas)
        return key;
    const auto indexIn = [](const auto& list, const auto* one) {
        return int(std::ranges::find(list, one) - list.begin());
    };
    key.IsOverlay = canvas->Mode() == CanvasMode::Overlay;
    key.Camera = canvas->WorldCamera() ? indexIn(Camera::All(), canvas->WorldCamera()) : 0;
    key.Root = indexIn(Canvas::Roots(), &canvas->Root());
    key.Nearness = -canvas->Root().Owner().Position().z;
    while (!canvas->IsRoot() && !canvas->OverridesSorting())
        canvas = Canvas::Of(*canvas->Owner().Parent());
    key.SortingLayer = canvas->SortingLayer();
    key.SortingOrder = canvas->SortingOrder();
    return key;
}

std::vector<int> PlaceInTree(const SceneObject& object)
{
    std::vector<int> indices;
    for (const SceneObject* above = &object; above; above = above->Parent())
        indices.push_back(above->SiblingIndex());
    std::ranges::reverse(indices);
    return indices;
}

void SortTopmostFirst(std::vector<RaycastHit>& hits, size_t first)
{
    struct Keyed
    {
        DrawKey Key;
        std::vector<int> Place;
        RaycastHit Hit;
    };
    std::vector<Keyed> keyed;
    for (size_t i = first; i < hits.size(); ++i)
        keyed.push_back({KeyOf(hits[i]), PlaceInTree(*hits[i].Object), hits[i]});
    std::ranges::stable_sort(keyed, [](const Keyed& a, const Keyed& b) {
        return std::tie(a.Key, a.Place) > std::tie(b.Key, b.Place);
    });
    for (size_t i = first; i < hits.size(); ++i)
        hits[i] = keyed[i - first].Hit;
}

} // namespace

void ARaycaster::Describe(TypeBuilder<ARaycaster>& type)
{
    type.Base<Component>();
}

void ARaycaster::OnEnable()
{
    Raycasters->push_back(this);
}

void ARaycaster::OnDisable()
{
    std::erase(*Raycasters, this);
}

void GraphicRaycaster::Describe(TypeBuilder<GraphicRaycaster>& type)
{
    type.Base<ARaycaster>();
}

Camera* GraphicRaycaster::EventCamera() const
{
    const auto* canvas = Get<Canvas>();
    return canvas ? canvas->WorldCamera() : nullptr;
}

void GraphicRaycaster::Raycast(PointerRecord& pointer, std::vector<RaycastHit>& results)
{
    const auto* canvas = Get<Canvas>();
    if (!canvas || !canvas->IsActiveAndEnabled())
        return;
    const Camera* camera = canvas->WorldCamera();
    if (camera && !camera->PixelRect().Contains(pointer.Position))
        return;
    Layout::ResolveAll();
    HitSearch(*this, *canvas, pointer.Position, results)
        .Visit(Owner(), !Owner().Parent() || CanvasGroup::AllowsRaycasts(*Owner().Parent()));
}

void Pointer::RaycastAll(PointerRecord& record, std::vector<RaycastHit>& results)
{
    const size_t first = results.size();
    int raycastersWithHits = 0;
    for (ARaycaster* raycaster : std::vector(*Raycasters))
    {
        const size_t before = results.size();
        raycaster->Raycast(record, results);
        raycastersWithHits += results.size() > before;
    }
    if (raycastersWithHits > 1)
        SortTopmostFirst(results, first);
}

} // namespace engine
