#pragma once

#include "framework/core/Singleton.h"
#include "game/shell/mode/GameModeDefinition.h"

namespace game
{

// One event: a game mode in one of its themes.
struct EventDefinition
{
    static void Describe(TypeBuilder<EventDefinition>& type);
    Ref<game::GameModeDefinition> GameModeDefinition;
    Ref<AGameModeSkin> GameModeSkin;
};

class EventDefinitions : public Asset
{
public:
    static void Describe(TypeBuilder<EventDefinitions>& type);
    Ref<GameModeDefinition> MainGameMode;
    std::vector<EventDefinition> Events;
};

// Knows the main game mode and the events beside it. Must be there before the first save is opened: which
// mode's saves are called "main" depends on it.
class EventManager : public Singleton<EventManager>
{
public:
    static void Describe(TypeBuilder<EventManager>& type);

    Ref<EventDefinitions> Definitions;
    Ref<GameModeDefinition> MainGameMode() const
    {
        return Definitions ? Definitions->MainGameMode : Ref<GameModeDefinition>();
    }
};

} // namespace game
