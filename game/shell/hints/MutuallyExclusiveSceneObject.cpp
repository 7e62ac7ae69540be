#include "game/shell/hints/MutuallyExclusiveSceneObject.h"

#include "game/shell/boot/MergerGame.h"

namespace game
{

void MutuallyExclusiveSceneObject::Describe(TypeBuilder<MutuallyExclusiveSceneObject>& type)
{
    type.Base<Component>().Field("priority", &MutuallyExclusiveSceneObject::PriorityForMutex, Field::Main);
}

void MutuallyExclusiveSceneObject::TrySetActive(bool active)
{
    if (active == _isMutexRegistered)
    {
        if (!active && IsActiveMutex())
            SetActiveMutex(false);
        return;
    }
    _isMutexRegistered = active;
    Ref<MutualExclusionGroup> group = MergerGame::HintMutexGroup();
    if (group && active)
        group->RegisterView(*this);
    else if (group)
        group->UnregisterView(this);
}

} // namespace game
