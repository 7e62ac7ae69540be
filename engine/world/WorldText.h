#pragma once

#include "engine/ui/Text.h"

namespace engine
{

// Text in the world instead of on a canvas, around its object's position. As on canvases, a size of 100 is
// one unit of the world.
class WorldText : public PlainText
{
public:
    WorldText()
    {
        SetWraps(false);
        SetRaycastTarget(false);
    }

    void Fill(MeshBuffer& mesh) override;
};

} // namespace engine
