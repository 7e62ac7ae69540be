#pragma once

#include <vector>

#include "engine/core/Tracked.h"
#include "game/Framework.h"

namespace game
{

// A badge or hint that shares the player's attention with others.
class IMutuallyExclusiveInstance
{
public:
    virtual ~IMutuallyExclusiveInstance() = default;
    virtual bool IsActiveMutex() const = 0;
    virtual void SetActiveMutex(bool active) = 0;
    virtual int GetPriorityForMutex() const = 0; // lower wins
};

// Of all members that want to be shown, only the one with the lowest priority number is. Members must not
// register twice.
class MutualExclusionGroup : public Tracked
{
public:
    void RegisterView(IMutuallyExclusiveInstance& instance);
    void UnregisterView(IMutuallyExclusiveInstance* instance);

private:
    void UpdateVisibility();

    std::vector<Weak<IMutuallyExclusiveInstance>> _registeredInstances;
};

} // namespace game
