#include "game/skins/elements/AGameModeElementSwitcher.h"

#include "game/shell/mode/GameMode.h"
#include "game/skins/AGameModeSkin.h"

namespace game
{

void AGameModeElementSwitcher::Refresh()
{
    Ref<GameMode> mode = GameMode::Current();
    if (mode && IsEnabled())
        SwitchByGameMode(*mode->GameModeSkin());
}

void AGameModeElementSwitcher::OnEnable()
{
    const bool wasShown = IsVisible(); // then nobody shows it again
    AViewBehaviour::OnEnable();
    if (wasShown)
        FollowTheme();
}

void AGameModeElementSwitcher::OnShow()
{
    AViewBehaviour::OnShow();
    FollowTheme();
}

void AGameModeElementSwitcher::FollowTheme()
{
    Listen(GameMode::OnGameModeChanged(), &AGameModeElementSwitcher::Refresh);
    Refresh();
}

} // namespace game
