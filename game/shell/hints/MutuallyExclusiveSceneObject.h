#pragma once

#include "engine/core/Component.h"
#include "game/shell/hints/MutualExclusionGroup.h"

namespace game
{

// A badge in a group of which the game shows only the most important one. Switch it only with `TrySetActive`.
class MutuallyExclusiveSceneObject : public Component, public IMutuallyExclusiveInstance
{
public:
    static void Describe(TypeBuilder<MutuallyExclusiveSceneObject>& type);

    int PriorityForMutex = 0; // lower wins

    // Asks for the badge to be shown or hidden; the group decides.
    void TrySetActive(bool active);

    bool IsActiveMutex() const override { return Owner().IsActiveSelf(); }
    void SetActiveMutex(bool active) override { Owner().SetActive(active); }
    int GetPriorityForMutex() const override { return PriorityForMutex; }

private:
    bool _isMutexRegistered = false;
};

} // namespace game
