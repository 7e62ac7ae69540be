#include "game/shell/mode/AGameModeBehaviour.h"

#include "engine/core/HookErrors.h"
#include "game/shell/mode/GameMode.h"

namespace game
{

// An error in one feature mustn't keep the game from starting.
template <class Hook>
void AGameModeBehaviour::Guarded(Hook hook)
{
    try
    {
        hook();
    }
    catch (...)
    {
        engine::detail::LogHookError(*this, GetType().Name(), std::current_exception());
    }
}

void AGameModeBehaviour::InitializeIn(game::GameMode& mode)
{
    if (_isInitialized)
        return;
    GameMode = &mode;
    Guarded([this] { Initialize(); });
    _isInitialized = true;
}

Routine AGameModeBehaviour::InitializationRoutineIn(Ref<game::GameMode> mode)
{
    if (_isInitialized)
        co_return;
    GameMode = mode;
    try
    {
        co_await InitializationRoutine();
    }
    catch (...)
    {
        engine::detail::LogHookError(*this, GetType().Name(), std::current_exception());
    }
    _isInitialized = true;
}

void AGameModeBehaviour::RequestResetState()
{
    _listeningInMode.Clear();
    Guarded([this] { ResetState(); });
    GameMode = nullptr;
    _isInitialized = false;
}

} // namespace game
