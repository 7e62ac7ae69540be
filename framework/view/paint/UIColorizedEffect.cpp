#include "framework/view/paint/UIColorizedEffect.h"

namespace velk
{

void UnitMaterial::Describe(TypeBuilder<UnitMaterial>& type)
{
    type.Field("color", &UnitMaterial::Color, Field::Main)
        .Field("shininess", &UnitMaterial::Shininess)
        .Field("glossiness", &UnitMaterial::Glossiness)
        .Field("midtoneBoost", &UnitMaterial::MidtoneBoost);
}

void UIColorizedEffect::Describe(TypeBuilder<UIColorizedEffect>& type)
{
    type.Base<Component>()
        .Implements<IMeshEffect>()
        .Field("shininess", &UIColorizedEffect::Shininess)
        .Field("glossiness", &UIColorizedEffect::Glossiness)
        .Field("divide", &UIColorizedEffect::Divide);
}

void UIColorizedEffect::ApplyMaterial(const UnitMaterial& material)
{
    Shininess = material.Shininess;
    Glossiness = material.Glossiness;
    Divide = 1 - material.MidtoneBoost;
}

bool UIColorizedEffect::Shows(const UnitMaterial& material) const
{
    return Shininess == material.Shininess && Glossiness == material.Glossiness &&
           Divide == 1 - material.MidtoneBoost;
}

void UIColorizedEffect::ModifyMesh(MeshBuffer& mesh)
{
    for (draw::VertexExtras& corner : mesh.Extras())
    {
        corner.UV2 = {Shininess, 1 - Glossiness, 0, 0};
        corner.UV3 = {0, 1 - Divide, 0, 0};
    }
}

} // namespace velk
