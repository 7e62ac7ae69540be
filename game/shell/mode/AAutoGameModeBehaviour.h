#pragma once

#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/Framework.h"

namespace game
{

class GameMode;
class GameModeDefinition;

// A view that follows the current game mode while it is shown. Override `OnGameModeLinked` to connect to the
// mode and `OnGameModeWillUnlink` to disconnect. Signals added with `ListenInMode` are disconnected
// automatically.
class AAutoGameModeBehaviour : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<AAutoGameModeBehaviour>& type) { type.Base<AViewBehaviour>(); }

    Ref<game::GameMode> GameMode; // null while unlinked
    void LinkToGameMode(game::GameMode* mode);

    void OnShow() override;
    void OnHide() override;

protected:
    // Between these two calls it is linked whenever there is a mode. Showing and hiding call them.
    void FollowGameMode();
    void StopFollowingGameMode();

    virtual void OnGameModeLinked() {}
    virtual void OnGameModeWillUnlink() {}

    // Listens to a signal until the mode is unlinked.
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
