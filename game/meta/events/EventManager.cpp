#include "game/meta/events/EventManager.h"

#include "game/skins/AGameModeSkin.h"

namespace game
{

void EventDefinition::Describe(TypeBuilder<EventDefinition>& type)
{
    type.Field("gameMode", &EventDefinition::GameModeDefinition)
        .Field("skin", &EventDefinition::GameModeSkin);
}

void EventDefinitions::Describe(TypeBuilder<EventDefinitions>& type)
{
    type.Base<Asset>()
        .Field("mainGameMode", &EventDefinitions::MainGameMode)
        .Field("events", &EventDefinitions::Events);
}

void EventManager::Describe(TypeBuilder<EventManager>& type)
{
    type.Base<Component>().Field("definitions", &EventManager::Definitions);
}

} // namespace game
