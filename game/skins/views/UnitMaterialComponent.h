#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Material.h"
#include "framework/view/paint/UnitMaterial.h"
#include "game/Framework.h"

namespace game
{

// Paints one picture anew in every frame, with a copy of its material.
class UnitMaterialComponent : public Component
{
public:
    static void Describe(TypeBuilder<UnitMaterialComponent>& type);

    Ref<Image> TargetImage; // if null, the one on its own object
    velk::UnitMaterial UnitMaterial;

    void OnCreate() override;
    void OnFrame() override;

private:
    Ref<Material> _sourceMaterial, _materialInstance;
};

// The same for several pictures, which share a copy of the first one's material.
class UnitMaterialComponentMulti : public Component
{
public:
    static void Describe(TypeBuilder<UnitMaterialComponentMulti>& type);

    std::vector<Ref<Image>> TargetImages;
    velk::UnitMaterial UnitMaterial;

    void OnFrame() override;

private:
    Ref<Material> _materialInstance;
};

} // namespace game
