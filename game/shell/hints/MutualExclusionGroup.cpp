#include "game/shell/hints/MutualExclusionGroup.h"

#include <algorithm>

namespace game
{

void MutualExclusionGroup::RegisterView(IMutuallyExclusiveInstance& instance)
{
    _registeredInstances.emplace_back(&instance);
    UpdateVisibility();
}

void MutualExclusionGroup::UnregisterView(IMutuallyExclusiveInstance* instance)
{
    if (instance && instance->IsActiveMutex())
        instance->SetActiveMutex(false);
    std::erase_if(_registeredInstances, [&](const auto& registered) { return registered == instance; });
    UpdateVisibility();
}

void MutualExclusionGroup::UpdateVisibility()
{
    std::erase_if(_registeredInstances, [](const auto& instance) { return !instance; });
    std::ranges::stable_sort(_registeredInstances, {},
                             [](const auto& instance) { return instance->GetPriorityForMutex(); });
    for (size_t i = 0; i < _registeredInstances.size(); ++i)
        _registeredInstances[i]->SetActiveMutex(i == 0);
}

} // namespace game
