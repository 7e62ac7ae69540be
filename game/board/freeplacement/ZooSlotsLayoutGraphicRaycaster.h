#pragma once

#include "engine/ui/Pointer.h"
#include "game/Framework.h"

namespace game
{

// Slots without a grid can overlap: finds the one that the player means. That is the frontmost animal under
// the finger, or else the one whose centre is closest.
class ZooSlotsLayoutGraphicRaycaster : public GraphicRaycaster
{
public:
    void Raycast(PointerRecord& pointer, std::vector<RaycastHit>& results) override;

private:
    std::vector<RaycastHit> _hits; // scratch buffer, reused
};

} // namespace game
