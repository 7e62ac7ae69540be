#include "devtools/Game.h"

namespace devtools
{

Ref<GameMode> PlayedMode()
{
    Ref<GameMode> mode = GameMode::Current();
    return mode && mode->IsInitializationComplete() ? mode : nullptr;
}

GameMode& RequirePlayedMode()
{
    const Ref<GameMode> mode = PlayedMode();
    if (!mode)
        throw Error(StillLoadingMessage);
    return *mode;
}

} // namespace devtools
