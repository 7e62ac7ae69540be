#include "game/shell/events/AEventManager.h"

#include "game/model/unlocks/FeatureUnlockLevels.h"

namespace game
{

void AEventManager::Describe(TypeBuilder<AEventManager>& type)
{
    type.Base<Component>()
        .Field("definitions", &AEventManager::Definitions)
        .Field("returnTerm", &AEventManager::ReturnTerm);
}

const std::vector<Ref<EventDefinition>>& AEventManager::EventDefinitions() const
{
    static const std::vector<Ref<EventDefinition>> None;
    return Definitions ? Definitions->Events : None;
}

Ref<EventDefinition> AEventManager::GetEventByID(const std::string& id) const
{
    for (const Ref<EventDefinition>& event : EventDefinitions())
        if (event && event->EventID() == id)
            return event;
    return {};
}

int AEventManager::UnitLvlToUnlock() const
{
    const Ref<FeatureUnlockLevels> levels = FeatureUnlockLevels::Instance();
    return levels ? levels->GetUnlockLevel("Events") : 0;
}

} // namespace game
