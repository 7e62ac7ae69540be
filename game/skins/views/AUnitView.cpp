#include "game/skins/views/AUnitView.h"

#include "engine/motion/Animator.h"
#include "framework/core/scene/SceneObjectExtensions.h"

namespace game
{

void AUnitView::SkipAllAnimations()
{
    if (auto* animator = Get<Animator>())
        animator->SetEnabled(false);
}

void AUnitView::RemovePart(SceneObject& part)
{
    if (Pools::Instance())
        Pools::BuildTemplates().Despawn(part);
    else
        Destroy(&part);
}

SceneObject& AUnitView::AddPart(const SceneObject& original, SceneObject& parent)
{
    SceneObject& part =
        Pools::Instance() ? Pools::BuildTemplates().Spawn(original, &parent) : Instantiate(original, &parent);
    part.SetLocalPosition({0, 0, 0});
    part.SetLocalScale(1);
    part.SetLocalRotation({1, 0, 0, 0});
    SetLayer(part, parent.Layer(), true); // slots and windows have cameras of their own
    return part;
}

} // namespace game
