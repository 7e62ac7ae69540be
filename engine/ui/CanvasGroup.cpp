#include "engine/ui/CanvasGroup.h"

#include <algorithm>

#include "engine/ui/DrawList.h"
#include "engine/ui/UiNode.h"

namespace engine
{
namespace
{

// Visits the groups from the object upwards, until the visitor returns false or a group ignores those above
// it.
template <class Visit>
void ForEachGroup(const SceneObject& object, Visit visit)
{
    for (const SceneObject* above = &object; above; above = above->Parent())
        if (const UiNode* node = UiNode::Find(*above); node && node->Group)
            if (!visit(*node->Group) || node->Group->IgnoresParentGroups())
                return;
}

} // namespace

void CanvasGroup::Describe(TypeBuilder<CanvasGroup>& type)
{
    type.Base<Component>()
        .Property("alpha", &CanvasGroup::Alpha, &CanvasGroup::SetAlpha, Field::Main)
        .Property("interactable", &CanvasGroup::IsInteractable, &CanvasGroup::SetInteractable)
        .Property("blocksRaycasts", &CanvasGroup::BlocksRaycasts, &CanvasGroup::SetBlocksRaycasts)
        .Property("ignoreParentGroups", &CanvasGroup::IgnoresParentGroups,
                  &CanvasGroup::SetIgnoresParentGroups);
}

void CanvasGroup::SetAlpha(float alpha)
{
    alpha = std::clamp(alpha, 0.f, 1.f);
    if (alpha == _alpha)
        return;
    const bool visibilityChanges = (alpha == 0.f) != (_alpha == 0.f);
    _alpha = alpha;
    if (!IsActiveAndEnabled())
        return;
    if (visibilityChanges)
        DrawList::OrderChanged(Owner());
    else
        DrawList::FadesChanged(Owner());
}

void CanvasGroup::SetIgnoresParentGroups(bool ignore)
{
    if (ignore == _ignoreParents)
        return;
    _ignoreParents = ignore;
    if (!IsActiveAndEnabled())
        return;
    _numIgnoringParents += ignore ? 1 : -1;
    DrawList::OrderChanged(Owner());
}

float CanvasGroup::AlphaOf(const SceneObject& object)
{
    float alpha = 1.f;
    ForEachGroup(object, [&](const CanvasGroup& group) {
        alpha *= group._alpha;
        return true;
    });
    return alpha;
}

bool CanvasGroup::AllowsInteraction(const SceneObject& object)
{
    bool allows = true;
    ForEachGroup(object, [&](const CanvasGroup& group) { return allows = group._interactable; });
    return allows;
}

bool CanvasGroup::AllowsRaycasts(const SceneObject& object)
{
    bool allows = true;
    ForEachGroup(object, [&](const CanvasGroup& group) { return allows = group._blocksRaycasts; });
    return allows;
}

void CanvasGroup::OnEnable()
{
    UiNode::Of(Owner()).Group = this;
    _numIgnoringParents += _ignoreParents ? 1 : 0;
    DrawList::OrderChanged(Owner());
}

void CanvasGroup::OnDisable()
{
    UiNode::Of(Owner()).Group = nullptr;
    _numIgnoringParents -= _ignoreParents ? 1 : 0;
    DrawList::OrderChanged(Owner());
}

} // namespace engine
