#include "game/shell/screen/ChangeGameModeButton.h"

#include "game/shell/screen/MainScreenController.h"

namespace game
{

void ChangeGameModeButton::Describe(TypeBuilder<ChangeGameModeButton>& type)
{
    type.Base<AViewBehaviour>()
        .Field("mode", &ChangeGameModeButton::_gameModeDefinition, Field::Main)
        .Field("button", &ChangeGameModeButton::_button);
}

void ChangeGameModeButton::OnCreate()
{
    if (!_button)
        _button = Get<Button>();
    AViewBehaviour::OnCreate(); // may show it
}

void ChangeGameModeButton::OnShow()
{
    AViewBehaviour::OnShow();
    Listen(_button->OnClick, &ChangeGameModeButton::OnButtonClicked);
}

void ChangeGameModeButton::OnButtonClicked()
{
    const Ref<GameModeDefinition> previous = GameMode::Current()->Definition();
    MainScreenController::ChangeMode(*_gameModeDefinition);
    _gameModeDefinition = previous;
}

} // namespace game
