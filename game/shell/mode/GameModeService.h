#pragma once

#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/shell/mode/GameMode.h"

namespace game
{

// A service of the current game mode: other code finds it with `mode.TryGetService<T>()` from when a mode is
// complete until the next mode change starts. T is the derived class.
template <class T>
class GameModeService : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<GameModeService>& type) { type.template Base<AViewBehaviour>(); }

    Ref<game::GameMode> GameMode; // null while unlinked

    void OnCreate() override
    {
        AViewBehaviour::OnCreate();
        game::GameMode::OnGameModeStartChanging().Add({this, &GameModeService::Unlink});
        game::GameMode::OnGameModeChanged().Add({this, &GameModeService::Relink});
        Link(game::GameMode::Current());
    }

    void OnDestroy() override
    {
        Unlink();
        AViewBehaviour::OnDestroy();
    }

protected:
    virtual void OnGameModeLinked() {}
    virtual void OnGameModeWillUnlink() {}

private:
    void Relink()
    {
        Unlink();
        Link(game::GameMode::Current());
    }

    void Link(game::GameMode* mode)
    {
        if (!mode)
            return;
        GameMode = mode;
        GameMode->RegisterGameModeService<T>(static_cast<T&>(*this));
        OnGameModeLinked();
    }

    void Unlink()
    {
        if (!GameMode)
            return;
        OnGameModeWillUnlink();
        GameMode->UnregisterGameModeService<T>(static_cast<T&>(*this));
        GameMode = nullptr;
    }
};

} // namespace game
