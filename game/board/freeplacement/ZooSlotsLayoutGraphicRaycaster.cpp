#include "game/board/freeplacement/ZooSlotsLayoutGraphicRaycaster.h"

#include <glm/geometric.hpp>

#include "engine/ui/Button.h"
#include "engine/ui/Camera.h"
#include "game/board/slots/SlotHitAreas.h"

namespace game
{
namespace
{

// The higher kind wins, then the smaller distance.
struct Priority
{
    enum
    {
        Nothing,
        NearAnimal,
        OnAnimal,
        OnButton
    } Kind = Nothing;
    float Distance = 0;

    bool IsAbove(const Priority& other) const
    {
        return Kind != other.Kind ? Kind > other.Kind : Distance < other.Distance;
    }
};

Priority PriorityOf(const SceneObject& hit, glm::vec2 screen, const Camera* camera)
{
    if (hit.GetInParents<Button>(true))
        return {Priority::OnButton};
    const auto* slot = hit.Get<SlotPreciseRaycastCatcher>();
    if (!slot)
        return {};
    if (slot->IsOnPicture(screen, camera))
        return {Priority::OnAnimal, hit.Position().y}; // the animal that stands lower is in front
    const glm::vec2 offset = WorldToScreenPoint(camera, slot->FocusPoint()) - screen;
    return {Priority::NearAnimal, glm::dot(offset, offset)};
}

} // namespace

void ZooSlotsLayoutGraphicRaycaster::Raycast(PointerRecord& pointer, std::vector<RaycastHit>& results)
{
    _hits.clear();
    GraphicRaycaster::Raycast(pointer, _hits);
    const RaycastHit* chosen = nullptr;
    Priority highest;
    for (const RaycastHit& hit : _hits)
        if (const Priority priority = PriorityOf(*hit.Object, pointer.Position, EventCamera());
            priority.IsAbove(highest))
        {
            highest = priority;
            chosen = &hit;
        }
    if (chosen)
        results.push_back(*chosen);
}

} // namespace game
