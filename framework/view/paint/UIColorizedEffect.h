#pragma once

#include "engine/ui/Graphic.h"
#include "framework/view/paint/UnitMaterial.h"

namespace velk
{

// Passes a unit's paint to the colourising shader through the picture's vertices, so that pictures with
// different paint can share one material.
class UIColorizedEffect : public Component, public IMeshEffect
{
public:
    static void Describe(TypeBuilder<UIColorizedEffect>& type);

    float Shininess = 0, Glossiness = 0, Divide = 1;

    // Takes effect when the picture's mesh is next rebuilt; see `MarkVerticesDirty`.
    void ApplyMaterial(const UnitMaterial& material);
    bool HasMaterial(const UnitMaterial& material) const;

    void ModifyMesh(MeshBuffer& mesh) override;
};

} // namespace velk
