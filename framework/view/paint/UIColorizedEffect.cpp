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

bool UIColorizedEffect::HasMaterial(const UnitMaterial& material) const
{
    return Shininess == material.Shininess && Glossiness == material.Glossiness &&
           Divide == 1 - material.MidtoneBoost;
}

void UIColorizedEffect::ModifyMesh(MeshBuffer& mesh)
{
    const SceneObject& part = Owner();
    const SceneObject* unit = part.Parent() && part.Parent()->IsRectangle() ? part.Parent() : nullptr;
    const Rect rect = unit ? unit->GetRect() : part.GetRect();
    const glm::vec2 size = glm::max(rect.Size, 1.f);
    std::vector<draw::VertexExtras>& extras = mesh.Extras();
    for (size_t i = 0; i < extras.size(); ++i)
    {
        glm::vec3 position = mesh.Vertices[i].Position;
        if (unit)
            position = part.LocalPosition() + part.LocalRotation() * (part.LocalScale() * position);
        extras[i].UV1 = glm::vec4((glm::vec2(position) - rect.Min) / size, 0, 0);
        extras[i].UV2 = {Shininess, 1 - Glossiness, 0, 0};
        extras[i].UV3 = {0, 1 - Divide, 0, 0};
    }
}

} // namespace velk
