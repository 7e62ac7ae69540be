#pragma once

#include "engine/ui/Image.h"
#include "game/Framework.h"

namespace game
{

// Shows only a part of its picture, or repeats it.
class ImageWithOverriddenUvs : public Image
{
public:
    static void Describe(TypeBuilder<ImageWithOverriddenUvs>& type);

    float MinU = 0, MaxU = 1, MinV = 0, MaxV = 1;

    float TransformU(float u) const { return MinU + (MaxU - MinU) * u; }
    float TransformV(float v) const { return MinV + (MaxV - MinV) * v; }
    void Fill(MeshBuffer& mesh) override;
};

} // namespace game
