#pragma once

#include "engine/ui/Button.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/shell/mode/GameModeDefinition.h"

namespace game
{

// Changes to a game mode, and from there back to the one in which it was tapped.
class ChangeGameModeButton : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<ChangeGameModeButton>& type);

    void OnCreate() override;
    void OnShow() override;

private:
    void OnButtonClicked();

    Ref<GameModeDefinition> _gameModeDefinition;
    Ref<Button> _button; // null: the one on the same object
};

} // namespace game
