#include "game/skins/views/UnitMaterialComponent.h"

#include "game/skins/views/AColorableView.h"

namespace game
{

void UnitMaterialComponent::Describe(TypeBuilder<UnitMaterialComponent>& type)
{
    type.Base<Component>()
        .Field("image", &UnitMaterialComponent::TargetImage)
        .Field("material", &UnitMaterialComponent::UnitMaterial, Field::Main);
}

void UnitMaterialComponent::OnCreate()
{
    Component::OnCreate();
    if (!TargetImage)
        TargetImage = Get<Image>();
}

void UnitMaterialComponent::OnFrame()
{
    if (!TargetImage)
        return;
    Material* current = TargetImage->GetMaterial();
    if (current && current != _sourceMaterial && current != _materialInstance)
    {
        _sourceMaterial = current;
        _materialInstance = Make<Material>(*current);
        TargetImage->SetMaterial(_materialInstance);
    }
    AColorableView::Apply(TargetImage, UnitMaterial);
}

void UnitMaterialComponentMulti::Describe(TypeBuilder<UnitMaterialComponentMulti>& type)
{
    type.Base<Component>()
        .Field("images", &UnitMaterialComponentMulti::TargetImages)
        .Field("material", &UnitMaterialComponentMulti::UnitMaterial, Field::Main);
}

void UnitMaterialComponentMulti::OnFrame()
{
    for (Image* image : TargetImages)
    {
        Material* current = image ? image->GetMaterial() : nullptr;
        if (current && !_materialInstance)
            _materialInstance = Make<Material>(*current);
        if (current && current != _materialInstance)
            image->SetMaterial(_materialInstance);
        AColorableView::Apply(image, UnitMaterial);
    }
}

} // namespace game
