#include "game/shell/mode/AAutoGameModeBehaviour.h"

#include "game/shell/mode/GameMode.h"

namespace game
{

void AAutoGameModeBehaviour::OnShow()
{
    AViewBehaviour::OnShow();
    game::GameMode::OnGameModeStartChanging().Add({this, &AAutoGameModeBehaviour::Unlink});
    game::GameMode::OnGameModeChanged().Add({this, &AAutoGameModeBehaviour::Relink});
    Relink();
}

void AAutoGameModeBehaviour::OnHide()
{
    Unlink();
    game::GameMode::OnGameModeStartChanging().Remove({this, &AAutoGameModeBehaviour::Unlink});
    game::GameMode::OnGameModeChanged().Remove({this, &AAutoGameModeBehaviour::Relink});
    AViewBehaviour::OnHide();
}

void AAutoGameModeBehaviour::Relink()
{
    Unlink();
    LinkToGameMode(game::GameMode::Current());
}

void AAutoGameModeBehaviour::Unlink()
{
    if (!GameMode)
        return;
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
