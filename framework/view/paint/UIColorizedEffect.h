#pragma once

#include "engine/ui/Graphic.h"
#include "framework/view/paint/UnitMaterial.h"

namespace velk
{

// Hands a unit's paint to the colourising shader through the picture's corners, so that many pictures in
// different paints share one material.
class UIColorizedEffect : public Component, public IMeshEffect
{
public:
    static void Describe(TypeBuilder<UIColorizedEffect>& type);

    float Shininess = 0, Glossiness = 0, Divide = 1;

    // Seen once the picture is rebuilt: set its colour first.
    void ApplyMaterial(const UnitMaterial& material);
    bool Shows(const UnitMaterial& material) const;

    void ModifyMesh(MeshBuffer& mesh) override;
};

} // namespace velk
