#include "devtools/Game.h"

namespace devtools
{

Ref<GameMode> PlayedMode()
{
    Ref<GameMode> mode = GameMode::Current();
    return mode && mode->IsInitializationComplete() ? mode : nullptr;
}

GameMode& NeedPlayedMode()
{
    const Ref<GameMode> mode = PlayedMode();
    if (!mode)
        throw Error(StillLoads);
    return *mode;
}

} // namespace devtools
