#pragma once

#include "game/shell/mode/GameModeDefinition.h"

namespace game
{

struct EventButtonSkin;

// One event: a game mode in one of its themes.
class EventDefinition : public Tracked
{
public:
    static void Describe(TypeBuilder<EventDefinition>& type);

    Ref<game::GameModeDefinition> GameModeDefinition;
    Ref<AGameModeSkin> GameModeSkin;
    int ProbabilityWeight = 100;
    int RewardDiamonds = 30; // when it is over

    // Its identity everywhere: in saves, in counts, and as the name of its mode's saves.
    std::string EventID() const;
    Sprite* TitleSprite() const;
    const EventButtonSkin& ButtonSkin() const;
};

// All events, and the main game.
class EventDefinitions : public Asset
{
public:
    static void Describe(TypeBuilder<EventDefinitions>& type);

    Ref<GameModeDefinition> MainGameMode;
    std::vector<Ref<EventDefinition>> Events;
};

} // namespace game
