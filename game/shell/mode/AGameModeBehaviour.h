#pragma once

#include "engine/core/Routine.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/Framework.h"

namespace game
{

class GameMode;

// A part of a game mode that the mode itself sets up and clears away, in its fixed order: managers of the
// board, the track, the shop. Override `Initialize` or `InitializationRoutine` (for what takes several
// frames), and undo it all in `ResetState`: the same object serves the next mode. What it listens to with
// `Listen` it lets go by itself.
class AGameModeBehaviour : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<AGameModeBehaviour>& type) { type.Base<AViewBehaviour>(); }

    Ref<game::GameMode> GameMode; // none while it belongs to no mode
    bool IsInitialized() const { return _isInitialized; }

    // ---- For the game mode --------------------------------------------------------------------------
    void InitializeIn(game::GameMode& mode);
    Routine InitializationRoutineIn(Ref<game::GameMode> mode);
    void RequestResetState();

protected:
    virtual void Initialize() {}
    virtual Routine InitializationRoutine() { co_return; }
    virtual void ResetState() {}

    // Hears of a signal until the mode is reset, hidden or not.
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
