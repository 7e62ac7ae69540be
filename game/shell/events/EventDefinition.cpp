#include "game/shell/events/EventDefinition.h"

#include "engine/ui/LocalizedSprite.h"
#include "game/skins/AGameModeSkin.h"

namespace game
{

void EventDefinition::Describe(TypeBuilder<EventDefinition>& type)
{
    type.Field("gameMode", &EventDefinition::GameModeDefinition)
        .Field("skin", &EventDefinition::GameModeSkin)
        .Field("weight", &EventDefinition::ProbabilityWeight)
        .Field("rewardDiamonds", &EventDefinition::RewardDiamonds);
}

std::string EventDefinition::EventID() const
{
    return GameModeSkin->EventGameModePrefix;
}

Sprite* EventDefinition::TitleSprite() const
{
    return LocalizeSprite(GameModeSkin->TitleSprite());
}

const EventButtonSkin& EventDefinition::ButtonSkin() const
{
    return GameModeSkin->EventButtonSkin;
}

void EventDefinitions::Describe(TypeBuilder<EventDefinitions>& type)
{
    type.Base<Asset>()
        .Field("mainGameMode", &EventDefinitions::MainGameMode)
        .Field("events", &EventDefinitions::Events);
}

} // namespace game
