#pragma once

#include "engine/core/Routine.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/Framework.h"

namespace game
{

class GameMode;

// A part of a game mode that the mode sets up and resets in a fixed order: managers of the board, the track,
// the shop. Override `Initialize`, or `InitializationRoutine` for work that takes several frames, and undo it
// all in `ResetState`: the same object serves the next mode. Signals added with `Listen` are disconnected
// automatically.
class AGameModeBehaviour : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<AGameModeBehaviour>& type) { type.Base<AViewBehaviour>(); }

    Ref<game::GameMode> GameMode; // null while it belongs to no mode
    bool IsInitialized() const { return _isInitialized; }

    // ---- For the game mode --------------------------------------------------------------------------
    void InitializeIn(game::GameMode& mode);
    Routine InitializationRoutineIn(Ref<game::GameMode> mode);
    void RequestResetState();

protected:
    virtual void Initialize() {}
    virtual Routine InitializationRoutine() { co_return; }
    virtual void ResetState() {}

    // Listens to a signal until the mode is reset, even while hidden.
    template <class Signal, class Self, class R, class... Params>
    void Listen(Signal&& signal, R (Self::*method)(Params...))
    {
        _listeningInMode.Add(signal, static_cast<Self*>(this), method);
    }

private:
    template <class Hook>
    void Guarded(Hook hook);

    Listening _listeningInMode;
    bool _isInitialized = false;
};

} // namespace game
