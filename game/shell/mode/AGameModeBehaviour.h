#pragma once

#include "engine/core/Routine.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/Framework.h"

namespace game
{

class GameMode;

// A part of a game mode that the mode itself sets up and clears away, in its fixed order: managers of the
// board, the track, the shop. Override `Initialize` or `InitializationRoutine` (for what takes several
// frames), and undo it all in `ResetState`: the same object serves the next mode.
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
    virtual void ResetState() = 0;

private:
    template <class Hook>
    void Guarded(Hook hook);

    bool _isInitialized = false;
};

} // namespace game
