#pragma once

#include "engine/ui/Localize.h"
#include "framework/core/GlobalData.h"
#include "game/model/terms/GameModeTermSelector.h"

namespace game
{

// Useful hints for players to read while they wait.
class LoadingHintDefinitions : public AGlobalDataObject<LoadingHintDefinitions>
{
public:
    static void Describe(TypeBuilder<LoadingHintDefinitions>& type);
    std::vector<GameModeTermSelector> Hints;
};

// Shows one hint after another, chosen at random.
class LoadingHintDisplay : public Component
{
public:
    static void Describe(TypeBuilder<LoadingHintDisplay>& type);

    void OnStart() override;
    void OnFrame() override;

private:
    void ShowRandomHint();

    Ref<Localize> _text;
    float _interval = 10; // seconds
    double _nextSwitchTime = 0;
};

} // namespace game
