#pragma once

#include "engine/ui/Pointer.h"
#include "game/Framework.h"

namespace game
{

// Slots that stand anywhere overlap: finds the one that the finger means. Of the animals under it that is the
// one in front, else the one whose middle is closest.
class ZooSlotsLayoutGraphicRaycaster : public GraphicRaycaster
{
public:
    void Raycast(PointerRecord& pointer, std::vector<RaycastHit>& results) override;

private:
    std::vector<RaycastHit> _hits; // work list
};

} // namespace game
