#include "game/skins/elements/AGameModeElementSwitcher.h"

#include "game/skins/AGameModeSkin.h"

namespace game
{

void AGameModeElementSwitcher::Refresh()
{
    const Ref<AGameModeSkin> theme = AGameModeSkin::Current();
    if (theme && IsEnabled())
        SwitchByGameMode(*theme);
}

void AGameModeElementSwitcher::OnEnable()
{
    const bool wasShown = IsVisible(); // if so, `OnShow` won't be called again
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
    Listen(AGameModeSkin::OnCurrentChanged(), &AGameModeElementSwitcher::Refresh);
    Refresh();
}

} // namespace game
