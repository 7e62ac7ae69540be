#include "engine/ui/ReadingDirection.h"

#include "engine/ui/Localize.h"
#include "engine/ui/Text.h"

namespace engine
{

void ReadingDirection::Describe(TypeBuilder<ReadingDirection>& type)
{
    type.Base<Component>().Field("arrows", &ReadingDirection::_arrows, Field::Main);
}

void ReadingDirection::OnEnable()
{
    Localization::OnLanguageChanged().Add({this, &ReadingDirection::UpdateDirection});
    UpdateDirection();
}

void ReadingDirection::OnDisable()
{
    Localization::OnLanguageChanged().Remove({this, &ReadingDirection::UpdateDirection});
}

void ReadingDirection::UpdateDirection()
{
    const bool mirrors = Localization::IsRightToLeft();
    for (SceneObject* child : Owner().Children())
        if (auto* text = child->Get<AText>())
            text->SetMirrored(mirrors);
    if (mirrors == Owner().MirrorsChildren())
        return;
    Owner().SetMirrorsChildren(mirrors);
    for (const Ref<SceneObject>& arrow : _arrows)
        if (arrow)
            arrow->SetLocalScale(arrow->LocalScale() * glm::vec3(-1, 1, 1));
}

} // namespace engine
