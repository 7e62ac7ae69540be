#pragma once

#include "engine/ui/Image.h"
#include "game/Framework.h"

namespace game
{

// An image that blends the colours of its four corners.
class SmoothGradient : public Image
{
public:
    static void Describe(TypeBuilder<SmoothGradient>& type);

    Color TopLeftColor{0, 0, 0, 0}, TopRightColor{0, 0, 0, 0};
    Color BottomLeftColor{0, 0, 0, 1}, BottomRightColor{0, 0, 0, 1};

    void Fill(MeshBuffer& mesh) override;
};

} // namespace game
