#pragma once

#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/Framework.h"

namespace game
{

class GameMode;
class GameModeDefinition;

// A view that follows the current game mode by itself while it is shown. It binds to the mode in
// `OnGameModeLinked` and lets go in `OnGameModeWillUnlink`.
class AAutoGameModeBehaviour : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<AAutoGameModeBehaviour>& type) { type.Base<AViewBehaviour>(); }

    Ref<game::GameMode> GameMode; // none while unlinked
    void LinkToGameMode(game::GameMode* mode);

    void OnShow() override;
    void OnHide() override;

protected:
    // Between these two it is linked whenever there is a mode. Showing and hiding call them.
    void FollowGameMode();
    void LeaveGameMode();

    virtual void OnGameModeLinked() {}
    virtual void OnGameModeWillUnlink() {}

private:
    void Relink();
    void Unlink();
};

} // namespace game
