#pragma once

#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/Framework.h"

namespace game
{

class GameMode;
class GameModeDefinition;

// A view that follows the current game mode by itself while it is shown. It binds to the mode in
// `OnGameModeLinked` and lets go in `OnGameModeWillUnlink`. What it hears with `ListenInMode` it lets go by
// itself.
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

    // Hears of a signal until it leaves the mode.
    template <class Signal, class Self, class R, class... Params>
    void ListenInMode(Signal&& signal, R (Self::*method)(Params...))
    {
        _listeningInMode.Add(signal, static_cast<Self*>(this), method);
    }

private:
    void Relink();
    void Unlink();

    Listening _listeningInMode;
};

} // namespace game
