#include "game/shell/layout/TransformUtils.h"

namespace game
{
namespace
{

bool HasZero(glm::vec3 scale)
{
    return scale.x == 0 || scale.y == 0 || scale.z == 0;
}

} // namespace

bool TransformUtils::EnsureNonZeroScale(SceneObject& object, std::vector<Action<>>& revertActions)
{
    for (SceneObject* visited = &object;
         visited && (HasZero(visited->LossyScale()) || visited->GetInParents<IGrowsWhenShown>(true));
         visited = visited->Parent())
    {
        const glm::vec3 scale = visited->LocalScale();
        if (!HasZero(scale) && !visited->Get<IGrowsWhenShown>())
            continue;
        visited->SetLocalScale(1);
        revertActions.push_back({visited, [visited, scale] { visited->SetLocalScale(scale); }});
    }
    return !revertActions.empty();
}

} // namespace game
