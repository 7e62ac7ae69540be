#include "game/shell/mode/AAutoGameModeBehaviour.h"

#include "game/shell/mode/GameMode.h"

namespace game
{

void AAutoGameModeBehaviour::OnShow()
{
    AViewBehaviour::OnShow();
    FollowGameMode();
}

void AAutoGameModeBehaviour::OnHide()
{
    StopFollowingGameMode();
    AViewBehaviour::OnHide();
}

void AAutoGameModeBehaviour::FollowGameMode()
{
    game::GameMode::OnGameModeStartChanging().Add({this, &AAutoGameModeBehaviour::Unlink});
    game::GameMode::OnGameModeChanged().Add({this, &AAutoGameModeBehaviour::Relink});
    Relink();
}

void AAutoGameModeBehaviour::StopFollowingGameMode()
{
    Unlink();
    game::GameMode::OnGameModeStartChanging().Remove({this, &AAutoGameModeBehaviour::Unlink});
    game::GameMode::OnGameModeChanged().Remove({this, &AAutoGameModeBehaviour::Relink});
}

void AAutoGameModeBehaviour::Relink()
{
    Unlink();
    // A mode that is still being set up lacks managers; it is announced when it is complete.
    if (Ref<game::GameMode> mode = game::GameMode::Current(); mode && mode->IsInitializationComplete())
        LinkToGameMode(mode);
}

void AAutoGameModeBehaviour::Unlink()
{
    if (!GameMode)
        return;
    _listeningInMode.Clear();
    OnGameModeWillUnlink();
    GameMode = nullptr;
}

void AAutoGameModeBehaviour::LinkToGameMode(game::GameMode* mode)
{
    if (!mode)
        return;
    GameMode = mode;
    OnGameModeLinked();
}

} // namespace game
